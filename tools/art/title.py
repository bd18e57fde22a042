"""The name of the game as drawn lettering (content/Img/title/name.svg), the landscape behind it, and mock-ups of the start screens."""
from math import hypot
from random import Random
import building
import landscape as L
import town
from building import INK, n
from folders import IMG, MOCKS, write
from screen import BEIGE, CORAL, GOLD, GREEN, GREY, Screen


# Letters are between 0 (top) and 100 (foot), drawn with a broad brush.
def stroke(x0, y0, x1, y1, w0, w1, a0=0.0, a1=0.0, waist=.6):
    """A stroke that is thinner in the middle; a0 and a1 slant its ends."""
    length = hypot(x1 - x0, y1 - y0)
    dx, dy = (x1 - x0) / length, (y1 - y0) / length
    m = (w0 + w1) / 4 * waist

    def at(x, y, side, half, slant=0.0):
        return f"{n(x - dy * half * side + dx * slant * side)} {n(y + dx * half * side + dy * slant * side)}"
    mid = (x0 + x1) / 2, (y0 + y1) / 2
    return f"M{at(x0, y0, 1, w0 / 2, a0)}Q{at(*mid, 1, m)} {at(x1, y1, 1, w1 / 2, a1)}L{at(x1, y1, -1, w1 / 2, a1)}Q{at(*mid, -1, m)} {at(x0, y0, -1, w0 / 2, a0)}Z".replace(" -", "-")


STEM = stroke(14, 1, 14, 100, 25, 26, 4, -1)
LETTERS = {                                              # width, strokes
    "L": (70, STEM, "M2 101V87Q34 91 54 74Q60 68 72 65Q69 84 63 101Z"),
    "A": (106, "M44-9L60-6Q50 48 26 101L0 98Q33 50 44-9Z", "M42-9L60-6Q74 48 106 96L79 103Q62 54 42-9Z", "M0 73Q22 71 31 63H73Q83 71 104 72L98 83Q82 84 69 76H35Q23 84 5 85Z"),
    "R": (84, STEM, "M1.5 5L26-3Q73-7 73 27Q73 51 36 58L24 59V47Q51 44 50 28Q49 12 24 13Z", "M28 51L48 46Q60 74 87 90Q80 96 77 103Q56 100 45 87Q34 73 28 51Z"),
    "K": (88, STEM, "M22 55Q46 36 54-1Q66-5 80-5Q77 14 64 28Q50 42 34 56Z", "M28 51L45 38Q58 73 92 90Q85 96 82 104Q60 100 47 85Q36 71 28 51Z"),
    "O": (108, "M54-3C86-3 104 20 104 50C104 82 84 104 52 104C20 104 3 82 3 52C3 22 22-3 54-3ZM56 12C36 12 27 28 27 52C27 76 36 90 53 90C72 90 82 74 82 49C82 26 74 12 56 12Z", "M54 35L66 51L54 67L42 51Z"),
    "N": (90, stroke(13, 2, 13, 100, 20, 22, 4, -1), "M3 6L23.5-2Q52 44 88 82L87 104L70 102Q42 52 3 6Z", "M68 2L89-9Q83 48 87 104L70 102Q75 52 68 2Z"),
}


def name():
    x, paths = 0, []
    for letter in "LARKON":
        width, *strokes = LETTERS[letter]
        paths += [f'<path d="{d}" transform="translate({x} 0)"/>' for d in strokes]
        x += width + 8
    span = ' gradientUnits="userSpaceOnUse"'
    return x - 8, (f'<defs><g id="letters" fill-rule="evenodd">{"".join(paths)}</g><clipPath id="inside" clip-rule="evenodd">{"".join(paths)}</clipPath>'
                   + L.gradient("face", [(0, "#fff0b8"), (.45, "#f2b64c"), (1, "#b06a2c")], 0, 0, 0, 100, span) + "</defs>"
                   f'<use href="#letters" fill="#0a0605" stroke="#0a0605" stroke-width="15" stroke-linejoin="round"/><use href="#letters" fill="#c8984e" stroke="#c8984e" stroke-width="7" stroke-miterlimit="2"/>'
                   f'<use href="#letters" fill="{INK}" stroke="{INK}" stroke-width="4.6" stroke-miterlimit="2"/><use href="#letters" fill="#fffbe0"/><g clip-path="url(#inside)"><use href="#letters" fill="url(#face)" transform="translate(1.6 1.8)"/>'
                   f'<path d="M-10 80L40 56 74 74 120 44 158 70 196 58 250 84 300 50 346 76 392 54 430 72 486 42 530 70 600 44V110H-10Z" fill="#a04a24" opacity=".4"/>'
                   f'<path d="M-10 96L30 78 80 92 130 74 190 94 240 80 290 96 350 78 410 94 460 76 510 92 600 76V110H-10Z" fill="#5c1a15" opacity=".5"/></g>')


def lettering():
    width, drawing = name()
    return f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="-12 -20 {width + 24} 136" width="{width + 24}" height="136">\n<title>The name of the game</title>\n{drawing}\n</svg>\n'


def vista():
    """A river valley at dusk. The crag at (800, 420) is free for the castle, the near ridge for a figure."""
    W, H = L.W, L.H
    return "\n".join([
        L.defs([(0, "#0f1728"), (.3, "#2a3a56"), (.55, "#75657a"), (.78, "#d77750"), (1, "#fbc880")],
               [(0, "#d9a583"), (.1, "#9c8f70"), (.3, "#56694f"), (.65, "#2f4640"), (1, "#14201f")], [(0, "#fbd090"), (.25, "#cf8f72"), (.55, "#5a6478"), (1, "#1f3c4c")], (430, 262)),
        f'<path d="M0 0H{W}V340H0Z" fill="url(#sky)"/><path d="M0 0H{W}V340H0Z" fill="url(#sun)"/>',
        L.clouds([(330, 150, 260, 9), (720, 120, 240, 8), (120, 196, 200, 7), (980, 160, 230, 8), (520, 214, 230, 5)], "#5c5470", "#f39a6c"),
        L.chain("m1", 5, [(120, 196, 170), (300, 226, 120), (640, 188, 170), (980, 150, 210), (800, 214, 130)], 290, "#b58078", "#735f74", "#efb082", .42, 2),
        f'<path d="M0 292H{W}V340H0Z" fill="#e8b488"/>', L.mist(520, 292, 560, 26, .8),
        L.chain("m2", 17, [(1110, 176, 210), (10, 214, 170), (200, 258, 110), (920, 236, 120)], 314, "#7c6c76", "#454a64", "#d4a080", .48, 3),
        L.mist(480, 316, 620, 26, .9), L.birds(556, 226, 6, 3, "#3c3648"), L.birds(612, 250, 3, 7, "#3c3648"),
        f'<path d="M0 322C240 316 420 324 620 320S980 318 {W} 324V{H}H0Z" fill="url(#ground)"/>',
        L.conifers(3, [(0, 330), (240, 326), (330, 331)], "#6b6266", 9), L.conifers(4, [(930, 331), (W, 326)], "#6b6266", 9),
        L.dabs(2, 60, (0, 340, W, 620), ("#b08f68", "#7c805a", "#2a4040", "#5c7058"), 46, .3),
        L.hill("h0", [(-40, 400), (70, 356), (220, 350), (350, 380), (460, 450)], 110, "#9a8a66", "#4f6450"),
        L.row(9, ["oak", "pine", "elm"], [(20, 372), (210, 352), (330, 378)], 20, (.5, .7)),
        L.paddies(276, 402, 4, 3, 22, 5), L.paddies(1050, 372, 4, 3, 20, 9),
        L.hill("h1", [(560, 560), (610, 446), (690, 388), (800, 372), (920, 384), (1020, 436), (1190, 480)], 250, "#a8966a", "#43584a", .8),
        L.river([(500, 328, 2), (560, 332, 5), (610, 342, 9), (600, 360, 14), (530, 384, 20), (470, 420, 30), (490, 470, 42), (560, 530, 56), (610, 620, 80), (600, 760, 110)], "url(#water)"),
        "<!-- the road over the bridge to the gate -->",
        L.roads(9, [(236, 700), (330, 560), (392, 486), (436, 452)], [(520, 436), (580, 452), (650, 468), (728, 462)], [(650, 468), (700, 520), (800, 566), (930, 592), (1110, 600)]),
        f'<path d="M436 462Q480 446 526 448L520 456Q480 456 446 470Z" fill="{INK}" opacity=".45"/><path d="M428 446Q478 412 528 434L530 443Q480 424 434 456Z" fill="#a87444"/><path d="M434 456Q480 424 530 443L530 447Q480 430 436 461Z" fill="#4a2f24"/>'
        f'<path d="M430 448V438M446 438V427M463 430V419M480 426V415M497 426V415M513 430V419M528 437V427" stroke="#5c3324" stroke-width="2.4"/><path d="M428 438Q478 401 530 427" fill="none" stroke="#d99a5c" stroke-width="2.2"/>',
        *(L.grove(*g) for g in ((11, ["oak", "pine", "bush", "elm"], 8, (420, 520, 40, 22), (.8, 1.1)), (12, ["oak", "pine", "rock", "bush"], 8, (640, 426, 34, 14), (.5, .7)), (13, ["pine", "rock", "oak", "maple"], 11, (1010, 436, 44, 20), (.7, 1)),
                                (14, ["oak", "maple", "elm", "bush"], 9, (1090, 560, 60, 24), (1, 1.4)), (15, ["rock", "bush", "pine"], 8, (880, 500, 70, 8), (.6, .9)), (16, ["elm", "oak", "bush"], 6, (452, 590, 16, 16), (1, 1.3)), (17, ["maple", "oak", "bush"], 6, (390, 360, 50, 8), (.5, .7)))),
        L.mist(330, 360, 420, 100, .5, "#ffb46a"), L.mist(760, 336, 460, 16, .5),
        *(L.plant("folk", x, y, k, c) for x, y, k, c in ((372, 516, 1.1, "#2f5a6c"), (352, 540, 1.2, "#8a6a44"), (562, 450, .8, "#a33a2c"), (574, 452, .8, "#b4aca0"), (684, 462, .8, "#2f5a6c"), (760, 560, 1, "#563e68"), (1000, 600, 1.2, "#8a6a44"))),
    ])


def ridge():
    """The near ridge, dark against the valley."""
    r = [(-40, 552), (50, 530), (180, 530), (290, 566), (420, 630), (620, 672), (860, 668), (1020, 634), (1200, 580)]
    return (L.gradient("near", [(0, "#3a4a3e"), (.35, "#1d2b29"), (1, "#0c1416")], 0, 524, 0, 720, ' gradientUnits="userSpaceOnUse"')
            + f'<path d="{L.smooth(r, False)}V760H-40Z" fill="url(#near)"/><path d="{L.smooth(r, False)}" fill="none" stroke="#e8b27a" stroke-opacity=".55" stroke-width="2"/>'
            + L.grass(8, 120, (-10, 590, 440, 716), "#b9a878", "#050b0c", .3) + L.grass(9, 90, (820, 650, 1160, 716), "#b9a878", "#050b0c", .3))


def near_pine():
    """An old pine that leans into the picture from its lower right corner. Its foot is at 0,0."""
    r = Random(6)
    out = ('<path d="M-16 6C-8-40 14-64-2-108S-46-170-30-232L-23-232C-34-172 10-150 14-106S10-50 14 6Z" fill="#1c1416"/><path d="M-13 4C-6-40 12-64-4-108S-46-170-30-231" fill="none" stroke="#8a5a44" stroke-width="2"/>'
           '<path d="M0-104C-20-112-52-104-70-112M4-120C20-140 38-140 52-150M-24-170C-44-176-60-170-76-178" fill="none" stroke="#1c1416" stroke-width="6"/>')
    for x, y, w in ((48, -146, 66), (-66, -108, 62), (-74, -174, 50), (20, -190, 62), (-30, -226, 58)):
        h, top, low = w * .5, "", ""
        steps = 7
        for i in range(steps):                               # a cloud of needles, round above and ragged below
            top += f"q{n(w * 2 / steps * .4)} {n(-h * (.62 if i < steps / 2 else .1) * r.uniform(.7, 1.2))} {n(w * 2 / steps)} {n(h * .3 * (i - 3) / 3)}"
            low += f"l{n(-w * 2 / steps * .3)} {n(r.uniform(3, 7))} {n(-w * 2 / steps * .7)} {n(-r.uniform(3, 7))}"
        body = f"M{n(x - w)} {y}{top}{low}z".replace(" -", "-")
        needles = "".join(f"M{n(x + u * w)} {n(y - h * (1 - u * u) * r.uniform(.2, .75))}l{n(r.uniform(-5, -2))} {n(r.uniform(4, 7))}" for u in (-.8, -.6, -.45, -.3, -.1, .05, .2, .4, .55, .75))
        out += "".join(f'<path d="{body}" fill="{c}"' + (f' transform="translate({n(x - kx * x - w * g)} {n(y - ky * y - h * g * 2.4)}) scale({kx} {ky})"/>' if g else "/>") for c, kx, ky, g in (("#12242a", 1, 1, 0), ("#24433f", .86, .74, .05), ("#4a7059", .66, .36, .13)))
        out += f'<path d="{needles}" stroke="#b5c286" stroke-opacity=".4" stroke-width="1.3" stroke-linecap="round"/>'
    return out


def start(title):
    """The landscape of the start screens with the castle, the town and a rider. More can be added to the result."""
    building.GRID = .5
    s = Screen(title)
    s.put("vista", 0, 0, text=f"<svg>{vista()}</svg>")
    house = town.house().svg("")
    for x, y, size in ((640, 452, .5), (690, 480, .6), (620, 500, .62), (940, 470, .6), (1000, 488, .66)):
        s.put("house", x, y, size, house)
    s.put("castle", 810, 420, .98, town.castle().svg(""))
    for x, y, size in ((704, 520, .8), (760, 545, .9), (880, 536, .86), (940, 560, .95)):
        s.put("house", x, y, size, house)
    s.put("ridge", 0, 0, text=f"<svg>{ridge()}</svg>")
    s.put("near pine", 1104, 716, text=f"<svg>{near_pine()}</svg>")
    for x, y, height in ((700, 462, 30), (905, 520, 40), (1006, 462, 34)):
        s.add(L.smoke(x, y, height))
    s.figure("spear", "Stand", 0, 70, 552, 1.8, right=True)
    s.figure("commander-horse", "Stand", 0, 200, 566, 2.4, right=True)
    return s


def loading():
    s = start("Mock-up: the title screen")
    width = name()[0]
    s.put("name", 576 - width * .56, 60, 1.12, lettering())
    s.skin("caption", 276, 606, 600, 26)
    s.text(576, 624, "Heavy foot hold a gate against twice their number. Let them stand in front.", align="middle")
    s.skin("gauge", 356, 644, 440, 16)
    s.skin("gauge-gold", 358, 646, 282, 12)
    s.text(576, 656, "64 %", 11, "#fff", "middle", True, 2.5)
    s.text(576, 682, "Unrolling the maps", 12, BEIGE, "middle", halo=2.5)
    s.text(1140, 708, "1.0.3", 11, GREY, "end", halo=2.5)
    s.save(MOCKS / "title.svg")


DIM = '<radialGradient id="dim" cx=".5" cy=".55" r=".7"><stop offset=".1" stop-color="#05070a" stop-opacity=".6"/><stop offset=".75" stop-color="#05070a" stop-opacity=".12"/><stop offset="1" stop-color="#05070a" stop-opacity=".3"/></radialGradient>'
SHADE = '<path d="M0 0H1152V720H0Z" fill="url(#dim)"/>'


def window(s, title, x, y, width, height):
    """A window over the darkened landscape, below the name."""
    s.add(SHADE)
    s.defs.append(DIM)
    s.put("name", 576 - name()[0] * .41, 34, .82, lettering())
    s.skin("shadow", x - 16, y - 16, width + 32, height + 32)
    s.skin("panel", x, y, width, height)
    s.skin("title", x, y, width)
    s.text(x + width / 2, y + 30, title, 18, GOLD, "middle", True, 2)


def login():
    s = start("Mock-up: the login window")
    x, y, w, h = 396, 236, 360, 268
    window(s, "Enter the realm", x, y, w, h)
    for top, label, value, state in ((68, "Name", "arden", "field"), (132, "Password", "&#8226;" * 9, "field-focus")):
        s.text(x + 28, y + top + 8, label, 12, GREY)
        s.skin(state, x + 28, y + top + 14, w - 56, 32)
        s.text(x + 40, y + top + 35, value, 13 if state == "field" else 15)
    s.add(f'<path d="M{x + 122} {y + 154}v16" stroke="{GOLD}" stroke-width="1.5"/>')
    s.skin("primary-normal", x + 28, y + 198, w - 56, 48)
    s.text(x + w / 2, y + 228, "Enter", 16, GOLD, "middle", True, 2)
    s.save(MOCKS / "login.svg")


def servers():
    s = start("Mock-up: the server list")
    x, y, w, h = 336, 200, 480, 414
    window(s, "Choose a realm", x, y, w, h)
    s.skin("well", x + 20, y + 54, w - 40, 286)
    for i, (title, mood, colour, load, state) in enumerate((("Ferra", "Quiet", GREEN, .22, "selected"), ("Hollow Reed", "Lively", BEIGE, .64, "normal"), ("Saltgate", "Full", CORAL, .97, "hover"), ("Old Marches", "Lively", BEIGE, .58, "normal"), ("Winterford", "Closed", "#6f6658", 0, "normal"))):
        top = y + 62 + i * 54
        s.skin(f"row-{state}", x + 28, top, w - 56, 53)
        s.icon("castle", x + 38, top + 8, 36, "" if load else ' opacity=".35"')
        s.text(x + 90, top + 31, title, 13, GOLD if state == "selected" else BEIGE if load else colour, bold=True)
        s.text(x + w - 44, top + (22 if load else 31), mood, 12, colour, "end")
        if load:
            s.skin("gauge", x + w - 164, top + 30, 120, 10)
            s.skin("gauge-green" if load < .9 else "gauge-coral", x + w - 162, top + 32, round(116 * load), 6)
    s.skin("button-normal", x + 20, y + 358, 130)
    s.text(x + 85, y + 381, "Change account", align="middle")
    s.skin("primary-normal", x + w - 190, y + 352, 170, 44)
    s.text(x + w - 105, y + 379, "Enter", 16, GOLD, "middle", True, 2)
    s.save(MOCKS / "servers.svg")


if __name__ == "__main__":
    write(IMG / "title" / "name.svg", lettering().replace("/><", "/>\n<"))
    start("Landscape of the start").save(IMG / "title" / "start.svg")
    write(IMG / "title" / "dim.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1152 720" width="1152" height="720">\n<title>What dims the title behind a window</title>\n<defs>{DIM}</defs>\n{SHADE}\n</svg>\n')
    loading()
    login()
    servers()
