"""The pictures of the battle screen: the board, the marks on its cards, the order of
turns, and the banners over the result. Run it to draw them into content/Img/battle."""
from building import mix, n
from folders import IMG, write
from skin import GLINT, INK, cut, fade

BRASS, BRONZE, CORAL, BLUE = "#c8984e", "#6e4a22", "#e9995e", "#3296ff"
WIDE, HIGH = 166, 99                                     # size of a card
# The left edge of the board; then the left edges of the columns of both sides, and the upper edges of the rows.
PLACES = {"board": (390, (4, 173, 342, 979, 810, 641), (406, 508, 610)), "board-phone": (386, (8, 176, 344, 985, 817, 649), (400, 507, 614))}
SIDE = {"left": "#4f8fc8", "right": "#c8603c"}


def save(name, title, w, h, body, defs=""):
    write(IMG / "battle" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n<defs>{defs}</defs>\n{body}\n</svg>\n')


def board(name):
    """The fields of both sides with nine places each, and between them the column for the order of turns."""
    top, columns, rows = PLACES[name]
    high, left, right = 720 - top, columns[2] + WIDE + 1.5, columns[5] - 2
    defs = (fade("board", (0, "#2c1f18"), (.3, "#1a120e"), (1, "#0e0907")) + fade("rail", (0, GLINT), (.5, BRASS), (1, BRONZE))
            + fade("hollow", (0, "#070a0b"), (.5, "#10171a"), (1, "#151d20")) + fade("plaque", (0, "#3d2b20"), (1, "#19110d")))
    slots = "".join(
        f'<g transform="translate({x} {y - top})"><path d="{cut(1, 1, WIDE - 2, HIGH - 2, 7)}" fill="url(#hollow)" stroke="#4d3a2a" stroke-opacity=".7"/><path d="M8 3H158" stroke="#000" stroke-opacity=".6" stroke-width="2"/>'
        '<path d="M83 39l10 10-10 10-10-10zM83 44l5 5-5 5-5-5z" fill="none" stroke="#6e4a22" stroke-opacity=".6"/></g>'
        for x in columns for y in rows)
    save(name, f"The board of a battle{', for small screens' if 'phone' in name else ''}", 1152, high,
         f'<path d="M0 0H1152V{high}H0Z" fill="{INK}" opacity=".35"/><path d="M0 8H1152V{high}H0Z" fill="{INK}"/><path d="M0 9H1152V12H0Z" fill="url(#rail)"/><path d="M0 13H1152V{high}H0Z" fill="url(#board)"/>'
         f'{slots}<path d="M{n(left)} 13H{right}V{high}H{n(left)}Z" fill="url(#plaque)" opacity=".6"/>', defs)


def turn(side):
    """A place in the order of turns. Its tip points to the commander's side."""
    colour, right = SIDE[side], side == "right"
    edge = "M117.5 .5H.5V30.500H117.500L123.500 15.500Z" if right else "M6.500 .5H123.500V30.500H6.500L.5 15.500Z"
    tab = "M116 2L122 15.500L116 29H113V2Z" if right else "M8 2L2 15.500L8 29H11V2Z"
    save(f"turn-{side}", f"Turn of the {side} side", 124, 31, f'<path d="{edge}" fill="{INK}" stroke="#000"/><path d="{edge}" fill="{colour}" fill-opacity=".25"/><path d="{tab}" fill="{mix(colour, "#ffffff", .25)}"/>')
    save(f"turn-{side}-first", f"Turn of the {side} side, the present one", 124, 31,
         f'<path d="{edge}" fill="{INK}" stroke="#ffc85a" stroke-width="1"/><path d="{edge}" fill="{colour}" fill-opacity=".5" stroke="#ffc85a" stroke-width="1.800"/><path d="{tab}" fill="{mix(colour, "#ffffff", .25)}"/>')


def aimed():
    """The mark on the target's card. On phones, where a finger hides the corners, the whole card is lit as well."""
    x, y, w, h, size = 2, 2, WIDE - 4, HIGH - 4, 17
    d = f"M{x} {y + size}V{y}H{x + size}M{x + w - size} {y}H{x + w}V{y + size}M{x + w} {y + h - size}V{y + h}H{x + w - size}M{x + size} {y + h}H{x}V{y + h - size}"
    save("aimed", "Mark on the card of the target", WIDE, HIGH, f'<path d="{d}" fill="none" stroke="{INK}" stroke-width="8"/><path d="{d}" fill="none" stroke="{CORAL}" stroke-width="4"/>')
    light = f'<radialGradient id="light"><stop offset=".5" stop-color="{CORAL}" stop-opacity="0"/><stop offset="1" stop-color="{CORAL}" stop-opacity=".6"/></radialGradient>'
    save("aimed-phone", "Light on the card of the target, for small screens", WIDE, HIGH, f'<path d="{cut(2, 2, WIDE - 4, HIGH - 4, 4)}" fill="url(#light)" stroke="{CORAL}" stroke-width="2"/>', light)


def skills():
    """The buttons over a card, and the dark layer below them."""
    for state, fill, rim in (("normal", "#3d2b20", "#74552f"), ("hover", "#8a5a22", "#ffc85a"), ("disabled", "#1d1917", "#2f2924")):
        save(f"skill-{state}", f"Button of a skill, {state}", 156, 17, f'<path d="{cut(.5, .5, 155, 16, 3)}" fill="{fill}" stroke="{rim}"/>')
    save("veil", "Darkens a card below its buttons", 156, 89, f'<path d="{cut(0, 0, 156, 89, 4)}" fill="#0b0f11"/>')
    save("price", "The sign for points in the price of a skill", 54, 17, f'<path d="M30 4l4 4.500-4 4.500-4-4.500z" fill="{BLUE}" stroke="{INK}"/>')
    for name, turned in (("forward", 1), ("back", -1)):
        save(name, f"Step {name}", 24, 24, f'<path d="M-7-4H0V-8L8 0 0 8V4H-7Z" transform="translate(12 12) scale({turned} .9)" fill="#ffc85a" stroke="{INK}"/>')


def points():
    """The bar for eight action points: its background, the points, and the grid over them."""
    w, h, one = 150, 7, 150 / 8
    save("points", "Background of the action points", w, h, f'<path d="M0 0H{w}V{h}H0Z" fill="#2a3238"/>')
    grid = "".join(f'<path d="M{n(i * one - 1)} 0h2v{h}h-2z"/>' for i in range(9))
    save("points-grid", "Grid over the action points", w, h, f'<g fill="{INK}"><path d="M0 0H{w}V1H0ZM0 {h - 1}H{w}V{h}H0Z"/>{grid}</g>')
    for name, colour in (("left", BLUE), ("spent", CORAL)):
        save(f"points-{name}", f"Action points, {name}", 8, h, f'<path d="M0 0H8V{h}H0Z" fill="{colour}"/><path d="M0 1H8V2H0Z" fill="#fff" opacity=".35"/>')


def readiness():
    """The gauge that shows how soon a commander acts."""
    save("ready-ground", "Background of the gauge for the next turn", 100, 5, '<path d="M0 0H100V5H0Z" fill="#05080a"/>')
    save("ready", "Gauge for the next turn of a commander", 8, 3, '<path d="M0 0H8V3H0Z" fill="#c8984e"/>')


def plaque():
    """The background for the name of a country, written vertically beside its flag."""
    save("plaque", "Plaque for a name that stands upright", 18, 54, f'<path d="{cut(.5, .5, 17, 53, 4)}" fill="#17100d" stroke="{BRASS}" stroke-opacity=".7"/>')


def speeds():
    """The speed of the battle: one or both of two arrows are lit."""
    for count in (1, 2):
        arrows = "".join(f'<path d="M{12 + 11 * i} 10l9 7-9 7z" fill="{"#ffc85a" if i < count else "#4a3628"}"/>' for i in range(2))
        save(f"speed-{count}", f"Speed {count}", 46, 34, f'<g stroke="{INK}">{arrows}</g>')


def aspect():
    """The bar that shows which side is winning, and the arrow between the colours of the two sides."""
    save("aspect-right", "Who is winning: the bar with the right side's colour", 717, 18,
         f'<path d="{cut(.5, .5, 716, 17, 5)}" fill="{INK}" stroke="{BRASS}"/><path d="M4 4H713V14H4Z" fill="url(#wing)"/>', fade("wing", (0, "#f2b498"), (.35, "#c8603c"), (1, "#5e2a18")))
    save("aspect-left", "Who is winning: the left side's colour", 16, 12, '<path d="M0 0H16V12H0Z" fill="url(#wing)"/>', fade("wing", (0, "#b4d8f4"), (.35, "#4f8fc8"), (1, "#24435e")))
    save("aspect-middle", "The middle of the bar", 2, 16, f'<path d="M0 0H2V16H0Z" fill="{INK}"/>')
    save("aspect-arrow", "The arrow on the bar's seam", 60, 40, f'<path d="M30 2l7 11-7 11-7-11z" fill="#ffe3a0" stroke="{INK}" stroke-width="2"/>')


def effects():
    """The background of the signs for effects below a portrait."""
    for name, fill, rim in (("better", "#1f3a1a", "#54a518"), ("worse", "#4a1f14", CORAL)):
        save(f"effect-{name}", f"Background of the sign for an effect, {name}", 34, 34, f'<path d="{cut(0, 0, 34, 34, 5)}" fill="{INK}"/><path d="{cut(1.5, 1.5, 31, 31, 4.4)}" fill="{fill}" stroke="{rim}"/>')


def glow():
    """The light behind a trophy. It is also used behind the whole window of a victory."""
    save("glow", "Light behind a trophy", 176, 108, '<ellipse cx="88" cy="54" rx="88" ry="54" fill="url(#glow)" opacity=".7"/>', '<radialGradient id="glow"><stop stop-color="#ffb850" stop-opacity=".9"/><stop offset=".4" stop-color="#ff8a3c" stop-opacity=".4"/><stop offset="1" stop-color="#ff7a30" stop-opacity="0"/></radialGradient>')


def banner(name, won):
    """The cloth behind the result of a battle, which the game writes on its middle. Laurels are only for a victory."""
    lit, own, dark = ("#b8482e", "#84281c", "#481512") if won else ("#6c6670", "#45424c", "#26242c")
    leaves = ""
    for side in (-1, 1):
        for i in range(7 if won else 0):
            x, y, turn = 220 + side * (112 + i * 11), 74 - i * i * 1.15, side * (64 - i * 11)
            leaves += "".join(f'<path d="{leaf}" transform="translate({n(x)} {n(y)}) rotate({n(turn + side * lean)})" fill="{colour}"/>'
                              for leaf, lean, colour in (("M0 0Q-8-9 0-21Q8-9 0 0Z", -34, "#35643f"), ("M0 0Q-6-8 0-18Q5-8 0 0Z", 40, "#6f9a58")))
    tails = "".join(f'<path d="M{x(60)} 26H{x(8)}L{x(26)} 46L{x(8)} 66H{x(76)}V40Z" fill="{dark}" stroke="#150f12" stroke-width="2"/><path d="M{x(60)} 56L{x(76)} 66V56Z" fill="{INK}"/>' for x in (lambda v: v, lambda v: 440 - v))
    save(name, f"The outcome of a battle, {name}", 440, 84,
         f'{tails}<path d="M60 10Q220 2 380 10V58Q220 50 60 58Z" fill="url(#cloth)" stroke="#150f12" stroke-width="2.4"/><path d="M64 15Q220 7 376 15M64 52.500Q220 44.500 376 52.500" fill="none" stroke="url(#gold)" stroke-width="2"/>'
         f'<path d="M62 12Q220 4 378 12" fill="none" stroke="#ffd9a0" stroke-opacity=".7"/>{leaves}', fade("cloth", (0, lit), (.3, own), (1, dark)) + fade("gold", (0, GLINT), (.5, BRASS), (1, BRONZE)))


if __name__ == "__main__":
    for side in SIDE:
        turn(side)
    for name in PLACES:
        board(name)
    aimed()
    skills()
    points()
    readiness()
    plaque()
    speeds()
    aspect()
    effects()
    glow()
    banner("won", True)
    banner("lost", False)
