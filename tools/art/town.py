"""The buildings of the town, written down as volumes. Run it to draw them all into content/Img/buildings."""
from building import *
from folders import IMG, write


def castle(cloth="#b40000"):
    d = Drawing()
    d.shadow(-84, 84, -84, 84, 50)
    d.part("terrace")
    d.block(-78, 78, -78, 78, 0, 26, courses=4, batter=7, paved=10)
    d.rail([(-76, -76), (76, -76), (76, 10)], 26)
    d.pine(62, -60, 26, 1)
    d.pine(-64, -40, 26, .9)
    d.part("keep")
    d.light(-12, 42, 26, 60, .5)
    d.shadow(-52, 42, -56, 38, 30, .35)
    d.block(-54, 42, -58, 38, 26, 37, courses=2, batter=2)
    d.walls(-48, 36, -52, 32, 37, 64, bays=7, side=7, lit=(1, 2, 4, 5), side_lit=(1, 2, 4, 5))
    d.roof(84, 84, 64, 16, -6, -10, skirt=(62, 62), over=9)
    d.walls(-37, 25, -41, 21, 76, 100, bays=5, side=5, lit=(1, 2, 3), side_lit=(1, 3))
    d.roof(62, 62, 100, 13, -6, -10, skirt=(42, 42), over=8)
    d.walls(-27, 15, -31, 11, 110, 131, bays=3, side=3, lit=(0, 1, 2), side_lit=(1,))
    d.roof(42, 42, 131, 28, -6, -10, over=8)
    for x, y in ((-15, 41), (-1, 41)):
        d.lantern(x, y, 60)
    d.part("gatehouse")
    d.gate(-4, 78, 0, 30, 22, lean=7)
    d.rail([(-76, 76), (-32, 76)], 26)
    d.banner(-34, 70, 26, 46, cloth=cloth)
    d.walls(-28, 20, 56, 76, 26, 43, bays=4, side=1, lit=(0, 1, 2, 3))
    d.roof(48, 20, 43, 16, -4, 66, over=7, lift=4)
    d.banner(26, 70, 26, 46, cloth=cloth)
    d.rail([(24, 76), (76, 76), (76, 14)], 26)
    d.pine(62, 52, 26, .7)
    return d


def barracks(cloth="#b40000"):
    d = Drawing()
    d.shadow(-58, 58, -46, 46, 12)
    d.block(-58, 58, -46, 46, 0, 5, EARTH, courses=1)
    d.banner(-50, -40, 5, 40, cloth=cloth)
    d.rail([(56, -44), (-56, -44), (-56, 44)], 5, 8)
    d.part("hall")
    d.shadow(-42, 46, -36, 2, 26, .4)
    d.block(-44, 48, -40, 4, 5, 9, courses=1)
    d.walls(-40, 44, -36, 0, 9, 32, bays=6, side=3, door=2, lit=(0, 4, 5), side_lit=(1,))
    d.roof(84, 36, 32, 26, 2, -18, over=8)
    d.light(-4, 14, 5, 30, .6)
    d.part("yard: spears, targets, fence")
    rack(d, -30, 18, 5)
    for x in (10, 26, 42):
        dummy(d, x, 26, 5)
    d.rail([(-56, 44), (-16, 44)], 5, 8)
    d.rail([(10, 44), (56, 44), (56, -44)], 5, 8)
    d.banner(-18, 44, 5, 36, cloth=cloth)
    d.banner(8, 44, 5, 36, cloth=cloth)
    return d


def market():
    d = Drawing()
    d.shadow(-58, 58, -50, 50, 10)
    d.block(-58, 58, -50, 50, 0, 4, STONE, courses=1, paved=8)
    d.part("store house")
    d.shadow(-44, 10, -44, -14, 26, .4)
    d.walls(-46, 14, -44, -12, 4, 26, bays=4, side=2, door=1, lit=(2, 3), side_lit=(0,))
    d.roof(60, 32, 26, 22, -16, -28, over=7)
    d.part("stalls")
    stall(d, 24, 54, -40, -18, ("#d9c49c", "#3f6f78"))
    stall(d, -52, -18, 4, 26, ("#d9c49c", "#a9502f"))
    stall(d, 0, 34, 4, 26, ("#d9c49c", "#b98a2f"))
    d.part("goods")
    for x, y, s in ((44, 8, 9), (50, 18, 8), (46, 14, 7)):
        d.crate(x, y, 4, s)
    for x, y in ((-46, 38), (-38, 40), (-42, 45)):
        d.jar(x, y, 4, .9)
    for x, y in ((-8, 40), (50, 38)):
        d.lines([[(x, y, 4), (x, y, 30)]], WOOD[0], 2)
        d.light(x, y, 4, 22, .6)
        d.lantern(x, y, 30, 3.6)
    return d


def tavern():
    d = Drawing()
    d.shadow(-50, 50, -44, 44, 10)
    d.block(-50, 50, -44, 44, 0, 4, EARTH, courses=1)
    d.pine(-40, -36, 4, .9)
    d.part("house")
    d.shadow(-34, 30, -36, 6, 44, .4)
    d.block(-34, 34, -38, 8, 4, 8, courses=1)
    d.walls(-30, 30, -34, 4, 8, 30, bays=5, side=3, door=2, lit=(0, 1, 3, 4), side_lit=(0, 1, 2))
    d.roof(60, 38, 30, 9, 0, -15, skirt=(46, 26), over=8, lift=4)
    d.walls(-23, 23, -28, -2, 36, 55, bays=4, side=2, lit=(0, 1, 2, 3), side_lit=(0, 1))
    d.roof(46, 26, 55, 22, 0, -15, over=8)
    d.part("lanterns under the eaves")
    for x in (-22, -11, 0, 11, 22):
        d.lantern(x, 12, 29, 2.8)
    d.light(0, 22, 4, 44, .7)
    d.part("yard")
    for x, y in ((-26, 28), (8, 30)):
        table(d, x, y, 4)
    for x, y in ((36, 18), (42, 12), (42, 22), (36, 26)):
        d.jar(x, y, 4, 1.1)
    d.lines([[(-44, 38, 4), (-44, 38, 36)], [(-44, 38, 34), (-36, 38, 34)]], WOOD[0], 2.2)
    d.shape([(-42, 38, 33), (-35, 38, 33), (-35, 38, 14), (-42, 38, 14)], "#2d5560")
    d.shape([(-41, 38, 30), (-36, 38, 30), (-36, 38, 24), (-41, 38, 24)], "#ffd98e")
    return d


def house(roof=THATCH):
    d = Drawing()
    d.shadow(-20, 20, -15, 15, 26, .45)
    d.walls(-18, 18, -13, 13, 0, 15, bays=3, side=2, door=1, lit=(0,), side_lit=(0,))
    d.roof(36, 26, 15, 17, over=6, lift=1, groove=5, ridge=2, colours=roof)
    d.light(0, 20, 0, 18, .5)
    return d


# --- things that stand in yards -------------------------------------------
def rack(d, x, y, z):
    d.lines([[(x + i * 4, y, z), (x + i * 4 - 1, y - 1, z + 22)] for i in range(6)], "#7a4a2c", 1.3)
    d.lines([[(x + i * 4 - 1, y - 1, z + 22), (x + i * 4 - 1.2, y - 1.2, z + 26)] for i in range(6)], "#dfe6e4", 1.8)
    d.lines([[(x - 3, y, z + 9), (x + 23, y, z + 9)], [(x - 3, y, z), (x - 3, y, z + 11)], [(x + 23, y, z), (x + 23, y, z + 11)]], WOOD[0], 1.8)


def dummy(d, x, y, z):
    d.lines([[(x, y, z), (x, y, z + 16)], [(x - 5, y, z + 11), (x + 5, y, z + 11)]], "#6b4226", 1.8)
    sx, sy = project(x, y, z)
    d.add(f'<g transform="translate({n(sx)} {n(sy)})"><path d="M-3.5-15h7l-.5 8h-6z" fill="#7d6238"/><path d="M-3.5-15h4l-.5 8h-3z" fill="#c9a25c"/>'
          f'<circle cy="-19" r="3" fill="#c9a25c"/><path d="M0-22a3 3 0 010 6z" fill="#7d6238"/></g>', (sx, sy - 22))


def stall(d, x0, x1, y0, y1, cloth):
    d.block(x0 + 3, x1 - 3, y0 + 6, y1 - 4, 4, 11, ("#9a6238", "#54352d", "#b47d4a"))
    fruit = [project(x0 + 6 + i * 4, y0 + 9 + (i % 2) * 4, 12) for i in range(int((x1 - x0 - 10) / 4))]
    for i, (sx, sy) in enumerate(fruit):
        d.add(f'<circle cx="{n(sx)}" cy="{n(sy)}" r="2.2" fill="{("#e08a3a", "#b7c25a", "#c9503a")[i % 3]}"/>')
    d.awning(x0, x1, y0, y1, 23, 31, cloth)


def table(d, x, y, z):
    d.shape([(x - 7, y - 4, z), (x + 9, y - 6, z), (x + 9, y + 2, z), (x - 7, y + 4, z)], INK, 'opacity=".35"')
    d.lines([[(x + i, y + j, z), (x + i, y + j, z + 4)] for i, j in ((-7, 3), (7, 3), (7, -3))], WOOD[1], 1.4)
    d.block(x - 8, x + 8, y - 4, y + 4, z + 4, z + 5.5, ("#a86c3c", "#5e3a2c", "#c58b52"))
    for i, j in ((-5, -1), (1, 1), (5, -2)):
        sx, sy = project(x + i, y + j, z + 6)
        d.add(f'<ellipse cx="{n(sx)}" cy="{n(sy)}" rx="1.8" ry="1.2" fill="#f0e2c4"/>')


if __name__ == "__main__":
    for draw in (castle, barracks, market, tavern, house):
        write(IMG / "buildings" / f"{draw.__name__}.svg", draw().svg(draw.__name__.capitalize()))
