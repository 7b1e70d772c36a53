"""Cards: backgrounds of offers, frames of employees, the niche of the treasure room, and what decorates a card's head."""
from brush import *
from badges import lantern_pumpkin
from parts import goods, houses, nature, props
from parts.panels import frame_inside, sunk


def rays(c, col, x=None, y=None, n=12, opacity=.3, turn=5):
    x, y = x or c.w/2, y or c.h*.46
    for i in range(n):
        a, half = 2*math.pi*i/n+math.radians(turn), math.pi/n/2
        c.fill([('M', (x, y)), ('L', (x+400*math.cos(a-half), y+400*math.sin(a-half))), ('L', (x+400*math.cos(a+half), y+400*math.sin(a+half))), ('Z',)],
               col, opacity)


def card(c, top, low, rim, inside=None, above=None, bead=None, shine=None):
    """A tile of the shop: a calm middle for the goods, ornaments at the rim."""
    w, h, pad = c.w, c.h, c.contour+.5
    def content():
        if inside:
            inside()
        if shine:
            c.glow(w/2, h*.46, w*.52, shine, .75)
        c.fill(rect(pad+10, h-pad-70, w-2*pad-20, 62, 0), dark(low, 1), .26)        # the price stands there
        frame_inside(c, pad+10, pad+10, w-2*pad-20, h-2*pad-20, 16, dark(low, 1), 6, .3)
    with c.thing():
        c.shape(rect(pad, pad, w-2*pad, h-2*pad, 24), rim, shade=5, light=4)
        if bead:
            c.shape(rect(pad+7, pad+7, w-2*pad-14, h-2*pad-14, 18), bead, shade=0, light=2, line=1.8)
        c.shape(rect(pad+10, pad+10, w-2*pad-20, h-2*pad-20, 16), (top, low), content, shade=0, light=0)
    if above:
        with c.clip(rect(1, 1, w-2, h-2, 26)):
            above()


def corners(c, draw, a=22, k=1, which=range(4)):
    for i in which:
        with c.at(c.w-a if i in (1, 2) else a, c.h-a if i > 1 else a, k):
            draw(c)


def diamonds(c):
    def pattern():
        for i in range(5):
            for j in range(7):
                with c.at(28+i*56+(28 if j % 2 else 0), 22+j*52, .36):
                    path = poly([(-27, -28), (27, -28), (48, -3), (0, 44), (-48, -3)], 3)
                    c.fill(path, '#ffffff', .07)
        rays(c, '#d8c8ff', opacity=.13)
    card(c, '#6a58d0', '#372a8c', '#5aa8e0', pattern, bead='#e4f8ff', shine='#c0a8ff')


def bat(c, x, y, k=1, turn=0):
    with c.at(x, y, k, turn), c.thing(2.4):
        c.shape(blob([(0, -7), (5, -14, 0), (9, -4), (24, -16, 0), (42, -4, 0), (32, -1), (28, 9, 0), (18, 4), (9, 13, 0), (0, 11), (-9, 13, 0), (-18, 4),
                      (-28, 9, 0), (-32, -1), (-42, -4, 0), (-24, -16, 0), (-9, -4), (-5, -14, 0)]), '#4b3566', line=1.4)
    for s in (-1, 1):
        with c.at(x, y, k, turn):
            c.fill(ellipse(s*3.6, -2, 1.9), FLAME)


def halloween(c):
    def above():
        for x, y, k, turn in ((42, 44, .8, -12), (236, 38, .95, 10), (206, 74, .5, -8)):
            bat(c, x, y, k, turn)
        lantern_pumpkin(c, 38, 324, .62)
        lantern_pumpkin(c, 246, 326, .56)
        lantern_pumpkin(c, 77, 336, .36, 3)
    card(c, '#e8823a', '#8a3c2c', '#4b3566', lambda: rays(c, '#ffc060', opacity=.16), above, bead='#ff9a3a', shine='#ffb84a')


def winter(c):
    def flakes():
        for _ in range(26):
            c.fill(ellipse(c.rand.random()*280, c.rand.random()*300, 2+c.rand.random()*3), '#ffffff', .8)
    def above():
        w, h = c.w, c.h
        with c.thing():
            c.shape(blob([(6, 30), (14, 8), (60, 4), (140, 6), (220, 4), (266, 8), (274, 30), (262, 44), (248, 28), (226, 24), (212, 38), (196, 24), (150, 20),
                          (96, 22), (80, 34), (66, 24), (44, 26), (32, 50), (18, 44)]), SNOW, shade=4)
            c.shape(blob([(6, h-8), (8, h-40), (34, h-46), (60, h-28), (110, h-18), (170, h-18), (220, h-30), (246, h-48), (272, h-38), (274, h-8)]), SNOW, shade=4)
    card(c, '#d8f2ff', '#7ab8ec', '#5f9ed8', flakes, above, bead='#f0fbff', shine='#ffffff')


def gift(c, x, y, k, paper, ribbon=GOLD, turn=0):
    with c.at(x, y, k, turn), c.thing():
        c.shape(rect(-26, -22, 52, 42, 5), paper)
        c.shape(rect(-6, -22, 12, 42, 0), ribbon, shade=1.5)
        c.shape(rect(-30, -32, 60, 14, 4), lite(paper, .15))
        for s in (-1, 1):
            c.shape(blob([(0, -31, 0), (s*9, -48), (s*25, -45), (s*19, -33)]), ribbon)


def gifts(c, grade):
    top, low, rim, bead = (('#b4e88a', '#4f9f4a', '#3a7a44', '#dcf8a8'), ('#9ad4ff', '#3a78c8', '#2f5a9c', '#d4f0ff'), ('#c99af8', '#6a3ab0', GOLD, '#fff0a0'))[grade]
    papers = (RUBY, '#ffd04a', '#5ab8f0', '#ff8fc0', '#8fe070')
    def ground():
        rays(c, '#ffffff', opacity=(.1, .14, .2)[grade])
        for i in range(4+grade*3):
            x, y = 30+c.rand.random()*220, 30+c.rand.random()*220
            c.fill(star(x, y, 8+grade*2, n=4, inner=3, soft=1), '#ffffff', .35)
    def above():
        k = (.55, .78, .86)[grade]
        for i, (x, y, turn) in enumerate(((34, 322, -8), (246, 322, 8), (246, 36, 10), (36, 40, -10))[:(2, 3, 4)[grade]]):
            gift(c, x, y+(6 if i < 2 else 4), k*(1 if i < 2 else .7), papers[(i+grade) % 5], papers[(i+grade+2) % 5] if grade < 2 else GOLD, turn)
        if grade == 2:
            for x, y, r in ((84, 338, 9), (98, 344, 8), (196, 340, 9), (182, 345, 7)):
                with c.at(x, y, r/44):
                    goods.coin(c, mark=None)
    card(c, top, low, rim, ground, above, bead=bead, shine='#ffffff')


def golden(c):
    def above():
        for x, y, r, turn in ((24, 26, 20, -12), (256, 26, 20, 12), (24, 334, 16, 10), (256, 334, 16, -10), (52, 16, 9, 8), (228, 16, 9, -8)):
            with c.thing():
                c.shape(star(x, y, r, r*.5, turn=turn, soft=2), '#fff0a0')
    card(c, '#ffe878', '#f0a020', '#e0483c', lambda: rays(c, '#fffbe0', opacity=.5), above, bead='#fff4b8', shine='#ffffff')


def special(c):
    def stud():
        c.shape(poly([(0, -13), (13, 0), (0, 13), (-13, 0)], 2), GOLD, line=2)
    def above():
        with c.thing():
            corners(c, lambda c: stud(), 20)
    card(c, '#f07050', '#b02c40', GOLD, lambda: rays(c, '#ffc060', opacity=.34), above, bead='#8a2038', shine='#ffd070')


def vip(c):
    def scrolls():
        for i in range(4):
            with c.at(c.w if i in (1, 2) else 0, c.h if i > 1 else 0, sx=-1 if i in (1, 2) else 1, sy=-1 if i > 1 else 1):
                c.stroke([(90, 27), (60, 26), (36, 27), (27, 36), (26, 60), (27, 90)], GOLD, 5.5)
                c.stroke([(62, 40), (70, 46), (62, 54), (48, 48), (42, 42), (48, 36)], GOLD, 4.6)
                c.stroke([(40, 62), (46, 70), (54, 62), (48, 48)], GOLD, 4.6)
                c.fill(ellipse(96, 27, 4), GOLD)
                c.fill(ellipse(27, 96, 4), GOLD)
    card(c, '#3f62c8', '#1f2f78', '#2a3a80', scrolls, bead=GOLD, shine='#7aa4ff')


def niche(c):
    w, h = c.w, c.h
    def wall():
        with c.group(.32):
            houses.masonry(c, 0, 0, w, h, '#6a6484', 26)
        c.glow(w/2, h*.46, w*.5, '#ffd890', .36)
    outline = blob([(24, 230, 0), (24, 116), (52, 50), (w/2, 24), (w-52, 50), (w-24, 116), (w-24, 230, 0)])
    with c.thing():
        c.shape(rect(5, 5, w-10, h-10, 18), '#aaa3bd', lambda: houses.masonry(c, 5, 5, w-10, h-10, '#aaa3bd', 30), shade=5, light=3)
        c.shape(outline, '#5b5474', wall, shade=-8, light=0)
        c.shape(rect(14, 224, w-28, 22, 5), WOOD, lambda: [c.stroke([(14, y), (90, y+2), (w-14, y-1)], dark(WOOD, .7), 1.8) for y in (231, 239)])
        for x in (40, w-62):
            c.shape(poly([(x, 246), (x+22, 246), (x+16, 268), (x+6, 268)], 3), BEAM)


def employee(c, rim, face, metal=None, ornament=None, bead=None):
    """The frame of an employee's tile: window above, strip for the bar below."""
    w, h, pad = c.w, c.h, c.contour+.5
    with c.thing():
        c.shape(rect(pad, pad, w-2*pad, h-2*pad, 20), (lite(rim, .14), dark(rim, .14)), shade=5, light=3.5)
        if bead:
            c.shape(rect(pad+5, pad+5, w-2*pad-10, h-2*pad-10, 15) + rect(pad+8.5, pad+8.5, w-2*pad-17, h-2*pad-17, 12), bead, shade=0, light=0, line=1)
        c.shape(rect(14, 14, w-28, h-92, 9), face, shade=0, light=0)
        c.shape(rect(14, h-72, w-28, 58, 13), dark(rim, .5), shade=-2, light=0)
        if metal:
            for sx in (0, 1):
                for sy in (0, 1):
                    def q(x, y, *k):
                        return (w-x if sx else x, h-y if sy else y, *k)
                    c.shape(poly([q(pad, pad, 18), q(40, pad, 3), q(34, 14, 2), q(18, 18, 5), q(14, 34, 2), q(pad, 40, 3)]), metal, line=1.8)
                    c.shape(ellipse(*q(12.5, 12.5), 3), lite(metal, .6), line=1.2, shade=0, light=0)
    if ornament:
        ornament(c)


def leafy(c):
    def leaf(x, y, turn, k=1):
        with c.at(x, y, k, turn):
            c.shape(blob([(0, 4, 0), (8, -9), (0, -26, 0), (-8, -9)]), LEAF, line=1.6)
    w, h = c.w, c.h
    with c.thing():
        for x, y, a in ((13, 13, 135), (w-13, 13, 225), (w-13, h-13, 315), (13, h-13, 45)):
            for d in (-46, 46, 0):
                leaf(x, y, a+d+0, .9 if d else 1)
            c.shape(ellipse(x, y, 5), '#ffd0e4', line=1.4, shade=0)


def small_crown(c):
    with c.at(c.w/2, 22, .42):
        props.crown(c)


def stars(c):
    w, h = c.w, c.h
    with c.thing():
        for x, y, r in ((17, 17, 14), (w-17, 17, 14), (17, h-17, 12), (w-17, h-17, 12), (w/2, 14, 11), (w/2-24, 11, 6), (w/2+24, 11, 6)):
            c.shape(star(x, y, r, r*.5, soft=1.5), '#ffe070', line=1.6)


def skill_field(c, face, rim, bead=None, extra=None, shape=None):
    """The square behind a skill's picture."""
    w, pad = c.w, c.contour+.5
    with c.thing():
        c.shape(shape or rect(pad, pad, w-2*pad, w-2*pad, 16), rim, shade=3, light=3)
        c.shape(rect(pad+8, pad+8, w-2*pad-16, w-2*pad-16, 10), face, shade=0, light=0,
                inside=lambda: [extra() if extra else None, frame_inside(c, pad+8, pad+8, w-2*pad-16, w-2*pad-16, 10, INK, 5, .2)])


def white_field(c):
    """White, because the program tints it; its shades show through any colour."""
    w = c.w
    c.fill(rect(1, 1, w-2, w-2, 17), '#8d8698')
    c.fill(rect(4, 4, w-8, w-8, 14), ('#ffffff', '#ece9f0'))
    sunk(c, rect(4, 4, w-8, w-8, 14), '#a49cb0', 4, 5, .5)
    c.glow(w/2, w/2, w*.42, '#ffffff', .9)


def legendary_field(c):
    w = c.w
    with c.thing():
        c.shape(star(w/2, w/2, w/2-5, w/2-13, 14, soft=3, turn=0), GOLD)
        c.shape(rect(7, 7, w-14, w-14, 14), GOLD, shade=3, light=3)
        c.shape(rect(15, 15, w-30, w-30, 9), ('#ffffff', '#f0edf4'), shade=0, light=0, inside=lambda: frame_inside(c, 15, 15, w-30, w-30, 9, '#8a8098', 5, .35))
        for x in (13, w-13):
            for y in (13, w-13):
                c.shape(star(x, y, 9, 4.5, soft=1), '#fff0a0', line=1.4)


def snow_field(c):
    def snow():
        for _ in range(12):
            c.fill(ellipse(14+c.rand.random()*84, 14+c.rand.random()*74, 1.6+c.rand.random()*2), '#ffffff', .85)
        c.fill(blob([(0, 92), (30, 82), (60, 90), (90, 80), (120, 90), (120, 130), (0, 130)]), '#ffffff', .95)
    skill_field(c, ('#f0584a', '#b82c3c'), GOLD, extra=snow)


def royal_field(c):
    skill_field(c, ('#4a78e0', '#2a48a8'), GOLD, extra=lambda: rays(c, '#a0c0ff', c.w/2, c.w/2, 10, .16))


def star_row(c):
    """Stars and swirls at both ends; the name stands in the middle."""
    for s in (-1, 1):
        with c.at(200, 33, mirror=s < 0):
            c.stroke([(98, 8), (120, 20), (146, 8), (166, -8), (184, 2), (176, 14), (166, 8)], '#fff0a0', 3.2, .8)
            with c.thing(2.4):
                for x, y, r, turn in ((178, -12, 13, 10), (150, 12, 15, -8), (122, -10, 11, 6), (98, 14, 8, 0), (80, -16, 5, 0)):
                    c.shape(star(x, y, r, r*.5, turn=turn, soft=1.4), GOLD, line=1.4)
    for x in (-52, -18, 18, 52):
        c.fill(star(200+x, 7 if abs(x) > 20 else 5, 4, 2, soft=.6), '#fff0a0', .8)


def leaf_row(c):
    for s in (-1, 1):
        with c.at(200, 33, .94, mirror=s < 0):
            with c.thing(2.4):
                c.shape(tube([(70, -20), (104, -4), (138, 6), (170, -4), (188, -18)], [1.5, 2.6, 3, 2.6, 1.5]), FIR, line=1)
                for x, y, turn, k in ((182, -12, 60, .8), (166, -2, 160, 1), (156, 2, 14, 1.05), (138, 5, 172, 1.05), (126, 3, -14, 1), (110, -2, 150, .9), (98, -8, -30, .8), (84, -13, 140, .6)):
                    with c.at(x, y, k, turn):
                        c.shape(blob([(0, 2, 0), (8, -9), (0, -25, 0), (-8, -9)]), '#8fe060' if k > .95 else LEAF, line=1.2)


def hud(name, *args, **kw):
    PICTURES['GFX/HUD/'+name] = pic(*args, **kw)


PICTURES = {}

hud('background_diamond_blue_280x360', diamonds)
hud('background_offer_halloween_280x360', halloween)
hud('background_offer_winter_280x360', winter)
hud('background_offer_mystery4_280x360', gifts, 0)
hud('background_offer_mystery5_280x360', gifts, 1)
hud('background_offer_mystery6_280x360', gifts, 2)
hud('background_offer_special4_280x360', golden)
hud('background_offer_special_280x360', special)
hud('background_vip_bluegold_280x360', vip)
hud('background_treasure_260x340', niche)

hud('employee_box_normal_200x264', employee, '#c08a58', '#f4e2b8')
hud('employee_box_rare_2_200x264', employee, '#4a96d8', '#d8ecfa', metal=STEEL)
hud('employee_box_legendary_2_200x264', employee, '#8f52d8', '#ead8fa', metal=GOLD)
hud('employee_box_botanics_200x264', employee, '#5aa85a', '#def4c8', ornament=leafy)
hud('employee_box_castle_200x264', employee, '#ffbe2e', '#fff0c0', bead='#fff4c0', ornament=small_crown)
hud('employee_box_santa_200x264', employee, '#d83c48', '#ffe4d0', bead=GOLD, ornament=stars)
hud('santa_header_stars_400', star_row)
hud('botanics_header_leaves_400', leaf_row)

hud('shop_employee_skill_112', white_field)
hud('icon_shop_legendary_112', legendary_field)
hud('icon_bg_santa_112', snow_field)
hud('icon_skill_castle_112', royal_field)


def pill(c, col):
    """The small bar of an employee's tile; a filling 42 high lies in it."""
    w, h = c.w, c.h
    c.fill(rect(1, 1, w-2, h-2, 13), INK)
    c.fill(rect(3.6, 3.6, w-7.2, h-7.2, 10.5), (lite(col, .1), dark(col, .06)))
    sunk(c, rect(3.6, 3.6, w-7.2, h-7.2, 10.5), dark(col, .6) if col != WHITE else '#8a6fa0')


hud('employee_green_bar_160x52', pill, '#62b83a')
hud('employee_white_bar_160x52', pill, WHITE)
