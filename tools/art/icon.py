"""Builds icons from a few shapes in the game's materials: see style.md, "Icons".

An icon has a form, given as (material, path) pairs that also make the outline, and details that are drawn over it.
"""
from folders import IMG, write

INK = "#1a0e0a"
MATERIALS = {                                            # lit, own colour, shade
    "gold": "#ffe9a3 #eeb03c #99581a", "steel": "#eef4f2 #a9b8bd #52636f", "red": "#e57a55 #a93626 #5c1a15", "wood": "#d59a62 #8f5531 #4b2a1e",
    "paper": "#fff4d8 #e8d0a2 #b38c5c", "bone": "#fffaea #ecdcb4 #b99a62", "iron": "#9aa6ae #57646d #262f36", "lacquer": "#8a6a54 #4c352a #221510",
    "blue": "#a8d4e2 #4d8aa6 #1f4258", "green": "#bcd88c #62934c #2a5238", "violet": "#dcb8e4 #8f5fa4 #4a2a5e", "jade": "#c8f2dc #5fb89a #24604f",
    "skin": "#ffdcb2 #e8b080 #b9744e", "fire": "#ffdc6a #f08a34 #b83a1c", "leaf": "#d8d88a #8f9a44 #4a5a26", "straw": "#e8c88a #b48c50 #6a4a2c", "ink": f"{INK} {INK} {INK}",
    "ember": "#ffd9a0 #e8622c #8a1f14", "cloud": "#ffffff #d8e4e8 #8ba0ac", "ruby": "#ff9a88 #cf2c2c #64101c", "topaz": "#fff0a0 #f2b32a #9a5410", "amber": "#fff0a0 #f2b32a #9a5410",
    "sapphire": "#b0e0ff #3a82d8 #143a7c", "emerald": "#c0f4b4 #3aa45a #125232", "amethyst": "#ecc0ff #9a50c8 #43186c", "opal": "#ffffff #dfe8ee #92a4b8", "copper": "#ffd0a4 #c4703c #5e2a1a",
}


def gradient(key, stops, turn=' x1="0" y1="0" x2="1" y2="1"'):
    a, b, c = stops.split()
    return f'<linearGradient id="{key}"{turn}><stop stop-color="{a}"/><stop offset=".5" stop-color="{b}"/><stop offset="1" stop-color="{c}"/></linearGradient>'


def line(d, colour="#fff", width=1.6, opacity=1.0):
    """A line over the form, such as a glint, a joint or a seam."""
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"' + (f' stroke-opacity="{opacity}"' if opacity < 1 else "") + "/>"


def fill(d, colour, opacity=1.0, edge="", width=1.4):
    """An area over the form; colour = a material or a colour."""
    colour = f"url(#{colour})" if colour in MATERIALS else colour
    return f'<path d="{d}" fill="{colour}"' + (f' opacity="{opacity}"' if opacity < 1 else "") + (f' stroke="{edge}" stroke-width="{width}" stroke-linejoin="round"' if edge else "") + "/>"


def shade(d, opacity=.4):
    return fill(d, INK, opacity)


def disc(x, y, r):
    return f"M{x - r} {y}a{r} {r} 0 1 1 {2 * r} 0a{r} {r} 0 1 1 {-2 * r} 0z"


def dot(x, y, r, colour, edge="", width=1.2):
    """A round detail, such as a stud, a bead or an eye."""
    return fill(disc(x, y, r), colour, 1, edge, width)


def sparkle(x, y, r=6, colour="#fff8dc"):
    k = r * .3
    return f'<path d="M{x} {y - r}l{k:.1f} {r - k:.1f} {r - k:.1f} {k:.1f}-{r - k:.1f} {k:.1f}-{k:.1f} {r - k:.1f}-{k:.1f}-{r - k:.1f}-{r - k:.1f}-{k:.1f} {r - k:.1f}-{k:.1f}z" fill="{colour}"/>'


def painted(key, shape, top):
    """An outline, the shapes, and the details over them."""
    body = "\n".join(f'<path d="{d}" fill="url(#{material})"/>' for material, d in shape)
    return (f'<g id="{key}">\n{body}\n</g>', f'<use href="#{key}" fill="{INK}" stroke="{INK}" stroke-width="5" stroke-linejoin="round" stroke-linecap="round"/>\n<use href="#{key}"/>\n'
            + top.replace("/><", "/>\n<"))


def build(title, shape, top="", mark=None, zoom=1.0, size=64):
    """The icon as SVG text; mark = form and details of another icon, drawn small over the lower right corner."""
    form, drawing = painted("shape", shape, top)
    if mark:
        small, over = painted("mark", *mark)
        form, drawing = f"{form}\n{small}", f'{drawing}\n<g transform="translate(29 29) scale(.55)">\n{over}\n</g>'
    if zoom != 1:
        drawing = f'<g transform="translate({size * (1 - zoom) / 2:.1f} {size * (1 - zoom) / 2:.1f}) scale({zoom})">\n{drawing}\n</g>'
    lights = "".join(gradient(m, MATERIALS[m]) for m in MATERIALS if f"url(#{m})" in form + drawing)
    return (f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {size} {size}" width="{size}" height="{size}">\n<title>{title}</title>\n'
            f"<defs>\n{lights}\n{form}\n</defs>\n{drawing}\n</svg>\n")


def save(folder, name, *drawing, **more):
    write(IMG / folder / f"{name}.svg", build(*drawing, **more))
