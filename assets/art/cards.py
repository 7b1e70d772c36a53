"""The cards heroes and employees stand on, and what shines behind them."""
from brush import *
from parts import beasts, goods, wardrobe  # noqa: F401
from parts.people import PORTRAIT

CARD = (432, 564)       # the card's own space; the pictures are larger or smaller by their ornaments


def hero_card(c, rim=PANEL, face=PAPER, strip='#b8741f', top=None, fittings=None):
    def field(x, y, w, h, col, r=10):
        c.shape(rect(x, y, w, h, r), (col, dark(col, .06)), shade=0, light=0, line=3)
    with c.at((c.w-CARD[0])/2, (c.h-CARD[1])/2):
        with c.thing(4):
            if top:
                top(c, False)
            c.shape(rect(10, 10, 412, 544, 24), rim, lambda: grain(c, rim), shade=7, light=5)
            if fittings:
                for x in (10, 422):
                    for y in (10, 554):
                        s, t = (1 if x < 99 else -1), (1 if y < 99 else -1)
                        c.shape(poly([(x, y, 22), (x+s*62, y, 3), (x+s*54, y+t*14, 5), (x+s*14, y+t*54, 5), (x, y+t*62, 3)]), fittings)
        field(24, 20, 384, 79, face)
        c.shape(rect(15, 97, 402, 246, 4), dark(rim, .9), shade=0, light=0, line=2)
        c.shape(rect(15, 345, 402, 64, 4), strip, lambda: c.fill(rect(15, 345, 402, 24, 0), lite(strip, .6), .45), shade=4, light=3)
        field(24, 416, 384, 126, face)
        if top:
            top(c, True)


def grain(c, rim):
    for x in (17, 412):
        c.stroke([(x, 20), (x+3, 200), (x-2, 380), (x+1, 540)], dark(rim, .4), 2.4, .7)


def star_on_top(c, front):
    if front:
        with c.thing(4):
            for s in (-1, 1):
                c.shape(blob([(216+s*20, 10), (216+s*62, 0), (216+s*78, 14, 0), (216+s*40, 22)]), '#fff0a8')
            c.shape(star(216, 9, 19, soft=3), WHITE)


def skull_on_top(c, front):
    if not front:
        for x in (60, 112, 164, 268, 320, 372):
            for y, tip in ((14, -8), (550, 572)):
                c.shape(poly([(x-13, y), (x, tip, 1.5), (x+13, y)], 2), '#6a5a8a')
        c.shape(poly([(203, 550), (216, 572, 1.5), (229, 550)], 2), '#6a5a8a')
    else:
        with c.at(216, 23, .28), c.thing(9):
            for s in (-1, 1):
                c.shape(tube([(s*44, -90), (s*82, -94), (s*98, -116)], [14, 11, 0]), '#c04060')
            beasts.skull(c, dict(skin=BONE, eyes='#d060ff'), 0, False)


def glow_box(c, col):
    """A light that is strongest where the card's edge lies, 30 from the border."""
    w = c.w
    for i in range(15):
        a = 2+i*2
        c.fill(rect(a, a, w-2*a, w-2*a, 34-i*.8) + rect(62, 62, w-124, w-124, 12), col, .1)


def shine(c):
    """A soft star of long and short rays."""
    m = c.w/2
    c.glow(m, m, m*.7, '#ffffff', .75)
    for i in range(16):
        long = m*(.97 if i % 2 == 0 else .66)
        a = math.radians(i*22.5+4)
        tip = (m+long*math.sin(a), m-long*math.cos(a))
        wide = .17 if i % 2 == 0 else .11
        with c.clip(poly([(m, m), (m+long*math.sin(a-wide), m-long*math.cos(a-wide)), tip, (m+long*math.sin(a+wide), m-long*math.cos(a+wide))], 0)):
            c.glow(m, m, long, '#ffffff', .85)


def light_ground(c, x, y, rays=9, low='#d4d0dc'):
    """White to light grey with faint rays; the game tints it."""
    c.fill(rect(0, 0, c.w, c.h, 0), ('#ffffff', low))
    for i in range(rays):
        a = math.radians(-100+200*i/(rays-1))
        far = c.w
        c.fill(poly([(x, y)] + [(x+far*math.sin(a+d), y-far*math.cos(a+d)) for d in (-.07, .07)], 0), '#ffffff', .34)
    c.glow(x, y, c.w*.34, '#ffffff', .8)


def niche(c, draw):
    """A small portrait's ground: round corners, and a shade along the edge that sinks it into its frame."""
    with c.clip(rect(1, 1, c.w-2, c.h-2, 15)):
        draw(c)
        for deep in (3, 6, 10, 15):
            c.fill(rect(-9, -9, c.w+18, c.h+18, 0) + rect(deep*.8, deep, c.w-deep*1.4, c.h-deep*1.3, 15+deep), INK, .11)


def sunburst(c):
    """The game tints it and so can only darken it: white is kept for the halo behind the head."""
    x, y, far = c.w/2, c.h*.48, c.w
    c.fill(rect(0, 0, c.w, c.h, 0), ('#9a8eb0', '#7d6f9c'))
    c.glow(x, y, c.w*.74, '#ffffff', .62, hard=.3)
    for i in range(14):
        a = math.radians(360*i/14)
        with c.clip(poly([(x, y)] + [(x+far*math.sin(a+d), y-far*math.cos(a+d)) for d in (-.112, .112)], 0)):
            c.glow(x, y, c.w*.92, '#ffffff', .9, hard=.3)
    c.glow(x, y, c.w*.43, '#ffffff', 1, hard=.55)


def window_light(c):
    """Light grey wall with the light of a tall window on it."""
    c.fill(rect(0, 0, c.w, c.h, 0), ('#ffffff', '#cfcbd9'))
    for x in (.2, .58):
        x *= c.w
        for i in range(2):
            for j in range(3):
                c.fill(poly([(x+i*74+j*22, 18+j*84), (x+i*74+62+j*22, 18+j*84), (x+i*74+84+j*22, 92+j*84), (x+i*74+22+j*22, 92+j*84)], 3), '#ffffff', .6-.12*j)


def throne_room(c, k=1):
    """Columns, red drapes and a golden throne, far away and soft."""
    w, h, m = c.w, c.h, c.w/2
    c.fill(rect(0, 0, w, h, 0), ('#c9404a', '#7a2a48'))
    for i in range(9):
        a = math.radians(-80+20*i)
        c.fill(poly([(m, h*.45)] + [(m+w*math.sin(a+d), h*.45-w*math.cos(a+d)) for d in (-.08, .08)], 0), '#ffd77a', .13)
    c.fill(rect(0, h*.8, w, h*.2, 0), ('#a8384a', '#5f2240'))
    c.fill(poly([(m-46*k, h*.8), (m+46*k, h*.8), (m+96*k, h), (m-96*k, h)], 0), '#ffcf5a', .55)
    with c.at(m, h*.8, k):
        c.fill(blob([(-48, 0, 0), (-50, -96), (-30, -128), (0, -146), (30, -128), (50, -96), (48, 0, 0)]), ('#ffd86a', '#d08a34'))
        c.fill(blob([(-32, -12, 0), (-34, -90), (0, -116), (34, -90), (32, -12, 0)]), '#b8324a')
        for x in (-42, 0, 42):
            c.fill(ellipse(x, -118-(28 if not x else 0), 9), '#ffe9a0')
    n = max(2, round(w/190))
    for s in (-1, 1):
        for i in range(n):
            x = m+s*(118*k+i*120*k)
            c.fill(rect(x-17*k, 0, 34*k, h*.82, 2), ('#f2c868', '#c07a3c'))
            c.fill(rect(x-11*k, 0, 8*k, h*.8, 2), '#fff0b0', .6)
            c.fill(rect(x-24*k, h*.78, 48*k, 14*k, 3), '#e0a84a')
            d = x+s*60*k
            c.fill(blob([(d-40*k, 0, 0), (d+40*k, 0, 0), (d+30*k, h*.3), (d+s*16*k, h*.7, 0), (d-30*k, h*.3)]), ('#e04a54', '#8f2c48'), .85)
    c.fill(rect(0, 0, w, h, 0), '#ffe0b0', .14)


def flask(c):
    goods.flask(c, '#a9a4b8', '#eceaf2', '#8b8599')


def nobody(c):
    """The grey outline of a bust."""
    body = blob([(-112, 190, 0), (-108, 66), (-80, 22), (-34, 4), (-30, -12, 0), (-58, -44), (-58, -90), (0, -126), (58, -90), (58, -44), (30, -12, 0),
                 (34, 4), (80, 22), (108, 66), (112, 190, 0)])
    with c.at(c.w/2, 122, .78):
        c.fill(body, '#8b8599', .55)
        c.stroke(body, '#6c6680', 6, .8)


def ribbon(c, col, sign):
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(64+s*24, 70), (64+s*50, 112), (64+s*30, 108), (64+s*18, 122), (64+s*2, 80)], 2), dark(col, .3))
        pts = []
        for i in range(24):
            a = math.radians(i*15)
            r = 50 if i % 2 else 43
            pts.append((64+r*math.sin(a), 54-r*math.cos(a)))
        c.shape(poly(pts, 4), col)
        c.shape(ellipse(64, 54, 33), lite(col, .35), shade=-2.5, light=0)
        sign()
    c.gloss(62, 52, 46)


def new(c):
    ribbon(c, GOLD, lambda: c.shape(star(64, 54, 25), '#ff6a4a'))


def new_level(c):
    ribbon(c, BUTTON, lambda: c.shape(poly([(64, 28), (88, 54), (74, 54), (74, 78), (54, 78), (54, 54), (40, 54)], 3), WHITE))


CARDS, STAFF = 'GFX/HeroCard/', 'GFX/Employee/'
PICTURES = {
    CARDS+'herocard_420x552': pic(hero_card),
    CARDS+'herocard_special_432x592': pic(hero_card, GOLD, '#fff2c8', '#c8801f', star_on_top, '#ffe48a'),
    CARDS+'herocard_evil_432x592': pic(hero_card, '#54466e', '#e6d8ee', '#7a4aa8', skull_on_top, '#3f3456'),
    CARDS+'herocard_glow_box2_192': pic(glow_box, '#ffd23a', size=(64, 64)),
    CARDS+'herocard_dark_glow_box2_192': pic(glow_box, '#5a1f9a', size=(64, 64)),
    CARDS+'FX_shine_5': pic(shine),
    CARDS+'portrait_heroes_gradient': pic(lambda c: light_ground(c, c.w/2, c.h*.62)),
    CARDS+'potion': pic(flask, turn=8, fit='center'),
    STAFF+'portrait_employee_gradient_02': pic(window_light),
    STAFF+'portrait_employee_gradient_castle': pic(throne_room, 1.55),
    STAFF+'shop_employee_BG_192': pic(niche, sunburst),
    STAFF+'shop_employee_BG_castle_192': pic(niche, lambda c: throne_room(c, .85)),
    STAFF+'portrait_shop_employee_empty2': pic(nobody, lines=PORTRAIT),
    STAFF+'new': pic(new),
    STAFF+'new_level': pic(new_level),
}
