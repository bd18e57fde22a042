"""Where nobody can walk on a map: the walls of an expedition, the buildings and the river
behind a guild's house, the river and the fences on the field of the guild war.

Clients lay these templates over the map, and the realm reads them, too. A wall runs along a diagonal of the ground and is blocked by
boxes along its foot. Those of a building fill the diamond that it stands on.
"""
from building import project
from feuds import BANKS, BRIDGE, FENCES
from folders import ROOT, write
from maps import YARD_BANKS

UNIT, MIDDLE = 3.6, (576, 360)      # design units in a unit of the world, and the middle of the screen
HALF, BOXES = 44, 5                 # half of a wall's length on the ground, and its number of boxes
PIECES = (("wall-left", 560, 318), ("wall-post", 604, 342), ("wall-right", 566, 364), ("wall-post", 528, 384), ("wall-broken", 700, 400), ("wall-post", 744, 424), ("wall-left", 788, 448), ("wall-post", 832, 470),
          ("wall-right", 868, 300), ("wall-post", 906, 278), ("wall-right", 944, 260))
GAP = 2                             # the index of the box that a broken wall lacks
YARD = {1: 230, 2: 150, 3: 140, 4: 100, 5: 140, 6: 150, 7: 130, 102: 66, 104: 50, 105: 58}     # half the width of the ground of each building of "GaBldgList"
STEPS = ((.78, .2), (.5, .48), (.2, .76))      # boxes in a diamond, as fractions of its half width and height
LONGEST, HORIZON = 60, 240          # the greatest length of a box in the river, and the y above which nobody walks


def boxes(kind):
    """The middles of the boxes relative to the middle of the piece, and their size."""
    if kind == "wall-post":
        return [(0, 0)], (20, 12)
    ends = [project(*((u, 0) if kind != "wall-right" else (0, u))) for u in (-HALF, HALF)]
    (x0, y0), (x1, y1) = ends
    wide, high = abs(x1 - x0) / BOXES + 4, abs(y1 - y0) / BOXES + 6
    steps = [(k + .5) / BOXES for k in range(BOXES) if kind != "wall-broken" or k != GAP]
    return [(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t) for t in steps], (wide, high)


def units(x, y):
    return f"{round(x / UNIT, 2):g} {round(y / UNIT, 2):g}"


def yard():
    head, *rows = [line.split("\t") for line in (ROOT / "content" / "TxtData_Normal" / "GaBldgList.txt").read_text(encoding="utf-8-sig").splitlines()]
    places = {int(row[0]): [int(row[head.index(f"GA_BLD_BASE_{axis}POS")]) for axis in "XY"] for row in rows}
    out = ["<!-- What stands in the yard of a guild's house. tools/art/barriers.py writes this. -->", '<Object name="ShieldBG_GAgit">']
    for building, half in YARD.items():
        x, y = places[building]
        out.append(f'  <Object position="{units(x - MIDDLE[0], MIDDLE[1] - y)} 0">')
        out.extend(f'    <Object position="0 0 0"><Wall size="{units(2 * half * wide, half * high)}" /></Object>' for wide, high in STEPS)
        out.append("  </Object>")
    # The game shows the picture of the yard at twice the size at which it was drawn.
    out.extend(wall(*(2 * size for size in box)) for box in river(YARD_BANKS, HORIZON, 720, LONGEST / 2))
    return "\n".join([*out, "</Object>", ""])


def river(banks, top, bottom, longest):
    """Boxes from one bank to the other."""
    def at(y):
        (x0, y0, w0), (x1, y1, w1) = next((a, b) for a, b in zip(banks, banks[1:]) if b[1] >= y)
        k = (y - y0) / (y1 - y0)
        return x0 + (x1 - x0) * k, w0 + (w1 - w0) * k
    count = int(-(-(bottom - top) // longest))
    for i in range(count):
        ends = [top + (bottom - top) * k / count for k in (i, i + .5, i + 1)]
        left, right = min(x - w for x, w in map(at, ends)), max(x + w for x, w in map(at, ends))
        yield (left + right) / 2, (ends[0] + ends[2]) / 2, right - left, ends[2] - ends[0]


def wall(x, y, width, height):
    return f'  <Object position="{units(x - MIDDLE[0], MIDDLE[1] - y)} 0"><Wall size="{units(width, height)}" /></Object>'


def fences():
    for x, y, size in FENCES:
        for step in (-28, 0, 28):
            yield x + step * size, y + step * size / 2, 32 * size, 20 * size


def field():
    out = ["<!-- The river and the fences on the field of the guild war. tools/art/barriers.py writes this. -->", '<Object name="ShieldBG_GWar">']
    _, bridge, _ = BRIDGE
    waters = [*river(BANKS, HORIZON, bridge - 18, LONGEST), *river(BANKS, bridge + 14, 720, LONGEST)]
    out.extend(wall(*box) for box in [*waters, *fences()])
    return "\n".join([*out, "</Object>", ""])


lines = ["<!-- Walls of an expedition. tools/art/barriers.py writes this. -->", '<Object name="ShieldBrg_Col">']
for kind, x, y in PIECES:
    lines.append(f'  <Object position="{units(x - MIDDLE[0], MIDDLE[1] - y)} 0">')
    lines.append(f'    <MapPiece look="Dungeon/{kind}" />')
    middles, size = boxes(kind)
    lines.extend(f'    <Object position="{units(a, -b)} 0"><Wall size="{units(*size)}" /></Object>' for a, b in middles)
    lines.append("  </Object>")
write(ROOT / "content" / "Mesh" / "DunCollision" / "ShieldBrg_Col.xml", "\n".join([*lines, "</Object>", ""]))
write(ROOT / "content" / "Mesh" / "DunCollision" / "ShieldBG_GAgit.xml", yard())
write(ROOT / "content" / "Mesh" / "DunCollision" / "ShieldBG_GWar.xml", field())
