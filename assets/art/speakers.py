"""Who explains the game: speakers with their faces, their bubble, the pointing hand and the hint box."""
from brush import *
from parts import beasts, people, props, unicorn
from parts.people import bust, head
from recruiter import OLD_MAN

TALK = 'GFX/Tutorial/'
RIM = ('#ff6a8a', '#ff9a3c', '#ffd83c', '#7fd860', '#4fc4f0', '#a87af0')


def oh(c, p, t):
    """A round mouth in a beard."""
    c.shape(ellipse(t, -9, 12, 14), MOUTH, lambda: c.fill(ellipse(t, 1, 10, 7), TONGUE), shade=0, light=0, line=2.6)


def old_dungarees(c, p):
    """Patches on the old man's bib."""
    with c.thing(2.4):
        c.shape(rect(-52, 92, 24, 24, 4), '#c8503c', lambda: [c.stroke([(-54, y), (-26, y)], '#f4c860', 2.4) for y in (99, 108)])


SPEAKERS = {
    'old_guy': (dict(OLD_MAN, pose='hips', wear=(old_dungarees,)), 2.42, 146, [dict(size=17, brows=(12, 9), extra=('wrinkles', oh))]),
    'vampire': (dict(head='long', skin='#eee6f6', hair=('slick', '#43364f'), width=58, clothes=('vest', '#8a2038', WHITE, None), sleeve='#43274f', behind=(props.high_collar(RUBY),),
                     wear=(props.chain(props.gem_drop, 34, GOLD, .62),), eyes='#d03050', blush=False, mouth='smirk', brows=(8, -1), nose='long', pose='cross'), 2.5, 136,
                [dict(mouth='fangs', brows=(8, 3))]),
    'werewolf': (dict(head=beasts.wolf, skin='#8f8ca8', hair='bald', width=82, clothes=('vest', '#9a5f38', '#e8d8b0', None), gloves='#8f8ca8', mouth='smile', brows=(10, 1), eyes='#e0a020', pose='hips'),
                 2.2, 126,
                 [dict(mouth='teeth', brows=(10, 3)), dict(mouth='howl', look='closed', brows=(10, 6)), dict(mouth='frown', look='narrow', brows=(12, -6), extra=('sniff',)),
                  dict(mouth='frown', brows=(10, 7), size=15, extra=('earsdown',))]),
}


def sniff(c, p, t):
    x = t*1.5
    for s in (-1, 1):
        c.fill(ellipse(x+s*7, -43, 3.4, 4.4), '#1f1028')
        for i in range(2):
            c.stroke([(x+s*(38+i*11), -50-i*3), (x+s*(43+i*11), -42), (x+s*(38+i*11), -34+i*3)], INK, 3.4)


def ears_down(c, p, t):
    """Hanging ears, large enough to lie over the pricked ones."""
    fur, x = p['skin'], -t/3
    for s in (-1, 1):
        c.shape(blob([(x+s*8, -104, 0), (x+s*18, -146), (x+s*46, -165), (x+s*74, -146), (x+s*90, -106), (x+s*92, -62, 0), (x+s*74, -78), (x+s*64, -92), (x+s*40, -90)]), fur,
                lambda: c.stroke([(x+s*20, -132), (x+s*44, -142), (x+s*66, -126), (x+s*84, -96)], dark(fur, .5), 3))


people.EXTRAS.update(sniff=sniff, earsdown=ears_down)


def speaker(c, name, face=0):
    """The bust, or only the head with another face on the same place."""
    who, scale, body, faces = SPEAKERS[name]
    with c.at(c.w/2, c.h-body*scale, scale):
        if not face:
            bust(c, who)
        else:
            who = dict(who, **faces[face-1])
            with c.at(turn=.45*who.get('turn', 8)):
                head(c, who)


def mascot(c, mood):
    with c.at(4, 8, 1.98), c.clip(rect(-9, -9, 340, 400, 0) if mood == 'smile' else rect(130, 88, 170, 160, 0)):
        unicorn.bust(c, mood=mood)


def reader(c):
    """Behind a long scroll that hides where the body ends."""
    with c.at(14, 8, .88):
        with c.clip(rect(-20, -20, 360, 330, 0)), c.thing():
            unicorn.mane_behind(c, unicorn.MANE, .8)
            unicorn.neck(c, unicorn.COAT)
            unicorn.head(c, long=.8)
        rims = [ellipse(172, 142, 30), ellipse(234, 130, 16, 26)]
        for rim in rims:
            c.fill(rim, '#dff4ff', .25)
        for tone, width in ((INK, 8), (GOLD, 4.4)):
            for path in rims + [[(202, 138), (210, 131), (218, 133)], [(142, 136), (122, 124)]]:
                c.stroke(path, tone, width)
    with c.at(c.w/2+2, 232):
        with c.thing():
            for s in (-1, 1):
                c.shape(tube([(s*20, 42), (s*80, 40), (s*112, 58)], [18, 18, 15]), unicorn.tones(unicorn.COAT))
        with c.thing():
            c.shape(blob([(-96, 24, 0), (96, 24, 0), (92, 66), (98, 108, 0), (-98, 108, 0), (-92, 66)]), PAPER, lambda: [
                c.stroke([(-60, y, 0), (60 if i < 3 else 6, y, 0)], dark(PAPER, .5), 4) for i, y in enumerate(range(50, 90, 12))])
            for y in (24, 108):
                c.shape(limb(-104, y, 11, 104, y, 11), dark(PAPER, .15))
        for s in (-1, 1):
            with c.thing(3.5):
                unicorn.hoof(c, s*112, 62, s*62, .95)


def leaning_in(c):
    """From the right edge, looking to the left."""
    with c.at(94, 148, .72, 0, True), c.at(-220, -160):
        with c.thing():
            unicorn.mane_behind(c, unicorn.MANE, .8, .5)
            c.shape(blob([(110, 120), (186, 180), (176, 226), (130, 266), (60, 282), (-30, 284, 0), (-30, 190, 0), (50, 180)]), unicorn.tones(unicorn.COAT),
                    lambda: unicorn.under_chin(c, unicorn.COAT), shade=8)
            unicorn.head(c, mood='talk', long=.8, wind=.5, bold=1.2)


def bubble_tail(c):
    """Leads down to the left; its upper part covers the bubble's edge."""
    edge = [(20, 9, 0), (22, 30), (6, 57, 0), (40, 44), (62, 9, 0)]
    c.stroke(edge, INK, 8)
    c.fill(blob([(20, 1.5, 0), (20, 9, 0), (22, 30), (6, 57, 0), (40, 44), (62, 9, 0), (62, 1.5, 0)]), '#ffffff')


def bubble_box(c):
    with c.thing(4):
        c.shape(rect(5, 5, c.w-10, c.h-10, 34), ('#ffffff', '#ffffff'), shade=0, light=0, line=0)


def rainbow_box(c):
    with c.thing(3.5):
        c.shape(rect(5, 5, c.w-10, c.h-10, 36), (RIM[0], RIM[0]), shade=0, light=0, line=0)
    for i, tone in enumerate(RIM):
        a = 5+i*2.6
        c.fill(rect(a, a, c.w-2*a, c.h-2*a, 36-i*2), tone)
    c.fill(rect(21, 21, c.w-42, c.h-42, 23), '#ffffff')


def hand(c):
    glove, cuff = '#fdfaff', GOLD
    with c.thing(5):
        c.shape(rect(14, 92, 34, 92, 10), cuff)
        c.shape(blob([(46, 96, 0), (76, 84), (118, 78), (150, 92), (156, 150), (134, 186), (84, 192), (46, 180, 0)]), glove)
        c.shape(tube([(70, 92), (104, 66), (128, 60)], [19, 18, 15]), glove)
        c.shape(tube([(122, 98), (176, 96), (226, 98)], [21, 19.5, 17]), glove)
        for y, far in ((130, 162), (156, 154), (178, 138)):
            c.shape(tube([(108, y), (136, y-1), (far, y)], [15, 15.5, 14]), glove)
    for y in (116, 138, 158):
        c.stroke([(58, y), (78, y-2)], dark(glove, .4), 4.5)


PICTURES = {
    TALK+'speaker_unicorn_agb': pic(reader, lines=(4.5, 2.6)),
    TALK+'unicorn_tip_240': pic(leaning_in, lines=(4.5, 2.6)),
    TALK+'hand_pointer_256': pic(hand, lines=(5, 3)),
    TALK+'speech_bubble_body': pic(bubble_box),
    TALK+'speech_bubble_finish': pic(bubble_tail),
    TALK+'unicorn_tip_box3': pic(rainbow_box),
}
for face, mood in (('', 'smile'), ('1', 'doubt'), ('2', 'laugh')):
    PICTURES[f'{TALK}speaker_unicorn_1{face}'] = pic(mascot, mood, lines=(7, 4))
for name, (_, _, _, faces) in SPEAKERS.items():
    for face in range(len(faces)+1):
        PICTURES[f'{TALK}speaker_{name}_1{face or ""}'] = pic(speaker, name, face, lines=(8, 4.6))
