"""The buildings of the town, with and without snow."""
from brush import *
from parts import goods
from parts.houses import *


def barrels(c, x, scale):
    barrel(c, x-4, 0, .9)
    barrel(c, x+16, 2, .75)


def tavern(c):
    shop(c, cover=('hip', ORANGE), doorway=(26, WOOD), pane=(-34, WINDOW), emblem=goods.mug, stack=(-20, -231), left=barrels,
         right=lambda c, x, s: bush(c, x, 0, .8))


def potions(c):
    shop(c, cover=('round', VIOLET), doorway=(0, VIOLET), pane=None, stack=(66, -221), giant=(lambda c: goods.flask(c, '#58d07a'), .62, 8),
         middle=lambda c: [window(c, x, -52, 24, 30, wares=[lambda c, q=q: goods.flask(c, q)]) for x, q in ((-47, RUBY), (47, SAPPHIRE))],
         left=lambda c, x, s: bush(c, x, 0, .8), right=lambda c, x, s: barrel(c, x, 0, .9))


def weapons(c):
    def crossed(c):
        for turn in (-42, 42):
            with c.at(-turn*.8, 26, .92, turn):
                goods.sword(c)
        with c.at(0, -2, .7):
            goods.shield(c)
    shop(c, ('stone', STONE), ('hip', RED), (-36, WOOD), None, stack=(75, -221), giant=(crossed, 1),
         middle=lambda c: forge(c, 32), left=lambda c, x, s: barrel(c, x, 0, .9), right=lambda c, x, s: anvil(c, x-4, 2, .9))


PICTURES = {}
for name, draw in {'Gasthaus': tavern, 'potion_v2': potions, 'Waffenschmiede': weapons}.items():
    PICTURES[f'GFX/Buildings/common/objects_buildings_{name}'] = pic(building, draw)
    PICTURES[f'GFX/Buildings/winter/objects_buildings_{name}_snow'] = pic(building, draw, snow=True)
