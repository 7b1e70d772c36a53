"""The old recruiter, the vampire and the werewolf as they speak: busts on a sheet of 320 x 360, looking to the right.

Shoulders and arms are one body. A mood changes the face and may add to the outline, but never takes from it: the game lays it over the first.
"""
from brush import *
from parts import faces
from parts.faces import line


def grip(c, x, y, skin, turn=0, k=1, mirror=False, claws=None):
    """A hand closed around something upright, fingers towards us."""
    with c.at(x, y, k, turn, mirror):
        fingers = [limb(14, v+1, 6.4, u, v, 6) for u, v in ((-9, -12), (-12, -1), (-10, 10), (-5, 20))]
        def gaps():
            for u, v in ((-14, -6.5), (-14, 4.5), (-11, 15)):
                line(c, [(u-3, v), (u+8, v), (u+24, v+1.5)], 2.4, dark(skin, 1))
        c.joined([ellipse(11, 4, 15, 22)] + fingers, skin, gaps, 3.5, 2)
        for u, v in ((-9, -12), (-12, -1), (-10, 10)) if claws else ():
            c.shape(blob([(u-1, v-3.5, 0), (u-13, v+2, 0), (u-1, v+3.5, 0)]), claws, shade=0, light=0, line=2.4)


def tuft(c, outline, col, strands=()):
    c.shape(blob(outline), (col, mix(col, dark(col, .8), .25)), lambda: [line(c, s, 2.8, dark(col, .6), .7) for s in strands], shade=5)


def old_man(c, mood):
    skin, hair, shirt, bib, straw = SKIN['peach'], '#fbf8ff', '#f6ead0', '#96693f', '#f0c050'
    amazed = mood == 'amazed'
    with c.thing():
        def creases():
            for points in ([(90, 290), (86, 312), (76, 326)], [(60, 330), (76, 324), (98, 306)], [(218, 286), (222, 316), (230, 344)], [(232, 312), (240, 324), (240, 338)]):
                line(c, points, 3, dark(shirt, .9))
        c.joined([blob([(150, 205), (92, 230), (70, 270), (84, 400, 0), (226, 400, 0), (228, 270), (210, 228)]), limb(92, 258, 27, 46, 332, 24), limb(48, 334, 24, 96, 326, 19),
                  limb(208, 256, 26, 246, 340, 23), limb(246, 340, 23, 262, 304, 17)], shirt, creases, 7)
        c.shape(poly([(112, 288), (208, 288), (212, 346), (226, 358), (226, 400), (92, 400), (92, 362), (108, 346)], 6), bib,
                lambda: c.shape(poly([(146, 320), (192, 320), (189, 352), (149, 352)], 6), '#c8503c',
                                lambda: [c.stroke(p, '#f4c860', 4) for p in ([(140, 331), (196, 331)], [(140, 342), (196, 342)], [(161, 316), (161, 356)], [(177, 316), (177, 356)])]))
        for x, u in ((112, 124), (202, 198)):
            c.shape(poly([(x-8, 220), (x+8, 216), (u+8, 300), (u-8, 300)], 3), bib)
            c.shape(ellipse(u, 299, 7), GOLD)
        c.shape(limb(92, 310, 7, 99, 342, 7), lite(shirt))
        grip(c, 120, 320, skin, -14, .92, True)
        c.shape(limb(244, 298, 7, 274, 318, 7), lite(shirt))
        c.shape(tube([(280, 400), (278, 300), (276, 240), (280, 212), (296, 206), (305, 222)], [7, 7, 7, 8, 7.5, 6.5]), WOOD)
        grip(c, 276, 284, skin, 4, 1, True)
        with c.at(158, 92, turn=-7):
            c.shape(ellipse(0, 2, 126, 36), dark(straw, .45), light=0)
        tuft(c, [(110, 100), (88, 112), (74, 132, 0), (86, 134), (76, 158, 0), (90, 156), (90, 180, 0), (116, 170)], hair)
        tuft(c, [(206, 92), (228, 104), (240, 124, 0), (230, 126), (236, 148, 0), (210, 160)], hair)
        def cheeks():
            c.fill(ellipse(158, 78, 80, 26, -7), dark(skin, .8), .45)
            for x in (134, 212):
                c.glow(x, 160, 22, BLUSH, .55, 15, .3)
        c.shape(blob([(110, 92), (160, 66), (210, 86), (221, 136), (218, 185), (165, 215), (112, 190), (104, 140)]), skin, cheeks, shade=6)
        c.shape(ellipse(103, 146, 12, 17, -12), skin, lambda: line(c, [(108, 138), (100, 140), (103, 155)], 3.4, dark(skin, .8)))
        tuft(c, [(112, 146, 0), (122, 168), (150, 176), (200, 174), (216, 164), (221, 148, 0), (231, 184), (230, 218), (220, 244, 0), (214, 238), (206, 264), (190, 278, 0), (187, 268),
                 (170, 290, 0), (152, 274), (146, 262), (138, 270, 0), (120, 244), (116, 230), (108, 234, 0), (102, 192)], hair,
             [[(120, 196), (126, 226), (144, 258)], [(152, 226), (158, 252), (168, 274)], [(196, 228), (194, 248), (187, 268)], [(218, 198), (218, 220), (213, 240)]])
        look = dict(lid=0, size=.55, gaze=(.12, 0)) if amazed else dict(lid=.16, gaze=(.22, 0))
        for x, rx, side in ((148, 13.5, -1), (198, 11.5, 1)):
            faces.eye(c, x, 133-2*amazed, rx+1.5*amazed, 14+4*amazed, '#4f9ad8', skin, side, bold=1.3, **look)
            if not amazed:
                line(c, [(x-12, 150), (x, 146.5), (x+12, 149)], 2.4, dark(skin, .8))
        for y, v in ((132, 128), (138, 140)):
            line(c, [(130, y+1), (125, (y+v)/2), (119, v)], 2.2, dark(skin, .8))
        if amazed:
            faces.open_mouth(c, [(164, 196), (180, 184), (196, 196), (195, 220), (180, 232), (165, 220)], (180, 230, 14, 12))
        else:
            faces.open_mouth(c, [(154, 186, 0), (180, 186), (204, 184, 0), (196, 204), (179, 212), (162, 204)], (179, 213, 14, 9),
                             lambda: c.fill(rect(150, 180, 60, 17, 0), '#ffffff'))
        for s, k in ((-1, 1), (1, .82)):
            with c.at(181, 172, turn=s*(16 if amazed else -2), mirror=s < 0, sx=k):
                tuft(c, [(0, -6), (22, -7), (42, 2), (60, -4, 0), (50, 15), (26, 20), (0, 12)], hair, [[(12, 5), (30, 11), (48, 8)]])
        c.shape(blob([(172, 140), (184, 138), (199, 150), (201, 166), (184, 175), (164, 168), (163, 153)]), mix(skin, BLUSH, .25), shade=4)
        c.fill(ellipse(176, 150, 6, 3.6, -30), '#ffffff', .75)
        with c.at(158, 92, turn=-7):
            def weave():
                for y in (-66, -54):
                    line(c, [(-54, y+8), (0, y), (54, y+8)], 2.6, dark(straw, .5))
                c.shape(blob([(-70, -32, 0), (0, -46), (70, -32, 0), (70, 0, 0), (-70, 0, 0)]), '#4f8fc0')
            c.shape(blob([(-60, -10, 0), (-54, -54), (-30, -77), (4, -80), (34, -75), (54, -52), (60, -10, 0)]), straw, weave)
            c.shape(blob([(-125, 3, 0), (-108, -17), (-50, -31), (0, -34), (50, -31), (108, -17), (125, 3, 0), (96, -1), (50, -7), (0, -9), (-50, -7), (-96, -1)]), straw,
                    lambda: [line(c, [(x*.9, -32), (x*.96, -18), (x*1.04, 0)], 2.2, dark(straw, .5), .7) for x in range(-99, 100, 18)], shade=4)
        for x, s, k in ((160, -1, 1), (188, 1, .85)):
            with c.at(x, 98 if amazed else 110, turn=s*(8 if amazed else 2), mirror=s < 0, sx=k):
                tuft(c, [(0, 3), (2, -8), (18, -12), (34, -7), (44, 8, 0), (32, 4), (30, 8, 0), (16, 2)], hair)


def vampire(c, mood):
    skin, hair, cape, coat = '#efe6f8', '#46365a', '#3f2c56', '#5a3a74'
    edge, broad = dark(skin, 1), mood == 'fangs'
    with c.thing():
        for s, k in ((-1, 1), (1, .86)):
            with c.at(160, 0, mirror=s < 0, sx=k):
                c.shape(blob([(0, 250, 0), (0, 140, 0), (70, 128), (126, 92, 0), (112, 140), (118, 176, 0), (88, 204), (66, 250, 0)]), cape, light=0)
                c.shape(blob([(0, 246, 0), (0, 148, 0), (70, 137), (114, 110, 0), (103, 142), (106, 174, 0), (80, 200), (58, 246, 0)]), ('#e8384f', '#8a2038'), shade=0, light=0, line=0)
        c.joined([blob([(150, 216), (92, 238), (72, 280), (84, 400, 0), (228, 400, 0), (230, 280), (212, 236)]), limb(208, 262, 25, 242, 346, 22), limb(244, 346, 22, 266, 308, 16)], coat,
                 lambda: [line(c, p, 3, INK, .7) for p in ([(218, 290), (220, 320), (228, 350)], [(242, 322), (247, 330), (246, 342)])], 7, 1.5)
        c.shape(poly([(128, 222), (200, 222), (208, 400), (128, 400)]), '#a82844', lambda: line(c, [(172, 290), (174, 340), (174, 420)], 3, INK, .7))
        for y in (322, 346):
            c.shape(ellipse(183, y, 5), GOLD)
        c.shape(poly([(192, 222), (216, 246), (206, 262), (214, 272), (198, 330)], 3), cape, light=1)
        c.shape(blob([(138, 220, 0), (88, 232), (50, 268), (26, 330), (14, 400, 0), (146, 400, 0), (136, 310)]), cape,
                lambda: [line(c, p, 4, INK, .6) for p in ([(84, 262), (62, 320), (54, 390)], [(110, 270), (100, 330), (104, 390)])]
                + [c.stroke([(138, 220), (135, 310), (146, 400)], RUBY, 13)], shade=0, light=2)
        c.shape(rect(140, 190, 48, 44, 10), dark(skin, .35))
        for y, w in ((272, 17), (254, 24), (234, 30)):
            c.shape(blob([(168-w*.5, y-8, 0), (168+w*.5, y-8, 0), (170+w, y+20, 0), (170+w*.4, y+21), (170, y+30, 0), (170-w*.4, y+21), (170-w, y+20, 0)]), WHITE, shade=3)
        for s in (-1, 1):
            c.shape(poly([(167, 236), (165+s*28, 208), (166+s*34, 236)], 2), WHITE, shade=3)
        c.shape(ellipse(168, 240, 12, 14), GOLD)
        c.shape(ellipse(168, 240, 7.5, 9.5), RUBY)
        c.gloss(168, 240, 9)
        c.shape(blob([(252, 310, 0), (240, 294, 0), (252, 292, 0), (254, 282, 0), (290, 298, 0), (286, 308, 0), (292, 318, 0), (278, 322, 0), (264, 318)]), WHITE, shade=3)
        c.shape(limb(279, 280, 4.5, 280, 244, 4.5), GOLD)
        c.shape(blob([(256, 208, 0), (306, 208, 0), (302, 236), (280, 254), (259, 236)]), GOLD, lambda: line(c, [(264, 218), (266, 232), (274, 243)], 5, '#ffffff', .8))
        c.shape(ellipse(281, 208, 25, 6.5), '#c02848', shade=0, light=0)
        grip(c, 277, 278, skin, 6, .9, True)
        c.shape(blob([(208, 118, 0), (238, 96, 0), (230, 132), (210, 156, 0)]), dark(skin, .15))
        def cheeks():
            c.fill(blob([(118, 150, 0), (140, 168), (146, 196, 0), (124, 180)]), dark(skin, .6), .3)
        c.shape(blob([(112, 74), (160, 44), (208, 68), (217, 116), (217, 150), (204, 188), (182, 217), (166, 216), (132, 192), (110, 150)]), (skin, dark(skin, .16)), cheeks, shade=7)
        c.shape(blob([(217, 118, 0), (224, 78), (208, 38), (166, 20), (118, 28), (84, 30, 0), (96, 48), (80, 62, 0), (94, 76), (98, 116), (118, 146, 0), (124, 108), (126, 80), (148, 70),
                      (178, 94, 0), (196, 70), (210, 80)]), hair,
                lambda: [line(c, p, w, '#b8a0e0', o) for p, w, o in (([(172, 74), (150, 44), (112, 40)], 6, .7), ([(184, 66), (184, 42), (166, 28)], 4, .5), ([(114, 104), (112, 74), (102, 60)], 3, .4))], light=1.5)
        c.shape(blob([(116, 128), (98, 116), (76, 98, 0), (84, 136), (100, 160), (116, 160)]), skin, lambda: c.fill(blob([(108, 138), (86, 114, 0), (94, 138), (106, 152)]), dark(skin, .6), .7))
        for x, rx, side in ((150, 16, -1), (199, 12, 1)):
            faces.eye(c, x, 128, rx, 14, '#e03050', skin, side, lid=.12 if broad else .36, slant=.12, size=.66, gaze=(.25, .05), bold=1.5)
        up = 7*broad
        c.fill(tube([(168, 113-up), (152, 105-up), (139, 101-up), (129, 110-up)], [2, 3.6, 3.4, 0]), hair)
        c.fill(tube([(187, 108-up*.5), (196, 97-up*.5), (206, 92-up*.5), (214, 102)], [2, 3.4, 3, 0]), hair)
        c.fill(blob([(181, 126, 0), (198, 160, 0), (184, 167), (174, 164, 0), (186, 158)]), dark(skin, .5), .7)
        line(c, [(180, 126), (187, 144), (198, 160), (187, 165), (176, 164)], 3, edge)
        if broad:
            def teeth():
                c.fill(blob([(140, 164, 0), (210, 164, 0), (206, 180, 0), (178, 186), (144, 178, 0)]), '#ffffff')
                for x in (159, 194):
                    c.fill(poly([(x-5.5, 180), (x+5.5, 180), (x, 197)], 1), '#ffffff')
            faces.open_mouth(c, [(143, 169, 0), (176, 177), (206, 171, 0), (195, 196), (176, 205), (155, 194)], (176, 206, 15, 10), teeth)
            line(c, [(137, 174), (140, 166), (148, 163)], 2.6, edge)
        else:
            for x, y in ((161, 183), (190, 184)):
                c.shape(poly([(x-4.5, y), (x+4.5, y+.5), (x, y+13)], 1), ('#ffffff', '#ffffff'), shade=0, light=0, line=2.6)
            line(c, [(146, 175), (160, 183), (180, 185), (201, 180)], 3.8, MOUTH)
            line(c, [(141, 179), (144, 173), (151, 170)], 2.6, edge)


def wolf_ear(c, x, y, turn, fur, down, torn=False, mirror=False):
    pink = dark(mix(fur, BLUSH, .5), .2)
    with c.at(x, y, turn=turn, mirror=mirror):
        if down:        # folded over its own tip
            c.shape(blob([(26, 14), (25, -22), (12, -50), (-8, -60), (-40, -52), (-66, -26), (-80, 8, 0), (-52, 0), (-30, 14)]), fur,
                    lambda: c.fill(blob([(-10, 6), (-16, -22), (-40, -20), (-66, 2, 0), (-44, -4)]), pink))
            return
        notch = [(-13, -40, 0), (-6, -30, 0), (-19, -28, 0)] if torn else [(-18, -30)]
        c.shape(blob([(24, 14), (19, -22), (-2, -56, 0), *notch, (-26, 14)]), fur, lambda: c.fill(blob([(11, 8), (9, -16), (0, -36, 0), (-4, -18), (-13, 8)]), pink))


def werewolf(c, mood):
    fur, pale, shirt, vest = '#8f8cae', '#dcd8e8', '#f0e0b8', '#9a5f38'
    edge, deep = mix(dark(fur, 1), INK, .6), dark(fur, .55)
    with c.thing():
        c.joined([limb(46, 300, 29, 40, 400, 28), limb(248, 300, 24, 258, 346, 25), limb(260, 346, 24, 280, 304, 18)], fur,
                 lambda: [line(c, p, 2.6, edge, .7) for p in ([(30, 336), (35, 346), (34, 356)], [(46, 338), (51, 348), (50, 358)])], 6)
        c.joined([blob([(140, 190), (70, 216), (52, 270), (74, 400, 0), (236, 400, 0), (244, 270), (216, 216)]),
                  blob([(90, 212), (44, 230), (18, 272), (13, 312, 0), (82, 320, 0)]), blob([(200, 212), (242, 230), (264, 272), (268, 296, 0), (220, 316, 0)])], shirt, shade=7)
        c.shape(limb(18, 310, 10, 72, 318, 10), lite(shirt))
        c.shape(blob([(116, 214, 0), (204, 214, 0), (198, 262), (186, 258, 0), (182, 286), (172, 280, 0), (164, 306, 0), (152, 280, 0), (142, 284), (136, 258, 0), (124, 260)]), pale)
        c.shape(blob([(112, 204, 0), (78, 214, 0), (82, 270), (72, 316, 0), (74, 400, 0), (168, 400, 0), (166, 314, 0), (128, 268)]), vest,
                lambda: line(c, [(92, 332), (112, 335), (134, 333)], 4, dark(vest, .9)))
        c.shape(blob([(200, 208, 0), (222, 218, 0), (226, 270), (238, 316, 0), (236, 400, 0), (164, 400, 0), (164, 314, 0), (194, 268)]), vest)
        for y in (324, 347):
            c.shape(ellipse(175, y, 6), GOLD)
        with c.at(276, 300, turn=8):
            c.shape(limb(0, 48, 7.5, 0, -40, 7), WOOD)
            c.shape(rect(-28, -64, 56, 30, 5), STEEL, lambda: [line(c, [(x, -68), (x, -50), (x, -30)], 3, dark(STEEL, .8)) for x in (-17, 17)])
        grip(c, 276, 298, fur, 8, 1.12, claws=BONE)
        down = mood == 'sheepish'
        wolf_ear(c, 192, 78, 20, dark(fur, .15), down, True, True)
        wolf_ear(c, 106, 84, -22, fur, down)
        def markings():
            c.fill(blob([(300, 150), (236, 150), (196, 152), (160, 160), (118, 158), (84, 190), (110, 260), (300, 260)]), pale)
            c.fill(blob([(110, 30, 0), (210, 30, 0), (194, 80), (196, 108), (226, 128), (280, 136, 0), (250, 148), (200, 140), (176, 112), (156, 78)]), deep, .5)
            if down:
                c.glow(140, 166, 28, BLUSH, .7, 16, .3)
        c.shape(blob([(96, 84), (128, 64), (132, 46, 0), (152, 58), (164, 40, 0), (176, 60), (190, 54, 0), (208, 80), (224, 108), (232, 128), (262, 135), (286, 146), (288, 174), (276, 196),
                      (262, 220), (224, 232), (192, 234), (176, 246, 0), (162, 232), (136, 240, 0), (128, 224), (96, 226, 0), (100, 208), (64, 200, 0), (80, 180), (50, 160, 0), (76, 146),
                      (62, 124, 0), (82, 114)]), fur, markings, shade=7)
        look, inner, outer = {'grin': (dict(lid=.14, slant=.05), 92, 90), 'stern': (dict(lid=.36, slant=.3), 112, 90), 'howl': (None, 86, 98),
                              'sheepish': (dict(lid=.12, slant=-.26, gaze=(-.3, .18)), 84, 104)}.get(mood, (dict(lid=.2, slant=.1), 100, 94))
        for x, y, rx, side in ((152, 124, 16.5, -1), (207, 114, 11, 1)):
            if look:
                faces.eye(c, x, y, rx, rx*.5+9, '#f0b020', fur, side, **dict(dict(size=.7, bold=1.4), **look))
            else:
                faces.shut_eye(c, x, y, rx, 7, side)
            dy = (y-124)*.5
            c.fill(tube([(x-side*rx*1.1, inner+dy), (x, (inner+outer)/2-3+dy), (x+side*rx*(1.35 if side < 0 else .7), outer+4+dy)], [4, 5.5, 1]), dark(fur, 1))
        line(c, [(192, 124), (208, 131), (236, 130)], 2.6, edge)
        def fang(x, y, long):
            c.shape(poly([(x-5.5, y-1), (x+5.5, y+1), (x, y+long)], 1), ('#ffffff', '#ffffff'), shade=0, light=0, line=2.8)
        if mood == 'grin':
            def teeth():
                c.fill(rect(150, 160, 140, 70, 0), '#ffffff')
                c.stroke([(x, 181+(x-166)*.3-(x-166)**2*.0017+(5 if i % 2 else -4), 0) for i, x in enumerate(range(166, 286, 10))], MOUTH, 3.6)
            faces.open_mouth(c, [(160, 168, 0), (196, 179), (240, 184), (277, 180, 0), (262, 204), (226, 215), (184, 203)], (0, 0, 1), teeth)
            line(c, [(152, 174), (157, 165), (167, 162)], 3, edge)
        elif mood == 'howl':
            faces.open_mouth(c, [(222, 196), (240, 180), (264, 182), (268, 200), (252, 220), (230, 218)], (242, 220, 17, 11))
            line(c, [(204, 182), (200, 196), (207, 212)], 3, edge)
        elif mood == 'stern':
            fang(244, 190, 15)
            line(c, [(176, 202), (196, 189), (236, 190), (277, 187)], 4.4, edge)
            for x in (222, 233, 244):
                line(c, [(x+4, 136), (x-1, 143), (x, 152)], 2.8, edge)
        elif down:
            line(c, [(186, 198), (200, 191), (216, 197), (232, 191), (250, 195), (275, 188)], 4, edge)
            c.shape(blob([(104, 112, 0), (112, 130), (104, 139), (96, 130)]), '#9fdcff', shade=2)
        else:
            fang(204, 189, 14)
            fang(252, 192, 14)
            line(c, [(166, 174), (192, 187), (236, 193), (278, 185)], 4.4, edge)
            line(c, [(159, 179), (164, 171), (173, 168)], 3, edge)
        for x, y in ((232, 168), (243, 173), (231, 177)) if mood not in ('grin', 'howl') else ():
            c.fill(ellipse(x, y, 1.6), edge, .7)
        c.shape(blob([(254, 142), (274, 134), (294, 142), (293, 160), (279, 170), (261, 160)]), '#4a3a58', light=1)
        c.fill(ellipse(270, 142, 8, 3.4, -8), '#ffffff', .8)
    for points in {'stern': ([(296, 176), (304, 182), (306, 192)], [(302, 166), (311, 172), (314, 182)]),
                   'howl': ([(290, 190), (293, 201), (288, 212)], [(301, 184), (305, 200), (300, 216)])}.get(mood, ()):
        c.stroke(points, INK, 6.5)
        line(c, points, 3.6, '#ffffff')
