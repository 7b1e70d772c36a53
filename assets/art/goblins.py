"""The two treasure goblins: they push, open and admire chests."""
from brush import *
from parts import people

GREEN_ONE = dict(skin='#8fc64e', cloth='#a8683a', trim='#ffd05a', boots='#8a4a34', row=dict(hat=('cap', RED), eyes='#d89a20'))
BLUE_ONE = dict(skin='#62a8e4', cloth='#6a4fa0', trim='#f0f0fa', boots='#54406e', row=dict(hair=('mohawk', '#3f5fb8'), eyes='#f0a020'), scarf=GOLD)
BOTH = (GREEN_ONE, BLUE_ONE)


def spin(x, y, deg):
    s, co = math.sin(math.radians(deg)), math.cos(math.radians(deg))
    return x*co-y*s, x*s+y*co


def goblin(c, who, feet=((-10, 0), (12, 0)), hands=((-22, -34), (26, -34)), lean=0, hip=-30, nod=0, turn=13, mouth='grin', look='open', brows=(8, 1), tool=None, facing=False):
    """One goblin around the ground below him, looking right, 140 high. Feet and hands: (far, near).
    facing: his chest is turned to us, with an arm on each side."""
    def at(x, y):
        dx, dy = spin(x, y, lean)
        return dx, hip+dy
    skin, cloth = who['skin'], who['cloth']
    neck, near, far = at(0, -34), at(-3, -27), at(6, -27)
    def leg(x, y, k, tone):
        c.shape(limb(k*5, hip+3, 9.5, x-2, y-11, 8), tone)
        c.shape(blob([(x-10, y-13), (x+4, y-14), (x+16, y-6), (x+14, y, 0), (x-10, y, 0)]), who['boots'])
    def arm(start, hand, tone):
        mid = (start[0]+hand[0])/2, (start[1]+hand[1])/2+7
        c.shape(tube([start, mid, hand], [8, 7, 6]), tone)
        c.shape(ellipse(*hand, 8.5, 8), skin)
    with c.thing():
        if facing:
            arm(at(11, -24), hands[0], skin)
            arm(at(-11, -24), hands[1], skin)
        else:
            arm(far, hands[0], dark(skin, .18))
        leg(*feet[0], 1, dark(cloth, .35))
        leg(*feet[1], -1, dark(cloth, .2))
        pts = [at(*p[:2])+tuple(p[2:]) for p in ((-13, -36), (13, -36), (21, -12), (20, 8, 0), (0, 13), (-20, 8, 0), (-21, -12))]
        c.shape(blob(pts), cloth)
        c.shape(tube([at(-20, 2), at(0, 7), at(20, 2)], 4), who['trim'])
    with c.at(neck[0]+2, neck[1]+4, .49, lean*.4+nod):
        people.head(c, dict(dict(head='goblin', skin=skin, hair='bald', nose='long', mouth=mouth, look=look, brows=brows, size=15, turn=turn, extra=('earring',), blush=False), **who['row']))
    with c.thing():
        if who.get('scarf'):
            tone = who['scarf']
            x, y = neck
            c.shape(tube([(x-10, y+6), (x-26, y+12), (x-34, y+26)], [7, 7, 8]), dark(tone, .12))
            c.shape(tube([(x-20, y+3), (x, y+11), (x+20, y+3)], 6.5), tone)
    if tool:
        tool(c, *hands[1])
    if not facing:
        with c.thing():
            arm(near, hands[1], skin)


def pick(c, x, y):
    """A bent wire in the lock."""
    with c.thing(2.6):
        c.shape(tube([(x-8, y+6), (x+6, y), (x+20, y-5), (x+23, y+1)], 2.8), STEEL)


def place(c, x=80, **pose):
    who = BOTH[c.frame//(c.frames//2)]
    with c.at(x, 154, 1.02):
        goblin(c, who, **pose)


def look(c):
    if c.frame % 2 == 0:
        place(c, mouth='smile')
    else:
        place(c, nod=-17, mouth='open', hands=((-30, -64), (36, -68)), brows=(8, 5))


STRIDE = ((15, 0), (2, 0), (-14, 0), (2, -8))       # a foot ahead, below, behind, lifted


def walk(c):
    i = c.frame % 4
    near, far = STRIDE[i], STRIDE[(i+2) % 4]
    swing = (-18, 0, 18, 0)[i]
    place(c, feet=(far, near), hands=((6-swing, -38), (2+swing, -38)), hip=-30-(i % 2)*3, lean=5, mouth='smile')


def push(c):
    i = c.frame % 4
    shift = lambda foot: (foot[0]*1.25-20, foot[1])
    place(c, 70, feet=(shift(STRIDE[(i+2) % 4]), shift(STRIDE[i])), hands=((74, -58), (72, -45)), lean=30, hip=-31-(i % 2)*2, nod=-6, mouth='teeth', look='narrow' if i % 2 else 'open', brows=(9, -4))


def sit(c):
    i = c.frame % 5
    down = dict(feet=((28, -2), (34, 0)), hip=-15, lean=4)
    place(c, **(dict(hip=-22, feet=((14, 0), (24, 0)), lean=10, hands=((-22, -20), (-30, -10)), mouth='open') if i == 0 else
                dict(down, hands=((50, -50), (44, -42)), tool=pick, lean=12, look='narrow', mouth='smirk', nod=3) if i == 1 else
                dict(down, hands=((50, -44), (42, -50)), tool=pick, lean=9, mouth='flat', nod=-3) if i == 2 else
                dict(down, hands=((-20, -10), (20, -20)), lean=-4, mouth='smile') if i == 3 else
                dict(down, hands=((-20, -14), (46, -78)), mouth='grin', lean=-3, nod=-6, brows=(8, 4))))


SHEET = 'GFX/ChestGoblin/sprite_sheet_Truhenkobold_'
PICTURES = {SHEET+draw.__name__: pic(draw) for draw in (look, walk, push, sit)}
