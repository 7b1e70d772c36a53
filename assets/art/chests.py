"""The chests of the treasure room in their parts, and what is seen when one opens."""
from brush import *
from parts import boxes

FOOT = 288
WIDE = {1: .98, 11: 1.01, 99: .98}       # as wide as the goblins reach, less where something sticks out


def part(c, draw, kind):
    with c.at(150, FOOT, sx=WIDE.get(kind, 1.07)):
        draw(c, kind)


def ghostly(c, draw, kind):
    with c.at(150, FOOT, sx=WIDE.get(kind, 1.07)):
        boxes.haunted(c, (-196 if draw is boxes.lid else -216)+34)
        draw(c, kind)


def spilled(c):
    """A wide heap that lies at the chest's foot."""
    for x, w, h, seed in ((92, 168, 62, 5), (232, 156, 50, 8)):
        with c.at(x, 116):
            boxes.hoard(c, w, h, 'gold', 17, seed)
    boxes.stack(c, 262, 122, 5, 20)
    boxes.standing_coin(c, 158, 98, 24, -12)


def shine(c):
    for i in range(13):
        a = math.radians(-72+12*i)
        long = 196 if i % 2 == 0 else 160
        d = .062 if i % 2 == 0 else .045
        with c.clip(poly([(200-7, 200), (200+long*math.sin(a-d), 200-long*math.cos(a-d)), (200+long*math.sin(a+d), 200-long*math.cos(a+d)), (200+7, 200)], 0)):
            c.glow(200, 200, long, '#ffe27a', 1, hard=.1)
    c.glow(200, 160, 124, '#ffe27a', 1, 62, .3)


PICTURES = {
    'GFX/Chests/chest_gold2': pic(spilled),
    'GFX/Chests/chest_shine2': pic(shine),
    'GFX/Chests/chest_8_cropped': pic(boxes.whole, 8, fit='center', margin=1),
}
for kind in boxes.LOOKS:
    for name, draw in (('bottom', boxes.body), ('top', boxes.lid), ('top_open', boxes.open_lid)):
        PICTURES[f'GFX/Chests/chest_{name}_{kind}'] = pic(ghostly if kind == 99 and draw is not boxes.body else part, draw, kind,
                                                               lines=(5, 3))
    if kind < 8:
        PICTURES[f'GFX/Chests/icon_daily_chest_{kind}_112'] = pic(boxes.whole, kind, fit='foot')
