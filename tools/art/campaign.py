"""The backgrounds of the campaign map, one for each page. All show the Weir, where the campaign ends, on the horizon,
nearer on each page. landmarks.py draws what stands on them. Run it to draw them into content/Img/backgrounds."""
from random import Random
import building
import landscape as L
import places
import scenes
from building import INK, mix, n
from folders import IMG, write
from landmarks import FREE, faded, glow
from maps import open_map, slopes, woods
from screen import lean
from world import ship

PICTURE = (14, 50, 1124, 656)                            # the part of a background that the window shows; positions below are relative to the window
INLAND = {3: ("slag country", "iron", 990, 190, .38), 4: ("cattle country", "pasture", 980, 200, .46), 5: ("fen country", "fen", 970, 214, .54), 6: ("the lost village", "winter", 960, 232, .62), 7: ("the Weir", "valley", 950, 266, .68)}


def weir(g, x, y, size):
    """The Weir in the distance: a wall between a mountain and a hill, the lake behind it, and three lamps."""
    def at(u, v):
        return round(x + u * size), round(y + v * size)
    edge = at(-900, 0)[0]
    g.add(f'<clipPath id="crag"><path d="M{edge} 0H1152V720H{edge}Z"/></clipPath><g clip-path="url(#crag)">' + L.chain("m4", 8, [(*at(-480, -380), 420 * size), (*at(-330, -280), 170 * size)], 163, "#b48c7c", "#6c6070", "#d8b088", .4, 2) + "</g>" + L.mist((edge + x) // 2, 175, (x - edge) // 2 + 60, 14, 1))
    (left, top), r = at(-330, -256), Random(4)
    light = "".join(f"M{r.uniform(x - 60 * size, 1140):.0f} {r.uniform(top + 5, y - 110 * size):.0f}h{r.uniform(5, 20):.0f}" for _ in range(22))
    g.defs.append(L.gradient("lake", [(0, "#ffe8bc"), (1, "#a88a90")], 0, top, 0, y, ' gradientUnits="userSpaceOnUse"'))
    g.add(f'<path d="{building.path([(left, top), (1160, top), (1160, y + 40), at(330, 120), at(-330, -210)])}" fill="url(#lake)"/><path d="{light}" stroke="#fff6e0" stroke-opacity=".7" stroke-width="1.3"/>' + L.mist(1090, top, 150, 9, .9))
    g.put("weir", x, y, size, faded(scenes.locks().svg(""), .24, "#d8a888"))
    g.add(L.hill("w1", [at(60, 236), at(203, 196), at(297, 138), at(406, 76), (1190, at(0, 30)[1])], 206 * size, "#c0a07c", "#8c8a5c"))
    for k in (-1, 0, 1):
        g.add(glow(n(x + k * 210 * size), n(y + k * 105 * size - 125 * size), n(120 * size)))
    g.add(L.mist(*at(-100, 60), round(420 * size), round(80 * size), .8))


def near(g, t):
    """The hill in the foreground."""
    d = L.smooth([(-30, 596), (70, 588), (170, 606), (262, 640), (330, 690), (372, 760)], False)
    g.defs.append(L.gradient("near", [(0, t["land"][2]), (.5, mix(t["land"][2], t["land"][3], .8)), (1, mix(t["land"][3], INK, .5))], 0, 590, 0, 720, ' gradientUnits="userSpaceOnUse"'))
    g.add(L.grove(5, ["pine", "oak"], 5, (40, 604, 40, 10), (1.6, 2.1)) + f'<path d="{d}L-30 760Z" fill="url(#near)"/><path d="{d}" fill="none" stroke="#f0d8a0" stroke-opacity=".8" stroke-width="2"/>' + L.grass(5, 60, (20, 610, 280, 715), "#c9cf8a", "#0f1c1c", .5)
          + "".join(L.plant(kind, *spot) for kind, *spot in (("rock", 292, 668, 1.8), ("rock", 318, 690, 2.4), ("bush", 268, 660, 1.5), ("bush", 30, 690, 2.6), ("rock", 66, 704, 2))))
    return g


def shore(g, line, close, key):
    d = L.smooth(line, False)
    g.add(f'<path d="{d}{close}Z" fill="url(#{key})"/><path d="{d}" fill="none" stroke="#e8d0a0" stroke-width="9" opacity=".6"/>')


def lanes(*runs):
    """The routes of ships."""
    return f'<path d="{"".join(L.smooth(run, False) for run in runs)}" fill="none" stroke="#fff6e0" stroke-opacity=".85" stroke-width="4" stroke-dasharray="2 12" stroke-linecap="round"/>'


def isles():
    g, t = open_map("Campaign: the isles", "valley", seed=101)
    g.add('<path d="M0 175H1152V720H0Z" fill="url(#water)"/>' + scenes.sea(3, 180, "#fff0d0", 250, .45))
    shore(g, [(846, 176), (900, 186), (960, 204), (950, 236), (1010, 262), (1000, 310), (1060, 350), (1050, 410), (1110, 450), (1190, 470)], "V176", "land")
    weir(g, 1010, 176, .22)
    g.add(L.river([(1004, 184, 2), (990, 200, 4), (966, 212, 7), (940, 224, 12)], "url(#water)") + L.roads(6, [(1052, 378), (1090, 350), (1070, 300), (1104, 262), (1076, 230), (1050, 208)]))
    woods(g, {"trees": ("oak", "pine", "elm")}, 4, [(1100, 300, 5), (1030, 290, 4), (1120, 400, 6)])
    g.put("gate", 1066, 372, .5, faded(places.guild_gate().svg(""), .3))
    g.add(lanes([(338, 446), (400, 428), (450, 400), (452, 384)], [(480, 384), (476, 410), (500, 436)], [(778, 430), (840, 420), (872, 374)], [(940, 366), (990, 384), (1040, 380)]))
    g.add(ship(470, 566, 1.9, FREE) + ship(950, 548, 1.4, "#e1a500") + ship(60, 330, .8, "#b40000") + ship(690, 250, .7, "#00a000"))
    return near(g, t)


def coast():
    g, t = open_map("Campaign: the coast road", "valley", seed=102)
    slopes(g, t, [(560, 420), (740, 280), (920, 230), (1190, 250)])
    shore(g, [(-10, 236), (50, 270), (92, 330), (70, 392), (96, 440), (70, 500), (130, 560), (110, 640), (-10, 680)], "", "water")
    weir(g, 1000, 180, .32)
    g.add(L.river([(992, 194, 4), (970, 214, 6), (920, 224, 7), (850, 228, 9), (770, 246, 13), (720, 296, 18), (630, 334, 24), (536, 374, 30), (470, 432, 36), (430, 520, 46), (450, 620, 60), (540, 770, 84)], "url(#water)"))
    g.add(L.roads(9, [(84, 436), (140, 430), (210, 420), (320, 370), (430, 316)], [(640, 426), (760, 420), (900, 400), (1040, 350), (1170, 330)], [(760, 420), (830, 370), (850, 320)], [(850, 320), (760, 240), (660, 214)]))
    woods(g, t, 6, [(180, 236, 5), (300, 226, 5), (1000, 300, 6), (1100, 420, 7), (900, 470, 6), (580, 570, 5), (760, 560, 7), (1080, 560, 8), (300, 510, 6), (240, 340, 4)])
    g.add(ship(50, 450, 1.3, FREE) + ship(40, 330, .8, "#3a3440"))
    return near(g, t)


def inland(page, title, theme, x, y, size, seed=5):
    """Three fronts at the left, and at the right the Weir, nearer than on the page before."""
    g, t = open_map(f"Campaign: {title}", theme, seed=100 + page)
    slopes(g, t, [(-40, 350), (140, 250), (330, 226), (560, 330)])
    weir(g, x, y, size)
    foot = (round(x - 36 * size), round(y + 22 * size))
    g.add(L.river([(*foot, round(22 * size)), (foot[0] - 24, foot[1] + 50, round(20 + 20 * size)), (foot[0] + 10, foot[1] + 150, round(26 + 24 * size)), (foot[0] - 50, foot[1] + 270, 56), (foot[0], 780, 86)], "#8a767a" if page == 6 else "url(#water)"))
    g.add(L.roads(8, [(-10, 460), (110, 440), (210, 420), (320, 370), (430, 316), (540, 370), (640, 426), (750, 440), (800, 380), (780, 310), (round(x - 200 * size), round(y - 50 * size))], colour=mix("#b8a078", t["land"][1], .25)))
    g.add(L.mist(*foot, round(300 * size), round(50 * size), .9))
    woods(g, t, seed, [(60, 250, 5), (290, 232, 5), (560, 226, 5), (60, 350, 4), (300, 510, 6), (520, 580, 6), (760, 560, 6), (1090, 470, 6), (1110, 600, 7), (680, 270, 4)])
    return near(g, t)


if __name__ == "__main__":
    building.GRID = 1
    x, y, w, h = PICTURE
    for page, ground in enumerate((isles(), coast(), *(inland(page, *what) for page, what in INLAND.items())), 1):
        ground.out = [f'<g transform="translate({-x} {-y})">', *ground.out, "</g>"]
        ground.width, ground.height = w, h
        write(IMG / "backgrounds" / f"campaign-{page}.svg", lean(ground.svg()))
