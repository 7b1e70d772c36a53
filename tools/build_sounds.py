#!/usr/bin/env python3
"""Makes the game's sounds from their sources: DIR/<path of the catalogue>.ogg for every row.

    build_sounds.py [--out DIR] [--renderer BINARY] [--font FILE.sf3] [--jobs N] [PATH...]

A score in assets/sound/music becomes music, a recipe in assets/sound/effects.cpp an effect.
What hasn't changed since the last run is left alone. Without --renderer the program that
does the work is built first. It and the notes of what is up to date stand in a folder "sound" beside DIR.
"""

import argparse
import csv
import hashlib
import os
import pathlib
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor

ROOT = pathlib.Path(__file__).resolve().parent.parent
CATALOGUE = ROOT / "assets/sounds.tsv"
LOUDNESS = ROOT / "assets/sound/loudness.txt"
EFFECTS = ROOT / "assets/sound/effects.cpp"
TOOLS = ROOT / "tools/sound"
FONT = "/usr/share/sounds/sf3/FluidR3Mono_GM.sf3"


def catalogue():
    with open(CATALOGUE, encoding="utf-8", newline="") as file:
        return list(csv.DictReader(file, delimiter="\t"))


def families():
    """path -> (family, loudness)"""
    found, family = {}, None
    for line in LOUDNESS.read_text(encoding="utf-8").splitlines():
        if not line.strip() or line.startswith("#"):
            continue
        if line[0].isspace():
            found.update((path, family) for path in line.split())
        else:
            name, loudness = line.split()
            family = (name, float(loudness))
    return found


def digest(*parts):
    whole = hashlib.sha256()
    for part in parts:
        whole.update(part.read_bytes() if isinstance(part, pathlib.Path) else str(part).encode())
        whole.update(b"\0")
    return whole.hexdigest()


def run(command):
    done = subprocess.run([str(word) for word in command], capture_output=True, text=True)
    if done.returncode:
        raise RuntimeError(f"{pathlib.Path(command[0]).name}: {done.stderr.strip()}")
    return done.stdout


def work_folder(out):
    return out.resolve().parent / "sound"


def build_renderer(folder):
    """Compiles the renderer unless its sources are those of the last time."""
    sources = sorted(TOOLS.glob("*.cpp")) + [EFFECTS]
    folder.mkdir(parents=True, exist_ok=True)
    binary, stamp = folder / "render_sounds", folder / "render_sounds.hash"
    now = digest(*sources, *sorted(TOOLS.glob("*.h")))
    if binary.exists() and stamp.exists() and stamp.read_text() == now:
        return binary
    with ThreadPoolExecutor() as pool:
        objects = [folder / (source.stem + ".o") for source in sources]
        list(pool.map(lambda pair: run(["g++", "-std=c++20", "-O2", "-ffp-contract=off", f"-I{TOOLS}", "-c", pair[0],
                                        "-o", pair[1]]), zip(sources, objects)))
    run(["g++", *objects, "-lfluidsynth", "-o", binary])
    stamp.write_text(now)
    return binary


def source_of(row):
    """The score of a piece of music; effects are recipes in one file."""
    return None if row["kind"] == "effect" else ROOT / "assets/sound/music" / (row["path"].split("/")[-1] + ".score")


def make(row, loudness, renderer, stamp_base, out, font):
    """Renders one sound unless it is up to date; tells whether it did."""
    path, score = row["path"], source_of(row)
    target = out / (path + ".ogg")
    stamp = work_folder(out) / (path.replace("/", "~") + ".hash")
    now = digest(stamp_base, path, row["seconds"], loudness, score or "")
    if target.exists() and stamp.exists() and stamp.read_text() == now:
        return False
    target.parent.mkdir(parents=True, exist_ok=True)
    wave = target.with_suffix(".wav")
    if score:
        run([renderer, "score", score, wave, loudness, font])
    else:
        run([renderer, "effect", path, row["seconds"], wave, loudness, font])
    run(["oggenc", "-Q", "-s", "1", "-q", "4" if score else "5", "-o", target, wave])
    wave.unlink()
    stamp.write_text(now)
    return True


def main():
    options = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    options.add_argument("--out", type=pathlib.Path, default=ROOT / "build/assets")
    options.add_argument("paths", nargs="*", help="only these sounds")
    options.add_argument("--renderer", type=pathlib.Path)
    options.add_argument("--font", default=FONT)
    options.add_argument("--jobs", type=int, default=os.cpu_count())
    given = options.parse_args()

    work_folder(given.out).mkdir(parents=True, exist_ok=True)
    renderer = given.renderer or build_renderer(work_folder(given.out))
    # an effect depends on its recipe's file, a piece of music only on the tools
    tools = digest(*sorted(TOOLS.glob("*.cpp")), *sorted(TOOLS.glob("*.h")), given.font)
    bases = {"effect": digest(tools, EFFECTS), "music": tools, "jingle": tools}
    levels = families()
    rows = [row for row in catalogue() if not given.paths or row["path"] in given.paths]
    rows.sort(key=lambda row: -float(row["seconds"]))  # the longest first, so that no core waits at the end
    failed = made = 0

    def one(row):
        return make(row, levels[row["path"]][1], renderer, bases[row["kind"]], given.out, given.font)

    with ThreadPoolExecutor(given.jobs) as pool:
        for row, work in [(row, pool.submit(one, row)) for row in rows]:
            try:
                made += work.result()
            except (RuntimeError, OSError, KeyError) as error:
                failed += 1
                print(f"{row['path']}: {error}", file=sys.stderr)
    print(f"sounds: {made} made, {len(rows) - made - failed} up to date, {failed} failed")
    return 1 if failed else 0


if __name__ == "__main__":
    sys.exit(main())
