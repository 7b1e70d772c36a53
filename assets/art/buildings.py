"""The shops and big houses of the town, with and without snow."""
from brush import *
from parts import goods
from parts.houses import *

INDIGO, MARBLE, IRON = '#6f5bd0', '#f3eee6', '#6c6788'


def barrels(c, x, scale):
    barrel(c, x-4, 0, .9)
    barrel(c, x+16, 2, .75)


def prop(draw, dx=0, scale=.9, **kw):
    return lambda c, x, s: draw(c, x+dx, 0, scale, **kw)


def tavern(c):
    def bench(c):
        with c.at(-40, 1), c.thing():
            c.shape(rect(-30, -15, 60, 6, 2), lite(WOOD, .15))
            for q in (-24, 18):
                c.shape(rect(q, -10, 6, 11, 1), WOOD)
        for q in (-56, -30):
            with c.at(q, -21, .17):
                goods.mug(c)
    shop(c, cover=('hip', ORANGE), doorway=(26, WOOD), pane=(-34, WINDOW), emblem=goods.mug, stack=(-20, -231), left=barrels, box=(RED, WHITE, GOLD),
         right=prop(bush, 0, .8), extra=bench, attic=(50,), ivy=1)


def potions(c):
    def panes(c):
        for x, q in ((-47, RUBY), (47, SAPPHIRE)):
            window(c, x, -52, 24, 30, wares=[lambda c: goods.flask(c, q)])
            flowerbox(c, x, -29, 30, ('#c9a2ff', '#ffffff'))
    shop(c, cover=('round', VIOLET), doorway=(0, VIOLET), pane=None, stack=(75, -221), giant=(lambda c: goods.flask(c, '#58d07a'), .66, 8),
         middle=panes, left=prop(bush, 0, .8), right=prop(barrel), attic=(-44, 44))


def weapons(c):
    def crossed(c):
        for turn in (-42, 42):
            with c.at(-turn*1.02, 32, 1.22, turn):
                goods.sword(c)
        with c.at(0, -6, .6):
            goods.shield(c)
    shop(c, ('stone', STONE), ('hip', RED), (-36, WOOD), None, stack=(75, -221), giant=(crossed, 1),
         middle=lambda c: forge(c, 32), left=prop(barrel), right=lambda c, x, s: anvil(c, x-4, 2, .9))


def strike(c):
    """The hammer over the anvil of the weapon smith."""
    turn = (58, 40, 4, 0, 26)[c.frame]
    with c.at(c.w/2+81, c.h-11):
        if c.frame in (2, 3):
            for i in range(7):
                a, r = math.radians(200+i*23), 15+c.frame*5+(i*7) % 9
                c.sparkle(-6+r*math.cos(a), -28+r*math.sin(a), 6 if i % 2 else 4, FLAME if i % 2 else '#ffffff')
            c.glow(-6, -28, 24, FLAME, .7)
        with c.at(12, -40, .4, turn):
            with c.at(turn=-90):
                goods.hammer(c)


def armours(c):
    def hall(c):
        window(c, -50, -50, 26, 36, wares=[goods.shield])
        window(c, 50, -50, 26, 36, wares=[goods.breastplate])
    def plate(c):
        with c.at(0, 26, 1.02):
            goods.breastplate(c)
    def stand(c, x, s):
        with c.thing():
            c.shape(limb(x, 0, 3, x, -28, 3), BEAM)
            c.shape(rect(x-10, -4, 20, 6, 2), BEAM)
        with c.at(x, -34, .42):
            goods.breastplate(c, '#c98a4a')
    shop(c, ('stone', PALE), ('hip', BLUE), (0, '#8a5230'), None, stack=(75, -221), giant=(plate, 1), middle=hall, left=prop(crate), right=stand, attic=())


def wizards(c):
    """A crooked tower; its cauldron steams in the middle, 160 high."""
    wall = '#b9a2e0'
    with c.thing():
        c.shape(poly([(-78, -58), (-30, -58), (-28, 0), (-76, 0)], 3), wall, lambda: masonry(c, -80, -60, 60, 60, wall))
        window(c, -53, -30, 22, 26, '#ff9ae0')
        c.shape(blob([(-92, -54, 0), (-70, -84), (-58, -104, 0), (-40, -80), (-18, -54, 0), (-55, -48)]), INDIGO, lambda: tiles(c, -94, -104, 80, 58, INDIGO, 15, 11))
        c.shape(blob([(-40, 0, 0), (-38, -70), (-31, -128, 0), (42, -134, 0), (48, -70), (58, 0, 0)]), wall,
                lambda: [masonry(c, -44, -136, 106, 138, wall), c.fill(rect(-50, -136, 120, 16, 0), dark(wall, 1), .4), c.fill(rect(30, -136, 40, 140, 0), dark(wall, .8), .22)])
        vine(c, [(48, 0), (40, -30), (46, -62), (36, -92)], '#5aa88a', '#ff9ae0')
        c.shape(rect(-44, -9, 106, 10, 3), STONE)
        door(c, 6, VIOLET, 40, 68)
        lantern(c, -24, -62, '#9ff0e4', -1)
        c.shape(ellipse(8, -104, 16), GOLD)
        c.shape(ellipse(8, -104, 11.5), '#4b3a9c')
        c.shape(star(8, -104, 9, soft=1), FLAME, line=0, shade=0)
        # the hat of a roof, bent at the tip
        hat = blob([(-56, -122, 0), (-30, -150), (-12, -186), (12, -222), (40, -238), (66, -226, 0), (46, -218), (38, -196), (42, -160), (62, -128, 0), (4, -114)])
        def stars():
            tiles(c, -60, -242, 130, 128, VIOLET, 17, 12)
            for x, y, r in ((-22, -138, 8), (36, -142, 7), (20, -206, 7), (-4, -176, 6), (30, -176, 5)):
                c.fill(star(x, y, r, soft=1), GOLD)
        c.shape(hat, VIOLET, stars, shade=8)
        c.shape(tube([(-58, -122), (4, -113), (64, -128)], 5), GOLD)
        snow(c, [(-54, -125), (4, -117), (60, -131)], 9)
        snow(c, [(8, -220), (38, -239), (62, -228)], 10)
        # the balcony with the cauldron
    with c.thing():
        c.shape(blob([(-20, -158, 0), (20, -158, 0), (22, -146), (12, -132), (-12, -132), (-22, -146)]), '#4d4668')
        c.shape(ellipse(0, -158, 20, 6), MAGIC, shade=1)
        c.shape(rect(-24, -134, 48, 7, 2), WOOD)
    for x, y, r in ((-6, -164, 4), (5, -167, 3), (0, -173, 2.6)):
        c.fill(ellipse(x, y, r), lite(MAGIC, .5), .9)
    for x, y in ((-84, -122), (76, -176), (74, -96)):
        c.sparkle(x, y, 8, '#ffe6a0')
    with c.at(84, 0):
        with c.thing():
            crystal(c, -8, 0, 8, 34, '#d58cff', -4)
            crystal(c, 8, 0, 9, 46, MAGIC, 5)
            crystal(c, 1, 1, 7, 22, SAPPHIRE, 0)


def temple(c):
    with c.thing():
        for i, w in enumerate((98, 90, 82)):
            c.shape(rect(-w, -8*(i+1), 2*w, 9, 2), lite(MARBLE, .1), line=1.8)
        c.shape(rect(-68, -120, 136, 98, 0), dark(MARBLE, .2), lambda: masonry(c, -70, -122, 140, 100, dark(MARBLE, .2), 14))
        door(c, 0, '#e0a83a', 44, 70, GOLD, -24)
        for x in (-36, 36):
            c.shape(arch(x, -44, 16, 44), '#ffd98a', line=1.8)
            c.stroke([(x, -88, 0), (x, -46, 0)], GOLD, 2)
        for x in (-66, -24-4, 28, 66):
            c.shape(poly([(x-8, -114), (x+8, -114), (x+9.5, -30), (x-9.5, -30)], 1), MARBLE, lambda: [c.stroke([(x+q, -112, 0), (x+q, -30, 0)], dark(MARBLE, .5), 1.6, .5) for q in (-3, 3)])
            c.shape(rect(x-13, -33, 26, 9, 2), GOLD, line=1.8)
            c.shape(rect(x-13, -121, 26, 9, 2), GOLD, line=1.8)
        c.shape(rect(-88, -137, 176, 18, 3), MARBLE)
        c.shape(poly([(-94, -137), (0, -196), (94, -137)], 4), MARBLE, lambda: c.fill(poly([(-70, -142), (0, -184), (70, -142)], 2), dark(MARBLE, .22)))
        for s in (-1, 1):
            c.shape(poly([(0, -206), (s*104, -143), (s*100, -133), (0, -193)], 2), '#5cc0c8')
            snow(c, [(0, -204), (s*102, -143)] if s > 0 else [(-102, -143), (0, -204)], 10)
    with c.thing():
        for i in range(12):
            with c.at(0, -184, turn=i*30):
                c.shape(poly([(-6, -26), (0, -46 if i % 2 == 0 else -39), (6, -26)], 1.5), GOLD, line=1.6)
        c.shape(ellipse(0, -184, 27), GOLD)
        c.shape(ellipse(0, -184, 20), lite(GOLD, .5), shade=2)
    for s in (-1, 1):
        c.fill(ellipse(s*7, -187, 2.6, 3.4), INK)
    c.stroke([(-7, -178), (0, -174), (7, -178)], INK, 2.4)
    c.gloss(0, -184, 26, opacity=.6)
    for s in (-1, 1):
        firebowl(c, s*92, -2, .72)
        bush(c, s*58, -2, .55, flowers=GOLD)


def target(c, x, y, r=26, legs=True):
    with c.thing():
        if legs:
            for s in (-1, 1):
                c.shape(limb(x+s*r*.4, y-r, 3, x+s*r*.8, y+r+10, 3), BEAM)
        c.shape(ellipse(x, y, r), '#f0c24a')
        for k, col in ((.82, WHITE), (.62, RED), (.4, WHITE), (.2, RED)):
            c.shape(ellipse(x, y, r*k), col, line=1.2, shade=0, light=0)
    snow(c, [(x-r*.7, y-r*.72), (x, y-r), (x+r*.7, y-r*.72)], 8)


def arrow(c, x, y, turn, k=1):
    with c.at(x, y, k, turn), c.thing(2.4):
        c.shape(limb(0, 0, 1.8, 30, 0, 1.8), WOOD, line=1)
        for s in (-1, 1):
            c.shape(poly([(20, 0), (26, s*7), (36, s*7), (30, 0)], .5), RUBY, line=1)


def trainers(c):
    """An arena hut: a ring of posts, targets, banners."""
    with c.thing():
        c.shape(limb(-72, -196, 3, -72, -100, 3), BEAM)
        c.shape(limb(72, -196, 3, 72, -100, 3), BEAM)
        walls(c, 'wood', '#d09a5a', 76, 104, BEAM, STONE)
        door(c, 0, RED, 46, 72)
        for s in (-1, 1):
            banner(c, s*52, -86, 24, 50, BLUE if s < 0 else RED)
        roof(c, 'round', '#e0b04a', 74, -102, -152, 24)
        for x in range(-80, 81, 20):
            c.stroke([(x*.55, -156+abs(x)*.12), (x*.9, -130+abs(x)*.02), (x*1.06, -100)], dark('#e0b04a', .6), 1.8, .6)
    for s in (-1, 1):
        with c.at(s*72, -196, mirror=s < 0), c.thing():
            c.shape(blob([(2, 0, 0), (16, -4), (32, 3, 0), (24, 10), (30, 22, 0), (14, 18), (2, 22, 0)]), RED if s > 0 else BLUE)
            c.shape(ellipse(0, -3, 5), GOLD)
    target(c, 0, -172, 29, False)
    arrow(c, 5, -176, -24)
    arrow(c, -6, -166, 22)
    target(c, -88, -38, 19)
    arrow(c, -86, -40, -30, .7)
    with c.at(88, 0):                                               # a straw man
        with c.thing():
            c.shape(limb(0, 0, 3.5, 0, -40, 3.5), BEAM)
            c.shape(limb(-22, -40, 3, 20, -46, 3), BEAM)
            c.shape(blob([(-10, -18), (-12, -40), (0, -50), (12, -40), (10, -18)]), '#f0c24a')
            c.shape(ellipse(0, -58, 11), '#f6d488')
            c.shape(rect(-11, -32, 22, 5, 1), RED)
            snow(c, [(-9, -65), (0, -69), (9, -65)], 6)
        for s in (-1, 1):
            c.stroke([(s*4-2, -61, 0), (s*4+2, -57, 0)], INK, 1.8)
            c.stroke([(s*4+2, -61, 0), (s*4-2, -57, 0)], INK, 1.8)


def castle(c, gold=False):
    """Three towers and a flagpole on the middle one; the flag is a picture of its own."""
    wall, cap, trim = ('#ffd257', '#fff0a8', '#e8923a') if gold else (PALE, RED, GOLD)
    flagpole(c, gold)
    with c.thing():
        tower(c, 0, 34, 186, wall, cap, 54, None, 0)
        window(c, 0, -150, 18, 26, round_=False, frame=trim if gold else BEAM)
        for x in (-74, 74):
            tower(c, x, 25, 136, wall, cap, 58, None, 1)
        c.shape(rect(-56, -92, 112, 92, 2), wall, lambda: [masonry(c, -58, -94, 116, 96, wall), c.fill(rect(-58, -94, 116, 12, 0), dark(wall, 1), .25)])
        with c.at(0, 0):
            roof(c, 'flat', lite(wall, .1), 48, -92)
        door(c, 0, WOOD if not gold else '#e8923a', 50, 72, trim)
        for s in (-1, 1):
            banner(c, s*42, -80, 19, 44, VIOLET if gold else BLUE)
            banner(c, s*74, -70, 20, 46, VIOLET if gold else RED, WHITE if gold else GOLD)
            c.shape(rect(s*74-29, -9, 58, 10, 2), dark(wall, .25))
    sign(c, 0, -102, lambda c: c.shape(poly([(-20, 15), (-22, -13), (-10, -1), (0, -19), (10, -1), (22, -13), (20, 15)], 2.5), GOLD), 13, RUBY)
    for s in (-1, 1):
        firebowl(c, s*38, 1, .62) if not gold else bush(c, s*40, 1, .6, flowers=GOLD)
    if gold:
        for x, y, r in ((-80, -120, 10), (20, -168, 12), (66, -100, 9), (-24, -64, 8)):
            c.sparkle(x, y, r)


def flagpole(c, gold=False):
    with c.thing():
        c.shape(limb(0, -262, 2.6, 0, -232, 2.6), GOLD if gold else BEAM, line=1.5)
        c.shape(ellipse(0, -262, 4.5), GOLD, line=1.5)


def flag(c):
    w = (0, 5, -4)[c.frame]
    with c.at(c.w/2, c.h-11, SIZES['schloss']), c.thing():
        c.shape(blob([(3, -260, 0), (16, -263+w), (30, -258-w*.5), (44, -260, 0), (38, -250+w*.4), (43, -240-w*.5, 0), (28, -238-w*.5), (15, -243+w), (3, -240, 0)]), BLUE,
                lambda: c.fill(ellipse(20, -250, 5.5), GOLD))


def sparkles(c):
    with c.at(c.w/2, c.h-11, SIZES['schloss']):
        for i, (x, y) in enumerate(((-74, -168), (0, -214), (74, -150), (-40, -96), (36, -110), (-82, -60), (70, -66), (4, -172), (-16, -40), (24, -20))):
            k = (0, .5, 1, .8, .45, 0)[(c.frame+i*2) % 6]
            if k:
                c.glow(x, y, 15*k, '#fff6c0', .8)
                c.sparkle(x, y, 15*k)


def vault(c):
    """A round stone house with a steel door as large as its front."""
    stone, steel = '#a9a3c6', ARMOUR
    with c.thing():
        c.shape(blob([(-88, 0, 0), (-86, -112, 0), (0, -122), (86, -112, 0), (88, 0, 0)]), stone,
                lambda: [masonry(c, -90, -124, 180, 126, stone, 15), c.fill(rect(-90, -124, 180, 24, 0), dark(stone, 1), .35),
                         c.fill(rect(54, -124, 40, 126, 0), dark(stone, .8), .25), c.fill(rect(-92, -124, 18, 126, 0), dark(stone, .8), .12)])
        for s in (-1, 1):
            c.shape(poly([(s*70, 0), (s*74, -108), (s*94, -108), (s*100, 0)], 3), lite(stone, .15), lambda s=s: masonry(c, min(s*70, s*100), -110, 32, 112, lite(stone, .15), 15))
        dome = blob([(-100, -108, 0), (-86, -150), (-46, -180), (0, -190), (46, -180), (86, -150), (100, -108, 0), (0, -98)])
        def plates():
            for x in (-70, -36, 0, 36, 70):
                c.stroke([(x*.3, -190), (x*.85, -150), (x*1.1, -98)], dark(GREEN, .7), 2.4, .7)
            c.stroke([(-90, -144), (0, -136), (90, -144)], dark(GREEN, .7), 2.4, .7)
            for x in (-88, -54, -18, 18, 54, 88):
                c.fill(ellipse(x, -112+abs(x)*-.05, 3.4), GOLD)
        c.shape(dome, '#4f9f8c', plates, shade=8)
        c.shape(tube([(-102, -107), (0, -97), (102, -107)], 6), GOLD)
        snow(c, [(-70, -164), (-38, -184), (0, -191), (38, -184), (70, -164)], 20)
        snow(c, [(-98, -112), (0, -102), (98, -112)], 9)
    with c.thing():
        c.shape(ellipse(0, -50, 55), dark(steel, .35))
        c.shape(ellipse(0, -50, 46), steel, lambda: c.fill(rect(0, -100, 60, 100, 0), dark(steel, .5), .2))
        for i in range(10):
            x, y = 50.5*math.cos(i*.6283), -50+50.5*math.sin(i*.6283)
            c.shape(ellipse(x, y, 4), GOLD, line=1.3, shade=1)
        c.shape(ring(0, -50, 32, 26), dark(steel, .2), line=1.6, shade=1)
    with c.at(0, -50, turn=14), c.thing(2.6):
        for i in range(3):
            with c.at(turn=i*60):
                c.shape(limb(-24, 0, 3.4, 24, 0, 3.4), GOLD, line=1.5)
                for q in (-24, 24):
                    c.shape(ellipse(q, 0, 5.5), GOLD, line=1.5)
        c.shape(ellipse(0, 0, 10), RED)
    c.gloss(-4, -54, 46, opacity=.7)
    with c.thing():
        c.shape(ellipse(0, -160, 19), GOLD)
        c.shape(ellipse(0, -160, 13), lite(GOLD, .4), shade=-2)
        c.shape(ellipse(0, -163, 4.6), INK, line=0)
        c.shape(poly([(-3, -162), (3, -162), (5, -151), (-5, -151)], 1), INK, line=0)
    for x, y, k in ((-86, 0, .32), (-74, 2, .27), (84, 1, .34)):
        with c.at(x, y-10, k):
            goods.bag(c) if x > 0 else goods.coin(c)
    for x, y in ((70, 0), (76, -4), (66, -4)):
        c.shape(ellipse(x, y, 6, 4), GOLD, line=1.5)


def cog(c, x, y, r, turn=0, col=GOLD, teeth=8):
    points = []
    for i in range(teeth):
        for a, q in ((-.3, 1), (-.16, 1.28), (.16, 1.28), (.3, 1)):
            t = math.radians(turn)+math.tau*(i+a*1.3)/teeth
            points.append((x+r*q*math.cos(t), y+r*q*math.sin(t)))
    with c.thing(2.6):
        c.shape(poly(points, 1.5)+ellipse(x, y, r*.32), col, line=1.6)


def belt(c, move=0):
    """The conveyor belt at the foot of the loot factory with scrap on it."""
    with c.thing():
        c.shape(limb(-92, -14, 9, 14, -14, 9), '#5d5680')
        for x in (-92, -66, -40, -13, 14):
            c.shape(ellipse(x, -14, 5), ARMOUR, line=1.4, shade=1)
        for x in (-80, 2):
            c.shape(rect(x-4, -5, 8, 7, 1), BEAM, line=1.5)
    for i in range(-1, 5):
        x = -104+i*24+move*24
        if -98 < x < 18:
            c.stroke([(x, -24, 0), (x+5, -19, 0)], lite('#5d5680', .5), 2.4)


SCRAP = (lambda c: goods.ringlet(c), lambda c: goods.shield(c, RED), lambda c: goods.bottle(c))


def factory(c):
    roofing = '#c9743a'
    with c.thing():
        chimney(c, 60, -241, -100, '#b5674a', 26)
        walls(c, 'wood', '#c98d4e', 84, 104, BEAM)
        # saw-tooth roof
        for i, x in enumerate((-98, -33, 32)):
            c.shape(poly([(x, -104), (x, -160), (x+66, -108), (x+66, -100), (x, -98)], 2), (RED if i % 2 else roofing),
                    lambda x=x, i=i: tiles(c, x, -160, 70, 62, RED if i % 2 else roofing, 16, 12))
            c.shape(poly([(x-5, -166), (x+5, -166), (x+70, -112), (x+66, -104), (x-3, -158)], 2), BEAM, line=1.8)
            snow(c, [(x-2, -164), (x+30, -140), (x+66, -112)], 10)
        c.shape(rect(-98, -106, 196, 9, 2), BEAM)
        c.shape(arch(48, 0, 56, 72), BEAM)
        c.shape(arch(48, 0, 44, 65), '#4b2a45', lambda: c.glow(48, -10, 36, FIRE, .5), light=0, shade=0)
        window(c, -48, -62, 52, 30)
    sign(c, -2, -110, cup, 21)
    for x, y, r, t, col in ((82, -70, 13, 0, GOLD), (66, -52, 9, 12, ARMOUR)):
        cog(c, x, y, r, t, col)
    belt(c)     # what lies on it moves: factory_runs
    crate(c, 88, 1, .8)
    with c.at(88, -34, .3, 12):
        goods.diamond(c)


def cup(c, metal=GOLD, gem=RUBY):
    """A goblet with two handles."""
    with c.thing():
        for s in (-1, 1):
            c.shape(ring(s*27, -18, 14, 7), metal)
        c.shape(poly([(-5, 4), (5, 4), (8, 28), (-8, 28)], 2), metal)
        c.shape(rect(-20, 26, 40, 10, 4), metal)
        c.shape(blob([(-30, -40, 0), (30, -40, 0), (26, -12), (10, 8), (-10, 8), (-26, -12)]), metal)
        c.shape(ellipse(0, -40, 30, 7), dark(metal, .35), shade=0)
        c.shape(ellipse(0, -16, 8), gem)


def factory_runs(c):
    with c.at(c.w/2, c.h-11, SIZES['ramschfabrik']):
        for x, y, r, t, col in ((82, -70, 13, c.frame*15, GOLD), (66, -52, 9, 12-c.frame*15, ARMOUR)):
            cog(c, x, y, r, t, col)
        belt(c, c.frame/3)
        for i, thing in enumerate(SCRAP):
            with c.at(-74+i*28+c.frame*9.3-9, -36, .23, (-14, 10, 20)[i]):
                thing(c)


def botanist(c):
    glass, frame = '#a9e6dc', '#5f9a6c'
    purple = '#a05fd8'
    def tendril(points, width=8):
        with c.thing():
            c.shape(tube(points, [width, width*.85, width*.6, width*.4, 0][-len(points):]), purple)
        for x, y in flat(curve(points), 4)[2:-3:3]:
            c.fill(ellipse(x, y, 2.4), '#e6b4ff')
    tendril([(-40, -150), (-66, -182), (-96, -170), (-88, -146), (-76, -156)], 9)
    tendril([(36, -160), (62, -206), (96, -198), (92, -172), (80, -178)], 9)
    tendril([(4, -180), (-12, -214), (6, -238), (22, -226), (14, -216)], 8)
    with c.thing():
        c.shape(rect(-82, -18, 164, 19, 2), '#c98a6a', lambda: masonry(c, -84, -20, 168, 22, '#c98a6a', 9))
        c.shape(rect(-78, -98, 156, 82, 0), glass, lambda: plants_inside(c))
        def ribs():
            c.glow(0, -130, 70, '#fff6c0', .5)
            for x, y, r in ((-40, -112, 20), (20, -120, 26), (50, -106, 16)):
                c.fill(ellipse(x, y, r), '#5aa85a', .55)
            for s in (-1, 1):
                c.fill(poly([(s*20-30, -90), (s*20, -190), (s*20+14, -190), (s*20-10, -90)], 0), '#ffffff', .35)
        c.shape(blob([(-90, -94, 0), (-82, -132), (-48, -166), (0, -180), (48, -166), (82, -132), (90, -94, 0)]), glass, ribs)
        for pts in ([(-52, -96), (-42, -140), (0, -180)], [(52, -96), (42, -140), (0, -180)], [(0, -96), (0, -180)], [(-84, -128), (0, -140), (84, -128)]):
            c.stroke(pts, frame, 5)
        c.shape(rect(-94, -102, 188, 10, 3), frame)
        for x in (-80, -44, 44, 80):
            c.shape(rect(x-4, -94, 8, 78, 1), frame, line=1.8)
        c.shape(arch(0, 0, 52, 82), frame)
        c.shape(arch(0, 0, 40, 74), lite(glass, .2), lambda: c.glow(0, -20, 40, '#d58cff', .7))
        c.stroke([(0, -73, 0), (0, 0, 0)], frame, 4)
        c.shape(ellipse(6, -34, 3.6), GOLD, line=1.4)
        c.shape(ellipse(0, -184, 8), GOLD)
        snow(c, [(-72, -146), (-44, -170), (0, -182), (44, -170), (72, -146)], 16)
        snow(c, [(-90, -102), (0, -102), (90, -102)], 8)
    tendril([(62, -60), (84, -84), (100, -64), (94, -38), (104, -30)], 8)
    tendril([(-62, -46), (-86, -58), (-102, -34), (-90, -16), (-82, -26)], 8)
    for x, y, col in ((96, -198, '#ff7ab8'), (-96, -172, '#ff7ab8'), (4, -236, '#ffd23c')):
        with c.thing():
            for i in range(5):
                c.shape(ellipse(x+8*math.cos(i*1.257), y+8*math.sin(i*1.257), 6), col, line=1.5)
            c.shape(ellipse(x, y, 5), GOLD, line=1.4)
    for x in (-84, 80):
        with c.thing():
            c.shape(poly([(x-12, -18), (x+12, -18), (x+8, 1), (x-8, 1)], 2), '#d9774a')
            c.shape(blob([(x-13, -18, 0), (x-16, -30), (x, -40), (x+16, -30), (x+13, -18, 0)]), LEAF)


def plants_inside(c):
    c.fill(rect(-80, -44, 160, 34, 0), '#4a8f5a', .5)
    for x, h, col in ((-62, 44, '#5aa85a'), (-60, 26, '#ff8fb0'), (-34, 36, '#6fbf45'), (62, 48, '#5aa85a'), (34, 34, '#6fbf45'), (60, 24, GOLD)):
        c.fill(blob([(x-13, -14, 0), (x-11, -14-h*.6), (x, -14-h), (x+11, -14-h*.6), (x+13, -14, 0)]), col, .85)
    for x in (-62, -26, 26, 62):
        c.fill(poly([(x-14, -16), (x+6, -98), (x+14, -98), (x-6, -16)], 0), '#ffffff', .3)


SIZES = dict(schloss=.96, ramschfabrik=.97, trainer=.94, Tresor=.96, Botaniker=.94)     # what doesn't fit its canvas is drawn smaller
SHOPS = dict(Gasthaus=tavern, potion_v2=potions, Waffenschmiede=weapons, Ruestungen=armours, zauber=wizards, priester=temple, trainer=trainers, schloss=castle,
             Tresor=vault, ramschfabrik=factory, Botaniker=botanist)
PICTURES = {}
for name, draw in SHOPS.items():
    size = SIZES.get(name, .985)
    PICTURES[f'GFX/Buildings/common/objects_buildings_{name}'] = pic(building, draw, scale=size)
    PICTURES[f'GFX/Buildings/winter/objects_buildings_{name}_snow'] = pic(building, draw, scale=size, snow=True)
PICTURES['GFX/Buildings/common/objects_buildings_castle_golden'] = pic(building, castle, scale=.96, gold=True)
PICTURES['GFX/Buildings/winter/objects_buildings_castle_golden_snow'] = pic(building, castle, scale=.96, gold=True, snow=True)
PICTURES |= {
    'GFX/Buildings/common/animation_buildings_Waffenschmiede': pic(strike),
    'GFX/Buildings/common/animation_buildings_ramschfabrik': pic(factory_runs),
    'GFX/Buildings/common/objects_castle_flag': pic(flag),
    'GFX/Buildings/common/objects_castle_sparkle': pic(sparkles),
}
