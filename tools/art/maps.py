"""The grounds of maps: the castle's valley, the plots of a province, a guild's yard. Run it to draw them into content/Img/backgrounds.

They are seen from a hill. The horizon is at 175, so everything below 230 stands on the ground.
"""
from random import Random
import building
import landscape as L
import places
import props
import scenes
import town
import world
from building import INK, mix
from folders import IMG
from screen import Screen

W, H, UP = L.W, L.H, 115
PLOTS = [(200, 300), (390, 260), (580, 300), (770, 260), (960, 300), (260, 480), (450, 440), (640, 480), (830, 440), (1020, 480)]
YARD_BANKS = [(1010, 178, 3), (1040, 206, 6), (1010, 240, 10), (1060, 290, 16), (1110, 350, 24), (1090, 430, 32), (1130, 520, 46), (1110, 620, 60), (1180, 770, 90)]   # points of the river behind a guild's house: the middle, and half the width
GREEN = dict(land=("#c8a47c", "#8d8a5e", "#5c7050", "#2a3f38"), dabs=("#b8a870", "#8d9a5e", "#2f4a44", "#6c8a62"), trees=("oak", "elm", "pine"), grass=("#c9cf8a", "#1d3330"))
THEMES = {
    "valley": GREEN,
    "farmland": dict(GREEN, land=("#d8b07c", "#a39a5c", "#6c7c4c", "#34483a"), trees=("oak", "maple", "elm")),
    "silver": dict(land=("#c8aca0", "#908a8c", "#5e6a70", "#2c3a44"), dabs=("#d8ccc4", "#8c949c", "#3c4a54", "#707c84"), trees=("pine", "pine", "rock"), grass=("#c8d0cc", "#1d2c34")),
    "iron": dict(land=("#c88a68", "#8a6450", "#5c4a44", "#2a2628"), dabs=("#b87a58", "#7a5a4c", "#33292c", "#94604a"), trees=("rock", "pine", "bush"), grass=("#d8a888", "#241a1c")),
    "pasture": dict(land=("#e0b480", "#c09a58", "#8c8044", "#464a30"), dabs=("#d8b468", "#a89a54", "#5c5c38", "#c8a45c"), trees=("oak", "maple", "bush"), grass=("#f0dc98", "#3a3a22")),
    "fen": dict(land=("#b8a090", "#78846c", "#445c54", "#1c302e"), dabs=("#a8a880", "#5c7868", "#24403e", "#6c8c78"), trees=("elm", "bush", "pine"), grass=("#b8cc9c", "#14282a")),
    "winter": dict(land=("#f0d8c4", "#c8c4cc", "#98a4b8", "#50607a"), dabs=("#fff0e4", "#c8ccdc", "#7c8ca8", "#b0bccc"), trees=("rock", "pine", "bush"), grass=("#fff8f0", "#50607a")),
}


def open_map(title, theme, width=W, height=H, mountains=((60, 150, 150), (400, 170, 160), (1090, 130, 190), (720, 150, 150)), seed=3, up=UP):
    """Sky, mountains and the bare ground. Its horizon is `up` above that of the whole valley."""
    t = THEMES[theme]
    s = Screen(title, width, height)
    s.defs.append(L.defs([(0, "#141d2c"), (.3, "#33435a"), (.55, "#7d6a74"), (.78, "#d3875a"), (1, "#f7c984")], [(0, "#000"), (1, "#000")], [(0, "#f2c8a0"), (.15, "#b0908c"), (.45, "#5b7280"), (1, "#1f3c4c")], (250, 215))[6:-7].replace('id="water" x1="0" y1="285"', f'id="water" x1="0" y1="{285 - up}"')
                  + L.gradient("land", [(k, c) for k, c in zip((0, .14, .45, 1), t["land"])], 0, 290 - up, 0, height, ' gradientUnits="userSpaceOnUse"'))
    far = (f'<path d="M0 0H{width}V320H0Z" fill="url(#sky)"/><path d="M0 0H{width}V320H0Z" fill="url(#sun)"/>' + L.clouds([(700, 160, 240, 6), (200, 190, 190, 6), (1000, 180, 200, 6)], "#5d5f74", "#f0a873")
           + L.chain("m1", seed, list(mountains), 262, "#b98c7c", "#7d6777", "#eab586", .4, 2) + L.mist(560, 262, 560, 24, .8) + L.chain("m2", seed + 9, [(20, 200, 150), (1130, 190, 170), (300, 236, 100), (880, 232, 110)], 286, mix(t["land"][1], "#87747a", .6), mix(t["land"][3], "#4e5268", .6), "#d8a888", .45, 3))
    s.add(f'<g transform="translate(0 {-up}){f" scale({width / W:.3f} 1)" if width > W else ""}">{far}</g><path d="M0 {290 - up}Q{width * .3:.0f} {284 - UP} {width * .55:.0f} {290 - up}T{width} {290 - up}V{height}H0Z" fill="url(#land)"/>')
    s.add(L.mist(600, 297 - up, 640, 20, .8) + L.dabs(seed, int(150 * width * height / W / H), (0, 200, width, height), t["dabs"], 44, .32, horizon=120) + L.grass(seed, 240, (-10, 210, width, height), *t["grass"], .3))
    return s, t


def woods(s, t, seed, spots):
    """Groves, drawn from the back to the front; spots = (x, y, how many trees)."""
    s.add("".join(L.grove(seed + i, list(t["trees"]), count, (x, y, 26 + count * 5, 8 + count * 2), (.35 + y / 900, .6 + y / 800)) for i, (x, y, count) in enumerate(sorted(spots, key=lambda q: q[1]))))


def bridge(x, y, size=1.0):
    """A wooden bridge for a road that runs from left to right."""
    return (f'<g transform="translate({x} {y}) scale({size})"><path d="M-60 8Q0-26 60-4L58 10Q0-10-56 22Z" fill="#8a5a38" stroke="{INK}"/><path d="M-60 8Q0-26 60-4L59 0Q0-20-59 12Z" fill="#c08a54"/>'
            '<path d="M-58 6v-9M-36-4v-10M-12-10v-10M14-12v-10M38-8v-10M58-3v-9" stroke="#5c3324" stroke-width="2.4"/><path d="M-60-3Q0-39 60-13" fill="none" stroke="#d99a5c" stroke-width="2.2"/></g>')


def save(s, name):
    s.save(IMG / "backgrounds" / f"{name}.svg")


def home(level):
    """The valley around the player's castle. The higher the level, the more of it is farmed, and the better are its roads.

    The castle stands at (600, 300), the town around it: see the list "buildings" of tools/world. The chat covers the lowest 90.
    """
    s, t = open_map(f"Ground of the castle map, {('small', 'grown', 'great')[level - 1]}", "valley", up=70, mountains=((60, 130, 150), (400, 150, 160), (1090, 110, 190), (560, 110, 150), (760, 130, 150)))
    s.add(L.birds(336, 150) + L.birds(398, 136, 3, 4))
    s.add(L.hill("h0", [(-40, 330), (40, 262), (190, 240), (330, 262), (440, 350)], 150, "#a9a070", "#66784f")
          + L.hill("h1", [(250, 470), (360, 336), (470, 276), (600, 256), (730, 272), (850, 330), (960, 470)], 210, "#aaa070", "#5f7450"))
    s.add(L.river([(840, 222, 2), (880, 227, 4), (950, 234, 6), (1010, 246, 8), (1070, 260, 10), (1130, 268, 13), (1230, 270, 18)], "url(#water)"))
    s.add(L.roads((9, 11, 13)[level - 1], [(516, 342), (458, 372), (436, 414), (470, 452), (560, 470), (700, 462), (800, 430), (880, 420)], [(446, 436), (392, 470), (330, 530), (290, 610), (300, 740)],
                  [(436, 414), (380, 424), (320, 430)], [(392, 470), (270, 492), (150, 486), (-30, 520)], [(560, 470), (556, 500), (530, 530)], [(800, 430), (880, 500), (1000, 520), (1190, 500)],
                  colour=("#a08a62", "#a8926c", "#a99b8b")[level - 1]))
    for i, (x, y, c, r, size) in enumerate(((900, 262, 3, 2, 13), (60, 560, 3, 2, 30), (1000, 290, 3, 2, 15), (1060, 610, 3, 3, 30), (400, 262, 3, 2, 11), (590, 640, 3, 2, 28))[:2 * level]):
        s.add(L.paddies(x, y, c, r, size, i + 4))
    woods(s, t, 4, [(790, 262, 6), (420, 250, 5), (1000, 232, 4), (30, 250, 5), (700, 246, 4), (1130, 390, 5), (20, 640, 9), (400, 590, 5), (940, 640, 7), (720, 640, 5), (200, 600, 5), (1120, 560, 5)][:13 - level])
    s.add("".join(L.plant("folk", x, y, .7 + y / 900, c) for x, y, c in ((470, 368, "#a33a2c"), (560, 474, "#2f5a6c"), (436, 420, "#8a6a44"), (760, 448, "#35643f"), (330, 532, "#563e68"), (690, 466, "#b4aca0"), (900, 508, "#8a6a44"), (240, 494, "#a33a2c"))[:2 + level * 2]))
    save(s, f"castle-map-{level}")


def quay():
    """An island out at sea with a ship from every realm. The hall of fame stands on the stones at (620, 420)."""
    s, t = open_map("Ground beyond the sea gate", "valley", up=70, mountains=((60, 130, 150), (1090, 110, 190), (820, 110, 110)), seed=12)
    s.add(f'<path d="M0 220H{W}V{H}H0Z" fill="url(#water)"/>' + scenes.sea(3, 226, "#fff0d0", 260, .45))
    for cloth, x, y, size in (("#3a3440", 330, 262, .6), ("#e1a500", 930, 268, .7), ("#b40000", 236, 330, 1.1), ("#00a000", 1040, 356, 1.3)):
        s.add(world.ship(x, y, size, cloth))
    s.defs.append(L.gradient("isle", [(0, "#bda676"), (.5, "#8a8f5c"), (1, "#4c6048")], 0, 330, 0, 560, ' gradientUnits="userSpaceOnUse"'))
    d = L.smooth([(300, 436), (352, 396), (372, 352), (470, 344), (560, 314), (690, 322), (770, 344), (868, 340), (900, 392), (962, 420), (930, 476), (866, 500), (800, 546), (690, 548), (610, 574), (520, 546), (420, 552), (384, 500), (316, 488)])
    for colour, wide, clear, down in world.SHALLOWS:
        s.add(f'<path d="{d}" fill="{colour}" stroke="{colour}" stroke-width="{wide * 1.5:.0f}" stroke-linejoin="round" opacity="{clear}" transform="translate(0 {down})"/>')
    s.add(f'<path d="{d}" fill="#33262c" transform="translate(0 20)"/><path d="{d}" fill="#8a6a58" transform="translate(0 10)"/><path d="{d}" fill="url(#isle)" stroke="#f0d8a0" stroke-width="2"/>')
    s.add(L.dabs(4, 40, (350, 340, 900, 540), t["dabs"], 30, .3, horizon=120) + L.grass(5, 60, (350, 350, 900, 540), *t["grass"], .4))
    s.add(L.roads(12, [(500, 514), (560, 484), (620, 470)], colour="#a99b8b"))
    pier = building.Drawing()
    pier.block(-10, 10, 0, 120, -4, 3, ("#8a5a38", "#5c3324", "#c08a54"), paved=10)
    s.put("pier", 510, 510, 1, pier.svg(""))
    s.put("stones", 620, 424, 1, places.yard(80, 80, building.STONE, 8, 8).svg(""))
    woods(s, t, 7, [(390, 392, 4), (880, 394, 4), (830, 500, 4), (480, 366, 3), (760, 360, 3), (350, 470, 2)])
    for cloth, x, y in (("#b40000", 426, 446), ("#00a000", 800, 452), ("#e1a500", 720, 512)):
        tent = building.Drawing()
        props.stall(tent, -20, 20, -12, 12, (cloth, "#e8d8b4"))
        s.put(f"tent{x}", x, y, 1, tent.svg(""))
    s.add("".join(L.plant("folk", x, y, .95, c) for x, y, c in ((560, 462, "#a33a2c"), (576, 468, "#35643f"), (668, 470, "#8a6a44"), (700, 452, "#e0a23c"), (540, 442, "#2f5a6c"), (456, 528, "#563e68"), (438, 468, "#b4aca0"), (822, 470, "#2f5a6c"), (700, 520, "#a33a2c"))))
    s.add("".join(L.plant("rock", x, y, size) for x, y, size in ((310, 462, 1.4), (322, 476, 1), (948, 440, 1.5), (606, 566, 1.2), (880, 494, 1), (376, 360, 1))))
    s.add(world.ship(350, 606, 2, "#f0e6be") + world.ship(970, 600, 1.8, "#b40000"))
    save(s, "quay")


def plots(name, title, theme, fields=(), extra=""):
    s, t = open_map(title, theme, seed=len(name) + 3)
    s.add(L.hill("h1", [(-40, 360), (90, 250), (240, 222), (430, 250), (560, 400)], 170, mix(t["land"][1], "#ffe0a0", .15), t["land"][2]) + L.hill("h2", [(600, 440), (740, 300), (900, 236), (1060, 226), (1200, 280)], 200, mix(t["land"][1], "#ffe0a0", .15), t["land"][2]))
    # There is little room between two plots: the river must not cross them.
    s.add(L.river([(530, 180, 2), (508, 206, 5), (486, 245, 8), (480, 290, 11), (520, 345, 14), (556, 390, 17), (552, 430, 17), (536, 466, 17), (560, 520, 34), (610, 620, 56), (600, 780, 84)], "url(#water)"))
    low = [(x, y + 24) for x, y in PLOTS[5:]]
    s.add(L.roads(9, [(-30, 290), *[(x, y + 20) for x, y in PLOTS[:5]], (1190, 300)], [(-30, 500), *low, (1190, 500)], [(390, 280), (420, 370), (450, 464)], [(770, 280), (800, 370), (830, 464)], [(640, 504), (660, 620), (620, 760)], colour=mix("#a89870", t["land"][1], .35)))
    s.add(bridge(484, 296, .55) + bridge(540, 470, .8))
    for i, (x, y, c, r, size) in enumerate(fields):
        s.add(L.paddies(x, y, c, r, size, i + 3))
    s.add(extra)
    woods(s, t, 6, [(100, 224, 5), (300, 240, 5), (480, 216, 4), (680, 228, 5), (880, 232, 5), (1090, 250, 6), (90, 400, 6), (340, 390, 4), (700, 380, 4), (940, 370, 5), (1120, 400, 6), (60, 620, 8), (360, 600, 6), (900, 610, 7), (1110, 640, 8), (740, 690, 6)])
    save(s, name)


def heaps(seed, spots, lit, dark):
    """Heaps of stone beside a mine."""
    r, out = Random(seed), ""
    for x, y, w in spots:
        crest = [(x - w, y)] + [(x + w * k + r.uniform(-.06, .06) * w, y - w * h * r.uniform(.85, 1.1)) for k, h in ((-.7, .2), (-.38, .46), (-.08, .58), (.24, .5), (.56, .26))] + [(x + w, y)]
        ridge = [crest[3], (x + w * .06, y - w * .3), (x - w * .04, y - w * .1), (x + w * .1, y + w * .1)]
        out += (f'<ellipse cx="{x + w * .2:.0f}" cy="{y}" rx="{w * 1.1:.0f}" ry="{w * .2:.0f}" fill="#0b1517" opacity=".35"/><path d="{L.smooth(crest, False)}Q{x} {y + w * .2:.0f} {x - w} {y}Z" fill="{lit}"/>'
                f'<path d="{building.path([*crest[3:], (x + w * .5, y + w * .08), *ridge[:0:-1]])}" fill="{dark}"/><path d="{L.smooth(crest[1:4], False)}" fill="none" stroke="#ffe0b8" stroke-opacity=".7" stroke-width="1.5"/>')
    return out


def slopes(s, t, *lines):
    """Hills. One that ends inside the picture slopes down until it is transparent."""
    for i, line in enumerate(lines):
        foot = min(y for _, y in line) + 190
        (x0, y0), (x1, y1) = line[0], line[-1]
        line = ([(x0 - (foot - y0) * 1.3, foot)] if x0 > 0 else []) + line + ([(x1 + (foot - y1) * 1.3, foot)] if x1 < W else [])
        s.add(L.hill(f"s{i}", line, 190, mix(t["land"][1], "#ffe0a0", .15), t["land"][2]))


def yard():
    """The ground around a guild's house. The game shows it four times as large, in four tiles.

    The list "guild" of tools/world has the positions of what stands there, in points of the large map.
    """
    s, t = open_map("Ground of a guild house", "valley", seed=21)
    slopes(s, t, [(-40, 350), (110, 250), (300, 228), (560, 420)], [(600, 440), (780, 290), (960, 236), (1190, 260)])
    s.add(L.river(YARD_BANKS, "url(#water)"))
    s.add(L.roads(12, [(478, 760), (478, 600), (474, 520)], [(300, 440), (180, 404), (110, 350)], [(262, 470), (160, 500), (92, 512)], [(600, 450), (760, 420), (900, 340)], [(760, 420), (900, 470), (1000, 486)], [(476, 560), (560, 566), (640, 556)],
                  [(476, 590), (360, 580), (228, 586)], colour="#a99b8b"))
    s.put("court", 474, 396, 1, places.court().svg(""))
    s.add(L.paddies(830, 560, 4, 3, 26) + L.paddies(40, 260, 3, 2, 13, 7))
    house = town.house().svg("")
    for x, y, size in ((800, 214, .42), (842, 208, .42), (878, 218, .44), (240, 212, .4), (206, 218, .4)):
        s.put("house", x, y, size, house)
    woods(s, t, 5, [(40, 232, 5), (330, 224, 5), (700, 222, 5), (1120, 232, 6), (20, 410, 6), (800, 350, 4), (800, 500, 5), (30, 620, 8), (350, 660, 7), (740, 650, 7), (960, 620, 7), (1130, 660, 6)])
    save(s, "guild-yard")


if __name__ == "__main__":
    building.GRID = .5
    for level in (1, 2, 3):
        home(level)
    plots("area", "An area with ten plots", "valley", ((90, 540, 3, 2, 24), (720, 560, 3, 3, 26), (1080, 330, 3, 2, 16)))
    plots("farmland", "Farmland", "farmland", ((80, 300, 4, 3, 17), (300, 340, 3, 3, 20), (700, 330, 4, 3, 18), (1000, 320, 4, 3, 19), (120, 560, 4, 3, 32), (420, 560, 3, 2, 30), (760, 560, 4, 3, 32), (1060, 560, 3, 3, 32)))
    plots("silver-mine", "Silver mine", "silver", extra=heaps(2, ((110, 330, 46), (300, 350, 50), (480, 360, 40), (680, 340, 48), (880, 350, 54), (1070, 330, 48), (150, 590, 80), (360, 620, 70), (760, 620, 84), (940, 600, 76), (1100, 620, 80)), "#c8ccd4", "#5c6878"))
    plots("iron-mine", "Iron mine", "iron", extra=heaps(5, ((110, 330, 46), (300, 350, 50), (480, 360, 40), (680, 340, 48), (880, 350, 54), (1070, 330, 48), (150, 590, 80), (360, 620, 70), (760, 620, 84), (940, 600, 76), (1100, 620, 80)), "#a8705c", "#44343a"))
    plots("guild-quarter", "Where the guild houses stand", "fen")
    yard()
    quay()
