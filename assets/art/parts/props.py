"""What the people of the town carry, wear and have with them. Held things are drawn around their grip, like those of goods;
the rest is (c, person), around the neck."""
from brush import *
from parts import beasts, goods, people
from parts.wardrobe import daisy

CLAY, BRASS = '#d0784a', '#e0a030'


# Held things

def pot(c, plant=None, clay=CLAY, shape='pot', **kw):
    """A flower pot on the hand with something growing in it."""
    with c.at(0, -24):
        if plant:
            with c.at(0, -24):
                plant(c, **kw)
        with c.thing():
            if shape == 'skull':
                with c.at(0, 24, .46):
                    beasts.skull(c, dict(skin=BONE, eyes='#7a4a8a'), 0, False)
            else:
                c.shape(poly([(-24, -18), (24, -18), (18, 22), (-18, 22)], 4), clay)
                c.shape(rect(-28, -28, 56, 14, 4), lite(clay, .15))


def snapper(c, head='#8fd04a', eyes=True, teeth='#ffffff', petals=None):
    """A small plant that bites."""
    with c.thing():
        c.shape(tube([(0, 4), (-6, -14), (2, -32)], [4.5, 4, 4]), LEAF)
        for s in (-1, 1):
            c.shape(blob([(-2, 0, 0), (s*14, -14), (s*30, -10, 0), (s*14, 0)]), LEAF)
        if petals:
            for a in range(9):
                c.shape(ellipse(*people.arc(2, -50, 25, a*40, 0, n=2)[0], 11), petals)
        c.shape(ellipse(2, -50, 23, 21), head)
        def bite():
            for i in range(-2, 3):
                c.fill(poly([(2+i*8-4, -52), (2+i*8+4, -52), (2+i*8, -43)], 0), teeth)
                c.fill(poly([(2+i*8-8, -32), (2+i*8, -32), (2+i*8-4, -41)], 0), teeth)
        c.shape(blob([(-16, -48, 0), (2, -50), (20, -48, 0), (12, -36), (-8, -36)]), MOUTH, bite, shade=0, light=0)
        if eyes:
            for s in (-1, 1):
                c.shape(ellipse(2+s*9, -60, 5.5), WHITE, lambda: c.fill(ellipse(2+s*9, -59, 3), INK), shade=0, light=0, line=1.6)


def cactus(c, green='#9a9aa8'):
    with c.thing():
        for s, y in ((-1, -30), (1, -42)):
            c.shape(tube([(0, y+12), (s*24, y+8), (s*26, y-14)], [7, 8, 7]), green)
        c.shape(limb(0, 0, 14, 0, -58, 13), green, lambda: [c.stroke([(x, -74), (x, 8)], dark(green, .45), 2.6) for x in (-5, 5)])
    with c.thing(2.4):
        daisy(c, 2, -74, 7, '#ff8fb0')


def fire_lily(c):
    c.glow(0, -46, 46, FIRE, .5)
    with c.thing():
        c.shape(tube([(0, 4), (4, -12), (0, -28)], 4), LEAF)
        c.shape(blob([(0, -4, 0), (18, -16), (32, -10, 0), (16, -2)]), LEAF)
        c.shape(blob([(0, -24), (-20, -34), (-28, -60, 0), (-13, -54), (-10, -84, 0), (4, -62), (14, -78, 0), (16, -54), (28, -62, 0), (20, -34)]), FIRE)
        c.shape(blob([(0, -28), (-11, -38), (-9, -56, 0), (0, -48), (8, -62, 0), (12, -38)]), FLAME)


def chilli(c):
    with c.thing():
        c.shape(tube([(0, 4), (-4, -18), (0, -36)], 4.5), LEAF)
        for s in (-1, 1):
            c.shape(blob([(0, -20, 0), (s*16, -36), (s*32, -30, 0), (s*15, -18)]), LEAF)
        c.shape(tube([(0, -36), (14, -46), (34, -44), (46, -54)], [9, 11, 8, 0]), RUBY)
        c.shape(tube([(-2, -30), (-16, -34), (-26, -22), (-24, -8)], [6, 8, 6, 0]), RUBY)
    with c.thing(2.6):
        c.shape(blob([(44, -54, 0), (54, -50), (68, -60), (64, -76, 0), (57, -68), (50, -80, 0), (44, -66)]), FIRE)
        c.fill(ellipse(55, -61, 5), FLAME)


def black_rose(c):
    with c.thing():
        c.shape(tube([(0, 4), (5, -14), (0, -30)], 4), '#4f7a4a')
        c.shape(blob([(2, -8, 0), (18, -20), (30, -14, 0), (16, -4)]), '#4f7a4a')
        rose(c, 0, -48, 21)


def rose(c, x, y, r, col='#54406a'):
    for a in range(6):
        c.shape(ellipse(*people.arc(x, y, r*.55, a*60, 0, n=2)[0], r*.62), col, shade=3)
    c.shape(ellipse(x, y, r*.55), lite(col, .18))
    c.stroke(people.arc(x, y, r*.28, 20, 300), dark(col, .7), 2.6)


def crystal_plant(c):
    with c.thing():
        c.shape(blob([(-30, 8), (-26, -10), (0, -18), (26, -10), (30, 8), (0, 14)]), STONE)
        for x, h, a, tone in ((-15, 34, -24, SAPPHIRE), (15, 30, 26, '#a98af0'), (0, 48, 0, MAGIC)):
            with c.at(x, -8, turn=a):
                c.shape(poly([(-8, 0), (-9, -h*.7), (0, -h), (9, -h*.7), (8, 0)], 1.5), tone, lambda: c.fill(rect(0, -60, 20, 70, 0), dark(tone, .5), .4))
        c.shape(blob([(-20, -6, 0), (-36, -22), (-44, -16, 0), (-32, -4)]), LEAF)


def ghost_lantern(c, metal='#6a5a8a'):
    c.glow(0, 36, 50, '#8ff0e0', .55)
    with c.thing():
        c.shape(ring(0, -4, 10, 5), metal)
        c.shape(poly([(-8, 4), (8, 4), (26, 20), (-26, 20)], 3), metal)
        c.shape(rect(-22, 20, 44, 42, 3), '#2f4a5f')
        for a in range(5):
            c.shape(ellipse(*people.arc(0, 38, 8, a*72-90, 0, n=2)[0], 6.5), '#c8fff0', line=1.6)
        c.shape(ellipse(0, 38, 4.5), '#4fd0b0', line=1.6)
        c.stroke([(0, 46), (2, 60)], '#8ff0d0', 3)
        c.shape(rect(-27, 60, 54, 9, 3), metal)


def keys(c, metal=BRASS):
    with c.thing():
        for a, tone in ((-34, STEEL), (34, BRASS), (0, GOLD)):
            with c.at(0, 26, turn=a):
                c.shape(limb(0, 14, 4.5, 0, 60, 4.5), tone)
                c.shape(rect(2, 48, 17, 7, 1.5), tone)
                c.shape(rect(2, 59, 13, 7, 1.5), tone)
                c.shape(ring(0, 10, 12, 5), tone)
        c.shape(ring(0, 8, 28, 20), metal)


def bell(c, metal=GOLD, wood=BEAM):
    with c.thing():
        c.shape(limb(0, -14, 6, 0, 22, 7), wood)
        c.shape(ellipse(0, -80, 9), dark(metal, .3))
        c.shape(blob([(-9, -22), (9, -22), (20, -38), (22, -58), (34, -74, 0), (0, -80), (-34, -74, 0), (-22, -58), (-20, -38)]), metal)
    c.gloss(0, -48, 24)


def padlock(c, metal=GOLD):
    with c.thing():
        c.shape(tube([(-15, -34), (-15, -58), (4, -70), (22, -60)], 5.5), STEEL)
        c.shape(rect(-29, -36, 58, 48, 9), metal)
        c.shape(ellipse(0, -16, 7), dark(metal, .9), light=0)
        c.fill(poly([(-4, -14), (4, -14), (6, 2), (-6, 2)], 1), dark(metal, .9))
    c.gloss(-4, -14, 26, 20)


def map_roll(c, paper=PAPER, tie=RED):
    with c.thing():
        c.shape(limb(0, 60, 14, 0, -60, 14), paper, lambda: [c.stroke([(-8, y), (8, y+6)], BLUE, 3) for y in (-44, -30, 34)])
        c.shape(ellipse(0, -70, 13, 6), dark(paper, .25))
        c.shape(ellipse(0, -70, 6, 3), dark(paper, .8), shade=0, light=0)
        c.shape(rect(-16, -12, 32, 10, 3), tie)


def worn_book(c):
    goods.book(c, '#8a5a3c', '#c8a06a')
    with c.thing():
        c.shape(tube([(30, 10), (46, 20), (38, 38), (48, 54)], [8, 8, 8, 7]), '#f4ead8', lambda: c.fill(ellipse(42, 28, 8, 6), '#d8606a', .7))


def quill(c, feather=WHITE):
    with c.thing():
        c.shape(blob([(-2, 24, 0), (-14, -6), (-14, -40), (6, -74, 0), (16, -44), (12, -10), (2, 24, 0)]), feather,
                lambda: [c.stroke([(1, 20), (0, -20), (5, -66)], dark(feather, .5), 2.6)] + [c.stroke([(0, y), (14, y-9)], dark(feather, .35), 2) for y in (-8, -24, -40)])
        c.shape(poly([(-3, 20), (3, 20), (0, 42)], 1), GOLD)


def flame(c, face=True, k=1, tones=(FIRE, FLAME)):
    c.glow(0, -40*k, 52*k, tones[0], .45)
    c.fill(ellipse(0, -40*k, 46*k), tones[0], 0)
    with c.at(0, -12, k):
        with c.thing():
            c.shape(blob([(0, 2), (-24, -8), (-30, -34), (-20, -56, 0), (-12, -44), (-4, -84, 0), (12, -58), (20, -66, 0), (30, -32), (24, -8)]), tones[0])
            c.shape(blob([(0, -2), (-15, -10), (-17, -28), (-6, -42, 0), (2, -34), (9, -48, 0), (17, -26), (15, -10)]), tones[1])
        if face:
            for s in (-1, 1):
                c.fill(ellipse(s*7, -24, 3.2, 4.4), INK)
            c.shape(blob([(-8, -16, 0), (8, -16, 0), (0, -7)]), MOUTH, shade=0, light=0, line=1.5)


def spade(c, wood=WOOD, iron=STEEL):
    with c.thing():
        c.shape(limb(0, 50, 5.5, 0, -54, 5.5), wood)
        c.shape(rect(-9, -56, 18, 12, 3), dark(iron, .4))
        c.shape(blob([(-22, -56, 0), (22, -56, 0), (23, -84), (12, -104), (0, -110, 0), (-12, -104), (-23, -84)]), iron)


def pickaxe(c, iron=STEEL, wood=WOOD):
    with c.thing():
        c.shape(limb(0, 46, 6, 0, -62, 6), wood)
        c.shape(tube([(-48, -40), (-26, -58), (0, -64), (26, -58), (48, -40)], [0, 8, 10, 8, 0]), iron)
        c.shape(rect(-10, -74, 20, 20, 4), dark(iron, .35))


def bandage(c):
    with c.thing():
        c.shape(tube([(10, 8), (34, 18), (26, 40), (44, 60), (36, 84)], [9, 10, 10, 10, 9]), '#f6eee0')
        c.shape(ellipse(0, -14, 26), '#f6eee0', lambda: c.stroke([(r*math.cos(a), -14+r*math.sin(a)) for r, a in ((4+i*1.5, i*.8) for i in range(15))], '#b8a890', 2.6))


def knitting(c, wool='#d86a8a'):
    with c.thing():
        for s in (-1, 1):
            c.shape(limb(s*30, -30, 3, -s*20, 10, 3), STEEL)
            c.shape(ellipse(s*31, -31, 6), GOLD)
        c.shape(poly([(-22, -4), (22, -4), (24, 60), (-24, 60)], 4), wool, lambda: [
            c.stroke([(-24, y), (-12, y+6), (0, y), (12, y+6), (24, y)], lite(wool, .6) if (y//12) % 2 else dark(wool, .4), 4) for y in range(4, 62, 12)])


def little_chest(c, wood=WOOD, iron=GOLD):
    with c.thing():
        c.shape(rect(-42, -24, 84, 44, 5), wood, lambda: c.stroke([(-44, 0), (44, 0)], dark(wood, .6), 3))
        c.shape(blob([(-44, -22, 0), (-42, -44), (-24, -56), (24, -56), (42, -44), (44, -22, 0)]), wood)
        for x in (-34, 22):
            c.shape(rect(x, -54, 12, 74, 2), iron)
        c.shape(rect(-10, -32, 20, 22, 4), STEEL)
        c.fill(ellipse(0, -22, 4), INK)


def crown(c, metal=GOLD, gem=RUBY):
    with c.thing():
        c.shape(poly([(-34, 0), (-40, -44), (-20, -24), (0, -56), (20, -24), (40, -44), (34, 0)], 3), metal)
        c.shape(tube([(-35, -2), (0, 5), (35, -2)], 6), dark(metal, .2))
        for x, y, tone in ((0, -16, gem), (-21, -12, SAPPHIRE), (21, -12, SAPPHIRE)):
            c.shape(ellipse(x, y, 6), tone, line=1.8)
        for x, y in ((-40, -46), (0, -58), (40, -46)):
            c.shape(ellipse(x, y, 6), lite(metal, .5))


def cup(c, metal=GOLD, dent=True):
    with c.thing():
        for s in (-1, 1):
            c.shape(ring(s*30, -42, 15, 8), metal)
        c.shape(blob([(-34, -66, 0), (34, -66, 0), (30, -36), (10, -16), (8, 0), (22, 10, 0), (-22, 10, 0), (-8, 0), (-10, -16), (-30, -36)]), metal)
        c.shape(ellipse(0, -66, 34, 8), dark(metal, .35))
        if dent:
            c.fill(blob([(10, -52), (24, -46), (16, -32)]), dark(metal, .6), .6)
    c.gloss(-4, -44, 26)


def candy_cane(c):
    path = [(0, 40), (0, -20), (2, -52), (20, -66), (38, -52), (38, -38)]
    with c.thing():
        c.shape(tube(path, 9), WHITE, lambda: [c.stroke([(-16, y), (16, y-14)], RUBY, 9) for y in range(-40, 60, 22)] + [
            c.stroke([(4, -72), (16, -50)], RUBY, 9), c.stroke([(26, -72), (30, -50)], RUBY, 9)])


def cards(c):
    for i, (a, tone) in enumerate(((-42, SAPPHIRE), (-16, '#ffb0e0'), (10, FLAME), (36, '#9ff0a0'))):
        with c.at(0, 0, turn=a):
            c.glow(0, -46, 34, tone, .45)
            with c.thing():
                c.shape(rect(-18, -74, 36, 56, 5), WHITE)
                c.shape((star(0, -46, 12), heart(0, -46, 11), poly([(0, -60), (10, -46), (0, -32), (-10, -46)], 1), ellipse(0, -46, 10))[i], (BLUE, RUBY, ORANGE, GREEN)[i],
                        line=1.6)


def scales(c, metal=GOLD):
    with c.thing():
        c.shape(limb(0, 10, 4.5, 0, -70, 4.5), metal)
        c.shape(ellipse(0, -74, 7), metal)
        c.shape(tube([(-46, -52), (0, -62), (46, -56)], [4, 5, 4]), metal)
    for s, y in ((-1, -52), (1, -56)):
        for d in (-17, 17):
            c.stroke([(s*44, y, 0), (s*44+d, y+32, 0)], INK, 3)
        with c.thing():
            for x, tone in ((-9, RUBY), (8, BLUE)) if s < 0 else ((0, GREEN),):
                with c.at(s*44+x, y+22, .26):
                    goods.flask(c, tone)
            c.shape(blob([(s*44-22, y+31, 0), (s*44+22, y+31, 0), (s*44+10, y+43), (s*44-10, y+43)]), metal)


def tray(c, load='mugs', metal=STEEL):
    """A tray carried on the hand."""
    with c.at(0, -16):
        if load == 'mugs':
            for x in (-26, 27):
                with c.at(x, -24, .42):
                    goods.mug(c)
            with c.at(0, -22, .8):
                pretzel(c)
        elif load == 'cup':
            with c.at(0, -18, .42):
                goods.mug(c, PAPER)
        with c.thing():
            c.shape(ellipse(0, 0, 54, 9), metal)


def pretzel(c, dough='#c8743a'):
    with c.thing():
        c.shape(tube([(-12, 0), (8, -12), (20, -26), (10, -38), (0, -28), (-10, -38), (-20, -26), (-8, -12), (12, 0)], 5), dough)


def cleaver(c):
    with c.thing():
        c.shape(limb(0, 0, 6.5, 0, 26, 7), BEAM)
        c.shape(poly([(-9, -10, 3), (-12, -78, 5), (26, -82, 7), (30, -16, 5), (9, -10, 3)]), STEEL)
        c.fill(ellipse(17, -68, 5), INK)


def tap(c):
    with c.thing():
        c.shape(limb(0, -4, 6, 0, 24, 7), WOOD)
        c.shape(rect(-44, -34, 74, 22, 7), WOOD)
        c.shape(rect(18, -36, 16, 44, 5), WOOD)
        c.shape(limb(-2, -34, 5, -2, -62, 5), BEAM)
        c.shape(limb(-18, -66, 6.5, 14, -66, 6.5), BEAM)
        c.shape(ellipse(26, 16, 5, 8), '#f0b030')


def pan(c):
    with c.thing():
        c.shape(limb(0, 20, 6, 0, -22, 5), BEAM)
        c.shape(ellipse(0, -50, 34), '#6a6480')
        c.shape(ellipse(0, -50, 25), '#4f4766', light=0)
        c.shape(blob([(-14, -54), (0, -68), (16, -56), (12, -40), (-8, -38)]), WHITE)
        c.shape(ellipse(1, -52, 7), GOLD)


def shaker(c):
    with c.thing():
        c.shape(poly([(-16, -12), (16, -12), (21, -56), (-21, -56)], 5), STEEL)
        c.shape(poly([(-20, -56), (20, -56), (12, -78), (-12, -78)], 5), lite(STEEL, .2))
        c.shape(rect(-8, -88, 16, 12, 4), GOLD)
        c.shape(rect(-19, -40, 38, 8, 2), GOLD)
    c.gloss(-2, -30, 18, 26)


def abacus(c):
    with c.thing():
        c.shape(rect(-40, -72, 80, 74, 6) + rect(-31, -63, 62, 56, 3), WOOD)
    for y, n in ((-54, 3), (-36, 4), (-18, 2)):
        c.stroke([(-32, y), (32, y)], INK, 3.4)
        for i in range(4):
            x = -24+i*12 if i < n else -10+i*12
            with c.thing(1.8):
                c.shape(ellipse(x, y, 6.5, 8), (RUBY, BLUE, GOLD)[(y//18) % 3], line=1.4)


def watch(c, metal=GOLD):
    c.stroke([(0, 6), (-18, 40), (-8, 70), (-34, 96)], INK, 8)
    c.stroke([(0, 6), (-18, 40), (-8, 70), (-34, 96)], metal, 4.4)
    with c.thing():
        c.shape(rect(-6, -18, 12, 12, 3), metal)
        c.shape(ellipse(0, -44, 29), metal)
        c.shape(ellipse(0, -44, 21), WHITE, shade=-2)
    c.stroke([(0, -58, 0), (0, -44, 0), (10, -38, 0)], INK, 3.6)


def arrows(c, n=3):
    for i, tone in enumerate((RED, WHITE, BLUE)[:n]):
        with c.at(0, 0, turn=(i-1)*20), c.thing():
            c.shape(limb(0, 40, 3, 0, -70, 3), WOOD)
            c.shape(poly([(-8, -68), (0, -90), (8, -68)], 1), STEEL)
            for s in (-1, 1):
                c.shape(poly([(0, 24), (s*10, 32), (s*10, 48), (0, 40)], 1), tone)


def rapier(c):
    with c.thing():
        c.shape(poly([(-4, -8, 1), (-3, -78, 1), (0, -94, 1), (3, -78, 1), (4, -8, 1)]), '#dfe6f4')
        c.shape(limb(0, -4, 5, 0, 18, 5), RED)
        c.shape(ellipse(0, 23, 6), GOLD)
        c.shape(ellipse(0, -10, 22, 8), GOLD)
        c.shape(tube([(18, -8), (24, 8), (6, 20)], 3), GOLD)


def chisel(c):
    with c.thing():
        c.shape(limb(0, -6, 7, 0, 18, 7), WOOD)
        c.shape(poly([(-5, -12), (5, -12), (6, -50), (12, -70), (-12, -70), (-6, -50)], 2), STEEL)


def splint(c):
    with c.thing():
        for x in (-10, 10):
            c.shape(rect(x-9, -64, 18, 128, 6), WOOD)
        for y in (-42, -6, 32):
            c.shape(rect(-23, y, 46, 13, 4), '#f6eee0')


def practice_sword(c, wood='#d8a05c'):
    with c.thing():
        c.shape(limb(0, -8, 6, 0, 20, 7), BEAM)
        c.shape(rect(-9, -82, 18, 72, 8), wood, lambda: c.stroke([(0, -78), (2, -14)], dark(wood, .5), 2.6))
        c.shape(limb(-19, -12, 6, 19, -12, 6), wood)


def unicorn_staff(c):
    with c.thing():
        c.shape(limb(0, 56, 5, 0, -40, 5.5), GOLD)
        c.shape(blob([(-12, -42), (-16, -64), (-4, -82), (14, -78), (32, -58), (24, -48), (10, -52), (12, -38)]), lite(GOLD, .3))
        beasts.horn_of(c, 8, -80, 26, 5, WHITE, 24)
        c.shape(tube([(-8, -82), (-22, -66), (-18, -44)], [5, 8, 0]), WHITE)
    c.fill(ellipse(10, -64, 3, 4), INK)


def unfinished_bow(c):
    goods.bow(c, '#e0b070', '#e6c893')


def half_crossbow(c):
    with c.thing():
        c.shape(limb(0, -38, 8, 0, 34, 9), WOOD)
        c.shape(tube([(0, -38), (26, -36), (44, -14)], [7, 6, 4]), STEEL)
        c.shape(star(-6, -34, 15, 11, 8), GOLD)
        c.shape(ellipse(-6, -34, 5), dark(GOLD, .8))
    c.stroke([(-6, 8), (-20, 0), (-12, -8), (-26, -14), (-18, -22)], INK, 6)
    c.stroke([(-6, 8), (-20, 0), (-12, -8), (-26, -14), (-18, -22)], STEEL, 3)


def smouldering(thing, tone='#b04af0', y=-48, **kw):
    def draw(c):
        c.glow(0, y, 56, tone, .75)
        c.fill(ellipse(0, y, 50), tone, 0)          # so that the light has room
        thing(c, **kw)
        for x, dy, r in ((-18, -28, 5), (16, -40, 6), (2, -54, 4)):
            c.fill(ellipse(x, y+dy, r, r*1.5), lite(tone, .3), .85)
    return draw


def floating_ring(c):
    c.glow(0, -70, 44, GOLD, .6)
    with c.at(0, -60, .9):
        goods.ringlet(c)


def spark_hand(c):
    for pts in ([(-6, -14), (-20, -34), (-8, -40), (-24, -66)], [(6, -14), (20, -30), (10, -42), (28, -66)], [(0, -16), (4, -38), (-4, -48), (4, -74)]):
        c.stroke([(*q, 0) for q in pts], INK, 10)
        c.stroke([(*q, 0) for q in pts], '#fff06a', 5)


def ice(c):
    c.glow(0, -42, 44, SAPPHIRE, .5)
    with c.thing():
        for x, h, a in ((-11, 34, -22), (11, 34, 22), (0, 54, 0)):
            with c.at(x, -18, turn=a):
                c.shape(poly([(-9, 0), (-9, -h*.7), (0, -h), (9, -h*.7), (9, 0)], 1.5), '#a8e4ff')


def amulet(c):
    c.glow(0, -18, 70, FLAME, .7)
    with c.thing():
        c.shape(ellipse(0, -20, 30), GOLD)
        c.shape(ellipse(0, -20, 19), MAGIC)
    c.gloss(0, -20, 20)


def reading_book(c):
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(0, -8), (s*44, -18), (s*44, -62), (0, -52)], 3), VIOLET)
            c.shape(poly([(0, -14), (s*38, -23), (s*38, -62), (0, -54)], 2), WHITE, lambda: [c.stroke([(s*8, y-2), (s*32, y-8)], '#a8a0b8', 2.4) for y in (-44, -34, -24)])


def pendant_sun(c):
    with c.thing():
        c.shape(star(0, -30, 26, 16, 10), GOLD)


# Worn over the clothes

def wear(draw, x=0, y=0, scale=1, turn=0):
    def put(c, p):
        with c.at(x, y, scale, turn):
            draw(c)
    return put


def measuring_tape(c, p):
    for s in (-1, 1):
        pts = [(s*26, -6), (s*38, 24), (s*30, 60), (s*34, 96)]
        with c.thing(2.6):
            c.shape(tube(pts, 7.5), '#ffe066', lambda: [c.stroke([(s*34-12, y, 0), (s*34+2, y, 0)], INK, 2.4) for y in range(0, 100, 10)])


def chain(draw, low=52, metal=GOLD, scale=.5, wide=28):
    """A necklace with something on it."""
    def put(c, p):
        c.stroke([(-wide, 0), (-wide*.6, low*.62), (0, low-8), (wide*.6, low*.62), (wide, 0)], INK, 6)
        c.stroke([(-wide, 0), (-wide*.6, low*.62), (0, low-8), (wide*.6, low*.62), (wide, 0)], metal, 3.4)
        with c.at(0, low, scale):
            draw(c)
    return put


def medal(c):
    with c.thing():
        for s in (-1, 1):
            c.shape(poly([(s*2, 0), (s*20, -2), (s*10, -38), (s*-8, -38)], 2), RED if s > 0 else BLUE)
        c.shape(star(0, 10, 24), GOLD)


def gem_drop(c, gem=RUBY):
    with c.thing():
        c.shape(ellipse(0, 0, 20, 24), GOLD)
        c.shape(ellipse(0, 0, 12, 16), gem)


def leaf_drop(c, tone=STEEL):
    with c.thing():
        c.shape(blob([(0, -22, 0), (20, -2), (0, 32, 0), (-20, -2)]), tone, lambda: c.stroke([(0, -20), (0, 28)], dark(tone, .6), 3))


def anvil_drop(c):
    with c.thing():
        c.shape(poly([(-34, -14), (30, -14), (22, 2), (8, 6), (10, 16), (20, 26), (-20, 26), (-10, 16), (-8, 6), (-22, 2)], 3), STEEL)


def whistle(c):
    with c.thing():
        c.shape(ellipse(0, 6, 17), STEEL)
        c.shape(rect(-4, -11, 36, 15, 3), STEEL)
        c.fill(ellipse(0, 6, 6), INK)


def beads(tone=WHITE, low=36, wide=34, r=6.5):
    def put(c, p):
        pts = [(-wide, -2), (-wide*.8, low*.55), (-wide*.42, low*.88), (0, low), (wide*.42, low*.88), (wide*.8, low*.55), (wide, -2)]
        with c.thing(2.6):
            for x, y in flat(people.curve(pts), 3)[::2]:
                c.shape(ellipse(x, y, r), tone, line=1.5)
    return put


def bone_beads(c, p):
    with c.thing(2.6):
        for i, (x, y) in enumerate(((-40, 12), (-24, 26), (-8, 33), (8, 33), (24, 26), (40, 12))):
            c.shape(blob([(x-5, y-4), (x+5, y-4), (x, y+19, 0)]), BONE, line=1.6)


def vial_belt(tones=(BLUE, GREEN, BLUE, GREEN), y=30):
    def put(c, p):
        w = p['width']
        with c.thing(2.6):
            c.shape(poly([(-w+2, 18), (-w+18, 8), (w+1, 96), (w+1, 118)], 2), LEATHER)
        for i, tone in enumerate(tones):
            k = (i+.6)/len(tones)
            with c.at(-w+18+(2*w-24)*k, 24+86*k, .36):
                goods.flask(c, tone)
    return put


def pocket_bottles(c, p):
    for x, tone in ((-24, VIOLET), (0, WHITE), (24, ORANGE)):
        with c.at(x, 88, .5):
            goods.bottle(c, tone)


def sausages(c, p):
    with c.thing():
        for x, y, a in ((-42, 12, 62), (-32, 42, 56), (-10, 62, 18), (16, 60, -20), (35, 38, -58), (43, 8, -64)):
            with c.at(x, y, turn=a):
                c.shape(limb(-10, 0, 9, 10, 0, 9), '#c8563c')


def sash(col, x=-1):
    def put(c, p):
        w = p['width']
        with c.thing(2.6):
            c.shape(poly([(x*(w-14), 8), (x*(w-40), 0), (-x*(w+1), 104), (-x*(w+1), 136)], 3), col)
    return put


def shoulder_plate(metal=STEEL, s=1, trim=GOLD, spikes=0):
    def put(c, p):
        w = p['width']
        with c.thing():
            for i in range(spikes):
                c.shape(poly([(s*(w-14+i*14)-6, 4+i*7), (s*(w-8+i*17), -20+i*8), (s*(w-14+i*14)+6, 8+i*7)], 1), trim)
            c.shape(blob([(s*(w-34), 8, 0), (s*(w-4), -4), (s*(w+24), 20), (s*(w+24), 58, 0), (s*(w-8), 48)]), metal)
            c.shape(tube([(s*(w-16), 48), (s*(w+4), 50), (s*(w+23), 58)], 5), trim)
    return put


def stains(c, p):
    for x, y, r, tone in ((-20, 66, 9, RUBY), (18, 78, 7, GREEN), (-6, 100, 8, BLUE)):
        c.fill(blob([(x-r, y), (x, y-r), (x+r*1.2, y), (x+r*.3, y+r*1.4)]), tone, .7)


def striped(cols=(BLUE,), step=22, thick=8, upright=False):
    """Stripes on the whole garment."""
    def put(c, p):
        w = p['width']
        with c.clip(people.torso(w-3)):
            for i in range(-9, 10):
                if upright:
                    c.stroke([(i*step, 52, 0), (i*step*1.05, 190, 0)], cols[i % len(cols)], thick, .75)
                elif i >= 0:
                    c.stroke([(-w, 40+i*step), (0, 46+i*step), (w, 40+i*step)], cols[i % len(cols)], thick, .75)
    return put


def fur_trim(tone=WHITE):
    def put(c, p):
        with c.thing(2.6):
            for i in range(9):
                a = math.radians(180-i*22.5)
                c.shape(ellipse(46*math.cos(a), 4+20*math.sin(a), 13), tone, shade=3, line=1.6)
    return put


def scarf(tone=RED, pattern=WHITE):
    def put(c, p):
        with c.thing():
            c.shape(poly([(16, 18), (42, 12), (46, 84), (20, 86)], 4), tone, lambda: [c.stroke([(18, y), (46, y-2)], pattern, 5) for y in (46, 62, 78)])
            c.shape(tube([(-46, 0), (0, 22), (46, 0)], 14), tone, lambda: [
                c.stroke([(x-4, 6, 0), (x, 16, 0), (x+4, 6, 0)], pattern, 3) for x in (-34, -18, 0, 18, 34)])
    return put


def neckerchief(tone='#ff8fb0'):
    def put(c, p):
        with c.thing(2.8):
            c.shape(blob([(-40, -2, 0), (0, 12), (40, -2, 0), (22, 30), (0, 46, 0), (-22, 30)]), tone)
            c.shape(ellipse(0, 20, 9), tone)
    return put


def tabard(col=BLUE, trim=GOLD):
    def put(c, p):
        w = p['width']
        with c.thing(2.6):
            c.shape(poly([(-w*.66, 4), (-20, 12), (0, 24), (20, 12), (w*.66, 4), (w*.72, 190), (-w*.72, 190)], 4), col,
                    lambda: c.fill(rect(0, 0, 80, 190, 0), trim))
        with c.at(0, 78):
            with c.thing(2.4):
                c.shape(poly([(-18, 15), (-20, -13), (-9, -1), (0, -19), (9, -1), (20, -13), (18, 15)], 2.5), WHITE)
    return put


def skin_runes(tone='#c070ff'):
    def put(c, p):
        w = p['width']
        for x, y in ((w+23, 74), (w+25, 94)):
            c.stroke([(x-8, y-6, 0), (x, y+6, 0), (x+8, y-6, 0)], tone, 4.5)
        c.glow(w+24, 84, 30, tone, .45)
    return put


# Companions and what hovers

def wings(tone=WHITE, opacity=1, small=False):
    def put(c, p):
        w = p['width']
        k = .72 if small else 1
        for s in (-1, 1):
            with c.at(s*(w-22), 40, k, mirror=s < 0), c.thing():
                if opacity < 1:
                    c.shape(blob([(0, 0, 0), (24, -58), (72, -84), (88, -50), (50, -6)]), tone, opacity=opacity)
                    c.shape(blob([(0, 4, 0), (46, -2), (72, 20), (50, 44), (16, 34)]), tone, opacity=opacity)
                else:
                    c.shape(blob([(0, 10, 0), (18, -44), (62, -74), (86, -70, 0), (78, -44), (88, -34, 0), (68, -18), (74, -4, 0), (50, 8), (50, 22, 0), (20, 28)]), tone)
    return put


def halo(y=-158, tone='#ffe98a', wide=44):
    def put(c, p):
        c.glow(0, y, wide*1.5, tone, .5, wide*.8)
        c.stroke(ellipse(0, y, wide, 12), INK, 13)
        c.stroke(ellipse(0, y, wide, 12), tone, 7)
    return put


def glory(tone='#ffe98a', r=112):
    def put(c, p):
        c.glow(0, -62, r, tone, .85, hard=.55)
    return put


def rider(who, x=None, y=2, scale=.42, body=True):
    """Somebody small who looks over the shoulder or sits on it."""
    def put(c, p):
        with c.at(x if x is not None else -p['width']+4, y, scale):
            if body:
                people.bust(c, dict(dict(pose='down', width=40), **who), False)
            else:
                people.head(c, who)
    return put


def baby_dragon(tone=GREEN, asleep=False):
    def put(c, p):
        with c.at(p['width']+10, 4, .44):
            people.head(c, dict(head=beasts.dragon, skin=tone, hair='bald', look='closed' if asleep else 'open', turn=-10, mouth='smile', brows=(0, 0)))
    return put


def dragon_round_neck(tone='#6fbf6a'):
    def put(c, p):
        with c.thing():
            c.shape(tube([(-70, 62), (-66, 22), (-34, 20), (4, 32), (44, 18), (58, 2)], [0, 10, 15, 17, 16, 14]), tone, lambda: [
                c.stroke([(x, 30), (x+8, 52)], '#ffe0a0', 5) for x in range(-50, 50, 12)])
            for x, y in ((-42, 6), (-20, 12), (4, 17), (26, 12)):
                c.shape(poly([(x-7, y+3), (x, y-11), (x+7, y+3)], 1), '#ffb04a')
        with c.at(66, 30, .4):
            people.head(c, dict(head=beasts.dragon, skin=tone, hair='bald', look='closed', turn=8, mouth='smile', brows=(0, 0)))
    return put


def floating(draw, x, y, scale=.5, turn=0, glow=None):
    def put(c, p):
        with c.at(x, y, scale, turn):
            if glow:
                c.glow(0, 0, 80, glow, .7)
            draw(c)
    return put


def orb(tone, light):
    def draw(c):
        c.glow(0, 0, 54, tone, .6)
        c.fill(ellipse(0, 0, 50), tone, 0)
        with c.thing():
            c.shape(ellipse(0, 0, 32), tone)
            c.shape(ellipse(3, 5, 15), light, line=0)
        c.gloss(0, 0, 30)
    return draw


def kitten_head(fur, **more):
    return dict(dict(head=beasts.cat, skin=fur, hair='bald', eyes='#4fa04a', brows=(0, 0), size=16, mouth='smile'), **more)


def skeleton_hand(c, p):
    w = p['width']
    with c.thing(2.8):
        for i in range(4):
            c.shape(tube([(-w+12+i*10, 4), (-w+8+i*11, 16), (-w+8+i*10, 34)], [5, 4, 3.5]), BONE, line=1.6)
        c.shape(ellipse(-w+26, 0, 20, 11), BONE, line=1.6)


def stone_patches(c, p):
    w = p['width']
    with c.thing(2.4):
        for x, y, r in ((-w+14, 26, 17), (-w+2, 50, 13), (w-16, 22, 16)):
            c.shape(poly([(x-r, y-r*.4), (x-r*.2, y-r), (x+r, y-r*.5), (x+r*.8, y+r*.6), (x-r*.5, y+r*.8)], 3), STONE)


def crystals_on_shoulders(c, p):
    w = p['width']
    with c.thing():
        for s in (-1, 1):
            for x, h, a, tone in ((w-30, 40, 10, '#a98af0'), (w-8, 54, 24, SAPPHIRE), (w+8, 36, 46, MAGIC)):
                with c.at(s*x, 26, turn=s*a):
                    c.shape(poly([(-10, 4), (-10, -h*.7), (0, -h), (10, -h*.7), (10, 4)], 1.5), tone)


def crossed(a, b, scale=.9):
    def put(c, p):
        for s, draw in ((-1, a), (1, b)):
            with c.at(s*(p['width']-6), 6, scale, s*34):
                draw(c)
    return put


def sparks_trail(c, p):
    for x, y, r, tone in ((-104, 60, 9, GOLD), (-118, 20, 12, WHITE), (-96, -14, 8, '#8ff0f0'), (108, 30, 10, WHITE), (118, -20, 8, GOLD), (-124, -40, 7, '#8ff0f0')):
        c.sparkle(x, y, r*1.35, INK)
        c.sparkle(x, y, r, tone)


def brass_arm(c, p):
    """A machine instead of the raised arm."""
    w = p['width']
    with c.thing():
        c.shape(limb(w-6, 34, 24, w+20, 112, 22), BRASS)
        c.shape(limb(w+22, 116, 19, w+24, 66, 16), BRASS, lambda: [c.stroke([(w, y), (w+50, y-4)], dark(BRASS, .6), 4) for y in (72, 86, 100)])
        c.shape(star(w+20, 118, 25, 19, 9), GOLD)
        c.shape(ellipse(w+20, 118, 9), dark(GOLD, .7))
    with c.at(w+24, 50):
        people.held(c, goods.hammer)
        with c.thing():
            for y in (-8, 4, 15):
                c.shape(rect(-17, y-6, 34, 11, 4), BRASS)
