"""Backgrounds of the nine expeditions. Run it to draw them into content/Img/backgrounds.

Two armies meet between y = 320 and 540, so nothing stands there; what is typical of a place is above, below and at the sides.
"""
from random import Random
import building
import landscape as L
from building import INK, mix
from maps import H, W, heaps, open_map, save, slopes, woods
from scenes import TENT, glow, lamp, rocks, sea
from screen import Screen
from world import ship

NIGHT = f'<path d="M0 0H{W}V{H}H0Z" fill="#0b1634" opacity=".42"/>'
PATH = [(-30, 440), (240, 420), (576, 450), (900, 420), (1190, 440)]


def crates(*spots):
    """Heaps of crates and jars: (x, y, how many)."""
    d = building.Drawing()
    for x, y, count in spots:
        for i in range(count):
            (d.crate if i % 3 else d.jar)(x + i % 3 * 13, y - i // 3 * 11, 0)
    return d.svg("")


def goods(s, *spots):
    """Heaps of goods, larger when nearer."""
    for i, (x, y, count) in enumerate(spots):
        s.put(f"goods{count}", x, y, .7 + y / 420, crates((0, 0, count)))


def cove():
    s, t = open_map("Expedition: the wreckers' cove", "pasture", seed=201)
    slopes(s, t, [(-40, 380), (100, 250), (260, 220), (420, 330), (520, 430)])
    d = L.smooth([(560, 176), (520, 230), (640, 286), (860, 300), (1010, 340), (1190, 380), (1300, 380), (1300, 176)])
    s.add(f'<path d="{d}" fill="#e8d0a0" stroke="#e8d0a0" stroke-width="20" opacity=".5"/><path d="{d}" fill="url(#water)"/><clipPath id="bay"><path d="{d}"/></clipPath><g clip-path="url(#bay)">{sea(5, 180, "#fff0d0", 200, .45)}</g>')
    for x, y, size, turn in ((760, 262, 1.5, 24), (980, 306, 1.9, -30), (600, 236, 1, 40)):
        s.add(f'<g transform="rotate({turn} {x} {y})">{ship(x, y, size, "#3a3440")}</g>')
    s.add(rocks(4, [(540, 250), (590, 280), (680, 306), (800, 322), (930, 344), (1060, 372), (1130, 390)], 1.5) + L.roads(10, PATH, colour="#c8a878") + lamp(300, 268, .5) + glow("halo", "#ffb850", 300, 214, 110, 80, .6))
    goods(s, (130, 610, 6), (330, 660, 4), (860, 620, 5), (1050, 580, 7))
    woods(s, t, 3, [(60, 260, 5), (180, 300, 4), (40, 560, 6)])
    save(s, "expedition-1")


def tide():
    s, _ = open_map("Expedition: the path at low tide", "valley", seed=203)
    s.add(f'<path d="M0 175H{W}V{H}H0Z" fill="url(#water)"/>' + sea(7, 180, "#e8f0f8", 260, .4))
    edges = [(-60, 430, 150), (180, 410, 130), (420, 440, 150), (680, 430, 140), (920, 410, 150), (1220, 440, 160)]

    def bank(share, down=0):
        left, right = L.ribbon([(x, y + down, wide * share) for x, y, wide in edges])
        return L.smooth(left + right[::-1])
    # From the wet edges, which reflect the sky, to the dry ridge where people walk.
    s.add(f'<path d="{bank(1.06)}" fill="none" stroke="#e8f4f4" stroke-width="7" opacity=".55"/><path d="{bank(1)}" fill="#5c5a62"/><path d="{bank(.86, 4)}" fill="#7c6a60"/><path d="{bank(.62, 4)}" fill="#a88a68"/><path d="{bank(.34, 2)}" fill="#c8a67c"/>')
    r = Random(3)

    def across(x):
        """The y of the path's middle at x."""
        return next(y0 + (y1 - y0) * (x - x0) / (x1 - x0) for (x0, y0, _), (x1, y1, _) in zip(edges, edges[1:]) if x <= x1)
    ripples = "".join(f"M{x:.0f} {across(x) + side * r.uniform(56, 88):.0f}q{(w := r.uniform(14, 46)):.0f}{-5 * side} {2 * w:.0f} 0" for side in (-1, 1) for x in [r.uniform(-20, W) for _ in range(70)])
    s.add(f'<path d="{ripples}" fill="none" stroke="#ffe0b0" stroke-opacity=".45" stroke-width="2"/><path d="{ripples}" fill="none" stroke="#2c2a38" stroke-opacity=".4" stroke-width="2" transform="translate(0 4)"/>')
    s.add("".join(f'<path d="M{x} {y}q{w * .3:.0f}-{w * .2:.0f} {w}-{w * .08:.0f}t{w * .7:.0f} {w * .12:.0f}q-{w * .5:.0f} {w * .22:.0f} -{w}{w * .14:+.0f}T{x} {y}Z" fill="#44607a" stroke="#ffe0b0" stroke-opacity=".4" stroke-width="2"/><path d="M{x + w * .4:.0f} {y}h{w * .7:.0f}" stroke="#f7c984" stroke-width="2" opacity=".8"/>'
                  for x, y, w in ((110, 340, 64), (330, 512, 84), (560, 352, 58), (690, 520, 96), (850, 346, 70), (1010, 506, 74))))
    steps = "".join(f'<ellipse cx="{x}" cy="{across(x) + (5 if i % 2 else -5):.0f}" rx="6" ry="2.6"/>' for i, x in enumerate(range(10, W, 24)))
    weed = "".join(f"M{x:.0f} {across(x) + side * r.uniform(74, 98):.0f}q8-9 16-1t14-4m-22 8q10-4 18 2" for side in (-1, 1) for x in (r.uniform(0, W) for _ in range(18)))
    s.add(f'<g fill="#6e4a32" opacity=".5">{steps}</g><path d="{weed}" fill="none" stroke="#2f4a3c" stroke-width="3.4" stroke-linecap="round"/>')
    s.add(rocks(8, [(x, 290 + r.uniform(-50, 4)) for x in range(40, 1150, 64)], 1.8) + rocks(9, [(x, 600 + r.uniform(-10, 60)) for x in range(20, 1150, 78)], 2.8))
    s.add(NIGHT)
    # Stakes with lamps that mark the path.
    for n, x in enumerate((70, 290, 510, 730, 950, 1120)):
        y = across(x) - 104
        s.add(glow(f"way{n}", "#ffb850", x, y + 10, 120, 46, .55) + f'<path d="M{x} {y + 12:.0f}V{y - 34:.0f}" stroke="#2a1a16" stroke-width="5"/><path d="M{x - 1} {y + 10:.0f}V{y - 32:.0f}" stroke="#8a5230" stroke-width="1.6"/>'
              f'<path d="M{x} {y - 32:.0f}h13v5" fill="none" stroke="#2a1a16" stroke-width="3"/><path d="M{x + 8} {y - 26:.0f}h10v13h-10z" fill="#fff0b8" stroke="#5a2a1c" stroke-width="1.8"/><path d="M{x + 6} {y - 26:.0f}l7-6 7 6z" fill="#47262b"/>' + glow(f"lamp{n}", "#ffb850", x + 13, y - 20, 34, 30, .7))
    save(s, "expedition-3")


def under_bridge():
    s, t = open_map("Expedition: under the bridge", "fen", seed=205)
    s.add(f'<path d="M-10 222Q300 206 600 220T{W + 10} 214V300Q860 316 560 304T-10 312Z" fill="url(#water)"/><path d="M-10 312Q260 292 560 304T{W + 10} 300" fill="none" stroke="#c8c08c" stroke-opacity=".6" stroke-width="3"/>')
    wood, beam = ("#a8703f", "#4c2e28", "#c8935c"), "#5c3a2c"
    arch = "".join(f'<path d="M{x - 62} 330V120H{x + 62}V330L{x + 44} 324Q{x + 40} 170 {x} 166Q{x - 40} 170 {x - 44} 324Z" fill="#75646c"/><path d="M{x + 62} 120V330L{x + 44} 324Q{x + 42} 200 {x + 20} 172Z" fill="#47404c"/><path d="M{x - 62} 328V122" stroke="#e0b890" stroke-width="2.4"/>'
                   f'<path d="M{x - 60} 180h16M{x - 60} 220h15M{x - 60} 260h14M{x + 46} 200h14M{x + 45} 240h15M{x + 46} 280h14" stroke="{INK}" stroke-opacity=".4"/>' for x in (90, 330, 576, 822, 1062))
    s.add(f'{arch}<path d="M-10 84H{W + 10}V132H-10Z" fill="{wood[0]}"/><path d="M-10 112H{W + 10}V132H-10Z" fill="{wood[1]}"/><path d="M-10 85H{W + 10}" stroke="{wood[2]}" stroke-width="3"/><path d="{"".join(f"M{x} 86V50" for x in range(10, W, 46))}M-10 56H{W + 10}" stroke="{beam}" stroke-width="5"/>'
          f'<path d="{"".join(f"M{x} 90V130" for x in range(0, W, 23))}" stroke="{INK}" stroke-opacity=".35"/><path d="M-10 132H{W + 10}V190H-10Z" fill="#0b1016" opacity=".28"/>')
    s.add(L.roads(10, PATH, colour="#8a8a74") + glow("f1", "#ff9a3c", 210, 350, 110, 50, .6) + glow("f2", "#ff9a3c", 950, 354, 110, 50, .6))
    s.defs.append(TENT)
    for x, y, size in ((210, 352, .6), (950, 356, .6), (90, 640, 1.2), (1070, 650, 1.2)):
        s.add(f'<use href="#tent" transform="translate({x} {y}) scale({size})"/>')
    goods(s, (300, 640, 4), (840, 660, 5))
    save(s, "expedition-5")


def cattle():
    s, t = open_map("Expedition: the cattle run", "pasture", seed=207)
    slopes(s, t, [(-40, 330), (120, 246), (320, 222), (520, 300)], [(560, 330), (720, 260), (920, 226), (1190, 250)])
    s.add(L.roads(70, PATH, colour="#b8904c") + L.mist(576, 440, 620, 70, .35))
    r = Random(4)
    fence = "".join(f"M{x} {y}h64M{x} {y - 9 * k:.0f}h64M{x + 6} {y + 6 * k:.0f}V{y - 20 * k:.0f}M{x + 40} {y + 6 * k:.0f}V{y - 20 * k:.0f}" for y, k in ((300, 1), (590, 1.8)) for x in range(-10, W, 64) if r.random() > .12)
    s.add(f'<path d="{fence}" fill="none" stroke="#4c2e24" stroke-width="5"/><path d="{fence}" fill="none" stroke="#a8703f" stroke-width="2.6"/>')
    s.defs.append('<g id="cow"><ellipse cx="2" rx="11" ry="2.4" fill="#0b1517" opacity=".4"/><path d="M-9-1V-9Q-9-12-5-12H8Q10-12 10-9V-1H7V-6H-6V-1Z" fill="currentColor"/><path d="M-9-8L-14-11L-15-8L-10-5Z" fill="currentColor"/><path d="M-14-11L-16-14M-12-11L-12-14" stroke="#fff0d0" stroke-width="1.2"/></g>')
    spots = sorted([(r.uniform(226, 280), r.uniform(20, 1130)) for _ in range(34)] + [(r.uniform(630, 710), r.uniform(20, 1130)) for _ in range(26)])
    s.add("".join(f'<use href="#cow" transform="translate({x:.0f} {y:.0f}) scale({.3 + y / 380:.2f})" color="{r.choice(("#5c3a30", "#e8dcc8", "#2c2226", "#a8744c"))}"/>' for y, x in spots))
    save(s, "expedition-7")


def barge():
    s, t = open_map("Expedition: the payroll barge", "winter", seed=209)
    slopes(s, t, [(-40, 300), (120, 236), (320, 220), (520, 270)])
    s.add(f'<path d="M-10 250L{W + 10} 226V306L-10 330Z" fill="url(#water)"/><path d="M-10 250L{W + 10} 226M-10 330L{W + 10} 306" stroke="#fff4e8" stroke-width="4"/><path d="M-10 330L{W + 10} 306V318L-10 342Z" fill="#5a535a"/>')
    s.add('<path d="M300 262L860 250L900 232L870 300L330 312L286 280Z" fill="#5c3324"/><path d="M300 262L860 250L900 232L892 252L866 266L310 278Z" fill="#a8703f"/><path d="M300 262L860 250L900 232" fill="none" stroke="#ffd9a0" stroke-width="2"/>'
          '<path d="M440 258V206H640V252Z" fill="#8a4029"/><path d="M640 252V206L672 200V248Z" fill="#47262b"/><path d="M426 208L446 180H648L690 198L652 210Z" fill="#566770"/><path d="M446 180H648" stroke="#dfe6e4" stroke-width="2"/>'
          + "".join(f'<path d="M{x} 224h22v18h-22z" fill="#ffb850" stroke="{INK}"/>' for x in (466, 516, 566, 606)) + '<path d="M760 252V150M760 154Q800 160 812 176Q790 174 760 190" stroke="#2a1a16" stroke-width="3" fill="#f0e6be"/>')
    s.add(L.roads(12, PATH, colour="#b0b0bc") + glow("deck", "#ffb850", 560, 262, 260, 50, .45))
    goods(s, (120, 600, 6), (330, 650, 5), (820, 640, 7), (1030, 590, 5))
    woods(s, t, 6, [(60, 240, 4), (1090, 216, 5), (60, 690, 5), (1110, 690, 5)])
    save(s, "expedition-9")


def hall(title, seed, floor, stone, lamps=((150, 250), (430, 232), (722, 232), (1002, 250), (60, 600), (1092, 600))):
    """A vaulted room by lamplight, with pillars along the far wall and a paved floor."""
    s = Screen(title)
    s.defs.append(L.gradient("floor", [(0, floor[0]), (.4, floor[1]), (1, floor[2])]) + L.tree_defs() + '<radialGradient id="lamp"><stop stop-color="#ffb850" stop-opacity=".9"/><stop offset=".4" stop-color="#ff9a3c" stop-opacity=".35"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient>')
    s.add(f'<path d="M0 0H{W}V{H}H0Z" fill="url(#floor)"/>' + L.dabs(seed, 110, (0, 230, W, H), (mix(floor[0], "#ffd9a0", .2), floor[2], floor[1]), 60, .35, horizon=80))
    joints = "".join(f"M0 {y}H{W}" for y in (256, 288, 330, 384, 452, 536, 640)) + "".join(f"M{576 + k * 58} 230L{576 + k * 190} {H}" for k in range(-14, 15))
    s.add(f'<path d="{joints}" stroke="{INK}" stroke-opacity=".3" fill="none"/><path d="M0 0H{W}V228H0Z" fill="{stone[1]}"/><path d="M0 222H{W}V232H0Z" fill="{mix(stone[1], INK, .5)}"/>')
    for x in range(-28, W + 60, 144):
        s.add(f'<path d="M{x + 16} 226V110Q{x + 72} 34 {x + 128} 110V226Z" fill="{mix(stone[1], INK, .45)}"/><path d="M{x + 16} 112Q{x + 72} 36 {x + 128} 112" fill="none" stroke="{stone[0]}" stroke-opacity=".6" stroke-width="3"/><path d="M{x - 14} 232V100H{x + 14}V232Z" fill="{stone[0]}"/><path d="M{x + 2} 232V100H{x + 14}V232Z" fill="{stone[2]}"/><path d="M{x - 20} 100H{x + 20}L{x + 14} 112H{x - 14}Z" fill="{stone[0]}"/>')
    for x, y in lamps:
        size = .4 + y / 500
        s.add(f'<ellipse cx="{x}" cy="{y}" rx="{200 * size:.0f}" ry="{90 * size:.0f}" fill="url(#lamp)" opacity=".5"/><path d="M{x} {y}V{y - 46 * size:.0f}" stroke="#2a1a16" stroke-width="{5 * size:.1f}"/><ellipse cx="{x}" cy="{y - 54 * size:.0f}" rx="{8 * size:.0f}" ry="{11 * size:.0f}" fill="#fff0b8" stroke="#5a2a1c" stroke-width="2"/>')
    return s


def coils(spots):
    """Coils of rope."""
    return "".join(f'<g transform="translate({x} {y}) scale({.5 + y / 500:.2f})"><ellipse cx="6" cy="8" rx="46" ry="13" fill="#0b0a10" opacity=".5"/>' + "".join(f'<ellipse cy="{-k * 9}" rx="{40 - k * 2}" ry="13" fill="#6a4a2c"/><ellipse cx="-2" cy="{-k * 9 - 3}" rx="{39 - k * 2}" ry="12" fill="#c8a068"/>' for k in range(4)) + '<ellipse cx="-2" cy="-32" rx="16" ry="5" fill="#2a1a16"/></g>' for x, y in spots)


def cellars():
    s = hall("Expedition: the hemp cellars", 202, ("#7a5c48", "#5a4438", "#1e1718"), ("#94705c", "#4a3632", "#5a4038"))
    s.add(coils([(230, 262), (330, 258), (850, 260), (950, 268), (190, 620), (330, 680), (860, 670), (1000, 630)]))
    goods(s, (560, 262, 4), (60, 690, 6), (1010, 700, 5))
    save(s, "expedition-2")


def vault():
    s = hall("Expedition: the customs vault", 204, ("#7a7480", "#54505c", "#1a1a22"), ("#8a8894", "#3c3c48", "#54545f"))
    s.add("".join(f'<path d="M{x} 226V132Q{x + 44} 92 {x + 88} 132V226Z" fill="#8a4029" stroke="{INK}" stroke-width="2"/><path d="M{x + 4} 150H{x + 84}M{x + 4} 200H{x + 84}" stroke="#c8984e" stroke-width="5"/><circle cx="{x + 72}" cy="176" r="5" fill="#ffe3a0"/>' for x in (144, 432, 720, 1008)))
    for x, y, size in ((270, 280, 56), (850, 282, 56), (150, 640, 110), (300, 690, 110), (900, 690, 110), (1040, 640, 110)):
        s.icon("chest", x - size / 2, y - size, size)
    goods(s, (560, 270, 5))
    save(s, "expedition-4")


def papers():
    s = hall("Expedition: the paper store", 208, ("#8a7454", "#5c4c3c", "#1c1816"), ("#a08464", "#4c3c30", "#5c4a3a"))
    r = Random(5)
    shelf = ""
    for x in range(-12, W, 144):
        shelf += f'<path d="M{x + 34} 226V92H{x + 122}V226Z" fill="#3a2820"/>'
        for y in (122, 156, 190, 224):
            shelf += f'<path d="M{x + 34} {y}h88" stroke="#a8703f" stroke-width="4"/>'
            at = x + 38
            while at < x + 112:
                wide, high = r.choice((5, 7, 9)), r.uniform(14, 26)
                shelf += f'<path d="M{at} {y - 2}v-{high:.0f}h{wide}v{high:.0f}z" fill="{r.choice(("#e8d0a2", "#fff4d8", "#b38c5c", "#8a4029", "#4d6a6a"))}"/>'
                at += wide + r.choice((1, 1, 2, 8))
    s.add(shelf)
    for x, y in ((250, 276), (420, 268), (740, 270), (900, 280), (120, 630), (280, 690), (860, 700), (1030, 640)):
        k = .5 + y / 420
        s.add(f'<g transform="translate({x} {y}) scale({k:.2f})"><ellipse cx="4" cy="3" rx="34" ry="9" fill="#0b0a10" opacity=".5"/>' + "".join(f'<path d="M{-24 + r.uniform(-4, 4):.0f} {-i * 6}l24-8 24 8-24 8z" fill="{("#fff4d8", "#e8d0a2")[i % 2]}" stroke="#8a6a44" stroke-width=".8"/>' for i in range(r.randint(4, 9))) + "</g>")
    save(s, "expedition-8")


def tunnel():
    s = hall("Expedition: the slag tunnel", 206, ("#6a4438", "#44302e", "#161216"), ("#7a5448", "#38282a", "#44302e"))
    r = Random(9)
    cracks = "".join(f"M{x:.0f} {y:.0f}" + "".join(f"l{r.uniform(10, 34) * (y / 400):.0f} {r.uniform(-9, 9):.0f}" for _ in range(5)) for x, y in [(r.uniform(-20, W - 60), y) for y in (246, 262, 280, 300, 590, 620, 650, 690, 704) for _ in range(3)])
    s.add(f'<path d="{cracks}" fill="none" stroke="#ff7a30" stroke-opacity=".35" stroke-width="9" stroke-linejoin="round"/><path d="{cracks}" fill="none" stroke="#ffb850" stroke-width="2.6" stroke-linejoin="round"/>')
    s.add(heaps(7, ((130, 290, 50), (400, 276, 40), (760, 280, 44), (1020, 292, 52), (100, 690, 110), (1040, 700, 110)), "#8a5a48", "#3a2a2c"))
    s.add(f'<path d="M-10 420L{W + 10} 420M-10 470L{W + 10} 470" stroke="#2a2024" stroke-width="6"/><path d="M-10 418L{W + 10} 418M-10 468L{W + 10} 468" stroke="#a9b8bd" stroke-opacity=".6" stroke-width="2"/>')
    save(s, "expedition-6")


if __name__ == "__main__":
    building.GRID = .5
    for draw in (cove, cellars, tide, vault, under_bridge, tunnel, cattle, papers, barge):
        draw()
