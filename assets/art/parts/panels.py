"""Panels, bars and buttons. Drawn whole on c.w x c.h; the build cuts them. All ornament stays inside the corners,
only straight bands may cross the cuts."""
from brush import *


def panel(c, face=PAPER, rim=PANEL, corner=None, r=None, thick=None, opacity=1):
    """A framed panel; corner: colour of metal fittings."""
    w, h = c.w, c.h
    cell = min(w, h)/3
    r, thick = r or cell*.36, thick or cell*.2
    pad = c.contour+.5
    with c.group(opacity):
        with c.thing():
            c.shape(rect(pad, pad, w-2*pad, h-2*pad, r), rim, shade=thick*.3, light=thick*.22)
            c.shape(rect(pad+thick, pad+thick, w-2*(pad+thick), h-2*(pad+thick), r*.62), (face, face), shade=0, light=0)
            if corner:
                a, b = pad+1, cell*.78
                for sx in (0, 1):
                    for sy in (0, 1):
                        def q(x, y, *k):
                            return (w-x if sx else x, h-y if sy else y, *k)
                        c.shape(poly([q(a, a, r), q(b, a, 3), q(b, a+thick*1.1, 3), q(a+thick*1.5, a+thick*1.5, 6), q(a+thick*1.1, b, 3), q(a, b, 3)]),
                                corner)
                        c.shape(ellipse(*q(a+thick*.95, a+thick*.95), thick*.26), lite(corner, .5), line=1.6)


def button(c, col=BUTTON, r=24, lip=10):
    """A raised button: dark lip below, light on the upper part."""
    w, h, pad = c.w, c.h, c.contour+.5
    face = rect(pad, pad, w-2*pad, h-2*pad-lip, r)
    with c.thing():
        c.shape(rect(pad, pad+lip, w-2*pad, h-2*pad-lip, r), dark(col, .55), shade=0, light=0)
        c.shape(face, (lite(col, .12), dark(col, .12)),
                lambda: c.fill(rect(pad+6, pad+5, w-2*pad-12, (h-lip)*.38, r*.72), lite(col, .75), .42), shade=5, light=3)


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
