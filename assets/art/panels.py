"""Boxes and bars of the screens, cut into pieces and stretched, and the textures that lie on them."""
from brush import *
from parts.panels import IRON, box, button, fitting, flat_bar, frame_inside, header, night, panel, sunk

BOX = dict(size=(32, 32), lines=(3, 1.8))
DARKWOOD = '#7a4a30'


def parchment(c, opacity=1):
    """A sheet whose corners are torn; between them its edges are straight."""
    w, h = c.w, c.h
    def sheet(d, r=1.5):
        torn = [(5, 24), (9, 19), (5, 15), (8, 9), (14, 5), (18, 9), (24, 5)]     # the upper left corner
        corners = [torn, [(w-y, x) for x, y in torn], [(w-x, h-y) for x, y in torn], [(y, h-x) for x, y in torn]]
        corners[1] = [(w-24, 5), (w-20, 8), (w-13, 5), (w-6, 6), (w-9, 13), (w-5, 19), (w-5, 25)]
        corners[3] = [(24, h-5), (17, h-9), (12, h-5), (6, h-7), (8, h-14), (5, h-18), (5, h-25)]
        return poly([(min(max(x, 5+d), w-5-d) if d else x, min(max(y, 5+d), h-5-d) if d else y) for part in corners for x, y in part], r)
    with c.group(opacity):
        with c.thing():
            c.shape(sheet(0), ('#f3dfb0', '#f3dfb0'), shade=2.5, light=2.5, line=1.6,
                    inside=lambda: c.fill(rect(0, 0, w, h, 0) + rect(11, 11, w-22, h-22, 8), '#c9964e', .28))


def coins_at(c):
    for x, y, r in ((20, 9.5, 6), (9.5, 20, 6), (11, 11, 8)):
        with c.thing():
            c.shape(ellipse(x, y, r), GOLD, line=1.3)
            c.shape(ellipse(x, y, r*.55), dark(GOLD, .2), line=0, light=0, shade=0)


def festive(c):
    with c.thing():
        c.shape(star(13, 13, 11.5, 5.6, soft=1.5), GOLD, line=1.4)


def curl(c, col=GOLD):
    """A small golden ornament in the corner."""
    c.stroke([(28, 15), (20, 14.5), (15, 15), (14.5, 20), (15, 28)], col, 2.6)
    c.fill(ellipse(20, 20, 2.6), col)


def stitches(c):
    c.stroke([(15, 30), (15, 21), (21, 15), (30, 15)], '#dfe6f4', 2, .55)
    for a, b in (((15, 20), (20, 15)),):
        c.stroke([(*a, 0), (*b, 0)], '#ffffff', 2.6, .6)


def chips(c):
    """Cracks and chipped spots of a stone rim."""
    c.fill(poly([(4, 20), (9, 17), (11, 22), (5, 26)], 1), dark(STONE, .7), .55)
    c.fill(poly([(18, 4), (24, 4), (22, 9), (17, 8)], 1), '#ffffff', .35)
    c.stroke([(10, 10, 0), (13, 14, 0), (11, 17, 0)], dark(STONE, .95), 1.6)


def quiet_wood(c, col):
    """A hollow with round corners, whose grain runs along it: what stands in it is no button."""
    line, w, h = 2.4, c.w, c.h
    def grain():
        for y, t in ((.34, .25), (.56, .18), (.78, .25)):
            c.fill(rect(0, h*y, w, 2, 0), dark(col, .8), t)
        frame_inside(c, line, line, w-2*line, h-2*line, 16, INK, 7, .3)
    with c.thing(line):
        c.shape(rect(line, line, w-2*line, h-2*line, 16), (col, lite(col, .04)), grain, shade=0, light=0, line=0)


def board(c, col, trim, r=14, metal=None, size=26):
    """A wooden bar in a darker frame; metal: corners."""
    pad, w, h = c.contour+.3, c.w, c.h
    def grain():
        for y in (.38, .66):
            c.fill(rect(0, h*y, w, 2, 0), dark(col, .8), .22)
    with c.thing():
        c.shape(rect(pad, pad, w-2*pad, h-2*pad, r), trim, shade=2.5, light=2)
        c.shape(rect(pad+6, pad+6, w-2*pad-12, h-2*pad-12, r*.6), (lite(col, .08), dark(col, .06)), grain, shade=2, light=2, line=1.6)
        if metal:
            for corner in ((0, 0), (1, 0), (0, 1), (1, 1)):
                fitting(c, metal, size, r, 10, corner)


def tab(c, wood, trim, lit):
    """A tab of the bottom bar: it runs down past the lower edge."""
    w, h = c.w, c.h
    def boards():
        for y in (74, 134):
            c.fill(rect(0, y, w, 3, 0), dark(wood, .85), .32)
            c.fill(rect(0, y+3, w, 2, 0), lite(wood, .6), .25)
        c.fill(rect(0, 20, w, 9, 0), dark(wood, 1), .3)
        if lit:
            c.fill(rect(0, 120, w, 80, 0), dark(wood, .8), .16)
    with c.thing():
        c.shape(poly([(4, 6, 20), (w-4, 6, 20), (w-4, h+12, 0), (4, h+12, 0)]), (lite(wood, .12), dark(wood, .16)), boards, shade=4, light=3)
        c.shape(poly([(4, 6, 20), (w-4, 6, 20), (w-4, 24, 3), (4, 24, 3)]), trim, shade=4, light=3)
        for x in (18, w-18):
            c.shape(ellipse(x, 15, 4), lite(trim, .5), line=1.6, shade=0)


def fill(c, col):
    """The glossy content of a progress bar."""
    w, h = c.w, c.h
    path = rect(1, 1, w-2, h-2, 14)
    c.shape(path, (lite(col, .18), dark(col, .1)), lambda: [c.fill(rect(7, 7, w-14, h*.26, 8), '#ffffff', .45),
                                                            c.fill(rect(0, h*.84, w, h*.2, 0), dark(col, .6), .35)], shade=0, light=0, line=1.6)


def progress_frame(c, opacity=1):
    pad, w, h = 3.6, c.w, c.h
    with c.group(opacity):
        c.fill(rect(0, 0, w, h, 17), INK)
        c.fill(rect(pad, pad, w-2*pad, h-2*pad, 14), '#fbf5ea')
        sunk(c, rect(pad, pad, w-2*pad, h-2*pad, 14), '#8a6fa0')


def slider(c):
    """A sunken groove in a golden rim."""
    w, h = c.w, c.h
    with c.thing():
        c.shape(rect(3.5, 14, w-7, h-28, (h-28)/2), GOLD, shade=2.5, light=2)
        c.shape(rect(9.5, 20, w-19, h-40, (h-40)/2), '#4b2a45', shade=0, light=0,
                inside=lambda: c.fill(rect(9, 20, w-18, 6, 3), INK, .6))


# Textures: lie at 10 to 25 % on whole boxes, so they are drawn stronger than they appear; every edge joins the other one.

def stone_wall(c):
    w, h, col = c.w, c.h, '#a8a2b4'
    c.fill(rect(0, 0, w, h, 0), dark(col, .38))
    for row in range(4):
        x, offset = 0, (23, 61, 8, 44)[row]
        while x < w:
            wide = min(c.rand.choice((58, 74, 92)), w-x)
            if w-x-wide < 40:
                wide = w-x
            tone = mix(col, c.rand.choice(('#8f899e', '#c4bfce')), c.rand.random()*.7)
            for dx in (0, -w):
                with c.at(x+offset+dx, row*64):
                    c.fill(rect(3, 3, wide-6, 58, 12), tone)
                    c.fill(rect(3, 3, wide-6, 58, 12) + rect(6, 8, wide-6, 58, 12), '#ffffff', .22)
                    c.fill(rect(3, 3, wide-6, 58, 12) + rect(0, 0, wide-7, 56, 12), INK, .16)
            x += wide


def wood_wall(c):
    w, h = c.w, c.h
    for i in range(4):
        tone, y = ('#b8713a', '#a9642f', '#c07a42', '#b06a35')[i], i*64
        c.fill(rect(0, y, w, 64, 0), tone)
        for k in range(5):
            a, ph = 2+c.rand.random()*3, c.rand.random()*6.3
            yy = y+9+k*11
            c.stroke([(x, yy+a*math.sin(2*math.pi*x/w*(1+k % 2)+ph)) for x in range(-32, w+33, 32)], dark(tone, .6), 2.4, .6)
        x = 60+c.rand.random()*380
        for r in (10, 5):
            c.stroke(ellipse(x, y+31, r*2, r*.8), dark(tone, .8), 2, .7)
        c.fill(rect(0, y, w, 4, 0), INK, .55)
        c.fill(rect(0, y+4, w, 3, 0), '#ffe8b8', .4)


def cloth(c):
    """Only stripes from top to bottom: the team's box grows far taller than the picture."""
    w, h, col = c.w, c.h, '#8fa0bf'
    c.fill(rect(0, 0, w, h, 0), col)
    for x in range(0, w, 64):
        c.fill(rect(x, 0, 32, h, 0), '#ffffff', .3)
        for dx in (38, 54):
            c.fill(rect(x+dx, 0, 4, h, 0), dark(col, .75), .5)


def hud(name, *args, **kw):
    PICTURES['GFX/HUD/'+name] = pic(*args, **kw)


PICTURES = {}

hud('HUD_quest_scroll_box_96', parchment, .92, **BOX)
hud('HUD_quest_scroll_box_full_96', parchment, **BOX)
hud('default_HUD_alpha_box', night, 18, size=(32, 32))
hud('employee_normal_box', box, '#fdf3da', PANEL, **BOX)
hud('employee_rare_box', box, '#fdf3da', BLUE, **BOX)
hud('employee_legendary_box', box, '#fdf3da', VIOLET, **BOX)
hud('employee_normal_box2', header, '#b8713a', **BOX)
hud('employee_rare_box2', header, '#3f8fd0', '#dbe6f6', **BOX)
hud('employee_legendary_box2', header, '#8a4fd0', GOLD, **BOX)
hud('employee_castle_box2', header, '#e8a520', '#fff0a8', **BOX)
hud('employee_botanics_box2', header, '#4f9f52', '#cdf08a', **BOX)
hud('hero_list_box', box, '#9a6038', '#b8713a', bead=GOLD, **BOX)
hud('offer_box_goblin', box, '#9fcf78', '#3f7a44', bead='#b8e070', corner=coins_at, **BOX)
hud('offer_box_special', box, '#c23a48', GOLD, bead='#8a2038', corner=festive, **BOX)
hud('offer_box_text2', box, '#fffaf0', '#e6d8c0', **BOX)
hud('offer_box_vip', box, '#2f4a9c', '#2a3a80', bead=GOLD, corner=curl, **BOX)
hud('shop_box_AP', box, '#f8e7c0', PANEL, metal=GOLD, **BOX)
hud('shop_box_dark', box, DARKWOOD, '#9a5f38', metal=IRON, **BOX)
hud('shop_box_dungeon_9patch', box, '#787390', '#aaa3bd', corner=chips, r=12, **BOX)
hud('team_box', box, '#6a7fa6', '#8c9fc2', corner=stitches, **BOX)

hud('default_HUD_alpha_bar', night, 31)
hud('default_HUD_alpha_bar_h88', night, 43)
hud('default_blue_bar', flat_bar, '#3f8fd0')
hud('default_green_gray_bar', flat_bar, '#7f9a80')
hud('default_darkblue_bar', flat_bar, '#2f4378', rim='#5f78b8')
hud('default_blue_gray_bar', fill, '#8d9ab4')
hud('default_violet_bar2', fill, '#a765e8')
hud('default_yellow_bar2', fill, '#ffc22e')
hud('default_brown_bar', quiet_wood, '#6b3d2a')
hud('default_darkblue_bar_button', button, '#3c5cae')
hud('default_green_bar1', flat_bar, '#62b83a', r=17, thick=3)
hud('default_green_bar2', button, BUTTON, r=14)
hud('default_green_bar5', button, BUTTON, gloss=.5)
hud('default_green_gray_bar2', button, '#a9b8a0', gloss=.3)
hud('default_green_gray_bar7', button, '#77738a', gloss=.2)
hud('default_red_bar', button, '#e0483c')
hud('default_white_outline_bar', progress_frame)
hud('default_white_outline_bar_alpha127b', progress_frame, .5)
hud('shop_bar_skills_128', board, '#a9683a', '#8a5230', metal=IRON)
hud('shop_head_192x80', board, '#96592f', '#7a4528')
hud('shop_head_light_192x80', board, '#d69a5a', '#9a5f38')
hud('volume_bar_96x64', slider)
hud('bottom_bar_selected', tab, '#cf8d4e', GOLD, True)
hud('bottom_bar_unselected', tab, '#87512f', IRON, False)

hud('hud_texture_stone_512x256', stone_wall)
hud('hud_texture_wood1_512x256', wood_wall)
hud('hud_texture_team_512x256', cloth)
