"""The house kit: seen from the front and a little from above. Origin: the middle of the foot; up is negative.

    def tavern(c):
        shop(c, wall=('plaster', PLASTER), cover=("hip", ORANGE), doorway=(38, WOOD), pane=(-34, WINDOW),
             emblem=goods.mug, stack=-20, left=barrel, right=bush)
    PICTURES['GFX/Buildings/common/objects_buildings_Gasthaus'] = pic(building, tavern)
    PICTURES['GFX/Buildings/winter/objects_buildings_Gasthaus_snow'] = pic(building, tavern, snow=True)

building() puts the foot at the lower edge and lays snow on everything of the kit when asked. Your own pieces ask c.snow
and call snow(c, points) along their upper edge. Everything else here is a piece to build landmarks from.
"""
from brush import *


def building(c, draw, snow=False, shadow=92, foot=11, scale=1, **kw):
    """A whole picture: draw(c) around the middle of the foot, `foot` above the lower edge."""
    c.snow = snow
    with c.at(c.w/2, c.h-foot, scale):
        if shadow:
            c.shadow(4, 0, shadow, 7)
        draw(c, **kw)


def snow(c, points, thick=9):
    """Snow that lies along a line from left to right, with soft drips."""
    if not c.snow:
        return
    top = flat(curve(points), 5)
    low = [(x, y+thick*(.55+.5*(i % 3 == 1)+.25*(i % 2))) for i, (x, y) in enumerate(top)][1:-1]
    c.shape(blob([(x, y-thick*.55) for x, y in top] + low[::-1]), SNOW, shade=3)


# Textures for inside=

def masonry(c, x, y, w, h, col, course=13):
    """Courses of stones, half of them tinted."""
    row = 0
    while row*course < h:
        px = x-c.rand.uniform(0, 14)
        while px < x+w:
            long = c.rand.uniform(18, 32)
            if c.rand.random() < .5:
                tone = c.rand.choice((lite(col, .35), dark(col, .18), dark(col, .1)))
                c.fill(rect(px+1, y+row*course+1, long-2, course-2, 3), tone)
            c.stroke([(px, y+row*course, 0), (px, y+(row+1)*course, 0)], dark(col, .75), 1.4, .6)
            px += long
        row += 1
        c.stroke([(x, y+row*course, 0), (x+w, y+row*course, 0)], dark(col, .75), 1.4, .6)


def planks(c, x, y, w, h, col, wide=13):
    for i in range(int(w/wide)+1):
        if i % 3 == 1:
            c.fill(rect(x+i*wide, y, wide, h, 0), dark(col, .13))
        c.stroke([(x+i*wide, y, 0), (x+i*wide, y+h, 0)], dark(col, .75), 1.6, .8)


def tiles(c, x, y, w, h, col, wide=19, high=13):
    """Rounded roof tiles, laid from the eaves up."""
    row = 0
    while row*high < h+high:
        low = y+h-row*high
        px = x-(wide/2 if row % 2 else 0)
        while px < x+w:
            luck = c.rand.random()
            tone = lite(col, .2) if luck < .14 else dark(col, .2) if luck < .28 else col
            path = [(px, low-high*1.5, 0), (px, low-5), (px+wide/2, low+1), (px+wide, low-5), (px+wide, low-high*1.5, 0)]
            c.fill(blob(path), tone)
            c.stroke(path, dark(col, .7), 1.6, .85)
            px += wide
        row += 1


def wall_texture(c, kind, x, y, w, h, col):
    if kind == 'stone':
        masonry(c, x, y, w, h, col)
    elif kind == 'wood':
        planks(c, x, y, w, h, col)
    elif kind == 'plaster':
        for _ in range(9):
            px, py = c.rand.uniform(x, x+w), c.rand.uniform(y, y+h)
            c.stroke([(px, py), (px+9, py+1)], dark(col, .3), 1.8, .5)


# Pieces

def walls(c, kind='plaster', col=PLASTER, w=72, h=114, beams=None, base=STONE):
    """The front wall, h high; half-timbered when it is of plaster. The roof's shade lies on it."""
    def inside():
        wall_texture(c, kind, -w-10, -h, 2*w+20, h, col)
        c.fill(rect(-w-10, -h-2, 2*w+20, 17, 0), dark(col, 1), .4)
    c.shape(poly([(-w-5, -h), (w+5, -h), (w, 0), (-w, 0)], 2), col, inside)
    beams = (BEAM if kind == 'plaster' else None) if beams is None else beams
    if beams:
        for s in (-1, 1):
            c.shape(poly([(s*(w+6), -h), (s*(w-5), -h), (s*(w-9), 0), (s*(w+1), 0)], 1.5), beams)
            c.shape(poly([(s*(w-6), -h+34), (s*(w-6), -h+24), (s*(w-30), -h), (s*(w-40), -h)], 1.5), beams, line=1.8)
    if base:
        c.shape(rect(-w-4, -9, 2*w+8, 10, 3), base, lambda: masonry(c, -w-4, -9, 2*w+8, 10, base, 10))


def roof(c, kind='hip', col=VIOLET, w=78, eaves=-114, ridge=-174, over=20, wall=None):
    """hip: a tiled surface with hollow slopes; gable: boards over a pointed front wall; round: a tiled dome; flat: battlements."""
    if kind == 'hip':
        top = w*.66
        path = blob([(-top, ridge, 0), (top, ridge, 0), (w*.84, (ridge*.52+eaves*.48)), (w+over, eaves+5, 0), (0, eaves+9), (-w-over, eaves+5, 0),
                     (-w*.84, (ridge*.52+eaves*.48))])
        c.shape(path, col, lambda: tiles(c, -w-over, ridge, 2*(w+over), eaves-ridge+8, col), shade=7)
        c.shape(limb(-top, ridge, 5, top, ridge, 5), dark(col, .25))
        c.shape(tube([(-w-over, eaves+5), (0, eaves+10), (w+over, eaves+5)], 4), BEAM)
        snow(c, [(-top-4, ridge-3), (0, ridge-4), (top+4, ridge-3)], 17)
        snow(c, [(-w-over+2, eaves+1), (-w*.4, eaves+5), (w*.4, eaves+5), (w+over-2, eaves+1)], 9)
    elif kind == 'gable':
        style, tone = wall or ('wood', WOOD)
        c.shape(poly([(-w, eaves+2), (0, ridge+4), (w, eaves+2)], 2), tone, lambda: [
            wall_texture(c, style, -w, ridge, 2*w, eaves-ridge+6, tone),
            c.fill(poly([(-w, eaves), (0, ridge), (w, eaves), (w, eaves+16), (0, ridge+22), (-w, eaves+16)], 0), dark(tone, 1), .4)])
        for s in (-1, 1):
            low = (s*(w+over), eaves+14)
            plate = poly([(0, ridge-14), (low[0], low[1]-13), (low[0]-s*5, low[1]+5), (0, ridge+8)], 2)
            def boards():
                for i in range(1, 8):
                    x = s*(w+over)*i/8
                    y = ridge + (eaves+14-ridge)*i/8
                    c.stroke([(x, y-18, 0), (x-s*2, y+10, 0)], dark(col, .6), 1.8)
            c.shape(plate, col, boards)
            snow(c, [(s*2, ridge-12), low] if s > 0 else [low, (s*2, ridge-12)], 11)
        c.shape(ellipse(0, ridge-6, 8), GOLD)
    elif kind == 'round':
        path = blob([(-w-over, eaves+6, 0), (-w-2, eaves-18), (-w*.62, ridge+4), (0, ridge-10), (w*.62, ridge+4), (w+2, eaves-18),
                     (w+over, eaves+6, 0), (0, eaves+10)])
        c.shape(path, col, lambda: tiles(c, -w-over, ridge-10, 2*(w+over), eaves-ridge+18, col), shade=8)
        c.shape(tube([(-w-over, eaves+6), (0, eaves+11), (w+over, eaves+6)], 4), BEAM)
        snow(c, [(-w*.74, ridge+14), (-w*.4, ridge-4), (0, ridge-11), (w*.4, ridge-4), (w*.74, ridge+14)], 19)
        snow(c, [(-w-over+2, eaves+2), (0, eaves+6), (w+over-2, eaves+2)], 9)
    elif kind == 'flat':
        c.shape(poly([(-w-5, eaves), (-w-8, eaves-16), (w+8, eaves-16), (w+5, eaves)], 2), col)
        n = max(3, int(w/15) | 1)
        for i in range(n):
            x = -w-8+(2*w+16)*i/n
            c.shape(rect(x+1.5, eaves-32, (2*w+16)/n*.62+3, 18, 2), col)
            snow(c, [(x+2, eaves-31), (x+(2*w+16)/n*.62+3, eaves-31)], 7)


def cone(c, x, y, w, h, col=RED, flag=None):
    """A pointed tower roof whose eaves lie at y, w half wide."""
    if flag:
        c.shape(limb(x, y-h-26, 2, x, y-h, 2), BEAM, line=1.6)
        c.shape(blob([(x+2, y-h-26, 0), (x+14, y-h-29), (x+27, y-h-23, 0), (x+21, y-h-17, 0), (x+26, y-h-9, 0), (x+12, y-h-13), (x+2, y-h-10, 0)]),
                flag, shade=2)
    c.shape(blob([(x, y-h, 0), (x+w*.42, y-h*.42), (x+w, y, 0), (x, y+w*.22), (x-w, y, 0), (x-w*.42, y-h*.42)]), col,
            lambda: tiles(c, x-w, y-h, 2*w, h+w*.2, col, 15, 11), shade=6)
    snow(c, [(x-w*.36, y-h*.5), (x, y-h+2), (x+w*.36, y-h*.5)], 10)


def tower(c, x, w, h, wall=PALE, col=RED, coverhigh=58, flag=None, windows=1, y=0):
    """A round tower; w is half its width."""
    c.shape(poly([(x-w-1, y-h), (x+w+1, y-h), (x+w, y), (x-w, y)], 2), wall, lambda: [
        masonry(c, x-w-2, y-h, 2*w+4, h, wall), c.fill(rect(x-w-3, y-h, 2*w+6, 13, 0), dark(wall, 1), .4),
        c.fill(rect(x+w*.4, y-h, w, h, 0), dark(wall, .8), .25)], shade=4)
    for i in range(windows):
        slit(c, x, y-h+34+i*36)
    if col:
        cone(c, x, y-h+2, w+9, coverhigh, col, flag)
    else:
        with c.at(x, y):
            roof(c, 'flat', wall, w-4, -h)


def slit(c, x, y, light=WINDOW):
    c.shape(blob([(x-6, y+12, 0), (x-6, y-4), (x, y-12), (x+6, y-4), (x+6, y+12, 0)]), light, shade=2)


def arch(x, y, w, h):
    """A doorway's outline: w wide, h high, round above."""
    r = w/2
    return blob([(x-r, y, 0), (x-r, y-h+r*.8), (x-r*.68, y-h+r*.26), (x, y-h), (x+r*.68, y-h+r*.26), (x+r, y-h+r*.8), (x+r, y, 0)])


def door(c, x=0, col=WOOD, w=42, h=74, frame=BEAM, y=0):
    c.shape(arch(x, y, w+13, h+7), frame)
    c.shape(arch(x, y, w, h), col, lambda: [planks(c, x-w/2, y-h, w, h, col, 10.5),
                                            c.fill(rect(x-w/2, y-h, w, 12, 0), dark(col, 1), .35)])
    for dy in (-h*.72, -h*.2):
        c.shape(rect(x-w/2+1, y+dy-3, w*.55, 6, 2), '#6c6788', line=1.6)
    c.shape(ellipse(x+w*.28, y-h*.44, 4), GOLD, line=1.6)
    c.shape(rect(x-w/2-11, y-5, w+22, 7, 3), lite(STONE, .25), line=1.8)


def window(c, x=0, y=-54, w=46, h=40, light=WINDOW, frame=BEAM, wares=None, bars=True, round_=False):
    """A glowing window around (x, y); wares: functions of parts.goods that stand in it."""
    if round_:
        c.shape(ellipse(x, y, w/2+5), frame)
        c.shape(ellipse(x, y, w/2), light, shade=2)
        c.stroke([(x-w/2, y, 0), (x+w/2, y, 0)], frame, 3)
        c.stroke([(x, y-w/2, 0), (x, y+w/2, 0)], frame, 3)
        return
    c.shape(rect(x-w/2-5, y-h/2-5, w+10, h+10, 3), frame)
    def inside():
        c.fill(poly([(x-w/2, y+h*.2), (x+w*.1, y-h/2), (x+w*.34, y-h/2), (x-w/2, y+h/2+4)], 0), '#fffbe0', .55)
    c.shape(rect(x-w/2, y-h/2, w, h, 2), (lite(light, .5), light), inside, shade=2.5)
    if wares:
        for i, item in enumerate(wares):
            with c.at(x-w/2+w*(i+.5)/len(wares), y+h/2-11, .24):
                item(c)
    elif bars:
        c.stroke([(x, y-h/2, 0), (x, y+h/2, 0)], frame, 3.4)
        c.stroke([(x-w/2, y-1, 0), (x+w/2, y-1, 0)], frame, 3.4)
    c.shape(rect(x-w/2-8, y+h/2+2, w+16, 7, 2), lite(frame, .18))
    snow(c, [(x-w/2-8, y+h/2+2), (x+w/2+8, y+h/2+2)], 6)


def awning(c, x=0, y=-84, w=60, col=RED, second=WHITE, deep=20):
    n = 6
    for i in range(n):
        a, b = x-w/2+w*i/n, x-w/2+w*(i+1)/n
        k = 1.14
        low = [x+(v-x)*k for v in (a, b)]
        c.shape(blob([(a, y, 0), (b, y, 0), (low[1], y+deep, 0), ((low[0]+low[1])/2, y+deep+6), (low[0], y+deep, 0)]),
                col if i % 2 == 0 else second, shade=2, line=1.7)
    snow(c, [(x-w/2, y), (x+w/2, y)], 9)


def sign(c, x, y, draw, r=22, face=PAPER, rim=GOLD, scale=None, turn=0):
    """The trade's thing on a round sign."""
    with c.thing():
        c.shape(ellipse(x, y, r+5), rim)
        c.shape(ellipse(x, y, r), face, shade=-2)
    (a, b, e, f), _ = c.measure(lambda: turned(c, draw, turn))
    k = scale or 1.62*r/max(e-a, f-b)
    with c.at(x-(a+e)/2*k, y-(b+f)/2*k, k):
        turned(c, draw, turn)


def turned(c, draw, turn):
    with c.at(turn=turn):
        draw(c)


def chimney(c, x, top, base, col=STONE, w=24):
    c.shape(rect(x-w/2, top, w, base-top, 2), col, lambda: masonry(c, x-w/2, top, w, base-top, col, 10))
    c.shape(rect(x-w/2-5, top-3, w+10, 10, 3), dark(col, .2))
    snow(c, [(x-w/2-5, top-2), (x+w/2+5, top-2)], 9)


def forge(c, x=0, w=58, h=64, stone=STONE):
    """An arched open fireplace."""
    c.shape(arch(x, 0, w+18, h+11), lite(stone, .1), lambda: masonry(c, x-w, -h-12, 2*w, h+14, stone, 12))
    c.shape(arch(x, 0, w, h), '#4b2a45', lambda: c.glow(x, -10, w*.7, FIRE, .7), shade=0, light=0)
    fire(c, x, 0, w*.72)


def fire(c, x, y, w):
    for k, col in ((1, FIRE), (.62, FLAME)):
        r = w/2*k
        c.shape(blob([(x-r, y-r*.3), (x-r*.8, y-r*1.5, 0), (x-r*.35, y-r), (x+r*.1, y-r*2.4, 0), (x+r*.5, y-r*1.1), (x+r*.9, y-r*1.6, 0),
                      (x+r, y-r*.3), (x, y)]), col, shade=0, light=0, line=1.5 if k == 1 else 0)


# Dress: what makes a house lived in.

def flowerbox(c, x, y, w=50, petals=(RUBY, '#ffffff', GOLD), wood=WOOD):
    """Hangs under a window."""
    if not c.snow:
        for i in range(int(w/9)):
            q = x-w/2+5+i*9
            c.fill(ellipse(q, y-2-3*(i % 2), 6.5, 6), LEAF if i % 2 else dark(LEAF, .2))
        for i in range(int(w/9)):
            c.fill(ellipse(x-w/2+6+i*9, y-5-3*(i % 2), 3.4), petals[i % len(petals)])
    c.shape(rect(x-w/2, y, w, 9, 2), wood, line=1.8)
    snow(c, [(x-w/2, y-1), (x+w/2, y-1)], 7)


def lantern(c, x, y, light=FLAME, side=1):
    """On an iron arm at the wall."""
    c.stroke([(x-side*8, y-10, 0), (x, y-10, 0), (x, y-4, 0)], '#4d4668', 2.6)
    c.glow(x, y+5, 20, light, .5)
    c.shape(poly([(x-5, y-3), (x+5, y-3), (x+4, y+10), (x-4, y+10)], 1.5), light, line=1.6, shade=1)
    c.shape(poly([(x-7, y-2), (x+7, y-2), (x, y-9)], 1.5), '#5d5680', line=1.4)


def dormer(c, x, y, col=VIOLET, light=WINDOW, w=17, frame=BEAM):
    """A small window in the roof; y is its sill."""
    c.shape(rect(x-w+3, y-24, 2*w-6, 24, 2), lite(frame, .3))
    c.shape(blob([(x-8, y-2, 0), (x-8, y-14), (x, y-22), (x+8, y-14), (x+8, y-2, 0)]), light, line=1.8, shade=2)
    c.stroke([(x, y-21, 0), (x, y-2, 0)], frame, 2.2)
    for s in (-1, 1):
        c.shape(poly([(x, y-40), (x+s*(w+5), y-20), (x+s*(w+2), y-13), (x, y-30)], 1.5), dark(col, .12), line=1.8)
    snow(c, [(x-w-4, y-21), (x, y-40), (x+w+4, y-21)], 7)


def vine(c, points, leaf=LEAF, blossom=None):
    """Climbs along a wall or hangs from a ledge."""
    line = flat(curve(points), 5)
    c.stroke(points, dark(leaf, .8), 3)
    for i, (x, y) in enumerate(line[::2]):
        s = 1 if i % 2 else -1
        c.shape(blob([(x, y, 0), (x+s*8, y-7), (x+s*14, y+1, 0), (x+s*6, y+6)]), lite(leaf, .12*(i % 3)), line=1.4, shade=1.5, light=1)
        if blossom and i % 3 == 1 and not c.snow:
            c.fill(ellipse(x-s*3, y-2, 3.4), blossom)


def skull(c, x=0, y=0, scale=1, bone=BONE, eyes='#4b2a45'):
    with c.at(x, y, scale), c.thing():
        c.shape(rect(-8, -9, 16, 12, 3), bone, line=1.6)
        c.shape(blob([(0, -32), (14, -26), (16, -14), (9, -6), (-9, -6), (-16, -14), (-14, -26)]), bone)
        for s in (-1, 1):
            c.fill(ellipse(s*6.5, -15, 4.6, 5), eyes)
        c.fill(poly([(0, -10), (2.5, -6), (-2.5, -6)], .5), '#4b2a45')
        for q in (-3.5, 0, 3.5):
            c.stroke([(q, -3, 0), (q, 3, 0)], dark(bone, .8), 1.3)


def bone(c, x=0, y=0, scale=1, turn=0, col=BONE):
    with c.at(x, y, scale, turn), c.thing():
        for q in (-18, 18):
            for s in (-1, 1):
                c.shape(ellipse(q, s*4.4, 5.6), col, line=1.5, shade=1)
        c.shape(limb(-17, 0, 4, 17, 0, 4), col, line=1.5)


def firebowl(c, x=0, y=0, scale=1, iron='#6c6788', high=30):
    with c.at(x, y, scale):
        c.glow(0, -high-18, 40, FIRE, .45)
        with c.thing():
            fire(c, 0, -high-6, 27)
            c.shape(limb(0, -high, 3.5, 0, 0, 4), iron)
            c.shape(blob([(-17, -high-10, 0), (17, -high-10, 0), (10, -high+3), (0, -high+6), (-10, -high+3)]), iron)
            c.shape(rect(-10, -4, 20, 6, 2), iron, line=1.8)


def crystal(c, x, y, w, h, col=SAPPHIRE, lean=0):
    """A cut stone that grows out of the ground."""
    tip = (x+lean, y-h)
    c.shape(poly([(x-w, y), (x-w+lean*.6, y-h*.66), tip, (x+w+lean*.6, y-h*.6), (x+w, y)], 1.5), col, lambda: [
        c.fill(poly([(x-w, y), (x-w+lean*.6, y-h*.66), tip, (x-w*.2+lean*.5, y-h*.56), (x-w*.1, y)], 0), lite(col, .5), .75),
        c.fill(poly([(x+w*.4, y), (x+w*.45+lean*.6, y-h*.54), (x+w+lean*.6, y-h*.6), (x+w, y)], 0), dark(col, .5), .5)])


# Props; they stand at the corners and break the rectangle.

def barrel(c, x=0, y=0, scale=1, wood=WOOD):
    with c.at(x, y, scale), c.thing():
        c.shape(blob([(-13, -34, 0), (13, -34, 0), (17, -17), (13, 0, 0), (-13, 0, 0), (-17, -17)]), wood,
                lambda: [c.stroke([(q*.8, -34), (q, -17), (q*.8, 0)], dark(wood, .9), 1.5) for q in (-8, 0, 8)])
        for dy in (-26, -8):
            c.stroke([(-15.5, dy), (0, dy+2.5), (15.5, dy)], '#6c6788', 4)
        c.shape(ellipse(0, -34, 13, 4.5), dark(wood, .3), shade=0)
        snow(c, [(-12, -35), (0, -36), (12, -35)], 7)


def crate(c, x=0, y=0, scale=1, wood='#c98d4e'):
    with c.at(x, y, scale), c.thing():
        c.shape(rect(-15, -28, 30, 28, 2), wood)
        c.shape(poly([(-13, -4), (-8, -1), (13, -24), (8, -27)], 1), lite(wood, .2), line=1.6)
        for q in (-28, -6):
            c.shape(rect(-16, q, 32, 6, 2), lite(wood, .1), line=1.6)
        snow(c, [(-15, -29), (15, -29)], 7)


def bush(c, x=0, y=0, scale=1, leaf=LEAF, flowers='#ffd0e4'):
    with c.at(x, y, scale), c.thing():
        c.shape(blob([(-24, 0, 0), (-26, -12), (-14, -20), (-6, -26), (8, -25), (18, -18), (26, -10), (23, 0, 0)]), leaf)
        snow(c, [(-19, -17), (0, -26), (19, -17)], 9)
        if flowers and not c.snow:
            for q, w in ((-14, -10), (0, -18), (12, -9), (-2, -6)):
                c.fill(ellipse(q, w, 2.8), flowers)


def lamp(c, x=0, y=0, scale=1, iron='#5d5680'):
    with c.at(x, y, scale), c.thing():
        c.shape(limb(0, -70, 3, 0, -4, 4), iron)
        c.shape(rect(-10, -7, 20, 8, 3), iron)
        c.shape(poly([(-10, -94), (10, -94), (7, -72), (-7, -72)], 2), FLAME, shade=2)
        c.shape(poly([(-14, -92), (14, -92), (0, -108)], 3), iron)
        snow(c, [(-11, -95), (0, -107), (11, -95)], 7)


def torch(c, x=0, y=-40, scale=1):
    with c.at(x, y, scale), c.thing():
        c.shape(limb(0, -4, 4, 0, 24, 3), BEAM)
        fire(c, 0, -4, 20)


def anvil(c, x=0, y=0, scale=1, iron='#7d7a9c'):
    with c.at(x, y, scale), c.thing():
        c.shape(poly([(-12, 0), (12, 0), (6, -10), (6, -18), (-6, -18), (-6, -10)], 2), iron)
        c.shape(poly([(-24, -29), (15, -29), (15, -17), (-10, -17)], 3), iron)


def fence(c, x=0, y=0, n=4, wood='#c98d4e'):
    with c.at(x, y), c.thing():
        c.shape(rect(-3, -20, n*13+3, 5, 2), dark(wood, .2))
        for i in range(n):
            c.shape(poly([(i*13, 0), (i*13, -27), (i*13+4.5, -33), (i*13+9, -27), (i*13+9, 0)], 1.5), wood, line=1.7)
            snow(c, [(i*13, -29), (i*13+9, -29)], 5)


def banner(c, x, y, w=20, h=42, col=RED, mark=GOLD):
    c.shape(poly([(x-w/2, y), (x+w/2, y), (x+w/2, y+h), (x, y+h-8), (x-w/2, y+h)], 1.5), col)
    c.shape(star(x, y+h*.4, w*.32, soft=1), mark, line=1.4, shade=1)
    c.shape(limb(x-w/2-3, y, 2.5, x+w/2+3, y, 2.5), BEAM, line=1.6)


def steps(c, x=0, w=60, n=2, stone=PALE):
    for i in range(n):
        k = w + (n-1-i)*-10
        c.shape(rect(x-k/2, -6*(n-i), k, 7, 2), lite(stone, .1), line=1.8)


def shop(c, wall=('plaster', PLASTER), cover=('hip', VIOLET), doorway=(-36, WOOD), pane=(32, WINDOW), shade=None, wares=None,
         emblem=None, giant=None, stack=None, left=None, right=None, w=72, h=110, ridge=60, middle=None, extra=None, box=None, attic=(), ivy=None):
    """A whole shop. doorway and pane: (x, colour); shade: (colour, second); emblem: the thing on the sign, or (thing, turn);
    giant: (thing, scale, turn) stands large on the roof; stack: x of a chimney, or (x, its top); left, right: props; middle(c): drawn instead of
    the window; extra(c): drawn last; box: colours of flowers under the window; attic: x of windows in the roof; ivy: -1 or 1, the side it climbs."""
    kind, tone = cover
    with c.thing():
        if stack is not None:
            x, up = stack if isinstance(stack, tuple) else (stack, -h-ridge-26)
            chimney(c, x, up, -h-10)
        walls(c, *wall, w=w, h=h)
        if doorway:
            door(c, *doorway)
        if middle:
            middle(c)
        elif pane:
            x, light = pane
            window(c, x, light=light, wares=wares)
            if shade:
                awning(c, x, -90, 62, *shade)
            if box:
                flowerbox(c, x, -28, 54, box)
        if ivy:
            vine(c, [(ivy*(w-2), -2), (ivy*(w-9), -34), (ivy*(w+1), -62), (ivy*(w-6), -h+8)], blossom='#ffc4dc')
        if doorway:
            side = 1 if doorway[0] <= 0 else -1
            lantern(c, doorway[0]+side*31, -66, side=side)
        roof(c, kind, tone, w+5, -h, -h-ridge, wall=wall)
        for x in attic:
            dormer(c, x, -h-ridge*.16, tone)
    if emblem:
        draw, turn = emblem if isinstance(emblem, tuple) else (emblem, 0)
        sign(c, 0, -h-ridge*(.34 if kind == 'gable' else .48), draw, 19, turn=turn)
    if giant:
        draw, scale, turn = (*giant, 1, 0)[:3] if isinstance(giant, tuple) else (giant, 1, 0)
        with c.at(0, -h-ridge, scale, turn):
            draw(c)
    if left:
        left(c, -w-12, 1)
    if right:
        right(c, w+14, 1)
    if extra:
        extra(c)
