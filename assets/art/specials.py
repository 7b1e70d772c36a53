"""What a building can do besides its trade: events and lasting improvements."""
from brush import *
from items import germ, helmet
from parts import boxes, creatures as cr, goods
from parts.marks import aura, bell, bolt, hourglass, little_star, magnifier, plus, put, round_arrow, scene, speed, up, wisp
from parts.scenes import KNIGHT, figure
from prizes import crate

WITCHED = '#b04af0'


def double_xp(c):
    with c.thing():
        c.shape(star(46, 62, 46, 25, soft=4), GOLD)
        c.shape(star(46, 62, 24, 13, soft=2), lite(GOLD, .6), line=1.8)
    up(c, 86, 40, 21)
    up(c, 86, 76, 21)


def boss(c, tone='#a84a3c'):
    with c.thing():
        for s in (-1, 1):
            c.shape(tube([(s*26, -30), (s*50, -32), (s*56, -58)], [13, 11, 0]), BONE)
            c.shape(blob([(s*32, -10, 0), (s*54, -16, 0), (s*44, 8), (s*30, 10, 0)]), tone)
        c.shape(blob([(0, -42), (28, -36), (40, -8), (36, 26), (18, 44), (-18, 44), (-36, 26), (-40, -8), (-28, -36)]), tone)
        cr.eyes(c, 1, -10, 16, 9.5, '#ffb02a', .35, True)
        c.shape(ellipse(1, 8, 13, 9), dark(tone, .2))
        cr.teeth(c, 1, 26, 22, 11, 5)


def marked(thing, x=48, y=52, s=92, turn=0, at=(92, 90, 18), sign=plus, **kw):
    def draw(c):
        put(c, thing, x, y, s, turn=turn, **kw)
        sign(c, *at)
    return draw


def cloud(c, col):
    with c.thing():
        c.shape(blob([(-46, 8), (-48, -8), (-32, -18), (-20, -32), (2, -34), (18, -24), (38, -22), (48, -4), (40, 12), (20, 14), (0, 18), (-22, 14)]), col)


def cursed_armour(c):
    put(c, goods.breastplate, 56, 76, 76, 70)
    for x, h in ((30, 20), (56, 14), (82, 20)):
        bolt(c, x, 44+h*.5, h*.85, '#d890ff')
    put(c, cloud, 56, 24, 96, 42, col='#9a5ae0')


def cracked(c):
    put(c, goods.breastplate, 50, 50, 94)
    for pts in ([(44, 22), (54, 36), (42, 48), (56, 62), (46, 84)], [(42, 48), (28, 54)], [(56, 62), (70, 60)]):
        c.stroke([(*q, 0) for q in pts], INK, 6)
    put(c, cr.skull, 86, 80, 48, 56, bone='#d8a8ff', eye='#4a1f70', laugh=6)


def slash(c, x, y, k=1, col=RED):
    for i in (-1, 0, 1):
        with c.at(x+i*17*k, y-i*4*k, k, 18), c.thing(3):
            c.shape(blob([(0, -38+abs(i)*8, 0), (7, -6), (1, 38-abs(i)*8, 0), (-6, -4)]), col)


def two_strokes(c):
    slash(c, 72, 42, .98, '#ffb04a')
    slash(c, 42, 66, 1.12, RUBY)


def gold(*parts):
    def draw(c):
        for part in parts:
            part(c)
    return draw


def heap(x, y, w, h, r, seed):
    def draw(c):
        with c.at(x, y):
            boxes.hoard(c, w, h, 'gold', r, seed)
    return draw


def bar(x, y, k):
    return lambda c: boxes.ingot(c, x, y, k)


def hand(c, skin=SKIN['peach'], claw=None):
    """An open hand, seen from behind."""
    with c.thing():
        c.shape(limb(-20, 14, 8.5, -38, -6, 7.5), skin)
        for x, h, a in ((-17, 40, -10), (-5, 47, -3), (8, 45, 5), (20, 36, 14)):
            with c.at(x, -2, turn=a):
                if claw:
                    c.shape(blob([(-6, -h+4, 0), (1, -h-22, 0), (7, -h+8, 0)]), claw)
                c.shape(limb(0, 4, 7.5, 0, -h+10, 7), skin)
        c.shape(blob([(-25, 8), (-22, -8), (0, -13), (24, -8), (27, 12), (20, 36), (18, 52, 0), (-16, 52, 0), (-20, 34)]), skin)


def burned_hand(c):
    put(c, hand, 46, 62, 78, 94)
    with c.thing():
        for y, a in ((62, 5), (74, -4), (87, 4)):
            c.shape(poly([(24, y-a), (68, y+a), (68, y+a+12), (24, y-a+12)], 4), '#fbf4e6')
    with c.at(84, 60, .92), c.thing():
        c.shape(blob([(0, 42), (-24, 32), (-27, 8), (-16, -12, 0), (-8, 0), (-3, -40, 0), (14, -10), (21, -18, 0), (28, 12), (22, 34)]), FIRE)
        c.shape(blob([(0, 37), (-14, 29), (-15, 14), (-3, -8, 0), (6, 10), (14, 4, 0), (17, 20), (12, 32)]), FLAME, line=0)


def broken_bone(c):
    for x, y, a in ((34, 78, 42), (78, 36, 222)):
        with c.at(x, y, 1.14, a), c.thing():
            for q in (-10, 10):
                c.shape(ellipse(q, 13, 12), BONE)
            c.shape(poly([(-9, 14, 5), (-9, -18, 1), (-4, -26, 1), (1, -16, 1), (5, -28, 1), (9, -20, 1), (9, 14, 5)]), BONE)
    for pts in ([(36, 40), (26, 30)], [(46, 32), (42, 18)], [(68, 74), (80, 84)], [(76, 66), (92, 68)]):
        for tone, w in ((INK, 9), (GOLD, 4.6)):
            c.stroke([(*q, 0) for q in pts], tone, w)


def ill(c):
    with c.thing():
        c.shape(ellipse(50, 60, 44), '#9fd05a', lambda: [c.fill(ellipse(x, y, 5), '#6fa83a', .8) for x, y in ((22, 44), (30, 34), (76, 34), (20, 74))])
        for x in (34, 64):
            c.stroke([(x-9, 44), (x, 50), (x+9, 46)], INK, 5)
            c.stroke([(x-9, 58), (x, 55), (x+9, 58)], INK, 4.4)
        c.stroke([(34, 84), (44, 78), (52, 83), (62, 78)], INK, 5)
    with c.at(76, 70, 1, 56), c.thing():
        c.shape(limb(0, 18, 8, 0, -34, 6.5), WHITE, lambda: c.stroke([(0, 18, 0), (0, -12, 0)], RUBY, 5))
        c.shape(ellipse(0, 20, 10), RUBY)


def more_heroes(c):
    with c.at(48, 104, 1.02):
        figure(c, KNIGHT, '#4f8fd0')
    plus(c, 92, 88, 19)


def hero_shield(c):
    with c.at(56, 56, 1.18):
        goods.shield(c, BLUE, GOLD, lambda: None)
    put(c, helmet, 56, 52, 56)


def hungry(c):
    for x in (36, 56, 76):
        for tone, w in ((INK, 9), (WHITE, 4.2)):
            c.stroke([(x, 42), (x+5, 34), (x-4, 24), (x+2, 14)], tone, w)
    with c.thing():
        c.shape(ellipse(56, 66, 52, 18), WHITE)
        c.shape(ellipse(56, 63, 38, 11), '#d6dfee', shade=0, light=0)
    for y, x in ((50, 52), (60, 60)):
        with c.thing():
            c.shape(tube([(x-32, y), (x-16, y-7), (x, y+2), (x+16, y-7), (x+30, y)], 6.5), '#c8443c', lambda: c.stroke([(x-32, y+1), (x-16, y-6), (x, y+3), (x+16, y-6), (x+30, y+1)], '#ffc0a0', 3.6))
    with c.thing():
        c.shape(blob([(28, 80, 0), (56, 86), (84, 80, 0), (80, 98), (56, 106), (32, 98)]), MOUTH, shade=0, light=0)
        c.shape(blob([(42, 92), (56, 88), (72, 92), (74, 106), (62, 116), (46, 108)]), TONGUE)
        c.shape(blob([(78, 98, 0), (85, 109), (78, 116), (71, 109)]), SAPPHIRE, line=1.8)


def striking_claw(c):
    put(c, hand, 44, 58, 82, 100, skin='#8fc64e', claw='#fff0d0')
    up(c, 88, 50, 25, RUBY)


def hard_sword(c):
    put(c, goods.sword, 46, 60, 96, turn=35)
    up(c, 90, 72, 24, RUBY)


def healthy(c):
    put(c, boss, 50, 50, 94)
    with c.thing():
        c.shape(heart(86, 84, 23), RUBY)
    c.fill(ellipse(78, 76, 5, 3, -40), '#ffffff', .9)


def plant(c):
    cr.snapper(c, '#a86ae8', '#ff9a5c')


def plant_ring(c):
    for r, w in ((53, 13), (53, 6)):
        c.stroke(ellipse(56, 76, r, 30), INK if w > 8 else '#7fe04a', w)
    put(c, plant, 56, 48, 82, 92)


def breaking_ground(c):
    for x, y, u, v in ((22, 42, 10, 26), (90, 42, 102, 26), (18, 62, 3, 56), (94, 62, 109, 56)):
        for tone, w in ((INK, 9), (WHITE, 4.2)):
            c.stroke([(x, y, 0), (u, v, 0)], tone, w)
    put(c, plant, 56, 48, 70, 88)
    with c.thing():
        earth = '#9a6238'
        for x, y, r in ((18, 78, 8), (96, 76, 7)):
            c.shape(poly([(x-r, y), (x, y-r), (x+r, y-1), (x+2, y+r)], 2), earth)
        c.shape(blob([(6, 104, 0), (16, 88), (28, 92), (38, 80, 0), (50, 92), (62, 82, 0), (74, 92), (88, 84), (106, 104, 0)]), earth)


def wanted_potion(c):
    with c.thing():
        c.shape(star(56, 54, 56, 40, 13, soft=2), '#ffe14a')
    put(c, goods.vial, 42, 58, 60, 78, turn=-8)
    with c.thing():
        c.shape(poly([(76, 24), (94, 24), (90, 62), (80, 62)], 4), RUBY)
        c.shape(ellipse(85, 76, 8.5), RUBY)


def stocked(n):
    def draw(c):
        if n == 1:
            put(c, goods.vial, 50, 34, 42, 58)
        else:
            put(c, goods.vial, 34, 34, 40, 58, turn=-6)
            put(c, goods.mug, 70, 38, 46, 48, turn=6)
        put(c, crate, 52, 78, 92)
        for i in range(n):
            plus(c, 98, 92-i*34, 15)
    return draw


def fast(thing, s=80, **kw):
    def draw(c):
        speed(c, 30, 58, 28, 18, 3)
        put(c, thing, 70, 56, s, **kw)
    return draw


def again(n, col):
    def draw(c):
        round_arrow(c, 56, 56, 44, -34, 298, col, 10)
        with c.thing(3):
            if n == 10:
                for i in range(10):
                    x, y = arc(56, 56, 20, i*36-90, 0, n=2)[0]
                    c.shape(ellipse(x, y, 5.4), '#ff7a3a', line=1.6)
            else:
                for x, y in {2: ((44, 56), (68, 56)), 4: ((45, 45), (67, 45), (45, 67), (67, 67))}[n]:
                    c.shape(ellipse(x, y, 9), '#ff7a3a')
    return draw


def sick_cloud(c):
    put(c, cloud, 56, 56, 108, 82, col='#a8dc6a')
    put(c, germ, 44, 62, 62)
    put(c, germ, 84, 40, 38, col='#6fb84a')


def inspected(thing, **kw):
    def draw(c):
        put(c, thing, 50, 54, 100, turn=45, **kw)
        with c.at(62, 46, .76):
            magnifier(c)
    return draw


def cursed_weapons(c):
    for tone, x, y, a in ((STEEL, 38, 78, 40),):
        with c.at(x, y, 1.15, a), c.thing():
            c.shape(limb(0, -8, 5.5, 0, 14, 5.5), BLUE)
            c.shape(ellipse(0, 19, 7.5), GOLD)
            c.shape(poly([(-12, -14, 1), (-12, -36, 1), (-5, -30, 1), (0, -44, 1), (5, -33, 1), (12, -42, 1), (12, -14, 1)]), tone)
            c.shape(tube([(-26, -18), (-12, -12), (0, -12), (12, -12), (26, -18)], [5, 5, 6, 5, 5]), GOLD)
    with c.at(80, 24, 1.1, 62), c.thing():
        c.shape(poly([(-12, 16, 1), (-5, 6, 1), (1, 17, 1), (6, 5, 1), (12, 12, 1), (11, -14, 3), (0, -32, 2), (-11, -14, 3)]), STEEL)
    def skull():
        put(c, cr.skull, 84, 78, 54, 62, bone='#d8a8ff', eye='#4a1f70', laugh=6)
    aura(c, skull)
    skull()
    wisp(c, 22, 34, 30)


def sweets(c):
    goods.sweets(c)


S = 'GFX/Items/specials/icons_specials_'
PICTURES = {S+name: scene(draw) for name, draw in {
    'XP_2': double_xp, 'boss': marked(boss), 'candy': marked(sweets), 'curse_2': cursed_armour, 'curse_3': cracked, 'fight_twice_2': two_strokes,
    'gold_5': gold(heap(56, 96, 84, 50, 13, 2)),
    'gold_15': gold(bar(34, 66, .9), heap(62, 100, 100, 62, 12, 3), bar(34, 106, .95)),
    'gold_50': gold(bar(26, 60, .8), bar(86, 58, .8), heap(56, 98, 120, 86, 11, 4), bar(24, 108, .95), bar(90, 108, .95), bar(57, 110, .95)),
    'heal_burn': burned_hand, 'heal_fracture': broken_bone, 'heal_sick': ill, 'hero_damage': hard_sword, 'hero_plus': more_heroes, 'hero_shield': hero_shield,
    'hungry': hungry, 'monster_AP': marked(boss, sign=little_star, at=(88, 86, 24)), 'monster_damage': striking_claw, 'monster_health': healthy,
    'plant_plus_2': marked(plant), 'plant_range': plant_ring, 'plant_spawn': breaking_ground,
    'plant_time': marked(plant, sign=lambda c: put(c, hourglass, 88, 78, 38, 52, turn=8), at=()),
    'potion': wanted_potion, 'production_plus': stocked(1), 'production_plus_2': stocked(2),
    'production_speed': fast(goods.hammer, 96, turn=38), 'reproduce_plus_10': again(10, GOLD), 'reproduce_plus_2': again(2, '#7fd84a'),
    'reproduce_plus_4': again(4, '#4fb8e8'), 'service_speed': fast(bell), 'sickness': sick_cloud, 'sword': inspected(goods.sword),
    'treasure_AP': marked(goods.goblet, sign=little_star, at=(86, 84, 25), turn=-6), 'wand': inspected(goods.staff), 'weapons_cursed': cursed_weapons,
}.items()}
