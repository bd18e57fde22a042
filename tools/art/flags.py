"""Flags of countries and guilds. Run it to draw them into content/Img/flags.

A drawing that uses `color` for a country's cloth exists in the game once for each country.
"""
from building import mix
from folders import IMG, write
from icon import INK, disc

FLAME = "M0-20Q12-8 12 4Q12 17 0 20Q-12 17-12 4Q-12-3-6-8Q-6-2-2 0Q-5-12 0-20ZM0 3Q-6 8-4 13Q0 17 4 13Q6 8 0 3Z"
REEDS = "".join(f"M{x} {y}L{x + 1.2} {y + 5}Q{x + 4.6} {y + 6} {x + 4.6} {y + 11}V{y + 17}Q{x + 4.6} {y + 22} {x + 2} {y + 23}V21H{x - 2}V{y + 23}Q{x - 4.6} {y + 22} {x - 4.6} {y + 17}V{y + 11}Q{x - 4.6} {y + 6} {x - 1.2} {y + 5}Z"
                for x, y in ((-12, -15), (0, -25), (12, -11))) + "M-17 21Q-18 9-26 2Q-25 14-21.5 21ZM17 21Q18 12 26 5Q25 15 21.5 21Z"
BULL = "M-22-15Q-16-7-8-9H8Q16-7 22-15Q22-3 11-1L8 14L4 19H-4L-8 14L-11-1Q-22-3-22-15ZM-6 0L-2 3-6 4ZM6 0L2 3 6 4Z"
LAMP = "M-3-21H3V-15H9V-11H7L10 8H12V13H-12V8H-10L-7-11H-9V-15H-3ZM0-7Q5-1 3 6H-3Q-5-1 0-7Z"
CRESTS = (FLAME, REEDS, BULL, LAMP)
CLOTH = ("#b40000", "#00a000", "#e1a500", "#f0e6be")


def file(name, title, w, h, body, root=""):
    write(IMG / "flags" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}"{root}>\n<title>{title}</title>\n{body}\n</svg>\n')


def folds(d, w, h):
    """Light and shade on hanging cloth with this outline."""
    return (f'<clipPath id="cloth"><path d="{d}"/></clipPath><g clip-path="url(#cloth)"><path d="M{w * .3:.0f} 0Q{w * .38:.0f} {h / 2:.0f} {w * .28:.0f} {h}H{w * .42:.0f}Q{w * .5:.0f} {h / 2:.0f} {w * .44:.0f} 0ZM{w * .78:.0f} 0Q{w * .84:.0f} {h / 2:.0f} {w * .74:.0f} {h}H{w}V0Z" fill="{INK}" opacity=".24"/>'
            f'<path d="M{w * .1:.0f} 0Q{w * .18:.0f} {h / 2:.0f} {w * .1:.0f} {h}H{w * .2:.0f}Q{w * .28:.0f} {h / 2:.0f} {w * .22:.0f} 0Z" fill="#fff3da" opacity=".2"/></g>')


def country(i):
    """A country's flag with its crest, for lists and windows."""
    d = "M6 8Q18 4 32 8T58 8L52 24L58 40Q46 44 32 40T6 40Z"
    light = "#fff0d0" if i < 3 else "#7a4a2c"
    file(f"country-{i + 1}", ("Kiln", "Reed", "Yoke", "Free")[i], 64, 48, f'<path d="{d}" fill="{CLOTH[i]}" stroke="{INK}" stroke-width="5" stroke-linejoin="round"/><path d="{d}" fill="{CLOTH[i]}"/>{folds(d, 60, 48)}'
         f'<path d="{CRESTS[i]}" transform="translate(29 25) scale(.72)" fill="{light}" stroke="{mix(CLOTH[i], INK, .5)}" stroke-width="1.6" fill-rule="evenodd" paint-order="stroke"/><path d="M8 9.5Q18 6 32 9.5T55 9.5" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.6"/>')


SPOKES = "".join(f"M{x * 4 - y * 1.6:.1f} {y * 4 + x * 1.6:.1f}L{x * 15 - y * 1.6:.1f} {y * 15 + x * 1.6:.1f}L{x * 15 + y * 1.6:.1f} {y * 15 - x * 1.6:.1f}L{x * 4 + y * 1.6:.1f} {y * 4 - x * 1.6:.1f}Z"
                 for x, y in ((1, 0), (.7, .7), (0, 1), (-.7, .7), (-1, 0), (-.7, -.7), (0, -1), (.7, -.7)))
EMBLEMS = {                                              # signs of guild flags: outline, holes, lines
    "star": ("M0-21L6-7L20-7L9 3L13 18L0 9L-13 18L-9 3L-20-7L-6-7Z", "", "M0-21V-1M20-7L0-1M13 18L0-1M-13 18L0-1M-20-7L0-1"),
    "tower": ("M-14-19H-8V-14H-3V-19H3V-14H8V-19H14V-8L10-5V19H-10V-5L-14-8Z", "M-4 19V10Q0 5 4 10V19ZM-2-4H2V2H-2Z", "M-12-8H12"),
    "wave": ("M-21 8C-17-14 2-23 14-13C19-9 18-2 13 0C12-6 7-8 3-5C-3 0 0 9 8 9C13 9 17 7 21 4V13C14 19-12 19-21 13Z", "", "M-15 8C-12-6-2-14 8-12M-14 13Q0 17 14 12"),
    "wheel": (disc(0, 0, 20) + disc(0, 0, 14), "", ""),
    "fish": ("M-21 0C-14-13 2-13 11-3L21-12C18-4 18 4 21 12L11 3C2 13-14 13-21 0Z", disc(-13, -2.5, 1.8), "M-8-7Q-4 0-8 7M-1-5Q2 0-1 5M5-3Q7 0 5 3"),
    "pine": ("M0-21L9-9H5L13 1H8L17 12H3V20H-3V12H-17L-8 1H-13L-5-9H-9Z", "", "M-4-9H4M-6 1H6"),
    "key": (disc(0, -12, 9) + "M-2.5-5H2.5V20H-2.5ZM2 10H10V14H2ZM2 16H8V20H2Z", disc(0, -12, 4), ""),
    "boot": ("M-12-20H5V-3C7 2 19 2 20 11V17H-12Z", "", "M-12-14H5M-12 12H20M1-8H5M1-3H6"),
    "hammer": ("M-16-19H10L18-13V-6H-16ZM-3-6H4V20H-3Z", "", "M-9-19V-6M-3 6H4M-3 10H4"),
    "bell": ("M-3-21H3V-17Q13-14 13-2Q13 6 19 11V14H-19V11Q-13 6-13-2Q-13-14-3-17ZM-5 16H5Q4 21 0 21T-5 16Z", "", "M-14 7H14M-7-8Q-9-4-9 2"),
    "mug": ("M-14-8H8V19H-14ZM-16-8Q-18-16-10-16Q-7-21-1-18Q5-21 8-15Q13-12 10-8ZM8-3H15Q19-3 19 1V7Q19 12 14 12H8V8H13Q15 8 15 6V3Q15 1 13 1H8Z", "", "M-14-7H8M-8-1V13M-3-1V13M2-1V13"),
    "gull": ("M-16-12L-24-8.5L-15-6.5ZM-6-12C-3-5 8-4 22-3L13 5C8 12-4 14-11 8C-16 3-17-5-16-11ZM-5 10H-2V18H1V20.5H-9V18H-5ZM3 10H6V18H9V20.5H1V18H3Z" + disc(-10.5, -12, 6.5), disc(-12.5, -13, 1.4), "M-7 1C-3 7 6 6 17-2M-3 0C2 3 8 1 13-2"),
    "lighthouse": ("M-5-8H5L9 19H-9ZM-6-17H6V-8H-6ZM0-22L8-17H-8ZM-9-15L-21-19V-7L-9-11ZM9-15L21-19V-7L9-11Z", "M-6.3 0H6.3L7.2 6H-7.200ZM-2-15H2V-10H-2Z", ""),
    "anchor": ("M-2-13H2V12C8 11 12 7 13 2L9 4L15-5L20 4L16 3C15 12 8 18 0 20C-8 18-15 12-16 3L-20 4L-15-5L-9 4L-13 2C-12 7-8 11-2 12ZM-10-10H10V-6H-10Z" + disc(0, -16, 5), disc(0, -16, 2), ""),
    "cat": ("M-16-19L-7-12H7L16-19L18 2C18 12 9 17 0 17S-18 12-18 2Z", "M-11-2Q-7-6-3-2Q-7 2-11-2ZM11-2Q7-6 3-2Q7 2 11-2ZM-2.5 5H2.500L0 8Z", "M-21 4L-10 6M-20 11L-10 9M21 4L10 6M20 11L10 9M0 8V11"),
    "acorn": ("M-14-3C-14-13-7-15-2-15V-21H2V-15C7-15 14-13 14-3ZM-11-3H11C11 8 5 14 0 20C-5 14-11 8-11-3Z", "", "M-14-3H14M-8-13L-2-4M0-15L7-4M8-13L2-4M0-15L-7-4"),
    "snail": ("M-21 17C-21 11-12 12-6 11H10C13 8 12 0 13-5L11-15H13L15.5-8H17.500L20-14L21.5-13L20-5C21 4 20 17 12 17Z" + disc(-4, -1, 13.5), "", "M-4 0q4-4 5 2q-1 7-8 5q-8-4-3-12q8-7 14 2"),
    "pot": ("M-18-8H18V-3H15C16 7 11 13 6 14L8 19H4L2 15H-2L-4 19H-8L-6 14C-11 13-16 7-15-3H-18ZM-10-21Q-5-17-9-12H-12Q-9-17-13-20ZM1-21Q6-17 2-12H-1Q2-17-2-20ZM12-21Q17-17 13-12H10Q13-17 9-20Z", "", "M-15-3H15M-10 2Q-9 7-5 9"),
    "bee": ("M0-6C9-6 10 4 7 12L0 21L-7 12C-10 4-9-6 0-6ZM-5-4C-16-17-25-7-19 2C-14 7-8 4-5 0ZM5-4C16-17 25-7 19 2C14 7 8 4 5 0Z" + disc(0, -11, 5.5), "M-8.3 2H8.300L8 6H-8ZM-6.5 10.500H6.500L4 14.500H-4Z", ""),
    "bridge": ("M-21-5H21V1H17V16H11C11 2-11 2-11 16H-17V1H-21ZM-19-14H-15V-5H-19ZM-2-14H2V-5H-2ZM15-14H19V-5H15ZM-19-12H19V-9H-19Z", "", "M-21 0H21M0 1V5"),
    "umbrella": ("M-20 0C-20-22 20-22 20 0Q15-5 10 0Q5-5 0 0Q-5-5-10 0Q-15-5-20 0ZM-1.7-21H1.700V-14H-1.700ZM-1.7-3H1.700V13C1.7 21-10 21-10 13H-6.500C-6.5 17-1.7 17-1.7 13Z", "", "M0-16V0M-10 0Q-9-11 0-16M10 0Q9-11 0-16"),
    "feather": ("M-12 20C-14 4-5-15 15-20C17-8 12 0 7 5L3 4L4 8C0 11-3 12-7 13L-9 20Z", "", "M-10 19C-6 6 2-6 13-18M-5 8L-7 1M-1 2L-2-6M4-5L5-13M-3 6L2 6M2-1L8-2"),
    "turnip": ("M-15-3C-15-11 15-11 15-3C15 9 4 10 0 21C-4 10-15 9-15-3ZM0-8C-11-9-13-18-9-21C-4-19 0-15 0-8ZM0-8C11-9 13-18 9-21C4-19 0-15 0-8Z", "", "M-12 1H-4M12 3H5M-3 8H4M0-9V-14"),
    "horseshoe": ("M-16-18H-7C-13 3-8 11 0 11S13 3 7-18H16C24 8 14 20 0 20S-24 8-16-18Z", disc(-14, -6, 1.8) + disc(14, -6, 1.8) + disc(-13, 5, 1.8) + disc(13, 5, 1.8) + disc(-6, 13.5, 1.8) + disc(6, 13.5, 1.8), "")}
GROUNDS = (("#2f5a6c", "#f0d6a0"), ("#6a3a52", "#ffd98e"), ("#3c4a3a", "#f0d8a4"), ("#7a4a2c", "#fff0c8"))           # none is the colour of a country
CUTS = (("M10 10H98V78L54 100L10 78Z", "M14 14H94V76L54 95L14 76Z"), ("M10 10H98V100L54 84L10 100Z", "M14 14H94V94L54 79L14 94Z"), ("M10 10H98V84L84 98H24L10 84Z", "M14 14H94V82L82 94H26L14 82Z"))
FIELDS = ("M10 10H98V26H10Z", "M10 10H54V100H10Z", "M10 70L70 10H98V18L18 98L10 90Z", "M10 10H26V100H10ZM82 10H98V100H82Z")


def guild(number, emblem):
    form, holes, lines = EMBLEMS[emblem]
    (ground, light), (cloth, border) = GROUNDS[number % 4], CUTS[number % 3]
    deep = mix(ground, INK, .45)
    wheel = f'<path d="{SPOKES}{disc(0, 0, 5)}" fill="{light}"/>' if emblem == "wheel" else ""
    file(f"guild-{number:02}", f"Guild flag: {emblem}", 108, 108, f'<path d="{cloth}" fill="{INK}" stroke="{INK}" stroke-width="8" stroke-linejoin="round"/><path d="{cloth}" fill="{ground}"/>{folds(cloth, 104, 104)}'
         f'<path d="{FIELDS[number * 5 // 4 % 4]}" fill="{INK}" opacity=".3" clip-path="url(#cloth)"/><path d="{border}" fill="none" stroke="{light}" stroke-width="2.4" stroke-opacity=".8"/>\n'
         f'<g transform="translate(54 {48 if number % 3 == 1 else 51}) scale(1.4)"><path d="{form}" fill="{light}" stroke="{deep}" stroke-width="3.4" stroke-linejoin="round" paint-order="stroke" fill-rule="{"evenodd" if wheel else "nonzero"}"/>{wheel}<path d="{holes}" fill="{deep}"/>'
         f'<path d="{lines}" fill="none" stroke="{deep}" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/></g>\n<path d="M4 6H104V13H4Z" fill="#c8984e" stroke="{INK}" stroke-width="2"/><path d="M6 8H102" stroke="#ffe3a0"/>')


if __name__ == "__main__":
    for i in range(4):
        country(i)
    d = "M1 1H19L15 5L19 9H1Z"
    file("pennant", "A country's cloth beside a name", 20, 10, f'<path d="{d}" fill="currentColor" stroke="{INK}" stroke-width="1.6" stroke-linejoin="round"/><path d="{d}" fill="currentColor"/><path d="M1.6 1.6H17" stroke="#fff3da" stroke-width=".8" opacity=".45"/><path d="M1 9H19L17 7H1Z" fill="{INK}" opacity=".25"/>', f' color="{CLOTH[0]}"')
    d = "M9 7Q22 3 34 7T60 6L51 20L60 34Q46 38 34 34T9 34Z"
    file("pole", "Flag over a place of the map; its foot stands at (8, 70)", 64, 72, f'<path d="M8 70V5" stroke="{INK}" stroke-width="6" stroke-linecap="round"/><path d="{d}" fill="currentColor" stroke="{INK}" stroke-width="4" stroke-linejoin="round"/><path d="{d}" fill="currentColor"/>{folds(d, 62, 40)}'
         f'<path d="M8 70V5" stroke="#7a4a34" stroke-width="3"/><circle cx="8" cy="5" r="3.5" fill="#f2cf8c" stroke="{INK}" stroke-width="1.5"/>', f' color="{CLOTH[0]}"')
    # Bonuses for a whole side of the guild war. Until somebody takes them, they belong to neither side.
    for name, sign in (("sharp", "M-11 8L-8 11L-5 8L-2 11L0 9L-3 6L10-7L11-12L6-11L-7 2L-10-1L-12 1L-9 4Z"), ("thick", "M0-12L10-9V0Q10 8 0 12Q-10 8-10 0V-9Z"), ("fast", "M-13-9H-6L3 0L-6 9H-13L-4 0ZM-1-9H6L15 0L6 9H-1L8 0Z")):
        file(f"help-{name}", f"Help for a side of the guild war: {name}", 64, 72, f'<path d="M8 70V5" stroke="{INK}" stroke-width="6" stroke-linecap="round"/><path d="{d}" fill="#5a6070" stroke="{INK}" stroke-width="4" stroke-linejoin="round"/><path d="{d}" fill="#5a6070"/>{folds(d, 62, 40)}'
             f'<path d="{sign}" transform="translate(31 20) scale(.86)" fill="#fff0d0" stroke="{INK}" stroke-width="2" paint-order="stroke" stroke-linejoin="round"/><path d="M8 70V5" stroke="#7a4a34" stroke-width="3"/><circle cx="8" cy="5" r="3.5" fill="#f2cf8c" stroke="{INK}" stroke-width="1.5"/>')
    file("staff", "Staff for the flag of a guild", 12, 104, f'<path d="M6 101V6" stroke="{INK}" stroke-width="7" stroke-linecap="round"/><path d="M6 101V6" stroke="#8a5230" stroke-width="4"/><path d="M5 99V8" stroke="#c88a58" stroke-width="1.2"/><circle cx="6" cy="5" r="3.8" fill="#f2cf8c" stroke="{INK}" stroke-width="1.5"/>')
    for number, emblem in enumerate(EMBLEMS, 1):
        guild(number, emblem)
