"""The place of the unicorn that fetches heroes: the unicorn, the old recruiter, his niece, the manger and the dust."""
from brush import *
from parts import unicorn, wardrobe  # noqa: F401
from parts.people import LEFT, PORTRAIT, RIGHT, figure, walking_body, walking_head

# Legs: (swing, bend) in degrees, near and far.
STAND = ((0, 0), (4, 0))
REAR = [dict(rear=24, front=((62, 84), (40, 80)), hind=((-24, 0), (-14, -8)), nod=-8, tail=-4),
        dict(rear=34, front=((72, 76), (44, 84)), hind=((-34, 0), (-22, -10)), nod=-14, tail=-10)]
GALLOP = [dict(front=((62, -18), (44, -8)), hind=((-52, 26), (-36, 20)), lift=13, nod=6, wind=1),
          dict(front=((-8, 26), (22, 64)), hind=((16, -6), (-14, 30)), lift=5, nod=12, wind=.7)]
TROT = [dict(front=((28, 6), (-24, 34)), hind=((-26, 20), (24, -26)), nod=2, wind=.3),
        dict(front=((3, 26), (2, 0)), hind=((0, 0), (4, -34)), lift=4, nod=-3, wind=.45),
        dict(front=((-24, 34), (28, 6)), hind=((24, -26), (-26, 20)), nod=2, wind=.3)]
STATUS = [dict(front=STAND, hind=((0, 0), (-5, 0))), dict(front=((42, 78), (0, 0)), hind=((4, 0), (-6, 0)), nod=10, mood='talk', tail=-8),
          dict(asleep=True)]

UNICORN = {}
NIECES = dict(mane=unicorn.GOLDEN, coat='#ffe0ea', wreath=True)


def strip(c, look, poses, left=False):
    """One pose a frame; all hooves stand on the same line."""
    pose = poses[c.frame]
    c.shadow(96+(26 if pose.get('rear') else 0), 149, 32 if pose.get('rear') or pose.get('lift', 0) > 9 else 40, 5)
    with c.at(96+(4 if pose.get('rear') else 0), 149-(pose.get('rear', 0)*.06), .78 if pose.get('rear') else .84, mirror=left):
        unicorn.steed(c, **look, **pose)


OLD_MAN = dict(head='long', skin='peach', hair=('curls', '#f4f0fa'), beard='full', nose='big', hat=('straw', '#eebc50', '#4f8fc0'), extra=('wrinkles',), width=58, brows=(12, 4),
               clothes=('dungarees', '#f4ead2', '#8a6a4a'), eyes='#4f8ac0', mouth='smile')
NIECE = dict(head='round', hair=('plaits', '#f49a6a'), hat=('wreath',), lashes=True, extra=('freckles',), mouth='grin', eyes='#5a9ad0', size=14)
VIEWS = (RIGHT, LEFT)


def body_with_stick(c):
    walking_body(c, '#8a6a4a', LEATHER, BEAM, sleeve='#f4ead2', detail=braces, views=VIEWS)
    view = VIEWS[c.frame]
    with figure(c, view), c.thing():
        c.shape(tube([(56, 128), (55, 70), (56, 24), (68, 10), (79, 20)], [5.5, 5.5, 5.5, 5.5, 5]), WOOD)
        c.shape(limb(24, 26, 12, 50, 52, 10), '#f4ead2')
        c.shape(ellipse(55, 54, 12), SKIN['peach'])


def braces(c, view):
    c.shape(blob([(-28, 2), (-30, 36), (30, 36), (28, 2), (0, -8)]), '#f4ead2')
    for x in (-14, 14):
        c.stroke([(x, -4), (x, 44)], '#6a4a30', 7)


def kerchief(c, view):
    c.shape(blob([(-26, -8, 0), (26, -8, 0), (22, 10), (6, 26, 0), (-20, 12)]), '#ff8fb0')


# The manger: back, heap of sweets, front; drawn over each other

def manger_front(c):
    with c.thing(3):
        for x in (14, 75):
            c.shape(rect(x-5, 38, 12, 54, 3), BEAM)
        for y in (44, 58, 72):
            c.shape(rect(7, y, 82, 14, 4), WOOD, lambda: c.stroke([(4, y+8), (50, y+6), (92, y+9)], dark(WOOD, .55), 1.8))
        for x in (15, 76):
            for y in (51, 65, 79):
                c.shape(ellipse(x, y, 2.8), STEEL, line=1)


def manger_back(c):
    with c.thing(3):
        c.shape(poly([(9, 52), (15, 30), (81, 30), (87, 52), (87, 68), (9, 68)], 3), dark(WOOD, .5))
        c.shape(rect(13, 26, 70, 9, 3), WOOD)


def sweets(c):
    c.rand.seed(5)
    places = [(x, y) for y, xs in ((55, (30, 48, 66)), (62, (22, 39, 57, 74)), (70, (27, 48, 69)), (76, (20, 36, 60, 76))) for x in xs]
    with c.thing(2.6):
        c.shape(blob([(15, 84, 0), (16, 66), (30, 54), (48, 50), (66, 54), (80, 66), (81, 84, 0)]), '#ffb0c8')
        for i, (x, y) in enumerate(places):
            tone = ('#ff6a8a', '#6fc4f8', '#ffd84a', '#8fe07a', '#c08af0')[i % 5]
            a = i*47 % 90-45
            with c.at(x, y, turn=a):
                for s in (-1, 1):
                    if i % 3 == 0:
                        c.shape(poly([(s*6, 0), (s*13, -5), (s*13, 5)], 1), tone, line=1.2)
                c.shape(ellipse(0, 0, 8.5, 7.5), WHITE, lambda: [c.stroke([(q, -10, 0), (q+3, 10, 0)], tone, 3.4) for q in (-6, 1, 8)], line=1.3)


def dust(c, tones, shimmer):
    puffs = ((48, 52, 29), (27, 58, 17), (70, 58, 18), (35, 36, 18), (62, 35, 18))
    for x, y, r in puffs:
        c.glow(x, y, r*1.2, tones[0], .97, hard=.84)
    for i, tone in enumerate(shimmer):
        with c.clip(ellipse(48, 48, 40, 38)):
            c.stroke(arc(48, 62, 20+i*5, 195, 345), tone, 4.5, .5)
    for x, y, r in puffs:
        c.glow(x-r*.2, y-r*.3, r*.7, tones[1], .7)


PLACE = 'GFX/Recruiter/'
LINES = (2.8, 1.8)
PICTURES = {
    PLACE+'sprite_sheet_oldman_body': pic(body_with_stick, lines=PORTRAIT),
    PLACE+'sprite_sheet_oldman_head1': pic(walking_head, OLD_MAN, VIEWS, lines=PORTRAIT),
    PLACE+'sprite_sheet_niece_body': pic(walking_body, '#7fc4e8', WHITE, '#c8743a', kind='robe', wide=.88, detail=kerchief, views=VIEWS, lines=PORTRAIT),
    PLACE+'sprite_sheet_niece_head1': pic(walking_head, NIECE, VIEWS, lines=PORTRAIT),
    PLACE+'unicorn_feeder_1_96': pic(manger_front, lines=(3, 1.6)),
    PLACE+'unicorn_feeder_2_96': pic(sweets, lines=(2.6, 1.4)),
    PLACE+'unicorn_feeder_3_96': pic(manger_back, lines=(3, 1.6)),
    PLACE+'unicorn_run_dust': pic(dust, ('#c8a078', '#ecd4b0'), ('#ff8fc8', '#ffe066', '#7fe0b0', '#6fc4f8', '#b48af0')),
    PLACE+'unicorn_run_dust_snow': pic(dust, ('#dfe8fa', '#ffffff'), ()),
}
for name, look in (('unicorn', UNICORN), ('unicorn2', NIECES)):
    PICTURES[f'{PLACE}sprite_sheet_{name}_run'] = pic(strip, look, REAR+GALLOP, True, lines=LINES)
    PICTURES[f'{PLACE}sprite_sheet_{name}_trot'] = pic(strip, look, TROT, lines=LINES)
    PICTURES[f'{PLACE}sprite_sheet_{name}_status'] = pic(strip, look, STATUS, True, lines=LINES)
