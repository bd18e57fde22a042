"""The planks of a guild's notice board, and its workshop, where things are made and taken apart. Run it to draw them into content/Img/backgrounds."""
from random import Random
import landscape as L
from benches import picture
from building import INK, mix, n
from skin import cut

W = 348
BOARD = 724, 420
SHADES = [L.gradient("wall", [(0, "#2a1e1d"), (1, "#4a3128")]), L.gradient("wood", [(0, "#a86f48"), (.2, "#7e4e36"), (1, "#432820")]), L.gradient("paper", [(0, "#f4e0b4"), (1, "#b98e58")], x2=1),
          '<radialGradient id="lamp"><stop stop-color="#ffe0a0" stop-opacity=".8"/><stop offset=".4" stop-color="#ffae50" stop-opacity=".32"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>']


def lamp(x, y, size=1.0):
    return (f'<g transform="translate({x} {y}) scale({size})"><circle cy="16" r="120" fill="url(#lamp)"/><path d="M0-40V4" stroke="#1a0e0a" stroke-width="2.5"/><path d="M-9 4H9Q17 16 9 30H-9Q-17 16-9 4Z" fill="#ffb850" stroke="#1a0e0a" stroke-width="2"/>'
            '<path d="M-3 8Q-7 17-3 27M5 8Q9 17 5 27" fill="none" stroke="#fff0b8" stroke-width="2.5"/><path d="M-9 4H9M-9 30H9" stroke="#6e4a22" stroke-width="3.5"/></g>')


def boards(wide, high, seed, step=38):
    """A wall of upright boards, unevenly lit."""
    r, out, x = Random(seed), "", 0
    while x < wide:
        w = r.randint(step - 8, step + 8)
        out += f'<path d="M{x} 0h{w}V{high}h-{w}z" fill="#d89a64" opacity="{r.choice((0, .03, .06))}"/><path d="M{x} 0V{high}" stroke="#120b0a" stroke-width="2.2"/><path d="M{x + 2} 0V{high}" stroke="#e0a878" stroke-opacity=".16"/>'
        x += w
    return out


def plan(high=232):
    """A plan on the wall with a cell of size 92 at (128, 22) for the item to be made, and a bench below it for the materials."""
    out = SHADES + [f'<clipPath id="edge"><path d="M0 0H{W}V{high}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V150H0Z" fill="url(#wall)"/>', boards(W, 150, 4), lamp(38, 34)]
    # A saw, a square and a rack of rolled plans.
    out.append('<path d="M16 104L64 92 66 100 18 122Z" fill="#8fa0a6" stroke="#1a0e0a" stroke-width="1.8"/><path d="M62 88h14q5 8 0 16H64Z" fill="#a33a2c" stroke="#1a0e0a" stroke-width="1.8"/>'
               '<path d="M286 18V78H334V70H294V18Z" fill="#c8984e" stroke="#1a0e0a" stroke-width="1.8"/><path d="M288 20V76" stroke="#ffe3a0"/>')
    for x, y, colour in ((288, 104, "#e8d0a0"), (304, 100, "#c8a874"), (320, 106, "#e8d0a0"), (296, 118, "#c8a874"), (313, 119, "#f0dcb4")):
        out.append(f'<circle cx="{x}" cy="{y}" r="8.5" fill="{colour}" stroke="#1a0e0a" stroke-width="1.8"/><path d="M{x - 3} {y}a3 3 0 1 1 3 3" fill="none" stroke="#6e4a22" stroke-width="1.4"/>')
    out.append('<path d="M274 128H340" stroke="#1a0e0a" stroke-width="8"/><path d="M274 127.500H340" stroke="#8a5638" stroke-width="4.5"/>')
    # The plan, with the ring of a cup on it.
    out.append('<path d="M88 10L264 6 268 134 84 138Z" fill="#0a0605" opacity=".5" transform="translate(4 5)"/><path d="M88 10L264 6 268 134 84 138Z" fill="url(#paper)" stroke="#3a2414" stroke-width="1.6"/>'
               '<g fill="none" stroke="#4a6a80" stroke-width="1.2" opacity=".75"><path d="M92 68H262M174 10V134M100 22H248M100 122H252" stroke-dasharray="7 3 1 3"/><circle cx="174" cy="71" r="59"/><path d="M100 18v8M248 18v8M100 118v8M252 118v8"/></g>'
               '<circle cx="238" cy="108" r="13" fill="none" stroke="#7a4a28" stroke-width="3" opacity=".38"/><path d="M230 98a13 13 0 0 1 12-3" fill="none" stroke="#7a4a28" stroke-width="4" opacity=".3"/>')
    out += [f'<circle cx="{x}" cy="{y}" r="3.6" fill="#c23c26" stroke="#1a0e0a" stroke-width="1.4"/>' for x, y in ((94, 15), (258, 12), (261, 128), (91, 132))]
    out.append(f'<path d="M0 144H{W}V{high}H0Z" fill="url(#wood)"/><path d="M0 144.800H{W}" stroke="#ffd9a0" stroke-opacity=".8" stroke-width="1.6"/><path d="M0 174H{W}M0 204H{W}" stroke="#24120e" stroke-opacity=".5" stroke-width="1.6"/><ellipse cx="60" cy="156" rx="190" ry="60" fill="url(#lamp)" opacity=".55"/></g>')
    return "\n".join(out)


def wheel(x, y, r, teeth, metal):
    """A toothed wheel that lies on the table."""
    light, own, dark = metal
    turn = [f'<path d="M{n(-r * .17)} {-r - 4}h{n(r * .34)}v8h{n(-r * .34)}z" transform="rotate({n(i * 360 / teeth)})"/>' for i in range(teeth)]
    return (f'<g transform="translate({x} {y}) scale(1 .62)"><g fill="{dark}" stroke="{INK}" stroke-width="4">{"".join(turn)}<circle r="{r}"/></g><g fill="{own}">{"".join(turn)}<circle r="{r}"/></g>'
            f'<circle r="{n(r * .62)}" fill="none" stroke="{dark}" stroke-width="2"/><circle r="{n(r * .24)}" fill="{INK}"/><path d="M{n(-r * .8)} {n(-r * .2)}A{n(r * .82)} {n(r * .82)} 0 0 1 {n(-r * .1)} {n(-r * .82)}" fill="none" stroke="{light}" stroke-width="2.4" stroke-linecap="round"/></g>')


def vice(high=282):
    """A vice for taking things apart, with a cell of 124 at (25, 36), and two trays for the results, with cells of 64 at (212, 26) and (212, 106)."""
    steel, brass = ("#eef4f2", "#a9b8bd", "#52636f"), ("#ffe9a3", "#eeb03c", "#99581a")
    cut_out = lambda d, fill, line=2.2: f'<path d="{d}" fill="{fill}" stroke="#1a0e0a" stroke-width="{line}" stroke-linejoin="round"/>'
    out = SHADES + [f'<clipPath id="edge"><path d="M0 0H{W}V{high}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V{high}H0Z" fill="url(#wall)"/>', boards(W, 200, 9), lamp(178, 12)]
    out.append(f'<path d="M0 196H{W}V{high}H0Z" fill="url(#wood)"/><path d="M0 196.800H{W}" stroke="#ffd9a0" stroke-opacity=".8" stroke-width="1.6"/><path d="M0 226H{W}M0 258H{W}" stroke="#24120e" stroke-opacity=".5" stroke-width="1.6"/><ellipse cx="174" cy="206" rx="200" ry="50" fill="url(#lamp)" opacity=".5"/>')
    out += [cut_out("M52 216L62 182H112L122 216Z", "#52636f"), '<path d="M64 184H92L88 214H55Z" fill="#8496a0"/>', cut_out("M8 170H188V180H8Z", "#a9b8bd"), '<path d="M10 172.500H186" stroke="#eef4f2" stroke-width="1.6"/>',
            cut_out("M188 156h7v38h-7z", "#c8984e"), cut_out("M186 154a5.500 5.500 0 1 0 11 0a5.500 5.500 0 1 0-11 0zM186 196a5.500 5.500 0 1 0 11 0a5.500 5.500 0 1 0-11 0z", "#ffe3a0", 1.8)]
    for x, way in ((2, 1), (172, -1)):
        out += [cut_out(f"M{x} 122h{way * 22}v64h{-way * 16}q{-way * 6}-2{-way * 6}-10z" if way > 0 else f"M{x} 122h-22v64h16q6-2 6-10z", "#7c8f99"), f'<path d="M{x + way * 3} 124.500h{way * 16}" stroke="#eef4f2" stroke-width="2"/>']
    for y in (20, 100):
        out += [cut_out(f"M204 {y}H344V{y + 76}H204Z", "#8a5638"), f'<path d="M205 {y + 1.500}H343" stroke="#ffd9a0" stroke-opacity=".9" stroke-width="1.6"/>', cut_out(f"M209 {y + 5}H339V{y + 71}H209Z", "#1d1312", 1.4)]
    # Parts in a row, the largest first, and a screw beside them.
    out.append('<path d="M24 228L296 222 308 274 14 278Z" fill="#0a0605" opacity=".4" transform="translate(3 4)"/><path d="M24 228L296 222 308 274 14 278Z" fill="#b8a88c" stroke="#1a0e0a" stroke-width="1.8"/><path d="M25 230L295 224" stroke="#fff3da" stroke-opacity=".8" stroke-width="1.4"/><path d="M92 227L86 277M160 225L158 276M228 224L232 275" stroke="#6e5a44" stroke-opacity=".45" stroke-width="1.4"/>')
    out += [wheel(56, 252, 22, 12, brass), wheel(112, 251, 17, 10, steel), wheel(152, 251, 12, 8, brass), wheel(182, 250, 9, 8, steel)]
    for x, y, turn in ((208, 242, 0), (228, 242, 0), (248, 242, 0), (331, 246, 64)):
        out.append(f'<g transform="translate({x} {y}) rotate({turn})">' + cut_out("M-2.500 3H2.500V15L0 20L-2.500 15Z", "#a9b8bd", 1.6) + cut_out("M-6-2H6V4H-6Z", "#eef4f2", 1.6) + '<path d="M-2.500 8l5 2M-2.500 12l5 2" stroke="#52636f" stroke-width="1.2"/></g>')
    out.append("".join(f'<circle cx="{x}" cy="251" r="{r}" fill="none" stroke="#1a0e0a" stroke-width="6"/><circle cx="{x}" cy="251" r="{r}" fill="none" stroke="#eeb03c" stroke-width="3"/>' for x, r in ((268, 5), (285, 3.5))))
    return "\n".join(out) + "</g>"


def drawers(wide=255, high=129):
    """An open cabinet for eight cells of size 56."""
    return f'<path d="{cut(0, 0, wide, high, 5)}" fill="#24120e"/><path d="{cut(1, 1, wide - 2, high - 2, 5)}" fill="#6a4028"/><path d="M5 2H{wide - 6}" stroke="#ffd9a0" stroke-opacity=".8"/>'


def planks():
    """Old boards by lamplight from the upper left."""
    (wide, deep), r, y, out = BOARD, Random(5), 0, []
    for high in (58, 66, 54, 62, 60, 64, 56):
        tone = mix("#5c3b2a", "#3c2620", r.random() * .8)
        out.append(f'<path d="M0 {y}H{wide}V{y + high}H0Z" fill="{tone}"/><path d="M0 {y + 1}H{wide}" stroke="#e8a878" stroke-opacity=".35" stroke-width="1.4"/><path d="M0 {y + high - 1}H{wide}" stroke="{INK}" stroke-width="3"/>')
        grain = []
        for _ in range(13):
            x, at, long = r.randint(-40, wide), y + r.randint(8, high - 8), r.randint(60, 220)
            grain.append(f"M{x} {at}q{long // 2} {r.randint(-5, 5)} {long} 0")
        out.append(f'<path d="{"".join(grain)}" fill="none" stroke="{INK}" stroke-opacity=".28" stroke-width="1.6"/>')
        x, at = r.randint(60, wide - 60), y + high // 2
        out.append(f'<path d="M{x - 15} {at}q15-11 30 0q-15 11-30 0zM{x - 7} {at}q7-5 14 0q-7 5-14 0z" fill="none" stroke="{INK}" stroke-opacity=".4" stroke-width="1.8"/>')
        out += [f'<circle cx="{x}" cy="{y + high / 2 + k}" r="2.6" fill="{INK}"/><circle cx="{x - .6}" cy="{n(y + high / 2 + k - .8)}" r="1.5" fill="#b98a5a"/>' for x in (12, wide - 12) for k in (-13, 13)]
        y += high
    return (f'<defs><radialGradient id="lamp" cx=".16" cy="0" r="1.05"><stop stop-color="#ffc06a" stop-opacity=".62"/><stop offset=".35" stop-color="#ff9a3c" stop-opacity=".2"/><stop offset=".7" stop-color="{INK}" stop-opacity=".25"/><stop offset="1" stop-color="{INK}" stop-opacity=".72"/></radialGradient></defs>'
            + "".join(out) + f'<path d="M0 0H{wide}V{deep}H0Z" fill="url(#lamp)"/>')


def tack():
    """A tack that holds a paper on the board."""
    return (f'<ellipse cx="13" cy="14" rx="7" ry="5" fill="{INK}" opacity=".5"/><circle cx="10" cy="10" r="6" fill="#a93626" stroke="{INK}" stroke-width="1.4"/>'
            '<path d="M6.6 9.5a3.6 3.6 0 0 1 3.4-3" fill="none" stroke="#ffc0a0" stroke-width="1.8" stroke-linecap="round"/>')


if __name__ == "__main__":
    picture("marks/tack.svg", "A tack", 22, 22, tack())
    picture("backgrounds/planks.svg", "The planks of a notice board", *BOARD, planks())
    picture("backgrounds/drawers.svg", "Drawers for the pieces of which gear is made", 255, 129, drawers())
    picture("backgrounds/workshop-plan.svg", "The plan of a thing that is to be made, and a bench for what it takes", W, 232, plan())
    picture("backgrounds/workshop-vice.svg", "A vice in which things are taken apart, with two trays for what is left", W, 282, vice())
