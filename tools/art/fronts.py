"""The fronts of the campaign. Each has a ground of its own, with a road through its positions and a landmark beside each of them.

The positions come from tools/world/lists/places.tsv and stay left of the window that opens for them. Run it to draw the grounds into
content/Img/backgrounds, or name some fronts to draw only those.
"""
import sys
from random import Random
import building
import landscape as L
import places
import scenes
import town
from building import INK, mix, n
from folders import ROOT
from maps import H, W, bridge, heaps, open_map, save, slopes, woods
from scenes import lamp, sea
from world import ship


def svg(draw, *arguments):
    return lambda: draw(*arguments).svg("")


# The landmarks beside positions: drawings with their sizes and places, relative to the position.
HOUSE, RED, FREE = svg(town.house), "#b40000", "#f0e6be"
THINGS = {
    "houses": [(HOUSE, .64, -64, -30), (HOUSE, .62, -20, -44), (HOUSE, .6, 24, -54)],
    "hut": [(HOUSE, .86, -46, -26)],
    "shed": [(svg(town.granary, 1), .74, -36, -32)],
    "inn": [(svg(town.tavern, 1), .72, -40, -34)],
    "forge": [(svg(town.iron_shed, 2), .72, -36, -34)],
    "office": [(svg(town.counting_house, 2), .72, -34, -36)],
    "hall": [(svg(town.vassals_hall, 1), .72, -34, -40)],
    "market": [(svg(town.market, 1), .72, -40, -34)],
    "yard": [(svg(town.drill_yard, 1), .72, -40, -34)],
    "gate": [(svg(places.barricade), 1, -82, -4), (svg(places.guild_gate), 1.2, 0, -22), (svg(places.barricade), 1, 92, -20)],
    "fence": [(svg(places.barricade), .9, -68, 8)],
    "broken": [(svg(places.barricade, 2), .9, -68, 8)],
    "mine": [(svg(places.mine), .74, -40, -32)],
    "quarry": [(svg(places.quarry), .74, -40, -32)],
    "workshop": [(svg(places.workshop), .76, -40, -34)],
    "weavers": [(svg(places.weavers), .76, -40, -34)],
    "stables": [(svg(places.stables), .76, -40, -34)],
    "cellar": [(svg(places.cellar_door), .8, -48, -22)],
    "council": [(svg(places.council_hall), .84, -30, -36)],
    "keep": [(svg(places.keep), .66, -30, -40)],
    "board": [(svg(places.notice_board), .9, -62, -10)],
    "bell": [(svg(places.raid_bell), .84, -56, -20)],
    "stone": [(svg(places.horn_stone), .9, -60, -12)],
    "ring": [(svg(places.duel_ring), .84, -6, 0)],
    "shrine": [(svg(places.shrine), .8, -54, -20)],
    "postern": [(svg(places.postern), .9, -56, -20)],
    "farm": [(svg(places.farm), .74, -44, -32)],
}


def bay(s, edge, seed=5, shore="#e8d0a0"):
    """The sea at the right of a shore."""
    d = L.smooth([*edge, (1300, H + 60), (1300, 176)])
    key = f"bay{seed}"
    s.add(f'<path d="{d}" fill="{shore}" stroke="{shore}" stroke-width="26" opacity=".55"/><path d="{d}" fill="url(#water)"/><clipPath id="{key}"><path d="{d}"/></clipPath><g clip-path="url(#{key})">{sea(seed, 180, "#fff0d0", 190, .45)}</g>')


COAST = [(900, 176), (850, 226), (872, 290), (800, 344), (760, 390), (790, 450), (772, 520), (740, 600), (700, 660), (660, 780)]
STREAM = [(940, 178, 3), (920, 220, 8), (880, 280, 16), (850, 350, 26), (890, 430, 38), (870, 520, 50), (800, 620, 66), (780, 780, 96)]


def stream(s, points=STREAM):
    s.add(L.river(list(points), "url(#water)"))


def pools(s, spots, fill="url(#water)", edge="#c8c08c", seed=8):
    """Still water, or other flat areas with a rim."""
    r = Random(seed)
    for x, y, w in spots:
        d = L.smooth([(x + w * a + r.uniform(-.08, .08) * w, y + w * .3 * b) for a, b in ((-1, .1), (-.5, -.8), (.2, -.6), (.9, -.9), (1.1, .2), (.4, .9), (-.4, .6))])
        s.add(f'<path d="{d}" fill="#14282a" opacity=".4" transform="translate(0 4)"/><path d="{d}" fill="{fill}" stroke="{edge}" stroke-opacity=".6" stroke-width="2"/>')


def pans(s, spots, white="#f8f2ec"):
    """Salt pans: rows of flat basins."""
    for x, y, columns, rows, cell in spots:
        for row in range(rows):
            for column in range(columns):
                a, b, w, h = x + column * cell * 1.5 - row * cell * .5, y + row * cell * .62, cell * 1.3, cell * .46
                s.add(f'<path d="M{n(a)} {n(b)}h{n(w)}l{n(-cell * .42)} {n(h)}h{n(-w)}z" fill="{white if (row + column) % 3 else "#9cc0c8"}" stroke="#8a8288" stroke-width="1.6"/><path d="M{n(a + 3)} {n(b + 2)}h{n(w - 8)}" stroke="#fff" stroke-opacity=".7"/>')


def cattle(s, herds, seed=4):
    if "cow" not in s.known:
        s.known["cow"] = "cow"
        s.defs.append('<g id="cow"><ellipse cx="2" rx="11" ry="2.4" fill="#0b1517" opacity=".4"/><path d="M-9-1V-9Q-9-12-5-12H8Q10-12 10-9V-1H7V-6H-6V-1Z" fill="currentColor"/><path d="M-9-8L-14-11L-15-8L-10-5Z" fill="currentColor"/><path d="M-14-11L-16-14M-12-11L-12-14" stroke="#fff0d0" stroke-width="1.2"/></g>')
    r = Random(seed)
    spots = sorted((cy + r.uniform(-24, 24), cx + r.uniform(-60, 60)) for cx, cy, count in herds for _ in range(count))
    s.add("".join(f'<use href="#cow" transform="translate({x:.0f} {y:.0f}) scale({.6 + y / 600:.2f})" color="{r.choice(("#5c3a30", "#e8dcc8", "#2c2226", "#a8744c"))}"/>' for y, x in spots))


def fences(s, *rails):
    d = "".join(f"M{x} {y}q40-14 80 0t80 0" + "".join(f"M{x + k} {y + 3}v-11" for k in range(0, 161, 20)) for x, y in rails)
    s.add(f'<path d="{d}" fill="none" stroke="#5e3c30" stroke-width="2.4"/>')


def tent(x, y, size=1.0, cloth="#c8b490", stripe="#7a5a68"):
    """A soldier's tent with two flaps over a pole, lit from the left."""
    return (f'<g transform="translate({n(x)} {n(y)}) scale({n(size)})"><ellipse cx="4" cy="2" rx="40" ry="9" fill="#0b1517" opacity=".35"/><path d="M-34 0L0-44L36 2L4 9Z" fill="{mix(cloth, INK, .35)}" stroke="{INK}" stroke-width="1.6" stroke-linejoin="round"/>'
            f'<path d="M-34 0L0-44L4 9Z" fill="{cloth}" stroke="{INK}" stroke-width="1.4" stroke-linejoin="round"/><path d="M-23-1L0-44L-12 4Z" fill="{stripe}" opacity=".7"/><path d="M-9 5L0-30L4 9Z" fill="#2a2024"/><path d="M0-44v-12" stroke="#2a1a16" stroke-width="2"/><path d="M0-56l13 3-13 5z" fill="{stripe}" stroke="{INK}" stroke-width=".8"/><path d="M-33-1L-1-42" stroke="#fff0d0" stroke-opacity=".7" stroke-width="1.4"/></g>')


def campfire(x, y, size=1.0):
    return (f'<g transform="translate({n(x)} {n(y)}) scale({n(size)})"><ellipse rx="34" ry="13" fill="#ff9a3c" opacity=".3"/><path d="M-11 3L10-3M-10-3L11 4" stroke="#3a2420" stroke-width="4" stroke-linecap="round"/><path d="M-7 0C-11-9-3-13-3-21C4-15 5-11 7-8C10-4 7 1 2 2Z" fill="#e0562a"/><path d="M-4 0C-5-6 0-8 0-13C5-7 6-3 2 1Z" fill="#ffc35a"/></g>')


def needle(x, y, size, light="#b09a90", dark="#54484e"):
    """A thin high rock in the sea."""
    return (f'<g transform="translate({n(x)} {n(y)}) scale({n(size)})"><ellipse cy="3" rx="34" ry="8" fill="#d8e8e4" opacity=".4"/><path d="M-24 4L-20-38L-12-84L-2-104L10-88L16-40L26 3Q0 12-24 4Z" fill="{light}" stroke="{INK}" stroke-width="1.6"/>'
            f'<path d="M-2-104L10-88L16-40L26 3Q12 9 4 8L8-36L0-70Z" fill="{dark}"/><path d="M-20-36L-12-82L-3-102" fill="none" stroke="#ffe2b4" stroke-width="1.8"/><path d="M-14-30l10 5M-8-60l6 4" stroke="{dark}" stroke-width="1.6"/></g>')


def island(s, x, y, w, h, grass="#7f8a5a"):
    """An island in the sea."""
    d = L.smooth([(x + w * a, y + h * b) for a, b in ((-1, .06), (-.72, -.7), (-.1, -.94), (.5, -.82), (1, -.2), (.86, .62), (.2, 1), (-.6, .8))])
    s.add(f'<path d="{d}" fill="#e8f0e4" stroke="#e8f0e4" stroke-width="16" opacity=".28" transform="translate(0 12)"/><path d="{d}" fill="#33262c" transform="translate(0 15)"/><path d="{d}" fill="#8a6a58" transform="translate(0 8)"/><path d="{d}" fill="{grass}" stroke="#f0d8a0" stroke-width="1.5"/>'
          f'<path d="{L.smooth([(x + w * a, y + h * b) for a, b in ((-.7, -.1), (-.3, -.6), (.4, -.5), (.6, 0), (.1, .3))])}" fill="#a8ac74" opacity=".5"/>')


def rocks(s, *spots):
    s.add("".join(L.plant("rock", x, y, size) for x, y, size in spots))


def isle(spots, width=86):
    """Positions on islands of their own."""
    def draw(s, t):
        s.add(f'<path d="M0 175H{W}V{H}H0Z" fill="url(#water)"/>' + sea(3, 180, "#fff0d0", 250, .45))
        for x, y in sorted(spots, key=lambda spot: spot[1]):
            island(s, x, y + 4, width, 30)
    return draw


def ternholm(s, t):
    slopes(s, t, [(-40, 340), (100, 250), (300, 222), (480, 250), (620, 340)])
    bay(s, COAST)
    s.put("castle", 130, 330, .5, town.castle(FREE, 1).svg(""))
    s.add(lamp(812, 300, .8) + "".join(ship(x, y, size, "#3a3440") for x, y, size in ((900, 430, 1.3), (1010, 380, 1), (960, 560, 1.7))))


def petrel(s, t):
    for x, y, size in ((1030, 330, 1), (930, 300, .8), (1080, 520, 1.5)):
        s.add(needle(x, y, size))
    s.add(ship(880, 440, 1.3, "#3a3440") + ship(960, 620, 1.7, FREE) + L.birds(860, 220, 6, 2) + L.birds(330, 220, 4, 5))


def ropewalk(s, t):
    slopes(s, t, [(-40, 340), (120, 240), (330, 224), (560, 340)])
    bay(s, [(980, 176), (900, 230), (860, 300), (800, 360), (790, 440), (820, 520), (780, 610), (700, 780)])
    s.add('<path d="M790 420L980 470L974 482L784 434Z" fill="#5c3324"/><path d="M790 416L980 466L976 474L786 424Z" fill="#b07a4c"/>' + lamp(972, 468, .9))
    s.add("".join(ship(x, y, size, cloth) for x, y, size, cloth in ((900, 400, 1.2, "#b40000"), (1060, 400, 1.1, "#e1a500"), (880, 560, 1.6, "#00a000"), (1040, 600, 1.8, FREE))))


def ninepins(s, t):
    for i in range(9):
        s.add(needle(800 + i * 38 + i % 2 * 16, 268 + i * 36, .62 + i * .13))
    s.add(ship(930, 620, 1.7, "#3a3440") + ship(790, 470, 1.1, FREE))


def tollmouth(s, t):
    slopes(s, t, [(-40, 340), (100, 240), (300, 216), (480, 240), (620, 330)])
    bay(s, [(900, 176), (850, 226), (872, 290), (780, 344), (668, 380), (640, 430), (700, 476), (756, 530), (740, 590), (640, 634), (560, 680), (520, 780)])
    s.add('<path d="M566 566Q590 536 640 538Q700 534 742 560Q726 586 690 588Q640 604 600 592Q574 588 566 566Z" fill="#c8a878"/><path d="M580 562Q606 542 650 544Q690 542 722 556M610 582Q650 592 690 578" fill="none" stroke="#f0dcb0" stroke-opacity=".6" stroke-width="2"/>')
    s.add('<path d="M574 430L652 452M580 424L658 446" stroke="#5c3324" stroke-width="7"/><path d="M574 428L652 450M580 422L658 444" stroke="#b07a4c" stroke-width="4"/>')
    s.add(ship(690, 452, 1.3, "#3a3440") + ship(726, 418, 1.1, "#e1a500") + ship(980, 300, .9, "#b40000") + ship(1050, 520, 1.5, FREE))


def half_bridge(s, x, y, way):
    """Half of a stone bridge, beginning at its bank: way = 1 leads to the right."""
    piers = "".join(f'<path d="M{x + way * k} {y - 20}v{54 + k // 6}h{way * 26}v{-54 - k // 6}z" fill="#7a6a68" stroke="{INK}"/><path d="M{x + way * k + 4} {y - 14}v{44 + k // 6}" stroke="#c8b0a0" stroke-width="3"/>' for k in (30, 110))
    s.add(f'{piers}<path d="M{x} {y - 8}Q{x + way * 80} {y - 40} {x + way * 176} {y - 34}L{x + way * 164} {y - 22}L{x + way * 182} {y - 12}Q{x + way * 80} {y - 14} {x} {y + 18}Z" fill="#a08e84" stroke="{INK}" stroke-width="1.6"/><path d="M{x} {y - 8}Q{x + way * 80} {y - 40} {x + way * 176} {y - 34}" fill="none" stroke="#f0dcc0" stroke-width="3"/>')


def west_bridge(s, t):
    slopes(s, t, [(-40, 350), (120, 244), (330, 222), (600, 350)])
    stream(s, [(980, 178, 5), (960, 226, 14), (930, 290, 28), (920, 370, 46), (950, 450, 62), (930, 550, 84), (900, 780, 130)])
    half_bridge(s, 742, 372, 1)
    half_bridge(s, 1152, 372, -1)


def east_bridge(s, t):
    slopes(s, t, [(-40, 330), (160, 240), (420, 226), (640, 340)], [(700, 400), (840, 270), (980, 226), (1190, 240)])
    stream(s, [(860, 178, 4), (870, 240, 12), (850, 320, 26), (880, 420, 44), (850, 540, 66), (830, 780, 110)])
    half_bridge(s, 1010, 430, -1)
    s.put("market", 1050, 360, .7, town.market(2).svg(""))


def salt_steps(s, t):
    for i, (y, x) in enumerate(((230, 1180), (300, 1120), (380, 1060), (470, 1010))):
        s.add(L.hill(f"t{i}", [(x - 460, y + 170), (x - 300, y + 40), (x - 180, y), (x + 260, y - 12)], 150, "#f4ece8", "#8c949c"))
    s.add(heaps(4, ((860, 420, 46), (960, 360, 40), (1060, 520, 60)), "#f8f2ec", "#a8a4b0"))


def salt_pans(s, t):
    slopes(s, t, [(-40, 340), (160, 250), (380, 226), (620, 340)])
    pans(s, ((840, 300, 4, 3, 42), (820, 440, 4, 4, 54), (180, 320, 3, 2, 30)))
    s.add(heaps(7, ((980, 420, 30), (1090, 400, 34), (860, 620, 50), (1070, 640, 58)), "#fffaf4", "#a8a8b4"))


def slag_gate(s, t):
    slopes(s, t, [(-40, 360), (120, 236), (300, 220), (500, 330)])
    s.add(heaps(3, ((850, 320, 80), (1010, 290, 70), (930, 430, 110), (1090, 460, 90), (840, 600, 120), (1060, 640, 120)), "#a87860", "#4c3838"))
    s.add(L.smoke(930, 360, 120, .5) + L.smoke(1060, 400, 110, .5))


def bellows_row(s, t):
    slopes(s, t, [(-40, 350), (140, 246), (360, 226), (600, 350)])
    for x, y, size in ((860, 290, .7), (1010, 300, .74), (870, 400, .9), (1040, 420, .95), (880, 540, 1.1), (1060, 570, 1.15)):
        s.put("forge", x, y, size, town.iron_shed(3).svg(""))
        s.add(L.smoke(x - 12, y - int(70 * size), int(84 * size), .5))


def cold_furnace(s, t):
    slopes(s, t, [(-40, 350), (140, 246), (360, 226), (600, 350)], [(640, 420), (800, 270), (960, 226), (1190, 260)])
    tower = "M-120 0L-84-230L-60-300H60L84-230L120 0Q0 34-120 0Z"
    s.add(f'<g transform="translate(960 500)"><ellipse cy="8" rx="170" ry="40" fill="#0b1517" opacity=".45"/><path d="{tower}" fill="#9a7468" stroke="{INK}" stroke-width="2"/><path d="M10-300H60L84-230L120 0Q70 20 30 18L40-200Z" fill="#54404a"/><path d="M-102-110H102M-88-200H88M-112-50H112" stroke="#c8984e" stroke-width="7"/><path d="M-102-113H0M-88-203H0M-112-53H0" stroke="#ffe0a0" stroke-width="1.6"/>'
          f'<path d="M-34 14V-44Q-34-78 0-80Q34-78 34-44V14Z" fill="#1c1418" stroke="{INK}" stroke-width="3"/><path d="M-116-4L-82-230L-58-298" fill="none" stroke="#ffe2b4" stroke-width="2.4"/><ellipse cy="-300" rx="60" ry="14" fill="#2a2024" stroke="#c8984e" stroke-width="3"/></g>')
    s.add(heaps(5, ((800, 330, 40), (1110, 360, 50), (810, 600, 70), (1090, 640, 80)), "#a87860", "#4c3838"))


def drovers_ford(s, t):
    slopes(s, t, [(-40, 350), (140, 246), (360, 226), (600, 350)])
    stream(s, [(1000, 178, 8), (960, 240, 26), (930, 320, 56), (950, 420, 90), (930, 540, 120), (920, 780, 170)])
    cattle(s, ((880, 380, 8), (960, 470, 9), (900, 580, 7), (1080, 330, 6), (330, 250, 5), (130, 330, 4)))
    rocks(s, (860, 420, 1.2), (990, 400, 1), (920, 510, 1.4), (1010, 590, 1.6))


def long_pasture(s, t):
    slopes(s, t, [(-40, 350), (160, 250), (400, 226), (640, 350)], [(560, 440), (760, 280), (960, 226), (1190, 244)])
    fences(s, (800, 330), (960, 320), (820, 470), (980, 480), (860, 620), (1020, 630), (420, 240))
    cattle(s, ((900, 290, 8), (940, 420, 9), (960, 560, 10), (1080, 400, 5), (200, 300, 4)))


def bell_market(s, t):
    slopes(s, t, [(-40, 350), (140, 246), (360, 226), (600, 350)])
    for x, y, size in ((860, 300, .72), (1030, 310, .74), (880, 430, .95), (1070, 460, 1), (900, 590, 1.15)):
        s.put("market", x, y, size, town.market(2).svg(""))
    s.put("bell", 980, 370, 1, places.raid_bell().svg(""))
    cattle(s, ((1080, 600, 5), (300, 250, 4)))


def eel_stairs(s, t):
    for i, (x, y, w) in enumerate(((1000, 250, 90), (950, 320, 110), (1000, 400, 130), (930, 490, 150), (980, 610, 180))):
        pools(s, ((x, y, w),), seed=i)
        s.add(f'<path d="M{x - w} {y + w * .2:.0f}Q{x} {y + w * .42:.0f} {x + w} {y + w * .18:.0f}" fill="none" stroke="{INK}" stroke-width="11"/><path d="M{x - w} {y + w * .2 - 2:.0f}Q{x} {y + w * .42 - 2:.0f} {x + w} {y + w * .18 - 2:.0f}" fill="none" stroke="#a08a78" stroke-width="7"/>'
              f'<path d="M{x - 16} {y + w * .3:.0f}h32l8 {w * .24:.0f}h-48z" fill="#e8f4f0" opacity=".85"/>')
    pools(s, ((180, 270, 80), (520, 250, 60)), seed=9)


def paper_mill(s, t):
    stream(s, [(960, 178, 4), (930, 240, 12), (900, 320, 22), (930, 420, 34), (880, 540, 50), (860, 780, 90)])
    for x, y, size in ((1010, 330, .9), (1040, 500, 1.2)):
        s.put("mill", x, y, size, places.weavers().svg(""))
    wheel = "".join(f"M0 0L{34 * c:.0f} {34 * k:.0f}" for c, k in ((1, 0), (.7, .7), (0, 1), (-.7, .7), (-1, 0), (-.7, -.7), (0, -1), (.7, -.7)))
    s.add(f'<g transform="translate(936 480)"><circle r="36" fill="none" stroke="{INK}" stroke-width="12"/><circle r="36" fill="none" stroke="#a8703f" stroke-width="8"/><path d="{wheel}" stroke="#7a4a2e" stroke-width="5"/></g>')
    sheets = "".join(f'<path d="M{x} {y}h22v26h-22z" fill="#fff6e4" stroke="#8a7a6c"/>' for y in (410, 600) for x in range(990, 1130, 27))
    s.add(f'<path d="M980 408H1136M980 598H1136" stroke="#3a2824" stroke-width="2"/>{sheets}')
    pools(s, ((150, 280, 70), (700, 240, 60)), seed=3)


def water_office(s, t):
    pools(s, ((1060, 260, 70), (880, 300, 70), (840, 640, 130), (1110, 620, 120), (170, 280, 70)), seed=6)
    s.put("office", 980, 470, 1.5, places.council_hall().svg(""))
    s.add(L.roads(12, [(700, 500), (840, 520), (960, 500)], colour="#a8a090"))


def ice(s, *spots):
    pools(s, spots, fill="#c8dcec", edge="#ffffff", seed=5)
    r = Random(2)
    s.add("".join(f'<path d="M{x + r.uniform(-w * .6, 0):.0f} {y + r.uniform(-w * .12, w * .14):.0f}l{w * .4:.0f} {w * .05:.0f}" stroke="#fff" stroke-opacity=".8" stroke-width="1.6"/>' for x, y, w in spots for _ in range(6)))


def dry_canal(s, t):
    slopes(s, t, [(-40, 360), (120, 246), (320, 222), (560, 340)])
    left, right = L.ribbon([(980, 178, 8), (960, 240, 22), (920, 320, 40), (950, 430, 58), (900, 560, 82), (890, 780, 130)])
    d = L.smooth(left + right[::-1])
    s.add(f'<path d="{d}" fill="#7a686a"/><path d="{L.smooth(left, False)}M{L.smooth(right, False)[1:]}" fill="none" stroke="#fff4e8" stroke-width="4"/><path d="{d}" fill="#3c3438" opacity=".45" transform="translate(8 5) scale(.996)"/>')
    s.add(f'<g transform="rotate(-9 940 470)">{ship(940, 470, 2.2, FREE)}</g>' + ship(950, 300, 1, "#3a3440"))


def ferry_camp(s, t):
    slopes(s, t, [(-40, 360), (120, 246), (320, 222), (560, 340)])
    stream(s, [(1060, 178, 8), (1030, 250, 26), (990, 340, 50), (1020, 460, 80), (980, 600, 110), (980, 780, 150)])
    s.add("".join(tent(x, y, size) for x, y, size in ((830, 320, .8), (900, 300, .8), (840, 440, 1.1), (820, 590, 1.4))) + campfire(880, 480, 1.2) + ship(1010, 440, 1.5, FREE))


def winter_fair(s, t):
    slopes(s, t, [(-40, 360), (120, 246), (320, 222), (560, 340)])
    ice(s, (960, 330, 150), (950, 560, 190))
    for x, y, size in ((850, 280, .66), (1060, 280, .66), (1070, 440, .9)):
        s.put("market", x, y, size, town.market(1).svg(""))
    s.add("".join(L.plant("folk", x, y, .7 + y / 900, colour) for x, y, colour in ((900, 340, "#a33a2c"), (980, 320, "#2f5a6c"), (1010, 560, "#8a6a44"), (880, 580, "#35643f"), (950, 540, "#563e68"))))


def weir_water(s, x, y, size):
    """The lake behind the Weir with its three locks, and the water that falls through them."""
    s.add(f'<path d="M640 176H{W}V{y - 30}L{x - 340 * size:.0f} {y - 60}Z" fill="url(#water)"/>' + sea(8, 180, "#fff0d0", 40, .4))
    s.put("locks", x, y, size, scenes.locks().svg(""))


def lower_sluice(s, t):
    slopes(s, t, [(-40, 350), (140, 246), (360, 226), (600, 350)])
    weir_water(s, 960, 290, .42)
    stream(s, [(960, 310, 40), (930, 370, 54), (960, 450, 66), (900, 560, 90), (880, 780, 130)])
    rocks(s, (900, 400, 1.4), (980, 440, 1.2), (930, 520, 1.7), (990, 600, 1.9), (850, 600, 1.6))


def long_wall(s, t):
    slopes(s, t, [(-40, 350), (140, 246), (360, 226), (600, 350)])
    front = [(700, 214), (800, 262), (900, 330), (1000, 420), (1110, 540), (1200, 640)]
    for (x0, y0), (x1, y1) in zip(front, front[1:]):
        h0, h1 = 40 + (y0 - 200) * .3, 40 + (y1 - 200) * .3
        s.add(f'<path d="M{x0} {y0}L{x1} {y1}V{y1 - h1:.0f}L{x0} {y0 - h0:.0f}Z" fill="#94857b" stroke="{INK}" stroke-width="1.6"/><path d="M{x0} {y0 - h0 / 3:.0f}L{x1} {y1 - h1 / 3:.0f}M{x0} {y0 - h0 * .66:.0f}L{x1} {y1 - h1 * .66:.0f}" stroke="{INK}" stroke-opacity=".35"/>'
              f'<path d="M{x0} {y0 - h0:.0f}L{x1} {y1 - h1:.0f}L{x1 + 26} {y1 - h1 - 8:.0f}L{x0 + 16} {y0 - h0 - 6:.0f}Z" fill="#d8c4ac" stroke="{INK}" stroke-width="1.2"/>')
    s.add(f'<path d="M986 402l8-30-9-22 12-26-6-30" fill="none" stroke="#1c1418" stroke-width="4" stroke-linejoin="round"/>')


def the_weir(s, t):
    slopes(s, t, [(-40, 350), (140, 246), (360, 226), (600, 350)])
    weir_water(s, 900, 360, .74)
    stream(s, [(900, 392, 120), (900, 450, 120), (930, 540, 130), (920, 780, 190)])
    s.add(lamp(1080, 330, 1))


# front: (colours, ground, landmarks of its positions, the last one being the boss's)
FRONTS = {
    "Ternholm": ("valley", ternholm, "boat shed gate"),
    "Petrel Stack": ("isles", petrel, "boat rocks shed fire mine cellar"),
    "Ropewalk": ("valley", ropewalk, "weavers fire shed board bell office"),
    "Ninepins": ("isles", ninepins, "rocks fence boat fire bell keep"),
    "Tollmouth": ("valley", tollmouth, "none rocks shed salt houses gate"),
    "West Bridge": ("valley", west_bridge, "boat shed inn boat hut gate"),
    "East Bridge": ("farmland", east_bridge, "rocks stables board rocks hay gate"),
    "Salt Steps": ("silver", salt_steps, "rocks hut rocks fence"),
    "Salt Pans": ("silver", salt_pans, "salt shed tents tents"),
    "Slag Gate": ("iron", slag_gate, "slag fence workshop yard forge gate"),
    "Bellows Row": ("iron", bellows_row, "slag shed stables workshop forge gate"),
    "Cold Furnace": ("iron", cold_furnace, "rocks slag shed forge cellar council tents"),
    "Drovers' Ford": ("pasture", drovers_ford, "rocks salt boat fence fire keep"),
    "Long Pasture": ("pasture", long_pasture, "stone hut board rocks fence tents"),
    "Bell Market": ("pasture", bell_market, "market yard market bell office hall"),
    "Eel Stairs": ("fen", eel_stairs, "rocks boat hut fence shed postern"),
    "Paper Mill": ("fen", paper_mill, "farm weavers workshop office postern keep"),
    "Water Office": ("fen", water_office, "hut houses shed shrine board council"),
    "Dry Canal": ("winter", dry_canal, "boat broken rocks stables rocks tents"),
    "Ferry Camp": ("winter", ferry_camp, "tents boat fence fire broken ring"),
    "Winter Fair": ("winter", winter_fair, "gate ice market market fire forge"),
    "Lower Sluice": ("valley", lower_sluice, "rocks broken farm tents fence keep"),
    "Long Wall": ("valley", long_wall, "rocks stone hut tents quarry yard"),
    "The Weir": ("valley", the_weir, "shrine fence postern keep bell gate"),
}


# Trees only grow left of this x.
SHORES = {"Tollmouth": 500, "Ropewalk": 680, "Ternholm": 660, "Long Wall": 660, "The Weir": 620}


def beside(s, thing, x, y, dry):
    """Draws the landmark of a position."""
    near = .62 + y / 1150
    match thing:
        case "none":
            pass
        case "boat":
            if dry:
                pools(s, ((x - 66, y + 2, 56 * near),), seed=x)
            s.add(ship(x - 66, y - 2, 1.5 * near, "#3a3440"))
        case "rocks":
            rocks(s, (x - 74, y - 14, 1.7 * near), (x - 52, y + 4, 1.2 * near), (x + 62, y - 18, 1.4 * near))
        case "fire":
            s.add(campfire(x - 62, y + 2, 1.1 * near) + tent(x + 56, y - 26, .62 * near))
        case "tents":
            s.add(tent(x - 62, y - 20, .9 * near) + tent(x + 52, y - 30, .8 * near) + tent(x - 8, y - 42, .74 * near))
        case "salt":
            s.add(heaps(2, ((x - 60, y - 30, 32), (x - 16, y - 46, 36), (x + 54, y - 36, 28)), "#f4ece4", "#a89ca8"))
        case "slag":
            s.add(heaps(6, ((x - 64, y - 24, 36), (x + 50, y - 34, 40)), "#a87860", "#4c3838"))
        case "hay":
            s.add(heaps(9, ((x - 62, y - 20, 30), (x - 14, y - 44, 32), (x + 54, y - 30, 30)), "#f0c468", "#a8783c"))
        case "ice":
            ice(s, (x, y + 2, 96))
        case _:
            for i, (draw, size, dx, dy) in enumerate(THINGS[thing]):
                s.put(f"{thing}{i}", x + dx, y + dy, size * near, draw())


def positions():
    """The positions of each front, along its road."""
    found, names = {}, {}
    for line in (ROOT / "tools" / "world" / "lists" / "places.tsv").read_text().splitlines()[1:]:
        kind, key, name, of, x, y, *_ = line.split("\t")
        if kind == "nation":
            names[f"nation {key}"] = name
        elif kind == "position":
            found.setdefault(names[of], []).append((int(x), int(y)))
    return found


def front(name, seed, spots):
    theme, land, things = FRONTS[name]
    isSea = theme == "isles"
    s, t = open_map(f"Campaign: {name}", "valley" if isSea else theme, seed=seed)
    if isSea:
        isle(spots)(s, t)
    land(s, t)
    road = [(x, y + 6) for x, y in spots[:6]]
    if isSea:
        s.add(f'<path d="{L.smooth(road, False)}" fill="none" stroke="#fff6e0" stroke-opacity=".75" stroke-width="3.4" stroke-dasharray="3 13" stroke-linecap="round"/>')
        for x, y in sorted(spots, key=lambda spot: spot[1]):
            island(s, x, y + 2, 86, 27)
    else:
        (x, y), r = road[0], Random(seed)
        way_in = [(x - 140, y + 30), (-30, y + r.randint(-10, 40))] if x < 400 else [(x + 10, y + 90), (x - 30, 760)] if y > 480 else [(x + 60, y - 30), (x + 84, 226)]
        s.add(L.roads(11, road, [road[0], *way_in], *([[road[0], (spots[6][0], spots[6][1] + 6)]] if len(spots) > 6 else []), colour=mix("#b8a078", t["land"][1], .25)))
    for thing, (x, y) in sorted(zip(things.split(), spots), key=lambda one: one[1][1]):
        beside(s, thing, x, y, not isSea and x < SHORES.get(name, 760))
    if not isSea:
        woods(s, t, seed, [(x, y, count) for x, y, count in free(seed, spots) if x < SHORES.get(name, 760)])
    return s


def free(seed, spots):
    """Places for trees between the positions."""
    r, out = Random(seed), []
    for x, y in ((60, 244), (250, 232), (470, 226), (720, 218), (50, 370), (60, 590), (200, 610), (330, 600), (480, 620), (700, 440), (560, 390), (380, 560), (700, 640), (240, 300), (440, 260), (160, 560), (540, 590)):
        x, y = x + r.randint(-24, 24), y + r.randint(-10, 10)
        if all(abs(x - a) > 104 or not -90 < y - b < 46 for a, b in spots):
            out.append((x, y, r.randint(3, 7)))
    return out


if __name__ == "__main__":
    building.GRID = .5
    for number, (title, spots) in enumerate(positions().items(), 101):
        if not sys.argv[1:] or title in sys.argv[1:]:
            save(front(title, number, spots), "front-" + title.lower().replace(" ", "-").replace("'", ""))
