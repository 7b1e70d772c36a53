"""The employees: one row is one person."""
from brush import *
from parts import goods
from parts.people import PORTRAIT, portrait

PEOPLE = {
    'armor_02': dict(head='dwarf', hair=('short', '#3d3040'), beard='braids', nose='big', width=72, brows=(10, 0),
                     clothes=('armour', ARMOUR, GOLD, LEATHER), sleeve=ARMOUR, item=goods.hammer),
    'weapons_05': dict(head='heart', skin='tan', hair=('plait', '#8c4a2c'), lashes=True, eyes='#3f9a5a', width=50, nose='small',
                       hat=('hunter', GREEN, RED), clothes=('cloak', '#4f8d55', '#9a6a3c'), item=goods.bow, mouth='smirk'),
    'sister': dict(head='round', hair=('bun', '#b3adc2'), nose='big', mouth='grin', lashes=True, width=66, eyes='#8a5230',
                   clothes=('apron', '#4f8fc0', '#f6e6cc'), sleeve='skin', item=goods.mug, turn=-8, brows=(6, 3)),
    'magic_01': dict(head='heart', skin='pale', hair=('long', '#5a3f8f'), lashes=True, size=15, eyes='#3f8fd0', width=46,
                     hat=('wizard', '#3f78c8'), clothes=('robe', '#4a86d4', GOLD), item=(goods.wand, dict(tip=SAPPHIRE)),
                     brows=(5, 4), mouth='open', pose='both'),
    'restaurant_03': dict(head='square', skin='tan', hair=('short', '#3d3040'), beard='curled', nose='big', width=74,
                          hat=('chef', WHITE, GOLD), clothes=('dungarees', WHITE, RED), item=goods.ham, brows=(9, 1), flip=True),
    'goblin_03': dict(head='orc', skin='green', hair=('tonsure', '#4f6a35'), mouth='tusks', nose='button', width=68, eyes='#a05a20',
                      hat=('straw', '#e9b94e', BLUE), clothes=('dungarees', '#c9694a', '#5d78b8'), pose='down', brows=(8, 3)),
}

PICTURES = {}
for key, who in PEOPLE.items():
    PICTURES[f'GFX/EmployeeCardPortraits/portrait_employee_{key}'] = pic(portrait, who, lines=PORTRAIT)
    PICTURES[f'GFX/Employee/portrait_employee_{key}_shop'] = pic(portrait, who, body=44, items=False, lines=PORTRAIT, size=(320, 320))
