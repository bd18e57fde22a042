"""The effects of the battle: the animations that they are made of, and the times at which these play. Run it to write content/Img/effects and the score.

An animation has flat shapes in three tones, without blur. Its 0,0 is where it stands on the ground, or its middle in the air.
EFFECTS is the score: it becomes content/Effect/score.tsv, which the game plays.
"""
from math import cos, pi, sin
from random import Random
from building import n
from folders import IMG, write

INK = "#1a0e0a"
DUST, SMOKE, FIRE, WATER, LAMP = ("#8a6a50", "#b8906c", "#e8c8a0"), ("#3c363e", "#5c545c", "#8a8084"), ("#8a1f14", "#e0562a", "#ffa53c", "#fff0b8"), ("#1f4258", "#4d8aa6", "#d8ecf0"), ("#ea8f3c", "#ffb850", "#fff0b8")


def area(d, colour, opacity=1.0, line=0.0):
    return f'<path d="{d.replace(" -", "-")}" fill="{colour}"' + (f' opacity="{n(opacity)}"' if opacity < 1 else "") + (f' stroke="{INK}" stroke-width="{n(line)}" stroke-linejoin="round"' if line else "") + "/>"


def stroke(d, colour, width=1.4, opacity=1.0):
    return f'<path d="{d.replace(" -", "-")}" fill="none" stroke="{colour}" stroke-width="{n(width)}" stroke-linecap="round" stroke-linejoin="round"' + (f' stroke-opacity="{n(opacity)}"' if opacity < 1 else "") + "/>"


def lobes(x, y, rx, ry, count, turn=0.0, deep=.34):
    """The outline of a cloud: a ring of arcs."""
    at = [(x + rx * cos(turn + 2 * pi * i / count), y + ry * sin(turn + 2 * pi * i / count)) for i in range(count)]
    d = f"M{n(at[0][0])} {n(at[0][1])}"
    for i in range(count):
        a, b = turn + 2 * pi * (i + .5) / count, at[(i + 1) % count]
        d += f"Q{n(x + rx * (1 + deep) * cos(a))} {n(y + ry * (1 + deep) * sin(a))} {n(b[0])} {n(b[1])}"
    return d + "Z"


# The pieces. t runs from 0 to 1 over the frames.
def puff(tones, seed=1, spread=20, rise=9, size=10):
    """Dust or smoke: it swells fast, then breaks into small pieces that shrink from below."""
    r = Random(seed)
    balls = [(r.uniform(-1, 1), r.uniform(0, 1), r.uniform(.7, 1.15), r.uniform(0, .22), r.uniform(0, 6)) for _ in range(6)]

    def at(t):
        shapes, t = ["", "", ""], .12 + .74 * t
        for side, high, big, late, turn in balls:
            k = (t - late * .5) / (1 - late * .5)
            if k <= 0:
                continue
            grow = size * big * min(1, .45 + 1.6 * k) * (1 if k < .5 else max(0, 1 - (k - .5) / .52))
            x, y = side * spread * k ** .5, -size * .6 - high * rise * k * 1.6
            if grow > 1:
                for i, (dx, dy, s) in enumerate(((0, 0, 1), (-.12, -.16, .84), (-.24, -.34, .5))):
                    shapes[i] += lobes(x + dx * grow, y + dy * grow, grow * s * 1.15, grow * s * .9, 6, turn)
        return "".join(area(d, c, .92) for d, c in zip(shapes, tones) if d)
    return at


def flame(t):
    """A fire with three tongues, as a loop."""
    def tongue(w, h, phase, colour):
        lean = lambda k, a: a * sin(2 * pi * (t + phase + k))
        tips = [(-.3 * w + lean(.1, 2.4), -h * (.58 + .12 * sin(2 * pi * (t + phase)))), (.04 * w + lean(.4, 3.4), -h * (.94 + .1 * sin(2 * pi * (t + phase + .35)))), (.36 * w + lean(.7, 2.4), -h * (.5 + .14 * sin(2 * pi * (t + phase + .65))))]
        (ax, ay), (bx, by), (cx, cy) = tips
        return area(f"M{n(-w * .42)} 0C{n(-w * .66)} {n(-h * .3)} {n(ax - w * .06)} {n(ay * .6)} {n(ax)} {n(ay)}Q{n(ax + w * .14)} {n(ay * .72)} {n(-w * .1)} {n(-h * .42)}C{n(-w * .14)} {n(-h * .6)} {n(bx - w * .06)} {n(by * .8)} {n(bx)} {n(by)}"
                    f"C{n(bx + w * .06)} {n(by * .66)} {n(w * .26)} {n(-h * .54)} {n(w * .2)} {n(-h * .34)}Q{n(cx - w * .02)} {n(cy * .8)} {n(cx)} {n(cy)}C{n(cx + w * .1)} {n(cy * .6)} {n(w * .6)} {n(-h * .18)} {n(w * .4)} 0Q0 {n(h * .07)} {n(-w * .42)} 0Z", colour)
    fleck = (t * 2) % 1
    return tongue(32, 56, 0, FIRE[1]) + tongue(22, 39, .2, FIRE[2]) + tongue(11, 21, .45, FIRE[3]) + area(f"M{n(5 + 4 * fleck)} {n(-52 - 12 * fleck)}l{n(2.6 - 2 * fleck)} 4-2.4 3-2-3.6z", FIRE[2])


def burst(t):
    """The place where a blow lands: a full star, then only its rays, which move away from the middle."""
    i, r = round(t * 4), Random(7)
    inner, outer, wide = ((0, 17, 8), (0, 42, 5), (15, 47, 4), (30, 50, 2.6), (43, 53, 1.5))[i]
    out = ""
    for k in range(9):
        a, reach = 40 * k + r.uniform(-9, 9), r.choice((.62, .8, 1))
        x0, x1 = inner * reach, outer * reach
        out += f'<path d="M{n(x0)} 0L{n((x0 * 2 + x1) / 3)} {n(-wide / 2)}L{n(x1)} 0L{n((x0 * 2 + x1) / 3)} {n(wide / 2)}Z" transform="rotate({n(a)})"/>'
    star = f'<g fill="{LAMP[2]}" stroke="{LAMP[0]}" stroke-width="{n(1.6 if i < 3 else .8)}" stroke-linejoin="round">{out}</g>'
    return star + (area(lobes(0, 0, 10 - i, 10 - i, 8), LAMP[1]) + area(lobes(0, 0, 6 - i, 6 - i, 8), "#fff8e0") if i < 2 else "")


def splash(t):
    """A wave that breaks over a target: jets with foam at the top, which bend and fall back as drops."""
    h, spread, out = (.34, .74, 1, 1, .84, .56, .28, .1)[round(t * 7)], 1 + .34 * t, ["", "", "", ""]
    for x, high, wide, lean in ((-30, .52, 10, -9), (27, .5, 10, 9), (-15, .82, 12, -6), (15, .74, 12, 7), (0, 1, 14, 1)):
        top, x0, x1 = -58 * high * h, x * .8, x * spread + lean * t * 2
        out[0] += f"M{n(x0 - wide)} 2Q{n(x0 - wide * .5)} {n(top * .5)} {n(x1 - wide * .7)} {n(top)}H{n(x1 + wide * .7)}Q{n(x0 + wide * .6)} {n(top * .5)} {n(x0 + wide)} 2Z"
        out[1] += f"M{n(x0 - wide * .7)} 2Q{n(x0 - wide * .3)} {n(top * .5)} {n(x1 - wide * .6)} {n(top)}H{n(x1)}Q{n(x0 + wide * .1)} {n(top * .5)} {n(x0 + wide * .2)} 2Z"
        foam = wide * (.55 + .5 * t)
        out[2] += lobes(x1, top, foam, foam * .66, 6, x)
        out[3] += lobes(x1 - foam * .2, top - foam * .2, foam * .66, foam * .4, 5, x)
    drops = "".join(f"M{n(x * (1 + t))} {n(-66 * k * h + 40 * t * t - 8)}q4 6 0 9q-4.4-3 0-9z" for x, k in ((-34, .8), (-16, 1.1), (12, 1.24), (34, .86)))
    return (stroke(f"M{n(-38 - 12 * t)} 2Q0 {n(11 + 4 * t)} {n(38 + 12 * t)} 2", WATER[2], 2, 1 - t * .7) + area(out[0], WATER[0]) + area(out[1], WATER[1]) + area(out[2], "#a8ccd6") + area(out[3], "#f2fafa") + (area(drops, WATER[2]) if .1 < t < .95 else ""))


def ring(t):
    """Light that spreads on the ground, cut into wedges. It is cream, so that it can be tinted in any colour."""
    r, wide, out = 24 + 72 * t ** .6, 15 * (1 - t) ** .8 + 1.4, ""
    for i in range(18):
        a, b = 2 * pi * (i + .08) / 18, 2 * pi * (i + .84) / 18
        p = [(q * cos(v), q * .36 * sin(v)) for q, v in ((r, a), (r + 1.5, (a + b) / 2), (r, b), (r - wide, (a + b) / 2))]
        out += "M" + "L".join(f"{n(x)} {n(y)}" for x, y in p) + "Z"
    return area(out, "#fff0d0", 1 - .5 * t)


def slash(t):
    """The cut of a critical hit, across its target."""
    a, b, thick = ((.5, 1, 5), (0, 1, 11), (0, .92, 7), (0, .55, 3))[round(t * 3)]
    def at(k, off):
        return -56 + 112 * (1 - k) + off * .5, -44 + 88 * k + 30 * sin(pi * k) * -.5 + off
    pts = [at(a + (b - a) * i / 8, 0) for i in range(9)], [at(a + (b - a) * i / 8, thick * sin(pi * i / 8)) for i in range(8, -1, -1)]
    d = "M" + "L".join(f"{n(x)} {n(y)}" for x, y in pts[0] + pts[1]) + "Z"
    return f'<path d="{d}" fill="#fff8e0" stroke="#d8452c" stroke-width="1.8" stroke-linejoin="round"/>'


def ward(t):
    """A shield that is set down in front of a commander: too large at first, then it stands, and a glint runs over it."""
    i = round(t * 7)
    s, o = (1.35, .5) if i == 0 else (1.08, .9) if i == 1 else (.96, 1) if i == 2 else (1, 1) if i < 6 else (1, .6 if i == 6 else .25)
    shape = "M0-62Q14-52 29-53V-26Q25-5 0 5Q-25-5-29-26V-53Q-14-52 0-62Z"
    body = area(shape, "#52636f", 1, 2.4) + area("M0-56Q12-48 24-48V-26Q20-9 0-1Z", "#3c4a55") + area("M0-56Q-12-48-24-48V-26Q-20-9 0-1Z", "#a9b8bd") + area("M0-43L9-28L0-13L-9-28Z", "#eeb03c", 1, 1.4) + area("M0-43L-9-28H0Z", "#ffe9a3")
    if 2 < i < 6:
        x = -34 + 17 * (i - 2)
        body += area(f"M{x} -50h7l-10 46h-7z", "#ffffff", .55)
    return f'<g transform="translate(0 -28) scale({s}) translate(0 28)" opacity="{o}">{body}</g>'


def lantern(t):
    """A paper lantern that sways, for effects that encourage one's own side."""
    a = 9 * sin(2 * pi * t)
    return (f'<g transform="rotate({n(a)})">' + stroke("M0-4V2", INK, 1.6) + area("M-9 6Q-13 16-8 27H8Q13 16 9 6Z", LAMP[1], 1, 2) + area("M2 6H9Q13 16 8 27H1Q5 16 2 6Z", LAMP[0]) + area("M-5 10Q-7 17-4 23H1Q3 16 0 10Z", LAMP[2])
            + stroke("M-10.5 12Q0 14.6 10.5 12M-10.8 20Q0 22.6 10.8 20", "#b4541f", 1, .8) + area("M-6 2H6V6H-6ZM-5 27H5V30H-5Z", "#5c1a15", 1, 1) + stroke(f"M0 30L{n(-a * .25)} 38", "#c9432e", 2) + "</g>")


def paper(t):
    """A sheet of paper that turns in the air, for ruses."""
    w, a = 11 * cos(2 * pi * t), 24 * sin(2 * pi * t)
    side = "#fff4d8" if w > 0 else "#d0b083"
    w = max(abs(w), 1.6)
    lines = "" if w < 5 else stroke(f"M{n(-w * .6)} -5H{n(w * .6)}M{n(-w * .6)} -1H{n(w * .4)}M{n(-w * .6)} 3H{n(w * .5)}", "#8a5a35", 1.1)
    return f'<g transform="rotate({n(a)})">' + area(f"M{n(-w)} -9Q0-11 {n(w)} -9V9Q0 7 {n(-w)} 9Z", side, 1, 1.6) + lines + "</g>"


def stuck(t):
    """An arrow that has just hit the ground or a shield, and trembles."""
    a = (0, 9, -6, 3)[round(t * 3)]
    return f'<g transform="rotate({28 + a})">' + stroke("M0 0V-30", INK, 3.6) + stroke("M0 0V-30", "#d8b07c", 1.8) + area("M0-22L-4-27V-35L0-31L4-35V-27Z", "#f0e6be", 1, 1.2) + "</g>" + area("M-6 1.6Q-2-2.4 0-.6Q3-2.4 6 1.6Z", "#8a6a50")


def helmet(t):
    """The helmet of a fallen soldier, which rolls away and lies still."""
    i = round(t * 5)
    x, y, a = ((0, -26, -30), (7, -34, 40), (14, -20, 120), (20, -7, 190), (25, -10, 240), (28, -6, 262))[i]
    return area(f"M{x - 9} 1.4a9 2 0 1 0 18 0a9 2 0 1 0-18 0z", "#0b1517", .3) + (f'<g transform="translate({x} {y}) rotate({a})">' + area("M-9 4Q-8.6-5 0-9Q8.6-5 9 4Z", "#a9b8bd", 1, 1.8) + area("M0-9Q8.6-5 9 4H3Q4-3 0-9Z", "#52636f")
                                                                                 + area("M-10.4 3.4H10.4V6.4H-10.4Z", "#c8984e", 1, 1.2) + stroke("M-6.4 0Q-5.6-4 -2-6.4", "#ffffff", 1.3) + "</g>")


def chips(t):
    """Splinters of wood and armour that fly from a blow. There are four shapes, one for each particle."""
    return (area("M-5-1L4-2.4L5 1L-4 2.2Z", "#d59a62", 1, 1.2), area("M-3.6-3L3.4-3.4L3.8 3L-3.2 3.6Z", "#a9b8bd", 1, 1.2), area("M-4 2L0-4L4 2.6Z", "#a93626", 1, 1.2), area("M-5.4 0L0-1.8L5.4.4L0 1.8Z", "#ecdcb4", 1, 1.2))[round(t * 3)]


def streak(t):
    """Grass that flies past while an army charges, as long as it moves within a frame."""
    return (area("M0 0L46-2L92 0L46 1.4Z", "#f0d8a0", .6), area("M0 0L30-2.2L80 .2L30 1.8Z", "#1c2a26", .5))[round(t)]


def blades(t):
    """Two swords that meet over the field when the battle begins."""
    i = round(t * 7)
    off, turn = ((96, 24), (62, 14), (0, -4), (7, 1), (3, 0), (0, 0), (0, 0), (26, 6))[i]
    sword = area("M-9 60L-8-112L0-138L8-112L9 60Z", "#dbe4e4", 1, 4) + area("M0-138L8-112L9 60H0Z", "#6f828c") + stroke("M-4.6-106V48", "#ffffff", 2) + area("M-27 54Q0 66 27 54L23 72H-23Z", "#c8984e", 1, 3.4) + area("M-22 59Q-4 66 0 66V72H-22Z", "#ffe3a0") + area("M-6 72H6V102H-6Z", "#7d1f18", 1, 3) + area("M-9 102H9V114H-9Z", "#c8984e", 1, 3)
    out = "".join(f'<g transform="scale({side} 1) translate({-off} 0) rotate({46 + turn})">{sword}</g>' for side in (1, -1))
    return out + (f'<g transform="translate(0 -2) scale(1.7)">{burst(.25 * (i - 2) + .25)}</g>' if 2 <= i < 5 else "")


def rays(t):
    """Beams of light behind a victory. They turn slowly and fade towards their ends."""
    out = ""
    for i in range(16):
        a, w, reach = 360 / 16 * i + 360 / 8 * t, (5.2, 3)[i % 2], (236, 190)[i % 2]
        x0, x1 = 40, reach
        p = [(x * cos(v), x * sin(v)) for x, v in ((x0, a * pi / 180), (x1, (a - w) * pi / 180), (x1, (a + w) * pi / 180))]
        out += "M" + "L".join(f"{n(x)} {n(y)}" for x, y in p) + "Z"
    key = f"beam{round(t * 4)}"
    return (f'<radialGradient id="{key}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="236"><stop offset=".1" stop-color="#fff0b8" stop-opacity=".85"/><stop offset=".5" stop-color="#ffcf7a" stop-opacity=".5"/><stop offset="1" stop-color="#ffb850" stop-opacity="0"/></radialGradient>' + area(out, f"url(#{key})"))


def standard(t):
    """A flag that is planted: it comes up, then waves. `currentColor` is the colour of the country."""
    i = round(t * 7)
    up = (46, 12, -5, 0, 0, 0, 0, 0)[i]
    a, b = 6 * sin(2 * pi * i / 5), 6 * sin(2 * pi * i / 5 + 2)
    cloth = f"M3-138Q26{n(-146 + a)} 48{n(-136 + b)}T92{n(-138 + a)}L80{n(-114 + b)}L92{n(-90 + a)}Q70{n(-98 - b)} 48{n(-92 + b)}T3-92Z".replace("Q26-", "Q26 -")
    return f'<g transform="translate(0 {up})">' + area("M-3 0V-146H3V0Z", "#7a4a2c", 1, 2.4) + f'<path d="{cloth}" fill="currentColor" stroke="{INK}" stroke-width="2.4" stroke-linejoin="round"/>' + stroke(f"M8-131Q28{n(-138 + a)} 48{n(-129 + b)}T84{n(-131 + a)}", "#ffd9a0", 2.4, .8) + area("M-6-146A6 6 0 1 1 6-146A6 6 0 1 1-6-146Z", "#eeb03c", 1, 2) + "</g>"


def fallen(t):
    """A lost flag: the pole breaks, and the cloth covers it."""
    i = round(t * 7)
    stump = area("M-3 0V-34L0-30L3-37V0Z", "#7a4a2c", 1, 2.4)
    if i < 4:
        return stump + f'<g transform="translate(0 -34) rotate({(0, 8, 30, 58)[i]})">' + area("M-3 0L0-4L3 2V-112H-3Z", "#7a4a2c", 1, 2.4) + f'<path d="M3-104Q30-110 48-98T86-100L76-78L84-58Q66-64 48-56T3-58Z" fill="currentColor" stroke="{INK}" stroke-width="2.4" stroke-linejoin="round"/></g>'
    high = (30, 22, 16, 15)[i - 4]
    return (stump + area(f"M2-32L108 {n(-high * .4)}L110 {n(-high * .4 + 5)}L0-27Z", "#7a4a2c", 1, 2.4) + f'<path d="M30 2Q34{n(-high)} 52{n(-high * .9)}T82{n(-high * 1.1)}Q104{n(-high)} 118 2Q98 6 84 2T54 3T30 2Z" fill="currentColor" stroke="{INK}" stroke-width="2.4" stroke-linejoin="round"/>'
            + stroke(f"M44{n(-high * .6)}Q50-4 48 0M72{n(-high * .8)}Q70-6 74 0M96{n(-high * .6)}Q92-5 98 0", INK, 1.6, .6))


PIECES = {                                               # size of a cell, its 0,0, frames, frames in a second, what follows, drawing, title
    "dust": (96, 64, 48, 54, 6, 12, "hide", puff(DUST), "Dust under feet and hooves"),
    "smoke": (120, 104, 60, 92, 8, 8, "hide", puff(SMOKE, 4, 30, 38, 17), "Smoke"),
    "flame": (56, 76, 28, 70, 8, 12, "loop", flame, "Fire on the ground"),
    "burst": (116, 116, 58, 58, 5, 15, "hide", burst, "Where a blow lands"),
    "slash": (132, 112, 66, 56, 4, 15, "hide", slash, "The cut of a critical blow"),
    "splash": (112, 92, 56, 78, 8, 12, "hide", splash, "Water that breaks over a troop"),
    "ring": (208, 84, 104, 42, 8, 12, "hide", ring, "Light that spreads on the ground"),
    "ward": (88, 96, 44, 80, 8, 10, "hide", ward, "A shield before a troop"),
    "lantern": (36, 52, 18, 8, 8, 8, "loop", lantern, "Courage: a paper lantern"),
    "paper": (36, 36, 18, 18, 8, 10, "loop", paper, "A false order"),
    "stuck-arrow": (44, 44, 14, 38, 4, 15, "stay", stuck, "An arrow that has hit"),
    "helmet": (64, 60, 16, 54, 6, 12, "stay", helmet, "The helmet of one who fell"),
    "chips": (16, 16, 8, 8, 4, 0, "one each", chips, "Splinters: every particle takes one of the four"),
    "streak": (96, 8, 0, 4, 2, 0, "one each", streak, "Grass that flies past"),
    "blades": (480, 280, 240, 140, 8, 12, "stay", blades, "Two swords meet: the battle begins"),
    "rays": (480, 480, 240, 240, 4, 6, "loop", rays, "Lamplight behind a victory"),
    "standard": (120, 176, 14, 168, 8, 10, "stay", standard, "A flag is planted"),
    "fallen": (150, 176, 14, 168, 8, 12, "stay", fallen, "A flag is lost"),
}


def frame(piece, i):
    count, draw = PIECES[piece][4], PIECES[piece][7]
    return draw(i / count if PIECES[piece][6] == "loop" else i / (count - 1))


# Positions are in pixels of the screen, forward (toward the enemy) and up from the ground in the middle of the troop; times are in seconds at normal speed.
def frames(picture, *places, at=0.0, till=0.0, depth="ground", tint="#ffffff"):
    """Pieces that play their frames; places = (forward, up, size, delay in seconds)."""
    return dict(way="frames", picture=picture, at=at, till=till, places=places, depth=depth, colour=(tint, tint, 1))


def missiles(picture, start, seconds, *places, at=0.0, size=46):
    """Things that fly straight to their places; start = the point where each begins, relative to its place."""
    return dict(way="missiles", picture=picture, at=at, till=seconds, places=places, start=start, size=size, depth="front")


def particles(picture, number, life, area=(0, 0, 0, 0), direction=90, spread=30, speed=60, gravity=(0, 0), size=(10, 4), spin=0, colour=("#ffffff", "#ffffff", 0), at=0.0, till=0.0, depth="front"):
    """Particles, for the particle system of the game; number = at once, or in a second if `till` says how
    long; area = forward, up, width, height; spin "way" = they point in the direction of their flight."""
    return dict(way="particles", picture=picture, number=number, life=life, area=area, direction=direction, spread=spread, speed=speed, gravity=gravity, size=size, spin=spin, colour=colour, at=at, till=till, depth=depth)


def light(colour, radius, at=0.0, till=1.0):
    """A pool of light on the ground, which fades in within 0.1 s and out within 0.3 s."""
    return dict(way="light", picture=colour, size=radius, at=at, till=till, depth="ground")


def sound(name, at=0.0):
    return dict(way="sound", picture=name, at=at, till=0.0, depth="-")


def scatter(seed, count, wide, deep, size=(.8, 1.15), late=0.0, low=-10, mixed=False):
    """Places over the ground of a troop, but not in front of its commander's feet. They come one after the other from the front, or mixed."""
    r = Random(seed)
    order = r.sample(range(count), count) if mixed else range(count)
    return [(round(wide * ((i + .5) / count - .5) * -1 + r.uniform(-14, 14)), max(-92, round(low + r.uniform(-deep, deep) / 2)), round(r.uniform(*size), 2), round(late * order[i] / count + r.uniform(0, .04), 2)) for i in range(count)]


EMBERS = dict(direction=82, spread=26, speed=90, gravity=(-20, 30), size=(9, 3), colour=("#ffffff", "#ff9a3c", 0))
HITS = scatter(3, 24, 350, 150, (.9, 1.1), .42, -36, True)
EFFECTS = {
    "Move/MoveDust_01": [
        particles("effects/dust", 34, .5, (-40, -30, 320, 120), 180, 8, 420, size=(70, 96), colour=("#ffffff", "#ffffff", 1), till=1.5, depth="ground"),
        particles("effects/streak", 110, .26, (500, -40, 900, 250), 180, 0, 3200, size=(150, 150), at=.45, till=1.45, depth="ground")],
    "Shot/Shot_01": [
        particles("particles/arrow", 44, 1.25, (10, 70, 270, 90), 37, 3, 1050, (0, -1000), (46, 46), "way", ("#ffffff", "#ffffff", 1), till=.5),
        sound("EFT_Arrow"),
        sound("EFT_Arrow", .12),
        sound("EFT_Arrow", .26)],
    "Shot/Stone_01": [
        particles("particles/stone", 12, 1.25, (30, 60, 240, 80), 48, 4, 900, (0, -950), (30, 30), 400, ("#ffffff", "#ffffff", 1), till=.5),
        frames("dust", (40, -20, 1.2, 0), (-60, 10, 1, .15)),
        sound("EFT_Charge_01")],
    "Shot/Pot_01": [
        particles("particles/fire-pot", 18, 1.25, (30, 70, 250, 80), 46, 5, 900, (0, -950), (32, 32), 240, ("#ffffff", "#ffffff", 1), till=.5),
        particles("particles/ember", 60, .5, (200, 230, 320, 240), 220, 30, 120, size=(9, 3), at=.1, till=.8),
        sound("EFT_Fire_01")],
    "Shot/Ruse_01": [
        particles("effects/paper", 36, 1.25, (20, 90, 220, 70), 30, 12, 520, (0, -160), (42, 42), 0, ("#ffffff", "#ffffff", 1), till=.5),
        sound("EFT_Ruse")],
    "Help/Help_01": [
        frames("ring", (0, -10, 1.3, 0), (0, -10, 1.6, .55), (0, -10, 1.9, 1.1)),
        frames("lantern", (110, 168, 1.5, .1), (0, 196, 1.3, .25), (-110, 172, 1.4, .4), till=1.65, depth="front"),
        particles("particles/spark", 16, 1.1, (0, 20, 280, 60), 90, 12, 60, (0, 20), (15, 4), at=.2, till=1.4),
        light(LAMP[1], 230, 0, 1.65),
        sound("EFT_Support_01")],
    "Help/Self_01": [frames("ring", (0, -10, 1.3, 0)), frames("lantern", (60, 200, 1.4, .1), till=1, depth="front"), light(LAMP[1], 160, 0, 1), sound("EFT_Support_01")],
    "Hit/Hit_01": [
        frames("burst", (98, -4, 1.5, 0), (10, 50, .7, .1), (-50, 66, .6, .17), (-80, 10, .7, .26), depth="front"),
        particles("effects/chips", 14, .6, (90, -10, 30, 40), 120, 55, 260, (0, -620), (15, 12), 500, ("#ffffff", "#ffffff", 1)),
        frames("dust", (70, -84, 1.5, .08), (-40, -20, 1, .14)),
        light(LAMP[1], 130, 0, .2),
        sound("EFT_Sword"),
        sound("EFT_Hit", .05)],
    "Hit/Critical_01": [frames("slash", (98, 0, 1.7, 0), depth="front"), light("#e0562a", 200, 0, .25), sound("EFT_Sword")],
    "Hit/Arrow_01": [
        missiles("particles/arrow", (230, 400), .2, *HITS, size=54),
        frames("stuck-arrow", *[(x, y, k * 1.3, t + .2) for x, y, k, t in HITS], till=1.25),
        frames("dust", *[(x, y, .5, t + .2) for x, y, k, t in HITS[::3]]),
        sound("EFT_ArrowHit", .16),
        sound("EFT_ArrowHit", .3),
        sound("EFT_ArrowHit", .46)],
    "Hit/Stone_01": [
        missiles("particles/stone", (420, 330), .2, (30, 10, 1.5, 0), (-70, -20, 1.2, .14), (-20, 40, 1.1, .3)),
        frames("dust", (30, 0, 2, .2), (-70, -30, 1.6, .34), (-20, 30, 1.5, .5), depth="front"),
        particles("effects/chips", 20, .7, (0, 10, 160, 30), 90, 60, 300, (0, -700), (16, 13), 500, ("#ffffff", "#ffffff", 1), at=.2),
        sound("EFT_Hit", .2),
        sound("EFT_Hit", .34)],
    "Hit/Fire_01": [
        missiles("particles/fire-pot", (360, 300), .2, (60, -60, 1, 0), (-30, 30, .9, .05), (-120, -60, 1, .1), (10, -20, .9, .16), (-80, 10, .9, .2), size=40),
        frames("flame", *[(x, y, k * 1.25, t + .16) for x, y, k, t in scatter(5, 15, 330, 150, (1, 1.5), .3, -44)], till=1.25),
        particles("particles/ember", 34, .9, (0, 30, 300, 60), **EMBERS, at=.2, till=1),
        frames("smoke", (-60, 70, 1.2, .5), (50, 80, 1, .6), depth="front"),
        light(LAMP[0], 300, .15, 1.25),
        sound("EFT_Fire_01", .1)],
    "Hit/Burn_01": [
        frames("flame", (30, -74, 1, 0), (-50, -66, .8, .06), (-126, -74, 1.1, .12), till=1),
        particles("particles/ember", 14, .8, (0, 20, 240, 60), **EMBERS, till=.7),
        light(LAMP[0], 170, 0, 1),
        sound("EFT_Fire_01")],
    "Hit/Water_01": [
        frames("splash", (120, 0, 1.7, 0), (50, -40, 2, .1), (-20, 20, 1.8, .2), (-90, -30, 2, .3), (-160, 10, 1.6, .4)),
        frames("ring", (0, -20, 1.8, .2)),
        sound("EFT_Hit"),
        sound("EFT_Hit", .2)],
    "Hit/Smoke_01": [frames("smoke", *[(x, y + 10, k * 1.7, t) for x, y, k, t in scatter(6, 7, 280, 90, late=.3)], depth="front"), sound("EFT_Fire_01")],
    "Hit/Ruse_01": [
        particles("effects/paper", 20, 1.3, (0, 190, 320, 50), -84, 22, 120, (0, -20), (42, 40), 60, ("#ffffff", "#ffffff", 1)),
        frames("smoke", (0, 20, .8, 0)),
        sound("EFT_RuseHit")],
    "Help/Mend_01": [
        frames("ring", (0, -10, 1.5, 0), (0, -10, 1.8, .3), tint="#b4e07a"),
        particles("particles/leaf-green", 46, 1, (0, 10, 320, 100), 90, 16, 120, (0, -20), (30, 20), 140, ("#ffffff", "#ffffff", .2), till=.7),
        light("#8fce4a", 230, 0, 1)],
    "Help/Ward_01": [frames("ward", (120, -36, 1.15, 0), (96, 6, 1, .07), (76, 44, .86, .14), depth="front"), frames("ring", (0, -10, 1.4, .1)), sound("EFT_Guard", .1)],
    "Help/Cheer_01": [
        frames("lantern", *[(x, y + 180, k, t) for x, y, k, t in scatter(8, 5, 260, 50, (1.2, 1.5), .3)], till=1, depth="front"),
        particles("particles/spark", 18, .9, (0, 40, 260, 80), 90, 16, 70, (0, 10), (15, 4), till=.7),
        light(LAMP[1], 220, 0, 1)],
    "CompulsoryEffect/Dead/Dead_01": [frames("helmet", (-16, 0, .8, .25), till=1.3), frames("dust", (-24, 0, .9, .25))],
    "CompulsoryEffect/Dead/Dead_02": [frames("fallen", (-50, 4, .62, .1), till=1.3), frames("dust", (-30, 0, .9, .35)), sound("EFT_Death")],
    "CompulsoryEffect/Cheer/Cheer_Hit": [
        frames("lantern", (-90, 20, 1.5, 0), (-30, 54, 1.8, .1), (40, 40, 1.6, .2), (100, 12, 1.4, .3), till=8, depth="front"),
        particles("particles/petal", 18, 2, (0, 150, 420, 40), -85, 24, 90, (20, -10), (15, 13), 120, ("#ffffff", "#ffffff", 1), till=6),
        sound("UI_Good_01")],
    "SkillMagic/Effects/sacredGround": [
        frames("ring", (0, 0, 1.2, 0), (0, 0, 1.5, .5), (0, 0, 1.8, 1)),
        particles("particles/spark", 30, 1.5, (0, 0, 200, 40), 90, 10, 110, (0, 20), (20, 5), at=.2, till=2),
        light(LAMP[2], 220, 0, 2.6),
        sound("UI_Good_01")],
    "CompulsoryEffect/BattleStart/BattleStart": [frames("blades", (0, 66, 1.5, .1), till=2.2, depth="front"), sound("SE_BattleHorn_01"), sound("EFT_Sword", .26)],
    "CompulsoryEffect/BattleWin/BattleWin": [
        frames("rays", (0, 150, 1.5, 0), till=2, depth="sky"),
        particles("particles/petal", 26, 2, (0, 190, 700, 40), -85, 24, 120, (20, -10), (17, 15), 120, ("#ffffff", "#ffffff", 1), till=1.6),
        sound("UI_BattleWin_02")],
    "CompulsoryEffect_Kor/BattleLose/BattleLose": [
        frames("fallen", (-40, -96, 1.5, .2), till=2, depth="front"),
        frames("smoke", (-110, -90, 1.6, .5), (120, -90, 1.9, .7), (10, -80, 2, .9), depth="front"),
        particles("particles/ember", 14, 1.8, (0, 60, 500, 60), -90, 20, 60, size=(9, 4), colour=("#ffffff", "#5c545c", 0), till=1.2),
        sound("UI_BattleLose_01")],
    "CompulsoryEffect_Kor/gawar/gawar_success": [
        frames("standard", (0, 34, 1.5, 0), till=4, depth="front"),
        frames("ring", (0, 34, 1.6, .3), (0, 34, 2, .8)),
        frames("dust", (0, 34, 1.6, .2)),
        sound("UI_Good_01", .2)],
    "CompulsoryEffect_Kor/gawar/gawar_fail": [frames("fallen", (0, 34, 1.5, 0), till=2, depth="front"), frames("dust", (80, 34, 2, .4)), sound("UI_Terrible_02")],
    "Temple_EFF/whirlwindBase": [frames("dust", (-18, -2, .6, 0), (18, -2, .6, .07), (0, 2, .8, .15))],
    "EnergyEffects/Prefab/Power_Burst": [frames("burst", (-4, 4, .55, 0), (10, 14, .35, .1), depth="front"), frames("dust", (0, -18, .5, 0), at=.05)],
}


def table():
    """The score as lines of a table, which people can read and the game loads."""
    lines = ["effect\tway\tpicture\tat\ttill\tnumber\tlife\tplaces or area\tdirection\tspread\tspeed\tgravity\tsize\tspin\tcolour\tdepth"]
    for effect, parts in EFFECTS.items():
        for q in parts:
            places = "; ".join(" ".join(f"{v:g}" for v in p) for p in q["places"]) if "places" in q else " ".join(map(str, q["area"])) if "area" in q else "-"
            colour = "{}>{} {:g}%".format(*q["colour"][:2], q["colour"][2] * 100) if "colour" in q else q["picture"] if q["way"] == "light" else "-"
            picture = {"sound": "CompulsorySound/" + ("BattleSound/" if q["picture"][:2] in ("EF", "SE") else "UISound/"), "frames": "effects/"}.get(q["way"], "") + q["picture"] if q["way"] != "light" else "particles/glow"
            if q["picture"] == "UI_Terrible_02":
                picture = "Effect/UI2/UI_Terrible_02"
            pair = lambda key: " ".join(f"{v:g}" for v in q[key]) if isinstance(q.get(key), tuple) else str(q.get(key, "-"))
            lines.append("\t".join((effect, q["way"], picture, f"{q['at']:g}", f"{q['till']:g}" if q["till"] else "-", str(q.get("number", len(q.get("places", "-")))), str(q.get("life", "-")), places,
                                    str(q.get("direction", "from " + pair("start") if "start" in q else "-")), str(q.get("spread", "-")), str(q.get("speed", "-")), pair("gravity"), pair("size"), str(q.get("spin", "-")), colour, q["depth"])))
    return "\n".join(lines) + "\n"


if __name__ == "__main__":
    sizes = ["sheet\twidth\theight\tfoot x\tfoot y\tanimation\trow\tframes\tper second\tact\tthen\tfirst"]
    for name, (w, h, x, y, count, rate, then, draw, title) in PIECES.items():
        cloth = ' color="#b40000"' if "currentColor" in frame(name, 0) else ""
        body = "\n".join(f'<g transform="translate({x + w * i} {y})">{frame(name, i)}</g>' for i in range(count))
        write(IMG / "effects" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w * count} {h}" width="{w * count}" height="{h}"{cloth}>\n<title>{title}</title>\n{body}\n</svg>\n')
        sizes.append("\t".join(map(str, (name, w, h, x, y, "Stand", 0, count, rate, "-", then, 0))))
    write(IMG / "effects" / "frames.tsv", "\n".join(sizes) + "\n")
    write(IMG.parent / "Effect" / "score.tsv", table())
