"""Monsters, plants, villains and bosses as icons."""
from brush import *
from heroes import HEROES
from parts import creatures as cr
from parts.marks import framed
from parts.people import PORTRAIT, head


def beast(draw, starred=False, lines=(3.5, 2.2), **kw):
    return pic(framed, lambda c: draw(c, **kw), starred=starred, size=(112, 112), lines=lines, fit='center', margin=2, most=1)


def face(draw, **kw):
    return beast(draw, lines=PORTRAIT, **kw)


def villain(key):
    return pic(framed, lambda c: head(c, dict(HEROES[key], turn=7), short=.95), size=(112, 112), lines=PORTRAIT)


I = 'GFX/Items/icon_shop_'
PICTURES = {
    I+'rat_112': beast(cr.rat),
    I+'goblin_112': face(cr.goblin),
    I+'orc_112': face(cr.orc),
    I+'imp1_112': beast(cr.imp),
    I+'skeleton_112': beast(cr.skeleton),
    I+'skeleton_plus_112': beast(cr.skeleton_knight, (20, 92)),
    I+'mummy_112': beast(cr.mummy),
    I+'mummy_plus_112': beast(cr.mummy, True, cloth='#f4ecd4', gold=GOLD),
    I+'zombie_112': beast(cr.zombie),
    I+'zombie_plus_112': beast(cr.zombie, True, skin='#8fb08a', noble=True),
    I+'troll_112': beast(cr.troll),
    I+'gargoyle_112': beast(cr.gargoyle),
    I+'golem_112': beast(cr.golem),
    I+'golem_improved_112': beast(cr.golem, (94, 92), rock='#6a5f86', moss=None, eye='#7fe0ff', crystals=SAPPHIRE),
    I+'fire_demon_112': beast(cr.fire_demon),
    I+'fire_element_112': beast(cr.element),
    I+'fire_dragon_112': face(cr.fire_dragon),
    I+'fire_dragon_improved_112': face(cr.crowned_dragon, starred=(92, 92)),
    I+'chest_mimic_112': beast(cr.mimic),
    I+'normal_plant_01_112': beast(cr.snapper),
    I+'normal_plant_02_112': beast(cr.sunflower),
    I+'fire_plant_01_112': beast(cr.fire_lily),
    I+'fire_plant_02_112': beast(cr.chilli),
    I+'stone_plant_01_112': beast(cr.stone_cactus),
    I+'stone_plant_02_112': beast(cr.crystal_plant),
    I+'undead_plant_01_112': beast(cr.skull_flower),
    I+'undead_plant_02_112': beast(cr.mushroom),
    I+'dwarf_archer_112': villain('dwarf_male_range_5'),
    I+'dwarf_warrior_112': villain('dwarf_male_melee_5'),
    I+'elf_archer_112': villain('elf_female_range_5'),
    I+'elf_mage_112': villain('elf_female_mage_5'),
    I+'human_mage_112': villain('human_male_mage_5'),
    I+'human_warrior_112': villain('human_female_melee_5'),
    'GFX/Items/icon_daily_boss_1c_112': face(cr.orc_chief),
    'GFX/Items/icon_daily_boss_2c_112': beast(cr.pharaoh),
    'GFX/Items/icon_daily_boss_3c_112': beast(cr.flying_dragon),
    'GFX/Items/icon_daily_boss_4c_112': beast(cr.colossus, moss='#7ab84a'),
    'GFX/Items/icon_daily_boss_5c_112': beast(cr.pharaoh, gold='#e0a52a', stripe='#4a3a5c', eye='#6aff7a', wraps='#b8a8b0', glow='#6aff7a'),
    'GFX/Items/icon_daily_boss_6c_112': beast(cr.colossus, rock='#5c4f6e', moss=None, eye='#ffb02a', lava='#ff6a1e'),
}
