"""Landscapes in layers, from the sky to the near grass: see style.md, "Landscapes".

Every function returns SVG text; a picture is these texts in order, far to near. All random numbers have fixed seeds.
"""
from math import sin, cos, pi, hypot
from random import Random
from building import mix, n, path, project, INK, GLINT, PINE

W, H = 1152, 720


def smooth(points, closed=True):
    """A smooth curve through the points (Catmull-Rom as cubic Beziers)."""
    k = len(points)
    get = (lambda i: points[i % k]) if closed else (lambda i: points[max(0, min(k - 1, i))])
    d = f"M{n(points[0][0])} {n(points[0][1])}C"
    for i in range(k if closed else k - 1):
        p0, p1, p2, p3 = (get(i + j) for j in (-1, 0, 1, 2))
        a = (p1[0] + (p2[0] - p0[0]) / 6, p1[1] + (p2[1] - p0[1]) / 6)
        b = (p2[0] - (p3[0] - p1[0]) / 6, p2[1] - (p3[1] - p1[1]) / 6)
        d += " ".join(f"{x:.0f} {y:.0f}" for x, y in (a, b, p2)) + " "
    return d.strip().replace(" -", "-") + ("Z" if closed else "")


def gradient(key, stops, x1=0, y1=0, x2=0, y2=1, extra=""):
    return (f'<linearGradient id="{key}" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}"{extra}>'
            + "".join(f'<stop offset="{o}" stop-color="{c}"' + (f' stop-opacity="{a[0]}"' if a else "") + "/>" for o, c, *a in stops) + "</linearGradient>")


def crest(seed, peaks, base, step=5, crag=.34):
    """The outline of a mountain chain as (x, y); peaks = (x, top, half width)."""
    r = Random(seed)
    knots = [[r.random() for _ in range(400)] for _ in range(3)]

    def noise(k, v):                                    # sharp crests and soft hollows
        i, f = int(v), v - int(v)
        f = f * f * (3 - 2 * f)
        return 1 - abs(2 * (knots[k][i] * (1 - f) + knots[k][i + 1] * f) - 1)
    line = []
    for i in range(-2, W // step + 3):
        x = i * step
        hill = max(((base - t) * max(0, 1 - (abs(x - px) / hw) ** 1.1) ** 1.2 for px, t, hw in peaks), default=0)
        q = noise(0, (x + 50) / 46) * .55 + noise(1, (x + 50) / 19) * .3 + noise(2, (x + 50) / 8) * .15
        line.append((x, base - hill * (1 - crag + crag * q * 1.5) - 3 * q))
    return line


def chain(key, seed, peaks, base, lit, shade, fog, crag=.34, soft=1.6):
    """A mountain chain in brush strokes, lit from the left, with fog around its foot at `base`."""
    r = Random(seed + 5)
    line = crest(seed, peaks, base, crag=crag)
    top = round(min(y for _, y in line))
    whole = path(line + [(W + 15, base + 12), (-15, base + 12)])
    dark, light = "", ""

    def stroke(x, y, length, lean, width):              # a brush stroke that runs down and gets thinner
        return (f"M{x - width * .4:.0f} {y:.0f}q{lean * .2 + width:.0f} {length * .4:.0f} {lean:.0f} {length:.0f}"
                f"q{-width * .6 - lean * .5:.0f} {-length * .35:.0f} {-lean - width * .8:.0f} {-length:.0f}z").replace(" -", "-")
    for i in range(2, len(line) - 2, 3):
        x, y = line[i]
        high = base - y
        if high < 10:
            continue
        slope = (line[i + 2][1] - line[i - 2][1]) / (line[i + 2][0] - line[i - 2][0])
        for depth in (0, r.uniform(.15, .45)):
            size = high * r.uniform(.3, .6) * (1 - depth)
            lean = size * (.3 * slope + r.uniform(-.08, .12))
            if slope > .12:
                dark += stroke(x - depth * 8, y + high * depth, size, lean, 7 + min(15, high * .11) * (.6 + min(slope, 1)))
            elif depth and r.random() < .6:
                dark += stroke(x, y + high * depth * .6, size * .8, lean * .5, 3 + high * .04)
            elif not depth:
                light += stroke(x, y, size * .8, lean, 5 + high * .08)
    span = ' gradientUnits="userSpaceOnUse"'
    return ("<defs>" + gradient(key + "l", [(0, lit), (1, fog)], 0, top, 0, base, span) + gradient(key + "s", [(0, shade), (.5, shade, .7), (1, fog, 0)], 0, top, 0, base, span)
            + f'<path id="{key}" d="{whole}"/><clipPath id="{key}c"><use href="#{key}"/></clipPath><filter id="{key}b"><feGaussianBlur stdDeviation="{soft}"/></filter></defs>'
            + f'<g clip-path="url(#{key}c)"><use href="#{key}" fill="url(#{key}l)"/><path d="{light}" fill="{mix(lit, GLINT, .6)}" opacity=".35" filter="url(#{key}b)"/>'
            + f'<path d="{dark}" fill="url(#{key}s)" opacity=".8" filter="url(#{key}b)"/></g>'
            + f'<use href="#{key}" fill="none" stroke="{mix(lit, GLINT, .7)}" stroke-opacity=".5"/>')


def conifers(seed, line, colour, size=9, step=.6):
    """A row of conifers along a line of (x, y) points, as one path."""
    r, d = Random(seed), ""
    for (xa, ya), (xb, yb) in zip(line, line[1:]):
        x = xa
        while x < xb:
            s = size * r.uniform(.6, 1.4)
            y = ya + (yb - ya) * (x - xa) / (xb - xa) + r.uniform(0, size * .4)
            d += f"M{x - s * .4:.0f} {y:.0f}l{s * .4:.0f} {-s * 1.3:.0f} {s * .4:.0f} {s * 1.3:.0f}z"
            x += s * step
    return f'<path d="{d.replace(" -", "-")}" fill="{colour}"/>'


def mist(x, y, rx, ry, opacity=.5, colour="#f0c9a0"):
    """A bank of mist; needs the gradient of mist_defs() in that colour."""
    return f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry}" fill="url(#mist{colour[1:]})" opacity="{opacity}"/>'


def mist_defs(*colours):
    return "".join(f'<radialGradient id="mist{c[1:]}"><stop stop-color="{c}"/><stop offset=".5" stop-color="{c}" stop-opacity=".55"/>'
                   f'<stop offset="1" stop-color="{c}" stop-opacity="0"/></radialGradient>' for c in colours)


def dabs(seed, count, area, colours, size=60, opacity=.35, blur="b4", horizon=285):
    """Flat dabs of colour over an area (x0, y0, x1, y1), which make the ground look painted. They are larger when nearer."""
    r = Random(seed)
    ds = {c: "" for c in colours}
    x0, y0, x1, y1 = area
    for _ in range(count):
        x, y = r.uniform(x0, x1), r.uniform(y0, y1)
        k = .25 + (y - horizon) / (H - horizon)
        w, h = size * k * r.uniform(.6, 1.6), size * k * r.uniform(.08, .2)
        ds[r.choice(colours)] += f"M{x - w:.0f} {y:.0f}q{w:.0f} {-h * 2:.0f} {2 * w:.0f} {-h * .4:.0f}q{-w * .8:.0f} {h * 2:.0f} {-2 * w:.0f} {h * .4:.0f}z"
    return f'<g opacity="{opacity}" filter="url(#{blur})">' + "".join(f'<path d="{d.replace(" -", "-")}" fill="{c}"/>' for c, d in ds.items()) + "</g>"


def hill(key, points, depth, crest, foot, rim=.5):
    """A rolling hill: a line for its crest, light on top, transparent towards its foot. Draw trees before it if they stand behind it.

    Let the line begin and end `depth` below its top, where the hill is transparent, or outside the picture.
    """
    top = min(y for _, y in points)
    low = top + depth
    d = smooth(points, False)
    return (gradient(key, [(0, crest), (.4, foot), (1, foot, 0)], 0, top, 0, low, ' gradientUnits="userSpaceOnUse"')
            + gradient(key + "r", [(0, mix(crest, GLINT, .6)), (.6, mix(crest, GLINT, .6), 0)], 0, top, 0, low, ' gradientUnits="userSpaceOnUse"')
            + f'<path d="{d}V{low}H{points[0][0]}Z" fill="url(#{key})"/><path d="{d}" fill="none" stroke="url(#{key}r)" stroke-opacity="{rim}" stroke-width="1.5"/>')


def line(d):
    """Stores an outline that is drawn several times. Use it with <use href="#...">."""
    LINES.append(d)
    return f"l{len(LINES)}", f'<defs><path id="l{len(LINES)}" d="{d}"/></defs>'


LINES = []


def roads(width, *runs, colour="#a08a62"):
    """Earth roads that join where they meet. Let their ends lie under buildings."""
    key, d = line("".join(smooth(run, False) for run in runs))
    use = f'<use href="#{key}" stroke='
    return (f'{d}<g fill="none" stroke-linecap="round" stroke-linejoin="round">{use}"{INK}" stroke-opacity=".4" stroke-width="{width + 5}" filter="url(#b2)"/>'
            f'{use}"{mix(colour, INK, .22)}" stroke-width="{width}"/>{use}"{colour}" stroke-width="{n(width * .72)}" transform="translate(-1 -1)"/>'
            f'{use}"{mix(colour, GLINT, .5)}" stroke-opacity=".4" stroke-width="{n(width * .22)}" stroke-dasharray="{width * 2} {width} {n(width * .6)} {n(width * 1.5)}" transform="translate(-3 -2)"/></g>')


def ribbon(points, flat=.6):
    """The two edges of a band that gets narrower in the distance; points = (x, y, half width)."""
    left, right = [], []
    for i, (x, y, w) in enumerate(points):
        a, b = points[max(0, i - 1)], points[min(len(points) - 1, i + 1)]
        dx, dy = b[0] - a[0], b[1] - a[1]
        q = hypot(dx, dy)
        left.append((x - dy / q * w, y + dx / q * w * flat))
        right.append((x + dy / q * w, y - dx / q * w * flat))
    return left, right


def trail(points, colour="#b39a6a"):
    """A footpath that gets narrower in the distance."""
    left, right = ribbon(points)
    d = smooth(left + right[::-1])
    return (f'<path d="{d}" fill="{INK}" opacity=".45" transform="translate(2 2)" filter="url(#b2)"/><path d="{d}" fill="{colour}"/>'
            f'<path d="{smooth(left, False)}" fill="none" stroke="{mix(colour, GLINT, .6)}" stroke-opacity=".6" stroke-width="1.5"/>')


def river(points, fill, seed=5):
    """A river between soft banks; points = (x, y, half width)."""
    left, right = ribbon(points)
    water = smooth(left + right[::-1])
    r, glints, deep = Random(seed), "", ""
    for (x, y, w), (x2, y2, w2) in zip(points, points[1:]):
        for k in range(7):
            t = r.random()
            half = w + (w2 - w) * t
            g = r.uniform(.15, .7) * half
            d = f"M{x + (x2 - x) * t + r.uniform(-.8, .8) * half - g / 2:.0f} {y + (y2 - y) * t:.0f}q{g / 2:.0f}-2 {g:.0f} 0q{-g / 2:.0f} 2 {-g:.0f} 0z"
            if k % 3:
                glints += d
            else:
                deep += d
    key, d = line(water)
    return (f'{d}<use href="#{key}" fill="#b39a6c" stroke="#b39a6c" stroke-width="7" opacity=".6" filter="url(#b2)"/><use href="#{key}" fill="{fill}"/>'
            f'<path d="{smooth(left, False)}" fill="none" stroke="#122430" stroke-opacity=".45" stroke-width="3" filter="url(#b2)"/>'
            f'<path d="{deep}" fill="#17303d" opacity=".5"/><path d="{glints}" fill="#ffe0b0" opacity=".5"/>')


def paddies(ox, oy, columns, rows, cell=30, seed=2, fill="url(#pond)"):
    """Rice fields in the projection of the map. Some are flooded and reflect the sky, some are green."""
    r = Random(seed)
    water, green, shoots, dykes = "", "", "", ""

    def at(i, j):
        q = Random(i * 97 + j * 13 + seed)
        x, y = project(i * cell + q.uniform(-.2, .2) * cell, j * cell * 1.2 + q.uniform(-.2, .2) * cell)
        return ox + x, oy + y
    for j in range(rows):
        for i in range(columns):
            if r.random() < .12:
                continue
            c = [at(i, j), at(i + 1, j), at(i + 1, j + 1), at(i, j + 1)]
            mx, my = sum(p[0] for p in c) / 4, sum(p[1] for p in c) / 4
            dykes += path(c)
            inner = [(mx + (x - mx) * .88, my + (y - my) * .88 + .5) for x, y in c]
            if r.random() < .6:
                water += path(inner)
            else:
                green += path(inner)
                for k in range(1, 6):
                    a, b = [tuple(p[e] + (q[e] - p[e]) * k / 6 for e in (0, 1)) for p, q in ((inner[0], inner[3]), (inner[1], inner[2]))]
                    shoots += f"M{a[0]:.0f} {a[1]:.0f}L{b[0]:.0f} {b[1]:.0f}"
    key, d = line(dykes)
    return (f'{d}<use href="#{key}" fill="{INK}" opacity=".5" transform="translate(0 3)" filter="url(#b2)"/><use href="#{key}" fill="#75704c"/><path d="{water}" fill="{fill}"/>'
            f'<path d="{green}" fill="#5c7548"/><path d="{shoots}" stroke="#a3ad66" stroke-opacity=".6" stroke-width="1.6" stroke-dasharray="2 1.5" fill="none"/>')


def grass(seed, count, area, light="#c9cf8a", dark="#1d3330", opacity=.3):
    """Short brush strokes of light and dark grass over an area (x0, y0, x1, y1), and a few upright blades; larger when nearer."""
    r, ds = Random(seed), ["", "", ""]
    x0, y0, x1, y1 = area
    for i in range(count):
        x, y = r.uniform(x0, x1), r.triangular(y0, y1, y1)
        k = .3 + .9 * (y - 285) / 435
        if i % 6:
            for _ in range(r.choice((1, 2, 3))):        # strokes come in small groups
                w = k * r.uniform(5, 16)
                ds[i % 2] += f"M{x:.0f} {y:.0f}q{w / 2:.0f} {-k * 3:.0f} {w:.0f} 0"
                x, y = x + r.uniform(-12, 14) * k, y + r.uniform(3, 6) * k
        else:
            ds[2] += f"M{x:.0f} {y:.0f}l{n(-k * 2)} {n(-k * 5)}m{n(k * 2)} {n(k * 5)}l{n(k * .5)} {n(-k * 7)}m{n(-k * .5)} {n(k * 7)}l{n(k * 3)} {n(-k * 4)}"
    strokes = "".join(f'<path d="{d.replace(" -", "-")}" stroke="{c}"/>' for d, c in zip(ds, (light, dark, light)))
    return f'<g fill="none" stroke-linecap="round" stroke-width="1.2" opacity="{opacity}">{strokes}</g>'


def crown(seed, shades, width=15, height=20, lobes=9):
    """A broad-leaved tree: clouds of leaves in three tones, each lit from the upper left."""
    r = Random(seed)
    spots = [(0, -height - 3, width * .62)]
    for i in range(lobes):
        a = i / lobes * 2 * pi + .3
        spots.append((cos(a) * width * r.uniform(.5, .72), -height - 3 + sin(a) * height * r.uniform(.42, .58), width * r.uniform(.34, .48)))
    spots.sort(key=lambda p: p[1])

    def ball(x, y, q):
        return f"M{n(x - q)} {n(y)}a{n(q)} {n(q * .85)} 0 1 1 {n(2 * q)} 0a{n(q)} {n(q * .85)} 0 1 1 {n(-2 * q)} 0z"

    def crescent(x, y, q, k):                           # the lit upper left edge of a cloud of leaves
        return f"M{n(x - q)} {n(y + q * .2)}a{n(q)} {n(q * .85)} 0 0 1 {n(q * 1.6)} {n(-q * .75)}a{n(q * k)} {n(q * k)} 0 0 0 {n(-q * 1.6)} {n(q * .75)}z"
    dark = "".join(ball(*p) for p in spots)
    mid = "".join(ball(x - q * .15, y - q * .18, q * .8) for x, y, q in spots if x < width * .45)
    high = "".join(crescent(x - q * .1, y - q * .12, q * .8, 1.5) for x, y, q in spots if x - y * .7 < height * .9)
    return ('<ellipse cx="9" cy="1" rx="20" ry="5" fill="#0b1517" opacity=".4"/><path d="M-2 0C0-6-1-10 0-16L3-16C2-9 2-4 3 0Z" fill="#33211f"/>'
            + "".join(f'<path d="{t}" fill="{c}"/>' for t, c in zip((dark, mid, high), shades)))


TREES = {
    "pine": PINE,
    "oak": crown(3, ("#1b3533", "#345241", "#7d8f55")),
    "elm": crown(8, ("#1d3a37", "#3d5d47", "#96a05e"), 13, 23, 8),
    "maple": crown(5, ("#4a2629", "#7e3d30", "#d08a4c"), 13, 17, 8),
    "bush": crown(12, ("#1b3533", "#3c5a42", "#71824e"), 9, 4, 6).split("/>", 2)[2],
    "folk": ('<ellipse cx="3.5" rx="5.5" ry="1.6" fill="#0b1517" opacity=".45"/><path d="M-3 0L-2.2-7.2Q0-9 2.2-7.2L3 0Z" fill="currentColor"/><path d="M.4-8.2Q1.5-8 2.2-7.2L3 0H.6Z" fill="#0b1517" opacity=".4"/>'
             '<circle cy="-9.6" r="2.1" fill="#e8b080"/><path d="M-4-9.8L0-13.2L4-9.8Z" fill="#d8ae62"/>'),
    "rock": '<path d="M-10 2L-8-5-2-9 5-7 10 0 7 3Z" fill="#43444d"/><path d="M-10 2L-8-5-2-9 1-8-2-3-4 3Z" fill="#958a7c"/>',
}


def tree_defs(trees=True):
    blurs = "".join(f'<filter id="b{k}" x="-.3" y="-.3" width="1.6" height="1.6"><feGaussianBlur stdDeviation="{k}"/></filter>' for k in (1, 2, 4))
    return blurs + "".join(f'<g id="{k}">{v}</g>' for k, v in TREES.items() if trees)


def plant(kind, x, y, size=1.0, colour=""):
    """One drawing from TREES; colour is that of the clothes of "folk"."""
    return f'<use href="#{kind}" transform="translate({x:.0f} {y:.0f}) scale({n(size)})"' + (f' color="{colour}"/>' if colour else "/>")


def grove(seed, kinds, count, area, size=(.7, 1.2)):
    """Trees scattered over an ellipse (x, y, rx, ry), drawn from the back to the front."""
    r = Random(seed)
    spots = []
    for _ in range(count):
        a, q = r.uniform(0, 2 * pi), r.random() ** .5
        spots.append((area[1] + sin(a) * q * area[3], area[0] + cos(a) * q * area[2], r.choice(kinds), r.uniform(*size)))
    return "".join(plant(k, x, y, s) for y, x, k, s in sorted(spots))


def row(seed, kinds, line, step=14, size=(.5, .8)):
    """A row of trees along a line of (x, y) points."""
    r = Random(seed)
    out = []
    for (xa, ya), (xb, yb) in zip(line, line[1:]):
        x = xa
        while x < xb:
            out.append((ya + (yb - ya) * (x - xa) / (xb - xa) + r.uniform(-3, 5), x, r.choice(kinds), r.uniform(*size)))
            x += step * r.uniform(.5, 1.5)
    return "".join(plant(k, x, y, s) for y, x, k, s in sorted(out))


def birds(x, y, count=5, seed=1, colour="#33384a"):
    """A few distant birds."""
    r, d = Random(seed), ""
    for i in range(count):
        s = r.uniform(3, 5)
        d += f"M{n(x + i * 13 + r.uniform(-4, 4))} {n(y + abs(i - count // 2) * 6 + r.uniform(-2, 2))}q{n(s * .6)} {n(-s * .7)} {n(s)} 0q{n(s * .5)} {n(-s * .7)} {n(s)} {n(-s * .2)}"
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="1.3" stroke-linecap="round"/>'


def smoke(x, y, height=46, opacity=.28):
    """Smoke over a roof."""
    h = height
    return (f'<path d="M{x} {y}c-7 {n(-h * .2)} 5 {n(-h * .35)} 0 {n(-h * .55)}s6 {n(-h * .3)} 13 {n(-h * .45)}c-1 {n(h * .2)} -9 {n(h * .25)} -5 {n(h * .5)}s-7 {n(h * .25)} -5 {n(h * .5)}z" '
            f'fill="#e8dccb" opacity="{opacity}"/>')


def defs(sky, ground, water, sun, trees=True):
    """Definitions for a landscape: the colours of sky and ground from top to bottom, of water
    from far to near, and the sun's place; trees=False leaves out what plant() needs."""
    span = ' gradientUnits="userSpaceOnUse"'
    return ("<defs>" + gradient("sky", sky, 0, 0, 0, 240, span) + gradient("ground", ground, 0, 285, 0, H, span) + gradient("water", water, 0, 285, 0, H, span) + gradient("pond", [(0, "#f2b988"), (.45, "#a08a88"), (1, "#4c6a80")], 0, 0, .6, 1)
            + f'<radialGradient id="sun" cx="0" cy="0" r="1" gradientTransform="matrix(430 0 0 130 {sun[0]} {sun[1]})"{span}><stop stop-color="#fff0c4" stop-opacity=".95"/>'
            + '<stop offset=".1" stop-color="#ffdc96" stop-opacity=".7"/><stop offset=".45" stop-color="#ffab62" stop-opacity=".25"/><stop offset="1" stop-color="#d9805a" stop-opacity="0"/></radialGradient>'
            + mist_defs("#f0c9a0", "#ffb46a") + tree_defs(trees) + "</defs>")


def clouds(bands, colour, light):
    """Long flat clouds, lit from below; bands = (x, y, half length, thickness)."""
    out = ""
    for i, (x, y, w, h) in enumerate(bands):
        r = Random(i)
        for k in range(4):
            a, b, c = x + r.uniform(-.5, .5) * w, w * r.uniform(.35, .8), h * r.uniform(.5, 1)
            yy = y + (k - 1.5) * h * .8
            d = f"M{a - b:.0f} {yy:.0f}q{b * .6:.0f} {-c * 1.6:.0f} {b:.0f} {-c:.0f}q{b * .5:.0f} {-c * .3:.0f} {b:.0f} {c:.0f}q{-b * .7:.0f} {c * .8:.0f} {-b * 2:.0f} 0z"
            out += f'<path d="{d}" fill="{light}" transform="translate(0 2)"/><path d="{d}" fill="{colour}"/>'.replace(" -", "-").replace("e(0-", "e(0 -")
    return f'<g opacity=".55" filter="url(#b1)">{out}</g>'


def castle_valley(town=False, detail=1.0):
    """The valley below the home castle at dusk. The hill at (600, 325) is free for the castle, the meadows for
    the town; town=True adds the roads between their places; detail gives more or fewer small strokes."""
    paths = trail([(300, 760, 17), (330, 640, 13), (430, 560, 10), (470, 480, 7), (430, 420, 5), (490, 372, 4), (560, 340, 3), (606, 318, 2.5)])
    if town:
        folk = ((478, 384, "#a33a2c"), (466, 388, "#2f5a6c"), (426, 424, "#8a6a44"), (520, 478, "#35643f"), (640, 480, "#a33a2c"), (655, 476, "#b4aca0"), (690, 478, "#2f5a6c"), (352, 512, "#8a6a44"), (318, 550, "#563e68"), (306, 560, "#a33a2c"))
        paths = roads(13, [(516, 364), (452, 396), (424, 436), (452, 470), (560, 484), (760, 470)], [(438, 458), (384, 496), (320, 540), (290, 620), (310, 740)],
                      [(262, 452), (290, 490), (350, 516)]) + "".join(plant("folk", x, y, 1, c) for x, y, c in folk)
    return "\n".join([
        defs([(0, "#141d2c"), (.3, "#33435a"), (.55, "#7d6a74"), (.78, "#d3875a"), (1, "#f7c984")],
             [(0, "#e0b48c"), (.07, "#b3a078"), (.3, "#6a7652"), (.65, "#425a47"), (1, "#1e302c")],
             [(0, "#f7cf94"), (.2, "#c99a7c"), (.5, "#5b7280"), (1, "#1f3c4c")], (250, 215)),
        f'<!-- sky --><path d="M0 0H{W}V320H0Z" fill="url(#sky)"/><path d="M0 0H{W}V320H0Z" fill="url(#sun)"/>',
        clouds([(420, 112, 230, 8), (700, 78, 200, 6), (120, 142, 170, 6), (1000, 66, 230, 7), (840, 128, 150, 5)], "#5d5f74", "#f0a873"),
        birds(330, 172), birds(392, 158, 3, 4),
        "<!-- three mountain chains, each nearer one cooler and darker -->",
        chain("m1", 3, [(60, 150, 150), (400, 165, 160), (1090, 110, 190), (560, 130, 120), (720, 105, 150), (900, 140, 150)], 250, "#b98c7c", "#7d6777", "#eab586", .4, 2),
        f'<path d="M0 255H{W}V320H0Z" fill="#e6b78c"/>', mist(560, 250, 520, 26, .8),
        chain("m2", 14, [(1000, 90, 200), (150, 175, 110), (20, 120, 130), (850, 185, 110), (1150, 130, 150), (640, 215, 80)], 275, "#87747a", "#4e5268", "#d8a888", .45, 3),
        mist(500, 274, 600, 26, .8),
        chain("m3", 31, [(1080, 165, 160), (-20, 165, 150), (130, 225, 90), (950, 235, 90), (480, 262, 120)], 296, "#5a6469", "#2f3d50", "#b79a84", .5, 3),
        mist(500, 290, 600, 20, .9),
        "<!-- valley floor -->",
        f'<path d="M0 290C200 285 420 292 600 288S980 286 {W} 292V{H}H0Z" fill="url(#ground)"/>',
        dabs(2, int(150 * detail), (0, 305, W, 715), ("#b8a870", "#8d9a5e", "#2f4a44", "#6c8a62", "#33524a"), 42, .3),
        conifers(3, [(0, 300), (260, 297), (330, 300)], "#6b7066", 8), conifers(4, [(900, 300), (W, 297)], "#6b7066", 8),
        "<!-- hills with tree belts behind their crests -->",
        hill("h1", [(-30, 332), (70, 318), (200, 322), (330, 352), (450, 440)], 120, "#a9a070", "#66784f"),
        row(9, ["oak", "pine", "elm"], [(420, 330), (500, 292), (620, 282)][:2 if town else 3], 15, (.45, .65)), row(10, ["oak", "pine", "elm"], [(720, 287), (850, 322)], 15, (.45, .65)),
        hill("h2", [(270, 470), (350, 376), (450, 312), (560, 282), (670, 278), (780, 300), (870, 350), (940, 470)], 190, "#aaa070", "#667a52"),
        row(19, ["oak", "bush", "elm", "maple"], [(-10, 452), (90, 436), (170, 436)], 17, (.8, 1.1)),
        hill("h3", [(-40, 470), (80, 446), (230, 446), (390, 490), (560, 610)], 165, "#7c8a58", "#48624a"),
        "<!-- evening light on the ground, grass, river, fields, groves -->",
        mist(230, 330, 560, 150, .5, "#ffb46a"), grass(4, int(260 * detail), (-10, 315, W, H)),
        river([(856, 296, 2), (910, 299, 5), (985, 309, 9), (1055, 330, 14), (1060, 360, 20), (1005, 405, 28), (975, 470, 38), (1000, 550, 50), (1060, 640, 64), (1080, 760, 84)], "url(#water)"),
        paths, paddies(1130, 330, 4, 3, 20), paddies(915, 318, 4, 2, 14, 4), paddies(140, 530, 4, 3, 34, 11),
        *(grove(*g) for g in ((11, ["oak", "pine", "bush", "elm"], 7, (385, 372, 40, 16), (.6, .9)), (12, ["oak", "pine", "rock", "bush"], 8, (905, 395, 46, 22), (.6, .9)),
                              (16, ["oak", "elm", "maple"], 5, (1120, 480, 26, 40), (.9, 1.2)), (13, ["oak", "maple", "bush"], 5, (660, 610, 30, 14), (.8, 1)),
                              (14, ["oak", "elm", "bush"], 6, (845, 610, 36, 24), (.9, 1.2)), (15, ["bush", "rock", "oak"], 6, (430, 620, 50, 30), (.8, 1.1)),
                              (3, ["oak", "elm", "maple", "bush"], 9, (20, 690, 90, 40), (1.2, 1.7)), (8, ["oak", "elm", "bush", "rock"], 7, (900, 690, 60, 40), (.9, 1.3)))),
    ])

