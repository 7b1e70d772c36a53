"""Features for faces that are seen large and have to act. Everything is a filled shape, so it grows with the face."""
from brush import *

LASH, PUPIL = '#3d2142', '#2b1533'


def line(c, points, width, col=LASH, opacity=1):
    """A brush stroke that swells in the middle and ends in tips."""
    c.fill(tube(points, [width*.12] + [width/2]*(len(points)-2) + [width*.12]), col, opacity)


def eye(c, x, y, rx, ry, iris, skin, side=-1, lid=.1, slant=0, gaze=(.2, 0), size=.78, lashes=0, bold=1):
    """side: where the outer corner is. lid: how far the upper lid has come down, 0 to 1. slant above 0 lowers its inner end."""
    top = -ry+2*ry*lid
    reach = rx*math.sqrt(max(.6, 1-(max(0, -top-ry*.3)/ry)**2))
    ends = min(top+ry*(.62-lid*.85), ry*.4)
    edge = [(-reach*1.04, ends+slant*ry), (-reach*.58, top+(ends-top)*.25+slant*ry*.5), (0, top),
            (reach*.58, top+(ends-top)*.25-slant*ry*.5), (reach*1.04, ends-slant*ry)]       # from the nose outwards
    white = blob([(*edge[0], 0), *edge[1:4], (*edge[4], 0), (rx*.9, ry*.42), (rx*.5, ry*.88), (0, ry), (-rx*.52, ry*.88), (-rx*.92, ry*.45)])
    with c.at(x, y):
        with c.at(mirror=side < 0):
            if lid > .2:
                c.fill(ellipse(0, -ry*.16, rx*1.02, ry*.8), dark(skin, .3))
            c.stroke(white, dark(skin, .9), 2.6)
            c.fill(white, ('#ddd4f0', '#ffffff'))
        with c.at(mirror=side < 0), c.clip(white), c.at(mirror=side < 0), c.at(gaze[0]*rx, gaze[1]*ry+ry*.06):
            u, v = rx*size, ry*size*1.06
            c.fill(ellipse(0, 0, u, v), dark(iris, 1))
            c.fill(ellipse(0, 0, u*.9, v*.92), (dark(iris, .8), mix(iris, '#ffffff', .35)))
            c.fill(ellipse(0, -v*.04, u*.56, v*.6), PUPIL)
            c.fill(ellipse(-u*.3, max(-v*.36, top+v*.3), u*.3, v*.25), '#ffffff')
            c.fill(ellipse(u*.36, v*.42, u*.15, v*.12), '#ffffff')
        with c.at(mirror=side < 0):
            w = ry*.1*bold
            c.fill(tube(edge, [w*.4, w*.9, w*1.15, w*1.3, w]), LASH)
            for i in range(lashes):
                u, v = edge[4] if i == 0 else edge[3] if i == 2 else ((edge[3][0]+edge[4][0])/2+w*.5, (edge[3][1]+edge[4][1])/2-w*.4)
                c.fill(tube([(u-w, v), (u+w*2, v-w*(.2+i*.5)), (u+w*(4.2-i*.5), v-w*(1.8+i*.9))], [w, w*.75, 0]), LASH)


def shut_eye(c, x, y, rx, bow, side=-1, lashes=0, width=5):
    """bow below 0 laughs, above 0 sleeps."""
    with c.at(x, y, mirror=side < 0):
        c.fill(tube([(-rx, 0), (-rx*.55, bow*.78), (0, bow), (rx*.55, bow*.78), (rx, 0)], [width*.2, width*.45, width*.55, width*.55, width*.4]), LASH)
        for i in range(lashes):
            u, v, up = rx*(1-i*.24), bow*i*.48, math.copysign(1, bow)
            c.fill(tube([(u-1, v), (u+5, v+up*(1+i*1.5)), (u+10-i*2, v+up*(4+i*3))], [width*.4, width*.3, 0]), LASH)


def open_mouth(c, outline, tongue, teeth=None):
    """tongue: an ellipse. teeth: a function that draws them."""
    def inside():
        c.fill(ellipse(*tongue), TONGUE)
        if teeth:
            teeth()
    c.shape(blob(outline), ('#5a1830', MOUTH), inside, shade=0, light=0)
