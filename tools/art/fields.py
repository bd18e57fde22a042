"""Battlefields in two layers, so that the view can move over them: what is far, and the ground. Run it to draw them into content/Img/backgrounds.

Both are 1440 wide; the ground begins 280 below the upper edge of the screen. Its middle stays free for the armies."""
from random import Random
import landscape as L
from building import n
from folders import IMG, write

W, NEAR = 1440, 280
LANDS = {                                                # ground from far to near, dabs, trees at the edges
    "plain": (("#d8a07a", "#a3855e", "#6c6a4a", "#1a2626"), ("#c09a66", "#87825a", "#2f4038", "#5c6a4a"), ("oak", "bush")),
    "forest": (("#b89070", "#6c7050", "#3f5440", "#14221f"), ("#8d8a58", "#4c6848", "#1f332e", "#5c7850"), ("pine", "oak", "elm", "pine")),
    "mountains": (("#c8a490", "#8c8080", "#5c5c64", "#1e2028"), ("#b0a098", "#747480", "#33343c", "#5c5c68"), ("rock", "rock", "pine")),
    "marsh": (("#b09880", "#6c7460", "#3f544c", "#14241f"), ("#8a9068", "#4c6858", "#1c302c", "#64806c"), ("bush", "elm", "bush")),
    "river": (("#d0a07c", "#948a62", "#5c6a4c", "#182826"), ("#b89c6c", "#7c825c", "#2a4038", "#64784f"), ("oak", "elm", "bush")),
    "fortress": (("#c89878", "#947c64", "#645848", "#201e20"), ("#b8906c", "#7c6c58", "#33302c", "#5c5444"), ("rock", "bush")),
}


def picture(name, title, height, *parts):
    write(IMG / "backgrounds" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {W} {height}" width="{W}" height="{height}">\n<title>{title}</title>\n' + "\n".join(parts) + "\n</svg>\n")


def lights(land):
    return L.defs([(0, "#10182a"), (.3, "#2f3d58"), (.55, "#7a6072"), (.78, "#d0704e"), (1, "#f9bd78")], [(k, c) for k, c in zip((0, .12, .4, 1), land)], [(0, "#f2c8a0"), (.25, "#a89090"), (1, "#2c4c5e")], (400, 236))


def roof(x, y, half, rise):
    """A tiled roof seen from the front, its eaves turned up."""
    d = f"M{x - half - 9} {y - 5}Q{x - half * .5:.0f} {y - 4} {x - half * .3:.0f} {y - rise}H{x + half * .3:.0f}Q{x + half * .5:.0f} {y - 4} {x + half + 9} {y - 5}L{x + half + 4} {y + 3}H{x - half - 4}Z"
    tiles = "".join(f"M{x + k * half * .28:.0f} {y - rise + 1}L{x + k * half:.0f} {y + 1}" for k in (-.8, -.5, -.2, .2, .5, .8))
    return f'<path d="{d}" fill="#34404c"/><path d="{tiles}" stroke="#1c2630" fill="none"/><path d="M{x - half - 9} {y - 5}Q{x - half * .5:.0f} {y - 4} {x - half * .3:.0f} {y - rise}H{x + half * .3:.0f}" fill="none" stroke="#f0b088" stroke-width="1.6"/>'


def fortress():
    """The wall that is fought for, with its gate and four towers."""
    stones = "".join(f"M180 {y}H970" + "".join(f"M{x + y % 3 * 12} {y}v11" for x in range(190, 960, 40)) for y in range(248, 300, 11))
    parts = [f'<path d="M176 302L182 238H968L974 302Z" fill="#6e5c60"/><path d="{stones}" stroke="#3c3038" stroke-opacity=".6" fill="none"/><path d="{"".join(f"M{x} 238v-9h22v9z" for x in range(184, 950, 36))}" fill="#7c6868"/><path d="M182 238H968" stroke="#f0b088" stroke-width="1.6"/>']
    for x in (210, 400, 752, 942):
        parts.append(f'<path d="M{x - 34} 302L{x - 28} 214H{x + 28}L{x + 34} 302Z" fill="#8a7470"/><path d="M{x + 6} 302V214H{x + 28}L{x + 34} 302Z" fill="#4c4048"/><path d="M{x - 24} 214V194H{x + 24}V214Z" fill="#a88474"/><path d="M{x - 18} 199h9v10h-9zM{x - 4} 199h9v10h-9zM{x + 10} 199h9v10h-9z" fill="#ffc870"/>' + roof(x, 194, 28, 20))
    parts.append('<path d="M506 302L514 222H638L646 302Z" fill="#94807a"/><path d="M600 302V222H638L646 302Z" fill="#54464e"/><path d="M546 302V268Q576 240 606 268V302Z" fill="#1c1418"/><path d="M550 302V270Q576 246 602 270V302Z" fill="#7a3826"/><path d="M576 254V302M563 260V302M589 260V302M550 282H602" stroke="#2a1512" stroke-width="1.6"/><path d="M526 222V198H626V222Z" fill="#b08c78"/>'
                 + "".join(f'<path d="M{x} 204h10v12h-10z" fill="#ffc870"/>' for x in range(534, 616, 15)) + roof(576, 198, 56, 14) + '<path d="M546 184V168H606V184Z" fill="#b08c78"/><path d="M554 171h9v9h-9zM571 171h9v9h-9zM588 171h9v9h-9z" fill="#ffc870"/>' + roof(576, 168, 36, 20))
    return "".join(parts)


def far(name, land, seed):
    peaks = {"mountains": [(40, 90, 230), (330, 120, 190), (620, 100, 200), (900, 70, 230), (1130, 110, 200)], "marsh": [(200, 230, 200), (900, 236, 220)]}.get(name, [(40, 160, 170), (330, 185, 150), (760, 170, 190), (1080, 130, 200), (560, 200, 120)])
    parts = ['<path d="M0 0H1152V320H0Z" fill="url(#sky)"/><path d="M0 0H1152V320H0Z" fill="url(#sun)"/>', L.clouds([(470, 96, 260, 9), (760, 130, 230, 7), (230, 158, 200, 7), (950, 84, 220, 8), (560, 178, 260, 5)], "#574f68", "#f0906a"), L.birds(640, 150, 6, seed, "#2c2c3e"),
             L.chain("m1", seed, peaks, 262, "#b07a70", "#6c5a70", "#eaa87c", .42, 2), L.mist(560, 262, 560, 24, .8), L.chain("m2", seed + 14, [(1120, 176, 190), (-10, 170, 190), (180, 225, 110), (930, 226, 110)], 284, "#6e6470", "#39405a", "#c99a80", .5, 3), L.mist(540, 288, 620, 22, .9)]
    if name == "fortress":
        parts += [fortress(), L.mist(570, 296, 560, 18, .8)]
    if name == "forest":
        parts += [L.conifers(7, [(0, 292), (400, 286), (760, 290), (1152, 284)], "#7a6468", 30, .3), L.mist(570, 286, 600, 12, .7), L.conifers(8, [(0, 300), (330, 296), (620, 300), (1152, 294)], "#3c4a4a", 22, .3)]
    picture(f"battle-{name}-far", f"Battlefield: {name}, far", 340, lights(land), f'<path d="M0 280H{W}V340H0Z" fill="{land[0]}"/><g transform="scale(1.25 1)">{"".join(parts)}</g>')


def near(name, land, dabs, trees, seed):
    r = Random(seed)
    ground = [L.conifers(5, [(0, 300), (210, 296), (300, 299)], "#6a5c58", 9), L.conifers(6, [(850, 299), (1152, 296)], "#6a5c58", 9), L.mist(420, 330, 520, 90, .5, "#ffb46a"), L.dabs(seed, 170, (0, 330, 1152, 715), dabs, 60, .34), L.grass(seed, 330, (-10, 330, 1152, 720), "#d6c288", "#141f1e", .34)]
    if name == "river":
        ground.insert(3, L.river([(1152, 330, 8), (900, 346, 14), (640, 352, 18), (380, 346, 14), (0, 330, 10)], "url(#water)"))
    if name == "marsh":
        ground += [f'<ellipse cx="{x}" cy="{y}" rx="{w}" ry="{n(w * .2)}" fill="url(#water)" stroke="#c8c08c" stroke-opacity=".4" stroke-width="2"/><path d="' + "".join(f"M{x + r.uniform(-w, w):.0f} {y + w * .16:.0f}q2-12 {r.uniform(-5, 5):.0f}-{r.uniform(18, 30):.0f}" for _ in range(9)) + '" fill="none" stroke="#a8b878" stroke-width="2" stroke-linecap="round"/>' for x, y, w in ((90, 400, 90), (1060, 420, 100), (180, 600, 150), (980, 640, 160), (560, 690, 130), (420, 350, 60), (740, 346, 60))]
    edges = [(x, y) for x, y in ((40, 350), (130, 338), (1010, 340), (1110, 352), (40, 420), (1110, 430), (20, 540), (1130, 560), (30, 690), (1120, 700))]
    count = {"forest": 9, "mountains": 6}.get(name, 3)
    ground += [L.grove(seed + i, list(trees), count, (x, y, 60, 10), (y / 460, y / 330)) for i, (x, y) in enumerate(sorted(edges, key=lambda e: e[1]))]
    d = f"M0 14C{W * .2:.0f} 8 {W * .4:.0f} 15 {W * .55:.0f} 11S{W * .85:.0f} 9 {W} 14V440H0Z"
    picture(f"battle-{name}-near", f"Battlefield: {name}, ground", 440, lights(land), f'<g transform="translate(0 {-NEAR})"><path d="{d}" transform="translate(0 {NEAR})" fill="{land[0]}"/><path d="M0 {NEAR + 14}C{W * .2:.0f} {NEAR + 8} {W * .4:.0f} {NEAR + 15} {W * .55:.0f} {NEAR + 11}S{W * .85:.0f} {NEAR + 9} {W} {NEAR + 14}V720H0Z" fill="url(#ground)"/><g transform="scale(1.25 1)">{"".join(ground)}</g></g>')


if __name__ == "__main__":
    for seed, (name, (land, dabs, trees)) in enumerate(LANDS.items(), 4):
        far(name, land, seed)
        near(name, land, dabs, trees, seed)
