"""Pictures of particles: weather, sparks, missiles. Run it to draw them into content/Img/particles."""
from folders import IMG, write
from icon import INK, MATERIALS, disc, fill, gradient, line


def particle(name, title, w, h, body):
    lights = "".join(gradient(m, stops) for m, stops in MATERIALS.items() if f"url(#{m})" in body)
    write(IMG / "particles" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n<defs>{lights}</defs>\n{body}\n</svg>\n')


def glow(colour, w, h, core=.95, key="g"):
    return (f'<radialGradient id="{key}"><stop stop-color="#fff" stop-opacity="{core}"/><stop offset=".3" stop-color="{colour}" stop-opacity=".75"/><stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>'
            f'<ellipse cx="{w / 2:g}" cy="{h / 2:g}" rx="{w / 2:g}" ry="{h / 2:g}" fill="url(#{key})"/>')


def puff(colour, light, opacity):
    """A soft cloud of four balls."""
    balls = ((22, 36, 17), (40, 30, 21), (52, 40, 12), (32, 42, 16))
    return ('<filter id="soft" x="-.2" y="-.2" width="1.4" height="1.4"><feGaussianBlur stdDeviation="2.4"/></filter>' + f'<g filter="url(#soft)" opacity="{opacity}">' + "".join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="{colour}"/>' for x, y, r in balls)
            + "".join(f'<circle cx="{x - 3}" cy="{y - 5}" r="{r * .6:.1f}" fill="{light}"/>' for x, y, r in balls) + "</g>")


if __name__ == "__main__":
    for name, colour in (("glow", "#ffb850"), ("glow-red", "#f0603c")):
        particle(name, "Soft light", 32, 32, glow(colour, 32, 32))
    particle("spark", "Spark", 24, 24, '<path d="M12 0L14 10L24 12L14 14L12 24L10 14L0 12L10 10Z" fill="#ffd98e"/><path d="M12 5L13 11L19 12L13 13L12 19L11 13L5 12L11 11Z" fill="#fff"/>')
    particle("ember", "Ember", 12, 12, '<path d="M6 1L10 6L6 11L2 6Z" fill="#ff9a3c"/><path d="M6 3L8 6L6 9L4 6Z" fill="#fff0b8"/>')
    particle("smoke", "Smoke", 72, 64, puff("#5c545c", "#8a8084", .7))
    particle("cloud", "Cloud that drifts over a map", 320, 120, '<filter id="soft" x="-.2" y="-.3" width="1.4" height="1.6"><feGaussianBlur stdDeviation="9"/></filter><g filter="url(#soft)" opacity=".55">' + "".join(
        f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry}" fill="{c}"/>' for x, y, rx, ry, c in ((160, 70, 110, 20, "#8a7a88"), (110, 58, 60, 22, "#e8c8b0"), (190, 52, 70, 26, "#f7dcc0"), (230, 66, 50, 16, "#d8b0a0"))) + "</g>")
    particle("cloud-shadow", "Shadow of a cloud", 320, 120, '<filter id="soft" x="-.2" y="-.3" width="1.4" height="1.6"><feGaussianBlur stdDeviation="12"/></filter><g filter="url(#soft)" opacity=".3" fill="#0a0d14"><ellipse cx="150" cy="60" rx="100" ry="24"/><ellipse cx="200" cy="52" rx="70" ry="26"/></g>')
    particle("snow", "Snowflake", 16, 16, '<g stroke="#fff" stroke-width="1.6" stroke-linecap="round"><path d="M8 1.5V14.5M2.4 4.8L13.6 11.2M2.4 11.2L13.6 4.8"/></g><circle cx="8" cy="8" r="2.4" fill="#fff"/>')
    particle("rain", "Drop of rain", 6, 48, '<linearGradient id="r" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#c8d8e4" stop-opacity="0"/><stop offset="1" stop-color="#e8f2f8" stop-opacity=".8"/></linearGradient><path d="M3 0L4.4 45Q3 48 1.6 45Z" fill="url(#r)"/>')
    bolt = "M46 0L30 46L42 50L20 96L33 100L8 158L26 112L13 107L33 60L20 55L34 0Z"
    particle("lightning", "Lightning", 64, 160, '<filter id="soft" x="-.6" y="-.1" width="2.2" height="1.2"><feGaussianBlur stdDeviation="6"/></filter>'
             f'<path d="{bolt}" fill="#8fb8ff" filter="url(#soft)"/><path d="M30 46L58 74L48 72L60 96L42 74Z" fill="#c8dcff" opacity=".8"/><path d="{bolt}" fill="#f4f8ff"/>')
    particle("ripple", "Ring that a drop leaves on water", 32, 12, '<ellipse cx="16" cy="6" rx="14.5" ry="4.8" fill="none" stroke="#dcecf6" stroke-width="1.6"/>')
    particle("leaf", "Autumn leaf", 24, 24, fill("M3 21Q2 8 14 3Q22 2 21 10Q18 20 6 19Z", "ember", 1, INK, 1) + line("M4 20L17 6", "#5c1a15", 1.2))
    particle("petal", "Petal", 16, 16, fill("M2 13Q2 3 11 2Q15 4 13 10Q9 15 2 13Z", "#f4b8a8", 1, "#b8706c", .8) + line("M4.5 11.5Q7 7 11 4.5", "#fff", 1, .7))
    particle("coin", "Coin", 24, 24, fill(disc(12, 12, 10.5), INK) + fill(disc(12, 12, 9), "gold") + fill("M9.5 9.5H14.5V14.5H9.5Z", INK) + line("M5 10Q6.5 5.5 11 4.5", "#fffbe0", 1.5))
    particle("coin-silver", "Silver coin", 24, 24, fill(disc(12, 12, 10.5), INK) + fill(disc(12, 12, 9), "steel") + fill("M9.5 9.5H14.5V14.5H9.5Z", INK) + line("M5 10Q6.5 5.5 11 4.5", "#fff", 1.5))
    particle("burst", "Where a blow lands", 64, 64, "".join(f'<path d="M32 29.5L{62 - k % 3 * 8} 32L32 34.5Z" fill="#fff0b8" transform="rotate({k * 40 + k % 2 * 9} 32 32)"/>' for k in range(9)) + '<circle cx="32" cy="32" r="11" fill="#ffb850" opacity=".85"/><circle cx="32" cy="32" r="6" fill="#fff"/>')
    particle("leaf-green", "Recovery", 20, 20, fill("M2 18Q2 6 12 2Q19 2 18 9Q15 18 2 18Z", "green", 1, INK, 1) + line("M4 16L14 6", "#f0ffc8", 1.2))
    particle("arrow", "Arrow in flight", 56, 12, line("M10 6H48", INK, 4) + line("M10 6H48", "#c89a64", 2) + fill("M2 6L14 1V11Z", "steel", 1, INK, 1) + fill("M44 6L50 1H55L51 6L55 11H50Z", "red", 1, INK, 1))
    particle("stone", "Stone of a catapult", 32, 32, fill("M4 18L9 6L20 3L29 11L28 23L18 29L8 27Z", "#94857b", 1, INK, 2) + fill("M20 3L29 11L28 23L18 29L17 16Z", "#4a444c") + line("M6.5 17L10.5 7.5L18 5", "#ffe0b8", 1.5))
    particle("fire-pot", "Fire pot in flight", 32, 32, fill("M4 18Q4 8 15 8T27 18T15 29T4 18Z", "lacquer", 1, INK, 2) + fill("M16 9Q16 1 26 1Q23 4 26 6Q30 5 31 8Q28 14 20 12Z", "fire") + line("M7.5 17Q8 12 13 11", "#e8c0a0", 1.6))
