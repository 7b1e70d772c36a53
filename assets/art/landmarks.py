"""Dungeons, farms of the monsters, ruins and the ground under them."""
from brush import *
from parts import goods, nature
from parts.houses import *

ROCK, NIGHT = '#9a90b4', '#3b2346'


def mound(c, points, stone=ROCK, cracks=(), top=None):
    """A heap of rock; cracks: lines; top: where snow and moss lie."""
    def inside():
        for line in cracks:
            c.stroke(line, dark(stone, .6), 2.6, .7)
            c.stroke([(x+2, y+2, *r) for x, y, *r in line], lite(stone, .5), 1.6, .6)
    c.shape(blob(points), stone, inside, shade=9, light=4)
    if top:
        snow(c, top, 13)


def gate(c, x, w, h, stone=STONE, light=None, y=0, deep=NIGHT, block=20):
    """A dark way in with a frame of single stones."""
    r = w/2
    c.shape(arch(x, y, w+block*1.7, h+block*.9), dark(stone, .25))
    c.shape(arch(x, y, w, h), deep, lambda: [c.fill(arch(x, y, w*.7, h*.74), dark(deep, .4), .7), c.glow(x, y-6, w*.75, light, .75) if light else None], shade=0, light=0)
    n = 9
    for i in range(n):
        a = math.pi+math.pi*(i+.5)/n
        q = r+block*.4
        px, py = x+q*math.cos(a), y-h+r*.86+q*.9*math.sin(a)
        with c.at(px, py, turn=math.degrees(a)+90):
            c.shape(rect(-r*.23-2, -block*.5, r*.46+4, block, 3), lite(stone, .12*(i % 3)), line=1.8, shade=2)
    for s in (-1, 1):
        q = y-h+r*1.08
        i = 0
        while q < y-4:
            high = min(19, y-q)
            c.shape(rect(x+s*(r+block*.4)-block*.5-i % 2*2, q, block+i % 2*4, high, 3), lite(stone, .12*(i % 3)), line=1.8, shade=2)
            q, i = q+18, i+1


def goblin(c, x, y, k=1, skin='#8fc64e'):
    """A grinning goblin face, as painted on signs."""
    with c.at(x, y, k), c.thing():
        for s in (-1, 1):
            c.shape(blob([(s*13, -8, 0), (s*34, -20), (s*46, -16, 0), (s*34, 0), (s*15, 8, 0)]), skin)
        c.shape(blob([(0, -24), (18, -16), (20, 2), (10, 18), (0, 22), (-10, 18), (-20, 2), (-18, -16)]), skin)
    with c.at(x, y, k):
        for s in (-1, 1):
            c.fill(blob([(s*3, -2, 0), (s*8, -9), (s*15, -10, 0), (s*11, 1)]), FLAME)
            c.fill(ellipse(s*8.5, -4, 2.2, 3), INK)
        c.fill(blob([(-12, 7, 0), (0, 11), (12, 7, 0), (7, 16), (0, 17), (-7, 16)]), MOUTH)
        for q in (-6, 5):
            c.fill(poly([(q-2.5, 9), (q+2.5, 9), (q, 14)], .4), WHITE)
        c.fill(ellipse(0, 1, 3.4, 4.4), dark(skin, .35))


def dungeon1(c):
    """Overgrown gate of the goblins."""
    with c.thing():
        mound(c, [(-118, 0, 0), (-116, -50), (-100, -96), (-78, -126), (-70, -168), (-30, -204), (16, -212), (60, -192), (80, -146), (104, -112), (116, -56), (120, 0, 0)], ROCK,
              ([(-92, -110), (-70, -92), (-74, -64)], [(78, -140), (64, -116), (76, -92)], [(-104, -40), (-86, -30), (-88, -8)], [(28, -206), (20, -186), (32, -172)],
               [(104, -60), (88, -44), (94, -20)]))
        gate(c, 0, 74, 104, lite(STONE, .1), '#7adf6a')
        c.shape(blob([(-92, -132, 0), (-72, -170), (-34, -208), (16, -217), (62, -197), (92, -130, 0), (78, -142), (66, -120), (52, -152), (36, -136), (20, -164), (0, -146),
                      (-20, -168), (-36, -140), (-52, -160), (-66, -126), (-78, -146)]), LEAF if not c.snow else '#8fbfa6')
        snow(c, [(-74, -168), (-34, -208), (16, -217), (62, -197), (80, -164)], 17)
        for pts in ([(-58, -140), (-64, -104), (-54, -70), (-62, -36)], [(62, -130), (70, -96), (60, -62)], [(24, -150), (28, -132), (20, -112)]):
            vine(c, pts, '#5aa85a', '#ffe066')
    with c.thing():
        c.shape(poly([(-46, -170), (44, -164), (46, -128), (-44, -132)], 3), WOOD, lambda: planks(c, -48, -172, 98, 48, WOOD, 16))
        for q in (-38, 38):
            c.shape(ellipse(q, -150, 3.4), IRON_, line=1.3)
    goblin(c, 0, -149, .8)
    for s in (-1, 1):
        torch(c, s*70, -66, 1.15)
        c.glow(s*70, -80, 34, FIRE, .35)
    skull(c, -78, -1, .95)
    bone(c, -98, -4, .62, -14)
    bone(c, -58, -3, .55, 24)
    skull(c, 82, 0, .72)
    with c.thing():
        c.shape(limb(104, 0, 3, 104, -48, 3), BEAM)
    skull(c, 104, -44, .62)
    bush(c, 62, 1, .55)


IRON_ = '#6c6788'
ICE = '#9fdcf8'


def dungeon1_ice(c):
    """The same gate as a fortress of ice."""
    def blocks(x, y, w, h, col):
        return lambda: [masonry(c, x, y, w, h, col, 18), c.fill(poly([(x, y+h), (x+w*.7, y), (x+w, y), (x+w*.3, y+h)], 0), '#ffffff', .28)]
    for x, h in ((-70, 150), (70, 150)):
        with c.thing():
            crystal(c, x-30*(1 if x < 0 else -1), 0, 14, 96, '#7cc6f2', -12 if x < 0 else 12)
    with c.thing():
        c.shape(rect(-72, -128, 144, 128, 0), ICE, blocks(-74, -130, 148, 132, ICE))
        for i in range(5):
            c.shape(rect(-60+i*26, -146, 17, 20, 2), lite(ICE, .2))
        gate(c, 0, 68, 96, '#c3ecff', '#59e0ff', deep='#23407c')
        for s in (-1, 1):
            c.shape(poly([(s*52, -162), (s*108, -162), (s*112, 0), (s*50, 0)], 3), lite('#8cd0f4', .1), blocks(min(s*52, s*112), -164, 62, 166, '#8cd0f4'))
            c.shape(blob([(s*80-11, -96, 0), (s*80-11, -116), (s*80, -126), (s*80+11, -116), (s*80+11, -96, 0)]), '#fff2a0', shade=2)
            c.shape(blob([(s*80, -232, 0), (s*80+15, -196), (s*80+38, -160, 0), (s*80, -152), (s*80-38, -160, 0), (s*80-15, -196)]), '#4a8fe0',
                    lambda s=s: tiles(c, s*80-40, -234, 80, 82, '#4a8fe0', 16, 12))
            crystal(c, s*80, -222, 5, 24, '#d7f5ff')
            snow(c, [(s*80-15, -196), (s*80, -228), (s*80+15, -196)], 12)
    for x in (-58, -44, -28, -12, 6, 22, 40, 56):
        h = 14+(x*7 % 13)
        c.shape(poly([(x-6, -126), (x+6, -126), (x, -126+h)], 1.2), '#e4f8ff', line=1.6, shade=1)
    with c.thing():
        crystal(c, 0, -140, 15, 62, SAPPHIRE)
        crystal(c, -18, -140, 9, 36, '#b6ecff', -8)
        crystal(c, 18, -140, 9, 40, '#b6ecff', 8)
    c.sparkle(-6, -178, 12)
    for x, w, h, lean in ((-100, 10, 42, -8), (-84, 8, 26, -2), (96, 11, 48, 8), (80, 7, 24, 2), (110, 7, 24, 4)):
        with c.thing():
            crystal(c, x, 0, w, h, SAPPHIRE if h > 30 else '#b6ecff', lean)
    for x, y in ((-46, -148), (60, -200), (98, -130), (-104, -176)):
        c.sparkle(x, y, 9)
    with c.thing():
        c.shape(blob([(-118, 3, 0), (-96, -8), (-58, -5), (-44, 4, 0)]), SNOW)
        c.shape(blob([(44, 4, 0), (60, -7), (92, -8), (118, 3, 0)]), SNOW)


def dungeon2(c):
    """A stone giant whose mouth is the way in."""
    stone = '#a39bb8'
    with c.thing():
        for s in (-1, 1):                                            # hands at both sides
            c.shape(blob([(s*70, 0, 0), (s*72, -40), (s*94, -58), (s*116, -44), (s*120, 0, 0)]), dark(stone, .12))
            for i in range(4):
                c.shape(limb(s*(78+i*11), -30+i*2, 6.5, s*(77+i*12), -7, 7), lite(stone, .12), line=1.8)
        mound(c, [(-98, 0, 0), (-100, -70), (-96, -130), (-70, -186), (-20, -212), (30, -210), (74, -184), (98, -128), (101, -70), (98, 0, 0)], stone,
              ([(-40, -204), (-30, -184), (-42, -170)], [(54, -192), (44, -176), (56, -162)], [(-94, -70), (-78, -62), (-82, -44)], [(92, -96), (78, -84), (84, -66)]),
              [(-78, -178), (-20, -212), (30, -211), (80, -176)])
        for s in (-1, 1):
            c.shape(blob([(s*18, -142), (s*44, -148), (s*66, -138), (s*64, -116), (s*42, -108), (s*22, -118)]), NIGHT, shade=0, light=0)
            c.shape(ellipse(s*42, -127, 12, 11), FLAME, shade=0, light=0, line=1.6)
            c.shape(ellipse(s*41, -126, 5, 6.5), ORANGE, shade=0, light=0, line=0)
        c.shape(blob([(-78, -138, 0), (-74, -158), (-30, -160), (0, -142, 0), (30, -160), (74, -158), (78, -138, 0), (30, -146), (0, -128), (-30, -146)]), lite(stone, .12))
        c.shape(blob([(-14, -138, 0), (14, -138, 0), (24, -100), (0, -92), (-24, -100)]), lite(stone, .16))
        mouth = blob([(-62, 0, 0), (-66, -44), (-50, -78), (0, -86), (50, -78), (66, -44), (62, 0, 0)])
        c.shape(mouth, NIGHT, lambda: [c.glow(0, -6, 62, ORANGE, .65), c.fill(ellipse(0, 8, 40, 20), '#c9566a', .55)], shade=0, light=0)
        for x, h, w in ((-44, 22, 9), (-24, 18, 9), (0, 15, 9), (24, 18, 9), (44, 22, 9)):
            y = -80+abs(x)*.16
            c.shape(poly([(x-w, y), (x+w, y), (x+w*.6, y+h), (x-w*.6, y+h)], 3), BONE, line=1.8)
        for s in (-1, 1):
            c.shape(poly([(s*40, 0), (s*60, 0), (s*56, -26), (s*44, -24)], 3), BONE, line=1.8)
        if not c.snow:
            c.shape(blob([(-84, -168, 0), (-56, -200), (-12, -216), (34, -214), (78, -184, 0), (60, -188), (50, -172), (34, -194), (14, -180), (-4, -198), (-26, -180), (-44, -190), (-62, -168)]), LEAF)
    if not c.snow:
        nature.flowers(c, -30, -203, .7)
        bush(c, 24, -206, .8, '#57ac45', '#ff9ac0')
    else:
        with c.at(24, -206, .26):
            nature.fir(c)
    for s in (-1, 1):
        firebowl(c, s*80, 2, .8)
    nature.rock(c, -108, 2, .5)


def dungeon3(c):
    """Black gate with veins of lava, guarded by a dragon's head."""
    black, lava = '#5c4a6e', '#ff7a1e'
    def vein(points, w=4):
        c.stroke(points, '#a83a1e', w+3)
        c.stroke(points, lava, w)
        c.stroke(points, FLAME, w*.4)
    with c.thing():
        for x, h, w in ((-102, 128, 26), (102, 120, 26), (-66, 176, 34), (66, 182, 34)):
            c.shape(poly([(x-w, 0), (x-w*.8, -h*.7), (x-w*.1, -h), (x+w*.6, -h*.76), (x+w, 0)], 3), black, shade=7)
        c.shape(poly([(-80, 0), (-78, -128), (-46, -158), (46, -158), (78, -128), (80, 0)], 5), lite(black, .08), lambda: masonry(c, -82, -160, 164, 162, lite(black, .08), 20), shade=8)
    for pts in ([(-70, -4), (-62, -34), (-72, -58), (-60, -92)], [(70, -2), (60, -30), (72, -64), (58, -98)], [(-98, -6), (-102, -40), (-94, -70)], [(100, -4), (106, -36), (96, -66)],
                [(-66, -150), (-58, -128)], [(62, -152), (70, -130)]):
        vein(pts)
    with c.thing():
        gate(c, 0, 68, 88, dark(black, .05), lava, deep='#4a1626')
    with c.clip(arch(0, 0, 66, 86)):
        c.fill(blob([(-40, 4, 0), (-30, -16), (-10, -10), (6, -20), (22, -11), (40, -18), (42, 4, 0)]), lava)
        c.fill(blob([(-40, 6, 0), (-24, -6), (-4, -4), (12, -11), (40, -7), (42, 6, 0)]), FLAME)
    red = '#c93a4a'
    with c.thing():                                                # the dragon's head
        for s in (-1, 1):
            c.shape(tube([(s*24, -192), (s*48, -212), (s*58, -238)], [9, 7, 0]), BONE)
            c.shape(blob([(s*34, -170, 0), (s*66, -190), (s*84, -184, 0), (s*74, -172), (s*78, -158, 0), (s*58, -154), (s*34, -146, 0)]), dark(red, .2))
        c.shape(blob([(0, -214), (28, -204), (42, -176), (34, -148), (26, -124), (0, -112), (-26, -124), (-34, -148), (-42, -176), (-28, -204)]), red,
                lambda: [c.fill(ellipse(0, -126, 24, 16), lite(red, .25), .8)])
        for i, y in enumerate((-212, -196, -180)):
            c.shape(poly([(-7+i, y+8), (0, y-12+i*3), (7-i, y+8)], 1.5), ORANGE, line=1.7)
    for s in (-1, 1):
        c.shape(blob([(s*9, -162, 0), (s*18, -176), (s*32, -177, 0), (s*26, -162)]), FLAME, line=2, shade=0)
        c.fill(ellipse(s*19, -168, 2.4, 6), INK)
        c.fill(ellipse(s*9, -138, 3, 4), INK)
        c.shape(poly([(s*10, -122), (s*20, -125), (s*15, -106)], 1), WHITE, line=1.6)
    c.stroke([(-26, -126), (-12, -119), (0, -122), (12, -119), (26, -126)], dark(red, .9), 2.6)
    c.snow and snow(c, [(-80, -126), (-66, -142), (-50, -152)], 10)
    c.snow and snow(c, [(50, -152), (66, -142), (80, -126)], 10)
    c.snow and [snow(c, [(x-15, y+10), (x, y), (x+12, y+10)], 9) for x, y in ((-104, -124), (100, -116))]
    for s in (-1, 1):
        firebowl(c, s*58, 2, .95, '#4d4668')
    skull(c, -98, 1, .7)
    skull(c, 100, 1, .7)


def stake(c, x, low, high, w=9, wood=WOOD, lean=0):
    c.shape(poly([(x-w, low), (x-w+lean, -high+w*1.7), (x+lean*1.15, -high), (x+w+lean, -high+w*1.7), (x+w, low)], 1.5), wood,
            lambda: c.stroke([(x+2+lean*.6, -high+22, 0), (x+2, low-8, 0)], dark(wood, .5), 1.6, .7))
    snow(c, [(x-w+lean, -high+w*1.4), (x+lean, -high), (x+w+lean, -high+w*1.4)], 7)


def dungeon4(c):
    """A crooked goblin fortress of stakes, hides and fire."""
    hide = '#8f6ac0'
    with c.thing():
        for i, x in enumerate(range(-112, 120, 17)):
            stake(c, x, 0, 104+(i*23) % 31-abs(x)*.16, 9.5, mix(WOOD, BEAM, (i % 3)*.4), (i % 3-1)*4)
        for y in (-34, -74):
            c.shape(tube([(-118, y+6), (-40, y-3), (40, y+4), (118, y-4)], 5), BEAM)
    for s, h, lean in ((-1, 150, -8), (1, 168, 9)):                # two leaning towers
        x = s*76
        with c.thing():
            c.shape(poly([(x-24, 0), (x-20+lean, -h), (x+20+lean, -h), (x+24, 0)], 2), WOOD, lambda: planks(c, x-36, -h, 74, h, WOOD, 12))
            for q in (-30, 0, 30):
                c.shape(limb(x-20+lean*.3, -h*.45+q, 3, x+20+lean*.3, -h*.45+q+(8 if q else -8), 3), BEAM, line=1.6)
            c.shape(poly([(x-30+lean, -h-4), (x+30+lean, -h-4), (x+27+lean, -h+12), (x-27+lean, -h+12)], 2), BEAM)
            c.shape(blob([(x+lean*2.4, -h-62, 0), (x+lean*1.4+16, -h-34), (x+lean+37, -h-2, 0), (x+lean, -h+6), (x+lean-37, -h-2, 0), (x+lean-18, -h-34)]), hide if s < 0 else RED,
                    lambda: [c.stroke([(x+lean*2, -h-60), (x+lean+q, -h+6)], dark(hide, .5), 2, .6) for q in (-18, 0, 18)])
            snow(c, [(x+lean-20, -h-26), (x+lean*2.3, -h-58), (x+lean+20, -h-26)], 10)
            c.shape(ellipse(x+lean*.8, -h+38, 9, 11), NIGHT, shade=0, light=0)
            for q in (-3.6, 3.6):
                c.fill(ellipse(x+lean*.8+q, -h+37, 2.2, 3), FLAME)
    with c.thing():
        for s in (-1, 1):
            stake(c, s*50, 0, 132, 11, BEAM, -s*4)
        c.shape(arch(0, 0, 78, 98), BEAM)
        c.shape(arch(0, 0, 64, 90), NIGHT, lambda: c.glow(0, -4, 56, '#7adf6a', .7), shade=0, light=0)
        for x in (-18, 0, 18):
            c.shape(poly([(x-5, -92), (x+5, -92), (x+5, -58), (x, -48), (x-5, -58)], 1), IRON_, line=1.6)
        c.shape(tube([(-62, -112), (0, -104), (62, -114)], 8), WOOD)
    goblin(c, 0, -128, 1.12)
    with c.thing():
        for s in (-1, 1):
            c.shape(tube([(s*20, -146), (s*34, -160), (s*33, -180)], [7, 5, 0]), BONE)
    for s in (-1, 1):
        firebowl(c, s*50, 2, .95)
    for x, t in ((-92, -38), (-104, -22), (94, 34), (106, 22)):
        with c.thing():
            c.shape(tube([(x, 2), (x+t*.4, -22), (x+t*.5, -44)], [6, 5, 0]), BONE, line=1.8)


# Farms of the monsters

def hut(c, x, y, k, cap=RED):
    """A goblin's house in a mushroom."""
    with c.at(x, y, k):
        with c.thing():
            c.shape(blob([(-26, 0, 0), (-22, -40), (-20, -58, 0), (20, -58, 0), (22, -40), (28, 0, 0)]), BONE)
            c.shape(arch(0, 0, 22, 32), BEAM)
            c.shape(ellipse(0, -44, 7), WINDOW, line=1.8)
            c.shape(blob([(-52, -50, 0), (-42, -84), (0, -108), (42, -84), (52, -50, 0), (0, -40)]), cap, shade=7)
            snow(c, [(-38, -88), (0, -108), (38, -88)], 15)
        for q, w, r in ((-24, -68, 8), (4, -88, 9), (28, -66, 7), (-2, -58, 5)):
            c.fill(ellipse(q, w, r, r*.8), WHITE)


def goblinfarm(c):
    """Pen with palisade and mushroom huts; the middle stays free for bones that jump, 68 high."""
    mud = '#b98658' if not c.snow else '#cfc6d8'
    with c.thing():
        for i, x in enumerate(range(-98, 104, 15)):
            stake(c, x, -78, 118+(i*17) % 16, 8, mix(WOOD, BEAM, (i % 3)*.35))
        c.shape(rect(-104, -108, 208, 7, 2), BEAM)
    hut(c, 6, -92, .86, ORANGE)
    hut(c, -56, -78, 1, RED)
    hut(c, 62, -80, .86, '#a05fd8')
    with c.thing():
        c.shape(blob([(-105, -30), (-96, -72), (-40, -86), (40, -86), (94, -74), (105, -30), (84, -4), (0, 0), (-84, -4)]), mud, lambda: [
            c.fill(ellipse(x, y, r, r*.3), dark(mud, .25), .7) for x, y, r in ((-56, -52, 26), (10, -34, 38), (66, -50, 20), (-20, -18, 22), (30, -72, 24), (-40, -76, 18))], shade=3)
    c.shape(ellipse(40, -36, 26, 8), '#7c9f4c' if not c.snow else '#cfe6f7', line=1.8, shade=2)
    for x, y, r in ((32, -38, 4), (48, -35, 3)):
        c.fill(ellipse(x, y, r, r*.7), '#c9e38a')
    bone(c, -34, -36, .6, -20)
    bone(c, -72, -62, .5, 30)
    with c.at(76, -62, .66), c.thing():
        c.shape(blob([(-14, 12, 0), (-16, -8), (16, -8), (14, 12, 0)]), LEATHER)
    goblin(c, 76, -78, .62)
    with c.thing():
        for s in (-1, 1):
            for i in range(4):
                x = s*(98-i*16)
                stake(c, x, 2, 40-(i*11) % 9, 7.5, mix(WOOD, BEAM, (i % 3)*.35))
            c.shape(rect(min(s*44, s*106), -21, 62, 6, 2), BEAM)
    skull(c, -44, -34, .55)
    skull(c, 46, -34, .55)


def grave(c, x, y, k=1, turn=0, kind=0, stone=STONE):
    with c.at(x, y, k, turn), c.thing():
        if kind == 2:
            c.shape(poly([(-5, 2), (-5, -20), (-17, -20), (-17, -30), (-5, -30), (-5, -44), (5, -44), (5, -30), (17, -30), (17, -20), (5, -20), (5, 2)], 2), stone)
        else:
            c.shape(blob([(-16, 2, 0), (-16, -30), (-10, -41), (0, -44), (10, -41), (16, -30), (16, 2, 0)]) if kind == 0 else poly([(-15, 2), (-15, -40), (15, -40), (15, 2)], 4), stone)
            c.stroke([(-8, -26, 0), (8, -26, 0)], dark(stone, .6), 2.4)
            c.stroke([(-6, -18, 0), (6, -18, 0)], dark(stone, .6), 2.4)
        snow(c, [(-13, -40), (0, -44), (13, -40)], 7)


def graveyard(c):
    stone = '#a49ac0'
    with c.at(60, -26, 1.04):
        nature.bare_tree(c, wood='#6b4a6e', scale=1.0)
    with c.thing():                                                 # iron fence behind
        for x in range(-104, 106, 13):
            c.shape(poly([(x-2.4, -20), (x-2.4, -62), (x, -70), (x+2.4, -62), (x+2.4, -20)], 1), '#5d5680', line=1.2)
        for y in (-54, -32):
            c.shape(rect(-106, y, 212, 4, 1), '#5d5680', line=1.2)
    with c.thing():
        c.shape(rect(-68, -112, 92, 104, 2), stone, lambda: [masonry(c, -70, -114, 96, 108, stone, 14), c.fill(rect(-70, -114, 96, 15, 0), dark(stone, 1), .35)])
        c.shape(arch(-22, -8, 50, 76), dark(stone, .3))
        c.shape(arch(-22, -8, 38, 68), NIGHT, lambda: c.glow(-22, -16, 34, '#7ff0c0', .75), shade=0, light=0)
        for x in (-34, -22, -10):
            c.stroke([(x, -74, 0), (x, -8, 0)], IRON_, 3)
        for x in (-62, 18):
            c.shape(poly([(x-8, -112), (x+8, -112), (x+9, -8), (x-9, -8)], 1), lite(stone, .25))
        c.shape(poly([(-82, -112), (-22, -158), (38, -112)], 3), lite(stone, .12))
        for s in (-1, 1):
            c.shape(poly([(-22, -168), (-22+s*70, -115), (-22+s*66, -105), (-22, -156)], 2), '#7a5fa8')
        snow(c, [(-90, -114), (-22, -167), (46, -114)], 10)
        c.shape(rect(-78, -10, 112, 11, 2), lite(stone, .2))
        c.shape(rect(-26.5, -198, 9, 34, 2), lite(stone, .2))
        c.shape(rect(-35, -188, 26, 9, 2), lite(stone, .2))
    skull(c, -22, -122, .8)
    for x, y, k, t, kind in ((-90, -4, .95, -9, 0), (54, -18, .9, 8, 1), (88, -8, 1, -6, 0), (62, 2, .78, 12, 2), (-66, 3, .62, 10, 1)):
        grave(c, x, y, k, t, kind, lite(stone, .1))
    bone(c, 32, -1, .5, -12)
    nature.pumpkin(c, -38, 2, .62, True)
    for x in (10, -100):
        with c.thing():
            c.shape(rect(x-4, -14, 8, 15, 1), BONE, line=1.6)
        fire(c, x, -14, 7)
        c.glow(x, -20, 16, FIRE, .5)


def golem(c):
    """Half-finished: one arm and the legs are still raw rock."""
    stone = '#e3cfa6'
    with c.thing():
        c.shape(poly([(-34, 0), (-38, -32), (-20, -44), (24, -44), (38, -28), (36, 0)], 4), dark(stone, .22), lambda: masonry(c, -40, -46, 80, 48, dark(stone, .22), 15))
        c.shape(limb(-30, -82, 11, -38, -50, 12), stone)
        c.shape(blob([(-50, -50), (-48, -64), (-32, -66), (-26, -50), (-34, -38)]), stone)
        c.shape(blob([(24, -96), (46, -92), (50, -66), (38, -52), (24, -60)]), dark(stone, .14))
        c.shape(poly([(-32, -96), (30, -98), (26, -42), (-24, -42)], 8), stone, lambda: c.stroke([(10, -94), (2, -78), (12, -66), (6, -50)], dark(stone, .6), 2.2))
        c.shape(poly([(-20, -136), (18, -138), (24, -100), (14, -92), (-14, -92), (-24, -102)], 8), lite(stone, .12))
        c.shape(rect(-23, -126, 46, 9, 3), lite(stone, .25))
        snow(c, [(-19, -136), (0, -139), (18, -137)], 7)
    for s in (-1, 1):
        c.shape(ellipse(s*9, -111, 5, 4.6), MAGIC, line=1.8, shade=0)
    c.stroke([(-8, -99, 0), (8, -99, 0)], dark(stone, .8), 2.6)


def quarry(c):
    cliff = '#978bab'
    with c.thing():
        mound(c, [(-106, 0, 0), (-104, -70), (-96, -128), (-78, -160, 0), (-40, -166), (-24, -148, 0), (10, -154), (30, -124, 0), (66, -122), (80, -88, 0), (100, -80), (106, 0, 0)], cliff)
        for x, y, w, h in ((-96, -120, 40, 34), (-60, -146, 34, 30), (-26, -130, 38, 34), (-92, -84, 34, 40), (-56, -112, 36, 40), (40, -108, 34, 36), (66, -76, 32, 34), (-94, -42, 38, 40), (16, -100, 30, 36)):
            c.shape(rect(x, y, w, h, 5), lite(cliff, .05+.2*((x*y) % 3)/3), line=1.9, shade=5)
        snow(c, [(-96, -130), (-78, -160), (-40, -167), (-24, -150)], 14)
        snow(c, [(30, -124), (64, -123), (80, -92)], 11)
    with c.at(6, -2, 1.08):
        golem(c)
    with c.thing():                                                # the crane
        c.shape(poly([(76, 0), (70, -196), (82, -198), (90, 0)], 1), WOOD)
        c.shape(limb(58, 0, 4, 77, -96, 4), BEAM)
        c.shape(limb(104, 0, 4, 81, -96, 4), BEAM)
        c.shape(poly([(98, -172), (-36, -222), (-38, -213), (96, -160)], 2), WOOD)
        c.shape(limb(76, -196, 3.4, 30, -192, 3.4), BEAM, line=1.8)
        c.shape(ellipse(79, -184, 10), GOLD)
        snow(c, [(-34, -222), (30, -199), (92, -175)], 8)
    c.stroke([(-30, -216, 0), (-30, -186, 0)], INK, 4.6)
    c.stroke([(-30, -216, 0), (-30, -186, 0)], '#e6c893', 2)
    with c.thing():
        c.shape(rect(-47, -186, 34, 26, 3), lite(cliff, .3), lambda: c.stroke([(-30, -190, 0), (-30, -158, 0)], '#8a5230', 3))
    nature.pebbles(c, -70, 0, 1, cliff)
    with c.at(-82, -18, .46, 38):
        goods.hammer(c)
    crate(c, -94, 2, .62)


def firepit(c):
    """A small volcano with a forge in its foot; the crater lies in the middle, 200 high."""
    rock, lava = '#7a5a74', '#ff7a1e'
    c.glow(0, -200, 40, FIRE, .6)
    with c.thing():
        c.shape(blob([(-106, 0, 0), (-90, -50), (-62, -100), (-50, -150), (-47, -206, 0), (47, -206, 0), (52, -150), (64, -100), (92, -48), (106, 0, 0)]), rock, lambda: [
            c.shape(blob([(x, y), (x+w*.4, y-h*.5), (x+w, y-h*.2), (x+w*.9, y+h*.5), (x+w*.2, y+h*.5)]), lite(rock, .12*((i % 3)-.3)) if i % 3 else dark(rock, .12), line=1.6)
            for i, (x, y, w, h) in enumerate(((-84, -30, 34, 34), (-62, -76, 32, 36), (-40, -130, 28, 36), (24, -140, 24, 34), (32, -84, 32, 38), (58, -34, 34, 36), (-16, -112, 32, 24), (-98, -8, 26, 16)))], shade=9)
        c.shape(ellipse(0, -206, 49, 18), dark(rock, .4))
        c.shape(ellipse(0, -205, 41, 14), lava, shade=0)
        c.shape(ellipse(-4, -205, 25, 7), FLAME, shade=0, line=0)
        for pts in ([(-24, -197), (-30, -164), (-22, -134), (-34, -110), (-30, -92)], [(20, -196), (30, -156), (22, -122), (40, -92), (44, -64)], [(0, -194), (2, -168), (-4, -146)]):
            c.shape(tube(pts, [8, 6, 5, 5, 6][:len(pts)]), lava, line=1.8, shade=1)
            c.stroke(pts[:-1], FLAME, 3)
    if c.snow:
        snow(c, [(-86, -56), (-66, -96), (-54, -126)], 9)
        snow(c, [(56, -118), (68, -94), (88, -54)], 9)
    with c.thing():
        gate(c, 0, 52, 72, '#b5a3b8', FIRE, deep='#5a1e2a', block=16)
    fire(c, 0, 0, 34)
    c.shape(poly([(-40, -90), (40, -90), (34, -76), (-34, -76)], 2), BEAM)
    with c.at(0, -92, .42, 0):
        for t in (-40, 40):
            with c.at(turn=t):
                goods.hammer(c)
    anvil(c, 62, 2, .95)
    barrel(c, -66, 2, .8)
    firebowl(c, 92, 2, .6)
    nature.rock(c, -94, 2, .5, rock)


# Ruins: the same in every season, so what grows there is withered

STRAW, IVY = '#d3b56a', '#a3a055'


def ruin_wall(c, points, stone, x, y, w, h):
    c.shape(poly(points, 3), stone, lambda: masonry(c, x, y, w, h, stone, 15), shade=6)


def grassy(c, x, y, k=1):
    with c.at(x, y, k):
        for q, h, t in ((-9, 16, -6), (-3, 22, -2), (4, 20, 4), (10, 13, 8)):
            c.shape(tube([(q*.5, 0), (q*.8, -h*.5), (q+t, -h)], [3, 2.4, 0]), STRAW, line=1.2, shade=1)


def ruin1(c):
    stone = STONE
    with c.thing():
        ruin_wall(c, [(-92, 0), (-94, -44), (-70, -50), (-66, -64), (-38, -62), (-34, -46), (-8, -48), (-4, -30), (26, -32), (30, -42), (62, -40), (66, -24), (90, -22), (94, 0)], stone, -96, -66, 192, 68)
        for x, y, w in ((-66, -64, 28), (30, -42, 32), (-94, -44, 22)):
            snow(c, [(x, y), (x+w, y)], 7)
    for x, y, k in ((-52, 2, .72), (40, 3, .8), (78, 3, .55), (-84, 3, .5)):
        nature.rock(c, x, y, k, stone)
    for x in (-24, 8, 60, -70, 92):
        grassy(c, x, 2)
    vine(c, [(-84, -42), (-78, -24), (-86, -6)], IVY)


def ruin2(c):
    with c.thing():
        ruin_wall(c, [(-80, 0), (-82, -118), (-60, -128), (-44, -116), (-20, -120), (-12, -98), (12, -94), (20, -66), (44, -60), (50, -34), (80, -28), (84, 0)], PLASTER, -90, -132, 180, 134)
        for x, h in ((-74, 118), (-6, 92)):
            c.shape(rect(x-6, -h, 12, h, 2), BEAM)
        c.shape(rect(-80, -62, 100, 9, 2), BEAM)
        c.shape(rect(-58, -108, 40, 38, 3), BEAM)
        c.shape(rect(-52, -102, 28, 27, 2), NIGHT, shade=0, light=0)
        c.stroke([(-38, -102, 0), (-38, -76, 0)], BEAM, 3)
        c.shape(rect(-86, -10, 172, 11, 3), STONE, lambda: masonry(c, -88, -10, 176, 12, STONE, 11))
        snow(c, [(-80, -120), (-60, -129), (-44, -118)], 8)
    with c.thing():
        c.shape(limb(70, 0, 5, 34, -74, 5), BEAM)
        c.shape(limb(24, 0, 4.5, 92, -36, 4.5), WOOD)
    for x, k in ((54, .7), (86, .5), (-92, .5)):
        nature.rock(c, x, 3, k, STONE)
    for x in (34, -50, -14, 72):
        grassy(c, x, 3, .9)
    vine(c, [(-84, -2), (-78, -36), (-88, -66), (-80, -96)], IVY)


def ruin3(c):
    with c.thing():
        c.shape(blob([(-92, 0, 0), (-74, -28), (-36, -46), (6, -54), (48, -40), (80, -22), (94, 0, 0)]), '#b98a68')
    for x, y, t, col in ((-60, -12, -8, '#c9694a'), (-30, -30, 12, '#d9774a'), (-4, -14, -6, '#c9694a'), (30, -34, 18, '#d9774a'), (54, -14, -12, '#c9694a'), (8, -48, 4, '#d9774a'), (-44, -42, -16, '#b5573f'),
                        (26, -8, 8, '#b5573f'), (-78, -4, 10, '#d9774a'), (76, -4, 6, '#d9774a')):
        with c.at(x, y, 1, t), c.thing():
            c.shape(rect(-13, -9, 26, 14, 2.5), col, line=1.8)
            snow(c, [(-12, -9), (12, -9)], 6)
    for a, b, col in (((-84, -4), (30, -92), WOOD), ((82, -2), (-22, -80), BEAM), ((-20, -2), (62, -70), WOOD)):
        with c.thing():
            c.shape(limb(*a, 7, *b, 6.5), col)
            c.shape(ellipse(*b, 5.5), lite(WOOD, .4), line=1.6)
    with c.at(62, 0), c.thing():
        c.shape(limb(0, 0, 2.6, 10, -56, 2.6), BEAM)
        c.shape(blob([(2, -52, 0), (16, -54), (20, -76), (12, -88), (0, -78)]), IRON_)
    for x in (-94, 4, 92):
        grassy(c, x, 3)


def ruin4(c):
    stone = '#cfc6dc'
    with c.thing():
        c.shape(blob([(-84, 2, 0), (-60, -16), (-10, -22), (48, -16), (84, 2, 0)]), '#b98a68')
    with c.at(-14, -8, turn=-9):
        with c.thing():
            c.shape(poly([(-22, 0), (-20, -92), (-8, -102), (4, -92), (14, -106), (21, -92), (23, 0)], 2), stone, lambda: [c.stroke([(x, -110, 0), (x, 0, 0)], dark(stone, .5), 2.4, .6) for x in (-11, 0, 11)])
            c.shape(rect(-28, -16, 56, 13, 3), lite(stone, .2))
            snow(c, [(-20, -92), (-8, -102), (4, -93), (14, -106), (21, -93)], 8)
        vine(c, [(20, -2), (10, -30), (-16, -44), (14, -66), (6, -92)], IVY)
    with c.at(52, -8, turn=82), c.thing():
        c.shape(poly([(-17, 22), (-17, -34), (17, -34), (17, 22)], 2), stone, lambda: [c.stroke([(x, -36, 0), (x, 24, 0)], dark(stone, .5), 2.2, .6) for x in (-8, 2, 10)])
        c.shape(ellipse(0, -34, 17, 6), lite(stone, .3), line=1.8)
    with c.at(-66, 0), c.thing():
        c.shape(poly([(-26, 2), (-22, -18), (20, -24), (28, 2)], 3), lite(stone, .1))
    for x in (-88, -40, 22, 90):
        grassy(c, x, 3)


def patch(c, earth, grey=False, white=False, middle=.55, tall=.8):
    """Trodden ground with a soft edge, drawn under a plot."""
    cx, cy = c.w/2, c.h*middle
    for i, k in enumerate((1, .93, .86, .78)):
        c.fill(blob([(cx+r*k*math.cos(a*.698), cy+r*k*tall*math.sin(a*.698)) for a, r in enumerate((124, 116, 122, 114, 126, 118, 120, 112, 121))]), earth, (.2, .3, .5, .9)[i])
    for i in range(34):
        a, r = c.rand.uniform(0, 6.28), c.rand.uniform(10, 90)
        x, y = cx+r*math.cos(a), cy+r*.95*tall*math.sin(a)
        c.fill(ellipse(x, y, c.rand.uniform(8, 24), c.rand.uniform(3, 7)), c.rand.choice((lite(earth, .2), dark(earth, .14))), .7)
    for i in range(15):
        a, r = c.rand.uniform(0, 6.28), c.rand.uniform(20, 92)
        x, y = cx+r*math.cos(a), cy+r*.95*tall*math.sin(a)
        if grey and not white:
            c.fill(blob([(x-6, y, 0), (x, y-4), (x+7, y-1, 0), (x, y+4)]), c.rand.choice(('#c9743a', '#b98a3a', '#a85a3a')))
        else:
            nature.pebbles(c, x, y, c.rand.uniform(.35, .6), lite(STONE, .1))
    if white:
        for i in range(7):
            a, r = i*.9, 64
            x, y = cx+r*math.cos(a), cy+r*.7*math.sin(a)
            c.fill(blob([(x-30, y), (x-12, y-9), (x+16, y-8), (x+32, y), (x+10, y+9), (x-14, y+7)]), SNOW, .9)


FOLK = dict(dungeon_1=dungeon1, dungeon_1_upgrade=dungeon1_ice, dungeon_2=dungeon2, dungeon_3=dungeon3, dungeon_4=dungeon4, goblinfarm=goblinfarm, Friedhof=graveyard,
            steinmetz=quarry, lava=firepit)
SIZES = dict(dungeon_1_upgrade=.965, dungeon_3=.94, dungeon_4=.94, Friedhof=.95, steinmetz=.96, lava=.97, goblinfarm=.97)     # what doesn't fit its canvas
PICTURES = {}
for name, draw in FOLK.items():
    shade = 104 if 'dungeon' in name else 92
    PICTURES[f'GFX/Buildings/common/objects_buildings_{name}'] = pic(building, draw, scale=SIZES.get(name, .985), shadow=shade, foot=13 if name == 'dungeon_4' else 11)
    PICTURES[f'GFX/Buildings/winter/objects_buildings_{name}_snow'] = pic(building, draw, scale=SIZES.get(name, .985), shadow=shade, foot=13 if name == 'dungeon_4' else 11, snow=True)
for number, draw in enumerate((ruin1, ruin2, ruin3, ruin4), 1):
    PICTURES[f'GFX/Buildings/common/objects_buildings_ruins_{number}'] = pic(building, draw, scale=.94, foot=18 if number == 4 else 12)
PICTURES |= {
    'GFX/Buildings/common/objects_buildings_Ruins_ground': pic(patch, '#8f8078', middle=.85, tall=.26),
    'GFX/Buildings/common/objects_buildings_Friedhof_ground': pic(patch, '#8d8496', True),
    'GFX/Buildings/winter/objects_buildings_Friedhof_ground_snow': pic(patch, '#c3c4d8', True, True),
}
