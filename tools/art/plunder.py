"""The contents of a guild's buildings, for players who raid them. Run it to draw them into content/Img/backgrounds."""
from random import Random
import landscape as L
from building import INK, n
from maps import save
from screen import Screen
from workshops import boards, lamp

W, H = 316, 160
IRON, SILVER, GOLD = ("#b8c8cc", "#6c7c84", "#3a474e"), ("#ffffff", "#b8c6ca"), "#ffc85a"


def shape(d, colour, line=1.6):
    return f'<path d="{d}" fill="{colour}" stroke="{INK}" stroke-width="{line}" stroke-linejoin="round"/>'


def rod(d, colour, line):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{line}" stroke-linecap="round"/>'


def glint(d, colour="#ffe3b0", line=1.2, opacity=.8):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{line}" stroke-opacity="{opacity}" stroke-linecap="round"/>'


def bar(x, y):
    """A bar of iron, seen from one end."""
    light, own, dark = IRON
    return shape(f"M{x} {y}L{x + 5} {y - 13}H{x + 29}L{x + 34} {y}Z", own) + f'<path d="M{x + 6} {y - 12}H{x + 28}L{x + 26} {y - 8}H{x + 8}Z" fill="{light}"/><path d="M{x + 28} {y - 12}L{x + 33} {y - 1}H{x + 24}Z" fill="{dark}"/>'


def pile(x, y, rows):
    return "".join(bar(x + i * 36 + k * 18, y - k * 14) for k in range(rows) for i in range(rows - k))


def coin(x, y, r=6.5):
    light, own = SILVER
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="{own}" stroke="{INK}" stroke-width="1.3"/>' + rod(f"M{n(x - r * .62)} {y}a{n(r * .62)} {n(r * .62)} 0 0 1 {n(r * .62)}-{n(r * .62)}", light, 1.5) + f'<path d="M{n(x - 1.7)} {n(y - 1.7)}h3.4v3.4h-3.4z" fill="{INK}"/>'


def sack(x, y, k=1.0):
    """An open sack of silver."""
    r = Random(x)
    coins = "".join(coin(a, r.choice((-44, -46, -49))) for a in (-13, -4, 5, 14)) + "".join(coin(a, -53) for a in (-6, 5))
    return (f'<g transform="translate({x} {y}) scale({k})">{coins}' + shape("M-23-42Q0-34 23-42Q20-34 27-20Q32-4 22 0H-22Q-32-4-27-20Q-20-34-23-42Z", "#c8a878") + '<path d="M10-37Q20-38 22-40Q19-32 25-20Q30-5 21-1H6Q20-14 10-37Z" fill="#6a4a2c" opacity=".55"/>'
            + glint("M-19-36Q-16-28-22-18Q-26-8-22-4M-6-34Q-8-24-5-14", "#fff0cc", 1.8) + "</g>")


def barrel(x, y, r):
    return (f'<circle cx="{x}" cy="{y}" r="{r}" fill="#6c3c24" stroke="{INK}" stroke-width="1.2"/><circle cx="{n(x - r * .2)}" cy="{n(y - r * .2)}" r="{n(r * .66)}" fill="#a8683c"/><circle cx="{x}" cy="{y}" r="{n(r * .68)}" fill="none" stroke="#4a2818"/>'
            + glint(f"M{n(x - r * .7)} {n(y - r * .5)}Q{x} {n(y - r * 1.15)} {n(x + r * .5)} {n(y - r * .74)}", "#ffd9a0"))


def cat(x, y):
    fur, dark = "#e0904c", "#9a4c26"
    return (f'<g transform="translate({x} {y})">' + shape("M6 0Q-6-14 12-27Q34-40 56-26Q72-13 62 0Z", fur, 2) + f'<path d="M40-30Q66-24 61-2H40Q58-12 40-30Z" fill="{dark}" opacity=".55"/>' + rod("M30-32l2 9M39-32l1 10M48-29l-1 9", dark, 3)
            + rod("M60-6Q44 6 20-1", INK, 11) + rod("M60-6Q44 6 20-1", fur, 7.4) + rod("M26 1Q22 1 20-1", "#fff0d8", 7)
            + shape("M-6-16Q-8-25-5-35L4-28Q9-30 14-28L23-35Q26-25 24-16Q21-4 9-4T-6-16Z", fur, 2) + shape("M4-11Q9-14 14-11Q15-5 9-5T4-11Z", "#fff0d8", 1) + rod("M0-16q3 3 6 0", INK, 1.8) + shape("M11.5-17q3.5-4 7 0q-3.5 4-7 0z", GOLD, 1.3) + rod("M15-18.5v3M8-11.5h2", INK, 1.6)
            + glint("M-3-30L0-27M28-30Q40-34 51-26", "#ffe3b0", 1.6) + "</g>")


def quarry(s):
    for d, wide, colour in (("M232 30L276 84", 7, INK), ("M232 30L276 84", 3.8, "#b07a4c"), ("M212 50Q222 26 254 24", 9, INK), ("M212 50Q222 26 254 24", 5, "#a9b8bd"), ("M214 46Q225 26 250 24", 1.2, "#eef4f2")):   # a pick that has earned its rest
        s.add(rod(d, colour, wide))
    s.add(sack(44, 140, .95) + sack(98, 146, 1.05) + "".join(coin(x, y) for x, y in ((132, 146), (143, 150), (24, 150), (68, 152))) + pile(162, 146, 4))


def keep(s):
    s.put("icons/key.svg", 236, 26, .66)
    s.add(shape("M178 146V106H298V146Z", "#8a4a30", 2) + shape("M174 104H302V116H174Z", "#a86040", 2) + glint("M178 107H298", "#ffd9a0") + "".join(shape(f"M{x} 104h9v42h-9z", "#eeb03c", 1.5) for x in (192, 275)) + shape("M230 112H246V128H230Z", "#eeb03c") + rod("M238 118v5", INK, 3))


def workshop(s):
    s.add(shape("M172 146V112H184V146ZM292 146V112H304V146Z", "#7a4a30", 2) + shape("M160 104H312V115H160Z", "#b07a4c", 2) + glint("M162 107H310"))
    s.put("icons/anvil.svg", 264, 65, .66)
    s.put("icons/hammer.svg", 224, 24, .62)


def cellar(s):
    s.add("".join(barrel(x, y, 21) for x, y in ((186, 125), (230, 125), (274, 125))))


def store(what):
    """The contents of a building by lamplight."""
    s = Screen(f"What lies in the {what.__name__}", W, H)
    s.defs += [L.gradient("wall", [(0, "#241a1a"), (1, "#55392c")]), L.gradient("floor", [(0, "#8a6248"), (1, "#2c1c18")]), L.gradient("dusk", [(0, "#33435a"), (.5, "#a86c60"), (1, "#f7c984")]),
               '<radialGradient id="lamp"><stop stop-color="#ffe0a0" stop-opacity=".85"/><stop offset=".4" stop-color="#ffae50" stop-opacity=".36"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>']
    s.add(f'<path d="M0 0H{W}V{H}H0Z" fill="url(#wall)"/>{boards(W, 126, 3, 32)}<path d="M0 124H{W}V{H}H0Z" fill="url(#floor)"/><path d="M0 124H{W}" stroke="#e0a878" stroke-opacity=".6"/>')
    s.add(shape(f"M-4-4H{W + 4}V12H-4Z", "#7a4a30", 2) + glint(f"M0 9.5H{W}", "#e0a878", 1, .6) + lamp(158, 34, .8))
    s.add(shape("M36 24H100V72H36Z", "#8a5638", 2) + shape("M42 30H94V66H42Z", "url(#dusk)") + '<path d="M42 60l14-12 9 6 13-12 16 14v10h-52z" fill="#5c4450"/>' + rod("M68 28V68M40 48H96", INK, 5.4) + rod("M68 28V68M40 48H96", "#8a5638", 3) + glint("M37.5 71V25.5H99", "#ffd9a0"))
    s.add(f'<ellipse cx="70" cy="146" rx="74" ry="9" fill="{INK}" opacity=".4"/><ellipse cx="236" cy="146" rx="86" ry="9" fill="{INK}" opacity=".45"/>')
    if what != quarry:
        for x, y in ((22, 76), (66, 82)):
            s.put("icons/banner.svg", x, y, 1.05)
    what(s)
    s.add(cat(200, 104))
    save(s, f"loot-{what.__name__}")


if __name__ == "__main__":
    for building in (keep, quarry, workshop, cellar):
        store(building)
