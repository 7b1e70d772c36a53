"""The ground of the town in its four seasons, in eight stripes from top to bottom, with river, bridge and wall.

The whole map is drawn in one system, 1680 x 4256 from the upper left; a stripe shows its part of it, so all joins fit.
Whatever is random has a seed of its own place, never of the stripe.
"""
import random
from functools import cache
from brush import *
from parts import houses, nature
from parts.houses import masonry, snow

W, H, TILE, STRIPE = 1680, 4256, 112, 532


def up(y):
    """A height of the map, counted from its lower edge, as y of the drawing."""
    return H-y


def mood(**kw):
    return type('Mood', (), dict(dict(snow=False, shade='#5d8a3f', leaf=LEAF, fir=FIR, stone=STONE, earth='#c9a06a', kerb=KERB,
                                      paving=PAVING, moss=LEAF, cliff='#c2a58e'), **kw))


SPRING = mood(name='spring', grass=GRASS, light='#a9db68', deep='#7fbe4c', petals=('#ffffff', '#ff9ac0', '#ffe066', '#c9a2ff'), blossom='#ffc4dc')
SUMMER = mood(name='summer', grass='#9cc448', light='#cfd05c', deep='#78ad3e', petals=('#ffd23c', '#ff8a3c', '#ffffff'), leaf='#57ac45', fir='#378a50',
              earth='#d1a768', paving='#ecc98a', blossom='#ffe066')
HALLOWEEN = mood(name='halloween', grass='#b39a4a', light='#d9a94c', deep='#94853f', petals=('#f08a2c', '#d9483a', '#ffc04a'), leaf='#e08a34', fir='#5c7f62',
                 earth='#96705c', paving='#b3a0bd', kerb='#9389ad', stone='#9186a8', moss='#b3953c', blossom='#ffb43c', cliff='#a08a9c')
WINTER = mood(name='winter', grass='#e6eef9', light='#f6faff', deep='#cfddf1', petals=(), leaf='#7fb59a', fir='#3f8f6a', earth='#c9cfe2', paving='#c3cde0',
              kerb='#b3bcd6', stone='#a3a6c4', cliff='#b0aac8', snow=True, moss=None, blossom=None)
DUSK = '#7a2f5b', .1        # lies over all the land at Halloween
MOODS = {m.name: m for m in (SPRING, SUMMER, HALLOWEEN, WINTER)}

# Where things are: tiles of the street grid, counted from the lower left.
PLOTS = [(x, y) for x in (2, 5, 8, 11) for y in (7, 10, 13, 16)]
CLEARINGS = [(x, y) for x in (2, 5, 8, 11) for y in (27, 30)]
CLIFF_TOP, CLIFF_FOOT = up(2742), up(2494)


def plot(x, y, grow=0, r=38):
    return rect(x*TILE-grow, up((y+2)*TILE)-grow, 2*TILE+2*grow, 2*TILE+2*grow, r)


def streets():
    """Paved ground; what lies inside twice is a hole."""
    town = rect(TILE+6, up(19*TILE), 13*TILE-12, 13*TILE, 34)
    holes = [step for x, y in PLOTS for step in plot(x, y, 13)]
    return (town + holes + rect(7*TILE+4, up(6*TILE), TILE-8, 2*TILE, 0) + rect(-20, up(4*TILE), W+40, TILE, 0)
            + rect(2*TILE, up(22*TILE)+2, 11*TILE, TILE-4, 40) + rect(7*TILE+4, up(21*TILE)-4, TILE-8, 20, 0))


def walk(points, step, closed=True):
    """Pieces of about equal length along a line."""
    points = points + points[:1] if closed else points
    marks = [0]
    for a, b in zip(points, points[1:]):
        marks.append(marks[-1]+math.hypot(b[0]-a[0], b[1]-a[1]))
    n = max(1, round(marks[-1]/step))
    out, i = [], 0
    for k in range(n+1):
        want = marks[-1]*k/n
        while i < len(points)-2 and marks[i+1] < want:
            i += 1
        t = (want-marks[i])/((marks[i+1]-marks[i]) or 1)
        out.append((points[i][0]+(points[i+1][0]-points[i][0])*t, points[i][1]+(points[i+1][1]-points[i][1])*t))
    return list(zip(out, out[1:]))


def stone_line(c, m, line, closed, top, low, step=27):
    """A kerb of separate stones."""
    body, shade, frame = [], [], []
    for a, b in walk(line, step, closed):
        if not top-20 < a[1] < low+20:
            continue
        l = math.hypot(b[0]-a[0], b[1]-a[1]) or 1
        dx, dy = (b[0]-a[0])/l, (b[1]-a[1])/l
        def quad(end, wide, lift=0):
            return poly([(a[0]+dx*end-dy*wide, a[1]+dy*end+dx*wide-lift), (b[0]-dx*end-dy*wide, b[1]-dy*end+dx*wide-lift),
                         (b[0]-dx*end+dy*wide, b[1]-dy*end-dx*wide-lift), (a[0]+dx*end+dy*wide, a[1]+dy*end-dx*wide-lift)], 4)
        frame += quad(-.6, 7.6)
        shade += quad(1.3, 5.2)
        body += quad(2, 3.8, 1.3)
    c.fill(frame, mix(INK, m.kerb, .18)) if frame else None
    c.fill(shade, dark(m.kerb, .3)) if shade else None
    c.fill(body, lite(m.kerb, .3)) if body else None


def inner_kerbs(c, m, top, low):
    for x, y in PLOTS:
        if up((y+2)*TILE)-20 < low and up(y*TILE)+20 > top:
            stone_line(c, m, flat(plot(x, y, 15), 6), True, top, low, 21)
    left, right = TILE+3, 14*TILE-3
    avenue = (7*TILE+2, 8*TILE-2)
    foot, head = up(6*TILE)+3, up(19*TILE)+7
    r = 34
    def corner(x, y, a):
        return arc(x, y, r, a, a+90, n=6)
    stone_line(c, m, [(avenue[0], up(4*TILE)-4), (avenue[0], foot)]+corner(left+r, foot-r, 90)+corner(left+r, head+r, 180)+[(avenue[0]+4, head)], False, top, low)
    stone_line(c, m, [(avenue[1], up(4*TILE)-4), (avenue[1], foot)]+corner(right-r, foot-r, 0)[::-1]+corner(right-r, head+r, 270)[::-1]
               + [(avenue[1]-4, head)], False, top, low)
    stone_line(c, m, [(-14, up(4*TILE)+2), (avenue[0], up(4*TILE)+2)], False, top, low)
    stone_line(c, m, [(avenue[1], up(4*TILE)+2), (W+14, up(4*TILE)+2)], False, top, low)
    stone_line(c, m, [(-14, up(3*TILE)-2), (W+14, up(3*TILE)-2)], False, top, low)
    road = flat(rect(2*TILE, up(22*TILE)+4, 11*TILE, TILE-8, 40), 5)
    stone_line(c, m, road, True, top, low)


@cache
def stones():
    """All paving stones of the town: (x, y, width, luck)."""
    out, rand = [], random.Random(7)
    for row in range(int(up(22*TILE)//16), int(up(3*TILE)//16)+1):
        x = -rand.uniform(0, 30)
        while x < W:
            wide = rand.uniform(26, 44)
            out.append((x, row*16, wide, rand.random()))
            x += wide
    return out


def paving(c, m, top, low):
    with c.clip(streets()):
        c.fill(rect(0, top, W, low-top, 0), m.paving)
        tones = {lite(m.paving, .3): [], dark(m.paving, .1): [], lite(m.paving, .14): [], dark(m.paving, .05): []}
        names, joints = list(tones), []
        for x, y, wide, luck in stones():
            if top-20 < y < low:
                if luck < .56:
                    tones[names[int(luck*100) % 4]] += rect(x+1.5, y+1.5, wide-3, 13, 4)
                joints += [('M', (x+3, y+16)), ('L', (x+wide-4, y+16)), ('M', (x+wide, y+3)), ('L', (x+wide, y+12))]
        for tone, path in tones.items():
            if path:
                c.fill(path, tone, .8)
        if joints:
            c.stroke(joints, dark(m.paving, .42), 1.7, .55)
        if m.snow:
            rand = random.Random(5)
            for _ in range(150):
                x, y, r = rand.uniform(0, W), rand.uniform(up(22*TILE), up(3*TILE)), rand.uniform(14, 46)
                if top-50 < y < low+50:
                    c.fill(blob([(x-r, y), (x-r*.4, y-r*.3), (x+r*.5, y-r*.25), (x+r, y), (x+r*.3, y+r*.28), (x-r*.5, y+r*.22)]), m.light, .85)
        for i, y in enumerate((6, 9, 12, 15, 18)):
            for x in (1, 4, 7, 10, 13):
                cx, cy = (x+.5)*TILE, up((y+.5)*TILE)
                if top-60 < cy < low+60 and (x == 7 or (x+y) % 2):
                    mosaic(c, m, cx, cy, 44 if x == 7 else 34, x == 7)
        litter(c, m, top, low)
        # the kerbs throw a soft shade on the paving
        for x, y in PLOTS:
            if up((y+2)*TILE)-30 < low and up(y*TILE)+30 > top:
                c.stroke(plot(x, y, 22, 44), dark(m.paving, .8), 10, .16)


def mosaic(c, m, x, y, r, rich):
    """A round pattern of stones in the paving."""
    k = .8
    c.fill(ellipse(x, y, r+3, (r+3)*k), dark(m.paving, .2))
    for inner, outer, n, tone in ((r*.62, r, 16, lite(m.paving, .2)), (r*.26, r*.6, 9, mix(m.paving, m.kerb, .6) if rich else dark(m.paving, .08))):
        path = []
        for i in range(n):
            a, b = (i+.08)*math.tau/n, (i+.92)*math.tau/n
            path += poly([(x+q*math.cos(t), y+q*k*math.sin(t)) for q, t in ((inner+1, a), (outer-1, a), (outer, (a+b)/2), (outer-1, b), (inner+1, b))], 2)
        c.fill(path, tone)
    c.fill(ellipse(x, y, r*.22, r*.22*k), '#e9b04c' if rich else lite(m.paving, .3))


def ground(c, m, top, low):
    """Grass with soft patches, tufts and flowers."""
    c.fill(rect(0, top-2, W, low-top+4, 0), m.grass)
    rand = random.Random(3)
    patches = {m.light: [], m.deep: []}
    for _ in range(900):
        x, y, r, tone = rand.uniform(0, W), rand.uniform(0, H), rand.uniform(26, 95), rand.choice((m.light, m.deep))
        wob = [rand.uniform(.75, 1.15) for _ in range(7)]
        if top-60 < y < low+60:
            c.fill(blob([(x+r*w*math.cos(i*.8976), y+r*.42*w*math.sin(i*.8976)) for i, w in enumerate(wob)]), tone, .42)
    tufts, pale, bloom = [], [], {}
    for _ in range(3600):
        x, y, luck = rand.uniform(0, W), rand.uniform(0, H), rand.random()
        if top-12 < y < low+12:
            group = tufts if luck < .7 else pale
            for q in (-4.5, 0, 4.5):
                group += [('M', (x+q*.5, y)), ('Q', (x+q*.6, y-5), (x+q*1.2, y-9+abs(q)*.6))]
    c.stroke(tufts, dark(m.deep, .34), 1.9, .75)
    c.stroke(pale, lite(m.light, .4), 1.9, .8)
    for _ in range(330 if m.petals else 0):
        x, y, n, tone = rand.uniform(0, W), rand.uniform(0, H), rand.randint(2, 6), rand.choice(m.petals)
        for _ in range(n):
            px, py = x+rand.gauss(0, 20), y+rand.gauss(0, 11)
            if top-6 < py < low+6:
                for a in range(5):
                    bloom.setdefault(tone, []).append(ellipse(px+3.2*math.cos(a*1.257), py+3.2*math.sin(a*1.257), 2.3))
                bloom.setdefault(GOLD, []).append(ellipse(px, py, 1.9))
    for tone, parts in bloom.items():
        for part in (0, 1):             # neighbours overlap: two layers, so that no holes come to be
            some = [step for path in parts[part::2] for step in path]
            if some:
                c.fill(some, tone)


def earth(c, m, path, k=1):
    """Trodden ground with a soft edge."""
    c.stroke(path, mix(m.earth, m.grass, .55), 16*k, .8)
    c.fill(path, m.earth)


def ways(c, m, top, low):
    """Clearings and paths of the wood, the trodden ground under the houses."""
    if low > up(32*TILE)-60 and top < CLIFF_TOP:
        mid = 7.5*TILE
        lines = [[(mid-4, CLIFF_TOP+30), (mid+14, up(26*TILE)), (mid-12, up(29.4*TILE)), (mid+10, up(31.5*TILE)), (mid-20, up(32.6*TILE))]]
        for y in (26.6, 29.5):
            lines += [[(3*TILE, up(y*TILE)), (4.6*TILE, up(y*TILE)+12), (6*TILE, up(y*TILE)-6), (mid, up(y*TILE)+8), (9*TILE, up(y*TILE)-8),
                       (10.5*TILE, up(y*TILE)+8), (12*TILE, up(y*TILE))]]
        for width, tone in ((62, mix(m.earth, m.grass, .6)), (46, m.earth)):
            for line in lines:
                c.stroke(line, tone, width)
            for x, y in CLEARINGS:
                cx, cy, k = (x+1)*TILE, up(y*TILE)-34, 1 if width < 60 else 1.1
                c.fill(blob([(cx+r*k*math.cos(a), cy+r*k*.46*math.sin(a)) for a, r in ((0, 118), (.8, 128), (1.57, 116), (2.4, 130), (3.1, 112), (3.9, 126), (4.7, 112),
                                                                                      (5.5, 124))]), tone)
        rand = random.Random(11)
        for line in lines:
            for a, b in walk(flat(curve(line), 5), 34, False):
                nature.pebbles(c, a[0]+rand.uniform(-20, 20), a[1]+rand.uniform(-12, 12), rand.uniform(.3, .55), mix(m.stone, m.earth, .4))
    for x, y in PLOTS:
        cx, cy = (x+1)*TILE, up(y*TILE)
        if cy > top-10 and cy-60 < low:
            for k, tone in ((1, mix(m.earth, m.grass, .6)), (.9, mix(m.earth, m.grass, .25))):
                c.fill(blob([(cx-100*k, cy-8), (cx-78*k, cy-26*k), (cx-30, cy-34*k), (cx+34, cy-32*k), (cx+82*k, cy-26*k), (cx+100*k, cy-6), (cx+74*k, cy+3+5*k), (cx, cy+4+6*k), (cx-72*k, cy+3+5*k)]), tone)


def cliff(c, m, top, low):
    """The rock face behind the dungeons, with grass on its edge."""
    if low < CLIFF_TOP-60 or top > CLIFF_FOOT+60:
        return
    rand = random.Random(21)
    rim, x = [], -30
    while x < W+40:
        rim.append((x, CLIFF_TOP+rand.uniform(-16, 16)))
        x += rand.uniform(60, 110)
    foot = [(x, CLIFF_FOOT+rand.uniform(-8, 12)) for x in range(-30, W+61, 70)]
    c.stroke(foot, dark(m.deep, .7), 26, .3)
    face = blob([(*p, 0) if i in (0, len(rim)-1) else p for i, p in enumerate(rim)] + [(*p, 0) if i in (0, len(foot)-1) else p for i, p in enumerate(foot[::-1])])
    with c.thing():
        c.shape(face, (lite(m.cliff, .1), dark(m.cliff, .35)), shade=0, light=0)
    with c.clip(face):
        x = -40
        while x < W+40:
            wide, y = rand.uniform(52, 96), CLIFF_TOP-30
            while y < CLIFF_FOOT+10:
                high = rand.uniform(48, 104)
                k = (y-CLIFF_TOP)/(CLIFF_FOOT-CLIFF_TOP)
                tone = mix(lite(m.cliff, rand.uniform(0, .22)), dark(m.cliff, .5), max(0, min(1, k*.75)))
                j = [rand.uniform(-7, 7) for _ in range(6)]
                c.shape(poly([(x+j[0], y+j[1]), (x+wide*.55, y-5+j[2]), (x+wide+j[3], y+6), (x+wide+j[4], y+high-4), (x+wide*.4, y+high+j[5]), (x, y+high-8)], 7),
                        tone, shade=7, light=3, line=2)
                if m.moss and rand.random() < .2:
                    c.fill(ellipse(x+wide*.4, y+4, wide*.34, 7), m.moss, .75)
                if m.snow and rand.random() < .5:
                    c.fill(blob([(x+4, y+2), (x+wide*.5, y-5), (x+wide-4, y+5), (x+wide*.6, y+9), (x+wide*.3, y+7)]), SNOW, .95)
                y += high-2
            x += wide-2
    turf, drip = [], flat(curve(rim), 4)
    for i, (x, y) in enumerate(drip):
        turf.append((x, y+(8, 20, 12, 26, 15)[i % 5]))
    col = SNOW if m.snow else m.grass
    with c.thing():
        c.shape(blob([(drip[0][0], drip[0][1]-22, 0)]+[(x, y-13) for x, y in drip[1:-1]]+[(drip[-1][0], drip[-1][1]-22, 0)]+[(*turf[-1], 0)]+turf[-2:0:-1]+[(*turf[0], 0)]), col, light=0)
    c.fill(blob([(drip[0][0], drip[0][1]-40, 0)]+[(x, y-26) for x, y in drip[1:-1]]+[(drip[-1][0], drip[-1][1]-40, 0)]+[(x, y-3) for x, y in drip[::-1]]), m.grass)


def stairs(c, m, top, low):
    """From the street of the dungeons up to the wood."""
    if low < CLIFF_TOP-60 or top > CLIFF_FOOT+60:
        return
    x, n = 7.45*TILE, 15
    stone = lite(m.cliff, .25)
    with c.thing():
        for i in range(n):
            y = CLIFF_TOP-6+(CLIFF_FOOT+6-CLIFF_TOP)*i/n
            high = (CLIFF_FOOT+6-CLIFF_TOP)/n
            w = 22+i*.45
            c.shape(rect(x-w, y, 2*w, high+2, 2), dark(stone, .3), light=0, line=1.6)
            c.shape(rect(x-w, y, 2*w, high*.5, 2), SNOW if m.snow else lite(stone, .25), shade=1, line=1.4)
    for s in (-1, 1):
        with c.thing(2.8):
            c.shape(poly([(x+s*24, CLIFF_TOP-26), (x+s*24+5, CLIFF_TOP-26), (x+s*31+5, CLIFF_FOOT-24), (x+s*31, CLIFF_FOOT-24)], 1), WOOD, line=1.6)
            for i in range(5):
                t = i/4
                px, py = x+s*(24+7*t)+2.5, CLIFF_TOP+(CLIFF_FOOT-CLIFF_TOP)*t
                c.shape(rect(px-4, py-32, 8, 36, 2), BEAM, line=1.6)


def waterfall(c, m, top, low, x=118):
    """Falls from the wood into a pool, and runs on to the river."""
    if low < CLIFF_TOP-90 or top > up(2330):
        return
    blue, pale = ('#58b4ea', '#bfe9ff') if not m.snow else ('#a9d4f0', '#eefaff')
    bank, mouth = mix(m.earth, m.grass, .3), up(2338)
    brook = tube([(x+4, CLIFF_FOOT+6), (x+20, CLIFF_FOOT+50), (x-6, CLIFF_FOOT+96), (x+8, mouth+30)], [34, 22, 22, 30])
    c.stroke(brook, bank, 14)
    spring = tube([(x-60, CLIFF_TOP-128), (x-44, CLIFF_TOP-92), (x-8, CLIFF_TOP-60), (x, CLIFF_TOP-6)], [13, 16, 20, 28])
    c.stroke(spring, bank, 12)
    for path in (spring, brook):
        c.shape(path, (pale, blue), shade=2, light=0, line=2)
    for q, w, k in ((-88, -126, .62), (-64, -138, .9), (-34, -124, .66)):        # it rises among stones
        nature.rock(c, x+q, CLIFF_TOP+w, k, m.stone, m.moss)
    fall = poly([(x-28, CLIFF_TOP-12), (x+28, CLIFF_TOP-12), (x+36, CLIFF_FOOT+4), (x-36, CLIFF_FOOT+4)], 8)
    with c.thing():
        c.shape(fall, (lite(blue, .1), blue), lambda: [c.fill(poly([(x+q-w, CLIFF_TOP-20), (x+q+w, CLIFF_TOP-20), (x+q*1.3+w*1.4, CLIFF_FOOT+10), (x+q*1.3-w*1.4, CLIFF_FOOT+10)], 0), tone, .85)
                                                      for q, w, tone in ((-19, 5, pale), (-4, 3.4, '#ffffff'), (11, 5, pale), (23, 2.6, '#ffffff'))], shade=3, light=2)
    c.shape(ellipse(x+2, CLIFF_FOOT+10, 56, 17), blue, line=2.2, shade=2)
    for q, w, r in ((-34, 2, 13), (-16, -3, 15), (4, -4, 16), (24, -2, 14), (38, 3, 11)):
        c.fill(ellipse(x+q, CLIFF_FOOT+w, r, r*.72), '#ffffff', .92)
    for q, w in ((6, 56), (20, 72), (-8, 96), (6, 118)):
        c.stroke([(x+q-10, CLIFF_FOOT+w), (x+q, CLIFF_FOOT+w+4), (x+q+12, CLIFF_FOOT+w)], '#ffffff', 3, .75)
    for q, w, k in ((-62, 14, .6), (56, 16, .7), (-36, -168-CLIFF_FOOT+CLIFF_TOP+148, .6), (38, CLIFF_TOP-CLIFF_FOOT-10, .6)):
        nature.rock(c, x+q, CLIFF_FOOT+w, k, m.stone, m.moss)


def hills(c, m, top, low):
    """Rounded hills at the upper end of the world."""
    if top > 560:
        return
    for x, y, wide, high, tone in ((190, 150, 330, 130, .2), (760, 130, 360, 120, .26), (1400, 160, 380, 150, .16), (480, 230, 300, 120, .08), (1080, 250, 330, 130, .1),
                                   (1640, 270, 240, 110, .04), (20, 280, 240, 120, .02)):
        col = mix(m.deep, m.light, tone*2.4)
        path = blob([(x-wide, y, 0), (x-wide*.62, y-high*.55), (x-wide*.1, y-high), (x+wide*.5, y-high*.62), (x+wide, y, 0), (x, y+24)])
        c.fill(path, (lite(col, .22), m.grass))
        c.stroke([(x-wide*.96, y-6), (x-wide*.62, y-high*.55), (x-wide*.1, y-high), (x+wide*.5, y-high*.62), (x+wide*.96, y-6)], dark(m.deep, .35), 2.6, .55)


def blocked(x, y):
    """No tree here: clearings, paths and the places of the dungeons."""
    for px, py in CLEARINGS:
        if px*TILE-34 < x < (px+2)*TILE+34 and up((py+2)*TILE)+10 < y < up(py*TILE)+92:
            return True
    if abs(x-7.5*TILE) < 70 and y > up(33*TILE):
        return True
    for row in (26.6, 29.5):
        if 2.4*TILE < x < 12.6*TILE and up(row*TILE)-26 < y < up(row*TILE)+90:
            return True
    return False


@cache
def plants(name):
    """Everything that stands on the ground: (foot, x, height, half width, draw), from back to front."""
    m, rand, out = MOODS[name], random.Random(31), []

    def put(x, y, draw, tall=60, broad=40, /, **kw):
        if 40 < x < 190 and CLIFF_TOP-150 < y < up(2320) or abs(x-838) < 46 and CLIFF_TOP-40 < y < CLIFF_FOOT+40:
            return                                          # the brook and the stairs
        out.append((y, x, tall, broad, draw, kw))

    def small(x, y, k=1):
        """Something small that fits the season."""
        kinds = ['bush', 'bush', 'rock', 'flowers', 'flowers']
        kinds += {'spring': ['flowers', 'mushroom'], 'summer': ['sunflower', 'sunflower', 'flowers'], 'halloween': ['pumpkin', 'pumpkin', 'lantern', 'mushroom'],
                  'winter': ['rock', 'bush', 'stump']}[name]
        kind = rand.choice(kinds)
        if kind == 'bush' or kind == 'flowers' and not m.petals:
            put(x, y, houses.bush, scale=rand.uniform(.75, 1.05)*k, leaf=rand.choice((m.leaf, dark(m.leaf, .12))), flowers=m.blossom)
        elif kind == 'rock':
            put(x, y, nature.rock, scale=rand.uniform(.55, .9)*k, stone=m.stone, moss=m.moss)
        elif kind == 'flowers':
            put(x, y, nature.flowers, scale=rand.uniform(.8, 1.1)*k, petals=rand.choice((m.petals, m.petals[:1], m.petals[1:2])), leaf=m.leaf)
        elif kind == 'sunflower':
            for q in (-15, 14, 0):
                put(x+q, y+abs(q)*-.3, nature.sunflower, 70, scale=rand.uniform(.7, .95)*k)
        elif kind in ('pumpkin', 'lantern'):
            put(x, y, nature.pumpkin, scale=rand.uniform(.7, 1)*k, face=kind == 'lantern')
        elif kind == 'mushroom':
            put(x, y, nature.mushroom, scale=rand.uniform(.7, 1)*k)
            put(x+15, y+3, nature.mushroom, scale=.5*k)
        else:
            put(x, y, nature.stump, scale=.8*k)

    def wood(x, y, k=1):
        """One tree of the forest."""
        luck = rand.random()
        if name == 'halloween' and luck < .22:
            put(x, y, nature.bare_tree, 150, 60, scale=.72*k, leaves=m.leaf)
        elif luck < .34:
            put(x, y, broadleaf, 150, 60, scale=.66*k, leaf=rand.choice((m.leaf, dark(m.leaf, .15), m.blossom or m.leaf) if name == 'spring' else (m.leaf, dark(m.leaf, .15))))
        else:
            put(x, y, firtree, 150, 50, leaf=rand.choice((m.fir, mix(m.fir, m.leaf, .35), lite(m.fir, .12))), high=rand.uniform(104, 140)*k, wide=rand.uniform(44, 54)*k)

    # the wood around the clearings and up to the hills
    y, odd = 120, 0
    while y < CLIFF_TOP-36:
        x = -10+odd*44
        while x < W+20:
            px, py = x+rand.uniform(-13, 13), y+rand.uniform(-11, 11)
            dense = .96 if y < up(32*TILE) or y < CLIFF_TOP-190 else .3
            if not blocked(px, py) and rand.random() < dense and not (y < 200 and rand.random() < .45):
                wood(px, py)
            elif rand.random() < .3 and not blocked(px, py-30):
                small(px, py)
            x += 88
        y, odd = y+58, 1-odd
    for _ in range(26):                                     # stony ground above the dungeons
        x, y = rand.uniform(20, W-20), rand.uniform(CLIFF_TOP-150, CLIFF_TOP-40)
        if abs(x-7.5*TILE) > 70:
            put(x, y, nature.rock, scale=rand.uniform(.7, 1.5), stone=m.stone, moss=m.moss)
    for x in (30, 120, 200, 506, 842, 1176, 1480, 1560, 1650):      # between the dungeons
        small(x+rand.uniform(-16, 16), up(22.2*TILE)+rand.uniform(-6, 6))
        put(x+rand.uniform(-26, 26), up(22.25*TILE)-8, nature.rock, scale=rand.uniform(.7, 1.1), stone=m.stone, moss=m.moss)
    for x in list(range(20, 220, 34))+list(range(1480, 1680, 34)):
        small(x, up(21*TILE)+rand.uniform(-110, -20))
    for side in (0, 14):                                    # both edges of the town
        for y in range(6, 19):
            for _ in range(2):
                small(side*TILE+rand.uniform(14, 94), up((y+rand.random())*TILE))
        for y in (7, 10, 13, 16):
            put(side*TILE+(98 if side == 0 else 14), up(y*TILE)-2, houses.lamp, 110, scale=.92)
    for x, y in PLOTS:                                      # the gardens
        left, right, back, foot = x*TILE, (x+2)*TILE, up((y+2)*TILE), up(y*TILE)
        kind = (x+2*y) % 4
        if kind in (0, 2):                                  # a hedge or a fence behind the house
            for q in range(left+14, right-20, 30):
                put(q+18, back+16, hedge, leaf=dark(m.leaf, .1), flowers=m.blossom if q % 4 else None)
        else:
            put(left+6, back+18, houses.fence, 40, 60, n=8)
            put(left+118, back+18, houses.fence, 40, 60, n=8)
        for i, q in enumerate((left+16, right-16)):
            if (kind+i) % 3 == 0:
                put(q, back+92, firtree, 120, 40, leaf=lite(m.fir, .1), high=96, wide=36)
            elif name == 'halloween' and (kind+i) % 3 == 1:
                put(q, back+92, nature.bare_tree, 120, 50, scale=.62, leaves=m.leaf)
            else:
                put(q, back+92, fruittree, 120, 40, leaf=m.leaf if i else mix(m.leaf, m.light, .25), fruit=dict(spring='#ff9ac0', summer=RED, halloween=None, winter=None)[name])
            small(q+(14 if i == 0 else -14), back+116+rand.uniform(0, 8), .7)
        if m.petals:
            put(left+16, foot-40, nature.flowers, scale=.8, wide=20, petals=m.petals, leaf=m.leaf)
            put(right-16, foot-44, nature.flowers, scale=.8, wide=20, petals=m.petals[::-1], leaf=m.leaf)
    for y0, y1, n in ((up(4*TILE)-16, up(5*TILE)+4, 26), (up(5*TILE)-10, up(6*TILE)+18, 30)):         # before and behind the wall
        for _ in range(n):
            x = rand.uniform(20, W-20)
            if not 730 < x < 1290 or y0 < up(5*TILE) and abs(x-840) > 90:
                small(x, rand.uniform(y1, y0), .9)
    field(put, small, m, rand)
    return sorted(out, key=lambda row: row[:2])


def field(put, small, m, rand):
    """The meadow below the entry street: fences, hay, a little field."""
    foot = up(3*TILE)
    for x in list(range(30, 640, 62))+list(range(1060, W, 62)):
        put(x, foot+44, houses.fence, 40, 60, n=5)
    for _ in range(54):
        x, y = rand.uniform(10, W-10), rand.uniform(foot+62, H+10)
        if not (700 < x < 1010 and y > foot+70):
            small(x, y, 1.1)
    for x, y, k in ((180, 150, 1.1), (262, 168, .9), (1390, 130, 1), (1466, 150, 1.2)):
        if m.name in ('summer', 'halloween', 'spring'):
            put(x, foot+y, nature.haystack, 80, scale=k, hay='#f0c24a' if m.name != 'halloween' else '#d99a44')
        else:
            put(x, foot+y, nature.snowman, 90, scale=k)
    for x, y in ((520, 140), (1200, 190), (620, 250), (60, 250), (1620, 240)):
        put(x, foot+y, nature.logs if x % 40 else nature.stump, 50)


def hedge(c, x, y, leaf, flowers):
    with c.thing():
        c.shape(blob([(x-19, y+2, 0), (x-20, y-14), (x-10, y-23), (x, y-20), (x+10, y-24), (x+20, y-14), (x+19, y+2, 0)]), leaf, line=1.8)
    snow(c, [(x-16, y-17), (x, y-22), (x+16, y-17)], 8)
    if flowers and not c.snow:
        for q, w in ((-9, -12), (6, -16), (11, -6)):
            c.fill(ellipse(x+q, y+w, 2.8), flowers)


def fruittree(c, x, y, leaf, fruit):
    with c.at(x, y, .52):
        nature.tree(c, leaf, high=168, fruit=fruit)


def firtree(c, x, y, leaf, high, wide):
    with c.at(x, y):
        nature.fir(c, leaf, high, wide)


def broadleaf(c, x, y, scale, leaf):
    with c.at(x, y, scale):
        nature.tree(c, leaf)


def pond(c, m, top, low):
    x, y = 856, up(3*TILE)+190
    if low < y-100:
        return
    path = blob([(x-130, y), (x-96, y-44), (x-10, y-56), (x+92, y-46), (x+138, y-4), (x+86, y+44), (x-16, y+54), (x-104, y+42)])
    c.stroke(path, mix(m.earth, m.grass, .3), 22)
    water = '#8fd0ee' if not m.snow else '#cfe6f7'
    c.shape(path, (dark(water, .12), water), lambda: [c.stroke([(x+q, y+w), (x+q+20, y+w+3), (x+q+44, y+w)], '#ffffff', 3, .7)
                                                     for q, w in ((-84, -14), (-10, 22), (36, -24), (-40, 4), (50, 10))], line=2.4)
    for q, w in ((-108, 34), (104, 32), (-126, 4)):
        nature.reeds(c, x+q, y+w, 1, m.fir)
    if not m.snow:
        for q, w in ((-40, 24), (34, 6)):
            c.shape(ellipse(x+q, y+w, 15, 7), m.leaf, line=1.6)
        c.shape(star(x+38, y+2, 8, 4, 6, soft=1), '#ffc4dc', line=1.4)


def grow(c, name, top, low):
    for y, x, high, wide, draw, kw in plants(name):
        if y+12 > top and y-high*1.1 < low:
            c.rand = random.Random(f'{x} {y}')
            draw(c, x, y, **kw)


def stripe(c, name, number):
    """One of the eight stripes, 1 is the topmost."""
    m = MOODS[name]
    top, low = (number-1)*STRIPE, number*STRIPE
    c.snow = m.snow
    river = up(2332), up(2128)      # the water's picture ends 6 higher, behind the far bank
    with c.at(0, -top):
        if number == 4:
            low = river[0]
            c.buf.append(f'<clipPath id="c{c._id()}"><rect width="{W}" height="{low-top}"/></clipPath><g clip-path="url(#c{c.ids})">')
        ground(c, m, top, low)
        hills(c, m, top, low)
        ways(c, m, top, low)
        pond(c, m, top, low)
        cliff(c, m, top, low)
        stairs(c, m, top, low)
        waterfall(c, m, top, low)
        if top < up(3*TILE) and low > up(22*TILE):
            paving(c, m, top, low)
            inner_kerbs(c, m, top, low)
        if number == 4:
            c.fill(rect(0, low-13, W, 14, 0), dark(m.stone, .25))       # the far bank stands in the water
            masonry(c, 0, low-13, W, 13, dark(m.stone, .1), 13)
            c.fill(rect(0, low-16, W, 4, 0), lite(m.stone, .3))
            c.shape(poly([(98, low-24), (154, low-24), (158, low+4), (94, low+4)], 3), '#58b4ea' if not m.snow else '#a9d4f0', lambda: [
                c.fill(rect(x, low-24, w, 30, 0), '#ffffff', .7) for x, w in ((104, 6), (120, 4), (134, 7), (147, 3))], line=2, shade=0, light=0)
        grow(c, name, top, low)
        if name == 'halloween':                            # pools of lamplight
            for side in (1, 14):
                for y in (7, 10, 13, 16):
                    c.glow(side*TILE-12, up(y*TILE)-70, 120, FIRE, .34)
        if number == 4:
            c.buf.append('</g>')
            headland(c, m, river[1])
            grow(c, name, river[1]+12, river[1])        # what stands on the near bank and reaches over it
            rand = random.Random(9)
            for _ in range(30):
                x = rand.uniform(20, W-20)
                if abs(x-840) > 110:
                    rand.choice((nature.rock, nature.reeds, nature.reeds))(c, x, low+rand.uniform(2, 9), rand.uniform(.45, .7))
    if name == 'halloween':
        c.fill(rect(0, 0, W, STRIPE, 0) if number != 4 else rect(0, 0, W, river[0]-top, 0), *DUSK)


def headland(c, m, bank):
    """The tree by the river stands on a tongue of meadow that reaches into the water behind the kerb."""
    def shore(more):
        edge = ((1196, -3), (1244, 12), (1276, 48), (1322, 82), (1390, 96), (1456, 84), (1512, 60), (1580, 52), (1640, 40), (1700, 44))
        return [(x-more*(x < 1380), bank-high-more*(high > 0)) for x, high in edge]
    def land(more):
        return blob(shore(more)+[(1700, bank+8, 0), (1196-more, bank+8, 0)])
    c.fill(land(22), '#bfeaff', .35)
    c.stroke(shore(12), '#ffffff', 5, .8)
    c.shape(land(7), lite(m.earth, .35), shade=0, light=0)
    c.fill(land(-2), m.grass)
    c.stroke(shore(-2), dark(m.deep, .3), 2)
    for x, high, r, tone in ((1330, 48, 40, m.light), (1470, 40, 52, m.light), (1600, 20, 40, m.deep)):
        c.fill(ellipse(x, bank-high, r, r*.36), tone, .5)
    nature.rock(c, 1478, bank-62, .7, m.stone, m.moss)
    for x, high, k in ((1262, 22, .8), (1280, 44, .65), (1548, 48, .8), (1652, 34, .7)):
        nature.reeds(c, x, bank-high, k, m.fir)
    for x, high in ((1312, 16), (1456, 18), (1590, 14)) if m.petals else ():
        nature.flowers(c, x, bank-high, .75, m.petals, leaf=m.leaf, wide=20)
    if m is HALLOWEEN:
        c.fill(land(7), *DUSK)


def litter(c, m, top, low):
    """Grass in the joints, petals, straw or leaves on the streets."""
    rand, grass, bits = random.Random(17), [], {}
    for _ in range(1100):
        x, y, luck = rand.uniform(TILE, W-TILE), rand.uniform(up(22*TILE), up(3*TILE)), rand.random()
        if not top-8 < y < low+8:
            continue
        if luck < .22:
            for q in (-4, 0, 4):
                grass += [('M', (x+q*.4, y)), ('L', (x+q, y-6+abs(q)*.4))]
        elif m.petals:
            tone = m.petals[int(luck*97) % len(m.petals)]
            bits.setdefault(tone, []).append(ellipse(x, y, 3.4, 2, luck*360))
    if grass and not m.snow:
        c.stroke(grass, mix(m.deep, m.paving, .25), 2, .75)
    for tone, paths in bits.items():
        c.fill([step for path in paths for step in path], mix(tone, m.paving, .15), .8)


def water(c):
    blue, w, h = '#4fb4e8', W, c.h
    c.fill(rect(0, 0, w, h, 0), ('#3f9cd8', '#66c4f0'))
    rand = random.Random(2)
    for _ in range(46):
        x, y, r = rand.uniform(-20, w), rand.uniform(8, h-8), rand.uniform(50, 150)
        for dx in (-w, 0, w):
            c.fill(ellipse(x+dx, y, r, r*.12), rand.choice(('#7fd2f6', '#3a90cc')), .45)
    for _ in range(90):
        x, y, r = rand.uniform(0, w), rand.uniform(10, h-10), rand.uniform(12, 34)
        for dx in (-w, 0, w):
            c.stroke([(x+dx-r, y), (x+dx-r*.4, y-4), (x+dx+r*.3, y), (x+dx+r, y-3)], '#dff5ff', 3, .65)


def foam(c):
    """White lines along both banks; the picture is a little higher than the river."""
    rand = random.Random(4)
    for base, side in ((c.h-14, -1), (c.h-204, 1)):
        top = [(x, base+rand.uniform(-4, 4)) for x in range(0, W, 30)]
        line = top+[(W, top[0][1])]
        c.stroke([(-30, line[0][1])]+line, '#ffffff', 6, .85)
        c.stroke([(x, y+side*15+4*math.sin(x/60*math.pi)) for x, y in line], '#e6f8ff', 3, .5)
        for x, y in line[:-1]:
            if rand.random() < .5:
                c.fill(ellipse(x+12, y+side*rand.uniform(8, 16), rand.uniform(2.5, 5)), '#ffffff', .8)


def bridge(c, name):
    """The roadway runs from 784 to 896, up to the street of the dungeons; the parapets stand beside it."""
    m = MOODS[name]
    c.snow = m.snow
    left, right, far = 784, 896, c.h-230
    stone = lite(m.stone, .12)
    c.fill(rect(left-34, far+16, right-left+78, c.h-far-16, 10), '#1d4f86', .3)      # shade on the water
    for y in (far+54, far+138):                                                     # piers
        for x, s in ((left-22, -1), (right+22, 1)):
            with c.thing():
                c.shape(poly([(x-12, y), (x+12, y), (x+12+4*max(s, 0), y+44), (x-12+4*min(s, 0), y+44)], 4), dark(stone, .2),
                        lambda x=x, y=y: masonry(c, x-18, y, 40, 46, dark(stone, .2)))
    c.fill(rect(left-4, far, right-left+8, c.h-far, 0), m.paving)
    with c.clip(rect(left-4, far, right-left+8, c.h-far, 0)):
        y = far-2
        while y < c.h:
            x = left-c.rand.uniform(6, 30)
            while x < right:
                wide = c.rand.uniform(26, 42)
                c.fill(rect(x+1.5, y+1.5, wide-3, 13, 4), c.rand.choice((lite(m.paving, .28), m.paving, dark(m.paving, .08))))
                c.stroke([(x+3, y+16, 0), (x+wide-3, y+16, 0)], dark(m.paving, .42), 1.7, .55)
                x += wide
            y += 16
        c.fill(rect(left-4, far, 18, c.h-far, 0), dark(m.paving, 1), .16)
    for x in (left-9, right+9):
        with c.thing():
            c.shape(rect(x-9, far+2, 18, c.h-far-6, 4), stone, lambda: [c.stroke([(x-9, q, 0), (x+9, q, 0)], dark(stone, .7), 1.8, .7)
                                                                       for q in range(int(far)+24, int(c.h), 26)])
        for y in (far+6, (far+c.h)/2, c.h-8):
            with c.thing():
                c.shape(rect(x-13, y-28, 26, 34, 3), stone, lambda: masonry(c, x-13, y-28, 26, 34, stone, 11))
                c.shape(rect(x-16, y-34, 32, 10, 3), lite(stone, .2))
                if y < c.h-20 or True:
                    c.shape(ellipse(x, y-40, 8), FLAME if name == 'halloween' else lite(stone, .3), line=1.8)
                snow(c, [(x-15, y-35), (x+15, y-35)], 7)
            if name == 'halloween':
                c.glow(x, y-40, 30, FIRE, .4)


def wall(c, name):
    """The town wall; its foot is 32 above the lower edge, the gate open from 784 to 896."""
    m = MOODS[name]
    c.snow = m.snow
    foot, high = c.h-32, 92
    stone = lite(m.stone, .14)
    c.fill(rect(0, foot-2, W, 15, 0), '#2b1840', .2)
    for a, b in ((-20, 724), (956, W+20)):
        with c.thing():
            c.shape(rect(a, foot-high, b-a, high, 0), stone, lambda: masonry(c, a, foot-high, b-a, high, stone, 15), shade=0, light=0)
            c.shape(rect(a, foot-8, b-a, 11, 2), dark(stone, .22), shade=1)
            c.shape(rect(a, foot-high-5, b-a, 12, 2), lite(stone, .22), shade=1)
            n = round((b-a)/34)
            for i in range(n):
                x = a+(b-a)*i/n
                c.shape(rect(x+5, foot-high-24, 23, 21, 3), lite(stone, .1))
                snow(c, [(x+5, foot-high-24), (x+28, foot-high-24)], 7)
    for x in (112, 336, 560, 1120, 1344, 1568):
        with c.thing():
            c.shape(rect(x-30, foot-high-26, 60, high+28, 3), stone, lambda: masonry(c, x-30, foot-high-26, 60, high+30, stone, 14))
            c.shape(rect(x-35, foot-high-34, 70, 13, 3), lite(stone, .2))
            for q in (-34, -10, 14):
                c.shape(rect(x+q, foot-high-50, 20, 18, 3), lite(stone, .1))
                snow(c, [(x+q, foot-high-50), (x+q+20, foot-high-50)], 7)
            houses.banner(c, x, foot-high-6, 26, 50, {'halloween': '#7a4a9c', 'winter': BLUE}.get(name, RED))
    for x in list(range(30, 700, 112))+list(range(1010, W, 112)):
        if m.moss and x not in (254, 1234, 1458):
            houses.vine(c, [(x+8, foot), (x+14, foot-26), (x+4, foot-50), (x+16, foot-78)], m.leaf, m.blossom)
            houses.bush(c, x+6, foot+4, .8, m.leaf, m.blossom)
        if name == 'halloween':
            nature.pumpkin(c, x+44, foot+4, .9, True)
    with c.thing():                                        # the arch leaves 118 for whoever walks through
        c.shape(blob([(752, foot-98, 0), (752, foot-146, 0), (928, foot-146, 0), (928, foot-98, 0), (896, foot-98, 0), (880, foot-112), (840, foot-120), (800, foot-112),
                      (784, foot-98, 0)]), stone, lambda: masonry(c, 750, foot-148, 180, 52, stone, 13))
        c.shape(rect(746, foot-153, 188, 11, 3), lite(stone, .2))
        snow(c, [(780, foot-153), (900, foot-153)], 8)
    houses.sign(c, 840, foot-134, lambda c: c.shape(star(0, 0, 30, soft=2), GOLD), 15, BLUE)
    for x in (752, 928):
        with c.thing():
            houses.tower(c, x, 31, 122, stone, {'halloween': '#7a4a9c', 'winter': BLUE}.get(name, RED), 50, None, 1, foot)
            c.shape(rect(x-35, foot-7, 70, 10, 3), dark(stone, .15))
        houses.torch(c, x, foot-44, .8)


PICTURES = {'GFX/Tileset/common/map_river_01': pic(water), 'GFX/Tileset/common/map_river_02': pic(foam)}
for name in MOODS:
    tail = '' if name == 'summer' else '_'+name
    for number in range(1, 9):
        PICTURES[f'GFX/Tileset/{name}/map_BG_0{number}{tail}'] = pic(stripe, name, number)
    PICTURES[f'GFX/Tileset/{name}/map_BG_04_bridge{tail}'] = pic(bridge, name)
    PICTURES[f'GFX/Tileset/{name}/map_BG_07_wall{tail}'] = pic(wall, name)
