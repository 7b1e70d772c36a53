"""Who explains the game: speakers with their faces, their bubble, the pointing hand and the hint box."""
from brush import *
from parts import cast, unicorn

TALK = 'GFX/Tutorial/'
RIM = ('#ff6a8a', '#ff9a3c', '#ffd83c', '#7fd860', '#4fc4f0', '#a87af0')


SPEAKERS = {     # who, the moods in the order of the game's faces, and the part of the sheet that changes with them
    'unicorn': (lambda c, mood: unicorn.bust(c, mood=mood), ('smile', 'doubt', 'laugh'), (261, 182, 337, 317)),
    'old_guy': (cast.old_man, ('smile', 'amazed'), (202, 147, 297, 337)),
    'vampire': (cast.vampire, ('smile', 'fangs'), (242, 158, 218, 277)),
    'werewolf': (cast.werewolf, ('smile', 'grin', 'howl', 'stern', 'sheepish'), (24, 8, 614, 467)),
}


def speaker(c, draw, mood, part):
    """The bust, or only the part of it that is laid over the first, cut along whole pixels or its edge would show."""
    with c.clip(rect(*part, 0)), c.at(4, 8, 1.98):
        draw(c, mood)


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
for name, (draw, moods, changing) in SPEAKERS.items():
    for face, mood in enumerate(moods):
        PICTURES[f'{TALK}speaker_{name}_1{face or ""}'] = pic(speaker, draw, mood, changing if face else (0, 0, 640, 720), lines=(7, 4))
