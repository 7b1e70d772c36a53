"""Draws the pictures of the game: python3 assets/art/build.py OUTDIR [--only WORD] [--renderer PROGRAM]

Every module beside this file that has a dict PICTURES (path in the catalogue -> pic(function, ...)) takes part.
The pictures land in OUTDIR/png/PATH.png, frames side by side in one row. What hasn't changed isn't drawn again.
"""
import argparse
import importlib
import os
import subprocess
import sys
import traceback
from multiprocessing import Pool
from pathlib import Path

HERE = Path(__file__).resolve().parent
ROOT = HERE.parent.parent
sys.path.insert(0, str(HERE))
sys.dont_write_bytecode = True

import brush  # noqa: E402


def catalogue():
    lines = (ROOT/'assets/sprites.tsv').read_text().splitlines()
    head = lines[0].split('\t')
    rows = [dict(zip(head, line.split('\t'))) for line in lines[1:] if line]
    for row in rows:
        row['frames'], row['width'], row['height'] = int(row['frames']), int(row['width']), int(row['height'])
    return {row['path']: row for row in rows}


def drawings(only=None):
    """path -> (family, picture), and the complaints about modules that don't load and paths drawn twice."""
    found, complaints = {}, []
    for file in sorted(HERE.glob('*.py')):
        if file.stem in ('brush', 'build'):
            continue
        try:
            pictures = getattr(importlib.import_module(file.stem), 'PICTURES', {})
        except Exception:
            complaints.append(f'{file.name} does not load:\n{traceback.format_exc()}')
            continue
        for path, picture in pictures.items():
            if path in found:
                complaints.append(f'{path} is drawn by {found[path][0]} and by {file.stem}')
            if not isinstance(picture, brush.Picture):
                picture = brush.pic(*picture)
            found[path] = (file.stem, picture)
    return found, complaints


def svg(row, picture):
    """The whole row of frames as one SVG."""
    w, h, frames, kind = row['width'], row['height'], row['frames'], row['kind']
    across, down = {'bar': (frames, 1), 'box9': (3, 3), 'box8': (3, 3)}.get(kind, (1, 1))
    dw, dh = picture.size or (w, h)
    ids, parts = 0, []
    for frame in range(1 if across > 1 else frames):
        c = brush.Canvas(dw*across, dh*down, row['path'], frame, frames, picture.lines)
        c.ids = ids
        def draw():
            with c.at(turn=picture.turn):
                picture.draw(c, *picture.args, **picture.kw)
        if picture.fit:
            c.fit(draw, picture.fit, picture.margin, most=picture.most)
        else:
            draw()
        ids = c.ids
        parts.append(c.svg())
    out = [f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
           f'width="{w*frames}" height="{h}">']
    if down > 1:
        out.append(f'<defs><g id="all">{parts[0]}</g></defs>')
        cells = [(x*dw, y*dh) for y in range(3) for x in range(3) if kind == 'box9' or (x, y) != (1, 1)]
        views = [(f'{x:g} {y:g} {dw:g} {dh:g}', '<use xlink:href="#all"/>') for x, y in cells]
    elif across > 1:
        out.append(f'<svg width="{w*frames}" height="{h}" viewBox="0 0 {dw*across:g} {dh:g}">{parts[0]}</svg>')
        views = []
    else:
        views = [(f'0 0 {dw:g} {dh:g}', part) for part in parts]
    for i, (view, body) in enumerate(views):
        out.append(f'<svg x="{i*w}" width="{w}" height="{h}" viewBox="{view}">{body}</svg>')
    return ''.join(out) + '</svg>'


def write(job):
    """Writes the SVG if it has changed; gives (svg, png) if the picture must be rendered, or the error."""
    row, out, newest = job
    source, target = out/'svg'/(row['path']+'.svg'), out/'png'/(row['path']+'.png')
    try:
        text = svg(row, PICTURES[row['path']][1])
    except Exception:
        target.unlink(missing_ok=True)      # an old picture would hide the fault
        return None, f"{row['path']}: {traceback.format_exc(limit=-2)}"
    if not source.exists() or source.read_text() != text:
        source.parent.mkdir(parents=True, exist_ok=True)
        source.write_text(text)
    elif target.exists() and target.stat().st_mtime >= max(source.stat().st_mtime, newest):
        return None, None
    target.parent.mkdir(parents=True, exist_ok=True)
    return f"{source}\t{target}\t{row['width']}", None


def renderer(out):
    """Our little tool that turns SVG into pixels; compiled here unless the build brings it."""
    program, source = out/'render_pictures', ROOT/'tools/render_pictures.cpp'
    if not program.exists() or program.stat().st_mtime < source.stat().st_mtime:
        flags = subprocess.check_output(['pkg-config', '--cflags', '--libs', 'librsvg-2.0'], text=True).split()
        subprocess.run(['g++', '-std=c++20', '-O2', str(source), '-o', str(program), *flags, '-pthread'], check=True)
    return program


def render(program, jobs):
    return subprocess.run([str(program)], input='\n'.join(jobs)+'\n', text=True).returncode


def build(out, wanted=lambda path, family: True, program=None):
    """Draws what has changed. Gives the number of faults."""
    global PICTURES
    out = Path(out).resolve()
    out.mkdir(parents=True, exist_ok=True)
    rows = catalogue()
    PICTURES, complaints = drawings()
    program = Path(program) if program else renderer(out)
    newest = program.stat().st_mtime
    work = [(rows[path], out, newest) for path, (family, _) in PICTURES.items() if path in rows and wanted(path, family)]
    with Pool(min(8, os.cpu_count() or 1)) as pool:
        done = pool.map(write, work, chunksize=4)
    jobs = [job for job, _ in done if job]
    complaints += [fault for _, fault in done if fault]
    for complaint in complaints:
        print(complaint, file=sys.stderr)
    faults = len(complaints) + (1 if jobs and render(program, jobs) else 0)
    print(f'{len(work)} pictures, {len(jobs)} drawn anew, {len(rows)} in the catalogue')
    return faults


PICTURES = {}

if __name__ == '__main__':
    options = argparse.ArgumentParser(description='Draws the pictures of the game.')
    options.add_argument('out')
    options.add_argument('--only', help='only pictures whose path or family has this word')
    options.add_argument('--renderer', help='the program that turns SVG into PNG')
    chosen = options.parse_args()
    word = (chosen.only or '').lower()
    sys.exit(1 if build(chosen.out, lambda path, family: word in path.lower() or word == family, chosen.renderer) else 0)
