"""What is seen while the game loads: title picture, the name on its sign, chains and bar."""
import random
from brush import *
from buildings import SHOPS
from parts import goods, nature, people
from parts.houses import bush, firebowl, lamp, masonry, planks, vine
from parts.panels import bar
from statues import rearing

# The letters of the name: width and strokes (points, thickness); the baseline is y = 0.
LETTERS = {
    'T': (126, [([(8, -146), (16, -166), (40, -163), (64, -166), (90, -170), (119, -158)], 37), ([(64, -160), (62, -90), (64, -8)], 42)]),
    'a': (104, [([(74, -72), (66, -98), (40, -106), (18, -84), (14, -50), (22, -16), (44, -4), (66, -18), (75, -46)], 31), ([(79, -102, 0), (79, -22), (94, -5)], 32)]),
    'r': (84, [([(22, -104, 0), (22, -8, 0)], 35), ([(24, -66), (42, -98), (72, -100)], 29)]),
    'n': (108, [([(22, -104, 0), (22, -8, 0)], 35), ([(24, -66), (46, -101), (72, -98), (84, -70), (85, -8)], 32)]),
    'w': (146, [([(14, -102, 0), (42, -10, 0), (72, -88, 0), (102, -10, 0), (130, -102, 0)], 31)]),
    'i': (50, [([(25, -102, 0), (25, -8, 0)], 35)]),
    'c': (90, [([(76, -86), (52, -105), (22, -88), (13, -52), (24, -14), (52, -3), (78, -20)], 31)]),
    'k': (106, [([(22, -168, 0), (22, -8, 0)], 35), ([(84, -100, 0), (38, -50, 0)], 28), ([(48, -58, 0), (90, -7, 0)], 31)]),
}

# Chinese signs on a field of 100 x 100; every line is one stroke of the brush, 0 marks a corner.
SIGNS = {
    '塔': [[(5, 38), (40, 36)], [(23, 13), (23, 78)], [(3, 84), (42, 74)], [(47, 18), (99, 18)], [(61, 6), (61, 30)], [(85, 6), (85, 30)], [(73, 30), (62, 47), (43, 60)],
           [(73, 30), (84, 46), (101, 58)], [(62, 58), (85, 58)], [(56, 70), (56, 97)], [(56, 71, 0), (91, 71, 0), (91, 97, 0)], [(57, 94), (90, 94)]],
    '恩': [[(20, 6), (20, 59)], [(20, 7, 0), (81, 7, 0), (81, 59, 0)], [(34, 24), (67, 24)], [(51, 13), (48, 34), (34, 47)], [(51, 28), (58, 40), (68, 47)], [(21, 57), (80, 57)],
           [(14, 72), (6, 91)], [(31, 69), (33, 88), (48, 96), (70, 94), (75, 80)], [(50, 67), (57, 79)], [(85, 68), (96, 86)]],
    '维': [[(25, 5), (9, 31, 0), (33, 30)], [(37, 24), (10, 61, 0), (40, 57)], [(5, 88), (42, 77)], [(60, 4), (54, 22), (42, 42)], [(53, 30), (53, 97)], [(76, 4), (81, 17)],
           [(53, 27), (99, 27)], [(54, 49), (95, 49)], [(54, 71), (95, 71)], [(54, 93), (101, 93)], [(77, 28), (77, 92)]],
    '維': [[(25, 3), (9, 27, 0), (32, 26)], [(37, 19), (9, 53, 0), (38, 50)], [(31, 40), (41, 56)], [(9, 69), (4, 91)], [(22, 66), (24, 88)], [(36, 64), (43, 82)],
           [(61, 4), (55, 22), (45, 40)], [(55, 30), (55, 97)], [(77, 4), (82, 17)], [(55, 27), (99, 27)], [(56, 49), (95, 49)], [(56, 71), (95, 71)], [(56, 93), (101, 93)], [(78, 28), (78, 92)]],
    '克': [[(8, 17), (92, 17)], [(50, 2), (50, 35)], [(25, 35), (25, 61)], [(25, 36, 0), (75, 36, 0), (75, 61, 0)], [(26, 59), (74, 59)], [(38, 62), (33, 80), (8, 97)],
           [(61, 62), (62, 86), (74, 95), (90, 92), (94, 79)]],
}


def lettering(c, strokes, thick=1, low=0, high=-170):
    """Golden letters with a dark edge, a side and a light: strokes are (points, width) on one field."""
    n = c._id()
    a, b = c.pt(0, high)[1], c.pt(0, low)[1]
    c.buf.append(f'<linearGradient id="g{n}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="{a:.1f}" y2="{b:.1f}"><stop stop-color="#fff3a8"/>'
                 f'<stop offset=".42" stop-color="#ffd23c"/><stop offset=".55" stop-color="#ffb52a"/><stop offset="1" stop-color="#f08a24"/></linearGradient>')
    def every(col, more, dx=0, dy=0, opacity=1):
        with c.group(opacity), c.at(dx, dy):
            for points, w in strokes:
                c.stroke(points, col, max(5.1, w*thick+more))
    every(INK, 26, 0, 7)
    every(INK, 24)
    every('#a8441f', 9, 0, 8)
    every('#fff8dc', 6)
    every('#fff6c4', 0)                                     # the light lies on the upper left edge of the whole letter
    every(f'url(#g{n})', -7, 1.6, 2.4)


def board(c):
    """The carved sign: planks in a golden rim, hung on two rings."""
    x0, x1, y0, y1 = 34, 926, 226, 560
    mid = (x0+x1)/2
    for x in (180, 780):
        with c.thing(5):
            c.shape(ring(x, 214, 27, 15), ARMOUR)
    rim = blob([(x0, y0+26, 0), (x0+30, y0-4), (mid-190, y0-6), (mid-120, y0-46), (mid, y0-66), (mid+120, y0-46), (mid+190, y0-6), (x1-30, y0-4), (x1, y0+26, 0), (x1-16, (y0+y1)/2),
                (x1, y1-26, 0), (x1-30, y1+4), (mid+170, y1+6), (mid, y1+40), (mid-170, y1+6), (x0+30, y1+4), (x0, y1-26, 0), (x0+16, (y0+y1)/2)])
    def shrunk(k):
        return [(cmd, *((mid+(x-mid)*(1-k/450), (y0+y1)/2+(y-(y0+y1)/2)*(1-k/190)) for x, y in points)) for cmd, *points in rim]
    with c.thing(7):
        c.shape(rim, '#f5b021', shade=9, light=6, line=3)
    def grain():
        wood = '#9c5a30'
        for i, y in enumerate(range(150, 640, 62)):
            c.fill(rect(0, y, 960, 62, 0), (wood, lite(wood, .08), dark(wood, .12))[i % 3])
            c.stroke([(0, y, 0), (960, y, 0)], dark(wood, .8), 4, .8)
            c.stroke([(0, y+4, 0), (960, y+4, 0)], lite(wood, .5), 2.4, .5)
            for _ in range(9):
                x, q, l = c.rand.uniform(30, 900), y+c.rand.uniform(12, 52), c.rand.uniform(40, 130)
                c.stroke([(x, q), (x+l*.5, q+c.rand.uniform(-4, 4)), (x+l, q)], dark(wood, .4), 2.4, .6)
        c.glow(mid, 390, 430, '#ffcf70', .34, 200)
    c.shape(shrunk(22), '#9c5a30', grain, shade=-9, light=0, line=3.4)
    for x, y in ((x0+44, y0+36), (x1-44, y0+36), (x0+44, y1-36), (x1-44, y1-36)):
        with c.thing(4):
            c.shape(ellipse(x, y, 13), GOLD)
        c.gloss(x, y, 13)


def crest(c):
    """A little castle with a crown of light at the top of the sign, leaves and a gem below."""
    with c.at(480, 186):
        for s in (-1, 1):
            with c.at(s*44, 18, 1.06, s*52):
                goods.sword(c)
        with c.at(0, -4, 1.42):
            goods.shield(c, VIOLET, GOLD, lambda: c.shape(poly([(-19, 15), (-21, -13), (-10, -1), (0, -19), (10, -1), (21, -13), (19, 15)], 2.5), GOLD))
    for s in (-1, 1):
        with c.thing(3.5):
            for i in range(5):
                x, y = 480+s*(58+i*30), 590-i*7
                c.shape(blob([(x, y, 0), (x+s*16, y-17), (x+s*40, y-13, 0), (x+s*20, y+7)]), (LEAF, '#57ac45')[i % 2])
        for i in (0, 2, 4):
            x, y = 480+s*(66+i*30), 594-i*7
            for a in range(5):
                c.fill(ellipse(x+8*math.cos(a*1.257), y+8*math.sin(a*1.257), 7), ('#ff9ac0', '#ffffff', '#ffe066')[i//2])
            c.fill(ellipse(x, y, 5), GOLD)
    with c.at(480, 594, .78):
        goods.diamond(c)


def logo(c, text=None):
    board(c)
    if not text:
        x, strokes, stars = 0, [], []
        word = 'Tarnwick'
        whole = sum(LETTERS[q][0] for q in word)
        for q in word:
            wide, lines = LETTERS[q]
            def place(px, py):
                u = (x+px-whole/2)/whole*2
                return x+px-whole/2, py*(1.08-.1*u*u)+u*u*12
            for points, w in lines:
                strokes.append(([(*place(*p[:2]), *p[2:]) for p in points], w))
            if q == 'i':
                stars.append(place(25, -146))
            x += wide
        with c.at(481, 472, .93):
            lettering(c, strokes)
            for px, py in stars:
                with c.thing(10):
                    c.shape(star(px, py, 29, 15, soft=4), '#7fe0ff', shade=4, light=4)
                c.gloss(px, py, 20)
    else:
        strokes = []
        for i, sign in enumerate(text):
            size = 1.72
            for line in SIGNS[sign]:
                strokes.append(([(-398+i*205+p[0]*size+4, -172+p[1]*size, *p[2:]) for p in (line if len(line) > 2 else [(*q[:2], 0) for q in line])], 15 if sign != '克' else 18))
        with c.at(480, 480):
            lettering(c, strokes, high=-172)
    crest(c)
    for x, y, r in ((96, 300, 16), (866, 470, 18), (700, 262, 12)):
        c.sparkle(x, y, r, '#fffbe0')


def chains(c):
    """Two iron chains whose last links reach the rings of the sign."""
    for x in (240, 840):
        for i in range(8):
            y = -8+i*30
            with c.thing(4):
                if i % 2:
                    c.shape(limb(x, y-10, 6, x, y+12, 6), dark(ARMOUR, .22), line=2)
                else:
                    outer, inner = limb(x, y-10, 15, x, y+10, 15), limb(x, y-8, 6.5, x, y+8, 6.5)
                    c.shape(outer+inner, ARMOUR, line=2.4)


def folk(c, x, y, k, who, item, view=0, step=1, **body):
    """A walking figure with its feet at (x, y)."""
    lines, frame = (c.contour, c.line), c.frame
    c.contour, c.line, c.frame = 4.5, 3, view*3+step
    with c.at(x-k*c.w/2, y-k*119, k):
        people.walking(c, who, item, **body)
    (c.contour, c.line), c.frame = lines, frame


def title(c):
    """The little town at sunrise."""
    rand = random.Random(12)
    n = c._id()
    stops = ((0, '#012950'), (.1, '#16407a'), (.24, '#5a62b8'), (.36, '#c07fc0'), (.45, '#ff9f94'), (.53, '#ffd07c'), (1, '#ffe9a8'))
    c.buf.append(f'<linearGradient id="g{n}" x2="0" y2="1">' + ''.join(f'<stop offset="{o}" stop-color="{col}"/>' for o, col in stops) + '</linearGradient>'
                 f'<path d="M0 0H1080V1920H0Z" fill="url(#g{n})"/>')
    for _ in range(60):
        x, y = rand.uniform(0, 1080), rand.uniform(10, 380)
        c.fill(ellipse(x, y, rand.uniform(1.2, 2.8)), '#fff6d8', .85*(1-y/460))
    for x, y in ((110, 92), (950, 150), (820, 60), (230, 210)):
        c.sparkle(x, y, 13, '#fff6d8')
    sun = 540, 800
    c.glow(*sun, 560, '#fff0b0', .85)
    for i in range(24):
        a, b = math.radians(i*15-2.4), math.radians(i*15+2.4)
        if math.sin(a) < .25:
            c.fill(poly([sun, (sun[0]+1500*math.cos(a), sun[1]+1500*math.sin(a)), (sun[0]+1500*math.cos(b), sun[1]+1500*math.sin(b))], 0), '#fff6c8', .07)
    c.fill(ellipse(*sun, 190), '#fff3b8', .9)
    for x, y, k, col in ((170, 640, 1.2, '#ffc4b4'), (930, 590, 1.4, '#f7a8b8'), (330, 520, .7, '#d99ac8'), (770, 700, .8, '#ffe0b8')):
        with c.group(.72):
            for q, w, r in ((-92, 8, 30), (-48, -8, 44), (10, -20, 54), (64, -4, 42), (108, 10, 26)):
                c.fill(ellipse(x+q*k, y+w*k, r*k, r*k*.72), col)
            c.fill(rect(x-118*k, y+4*k, 250*k, 28*k, 14*k), col)
    # mountains and hills
    for points, col in (([(-20, 900), (80, 740), (150, 800), (250, 690), (360, 830), (470, 780), (560, 880), (700, 770), (800, 840), (900, 700), (990, 780), (1100, 720), (1100, 1100), (-20, 1100)], '#b487b8'),
                        ([(-20, 920), (110, 850), (260, 900), (400, 850), (560, 910), (720, 860), (880, 900), (1100, 840), (1100, 1200), (-20, 1200)], '#8f86b4')):
        c.fill(poly(points, 24), (lite(col, .3), col))
    c.fill(blob([(-40, 960, 0), (160, 900), (360, 905), (540, 880), (760, 905), (930, 900), (1120, 950, 0), (1120, 1500, 0), (-40, 1500, 0)]), ('#c3d468', '#79b54a'))
    for x in range(-10, 1100, 58):                           # the wood on the horizon
        y = 930+26*math.sin(x/170)+rand.uniform(-8, 8)
        if not 330 < x < 750:
            with c.at(x, y, rand.uniform(.62, .86)):
                nature.fir(c, mix(FIR, '#c88f8a', .3), 130, 46) if rand.random() < .75 else nature.tree(c, mix(LEAF, '#ffd08a', .3))
    c.fill(blob([(-40, 1110, 0), (200, 1010), (540, 985), (880, 1010), (1120, 1110, 0), (1120, 1950, 0), (-40, 1950, 0)]), ('#a5cf58', '#5f9f45'))
    tufts = []
    for _ in range(420):                                     # the meadow
        x, y = rand.uniform(0, 1080), rand.uniform(1010, 1560)
        k = .6+(y-1000)/500
        if rand.random() < .5:
            c.fill(ellipse(x, y, rand.uniform(18, 50)*k, rand.uniform(4, 9)*k), rand.choice(('#c3df6c', '#7fb84a')), .35)
        for q in (-5, 0, 5):
            tufts += [('M', (x+q*.5*k, y)), ('L', (x+q*k, y-(10-abs(q)*.6)*k))]
    c.stroke(tufts, '#4f8f45', 2.2, .6)
    for _ in range(90):
        x, y = rand.uniform(0, 1080), rand.uniform(1030, 1520)
        k, tone = .7+(y-1000)/600, rand.choice(('#ffffff', '#ff9ac0', '#ffe066'))
        for a in range(5):
            c.fill(ellipse(x+3.4*k*math.cos(a*1.257), y+3.4*k*math.sin(a*1.257), 2.7*k), tone)
        c.fill(ellipse(x, y, 2*k), GOLD)
    # the main street comes down from the castle
    def street(y):
        """Left and right edge of the street."""
        t = (y-1000)/920
        middle = 540+34*math.sin(t*4.2)
        half = 46+t*330
        return middle-half, middle+half
    edge = [street(y) for y in range(1000, 1960, 40)]
    road = blob([(a, 1000+i*40) for i, (a, b) in enumerate(edge)]+[(b, 1000+(len(edge)-1-i)*40) for i, (a, b) in enumerate(edge[::-1])])
    c.stroke(road, '#8f9a58', 20, .6)
    c.fill(road, ('#f6d79c', '#c99f78'))
    with c.clip(road):
        y, row = 1000, 0
        while y < 1920:
            high = 9+(y-1000)*.034
            a, b = street(y)
            wide = (b-a)/9
            for i in range(-1, 10):
                x = a+(i+(row % 2)*.5)*wide
                if rand.random() < .62:
                    c.fill(rect(x+2, y+1.5, wide-4, high-3, high*.3), rand.choice(('#fbe6b8', '#e9c48e', '#dfb684')), .75)
                c.stroke([(x+4, y+high, 0), (x+wide-5, y+high, 0)], '#9c7a6a', 2.2, .5)
            y, row = y+high, row+1
    for side in (0, 1):
        y = 1006
        while y < 1900:
            size = 5+(y-1000)*.021
            x = street(y)[side]
            with c.thing(2.6):
                c.shape(ellipse(x, y, size*1.5, size), lite(KERB, .2), line=1.6)
            y += size*2.2
    with c.at(540, 1012, 1.5):
        c.shadow(0, 0, 104, 9)
        SHOPS['schloss'](c)
        with c.thing():
            c.shape(blob([(3, -260, 0), (16, -255), (30, -262), (46, -258, 0), (40, -249), (45, -238, 0), (28, -239), (15, -236), (3, -240, 0)]), BLUE)
    for s in (-1, 1):
        for x, y, k in ((232, 1010, .8), (320, 1030, 1)):
            with c.at(540+s*x, y, k):
                nature.tree(c, mix(LEAF, '#ffd08a', .2) if x > 300 else '#ffb3d1')
    for x, y, k, kind in ((60, 1100, .9, 0), (1030, 1096, .95, 0), (380, 1108, .55, 0), (704, 1100, .55, 1), (20, 1190, 1.1, 1), (1066, 1180, 1.1, 0)):
        with c.at(x, y, k):
            nature.fir(c, '#4a9f5c', 140, 48) if kind else nature.tree(c, '#8ccb52' if x < 500 else '#ffb3d1', fruit=RED if x == 60 else None)
    for name, x, y, k in (('potion_v2', 118, 1122, .72), ('Ruestungen', 962, 1118, .72), ('priester', 276, 1120, .8), ('zauber', 806, 1116, .86), ('Gasthaus', 164, 1316, 1.26),
                          ('Waffenschmiede', 920, 1310, 1.24)):
        c.fill(ellipse(x, y+2, 112*k, 17*k), '#b98f62', .8)
        with c.at(x, y, k):
            c.shadow(4, 0, 94, 7)
            SHOPS[name](c)
    for x, y, k in ((372, 1150, .8), (716, 1146, .8), (318, 1330, 1.15), (772, 1326, 1.15)):
        c.glow(x, y-82*k, 70*k, FLAME, .5)
        lamp(c, x, y, k)
    for x, y, k in ((28, 1330, 1.3), (1060, 1340, 1.3), (300, 1216, .8), (800, 1210, .8)):
        bush(c, x, y, k)
    # heroes on the street
    folk(c, 526, 1112, .74, dict(head='long', hair=('long', '#d9d4e6'), beard='long', hat=('wizard',)), goods.staff, cloth='#5a4fc0', trim=GOLD, kind='robe')
    folk(c, 604, 1158, .86, dict(head='round', hair=('short', '#6a3f2a'), hat=('cap', LEATHER)), goods.bow, step=2, cloth=GREEN)
    folk(c, 462, 1250, 1.2, dict(head='dwarf', hair=('short', '#c8502a'), beard='full', nose='big', hat=('horned',)), goods.axe, cloth='#98a2bd', kind='chain', wide=1.2)
    folk(c, 672, 1280, 1.26, dict(head='elf', hair=('long', '#f0bc48'), lashes=True, hat=('circlet',)), goods.sword, step=2, cloth=RED, kind='armour', trim=ARMOUR)
    # the lower quarter stays quiet: evening shade and flowers at the sides
    n = c._id()
    c.buf.append(f'<linearGradient id="g{n}" x2="0" y2="1"><stop stop-color="#2b1e52" stop-opacity="0"/><stop offset=".5" stop-color="#2b1e52" stop-opacity=".62"/>'
                 f'<stop offset="1" stop-color="#1c1440" stop-opacity=".9"/></linearGradient><path d="M0 1400H1080V1920H0Z" fill="url(#g{n})"/>')
    c.glow(560, 1440, 270, '#fff0b0', .5, 140)
    c.shadow(560, 1500, 110, 15)
    with c.at(556, 1502, 1.7):
        rearing(c)
    for x, y, r in ((390, 1290, 15), (700, 1400, 13), (640, 1216, 12), (420, 1420, 10)):
        c.sparkle(x, y, r, '#fffbe0')
    for s, x in ((-1, 0), (1, 1080)):                        # the frame of leaves in front
        for dx, y, r, tone in ((10, 1560, 92, '#4c9a58'), (96, 1610, 74, '#428a55'), (30, 1670, 96, '#387a52'), (170, 1668, 58, '#387a52')):
            with c.thing(5):
                c.shape(blob([(x-s*dx+r*(1+.1*(i % 2))*math.cos(i*.571), y+r*.72*(1+.1*(i % 2))*math.sin(i*.571)) for i in range(11)]), tone, shade=11, light=4, line=0)
            for i in range(16):
                a, q = rand.uniform(0, 6.28), r*rand.uniform(.1, .8)
                c.fill(ellipse(x-s*dx+q*math.cos(a), y+q*.7*math.sin(a), 10, 5, rand.uniform(-50, 20)), lite(tone, .3), .55)
        for dx, y, k in ((34, 1534, 1.7), (118, 1596, 1.4), (196, 1654, 1.1), (48, 1640, 1.3)):
            nature.flowers(c, x-s*dx, y, k, ('#ff9ac0', '#ffffff', '#ffe066'), n=5, wide=20, leaf='#3f8a4c')
    n = c._id()
    c.buf.append(f'<linearGradient id="g{n}" x2="0" y2="1"><stop stop-color="#1c1440" stop-opacity="0"/><stop offset=".5" stop-color="#1c1440" stop-opacity=".5"/>'
                 f'<stop offset="1" stop-color="#1c1440" stop-opacity=".8"/></linearGradient><path d="M0 1600H1080V1920H0Z" fill="url(#g{n})"/>')


def age(c):
    """A plain plate with 12+."""
    with c.thing(8):
        c.shape(rect(14, 14, c.w-28, c.h-28, 34), '#3f8fd0', shade=7, light=5, line=4)
    c.fill(rect(32, 32, c.w-64, c.h-64, 20), '#ffffff')
    c.fill(rect(32, 206, c.w-64, c.h-238, 18), '#3f8fd0')
    for points in ([(50, 92, 0), (70, 74, 0), (70, 172, 0)], [(98, 94), (106, 76), (124, 72), (142, 84), (138, 110), (98, 172, 0), (146, 172, 0)],
                   [(168, 100, 0), (196, 100, 0)], [(182, 86, 0), (182, 114, 0)]):
        c.stroke(points, '#2f6fb0', 17 if points[0][0] < 160 else 10)
    for x in (78, 120, 162):
        c.fill(ellipse(x, 230, 9), '#ffffff')


def plain(c, col='#ffffff'):
    c.fill(rect(-1, -1, c.w+2, c.h+2, 0), col)


def gold_fill(c):
    plain(c, ('#ffd95a', '#f09a24'))
    c.fill(rect(-1, 3, c.w+2, 7, 0), '#fff3b0', .85)
    c.fill(rect(-1, c.h-5, c.w+2, 6, 0), '#c9641f', .5)


def groove(c):
    bar(c, '#b8713a', 20, False)
    c.fill(rect(8, 8, c.w-16, c.h-16, 10), ('#3a2038', '#5a3548'))


L = 'GFX/Loading/'
PICTURES = {
    L+'Splash_1080x1920_tarnwick_1': pic(title),
    L+'Splash_1080x240_tarnwick_chain': pic(chains),
    L+'Logo_splash': pic(logo),
    L+'Logo_splash_zh_simplified': pic(logo, '塔恩维克'),
    L+'Logo_splash_zh_traditional': pic(logo, '塔恩維克'),
    L+'cadpa_12': pic(age),
    L+'fill32x32': pic(plain),
    L+'loadbar_fill': pic(gold_fill),
    L+'loadbar_outer': pic(groove),
}
