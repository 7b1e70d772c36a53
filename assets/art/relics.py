"""Relics, each in six levels: bronze, silver, gold, platinum, devil's metal, unicorn."""
from brush import *
from parts import beasts
from parts.marks import aura


class Level:
    def __init__(self, metal, trim, accent, gem=None, rim=None):
        self.metal, self.trim, self.accent, self.gem, self.rim = metal, trim, accent, gem, rim


LEVELS = {
    1: Level('#c8834e', '#96593e', '#8a5a4c'),
    2: Level('#c0ccdf', '#8f9cba', '#6f7fa8'),
    3: Level(GOLD, '#ec9224', RED),
    4: Level('#f0f5ff', '#9fc4e4', '#5f9fdc', '#2f8ff0'),
    5: Level('#4c3c58', '#d8283e', '#8a1c34', '#ff8a1e', ((('#ff3a2a'), 6, .4), ('#ff9a4a', 2.6, .85))),
    6: Level('#fffafc', GOLD, '#ff8fc8', '#c07af0', (('#ffe27a', 6, .5), ('#fff6d0', 2.6, .95))),
}


def surface(c, n, x=0, y=0, r=44):
    """Scratches, gleam or a rainbow's shimmer on a metal face."""
    def draw():
        if n == 1:
            for dx, dy, l in ((-.5, -.3, .4), (.1, .2, .5), (-.3, .5, .3), (.35, -.45, .35)):
                c.stroke([(x+dx*r, y+dy*r, 0), (x+(dx+l)*r, y+(dy-.25*l)*r, 0)], dark(LEVELS[1].metal, .75), 2.4)
        elif n == 6:
            for i, tone in enumerate(('#ff9ac0', '#ffd88a', '#a8ec9a', '#8fd4ff', '#cfa8ff')):
                q = (i-2)*r*.27
                c.stroke([(x-r*1.3+q, y+r*1.3+q, 0), (x+r*1.3+q, y-r*1.3+q, 0)], tone, r*.26, .62)
        elif n > 1:
            c.stroke([(x-r*1.2, y+r*.7, 0), (x+r*.7, y-r*1.2, 0)], '#ffffff', r*.2, .42)
    return draw


def stone(c, n, x, y, r):
    """The gem of the higher levels; a boss of metal below them."""
    k = LEVELS[n]
    if k.gem:
        c.shape(poly([(x, y-r*1.15), (x+r, y), (x, y+r*1.15), (x-r, y)], 1.5), k.gem, lambda: c.fill(poly([(x, y-r*1.2), (x-r, y), (x, y)], 0), WHITE, .55))
    else:
        c.shape(ellipse(x, y, r*.8), k.accent if n == 3 else lite(k.metal, .4))


def crest(c, n, x, y, wide=24, k=1):
    """Horns for the devil, one horn for the unicorn."""
    if n == 5:
        for s in (-1, 1):
            c.shape(tube([(x+s*wide, y+5), (x+s*(wide+10*k), y-5*k), (x+s*(wide+9*k), y-20*k)], [8*k, 6*k, 0]), '#f0dcc0')
    elif n == 6:
        beasts.horn_of(c, x, y+3, 30*k, 8*k)


def book(c, n):
    k = LEVELS[n]
    with c.thing():
        crest(c, n, 0, -44, 20)
        c.shape(rect(-34, -40, 76, 84, 5), '#fff4dc', lambda: [c.stroke([(30, y, 0), (50, y, 0)], '#c8b090', 2.2) for y in range(-34, 44, 8)])
        c.shape(rect(-42, -46, 78, 86, 6), k.metal, surface(c, n, -2, -2, 46))
        c.shape(rect(-42, -46, 15, 86, 4), k.trim)
        for x, y in ((36, -46), (36, 40)):
            s = 1 if y < 0 else -1
            c.shape(poly([(x, y), (x-24, y), (x, y+s*24)], 4), k.trim)
        for y in (-24, 12):
            c.shape(rect(18, y, 28, 13, 4), k.accent if n != 3 else '#ffe27a')
        c.shape(ellipse(-2, -3, 17), k.trim)
        stone(c, n, -2, -3, 11)


def gauntlet(c, n, far=False):
    k = LEVELS[n]
    c.shape(blob([(-25, 46, 0), (-17, 10), (17, 10), (25, 46, 0), (0, 52)]), k.trim if not far else dark(k.trim, .2))
    c.shape(tube([(-24, 44), (0, 50), (24, 44)], 5), lite(k.trim, .35))
    c.shape(limb(-16, 2, 8, -29, -14, 7), k.metal)
    for x, h in ((-13, 36), (-4, 42), (6, 40), (15, 32)):
        c.shape(limb(x, -8, 6, x*1.12, -h, 5.6), k.metal)
        c.stroke([(x*1.05-6, -24), (x*1.05+6, -24)], dark(k.metal, .7), 2.4)
    c.shape(blob([(-20, 14), (-21, -8), (0, -16), (20, -9), (20, 14), (0, 19)]), k.metal, surface(c, n, 0, 0, 24))
    stone(c, n, 0, 2, 9)


def gloves(c, n):
    with c.at(20, -4, .94, 16, mirror=True), c.thing():
        gauntlet(c, n, True)
    with c.at(-20, 4, 1, -12), c.thing():
        crest(c, n, 0, 38, 20, .8) if n == 5 else None
        gauntlet(c, n)
    if n == 6:
        with c.at(-13, 30, 1, 10), c.thing():
            beasts.horn_of(c, 0, 18, 26, 7)


def helmet(c, n):
    k = LEVELS[n]
    wing = {1: '#c89a78', 2: '#e4ebf7', 3: '#fff0b0', 4: WHITE, 5: '#a82038', 6: '#ffd0ec'}[n]
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(s*28, 2, 0), (s*34, -26), (s*50, -50), (s*64, -58, 0), (s*62, -40), (s*66, -30, 0), (s*58, -18), (s*60, -8, 0), (s*46, 6)]), wing, lambda s=s: [
                c.stroke([(s*32, 0), (s*46, -12-i*4), (s*60, -16-i*18)], dark(wing, .45), 2.4) for i in range(3)])
        crest(c, n, 0, -42, 14, .9)
        c.shape(blob([(0, -46), (28, -37), (38, -8), (36, 24), (26, 46, 0), (10, 38, 0), (8, 12), (-8, 12), (-10, 38, 0), (-26, 46, 0), (-36, 24), (-38, -8), (-28, -37)]), k.metal, surface(c, n, 0, -14, 40))
        c.fill(blob([(-26, 3, 0), (0, 8, 0), (26, 3, 0), (21, 16), (8, 19, 0), (-8, 19, 0), (-21, 16)]), '#43274f')
        c.shape(tube([(-38, -8), (0, -1), (38, -8)], 6), k.trim)
        c.shape(blob([(-6, -20, 0), (6, -20, 0), (6, 16), (0, 26, 0), (-6, 16)]), k.trim)
        stone(c, n, 0, -14, 10)


def quiver(c, n):
    k = LEVELS[n]
    with c.thing():
        for x, a, tone in ((-15, -12, k.accent), (15, 12, k.accent), (0, 0, WHITE if n != 4 and n != 6 else k.gem)):
            with c.at(x, -26, turn=a):
                c.shape(limb(0, 8, 3.6, 0, -20, 3.6), WOOD)
                c.shape(blob([(0, -12, 0), (-12, -18), (-11, -42, 0), (0, -34, 0), (11, -42, 0), (12, -18)]), tone, lambda: c.stroke([(0, -40, 0), (0, -8, 0)], dark(tone, .5), 2.4))
        c.shape(poly([(-28, -30, 4), (28, -30, 4), (21, 46, 12), (-21, 46, 12)]), k.metal, surface(c, n, 0, 8, 40))
        crest(c, n, 0, -22, 24, .9) if n == 5 else None
        c.shape(poly([(-32, -35), (32, -35), (30, -19), (-30, -19)], 4), k.trim)
        c.shape(poly([(-24, 28), (24, 28), (22, 40), (-22, 40)], 3), k.trim)
        stone(c, n, 0, 4, 13)
        if n == 6:
            beasts.horn_of(c, 0, -12, 32, 9)


def sceptre(c, n):
    k = LEVELS[n]
    with c.thing():
        c.shape(limb(0, 48, 7, 0, -16, 7.5), k.metal, surface(c, n, 0, 16, 30))
        c.shape(ellipse(0, 54, 11), k.trim)
        for y in (30, 4):
            c.shape(rect(-12, y, 24, 9, 3), k.trim)
        crest(c, n, 0, -82 if n == 6 else -56, 18, .9)
        c.shape(poly([(-17, -54), (-25, -80, 1.5), (-10, -70), (0, -90, 1.5), (10, -70), (25, -80, 1.5), (17, -54)], 3), k.trim)
        c.shape(ellipse(0, -38, 25), k.metal, surface(c, n, 0, -38, 28))
        c.shape(tube([(-16, -12), (0, -8), (16, -12)], 5), k.trim)
        c.shape(ellipse(0, -38, 16), k.trim)
        stone(c, n, 0, -38, 12)


def shield(c, n):
    k = LEVELS[n]
    with c.thing():
        crest(c, n, 0, -46, 24)
        c.shape(ellipse(0, 0, 50), k.trim)
        c.shape(ellipse(0, 0, 39), k.metal, surface(c, n, 0, 0, 42))
        for a in range(0, 360, 45):
            x, y = arc(0, 0, 44.5, a+22, 0, n=2)[0]
            c.shape(ellipse(x, y, 3.8), lite(k.trim, .6), line=1.6, shade=0, light=0)
        for a in range(0, 360, 90):
            with c.at(0, 0, turn=a):
                c.shape(poly([(-8, -14), (0, -36), (8, -14)], 2), k.accent if n != 3 else '#fff0b0')
        c.shape(ellipse(0, 0, 18), k.trim)
        stone(c, n, 0, 0, 13)


def relic(c, draw, n, turn):
    def body():
        with c.at(turn=turn):
            draw(c, n)
    if LEVELS[n].rim:
        aura(c, body, LEVELS[n].rim)
    body()
    if n > 3:
        for x, y, r in ((34, -34, 9), (-32, 28, 6.5)):
            c.sparkle(x, y, r)


PICTURES = {f'GFX/Items/relics/icon_relic_{name}_{n}': pic(relic, draw, n, turn, fit='center')
            for name, draw, turn in (('book', book, -8), ('glove', gloves, 0), ('helmet', helmet, -5), ('quiver', quiver, 24), ('scepter', sceptre, 38), ('shield', shield, -10))
            for n in LEVELS}
