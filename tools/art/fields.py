"""Battlefields in two layers, so that the view can move over them: the distance and the ground. Run it to draw them into content/Img/backgrounds.

Both are 1440 wide. The battle has the upper half of the screen: the horizon is at 160, the armies stand between 180 and 390, and from 400
on the commanders' cards cover the ground. The picture of the ground begins at y = NEAR.
"""
from random import Random
import landscape as L
from building import n
from folders import IMG, write

W, NEAR, HORIZON = 1440, 140, 160
FLAT = 'translate(0 -14) scale(1.25 .6)'                 # fits ground that was drawn between 290 and 720 into the battlefield
LANDS = {                                                # colours of the ground from far to near, of dabs, and trees at the edges
    "plain": (("#e0aa80", "#ab8c60", "#74704c", "#2c3a33"), ("#c09a66", "#87825a", "#2f4038", "#5c6a4a"), ("oak", "bush")),
    "forest": (("#b89070", "#74785a", "#48604a", "#20332c"), ("#8d8a58", "#4c6848", "#1f332e", "#5c7850"), ("pine", "oak", "elm", "pine")),
    "mountains": (("#c8a490", "#948888", "#66666e", "#2c2e38"), ("#b0a098", "#747480", "#33343c", "#5c5c68"), ("rock", "rock", "pine")),
    "marsh": (("#b89c80", "#747c64", "#485e52", "#203430"), ("#8a9068", "#4c6858", "#1c302c", "#64806c"), ("bush", "elm", "bush")),
    "river": (("#d8a880", "#9c9268", "#647254", "#243834"), ("#b89c6c", "#7c825c", "#2a4038", "#64784f"), ("oak", "elm", "bush")),
    "fortress": (("#c89878", "#9c8468", "#6c6050", "#302e2c"), ("#b8906c", "#7c6c58", "#33302c", "#5c5444"), ("rock", "bush")),
}
PEAKS = {"mountains": [(40, 34, 190), (300, 56, 170), (560, 44, 160), (820, 30, 190), (1090, 40, 190)], "marsh": [(200, 112, 200), (900, 114, 220)]}

NIGHT_SKY = [(0, "#080e24"), (.45, "#14224a"), (.8, "#2c4070"), (1, "#506898")]
NIGHT_SEA = [(0, "#506898"), (1, "#101c3c")]


def lights(land, trees=True):
    """The colours of the light at dusk. The sun is low over the left third."""
    text = L.defs([(0, "#10182a"), (.3, "#2f3d58"), (.55, "#7a6072"), (.78, "#d0704e"), (1, "#f9bd78")], [(k, c) for k, c in zip((0, .12, .42, 1), land)], [(0, "#f2c8a0"), (.25, "#a89090"), (1, "#2c4c5e")], (400, 128), trees)
    return text.replace('y2="240"', 'y2="146"').replace("430 0 0 130", "430 0 0 96")


def roof(x, y, half, rise):
    """A tiled roof with upturned eaves, seen from the front."""
    d = f"M{x - half - 9} {y - 5}Q{x - half * .5:.0f} {y - 4} {x - half * .3:.0f} {y - rise}H{x + half * .3:.0f}Q{x + half * .5:.0f} {y - 4} {x + half + 9} {y - 5}L{x + half + 4} {y + 3}H{x - half - 4}Z"
    tiles = "".join(f"M{x + k * half * .28:.0f} {y - rise + 1}L{x + k * half:.0f} {y + 1}" for k in (-.8, -.5, -.2, .2, .5, .8))
    return f'<path d="{d}" fill="#34404c"/><path d="{tiles}" stroke="#1c2630" fill="none"/><path d="M{x - half - 9} {y - 5}Q{x - half * .5:.0f} {y - 4} {x - half * .3:.0f} {y - rise}H{x + half * .3:.0f}" fill="none" stroke="#f0b088" stroke-width="1.6"/>'


def fortress():
    """The wall of a fortress with its gate and four towers. Its foot is at 302."""
    stones = "".join(f"M180 {y}H970" + "".join(f"M{x + y % 3 * 12} {y}v11" for x in range(190, 960, 40)) for y in range(248, 300, 11))
    parts = [f'<path d="M176 302L182 238H968L974 302Z" fill="#6e5c60"/><path d="{stones}" stroke="#3c3038" stroke-opacity=".6" fill="none"/><path d="{"".join(f"M{x} 238v-9h22v9z" for x in range(184, 950, 36))}" fill="#7c6868"/><path d="M182 238H968" stroke="#f0b088" stroke-width="1.6"/>']
    for x in (210, 400, 752, 942):
        parts.append(f'<path d="M{x - 34} 302L{x - 28} 214H{x + 28}L{x + 34} 302Z" fill="#8a7470"/><path d="M{x + 6} 302V214H{x + 28}L{x + 34} 302Z" fill="#4c4048"/><path d="M{x - 24} 214V194H{x + 24}V214Z" fill="#a88474"/><path d="M{x - 18} 199h9v10h-9zM{x - 4} 199h9v10h-9zM{x + 10} 199h9v10h-9z" fill="#ffc870"/>' + roof(x, 194, 28, 20))
    parts.append('<path d="M506 302L514 222H638L646 302Z" fill="#94807a"/><path d="M600 302V222H638L646 302Z" fill="#54464e"/><path d="M546 302V268Q576 240 606 268V302Z" fill="#1c1418"/><path d="M550 302V270Q576 246 602 270V302Z" fill="#7a3826"/><path d="M576 254V302M563 260V302M589 260V302M550 282H602" stroke="#2a1512" stroke-width="1.6"/><path d="M526 222V198H626V222Z" fill="#b08c78"/>'
                 + "".join(f'<path d="M{x} 204h10v12h-10z" fill="#ffc870"/>' for x in range(534, 616, 15)) + roof(576, 198, 56, 14) + '<path d="M546 184V168H606V184Z" fill="#b08c78"/><path d="M554 171h9v9h-9zM571 171h9v9h-9zM588 171h9v9h-9z" fill="#ffc870"/>' + roof(576, 168, 36, 20))
    return "".join(parts)


def far(name):
    """The distant layer: sky, mountains and what stands on the horizon, 1440 x 200."""
    land, seed = LANDS[name][0], 4 + list(LANDS).index(name)
    peaks = PEAKS.get(name, [(40, 66, 160), (330, 84, 130), (740, 72, 170), (1080, 52, 180), (560, 96, 110)])
    parts = ['<path d="M0 0H1152V180H0Z" fill="url(#sky)"/><path d="M0 0H1152V180H0Z" fill="url(#sun)"/>', L.clouds([(470, 52, 260, 7), (760, 74, 230, 5), (230, 92, 200, 5), (950, 40, 220, 6), (560, 104, 260, 4)], "#574f68", "#f0906a"), L.birds(640, 76, 5, seed, "#2c2c3e"),
             L.chain("m1", seed, peaks, 146, "#b07a70", "#6c5a70", "#eaa87c", .42, 1.5), L.mist(560, 146, 560, 14, .8), L.chain("m2", seed + 14, [(1130, 92, 170), (-10, 88, 170), (180, 122, 100), (930, 122, 110)], 158, "#6e6470", "#39405a", "#c99a80", .5, 2), L.mist(540, 158, 620, 13, .9)]
    if name == "fortress":
        parts += [f'<g transform="translate(0 -22) scale(1 .62)">{fortress()}</g>', L.mist(570, 164, 560, 12, .8)]
    if name == "forest":
        parts += [L.conifers(7, [(0, 158), (400, 154), (760, 157), (1152, 153)], "#7a6468", 22, .3), L.mist(570, 154, 600, 9, .7), L.conifers(8, [(0, 164), (330, 161), (620, 164), (1152, 160)], "#3c4a4a", 16, .3)]
    return f'{lights(land, False)}<path d="M0 150H{W}V200H0Z" fill="{land[0]}"/><g transform="scale(1.25 1)">{"".join(parts)}</g>'


def near(name, detail=1.0):
    """The ground layer, 1440 x 580. The middle is left free for the armies."""
    land, dabs, trees = LANDS[name]
    seed = 4 + list(LANDS).index(name)
    r = Random(seed)
    ground = [L.mist(420, 330, 520, 90, .5, "#ffb46a"), L.dabs(seed, int(170 * detail), (0, 320, 1152, 715), dabs, 60, .34), L.grass(seed, int(330 * detail), (-10, 330, 1152, 715), "#d6c288", "#1c2a28", .34)]
    if name == "river":
        ground.insert(2, L.river([(1152, 330, 8), (900, 346, 14), (640, 352, 18), (380, 346, 14), (0, 330, 10)], "url(#water)"))
    if name == "marsh":
        ground += [f'<ellipse cx="{x}" cy="{y}" rx="{w}" ry="{n(w * .2)}" fill="url(#water)" stroke="#c8c08c" stroke-opacity=".4" stroke-width="2"/><path d="' + "".join(f"M{x + r.uniform(-w, w):.0f} {y + w * .16:.0f}q2-16 {r.uniform(-5, 5):.0f}-{r.uniform(28, 46):.0f}" for _ in range(9)) + '" fill="none" stroke="#a8b878" stroke-width="2" stroke-linecap="round"/>' for x, y, w in ((90, 400, 90), (1060, 420, 100), (180, 600, 150), (980, 640, 160), (560, 690, 130), (420, 350, 60), (740, 346, 60))]
    edge = [L.conifers(5, [(0, 164), (262, 161), (374, 163)], "#6a5c58", 8), L.conifers(6, [(1062, 163), (W, 161)], "#6a5c58", 8)]
    count = {"forest": 9, "mountains": 6}.get(name, 3)
    spots = [(50, 186), (162, 178), (1262, 180), (1388, 188), (50, 236), (1388, 240), (25, 306), (1412, 316), (38, 392), (1400, 398)]
    edge += [L.grove(seed + i, list(trees), count, (x, y, 75, 7), (.2 + y / 460, .25 + y / 330)) for i, (x, y) in enumerate(sorted(spots, key=lambda e: e[1]))]
    return (f'{lights(land)}<g transform="translate(0 {-NEAR})"><path d="M0 410H{W}V720H0Z" fill="{land[3]}"/><g transform="{FLAT}"><path d="M0 296Q300 288 576 294T1152 296V720H0Z" fill="url(#ground)"/></g>'
            f'<g transform="{FLAT}">{"".join(ground)}</g>{"".join(edge)}</g>')


def tide_far():
    """The open sea by moonlight, with rocks."""
    r = Random(12)
    glitter = "".join(f"M{576 + r.uniform(-1, 1) * (26 + (y - 150) * 5):.0f} {y}h{r.uniform(6, 30):.0f}" for y in range(153, 200, 2) for _ in range(5))
    waves = "".join(f"M{r.uniform(0, 1130):.0f} {y}h{r.uniform(10, 46):.0f}" for y in range(154, 200, 3) for _ in range(9))
    return (L.defs(NIGHT_SKY, [(0, "#000"), (1, "#000")], NIGHT_SEA, (576, 70), False).replace('y2="240"', 'y2="150"')
            + '<radialGradient id="moon"><stop stop-color="#e8f0ff" stop-opacity=".75"/><stop offset=".4" stop-color="#a8c0f0" stop-opacity=".22"/><stop offset="1" stop-color="#6880c0" stop-opacity="0"/></radialGradient>'
            + '<g transform="scale(1.25 1)"><path d="M0 0H1152V152H0Z" fill="url(#sky)"/><ellipse cx="576" cy="62" rx="230" ry="120" fill="url(#moon)"/><ellipse cx="576" cy="62" rx="13" ry="16" fill="#f4f4e4"/><ellipse cx="581" cy="59" rx="4" ry="5" fill="#d4d8d0"/>'
            + L.clouds([(430, 74, 240, 6), (800, 50, 220, 5), (180, 40, 210, 5), (980, 96, 200, 5)], "#1c2850", "#6c84b8")
            + L.chain("m1", 9, [(90, 120, 120), (1040, 126, 110), (1130, 108, 120)], 152, "#2c3a64", "#18224a", "#4a5c8c", .5, 1.5)
            + f'<path d="M0 150H1152V200H0Z" fill="#1c2c54"/><path d="{waves}" stroke="#5c74a8" stroke-opacity=".5" fill="none"/><path d="{glitter}" stroke="#dce8ff" stroke-opacity=".7" stroke-width="1.2" fill="none"/></g>')


def tide_near():
    """A path through the sea at low tide: wet sand, with lamps on stakes along its edges."""
    r = Random(21)
    foam = L.smooth([(x, 52 + r.uniform(-5, 5)) for x in range(-40, 1540, 76)], False)
    wet = L.smooth([(x, 74 + r.uniform(-6, 6)) for x in range(-40, 1540, 84)], False)
    ripples = "".join(f"M{r.uniform(-60, 1440):.0f} {y:.0f}q{w / 2:.0f}-{w / 12:.0f} {w:.0f} 0" for y, w in ((y, 30 + y * r.uniform(.15, .4)) for y in (r.uniform(84, 570) for _ in range(150))))
    pools = "".join(f'<ellipse cx="{x}" cy="{y}" rx="{w}" ry="{w * .16:.0f}" fill="#2c406c" stroke="#a8c0e8" stroke-opacity=".45" stroke-width="2"/><path d="M{x - w * .4:.0f} {y}h{w * .5:.0f}" stroke="#c8dcff" stroke-opacity=".6" stroke-width="2"/>'
                    for x, y, w in ((150, 118, 60), (1250, 126, 70), (90, 300, 110), (1370, 320, 120), (420, 470, 130), (1010, 500, 140)))
    stones = "".join(f'<path d="M{x - w} {y}Q{x - w * .8:.0f} {y - w * .8:.0f} {x - w * .1:.0f} {y - w * .9:.0f}T{x + w} {y}Q{x} {y + w * .3:.0f} {x - w} {y}Z" fill="#26304c"/><path d="M{x - w * .8:.0f} {y - w * .3:.0f}Q{x - w * .6:.0f} {y - w * .75:.0f} {x - w * .1:.0f} {y - w * .85:.0f}" fill="none" stroke="#8ca4d4" stroke-opacity=".6" stroke-width="2"/>'
                     for x, y, w in ((30, 96, 26), (70, 104, 18), (1400, 98, 28), (1350, 108, 16), (20, 210, 44), (1424, 224, 46), (60, 420, 60), (1400, 440, 64)))
    lamps = ""
    for x, y, size in ((210, 92, .8), (520, 86, .7), (900, 86, .7), (1220, 92, .8), (70, 176, 1.2), (1370, 182, 1.2)):
        lamps += (f'<ellipse cx="{x}" cy="{y}" rx="{n(150 * size)}" ry="{n(40 * size)}" fill="url(#lamplight)"/><g transform="translate({x} {y}) scale({size})"><path d="M0 3V-54" stroke="#1c1418" stroke-width="5"/><path d="M-1 2V-52" stroke="#8a5230" stroke-width="1.6"/>'
                  '<path d="M0-52h13v5" fill="none" stroke="#1c1418" stroke-width="3"/><ellipse cx="13" cy="-40" rx="40" ry="36" fill="url(#lamplight)"/><path d="M8-46h10v13H8z" fill="#fff0b8" stroke="#5a2a1c" stroke-width="1.8"/><path d="M6-46l7-6 7 6z" fill="#47262b"/></g>')
    return ('<defs><linearGradient id="sand" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#6c6a80"/><stop offset=".2" stop-color="#57546a"/><stop offset=".55" stop-color="#383a54"/><stop offset="1" stop-color="#1a1f36"/></linearGradient>'
            '<radialGradient id="lamplight"><stop stop-color="#ffc060" stop-opacity=".6"/><stop offset="1" stop-color="#ff9a40" stop-opacity="0"/></radialGradient></defs>'
            f'<path d="M0 24H{W}V90H0Z" fill="#1f3059"/><path d="{foam}V590H-40Z" fill="#46506e"/><path d="{foam}" fill="none" stroke="#dce8ff" stroke-opacity=".75" stroke-width="3"/><path d="{wet}V590H-40Z" fill="url(#sand)"/>'
            f'<path d="{ripples}" fill="none" stroke="#a0a4c4" stroke-opacity=".3" stroke-width="2"/><path d="{ripples}" fill="none" stroke="#10142a" stroke-opacity=".4" stroke-width="2" transform="translate(0 4)"/>{pools}{stones}{lamps}')


def picture(name, title, height, body):
    write(IMG / "backgrounds" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {W} {height}" width="{W}" height="{height}">\n<title>{title}</title>\n{body}\n</svg>\n')


if __name__ == "__main__":
    for name in LANDS:
        picture(f"battle-{name}-far", f"Battlefield: {name}, far", 200, far(name))
        picture(f"battle-{name}-near", f"Battlefield: {name}, ground", 580, near(name))
    picture("battle-tide-far", "Battlefield: the sea at night, far", 200, tide_far())
    picture("battle-tide-near", "Battlefield: the path at low tide, ground", 580, tide_near())
