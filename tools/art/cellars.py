"""The ten cellars under a guild's house in one picture, which is seen through the cells of a list; and what covers cells
that are locked or where the player is now. Run it to draw them into content/Img/backgrounds and content/Img/marks."""
import re
from random import Random
import landscape as L
from benches import IMG, picture
from icon import INK
from building import n

W, H, STEP_X, STEP_Y = 148, 86, 153, 90                  # size of a room, and the distance from one to the next


def path(d, fill="none", line=1.6, more=""):
    return f'<path d="{d}" fill="{fill}" stroke="{INK}" stroke-width="{line}" stroke-linejoin="round"{more}/>'


def glint(d, colour="#ffe3b0", line=1.2, opacity=.8):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{line}" stroke-opacity="{opacity}" stroke-linecap="round"/>'


def ball(x, y, r, light, dark):
    return f'<circle cx="{n(x)}" cy="{n(y)}" r="{r}" fill="{dark}" stroke="{INK}" stroke-width="1.2"/><circle cx="{n(x - r * .2)}" cy="{n(y - r * .2)}" r="{n(r * .66)}" fill="{light}"/>'


def lamp(x, y):
    return f'<ellipse cx="{x}" cy="{y + 8}" rx="64" ry="46" fill="url(#lamp)"/>' + glint(f"M{x} 0V{y - 5}", INK, 1.6, 1) + path(f"M{x - 5} {y - 4}H{x + 5}L{x + 7} {y + 7}H{x - 7}Z", "#ffb850") + f'<path d="M{x - 2} {y - 2}h4l1 7h-6z" fill="#fff6c8"/>' + path(f"M{x - 6} {y - 4}Q{x} {y - 10} {x + 6} {y - 4}Z", "#6c4a38", 1.2)


def barrel(x, y, r):
    return ball(x, y, r, "#a8683c", "#6c3c24") + f'<circle cx="{x}" cy="{y}" r="{n(r * .68)}" fill="none" stroke="#4a2818" stroke-width="1"/>' + glint(f"M{n(x - r * .7)} {n(y - r * .5)}Q{x} {n(y - r * 1.15)} {n(x + r * .5)} {n(y - r * .74)}", "#ffd9a0")


def heap(x, y, w, h, light, dark):
    return path(f"M{x - w} {y}Q{x - w * .5} {y - h * .5} {x - w * .1} {y - h}Q{x + w * .5} {y - h * .7} {x + w} {y}Z", light) + f'<path d="M{x} {y - h + 2}Q{x + w * .5} {y - h * .7} {x + w - 2} {y - 1}H{x + w * .2}Q{x + w * .3} {y - h * .5} {x} {y - h + 2}Z" fill="{dark}"/>'


def gate(x, y, w, h, bars):
    """An iron door; bars = how many wooden bars are across it."""
    out = path(f"M{x - w - 7} {y}V{y - h + w}Q{x - w - 7} {y - h - 9} {x} {y - h - 9}T{x + w + 7} {y - h + w}V{y}Z", "#7a6a66") + path(f"M{x - w} {y}V{y - h + w}Q{x - w} {y - h} {x} {y - h}T{x + w} {y - h + w}V{y}Z", "url(#iron)")
    out += glint(f"M{x - w + 3} {y - 2}V{y - h + w}Q{x - w + 3} {y - h + 3} {x} {y - h + 3}", "#dce8e8") + f'<path d="M{x} {y - h}V{y}" stroke="{INK}" stroke-width="1.6"/>'
    for i in range(bars):
        top = y - 12 - i * 15
        out += path(f"M{x - w - 4} {top}h{2 * w + 8}v6h-{2 * w + 8}z", "#8a5638", 1.3) + glint(f"M{x - w - 2} {top + 1.5}h{2 * w}") + path(f"M{x - 5} {top - 2}h10v10h-10z", "#eeb03c", 1.3)
    rivets = "".join(f"M{a} {b}h.1" for a in (x - w + 7, x - 6, x + 6, x + w - 7) for b in range(y - h + 20, y, 12))
    return out + ("" if bars else f'<path d="{rivets}" stroke="#dce8e8" stroke-width="2.6" stroke-linecap="round"/><circle cx="{x + 9}" cy="{y - 24}" r="5" fill="none" stroke="{INK}" stroke-width="4"/><circle cx="{x + 9}" cy="{y - 24}" r="5" fill="none" stroke="#eeb03c" stroke-width="2"/>')


def stores():
    """The contents of each room. The floor is at 68; the lowest 18 are for the room's name."""
    r = Random(4)
    shelf = lambda x, y, w: path(f"M{x} {y}h{w}v4h-{w}z", "#8a5638", 1.2)
    apples = "".join(ball(x, y - 4.4, 4.4, *r.choice((("#e8583c", "#a02c20"), ("#e8583c", "#a02c20"), ("#b8c050", "#70802c")))) for y in (28, 46) for x in range(18, 84, 9)) + shelf(12, 28, 76) + shelf(12, 46, 76) + path("M96 68L92 50H128L124 68Z", "#b08048") + "".join(ball(x, y, 4.6, "#e8583c", "#a02c20") for x, y in ((98, 48), (107, 47), (116, 47), (124, 49), (103, 42), (112, 41)))
    wine = "".join(barrel(x, y, 12) for x, y in ((24, 57), (50, 57), (76, 57), (37, 35), (63, 35))) + path("M104 68V54Q104 50 107 48V40H112V48Q115 50 115 54V68Z", "#3f7a54") + glint("M107 64V55", "#c8f0b8") + path("M122 68L120 58H132L130 68Z", "#c8d4d4", 1.2) + f'<path d="M121.500 61h9l-1 6h-7z" fill="#a02c40"/>'
    salt = heap(46, 68, 42, 38, "#f4ece4", "#b8a8b8") + heap(104, 68, 32, 25, "#f4ece4", "#b8a8b8") + path("M74 68L88 30", "none", 5) + '<path d="M74 68L88 30" stroke="#b07a4c" stroke-width="2.6"/>' + path("M70 56L79 59L75 72Q66 72 66 66Z", "#a9b8bd")
    well = '<path d="M62 0H92L112 68H42Z" fill="#cfe4f0" opacity=".26"/>' + path("M44 68V50Q77 42 110 50V68Z", "#8c807c") + path("M44 50Q77 42 110 50Q77 60 44 50Z", "#14161c") + '<path d="M46 59H108M60 51V59M78 54V59M96 52V59M54 60V67M70 60V67M87 60V67M102 60V67" stroke="#3c3438" stroke-width="1.2"/>' + path("M50 50V16M104 50V16", "none", 6) + '<path d="M50 50V16M104 50V16" stroke="#9a6240" stroke-width="3.4"/>' + path("M42 14H112V19H42Z", "#9a6240") + glint("M77 19V34", "#e0c89a", 1.6, 1) + path("M70 34H84L82 46H72Z", "#a9b8bd", 1.3)
    bones = "".join(f'<path d="M{x} 68Q{x - 22 * k:.0f} {44 - 20 * k:.0f} {x + 8} {30 - 18 * k:.0f}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round"/>' for c, w in ((INK, 7.4), ("#efe0c4", 4.4)) for x, k in ((26, .5), (44, .7), (64, .8), (84, .7), (102, .5))) + path("M24 24Q70 6 116 26L112 30Q70 13 28 29Z", "#efe0c4", 1.4) + path("M112 46Q100 46 99 33Q104 41 114 41H126Q136 41 141 33Q140 46 128 46Z", "#c8b08c", 1.4) + path("M111 43H129Q131 50 126 56L125 66Q120 70 115 66L114 56Q109 50 111 43Z", "#f8ecd4") + f'<path d="M113.500 50.500h3v2.500h-2.500zM126.500 50.500h-3v2.500h2.500zM118 63h.1M122 63h.1" fill="{INK}" stroke="{INK}" stroke-width="1.4" stroke-linecap="round"/>'
    stairs = "".join(path(f"M0 {14 + i * 9}H{30 + i * 15}V{23 + i * 9}H0Z", c, 1.2) + glint(f"M{16 + i * 15} {15.2 + i * 9}H{29 + i * 15}") for i, c in enumerate(("#948680", "#85787a", "#776c72", "#6a626c"))) + f'<path d="M0 50H{W}V{H}H0Z" fill="url(#flood)"/><path d="M0 50H{W}" stroke="#dff0f0" stroke-opacity=".7" stroke-width="1.4"/>' + path("M92 52Q96 62 106 62H124Q134 62 138 50Q116 56 92 52Z", "#a8683c") + glint("M95 54Q116 59 135 52") + path("M112 54L120 34", "none", 3.4) + '<path d="M112 54L120 34" stroke="#e0b078" stroke-width="1.6"/>' + glint("M14 58h30M58 62h22M30 66h16M100 67h24", "#dff0f0", 1.4, .5)
    coins = lambda x, y, many: "".join(path(f"M{x - 8} {y - i * 4}v-3q8-4 16 0v3q-8 4-16 0z", "#eeb03c", 1) + glint(f"M{x - 6} {y - 3 - i * 4}q6-2.600 12 0", "#fff0b8", 1) for i in range(many))
    mint = path("M40 68V62H84V68ZM48 62V22H76V62H70V28H54V62Z", "#66777f") + path("M58 6H66V48H58Z", "#a9b8bd") + glint("M58 14L66 11M58 20L66 17M58 26L66 23", INK, 1.2, 1) + path("M34 9H90V14H34Z", "#52636f") + ball(34, 11.5, 5, "#eeb03c", "#99581a") + ball(90, 11.5, 5, "#eeb03c", "#99581a") + path("M54 48H70V54H54Z", "#52636f", 1.2) + coins(20, 67, 4) + coins(100, 67, 7) + coins(118, 68, 5) + coins(135, 67, 2)
    cosy = path("M18 70Q62 60 112 70Q62 80 18 70Z", "#8c3a30") + path("M26 68V34Q26 22 42 22T58 34V68Z", "#3f7a6a") + path("M20 68V48Q24 42 29 48V56H55V48Q60 42 64 48V68Z", "#56988a") + glint("M31 32Q34 26 42 26") + path("M80 68L86 50M104 68L98 50", "none", 4) + '<path d="M80 68L86 50M104 68L98 50" stroke="#9a6240" stroke-width="2"/>' + path("M74 47H110V51H74Z", "#b07a4c", 1.2) + path("M82 47V40H91V47Z", "#f4ece4", 1.2) + glint("M91 42q4 0 3 3h-3M85 36q-2-3 0-5t0-5", "#f4ece4", 1.2, .8) + path("M116 70Q112 56 122 54Q120 46 123 43L127 46H131L135 43Q137 48 134 52Q142 58 138 70Z", "#3a3440") + f'<path d="M125 48.500h1.500M131 48.500h1.500" stroke="#ffc85a" stroke-width="1.8"/>'
    return apples, wine, salt, well, bones, stairs, mint, gate(72, 68, 27, 58, 0), gate(72, 68, 27, 58, 3), cosy


def rooms():
    """A section through the rock under the house, with five rooms at the left and five at the right."""
    r, wide, high = Random(8), STEP_X + W, 4 * STEP_Y + H
    defs = (L.gradient("wall", [(0, "#2a2228"), (.6, "#5c4644"), (1, "#4a3838")]) + L.gradient("floor", [(0, "#7c5a46"), (1, "#2c1e1c")]) + L.gradient("iron", [(0, "#8c9ca2"), (1, "#3c4a52")]) + L.gradient("flood", [(0, "#5c98a8"), (1, "#183444")])
            + '<radialGradient id="lamp"><stop stop-color="#ffd890" stop-opacity=".9"/><stop offset=".4" stop-color="#ffa850" stop-opacity=".42"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient>')
    stones = "".join(f"M{x} {y}h{w}v10h-{w}z" for y in range(4, 62, 13) for x, w in ((x + r.randint(0, 5), r.randint(16, 23)) for x in range(-6 - y % 2 * 12, W, 27)))
    empty = f'<path d="M0 0H{W}V{H}H0Z" fill="url(#wall)"/><path d="{stones}" fill="#a88474" opacity=".2"/><path d="M0 62H{W}V{H}H0Z" fill="url(#floor)"/><path d="M0 62H{W}" stroke="#e0a878" stroke-opacity=".5"/>'
    lamps = ((94, 14), (116, 18), (124, 16), (24, 22), (66, 46), (126, 16), (116, 22), (124, 22), (20, 22), (92, 16))
    out = [f'<g id="empty">{empty}</g><clipPath id="room"><path d="M0 {H}V12Q0 0 14 0H{W - 14}Q{W} 0 {W} 12V{H}Z"/></clipPath>', f'<path d="M-4-4H{wide + 4}V{high + 4}H-4Z" fill="#2c2220"/>']
    for i, (held, (x, y)) in enumerate(zip(stores(), lamps)):
        out.append(f'<g transform="translate({i // 5 * STEP_X} {i % 5 * STEP_Y})"><g clip-path="url(#room)"><use href="#empty"/>{lamp(x, y)}{held}<path d="M0 {H - 20}H{W}V{H}H0Z" fill="{INK}" opacity=".72"/></g><path d="M0 {H}V12Q0 0 14 0H{W - 14}Q{W} 0 {W} 12V{H}" fill="none" stroke="#c89a78" stroke-opacity=".45" stroke-width="1.4"/></g>')
    return wide, high, f"<defs>{defs}</defs>" + "\n".join(out)


def placed(name, x, y, size, more=""):
    """Draws another picture inside this one, scaled down."""
    drawn = (IMG / f"{name}.svg").read_text()
    wide = float(re.search(r'viewBox="0 0 ([\d.]+)', drawn)[1])
    inside = drawn.split("</title>", 1)[1].rsplit("</svg>", 1)[0]
    mark = name.replace("/", "-")
    inside = re.sub(r'(id="|url\(#|href="#)', rf"\g<1>{mark}-", inside)
    return f'<g transform="translate({n(x)} {n(y)}) scale({size / wide:.4g})"{more}>{inside.strip()}</g>'


def shut():
    return f'<path d="M0 {H}V12Q0 0 14 0H{W - 14}Q{W} 0 {W} 12V{H}Z" fill="#0a0e14" opacity=".76"/>' + placed("icons/lock", W / 2 - 15, 20, 30, ' opacity=".75"')


if __name__ == "__main__":
    picture("marks/cellar-shut.svg", "A cellar to which nobody can go yet", W, H, shut())
    picture("marks/next-floor.svg", "The floor that is to be won next", 54, 54, placed("skin/cell-4", 0, 0, 54) + placed("icons/battle", 9, 5, 36))
    picture("backgrounds/cellars.svg", "Ten cellars under a house", *rooms())
