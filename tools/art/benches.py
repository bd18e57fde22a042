"""Where gear and gems are worked on and sold: a forge, a gem cutter's bench, a market
stall, and the light that shows the result. Run it to draw them into content/Img."""
from random import Random
import landscape as L
from building import INK, n
from folders import IMG, write

W, H = 348, 196
LIGHT = 256


def forge():
    """A smithy at night. The game shows an item of size 96 on the anvil in the middle, whose top is at 150."""
    r = Random(5)
    stones = ""
    for row in range(6):
        x = -r.randint(0, 40)
        while x < W:
            w = r.randint(34, 62)
            stones += f"M{x + 2} {row * 25 + 2}h{w - 4}v21h-{w - 4}z"
            x += w
    out = [L.gradient("wall", [(0, "#1c1a20"), (1, "#3a2c2c")]), L.gradient("floor", [(0, "#5c4032"), (1, "#2a1c1a")]), L.gradient("steel", [(0, "#a9b8bd"), (.3, "#66777f"), (1, "#2c383f")]),
           '<radialGradient id="coals"><stop stop-color="#ffd070"/><stop offset=".3" stop-color="#ff9a3c" stop-opacity=".75"/><stop offset="1" stop-color="#ff7a30" stop-opacity="0"/></radialGradient>',
           f'<clipPath id="edge"><path d="M0 0H{W}V{H}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V{H}H0Z" fill="url(#wall)"/><path d="{stones}" fill="#6a4c44" opacity=".34"/>',
           f'<path d="M0 150H{W}V{H}H0Z" fill="url(#floor)"/><path d="M0 150H{W}" stroke="#d89a64" stroke-opacity=".4"/>',
           '<path d="M222 152V78Q222 34 276 34T330 78V152Z" fill="#14100f" stroke="#7a5a4c" stroke-width="9"/><path d="M222 152V78Q222 34 276 34T330 78V152" fill="none" stroke="#d8a070" stroke-opacity=".5" stroke-width="1.5" transform="translate(-4 -3)"/>',
           '<ellipse cx="276" cy="126" rx="150" ry="104" fill="url(#coals)" opacity=".62"/>',
           '<path d="M228 152Q232 122 248 128Q262 108 278 122Q296 110 304 128Q320 122 324 152Z" fill="#b03a1c"/><path d="M236 152Q244 132 256 138Q268 118 280 134Q296 124 302 140Q314 136 316 152Z" fill="#ff8a34"/><path d="M250 152Q262 134 276 146Q290 134 300 152Z" fill="#ffe08a"/>']
    flames = "".join(f'<path d="M{x} {y}q-9-14 2-{h}q-1 10 7 {h // 2}q4 8-2 {h // 2}z" fill="{c}"/>' for x, y, h, c in ((250, 136, 34, "#ff8a34"), (276, 130, 48, "#ffa53c"), (298, 138, 32, "#ff8a34"), (278, 136, 26, "#fff0b8")))
    out.append(flames)
    # Tongs and hammers on the wall, a barrel of water.
    out.append('<path d="M20 34H112" stroke="#8a5a38" stroke-width="5"/><path d="M34 36V92M38 36L46 92M64 36V84" stroke="#5f7078" stroke-width="3.4" stroke-linecap="round"/><path d="M54 78H76V92H54Z" fill="#5f7078"/><path d="M92 36V82" stroke="#8a5a38" stroke-width="4"/><path d="M80 80H104V94H80Z" fill="#4c5a62"/>'
               '<path d="M14 176Q10 150 16 128H62Q68 150 64 176Z" fill="#6c4430" stroke="#1a0e0a" stroke-width="2"/><path d="M12 146H66M12 164H66" stroke="#2e2a2c" stroke-width="4"/><ellipse cx="39" cy="128" rx="23" ry="6" fill="#2f5a6c" stroke="#1a0e0a" stroke-width="2"/><path d="M24 127Q34 123 48 126" stroke="#ffc878" fill="none" stroke-width="1.6"/>')
    shape = "M96 150H222Q250 148 262 150Q246 164 214 166L200 172Q196 182 210 190V200H128V190Q142 182 138 172L126 166Q104 164 96 150Z"
    out.append(f'<ellipse cx="172" cy="194" rx="92" ry="10" fill="#0a0605" opacity=".5"/><path d="{shape}" fill="url(#steel)" stroke="#150f12" stroke-width="2.4"/><path d="M98 151H222Q248 149 258 151" stroke="#fff3da" stroke-width="2" fill="none"/><path d="M214 166L200 172Q196 182 210 190" stroke="#ffae5c" stroke-width="2" fill="none" opacity=".8"/>')
    sparks = "".join(f"M{x} {y}l{k}-{k} {k} {k}-{k} {k}z" for x, y, k in ((round(172 + r.gauss(0, 62)), round(88 + r.gauss(0, 44)), r.choice((1, 1.5, 2))) for _ in range(44)))
    out.append(f'<path d="{sparks}" fill="#ffc85a"/>')
    return "\n".join(out) + "</g>"


def bench():
    """A gem cutter's bench by lamplight, seen from above. The game shows one or two gems on the blue cloth in the middle."""
    r = Random(9)
    out = [L.gradient("wood", [(0, "#5c3a2a"), (1, "#2e1c17")]), L.gradient("felt", [(0, "#35607a"), (1, "#17303f")]), L.gradient("brass", [(0, "#ffe3a0"), (.5, "#c8984e"), (1, "#6e4a22")]),
           '<radialGradient id="lamp"><stop stop-color="#ffe0a0" stop-opacity=".9"/><stop offset=".4" stop-color="#ffae50" stop-opacity=".4"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>',
           f'<clipPath id="edge"><path d="M0 0H{W}V{H}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V{H}H0Z" fill="url(#wood)"/>',
           '<path d="' + "".join(f"M0 {y}H{W}" for y in range(24, H, 34)) + '" stroke="#150c0c" stroke-width="2.4" opacity=".7"/><path d="' + "".join(f"M0 {y + 2}H{W}" for y in range(24, H, 34)) + '" stroke="#e8a878" stroke-opacity=".22"/>']
    grain = "".join(f"M{r.randint(0, W)} {r.randint(4, H)}q{r.randint(14, 40)}-3 {r.randint(40, 90)} 0" for _ in range(46))
    out.append(f'<path d="{grain}" fill="none" stroke="#1c100e" stroke-opacity=".35"/><ellipse cx="60" cy="40" rx="230" ry="150" fill="url(#lamp)" opacity=".75"/>')
    out.append(f'<path d="M66 50L282 44L290 160L58 166Z" fill="#0a0605" opacity=".45" transform="translate(5 7)"/><path d="M66 50L282 44L290 160L58 166Z" fill="url(#felt)" stroke="#0f1f2a" stroke-width="2"/><path d="M72 56L276 50L283 154L65 160Z" fill="none" stroke="#9cc4d4" stroke-opacity=".4" stroke-dasharray="5 4"/>')
    # A lamp, a magnifying glass, files and shards.
    out.append('<circle cx="36" cy="36" r="25" fill="#3a2218" stroke="#1a0e0a" stroke-width="2"/><circle cx="36" cy="36" r="19" fill="url(#brass)" stroke="#1a0e0a" stroke-width="1.6"/><circle cx="36" cy="36" r="11" fill="#ffb850"/><circle cx="35" cy="35" r="6.5" fill="#fff0b8"/>'
               '<path d="M312 106L332 150" stroke="#1a0e0a" stroke-width="10" stroke-linecap="round"/><path d="M312 106L332 150" stroke="#8a5638" stroke-width="6.6" stroke-linecap="round"/><circle cx="305" cy="86" r="21" fill="#9cc4d4" fill-opacity=".35" stroke="#1a0e0a" stroke-width="8"/><circle cx="305" cy="86" r="21" fill="none" stroke="url(#brass)" stroke-width="4.6"/><path d="M292 82Q296 72 306 71" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round"/>')
    for x, y, turn, c in ((18, 110, 8, "#a9b8bd"), (32, 112, -4, "#a9b8bd"), (326, 30, 62, "#a9b8bd")):
        out.append(f'<g transform="translate({x} {y}) rotate({turn})"><path d="M-3 0H3V34H-3Z" fill="{c}" stroke="#1a0e0a" stroke-width="1.6"/><path d="M-5 34H5V62Q0 66-5 62Z" fill="#a33a2c" stroke="#1a0e0a" stroke-width="1.6"/><path d="M-1.5 3V32" stroke="#fff" stroke-opacity=".7"/></g>')
    shards = "".join(f'<path d="M{x} {y}l5-6 6 3-2 7-6 1z" fill="{c}" stroke="#1a0e0a"/>' for x, y, c in ((96, 180, "#e0303d"), (118, 184, "#5fb4d8"), (240, 180, "#eeb03c"), (262, 186, "#5ea84f"), (180, 186, "#b05bea"), (152, 180, "#5fb4d8")))
    return "\n".join(out) + shards + "</g>"


def stall():
    """A market stall after dark. The game shows an item of size 96 on its counter, whose edge is at 158."""
    r = Random(11)
    out = [L.gradient("night", [(0, "#2b3950"), (.55, "#8a5f5c"), (1, "#e0a06a")]), L.gradient("board", [(0, "#b8794a"), (.3, "#8a5230"), (1, "#4a2a1e")]), L.gradient("cloth", [(0, "#3f7480"), (1, "#1c3f4c")]), L.gradient("light", [(0, "#e8dcb8"), (1, "#a88f6a")]),
           '<radialGradient id="lamp"><stop stop-color="#ffe0a0" stop-opacity=".95"/><stop offset=".35" stop-color="#ffae50" stop-opacity=".45"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>',
           f'<clipPath id="edge"><path d="M0 0H{W}V{H}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V{H}H0Z" fill="url(#night)"/>']
    for x, y, w, h in ((-20, 84, 90, 80), (64, 100, 70, 60), (228, 96, 76, 64), (290, 78, 90, 84)):   # roofs and lit windows behind the stall
        out.append(f'<path d="M{x} {y + h}V{y + 12}L{x - 8} {y + 14}Q{x + w * .3:.0f} {y + 4} {x + w * .5:.0f} {y - 12}Q{x + w * .7:.0f} {y + 4} {x + w + 8} {y + 14}L{x + w} {y + 12}V{y + h}Z" fill="#33364a"/><path d="M{x - 8} {y + 14}Q{x + w * .3:.0f} {y + 4} {x + w * .5:.0f} {y - 12}" fill="none" stroke="#e8a878" stroke-opacity=".6"/>')
        out += [f'<path d="M{x + k} {y + 26}h10v13h-10z" fill="#ffc266" opacity=".85"/>' for k in range(14, w - 16, 22)]
    out.append(f'<path d="M14 30V170M334 30V170" stroke="{INK}" stroke-width="11"/><path d="M14 30V170M334 30V170" stroke="#8a5230" stroke-width="7"/><path d="M12 30V170M332 30V170" stroke="#e0a878" stroke-opacity=".6" stroke-width="1.4"/>')
    out.append(f'<ellipse cx="174" cy="110" rx="190" ry="110" fill="url(#lamp)" opacity=".55"/>')
    strip = W / 12                                       # the awning
    out += [f'<path d="M{n(i * strip)} -2H{n((i + 1) * strip)}V34Q{n((i + .5) * strip)} 46 {n(i * strip)} 34Z" fill="url(#{("cloth", "light")[i % 2]})"/>' for i in range(12)]
    out.append(f'<path d="M0 33H{W}" stroke="{INK}" stroke-opacity=".35" stroke-width="2"/><path d="M0 3H{W}" stroke="#ffe9c0" stroke-opacity=".5"/>')
    for x in (58, 290):
        out.append(f'<circle cx="{x}" cy="72" r="46" fill="url(#lamp)"/><path d="M{x} 40V56" stroke="{INK}" stroke-width="2"/><path d="M{x - 8} 56H{x + 8}L{x + 12} 64V80L{x + 7} 88H{x - 7}L{x - 12} 80V64Z" fill="#ffc060" stroke="#4a2018" stroke-width="2"/><path d="M{x - 5} 60V84M{x + 5} 60V84M{x - 12} 72H{x + 12}" stroke="#b8562c" stroke-width="1.3"/><path d="M{x - 8} 64Q{x} 59 {x + 3} 64V78Q{x - 5} 83 {x - 8} 78Z" fill="#fff0b8" opacity=".8"/>')
    out.append(f'<path d="M0 150H{W}V{H}H0Z" fill="url(#board)"/><path d="M0 150.8H{W}" stroke="#ffe3b0" stroke-width="1.8"/><path d="M0 164H{W}V{H}H0Z" fill="{INK}" opacity=".45"/><path d="M0 164H{W}" stroke="{INK}" stroke-width="2"/><path d="' + "".join(f"M{x} 166V{H}" for x in range(18, W, 44)) + f'" stroke="{INK}" stroke-opacity=".6" stroke-width="2"/>')
    # Scales at the left, jars and a money box at the right.
    out.append(f'<g transform="translate(62 152)"><path d="M0 0V-44M-26-40L26-34M-14 0H14" stroke="{INK}" stroke-width="7" stroke-linecap="round"/><path d="M0 0V-44M-26-40L26-34M-14 0H14" stroke="#d8a050" stroke-width="3.4" stroke-linecap="round"/><path d="M-26-40L-35-16H-17ZM26-34L17-10H35Z" fill="none" stroke="#e8c080" stroke-width="1.3"/><path d="M-38-17H-14Q-18-7-26-7T-38-17ZM14-11H38Q34-1 26-1T14-11Z" fill="#b87c38" stroke="{INK}" stroke-width="1.6"/><path d="M-32-19q5-7 12 0z" fill="#c8d0d0" stroke="{INK}"/></g>')
    for x, k, colour in ((268, 1, "#a9502f"), (288, 1.2, "#4f7a86"), (314, .9, "#b98a2f")):
        out.append(f'<g transform="translate({x} 152) scale({k})"><path d="M-9 0Q-13-12-7-19H7Q13-12 9 0Z" fill="{colour}" stroke="{INK}" stroke-width="1.8"/><path d="M-7-5Q-10-12-5-17" stroke="#ffe3b0" stroke-opacity=".8" stroke-width="1.8" fill="none"/><path d="M-7-19H7V-23H-7Z" fill="#d8b888" stroke="{INK}" stroke-width="1.4"/></g>')
    out.append("".join(f'<circle cx="{r.randint(0, W)}" cy="{r.randint(48, 92)}" r="1" fill="#fff0b8" opacity=".5"/>' for _ in range(16)))
    return "\n".join(out) + "</g>"


def light(frame, inner, outer, many, reach):
    """One of three frames of light and sparks around an item in the middle, which stays visible."""
    r, c = Random(frame * 7 + many), LIGHT // 2
    out = [f'<radialGradient id="glow"><stop stop-color="{inner}" stop-opacity=".8"/><stop offset=".45" stop-color="{outer}" stop-opacity="{.3 + .12 * frame:.2f}"/><stop offset="1" stop-color="{outer}" stop-opacity="0"/></radialGradient><circle cx="{c}" cy="{c}" r="{90 + 12 * frame}" fill="url(#glow)"/>']
    for _ in range(many):
        x, y = r.gauss(0, 1), r.gauss(-.2, 1)
        far = max(.2, (x * x + y * y) ** .5)
        x, y, k = x / far, y / far, r.uniform(3, 9)
        d = min(c - 12, r.uniform(44, 60) + frame * reach * r.random())
        out.append(f'<path d="M{c + x * d:.0f} {c + y * d:.0f}l{x * k + y * 1.6:.1f} {y * k - x * 1.6:.1f}l{x * k - y * 1.6:.1f} {y * k + x * 1.6:.1f}l{-x * k - y * 1.6:.1f} {-y * k + x * 1.6:.1f}z" fill="{inner}"/>')
    return "\n".join(out)


LIGHTS = {"strike": ("#ffe08a", "#ff7a30", 22, 14), "success": ("#fff6d0", "#ffc85a", 44, 22), "temper": ("#e4f6ff", "#5fb4d8", 36, 20)}


def picture(file, title, w, h, body):
    write(IMG / file, f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n{body}\n</svg>\n')


if __name__ == "__main__":
    picture("backgrounds/forge.svg", "A forge; a thing of 96 stands on the anvil", W, H, forge())
    picture("backgrounds/gem-bench.svg", "A gem cutter's bench, with room for two gems", W, H, bench())
    picture("backgrounds/stall.svg", "A stall on the market; a thing of 96 lies on its counter", W, H, stall())
    for name, look in LIGHTS.items():
        for frame in range(1, 4):
            picture(f"effects/{name}-{frame}.svg", f"Light around a thing that is worked on: {name}", LIGHT, LIGHT, light(frame, *look))
