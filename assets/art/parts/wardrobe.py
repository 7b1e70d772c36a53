"""More hats, hair, beards, marks and garments for the people rig; importing this adds them to its tables."""
from brush import *
from parts import people
from parts.people import arc, band, beard_low, both, braid, cap, curly, dome, moustache, tuple_of

DUSK, COAL = '#4a3560', '#43364f'


# Hair

def hair_locks(c, col, t, part, hat):
    """Two long locks over the chest; looks out of a hood."""
    if part == 'drape':
        for s in (-1, 1):
            c.shape(tube([(s*44, -40), (s*56, 10), (s*46, 48), (s*52, 78)], [13, 15, 12, 0]), col)
    if part == 'front':
        cap(c, col, t, 'side')
        for s in (-1, 1):
            c.shape(blob([(s*34, -98, 0), (s*54, -84), (s*58, -36), (s*54, 14, 0), (s*44, -30), (s*44, -74)]), col)


def hair_crop(c, col, t, part, hat):
    """Short, swept to one side, with a tip."""
    if part == 'front':
        tips = [(-60, -46, 0), (-64, -88), (-46, -122), (-8, -138), (24, -134), (52, -126), (70, -138, 0), (66, -100), (60, -54, 0)]
        cap(c, col, t, 'side', bumps=None if hat else tips)


def hair_curtain_bun(c, col, t, part, hat):
    """A bun with two pins."""
    if part == 'behind':
        for s in (-1, 1):
            c.shape(limb(s*8, -134, 3.5, s*48, -172, 3.5), GOLD)
            c.shape(ellipse(s*49, -173, 7.5), RUBY if s > 0 else SAPPHIRE)
        for x, y, r in ((-18, -142, 21), (18, -142, 21), (0, -152, 23)):
            c.shape(ellipse(x-t*.4, y, r), col)
    if part == 'front':
        cap(c, col, t, 'middle', 2)
        for s in (-1, 1):
            c.shape(tube([(s*54, -78), (s*61, -44), (s*54, -8)], [6, 7, 0]), col)


def hair_feathered(c, col, t, part, hat):
    """A thick plait over one shoulder with two feathers at the ear."""
    people.HAIR['plait'](c, col, t, part, hat)
    if part == 'front':
        s = 1 if t >= 0 else -1
        for a, tone in ((38, '#f4ead2'), (66, MAGIC)):
            with c.at(s*56, -76, turn=s*a):
                c.shape(blob([(-2, 0, 0), (-10, -26), (0, -54, 0), (10, -26), (2, 0, 0)]), tone,
                        lambda: c.stroke([(0, 0), (0, -48)], dark(tone, .5), 2))


def hair_ribbon(c, col, t, part, hat):
    """Long hair with a big bow."""
    people.HAIR['long'](c, col, t, part, hat)
    if part == 'front':
        with c.at(t-30, -124, turn=-16):
            for s in (-1, 1):
                c.shape(blob([(0, 0, 0), (s*30, -17), (s*34, 14)]), RED)
            c.shape(ellipse(0, 0, 8), RED)


def hair_flowers(c, col, t, part, hat):
    people.HAIR['wavy'](c, col, t, part, hat)
    if part == 'front':
        for x, y, tone in ((-42, -104, '#ff8fb0'), (-14, -122, WHITE), (26, -118, GOLD), (50, -92, '#ff8fb0'), (-60, -62, GOLD)):
            daisy(c, x, y, 7, tone, GOLD if tone != GOLD else ORANGE)


def daisy(c, x, y, r, petals=WHITE, heart=GOLD):
    for a in range(5):
        c.shape(ellipse(*arc(x, y, r*.9, a*72-90, 0, n=2)[0], r*.75), petals, line=1.6)
    c.shape(ellipse(x, y, r*.7), heart, line=1.6)


people.HAIR.update(locks=hair_locks, crop=hair_crop, pins=hair_curtain_bun, feathered=hair_feathered, ribbon=hair_ribbon,
                   flowers=hair_flowers)
people.HIGH_HAIR.add('pins')


# Beards

def beard_tresses(c, col, t, k):
    """A moustache that ends in two long plaits."""
    for s in (-1, 1):
        c.shape(tube([(t*1.2, -26), (t+s*24, -20), (t+s*44, -4)], [8, 11, 9]), col)
        braid(c, [(t*.6+s*46, 4), (t*.4+s*48, 26*k), (t*.3+s*42, 58*k)], 10, col, GOLD)


def beard_embers(c, col, t, k):
    people.BEARDS['full'](c, col, t, k)
    for x, y, r in ((-34, -8, 6), (-16, 6, 5), (14, 10, 6), (34, -6, 5), (2, 24*k, 5), (-24, 20*k, 4)):
        c.glow(x+t*.5, y, r*2.6, FIRE, .8)
        c.fill(ellipse(x+t*.5, y, r*.75, r), FLAME)


def beard_curly(c, col, t, k):
    beard_low(c, col, t, 20*k, [(50, -2), (30, 14*k), (0, 18*k)])
    for x, y in ((-48, -22), (-44, 0), (-28, 14), (-8, 22), (12, 22), (32, 13), (46, -2), (50, -22)):
        c.shape(ellipse(x+t*.4, y*(k if y > 0 else 1), 11), col, shade=3)
    moustache(c, col, t, 32, 6, 9)


people.BEARDS.update(tresses=beard_tresses, embers=beard_embers, curly=beard_curly)


# Hats

def hat_boar(c, t, back, metal='#a07a5c', tusk=BONE):
    """A helmet like a boar's head, its snout over the brow."""
    for s in (-1, 1):
        c.shape(blob([(s*30, -126, 0), (s*58, -160, 0), (s*62, -116, 0)]), metal)
    c.shape(dome(-82, -144, 68, t), metal)
    if not back:
        for s in (-1, 1):
            c.fill(ellipse(t+s*26, -118, 6, 4, s*20), FLAME)
            c.shape(tube([(t*1.5+s*22, -86), (t*1.5+s*38, -92), (t*1.5+s*38, -112)], [7, 6, 0]), tusk)
        c.shape(ellipse(t*1.5, -96, 25, 18), lite(metal, .2))
        for s in (-1, 1):
            c.fill(ellipse(t*1.5+s*9, -96, 4.5, 6), dark(metal, 1))
    else:
        c.shape(blob([(-10, -146, 0), (10, -146, 0), (8, -82, 0), (-8, -82, 0)]), dark(metal, .5))


def hat_spiked(c, t, back, metal='#5c4f74', trim=RUBY, spike=STEEL):
    for x, y, a in ((0, -138, 0), (-38, -128, -32), (38, -128, 32), (-62, -104, -66), (62, -104, 66)):
        with c.at(x+t*.2, y, turn=a):
            c.shape(blob([(-9, 4, 0), (0, -34, 0), (9, 4, 0)]), spike)
    people.HATS['helmet'](c, t, back, metal, trim)


def hat_fur_hood(c, t, back, fur='#aaa3bd', inner='#8b83a3'):
    half = [(0, -142), (44, -130), (74, -84), (74, -30), (60, 14), (34, 26), (0, 30)]
    if back:
        c.shape(blob(both(half)), fur)
        return
    opening = blob([(t*.7+x, y) for x, y in both([(0, -104), (36, -96), (51, -62), (45, -22), (26, 4), (0, 10)])])
    c.shape(blob(both(half)) + opening, inner)
    for i in range(16):
        a = math.radians(i*22.5)
        c.shape(ellipse(t*.7+54*math.sin(a), -47-60*math.cos(a), 13), lite(fur, .3 if i % 2 else .1), shade=3, line=1.6)


def hat_ragged_hood(c, t, back, col=COAL, lining=VIOLET):
    half = [(0, -150), (40, -134), (72, -88), (76, -34), (82, 6, 0), (58, 6), (60, 32, 0), (36, 18), (24, 40, 0), (10, 24), (0, 38, 0)]
    if back:
        c.shape(blob(both(half)), col, lambda: [c.stroke([(x, -100), (x*1.6, -40), (x*1.4, 40)], lining, 3, .6) for x in (-24, 4, 26)])
        return
    opening = blob([(t*.7+x, y) for x, y in both([(0, -112), (38, -100), (53, -62), (46, -22), (24, 4), (0, 10)])])
    c.shape(blob(both(half)) + opening, col)
    c.stroke(opening, lining, 5)


def hat_diadem(c, t, back, metal=STEEL, gem=GOLD):
    band(c, metal, t, -96, 4.5, 57)
    if not back:
        c.shape(star(t*1.3, -102, 19), gem)


def hat_bones(c, t, back, bone=BONE, gem=RUBY):
    """A crown of bones."""
    for x, h, a in ((-48, 38, -16), (-24, 48, -7), (0, 58, 0), (24, 48, 7), (48, 38, 16)):
        with c.at(x+t*.3, -100, turn=a):
            c.shape(limb(0, 0, 5.5, 0, -h, 4.5), bone)
            for s in (-1, 1):
                c.shape(ellipse(s*6, -h-3, 6.5), bone, shade=2)
    band(c, dark(bone, .35), t, -96, 7, 57)
    if not back:
        c.shape(ellipse(t*1.2, -92, 9, 11), gem)


def hat_flying(c, t, back, col=LEATHER, glass=SAPPHIRE):
    people.HATS['cap'](c, t, back, col)
    people.HATS['goggles'](c, t, back, GOLD, glass)


def hat_moon_rings(c, t, back, metal=GOLD):
    """Ear rings over the hair."""
    for s in (-1, 1) if not back else ():
        with c.at(s*62-t/4, -22, 1.25, mirror=s < 0):
            c.shape(blob([(4, -6, 0), (-9, 5), (-3, 20), (12, 18, 0), (2, 8)]), metal, line=2)


def hat_curly_hood(c, t, back, col=BLUE, lining=None, hair='#8c5a32'):
    """A hood with curls falling into the brow."""
    people.HATS['hood'](c, t, back, col, lining)
    if not back:
        for x, y in ((-36, -84), (-22, -96), (-6, -101), (11, -100), (26, -94), (38, -82)):
            c.shape(ellipse(x+t*.9, y, 12), hair, shade=3)


people.HATS.update(boar=hat_boar, spiked=hat_spiked, fur=hat_fur_hood, ragged=hat_ragged_hood, diadem=hat_diadem, bones=hat_bones,
                   flying=hat_flying, moonrings=hat_moon_rings, curlyhood=hat_curly_hood)
people.HOODS.update(('ragged', 'fur', 'curlyhood'))
people.OPEN_HATS.update(('diadem', 'bones', 'moonrings'))


# Marks

def face_path(p):
    return blob(both(people.HEADS[p['head']][0]))


def underlit(c, p, t, col=RUBY):
    """Light from below."""
    with c.clip(face_path(p)):
        c.glow(t*.4, 14, 84, col, .75)


def iron_mask(c, p, t, metal='#6a6480'):
    c.shape(blob([(-60, -44, 0), (t-22, -44), (t*1.2, -54), (t+22, -44), (60, -44, 0), (56, -8), (30, 20), (t*.4, 30), (-30, 20), (-56, -8)]),
            metal)
    for x in (-18, -6, 6, 18):
        c.stroke([(t+x, -28), (t+x*.9, 4)], dark(metal, 1), 4.5)
    for s in (-1, 1):
        c.shape(ellipse(s*46+t*.3, -30, 5), GOLD, line=1.6)


def runes(c, p, t, col='#a05cf0'):
    """Signs on brow and cheeks."""
    c.stroke([(t-10, -104, 0), (t, -88, 0), (t+10, -104, 0)], col, 4.5)
    c.stroke([(t, -110), (t, -96)], col, 4.5)
    for s in (-1, 1):
        c.stroke([(t*.9+s*34, -30, 0), (t*.9+s*46, -38, 0), (t*.9+s*40, -22, 0)], col, 4)


def tattoos(c, p, t, col='#8a44d8'):
    for s in (-1, 1):
        c.stroke([(t+s*14, -106, 0), (t+s*26, -90, 0), (t+s*40, -100, 0)], col, 5)
        c.stroke([(t*.8+s*50, -76), (t*.8+s*45, -58)], col, 5)
    c.stroke([(t, -112), (t, -86)], col, 5)


def brow_scar(c, p, t):
    c.stroke([(t+18, -100, 0), (t+26, -80, 0), (t+24, -72, 0)], '#fff0e0', 6)
    c.stroke([(t+20, -98, 0), (t+27, -80, 0), (t+25, -70, 0)], '#c8506a', 3)
    c.stroke([(t+28, -38), (t+31, -26)], '#c8506a', 3.4)


def hollow(c, p, t):
    """Sunken cheeks and dark rings under the eyes."""
    for s in (-1, 1):
        c.fill(blob([(t*.8+s*30, -28), (t*.8+s*46, -38), (t*.8+s*40, -14)]), dark(p['skin'], .8), .4)
        c.stroke(arc(t+s*24, -54, 17, 30, 150, 18), dark(p['skin'], .8), 3.4, .6)


def nose_ring(c, p, t):
    c.stroke(arc(t*1.25, -24, 8, -30, 210), INK, 6.5)
    c.stroke(arc(t*1.25, -24, 8, -30, 210), GOLD, 4)


def ear_drop(draw):
    def put(c, p, t):
        for s in (-1, 1):
            with c.at(-t/3+s*58, -28):
                draw(c)
    return put


people.EXTRAS.update(
    underlit=underlit, ironmask=iron_mask, runes=runes, tattoos=tattoos, browscar=brow_scar, hollow=hollow, nosering=nose_ring,
    bonering=ear_drop(lambda c: (c.shape(limb(0, -2, 3.5, 0, 18, 3.5), BONE, line=2), c.shape(ellipse(0, 20, 6), BONE, line=2))))
