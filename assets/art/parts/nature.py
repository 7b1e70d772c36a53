"""Trees, ground and other things that grow. Origin of what stands: the middle of the foot."""
from brush import *
from parts.houses import snow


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
