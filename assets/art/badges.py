"""Signs, currencies and badges of the screens, shines and glows."""
from brush import *
from buttons import card, padlock
from parts import beasts, goods, houses, nature, people, props, signs, unicorn
from parts.panels import NIGHT, sunk

RAIN = ('#ff8fc8', '#8fd0ff', '#c79cf4', '#ffd76a', '#7fe0b0')


def icon(draw, *args, size=(112, 112), **kw):
    return pic(draw, *args, fit='center', size=size, **kw)


# Money and other things that are counted

def big_coin(c):
    goods.coin(c)
    c.sparkle(30, -34, 14)


def coin_pile(c):
    """A small stack and one coin that leans on it."""
    def flat(x, y):
        c.shape(rect(x-32, y-6, 64, 16, 7), dark(GOLD, .14), line=2)
        for i in range(-3, 4):
            c.stroke([(x+i*8, y+2, 0), (x+i*8, y+6, 0)], dark(GOLD, .55), 2)
        c.shape(ellipse(x, y-6, 32, 10.5), GOLD, line=2)
    with c.thing():
        for i, x in enumerate((-12, -17, -11, -15)):
            flat(x, 34-i*13)
    with c.at(24, 12, .72, -12):
        goods.coin(c)
    c.sparkle(-30, -20, 9)


def double_coin(c):
    goods.coin(c, mark=None)
    signs.figures(c, '2x', 0, 1, 46, w=20)


def minus(c, x, y, r=17):
    with c.thing():
        c.shape(ellipse(x, y, r), '#e8384f')
    signs.sign(c, [[(x-r*.46, y, 0), (x+r*.46, y, 0)]], w=r*.42, more=0, step=0)


def spend(draw, r=20):
    def both(c):
        draw(c)
        minus(c, 30, 28, r)
    return both


def cut_diamond(c):
    goods.diamond(c)
    c.sparkle(26, -74, 13)


def lollipop(c):
    c.stroke([(0, 20, 0), (0, 74, 0)], INK, 14)
    c.stroke([(0, 20, 0), (0, 73, 0)], WHITE, 7)
    def swirl():
        for i in range(6):
            a = i*60
            c.fill(blob([(0, 0, 0)] + arc(0, 0, 18, a, a+20, n=2) + arc(0, 0, 40, a+34, a+64, n=3) + arc(0, 0, 18, a+42, a+40, n=2)), '#ff5a92')
    with c.thing():
        c.shape(ellipse(0, 0, 32), WHITE, swirl)
    c.gloss(0, 0, 32)


def wrapped_sweet(c, col):
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(s*18, 0), (s*44, -20), (s*38, 0), (s*44, 20)], 3), lite(col, .3))
        c.shape(ellipse(0, 0, 25, 22), col, lambda: [c.stroke([(x-6, -30), (x+4, 0), (x-6, 30)], WHITE, 7) for x in (-15, 3, 21)])


def unicorn_food(c):
    with c.at(-22, -20, .92, -24):
        lollipop(c)
    with c.at(26, -18, .95, 28):
        wrapped_sweet(c, '#5ab8f0')
    with c.at(14, 26, 1.05, -14):
        wrapped_sweet(c, '#ff7ab0')


def dark_flower(c):
    with c.thing():
        for i in range(7):
            with c.at(turn=i*360/7):
                c.shape(blob([(0, -6), (-17, -26), (-9, -46), (0, -51, 0), (9, -46), (17, -26)]), '#6a3aa0' if i % 2 else '#7d48b8')
        c.shape(ellipse(0, 0, 14), '#ff9af0')
    c.glow(0, 0, 30, '#ffb0ff', .75)
    c.fill(ellipse(0, 0, 8), '#fff0ff')


def dark_bunch(c):
    with c.thing():
        for x1, x2 in ((-34, -8), (0, 0), (34, 8)):
            c.shape(tube([(x1*.8, -10), (x2, 44)], [4, 4]), FIR)
        for s in (-1, 1):
            c.shape(blob([(s*4, 26, 0), (s*30, 8), (s*46, 18, 0), (s*26, 34)]), FIR)
    for x, y, k in ((-28, -8, .62), (30, -6, .62), (0, -30, .74)):
        with c.at(x, y, k):
            dark_flower(c)


def seed(c, x=0, y=0, k=1, turn=0):
    with c.at(x, y, k, turn), c.thing():
        c.shape(blob([(0, -38, 0), (20, -10), (19, 18), (0, 32), (-19, 18), (-20, -10)]), '#3f2f58',
                lambda: c.fill(blob([(3, -28), (15, -4), (12, 18), (6, 4)]), '#b070ff', .8))
    with c.at(x, y, k, turn):
        c.gloss(-2, 4, 18, 24, opacity=.8)


def seeds(c):
    seed(c, -24, 12, .85, -24)
    seed(c, 26, 14, .85, 26)
    seed(c, 0, -14, .95, 2)


def crystal(c, x, y, w, h, lean=0, tone='#8fdcff'):
    with c.at(x, y, turn=lean):
        c.shape(poly([(-w, 0), (-w*1.1, -h*.68), (0, -h), (w*1.1, -h*.68), (w, 0)], 2), tone, lambda: [
            c.fill(poly([(0, 10), (w*.25, -h*.62), (w*2, -h*.62), (w*2, 10)], 0), '#3f8fe0', .42),
            c.fill(poly([(-w*.35, 10), (-w*.35, -h*.62), (0, -h), (w*.25, -h*.62), (w*.15, 10)], 0), '#ffffff', .5)])


def ice(c):
    with c.thing():
        crystal(c, -12, 30, 12, 52, -32)
        crystal(c, 12, 30, 12, 54, 30)
        crystal(c, 0, 34, 17, 84, 2)
    c.sparkle(-20, -30, 10)


def ice_cluster(c):
    with c.thing():
        for x, w, h, lean in ((-28, 10, 44, -48), (30, 10, 44, 48), (-16, 12, 66, -24), (20, 13, 70, 22), (2, 16, 92, -2)):
            crystal(c, x, 36, w, h, lean, '#8fdcff' if abs(lean) < 30 else '#b4e8ff')
        c.shape(blob([(-44, 40), (-30, 26), (-10, 30), (8, 24), (28, 30), (46, 40), (20, 48), (-22, 48)]), SNOW)
    c.sparkle(-26, -36, 10)


def lantern_pumpkin(c, x=0, y=0, k=1, mood=0):
    """A carved pumpkin around its middle, about 90 wide."""
    with c.at(x, y, k):
        with c.thing():
            c.shape(tube([(0, -30), (2, -44), (14, -50)], [8, 6, 5]), '#6f8f3a')
            for q, r in ((-26, 19), (26, 19), (-12, 20), (12, 20)):
                c.shape(ellipse(q, 2, r, 33), '#f28a2c')
            c.shape(ellipse(0, 2, 15, 34), '#f79a3a')
        for s in (-1, 1):
            eye = poly([(s*9, -2), (s*27, 2-mood), (s*18, -18-mood*.4)], 2)
            c.stroke(eye, '#8a3a1c', 5.2)
            c.fill(eye, FLAME)
        grin = poly([(-28, 10), (-16, 14), (-11, 9), (-4, 15), (4, 15), (11, 9), (16, 14), (28, 10), (17, 26), (-17, 26)], 1.5)
        c.stroke(grin, '#8a3a1c', 5.2)
        c.fill(grin, FLAME)


def three_pumpkins(c):
    lantern_pumpkin(c, -26, -2, .62, 4)
    lantern_pumpkin(c, 28, -4, .62, -4)
    lantern_pumpkin(c, 0, 20, .74)


def wreath(c):
    with c.thing():
        for s in (-1, 1):
            for a, turn, k in ((84, 74, 1.1), (44, 34, 1.3), (2, -8, 1.35), (-38, -44, 1.15)):
                x, y = s*41*math.cos(math.radians(a)), 42*math.sin(math.radians(a))
                with c.at(x, y, k, s*turn):
                    c.shape(blob([(0, 13, 0), (11, 0), (0, -20, 0), (-11, 0)]), GOLD if a in (44, -38) else '#ffd65a', line=2)
        c.shape(star(0, -2, 25, 12.5), '#fff0a0')


def star_medal(c):
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(s*6, 10), (s*30, 14), (s*34, 56), (s*20, 46), (s*6, 54)], 2), '#e8486a')
        c.shape(star(0, -8, 50, 37, 10, soft=5), GOLD)
        c.shape(ellipse(0, -8, 33), '#8a44d8')
        c.shape(star(0, -9, 23, 11.5), '#e2b8ff')
    c.gloss(0, -8, 33, opacity=.8)


def worker_badge(c):
    with c.thing():
        c.shape(ellipse(0, 0, 48), GOLD)
        c.shape(ellipse(0, 0, 38), '#3f8fd0', shade=-2, light=0)
    with c.at(4, 8, .72, 42):
        spade(c)
    with c.at(-4, 10, .72, -42):
        goods.hammer(c)


def spade(c):
    with c.thing():
        c.shape(limb(0, -30, 5, 0, 26, 5), WOOD)
        c.shape(limb(-10, 30, 5, 10, 30, 5), BEAM)
        c.shape(blob([(-17, -28, 0), (17, -28, 0), (17, -48), (0, -70, 0), (-17, -48)]), STEEL)


def little_people(c):
    looks = ((-33, 4, .78, dict(hair=('long', '#8a4b2a'), clothes=('tunic', '#5aa85a'), turn=4)),
             (33, 4, .78, dict(hair='bald', head='dwarf', beard=('full', '#ee7426'), clothes=('tunic', '#e0523c'), turn=-4, hat=('cap', LEATHER))),
             (0, 0, .9, dict(hair=('short', '#f0bc48'), clothes=('tunic', '#3f8fd0'), turn=0)))
    for x, y, k, look in looks:
        with c.at(x, y, k):
            with c.thing():
                c.shape(blob([(-15, 0), (15, 0), (23, 16), (23, 42, 0), (-23, 42, 0), (-23, 16)]), look['clothes'][1])
            with c.at(0, 4, .42):
                people.head(c, look, short=.6)


def bust(c, x, y, k, look):
    with c.at(x, y, k):
        with c.thing():
            c.shape(blob([(-24, -10), (24, -10), (66, 12), (74, 62, 0), (-74, 62, 0), (-66, 12)]), look['clothes'][1],
                    lambda: c.fill(poly([(-16, -10), (16, -10), (0, 22)], 2), SKIN['peach']))
        people.head(c, look)


def two_busts(c):
    bust(c, 34, -8, .88, dict(hair=('long', '#8a4b2a'), skin='tan', lashes=True, turn=-7, clothes=('tunic', '#4f9f52'), hat=('headband', RED)))
    bust(c, -34, 12, 1, dict(head='dwarf', hair=('short', '#ee7426'), beard='full', nose='big', turn=7, brows=(10, 2), clothes=('tunic', '#3f7fc0'),
                             hat=('cap', LEATHER)))


def market_stall(c):
    with c.thing():
        for s in (-1, 1):
            c.shape(rect(s*46-5, -44, 10, 88, 2), BEAM)
        c.shape(rect(-54, 4, 108, 44, 4), WOOD, lambda: houses.planks(c, -54, 4, 108, 44, WOOD, 18))
        c.shape(rect(-60, -4, 120, 14, 4), lite(WOOD, .2))
    for x, draw, k in ((-32, goods.flask, .42), (33, goods.ham, .4)):
        with c.at(x, -20, k):
            draw(c)
    with c.thing():
        for i in range(6):
            a, b = -66+i*22, -44+i*22
            c.shape(blob([(a*.76, -80, 0), (b*.76, -80, 0), (b, -46, 0), ((a+b)/2, -32), (a, -46, 0)]), WHITE if i % 2 else '#e8483c')
        c.shape(rect(-54, -88, 108, 12, 5), BEAM)
    with c.at(0, 14, .72):
        goods.coin(c)


def little_house(c, open_=False):
    light = FLAME if open_ else '#8fb8d8'
    with c.thing():
        c.shape(rect(26, -92, 18, 40, 2), STONE)
        c.shape(rect(-48, -32, 96, 78, 3), PLASTER, lambda: c.fill(rect(-50, -34, 100, 18, 0), INK, .3))
        if open_:
            c.shape(houses.arch(-18, 46, 38, 58), FLAME, shade=0, light=0)
            c.shape(poly([(-37, -8, 8), (-54, -2, 4), (-54, 54, 2), (-37, 46, 2)]), WOOD)
        else:
            c.shape(houses.arch(-18, 46, 38, 58), WOOD, lambda: [c.stroke([(x, -20, 0), (x, 50, 0)], dark(WOOD, .8), 2) for x in (-24, -12)])
            c.shape(ellipse(-7, 20, 3.6), GOLD, line=1.4)
        c.shape(rect(11, -10, 28, 28, 5), light, lambda: [c.stroke([(25, -12, 0), (25, 22, 0)], BEAM, 3.5), c.stroke([(8, 4, 0), (42, 4, 0)], BEAM, 3.5)])
        c.shape(blob([(-40, -78, 0), (40, -78, 0), (50, -48), (68, -28, 0), (-68, -28, 0), (-50, -48)]), '#e0523c',
                lambda: houses.tiles(c, -70, -80, 140, 54, '#e0523c', 20, 16))
    if open_:
        c.glow(-18, 24, 46, FLAME, .55)
        c.glow(25, 4, 32, FLAME, .5)


def quest_scroll(c):
    goods.scroll(c, seal='#e8384f')


def winner_cup(c):
    props.cup(c, dent=False)
    with c.thing():
        c.shape(rect(-28, 8, 56, 20, 4), BEAM)
        c.shape(star(0, -44, 15, 7.5, soft=2), '#fff0a0')


def disc(c, wood, rim):
    x = c.w/2
    with c.thing():
        c.shape(ellipse(x, x, x-6), rim, shade=5, light=4)
        c.shape(ellipse(x, x, x-17), (dark(wood, .12), lite(wood, .12)), shade=0, light=0, inside=lambda: c.fill(
            ellipse(x, x, x-17) + ellipse(x+4, x+7, x-17), dark(wood, 1), .3))


# Signs above buildings and people

def triangle(c, col, empty):
    """A warning: the crate is empty, or nearly. The white rim keeps it apart from the roof below."""
    sign = poly([(0, -54, 13), (58, 44, 13), (-58, 44, 13)])
    c.stroke(sign, WHITE, 22)
    with c.thing():
        c.shape(sign, col)
        c.shape(poly([(0, -33, 5), (39, 33, 5), (-39, 33, 5)]), lite(col, .72), shade=0, light=0)
    with c.at(0, 50), c.thing():
        c.shape(poly([(-31, -34), (31, -34), (27, 0), (-27, 0)], 3), WOOD, lambda: c.stroke([(-34, -14, 0), (34, -14, 0)], dark(WOOD, .9), 2.4))
        c.shape(ellipse(0, -35, 31, 9), '#4b2a45', shade=0, light=0)
        if not empty:
            c.shape(ellipse(-9, -39, 8.5), RUBY)
            c.shape(ellipse(8, -38, 8), GREEN)
    if empty:
        signs.figures(c, '!', 0, -9, 34, w=24, col=WHITE)


def stopwatch(c):
    with c.thing():
        c.shape(rect(-8, -56, 16, 14, 3), STEEL)
        c.shape(limb(30, -36, 5, 37, -43, 5), STEEL)
        c.shape(ellipse(0, 0, 46), '#e8384f')
        c.shape(ellipse(0, 0, 33), WHITE, shade=-2, light=0)
    signs.figures(c, '!', 0, 1, 46, col='#e8384f', w=22, more=0, step=0)


def chain(c):
    """Runs from the lower right up to the left."""
    for i in range(5):
        with c.at(72-i*13.6, 43-i*6.6, .84, turn=25):
            with c.thing(2.6):
                if i % 2:
                    c.shape(limb(-8, 0, 3.6, 8, 0, 3.6), '#8d8aa6')
                else:
                    c.shape(limb(-6, 0, 10.5, 6, 0, 10.5) + limb(-6, 0, 4.6, 6, 0, 4.6), '#b9b6cc')


def iron_sign(c):
    with c.thing():
        c.shape(ellipse(0, 0, 50), '#8d8aa6')
        c.shape(ellipse(0, 0, 39), WOOD, lambda: houses.planks(c, -40, -40, 80, 80, WOOD, 20), shade=-3, light=0)
        for i in range(6):
            a = math.radians(30+60*i)
            c.shape(ellipse(44.5*math.cos(a), 44.5*math.sin(a), 4), '#d4d2e2', line=1.6, shade=0)


def state(c, col, draw, scale=.6, turn=0, y=0):
    """A round sign on an employee's card."""
    with c.thing():
        c.shape(ellipse(0, 0, 46), WHITE)
        c.shape(ellipse(0, 0, 38), col, shade=-2, light=0)
    with c.at(0, y, scale, turn):
        draw(c)


def coffee(c):
    with c.thing():
        c.shape(ring(30, 2, 15, 8), WHITE)
        c.shape(blob([(-30, -18, 0), (30, -18, 0), (25, 20), (12, 30), (-12, 30), (-25, 20)]), WHITE)
        c.shape(ellipse(0, -18, 30, 8), '#8a5230', shade=0)
    for x in (-10, 10):
        c.stroke([(x, -34), (x-4, -42), (x+3, -50), (x, -58)], WHITE, 6)


def suitcase(c):
    with c.thing():
        c.shape(tube([(-14, -24), (-12, -38), (12, -38), (14, -24)], 5), BEAM)
        c.shape(rect(-40, -26, 80, 56, 9), '#b8713a')
        for x in (-24, 14):
            c.shape(rect(x, -27, 10, 58, 1), BEAM)


def crown(c, col=GOLD, gems=True, hollow=False):
    body = poly([(-36, 28), (-42, -20), (-20, 2), (0, -34), (20, 2), (42, -20), (36, 28)], 4)
    if hollow:
        c.stroke(body, INK, 16)
        c.stroke(body, '#c9c4d4', 8)
        return
    with c.thing():
        c.shape(body, col)
        c.shape(rect(-37, 18, 74, 15, 5), dark(col, .16))
        for x, y in ((-42, -24), (0, -38), (42, -24)):
            c.shape(ellipse(x, y, 7.5), lite(col, .5))
        c.shape(ellipse(0, 4, 8), RUBY)


def green_tick(c):
    with c.thing():
        c.shape(ellipse(0, 0, 50), GOLD)
        c.shape(ellipse(0, 0, 39), '#f8e7c0', shade=-2, light=0)
    with c.at(0, 0, 1.25):
        signs.tick(c, col='#6cd03c')


def green_cycle(c):
    signs.cycle(c, 25, w=13, col='#7fe04a', more=5)


# Neutral signs for the links to the players' community

def bubble(c, w, h, col, tip=-1):
    """A speech bubble; its tip is at the left (-1) or at the right (1)."""
    c.shape(blob([(-tip*x, *more) for x, *more in ((-w, 0), (-w*.78, -h*.8), (0, -h), (w*.78, -h*.8), (w, 0), (w*.78, h*.8), (0, h), (-w*.28, h*.97, 0),
                                                   (-w*.78, h*1.5, 0), (-w*.68, h*.84, 0))]), col)


def community(c):
    for x, y, col, tip, k in ((24, -22, '#ffb04a', 1, .8), (-18, 18, '#ff7a9a', -1, 1)):
        with c.at(x, y, k):
            with c.thing():
                bubble(c, 48, 34, col, tip)
            signs.sign(c, (), [heart(0, 2, 18)], more=3, step=2)


def gamepad(c, col='#8a86a0', dots=('#e8e6f0',)*4, w=1):
    with c.thing():
        c.shape(blob([(-30, -26), (0, -21), (30, -26), (50, -12), (58, 22), (46, 34), (28, 16), (0, 12), (-28, 16), (-46, 34), (-58, 22), (-50, -12)]), col)
    c.stroke([(-30, -12, 0), (-30, 6, 0)], dots[0], 7)
    c.stroke([(-39, -3, 0), (-21, -3, 0)], dots[0], 7)
    for (x, y), dot in zip(((30, -12), (39, -3), (30, 6), (21, -3)), dots):
        c.fill(ellipse(x, y, 5), dot)


def chat(c):
    with c.thing():
        bubble(c, 56, 42, '#3fc09a', 1)
    with c.at(0, -1, .66):
        gamepad(c, '#f8e7c0', ('#4a4066', '#e8384f', '#3f8fd0', '#ffb02e'))


def platform_coin(c):
    goods.coin(c, mark=None)
    with c.at(0, -3, .4), c.thing():
        bubble(c, 52, 38, WHITE, -1)
    for x in (-10, 0, 10):
        c.fill(ellipse(x, -3, 3.4), '#8a5230')


# Offers

def seal(c, text, jagged=False, ribbon=False):
    col = GOLD if jagged else '#e8384f'
    with c.thing():
        if ribbon:
            for s in (-1, 1):
                c.shape(poly([(s*8, 20), (s*36, 26), (s*44, 74), (s*28, 64), (s*14, 74)], 2), '#e8384f')
        if jagged:
            c.shape(star(0, 0, 58, 48, 16, soft=3), col)
            c.shape(ellipse(0, 0, 42), '#e8483c', shade=-3, light=0)
        else:
            c.shape(ellipse(0, 0, 54), WHITE)
            c.shape(ellipse(0, 0, 47), col)
    c.fill(ellipse(0, -22, 34, 18), '#ffffff', .2)
    signs.figures(c, text, 0, 1, 29, w=19, gap=17)


def mystery(c, tape):
    goods_ = '#8a52d8'
    with c.thing():
        c.shape(rect(-40, -22, 80, 64, 6), goods_)
        c.shape(rect(-8, -22, 16, 64, 0), GOLD, shade=2)
        c.shape(rect(-46, -36, 92, 20, 5), lite(goods_, .1))
        c.shape(rect(-8, -36, 16, 20, 0), GOLD, shade=2)
        for s in (-1, 1):
            c.shape(blob([(0, -36, 0), (s*12, -60), (s*34, -56), (s*28, -40)]), GOLD)
    signs.figures(c, '?', 0, 12, 46, w=20)
    with c.at(14, 36, turn=-9):
        tape(c)


def film(c):
    with c.thing():
        c.shape(rect(-36, -13, 72, 28, 4), '#4a4066')
    for x in (-30, -18, -6, 6, 18, 30):
        for y in (-8, 10):
            c.fill(rect(x-3, y-2.4, 6, 5, 1), WHITE)
    c.fill(poly([(-6, -4), (9, 1.5), (-6, 7)], 1), GOLD)


def ticket(c):
    with c.thing():
        c.shape(poly([(-36, -14), (36, -14), (36, -5, 1), (30, 1, 1), (36, 7, 1), (36, 16), (-36, 16), (-36, 7, 1), (-30, 1, 1), (-36, -5, 1)], 3), GOLD)
        c.shape(star(0, 1, 11, 5.4, soft=1), '#fff4c0', line=1.8)


def golden_card(c, x, y, k, turn, draw):
    with c.at(x, y, k, turn):
        with c.thing():
            c.shape(rect(-32, -46, 64, 92, 9), GOLD)
            c.shape(rect(-23, -37, 46, 74, 5), '#fff4d0', shade=0, light=0)
        draw(c)


def little_star(c):
    with c.thing():
        c.shape(star(0, 0, 18, 9, soft=2), '#a765e8')


def little_crown(c):
    with c.at(0, 0, .42):
        crown(c)


def choice(c):
    golden_card(c, -36, 6, .92, -20, little_star)
    golden_card(c, 36, 6, .92, 20, little_crown)
    golden_card(c, 0, -6, 1.04, 0, lambda c: signs.figures(c, '?', 0, 0, 48, col='#a765e8', w=20))


def improvement(c):
    golden_card(c, 0, 4, 1.1, -6, lambda c: signs.up(c, col='#7fe04a'))
    for x, y, r in ((-44, -40, 12), (46, -34, 14), (50, 18, 9), (-48, 26, 10), (-30, -58, 7), (30, 58, 8)):
        with c.thing(2.5):
            c.shape(star(x, y, r, r*.45, 4, soft=1), '#fff0a0', line=1.4)


def training_card(c):
    card(c)


# Glows and plain fields

def glow(c):
    """Light around a square button, which hides its middle."""
    for inset in range(1, 15):
        c.fill(rect(inset, inset, c.w-2*inset, c.w-2*inset, 28-inset), '#ffffff', .02*inset+.03)


def fan(c):
    """Rays from the middle that fade to nothing."""
    x = c.w/2
    n = c._id()
    c.buf.append(f'<radialGradient id="g{n}" gradientUnits="userSpaceOnUse" cx="{x}" cy="{x}" r="{x}"><stop stop-color="#fff0a0" stop-opacity=".95"/>'
                 f'<stop offset=".45" stop-color="#ffd24a" stop-opacity=".5"/><stop offset="1" stop-color="#ffc22e" stop-opacity="0"/></radialGradient>')
    for i in range(14):
        a, half = math.radians(i*360/14+4), math.radians(7 if i % 2 else 4.6)
        path = [('M', (x, x)), ('L', (x+x*math.cos(a-half), x+x*math.sin(a-half))), ('L', (x+x*math.cos(a+half), x+x*math.sin(a+half))), ('Z',)]
        c.buf.append(f'<path d="{c._d(path)}" fill="url(#g{n})"/>')
    c.glow(x, x, x*.62, '#fff6c8', .95)


def square_glow(c):
    """A soft square ring of light; what it surrounds stays clear."""
    w = c.w
    for i in range(16):
        a = i
        t = 1-abs(i-9)/9.5
        c.fill(rect(a, a, w-2*a, w-2*a, 26-i*.7) + rect(a+1.6, a+1.6, w-2*a-3.2, w-2*a-3.2, 25-i*.7), '#ffe04a', max(0, t)**1.2)


def chosen(c):
    w = c.w
    c.fill(rect(2, 2, w-4, w-4, 16), '#ffffff', .4)
    c.fill(rect(2, 2, w-4, w-4, 16) + rect(8, 8, w-16, w-16, 11), '#ffffff', .95)


def golden_frame(c):
    w = c.w
    c.fill(rect(8, 8, w-16, w-16, 12), INK, .22)
    with c.thing():
        c.shape(rect(4, 4, w-8, w-8, 17) + rect(13, 13, w-26, w-26, 10), GOLD, shade=3, light=2.5)


def plain(c, col='#ffffff'):
    c.fill(rect(-2, -2, c.w+4, c.h+4, 0), col)


def warm_yellow(c):
    plain(c, '#ffbf2c')
    c.fill(rect(-2, -2, c.w+4, c.h*.5+2, 0), '#ffd862')


def spinner(c):
    for i in range(9):
        a, r = math.radians(i*36-90), 6+i*.85
        c.fill(ellipse(64+46*math.cos(a), 64+46*math.sin(a), r+2.4), INK, .15+i*.07)
        c.fill(ellipse(64+46*math.cos(a), 64+46*math.sin(a), r), '#ffffff', .25+i*.094)


def splash(c):
    lengths = (60, 48, 58, 44, 60, 50, 56, 46, 60, 48, 57, 45)
    points = []
    for i, l in enumerate(lengths):
        a = math.radians(i*30-80)
        b = math.radians(i*30-65)
        points += [(64+l*math.cos(a), 64+l*math.sin(a), .8), (64+30*math.cos(b), 64+30*math.sin(b), 2)]
    with c.thing(3):
        c.shape(poly(points), '#ffffff', shade=0, light=0, line=0)
    c.fill(ellipse(64, 64, 22), '#fff0b8', .8)


def plate(c, col='#ffffff', opacity=1):
    """A pill for a price."""
    h = c.h
    c.fill(rect(0, 0, c.w, h, h/2), INK, .55*opacity if opacity < 1 else .8)
    c.fill(rect(2.4, 2.4, c.w-4.8, h-4.8, h/2-2.4), col, opacity)
    if opacity == 1:
        sunk(c, rect(2.4, 2.4, c.w-4.8, h-4.8, h/2-2.4), '#9a90a8', 0, -4, .45)


def level_plate(c):
    w, h = c.w, c.h
    inner = rect(3.4, 8.4, w-6.8, h-16.8, 11)
    c.fill(rect(1, 6, w-2, h-12, 13) + inner, '#efe6ff', .85)
    c.fill(inner, NIGHT, .8)


def royal_plate(c):
    w, h = c.w, c.h
    with c.thing(2.4):
        n = 3 if w < 80 else 5
        for i in range(n):
            x = w/2+(i-(n-1)/2)*15
            c.shape(poly([(x-8, 15), (x, 3 if i == n//2 else 5), (x+8, 15)], 2), lite(GOLD, .3), line=1.6)
        c.shape(rect(3.4, 11, w-6.8, h-18, 11), (lite(GOLD, .35), '#f0a820'), shade=3, light=2, line=1.4)


def evil_plate(c):
    with c.thing(3):
        for s in (-1, 1):
            c.shape(tube([(32+s*16, 18), (32+s*25, 11), (32+s*23, 4)], [7, 5, 0]), BONE, line=1.6)
        c.shape(ellipse(32, 34, 26), '#8a4fd0', shade=3)
        c.shape(ellipse(32, 34, 20), '#46285f', shade=0, light=0, line=1.6)


def badge(c):
    with c.thing():
        c.shape(ellipse(0, 0, 44), WHITE)
        c.shape(ellipse(0, 0, 36), '#f0384c')
    c.fill(ellipse(0, -16, 24, 13), '#ffffff', .28)


def soft_plus(c):
    c.glow(64, 64, 62, '#ffffff', .6)
    with c.at(64, 64, 1.7):
        signs.sign(c, [[(-20, 0, 0), (20, 0, 0)], [(0, -20, 0), (0, 20, 0)]], w=15, more=2.5, step=0, edge='#6a5a80')


def thick_plus(c):
    signs.plus(c, 22, w=16)


def outline_unicorn(c):
    """One colour only: white lines on nothing."""
    w = 6
    for points in ([(35, 88), (35, 70), (22, 74), (12, 66), (14, 56), (28, 40), (36, 28), (42, 20, 0)], [(42, 20, 0), (44, 30), (58, 30), (74, 46), (80, 88)],
                   [(36, 27, 0), (22, 6, 0), (44, 21, 0)], [(52, 29), (62, 44), (58, 60), (66, 86)]):
        c.stroke(points, '#ffffff', w)
    c.fill(ellipse(37, 47, 4.4), '#ffffff')
    c.fill(ellipse(20, 63, 2.6), '#ffffff')


def hud(name, picture):
    PICTURES['GFX/HUD/'+name] = picture


PICTURES = {
    'GFX/Hud/button_notification': icon(badge, size=(96, 96)),
    'GFX/Menu/mystery_plus8_128': pic(soft_plus),
    'GFX/Menu/plus': icon(thick_plus, size=(80, 80)),
    'icon_android_big': pic(unicorn.medallion, fit='center', lines=(5, 2.6)),
    'icon_android_small': pic(outline_unicorn),
}
SMALL = dict(size=(84, 84))

hud('gold', icon(big_coin))
hud('gold_128', icon(coin_pile))
hud('gold_64', icon(goods.coin, **SMALL))
hud('gold_2x', icon(double_coin, size=(96, 96)))
hud('gold_spend_64', icon(spend(goods.coin), **SMALL))
hud('diamond', icon(cut_diamond))
hud('honor_64', icon(wreath, **SMALL))
hud('icon_hud_vipy_160', icon(star_medal))
hud('icon_hud_vipy_80', icon(star_medal, size=(92, 92)))
hud('icon_hud_worker_88', icon(worker_badge, size=(96, 96)))
hud('currency_dark_flowers', icon(dark_flower, size=(96, 96)))
hud('currency_dark_seeds', icon(seeds, size=(96, 96)))
hud('currency_ice', icon(ice, size=(96, 96)))
hud('currency_pumpkin', icon(lantern_pumpkin, size=(96, 96)))
hud('dark_flowers_64', icon(dark_flower, **SMALL))
hud('dark_seeds_64', icon(seed, turn=18, **SMALL))
hud('dark_seeds_spend_64', icon(spend(seed), **SMALL))
hud('icon_dark_flowers_112', icon(dark_bunch))
hud('icon_ice_crystal_112', icon(ice_cluster))
hud('icon_pumpkin_112', icon(three_pumpkins))
hud('hud_candy_112', icon(unicorn_food))
hud('trainingcard', icon(training_card, size=(88, 88), turn=8))

hud('people', icon(little_people, size=(100, 100)))
hud('unicorn', icon(unicorn.emblem, size=(128, 128)))
hud('bottom_bar_icon_1', icon(market_stall, size=(128, 128), margin=11))
hud('bottom_bar_icon_2', icon(two_busts, size=(150, 150), margin=12))
hud('bottom_bar_icon_3a', icon(little_house, size=(128, 128), margin=11))
hud('bottom_bar_icon_3b', icon(little_house, True, size=(128, 128), margin=11))
hud('bottom_bar_icon_4', icon(quest_scroll, size=(128, 128), turn=-8, margin=14))
hud('bottom_bar_icon_5', icon(winner_cup, size=(128, 128), margin=14))
hud('bottom_bar_icon_bg_dark', pic(disc, '#5e3a2c', '#8a5a3a'))
hud('bottom_bar_icon_bg_light', pic(disc, '#ffe7a0', GOLD))

hud('icon_hud_warning', icon(triangle, '#ffc22e', False, size=(104, 104)))
hud('icon_hud_warning2', icon(triangle, '#e8384f', True, size=(104, 104)))
hud('timer_warning', icon(stopwatch, **SMALL))
hud('icon_dungeon_chain', pic(chain))
hud('icon_dungeon_lock', icon(padlock, '#a3abc6'))
hud('icon_dungeon_unlock', icon(padlock, '#a3abc6', shut=False))
hud('icon_dungeon_sign', icon(iron_sign))
hud('employee_card_on_64', icon(state, '#62b83a', goods.hammer, .62, 24, 8, **SMALL))
hud('employee_card_off_64', icon(state, '#a5a0b2', coffee, .62, 0, 6, **SMALL))
hud('employee_card_away_64', icon(state, ORANGE, suitcase, .68, 0, 3, **SMALL))
hud('employee_skill_crown_filled', icon(crown, size=(92, 92)))
hud('employee_skill_crown_empty', icon(crown, hollow=True, size=(92, 92)))
hud('check2_144', icon(green_tick))
hud('cycle2', icon(green_cycle))

hud('facebook_logo', icon(community, size=(128, 128)))
hud('discord_logo', icon(chat, size=(128, 128)))
hud('vossik128', icon(platform_coin))
hud('games_controller_grey', icon(gamepad, size=(160, 160)))

hud('offer_10', icon(seal, '-10%', size=(128, 128)))
hud('offer_15', icon(seal, '-15%', size=(128, 128)))
hud('offer2_20', icon(seal, '-20%', True, size=(128, 128)))
hud('offer2_25', icon(seal, '-25%', True, True, size=(128, 128)))
hud('icon_offer_mystery', icon(mystery, film))
hud('icon_offer_mystery_2', icon(mystery, ticket))
hud('supertrader_choice_192', icon(choice, size=(144, 144)))
hud('supertrader_improvement_192', icon(improvement, size=(144, 144)))

hud('generic_overlay_alpha_128', pic(glow))
hud('offer_box_special_shine', pic(fan))
hud('shop_square_item_glow_128', pic(square_glow))
hud('shop_square_overlay_alpha_128', pic(chosen))
hud('shop_square_select1_128', pic(golden_frame))
hud('white32x32', pic(plain))
hud('yellow32x32', pic(warm_yellow))
hud('spinner2', pic(spinner))
hud('splash', pic(splash))
hud('price_bar2', pic(plate, NIGHT, .62))
hud('price_bar_skill2', pic(plate))
for name in ('64', '96', '128'):
    hud(f'level_button_{name}_dark_alpha', pic(level_plate))
for name in ('64', '96'):
    hud(f'level_button_{name}_royal', pic(royal_plate))
hud('level_button_64_dark_alpha_evil', pic(evil_plate))
