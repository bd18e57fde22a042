"""Gear with drawings of its own, such as an oar, a door or a donkey. Run it to draw it into content/Img/Item."""
from gear import HEAD, MANE, bridle, mount
from icon import INK, disc, dot, fill, line, save, shade

DARK, WARM, PALE = "#35100e", "#ffdcae", "#fff3c0"


def ware(name, title, shape, *top):
    save("Item", name, title, shape, "".join(top), zoom=.95)


ware("staff", "Staff of pine", [("wood", "M44 15L49 20L12 60L6 59L4 53Z"), ("green", "M61 3L60 22L52 21L50 28L43 22L37 16L44 13L42 5Z")],
     line("M58 6L45 20M57 13L52 13M52 8L51 14M51 20L46 19M45 13L46 19", "#1c3a26", 1.5), line("M45 7L55 5", "#f0ffc8", 1.5), line("M7 54L44 17", WARM, 1.6), line("M24 32L30 38M20 36L26 42", "#a93626", 3))
ware("oar", "Oar", [("wood", "M36 24L41 29L11 61L5 59L4 53Z"), ("straw", "M61 5Q63 17 51 27L41 34L30 24L39 13Q49 2 61 5Z")],
     line("M58 8L37 28", "#6a4a2c", 1.6, .7), line("M33.5 24L42 14Q49 7 57 7", "#fff3d0", 1.8), shade("M61 5Q63 17 51 27L41 34L36 29Q54 22 61 5Z", .25), line("M7 55L35 27", WARM, 1.6), line("M10 52L14 56", DARK, 1.5))
ware("arrow", "Arrow with a note", [("steel", "M61 3L57 20L50 16L44 7Z"), ("wood", "M48 12L52 16L16 52L12 48Z"), ("red", "M4 46L14 36L20 42L22 50L18 60L8 58Z"), ("paper", "M24 24L36 34L40 46L28 38L20 34Z")],
     fill("M61 3L57 20L52 16L48 12Z", "#52636f", .5), line("M47 8L57 5", "#fff", 1.5), line("M49 13L40 22M30 34L14 50", WARM, 1.3), line("M6 47L16 41M8 55L18 47M14 58L20 50", DARK, 1.3), line("M26 29L35 36M27 33L36 40", "#8d6a3e", 1.3))
ware("boathook", "Boathook", [("wood", "M38 22L43 27L11 61L5 59L4 53Z"), ("iron", "M61 4L57 19L47 30L36 20L44 12Z"), ("iron", "M44 24Q58 26 59 38Q58 50 46 50L44 43Q52 43 51 37Q49 31 40 32Z")],
     line("M40 19L46 13L57 7", "#e0e8ec", 1.7), line("M48 27Q56 30 56 38", "#e0e8ec", 1.5), line("M7 55L37 25", WARM, 1.6), line("M22 38L27 43M18 42L23 47", "#e8d0a2", 3))
ware("beam", "Bar for a door", [("wood", "M50 5L60 15L15 60L4 49Z"), ("iron", "M20 29L35 44L29 50L14 35ZM36 13L51 28L45 34L30 19Z")],
     line("M53 11L9 53", DARK, 1.2, .5), line("M7 48L50 7", WARM, 1.7), line("M18 31.5L24 37.5M34 15.5L40 21.5", "#e0e8ec", 1.5), *(dot(x, y, 1.6, INK) for x, y in ((20, 35), (29, 44), (36, 19), (45, 28))))
ware("knife", "Bread knife", [("steel", "M59 4Q64 18 50 30L30 49L20 39L46 10Q52 4 59 4Z"), ("wood", "M22 36L33 47L15 61L5 59L3 50Z")],
     line("M55 25L52 25L51 29L47 29L46 33L42 33L41 37L37 37L36 42L33 42", "#52636f", 1.6), line("M24 38L48 12Q52 7.5 57 7", "#fff", 1.9), line("M7 50L22 39.5", WARM, 1.7), dot(14, 53, 1.8, "gold", INK, 1), dot(23, 45, 1.8, "gold", INK, 1))
ware("ruler", "Ruler", [("straw", "M48 4L60 16L16 60L4 48Z")],
     line("M10 42L15 47M16 36L19 39M22 30L27 35M28 24L31 27M34 18L39 23M40 12L43 15", DARK, 1.8), line("M7 47.5L47 7.5", "#fff3d0", 1.6), shade("M60 16L16 60L11 55L55 11Z", .22), dot(52, 12, 2, INK))

ware("ink", "Ink and quill", [("sapphire", "M14 34H50L54 58Q32 63 10 58Z"), ("iron", "M20 24H44V34H20Z"), ("bone", "M36 26Q30 8 54 2Q62 14 44 28L40 32Z")],
     line("M39 29L52 8", "#b99a62", 1.6), line("M36 20Q36 11 46 7", "#fff", 1.5), line("M23 27H34", "#e0e8ec", 1.6), line("M17 38L14.5 54", "#fff", 2.2), fill("M22 40H42V52H22Z", "paper", 1, INK, 1.2), line("M26 44H38M26 48H34", "#8d6a3e", 1.4), shade("M44 34H50L54 58Q50 59.5 45 60Z", .3))
ware("band", "Ring", [("gold", "M32 16a21 21 0 1 1-.1 0zM32 25a12 12 0 1 0 .1 0z"), ("red", "M24 9L28 4H36L40 9L32 20Z")],
     line("M14 33Q16 22 26 18.5M42 45Q46 41 45.5 35", "#fffbe0", 1.8), line("M24 9H40M28.5 9L32 18L35.5 9", "#5c1a15", 1.3), line("M27 7.5L29 5.5H33", "#fff", 1.4), shade("M46 22Q58 34 50 48Q44 57 33 57.5Q46 50 46.5 36Q46 28 40 24Z", .25))
ware("bead", "Bead on a string", [("wood", disc(32, 38, 19))],
     line("M32 20Q12 14 16 4M32 20Q52 14 48 4", "#e8d0a2", 2.6), dot(32, 22, 4, INK), line("M15 38Q32 48 49 38M18 47Q32 55 46 47", "#e8d0a2", 2.2), line("M17.5 33Q20 23 28 21", "#fff", 2), shade("M44 24Q56 38 44 53Q38 58 30 57Q46 46 44 24Z", .3))
ware("button", "Button", [("steel", disc(32, 32, 26))],
     dot(32, 32, 18, "steel", "#52636f", 1.8), *(dot(x, y, 3, INK) for x, y in ((26, 26), (38, 26), (26, 38), (38, 38))), line("M26 26L38 38M38 26L26 38", "#a93626", 2.6), line("M10 28Q13 14 27 10", "#fff", 2.1), shade("M52 16Q62 34 48 52Q40 59 28 57Q52 48 52 16Z", .22))
ware("coin", "Old coin", [("gold", disc(36, 36, 22)), ("gold", disc(28, 28, 22))],
     dot(28, 28, 15.5, "gold", "#7a4213", 1.6), fill("M28 17L36 28L28 39L20 28Z", "#7a4213"), dot(28, 28, 3.4, "gold"), line("M9.5 26Q12 13 25 9.5", "#fffbe0", 2), line("M44 52Q54 46 54.5 34", "#7a4213", 1.6))
ware("pin", "Silver pin", [("steel", "M38 26L42 22L60 58L56 60Z"), ("steel", "M26 4L33 14L45 12L42 24L50 33L38 36L34 47L26 38L14 41L17 29L8 20L20 17Z")],
     dot(28, 26, 7.5, "sapphire", INK, 1.5), line("M24.5 24Q25.5 21.5 28 21", "#fff", 1.6), line("M20 18.5L26 8M11.5 21L20 19M18 38L20 30", "#fff", 1.6), shade("M45 12L42 24L50 33L38 36L34 47L30 42Q42 28 38 13Z", .25))
LEFT, RIGHT, OVER = "M5 21H28Q46 21 46 32T28 43H5", "M59 21H36Q18 21 18 32T36 43H59", "M22 21H28Q38 21 43 26"
ware("knot", "Knot", [], *(line(way, colour, width) for way in (LEFT, RIGHT, OVER) for colour, width in ((INK, 14), ("#b48c50", 9), ("#e8c88a", 2.6))))
ware("weight", "Brass weight", [("gold", "M18 26H46L56 58H8Z"), ("gold", "M24 12a8 8 0 1 1 16 0q0 5-4 8V26H28V20q-4-3-4-8z")],
     line("M20 29L12 55", "#fffbe0", 2), line("M27 12Q27 7 32 6.5", "#fffbe0", 1.6), shade("M40 26H46L56 58H44Z", .28), line("M10.5 52H53.5", "#7a4213", 1.8), fill("M32 34L38 41L32 48L26 41Z", "#7a4213"))
ware("thimble", "Thimble", [("steel", "M14 48Q16 8 32 6Q48 8 50 48Z"), ("steel", "M8 46H56V58H8Z")],
     *(dot(x, y, 1.7, "#52636f") for i, y in enumerate((16, 23, 30, 37)) for x in range(26 - i * 2 + i % 2 * 3, 41 + i * 2, 6)), line("M11 49H44", "#fff", 1.8), line("M18 42Q19 18 27 11", "#fff", 2.1), shade("M38 8Q48 14 50 48H40Q44 26 38 8ZM44 46H56V58H44Z", .25))

ware("door", "Door", [("wood", "M12 4H52V60H12Z")],
     line("M22 5V59M32 5V59M42 5V59", DARK, 1.5, .8), fill("M9 13H44L48 16.5L44 20H9ZM9 44H44L48 47.5L44 51H9Z", "iron", 1, INK, 1.4), line("M11 15H42M11 46H42", "#e0e8ec", 1.3), dot(46, 33, 4, "gold", INK, 1.5), line("M14.5 7V11M14.5 22V42M14.5 53V57", WARM, 1.6), shade("M46 4H52V60H46Z", .25), *(dot(x, y, 1.2, INK) for x, y in ((18, 16.5), (27, 16.5), (37, 16.5), (18, 47.5), (27, 47.5), (37, 47.5))))
ware("apron", "Apron", [("bone", "M22 14H42L44 28Q56 32 54 44L52 60H12L10 44Q8 32 20 28Z")],
     line("M22 14Q20 4 32 4T42 14", "#a93626", 3.4), line("M12 36Q4 36 3 44M52 36Q60 36 61 44", "#a93626", 3), fill("M22 38H42V50Q32 55 22 50Z", "paper", 1, "#b99a62", 1.5), line("M32 38V52", "#b99a62", 1.3), line("M24.5 17L23 30Q13 34 14 45", "#fff", 1.8), dot(38, 24, 2.6, "fire"), dot(16, 54, 2, "fire"), dot(45, 34, 1.6, "fire"), shade("M38 14H42L44 28Q56 32 54 44L52 60H44Q50 40 38 28Z", .16))

FRINGE = "M32 11Q25 13 22 22Q28 20 34 21Q36 15 34 9Z"
mount("grey", "Grey mare", "steel", "cloud", fill(FRINGE, "cloud", 1, INK, 1.2), bridle("#a93626", "#ffc09a"))
mount("black", "Black horse", "lacquer", "ink", fill(FRINGE, "ink", 1, INK, 1.2), bridle("#99581a", "#ffe9a3"))
ware("donkey", "Donkey", [("iron", "M27 16Q18 4 22 1Q31 3 34 14ZM35 14Q34 2 40 0Q46 6 42 18Z"), ("iron", HEAD), ("lacquer", MANE)],
     fill("M28 13Q23 6 24 4Q29 7 31 13ZM38 13Q37 6 40 4Q42 8 40 14Z", "#d8a08c"), shade("M30 41C35 38 38 33 38 29C42 36 42 48 37 59H25C26 52 30 47 30 41Z", .35), fill("M12 31Q6 36 6 42Q8 48 15 46Q20 42 20 37Q18 31 12 31Z", "bone", .9), dot(28.3, 22, 2.6, INK), dot(27.6, 21.2, .9, "#fff"), dot(10, 39, 1.3, INK), line("M9 44.5C12 44.5 14 43.5 16 41.5", "#2a1410", 1.4), line("M14 29C16 25 19 21 23.5 17.5", "#fff", 1.7, .8))
ware("goat", "Goat", [("straw", "M22 20Q8 18 8 4Q16 2 30 16ZM42 20Q56 18 56 4Q48 2 34 16Z"), ("cloud", "M18 18Q32 8 46 18L60 24L48 32Q46 44 40 50L36 62L32 54L28 62L24 50Q18 44 16 32L4 24Z")],
     line("M13 7Q15 14 22 16M18 6Q20 11 26 14M51 7Q49 14 42 16M46 6Q44 11 38 14", "#6a4a2c", 1.4), fill("M21 28L28 29L25 33ZM43 28L36 29L39 33Z", INK), fill("M27 44Q32 41 37 44L35 48H29Z", "#d8a08c", 1, INK, 1.2), line("M32 48V50.5Q30 53 27 52M32 50.5Q34 53 37 52", INK, 1.4), line("M20 24Q22 18 28 16M9 24.5L16 26.5", "#fff", 1.7), shade("M44 17L60 24L48 32Q46 44 40 50L36 62Q36 40 44 17Z", .18))
