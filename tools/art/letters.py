"""Drawn lettering for the few words and numbers that are pictures: those of the battle, the store and the title. Run it to draw them.

A letter is the path of a broad chisel, on a field 100 high. Its corners are cut like those of the windows.
"""
import re

from building import n
from folders import IMG, write
from printed import printed
from skin import INK, cut

BOWL = "M14 0H42L56 14V86L42 100H14L0 86V14Z"
GLYPHS = {                                               # width, path
    "0": (56, BOWL), "1": (26, "M2 18L24 0V100"), "2": (56, "M0 22V14L14 0H42L56 14V36L2 92V100H58"), "3": (56, "M0 14L14 0H42L56 14V36L42 48H20M42 48L56 60V86L42 100H14L0 86"),
    "4": (60, "M46 100V0L0 64V72H62"), "5": (56, "M54 0H4V44H42L56 58V86L42 100H14L0 88"), "6": (56, "M52 8L42 0H14L0 14V86L14 100H42L56 86V58L42 44H2"), "7": (56, "M0 0H56V10L20 100"),
    "8": (56, "M15 0H41L53 12V36L41 48H15L3 36V12ZM14 48H42L56 62V86L42 100H14L0 86V62Z"), "9": (56, "M54 56H14L0 42V14L14 0H42L56 14V86L42 100H14L4 92"),
    "%": (72, "M2 2H22V26H2ZM62 0L10 100M50 74H70V98H50Z"), "-": (34, "M0 52H34"), "+": (46, "M0 52H46M23 29V75"), "!": (0, "M0 0V64M0 88V100"), " ": (26, ""),
    "A": (58, "M0 100V32L29 0L58 32V100M0 64H58"), "B": (56, "M0 0H40L52 12V36L40 48H0M40 48L56 62V86L42 100H0V0"), "C": (54, "M54 20V14L40 0H14L0 14V86L14 100H40L54 86V80"), "D": (56, "M0 0H36L56 20V80L36 100H0Z"),
    "E": (48, "M50 0H0V100H50M0 49H40"), "F": (48, "M50 0H0V100M0 49H40"), "G": (56, "M56 18V14L42 0H14L0 14V86L14 100H42L56 86V54H32"), "H": (56, "M0 0V100M56 0V100M0 50H56"), "I": (0, "M0 0V100"), "J": (44, "M44 0V86L30 100H14L0 86V76"),
    "K": (54, "M0 0V100M54 0L6 51L56 100"), "L": (48, "M0 0V100H50"), "M": (74, "M0 100V0L37 48L74 0V100"), "N": (58, "M0 100V0L58 100V0"), "O": (56, BOWL), "P": (54, "M0 100V0H40L54 14V42L40 56H0"), "Q": (56, BOWL + "M34 74L60 104"),
    "R": (54, "M0 100V0H40L54 14V40L40 54H0M28 54L56 100"), "S": (54, "M54 18V14L40 0H14L0 14V36L14 48H40L54 62V86L40 100H14L0 86V82"), "T": (60, "M0 0H60M30 0V100"), "U": (56, "M0 0V86L14 100H42L56 86V0"), "V": (58, "M0 0L29 100L58 0"),
    "W": (80, "M0 0L18 100L40 30L62 100L80 0"), "X": (56, "M0 0L56 100M56 0L0 100"), "Y": (58, "M0 0L29 50L58 0M29 50V100"), "Z": (54, "M0 0H54V8L0 92V100H54"),
}
GOLD, HURT, HEAL, STEEL, EMBER = ("#fffbe0", "#f2b64c", "#a8602a"), ("#fff0b8", "#ff9a3c", "#d8452c"), ("#f4ffd0", "#8fce4a", "#2f7a34"), ("#ffffff", "#b8ccd8", "#4f6c84"), ("#ffe0b0", "#f0603c", "#8a1c1c")


def bent(way):
    """The path with round corners instead of cut ones, which look bad in small words."""
    out, x, y, last = "", 0, 0, ""
    steps = re.findall(r"([MLHVZ])([^MLHVZ]*)", way)
    for i, (kind, numbers) in enumerate(steps):
        if kind == "Z":
            numbers, closes = start, True
        else:
            closes = False
        at = [float(v) for v in numbers.split()]
        to = (at[0], y) if kind == "H" else (x, at[0]) if kind == "V" else tuple(at)
        if kind == "M":
            start = numbers
        follows = steps[i + 1][0] if i + 1 < len(steps) else ""
        if kind in "LZ" and 0 < abs(to[0] - x) <= 20 and 0 < abs(to[1] - y) <= 20 and (last in "HV" or follows in ("H", "V")):
            corner = (to[0], y) if last == "H" or last != "V" and follows == "V" else (x, to[1])
            out += f"Q{n(corner[0])} {n(corner[1])} {n(to[0])} {n(to[1])}"
        elif not closes:
            out += kind + numbers
        out += "Z" if closes else ""
        (x, y), last = to, kind
    return out


def words(text, x, y, height, colours, pen=20, edge=12, small=False):
    """Draws words from x on, with their upper edge at y. Returns the drawing and the x of its end."""
    k, out, at, join = height / 100, "", x, "round" if small else "bevel"
    for letter in text:
        width, way = GLYPHS[letter]
        way = bent(way) if small else way
        if way:
            out += f'<path d="{way}" transform="translate({n(at)} {n(y)}) scale({k:.3g})"/>'
        at += (width + pen * 1.6) * k
    key = "w" + "".join(c for c in text if c.isalnum())
    a, b, c = colours
    return (f'<defs><linearGradient id="{key}f" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="100"><stop offset=".05" stop-color="{a}"/><stop offset=".5" stop-color="{b}"/><stop offset="1" stop-color="{c}"/></linearGradient>'
            f'<g id="{key}" fill="none" stroke-linejoin="{join}" stroke-linecap="square">{out}</g></defs>'
            f'<use href="#{key}" stroke="{INK}" stroke-width="{pen + edge * 2}"/><use href="#{key}" stroke="{c}" stroke-width="{pen + 3}" transform="translate(0 {n(3 * k)})"/><use href="#{key}" stroke="url(#{key}f)" stroke-width="{pen}"/>'), at - pen * 1.6 * k


def picture(folder, name, title, text, height, colours, pad=12, edge=12, pen=20, small=False):
    """A picture that contains only words, in their size."""
    drawing, end = words(text, pad, pad, height, colours, pen, edge, small)
    w, h = int(end + pad + .9), height + 2 * pad
    write(IMG / folder / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n{drawing}\n</svg>\n')


def notice():
    """The copyright notice."""
    drawing, _ = printed("\u00a9 Larkon", 3, 12, 11, "#dac2a4")
    write(IMG / "title" / "notice.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 308 16" width="308" height="16">\n<title>Rights notice</title>\n{drawing}\n</svg>\n')


def ages():
    """The age rating."""
    width, text = 278, "Suitable for ages 12 and over"
    _, end = printed(text, 0, 19, 14, "#f0dcb4", bold=True)
    drawing, _ = printed(text, (width - end) / 2, 19, 14, "#f0dcb4", bold=True)
    write(IMG / "title" / "rating-text.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} 29" width="{width}" height="29">\n<title>For ages from twelve</title>\n{drawing}\n</svg>\n')


def plaque(name, title, colours, pattern=""):
    """The background for one word about a realm, which the game writes on it."""
    a, b = colours
    write(IMG / "title" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 24" width="64" height="24">\n<title>{title}</title>\n<defs><linearGradient id="face" x1="0" y1="0" x2="0" y2="1"><stop stop-color="{a}"/><stop offset="1" stop-color="{b}"/></linearGradient></defs>\n'
          f'<path d="{cut(0, 0, 64, 24, 6)}" fill="{INK}"/><path d="{cut(1, 1, 62, 22, 5.6)}" fill="#c8984e"/><path d="{cut(2, 2, 60, 20, 5.2)}" fill="{INK}"/><path d="{cut(3, 3, 58, 18, 4.8)}" fill="url(#face)"/><path d="M9 3.5H55" stroke="#fff" stroke-opacity=".35"/>{pattern}\n</svg>\n')


if __name__ == "__main__":
    for digit in "0123456789":
        picture("battle", f"hurt-{digit}", f"Damage {digit}", digit, 46, HURT, 14)
        picture("battle", f"heal-{digit}", f"Healing {digit}", digit, 46, HEAL, 14)
    for file, text, colours in (("critical", "CRITICAL HIT", EMBER), ("dodged", "DODGED", STEEL), ("shielded", "SHIELDED", STEEL)):
        picture("battle", file, text.capitalize(), text, 32, colours, 8)
    for file, text, colours in (("guard", "GUARD", STEEL), ("barred", "BARRED", GOLD), ("barred-effect", "NO EFFECT", STEEL), ("rally", "RALLY", GOLD), ("rally-left", "RALLY", STEEL), ("rally-right", "RALLY", EMBER),
                                ("help-left", "HELP ARRIVES", STEEL), ("help-right", "HELP ARRIVES", EMBER), ("lord", "THE LORD DEFENDS", GOLD)):
        picture("battle", file, text.capitalize(), text, 44, colours)
    picture("battle", "victory", "Victory", "VICTORY", 40, GOLD, 13)
    picture("battle", "versus", "Vs", "VS", 90, GOLD, 22, 6)
    for percent in (10, 20, 30):
        picture("store", f"sale-{percent}", f"{percent} percent less", f"-{percent}%", 18, HURT, 7)
    picture("store", "sale", "On sale", "SALE", 18, HURT, 7)
    picture("title", "rating", "For ages from twelve", "12+", 34, GOLD, 12, 9, small=True)
    ages()
    notice()
    plaque("realm-new", "A new realm", ("#5f9a3c", "#24481f"))
    plaque("realm-busy", "A lively realm", ("#d8603c", "#6a1c14"))
    plaque("realm-waiting", "A realm that is closed for now", ("#5c5048", "#28211d"))
