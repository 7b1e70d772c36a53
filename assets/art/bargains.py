"""Pictures of the offers: chests, diamonds, gold, statues and goblins side by side."""
from brush import *
import statues
from goblins import BLUE_ONE, GREEN_ONE, goblin
from offers import employee
from parts import boxes, creatures as cr, goods, props
from parts.marks import bolt, put, scene
from parts.people import portrait
from parts.scenes import training_card
from people import PEOPLE


# Single things of an offer, around the middle of their foot

def chest(c, kind, x, y, w, open=None):
    """w: how wide it is; open: what it is full of."""
    with c.at(x, y, w/262):
        boxes.whole(c, kind, bool(open), open and boxes.brimming(open, 56, 216))


def gold(c, x, y, w, h, r=15, seed=2):
    with c.at(x, y):
        boxes.hoard(c, w, h, 'gold', r, seed)


def diamonds(c, x, y, w, h, r=19, seed=3):
    with c.at(x, y):
        boxes.hoard(c, w, h, 'diamonds', r, seed)


def unicorn(c, x, y, s):
    put(c, cr.unicorn, x, y-s/2, s)


def double_coin(c, x=0, y=0, s=90):
    put(c, goods.coin, x-s*.2, y-s*.62, s*.74, turn=-8)
    put(c, goods.coin, x+s*.2, y-s*.38, s*.76, turn=8)


def flash(c, x, y, r, turn=8):
    c.glow(x-r*.3, y+r*.3, r*.95, '#fff27a', .75)
    bolt(c, x, y, r, turn=turn)


def statue(c, draw, x, y, s):
    with c.at(x, y, s/250):
        draw(c)


# Small pictures beside an offer's text, 160 x 160

def quick_chest(c, kind, full=None):
    if full:
        diamonds(c, 80, 150, 156, 40, 13)
    chest(c, kind, 74, 138 if full else 146, 140)
    flash(c, 130, 52, 44)


def quick_unicorn(c):
    for x, y, r, a in ((18, 52, 25, -20), (40, 22, 25, -8), (122, 22, 25, 12), (144, 54, 25, 22), (18, 108, 22, -10), (144, 110, 22, 16)):
        bolt(c, x, y, r, turn=a)
    put(c, cr.unicorn, 80, 86, 124, 132)


def quick_diamonds(c):
    diamonds(c, 76, 150, 148, 104, 18, 5)
    flash(c, 126, 48, 42)


def pack(c, kind):
    chest(c, kind, 66, 108, 122)
    diamonds(c, 48, 152, 92, 46, 13, 6)
    put(c, cr.unicorn, 124, 58, 66, 74)
    double_coin(c, 118, 154, 66)
    flash(c, 26, 28, 27, -10)


def leaping(c):
    with c.at(80, 132, 1.05):
        goblin(c, BLUE_ONE, hands=((-44, -72), (46, -76)), mouth='grin', nod=-4, brows=(8, 4), turn=8)
    diamonds(c, 80, 154, 156, 58, 16, 9)


def friends(c):
    with c.at(50, 152, 1.05):
        goblin(c, GREEN_ONE, hands=((42, -50), (-26, -64)), mouth='grin', turn=9, feet=((-9, 0), (9, 0)))
    with c.at(112, 152, 1.05, mirror=True):
        goblin(c, BLUE_ONE, hands=((38, -58), (-26, -64)), mouth='grin', turn=9, feet=((-9, 0), (9, 0)))


# Wide pictures, 656 x 240: the things stand on y = 226

def shine(c, x, r=150):
    c.glow(x, 130, r, '#fff0a0', .6, min(r, 118))


def with_goblin(c):
    shine(c, 330, 240)
    gold(c, 182, 230, 210, 130, 16)
    diamonds(c, 478, 230, 200, 118, 18)
    with c.at(330, 230, 1.6):
        goblin(c, BLUE_ONE, hands=((-46, -70), (48, -74)), mouth='grin', nod=-3, brows=(8, 4), turn=8)
    unicorn(c, 52, 230, 92)
    unicorn(c, 606, 230, 92)


def market_table(c):
    shine(c, 330, 240)
    chest(c, 7, 330, 168, 190)
    gold(c, 150, 172, 190, 104, 16)
    diamonds(c, 496, 172, 150, 84, 18)
    unicorn(c, 606, 172, 92)
    unicorn(c, 42, 172, 70)
    with c.thing():
        for x in (50, 606):
            c.shape(rect(x-12, 178, 24, 52, 3), BEAM)
        c.shape(rect(6, 164, 644, 20, 5), lite(WOOD, .2))
        for i in range(14):
            x = 29+i*46
            c.shape(blob([(x-23, 182, 0), (x+23, 182, 0), (x+19, 208), (x, 215), (x-19, 208)]), (RED, WHITE)[i % 2])


def small(c):
    shine(c, 200)
    chest(c, 5, 180, 226, 226)
    diamonds(c, 372, 228, 148, 84, 18)
    gold(c, 508, 228, 170, 116, 16)
    unicorn(c, 608, 228, 88)


def middle(c):
    shine(c, 190)
    gold(c, 452, 222, 300, 164, 17, 8)
    chest(c, 6, 170, 226, 236)
    diamonds(c, 344, 230, 166, 92, 18, 7)
    unicorn(c, 600, 230, 98)
    unicorn(c, 514, 232, 80)


def chests_on_gold(c):
    shine(c, 328, 260)
    chest(c, 7, 328, 150, 176)
    gold(c, 328, 232, 640, 104, 17, 4)
    chest(c, 7, 132, 206, 200)
    chest(c, 7, 524, 206, 200)


def flood(c):
    shine(c, 328, 260)
    chest(c, 7, 156, 182, 206)
    chest(c, 7, 500, 182, 206, 'diamonds')
    unicorn(c, 328, 172, 132)
    diamonds(c, 328, 232, 640, 76, 20, 12)


def monument(draw, kind):
    def picture(c):
        shine(c, 122, 104)
        statue(c, draw, 112, 228, 222)
        chest(c, kind, 318, 226, 196)
        diamonds(c, 478, 230, 148, 90, 18)
        double_coin(c, 590, 232, 118)
    return picture


def four_chests(c):
    shine(c, 328, 220)
    for x, y, w in ((128, 150, 150), (528, 150, 150), (100, 228, 176), (556, 228, 176)):
        chest(c, 7, x, y, w)
    statue(c, statues.ruler, 328, 228, 222)


def snowy(c, h):
    with c.thing():
        c.shape(blob([(4, h, 0), (10, h-24), (90, h-36), (220, h-24), (340, h-38), (470, h-26), (590, h-36), (648, h-22), (652, h, 0)]), SNOW)


def tile(c, key, x, y, k, rim=('#d8303c', '#fff0c8'), metal=GOLD):
    """An employee's finished card."""
    with c.at(x, y, k):
        card(c, key, *rim, metal)


def card(c, key, rim='#d8303c', face='#ffe9b8', metal=GOLD):
    w, h = c.w, c.h
    c.w, c.h = 200, 264
    employee(c, rim, face, metal, None, '#ffd870')
    window = rect(15, 15, 170, 170, 8)
    with c.clip(window):
        for i in range(12):
            a = math.radians(i*30+8)
            c.fill(poly([(100, 110)]+[(100+190*math.sin(a+d), 110-190*math.cos(a+d)) for d in (-.12, .12)], 0), '#ffffff', .5)
    c.w, c.h = 170, 170
    with c.clip(window), c.at(15, 15):
        portrait(c, PEOPLE[key], 62, False)
    c.w, c.h = w, h
    with c.thing(2.6):
        for i, r in enumerate((11, 14, 17, 14, 11)):
            c.shape(star(100+(i-2)*31, 222, r, soft=2), GOLD, line=1.6)


def santa(c):
    snowy(c, 168)
    tile(c, 'junk_06', 62, 6, .585)
    with c.at(322, 152, 1.08), c.thing():
        for x, y, a in ((-20, -84, -18), (22, -82, 24)):
            with c.at(x, y, .6, a):
                c.shape(tube([(0, 30), (0, -14), (2, -36), (16, -46), (30, -36), (30, -26)], 8), WHITE, lambda: [c.stroke([(-14, q), (44, q-22)], RUBY, 8) for q in range(-50, 50, 20)])
        c.shape(ellipse(0, -86, 17), '#4fb8e8', lambda: [c.stroke([(0, -86), (14*math.cos(q), -86+14*math.sin(q)), (26*math.cos(q+.9), -86+26*math.sin(q+.9))], WHITE, 5) for q in (0, 1.57, 3.14, 4.71)])
        c.shape(blob([(-40, -62), (-56, -22), (-46, 0), (46, 0), (56, -22), (40, -62)]), RED)
        c.shape(tube([(-42, -64), (0, -54), (42, -64)], 9), WHITE)
        c.shape(star(0, -26, 17), GOLD)
    diamonds(c, 446, 156, 120, 74, 16)
    gold(c, 574, 158, 138, 92, 14)


def season(c):
    shine(c, 328, 200)
    for x, y, s, tone in ((66, 96, 130, '#8a4fc0'), (590, 96, 130, '#b04a9a')):
        put(c, cr.snapper, x, y+42, s, 176, head=tone, petal='#54407a')
    chest(c, 7, 328, 206, 216)
    for x, s in ((180, 92), (478, 92)):
        put(c, props.black_rose, x, 166, s, 120)
    diamonds(c, 440, 232, 130, 56, 16)
    with c.thing():
        for i, (x, y) in enumerate(((176, 222), (198, 226), (222, 220), (244, 227), (210, 210), (232, 208), (264, 224))):
            c.shape(ellipse(x, y, 12, 8.5, i*37), '#6a4a90')
            c.shape(ellipse(x-3, y-2, 3.6, 2.2, i*37), '#d8b0ff', line=0, shade=0, light=0)


def stage(c):
    with c.thing():
        c.shape(rect(8, 8, 640, 150, 8), '#8a2c48', lambda: [c.fill(rect(x, 0, 14, 170, 0), '#6a2040', .7) for x in range(10, 650, 34)])
        c.shape(rect(4, 142, 648, 23, 5), WOOD, lambda: [c.stroke([(x, 142, 0), (x, 166, 0)], dark(WOOD, .6), 2.6) for x in range(50, 650, 62)])
    c.glow(400, 96, 230, '#ffe9a0', .55, 66)
    diamonds(c, 262, 150, 150, 82, 18)
    double_coin(c, 404, 152, 104)
    for x, a, tone in ((502, -14, GREEN), (534, -2, BLUE), (568, 12, RED)):
        put(c, training_card, x, 102, 66, 92, turn=a, tone=tone)
    with c.thing():
        for s, x in ((1, 8), (-1, 648)):
            c.shape(blob([(x, 18, 0), (x+s*40, 20, 0), (x+s*32, 66), (x+s*14, 98), (x+s*24, 148, 0), (x, 148, 0)]), RUBY)
            c.shape(tube([(x+s*2, 96), (x+s*12, 99), (x+s*22, 96)], 4), GOLD)
        for i in range(8):
            x = 8+i*80
            c.shape(blob([(x, 5, 0), (x+80, 5, 0), (x+78, 26), (x+40, 38), (x+2, 26)]), RUBY if i % 2 else lite(RUBY, .15))
        c.shape(rect(4, 3, 648, 10, 4), GOLD)


def spotlight(c):
    """The floor is 107 above the lower edge."""
    for top, rx, ry, see in ((38, 205, 54, .2), (20, 140, 40, .22)):
        c.fill(poly([(300-top, 0), (300+top, 0)]+arc(300, 496, rx, 0, 180, ry, 24), 0), ('#fff8d000', '#ffe98a'), see*1.6)
    c.glow(300, 496, 232, '#fff2b0', .85, 62, .6)


def wide(draw, high=240):
    return pic(draw, size=(656, high), fit='center', margin=2, most=1.06)


def tall(draw, *args, **kw):
    return scene(draw, *args, size=(160, 160), **kw)


G = 'GFX/ChestGoblin/'
PICTURES = {
    G+'blitz_offer_1d': tall(quick_chest, 7),
    G+'blitz_offer_2d': tall(quick_unicorn),
    G+'blitz_offer_5d': tall(quick_diamonds),
    G+'blitz_offer_8': tall(quick_chest, 11, True),
    G+'blitz_offer_pack_1': tall(pack, 5),
    G+'blitz_offer_pack_2': tall(pack, 6),
    G+'blitz_offer_pack_3': tall(pack, 7),
    G+'blitz_offer_treasure_goblin': tall(leaping),
    G+'double_treasure_goblin': tall(friends),
    G+'chest_spotlight_600': pic(spotlight),
    G+'offer_1_with_goblins_a': wide(with_goblin),
    G+'offer_2_without_goblins_a': wide(market_table),
    G+'offer_3': wide(small),
    G+'offer_4': wide(middle),
    G+'offer_5': wide(chests_on_gold),
    G+'offer_6': wide(flood),
    G+'offer_8': wide(monument(statues.knight, 5)),
    G+'offer_9': wide(monument(statues.sorceress, 6)),
    G+'offer_10': wide(monument(statues.dragonrider, 7)),
    G+'offer_11': wide(four_chests),
    G+'offer_santa3': wide(santa, 170),
    G+'offer_season': wide(season),
    G+'offer_supertrader': wide(stage, 170),
}
for number, key in enumerate(('armor_05', 'weapons_08', 'magic_07', 'temple_07', 'restaurant_07', 'potions_07', 'trainer_07'), 79):
    PICTURES[f'{G}card_supertrader_{number}_200x264px'] = pic(tile, key, 2, 2.6, .98)
