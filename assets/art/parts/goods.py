"""Things people hold, shops sell and signs show. Drawn upright, about 100 high, the grip at the origin.

Icons turn and fit them: pic(sword, turn=45, fit='center'). People and signs place them with c.at(...).
"""
from brush import *


def sword(c, blade=STEEL, hilt=GOLD, gem=RUBY, grip=LEATHER):
    with c.thing():
        c.shape(limb(0, -8, 5, 0, 14, 5), grip)
        c.shape(ellipse(0, 19, 7), hilt)
        c.shape(poly([(-11, -14, 2), (11, -14, 2), (11, -62, 3), (0, -82, 2), (-11, -62, 3)]), blade,
                inside=lambda: c.fill(poly([(0, -90), (20, -70), (20, 0), (0, 0)], 0), dark(blade, .5), .45))
        c.shape(tube([(-24, -17), (-12, -12), (0, -12), (12, -12), (24, -17)], [5, 5, 6, 5, 5]), hilt)
        c.shape(ellipse(0, -12, 6), gem)


def hammer(c, head=ARMOUR, band=GOLD, shaft=WOOD):
    with c.thing():
        c.shape(limb(0, -44, 5.5, 0, 26, 6), shaft)
        c.shape(rect(-30, -66, 60, 32, 7), head)
        c.shape(rect(-9, -68, 18, 36, 3), band)


def axe(c, head=STEEL, shaft=WOOD, band=GOLD):
    with c.thing():
        c.shape(limb(0, -66, 5, 0, 28, 5.5), shaft)
        c.shape(blob([(-4, -58, 0), (14, -60), (34, -76, 0), (42, -50), (34, -22, 0), (14, -36), (-4, -38, 0)]), head,
                inside=lambda: c.stroke([(27, -80), (34, -50), (27, -18)], '#ffffff', 4, .6))
        c.shape(rect(-8, -60, 16, 24, 3), band)


def staff(c, gem=SAPPHIRE, wood=WOOD, clasp=GOLD):
    with c.thing():
        c.shape(tube([(0, 50), (-2, 0), (0, -40)], [5, 5, 6]), wood)
        c.shape(tube(arc(0, -58, 17, 60, 330), [6, 5, 5, 5, 3, 2]), clasp)
        c.shape(ellipse(0, -58, 12), gem)
        c.gloss(0, -58, 12)


def wand(c, wood=BEAM, tip=GOLD):
    with c.thing():
        c.shape(limb(0, 16, 5, 0, -42, 3.5), wood)
        c.shape(star(0, -52, 17), tip)


def bow(c, wood=WOOD, string='#fff4dc'):
    c.stroke([(14, -56, 0), (14, 56, 0)], INK, 5)
    with c.thing():
        c.shape(tube([(16, -60), (-2, -42), (-8, 0), (-2, 42), (16, 60)], [2, 5, 6, 5, 2]), wood)
        c.shape(limb(-8, -9, 7, -8, 9, 7), RED)
    c.stroke([(14, -56, 0), (14, 56, 0)], string, 2.2)


def mug(c, wood=WOOD, foam=WHITE, iron=ARMOUR):
    def staves():
        for x in (-14, 0, 14):
            c.stroke([(x, -30, 0), (x, 40, 0)], dark(wood, .9), 2)
    with c.thing():
        c.shape(ring(27, 4, 20, 9), iron)
        c.shape(poly([(-29, -26), (29, -26), (26, 36), (-26, 36)], 6), wood, inside=staves)
        c.shape(rect(-29, 18, 58, 9, 2), iron)
        c.shape(rect(-31, -14, 62, 9, 2), iron)
        c.shape(blob([(-34, -26), (-32, -42), (-18, -50), (0, -56), (18, -50), (33, -42), (34, -26), (27, -16), (18, -22),
                      (8, -18), (2, -6), (-5, -18), (-14, -22), (-22, -14), (-31, -16)]), foam)


def flask(c, liquid=RUBY, glass='#e4f4fa', cork=WOOD, collar=None, level=-2):
    def content():
        c.fill(rect(-50, level, 100, 80, 0), (lite(liquid, .25), dark(liquid, .25)))
        c.fill(ellipse(0, level, 40, 5), lite(liquid, .5))
        for x, y, r in ((-12, 18, 4), (8, 26, 3), (14, 12, 4.5)):
            c.fill(ellipse(x, y, r), lite(liquid, .7), .7)
    with c.thing():
        c.shape(rect(-9, -58, 18, 18, 4), cork)
        c.shape(blob([(-11, -44, 0), (11, -44, 0), (11, -24), (30, -6), (33, 18), (20, 38), (0, 43), (-20, 38), (-33, 18),
                      (-30, -6), (-11, -24)]), glass, inside=content)
        c.shape(rect(-15, -46, 30, 9, 4), collar or glass)
    c.gloss(0, 8, 32)


def bottle(c, glass=GREEN, cork=WOOD, label=PAPER):
    with c.thing():
        c.shape(rect(-6, -62, 12, 14, 3), cork)
        c.shape(blob([(-9, -52, 0), (9, -52, 0), (9, -30), (21, -14), (22, 30), (18, 38), (-18, 38), (-22, 30), (-21, -14),
                      (-9, -30)]), glass)
        c.shape(rect(-21, -4, 42, 24, 2), label)
    c.gloss(0, -14, 20, 26)


def ham(c, meat='#d9713a'):
    with c.thing():
        c.shape(limb(0, -8, 6, 0, 16, 6), BONE)
        c.shape(ellipse(-6, 20, 7.5) , BONE, shade=1)
        c.shape(ellipse(6, 20, 7.5), BONE)
        c.shape(blob([(0, -2), (-20, -18), (-28, -46), (-14, -70), (8, -74), (26, -58), (26, -32), (14, -12)]), meat)
    c.gloss(0, -44, 26, 28)


def ringlet(c, metal=GOLD, gem=RUBY):
    with c.thing():
        c.shape(ring(0, 18, 26, 15), metal)
        c.shape(poly([(-12, -16), (12, -16), (8, -2), (-8, -2)], 3), metal)
        c.shape(poly([(-16, -50), (16, -50), (28, -35), (0, -8), (-28, -35)], 3), gem, inside=lambda: facets(c, gem))


def facets(c, gem):
    """Light and dark planes of a cut stone 56 wide around (0, -30)."""
    deep = '#1450d8' if rgb(gem)[2] > 200 else dark(gem, 1)
    for points, tone, see in ((((-16, -50), (-28, -35), (-11, -35)), '#ffffff', .45), (((-16, -50), (0, -50), (-11, -35)), '#ffffff', .9),
                              (((0, -50), (-11, -35), (11, -35)), '#ffffff', .36), (((0, -50), (16, -50), (11, -35)), '#ffffff', .62),
                              (((16, -50), (28, -35), (11, -35)), deep, .14), (((-28, -35), (-11, -35), (0, -8)), deep, .2),
                              (((-11, -35), (11, -35), (0, -8)), '#ffffff', .16), (((11, -35), (28, -35), (0, -8)), deep, .6)):
        c.fill(poly(points, 0), tone, see)
    c.stroke([(-28, -35, 0), (28, -35, 0)], '#ffffff', 1.4, .7)


def cut_stone(c, gem=SAPPHIRE, line=None):
    c.shape(poly([(-16, -50), (16, -50), (28, -35), (0, -8), (-28, -35)], 2), (gem, gem), lambda: facets(c, gem), shade=0, light=0, line=line)


def diamond(c, gem=SAPPHIRE):
    with c.thing(), c.at(0, 0, 1.7):
        cut_stone(c, gem)


def coin(c, metal=GOLD, mark='crown'):
    with c.thing():
        c.shape(ellipse(0, 0, 44), metal)
        c.shape(ellipse(0, 0, 33), dark(metal, .18), shade=-2.5, light=0)
        if mark == 'crown':
            c.shape(poly([(-20, 15), (-22, -13), (-10, -1), (0, -19), (10, -1), (22, -13), (20, 15)], 2.5), lite(metal, .5))
        elif mark == 'star':
            c.shape(star(0, 0, 23), lite(metal, .5))
    c.gloss(-2, -4, 42, opacity=.7)


def shield(c, face=BLUE, rim=GOLD, mark=None):
    def edge(k):
        return blob([(-34*k, -38*k, 0), (0, -44*k, 0), (34*k, -38*k, 0), (34*k, 0), (20*k, 28*k), (0, 44*k, 0), (-20*k, 28*k),
                     (-34*k, 0)])
    with c.thing():
        c.shape(edge(1), rim)
        c.shape(edge(.76), face, inside=lambda: c.fill(rect(0, -60, 60, 120, 0), dark(face, .5), .35))
        if mark:
            mark()
        else:
            c.shape(star(0, -3, 16), WHITE)


def breastplate(c, metal=ARMOUR, trim=GOLD, belt=LEATHER):
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(s*20, -40), (s*36, -44), (s*50, -30), (s*46, -12), (s*30, -14)]), metal)
        c.shape(blob([(-26, -42, 0), (-12, -34), (0, -30), (12, -34), (26, -42, 0), (32, -18), (27, 6), (31, 36, 0), (0, 42),
                      (-31, 36, 0), (-27, 6), (-32, -18)]), metal,
                inside=lambda: c.stroke([(0, -34), (0, 20)], dark(metal, .6), 2.5))
        c.shape(tube([(-26, -42), (-12, -32), (0, -29), (12, -32), (26, -42)], 4), trim)
        c.shape(poly([(-28, 12), (28, 12), (29, 24), (-29, 24)], 2), belt)
        c.shape(rect(-8, 9, 16, 18, 3), trim)
    c.gloss(-6, -8, 26, 24)


def book(c, cover=VIOLET, trim=GOLD):
    with c.thing():
        c.shape(rect(-28, -38, 60, 76, 5), WHITE)
        c.shape(rect(-32, -40, 58, 76, 5), cover)
        c.shape(rect(-32, -40, 11, 76, 3), dark(cover, .4))
        c.shape(star(3, -3, 16), trim)


def scroll(c, paper=PAPER, seal=RUBY):
    with c.thing():
        c.shape(rect(-26, -34, 52, 68, 2), paper, inside=lambda: [
            c.stroke([(-16, y, 0), (16 if y < 8 else 4, y, 0)], dark(paper, .6), 3) for y in (-18, -7, 4, 15)])
        for y in (-36, 36):
            c.shape(limb(-30, y, 8, 30, y, 8), dark(paper, .15))
        c.shape(ellipse(16, 18, 10), seal)


def bag(c, leather=WOOD, tie=GOLD):
    with c.thing():
        c.shape(blob([(-12, -26), (-22, -44), (-6, -38), (4, -46), (12, -38), (24, -42), (12, -26)]), leather)
        c.shape(blob([(-12, -24), (-34, 4), (-34, 32), (0, 42), (34, 32), (34, 4), (12, -24)]), leather)
        c.shape(limb(-14, -25, 5, 14, -25, 5), tie)


def gemstaff(c):
    staff(c, MAGIC)


def spoon(c, wood=WOOD):
    with c.thing():
        c.shape(limb(0, 26, 5, 0, -34, 4), wood)
        c.shape(ellipse(0, -48, 14, 19), wood)
        c.shape(ellipse(0, -48, 8, 12), dark(wood, .35), light=0)


def lute(c, wood=WOOD):
    with c.thing():
        c.shape(limb(0, -10, 5, 0, -62, 4.5), BEAM)
        c.shape(rect(-9, -76, 18, 18, 4), dark(wood, .3))
        c.shape(blob([(0, -18), (17, -4), (27, 20), (16, 40), (0, 44), (-16, 40), (-27, 20), (-17, -4)]), wood)
        c.shape(ellipse(0, 10, 9), dark(wood, .8), light=0)
    for x in (-3, 3):
        c.stroke([(x, -60, 0), (x, 32, 0)], '#fff0d0', 1.3)


def flower(c, petals='#ff8fb0', heart=GOLD):
    with c.thing():
        c.shape(limb(0, 30, 3, 0, -30, 3), LEAF)
        c.shape(blob([(0, 12, 0), (12, -4), (26, -6, 0), (18, 10)]), LEAF)
        for a in range(5):
            c.shape(ellipse(*arc(0, -40, 14, a*72-90, 0, n=2)[0], 11), petals)
        c.shape(ellipse(0, -40, 9), heart)


def lantern(c, metal=GOLD):
    with c.thing():
        c.shape(ring(0, -6, 10, 5), metal)
        c.shape(poly([(-8, 2), (8, 2), (20, 16), (-20, 16)], 3), metal)
        c.shape(rect(-16, 16, 32, 34, 3), FLAME)
        c.shape(rect(-20, 48, 40, 9, 3), metal)
    c.glow(0, 32, 16, '#ffffff', .8)


# Weapons

def arrow(c, shaft=WOOD, head=STEEL, feather=RED):
    with c.thing():
        c.shape(limb(0, 46, 3.4, 0, -36, 3.4), shaft)
        c.shape(poly([(-11, -31), (0, -56), (11, -31), (0, -36)], 1.5), head)
        for s in (-1, 1):
            c.shape(poly([(0, 26), (s*12, 35), (s*12, 53), (0, 44)], 1.5), feather)


def nocked_bow(c, wood=WOOD, grip=RED, tips=None, shaft='#d8a05c', feather=RED, head=STEEL):
    """A bow that aims to the right, with an arrow laid on."""
    for tone, w in ((INK, 6), ('#fff4dc', 2.6)):
        c.stroke([(-12, -56, 0), (-30, 0, 0), (-12, 56, 0)], tone, w)
    with c.thing():
        c.shape(tube([(-14, -60), (10, -44), (22, 0), (10, 44), (-14, 60)], [3, 7, 8, 7, 3]), wood, lambda: [
            c.stroke([(4, s*46), (16, s*24)], lite(wood, .5), 3) for s in (-1, 1)])
        if tips:
            for s in (-1, 1):
                c.shape(tube([(-18, s*64), (-8, s*57), (2, s*50)], [3, 6.5, 7]), tips)
                c.shape(ellipse(18, s*25, 6), tips, line=1.8)
        c.shape(limb(22, -10, 9, 22, 10, 9), grip)
    with c.at(10, 0, turn=90):
        arrow(c, shaft, head, feather)


def crossbow(c, wood=WOOD, limbs=STEEL, trim=BEAM, bolts=1, tip=GOLD, curved=0):
    for tone, w in ((INK, 6), ('#fff4dc', 2.6)):
        c.stroke([(-48, -16, 0), (0, 8, 0), (48, -16, 0)], tone, w)
    with c.thing():
        c.shape(tube([(10, 12), (20, 20), (17, 32)], [3.5, 3.5, 3]), limbs)
        c.shape(ring(0, -58, 12, 6), limbs)
        c.shape(blob([(-9, -52, 0), (9, -52, 0), (10, 8), (16, 40), (12, 56, 0), (-10, 58, 0), (-13, 36), (-10, 8)]), wood)
        c.shape(tube([(-52, -14), (-36, -36), (0, -44), (36, -36), (52, -14)], [4, 7.5, 9, 7.5, 4]), limbs, lambda: c.stroke([(-40, -36), (0, -48), (30, -42)], WHITE, 3, .5))
        c.shape(rect(-12, -50, 24, 15, 3), trim)
        c.shape(rect(-11, 6, 22, 9, 3), trim)
    for x in ((0,) if bolts == 1 else (-7, 7)):
        with c.thing(2.4):
            c.shape(limb(x, 4, 2.6, x, -54, 2.6), '#fff0d0', line=1.6)
            c.shape(poly([(x-8, -56), (x, -76), (x+8, -56)], 1.5), tip)


def great_sword(c, blade='#dbe6f6', hilt=GOLD, gem=SAPPHIRE, grip=RED):
    with c.thing():
        c.shape(limb(0, -8, 6, 0, 14, 6), grip)
        c.shape(ellipse(0, 21, 9), hilt)
        c.shape(poly([(-16, -14, 2), (16, -14, 2), (17, -66, 5), (0, -90, 2), (-17, -66, 5)]), blade, lambda: [
            c.fill(poly([(0, -99), (30, -80), (30, 0), (0, 0)], 0), dark(blade, .5), .36),
            c.stroke([(0, -24), (5, -34), (-5, -46), (4, -58), (0, -70)], GOLD, 4)])
        c.shape(tube([(-34, -26), (-20, -13), (0, -12), (20, -13), (34, -26)], [3, 6.5, 8, 6.5, 3]), hilt)
        c.shape(poly([(0, -24), (10, -12), (0, 0), (-10, -12)], 1.5), gem)


def jagged_sword(c, blade='#54476e', hilt='#3f3456', gem='#d060ff', grip='#7a4a8a'):
    with c.thing():
        c.shape(limb(0, -8, 5.5, 0, 14, 5.5), grip)
        c.shape(poly([(0, 8), (10, 20), (0, 32), (-10, 20)], 1.5), hilt)
        c.shape(poly([(-11, -14), (11, -14), (15, -28, 1), (9, -34, 1), (17, -48, 1), (9, -54, 1), (14, -68, 1), (0, -92, 1), (-10, -72, 1), (-16, -66, 1),
                      (-9, -56, 1), (-17, -44, 1), (-10, -36, 1), (-16, -24, 1)]), blade, lambda: c.stroke([(0, -16), (-2, -44), (2, -78)], gem, 4))
        c.shape(tube([(-31, -30), (-20, -14), (0, -11), (20, -14), (31, -30)], [0, 6, 7, 6, 0]), hilt)
        c.shape(ellipse(0, -12, 7), gem)


def double_axe(c, head='#dbe6f6', shaft=RED, band=GOLD):
    with c.thing():
        c.shape(limb(0, -72, 5.5, 0, 30, 6), shaft)
        c.shape(ellipse(0, 34, 8), band)
        c.shape(poly([(-6, -72), (0, -92), (6, -72)], 1.5), band)
        for s in (-1, 1):
            c.shape(blob([(s*4, -60, 0), (s*16, -62), (s*34, -80, 0), (s*46, -50), (s*34, -20, 0), (s*16, -38), (s*4, -40, 0)]), head,
                    lambda: c.stroke([(s*31, -80), (s*39, -50), (s*31, -20)], WHITE, 4, .7))
        c.shape(rect(-11, -66, 22, 32, 4), band)
        c.shape(ellipse(0, -50, 6.5), RUBY)
        for y in (-14, 8):
            c.shape(rect(-8, y, 16, 8, 2), band)


def notched_axe(c, head='#5a4c76', shaft='#43364f', band='#8a6ab0'):
    with c.thing():
        c.shape(tube([(0, -70), (-3, -30), (3, 0), (0, 30)], [5, 6, 6, 7]), shaft)
        c.shape(blob([(-4, -62, 0), (14, -64), (38, -84, 0), (44, -66, 0), (35, -62, 0), (48, -50, 0), (38, -42, 0), (42, -34, 0), (34, -16, 0), (14, -36), (-4, -38, 0)]), head,
                lambda: c.stroke([(20, -74), (26, -50), (20, -26)], '#d060ff', 3.6))
        c.shape(poly([(-4, -60, 1), (-24, -54, 1), (-4, -44, 1)], 1), head)
        c.shape(rect(-9, -64, 18, 30, 3), band)


def rod(c, kind='fire', wood='#9a5c34', clasp=GOLD, gem=None, twisted=False):
    """A magic staff; kind: fire, ice or bolt."""
    tone = gem or dict(fire=RUBY, ice=SAPPHIRE, bolt='#ffe14a')[kind]
    line = [(6, 46), (-8, 28), (9, 8), (-8, -12), (2, -32)] if twisted else [(0, 44), (-3, 4), (0, -32)]
    if kind == 'fire' and not twisted:
        with c.thing():
            c.shape(blob([(-24, -46), (-26, -66), (-15, -80, 0), (-12, -70), (-2, -98, 0), (8, -74), (17, -84, 0), (26, -64), (24, -44), (0, -30)]), FIRE)
            c.shape(blob([(-15, -46), (-16, -60), (-3, -80, 0), (6, -66), (16, -58), (15, -44), (0, -32)]), FLAME, line=0)
    with c.thing():
        c.shape(tube(line, [8, 7.5, 7.5, 8, 9] if twisted else [7.5, 7, 8.5]), wood)
        c.shape(tube([(-21, -64), (-19, -44), (0, -32), (19, -44), (21, -64)], [2, 6, 8, 6, 2]), clasp)
        if kind == 'ice':
            for x, h, a in ((-9, 28, -24), (9, 28, 24)):
                with c.at(x, -46, turn=a):
                    c.shape(poly([(-7, 2), (-7, -h*.6), (0, -h), (7, -h*.6), (7, 2)], 1.5), lite(tone, .3))
            c.shape(poly([(-11, -44), (-11, -70), (0, -94), (11, -70), (11, -44), (0, -36)], 1.5), tone, lambda: c.fill(poly([(-11, -40), (-11, -70), (0, -94), (-2, -40)], 0), WHITE, .45))
        elif kind == 'bolt':
            c.shape(poly([(0, -86), (17, -62), (0, -38), (-17, -62)], 2), tone, lambda: c.fill(poly([(0, -86), (-17, -62), (0, -58)], 0), WHITE, .6))
        else:
            c.shape(ellipse(0, -56, 16), tone)
    if kind == 'fire':
        c.gloss(0, -56, 16)


def bolt_rod(c):
    rod(c, 'bolt')
    for pts in ([(-26, -88), (-34, -72), (-24, -68), (-34, -50)], [(26, -92), (36, -76), (25, -70), (36, -52)]):
        for tone, w in ((INK, 10), ('#fff27a', 4.6)):
            c.stroke([(*q, 0) for q in pts], tone, w)


# Armour

def trunk(k=1, torn=False):
    low = [(31, 36, 0), (0, 42), (-31, 36, 0)]
    if torn:
        low = [(31, 30, 0), (22, 44, 0), (14, 32, 0), (4, 46, 0), (-6, 33, 0), (-15, 43, 0), (-22, 30, 0), (-31, 36, 0)]
    return blob([(-26*k, -42, 0), (-12, -34), (0, -30), (12, -34), (26*k, -42, 0), (33*k, -18), (28*k, 6), *low, (-28*k, 6), (-33*k, -18)])


def sleeve(c, s, col, big=0):
    c.shape(blob([(s*18, -42), (s*36, -46-big), (s*(52+big), -31), (s*(49+big), -9+big), (s*30, -12)]), col)


def leather_armour(c, col='#b06a38', belt=BEAM, studs=None, pads=None, torn=False, lace='#fff0d0'):
    def seams():
        for s in (-1, 1):
            c.stroke([(s*19, -40), (s*16, 0), (s*20, 40)], dark(col, .55), 2.4)
        if torn:
            c.stroke([(-24, -16, 0), (-12, -8, 0), (-18, 2, 0), (-6, 8, 0)], INK, 5)
    with c.thing():
        for s in (-1, 1):
            sleeve(c, s, dark(col, .2))
        c.shape(trunk(torn=torn), col, seams)
        c.shape(poly([(-12, -35), (12, -35), (0, 2)], 2), dark(col, .9), shade=-2, light=0)
        for s in (-1, 1) if pads else ():
            c.shape(blob([(s*16, -45), (s*36, -52), (s*55, -36), (s*50, -22), (s*32, -24)]), pads)
            c.shape(ellipse(s*38, -37, 4.5), GOLD, line=1.6)
        c.shape(poly([(-30, 14), (30, 14), (31, 27), (-31, 27)], 2), belt)
        c.shape(rect(-9, 11, 18, 19, 3), GOLD if not torn else '#8a7aa0')
        for x, y in ((-25, -22), (-24, -4), (25, -22), (24, -4)) if studs else ():
            c.shape(ellipse(x, y, 5), studs, line=1.6)
    for y in (-27, -16) if not torn else (-20,):
        for s in (-1, 1):
            for tone, w in ((INK, 5.6), (lace, 3)):
                c.stroke([(s*(13+y*.12), y-3, 0), (-s*(13+y*.12), y+5, 0)], tone, w)


def mail(c, metal='#b4c0d8', trim=LEATHER, thorns=None):
    def rings(x0, x1, y0, y1):
        def draw():
            for j, y in enumerate(range(y0, y1, 9)):
                for x in range(x0-(j % 2)*6, x1, 12):
                    c.stroke(arc(x, y, 5.6, 5, 175), dark(metal, .85), 2.2)
        return draw
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(s*20, -42), (s*36, -45), (s*54, -26), (s*48, -6), (s*30, -10)]), metal, rings(-60, 62, -48, 0))
        c.shape(trunk(torn=bool(thorns)), metal, rings(-36, 40, -40, 46))
        c.shape(tube([(-26, -42), (-12, -31), (0, -28), (12, -31), (26, -42)], 5), trim)
        c.shape(poly([(-30, 10), (30, 10), (31, 23), (-31, 23)], 2), trim)
        c.shape(rect(-9, 7, 18, 19, 3), GOLD if not thorns else thorns)
        for x, y, a in ((-46, -34, -50), (46, -34, 50), (-30, -46, -20), (30, -46, 20)) if thorns else ():
            with c.at(x, y, turn=a):
                c.shape(poly([(-7, 4), (0, -18), (7, 4)], 1), thorns)


def plate(c, metal=GOLD, trim='#e08a2c', gem=None, cloth=RED, mark=None, wings=0, face=None):
    """Heavy armour with shoulder plates."""
    with c.thing():
        for x in (-20, 0, 20):
            c.shape(poly([(x-13, 24), (x+13, 24), (x+11, 48), (x-11, 48)], 3), cloth)
        c.shape(trunk(), metal, lambda: [c.stroke([(-26, y-4), (0, y+3), (26, y-4)], dark(metal, .55), 2.6) for y in (14, 24)])
        c.shape(blob([(-24, -30, 0), (0, -24), (24, -30, 0), (26, -8), (12, 6), (0, 9), (-12, 6), (-26, -8)]), face or lite(metal, .25))
        c.shape(tube([(-24, -44), (-12, -32), (0, -29), (12, -32), (24, -44)], 5), trim)
        for s in (-1, 1):
            c.shape(blob([(s*22, -18), (s*34, -38), (s*52, -34), (s*58, -14), (s*48, -2), (s*34, -4)]), dark(metal, .12))
            c.shape(blob([(s*15, -36), (s*24, -54), (s*44, -54), (s*59, -36), (s*56, -22), (s*34, -24)]), metal)
            c.shape(tube([(s*15, -32), (s*34, -23), (s*57, -23)], 4), trim)
            if wings:
                c.shape(poly([(s*34, -50, 2), (s*(46+wings), -58-wings, 1), (s*54, -42, 2)], 2), trim)
            if gem:
                c.shape(ellipse(s*38, -40, 6.5), gem)
        if mark:
            mark()
        elif gem:
            c.shape(poly([(0, -23), (12, -10), (0, 5), (-12, -10)], 2), gem)
        else:
            c.shape(star(0, -9, 11), trim)
    c.gloss(-4, -10, 22, 18)


def dark_plate(c):
    def skull():
        with c.at(0, 8, .95):
            bone = '#f0e4d8'
            c.shape(rect(-8, -9, 16, 12, 3), bone, line=1.8)
            c.shape(blob([(0, -34), (15, -27), (17, -14), (9, -5), (-9, -5), (-17, -14), (-15, -27)]), bone)
            for s in (-1, 1):
                c.fill(ellipse(s*7, -16, 5, 5.6), '#5a2a78')
    plate(c, '#55476e', '#d09a34', cloth='#7a3f8a', mark=skull, wings=6)


# Drinks, food, medicine

def stein(c, beer='#f0a82c', metal=GOLD):
    """A tall glass with a lid."""
    def ribs():
        c.fill(rect(-50, -60, 100, 120, 0), (lite(beer, .3), dark(beer, .12)))
        for x in (-19, 0, 19):
            c.stroke([(x, -40, 0), (x, 44, 0)], lite(beer, .75), 5, .75)
        for x, y, r in ((-9, 10, 3), (10, -4, 3.4), (9, 26, 2.6)):
            c.fill(ellipse(x, y, r), WHITE, .85)
    with c.thing():
        c.shape(ring(35, 4, 22, 11, 1.2), lite(SAPPHIRE, .65))
        c.shape(poly([(-32, -36), (32, -36), (35, 44), (-35, 44)], 7), beer, ribs)
        c.shape(rect(-38, 36, 76, 14, 4), metal)
        with c.at(30, -52, turn=-38):
            c.shape(blob([(0, 6, 0), (-6, -8), (-34, -15), (-62, -6), (-66, 6, 0)]), metal)
            c.shape(ellipse(-34, -16, 7), metal)
        c.shape(blob([(-38, -28), (-38, -46), (-22, -56), (-6, -60), (14, -58), (30, -50), (40, -36), (38, -20), (28, -18), (20, -26), (12, -8), (3, -22), (-8, -20), (-16, 4),
                      (-26, -16)]), WHITE)


def carafe(c, glass='#a8623a', cup=True):
    """A clay bottle of something strong, with a small cup."""
    with c.thing():
        c.shape(ring(24, -24, 14, 7), glass)
        c.shape(rect(-9, -64, 18, 14, 4), '#e8c890')
        c.shape(blob([(-11, -54, 0), (11, -54, 0), (12, -36), (32, -14), (32, 26), (20, 42), (-20, 42), (-32, 26), (-32, -14), (-12, -36)]), glass,
                lambda: c.fill(rect(-60, -16, 120, 24, 0), lite(glass, .55), .9))
        c.shape(rect(-15, -52, 30, 9, 4), dark(glass, .3))
        for s in (-1, 1):
            c.stroke([(-9, -s*8-4, 0), (9, s*8-4, 0)], dark(glass, .9), 4)
    c.gloss(-2, 0, 30, 34)
    if cup:
        with c.at(42, 28), c.thing():
            c.shape(blob([(-18, -14, 0), (18, -14, 0), (15, 8), (8, 16), (-8, 16), (-15, 8)]), lite(glass, .35))
            c.shape(ellipse(0, -14, 18, 6), '#ffd35a', shade=0)


def joint(c, meat='#e07a3a', glaze='#f0a04a'):
    """A big ham on a silver plate."""
    with c.thing():
        c.shape(ellipse(0, 30, 58, 17), '#c9d5ea')
        c.shape(ellipse(0, 28, 44, 10), '#9fadc9', shade=0, light=0)
    with c.thing():
        with c.at(34, -14, turn=58):
            c.shape(limb(0, 0, 7, 0, -28, 6), BONE)
            for s in (-1, 1):
                c.shape(ellipse(s*7, -32, 8.5), BONE)
        c.shape(blob([(-46, 6), (-42, -22), (-20, -42), (8, -42), (34, -24), (44, -4), (36, 18), (4, 30), (-32, 26)]), meat, lambda: [
            c.stroke([(x, -50), (x+26, 34)], dark(meat, .45), 3) for x in range(-60, 40, 17)] + [c.stroke([(x+26, -50), (x-10, 34)], dark(meat, .45), 3) for x in range(-50, 50, 17)])
        c.shape(blob([(-47, 6), (-43, -12), (-30, -20), (-20, -6), (-22, 16), (-34, 26)]), '#ffc9a0', lambda: c.fill(ellipse(-34, 4, 5), BONE))
    c.gloss(4, -8, 34, 30)
    with c.thing(2.6):
        for x, y, a in ((-42, 32, -70), (-28, 36, -30), (30, 36, 30), (44, 30, 74)):
            with c.at(x, y, turn=a):
                c.shape(blob([(0, 8, 0), (9, -2), (0, -15, 0), (-9, -2)]), LEAF, line=1.8)


def pretzel(c, dough='#c8743a'):
    path = [(-18, 34), (10, 12), (30, -6), (32, -28), (14, -38), (0, -18), (-14, -38), (-32, -28), (-30, -6), (-10, 12), (18, 34)]
    with c.thing():
        c.shape(tube(path[:6], [6, 8, 10, 10, 10, 9]), dough)
        c.shape(tube(path[5:], [9, 10, 10, 10, 8, 6]), dough)
    for x, y in ((-30, -16), (-20, -38), (20, -38), (31, -14), (-22, 2), (22, 4), (0, 18)):
        c.fill(ellipse(x, y, 3, 2.2, x*3), '#ffffff')


def snack(c):
    with c.at(-14, -16, .95, -10):
        pretzel(c)
    with c.at(22, 26), c.thing():
        for x, y, r in ((-20, -10, 10), (20, -10, 10), (-8, -17, 11), (9, -18, 11), (0, -9, 11)):
            c.shape(ellipse(x, y, r, r*.86), '#d99a4a', lambda: c.stroke([(x-r*.5, y-2), (x, y+3), (x+r*.5, y-2)], '#8a5230', 2))
        c.shape(blob([(-34, -8, 0), (34, -8, 0), (28, 12), (14, 24), (-14, 24), (-28, 12)]), '#4f8fc8', lambda: c.stroke([(-40, 4), (0, 8), (40, 4)], WHITE, 5))


def sweets(c):
    for a, tone in ((-34, RUBY), (0, '#4fb8e8'), (32, '#ff8fc0')):
        with c.at(0, 18, turn=a), c.thing():
            c.shape(limb(0, 0, 4, 0, -44, 4), WHITE)
            c.shape(ellipse(0, -56, 17 if a else 19), tone, lambda: [
                c.stroke([(0, -56), (10*math.cos(q), -56+10*math.sin(q)), (26*math.cos(q+.9), -56+26*math.sin(q+.9))], WHITE, 5.5) for q in (0, 1.57, 3.14, 4.71)])
    with c.thing():
        for x, y, a in ((-24, 34, -12), (24, 34, 14), (0, 36, 4)):
            with c.at(x, y, turn=a):
                c.shape(rect(-13, -13, 26, 26, 3), '#fbf6ff')
                c.fill(rect(-9, -9, 8, 5, 2), '#d8ccea')
        for s in (-1, 1):
            c.shape(blob([(0, 12, 0), (s*14, -2), (s*30, 2), (s*28, 18), (s*12, 20)]), GOLD)
        c.shape(ellipse(0, 12, 8), ORANGE)


VIALS = {
    'round': ([(11, -44, 0), (11, -24), (30, -6), (34, 18), (20, 38), (0, 43)], 11),
    'slim': ([(10, -50, 0), (10, -32), (19, -18), (21, 20), (18, 40, 0), (0, 43)], 10),
    'square': ([(11, -42, 0), (11, -27, 0), (27, -22), (32, -14), (32, 34), (26, 42), (0, 43)], 11),
    'heart': ([(9, -44, 0), (9, -30, 0), (24, -32), (36, -14), (26, 14), (0, 43, 0)], 9),
    'grand': ([(12, -46, 0), (12, -26), (34, -10), (42, 16), (26, 40), (0, 45)], 12),
    'urn': ([(11, -46, 0), (11, -28, 0), (36, -26), (33, -2), (38, 34), (26, 44, 0), (0, 45)], 11),
    'tower': ([(11, -52, 0), (11, -34), (28, -20), (22, 4), (32, 32), (26, 44, 0), (0, 45)], 11),
}


def vial(c, liquid=RUBY, form='round', glass='#e4f4fa', cork=WOOD, collar=None, level=-6, inside=None):
    half, neck = VIALS[form]
    top = half[0][1]
    def content():
        c.fill(rect(-50, level, 100, 80, 0), (lite(liquid, .25), dark(liquid, .25)))
        c.fill(ellipse(0, level, 44, 5), lite(liquid, .5))
        for x, y, r in ((-12, 18, 4), (8, 27, 3), (13, 10, 4.5)) if not inside else ():
            c.fill(ellipse(x, y, r), lite(liquid, .7), .7)
        if inside:
            inside()
    path = blob(half + [(-x, y, *r) for x, y, *r in half[::-1] if x])
    with c.thing():
        c.shape(rect(-neck+2, top-15, 2*neck-4, 18, 4), cork)
        c.shape(path, glass, inside=content)
        c.shape(rect(-neck-5, top-3, 2*neck+10, 10, 4), collar or glass)
        if collar:
            c.shape(ellipse(0, top+3, 5), RUBY if liquid != RUBY else SAPPHIRE, line=1.6)
    c.gloss(0, 8, 30 if form != 'slim' else 20, 32)


def ointment(c, used=False):
    cream, glaze = '#fff0d8', '#f09a4a'
    with c.at(30, -36, 1, 24 if not used else 32), c.thing():
        lid = '#4f9fd8' if not used else '#7d93ac'
        c.shape(blob([(-36, 0, 0), (36, 0, 0), (35, 10), (0, 20), (-35, 10)]), dark(lid, .25))
        c.shape(ellipse(0, 0, 36, 12), lid, lambda: used and c.fill(blob([(-14, -8), (6, -10), (14, 0), (-4, 6)]), dark(lid, .9), .7))
        c.shape(ellipse(0, -3, 9, 5), WHITE if not used else '#c8c0cc')
    with c.thing():
        if not used:
            c.shape(blob([(-34, -8), (-22, -28), (-6, -24), (2, -42, 0), (14, -26), (32, -20), (36, -6), (0, 8)]), cream)
        c.shape(blob([(-40, -10, 0), (-44, 18), (-34, 42), (34, 42), (44, 18), (40, -10, 0)]), WHITE if not used else '#ddd3dc',
                lambda: c.fill(rect(-60, 10, 120, 18, 0), glaze, .9))
        if used:
            c.shape(ellipse(0, -10, 41, 12), '#ddd3dc')
            c.shape(ellipse(0, -9, 32, 8), '#8a6a80', lambda: c.fill(ellipse(-16, -6, 17, 5), cream), shade=0, light=0)
        else:
            c.shape(tube([(-40, -10), (-20, -2), (0, 0), (20, -2), (40, -10)], 5.5), WHITE)
        c.shape(blob([(0, 5, 0), (9, 18), (5, 29), (-5, 29), (-9, 18)]), RED, line=1.8)
    c.gloss(-4, 14, 36, 28)


def bandages(c, used=False):
    cloth = '#fbf4e6' if not used else '#d6c6a8'
    with c.at(20, 2, 1, 24), c.thing():
        if used:
            c.shape(poly([(-11, -56, 6), (11, -56, 6), (11, -4, 1), (4, 2, 1), (0, -8, 1), (-6, 0, 1), (-11, -6, 1)]), WOOD)
            c.shape(poly([(-6, 10, 1), (0, 2, 1), (5, 12, 1), (16, 4, 1), (16, 54, 6), (-6, 54, 6)]), WOOD)
        else:
            c.shape(rect(-11, -58, 22, 116, 8), '#d08f4c', lambda: c.stroke([(-3, -60), (2, 0), (-2, 60)], dark(WOOD, .4), 2.4))
    with c.thing():
        c.shape(tube([(-12, 28), (16, 34), (30, 26), (46, 36)], [8, 9, 9, 8]), cloth)
        c.shape(ellipse(-16, 6, 33), cloth, lambda: [c.stroke([(-16+r*math.cos(a), 6+r*math.sin(a)) for r, a in ((5+i*1.75, i*.8) for i in range(16))], dark(cloth, .45), 3)]
                + ([c.fill(ellipse(-30, -8, 9, 6, 20), '#a8805c', .6), c.fill(ellipse(-2, 20, 8, 6, 20), '#a8805c', .6)] if used else []))
        if used:
            c.shape(ellipse(28, 28, 10, 9), dark(cloth, .15))
        else:
            c.shape(ellipse(-16, 6, 6), RED)


def medicine(c, used=False):
    glass = '#a06ae0'
    def content():
        c.fill(rect(-40, 10 if used else -18, 80, 80, 0), (lite(glass, .12), dark(glass, .35)))
    with c.at(-8, 0):
        with c.thing():
            c.shape(rect(-12, -60, 24, 15, 4), '#f0d8a0' if not used else '#b89a7a')
            c.shape(blob([(-13, -48, 0), (13, -48, 0), (13, -34), (29, -22), (30, 36), (24, 43), (-24, 43), (-30, 36), (-29, -22), (-13, -34)]), '#e2d0fa', content)
            c.shape(rect(-23, -8, 46, 34, 4), PAPER if not used else '#d8c8a4')
            if used:
                with c.at(10, 4, turn=-14):
                    c.shape(rect(-11, -9, 22, 18, 2), '#8fb8d8', lambda: [c.stroke([(x, -12), (x+4, 12)], WHITE, 2) for x in (-6, 3)], line=1.8)
        c.gloss(-2, -10, 28, 34)
        if not used:
            c.fill(rect(-4, -3, 8, 24, 1), RED)
            c.fill(rect(-12, 5, 24, 8, 1), RED)
    with c.at(36, 8, 1, 16), c.thing():
        c.shape(limb(0, 36, 4.5, 0, -16, 3.6), STEEL)
        c.shape(ellipse(0, -28, 12, 16), STEEL)
        c.shape(ellipse(0, -29, 7, 10), glass if not used else dark(STEEL, .3), shade=0, light=0)


# Training

def open_book(c, cover=VIOLET):
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(0, 36), (s*52, 26), (s*52, -18), (0, -8)], 4), cover)
        for s in (-1, 1):
            c.shape(blob([(0, 30, 0), (s*20, 18), (s*46, 20, 0), (s*46, -24, 0), (s*20, -26), (0, -14, 0)]), '#fff8e6', lambda s=s: [
                c.stroke([(s*9, y+3), (s*24, y-2), (s*39, y)], '#b9a8c8', 3) for y in (-10, 0, 10)])


def spell_book(c):
    open_book(c)
    c.glow(0, -46, 34, FLAME, .8)
    with c.thing():
        c.shape(star(0, -44, 25), '#ffe14a')
    c.fill(ellipse(-6, -52, 5, 3, -40), '#ffffff', .9)


def target(c, stand=False):
    with c.thing():
        c.shape(ellipse(0, 0, 48), '#f0c860', lambda: [c.stroke(arc(0, 0, r, a, a+50), dark('#f0c860', .5), 2.4) for r in (44,) for a in range(0, 360, 60)])
        for r, tone in ((39, RED), (27, WHITE), (15, RED)):
            c.shape(ellipse(0, 0, r), tone, shade=0, light=0)


def bullseye(c):
    target(c)
    with c.at(21, -21, .95, 225):
        arrow(c, '#d8a05c', STEEL, '#4fb8e8')


def wooden_sword(c, wood='#e0aa62'):
    with c.thing():
        c.shape(limb(0, -8, 6.5, 0, 18, 7), RED)
        c.shape(poly([(-10, -10, 2), (-10, -66, 6), (0, -80, 6), (10, -66, 6), (10, -10, 2)]), wood, lambda: c.stroke([(1, -76), (-2, -40), (2, -10)], dark(wood, .5), 2.6))
        c.shape(limb(-21, -12, 6.5, 21, -12, 6.5), dark(wood, .25))


def practice(c):
    with c.at(0, 2, 1.1):
        shield(c, '#c9814a', '#9fadc9', mark=lambda: c.shape(ellipse(0, -3, 13), '#9fadc9'))
    for s in (-1, 1):
        with c.at(s*-36, 34, 1, s*42):
            wooden_sword(c)


def whistle(c, metal=GOLD):
    with c.thing():
        c.shape(ring(-38, -12, 11, 5), RED)
        c.shape(blob([(-30, -22, 0), (46, -24, 0), (48, -6, 0), (14, -4), (12, 18), (-8, 34), (-30, 24), (-37, 2)]), metal)
        c.shape(poly([(4, -24), (22, -24), (14, -9)], 2), dark(metal, .9), shade=0, light=0)
        c.shape(ellipse(-12, 6, 13), dark(metal, .25), shade=-2, light=0)
    c.gloss(-12, 2, 26, 24)


# Loot

def goblet(c, metal=GOLD, gem=RUBY, fill=None):
    with c.thing():
        if fill:
            fill()
        c.shape(blob([(-33, -50, 0), (33, -50, 0), (31, -22), (14, -3), (8, 6), (9, 22), (27, 34), (27, 42, 0), (-27, 42, 0), (-27, 34), (-9, 22), (-8, 6), (-14, -3), (-31, -22)]), metal)
        c.shape(ellipse(0, -50, 34, 8.5), dark(metal, .45) if not fill else lite(metal, .4), shade=-2)
        c.shape(ellipse(0, 12, 11, 6), lite(metal, .3))
        c.shape(ellipse(0, -25, 12, 13), gem)
        for s in (-1, 1):
            c.shape(ellipse(s*22, -28, 5), SAPPHIRE, line=1.6)
    c.gloss(0, -25, 12)


def crown(c, metal=GOLD, gem=SAPPHIRE, cap=RED):
    with c.thing():
        if cap:
            c.shape(blob([(-38, 10, 0), (-34, -18), (0, -30), (34, -18), (38, 10, 0)]), cap)
        c.shape(poly([(-40, 26), (-50, -30, 2), (-26, -6, 3), (0, -46, 2), (26, -6, 3), (50, -30, 2), (40, 26)], 3), metal)
        c.shape(tube([(-42, 18), (-20, 26), (0, 28), (20, 26), (42, 18)], 9), lite(metal, .15))
        for x, y in ((-50, -34), (0, -50), (50, -34)):
            c.shape(ellipse(x, y, 8), gem)
        for x, y, r in ((-26, 23, 6), (0, 28, 7), (26, 23, 6)):
            c.shape(ellipse(x, y, r), gem if x else RUBY, line=1.8)
        c.shape(poly([(0, -22), (9, -8), (0, 6), (-9, -8)], 1.5), gem)
    c.gloss(-8, 0, 34, 24)


def coins(c, places, r=13, metal=GOLD):
    """Single coins (x, y, turn), lying or leaning."""
    for x, y, a in places:
        c.shape(ellipse(x, y, r, r*.72, a), metal)
        c.shape(ellipse(x, y, r*.62, r*.42, a), dark(metal, .22), shade=0, light=0, line=1.5)


def gold_bag(c, leather='#a8683a', full=True):
    with c.thing():
        if full:
            coins(c, ((-17, -34, -30), (16, -36, 24), (0, -42, 0)))
        c.shape(blob([(-22, -18), (-30, -34), (-12, -28), (0, -32), (12, -28), (30, -34), (22, -18)]), dark(leather, .15))
        c.shape(blob([(-20, -20), (-42, 8), (-43, 32), (-24, 46), (24, 46), (43, 32), (42, 8), (20, -20)]), leather)
        c.shape(limb(-22, -18, 6, 22, -18, 6), RED)
        c.shape(ellipse(0, 15, 17), GOLD)
        c.shape(ellipse(0, 15, 11), dark(GOLD, .2), shade=-1.5, light=0)
    c.gloss(-2, 12, 38, 34, .5)


def two_bags(c):
    with c.at(26, -10, .82, 8):
        gold_bag(c, '#8f5a90')
    with c.at(-16, 10, .95, -6):
        gold_bag(c)
    with c.thing():
        coins(c, ((26, 50, 10), (42, 42, -14), (48, 54, 0), (-50, 54, 10)), 12)


def present(c, paper=RUBY, ribbon=GOLD):
    with c.thing():
        c.shape(rect(-40, -8, 80, 54, 4), paper, lambda: [c.fill(ellipse(x, y, 4), lite(paper, .5), .8) for x, y in ((-28, 8), (-24, 32), (24, 12), (30, 34))])
        c.shape(rect(-46, -26, 92, 22, 4), lite(paper, .12))
        c.shape(rect(-10, -26, 20, 72, 2), ribbon)
        for s in (-1, 1):
            c.shape(blob([(0, -28, 0), (s*10, -54), (s*34, -58), (s*38, -38), (s*20, -26)])+blob([(s*10, -32), (s*16, -46), (s*28, -47), (s*27, -38), (s*18, -33)]), ribbon)
        c.shape(ellipse(0, -30, 10, 9), lite(ribbon, .2))


def pendant(c, gem=SAPPHIRE, metal=GOLD):
    """An amulet on its chain."""
    line = flat(curve([(-8, -4), (-34, -26), (-30, -54), (0, -64), (30, -54), (34, -26), (8, -4)]), 4)
    with c.thing(3):
        for i, (x, y) in enumerate(line[::2]):
            c.shape(ellipse(x, y, 5.4), metal, line=1.7)
    with c.thing():
        c.shape(ellipse(0, -2, 8), metal)
        c.shape(blob([(0, 0), (26, 8), (31, 32), (16, 54), (0, 60), (-16, 54), (-31, 32), (-26, 8)]), metal)
        c.shape(blob([(0, 9), (18, 15), (21, 32), (10, 46), (0, 50), (-10, 46), (-21, 32), (-18, 15)]), gem)
    c.gloss(0, 30, 20)


def magic_ring(c, metal=GOLD, gem='#5fe08a'):
    c.glow(0, -26, 38, gem, .6)
    with c.thing():
        c.shape(ring(0, 20, 31, 19), metal)
        c.shape(blob([(-22, -14, 0), (-14, 2), (14, 2), (22, -14, 0), (0, -8)]), lite(metal, .2))
        c.shape(poly([(-14, -52), (14, -52), (25, -36), (25, -24), (12, -8), (-12, -8), (-25, -24), (-25, -36)], 3), gem, lambda: [
            c.fill(poly([(-10, -44), (10, -44), (15, -32), (8, -18), (-8, -18), (-15, -32)], 0), lite(gem, .55), .9)])
    c.fill(ellipse(-9, -42, 6, 3.4, -30), '#ffffff', .95)


def bucket(c, wood=WOOD, iron=ARMOUR):
    with c.thing():
        c.shape(poly([(-42, -28), (42, -28), (32, 42), (-32, 42)], 7), wood, lambda: [c.stroke([(x*1.2, -30, 0), (x, 44, 0)], dark(wood, .8), 2.4) for x in (-18, 0, 18)])
        c.shape(poly([(-42, -20), (42, -20), (40.5, -9), (-40.5, -9)], 2), iron)
        c.shape(poly([(-36, 20), (36, 20), (34.5, 31), (-34.5, 31)], 2), iron)
