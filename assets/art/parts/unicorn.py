"""The game's unicorn: one head and one mane for the speaker, the icons, the map and the title. It looks to the right.

Head and bust are drawn on a sheet of 320 x 360 with the origin at its upper left; `emblem` and `steed` around their own.
"""
from brush import *
from parts import faces

COAT, IRIS = '#fdfaff', '#8a52e0'
MANE = ('#ff94cc', '#b48af0', '#86ccfa')
GOLDEN = ('#ffc22e', '#f09a30', '#ffd95a')


def tones(coat):
    """A white coat stays white: its shade is lilac, not grey."""
    return lite(coat, .08), mix(coat, dark(coat, .8), .2)


def lock(c, outline, col, strands=(), shine=None):
    def inside():
        for points in strands:
            faces.line(c, points, 3, dark(col, .5), .6)
        if shine:
            faces.line(c, shine, 7, '#ffffff', .6)
    c.shape(blob(outline), col, inside, shade=6, light=3)


def flowing(points, long, wind):
    """The mane's points: shortened below the ears and blown back."""
    def place(x, y, *corner):
        low = max(0, y-130)*long
        return (x+max(0, y-130)*(1-long)*.22-low*wind*.55, min(y, 130)+low*(1-wind*.42), *corner)
    return [place(*p) for p in points]


def mane_behind(c, mane, long=1, wind=0):
    def flow(*points):
        return flowing(points, long, wind)
    lock(c, flow((110, 110), (56, 150), (42, 214), (20, 262), (14, 306), (34, 340), (72, 348, 0), (56, 326), (66, 300), (110, 250)), mane[2],
         [flow((50, 230), (32, 276), (36, 320))])
    lock(c, flow((150, 66), (104, 60), (62, 86), (42, 134), (38, 180), (26, 208), (8, 214, 0), (28, 234), (52, 228, 0), (48, 268), (66, 304), (102, 312, 0), (86, 288),
                 (96, 254), (130, 190)), mane[1], [flow((70, 100), (54, 156), (46, 204)), flow((66, 222), (62, 264), (76, 294))], flow((84, 78), (60, 106), (51, 142)))


def mane_in_front(c, mane, long=1, wind=0):
    def flow(*points):
        return flowing(points, long, wind)
    lock(c, flow((172, 66, 0), (138, 52), (98, 66), (72, 106), (68, 156), (74, 200), (72, 238), (88, 272), (120, 282), (146, 264, 0), (122, 258), (114, 236), (122, 200),
                 (118, 160), (122, 120), (140, 92)), mane[0], [flow((116, 92), (98, 140), (104, 196), (96, 240), (112, 268)), flow((84, 150), (88, 196), (84, 232))],
         flow((112, 70), (88, 98), (80, 136)))


def ear(c, x, y, turn, coat, k=1):
    with c.at(x, y, k, turn):
        c.shape(blob([(-13, 6), (-19, -20), (-12, -44), (2, -62, 0), (16, -40), (19, -16), (12, 6), (0, 11)]), tones(coat),
                lambda: c.fill(blob([(0, 2, 0), (-8, -20), (1, -46, 0), (10, -20)]), mix(coat, '#ff7fae', .55)), shade=4)


def horn(c):
    with c.at(200, 84, turn=20):
        def turns():
            for y, w in ((-12, 14), (-29, 11), (-45, 8), (-60, 6)):
                faces.line(c, [(-w-3, y+3), (0, y+1), (w+3, y-8)], 3.6, dark(GOLD, .6))
            faces.line(c, [(-7, -4), (-4, -34), (-1, -66)], 4, '#ffffff', .7)
        c.shape(blob([(-14, 0, 0), (-8, -42), (-1.5, -80), (1.5, -80), (8, -42), (14, 0, 0), (0, 5)]), GOLD, turns, shade=4)


def face(c, coat, iris, mood, bold):
    """mood: smile, doubt, laugh, talk (open eyes and mouth), sleep, grim."""
    edge = mix(dark(coat, 1), INK, .55)
    near, far = {'doubt': (dict(lid=.36, gaze=(-.1, .05)), dict(lid=.12, gaze=(-.1, 0))), 'grim': (dict(lid=.34, slant=.3),)*2}.get(mood, (dict(lid=.07),)*2)
    if mood != 'grim':
        c.glow(166, 178, 26, '#ff7fa8', .6, 16, .35)
    if mood in ('laugh', 'sleep'):
        bow = -14 if mood == 'laugh' else 11
        faces.shut_eye(c, 170, 142, 20, bow, -1, 2, 5.5*bold)
        faces.shut_eye(c, 227, 128, 10, bow*.7, 1, 0, 5*bold)
    else:
        faces.eye(c, 170, 137, 21, 26, iris, coat, -1, lashes=3, bold=bold, **near)
        with c.clip(blob([(200, 60, 0), (270, 60, 0), (270, 158, 0), (242, 149), (222, 140), (200, 122, 0)])):
            faces.eye(c, 227, 128, 10.5, 20.5, iris, coat, 1, bold=bold, **far)
    faces.line(c, [(210, 128), (224, 142), (249, 154)], 2.4, edge)
    brow = {'doubt': [(150, 108), (158, 97), (172, 95), (188, 106)], 'grim': [(152, 100), (174, 108), (194, 122)]}.get(mood, [(152, 106), (168, 99), (186, 102)])
    faces.line(c, brow, 4.6, mix(dark(coat, 1), iris, .4))
    c.fill(blob([(250, 180, 0), (259, 179), (264, 187), (260, 191), (255, 187)]), mix(edge, '#c8507c', .4))
    if mood in ('laugh', 'talk'):
        faces.open_mouth(c, [(212, 184, 0), (242, 200), (274, 204, 0), (264, 219), (247, 226), (226, 213)], (241, 224, 22, 12, 20),
                         lambda: c.fill(blob([(236, 190, 0), (290, 196, 0), (282, 208, 0), (260, 209), (238, 204, 0)]), '#ffffff'))
        faces.line(c, [(205, 190), (209, 182), (218, 178)], 3.2, edge)
    elif mood in ('doubt', 'grim'):
        faces.line(c, [(226, 208), (240, 204), (258, 208), (276, 207)], 4*bold, edge)
        faces.line(c, [(222, 202), (223, 209), (229, 214)], 3, edge)
    else:
        faces.line(c, [(217, 189), (232, 202), (255, 209), (279, 206)], 4*bold, edge)
        faces.line(c, [(210, 193), (215, 186), (223, 184)], 3.2, edge)


def head(c, coat=COAT, mane=MANE, iris=IRIS, mood='smile', long=1, wind=0, bold=1):
    """With the mane's front lock; the rest of the mane is behind the neck."""
    drop = 10 if mood in ('laugh', 'talk') else 0
    ear(c, 176, 78, 2, mix(coat, dark(coat), .2), .86)
    c.shape(blob([(130, 80), (172, 68), (212, 80), (235, 106), (241, 134), (248, 153), (268, 166), (283, 182), (284, 201), (274, 214+drop*.4),
                  (259, 224+drop), (236, 222+drop), (208, 209+drop*.8), (172, 209), (136, 196), (112, 160), (110, 112)]), tones(coat),
            lambda: c.glow(276, 202, 52, '#ffb4cc', .42, 44, .3), shade=7, light=3)
    face(c, coat, iris, mood, bold)
    mane_in_front(c, mane, long, wind)
    lock(c, [(180, 68), (206, 58), (234, 66), (248, 84), (264, 88, 0), (250, 102), (228, 98), (204, 86)], mane[1])
    horn(c)
    ear(c, 130, 88, -22, coat)
    lock(c, [(146, 66), (170, 51), (195, 59), (204, 82), (207, 100), (218, 112, 0), (195, 107), (178, 89), (158, 87), (140, 98), (116, 104, 0), (133, 88)], mane[0],
         [[(160, 72), (182, 76), (198, 100)], [(160, 74), (146, 84), (134, 96)]], [(154, 68), (172, 59), (188, 66)])


def under_chin(c, coat):
    c.fill(blob([(110, 170), (210, 190), (204, 238), (160, 232), (124, 214)]), mix(dark(coat, .7), '#b890e8', .3), .4)


def hoof(c, x, y, turn, k=1):
    with c.at(x, y, k, turn):
        c.shape(blob([(-17, 0, 0), (0, 3), (17, 0, 0), (22, 24, 0), (0, 28), (-21, 24, 0)]), GOLD, lambda: faces.line(c, [(-10, 6), (-12, 14), (-13, 22)], 5, '#ffffff', .7))


def neck(c, coat):
    def folds():
        under_chin(c, coat)
        faces.line(c, [(122, 308), (144, 330), (150, 366)], 3, dark(coat, .8))
    c.shape(blob([(110, 120), (186, 180), (187, 230), (203, 272), (218, 318), (208, 366), (196, 400, 0), (40, 400, 0), (54, 330), (80, 250)]), tones(coat), folds,
            shade=10, light=3)


def bust(c, coat=COAT, mane=MANE, prancing=True, **look):
    """Down to the chest, which runs past the lower edge; one foreleg is raised."""
    with c.thing():
        mane_behind(c, mane)
        if prancing:
            c.joined([limb(190, 338, 30, 256, 284, 17.5), limb(257, 284, 17.5, 274, 316, 15.5)], tones(coat), shade=7, light=3)
            hoof(c, 274, 317, -22)
        neck(c, coat)
        head(c, coat, mane, **look)


def emblem(c, coat=COAT, mane=MANE, **look):
    """Head and neck for icons, about 100 high around the origin."""
    with c.at(scale=.4), c.at(-160, -140), c.thing(c.contour*1.5):
        mane_behind(c, mane, .62)
        c.shape(blob([(110, 120), (186, 180), (190, 230), (204, 262, 0), (160, 276), (110, 270), (80, 250, 0)]), tones(coat), lambda: under_chin(c, coat), shade=8)
        head(c, coat, mane, long=.62, bold=1.4, **look)


def medallion(c):
    """The unicorn in a golden ring, 100 across: the game's icon."""
    with c.thing():
        c.shape(ellipse(0, 0, 48), GOLD, shade=2, light=1.5)
        c.shape(ellipse(0, 0, 42), ('#3a3494', '#6a4cc8'), shade=0, light=0)
    lower = arc(0, 0, 41.6, 0, 180, n=9)
    with c.clip(blob([(-41.6, -56, 0), (44, -56, 0), (*lower[0], 0), *lower[1:-1], (*lower[-1], 0)])), c.at(-48, -53, .3):
        bust(c, prancing=False, bold=1.3)


def steed(c, mane=MANE, coat=COAT, wreath=False, front=((0, 0), (0, 0)), hind=((0, 0), (0, 0)), rear=0, nod=0, lift=0, tail=0, asleep=False,
          mood='smile', wind=0):
    """The whole animal around its feet, about 150 high. Legs: (swing, bend) in degrees, near and far."""
    top = -19 if asleep else -40
    def leg(x, swing, bend, thigh):
        a, b = math.radians(swing), math.radians(swing-bend)
        knee = x+17*math.sin(a), top+17*math.cos(a)
        foot = knee[0]+14*math.sin(b), knee[1]+14*math.cos(b)
        return [limb(x, top-8, thigh, *knee, 5.6), limb(*knee, 5.6, *foot, 6.2)], (*foot, bend-swing)
    if asleep:
        near, far = [([limb(-26, -12, 11, 0, -7, 6.4)], (0, -7, -90)), ([limb(20, -11, 10, 56, -7, 6.4)], (56, -7, -90))], []
    else:
        near, far = [leg(-28, *hind[0], 15), leg(25, *front[0], 11)], [leg(-15, *hind[1], 11), leg(13, *front[1], 10)]
    hx, hy = (46, top-24) if asleep else (36, top-57+nod*.5)
    @contextmanager
    def on_head():
        with c.at(hx, hy, .37, nod+rear*.6+(10 if asleep else 0)), c.at(-165, -150):
            yield
    with c.at(0, -lift), c.at(-26 if rear else 0, 0, turn=-rear), c.at(26 if rear else 0, 0), c.thing():
        with c.at(-36, top-18, .37, wind*42-tail+rear*.9, sy=.62 if asleep else 1):
            lock(c, [(0, 0), (-30, 0), (-44, 40), (-36, 84), (-8, 106, 0), (-12, 74), (-4, 40)], mane[2])
            lock(c, [(4, -4), (-30, -18), (-62, 10), (-66, 60), (-56, 100), (-32, 120, 0), (-36, 84), (-24, 40), (-12, 16)], mane[1])
            lock(c, [(10, 0), (-14, -30), (-54, -28), (-80, 8), (-80, 52), (-86, 78), (-102, 90, 0), (-70, 92), (-48, 58), (-40, 20), (-20, 6)], mane[0],
                 [[(-24, -10), (-56, 14), (-66, 70)]], [(-24, -20), (-52, -14), (-68, 12)])
        for paths, foot in far:
            c.joined(paths, tones(mix(coat, dark(coat), .3)), shade=2, light=0)
            hoof(c, *foot, .37)
        with on_head():
            mane_behind(c, mane, .62, wind)
        trunk = blob([(-42, top-12), (-28, top-28), (0, top-25), (24, top-26), (39, top-13), (31, top+4), (4, top+11), (-26, top+4)])
        c.joined([trunk, limb(21, top-14, 19.5, hx-5, hy+6, 14)] + [p for paths, _ in near for p in paths], tones(coat),
                 lambda: faces.line(c, [(-20, top-18), (-13, top-8), (-16, top+6)], 1.4, dark(coat, .8)), 4.5, 1.5)
        for _, foot in near:
            hoof(c, *foot, .37)
        with on_head():
            head(c, coat, mane, mood='sleep' if asleep else mood, long=.62, wind=wind, bold=1.4)
        if wreath:
            with c.at(hx, hy, turn=nod+rear*.6):
                for i, (x, y) in enumerate(((-22, -8), (-15, -18), (-4, -24))):
                    for a in range(5):
                        c.shape(ellipse(*arc(x, y, 4.4, a*72, 0, n=2)[0], 3.4), ('#ff8fb0', WHITE)[i % 2], line=1)
                    c.fill(ellipse(x, y, 2.8), GOLD)
