"""Compares the drawn pictures with their catalogue: tools/check-assets pictures [--out DIR] [--strict] [--all]"""
import argparse
import re
import struct
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parent.parent
sys.path.insert(0, str(ROOT/'assets/art'))
import build  # noqa: E402

# Pictures that fill their canvas by what they are, and busts that run past its lower edge.
FILLS = re.compile(r'texture|seamless|without a seam|background|overlay|gradient|soft edge|from edge to edge|cone of light|curtain|throne room|light from above|whole screen|top edge|no edge|plain golden fill', re.I)
PLATE = re.compile(r'\b(plate|panel|square|card|frame)\b', re.I)      # only among the parts of screens
BUST = re.compile(r'\b(bust|portrait|head and shoulders|same canvas as the speaker|leans in)\b', re.I)


def png_size(file):
    with open(file, 'rb') as data:
        return struct.unpack('>II', data.read(24)[16:])


def cut_off(row, edges):
    """The sides at which the drawing runs into the border and shouldn't. edges: 'frame side side...' a line."""
    screen = re.search('/(HUD|Menu|HeroCard|Shop)/', row['path'])
    if (row['kind'] not in ('sprite', 'strip') or '/Tileset/' in row['path'] or FILLS.search(row['shows'])
            or screen and PLATE.search(row['shows'])):
        return []
    sides = {side for line in edges.splitlines() for side in line.split()[1:]}
    if BUST.search(row['shows']):
        sides.discard('bottom')
        if 'leans in' in row['shows']:
            sides.discard('right')
    return sorted(sides)


def main():
    options = argparse.ArgumentParser(description=__doc__)
    options.add_argument('--out', default=str(ROOT/'build/art'), help='where assets/art/build.py put the pictures')
    options.add_argument('--strict', action='store_true', help='fail instead of warning')
    options.add_argument('--all', action='store_true', help='name every fault, not only the first few')
    chosen = options.parse_args()
    out = Path(chosen.out)

    rows = build.catalogue()
    drawn, complaints = build.drawings()
    faults = {'missing': [], 'wrong size': [], 'cut off at the border': [], 'listed twice': [],
              'drawn but not in the catalogue': [path for path in drawn if path not in rows],
              'faulty source': complaints}

    seen = set()
    for line in (ROOT/'assets/sprites.tsv').read_text().splitlines()[1:]:
        path = line.split('\t')[0]
        if path.lower() in seen:
            faults['listed twice'].append(path)
        seen.add(path.lower())

    for path, row in rows.items():
        png, svg, edges = out/'png'/(path+'.png'), out/'svg'/(path+'.svg'), out/'svg'/(path+'.svg.edges')
        if path not in drawn or not png.exists() or png.stat().st_mtime < svg.stat().st_mtime:
            faults['missing'].append(path)
            continue
        want = row['width']*row['frames'], row['height']
        if png_size(png) != want:
            faults['wrong size'].append('%s: %dx%d, wanted %dx%d' % (path, *png_size(png), *want))
        sides = cut_off(row, edges.read_text() if edges.exists() else '')
        if sides:
            faults['cut off at the border'].append(f"{path}: {' '.join(sides)}")

    bad = sum(map(len, faults.values()))
    print(f'pictures: {len(rows)} in the catalogue, {len(rows)-len(faults["missing"])} drawn, {bad} faults')
    for fault, found in faults.items():
        if found:
            some = found if chosen.all else found[:5]
            print(f'  {len(found)} {fault}: ' + '; '.join(some) + (' ...' if len(some) < len(found) else ''))
    return 1 if bad and chosen.strict else 0


if __name__ == '__main__':
    sys.exit(main())
