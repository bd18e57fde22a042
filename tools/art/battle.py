"""The field on which battles are fought, at dusk, and a picture of a whole battle screen."""
from random import Random
import building
import landscape as L
from building import INK, mix, n
from folders import MOCKS
from mocks import flag, head
from screen import BEIGE, CORAL, GOLD, GREEN, GREY, HEAD, Screen
from skin import GRADES

building.GRID = 1                                        # less exact coordinates are enough for distant mountains
RED, GREEN_LAND, GOLD_LAND = "#b40000", "#00a000", "#e1a500"


def host(s, seed, x0, x1, y, cloth):
    """A distant army: ranks of men with spears, and its banners."""
    if "host" not in s.known:
        r, men, spears = Random(4), "", ""
        for i in range(11):
            x, y0 = i * 4.6 + r.uniform(-.8, .8), r.uniform(-1, 1)
            men += f"M{n(x - 1.7)} {n(y0)}q.2-6.6 1.7-7.4q1.5.8 1.7 7.4z"
            spears += f"M{n(x + 1.8)} {n(y0 - 2)}v{n(-r.uniform(9, 13))}" if i % 3 else ""
        s.drawing("host", f'<svg><path d="{spears}" stroke="#3a2e38" stroke-width=".8"/><path d="{men}" fill="#3f3540"/></svg>')
    r = Random(seed)
    for rank in range(3):
        for i in range(int((x1 - x0) / 50)):
            s.put("host", x0 + i * 50 + r.uniform(-6, 6), y + rank * 4, 1 + rank * .07)
    flags = "".join(f"M{x} {y}v-25l9 1.5-2 5 2 5-9-.5" for x in range(int(x0) + 16, int(x1), 44))
    s.add(f'<path d="{flags}" fill="{mix(cloth, "#5a4048", .25)}" stroke="#3a2e38" stroke-width=".8"/>')


def field(detail=1.0):
    """A plain between hills at dusk. The middle is left free for the armies."""
    W, H = L.W, L.H
    return "\n".join([
        L.defs([(0, "#10182a"), (.3, "#2f3d58"), (.55, "#7a6072"), (.78, "#d0704e"), (1, "#f9bd78")],
               [(0, "#d8a07a"), (.1, "#a3855e"), (.35, "#6c6a4a"), (.7, "#3d4a3c"), (1, "#1a2626")], [(0, "#f7cf94"), (1, "#1f3c4c")], (400, 236), False),
        f'<path d="M0 0H{W}V320H0Z" fill="url(#sky)"/><path d="M0 0H{W}V320H0Z" fill="url(#sun)"/>',
        L.clouds([(470, 96, 260, 9), (760, 130, 230, 7), (230, 158, 200, 7), (950, 84, 220, 8), (560, 178, 260, 5)], "#574f68", "#f0906a"), L.birds(640, 150, 6, 2, "#2c2c3e"),
        L.chain("m1", 8, [(40, 160, 170), (330, 185, 150), (760, 170, 190), (1080, 130, 200), (560, 200, 120)], 262, "#b07a70", "#6c5a70", "#eaa87c", .42, 2),
        L.mist(560, 262, 560, 24, .8),
        L.chain("m2", 22, [(1120, 176, 190), (-10, 170, 190), (180, 225, 110), (930, 226, 110)], 284, "#6e6470", "#39405a", "#c99a80", .5, 3),
        L.mist(540, 288, 620, 22, .9),
        f'<path d="M0 292C200 287 420 293 600 290S980 288 {W} 293V{H}H0Z" fill="url(#ground)"/>',
        L.conifers(5, [(0, 300), (210, 296), (300, 299)], "#6a5c58", 9), L.conifers(6, [(850, 299), (W, 296)], "#6a5c58", 9),
        L.hill("h1", [(-30, 352), (60, 316), (190, 312), (300, 336), (380, 400)], 90, "#a08a62", "#62643f"), L.hill("h2", [(770, 400), (860, 334), (980, 308), (1100, 312), (1180, 350)], 90, "#a08a62", "#62643f"),
        L.mist(420, 330, 520, 90, .55, "#ffb46a"),
        L.dabs(2, int(150 * detail), (0, 330, W, 715), ("#c09a66", "#87825a", "#2f4038", "#5c6a4a", "#4a4a3c"), 60, .34),
        L.grass(4, int(330 * detail), (-10, 330, W, H), "#d6c288", "#141f1e", .34),
    ])


def spark(s, x, y, size=1.0):
    """Marks the place where a blow lands."""
    if "spark" not in s.known:
        r = Random(5)
        rays = "".join(f'<path d="M8-1.4L{r.randint(18, 34)} 0L8 1.4Z" transform="rotate({i * 40 + r.randint(-12, 12)})"/>' for i in range(9))
        s.drawing("spark", f'<svg><g fill="#fff0b8">{rays}<circle r="9" fill="#ffb850" opacity=".8"/><circle r="5"/></g></svg>')
    s.put("spark", x, y, size)


def dust(x, y, size=1.0):
    return f'<g transform="translate({x} {y}) scale({n(size)})" fill="#d8b48a" opacity=".35"><circle r="7"/><circle cx="9" cy="1" r="5"/><circle cx="-9" cy="2" r="5.5"/><circle cx="17" cy="3" r="3"/></g>'


FLAME = ('<path d="M-9 2C-14-9-4-14-5-26C1-21 2-15 6-12C8-8 9-3 7 2Q0 5-9 2Z" fill="#e0562a"/><path d="M-6 2C-9-6-2-10-2-18C3-12 6-6 4 2Q0 4-6 2Z" fill="#ffa53c"/><path d="M-3 2C-4-3 0-5 0-10C3-6 3-2 2 2Q0 3-3 2Z" fill="#fff0b8"/>')


def fire(s, x, y, size=1.0, right=False):
    s.drawing("flame", f"<svg>{FLAME}</svg>")
    s.add(f'<use href="#{s.known["flame"]}" transform="matrix({n(-size if right else size)} 0 0 {n(size)} {n(x)} {n(y)})"/>')


def torch(s, x, y, size=1.0):
    """A fire basket on a tripod and its light on the ground."""
    s.add(f'<ellipse cx="{x}" cy="{y}" rx="{n(100 * size)}" ry="{n(30 * size)}" fill="url(#glow)" opacity=".6"/><circle cx="{x}" cy="{n(y - 48 * size)}" r="{n(34 * size)}" fill="url(#glow)" opacity=".7"/>'
          f'<g transform="translate({x} {y}) scale({n(size)})"><path d="M-9 1L-2-30H2L9 1M0-30V0" fill="none" stroke="#241a1e" stroke-width="2.4"/><path d="M-9-38H9L5-28H-5Z" fill="#2c2024"/><path d="M-9-38H0L-1-28H-5Z" fill="#6c4a3c"/></g>')
    fire(s, x, y - 38 * size, size * .9)


def embers(seed, count, x, y, rx, ry):
    """Sparks that fly up from a fire."""
    r, ds = Random(seed), ["", ""]
    for i in range(count):
        px, py, q = x + r.gauss(0, rx * .45), y + r.gauss(0, ry * .45), r.uniform(1, 2.8)
        ds[i % 2] += f"M{n(px)} {n(py)}l{n(q)} {n(-q)} {n(q * .7)} {n(q)} {n(-q * .8)} {n(q * .6)}z"
    return f'<path d="{ds[0]}" fill="#ffb850"/><path d="{ds[1]}" fill="#fff0b8"/>'.replace(" -", "-")


def army(s, title, country, name, force, x, cells, right=False):
    """The side panel of an army: its name and force, and where its commanders stand."""
    s.skin("tooltip", x, 8, 200, 254)
    flag(s, x + 14, 20, country)
    s.text(x + 42, 30, title, 13, bold=True)
    s.skin("gauge", x + 12, 40, 176, 14)
    s.skin("gauge-green" if force > .5 else "gauge-coral", x + 14, 42, round(172 * force), 10)
    s.text(x + 100, 51, name, 10, "#fff", "middle", True, 2)
    for i in range(9):
        cx, cy = x + 12 + i % 3 * 60, 64 + i // 3 * 63
        if i not in cells:
            s.skin("cell", cx, cy, 56, 56)
            continue
        who, grade, left, state = cells[i]
        s.portrait(who, cx + 3, cy + 3, 50, 50, HEAD, head(who), 4)
        s.skin(f"rim-{grade}", cx, cy, 56, 56)
        s.add(f'<path d="M{cx + 3} {cy + 49}h50v7h-50z" fill="{INK}"/><path d="M{cx + 4} {cy + 50}h{round(48 * left)}v5h-{round(48 * left)}z" fill="{GREEN if left > .5 else CORAL}"/><path d="M{cx + 4} {cy + 51}h{round(48 * left)}" stroke="#fff" stroke-opacity=".4"/>')
        if state == "acts":
            s.skin("cell-selected", cx - 2, cy - 2, 60, 60)
        if state == "target":
            s.add(f'<path d="M{cx - 1} {cy + 14}V{cy - 1}H{cx + 14}M{cx + 42} {cy - 1}H{cx + 57}V{cy + 14}M{cx + 57} {cy + 42}V{cy + 57}H{cx + 42}M{cx + 14} {cy + 57}H{cx - 1}V{cy + 42}" fill="none" stroke="{INK}" stroke-width="5"/>'
                  f'<path d="M{cx - 1} {cy + 14}V{cy - 1}H{cx + 14}M{cx + 42} {cy - 1}H{cx + 57}V{cy + 14}M{cx + 57} {cy + 42}V{cy + 57}H{cx + 42}M{cx + 14} {cy + 57}H{cx - 1}V{cy + 42}" fill="none" stroke="{CORAL}" stroke-width="2.4"/>')


def battle():
    s = Screen("Mock-up: the battle")
    s.put("field", 0, 0, text=f"<svg>{field(.35)}</svg>")
    s.defs.append('<linearGradient id="hurt" x1="0" y1="0" x2="0" y2="1"><stop offset=".2" stop-color="#fff0b8"/><stop offset=".6" stop-color="#ff9a3c"/><stop offset="1" stop-color="#d8452c"/></linearGradient>'
                  '<radialGradient id="glow"><stop stop-color="#ffb850" stop-opacity=".9"/><stop offset=".4" stop-color="#ff8a3c" stop-opacity=".4"/><stop offset="1" stop-color="#ff7a30" stop-opacity="0"/></radialGradient>')
    host(s, 1, 330, 530, 316, RED)
    host(s, 2, 650, 850, 316, GOLD_LAND)
    for x in (318, 846):
        torch(s, x, 350, .6)

    s.add("<!-- the armies -->")
    s.add('<ellipse cx="596" cy="500" rx="230" ry="120" fill="url(#glow)" opacity=".5"/>')
    cast = [("commander-horse", "Stand", 1, 196, 520, 2.1, RED, True), ("commander", "Stand", 2, 958, 536, 2.2, GOLD_LAND, False)]
    for i in range(5):
        y, k = 378 + i * 50, 1.05 + i * .13
        cast += [("heavy", "Attack", (4, 3, 4, 5, 3)[i], 588 - 48 * k, y, k, RED, True), ("heavy", "Move", (1, 4, 6)[i % 3], 584 - (138 + 14 * (i % 2)) * k, y - 12, k, RED, True),
                 ("spear", *(("Hit", 1), ("Dead", 2), ("Hit", 0), ("Dead", 5), ("Hit", 1))[i], 592 + 32 * k, y + 4, k, GOLD_LAND, False), ("spear", "Stand", i % 2 * 2, 600 + (116 + 14 * (i % 2)) * k, y - 12, k, GOLD_LAND, False)]
    flames = [(int(594 + dx * (1 + i * .13)), 376 + i * 50 + dy, (.9 + i * .13) * k) for i in range(5) for dx, dy, k in ((-2, -3, 1), (9, -2, 1.5), (20, -4, 1.1), (70, -5, .9), (80, -4, 1.3))]
    for q in sorted(cast + flames, key=lambda q: q[4] if len(q) > 3 else q[1]):
        (s.figure if len(q) > 3 else lambda x, y, k: fire(s, x, y, k, x % 2))(*q)
    for x, y, k in ((602, 352, .8), (620, 450, 1), (640, 546, 1.2)):
        spark(s, x, y, k)
    s.add(embers(3, 70, 610, 420, 130, 150) + dust(430, 450) + dust(380, 548, 1.4))

    s.add("<!-- what just happens -->")
    s.skin("caption", 352, 92, 448, 44)
    s.text(576, 123, "Ember Charge", 26, GOLD, "middle", True, 4)
    for x, y, words, size, colour in ((668, 292, "-1,284", 44, "url(#hurt)"), (800, 330, "-312", 24, "#ffd0a0")):
        s.text(x, y, words.replace("-", "\u2212"), size, colour, "middle", True, 6)

    s.add("<!-- whose turn it is -->")
    s.skin("tooltip", 232, 8, 688, 66)
    s.text(250, 36, "Round 3", 14, GOLD, bold=True)
    s.text(250, 56, "Dusk, clear", 11, GREY)
    order = (("hadru", RED), ("omuk", GOLD_LAND), ("sorane", RED), ("tarkhai", GOLD_LAND), ("yevin", RED), ("maroha", RED), ("omuk", GOLD_LAND), ("hadru", RED), ("sorane", RED))
    x = 352
    for i, (who, cloth) in enumerate(order):
        w = 52 if i == 0 else 42
        y = 41 - w / 2
        s.portrait(who, x + 2, y + 2, w - 4, w - 4, HEAD, head(who), 4)
        s.skin("rim-4" if i == 0 else "rim-1", x, y, w, w)
        s.add(f'<path d="M{x + 3} {n(y + w - 8)}h{w - 6}v5h-{w - 6}z" fill="{cloth}" stroke="{INK}"/>')
        if i == 0:
            s.skin("cell-selected", x - 2, y - 2, w + 4, w + 4)
            s.add(f'<path d="M{x + w + 7} 34l8 7-8 7z" fill="{GOLD}" stroke="{INK}"/>')
        x += w + (26 if i == 0 else 20)

    s.add("<!-- both armies and their formations -->")
    army(s, "Arden of Karsu", RED, "18,420", .76, 12, {1: ("hadru", 5, .84, "acts"), 3: ("yevin", 3, .62, ""), 4: ("sorane", 4, 1, ""), 8: ("maroha", 6, .9, "")})
    army(s, "Ostrel the Grey", GOLD_LAND, "9,060", .41, 940, {1: ("omuk", 2, .3, "target"), 5: ("tarkhai", 4, .72, "")})

    s.add("<!-- orders -->")
    s.skin("tooltip", 232, 612, 688, 98)
    s.portrait("hadru", 248, 628, 66, 66, HEAD, head("hadru"), 5)
    s.skin("rim-5", 245, 625, 72, 72)
    s.text(330, 642, "Hadru", 14, GRADES[4], bold=True)
    s.text(330, 659, "Heavy foot", 11, GREY)
    for i in range(7):
        s.add(f'<path d="M{336 + i * 15} 668l6 7-6 7-6-7z" fill="{"#3296ff" if i < 5 else "#12181a"}" stroke="{INK}" stroke-width="1.5"/>' + (f'<path d="M{333 + i * 15} 674l3-4" stroke="#c8e4ff" stroke-width="1.3"/>' if i < 5 else ""))
    s.text(330, 699, "5 action points", 11, BEIGE)
    for i, (icon, cost, state) in enumerate((("battle", 0, ""), ("fire", 3, "on"), ("shield", 2, ""), ("banner", 4, ""), ("medicine", 6, "off"))):
        x = 456 + i * 74
        s.skin("cell", x, 622)
        s.icon(icon, x + 8, 630, 48, ' opacity=".35"' if state == "off" else "")
        if state == "on":
            s.skin("cell-selected", x, 622)
        if cost:
            s.add(f'<path d="M{x + 52} 672l11 12-11 12-11-12z" fill="{"#1d5fae" if state != "off" else "#2a2421"}" stroke="{INK}" stroke-width="2"/>')
            s.text(x + 52, 688, cost, 11, "#fff" if state != "off" else "#6f6658", "middle", True)
    s.skin("button-normal", 832, 624, 76)
    s.text(870, 647, "Defend", align="middle")
    s.skin("button-normal", 832, 664, 76)
    s.text(870, 687, "Wait", align="middle")
    for x, words, state in ((940, "Speed 2", "hover"), (1008, "Auto", "normal"), (1076, "Give up", "normal")):
        s.skin(f"button-{state}", x, 674, 64)
        s.text(x + 32, 697, words, fill="#fff0d0" if state == "hover" else BEIGE, align="middle")
    s.skin("tooltip", 12, 644, 208, 66)
    for i, (who, words, colour) in enumerate((("Hadru", "strikes Omuk", BEIGE), ("Omuk", "loses 1,284 men", CORAL))):
        s.add(f'<text x="24" y="{667 + i * 20}" font-size="12" fill="{colour}"><tspan font-weight="bold">{who}</tspan><tspan dx="5">{words}</tspan></text>')
    s.save(MOCKS / "battle.svg")


if __name__ == "__main__":
    battle()
