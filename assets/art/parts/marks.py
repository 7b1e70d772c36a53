"""What is added to a thing to say something about it: stars, arrows, speed lines, curses, wings; and how things share an icon.

put(c, draw, x, y, w, h) fits any drawing into a box around (x, y). icon(draw, ...) is a row of PICTURES for one object.
"""
from brush import *

CURSE = '#b04af0'


def put(c, draw, x, y, w, h=None, turn=0, mirror=False, **kw):
    """Any drawing, as large as the box w x h around (x, y) allows."""
    h = h or w
    def body():
        with c.at(turn=turn, mirror=mirror):
            draw(c, **kw)
    c.fit(body, 'center', 0, (x-w/2, y-h/2, w, h))


def aura(c, draw, tones=((CURSE, 7, .45), ('#d890ff', 3.2, .9))):
    """A rim of light around everything that draw() gives a contour."""
    buf, outlines, grads = c.buf, c.outlines, dict(c.grads)
    c.buf, c.outlines = [], []
    draw()
    paths = ''.join(f'<path d="{d}"/>' for d in c.outlines)
    c.buf, c.outlines, c.grads = buf, outlines, grads
    if c.measuring and c.box:
        c.box = tuple(v+d*max(t[1] for t in tones) for v, d in zip(c.box, (-1, -1, 1, 1)))
    for tone, width, see in tones:
        c.buf.append(f'<g fill="{tone}" stroke="{tone}" stroke-width="{2*width+7:.1f}" stroke-linejoin="round" opacity="{see}">{paths}</g>')


def wisp(c, x, y, h=26, col=CURSE, lean=5):
    """A small cold flame."""
    with c.thing(2):
        c.shape(blob([(x-h*.28, y-h*.08), (x-h*.34, y-h*.36), (x-h*.3, y-h*.62, 0), (x-h*.14, y-h*.48), (x+lean, y-h, 0), (x+h*.14, y-h*.54), (x+h*.3, y-h*.7, 0), (x+h*.36, y-h*.3),
                      (x+h*.26, y-h*.04), (x, y+h*.08)]), col, line=0, shade=0, light=1.4)
        c.fill(blob([(x-h*.15, y-h*.08), (x-h*.12, y-h*.28), (x+lean*.4, y-h*.58, 0), (x+h*.16, y-h*.26), (x+h*.14, y-h*.06), (x, y+h*.01)]), '#f0c8ff')


def little_star(c, x=92, y=20, r=17, col=GOLD):
    with c.thing():
        c.shape(star(x, y, r, r*.52, turn=8, soft=2.5), col)
    c.fill(ellipse(x-r*.16, y-r*.2, r*.17, r*.1, -40), '#ffffff', .9)


def plus(c, x=90, y=90, r=18, col=BUTTON):
    w = r*.38
    with c.thing():
        c.shape(poly([(x-w, y-r), (x+w, y-r), (x+w, y-w), (x+r, y-w), (x+r, y+w), (x+w, y+w), (x+w, y+r), (x-w, y+r), (x-w, y+w), (x-r, y+w),
                      (x-r, y-w), (x-w, y-w)], 2.5), col)


def up(c, x=90, y=86, r=20, col=BUTTON):
    """An arrow that points up."""
    with c.thing():
        c.shape(poly([(x, y-r), (x+r*.86, y), (x+r*.38, y), (x+r*.38, y+r), (x-r*.38, y+r), (x-r*.38, y), (x-r*.86, y)], 3), col)


def pointing(c, x, y, r, turn, col=GOLD):
    with c.at(x, y, turn=turn):
        up(c, 0, 0, r, col)


def bolt(c, x, y, r=24, col='#ffe14a', turn=0):
    with c.at(x, y, turn=turn), c.thing(3.5 if r > 20 else 2.8):
        c.shape(poly([(-r*.02, -r, 1.5), (-r*.72, r*.2, 1.5), (-r*.16, r*.18, 1.5), (-r*.4, r, 1.5), (r*.74, -r*.3, 1.5), (r*.2, -r*.28, 1.5), (r*.62, -r, 1.5)], 2), col, line=1.8)


def speed(c, x, y, long=26, gap=13, n=3, turn=0, col=WHITE, back=-1):
    """Lines behind something fast; x, y is where the middle one begins."""
    with c.at(x, y, turn=turn):
        for i in range(n):
            q = (i-(n-1)/2)
            l = long*(1-.25*(abs(q) > .4))
            for tone, w in ((INK, 9.5), (col, 4.4)):
                c.stroke([(back*abs(q)*-3, q*gap, 0), (back*l, q*gap, 0)], tone, w)


def round_arrow(c, x, y, r, a=-36, sweep=292, col=GOLD, w=None):
    """An arrow that runs in a circle, clockwise from angle a."""
    w = w or r*.19
    e = a+sweep-22
    px, py = x+r*math.cos(math.radians(e)), y+r*math.sin(math.radians(e))
    with c.thing():
        c.shape(tube(arc(x, y, r, a, e, n=12), [w*.75]+[w]*11), col)
        with c.at(px, py, turn=e+190):
            c.shape(poly([(-w*2.5, 3), (w*2.5, 3), (0, -w*2.7)], 2), col)


def rays(c, x, y, r, inner=.55, n=12, col='#ffe27a', turn=0, opacity=1):
    """A burst of light behind something."""
    with c.thing():
        c.shape(star(x, y, r, r*inner, n, turn, 2), col)


def wing(c, x, y, s=1, k=1, tone=WHITE, turn=0):
    """One wing that grows out of (x, y) to the right, or to the left for s = -1."""
    with c.at(x, y, k, turn, mirror=s < 0), c.thing():
        c.shape(blob([(0, 8, 0), (4, -16), (26, -34), (46, -36, 0), (42, -23), (48, -18, 0), (36, -8), (39, -2, 0), (24, 6), (22, 12, 0), (8, 14)]), tone,
                lambda: [c.stroke([(8, 4), (22, -8+i*7), (40, -24+i*10)], '#b9b0d6', 2) for i in range(3)])


def laurel(c, x, y, r, leaf='#7fc24a', n=6, a=18, b=118):
    """Two twigs around something, open above."""
    for s in (-1, 1):
        with c.at(x, y, mirror=s < 0), c.thing(3):
            for i, (px, py) in enumerate(arc(0, 0, r, 100, 100-b, n=n)):
                ang = 100-b*i/(n-1)
                with c.at(px, py, turn=ang-80+26):
                    c.shape(blob([(0, r*.2, 0), (r*.15, -r*.02), (0, -r*.3, 0), (-r*.15, -r*.02)]), leaf, line=1.8)


def hourglass(c, sand='#ffd35a', frame=GOLD):
    with c.thing():
        c.shape(blob([(-22, -34, 0), (22, -34, 0), (19, -14), (4, 0), (19, 14), (22, 34, 0), (-22, 34, 0), (-19, 14), (-4, 0), (-19, -14)]), '#dff2fa', lambda: [
            c.fill(blob([(-17, -18, 0), (17, -18, 0), (3, 0), (-3, 0)]), sand), c.fill(blob([(-26, 40, 0), (-18, 22), (0, 12), (18, 22), (26, 40, 0)]), sand),
            c.stroke([(0, -2, 0), (0, 20, 0)], sand, 3)])
        for y in (-38, 38):
            c.shape(rect(-29, y-6, 58, 12, 4), frame)
    c.gloss(0, -20, 18)


def clock(c, rim=GOLD, face=WHITE):
    with c.thing():
        c.shape(ellipse(0, 0, 38), rim)
        c.shape(ellipse(0, 0, 28), face, shade=-2, light=0)
    for a in range(0, 360, 90):
        x, y = 22*math.cos(math.radians(a)), 22*math.sin(math.radians(a))
        c.fill(ellipse(x, y, 2.6), INK)
    c.stroke([(0, -16, 0), (0, 0, 0), (11, 6, 0)], INK, 4.5)


def stopwatch(c, rim=STEEL):
    with c.thing():
        c.shape(rect(-8, -56, 16, 20, 3), GOLD)
        for s in (-1, 1):
            with c.at(0, 0, turn=s*42):
                c.shape(rect(-5, -48, 10, 14, 3), GOLD)
    clock(c, rim)


def bell(c, metal=GOLD, base=BEAM):
    """The service bell of a counter."""
    with c.thing():
        c.shape(rect(-6, -44, 12, 14, 4), lite(metal, .3))
        c.shape(blob([(-42, 14, 0), (-38, -14), (-20, -32), (0, -36), (20, -32), (38, -14), (42, 14, 0)]), metal)
        c.shape(rect(-48, 12, 96, 16, 6), base)
    c.gloss(-2, -4, 36, 30)


def cog(c, col=STEEL, teeth=8, r=44):
    pts = []
    for i in range(teeth):
        for d, k in ((-.28, .76), (-.18, 1), (.18, 1), (.28, .76)):
            a = math.radians((i+d)*360/teeth)
            pts.append((r*k*math.sin(a), -r*k*math.cos(a)))
    with c.thing():
        c.shape(poly(pts, 2.5)+ellipse(0, 0, r*.28), col)


def cloud(c, col='#8fc64e', k=1):
    with c.thing():
        c.shape(blob([(-40, 10), (-44, -8), (-28, -20), (-18, -34), (2, -36), (16, -26), (34, -24), (44, -6), (38, 14), (20, 20), (4, 26), (-18, 22)]), col)


def magnifier(c, rim=GOLD, grip=BEAM):
    """An empty lens around the origin, grip to the lower right."""
    c.fill(ellipse(0, 0, 30), '#dff4ff', .42)
    with c.thing():
        with c.at(0, 0, turn=-45):
            c.shape(limb(0, 40, 6, 0, 64, 7.5), grip)
        c.shape(ring(0, 0, 35, 27), rim)
    c.fill(ellipse(-11, -13, 8, 4, -42), '#ffffff', .85)


def tag(c, paper=PAPER):
    """A price tag."""
    with c.thing():
        c.shape(poly([(-12, -26), (12, -26), (22, -10), (22, 30), (-22, 30), (-22, -10)], 4), paper)
        c.shape(ellipse(0, -14, 4.5), dark(paper, .8), shade=0, light=0)
        c.shape(ellipse(0, 10, 11), GOLD)


def framed(c, draw, turn=0, starred=False, cursed=False, mark=None, under=None, within=None, margin=2):
    def body():
        with c.at(turn=turn):
            draw(c)
    if under:
        under(c)
    if cursed:
        for x, y, h in cursed if isinstance(cursed, tuple) else ():
            wisp(c, x, y, h)
        c.fit(lambda: (aura(c, body), body()), margin=margin, within=within)
    else:
        c.fit(body, margin=margin, within=within)
    if starred:
        little_star(c, *(starred if isinstance(starred, tuple) else ()))
    if mark:
        mark(c)


def icon(draw, *args, turn=0, starred=False, cursed=False, mark=None, under=None, within=None, **kw):
    """A row for one object, as large as its icon allows. starred: improved, with a little star (or its place); cursed: it smoulders."""
    return pic(framed, lambda c: draw(c, *args, **kw), turn, starred, cursed, mark, under, within=within, size=(112, 112), fit='center', margin=2, most=1)


def scene(draw, *args, size=(112, 112), most=1.2, **kw):
    """A row for a picture that places its things itself on a canvas of this size; it is then centred and fills the canvas."""
    return pic(draw, *args, size=size, fit='center', margin=2, most=most, **kw)
