"""The landmark of each front on the map of all fronts, lit or, before the player has been
there, in mist; and the marks beside them. Run it to draw them into content/Img/landmarks.

A landmark stands at FOOT in its picture. The farther up it is on the map, the smaller it is.
"""
import re
from random import Random
import building
import landscape as L
import places
import scenes
import town
from building import INK, STONE, THATCH, TILE, WOOD, Drawing, mix, n
from folders import IMG, write
from fronts import campfire, cattle, fences, heaps, island, needle, pans, pools, tent
from screen import GOLD, Screen, lean
from world import ship

FREE, FOG, HOME = "#f0e6be", "#b4bcc2", "Ternholm"       # the first front is always lit
FOOT, BOX = (230, 180), (460, 280)                       # where a landmark stands in its picture, and the size of the picture
LAMPS = ("#fff0b8", "#ffb850", "#ea8f3c", "#ffd782", "#ffc865", "#f2913a", "#fff0bd", "#ffc35a", "#e0562a", "#ff9a3c", "#ff8a30", "#ffb46a")


def glow(x, y, r):
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="url(#mistffb46a)"/>'


def tower(height, roof=TILE):
    d = Drawing()
    d.shadow(-11, 11, -11, 11, height * .7, .4)
    d.block(-11, 11, -11, 11, 0, height, courses=height // 9, batter=2)
    d.walls(-9, 9, -9, 9, height, height + 14, bays=2, side=2, lit=(0, 1), side_lit=(0,))
    d.roof(18, 18, height + 14, 14, over=6, lift=3, colours=roof)
    return d.svg("")


def ternholm(s):
    """The player's castle with some houses and the harbour lamp."""
    island(s, 0, 0, 104, 30)
    s.put("castle", -12, -26, .4, town.castle(FREE, 1).svg(""))
    house = town.house().svg("")
    for x, y, size in ((56, -12, .36), (40, 2, .4), (62, 4, .38)):
        s.put("house", x, y, size, house)
    s.add(glow(-86, -64, 46) + scenes.lamp(-86, 2, .62) + L.plant("bush", -60, 10, .7) + L.plant("rock", 18, 18, .8))


def petrel(s):
    """A fire on a high rock."""
    island(s, 8, 2, 100, 24)
    rocks = "".join(needle(*spot) for spot in ((-58, -6, .62), (-10, -8, 1.2), (-36, 4, .78), (32, 2, .84)))
    s.add(rocks.replace("#d8e8e4", "#0b1517"))             # these rocks stand on land, not in foam
    d = Drawing()
    d.block(-11, 11, -11, 11, 0, 4, ("#a86c3c", "#5e3a2c", "#c58b52"))
    d.rail([(-11, 11), (11, 11), (11, -11)], 4, 6, 6)
    s.put("platform", 32, -80, 1, d.svg(""))
    s.add('<path d="M18-76L24-44M46-76L42-44" stroke="#5c3324" stroke-width="3"/><path d="M40 2L28-16L44-30L32-46L44-60" fill="none" stroke="#5c3324" stroke-width="4"/><path d="M40 0L28-18L44-32L32-48L44-62" fill="none" stroke="#e0a868" stroke-width="2"/>'
          + glow(32, -94, 52) + re.sub("<ellipse.*?/>", "", campfire(32, -84, 1.15)) + L.birds(-96, -96, 5, 3) + L.plant("bush", 66, -4, .7) + L.plant("rock", -76, 10, .9))


def ropewalk(s):
    """A long shed on an island, and a tower."""
    island(s, 0, -8, 112, 40)
    s.put("tower", 52, -28, .76, tower(56))
    d = Drawing()
    d.shadow(-70, 66, -13, 13, 20, .4)
    d.walls(-70, 66, -12, 12, 0, 17, bays=14, side=2, lit=(1, 4, 5, 8, 11), side_lit=(0,))
    d.roof(136, 24, 17, 17, -2, 0, over=7, lift=1)
    d.lines([[(x, 30, 0), (x, 30, 9)] for x in range(-50, 71, 24)], WOOD[0], 2.4)
    d.lines([[(-54, 30, 9), (74, 30, 9)]], "#f0dcb0", 2.4)
    s.put("rope walk", -8, -20, .72, d.svg(""))
    s.add("".join(L.plant("folk", *spot) for spot in ((10, 20, 1, "#a33a2c"), (66, -4, .9, "#2f5a6c"), (-50, 4, .9, "#8a6a44"))))
    s.add(L.plant("pine", 26, -34, .8) + L.plant("bush", 76, 2, .8) + ship(-98, 36, .9, "#3a3440"))


def ninepins(s):
    """Nine rocks in a row, and a wreck."""
    for i in range(9):
        s.add(needle(76 - i * 19 + i % 2 * 5, -34 + i * 5 - i % 2 * 4, .5 + i * .055 + i % 3 * .07))
    s.add(f'<g transform="rotate(24 44 12)">{ship(44, 12, 1.1, "#3a3440")}</g><path d="M14 18q26-8 62 2" fill="none" stroke="#e8f0e4" stroke-opacity=".7" stroke-width="3"/>')


def tollmouth(s):
    """A gate between two walls."""
    wall = places.barricade().svg("")
    s.put("wall", -66, -26, .8, wall)
    s.put("gate", 0, -30, 1.1, places.guild_gate().svg(""))
    s.put("wall", 64, 4, .8, wall)


def half_bridge(s, way, roof):
    """Two towers on one bank, with half of a bridge."""
    d = Drawing()
    for i in range(2):
        x = way * (42 + i * 24)
        d.block(x - 6, x + 6, -12, 12, -20, 4, courses=3, batter=1)
    a, b = sorted((-way * 20, way * 76))
    d.block(a, b, -12, 12, 4, 11, STONE, courses=1, paved=8)
    d.rail([(a, 11), (b, 11)], 11, 6)
    svg = tower(44, roof)
    s.put("tower", 22, -14, 1, svg)
    s.put("deck", 0, 0, 1, d.svg(""))
    s.put("tower", -22, 10, 1, svg)


def salt_steps(s):
    """White terraces with water that reflects the sky."""
    r = Random(3)
    for x, y, w in ((34, -84, 30), (-2, -66, 48), (30, -42, 60), (-10, -14, 84)):
        d = L.smooth([(x + w * a + r.uniform(-3, 3), y + w * .3 * b) for a, b in ((-1, .1), (-.5, -.8), (.2, -.7), (.9, -.8), (1.1, .2), (.5, .9), (-.4, .7))])
        s.add(f'<path d="{d}" fill="#8c8a9c" transform="translate(2 20)"/><path d="{d}" fill="#d8d0d4" transform="translate(0 12)"/><path d="{d}" fill="#fffaf4"/><path d="{d}" fill="#9cc0c8" transform="translate({n(x * .14)} {n(y * .14)}) scale(.86)"/>')
    s.put("hut", 62, -88, .5, town.house().svg(""))


def salt_pans(s):
    """Salt pans, heaps of salt and a tent."""
    pans(s, ((-58, -22, 4, 2, 28),))
    s.add(heaps(7, ((-72, -16, 20), (-30, -26, 22), (62, -26, 26)), "#fffaf4", "#a8a8b4") + tent(14, -26, .74))


def slag_gate(s):
    """A gate between heaps of slag."""
    s.add(heaps(3, ((-70, -24, 54), (74, -40, 46)), "#a87860", "#4c3838"))
    s.put("gate", 0, -26, 1, places.guild_gate().svg(""))
    s.add(heaps(5, ((-84, 6, 40), (80, 4, 44)), "#a87860", "#4c3838"))


def bellows_row(s):
    """Three smithies in a row."""
    for x, y in ((58, -52), (0, -28), (-58, -4)):
        s.put("forge", x, y, .66, town.iron_shed(2).svg(""))
        s.add(L.smoke(x - 14, y - 52, 60, .5))


def cold_furnace(s):
    """A huge cold furnace."""
    d = Drawing()
    d.shadow(-40, 40, -40, 40, 60, .4)
    for z, half, batter in ((0, 38, 4), (34, 30, 8), (68, 22, 8)):
        d.block(-half, half, -half, half, z, z + 34, ("#a87a6c", "#54404a", "#c09484"), batter=batter, courses=3)
        d.lines([[(-half, half, z + 32), (half, half, z + 32), (half, -half, z + 32)]], "#c8984e", 4)
    d.gate(0, 42, 0, 30, 34)
    s.put("furnace", 0, -26, .94, d.svg(""))
    s.add(heaps(4, ((-82, 0, 30), (84, -8, 34)), "#a87860", "#4c3838"))


def drovers_ford(s):
    """Shallow water with cattle."""
    pools(s, ((0, -14, 100),))
    cattle(s, ((-30, -20, 6), (50, -8, 5)))
    s.add("".join(L.plant("rock", *spot) for spot in ((-84, -30, 1.6), (88, -26, 1.4), (10, 12, 1.2))))
    s.put("hut", 40, -58, .7, town.house().svg(""))


def long_pasture(s):
    """Pasture with tents, fences and cattle."""
    s.add(tent(-40, -52, .8) + tent(22, -62, .76))
    fences(s, (-90, -22), (-70, 10))
    cattle(s, ((-20, -20, 7), (50, -14, 5)))


def bell_market(s):
    """A market with a large bell."""
    s.put("market", -18, -30, .84, town.market(3).svg(""))
    s.put("bell", 74, -14, 1.1, places.raid_bell().svg(""))


def eel_stairs(s):
    """Three sluices, one above the other."""
    for i, (x, y, w) in enumerate(((26, -78, 44), (-10, -50, 60), (16, -18, 80))):
        pools(s, ((x, y, w),), seed=i)
        s.add(f'<path d="M{x - w} {n(y + w * .2)}q{w} {n(w * .3)} {2 * w} 0" fill="none" stroke="{INK}" stroke-width="11"/><path d="M{x - w} {n(y + w * .2 - 2)}q{w} {n(w * .3)} {2 * w} 0" fill="none" stroke="#b08a68" stroke-width="7"/><path d="M{x - 10} {n(y + w * .3)}h20l6 20h-32z" fill="#e8f4f0" opacity=".85"/>')
    s.put("hut", 74, -62, .6, town.house().svg(""))


def paper_mill(s):
    """A mill with a water wheel."""
    s.put("mill", 10, -34, 1, places.weavers().svg(""))
    spokes = "".join(f'<path d="M0 0V-24" transform="rotate({k * 45})"/>' for k in range(8))
    s.add(f'<g transform="translate(-72 -24)"><circle r="26" fill="none" stroke="{INK}" stroke-width="10"/><circle r="26" fill="none" stroke="#a8703f" stroke-width="6"/><g stroke="#7a4a2e" stroke-width="4">{spokes}</g></g>')
    pools(s, ((-76, 4, 34),))


def water_office(s):
    """An office on the water."""
    pools(s, ((0, -16, 110),))
    s.put("office", 0, -28, .94, places.council_hall().svg(""))


def dry_canal(s):
    """A boat in a canal without water."""
    d = L.smooth([(-100, -64), (-30, -40), (70, -52), (110, -20), (20, 8), (-90, 0), (-120, -30)])
    s.add(f'<path d="{d}" fill="#6a5a5c" stroke="#fff4e8" stroke-width="3"/><g transform="rotate(-11)">{ship(0, -14, 2, FREE)}</g>' + "".join(L.plant("rock", *spot) for spot in ((-70, -10, 1.5), (76, -16, 1.7))))


def ferry_camp(s):
    """Tents and a boat at the water."""
    pools(s, ((50, -12, 66),))
    s.add(tent(-64, -40, .9) + tent(-14, -54, .84) + tent(-50, -6, 1) + campfire(-4, -6, .9) + ship(62, -12, 1.3, FREE))


def winter_fair(s):
    """A market on the ice."""
    pools(s, ((0, -16, 108),), fill="#c8dcec", edge="#ffffff")
    s.put("market", 0, -34, .7, town.market(3).svg(""))
    s.add("".join(L.plant("folk", *spot) for spot in ((-70, -10, 1.2, "#a33a2c"), (-56, -6, 1.2, "#2f5a6c"), (68, -8, 1.2, "#8a6a44"), (20, 6, 1.3, "#35643f"))))


def lower_sluice(s):
    """A sluice gate."""
    d = Drawing()
    d.block(-60, 60, -10, 10, 0, 40, courses=4)
    d.block(-24, 24, -16, 16, 0, 50, courses=5)
    d.shape([(-15, 16, 0), (-15, 16, 34), (0, 16, 42), (15, 16, 34), (15, 16, 0)], "#1c1a22")
    d.shape([(-13, 17, 24), (13, 17, 24), (16, 30, 0), (-16, 30, 0)], d.gradient("#ffe8c8", "#7f9cac"))
    d.lines([[(k * 4, 17, 23 - k % 2 * 4), (k * 5, 29, 3 + k % 3 * 3)] for k in range(-3, 4)], "#fff6e0", 1.6, 'opacity=".7"')
    d.walls(-18, 18, -10, 10, 50, 64, bays=4, side=2, lit=(0, 1, 2, 3), side_lit=(0, 1))
    d.roof(36, 20, 64, 16, over=6)
    pools(s, ((-34, 6, 50),))
    s.put("sluice", 0, -34, 1, d.svg(""))


def long_wall(s):
    """A long wall with a crack."""
    d = Drawing()
    d.shadow(-90, 90, -8, 8, 30, .4)
    d.block(-90, 90, -9, 9, 0, 46, courses=5, paved=14)
    d.lines([[(20, 9, 46), (14, 9, 34), (22, 9, 24), (12, 9, 12), (16, 9, 0)]], "#1c1418", 3)
    s.put("wall", 0, -34, .9, d.svg(""))
    s.put("tower", -34, -50, .84, tower(60))


def keeper(s):
    """The keeper's house and a lamp."""
    s.put("house", 16, -34, 1.1, town.counting_house(1).svg(""))
    s.add(glow(-72, -88, 56) + scenes.lamp(-72, -2, .8))


# Name, drawing, and the y of the place on the map.
PLACES = [
    ("Ternholm", ternholm, 443), ("Petrel Stack", petrel, 343), ("Ropewalk", ropewalk, 453),
    ("Ninepins", ninepins, 333), ("Tollmouth", tollmouth, 443), ("West Bridge", lambda s: half_bridge(s, 1, TILE), 343),
    ("East Bridge", lambda s: half_bridge(s, -1, THATCH), 453), ("Salt Steps", salt_steps, 333), ("Salt Pans", salt_pans, 233),
    ("Slag Gate", slag_gate, 443), ("Bellows Row", bellows_row, 343), ("Cold Furnace", cold_furnace, 453),
    ("Drovers' Ford", drovers_ford, 443), ("Long Pasture", long_pasture, 343), ("Bell Market", bell_market, 453),
    ("Eel Stairs", eel_stairs, 443), ("Paper Mill", paper_mill, 343), ("Water Office", water_office, 453),
    ("Dry Canal", dry_canal, 443), ("Ferry Camp", ferry_camp, 343), ("Winter Fair", winter_fair, 453),
    ("Lower Sluice", lower_sluice, 443), ("Long Wall", long_wall, 343), ("The Weir", keeper, 453),
]


def drawn(draw):
    s = Screen("", *BOX)
    draw(s)
    return re.sub(r'(\bid="|href="#|url\(#)', r"\1in-", "\n".join(["<svg>", "<defs>", L.tree_defs(), L.mist_defs("#ffb46a"), L.gradient("water", [(0, "#b0a8a4"), (1, "#4a7084")]), *s.defs, "</defs>", *s.out, "</svg>"]))


def faded(svg, k=.66, haze="#8e9aa2"):
    """A drawing in the mist: all colours are mixed with grey, except those of lamps."""
    return re.sub(r"#[0-9a-f]{6}\b", lambda m: m[0] if m[0] in LAMPS else mix(m[0], haze, k), svg)


def stand(s, name, draw, x, y, size, lit):
    svg = drawn(draw)
    if lit:
        s.put(name, x, y, size, svg)
        return
    s.add(L.mist(x, y - 24, 230, 100, .7, FOG))
    s.put(f"{name} in the mist", x, y, size, faded(svg))
    s.add(L.mist(x + 10, y + 10, 200, 50, 1, FOG) + L.mist(x - 50, y - 12, 140, 34, .7, FOG) + L.mist(x + 70, y - 46, 130, 13, .8, FOG) + L.mist(x - 90, y - 66, 120, 11, .7, FOG))


def lord(s, x, y):
    """The player's commander with a guard. The game tints them in the colour of his country."""
    s.figure("spear", "Stand", 1, x - 92, y - 14, 1.25, FREE, True)
    s.figure("commander-horse", "Stand", 0, x, y, 1.45, FREE, True)


def won(s, x, y, size=1.0):
    """The flag over a front that the player has won, with weapons that were left behind. The tick is dark, to be visible on every colour."""
    s.add(f'<ellipse cx="{x}" cy="{y - 2}" rx="{n(34 * size)}" ry="{n(12 * size)}" fill="#0b1517" opacity=".3"/><path d="M{x - 34} {y + 2}l26-10" stroke="#7a4a2e" stroke-width="2.6"/><path d="M{x - 34} {y + 2}l-10 2 8-6z" fill="#a9b8bd" stroke="{INK}"/><path d="M{x - 16} {y + 3}q12-12 26 1q-12 6-26-1z" fill="#a8926c" stroke="{INK}" stroke-width="1.2"/>'
          f'<path d="M{x} {y - 4}v{n(-78 * size)}" stroke="#2a1a16" stroke-width="3.6"/><path d="M{x + 1} {n(y - 80 * size)}q20-7 50 2l-9 14 9 16q-26-8-50-2z" fill="{FREE}" stroke="{INK}" stroke-width="1.8"/><path d="M{x + 4} {n(y - 77 * size)}q17-5 38 0" stroke="#fff" stroke-opacity=".55" fill="none" stroke-width="1.5"/><path d="M{x + 13} {n(y - 63 * size)}l6 6 12-13" fill="none" stroke="{INK}" stroke-width="6.5"/><path d="M{x + 13} {n(y - 63 * size)}l6 6 12-13" fill="none" stroke="{INK}" stroke-width="3.4"/><circle cx="{x}" cy="{n(y - 84 * size)}" r="3.2" fill="#f2cf8c" stroke="{INK}"/>')


def here(s, x, y):
    """The light under the front where the player is fighting."""
    s.defs.append('<radialGradient id="here"><stop stop-color="#ffd070" stop-opacity=".95"/><stop offset=".5" stop-color="#ffae50" stop-opacity=".45"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>')
    s.add(f'<ellipse cx="{x}" cy="{y}" rx="200" ry="90" fill="url(#here)"/><ellipse cx="{x}" cy="{y + 2}" rx="140" ry="54" fill="none" stroke="{INK}" stroke-width="6"/><ellipse cx="{x}" cy="{y + 2}" rx="140" ry="54" fill="none" stroke="{GOLD}" stroke-width="3"/>')


if __name__ == "__main__":
    building.GRID = 1
    folder, (x, y) = IMG / "landmarks", FOOT
    for name, draw, top in PLACES:
        s = Screen(f"Campaign: {name}; it stands at {FOOT}", *BOX)
        s.defs.append(L.mist_defs(FOG))
        for look in ("lit", "mist")[:1 if name == HOME else 2]:
            s.add(f'<g id="{look}">')
            stand(s, name, draw, x, y, .82 + top / 1200, look == "lit")
            s.add("</g>")
        write(folder / f"{name.lower().replace(' ', '-').replace(chr(39), '')}.svg", lean(s.svg()))
    s = Screen(f"Under the front where he fights, which stands at {FOOT}", *BOX)
    here(s, x, y)
    s.save(folder / "here.svg")
    for name, title, draw, w, h, x, y in (("lord", "The lord and his guard; his horse stands at (130, 150)", lord, 200, 160, 130, 150), ("won", "Flag over a front that is won; its foot stands at (44, 84)", won, 100, 96, 44, 84)):
        s = Screen(title, w, h)
        draw(s, x, y)
        s.out = [part.replace(f' color="{FREE}"', "").replace(f'fill="{FREE}"', 'fill="currentColor"') for part in s.out]
        s.save(folder / f"{name}.svg", cloth=FREE)       # each country has one in its own colour
