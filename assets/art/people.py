"""The employees: one row is one person."""
from brush import *
from parts import beasts, cast, goods, props, unicorn
from parts.people import PORTRAIT, head, portrait
from parts.props import chain, floating, pot, rider, shoulder_plate, smouldering, wear
from parts.wardrobe import COAL, behind_ear

BLACK, CHESTNUT, BROWN, GINGER, BLOND, GREY, SILVER = '#43364f', '#8a4b2a', '#6f4630', '#e07a34', '#f4c650', '#b3adc2', '#efeaf6'


# Those who are no people

def living_armour(c, p, t, back):
    metal = '#6a5f8a'
    c.shape(blob([(-6, -136, 0), (-24, -166), (8, -190), (46, -176), (62, -142, 0), (30, -148), (6, -134, 0)]), '#a05cf0')
    c.shape(blob([(0, -140), (42, -128), (60, -88), (58, -36), (38, -4), (0, 8), (-38, -4), (-58, -36), (-60, -88), (-42, -128)]), metal)
    c.shape(blob([(t-50, -78), (t, -86), (t+50, -78), (t+48, -52), (t, -46), (t-48, -52)]), '#2b1840', shade=0, light=0)
    for s in (-1, 1):
        c.glow(t+s*22, -65, 24, '#c070ff', .9)
        c.fill(ellipse(t+s*22, -65, 9, 7), '#f0dcff')
    c.shape(poly([(t*1.2-7, -136), (t*1.2+7, -136), (t*1.2+6, -44), (t*1.2, -36), (t*1.2-6, -44)], 2), GOLD)
    for x in (-30, -18, 18, 30):
        c.stroke([(t+x, -32), (t+x*.9, -12)], '#2b1840', 4)


def spirit(c, p, t, back):
    blue = p['skin']
    c.shape(blob([(-44, -104, 0), (-30, -136), (-4, -140), (22, -172), (10, -194, 0), (50, -176), (48, -132), (58, -92), (56, -44), (32, -8), (0, 0),
                  (-32, -8), (-56, -44), (-58, -86)]), blue)
    for s in (-1, 1):
        c.shape(blob([(s*50, -66, 0), (s*74, -86, 0), (s*70, -56), (s*52, -40, 0)]), blue)
        c.shape(ring(s*62, -38, 9, 5), GOLD, line=2)
        c.fill(ellipse(t+s*36, -32, 11, 7), '#ff8fc8', .45)
        beasts.eye(c, t+s*24, -58, p, s)
    beasts.brows(c, p, t)
    beasts.jaw(c, t, -24, 21, 'grin', False)


def smoke_body(c, w, p, col='#6fc4f8', light='#b8ecff'):
    c.shape(blob([(-24, -6), (-w, 12), (-w-4, 48), (-w+14, 84), (-w+2, 110), (-w+26, 190, 0), (w-26, 190, 0), (w-2, 110), (w-14, 84), (w+4, 48), (w, 12), (24, -6)]), col,
            lambda: [c.stroke([(-w, y), (-w*.3, y+12), (w*.3, y-8), (w, y+6)], light, 7, .7) for y in (66, 92, 118)])


def mimic(c, items=True):
    """A living treasure chest."""
    wood, iron = '#b8713a', GOLD
    with c.thing():
        c.shape(blob([(-98, -46, 0), (-98, -104), (-70, -146), (0, -156), (70, -146), (98, -104), (98, -46, 0)]), wood, lambda: [
            c.stroke([(-110, y), (110, y)], dark(wood, .55), 3) for y in (-126, -104)])
        for x in (-74, 54):
            c.shape(blob([(x-8, -58, 0), (x-6, -110), (x+2, -148, 0), (x+22, -150, 0), (x+27, -110), (x+28, -58, 0)]), iron)
        c.shape(blob([(-88, -30, 0), (-86, -84), (0, -96), (86, -84), (88, -30, 0)]), '#3f2440', shade=0, light=0)
        c.shape(rect(-98, 8, 196, 190, 5), wood, lambda: [c.stroke([(-110, y), (110, y)], dark(wood, .55), 3) for y in (48, 84)])
        for x in (-80, 54):
            c.shape(rect(x, 6, 26, 190, 2), iron)
        c.fill(rect(-88, -34, 176, 46, 0), '#3f2440')
    for s in (-1, 1):
        beasts.eye(c, s*30, -58, dict(size=17, eyes='#4fa04a', look='open', turn=6, lashes=False), s)
    with c.thing(3):
        for i in range(8):
            x = -77+i*22
            c.shape(poly([(x-10, -88+abs(x)*.08), (x+10, -88+abs(x)*.08), (x, -70+abs(x)*.08)], 2), WHITE, line=1.8)
            c.shape(poly([(x-10, 10), (x+10, 10), (x, -12)], 2), WHITE, line=1.8)
    with c.thing():
        c.shape(tube([(-6, -8), (6, 16), (24, 44), (52, 54), (70, 40)], [24, 23, 19, 16, 11]), '#f0607a', lambda: c.stroke([(-6, -10), (8, 20), (30, 46), (62, 48)], '#b83a5a', 4))
    with c.at(-24, 68, 1.1), c.thing():
        for s in (-1, 1):
            c.shape(blob([(0, 0), (s*32, -18), (s*34, 18)]), BLUE)
        c.shape(ellipse(0, 0, 10), BLUE)


def basket_of_kittens(c, items=True):
    for x, y, fur, k, more in ((-62, 14, '#f0984a', .72, dict(turn=-5)), (64, 16, '#a9a4bb', .72, dict(turn=8, mouth='open')),
                               (0, -12, '#fbf6ff', .84, dict(turn=3, eyes=BLUE))):
        with c.at(x, y, k):
            head(c, props.kitten_head(fur, **more))
    with c.at(3, 4, .62):
        goods.bag(c, '#c8503c')
    def weave():
        for j in range(8):
            for i in range(-7, 8):
                c.stroke(arc(i*22+(j % 2)*11, 30+j*18, 11, 190, 350, 7), dark('#d09a52', .6), 3)
    with c.thing():
        for x in (-86, -48, 48, 86):
            c.shape(ellipse(x, 22, 15, 11), '#f0984a' if x < 0 else '#a9a4bb')
        c.shape(blob([(-122, 28, 0), (122, 28, 0), (108, 190, 0), (-108, 190, 0)]), '#d09a52', weave)
        c.shape(tube([(-122, 28), (0, 38), (122, 28)], 9), '#b8743a')


def penguin(c, wool, turn=0, tray=False):
    """A baby penguin around its neck, with a woollen cap."""
    down = '#a8acc4'
    with c.thing():
        c.shape(blob([(-38, -20), (-58, 40), (-52, 190, 0), (52, 190, 0), (58, 40), (38, -20)]), down, lambda: c.fill(ellipse(0, 70, 34, 64), WHITE))
        for s in (-1, 1):
            c.shape(blob([(s*46, 6, 0), (s*70, 44), (s*62, 92, 0), (s*50, 60)]), '#8489a8')
    with c.thing():
        c.shape(ellipse(0, -56, 56, 54), '#4f4a68')
        c.shape(blob([(turn, -34), (turn-20, -14), (turn-46, -36), (turn-42, -74), (turn-18, -84), (turn, -70, 0), (turn+18, -84), (turn+42, -74), (turn+46, -36), (turn+20, -14)]),
                WHITE)
        for s in (-1, 1):
            c.fill(ellipse(turn+s*21, -56, 8, 10), INK)
            c.fill(ellipse(turn+s*21-3, -60, 3), '#ffffff')
            c.fill(ellipse(turn+s*35, -40, 9, 6), BLUSH, .4)
        c.shape(blob([(turn-12, -44, 0), (turn, -50), (turn+12, -44, 0), (turn, -28, 0)]), '#ffa030')
        c.shape(blob([(-56, -76, 0), (-48, -110), (0, -130), (48, -110), (56, -76, 0), (0, -88)]), wool, lambda: [
            c.stroke([(x, -130), (x*1.3, -70)], dark(wool, .4), 3) for x in (-30, -10, 10, 30)])
        c.shape(tube([(-56, -80), (0, -92), (56, -80)], 9), lite(wool, .5))
        c.shape(ellipse(0, -132, 14), WHITE)


def golden_unicorn(c, items=True):
    with c.at(-128, -176 if items else -196, .8):
        unicorn.bust(c, '#ffe9a0', unicorn.GOLDEN, prancing=False)
        with c.thing(3):
            c.shape(tube([(122, 262), (146, 284), (178, 288), (200, 266)], 7), BLUE)
            c.shape(star(172, 304 if items else 272, 27, turn=8), '#fff6d8')


def vampire_lady(c, items=True):
    with c.at(-128, -176, .8):
        cast.vampire_lady(c)


def werewolf(c, items=True):
    with c.at(-128, -176, .8):
        cast.werewolf(c, 'smile')


def three_penguins(c, items=True):
    for x, y, k, wool, turn in ((-66, 14, .82, RED, 8), (66, 14, .82, BLUE, -8), (0, 34, .9, GOLD, 2)):
        with c.at(x, y, k):
            penguin(c, wool, turn)
    if items:
        with c.at(112, 46, .9):
            props.tray(c, 'cup')


def knot(c):
    """A bow tie for those without a waistcoat."""
    with c.thing():
        for s in (-1, 1):
            c.shape(blob([(0, 0), (s*28, -14), (s*30, 14)]), RED)
        c.shape(ellipse(0, 0, 8), RED)


# Small things that only one of them has

def cape(col):
    def put(c, p):
        w = p['width']
        with c.thing():
            c.shape(blob([(-w+8, 0), (-w-24, 50), (-w-52, 190, 0), (w+52, 190, 0), (w+24, 50), (w-8, 0)]), col)
    return put


def gilded_plate(c):
    """A shoulder plate of three overlapping scales, held at its lower edge."""
    with c.at(-2, -14, 1.12), c.thing():
        for y, w, tone in ((2, 44, dark(GOLD, .12)), (-17, 42, GOLD), (-36, 36, lite(GOLD, .2))):
            c.shape(blob([(-w, y+16, 0), (-w+3, y-6), (-w*.5, y-22), (0, y-27), (w*.5, y-22), (w-3, y-6), (w, y+16, 0), (0, y+7)]), tone)
        c.shape(ellipse(0, -46, 8.5), RUBY)
        for s in (-1, 1):
            for y in (6, -14):
                c.shape(ellipse(s*32, y, 3.4), WHITE, line=1.6)


def hoops(c, t, back):
    """Large golden ear rings in front of a veil, and a cord around the brow."""
    if back:
        return
    cord = arc(t*.6, -62, 50, 196, 344, 36, 9)
    c.stroke(cord, INK, 13)
    c.stroke(cord, '#3fb8b0', 7)
    with c.thing():
        c.shape(poly([(t*.7-9, -98), (t*.7, -110), (t*.7+9, -98), (t*.7, -80)], 2), GOLD)
        for s in (-1, 1):
            c.shape(ring(t*.4+s*53, -12, 15, 8), GOLD)


def lifted(draw, y, scale, **kw):
    """Held between the finger tips instead of in the fist."""
    def put(c):
        with c.at(0, y, scale):
            draw(c, **kw)
    return put


def arm_guards(c, p):
    """Bands and studs on the golden guards of crossed arms."""
    w = p['width']
    for x in (-w+14, -w*.3, w*.28):
        c.stroke([(x-4, 88-(x+w)*.13), (x+5, 126-(x+w)*.14)], dark(GOLD, .75), 3)
    for x in (-w*.62, 0):
        with c.thing(2.4):
            c.shape(ellipse(x, 107-(x+w)*.13, 7), RUBY, line=1.8)


def broken_spear_shield(c):
    with c.at(12, -18, 1.25):
        goods.shield(c, RED)
        with c.at(8, -10, .8, 40), c.thing():
            c.shape(poly([(-4, -40, 1), (0, -48, 1), (4, -38, 1), (4, 0), (-4, 0)], 1), WOOD)
            c.shape(blob([(-9, 0, 0), (0, 26, 0), (9, 0, 0)]), STEEL)


def bucket(c):
    with c.at(0, 4), c.thing():
        c.shape(tube([(-30, -10), (-22, -44), (0, -54), (22, -44), (30, -10)], 3), STEEL)
        c.shape(poly([(-34, -14), (34, -14), (26, 44), (-26, 44)], 5), WOOD, lambda: [c.stroke([(x, -20), (x*.8, 50)], dark(WOOD, .7), 2.4) for x in (-12, 12)])
        for y, w in ((-4, 33), (26, 29)):
            c.shape(rect(-w, y, 2*w, 9, 2), STEEL)


def skull_in_scarf(c, p):
    with c.at(-34, 112, .42), c.thing():
        beasts.skull(c, dict(skin=BONE, eyes='#7a4a8a'), 0, False)


def arm_rings(c, p):
    with c.thing(2.6):
        c.shape(tube([(-30, 4), (0, 20), (30, 4)], 6), GOLD)


def two_wands(c, p):
    for x, tone, a in ((-22, RUBY, -20), (2, SAPPHIRE, 6)):
        with c.at(x, 76, .7, a):
            goods.wand(c, tip=tone)


def ring_of_light(c, t, back):
    c.stroke(ellipse(0, -138, 42, 11), INK, 13)
    c.stroke(ellipse(0, -138, 42, 11), '#ffe98a', 7)


def back_wand(c, p):
    with c.at(0, -40, 1.3):
        goods.wand(c, tip=SAPPHIRE)


def knives(c):
    for a in (-26, 0, 26):
        with c.at(0, 0, .62, a), c.thing():
            c.shape(poly([(-7, -10, 1), (-7, -50, 2), (0, -72, 1), (7, -50, 2), (7, -10, 1)]), STEEL)
            c.shape(limb(0, -6, 6, 0, 10, 6), RED)


def many_rings(c, p):
    for i, tone in enumerate((RUBY, SAPPHIRE, GOLD, GREEN)):
        with c.at(p['width']+25, 5+i*7), c.thing(1.6):
            c.shape(ellipse(0, 0, 4.6), tone, line=1)


def three_cats(c, p):
    for x, y, fur, turn in ((-48, 92, '#f0984a', 6), (46, 92, '#6a5a7a', -6), (0, 106, '#fbf6ff', 3)):
        with c.at(x, y, .5):
            head(c, props.kitten_head(fur, turn=turn, eyes=('#4fa04a', GOLD, BLUE)[int(x > 0)+2*(x == 0)]))
    with c.thing():
        for s in (-1, 1):
            c.shape(limb(s*(p['width']+16), 116, 20, s*28, 124, 17), '#8a6ac0')


PEOPLE = {
    # Armour smiths
    'armor_01': dict(hair=('short', BROWN), beard='short', hat=[('flatcap', '#a8683c'), (behind_ear(lambda c: c.shape(limb(0, -30, 3, 0, 40, 2), STEEL), 58, -72, .8, 30),)],
                     clothes=('apron', '#7fae6a', '#c08050'), item=goods.breastplate, width=54, eyes='#5a8a4a', pose='both'),
    'armor_02': dict(head='dwarf', hair=('short', BLACK), beard='braids', nose='big', width=76, brows=(11, 0), clothes=('chain', '#98a2bd', LEATHER),
                     wear=(shoulder_plate(STEEL, -1),), item=goods.hammer, turn=-8),
    'armor_03': dict(head='long', skin='tan', hair=('slick', '#5f3a2c'), beard='goatee', width=50, brows=(6, 3), clothes=('coat', '#7a5ab0', WHITE, GOLD),
                     wear=(props.measuring_tape,), item=gilded_plate, mouth='smirk'),
    'armor_04': dict(head='heart', skin='peach', hair=('plait', SILVER), lashes=True, width=62, clothes=('armour', GOLD, '#fff0b0', RED), eyes=BLUE,
                     item=smouldering(goods.hammer, FIRE, head='#ffb060'), brows=(7, -1), turn=-8, mouth='smile'),
    'armor_05': dict(head=living_armour, hair='bald', skin='#6a5f8a', width=74, clothes=('armour', '#6a5f8a', GOLD, '#43274f'), sleeve='#6a5f8a', gloves='#544a72',
                     pose='cross', turn=6, tilt=8),
    # Botanists
    'botanic_01': dict(hair=('short', '#c8803c'), hat=('straw', '#f0c860', LEAF), extra=('glasses',), clothes=('dungarees', '#f6f0e0', '#5a9a52'), item=(pot, dict(plant=props.snapper)),
                       width=56, mouth='grin', eyes='#6a8a3c'),
    'botanic_02': dict(head='heart', skin='#f2e6f2', hair=('long', BLACK), hat=('rose',), lashes=True, width=48, clothes=('dress', '#6a4a80', '#c8b4d8', BLACK), blush=False,
                       item=(pot, dict(plant=props.black_rose, shape='skull')), mouth='lips', eyes='#8a5ac0', turn=-8),
    'botanic_03': dict(head='dwarf', hair=('short', '#6f9a3f'), beard=('full', '#7fae4a'), nose='big', width=74, brows=(11, 2), clothes=('tunic', '#a8743c', BEAM),
                       item=(pot, dict(plant=props.cactus, clay=STONE, y=44, x=6)), pose='both', eyes='#5a8a4a'),
    'botanic_04': dict(head='round', hair=('afro', '#ff7a2e'), lashes=True, width=54, clothes=('apron', '#8a3f5a', '#6f5a70'), gloves='#5a4a5c', extra=('soot',), mouth='grin',
                       item=(pot, dict(plant=props.fire_lily, clay='#6a4a5c')), eyes='#c86a20', turn=-8),
    'botanic_05': dict(head='heart', skin='tan', hair=('wavy', '#7a4a2c'), hat=('sunflower',), lashes=True, width=50, clothes=('dress', '#6fbf6a', GOLD), mouth='smile',
                       item=(pot, dict(plant=props.snapper, head=GOLD, petals=WHITE, clay=BLUE)), eyes='#5a9a3a'),
    'botanic_06': dict(head='heart', skin='brown', hair=('long', BLACK), hat=[('longveil', '#e0483c'), (hoops,)], lashes=True, width=52, clothes=('robe', '#f09a3c', GOLD, RED),
                       item=(pot, dict(plant=props.chilli, clay='#3f9fb0')), eyes='#b07a20', turn=-8, mouth='lips'),
    'botanic_07': dict(head='long', skin='pale', hair=('long', '#8a84a0'), hat=('mushrooms',), width=46, clothes=('coat', '#5a7a6a', '#c8d8b0', '#7a4a9c'), nose='long', blush=False,
                       extra=('hollow',), item=(props.ghost_lantern, dict(turn=0)), pose='raise', eyes='#4fb09a', mouth='smirk', brows=(7, 3)),
    'botanic_08': dict(head='square', skin='tan', hair=('wild', '#8f8aa8'), beard='long', width=62, clothes=('cloak', '#6f7aa0', '#8a6a52'), behind=(props.crystals_on_shoulders,), nose='big',
                       item=props.crystal_plant, eyes='#5ac8e8', turn=-8, brows=(10, 4)),
    # The family
    'brother': dict(head='square', hair=('tonsure', GREY), beard='walrus', nose='big', width=74, brows=(14, 2), clothes=('apron', '#6a8ac0', '#a8683c'), behind=(
                        rider(dict(head='goblin', skin='green', hair='bald', mouth='grin', turn=8, eyes='#c86a20', clothes=('shirt', '#a8683c')), None, -8, .5),), pose='hips', turn=8),
    'nephew': dict(head='long', hair=('spiky', CHESTNUT), hat=('biggoggles',), extra=('freckles',), width=42, clothes=('dungarees', '#e8c07a', '#5d78b8'), item=props.cup, mouth='grin',
                   eyes='#5a8a4a', turn=-8, size=14),
    'sister': dict(head='round', hair=('bun', GREY), nose='big', mouth='grin', lashes=True, width=70, eyes='#8a5230', clothes=('apron', '#4f8fc0', '#f6e6cc'), sleeve='skin',
                   item=goods.mug, turn=-8, brows=(6, 3)),
    'sister_in_law': dict(head='round', hair=('curls', '#d0522a'), hat=('scarf', GREEN), mouth='smile', lashes=True, width=62, eyes='#4f9a4a', clothes=('apron', '#e8a03c', '#fbf0dc'),
                          wear=(props.stains,), item=goods.flask, pose='raise', brows=(5, 3)),
    # The castle
    'castle_01': dict(head='heart', hair=('plait', SILVER), hat=('riding',), lashes=True, width=48, clothes=('uniform', '#b8324a', GOLD, WHITE), eyes='#8a5ac0', pose='hips', mouth='smirk'),
    'castle_02': dict(head='square', hair=('short', SILVER), beard='walrus', nose='big', width=72, brows=(11, -3), clothes=('uniform', '#3f5fa0', GOLD), wear=(wear(props.medal, 36, 62, .6),),
                      item=props.map_roll, mouth='flat', turn=-8),
    'castle_03': dict(head='heart', hair=('windblown', '#ffc83a'), lashes=True, width=58, clothes=('armour', '#dfe6f4', GOLD, RED), eyes=BLUE, mouth='grin', behind=(cape(RED),), pose='hips', size=14),
    'castle_04': dict(head='round', skin='pale', hair=('catpoints', '#bdb6cc'), lashes=True, width=60, clothes=('dress', '#8a6ac0', '#f4ead2', VIOLET), wear=(props.beads(),), extra=('wrinkles',),
                      eyes='#4fa06a', front=(three_cats,), pose='down', turn=-8, mouth='smile'),
    'castle_05': dict(head='heart', skin='tan', hair=('locks', '#3f2f4f'), hat=('hood', '#6a3f90', '#b48af0'), extra=('mask',), lashes=True, width=50, look='narrow', eyes='#5fc04a', brows=(0, 0),
                      clothes=('cloak', '#6a3f90', '#43274f', STEEL), item=(goods.ringlet, dict(scale=.8)), pose='raise', mouth='smirk'),
    'castle_06': dict(head='round', hair=('bob', '#a8602c'), hat=('herald',), width=56, clothes=('shirt', '#f6e6cc'), wear=(props.tabard(),), sleeve=BLUE, item=props.bell, pose='raise', mouth='open',
                      beard='pencil', turn=-8),
    'castle_07': dict(head='long', skin='pale', hair=('long', '#a39cb6'), hat=('beret', '#8a2f4a', GOLD), nose='long', width=46, clothes=('robe', '#5f7a4a', GOLD, BEAM), item=(props.keys, dict(turn=0)), pose='raise', mouth='flat',
                      brows=(7, -2), look='narrow', eyes='#6a5a3c'),
    'castle_08': dict(head='square', skin='tan', hair=('short', BLACK), hat=('plumed',), extra=('browscar', 'nosescar'), beard='stubble', width=72, clothes=('armour', GOLD, '#fff0b0', '#8a2f4a'),
                      item=(broken_spear_shield, dict(scale=1, turn=0)), mouth='flat', brows=(9, -3), turn=-8),
    'castle_09': dict(head='heart', skin='peach', hair=('bun', '#c0482c'), hat=('picks',), lashes=True, width=52, clothes=('vest', '#3f8f8a', '#f6e6cc', None), item=(props.padlock, dict(y=-22)), mouth='smirk',
                      look='wink', eyes='#4f9a4a'),
    'castle_10': dict(head='long', skin='tan', hair=('short', '#8a84a0'), hat=('beak',), width=56, clothes=('robe', '#4f4a68', '#c8a06a', LEATHER), item=props.worn_book, mouth='flat', brows=(8, 2),
                      beard='short', turn=-8),
    'castle_11': dict(head='round', hair=('plaits', '#f49a6a'), hat=('wreath',), lashes=True, width=50, clothes=('dress', '#7fc4e8', WHITE, WHITE), wear=(props.neckerchief(),), extra=('freckles',),
                      mouth='grin', eyes='#5a9ad0', size=14, pose='down'),
    'castle_12': dict(head=beasts.dragon, skin='#a070e0', hair='bald', hat=('crown', GOLD, RUBY), extra=('glasses',), width=50, clothes=('robe', '#b8324a', WHITE, GOLD), gloves='#a070e0', eyes='#e09a20',
                      item=props.quill, item2=goods.scroll, mouth='smile', size=15, brows=(6, 2)),
    # Fire pit
    'firepit_01': dict(head='square', hair=('bald', '#5a4038'), beard='moustache', nose='big', width=72, clothes=('apron', '#8a8aa0', '#8a5230'), sleeve='skin', gloves='#7a5a3c', extra=('soot',),
                       item=props.flame, mouth='grin', brows=(9, 3)),
    'firepit_02': dict(head='heart', hair=('long', '#d8402c'), lashes=True, width=54, clothes=('tunic', '#6f5a4a', LEATHER, '#4f8a5a'), wear=(props.dragon_round_neck(),), eyes='#4f9a4a', pose='down', turn=-8,
                       mouth='smile'),
    'firepit_03': dict(head='heart', skin='tan', hair=('lava', FIRE), hat=('hornedcrown',), lashes=True, width=54, clothes=('robe', '#43364f', FIRE, GOLD), eyes='#f08a20', look='narrow', mouth='smirk',
                       wear=(props.baby_dragon(GOLD),), pose='down', turn=-8),
    'firepit_04': dict(head='square', skin='#e8584a', hair=('short', COAL), hat=('demon',), extra=('glasses',), width=62, clothes=('knitted', '#6a9a5a'), sleeve=WHITE, mouth='fangs', eyes='#e0a020',
                       blush=False, item=goods.mug, brows=(7, 4)),
    # Goblin farm
    'goblin_02': dict(head='round', skin='tan', hair=('afro', '#a8502c'), hat=('tamer',), lashes=True, extra=('gap',), mouth='grin', width=60, clothes=('tunic', '#8a9a4a', LEATHER, '#c8743a'), pose='hips',
                      eyes='#4f8a3a', turn=-8),
    'goblin_03': dict(head='orc', skin='green', hair=('tonsure', '#4f6a35'), mouth='tusks', nose='button', width=74, eyes='#a05a20', hat=('straw', '#e9b94e', BLUE),
                      clothes=('dungarees', '#c9694a', '#5d78b8'), item=bucket, brows=(8, 3)),
    # Graveyard
    'graveyard_01': dict(head='long', skin='#dcd4e8', hair=('long', '#5a506e'), hat=('crooked',), extra=('hollow',), width=42, clothes=('coat', '#6a6484', '#c8c0d8', '#54406e'), item=props.spade, mouth='frown',
                         blush=False, brows=(7, 5), nose='long'),
    'graveyard_02': dict(head='long', skin='#c4bcd4', hair=('bald', COAL), hat=('skullhood',), look='glow', eyes='#7ff060', width=58, clothes=('robe', '#3f5a4a', '#8fe07a', COAL), blush=False, mouth='flat',
                         wear=(props.skeleton_hand,), item=(goods.staff, dict(gem='#8ff060', wood=BONE, clasp=COAL)), turn=-8, brows=(8, -3)),
    'graveyard_03': dict(head='heart', skin='pale', hair=('bob', BLACK), hat=('batclip',), lashes=True, width=46, clothes=('dress', '#7a5aa0', '#e8d8f0', RUBY), item=(props.bandage, dict(y=-22, scale=1.1)), pose='both', eyes='#a05ad0',
                         size=15, mouth='smile'),
    'graveyard_04': dict(head='round', skin='pale', hair=('curls', '#c4bcd4'), extra=('glasses', 'wrinkles'), lashes=True, width=52, clothes=('shawl', '#c88aa8', '#6a8ac0'), item=props.knitting, pose='both',
                         mouth='smile', turn=-8, front=(skull_in_scarf,)),
    # Loot factory
    'junk_02': dict(head='dwarf', hair=('pigtails', GINGER), extra=('monocle', 'freckles'), lashes=True, width=66, clothes=('tunic', '#5a9a8a', GOLD), item=(props.little_chest, dict(scale=1.05, turn=0, x=-14)),
                    pose='both', mouth='grin', eyes='#4f8a3a', nose='button'),
    'junk_03': dict(head='long', skin='tan', hair=('slick', BLACK), hat=('lens',), width=44, clothes=('vest', '#3f5fb0', '#f4ead2', GOLD), item=props.crown, pose='raise', front=(many_rings,), mouth='smirk', beard='pencil',
                    turn=-8, eyes='#3f9a8a'),
    'junk_04': dict(head='heart', skin='pale', hair=('wig', '#f0ecf8'), lashes=True, width=56, clothes=('dress', '#e87aa8', '#fff0f4', GOLD), item=(goods.bag, dict(leather=GOLD, tie=RUBY, scale=1.1)), mouth='lips',
                    wear=(props.beads(GOLD, 30, 26),), eyes='#5a9ad0'),
    'junk_05': dict(head='goblin', skin='peach', hair=('tuft', WHITE), hat=('welding',), nose='big', width=54, clothes=('apron', '#c86a4a', '#7a6a8a'), item=(props.crown, dict(scale=.85)),
                    item2=(props.crown, dict(scale=.85, turn=-8)), mouth='grin', brows=(10, 4), turn=-8),
    'junk_06': dict(head='round', hair=('short', BROWN), beard='short', hat=('santa',), extra=('frost',), width=66, clothes=('tunic', RED, LEATHER, WHITE), wear=(props.scarf('#3f8f5a'),), item=props.candy_cane,
                    nose='button', mouth='smile', eyes=BLUE),
    'junk_07': mimic,
    # Magic shop
    'magic_01': dict(head='heart', skin='pale', hair=('long', '#5a3f8f'), lashes=True, size=15, eyes='#3f8fd0', width=46, hat=('slipped',), clothes=('robe', '#4a86d4', WHITE),
                     item=(goods.wand, dict(tip=SAPPHIRE)), brows=(5, 4), mouth='open', pose='both'),
    'magic_02': dict(head='long', hair=('long', GREY), hat=('wizard', '#b8403c', '#5a4a5c', None), beard='full', nose='big', width=58, clothes=('robe', '#b8403c', GOLD), extra=('soot',), item=props.spark_hand, brows=(4, 5), eyes='#d0a020', size=15),
    'magic_03': dict(head='round', hair=('twotone', '#7a4a8a'), width=50, clothes=('robe', '#8a6ac0', SAPPHIRE, FIRE), item=props.ice, item2=(props.flame, dict(face=False, k=.8)), mouth='grin', eyes='#8a4ad0', flip=True),
    'magic_04': dict(head='heart', skin='brown', hair=('dreads', '#e4e0f0'), lashes=True, width=52, clothes=('dress', '#7a3f9a', GOLD, GOLD), pose='cross', mouth='smile', eyes='#e0b040', turn=-8, around=(
        floating(props.orb('#ffe040', WHITE), -90, -126, .55), floating(props.orb('#f0503c', FLAME), 92, -130, .55), floating(props.orb(SAPPHIRE, WHITE), 104, -20, .55))),
    'magic_05': dict(head='heart', skin='tan', hair=('wavy', BLACK), hat=('longveil', '#7a4ab8', GOLD), extra=('blueshadow',), lashes=True, width=54, clothes=('robe', '#3f7fa8', GOLD, '#7a4ab8'), item=props.amulet, pose='both',
                     eyes='#5a3a2c', mouth='lips'),
    'magic_06': dict(head=spirit, skin='#6fc4f8', hair='bald', width=56, clothes=(smoke_body,), sleeve='#6fc4f8', eyes='#3f5fc0', item=(props.floating_ring, dict(turn=0)), size=15, brows=(6, 4), mouth='grin',
                     wear=(arm_rings,)),
    'magic_07': dict(head='long', hair=('slick', BLACK), hat=('stage',), extra=('halfmask',), beard='curled', width=56, clothes=('coat', '#5a3a8a', WHITE, RED), item=props.cards, mouth='smirk', turn=-8, eyes='#5fc04a',
                     wear=(props.sash(RUBY), two_wands)),
    # Potion shop
    'potions_02': dict(head='heart', skin='peach', hair=('wavy', '#9a5ad8'), hat=('clip',), extra=('heartglasses',), lashes=True, width=50, clothes=('dress', '#ff8fc0', WHITE, GOLD), mouth='lips',
                       item=smouldering(goods.flask, '#ff7ac0', 0, liquid='#ff6ab0'), eyes='#a04ad0'),
    'potions_03': dict(head='dwarf', hair=('bald', BROWN), extra=('spectacles',), nose='button', width=76, clothes=('shirt', '#e8d8b0'), wear=(props.vial_belt(),), pose='hips', mouth='grin', brows=(8, 4), turn=-8),
    'potions_04': dict(head='elf', skin='pale', hair=('long', SILVER), hat=('leaves',), extra=('wrinkles',), width=50, clothes=('robe', '#8aa84a', '#f4ead2', BEAM), item=goods.flask, item2=(goods.flask, dict(liquid=GREEN, turn=-8)),
                       eyes='#4f9a4a', brows=(8, 3)),
    'potions_05': dict(head='long', skin='peach', hair=('wild', WHITE), hat=(behind_ear(props.quill, 60, -76, .55, 40),), extra=('thickglasses',), nose='big', width=52, clothes=('coat', WHITE, '#8fb0d0', '#e4e0f0'),
                       item=smouldering(goods.flask, GOLD, 0, liquid=GOLD), mouth='open', brows=(9, 5), turn=-8),
    'potions_06': dict(head='heart', skin='brown', hair=('bald', BLACK), hat=('turban', '#2fb0b0', GOLD), extra=('earring',), lashes=True, width=54, clothes=('robe', '#f0b84a', '#2fb0b0', '#8a3f5a'), item=(props.scales, dict(turn=0, x=14)),
                       mouth='smile', eyes='#a0702c'),
    'potions_07': dict(head='elf', hair=('pigtails', '#3fd0c8'), lashes=True, width=42, clothes=('dress', '#b8f06a', '#fff0f4', LEATHER), behind=(props.wings('#d8f8ff', .75),), around=(props.sparks_trail,), wear=(props.vial_belt((RUBY, BLUE, GOLD)),),
                       pose='down', mouth='grin', size=16, eyes='#d04a9a', turn=-8),
    # Tavern
    'restaurant_02': dict(head='elf', hair=('plait', '#ffd45a'), lashes=True, width=50, clothes=('dress', '#c8504a', WHITE, WHITE), item=(props.tray, dict(turn=0, scale=1)), pose='raise', mouth='smile', eyes='#4f9ad0'),
    'restaurant_03': dict(head='square', skin='tan', hair=('short', BLACK), beard='curled', nose='big', width=80, hat=('chef', WHITE, GOLD), clothes=('dungarees', WHITE, RED), item=(goods.ham, dict(scale=1.2)),
                          item2=(props.cleaver, dict(turn=-10)), brows=(9, 1)),
    'restaurant_04': dict(head='dwarf', hair=('tonsure', '#a8602c'), extra=('foam',), nose='button', width=80, clothes=('robe', '#8a5a3c', '#c8a06a', '#f4ead2'), item=props.tap, mouth='grin', brows=(7, 4), turn=-8),
    'restaurant_05': dict(head='round', skin='#ffc8a8', hair=('short', '#c8803c'), nose='button', width=76, clothes=('apron', WHITE, '#e8f0ff'), wear=(props.striped((BLUE,), 17, 6, True), props.sausages), pose='hips', mouth='grin',
                          eyes='#4f7ab0', brows=(7, 3)),
    'restaurant_06': dict(head='square', skin='tan', hair=('short', GREY), hat=('bandana', '#3f5fa0'), beard=('stubble', '#8a84a0'), extra=('gap', 'earring', 'wrinkles'), nose='big', width=62, clothes=('shirt', WHITE, BLUE),
                          wear=(props.striped((BLUE,), 18, 7),), item=(goods.bottle, dict(glass='#c8743a', turn=22)), mouth='grin', turn=-8, look='wink'),
    'restaurant_07': dict(head=beasts.bull, skin='#a8683c', hair='bald', width=78, clothes=('vest', '#43364f', WHITE, RED), gloves='#a8683c', item=props.pan, item2=(props.shaker, dict(turn=-10)), brows=(10, 1), eyes='#6a3f20', mouth='smile'),
    # All shops
    'service_01': dict(head='long', hair=('slick', BLACK), beard='pencil', look='wink', width=52, clothes=('vest', '#7a8ac0', WHITE, RED), mouth='smirk', brows=(7, 3), item=(lifted(goods.coin, -46, .72), dict(turn=4)), eyes='#4f8a4a'),
    'service_02': dict(head='long', skin='pale', hair=('side', '#e0dcec'), width=52, clothes=('coat', '#43364f', WHITE, '#5f5072'), wear=(wear(knot, 0, 14, .8),), gloves=WHITE, pose='cross', mouth='smile', turn=-8, brows=(6, 2), around=(
        floating(props.tray, -94, -112, .58), floating(lambda c: props.tray(c, 'cup'), 92, -128, .58), floating(lambda c: props.tray(c, 'cup'), -104, -10, .55), floating(props.tray, 106, -16, .58))),
    'service_03': dict(head='round', skin='tan', hair=('bald', BLACK), hat=('turban', ORANGE), beard='goatee', nose='big', width=78, clothes=('robe', '#4fa08a', GOLD, RED), item=props.abacus, mouth='smile', brows=(8, 2)),
    'service_04': dict(head='long', skin='peach', hair=('tonsure', '#c8642c'), beard='whiskers', nose='long', width=48, clothes=('vest', '#6a4a6a', WHITE, BLACK), wear=(props.striped((GOLD,), 14, 3, True),), item=(props.watch, dict(turn=0)), pose='raise',
                       mouth='flat', turn=-8, brows=(7, 4)),
    'service_05': basket_of_kittens,
    'service_06': vampire_lady,
    'service_07': three_penguins,
    'service_08': werewolf,
    'service_09': golden_unicorn,
    # Quarry
    'stonepit_01': dict(head='heart', skin='tan', hair=('bun', '#5a4a5c'), extra=('soot',), lashes=True, width=58, clothes=('apron', '#c8743a', '#a8a0b8'), sleeve='skin', item=props.chisel, mouth='smile', eyes='#4f8a9a', behind=(
        rider(dict(head='goblin', skin=STONE, hair='bald', look='narrow', mouth='fangs', turn=6, eyes=GOLD, clothes=('shirt', STONE), blush=False), None, -6, .56),)),
    'stonepit_02': dict(head='square', skin='#d0a07a', hair=('short', '#8a8496'), beard=('full', '#8aa05a'), extra=('stoneskin',), nose='big', width=88, clothes=('tunic', '#7a6a8a', LEATHER), wear=(props.stone_patches,), sleeve='skin',
                        item=(lifted(goods.hammer, -14, .62), dict(turn=8)), brows=(12, 2), turn=-8),
    'stonepit_03': dict(head='orc', skin='#7ab0a0', hair=('pigtails', '#3f5a6a'), mouth='tusks', lashes=True, nose='button', width=72, clothes=('tunic', '#c86a5a', BONE, '#a8503c'), wear=(props.bone_beads,), item=props.pickaxe, eyes='#8a5a20',
                        brows=(7, 4)),
    # Temple
    'temple_01': dict(head='elf', skin='pale', hair=('locks', '#e8c88a'), hat=('hood', WHITE, '#b8d8a0'), lashes=True, width=48, clothes=('robe', WHITE, '#a8d08a', '#a8d08a'), wear=(chain(props.leaf_drop, 32, STEEL, .6, 24),), pose='both', look='closed',
                      mouth='smile'),
    'temple_02': dict(head='round', hair=('short', GINGER), hat=('veil', WHITE, '#4f86d0'), extra=('freckles',), lashes=True, width=50, clothes=('robe', '#4f86d0', WHITE, None), wear=(chain(props.pendant_sun, 62, GOLD, .6),), pose='raise', mouth='grin',
                      eyes='#4f9a4a', turn=-8),
    'temple_03': dict(head='long', skin='brown', hair=('bald', BLACK), width=60, clothes=('tunic', '#c8b48a', BEAM), wear=(props.sash('#fbf4e4'),), item=props.splint, mouth='smile', look='open', brows=(7, 3), eyes='#8a5a20'),
    'temple_04': dict(head='dwarf', hair=('short', '#d0402c'), beard='braids', nose='big', width=72, clothes=('robe', '#f0e4c8', '#5f7ab8', '#5f7ab8'), wear=(chain(props.anvil_drop, 84, STEEL, .62, 40),), pose='hips', brows=(10, 2), turn=-8, eyes=BLUE),
    'temple_05': dict(head='long', skin='pale', hair=('long', WHITE), beard='long', hat=('mitre',), behind=(props.glory(),), width=62, clothes=('robe', WHITE, GOLD, GOLD), item=props.unicorn_staff, brows=(10, 4), eyes=BLUE, extra=('wrinkles',)),
    'temple_06': dict(head='round', skin='tan', hair=('bob', '#8a4b2a'), hat=('healer',), lashes=True, width=56, clothes=('apron', '#8fc4a0', WHITE), wear=(props.pocket_bottles,), pose='down', mouth='smile', eyes='#6a4a2c', turn=-8),
    'temple_07': dict(head='heart', skin='peach', hair=('long', '#dfe4f8'), lashes=True, width=48, clothes=('robe', '#ffe9a8', WHITE, GOLD), behind=(props.wings(),), item=props.bell, eyes='#5a9ae0', mouth='smile', size=14,
                      hat=(ring_of_light,)),
    # Trainer
    'trainer_01': dict(head='long', skin='peach', hair=('ponytail', GREY), extra=('nosescar', 'wrinkles'), beard='moustache', width=54, clothes=('coat', '#6a3f4a', '#f4ead2', GOLD), item=(props.practice_sword, dict(scale=1.25, turn=22)), item2=(goods.book, dict(cover='#5a4fc0', turn=-8)),
                       brows=(8, -2)),
    'trainer_02': dict(head='long', skin='tan', hair=('short', '#c8803c'), hat=('hunter', '#8a6a3c', WHITE), extra=('patch', 'whistle'), width=46, clothes=('tunic', '#5a8a5a', LEATHER), item=props.arrows, mouth='none', turn=-8, beard='stubble'),
    'trainer_03': dict(head='heart', skin='tan', hair=('crop', '#ffd86a'), hat=('headband', RED), lashes=True, width=58, clothes=('shirt', '#f4f0fa', RED), sleeve='skin', pose='hips', mouth='grin', eyes='#4f9ad0', behind=(
        props.crossed(props.practice_sword, goods.bow), back_wand)),
    'trainer_04': dict(head='square', skin='tan', hair=('curls', BROWN), beard='short', width=76, clothes=('bare',), wear=(shoulder_plate('#d08a3c', -1, GOLD, 3),), sleeve='skin', item=(props.reading_book, dict(turn=0)), brows=(10, -4), turn=-8, mouth='frown'),
    'trainer_05': dict(head='heart', skin='peach', hair=('ponytail', '#4a3040'), hat=('maskup', '#b8324a'), lashes=True, width=48, clothes=('vest', '#54406e', WHITE, None), item=(props.rapier, dict(scale=1.25, turn=16)), item2=(knives, dict(turn=-8)), mouth='smirk', eyes='#a0602c'),
    'trainer_06': dict(head='round', hair=('fringe', '#e0b050'), width=48, clothes=('coat', '#5f8ab0', WHITE), item=goods.scroll, around=(floating(props.quill, -92, -70, .85, -20),), gloves='#8f80b4', mouth='smile', turn=-8, size=14,
                       eyes='#6a5a3c'),
    'trainer_07': dict(head='heart', skin='brown', hair=('plaitcrown', '#dcd8ec'), lashes=True, width=62, clothes=('robe', '#b8324a', GOLD, GOLD), wear=(chain(props.whistle, 58, GOLD, .6),), pose='cross', sleeve=GOLD, front=(arm_guards,), mouth='smile', eyes='#e0a030', brows=(7, -1)),
    # Weapon smiths
    'weapon_01': dict(head='heart', skin='peach', hair=('wavy', '#5f3a2c'), hat=('bandana', RED), extra=('soot',), lashes=True, width=64, clothes=('apron', '#f4ead2', '#8a5230'), sleeve='skin', item=(goods.sword, dict(scale=1.15, turn=24)), mouth='grin',
                      eyes='#4f8a9a'),
    'weapons_02': dict(head='orc', skin='#7fb84a', hair=('mohawk', BLACK), extra=('patch', 'earring'), mouth='tusks', nose='big', width=78, clothes=('apron', '#6a5a70', '#a8683c'), sleeve='skin', item=smouldering(goods.axe, '#b04af0', head='#8a5ac0'), turn=-8,
                       brows=(11, -2), eyes='#d0a020'),
    'weapons_03': dict(head='round', hair=('spiky', '#c8602c'), look='wink', width=48, clothes=('tunic', '#e0c88a', LEATHER, '#8aa05a'), item=(props.unfinished_bow, dict(scale=1.2, turn=0)), extra=('freckles',), mouth='smile', eyes='#4f9a4a', pose='raise'),
    'weapons_04': dict(head='long', skin='#dcd0e4', hair=('long', WHITE), extra=('hollow',), width=50, clothes=('apron', '#54506a', '#352b45'), sleeve='skin', blush=False, item=smouldering(goods.sword, '#a04af0', blade='#8a6ac8', hilt=COAL, gem='#ff5ae0'),
                       front=(props.skin_runes(),), mouth='flat', brows=(7, -4), eyes='#a04af0', turn=-8),
    'weapons_05': dict(head='heart', skin='tan', hair=('plait', '#8c4a2c'), lashes=True, eyes='#3f9a5a', width=50, hat=('hunter', GREEN, RED), clothes=('cloak', '#4f8d55', '#9a6a3c'), item=(goods.bow, dict(wood='#d8842c', scale=1.1)), mouth='smirk'),
    'weapons_06': dict(head='long', hair=('springs', '#7a4a2c'), extra=('glasses',), width=40, clothes=('dungarees', '#9ad0c0', '#a8683c'), item=props.half_crossbow, pose='both', mouth='open', size=15, eyes='#4f7ab0', turn=-8),
    'weapons_07': dict(head='square', skin='#d8b4a8', hair=('bald', COAL), hat=('hood', '#3f3450', '#a05cf0'), extra=('shaded',), nose='big', mouth='frown', width=70, clothes=('cloak', '#3f3450', '#5a4a6c', '#a05cf0'),
                       item=smouldering(goods.sword, '#b04af0', blade='#d8a8ff', hilt='#6a5a8a'), brows=(0, 0), blush=False),
    'weapons_08': dict(head='square', skin='peach', hair=('side', '#ffc83a'), beard=('full', '#ffc83a'), hat=('circlet', STEEL, RUBY), nose='big', width=72, clothes=('armour', '#a8683c', GOLD, '#8a2f3c'), behind=(props.crossed(goods.axe, goods.sword, 1.2),), pose='down',
                       front=(props.brass_arm,), brows=(11, 0), eyes=BLUE),
}


PICTURES = {}
for key, who in PEOPLE.items():
    PICTURES[f'GFX/EmployeeCardPortraits/portrait_employee_{key}'] = pic(portrait, who, lines=PORTRAIT)
    PICTURES[f'GFX/Employee/portrait_employee_{key}_shop'] = pic(portrait, who, body=44, items=False, lines=PORTRAIT, size=(320, 320))
