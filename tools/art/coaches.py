"""Coaches that bring commanders, told apart by their colours and loads, and letters that announce one. Run it to draw them into content/Img/Item."""
from icon import INK, disc, dot, fill, line, save, sparkle

DARK, WARM = "#35100e", "#ffdcae"
LOADS = {                                                # body, roof, shapes of the load, and what is drawn over them
    "harbour": ("blue", "wood", [("wood", "M14 6H30V20H14ZM33 9H47V20H33Z")], line("M14 10H30M14 16H30M33 12.5H47M33 17H47", "#52636f", 2) + line("M17 7V19M36 10V19", WARM, 1.4)),
    "hill": ("green", "wood", [("green", "M24 1L32 11H28L35 20H13L20 11H16ZM42 6L48 14H45L50 20H34L39 14H36Z")], line("M23 4L18 10M21 12.5L16.5 18.5M41 9L38 13", "#dcecb0", 1.5)),
    "fen": ("jade", "straw", [("leaf", "M6 20Q8 10 18 6Q16 13 19 20ZM58 20Q56 10 46 6Q48 13 45 20ZM28 20Q26 12 32 6Q38 12 36 20Z"), ("wood", "M21 3H26V14H21ZM38 2H43V13H38ZM22.5 14H24.5V20H22.5ZM39.5 13H41.5V20H39.5Z")], line("M22.5 4.5V12M39.5 3.5V11", WARM, 1.2)),
    "market": ("straw", "red", [("red", "M14 6H50L60 20H4Z")], fill("M22 6H28L24 20H14ZM36 6H42L50 20H40Z", "bone") + line("M15 7.5H49", "#ffc09a", 1.3)),
    "border": ("lacquer", "wood", [("wood", "M13 3H15.500V20H13ZM29 1H31.500V20H29ZM45 3H47.500V20H45Z"), ("blue", "M15 3L26 7L15 11Z"), ("violet", "M31 1L42 5L31 9Z"), ("bone", "M47 3L58 7L47 11Z")], ""),
    "winter": ("blue", "cloud", [("cloud", "M6 20Q6 12 14 12Q18 5 27 8Q34 2 41 8Q50 6 51 13Q58 13 58 20Z")], line("M10 17Q11 14 16 14.5M22 11Q26 9 29 11", "#fff", 1.8) + line("M16 21V26M30 21V28M46 21V25", "#e4f0f4", 2.6)),
    "grand": ("red", "gold", [("gold", "M18 20L15 6L24 12L32 2L40 12L49 6L46 20Z")], dot(32, 14, 2.6, "red", DARK) + dot(23, 15.5, 1.8, "sapphire") + dot(41, 15.5, 1.8, "sapphire") + line("M20 17L18 9.5L24 14", "#fffbe0", 1.4)),
    "old": ("wood", "straw", [("lacquer", "M12 8H34V20H12Z"), ("straw", "M37 11H52V20H37Z")], line("M12 12.5H34M18 8V20M28 8V20", "#b08a5c", 1.7) + line("M44.5 11V20M37 15.5H52", "#a93626", 1.6)),
    "night": ("lacquer", "iron", [("gold", "M37 1Q27 7 32 14T46 16Q38 23 28 19T22 6Q27 1 37 1Z")], sparkle(50, 8, 4) + sparkle(14, 12, 4) + line("M25 7Q25 13 29 16.5", "#fffbe0", 1.4)),
    "bridge": ("iron", "wood", [("cloud", "M5 20V7H59V20H49Q47 10 40 10T32 20Q30 10 23 10T15 20Z")], line("M5 11H59M15 7V11M27 7V11M38 7V11M49 7V11", "#5e6c76", 1.3) + line("M7 8.500H57", "#fff", 1.3)),
    "lantern": ("violet", "gold", [("red", "M24 1H40V5H24Z"), ("fire", "M20 5H44Q52 12 44 19H20Q12 12 20 5Z")], line("M26 5Q21 12 26 19M32 5V19M38 5Q43 12 38 19", "#a93626", 1.3) + fill("M28 8H36V16H28Z", "#fff8d0", .6)),
    "salt": ("bone", "wood", [("bone", "M10 20Q7 11 14 8L12 4H22L20 8Q27 11 25 20ZM28 20Q25 9 32 6L30 2H41L39 6Q47 9 44 20ZM46 20Q46 13 50 11L49 8H56L55 11Q59 14 57 20Z")], line("M14 8H20M32 6H39M50 11H55", "#a93626", 2) + line("M12 17Q11 13 14 10.5M31 16Q30 11 33 8.5", "#fff", 1.6)),
    "ferry": ("sapphire", "wood", [("wood", "M30 1H33V21H30Z"), ("bone", "M28 3V18H10ZM35 4L52 18H35Z")], line("M26 8L15 16.5M37 8L46 16", "#b99a62", 1.3)),
    "autumn": ("fire", "wood", [("amber", "M10 20Q5 12 12 8Q18 4 24 7Q30 4 36 8Q43 12 38 20Z"), ("green", "M22 7Q22 2 28 1L29 4Q26 5 26 8Z"), ("ember", "M41 20Q39 13 45 11Q52 9 56 14Q58 18 55 20Z")], line("M17 8Q12 14 17 20M24 7V20M31 8Q36 14 31 20M48 11Q45 16 48 20", "#9a5410", 1.4)),
    "reunion": ("violet", "bone", [("red", "M32 21Q17 12 19 5Q22 0 28 2Q31 3 32 7Q33 3 36 2Q42 0 45 5Q47 12 32 21Z")], line("M22 8Q22 4 27 4.5", "#ffd0b8", 1.8) + dot(12, 15, 3.5, "gold", INK) + dot(52, 15, 3.5, "gold", INK)),
    "orchard": ("leaf", "wood", [("red", disc(20, 10, 6) + disc(44, 10, 6) + disc(32, 7, 6.5)), ("straw", "M10 13H54L50 21H14Z")], line("M14 16.5H50M20 13V20M28 13V20M36 13V20M44 13V20", "#6a4a2c", 1.3) + line("M28 6Q29 3 32 3M17 8.500Q18 6.5 20 6.5", "#ffd0b8", 1.5) + line("M33 3L36 1", "#35643f", 2)),
    "evening": ("violet", "ember", [("iron", "M14 8H50V12H47Q47 20 40 21H24Q17 20 17 12H14Z")], line("M17 12H47", INK, 1.4) + line("M20 14.5Q21 17.5 25 18.5", "#e0e8ec", 1.6) + line("M24 6Q21 4 24 1M32 6Q29 4 32 1M40 6Q37 4 40 1", "#e8dccb", 1.8, .8)),
    "morning": ("amber", "blue", [("gold", "M30 1H34V4Q42 6 42 13L46 17V20H18V17L22 13Q22 6 30 4Z")], line("M21 16.500H43", "#7a4213", 1.3) + line("M26 8Q24.5 10 24.5 14", "#fffbe0", 1.7) + sparkle(53, 8, 5) + sparkle(11, 8, 5)),
    "stable": ("wood", "straw", [("straw", "M4 22Q5 13 12 11L10 7L18 8Q23 2 30 5L35 1L38 6Q46 4 49 9L56 8L53 13Q60 15 60 22Z")], line("M12 18L20 10M22 20L28 8M33 19L40 8M44 19L50 12M16 13L10 16M38 13L47 17", "#6a4a2c", 1.4) + line("M11 14Q15 10 19 10M25 8Q28 6 31 7", "#fff0c8", 1.5)),
    "festival": ("ruby", "amber", [("wood", "M12 12Q11 4 19 5Q23 7 27 6Q34 4 35 10L55 9V13L35 13Q35 20 27 18Q23 17 19 19Q12 20 12 12Z")], line("M18 11.500L54 10.8", "#ffe9a3", 1.2) + dot(28, 12, 2, INK) + line("M14.5 10Q15 7 19 7.5", WARM, 1.4) + line("M20 1L52 4", "#e8d0a2", 2)),
    "garden": ("emerald", "bone", [("green", "M10 21Q16 12 32 14T54 21Z"), ("ember", disc(18, 10, 5.5)), ("amber", disc(32, 6, 6)), ("violet", disc(46, 10, 5.5))], dot(18, 10, 2, "#ffe9a3") + dot(32, 6, 2.3, "#99581a") + dot(46, 10, 2, "#ffe9a3") + line("M14.5 8.500Q15.5 6.5 18 6.300M28 4Q29.5 2 32 2", "#fff", 1.3)),
    "spring": ("jade", "amber", [("straw", "M16 13H48Q46 21 38 21H26Q18 21 16 13Z"), ("blue", "M24 13Q22 5 30 3Q36 1 38 6L44 6L39 9Q40 13 38 13Z")], dot(35, 6, 1.2, INK) + line("M26 11Q26 7 30 5.5", "#fff", 1.5) + line("M18 16H46M21 19H43", "#6a4a2c", 1.4)),
}


for name, (body, roof, load, top) in LOADS.items():
    sledge = name == "winter"
    shape = load + [(body, "M11 25H53L55 40Q50 48 42 48H22Q14 48 9 40Z"), (roof, "M7 20H57V26H7Z")]
    shape += [("wood", "M6 54H54Q60 54 60 47H56Q56 50 52 50H6ZM16 46H20V52H16ZM44 46H48V52H44Z")] if sledge else [("wood", disc(19, 50, 9.5) + disc(45, 50, 9.5))]
    wheels = "" if sledge else "".join(dot(x, 50, 6, INK) + line(f"M{x} 44V56M{x - 6} 50H{x + 6}", "#d59a62", 1.7) + dot(x, 50, 2.2, "gold", INK) for x in (19, 45))
    save("Item", f"coach-{name}", f"{name.capitalize()} coach", shape,
         top + fill("M16 28.500H29V37.500H15Z", "fire", 1, DARK, 1.4) + fill("M35 28.500H48L49 37.500H35Z", "fire", 1, DARK, 1.4) + line("M11 41Q32 45 53 41", "#eeb03c", 2) + line("M9 22H55", "#fff", 1.3, .8) + wheels, zoom=.96)

STAR = "M33 17L37 28L49 28.5L39.5 35.5L43 47L33 40.5L23 47L26.5 35.5L17 28.5L29 28Z"
for name, seal, low, more in (("seven", "steel", "#52636f", ""), ("eight", "gold", "#84491a", sparkle(54, 12, 6)), ("nine", "violet", "#4a2a5e", sparkle(54, 12, 7) + sparkle(9, 52, 5))):
    save("Item", f"letter-{name}", f"{name.capitalize()}-star letter", [("paper", "M5 16L58 11L60 48L8 54Z")],
         fill("M8 54L28 32L36 31L60 48Z", "#cfae78", 1, "#8d6a3e", 1.3) + fill("M5 16L33 37L58 11Z", "bone", 1, "#8d6a3e", 1.3) + line("M6 17L57 12", "#fff")
         + fill(STAR, seal, 1, INK, 2.4) + line("M33 17L33 34M49 28.5L33 34L43 47M33 34L23 47M33 34L17 28.5", low, 1.2, .7) + line("M30 28.5L33 20", "#fff", 1.5) + more)
