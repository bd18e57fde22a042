"""Text as outlines, for small pictures. Needs fonttools and DejaVu Sans."""
from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.ttLib import TTFont

from building import n
from skin import INK

FONTS = "/usr/share/fonts/truetype/dejavu/"


def printed(text, x, baseline, size, colour, bold=False, edge=3):
    """One line with a dark edge. Returns the drawing and the x of its end."""
    font = TTFont(f"{FONTS}DejaVuSans{'-Bold' if bold else ''}.ttf")
    glyphs, names, k, out = font.getGlyphSet(), font.getBestCmap(), size / font["head"].unitsPerEm, ""
    for letter in text:
        pen = SVGPathPen(glyphs, ntos=lambda v: n(v))
        glyph = glyphs[names[ord(letter)]]
        glyph.draw(pen)
        if pen.getCommands():
            out += f'<path d="{pen.getCommands()}" transform="translate({n(x)} {n(baseline)}) scale({k:.4g} -{k:.4g})"/>'
        x += glyph.width * k
    return (f'<defs><g id="line">{out}</g></defs>'
            f'<use href="#line" fill="{INK}" stroke="{INK}" stroke-width="{n(edge / k)}" stroke-linejoin="round"/><use href="#line" fill="{colour}"/>'), x
