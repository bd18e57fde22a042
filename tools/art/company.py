"""Pictures for windows of commanders: the tavern, the ground of a formation, and the card of a new commander. Run it to draw them into content/Img."""
from random import Random
import landscape as L
from building import mix, n
from folders import IMG, write
from skin import GRADES, INK, cut

W, H, SEAT, TABLE = 960, 440, 160, 240                  # six seats; the table hides everybody below y = 240
FIELD = 404, 318
COLUMNS = (26, 128, 230)                                 # left edges of the three ranks, 88 wide; the enemy is at the right


def ground(size=FIELD, isField=True):
    """Grass at dusk, trodden down where the ranks stand. It is seen from above, so that cells can lie anywhere on it."""
    W, H = size
    r = Random(3)
    out = [L.gradient("grass", [(0, "#46594a"), (.5, "#33473b"), (1, "#1f312e")]), L.gradient("earth", [(0, "#b99a68"), (.5, "#8f7a52"), (1, "#5a5640")]), L.gradient("east", [(0, "#ffb46a", 0), (1, "#ffa85a", .42)], 0, 0, 1, 0),
           '<filter id="worn" x="-20%" y="-5%" width="140%" height="110%"><feGaussianBlur stdDeviation="5"/></filter>', f'<clipPath id="edge"><path d="M0 0H{W}V{H}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V{H}H0Z" fill="url(#grass)"/>']
    for x in COLUMNS if isField else ():
        out.append(f'<path d="M{x - 3}-20H{x + 91}V{H + 20}H{x - 3}Z" fill="url(#earth)" opacity=".5" filter="url(#worn)"/>')
    for colour, many in (("#d8c08a", 34), ("#1a2a28", 40), ("#8a9a62", 40)):
        spots = "".join(f"M{x} {y}q{w // 2}-{w // 6} {w} 0q-{w // 2} {w // 7}-{w} 0z" for x, y, w in ((r.randint(-20, W), r.randint(4, H), r.randint(18, 46)) for _ in range(many)))
        out.append(f'<path d="{spots}" fill="{colour}" opacity=".16"/>')
    blades = "".join(f"M{r.randint(0, W)} {r.randint(8, H)}l{r.randint(-2, 2)}-{r.randint(4, 7)}m3 6l2-{r.randint(3, 6)}" for _ in range(130))
    out.append(f'<path d="{blades}" stroke="#d8dc9a" stroke-opacity=".35" fill="none"/><path d="M{W - 110} 0H{W}V{H}H{W - 110}Z" fill="url(#east)"/>')
    for i in range(3 if isField else 0):                 # arrows towards the enemy
        y = 38 + 43 + i * 92
        out.append("".join(f'<path d="M{W - at} {y - size}l{size * .7:.0f} {size}-{size * .7:.0f} {size}h9l{size * .7:.0f}-{size}-{size * .7:.0f}-{size}z" fill="#ffd890" opacity="{o}"/>' for at, size, o in ((62, 15, .8), (45, 12, .5), (30, 9, .3))))
    return "\n".join(out) + "</g>"


def room():
    """The tavern in the evening, seen from behind the table. The front of the table begins at 268; the game writes names and prices on it."""
    r = Random(7)
    out = [L.gradient("boards", [(0, "#2a1a18"), (.6, "#5a382a"), (1, "#6c4430")]),
           '<radialGradient id="lamp"><stop stop-color="#ffd890" stop-opacity=".85"/><stop offset=".3" stop-color="#ffae50" stop-opacity=".38"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>', L.gradient("dusk", [(0, "#33435a"), (.6, "#d3875a"), (1, "#f7c984")]),
           f'<clipPath id="edge"><path d="M0 0H{W}V{H}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V{TABLE + 10}H0Z" fill="url(#boards)"/>',
           '<path d="' + "".join(f"M{x} 0V{TABLE}" for x in range(38, W, 46)) + '" stroke="#1c1010" stroke-opacity=".55" stroke-width="2"/><path d="' + "".join(f"M{x} 0V{TABLE}" for x in range(40, W, 46)) + '" stroke="#e8a070" stroke-opacity=".14"/>']
    for x in (150, 630):                                 # windows to the evening
        out.append(f'<path d="M{x} 34H{x + 180}V150H{x}Z" fill="url(#dusk)"/><path d="M{x} 128l26-26 20 14 34-40 30 34 24-12 46 34V150H{x}Z" fill="#5f5260"/><path d="M{x} 34H{x + 180}V150H{x}ZM{x + 60} 34V150M{x + 120} 34V150M{x} 92H{x + 180}" fill="none" stroke="#2a1714" stroke-width="6"/><path d="M{x - 4} 30V152" stroke="#e8a878" stroke-opacity=".5" stroke-width="1.5"/>')
    jars = ""                                            # shelves with jars between the windows
    for left, right in ((0, 136), (344, 616), (824, 960)):
        for y in (84, 150):
            out.append(f'<path d="M{left} {y}H{right}V{y + 7}H{left}Z" fill="#8a5638"/><path d="M{left} {y}H{right}" stroke="#ffd9a0" stroke-opacity=".6"/><path d="M{left} {y + 7}H{right}V{y + 12}H{left}Z" fill="#150c0c" opacity=".5"/>')
            x = left + 8
            while x < right - 20:
                w, h, c = r.randint(13, 22), r.randint(18, 36), r.choice((("#a33a2c", "#d96f4c"), ("#2f5a6c", "#5f93a3"), ("#35643f", "#6f9a58"), ("#9a6826", "#dda84c"), ("#75646c", "#b4aca0")))
                neck = w * .28
                jars += (f'<path d="M{x} {y}V{n(y - h * .62)}Q{x} {n(y - h * .82)} {n(x + neck)} {n(y - h * .86)}V{y - h}H{n(x + w - neck)}V{n(y - h * .86)}Q{x + w} {n(y - h * .82)} {x + w} {n(y - h * .62)}V{y}Z" fill="{c[0]}" stroke="#1a0e0a" stroke-width="1.4"/>'
                         f'<path d="M{n(x + w * .26)} {y - 4}V{n(y - h * .6)}" stroke="{c[1]}" stroke-width="{n(w * .2)}" stroke-linecap="round"/>')
                x += w + r.randint(3, 14)
    out.append(jars + f'<path d="M0 0H{W}V18H0Z" fill="#3d2419"/><path d="M0 17H{W}" stroke="#e8a878" stroke-opacity=".55" stroke-width="1.5"/><path d="M0 19H{W}V24H0Z" fill="#0a0605" opacity=".45"/>')
    for i in range(7):                                   # lanterns hang between the seats
        x = i * SEAT
        out.append(f'<ellipse cx="{x}" cy="60" rx="120" ry="96" fill="url(#lamp)"/><path d="M{x} 18V40" stroke="#1a0e0a" stroke-width="2"/><path d="M{x - 9} 40H{x + 9}L{x + 14} 50V70L{x + 8} 80H{x - 8}L{x - 14} 70V50Z" fill="#ffc060" stroke="#4a2018" stroke-width="2"/><path d="M{x - 6} 44V76M{x + 6} 44V76M{x - 14} 60H{x + 14}" stroke="#b8562c" stroke-width="1.4"/><path d="M{x - 10} 50Q{x} 44 {x + 4} 50V68Q{x - 6} 74 {x - 10} 66Z" fill="#fff0b8" opacity=".8"/><path d="M{x - 10} 36H{x + 10}V42H{x - 10}ZM{x - 8} 79H{x + 8}V84H{x - 8}Z" fill="#6c2a1c" stroke="#1a0e0a" stroke-width="1.4"/>')
    return "\n".join(out) + "</g>"


def table():
    """The table in front of the guests."""
    out = [L.gradient("top", [(0, "#d09a5e"), (.35, "#9a6238"), (1, "#5e3622")]) + L.gradient("front", [(0, "#2c1c15"), (.3, "#21150f"), (1, "#17100d")])
           + f'<path d="M0 {TABLE}H{W}V{TABLE + 26}H0Z" fill="url(#top)"/><path d="M0 {TABLE + .5}H{W}" stroke="#ffe3b0" stroke-width="1.6"/><path d="M0 {TABLE + 9}H{W}M0 {TABLE + 17}H{W}" stroke="#4a2818" stroke-opacity=".5"/><path d="M0 {TABLE + 26}H{W}V{H}H0Z" fill="url(#front)"/><path d="M0 {TABLE + 26}H{W}V{TABLE + 33}H0Z" fill="#0a0605" opacity=".6"/>']
    out.append('<path d="' + "".join(f"M{x} {TABLE + 30}V{H}" for x in range(SEAT, W, SEAT)) + '" stroke="#0a0605" stroke-width="3"/><path d="' + "".join(f"M{x + 2} {TABLE + 34}V{H}" for x in range(SEAT, W, SEAT)) + '" stroke="#c8984e" stroke-opacity=".35"/>')
    return "\n".join(out)


def gained(grade):
    """The card of a new commander, 232 x 316. His picture is at (12, 12), 208 x 236, his name below it."""
    colour = mix(GRADES[grade - 1], "#5a3018", .2)
    light, dark = mix(GRADES[grade - 1], "#fff6d0", .72), mix(colour, "#1a0e0a", .66)
    rays = "".join(f'<path d="M116 130L{116 + 260 * a:.0f} {130 + 260 * b:.0f}L{116 + 260 * c:.0f} {130 + 260 * d:.0f}Z"/>' for a, b, c, d in ((-.9, -.44, -.75, -.66), (-.5, -.87, -.28, -.96), (0, -1, .2, -.98), (.45, -.89, .64, -.77), (.85, -.53, .95, -.3), (1, 0, .98, .22), (-1, -.05, -.98, .2), (-.9, .44, -.77, .64), (.82, .57, .66, .75)))
    return "\n".join([L.gradient("rim", [(0, "#ffe9b4"), (.45, "#c8984e"), (1, "#6e4a22")]), L.gradient("plate", [(0, "#4a2619"), (1, "#17100d")]), f'<radialGradient id="sun" cx=".5" cy=".42" r=".7"><stop stop-color="{light}"/><stop offset=".35" stop-color="{colour}"/><stop offset="1" stop-color="{dark}"/></radialGradient>',
                      f'<path d="{cut(0, 0, 232, 316, 14)}" fill="#0a0605"/><path d="{cut(2, 2, 228, 312, 13)}" fill="url(#rim)"/><path d="{cut(6, 6, 220, 304, 11)}" fill="#0a0605"/><path d="{cut(8, 8, 216, 300, 10)}" fill="url(#plate)"/>',
                      f'<clipPath id="inside"><path d="{cut(12, 12, 208, 236, 8)}"/></clipPath><g clip-path="url(#inside)"><path d="M12 12H220V248H12Z" fill="url(#sun)"/><g fill="{light}" opacity=".24">{rays}</g></g>'])


def back(lacquer=("#7a3424", "#4e1f18", "#2a120f")):
    """The back of that card, in the same size: lacquer, brass and a lamp."""
    W, H = 232, 316
    lattice = "".join(f"M{x} 16V300" for x in range(30, 216, 16)) + "".join(f"M16 {y}H216" for y in range(30, 300, 16))
    return "\n".join([L.gradient("rim", [(0, "#ffe9b4"), (.45, "#c8984e"), (1, "#6e4a22")]), L.gradient("face", [*zip((0, .5, 1), lacquer)]), '<radialGradient id="light"><stop stop-color="#ffe0a0" stop-opacity=".9"/><stop offset=".4" stop-color="#ffae50" stop-opacity=".4"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>',
                      f'<path d="{cut(0, 0, W, H, 14)}" fill="#0a0605"/><path d="{cut(2, 2, W - 4, H - 4, 13)}" fill="url(#rim)"/><path d="{cut(6, 6, W - 12, H - 12, 11)}" fill="#0a0605"/><path d="{cut(8, 8, W - 16, H - 16, 10)}" fill="url(#face)"/>',
                      f'<clipPath id="inside"><path d="{cut(14, 14, W - 28, H - 28, 8)}"/></clipPath><g clip-path="url(#inside)"><path d="{lattice}" stroke="#e8a070" stroke-opacity=".13" transform="rotate(45 116 158) scale(1.5) translate(-40 -52)" fill="none"/></g>',
                      f'<path d="{cut(16, 16, W - 32, H - 32, 8)}" fill="none" stroke="#c8984e" stroke-opacity=".8" stroke-width="1.6"/>', '<path d="M116 56L196 158L116 260L36 158Z" fill="#1c0d0b" stroke="url(#rim)" stroke-width="4"/><path d="M116 68L187 158L116 248L45 158Z" fill="none" stroke="#c8984e" stroke-opacity=".45"/>',
                      '<circle cx="116" cy="150" r="66" fill="url(#light)"/><path d="M94 186H138L146 206H86Z" fill="url(#rim)" stroke="#1a0e0a" stroke-width="2"/><path d="M96 122H136L142 134V176L136 186H96L90 176V134Z" fill="#ffb850" stroke="#1a0e0a" stroke-width="2.4"/><path d="M116 174Q102 162 112 144Q114 152 120 146Q132 160 116 174Z" fill="#fff0b8"/>'
                      '<path d="M103 122V186M129 122V186" stroke="#7a3a1c" stroke-width="2.4"/><path d="M88 122L116 98L144 122Z" fill="url(#rim)" stroke="#1a0e0a" stroke-width="2"/><circle cx="116" cy="94" r="6" fill="none" stroke="#c8984e" stroke-width="3"/>'])


def cloth(country):
    """The pennant for a guest's name."""
    colour = ("#7c1a16", "#1c5a2c", "#8a6414", "#6a6454")[country - 1]
    return f'<path d="M1 1H137L129 14L137 27H1Z" fill="{colour}" stroke="{INK}" stroke-width="1.4"/><path d="M3 3.5H131" stroke="#fff" stroke-opacity=".25"/>'


def chair():
    """A chair at the tavern's table, seen from behind."""
    form = "M-34 6V-92H34V6M-34-64H34M-34-36H34"
    return (f'<g transform="translate(80 188)"><path d="{form}" fill="none" stroke="{INK}" stroke-width="11"/><path d="{form}" fill="none" stroke="#8a5638" stroke-width="7"/>'
            '<path d="M-36-92V0M-30-94H34" fill="none" stroke="#ffd9a0" stroke-opacity=".5"/></g>')


def picture(file, title, w, h, body):
    write(IMG / file, f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n{body}\n</svg>\n')


if __name__ == "__main__":
    picture("backgrounds/formation.svg", "The field on which a team is arranged", *FIELD, ground())
    picture("backgrounds/yard.svg", "Grass in the evening, where commanders meet", 612, 284, ground((612, 284), isField=False))
    picture("backgrounds/tavern.svg", "The taproom behind the guests", W, TABLE + 10, room())
    picture("backgrounds/tavern-table.svg", "The table before the guests", W, H - TABLE, f'<g transform="translate(0 {-TABLE})">{table()}</g>')
    picture("backgrounds/tavern-chair.svg", "A free chair", 160, 188, chair())
    picture("cards/back.svg", "The back of a card", 232, 316, back())
    picture("cards/back-feast.svg", "The back of a card at a feast", 232, 316, back(("#2c7a6e", "#174e4a", "#0c2a2a")))
    for country in range(1, 5):
        picture(f"cards/cloth-{country}.svg", "The pennant of a guest", 138, 28, cloth(country))
    for grade in range(1, 8):
        picture(f"cards/gained-{grade}.svg", f"The card of a new commander, grade {grade}", 232, 316, gained(grade))
