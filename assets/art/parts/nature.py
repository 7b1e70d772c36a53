"""Trees, ground and other things that grow. Origin of what stands: the middle of the foot."""
from brush import *
from parts.houses import snow  # noqa


def crown_of(c, clumps, leaf, fruit=None):
    """Foliage of soft clumps (x, y, r), back to front; no inner lines, only light and shadow."""
    for x, y, r in clumps:
        c.shape(blob([(x+r*math.cos(a)*(1+.05*(i % 2)), y+r*.9*math.sin(a)*(1+.05*(i % 2)))
                      for i, a in enumerate(math.pi*2*k/9 for k in range(9))]), leaf, line=0, shade=r*.22, light=3)
    for x, y in fruit[1] if fruit else ():
        c.shape(ellipse(x, y, 5.5), fruit[0], line=1.8)


def tree(c, leaf=LEAF, trunk=BEAM, high=180, wide=62, fruit=None):
    """A round leafy tree."""
    k = high/180
    c.shadow(0, 0, wide*.8, 7)
    with c.thing():
        c.shape(blob([(-20, 0, 0), (-9, -18), (-10*k, -72*k, 0), (12*k, -72*k, 0), (10, -20), (24, 0, 0), (8, -5), (0, 2), (-8, -5)]), trunk,
                lambda: c.stroke([(2, -60), (0, -20)], dark(trunk, .6), 2))
        s = wide/62
        clumps = [(-26*s, -138*k, 30*k), (28*s, -140*k, 31*k), (0, -150*k, 32*k), (-36*s, -100*k, 30*k), (36*s, -102*k, 30*k), (2*s, -100*k, 36*k)]
        crown_of(c, clumps, leaf, fruit and (fruit, [(-34*s, -126*k), (12*s, -150*k), (34*s, -112*k), (-8*s, -104*k), (-44*s, -92*k)]))
        snow(c, [(-48*s, -146*k), (-24*s, -164*k), (0, -178*k), (28*s, -166*k), (50*s, -148*k)], 20*k)


def fir(c, leaf=FIR, high=120, wide=40):
    c.shadow(0, 0, wide*.9, 6)
    with c.thing():
        c.shape(rect(-6, -18, 12, 18, 2), BEAM)
        for i in range(4):
            low, w = -12-high*.21*i, wide*(1-.2*i)
            top = low-high*.36
            c.shape(blob([(0, top, 0), (w*.45, low-high*.12), (w, low, 0), (w*.5, low-3), (w*.25, low+4), (0, low-1), (-w*.25, low+4),
                          (-w*.5, low-3), (-w, low, 0), (-w*.45, low-high*.12)]), leaf, shade=5)
            snow(c, [(-w*.4, top+high*.2), (0, top+3), (w*.4, top+high*.2)], 7)


def meadow(c, w, h, col=GRASS, blades=1, flowers=('#ffffff', '#ffe066', '#ff9ac0')):
    """Quiet grass with soft patches, tufts and a few flowers; joins itself at every edge."""
    c.fill(rect(0, 0, w, h, 0), col)
    def everywhere(x, y, r, draw):
        for dx in (-w, 0, w):
            for dy in (-h, 0, h):
                if -r < x+dx < w+r and -r < y+dy < h+r:
                    draw(x+dx, y+dy)
    area = w*h/12544
    for _ in range(max(2, int(area*2))):
        tone, rx = c.rand.choice((lite(col, .16), dark(col, .07))), c.rand.uniform(16, 40)
        everywhere(c.rand.uniform(0, w), c.rand.uniform(0, h), 60, lambda x, y: c.fill(ellipse(x, y, rx, rx*.4), tone, .7))
    def tuft(x, y):
        for q in (-4, 0, 4):
            c.stroke([(x+q*.5, y), (x+q, y-7+abs(q)*.5)], dark(col, .36), 1.7, .8)
    for _ in range(int(area*2.5*blades)+1):
        everywhere(c.rand.uniform(0, w), c.rand.uniform(0, h), 10, tuft)
    def flower(x, y):
        for a in range(5):
            c.fill(ellipse(x+3*math.cos(a*1.257), y+3*math.sin(a*1.257), 2.1), tone)
        c.fill(ellipse(x, y, 1.7), GOLD)
    for _ in range(int(area*.7+.5) if flowers else 0):
        tone = c.rand.choice(flowers)
        everywhere(c.rand.uniform(0, w), c.rand.uniform(0, h), 10, flower)


# Small things that stand or lie on the ground; the mood (see landscape.py) says what grows.

def rock(c, x=0, y=0, scale=1, stone=STONE, moss=None):
    with c.at(x, y, scale), c.thing():
        c.shape(blob([(-26, 0, 0), (-25, -13), (-12, -24), (6, -25), (20, -16), (27, 0, 0)]), stone, lambda: [
            c.stroke([(2, -25, 0), (6, -12, 0), (-2, 0, 0)], dark(stone, .5), 1.8, .7)])
        c.shape(blob([(12, 0, 0), (13, -9), (22, -13), (32, -8), (35, 0, 0)]), lite(stone, .12))
        if moss and not c.snow:
            c.shape(blob([(-21, -17), (-10, -26), (6, -27), (15, -21), (8, -17), (0, -20), (-9, -14)]), moss, shade=1.5)
        snow(c, [(-20, -17), (-8, -25), (8, -25), (18, -18)], 8)


def pebbles(c, x=0, y=0, scale=1, stone=PALE):
    with c.at(x, y, scale):
        for q, w, r in ((-10, 0, 6), (2, -3, 8), (13, 1, 5)):
            c.shape(ellipse(q, w, r, r*.7), stone, line=1.6)


def flowers(c, x=0, y=0, scale=1, petals=('#ffffff', '#ff9ac0', '#ffe066'), n=7, wide=26, leaf=LEAF):
    """A clump of flowers with leaves."""
    with c.at(x, y, scale):
        c.shape(blob([(-wide, 2, 0), (-wide*.8, -9), (-wide*.3, -13), (wide*.2, -14), (wide*.8, -9), (wide, 2, 0), (0, 5)]), dark(leaf, .15), line=0)
        for i in range(n):
            q, w = -wide*.8+wide*1.6*i/(n-1), -5-8*(i % 2)-2*((i*7) % 3)
            col = petals[i % len(petals)]
            for a in range(5):
                c.fill(ellipse(q+4*math.cos(a*1.257), w+4*math.sin(a*1.257), 3), col)
            c.fill(ellipse(q, w, 2.3), GOLD if col != '#ffe066' else ORANGE)


def sunflower(c, x=0, y=0, scale=1):
    with c.at(x, y, scale):
        with c.thing(2.4):
            c.shape(limb(0, 0, 3, 0, -44, 2.6), '#5f9a3c', line=1.2)
            c.shape(blob([(0, -14, 0), (10, -26), (24, -24, 0), (13, -12)]), LEAF, line=1.2)
            c.shape(blob([(0, -20, 0), (-10, -32), (-24, -30, 0), (-13, -18)]), LEAF, line=1.2)
            c.shape(star(0, -54, 24, 17, 12, soft=4), '#ffd12e', line=1.2, shade=3)
        c.fill(star(0, -54, 16, 11, 12, soft=2), '#ffab1e')
        c.fill(ellipse(0, -54, 9.5), '#8a4a22')
        c.fill(ellipse(-2, -56, 5), '#b06a30')


def pumpkin(c, x=0, y=0, scale=1, face=False):
    with c.at(x, y, scale), c.thing():
        c.shape(tube([(0, -24), (2, -31), (8, -35)], [4, 3, 3]), '#6f8f3a', line=1.6)
        for q, r in ((-13, 11), (13, 11), (0, 12)):
            c.shape(ellipse(q, -13, r, 14), ORANGE)
        if face:
            for s in (-1, 1):
                c.fill(poly([(s*4, -15), (s*14, -14), (s*10, -22)], 1), FLAME)
            c.fill(poly([(-14, -9), (-7, -7), (-3, -10), (3, -7), (7, -10), (14, -9), (7, -2), (-7, -2)], 1), FLAME)
        snow(c, [(-14, -25), (0, -27), (14, -25)], 6)
    if face:
        c.glow(x, y-12*scale, 34*scale, FIRE, .28)


def snowman(c, x=0, y=0, scale=1):
    with c.at(x, y, scale), c.thing():
        c.shape(ellipse(0, -15, 20, 17), SNOW, shade=4)
        c.shape(ellipse(0, -40, 14, 13), SNOW, shade=3)
        c.shape(rect(-13, -57, 26, 6, 2), VIOLET, line=1.6)
        c.shape(rect(-9, -71, 18, 16, 2), VIOLET, line=1.6)
        c.shape(tube([(-13, -31), (0, -27), (13, -31)], 3.5), RED, line=1.4)
    with c.at(x, y, scale):
        c.shape(poly([(0, -43), (14, -39), (0, -37)], 1), ORANGE, line=1.4)
        for q, w in ((-5, -44), (5, -44), (0, -18), (0, -10)):
            c.fill(ellipse(q, w, 2.2), INK)


def mushroom(c, x=0, y=0, scale=1, cap=RED):
    with c.at(x, y, scale), c.thing():
        c.shape(blob([(-5, 0, 0), (-4, -14), (4, -14), (6, 0, 0)]), BONE, line=1.5)
        c.shape(blob([(-15, -12, 0), (-10, -24), (0, -28), (10, -24), (15, -12, 0), (0, -9)]), cap, line=1.5)
    with c.at(x, y, scale):
        for q, w, r in ((-6, -18, 2.6), (3, -22, 2.8), (8, -15, 2)):
            c.fill(ellipse(q, w, r), WHITE)


def stump(c, x=0, y=0, scale=1, wood=BEAM):
    with c.at(x, y, scale), c.thing():
        c.shape(blob([(-24, 0, 0), (-14, -8), (-13, -22, 0), (13, -22, 0), (14, -8), (25, 0, 0), (8, -2), (0, 3), (-8, -2)]), wood)
        c.shape(ellipse(0, -22, 13, 5), lite(WOOD, .35), line=1.6)
        c.stroke(ellipse(0, -22, 6, 2.2), WOOD, 1.6)
        snow(c, [(-12, -24), (0, -26), (12, -24)], 6)


def logs(c, x=0, y=0, scale=1, wood=WOOD):
    with c.at(x, y, scale), c.thing():
        for q, w in ((-17, -9), (0, -9), (17, -9), (-8, -23), (9, -23)):
            c.shape(ellipse(q, w, 9), wood)
            c.shape(ellipse(q, w, 5.5), lite(wood, .4), line=1.4, shade=1)
        snow(c, [(-14, -32), (0, -33), (15, -32)], 7)


def reeds(c, x=0, y=0, scale=1, leaf=FIR, head=True):
    with c.at(x, y, scale), c.thing(2.4):
        for q, h, lean in ((-9, 26, -7), (-3, 38, -3), (4, 32, 4), (9, 22, 9)):
            c.shape(tube([(q*.5, 0), (q*.7, -h*.5), (q+lean, -h)], [2.6, 2.2, 0]), leaf, line=1.2)
        if head:
            c.shape(limb(-5, -44, 3, -4, -32, 3), BEAM, line=1.2)


def haystack(c, x=0, y=0, scale=1, hay='#f0c24a'):
    with c.at(x, y, scale), c.thing():
        c.shape(blob([(-34, 0, 0), (-32, -26), (-16, -50), (0, -58), (16, -50), (32, -26), (34, 0, 0)]), hay, lambda: [
            c.stroke([(q, w), (q+3, w+9)], dark(hay, .45), 2, .7) for q, w in ((-18, -30), (-4, -44), (10, -36), (20, -20), (-8, -18), (4, -14), (-24, -12))])
        snow(c, [(-18, -47), (0, -58), (18, -47)], 12)


def bare_tree(c, x=0, y=0, scale=1, wood='#6b4a5e', leaves=None):
    """A leafless tree; leaves is the colour of the few that hang on."""
    with c.at(x, y, scale), c.thing():
        for pts, w in (([(0, -60), (-18, -84), (-40, -98)], [6, 4, 0]), ([(-18, -82), (-20, -104), (-32, -122)], [4, 3, 0]),
                       ([(2, -66), (22, -90), (46, -96)], [6, 4, 0]), ([(20, -88), (22, -108), (36, -126)], [4, 3, 0]),
                       ([(0, -60), (2, -96), (-4, -138)], [8, 5, 0])):
            c.shape(tube(pts, w), wood, line=1.8)
        c.shape(blob([(-24, 0, 0), (-11, -14), (-10, -66, 0), (10, -66, 0), (11, -14), (25, 0, 0), (8, -4), (0, 3), (-8, -4)]), wood)
        for q, w in ((-40, -98), (-30, -120), (44, -96), (36, -124), (-4, -136), (14, -100), (-14, -98)) if leaves else ():
            c.shape(ellipse(q, w+3, 7, 5, 30), leaves, line=1.4)
        snow(c, [(-38, -100), (-18, -88), (-6, -74)], 6)
