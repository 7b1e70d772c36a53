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
        return people.hood_from_behind(c, fur, lite(fur, .6))
    opening = blob([(t*.7+x, y) for x, y in both([(0, -104), (36, -96), (51, -62), (45, -22), (26, 4), (0, 10)])])
    c.shape(blob(both(half)) + opening, inner)
    for i in range(16):
        a = math.radians(i*22.5)
        c.shape(ellipse(t*.7+54*math.sin(a), -47-60*math.cos(a), 13), lite(fur, .3 if i % 2 else .1), shade=3, line=1.6)


def hat_ragged_hood(c, t, back, col=COAL, lining=VIOLET):
    half = [(0, -150), (40, -134), (72, -88), (76, -34), (82, 6, 0), (58, 6), (60, 32, 0), (36, 18), (24, 40, 0), (10, 24), (0, 38, 0)]
    if back:
        return people.hood_from_behind(c, col, lining)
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


# Hair and hats of the townspeople

def hair_cat_points(c, col, t, part, hat):
    """Put up in two points like a cat's ears."""
    if part == 'front':
        for s in (-1, 1):
            c.shape(blob([(s*14, -118, 0), (s*34, -148), (s*56, -166, 0), (s*62, -130), (s*58, -92, 0)]), col,
                    lambda: c.stroke([(s*34, -116), (s*52, -152)], dark(col, .5), 3))
        cap(c, col, t, 'middle', 2)


def hair_windblown(c, col, t, part, hat):
    s = -1 if t >= 0 else 1
    if part == 'behind':
        for y, far, low in ((-112, 92, -128), (-92, 116, -86), (-66, 112, -40), (-40, 98, 0), (-18, 80, 30)):
            c.shape(tube([(s*30, y), (s*far*.7, y-14), (s*far, low), (s*(far+24), low-16)], [20, 20, 13, 0]), col)
    if part == 'front':
        cap(c, col, t, 'side', 3)


def hair_lava(c, col, t, part, hat):
    tones = (RUBY, FIRE, FLAME, FIRE, RUBY)
    if part == 'behind':
        for s in (-1, 1):
            for i, (x, low) in enumerate(((86, 40), (70, 84), (54, 66))):
                c.shape(tube([(s*24, -112), (s*(x-6), -76), (s*(x+8), -10), (s*(x-8), low*.5), (s*x, low)], [15, 17, 16, 13, 0]), tones[(i+(s > 0)) % 5])
    if part == 'front':
        cap(c, FIRE, t, 'middle', 3)
        for x, tone in ((-34, FLAME), (30, RUBY), (-8, RUBY)):
            c.shape(tube([(x*.4, -126), (x, -108), (x*1.4, -84)], [5, 7, 0]), tone, line=1.6)


def hair_wig(c, col, t, part, hat):
    """A tall powdered wig with spoons and cups in it."""
    if part == 'behind':
        for s, x, y, a in ((-1, -34, -196, -24), (1, 34, -190, 26), (1, 2, -206, 4)):
            with c.at(x, y, turn=a):
                c.shape(limb(0, 20, 3.5, 0, -18, 3.5), STEEL, line=1.8)
                c.shape(ellipse(0, -26, 9, 12), STEEL, line=1.8)
        c.shape(blob(both([(0, -206), (36, -198), (56, -166), (60, -120), (62, -60), (0, -60)])), col)
    if part == 'front':
        cap(c, col, t, 'slick', 4)
        for y, w in ((-134, 52), (-156, 47), (-178, 38), (-196, 22)):
            n = max(2, round(w/13))
            for i in range(n):
                x = -w+2*w*(i+.5)/n
                c.shape(ellipse(x, y, w/n+3, 13), lite(col, .2 if i % 2 else 0), shade=4, line=2)
        c.shape(ring(30, -160, 10, 5), GOLD, line=1.8)
        c.shape(poly([(6, -174), (30, -174), (26, -150), (10, -150)], 4), GOLD, line=2)
        for s in (-1, 1):
            for y in (-58, -36, -14):
                c.shape(ellipse(s*62, y, 13, 11), col, shade=3)


def hair_tuft(c, col, t, part, hat):
    """A single tuft that stands up, and some over the ears."""
    if part == 'front':
        people.HAIR['tonsure'](c, col, t, part, hat)
        if not hat:
            c.shape(blob([(-14, -116, 0), (-26, -144), (-40, -158, 0), (-14, -156), (-8, -184, 0), (6, -158), (26, -178, 0), (22, -150), (42, -148, 0),
                          (16, -116, 0)]), col)


def hair_two_tone(c, col, t, part, hat):
    if part == 'front':
        tips = [(-60, -54, 0), (-64, -84), (-78, -106, 0), (-54, -110), (-58, -138, 0), (-30, -126), (-18, -154, 0), (0, -132)]
        line = [(x+t*.7, y, *r) for x, y, *r in people.LINES['fringe']]
        middle = len(line)//2
        c.shape(blob([(x, y, *r) for x, y, *r in tips] + [(t*.7, -80, 0)] + line[middle:]), SAPPHIRE)
        c.shape(blob([(-x, y, *r) for x, y, *r in tips[::-1]] + line[:middle] + [(t*.7, -80, 0)]), '#ff5a2e')


def hair_white_lock(c, col, t, part, hat):
    people.HAIR['bob'](c, col, t, part, hat)
    if part == 'front':
        c.shape(tube([(10, -126), (34, -106), (44, -78), (54, -30), (52, 4)], [6, 10, 10, 9, 0]), WHITE)


def hair_plait_crown(c, col, t, part, hat):
    if part == 'front':
        cap(c, col, t, 'slick')
        for i, (x, y) in enumerate(arc(t*.2, -90, 56, 186, 354, 44, 11)):
            c.shape(ellipse(x, y, 15, 12, 40 if i % 2 else -40), col, shade=4)
        for i, (x, y) in enumerate(arc(t*.2, -112, 32, 190, 350, 34, 7)):
            c.shape(ellipse(x, y, 13, 10, 40 if i % 2 else -40), lite(col, .2), shade=4)


def hair_springs(c, col, t, part, hat):
    people.HAIR['curls'](c, col, t, part, hat)
    if part == 'front':
        for x, y, a in ((-34, -122, -26), (6, -136, 8), (42, -116, 34)):
            with c.at(x, y, turn=a):
                c.stroke([(0, 6), (-8, -2), (8, -7), (-8, -13), (8, -18), (-8, -24), (6, -30)], INK, 7)
                c.stroke([(0, 6), (-8, -2), (8, -7), (-8, -13), (8, -18), (-8, -24), (6, -30)], STEEL, 3.6)
        c.shape(star(-12, -112, 11, 8, 7), GOLD, line=1.8)


people.HAIR.update(catpoints=hair_cat_points, windblown=hair_windblown, lava=hair_lava, wig=hair_wig, tuft=hair_tuft, twotone=hair_two_tone,
                   whitelock=hair_white_lock, plaitcrown=hair_plait_crown, springs=hair_springs)


def hat_lens(c, t, back, rim=GOLD):
    """A magnifying lens on a headband."""
    band(c, LEATHER, t, -98, 6, 56)
    c.shape(limb(t+18, -98, 4, t+24, -74, 4), rim)
    c.shape(ring(t+24, -58, 22, 16), rim)
    c.fill(ellipse(t+24, -58, 16), '#dff4ff', .4)


def hat_welding(c, t, back, metal='#6a6480'):
    """A welding mask pushed up."""
    band(c, LEATHER, t, -94, 6, 58)
    c.shape(blob([(t-44, -98, 0), (t-52, -132), (t-34, -160), (t+34, -160), (t+52, -132), (t+44, -98, 0), (t, -90)]), metal)
    c.shape(rect(t-27, -136, 54, 22, 4), '#3f5a4a')
    c.fill(poly([(t-20, -134), (t-6, -134), (t-16, -116), (t-24, -116)], 1), '#9fe0b0', .8)


def hat_beak(c, t, back, leather='#8a5a3c'):
    """A long-beaked mask pushed up on the brow."""
    band(c, dark(leather, .4), t, -94, 6, 57)
    c.shape(blob([(t-42, -96, 0), (t-46, -124), (t-20, -146), (t+18, -146), (t+50, -140), (t+98, -118, 0), (t+66, -106), (t+38, -92, 0)]), leather)
    for x in (-20, 14):
        c.shape(ellipse(t+x, -120, 13), GOLD)
        c.shape(ellipse(t+x, -120, 8), '#43364f', light=0)
    c.stroke([(t+44, -124), (t+84, -118)], dark(leather, .7), 3)


def hat_skull_hood(c, t, back, col='#3f5a4a', lining='#8fe07a'):
    people.HATS['hood'](c, t, back, col, lining)
    if not back:
        with c.at(t*.8, -106, .26):
            c.shape(blob(both([(0, -120), (42, -110), (58, -76), (46, -42), (32, -36), (28, -4), (0, 0)])), BONE, line=5)
            for s in (-1, 1):
                c.fill(ellipse(s*22, -66, 15, 17), INK)


def hat_bat_clip(c, t, back, col='#6a4a9c'):
    with c.at(-38, -108, turn=-24):
        for s in (-1, 1):
            c.shape(blob([(0, -4, 0), (s*16, -16, 0), (s*36, -14, 0), (s*32, 2), (s*22, 0, 0), (s*16, 10), (s*8, 6, 0), (0, 12, 0)]), col, line=2)
        c.shape(ellipse(0, 0, 9, 11), col, line=2)
        for s in (-1, 1):
            c.fill(ellipse(s*3.4, -3, 2.2), FLAME)


def hat_sunflower(c, t, back):
    for i in range(15):
        a = math.radians(90+i*24)
        with c.at(62*1.1*math.cos(a), -100+18*math.sin(a), turn=math.degrees(a)+90):
            c.shape(blob([(-13, 8), (0, -34, 0), (13, 8)]), GOLD)
    people.HATS['straw'](c, t, back, '#a8683c', LEAF)


def hat_mushrooms(c, t, back, col='#7a4a9c'):
    people.HATS['top'](c, t, back, col, '#8fe0a0', 72)
    for x, y, k, tone in ((-46, -102, 1, RED), (40, -172, 1.1, ORANGE), (-24, -168, .8, RED), (58, -100, .8, ORANGE)):
        with c.at(x, y, k):
            c.shape(limb(0, 4, 5, 0, -12, 4), BONE, line=1.8)
            c.shape(blob([(-17, -10, 0), (-10, -25), (0, -29), (10, -25), (17, -10, 0), (0, -6)]), tone, line=2)
            for q, w in ((-6, -17), (5, -20)):
                c.fill(ellipse(q, w, 3), WHITE)


def hat_long_veil(c, t, back, col=RED, coins=None):
    """A veil that falls to the shoulders; coins along the brow."""
    half = [(0, -140), (46, -128), (72, -84), (78, -20), (88, 44, 0), (52, 36)]
    if back:
        c.shape(blob(both(half + [(0, 40)])), col)
        return
    inner = [(48, -10), (52, -64), (36, -94), (0, -104)]
    left = [(-x, y, *r) for x, y, *r in half[:0:-1]]
    c.shape(blob(half + [(x+t*.5, y) for x, y in inner] + [(-x+t*.5, y) for x, y in inner[-2::-1]] + left), col, lambda: [
        c.stroke([(s*30, -128), (s*62, -70), (s*66, 30)], dark(col, .45), 3) for s in (-1, 1)])
    if coins:
        for i, (x, y) in enumerate(arc(t*.6, -68, 47, 190, 350, 34, 9)):
            c.shape(ellipse(x, y, 7.5), coins, line=1.8)


def hat_riding(c, t, back, col='#4a3f5f'):
    c.shape(dome(-86, -142, 64, t), col, lambda: c.stroke([(t*.5, -145), (t, -90)], lite(col, .3), 3))
    if not back:
        c.shape(blob([(t*1.4-48, -92, 0), (t*1.4, -100), (t*1.4+48, -92, 0), (t*1.8+38, -78), (t*1.8, -71), (t*1.8-38, -78)]), dark(col, .3))
        with c.at(t, -112, .34):
            c.shape(poly([(-50, 20), (-58, -30), (-26, -6), (0, -44), (26, -6), (58, -30), (50, 20)], 3), GOLD)


def hat_herald(c, t, back, col=BLUE, feather=WHITE):
    c.shape(tube([(44, -112), (70, -160), (40, -196), (-4, -190), (-24, -172)], [8, 17, 19, 14, 0]), feather, lambda: c.stroke(
        [(46, -116), (60, -156), (36, -184), (-12, -180)], dark(feather, .35), 3))
    c.shape(dome(-92, -146, 56, t), col)
    c.shape(blob([(-98, -92), (-60, -106), (0, -98), (60, -106), (98, -96), (60, -78), (0, -74), (-60, -76)]), col)
    c.shape(tube([(-54, -103), (0, -94), (54, -103)], 5.5), GOLD)


def hat_plumed(c, t, back, metal=GOLD, plume=RED):
    c.shape(blob([(-8, -136, 0), (-26, -168), (10, -200), (58, -196), (92, -166), (98, -128, 0), (72, -146), (44, -150), (14, -134, 0)]), plume, lambda: [
        c.stroke([(4, -140), (x, y)], dark(plume, .5), 3) for x, y in ((8, -184), (44, -186), (80, -160))])
    people.HATS['helmet'](c, t, back, metal, lite(metal, .5))
    if not back:
        c.shape(poly([(t*1.3-7, -94), (t*1.3+7, -94), (t*1.3+5, -52), (t*1.3, -46), (t*1.3-5, -52)], 2), metal)


def hat_lock_picks(c, t, back, metal=STEEL):
    for x, y, a in ((-34, -138, -46), (-8, -156, -16), (22, -150, 30)):
        with c.at(x, y, turn=a):
            c.shape(limb(0, 24, 3.4, 0, -26, 3), metal, line=1.8)
            c.shape(poly([(0, -30), (12, -30), (12, -22), (0, -24)], 1), metal, line=1.8)


def hat_tamer(c, t, back, col='#9a5f38'):
    """A wide leather hat with a red imp on it."""
    people.HATS['straw'](c, t, back, col, '#5f3a28')
    with c.at(6, -134, .4):
        c.shape(blob([(-34, 4, 0), (-28, -36), (0, -50), (28, -36), (34, 4, 0)]), RUBY)
        for s in (-1, 1):
            c.shape(limb(s*26, -30, 9, s*46, -2, 8), RUBY)
        people.head(c, dict(head='goblin', skin='#f0485a', hair='bald', mouth='fangs', turn=6, size=17, eyes=GOLD, brows=(9, -4), blush=False))
        for s in (-1, 1):
            c.shape(tube([(s*22, -106), (s*32, -128), (s*26, -146)], [9, 7, 0]), BONE)


def hat_healer(c, t, back, col=WHITE):
    c.shape(blob([(-58, -88, 0), (-66, -126), (-36, -146), (36, -146), (66, -126), (58, -88, 0), (0, -96)]), col)
    c.shape(blob([(t-18, -104, 0), (t-12, -128), (t+18, -136, 0), (t+14, -110)]), LEAF, lambda: c.stroke([(t-16, -104), (t+14, -132)], dark(LEAF, .5), 2.4))


def hat_demon(c, t, back, horn=BONE):
    for s in (-1, 1):
        c.shape(tube([(s*30, -112), (s*46, -128), (s*48, -152)], [11, 9, 0]), horn)


def hat_horned_crown(c, t, back, metal='#51456a', gem=FIRE):
    for s in (-1, 1):
        c.shape(tube([(s*44, -108), (s*72, -126), (s*76, -158), (s*58, -186)], [12, 11, 9, 0]), metal)
    c.shape(poly([(-54, -94), (-50, -124), (-26, -112), (0, -148), (26, -112), (50, -124), (54, -94), (0, -86)], 3), metal)
    if not back:
        c.shape(ellipse(t, -108, 9, 12), gem)


def hat_mask_up(c, t, back, col='#5b3a78'):
    eyes = sum((ellipse(t+s*23, -104, 11, 9) for s in (-1, 1)), [])
    c.shape(blob([(t-52, -112), (t-24, -122), (t, -114), (t+24, -122), (t+52, -112), (t+42, -90), (t+18, -86), (t, -95), (t-18, -86), (t-42, -90)]) + eyes, col)


def behind_ear(draw, x=52, y=-78, scale=.5, turn=38):
    def hat(c, t, back):
        with c.at(x, y, scale, turn):
            draw(c)
    return hat


def hat_rose(c, t, back, col='#4f3f66'):
    for a in range(6):
        c.shape(ellipse(*arc(-42, -108, 13, a*60, 0, n=2)[0], 13), col, shade=3)
    c.shape(ellipse(-42, -108, 12), lite(col, .2))


def hat_clip(c, t, back, col=GOLD):
    c.shape(star(-40, -110, 19), col)


def hat_leaves(c, t, back, leaf=LEAF):
    for i, (x, y) in enumerate(arc(0, -96, 60, 184, 356, 26, 11)):
        with c.at(x, y, turn=-50+i*10):
            c.shape(blob([(-8, 5), (0, -19, 0), (8, 5)]), leaf if i % 2 else lite(leaf, .3), line=2)


def hat_slipped(c, t, back, col='#4a86d4'):
    """A witch's hat that slips over one eye."""
    with c.at(6, 8, turn=13):
        people.HATS['wizard'](c, t, back, col)


def hat_crooked(c, t, back, col='#4f4763', ribbon='#8a84a0'):
    with c.at(4, -4, turn=11):
        people.HATS['top'](c, t, back, col, ribbon, 78)


def hat_headdress(c, t, back):
    people.HATS['top'](c, t, back, '#8450c8', GOLD, 70)
    for x, y, r in ((-24, -132, 10), (16, -146, 12), (28, -116, 8)):
        c.fill(star(x, y, r, soft=1), FLAME)



def hat_chip_lamp(c, t, back):
    """Far too big goggles on the brow."""
    band(c, LEATHER, t, -98, 7, 57)
    for s in (-1, 1):
        c.shape(ellipse(t+s*28, -104, 27), GOLD)
        c.shape(ellipse(t+s*28, -104, 18), SAPPHIRE, shade=-2)
        c.gloss(t+s*28, -104, 18)


people.HATS.update(
    lens=hat_lens, welding=hat_welding, beak=hat_beak, skullhood=hat_skull_hood, batclip=hat_bat_clip, sunflower=hat_sunflower,
    mushrooms=hat_mushrooms, longveil=hat_long_veil, riding=hat_riding, herald=hat_herald, plumed=hat_plumed, picks=hat_lock_picks, tamer=hat_tamer,
    healer=hat_healer, demon=hat_demon, hornedcrown=hat_horned_crown, maskup=hat_mask_up, rose=hat_rose, clip=hat_clip, leaves=hat_leaves,
    slipped=hat_slipped, crooked=hat_crooked, stage=hat_headdress, biggoggles=hat_chip_lamp)
people.HOODS.update(('skullhood', 'longveil'))
people.OPEN_HATS.update(('lens', 'welding', 'beak', 'batclip', 'picks', 'demon', 'hornedcrown', 'maskup', 'rose', 'clip', 'leaves', 'biggoggles'))


def heart_glasses(c, p, t, rim='#ff5a9a'):
    for s in (-1, 1):
        c.fill(heart(t+s*25, -55, 22), '#ffb0e0', .4)
        c.stroke(heart(t+s*25, -55, 22), INK, 7)
        c.stroke(heart(t+s*25, -55, 22), rim, 4.4)
    c.stroke([(t-6, -62), (t, -64), (t+6, -62)], rim, 4)


def tiny_spectacles(c, p, t):
    for s in (-1, 1):
        c.stroke(ellipse(t*1.1+s*15, -42, 11), INK, 5)
        c.stroke(ellipse(t*1.1+s*15, -42, 11), GOLD, 3)


def thick_glasses(c, p, t):
    for s in (-1, 1):
        c.fill(ellipse(t+s*25, -56, 21), '#dff4ff', .4)
        c.stroke(ellipse(t+s*25, -56, 21.5), INK, 9)
        c.stroke(ellipse(t+s*25, -56, 21.5), '#7a6a9a', 5)
    c.stroke([(t-5, -58), (t+5, -58)], INK, 6)


def gap_tooth(c, p, t):
    c.fill(rect(t-2, -25, 7, 8, 1), MOUTH)


def blue_shadow(c, p, t):
    for s in (-1, 1):
        c.stroke(arc(t+s*24, -57, 18, 200, 340, 20), '#3f8fd8', 6, .75)


def nose_scar(c, p, t):
    x = t*1.2
    c.stroke([(x-10, -47, 0), (x+15, -36, 0)], '#c8506a', 4)
    for q, y in ((-1, -43), (8, -39)):
        c.stroke([(x+q+2, y-5, 0), (x+q-2, y+5, 0)], '#c8506a', 2.6)


def half_mask(c, p, t, col=WHITE):
    eye = ellipse(t-24, -56, 15, 17)
    c.shape(blob([(t*1.1, -96, 0), (t-34, -98), (t-55, -72), (t-50, -34), (t-26, -24), (t*1.2-6, -36, 0), (t*1.2, -60)]) + eye, col)


def whistle_in_mouth(c, p, t):
    c.shape(ellipse(t+12, -9, 12), STEEL, line=2)
    c.shape(rect(t-10, -20, 22, 10, 2), STEEL, line=2)
    c.fill(ellipse(t+12, -9, 4), INK)


def foam(c, p, t):
    for x, y, r in ((-28, -20, 10), (-15, -25, 12), (0, -23, 11), (15, -26, 12), (29, -20, 10)):
        c.shape(ellipse(t+x, y, r), WHITE, shade=2, line=1.6)


def frost(c, p, t):
    for x, y in ((-30, -12), (-10, 4), (16, 2), (34, -14), (2, -8)):
        c.sparkle(t*.6+x, y, 7, '#e8f8ff')


def stone_skin(c, p, t):
    for x, y, r in ((-38, -92, 14), (44, -36, 12), (18, -108, 10)):
        c.shape(poly([(x-r, y-r*.3), (x-r*.2, y-r*.9), (x+r, y-r*.4), (x+r*.6, y+r*.7), (x-r*.5, y+r*.7)], 2), STONE, line=2)


def shaded_face(c, p, t):
    """Only nose and chin are to be seen, lit violet from below."""
    with c.clip(face_path(p)):
        c.fill(blob([(-90, -150), (90, -150), (90, -50), (t*1.2, -40), (-90, -50)]), ('#2b1840', '#43274f'), .96)
        c.glow(t*.5, 16, 74, '#b04af0', .6)
    for s in (-1, 1):
        c.fill(ellipse(t+s*22, -62, 5, 3), '#c88af8')


people.EXTRAS.update(heartglasses=heart_glasses, spectacles=tiny_spectacles, thickglasses=thick_glasses, gap=gap_tooth, blueshadow=blue_shadow,
                     nosescar=nose_scar, halfmask=half_mask, whistle=whistle_in_mouth, foam=foam, frost=frost, stoneskin=stone_skin,
                     shaded=shaded_face)


# Garments

def wear_uniform(c, w, p, col=BLUE, trim=GOLD, front=None):
    """A coat with two rows of buttons, cords and epaulettes."""
    c.shape(people.torso(w), col, lambda: people.chin_shadow(c, col))
    c.shape(poly([(-w*.42, 10), (w*.42, 10), (w*.3, 110), (-w*.3, 110)], 4), front or lite(col, .18))
    for y in (34, 56, 78, 100):
        c.stroke([(-w*.32+(y-34)*.06, y), (w*.32-(y-34)*.06, y)], trim, 4)
        for s in (-1, 1):
            c.shape(ellipse(s*(w*.34-(y-34)*.06), y, 5), trim, line=1.8)
    c.shape(tube([(-28, -2), (0, 10), (28, -2)], 8), trim)
    for s in (-1, 1):
        c.shape(blob([(s*(w-28), 6), (s*(w-4), 6), (s*(w+6), 24, 0), (s*(w-28), 20, 0)]), trim)


def wear_shawl(c, w, p, col='#a878c8', dress='#7a84a8', pin=GOLD):
    c.shape(people.torso(w), dress, lambda: people.chin_shadow(c, dress))
    people.neckline(c, p, 20)
    for s in (-1, 1):
        c.shape(blob([(s*26, -8, 0), (s*(w-4), 8), (s*(w+10), 60), (s*(w-8), 88, 0), (s*30, 84), (0, 58, 0), (s*14, 26)]), col,
                lambda: [c.stroke([(s*16, 26+i*16), (s*w, 40+i*16)], lite(col, .4), 3) for i in range(3)])
    c.shape(ellipse(0, 56, 9), pin)


def wear_bare(c, w, p, strap=LEATHER, buckle=GOLD):
    """Bare chest with crossed straps."""
    c.shape(people.torso(w), p['skin'], lambda: [people.chin_shadow(c, p['skin']), c.stroke([(-w*.5, 60), (0, 70), (w*.5, 60)], dark(p['skin'], .45), 3)])
    for s in (-1, 1):
        c.shape(poly([(s*(w-14), 12), (s*(w-34), 2), (-s*(w-12), 112), (-s*(w-1), 128)], 2), strap)
    c.shape(ellipse(0, 58, 11), buckle)


def wear_knitted(c, w, p, col='#6a9a5a', shirt=WHITE, pattern=GOLD):
    c.shape(people.torso(w), shirt, lambda: people.chin_shadow(c, shirt))
    people.neckline(c, p, 16)
    people.lapels(c, lite(shirt, .1), 30)
    c.shape(blob([(-w*.55, 4, 0), (0, 54, 0), (w*.55, 4, 0), (w-10, 60), (w-4, 190, 0), (-w+4, 190, 0), (-w+10, 60)]), col, lambda: [
        c.stroke([(x, y, 0), (x+9, y+8, 0), (x+18, y, 0)], pattern, 3.4) for y in (66, 88, 110) for x in range(-72, 72, 18)])


people.CLOTHES.update(uniform=wear_uniform, shawl=wear_shawl, bare=wear_bare, knitted=wear_knitted)
