"""Cloths for goods that are new, popular or cheaper, and the background of the daily offer. Run it to draw them into content/Img/store."""
from folders import IMG, write
from skin import INK

CLOTHS = {
    "new": ("What is new", "#2f6a78", "#17404c", "M20 11L23 19.5 32 20 25 25.5 27.5 34 20 29 12.5 34 15 25.5 8 20 17 19.5Z"),
    "hot": ("What many buy", "#b8402a", "#6c1c14", "M20 8Q24 15 29 20Q33 27 28 32Q24 36 20 36Q13 36 11 30Q9 24 14 19Q14 23 17 24Q15 15 20 8Z"),
    "less": ("What costs less now", "#b07a2c", "#6a4014", "M12 12A4.4 4.4 0 1 0 12.1 12ZM27 25A4.4 4.4 0 1 0 27.1 25ZM27.5 10.5L30.5 12.5 13 35.5 10 33.5Z"),
}
RAYS = ((-.9, -.44, -.75, -.66), (-.5, -.87, -.28, -.96), (0, -1, .2, -.98), (.45, -.89, .64, -.77), (.85, -.53, .95, -.3), (1, 0, .98, .22), (-1, -.05, -.98, .2), (-.9, .44, -.77, .64), (.82, .57, .66, .75), (.3, .95, .1, .99), (-.45, .89, -.62, .78))


def cloth(light, dark, sign, sway):
    """A cloth that hangs from a rod and swings to either side."""
    foot = f"M4 2H36L{36 + sway} 46L{20 + sway} 40 {4 + sway} 46Z"
    hem = f"M6.5 5L{6.5 + sway} 42L{20 + sway} 37 {33.5 + sway} 42L33.5 5"
    return (f'<linearGradient id="cloth" x1="0" y1="0" x2="1" y2="1"><stop stop-color="{light}"/><stop offset="1" stop-color="{dark}"/></linearGradient><path d="{foot}" fill="{INK}" stroke="{INK}" stroke-width="3" stroke-linejoin="round"/><path d="{foot}" fill="url(#cloth)"/>'
            f'<path d="{hem}" fill="none" stroke="#ffe3a0" stroke-opacity=".45"/><g transform="translate({sway / 2} 0)"><path d="{sign}" fill="{INK}" stroke="{INK}" stroke-width="3" stroke-linejoin="round"/><path d="{sign}" fill="#ffe9b4"/></g><path d="M1 0H39V5H1Z" fill="{INK}"/><path d="M2 1H38V4H2Z" fill="#c8984e"/><path d="M2 1.5H38" stroke="#ffe3a0"/>')


def wall(w, h, x, y):
    """Lamplight in rays around the item."""
    rays = "".join(f"M{x} {y}L{x + 260 * a:.0f} {y + 260 * b:.0f}L{x + 260 * c:.0f} {y + 260 * d:.0f}Z" for a, b, c, d in RAYS)
    return (f'<defs><radialGradient id="wall" cx=".5" cy=".46" r=".75"><stop stop-color="#c87a34"/><stop offset=".45" stop-color="#7a3a20"/><stop offset="1" stop-color="#2a1410"/></radialGradient>'
            f'<radialGradient id="halo"><stop stop-color="#fff0b8" stop-opacity=".9"/><stop offset=".4" stop-color="#ffb850" stop-opacity=".42"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient><clipPath id="in"><path d="M0 0H{w}V{h}H0Z"/></clipPath></defs>'
            f'<g clip-path="url(#in)"><path d="M0 0H{w}V{h}H0Z" fill="url(#wall)"/><circle cx="{x}" cy="{y}" r="150" fill="url(#halo)" opacity=".85"/><path d="{rays}" fill="#ffe3a0" opacity=".2"/></g>')


def picture(name, title, w, h, body):
    write(IMG / "store" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n{body}\n</svg>\n')


if __name__ == "__main__":
    for name, (title, light, dark, sign) in CLOTHS.items():
        for number, sway in enumerate((-1, 1), 1):
            picture(f"cloth-{name}-{number}", title, 40, 48, cloth(light, dark, sign, sway))
    picture("wall", "Behind the offer of the day", 316, 296, wall(316, 296, 158, 136))
