"""Walls that block the way on an expedition, and the gate that a party has to defend. sheets.py draws them."""
from building import STONE, Drawing

TIMBER = ("#a86c3c", "#5e3a2c", "#c58b52")


def wall(along="x", half=44, broken=False):
    """A dry stone wall with stakes on it. Walls run along the two diagonals of the ground, with a post at each end."""
    d, turn = Drawing(), along == "y"

    def block(u0, u1, v0, v1, z0, z1, colours, **more):
        d.block(*((v0, v1, u0, u1) if turn else (u0, u1, v0, v1)), z0, z1, colours, **more)
    d.shadow(*((-7, 7, -half, half) if turn else (-half, half, -7, 7)), 30, .45)
    runs = [(-half, -12), (14, half)] if broken else [(-half, half)]
    for a, b in runs:
        block(a, b, -6, 6, 0, 17, STONE, batter=2, courses=3)
    count = round(half * 2 / 9)
    for i in range(count):
        u = -half + 5 + i * (half * 2 - 10) / (count - 1)
        if not broken or not -16 < u < 18:
            block(u - 3.2, u + 3.2, -2.4, 2.4, 17, 35 + (2, 0, 4, 1, 3, 0, 5, 2, 1, 4, 0, 3)[i % 12] - (9 if broken and abs(u) < 28 else 0), TIMBER)
    for a, b in runs:
        block(a, b, 2.4, 4.2, 24, 27.5, ("#7a4a2e", "#432820", "#b07a4c"))
    if broken:
        for u, v, size in ((-4, 8, 6), (6, -3, 7), (12, 10, 4), (-9, -6, 4)):
            block(u - size, u + size, v - size * .7, v + size * .7, 0, size, STONE)
    return d


def post(lit=True):
    """A stone post with a lantern, for the ends and corners of walls."""
    d = Drawing()
    d.shadow(-9, 9, -9, 9, 44, .45)
    d.light(12, 14, 0, 40, .6)
    d.see([(-44, 8), (40, 36)])
    d.block(-9, 9, -9, 9, 0, 34, STONE, batter=2, courses=5)
    d.block(-11, 11, -11, 11, 34, 39, ("#7a4a2e", "#432820", "#b07a4c"))
    d.roof(18, 18, 44, 12, over=5, gable=.25, lift=3)
    d.lantern(10, 14, 34, 4)
    return d


def stronghold(damage=0):
    """The gate that a party defends: two posts, the wall between them and its banners, with damage from 0 to 3."""
    d, u = Drawing(), 62
    d.shadow(-u, u, -10, 10, 40, .5)
    d.light(0, 26, 0, 90, .5)
    d.see([(-128, 30), (100, 70)])
    for x in (-u, u):
        if x > 0:                                        # the wall is behind the nearer post
            d.block(-u, u, -7, 7, 0, 24, STONE, batter=2, courses=4)
            for i in range(11):
                stands = (i * 7 + 3) % 11 >= damage * 3
                d.block(-50 + i * 10, -43 + i * 10, -3, 3, 24, (46 if stands else 28) + (2, 0, 3, 1, 4, 2, 0, 3, 1, 2, 0)[i], TIMBER)
            d.block(-u + 8, u - 8, 3, 5, 32, 36, ("#7a4a2e", "#432820", "#b07a4c"))
            d.gate(0, 9, 0, 28, 22, 0)
        d.block(x - 12, x + 12, -12, 12, 0, 50, STONE, batter=3, courses=6)
        d.block(x - 14, x + 14, -14, 14, 50, 56, ("#7a4a2e", "#432820", "#b07a4c"))
        if damage < 3:
            d.lantern(x + 13, 17, 46, 4.5)
        if damage < (3 if x < 0 else 2):
            d.banner(x, 0, 56, 40, 13, "currentColor")
    return d
