"""Pictures for loading screens. Run it to draw them into content/Img/title."""
from random import Random
import building
import landscape as L
import town
from battle import embers, fire, host
from building import INK, n
from folders import IMG
from screen import Screen
from world import ship

W, H = L.W, L.H
RED, GOLD, FREE = "#b40000", "#e1a500", "#f0e6be"


def sea(seed, top, colour="#ffe0b0", count=120, opacity=.4):
    """Light on waves, larger when nearer."""
    r, d = Random(seed), ""
    for _ in range(count):
        y = top + (H - top) * r.random() ** 1.6
        w = 4 + 40 * (y - top) / (H - top) * r.uniform(.5, 1.2)
        d += f"M{r.uniform(0, W):.0f} {y:.0f}q{w / 2:.0f} {-w / 9:.0f} {w:.0f} 0q{-w / 2:.0f} {w / 12:.0f} {-w:.0f} 0z"
    return f'<path d="{d.replace(" -", "-")}" fill="{colour}" opacity="{opacity}"/>'


def glow(key, colour, x, y, rx, ry, opacity=.8):
    return (f'<radialGradient id="{key}"><stop stop-color="{colour}" stop-opacity=".95"/><stop offset=".35" stop-color="{colour}" stop-opacity=".4"/><stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>'
            f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry}" fill="url(#{key})" opacity="{opacity}"/>')


def rocks(seed, points, size=1.0):
    """Boulders along a shore."""
    r = Random(seed)
    return "".join(L.plant("rock", x + r.uniform(-6, 6), y + r.uniform(-3, 3), size * r.uniform(.7, 1.5)) for x, y in points)


def lamp(x, y, size):
    """The harbour lamp of Ternholm: a stone tower with a fire behind glass."""
    return (f'<g transform="translate({x} {y}) scale({size})"><path d="M-17 0L-11-92H11L17 0Z" fill="#94857b"/><path d="M2-92H11L17 0H4Z" fill="#5a535a"/><path d="M-16-18H16M-15-36H15M-14-54H14M-12.5-72H12.5" stroke="{INK}" stroke-opacity=".35"/>'
            f'<path d="M-15-92H15V-97H-15Z" fill="#47262b"/><path d="M-9-97H9V-113H-9Z" fill="#fff0b8"/><path d="M-9-97V-113M-3-97V-113M3-97V-113M9-97V-113" stroke="#47262b" stroke-width="1.6"/><path d="M-16-112Q-8-116 0-128Q8-116 16-112Z" fill="#2a3641"/><path d="M-16-112Q-8-116 0-128L0-112Z" fill="#566770"/>'
            f'<path d="M-4 0V-12Q0-17 4-12V0Z" fill="#2a1512"/><path d="M-14-30L-10-88" stroke="#ffd9a0" stroke-opacity=".6" stroke-width="1.2"/></g>')


def harbour():
    """Ternholm at night, with one lamp and three boats."""
    s = Screen("Loading: the harbour of Ternholm")
    s.defs.append(L.defs([(0, "#0b1220"), (.35, "#1d2c46"), (.65, "#4a4a66"), (.88, "#a06a64"), (1, "#dca078")], [(0, "#6a6452"), (.3, "#3c4a40"), (1, "#121c1e")], [(0, "#d09a78"), (.12, "#7a6a74"), (.4, "#34485c"), (1, "#0e1c28")], (300, 262))[6:-7])
    r = Random(2)
    stars = "".join(f"M{r.uniform(0, W):.0f} {r.uniform(4, 170):.0f}h{r.choice((1, 1, 2))}" for _ in range(90))
    s.add(f'<path d="M0 0H{W}V320H0Z" fill="url(#sky)"/><path d="{stars}" stroke="#fff0d8" stroke-opacity=".6" stroke-width="1.3" stroke-linecap="round"/><path d="M0 0H{W}V320H0Z" fill="url(#sun)" opacity=".7"/>')
    s.add(L.clouds([(260, 186, 260, 7), (700, 140, 240, 7), (980, 200, 220, 6)], "#3a3c56", "#b87866"))
    s.add(L.chain("m1", 12, [(90, 230, 150), (330, 250, 120), (560, 256, 90)], 292, "#6a5a68", "#3c3f56", "#b88874", .4, 2) + L.mist(300, 292, 520, 20, .6))
    s.add(f'<path d="M0 292H{W}V{H}H0Z" fill="url(#water)"/>' + sea(4, 296, count=170) + glow("path", "#ffb850", 770, 470, 60, 210, .3))
    for x, y, size in ((150, 392, 1.1), (286, 366, .85), (60, 350, .7)):
        s.add(ship(x, y, size, "#3a3440").replace("#e8d8b4", "#5d5c6a").replace("#9a7a5c", "#3f4154").replace("#a8703f", "#4c3a3a").replace("#5c3324", "#2c2226"))
    s.add("<!-- the isle -->")
    crest = [(548, 476), (610, 440), (720, 412), (830, 376), (960, 352), (1080, 350), (1200, 340)]
    shore = [(548, 476), (600, 506), (690, 524), (790, 534), (880, 566), (980, 592), (1090, 640), (1200, 668)]
    land = L.smooth(crest, False) + "L" + L.smooth(shore[::-1], False)[1:] + "Z"
    s.defs.append(L.gradient("isle", [(0, "#8a8058"), (.35, "#4c5440"), (1, "#1c2a28")], 0, 340, 0, 660, ' gradientUnits="userSpaceOnUse"')
                  + L.gradient("beam", [(0, "#ffd98e", 0), (1, "#ffd98e")], 150, 0, 700, 0, ' gradientUnits="userSpaceOnUse"').replace('y2="700"', 'y2="0"'))
    s.add(f'<path d="{land}" fill="#e8c8a0" stroke="#e8c8a0" stroke-width="9" opacity=".22" transform="translate(0 30)"/><path d="{land}" fill="#1c1a22" transform="translate(0 24)"/><path d="{land}" fill="#4c4044" transform="translate(0 12)"/>'
          f'<path d="{land}" fill="url(#isle)"/><path d="{L.smooth(shore, False)}" fill="none" stroke="#d8a878" stroke-opacity=".6" stroke-width="2"/>')
    s.add(L.grove(5, ["pine", "oak", "rock"], 9, (1060, 372, 90, 10), (.6, .9)))
    s.put("castle", 930, 446, .78, town.castle(FREE).svg(""))
    house = town.house().svg("")
    for x, y, size in ((1096, 478, .8), (1040, 536, .9), (1118, 556, 1)):
        s.put("house", x, y, size, house)
    s.add(rocks(3, [(560, 494), (606, 518), (660, 532), (720, 540), (800, 550), (872, 580), (950, 604)], 1.1))
    s.add(glow("halo", "#ffd070", 700, 330, 190, 150, .75) + f'<path d="M700 326L180 372 190 420Z" fill="url(#beam)" opacity=".3"/>' + lamp(700, 452, 1.15))
    s.add(L.smoke(1096, 460, 34) + L.smoke(1120, 534, 40))
    s.add("<!-- the quay -->")
    s.add(f'<path d="M-20 640L420 600L520 624L520 646L300 760H-20Z" fill="#2a2428"/><path d="M-20 640L420 600L520 624L60 690L-20 684Z" fill="#6a5a50"/><path d="M-20 640L420 600L520 624" fill="none" stroke="#e0b088" stroke-width="1.8"/>'
          + "".join(f'<path d="M{x} {y}l56 10" stroke="{INK}" stroke-opacity=".4"/>' for x, y in ((20, 638), (90, 632), (160, 626), (230, 620), (300, 614), (370, 608))))
    s.add("".join(f'<path d="M{x} {y}v-22" stroke="#3a2824" stroke-width="8" stroke-linecap="round"/><path d="M{x - 2} {y}v-22" stroke="#8a6a54" stroke-width="2"/>' for x, y in ((430, 624), (500, 640))))
    s.figure("spear", "Stand", 0, 150, 668, 1.7, FREE)
    s.figure("commander", "Stand", 0, 250, 664, 2, FREE)
    s.add(glow("hand", "#ffb850", 196, 640, 120, 60, .35))
    s.save(IMG / "title" / "harbour.svg")


TENT = ('<g id="tent"><ellipse cx="10" cy="2" rx="66" ry="11" fill="#0b1517" opacity=".5"/><path d="M-50 0L-8-58 4-64 54-6 26 4Z" fill="#5f5560"/><path d="M-50 0L4-64 26 4Z" fill="#d8b084"/><path d="M-50 0L4-64" stroke="#ffe2b4" stroke-width="1.6"/>'
        '<path d="M4-64L26 4 4 1Q-6-30 4-64Z" fill="#a87c5c"/><path d="M-4-26L12 2-18 1Z" fill="#2a1716"/><path d="M-4-22L4 1-14 1Z" fill="#ffb850" opacity=".7"/><path d="M4-64V-78" stroke="#2a1a16" stroke-width="2"/><path d="M4-78Q12-80 22-76L17-72 22-68Q12-70 4-67Z" fill="#b40000"/></g>')


def camp():
    """A camp at night."""
    s = Screen("Loading: a camp before the battle")
    s.defs.append(L.defs([(0, "#0d1424"), (.35, "#23304c"), (.65, "#584c68"), (.88, "#a8605a"), (1, "#e89a68")], [(0, "#a87858"), (.1, "#74604a"), (.35, "#454838"), (1, "#141c1c")], [(0, "#f7cf94"), (1, "#1f3c4c")], (760, 250))[6:-7])
    s.add(f'<path d="M0 0H{W}V320H0Z" fill="url(#sky)"/><path d="M0 0H{W}V320H0Z" fill="url(#sun)"/>' + L.clouds([(700, 120, 280, 9), (300, 170, 220, 8), (980, 190, 200, 6)], "#463f5a", "#d87c60"))
    s.add(L.chain("m1", 6, [(180, 170, 190), (620, 205, 150), (1000, 160, 210), (400, 215, 120)], 268, "#8a6468", "#4f4860", "#d8946e", .42, 2) + L.mist(600, 268, 600, 22, .7))
    s.add(L.chain("m2", 27, [(30, 190, 170), (1120, 200, 150), (250, 240, 100)], 288, "#544c5c", "#2c3248", "#a87a68", .5, 3) + L.mist(560, 290, 640, 20, .7))
    s.add(f'<path d="M0 294C200 290 420 296 600 293S980 290 {W} 295V{H}H0Z" fill="url(#ground)"/>' + L.conifers(5, [(0, 302), (260, 298)], "#4c4448", 9) + L.conifers(6, [(880, 300), (W, 297)], "#4c4448", 9))
    host(s, 1, 380, 860, 318, RED)
    s.add(L.hill("h1", [(-30, 372), (90, 338), (240, 340), (400, 392), (520, 470)], 150, "#8a6c50", "#3f4636") + L.hill("h2", [(700, 470), (840, 372), (980, 338), (1180, 350)], 150, "#8a6c50", "#3f4636"))
    s.add(L.dabs(2, 130, (0, 340, W, 715), ("#a87a54", "#5c5a42", "#1f2c2a", "#3f4838"), 60, .34) + L.grass(4, 300, (-10, 340, W, H), "#c8a878", "#0c1414", .32))
    s.defs.append(TENT)
    for x, y, size in ((170, 404, .62), (262, 392, .58), (90, 420, .7), (930, 400, .62), (1020, 412, .7), (1100, 398, .6), (150, 492, 1.05), (1040, 500, 1.1), (330, 468, .9), (880, 476, .9)):
        s.add(f'<use href="#tent" transform="translate({x} {y}) scale({size})"/>')
    s.defs.append('<radialGradient id="warm"><stop stop-color="#ffb850" stop-opacity=".95"/><stop offset=".4" stop-color="#ff8a3c" stop-opacity=".4"/><stop offset="1" stop-color="#ff7a30" stop-opacity="0"/></radialGradient>')
    s.add('<ellipse cx="580" cy="588" rx="420" ry="120" fill="url(#warm)" opacity=".7"/><ellipse cx="580" cy="520" rx="170" ry="130" fill="url(#warm)" opacity=".5"/>')
    s.figure("bow", "Stand", 1, 430, 540, 1.5, RED, True)
    s.figure("heavy", "Stand", 2, 720, 540, 1.5, RED)
    s.add('<path d="M530 590L630 570M536 568L626 592M560 598L604 562" stroke="#2a1a16" stroke-width="11" stroke-linecap="round"/><path d="M532 588L628 568M538 566L624 590" stroke="#7a4a34" stroke-width="4" stroke-linecap="round"/>')
    for x, y, size, turn in ((552, 582, 1.7, False), (610, 582, 1.8, True), (582, 588, 2.9, False)):
        fire(s, x, y, size, turn)
    s.add(embers(3, 46, 584, 470, 70, 150))
    s.figure("spear", "Stand", 0, 330, 620, 1.9, RED, True)
    s.figure("sword", "Stand", 3, 840, 622, 1.9, RED)
    s.figure("commander", "Stand", 0, 930, 640, 2.3, RED)
    s.figure("horse", "Work", 1, 190, 640, 1.9, RED, True)
    s.save(IMG / "title" / "camp.svg")


def market():
    """The market in the evening."""
    s = Screen("Loading: market evening")
    s.defs.append(L.defs([(0, "#141d2c"), (.3, "#33435a"), (.55, "#7d6a74"), (.78, "#d3875a"), (1, "#f7c984")], [(0, "#d8ac80"), (.12, "#9c8660"), (.4, "#56604a"), (1, "#1a2626")], [(0, "#f7cf94"), (1, "#1f3c4c")], (860, 240))[6:-7])
    s.add(f'<path d="M0 0H{W}V320H0Z" fill="url(#sky)"/><path d="M0 0H{W}V320H0Z" fill="url(#sun)"/>' + L.clouds([(420, 100, 250, 8), (900, 140, 230, 7), (150, 160, 190, 6)], "#5d5f74", "#f0a873") + L.birds(220, 130, 6, 3))
    s.add(L.chain("m1", 33, [(120, 150, 180), (420, 190, 140), (700, 170, 130), (1060, 140, 190)], 262, "#b98c7c", "#7d6777", "#eab586", .42, 2) + L.mist(560, 262, 560, 24, .8))
    s.add(f'<path d="M0 280C240 274 420 284 640 280S980 278 {W} 282V{H}H0Z" fill="url(#ground)"/>' + L.conifers(3, [(0, 290), (240, 286)], "#6b6266", 8) + L.conifers(4, [(900, 288), (W, 285)], "#6b6266", 8))
    s.add(L.hill("h0", [(560, 420), (680, 330), (820, 296), (980, 292), (1180, 330)], 150, "#a9a070", "#5c6a4c") + L.dabs(2, 120, (0, 300, W, 715), ("#b8a870", "#7c805a", "#2a4040", "#5c7058"), 50, .3))
    s.add(L.roads(22, [(-30, 700), (200, 610), (430, 560), (640, 520), (820, 440), (900, 360)], [(430, 560), (700, 620), (960, 660), (1200, 700)], [(330, 585), (300, 470), (360, 380)]) + L.grass(4, 200, (-10, 320, W, H)))
    house = town.house().svg("")
    s.put("castle", 930, 338, .6, town.castle(GOLD).svg(""))
    for x, y, size in ((90, 372, .8), (190, 350, .7), (420, 352, .7), (520, 372, .8), (610, 352, .66), (50, 452, 1.1), (180, 438, 1.05), (1090, 420, 1), (1010, 470, 1.1), (480, 450, 1.05)):
        s.put("house", x, y, size, house)
    s.add(L.grove(5, ["oak", "maple", "elm"], 7, (300, 392, 60, 14), (.7, 1)) + L.grove(9, ["oak", "maple", "bush"], 6, (720, 420, 40, 12), (.8, 1.1)))
    s.put("tavern", 236, 560, 1.35, town.tavern().svg(""))
    s.put("market", 764, 566, 1.5, town.market().svg(""))
    s.add("".join(L.plant("folk", x, y, k, c) for x, y, k, c in ((500, 552, 1.8, "#a33a2c"), (520, 560, 1.8, "#2f5a6c"), (416, 588, 1.9, "#8a6a44"), (590, 540, 1.7, "#35643f"), (880, 650, 2, "#563e68"), (906, 656, 2.1, "#8a6a44"), (620, 606, 1.9, "#b4aca0"), (120, 640, 2.1, "#2f5a6c"), (850, 424, 1.1, "#a33a2c"), (330, 470, 1.3, "#8a6a44"))))
    s.figure("wagon", "Move", 2, 470, 664, 1.8, GOLD, True)
    for x, y, height in ((92, 350, 34), (424, 330, 30), (482, 424, 40), (262, 452, 60), (1012, 446, 42)):
        s.add(L.smoke(x, y, height))
    s.add(L.grove(3, ["oak", "elm", "maple", "bush"], 7, (20, 706, 90, 30), (1.5, 2.1)) + L.grove(8, ["oak", "elm", "bush"], 6, (1130, 690, 60, 30), (1.4, 1.9)))
    s.save(IMG / "title" / "market.svg")


def locks():
    """The wall of the Weir with its three locks. The water behind it is 70 high."""
    d = building.Drawing()
    d.block(-330, 330, -16, 16, 0, 88, courses=7, paved=0)
    d.lines([[(-330, 16, 80), (330, 16, 80)]], INK, 1.5, 'opacity=".5"')
    for x in (-210, 0, 210):
        d.block(x - 48, x + 48, -22, 26, 0, 100, courses=8)
        d.shape([(x - 30, 26, 0), (x - 30, 26, 66), (x - 20, 26, 80), (x, 26, 86), (x + 20, 26, 80), (x + 30, 26, 66), (x + 30, 26, 0)], "#1c1a22")
        d.shape([(x - 27, 26, 46), (x - 27, 26, 66), (x + 27, 26, 66), (x + 27, 26, 46)], "#74321f")
        d.lines([[(x - 27 + k * 9, 26, 46), (x - 27 + k * 9, 26, 66)] for k in range(7)], "#2a1512", 1.4)
        d.lines([[(x - 27, 26, z), (x + 27, 26, z)] for z in (50, 62)], "#c8984e", 2.4)
        d.shape([(x - 25, 27, 46), (x + 25, 27, 46), (x + 28, 40, 0), (x - 28, 40, 0)], d.gradient("#ffe8c8", "#7f9cac"))
        d.lines([[(x - 22 + k * 5.5, 27, 44 - k % 3 * 4), (x - 24 + k * 6, 39, 4 + k % 4 * 4)] for k in range(9)], "#fff6e0", 1.8, 'opacity=".6"')
        d.walls(x - 30, x + 30, -14, 16, 100, 122, bays=4, side=2, lit=(0, 1, 2, 3), side_lit=(0, 1))
        d.roof(60, 30, 122, 22, x, 1, over=8)
    d.rail([(-162, 14), (-50, 14)], 88)
    d.rail([(50, 14), (160, 14)], 88)
    return d


def weir():
    """The Weir: a wall with three locks, and the valley below it."""
    s = Screen("Loading: the Weir")
    s.defs.append(L.defs([(0, "#101a2c"), (.3, "#2c3d58"), (.55, "#76687a"), (.78, "#cf8460"), (1, "#f7c890")], [(0, "#c8a27c"), (.15, "#8c8660"), (.45, "#4c5e4a"), (1, "#16221f")], [(0, "#f2c8a0"), (.2, "#a89898"), (.55, "#4a6a80"), (1, "#152e3c")], (900, 196))[6:-7])
    s.add(f'<path d="M0 0H{W}V320H0Z" fill="url(#sky)"/><path d="M0 0H{W}V320H0Z" fill="url(#sun)"/>' + L.clouds([(480, 90, 260, 8), (860, 116, 240, 8), (200, 140, 180, 6)], "#565a74", "#f0a073") + L.birds(620, 130, 5, 4))
    s.add(L.chain("m1", 41, [(90, 100, 190), (380, 140, 150), (660, 150, 130), (1080, 96, 190)], 236, "#b98c7c", "#7d6777", "#eab586", .42, 2) + L.mist(700, 236, 560, 24, .8))
    s.add(f'<path d="M0 232H{W}V{H}H0Z" fill="url(#ground)"/>')
    s.add(L.chain("m2", 9, [(-40, 130, 260), (150, 214, 110)], 330, "#6c6468", "#363c50", "#c89a80", .5, 3) + L.mist(120, 330, 260, 40, .8))
    s.add("<!-- the lake behind the wall -->")
    s.add('<path d="M200 226Q700 214 1160 232V700L905 530L240 200Z" fill="url(#water)"/><path d="M200 226Q700 214 1160 232" fill="none" stroke="#ffe8c8" stroke-opacity=".7" stroke-width="2"/>'
          + f'<clipPath id="lake"><path d="M200 226Q700 214 1160 232V700L905 530L240 200Z"/></clipPath><g clip-path="url(#lake)">{sea(8, 236, "#fff0d0", 190, .5)}</g>' + L.mist(760, 230, 460, 14, .8))
    for x, y, size in ((980, 330, .9), (800, 268, .5), (1080, 272, .55)):
        s.add(ship(x, y, size, GOLD))
    s.add("<!-- the valley -->")
    s.add(L.hill("h0", [(-40, 420), (60, 366), (180, 342), (300, 352), (420, 420)], 160, "#9a9464", "#485c48") + L.dabs(2, 90, (0, 380, 700, 715), ("#b8a870", "#7c805a", "#2a4040", "#5c7058"), 50, .3))
    pool = [(300, 372), (420, 418), (560, 486), (700, 566), (800, 640), (700, 690), (520, 760), (120, 760), (60, 700), (180, 600), (280, 520), (260, 430)]
    s.add(f'<path d="{L.smooth(pool)}" fill="#b39a6c" stroke="#b39a6c" stroke-width="9" opacity=".6" filter="url(#b2)"/><path d="{L.smooth(pool)}" fill="url(#water)"/><clipPath id="pool"><path d="{L.smooth(pool)}"/></clipPath><g clip-path="url(#pool)">{sea(5, 380, "#ffe0b0", 90, .45)}</g>')
    s.put("locks", 560, 432, text=locks().svg(""))
    s.add(f'<path d="M84 356Q130 316 158 262L186 236 200 190 222 160 238 172 236 204 250 232 240 262 252 296 244 330Q170 340 84 356Z" fill="#5c565e"/><path d="M84 356Q130 316 158 262L186 236 200 190 222 160 214 200 196 250 186 290 150 336Z" fill="#a08478"/>'
          '<path d="M158 262L186 236 200 190 222 160" fill="none" stroke="#ffe0b8" stroke-width="1.6"/>' + L.mist(160, 346, 150, 22, .8))
    s.add("".join(L.mist(x, y, 90, 30, .95, "#f0c9a0") for x, y in ((314, 352), (524, 458), (734, 562))))
    s.add(L.hill("h1", [(680, 760), (800, 660), (900, 590), (1000, 560), (1190, 560)], 260, "#8d8a5e", "#34483c", .8) + L.grass(4, 130, (820, 600, 1160, 716)) + L.grass(5, 60, (0, 440, 240, 560)))
    house = town.house().svg("")
    for x, y, size in ((110, 440, .8), (60, 480, .9), (180, 470, .9)):
        s.put("house", x, y, size, house)
    s.add(L.smoke(62, 460, 40) + L.grove(5, ["oak", "pine", "elm"], 7, (1130, 660, 40, 30), (1.1, 1.5)) + L.grove(6, ["oak", "pine", "maple", "rock"], 8, (60, 550, 70, 22), (.9, 1.3)))
    for cloth, x, y, size in (("#00a000", 860, 694, 1.7), (RED, 960, 706, 1.8), (GOLD, 1066, 712, 1.8)):
        s.figure("horse", "Stand", x // 50 % 4, x, y, size, cloth)
    s.save(IMG / "title" / "weir.svg")


def winter():
    s = Screen("Loading: a winter road")
    s.defs.append(L.defs([(0, "#1a2438"), (.35, "#42526c"), (.6, "#8a8090"), (.82, "#d8a890"), (1, "#f8dcb8")], [(0, "#f0d8c4"), (.15, "#c8c4cc"), (.5, "#8c9cb4"), (1, "#3f5068")], [(0, "#f8dcc0"), (.3, "#b0b4c4"), (1, "#4c647c")], (320, 230))[6:-7])
    s.add(f'<path d="M0 0H{W}V320H0Z" fill="url(#sky)"/><path d="M0 0H{W}V320H0Z" fill="url(#sun)" opacity=".8"/>' + L.clouds([(600, 110, 280, 9), (220, 150, 220, 7), (980, 130, 220, 8)], "#6a7088", "#f0b898"))
    s.add(L.chain("m1", 15, [(150, 140, 190), (520, 180, 150), (820, 130, 180), (1090, 170, 160)], 264, "#dcc4c0", "#8c8ca4", "#fff0dc", .44, 2) + L.mist(560, 264, 580, 26, .8, "#f0c9a0"))
    s.add(L.chain("m2", 19, [(20, 170, 170), (1130, 160, 190), (300, 235, 110), (930, 225, 100)], 288, "#a8a8b8", "#5c6884", "#f4dccc", .5, 3) + L.mist(540, 292, 620, 22, .8))
    s.add(f'<path d="M0 292C200 288 420 294 600 291S980 288 {W} 293V{H}H0Z" fill="url(#ground)"/>' + L.conifers(5, [(0, 302), (330, 296)], "#68708a", 10) + L.conifers(6, [(800, 298), (W, 296)], "#68708a", 10))
    s.add(L.hill("h0", [(-30, 390), (80, 346), (230, 340), (380, 370), (500, 450)], 140, "#e8dcdc", "#a8b0c4", .9) + L.hill("h1", [(560, 480), (700, 380), (860, 344), (1000, 350), (1190, 400)], 190, "#e8dcdc", "#a0acc4", .9))
    s.add(L.dabs(2, 120, (0, 330, W, 715), ("#fff0e4", "#c8ccdc", "#7c8ca8", "#94a4bc"), 70, .4) + L.river([(560, 340, 4), (500, 370, 9), (440, 420, 16), (470, 480, 26), (420, 560, 40), (330, 650, 60), (260, 770, 90)], "url(#water)").replace("#b39a6c", "#f0ecec"))
    white = {"pine": '<g id="snowpine">' + building.PINE.replace("#3f6a54", "#e8ecf4").replace("#4d7a5a", "#f4f0f0").replace("#6a9263", "#fffaf4").replace("#1c3a39", "#2f4a58").replace("#1f403c", "#34505c").replace("#24483f", "#3a5660") + "</g>"}
    s.defs.append(white["pine"])
    r = Random(7)
    spots = sorted([(r.uniform(352, 400), r.uniform(0, 420), r.uniform(.7, 1)) for _ in range(22)] + [(r.uniform(390, 470), r.uniform(760, 1160), r.uniform(.9, 1.4)) for _ in range(20)])
    s.add("".join(f'<use href="#snowpine" transform="translate({x:.0f} {y:.0f}) scale({n(k)})"/>' for y, x, k in spots))
    s.add(L.roads(30, [(1200, 660), (960, 620), (760, 560), (640, 470), (690, 400), (780, 360)], colour="#c8c0c4"))
    cold = town.house(("#d8dce8", "#8c98b0", "#fffaf4", "#9aa6bc")).svg("")
    for x, y, size in ((800, 420, .8), (880, 436, .9), (960, 420, .85)):
        s.put("house", x, y, size, cold)
    s.add(L.smoke(802, 400, 44, .5) + L.smoke(882, 414, 50, .5))
    s.figure("horse", "Move", 1, 690, 570, 1.4, RED, True)
    s.figure("commander-horse", "Move", 4, 830, 636, 2.1, RED, True)
    s.figure("horse", "Move", 6, 1000, 668, 1.9, RED, True)
    for x, y, size in ((60, 560, 2.2), (130, 640, 2.9), (20, 700, 3.4), (1120, 540, 1.8)):
        s.add(f'<use href="#snowpine" transform="translate({x} {y}) scale({size})"/>')
    flakes = ["".join(f"M{r.uniform(0, W):.0f} {r.uniform(0, H):.0f}h.1" for _ in range(k)) for k in (150, 90, 40)]
    s.add("".join(f'<path d="{d}" stroke="#fff" stroke-opacity="{a}" stroke-width="{w}" stroke-linecap="round"/>' for d, a, w in zip(flakes, (.6, .75, .85), (1.8, 3, 5))))
    s.save(IMG / "title" / "winter.svg")


if __name__ == "__main__":
    building.GRID = .5
    for scene in (harbour, camp, market, weir, winter):
        scene()
