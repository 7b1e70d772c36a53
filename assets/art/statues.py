"""Statues on their pedestals, and what smokes, sparkles and jumps over the houses."""
from brush import *
from parts import goods
from parts.houses import *
from parts.unicorn import steed

BRONZE, SILVER, PLATINUM, BLACK = '#e0924a', '#c3cfe2', '#d9ecf2', '#5a4a70'


def pedestal(c, stone, trim, high=58, w=54, gem=None, mark=None):
    with c.thing():
        for i, k in enumerate((84, 72)):
            c.shape(rect(-k, -9*(i+1), 2*k, 10, 2), lite(stone, .12), lambda i=i, k=k: masonry(c, -k, -9*(i+1), 2*k, 10, lite(stone, .12), 10), line=1.8)
            snow(c, [(-k, -9*(i+1)), (-w, -9*(i+1))], 6)
            snow(c, [(w, -9*(i+1)), (k, -9*(i+1))], 6)
        c.shape(poly([(-w+4, -high), (w-4, -high), (w, -16), (-w, -16)], 2), stone, lambda: masonry(c, -w-4, -high, 2*w+8, high, stone, 14))
        c.shape(rect(-w-5, -high-7, 2*w+10, 12, 3), lite(stone, .25))
        c.shape(rect(-28, -high+12, 56, 24, 3), trim)
        c.shape(rect(-23, -high+16, 46, 16, 2), dark(trim, .3), shade=-1.5, light=0, line=1.6)
        for q in (-9, -1):
            c.stroke([(-14, -high+22+q*-.0+(4 if q > -5 else 0), 0), (14, -high+22+(4 if q > -5 else 0), 0)], lite(trim, .5), 2)
        snow(c, [(-w-4, -high-7), (w+4, -high-7)], 7)
        for s in (-1, 1):
            if gem:
                c.shape(poly([(s*(w-12), -high+12), (s*(w-12)+8, -high+24), (s*(w-12), -high+36), (s*(w-12)-8, -high+24)], 1.5), gem, line=1.8)


def face(c, x, y, r, metal, eyes=None, smile=True):
    """A carved face, turned a little."""
    x += r*.14
    for s in (-1, 1):
        c.fill(ellipse(x+s*r*.36, y, r*.15, r*.21), eyes or dark(metal, 1))
        c.stroke([(x+s*r*.18, y-r*.33), (x+s*r*.4, y-r*.42), (x+s*r*.58, y-r*.32)], dark(metal, .8), 2.4)
    c.stroke([(x-r*.02, y+r*.02), (x+r*.1, y+r*.26), (x-r*.04, y+r*.27)], dark(metal, .55), 2)
    if smile:
        c.stroke([(x-r*.22, y+r*.5), (x, y+r*.58), (x+r*.24, y+r*.48)], dark(metal, .85), 2.4)


def founder(c):
    """Raises his sword over the town."""
    m = BRONZE
    pedestal(c, PALE, GOLD)
    with c.at(0, -65):
        with c.at(39, -108, .86, 14):
            goods.sword(c, lite(m, .25), dark(m, .15), lite(m, .5), dark(m, .3))
        with c.thing():
            c.shape(blob([(-16, -84, 0), (18, -84, 0), (34, -40), (46, -6, 0), (20, -2), (-10, -4), (-40, -2, 0), (-30, -44)]), dark(m, .28))      # the cloak
            for s, lift in ((-1, 0), (1, 0)):
                c.shape(limb(s*9, -36, 9.5, s*13, -6, 8), m)
                c.shape(blob([(s*13-11, 0, 0), (s*13-10, -13), (s*13+6, -14), (s*13+13, -5), (s*13+13, 0, 0)]), dark(m, .2))
            c.shape(limb(18, -74, 8, 35, -92, 7.5), m)
            c.shape(blob([(-22, -82), (0, -88), (22, -82), (20, -54), (24, -28, 0), (0, -24), (-24, -28, 0), (-19, -54)]), m,
                    lambda: [c.stroke([(2, -84), (3, -26)], dark(m, .6), 2.4)])
            c.shape(rect(-21, -52, 42, 8, 2), dark(m, .3))
            c.shape(rect(-6, -54, 12, 12, 2), lite(m, .5), line=1.7)
            c.shape(limb(-20, -74, 8, -32, -56, 7), m)
            c.shape(limb(-32, -56, 7, -18, -46, 6.5), m)
            c.shape(ellipse(35, -94, 8), lite(m, .15))
            c.shape(ellipse(0, -108, 25, 24), lite(m, .08))
            c.shape(blob([(-26, -112, 0), (-29, -96), (-22, -82), (-13, -82), (-8, -70), (2, -74), (11, -69), (16, -81), (25, -81), (30, -96), (27, -112, 0), (17, -104), (3, -101), (-12, -104)]),
                    dark(m, .34), lambda: [c.stroke([(q, -96), (q*.8, -76)], dark(m, .8), 2.2, .8) for q in (-16, -5, 9, 20)])
            for s in (-1, 1):
                c.shape(tube([(4, -99), (4+s*12, -95), (4+s*24, -102)], [4, 5.5, 0]), lite(m, .2), line=1.8)
            c.shape(blob([(-38, -118, 0), (-20, -134), (0, -144), (22, -134), (40, -120, 0), (20, -119), (0, -124), (-20, -119)]), dark(m, .3))
            c.shape(tube([(14, -130), (30, -146), (46, -144)], [5, 6, 0]), lite(m, .4), line=1.8)
            snow(c, [(-26, -130), (0, -144), (24, -133)], 9)
        face(c, 0, -113, 21, m, smile=False)
        for x, y, r in ((0, -60, 22), (36, -96, 9)):
            c.gloss(x, y, r, opacity=.6)


def knight(c):
    """Kneels, both hands on the sword."""
    m = SILVER
    pedestal(c, '#a5a6c8', SILVER)
    with c.at(0, -65):
        with c.thing():
            c.shape(blob([(-22, -86, 0), (10, -88, 0), (4, -40), (-14, -4, 0), (-56, -2, 0), (-44, -44)]), '#8ea4d0')
            c.shape(limb(-12, -30, 12, -32, -10, 10), m)
            c.shape(limb(-32, -9, 9, -50, -7, 7), dark(m, .15))
            c.shape(limb(4, -32, 12, 28, -40, 11), m)
            c.shape(limb(28, -38, 10, 26, -8, 8.5), m)
            c.shape(blob([(16, 0, 0), (17, -13), (32, -14), (42, -5), (42, 0, 0)]), dark(m, .2))
            c.shape(ellipse(29, -41, 10), lite(m, .4))
            c.shape(blob([(-24, -82), (0, -92), (20, -80), (18, -52), (14, -28, 0), (-8, -22), (-26, -30, 0), (-24, -54)]), m)
            c.shape(rect(-26, -46, 42, 8, 2), '#7f8fc0')
        with c.at(50, -62, .76, 180):
            goods.sword(c, lite(m, .3), GOLD, SAPPHIRE, dark(m, .4))
        with c.thing():
            c.shape(ellipse(-20, -76, 14), lite(m, .15))
            c.shape(limb(-18, -72, 8.5, 10, -58, 8), m)
            c.shape(limb(10, -58, 8, 44, -68, 7.5), m)
            c.shape(ellipse(49, -70, 9), lite(m, .3))
        with c.thing():
            c.shape(tube([(-6, -134), (-26, -154), (-50, -146), (-56, -124)], [8, 10, 8, 0]), '#7f9ff0')
            c.shape(blob([(-24, -90, 0), (-26, -114), (-14, -134), (4, -138), (22, -130), (28, -112), (24, -92, 0), (0, -84)]), m)
            c.shape(blob([(-4, -120, 0), (12, -122), (30, -116, 0), (30, -106), (24, -92, 0), (6, -90, 0), (-2, -104)]), lite(m, .3))
            c.shape(rect(0, -115, 28, 6, 2), INK, line=0, shade=0, light=0)
            snow(c, [(-16, -132), (4, -139), (20, -131)], 8)
        for q in (10, 17, 24):
            c.stroke([(q, -104, 0), (q-1, -96, 0)], dark(m, .9), 2.2)
        c.gloss(-2, -112, 24, opacity=.8)


def sorceress(c):
    m = '#ffc83a'
    pedestal(c, '#c9a7e0', GOLD, gem=VIOLET)
    with c.at(0, -65):
        with c.at(44, -58, 1.02, 6):
            goods.staff(c, MAGIC, dark(m, .3), lite(m, .3))
        c.glow(50, -118, 30, MAGIC, .6)
        with c.thing():
            c.shape(tube([(-14, -112), (-34, -92), (-32, -62), (-44, -44)], [12, 14, 10, 0]), dark(m, .25))
            c.shape(tube([(14, -112), (28, -94), (24, -70)], [12, 11, 0]), dark(m, .25))
            c.shape(blob([(-16, -80, 0), (16, -80, 0), (17, -56), (34, -18), (46, 0, 0), (0, 4), (-46, 0, 0), (-34, -20), (-17, -56)]), m, lambda: [
                c.stroke([(q*.3, -52), (q*.7, -24), (q, 2)], dark(m, .5), 2.4, .8) for q in (-24, -4, 18)])
            c.shape(tube([(-18, -56), (0, -51), (18, -56)], 4), lite(m, .5))
            c.shape(limb(14, -74, 7, 28, -58, 7), m)
            c.shape(limb(28, -58, 7, 42, -66, 6), m)
            c.shape(ellipse(45, -67, 7.5), lite(m, .3))
            c.shape(limb(-14, -74, 7, -30, -62, 7), m)
            c.shape(limb(-30, -62, 7, -44, -78, 6), m)
            c.shape(ellipse(-46, -81, 7.5), lite(m, .3))
            c.shape(ellipse(0, -101, 23, 22), lite(m, .25))
            c.shape(blob([(-24, -100, 0), (-18, -120), (6, -118), (-8, -104)]), dark(m, .2))
            c.shape(blob([(-42, -112, 0), (0, -120), (42, -110, 0), (24, -104), (0, -108), (-24, -105)]), dark(m, .12))
            c.shape(blob([(-24, -114, 0), (-14, -142), (4, -164), (26, -172, 0), (18, -150), (24, -114, 0), (0, -118)]), m)
            c.shape(tube([(-24, -117), (0, -121), (24, -117)], 4), VIOLET)
            snow(c, [(-12, -144), (4, -164), (22, -171)], 8)
        c.shape(star(-46, -98, 11, soft=1), '#ffffff', line=1.8)
        c.fill(star(2, -136, 8, soft=1), lite(m, .7))
        face(c, 0, -99, 20, m)
        c.gloss(0, -40, 26, 28, .7)


def dragonrider(c):
    m = PLATINUM
    pedestal(c, '#8f9cc8', lite(PLATINUM, .2), gem=SAPPHIRE)
    with c.at(0, -65):
        for s, k in ((1, 1), (-1, .94)):                                 # wings
            with c.thing():
                c.shape(blob([(s*12, -50, 0), (s*30, -108*k), (s*66, -142*k, 0), (s*74, -110), (s*94, -92, 0), (s*76, -74), (s*80, -50, 0), (s*56, -50), (s*46, -30, 0), (s*26, -36)]),
                        '#b4d0ea', lambda s=s: [c.stroke([(s*14, -48), (s*q*.6, w*.8), (s*q, w)], dark(m, .7), 3) for q, w in ((66, -138), (92, -92), (78, -52))])
                snow(c, sorted([(s*32, -110*k), (s*50, -130*k), (s*66, -142*k)]), 7)
        with c.thing():
            c.shape(tube([(-20, -14), (-52, -6), (-74, -18), (-70, -38)], [11, 8, 5, 0]), m)
            for s in (-1, 1):
                c.shape(limb(s*20, -26, 12, s*26, -8, 8), m)
                c.shape(blob([(s*26-13, 0, 0), (s*26-12, -10), (s*26+11, -10), (s*26+14, 0, 0)]), dark(m, .15))
            c.shape(blob([(-28, -6), (-34, -34), (-20, -60), (6, -68), (28, -54), (34, -28), (26, -4), (0, 2)]), m, lambda: [
                c.fill(ellipse(8, -18, 20, 26), lite(m, .7), .8)] + [c.stroke([(-8, q), (8, q+3), (24, q)], dark(m, .5), 2) for q in (-32, -20, -8)])
        with c.thing():                                                    # the rider
            c.shape(blob([(-32, -104, 0), (-14, -108, 0), (-12, -80), (-26, -64, 0), (-48, -70, 0)]), SAPPHIRE)
            c.shape(limb(-14, -72, 8, -2, -54, 7), dark(m, .25))
            c.shape(blob([(-30, -104), (-8, -104), (-6, -70, 0), (-30, -70, 0)]), lite('#9fb4dc', .1))
            c.shape(limb(-10, -96, 6, 8, -90, 6), '#9fb4dc')
            c.shape(ellipse(-18, -120, 19), m)
            c.shape(blob([(-38, -118, 0), (-34, -136), (-18, -143), (-2, -136), (2, -120, 0), (-18, -126)]), '#9fb4dc')
            c.shape(tube([(-18, -142), (-26, -156), (-42, -154)], [5, 6, 0]), SAPPHIRE)
        face(c, -18, -117, 17, m)
        with c.thing():                                                    # neck and head of the dragon
            c.shape(tube([(10, -48), (28, -72), (30, -96)], [17, 14, 12]), m)
            for s, q in ((-1, 24), (1, 38)):
                c.shape(tube([(q, -116), (q+s*6, -130), (q+s*2, -144)], [5, 4, 0]), lite(SAPPHIRE, .3), line=1.8)
            c.shape(blob([(14, -104), (22, -122), (42, -122), (56, -108), (70, -100), (72, -88), (56, -82), (30, -84), (16, -92)]), m)
        c.shape(blob([(32, -104, 0), (40, -112), (49, -106, 0), (41, -100)]), SAPPHIRE, line=2)
        c.fill(ellipse(66, -96, 2.4), INK)
        c.stroke([(38, -89), (54, -90), (68, -91)], dark(m, .9), 2.4)
        for x, y in ((-8, -28), (30, -64), (28, -82)):
            c.shape(poly([(x, y-6), (x+5, y), (x, y+6), (x-5, y)], 1), SAPPHIRE, line=1.6)
        c.sparkle(64, -128, 10)
        c.sparkle(-66, -112, 8)


def ruler(c):
    """Horned, with glowing eyes and burning bowls."""
    m = BLACK
    c.glow(0, -140, 100, RUBY, .3)
    pedestal(c, '#6d5a86', '#a8324a', gem=RUBY)
    with c.at(0, -65):
        with c.thing():
            c.shape(limb(44, 0, 4, 44, -128, 4), '#7b6a96')                      # trident
            c.shape(tube([(28, -150), (30, -126), (44, -120), (58, -126), (60, -150)], [0, 5, 5, 5, 0]), '#a8324a')
            c.shape(poly([(39, -120), (44, -160), (49, -120)], 1), '#a8324a')
            c.shape(blob([(-22, -88, 0), (22, -88, 0), (38, -48), (50, 0, 0), (26, -5), (10, 2), (-10, -4), (-28, 2), (-50, 0, 0), (-38, -48)]), '#93283f')
            c.shape(blob([(-24, -84), (0, -90), (24, -84), (22, -50), (26, 0, 0), (0, 3), (-26, 0, 0), (-22, -50)]), m, lambda: [
                c.stroke([(q*.4, -50), (q, 2)], dark(m, .6), 2.4) for q in (-14, 0, 14)])
            c.shape(rect(-23, -50, 46, 9, 2), '#a8324a')
            for s in (-1, 1):
                c.shape(blob([(s*14, -82, 0), (s*22, -98), (s*46, -100, 0), (s*40, -82), (s*44, -70, 0), (s*26, -68)]), lite(m, .14))
            c.shape(limb(-28, -74, 8, -34, -48, 7), m)
            c.shape(limb(28, -74, 8, 43, -58, 7), m)
            c.shape(ellipse(44, -58, 8), lite(m, .2))
            for s in (-1, 1):
                c.shape(tube([(s*16, -124), (s*40, -134), (s*44, -160), (s*32, -174)], [9, 9, 6, 0]), '#cdbfe0')
            c.shape(blob([(-24, -112), (-16, -134), (0, -138), (16, -134), (24, -112), (14, -92), (0, -82), (-14, -92)]), lite(m, .12))
            c.shape(poly([(-16, -130), (-12, -146), (-5, -136), (0, -152), (5, -136), (12, -146), (16, -130)], 1), '#a8324a', line=1.8)
            snow(c, [(-44, -101), (-30, -102), (-20, -96)], 7)
            snow(c, [(20, -96), (30, -102), (44, -101)], 7)
        for s in (-1, 1):
            c.glow(s*9, -112, 15, RUBY, .95)
            c.fill(blob([(s*3, -108, 0), (s*8, -116), (s*17, -119, 0), (s*13, -107)]), '#ff4a4a')
            c.fill(ellipse(s*9.5, -112, 2.2), '#ffe6a0')
        c.stroke([(-9, -96), (0, -98), (9, -96)], '#ff6a5e', 2.4)
        c.gloss(-2, -66, 22, 18, .3)
    for s in (-1, 1):
        firebowl(c, s*70, -10, 1, '#5a4a70')


def rearing(c):
    """The unicorn on its hind legs."""
    with c.at(34, -5, .98):
        steed(c, rear=36, front=((76, 84), (42, 88)), hind=((-36, 0), (-26, -4)), nod=4)


def unicorn(c):
    """Rears in front of a rainbow."""
    with c.at(0, -65):
        with c.thing():
            for i, col in enumerate(('#ff6a7a', '#ffa23c', '#ffe04a', '#7ad25a', '#4fb8f5', '#a87bf0')):
                r = 88-i*8.2
                c.shape(blob([(x, y, *((0,) if k in (0, 8) else ())) for k, (x, y) in enumerate(arc(0, -58, r, 180, 360, r*1.12, 9))]+[(r, 0, 0), (-r, 0, 0)]), col, line=0, shade=0, light=0)
            c.shape(blob([(x, y, *((0,) if k in (0, 8) else ())) for k, (x, y) in enumerate(arc(0, -58, 38, 180, 360, 44, 9))]+[(38, 0, 0), (-38, 0, 0)]), '#d9f0ff', line=0, shade=0)
    pedestal(c, '#d3c6ee', '#ff9ad0', gem='#ff9ad0')
    with c.at(-4, -65):
        rearing(c)
    for x, y in ((-78, -140), (70, -190), (-40, -206)):
        c.sparkle(x, y, 10)


# Smoke, dust and jumping bones

def cloud(c, col, mark=None, gleam=.9):
    with c.at(c.w/2, c.h/2, min(c.w, c.h)/96):
        clumps = [(-25, 9, 15), (25, 11, 15), (-13, -13, 18), (15, -11, 17), (-9, 17, 17), (11, 18, 16), (0, 2, 21)]
        with c.group(.92):
            for x, y, r in clumps:
                c.fill(ellipse(x, y, r+2.6), dark(col, .5))
            for x, y, r in clumps:
                c.fill(ellipse(x, y, r), dark(col, .14))
            for x, y, r in clumps:
                c.fill(ellipse(x-r*.16, y-r*.2, r*.8), col)
            for x, y, r in clumps[2:4]+clumps[:1]:
                c.fill(ellipse(x-r*.3, y-r*.36, r*.46, r*.36, -30), mix(col, '#ffffff', .65), gleam)
        if mark:
            mark(c)


def mist(c, long=False):
    """Thin, because a dozen of them drift over each other."""
    with c.at(64, 64):
        for i, (x, y, rx, ry) in enumerate(((-14, 6, 40, 11), (18, 0, 38, 10), (0, 10, 50, 9), (-26, -4, 22, 7), (30, 10, 26, 7)) if not long else
                                           ((-22, 2, 34, 8), (12, 5, 46, 8), (0, 0, 54, 7), (30, -4, 24, 6), (-32, 8, 24, 5))):
            c.glow(x, y, rx, '#f4f2ff', .32, ry, .35)
            c.fill(ellipse(x, y, rx*.62, ry*.6), '#ffffff', .1)


def stones(c):
    for x, y, r, t in ((17, 18, 12, 10), (33, 22, 9, -20), (23, 34, 10, 40)):
        with c.at(x, y, turn=t), c.thing(2):
            c.shape(poly([(-r, -r*.3), (-r*.3, -r*.9), (r*.7, -r*.7), (r, r*.2), (r*.3, r*.85), (-r*.7, r*.6)], 2), STONE, line=1.5)


def bubble(c):
    lava = '#ff7a1e'
    with c.at(32, 54, .86):
        f = c.frame
        if f < 3:
            r = (8, 14, 20)[f]
            c.glow(0, -2, r+10, FIRE, .5, r*.6+3)
            with c.thing(2):
                c.shape(blob([(-r, 2, 0), (-r*.95, -r*.7), (0, -r*1.35), (r*.95, -r*.7), (r, 2, 0), (0, r*.3)]), lava, line=1.4)
            c.gloss(0, -r*.5, r*.9, opacity=.9)
        else:
            k = f-3
            for i in range(7):
                a = math.radians(190+i*27)
                q = 18+k*8
                c.fill(ellipse(q*math.cos(a), -6+q*.95*math.sin(a), 4.4-k*1.4), FLAME if i % 2 else lava)
            c.stroke(ellipse(0, 0, 15+k*8, 4+k*1.5), FLAME, 3.4-k*1.4)


def hop(c, thing, turns, high=48):
    """Thrown up from the lower edge in an arc, and back."""
    t = c.frame/(c.frames-1)
    y = c.h-20-high*4*t*(1-t)
    squash = 1 if 0 < c.frame < c.frames-1 else .86
    c.shadow(c.w/2, c.h-6, 15-8*t*(1-t)*2, 3)
    with c.at(c.w/2+(t-.5)*26, y, sy=squash):
        with c.at(turn=turns*360*t):
            thing(c)


def thrown_bone(c):
    bone(c, 0, 0, .9, 20)


def thrown_skull(c):
    skull(c, 0, 14, .95)


def moon(c):
    c.shape(blob([(4, -14, 0), (-10, -8), (-12, 6), (0, 15), (13, 9, 0), (2, 6), (-3, -3)]), FLAME, line=1.8)


def stars(c):
    for x, y, r in ((-10, -6, 10), (14, 6, 8), (-4, 16, 6)):
        c.shape(star(x, y, r, soft=1), FLAME, line=1.6)


def sparks(c):
    for x, y, r in ((-12, -6, 11), (12, -12, 7), (10, 12, 10), (-12, 15, 6)):
        c.sparkle(x, y, r)


B = 'GFX/Buildings/common/'
PICTURES = {}
for number, draw in enumerate((founder, knight, sorceress, dragonrider, ruler, unicorn), 1):
    PICTURES[f'{B}objects_buildings_statue{number}'] = pic(building, draw, shadow=86)
    PICTURES[f'GFX/Buildings/winter/objects_buildings_statue{number}_snow'] = pic(building, draw, shadow=86, snow=True)
PICTURES |= {
    B+'effects_generic_cloud_1': pic(cloud, '#e2dde9'),
    B+'effects_magic_cloud_01': pic(cloud, '#a878e8', stars),
    B+'effects_magic_cloud_02': pic(cloud, '#ff9ad0', sparks),
    B+'effects_magic_cloud_03': pic(cloud, '#6fb4f5', moon),
    B+'effects_potion_cloud_01': pic(cloud, '#86d86a'),
    B+'effects_potion_cloud_02': pic(cloud, '#b184ea'),
    B+'effects_potion_cloud_03': pic(cloud, '#8fd8f5'),
    B+'fx_construct_cloud': pic(cloud, '#cfa678', gleam=.3),
    B+'fx_Bodennebel_01': pic(mist),
    B+'fx_Bodennebel_02': pic(mist, True),
    B+'fx_rocks2': pic(stones),
    B+'goldfx44': pic(goods.coin, fit='center', turn=12, lines=(2.4, 1.6)),
    B+'tw_animation_flammenschmiede_bubble_01': pic(bubble),
    B+'tw_animation_monsterfarm_bone_01': pic(hop, thrown_bone, 1),
    B+'tw_animation_monsterfarm_skull_01': pic(hop, thrown_skull, 0, 46),
}
