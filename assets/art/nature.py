"""Trees, ground, river and everything else that lies between the houses."""
from brush import *
from parts.houses import building
from parts.nature import fir, meadow, tree

TREES = 'GFX/Decoration/tw_objects_tree_'
PICTURES = {
    'GFX/Tileset/tile_grass_v7': pic(meadow, 112, 112),
}
PICTURES |= {
    TREES.replace('tw_', 'summer/tw_')+'1': pic(building, tree, shadow=0, leaf='#57ac45', high=205, wide=64),
    TREES.replace('tw_', 'winter/tw_')+'1_winter': pic(building, tree, shadow=0, leaf='#57ac45', high=195, wide=64, snow=True),
}
