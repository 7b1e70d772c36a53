"""Small houses, people and other things for badges, about 100 high around the origin."""
from brush import *
from heroes import HEROES
from parts import creatures as cr, goods, people
from parts.marks import put

KNIGHT, LADY, ELF, DWARF, MAGE = (HEROES[key] for key in ('human_female_melee_4', 'human_female_melee_1', 'elf_female_range_1', 'dwarf_male_melee_1', 'human_male_mage_2'))


def head(c, row, **more):
    cr.who(c, **dict(row, **more))


def bust(c, row, cloth=BLUE, trim=GOLD):
    """Head and shoulders."""
    with c.thing():
        c.shape(blob([(-46, 56, 0), (-42, 42), (-18, 32), (18, 32), (42, 42), (46, 56, 0)]), cloth, lambda: c.stroke([(-14, 30), (0, 46), (14, 30)], trim, 6))
    with c.at(0, 34, .68):
        people.head(c, row)


def figure(c, row, cloth=RED, left=(-27, -24), right=(27, -24), kick=(0, 0), boots=LEATHER, trim=GOLD, item=None):
    """A whole small person around the feet, about 95 high. left, right: where the hands are; kick: how far the feet stand out."""
    skin = SKIN.get(row.get('skin', 'peach'), row.get('skin'))
    if item:
        with c.at(*right):
            item(c)
    with c.thing():
        for s, k in zip((-1, 1), kick):
            c.shape(limb(s*8, -20, 6.5, s*9+k, -7-abs(k)*.4, 6), dark(boots, .2))
            c.shape(ellipse(s*11+k*1.3, -5-abs(k)*.5, 9.5, 6), boots)
        c.shape(blob([(-13, -44), (13, -44), (20, -15, 0), (0, -11), (-20, -15, 0)]), cloth)
        c.shape(poly([(-17, -28), (17, -28), (18, -21), (-18, -21)], 2), trim)
        for x, (hx, hy) in ((-14, left), (14, right)):
            c.shape(limb(x, -38, 6.5, hx, hy, 5.5), cloth)
            c.shape(ellipse(hx, hy, 6.5), skin)
    with c.at(0, -40, .43):
        people.head(c, row)


def castle(c, wall=PALE, roof=RED, flag=GOLD, gold=False, towers=3):
    def turret(x, w, h, cap):
        c.shape(rect(x-w, -h, 2*w, h, 2), wall, lambda: [c.stroke([(x-w+4+i*9, -h+16+(i % 2)*14, 0), (x-w+12+i*9, -h+16+(i % 2)*14, 0)], dark(wall, .35), 2.6) for i in range(int(w/4))])
        c.shape(poly([(x-w-5, -h+2), (x, -h-cap), (x+w+5, -h+2)], 2.5), roof)
        c.fill(rect(x-3.5, -h+12, 7, 13, 3), '#54406e' if not gold else '#a85a2a')
    with c.thing():
        xs = (-37, 37) if towers != 4 else (-42, 42)
        for x in xs+(() if towers != 4 else (-16,)):
            top = -78 if x not in xs else -56
            c.shape(poly([(x, top-40), (x+17, top-34), (x, top-27)], 1.5), flag)
        if towers == 3:
            c.shape(poly([(0, -122), (20, -115), (0, -107)], 1.5), flag)
            turret(0, 15, 74, 34)
        else:
            turret(-16, 12, 80, 27)
            turret(17, 12, 66, 25)
        c.shape(poly([(-36, 0), (-36, -42), (-24, -42), (-24, -35), (-12, -35), (-12, -42), (12, -42), (12, -35), (24, -35), (24, -42), (36, -42), (36, 0)], 1.5), wall)
        for x in xs:
            turret(x, 13, 54, 29)
        c.shape(blob([(-13, 0, 0), (-13, -17), (0, -28), (13, -17), (13, 0, 0)]), WOOD, lambda: [c.stroke([(x, -30), (x, 0)], dark(WOOD, .7), 2.4) for x in (-5, 5)])


def factory(c, brick='#c8694a'):
    with c.thing():
        c.shape(poly([(8, -34), (11, -64), (31, -64), (34, -34)], 2), brick)
        c.shape(rect(6, -70, 30, 10, 3), STONE)
        c.shape(rect(-44, -22, 88, 50, 3), brick, lambda: [c.stroke([(x+(j % 2)*9, -14+j*11, 0), (x+8+(j % 2)*9, -14+j*11, 0)], dark(brick, .5), 2.6) for j in range(4) for x in range(-44, 44, 18)])
        c.shape(poly([(-50, -18), (-30, -42), (-10, -22), (-10, -42), (12, -22), (12, -42), (50, -18)], 3), '#7d7a9c')
        c.shape(blob([(-12, 28, 0), (-12, 4), (0, -4), (12, 4), (12, 28, 0)]), '#54405e', shade=0, light=0)
        for x in (-30, 30):
            c.shape(rect(x-8, -4, 16, 14, 2), WINDOW)


def fence(c, wood='#c98d4e', n=5, w=100):
    with c.thing():
        for y in (-24, -8):
            c.shape(rect(-w/2, y, w, 8, 3), dark(wood, .15))
        for i in range(n):
            x = -w/2+w*(i+.5)/n
            c.shape(poly([(x-7, 2), (x-7, -34), (x, -43), (x+7, -34), (x+7, 2)], 2), wood)


def grave(c, stone=STONE):
    with c.thing():
        c.shape(blob([(-46, 42, 0), (-30, 28), (30, 28), (46, 42, 0)]), LEAF)
        c.shape(blob([(-29, 38, 0), (-30, -18), (-17, -38), (0, -44), (17, -38), (30, -18), (29, 38, 0)]), stone, lambda: c.stroke([(20, -40, 0), (14, -26, 0), (21, -18, 0)], dark(stone, .8), 3))
        for r in (rect(-4, -28, 8, 34, 1), rect(-13, -18, 26, 8, 1)):
            c.fill(r, dark(stone, .65))


def throne(c, gold=GOLD, seat=RED):
    with c.thing():
        c.shape(blob([(-38, 52, 0), (-40, -24), (-28, -46), (0, -56), (28, -46), (40, -24), (38, 52, 0)]), gold)
        c.shape(blob([(-27, 50, 0), (-28, -20), (0, -42), (28, -20), (27, 50, 0)]), seat, lambda: [c.fill(ellipse(x, y, 3), dark(seat, .5)) for x in (-15, 0, 15) for y in (-18, 0, 18)])
        for x, y in ((-33, -46), (33, -46), (0, -60)):
            c.shape(ellipse(x, y, 8), RUBY if x == 0 else SAPPHIRE)


def stall(c):
    with c.thing():
        for x in (-38, 38):
            c.shape(rect(x-4, -30, 8, 70, 2), BEAM)
        c.shape(rect(-44, 8, 88, 34, 4), WOOD, lambda: [c.stroke([(x, 8, 0), (x, 44, 0)], dark(WOOD, .6), 2.6) for x in (-22, 0, 22)])
        c.shape(rect(-49, 2, 98, 11, 4), lite(WOOD, .25))
        c.shape(poly([(-40, -48), (40, -48), (54, -18), (-54, -18)], 3), RED, lambda: [c.fill(poly([(x*.74, -50), (x*.74+14, -50), (x+20, -16), (x, -16)], 0), WHITE) for x in (-36, 2, 36)])
        for i in range(6):
            x = -45+i*18
            c.shape(blob([(x-9, -20, 0), (x+9, -20, 0), (x+7, -9), (x, -6), (x-7, -9)]), (RED, WHITE)[i % 2])
    for x, tone in ((-24, RUBY), (0, SAPPHIRE), (24, '#5fc04a')):
        put(c, goods.vial, x, -4, 18, 22, liquid=tone)


def training_card(c, tone=BLUE):
    with c.thing():
        c.shape(rect(-22, -30, 44, 60, 6), PAPER)
        c.shape(rect(-15, -23, 30, 30, 3), tone, shade=-2, light=0)
        c.shape(star(0, -8, 11), GOLD, line=1.8)
        for y in (13, 21):
            c.stroke([(-12, y, 0), (12 if y < 20 else 4, y, 0)], dark(PAPER, .6), 3)


def cup(c, metal=GOLD):
    """The winner's cup."""
    with c.thing():
        for s in (-1, 1):
            c.shape(tube([(s*26, -34), (s*46, -36), (s*45, -14), (s*18, -2)], 5.5), metal)
        c.shape(rect(-22, 34, 44, 14, 3), BEAM)
        c.shape(blob([(-32, -46, 0), (32, -46, 0), (29, -16), (10, 8), (8, 20), (20, 36, 0), (-20, 36, 0), (-8, 20), (-10, 8), (-29, -16)]), metal)
        c.shape(ellipse(0, -46, 33, 8), dark(metal, .35), shade=-2)
        c.shape(star(0, -18, 14), lite(metal, .65))
    c.gloss(-2, -20, 28, 26)


def dumbbell(c):
    with c.thing():
        c.shape(limb(-40, 0, 4, 40, 0, 4), STEEL)
        for s in (-1, 1):
            c.shape(rect(s*32-6, -20, 12, 40, 4), '#6a5f86')
            c.shape(rect(s*44-6, -15, 12, 30, 4), '#6a5f86')


def penguin(c, wool=RED):
    with c.thing():
        for s in (-1, 1):
            c.shape(ellipse(s*12, 47, 11, 6), ORANGE)
            c.shape(blob([(s*24, 0), (s*42, 14), (s*40, 28), (s*26, 26)]), '#54608a')
        c.shape(blob([(0, -36), (26, -24), (32, 14), (22, 42), (0, 48), (-22, 42), (-32, 14), (-26, -24)]), '#54608a', lambda: c.fill(ellipse(0, 24, 21, 27), WHITE))
        c.shape(blob([(0, -13), (12, -22), (23, -10), (16, 8), (0, 13), (-16, 8), (-23, -10), (-12, -22)]), WHITE, shade=0, light=0, line=0)
        cr.eyes(c, 0, -7, 10, 6.5, '#4a3040')
        c.shape(poly([(-7, 2), (7, 2), (0, 12)], 2), ORANGE)
        c.shape(blob([(-29, -18, 0), (-24, -42), (0, -51), (24, -42), (29, -18, 0), (0, -24)]), wool)
        c.shape(tube([(-29, -19), (0, -26), (29, -19)], 7), lite(wool, .5))
        c.shape(ellipse(0, -54, 9), WHITE)
