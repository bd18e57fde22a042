"""Draws every building and place as a sheet of frames into content/Img/buildings, and writes a table of the frames.

A sheet has the building at rest and, below it, under the pointer. `frames.tsv` has the same columns as that of the figures.
"""
import places
import town
import walls
from folders import IMG, write
from world import city

TOWN = {"castle": town.castle, "barracks": town.barracks, "market": town.market, "tavern": town.tavern, "house": town.house, "drill-yard": town.drill_yard,
        "granary": town.granary, "iron-shed": town.iron_shed, "counting-house": town.counting_house, "vassals-hall": town.vassals_hall}
FLAGGED = town.castle, town.barracks
SITES = {"castle": 70, "vassals-hall": 54, "house": 22}     # half the width of the building site
GALLERIES = (                                            # colours of gems and stone: wet, blind, echo, warm, bottom
    ("#cf2c2c", ("#8aa4ac", "#34505c")), ("#3aa45a", ("#6c6870", "#26242c")), ("#3a82d8", ("#c4b49c", "#6a5a50")), ("#f2b32a", ("#c07a58", "#5c2a28")), ("#9a50c8", ("#8c7ca4", "#382c50")))
PLACES = {
    "hall-of-fame": places.hall_of_fame, "mine": places.mine, "duel-ring": places.duel_ring, "sea-gate": places.sea_gate, "guild-gate": places.guild_gate, "shrine": places.shrine, "lottery": places.lottery, "clerk": places.clerk,
    "plot-city": lambda: city(1), "plot-farm": places.farm, "plot-silver": lambda: places.pit("#dfe6e8", "#a8aeb8", "#5c6878"), "plot-iron": lambda: places.pit("#57646d", "#a8705c", "#44343a"),
    "town": lambda: city(1), "capital": lambda: city(2), "guild-house": places.guild_house, "horn-stone": places.horn_stone, "shaft-up": lambda: places.floor_shaft("#ffc85a"), "shaft-down": lambda: places.floor_shaft("#5fb4ff"), **{f"gallery-{k}": lambda look=look: places.mine(*look) for k, look in enumerate(GALLERIES, 1)},
    "wall-left": lambda: walls.wall("x"), "wall-right": lambda: walls.wall("y"), "wall-broken": lambda: walls.wall("x", broken=True), "wall-post": walls.post,
}
YARD = {"yard-gate": places.guild_gate, "wheel": places.lottery} | {name.replace("_", "-"): getattr(places, name) for name in (
    "keep", "quarry", "workshop", "cellar_door", "council_hall", "stables", "weavers", "postern", "notice_board", "raid_bell")}
# What shows that somebody works at a place: here glints of silver on the cart.
WORK = {"plot-silver": ["", *(f'<path transform="translate({x} {y})" d="M0-9L1.4-1.4L9 0L1.4 1.4L0 9L-1.4 1.4L-9 0L-1.4-1.4Z" fill="#fff8e0"/>' for x, y in ((-24, -5), (-16, -6), (-20, -2)))]}
# States that change a building's look: a tourney is running, or the player has entered it.
STATES = {"hall-of-fame": {"Ready": places.tourney(), "Active": places.tourney(entered=True)}}
ROWS = ["sheet\twidth\theight\tfoot x\tfoot y\tanimation\trow\tframes\tper second\tact\tthen"]


def sheet(name, title, drawing, size=1):
    x0, y0, w, h = (size * number for number in drawing.frame(8))
    work, states = WORK.get(name, ()), STATES.get(name, {})
    write(IMG / "buildings" / f"{name}.svg", drawing.sheet(title, size=size, work=work, states=states.values()))
    ROWS.extend("\t".join(map(str, (name, w, h, -x0, -y0, animation, row, 1, 1, "-", "loop"))) for row, animation in enumerate(("Stand", "Hover")))
    if work:
        ROWS.append("\t".join(map(str, (name, w, h, -x0, -y0, "Active", 2, len(work), 4, "-", "loop"))))
    ROWS.extend("\t".join(map(str, (name, w, h, -x0, -y0, animation, row, 1, 1, "-", "loop")))
                for row, animation in enumerate((state + end for state in states for end in ("", "_Hover")), 2 + bool(work)))


def stronghold():
    """The gate that a party defends: whole, and in three states of damage. When it is hit, the next state is shown for a moment."""
    drawings = [walls.stronghold(damage) for damage in range(4)]
    x0, y0, w, h = drawings[0].frame(8)
    defs = {key: value for drawing in drawings for key, value in drawing.defs.items()}
    cells = "".join(f'<svg y="{row * h}" width="{w}" height="{h}" viewBox="{x0} {y0} {w} {h}"><g fill="none">{"".join(drawing.out)}</g></svg>' for row, drawing in enumerate(drawings))
    write(IMG / "buildings" / "stronghold.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {4 * h}" width="{w}" height="{4 * h}" color="#b40000">\n<title>Stronghold</title>\n<defs>{"".join(defs.values())}</defs>\n{cells}\n</svg>\n')
    states = [(f"Normal_0{row + 1}", row, "loop") for row in range(4)] + [(f"Damage_0{row + 1}", row + 1, "once") for row in range(3)]
    ROWS.extend("\t".join(map(str, ("stronghold", w, h, -x0, -y0, animation, row, 1, 2, "-", then))) for animation, row, then in states)


if __name__ == "__main__":
    for name, draw in TOWN.items():
        title = name.capitalize().replace("-", " ")
        sheet(f"{name}-0", f"{title}, not yet built", town.site(SITES.get(name, 42)))
        for level in (1, 2, 3):
            sheet(f"{name}-{level}", f"{title}, level {level}", draw("currentColor", level) if draw in FLAGGED else draw(level=level))
    for name, draw in PLACES.items():
        sheet(name, name.capitalize().replace("-", " "), draw())
    for name, draw in YARD.items():                      # the yard of a guild is shown larger
        sheet(name, name.capitalize().replace("-", " "), draw(), size=2)
    stronghold()
    write(IMG / "buildings" / "frames.tsv", "\n".join(ROWS) + "\n")
