"""Round and square buttons, the actions round a touched item, check boxes and arrows."""
from brush import *
from parts import goods, signs
from parts.panels import IRON, frame_inside, slab, well

GREY = '#a5a0b2'
ROUND = dict(size=(128, 128))


def round_button(c, col=BUTTON, draw=None, scale=1, rim=None, lip=8, opacity=1):
    """A round raised button that fills the canvas, with a sign on it."""
    x, r = c.w/2, c.w/2-c.contour-2-lip/2
    y = x-lip/2
    with c.thing():
        c.shape(ellipse(x, y+lip, r), dark(rim or col, .62), shade=0, light=0)
        c.shape(ellipse(x, y, r), rim or dark(col, .22), shade=3, light=3)
        c.shape(ellipse(x, y, r-r*.13), (lite(col, .16), dark(col, .1)), shade=4, light=0,
                inside=lambda: c.fill(ellipse(x, y-r*.42, r*.72, r*.42), lite(col, .85), .38))
    if draw:
        with c.group(opacity), c.at(x, y, scale*r/56):
            draw(c)


def both(*draws):
    def all_(c):
        for draw in draws:
            draw(c)
    return all_


def merge(c, pale=False):
    """Three small stones become one large."""
    tones = ('#c9c4d4',)*4 if pale else ('#ff7a8c', '#7fe06a', SAPPHIRE, GOLD)
    for (x, y), gem in zip(((-27, -21), (-32, 2), (-25, 24)), tones):
        signs.stone(c, x, y, 10, gem)
    with c.at(-6, 1, .55):
        signs.chevron(c)
    signs.stone(c, 23, 1, 21, tones[3])


def buy_diamond(c):
    with c.at(-8, 22, .58):
        goods.diamond(c)
    with c.at(24, 18, .62):
        signs.plus(c)


def square(c, col, draw=None, rim=None, pressed=False, gloss=.36, r=24):
    """A square button with a wooden frame; pressed in it lies lower and has no lip."""
    w, h, pad = c.w, c.h, c.contour+.5
    if pressed:
        with c.thing():
            c.shape(rect(pad, pad+4, w-2*pad, h-2*pad-4, r), rim or WOOD, shade=3, light=2)
            c.shape(rect(pad+9, pad+13, w-2*pad-18, h-2*pad-22, r*.66), (dark(col, .06), lite(col, .1)), shade=0, light=0,
                    inside=lambda: frame_inside(c, pad+9, pad+13, w-2*pad-18, h-2*pad-22, r*.66, dark(col, 1), 7, .3))
    else:
        with c.thing():
            c.shape(rect(pad, pad+10, w-2*pad, h-2*pad-10, r), dark(rim or col, .6), shade=0, light=0)
            c.shape(rect(pad, pad, w-2*pad, h-2*pad-10, r), rim or dark(col, .2), shade=4, light=3)
            c.shape(rect(pad+9, pad+9, w-2*pad-18, h-2*pad-28, r*.66), (lite(col, .16), dark(col, .1)), shade=4, light=2.5,
                    inside=lambda: c.fill(rect(pad+14, pad+13, w-2*pad-28, h*.3, r*.45), lite(col, .85), gloss))
    if draw:
        draw(c)


def flat_square(c, col, rim=None):
    w, pad = c.w, c.contour+.5
    with c.thing():
        c.shape(rect(pad, pad, w-2*pad, w-2*pad, 22), rim or lite(col, .4), shade=3, light=2)
        c.shape(rect(pad+8, pad+8, w-2*pad-16, w-2*pad-16, 15), (lite(col, .06), dark(col, .08)), shade=0, light=0)


def metal_frame(c, metal, face, corner=None, rivets=True, extra=None):
    """The frame of an achievement."""
    w, pad, t = c.w, c.contour+.5, 17
    with c.thing():
        if extra:
            extra(c)
        c.shape(rect(pad, pad, w-2*pad, w-2*pad, 22), metal, shade=5, light=4,
                inside=lambda: [c.fill(poly([(a, -10), (a+22, -10), (a-158, 180), (a-180, 180)], 0), '#ffffff', .28) for a in (70, 112, 250)])
        c.shape(rect(pad+t, pad+t, w-2*pad-2*t, w-2*pad-2*t, 11), (dark(face, .12), lite(face, .1)), shade=0, light=0,
                inside=lambda: frame_inside(c, pad+t, pad+t, w-2*pad-2*t, w-2*pad-2*t, 11, dark(face, 1), 7, .34))
        for x in (pad+t*.62, w-pad-t*.62):
            for y in (pad+t*.62, w-pad-t*.62):
                if corner:
                    with c.at(x, y):
                        corner(c)
                elif rivets:
                    c.shape(ellipse(x, y, 5), lite(metal, .5), line=1.8, shade=1.5)


def blue_gem(c):
    c.shape(poly([(0, -10), (10, 0), (0, 10), (-10, 0)], 2), SAPPHIRE, line=1.8)


def horns(c):
    for s in (-1, 1):
        c.shape(tube([(84+s*44, 20), (84+s*62, 10), (84+s*66, 5)], [9, 6, 0]), BONE)


def devil(c):
    w = c.w
    with c.thing():
        for s in (0, 1):
            with c.at(w if s else 0, 0, mirror=s):
                c.shape(tube([(30, 42), (12, 30), (10, 4)], [15, 10, 0]), BONE)
        c.shape(rect(10, 20, w-20, w-24, 20), '#3b2c48', shade=5, light=4)
        c.shape(rect(18, 28, w-36, w-40, 14), RUBY, shade=3, light=2)
        c.shape(rect(26, 36, w-52, w-56, 10), ('#4a2038', '#6a2440'), shade=0, light=0)
        for x in (18, w-18):
            for y in (28, w-12):
                c.shape(ellipse(x, y, 5), '#ff8a5a', line=1.8)


def padlock(c, metal=GOLD, shackle=STEEL, shut=True):
    with c.thing():
        if shut:
            c.shape(tube([(-19, -6), (-19, -26), (0, -44), (19, -26), (19, -6)], 6.5), shackle)
        else:
            c.shape(tube([(-17, -4), (-19, -34), (2, -52), (23, -42), (27, -24)], 6.5), shackle)
        c.shape(rect(-33, -12, 66, 50, 10), metal)
        if metal != GOLD:
            c.shape(ellipse(0, 13, 18, 17), GOLD, line=1.8)
        c.shape(ellipse(0, 8, 7), '#4b2a45', shade=0, light=0)
        c.shape(poly([(-4, 9), (4, 9), (6, 25), (-6, 25)], 2), '#4b2a45', shade=0, light=0, line=0)
    c.gloss(-8, 6, 26, 22, opacity=.6)


def locked_corner(c):
    with c.at(c.w-40, c.w-42, .62):
        padlock(c, IRON, '#cfd6e6')


def inner_glow(c):
    """Light along the frame; the middle stays clear."""
    for i in range(9):
        a = 6+i*3
        c.fill(rect(a, a, c.w-2*a, c.w-2*a, 20-i) + rect(a+3, a+3, c.w-2*a-6, c.w-2*a-6, 18-i), '#fff2a0', .85*(1-i/9)**1.4)


def place(c, col, sign, lock=False, gem=False):
    """A place that can be bought: a plus above a strip for the price."""
    w, pad = c.w, c.contour+.5
    with c.thing():
        slab(c, pad, pad, w-2*pad, w-2*pad, 20, col, 8, .3)
    c.fill(rect(12, 78, w-24, 28, 9), dark(col, 1), .38)
    with c.at(w/2-(16 if gem or lock else 0), 43, .86):
        signs.plus(c, col=sign)
    if gem:
        with c.at(w/2+27, 59, .5):
            goods.diamond(c, SAPPHIRE if gem is True else gem)
    if lock:
        with c.at(w/2+27, 44, .46):
            padlock(c, '#c9c4d4', '#aaa5b8')


def bust_place(c):
    """A free place for an employee."""
    well(c, '#a9794e', '#8a5230', r=22, thick=9)
    with c.clip(rect(14, 14, c.w-28, c.w-28, 12)):
        for col, grow, see in ((dark('#a9794e', .8), 5, .9), ('#b8aeb8', 0, 1)):
            for path in (ellipse(84, 68, 27+grow, 30+grow), blob([(84, 98-grow), (122+grow, 112), (134+grow, 180), (34-grow, 180), (46-grow, 112)])):
                c.fill(path, col, see)
    with c.at(122, 122, .82):
        signs.plus(c, col='#8fe05a')


def tools_plate(c):
    well(c, '#a9703f', '#8a5230', r=22, thick=9)
    for x, y, turn, draw in ((28, 29, -45, goods.hammer), (140, 29, 45, goods.hammer), (28, 140, -135, goods.hammer), (140, 140, 135, goods.hammer)):
        with c.at(x, y, .42, turn):
            with c.at(0, 16):
                draw(c)


def sort_button(c, draw):
    w, h, pad = c.w, c.h, c.contour+1.5
    with c.thing():
        slab(c, pad, pad, w-2*pad, h-2*pad, 15, '#b8713a', 6, .3)
    with c.at(40, 29):
        draw(c)
    with c.at(91, 29, .8):
        signs.sign(c, [[(-12, 14, 0), (-12, -6, 0)], [(12, -14, 0), (12, 6, 0)]], [signs.arrow_head(-12, -9, -90, 12), signs.arrow_head(12, 9, 90, 12)], w=8, more=4)


def small_star(c):
    with c.thing():
        c.shape(star(0, 1, 21, 10.5, soft=3), GOLD)


def small_house(c):
    with c.thing():
        c.shape(rect(-14, -4, 28, 22, 2), PLASTER)
        c.shape(rect(-5, 4, 10, 14, 2), WOOD)
        c.shape(poly([(0, -21), (22, -1), (17, 3), (-17, 3), (-22, -1)], 2), RED)


def checkbox(c, mark=None):
    w, pad = c.w, c.contour+.5
    with c.thing():
        c.shape(rect(pad+1, pad+1, w-2*pad-2, w-2*pad-2, 13), '#b8713a', shade=4, light=3)
        c.shape(rect(pad+10, pad+10, w-2*pad-20, w-2*pad-20, 7), ('#dcc294', '#f4e2b8'), shade=0, light=0,
                inside=lambda: frame_inside(c, pad+10, pad+10, w-2*pad-20, w-2*pad-20, 7, INK, 5, .25))
    if mark:
        with c.at(w/2+1, w/2-3, w/80):
            signs.tick(c, col=mark)


def card(c, col='#f8e7c0', back=VIOLET):
    """A training card."""
    with c.thing():
        c.shape(rect(-23, -31, 46, 62, 7), back)
        c.shape(rect(-17, -25, 34, 50, 4), col, shade=0, light=0, line=1.6)
        c.shape(star(0, 0, 15, 7.5, soft=2), GOLD)


def untrain(c):
    with c.at(-5, 0, .8):
        card(c)
    with c.at(13, 12, .68):
        signs.back(c)


def ring_of(c, dot=False):
    x, r = c.w/2, c.w/2-4
    c.fill(ellipse(x, x, r+2.4) + ellipse(x, x, r-6.4), INK)
    c.fill(ellipse(x, x, r) + ellipse(x, x, r-4.4), '#ffffff')
    if dot:
        c.fill(ellipse(x, x, r-6.4), INK)
        c.fill(ellipse(x, x, 8), '#ffffff')


def knob(c):
    x = c.w/2
    with c.thing():
        c.shape(ellipse(x, x+3, x-8), dark(GOLD, .6), shade=0, light=0)
        c.shape(ellipse(x, x-2, x-8), GOLD)
        c.shape(ellipse(x, x-2, x-20), (dark(GOLD, .22), lite(GOLD, .2)), shade=0, light=0)
    c.gloss(x-1, x-3, x-10, opacity=.7)


def hud(name, *args, **kw):
    PICTURES['GFX/HUD/'+name] = pic(*args, **kw)


def menu(name, *args, **kw):
    PICTURES['GFX/Menu/'+name] = pic(*args, **kw)


PICTURES = {}
TAN = '#c98a4c'

# actions round a touched item
hud('button_check', round_button, BUTTON, signs.tick, 1.1)
hud('button_check_disabled', round_button, '#b4b0be', signs.tick, 1.1, opacity=.6)
hud('button_check_stop', round_button, ORANGE, both(signs.tick, signs.struck), 1.1)
hud('button_info', round_button, '#3f8fd0', signs.info, 1.05)
hud('button_merge', round_button, VIOLET, merge, .95)
hud('button_merge_disabled', round_button, '#b4b0be', lambda c: merge(c, True), .95, opacity=.6)
hud('button_reproduce', round_button, BUTTON, signs.cycle, 1.1)
hud('button_reproduce_disabled', round_button, '#b4b0be', signs.cycle, 1.1, opacity=.6)
hud('button_reproduce_stop', round_button, ORANGE, both(signs.cycle, signs.struck), 1.1)
hud('button_trash', round_button, '#e0483c', signs.bin_, 1.1)

hud('button_diamonds', round_button, BUTTON, signs.plus, 1.05, lip=6)
hud('button_exchange_quest6_64', round_button, '#57456e', signs.exchange, 1.15, size=(88, 88))
hud('button_rounded_diamonds', round_button, BUTTON, buy_diamond)
hud('button_rounded_list', round_button, TAN, signs.lines, 1.1, rim='#9a5f38')
hud('button_rounded_option', round_button, TAN, signs.cog, 1.1, rim='#9a5f38')
hud('button_rounded_trash', round_button, '#e0483c', signs.bin_, 1.1)
hud('button_rounded_trash_left', round_button, TAN, lambda c: signs.chevron(c, -1), 1.1, rim='#9a5f38')
hud('button_rounded_trash_right', round_button, TAN, signs.chevron, 1.1, rim='#9a5f38')

# squares
hud('shop_button_168', square, '#7ccc48', rim='#a9683a')
hud('shop_button_unselected_168', square, '#b0aab4', rim='#a58a76', pressed=True)
hud('shop_button_blue_168', square, '#4a9ce0', rim='#a9683a')
hud('default_blue_unclickable', flat_square, '#4a86c4')
hud('button_brown_focus_168x168', square, '#a9683a', rim='#e8bc80')
hud('button_employee_168x168', bust_place)
hud('button_worker_168', tools_plate)
hud('button_achievement_bronze_168', metal_frame, '#d8854a', '#7a4a3c')
hud('button_achievement_silver_168', metal_frame, '#c3cde0', '#5d6484')
hud('button_achievement_gold_168', metal_frame, GOLD, '#8a5230')
hud('button_achievement_platin_168', metal_frame, '#f2f4ff', '#5a74b0', corner=blue_gem)
hud('button_achievement_devil_168', devil)
hud('button_achievement_locked_168', lambda c: [metal_frame(c, '#77738a', '#57526a'), locked_corner(c)])
hud('button_achievement_overlay1_168', inner_glow)
hud('shop_plus2_128', place, BUTTON, WHITE)
hud('shop_plus2_unselected_128', place, '#9db095', '#f0f0ea')
hud('shop_plus2_disabled1_128', place, '#6d687c', '#c9c4d4', lock=True)
hud('shop_plus_128', place, BUTTON, WHITE, gem=True)
hud('shop_plus_unselected_128', place, '#9db095', '#f0f0ea', gem='#b4cfdc')
hud('shop_square1_128', well, '#b57f50', '#8a5230')
hud('shop_square_item_128', well, '#e6c394', '#b8793f')
hud('shop_square_item_dungeon_128', well, '#9a94ac', '#77728c', r=10)

hud('button_toggle_employees_1', sort_button, small_star)
hud('button_toggle_employees_2', sort_button, small_house)
hud('volume_toggle_80', knob)
hud('white_dot_40', ring_of)
hud('white_dot_filled_40', ring_of, True)

menu('button_checkbox_empty_64', checkbox)
menu('button_checkbox_checked_64', checkbox, '#7fe04a')
menu('button_checkbox3_checked_64', checkbox, GOLD)
menu('button_close_64', round_button, '#e8483c', signs.cross, 1.15, lip=6, size=(80, 80))
menu('button_exchange1_64', round_button, '#4a9ce0', signs.crossing, 1.1, lip=6, size=(80, 80))
menu('button_set_back_64', round_button, ORANGE, signs.back, 1.1, lip=6, size=(80, 80))
menu('button_set_back_skillpoints_64', round_button, '#4a9ce0', untrain, 1.1, lip=6, size=(80, 80))
