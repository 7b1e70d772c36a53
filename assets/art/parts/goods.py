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
    c.fill(poly([(-28, -35), (-10, -35), (0, -8)], 0), lite(gem, .35), .8)
    c.fill(poly([(28, -35), (10, -35), (0, -8)], 0), dark(gem, .5), .6)
    c.fill(poly([(-16, -50), (-2, -50), (-10, -35), (-28, -35)], 0), WHITE, .65)
    c.stroke([(-28, -35, 0), (28, -35, 0)], lite(gem, .6), 1.5)


def diamond(c, gem=SAPPHIRE):
    with c.thing(), c.at(0, 0, 1.7):
        c.shape(poly([(-16, -50), (16, -50), (28, -35), (0, -8), (-28, -35)], 2), gem, inside=lambda: facets(c, gem))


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
