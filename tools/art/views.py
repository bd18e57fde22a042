"""Small views of the provinces, for their windows. Run it to draw them into content/Img/Province."""
from random import Random
import building
import landscape as L
import town
from building import INK, mix
from folders import IMG
from scenes import lamp
from screen import Screen
from world import city, ship

W, H = 250, 118
GREEN, OCHRE, HEATHER, RUST, MOSS, ASH, CLAY = ("#8d8a5e", "#4c5e48"), ("#c8a45c", "#6c6238"), ("#a08290", "#54465c"), ("#a87058", "#4c3a38"), ("#6c8058", "#2c4438"), ("#7c6c60", "#2c2628"), ("#d0b088", "#8a6a50")
CLEAR, SMOKY, DAMP = ("#33435a", "#b0707a", "#f7c984"), ("#2a2430", "#8a3a34", "#f08a4a"), ("#3c5058", "#8a8c88", "#e0cca0")
COW = ('<g id="cow"><ellipse cx="2" rx="11" ry="2.4" fill="#0b1517" opacity=".4"/><path d="M-9-1V-9Q-9-12-5-12H8Q10-12 10-9V-1H7V-6H-6V-1Z" fill="currentColor"/><path d="M-9-8L-14-11L-15-8L-10-5Z" fill="currentColor"/>'
       '<path d="M-14-11L-16-14M-12-11L-12-14" stroke="#fff0d0" stroke-width="1.2"/></g>')


def bay(s, d, edge):
    """Water at a shore; d is its closed outline, edge the line along the sand."""
    s.add(f'<path d="{d}" fill="url(#pond)"/><path d="{edge}" fill="none" stroke="#f0dcb0" stroke-width="1.6"/>')


def ripples(s, r, x0, x1, y0, y1, count=14):
    s.add('<path d="' + "".join(f"M{r.uniform(x0, x1):.0f} {r.uniform(y0, y1):.0f}h{r.uniform(5, 16):.0f}" for _ in range(count)) + '" stroke="#ffe6c0" stroke-opacity=".45" stroke-width="1.2" stroke-linecap="round"/>')


def trees(s, r, kind, count, area, size=(.35, .6)):
    spots = sorted((r.uniform(area[1], area[3]), r.uniform(area[0], area[2])) for _ in range(count))
    s.add("".join(L.plant(kind, x, y, r.uniform(*size) * (.6 + (y - 60) / 90)) for y, x in spots))


def slopes(s, ground, *hills):
    s.add("".join(f'<path d="M{x} 118Q{x + w / 2} {y} {x + w} 118Z" fill="{mix(*ground, k)}"/><path d="M{x + w * .2:.0f} {118 - (118 - y) * .33:.0f}Q{x + w * .36:.0f} {y + (118 - y) * .5:.0f} {x + w * .52:.0f} {y + (118 - y) * .5:.0f}" fill="none" stroke="#ffe0b0" stroke-opacity=".4"/>' for x, y, w, k in hills))


def lozenges(s, spots, colours, w=26, edge="#5c4a26"):
    s.add("".join(f'<path d="M{x} {y}l{w} {w / 2}-{w} {w / 2}-{w}-{w / 2}z" fill="{colours[i % len(colours)]}" stroke="{edge}" stroke-opacity=".6"/>' for i, (x, y) in enumerate(spots)))


def reeds(s, r, count, area):
    s.add('<path d="' + "".join(f"M{x:.0f} {y:.0f}q1-8 {r.uniform(-2, 3):.0f}-{r.uniform(12, 18):.0f}" for x, y in ((r.uniform(area[0], area[2]), r.uniform(area[1], area[3])) for _ in range(count))) + '" fill="none" stroke="#2f4638" stroke-width="1.6"/>')


def house(s, x, y, size):
    s.put("house", x, y, size, town.house().svg(""))


# One for each province. Each yields the place and size of the town between its background and its foreground.
def ternholm(s, r):
    bay(s, "M0 62H250V118H0Z", "")
    ripples(s, r, 0, 240, 66, 116, 22)
    s.add(f'<path d="M28 96Q60 72 120 72T250 62V108Q170 120 110 112T28 96Z" fill="{INK}" opacity=".5" transform="translate(0 5)"/><path d="M28 96Q60 72 120 72T250 62V108Q170 120 110 112T28 96Z" fill="url(#soil)" stroke="#f0dcb0" stroke-width="1.4"/>')
    s.add('<path d="M46 50L0 38V58Z" fill="#ffe0a0" opacity=".3"/>' + lamp(52, 94, .38))
    s.add(L.birds(96, 22, 7, 3, "#f4e8d8"))
    yield 138, 82, .8
    for x, y, size in ((196, 80, .34), (222, 90, .38), (192, 100, .4)):
        house(s, x, y, size)


def ropewalk(s, r):
    bay(s, "M0 62H250V118H0Z", "")
    ripples(s, r, 0, 160, 66, 100)
    s.add(ship(34, 74, .42, "#f0e6be") + ship(96, 72, .36, "#f0e6be") + ship(66, 94, .72, "#f0e6be") + ship(136, 90, .62, "#f0e6be"))
    s.add('<path d="M150 62H250V118H214Q150 96 150 62Z" fill="url(#soil)" stroke="#f0dcb0" stroke-width="1.4"/>')
    yield 206, 78, .74
    s.add(f'<path d="M0 108L180 118H0Z" fill="#6a4a38"/><path d="M14 112V92M66 115V95M118 118V98" stroke="{INK}" stroke-width="6"/><path d="M14 112V92M66 115V95M118 118V98" stroke="#a8703f" stroke-width="3"/><path d="M0 98Q6 104 14 95Q40 112 66 98Q92 115 118 101Q150 116 190 96" fill="none" stroke="{INK}" stroke-width="4"/><path d="M0 98Q6 104 14 95Q40 112 66 98Q92 115 118 101Q150 116 190 96" fill="none" stroke="#e0c088" stroke-width="2"/>')


def highmoor(s, r):
    s.add('<path d="M128 66V50L250 58V74Z" fill="#8a7c80"/><path d="M128 50L250 58" stroke="#ffe0b0" stroke-width="1.4"/>' + "".join(f'<path d="M{x - 9} {y + 15}V{y - 8}L{x + 9} {y - 7}V{y + 16}Z" fill="#6c626c"/><path d="M{x - 5} {y + 14}V{y + 3}Q{x} {y - 3} {x + 5} {y + 3}V{y + 15}Z" fill="#f4e4d0"/><path d="M{x - 13} {y - 7}Q{x - 6} {y - 10} {x} {y - 16}Q{x + 6} {y - 10} {x + 13} {y - 6}Z" fill="#34424e" stroke="#ffe0b0" stroke-width=".6"/>' for x, y in ((154, 52), (192, 55), (230, 58))))
    slopes(s, HEATHER, (100, 64, 170, .3), (-40, 66, 130, .5))
    s.add('<path d="' + "".join(f"M{r.uniform(0, 250):.0f} {r.uniform(76, 116):.0f}q2-4 4 0" for _ in range(70)) + '" fill="none" stroke="#d8a0c0" stroke-opacity=".75" stroke-width="1.6"/>')
    yield 70, 80, .85
    for x, y, k in ((160, 92, 1), (216, 104, 1.2)):
        s.add(f'<g transform="translate({x} {y}) scale({k})"><path d="M-12 8V0H12V8Q0 14-12 8Z" fill="#8a7f80" stroke="{INK}"/><ellipse rx="12" ry="4" fill="#c8b8a8" stroke="{INK}"/><ellipse rx="8.5" ry="2.4" fill="{INK}"/><path d="M-11 0V-18M11 0V-18" stroke="#5c3a28" stroke-width="2.4"/><path d="M-16-16L0-26L16-16Z" fill="#6a4a34" stroke="{INK}"/><path d="M0-17V-4" stroke="#e0c088"/></g>')


def reedwater(s, r):
    lozenges(s, ((40, 68), (70, 76), (10, 78), (40, 86), (100, 68)), ("#c8a890", "#7f9a58", "#8fa4a8", "#98ac60"), 28, "#3c4a30")
    bay(s, "M250 76Q150 78 120 96T60 118H250Z", "M250 76Q150 78 120 96T60 118")
    ripples(s, r, 130, 240, 92, 116)
    yield 176, 74, .8
    reeds(s, r, 60, (110, 104, 250, 122))
    reeds(s, r, 20, (60, 112, 120, 122))


def dryfen(s, r):
    s.add('<path d="' + "".join(f"M{x:.0f} {y:.0f}l8 3 5-2 7 4M{x + 8:.0f} {y + 3:.0f}l-3 5" for x, y in ((r.uniform(0, 230), r.uniform(70, 114)) for _ in range(40))) + f'" fill="none" stroke="{INK}" stroke-opacity=".45" stroke-width="1.3"/>')
    yield 74, 78, .85
    s.add(f'<g transform="translate(184 100) rotate(-9)"><ellipse cx="4" cy="9" rx="44" ry="6" fill="{INK}" opacity=".4"/><path d="M-42-8Q0 2 42-10L32 8H-30Z" fill="#6b4a38" stroke="{INK}" stroke-width="1.6"/><path d="M-42-8Q0 2 42-10L39-4Q0 6-38-2Z" fill="#b0804c"/><path d="M-18 2L-20 8M4 4V8M22 1L21 8" stroke="{INK}"/><path d="M-4-2L2-36" stroke="#5c3a28" stroke-width="2.6"/><path d="M2-34L20-22L4-16Z" fill="#d8c8a4" opacity=".8"/></g>')
    s.add('<path d="M128 112l-2-14M134 114l3-16M140 113l-1-10M232 84l2-12M238 85l-2-14" stroke="#7a6238" stroke-width="1.6" stroke-linecap="round"/>')


def orvane(s, r):
    for x, y, k in ((150, 74, .8), (196, 70, .7), (232, 78, .9)):
        s.add(L.smoke(x, y - 24 * k, 26, .45) + f'<g transform="translate({x} {y}) scale({k})"><path d="M-20 6Q-20-26 0-28T20 6Q0 14-20 6Z" fill="#a8684c" stroke="{INK}"/><path d="M4-28Q20-24 20 6Q14 10 6 10Q12-10 4-28Z" fill="#5c3430" opacity=".7"/><path d="M-9 9V-2Q-4-9 2-2V10Z" fill="#ffb850" stroke="{INK}"/><path d="M-16-8Q0-3 17-9M-13-18Q0-14 13-18" fill="none" stroke="{INK}" stroke-opacity=".5"/></g>')
    yield 66, 78, .85
    for x, y, k, c in ((146, 108, 1, "#5f93a3"), (174, 114, 1.2, "#e0b98d"), (206, 108, 1, "#a33a2c"), (232, 114, 1.1, "#5f93a3")):
        s.add("".join(f'<ellipse cx="{x}" cy="{y - i * 4 * k:.0f}" rx="{13 * k:.0f}" ry="{4.5 * k:.1f}" fill="{c if i % 2 else "#f0e2c8"}" stroke="{INK}" stroke-width="1.2"/>' for i in range(6 if c != "#a33a2c" else 4)))


def ilvane(s, r):
    bay(s, "M250 70Q170 72 150 88T96 118H210Q214 100 250 96Z", "M250 70Q170 72 150 88T96 118")
    ripples(s, r, 130, 210, 90, 116)
    trees(s, r, "oak", 5, (4, 66, 40, 76), (.4, .5))
    yield 60, 78, .78
    s.put("mill", 164, 84, .5, town.house(level=2).svg(""))
    s.add(f'<g transform="translate(144 94)"><circle r="13" fill="none" stroke="{INK}" stroke-width="5"/><circle r="13" fill="none" stroke="#a8703f" stroke-width="2.6"/><path d="M-13 0H13M0-13V13M-9-9L9 9M9-9L-9 9" stroke="{INK}" stroke-width="2.4"/><path d="M-13 0H13M0-13V13M-9-9L9 9M9-9L-9 9" stroke="#c08a54"/></g>')
    s.add(f'<path d="M196 98V82M246 104V88M196 84Q221 92 246 90" fill="none" stroke="#5c3a28" stroke-width="2"/><path d="M202 86l9 2v12l-9-2zM215 89l9 1v12l-9-1zM228 90h9v12h-9z" fill="#fff4d8" stroke="{INK}" stroke-width=".8"/>')


def ashmoor(s, r):
    slopes(s, ASH, (120, 60, 160, .3), (-50, 70, 130, .5))
    fire = "".join(f"M{x:.0f} {y:.0f}q-3-4 0-9q1 4 3 3q1-3 0-6q5 6 2 12z" for x, y in ((118 + i * 8 + r.uniform(-2, 2), 100 - 18 * (1 - ((i - 8) / 8) ** 2) + r.uniform(-2, 2)) for i in range(17)))
    s.add("".join(L.smoke(x, y, 50, .35) for x, y in ((140, 84), (176, 76), (206, 78), (236, 88))) + f'<path d="{fire}" fill="#ffb850" stroke="#c8482c" stroke-width="1.2"/>')
    yield 66, 78, .85
    s.add('<path d="' + "".join(f"M{r.uniform(100, 250):.0f} {r.uniform(100, 116):.0f}l{r.uniform(-3, 3):.0f}-7" for _ in range(34)) + f'" stroke="{INK}" stroke-width="1.5"/>')


def saltgate(s, r):
    bay(s, "M140 62H250V84Q180 82 140 62Z", "")
    s.add(ship(212, 74, .42, "#f0e6be") + f'<path d="M134 62L250 88V96L128 68Z" fill="#7c7074" stroke="{INK}"/><path d="M134 62L250 88" stroke="#f0dcc0" stroke-width="1.6"/>')
    lozenges(s, ((150, 82), (180, 90), (210, 98), (120, 90), (150, 98), (180, 106), (90, 98), (120, 106), (150, 114)), ("#f4ece4", "#d8c0c0", "#b8c4cc", "#f0dcd4"), 28, "#7a6a6a")
    yield 58, 76, .82
    s.add("".join(f'<path d="M{x - 10 * k:.0f} {y}L{x} {y - 14 * k:.0f}L{x + 10 * k:.0f} {y}Q{x} {y + 5} {x - 10 * k:.0f} {y}Z" fill="#fffaf0" stroke="{INK}" stroke-opacity=".5"/><path d="M{x} {y - 14 * k:.0f}L{x + 10 * k:.0f} {y}Q{x + 5} {y + 2} {x + 2} {y + 2}Z" fill="#a8a0b0"/>' for x, y, k in ((122, 98, 1), (182, 98, .9), (210, 108, 1.1), (152, 110, 1.2))))


def mossgate(s, r):
    trees(s, r, "oak", 22, (0, 60, 250, 72), (.55, .75))
    s.add(L.mist(125, 74, 130, 10, .7))
    yield 116, 82, .8
    trees(s, r, "oak", 5, (0, 86, 40, 112), (.6, .8))
    trees(s, r, "oak", 4, (214, 84, 250, 100), (.6, .8))
    s.add("".join(f'<g transform="translate({x} {y})"><path d="M0-5L34-14V-4L0 5Z" fill="#6b4a34" stroke="{INK}"/><path d="M1-4L34-13" stroke="#b08a5c" stroke-width="1.6"/><ellipse rx="4" ry="5" fill="#d8b484" stroke="{INK}"/><ellipse rx="1.8" ry="2.4" fill="none" stroke="#8a5a34"/></g>' for x, y in ((172, 110), (184, 113), (178, 102))))


def sunfold(s, r):
    lozenges(s, [(x + (k % 2) * 30, 64 + k * 11) for k in range(6) for x in range(-30, 270, 60)], ("#e0b850", "#c89a40", "#e8c870", "#d8b468", "#b8a04c"), 30)
    yield 60, 76, .7
    s.add(f'<g transform="translate(190 96)"><ellipse cx="10" rx="26" ry="5" fill="{INK}" opacity=".35"/><path d="M-13 0L-8-36H8L13 0Q0 5-13 0Z" fill="#e0c8a0" stroke="{INK}" stroke-width="1.4"/><path d="M2-36H8L13 0Q8 3 3 3Z" fill="#7a6064" opacity=".7"/><path d="M-11-35Q0-52 11-35Z" fill="#8a4029" stroke="{INK}" stroke-width="1.4"/><path d="M-4 2V-9Q0-13 4-9V2Z" fill="#2a1512"/>'
          f'<g transform="translate(0 -40) rotate(20)"><path d="M0 0V-34M0 0V34M0 0H-34M0 0H34" stroke="{INK}" stroke-width="2.6"/><path d="M2-8H10V-33H2ZM-2 8H-10V33H-2ZM8 2V10H33V2ZM-8-2V-10H-33V-2Z" fill="#f4ead4" stroke="{INK}"/><circle r="3" fill="#c8984e" stroke="{INK}"/></g></g>')


def emberfall(s, r):
    for x, y in ((150, 74), (214, 70), (184, 92)):
        s.put("shed", x, y, .42, town.iron_shed(3).svg(""))
        s.add(L.smoke(x - 4, y - 30, 34, .5))
    yield 66, 76, .82
    s.add(f'<path d="M112 116V92M244 114V90M112 94Q178 108 244 92" fill="none" stroke="{INK}" stroke-width="2.2"/><path d="M124 97l13 2-1 14-13-2z" fill="#f4ead4" stroke="{INK}"/><path d="M144 100h5l3 3 3-3h5v6h-3v10h-10v-10h-3z" fill="#5f93a3" stroke="{INK}"/><path d="M170 102h12l1 15h-4l-2-9-3 9h-4z" fill="#a8744c" stroke="{INK}"/><path d="M194 101l15-1 1 13-15 1z" fill="#e8d0a2" stroke="{INK}"/><path d="M218 98h5l3 2 3-3h5l1 6-3 1v9h-9v-9h-3z" fill="#94709c" stroke="{INK}"/>')


MAST = (f'<g id="mast"><ellipse cx="8" rx="16" ry="3" fill="{INK}" opacity=".4"/><path d="M-2.5 0L-1-90H1L3 0Z" fill="#5c3a2c"/>'        # a tall straight pine; its crown begins high up
        + "".join(f'<path d="M0{top - 4}L{w} {top + 13}Q0 {top + 10}{-w} {top + 13}Z" fill="#1e3c34"/><path d="M0{top - 4}L{w * .2:.0f} {top + 10}L{-w} {top + 13}Z" fill="#4c7a56"/>' for top, w in ((-35, 20), (-48, 17), (-61, 14), (-74, 11), (-87, 8), (-96, 5))) + "</g>")


def tallpine(s, r):
    s.defs.append(MAST)
    s.add("".join(L.plant("mast", x, 66 + x % 5, .26 + x % 9 / 100) for x in range(4, 250, 11)))
    yield 122, 84, .76
    s.add("".join(L.plant("mast", x, y, h / 100) for x, y, h in ((190, 90, 74), (30, 94, 80), (214, 98, 88), (8, 102, 92), (54, 108, 92), (238, 108, 100), (172, 110, 84))))
    s.add(f'<path d="M84 114L150 106V111L84 119Z" fill="#a8703f" stroke="{INK}"/><path d="M85 115L149 107" stroke="#e8b888" stroke-width="1.2"/>')


def goldreach(s, r):
    slopes(s, OCHRE, (150, 62, 140, .3))
    house(s, 222, 74, .4)
    house(s, 196, 68, .34)
    yield 58, 76, .8
    s.put("market", 172, 92, .56, town.market(3).svg(""))
    s.add("".join(L.plant("folk", x, y, .8, c) for x, y, c in ((104, 104, "#a33a2c"), (116, 108, "#2f5a6c"), (226, 108, "#563e68"), (96, 112, "#8a6a44"))))


def karsu(s, r):
    for x, y, k in ((160, 70, .36), (204, 68, .36), (238, 76, .4), (176, 92, .46), (226, 98, .5)):
        s.put("shed", x, y, k, town.iron_shed(3).svg(""))
        s.add(L.smoke(x - 4, y - 64 * k, 34, .5))
    yield 76, 84, 1.15


def sildra(s, r):
    bay(s, "M0 84L70 118H0ZM118 62L250 112V92L170 62ZM250 66L150 118H196L250 90Z", "M0 84L70 118M118 62L250 112M170 62L250 92M250 66L150 118M250 90L196 118")
    for x, y, size in ((206, 70, .36), (150, 100, .42), (238, 116, .44)):
        house(s, x, y, size)
    yield 76, 82, 1.1
    s.add(f'<path d="M172 92Q190 76 216 92L213 98Q192 84 176 98Z" fill="#a33a2c" stroke="{INK}"/><path d="M172 88Q190 72 216 88" fill="none" stroke="#e0905c" stroke-width="1.6"/>' + "".join(f'<path d="M{x} {y}v-14" stroke="{INK}" stroke-width="1.6"/><circle cx="{x}" cy="{y - 14}" r="8" fill="#ffb850" opacity=".3"/><circle cx="{x}" cy="{y - 14}" r="2.8" fill="#fff0b8" stroke="#ea8f3c"/>' for x, y in ((134, 78), (160, 88), (226, 88), (126, 112))))


def tavrun(s, r):
    lozenges(s, ((190, 62), (222, 72), (250, 82), (160, 72), (190, 82)), ("#e0b850", "#c89a40", "#d8b468"), 28)
    yield 80, 82, 1.1
    s.defs.append(COW)
    s.add(f'<path d="M140 92Q190 84 250 90M140 98Q190 90 250 96M150 101V86M178 97V82M206 97V82M234 98V83" fill="none" stroke="#5e3c30" stroke-width="2"/>' + "".join(f'<use href="#cow" transform="translate({x} {y}) scale({k})" color="{c}"/>' for x, y, k, c in ((166, 106, .8, "#e8dcc8"), (200, 104, .75, "#5c3a30"), (232, 108, .9, "#a8744c"), (184, 116, 1, "#2c2226"), (220, 118, 1, "#e8dcc8"), (150, 117, .9, "#a8744c"))))


VIEWS = (                                                # in the order of the provinces: drawing, ground, air, size of the town
    (ternholm, GREEN, CLEAR, 1), (ropewalk, OCHRE, CLEAR, 1), (highmoor, HEATHER, CLEAR, 1), (reedwater, MOSS, DAMP, 1), (dryfen, CLAY, CLEAR, 1), (orvane, RUST, CLEAR, 1), (ilvane, GREEN, DAMP, 1), (ashmoor, ASH, SMOKY, 1), (saltgate, CLAY, CLEAR, 1),
    (mossgate, MOSS, DAMP, 1), (sunfold, OCHRE, CLEAR, 1), (emberfall, RUST, SMOKY, 1), (tallpine, MOSS, CLEAR, 1), (goldreach, OCHRE, CLEAR, 1), (karsu, RUST, SMOKY, 2), (sildra, MOSS, DAMP, 2), (tavrun, OCHRE, CLEAR, 2))


def view(number, draw, ground, air, towers):
    r = Random(number * 7)
    s = Screen(f"View of {draw.__name__.capitalize()}", W, H)
    s.defs.append(L.gradient("dusk", [(0, air[0]), (.5, air[1]), (1, air[2])]) + L.gradient("soil", [(0, mix(ground[0], "#ffd9a0", .3)), (.4, ground[0]), (1, ground[1])]) + L.gradient("pond", [(0, "#e8b48c"), (1, "#4c6a80")])
                  + L.mist_defs("#f0c9a0", "#ffb46a") + "".join(f'<g id="{kind}">{L.TREES[kind]}</g>' for kind in ("pine", "oak", "folk")))

    def range_(low, high, colour, step):
        line = [(x, 64 - r.uniform(low, high) * (1 if k % 2 else .45)) for k, x in enumerate(range(-10, 271, step))]
        return f'<path d="{building.path([(-12, 72), *line, (262, 72)])}" fill="{colour}"/>'
    s.add('<path d="M0 0H250V72H0Z" fill="url(#dusk)"/>' + range_(14, 46, mix("#9a7c80", air[1], .3), 22) + range_(8, 26, mix("#6c6470", air[0], .3), 17) + '<path d="M0 62Q60 56 120 62T250 60V118H0Z" fill="url(#soil)"/>')
    for x, y, size in draw(s, r):                        # the drawing stops where the town has to be inserted, between background and foreground
        s.put("city", x, y, size, city(towers).svg(""))
    s.save(IMG / "Province" / f"Province_{number:02}.svg")


if __name__ == "__main__":
    for number, look in enumerate(VIEWS, 1):
        view(number, *look)
