"""Icons for buttons, money, places and states. Run it to draw them into content/Img/icons."""
from icon import INK, disc, dot, fill, line, save, shade, sparkle

DARK, WARM, PALE = "#35100e", "#ffdcae", "#fff3c0"


SIGNS = {}


def sign(name, title, shape, *top, zoom=1.0):
    SIGNS[name] = shape, "".join(top)
    save("icons", name, title, *SIGNS[name], zoom=zoom)


def marked(name, title, sign, mark):
    """An icon with a small one over its corner."""
    save("icons", name, title, *SIGNS[sign], mark=SIGNS[mark])


sign("tavern", "Mug of the tavern",
     [("gold", "M40 25H50Q58 25 58 34V42Q58 52 48 52H40V45H47Q51 45 51 41V35Q51 32 47 32H40Z"), ("wood", "M10 20H44L42 55Q27 60 12 55Z"),
      ("bone", "M8 22Q4 13 12 11Q15 4 23 7Q30 2 36 8Q45 7 46 15Q48 22 41 23Q39 31 34 27Q32 23 26 24Q18 27 8 22Z")],
     fill("M11 29Q27 33 43.5 29L43 35Q27 39 11.5 35ZM12 45Q27 49 42.5 45L42 51Q27 55 12.3 51Z", "gold", 1, "#5c3210", 1.2), shade("M35 28H43.5L42 55Q39 56.5 35 57.3Z", .35),
     line("M20 32V55M28 33V57M36 32V56", DARK, 1.2, .6), line("M14 37V43", WARM, 1.8), line("M13 14.5Q16 9 22 10M29 8.5Q33 6.5 36 10", "#fff", 1.8), line("M45 29H49Q53 29 53.5 33", PALE, 1.4))

sign("trade", "Scales of the trading post",
     [("gold", "M29 10H35V50H29Z"), ("gold", "M18 50H46L50 59H14Z"), ("gold", "M6 14Q32 6 58 14V19Q32 12 6 19Z"), ("gold", disc(32, 9, 5)), ("steel", "M3 36H25Q24 47 14 47T3 36Z"), ("steel", "M39 36H61Q60 47 50 47T39 36Z")],
     line("M14 18L5 36M14 18L23 36M50 18L41 36M50 18L59 36", INK, 3), line("M14 18L5 36M14 18L23 36M50 18L41 36M50 18L59 36", "#ffd98e", 1.3),
     dot(14, 34, 4, "red", DARK), fill("M45 36L47 30H53L55 36Z", "paper", 1, DARK), line("M4.5 37.5H23M40.5 37.5H59", "#fff", 1.4), line("M7.5 15.3Q32 8 56.5 15.3M31 14V48M20 52H43", PALE, 1.4), dot(30.5, 7.5, 1.5, "#fff"))

sign("store", "Stall of the market",
     [("wood", "M9 28H15V60H9ZM49 28H55V60H49Z"), ("wood", "M6 42H58V50H6Z"), ("red", "M10 8H54L60 26Q59 33 54 33T47 28Q45 33 39.5 33T32 28Q30 33 24.5 33T17 28Q15 33 10 33T4 26Z")],
     fill("M19.5 8H28L26 26V28Q24.5 33 24.5 33Q18 32 17 28V26ZM36 8H45L47.3 26V28Q45 33 39.5 33Q33 32 32 28L36 26Z", "bone"),
     line("M4.5 26H59.5", DARK, 1.3, .7), line("M12 10.5H52", "#fff", 1.6, .8), dot(17, 39, 4, "amber", DARK), dot(26, 39, 4, "ruby", DARK), dot(34, 39.5, 3.6, "leaf", DARK), fill("M41 42V36Q41 33 45 33T49 36V42Z", "blue", 1, DARK),
     line("M7.5 43.5H56.5", WARM, 1.6), line("M11 52V58M51 52V58", WARM, 1.4), shade("M6 47H58V50H6Z", .35))

sign("sale", "A price tag: it costs less today",
     [("red", "M5 33L33 5H57Q59 5 59 7V31L31 59Z")],
     shade("M59 7V31L31 59L27 55L54 28V7Z", .3), dot(49, 15, 4.2, "#1a0d08", "gold"), line("M10 33L35 8H54", "#fff", 1.6, .7),
     line("M23 45L39 25", "#fff4d6", 3.4), dot(24.5, 31, 4.6, "#fff4d6"), dot(24.5, 31, 2, "#a02a1c"), dot(38, 40, 4.6, "#fff4d6"), dot(38, 40, 2, "#a02a1c"))

sign("bundle", "Bundle with a ribbon",
     [("red", "M8 28H56V59H8Z"), ("red", "M4 19H60V31H4Z"), ("gold", "M32 20Q20 21 15 14Q13 5 21 5Q28 6 32 16Q36 6 43 5Q51 5 49 14Q44 21 32 20Z")],
     shade("M8 31H56V35H8Z", .45), shade("M44 35H56V59H44Z", .35), fill("M26.5 19H37.5V59H26.5Z", "gold", 1, "#5c3210", 1.2), fill("M29 17Q22 17 19 13Q18 9 22 9Q26 10 29 17ZM35 17Q42 17 45 13Q46 9 42 9Q38 10 35 17Z", "#5c3210"),
     fill("M28 14H36V22H28Z", "gold", 1, "#5c3210", 1.3), line("M6 21H25M39.5 21H57", "#ffc09a", 1.5), line("M10.5 37V56M29 24V57", "#ffd9a0", 1.4), line("M17 8Q19 6.5 22 7.3", "#fff", 1.5))

sign("satchel", "Bag with all that a lord carries",
     [("steel", "M41 24L50 3L56 6L51 26Z"), ("gold", "M12 27Q12 6 30 6T48 27H42Q42 12 30 12T18 27Z"), ("wood", "M6 25H58V52Q58 60 50 60H14Q6 60 6 52Z"), ("red", "M4 22H60V36Q60 46 50 46H14Q4 46 4 36Z")],
     shade("M47 22H60V36Q60 46 50 46H58V52Q58 60 50 60H42Q47 44 47 22Z", .28), fill("M27 38H37V52L32 56L27 52Z", "gold", 1, "#5c3210", 1.3), dot(32, 46, 2.2, DARK),
     line("M8 39Q9 42.5 15 42.5H25M39 42.5H49Q55 42.5 56 39", "#ffc09a", 1.3, .8), line("M7 25H56", "#ffc09a", 1.6), line("M10 50Q10 56.5 16 56.5", WARM, 1.5), line("M46 21L52 7", "#fff", 1.5))

sign("guild", "Three rings of a guild",
     [("steel", "M32 4a15 15 0 1 1-.1 0zM32 10.5a8.5 8.5 0 1 0 .1 0z"), ("red", "M20 27a15 15 0 1 1-.1 0zM20 33.5a8.5 8.5 0 1 0 .1 0z"), ("gold", "M44 27a15 15 0 1 1-.1 0zM44 33.5a8.5 8.5 0 1 0 .1 0z")],
     line("M20 15Q23 7.5 31 7M8.5 38Q10.5 31 18 30M32.5 38Q35 31 42 30", "#fff", 1.6),
     line("M45 20Q44 26 39 30M32 48Q29 53 23 53.5M55 46Q52 53 45 53.5", INK, 1.6, .35))

sign("ladder", "Cup of the ladder",
     [("gold", "M13 6Q32 0 51 6L49 12H15Z"), ("gold", "M17 11H47Q47 30 32 36Q17 30 17 11Z"), ("gold", "M17 14H7Q5 27 19 30L21 26Q11 25 11.5 18H17ZM47 14H57Q59 27 45 30L43 26Q53 25 52.5 18H47Z"), ("gold", "M28 34H36L38 47H26Z"), ("red", "M18 46H46L50 59H14Z")],
     shade("M38 11H47Q47 30 32 36Q38 27 38 11Z", .3), fill("M32 13L34.3 18.5 40 19 35.6 22.7 37 28.5 32 25.3 27 28.5 28.4 22.7 24 19 29.7 18.5Z", "red", 1, "#6a3410", 1.2), line("M20.5 15Q21 25 26 30M16 7.5Q32 3 48 7.5", "#fffbe0", 1.6), line("M20 48.5H44", "#ffc09a", 1.4), fill("M26 51H38V56H26Z", "gold", 1, DARK, 1.2), zoom=.93)

sign("expedition", "Torch of an expedition",
     [("wood", "M25 34L38 30L36 60H29Z"), ("iron", "M18 28L45 26L39 38H24Z"), ("fire", "M31 3Q37 9 37 15Q41 13 41 8Q49 17 46 27L18 28.5Q12 19 19 10Q20 15 24 16Q24 8 31 3Z")],
     fill("M31 12Q35 17 34.5 21Q37 20 38 18Q41 24 39 27L24 28Q21 23 25 18Q26 21 28 21Q27.5 16 31 12Z", "#ffdc8a"), line("M28 42L36.5 39M28.5 49L36 46", DARK, 1.6), line("M20.5 30L42 28.5", "#dfe8ea", 1.4), line("M28.5 42L30.5 57", WARM, 1.5), line("M18 21Q17.5 16 19.5 13", "#fff0b8", 1.4))

sign("bell", "Bell",
     [("gold", "M27 4H37V12H27Z"), ("gold", disc(32, 53, 6)), ("gold", "M32 9Q47 11 47 28Q47 38 55 45L54 50H10L9 45Q17 38 17 28Q17 11 32 9Z")],
     shade("M39 11Q47 15 47 28Q47 38 55 45L54 50H41Q43 30 39 11Z", .3), line("M11 45.5H53", "#7a4213", 1.6), line("M20 33H44.5", "#7a4213", 1.3), line("M21.5 29Q21.5 17 29 13", "#fffbe0", 2.2), line("M13 48H49", PALE, 1.3))

sign("lantern", "Paper lantern",
     [("gold", "M30 2H34V10H30Z"), ("lacquer", "M20 9H44V15H20Z"), ("fire", "M20 14H44Q56 22 56 32T44 50H20Q8 42 8 32T20 14Z"), ("lacquer", "M20 49H44V55H20Z"), ("red", "M30 54H34V62H30Z")],
     fill("M26 15H38Q43 23 43 32T38 49H26Q21 41 21 32T26 15Z", "#ffe9a0", .75), line("M9.5 26H54.5M8.5 32H55.5M9.5 38H54.5M14 20H50M14 44H50", "#a8481c", 1.2, .7), line("M13 27Q15 21 20 17.5", "#fff8dc", 2), line("M22 11H41", WARM, 1.3), line("M22 51H41", WARM, 1.1, .7))

sign("book", "Book of deeds",
     [("paper", "M14 12L50 10L55 54L20 58Z"), ("red", "M9 10Q9 5 14 5H49V50H15Q9 50 9 55Z"), ("red", "M9 53Q9 49 15 49H54V59H15Q9 59 9 53Z")],
     fill("M14 51.5H55V56.5H14Q12 54 14 51.5Z", "paper", 1, DARK, 1.1), line("M16 54H54", "#a98a55", 1), shade("M40 5H49V49H40Z", .3), fill("M38 5H49V16Z", "gold", 1, DARK, 1.1), fill("M38 49H49V38Z", "gold", 1, DARK, 1.1),
     fill("M27 15L35 25L27 35L19 25Z", "gold", 1, "#5c1a10", 1.4), dot(27, 25, 3, "red"), line("M12 47V11Q12 8 15 8H35", "#ffbf9a", 1.5), line("M15.5 8V48", DARK, 1.2, .6))

sign("guide", "Open book",
     [("lacquer", "M3 18Q18 13 32 19Q46 13 61 18V54Q46 50 32 56Q18 50 3 54Z"), ("paper", "M7 14Q20 8 32 16V51Q20 44 7 49Z"), ("paper", "M57 14Q44 8 32 16V51Q44 44 57 49Z")],
     shade("M32 16Q36 13 41 12V46Q36 47 32 51Z", .22), line("M12 19Q20 16 27 20M12 25Q20 22 27 26M12 31Q20 28 27 32M12 37Q20 34 27 38M37 32Q44 28 52 31M37 38Q44 34 52 37", "#8d6a3e", 1.7),
     fill("M45 14L51 21L45 28L39 21Z", "red", 1, DARK, 1.1), line("M32 17V51", "#7a5a34", 1.5), line("M8.5 15.5Q20 10 30.5 17", "#fff", 1.4), fill("M49 45V59L52 56L55 59V46Z", "red", 1, DARK, 1))

sign("soldiers", "Soldiers",
     [("red", "M30 60Q31 45 43 44T59 60Z"), ("skin", "M36 30H52V38Q51 46 44 46T36 38Z"), ("steel", "M30 30L44 13L60 30Q44 35 30 30Z"), ("red", "M4 60Q5 44 21 43T40 60Z"), ("skin", "M12 27H31V36Q30 46 21.5 46T12 36Z"), ("steel", "M3 28L21 6L41 28Q21 35 3 28Z")],
     line("M21 9V30M12.5 20L10.5 29.5M30 20L32 29.5", "#4a5a66", 1.3), line("M6 26.5L20.5 9", "#fff", 1.7), line("M35 27L43.5 16", "#fff", 1.3), fill("M15 35H18.5V37.5H15ZM23 35H26.5V37.5H23Z", DARK), line("M17 41.5H23", "#7a3f2e", 1.3), fill("M43 36H46V38H43ZM49 36H51V38H49Z", DARK),
     line("M8 57Q9.5 49 16 47.5", "#ffb58a", 1.5), fill("M18 47L21.5 54L25 47Z", "gold", 1, DARK, 1))

sign("speech", "Speech",
     [("paper", "M12 6H52L59 13V38L52 45H31L17 58L19 45H12L5 38V13Z")],
     line("M15 18H49M15 26H49M15 34H37", "#8d6a3e", 2.6), line("M13 8.5H51M7.5 14V36", "#fff", 1.5), shade("M52 45L59 38V30L50 41H30L20 51L19 45L17 58L31 45Z", .18))

sign("friends", "Two lords",
     [("blue", "M31 59Q32 44 45 43T60 59Z"), ("skin", "M37 22H54V33Q53 43 45.5 43T37 33Z"), ("lacquer", "M35 25Q33 11 45 10T56 25Q52 19 45 20Q39 19 35 25Z"), ("lacquer", disc(46, 9, 3.5)), ("red", "M4 59Q5 42 20 41T38 59Z"), ("skin", "M11 18H29V31Q28 42 20 42T11 31Z"), ("lacquer", "M8 22Q6 6 20 5T32 22Q27 14 20 15Q13 14 8 22Z")],
     fill("M17 41L20.5 49L24 41Z", "paper", 1, DARK, 1), fill("M42.5 43L45.5 50L48.5 43Z", "paper", 1, DARK, 1), fill("M14 27H17V29.5H14ZM22 27H25V29.5H22Z", DARK), fill("M41 30H43.5V32H41ZM48 30H50.5V32H48Z", DARK), line("M16.5 36H21", "#7a3f2e", 1.3), line("M11 14Q13 8.5 18.5 8M39 16Q41 13 44 12.8", "#c8a080", 1.5), line("M7.5 56Q9 47.5 15 45.5", "#ffb58a", 1.5))

sign("leave", "Door to the outside",
     [("wood", "M10 4H46V60H10Z"), ("gold", "M32 28H46V20L61 33L46 46V38H32Z")],
     fill("M15 9H41V60H15Z", "#16100e"), fill("M15 9L29 14V60H15Z", "red", 1, DARK, 1.2), dot(25.5, 36, 1.8, "gold"), fill("M32 28H46V20L61 33L46 46V38H32Z", "gold", 1, INK, 2.4), line("M34 30H48V24.5", PALE, 1.5), line("M12 57V6.5H43", WARM, 1.4))

sign("house", "House of the people",
     [("paper", "M14 30H50V57H14Z"), ("wood", "M10 53H54V60H10Z"), ("straw", "M32 5Q40 10 46 20Q52 28 61 30L58 36H6L3 30Q12 28 18 20Q24 10 32 5Z")],
     shade("M36 36H50V53H36Z", .35), fill("M18 39H28V53H18Z", "fire", 1, DARK, 1.2), fill("M36 40H46V48H36Z", "fire", 1, DARK, 1.2), line("M23 39V53M41 40V48M36 44H46", DARK, 1), shade("M32 5Q40 10 46 20Q52 28 61 30L58 36H34Z", .28),
     line("M32 8V35M25 15Q22 26 17 34M39 15Q42 26 47 34", "#5a3d1c", 1.3, .8), line("M6 31Q15 29 21 20Q26 12 31 8.5", "#fff6c0", 1.7), line("M12 55H51", WARM, 1.3))

sign("farmland", "Sheaf of wheat",
     [("amber", "M32 3Q37 9 35 17Q41 8 48 7Q48 15 42 21Q50 16 57 18Q54 27 44 30L38 38L42 60H22L26 38L20 30Q10 27 7 18Q14 16 22 21Q16 15 16 7Q23 8 29 17Q27 9 32 3Z"), ("red", "M21 36H43V45H21Z")],
     line("M32 8V36M28 20L31 30M36 20L33 30M20 12L30 30M44 12L34 30M13 21L28 33M51 21L36 33", "#8a5a14", 1.4), line("M28 47L26 58M32 47V58M36 47L38 58", "#8a5a14", 1.4), line("M30.5 8Q29.5 12 31 15M18 9.5Q19 14 22 17M9.5 20Q14 20 18 23", "#fffbe0", 1.5), line("M23 38.5H40", "#ffc09a", 1.5), fill("M29 36H35V45H29Z", "gold", 1, DARK, 1.1))

sign("orders", "Orders: a tally of wood",
     [("red", "M29 40H35V62H29Z"), ("wood", "M20 5Q32 1 44 5L42 44Q32 48 22 44Z"), ("gold", "M19 8H45V14H19ZM21 36H43V42H21Z")],
     fill("M32 18L39 25L32 32L25 25Z", "red", 1, DARK), dot(32, 25, 2.5, "gold"), line("M23.5 17L24.5 34", WARM, 1.6), line("M20.5 9.5H43M22.5 37.5H41.5", PALE, 1.3), line("M29 50L26 61M32 50V62M35 50L38 61", "#a93626", 2.6), fill("M28 45H36V51H28Z", "gold", 1, DARK, 1.1), shade("M37 14H44L42.5 36H37Z", .25))

sign("vouchers", "Vouchers",
     [("paper", "M10 20L50 6L60 36L20 52Z"), ("bone", "M4 24L46 17L52 50L10 58Z")],
     line("M9 27.5L43 21.5L47.5 47L13.5 53Z", "#a98a55", 1.3), dot(26.5, 37.5, 9, "steel", DARK), fill("M23.5 35L29 34L30 39.5L24.5 40.5Z", DARK), line("M20 34.5Q22 31 26 30.5", "#fff", 1.4), fill("M38 36L44 35L45.2 42L39.2 43Z", "red", 1, DARK, 1), line("M37 27L41.5 26.2M38 31L42.3 30.2", "#8d6a3e", 1.7), line("M6 25.5L45 18.8", "#fff", 1.4))

sign("fame", "Fame: a rising sun",
     [("gold", "M32 3L37 14L46 6L47 18L59 15L53 26L62 32L53 38L59 49L47 46L46 58L37 50L32 61L27 50L18 58L17 46L5 49L11 38L2 32L11 26L5 15L17 18L18 6L27 14Z"), ("red", disc(32, 32, 14))],
     dot(32, 32, 14, "red", "#6a3410", 1.8), line("M20 34Q32 24 44 34M22.5 39.5Q32 31 41.5 39.5", "#ffd98e", 2), dot(32, 27, 4, "amber", "#6a1a10", 1.2), line("M23 26Q26 21 32 20.5", "#ffd0b0", 1.5), line("M32 7V13M14 15L19 20M8 31H13M19 44L15 48", "#fffbe0", 1.5), zoom=.93)

sign("laurels", "Laurels",
     [("green", "M30 56Q8 50 8 26Q8 14 17 6Q22 14 19 21Q26 20 26 28Q24 31 19 31Q26 33 27 40Q24 43 20 41Q28 45 32 52Q36 45 44 41Q40 43 37 40Q38 33 45 31Q40 31 38 28Q38 20 45 21Q42 14 47 6Q56 14 56 26Q56 50 34 56Z"), ("red", "M26 50H38L42 61L32 57L22 61Z")],
     line("M15 10Q8 32 30 53M49 10Q56 32 34 53", "#1c3a26", 1.5), line("M12 24L17 18M13 35L21 27M19 44L24 38M52 24L47 18M51 35L43 27M45 44L40 38", "#1c3a26", 1.2, .8), line("M11 18Q12 13 15.5 10M21 24Q22 22.5 24 23M45.5 10Q49 13 50 16", "#f0ffc8", 1.5), fill("M27 49H37V55H27Z", "gold", 1, DARK, 1.2), line("M28.5 51H35", PALE, 1.1))

sign("trophies", "Trophies: a helmet on a pole",
     [("wood", "M29 30H35V62H29Z"), ("red", "M12 38H52L48 53L42 47L37 55L32 47L27 55L22 47L16 53Z"), ("steel", "M14 32Q14 9 32 9T50 32V38H14Z"), ("gold", "M30 3H34V10H30ZM11 30H53V37H11Z")],
     shade("M36 9.5Q50 12 50 30H39Q40 18 36 9.5Z", .3), line("M32 10V30M23 13Q20 20 20 30M41 13Q44 20 44 30", "#3d4d58", 1.5), line("M17.5 26Q18 17 25 12.5", "#fff", 2), line("M13 32H51", PALE, 1.3), line("M15 43H49", DARK, 1.3, .7), dot(32, 33.5, 2.3, "red", "#5c3210", 1))

sign("medals", "Medal of the ladder",
     [("red", "M14 4H30L40 30L28 36Z"), ("blue", "M50 4H34L24 30L36 36Z"), ("gold", disc(32, 43, 17))],
     line("M20 5L32 31M44 5L33 28", "#ffe3c0", 2.5, .8), dot(32, 43, 12, "gold", "#7a4213", 1.6), fill("M32 33.5L34.9 40 42 40.6 36.6 45.2 38.3 52 32 48.3 25.7 52 27.4 45.2 22 40.6 29.1 40Z", "steel", 1, "#5c3210", 1.2), line("M18 40Q20 31 28 28.5", "#fffbe0", 1.8))

sign("tallies", "Notched stick",
     [("wood", "M46 4L60 18L20 60L4 58L5 46Z"), ("red", "M44 6L58 20L50 29L35 15Z")],
     line("M32 19L40 27M27 24L35 32M22 30L30 38M17 35L25 43", DARK, 2.6), line("M33 20L38 25M28 25L33 30M23 31L28 36", WARM, 1), line("M8 47L42 11", WARM, 1.8), line("M38 15.5L50 27.5", "#ffc09a", 1.3), dot(13, 51, 3.2, INK), line("M13 51Q6 55 8 61", "#eeb03c", 2))

sign("credit", "Slate on which the store writes what it owes",
     [("wood", "M8 16H56V56H8Z"), ("gold", "M29 5H35V17H29Z"), ("gold", disc(32, 7, 5))],
     fill("M13 21H51V51H13Z", "#2b3438", 1, DARK, 1.4), fill("M13 21H51V24H13ZM13 21H16V51H13Z", INK, .5), dot(24, 34, 7, "gold", DARK), fill("M21.5 31.5H26.5V36.5H21.5Z", "#2b3438", 1, DARK, 1),
     line("M35 30H46M35 36H43M20 45H44", "#e8eef0", 1.8, .9), line("M10 18H54M10 18V54", WARM, 1.5), dot(32, 7, 1.8, INK), line("M12 54L16 50M52 54L48 50", DARK, 1.3, .7))

sign("oil", "Lamp oil",
     [("fire", "M13 6Q19 13 18 19Q17 24 12 24T7 18Q7 13 13 6Z"), ("gold", "M14 26Q22 26 26 31H46Q56 34 55 44Q50 55 34 55T14 44Q14 36 7 31Z"), ("gold", "M24 52H44L48 60H20Z"), ("gold", "M50 33Q60 28 61 38Q60 47 51 46V41Q56 41 55.5 37Q55 34.5 51 38Z")],
     fill("M12.5 13Q15.5 17 15 20Q14 22.5 12 22.5T10 19Q10 16 12.5 13Z", "#fff0b8"), line("M20 40Q34 45 53 40", "#7a4213", 1.6), fill("M32 26H40V32H32Z", "gold", 1, "#5c3210", 1.3), line("M17 32Q26 33 28 35H45", "#fffbe0", 1.8), shade("M44 31H46Q56 34 55 44Q50 55 38 55Q48 46 44 31Z", .25))

sign("experience", "Quill",
     [("blue", "M60 4Q62 22 48 34Q40 42 24 43Q20 35 28 24Q38 8 60 4Z"), ("gold", "M26 38L30 42L10 60L6 60L6 56Z")],
     line("M57 7Q36 20 12 56", "#f4f8f8", 2), line("M50 12L51 22M42 18L43 30M35 25L36 37", "#1f4258", 1.5), line("M29 27Q38 11 54 6.5", "#fff", 1.7), shade("M60 4Q62 22 48 34Q40 42 24 43L27 40Q50 30 60 4Z", .25), line("M9 57L13 54", INK, 2.2))

sign("lock", "Locked",
     [("steel", "M16 30V21Q16 5 32 5T48 21V30H40V22Q40 13 32 13T24 22V30Z"), ("gold", "M10 28H54V54L48 60H16L10 54Z")],
     shade("M42 28H54V54L48 60H38Q42 48 42 28Z", .28), fill("M32 36a5 5 0 013 9L37 53H27L29 45A5 5 0 0132 36Z", "#2a1410"), line("M12.5 31H51M13 33V52", "#fffbe0", 1.6), line("M19 27V21Q19 9 30 8", "#fff", 1.6), dot(14.5, 55, 1.2, "#6a3a12"), dot(49.5, 55, 1.2, "#6a3a12"))

sign("done", "Done",
     [("green", "M4 34L14 24L26 35L50 7L60 16L27 55Z")],
     line("M8.5 34L14 28.5L26 40L50 12", "#f4ffd8", 2), shade("M60 16L27 55L25 52L55 12Z", .3))

sign("no", "Refused",
     [("red", "M14 5L32 23L50 5L59 14L41 32L59 50L50 59L32 41L14 59L5 50L23 32L5 14Z")],
     line("M9 14L14 9L32 27L50 9", "#ffd0b0", 1.9), shade("M59 50L50 59L32 41L35 38L50 53L56 47Z", .35))

sign("unknown", "Unknown",
     [("lacquer", "M18 4H46L60 18V46L46 60H18L4 46V18Z")],
     line("M23 25Q23 15 32 15T41 24Q41 29 36 32Q32 34.5 32 40", INK, 9), dot(32, 48.5, 4.8, INK), line("M23 25Q23 15 32 15T41 24Q41 29 36 32Q32 34.5 32 40", "#eeb03c", 5), dot(32, 48.5, 3, "gold"), line("M8 44V20L20 8H44", "#e0b888", 1.5), line("M25 21Q27 17 32 16.5", PALE, 1.4))

sign("more", "More", [("gold", "M25 5H39V25H59V39H39V59H25V39H5V25H25Z")], line("M27.5 24V8H37M8 36V28H24", "#fffbe0", 1.8), shade("M39 25H59V39H39V59H34V34H39Z", .2))
sign("fewer", "Fewer", [("gold", "M5 24H59V40H5Z")], line("M8 37V27H56", "#fffbe0", 1.8))

HEART = "M32 58Q4 38 5 21Q7 7 19 7Q28 7 32 16Q36 7 45 7Q57 7 59 21Q60 38 32 58Z"
sign("heart", "Helpful", [("ruby", HEART)], shade("M59 21Q60 38 32 58L31 54Q52 38 54 12Q58 15 59 21Z", .3), line("M10 22Q11 13 19 12", "#fff", 3))
sign("heart-broken", "Harmful", [("iron", HEART)], fill("M32 16L26 25L35 33L27 42L32 58L36 55L33 43L41 33L33 25L36 12Z", INK), line("M10 22Q11 13 19 12", "#fff", 2.4, .8))

STAR = "M32 4L40.5 22.5 60 24.6 45.5 38 49.6 58 32 47.8 14.4 58 18.5 38 4 24.6 23.5 22.5Z"
for name, title, metal, low in (("star", "Star", "gold", "#7a4213"), ("star-silver", "Silver star", "steel", "#3d4d58"), ("star-red", "Red star", "ruby", "#4a0c10"), ("star-violet", "Violet star", "amethyst", "#2c1048")):
    sign(name, title, [(metal, STAR)], line("M32 8V47M9 26L32 33L55 26M17.5 54L32 33L46.5 54", low, 1.1, .45), line("M10 26L25 24.5L32 9", "#fff", 1.8))
sign("crown", "Crown", [("gold", "M5 17L18 30L32 8L46 30L59 17L54 50H10Z"), ("red", "M9 47H55V57H9Z")], shade("M46 30L59 17L54 47H43Z", .25), dot(32, 36, 4.5, "red", "#6a3410"), dot(19, 39, 3, "blue", "#6a3410"), dot(45, 39, 3, "blue", "#6a3410"), dot(32, 8, 3.5, "gold", INK), dot(5.5, 16, 3, "gold", INK), dot(58.5, 16, 3, "gold", INK), line("M9 24L13 45M19.5 31.5L31 14", "#fffbe0", 1.6), line("M11 49.5H53", "#ffc09a", 1.5))

sign("helmet", "Commander", [("red", "M13 36H51L57 53Q50 58 43 57L41 46H23L21 57Q14 58 7 53Z"), ("steel", "M12 36C12 20 20 10 32 10S52 20 52 36L51 39H13Z"), ("gold", "M9 34Q32 26 55 34L53 41Q32 34 11 41Z"), ("gold", "M29 4H35V14H29Z")],
     fill("M23 40Q32 37 41 40L41 47Q41 55 32 59Q23 55 23 47Z", INK), line("M25.5 45L30 46.5M38.5 45L34 46.5", "#ffc35a", 2), line("M32 14V30M22 17C19 21 17.5 26 17.5 31M42 17C45 21 46.5 26 46.5 31", "#3d4d58", 1.5), line("M14.5 30C16 21 21 15 27 13.5", "#fff", 2), line("M11.5 35Q32 28 52.5 35", PALE, 1.2), line("M11 46L22 47M53 46L42 47", DARK, 1.5))
marked("trade-open", "Trade with everybody", "trade", "done")
marked("trade-guild", "Trade within a guild", "trade", "guild")
marked("trade-closed", "No trade", "trade", "no")
marked("trade-vouchers", "Trade for vouchers", "trade", "vouchers")
marked("helmet-open", "Commanders may be traded", "helmet", "done")
marked("helmet-house", "Commanders stay at home", "helmet", "house")
marked("helmet-locked", "Commanders are not traded", "helmet", "lock")

sign("axe", "Damage", [("wood", "M38 14L44 20L12 60L5 59L5 52Z"), ("steel", "M26 10Q36 2 50 4Q50 14 60 16Q62 30 53 40Q44 36 40 27L35 22Q30 14 26 10Z"), ("gold", "M32 15L45 28L40 34L26 20Z")],
     line("M50 5.5Q51 14 59 17.5Q59.5 28 53 37", "#fff", 1.8), line("M29 10Q38 5 47 6", "#fff", 1.4), line("M10 53L32 28", WARM, 1.7), line("M31 20L40 29", "#7a4213", 1.3), line("M11 56L18 50", DARK, 1.4), zoom=.93)
sign("fire-pot", "Ruse damage", [("fire", "M39 3Q46 8 44 14Q49 13 49 9Q56 17 50 25L38 24Q34 17 39 11Z"), ("lacquer", "M32 18H48L51 27Q60 33 59 43Q57 60 37 60T14 43Q14 32 26 27Z"), ("gold", "M28 17H52V24H28Z")],
     line("M16 40Q36 50 58 40", "#eeb03c", 2.4), line("M18 36Q21 30 28 28.5", "#e8c0a0", 2), fill("M37 37L43 43.5L37 50L31 43.5Z", "red", 1, INK), line("M30 19H50", PALE, 1.3), fill("M42 10Q46 14 45 19Q47 18 48 16Q50 20 48 23L41 22Q38 17 42 10Z", "#ffe08a"))
sign("parasol", "Ruse defence", [("wood", "M30 8H34V54Q34 61 27 61T20 55H25Q25 57 27 57T30 54Z"), ("blue", "M32 6Q56 10 60 36Q54 32 46 36Q39 31 32 36Q25 31 18 36Q10 32 4 36Q8 10 32 6Z")],
     line("M32 7Q20 16 18 35M32 7V35M32 7Q44 16 46 35", "#16303f", 1.5), line("M8 28Q13 13 27 9", "#fff", 1.9), line("M6 32Q12 28 18 32Q25 27 32 32Q39 27 46 32Q53 28 58.5 32", "#f4e8c8", 1.5, .8), dot(32, 6, 3, "gold", INK), shade("M32 7Q56 10 60 36Q54 32 46 36Q46 18 32 7Z", .22))
sign("fan", "Tactics", [("paper", "M32 54L3 27Q10 12 22 8Q32 4 42 8Q54 12 61 27Z"), ("red", "M32 60L14 38Q22 31 32 31T50 38Z")],
     line("M32 56L8 21M32 56L19 9.5M32 56L32 6M32 56L45 9.5M32 56L56 21", "#8d6a3e", 1.3), line("M9 26Q17 14 32 13T55 26", "#a93626", 2.4), line("M6 25Q13 13 24 9", "#fff", 1.7), dot(32, 55, 3.5, "gold", INK), line("M18 38Q24 34 31 33.5", "#ffc09a", 1.5))
sign("boot", "Speed", [("wood", "M18 5H42V34Q44 40 53 42Q60 44 60 52V58H18Z"), ("gold", "M16 4H44V13H16Z"), ("bone", "M22 22Q10 14 3 16Q5 22 10 24Q4 25 4 29Q8 33 13 32Q9 35 11 38Q19 40 24 33Z")],
     shade("M34 13H42V34Q44 40 53 42Q60 44 60 52H44Q34 40 34 13Z", .3), fill("M17 52H60V59H17Z", "lacquer", 1, INK, 1), line("M18.5 6.5H42", PALE, 1.4), line("M30 22H40M30 29H41M32 36L42 35", DARK, 1.6), line("M6 18.5Q14 19 21 25M7 28.5Q14 28 20 30M13 36Q17 35.5 21 32.5", "#a98a55", 1.3), line("M21 16V21", WARM, 1.6))
sign("target", "Aim", [("paper", disc(29, 35, 25)), ("red", "M43 17L58 2L59 8L63 9L48 24Z")],
     dot(29, 35, 20, "red", DARK), dot(29, 35, 14, "bone", DARK), dot(29, 35, 8, "red", DARK), dot(29, 35, 2.8, "gold"), line("M29 35L52 12", INK, 5), line("M29 35L54 10", "#eeb85a", 2.3), fill("M43 17L57 3L58 8L62 9L48 22Z", "blue", 1, INK, 1.3), line("M8 28Q12 17 22 13", "#fff", 1.8))
sign("burst", "Critical hit", [("ember", "M32 2L38 16L51 6L48 21L63 21L51 32L62 43L47 43L50 58L38 48L32 62L26 48L14 58L17 43L2 43L13 32L1 21L16 21L13 6L26 16Z")],
     fill("M32 14L36 24L45 19L42 28L52 31L42 36L45 45L36 40L32 50L28 40L19 45L22 36L12 31L22 28L19 19L28 24Z", "amber"), fill("M32 23L35 29L41 32L35 35L32 41L29 35L23 32L29 29Z", "#fffbe8"), line("M16 9L25 18.5L31 6M5 23L15 23.5", "#ffe8c0", 1.5), zoom=.93)
sign("spyglass", "Lookout", [("gold", "M42 4L60 22L50 30L34 14Z"), ("lacquer", "M34 14L50 30L28 47L17 36Z"), ("gold", "M18 34L30 46L14 60L4 50Z")],
     fill("M43 5Q54 7 59 21Q48 18 43 5Z", "blue", 1, INK, 1.3), line("M46.5 8Q51 10 54 14", "#fff", 1.6), line("M36.5 16L20 35.5M9 50L17.5 40", "#ffe8c0", 1.7), line("M37 12.5L51.5 27M16 36L28 48", "#7a4213", 1.5), line("M29 21L43 35", "#c8984e", 1.6))
sign("drum", "Drum", [("wood", "M46 4L51 8L33 24L28 19Z"), ("wood", "M58 16L60 22L38 27L35 22Z"), ("red", "M6 26H52V48Q40 60 29 60T6 48Z"), ("gold", disc(29, 48, 0.1)), ("bone", "M6 26Q6 15 29 15T52 26T29 37T6 26Z")],
     line("M7 29Q8 38 29 39T51 29", "#eeb03c", 2.6), line("M7.5 46Q14 57 29 57.5T50.5 46", "#eeb03c", 2.6), line("M12 36L18 54L25 39.5L31 57L38 39L44 53L48 34", "#ffe0b0", 1.4), line("M10 25Q12 18.5 26 17.5", "#fff", 1.7), dot(46, 7, 3.5, "bone", INK), dot(59, 19, 3.5, "bone", INK), line("M46 8L28 22M57 19L36 24", "#8f5531", 2.6), shade("M40 36Q52 33 52 26V48Q47 54 40 57Z", .25))
sign("anvil", "Temper", [("iron", "M4 20H20V16H58V28Q46 30 42 38L46 48H50V58H14V48H20L24 38Q12 36 4 20Z")],
     line("M8 22.5H22V18.5H56", "#eef4f8", 1.9), shade("M42 38L46 48H50V58H34V34Q46 32 58 24V28Q46 30 42 38Z", .3), line("M17 50.5H46", "#c0ccd2", 1.3), fill("M27 9L45 7V15L27 16Z", "ember", 1, INK, 1.3), sparkle(51, 7, 6), sparkle(22, 9, 4), line("M29 11L43 9.5", "#fff0c0", 1.5))
sign("pot", "Kitchen", [("iron", "M8 26H56L53 50Q50 58 44 58H20Q14 58 11 50Z"), ("iron", "M3 29H11V36H3ZM53 29H61V36H53Z"), ("iron", "M6 22H58V30H6Z")],
     fill("M10 22Q13 15 20 18Q25 12 32 17Q40 12 45 18Q52 15 54 22Z", "amber", 1, INK, 1.4), dot(24, 19, 2.3, "red"), dot(40, 19, 2, "leaf"), line("M20 11Q17 7 20 3M32 10Q29 6 32 2M44 11Q41 7 44 3", "#e8dccb", 2, .7), line("M9 24.5H54", "#dfe8ea", 1.5), line("M14 34L16 48", "#c0ccd2", 2.2), shade("M42 30H55L53 50Q50 58 44 58H38Q44 44 42 30Z", .3))
sign("calendar", "Daily gift", [("wood", "M8 8H56V14H8Z"), ("paper", "M10 12H54V58L46 60H10Z"), ("red", "M10 12H54V24H10Z")],
     line("M17 6V14M32 6V14M47 6V14", "#eeb03c", 3.2), fill("M17 30H25V37H17ZM28.5 30H36.5V37H28.5ZM17 42H25V49H17ZM28.5 42H36.5V49H28.5Z", "#c8a878"), fill("M40 30H48V37H40Z", "#c8a878"), fill("M44 40L46.5 45L52 45.6L48 49.3L49.2 54.6L44 52L38.8 54.6L40 49.3L36 45.6L41.5 45Z", "gold", 1, DARK, 1.2), line("M12 14.5H52", "#ffc09a", 1.4), shade("M54 50V58L46 60L47 52Z", .3))
sign("key", "Key", [("gold", "M18 3a15 15 0 1 1-.1 0zM18 10a8 8 0 1 0 .1 0z"), ("gold", "M24 27L30 22L61 53L57 60L50 59L50 54L45 54L44 49L40 49L39 43Z")], line("M7 15Q8.5 7.5 15 5.5M28 26L57 54", "#fffbe0", 1.7), dot(18, 18, 2, "red"), line("M28 31L50 53", "#7a4213", 1.3, .7))
sign("ring", "Circle of people", [("gold", "M32 4A28 28 0 1 1 31.9 4zM32 17A15 15 0 1 0 32.1 17z")], dot(32, 10.5, 4.5, "ruby", INK), dot(50.6, 42.5, 4.5, "sapphire", INK), dot(13.4, 42.5, 4.5, "emerald", INK), line("M8 30Q9.5 17 22 10.5M42 22Q47 27 47.5 34", "#fffbe0", 1.8), line("M32 49Q44 48 46.5 37", "#7a4213", 1.5, .6), zoom=.93)
sign("eye", "Peek", [("bone", "M2 33Q14 14 32 14T62 33Q50 52 32 52T2 33Z")], dot(32, 32, 13, "blue", INK, 1.8), dot(32, 32, 6, INK), dot(28, 27.5, 3, "#fff"), line("M6 30Q16 17.5 32 17.5T58 30", "#8d6a3e", 2.2), line("M13 42Q21 48.5 32 48.5", "#fff", 1.5), zoom=.93)
sign("loot", "Loot", [("steel", disc(49, 15, 8)), ("straw", "M22 24L15 9Q21 12 26 6Q32 12 38 6Q43 12 49 9L42 24Z"), ("paper", "M22 25C10 33 5 45 9 54C12 61 52 61 55 54C59 45 54 33 42 25Z"), ("red", "M20 21H44V28H20Z")],
     shade("M42 28C54 36 58 46 54 54C52 59 40 60 32 60C46 56 48 40 38 28Z", .3), fill("M24 38L37 36L39 48L26 50Z", "blue", 1, INK), line("M27 36.5v4M33 35.5v4M28 48v4M35 47v4", "#fff4d8", 1.4), line("M17 34Q11 42 13 51M23 11L27 19M32 12V19", "#fffdf0", 2), line("M22 23H41", "#ffc0a0", 1.6))
sign("truce", "Truce", [("bone", "M60 10Q52 8 47 14Q42 8 34 12Q20 14 8 4Q8 16 15 23Q8 24 4 22Q8 32 20 35Q14 42 4 46L18 50Q32 52 42 44Q52 37 52 22Z")], line("M40 20Q28 24 15 23M40 27Q30 34 20 35M14 47Q30 46 38 38", "#a98a55", 1.6), dot(47, 18, 1.7, INK), line("M11 8.5Q20 15 33 15", "#fff", 1.7), line("M55 14Q60 18 58 24", "#4c7a3c", 2), fill("M56 24Q62 22 62 29Q57 30 56 24ZM58 18Q64 16 63 22Q59 23 58 18Z", "green", 1, INK, 1), shade("M52 22Q52 37 42 44Q32 52 18 50Q40 42 46 22Z", .18))

sign("renewed", "Renewed", [("leaf", "M30 58Q28 40 12 34Q4 24 6 10Q26 10 31 28Q36 6 58 5Q60 22 50 32Q38 38 36 58Z")], line("M33 56Q32 38 12 16M34 42Q38 24 52 12", "#3f4a1c", 1.8), line("M9 13Q21 15 26 25M39 19Q45 10 55 8.5", "#fff8c8", 1.7), shade("M58 5Q60 22 50 32Q38 38 36 58H33Q33 30 58 5Z", .22), fill("M18 54H48V61H18Z", "wood", 1, INK, 1.4))
sign("proven", "Proven", [("gold", "M32 4L56 12V32Q54 52 32 60Q10 52 8 32V12Z")], fill("M32 10L50 16V32Q48 47 32 54Q16 47 14 32V16Z", "blue", 1, "#6a3410", 1.5), fill("M20 31L26 25L31 30L41 18L46 23L31 41Z", "bone", 1, INK, 1.3), line("M11 14L32 7L52 14", "#fffbe0", 1.6), shade("M32 10L50 16V32Q48 47 32 54Z", .2))
sign("letter-open", "Letter that has been read", [("paper", "M4 26L32 5L60 26V56H4Z"), ("bone", "M11 12H53V44H11Z")], line("M17 19H47M17 25H47M17 31H38", "#8d6a3e", 1.8), fill("M4 26L32 44L60 26V56H4Z", "paper", 1, "#8d6a3e", 1.3), line("M5 55L26 40M59 55L38 40", "#8d6a3e", 1.3), line("M5.5 28L31 44.5", "#fff", 1.4), line("M13 13.5H51", "#fff", 1.4))
DIGITS = ("M30 24L34 20V44", "M26 25Q27 20 32 20T38 26Q38 30 26 43H39", "M26 21H38L31 29Q39 29 38.5 36.5Q37 44 31 44T25 40")
for place, metal, low in ((1, "gold", "#7a4213"), (2, "steel", "#34444f"), (3, "wood", "#2a1410")):
    sign(f"place-{place}", f"Place {place}", [("red", "M14 42L6 60L17 57L22 62L30 46ZM50 42L58 60L47 57L42 62L34 46Z"), (metal, "M32 3L40 9L50 8L52 18L60 25L55 34L57 44L47 47L41 56L32 51L23 56L17 47L7 44L9 34L4 25L12 18L14 8L24 9Z")],
         dot(32, 32, 17, metal, low, 1.6), line(DIGITS[place - 1], low, 5), line("M12 22Q15 13 24 11.5", "#fff", 1.7))


# Mastery: one to three bars, first in wood, then in steel, then in gold.
for step in range(1, 10):
    metal = ("wood", "steel", "gold")[(step - 1) // 3]
    bars = [f"M32 {y}L54 {y + 14}V{y + 24}L32 {y + 10}L10 {y + 24}V{y + 14}Z" for y in (5, 19, 33)[3 - ((step - 1) % 3 + 1):]]
    sign(f"mastery-{step}", f"Mastery {step}", [(metal, d) for d in bars], *(line(f"M12 {y + 15}L32 {y + 2}L52 {y + 15}", "#fff", 1.8, .85) for y in (5, 19, 33)[3 - ((step - 1) % 3 + 1):]))
sign("shield-iron", "Iron door", [("iron", "M10 60V22Q12 5 32 5T54 22V60Z")], line("M32 6V59M12 24H52M11 42H53", "#1c242a", 1.8), *(dot(x, y, 1.8, "#c0ccd2", INK, 1) for x in (17, 27, 37, 47) for y in (18, 32, 51)), dot(38, 37, 3.4, "gold", INK), line("M14 56V23Q16 10 30 8.5", "#e0e8ec", 1.8), shade("M42 7Q54 10 54 22V60H42Z", .25))
