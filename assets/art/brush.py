"""The brush: every picture of Tarnwick is drawn with it, so a thousand pictures look like one hand.

A picture is a function that draws on a canvas `c` around its own origin, and a row in PICTURES:

    from brush import *

    def bucket(c, wood='#b8713a'):
        with c.thing():                                            # one heavy contour around all of it
            c.shape(poly([(-32,-36), (32,-36), (24,36), (-24,36)], 8), wood)
            c.shape(rect(-32, -26, 64, 10, 3), STEEL)

    PICTURES = {'GFX/Items/bucket_112': pic(bucket, fit='center')}

fit='center' measures the drawing, centres it and makes it as large as the canvas allows; fit='foot' puts it on
the lower edge. Without fit the canvas runs from (0, 0) top left to (c.w, c.h). pic(..., size=(112, 112)) gives the
size in design units when the picture has another size in pixels; lines then scale along. For strips the function
is called once a frame with c.frame = 0, 1, ...; bars and boxes are drawn whole (3 x 1 or 3 x 3 pieces) and cut.
c.rand is a random source with a fixed seed for each picture.

Paths: poly rect ellipse ring star blob tube limb heart. a + b joins paths; where they overlap is a hole.
Colours: dark(c, t) leans to violet, lite(c, t) to warm light, mix(a, b, t).
Canvas: shape (lit and lined), joined (several paths as one shape), thing (contour), fill (flat), stroke,
inside= (texture), clip, group, at (place), gloss, shadow, sparkle, glow.
"""
import math
import random
from contextlib import contextmanager

INK = '#3a1f3d'
GOLD, STEEL, ARMOUR = '#ffc22e', '#b9c6dc', '#a9b8d2'
WOOD, BEAM, LEATHER = '#b8713a', '#8a5230', '#8d5230'
PLASTER, STONE, PALE = '#f6e2b8', '#aaa3bd', '#c6bdd6'
VIOLET, RED, ORANGE, BLUE, GREEN = '#9358d6', '#e0523c', '#e8923a', '#3f8fd0', '#5aa85a'
WINDOW, FIRE, FLAME = '#ffd35a', '#ff8a1e', '#ffe066'
GRASS, LEAF, FIR = '#93cd57', '#6fbf45', '#3f9a5a'
PAVING, KERB = '#e6c893', '#b9b0c6'
RUBY, SAPPHIRE, MAGIC, BONE = '#e8384f', '#45c3f7', '#3fd0c0', '#f4ead2'
SKIN = {'pale': '#ffe3cb', 'peach': '#ffcfa3', 'tan': '#e2a06c', 'brown': '#a9683f', 'green': '#8fc64e'}
MOUTH, TONGUE, BLUSH = '#7a2336', '#f0708a', '#ff6a5e'
PANEL, PAPER, BUTTON = '#b8733d', '#f8e7c0', '#6cc83c'
WHITE, SNOW = '#fffaf0', '#f4f8ff'


def rgb(c):
    return [int(c[i:i+2], 16) for i in (1, 3, 5)]


def css(v):
    return '#%02x%02x%02x' % tuple(round(max(0, min(255, x))) for x in v)


def mix(a, b, t):
    return css([x + (y-x)*t for x, y in zip(rgb(a), rgb(b))])


def dark(c, t=.5):
    """Darker, towards violet."""
    return css([x*(1-t+t*k) for x, k in zip(rgb(c), (.58, .42, .70))])


def lite(c, t=.4):
    """Lighter, towards warm light."""
    return mix(c, '#fff4c8', t)


# Paths: lists of commands (letter, point, ...). Points, never hand-made curves: points can be reasoned about.

def poly(points, r=4):
    """Closed polygon with rounded corners; (x, y, r) sets one corner."""
    path = []
    for i, p in enumerate(points):
        x, y = p[:2]
        ends = []
        for q in (points[i-1], points[(i+1) % len(points)]):
            l = math.hypot(q[0]-x, q[1]-y) or 1
            k = min(p[2] if len(p) > 2 else r, l/2)/l
            ends.append((x+(q[0]-x)*k, y+(q[1]-y)*k))
        path += [('L' if path else 'M', ends[0]), ('Q', (x, y), ends[1])]
    return path + [('Z',)]


def rect(x, y, w, h, r=3):
    return poly([(x, y), (x+w, y), (x+w, y+h), (x, y+h)], r)


def ellipse(x, y, rx, ry=None, turn=0):
    ry = rx if ry is None else ry
    s, co = math.sin(math.radians(turn)), math.cos(math.radians(turn))
    def at(u, v):
        return x + u*rx*co - v*ry*s, y + u*rx*s + v*ry*co
    k = .5523
    return [('M', at(1, 0)), ('C', at(1, k), at(k, 1), at(0, 1)), ('C', at(-k, 1), at(-1, k), at(-1, 0)),
            ('C', at(-1, -k), at(-k, -1), at(0, -1)), ('C', at(k, -1), at(1, -k), at(1, 0)), ('Z',)]


def ring(x, y, r, hole, squash=1):
    return ellipse(x, y, r, r*squash) + ellipse(x, y, hole, hole*squash)


def star(x, y, r, inner=None, n=5, turn=0, soft=3):
    inner = r*.5 if inner is None else inner
    return poly([(x + math.sin(math.pi*i/n + math.radians(turn))*(inner if i % 2 else r),
                  y - math.cos(math.pi*i/n + math.radians(turn))*(inner if i % 2 else r)) for i in range(2*n)], soft)


def heart(x, y, r):
    return blob([(x, y-r*.45, 0), (x+r*.5, y-r*.85), (x+r, y-r*.3), (x+r*.6, y+r*.35), (x, y+r*.95, 0),
                 (x-r*.6, y+r*.35), (x-r, y-r*.3), (x-r*.5, y-r*.85)])


def arc(x, y, rx, a, b, ry=None, n=None):
    """Points on an arc for stroke and tube; degrees, 0 is right, 90 is down."""
    n = n or max(3, int(abs(b-a)/25)+1)
    ry = rx if ry is None else ry
    return [(x+rx*math.cos(math.radians(a+(b-a)*i/(n-1))), y+ry*math.sin(math.radians(a+(b-a)*i/(n-1))))
            for i in range(n)]


def _handle(prev, p, nxt, length):
    """The arm of the curve at p towards nxt; a third 0 in p makes a corner there."""
    if len(p) > 2 and not p[2] or prev is None:
        return p[0] + (nxt[0]-p[0])*.33, p[1] + (nxt[1]-p[1])*.33
    dx, dy = nxt[0]-prev[0], nxt[1]-prev[1]
    k = .36*length/(math.hypot(dx, dy) or 1)
    return p[0]+dx*k, p[1]+dy*k


def curve(points, closed=False):
    """Smooth curve through the points; (x, y, 0) is a sharp corner."""
    n = len(points)
    path = [('M', points[0][:2])]
    for i in range(n if closed else n-1):
        a, b = points[i], points[(i+1) % n]
        before = points[i-1] if closed or i else None
        after = points[(i+2) % n] if closed or i+2 < n else None
        length = math.hypot(b[0]-a[0], b[1]-a[1])
        path.append(('C', _handle(before, a, b, length), _handle(after, b, a, length), b[:2]))
    return path + [('Z',)] if closed else path


def blob(points):
    """Closed smooth shape through the points; (x, y, 0) is a sharp corner."""
    return curve(points, True)


def flat(path, n=6):
    """The points along a path."""
    out, last = [], (0, 0)
    for cmd, *p in path:
        if cmd in 'ML':
            out.append(p[0])
        elif cmd == 'Q':
            for i in range(1, n+1):
                t = i/n
                out.append(tuple((1-t)**2*a + 2*t*(1-t)*b + t*t*e for a, b, e in zip(last, *p)))
        elif cmd == 'C':
            for i in range(1, n+1):
                t = i/n
                out.append(tuple((1-t)**3*a + 3*t*(1-t)**2*b + 3*t*t*(1-t)*d + t**3*e for a, b, d, e in zip(last, *p)))
        if p:
            last = p[-1]
    return out


def clockwise(path):
    """The same outline in short straight steps, always the same way round."""
    points = flat(path, 10)
    if sum(a[0]*b[1]-a[1]*b[0] for a, b in zip(points, points[1:]+points[:1])) < 0:
        points.reverse()
    return [('L' if i else 'M', p) for i, p in enumerate(points)] + [('Z',)]


def tube(points, widths):
    """Bent body through the points with half widths that change along it; half width 0 makes a tip."""
    n = 4
    if not isinstance(widths, (list, tuple)):
        widths = [widths]*len(points)
    line = flat(curve(points), n)
    left, right = [], []
    for i, (x, y) in enumerate(line):
        k = i/n
        j = min(int(k), len(widths)-2)
        w = widths[j] + (widths[j+1]-widths[j])*(k-j)
        a, b = line[max(i-1, 0)], line[min(i+1, len(line)-1)]
        l = math.hypot(b[0]-a[0], b[1]-a[1]) or 1
        dx, dy = (b[0]-a[0])/l, (b[1]-a[1])/l
        if i == 0:
            cap = (x-dx*w, y-dy*w) if w else (x, y, 0)
        left.append((x+dy*w, y-dx*w))
        right.append((x-dy*w, y+dx*w))
    end = (x+dx*w, y+dy*w) if w else (x, y, 0)
    if len(cap) > 2:
        left, right = left[1:], right[1:]
    if len(end) > 2:
        left, right = left[:-1], right[:-1]
    return blob([cap] + left + [end] + right[::-1])


def limb(x1, y1, w1, x2, y2, w2):
    """Tapered capsule between two points; w1 and w2 are half widths."""
    a = math.degrees(math.atan2(y2-y1, x2-x1))
    return blob(arc(x1, y1, w1, a+90, a+270, n=5) + arc(x2, y2, w2, a-90, a+90, n=5))


class Canvas:
    def __init__(self, w, h, seed='', frame=0, frames=1, lines=(3.5, 2.2)):
        self.w, self.h, self.frame, self.frames, self.seed = w, h, frame, frames, seed
        self.rand = random.Random(seed)
        self.m = (1, 0, 0, 1, 0, 0)
        self.k = 1
        self.contour, self.line = lines
        self.buf, self.outlines, self.ids, self.grads = [], None, 0, {}
        self.box, self.measuring, self.clipped = None, False, 0
        self.snow = False           # winter: roofs, ledges and trees of the kit carry snow

    # Placing: points are moved before shading, so a turned or mirrored part is still lit from the upper left.

    @contextmanager
    def at(self, x=0, y=0, scale=1, turn=0, mirror=False, sx=1, sy=1):
        """Everything inside is drawn around (x, y), scaled, turned clockwise by degrees, mirrored left to right."""
        old, k = self.m, self.k
        s, co = math.sin(math.radians(turn)), math.cos(math.radians(turn))
        fx, fy = scale*sx*(-1 if mirror else 1), scale*sy
        a, b, c, d, e, f = old
        n = (co*fx, s*fx, -s*fy, co*fy, x, y)
        self.m = (a*n[0]+c*n[1], b*n[0]+d*n[1], a*n[2]+c*n[3], b*n[2]+d*n[3], a*x+c*y+e, b*x+d*y+f)
        self.k = k*scale*math.sqrt(abs(sx*sy))
        yield self
        self.m, self.k = old, k

    def pt(self, x, y):
        a, b, c, d, e, f = self.m
        return a*x+c*y+e, b*x+d*y+f

    @property
    def thin(self):
        """Lines of a shrunken part."""
        return min(1, max(.5, self.k**.6))

    def _d(self, path, pad=None):
        a, b, c, d, e, f = self.m
        out = []
        if pad is not None and self.measuring and not self.clipped:
            for x, y in flat(path, 4):
                x, y = a*x+c*y+e, b*x+d*y+f
                q = self.box or (x, y, x, y)
                self.box = (min(q[0], x-pad), min(q[1], y-pad), max(q[2], x+pad), max(q[3], y+pad))
        for cmd, *pts in path:
            out.append(cmd + ' '.join('%g %g' % (round(a*p[0]+c*p[1]+e, 2), round(b*p[0]+d*p[1]+f, 2)) for p in pts))
        return ''.join(out)

    def _id(self):
        self.ids += 1
        return self.ids

    def _paint(self, col):
        """A colour, or (top, bottom), or (top, bottom, 'side') for left to right."""
        if isinstance(col, str):
            return col
        if col not in self.grads:
            self.grads[col] = n = 'g%d' % self._id()
            way = 'x2="1" y2="0"' if len(col) > 2 and col[2] == 'side' else 'x2="0" y2="1"'
            self.buf.append(f'<linearGradient id="{n}" {way}><stop stop-color="{col[0]}"/>'
                            f'<stop offset="1" stop-color="{col[1]}"/></linearGradient>')
        return f'url(#{self.grads[col]})'

    # Drawing

    def shape(self, path, col, inside=None, shade=None, light=None, line=None, opacity=1):
        """A lit body: gradient, texture, shadow at the lower right, light at the upper left, line in its own colour.
        col may be (top, bottom). inside: a function that draws clipped to the shape. line=0: no line."""
        line = (self.line if line is None else line)*self.thin
        d = self._d(path, line/2)
        if self.outlines is not None:
            self.outlines.append(d)
        pts = [self.pt(*p) for p in flat(path, 2)]
        small = min(max(p[i] for p in pts)-min(p[i] for p in pts) for i in (0, 1))
        k = min(2, self.k**.8)
        shade = min(5, small*.22/k)*k if shade is None else shade*k
        light = min(2.5, small*.12/k)*k if light is None else light*k
        top, low = (lite(col, .16), dark(col, .19)) if isinstance(col, str) else col[:2]
        base = mix(top, low, .5)
        paint = self._paint((top, low) if isinstance(col, str) else col)
        n = self._id()
        big = 'M-3999-3999H9000V9000H-3999Z'      # everything outside the moved shape is a crescent
        see = f' opacity="{opacity}"' if opacity < 1 else ''
        self.buf.append(f'<clipPath id="c{n}"><path d="{d}" clip-rule="evenodd"/></clipPath>'
                        f'<path d="{d}" fill="{paint}" fill-rule="evenodd"{see}/><g clip-path="url(#c{n})">')
        if inside:
            self._inside(inside)
        if shade:
            self.buf.append(f'<path d="{big}{d}" transform="translate({-.8*shade:.2f} {-shade:.2f})" '
                            f'fill="{dark(base, 1)}" opacity=".34" fill-rule="evenodd"/>')
        if light:
            self.buf.append(f'<path d="{big}{d}" transform="translate({.8*light:.2f} {light:.2f})" '
                            f'fill="#fffbe0" opacity=".55" fill-rule="evenodd"/>')
        self.buf.append('</g>')
        if line:
            self.buf.append(f'<path d="{d}" fill="none" stroke="{mix(dark(base, 1), INK, .55)}" '
                            f'stroke-width="{line:.2f}" stroke-linejoin="round"/>')

    def joined(self, paths, col, inside=None, shade=5, light=2.5):
        """Several paths as one lit body, without lines where they overlap: a bent arm, a trunk with its legs."""
        line, k = self.line*self.thin, min(2, self.k**.8)
        ds = [self._d(clockwise(path), line*.7) for path in paths]      # in a clip, opposite windings would cancel
        if self.outlines is not None:
            self.outlines += ds
        ys = [self.pt(*p)[1] for path in paths for p in flat(path, 2)]
        top, low = (lite(col, .16), dark(col, .19)) if isinstance(col, str) else col
        base, n = mix(top, low, .5), self._id()
        def moved(by):
            return ''.join(f'<path d="{d}" transform="translate({.8*by*k:.2f} {by*k:.2f})"/>' for d in ds)
        self.buf.append(f'<linearGradient id="g{n}" gradientUnits="userSpaceOnUse" x2="0" y1="{min(ys):.1f}" y2="{max(ys):.1f}">'
                        f'<stop stop-color="{top}"/><stop offset="1" stop-color="{low}"/></linearGradient>'
                        f'<clipPath id="c{n}">{moved(0)}</clipPath><clipPath id="l{n}">{moved(light)}</clipPath>'
                        f'<g stroke="{mix(dark(base, 1), INK, .55)}" stroke-width="{1.4*line:.2f}" stroke-linejoin="round">{moved(0)}</g>'
                        f'<g fill="{mix(base, "#fffbe0", .55)}">{moved(0)}</g><g clip-path="url(#c{n})"><g clip-path="url(#l{n})">'
                        f'<g fill="{mix(base, dark(base, 1), .42)}">{moved(0)}</g><g fill="url(#g{n})">{moved(-shade)}</g></g>')
        if inside:
            self._inside(inside)
        self.buf.append('</g>')

    def _inside(self, draw):
        outlines, self.outlines = self.outlines, None
        self.clipped += 1
        draw()
        self.clipped -= 1
        self.outlines = outlines

    @contextmanager
    def thing(self, out=None):
        """One heavy ink contour around all shapes drawn inside."""
        width = (self.contour if out is None else out)*self.thin
        buf, outlines = self.buf, self.outlines
        self.buf, self.outlines = [], []
        yield self
        inner, mine = self.buf, self.outlines
        self.buf, self.outlines = buf, outlines
        if self.outlines is not None:
            self.outlines += mine
        if self.box and self.measuring and not self.clipped:
            self.pad = max(getattr(self, 'pad', 0), width)
        paths = ''.join(f'<path d="{d}"/>' for d in mine)
        self.buf.append(f'<g fill="{INK}" stroke="{INK}" fill-rule="evenodd" stroke-width="{2*width:.2f}" '
                        f'stroke-linejoin="round">{paths}</g>')
        self.buf += inner

    def fill(self, path, col, opacity=1):
        """Flat colour or (top, bottom); no light, no line."""
        d = self._d(path, 0)
        see = f' opacity="{opacity}"' if opacity < 1 else ''
        self.buf.append(f'<path d="{d}" fill="{self._paint(col)}" fill-rule="evenodd"{see}/>')

    def stroke(self, points, col=INK, width=2.2, opacity=1, closed=False):
        """A line with round ends through points (smooth; a third 0 marks a corner) or along a path."""
        path = points if isinstance(points[0][0], str) else curve(points, closed)
        width *= self.thin if width <= 5 else self.k
        see = f' opacity="{opacity}"' if opacity < 1 else ''
        self.buf.append(f'<path d="{self._d(path, width/2)}" fill="none" stroke="{col}" stroke-width="{width:.2f}" '
                        f'stroke-linecap="round" stroke-linejoin="round"{see}/>')

    @contextmanager
    def clip(self, path):
        """Only what lies inside the path is drawn."""
        n = self._id()
        self.buf.append(f'<clipPath id="c{n}"><path d="{self._d(path, 0)}" clip-rule="evenodd"/></clipPath>'
                        f'<g clip-path="url(#c{n})">')
        self.clipped += 1
        yield self
        self.clipped -= 1
        self.buf.append('</g>')

    @contextmanager
    def group(self, opacity):
        """All inside together is half transparent."""
        self.buf.append(f'<g opacity="{opacity}">')
        yield self
        self.buf.append('</g>')

    def gloss(self, x, y, rx, ry=None, opacity=.85):
        """Hard white spots, one large and one small, at the upper left of a round body with this middle and radius."""
        ry = rx if ry is None else ry
        x, y = self.pt(x, y)
        rx, ry = rx*self.k, ry*self.k
        old, k, self.m, self.k = self.m, self.k, (1, 0, 0, 1, 0, 0), 1
        self.fill(ellipse(x-rx*.42, y-ry*.45, rx*.24, ry*.13, -42), '#ffffff', opacity)
        self.fill(ellipse(x-rx*.66, y-ry*.12, rx*.09, ry*.09), '#ffffff', opacity)
        self.m, self.k = old, k

    def shadow(self, x, y, rx, ry=None):
        """The flat shadow on the ground, slightly to the right."""
        self.fill(ellipse(x+rx*.06, y, rx, rx*.16 if ry is None else ry), '#2b1840', .28)

    def sparkle(self, x, y, r=8, col='#ffffff'):
        self.fill(blob([(x, y-r, 0), (x+r*.18, y-r*.18), (x+r, y, 0), (x+r*.18, y+r*.18), (x, y+r, 0),
                        (x-r*.18, y+r*.18), (x-r, y, 0), (x-r*.18, y-r*.18)]), col)

    def glow(self, x, y, r, col=FLAME, opacity=.8, ry=None, hard=0):
        """Soft round light that fades to nothing; hard is the part of the radius that stays full."""
        n = self._id()
        self.buf.append(f'<radialGradient id="g{n}"><stop offset="{hard}" stop-color="{col}" stop-opacity="{opacity}"/>'
                        f'<stop offset="1" stop-color="{col}" stop-opacity="0"/></radialGradient>'
                        f'<path d="{self._d(ellipse(x, y, r, ry))}" fill="url(#g{n})"/>')

    # Fitting

    def measure(self, draw, scale=1):
        """The box (left, top, right, bottom) that `draw()` fills around its origin, and the width of its contour."""
        saved = dict(self.__dict__)
        self.__dict__.update(saved, buf=[], outlines=None, grads={}, measuring=True, box=None, clipped=0, pad=0,
                             m=(scale, 0, 0, scale, 0, 0), k=scale, rand=random.Random(self.seed))
        draw()
        box, pad = self.box, self.pad
        self.__dict__.update(saved, rand=random.Random(self.seed))
        return box, pad

    def fit(self, draw, how='center', margin=3, within=None, most=9):
        """Draws `draw()` as large as the box (x, y, w, h) allows, centred or standing on its lower edge."""
        x, y, w, h = within or (0, 0, self.w, self.h)
        scale = 1
        for _ in range(3):          # more than once, because lines don't scale along
            (a, b, c, d), pad = self.measure(draw, scale)
            pad += margin
            last, scale = scale, min(most, scale*min((w-2*pad)/(c-a), (h-2*pad)/(d-b)))
        a, b, c, d = (v*scale/last for v in (a, b, c, d))
        dy = y+h/2-(b+d)/2 if how == 'center' else y+h-pad-d
        with self.at(x+w/2-(a+c)/2, dy, scale):
            draw()

    def svg(self):
        return ''.join(self.buf)


class Picture:
    def __init__(self, draw, args, kw, size, fit, margin, lines, turn, most):
        self.draw, self.args, self.kw, self.turn, self.most = draw, args, kw, turn, most
        self.size, self.fit, self.margin, self.lines = size, fit, margin, lines


def pic(draw, *args, size=None, fit=None, margin=3, turn=0, most=9, lines=(3.5, 2.2), **kw):
    """One row of PICTURES: draw(c, *args, **kw). size: design units of one frame. fit: 'center' or 'foot'.
    turn: degrees clockwise, for things that lie aslant in their icon. most: largest scale of fit.
    lines: contour outside and line inside; (4.5, 3) for portraits and for figures made of their parts."""
    return Picture(draw, args, kw, size, fit, margin, lines, turn, most)
