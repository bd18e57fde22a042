"""Open crates and boxes with what is in them. Run it to draw them into content/Img/Item."""
from icon import INK, disc, dot, fill, line, save

DARK, WARM = "#35100e", "#ffdcae"
GOODS = {                                                # what is visible above the rim at y = 32: its shapes, and what is drawn over them
    "tar": ([("lacquer", "M12 8H30V36H12ZM33 12H51V36H33Z")], line("M12 15H30M12 27H30M33 19H51M33 30H51", "#9aa6ae", 2) + fill("M17 8H26V12Q24 18 21 12H17Z", INK) + line("M15 10V34M36 14V34", "#c4a890", 1.4)),
    "rope": ([("straw", disc(22, 24, 15) + disc(43, 25, 13))], line("M22 14a10 10 0 1 1-.1 0M22 19a5 5 0 1 1-.1 0M43 17a8 8 0 1 1-.1 0", "#6a4a2c", 1.8) + dot(22, 24, 2.5, INK) + dot(43, 25, 2.2, INK) + line("M10 20Q13 12 21 11M33 20Q37 14.5 42 14", "#fff0c8", 1.6)),
    "bells": ([("gold", "M20 4H24V8Q33 12 33 24L37 30V36H7V30L11 24Q11 12 20 8ZM43 10H46V14Q54 17 54 27L58 32V36H34V30Q35 17 43 14Z")], line("M11 27H33M36 29H54", "#7a4213", 1.5) + line("M16 14Q14 18 14 24M41 18Q39 21 39 26", "#fffbe0", 1.8)),
    "salt": ([("bone", "M8 36Q6 22 15 17L11 8H29L25 17Q33 22 32 36ZM34 36Q33 25 40 21L37 14H52L49 21Q57 25 56 36Z")], line("M14 17H26M40 21H49", "#a93626", 2.4) + line("M12 31Q12 24 17 20.5M38 33Q38 27 42 24.5", "#fff", 1.8)),
    "glass": ([("sapphire", "M10 10L30 5V36H10ZM34 8L54 12V36H34Z")], fill("M10 10L30 5V36H10ZM34 8L54 12V36H34Z", "#e8f8ff", .5) + line("M20 7.5V36M10 20L30 17M44 10V36M34 21L54 23", "#143a7c", 1.4) + line("M12.5 18V12L18 10.5M36.5 17V11L41.5 12", "#fff", 1.8) + line("M46 27L50 31L47 35", "#143a7c", 1.2)),
    "paper": ([("paper", "M8 12L34 8V36H8ZM30 16L56 12V36H30Z")], line("M12 17L30 14.5M12 22L28 20M12 27L28 25M35 21L52 18.5M35 26L52 24", "#8d6a3e", 1.6) + line("M9.5 13L33 9.5M31.5 17L55 13.5", "#fff", 1.4) + line("M30 16V36", "#8d6a3e", 1.3)),
    "wicks": ([("bone", "M10 12H18V36H10ZM21 8H29V36H21ZM33 14H41V36H33ZM45 10H53V36H45Z"), ("fire", "M25 0Q30 6 25 8Q20 6 25 0Z")], line("M14 12V8M37 14V10M49 10V6", INK, 1.8) + line("M12 15V34M23 11V34M35 17V34M47 13V34", "#fff", 1.5) + line("M16 15Q17 19 16.5 22M51 13Q52 17 51.5 20", "#b99a62", 1.3)),
    "plates": ([("cloud", disc(20, 22, 15) + disc(43, 24, 14))], line("M20 12a10 10 0 1 1-.1 0M43 15a9 9 0 1 1-.1 0", "#3a82d8", 1.8) + line("M20 17L25 22L20 27L15 22ZM43 19L48 24L43 29L38 24Z", "#3a82d8", 1.4) + line("M8 18Q11 10 18 9M32 20Q35 13 41 12", "#fff", 1.6) + line("M52 13L47 19L51 22", INK, 1.3)),
    "maps": ([("paper", "M10 8H20V36H10ZM24 4H34V36H24ZM38 10H48V36H38ZM51 14H58V36H51Z")], fill("M9 19H21V25H9ZM37 20H49V26H37Z", "red", 1, DARK, 1.1) + fill("M23 16H35V22H23Z", "blue", 1, DARK, 1.1) + line("M12 9V18M26 5V15M40 11V19M53 15V34", "#fff", 1.5) + dot(15, 9, 2.4, "#8d6a3e") + dot(29, 5.5, 2.4, "#8d6a3e") + dot(43, 11, 2.4, "#8d6a3e")),
    "ledgers": ([("red", "M9 10H20V36H9Z"), ("green", "M20 6H32V36H20Z"), ("violet", "M32 12H42V36H32Z"), ("blue", "M44 36L48 10L59 12L55 36Z")], line("M9 16H20M9 29H20M20 12H32M20 29H32M32 18H42M47.5 16L58 18", "#eeb03c", 2) + line("M20 10V36M32 8V36M42 13V36", INK, 1.4) + line("M11 12V34M22 8V34M34 14V34", "#fff", 1.2, .6)),
    "bars": ([("iron", "M8 20L13 12H31L36 20V36H8ZM32 26L36 18H54L58 26V36H32ZM20 12L25 4H43L48 12L44 18H31Z")], line("M8 20H36M32 26H58M22 12H46", INK, 1.4) + line("M14 13.5H30M26 5.5H42M38 19.5H53", "#e0e8ec", 1.9)),
    "lamp": ([("gold", "M26 3H38V8H26ZM18 30H46V36H18Z"), ("fire", "M22 8H42L45 30H19Z")], fill("M32 13Q38 20 35 26H29Q26 20 32 13Z", "#fff8d0") + line("M26 8L24 30M38 8L40 30", DARK, 1.7) + line("M28 4.5H36", "#fffbe0", 1.4)),
}
CRATES = "tar rope bells salt glass paper wicks plates maps ledgers bars"
BOXES = {"salt": "blue", "bells": "red", "glass": "jade", "paper": "straw", "lamp": "violet"}


for name in CRATES.split():
    shape, top = GOODS[name]
    save("Item", f"crate-{name}", f"Crate of {name}", [*shape, ("wood", "M5 30H59V60H5Z")],
         top + fill("M5 30H59V60H5Z", "wood", 1, INK, 2) + line("M5 40H59M5 50H59", DARK, 1.6) + fill("M5 30H13V60H5ZM51 30H59V60H51Z", "wood", 1, DARK, 1.4) + line("M7 32H57", WARM, 1.6)
         + "".join(dot(x, y, 1.2, INK) for x in (9, 55) for y in (35, 45, 55)), zoom=.94)
for name, material in BOXES.items():
    shape, top = GOODS[name]
    save("Item", f"box-{name}", f"Box of {name}", [*shape, (material, "M7 32H57L53 60H11Z")],
         top + fill("M7 32H57L53 60H11Z", material, 1, INK, 2) + fill("M5 30H59V37H5Z", "gold", 1, DARK, 1.4) + line("M7 32H57", "#fffbe0", 1.4) + fill("M32 40L40 48L32 56L24 48Z", "gold", 1, DARK, 1.5) + line("M13 41L15 57", "#fff", 1.5, .7), zoom=.94)
