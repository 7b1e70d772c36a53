"""Panels, bars and buttons. Boxes and bars are drawn whole on c.w x c.h; the build cuts them into 3 x 3 or 3 pieces.
All ornament stays inside the corners, only straight bands may cross the cuts, and middles are calm: text stands on them."""
from brush import *

IRON = '#8d8aa6'
NIGHT = '#241436'


def frame_inside(c, x, y, w, h, r, col=INK, deep=4, opacity=.22):
    """The shade that a rim throws on what lies inside it: above and at the left."""
    c.fill(rect(x, y, w, h, r) + rect(x+deep*.7, y+deep, w+deep, h+deep, r), col, opacity)


def sunk(c, path, col, dx=0, dy=5, opacity=.35):
    """A shade along the upper (dy above 0) or lower edge inside a flat path."""
    with c.clip(path):
        c.fill([('M', (-500, -500)), ('L', (c.w+500, -500)), ('L', (c.w+500, c.h+500)), ('L', (-500, c.h+500)), ('Z',)]
               + [(cmd, *((x+dx, y+dy) for x, y in pts)) for cmd, *pts in path], col, opacity)


def fitting(c, metal, size, r, thick, corner):
    """A metal angle with a rivet in one corner; corner: (right, below)."""
    def q(x, y, *k):
        return (c.w-x if corner[0] else x, c.h-y if corner[1] else y, *k)
    a = c.contour-1.5
    c.shape(poly([q(a, a, r), q(size, a, 3), q(size-3, a+thick, 2), q(a+thick+4, a+thick+4, 6), q(a+thick, size-3, 2), q(a, size, 3)]), metal,
            line=1.8, shade=2.5, light=2)
    c.shape(ellipse(*q(a+thick*.72, a+thick*.72), thick*.24), lite(metal, .6), line=1.4, shade=0, light=0)


def box(c, face=PAPER, rim=PANEL, r=18, thick=7, bead=None, metal=None, opacity=1, corner=None, shade=.2):
    """A framed panel. bead: colour of a thin band inside the rim; metal: angles at the corners; corner(c): an ornament drawn around
    each corner's inner angle, turned for each; opacity of the face."""
    w, h, pad = c.w, c.h, c.contour+.3
    with c.group(opacity):
        with c.thing():
            c.shape(rect(pad, pad, w-2*pad, h-2*pad, r), rim, shade=2.2, light=2, line=0)
            a = pad+thick
            if bead:
                c.shape(rect(a-2, a-2, w-2*a+4, h-2*a+4, r*.72), bead, shade=0, light=0, line=1.4)
                a += 2
            c.shape(rect(a, a, w-2*a, h-2*a, r*.6), (face, face), shade=0, light=0, line=1.8,
                    inside=lambda: frame_inside(c, a, a, w-2*a, h-2*a, r*.6, dark(face, 1), 4, shade))
            if metal:
                for corner_ in ((0, 0), (1, 0), (0, 1), (1, 1)):
                    fitting(c, metal, 28, r, thick+3, corner_)
        if corner:
            for i, (x, y) in enumerate(((0, 0), (w, 0), (w, h), (0, h))):
                with c.at(x, y, turn=90*i):
                    corner(c)


def panel(c, face=PAPER, rim=PANEL, corner=None, **kw):
    """A framed panel; corner: colour of metal fittings."""
    box(c, face, rim, metal=corner, **kw)


def header(c, col, trim=None, corner=None):
    """The coloured plate above a card: round at the top, straight below."""
    w, h, pad = c.w, c.h, c.contour+.3
    with c.thing():
        c.shape(poly([(pad, pad, 20), (w-pad, pad, 20), (w-pad, h-pad, 5), (pad, h-pad, 5)]), (lite(col, .1), lite(col, .1)), shade=0, light=3, line=0)
        c.fill(rect(pad, h-pad-9, w-2*pad, 9, 4), dark(col, .45))
        c.fill(rect(pad, h-pad-12, w-2*pad, 3.5, 0), trim or lite(col, .6))
        c.fill(rect(pad+8, pad+6, w-2*pad-16, 5, 2.5), lite(col, .9), .35)
    if corner:
        for s in (0, 1):
            with c.at(w if s else 0, 0, mirror=s):
                corner(c)


def slab(c, x, y, w, h, r, col, lip=10, gloss=.4, rim=None):
    """A raised button anywhere: dark lip below, light on the upper part."""
    c.shape(rect(x, y+lip, w, h-lip, r), dark(col, .6), shade=0, light=0)
    if rim:
        c.shape(rect(x, y, w, h-lip, r), rim, shade=2, light=2)
        x, y, w, h, r = x+6, y+6, w-12, h-12, r-5
    def shine():
        c.fill(rect(x+5, y+4, w-10, (h-lip)*.42, max(3, r-5)), mix(lite(col, .8), mix(col, '#ffffff', .75), .6), gloss)
    c.shape(rect(x, y, w, h-lip, r), (lite(col, .14), dark(col, .12)), shine, shade=4, light=2.5)


def button(c, col=BUTTON, r=22, lip=10, gloss=.4, rim=None):
    """A button that fills the canvas."""
    pad = c.contour+.5
    with c.thing():
        slab(c, pad, pad, c.w-2*pad, c.h-2*pad, r, col, lip, gloss, rim)


def flat_bar(c, col, r=18, rim=None, thick=4):
    """A flat bar with a bright rim."""
    pad = c.contour+.3
    w, h = c.w-2*pad, c.h-2*pad
    with c.thing():
        c.shape(rect(pad, pad, w, h, r), rim or lite(col, .65), shade=0, light=0, line=0)
        c.shape(rect(pad+thick, pad+thick, w-2*thick, h-2*thick, r-thick*.8), (lite(col, .05), dark(col, .08)), shade=3, light=0, line=1.6)


def bar(c, col=BUTTON, r=None, gloss=True, outline=True):
    """A flat bar with round ends, for fills and grooves."""
    w, h = c.w, c.h
    pad = c.contour+.5 if outline else 0
    path = rect(pad, pad, w-2*pad, h-2*pad, r or (h-2*pad)/2)
    def shine():
        if gloss:
            c.fill(rect(pad+h*.14, pad+h*.1, w-2*pad-h*.28, h*.24, h*.12), lite(col, .8), .5)
    if outline:
        with c.thing():
            c.shape(path, col, shine)
    else:
        c.shape(path, col, shine, line=0)


def night(c, r, opacity=.8, edge=3):
    """A dark half-transparent plate, for numbers over the town."""
    c.fill(rect(0, 0, c.w, c.h, r), INK, opacity*.75)
    with c.clip(rect(edge, edge, c.w-2*edge, c.h-2*edge, r-edge*.7)):
        c.fill(rect(0, 0, c.w, c.h, 0), NIGHT, opacity*.8)
    path = rect(edge, edge, c.w-2*edge, c.h-2*edge, r-edge*.7)
    c.fill(path + rect(edge+2, edge+2, c.w-2*edge-4, c.h-2*edge-4, r-edge*.7-1.6), '#cdb8e8', .28)


def well(c, face, rim, r=16, thick=7, deep=7, bead=None):
    """A sunken square: things lie in it."""
    pad = c.contour+.5
    w, h = c.w-2*pad, c.h-2*pad
    with c.thing():
        c.shape(rect(pad, pad, w, h, r), rim, shade=3, light=2.5)
        a = pad+thick
        if bead:
            c.shape(rect(a-2, a-2, c.w-2*a+4, c.h-2*a+4, r*.75), bead, shade=0, light=1.5, line=1.6)
            a += 3
        c.shape(rect(a, a, c.w-2*a, c.h-2*a, r*.62), (dark(face, .1), lite(face, .12)), shade=0, light=0,
                inside=lambda: frame_inside(c, a, a, c.w-2*a, c.h-2*a, r*.62, dark(face, 1), deep, .3))
