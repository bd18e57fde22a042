"""The world map: provinces with shared borders, drawn from a list of places, and a mock-up of the whole screen."""
from math import cos, hypot, sin, tau
from random import Random
import building
import landscape as L
from building import INK, Drawing, n
from folders import IMG, MOCKS
from mocks import top_bar
from screen import BEIGE, GOLD, GREEN, GREY, Screen

CLOTH = {1: "#b40000", 2: "#00a000", 3: "#e1a500"}
PLACES = [                                               # name, country, x, y; the capital of each country comes first
    ("Karsu", 1, 198, 204), ("Emberfall", 1, 357, 181), ("Saltgate", 1, 132, 322), ("Orvane", 1, 288, 306), ("Highmoor", 1, 429, 288),
    ("Sildra", 2, 649, 198), ("Tallpine", 2, 505, 179), ("Reedwater", 2, 595, 312), ("Mossgate", 2, 742, 298), ("Ilvane", 2, 708, 424),
    ("Tavrun", 3, 373, 428), ("Sunfold", 3, 215, 433), ("Dryfen", 3, 543, 433), ("Goldreach", 3, 304, 508), ("Ashmoor", 3, 472, 557),
]
SHALLOWS = (("#a9c4bc", 44, .1, 6), ("#b9d0c4", 26, .14, 6), ("#e8e4cc", 9, .4, 9))     # colour, reach, opacity, distance downwards
SEA = [(76, 100), (271, 81), (429, 71), (587, 81), (736, 100), (829, 188), (857, 335), (820, 463), (699, 541), (634, 541), (587, 659), (392, 678), (206, 649), (150, 541), (76, 433), (29, 306), (48, 198), (513, 688)]


def cells():
    """The outline of each place, [(corner, neighbour behind the edge that begins there)]: everything that is nearer to it than to other places."""
    points = [(x, y * 1.7) for _, _, x, y in PLACES] + [(x, y * 1.7) for x, y in SEA]
    out = []
    for i, (px, py) in enumerate(points[:len(PLACES)]):
        cell = [((-99, -99), -1), ((1300, -99), -1), ((1300, 1400), -1), ((-99, 1400), -1)]
        for j, (qx, qy) in enumerate(points):
            if i == j:
                continue
            mx, my, nx, ny = (px + qx) / 2, (py + qy) / 2, qx - px, qy - py
            side = [(x - mx) * nx + (y - my) * ny for (x, y), _ in cell]
            new = []
            for k, ((a, owner), u) in enumerate(zip(cell, side)):
                (b, _), v = cell[(k + 1) % len(cell)], side[(k + 1) % len(cell)]
                if u <= 0:
                    new.append((a, owner))
                if (u <= 0) != (v <= 0):
                    t = u / (u - v)
                    new.append(((a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t), j if u <= 0 else owner))
            cell = new
        out.append([((x, y / 1.7), owner) for (x, y), owner in cell])
    return out


def rough(a, b, amount):
    """A natural line from a to b, which is the same in both directions."""
    first, last = sorted(((round(a[0]), round(a[1])), (round(b[0]), round(b[1]))))
    r = Random(f"{first}{last}")

    def split(p, q, k):
        d = hypot(q[0] - p[0], q[1] - p[1])
        if d < 9:
            return [q]
        s = r.uniform(-amount, amount) * d * k
        m = (p[0] + q[0]) / 2 - (q[1] - p[1]) / d * s, (p[1] + q[1]) / 2 + (q[0] - p[0]) / d * s * .7
        return split(p, m, .95) + split(m, q, .95)
    line = [first, *split(first, last, 1)]
    return line if first == (round(a[0]), round(a[1])) else line[::-1]


def lines():
    """The outlines of the provinces, and their edges: {(province, neighbour): points}."""
    outlines, edges = [], {}
    for i, cell in enumerate(cells()):
        whole = []
        for k, (a, owner) in enumerate(cell):
            edge = rough(a, cell[(k + 1) % len(cell)][0], .34 if owner >= len(PLACES) else .2)
            edges[i, owner] = edge
            whole += edge[:-1]
        outlines.append(building.path(whole))
    return outlines, edges


def city(towers=1):
    """A small walled town with its hall, seen from high above."""
    building.GRID = .5
    d = Drawing()
    d.shadow(-27, 27, -23, 23, 8, .4)
    d.block(-27, 27, -23, 23, 0, 8, courses=1)
    d.block(-24, 24, -20, 20, 7, 8, building.EARTH)
    d.light(0, 12, 8, 30, .8)
    for x, y in ((-14, -12), (14, -12), (16, 8)):
        d.walls(x - 5, x + 5, y - 4, y + 4, 8, 15, bays=2, side=1, lit=(0, 1), side_lit=(0,))
        d.roof(10, 8, 15, 7, x, y, over=2.5, lift=0, groove=5, ridge=1.2, colours=building.THATCH)
    foot = 8
    for i in range(towers):
        w, last = 9 - i * 2, i == towers - 1
        d.walls(-4 - w, -4 + w, 1 - w * .7, 1 + w * .7, foot, foot + 13, bays=3, side=2, lit=(0, 1, 2), side_lit=(0, 1))
        d.roof(w * 2, w * 1.4, foot + 13, 12 if last else 5, -4, 1, over=4.5, lift=2.5, groove=4, ridge=1.5, skirt=None if last else ((w - 2) * 2, (w - 2) * 1.4))
        foot += 16
    d.gate(-14, 23, 0, 9, 8)
    building.GRID = 1
    return d


def peak(seed, x, y, size):
    """A mountain as on old maps: lit on the left, blue on the right, with snow in its gullies."""
    r = Random(seed)
    w, h = size * r.uniform(.75, 1), size * r.uniform(1.05, 1.4)
    top = x + r.uniform(-.1, .1) * w, y - h
    left = [(x - w * .2, y - h * .68), (x - w * .44, y - h * .56), (x - w * .62, y - h * .24), (x - w, y)]
    right = [(x + w * .26, y - h * .66), (x + w * .4, y - h * .58), (x + w * .7, y - h * .2), (x + w, y + 1)]
    spine = [(x + .1 * w, y - h * .7), (x - .02 * w, y - h * .46), (x + .16 * w, y - h * .2), (x + .06 * w, y + 3)]
    p = building.path
    snow = [top, left[0], (x - w * .2, y - h * .56), (x - w * .06, y - h * .66), (x + .02 * w, y - h * .52), (x + .12 * w, y - h * .68), (x + w * .22, y - h * .54), right[0]]
    return (f'<path d="{p([top, *left, *spine[::-1]])}" fill="#b48c74"/><path d="{p([top, *right, *spine[::-1]])}" fill="#474e62"/><path d="{p([(x - w * .5, y - h * .1), (x - w * .36, y - h * .4), (x - w * .24, y + 1)])}" fill="#7d6468"/>'
            f'<path d="{p(snow)}" fill="#f6e6d2"/><path d="{p([top, *spine[:2], right[0]])}" fill="#474e62" opacity=".4"/><path d="{p([top, *left], False)}" fill="none" stroke="#ffe2b4" stroke-opacity=".8"/>')


def islet(x, y, size):
    d = "M-34 2C-30-9-12-12 0-10S28-12 34-1C36 6 16 9 2 8S-34 10-34 2Z"
    return (f'<g transform="translate({x} {y}) scale({size})"><path d="{d}" fill="#a9c4bc" stroke="#a9c4bc" stroke-width="20" opacity=".14"/><path d="{d}" fill="#e8e4cc" stroke="#e8e4cc" stroke-width="6" opacity=".35" transform="translate(0 5)"/><path d="{d}" fill="#33262c" transform="translate(0 7)"/>'
            f'<path d="{d}" fill="#8a6a58" transform="translate(0 3)"/><path d="{d}" fill="#7f8a5a" stroke="#f0d8a0"/></g>' + L.plant("pine", x - 10 * size, y - size, .6 * size) + L.plant("pine", x + 6 * size, y + 2 * size, .75 * size) + L.plant("bush", x + 18 * size, y, .6 * size))


def isle(seed, x, y):
    """An island with room for a town and the same shore as the large one."""
    r = Random(seed)
    d = L.smooth([(x + 68 * cos(a) * r.uniform(.88, 1.12), y + 36 * sin(a) * r.uniform(.88, 1.12)) for a in (i * tau / 14 for i in range(14))])
    water = "".join(f'<path d="{d}" fill="{c}" stroke="{c}" stroke-width="{w}" stroke-linejoin="round" opacity="{a}" transform="translate(0 {down})"/>' for c, w, a, down in SHALLOWS)
    return (f'{water}<path d="{d}" fill="#33262c" stroke="#33262c" stroke-width="2" transform="translate(0 11)"/><path d="{d}" fill="#8a6a58" stroke="#8a6a58" transform="translate(0 5)"/><path d="{d}" fill="#83905e" stroke="#f0d8a0" stroke-width="1.5"/>'
            + "".join(L.plant(kind, x + dx, y + dy, size) for kind, dx, dy, size in (("pine", -56, 4, .46), ("oak", -40, -14, .4), ("pine", 44, -14, .42), ("bush", 56, 4, .46), ("pine", -30, 24, .46), ("oak", 34, 22, .42))))


def ship(x, y, size, cloth):
    return (f'<g transform="translate({x} {y}) scale({size})"><path d="M-24 5Q0 9 30 4L24 8Q0 12-20 8Z" fill="#d8e4d8" opacity=".4"/><path d="M-16-4H14L20-8L15 4H-11Z" fill="#5c3324"/><path d="M-16-4H14L20-8L19-6L15-2H-15Z" fill="#a8703f"/><path d="M0-4V-36" stroke="#2a1a16" stroke-width="1.6"/>'
            f'<path d="M-13-9Q-18-22-10-33L8-31Q13-20 9-8Z" fill="#e8d8b4"/><path d="M2-32L8-31Q13-20 9-8L0-8.5Q5-20 2-32Z" fill="#9a7a5c"/><path d="M-15.5-15H11M-15.5-21.5H11M-13-27.5H10" stroke="#7a5a3c" stroke-width=".8"/><path d="M0-36l8 2-8 3z" fill="{cloth}"/></g>')


def fields(seed, x, y):
    """A few fields beside a town, some of them flooded."""
    r, out = Random(seed), ""
    for i in range(3):
        for j in range(3):
            if r.random() < .75:
                fx, fy = x + (i - j) * 11, y + (i + j) * 5.5
                out += f'<path d="M{n(fx)} {n(fy)}l10 5-10 5-10-5z" fill="{r.choice(("#7f9a58", "#a9a860", "#c99a7c", "#5f8090", "#6c8a50", "#b8a060"))}"/>'
    return f'<g stroke="#4a4630" stroke-opacity=".6">{out}</g>'


def pennant(x, y, cloth, size=1.0):
    return (f'<g transform="translate({n(x)} {n(y)}) scale({size})"><path d="M0 0V-27" stroke="#2a1a16" stroke-width="2.4"/><path d="M0-26Q6-28 11-26T22-26L17.5-20.5L22-15Q16-13 11-15T0-15Z" fill="{cloth}" stroke="{INK}" stroke-width="1.2"/>'
            '<path d="M1-24.5Q6-26.5 11-24.5" fill="none" stroke="#fff" stroke-opacity=".5"/><circle cy="-28" r="2" fill="#f2cf8c" stroke="#2a1a16" stroke-width=".8"/></g>')


CHOSEN = 7                                               # Reedwater
RANGES = ((252, 252, 5, 24, 1), (436, 372, 7, 25, 1), (590, 246, 4, 22, -1), (650, 412, 5, 22, 1), (152, 262, 3, 18, 1), (468, 480, 3, 20, -1), (750, 250, 3, 20, 1))
WOODS = ((540, 222, 34, 12, 10), (706, 262, 36, 12, 11), (560, 350, 30, 10, 7), (764, 356, 24, 8, 6), (690, 462, 30, 10, 7), (330, 246, 30, 8, 6), (170, 390, 24, 8, 5), (360, 500, 30, 8, 6), (430, 236, 24, 8, 5))
RIVERS = ([(276, 262, 1), (230, 276, 2), (196, 300, 2.5), (160, 290, 3), (110, 300, 4), (60, 312, 5)], [(420, 384, 1), (404, 412, 2), (420, 452, 2.5), (400, 500, 3), (404, 560, 4), (396, 640, 5)], [(606, 250, 1), (640, 276, 2), (626, 330, 2.5), (650, 372, 3), (622, 420, 4), (632, 486, 5), (640, 540, 6)])


def province_window(s, x, y):
    w, h = 290, 520
    name, country, *_ = PLACES[CHOSEN]
    s.skin("shadow", x - 16, y - 16, w + 32, h + 32)
    s.skin("panel", x, y, w, h)
    s.skin("title", x, y, w)
    s.text(x + w / 2, y + 30, name, 18, GOLD, "middle", True, 2)
    s.skin("close-normal", x + w - 46, y + 8)
    s.add("<!-- a view of the province -->")
    px, py, pw, ph = x + 20, y + 56, w - 40, 118
    s.add(f'<svg x="{px}" y="{py}" width="{pw}" height="{ph}" viewBox="0 0 250 118"><path d="M0 0H250V70H0Z" fill="url(#dusk)"/><path d="M0 58L30 34 48 46 80 18 112 50 140 36 176 56 214 26 250 54V70H0Z" fill="#8a7078"/><path d="M0 66L40 50 90 62 150 52 200 64 250 54V80H0Z" fill="#5f6a5c"/>'
          '<path d="M0 66Q60 60 120 66T250 64V118H0Z" fill="#6c7a52"/><path d="M250 74Q170 72 150 84T60 104Q30 110 20 118H190Q190 104 220 96T250 90Z" fill="#c08e78"/><path d="M250 80Q180 78 166 88T90 106Q60 112 56 118H170Q176 102 206 94T250 86Z" fill="#6c7c8c"/>'
          '<path d="M20 90v-13m4 14v-16m5 15v-11m160 16v-14m5 15v-17m5 16v-11m12 12v-14m-190 20v-12" stroke="#2f4638" stroke-width="1.6"/></svg>')
    s.put("city2", px + 88, py + 70, 1, city(2).svg(""))
    s.skin("frame", px - 4, py - 4, pw + 8, ph + 8)
    s.icon(f"crest-{country}", x + 18, y + 188, 40)
    s.text(x + 68, y + 205, "Belongs to the green country", 12)
    s.text(x + 68, y + 223, "Held for 41 days", 11, GREY)
    s.text(x + 20, y + 254, "Slow water, tall reeds, rice twice a year.", 12)
    s.text(x + 20, y + 272, "Whoever holds the weir holds the east.", 12)
    for i, (icon, label, value, colour) in enumerate((("castle", "Castles", "24 / 40", BEIGE), ("silver", "Silver", "1,200 an hour", BEIGE), ("iron", "Iron", "480 an hour", BEIGE), ("battle", "Open from level", "20", GREEN))):
        top = y + 288 + i * 36
        s.skin("row-normal", x + 20, top, w - 40, 35)
        s.icon(icon, x + 26, top + 4, 26)
        s.text(x + 62, top + 22, label, fill=GREY)
        s.text(x + w - 30, top + 22, value, fill=colour, align="end", bold=True)
    s.skin("button-normal", x + 20, y + 460, 92)
    s.text(x + 66, y + 483, "Visit", align="middle")
    s.skin("primary-normal", x + w - 170, y + 456, 150, 44)
    s.text(x + w - 95, y + 483, "Move here", 14, GOLD, "middle", True, 2)


def ground(s):
    """The island without its towns."""
    building.GRID = 1
    outlines, edges = lines()
    land = len(PLACES)
    s.defs.append(L.gradient("sea", [(0, "#8a7a80"), (.25, "#58707e"), (.6, "#2c4c5e"), (1, "#142c3c")]) + L.gradient("soil", [(0, "#bda676"), (.4, "#8f9460"), (1, "#566c4c")], 0, 120, 0, 640, ' gradientUnits="userSpaceOnUse"')
                  + L.gradient("dusk", [(0, "#33435a"), (.5, "#b0707a"), (1, "#f7c984")])
                  + L.mist_defs("#ffb46a") + L.tree_defs().replace('filter id="b', 'filter id="blur') + "".join(f'<path id="land-{i}" d="{d}"/>' for i, d in enumerate(outlines))
                  + '<g id="land">' + "".join(f'<use href="#land-{i}"/>' for i in range(land)) + "</g>"
                  + "".join(f'<clipPath id="in-{c}">' + "".join(f'<use href="#land-{i}"/>' for i in range(land) if PLACES[i][1] == c) + "</clipPath>" for c in CLOTH)
                  + '<clipPath id="shore">' + "".join(f'<use href="#land-{i}"/>' for i in range(land)) + "</clipPath>")
    s.add("<!-- sea and coast -->")
    r, waves = Random(3), ""
    for _ in range(110):
        x, y = r.uniform(0, 1152), r.uniform(60, 716)
        w = r.uniform(8, 26) * (.5 + y / 720)
        waves += f"M{x:.0f} {y:.0f}q{w / 2:.0f} {-w / 8:.0f} {w:.0f} 0".replace(" -", "-")
    s.add(f'<path d="M0 0H1152V720H0Z" fill="url(#sea)"/><ellipse cx="300" cy="90" rx="620" ry="150" fill="url(#mistffb46a)" opacity=".6"/><path d="{waves}" fill="none" stroke="#ffe0b0" stroke-opacity=".3" stroke-width="1.4" stroke-linecap="round"/>')
    s.add("".join(f'<use href="#land" fill="{c}" stroke="{c}" stroke-width="{w}" stroke-linejoin="round" opacity="{a}" transform="translate(0 {y})"/>' for c, w, a, y in SHALLOWS))
    s.add('<use href="#land" fill="#33262c" stroke="#33262c" stroke-width="2" transform="translate(0 11)"/><use href="#land" fill="#8a6a58" stroke="#8a6a58" transform="translate(0 5)"/><use href="#land" fill="url(#soil)" stroke="#f0d8a0" stroke-width="1.5"/>')
    for x, y, size in ((730, 590, .5), (588, 636, .5), (884, 596, .6), (40, 560, .7)):
        s.add(islet(x, y, size))
    for seed, (x, y) in enumerate(((652, 558), (806, 550))):
        s.add(isle(seed, x, y))
    s.add("<!-- countries: a veil, a rim of their colour, and a line where two of them meet -->")
    s.add('<g clip-path="url(#in-1)"><path d="M0 0H1152V720H0Z" fill="#c08a5a" opacity=".16"/></g><g clip-path="url(#in-2)"><path d="M0 0H1152V720H0Z" fill="#2f6a4a" opacity=".2"/></g>')
    for c, cloth in CLOTH.items():
        coast, border = ("".join(building.path(e, False) for (i, j), e in edges.items() if PLACES[i][1] == c and (j >= land if sea else j < land and PLACES[j][1] != c)) for sea in (True, False))
        s.add(f'<g clip-path="url(#in-{c})" fill="none" stroke="{cloth}"><path d="{coast}" stroke-width="16" stroke-opacity=".28" filter="url(#blur4)"/><path d="{border}" stroke-width="26" stroke-opacity=".4" filter="url(#blur4)"/><path d="{border}" stroke-width="6" stroke-opacity=".85"/></g>')
    inner = "".join(building.path(e, False) for (i, j), e in edges.items() if i < j < land and PLACES[i][1] == PLACES[j][1])
    outer = "".join(building.path(e, False) for (i, j), e in edges.items() if i < j < land and PLACES[i][1] != PLACES[j][1])
    s.add(f'<path d="{inner}" fill="none" stroke="#2a1a14" stroke-opacity=".55" stroke-width="1.6" stroke-dasharray="6 4"/><path d="{outer}" fill="none" stroke="{INK}" stroke-width="2"/>')
    s.add("<!-- rivers, roads, mountains, woods -->")
    water = "".join(L.smooth([q[:2] for q in run], False) for run in RIVERS)
    s.add(f'<g clip-path="url(#shore)" fill="none" stroke-linecap="round"><path d="{water}" stroke="#3a3a34" stroke-opacity=".35" stroke-width="8"/><path d="{water}" stroke="#6c8c9a" stroke-width="5"/><path d="{water}" stroke="#f7cf94" stroke-opacity=".5" stroke-width="1.4" transform="translate(-.8 0)"/></g>')
    roads = "".join(f"M{a[2]} {a[3] + 8}Q{(a[2] + b[2]) // 2 + 10} {(a[3] + b[3]) // 2 - 12} {b[2]} {b[3] + 8}" for a, b in ((PLACES[i], PLACES[j]) for i, j in ((0, 1), (0, 2), (0, 3), (3, 4), (5, 6), (5, 7), (5, 8), (8, 9), (10, 11), (10, 12), (10, 13), (13, 14))))
    s.add(f'<path d="{roads}" fill="none" stroke="#3a2a20" stroke-opacity=".4" stroke-width="4"/><path d="{roads}" fill="none" stroke="#d8bc88" stroke-width="2" stroke-dasharray="7 3"/>')
    things = [(y + k % 3 * 7 - 6, peak(k * 31 + x, x + (k - count / 2) * size * 1.15, y + k % 3 * 7 * way - 6 * way, size * (1.25 if k == count // 2 else 1))) for x, y, count, size, way in RANGES for k in range(count)]
    for i, (x, y, rx, ry, count) in enumerate(WOODS):
        q = Random(i)
        for _ in range(count):
            tx, ty = x + q.uniform(-rx, rx), y + q.uniform(-ry, ry)
            things.append((ty, L.plant(q.choice(("oak", "pine", "elm", "pine") if i < 5 else ("oak", "maple", "elm")), tx, ty, q.uniform(.36, .5))))
    meadows = ((272, 196), (404, 200), (500, 222), (252, 326), (166, 432), (280, 446), (310, 424), (596, 446), (520, 446), (390, 556), (536, 556), (650, 336), (528, 318), (756, 326))
    s.add('<g clip-path="url(#shore)">' + "".join(fields(i, x, y) for i, (x, y) in enumerate(meadows)) + "</g>")
    s.add("".join(t for _, t in sorted(things, key=lambda t: t[0])))


def world():
    s = Screen("Mock-up: the world map")
    ground(s)
    s.add("<!-- the chosen province -->")
    s.add(f'<use href="#land-{CHOSEN}" fill="#ffe2a0" fill-opacity=".2" stroke="{GOLD}" stroke-width="12" stroke-opacity=".3" stroke-linejoin="round"/><use href="#land-{CHOSEN}" fill="none" stroke="{INK}" stroke-width="5"/><use href="#land-{CHOSEN}" fill="none" stroke="{GOLD}" stroke-width="2.4"/>')
    s.add("<!-- towns, flags, names -->")
    small, large = city(1).svg(""), city(2).svg("")
    for i, (name, country, x, y) in sorted(enumerate(PLACES), key=lambda q: q[1][3]):
        capital = i % 5 == 0
        s.put("city2" if capital else "city", x, y, 1.15 if capital else .85, large if capital else small)
        s.add(pennant(x + (24 if capital else 18), y - (8 if capital else 5), CLOTH[country], 1 if capital else .8))
        s.skin("caption", x - 52, y + (28 if capital else 21), 104)
        s.text(x, y + (43 if capital else 36), name, 13 if capital else 12, GOLD if capital or i == CHOSEN else BEIGE, "middle", capital or i == CHOSEN)
    s.add(ship(740, 640, 1, CLOTH[3]) + ship(58, 470, .8, CLOTH[1]) + ship(806, 128, .6, CLOTH[2]))
    top_bar(s, 3)
    s.add("<!-- the three countries -->")
    s.skin("tooltip", 12, 630, 250, 78)
    for i, (count, title) in enumerate(((5, "Red"), (5, "Green"), (5, "Gold"))):
        s.icon(f"crest-{i + 1}", 26 + i * 78, 640, 40)
        s.text(72 + i * 78, 666, count, 14, bold=True)
        s.text(46 + i * 78, 697, title, 11, GREY, "middle")
    province_window(s, 850, 96)
    s.save(MOCKS / "world.svg")


if __name__ == "__main__":
    s = Screen("The island of Larkon")
    ground(s)
    s.save(IMG / "backgrounds" / "world.svg")
    world()
