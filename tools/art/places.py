"""Places other than the town's buildings: plots of a province, gates, mines, and what stands in a guild's yard. sheets.py draws them."""
from building import *
from props import chimney, dummy, ingots, sacks, sign, table

ROCK = ("#8a7a74", "#4a444c", "#a0928a")


def yard(x, y, colours=EARTH, height=4, paved=0):
    d = Drawing()
    d.shadow(-x, x, -y, y, 8)
    d.block(-x, x, -y, y, 0, height, colours, courses=1, paved=paved)
    return d


def gateway(d, x, y, z, width, height, roof=True, cloth=""):
    """Two posts with a beam and a small roof, as a gateway."""
    for k in (-1, 1):
        d.block(x + k * width / 2 - 3, x + k * width / 2 + 3, y - 3, y + 3, z, z + height, ("#a8482c", "#5c2420", "#c8684a"))
    d.block(x - width / 2 - 8, x + width / 2 + 8, y - 2.5, y + 2.5, z + height - 8, z + height - 4, ("#a8482c", "#5c2420", "#c8684a"))
    if roof:
        d.roof(width + 8, 8, z + height, 12, x, y, over=6, lift=5)
    for k in (-1, 1):
        d.lantern(x + k * (width / 2 - 7), y + 3, z + height - 9, 3.2)


def rock(d, x, y, z, w, h, light="#a0928a", dark="#4a444c"):
    """A rough boulder or hill."""
    sx, sy = project(x, y, z)
    p = [(-w, 4), (-w * .8, -h * .5), (-w * .35, -h * .92), (w * .1, -h), (w * .6, -h * .7), (w, 2), (w * .3, w * .3), (-w * .4, w * .28)]
    d.add(f'<path d="{path([(sx + a, sy + b) for a, b in p])}" fill="{light}"/><path d="{path([(sx + a, sy + b) for a, b in (p[3], p[4], p[5], p[6], (w * .14, -h * .1), (w * .3, -h * .55))])}" fill="{dark}"/>'
          f'<path d="{path([(sx + a, sy + b) for a, b in p[:4]], False)}" stroke="{GLINT}" stroke-opacity=".7" stroke-width="1.4"/>', *((sx + a, sy + b) for a, b in p))


def shaft(d, x, y, z, size=1.0, glow=True):
    """The timbered entrance of a mine."""
    def at(u, v):
        return project(x + u * 13 * size, y, z + v * 22 * size)
    d.add(f'<path d="{path([at(-1, 0), at(-.85, 1), at(.85, 1), at(1, 0)])}" fill="#150f12"/>' + (f'<path d="{path([at(-.5, 0), at(-.4, .6), at(.4, .6), at(.5, 0)])}" fill="#ffb850" opacity=".45"/>' if glow else ""), at(-1, 0), at(1, 1.1))
    d.lines([[(x - 13 * size, y, z), (x - 11 * size, y, z + 23 * size)], [(x + 13 * size, y, z), (x + 11 * size, y, z + 23 * size)], [(x - 15 * size, y, z + 23 * size), (x + 15 * size, y, z + 23 * size)]], "#a86c3c", 4.5 * size)
    d.lines([[(x - 3 * size, y, z), (x - 3 * size, y + 30 * size, z)], [(x + 4 * size, y, z), (x + 4 * size, y + 30 * size, z)]], "#3a3436", 1.6)
    d.lines([[(x - 6 * size, y + k * 6 * size, z), (x + 7 * size, y + k * 6 * size, z)] for k in range(1, 5)], WOOD[1], 1.6)


def cart(d, x, y, z, load):
    d.block(x - 6, x + 6, y - 5, y + 5, z + 3, z + 10, ("#7a5a48", "#3f302e", "#2a2024"))
    sx, sy = project(x, y, z + 11)
    d.add("".join(f'<circle cx="{n(sx + a)}" cy="{n(sy + b)}" r="2.4" fill="{load}" stroke="{INK}" stroke-width=".6"/>' for a, b in ((-4, 0), (0, -1), (4, 0), (-1, 2), (2, 2))))


def hall_of_fame():
    d = yard(40, 40, STONE, 6, 6)
    d.block(-26, 26, -26, 26, 6, 14, courses=1, paved=4)
    for x, y in ((-20, -20), (20, -20), (-20, 20), (20, 20)):
        d.block(x - 3, x + 3, y - 3, y + 3, 14, 66, ("#c8b09a", "#6a5c60", "#d8c4ac"))
    d.block(-8, 8, -8, 8, 14, 24, courses=1)
    d.light(0, 0, 24, 26, .8)
    sx, sy = project(0, 0, 25)
    d.add(f'<g transform="translate({n(sx)} {n(sy)})"><path d="M-12-6H12L7 3H-7Z" fill="#c8984e" stroke="{INK}"/><path d="M-9-6C-13-17-4-20-5-30C2-24 2-20 6-17C10-13 10-9 8-6Z" fill="#e0562a"/><path d="M-5-6C-8-13-1-16-1-22C4-16 6-11 4-6Z" fill="#ffc35a"/></g>', (sx - 14, sy - 32))
    d.roof(46, 46, 66, 26, over=6, gable=.25)
    return d


def tourney(entered=False):
    """Decoration of the hall of fame during a tourney. For a player who takes part, it is golden and has a wreath."""
    d = Drawing()
    cloth = "#e0a23c" if entered else "#3d7f8c"
    for x, y in ((-36, 36), (36, -36), (2, 37), (37, 2)):
        d.banner(x, y, 6, 50, 11, cloth)
    for a, b in (((-29, 29, 68), (29, 29, 68)), ((29, 29, 68), (29, -29, 68))):
        (x0, y0), (x1, y1) = project(*a), project(*b)
        def at(u):
            return x0 + (x1 - x0) * u, y0 + (y1 - y0) * u + 34 * u * (1 - u)
        flags = "".join(f'<path d="M{n(at(u)[0] - 3.6)} {n(at(u)[1])}h7.2l-3.6 9z" fill="{cloth if k % 2 else "#f3e2b8"}" stroke="{INK}" stroke-width=".7"/>' for k, u in enumerate((.12, .27, .42, .58, .73, .88)))
        d.add(f'<path d="{path([at(k / 8) for k in range(9)], False)}" stroke="{INK}" stroke-width="1.2"/>{flags}')
    if entered:
        x, y = project(26, 26, 9)
        leaf = "M0 0C-3-3-3-8 0-12C3-8 3-3 0 0Z"
        half = "".join(f'<path d="{leaf}" transform="rotate({turn}) translate(0 -12) rotate({lean})"/>' for turn in (162, 134, 106, 78, 50, 28) for lean in (-58, -122))
        wreath = f'<g>{half}</g><g transform="scale(-1 1)">{half}</g>'
        d.add(f'<g transform="translate({n(x)} {n(y - 4)}) scale(.8)"><g stroke="{INK}" stroke-width="3">{wreath}</g><g fill="#f4bf4e" stroke="#99581a" stroke-width="1">{wreath}</g>'
              f'<path d="M-3 11L-9 22L-3 20L0 13L3 20L9 22L3 11Z" fill="#a93626" stroke="{INK}" stroke-width=".9"/></g>')
    return d


def mine(gems="#5fb89a", stone=("#a0928a", "#4a444c")):
    d = yard(40, 36)
    rock(d, -8, -20, 4, 46, 58, *stone)
    rock(d, -34, 0, 4, 20, 26, *stone)
    shaft(d, 4, 4, 4, 1.1)
    cart(d, 4, 26, 4, gems)
    d.crate(-28, 26, 4, 9)
    d.lines([[(30, 20, 4), (30, 20, 30)]], WOOD[0], 2)
    d.lantern(30, 20, 31, 3.4)
    d.light(20, 24, 4, 26, .6)
    return d


def duel_ring():
    d = yard(40, 40, ("#b08a5c", "#5e4a40", "#c9a672"))
    d.rail([(38, -38), (-38, -38), (-38, 38)], 4, 9)
    sx, sy = project(0, 0, 4)
    d.add(f'<ellipse cx="{n(sx)}" cy="{n(sy)}" rx="44" ry="22" fill="#dcc08c" stroke="#8a6a44" stroke-width="2.4"/><path d="M{n(sx - 44)} {n(sy)}H{n(sx + 44)}" stroke="#8a6a44" stroke-dasharray="5 4"/>')
    d.banner(-34, 34, 4, 40, cloth="#2f5a6c")
    d.banner(34, -34, 4, 40, cloth="#7a4a2c")
    gateway(d, 0, 38, 4, 26, 28)
    return d


def sea_gate():
    d = yard(34, 34, STONE, 5, 5)
    d.shape([(-20, 0, 5), (20, 0, 5), (20, 34, 5), (-20, 34, 5)], d.gradient("#7fb0c4", "#2c4c5e"))
    d.lines([[(-14 + k * 7, 6 + k * 5, 5.2), (-6 + k * 7, 6 + k * 5, 5.2)] for k in range(4)], "#e8f4f8", 1.2)
    gateway(d, 0, 0, 5, 44, 44)
    return d


def guild_gate():
    d = yard(30, 22, STONE, 4, 4)
    d.walls(-30, -16, -6, 6, 4, 22, bays=1, side=1)
    d.walls(16, 30, -6, 6, 4, 22, bays=1, side=1)
    gateway(d, 0, 0, 4, 32, 38)
    return d


def shrine():
    """The place where players lay down relics."""
    d = yard(20, 20, STONE, 4, 4)
    d.block(-9, 9, -9, 9, 4, 13, courses=1)
    sx, sy = project(0, 0, 14)
    d.add(f'<path d="M{n(sx)} {n(sy - 13)}l7 7-7 7-7-7z" fill="#c8f2dc" stroke="{INK}"/><path d="M{n(sx)} {n(sy - 13)}l7 7-7 7z" fill="#24604f" opacity=".6"/>', (sx, sy - 14))
    for x, y in ((-14, -14), (14, -14), (-14, 14), (14, 14)):
        d.lines([[(x, y, 4), (x, y, 46)]], WOOD[0], 2.4)
    d.roof(30, 30, 46, 17, over=6, gable=.25)
    return d


def lottery():
    d = yard(18, 18)
    d.block(-12, 12, -4, 6, 4, 13, ("#a33a2c", "#571a17", "#c8684a"))
    sx, sy = project(0, -6, 24)
    spokes = "".join(f'<path d="M0 0V-11" transform="rotate({k * 45})" stroke="#7a4213" stroke-width="1.4"/>' for k in range(8))
    d.add(f'<g transform="translate({n(sx)} {n(sy)})"><circle r="12" fill="#eeb03c" stroke="{INK}" stroke-width="1.6"/>{spokes}<circle r="3" fill="#a93626" stroke="{INK}"/></g>', (sx - 13, sy - 13), (sx + 13, sy))
    d.lantern(14, 12, 26, 3)
    return d


def clerk():
    """A desk for recommending friends."""
    d = yard(18, 18)
    table(d, 0, 2, 4)
    sign(d, -14, 14, 4, '<path d="M-4-3H4V5H-4Z" fill="#fff4d8"/><path d="M-2.5 0H2.5M-2.5 2.5H1.5" stroke="#8d6a3e"/>')
    return d


def farm():
    d = yard(38, 32, ("#7a6a40", "#4a4030", "#8f8a4c"), 2)
    for i in range(6):
        d.lines([[(-34, 2 + i * 5, 2.2), (34, 2 + i * 5, 2.2)]], ("#c8b864", "#6c8a4c")[i % 2], 3, 'stroke-dasharray="3 2"')
    d.shadow(-30, 0, -28, -8, 22, .4)
    d.walls(-30, -2, -28, -10, 2, 16, bays=3, side=2, door=1, lit=(0,))
    d.roof(28, 18, 16, 16, -16, -19, over=6, lift=1, colours=THATCH)
    dummy(d, 18, 14, 2)
    sacks(d, 10, -12, 2, 3)
    return d


def pit(load, light, dark):
    d = yard(34, 30, ("#6a5a50", "#3a3230", "#7e6c60"), 2)
    rock(d, -6, -18, 2, 34, 36, light, dark)
    shaft(d, 0, 0, 2, .8)
    cart(d, 0, 20, 2, load)
    rock(d, 24, 10, 2, 10, 9, load, dark)
    d.lantern(-18, 8, 24, 2.8)
    return d


def guild_house():
    d = yard(50, 44, STONE, 7, 8)
    d.shadow(-38, 38, -34, 4, 40, .4)
    d.block(-40, 40, -36, 6, 7, 13, courses=1)
    d.storeys(0, -15, 70, 36, 13, 2, 24, 24, bays=6, side=3, door=2, lit=(0, 1, 4, 5), side_lit=(0, 2))
    d.steps(-6, 6, 13, 20, 7, 3)
    for x in (-44, -22, 22, 44):
        d.banner(x, 38, 7, 38, cloth="currentColor")
    return d


def court():
    """The terrace of a guild's yard, which is a part of the ground."""
    d = Drawing()
    d.block(-150, 150, -104, 104, 0, 7, STONE, courses=1, batter=3, paved=13)
    for a, b in (((-148, -102), (148, -102)), ((-148, -102), (-148, 102))):
        d.rail([a, b], 7, 8)
    for x, y in ((-146, 100), (-60, 100), (60, 100), (146, 100), (146, 0), (146, -100)):
        d.light(x, y, 7, 30, .7)
        d.lines([[(x, y, 7), (x, y, 30)]], "#8a4029", 2.4)
        d.lantern(x, y, 31, 3.6)
    return d


def keep():
    d = yard(52, 48, STONE, 10, 8)
    d.shadow(-34, 34, -34, 20, 60, .4)
    d.block(-36, 36, -36, 22, 10, 20, courses=2, batter=2)
    d.storeys(0, -7, 60, 46, 20, 3, 24, 26, bays=5, side=4, door=2, lit=(0, 1, 3, 4), side_lit=(1, 2))
    return d


def quarry():
    d = yard(46, 40, ROCK, 3)
    for x, y, w, h in ((-20, -24, 34, 40), (20, -22, 28, 30), (-36, 4, 16, 18)):
        rock(d, x, y, 3, w, h)
    for x, y in ((0, 14), (14, 20), (-8, 26)):
        d.block(x - 6, x + 6, y - 5, y + 5, 3, 11, STONE)
    d.lines([[(30, 10, 3), (30, 10, 40)], [(30, 10, 38), (12, 18, 36)], [(12, 18, 36), (12, 18, 16)]], WOOD[0], 2.4)
    return d


def workshop():
    d = yard(42, 36, STONE, 4, 6)
    chimney(d, 24, -26, 4, 50)
    d.shadow(-32, 30, -26, 4, 24, .4)
    d.walls(-32, 30, -26, 2, 4, 26, bays=5, side=2, door=2, lit=(1, 3), side_lit=(0,))
    d.roof(62, 28, 26, 20, -1, -12, over=7)
    d.block(-6, 6, 16, 24, 4, 12, ("#57646d", "#262f36", "#9aa6ae"))
    ingots(d, 20, 18, 4)
    d.light(0, 14, 4, 30, .8)
    return d


def cellar_door():
    d = yard(26, 26, ROCK, 3)
    rock(d, -2, -10, 3, 28, 30)
    shaft(d, 2, 4, 3, .9)
    d.lantern(-14, 8, 26, 3)
    d.lantern(18, 8, 26, 3)
    return d


def council_hall():
    d = yard(44, 38, STONE, 8, 6)
    d.block(-34, 34, -30, 6, 8, 14, courses=1)
    d.storeys(0, -12, 60, 32, 14, 1, 26, 30, bays=7, side=3, door=3, lit=(1, 2, 4, 5), side_lit=(1,))
    d.steps(0, 6, 14, 18, 8, 3)
    return d


def stables():
    d = yard(46, 36)
    d.shadow(-40, 40, -26, -6, 20, .4)
    d.walls(-40, 40, -26, -8, 4, 20, bays=8, side=1, lit=(), colours=("#b8865a", "#5c4038"))
    for i in range(4):
        d.shape([(-36 + i * 20, -8, 4), (-24 + i * 20, -8, 4), (-24 + i * 20, -8, 15), (-36 + i * 20, -8, 15)], "#1c1412")
    d.roof(80, 18, 20, 17, 0, -17, over=7, lift=2, colours=THATCH)
    d.rail([(44, -34), (44, 34), (-44, 34), (-44, -4)], 4, 9)
    sacks(d, -30, 22, 4, 2)
    return d


def weavers():
    d = yard(40, 36)
    d.storeys(-4, -14, 52, 26, 4, 1, 22, 20, bays=5, side=2, door=2, lit=(0, 1, 3, 4), side_lit=(0,))
    for i, cloth in enumerate(("#5f93a3", "#94709c", "#e8e2d4", "#b48c50")):
        x = -28 + i * 17
        d.lines([[(x, 24, 4), (x, 24, 26)]], WOOD[0], 1.8)
        d.shape([(x + 1, 24, 25), (x + 15, 24, 25), (x + 15, 24, 8), (x + 1, 24, 8)], cloth)
        d.shape([(x + 10, 24, 25), (x + 15, 24, 25), (x + 15, 24, 8), (x + 10, 24, 8)], INK, 'opacity=".25"')
    d.lines([[(-28, 24, 26), (42, 24, 26)], [(40, 24, 4), (40, 24, 26)]], WOOD[0], 1.8)
    return d


def postern():
    d = yard(20, 16, STONE, 3)
    d.block(-18, 18, -6, 4, 3, 30, courses=4)
    d.gate(0, 4, 3, 16, 20)
    return d


def notice_board():
    d = yard(16, 14)
    d.lines([[(-12, 0, 4), (-12, 0, 32)], [(12, 0, 4), (12, 0, 32)]], WOOD[0], 2.6)
    d.shape([(-12, 0, 30), (12, 0, 30), (12, 0, 12), (-12, 0, 12)], "#8a5a38")
    for x, z, w in ((-9, 27, 7), (1, 28, 8), (-8, 19, 6), (2, 18, 7)):
        d.shape([(x, .2, z), (x + w, .2, z), (x + w, .2, z - 6), (x, .2, z - 6)], "#fff4d8")
    d.roof(28, 5, 32, 8, over=4, lift=2)
    return d


def raid_bell():
    d = yard(18, 16, STONE, 4)
    for x, y in ((-10, -8), (10, -8), (-10, 8), (10, 8)):
        d.lines([[(x, y, 4), (x * .8, y * .8, 46)]], WOOD[0], 2.6)
    sx, sy = project(0, 0, 34)
    d.add(f'<path d="M{n(sx - 8)} {n(sy + 14)}q4-3 4-12q0-7 4-7t4 7q0 9 4 12z" fill="#eeb03c" stroke="{INK}"/><circle cx="{n(sx)}" cy="{n(sy + 16)}" r="2.2" fill="#99581a"/>', (sx, sy))
    d.roof(20, 16, 46, 15, over=5)
    return d


def horn_stone():
    d = Drawing()
    d.shadow(-14, 14, -14, 14, 12)
    d.block(-16, 16, -16, 16, 0, 5, ROCK, courses=1)
    d.block(-9, 9, -9, 9, 5, 22, ROCK, courses=2)
    sx, sy = project(0, 0, 24)
    d.add(f'<path d="M{n(sx - 13)} {n(sy - 2)}q1 9 9 8q14-2 19-17l-5-3q-3 9-13 10q-8 0-10 2z" fill="#ecdcb4" stroke="{INK}" stroke-width="1.4"/>', (sx - 14, sy - 16), (sx + 16, sy))
    return d


def floor_shaft(colour):
    d = Drawing()
    rock(d, 0, 0, 0, 26, 12)
    sx, sy = project(0, 0, 4)
    d.add(f'<ellipse cx="{n(sx)}" cy="{n(sy)}" rx="17" ry="8" fill="#0a0d14"/><ellipse cx="{n(sx)}" cy="{n(sy)}" rx="17" ry="8" stroke="{colour}" stroke-width="2.4"/>')
    d.lines([[(-4, 4, 4), (-4, 4, 26)], [(4, -4, 4), (4, -4, 26)], *[[(-4, 4, z), (4, -4, z)] for z in (8, 14, 20)]], "#a86c3c", 2.2)
    d.lantern(10, -10, 26, 3)
    return d


def barricade(broken=0):
    """The wall of shields around a camp: whole, damaged, or down."""
    d = Drawing()
    d.shadow(-40, 40, -5, 5, 8, .4)
    for i in range(9):
        x, h = -36 + i * 9, 30 - (i * 7 + broken * 11) % 5 - (broken * 8 if (i + broken) % 3 == 0 else 0)
        if broken == 3 and i % 2:
            continue
        d.block(x - 4, x + 4, -3, 3, 0, max(h, 5), ("#a86c3c", "#5e3a2c", "#c58b52"))
    if broken < 3:
        d.block(-42, 42, 3, 5, 12, 16, ("#57646d", "#262f36", "#9aa6ae"))
    return d
