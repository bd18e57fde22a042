"""The buildings of the castle map as volumes, in three levels each; sheets.py draws them.

A level adds storeys, lanterns and banners, but no colours. A `cloth` of "currentColor" becomes that of each country.
"""
from building import *
from props import chimney, dummy, ingots, rack, sacks, sign, stall, table


def site(half=40):
    """A building site: pegs, rope, stones and planks."""
    d = Drawing()
    d.shadow(-half, half, -half * .8, half * .8, 4, .3)
    d.shape([(-half, -half * .8, 0), (half, -half * .8, 0), (half, half * .8, 0), (-half, half * .8, 0)], EARTH[0], 'opacity=".75"')
    d.rail([(half, -half * .8), (-half, -half * .8), (-half, half * .8)], 0, 7, half / 2)
    d.block(-half * .5, half * .1, -half * .5, -half * .2, 0, 6, STONE, courses=1)
    for i in range(4):
        d.block(half * .3 + i * 3, half * .3 + i * 3 + 2.4, -half * .4, half * .4, i % 2 * 2, i % 2 * 2 + 2, ("#b07843", "#5e3c30", "#d0a064"))
    d.crate(-half * .5, half * .3, 0, 9)
    d.rail([(-half, half * .8), (half, half * .8), (half, -half * .8)], 0, 7, half / 2)
    return d


def castle(cloth="#b40000", level=3):
    d = Drawing()
    d.shadow(-84, 84, -84, 84, 50)
    d.part("terrace")
    d.block(-78, 78, -78, 78, 0, 26, courses=4, batter=7, paved=10)
    d.rail([(-76, -76), (76, -76), (76, 10)], 26)
    d.pine(62, -60, 26, 1)
    d.pine(-64, -40, 26, .9)
    d.part("keep")
    d.light(-12, 42, 26, 60, .5)
    d.shadow(-52, 42, -56, 38, 12 + 6 * level, .35)
    d.block(-54, 42, -58, 38, 26, 37, courses=2, batter=2)
    d.walls(-48, 36, -52, 32, 37, 64, bays=7, side=7, lit=(1, 2, 4, 5), side_lit=(1, 2, 4, 5))
    if level == 1:
        d.roof(84, 84, 64, 48, -6, -10, over=9, gable=.22)
    else:
        d.roof(84, 84, 64, 16, -6, -10, skirt=(62, 62), over=9)
        d.walls(-37, 25, -41, 21, 76, 100, bays=5, side=5, lit=(1, 2, 3), side_lit=(1, 3))
    if level == 2:
        d.roof(62, 62, 100, 38, -6, -10, over=8, gable=.22)
    elif level == 3:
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


def barracks(cloth="#b40000", level=2):
    d = Drawing()
    d.shadow(-58, 58, -46, 46, 12)
    d.block(-58, 58, -46, 46, 0, 5, EARTH, courses=1)
    d.rail([(56, -44), (-56, -44), (-56, 44)], 5, 8)
    d.part("hall")
    d.shadow(-42, 46, -36, 2, 14 + 6 * level, .4)
    d.block(-44, 48, -40, 4, 5, 9, courses=1)
    d.storeys(2 if level > 1 else 12, -18, 84 if level > 1 else 50, 36, 9, 2 if level == 3 else 1, 23, 26, bays=6, side=3, door=2, lit=(0, 4, 5), side_lit=(1,))
    d.light(-4, 14, 5, 30, .6)
    d.part("yard: spears, targets, fence")
    rack(d, -30, 18, 5)
    for x in (10, 26, 42)[:level + 1]:
        dummy(d, x, 26, 5)
    d.rail([(-56, 44), (-16, 44)], 5, 8)
    d.rail([(10, 44), (56, 44), (56, -44)], 5, 8)
    if level > 1:
        d.part("watch tower")
        d.shadow(-54, -40, 24, 38, 40, .35)
        d.lines([[(x, y, 5), (x, y, 44)] for x, y in ((-54, 24), (-40, 24), (-54, 38), (-40, 38))] + [[(-54, 38, 8), (-40, 38, 40)], [(-40, 38, 8), (-54, 38, 40)]], WOOD[0], 2.2)
        d.block(-56, -38, 22, 40, 42, 45, ("#8a5a38", "#47302c", "#b47d4a"))
        d.rail([(-56, 40), (-38, 40), (-38, 22)], 45, 6, 6)
        d.lines([[(x, y, 45), (x, y, 58)] for x, y in ((-54, 38), (-40, 24), (-40, 38))], WOOD[0], 1.8)
        d.roof(14, 14, 58, 12, -47, 31, over=5, lift=2, groove=4, ridge=1.6)
    d.banner(-18, 44, 5, 36, cloth=cloth)
    if level > 1:
        d.banner(8, 44, 5, 36, cloth=cloth)
    return d


def market(level=3):
    d = Drawing()
    d.shadow(-58, 58, -50, 50, 10)
    d.block(-58, 58, -50, 50, 0, 4, STONE, courses=1, paved=8)
    d.part("store house")
    d.shadow(-44, 10, -44, -14, 26, .4)
    d.walls(-46, 14, -44, -12, 4, 26, bays=4, side=2, door=1, lit=(2, 3), side_lit=(0,))
    d.roof(60, 32, 26, 22, -16, -28, over=7)
    d.part("stalls")
    if level > 1:
        stall(d, 24, 54, -40, -18, ("#d9c49c", "#3f6f78"))
    stall(d, -52, -18, 4, 26, ("#d9c49c", "#a9502f"))
    if level > 2:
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


def tavern(level=2):
    d = Drawing()
    d.shadow(-50, 50, -44, 44, 10)
    d.block(-50, 50, -44, 44, 0, 4, EARTH, courses=1)
    d.pine(-40, -36, 4, .9)
    d.part("house")
    d.shadow(-34, 30, -36, 6, 22 + 11 * level, .4)
    d.block(-34, 34, -38, 8, 4, 8, courses=1)
    d.storeys(0, -15, 60, 38, 8, level, 22, 22, bays=5, side=3, door=2, lit=(0, 1, 3, 4), side_lit=(0, 1, 2))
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


def house(roof=THATCH, level=1):
    d = Drawing()
    if level == 3:
        d.shadow(-36, -8, -34, -10, 26, .4)
        d.walls(-36, -8, -34, -12, 0, 14, bays=2, side=2, lit=(0,), side_lit=(1,))
        d.roof(28, 22, 14, 15, -22, -23, over=5, lift=1, groove=5, ridge=2, colours=roof)
    d.shadow(-20, 20, -15, 15, 26, .45)
    d.walls(-18, 18, -13, 13, 0, 15, bays=3, side=2, door=1, lit=(0,), side_lit=(0,))
    d.roof(36, 26, 15, 17, over=6, lift=1, groove=5, ridge=2, colours=roof)
    d.light(0, 20, 0, 18, .5)
    if level > 1:
        d.rail([(-30, 26), (-6, 26)], 0, 5, 6)
        d.jar(24, 20, 0, .7)
        d.jar(30, 16, 0, .6)
        sacks(d, -24, 20, 0, 2)
    return d


def drill_yard(level=1):
    d = Drawing()
    d.shadow(-56, 56, -48, 48, 8)
    d.block(-56, 56, -48, 48, 0, 4, ("#b08a5c", "#5e4a40", "#c9a672"), courses=1)
    d.rail([(54, -46), (-54, -46), (-54, 46)], 4, 8)
    d.part("gallery for those who look on")
    if level == 1:                                       # a thatched roof on posts
        d.shadow(-36, 8, -42, -24, 16, .35)
        d.lines([[(x, y, 4), (x, y, 20)] for y in (-42, -24) for x in (-36, -14, 8)], WOOD[0], 2.2)
        d.roof(44, 18, 20, 14, -14, -33, over=5, lift=1, groove=5, ridge=2, colours=THATCH)
    else:
        d.storeys(-14, -32, 52 if level < 3 else 64, 18, 8, level - 1, 18, 16, bays=5, side=1, lit=(1, 3))
    rack(d, 30, -34, 4)
    d.part("ring")
    sx, sy = project(0, 8, 4)
    d.add(f'<ellipse cx="{n(sx)}" cy="{n(sy)}" rx="38" ry="19" fill="#dcc08c" stroke="#8a6a44" stroke-width="2.4"/><ellipse cx="{n(sx)}" cy="{n(sy)}" rx="30" ry="15" stroke="#8a6a44" stroke-dasharray="5 4"/>')
    for x, y in ((-34, 12), (34, 12), (-20, 36), (24, 38), (-44, -8), (44, -12))[:level * 2]:
        dummy(d, x, y, 4)
    for x, y in ((-50, 42), (50, 42))[:level]:
        d.lines([[(x, y, 4), (x, y, 30)]], WOOD[0], 2.2)
        d.lantern(x, y, 31, 3.4)
    d.rail([(-54, 46), (-12, 46)], 4, 8)
    d.rail([(12, 46), (54, 46), (54, -46)], 4, 8)
    return d


def granary(level=1):
    d = Drawing()
    d.shadow(-44, 44, -38, 38, 8)
    d.block(-44, 44, -38, 38, 0, 4, EARTH, courses=1)
    for x, y, size in ((-22, -20, 34), (20, -20, 34), (-2, 14, 40))[3 - level:]:
        h, w = 26, size * .76
        d.shadow(x - size / 2, x + size / 2, y - w / 2, y + w / 2, 20, .35)
        for px in (-1, 1):
            for py in (-1, 1):
                d.block(x + px * size * .36 - 2, x + px * size * .36 + 2, y + py * w * .34 - 2, y + py * w * .34 + 2, 4, 11, STONE)
        d.block(x - size / 2, x + size / 2, y - w / 2, y + w / 2, 11, 13, ("#8a5a38", "#47302c", "#b47d4a"))
        d.walls(x - size / 2 + 2, x + size / 2 - 2, y - w / 2 + 2, y + w / 2 - 2, 13, 13 + h * .7, bays=4, side=3, colours=("#c99a64", "#5e4640"))
        d.roof(size, w, 13 + h * .7, 20, x, y, over=6, lift=2, colours=THATCH)
    sacks(d, 22, 26, 4, 3)
    d.jar(-30, 30, 4, .9)
    d.jar(-36, 26, 4, .8)
    d.lines([[(38, 34, 4), (38, 34, 28)]], WOOD[0], 2)
    d.lantern(38, 34, 29, 3.2)
    return d


def iron_shed(level=1):
    d = Drawing()
    d.shadow(-44, 44, -38, 38, 8)
    d.block(-44, 44, -38, 38, 0, 4, STONE, courses=1, paved=6)
    for x in (-30, -6, 18)[:level]:
        chimney(d, x, -30, 4, 46 + level * 4)
    d.part("shed")
    d.shadow(-34, 30, -26, 4, 24, .4)
    d.block(-36, 32, -26, 6, 4, 12, courses=2)
    d.walls(-34, 30, -24, 4, 12, 30, bays=5, side=2, door=2, lit=(1, 3), side_lit=(0,), colours=("#a08c80", "#544c56"))
    d.roof(64, 28, 30, 20, -2, -10, over=7)
    d.light(0, 14, 4, 30, .7)
    for x, y in ((-34, 20), (14, 22), (-10, 26))[:level]:
        ingots(d, x, y, 4)
    return d


def counting_house(level=1):
    d = Drawing()
    d.shadow(-40, 40, -36, 36, 8)
    d.block(-40, 40, -36, 36, 0, 5, STONE, courses=1, paved=6)
    d.shadow(-28, 28, -32, 6, 20 + 12 * level, .4)
    d.block(-30, 30, -34, 8, 5, 11, courses=2)
    d.steps(0, 8, 11, 18, 5, 3)
    d.storeys(0, -13, 52, 36, 11, level, 22, 22, bays=5, side=3, door=2, lit=(0, 1, 3, 4), side_lit=(0, 2))
    for x in (-18, 18):
        d.lantern(x, 12, 30, 3)
    sign(d, -34, 28, 5, '<circle r="5" fill="#a9b8bd"/><path d="M-1.6-1.6h3.2v3.2h-3.2z" fill="#1a0e0a"/>')
    d.crate(28, 26, 5, 9)
    if level > 1:
        d.crate(18, 28, 5, 8)
    return d


def vassals_hall(level=1):
    d = Drawing()
    d.shadow(-60, 60, -44, 44, 12)
    d.block(-60, 60, -44, 44, 0, 9, STONE, courses=2, batter=2, paved=9)
    d.pine(54, -36, 9, .9)
    d.part("hall")
    d.shadow(-50, 50, -36, 4, 22 + 10 * level, .4)
    d.block(-52, 52, -38, 8, 9, 14, courses=1)
    d.storeys(0, -15, 92, 38, 14, level, 24, 26, 18, bays=8, side=3, door=4, lit=(1, 2, 5, 6), side_lit=(0, 2))
    d.steps(6, 8, 14, 22, 9, 3)
    for i, x in enumerate((-50, -30, 30, 50)[:2 + level]):
        d.banner(x, 34, 9, 40, cloth=("#2f5a6c", "#6a3a52", "#7a4a2c", "#3c4a3a")[i])
    return d
