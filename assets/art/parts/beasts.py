"""Beasts: heads for the people rig (head=beasts.wolf, hair='bald', skin=the fur), and whole animals.

A head is drawn around the neck like those of people, with the same eyes and brows: (c, person, turn, back).
"""
from brush import *
from parts.people import BACK, FRONT, LEFT, RIGHT, arc, both, eye, hat_helmet, tuple_of  # noqa: F401



def brows(c, p, t, x=24, y=-84, col=None):
    thick, mood = p['brows']
    for s in (-1, 1) if thick else ():
        c.shape(tube([(t+s*(x-12), y-mood), (t+s*x, y-4), (t+s*(x+13), y+mood+1)], [thick*.45, thick*.55, thick*.2]), col or dark(p['skin'], .7),
                shade=0, light=0, line=1.6)


def jaw(c, x, y, wide, kind, fangs=True):
    """The mouth of a snout under the nose at (x, y)."""
    if kind in ('grin', 'open', 'teeth'):
        high = {'grin': 20, 'open': 27, 'teeth': 17}[kind]
        def inside():
            c.fill(ellipse(x, y+high, wide*.6, high*.5), TONGUE)
            if kind == 'teeth':
                c.fill(rect(x-wide, y-6, 2*wide, high+10, 0), '#ffffff')
                c.stroke([(x-wide, y+8), (x, y+11), (x+wide, y+7)], MOUTH, 2.6)
                for i in range(-4, 5):
                    c.stroke([(x+i*wide*.22, y-2), (x+i*wide*.22, y+22)], MOUTH, 2)
            elif fangs:
                for s in (-1, 1):
                    c.fill(poly([(x+s*wide*.72-5, y-4), (x+s*wide*.72+5, y-4), (x+s*wide*.68, y+11)], 1), '#ffffff')
        c.shape(blob([(x-wide, y-3, 0), (x, y+3), (x+wide, y-4, 0), (x+wide*.6, y+high*.8), (x, y+high), (x-wide*.6, y+high*.8)]), MOUTH, inside,
                shade=0, light=0, line=2.6)
    elif kind == 'howl':
        c.shape(ellipse(x, y+9, wide*.5, wide*.62), MOUTH, lambda: c.fill(ellipse(x, y+20, wide*.42, 9), TONGUE), shade=0, light=0, line=2.6)
    else:
        dip = {'frown': -4, 'flat': 0}.get(kind, 6)
        c.stroke([(x-wide*.8, y-dip*.5), (x-wide*.4, y+dip), (x, y-1, 0), (x+wide*.4, y+dip), (x+wide*.8, y-dip*.7)], MOUTH, 3.8)


def hide(c, w, p, chest=None):
    """A bare beast: what one wears who wears nothing."""
    fur = p['skin']
    c.shape(blob([(-30, -10), (-w+6, 16), (-w, 60), (-w, 190, 0), (w, 190, 0), (w, 60), (w-6, 16), (30, -10)]), fur, lambda: [
        c.fill(ellipse(5, 2, 52, 26), dark(fur, 1), .3)] + ([c.fill(ellipse(0, 110, w*.55, 84), chest)] if chest else []))


def wolf(c, p, t, back, ears=True, torn=True):
    fur, pale = p['skin'], lite(p['skin'], .5)
    for s in (-1, 1) if ears else ():
        x = -t/3
        pts = [(x+s*14, -106, 0), (x+s*30, -138), (x+s*48, -155, 0), (x+s*62, -120), (x+s*58, -78, 0)]
        if torn and s > 0:
            pts[3:3] = [(x+s*54, -140, 0), (x+s*45, -129, 0), (x+s*60, -125, 0)]
        c.shape(blob(pts), fur)
        if not back:
            c.fill(blob([(x+s*28, -106), (x+s*43, -136), (x+s*50, -102)]), dark(mix(fur, BLUSH, .4), .3), .8)
    side = [(0, -124), (34, -116), (56, -88), (62, -60), (84, -46, 0), (66, -34), (76, -14, 0), (54, -10), (50, 8, 0), (28, 4), (0, 14)]
    c.shape(blob(both(side)), fur, lambda: [] if back else [
        c.fill(blob([(t+s*6, -44), (t+s*14, -92), (t+s*40, -92), (t+s*46, -60), (t+s*34, -36)]), pale, .55) for s in (-1, 1)])
    if back:
        return
    c.shape(blob([(-14+t*.4, -116, 0), (-8, -132, 0), (2+t*.3, -122), (12, -136, 0), (18+t*.4, -116, 0), (4+t*.6, -96, 0)]), fur)
    for s in (-1, 1):
        eye(c, t+s*24, -66, p, s)
    brows(c, p, t, 25, -92)
    x = t*1.5
    c.shape(blob([(x-14, -56), (x+14, -56), (x+34, -30), (x+32, -8), (x, 2), (x-32, -8), (x-34, -30)]), pale)
    jaw(c, x, -18, 27, p['mouth'])
    c.shape(blob([(x-15, -50), (x, -54), (x+15, -50), (x+8, -37), (x, -33), (x-8, -37)]), '#43364f')
    c.fill(ellipse(x-5, -48, 4, 2.4, -20), '#ffffff', .8)


def bull(c, p, t, back, horn=BONE):
    hide = p['skin']
    for s in (-1, 1):
        c.shape(tube([(s*42, -106), (s*78, -112), (s*92, -136), (s*84, -160)], [15, 14, 9, 0]), horn)
        c.shape(blob([(s*50, -86, 0), (s*82, -92), (s*96, -76, 0), (s*76, -64), (s*52, -62, 0)]), hide)
    c.shape(blob(both([(0, -124), (40, -116), (60, -88), (56, -46), (44, -14), (0, 4)])), hide)
    for x in (-20, 0, 20):
        c.shape(ellipse(x+t*.4, -118, 15, 14), dark(hide, .45), shade=4)
    if back:
        return
    for s in (-1, 1):
        eye(c, t+s*25, -70, p, s)
    brows(c, p, t, 26, -96, dark(hide, .8))
    x = t*1.4
    c.shape(blob([(x-26, -48), (x+26, -48), (x+46, -26), (x+38, 0), (x, 9), (x-38, 0), (x-46, -26)]), '#f2c4a4')
    for s in (-1, 1):
        c.fill(ellipse(x+s*17, -32, 6.5, 8, s*20), dark('#c8806c', .8))
    jaw(c, x, -9, 20, p['mouth'], False)
    c.stroke(arc(x, -22, 13, -20, 200), INK, 8)
    c.stroke(arc(x, -22, 13, -20, 200), GOLD, 5)


def cat(c, p, t, back, stripes=True):
    fur = p['skin']
    for s in (-1, 1):
        x = -t/3
        c.shape(blob([(x+s*12, -102, 0), (x+s*46, -146, 0), (x+s*62, -78, 0)]), fur)
        if not back:
            c.fill(blob([(x+s*28, -102, 0), (x+s*44, -130, 0), (x+s*52, -92, 0)]), '#ff9fb4', .8)
    side = [(0, -112), (40, -106), (62, -74), (76, -46, 0), (62, -34), (62, -16, 0), (32, 2), (0, 6)]
    def marks():
        for x in (-16, 0, 16) if stripes else ():
            c.stroke([(x*1.2+t*.5, -114), (x+t*.7, -92)], dark(fur, .45), 8)
    c.shape(blob(both(side)), fur, marks)
    if back:
        return
    for s in (-1, 1):
        eye(c, t+s*26, -56, p, s)
    x = t*1.2
    c.shape(blob([(x-22, -26), (x-10, -36), (x+10, -36), (x+22, -26), (x+18, -8), (x, -3), (x-18, -8)]), lite(fur, .75))
    jaw(c, x, -18, 13, p['mouth'], False)
    c.shape(blob([(x-8, -36), (x+8, -36), (x, -26)]), '#e8607a', line=1.6)
    for s in (-1, 1):
        for y in (-24, -14):
            c.stroke([(x+s*26, y), (x+s*62, y-5+(y+24)*.8)], INK, 2)


def horn_of(c, x, y, long=62, wide=11, gold=GOLD, turn=0):
    with c.at(x, y, turn=turn):
        c.shape(poly([(-wide, 2, 2), (0, -long, 1), (wide, 2, 2)]), gold, lambda: [
            c.stroke([(-wide-2, -i*long*.2-4), (wide+2, -i*long*.2-11)], dark(gold, .6), 2.8) for i in range(4)])


def dragon(c, p, t, back, belly='#ffe0a0', horn=BONE):
    hide = p['skin']
    for s in (-1, 1):
        c.shape(tube([(s*26, -112), (s*44, -132), (s*50, -158)], [10, 8, 0]), horn)
        c.shape(blob([(s*46, -80, 0), (s*76, -112, 0), (s*78, -84), (s*96, -76, 0), (s*76, -58), (s*82, -40, 0), (s*48, -44, 0)]), lite(hide, .25))
    c.shape(blob(both([(0, -122), (38, -114), (60, -82), (58, -46), (42, -12), (0, 4)])), hide,
            lambda: [c.fill(ellipse(x, y, 5), dark(hide, .3), .7) for x, y in ((-30, -102), (-16, -112), (32, -100), (18, -110), (-48, -84), (49, -84))])
    if back:
        return
    for s in (-1, 1):
        eye(c, t+s*25, -68, p, s)
    brows(c, p, t, 26, -94)
    x = t*1.5
    c.shape(blob([(x-24, -46), (x+24, -46), (x+44, -26), (x+36, 2), (x, 10), (x-36, 2), (x-44, -26)]), lite(hide, .18))
    c.fill(blob([(x-30, -10), (x, -4), (x+30, -10), (x+22, 4), (x, 9), (x-22, 4)]), belly, .7)
    for s in (-1, 1):
        c.fill(ellipse(x+s*14, -36, 5, 4, s*25), dark(hide, 1))
    jaw(c, x, -14, 25, p['mouth'])


def skull(c, p, t, back):
    bone = p['skin']
    c.shape(blob(both([(0, -120), (38, -112), (58, -80), (54, -48), (34, -36), (32, -8), (0, 0)])), bone)
    if back:
        return
    for s in (-1, 1):
        c.fill(ellipse(t+s*23, -64, 16, 18), '#43274f')
        c.fill(ellipse(t+s*23, -62, 6, 7), p['eyes'])
    c.fill(poly([(t*1.2-6, -34), (t*1.2, -46), (t*1.2+6, -34)], 2), '#43274f')
    c.stroke([(t-24, -22), (t, -18), (t+24, -23)], '#43274f', 3)
    for x in (-15, -5, 5, 15):
        c.stroke([(t+x, -27), (t+x, -10)], '#43274f', 3)


# Whole animals

STEP = (0, 1, -1)


def kitten(c, view=FRONT, step=0, fur='#f0984a', paw=WHITE, eyes='#4fa04a', scale=1):
    """A kitten around its feet, 66 high; it looks to the right from the side."""
    a = STEP[step]
    def leg(x, ahead, w=5.5, tone=fur):
        y = -3 if ahead >= 0 else -6
        c.shape(limb(x, -16, w, x+ahead*7, y-2, w), tone)
        c.shape(ellipse(x+ahead*7+(2 if view in (RIGHT, LEFT) else 0), y, w+1.4, 4.2), paw)
    def ears(x, y):
        for s in (-1, 1):
            c.shape(blob([(x+s*4, y-17, 0), (x+s*16, y-31, 0), (x+s*20, y-9, 0)]), fur)
            if view != BACK:
                c.fill(blob([(x+s*9, y-18, 0), (x+s*15, y-26, 0), (x+s*17, y-14, 0)]), '#ff9fb4')
    def skull_(x, y):
        def marks():
            for q in (-6, 0, 6):
                c.stroke([(x+q, y-19), (x+q*.8, y-12)], dark(fur, .45), 3)
        c.shape(blob([(x, y-18), (x+16, y-14), (x+22, y-1), (x+17, y+10), (x, y+14), (x-17, y+10), (x-22, y-1), (x-16, y-14)]), fur, marks)
    def face(x, y):
        for s in (-1, 1):
            q = x+s*8.5
            c.shape(ellipse(q, y-1, 4.6, 5.8), '#ffffff', lambda: (c.fill(ellipse(q, y, 4.2, 5.2), eyes), c.fill(ellipse(q, y, 2.4, 3.6), '#2b1533'),
                                                                  c.fill(ellipse(q-1.4, y-2, 1.4), '#ffffff')), shade=0, light=0, line=1.4)
        c.fill(ellipse(x, y+7.5, 7, 4.5), lite(fur, .8))
        c.fill(poly([(x-2.6, y+4), (x+2.6, y+4), (x, y+7)], .6), '#e8607a')
        c.stroke([(x-3.5, y+8.5), (x, y+7.5, 0), (x+3.5, y+8.5)], MOUTH, 1.6)
        for s in (-1, 1):
            c.stroke([(x+s*10, y+6), (x+s*23, y+4)], INK, 1.2, .8)
            c.stroke([(x+s*10, y+8), (x+s*22, y+10)], INK, 1.2, .8)
    with c.at(scale=scale, mirror=view == LEFT), c.thing():
        if view in (RIGHT, LEFT):
            c.shape(tube([(-22, -22), (-34, -34), (-32-2*a, -52), (-24-3*a, -58)], [5, 5, 4.5, 4]), fur)
            leg(-15, -a, tone=dark(fur, .25))
            leg(12, a, tone=dark(fur, .25))
            c.shape(blob([(-24, -24), (-12, -33), (10, -32), (20, -22), (12, -11), (-14, -10)]), fur, lambda: [
                c.stroke([(x, -36), (x-2, -24)], dark(fur, .45), 3.4) for x in (-14, -5, 4)])
            leg(-18, a)
            leg(9, -a)
            ears(18, -38)
            skull_(18, -38)
            face(23, -38)
        elif view == FRONT:
            c.shape(tube([(8, -18), (24, -30), (25+2*a, -48)], [5, 5, 4]), fur)
            c.shape(ellipse(0, -18, 16, 15), fur)
            c.fill(ellipse(0, -16, 8, 10), paw, .9)
            for s in (-1, 1):
                leg(s*8, 0 if s*a >= 0 else -.01)
            ears(0, -40)
            skull_(0, -40)
            face(0, -40)
        else:
            ears(0, -40)
            skull_(0, -40)
            for s in (-1, 1):
                leg(s*9, 0 if s*a >= 0 else -.01)
            c.shape(ellipse(0, -19, 17, 16), fur, lambda: [c.stroke([(x, -36), (x, -24)], dark(fur, .45), 3.4) for x in (-7, 0, 7)])
            c.shape(tube([(2, -13), (20, -15), (28+2*a, -28), (24+3*a, -44)], [4.5, 5, 4.5, 4]), fur)


def plant(c, view=FRONT, open=0, lean=0, grow=1, wilt=0, back_=0, seed=0, head='#8a4fc0', stalk='#6a5fa0', leaf='#5a4a8c'):
    """The dark snapping plant around its foot; its mouth is 88 above the ground. It spits to the right from the side."""
    side = view in (RIGHT, LEFT)
    if wilt:
        head, stalk, leaf = mix(head, '#8b7a6a', wilt), mix(stalk, '#8b7a6a', wilt), mix(leaf, '#8b7a6a', wilt)
    y = -86*grow+back_*6+wilt*34
    x = lean-back_*(10 if side else 0)+wilt*26
    with c.at(mirror=view == LEFT), c.thing():
        def leaves():
            for s in (-1, 1):
                c.shape(blob([(0, -2, 0), (s*16, -22), (s*38, -20+wilt*12), (s*48, -6+wilt*4, 0), (s*24, -4)]), leaf,
                        lambda: c.stroke([(0, -3), (s*22, -14), (s*44, -8)], lite(leaf, .4), 2))
        def stem():
            c.shape(tube([(0, -9), (-8+lean*.3, y*.3), (7+lean*.5, y*.6), (x, y+16)], [9, 8, 7, 8]), stalk, lambda: [
                c.stroke([(-14, q), (14, q-5)], dark(stalk, .5), 2.4) for q in (-12, -26, -40, -54)])
        stem()
        leaves()
        with c.at(x, y, turn=wilt*60):
            for a in range(-150, -20, 26):       # collar of thorns behind the head
                px, py = arc(0, 0, 32, a, 0, 30, 2)[0]
                c.shape(poly([(px*.8-6, py*.8), (px*1.36, py*1.36), (px*.8+6, py*.8)], 1), '#ff9a5c' if not wilt else '#a8907a')
            spots = lambda: [c.fill(ellipse(q, w, r), lite(head, .45), .9) for q, w, r in ((-20, -16, 5), (-6, -24, 4), (12, -22, 5.5), (24, -10, 4))]
            if view == BACK:
                c.shape(ellipse(0, 0, 35, 32), head, spots)
            elif side:
                gap = 5+17*open
                c.fill(blob([(-14, -18), (26, -gap), (26, gap), (-14, 18)]), MOUTH)
                for s, r in ((1, .92), (-1, 1)):
                    jaw_ = blob([(-33, s*2), (-27, s*22*r), (-2, s*31*r), (28, s*(20*r+gap*.4)), (41, s*(4+gap), 0), (8, s*(2+gap*.5)), (-12, 0, 0)])
                    for i in range(3):
                        q = 14+i*10
                        c.shape(poly([(q-4.5, s*(2+gap*(.4+i*.17))), (q+4.5, s*(2+gap*(.5+i*.18))), (q+1, s*(gap*(.35+i*.15)-8))], 1), '#fff6e0', line=1.4)
                    c.shape(jaw_, head, spots if s < 0 else None)
                c.fill(ellipse(-2, -17, 5, 3.4), FLAME)
            else:
                c.shape(ellipse(0, 0, 36, 33), head, spots)
                high = 7+14*open
                def teeth():
                    c.fill(ellipse(0, 8+high, 15, high*.6), TONGUE)
                    for i in range(-2, 3):
                        q = i*11
                        top, low = 6-high*(1-abs(i)*.16), 6+high*(1-abs(i)*.16)
                        c.fill(poly([(q-5.5, top-4), (q+5.5, top-4), (q, top+7+2*open)], 1), '#fff6e0')
                        c.fill(poly([(q-11, low+4), (q, low+4), (q-5.5, low-6-2*open)], 1), '#fff6e0')
                c.shape(blob([(-29, 4-2*open), (0, 6-high), (29, 4-2*open), (18, 6+high*.8), (0, 6+high), (-18, 6+high*.8)]), MOUTH, teeth, shade=0,
                        light=0, line=3)
                for s in (-1, 1):
                    c.fill(ellipse(s*13, -17, 6, 3.6, s*22), FLAME)
        if seed:
            sx, sy = (x+52, y) if side else (x, y+8)
            if view != BACK:
                c.shape(ellipse(sx, sy, 8, 7), '#43274f')
                c.fill(ellipse(sx-2, sy-2.5, 2.6, 1.8), '#e0b0ff')
