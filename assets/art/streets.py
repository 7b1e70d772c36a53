"""Who else walks or grows on the streets: the thief, kittens, dark plants, and heads for Halloween and winter."""
from brush import *
from parts import beasts, goods, wardrobe  # noqa: F401
from parts.people import BACK, FRONT, LEFT, PORTRAIT, RIGHT, figure, hand_of, hat_top, held, view_step, walking_body, walking_head
from parts.wardrobe import COAL

SHEET = 'GFX/Heroes/sprite_sheet_'
CLOAK = '#7a4fa8'
THIEF = dict(head='long', skin='peach', hair=('bald', COAL), hat=('hood', CLOAK, '#43274f'), extra=('mask',), look='narrow', mouth='smirk',
             eyes='#5fc04a', brows=(0, 0))


def season_head(draw):
    """A round head over the hero's own, in four views."""
    def sheet(c):
        view = c.frame
        with figure(c, view):
            draw(c, view, 17 if view in (RIGHT, LEFT) else 0)
    return sheet


def pumpkin(c, view, t):
    with c.thing():
        c.shape(tube([(0, -112), (-2, -128), (14, -140)], [11, 8, 7]), '#6f9a3f')
        for x, w in ((-44, 26), (44, 26), (-24, 30), (24, 30)):
            c.shape(ellipse(x, -56, w, 56-abs(x)*.16), '#f08a2c')
        c.shape(ellipse(0, -56, 26, 58), '#f5963a')
    if view == BACK:
        return
    for s in (-1, 1):
        eye = poly([(t+s*9, -64, 2), (t+s*38, -60, 2), (t+s*30, -88, 2)])
        c.fill(eye, '#8a3418')
        with c.at(1.5, 2):
            c.fill(poly([(t+s*12, -66, 2), (t+s*34, -63, 2), (t+s*28, -83, 2)]), FLAME)
    c.fill(poly([(t-6, -50, 1), (t+6, -50, 1), (t, -60, 1)]), FLAME)
    smile = [(-44, -44), (-28, -34), (-22, -42), (-12, -30), (0, -30), (10, -30), (20, -42), (28, -34), (44, -44), (30, -14), (8, -6), (4, -16), (-6, -16), (-10, -6), (-30, -14)]
    c.fill(poly([(t*.9+x, y) for x, y in smile], 2), '#8a3418')
    c.fill(poly([(t*.9+x*.88, -25+(y+25)*.8+1) for x, y in smile], 2), FLAME)


def snowman(c, view, t):
    with c.thing():
        c.shape(tube([(-46, 0), (0, 9), (46, 0)], 10), RED)
        c.shape(ellipse(0, -54, 58, 54), '#f6f9ff', lambda: [c.fill(ellipse(t*.9+s*36, -40, 10, 7), BLUSH, .3) for s in (-1, 1) if view != BACK])
        with c.at(0, -2):
            hat_top(c, t, view == BACK, '#5a4686', RED, 50)
    if view == BACK:
        return
    for s in (-1, 1):
        c.fill(ellipse(t+s*21, -64, 8, 9.5), INK)
        c.fill(ellipse(t+s*21-2.5, -67.5, 3), '#ffffff')
    for i in range(5):
        c.fill(ellipse(t+(i-2)*11, -24-abs(i-2)**2*2.2, 4.2), INK)
    with c.thing():
        c.shape(blob([(t*1.3-4, -54), (t*1.3+6, -55), (t*1.3+(46 if t else 30), -40, 0), (t*1.3-2, -42)]), '#ff8a2e')


def dagger_and_sack(c):
    view, step = view_step(c)
    side = view in (RIGHT, LEFT)
    x, y = hand_of(view, step, True)
    with figure(c, view):
        with c.at(x+(2 if side else 0), y+22, .5), c.at(0, 0):
            goods.bag(c, '#c8a06a')
        with c.at(x, y+3, .62, 66 if side else -24 if view == BACK else 24, view == BACK):
            held(c, (goods.sword, dict(scale=1, turn=0, hilt='#a58ac0', grip=COAL, gem='#5fc04a')))


def thief_cloak(c, view):
    c.stroke([(0, 8), (3, 100)], dark(CLOAK, .6), 4)


def kitten_sheet(c, fur):
    view, step = view_step(c)
    c.shadow(c.w/2, 87, 16, 3.5)
    with c.at(c.w/2 - (0 if view in (FRONT, BACK) else 3 if view == RIGHT else -3), 87-(1.5 if step else 0)):
        beasts.kitten(c, view, step, fur, WHITE, scale=.76)


def plant_frame(c, mode):
    """One frame of the dark plant on its canvas."""
    f = c.frame
    with c.at(c.w/2, 136, .98):
        if mode == 'idle':
            beasts.plant(c, FRONT, open=.25*f, lean=(-4, 5)[f])
        elif mode == 'attack':
            view, step = f//3, f % 3
            beasts.plant(c, view, open=(.1, 1, .7)[step], lean=(-2, 4, 8)[step]*(view >= 2), back_=(1, 0, 0)[step], seed=step == 2)
        else:
            clods(c, 1 if mode == 'spawn' else .8)
            with c.clip(rect(-72, -150, 144, 150, 0)):
                if mode == 'spawn':
                    with c.at(0, (66, 34, 6)[f]):
                        beasts.plant(c, FRONT, open=(0, .2, .9)[f])
                else:
                    with c.at(0, (0, 26, 58)[f]):
                        beasts.plant(c, FRONT, open=.1, wilt=(.35, .7, 1)[f])
            clods(c, .7, True)


def clods(c, k, front=False):
    """Broken earth round the stalk."""
    places = ((-34, -2, 9), (-20, 0, 11), (-4, 1, 10), (13, 1, 11), (30, -1, 9)) if front else ((-26, -7, 10), (-8, -10, 12), (12, -9, 11), (27, -7, 9))
    with c.thing():
        for x, y, r in places:
            c.shape(ellipse(x, y-r*.3, r*k, r*.6*k), '#8a5a3c' if front else '#6f4532')


PICTURES = {
    SHEET+'thief_body': pic(walking_body, CLOAK, '#43274f', COAL, kind='robe', wide=.84, skin=COAL, detail=thief_cloak, ragged=True, lines=PORTRAIT),
    SHEET+'thief_head1': pic(walking_head, THIEF, lines=PORTRAIT),
    SHEET+'weapon_thief': pic(dagger_and_sack, lines=PORTRAIT),
    SHEET+'pumpkin_head1': pic(season_head(pumpkin), lines=PORTRAIT),
    SHEET+'snowman_head1': pic(season_head(snowman), lines=PORTRAIT),
    SHEET+'kitten_walk': pic(kitten_sheet, '#f0984a', lines=(2.4, 1.4)),
    SHEET+'kitten_grey_walk': pic(kitten_sheet, '#a9a4bb', lines=(2.4, 1.4)),
}
for mode in ('idle', 'attack', 'spawn', 'despawn'):
    PICTURES[f'GFX/Heroes/unit_dark_plant_{mode}_01'] = pic(plant_frame, mode, lines=(2.8, 1.8))
