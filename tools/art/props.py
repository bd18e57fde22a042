"""Things that stand in yards and beside houses; see town.py."""
from building import *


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


def sacks(d, x, y, z, count=3):
    for i in range(count):
        sx, sy = project(x + i * 5, y + i % 2 * 4, z)
        d.add(f'<g transform="translate({n(sx)} {n(sy)})"><path d="M-4 0Q-6-7-2-9L-3-11H3L2-9Q6-7 4 0Z" fill="#8a6a44"/><path d="M-4 0Q-6-7-2-9L-3-11H0Q-1-5 0 0Z" fill="#d8b684"/></g>', (sx - 6, sy - 12), (sx + 6, sy))


def ingots(d, x, y, z):
    for i, j, k in ((0, 0, 0), (7, 0, 0), (0, 7, 0), (7, 7, 0), (3, 3, 4)):
        d.block(x + i, x + i + 6, y + j, y + j + 5, z + k, z + k + 4, ("#a9b8bd", "#46525c", "#dfe6e8"))


def sign(d, x, y, z, drawing, board="#47262b"):
    """A board on a post. The drawing has its middle at (0, 0)."""
    d.lines([[(x, y, z), (x, y, z + 30)], [(x, y, z + 28), (x + 10, y, z + 28)]], WOOD[0], 2.2)
    sx, sy = project(x + 5, y, z + 19)
    d.add(f'<g transform="translate({n(sx)} {n(sy)})"><path d="M-7-9L7-2V12L-7 5Z" fill="{board}" stroke="{INK}"/><g transform="translate(0 1.5) skewY(26)">{drawing}</g></g>', (sx - 8, sy - 10), (sx + 8, sy + 13))


def chimney(d, x, y, z, height=26):
    d.block(x - 5, x + 5, y - 5, y + 5, z, z + height, ("#8a5a48", "#4a3036", "#a97860"), courses=4)
    d.shape([(x - 3, y - 3, z + height), (x + 3, y - 3, z + height), (x + 3, y + 3, z + height), (x - 3, y + 3, z + height)], "#ff9a3c")
