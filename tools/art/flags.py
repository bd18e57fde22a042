"""Flags of countries and guilds. Run it to draw them into content/Img/flags.

A drawing whose `color` is the cloth of a country exists in the game once for each of them."""
from building import mix
from folders import IMG, write
from icon import INK

FLAME = "M0-20Q12-8 12 4Q12 17 0 20Q-12 17-12 4Q-12-3-6-8Q-6-2-2 0Q-5-12 0-20ZM0 3Q-6 8-4 13Q0 17 4 13Q6 8 0 3Z"
REEDS = "M0-21Q6-8 3 8H-3Q-6-8 0-21ZM-18-10Q-4-5-3 8Q-15 7-18-10ZM18-10Q4-5 3 8Q15 7 18-10ZM-16 13Q-8 9 0 13T16 13V17Q8 13 0 17T-16 17Z"
BULL = "M-22-15Q-16-7-8-9H8Q16-7 22-15Q22-3 11-1L8 14L4 19H-4L-8 14L-11-1Q-22-3-22-15ZM-6 0L-2 3-6 4ZM6 0L2 3 6 4Z"
LAMP = "M-3-21H3V-15H9V-11H7L10 8H12V13H-12V8H-10L-7-11H-9V-15H-3ZM0-7Q5-1 3 6H-3Q-5-1 0-7Z"
CRESTS = (FLAME, REEDS, BULL, LAMP)
CLOTH = ("#b40000", "#00a000", "#e1a500", "#f0e6be")


def file(name, title, w, h, body, root=""):
    write(IMG / "flags" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}"{root}>\n<title>{title}</title>\n{body}\n</svg>\n')


def folds(d, w, h):
    """Light and shade of hanging cloth over an outline."""
    return (f'<clipPath id="cloth"><path d="{d}"/></clipPath><g clip-path="url(#cloth)"><path d="M{w * .3:.0f} 0Q{w * .38:.0f} {h / 2:.0f} {w * .28:.0f} {h}H{w * .42:.0f}Q{w * .5:.0f} {h / 2:.0f} {w * .44:.0f} 0ZM{w * .78:.0f} 0Q{w * .84:.0f} {h / 2:.0f} {w * .74:.0f} {h}H{w}V0Z" fill="{INK}" opacity=".24"/>'
            f'<path d="M{w * .1:.0f} 0Q{w * .18:.0f} {h / 2:.0f} {w * .1:.0f} {h}H{w * .2:.0f}Q{w * .28:.0f} {h / 2:.0f} {w * .22:.0f} 0Z" fill="#fff3da" opacity=".2"/></g>')


def country(i):
    """A country's flag with its crest, for lists and windows."""
    d = "M6 8Q18 4 32 8T58 8L52 24L58 40Q46 44 32 40T6 40Z"
    light = "#fff0d0" if i < 3 else "#7a4a2c"
    file(f"country-{i + 1}", ("Kiln", "Reed", "Yoke", "Free")[i], 64, 48, f'<path d="{d}" fill="{CLOTH[i]}" stroke="{INK}" stroke-width="5" stroke-linejoin="round"/><path d="{d}" fill="{CLOTH[i]}"/>{folds(d, 60, 48)}'
         f'<path d="{CRESTS[i]}" transform="translate(29 25) scale(.72)" fill="{light}" stroke="{mix(CLOTH[i], INK, .5)}" stroke-width="1.6" fill-rule="evenodd" paint-order="stroke"/><path d="M8 9.5Q18 6 32 9.5T55 9.5" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.6"/>')


EMBLEMS = {                                              # guild flags: signs that players argue about
    "star": "M0-21L6-7L20-7L9 3L13 18L0 9L-13 18L-9 3L-20-7L-6-7Z", "tower": "M-14-18H-8V-13H-3V-18H3V-13H8V-18H14V-6H11V18H-11V-6H-14ZM-4 18V8Q0 3 4 8V18Z", "wave": "M-20-4Q-12-18 0-8Q8-2 8-10Q20-8 18 4Q8 8-2 0Q-12-6-20 6ZM-20 12Q-10 6 0 12T20 12V18Q10 12 0 18T-20 18Z",
    "wheel": "M0-20a20 20 0 1 1-.1 0zM0-14a14 14 0 1 0 .1 0zM2.2 2.6L12.3 6.8L13.5 3.9L3.4-0.3ZM-0.3 3.4L3.9 13.5L6.8 12.3L2.6 2.2ZM-2.6 2.2L-6.8 12.3L-3.9 13.5L0.3 3.4ZM-3.4-0.3L-13.5 3.9L-12.3 6.8L-2.2 2.6ZM-2.2-2.6L-12.3-6.8L-13.5-3.9L-3.4 0.3ZM0.3-3.4L-3.9-13.5L-6.8-12.3L-2.6-2.2ZM2.6-2.2L6.8-12.3L3.9-13.5L-0.3-3.4ZM3.4 0.3L13.5-3.9L12.3-6.8L2.2-2.6ZM0-5a5 5 0 1 1-.1 0z", "fish": "M-20 0Q-6-16 10-4L20-12V12L10 4Q-6 16-20 0ZM-11-3a2 2 0 1 0 .1 0z", "tree": "M0-21L13-4H7L17 9H3V19H-3V9H-17L-7-4H-13Z",
    "key": "M-10-20a10 10 0 1 1-.1 0zM-10-14a4 4 0 1 0 .1 0zM-4-4L0-8L18 12L12 18L8 14L11 11L7 7L4 10Z", "boot": "M-10-20H6V2Q18 4 18 12V18H-10Z", "axe": "M-3-20H3V20H-3ZM3-16Q18-18 18 0Q12-4 3-3ZM-3-16Q-18-18-18 0Q-12-4-3-3Z", "bell": "M-3-21H3V-17Q13-14 13-2Q13 6 19 11V14H-19V11Q-13 6-13-2Q-13-14-3-17ZM-5 16H5Q4 21 0 21T-5 16Z",
    "cup": "M-14-16H14V-4Q12 8 4 10V14H10V19H-10V14H-4V10Q-12 8-14-4Z", "gull": "M-21-6Q-12-14 0 0Q12-14 21-6Q10-6 4 8L0 16L-4 8Q-10-6-21-6Z"}
GROUNDS = (("#2f5a6c", "#f0d6a0"), ("#6a3a52", "#ffd98e"), ("#3c4a3a", "#e8c890"), ("#7a4a2c", "#fff0c8"))           # never a country's colour


def guild(number, emblem, ground, light, pattern):
    d = "M10 10H98V78L54 100L10 78Z"
    deep = mix(ground, INK, .35)
    stripe = {0: "", 1: f'<path d="M10 10H98V26H10Z" fill="{deep}"/>', 2: f'<path d="M10 10H54V100L10 78Z" fill="{deep}"/>'}[pattern]
    file(f"guild-{number:02}", f"Guild flag: {emblem}", 108, 108, f'<path d="{d}" fill="{INK}" stroke="{INK}" stroke-width="8" stroke-linejoin="round"/><path d="{d}" fill="{ground}"/>{stripe}{folds(d, 104, 104)}<path d="M14 14H94V76L54 95L14 76Z" fill="none" stroke="{light}" stroke-width="2.4" stroke-opacity=".8"/>'
         f'<path d="{EMBLEMS[emblem]}" transform="translate(54 50) scale(1.5)" fill="{light}" stroke="{deep}" stroke-width="2" paint-order="stroke"/><path d="M4 6H104V13H4Z" fill="#c8984e" stroke="{INK}" stroke-width="2"/><path d="M6 8H102" stroke="#ffe3a0"/>')


if __name__ == "__main__":
    for i in range(4):
        country(i)
    pennant = "M2 2Q8 0 13 2T26 2L21 8L26 14Q18 16 13 14T2 14Z"
    file("pennant", "Pennant beside a name", 28, 16, f'<path d="{pennant}" fill="currentColor" stroke="{INK}" stroke-width="1.6" stroke-linejoin="round"/><path d="M3.5 3.6Q8 2 13 3.5T23 3.5" fill="none" stroke="#fff" stroke-opacity=".5"/>', f' color="{CLOTH[0]}"')
    d = "M9 7Q22 3 34 7T60 6L51 20L60 34Q46 38 34 34T9 34Z"
    file("pole", "Flag over a place of the map; its foot stands at (8, 70)", 64, 72, f'<path d="M8 70V5" stroke="{INK}" stroke-width="6" stroke-linecap="round"/><path d="{d}" fill="currentColor" stroke="{INK}" stroke-width="4" stroke-linejoin="round"/><path d="{d}" fill="currentColor"/>{folds(d, 62, 40)}'
         f'<path d="M8 70V5" stroke="#7a4a34" stroke-width="3"/><circle cx="8" cy="5" r="3.5" fill="#f2cf8c" stroke="{INK}" stroke-width="1.5"/>', f' color="{CLOTH[0]}"')
    for k, emblem in enumerate(EMBLEMS):
        for half in range(2):
            ground, light = GROUNDS[(k + half * 2) % 4]
            guild(k * 2 + half + 1, emblem, ground, light, (k + half) % 3)
