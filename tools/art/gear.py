"""Gear in its seven grades: 10 common, 20 fine, 30 named, 40 rare, 50 legendary, 60 noble, 70 peerless. Run it to draw it into content/Img/Item.

From grade to grade first the outline differs, then the fittings, then the colour.
"""
from icon import INK, disc, dot, fill, line, save, shade, sparkle

DARK, WARM, PALE = "#35100e", "#ffdcae", "#fff3c0"


DRAWN = {}                                               # all drawings by name; dyed.py draws them in other colours


def gear(name, title, shape, *top):
    DRAWN[name] = shape, "".join(top)
    save("Item", name, title, *DRAWN[name], zoom=.95)


# Weapons point from the lower left to the upper right.
gear("weapon-10", "Spear", [("wood", "M36 24L40 28L9 60L5 60L4 55Z"), ("steel", "M60 4L54 24L43 32L32 21L40 10Z")],
     fill("M60 4L54 24L43 32L38 26Z", "#52636f", .6), line("M57 7L38 26", "#3d4d58", 1.4), line("M41 12L35.5 20.5L55 7", "#fff", 1.7), line("M7 56L36 27", WARM, 1.5), line("M34 24L40 30M31 27L37 33", "#a93626", 2.6))
gear("weapon-20", "Sabre", [("steel", "M60 6Q56 34 26 49L19 42Q42 30 48 10Q54 4 60 6Z"), ("gold", "M12 38Q18 33 23 36L31 46Q33 52 27 55Z"), ("wood", "M17 44L24 50L13 60L5 58L6 51Z")],
     fill("M60 6Q56 34 26 49L23 46Q50 32 60 6Z", "#52636f", .65), line("M22 42Q44 30 50 11", "#fff", 1.8), line("M15 38.5L28 53", PALE, 1.5), line("M12 50L17 55M9 53L14 58", "#ffd38a", 1.6))
gear("weapon-30", "Cleaver", [("steel", "M32 12Q46 2 60 6L58 22L52 26L54 32L30 50L20 40Z"), ("gold", "M14 38L20 34L36 50L32 56Z"), ("red", "M18 44L26 52L13 61L5 58L4 51Z")],
     fill("M60 6L58 22L52 26L54 32L30 50L26 46Z", "#52636f", .55), line("M24 39L34 14.5Q45 6 56 8", "#fff", 1.9), dot(46, 18, 3.2, INK), line("M17 38L33 54", PALE, 1.5), line("M13 49L19 55M9 52L14 57", "#ffd0a8", 1.6), line("M40 26L32 36", "#3d4d58", 1.5, .6))
gear("weapon-40", "Glaive", [("wood", "M26 34L30 38L8 61L4 60L4 56Z"), ("steel", "M58 3Q64 22 50 34L34 42L24 32L30 26Q40 26 44 18Q48 8 58 3Z"), ("gold", "M20 34L26 28L38 40L32 46Z"), ("blue", "M21 42Q12 40 6 30Q14 32 22 30L27 36Z")],
     fill("M58 3Q64 22 50 34L34 42L31 38Q52 30 58 3Z", "#52636f", .6), line("M31 29Q42 28 46 19Q50 10 56 6.5", "#fff", 1.8), line("M23 33L33 43", PALE, 1.5), line("M10 33Q17 36 23 35", "#dff2f8", 1.4), line("M7 57L23 41", WARM, 1.5))
gear("weapon-50", "Ember blade", [("ember", "M61 3Q62 12 55 18Q60 20 57 25Q52 24 49 27Q51 32 47 35Q42 33 39 37Q40 42 35 43L28 50L14 36L21 29Q25 28 24 23Q29 24 31 20Q29 15 34 13Q38 15 40 12Q39 7 44 6Q48 11 61 3Z"), ("gold", "M8 32L15 30L34 49L32 56L24 50L14 40Z"), ("red", "M16 43L21 48L11 59L5 58L5 52Z")],
     fill("M58 6L51 20L28 46L18 36L44 13Z", "steel", 1, INK, 1.5), fill("M58 6L51 20L28 46L23 41Z", "#52636f", .6), line("M21 37L45 14.5L54 9", "#fff", 1.8), line("M11 33.5L31 53", PALE, 1.5), dot(21, 42.5, 3.2, "ruby", "#5c1a10"), line("M12 49L16 53", "#ffd38a", 1.7))
gear("weapon-60", "Red lance", [("bone", "M40 18L46 24L12 58L5 60L6 52Z"), ("steel", "M61 3L56 17L47 25L39 17L47 8Z"), ("red", "M34 24L40 30Q50 34 57 30L52 40L59 48Q46 50 36 42L28 36Z"), ("gold", "M31 23L36 18L46 28L41 33Z")],
     line("M10 53L16 59M16 47L22 53M22 41L28 47", "#a93626", 4.2), fill("M61 3L56 17L47 25L43 21Z", "#52636f", .6), line("M41.5 17L48 9.5L57 6", "#fff", 1.6), line("M33.5 23L41 30.5", PALE, 1.4), line("M40 35Q48 39 54 36M36 38Q44 45 53 45", "#ffb58a", 1.4))
gear("weapon-70", "Tide blade", [("sapphire", "M62 2Q60 12 53 16Q56 22 48 26Q50 33 41 35Q42 42 34 44L30 50L16 36L20 32Q21 24 29 25Q31 16 38 18Q42 10 48 13Q53 4 62 2Z"), ("steel", "M6 34Q12 26 19 32L34 47Q40 54 32 60Q32 53 27 50L16 39Q13 34 6 34Z"), ("violet", "M15 44L21 50L12 60L5 60L5 53Z")],
     fill("M62 2Q60 12 53 16Q56 22 48 26Q50 33 41 35Q42 42 34 44L30 50L24 44Q50 24 62 2Z", "#10204c", .55), line("M20 36Q23 28 31 27.5Q34 19 40 20.5Q44 13 50 14.5", "#e0f4ff", 1.7), line("M28 41L54 11", "#fff", 1.1, .7), dot(21.5, 42.5, 4, "amethyst", INK), sparkle(20.5, 41, 2.5), line("M11 31.5Q16 31 20 35L33 48", "#fff", 1.3), sparkle(50, 34, 4))

# Weapons of commanders who fight with ruses.
gear("ruse-10", "Paper fan", [("bone", "M30 56L3 30Q8 14 22 9Q36 4 50 12Q60 18 61 28Z"), ("wood", "M29 61L16 42Q22 34 32 35Q42 34 46 42L35 61Z")],
     line("M31 56L9 25M31 56L18 13M31 56L30 8M31 56L43 10M31 56L55 19", "#a98a55", 1.4), line("M7 28Q14 14 30 11Q46 9 58 25", "#8f5531", 2), line("M6 27Q12 15 23 11", "#fff", 1.6), dot(32, 57, 3, "gold", INK))
gear("ruse-20", "Harbour lamp", [("gold", "M24 8Q24 2 32 2T40 8V13H35V8Q35 7 32 7T29 8V13H24Z"), ("iron", "M14 22L32 10L50 22V27H14Z"), ("fire", "M17 26H47L44 52H20Z"), ("iron", "M13 51H51L54 60H10Z")],
     line("M25 27L26.5 52M39 27L37.5 52", "#2a1a14", 2.4), fill("M32 30Q39 38 36 45Q34 49 32 49T28 45Q25 38 32 30Z", "#fff6c8"), line("M17 22L32 12.5", "#dfe8ea", 1.6), line("M15 53.5H49", "#dfe8ea", 1.3), line("M20 30L22 48", "#fff3c0", 1.4))
gear("ruse-30", "Stamp and account", [("paper", "M4 22L44 14L52 52L12 60Z"), ("wood", "M40 3Q48 0 52 8Q52 14 48 20L54 24L52 36H34L33 25L41 20Q34 10 40 3Z")],
     line("M11 29L32 25M12 35L30 31.5M14 41L40 36M15 47L43 41.5", "#8d6a3e", 1.8), fill("M33 33H53L52 40H34Z", "red", 1, INK, 1.4), fill("M36 44L45 42.2L46.5 50L37.5 51.8Z", "red", 1, DARK, 1), line("M42 5Q45 3.5 48 6M36 27L50 26", WARM, 1.6), line("M6 23.5L31 18.5", "#fff", 1.4))
gear("ruse-40", "Compass", [("gold", disc(32, 36, 25)), ("gold", "M27 3H37V13H27Z")],
     dot(32, 36, 19.5, "bone", "#5c3210", 1.8), line("M32 19V23M32 49V53M15 36H19M45 36H49", "#8d6a3e", 2), fill("M44 23L36 40L28 32Z", "red", 1, INK, 1.2), fill("M20 49L28 32L36 40Z", "steel", 1, INK, 1.2), dot(32, 36, 2.6, "gold", INK), line("M11 29Q15 17 27 13.5", "#fffbe0", 1.9), line("M30 5.5H35", PALE, 1.3))
gear("ruse-50", "Mirror of the fen", [("gold", "M32 3Q52 3 55 22Q56 40 38 45L37 61H27L26 45Q8 40 9 22Q12 3 32 3Z")],
     fill("M32 9Q47 9 49 22Q50 37 32 39Q14 37 15 22Q17 9 32 9Z", "jade", 1, "#5c3210", 1.8), line("M20 26Q22 15 32 13M24 32L40 15M31 35L46 20", "#fff", 1.8, .85), dot(32, 48.5, 3.4, "ruby", "#5c3210"), line("M12 20Q15 6 30 5.5M30 53V59", "#fffbe0", 1.5), dot(10.5, 22, 2.4, "gold", INK), dot(53.5, 22, 2.4, "gold", INK))
gear("ruse-60", "Gavel of the court", [("wood", "M26 28L32 22L57 47L56 55L50 56Z"), ("bone", "M24 4L40 20L36 26L34 38L28 42L6 22L10 16L20 12Z"), ("gold", "M20 5L26 2L44 20L40 26Z"), ("gold", "M4 20L10 14L28 34L24 41Z"), ("red", "M6 50H34V60H6Z")],
     line("M23 6L39 22M8 19.5L24 36", PALE, 1.5), line("M19 16L33 30", "#fff", 2), line("M34 28L53 47", WARM, 1.6), line("M9 52.5H31", "#ffc09a", 1.5), shade("M34 38L28 42L18 33L28 24Z", .15))
gear("ruse-70", "Globe of stars", [("gold", "M14 50H50L54 60H10Z"), ("gold", "M26 44H38V52H26Z"), ("violet", disc(32, 26, 22))],
     dot(32, 26, 21, "sapphire", "#1c1034", 1.5), shade("M48 12Q56 26 46 41Q38 49 26 46Q46 38 48 12Z", .4), line("M13 34Q32 16 51 20M20 43Q16 22 36 6", "#ffd98e", 1.3, .8), sparkle(24, 20, 5), sparkle(38, 30, 4), sparkle(30, 38, 3), sparkle(42, 16, 3), sparkle(17, 29, 2.5), line("M14 20Q18 9 28 7", "#fff", 2), line("M15 52.5H47", "#fffbe0", 1.5))

COAT = "M20 10L27 6Q32 12 37 6L44 10L59 20L53 33L47 30L49 58Q32 62 15 58L17 30L11 33L5 20Z"
gear("armour-10", "Plain coat", [("wood", COAT)], line("M32 11V59M18 30L22 20M46 30L42 20", DARK, 1.6, .7), line("M28 20H36M28 28H36M28 36H36M28 44H36", "#e8c890", 2), line("M8 20L21 12.5", WARM, 1.7), line("M19 34L18 55", WARM, 1.4), shade("M37 6L44 10L59 20L53 33L47 30L49 58L40 59.5Q44 30 37 6Z", .28))
gear("armour-20", "Padded jacket", [("blue", COAT), ("wood", "M16 40H48V47H16Z")], line("M17 30Q32 34 47 30M16.5 38Q32 42 47.5 38M25 9L24 57M39 9L40 57M17 51Q32 55 47 51", "#16303f", 1.4), line("M8 20L21 12.5", "#dff2f8", 1.7), fill("M28 39H36V48H28Z", "gold", 1, DARK, 1.2), dot(20.5, 24, 1.5, "gold"), dot(43.5, 24, 1.5, "gold"), dot(28.5, 24, 1.5, "gold"), dot(35.5, 24, 1.5, "gold"), shade("M37 6L44 10L59 20L53 33L47 30L49 58L41 59.5Q46 30 37 6Z", .25))
scales = "".join(f"M{x} {y}q3.5 5 7 0" for i, y in enumerate(range(18, 58, 6)) for x in range(16 + i % 2 * 3, 44, 7))
gear("armour-30", "Coat of scales", [("steel", COAT), ("leaf", "M3 19L18 9L24 20L14 34Z"), ("leaf", "M61 19L46 9L40 20L50 34Z")], line(scales, "#34444f", 1.3), fill("M22 9L27 6Q32 12 37 6L42 9Q32 20 22 9Z", "gold", 1, DARK, 1.2), line("M6 20L18 11.5M9 25L20 16", "#fff8c8", 1.6), shade("M44 30H47L49 58Q44 59.5 39 60Z", .3), fill("M16 41H48V46H16Z", "wood", 1, DARK, 1.1))
gear("armour-40", "Breastplate", [("steel", "M18 10L26 6Q32 13 38 6L46 10L50 26Q48 40 50 46Q32 52 14 46Q16 40 14 26Z"), ("blue", "M14 44Q32 50 50 44L54 60Q32 64 10 60Z"), ("steel", "M4 18Q8 8 18 9L17 28L5 30ZM60 18Q56 8 46 9L47 28L59 30Z")],
     line("M32 13V47M20 20Q32 30 44 20M18 36Q32 42 46 36", "#3d4d58", 1.6), line("M18 24Q18 14 25 10.5M7 18Q9 12 15 11.5", "#fff", 2.1), line("M13 52Q32 57 51 52M22 48L20 60M32 50V62M42 48L44 60", "#16303f", 1.3), dot(32, 25, 3.2, "gold", INK), shade("M38 6L46 10L50 26Q48 40 50 46Q44 49 38 49.5Q44 26 38 6Z", .22))
lames = "M19 25H45M18.5 31H45.5M18 37H46"
gear("armour-50", "Armour of the lancers", [("red", "M20 40H44L52 60H12Z"), ("red", "M19 12L27 7Q32 14 37 7L45 12L47 24L45 41H19L17 24Z"), ("gold", "M21 8Q9 5 4 16L2 30L16 35L21 22ZM43 8Q55 5 60 16L62 30L48 35L43 22Z"), ("gold", "M17 38H47V46H17Z")],
     line(lames, "#2c0d0c", 1.7), line(lames, "#f0a070", 1, .6), line("M7 18L19 22M5 25L17 29M57 18L45 22M59 25L47 29", "#7a4213", 1.7), line("M7 15Q11 8.5 19 10", "#fffbe0", 1.9), fill("M32 36L39 42L32 48L25 42Z", "ruby", 1, "#5c3210", 1.5), line("M15 52H49M25 47L22 60M39 47L42 60", "#2c0d0c", 1.5), line("M22 13Q32 21 42 13", "#eeb03c", 2.6), line("M19 39.5H24M40 39.5H45", PALE, 1.2))
gear("armour-60", "Court coat", [("bone", "M20 8L28 5L32 12L36 5L44 8L61 24L56 40L47 35L52 60H12L17 35L8 40L3 24Z")], fill("M28 5L36 18L32 26L20 9ZM36 5L30 16L32 26L44 9Z", "red", 1, DARK, 1.2), line("M32 26V60", "#a98a55", 1.6), line("M13.5 55H50.5M5 27L10 38M59 27L54 38", "#eeb03c", 3), line("M16.5 40H47.5", "#a93626", 5), line("M17 38.5H47", "#ffb58a", 1), line("M7 24L19 12", "#fff", 1.8), shade("M44 8L61 24L56 40L47 35L52 60H40Q46 30 41 9Z", .16), dot(23, 48, 2.5, "gold", "#a98a55"), dot(41, 48, 2.5, "gold", "#a98a55"))
gear("armour-70", "Bedrock", [("iron", "M20 40H44L54 60H10Z"), ("sapphire", "M18 11L27 6L32 14L37 6L46 11L49 26L44 42H20L15 26Z"), ("iron", "M20 8L10 2L11 9L3 10L8 16L1 22L9 25L6 33L18 32L21 20ZM44 8L54 2L53 9L61 10L56 16L63 22L55 25L58 33L46 32L43 20Z")],
     fill("M32 16L42 27L32 39L22 27Z", "amethyst", 1, "#0c1c40", 2), line("M25.5 26L32 19.5", "#fff", 2), line("M17 46H47M15 53H49M32 42V60", "#10181e", 1.6), line("M11 12L18 11M9 18L18 17M53 12L46 11M55 18L46 17", "#c8d4da", 1.5), line("M18.5 22L22 11", "#dff0ff", 1.7), line("M20 42H44", "#eeb03c", 3), sparkle(45, 36, 3.5))

gear("helmet-10", "Reed hat", [("straw", "M32 8L61 40Q48 50 32 50T3 40Z"), ("red", "M18 46L14 60L20 58L24 49ZM46 46L50 60L44 58L40 49Z")], line("M32 9V49M32 9L17 47M32 9L47 47M32 9L8 42M32 9L56 42", "#6a4a2c", 1.3), line("M20 26Q32 31 44 26M12 35Q32 43 52 35", "#6a4a2c", 1.2, .7), line("M8 38L31 11", "#fff3d0", 1.8), shade("M32 8L61 40Q48 50 36 50Z", .25))
gear("helmet-20", "Hood", [("green", "M32 5Q54 6 54 32Q54 46 60 58H4Q10 46 10 32Q10 6 32 5Z")], fill("M32 17Q45 18 45 34Q45 48 32 51Q19 48 19 34Q19 18 32 17Z", "#141c16", 1, "#1c3a26", 1.5), line("M14 30Q15 11 30 8", "#f0ffc8", 1.9), line("M9 56Q16 48 16 38M55 56Q48 48 48 38M32 6V16", "#1c3a26", 1.5), fill("M26 52H38V59H26Z", "gold", 1, DARK, 1.3), shade("M40 6.5Q54 10 54 32Q54 46 60 58H46Q52 30 40 6.5Z", .28))
gear("helmet-30", "Kettle hat", [("steel", "M14 34Q13 10 32 10T50 34L62 44Q48 52 32 52T2 44Z"), ("wood", "M17 46L21 60H27L25 49ZM47 46L43 60H37L39 49Z")], line("M14 34Q32 42 50 34M32 10V37", "#3d4d58", 1.7), line("M18 30Q18 16 28 13", "#fff", 2.2), line("M5 43Q16 48 30 48.5", "#fff", 1.4), *(dot(x, y, 1.4, "#3d4d58") for x, y in ((18, 39.5), (25, 41.5), (39, 41.5), (46, 39.5))), shade("M38 11Q51 14 50 34L62 44Q54 49 44 51Q46 30 38 11Z", .25), dot(32, 9, 3, "gold", INK))
gear("helmet-40", "Helmet of the watch", [("steel", "M12 38Q11 8 32 8T52 38L54 56L42 60V44H22V60L10 56Z"), ("blue", "M28 2H36L38 12H26Z"), ("gold", "M10 32Q32 26 54 32V40Q32 34 10 40Z"), ("gold", "M29 32H35V52L32 56L29 52Z")],
     fill("M20 40.5L28 39.5V46L20 48ZM44 40.5L36 39.5V46L44 48Z", INK), line("M15.5 28Q17 14 27 11", "#fff", 2.2), line("M32 13V30", "#3d4d58", 1.5), line("M12 34Q32 28.5 52 34M31 36V51", PALE, 1.3), line("M14 46L15 55M50 46L49 55", "#3d4d58", 1.5), shade("M40 9Q53 14 52 38L54 56L47 58Q50 30 40 9Z", .25))
gear("helmet-50", "Brow of the bull", [("bone", "M14 30Q2 26 3 8Q10 18 20 18ZM50 30Q62 26 61 8Q54 18 44 18Z"), ("gold", "M13 36Q12 12 32 12T51 36V40H13Z"), ("red", "M12 38H52L58 56Q50 61 43 59L41 46H23L21 59Q14 61 6 56Z")],
     fill("M23 41Q32 38 41 41V49Q40 56 32 60Q24 56 23 49Z", INK), line("M26 46L30 47.5M38 46L34 47.5", "#ffc35a", 2), line("M12 38.5H52", "#7a4213", 3.5), line("M13 37.5H51", PALE, 1.4), fill("M32 18L38 25L32 33L26 25Z", "ruby", 1, "#5c3210", 1.5), line("M17 31Q18 19 27 15.5", "#fffbe0", 2.1), line("M5 13Q8 21 15 22.5M59 13Q56 21 49 22.5", "#a98a55", 1.3), line("M11 47L21 48M10 52L20 53.5M53 47L43 48M54 52L44 53.5", "#2c0d0c", 1.5))
gear("helmet-60", "Court cap", [("red", "M14 34Q12 10 32 8T50 34L52 42H12Z"), ("bone", "M8 38H56V50Q32 58 8 50Z"), ("gold", "M28 3H36V12H28Z")], fill("M32 16L39 25L32 34L25 25Z", "gold", 1, DARK, 1.4), dot(32, 25, 3, "ruby", DARK), line("M18 30Q18 17 27 13", "#ffc8a8", 2), line("M10.5 41H53", "#fff", 1.5), line("M10 47Q32 54 54 47", "#eeb03c", 1.8), shade("M40 9.5Q52 14 50 34L52 38H42Q46 24 40 9.5Z", .28), line("M50 46Q56 54 54 61M46 48Q50 56 48 61", "#a93626", 2.4))
gear("helmet-70", "Lighthouse", [("cloud", "M12 34Q0 26 2 6Q8 8 11 14Q11 8 14 6Q20 12 20 22ZM52 34Q64 26 62 6Q56 8 53 14Q53 8 50 6Q44 12 44 22Z"), ("sapphire", "M13 38Q12 10 32 10T51 38L49 56L39 60V46H25V60L15 56Z"), ("gold", "M28 3H36L37 14H27Z"), ("steel", "M11 33Q32 27 53 33L52 41Q32 35 12 41Z")],
     dot(32, 24, 5.5, "amethyst", INK, 1.6), sparkle(30.5, 22.5, 3), line("M17 28Q18 17 26 13.5", "#e0f4ff", 2), line("M5 11Q7 22 13 27M59 11Q57 22 51 27", "#8ba0ac", 1.5), line("M13 35Q32 29.5 51 35", "#fff", 1.3), fill("M21 42.5L28 41.5V47L22 49ZM43 42.5L36 41.5V47L42 49Z", "#fff0b8", 1, INK, 1), line("M19 50L20 55M45 50L44 55", "#0c1c40", 1.6))

def cape(grade, title, cloth, outline, *top):
    gear(f"cape-{grade}", title, [(cloth, outline)], line("M24 16Q20 38 17 58M32 18V60M40 16Q44 38 47 58", INK, 1.5, .4), shade("M40 12L48 14Q60 40 58 56Q52 60 45 59Q48 34 40 12Z", .28), line("M17 20Q10 38 9.5 53", "#fff", 1.7, .8), *top)


LONG = "M18 12Q32 4 46 12L50 17Q62 38 60 55Q46 62 32 61T4 55Q2 38 14 17Z"
cape(10, "Wool cape", "wood", "M19 12Q32 5 45 12L49 16Q60 36 59 58L51 60L44 57L36 60L28 57L20 60L13 57L5 58Q4 36 15 16Z", dot(32, 14, 3.5, "bone", INK), line("M21 13Q32 19 43 13", DARK, 1.5))
cape(20, "Travelling cape", "green", LONG, line("M5 51Q18 57 32 57T59 51", "#e8d0a2", 2.4), fill("M26 11H38V17H26Z", "gold", 1, INK, 1.3))
cape(30, "Hooded cape", "blue", "M32 3Q46 4 46 16L50 20Q62 40 60 55Q46 62 32 61T4 55Q2 40 14 20L18 16Q18 4 32 3Z", fill("M32 8Q41 9 41 18Q41 25 32 26T23 18Q23 9 32 8Z", "#10202a", 1, "#16303f", 1.3), dot(32, 28, 3.2, "gold", INK))
cape(40, "Cape with a fur collar", "violet", LONG, fill("M12 18Q14 9 22 10Q25 5 32 7Q39 5 42 10Q50 9 52 18Q50 25 42 23Q38 27 32 25Q26 27 22 23Q14 25 12 18Z", "bone", 1, INK, 1.6), line("M18 15Q21 13 23 15M29 12Q32 10.5 34 12.5M41 15Q44 13.5 46 16M25 20H27M36 20.5H38", "#a98a55", 1.5), line("M5 52Q18 58 32 58T59 52", "#eeb03c", 1.8))
cape(50, "Cape of the bell", "red", LONG, line("M5 50Q18 56 32 56T59 50M5.5 54.5Q18 60 32 60T58.5 54.5", "#eeb03c", 1.6), fill("M32 28L40 40L32 52L24 40Z", "gold", 1, DARK, 1.4), dot(32, 40, 3, "ruby", DARK), fill("M17 11Q32 20 47 11L50 17Q32 27 14 17Z", "gold", 1, INK, 1.4), line("M18 14Q32 22.5 46 14", PALE, 1.2))
cape(60, "White court cape", "bone", LONG, line("M5 51Q18 57 32 57T59 51", "#a93626", 4), line("M5 49Q18 55 32 55T59 49", "#eeb03c", 1.3), fill("M16 12L10 22L18 30L32 19L46 30L54 22L48 12Q32 18 16 12Z", "red", 1, INK, 1.5), line("M14 21L18 26L32 15.5L46 26L50 21", "#eeb03c", 1.7), dot(32, 19, 3.5, "gold", INK))
cape(70, "Cape of the night", "sapphire", "M18 11Q32 3 46 11L51 17Q61 34 62 50L55 47L53 58L45 52L40 62L32 54L24 62L19 52L11 58L9 47L2 50Q3 34 13 17Z", fill("M16 12Q32 21 48 12L52 19Q32 30 12 19Z", "steel", 1, INK, 1.4), dot(32, 20, 4, "amethyst", INK, 1.4), sparkle(21, 34, 3.5), sparkle(41, 40, 4.5), sparkle(30, 45, 3), sparkle(47, 27, 2.5), sparkle(13, 42, 2.5))

# Mounts look left, as all figures do.
HEAD = "M34 6L38 13C47 16 54 25 56 38C57 46 56 53 54 59H25C26 52 30 47 30 41C27 43 23 43 20 43C18 47 13 48 9 46C5 44 5 39 8 36C13 29 17 22 23 17C26 13 30 12 32 12Z"
MANE = "M34 6L39 11C51 13 60 26 60 42C60 49 59 55 57 59H46C50 49 50 35 42 25C39 21 36 18 32 16Z"


def mount(grade, title, coat, mane, *top, shape=(), ears="M33 7L35.5 13L32.5 15Z"):
    gear(f"mount-{grade}", title, [(coat, HEAD), (mane, MANE), *shape], shade("M30 41C35 38 38 33 38 29C42 36 42 48 37 59H25C26 52 30 47 30 41Z", .35), line("M39 14C46 18 52 26 54 37M44 21C49 28 51 36 51 45M47 32C49 39 49 47 47 55", "#fff", 1.4, .35),
         fill(ears, INK, .5), fill("M25.5 21.5C28 20 31 21 32 23C30 25 27 25 25.5 23.5Z", INK), dot(28.3, 22, .9, "#fff"), line("M9.5 39.5C10.5 38.5 12 38.7 12.5 39.8", "#2a1410", 2), line("M9 44.5C12 44.5 14 43.5 16 41.5", "#2a1410", 1.4), line("M8 36.5C13 29.5 17 22.5 23.5 17.5", "#fff", 1.8, .8), *top)


def bridle(colour, light, stud="gold"):
    way = "M19 28L22 42M22 42L31 40.5M21 29L37 28"
    return line(way, INK, 4.5) + line(way, colour, 3) + line("M18.8 28L21.5 41M22 27.5L36 26.5", light, 1) + dot(21, 29, 2.6, stud, INK) + dot(22, 42, 2.6, stud, INK)


mount(10, "Pony", "wood", "lacquer", fill("M32 11Q25 13 22 22Q28 20 34 21Q36 15 34 9Z", "lacquer", 1, INK, 1.2), line("M19 29L21.5 42M21 29L37 28", "#e8d0a2", 1.8))
mount(20, "Mule", "iron", "lacquer", bridle("#8f5531", "#ffdcae"), shape=(("iron", "M30 14Q24 6 27 0Q33 4 36 13ZM36 13Q36 4 42 1Q45 8 40 15Z"),), ears="M30 11Q27 6 28 3Q32 6 34 12ZM38 12Q38 6 41 4Q42 8 40 13Z")
mount(30, "Spotted horse", "bone", "straw", fill("M42 40Q48 38 49 44T43 50Q38 48 42 40ZM34 28Q38 26 39 31T35 34Q31 33 34 28ZM48 52Q52 50 53 54L52 59H47ZM14 33Q18 32 18 35T14 38Q12 36 14 33ZM36 48Q40 47 39 52T34 55Q33 50 36 48Z", "#8f5531", .85), bridle("#4d8aa6", "#dff2f8"))
gear("mount-40", "Ox", [("bone", "M16 18Q2 18 3 4Q10 12 21 12ZM46 18Q60 18 61 4Q54 12 43 12Z"), ("lacquer", "M14 16Q31 6 50 16L54 24L48 28Q46 42 44 48Q42 60 32 60T20 48Q18 42 16 28L10 24Z"), ("skin", "M20 46Q32 40 44 46Q46 60 32 60T20 46Z")],
     fill("M26 9Q32 5 38 9L36 22L32 19L28 22Z", "wood", 1, INK, 1.2), fill("M21 26L27 28L24 31ZM43 26L37 28L40 31Z", INK), dot(26.5, 51, 1.8, INK), dot(37.5, 51, 1.8, INK), line("M28 56Q32 57.5 36 56", INK, 1.4), dot(32, 57, 3.6, "gold", INK), line("M6 9Q10 15 17 15M58 9Q54 15 47 15", "#a98a55", 1.3), line("M19 20Q20 17 25 14.5", WARM, 1.8), shade("M42 12L50 16L54 24L48 28Q46 42 44 48L38 44Q46 28 42 12Z", .3))
mount(50, "Armoured horse", "wood", "red", fill("M33 10L24 17Q17 23 12 31L16 36L20 33L26 27L37 27L38 14Z", "gold", 1, INK, 1.5), fill("M25.5 21.5C28 20 31 21 32 23C30 25 27 25 25.5 23.5Z", INK), dot(28.3, 22, .9, "#fff"), line("M14 31Q19 23 31 13", "#fffbe0", 1.7), fill("M33 10L40 3L37 14Z", "red", 1, INK, 1.3), bridle("#7d1f18", "#e57a55"), dot(34, 19, 2.3, "ruby", "#5c3210"))
mount(60, "White horse", "bone", "amber", bridle("#a93626", "#ffd0b0"), fill("M36 12Q40 0 54 3Q50 7 52 11Q46 10 41 16Z", "red", 1, INK, 1.5), line("M40 10Q44 5 50 5", "#ffc09a", 1.4))
mount(70, "Moonrise", "sapphire", "cloud", fill("M44 14Q54 10 62 14Q58 18 60 24Q54 22 50 22ZM54 26Q60 26 63 32Q58 34 59 40Q56 36 55 34Z", "cloud", 1, INK, 1.3), fill("M25 21.5C28 19.5 31 21 32.5 23C30 25.5 27 25.5 25 23.5Z", "#fff0b8", 1, INK, 1), bridle("#8f5fa4", "#ecc0ff", "steel"), sparkle(44, 45, 4.5), sparkle(38, 52, 3), sparkle(13, 11, 5))

gear("jewel-10", "Bracelet of beads", [("wood", "M32 10a23 23 0 1 1-.1 0zM32 20a13 13 0 1 0 .1 0z")], *(dot(round(32 + 18 * x, 1), round(33 + 18 * y, 1), 5, m, INK, 1.3) for x, y, m in ((0, -1, "wood"), (.71, -.71, "bone"), (1, 0, "wood"), (.71, .71, "bone"), (0, 1, "wood"), (-.71, .71, "bone"), (-1, 0, "wood"), (-.71, -.71, "bone"))), *(dot(round(30.5 + 18 * x, 1), round(31.5 + 18 * y, 1), 1.2, "#fff") for x, y in ((0, -1), (.71, -.71), (1, 0), (-1, 0), (-.71, -.71))))
gear("jewel-20", "Shell with a pearl", [("skin", "M32 58L6 34Q5 18 16 12Q22 6 32 8Q42 6 48 12Q59 18 58 34Z"), ("gold", "M24 54H40L37 61H27Z")], line("M32 56V11M32 56L19 13M32 56L45 13M32 56L9 24M32 56L55 24", "#8a5040", 1.5, .8), dot(32, 36, 7.5, "cloud", INK, 1.5), dot(29.5, 33.5, 2, "#fff"), line("M9 28Q12 17 20 13.5", "#fff", 1.9))
gear("jewel-30", "Feather on a string", [("blue", "M50 4Q60 18 48 34Q40 44 26 48Q22 34 32 20Q40 8 50 4Z"), ("bone", "M27 46L31 50L21 61L16 60L17 55Z"), ("gold", disc(16, 18, 9))], line("M48 8Q38 28 24 52", "#f4f8f8", 1.8), line("M43 14L50 18M38 22L47 27M34 30L42 35", "#1f4258", 1.5), dot(16, 18, 3.6, INK), line("M21 25Q24 36 20 54", "#e8d0a2", 1.6), line("M9.5 16Q11 11.5 16 11", "#fffbe0", 1.5), line("M30 32Q34 16 47 7.5", "#fff", 1.6))
gear("jewel-40", "Brooch", [("steel", "M32 4L40 16L54 10L48 24L60 32L48 40L54 54L40 48L32 60L24 48L10 54L16 40L4 32L16 24L10 10L24 16Z")], dot(32, 32, 13, "gold", INK, 1.5), dot(32, 32, 8, "sapphire", "#5c3210", 1.5), dot(29, 29, 2.2, "#fff"), line("M14 14L24 19L31 8M8 32L18 26", "#fff", 1.6), *(dot(x, y, 2, "ruby", INK, 1) for x, y in ((32, 13), (32, 51), (13, 32), (51, 32))))
gear("jewel-50", "Ring of three keys", [("gold", "M32 24a18 18 0 1 1-.1 0zM32 32a10 10 0 1 0 .1 0z"), ("gold", "M22 14H42L46 26L32 32L18 26Z"), ("ruby", "M20 10L26 3H38L44 10L32 25Z")], line("M20 10H44M26 3L29 10L32 24L35 10L38 3", "#64101c", 1.3), line("M23 9L27 5H35", "#fff", 1.6), line("M17 38Q18 31 24 28M43 30Q48 35 48 42", "#fffbe0", 1.7), shade("M46 30Q54 40 46 53Q40 60 32 60Q44 54 44 42Q44 35 40 30Z", .25), sparkle(50, 9, 5))
gear("jewel-60", "Chain of the court", [("gold", "M32 60L22 46L32 34L42 46Z")], line("M10 8Q8 34 32 38Q56 34 54 8", INK, 8.5), line("M10 8Q8 34 32 38Q56 34 54 8", "#eeb03c", 5), *(dot(x, y, 3.4, m, INK, 1.2) for x, y, m in ((10.5, 14, "bone"), (13, 24, "ruby"), (21, 33, "bone"), (43, 33, "bone"), (51, 24, "ruby"), (53.5, 14, "bone"))), dot(32, 47, 5, "ruby", "#5c3210", 1.5), line("M26 46L32 38", "#fffbe0", 1.6), dot(30.5, 45.5, 1.5, "#fff"))
gear("jewel-70", "Water clock", [("steel", "M20 3H44V11H20ZM20 53H44V61H20Z"), ("amethyst", "M22 10H42Q44 22 35 32Q44 42 42 54H22Q20 42 29 32Q20 22 22 10Z"), ("steel", "M14 8L20 6V58L14 56ZM50 8L44 6V58L50 56Z")], fill("M25 22H39Q37 27 32 31Q27 27 25 22ZM25 53Q25 46 32 42Q39 46 39 53Z", "sapphire"), line("M32 31V42", "#b0e0ff", 1.8), line("M25.5 13Q25 20 28 25", "#fff", 1.9), line("M22 5.5H42M22 55.5H42", "#fff", 1.3), dot(32, 7, 2.2, "amethyst", INK, 1), sparkle(54, 22, 5), sparkle(9, 40, 4))
