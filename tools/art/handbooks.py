"""Handbooks, one for each talent of a commander, with a sign for the talent on the cover. Run it to draw them into content/Img/Item."""
from flags import EMBLEMS
from icon import disc, fill, line, save

DARK = "#35100e"
# talent: leather, and a sign as for the flags (outline, holes, lines)
COVERS = {
    "sharp-edge": ("red", ("M14-20L17-17L-3 8L-8 4ZM-14 2L2 13L-1 17L-7 13L-13 20L-18 16L-12 9L-17 6Z", "", "M12-16L-5 5")),
    "sly-tongue": ("violet", ("M-19-17H19V7H6L-1 19L-3 7H-19Z", "", "M-12-10H12M-12-4H5M8-4H12M-12 2H-2")),
    "deep-roots": ("green", ("M0-21L11-8H7L14 2H4V5C10 6 14 10 18 17C11 14 8 12 4 11L6 21L0 13L-6 21L-4 11C-8 12-11 14-18 17C-14 10-10 6-4 5V2H-14L-7-8H-11Z", "", "")),
    "cold-head": ("blue", ("M-2-21H2V-14L7-18L9-15L2-9V-3.5L7-6.500L8-14L12-13L11.5-8L18-11L20-7.500L14-4L18-1.500L16 2L9-2.500L4 0L9 2.500L16-2L18 1.500L14 4L20 7.500L18 11L11.5 8L12 13L8 14L7 6.500L2 3.500V9L9 15L7 18L2 14V21H-2V14L-7 18L-9 15L-2 9V3.500L-7 6.500L-8 14L-12 13L-11.5 8L-18 11L-20 7.500L-14 4L-18 1.500L-16-2L-9 2.500L-4 0L-9-2.500L-16 2L-18-1.500L-14-4L-20-7.500L-18-11L-11.5-8L-12-13L-8-14L-7-6.500L-2-3.500V-9L-9-15L-7-18L-2-14Z", "", "")),
    "cat-feet": ("lacquer", ("M0-3C8-3 14 6 12 12C10 18 4 16 0 16S-10 18-12 12C-14 6-8-3 0-3Z" + disc(-14, -5, 5) + disc(-6, -14, 5.5) + disc(6, -14, 5.5) + disc(14, -5, 5), "", "")),
    "dry-humour": ("straw", ("M-18-16H18V2C18 14 8 20 0 20S-18 14-18 2Z", "M-13-6Q-8-10-3-6V-3H-13ZM3-6Q8-10 13-6V-3H3ZM-10 6H10L7 10H-7Z", "")),
    "heavy-hand": ("red", ("M-14-12L-9-16L-4-13L1-17L6-13L11-15L16-10V4C16 10 12 12 10 14V21H-9V13C-13 11-16 8-16 3Z", "", "M-6-12V-3M2-13V-3M10-12V-3M-14 2C-8 4-2 4 2 1")),
    "sour-smile": ("leaf", ("M-22 4C-19 0-18-2-16-5C-9-17 10-16 16-3L22 0L18 5C11 17-8 19-17 9ZM2-13C4-21 12-22 18-20C16-13 9-10 2-13Z", "", "M-11 1C-8-6 0-9 6-7M4-13L15-19")),
    "crowbar": ("iron", ("M-16-8C-20-18-8-24-2-16L18 12L22 18L14 20L12 16L-7-11C-10-14-13-12-11-8L-13-4Z", "", "M-4-14L15 13")),
    "back-door": ("violet", ("M-12-20H12V20H-12Z", disc(7, 2, 2.4), "M-8-16H8V-3H-8ZM-8 1H2V16H-8Z")),
    "good-boots": ("wood", EMBLEMS["boot"]),
    "keen-eye": ("amber", ("M-22 0Q-10-15 0-15T22 0Q10 15 0 15T-22 0Z", disc(0, 0, 9), "")),
    "lucky-button": ("ember", (disc(0, 0, 19), disc(-5, -5, 2.8) + disc(5, -5, 2.8) + disc(-5, 5, 2.8) + disc(5, 5, 2.8), "M-14 0A14 14 0 0 1 14 0A14 14 0 0 1-14 0")),
    "tin-hat": ("iron", ("M-11 4C-13-18 13-18 11 4L22 9V14H-22V9Z", "", "M-11 6H11M0-12V-18")),
    "short-fuse": ("ember", (disc(-3, 5, 15) + "M3-12L9-7L13-11L7-16ZM12-16L15-21L17-16L22-15L17-12L16-7L13-11Z", "", "M-13 4Q-12-4-4-6")),
    "soft-answer": ("blue", EMBLEMS["feather"]),
    "fresh-bandages": ("bone", ("M-6-19H6V-6H19V6H6V19H-6V6H-19V-6H-6Z", "", "M-6-6H6V6H-6Z")),
    "iron-door": ("iron", ("M-14 20V-8C-14-24 14-24 14-8V20Z", disc(8, 4, 2.4), "M-14-6H6M-14 10H6M0-19V20")),
    "early-riser": ("amber", ("M-12 8A12 12 0 0 1 12 8ZM-21 10H21V14H-21ZM-2-16H2V-8H-2ZM-17-9L-14-12L-8-6L-11-3ZM17-9L14-12L8-6L11-3ZM-22 3H-15V7H-22ZM22 3H15V7H22Z", "", "")),
    "big-kitchen": ("wood", EMBLEMS["pot"]),
    "high-ground": ("green", ("M-22 18L-6-14L2 0L7-7L22 18ZM-7-21H-5V-12H-7ZM-5-21L6-18L-5-14Z", "", "M-10-6L-6-2L-2-6")),
    "magpie-eye": ("sapphire", EMBLEMS["gull"]),
    "school-bell": ("jade", EMBLEMS["bell"]),
    "rain-cloak": ("sapphire", EMBLEMS["umbrella"]),
    "clever-thumbs": ("jade", ("M-4 20H-16V-2H-4ZM-2-2L4-8V-18C4-23 12-22 11-14L10-6H19C22-6 22 0 20 1C22 3 21 7 18 8C19 11 17 14 15 14C15 18 13 20 9 20H-2Z", "", "M10 1H19M9 8H17M9 14H14")),
}


if __name__ == "__main__":
    for name, (leather, (form, holes, lines)) in COVERS.items():
        ink = "#4a2c1a" if leather in ("bone", "straw", "amber") else DARK
        light = ink if leather in ("bone", "straw", "amber") else "#ffe3a0"
        sign = f'<g transform="translate(32 27) scale(.74)"><path d="{form}" fill="{light}"/><path d="{holes}" fill="url(#{leather})"/><path d="{lines}" fill="none" stroke="{"#fff0c8" if light == ink else ink}" stroke-width="2" stroke-linejoin="round"/></g>'
        save("Item", f"book-{name}", name.replace("-", " ").capitalize(), [("paper", "M14 12L52 10L57 54L20 59Z"), (leather, "M8 10Q8 4 14 4H53V50H14Q8 50 8 55Z"), (leather, "M8 53Q8 49 14 49H57V60H14Q8 60 8 53Z")],
             fill("M13 51.5H58V57H13Q11 54 13 51.5Z", "paper", 1, DARK, 1.1) + line("M15 54H57", "#a98a55", 1) + line("M14.5 7V48", ink, 1.3, .6) + line("M11 47V10Q11 7 14 7H50", "#fff3da", 1.4, .8) + sign)
