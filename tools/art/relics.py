"""Relics: five things, each taken apart into six pieces. Run it to draw them into content/Img/Relic."""
from icon import INK, disc, dot, fill, line, save, shade, sparkle

DARK, WARM, PALE = "#35100e", "#ffdcae", "#fff3c0"


def relic(number, title, shape, *top):
    save("Relic", f"relic-{number}", title, shape, "".join(top), zoom=.95)


# The bell of the old market.
relic(11, "Clapper", [("iron", "M29 4H35V36H29Z"), ("iron", disc(32, 46, 14)), ("gold", "M24 3H40V9H24Z")], line("M22 42Q24 35 31 33.5M30.5 11V32", "#e0e8ec", 1.9), shade("M40 35Q48 42 44 54Q38 60 32 60Q42 50 40 35Z", .35))
relic(12, "Yoke of the bell", [("wood", "M4 26Q18 10 32 20Q46 10 60 26L56 38Q44 26 32 34Q20 26 8 38Z"), ("iron", "M28 30H36V50H28Z"), ("iron", disc(32, 52, 7))], line("M8 26Q20 15 32 24.5Q44 15 54 23", WARM, 1.8), dot(32, 52, 3, INK), line("M14 30Q18 26 22 27M42 27Q46 26 50 30", DARK, 1.4))
relic(13, "Bell rope", [("straw", "M27 3H37L39 40H25Z"), ("red", "M22 38H42V48H22Z"), ("straw", "M22 47H42L46 61L39 57L32 62L25 57L18 61Z")], line("M27 9L37 15M27 17L38 23M26 25L38 31M26 33L38 38", "#6a4a2c", 2), line("M25 50L22 58M32 49V60M39 50L42 58", "#6a4a2c", 1.5), line("M24.5 40.5H39", "#ffc09a", 1.4), line("M29 5L28 36", "#fff3d0", 1.3))
relic(14, "Left half of the bell", [("gold", "M30 6Q16 10 16 30Q16 42 6 50L8 55H30L26 46L32 38L26 28L32 18Z")], line("M20 30Q20 17 27 11", "#fffbe0", 2.1), line("M10 50H28M17 36H28", "#7a4213", 1.5), line("M30 6L32 18L26 28L32 38L26 46L30 55", INK, 1.6))
relic(15, "Right half of the bell", [("gold", "M34 6Q48 10 48 30Q48 42 58 50L56 55H34L38 46L32 38L38 28L32 18Z")], line("M36 50H54M36 36H47", "#7a4213", 1.5), line("M34 6L32 18L38 28L32 38L38 46L34 55", INK, 1.6), line("M37 12L36.5 17M41 28Q41 36 38 44", "#fffbe0", 1.6), shade("M42 10Q48 16 48 30Q48 42 58 50L56 55H46Q46 30 42 10Z", .28))
relic(16, "Bell-ringer's glove", [("wood", "M18 58V36Q6 34 6 24Q8 16 14 20L20 27V10Q24 4 27 10V6Q31 1 34 6V9Q38 4 41 10V14Q46 10 48 16V40L44 58Z"), ("red", "M16 48H46V60H16Z")], line("M27 10V26M34 9V26M41 13V27", DARK, 1.6), line("M22.5 11V30L15 23", WARM, 1.6), line("M18.5 50.5H43", "#ffc09a", 1.4), shade("M42 14Q46 10 48 16V40L46 48H38Q44 30 42 14Z", .25), line("M24 36Q32 40 42 36", DARK, 1.3))

# The clock of the customs house.
relic(21, "Hour hand", [("iron", "M32 3L42 16L36 22V44H28V22L22 16Z"), ("iron", disc(32, 50, 10))], dot(32, 50, 4, "gold", INK), line("M25 16L31.5 7.5M30 24V42", "#e0e8ec", 1.7), line("M25 46Q27 42 31 41.5", "#fff", 1.4))
relic(22, "Minute hand", [("gold", "M60 4L52 22L44 24L20 48L16 44L40 20L42 12Z"), ("gold", disc(14, 50, 10))], dot(14, 50, 4, INK), line("M45 13L57 7M41.5 21.5L19 44M7 47Q9 42 14 41.5", "#fffbe0", 1.6), line("M52 22L20 48", "#7a4213", 1.2, .6))
relic(23, "Clock face with salt", [("bone", disc(32, 32, 27))], dot(32, 32, 23, "paper", "#8d6a3e", 1.6), line("M32 12V18M32 46V52M12 32H18M46 32H52M18 18L21.5 21.5M46 18L42.5 21.5M18 46L21.5 42.5M46 46L42.5 42.5", "#35100e", 2.8), fill("M40 57Q58 52 59 34L50 40L46 50Z", "cloud", 1, INK, 1.3), dot(32, 32, 3.5, "iron", INK), line("M8 28Q12 13 27 8", "#fff", 1.8), sparkle(52, 44, 4))
relic(24, "Clock spring", [("steel", "M32 6A26 26 0 1 1 8 42L14 38A19 19 0 1 0 32 13Z"), ("steel", "M32 20A12 12 0 1 1 21 37L26 34A6.5 6.5 0 1 0 32 26Z")], line("M34 9Q52 10 55 30M34 22Q42 23 42 32", "#fff", 1.9), line("M12 44Q22 58 40 54", "#34444f", 1.4, .6), dot(32, 8, 4, "gold", INK))
relic(25, "Door of the clock", [("wood", "M14 6Q32 0 50 6V58H14Z")], fill("M20 12Q32 8 44 12V34H20Z", "blue", 1, DARK, 1.5), line("M32 10V34M20 23H44", DARK, 1.6), line("M23 16L29 13", "#fff", 1.6), fill("M20 40H44V52H20Z", "wood", 1, DARK, 1.4), dot(46.5, 38, 2.4, "gold", INK), line("M16.5 55V8.5Q32 3.5 47 8", WARM, 1.5))
relic(26, "Key on a string", [("gold", "M22 18a10 10 0 1 1-.1 0zM22 24a4 4 0 1 0 .1 0z"), ("gold", "M26 34L31 30L54 54L50 59L45 54L42 57L38 53L41 50Z")], line("M22 18Q14 8 24 5Q42 2 54 12Q60 20 50 24", INK, 5), line("M22 18Q14 8 24 5Q42 2 54 12Q60 20 50 24", "#e8d0a2", 2.4), line("M14 27Q15 21.5 20 20.5M30 33L50 54", "#fffbe0", 1.5))

# The organ of the lost village.
relic(31, "Longest pipe", [("steel", "M24 3H40V48L36 61H28L24 48Z")], fill("M27 44H37L34.5 51H29.5Z", INK), line("M27 6V42", "#fff", 2), line("M24 12H40M24 40H40", "#34444f", 1.5), shade("M35 3H40V48L36 61H34Z", .3))
relic(32, "Shortest pipe", [("steel", "M22 18H42V44L36 56H28L22 44Z")], fill("M26 38H38L35 46H29Z", INK), line("M25.5 21V36", "#fff", 2.2), line("M22 26H42", "#34444f", 1.6), shade("M36 18H42V44L36 56H35Z", .3))
relic(33, "Bellows", [("wood", "M8 10H56L50 26H14Z"), ("red", "M14 24H50L46 44H18Z"), ("wood", "M16 42H48L42 56H22Z"), ("iron", "M28 55H36V62H28Z")], line("M13.5 29H50M15 34.5H49M16.5 40H47.5", DARK, 1.9), line("M11.5 13H52", WARM, 1.6), line("M16 26.5H48", "#ffb58a", 1.2), line("M20 45H44", WARM, 1.3), dot(32, 18, 3, INK))
relic(34, "Nine black keys", [("lacquer", "M4 14H60V50H4Z")], *(fill(f"M{7 + k * 5.7:.1f} 17H{11 + k * 5.7:.1f}V{44 - k % 2 * 4}H{7 + k * 5.7:.1f}Z", INK, 1, "#5a4030", .8) + line(f"M{8 + k * 5.7:.1f} 19V{38 - k % 2 * 4}", "#b8a090", 1) for k in range(9)), line("M6 16H58", "#e0b888", 1.3))
relic(35, "Organist's stool", [("wood", "M8 18H56V28H8Z"), ("wood", "M12 26H20L18 60H10ZM44 26H52L54 60H46Z"), ("wood", "M14 42H50V47H14Z")], fill("M12 10Q32 4 52 10L54 19H10Z", "red", 1, INK, 1.5), line("M14 12.5Q32 7.5 48 11.5", "#ffc09a", 1.6), line("M10 20.5H54M14 30L13 56", WARM, 1.5), *(dot(x, 15, 1.2, "gold") for x in (20, 32, 44)))
relic(36, "Half a hymn", [("paper", "M10 6H52L50 20L54 30L46 38L50 50L44 58H10Z")], *(line(f"M15 {y}H{e}", "#8d6a3e", 1.2) for y, e in ((14, 46), (18, 45), (22, 46), (34, 44), (38, 42), (42, 44))), *(dot(x, y, 2.4, INK) + line(f"M{x + 2} {y}V{y - 9}", INK, 1.4) for x, y in ((20, 21), (28, 17), (36, 20), (20, 40), (29, 36), (37, 41))), line("M12 8.5H48", "#fff", 1.4), line("M52 6L50 20L54 30L46 38L50 50L44 58", "#8d6a3e", 1.3))

# The instrument of the two astronomers.
relic(41, "Brass ring", [("gold", "M32 5a27 27 0 1 1-.1 0zM32 15a17 17 0 1 0 .1 0z")], line("M32 7V13M32 51V57M7 32H13M51 32H57M14 14L18.5 18.5M50 14L45.5 18.5M14 50L18.5 45.5M50 50L45.5 45.5", "#7a4213", 2), line("M9 26Q13 13 26 8.5M44 23Q49 29 48.5 36", "#fffbe0", 1.8))
relic(42, "Plumb line", [("gold", "M24 30H40L38 46L32 60L26 46Z"), ("wood", "M18 3H46V11H18Z")], line("M32 11V30", INK, 4.5), line("M32 11V30", "#e8d0a2", 2), line("M25 36H39", "#7a4213", 1.5), line("M27 32.5L29 46L31.5 54", "#fffbe0", 1.7), line("M20.5 5.5H43", WARM, 1.4), shade("M36 30H40L38 46L32 60Q37 46 36 30Z", .3))
for number, title, colour, mark in ((43, "Old calendar", "wood", "M20 30H26M32 30H38M20 38H26M32 38H38M44 30H46"), (44, "New calendar", "blue", "M20 30H28M34 30H40M20 38H28M34 38H46M20 46H28")):
    relic(number, title, [("paper", "M8 10H56V58H8Z"), (colour, "M8 8H56V22H8Z")], line(mark, "#8d6a3e", 3), dot(32, 15, 4.5, "gold", INK), line("M10.5 10.5H53M11 26V55", "#fff", 1.4), *([line("M40 46L52 34M52 46L40 34", "#a93626", 2.4)] if number == 43 else [dot(45, 48, 4.4, "green", INK)]))
relic(45, "Lamp shade", [("fire", "M20 12H44L58 48H6Z"), ("gold", "M18 8H46V15H18ZM4 46H60V54H4Z")], line("M26 15L18 46M32 15V46M38 15L46 46", "#8a3a14", 1.5), line("M20 18L11 43", "#fff8dc", 1.9), line("M20.5 10.5H43M7 48.5H56", PALE, 1.3))
relic(46, "Missing star", [("amber", "M32 3L38 24L59 16L45 33L60 50L38 43L32 62L26 43L4 50L19 33L5 16L26 24Z")], line("M32 8V33L55 18M32 33L9 18M32 33L52 47M32 33L12 47M32 33V56", "#8a5a14", 1.3, .6), line("M10 19L27 26L31.5 9", "#fff", 1.8), dot(32, 33, 5, "bone", INK))

# The signpost of Lowbank.
relic(51, "Post", [("wood", "M26 3H38V61H26Z"), ("green", "M18 52Q24 46 32 50Q40 46 46 52L44 61H20Z")], line("M29 6V48", WARM, 1.8), line("M34 10V30M35 36V46", DARK, 1.3), fill("M26 14H38V18H26ZM26 30H38V34H26Z", DARK, .6), line("M22 54L20 59M32 52V59M42 54L44 59", "#1c3a26", 1.4))
ARM = "M6 20H46L60 32L46 44H6Z"
for number, title, sign in ((52, "Arm to the mill", "M18 26L30 38M30 26L18 38M24 24V40M16 32H32"), (53, "Arm to the ferry", "M14 34H34L30 40H18ZM24 33V23L32 31H24"), (54, "Arm to the Weir", "M14 40V26H20V30H24V26H30V30H34V40Z")):
    relic(number, title, [("wood", ARM)], line(sign, INK, 2.6), line("M8.5 22.5H44", WARM, 1.7), shade("M46 20L60 32L46 44H6V39H44Z", .25), dot(10, 32, 1.6, INK))
relic(55, "Three nails", [("iron", "M8 8H22V14L17 16L16 50L14 56L12 50L12 16L8 14Z"), ("iron", "M25 4H39V10L34 12L33 48L31 56L29 48L29 12L25 10Z"), ("iron", "M42 10H56V16L51 18L48 40Q46 50 40 54Q44 46 45 38L46 18L42 16Z")], line("M10 10H19M27 6H36M44 12H53M14 18V46M31 14V44M48.5 20L47.5 36", "#e0e8ec", 1.6))
relic(56, "Name of the village", [("wood", "M4 18L56 10L60 38L8 48Z"), ("iron", "M12 6H16V18H12ZM46 2H50V13H46Z")], line("M14 25V38H19M24 24L24.5 36H30V23ZM35 22L37 34L40 27L44 33L45 20", "#f4ead4", 2.4), line("M7 20.5L54 13", WARM, 1.6), line("M50 18L48 26L54 32", DARK, 1.6), shade("M56 10L60 38L8 48L7.5 44L54 34Z", .25))
