"""The heroes: heads, bodies and weapons that walk, and their portraits."""
from brush import *
from parts import goods, nature, wardrobe
from parts.people import BACK, FRONT, LEFT, PORTRAIT, RIGHT, figure, portrait, walking_body, walking_head, walking_weapon
from parts.wardrobe import COAL, DUSK

EVIL = '#8a44d8'
ASH = '#b9aecb'


def crossbow(c, wood=WOOD, limbs=STEEL):
    """Held by its stock, so that bow, string and bolt are seen above the hand."""
    with c.at(0, -34):
        for tone, w in ((INK, 8), ('#fff4dc', 4)):
            c.stroke([(-46, -14, 0), (0, 12, 0), (46, -14, 0)], tone, w)
        with c.thing():
            c.shape(blob([(-8, -48, 0), (8, -48, 0), (9, 10), (14, 56, 0), (-12, 56, 0), (-9, 10)]), wood)
            c.shape(tube([(-50, -10), (-36, -34), (0, -44), (36, -34), (50, -10)], [4, 7, 9, 7, 4]), limbs)
        with c.thing(2.6):
            c.shape(limb(0, 10, 3, 0, -52, 3), '#fff0d0', line=1.4)
            c.shape(poly([(-10, -52), (0, -74), (10, -52)], 1.5), GOLD)
            c.shape(poly([(-7, 2), (0, -8), (7, 2), (7, 14), (0, 6), (-7, 14)], 1.5), RED, line=1.4)


def longbow(c, wood=WOOD):
    """High enough in the hand for bow and string to be seen on a card."""
    with c.at(4, -20, 1.12, 4):
        goods.bow(c, wood=wood)


def crystal_staff(c, wood='#efe6f4', gem=SAPPHIRE):
    with c.thing():
        c.shape(limb(0, 50, 4, 0, -44, 4.5), wood)
        c.shape(tube([(-16, -62), (-12, -46), (0, -40), (12, -46), (16, -62)], [2, 5, 6, 5, 2]), wood)
        c.shape(poly([(-11, -62), (0, -88), (11, -62), (0, -46)], 2), gem)
    c.gloss(0, -66, 11)


def fire_staff(c):
    goods.staff(c, RUBY)


def evil_axe(c):
    goods.axe(c, '#a58ac0', COAL, EVIL)


HEROES = {
    'dwarf_male_melee_1': dict(head='dwarf', hair=('short', '#d0522a'), beard='full', nose='big', width=74, brows=(11, 1), eyes='#3f7fb0',
                               hat=('helmet', ARMOUR, '#8d97b0'), clothes=('chain', '#98a2bd', LEATHER), item=goods.axe),
    'dwarf_male_melee_2': dict(head='dwarf', skin='tan', hair=('short', '#43364f'), beard='forked', nose='big', width=76, brows=(12, -2),
                               hat=('horned', '#8d97b0', GOLD), clothes=('armour', '#8d97b0', GOLD, '#a8443c'), mouth='flat',
                               item=goods.axe, turn=-8),
    'dwarf_male_melee_3': dict(head='dwarf', hair=('bald', '#f0c04a'), beard='tresses', nose='big', width=78, brows=(10, 3), mouth='grin',
                               extra=('nosering',), clothes=('chain', '#b08d5c', BEAM), sleeve='skin', item=goods.axe, eyes='#4f9a4a'),
    'dwarf_male_melee_4': dict(head='dwarf', skin='pale', hair=('short', '#b3adc2'), beard='long', nose='big', width=72, brows=(12, -1),
                               hat=('boar',), extra=('patch',), clothes=('armour', '#a07a5c', BONE, '#5a7a4a'), item=goods.axe, turn=-8),
    'dwarf_male_melee_5': dict(head='dwarf', skin=ASH, hair=('short', COAL), beard='embers', nose='big', width=78, brows=(12, -6), blush=False,
                               look='glow', eyes=FIRE, hat=('spiked', '#5c4f74', EVIL), clothes=('armour', '#5c4f74', EVIL, COAL),
                               item=evil_axe),
    'dwarf_male_range_1': dict(head='dwarf', hair=('short', '#7a4a2c'), beard='short', nose='big', width=70, brows=(9, 2), eyes='#6a4a9c',
                               hat=('flying', '#a8683c'), clothes=('tunic', '#b08a4a', LEATHER), item=crossbow),
    'dwarf_male_range_2': dict(head='dwarf', hair=('short', '#e8843a'), beard='whiskers', nose='big', width=70, brows=(10, 2), mouth='grin',
                               hat=('hunter', GREEN, RED), clothes=('cloak', '#5a9a52', '#a8743c'), item=crossbow, turn=-8, eyes='#4f8a3a'),
    'dwarf_male_range_3': dict(head='dwarf', skin='pale', hair=('short', '#efeaf6'), beard='short', nose='big', width=74, brows=(10, 0),
                               hat=('fur',), clothes=('tunic', '#7f8fb8', '#5c4f74'), item=crossbow, eyes=BLUE),
    'dwarf_male_range_4': dict(head='dwarf', skin='tan', hair=('curls', '#4a3448'), beard='curly', nose='big', width=70, brows=(10, 1),
                               look='wink', hat=('bandana', RED), clothes=('vest', '#8a5230', '#f2d8a0', None), item=crossbow, turn=-8),
    'dwarf_male_range_5': dict(head='dwarf', skin=ASH, hair=('mohawk', EVIL), nose='big', width=74, brows=(11, -6), blush=False,
                               look='narrow', eyes='#c04af0', extra=('tattoos', 'ironmask'), mouth='flat',
                               clothes=('tunic', '#54406e', EVIL, COAL), item=(crossbow, dict(wood=COAL, limbs='#a58ac0'))),

    'elf_female_range_1': dict(head='elf', hair=('locks', '#f4c650'), lashes=True, hat=('hood', '#6cb84a', '#d8f08a'), width=50, eyes='#3f9a5a',
                               clothes=('cloak', '#5aa04a', '#a8743c'), item=longbow, brows=(5, 2)),
    'elf_female_range_2': dict(head='elf', skin='peach', hair=('feathered', '#b0522c'), lashes=True, width=50, eyes='#4a8ad0', mouth='grin',
                               clothes=('tunic', '#c8944a', BEAM), item=longbow, brows=(5, 2), turn=-8),
    'elf_female_range_3': dict(head='elf', skin='brown', hair=('crop', '#dcdcf0'), lashes=True, width=52, eyes=GOLD, mouth='smirk',
                               extra=('bonering',), clothes=('armour', '#4fa08a', BONE, '#2f7a74'), item=longbow, brows=(6, -1)),
    'elf_female_range_4': dict(head='elf', skin='tan', hair=('ribbon', '#43364f'), lashes=True, width=50, eyes='#a05a2c', mouth='flat',
                               extra=('paint',), clothes=('tunic', '#a83c44', LEATHER), item=longbow, brows=(6, -3), turn=-8),
    'elf_female_range_5': dict(head='elf', skin='#a79cba', hair=('locks', '#efe8ff'), lashes=True, width=50, eyes='#b030f0', blush=False,
                               look='narrow', hat=('ragged', COAL, EVIL), mouth='smirk', clothes=('cloak', COAL, DUSK, EVIL),
                               item=(longbow, dict(wood='#6a4a80')), brows=(6, -5)),
    'elf_female_mage_1': dict(head='elf', skin='pale', hair=('long', '#8fd4f8'), lashes=True, hat=('diadem',), width=48, eyes='#3f7fe0', size=14,
                              clothes=('robe', '#e8f0ff', SAPPHIRE, BLUE), item=crystal_staff, brows=(5, 3)),
    'elf_female_mage_2': dict(head='elf', hair=('pins', '#ff8fc0'), lashes=True, width=48, eyes='#a04ad0', mouth='lips',
                              clothes=('robe', '#c86ad0', GOLD, '#8a4aa0'), item=crystal_staff, brows=(5, 1), turn=-8),
    'elf_female_mage_3': dict(head='elf', skin='brown', hair=('dreads', '#f4f0fa'), lashes=True, width=50, eyes='#5ac8e8', mouth='smile',
                              hat=('moonrings',), clothes=('robe', '#3f5fb0', '#f4e8c0', GOLD), item=crystal_staff, brows=(6, 1)),
    'elf_female_mage_4': dict(head='elf', skin='peach', hair=('flowers', '#8aa84a'), lashes=True, width=48, eyes='#8a5a2c', mouth='grin',
                              clothes=('dress', '#f0c860', '#8fc64e', '#8a5230'), item=crystal_staff, brows=(5, 4), turn=-8),
    'elf_female_mage_5': dict(head='elf', skin='#d8cfe4', hair=('long', COAL), lashes=True, width=50, eyes=RUBY, blush=False, mouth='smirk',
                              look='narrow', hat=('bones',), extra=('underlit',), clothes=('robe', '#4a2f52', RUBY, COAL),
                              item=(crystal_staff, dict(wood=BONE, gem=RUBY)), brows=(6, -5)),

    'human_female_melee_1': dict(head='heart', hair=('plait', '#f0bc48'), lashes=True, hat=('circlet', STEEL, SAPPHIRE), width=56,
                                 clothes=('armour', ARMOUR, GOLD, RED), eyes=BLUE, item=goods.sword, brows=(6, 1)),
    'human_female_melee_2': dict(head='heart', skin='pale', hair=('crop', '#43364f'), lashes=True, extra=('browscar',), width=58, mouth='smirk',
                                 clothes=('chain', '#8d97b0', '#b5383f'), eyes='#4fa06a', item=goods.sword, brows=(7, -3), turn=-8),
    'human_female_melee_3': dict(head='round', skin='brown', hair=('afro', '#4a3040'), lashes=True, hat=('headband', GOLD), width=58,
                                 clothes=('armour', GOLD, '#fff0b0', '#3f8f8a'), eyes='#8a5230', item=goods.sword, mouth='grin', brows=(7, 2)),
    'human_female_melee_4': dict(head='heart', hair=('ponytail', '#d8482c'), lashes=True, hat=('winged',), width=56, extra=('freckles',),
                                 clothes=('armour', '#c6cfe4', GOLD, BLUE), eyes='#4f9a4a', item=goods.sword, brows=(6, 2), turn=-8),
    'human_female_melee_5': dict(head='heart', skin='#d8cfe4', hair=('long', '#f6f2ff'), lashes=True, width=58, blush=False, look='narrow',
                                 hat=('horned', '#51456a', EVIL, '#8b7aa8'), clothes=('armour', '#51456a', EVIL, COAL), eyes='#f02840',
                                 item=(goods.sword, dict(blade='#a58ac0', hilt=COAL, gem=EVIL)), mouth='flat', brows=(7, -6)),
    'human_male_mage_1': dict(head='round', hair=('curls', '#8c5a32'), hat=('curlyhood', BLUE, '#8fd4f8'), width=50, size=15, mouth='open',
                              clothes=('robe', BLUE, WHITE), item=fire_staff, brows=(7, 5), eyes='#6a8a3c'),
    'human_male_mage_2': dict(head='long', skin='pale', hair=('long', '#efeaf6'), beard='long', nose='long', hat=('wizard', '#8450c8'), width=56,
                              clothes=('robe', '#8450c8', GOLD), item=fire_staff, brows=(12, 3), extra=('wrinkles',), turn=-8),
    'human_male_mage_3': dict(head='long', skin='brown', hair=('bald', '#43364f'), beard='goatee', width=58, extra=('earring',), eyes='#c08a30',
                              clothes=('robe', '#f0b040', RED, RED), item=fire_staff, brows=(8, 0), mouth='smirk'),
    'human_male_mage_4': dict(head='square', hair=('side', '#e07a34'), beard='whiskers', hat=('beret', '#3f9a6a'), extra=('monocle',), width=62,
                              clothes=('coat', '#3f8f6a', '#f6e6cc', GOLD), item=fire_staff, brows=(8, 2), turn=-8),
    'human_male_mage_5': dict(head='long', skin='#cfc4dc', hair=('bald', COAL), hat=('ragged', COAL, '#a02040'), width=56, blush=False,
                              look='glow', eyes='#f02840', extra=('hollow', 'runes'), clothes=('robe', COAL, EVIL, '#a02040'), mouth='frown',
                              item=(goods.staff, dict(gem=EVIL, wood=COAL, clasp='#a58ac0')), brows=(8, -7)),
}

PICTURES = {}
for key, who in HEROES.items():
    PICTURES[f'GFX/HeroCard/portrait_heroes_{key}'] = pic(portrait, who, body=76, lines=PORTRAIT)
    PICTURES[f'GFX/HeroShopPortraits/portrait_shop_heroes_{key}'] = pic(portrait, who, body=44, items=False, size=(320, 320),
                                                                        lines=PORTRAIT)

SHEET = 'GFX/Heroes/sprite_sheet_'
for group, sheet, first in (('dwarf_male_melee', 'dwarf_male', 1), ('dwarf_male_range', 'dwarf_male', 6), ('elf_female_range', 'elf_female', 1),
                            ('elf_female_mage', 'elf_female', 6), ('human_female_melee', 'human_female', 1), ('human_male_mage', 'human_male', 1)):
    for i in range(5):
        PICTURES[f'{SHEET}{sheet}_head{first+i}'] = pic(walking_head, HEROES[f'{group}_{i+1}'], lines=PORTRAIT)


# Bodies. Many heroes with different skins share one, so they all wear gloves.
# They are mostly seen from behind, on their way to the dungeons, so each kind carries something on its back.

def crossbowman(fur, pack):
    def draw(c, view):
        if view in (RIGHT, LEFT):
            c.shape(rect(-58, 16, 30, 50, 10), pack)
        for x in (-32, -16, 32, 16, 0):
            c.shape(ellipse(x, 5+(5 if abs(x) < 20 else 0), 12), fur, shade=2)
        if view == BACK:
            c.shape(rect(-29, 22, 58, 52, 12), pack)
            c.shape(poly([(-31, 20), (31, 20), (28, 44), (0, 50), (-28, 44)], 7), lite(pack, .3))
            c.shape(rect(-7, 41, 14, 16, 3), GOLD)
    return draw


def quiver(c, view):
    if view == FRONT:
        c.stroke([(-26, 4), (28, 54)], BEAM, 9)
        return
    with c.at(2, 46, turn=32) if view == BACK else c.at(-36, 42, turn=-20):
        for x, tone in ((-8, RED), (8, WHITE)):
            c.shape(blob([(x-8, -22, 0), (x-6, -40), (x, -48, 0), (x+6, -40), (x+8, -22, 0)]), tone)
        c.shape(rect(-14, -24, 28, 62, 8), WOOD)
        c.shape(rect(-16, -26, 32, 11, 3), GOLD)


def warrior(metal, shield, boss=GOLD):
    def draw(c, view):
        if view in (RIGHT, LEFT):
            c.shape(ellipse(-38, 42, 11, 34), shield)
        for s in (-1, 1) if view in (FRONT, BACK) else ():
            c.shape(ellipse(s*39, 15, 19, 15, s*20), metal)
        if view == BACK:
            c.shape(ellipse(0, 48, 35), metal)
            c.shape(ellipse(0, 48, 27), shield, line=0)
            c.shape(ellipse(0, 48, 10), boss)
    return draw


def cape(col, sign):
    def draw(c, view):
        if view == BACK:
            c.shape(blob([(-24, 0, 0), (24, 0, 0), (35, 44), (43, 92, 0), (0, 100), (-43, 92, 0), (-35, 44)]), col)
            c.fill(star(0, 60, 21, soft=2), sign)
        elif view != FRONT:
            c.shape(blob([(-6, 0, 0), (-16, 44), (-22, 98, 0), (-56, 90, 0), (-42, 40), (-28, 4)]), col)
    return draw


BODIES = {
    'dwarf_male_melee': (dict(cloth='#98a2bd', trim=LEATHER, kind='chain', wide=1.2, skin=LEATHER, detail=warrior(STEEL, WOOD, STEEL)),
                         dict(cloth='#5c4f74', trim=EVIL, boots=COAL, kind='chain', detail=warrior(COAL, EVIL, COAL))),
    'dwarf_male_range': (dict(cloth='#8a9a4a', trim=LEATHER, wide=1.2, skin=BEAM, sleeve='#a8743c', detail=crossbowman('#e8cf9a', WOOD)),
                         dict(cloth='#54406e', trim=EVIL, boots=COAL, sleeve=COAL, detail=crossbowman(EVIL, COAL))),
    'elf_female_archer': (dict(cloth='#5aa84a', trim=BEAM, wide=.86, skin=BEAM, sleeve='#8fca62', detail=quiver),
                          dict(cloth='#54406e', trim=EVIL, boots=COAL, sleeve=COAL, detail=quiver)),
    'elf_female_mage': (dict(cloth='#d4e4ff', trim=SAPPHIRE, kind='robe', wide=.86, skin='#7fa8e8', boots='#7fa8e8', detail=cape('#3fb0e8', WHITE)),
                        dict(cloth='#54406e', trim=EVIL, kind='robe', boots=COAL, detail=cape(COAL, EVIL))),
    'human_female_melee': (dict(cloth=RED, trim=ARMOUR, kind='armour', wide=.95, skin=LEATHER, sleeve=ARMOUR, detail=warrior(STEEL, RED)),
                           dict(cloth=COAL, trim='#6a5a8a', boots=COAL, kind='armour', sleeve='#54406e', detail=warrior(EVIL, COAL, EVIL))),
    'human_male_mage': (dict(cloth='#5a64c8', trim=GOLD, kind='robe', skin=LEATHER, detail=cape('#4a50b8', GOLD)),
                        dict(cloth=COAL, trim=EVIL, kind='robe', boots=COAL, detail=cape('#a02040', COAL))),
}
for key, (good, evil) in BODIES.items():
    PICTURES[f'{SHEET}{key}_body'] = pic(walking_body, lines=PORTRAIT, **good)
    PICTURES[f'{SHEET}{key}_body_evil'] = pic(walking_body, lines=PORTRAIT, **{**good, **evil, 'skin': COAL, 'ragged': True})


for key, item in dict(axe=goods.axe, sword=goods.sword, bow=goods.bow, crossbow=(crossbow, dict(scale=.95, turn=0, y=20)), wand1=fire_staff, wand2=crystal_staff).items():
    PICTURES[f'{SHEET}weapon_{key}'] = pic(walking_weapon, item, side=30 if key == 'bow' else 66, lines=PORTRAIT)
