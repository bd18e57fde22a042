"""Gems. Each colour has its own cut and two shades, each grade its own setting. Run it to draw them into content/Img/Item."""
from icon import INK, MATERIALS, disc, dot, fill, line, save, sparkle

CUTS = {                                                 # stone: title, outline, table (the flat top), edges between them
    "ruby": ("Ruby", "M22 8H42L56 22V42L42 56H22L8 42V22Z", "M26 18H38L46 26V38L38 46H26L18 38V26Z", "M22 8L26 18M42 8L38 18M56 22L46 26M56 42L46 38M42 56L38 46M22 56L26 46M8 42L18 38M8 22L18 26"),
    "emerald": ("Emerald", "M18 5H46L54 13V51L46 59H18L10 51V13Z", "M24 17H40L42 19V45L40 47H24L22 45V19Z", "M18 5L24 17M46 5L40 17M54 13L42 19M54 51L42 45M46 59L40 47M18 59L24 47M10 51L22 45M10 13L22 19"),
    "sapphire": ("Sapphire", "M18 10H46L60 24L32 58L4 24Z", "M22 12H42L49 23H15Z", "M4 24H60M15 23L32 57L49 23M24 24L32 57L40 24M22 12L15 23M42 12L49 23M32 12V23"),
    "topaz": ("Topaz", "M32 4Q42 18 50 30Q56 42 47 52Q40 59 32 59T17 52Q8 42 14 30Q22 18 32 4Z", "M32 22Q38 30 41 37Q43 47 32 48Q21 47 23 37Q26 30 32 22Z", "M32 4V22M14 30L24 36M50 30L40 36M17 52L25 45M47 52L39 45M32 59V48"),
    "amethyst": ("Amethyst", "M32 4L58 48L50 58H14L6 48Z", "M32 22L44 43L41 47H23L20 43Z", "M32 4V22M58 48L44 43M50 58L41 47M14 58L23 47M6 48L20 43"),
    "opal": ("Opal", "M32 10Q60 10 60 32T32 54T4 32T32 10Z", "M32 20Q48 20 48 32T32 44T16 32T32 20Z", ""),
}
RAYS = "M32 1L38 11L50 5L50 18L62 20L55 31L63 42L51 45L50 58L38 53L32 63L26 53L14 58L13 45L1 42L9 31L2 20L14 18L14 5L26 11Z"

SHADES = {                                               # for the second series of each colour
    "ruby-dark": "#d88a98 #8c1636 #36061a", "emerald-pale": "#f4fff0 #a4dcb4 #4c8c6c", "sapphire-dark": "#8ca8e4 #26489c #0c1a48",
    "topaz-pale": "#fffbe4 #f4e0a0 #ac8a48", "amethyst-pale": "#fceeff #d4b0ea #7e5c9e", "opal-dark": "#b4c0d4 #566278 #1c2232"}
MATERIALS |= SHADES | {"rock": "#c4b0a0 #7e6c66 #3c3238"}
STUDS = {"ruby": ((15, 15), (49, 15), (49, 49), (15, 49)), "emerald": ((14, 9), (50, 9), (50, 55), (14, 55)), "sapphire": ((11, 17), (53, 17), (32, 57)),
         "topaz": ((32, 7), (13, 42), (51, 42)), "amethyst": ((32, 7), (9, 53), (55, 53)), "opal": ((12, 16), (52, 16), (52, 48), (12, 48))}          # of a pure stone's setting
ROCK = "M3 42L11 33L20 38L31 33L44 39L54 32L61 43L56 58L40 62L12 60Z"


def stone(name):
    """The stone alone: its outline, and what is drawn over it."""
    cut = name.split("-")[0]
    _, outline, table, edges = CUTS[cut]
    low = MATERIALS[name].split()[2]
    colours = dot(40, 37, 5, "emerald") + dot(24, 36, 4, "amethyst") + dot(34, 27, 3.5, "amber") + dot(17, 30, 3, "sapphire") if cut == "opal" else ""
    glint = {"ruby": "M13 37V24L24 13H36", "emerald": "M14.5 46V15L19.5 9.5H40", "sapphire": "M9 23L19.5 13H39", "topaz": "M18 33Q24 21 31 11.5", "amethyst": "M12 46L30.5 14", "opal": "M9 30Q11 16 29 14.5"}[cut]
    return outline, colours + fill(table, "#fff", .26) + line(table + edges, low, 1.3, .65) + line(glint, "#fff", 2)


def small(name, zoom, y=0):
    """The stone as a part of another picture."""
    outline, top = stone(name)
    return f'<g transform="translate({32 - 32 * zoom:.1f} {32 - 32 * zoom + y:.1f}) scale({zoom})">{fill(outline, INK, 1, INK, 6)}{fill(outline, name)}{top}</g>'


for name in [*CUTS, *SHADES]:
    title = " ".join(reversed(name.split("-"))).capitalize()
    outline, top = stone(name)
    save("Item", f"gem-{name}-10", f"Rough {title.lower()}", [("rock", ROCK)],
         small(name, .74, -5) + fill(ROCK, "rock", 1, INK, 2) + line("M6 42.5L11.5 36L20 41L31 36L38 39", "#fff", 1.5, .7) + line("M20 38L24 48L18 59M44 39L40 50L47 60M24 48L40 50", INK, 1.4, .5))
    save("Item", f"gem-{name}-20", f"Cut {title.lower()}", [(name, outline)], top, zoom=.68)
    save("Item", f"gem-{name}-30", f"Clear {title.lower()}", [(name, outline)], top, zoom=.92)
    save("Item", f"gem-{name}-40", f"Bright {title.lower()}", [("steel", outline)], small(name, .74) + sparkle(53, 12, 6), zoom=.98)
    save("Item", f"gem-{name}-50", f"Pure {title.lower()}", [("gold", outline + "".join(disc(x, y, 6) for x, y in STUDS[name.split("-")[0]]))], small(name, .74) + sparkle(53, 11, 7) + sparkle(11, 53, 5), zoom=.94)
    if name in CUTS:
        save("Item", f"gem-{name}-70", f"Peerless {title.lower()}", [("gold", RAYS)], line("M26 13L32 4.5L37 12M16 20L16 8L25 13", "#fffbe0", 1.5) + small(name, .6) + sparkle(51, 12, 5), zoom=.94)
