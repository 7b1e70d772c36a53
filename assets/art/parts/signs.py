"""Signs on buttons and badges: white, with a dark edge and a step below. Drawn around the origin, about 60 across."""
from brush import *


def sign(c, strokes=(), paths=(), w=11, col=WHITE, edge=INK, more=4.5, step=3):
    """Lines (points, as for c.stroke) and closed paths that together make one white sign."""
    for dy in (step, 0):
        with c.at(0, dy):
            for s in strokes:
                c.stroke(s, edge, w+2*more)
            for p in paths:
                c.stroke(p, edge, max(5.1, 2*more))
                c.fill(p, edge)
    for s in strokes:
        c.stroke(s, col, w)
    for p in paths:
        c.fill(p, col)


def tick(c, **kw):
    sign(c, [[(-24, 2, 0), (-7, 19, 0), (25, -19, 0)]], **dict(dict(w=13), **kw))


def cross(c, r=17, **kw):
    sign(c, [[(-r, -r, 0), (r, r, 0)], [(r, -r, 0), (-r, r, 0)]], **dict(dict(w=13), **kw))


def plus(c, r=22, **kw):
    sign(c, [[(-r, 0, 0), (r, 0, 0)], [(0, -r, 0), (0, r, 0)]], **dict(dict(w=14), **kw))


def arrow_head(x, y, way, r=15):
    """A triangle around (x, y) that points in `way` degrees; 0 is right, 90 down."""
    return poly([(x+r*k*math.cos(math.radians(way+a)), y+r*k*math.sin(math.radians(way+a))) for a, k in ((0, 1.1), (125, 1), (-125, 1))], 2)


def cycle(c, r=21, **kw):
    """An arrow that runs in a circle."""
    end = 285
    x, y = r*math.cos(math.radians(end)), r*math.sin(math.radians(end))
    sign(c, [arc(0, 0, r, -20, end-20, n=14)[::1]], [arrow_head(x+3, y, 8, 15)], **dict(dict(w=10), **kw))


def exchange(c, r=20, **kw):
    """Two arrows in a circle."""
    heads, lines = [], []
    for a in (0, 180):
        lines.append(arc(0, 0, r, a+200, a+312, n=7))
        x, y = r*math.cos(math.radians(a+330)), r*math.sin(math.radians(a+330))
        heads.append(arrow_head(x, y, a+58, 13))
    sign(c, lines, heads, **dict(dict(w=9), **kw))


def crossing(c, **kw):
    """Two arrows that cross."""
    sign(c, [[(-24, 13), (-10, 13), (8, -13), (12, -13)], [(-24, -13), (-10, -13), (8, 13), (12, 13)]],
         [arrow_head(18, -13, 0, 12), arrow_head(18, 13, 0, 12)], **dict(dict(w=8, more=3.5), **kw))


def back(c, **kw):
    """An arrow that turns back to the start."""
    sign(c, [[(-12, -14), (8, -14), (20, -2), (18, 12), (4, 20), (-14, 20)]], [arrow_head(-16, -14, 180, 15)], **dict(dict(w=10), **kw))


def chevron(c, way=1, **kw):
    sign(c, [[(-way*16, 0, 0), (way*10, 0, 0)]], [arrow_head(way*11, 0, 0 if way > 0 else 180, 22)], **dict(dict(w=14), **kw))


def up(c, **kw):
    sign(c, [[(0, 20, 0), (0, -4, 0)]], [arrow_head(0, -8, -90, 20)], **dict(dict(w=13), **kw))


def info(c, **kw):
    sign(c, [[(-5, -6, 0), (1, -6, 0), (1, 22, 0)], [(-7, 23, 0), (9, 23, 0)], [(0, -24), (.5, -24)]], **dict(dict(w=12), **kw))


def lines(c, **kw):
    """A list."""
    sign(c, [[(x1, y, 0), (x2, y, 0)] for y in (-17, 0, 17) for x1, x2 in ((-24, -23.5), (-7, 24))], **dict(dict(w=9, more=3.5), **kw))


def cog(c, r=29, teeth=8, **kw):
    points = []
    for i in range(teeth):
        for da, k in ((-.30, .74), (-.19, 1), (.19, 1), (.30, .74)):
            a = 2*math.pi*(i+da)/teeth
            points.append((r*k*math.sin(a), -r*k*math.cos(a)))
    sign(c, (), [poly(points, 2.5) + ellipse(0, 0, r*.33)], **kw)
    c.fill(ellipse(0, 0, r*.33), dark('#a9683a', .7))


def bin_(c, **kw):
    """A dustbin."""
    sign(c, [[(-20, -16, 0), (20, -16, 0)], [(-6, -24), (6, -24)]], [poly([(-17, -7), (17, -7), (13, 25), (-13, 25)], 4)], **dict(dict(w=7, more=4), **kw))
    for x in (-6, 0, 6):
        c.stroke([(x, 0, 0), (x*.85, 18, 0)], '#8a5a6a', 2.8)


def struck(c, col=RUBY, r=25):
    """A red bar across a sign."""
    sign(c, [[(-r, r*.85, 0), (r, -r*.85, 0)]], w=8, col=col, more=3.5, step=0)


def stone(c, x, y, r, gem):
    """A small cut stone."""
    with c.at(x, y, r/28), c.thing():
        c.shape(poly([(-15, -26), (15, -26), (28, -6), (0, 28), (-28, -6)], 3), gem, lambda: [
            c.fill(poly([(-28, -6), (-10, -6), (0, 28)], 0), lite(gem, .4), .8), c.fill(poly([(28, -6), (10, -6), (0, 28)], 0), dark(gem, .5), .6),
            c.fill(poly([(-15, -26), (0, -26), (-10, -6), (-28, -6)], 0), WHITE, .7)])


# Figures, for seals and signs that have a number: lines on a field 100 high; the width follows.
FIGURES = {
    '0': (56, [[(28, 4), (50, 24), (50, 74), (28, 96), (6, 74), (6, 24), (28, 4)]]),
    '1': (36, [[(4, 24, 0), (24, 5, 0), (24, 96, 0)]]),
    '2': (56, [[(6, 26), (14, 8), (32, 4), (49, 18), (46, 42), (6, 95, 0), (52, 95, 0)]]),
    '5': (56, [[(48, 5, 0), (12, 5, 0), (8, 43, 0), (30, 38), (49, 52), (48, 80), (28, 96), (6, 86)]]),
    '-': (42, [[(4, 54, 0), (36, 54, 0)]]),
    '%': (78, [[(62, 8, 0), (16, 94, 0)], [(16, 10), (28, 24), (16, 38), (4, 24), (16, 10)], [(60, 62), (72, 76), (60, 90), (48, 76), (60, 62)]]),
    'x': (50, [[(6, 42, 0), (42, 94, 0)], [(42, 42, 0), (6, 94, 0)]]),
    '?': (54, [[(4, 26), (12, 7), (30, 4), (47, 18), (44, 40), (28, 54), (26, 68)], [(26, 95), (26.5, 95)]]),
    '!': (24, [[(12, 6, 0), (12, 62, 0)], [(12, 94), (12.5, 94)]]),
}


def figures(c, text, x=0, y=0, high=50, col=WHITE, w=17, gap=24, **kw):
    """Bold figures centred on (x, y)."""
    strokes, at = [], 0
    for sign_ in text:
        wide, drawn = FIGURES[sign_]
        strokes += [[(p[0]+at, p[1]-50, *p[2:]) for p in line] for line in drawn]
        at += wide+gap
    k = high/100
    moved = [[((p[0]-(at-gap)/2)*k, p[1]*k, *p[2:]) for p in line] for line in strokes]
    with c.at(x, y):
        sign(c, moved, w=max(5.2, w*k*1.25), col=col, **dict(dict(more=max(3.5, 6.5*k), step=3*k+1), **kw))
