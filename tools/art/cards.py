"""Cards of commanders and frames around them. Run it to draw them into content/Img/cards."""
from building import mix
from folders import IMG, write
from skin import GLINT, GRADES, INK, cut, fade, spot


def card(name, title, w, h, defs, body):
    write(IMG / "cards" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n<defs>{defs}</defs>\n{body}\n</svg>\n')


def ground(i, colour):
    """The background of a commander who is cut out."""
    deep = mix(colour, "#12181a", .86)
    rays = "".join(f'<path d="M100 120L{x0} {y0}L{x1} {y1}Z"/>' for x0, y0, x1, y1 in ((-40, -60, 10, -60), (70, -60, 110, -60), (170, -60, 230, -60), (260, 20, 260, 80), (-60, 40, -60, 110), (260, 150, 260, 220), (-60, 170, -60, 250)))
    card(f"ground-{i}", f"Card of a commander, step {i}", 200, 240, f'<radialGradient id="glow" cx=".5" cy=".42" r=".75"><stop stop-color="{mix(colour, "#4a3426", .3)}"/><stop offset=".5" stop-color="{mix(colour, "#1a1a1e", .62)}"/><stop offset="1" stop-color="{deep}"/></radialGradient>',
         f'<path d="M0 0H200V240H0Z" fill="url(#glow)"/><g fill="{GLINT}" opacity=".09">{rays}</g><path d="M0 204Q100 176 200 204V240H0Z" fill="{INK}" opacity=".35"/>')


def aura(i, colour):
    """Light that lies over the lower edge of a card."""
    card(f"aura-{i}", f"Light over a card, step {i}", 200, 240, fade("foot", (0, colour, 0), (1, mix(colour, "#ffffff", .2), .55)) + spot("lamp", mix(colour, "#ffffff", .4), .5, cy=1, r=.6),
         f'<path d="M0 150H200V240H0Z" fill="url(#foot)"/><path d="M0 140H200V240H0Z" fill="url(#lamp)"/>' + "".join(f'<path d="M{x} {y}l1.6 3.4 3.4 1.6-3.4 1.6-1.6 3.4-1.6-3.4-3.4-1.6 3.4-1.6z" fill="#fff8dc" opacity=".8"/>' for x, y in ((24, 196), (62, 172), (148, 178), (178, 204), (104, 208))[:i]))


def frame(name, title, colour, inner="", size=96):
    """A frame that is open in the middle."""
    bright, dark = mix(colour, "#ffffff", .45), mix(colour, INK, .55)
    rim = fade("rim", (0, bright), (.4, colour), (1, dark), diagonal=True)
    s = size
    body = (f'<path fill-rule="evenodd" d="{cut(0, 0, s, s, 8)}{cut(6, 6, s - 12, s - 12, 5)}" fill="{INK}"/><path fill-rule="evenodd" d="{cut(1.5, 1.5, s - 3, s - 3, 7.4)}{cut(4.5, 4.5, s - 9, s - 9, 5.6)}" fill="url(#rim)"/>')
    if inner:
        body += f'<path d="{cut(8, 8, s - 16, s - 16, 5)}" fill="none" stroke="{inner}" stroke-width="2.4" stroke-opacity=".8"/>' + "".join(
            f'<path d="M1.5 26V9L9 1.5H26L18.5 9H12L9 12V18.5Z" fill="{bright}" stroke="{INK}" transform="matrix({1 - 2 * x} 0 0 {1 - 2 * y} {s * x} {s * y})"/>' for x in (0, 1) for y in (0, 1))
    card(name, title, s, s, rim, body)


SIDES = {"left": ("#4f8fc8", "#22323c", "#0d1519"), "right": ("#c8603c", "#3a2620", "#160d0b")}       # the sides of a battle: rim, then two colours of the background


def face(side, acts):
    """A commander's card in a battle without the commander: background, places for the
    portrait at the outer edge and for his soldiers, a strip for the gauges, and the rim."""
    colour, lit, dark = SIDES[side]
    colour = "#f2b64c" if acts else colour
    bright, deep = mix(colour, "#ffffff", .45), mix(colour, INK, .55)
    flip = ' transform="matrix(-1 0 0 1 166 0)"' if side == "right" else ""
    body = (f'<path d="{cut(0, 0, 166, 99, 7)}" fill="{INK}"/><path d="{cut(1, 1, 164, 97, 6.6)}" fill="url(#rim)"/><path d="{cut(3.5, 3.5, 159, 92, 5.4)}" fill="{INK}"/>'
            f'<g{flip}><path d="{cut(4.5, 4.5, 157, 90, 5)}" fill="url(#face)"/><path d="{cut(4.5, 4.5, 157, 90, 5)}" fill="url(#lamp)"/><path d="M92 4.5H128L106 73H74V60Z" fill="{GLINT}" opacity=".045"/><ellipse cx="97" cy="56" rx="22" ry="17" fill="url(#pale)"/><path d="M4.5 73H161.5V89.5L156.5 94.5H9.5L4.5 89.5Z" fill="#07090a" opacity=".62"/>'
            f'<path d="{cut(5, 5, 68, 68, 4.6)}" fill="{INK}"/></g><path d="M6 5.2H160" stroke="#ffdca0" stroke-opacity=".25" fill="none"/>')
    if acts:
        body += "".join(f'<path d="M1 24V7.6L7.6 1H24L17 8H11L8 11V17Z" fill="{bright}" stroke="{INK}" transform="matrix({1 - 2 * x} 0 0 {1 - 2 * y} {166 * x} {99 * y})"/>' for x in (0, 1) for y in (0, 1))
    card(f"{side}{'-acts' if acts else ''}", f"Card of {'the acting commander' if acts else 'a commander'} of the {side} side", 166, 99,
         fade("rim", (0, bright), (.4, colour), (1, deep), diagonal=True) + fade("face", (0, mix(lit, colour, .3 if acts else .08)), (1, dark), diagonal=True) + spot("lamp", "#ffb850" if acts else colour, .55 if acts else .3, .2, .5, .8) + spot("pale", "#e8d0a0", .45), body)


COUNTRIES = ("#8c1c16", "#1c6a2c", "#a0741a", "#7a725e")


def match(side, country):
    """The cloth of a guild in a match against another. It comes in from its side; its leader is shown on the outer half."""
    d = "M0 6H402L440 106 402 206H0Z"
    turn = ' transform="matrix(-1 0 0 1 440 0)"' if side == "right" else ""
    colour = COUNTRIES[country - 1]
    body = (f'<g{turn}><path d="{d}" fill="{INK}" opacity=".5" transform="translate(4 7)"/><path d="{d}" fill="{colour}" stroke="{INK}" stroke-width="8" stroke-linejoin="round"/><path d="{d}" fill="{colour}" stroke="url(#brass)" stroke-width="4" stroke-linejoin="round"/><path d="{d}" fill="url(#fall)"/>'
            f'<path d="M0 16H396L430 106 396 196H0" fill="none" stroke="#ffe3a0" stroke-opacity=".4" stroke-width="1.6"/><path d="M214 8Q232 106 210 204H246Q262 106 250 8ZM338 8Q350 106 334 204H352Q368 106 360 8Z" fill="{INK}" opacity=".16"/></g>')
    defs = (f'<linearGradient id="fall" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff3da" stop-opacity=".24"/><stop offset=".35" stop-color="#fff3da" stop-opacity="0"/><stop offset=".35" stop-color="{INK}" stop-opacity="0"/><stop offset="1" stop-color="{INK}" stop-opacity=".62"/></linearGradient>'
            + fade("brass", (0, "#ffe3a0"), (.4, "#c8984e"), (1, "#6e4a22")))
    write(IMG / "cards" / f"match-{side}-{country}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="-8 0 456 220" width="456" height="220">\n<title>Cloth of a guild in a match, from the {side}, country {country}</title>\n<defs>{defs}</defs>\n{body}\n</svg>\n')


if __name__ == "__main__":
    for i, colour in enumerate(GRADES[:6], 1):
        ground(i, colour)
        aura(i, colour)
    frame("portrait", "Frame of a portrait", "#c8984e")
    frame("portrait-chosen", "Frame of a chosen portrait", "#d8603c", "#ffc85a")
    for side in SIDES:
        for acts in (False, True):
            face(side, acts)
    for country in range(1, 5):
        match("left", country)
        match("right", country)
