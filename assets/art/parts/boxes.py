"""Treasure chests, and what lies in and before them.

A chest stands on (0, 0), 252 wide; its rim is 100 above the ground, the closed lid ends at about 196. LOOKS holds the kinds.
whole(c, kind, open=...) draws all of it; body, lid and open_lid are the parts that the game moves.
"""
from brush import *
from parts import beasts, goods
from parts.marks import wisp

EDGE = -100         # the front rim
BACK = -120         # the hinge


class Look:
    """wood and metal; lining: the inside; key: what the lock looks like; low: a flatter lid; on_lid, on_open, on_body: ornaments."""
    def __init__(self, wood, metal, lining='#7a3550', key=None, low=0, grain=True, bands=(-84, 84), on_lid=None, on_open=None, on_body=None, inside=None, under=None):
        self.wood, self.metal, self.lining, self.key, self.low, self.grain, self.bands = wood, metal, lining, key, low, grain, bands
        self.on_lid, self.on_open, self.on_body, self.inside, self.under = on_lid, on_open, on_body, inside, under


def planks(c, k, top, low, rows=3):
    def draw():
        if k.inside:
            k.inside(c, top, low)
        for i in range(1, rows) if k.grain else ():
            y = top+(low-top)*i/rows
            c.stroke([(-130, y), (-30, y+2), (60, y-2), (130, y)], dark(k.wood, .62), 3.4)
            for x in (-52+i*31, 40-i*44):
                c.stroke([(x, y-12), (x+22, y-14)], dark(k.wood, .35), 2.6)
    return draw


def rivets(c, k, points):
    for x, y in points:
        c.shape(ellipse(x, y, 4.6), lite(k.metal, .4), line=1.8, shade=1, light=0)


def lock(c, k):
    if k.key:
        return k.key(c)
    c.shape(poly([(-24, -104), (24, -104), (24, -66), (0, -48), (-24, -66)], 6), lite(k.metal, .2))
    c.shape(ellipse(0, -84, 7), dark(k.metal, 1), shade=0, light=0)
    c.fill(poly([(-4, -82), (4, -82), (7, -66), (-7, -66)], 1), dark(k.metal, 1))


def body(c, kind, filled=None):
    """The lower part; it is open, with a dark inside. filled: draws what lies in it."""
    k = LOOKS[kind]
    if k.under:
        k.under(c)
    with c.thing():
        c.shape(poly([(-120, EDGE+8, 3), (-112, BACK, 6), (112, BACK, 6), (120, EDGE+8, 3)]), dark(k.lining, .75), shade=0, light=0)
        if filled:
            filled(c)
        c.shape(poly([(-122, EDGE, 4), (122, EDGE, 4), (114, 0, 10), (-114, 0, 10)]), k.wood, planks(c, k, EDGE, 0))
        for s in (-1, 1):
            c.shape(poly([(s*122, EDGE), (s*96, EDGE), (s*91, 0), (s*114, 0, 10)], 4), k.metal)
        c.shape(rect(-126, EDGE-4, 252, 17, 5), k.metal)
        c.shape(poly([(-117, -15), (117, -15), (115, 0, 7), (-115, 0, 7)], 4), k.metal)
        rivets(c, k, [(s*107, y) for s in (-1, 1) for y in (-70, -40)]+[(s*60, -91) for s in (-1, 1)])
        if k.on_body:
            k.on_body(c)
        lock(c, k)


def lid(c, kind):
    k = LOOKS[kind]
    top = -196+k.low
    with c.thing():
        c.shape(blob([(-126, -102, 0), (-125, -140), (-108, top+16), (-66, top+1), (0, top-1), (66, top+1), (108, top+16), (125, -140), (126, -102, 0)]), k.wood, planks(c, k, top+6, -102))
        c.fill(tube([(-84, top+24), (-52, top+14), (10, top+11)], [3, 5.5, 2]), '#ffffff', .42)
        for s in (-1, 1):
            c.shape(blob([(s*126, -102, 0), (s*125, -140), (s*108, top+16), (s*86, top+4, 0), (s*99, -140), (s*99, -102, 0)]), k.metal)
        c.shape(rect(-130, -113, 260, 20, 5), k.metal)
        rivets(c, k, [(s*113, -142) for s in (-1, 1)]+[(s*62, -103) for s in (-1, 1)])
        if k.on_lid:
            k.on_lid(c, top)
        if not k.key:
            c.shape(rect(-13, -122, 26, 34, 5), lite(k.metal, .3))
            c.shape(ellipse(0, -99, 4.5), dark(k.metal, .9), shade=0, light=0)
        if k.key:
            lock(c, k)


def open_lid(c, kind):
    """Folded back: its inside, above the rim only."""
    k = LOOKS[kind]
    top = -216+k.low
    if k.on_open:
        k.on_open(c, top)
    with c.thing():
        c.shape(blob([(-120, BACK-5, 0), (-122, -160), (-106, top+14), (-64, top), (0, top-3), (64, top), (106, top+14), (122, -160), (120, BACK-5, 0)]), k.metal)
        c.shape(blob([(-104, BACK-9, 0), (-105, -160), (-92, top+26), (-56, top+15), (0, top+13), (56, top+15), (92, top+26), (105, -160), (104, BACK-9, 0)]), k.lining, lambda: [
            c.fill(blob([(-120, BACK, 0), (-110, -150), (0, -158), (110, -150), (120, BACK, 0)]), dark(k.lining, 1), .4)]+[
            c.stroke([(x*1.1, BACK), (x, top)], dark(k.lining, .5), 3) for x in (-54, 0, 54)], shade=-4, light=0)
        rivets(c, k, [(s*113, -152) for s in (-1, 1)]+[(s*50, top+6) for s in (-1, 1)])


def whole(c, kind=1, open=False, filled=None):
    if open:
        open_lid(c, kind)
        body(c, kind, filled)
    else:
        body(c, kind)
        lid(c, kind)


# What makes the kinds

def rope(c):
    for s in (-1, 1):
        c.shape(tube([(s*114, -72), (s*132, -62), (s*131, -36), (s*112, -32)], 6), '#e6c070')


def straps(c):
    for s in (-1, 1):
        c.shape(rect(s*56-10, -88, 20, 74, 2), LOOKS[2].metal)
    rivets(c, LOOKS[2], [(s*56, y) for s in (-1, 1) for y in (-66, -36)])


def lid_straps(c, top):
    for s in (-1, 1):
        c.shape(poly([(s*46, -112), (s*66, -112), (s*65, -160), (s*60, top-2), (s*41, top-4), (s*45, -160)], 3), LOOKS[2].metal)
    rivets(c, LOOKS[2], [(s*x, y) for s in (-1, 1) for x, y in ((56, -134), (54, -168))])


def gems(points, tone=SAPPHIRE, r=9):
    def draw(c, top=0):
        for x, y in points:
            y = top+y if top else y
            c.shape(poly([(x, y-r*1.2), (x+r, y), (x, y+r*1.2), (x-r, y)], 1.5), tone, lambda: c.fill(poly([(x, y-r*1.2), (x-r, y), (x, y)], 0), WHITE, .6), line=2)
    return draw


def horns(c, y, tone='#f0dcc0', wide=70, k=1):
    with c.thing():
        for s in (-1, 1):
            c.shape(tube([(s*wide, y+22), (s*(wide+24*k), y+6), (s*(wide+32*k), y-16*k), (s*(wide+22*k), y-28*k)], [15, 13, 8, 0]), tone)


def devil_lid(c, top):
    for s in (-1, 1):                       # the lid looks
        c.shape(tube([(s*78, top+18), (s*98, top+6), (s*104, top-14)], [15, 11, 0]), '#f0dcc0')
        c.shape(blob([(s*12, -134, 0), (s*34, -154), (s*62, -160, 0), (s*46, -130)]), '#ffcf3a', lambda s=s: c.fill(ellipse(s*36, -142, 5, 10), INK))


def devil_lock(c):
    c.shape(blob([(-26, -104, 0), (0, -110), (26, -104, 0), (24, -78), (0, -48, 0), (-24, -78)]), '#e8384f')
    for s in (-1, 1):
        c.fill(poly([(s*5, -84), (s*17, -92), (s*14, -80)], 1), '#3a1530')
    c.stroke([(-9, -70), (0, -66), (9, -70)], '#3a1530', 3.6)


def teeth(c):
    for i in range(9):
        x = -84+i*21
        if abs(x) > 30:
            c.shape(poly([(x-9, -88), (x+9, -88), (x, -70)], 1.5), '#fff0d8', line=2)


def rainbow(c, top, low):
    for i, tone in enumerate(('#ff8fb8', '#ffd06a', '#8fe08a', '#7fc8ff', '#c49aff')):
        c.stroke([(-130, low-12-i*8), (0, low-8-i*8), (130, low-12-i*8)], tone, 8.5)


def uni_lid(c, top):
    for s in (-1, 1):
        c.shape(blob([(s*34, top+12, 0), (s*44, top-16), (s*66, top-32, 0), (s*72, top-6), (s*64, top+14, 0)]), '#fffdfa')
        c.fill(blob([(s*46, top+8, 0), (s*52, top-10), (s*63, top-19, 0), (s*63, top-2), (s*58, top+9, 0)]), '#ffa0c4')
    beasts.horn_of(c, 0, top+16, 66, 17)


def uni_open(c, top):
    with c.thing():
        beasts.horn_of(c, 0, top+8, 56, 17)


def uni_lock(c):
    c.shape(heart(0, -78, 27), '#ff8fc8')
    c.shape(ellipse(0, -82, 6), '#8a3a78', shade=0, light=0)
    c.fill(poly([(-3, -80), (3, -80), (5, -66), (-5, -66)], 1), '#8a3a78')


def question(c, x, y, k=1, turn=0, col=GOLD):
    with c.at(x, y, k, turn):
        c.shape(tube([(-13, -12), (-9, -24), (4, -26), (13, -16), (8, -4), (0, 3), (0, 10)], [4.5, 5.5, 5.5, 5.5, 5.5, 5.5, 4.5]), col)
        c.shape(ellipse(0, 23, 6), col)


def patch(c, x, y, w, h, tone, turn=0):
    with c.at(x, y, turn=turn):
        c.shape(rect(-w/2, -h/2, w, h, 3), tone, lambda: [c.stroke([(q, -h), (q, h)], lite(tone, .3), 3) for q in range(-int(w/2), int(w/2), 12)])
        for q in (-1, 1):
            c.stroke([(q*w/2-5, -h/4, 0), (q*w/2+5, -h/4, 0)], '#fff0d0', 2.6)
            c.stroke([(q*w/2-5, h/4, 0), (q*w/2+5, h/4, 0)], '#fff0d0', 2.6)


def small_lock(c, x, y, k, metal):
    with c.at(x, y, k):
        c.shape(ring(0, -14, 14, 8), STEEL)
        c.shape(rect(-16, -12, 32, 27, 5), metal)
        c.fill(ellipse(0, 0, 4.5), INK)


def mystery_lid(c, top):
    patch(c, -62, -152, 34, 30, '#e08ab0', 8)
    question(c, 34, -154, 1.1, 10)


def mystery_body(c):
    patch(c, 62, -38, 36, 30, '#6fb8d8', -9)
    question(c, -58, -52, 1.1, -10)


def many_locks(c):
    for x, y, k, metal in ((-30, -80, .9, '#e08a3c'), (30, -80, .9, STEEL), (0, -72, 1.15, GOLD)):
        small_lock(c, x, y, k, metal)


def pumpkin(c):
    for x, w in ((-17, 17), (17, 17), (0, 17)):
        c.shape(ellipse(x, -76, w, 26), '#ff9a2e')
    c.shape(rect(-5, -110, 10, 14, 3), LEAF)
    for s in (-1, 1):
        c.fill(poly([(s*6, -76), (s*20, -76), (s*13, -90)], 1), '#5a2040')
    c.fill(blob([(-18, -68, 0), (0, -64), (18, -68, 0), (0, -54)]), '#5a2040')


def cobweb(x, y, s, r):
    def draw(c, top=0):
        with c.at(x, top+y if top else y, mirror=s < 0):
            for a in (6, 32, 58, 84):
                c.stroke([(0, 0, 0), (r*math.cos(math.radians(a)), r*math.sin(math.radians(a)), 0)], '#f6eefc', 2.8)
            for q in (.45, .8):
                pts = []
                for a in (6, 19, 32, 45, 58, 71, 84):
                    d = r*q*(1 if a in (6, 32, 58, 84) else .84)
                    pts.append((d*math.cos(math.radians(a)), d*math.sin(math.radians(a))))
                c.stroke(pts, '#f6eefc', 2.6)
    return draw


def both_webs(c, top=0):
    cobweb(-94, 16 if top else -84, 1, 48)(c, top)
    if not top:
        cobweb(90, -84, -1, 36)(c)


def snow_on(c, top):
    pts = [(-112, top+24, 0), (-70, top-2), (0, top-8), (70, top-2), (112, top+24, 0), (98, top+36), (80, top+18), (60, top+32), (36, top+16), (8, top+28), (-20, top+15), (-46, top+34), (-70, top+18), (-92, top+38)]
    c.shape(blob(pts), SNOW)


def snow_open(c, top):
    with c.thing():
        c.shape(blob([(-112, top+20, 0), (-66, top-12), (0, top-17), (66, top-12), (112, top+20, 0), (0, top+24)]), SNOW)


def icicles(c):
    for x, h in ((-96, 26), (-76, 40), (-54, 22), (-36, 30), (38, 34), (58, 22), (78, 38), (98, 24)):
        c.shape(poly([(x-8, -89), (x+8, -89), (x, -89+h)], 1.5), '#e0f6ff', line=2)


def flake(c):
    c.shape(ellipse(0, -80, 27), '#4f9fe0')
    for a in range(0, 180, 60):
        x, y = 18*math.cos(math.radians(a+30)), 18*math.sin(math.radians(a+30))
        c.stroke([(-x, -80-y, 0), (x, -80+y, 0)], WHITE, 5)


def vines(c, top=0):
    line = [(-118, top+62), (-70, top+20), (-20, top+38), (40, top+14), (112, top+52)] if top else [(-112, -14), (-84, -54), (-58, -34), (-34, -66)]
    c.shape(tube(line, 5), '#3f8a3a', line=2)
    for i, (x, y) in enumerate(line):
        for s in (-1, 1):
            with c.at(x, y, turn=s*60+i*25):
                c.shape(blob([(0, 4, 0), (10, -8), (0, -24, 0), (-10, -8)]), '#8fd84a' if s > 0 else LEAF, line=2)
    if not top:
        with c.at(0, 0, mirror=True):
            c.shape(tube([(-112, -60), (-92, -36), (-64, -44), (-50, -20)], 5), '#3f8a3a', line=2)
            for x, y, a in ((-92, -38, 20), (-64, -44, -60), (-50, -20, 100)):
                with c.at(x, y, turn=a):
                    c.shape(blob([(0, 4, 0), (10, -8), (0, -24, 0), (-10, -8)]), LEAF, line=2)


def snap_lock(c):
    """A blossom that snaps."""
    for a in range(0, 360, 45):
        c.shape(ellipse(*arc(0, -78, 25, a, 0, n=2)[0], 12), '#ff7fb0', line=2)
    c.shape(ellipse(0, -78, 23), '#c8e85a')
    def bite():
        for i in range(-2, 3):
            c.fill(poly([(i*8-4, -78), (i*8+4, -78), (i*8, -69)], 0), WHITE)
    c.shape(blob([(-17, -76, 0), (0, -78), (17, -76, 0), (0, -60)]), MOUTH, bite, shade=0, light=0, line=2)
    for s in (-1, 1):
        c.fill(ellipse(s*8, -87, 3.6, 4.6), INK)


def medal(c):
    c.shape(ellipse(0, -80, 30), lite(GOLD, .2))
    c.shape(ellipse(0, -80, 22), '#2f5fc0', shade=-2, light=0)
    c.shape(star(0, -80, 17), WHITE)


def vip_lid(c, top):
    for x in (-46, 46):
        c.shape(star(x, -148, 17), GOLD)


def ghost(c, x, y, k=1):
    with c.at(x, y, k), c.thing():
        c.shape(blob([(-2, 30, 0), (-24, 10), (-28, -18), (-12, -40), (12, -40), (28, -18), (25, 6), (10, 18), (16, 34), (2, 44)]), '#e8dcff')
        for s in (-1, 1):
            c.fill(ellipse(s*9+2, -18, 5, 7.5), '#5a2a78')
        c.shape(ellipse(2, -2, 6, 8), '#5a2a78', shade=0, light=0, line=0)


def haunted(c, top):
    ghost(c, 34, -214, 1.36)
    for x, y, h, lean in ((-58, 26, 78, 5), (-18, 18, 52, -7), (92, 32, 56, -6)):
        wisp(c, x, top+y, h, lean=lean)


def holes(c, top=0):
    if top:
        for pts in ([(-96, -126), (-74, -142), (-60, -128), (-74, -118)], [(52, -156), (72, -166), (84, -150), (66, -144)]):
            c.shape(poly(pts, 2), '#3a2048', shade=-2, light=0)
    else:
        for pts in ([(40, -52), (62, -62), (78, -46), (60, -34), (48, -40)], [(-84, -34), (-66, -42), (-58, -28), (-74, -22)]):
            c.shape(poly(pts, 2), '#3a2048', shade=-2, light=0)


def seeping(c):
    for x, h, l in ((-126, 50, -5), (124, 44, 5)):
        wisp(c, x, -6, h, lean=l)


def rotten_lock(c):
    with c.at(0, -58, 1.15):
        bone = '#e4d8cc'
        c.shape(rect(-8, -9, 16, 12, 3), bone, line=1.8)
        c.shape(blob([(0, -34), (16, -27), (18, -14), (9, -5), (-9, -5), (-18, -14), (-16, -27)]), bone)
        for s in (-1, 1):
            c.fill(ellipse(s*7, -16, 5, 5.6), '#a040e0')


LOOKS = {
    1: Look('#e6b268', '#9a5c30', '#8a5a40', low=22, on_body=rope),
    2: Look('#2f9a98', '#e08c48', '#24606c', on_lid=lid_straps, on_body=straps),
    3: Look('#6a5878', '#cfd9ea', '#4a3a68'),
    4: Look('#d8404a', GOLD, '#8a2a4a'),
    5: Look('#f0f2fa', '#a9c8e0', '#5a8ac0', grain=False, on_lid=gems([(-50, 44), (0, 32), (50, 44)], r=11), on_body=gems([(-58, -48), (58, -48)], r=11)),
    6: Look('#54405a', '#c8283c', '#8a1c30', key=devil_lock, on_lid=devil_lid, on_open=lambda c, top: horns(c, top+10, wide=52, k=.8), on_body=teeth, low=8),
    7: Look('#fffafc', '#f6c85a', '#c48ae8', key=uni_lock, grain=False, inside=rainbow, on_lid=uni_lid, on_open=uni_open, low=18),
    8: Look('#9a62cc', '#d0a050', '#5a3a7a', key=many_locks, on_lid=mystery_lid, on_body=mystery_body),
    9: Look('#c8602c', '#54405e', '#5a2a4a', key=pumpkin, on_lid=both_webs, on_body=both_webs),
    10: Look('#8fd0f2', '#e4f4ff', '#4f8ac0', key=flake, on_lid=snow_on, on_open=snow_open, on_body=icicles),
    11: Look('#5fa04a', '#a8743c', '#3f6a4a', key=snap_lock, on_lid=vines, on_body=vines),
    12: Look('#2f56b8', GOLD, '#2a3a80', key=medal, on_lid=vip_lid),
    99: Look('#7a6a6e', '#5f6a62', '#4a2a60', key=rotten_lock, on_lid=lambda c, top: holes(c, top), on_body=holes, under=seeping, low=34, on_open=None),
}


# Riches

BRILLIANT, DEEP = '#38c8ff', '#2a8cf0'      # diamonds in front and behind


def gem(c, x, y, r, tone=SAPPHIRE, turn=0):
    """A cut stone, 2 r wide."""
    with c.at(x, y, r/28, turn), c.at(0, 29):
        goods.cut_stone(c, tone)


def stones(c, places, tone=BRILLIANT):
    """Diamonds (x, y, r, turn) from back to front, each with a contour of its own."""
    for x, y, r, turn in places:
        with c.thing(2.2):
            gem(c, x, y, r, tone, turn)


def glint(c, x, y, r):
    c.glow(x, y, r*.8, '#ffffff', .7)
    c.sparkle(x, y, r)


def lying_coin(c, x, y, r, turn=0, tone=GOLD):
    """With a rim to see, and lined in amber: ink lines would turn a heap brown."""
    with c.at(x, y, turn=turn):
        edge = blob(arc(0, 0, r, 180, 350, r*.5, 5)+arc(0, r*.26, r, 0, 180, r*.5, 5))
        c.shape(edge, ('#f09a18', '#d9780f'), shade=0, light=0, line=0)
        for q in (-.7, -.35, 0, .35, .7):
            c.stroke([(q*r, 0), (q*r, r*(.24+.5*math.sqrt(1-q*q)))], '#b05a10', 1.2)
        c.fill(ellipse(0, 0, r, r*.5), (mix(tone, '#fff8c0', .6), tone))
        c.fill(ellipse(0, 0, r*.68, r*.32), '#e08a14')
        c.fill(ellipse(r*.03, r*.05, r*.62, r*.26), tone)
        c.stroke(edge, '#8a3e14', 1.7)


def standing_coin(c, x, y, r, turn=0):
    with c.at(x, y, r/44, turn), c.thing():
        c.shape(ellipse(5, 3, 42), ('#f09a18', '#c8680f'), shade=0, light=0, line=0)
        c.shape(ellipse(0, 0, 42), ('#fff08a', '#ffc22e'), shade=0, light=0, line=0)
        c.fill(ellipse(0, 0, 32), '#d9780f')
        c.fill(ellipse(1.5, 2, 29.5), ('#ffb41e', '#ffc83a'))
        for drop, tone in ((3.5, '#c8680f'), (0, '#fff6b0')):
            c.fill(poly([(q+drop*.6, w+drop) for q, w in ((-18, 15), (-21, -12), (-9, -1), (0, -19), (9, -1), (21, -12), (18, 15))], 2.5), tone)


def stack(c, x, y, n, r=18):
    """n coins on each other."""
    with c.thing(2.6):
        for i in range(n):
            lying_coin(c, x+(0, 1.5, -1, 1, -1.5)[i % 5]*r/14, y-r*.76-i*r*.34, r, tone='#ffd23c')


def slope(w, h):
    return blob([(-w/2, 0, 0), (-w*.39, -h*.3), (-w*.22, -h*.74), (0, -h), (w*.22, -h*.74), (w*.39, -h*.3), (w/2, 0, 0)])


def spread(w, h, r, high, wide, rnd):
    """Places (x, y) that cover a heap, from its top down; rows are high * r apart, neighbours wide * r."""
    rows = max(2, round(h/(r*high)))
    for i in range(rows):
        y = -h+r*.6+(h-r*1.3)*i/(rows-1)
        half = max(1, w/2*(1+y/h)**.68-r*.8)
        n = round(2*half/(r*wide))+1
        row = [((j-(n-1)/2)*2*half/max(1, n-1)+rnd.uniform(-.2, .2)*r, y+rnd.uniform(-.2, .2)*r) for j in range(n)]
        rnd.shuffle(row)
        yield from row


def diamond_heap(c, w, h, r, rnd):
    """Few large stones, whole and bright, before darker ones: only its point tells a diamond from a lump of ice."""
    big = min(h*.5, w*.25)
    with c.thing():
        with c.at(0, -r*.7):
            c.shape(slope(w*.66, h*.85-r*.7), (dark(DEEP, .6), dark(DEEP, .8)), line=0, shade=0, light=0)
        stones(c, [(x, y, r, x/w*70+rnd.uniform(-14, 14)) for x, y in spread(w*.92, h, r, 1.15, 1.7, rnd)], DEEP)
        front, x, size = [(0, -big*.78, big, -5)], 0, big
        while x+size*.9+max(size*.7, r)*1.5 < w/2:
            last, size = size, max(size*.7, r)
            x += last*.9+size*.66
            front += [(s*x, -size*.72, size, s*rnd.uniform(12, 26)) for s in (-1, 1)]
        stones(c, front[::-1])
    glint(c, big*.55, -big*1.48, big*.46)
    glint(c, -w*.24, -h*.6, big*.3)


def hoard(c, w, h, of='gold', r=13, seed=1):
    """A heap on (0, 0), w wide and h high. of: gold, diamonds or jewels (gold with stones in it)."""
    rnd = random.Random(seed)
    if of == 'diamonds':
        return diamond_heap(c, w, h, r*1.25, rnd)
    with c.thing():
        with c.at(0, -r*.35):
            c.shape(slope(w-r*2.4, h-r*.8), ('#f5a81e', '#c8680f'), line=0, shade=0, light=0)
        for x, y in spread(w, h, r, .66, 1.65, rnd):
            lit = max(0, min(1, .25-y/h*.6-x/w*.7+rnd.uniform(-.2, .2)))
            lying_coin(c, x, y, r, x/w*40+rnd.uniform(-20, 20), mix('#ffb41e', '#ffe45a', lit))
        if of == 'jewels':
            for x, y, tone in ((-.26, .42, SAPPHIRE), (.27, .4, '#4fd880'), (.01, .66, RUBY)):
                with c.thing(2):
                    gem(c, x*w, -y*h, r*1.6, tone, x*70)
    glint(c, -w*.13, -h*.74, r*.85)
    glint(c, w*.26, -h*.36, r*.6)


def ingot(c, x=0, y=0, k=1, tone=GOLD):
    with c.at(x, y, k), c.thing():
        c.shape(poly([(-34, 0), (34, 0), (25, -22), (-25, -22)], 3), tone)
        c.shape(poly([(-25, -22), (25, -22), (19, -31), (-19, -31)], 2), lite(tone, .5), shade=0)


def brimming(of='jewels', h=44, w=214, seed=3):
    """Fills an open chest."""
    def draw(c):
        with c.at(0, EDGE+6):
            hoard(c, w, h, of, 15, seed)
    return draw
