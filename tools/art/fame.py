"""Pictures for the windows of wars: the cloths of the three countries with their rulers, the wall of the
hall of fame, and the frames and medals of the best players. Run it to draw them into content/Img."""
import landscape as L
import portrait

from folders import IMG, write
from screen import Screen
from skin import INK, cut

WIDE = 960
CLOTHS = {1: "#7c1a16", 2: "#1c5a2c", 3: "#8a6414"}
COATS = {1: "#b40000", 2: "#00a000", 3: "#e1a500"}
RULERS = {1: "beshko", 2: "sefran", 3: "ordei"}
HOST = ("spear", "bow", "sword", "heavy", "crossbow", "spear")
METALS = {"gold": ("#fff0b8", "#eeb03c", "#8a4c16"), "silver": ("#f4f8f6", "#a9b8bd", "#46525c"), "bronze": ("#f6c49a", "#b8703c", "#54280f")}
SHELF = 236                                              # y of the shelf for the pictures in the hall

LIGHTS = ('<linearGradient id="fall" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff3da" stop-opacity=".26"/><stop offset=".3" stop-color="#fff3da" stop-opacity="0"/><stop offset=".3" stop-color="#0a0605" stop-opacity="0"/><stop offset="1" stop-color="#0a0605" stop-opacity=".66"/></linearGradient>'
          '<linearGradient id="brass" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffe3a0"/><stop offset=".4" stop-color="#c8984e"/><stop offset="1" stop-color="#6e4a22"/></linearGradient>'
          '<linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#2a1c1c" stop-opacity="0"/><stop offset="1" stop-color="#2a1c1c" stop-opacity=".7"/></linearGradient>'
          '<radialGradient id="glow"><stop stop-color="#ffe0a0" stop-opacity=".9"/><stop offset=".4" stop-color="#ffae50" stop-opacity=".4"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>')


def cloth(s, x, y, w, h, country):
    """A country's cloth, hanging from a rod."""
    edge = f"M{x + 8} {y}H{x + w - 8}V{y + h}H{x + 8}Z"
    folds = "".join(f"M{x + a} {y + 4}Q{x + a + 14} {y + h / 2} {x + a - 4} {y + h - 10}H{x + a + b}Q{x + a + b + 16} {y + h / 2} {x + a + b + 6} {y + 4}Z" for a, b in ((56, 20), (w - 68, 14)))
    s.add(f'<path d="{edge}" fill="{INK}" opacity=".5" transform="translate(5 8)"/><path d="{edge}" fill="{CLOTHS[country]}" stroke="{INK}" stroke-width="3"/><path d="{edge}" fill="url(#fall)"/><path d="{folds}" fill="{INK}" opacity=".16"/>'
          f'<path d="M{x + 17} {y + 6}V{y + h - 14}H{x + w - 17}V{y + 6}" fill="none" stroke="#ffe3a0" stroke-opacity=".5" stroke-width="2"/>'
          f'<path d="M{x - 2} {y - 6}H{x + w + 2}V{y + 5}H{x - 2}Z" fill="{INK}"/><path d="M{x} {y - 4}H{x + w}V{y + 3}H{x}Z" fill="url(#brass)"/>')


def ruler(s, country, x, y, scale, edge):
    """The ruler of a country, cut off at y = edge; x = the middle. The ruler of Kiln looks at the others."""
    _, _, _, _, skin, hair, coat, metal, parts = portrait.PEOPLE[RULERS[country]]
    s.add(f'<clipPath id="edge{country}"><path d="M{x - 150} {y - 60}h300V{edge}h-300z"/></clipPath><g clip-path="url(#edge{country})"><g transform="matrix({-1 if country == 1 else 1} 0 0 1 {x} {y})">')
    s.put(RULERS[country], -100 * scale, 0, scale, portrait.build(["neck", *parts.split()], "", skin, hair, coat, metal))
    s.add("</g></g>")


def three_countries():
    """The cloths of the three countries side by side. The game shows their points on the lower halves."""
    s = Screen("The three countries at war", WIDE, 334)
    s.defs.append(LIGHTS)
    s.put("backgrounds/battle-plain-far.svg", -238, -96)
    s.put("backgrounds/battle-plain-near.svg", -238, 78)
    s.add(f'<path d="M0 180h{WIDE}v154h-{WIDE}z" fill="url(#ground)"/>')
    for i, country in enumerate(CLOTHS):
        x = 16 + i * 316
        cloth(s, x, 32, 296, 236, country)
        s.add(f'<circle cx="{x + 148}" cy="124" r="120" fill="url(#glow)" opacity=".55"/>')
        ruler(s, country, x + 148, 4, .92, 212)
        for k, kind in enumerate(HOST):
            s.figure(kind, "Stand", k % 3, x + 148 + (k - 2.5) * 47, 326 + k % 2 * 4, .74, COATS[country], country == 1)
    s.save(IMG / "backgrounds" / "country-war.svg")


def head_of_list(country):
    """The cloth above the list of a country's best players."""
    s = Screen("A country's cloth over the list of its best", 302, 108)
    s.defs.append(LIGHTS)
    cloth(s, 2, 18, 298, 84, country)
    ruler(s, country, 238, 4, .56, 100)
    s.save(IMG / "backgrounds" / f"country-best-{country}.svg")


def fire_bowl(x, y):
    """A bowl with a fire."""
    return (f'<g transform="translate({x} {y})"><circle cy="-30" r="130" fill="url(#lamp)"/><path d="M-5 0V44H5V0Z" fill="#6a4428" stroke="{INK}" stroke-width="2"/><path d="M-11-8C-17-24-6-30-8-46C4-38 4-30 9-24C13-18 12-12 9-8Z" fill="#e0562a"/><path d="M-6-8C-10-18-1-22-1-34C5-26 8-16 5-8Z" fill="#ffc35a"/><path d="M-2-8C-4-14 0-17 1-22C4-16 4-12 2-8Z" fill="#fff0b8"/>'
            f'<path d="M-22-12H22Q20 6 6 8H-6Q-20 6-22-12Z" fill="url(#bowl)" stroke="{INK}" stroke-width="2.2"/><path d="M-19-9H-4" stroke="#ffe9b8" stroke-width="2"/></g>')


def hall(name, high, veil=""):
    """Three niches by firelight. The game puts pictures on the shelf and writes on the stone below it."""
    out = [L.gradient("wall", [(0, "#231d26"), (.5, "#43363c"), (1, "#57433f")]) + L.gradient("shelf", [(0, "#c8a284"), (.4, "#8a6a5c"), (1, "#54403e")]) + L.gradient("front", [(0, "#2a2024"), (1, "#141013")]) + L.gradient("cloth", [(0, "#2f5863"), (.5, "#23454f"), (1, "#142a32")]) + L.gradient("bowl", [(0, "#e0a860"), (1, "#5c3418")]),
           '<linearGradient id="post"><stop stop-color="#c0623c"/><stop offset=".3" stop-color="#8a4029"/><stop offset="1" stop-color="#3c1c20"/></linearGradient><radialGradient id="lamp"><stop stop-color="#ffd890" stop-opacity=".8"/><stop offset=".3" stop-color="#ffae50" stop-opacity=".36"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>',
           f'<clipPath id="edge"><path d="M0 0H{WIDE}V{high}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{WIDE}V{high}H0Z" fill="url(#wall)"/>']
    stones = "".join(f"M0 {y}H{WIDE}" for y in range(34, SHELF, 34)) + "".join(f"M{x} {y}v34" for i, y in enumerate(range(0, SHELF, 34)) for x in range(30 + i % 2 * 36, WIDE, 72))
    out.append(f'<path d="{stones}" stroke="{INK}" stroke-opacity=".3" stroke-width="1.6"/><path d="{stones}" stroke="#ffd9a0" stroke-opacity=".08" transform="translate(1.5 1.5)"/>')
    for x in (160, 480, 800):                            # a cloth behind each picture
        out.append(f'<ellipse cx="{x}" cy="120" rx="160" ry="130" fill="url(#lamp)" opacity=".7"/><path d="M{x - 112} 26H{x + 112}V{SHELF}H{x - 112}Z" fill="{INK}" opacity=".45" transform="translate(7 6)"/><path d="M{x - 112} 26H{x + 112}V{SHELF}H{x - 112}Z" fill="url(#cloth)" stroke="{INK}" stroke-width="2"/>'
                   f'<path d="M{x - 96} 30V{SHELF}M{x + 96} 30V{SHELF}" stroke="#c8984e" stroke-width="2.4"/><path d="M{x - 78} 30Q{x - 70} 130 {x - 80} {SHELF}H{x - 66}Q{x - 54} 130 {x - 62} 30ZM{x + 58} 30Q{x + 70} 130 {x + 60} {SHELF}H{x + 80}Q{x + 88} 130 {x + 76} 30Z" fill="{INK}" opacity=".22"/>'
                   f'<path d="M{x - 120} 18H{x + 120}V29H{x - 120}Z" fill="#a8703f" stroke="{INK}" stroke-width="2"/><path d="M{x - 118} 20H{x + 118}" stroke="#ffe3a0" stroke-width="1.6"/>')
    out.append(f'<path d="M0 0H{WIDE}V14H0Z" fill="#4a2620"/><path d="M0 13H{WIDE}" stroke="#e8a878" stroke-opacity=".6" stroke-width="1.6"/><path d="M0 15H{WIDE}V22H0Z" fill="#0a0605" opacity=".5"/>'
               f'<path d="M0 {SHELF}H{WIDE}V{SHELF + 16}H0Z" fill="url(#shelf)"/><path d="M0 {SHELF + .5}H{WIDE}" stroke="#ffe3b0" stroke-width="1.8"/><path d="M0 {SHELF + 16}H{WIDE}V{max(high, SHELF + 16)}H0Z" fill="url(#front)"/><path d="M0 {SHELF + 16}H{WIDE}V{SHELF + 24}H0Z" fill="#0a0605" opacity=".6"/>')
    for x in (0, 320, 640, 960):                         # pillars, each with its fire
        out.append(f'<path d="M{x - 15} 0H{x + 15}V{high}H{x - 15}Z" fill="url(#post)" stroke="{INK}" stroke-width="2.4"/><path d="M{x - 12} 0V{high}" stroke="#ffc8a0" stroke-opacity=".55" stroke-width="1.6"/>' + "".join(f'<path d="M{x - 17} {y}H{x + 17}V{y + 9}H{x - 17}Z" fill="url(#bowl)" stroke="{INK}" stroke-width="1.8"/><path d="M{x - 15} {y + 2}H{x + 4}" stroke="#ffe9b8"/>' for y in (30, 200, high - 24)))
        out.append(fire_bowl(x, 122))
    picture(f"backgrounds/{name}", "Three niches in the hall of fame", WIDE, high, "\n".join(out) + f"{veil}</g>")


def picture(name, title, width, height, body):
    write(IMG / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" width="{width}" height="{height}">\n<title>{title}</title>\n{body}\n</svg>\n')


def metal(name):
    light, own, dark = METALS[name]
    return f'<defs><linearGradient id="metal" x1="0" y1="0" x2="1" y2="1"><stop stop-color="{light}"/><stop offset=".4" stop-color="{own}"/><stop offset="1" stop-color="{dark}"/></linearGradient></defs>'


def frame(name, size, width, height):
    """A frame for a portrait of this size. It extends the portrait by 13 on each side and covers its corners."""
    light, _, dark = METALS[name]
    edge, w, h = 13, width + 26, height + 26
    hole = cut(edge, edge, width, height, 8).replace("Z", "") + "Z"
    ring = lambda inset, corner: f'{cut(inset, inset, w - 2 * inset, h - 2 * inset, corner)}{hole}'
    nails = "".join(f'<circle cx="{x}" cy="{h / 2:g}" r="2.600" fill="{dark}"/><circle cx="{x - .7:g}" cy="{h / 2 - .7:g}" r="1.500" fill="{light}"/>' for x in (edge - 3, w - edge + 3))
    picture(f"marks/frame-{name}{size}", f"A lord's picture in {name}", w, h,
            metal(name) + f'<path d="{ring(0, 16)}" fill="{INK}" fill-rule="evenodd"/><path d="{ring(2, 15)}" fill="url(#metal)" fill-rule="evenodd"/><path d="{cut(edge - 1, edge - 1, width + 2, height + 2, 8)}" fill="none" stroke="{INK}" stroke-width="2"/>'
            f'<path d="{cut(6.5, 6.5, w - 13, h - 13, 12)}" fill="none" stroke="{dark}" stroke-opacity=".7" stroke-width="1.4"/>{nails}')


def medal(name):
    """A medal, on which the game writes a place."""
    _, _, dark = METALS[name]
    picture(f"marks/medal-{name}", f"A place in {name}", 48, 48, metal(name) + f'<circle cx="24" cy="24" r="24" fill="{INK}"/><circle cx="24" cy="24" r="22" fill="url(#metal)"/><circle cx="24" cy="24" r="16.500" fill="#1c1210" stroke="{dark}" stroke-width="1.500"/>')


if __name__ == "__main__":
    three_countries()
    for country in CLOTHS:
        head_of_list(country)
    hall("fame-hall", 346)
    hall("fame-hall-past", 150, f'<path d="M0 0h{WIDE}v150h-{WIDE}z" fill="#0a0605" opacity=".3"/>')
    hall("fame-hall-guilds", 432)
    for name in METALS:
        frame(name, "", 136, 158)
        frame(name, "-small", 84, 94)
        medal(name)
