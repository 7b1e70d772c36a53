"""Icons of goods, relics, plants and everything else that lies in a shop or a bag."""
from brush import *
from parts import goods


def icon(draw, *args, **kw):
    """A row for one object, as large as its icon allows."""
    return pic(draw, *args, fit='center', size=(112, 112), **kw)


PICTURES = {
    'GFX/Items/icon_shop_beer_112': icon(goods.mug, turn=-8),
    'GFX/Items/icon_shop_meat_112': icon(goods.ham, turn=55),
    'GFX/Items/icon_shop_potion_red_112': icon(goods.flask, RUBY, turn=10),
    'GFX/Items/icon_shop_weapon_sword2_112': icon(goods.sword, grip=BLUE, turn=45),
    'GFX/Items/icon_shop_weapon_axe_112': icon(goods.axe, turn=35),
    'GFX/Items/icon_shop_weapon_bow_112': icon(goods.bow, turn=35),
    'GFX/Items/icon_shop_weapon_wand2_ice_112': icon(goods.staff, turn=40),
    'GFX/Items/icon_shop_armor_silver1_112': icon(goods.breastplate, turn=-6),
}
