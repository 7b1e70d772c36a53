"""What heroes think: bubbles over their heads and the pictures in them."""
from brush import *
from parts import beasts, goods, wardrobe  # noqa: F401
from parts.people import head
from heroes import crystal_staff

NEEDS = 'GFX/Heroes/Needs/'


def sparks(c, *lines):
    for x, y, u, v in lines:
        c.stroke([(x, y, 0), (u, v, 0)], INK, 7)
        c.stroke([(x, y, 0), (u, v, 0)], FLAME, 3.6)


JAG = [(-1, 0), (-.45, -7), (.1, 5), (.5, -6), (1, 2)]       # how things break, from left to right


def stump(x1, x2, y, low, r=2):
    """A bar from the jagged break at y down (or up) to low."""
    mid, half = (x1+x2)/2, (x2-x1)/2
    return poly([(mid+half*x, y+dy, .8) for x, dy in JAG] + [(x2, low, r), (x1, low, r)])


def broken_sword(c):
    with c.at(38, 76, 1.05, 42), c.thing():
        c.shape(limb(0, -8, 5, 0, 14, 5), LEATHER)
        c.shape(ellipse(0, 19, 7), GOLD)
        c.shape(stump(-11, 11, -34, -12), STEEL)
        c.shape(tube([(-24, -17), (-12, -12), (0, -12), (12, -12), (24, -17)], [5, 5, 6, 5, 5]), GOLD)
        c.shape(ellipse(0, -12, 6), RUBY)
    with c.at(80, 40, 1.05, 62), c.thing():
        c.shape(poly([(-11, 12, 1), (-5, 5, 1), (1, 16, 1), (6, 4, 1), (11, 12, 1), (11, -18, 3), (0, -36, 2), (-11, -18, 3)]), STEEL)
    sparks(c, (50, 36, 44, 22), (76, 70, 88, 80), (34, 46, 20, 40))


def broken_axe(c):
    with c.at(32, 82, 1, 40), c.thing():
        c.shape(stump(-6.5, 6.5, -22, 22, 6), WOOD)
    with c.at(60, 55, .98, 52), c.thing():
        c.shape(poly([(-6.5, 4, 1), (-2, -2, 1), (1, 6, 1), (6.5, 0, 1), (6.5, -44, 4), (-6.5, -44, 4)]), WOOD)
        c.shape(blob([(-4, -36, 0), (14, -38), (34, -52, 0), (42, -28), (34, -2, 0), (14, -14), (-4, -16, 0)]), STEEL)
        c.shape(rect(-9, -38, 18, 24, 3), GOLD)
    sparks(c, (40, 48, 30, 36), (58, 80, 68, 92))


def broken_crossbow(c):
    for pts in ([(18, 46), (26, 62), (40, 58)], [(86, 78), (74, 78), (66, 64)]):
        c.stroke(pts, INK, 6)
        c.stroke(pts, '#fff4dc', 3)
    with c.at(52, 60, .95, 40):
        with c.thing():
            c.shape(limb(0, -38, 8, 0, 40, 9), WOOD)
            c.shape(tube([(0, -38), (24, -34), (42, -14)], [7, 6, 4]), STEEL)
            c.shape(poly([(0, -45, 2), (-13, -44, 1), (-9, -38, 1), (-17, -35, 1), (0, -31, 2)]), STEEL)
            c.shape(blob([(-7, -44, 0), (0, -62, 0), (7, -44, 0)]), GOLD)
        with c.at(-34, -20, turn=-30), c.thing():
            c.shape(poly([(16, -9, 1), (10, -3, 1), (17, 4, 1), (-2, 5, 3), (-16, 12, 3), (-15, 3, 3), (-2, -6, 3)]), STEEL)
    sparks(c, (50, 22, 46, 9), (62, 18, 68, 7))


def torn_bow(c):
    with c.at(55, 54, .85, 38):
        with c.thing():
            c.shape(tube([(16, -60), (-2, -42), (-8, 0), (-2, 42), (16, 60)], [2, 5, 6, 5, 2]), WOOD)
            c.shape(limb(-8, -9, 7, -8, 9, 7), RED)
        for pts in ([(14, -56), (22, -38), (12, -26), (26, -12)], [(14, 56), (26, 42), (18, 30), (32, 20)]):
            c.stroke(pts, INK, 6)
            c.stroke(pts, '#fff4dc', 3)


def splintered_staff(staff, gem):
    def picture(c):
        with c.at(43, 71, .8, 38):
            staff(c)
            c.stroke([(-9, -72, 0), (1, -62, 0), (-5, -54, 0), (6, -44, 0)], INK, 4.5)
        for x, y, r, a in ((98, 28, 9, 20), (86, 13, 7, -25), (99, 49, 6, 60), (64, 15, 6, 10)):
            with c.at(x, y, turn=a), c.thing(2.6):
                c.shape(poly([(-r*.7, -r*.3), (0, -r), (r*.7, r*.2), (0, r)], 1), gem)
    return picture


def burst(c, metal, trim, torn=False):
    def draw():
        goods.breastplate(c, metal, trim)
    with c.at(56, 57, .95):
        draw()
        if torn:
            for pts in ([(-24, -24), (-4, -12), (-12, 0), (8, 14)], [(10, -22), (20, -6)]):
                c.stroke([(*q, 0) for q in pts], INK, 9)
                c.stroke([(*q, 0) for q in pts], '#ffb48a', 3.4)
            for x, y in ((-17, -27), (-3, -5), (2, 4)):
                c.stroke([(x-5, y+6, 0), (x+7, y-3, 0)], '#fff0d0', 2.6)
        else:
            hole = poly([(-20, -12), (-8, -10), (-3, -24), (5, -9), (18, -14), (11, 0), (21, 11), (6, 9), (0, 23), (-7, 8), (-20, 12), (-12, 0)], 1)
            c.fill(hole, INK)
            with c.at(0, 0, .74):
                c.fill(hole, '#7a4a6a')
            for pts in ([(18, -14), (27, -26)], [(-20, 12), (-25, 26)], [(0, 23), (4, 36)]):
                c.stroke([(*q, 0) for q in pts], INK, 4)


def smoke(c, x, y, r):
    with c.thing(2.6):
        for dx, dy, k in ((0, 0, 1), (r*.9, -r*.7, .75), (-r*.3, -r*1.3, .6)):
            c.shape(ellipse(x+dx, y+dy, r*k), '#cfc8da', line=0)


def burned(c):
    with c.at(54, 104, .62):
        head(c, dict(skin='#f0bd98', hair=('spiky', '#43364f'), mouth='frown', turn=0, size=15, eyes='#6a4a9c', brows=(6, 5), extra=('soot',), blush=False))
        for x, y, r in ((30, -26, 15), (-34, -22, 13), (-4, -8, 9), (6, -88, 12)):
            c.fill(blob([(x-r, y), (x-r*.3, y-r*.7), (x+r*.8, y-r*.5), (x+r, y+r*.3), (x+r*.1, y+r*.6)]), '#54405a', .72)
    smoke(c, 22, 32, 11)
    smoke(c, 82, 29, 13)


def sick(c):
    with c.at(56, 101, .72), c.thing():
        for s in (-1, 1):
            c.shape(ellipse(s*55, -58, 12, 15), '#a8d05a')
        c.shape(blob([(0, -122), (36, -113), (55, -82), (64, -48), (66, -24), (40, -4), (0, 0), (-40, -4), (-66, -24), (-64, -48), (-55, -82),
                      (-36, -113)]), '#a8d05a')
        for s in (-1, 1):
            c.shape(ellipse(s*42, -30, 23, 21), '#c4e070')
            c.stroke([(s*36, -82, 0), (s*16, -70, 0), (s*36, -60, 0)], INK, 6)
        c.stroke([(-17, -20), (-8, -26), (0, -20), (8, -26), (17, -20)], MOUTH, 6)
        c.shape(ellipse(26, -104, 9, 12), '#8fd4f8', line=2)


def cursed(c):
    with c.thing():
        c.shape(tube([(56+r*math.cos(a), 56+r*math.sin(a)) for a, r in ((math.radians(i*45-60), 47-i*2.6) for i in range(9))],
                     [1, 5, 8, 10, 10, 9, 8, 6, 0]), '#a05cf0')
        c.shape(tube([(56+r*math.cos(a), 56+r*math.sin(a)) for a, r in ((math.radians(i*45+120), 47-i*2.6) for i in range(9))],
                     [1, 5, 8, 10, 10, 9, 8, 6, 0]), '#7a3fd0')
    with c.at(56, 84, .52), c.thing(5):
        beasts.skull(c, dict(skin=BONE, eyes='#d060ff'), 0, False)


def bulb(c):
    for i in range(8):
        a = math.radians(i*45)
        if i != 4:
            c.stroke([(56+44*math.sin(a), 46-37*math.cos(a), 0), (56+48*math.sin(a), 46-40*math.cos(a), 0)], INK, 10)
            c.stroke([(56+44*math.sin(a), 46-37*math.cos(a), 0), (56+48*math.sin(a), 46-40*math.cos(a), 0)], GOLD, 5.5)
    with c.thing():
        c.shape(rect(43, 76, 26, 22, 5), STEEL, lambda: [c.stroke([(40, y), (72, y-3)], dark(STEEL, .7), 3) for y in (84, 92)])
        c.shape(blob([(44, 80, 0), (40, 66), (26, 50), (28, 28), (56, 14), (84, 28), (86, 50), (72, 66), (68, 80, 0)]), '#ffe98a')
        c.shape(star(56, 46, 18), ORANGE)
    c.gloss(56, 44, 30)


def fractured(c):
    for x, y, a in ((35, 79, 42), (77, 41, 232)):
        with c.at(x, y, 1, a), c.thing():
            for q in (-10, 10):
                c.shape(ellipse(q, 12, 12), BONE)
            c.shape(stump(-9, 9, -24, 14, 5), BONE)
    for x, y, r in ((28, 28, 16), (88, 84, 14), (52, 16, 9)):
        with c.thing(2.8):
            c.shape(star(x, y, r, turn=12), GOLD)


def level(c):
    with c.thing():
        c.shape(poly([(56, 6), (102, 54), (76, 54), (76, 102), (36, 102), (36, 54), (10, 54)], 6), GOLD)
        c.shape(star(56, 54, 21), WHITE)


def question(c):
    with c.thing(4):
        c.shape(tube([(32, 40), (36, 20), (58, 17), (78, 27), (74, 45), (57, 56), (55, 72)], [9, 11, 11, 11, 11, 11, 9]), GOLD)
        c.shape(ellipse(55, 95, 11), GOLD)


def fight(c):
    """Two crossed swords and nothing else: on a hero's card they are 40 pixels wide."""
    for s in (-1, 1):
        with c.at(s*25, 0, turn=-s*43), c.thing(3):
            c.shape(limb(0, 0, 5, 0, 19, 5), RUBY)
            c.shape(ellipse(0, 22, 7), GOLD)
            c.shape(poly([(-9, 0), (-9, -72), (0, -90, 1.5), (9, -72), (9, 0)], 2), ('#e4eefc', '#c0d0ec'),
                    lambda: c.fill(rect(0, -99, 10, 99, 0), '#8498c4', .8), shade=0, light=0, line=1.4)
            c.shape(limb(-15, 0, 5, 15, 0, 5), GOLD)


def no_loot(c):
    inner = '#5a3448'
    with c.thing():
        c.shape(blob([(14, 46, 0), (18, 20), (38, 8), (74, 8), (94, 20), (98, 46, 0)]), WOOD)
        c.shape(blob([(22, 46, 0), (26, 26), (42, 17), (70, 17), (86, 26), (90, 46, 0)]), inner)
        c.shape(rect(12, 44, 88, 18, 3), inner)
        c.shape(rect(10, 58, 92, 44, 6), WOOD, lambda: c.stroke([(6, 80), (106, 80)], dark(WOOD, .6), 3))
        for x in (20, 80):
            c.shape(rect(x, 57, 13, 46, 2), GOLD)
    for s in (-1, 1):
        c.fill(ellipse(56+s*13, 33, 5, 6.5), '#fff4dc')
        c.fill(ellipse(56+s*13, 35, 2.6, 3.6), INK)
    c.stroke([(45, 52), (56, 45), (67, 52)], '#fff4dc', 4.5)
    with c.thing(2):
        c.shape(rect(47, 62, 18, 20, 4), STEEL)
        c.fill(ellipse(56, 71, 3.4), INK)


def cloud(jag=0):
    """The bubble's disc: just large enough for its picture, so that it hides little of the hero ahead."""
    if jag:
        return star(72, 74, 56, 48, 14, turn=180/14, soft=4)
    return ellipse(72, 74, 50)


def bubble(c, col=WHITE, jag=0, horns=False):
    """Its tail's tip is at the middle of the lower edge."""
    with c.thing(4):
        for s in (-1, 1) if horns else ():
            c.shape(tube([(72+s*27, 38), (72+s*39, 26), (72+s*40, 10)], [10, 8, 0]), RUBY)
        c.joined([cloud(jag), blob([(60, 114, 0), (66, 134), (72, 152, 0), (78, 134), (84, 114, 0)])], (lite(col, .1), dark(col, .12)), shade=4, light=2)


def little_heart(c):
    with c.thing(3):
        c.shape(heart(22, 23, 15), RUBY)
    c.gloss(21, 22, 14)


PICTURES = {
    'GFX/Heroes/icon_hud_heart_44': pic(little_heart, lines=(3, 1.6)),
    NEEDS+'think_bubble': pic(bubble),
    NEEDS+'think_bubble_negativ': pic(bubble, '#ffc4bc', jag=1),
    NEEDS+'think_bubble_evil2': pic(bubble, '#6a4690', horns=True),
    NEEDS+'emote_armor_broken': pic(burst, LEATHER, WOOD, True),
    NEEDS+'emote_armor_broken_silver': pic(burst, ARMOUR, '#e4eaf8'),
    NEEDS+'emote_armor_broken_gold': pic(burst, GOLD, '#fff0a8'),
    NEEDS+'emote_burned': pic(burned),
    NEEDS+'emote_sick': pic(sick),
    NEEDS+'emote_cursed': pic(cursed),
    NEEDS+'emote_enlightened': pic(bulb),
    NEEDS+'emote_fractured': pic(fractured),
    NEEDS+'emote_level': pic(level),
    NEEDS+'emote_question': pic(question),
    NEEDS+'icon_need_fight': pic(fight, fit='center'),
    NEEDS+'icon_need_loot': pic(no_loot),
    NEEDS+'emote_weapon_broken_sword': pic(broken_sword, fit='center'),
    NEEDS+'emote_weapon_broken_axe': pic(broken_axe, fit='center'),
    NEEDS+'emote_weapon_broken_crossbow': pic(broken_crossbow),
    NEEDS+'emote_weapon_broken_bow': pic(torn_bow),
    NEEDS+'emote_weapon_broken_wand_fire': pic(splintered_staff(lambda c: goods.staff(c, RUBY), RUBY)),
    NEEDS+'emote_weapon_broken_wand_ice': pic(splintered_staff(crystal_staff, SAPPHIRE)),
}
