"""The trees at the edge of the town, the square ground tiles and the small things of the weather."""
from brush import *
from parts.houses import building, snow
from parts.nature import crown_of, meadow

SHAPES = {                                  # trunk (height, half width), clumps (x, y, r) from back to front
    1: ((70, 11), [(-30, -144, 34), (32, -146, 35), (0, -168, 35), (-42, -104, 31), (42, -106, 32), (0, -112, 40)]),
    2: ((64, 8), [(0, -164, 26), (-20, -138, 28), (21, -134, 28), (-24, -98, 27), (25, -98, 28), (0, -112, 31)]),
    3: ((58, 19), [(-44, -112, 33), (46, -112, 34), (0, -132, 36), (-58, -84, 25), (59, -84, 25), (-22, -92, 30), (24, -92, 31)]),
    4: ((26, 8), [(0, -116, 27), (-26, -92, 28), (28, -92, 28), (-36, -54, 25), (37, -54, 25), (0, -60, 36)]),
}


def trunk(c, high, w, wood, hollow=False):
    c.shape(blob([(-w*2.2, 0, 0), (-w*1.1, -12), (-w, -high*.6), (-w*1.3, -high-20, 0), (w*1.3, -high-20, 0), (w, -high*.6), (w*1.15, -12), (w*2.4, 0, 0),
                  (w*.8, -4), (0, 3), (-w*.8, -4)]), wood,
            lambda: [c.stroke([(q*w, -high-10), (q*w*.8, -high*.5), (q*w*1.3, 0)], dark(wood, .6), 2, .8) for q in (-.4, .35)])
    if hollow:
        c.shape(ellipse(0, -34, 9, 13), '#4b2a45', light=0)
        c.stroke(arc(0, -34, 11, 150, 400, 15), lite(wood, .3), 3)


def tree(c, kind, season):
    (high, w), clumps = SHAPES[kind]
    c.shadow(2, -1, {1: 50, 2: 42, 3: 66, 4: 46}[kind], 7)
    if season == 'halloween':
        return haunted(c, kind, high, w)
    leaf = {'spring': {1: '#ffb3d1', 2: '#86cc54', 3: '#7cc74e', 4: '#ffd9e6'}[kind], 'summer': {1: '#57ac45', 2: '#4d9f48', 3: '#62b243', 4: '#69b848'}[kind],
            'winter': {1: '#6fa892', 2: '#5f9c8c', 3: '#77ae98', 4: '#7fb59a'}[kind]}[season]
    with c.thing():
        trunk(c, high, w, BEAM, kind == 3)
        crown_of(c, clumps, leaf)
        if season == 'winter':
            for x, y, r in clumps:
                top = [(x+r*.97*math.cos(a), y+r*.9*math.sin(a)) for a in (3.5, 3.95, 4.4, 4.85, 5.3, 5.75)]
                low = [(px*.72+x*.28, py*.62+y*.38+(5 if i % 2 else -3)) for i, (px, py) in enumerate(top)]
                c.shape(blob([(*top[0], 0), *top[1:-1], (*top[-1], 0), *low[::-1]]), SNOW, line=0, shade=3, light=0)
    tint = lite(leaf, .45)
    for x, y, r in clumps if season != 'winter' else ():
        for _ in range(5):                                  # single leaves catch the light
            a, q = c.rand.uniform(2.6, 5), c.rand.uniform(.2, .74)*r
            c.fill(ellipse(x+q*math.cos(a), y+q*math.sin(a), 4.2, 2.4, c.rand.uniform(-50, 10)), tint, .8)
    if season == 'spring':
        petals = {1: '#fff3f8', 2: '#ffffff', 3: '#ff9ac0', 4: '#ff86b4'}[kind]
        for x, y, r in clumps:
            for i in range(4):
                a, q = i*1.57+c.rand.uniform(0, .8), r*c.rand.uniform(.35, .78)
                blossom(c, x+q*math.cos(a), y+q*math.sin(a), petals)
        for _ in range(9):
            c.fill(ellipse(c.rand.uniform(-50, 50), c.rand.uniform(-5, 2), 3.2, 2), petals)
    if season == 'summer' and kind in (1, 4):
        for x, y, r in clumps:
            c.shape(ellipse(x+r*.1, y+r*.3, 6), RED if kind == 1 else '#ffb52e', line=1.8)


def blossom(c, x, y, col):
    for a in range(5):
        c.fill(ellipse(x+3.5*math.cos(a*1.257), y+3.5*math.sin(a*1.257), 3), col)
    c.fill(ellipse(x, y, 2), GOLD)


BRANCHES = (                                # from the fork: (x, y) of bends and tip, as parts of width and height; thickness; twigs
    ([(-.4, .14), (-.62, .5), (-1.02, .62)], 8, ((-.74, .98), (-1, .26))),
    ([(.44, .1), (.74, .36), (1.04, .74)], 8, ((1.06, .3), (.68, .8))),
    ([(-.06, .4), (-.26, .7), (-.2, 1.04)], 7, ((-.48, .84),)),
    ([(.16, .34), (.2, .7), (.42, 1)], 6, ((.06, .96),)),
)


def haunted(c, kind, high, w):
    """Bare crooked branches, a few orange leaves, a face in the bark."""
    wood = '#7a5468'
    top, wide, w = {1: (180, 62, 17), 2: (162, 50, 15), 3: (143, 74, 25), 4: (124, 52, 17)}[kind]
    fork = top*.46
    up = top-fork
    leaves = []
    with c.thing():
        for bends, thick, twigs in BRANCHES:
            points = [(0, -fork*.7)] + [(x*wide, -fork-y*up) for x, y in bends]
            c.shape(tube(points, [thick+4, thick, thick*.55, 1.2]), wood, line=0, shade=3, light=1.5)
            leaves.append(points[-1])
            for x, y in twigs:
                tip = (x*wide, -fork-y*up)
                c.shape(tube([points[2], ((points[2][0]*.4+tip[0]*.6), points[2][1]*.5+tip[1]*.5+3), tip], [thick*.5, thick*.36, 1.4]), wood, line=0, shade=2)
                leaves.append(tip)
        c.shape(blob([(-w*2, 0, 0), (-w*1.1, -14), (-w*.92, -fork*.55), (-w*1.05, -fork-4), (-w*.3, -fork-13), (w*.3, -fork-13), (w*1.05, -fork-4), (w*.92, -fork*.55), (w*1.1, -14),
                      (w*2.1, 0, 0), (w*.8, -4), (0, 3), (-w*.8, -4)]), wood, lambda: [
                          c.stroke([(q*w, -fork-8), (q*w*.8, -fork*.8)], dark(wood, .6), 2, .8) for q in (-.5, .1, .6)] + [
                          c.stroke([(q*w, 0), (q*w*.75, -13)], dark(wood, .6), 2, .8) for q in (-.9, .2, 1)], line=0, light=0)
    for i, (x, y) in enumerate(leaves):
        if i in (2, 4, 7):
            continue
        with c.at(x, y, 1, (-50, 150, 20, 170)[i % 4]*(1 if x > 0 else -1)), c.thing(2.4):
            c.shape(blob([(0, 3, 0), (-7, -7), (0, -19, 0), (7, -7)]), (ORANGE, '#ffc23e', RED)[i % 3], line=0, shade=2, light=1.5)
    for x, tone in ((-wide*.62, ORANGE), (wide*.5, '#ffc23e'), (wide*.72, RED)):
        c.fill(ellipse(x, -1, 5.5, 2.6, -15), tone)
    y, k = -fork*.62, w/15
    for s in (-1, 1):
        c.fill(blob([(s*3*k, y+3, 0), (s*5*k, y-7*k), (s*12*k, y-10*k, 0), (s*11*k, y+2)]), INK)
        c.fill(ellipse(s*7*k, y-3*k, 2.9*k), FLAME)
    c.fill(blob([(-10*k, y+10*k, 0), (-4*k, y+14*k), (0, y+11*k), (4*k, y+14*k), (10*k, y+10*k, 0), (5*k, y+22*k), (0, y+18*k), (-5*k, y+22*k)]), INK)


# Square tiles. sides: where the street goes on (letters of l r u d).

def street(c, sides):
    meadow(c, 112, 112)
    edge, path = 12, []
    c.fill(rect(edge, edge, 88, 88, 0), PAVING)
    for s, box in dict(l=(-1, edge, 14, 88), r=(99, edge, 14, 88), u=(edge, -1, 88, 14), d=(edge, 99, 88, 14)).items():
        if s in sides:
            c.fill(rect(*box, 0), PAVING)
            path.append(box)
    area = [(edge, edge, 88, 88)] + path
    for row in range(7):
        for i in range(-1, 4):
            x, y = i*37.33+(18.6 if row % 2 else 0), row*16
            if all(any(a-1 <= px <= a+w+1 and b-1 <= py <= b+h+1 for a, b, w, h in area) for px, py in ((x+2, y+2), (x+35, y+2), (x+2, y+14), (x+35, y+14))):
                c.fill(rect(x+1.5, y+1.5, 34, 13, 4), c.rand.choice((lite(PAVING, .25), lite(PAVING, .12), dark(PAVING, .06))))
                c.stroke([(x+4, y+16, 0), (x+33, y+16, 0)], dark(PAVING, .4), 1.6, .55)
    def stones(x, y, along, n):
        for i in range(n):
            a, b = (x+i*22, y) if along == 'x' else (x, y+i*22)
            c.shape(rect(a+1, b+1, *((20, 9) if along == 'x' else (9, 20)), 4), lite(KERB, .2), line=1.8)
    for s, (x, y, along) in dict(u=(12, 2, 'x'), d=(12, 99, 'x'), l=(2, 12, 'y'), r=(99, 12, 'y')).items():
        if s not in sides:
            stones(x, y, along, 4)
    for x, y, near in ((2, 2, 'lu'), (99, 2, 'ru'), (2, 99, 'ld'), (99, 99, 'rd')):
        c.shape(rect(x, y, 11, 11, 4), lite(KERB, .2), line=1.8)


def flake(c, kind):
    """White snowflakes."""
    with c.at(c.w/2, c.h/2):
        if kind == 2:
            c.glow(0, 0, 27, '#ffffff', 1, hard=.55)
            return
        for i in range(4 if kind == 4 else 6):
            with c.at(turn=i*(90 if kind == 4 else 60)):
                c.stroke([(0, 0, 0), (0, -25, 0)], '#ffffff', 4.5)
                if kind == 1:
                    c.stroke([(-7, -22, 0), (0, -14, 0), (7, -22, 0)], '#ffffff', 3.5)
                if kind == 3:
                    for q in (-8, -15, -21):
                        k = (27+q)*.4
                        c.stroke([(-k, q-k*.8, 0), (0, q, 0), (k, q-k*.8, 0)], '#ffffff', 3)
        c.fill(ellipse(0, 0, 5), '#ffffff')


def glint(c):
    c.glow(16, 16, 13, '#ffffff', .5)
    c.sparkle(16, 16, 14)


PICTURES = {
    'GFX/Tileset/tile_grass_v7': pic(meadow, 112, 112),
    'GFX/Tileset/Tile_grass_dark7c': pic(meadow, 112, 112, dark(GRASS, .16)),
    'GFX/Tileset/common/effects_water_sparcle_01': pic(glint),
}
for name, sides in dict(T_down='lru', T_left='rud', T_right='lud', T_up='lrd', corner_down_left='ru', corner_down_right='lu', corner_up_left='rd', corner_up_right='ld',
                        cross='lrud', end_left='r', end_right='l', side='lr', up='ud').items():
    PICTURES[f'GFX/Tileset/tile_street_{name}_v7'] = pic(street, sides)
for kind in range(1, 5):
    PICTURES[f'GFX/Tileset/winter/snow_{kind}'] = pic(flake, kind)
    for season in ('spring', 'summer', 'halloween', 'winter'):
        tail = '' if season == 'summer' else '_'+season
        PICTURES[f'GFX/Decoration/{season}/tw_objects_tree_{kind}{tail}'] = pic(building, tree, kind=kind, season=season, shadow=0, scale=.95, snow=season == 'winter')
