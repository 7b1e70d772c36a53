"""Monsters and plants that bite for icons, about 100 high around the origin. Heads of people and beasts come from the people rig."""
from brush import *
from parts import beasts, goods, people
from parts.unicorn import emblem as unicorn  # noqa: F401

STONE_GREY = '#a39db8'


def who(c, **row):
    """A head of the people rig."""
    with c.at(0, 42, .78):
        people.head(c, row)


def eyes(c, x, y, gap, r, iris='#ffd23a', angry=0, slit=False, white=WHITE):
    """Two round eyes; angry above 0 lowers the inner ends of the lids."""
    for s in (-1, 1):
        q = x+s*gap
        c.shape(ellipse(q, y, r, r*1.12), white, lambda: (c.fill(ellipse(q+1, y+1, r*.72, r*.82), iris), c.fill(ellipse(q+1, y+1, r*(.2 if slit else .4), r*.62 if slit else r*.46), '#2b1533'),
                                                         c.fill(ellipse(q-r*.25, y-r*.3, r*.24), '#ffffff')), shade=0, light=0, line=1.8)
        if angry:
            c.stroke([(q-s*r*1.15, y-r*(1.1-angry)), (q+s*r*1.2, y-r*1.35)], INK, 5)


def teeth(c, x, y, w, high, n=5, up=True, down=True):
    """An open mouth full of teeth."""
    def inside():
        c.fill(ellipse(x, y+high*.75, w*.45, high*.35), TONGUE)
        step = 2*w/n
        for i in range(n):
            q = x-w+step*(i+.5)
            if up:
                c.fill(poly([(q-step*.48, y-high), (q+step*.48, y-high), (q, y+high*.02)], .6), '#fff8e8')
            if down and i < n-1:
                c.fill(poly([(q+step*.1, y+high), (q+step*.9, y+high), (q+step*.5, y+high*.28)], .6), '#fff8e8')
    c.shape(blob([(x-w, y-high*.5, 0), (x, y-high*.35), (x+w, y-high*.5, 0), (x+w*.66, y+high*.62), (x, y+high), (x-w*.66, y+high*.62)]), MOUTH, inside, shade=0, light=0, line=2.4)


def dragon(c, tone='#e0483c', horn=BONE, **more):
    who(c, **dict(dict(head=lambda c_, p, t, back: beasts.dragon(c_, p, t, back, horn=horn), skin=tone, hair='bald', eyes='#e0a020', brows=(9, -5), mouth='grin', size=14), **more))


def kitten(c, fur='#f0984a', **more):
    who(c, **dict(dict(head=beasts.cat, skin=fur, hair='bald', eyes='#4fa04a', brows=(0, 0), size=17, mouth='smile'), **more))


def goblin(c, **more):
    who(c, **dict(dict(head='goblin', skin='green', hair='bald', mouth='fangs', nose='long', brows=(9, -3), eyes='#d89a20', size=15, extra=('earring',)), **more))


def orc(c, **more):
    who(c, **dict(dict(head='orc', skin='#9cab3c', hair='bald', mouth='tusks', nose='big', brows=(12, -5), eyes='#c84a2a', size=12, hat=('cap', LEATHER), blush=False), **more))


def orc_chief(c):
    orc(c, skin='#7f9a34', hat=None, extra=('paint', 'scar'), mouth='tusks', size=13, eyes='#e8384f')
    with c.at(4, -52, .78, -7), c.thing():
        c.shape(poly([(-44, 14), (-52, -24), (-28, -6), (-16, -36), (-6, -10, 1), (2, -4, 1), (8, -16, 1), (18, -2, 1), (34, -8), (50, -28), (44, 14)], 2), GOLD)
        c.shape(tube([(-44, 10), (0, 19), (44, 10)], 7), lite(GOLD, .2))
        for x in (-22, 0, 22):
            c.shape(ellipse(x, 15, 5.5), RUBY, line=1.6)


def rat(c, fur='#a09ab0'):
    with c.thing():
        c.shape(tube([(-26, 30), (-46, 34), (-56, 16), (-46, -2), (-56, -20), (-50, -32)], [6, 6, 5, 4, 3, 0]), '#f0a0a8')
        for x in (-18, 14):
            c.shape(ellipse(x, 42, 13, 7), '#f0a0a8')
        c.shape(blob([(-40, 18), (-34, -12), (-10, -26), (18, -22), (34, 0), (34, 26), (16, 40), (-24, 40)]), fur, lambda: c.fill(ellipse(4, 34, 24, 20), lite(fur, .6)))
        for x, y in ((4, -34), (38, -36)):
            c.shape(ellipse(x, y, 14, 15), fur)
            c.fill(ellipse(x+1, y+1, 8, 9), '#ffb0b8')
        c.shape(blob([(-2, -12), (8, -32), (30, -34), (46, -20), (58, -2), (48, 10), (22, 14), (4, 6)]), fur)
        c.shape(ellipse(57, -4, 7, 6), '#f0708a')
        c.shape(rect(38, 6, 11, 18, 3), '#fff8e0')
        c.stroke([(26, 8), (38, 9), (52, 4)], MOUTH, 3)
        eyes(c, 26, -14, 10.5, 7.5, '#c8384f')
        c.shape(limb(18, 22, 6, 30, 24, 5), fur)
        c.shape(ellipse(33, 25, 6, 5), '#f0a0a8')
    for y in (-2, 4):
        c.stroke([(40, y), (30, y-1+(y*1.2)), (18, y-3+y)], INK, 1.6, .7)


def bat_wing(c, s, x, y, col, k=1):
    c.shape(blob([(x, y, 0), (x+s*14*k, y-30*k), (x+s*44*k, y-36*k, 0), (x+s*50*k, y-8*k, 0), (x+s*36*k, y-8*k), (x+s*34*k, y+10*k, 0), (x+s*22*k, y+2*k), (x+s*12*k, y+20*k, 0)]), col,
            lambda: [c.stroke([(x, y), (x+s*a*k, y+b*k)], dark(col, .5), 2.4) for a, b in ((48, -8), (34, 10))])


def imp(c, skin='#e84a3c', horn=BONE):
    with c.thing():
        for s in (-1, 1):
            bat_wing(c, s, s*12, 22, dark(skin, .45), .95)
        c.shape(tube([(10, 40), (28, 46), (38, 34), (34, 24)], [5, 4.5, 4, 3]), skin)
        c.shape(poly([(26, 26), (34, 8), (43, 25)], 2), dark(skin, .4))
        for s in (-1, 1):
            c.shape(ellipse(s*11, 49, 9, 6), dark(skin, .2))
        c.shape(ellipse(0, 32, 19, 18), skin, lambda: c.fill(ellipse(0, 36, 10, 12), '#ffb080', .9))
        for s in (-1, 1):
            c.shape(tube([(s*20, -32), (s*30, -44), (s*27, -56)], [8, 6, 0]), horn)
            c.shape(blob([(s*30, -20, 0), (s*52, -34, 0), (s*48, -10), (s*32, -2, 0)]), skin)
        c.shape(blob([(0, -42), (28, -36), (38, -12), (26, 10), (0, 18), (-26, 10), (-38, -12), (-28, -36)]), skin)
        eyes(c, 2, -13, 14, 10, '#ffd23a', .35, True)
        c.shape(blob([(-17, 3, 0), (2, 7), (22, 1, 0), (12, 12), (0, 14)]), MOUTH, lambda: [c.fill(poly([(x-4, 1), (x+4, 1), (x, 10)], .6), WHITE) for x in (-9, 14)], shade=0, light=0, line=2)


def skull(c, bone='#f6ecd6', eye='#5a2a50', glow=None, laugh=10):
    """A laughing skull."""
    with c.thing():
        c.shape(blob([(-18, 16+laugh), (-22, 6+laugh), (22, 6+laugh), (19, 18+laugh), (10, 26+laugh), (-10, 26+laugh)]), bone)
        c.fill(rect(-17, 8, 34, 6+laugh, 2), MOUTH)
        c.shape(blob([(0, -44), (28, -38), (40, -14), (32, 4), (21, 8), (20, 16, 0), (-20, 16, 0), (-21, 8), (-32, 4), (-40, -14), (-28, -38)]), bone)
        for s in (-1, 1):
            c.fill(ellipse(s*15+2, -10, 11, 12.5), eye)
            if glow:
                c.fill(ellipse(s*15+3, -9, 4.6), glow)
        c.fill(poly([(-3, 7), (3, -4), (8, 7)], 1.5), eye)
        for x in (-12, -4, 4, 12):
            c.stroke([(x, 11, 0), (x, 17, 0)], eye, 2.2)
            c.stroke([(x, 8+laugh, 0), (x, 14+laugh, 0)], eye, 2.2)


def bony_hand(c, bone='#f6ecd6'):
    with c.thing():
        c.shape(limb(0, 40, 5, 0, 12, 5.5), bone)
        for x, y, a in ((-14, -14, -26), (-5, -21, -8), (6, -20, 10), (15, -10, 32)):
            c.shape(limb(x*.4, 4, 4, x*.72, (y+4)/2, 4), bone, line=1.7)
            c.shape(limb(x*.72, (y+4)/2, 4, x, y, 3.4), bone, line=1.7)
        c.shape(ellipse(0, 6, 10, 9), bone)


def skeleton(c):
    with c.at(40, 12, 1.05, 18):
        bony_hand(c)
    with c.at(-8, 0, 1.1, -6):
        skull(c)


def skeleton_knight(c):
    with c.at(34, 26, .9, 30):
        goods.sword(c, '#b9a28e', '#a8683c', '#7a4a3c')
    with c.at(-8, 6, 1.02, -5):
        skull(c, glow='#ffb03a')
        with c.thing():
            rust = '#c07a48'
            c.shape(blob([(-43, -10, 0), (-40, -36), (-20, -54), (0, -58), (20, -54), (40, -36), (43, -10, 0), (22, -17), (0, -19), (-22, -17)]), rust, lambda: [
                c.fill(ellipse(x, y, r, r*.7), '#8a4a3c', .7) for x, y, r in ((-24, -34, 7), (18, -42, 6), (30, -24, 5))])
            c.shape(tube([(-44, -12), (0, -22), (44, -12)], 6), '#9a97a8')
            c.shape(poly([(-6, -56), (0, -74), (6, -56)], 2), '#9a97a8')


def mummy(c, cloth='#efe0bc', gold=None, eye='#ffd23a', mask=None, crown=False):
    def wraps():
        for y, tilt in ((-40, 5), (-28, -6), (-2, 6), (10, -5), (22, 5), (34, -4)):
            c.stroke([(-50, y+tilt, 0), (50, y-tilt, 0)], dark(cloth, .5), 3)
    with c.thing():
        c.shape(tube([(26, -30), (42, -40), (52, -28), (63, -36)], [5, 6, 6, 5]), cloth)
        c.shape(tube([(-26, 26), (-42, 32), (-50, 46)], [5, 6, 5]), cloth)
        c.shape(blob([(-44, 54, 0), (-38, 30), (-20, 22), (20, 22), (38, 30), (44, 54, 0)]), cloth, wraps)
        c.shape(blob([(0, -50), (26, -44), (36, -20), (32, 10), (20, 32), (0, 38), (-20, 32), (-32, 10), (-36, -20), (-26, -44)]), cloth, wraps)
        c.shape(blob([(-32, -20, 0), (0, -24), (34, -18, 0), (32, 2, 0), (0, 0), (-32, 2, 0)]), '#4a2f4c', shade=0, light=0)
        for s in (-1, 1):
            c.shape(ellipse(s*14+2, -10, 8.5, 8), eye, lambda s=s: c.fill(ellipse(s*14+3, -9, 3, 4), INK), shade=0, light=0, line=1.6)
        c.shape(blob([(-12, 16, 0), (2, 19), (16, 14, 0), (2, 26)]), '#4a2f4c', shade=0, light=0, line=1.6)
        if gold:
            c.shape(tube([(-36, -26), (0, -33), (36, -26)], 7), gold)
            c.shape(tube([(0, -30), (1, -52), (11, -58), (16, -46)], [6, 6, 5, 3]), gold)
            c.shape(ellipse(0, -32, 6), RUBY, line=1.6)


def pharaoh(c, gold=GOLD, stripe='#3f7fd0', eye='#ffffff', wraps='#efe0bc', glow=None):
    """A mummy king behind his mask."""
    def lines():
        for i in range(-6, 7):
            c.stroke([(i*5, -66, 0), (i*13, 60, 0)], stripe, 5)
    with c.thing():
        c.shape(blob([(-56, 54, 0), (-46, 24), (46, 24), (56, 54, 0)]), wraps, lambda: [c.stroke([(-60, y, 0), (60, y+6, 0)], dark(wraps, .5), 3) for y in (34, 46)])
        c.shape(blob([(0, -54), (34, -46), (46, -14), (56, 30, 0), (34, 42, 0), (-34, 42, 0), (-56, 30, 0), (-46, -14), (-34, -46)]), gold, lines)
        c.shape(blob([(0, -34), (24, -28), (29, -6), (22, 22), (0, 34), (-22, 22), (-29, -6), (-24, -28)]), lite(gold, .2))
        c.shape(rect(-6, 30, 12, 24, 4), stripe)
        for s in (-1, 1):
            c.shape(blob([(s*4, -4), (s*14, -13), (s*26, -6, 0), (s*14, 1)]), eye, lambda s=s: not glow and c.fill(ellipse(s*14, -5, 4.6), INK), shade=0, light=0)
            c.stroke([(s*5, -15), (s*15, -21), (s*26, -15)], stripe, 4)
        c.stroke([(-8, 20), (0, 22), (8, 20)], dark(gold, .9), 3.2)
        c.stroke([(0, -4), (2, 9), (-3, 9)], dark(gold, .6), 2.6)
        c.shape(tube([(0, -38), (0, -56), (9, -64), (17, -54)], [7, 7, 6, 3]), '#5fc06a')
    if glow:
        for s in (-1, 1):
            c.glow(s*14, -6, 17, glow, .9)


def zombie(c, skin='#9db87a', noble=False):
    with c.thing():
        coat = '#7a4a8a' if noble else '#8a7a6a'
        c.shape(blob([(-46, 56, 0), (-42, 32), (-18, 22), (18, 22), (42, 32), (46, 56, 0), (30, 48, 0), (16, 57, 0), (0, 49, 0), (-16, 57, 0), (-30, 48, 0)]), coat,
                lambda: noble and [c.stroke([(x, 20), (x*1.4, 60)], GOLD, 4) for x in (-18, 18)])
        if noble:
            for s in (-1, 1):
                c.shape(blob([(s*4, 34, 0), (s*16, 16), (s*34, 18, 0), (s*28, 40)]), WHITE)
        c.shape(blob([(-2, -46), (26, -42), (36, -18), (33, 8), (22, 28), (0, 32), (-22, 26), (-35, 6), (-36, -20), (-24, -42)]), skin, lambda: [
            c.fill(ellipse(-22, 10, 9, 6, 20), dark(skin, .5), .6), c.fill(ellipse(24, -30, 8, 6, 20), '#d8788a', .8)])
        for s in (-1, 1):
            c.shape(ellipse(s*37, -6, 6, 9), skin)
        c.shape(ellipse(-13, -12, 11, 12), WHITE, lambda: c.fill(ellipse(-11, -10, 5), '#7a2a3a'), shade=0, light=0, line=1.8)
        c.shape(ellipse(16, -12, 10, 9), '#4a2f4c', shade=0, light=0, line=1.8)
        c.stroke([(16, -10), (22, 0), (19, 8)], '#c84a5a', 4)
        c.shape(ellipse(20, 14, 9.5), WHITE, lambda: c.fill(ellipse(21, 16, 4.5), '#7a2a3a'), shade=1.5, light=0, line=1.8)
        c.shape(blob([(-20, 12, 0), (-6, 9), (8, 13, 0), (2, 24), (-12, 24)]), MOUTH, lambda: [c.fill(rect(x, 8, 7, 8, 1), '#f0e0a8') for x in (-15, -3)], shade=0, light=0, line=1.8)
        if noble:
            c.shape(blob([(-40, -34, 0), (-34, -48), (-16, -54), (-24, -66, 0), (0, -60), (14, -72, 0), (20, -54), (38, -44), (42, -32, 0), (0, -42)]), '#5a4a6a')
        else:
            for x, h in ((-16, 12), (-4, 16), (9, 11)):
                c.shape(blob([(x-5, -42, 0), (x-4, -44-h, 0), (x+5, -43, 0)]), '#5a4a50')


def troll(c, skin='#8fa3b8'):
    with c.at(40, 6, 1, 16), c.thing():
        c.shape(blob([(-6, 44), (-7, 4), (-16, -28), (-8, -50), (10, -50), (17, -28), (8, 4), (7, 44)]), WOOD)
        for x, y in ((-10, -34), (8, -42), (6, -20)):
            c.shape(poly([(x-4, y+3), (x, y-8), (x+5, y+3)], 1), STEEL, line=1.8)
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(s*30-8, -14, 0), (s*52-8, -26, 0), (s*46-8, 2), (s*30-8, 8, 0)]), skin)
        c.shape(blob([(-8, -44), (18, -40), (30, -18), (36, 12), (24, 40), (-8, 46), (-40, 40), (-52, 12), (-46, -18), (-34, -40)]), skin, lambda: [
            c.fill(ellipse(x, y, r, r*.7), dark(skin, .35), .6) for x, y, r in ((-32, -28, 6), (14, -30, 5), (-42, 22, 6))])
        for x, h in ((-20, 13), (-8, 17), (4, 13)):
            c.shape(blob([(x-6, -42, 0), (x, -43-h, 0), (x+6, -42, 0)]), '#c8502a')
        eyes(c, -8, -14, 16, 7.5, '#e09a2a', .2)
        c.shape(blob([(-30, 26, 0), (-8, 22), (14, 26, 0), (2, 36), (-18, 36)]), MOUTH, shade=0, light=0)
        for s in (-1, 1):
            c.shape(poly([(s*14-14, 31), (s*14-3, 31), (s*15-8, 15)], 1.5), WHITE, line=1.8)
        c.shape(ellipse(-8, 5, 16, 14), mix(skin, '#d08a9a', .3))
        c.fill(ellipse(-14, 0, 4, 2.6, -30), WHITE, .8)
    with c.thing():
        c.shape(ellipse(36, 32, 12, 10), skin)


def gargoyle(c, stone=STONE_GREY):
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(s*16, 6, 0), (s*26, -22), (s*46, -42, 0), (s*53, -10), (s*50, 26, 0), (s*40, 18), (s*34, 34, 0), (s*20, 30)]), dark(stone, .28), lambda s=s: [
                c.stroke([(s*45, -40), (s*38, 20)], dark(stone, .7), 2.6)])
        c.shape(rect(-42, 42, 84, 13, 3), lite(stone, .2))
        c.shape(blob([(-22, 44, 0), (-26, 16), (0, 0), (26, 16), (22, 44, 0)]), stone)
        for s in (-1, 1):
            c.shape(ellipse(s*13, 42, 11, 7), stone)
            c.shape(tube([(s*14, -36), (s*26, -46), (s*24, -58)], [7, 6, 0]), lite(stone, .3))
            c.shape(blob([(s*24, -22, 0), (s*42, -38, 0), (s*38, -10), (s*26, -6, 0)]), stone)
        c.shape(blob([(0, -42), (24, -36), (30, -14), (24, 8), (0, 16), (-24, 8), (-30, -14), (-24, -36)]), stone, lambda: [c.stroke([(14, -40), (10, -30), (16, -22)], dark(stone, .8), 2.6)])
        eyes(c, 1, -16, 12, 8, '#ff9a2a', .3, True)
        c.shape(ellipse(1, -2, 8, 5), dark(stone, .15))
        c.stroke([(-14, 6), (1, 4), (15, 6)], INK, 3)
        for s in (-1, 1):
            c.shape(poly([(s*10-4, 5), (s*10+4, 5), (s*10, 14)], 1), WHITE, line=1.5)


def golem(c, rock='#a89fb4', moss='#7ab84a', eye='#ffd23a', crystals=None, lava=None, crown=False):
    """Round boulders that look at you."""
    def cracks(x, y, r):
        def draw():
            if lava:
                for a in (20, 140, 250):
                    u = math.radians(a)
                    c.stroke([(x, y, 0), (x+r*.5*math.cos(u+.4), y+r*.5*math.sin(u+.4), 0), (x+r*1.1*math.cos(u), y+r*1.1*math.sin(u), 0)], lava, 5)
                    c.stroke([(x, y, 0), (x+r*.5*math.cos(u+.4), y+r*.5*math.sin(u+.4), 0), (x+r*1.1*math.cos(u), y+r*1.1*math.sin(u), 0)], FLAME, 2)
            else:
                c.stroke([(x+r*.2, y-r, 0), (x+r*.35, y-r*.4, 0), (x+r*.1, y-r*.1, 0)], dark(rock, .6), 2.8)
        return draw
    def stone(x, y, rx, ry, turn=0):
        pts = [(x+rx*k*math.cos(math.radians(a+turn)), y+ry*k*math.sin(math.radians(a+turn))) for a, k in ((10, 1), (62, .93), (115, 1.03), (168, .95), (220, 1.02), (272, .95), (320, 1.02))]
        c.shape(blob(pts), rock, cracks(x, y, min(rx, ry)))
    with c.thing():
        if crystals:
            for x, y, h, a in ((-30, -26, 34, -38), (-14, -36, 36, -12), (26, -30, 36, 30)):
                with c.at(x, y, turn=a):
                    c.shape(poly([(-8, 4), (-8, -h*.6), (0, -h), (8, -h*.6), (8, 4)], 1.5), crystals)
        for s in (-1, 1):
            stone(s*14, 46, 15, 10)
            stone(s*43, 28, 13, 15)
            stone(s*37, 0, 15, 14, 40)
        stone(0, 20, 30, 26, 15)
        stone(0, -20, 29, 25)
        if moss:
            c.shape(blob([(-27, -28, 0), (-20, -44), (4, -48), (24, -38), (28, -26, 0), (14, -32), (4, -24), (-8, -34), (-18, -24)]), moss)
            c.shape(blob([(28, -6, 0), (36, -16), (50, -10), (51, 0, 0), (40, -4)]), moss)
        for s in (-1, 1):
            c.shape(blob([(s*5+1, -17), (s*13+1, -24), (s*21+1, -20, 0), (s*14+1, -10)]), eye, shade=0, light=0, line=2.2)
        c.stroke([(-10, -3, 0), (-3, -6, 0), (4, -2, 0), (12, -5, 0)], INK, 3.4)
    for s in (-1, 1):
        c.glow(s*13, -17, 14, eye, .6)
    for s in (-1, 1):
        c.fill(ellipse(s*13+1, -17, 4, 4), '#ffffff', .8)


def colossus(c, rock='#a89fb4', **more):
    """A golem so large that it wears a tower."""
    with c.at(0, 8):
        golem(c, rock, **more)
    with c.at(0, -38, .9), c.thing():
        c.shape(poly([(-32, 8), (-38, -16), (-22, -16), (-22, -9), (-9, -9), (-9, -20), (9, -20), (9, -9), (22, -9), (22, -16), (38, -16), (32, 8)], 2), lite(rock, .3))


def fire_demon(c, skin='#a82438'):
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(s*26, -26), (s*34, -40), (s*30, -56, 0), (s*40, -48), (s*48, -62, 0), (s*54, -42), (s*50, -24), (s*36, -14)]), FIRE)
            c.shape(blob([(s*32, -24), (s*38, -34), (s*44, -46, 0), (s*48, -32), (s*42, -20)]), FLAME, line=0)
        for s in (-1, 1):
            c.shape(tube([(s*20, -26), (s*40, -24), (s*46, -40)], [12, 9, 0]), '#4a2440')
            c.shape(blob([(s*30, -10, 0), (s*54, -12, 0), (s*44, 8), (s*30, 12, 0)]), skin)
        c.shape(blob([(0, -40), (26, -34), (37, -8), (32, 20), (14, 46), (0, 53), (-14, 46), (-32, 20), (-37, -8), (-26, -34)]), skin, lambda: c.fill(blob([(-8, -42), (0, -14), (8, -42)]), dark(skin, .6)))
        eyes(c, 1, -6, 15, 9, '#ff8a1e', .4, True, '#ffe98a')
        teeth(c, 1, 22, 19, 11, 5)
        c.shape(blob([(-7, 8), (1, 4), (9, 8), (1, 13)]), dark(skin, .4), line=1.8)


def element(c):
    """A living flame."""
    c.glow(0, 4, 56, FIRE, .45)
    with c.thing():
        c.shape(blob([(0, 52), (-32, 42), (-44, 14), (-38, -12), (-44, -34, 0), (-24, -22), (-20, -42), (-4, -58, 0), (2, -36), (14, -34), (22, -52, 0), (32, -24), (46, -28, 0), (40, 0), (44, 22), (30, 44)]), FIRE)
        c.shape(blob([(0, 48), (-24, 40), (-31, 16), (-24, -6), (-12, -18), (-4, -34, 0), (8, -14), (22, -22, 0), (30, 6), (30, 24), (22, 40)]), FLAME, line=0)
        eyes(c, 2, 8, 13, 10, '#d0402a', .2)
        c.shape(blob([(-14, 26, 0), (2, 28), (18, 25, 0), (10, 38), (-4, 39)]), MOUTH, lambda: c.fill(ellipse(2, 40, 10, 6), TONGUE), shade=0, light=0, line=2)


def fire_dragon(c):
    with c.thing():
        for s in (-1, 1):
            for x, y, r in ((50, 36, 13), (62, 20, 11), (56, 2, 9), (34, 42, 11)):
                c.shape(ellipse(8+s*x, y, r), '#f2ecf8')
    dragon(c)


def crowned_dragon(c):
    with c.at(0, -6):
        who(c, head=lambda c_, p, t, back: (c_.shape(poly([(-52, -92), (-62, -150, 1), (-32, -126), (-18, -166, 1), (0, -134), (18, -166, 1), (32, -126), (62, -150, 1), (52, -92)], 3), GOLD),
                                           beasts.dragon(c_, p, t, back, horn=GOLD)), skin='#f06a2a', hair='bald', eyes='#d0402a', brows=(10, -6), mouth='open', size=14)
    with c.thing():
        c.shape(blob([(-6, 32, 0), (22, 32, 0), (30, 46), (44, 48, 0), (34, 60), (30, 74, 0), (16, 66), (8, 80, 0), (0, 66), (-14, 74, 0), (-16, 58), (-30, 52, 0), (-14, 46)]), FIRE)
        c.shape(blob([(0, 36, 0), (16, 36, 0), (22, 52), (8, 70, 0), (-6, 52)]), FLAME, line=0)


def flying_dragon(c, skin='#d8383c'):
    with c.thing():
        for s in (-1, 1):
            bat_wing(c, s, s*14, 6, '#f08a3c', 1.12)
        c.shape(tube([(8, 40), (30, 50), (46, 42), (50, 28)], [10, 8, 5, 0]), skin)
        c.shape(blob([(-20, 46), (-24, 20), (-12, 2), (12, 2), (24, 20), (20, 46), (0, 54)]), skin, lambda: [c.fill(ellipse(0, 36, 13, 24), '#ffe0a0')]+[c.stroke([(-14, y), (14, y)], '#d89a5a', 2.4) for y in (22, 31, 40)])
        for s in (-1, 1):
            c.shape(ellipse(s*16, 50, 9, 6), skin)
    with c.at(0, 2, .42):
        people.head(c, dict(head=beasts.dragon, skin=skin, hair='bald', eyes='#e0a020', brows=(10, -6), mouth='grin', size=15, turn=6))


def mimic(c, bow=False):
    """A chest that bites."""
    wood, metal = '#b8713a', GOLD
    with c.thing():
        c.shape(blob([(-46, -8, 0), (-48, -30), (-34, -48), (34, -48), (48, -30), (46, -8, 0)]), wood, lambda: c.stroke([(-50, -28), (50, -28)], dark(wood, .6), 3))
        for x in (-46, 33):
            c.shape(blob([(x, -8, 0), (x-1, -30), (x+4, -46, 0), (x+14, -48, 0), (x+13, -8, 0)]), metal)
        c.shape(poly([(-44, -10), (44, -10), (42, 20), (-42, 20)], 2), MOUTH, shade=0, light=0)
        for i in range(6):
            x = -35+i*14
            c.shape(poly([(x-7, -11), (x+7, -11), (x, 5)], 1), WHITE, line=1.7)
        c.shape(rect(-46, 16, 92, 36, 5), wood, lambda: c.stroke([(-50, 34), (50, 34)], dark(wood, .6), 3))
        for x in (-46, 33):
            c.shape(rect(x, 16, 13, 36, 3), metal)
        for i in range(5):
            x = -28+i*14
            c.shape(poly([(x-7, 19), (x+7, 19), (x, 5)], 1), WHITE, line=1.7)
        c.shape(blob([(-13, 8, 0), (13, 8, 0), (17, 30), (14, 50), (2, 58), (-9, 50), (-10, 30)]), TONGUE, lambda: c.stroke([(1, 10), (3, 46)], dark(TONGUE, .5), 3))
        eyes(c, 2, -28, 14, 9, '#e0a020', .25)
    if bow:
        with c.at(0, 48, .9), c.thing():
            for s in (-1, 1):
                c.shape(poly([(0, 0), (s*24, -13), (s*24, 13)], 4), RED)
            c.shape(ellipse(0, 0, 7), dark(RED, .25))


# Plants that bite

def stalk(c, green=LEAF, leaf=None, y=8):
    c.shape(tube([(0, 54), (-6, 36), (2, y)], [7, 6, 6]), green)
    for s in (-1, 1):
        c.shape(blob([(-2, 50, 0), (s*14, 30), (s*40, 28, 0), (s*32, 46), (s*14, 54)]), leaf or green, lambda s=s: c.stroke([(0, 50), (s*20, 40), (s*36, 32)], lite(leaf or green, .4), 2.4))


def corolla(c, x, y, r, n, petal, far=.8, size=.38, turn=0):
    for i in range(n):
        px, py = arc(x, y, r*far, i*360/n-90+turn, 0, n=2)[0]
        with c.at(px, py, turn=i*360/n+turn):
            c.shape(blob([(0, r*.3), (r*size, 0), (0, -r*.42), (-r*size, 0)]), petal)


def snapper(c, head='#8fd84a', petal='#ff8fc0'):
    with c.thing():
        stalk(c)
        corolla(c, 0, -14, 42, 7, petal)
        c.shape(ellipse(0, -14, 31, 29), head, lambda: [c.fill(ellipse(x, y, 3.6), dark(head, .35), .7) for x, y in ((-18, -30), (16, -34), (0, -38))])
        eyes(c, 1, -24, 11, 7, '#7a2ab0', .2)
        teeth(c, 1, -3, 21, 12, 5)


def sunflower(c):
    with c.thing():
        stalk(c)
        corolla(c, 0, -14, 44, 11, '#ffc82e', .82, .27)
        c.shape(ellipse(0, -14, 30, 29), '#a8623a', lambda: [c.stroke([(x, -46), (x+30, 20)], '#7a4030', 2, .6) for x in range(-50, 30, 11)])
        eyes(c, 1, -23, 11, 7, '#e0a020', .25)
        teeth(c, 1, -2, 21, 12, 5)


def fire_lily(c):
    c.glow(0, -14, 54, FIRE, .45)
    with c.thing():
        stalk(c, '#8a9a3a', y=16)
        c.shape(blob([(-30, -18), (-34, -44, 0), (-20, -36), (-12, -58, 0), (0, -42), (14, -58, 0), (20, -36), (36, -46, 0), (30, -18), (0, 0)]), FLAME)
        for s in (-1, 1):
            c.shape(blob([(0, 20, 0), (s*22, 14), (s*38, -8), (s*48, -32, 0), (s*28, -26), (s*10, -6)]), '#ff6a2a')
        c.shape(blob([(0, 24), (-19, 10), (-21, -14), (0, -38, 0), (21, -14), (19, 10)]), '#ff8a3a')
        eyes(c, 0, -8, 9, 7.5, '#ffe14a', .35, True, '#fff0a0')
        c.stroke([(-8, 8), (0, 11), (8, 8)], MOUTH, 3.2)


def chilli(c, red='#e8342c'):
    with c.thing():
        c.shape(blob([(-22, -6, 0), (-44, -16), (-58, -10, 0), (-50, -2), (-60, 6, 0), (-46, 8), (-50, 18, 0), (-20, 8, 0)]), FIRE)
        c.shape(blob([(-20, -2, 0), (-36, -6), (-46, 2, 0), (-34, 8), (-20, 6, 0)]), FLAME, line=0)
        stalk(c, '#5fa040', y=24)
        c.shape(blob([(18, -48), (34, -34), (36, -8), (22, 18), (-2, 28), (-20, 20), (-24, 2), (-12, -4), (0, -18), (4, -40)]), red)
        c.shape(blob([(4, -38), (2, -50), (16, -58), (32, -52), (38, -34, 0), (28, -40), (20, -32, 0), (12, -40)]), LEAF)
        c.shape(tube([(18, -54), (24, -66), (34, -68)], [4, 4, 3]), LEAF)
        eyes(c, 8, -12, 9.5, 7, '#ffb02a', .3)
        c.shape(ellipse(-17, 5, 8, 8), MOUTH, shade=0, light=0, line=2)
    c.gloss(20, -14, 18, 26)


def stone_cactus(c, stone='#a7a2b8'):
    def ribs(*xs):
        return lambda: [c.stroke([(x, -60), (x, 60)], dark(stone, .5), 3) for x in xs]
    with c.thing():
        c.shape(tube([(10, 20), (38, 18), (42, -10)], [9, 10, 9]), stone)
        c.shape(tube([(-10, 6), (-38, 4), (-42, -26)], [9, 10, 9]), stone)
        c.shape(blob([(-24, 54, 0), (-27, 0), (-24, -38), (0, -54), (24, -38), (27, 0), (24, 54, 0)]), stone, ribs(-15, 15))
        for x, y, a in ((-22, -44, -35), (0, -55, 0), (22, -44, 35), (-42, -36, -10), (42, -20, 10), (-28, 34, -90), (28, 40, 90)):
            with c.at(x, y, turn=a):
                c.shape(poly([(-4, 3), (0, -9), (4, 3)], .8), '#e4dcec', line=1.6)
        eyes(c, 1, -20, 11, 8, '#5fc06a', .3)
        teeth(c, 1, 8, 19, 12, 4)


def crystal_plant(c, stone='#8f88a4', gem='#5fd0ff'):
    with c.thing():
        for x, y, h, w, a in ((-26, -6, 40, 9, -42), (26, -6, 40, 9, 42), (-12, -14, 46, 10, -16), (13, -14, 44, 10, 18)):
            with c.at(x, y, turn=a):
                c.shape(poly([(-w, 6), (-w, -h*.62), (0, -h), (w, -h*.62), (w, 6)], 1.5), gem, lambda w=w, h=h: c.fill(poly([(-w, 6), (-w, -h*.62), (0, -h), (-1, 6)], 0), WHITE, .45))
        for s in (-1, 1):
            c.shape(blob([(s*10, 52, 0), (s*26, 30), (s*52, 34, 0), (s*44, 52, 0)]), dark(stone, .2))
        c.shape(blob([(-34, 52, 0), (-40, 22), (-28, -4), (0, -14), (28, -4), (40, 22), (34, 52, 0)]), stone, lambda: [c.stroke([(20, -12), (16, 2), (24, 10)], dark(stone, .7), 2.8)])
        eyes(c, 1, 12, 13, 8, '#2f9ae0', .3)
        teeth(c, 1, 34, 21, 11, 5)


def skull_flower(c):
    with c.thing():
        stalk(c, '#5a4a6a', '#4a3c5c', 18)
        corolla(c, 0, -14, 44, 8, '#e8dcf4', .8, .34, 22)
    with c.at(0, -14, .74):
        skull(c, '#fbf4e4', glow='#b04af0', laugh=7)


def mushroom(c):
    with c.thing():
        for s in (-1, 1):       # bony fingers
            for i, (x, y) in enumerate(((34, 18), (44, 26), (48, 38))):
                c.shape(tube([(s*14, 44), (s*(x-6), y+10), (s*(x+4), y-12+i*3)], [4, 4.5, 3.4]), BONE, line=1.8)
        c.shape(blob([(-20, 54, 0), (-18, 20), (-20, 0), (20, 0), (18, 20), (20, 54, 0)]), '#d8c8ec')
        c.shape(blob([(-50, 2), (-46, -26), (-24, -50), (0, -55), (24, -50), (46, -26), (50, 2), (28, 8), (0, 10), (-28, 8)]), '#8a4ad0', lambda: [
            c.fill(ellipse(x, y, r, r*.8), '#e0b8ff') for x, y, r in ((-26, -28, 9), (4, -40, 8), (30, -20, 9), (-2, -12, 7), (-42, -2, 6))])
        eyes(c, 1, 22, 9, 7, '#b04af0', .2)
        c.stroke([(-9, 38), (0, 36), (9, 39)], MOUTH, 3.4)
