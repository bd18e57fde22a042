"""The entrance of the gem mine, and one large floor for each gallery. Run it to draw them into content/Img/backgrounds.

Troops walk below y = 232. The game places what stands on a floor (shafts, the horn stone, people), at the positions in the table "Nation", which
are in units of the world: x and y are in this picture at (x + 162) * 3.6 and (90 - y) * 3.6.
"""
from random import Random
import building
import places
from building import INK, mix
from folders import IMG
from landscape import gradient, plant, smooth, tree_defs
from screen import Screen

W, H = 2628, 1310
EDGE = 224                                               # y where the wall ends and the floor begins
GEMS = ("#cf2c2c", "#3aa45a", "#3a82d8", "#f2b32a", "#9a50c8")


def glow(x, y, rx, ry, opacity=.8, key="lamp"):
    return f'<ellipse cx="{x:.0f}" cy="{y:.0f}" rx="{rx:.0f}" ry="{ry:.0f}" fill="url(#{key})" opacity="{opacity}"/>'


def cluster(s, x, y, size, gem):
    """Gems that grow out of the rock and shine a little. Each colour is drawn once."""
    if f"gems{gem}" not in s.known:
        colour, out = GEMS[gem], ""
        for a, lean, h, w in ((-19, -9, 19, 10), (12, 12, 21, 10), (-9, -4, 35, 12), (3, 7, 28, 11), (-3, 1, 18, 9)):
            tip, light, dark = a + w / 2 + lean, mix(colour, "#fff0d8", .62), mix(colour, INK, .42)
            left, right = tip - w * .42, tip + w * .36
            out += (f'<path d="M{a} 0L{left:.1f}-{h * .74:.1f}L{tip:.1f}-{h}L{right:.1f}-{h * .7:.1f}L{a + w} 0Z" fill="{colour}" stroke="{INK}" stroke-width="1.5" stroke-linejoin="round"/><path d="M{a} 0L{left:.1f}-{h * .74:.1f}L{tip:.1f}-{h}L{a + w * .36:.1f} 0Z" fill="{light}"/>'
                    f'<path d="M{a + w * .72:.1f} 0L{tip + w * .08:.1f}-{h * .72:.1f}L{right:.1f}-{h * .7:.1f}L{a + w} 0Z" fill="{dark}"/>')
        s.defs.append(f'<radialGradient id="gem{gem}"><stop stop-color="{mix(colour, "#ffffff", .35)}" stop-opacity=".7"/><stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>'
                      f'<g id="gems{gem}"><ellipse cy="-6" rx="60" ry="34" fill="url(#gem{gem})" opacity=".55"/><path d="M-25 2Q-10-6 4-4T26 3Q2 10-25 2Z" fill="{INK}" opacity=".55"/>{out}</g>')
        s.known[f"gems{gem}"] = f"gems{gem}"
    s.add(f'<use href="#gems{gem}" transform="translate({x:.0f} {y:.0f}) scale({size:.2f})"/>')


def lantern(s, x, y, size=1.0):
    """A lamp on a post, with its pool of light."""
    if "post" not in s.known:
        s.defs.append(f'<g id="post">{glow(10, 0, 130, 52, .75)}<path d="M0 0V-52H14V-46" fill="none" stroke="{INK}" stroke-width="7"/><path d="M0 0V-52H14V-46" fill="none" stroke="#8a5638" stroke-width="3.6"/><path d="M7-46H21L24-26H4Z" fill="#ffb850" stroke="{INK}" stroke-width="1.8"/>'
                      f'<path d="M12-42Q19-34 16-28H11Q8-34 12-42Z" fill="#fff6c8"/><path d="M4-46Q14-55 24-46Z" fill="#6c4a38" stroke="{INK}" stroke-width="1.4"/>{glow(14, -36, 60, 50, .55)}</g>')
        s.known["post"] = "post"
    s.add(f'<use href="#post" transform="translate({x:.0f} {y:.0f}) scale({size:.2f})"/>')


def mouth(x, foot, half, high, colour="#8a5638"):
    """The timbered entrance of a side gallery in the wall."""
    top = foot - high
    d = f"M{x - half} {foot}L{x - half + 5} {top}M{x + half} {foot}L{x + half - 5} {top}M{x - half - 12} {top}H{x + half + 12}"
    return (f'<path d="M{x - half + 4} {foot}L{x - half + 8} {top}H{x + half - 8}L{x + half - 4} {foot}Z" fill="#08070a"/>' + glow(x, foot - high * .3, half * .8, high * .5, .6) + f'<path d="{d}" stroke="{INK}" stroke-width="17" fill="none"/><path d="{d}" stroke="{colour}" stroke-width="12" fill="none"/>'
            f'<path d="{d}" stroke="#e0a878" stroke-opacity=".65" stroke-width="1.8" fill="none" transform="translate(-3.5 -3.5)"/>')


def rails(points, gauge=13):
    """Two rails on their sleepers."""
    left, right, sleepers = [], [], ""
    for i, (x, y) in enumerate(points):
        (ax, ay), (bx, by) = points[max(i - 1, 0)], points[min(i + 1, len(points) - 1)]
        dx, dy = bx - ax, (by - ay) * 2
        k = gauge / max((dx * dx + dy * dy) ** .5, 1)
        left.append((x - dy * k, y + dx * k / 2))
        right.append((x + dy * k, y - dx * k / 2))
    for a, b in zip(left, right):
        ex, ey = (b[0] - a[0]) * .35, (b[1] - a[1]) * .35
        sleepers += f"M{a[0] - ex:.0f} {a[1] - ey:.0f}L{b[0] + ex:.0f} {b[1] + ey:.0f}"
    lines = "".join(smooth(side, False) for side in (left, right))
    return f'<path d="{sleepers}" stroke="{INK}" stroke-width="9"/><path d="{sleepers}" stroke="#6c4632" stroke-width="5.5"/><path d="{lines}" fill="none" stroke="{INK}" stroke-width="5"/><path d="{lines}" fill="none" stroke="#b8a8a4" stroke-width="2"/>'


def along(corners, step=34):
    """Evenly spaced points along a path."""
    out = []
    for (ax, ay), (bx, by) in zip(corners, corners[1:]):
        count = max(1, round(((bx - ax) ** 2 + 4 * (by - ay) ** 2) ** .5 / step))
        out += [(ax + (bx - ax) * i / count, ay + (by - ay) * i / count) for i in range(count)]
    return out + [corners[-1]]


TRACKS = ([(640, 226), (600, 330), (430, 520), (360, 800), (420, 1060), (380, 1330)], [(1760, 226), (1800, 380), (1900, 520), (1930, 760), (2100, 960), (2150, 1330)], [(430, 520), (700, 600), (1040, 560)])

# Name, rock far and near, ground lit and dark, contents of the hollows (light, middle, deep), index of its gems.
FLOORS = (
    ("Wet Gallery", "#5c6a70", "#1a2026", "#6c6a68", "#1a2028", ("#7ab0bc", "#2f5f78", "#142c40"), 0), ("Blind Gallery", "#4c4650", "#121014", "#585058", "#141218", ("#50585c", "#20262c", "#0c0e12"), 1),
    ("Echo Gallery", "#7c6a5c", "#221c20", "#8a7462", "#221c24", ("#88a0b0", "#40586c", "#1c2838"), 2), ("Warm Gallery", "#8a5244", "#2a1418", "#8c5c4c", "#2a161c", ("#ffd078", "#ea6a2c", "#8a2418"), 3),
    ("The Bottom", "#64547c", "#181426", "#6a5c7c", "#181528", ("#b890d8", "#5c3c84", "#241838"), 4))


def shore(x, y, w, h, r):
    return smooth([(x + w * dx * r.uniform(.85, 1.1), y + h * dy * r.uniform(.85, 1.1)) for dx, dy in ((-1, 0), (-.7, -.7), (0, -1), (.7, -.75), (1, -.1), (.75, .7), (.1, 1), (-.65, .75))])


def floor(number, name, far, near, lit, dark, hollow, gem):
    r = Random(16 + number)
    s = Screen(f"A floor of {name}, in the gem mine", W, H)
    s.defs.append(gradient("wall", [(0, near), (.6, mix(near, far, .6)), (1, far)]) + gradient("floor", [(0, lit), (.16, mix(lit, dark, .35)), (.7, mix(lit, dark, .62)), (1, dark)]) + gradient("hollow", [(0, hollow[0]), (.45, hollow[1]), (1, hollow[2])])
                  + '<radialGradient id="lamp"><stop stop-color="#ffd890" stop-opacity=".85"/><stop offset=".4" stop-color="#ffa850" stop-opacity=".4"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient><filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="9"/></filter>')
    s.defs.append(tree_defs())
    s.add(f'<path d="M0 0H{W}V{EDGE + 50}H0Z" fill="url(#wall)"/>')
    faces = ""
    for _ in range(104):                                 # faces of the wall, lit from the upper left
        x, y, w, h = r.uniform(-40, W), r.uniform(30, EDGE - 30), r.uniform(50, 130), r.uniform(26, 76)
        s.add(f'<path d="M{x:.0f} {y:.0f}l{w * .55:.0f}-{h * .5:.0f} {w * .45:.0f} {h * .55:.0f}-{w * .4:.0f} {h * .7:.0f}-{w * .5:.0f}-{h * .2:.0f}z" fill="{mix(far, "#ffcf98", r.uniform(0, .35))}" opacity="{r.uniform(.14, .36):.2f}"/>')
        faces += f"M{x + w * .55:.0f} {y - h * .5:.0f}l{w * .45:.0f} {h * .55:.0f}-{w * .4:.0f} {h * .7:.0f}"
    s.add(f'<path d="{faces}" fill="none" stroke="{INK}" stroke-opacity=".35" stroke-width="1.6"/>')
    for x, half, high in ((110, 40, 74), (440, 50, 90), (640, 58, 104), (1010, 48, 84), (1300, 60, 108), (1560, 46, 82), (1760, 60, 104), (2300, 50, 88), (2540, 42, 76)):
        s.add(mouth(x, EDGE + 2, half, high))
    edge = [(x, EDGE + r.uniform(-9, 9)) for x in range(-40, W + 80, 96)]
    s.add(f'<path d="{smooth(edge, False)}V{H + 10}H-40Z" fill="url(#floor)"/><path d="{smooth(edge, False)}" fill="none" stroke="#e8b890" stroke-opacity=".5" stroke-width="2"/>')
    for colour, count, opacity in ((mix(lit, "#ffe0b8", .4), 90, .16), (mix(dark, INK, .4), 120, .3), (lit, 100, .22)):
        spots = "".join(f"M{r.uniform(-60, W):.0f} {r.uniform(EDGE + 20, H):.0f}q{w / 2:.0f}-{w / 9:.0f} {w:.0f} 0q-{w / 2:.0f} {w / 9:.0f}-{w:.0f} 0z" for w in (r.uniform(70, 230) for _ in range(count)))
        s.add(f'<path d="{spots}" fill="{colour}" opacity="{opacity}"/>')
    for x, y, w, h in ((96, 470, 170, 62), (1250, 1170, 260, 66), (2540, 520, 150, 70), (2460, 1150, 190, 60), (690, 1130, 150, 46)):   # hollows at the edges, with what has gathered there
        d = shore(x, y, w, h, r)
        if number == 4:
            s.add(f'<ellipse cx="{x}" cy="{y}" rx="{w * 1.7:.0f}" ry="{h * 2:.0f}" fill="#ff7a30" opacity=".3" filter="url(#soft)"/>')
        s.add(f'<path d="{d}" fill="{INK}" opacity=".5" transform="translate(0 -6)"/><path d="{d}" fill="url(#hollow)" stroke="#c8a890" stroke-opacity=".55" stroke-width="2.4"/>')
        s.add('<path d="' + "".join(f"M{x + w * r.uniform(-.6, .3):.0f} {y + h * r.uniform(-.5, .6):.0f}h{r.uniform(24, 80):.0f}" for _ in range(6)) + '" stroke="#ffdca8" stroke-opacity=".5" stroke-width="1.8" stroke-linecap="round"/>')
    ways = smooth([(210, 290), (560, 480), (1000, 430), (1500, 520), (2110, 310)], False) + smooth([(760, 500), (970, 860), (1330, 730), (1800, 1010), (2300, 800)], False) + smooth([(208, 760), (640, 900), (970, 860)], False)
    s.add(f'<path d="{ways}" fill="none" stroke="#c09a78" stroke-width="46" stroke-opacity=".22" stroke-linecap="round" filter="url(#soft)"/>')
    for track in TRACKS:
        s.add(rails(along(track)))
    carts = building.Drawing()
    places.cart(carts, 0, 0, 0, GEMS[gem])
    stands = sorted([(y, "lamp", x) for x, y in ((300, 300), (920, 268), (1180, 300), (1480, 266), (1940, 288), (2420, 300), (180, 640), (700, 450), (1120, 520), (1620, 420), (2040, 560), (2480, 660), (250, 960), (560, 780), (880, 1010), (1200, 860), (1520, 960), (1780, 800), (2250, 960), (1000, 1240), (1640, 1220), (2300, 1270), (170, 1240))]
                    + [(y, "gem", x) for x, y in ((60, 290), (330, 262), (520, 262), (760, 250), (1100, 262), (1420, 254), (1680, 266), (2010, 250), (2220, 262), (2580, 286), (50, 580), (300, 620), (860, 640), (1240, 420), (1500, 600), (1740, 600), (2180, 640), (2590, 800), (60, 900), (480, 960), (760, 820), (1100, 980), (1420, 820), (1680, 1100), (2040, 860), (2560, 1010), (540, 1250), (900, 1180), (1500, 1270), (1900, 1200), (2060, 1290), (60, 1160))]
                    + [(y, "cart", x) for x, y in ((470, 508), (1882, 500), (372, 900))] + [(r.uniform(260, H - 30), "rock", r.uniform(20, W - 20)) for _ in range(46)])
    for y, what, x in stands:
        if what == "lamp":
            lantern(s, x, y, r.uniform(.95, 1.15))
        elif what == "gem":
            cluster(s, x, y, r.uniform(.7, 1.35), gem if r.random() < .72 else r.randrange(5))
        elif what == "cart":
            s.put("cart", x, y, 1.9, carts.svg(""))
        else:
            s.add(plant("rock", x, y, r.uniform(1, 1.8)))
    # The roof and the foreground are dark.
    teeth = "".join(f"M{x} -4L{x + w * .5:.0f} {h:.0f}L{x + w} -4Z" for x, w, h in ((x, r.randint(26, 58), r.uniform(24, 90)) for x in range(-10, W, 46)))
    near_edge = [(-20, 1180), (40, 1236), (180, 1268), (420, 1290), (900, 1302), (1500, 1300), (2140, 1296), (2430, 1272), (2590, 1230), (2650, 1170)]
    s.add(f'<path d="{teeth}" fill="{mix(near, INK, .6)}"/><path d="{smooth(near_edge, False)}V{H + 20}H-20Z" fill="{mix(dark, INK, .6)}"/><path d="{smooth(near_edge, False)}" fill="none" stroke="#c8906c" stroke-opacity=".4" stroke-width="2"/>')
    s.save(IMG / "backgrounds" / f"mine-{number}.svg")


def battlefield():
    """The battlefield of the mine, in the two layers of fields.py."""
    r = Random(7)
    _, far, near, lit, dark, _, _ = FLOORS[2]
    wall, ground = Screen("Battlefield: mine, far", 1440, 200), Screen("Battlefield: mine, ground", 1440, 580)
    for s in (wall, ground):
        s.defs.append(gradient("wall", [(0, near), (.6, mix(near, far, .5)), (1, far)]) + gradient("floor", [(0, lit), (.2, mix(lit, dark, .3)), (.6, mix(lit, dark, .65)), (1, dark)])
                      + '<radialGradient id="lamp"><stop stop-color="#ffd890" stop-opacity=".85"/><stop offset=".4" stop-color="#ffa850" stop-opacity=".4"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient>')
    ground.defs.append(tree_defs())
    wall.add('<path d="M0 0H1440V200H0Z" fill="url(#wall)"/>')
    for _ in range(56):
        x, y, w, h = r.uniform(-40, 1440), r.uniform(20, 150), r.uniform(50, 130), r.uniform(20, 60)
        wall.add(f'<path d="M{x:.0f} {y:.0f}l{w * .55:.0f}-{h * .5:.0f} {w * .45:.0f} {h * .55:.0f}-{w * .4:.0f} {h * .7:.0f}-{w * .5:.0f}-{h * .2:.0f}z" fill="{mix(far, "#ffcf98", r.uniform(0, .3))}" opacity="{r.uniform(.12, .3):.2f}"/>')
    for x, half, high in ((210, 44, 78), (520, 54, 92), (890, 50, 84), (1230, 46, 80)):
        wall.add(mouth(x, 168, half, high))
    wall.add('<path d="' + "".join(f"M{x} -4L{x + w * .5:.0f} {h:.0f}L{x + w} -4Z" for x, w, h in ((x, r.randint(24, 50), r.uniform(16, 52)) for x in range(-10, 1440, 44))) + f'" fill="{mix(near, INK, .6)}"/>')
    edge = smooth([(x, 22 + r.uniform(-3, 3)) for x in range(-40, 1540, 90)], False)
    ground.add(f'<path d="{edge}V590H-40Z" fill="url(#floor)"/><path d="{edge}" fill="none" stroke="#e8b890" stroke-opacity=".5" stroke-width="1.6"/>')
    for colour, count, opacity in ((mix(lit, "#ffe0b8", .4), 50, .16), (mix(dark, INK, .4), 70, .28)):
        spots = "".join(f"M{r.uniform(-60, 1440):.0f} {y:.0f}q{w / 2:.0f}-{w / 11:.0f} {w:.0f} 0q-{w / 2:.0f} {w / 11:.0f}-{w:.0f} 0z" for y, w in ((y, 40 + y * r.uniform(.2, .6)) for y in (r.uniform(30, 570) for _ in range(count))))
        ground.add(f'<path d="{spots}" fill="{colour}" opacity="{opacity}"/>')
    ground.add(rails(along([(520, 26), (470, 60), (330, 130), (120, 260), (-40, 350)], 22), 9))
    for y, x, what, size in sorted(((50, 90, "gem", .6), (54, 330, "lamp", .5), (56, 700, "lamp", .5), (54, 1060, "lamp", .5), (50, 1330, "gem", .7), (80, 40, "lamp", .9), (96, 1390, "lamp", .95), (130, 1330, "gem", 1), (150, 60, "gem", 1.1), (230, 1410, "gem", 1.3), (250, 30, "rock", 2),
                                    (180, 1360, "rock", 1.6), (60, 200, "rock", .8), (64, 1240, "rock", .9), (330, 60, "gem", 1.6), (340, 1380, "lamp", 1.5), (470, 200, "rock", 2.4), (480, 1180, "gem", 1.8), (440, 760, "rock", 2))):
        if what == "rock":
            ground.add(plant("rock", x, y, size))
        elif what == "gem":
            cluster(ground, x, y, size, r.randrange(5))
        else:
            lantern(ground, x, y, size)
    wall.save(IMG / "backgrounds" / "battle-mine-far.svg")
    ground.save(IMG / "backgrounds" / "battle-mine-near.svg")


# The entrances of the galleries in the cave, where the table "Nation" has their buttons, and the index of their gems.
MOUTHS = ((150, 365, 0), (330, 480, 1), (570, 360, 2), (768, 480, 3), (990, 365, 4))


def cave():
    """The entrance cave of the mine. The game draws the entrances of the galleries on free ground, lit if they are open."""
    r = Random(11)
    width, height, edge = 1152, 720, 236
    _, far, near, lit, dark, _, _ = FLOORS[0]
    s = Screen("The way into the gem mine", width, height)
    s.defs.append(gradient("wall", [(0, near), (.6, mix(near, far, .5)), (1, far)]) + gradient("floor", [(0, lit), (.2, mix(lit, dark, .3)), (.7, mix(lit, dark, .6)), (1, dark)])
                  + '<radialGradient id="lamp"><stop stop-color="#ffd890" stop-opacity=".85"/><stop offset=".4" stop-color="#ffa850" stop-opacity=".4"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient><filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="9"/></filter>')
    s.defs.append(tree_defs())
    s.add(f'<path d="M0 0H{width}V{edge + 40}H0Z" fill="url(#wall)"/>')
    for _ in range(60):
        x, y, w, h = r.uniform(-40, width), r.uniform(40, edge - 30), r.uniform(50, 130), r.uniform(26, 76)
        s.add(f'<path d="M{x:.0f} {y:.0f}l{w * .55:.0f}-{h * .5:.0f} {w * .45:.0f} {h * .55:.0f}-{w * .4:.0f} {h * .7:.0f}-{w * .5:.0f}-{h * .2:.0f}z" fill="{mix(far, "#ffcf98", r.uniform(0, .35))}" opacity="{r.uniform(.12, .32):.2f}"/>')
    ground = smooth([(x, edge + r.uniform(-8, 8)) for x in range(-40, width + 80, 96)], False)
    s.add(f'<path d="{ground}V{height + 10}H-40Z" fill="url(#floor)"/><path d="{ground}" fill="none" stroke="#e8b890" stroke-opacity=".5" stroke-width="2"/>')
    for colour, count, opacity in ((mix(lit, "#ffe0b8", .4), 34, .16), (mix(dark, INK, .4), 44, .3), (lit, 36, .2)):
        spots = "".join(f"M{r.uniform(-60, width):.0f} {r.uniform(edge + 20, height):.0f}q{w / 2:.0f}-{w / 9:.0f} {w:.0f} 0q-{w / 2:.0f} {w / 9:.0f}-{w:.0f} 0z" for w in (r.uniform(70, 210) for _ in range(count)))
        s.add(f'<path d="{spots}" fill="{colour}" opacity="{opacity}"/>')
    track = [(-30, 452), (150, 436), (250, 448), (450, 432), (570, 428), (670, 440), (880, 436), (990, 430), (1190, 452)]
    s.add(f'<path d="{smooth(track, False)}" fill="none" stroke="#c09a78" stroke-width="60" stroke-opacity=".2" stroke-linecap="round" filter="url(#soft)"/>')
    s.add(rails(along(track, 26), 10))
    stands = [(y + 6, "gem", x - 76, gem) for x, y, gem in MOUTHS]
    stands += [(y, "gem", x, gem) for x, y, gem in ((60, 268, 0), (420, 262, 2), (690, 264, 1), (872, 272, 3), (1110, 268, 4), (470, 600, 2), (900, 590, 3), (620, 560, 1), (1120, 540, 4), (60, 560, 0))]
    stands += [(y, "lamp", x, 0) for x, y in ((300, 286), (800, 282), (560, 620), (200, 560), (360, 402), (770, 402))] + [(y, "rock", x, 0) for x, y in ((240, 300), (480, 300), (640, 300), (930, 300), (430, 540), (540, 530), (690, 600), (880, 640), (1060, 500), (130, 520), (1090, 330))]
    for y, what, x, gem in sorted(stands):
        if what == "lamp":
            lantern(s, x, y, r.uniform(.8, .95))
        elif what == "gem":
            cluster(s, x, y, r.uniform(.65, .95), gem)
        else:
            s.add(plant("rock", x, y, r.uniform(.9, 1.5)))
    s.add('<path d="' + "".join(f"M{x} -4L{x + w * .5:.0f} {h:.0f}L{x + w} -4Z" for x, w, h in ((x, r.randint(26, 54), r.uniform(60, 150)) for x in range(-10, width, 46))) + f'" fill="{mix(near, INK, .6)}"/>')
    s.save(IMG / "backgrounds" / "cave.svg")


if __name__ == "__main__":
    battlefield()
    cave()
    for number, look in enumerate(FLOORS, 1):
        floor(number, *look)
