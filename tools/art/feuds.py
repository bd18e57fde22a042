"""The fields on which guilds fight: for feuds and for the guild war; and the pictures
of its winners and of a lookout. Run it to draw them into content/Img/backgrounds."""
import landscape as L
import places
from building import INK, Drawing, mix, n, project
from maps import bridge, open_map, save, slopes, woods
from screen import Screen

CLOTHS = {"linen": ("#ecdcb8", "#a08a78"), "red": ("#c8563c", "#6c241e"), "blue": ("#6c9aa6", "#2c4c5c")}
AREAS = [(400, 268, 1.15), (140, 336, .9), (668, 356, .95), (336, 470, 1.05), (646, 560, 1.1)]   # each has a flag, a fire and room for guild members
CAMPS = [(112, 330, .95), (96, 520, 1.25), (1040, 330, .95), (1056, 520, 1.25)]
BANKS = [(600, 178, 3), (570, 214, 8), (612, 268, 16), (560, 340, 24), (590, 430, 34), (552, 540, 48), (600, 640, 64), (570, 780, 90)]   # points of the river: the middle, and half the width
BRIDGE = (580, 388, 1.05)
FENCES = [(300, 320, .8), (286, 520, 1), (850, 312, .8), (880, 516, 1)]
FIRE = ('<radialGradient id="fire"><stop stop-color="#ffc060" stop-opacity=".9"/><stop offset=".5" stop-color="#ff9a3c" stop-opacity=".4"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient>'
        '<filter id="worn" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="6"/></filter>')


def tent(cloth="linen", size=1.0):
    """A ridge tent whose opening faces the light."""
    d = Drawing()
    light, dark = CLOTHS[cloth]
    w, l, h = 17 * size, 22 * size, 27 * size
    d.shadow(-w, w, -l, l, 20 * size, .45)
    x, y = project(0, l + 8)
    d.light(0, l + 8, 0, 34 * size, .8)
    d.see([(x - 34 * size, y - 17 * size), (x + 34 * size, y + 17 * size)])
    d.shape([(-w, l, 0), (w, l, 0), (0, l, h)], d.gradient(light, mix(light, "#8a5a3c", .45)))
    d.shape([(w, l, 0), (0, l, h), (0, -l, h), (w, -l, 0)], d.gradient(mix(dark, light, .25), dark))
    d.shape([(-4 * size, l, 0), (5 * size, l, 0), (0, l, h * .72)], "#ffb850")
    d.shape([(-4 * size, l, 0), (-10 * size, l + 1, 0), (0, l, h * .72)], mix(light, "#ffffff", .3))
    d.lines([[(-w, l, 0), (0, l, h)], [(0, l, h), (0, -l, h)]], "#fff3da", 1.3, 'stroke-opacity=".7"')
    d.lines([[(w, l, 0), (0, l, h)]], "#2a1a16", .8, 'stroke-opacity=".5"')
    for x, y, z in ((0, l + 9 * size, 0), (w + 8 * size, l - 4 * size, 0), (w + 8 * size, -l + 6 * size, 0)):
        d.lines([[(0 if x == 0 else w * .45, l if x == 0 else y, h if x == 0 else h * .52), (x, y, z)]], "#d8b888", .7)
    d.lines([[(0, l, h), (0, l, h + 7 * size)]], "#5c3324", 1.8)
    return d


def fire(x, y, size=1.0):
    return (f'<g transform="translate({n(x)} {n(y)}) scale({n(size)})"><ellipse rx="46" ry="20" fill="url(#fire)"/><path d="M-11 3L11-3M-11-3L11 3" stroke="#3a2018" stroke-width="5" stroke-linecap="round"/><path d="M-9 0C-13-12-4-15-5-27C3-22 2-17 6-14C10-10 9-5 8 0Z" fill="#e0562a"/><path d="M-5 0C-8-8-1-11-1-19C4-13 6-8 4 0Z" fill="#ffc35a"/></g>')


def worn(colour, spots, width=126, height=48):
    """Ground that is worn by many feet."""
    return "".join(f'<ellipse cx="{n(x)}" cy="{n(y)}" rx="{n(width * size)}" ry="{n(height * size)}" fill="{mix(colour, "#e8c890", .25)}" opacity=".6" filter="url(#worn)"/>' for x, y, size in spots)


def put_up(s, things):
    """Draws tents and fences from the back to the front: (y, name, x, size)."""
    drawings = {"tent": tent(), "tent red": tent("red", 1.35), "tent blue": tent("blue"), "fence": places.barricade()}
    for y, name, x, size in sorted(things):
        s.put(name, x, y, size, drawings[name].svg(""))


def feud(rank):
    """The field of a feud. Each of the three ranks has one of its own."""
    s, t = open_map(f"Feud ground {rank}", ("pasture", "valley", "iron")[rank - 1], seed=30 + rank)
    slopes(s, t, [(-40, 360), (110, 250), (330, 226), (560, 380)], [(560, 440), (760, 290), (950, 232), (1190, 256)])
    s.defs.append(FIRE)
    spots = [*AREAS, (930, 330, .9), (1000, 540, 1.1)]
    road = mix("#a89870", t["land"][1], .35)
    s.add(L.roads(11, [(-30, 400), (140, 356), (260, 330), (400, 296), (540, 330), (668, 380), (800, 372), (930, 356), (1190, 380)], [(400, 296), (356, 380), (336, 494), (480, 560), (646, 586), (830, 590), (1000, 566), (1190, 600)], [(336, 494), (220, 580), (150, 740)], colour=road))
    s.add(worn(road, [(x, y + 10, size) for x, y, size in spots]))
    things = [(y, "fence", x, k) for x, y, k in ((286, 244, .7), (512, 250, .7), (52, 430, .8), (770, 470, .8), (470, 640, .9), (226, 404, .7))]
    for i, (x, y, size) in enumerate(spots):
        things += [(y - 26 * size, "tent red" if i == 0 else "tent blue" if i % 2 else "tent", x - 66 * size, size * .95), (y - 34 * size, "tent", x + 50 * size, size * .9), (y - 12 * size, "tent" if i % 2 else "tent blue", x + 104 * size, size * .8)]
    put_up(s, things)
    s.add("".join(fire(x + 4 * size, y + 14 * size, .7 * size) for x, y, size in spots))
    woods(s, t, rank, [(60, 240, 5), (260, 222, 4), (600, 232, 5), (780, 236, 5), (1090, 250, 6), (40, 560, 6), (500, 420, 4), (820, 470, 4), (240, 660, 6), (820, 690, 6), (1120, 470, 5), (1110, 690, 6)])
    save(s, f"feud-{rank}")


def field():
    """The field of the guild war: two camps with a river between them."""
    s, t = open_map("The field of the guild war", "pasture", seed=41)
    slopes(s, t, [(-40, 300), (90, 238), (240, 226), (420, 330)], [(740, 330), (900, 228), (1060, 236), (1190, 300)])
    s.defs.append(FIRE)
    s.add(L.river(BANKS, "url(#water)"))
    road = mix("#a89870", t["land"][1], .35)
    s.add(L.roads(13, [(-30, 430), (150, 420), (360, 400), (580, 396), (800, 402), (1000, 420), (1190, 430)], [(120, 340), (170, 420), (120, 540)], [(1030, 340), (990, 420), (1030, 540)], colour=road))
    s.add(bridge(*BRIDGE) + worn(road, [(x, y + 8, k) for x, y, k in CAMPS], 150, 56))
    things = [(y, "fence", x, k) for x, y, k in FENCES]
    for i, (x, y, k) in enumerate(CAMPS):
        own, turn = (("tent", "tent blue") if i < 2 else ("tent blue", "tent")), 1 if i < 2 else -1
        things += [(y - 30 * k, own[0], x - turn * 66 * k, k), (y - 38 * k, "tent", x + turn * 14 * k, k * .95), (y + 4, own[1], x + turn * 74 * k, k * .9)]
    put_up(s, things)
    s.add("".join(fire(x, y + 18 * k, .7 * k) for x, y, k in CAMPS))
    woods(s, t, 3, [(330, 226, 5), (480, 220, 4), (760, 222, 5), (420, 640, 7), (730, 650, 6), (30, 240, 4), (1130, 244, 4), (430, 290, 3), (760, 560, 4)])
    save(s, "guild-field")


def podium():
    """The place for the flags of the three best guilds of the last war."""
    w, h = 960, 356
    s = Screen("The best guilds of a war", w, h)
    s.defs.append('<linearGradient id="eve" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#1a2434"/><stop offset=".55" stop-color="#6c4c50"/><stop offset=".8" stop-color="#c88a58"/><stop offset="1" stop-color="#f0b878"/></linearGradient><linearGradient id="step" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#8a6a54"/><stop offset="1" stop-color="#33242a"/></linearGradient>'
                  '<radialGradient id="glow"><stop stop-color="#ffe0a0" stop-opacity=".9"/><stop offset=".4" stop-color="#ffae50" stop-opacity=".4"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>')
    s.add(f'<path d="M0 0H{w}V{h}H0Z" fill="url(#eve)"/><path d="M0 250l90-70 60 34 110-96 90 80 80-40 120 90 110-104 90 66 70-42 140 92v150h-960z" fill="#3a3440" opacity=".75"/><ellipse cx="480" cy="130" rx="430" ry="210" fill="url(#glow)" opacity=".6"/>')
    for at, wide, top, pole in ((150, 220, 264, 176), (590, 220, 280, 161), (360, 240, 238, 212)):
        s.add(f'<path d="M{at} {top}h{wide}v140h-{wide}z" fill="url(#step)" stroke="{INK}" stroke-width="2"/><path d="M{at} {top + 1}h{wide}" stroke="#ffd9a0" stroke-width="2"/><path d="M{at + 8} {top + 14}h{wide - 16}" stroke="{INK}" stroke-opacity=".4"/>'
              f'<path d="M{at + wide / 2:g} {top}v-{pole}" stroke="{INK}" stroke-width="8"/><path d="M{at + wide / 2:g} {top}v-{pole}" stroke="#a8703f" stroke-width="5"/>')
    save(s, "war-podium")


def beam(d, colour, light):
    """A wooden beam with light on its edge."""
    return f'<path d="{d}" fill="{colour}" stroke="{INK}" stroke-width="1.8" stroke-linejoin="round"/><path d="{light}" stroke="#ffd9a0" stroke-width="1.2" stroke-opacity=".65" stroke-linecap="round"/>'


def lookout():
    """A lookout on a hill with a rail and a spyglass, and the neighbours' tents below."""
    w, h = 642, 88
    s = Screen("A lookout over the neighbours' tents", w, h)
    s.defs += [L.gradient("dusk", [(0, "#33435a"), (.34, "#7d6a74"), (.62, "#d3875a"), (1, "#f7c984")]), L.gradient("hill", [(0, "#8a8a52"), (1, "#4a5a3c")]), L.gradient("near", [(0, "#3f5440"), (1, "#1c2c28")]), L.gradient("wood", [(0, "#a86f48"), (.3, "#7e4e36"), (1, "#432820")]), FIRE]
    s.add(f'<path d="M0 0H{w}V{h}H0Z" fill="url(#dusk)"/><ellipse cx="330" cy="56" rx="170" ry="44" fill="url(#fire)" opacity=".6"/><path d="M0 62l60-26 34 12 66-30 52 30 40-12 60 26 70-8 60-30 44 18 70-38 56 34 30-8v40H0z" fill="#7a6470" opacity=".75"/><path d="M94 48l66-30 12 7-40 26zM486 42l70-38 14 9-52 34z" fill="#d89a78" opacity=".5"/>')
    s.add(L.birds(420, 22, 5, 3) + f'<path d="M0 62Q160 42 330 56T{w} 50V{h}H0Z" fill="url(#hill)"/><path d="M0 62Q160 42 330 56T{w} 50" fill="none" stroke="#ffe0a0" stroke-opacity=".5" stroke-width="1.4"/>')
    put_up(s, [(62, "tent", 216, .6), (57, "tent", 300, .6), (54, "tent red", 352, .78), (58, "tent blue", 416, .66), (53, "tent", 502, .5), (56, "tent blue", 542, .56)])
    s.add("".join(fire(x, y, k) for x, y, k in ((382, 71, .5), (524, 68, .36), (250, 71, .4))) + f'<path d="M0 78Q120 68 300 82T{w} 76V{h}H0Z" fill="url(#near)"/>')
    s.add("".join(beam(f"M{x} 66h13V{h + 4}h-13z", "url(#wood)", f"M{x + 2.5} 68V{h}") for x in (14, 176, 440, 612)) + beam(f"M-4 73H{w + 4}v9H-4z", "url(#wood)", f"M0 75H{w}"))
    legs = "M92 66L72 104M96 66V104M100 66L122 104"
    s.add(f'<path d="{legs}" stroke="{INK}" stroke-width="6"/><path d="{legs}" stroke="#8f5531" stroke-width="3"/>')
    s.put("icons/spyglass.svg", 52, -4, 1.34)
    mug = "M576 73V57H596V73Z"
    s.add(f'<path d="M596 60q9 0 8 5t-8 5" fill="none" stroke="{INK}" stroke-width="3.8"/><path d="M596 60q9 0 8 5t-8 5" fill="none" stroke="#e8d8c0" stroke-width="1.8"/><path d="{mug}" fill="#e8d8c0" stroke="{INK}" stroke-width="1.6"/><path d="M582 53q-4-5 0-9t0-9M590 53q-4-5 0-9t0-8" fill="none" stroke="#fff3da" stroke-opacity=".55" stroke-width="1.6" stroke-linecap="round"/>')
    save(s, "lookout")


if __name__ == "__main__":
    for rank in (1, 2, 3):
        feud(rank)
    field()
    podium()
    lookout()
