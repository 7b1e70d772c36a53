"""The people rig: one row of parameters is one person, as portrait and as walking figure.

    smith = dict(head='dwarf', skin='peach', hair=('short', '#ee7426'), beard='full', nose='big', width=70,
                 brows=(10, 2), hat=('cap', LEATHER), clothes=('apron', '#b5383f', '#c8935c'), item=goods.hammer)
    PICTURES['GFX/EmployeeCardPortraits/...'] = pic(portrait, smith, lines=PORTRAIT)

head     round long square heart elf dwarf goblin orc, or a function of parts.beasts (with hair=('bald',))
skin     a name from brush.SKIN or a colour
hair     (style, colour); styles: the keys of HAIR
beard    a key of BEARDS, or (key, colour)
hat      (name, colours...), or a list of several; names: the keys of HATS
clothes  (garment, colours...); names: the keys of CLOTHES. sleeve= another colour for the arms ('skin': bare); gloves= a colour
eyes     colour; look= open wink closed narrow glow; lashes=True; size= half width of an eye (10 to 16)
brows    (thickness, mood); mood above 0 is friendly, below 0 grim
mouth    smile lips grin open flat frown smirk fangs tusks teeth none
nose     small button big long none
extra    names of EXTRAS: glasses monocle patch earring scar freckles paint mask soot wrinkles ...
item     a function of parts.goods or your own (grip at the origin), or (function, dict(...)); item2 for the other hand
pose     hold raise both cross hips down
behind   functions (c, p) drawn behind the whole person; wear= on the clothes, under the head; front= over everything;
         around= behind and besides, only where there is room (not on small portraits)
turn     where the face looks: 8 to its right side of the picture, -8 to the left; flip=True mirrors everybody
width    half width of the body: 46 slim, 58, 70 broad
Everywhere a name stands, a function of your own may stand too; it gets the same arguments as those here.

Origin: the neck. The head is about 120 x 120 above it, the body runs down past the lower edge.
"""
from brush import *

PORTRAIT = (4.5, 3)
INKY = '#43273f'

# Heads: half outlines from the crown to the chin, width of hair and hats, ears.
HEADS = {
    'round': ([(0, -122), (33, -115), (55, -84), (57, -42), (36, -9), (0, 1)], 1, 'round'),
    'long': ([(0, -124), (30, -116), (49, -86), (47, -36), (27, 2), (0, 13)], .88, 'round'),
    'square': ([(0, -121), (34, -115), (55, -84), (58, -36), (50, -5), (0, 5)], 1, 'round'),
    'heart': ([(0, -122), (34, -115), (56, -82), (50, -38), (22, -7), (0, 3)], 1, 'round'),
    'elf': ([(0, -122), (34, -115), (55, -82), (48, -36), (20, -4), (0, 6)], .98, 'elf'),
    'dwarf': ([(0, -118), (38, -111), (62, -78), (64, -36), (42, -7), (0, 0)], 1.1, 'round'),
    'goblin': ([(0, -112), (40, -107), (66, -74), (56, -34), (26, -4), (0, 6)], 1.1, 'goblin'),
    'orc': ([(0, -120), (32, -113), (50, -84), (64, -34), (48, -2), (0, 6)], .96, 'orc'),
}

DEFAULTS = dict(head='round', skin='peach', hair=('short', '#8a4b2a'), beard=None, hat=None, clothes=('tunic', BLUE, LEATHER),
                eyes='#6a4a9c', look='open', lashes=False, size=13, brows=(6, 1), mouth='smile', nose='small', extra=(),
                item=None, item2=None, pose='hold', turn=8, flip=False, width=56, sleeve=None, blush=True, tilt=None, gloves=None, squash=1, behind=(), wear=(), front=(), around=())


def person(who):
    p = dict(DEFAULTS, **who)
    p['skin'] = SKIN.get(p['skin'], p['skin'])
    return p


def use(table, name):
    return name if callable(name) else table[name]


def tuple_of(value, *rest):
    return tuple(value) if isinstance(value, (tuple, list)) else (value, *rest)


def both(half):
    """A whole outline from its right half, top to bottom."""
    return half + [(-x, y, *r) for x, y, *r in half[::-1] if x]


# Hair: behind (before the body), drape (over the body, under the head), front (over the face).

def crown(grow=0):
    """The outline of the hair from the left ear over the top to the right ear."""
    g = grow
    return [(-60-g, -54, 0), (-61-g, -88), (-40-g*.8, -118-g*.7), (0, -129-g), (40+g*.8, -118-g*.7), (61+g, -88), (60+g, -54, 0)]


LINES = {   # where the hair ends on the forehead, right to left
    'short': [(51, -62, 0), (49, -82), (28, -95), (0, -91), (-28, -95), (-49, -82), (-51, -62, 0)],
    'side': [(53, -56, 0), (49, -80), (24, -106, 0), (2, -88), (-36, -80), (-53, -54, 0)],
    'fringe': [(53, -50, 0), (47, -76), (34, -81, 0), (22, -76), (11, -83, 0), (-2, -76), (-14, -83, 0), (-26, -76), (-36, -81, 0),
               (-47, -76), (-53, -50, 0)],
    'middle': [(54, -44, 0), (49, -74), (28, -94), (6, -110, 0), (-20, -92), (-49, -72), (-54, -44, 0)],
    'slick': [(51, -60, 0), (46, -86), (24, -103), (0, -92, 0), (-24, -103), (-46, -86), (-51, -60, 0)],
}


def strands(c, col, n=5, low=None):
    def draw():
        for i in range(n):
            x = -44 + 88*i/(n-1)
            c.stroke([(x*.45, -132), (x*.95, -108), (x*1.2, -70)] + ([(x*.9, low)] if low else []), dark(col, .42), 2.6)
        c.stroke(arc(0, -68, 46, 208, 252, 48), lite(col, .75), 6, .8)
    return draw


def cap(c, col, t, line, grow=0, bumps=None):
    edge = [(x+t*.7*(1 if abs(x) < 50 else .2), y, *r) for x, y, *r in LINES[line]]
    c.shape(blob((bumps or crown(grow)) + edge), col, inside=strands(c, col))


def curly(c, col, x, y, far, a, b, r, n):
    """Bumps along an arc."""
    for px, py in arc(x, y, far, a, b, n=n):
        c.shape(ellipse(px, py, r), col, shade=4)


def braid(c, points, w, col, band=RED):
    line = flat(curve(points), 5)
    step = max(1, round(len(line)/max(4, len(line)*.5)))
    for i, (x, y) in enumerate(line[:-1:step]):
        c.shape(ellipse(x+(3 if i % 2 else -3), y, w, w*.86, 28 if i % 2 else -28), col, shade=4)
    x, y = line[-1]
    c.shape(blob([(x-w*.5, y, 0), (x+w*.5, y, 0), (x+w*.8, y+w*1.3), (x, y+w*2.2, 0), (x-w*.8, y+w*1.3)]), col)
    c.shape(rect(x-w*.8, y-5, w*1.6, 9, 4), band)


def curtain(c, col, low, wide, wave=0):
    """Hair that hangs behind the head."""
    half = [(0, -122), (56, -108), (wide, -40), (wide+wave, low*.35), (wide-wave, low*.7), (wide*.8, low, 0), (wide*.45, low-8),
            (0, low-2)]
    c.shape(blob(both(half)), col, inside=lambda: [
        c.stroke([(x*.8, -60), (x, 0), (x*1.02, low)], dark(col, .42), 2.6) for x in (-wide*.82, -wide*.6, wide*.6, wide*.82)])


def hair_plain(line, grow=0):
    def draw(c, col, t, part, hat):
        if part == 'front':
            cap(c, col, t, line, 0 if hat else grow)
    return draw


def hair_spiky(c, col, t, part, hat):
    if part == 'front':
        tips = [(-60, -54, 0), (-64, -84), (-76, -104, 0), (-54, -108), (-54, -134, 0), (-30, -124), (-16, -148, 0), (2, -130),
                (24, -150, 0), (34, -124), (58, -130, 0), (56, -104), (76, -98, 0), (62, -82), (60, -54, 0)]
        cap(c, col, t, 'fringe', bumps=None if hat else tips)


def hair_curls(c, col, t, part, hat):
    if part == 'behind' and not hat:
        curly(c, col, 0, -72, 58, 170, 370, 17, 9)
    if part == 'front':
        cap(c, col, t, 'short')
        if not hat:
            curly(c, col, t*.4, -76, 44, 200, 340, 15, 7)


def hair_afro(c, col, t, part, hat):
    if part == 'behind':
        curly(c, col, 0, -66, 70, 130, 410, 26, 13)
    if part == 'front':
        cap(c, col, t, 'short')
        if not hat:
            curly(c, col, t*.4, -84, 48, 195, 345, 20, 7)


def hair_tonsure(c, col, t, part, hat):
    if part == 'front':
        for s in (-1, 1):
            c.shape(blob([(s*48, -88, 0), (s*64, -80), (s*68, -56), (s*56, -38, 0), (s*50, -58)]), col)


def hair_bun(c, col, t, part, hat):
    if part == 'behind' and not hat:
        c.shape(ellipse(-t*.6, -138, 27, 24), col, inside=lambda: c.stroke(arc(-t*.6, -134, 15, 160, 380), dark(col, .5), 2.6))
    if part == 'front':
        cap(c, col, t, 'side')


def hair_ponytail(c, col, t, part, hat):
    s = -1 if t >= 0 else 1
    if part == 'behind':
        c.shape(blob([(s*40, -110), (s*76, -112), (s*100, -76), (s*98, -26), (s*84, 14, 0), (s*70, -20), (s*62, -50)]), col,
                inside=lambda: c.stroke([(s*60, -96), (s*84, -66), (s*84, 0)], dark(col, .5), 2.6))
        c.shape(ellipse(s*56, -92, 10, 13), RED)
    if part == 'front':
        cap(c, col, t, 'side')


def hair_hanging(line, low, wide, wave=0):
    def draw(c, col, t, part, hat):
        if part == 'behind':
            curtain(c, col, low, wide, wave)
        if part == 'front':
            cap(c, col, t, line, 3)
            for s in (-1, 1):       # locks beside the face
                end, off = min(low*.5, 12), max(0, s*t)*.95      # clear of the eye on the side it turns to
                c.shape(blob([(s*(50+off*.6), -78, 0), (s*(62+off*.5), -74), (s*(62+off*.6+wave), -30), (s*(58+off*.6), end, 0), (s*(47+off), -30)]), col)
    return draw


def hair_plaits(c, col, t, part, hat):
    if part == 'drape':
        for s in (-1, 1):
            braid(c, [(s*58, -34), (s*66, 0), (s*54, 46)], 13, col)
    if part == 'front':
        cap(c, col, t, 'middle', 2)


def hair_plait(c, col, t, part, hat):
    s = -1 if t >= 0 else 1
    if part == 'drape':
        braid(c, [(s*50, -30), (s*58, 6), (s*40, 56)], 15, col)
    if part == 'front':
        cap(c, col, t, 'side', 2)


def hair_pigtails(c, col, t, part, hat):
    if part == 'behind':
        for s in (-1, 1):
            c.shape(blob([(s*52, -78), (s*84, -86), (s*104, -58), (s*98, -20), (s*88, 2, 0), (s*72, -26)]), col)
            c.shape(ellipse(s*60, -74, 9, 12), RED)
    if part == 'front':
        cap(c, col, t, 'fringe', 2)


def hair_dreads(c, col, t, part, hat):
    if part == 'behind':
        for i, x in enumerate((-66, -52, -38, 38, 52, 66)):
            c.shape(tube([(x*.8, -90), (x*1.12, -40), (x*1.1, 24 + 12*(i % 2))], [8, 10, 8]), col, shade=4)
    if part == 'front':
        cap(c, col, t, 'middle', 3)
        for s in (-1, 1):
            c.shape(tube([(s*54, -80), (s*64, -40), (s*61, -2)], [8, 9, 8]), col, shade=4)


def hair_mohawk(c, col, t, part, hat):
    if part == 'front' and not hat:
        c.shape(blob([(-18+t, -98, 0), (-30, -126), (-22, -160, 0), (-4, -142), (10, -168, 0), (18, -142), (34, -154, 0), (28, -122),
                      (18+t, -98, 0), (t, -92)]), col)


def hair_wild(c, col, t, part, hat):
    if part == 'behind':
        pts = []
        for i, (x, y) in enumerate(arc(0, -70, 80, 150, 390, 76, 15)):
            pts.append((x, y, 0) if i % 2 else (x*.8, -70+(y+70)*.8))
        c.shape(blob(pts + [(50, -10), (0, -20), (-50, -10)]), col)
    if part == 'front':
        cap(c, col, t, 'side', 2)


HAIR = {'short': hair_plain('short'), 'side': hair_plain('side', 4), 'fringe': hair_plain('fringe', 3), 'slick': hair_plain('slick'),
        'bald': lambda *a: None, 'tonsure': hair_tonsure, 'spiky': hair_spiky, 'curls': hair_curls, 'afro': hair_afro,
        'bun': hair_bun, 'ponytail': hair_ponytail, 'bob': hair_hanging('fringe', 6, 68), 'long': hair_hanging('side', 84, 70),
        'wavy': hair_hanging('middle', 70, 74, 7), 'plaits': hair_plaits, 'plait': hair_plait, 'pigtails': hair_pigtails,
        'dreads': hair_dreads, 'mohawk': hair_mohawk, 'wild': hair_wild}

HIGH_HAIR = {'afro', 'curls', 'wild', 'bun', 'ponytail', 'pigtails', 'mohawk', 'spiky'}      # not shortened on small figures
FALLING_HAIR = {'long', 'wavy', 'locks', 'ribbon', 'flowers'}      # from behind, one shape that ends in tips


# Beards: (c, colour, t, k); k shortens them on small figures. Drawn over the face, under the nose.

def moustache(c, col, t, wide=34, drop=8, thick=8):
    for s in (-1, 1):
        c.shape(tube([(t*1.2, -26), (t+s*wide*.5, -22), (t+s*wide, -24+drop)], [thick*.8, thick, 0]), col, shade=3)


def beard_low(c, col, t, low, half, lips=True):
    edge = [(60, -58, 0), (62, -34)] + half
    pts = [(x+t*.35, y, *r) for x, y, *r in both(edge)]
    inner = [(-46+t*.6, -36), (-26+t, -28), (t, -30), (26+t, -28), (46+t*.6, -36)]
    c.shape(blob(pts + inner), col, inside=lambda: [
        c.stroke([(x*.8+t, -16), (x+t*.6, low*.6), (x*.6+t*.4, low)], dark(col, .45), 2.8) for x in (-30, -12, 12, 30)])
    if lips:
        c.shape(ellipse(t, -13, 11, 5), '#c9505a', shade=0, light=0)


def beard_full(c, col, t, k):
    beard_low(c, col, t, 44*k, [(54, 6*k), (38, 30*k, 0), (24, 32*k), (14, 50*k, 0), (0, 40*k)])
    moustache(c, col, t, 42, 8, 10)


def beard_long(c, col, t, k):
    beard_low(c, col, t, 90*k, [(50, 14*k), (30, 60*k), (0, 98*k, 0)])
    moustache(c, col, t, 44, 16, 9)


def beard_short(c, col, t, k):
    beard_low(c, col, t, 4, [(48, -4), (26, 12), (0, 15)])
    moustache(c, col, t, 30, 6, 7)


def beard_goatee(c, col, t, k):
    c.shape(blob([(t-14, -6), (t, -10), (t+14, -6), (t+8, 10*k), (t, 28*k, 0), (t-8, 10*k)]), col)
    moustache(c, col, t, 28, 6, 6)


def beard_forked(c, col, t, k):
    beard_low(c, col, t, 50*k, [(52, 6*k), (36, 40*k), (22, 66*k, 0), (8, 26*k), (0, 22*k)])
    moustache(c, col, t, 42, 10, 9)


def beard_braids(c, col, t, k):
    beard_low(c, col, t, 24*k, [(52, -2), (36, 18*k), (0, 22*k)])
    for s in (-1, 1):
        braid(c, [(s*22+t*.4, 16*k), (s*25, 34*k), (s*22, 54*k)], 11, col, GOLD)
    moustache(c, col, t, 42, 8, 10)


def beard_curled(c, col, t, k):
    for s in (-1, 1):
        c.shape(tube([(t*1.2, -25), (t+s*20, -20), (t+s*38, -24), (t+s*42, -38), (t+s*34, -40)], [7, 9, 6, 4, 2]), col, shade=3)


def beard_walrus(c, col, t, k):
    for s in (-1, 1):
        c.shape(blob([(t*1.2, -32), (t+s*22, -30), (t+s*36, -12), (t+s*34, 6, 0), (t+s*14, -8), (t, -14)]), col)


def beard_pencil(c, col, t, k):
    for s in (-1, 1):
        c.stroke([(t+s*3, -25), (t+s*12, -26), (t+s*22, -22)], dark(col, .3), 3.5)


def beard_whiskers(c, col, t, k):
    """Mutton chops that meet under the nose."""
    for s in (-1, 1):
        c.shape(blob([(s*59, -66, 0), (s*67, -40), (s*60, -14), (s*46+t*.3, 0), (t+s*34, -8, 0), (t*1.1+s*10, -22), (t*1.2, -31, 0), (t+s*26, -32),
                      (s*46, -36)]), col, lambda: [c.stroke([(s*56, -46), (s*(54-i*9), -14)], dark(col, .45), 2.6) for i in range(3)])


def beard_stubble(c, col, t, k):
    with c.group(.35):
        c.fill(blob([(-54, -34), (t-20, -28), (t, -30), (t+20, -28), (54, -34), (34, -8), (0, 0), (-34, -8)]), col)


BEARDS = {'full': beard_full, 'long': beard_long, 'short': beard_short, 'goatee': beard_goatee, 'forked': beard_forked,
          'braids': beard_braids, 'moustache': lambda c, col, t, k: moustache(c, col, t, 34, 8, 9), 'curled': beard_curled,
          'walrus': beard_walrus, 'pencil': beard_pencil, 'whiskers': beard_whiskers, 'stubble': beard_stubble}


# Hats: (c, t, back, colours...). The brim lies at about y = -88, 62 to each side. back: seen from behind.

def dome(low=-84, high=-140, wide=65, t=0):
    return blob([(-wide, low, 0), (-wide*.95, low+(high-low)*.55), (-wide*.5+t*.2, high+5), (t*.2, high), (wide*.5+t*.2, high+5),
                 (wide*.95, low+(high-low)*.55), (wide, low, 0), (0, low+8)])


def band(c, col, t=0, y=-86, thick=7, wide=66):
    low = [(-wide, y-3), (-wide*.5, y+5), (t*.2, y+8), (wide*.5, y+5), (wide, y-3)]
    def edge(dy):
        return [(x, ly+dy, *([0] if abs(x) == wide else [])) for x, ly in low]
    c.shape(blob(edge(-thick) + edge(thick)[::-1]), col)


def hat_cap(c, t, back, col=LEATHER, trim=None):
    c.shape(dome(t=t), col, inside=lambda: c.stroke([(t*.5, -145), (t, -80)], dark(col, .5), 3))
    band(c, trim or dark(col, .25), t)


def hat_flatcap(c, t, back, col='#6f7d5a'):
    c.shape(blob([(-66, -92), (-72, -116), (-34, -138), (20, -142), (64, -122), (66, -94), (0, -84)]), col)
    if not back:
        c.shape(blob([(t*1.5-46, -92, 0), (t*1.5, -98), (t*1.5+46, -92, 0), (t*2+40, -80), (t*2, -74), (t*2-40, -80)]), dark(col, .25))


def hat_goggles(c, t, back, rim=GOLD, glass=SAPPHIRE):
    band(c, LEATHER, t, -98, 6, 56)
    if not back:
        for s in (-1, 1):
            c.shape(ellipse(t+s*21, -94, 19), rim)
            c.shape(ellipse(t+s*21, -94, 12.5), glass, shade=-2)
            c.gloss(t+s*21, -94, 13)


def hat_bandana(c, t, back, col=RED, dots=WHITE):
    def pattern():
        for x, y in ((-44, -104), (-18, -122), (10, -106), (38, -118), (-10, -92), (52, -96)):
            c.fill(ellipse(x, y, 4.5), dots)
    c.shape(blob([(60, -96, 0), (88, -104, 0), (84, -86), (92, -70, 0), (62, -84)]), col)
    c.shape(dome(high=-134, t=t), col, inside=pattern)


def hat_wizard(c, t, back, col='#5a4fc0', trim=GOLD, stars=GOLD):
    def pattern():
        if stars:
            for x, y, r in ((-22, -112, 8), (14, -134, 9), (26, -104, 6)):
                c.fill(star(x, y, r, soft=1), stars)
    c.shape(blob([(-48, -92, 0), (-34, -136), (-10, -178), (22, -206), (58, -196, 0), (34, -180), (36, -150), (48, -92, 0), (0, -84)]),
            col, inside=pattern)
    c.shape(ellipse(0, -90, 92, 18), col)
    c.shape(tube([(-50, -100), (0, -90), (50, -100)], 6), trim)


def hat_straw(c, t, back, col='#e9b94e', ribbon=RED):
    def weave():
        for y in (-136, -124, -112):
            c.stroke([(-60, y-4), (0, y+4), (60, y-4)], dark(col, .35), 2.4)
    c.shape(dome(-92, -142, 50), col, inside=weave)
    c.shape(ellipse(0, -90, 98, 19), col, inside=lambda: c.stroke(ellipse(0, -92, 80, 12), dark(col, .35), 2.4))
    c.shape(tube([(-52, -102), (0, -92), (52, -102)], 6), ribbon)


def hat_top(c, t, back, col='#4f3f78', ribbon=RED, tall=62):
    c.shape(poly([(-44, -94), (-52, -96-tall, 8), (52, -96-tall, 8), (44, -94), (0, -86)], 4), col)
    c.shape(ellipse(0, -90, 76, 14), col)
    c.shape(tube([(-46, -104), (0, -95), (46, -104)], 7), ribbon)


def hat_chef(c, t, back, col=WHITE, trim='#e6e0f0'):
    c.shape(blob([(-52, -104), (-76, -134), (-56, -162), (-26, -164), (0, -178), (28, -164), (58, -162), (76, -134), (52, -104), (0, -96)]),
            col, inside=lambda: [c.stroke([(x, -104), (x*1.2, -134)], dark(col, .3), 3) for x in (-30, -8, 14, 36)])
    c.shape(poly([(-58, -112), (58, -112), (60, -84), (0, -78), (-60, -84)], 5), trim)


def hat_helmet(c, t, back, metal=ARMOUR, trim=GOLD):
    c.shape(dome(-82, -142, 67, t), metal, inside=lambda: c.stroke([(t*.5, -145), (t, -80)], dark(metal, .45), 3))
    band(c, trim, t, -86, 7.5, 68)
    c.gloss(-4, -104, 58, 44, .8)


def hat_horned(c, t, back, metal=ARMOUR, trim=GOLD, horn=BONE):
    for s in (-1, 1):
        c.shape(tube([(s*56, -112), (s*84, -116), (s*98, -138), (s*94, -162)], [15, 13, 8, 0]), horn)
    hat_helmet(c, t, back, metal, trim)


def hat_winged(c, t, back, metal=ARMOUR, trim=GOLD, wing=WHITE):
    for s in (-1, 1):
        c.shape(blob([(s*56, -94, 0), (s*84, -96), (s*82, -112, 0), (s*98, -118), (s*90, -134, 0), (s*104, -150), (s*96, -168, 0),
                      (s*70, -144), (s*56, -114)]), wing)
    hat_helmet(c, t, back, metal, trim)


def hat_crown(c, t, back, metal=GOLD, gem=RUBY):
    c.shape(poly([(-50, -96), (-58, -138), (-30, -118), (-16, -150), (0, -122), (16, -150), (30, -118), (58, -138), (50, -96), (0, -88)], 3),
            metal)
    if not back:
        c.shape(ellipse(t, -106, 8), gem)


def hat_circlet(c, t, back, metal=GOLD, gem=RUBY):
    band(c, metal, t, -96, 4.5, 57)
    if not back and gem:
        c.shape(ellipse(t*1.3, -88, 9, 11), gem)
        c.gloss(t*1.3, -88, 9)


def hat_headband(c, t, back, col=RED):
    band(c, col, t, -98, 7, 56)


def hood_from_behind(c, col, hem):
    """A collar on the shoulders and the hood's point hanging over it."""
    c.shape(blob([(-52, -34), (52, -34), (60, 6, 0), (0, 20), (-60, 6, 0)]), hem)
    c.shape(blob(both([(0, -140), (44, -128), (70, -84), (62, -38), (28, -8), (0, 30, 0)])), col,
            lambda: c.stroke([(0, -140), (0, 24)], dark(col, .6), 4), shade=10)


def hat_hood(c, t, back, col='#5f8d4e', lining=None):
    half = [(0, -142), (44, -130), (74, -84), (74, -30), (60, 14), (34, 26), (0, 30)]
    if back:
        return hood_from_behind(c, col, lining or dark(col, .4))
    opening = blob([(t*.7+x, y) for x, y in both([(0, -106), (36, -98), (53, -62), (46, -22), (24, 4), (0, 10)])])
    c.shape(blob(both(half)) + opening, col)
    c.stroke(opening, lining or dark(col, .5), 5.5)


def hat_turban(c, t, back, col=ORANGE, gem=RUBY):
    def folds():
        for s in (-1, 1):
            for i in range(3):
                c.stroke([(t, -92-i*14), (s*36, -108-i*12), (s*76, -104-i*8)], dark(col, .45), 3)
    c.shape(blob([(-66, -84), (-78, -114), (-46, -144), (0, -152), (46, -144), (78, -114), (66, -84), (0, -76)]), col, inside=folds)
    if not back and gem:
        c.shape(ellipse(t, -98, 11, 13), gem)
        c.gloss(t, -98, 11)


def hat_santa(c, t, back, col=RED, fur=WHITE):
    c.shape(blob([(-58, -96, 0), (-46, -134), (0, -154), (56, -144), (88, -106), (86, -78, 0), (66, -104), (58, -96, 0)]), col)
    c.shape(ellipse(88, -72, 15), fur)
    c.shape(tube([(-62, -92), (-30, -84), (0, -82), (30, -84), (62, -92)], 12), fur)


def hat_hunter(c, t, back, col=GREEN, feather=RED):
    c.shape(tube([(34, -110), (58, -142), (92, -158)], [5, 10, 0]), feather)
    c.shape(blob([(-52, -96, 0), (-50, -132), (-10, -148), (10, -138), (40, -142), (52, -96, 0)]), col)
    c.shape(blob([(-94, -102, 0), (-40, -104), (40, -104), (84, -98), (60, -82), (0, -78), (-56, -84)]), col)


def hat_beret(c, t, back, col='#3f8f6a', pin=GOLD):
    c.shape(blob([(-60, -96), (-78, -118), (-50, -146), (10, -146), (66, -122), (62, -96), (0, -86)]), col)
    c.shape(ellipse(-34, -112, 8), pin)


def hat_scarf(c, t, back, col=GREEN, dots=None):
    hat_headscarf = [(0, -136), (44, -126), (67, -88), (66, -44), (56, -16, 0)]
    if back:
        c.shape(blob(both(hat_headscarf + [(30, 6), (0, 14)])), col)
        return
    inner = [(-50+t*.4, -44), (-46+t*.6, -80), (t*.6, -98), (46+t*.6, -80), (50+t*.4, -44)]
    right = hat_headscarf
    left = [(-x, y, *r) for x, y, *r in right[:0:-1]]
    c.shape(blob(right + inner[::-1] + left), col)


def hat_veil(c, t, back, col=WHITE, trim=BLUE):
    if not back:
        c.shape(blob([(56, -100), (68, -60), (60, 30, 0), (48, -30), (40, -88), (-40, -88), (-48, -30), (-60, 30, 0), (-68, -60),
                      (-56, -100), (0, -138)]), trim)
        c.shape(blob([(-54, -84, 0), (-40, -112), (0, -122), (40, -112), (54, -84, 0), (t, -98)]), col)
    else:
        c.shape(blob(both([(0, -138), (56, -104), (70, -50), (62, 34, 0), (0, 30)])), trim)


def hat_mitre(c, t, back, col=WHITE, trim=GOLD):
    c.shape(blob([(-54, -88, 0), (-62, -140), (0, -206, 0), (62, -140), (54, -88, 0), (0, -80)]), col,
            inside=lambda: c.stroke([(t, -210, 0), (t, -80, 0)], trim, 14))
    band(c, trim, t, -92, 8, 56)


def hat_wreath(c, t, back, petals=WHITE, heart=GOLD, leaf=LEAF):
    points = arc(0, -104, 60, 180, 0, 20, 7)
    band(c, leaf, t, -100, 5, 56)
    for x, y in points:
        for a in range(5):
            c.shape(ellipse(*arc(x, y, 7, a*72, 0, n=2)[0], 6.5), petals, line=1.6)
        c.shape(ellipse(x, y, 5.5), heart, line=1.6)


HATS = {'cap': hat_cap, 'flatcap': hat_flatcap, 'goggles': hat_goggles, 'bandana': hat_bandana, 'wizard': hat_wizard,
        'straw': hat_straw, 'top': hat_top, 'chef': hat_chef, 'helmet': hat_helmet, 'horned': hat_horned, 'winged': hat_winged,
        'crown': hat_crown, 'circlet': hat_circlet, 'headband': hat_headband, 'hood': hat_hood, 'turban': hat_turban,
        'santa': hat_santa, 'hunter': hat_hunter, 'beret': hat_beret, 'scarf': hat_scarf, 'veil': hat_veil, 'mitre': hat_mitre,
        'wreath': hat_wreath}
OPEN_HATS = {'goggles', 'crown', 'circlet', 'headband', 'wreath', 'scarf'}     # hair keeps its height under these

HOODS = {'hood', 'scarf', 'veil'}      # these cover round ears


# Faces

def eye(c, x, y, p, side):
    r = p['size']
    col, look = p['eyes'], p['look']
    if look == 'closed' or look == 'wink' and side > 0:
        c.stroke(arc(x, y-3, r, 20, 160, r*.8), INKY, 4.5)
        return
    if look == 'glow':
        c.shape(ellipse(x, y, r, r*.8), col, shade=0, light=0, line=2)
        c.fill(ellipse(x, y, r*.5, r*.4), '#ffffff', .9)
        return
    high = r*(.8 if look == 'narrow' else 1.22)
    gaze = max(-2.5, min(2.5, p['turn']*.3))
    def inside():
        iy = y-high+r*.98          # the lid cuts the iris; white all around looks frightened
        c.fill(ellipse(x+gaze, iy, r*.84, r*.96), (dark(col, .55), lite(col, .25)))
        c.fill(ellipse(x+gaze, iy+r*.05, r*.45, r*.52), '#2b1533')
        c.fill(ellipse(x+gaze-r*.3, iy-r*.28, r*.28), '#ffffff')
        c.fill(ellipse(x+gaze+r*.32, iy+r*.45, r*.13), '#ffffff')
    c.shape(ellipse(x, y, r, high), '#ffffff', inside, shade=0, light=0, line=1.6)
    c.stroke(arc(x, y, r+.5, 192, 348, high), INKY, 4.6)
    if p['lashes']:
        for a in (-24, -46):
            (x1, y1), = arc(x, y, r, a if side > 0 else 180-a, 0, high, 2)[:1]
            c.stroke([(x1, y1, 0), (x1+side*6, y1-5, 0)], INKY, 3.4)


def mouth(c, p, t):
    kind, y = p['mouth'], -17
    if kind == 'smile':
        c.stroke([(t-13, y-2), (t, y+4), (t+13, y-3)], MOUTH, 3.6)
    elif kind == 'smirk':
        c.stroke([(t-10, y+2), (t+2, y+3), (t+14, y-5)], MOUTH, 3.6)
    elif kind == 'flat':
        c.stroke([(t-11, y), (t+11, y)], MOUTH, 3.6)
    elif kind == 'frown':
        c.stroke([(t-12, y+4), (t, y-2), (t+12, y+4)], MOUTH, 3.6)
    elif kind == 'open':
        c.shape(ellipse(t, y, 9, 11), MOUTH, lambda: c.fill(ellipse(t, y+8, 8, 6), TONGUE), shade=0, light=0, line=2.4)
    elif kind in ('grin', 'teeth', 'fangs'):
        def inside():
            c.fill(ellipse(t, y+12, 11, 7), TONGUE)
            if kind == 'fangs':
                for s in (-1, 1):
                    c.fill(poly([(t+s*12-3, y-6), (t+s*12+4, y-6), (t+s*12, y+6)], 0), '#ffffff')
            else:
                c.fill(rect(t-20, y-10, 40, 9 if kind == 'grin' else 12, 1), '#ffffff')
        c.shape(blob([(t-18, y-5, 0), (t, y-2), (t+18, y-6, 0), (t+10, y+9), (t, y+12), (t-11, y+9)]), MOUTH, inside,
                shade=0, light=0, line=2.6)
    elif kind == 'lips':
        c.shape(blob([(t-15, y-1, 0), (t-5, y-6), (t, y-4), (t+5, y-6), (t+15, y-2, 0), (t+1, y+7)]), '#d8485e', shade=0, light=0, line=1.8)
        c.stroke([(t-13, y-1), (t, y+1), (t+13, y-2)], MOUTH, 2)
    elif kind == 'tusks':
        c.stroke([(t-20, y), (t, y+3), (t+20, y-1)], MOUTH, 3.6)
        for s in (-1, 1):
            c.shape(poly([(t+s*15-5, y+2), (t+s*15+5, y+2), (t+s*17, y-15)], 1.5), WHITE, line=2, shade=1, light=0)


def nose(c, p, t):
    x, kind, skin = t*1.25, p['nose'], mix(p['skin'], BLUSH, .13)
    if kind == 'small':
        c.stroke([(x-6, -35), (x, -31), (x+6, -35)], dark(p['skin'], .75), 3.4)
    elif kind == 'button':
        c.shape(ellipse(x, -36, 9, 7.5), skin, shade=2.5)
    elif kind == 'big':
        c.shape(ellipse(x, -36, 16, 13), skin, shade=4)
        c.fill(ellipse(x-5, -41, 4, 2.6, -30), '#ffffff', .75)
    elif kind == 'long':
        c.shape(blob([(x-6, -56), (x+4, -56), (x+15, -30), (x+4, -23), (x-9, -28)]), skin, shade=3)


def ears(c, p, t, kind):
    skin = p['skin']
    for s in (-1, 1):
        x = -t/3
        if kind == 'round':
            c.shape(ellipse(x+s*58, -50, 11, 14), skin)
            c.fill(ellipse(x+s*59, -49, 5, 8), dark(skin, .5), .5)
        else:
            long = 1.28 if kind == 'goblin' else 1
            pts = [(s*48, -64, 0), (s*66, -70), (s*84, -82, 0), (s*76, -54), (s*50, -38, 0)] if kind == 'orc' else [
                (s*48, -66, 0), (s*(60+20*long), -84*long**.3), (s*(58+42*long), -98+6*long, 0), (s*(56+26*long), -56), (s*50, -34, 0)]
            c.shape(blob([(px+x, *r) for px, *r in pts]), skin)
            if kind != 'orc':
                c.fill(blob([(s*56+x, -62), (s*(54+32*long)+x, -85), (s*58+x, -46)]), dark(mix(skin, BLUSH, .25), .4), .55)


def glasses(c, p, t, rim=GOLD):
    for s in (-1, 1):
        c.fill(ellipse(t+s*24, -56, 18), '#dff4ff', .35)
        c.stroke(ellipse(t+s*24, -56, 18.5), INKY, 5)
        c.stroke(ellipse(t+s*24, -56, 18.5), rim, 3)
    c.stroke([(t-6, -58), (t, -61), (t+6, -58)], rim, 3.4)


def monocle(c, p, t):
    c.fill(ellipse(t+24, -56, 18), '#dff4ff', .35)
    c.stroke(ellipse(t+24, -56, 19), INKY, 5)
    c.stroke(ellipse(t+24, -56, 19), GOLD, 3)
    c.stroke([(t+40, -46), (t+46, -20), (t+38, 4)], GOLD, 2.5)


def patch(c, p, t):
    c.stroke([(-54, -92), (t+24, -64), (58, -54)], INKY, 4)
    c.shape(ellipse(t+24, -56, 18, 17), '#4a3350', line=2)


def domino(c, p, t, col='#5b3a78'):
    eyes = sum((ellipse(t+s*24, -56, 14, 16) for s in (-1, 1)), [])
    c.shape(blob([(t-52, -70), (t-24, -80), (t, -70), (t+24, -80), (t+50, -70), (t+42, -42), (t+18, -36), (t, -46), (t-18, -36), (t-44, -42)])
            + eyes, col, shade=3)


EXTRAS = {
    'glasses': glasses, 'monocle': monocle, 'patch': patch, 'mask': domino,
    'earring': lambda c, p, t: c.shape(ring(-58-t/3, -30, 9, 5), GOLD, line=2),
    'scar': lambda c, p, t: c.stroke([(t+20, -86), (t+30, -40)], mix(p['skin'], '#c04050', .6), 4),
    'freckles': lambda c, p, t: [c.fill(ellipse(t*.9+s*(34+dx), -34+dy, 2), dark(p['skin'], .7), .8)
                                 for s in (-1, 1) for dx, dy in ((-6, 0), (1, 4), (7, -1))],
    'paint': lambda c, p, t: [c.stroke([(t*.9+s*28, y), (t*.9+s*46, y+2)], RUBY, 4.5) for s in (-1, 1) for y in (-38, -29)],
    'soot': lambda c, p, t: c.fill(blob([(t-46, -36), (t-34, -40), (t-26, -30), (t-36, -22)]), '#4b3350', .45),
    'wrinkles': lambda c, p, t: [c.stroke([(t+s*40, -46), (t+s*46, -42)], dark(p['skin'], .6), 2.4) for s in (-1, 1)],
}


def face(c, p, t):
    skin = p['skin']
    for s in (-1, 1):
        eye(c, t+s*24, -56, p, s)
    thick, mood = p['brows']
    hair = tuple_of(p['hair'], '#6b4630')[1]
    for s in (-1, 1) if thick else ():
        y = -56 - p['size']*1.22 - 8
        c.shape(tube([(t+s*12, y-mood*.9), (t+s*24, y-4), (t+s*37, y+mood*.9+1)], [thick*.42, thick*.5, thick*.2]), dark(hair, .3),
                shade=0, light=0, line=1.6)
    mouth(c, p, t)


def head_width(p):
    return 1 if callable(p['head']) else HEADS[p['head']][1]


def head(c, who, back=False, short=1):
    """The head alone, around the neck. short: beards keep this part of their length."""
    p = person(who)
    t = 0 if back else p['turn']
    if callable(p['head']):         # beasts
        hats = p['hat'] if isinstance(p['hat'], list) else [p['hat']] if p['hat'] else []
        with c.thing():
            p['head'](c, p, t, back)
            for extra in () if back else p['extra']:
                use(EXTRAS, extra)(c, p, t)
            for name, *colours in map(tuple_of, hats):
                use(HATS, name)(c, t, back, *colours)
        return
    half, wide, ear = HEADS[p['head']]
    style, col = tuple_of(p['hair'], '#8a4b2a')[:2]
    hats = p['hat'] if isinstance(p['hat'], list) else [p['hat']] if p['hat'] else []
    hats = [tuple_of(h) for h in hats]
    covered = any(h[0] not in OPEN_HATS for h in hats)
    hair = use(HAIR, style)
    with c.thing():
        if short < 1 and not back:
            with c.at(0, -40, sx=wide, sy=1 if style in HIGH_HAIR else .46), c.at(0, 40):
                hair(c, col, t, 'behind', covered)
                hair(c, col, t, 'drape', covered)
        if ear != 'round' or not any(h[0] in HOODS for h in hats):
            ears(c, p, t, ear)
        def cheeks():
            for s in (-1, 1) if p['blush'] and not back else ():
                c.fill(ellipse(t*.9+s*37, -32, 11, 7.5), BLUSH, .33)
        c.shape(blob(both(half)), p['skin'], cheeks, shade=8)
        if back:
            with c.at(sx=wide, sy=1):
                if style in FALLING_HAIR:
                    tips = [(62, -24), (56, 8, 0), (42, -2), (30, 20, 0), (16, 6), (0, 26, 0)]
                    c.shape(blob([q[:2] for q in crown(3)] + both(tips)), col, inside=strands(c, col, low=4))
                elif style not in ('bald', 'mohawk'):
                    low = -62 if style == 'tonsure' else -10 if p['head'] == 'dwarf' else -24
                    c.shape(blob(crown(2) + [(57, low-16), (38, low+6), (0, low+12), (-38, low+6), (-57, low-16)]), col, inside=strands(c, col))
                for part in () if style in FALLING_HAIR else ('behind', 'drape'):
                    with c.at(0, -30, sy=1 if style in HIGH_HAIR else .46), c.at(0, 30):
                        hair(c, col, t, part, covered)
            if style == 'mohawk':
                with c.at(sx=wide):
                    hair(c, col, 0, 'front', covered)
                    c.shape(blob([(-15, -116, 0), (0, -128), (15, -116, 0), (11, -40), (0, -20, 0), (-11, -40)]), col)
        else:
            face(c, p, t)
            if p['beard']:
                kind, *tone = tuple_of(p['beard'])
                with c.at(sx=wide, sy=1):
                    use(BEARDS, kind)(c, tone[0] if tone else col, t, short)
            nose(c, p, t)
            for extra in p['extra']:
                use(EXTRAS, extra)(c, p, t)
            with c.at(sx=wide, sy=1):
                hair(c, col, t, 'front', covered)
        for name, *colours in hats:
            with c.at(0, 0 if name in ('hood', 'scarf', 'veil') else -5, sx=wide, sy=1), c.at(0, -90, sy=p['squash']), c.at(0, 90):
                use(HATS, name)(c, t, back, *colours)


# Clothes: (c, w, p, colours...); w is half the width of the body, which runs from the neck to y = 190.

def torso(w, low=190):
    return blob([(-24, -6), (-w+12, 12), (-w, 42), (-w+1, low, 0), (w-1, low, 0), (w, 42), (w-12, 12), (24, -6)])


def chin_shadow(c, col):
    c.fill(ellipse(5, 0, 54, 25), dark(col, 1), .32)


def neckline(c, p, deep=34, wide=24):
    c.shape(blob([(-wide, -8, 0), (wide, -8, 0), (wide*.7, deep*.5), (0, deep, 0), (-wide*.7, deep*.5)]), p['skin'], shade=0, light=0)


def folds(c, col, w, xs=(-.5, .45)):
    for x in xs:
        c.stroke([(x*w, 70), (x*w*1.1, 120), (x*w, 190)], dark(col, .45), 3)


def belt(c, w, leather=LEATHER, buckle=GOLD, y=92):
    c.shape(poly([(-w-3, y-8), (0, y-4), (w+3, y-8), (w+3, y+8), (0, y+12), (-w-3, y+8)], 3), leather)
    if buckle:
        c.shape(rect(-12, y-9, 24, 24, 4), buckle)
        c.shape(rect(-5, y-2, 10, 10, 2), leather, line=2)


def lapels(c, col, deep=46):
    for s in (-1, 1):
        c.shape(poly([(s*20, -10), (s*44, 8), (s*34, 28), (s*2, deep), (s*10, 18)], 4), col)


def wear_tunic(c, w, p, col=BLUE, leather=LEATHER, collar=None):
    c.shape(torso(w), col, lambda: [folds(c, col, w), chin_shadow(c, col)])
    neckline(c, p)
    lapels(c, collar or lite(col, .15))
    belt(c, w, leather)


def wear_shirt(c, w, p, col=WHITE, collar=None):
    c.shape(torso(w), col, lambda: [folds(c, col, w), chin_shadow(c, col), c.stroke([(0, 30), (0, 190)], dark(col, .45), 3)])
    neckline(c, p, 26)
    lapels(c, collar or lite(col, .2), 36)


def wear_apron(c, w, p, col=RED, apron='#c8935c', strap=None):
    c.shape(torso(w), col, lambda: [folds(c, col, w, (-.85, .85)), chin_shadow(c, col)])
    neckline(c, p, 24)
    for s in (-1, 1):
        c.shape(poly([(s*w*.62, 4), (s*w*.42, 0), (s*w*.46, 54), (s*w*.64, 54)], 2), strap or dark(apron, .2))
    c.shape(poly([(-w*.66, 48), (w*.66, 48), (w*.74, 190), (-w*.74, 190)], 9), apron, lambda: chin_shadow(c, apron))
    c.shape(poly([(-22, 84), (22, 84), (20, 112), (-20, 112)], 6), lite(apron, .15))


def wear_dungarees(c, w, p, col='#f0a050', bib=BLUE, button=GOLD):
    c.shape(torso(w), col, lambda: [folds(c, col, w, (-.85, .85)), chin_shadow(c, col)])
    neckline(c, p, 22)
    c.shape(poly([(-w*.55, 52), (w*.55, 52), (w*.6, 100), (w+1, 112), (w+1, 190), (-w-1, 190), (-w-1, 112), (-w*.6, 100)], 6), bib)
    for s in (-1, 1):
        c.shape(poly([(s*w*.66, 4), (s*w*.42, 0), (s*w*.34, 62), (s*w*.56, 62)], 2), bib)
        c.shape(ellipse(s*w*.45, 62, 6.5), button)
    c.shape(poly([(-18, 78), (18, 78), (16, 102), (-16, 102)], 5), lite(bib, .2))


def wear_robe(c, w, p, col='#5a4fc0', trim=GOLD, belted=LEATHER):
    c.shape(torso(w+3), col, lambda: [folds(c, col, w, (-.7, -.35, .35, .7)), chin_shadow(c, col)])
    neckline(c, p, 24)
    for s in (-1, 1):
        c.shape(tube([(s*26, -8), (s*22, 18), (s*3, 44)], [7, 8, 6]), trim)
    if belted:
        belt(c, w+3, belted)


def wear_coat(c, w, p, col=VIOLET, shirt=WHITE, trim=None):
    c.shape(torso(w), shirt, lambda: chin_shadow(c, shirt))
    neckline(c, p, 20)
    for y in (54, 78, 102):
        c.shape(ellipse(0, y, 4.5), GOLD, line=2)
    for s in (-1, 1):
        c.shape(blob([(s*22, -8, 0), (s*(w-10), 10), (s*(w+2), 42), (s*(w+2), 190, 0), (s*24, 190, 0), (s*16, 80, 0)]), col)
        c.shape(poly([(s*20, -9), (s*44, 8), (s*42, 40), (s*18, 78), (s*17, 20)], 4), trim or lite(col, .18))


def wear_vest(c, w, p, col='#8d3f5a', shirt=WHITE, tie=RED):
    c.shape(torso(w), shirt, lambda: chin_shadow(c, shirt))
    for s in (-1, 1):
        c.shape(blob([(s*28, -4, 0), (s*(w-14), 10), (s*(w-8), 60), (s*(w-2), 190, 0), (0, 190, 0), (0, 62, 0)]), col)
    for y in (78, 100):
        c.shape(ellipse(7, y, 4.5), GOLD, line=2)
    if tie:
        for s in (-1, 1):
            c.shape(blob([(0, 16), (s*26, 4), (s*28, 28)]), tie)
        c.shape(ellipse(0, 16, 7), tie)


def wear_dress(c, w, p, col=GREEN, collar=WHITE, sash=None):
    c.shape(torso(w-2), col, lambda: [folds(c, col, w), chin_shadow(c, col)])
    neckline(c, p, 34, 30)
    if collar:
        for s in (-1, 1):
            c.shape(blob([(s*26, -8, 0), (s*44, 8), (s*34, 32), (s*3, 46, 0), (s*18, 20)]), collar)
        c.shape(ellipse(0, 44, 8), RUBY)
    belt(c, w-2, sash or lite(col, .4), None, 96)


def wear_armour(c, w, p, metal=ARMOUR, trim=GOLD, cloth=RED):
    c.shape(torso(w), cloth, lambda: chin_shadow(c, cloth))
    c.shape(blob([(-28, 2, 0), (-w+8, 14), (-w+2, 52), (-w+8, 104), (0, 118), (w-8, 104), (w-2, 52), (w-8, 14), (28, 2, 0), (0, 18)]), metal,
            lambda: [c.stroke([(0, 14), (0, 120)], dark(metal, .5), 3), chin_shadow(c, metal)])
    c.shape(tube([(-32, 2), (-14, 15), (0, 18), (14, 15), (32, 2)], 7), trim)
    c.shape(star(0, 62, 17), trim)
    for s in (-1, 1):
        c.shape(blob([(s*(w-26), 10, 0), (s*(w-2), 4), (s*(w+18), 24), (s*(w+16), 52, 0), (s*(w-8), 44)]), metal)


def wear_chain(c, w, p, metal='#98a2bd', trim=LEATHER):
    def rings():
        for j in range(17):
            for i in range(-9, 10):
                c.stroke(arc(i*11+(j % 2)*5.5, 8+j*9, 5, 10, 170), dark(metal, .7), 2)
        chin_shadow(c, metal)
    c.shape(torso(w), metal, rings)
    c.shape(tube([(-30, 0), (-14, 14), (0, 17), (14, 14), (30, 0)], 7), trim)
    belt(c, w, trim)


def wear_cloak(c, w, p, col='#4f7d55', under=BEAM, clasp=GOLD):
    c.shape(torso(w), under, lambda: chin_shadow(c, under))
    belt(c, w)
    for s in (-1, 1):
        c.shape(blob([(s*4, 10, 0), (s*(w-12), 4), (s*(w+10), 40), (s*(w+14), 190, 0), (s*(w-22), 190, 0), (s*(w-30), 90)]), col)
    c.shape(tube([(-42, 4), (0, 18), (42, 4)], 11), lite(col, .15))
    c.shape(ellipse(0, 20, 10), clasp)


CLOTHES = {'tunic': wear_tunic, 'shirt': wear_shirt, 'apron': wear_apron, 'dungarees': wear_dungarees, 'robe': wear_robe,
           'coat': wear_coat, 'vest': wear_vest, 'dress': wear_dress, 'armour': wear_armour, 'chain': wear_chain, 'cloak': wear_cloak}


def sleeve_colour(p):
    if p['sleeve']:
        return p['skin'] if p['sleeve'] == 'skin' else p['sleeve']
    name, *colours = p['clothes']
    colours += (use(CLOTHES, name).__defaults__ or (BLUE,))[len(colours):]
    return colours[1] if name == 'vest' else colours[0]


def fist(c, skin, s=1):
    c.shape(blob([(-16, -10), (-4, -16), (10, -15), (18, -4), (17, 10), (6, 17), (-10, 15), (-18, 4)]), skin)
    for y in (-5, 3, 10):
        c.stroke([(s*-16, y), (s*-4, y+1)], dark(skin, .65), 2.6)


def held(c, item):
    draw, kw = item if isinstance(item, tuple) else (item, {})
    kw = dict(kw)
    with c.at(kw.pop('x', 0), kw.pop('y', 0), kw.pop('scale', .95), kw.pop('turn', 8), kw.pop('mirror', False)):
        draw(c, **kw)


def forearm(c, p, elbow, hand, s, item):
    col = sleeve_colour(p)
    with c.thing():
        c.shape(limb(*elbow, 21, *hand, 16), col)
        dx, dy = elbow[0]-hand[0], elbow[1]-hand[1]
        l = math.hypot(dx, dy)
        x, y = hand[0]+dx/l*17, hand[1]+dy/l*17
        if col != p['skin']:
            c.shape(limb(x-dy/l*12, y+dx/l*12, 7, x+dy/l*12, y-dx/l*12, 7), lite(col, .3))
    if item:
        with c.at(*hand):
            held(c, item)
    with c.thing(), c.at(*hand):
        fist(c, p['gloves'] or p['skin'], s)


def hanging(c, p, w, s):
    with c.thing():
        c.shape(limb(s*(w-12), 34, 21, s*(w+12), 190, 22), sleeve_colour(p), shade=6)


def bust(c, who, items=True):
    """The whole person around the neck; the body runs down to y = 190."""
    p = person(who)
    w, pose = p['width'], p['pose'] if items else 'down'
    style, col = tuple_of(p['hair'], '#8a4b2a')[:2]
    hats = p['hat'] if isinstance(p['hat'], list) else [p['hat']] if p['hat'] else []
    covered = any(tuple_of(h)[0] not in OPEN_HATS for h in hats)
    hair, wide = use(HAIR, style), head_width(p)
    with c.at(mirror=p['flip']):
        for draw in (p['around'] if items else ()) + p['behind']:
            draw(c, p)
        with c.at(sx=wide, sy=1), c.thing():
            hair(c, col, p['turn'], 'behind', covered)
        right = pose in ('hold', 'raise', 'both', 'hips', 'cross')
        for s in (-1, 1):
            if s < 0 and pose in ('hold', 'raise', 'down') and not p['item2'] or pose == 'down':
                hanging(c, p, w, s)
            elif right:
                with c.thing():
                    reach = 32 if pose == 'hips' else 14
                    c.shape(limb(s*(w-12), 34, 21, s*(w+reach), 78 if pose == 'hips' else 112, 22), sleeve_colour(p))
        name, *colours = p['clothes']
        with c.thing():
            use(CLOTHES, name)(c, w, p, *colours)
        for draw in p['wear']:
            draw(c, p)
        with c.at(sx=wide, sy=1), c.thing():
            hair(c, col, p['turn'], 'drape', covered)
        tilt = p['turn']*.45 if p['tilt'] is None else p['tilt']
        with c.at(turn=tilt):
            head(c, who)
        if pose == 'hold':
            forearm(c, p, (w+20, 124), (w+22, 52), 1, p['item'])
            if p['item2']:
                forearm(c, p, (-w-20, 124), (-w-22, 52), -1, p['item2'])
        elif pose == 'raise':
            forearm(c, p, (w+16, 104), (w+36, 14), 1, p['item'])
        elif pose == 'both':
            forearm(c, p, (-w-10, 116), (-24, 70), -1, None)
            forearm(c, p, (w+10, 116), (14, 66), 1, p['item'])
        elif pose == 'cross':
            forearm(c, p, (w+8, 100), (-w+26, 82), 1, None)
            forearm(c, p, (-w-8, 112), (w-22, 88), -1, p['item'])
        elif pose == 'hips':
            for s in (-1, 1):
                forearm(c, p, (s*(w+32), 78), (s*(w-10), 112), s, None)
        for draw in p['front'] if items else ():
            draw(c, p)


def portrait(c, who, body=104, items=True):
    """A person (a row, or a function of c and items) as large as the canvas allows. body: how much of it is seen below the neck (104 card, 40 head and shoulders)."""
    if not items and not callable(who):         # a broad body would make the head small
        width = person(who)['width']
        who = dict(who, width=min(width, 50+(width-50)*.3))
    draw = (lambda: who(c, items)) if callable(who) else lambda: bust(c, who, items)
    (left, top, right, _), pad = c.measure(draw)
    pad += 3
    scale = min(1.3*c.h/320*(1 if body > 60 else 1.5), (c.h-pad)/(body-top), (c.w-2*pad)/(right-left))
    with c.at(c.w/2-(left+right)/2*scale, c.h-body*scale, scale):
        draw()


# Walking figures: the same heads, small, on a simple body. Frame = step + 3 x view.

FRONT, BACK, RIGHT, LEFT = range(4)
SMALL, NECK, SOLE = .38, 69, 132       # pixels a unit; the neck's place in the frame; the feet below the neck, in units


def view_step(c):
    """View and step of a walking sheet's frame; steps: standing, left foot, right foot."""
    return c.frame//3, c.frame % 3


@contextmanager
def figure(c, view, neck=NECK):
    """Places the small figure's neck; the left view is the mirrored right one."""
    with c.at(c.w/2, neck, SMALL, mirror=view == LEFT):
        yield


def walking_head(c, who, views=(FRONT, BACK, RIGHT, LEFT), neck=NECK):
    """A head sheet: one frame a view."""
    view = views[c.frame]
    who = dict(who, turn=15 if view in (RIGHT, LEFT) else 0)
    high, room = -c.measure(lambda: head(c, who, short=.6))[0][1], (neck-5)/SMALL
    squash = min(1, (room-95)/max(1, high-95)) if who.get('hat') else 1       # tall hats duck under the frame's edge
    with figure(c, view, neck), c.at(scale=1 if who.get('hat') else min(1, room/high)):
        head(c, dict(who, squash=squash), view == BACK, .6)


def hand_of(view, step, left):
    """Where a hand is, around the neck. In the left view the figure is mirrored, so its left hand is the near one."""
    ahead = (0, -1, 1)[step]*(1 if left else -1)       # arms swing against the feet
    if view in (FRONT, BACK):
        side = 1 if left == (view == FRONT) else -1
        return side*56, 64 + (7 if view == FRONT else -7)*ahead
    return 4+28*ahead, 66-6*abs(ahead)


def walking_body(c, cloth, trim=LEATHER, boots=LEATHER, kind='tunic', skin='peach', sleeve=None, wide=1, detail=None, neck=NECK,
                 views=None, ragged=False):
    """A body sheet. kind: tunic (legs below a belt), robe (long, trim at the hem), armour (plate over a skirt), chain.
    detail(c, view): your own additions on the chest. ragged: a torn hem. views: for sheets that only stand, e.g. (RIGHT, LEFT)."""
    view, step = (views[c.frame], 0) if views else view_step(c)
    side = view in (RIGHT, LEFT)
    sleeve, skin = sleeve or cloth, SKIN.get(skin, skin)
    hem = 114 if kind == 'robe' else 88
    if neck:
        c.shadow(c.w/2, neck+SOLE*SMALL, 25, 5)

    def leg(left):
        ahead = (0, 1, -1)[step]*(1 if left else -1)
        if side:
            x, y = 28*ahead, SOLE-(9 if ahead < 0 else 0)
            c.shape(limb(2, 80, 14, x, y-18, 11), dark(cloth, .7))
            with c.at(x, y, turn=(0, -10, 22)[ahead]):
                c.shape(blob([(-13, -27, 0), (11, -27, 0), (12, -16), (25, -8), (23, 0, 0), (-13, 0, 0)]), boots)
        else:
            x = (1 if left == (view == FRONT) else -1)*20
            y = SOLE-(17 if ahead*(1 if view == FRONT else -1) < 0 else 0)
            c.shape(limb(x, 80, 14, x, y-18, 11), dark(cloth, .7))
            c.shape(blob([(x-13, y-26, 0), (x+13, y-26, 0), (x+16, y-10), (x+15, y, 0), (x-15, y, 0), (x-16, y-10)]), boots)

    def arm(left):
        x, y = hand_of(view, step, left)
        start = (0 if side else math.copysign(33*wide, x), 19)
        c.shape(limb(*start, 13, x, y-6, 11), sleeve)
        c.shape(ellipse(x, y+3, 12), skin)

    near = view == LEFT         # the arm and leg towards us
    with figure(c, view, neck), c.thing():
        leg(not near)
        if side:
            arm(not near)
        leg(near)
        w = (35 if side else 40)*wide
        low = [(0, hem+5)]
        if ragged:
            low = [(x*(w+7)/6, hem+(8 if x % 2 else -5), 0) for x in range(-5, 6)]
        body = blob([(-14, -8), (-w+2, 8), (-w+1, 56), (-w-8, hem, 0), *low, (w+8, hem, 0), (w-1, 56), (w-2, 8), (14, -8)])
        def chest():
            if kind == 'robe':
                c.fill(rect(-70, hem-11, 140, 22, 0), trim)
                if view != BACK:
                    c.stroke([(w*.3 if side else 0, -4), (w*.4 if side else 0, 120)], trim, 11)
            if kind == 'chain':
                for j in range(10):
                    for i in range(-5, 6):
                        c.stroke(arc(i*13+(j % 2)*6.5, 2+j*9, 6, 10, 170), dark(cloth, .7), 2)
            c.fill(ellipse(0, -4, 50, 16), dark(cloth, 1), .4)
        c.shape(body, cloth, chest)
        if kind == 'armour':
            c.shape(blob([(-w+5, 2), (-w+2, 44), (0, 56), (w-2, 44), (w-5, 2)]), trim)
        c.shape(poly([(-w-1, 52), (0, 56), (w+1, 52), (w+2, 65), (0, 69), (-w-2, 65)], 3), LEATHER if kind == 'armour' else trim)
        if view != BACK:
            c.shape(rect((w*.4 if side else 0)-8, 54, 16, 16, 3), GOLD)
        if not side:
            arm(True)
            arm(False)
        if detail:
            detail(c, view)
        if side:
            arm(near)


def walking_weapon(c, item, neck=NECK, scale=1, turn=24, side=66):
    """A weapon sheet, in step with the bodies: carried in the left hand."""
    view, step = view_step(c)
    x, y = hand_of(view, step, True)
    if view in (RIGHT, LEFT):       # points ahead, below the chin
        x, turn = x+12, side
    with figure(c, view, neck), c.at(x, y+3, scale, -turn if view == BACK else turn, view == BACK):
        held(c, (item, dict(scale=1, turn=0)) if not isinstance(item, tuple) else item)


def walking(c, who, item=None, **body):
    """A whole walking figure, 12 frames: body, weapon and head as the game lays them over each other."""
    view, frame = c.frame//3, c.frame
    behind = view in (BACK, RIGHT)
    if item and behind:
        walking_weapon(c, item)
    walking_body(c, **body)
    if item and not behind:
        walking_weapon(c, item)
    c.frame = view
    walking_head(c, who)
    c.frame = frame
