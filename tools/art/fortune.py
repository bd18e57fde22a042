"""The two wheels in a guild's yard. The first shows what the guild wins, the second how many times.

Only the disc turns, so that the light always comes from the upper left. The light on the winning field reaches ten degrees to either side of
the pointer, because a wheel rarely stops in the middle of a field. Run it to draw everything into content/Img/wheel.
"""
from math import cos, radians, sin
from building import INK, mix, n
from folders import IMG
from letters import GOLD, words
from screen import Screen
from skin import GRADES, fade, spot

R, HUB, ROOM = 182, 50, 220                              # radius of the disc and of its boss, and from the middle to the edge of the rim's picture
GOODS = (("icons/silver", "#2f5f86"), ("Item/morale", "#b07a2c"), ("icons/iron", "#3f6a4e"))        # clockwise from the top, when the wheel has not been turned
LUCK = ((50, "Item/rice-barge"), (20, "Item/rice-cart"), (10, "Item/chest-iron"), (5, "Item/chest-small"), (3, "Item/parcel"), (2, "Item/pouch"), (1, "Item/thimble"))
WHEELS = (322, 288), (830, 288)                          # the middles of the wheels on the screen
DEFS = [fade("brass", (0, "#ffe3a0"), (.4, "#c8984e"), (1, "#6e4a22"), diagonal=True), spot("spark", "#ffc060", .75)]


def at(r, a):
    """A point of the wheel; angles in degrees, clockwise from the top."""
    return f"{n(r * sin(radians(a)))} {n(-r * cos(radians(a)))}"


def field(a, b, r=R, inner=0):
    return f"M{at(inner, a)}L{at(r, a)}A{r} {r} 0 0 1 {at(r, b)}L{at(inner, b)}" + (f"A{inner} {inner} 0 0 0 {at(inner, a)}Z" if inner else "Z")


def number(value, size):
    """A number, centred on its position."""
    _, end = words(str(value), 0, 0, size, GOLD)
    drawing, _ = words(str(value), -end / 2, -size / 2, size, GOLD, pen=22, edge=14)
    return drawing


def drawing(title, size):
    """An empty picture whose origin is the middle of the wheel."""
    s = Screen(title, size, size)
    s.defs += DEFS
    s.add(f'<g transform="translate({size // 2} {size // 2})">')
    return s


def save(s, name):
    s.add("</g>")
    s.save(IMG / "wheel" / f"{name}.svg")


def disc(name, title, fields):
    """The disc that turns, with a picture on each field and brass between the fields."""
    s, part, few = drawing(title, 2 * R), 360 / len(fields), len(fields) < 4
    for i, (_, colour) in enumerate(fields):
        s.defs.append(f'<radialGradient id="field{i}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{R}"><stop offset=".25" stop-color="{mix(colour, INK, .7)}"/><stop offset=".95" stop-color="{colour}"/></radialGradient>')
        a, b = (i - .5) * part, (i + .5) * part
        rays = "".join(field(a + part * k / 6, a + part * (k + 1) / 6, R - 8, 56) for k in (1, 3, 5)) if few else ""
        s.add(f'<path d="{field(a, b)}" fill="url(#field{i})"/><path d="{rays}" fill="#fff0d0" opacity=".05"/><path d="{field(a + 2.5, b - 2.5, R - 7, 60)}" fill="none" stroke="#ffe3a0" stroke-opacity=".3" stroke-width="1.2"/>')
    for i, (what, _) in enumerate(fields):
        s.add(f'<g transform="rotate({n(i * part)}) translate(0 {-118 if few else -150})">')
        if few:
            s.put(f"{what}.svg", -54, -54, 1.7)
            for side in (-1, 1):
                s.put(f"{what}.svg", side * 86 - 21, 12, .66)
        else:
            value, vessel = what
            s.add(number(value, 30))
            s.put(f"{vessel}.svg", -22, 24, .7)
        s.add("</g>")
    for i in range(len(fields)):
        s.add(f'<g transform="rotate({n((i + .5) * part)})"><path d="M0-{HUB}V-{R}" stroke="{INK}" stroke-width="8"/><path d="M0-{HUB}V-{R}" stroke="#c8984e" stroke-width="4.4"/><path d="M-1-{HUB}V-{R}" stroke="#ffe3a0" stroke-width="1.2"/><circle cy="-{R - 7}" r="6.5" fill="#ffe3a0" stroke="{INK}" stroke-width="2"/></g>')
    save(s, name)


def rim():
    """The ring around the disc with its lamps and its shadow."""
    s = drawing("The rim of a wheel", 2 * ROOM)
    s.defs.append(fade("red", (0, "#9a4a34"), (1, "#3f1a12"), diagonal=True))
    s.add(f'<circle cx="7" cy="10" r="{R + 25}" fill="#0a0605" opacity=".45"/><circle r="{R + 25}" fill="{INK}"/><circle r="{R + 23}" fill="url(#brass)"/><circle r="{R + 20}" fill="{INK}"/><circle r="{R + 18.5}" fill="url(#red)"/><circle r="{R + 3}" fill="{INK}"/>')
    for i in range(24):
        s.add(f'<g transform="translate({at(R + 11, i * 15 + 7.5)})"><circle r="15" fill="url(#spark)"/><circle r="4.6" fill="#ffb850" stroke="{INK}" stroke-width="1.5"/><circle cx="-.8" cy="-.8" r="2.2" fill="#fff0b8"/></g>')
    save(s, "rim")


def boss():
    """Drawn over the disc while it turns: a sheen, and a boss without text."""
    s = drawing("The boss of a wheel", 2 * R + 6)
    s.defs.append(fade("sheen", (0, "#fff0d0", .1), (.4, "#fff0d0", 0), (1, "#0a0605", .34), diagonal=True))
    s.add(f'<circle r="{R}" fill="url(#sheen)"/><circle r="{R + 1.5}" fill="none" stroke="url(#brass)" stroke-width="3"/><circle cx="3" cy="5" r="{HUB + 4}" fill="{INK}" opacity=".5"/><circle r="{HUB + 3}" fill="{INK}"/><circle r="{HUB}" fill="url(#brass)"/>'
          f'<circle r="{HUB - 10}" fill="none" stroke="#6e4a22" stroke-width="2"/><circle r="{HUB - 8.5}" fill="none" stroke="#ffe3a0" stroke-opacity=".6"/><circle r="9" fill="#8a5a2c" stroke="{INK}" stroke-width="2"/><path d="M-5-4A6.4 6.4 0 0 1 3-5.600" fill="none" stroke="#ffe3a0" stroke-width="1.8" stroke-linecap="round"/>')
    save(s, "boss")


def won(name, title, what):
    """Light below the pointer, and the prize in the boss."""
    s = drawing(title, 2 * R)
    s.defs += ['<radialGradient id="lining"><stop stop-color="#5c3a1c"/><stop offset="1" stop-color="#12181a"/></radialGradient>',
               f'<linearGradient id="beam" gradientUnits="userSpaceOnUse" x1="0" y1="-{R}" x2="0" y2="0"><stop stop-color="#fff0b8" stop-opacity=".42"/><stop offset="1" stop-color="#ffb850" stop-opacity=".03"/></linearGradient>']
    s.add("".join(f'<path d="{field(-a, a, R - 2)}" fill="url(#beam)"/>' for a in (10, 5)))
    s.add(f'<circle r="{HUB + 50}" fill="url(#spark)"/><path d="{"".join(f"M{at(HUB, a - 7)}L{at(HUB + 20, a)}L{at(HUB, a + 7)}Z" for a in range(0, 360, 20))}" fill="#ffd070" stroke="{INK}" stroke-width="1.5"/><circle r="{HUB + 3}" fill="{INK}"/><circle r="{HUB}" fill="url(#brass)"/><circle r="{HUB - 6}" fill="{INK}"/><circle r="{HUB - 7.5}" fill="url(#lining)"/>')
    if isinstance(what, int):
        s.add(number(what, 36))
    else:
        s.put(f"{what}.svg", -32, -32)
    save(s, name)


def pointer():
    s = Screen("What a wheel points to", 72, 72)
    s.defs += DEFS
    tip = "M-30-26H30L24-8H14L0 34L-14-8H-24Z"
    s.add(f'<g transform="translate(36 32)"><path d="{tip}" fill="{INK}" stroke="{INK}" stroke-width="6" stroke-linejoin="round"/><path d="{tip}" fill="url(#brass)"/><path d="M-28-24.500H27M-12-8L0 30" stroke="#fff3da" stroke-width="1.8" fill="none"/>'
          f'<circle cy="-16" r="6" fill="#a93626" stroke="{INK}" stroke-width="2"/><circle cx="-1.6" cy="-17.6" r="1.8" fill="#ffd0b0"/></g>')
    s.save(IMG / "wheel" / "pointer.svg")


def garland(s, x1, x2, y, sag, count):
    """Paper lanterns on a rope."""
    rope = f"M{x1} {y}Q{(x1 + x2) / 2} {y + 2 * sag} {x2} {y}"
    s.add(f'<path d="{rope}" fill="none" stroke="{INK}" stroke-width="3"/><path d="{rope}" fill="none" stroke="#b98a4a"/>')
    for i in range(1, count + 1):
        t = i / (count + 1)
        s.add(f'<g transform="translate({n(x1 + (x2 - x1) * t)} {n(y + 4 * sag * t * (1 - t))})"><circle cy="18" r="44" fill="url(#spark)" opacity=".8"/><path d="M0 0V6M0 32V42" stroke="{INK}" stroke-width="2"/><path d="M-7 6H7Q16 18 7 31H-7Q-16 18-7 6Z" fill="{"#d8502c" if i % 2 else "#ffb850"}" stroke="{INK}" stroke-width="2"/>'
              f'<path d="M-4 8Q-9 18-4 29M4 8Q9 18 4 29" fill="none" stroke="{"#ffae70" if i % 2 else "#fff0b8"}" stroke-width="2"/><path d="M-7 6H7M-7 31H7" stroke="#6e4a22" stroke-width="3"/></g>')


def evening():
    """The background of the wheels: the yard at night, with lanterns, and the stands of the wheels."""
    s = Screen("The evening around the wheels")
    s.defs += DEFS
    s.add('<path d="M0 0H1152V720H0Z" fill="#070a12" opacity=".5"/>')
    garland(s, -30, 576, -8, 30, 6)
    garland(s, 576, 1182, -8, 30, 6)
    for x, y in WHEELS:
        s.add(f'<path d="M{x - 14} {y}L{x - 128} {y + 300}H{x - 92}L{x + 14} {y}ZM{x + 14} {y}L{x + 128} {y + 300}H{x + 92}L{x - 14} {y}Z" fill="#7a4a32" stroke="{INK}" stroke-width="3"/><path d="M{x - 10} {y + 10}L{x - 122} {y + 300}M{x + 6} {y + 40}L{x + 98} {y + 300}" stroke="#d89a64" stroke-width="2"/>')
    s.add(f'<path d="M562 274l28 28M590 274l-28 28" stroke="{INK}" stroke-width="15"/><path d="M562 274l28 28M590 274l-28 28" stroke="url(#brass)" stroke-width="8"/>')
    s.save(IMG / "wheel" / "evening.svg")


if __name__ == "__main__":
    disc("goods", "What the guild gets", GOODS)
    disc("luck", "How many times it gets it", [(what, mix(colour, INK, .38)) for what, colour in zip(LUCK, reversed(GRADES))])
    rim()
    boss()
    pointer()
    evening()
    for place, (what, _) in enumerate(GOODS, 1):
        won(f"goods-{place}", f"What was won: {what.rpartition('/')[2]}", what)
    for place, (value, _) in enumerate(LUCK, 1):
        won(f"luck-{place}", f"{value} times as much", value)
