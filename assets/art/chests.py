"""The chests of the treasure room in their parts, and what is seen when one opens."""
from brush import *
from parts import boxes, houses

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


def full_body(c, kind):
    """The closed lid hides what lies in it."""
    def gold(c):        # no blue stone: it would promise diamonds
        boxes.brimming('gold', min(62, 78-boxes.LOOKS[kind].low), 222)(c)
        boxes.standing_coin(c, 4, -130, 23, -10)
        for x, tone in ((-58, RUBY), (62, '#4fd880')):
            with c.thing(2):
                boxes.gem(c, x, -121, 21, tone, x/3)
    boxes.body(c, kind, gold)


def heap(c):
    boxes.hoard(c, 150, 88, 'gold', 17, 4)
    boxes.standing_coin(c, 44, -22, 26, 10)


def hoard(c):
    boxes.hoard(c, 230, 124, 'gold', 16, 6)
    boxes.stack(c, -92, 8, 6, 19)
    for x, y in ((52, 8), (98, 8), (75, -14)):
        boxes.ingot(c, x, y, .72)


def curtain(c):
    """The left one, tied back."""
    red = '#a82848'
    def folds():
        for k in (.25, .5, .75):
            c.stroke([(230*k, 0), (180*k, 330), (70*k, 640), (110*k, 900)], dark(red, .8), 9, .6)
    with c.thing():
        c.shape(blob([(-20, -20, 0), (230, -20, 0), (180, 330), (70, 640, 0), (104, 780), (112, 900, 0), (50, 884), (-20, 910, 0)]), red, folds, shade=14, light=0)
        c.shape(tube([(-20, 622), (36, 644), (78, 634)], 12), GOLD)


def vault(c):
    """Dim in the middle, where the cards and their words stand."""
    wall, stone, floor = '#4a3a6c', '#6f6094', 1510
    def masonry(col):
        with c.at(scale=5.4):
            houses.masonry(c, 0, 0, 200, 280, col)
    c.fill(rect(0, 0, c.w, c.h, 0), wall)
    masonry(wall)
    with c.thing():
        c.shape(blob([(150, floor, 0), (150, 640, 0)]+arc(540, 640, 390, 195, 345)+[(930, 640, 0), (930, floor, 0)]), ('#2a1d48', '#3a2858'), shade=-18, light=0)
        for i in range(11):
            a, b = 180+i*180/11, 180+(i+1)*180/11
            c.shape(poly(arc(540, 640, 380, a, b, n=2)+arc(540, 640, 476 if i == 5 else 456, b, a, n=2), 8), mix(stone, wall, .3+i % 2*.2), shade=8, light=0)
        for x in (76, 916):
            for i in range(7):
                c.shape(rect(x, 640+i*124, 88, 124, 8), mix(stone, wall, .3+i % 2*.2), shade=8, light=0)
    c.fill(rect(0, floor, c.w, c.h-floor, 0), ('#43335e', '#65507e'))
    rows = (floor, 1566, 1646, 1760, 1920)
    for row, (top, low) in enumerate(zip(rows, rows[1:])):
        c.stroke([(0, top, 0), (c.w, top, 0)], INK, 5, .5)
        for i in range(-4, 5):
            c.stroke([(540+(i+row % 2/2)*(y-1130)*.42, y, 0) for y in (top, low)], INK, 5, .4)
    for mirror in (False, True):
        with c.at(c.w*mirror, 0, mirror=mirror):
            curtain(c)
            with c.at(70, floor+50):
                boxes.hoard(c, 440, 210, 'jewels', 22, 2+mirror)
            boxes.stack(c, 290, floor+62, 5+2*mirror, 24)
    with c.thing():
        for x in range(0, 1080, 270):
            c.shape(blob([(x-6, -20, 0), (x+276, -20, 0), (x+276, 90, 0), (x+135, 176), (x-6, 90, 0)]), '#a82848',
                    lambda: c.stroke([(x-6, 76), (x+135, 160), (x+276, 76)], GOLD, 10), shade=10, light=0)
    c.fill(rect(0, 0, c.w, c.h, 0), ('#1c1030', '#2b1840'), .36)
    for x in (120, 960):
        c.glow(x, 1160, 250, FIRE, .34)
        houses.torch(c, x, 1210, 3)


PICTURES = {
    'GFX/ChestGoblin/chest_vault': pic(vault, lines=(5, 3)),
    'GFX/HUD/gold_heap': pic(heap, fit='center'),
    'GFX/HUD/gold_hoard': pic(hoard, fit='center'),
    'GFX/Chests/chest_gold2': pic(spilled),
    'GFX/Chests/chest_shine2': pic(shine),
    'GFX/Chests/chest_8_cropped': pic(boxes.whole, 8, fit='center', margin=1),
}
for kind in boxes.LOOKS:
    for name, draw in (('bottom', full_body), ('top', boxes.lid), ('top_open', boxes.open_lid)):
        PICTURES[f'GFX/Chests/chest_{name}_{kind}'] = pic(ghostly if kind == 99 and draw is not full_body else part, draw, kind,
                                                               lines=(5, 3))
    if kind < 8:
        PICTURES[f'GFX/Chests/icon_daily_chest_{kind}_112'] = pic(boxes.whole, kind, fit='foot')
