"""The heroes: heads, bodies and weapons that walk, and their portraits."""
from brush import *
from parts import goods
from parts.people import PORTRAIT, portrait, walking_body, walking_head, walking_weapon

HEROES = {
    'dwarf_male_melee_1': dict(head='dwarf', hair=('short', '#c8502a'), beard='full', nose='big', width=72, brows=(10, 0),
                               hat=('helmet', ARMOUR, '#8d97b0'), clothes=('chain', '#98a2bd', LEATHER), item=goods.axe),
    'human_female_melee_1': dict(head='heart', hair=('plait', '#f0bc48'), lashes=True, hat=('circlet', STEEL, None), width=54,
                                 clothes=('armour', ARMOUR, GOLD, RED), eyes=BLUE, item=goods.sword, brows=(6, 0)),
}

PICTURES = {}
for key, who in HEROES.items():
    PICTURES[f'GFX/HeroCard/portrait_heroes_{key}'] = pic(portrait, who, body=76, lines=PORTRAIT)
    PICTURES[f'GFX/HeroShopPortraits/portrait_shop_heroes_{key}'] = pic(portrait, who, body=44, items=False, size=(320, 320),
                                                                        lines=PORTRAIT)

SHEET = 'GFX/Heroes/sprite_sheet_'
PICTURES |= {
    SHEET+'dwarf_male_head1': pic(walking_head, HEROES['dwarf_male_melee_1'], lines=PORTRAIT),
    SHEET+'human_female_head1': pic(walking_head, HEROES['human_female_melee_1'], lines=PORTRAIT),
    SHEET+'dwarf_male_melee_body': pic(walking_body, '#98a2bd', LEATHER, kind='chain', wide=1.2, lines=PORTRAIT),
    SHEET+'human_female_melee_body': pic(walking_body, RED, ARMOUR, kind='armour', lines=PORTRAIT),
    SHEET+'human_male_mage_body': pic(walking_body, '#5a4fc0', GOLD, kind='robe', lines=PORTRAIT),
    SHEET+'weapon_axe': pic(walking_weapon, goods.axe, lines=PORTRAIT),
}
