"""Where the walls of an expedition stand: the template that clients lay over the map, and from which the realm reads them, too.

A wall runs along a diagonal of the ground. What bars the way are boxes along its foot."""
from building import project
from folders import ROOT, write

UNIT, MIDDLE = 3.6, (576, 360)      # points of the design in a unit of the world, and the middle of the screen
HALF, BOXES = 44, 5                 # half of a wall's length on the ground
PIECES = (("wall-left", 560, 318), ("wall-post", 604, 342), ("wall-right", 566, 364), ("wall-post", 528, 384), ("wall-broken", 700, 400), ("wall-post", 744, 424), ("wall-left", 788, 448), ("wall-post", 832, 470),
          ("wall-right", 868, 300), ("wall-post", 906, 278), ("wall-right", 944, 260))
GAP = 2                             # the box that a broken wall lacks


def boxes(kind):
    """The middles of the boxes, seen from the middle of the piece, and their size."""
    if kind == "wall-post":
        return [(0, 0)], (20, 12)
    ends = [project(*((u, 0) if kind != "wall-right" else (0, u))) for u in (-HALF, HALF)]
    (x0, y0), (x1, y1) = ends
    wide, high = abs(x1 - x0) / BOXES + 4, abs(y1 - y0) / BOXES + 6
    steps = [(k + .5) / BOXES for k in range(BOXES) if kind != "wall-broken" or k != GAP]
    return [(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t) for t in steps], (wide, high)


def units(x, y):
    return f"{round(x / UNIT, 2):g} {round(y / UNIT, 2):g}"


lines = ["<!-- Walls of an expedition. tools/art/barriers.py writes this. -->", '<Object name="ShieldBrg_Col">']
for kind, x, y in PIECES:
    lines.append(f'  <Object position="{units(x - MIDDLE[0], MIDDLE[1] - y)} 0">')
    lines.append(f'    <MapPiece look="Dungeon/{kind}" />')
    middles, size = boxes(kind)
    lines.extend(f'    <Object position="{units(a, -b)} 0"><Wall size="{units(*size)}" /></Object>' for a, b in middles)
    lines.append("  </Object>")
write(ROOT / "content" / "Mesh" / "DunCollision" / "ShieldBrg_Col.xml", "\n".join([*lines, "</Object>", ""]))
