"""Prizes, chests, presents and what is sold at the fair, where one thing comes in several sizes. Run it to draw them into content/Img/Item."""
from icon import INK, disc, dot, fill, line, save, shade, sparkle

DARK, WARM, PALE = "#35100e", "#ffdcae", "#fffbe0"
STAR = "M32 13L34.3 18.5 40 19 35.6 22.7 37 28.5 32 25.3 27 28.5 28.4 22.7 24 19 29.7 18.5Z"


def thing(name, title, shape, *top):
    save("Item", name, title, shape, "".join(top), zoom=.95)


# --- prizes: the higher, the more cup ---------------------------------------------------------
for name, metal, low in (("bronze", "wood", "#4b2a1e"), ("silver", "steel", "#35434d"), ("gold", "gold", "#7a4213")):
    handles = {"bronze": [], "silver": [(metal, "M17 16H8Q6 28 19 31L21 27Q12 26 12.5 20H17Z")], "gold": [(metal, "M17 14H7Q5 27 19 30L21 26Q11 25 11.5 18H17ZM47 14H57Q59 27 45 30L43 26Q53 25 52.5 18H47Z")]}[name]
    thing(f"prize-{name}", f"{name.capitalize()} prize", [(metal, "M14 8H50L48 13H16Z"), (metal, "M17 12H47Q47 31 32 37Q17 31 17 12Z"), *handles, (metal, "M28 35H36L38 47H26Z"), ("lacquer", "M18 46H46L50 59H14Z")],
          shade("M38 12H47Q47 31 32 37Q38 28 38 12Z", .3), line("M20.5 16Q21 25 26 31M17 10H47", "#fff", 1.6), line("M16 13H48M26 47H38", low, 1.3), fill("M25 51H39V56H25Z", metal, 1, DARK, 1.2), fill(STAR, "red", 1, DARK, 1.2) if name == "gold" else "")
thing("prize-champion", "Champion's prize", [("gold", "M13 12H51L49 17H15Z"), ("gold", "M17 16H47Q47 33 32 39Q17 33 17 16Z"), ("gold", "M17 19H6Q4 32 19 35L21 31Q10 30 10.5 23H17ZM47 19H58Q60 32 45 35L43 31Q54 30 53.5 23H47Z"), ("gold", "M28 37H36L38 47H26Z"), ("red", "M16 46H48L53 60H11Z"), ("gold", "M22 12L19 2L27 7L32 0L37 7L45 2L42 12Z")],
      shade("M38 16H47Q47 33 32 39Q38 30 38 16Z", .3), line("M20.5 20Q21 28 26 33M15 14H49M24 10L22.5 6L27 9.5", PALE, 1.6), dot(32, 8.5, 2, "red", DARK), fill("M32 20L38 26L32 32L26 26Z", "ruby", 1, DARK, 1.3), fill("M24 51H40V57H24Z", "gold", 1, DARK, 1.2), sparkle(55, 11, 5))

# --- award ribbons --------------------------------------------------------------------------------
ROSETTE = "M32 2L37 7L44 5L46 12L53 14L51 21L56 26L51 31L53 38L46 40L44 47L37 45L32 50L27 45L20 47L18 40L11 38L13 31L8 26L13 21L11 14L18 12L20 5L27 7Z"
for name, title, cloth, sign in (("tourney", "Tourney ribbon", "blue", line("M25 19L39 33M39 19L25 33", "#52636f", 3.6) + line("M25 19L39 33M39 19L25 33", "#fff", 1.4)), ("champion", "Champion's ribbon", "gold", fill(STAR, "red", 1, DARK, 1.2)),
                                 ("show", "Best of show", "ember", fill("M23 24Q23 17 32 17T41 24Q42 33 32 34T23 24ZM23 21L22 14L28 18ZM41 21L42 14L36 18Z", "#f2a99a", 1, DARK, 1.3) + fill("M28 26Q32 23 36 26Q37 31 32 31T28 26Z", "#d97a70", 1, DARK, 1) + dot(30.5, 27.5, .9, INK) + dot(33.5, 27.5, .9, INK) + dot(27, 22.5, 1.2, INK) + dot(37, 22.5, 1.2, INK))):
    thing(f"rosette-{name}", title, [(cloth, "M18 36L10 60L19 56L25 62L31 42ZM46 36L54 60L45 56L39 62L33 42Z"), (cloth, ROSETTE)], shade("M33 42L46 36L54 60L45 56L39 62Z", .25), line("M17 56L24 40M47 56L40 40", "#fff", 1.4, .6), line("M32 12V4M42 16L48 10M46 26H54M42 36L48 41M22 16L16 10M18 26H10M22 36L16 41M32 40V48", INK, 1.2, .45),
          dot(32, 26, 14, "bone", DARK, 1.6), sign.replace(STAR, "M32 16L34.9 22.8 42 23.4 36.6 28 38.3 35 32 31.2 25.7 35 27.4 28 22 23.4 29.1 22.8Z"), line("M14.5 17L20 14.5L21 9", "#fff", 1.5))

# --- chests of silver, from a box to a vault ------------------------------------------------------
COINS = [("steel", "M10 30Q12 18 22 19Q27 11 36 16Q46 13 49 22Q55 24 55 31Z")]
for name, title, wall, band, zoom, top in (
        ("small", "Small silver chest", "wood", "steel", .72, ""), ("silver", "Silver chest", "wood", "steel", .95, ""), ("iron", "Iron-bound chest", "lacquer", "iron", .95, line("M14 34V58M50 34V58M7 46H57", "#9aa6ae", 4.5) + line("M14 34V58M50 34V58M7 46H57", INK, 1, .5)),
        ("tax", "Tax chest", "red", "gold", .95, fill("M13 40L29 38L30 50L14 52Z", "paper", 1, DARK, 1.2) + line("M16 43L26 42M16.5 47L23 46", "#8d6a3e", 1.4)), ("mint", "Mint chest", "blue", "gold", .95, dot(32, 47, 8, "steel", DARK, 1.5) + fill("M29.5 44.500H34.500V49.500H29.500Z", INK)),
        ("keys", "Chest of three keys", "violet", "gold", .98, "".join(dot(x, 43, 4.2, "gold", DARK, 1.4) + fill(f"M{x - 1} 42H{x + 1}L{x + 1.6} 47H{x - 1.6}Z", INK) for x in (17, 32, 47)) + sparkle(56, 10, 6))):
    save("Item", f"chest-{name}", title, [*COINS, (wall, "M5 30L10 12Q12 4 20 4H44Q52 4 54 12L59 30L52 28Q50 12 44 11H20Q14 12 12 28Z"), (wall, "M7 32H57L55 60H9Z"), (band, "M5 29H59V36H5Z")],
         line("M15 28Q18 23 23 25M27 20Q32 16 37 21M41 24Q46 21 50 27M30 28Q34 24 39 28", "#35434d", 1.4) + line("M17 25Q18 22 21 22M29 18Q31 15.5 34 16", "#fff", 1.6) + line("M11 13Q13 7 20 6.500H42", WARM, 1.5) + shade("M46 36H57L55 60H45Z", .3) + line("M7 31H57", "#fff", 1.4)
         + (top or fill("M26 32H38V45Q32 49 26 45Z", band, 1, DARK, 1.5) + dot(32, 39, 2.2, INK)) + line("M10 39L11.5 56", WARM, 1.3, .8), zoom=zoom)

thing("tin-tea", "Tea tin", [("steel", "M15 27Q18 17 26 20Q31 12 38 18Q47 15 49 27Z"), ("jade", "M12 24H52V56Q32 63 12 56Z"), ("gold", "M10 22Q32 29 54 22V30Q32 37 10 30Z"), ("jade", "M40 4L62 12L60 21L38 13Z")],
      line("M20 24Q23 20 27 23M31 20Q35 17 39 21", "#35434d", 1.4), shade("M40 32Q46 31 52 29V56Q46 59 40 60Z", .3), line("M15 34V53", "#fff", 1.8, .8), line("M12 24.5Q32 31 50 25", PALE, 1.4), fill("M32 37Q41 42 32 53Q23 42 32 37Z", "gold", 1, DARK, 1.2), line("M32 40V50", DARK, 1.1), line("M42 7L59 13.5", "#fff", 1.4))

# --- presents of friends: they grow with the level -----------------------------------------------------
BOW = "M32 {0}Q18 {1} 15 {2}Q15 {3} 23 {3}Q29 {2} 32 {0}Q35 {2} 41 {3}Q49 {3} 49 {2}Q46 {1} 32 {0}Z"
for who, paper, tie in (("sponsor", "blue", "gold"), ("newcomer", "jade", "red")):
    for size in range(3):
        y = (34, 27, 20)[size]
        half = (16, 21, 25)[size]
        base = [(paper, f"M{32 - half} {y + 8}H{32 + half}V60H{32 - half}Z"), (paper, f"M{28 - half} {y}H{36 + half}V{y + 10}H{28 - half}Z"), (tie, BOW.format(y + 1, y, y - 8, y - 14))]
        thing(f"gift-{who}-{size + 1}", f"{who.capitalize()}'s gift", base, fill(f"M28 {y}H36V60H28Z", tie, 1, DARK, 1.2), shade(f"M{32 - half} {y + 10}H{32 + half}V{y + 13}H{32 - half}Z", .4), fill(f"M28.5 {y - 4}H35.500V{y + 3}H28.500Z", tie, 1, DARK, 1.2),
              line(f"M{30 - half} {y + 2}H25M{34.5 - half} {y + 16}V57", "#fff", 1.5), line(f"M{32 - half} 46H28M36 46H{32 + half}", "#fff3da", 2.2, .7) if size else "", sparkle(56, 10, 6) + sparkle(9, 13, 4) if size == 2 else "")

# --- food that comes by the cart ------------------------------------------------------------------------
SACKS = [("straw", "M8 36Q5 24 13 20L10 13H21L18 20Q26 24 24 36ZM26 36Q22 20 29 15L26 8H39L36 15Q43 20 40 36ZM42 36Q40 24 47 20L44 13H55L52 20Q60 24 56 36Z")]
TIES = line("M13 20H18M29 15H36M47 20H52", "#a93626", 2.6) + line("M11 31Q10 26 14 23M28 29Q27 22 31 18.5M44 31Q44 26 48 23", "#fff0c8", 1.7)
thing("rice-cart", "Cart of rice", [*SACKS, ("wood", "M3 34H61V44H3Z"), ("wood", disc(17, 50, 10) + disc(47, 50, 10))], TIES, fill("M3 34H61V44H3Z", "wood", 1, INK, 1.8), line("M5 36H59", WARM, 1.5), *(dot(x, 50, 10, "wood", INK, 1.8) + dot(x, 50, 6.5, INK) + line(f"M{x} 43.5V56.5M{x - 6.5} 50H{x + 6.5}", "#d59a62", 1.8) + dot(x, 50, 2.4, "gold", INK) for x in (17, 47)))
thing("rice-barge", "Barge of rice", [*SACKS, ("wood", "M1 34L10 38H54L63 34L54 54H10Z"), ("wood", "M58 10L61 12L44 40L41 38Z")], TIES, fill("M1 34L10 38H54L63 34L54 54H10Z", "wood", 1, INK, 1.8), line("M4 37.5L10 40H54L60 37.5", WARM, 1.5), line("M9 47H55", DARK, 1.4), line("M3 58Q11 54 19 58T35 58T51 58T61 57", "#4d8aa6", 3))

# --- bags and shards ---------------------------------------------------------------------------------------
for name, title, skin, what in (("medals", "Bag of medals", "red", dot(32, 42, 8.5, "gold", DARK, 1.5) + fill("M32 36L33.7 40 38 40.4 34.7 43.2 35.7 47.5 32 45.2 28.3 47.5 29.3 43.2 26 40.4 30.3 40Z", "red")), ("shards", "Bag of shards", "blue", fill("M26 48L24 38L30 32L32 44Z", "ruby", 1, DARK, 1.3) + fill("M34 46L36 32L42 40L39 49Z", "emerald", 1, DARK, 1.3)),
                                ("bright", "Bag of bright shards", "violet", fill("M32 31L40 41L32 52L24 41Z", "sapphire", 1, "#fff", 1.5) + line("M32 31V52M24 41H40", "#fff", 1) + line("M19 31L16 28M45 31L48 28M18 46L14 47M46 46L50 47", "#fff8dc", 2.2) + sparkle(54, 14, 6))):
    thing(f"bag-{name}", title, [(skin, "M20 18Q8 30 7 42Q8 60 32 60T57 42Q56 30 44 18Z"), (skin, "M15 7Q24 12 32 7Q40 12 49 7L44 19H20Z")], line("M19 18.500Q32 23 45 18.5", "#eeb03c", 4), line("M45 19Q54 19 54 29M42 20Q48 23 46 33", "#eeb03c", 2.2), line("M12 44Q11 32 22 23", "#fff", 2), shade("M40 19H44Q56 30 57 42Q56 60 36 60Q52 44 40 19Z", .3), what)
thing("shards-bright", "Bright shards", [("gold", "M32 0L36 20L50 6L44 24L63 22L46 32L63 44L44 42L50 59L36 46L32 64L28 46L14 59L20 42L1 44L18 32L1 22L20 24L14 6L28 20Z")], *(fill(d, m, 1, INK, 2) + fill(d, m) for m, d in (("sapphire", "M18 34L26 14L32 32L26 44Z"), ("ruby", "M32 30L41 12L47 30L40 40Z"), ("amethyst", "M24 50L34 36L46 42L40 54Z"))), line("M26 14L26 44M41 12L40 40M34 36L36 48L40 54", INK, 1.1, .5), line("M20.5 33L25 20M34.5 29L40 17M28 49L34 39.5", "#fff", 1.8))
thing("morale", "Morale", [("red", "M32 61Q7 43 7 28Q8 16 19 16Q28 16 32 25Q36 16 45 16Q56 16 57 28Q57 43 32 61Z"), ("fire", "M32 1Q41 9 39 16Q43 14 43 10Q49 20 41 27Q37 31 32 31T23 27Q16 19 23 11Q24 15 27 16Q26 8 32 1Z")], fill("M32 12Q38 18 36 24Q34 28 32 28T28 24Q26 18 32 12Z", "#fff0a8"), line("M12 32Q11 22 18 20.5", "#ffd0b8", 2.4), shade("M50 18Q57 22 57 28Q57 43 32 61Q50 42 50 18Z", .3))

# --- the fair --------------------------------------------------------------------------------------------------
thing("goose", "Ring for the goose", [("cloud", "M8 46Q6 34 20 32Q32 30 34 24Q34 10 44 8Q54 8 54 18Q54 24 50 26Q52 44 42 52Q30 60 18 54Q10 52 8 46ZM8 46L2 38L14 36Z"), ("amber", "M53 14L63 18L53 21Z")], dot(47, 15, 1.8, INK), fill("M30 24a12 5 0 1 1 24 0a12 5 0 1 1-24 0ZM34 24a8 2.6 0 1 0 16 0a8 2.6 0 1 0-16 0Z", "red", 1, INK, 1.4), line("M16 42Q26 50 38 40M20 48Q28 52 36 48", "#8ba0ac", 1.8), line("M38 18Q38 12 44 11M12 42Q13 37 20 35.5", "#fff", 1.8), line("M26 56V61H31M36 55V61H41", "#e08a3a", 2.4))
thing("fiddle", "Street singer", [("wood", "M8 44Q2 36 10 31Q16 28 19 24Q23 15 31 20L40 28Q45 36 36 40Q32 42 30 47Q26 56 18 53Q14 52 8 44Z"), ("lacquer", "M32 24L54 3L60 9L38 31Z"), ("gold", "M53 1L62 10L57 14L48 6Z")], line("M14 44L56 6M18 47L59 9", "#fff0c8", 1.1), dot(26, 34, 3.2, INK), line("M17 35Q20 38 19 41M29 45Q26 42 23 43", INK, 1.5), line("M9 37Q8 33.5 13 32.500Q18 30 21 25", WARM, 1.8), line("M30 60L62 30", INK, 4), line("M30 60L62 30", "#d59a62", 2), line("M33 61L63 33", "#fff", 1))
thing("catapult", "Toy catapult", [("wood", "M4 44H60V52H4Z"), ("wood", "M26 44L34 20H40L46 44H40L37 28L32 44Z"), ("wood", "M8 40L52 6L56 10L14 45Z"), ("wood", disc(14, 54, 7) + disc(50, 54, 7)), ("amethyst", "M48 10Q44 2 52 1Q61 1 60 9Q58 15 52 14Z")], line("M6 46H58M12 40L50 10", WARM, 1.5), *(dot(x, 54, 7, "red", INK, 1.5) + dot(x, 54, 2.4, "gold", INK) for x in (14, 50)), line("M51 4.500Q53 3 56 4", "#fff", 1.5), dot(37, 23, 2.6, "gold", INK), sparkle(12, 16, 5))
thing("shoes", "Last dance", [("red", "M6 18H18L20 30Q32 34 36 42Q37 48 32 48H14L12 40L10 48H6Q2 32 6 18Z"), ("red", "M30 8H42L44 20Q56 24 60 32Q61 38 56 38H40L37 31L35 34Q34 30 30 28Q26 18 30 8Z")], fill("M6 18H18V22H5.500ZM30 8H42V12H29.500Z", "gold", 1, DARK, 1.2), line("M8 26Q7 32 8 40M32 16Q31 21 33 25", "#ffc09a", 1.7), line("M21 31L17 36M45 21L41 26", "#ffe3a0", 2), line("M24 56q4-3 8 0t8 0M10 56q3-2 6 0", "#e8dccb", 1.8, .7), sparkle(54, 54, 5), sparkle(14, 8, 4))
thing("owl", "Night teacher", [("wood", "M12 24Q10 12 14 6L24 12H40L50 6Q54 12 52 24Q56 50 42 58H22Q8 50 12 24Z"), ("lacquer", "M32 0L58 8L32 16L6 8Z")], dot(23, 26, 8.5, "amber", DARK, 1.6), dot(41, 26, 8.5, "amber", DARK, 1.6), dot(23, 26, 4.2, INK), dot(41, 26, 4.2, INK), dot(21.5, 24.5, 1.4, "#fff"), dot(39.5, 24.5, 1.4, "#fff"), fill("M29 31H35L32 38Z", "gold", 1, DARK, 1.2), line("M24 42L28 45L32 42L36 45L40 42M26 49L29 51.500L32 49L35 51.500L38 49", WARM, 1.7), line("M16 34Q15 46 22 53M48 34Q49 46 42 53", DARK, 1.6, .6), fill("M6 8L32 0L58 8L32 16Z", "lacquer", 1, INK, 1.6), line("M10 8L31 1.5", "#c4a890", 1.4), line("M52 10V20", "#eeb03c", 2), line("M24 60H28M36 60H40", "#e08a3a", 3))
thing("book-blank", "Blank book", [("paper", "M14 12L52 10L57 54L20 59Z"), ("bone", "M8 10Q8 4 14 4H53V50H14Q8 50 8 55Z"), ("bone", "M8 53Q8 49 14 49H57V60H14Q8 60 8 53Z")], fill("M13 51.500H58V57H13Q11 54 13 51.500Z", "paper", 1, DARK, 1.1), line("M14.5 7V48", "#8d6a3e", 1.3), line("M22 15H44V27H22Z", "#b99a62", 1.8), line("M11 47V10Q11 7 14 7H50", "#fff", 1.6), line("M36 50V62", "#a93626", 3))
thing("book-duel", "Old duel book", [("paper", "M14 12L52 10L57 54L20 59Z"), ("wood", "M8 10Q8 4 14 4H49L53 9V50H14Q8 50 8 55Z"), ("wood", "M8 53Q8 49 14 49H57V60H14Q8 60 8 53Z")], fill("M13 51.500H58V57H13Q11 54 13 51.500Z", "paper", 1, DARK, 1.1), line("M14.5 7V48", DARK, 1.3, .6), line("M22 14L43 40M43 14L22 40", INK, 5), line("M22 14L43 40M43 14L22 40", "#dfe8ea", 2.6), line("M22 33L29 40M43 33L36 40", "#eeb03c", 2.6), line("M11 47V10Q11 7 14 7H46", WARM, 1.4), line("M47 44L53 38M48 12L52 16", DARK, 1.3))
