"""Achievements, leagues, the honor points' and VIP prizes, worker rewards and packs of diamonds."""
from brush import *
from items import gate, helmet, house, temple
from parts import beasts, boxes, cast, creatures as cr, goods
from parts.houses import fire
from parts.marks import bolt, clock, laurel, little_star, put, rays, scene, speed, stopwatch, tag, up, wing
from parts.scenes import (DWARF, ELF, KNIGHT, LADY, MAGE, bust, castle, cup, dumbbell, factory, fence, figure, grave, head, penguin, stall, throne,
                          training_card)
from parts.unicorn import GOLDEN, steed

BURNING = (FIRE, RUBY, FLAME)
WORKERS = (dict(head='dwarf', hair=('short', '#d0522a'), beard='full', nose='big', brows=(11, 1), hat=('cap', LEATHER)),
           dict(head='heart', hair=('bun', '#8a5230'), lashes=True, mouth='grin', brows=(5, 3), eyes='#4f9a4a'),
           dict(head='round', skin='brown', hair=('short', '#43364f'), beard='goatee', mouth='grin', brows=(8, 1), hat=('chef',)))


# Achievements

def armour(c):
    rays(c, 56, 56, 54, .7, 12)
    put(c, goods.breastplate, 56, 56, 76)


def street(c):
    for x, y, s in ((28, 74, 50), (84, 74, 50), (56, 78, 60)):
        put(c, house, x, y, s, wall=PLASTER if x != 84 else '#d8e4f4', roof={28: BLUE, 84: VIOLET, 56: RED}[x])
    for x, y, r in ((26, 26, 13), (56, 18, 16), (86, 26, 13)):
        little_star(c, x, y, r)


def prize(c):
    laurel(c, 56, 60, 46)
    put(c, cup, 56, 48, 82, 94)


def devil_unicorn(c):
    cr.unicorn(c, '#6f5a82', BURNING, iris='#ff4a2a', mood='grim')


def torches(c):
    for x in (12, 100):
        with c.at(x, 0), c.thing():
            fire(c, 0, 54, 22)
            c.shape(poly([(-9, 52), (9, 52), (5, 92), (-5, 92)], 3), WOOD)
    put(c, gate, 56, 60, 76)


def team(c, stars=1):
    for i, (x, y, s) in enumerate(((26, 66, 58), (86, 66, 58), (56, 72, 70))):
        put(c, bust, x, y, s, row=WORKERS[(1, 2, 0)[i]], cloth=(GREEN, '#f6f0fa', RED)[i])
    if stars == 1:
        little_star(c, 56, 20, 17)
    else:
        for i, a in enumerate((-150, -120, -90, -60, -30)):
            x, y = arc(56, 66, 54, a, 0, 52, n=2)[0]
            little_star(c, x, y, 14 if i == 2 else 11.5)


def royal(c):
    put(c, throne, 56, 54, 92, 108)
    put(c, bust, 56, 72, 62, row=dict(head='round', hair=('curls', '#f4f0fa'), beard='curled', hat=('crown',), brows=(8, 2)), cloth=VIOLET)


def meal(c):
    put(c, goods.ham, 74, 56, 76, 92, turn=205)
    put(c, goods.mug, 38, 64, 72, turn=-8)


def haunted(c):
    put(c, grave, 48, 66, 84)
    with c.at(80, 40, 1.05), c.thing():
        c.shape(blob([(-6, 38, 0), (-24, 12), (-27, -16), (-12, -36), (12, -36), (27, -16), (25, 8), (12, 20), (18, 34), (4, 44)]), '#ece2ff')
        for s in (-1, 1):
            c.fill(ellipse(s*9, -15, 5, 7), '#5a2a78')
        c.shape(blob([(-13, 0, 0), (0, 4), (13, 0, 0), (0, 14)]), '#5a2a78', shade=0, light=0, line=0)


def cures(c):
    put(c, goods.bandages, 72, 72, 70)
    put(c, goods.medicine, 40, 50, 84, turn=-8)


def crowd(c):
    for row, x, y, s in ((MAGE, 32, 30, 58), (LADY, 80, 34, 56), (ELF, 20, 74, 54), (DWARF, 94, 76, 50), (KNIGHT, 56, 74, 66)):
        put(c, head, x, y, s, row=row)


def blessed(c):
    c.fill(poly([(36, 4), (76, 4), (104, 106), (8, 106)], 4), ('#fff6b8', '#ffe27a'), .75)
    c.fill(ellipse(56, 104, 48, 7), '#ffe27a', .9)
    with c.at(56, 102, .96):
        figure(c, dict(LADY, look='closed'), '#7fa8e0', (-3, -30), (4, -30))


def puppet(c):
    for pts in ([(34, 16), (24, 58)], [(78, 16), (88, 58)], [(50, 14), (50, 34)], [(62, 14), (62, 34)]):
        for tone, w in ((INK, 4.6), ('#fff4dc', 2)):
            c.stroke([(*q, 0) for q in pts], tone, w)
    with c.at(56, 106, .82):
        figure(c, dict(DWARF, mouth='open'), '#98a2bd', (-38, -56), (38, -56), (-6, 8))
    with c.thing():
        c.shape(limb(24, 18, 5, 88, 8, 5), WOOD)
        c.shape(limb(50, 4, 5, 62, 22, 5), WOOD)


def lifting(c):
    with c.at(56, 106, .84):
        figure(c, dict(KNIGHT, mouth='teeth', hat=('headband', RED), hair=('ponytail', '#d8482c')), '#4f8fd0', (-30, -92), (30, -92), (-5, 5))
    put(c, dumbbell, 56, 24, 108, 42)


def cards_chest(c):
    for x, y, a, tone in ((26, 40, -22, GREEN), (56, 30, 0, BLUE), (86, 40, 22, RED)):
        put(c, training_card, x, y, 42, 54, turn=a, tone=tone)
    put(c, boxes.body, 56, 78, 98, 62, kind=3)


def scrap(c):
    put(c, factory, 48, 72, 88, 76)
    for x, y, s, a in ((68, 32, 24, 12), (84, 18, 28, -14), (100, 40, 22, 30)):
        put(c, goods.goblet, x, y, s, s*1.2, turn=a)


def kitten_face(c, fur):
    """A kitten of a few shapes, to be told at the size of a finger nail."""
    with c.thing(2.4):
        for s in (-1, 1):
            c.shape(poly([(s*3, -7), (s*11, -15, 1.5), (s*12.5, 0)], 1.5), fur, line=0)
        c.shape(blob([(0, -9), (11, -6), (14, 3), (8, 10), (0, 11), (-8, 10), (-14, 3), (-11, -6)]), fur, line=0, shade=2, light=1.4)
    for s in (-1, 1):
        c.fill(ellipse(s*5.4, 0, 2.3, 3), INK)
        c.fill(ellipse(s*5.4-.8, -1.2, .9), '#ffffff')
    c.fill(ellipse(0, 4.6, 2.1, 1.5), '#ff6f91')


def heart_of_kittens(c):
    with c.thing(3.5):
        c.shape(heart(56, 58, 56), '#ff8fb0')
    tones = ('#f79a45', '#b9b3cc', '#fff6e6', '#8f86a8', '#d98a4a')
    for i, (x, y) in enumerate(((21, 37), (44, 32), (68, 32), (91, 37), (31, 57), (56, 53), (81, 57), (43, 76), (69, 76), (56, 95))):
        with c.at(x, y, .92, (-8, 5, -4, 8)[i % 4]):
            kitten_face(c, tones[(i*2+i//5) % 5])


def town(c, metal='#c3cfe2', towers=3):
    put(c, castle, 56, 42, 100, 82, wall='#8d83b8', roof='#6a5aa0', flag=metal, towers=towers)
    with c.at(56, 78, .78):
        goods.shield(c, BLUE if towers == 3 else RED, metal)


def open_hand(c, y=84):
    with c.thing():
        c.shape(rect(2, y-6, 22, 30, 4), BLUE)
        c.shape(blob([(20, y), (38, y-6), (62, y+3), (88, y-4), (102, y), (94, y+12), (66, y+24), (20, y+20)]), SKIN['peach'])
        c.shape(limb(42, y+7, 6, 66, y+8, 5.5), SKIN['peach'])


def spoils(c):
    put(c, goods.crown, 76, 56, 58, turn=12)
    put(c, goods.goblet, 40, 44, 52, 72, turn=-6)
    open_hand(c)


def mountain(c):
    with c.at(56, 104):
        boxes.hoard(c, 108, 92, 'gold', 10, 2)


def hunter(c):
    for s in (-1, 1):
        put(c, goods.sword, 56, 56, 104, turn=s*45)
    put(c, cr.goblin, 56, 54, 100, 62)


def farm(c):
    put(c, cr.orc, 24, 46, 46, hat=None)
    put(c, cr.skull, 88, 44, 40)
    put(c, cr.goblin, 56, 38, 66, 48)
    put(c, fence, 56, 78, 108, 52)


def three_potions(c):
    put(c, goods.vial, 28, 64, 48, 74, turn=-12, liquid=RUBY)
    put(c, goods.vial, 84, 64, 48, 74, turn=12, liquid='#4fc04a', form='square')
    put(c, goods.vial, 56, 54, 50, 96, liquid='#2f8ff0', form='tower')


def scroll_pile(c):
    for x, y in ((30, 86), (82, 86), (56, 60)):
        with c.at(x, y), c.thing():
            c.shape(limb(-18, 0, 14, 18, 0, 14), PAPER)
            c.shape(ellipse(26, 0, 8, 13), dark(PAPER, .2))
            c.shape(ellipse(26, 0, 3.5, 6), dark(PAPER, .7), shade=0, light=0)
    with c.thing():
        c.shape(tube([(56, 44), (57, 60), (56, 102)], 6), RUBY)
        for s in (-1, 1):
            c.shape(blob([(56, 42, 0), (56+s*12, 22), (56+s*32, 22), (56+s*28, 42)]), RUBY)
        c.shape(ellipse(56, 42, 8), dark(RUBY, .2))


def quest(extra):
    def draw(c):
        extra(c, False)
        put(c, goods.scroll, 46, 50, 74, 86, turn=-7)
        extra(c, True)
    return draw


def quest_gold(c, front):
    if front:
        with c.at(72, 106):
            boxes.hoard(c, 74, 44, 'gold', 10, 4)


def quest_poor(c, front):
    if front:
        with c.at(80, 80, .8, 14), c.thing():
            c.shape(blob([(-20, -20), (-32, -34), (-12, -30), (0, -36), (14, -29), (32, -32), (20, -18)]), '#a8683a')
            c.shape(blob([(-18, -18), (-30, 10), (-36, 32), (0, 28), (36, 34), (28, 8), (18, -18)]), '#a8683a', lambda: [c.stroke([(x, -16), (x*1.4, 20)], dark('#a8683a', .6), 3) for x in (-9, 2, 12)])
            c.shape(limb(-19, -19, 5, 19, -19, 5), RED)


def quest_fast(c, front):
    if front:
        put(c, stopwatch, 80, 78, 54, 66)


def busy_stall(c):
    speed(c, 30, 60, 26, 17, 3)
    put(c, stall, 68, 52, 84, 90)
    with c.thing():
        goods.coins(c, ((34, 100, 10), (56, 104, -8), (92, 102, 8)), 10)


def sold(*things):
    def draw(c):
        for thing, x, y, s, a in things:
            put(c, thing, x, y, s, turn=a)
        put(c, tag, 86, 82, 42, 54, turn=14)
    return draw


def sun_temple(c):
    rays(c, 56, 32, 30, .6, 12)
    put(c, temple, 56, 68, 106, 84)


def trainer(c):
    laurel(c, 56, 58, 46)
    put(c, goods.whistle, 56, 52, 92, turn=-10)


def watched(c):
    with c.at(90, 40, .8, 24), c.thing():
        c.shape(blob([(-20, 26, 0), (-16, -10), (12, -46, 0), (16, -8), (8, 26, 0)]), '#8fc64e')
        c.fill(blob([(-8, 20), (-6, -8), (9, -32), (8, 0)]), dark('#d08a6a', .3), .7)
    put(c, boxes.whole, 50, 60, 98, kind=4, open=True, filled=boxes.brimming('jewels', 50, 214))


def rainbow_chest(c):
    boxes.whole(c, 7)


def women(c):
    smith = dict(head='heart', skin='brown', hair=('bun', '#43364f'), lashes=True, mouth='grin', hat=('bandana', RED), brows=(7, 1))
    mage = dict(head='heart', hair=('long', '#8a4ad0'), lashes=True, mouth='smile', hat=('wizard', VIOLET), brows=(5, 2), eyes='#4f9a4a')
    for row, x, y, s in ((mage, 82, 34, 62), (ELF, 32, 34, 60), (smith, 84, 82, 52), (KNIGHT, 34, 80, 60)):
        put(c, head, x, y, s, row=row)


# Leagues of the daily challenge

def league(c, metal, ribbon, gems=False, wings=False):
    if wings:
        for s in (-1, 1):
            wing(c, 56+s*24, 62, s, 1.02)
    elif not gems:
        laurel(c, 56, 64, 47)
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(56+s*4, 40), (56+s*22, 0), (56+s*42, 4), (56+s*24, 48)], 2), ribbon if s < 0 else dark(ribbon, .2))
        c.shape(ellipse(56, 64, 37), metal)
        c.shape(ellipse(56, 64, 27), dark(metal, .14), shade=-2.5, light=0)
        c.shape(star(56, 63, 19), lite(metal, .55))
        if gems:
            for a in range(0, 360, 45):
                x, y = arc(56, 64, 32, a, 0, n=2)[0]
                c.shape(ellipse(x, y, 4.8), '#2f8ff0', line=1.6)
    c.gloss(54, 62, 36)
    if wings:
        put(c, goods.crown, 56, 22, 50, 40)


# Packs of diamonds

def three_diamonds(c):
    with c.thing():
        boxes.stones(c, ((28, 70, 21, -24), (84, 70, 21, 24)), boxes.DEEP)
        boxes.stones(c, ((56, 62, 31, 0),))
    boxes.glint(c, 73, 40, 13)


def pile(c):
    with c.thing():
        boxes.stones(c, ((56, 32, 19, 6), (31, 48, 19, -26), (82, 48, 19, 24)), boxes.DEEP)
        boxes.stones(c, ((20, 78, 19, -20), (92, 78, 19, 20), (56, 70, 31, -4)))
    boxes.glint(c, 72, 47, 13)
    boxes.glint(c, 17, 38, 8)


def bag_of_diamonds(c):
    leather = '#c07a3c'
    with c.thing():
        c.shape(ellipse(52, 42, 35, 10), dark(leather, .8))
        boxes.stones(c, ((29, 36, 15, -28), (76, 36, 15, 26)), boxes.DEEP)
        boxes.stones(c, ((52, 32, 24, -5),))
        c.shape(blob([(27, 54), (9, 76), (10, 97), (28, 107), (76, 107), (94, 97), (95, 76), (77, 54)]), leather,
                lambda: [c.stroke([(52+x, 58), (52+x*1.5, 72), (52+x*1.65, 82)], dark(leather, .55), 2.6) for x in (-17, 17)])
        c.shape(blob([(26, 58, 0), (14, 43), (20, 38), (36, 46), (52, 47), (68, 46), (84, 38), (90, 43), (78, 58, 0), (52, 62)]), lite(leather, .25))
        c.shape(tube([(26, 57), (52, 62), (78, 57)], 4), RUBY)
        c.shape(tube([(38, 61), (33, 72), (35, 83)], [2.6, 2.8, 3.6]), RUBY)
        boxes.stones(c, ((66, 98, 14, -16), (91, 93, 19, 16)))
    boxes.glint(c, 66, 15, 11)


def bucket_of_diamonds(c):
    with c.thing():
        boxes.stones(c, ((38, 24, 15, -20), (76, 24, 15, 22), (22, 44, 15, -34), (90, 44, 15, 34), (56, 48, 16, 0)), boxes.DEEP)
        with c.at(56, 73, sx=.98, sy=.8):
            goods.bucket(c)
        boxes.stones(c, ((34, 46, 16, -18), (79, 46, 16, 18), (56, 32, 24, -3), (22, 99, 14, -20), (88, 97, 18, 16)))
    boxes.glint(c, 70, 14, 11)
    boxes.glint(c, 98, 84, 7)


def chest_of_diamonds(c):
    with c.at(56, 100, .42), c.thing():
        boxes.whole(c, 4, True, lambda c: boxes.stones(c, [(x, y, 36, x*.3) for x, y in ((-50, -162), (52, -162), (-90, -122), (90, -122), (0, -116))], boxes.DEEP))
    with c.thing():
        boxes.stones(c, ((31, 50, 16, -18), (82, 50, 16, 18), (56, 37, 24, 3), (38, 102, 12, 14), (18, 98, 16, -18), (90, 97, 19, 16)))
    boxes.glint(c, 71, 20, 12)


def mine_cart(c):
    with c.thing():
        boxes.stones(c, ((34, 16, 15, -22), (80, 16, 15, 24), (17, 34, 15, -36), (96, 34, 15, 36), (36, 36, 15, 0), (76, 36, 15, 0), (56, 50, 16, 0), (14, 52, 12, -20), (98, 52, 12, 20)), boxes.DEEP)
        c.shape(poly([(4, 56), (108, 56), (96, 92), (16, 92)], 5), GOLD, lambda: c.shape(poly([(17, 60), (95, 60), (88, 85), (24, 85)], 3), '#c8384a', shade=-2, light=0))
        c.shape(rect(0, 53, 112, 10, 4), lite(GOLD, .25))
        for x in (36, 76):
            c.shape(ellipse(x, 94, 13), '#6c6788')
            c.shape(ellipse(x, 94, 6), GOLD)
        boxes.stones(c, ((27, 47, 17, -18), (86, 47, 17, 18), (56, 26, 29, -3), (13, 97, 14, -20), (99, 97, 14, 18)))
    boxes.glint(c, 72, 4, 12)
    boxes.glint(c, 8, 20, 8)


# Honor points

def growing_chest(c):
    put(c, boxes.whole, 32, 84, 48, kind=2)
    put(c, boxes.whole, 64, 64, 76, 80, kind=4)
    up(c, 26, 34, 27)


def vampire(c):
    with c.clip(poly([(20, 20), (300, 20), (300, 190), (200, 292), (120, 292), (20, 190)], 30)):
        cast.vampire_lady(c)


def hammers(c):
    speed(c, 28, 60, 24, 17, 3)
    put(c, goods.hammer, 78, 52, 84, turn=52)
    put(c, goods.hammer, 62, 60, 88, turn=18)


def penguins(c):
    for x, y, tone in ((28, 56, BLUE), (84, 56, GREEN), (56, 66, RED)):
        put(c, penguin, x, y, 62, 84, wool=tone)


def ice_fort(c):
    castle(c, '#b8e4fa', '#4f8fe0', '#e4f6ff', towers=3)
    with c.thing():
        for x, h, a in ((-56, 34, -14), (56, 34, 14), (-44, 22, 4), (45, 22, -4)):
            with c.at(x, 2, turn=a):
                c.shape(poly([(-7, 0), (-7, -h*.6), (0, -h), (7, -h*.6), (7, 0)], 1.5), '#dff6ff')


def guarded_chest(c):
    put(c, boxes.whole, 50, 48, 96, kind=5)
    with c.at(82, 80, .66):
        goods.shield(c)


def rainbow_statue(c):
    for i, tone in enumerate(('#ff6f8a', '#ffa84a', '#ffe45a', '#7fdc7a', '#5fc0f8', '#b07af0')):
        r = 54-i*5.4
        if not i:
            c.stroke([(56-r, 82, 0)]+arc(56, 60, r, 180, 360)+[(56+r, 82, 0)], INK, 12.5)
            c.stroke([(56-27, 82, 0)]+arc(56, 60, 27, 180, 360)+[(56+27, 82, 0)], INK, 12.5)
        c.stroke([(56-r, 82, 0)]+arc(56, 60, r, 180, 360)+[(56+r, 82, 0)], tone, 5.8)
    with c.thing():
        c.shape(rect(14, 92, 84, 14, 3), PALE)
        c.shape(rect(24, 82, 64, 12, 3), lite(PALE, .3))
    put(c, lambda c_: steed(c_, front=((60, 80), (4, 0))), 56, 48, 74, 78)


def unicorn_power(c, n):
    put(c, cr.unicorn, 56, 72, 90, 86)
    for i in range(n):
        a = -90+(i-(n-1)/2)*min(34, 170/max(1, n-1))
        x, y = arc(56, 68, 52, a, 0, 54, n=2)[0]
        bolt(c, x, y, 17, turn=(a+90)*.35)


# VIP

def surprise(c):
    with c.at(58, 84, .88):
        figure(c, dict(KNIGHT, mouth='grin'), '#4f8fd0', (-32, -66), (32, -66))
    with c.thing():
        c.shape(rect(20, 68, 76, 38, 4), RUBY)
        c.shape(rect(14, 60, 88, 14, 4), lite(RUBY, .15))
        c.shape(rect(50, 60, 16, 46, 2), GOLD)
    with c.at(20, 44, 1, -38), c.thing():
        c.shape(rect(-24, -7, 48, 14, 4), lite(RUBY, .15))
        for s in (-1, 1):
            c.shape(blob([(0, -8, 0), (s*6, -24), (s*20, -22), (s*16, -8)]), GOLD)
    for x, y, r in ((96, 24, 9), (14, 80, 6), (104, 48, 6)):
        little_star(c, x, y, r)


def double_gold(c):
    put(c, goods.coin, 38, 40, 62, turn=-8)
    put(c, goods.coin, 68, 66, 66, turn=8)
    put(c, clock, 30, 84, 42)


def quick_hero(c):
    speed(c, 24, 64, 22, 16, 3)
    with c.at(64, 98, .94):
        figure(c, dict(DWARF, mouth='grin'), RED, (-28, -30), (31, -40), (-9, 11))
    for x, y in ((44, 90), (86, 88)):
        wing(c, x, y, -1 if x < 60 else 1, .52)
    put(c, goods.gold_bag, 98, 50, 36)


def vip_chest(c):
    boxes.whole(c, 12)


def golden_unicorn(c):
    put(c, cr.unicorn, 56, 52, 98, 100, coat='#ffe9a0', mane=GOLDEN)
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(56+s*2, 84), (56+s*12, 110), (56+s*22, 106), (56+s*14, 82)], 2), BLUE)
        c.shape(ellipse(56, 88, 16), lite(GOLD, .35))
        c.shape(star(56, 88, 11), BLUE, line=1.8)


# Rewards for worker points

def higher(*things, arrow=(94, 30, 20)):
    def draw(c):
        for thing, x, y, s, a, *kw in things:
            put(c, thing, x, y, s, turn=a, **(kw[0] if kw else {}))
        up(c, *arrow)
    return draw


def pendant_sun(c):
    with c.thing():
        c.shape(star(0, 0, 46, 30, 12, soft=2), GOLD)
        c.shape(ellipse(0, 0, 24), '#ffe98a')
    for s in (-1, 1):
        c.fill(ellipse(s*8, -4, 3, 4.4), INK)
    c.stroke([(-8, 8), (0, 12), (8, 8)], MOUTH, 3)


def worker_badge(c, metal='#6fa8e0'):
    with c.thing():
        c.shape(poly([(0, -46), (42, -24), (42, 22), (0, 46), (-42, 22), (-42, -24)], 7), metal)
        c.shape(poly([(0, -33), (30, -17), (30, 15), (0, 33), (-30, 15), (-30, -17)], 5), lite(metal, .5), shade=-2.5, light=0)
    put(c, goods.hammer, 0, 0, 46, turn=40)


def badge_to_gold(c):
    with c.at(76, 104):
        boxes.hoard(c, 76, 46, 'gold', 10, 9)
    put(c, worker_badge, 34, 40, 66)
    with c.at(80, 38, 1, 138), c.thing():
        c.shape(poly([(0, -19), (17, 0), (7.5, 0), (7.5, 16), (-7.5, 16), (-7.5, 0), (-17, 0)], 3), BUTTON)


def full_crate(c, wood='#c98d4e'):
    put(c, goods.sword, -22, -24, 60, turn=-20)
    put(c, goods.vial, 6, -26, 34, 48)
    put(c, goods.ham, 30, -20, 40, turn=30)
    crate(c, wood)


def crate(c, wood='#c98d4e'):
    with c.thing():
        c.shape(rect(-42, -8, 84, 54, 4), wood, lambda: [c.stroke([(-44, y, 0), (44, y, 0)], dark(wood, .6), 3) for y in (10, 28)])
        for x in (-42, 29):
            c.shape(rect(x, -8, 13, 54, 3), dark(wood, .2))
        c.shape(rect(-47, -14, 94, 13, 4), lite(wood, .2))


A, H, D, V, W = ('GFX/Items/'+name for name in ('achievements/achievement_', 'honorshop/achievement_', 'diamonds/diamond_bundle', 'vip/icon_shop_vip_0', 'workerpoints/icon_worker_'))
PICTURES = {
    A+'armor': scene(armour), A+'buildings': scene(street), A+'castle': scene(castle, most=2), A+'daily_quest': scene(prize),
    A+'devil': scene(devil_unicorn), A+'dungeon': scene(torches), A+'employees_25': scene(team), A+'employees_40': scene(team, 5),
    A+'employees_castle2': scene(royal), A+'food': scene(meal), A+'graveyard': scene(haunted), A+'heal': scene(cures), A+'hero': scene(crowd),
    A+'hero_blessing': scene(blessed), A+'hero_specials': scene(puppet), A+'hero_training': scene(lifting),
    A+'improvements_chest': scene(cards_chest), A+'junk': scene(scrap), A+'kittens2': scene(heart_of_kittens), A+'level_30': scene(town),
    A+'level_40': scene(town, GOLD, 4), A+'loot': scene(spoils), A+'money': scene(mountain), A+'monster': scene(hunter),
    A+'monsterfarm': scene(farm), A+'potions': scene(three_potions), A+'quest_50': scene(scroll_pile), A+'quest_money': scene(quest(quest_gold)),
    A+'quest_moneyless': scene(quest(quest_poor)), A+'quest_time': scene(quest(quest_fast)), A+'sell_like_hell': scene(busy_stall),
    A+'sell_magic': scene(sold((goods.rod, 44, 52, 96, 30), (goods.ringlet, 36, 80, 46, -12))),
    A+'sell_weapons': scene(sold((goods.axe, 58, 52, 92, 40), (goods.sword, 48, 54, 92, -40))),
    A+'temple': scene(sun_temple), A+'trainer': scene(trainer), A+'treasure': scene(watched), A+'treasure_unicorn': scene(rainbow_chest),
    A+'women': scene(women),
    'GFX/Items/challenge/league_bronze': scene(league, '#d88a50', '#a8503a'),
    'GFX/Items/challenge/league_silver': scene(league, '#c0ccdf', BLUE),
    'GFX/Items/challenge/league_gold': scene(league, GOLD, RED),
    'GFX/Items/challenge/league_platinum': scene(league, '#eef4ff', '#5f9fdc', True),
    'GFX/Items/challenge/league_platinum_plus': scene(league, '#eef4ff', VIOLET, True, True),
    H+'chester': scene(cr.mimic, True), H+'chestupgrade': scene(growing_chest), H+'draculara': scene(vampire),
    H+'faster_production': scene(hammers), H+'golden_castle': scene(castle, GOLD, '#f09a2a', '#fff0b0', True), H+'golden_pinguins': scene(penguins),
    H+'icepalast': scene(ice_fort), H+'platinchests': scene(guarded_chest), H+'rainbow_unicorn': scene(rainbow_statue),
    V+'1': scene(unicorn_power, 5), V+'2': scene(surprise), V+'3': scene(double_gold), V+'4': scene(quick_hero), V+'5': scene(vip_chest),
    V+'6': scene(golden_unicorn),
    W+'body_and_soul_01': scene(higher((pendant_sun, 40, 42, 68, 0), (goods.whistle, 62, 76, 78, -8))),
    W+'consume': scene(higher((goods.vial, 78, 72, 64, 10), (goods.mug, 40, 58, 74, -8))),
    W+'dungeons': scene(higher((gate, 48, 60, 92, 0))),
    W+'equipment': scene(higher((goods.sword, 34, 52, 88, -32), (goods.rod, 80, 56, 88, 32), (goods.breastplate, 54, 68, 66, 0), arrow=(100, 24, 18))),
    W+'gold': scene(badge_to_gold),
    W+'heroes': scene(higher((helmet, 48, 60, 92, 0))),
    W+'junk': scene(higher((factory, 48, 46, 84, 0), (fence, 54, 90, 92, 0))),
    W+'produce': scene(higher((full_crate, 48, 58, 96, 0), arrow=(98, 28, 20))),
}
for i, draw in enumerate((three_diamonds, pile, bag_of_diamonds, bucket_of_diamonds, chest_of_diamonds, mine_cart)):
    PICTURES[f'{D}{i+1}'] = scene(draw)
for i in range(1, 7):
    PICTURES[f'{H}unicornpower_{i}'] = scene(unicorn_power, i)
