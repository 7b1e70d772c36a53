"""Icons of goods, skills, moods and everything else that lies in a shop or a bag."""
from brush import *
from parts import boxes, creatures as cr, goods, marks, people
from parts.marks import bell, cog, hourglass, icon, little_star, plus, put, rays, round_arrow, scene, speed, wing

CURSED = ((22, 40, 28), (92, 64, 24))


# Medallions of the temple

def medallion(c, rim, face, sign, edge='round'):
    with c.thing():
        if edge == 'leaf':
            for a in range(0, 360, 45):
                x, y = arc(0, 0, 40, a, 0, n=2)[0]
                with c.at(x, y, turn=a+90):
                    c.shape(blob([(0, 16, 0), (16, 0), (0, -19, 0), (-16, 0)]), rim)
        elif edge == 'sun':
            c.shape(star(0, 0, 57, 42, 14, soft=2), GOLD)
        elif edge == 'anvil':
            c.shape(poly([(-68, -46, 3), (58, -46), (58, -20), (40, -6), (40, 26), (54, 36), (54, 55), (-54, 55), (-54, 36), (-40, 26), (-42, -12)], 5), '#ff9a3a')
        c.shape(ellipse(0, 0, 44), rim)
        c.shape(ellipse(0, 0, 35), face, shade=-2.5, light=0)
    with c.clip(ellipse(0, 0, 35)):
        sign()
    c.stroke(ellipse(0, 0, 35), dark(rim, 1), 2.6)


def profile(c, skin, hair, ear=False):
    """A face from the side."""
    with c.thing(2.6):
        c.shape(blob([(-24, 40, 0), (-12, 18), (-22, -2), (-18, -22), (2, -30), (16, -22), (17, -10), (27, 2, 0), (18, 5), (19, 11, 0), (16, 13), (16, 21), (4, 23), (4, 40, 0)]), skin)
        if ear:
            c.shape(blob([(-4, 2, 0), (-8, -8), (-29, -26, 0), (-18, 4)]), skin)
        c.shape(blob([(17, -20, 0), (6, -35), (-18, -32), (-31, -12), (-28, 14), (-32, 40, 0), (-20, 40, 0), (-14, 14), (-12, -6, 0), (-2, -16)]), hair)
        if ear:
            c.shape(blob([(-4, 4, 0), (-6, -8), (-31, -20, 0), (-16, 8)]), skin)
    c.fill(ellipse(11, -4, 2.6, 4), INK)
    c.stroke([(11, 14), (17, 13)], MOUTH, 2.6)


def bless_dwarfs(c):
    def sign():
        with c.at(0, 26, .48):
            people.head(c, dict(head='dwarf', hair=('short', '#a8502a'), beard='full', nose='big', brows=(11, 2), turn=6))
    medallion(c, '#c8602c', '#ffd08a', sign, 'anvil')


def bless_elves(c):
    medallion(c, '#5fb04a', '#c4f08a', lambda: profile(c, SKIN['pale'], '#f0bc48', True), 'leaf')


def bless_humans(c):
    medallion(c, '#9358d6', '#dcb8ff', lambda: profile(c, SKIN['tan'], '#7a4630'), 'sun')


def bless_unicorn(c):
    with c.thing():
        for r, tone in ((57, '#ff7f9a'), (51, '#ffb04a'), (45, '#ffe45a'), (39, '#7fdc7a'), (33, '#5fc0f8')):
            c.shape(ellipse(0, 0, r), tone, shade=0, light=0, line=1.6)
        c.shape(ellipse(0, 0, 27), '#b07af0', shade=0, light=0, line=1.6)
    put(c, cr.unicorn, 0, -2, 76, 92)


# Skills: things and a sign on one icon

def free_armour(c):
    put(c, goods.plate, 52, 52, 92)
    with c.at(86, 84):
        with c.thing():
            c.shape(ellipse(0, 0, 18), GOLD)
            c.shape(ellipse(0, 0, 11), dark(GOLD, .2), shade=0, light=0)
        for tone, w in ((INK, 12), (RUBY, 6)):
            c.stroke([(-17, 17, 0), (17, -17, 0)], tone, w)


def soon(thing, size=88, **kw):
    def draw(c):
        put(c, thing, 50, 50, size, **kw)
        put(c, hourglass, 88, 80, 34, 46, turn=8)
    return draw


def unicorn_sun(c):
    rays(c, 56, 56, 53, .74, 14)
    put(c, cr.unicorn, 56, 56, 74, 78)


def cursed_arms(c):
    def arms():
        put(c, goods.nocked_bow, 58, 52, 84, turn=-90, wood=BONE, grip=marks.CURSE, shaft='#54476e', head='#a58ac0', feather='#8a44d8')
        put(c, goods.jagged_sword, 56, 60, 82, turn=45, blade='#8f7fc0')
        put(c, goods.notched_axe, 56, 60, 82, turn=-45, mirror=True, head='#c0a8e0')
    marks.aura(c, arms)
    arms()


def bites_ham(c):
    put(c, goods.ham, 70, 40, 74, turn=60)
    with c.thing():
        c.shape(blob([(8, 58), (14, 42), (36, 50, 0), (52, 64), (70, 66, 0), (92, 56), (103, 68), (96, 92), (70, 105), (34, 103), (12, 86)]), '#8fc64e')
        c.shape(blob([(22, 62, 0), (38, 72), (58, 80), (92, 70, 0), (80, 92), (52, 97), (30, 86)]), MOUTH, lambda: c.fill(ellipse(60, 96, 20, 10), TONGUE), shade=0, light=0)
        for x, y in ((30, 68), (46, 77), (63, 80), (80, 74)):
            c.shape(poly([(x-7, y+4), (x+7, y+4), (x, y-13)], 1.5), '#fff8e8', line=1.8)
        for x in (22, 90):
            c.shape(ellipse(x, 56, 8, 9), WHITE, lambda x=x: c.fill(ellipse(x+1, 55, 4), INK), shade=0, light=0)


def pot(c, tone='#7d7a9c'):
    with c.thing():
        for s in (-1, 1):
            c.shape(ring(s*40, -10, 11, 5), dark(tone, .2))
        c.shape(blob([(-38, -24, 0), (38, -24, 0), (44, 2), (30, 32), (-30, 32), (-44, 2)]), tone)
        c.shape(ellipse(0, -24, 42, 10), lite(tone, .2))
        c.shape(ellipse(0, -24, 32, 6), '#e8843a', shade=0, light=0)
    c.gloss(0, 4, 36, 26)


def steam(c, x, y, k=1, col='#ffffff'):
    for dx, h in ((-15, 20), (0, 28), (15, 20)):
        for tone, w in ((INK, 9.5), (col, 4.6)):
            c.stroke([(x+dx*k, y), (x+dx*k+5*k, y-h*.35*k), (x+dx*k-4*k, y-h*.7*k), (x+dx*k+2*k, y-h*k)], tone, w)


def cooking(c):
    steam(c, 48, 30, .9)
    put(c, pot, 50, 66, 88)
    put(c, cog, 86, 86, 42, col=GOLD)


def more_gold(c):
    rays(c, 44, 62, 42, .62, 12)
    with c.thing():
        for i in range(6):
            c.shape(ellipse(42+(2, -2, 3, -1, 1, 0)[i], 94-i*10, 31, 11), mix(GOLD, '#ff9a2e', .15*(i % 2)))
        c.shape(ellipse(42, 44, 21, 6.5), dark(GOLD, .18), shade=0, light=0)
    c.sparkle(28, 42, 9)
    plus(c, 84, 32, 22)


def love(c):
    put(c, goods.vial, 50, 62, 78, 86, turn=-6, form='heart', liquid='#ff6fae', collar=GOLD)
    with c.thing(3):
        for x, y, r in ((88, 28, 13), (98, 58, 9), (20, 24, 10)):
            c.shape(heart(x, y, r), RUBY)


def double_wand(c):
    rays(c, 68, 42, 41, .5, 8, '#ff9ad8', 10)
    rays(c, 68, 42, 30, .5, 8, '#ffe14a', 30)
    put(c, goods.wand, 50, 60, 96, turn=38)


def potion_service(c):
    put(c, goods.vial, 26, 48, 46, 64, turn=-12, form='round')
    put(c, goods.vial, 86, 48, 46, 64, turn=12, liquid=SAPPHIRE, form='round')
    put(c, bell, 56, 76, 64)


def reindeer(c):
    fur = '#b0703c'
    with c.thing():
        for s in (-1, 1):
            for pts, w in (([(s*14, -28), (s*26, -44), (s*44, -50), (s*50, -62)], [6, 6, 5, 3]), ([(s*26, -44), (s*24, -58)], [5, 3]), ([(s*40, -49), (s*34, -64)], [5, 3])):
                c.shape(tube(pts, w), '#e8c890')
            c.shape(blob([(s*22, -18, 0), (s*50, -30, 0), (s*46, -10), (s*26, -4, 0)]), fur)
        c.shape(blob([(0, -38), (22, -32), (30, -10), (24, 22), (14, 38), (-14, 38), (-24, 22), (-30, -10), (-22, -32)]), fur, lambda: c.fill(ellipse(0, 30, 24, 22), lite(fur, .6)))
        cr.eyes(c, 0, -9, 13, 8.5, '#6a4030')
        c.shape(ellipse(0, 16, 14, 12), RUBY)
        c.stroke([(-9, 32), (0, 35), (9, 32)], MOUTH, 3)
        c.shape(tube([(-27, 40), (0, 50), (27, 40)], 7), '#3f9a5a')
        for x, y in ((-20, 47), (0, 53), (20, 47)):
            c.shape(ellipse(x, y, 7), GOLD)
    c.gloss(0, 16, 13)


def double_service(c):
    rays(c, 56, 56, 53, .72, 16, '#ffe27a')
    put(c, bell, 36, 50, 56)
    put(c, bell, 72, 72, 62)


def germ(c, col='#8fd04a', skull=True):
    """A germ with the face of a skull."""
    with c.thing():
        for a in range(0, 360, 45):
            x, y = arc(0, -2, 36, a+22, 0, n=2)[0]
            c.shape(limb(x*.7, y*.7, 4, x, y, 4), col)
            c.shape(ellipse(x*1.06, y*1.06, 7), col)
        c.shape(rect(-16, 14, 32, 18, 5), lite(col, .15))
        c.shape(ellipse(0, -4, 29, 27), col)
        for s in (-1, 1):
            c.fill(ellipse(s*11+1, -4, 8, 9.5), '#2f4a30')
            c.fill(ellipse(s*11+2, -3, 3), '#f0ff9a')
        c.fill(poly([(-3, 12), (1, 5), (5, 12)], 1), '#2f4a30')
        for x in (-7, 0, 7):
            c.stroke([(x, 20, 0), (x, 29, 0)], '#2f4a30', 2.8)


def double_germs(c):
    put(c, germ, 74, 38, 68, turn=12, col='#5fb04a')
    put(c, germ, 40, 68, 80, turn=-8)


def fast_dragon(c):
    speed(c, 34, 56, 28, 19, 3)
    put(c, cr.dragon, 66, 56, 84, tone=GOLD, eyes='#d0402a')


def temple(c, wall='#f6f0fa', sun=GOLD):
    with c.thing():
        c.shape(rect(-50, 34, 100, 13, 3), lite(wall, .1))
        c.shape(rect(-42, -10, 84, 46, 2), dark(wall, .45))
        c.shape(blob([(-11, 35, 0), (-11, 10), (0, -2), (11, 10), (11, 35, 0)]), '#6a4a80', shade=0, light=0)
        for x in (-36, -19, 19, 36):
            c.shape(rect(x-6.5, -10, 13, 45, 3), wall)
        c.shape(rect(-50, -20, 100, 12, 3), wall)
        c.shape(poly([(-52, -19), (0, -50), (52, -19)], 4), wall)
        c.shape(star(0, -30, 10, 6, 8), sun, line=1.8)


def reaching(thing, turn, size=60):
    """Something inside a ring of arrows that point outwards."""
    def draw(c):
        for a in range(0, 360, 45):
            x, y = arc(56, 56, 43, a-90, 0, n=2)[0]
            with c.at(x, y, turn=a), c.thing(3):
                c.shape(poly([(-11, 5), (0, -9), (11, 5)], 2), '#7fd84a')
        with c.thing(2.6):
            c.shape(ring(56, 56, 36, 31), GOLD, line=1.6)
        put(c, thing, 56, 56, size, turn=turn)
    return draw


def triple_service(c):
    with c.at(56, 34), c.thing():
        cr.beasts.horn_of(c, 0, 6, 34, 9)
    put(c, bell, 28, 54, 48, metal='#ff7fae')
    put(c, bell, 84, 54, 48, metal='#5fc0f8')
    put(c, bell, 56, 76, 58, metal='#ffd23a')


def paying_hand(c):
    with c.thing():
        c.shape(rect(4, 72, 24, 32, 4), BLUE)
        c.shape(blob([(24, 76), (40, 68), (62, 76), (84, 70), (95, 75), (88, 86), (64, 99), (24, 98)]), SKIN['peach'])
        c.shape(limb(46, 80, 6, 66, 82, 5.5), SKIN['peach'])
    put(c, goods.coin, 58, 40, 60, turn=8)
    plus(c, 94, 26, 15)


def making(c):
    put(c, cog, 64, 64, 78, col=ARMOUR)
    put(c, goods.hammer, 46, 46, 84, turn=-40)
    plus(c, 92, 92, 16)


def ringing(c):
    speed(c, 30, 54, 24, 17, 3)
    put(c, bell, 66, 58, 78, turn=10)
    plus(c, 92, 92, 16)


def for_all_classes(c):
    put(c, goods.sword, 32, 42, 74, turn=-30)
    put(c, goods.arrow, 56, 36, 66)
    put(c, goods.wand, 80, 42, 70, turn=30)
    put(c, goods.whistle, 56, 80, 82, turn=-8)


def rising(c):
    def bubbles():
        for x, y in ((0, -14), (-10, -3), (10, -3), (-19, 8), (19, 8), (0, 2), (0, 17), (0, 31)):
            c.fill(ellipse(x, y, 5.2), '#fffbe0')
    goods.vial(c, '#f6a81c', 'grand', collar=GOLD, level=-24, inside=bubbles)


def plump(c, tone, form, gem=None):
    goods.vial(c, tone, form, collar=GOLD, cork=RED if tone != RUBY else BLUE, level=-14)


def small_chest(c):
    """Slightly open, gold gleams inside."""
    boxes.body(c, 1, boxes.brimming('gold', 22, 206))
    with c.at(0, -24, turn=-5):
        boxes.lid(c, 1)


def rich_chest(c):
    boxes.whole(c, 4, True, boxes.brimming('jewels', 62, 220, 4))
    with c.thing():
        goods.coins(c, ((-112, 0, 10), (118, 2, -10)), 19)
    boxes.gem(c, 84, -4, 22, RUBY, 14)
    boxes.gem(c, -74, 0, 20, SAPPHIRE, -12)


# Royal skills

def house(c, wall=PLASTER, roof=RED):
    with c.thing():
        c.shape(rect(16, -48, 13, 26, 2), STONE)
        c.shape(rect(-33, -10, 66, 52, 3), wall)
        c.shape(poly([(-46, -6), (-22, -42), (22, -42), (46, -6)], 5), roof, lambda: [c.stroke(arc(x+(j % 2)*7, -38+j*11, 7, 0, 180), dark(roof, .6), 2.4) for j in range(4) for x in range(-50, 52, 14)])
        c.shape(blob([(-8, 42, 0), (-8, 16), (2, 8), (12, 16), (12, 42, 0)]), WOOD)
        c.shape(rect(-26, 8, 13, 14, 2), WINDOW)


def house_bell(c):
    put(c, house, 48, 48, 88)
    put(c, bell, 82, 84, 52)


def gate(c, rock='#a39db8'):
    with c.thing():
        c.shape(blob([(-48, 44, 0), (-46, -8), (-26, -38), (0, -46), (26, -38), (46, -8), (48, 44, 0)]), rock, lambda: [c.stroke([(0, 0), (70*math.cos(math.radians(a)), 70*math.sin(math.radians(a)))], dark(rock, .6), 3) for a in range(180, 361, 30)])
        c.shape(blob([(-30, 44, 0), (-29, -2), (0, -25), (29, -2), (30, 44, 0)]), '#43274f', shade=-3, light=0)
        for x in (-15, 0, 15):
            c.shape(rect(x-3.5, -26, 7, 58, 1), '#8f8aa8', line=1.6)
            c.shape(poly([(x-6, 30), (x+6, 30), (x, 42)], 1), '#8f8aa8', line=1.6)
        c.shape(rect(-31, 4, 62, 7, 1), '#8f8aa8', line=1.6)


def refill(c):
    put(c, gate, 56, 62, 78)
    round_arrow(c, 56, 58, 47, 190, 120, '#7fd84a', 6.5)
    round_arrow(c, 56, 58, 47, 10, 120, '#7fd84a', 6.5)


def crossed(c, x=56, y=56, size=96, a=goods.sword, b=goods.sword):
    put(c, a, x, y, size, turn=45)
    put(c, b, x, y, size, turn=-45)


def fight(c):
    rays(c, 56, 56, 53, .62, 11, '#ff8a3a', 8)
    rays(c, 56, 56, 38, .62, 11, '#ffe14a', 24)
    crossed(c, size=88)


def helmet(c, metal=ARMOUR, trim=GOLD, plume=RED):
    """A hero's helmet."""
    with c.thing():
        if plume:
            c.shape(blob([(-6, -36, 0), (-4, -56), (18, -62), (44, -50), (56, -24), (52, 4, 0), (38, -16), (18, -34)]), plume)
        c.shape(blob([(0, -44), (28, -36), (38, -8), (36, 22), (26, 44, 0), (8, 36, 0), (6, 10), (-6, 10), (-8, 36, 0), (-26, 44, 0), (-36, 22), (-38, -8), (-28, -36)]), metal)
        c.fill(blob([(-27, 0, 0), (0, 5, 0), (27, 0, 0), (22, 14), (7, 17, 0), (-7, 17, 0), (-22, 14)]), '#43274f')
        c.shape(tube([(-38, -8), (0, -2), (38, -8)], 5.5), trim)
        c.shape(blob([(-6, -44, 0), (6, -44, 0), (6, 14), (0, 24, 0), (-6, 14)]), trim)
    c.gloss(-4, -22, 30, 22)


def star_helmet(c):
    put(c, helmet, 50, 58, 90)
    little_star(c, 88, 26, 23)


def two_kittens(c):
    put(c, cr.kitten, 74, 38, 68, fur='#8f8aa0')
    put(c, cr.kitten, 42, 68, 78)


def marked(thing, sign, at=(50, 50, 90), **kw):
    def draw(c):
        put(c, thing, *at, **kw)
        sign(c)
    return draw


def used_again(c):
    round_arrow(c, 56, 56, 45, -30, 300, '#7fd84a', 8)
    put(c, goods.medicine, 56, 56, 66, turn=6)


def again_dragon(c):
    round_arrow(c, 56, 56, 45, -30, 300, GOLD, 8)
    put(c, cr.dragon, 56, 56, 66, tone='#a05cd8', eyes='#e0a020')


def niece(c):
    with c.at(0, 42, .8):
        people.head(c, dict(head='heart', hair=('plaits', '#e0803a'), lashes=True, mouth='grin', size=15, eyes='#4f9a4a', brows=(5, 4), extra=('freckles',)), short=.9)


def thief(c):
    put(c, goods.coin, 74, 74, 58, turn=10)
    with c.at(54, 42, .94, -8), c.thing():
        holes = ellipse(-21, 0, 11, 9, 10)+ellipse(21, 0, 11, 9, -10)
        for s in (-1, 1):
            c.shape(tube([(s*40, -6), (s*50, 8), (s*44, 22)], [6, 6, 0]), '#54466e')
        c.shape(blob([(-46, -14), (-22, -23), (0, -15), (22, -23), (46, -14), (44, 10), (22, 21), (0, 9), (-22, 21), (-44, 10)])+holes, '#54466e')


def unlocked(c):
    put(c, boxes.whole, 50, 48, 92, kind=2)
    with c.at(82, 88, .68), c.thing():
        c.shape(tube([(18, -10), (18, -34), (0, -46), (-20, -38), (-22, -24)], 6), STEEL)
        c.shape(rect(-28, -14, 56, 44, 8), GOLD)
        c.fill(ellipse(0, 4, 7), INK)
        c.fill(rect(-3, 4, 6, 16, 1), INK)


def trained_unicorn(c):
    put(c, cr.unicorn, 50, 54, 88, 102)
    little_star(c, 88, 88, 21)


def flying(thing, **kw):
    """Something that flies away."""
    def draw(c):
        for s in (-1, 1):
            wing(c, 56+s*14, 56, s, .92)
        put(c, thing, 56, 60, 62, 92, turn=8, **kw)
    return draw


# Moods

def mood(c, tone, mouth, brows=0, look='open', horns=False):
    with c.thing():
        if horns:
            for s in (-1, 1):
                c.shape(tube([(s*24, -36), (s*40, -44), (s*42, -62)], [11, 9, 0]), '#5a3a78')
        c.shape(ellipse(0, 0, 48), tone, lambda: [c.fill(ellipse(s*31, 12, 9, 6), BLUSH, .4) for s in (-1, 1)])
        for s in (-1, 1):
            if look == 'happy':
                c.stroke(arc(s*18, -6, 10, 200, 340, 13), INK, 6)
            else:
                c.fill(ellipse(s*17, -9, 7, 10.5), INK)
                c.fill(ellipse(s*17-2, -13, 2.6, 3.4), '#ffffff')
            if brows:
                c.stroke([(s*7, -20+brows*.3, 0), (s*30, -26-brows, 0)], INK, 6.5)
        if mouth == 'smile':
            c.stroke([(-20, 14), (0, 25), (20, 14)], INK, 6)
        elif mouth == 'flat':
            c.stroke([(-17, 20), (17, 20)], INK, 6)
        elif mouth == 'frown':
            c.stroke([(-17, 27), (0, 17), (17, 27)], INK, 6)
        else:
            def inside():
                if mouth == 'laugh':
                    c.fill(ellipse(0, 40, 18, 12), TONGUE)
                    c.fill(rect(-30, 4, 60, 10, 0), WHITE)
                else:
                    c.fill(rect(-40, 0, 80, 50, 0), WHITE)
                    for x in range(-24, 25, 8):
                        c.stroke([(x, 0, 0), (x, 44, 0)], INK, 2.4)
                    if mouth == 'gnash':
                        c.stroke([(-34, 23), (34, 23)], INK, 2.8)
            path = {'laugh': [(-27, 8, 0), (0, 11), (27, 8, 0), (17, 30), (0, 36), (-17, 30)],
                    'grin': [(-32, 4, 0), (0, 16), (32, 4, 0), (20, 28), (0, 33), (-20, 28)],
                    'gnash': [(-25, 16), (0, 11), (25, 16), (25, 31), (0, 34), (-25, 31)]}[mouth]
            c.shape(blob(path), MOUTH, inside, shade=0, light=0, line=3.4)
    c.fill(ellipse(-20, -33, 11, 5, -28), '#ffffff', .75)


I, S, M = 'GFX/Items/icon_shop_', 'GFX/Items/icon_skill_', 'GFX/Items/icon_mood_'
L = I+'legendary_'
PICTURES = {
    # weapons
    I+'weapon_sword2_112': icon(goods.sword, grip=BLUE, turn=45),
    I+'weapon_sword2_plus_112': icon(goods.great_sword, turn=45, starred=(24, 24)),
    I+'weapon_sword_cursed_112': icon(goods.jagged_sword, turn=45, cursed=CURSED),
    I+'weapon_axe_112': icon(goods.axe, turn=35),
    I+'weapon_axe_plus_112': icon(goods.double_axe, turn=35, starred=(22, 24)),
    I+'weapon_axe_cursed_112': icon(goods.notched_axe, turn=35, cursed=((26, 44, 28), (88, 92, 24))),
    I+'weapon_bow_112': icon(goods.nocked_bow, turn=-45),
    I+'weapon_bow_plus_a_112': icon(goods.nocked_bow, wood='#a8503a', grip=BLUE, tips=GOLD, shaft='#fff8ec', feather=WHITE, head=GOLD, turn=-45, starred=(22, 22)),
    I+'weapon_crossbow_112': icon(goods.crossbow, turn=40),
    I+'weapon_crossbow_plus_112': icon(goods.crossbow, wood='#a8443c', limbs='#dbe6f6', trim=GOLD, bolts=2, turn=40, starred=(22, 24)),
    I+'weapon_crossbow_cursed_112': icon(goods.crossbow, wood='#54476e', limbs=BONE, trim='#8a44d8', tip='#d060ff', turn=40, cursed=((26, 98, 26), (96, 100, 22))),
    I+'weapon_wand2_fire_112': icon(goods.rod, 'fire', turn=35),
    I+'weapon_wand2_ice_112': icon(goods.rod, 'ice', wood='#8f9fd8', clasp='#e4eefc', turn=35),
    I+'weapon_wand2_blitz_112': icon(goods.bolt_rod, turn=35),
    I+'weapon_wand2_fire_cursed_112': icon(goods.rod, 'fire', '#54476e', '#7a5a94', '#b01838', True, turn=35, cursed=((28, 46, 28), (88, 88, 24))),
    I+'weapon_wand2_ice_cursed_112': icon(goods.rod, 'ice', '#54476e', '#7a5a94', '#2f55c0', True, turn=35, cursed=((28, 46, 28), (88, 88, 24))),
    # armour
    I+'armor1_112': icon(goods.leather_armour, turn=-5),
    I+'armor2_plus_112': icon(goods.leather_armour, '#c0703a', RED, GOLD, '#8a4a34', turn=-5, starred=(92, 92)),
    I+'armor1_cursed_112': icon(goods.leather_armour, '#6a5268', '#43364f', torn=True, lace='#d890ff', turn=-5, cursed=((96, 96, 26),)),
    I+'armor_silver1_112': icon(goods.mail, turn=-5),
    I+'armor_silver_plus_112': icon(goods.breastplate, '#dbe6f6', BLUE, BLUE, turn=-5, starred=(92, 92)),
    I+'armor_silver1_cursed_112': icon(goods.mail, '#7f8a86', '#54466e', '#c8a8e8', turn=-5, cursed=((96, 96, 26),)),
    I+'armor_gold1_112': icon(goods.plate, turn=-5),
    I+'armor_gold_plus_112': icon(goods.plate, '#ffcf3a', '#fff0b0', RUBY, VIOLET, wings=8, turn=-5, starred=(92, 92)),
    I+'armor_gold1_cursed_112': icon(goods.dark_plate, turn=-5, cursed=((96, 96, 26),)),
    # tavern
    I+'beer_112': icon(goods.mug, turn=-8),
    I+'beer_plus_112': icon(goods.stein, turn=-5, starred=(90, 92)),
    I+'drink_112': icon(goods.carafe, turn=-4),
    I+'meat_112': icon(goods.ham, turn=55),
    I+'meat_plus_112': icon(goods.joint, turn=-4, starred=(24, 24)),
    I+'snack_112': icon(goods.snack),
    I+'candy_2_112': icon(goods.sweets, turn=-4),
    # potions and cures
    I+'potion_red_112': icon(goods.vial, RUBY, 'round', turn=10),
    I+'potion_blue_112': icon(goods.vial, '#2f8ff0', 'slim', turn=10),
    I+'potion_green_112': icon(goods.vial, '#4fc04a', 'square', turn=10),
    I+'potion_red_plus_112': icon(plump, RUBY, 'grand', turn=-8, starred=(92, 22)),
    I+'potion_blue_plus_112': icon(plump, '#2f8ff0', 'tower', turn=-8, starred=(92, 22)),
    I+'potion_green_plus_112': icon(plump, '#4fc04a', 'urn', turn=-8, starred=(92, 22)),
    I+'potion_lvl_112': icon(rising, turn=6),
    I+'heal_burn_112': icon(goods.ointment),
    I+'heal_burn_used_112': icon(goods.ointment, True),
    I+'heal_fracture_112': icon(goods.bandages),
    I+'heal_fracture_used_112': icon(goods.bandages, True),
    I+'heal_sick_112': icon(goods.medicine, turn=-5),
    I+'heal_sick_used_112': icon(goods.medicine, True, turn=-5),
    # temple and trainer
    I+'bless_dwarfs_112': icon(bless_dwarfs),
    I+'bless_elves_112': icon(bless_elves),
    I+'bless_humans_112': icon(bless_humans),
    I+'bless_unicorn_112': icon(bless_unicorn),
    I+'training_magic_112': icon(goods.spell_book, turn=-4),
    I+'training_melee_112': icon(goods.practice),
    I+'training_range_112': icon(goods.bullseye),
    I+'training_universal_112': scene(for_all_classes),
    # loot
    I+'loot1_112': icon(goods.goblet, turn=8),
    I+'loot2_112': icon(goods.crown, turn=-7),
    I+'loot3_112': icon(small_chest, turn=-3),
    I+'loot4_112': icon(rich_chest, starred=(22, 92)),
    I+'loot5_112': icon(goods.gold_bag, turn=-5),
    I+'loot6_112': icon(goods.two_bags, starred=(24, 24)),
    I+'present_2_112': icon(goods.present, turn=-6),
    I+'magic_amulet_112': icon(goods.pendant, turn=8),
    I+'magic_ring_112': icon(goods.magic_ring, turn=14),
    # skills of employees
    I+'service_money_112': scene(paying_hand),
    I+'service_production_112': scene(making),
    I+'service_speed_112': scene(ringing),
    L+'armor_112': scene(free_armour),
    L+'armor_special_112': scene(soon(goods.breastplate)),
    L+'bless_unicorn_112': scene(unicorn_sun),
    L+'cursed_weapons_112': scene(cursed_arms),
    L+'eating_112': scene(bites_ham),
    L+'food_production_112': scene(cooking),
    L+'gold_112': scene(more_gold),
    L+'love_112': scene(love),
    L+'magic_special_112': scene(double_wand),
    L+'potion_service_112': scene(potion_service),
    L+'reindeer_112': icon(reindeer),
    L+'service_112': scene(double_service),
    L+'sickness_112': scene(double_germs),
    L+'speed_dragon_112': scene(fast_dragon),
    L+'temple_special_112': scene(soon(temple)),
    L+'trainer_special_112': scene(reaching(goods.whistle, -10, 58)),
    L+'unicorn_service_112': scene(triple_service),
    L+'weapon_special_112': scene(reaching(goods.sword, 45, 62)),
    # royal skills
    S+'building': scene(house_bell),
    S+'dungeon': scene(refill),
    S+'fight': scene(fight),
    S+'hero': scene(star_helmet),
    S+'kittens': scene(two_kittens),
    S+'loot': scene(marked(goods.goblet, lambda c: plus(c, 88, 86, 19), turn=-6)),
    S+'medicine': scene(used_again),
    S+'niece': icon(niece, turn=0),
    S+'reproduce': scene(again_dragon),
    S+'thief': scene(thief),
    S+'treasure': scene(unlocked),
    S+'unicorn': scene(trained_unicorn),
    'GFX/Items/emote_stolen_amulet': scene(flying(goods.pendant)),
    'GFX/Items/emote_stolen_ring': scene(flying(goods.ringlet)),
    M+'very_happy_112': icon(mood, '#7be03a', 'laugh', look='happy'),
    M+'happy_112': icon(mood, '#b4e86a', 'smile'),
    M+'okay_112': icon(mood, '#ffd23a', 'flat'),
    M+'angry_112': icon(mood, '#f0503c', 'frown', 7),
    M+'very_evil_happy_112': icon(mood, '#a860e8', 'grin', 6, horns=True),
    M+'very_evil_unhappy_112': icon(mood, '#8a4ac8', 'gnash', 8, horns=True),
}
