"""Pictures of the offers. Each shows what its offer grants and nothing else that could be taken for a prize."""
from brush import *
import badges
from goblins import BLUE_ONE, GREEN_ONE, goblin
from offers import employee
from parts import boxes, unicorn
from parts.boxes import glint, stack, stones
from parts.marks import bolt, put, scene
from parts.people import portrait
from parts.scenes import training_card
from people import PEOPLE


# Single things of an offer, around the middle of their foot

def chest(c, kind, x, y, w, turn=0):
    with c.at(x, y, w/262, turn):
        boxes.whole(c, kind)
        glint(c, 112, -166, 22)


def gold(c, x, y, w, h, r=15, seed=2):
    with c.at(x, y):
        boxes.hoard(c, w, h, 'gold', r, seed)


def diamonds(c, x, y, w, h, r=19, seed=3):
    with c.at(x, y):
        boxes.hoard(c, w, h, 'diamonds', r, seed)


def charge(c, x, y, r, turn=0):
    """Unicorn charges: the head of the counter on a medal; x, y is its middle."""
    with c.thing():
        c.shape(ellipse(x, y, r), '#ffd23c')
        c.shape(ellipse(x, y, r*.84), ('#a070e8', '#6a3ab0'), lambda: c.glow(x, y, r*.8, '#f0d8ff', .8), shade=-2, light=0)
    put(c, unicorn.emblem, x, y-r*.1, r*1.6, r*1.86, turn=turn)


def double_coin(c, x, y, r, turn=0):
    put(c, badges.double_coin, x, y, 2*r, turn=turn)


def coins(c, *places):
    """Standing or flying coins (x, y, r, turn)."""
    for place in places:
        boxes.standing_coin(c, *place)


def sparks(c, *places):
    for place in places:
        c.sparkle(*place, '#fff6c0')


def flash(c, x, y, r, turn=8):
    c.glow(x-r*.3, y+r*.3, r*.95, '#fff27a', .75)
    bolt(c, x, y, r, turn=turn)


# Small pictures beside an offer's text, 160 x 160

def quick_chest(c, kind, with_diamonds=False):
    chest(c, kind, 76, 142, 138, -6)
    flash(c, 140, 52, 36)
    if with_diamonds:
        stones(c, ((88, 146, 17, -16), (124, 134, 28, 12)))


def quick_unicorn(c):
    charge(c, 80, 82, 62)
    for x, y, r, a in ((18, 42, 24, -8), (24, 128, 19, -4), (140, 112, 36, 8)):
        bolt(c, x, y, r, turn=a)


def quick_diamonds(c):
    diamonds(c, 78, 152, 164, 112, 18, 5)
    flash(c, 138, 52, 34)


def pack(c, kind):
    chest(c, kind, 70, 116, 130, -6)
    charge(c, 130, 98, 34, 6)
    double_coin(c, 100, 134, 26, -6)
    stones(c, ((16, 130, 17, -24), (48, 136, 27, -6)))
    flash(c, 142, 30, 27)


def cheering(c):
    goblin(c, BLUE_ONE, feet=((-16, 0), (16, 0)), hands=((56, -56), (-52, -54)), mouth='grin', nod=-6, brows=(8, 4), turn=6, facing=True)


def leaping(c):
    with c.at(80, 132):
        cheering(c)
    diamonds(c, 80, 162, 170, 50, 14, 9)
    stones(c, ((22, 60, 17, -16), (142, 58, 17, 16)))


def friends(c):
    with c.at(44, 152, 1.05):
        goblin(c, GREEN_ONE, hands=((44, -52), (-40, -60)), mouth='grin', turn=9, facing=True, feet=((-9, 0), (9, 0)))
    with c.at(122, 152, 1.05, mirror=True):
        goblin(c, BLUE_ONE, hands=((48, -48), (-42, -62)), mouth='grin', turn=9, facing=True, feet=((-9, 0), (9, 0)))


# Wide pictures, 656 x 240: the things stand on y = 226

def with_goblin(c):
    """The new goblin bursts out between the heaps and throws the treasure about."""
    gold(c, 176, 230, 250, 100, 18)
    diamonds(c, 480, 230, 200, 84, 17)
    with c.at(328, 228, 1.5):
        cheering(c)
    coins(c, (236, 116, 25, -14), (186, 68, 19, 20), (128, 72, 14, -24), (250, 208, 24, 10))
    stones(c, ((424, 110, 30, 14), (484, 66, 20, 30), (540, 76, 14, 44)))
    stack(c, 84, 232, 6, 22)
    charge(c, 604, 184, 46, 6)
    sparks(c, (222, 36, 11), (446, 30, 9), (84, 110, 9), (586, 96, 10))


def cloud(c, x, y, w):
    with c.thing():
        for q, lift, r in ((-.2, .1, .15), (.2, .09, .14), (-.38, .04, .11), (.39, .04, .1), (0, .08, .15), (-.2, .02, .11), (.18, .02, .11)):
            c.shape(ellipse(x+q*w, y-lift*w*.6, r*w, r*w*.66), ('#ffffff', '#e4d8fa'), line=0, shade=4, light=0)


def rainbow_end(c):
    """Gold lies at one end of the rainbow, diamonds at the other."""
    with c.thing():
        for i, tone in enumerate(('#ff8fb8', '#ffd06a', '#8fe08a', '#7fc8ff', '#c49aff')):
            c.shape(blob([(*p, 0) if j in (0, 8, 9, 17) else p for j, p in enumerate(
                arc(328, 196, 250-i*14, 180, 360, 190-i*13, 9)+arc(328, 196, 235-i*14, 360, 180, 176-i*13, 9))]), tone, line=0, shade=0, light=0)
    cloud(c, 118, 212, 220)
    cloud(c, 538, 212, 220)
    gold(c, 124, 206, 190, 96, 17)
    coins(c, (84, 186, 24, -12))
    diamonds(c, 540, 208, 180, 100, 17)
    cloud(c, 328, 216, 270)
    chest(c, 7, 322, 214, 208, -3)
    charge(c, 430, 192, 41, 6)
    sparks(c, (70, 60, 12), (104, 28, 8), (590, 56, 12), (556, 26, 8))


def cushion(c, x, y, w, tone):
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(x+s*w*.5, y-34, 0), (x+s*w*.5+10, y-4, 0), (x+s*w*.5, y), (x+s*w*.5-10, y-4, 0)]), GOLD)
        c.shape(blob([(x-w*.5, y-36, 0), (x-w*.38, y-56), (x+w*.38, y-56), (x+w*.5, y-36, 0), (x+w*.38, y-8), (x, y-2), (x-w*.38, y-8)]), tone, shade=8)
        c.shape(tube([(x-w*.5, y-36), (x-w*.3, y-25), (x, y-22), (x+w*.3, y-25), (x+w*.5, y-36)], 3), GOLD, line=1.4)


def on_a_cushion(c):
    stack(c, 150, 216, 14, 27)
    stack(c, 98, 224, 8, 27)
    charge(c, 512, 132, 52, 8)
    cushion(c, 328, 234, 330, '#6a48c8')
    chest(c, 5, 328, 196, 236)
    coins(c, (140, 204, 28, -10), (66, 212, 20, 12))
    stones(c, ((584, 210, 28, 20),), boxes.DEEP)
    stones(c, ((526, 200, 42, 6),))
    glint(c, 552, 172, 18)
    sparks(c, (176, 44, 12), (76, 110, 10), (590, 84, 12), (478, 40, 9))


def flames(c, *places):
    """Tongues of fire (x, y, high, turn) that curl away from the middle."""
    with c.thing():
        for k, tone in ((1, ('#ffb01e', '#ff7a1e')), (.72, ('#fff6a0', '#ffd23c'))):
            for x, y, high, turn in places:
                with c.at(x, y, high/100*k, turn, mirror=turn < 0):
                    c.shape(blob([(0, 0), (-24, -12), (-29, -38), (-21, -64, 0), (-12, -52), (-12, -76), (14, -100, 0), (10, -76), (20, -54), (31, -64, 0), (32, -34), (22, -10)]),
                            tone, shade=0, light=0, line=0)


def hellfire(c):
    flames(c, (226, 196, 172, -20), (430, 196, 172, 20), (290, 140, 132, -6), (366, 140, 124, 6))
    gold(c, 160, 232, 250, 96, 18, 8)
    chest(c, 6, 328, 230, 226)
    diamonds(c, 506, 232, 190, 98, 18, 7)
    coins(c, (204, 208, 25, -10), (102, 92, 17, -22))
    charge(c, 66, 184, 46, -6)
    stones(c, ((578, 104, 19, 24), (616, 214, 20, 18)))
    sparks(c, (56, 96, 10), (550, 52, 11))


def chests_on_gold(c):
    gold(c, 328, 226, 620, 130, 19, 4)
    chest(c, 7, 150, 210, 180, -10)
    chest(c, 7, 506, 210, 180, 10)
    chest(c, 7, 328, 182, 198)
    for x, w, h, seed in ((110, 210, 44, 1), (546, 210, 44, 2), (328, 330, 60, 3)):
        gold(c, x, 234, w, h, 19, seed)
    coins(c, (236, 208, 26, -12), (424, 210, 24, 14), (214, 42, 18, -20), (446, 38, 16, 24), (30, 132, 16, 16), (628, 128, 17, -16))
    sparks(c, (50, 66, 11), (606, 60, 11))


def flood(c):
    """One huge diamond between the two chests."""
    chest(c, 7, 140, 208, 200, -9)
    chest(c, 7, 516, 208, 200, 9)
    diamonds(c, 328, 232, 330, 78, 19, 12)
    stones(c, ((328, 112, 98, 0),))
    glint(c, 384, 42, 30)
    stones(c, ((30, 208, 21, -22), (128, 216, 21, 12), (78, 210, 29, -8), (622, 208, 21, 22), (574, 210, 29, 10), (222, 32, 16, -24), (440, 30, 14, 26)))
    charge(c, 496, 194, 39, 6)


def bunting(c, tones):
    for s in (-1, 1):
        line = [(328+s*(40+i*35), 14+34*math.sin(math.pi*i/8)**1.2 if i < 8 else 14) for i in range(9)]
        with c.thing(2.6):
            for i, (a, b) in enumerate(zip(line, line[1:])):
                c.shape(poly([a, b, ((a[0]+b[0])/2-s*(b[1]-a[1])*.7, (a[1]+b[1])/2+34)], 2), tones[i % 2], line=1.6)
            c.shape(tube(line, 2), PAPER, line=0, shade=0, light=0)


def wreath(c, x, y, r, metal):
    for s in (-1, 1):
        with c.at(x, y, mirror=s < 0), c.thing(3):
            for i in range(8):
                a = -62+i*15
                with c.at(*arc(0, 0, r, a, a, r*.8, 2)[0], turn=a):
                    for lean, tone in ((-24, dark(metal, .2)), (34, metal)):
                        with c.at(turn=lean):
                            c.shape(blob([(0, 6, 0), (12, -16), (0, -42, 0), (-12, -16)]), tone, lambda: c.stroke([(0, 2), (0, -26)], dark(metal, .5), 1.6), line=1.8)


def podium(c, x, y, w, metal, cloth):
    with c.thing():
        c.shape(rect(x-w/2, y-20, w, 20, 5), dark(metal, .2))
        c.shape(rect(x-w/2+18, y-38, w-36, 20, 5), metal)
        c.shape(poly([(x-46, y-39), (x+46, y-39), (x+56, y+1), (x-56, y+1)], 3), cloth, lambda: c.fill(rect(x-60, y-20, 120, 4, 0), INK, .25))


def toast(kind, metal, cloth):
    """The statue has a new rank, and laurel of its metal crowns the chest."""
    def picture(c):
        bunting(c, (cloth, metal))
        wreath(c, 328, 130, 132, metal)
        podium(c, 328, 232, 300, metal, cloth)
        chest(c, kind, 328, 196, 204)
        diamonds(c, 132, 232, 150+(kind-4)*26, 84+(kind-4)*12, 18)
        charge(c, 576, 178, 52, 6)
        double_coin(c, 496, 192, 40, -8)
    return picture


def four_chests(c):
    flames(c, (140, 160, 140, -16), (516, 160, 140, 16), (62, 218, 110, -14), (594, 218, 110, 14))
    chest(c, 7, 238, 140, 160, -4)
    chest(c, 7, 418, 140, 160, 4)
    with c.thing():
        c.shape(rect(150, 136, 356, 84, 5), '#6a4a80')
        c.shape(rect(140, 134, 376, 16, 5), GOLD)
        c.shape(poly([(286, 133), (370, 133), (370, 196), (328, 212), (286, 196)], 3), RUBY)
        c.shape(star(328, 170, 24), GOLD)
        c.shape(rect(40, 214, 576, 18, 5), '#54405a')
    chest(c, 7, 148, 218, 178, -2)
    chest(c, 7, 508, 218, 178, 2)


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
    gold(c, 534, 158, 200, 86, 16)
    with c.at(404, 156, 1.22), c.thing():
        stones(c, ((0, -68, 20, 0), (-28, -75, 18, -26), (28, -75, 18, 26)), boxes.DEEP)
        stones(c, ((0, -84, 28, -4),))
        c.shape(blob([(-40, -60, 0), (-58, -22), (-46, 0), (46, 0), (58, -22), (40, -60, 0)]), RUBY)
        c.shape(tube([(-44, -64), (0, -55), (44, -64)], 9), WHITE)
        c.shape(star(0, -24, 17), GOLD)
    glint(c, 424, 24, 15)
    training(c, 272, 106)
    stones(c, ((346, 144, 21, -16),))
    coins(c, (478, 138, 22, 10), (566, 46, 15, 20))


def training(c, x, y):
    for i, tone in enumerate((GREEN, BLUE, RED)):
        put(c, training_card, x+(i-1)*34, y+abs(i-1)*5, 74, 100, turn=(i-1)*15, tone=tone)


def season(c):
    """Tendrils, heavy with dark flowers, have grown around the chest."""
    for s in (-1, 1):
        with c.at(328, 0, mirror=s < 0):
            with c.thing():
                for x, y, turn in ((150, 176, -30), (176, 96, -60), (226, 186, 50), (128, 72, -20), (288, 112, -70), (240, 190, 110)):
                    with c.at(x, y, 1.3, turn):
                        c.shape(blob([(0, 4, 0), (12, -12), (0, -36, 0), (-12, -12)]), '#3f9a6a', lambda: c.stroke([(0, 0), (0, -24)], '#2a6a50', 1.6))
                c.shape(tube([(70, 214), (160, 190), (196, 120), (150, 56), (96, 36), (78, 56)], [10, 10, 8, 6, 4, 0]), FIR)
                c.shape(tube([(120, 220), (220, 204), (276, 150), (292, 92), (270, 62), (254, 78)], [9, 9, 7, 5, 4, 0]), FIR)
            for x, y, size in ((146, 54, 70), (268, 146, 76), (196, 116, 100)):
                put(c, badges.dark_flower, x, y, size, turn=x)
    chest(c, 7, 328, 222, 232)
    diamonds(c, 474, 234, 180, 76, 16)
    for x, y, turn in ((160, 192, -10), (124, 210, -40), (200, 206, 30), (162, 214, 70)):
        badges.seed(c, x, y, .62, turn)


def stage(c):
    with c.thing():
        c.shape(rect(8, 8, 640, 150, 8), '#8a2c48', lambda: [c.fill(rect(x, 0, 14, 170, 0), '#6a2040', .7) for x in range(10, 650, 34)])
        c.shape(rect(4, 142, 648, 23, 5), WOOD, lambda: [c.stroke([(x, 142, 0), (x, 166, 0)], dark(WOOD, .6), 2.6) for x in range(50, 650, 62)])
    c.glow(400, 96, 230, '#ffe9a0', .55, 66)
    training(c, 270, 102)
    double_coin(c, 536, 104, 46, 8)
    diamonds(c, 414, 154, 176, 104, 17)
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
    c.buf.append('<filter id="soft"><feGaussianBlur stdDeviation="12 0"/></filter><g filter="url(#soft)">')
    c.fill(poly([(260, 0), (340, 0)]+arc(300, 496, 205, 0, 180, 40, 24), 0), ('#fff8d000', '#ffe98a'), .45)
    c.buf.append('</g>')
    c.glow(300, 496, 250, '#fff2b0', .8, 66, .4)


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
    G+'offer_2_without_goblins_a': wide(rainbow_end),
    G+'offer_3': wide(on_a_cushion),
    G+'offer_4': wide(hellfire),
    G+'offer_5': wide(chests_on_gold),
    G+'offer_6': wide(flood),
    G+'offer_8': wide(toast(5, STEEL, BLUE)),
    G+'offer_9': wide(toast(6, '#ffd23c', RUBY)),
    G+'offer_10': wide(toast(7, '#e4f6ff', VIOLET)),
    G+'offer_11': wide(four_chests),
    G+'offer_santa3': wide(santa, 170),
    G+'offer_season': wide(season),
    G+'offer_supertrader': wide(stage, 170),
}
for number, key in enumerate(('armor_05', 'weapons_08', 'magic_07', 'temple_07', 'restaurant_07', 'potions_07', 'trainer_07'), 79):
    PICTURES[f'{G}card_supertrader_{number}_200x264px'] = pic(tile, key, 2, 2.6, .98)
