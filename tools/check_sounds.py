#!/usr/bin/env python3
"""Listens to the finished sounds with numbers.

    check_sounds.py [--out DIR] [--strict] [--renderer BINARY] [--table]

Every row of the catalogue has its sound; none clips, clicks at its ends or is more than half longer than
the catalogue says; the sounds of a family are equally loud; loops close without a step.
Finds are warnings, with --strict a failure. --table prints what was measured.
"""

import argparse
import os
import pathlib
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

sys.dont_write_bytecode = True
import build_sounds  # noqa: E402

LOUDEST_PEAK = -1.0      # dB
FAMILY_SPREAD = 1.0      # dB around the family's loudness
SILENT_END = -50.0       # dB in the last 2 ms of what doesn't loop
SEAM = 1.0               # a loop's step from end to start, beside the largest step near them


def measure(renderer, source):
    with tempfile.TemporaryDirectory() as folder:
        wave = pathlib.Path(folder) / "sound.wav"
        build_sounds.run(["oggdec", "-Q", "-o", wave, source])
        values = build_sounds.run([renderer, "measure", wave]).split("\t")[1:]
    return dict(zip(("seconds", "peak", "loudness", "start", "end", "seam"), map(float, values)))


def faults(row, heard, family):
    name, loudness = family
    longest = float(row["seconds"]) * 1.5
    if heard["peak"] > LOUDEST_PEAK:
        yield f"clips: peak {heard['peak']:.1f} dB"
    if heard["seconds"] > longest:
        yield f"{heard['seconds']:.2f} s long, at most {longest:.2f} s"
    if abs(heard["loudness"] - loudness) > FAMILY_SPREAD:
        yield f"{heard['loudness']:.1f} dB loud, its family \"{name}\" {loudness:.1f} dB"
    if row["loops"] == "yes" and heard["seam"] > SEAM:
        yield f"the loop's seam is {heard['seam']:.1f} times the largest step beside it"
    if row["loops"] == "no" and heard["end"] > SILENT_END:
        yield f"breaks off at {heard['end']:.0f} dB"


def main():
    options = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    options.add_argument("--out", type=pathlib.Path, default=build_sounds.ROOT / "build/assets")
    options.add_argument("--strict", action="store_true")
    options.add_argument("--renderer", type=pathlib.Path)
    options.add_argument("--table", action="store_true")
    given = options.parse_args()
    renderer = given.renderer or build_sounds.build_renderer(build_sounds.work_folder(given.out))
    families = build_sounds.families()

    def check(row):
        source = given.out / (row["path"] + ".ogg")
        if not source.exists():
            return None, ["missing"]
        if row["path"] not in families:
            return None, ["has no family in loudness.txt"]
        heard = measure(renderer, source)
        return heard, list(faults(row, heard, families[row["path"]]))

    rows, found = build_sounds.catalogue(), 0
    with ThreadPoolExecutor(os.cpu_count()) as pool:
        for row, (heard, wrong) in zip(rows, pool.map(check, rows)):
            if given.table and heard:
                print(row["path"].ljust(38), "  ".join(f"{key} {value:7.2f}" for key, value in heard.items()))
            for fault in wrong:
                found += 1
                print(f"{'error' if given.strict else 'warning'}: {row['path']}: {fault}", file=sys.stderr)
    print(f"sounds: {len(rows)} in the catalogue, {found} faults")
    return 1 if found and given.strict else 0


if __name__ == "__main__":
    sys.exit(main())
