"""Small views of the provinces, for their windows. Run it to draw them into content/Img/Province."""
from random import Random
import building
import landscape as L
from building import INK, mix
from folders import IMG
from screen import Screen
from town import iron_shed
from world import city, ship

W, H = 250, 118
GREEN, OCHRE, HEATHER, RUST, MOSS = ("#8d8a5e", "#4c5e48"), ("#c8a45c", "#6c6238"), ("#a08290", "#54465c"), ("#a87058", "#4c3a38"), ("#6c8058", "#2c4438")
VIEWS = (                                                # ground, what it is known for, a capital
    (GREEN, "sea"), (OCHRE, "ships"), (HEATHER, "hills"), (MOSS, "reeds"), (OCHRE, "cracks"), (RUST, "hills"), (GREEN, "river"), (HEATHER, "pines"), (OCHRE, "sea"), (MOSS, "oaks"),
    (OCHRE, "wheat"), (RUST, "furnaces"), (MOSS, "pines"), (OCHRE, "hills"), (RUST, "furnaces", 2), (MOSS, "river", 2), (OCHRE, "wheat", 2))


def view(number, ground, kind, towers=1):
    r = Random(number * 7)
    s = Screen(f"View of province {number}", W, H)
    s.defs.append(L.gradient("dusk", [(0, "#33435a"), (.5, "#b0707a"), (1, "#f7c984")]) + L.gradient("soil", [(0, mix(ground[0], "#ffd9a0", .3)), (.4, ground[0]), (1, ground[1])]) + L.gradient("pond", [(0, "#e8b48c"), (1, "#4c6a80")])
                  + '<g id="pine">' + L.TREES["pine"] + '</g><g id="oak">' + L.TREES["oak"] + "</g>")

    def range_(low, high, colour, step):
        line = [(x, 64 - r.uniform(low, high) * (1 if k % 2 else .45)) for k, x in enumerate(range(-10, 271, step))]
        return f'<path d="{building.path([(-12, 72), *line, (262, 72)])}" fill="{colour}"/>'
    s.add('<path d="M0 0H250V72H0Z" fill="url(#dusk)"/>' + range_(14, 46, "#9a7c80", 22) + range_(8, 26, "#6c6470", 17) + '<path d="M0 62Q60 56 120 62T250 60V118H0Z" fill="url(#soil)"/>')
    if kind in ("sea", "ships"):
        s.add('<path d="M250 62H96Q120 74 104 86T150 118H250Z" fill="url(#pond)"/><path d="M96 62Q120 74 104 86T150 118" fill="none" stroke="#f0dcb0" stroke-width="1.6"/>' + ship(212, 84, .5, "#f0e6be") + (ship(176, 98, .6, "#f0e6be") + ship(232, 106, .7, "#f0e6be") if kind == "ships" else ""))
    if kind in ("river", "reeds"):
        s.add('<path d="M250 72Q170 70 152 82T62 102Q32 110 22 118H188Q190 104 218 96T250 88Z" fill="url(#pond)"/>')
    if kind == "reeds":
        s.add('<path d="' + "".join(f"M{x:.0f} {y:.0f}q1-8 {r.uniform(-2, 3):.0f}-{r.uniform(12, 18):.0f}" for x, y in ((r.uniform(20, 240), r.uniform(88, 116)) for _ in range(46))) + '" fill="none" stroke="#2f4638" stroke-width="1.6"/>')
    if kind == "hills":
        s.add("".join(f'<path d="M{x} 118Q{x + 50} {y} {x + 120} 118Z" fill="{mix(ground[0], ground[1], k)}"/><path d="M{x + 14} 108Q{x + 46} {y + 10} {x + 78} {y + 14}" fill="none" stroke="#ffe0b0" stroke-opacity=".4"/>' for x, y, k in ((150, 54, .3), (-40, 60, .5), (190, 76, .7))))
    if kind == "cracks":
        s.add('<path d="' + "".join(f"M{x:.0f} {y:.0f}l8 3 5-2 7 4" for x, y in ((r.uniform(10, 220), r.uniform(76, 114)) for _ in range(16))) + f'" fill="none" stroke="{INK}" stroke-opacity=".5" stroke-width="1.4"/>')
    if kind == "wheat":
        s.add("".join(f'<path d="M{x} {y}l26 13-26 13-26-13z" fill="{c}" stroke="#5c4a26" stroke-opacity=".6"/>' for x, y, c in ((186, 70, "#e0b850"), (214, 84, "#c89a40"), (158, 84, "#d8b468"), (186, 96, "#e8c870"), (232, 68, "#b8a04c"))))
    if kind == "furnaces":
        for x, y in ((196, 92), (226, 78)):
            s.put("shed", x, y, .42, iron_shed(3).svg(""))
            s.add(L.smoke(x - 4, y - 30, 34, .5))
    kinds = {"pines": ("pine", 15), "oaks": ("oak", 13)}.get(kind, ("oak", 4))
    s.add("".join(L.plant(kinds[0], x, y, .3 + (y - 60) / 120) for y, x in sorted((r.uniform(70, 112), r.uniform(4, 40) if kind in ("sea", "ships", "river", "reeds") or r.random() < .5 else r.uniform(150, 244)) for _ in range(kinds[1]))))
    s.put("city", 88, 76, .95 if towers == 1 else 1.1, city(towers).svg(""))
    s.save(IMG / "Province" / f"Province_{number:02}.svg")


if __name__ == "__main__":
    for number, look in enumerate(VIEWS, 1):
        view(number, *look)
