"""Mock-ups: the castle valley, the castle and the commander window as whole screens, and a sheet of all commanders."""
import building
import landscape
import portrait
import town
from portrait import PEOPLE
from building import INK
from folders import IMG, MOCKS
from screen import BEIGE, CORAL, GOLD, GREEN, GREY, HEAD, Screen
from skin import GRADES

building.GRID = .5                                       # less exact coordinates are enough for whole screens


def head(name):
    """A portrait without its body, for small cells."""
    _, _, title, country, skin, hair, cloth, metal, parts = PEOPLE[name]
    return portrait.build([p for p in parts.split() if not p.startswith("body")], country, skin, hair, cloth, metal, title)


def flag(s, x, y, colour="#b40000"):
    s.add(f'<path d="M{x} {y}h20l-4 5 4 5h-20z" fill="{colour}" stroke="{INK}"/>')


def castle_valley():
    s = Screen("Castle valley at dusk")
    s.put("valley", 0, 0, text=f"<svg>{landscape.castle_valley(detail=1.6)}</svg>")
    s.put("castle", 654, 294, .54, town.castle().svg(""))
    house = town.house().svg("")
    for x, y, size in ((470, 352, .45), (512, 344, .45), (452, 378, .5), (388, 430, .6), (524, 470, .72), (580, 486, .75), (500, 512, .8)):
        s.put("house", x, y, size, house)
    for x, y, height in ((466, 332, 26), (578, 454, 36)):
        s.add(landscape.smoke(x, y, height))
    s.save(IMG / "backgrounds" / "castle-valley.svg")


def top_bar(s, place=0):
    """The bar with the player, what he owns, and the four maps; place = the map that is open."""
    s.add("<!-- top bar -->")
    s.skin("top-bar", 0, 0, 1152)
    s.portrait("lord", 10, 6, 72, 72, (30, 14, 130, 130), portrait.build(["face-man", "look-calm", "hair-topknot"], "1"))
    s.skin("frame", 8, 4, 76, 76)
    s.skin("badge", 70, 64)
    s.text(79, 77, 34, 9, "#fff", "middle", True)
    s.text(94, 17, "Arden of Karsu", 13, bold=True)
    flag(s, 94, 22)
    s.text(120, 31, "Lord, rank 9", 11, GREY)
    s.skin("gauge", 94, 36, 140, 10)
    s.skin("gauge-gold", 96, 38, 82, 6)
    for i, (icon, value, colour) in enumerate((("silver", "1,284,500", BEIGE), ("food", "86,200", BEIGE), ("iron", "41,750", BEIGE), ("gold", "3,120", GOLD))):
        x = 268 + i * 136
        s.skin("field", x, 12, 120)
        s.icon(icon, x - 10, 8, 36)
        s.text(x + 110, 31, value, 12, colour, "end", True)
    for i, (icon, name) in enumerate((("castle", "Castle"), ("food", "Farmland"), ("battle", "Area"), ("map", "World"))):
        x, here = 880 + i * 66, i == place
        s.skin("medal-on" if here else "medal-normal", x, 6)
        s.icon(icon, x + 9, 14, 38)
        s.text(x + 28, 76, name, 11, GOLD if here else BEIGE, "middle", here, 3)


def castle_map():
    s = Screen("Mock-up: the castle map")
    s.add("<!-- landscape and buildings -->")
    s.put("valley", 0, 0, text=f"<svg>{landscape.castle_valley(town=True, detail=.22)}</svg>")
    house = town.house().svg("")
    s.put("castle", 600, 325, text=town.castle().svg(""))
    for x, y in ((188, 366), (252, 350), (130, 352)):
        s.put("house", x, y, .8, house)
    s.put("barracks", 300, 440, text=town.barracks().svg(""))
    s.put("market", 830, 470, text=town.market().svg(""))
    s.put("tavern", 550, 560, text=town.tavern().svg(""))
    for x, y in ((664, 600), (720, 577)):
        s.put("house", x, y, text=house)

    for x, y in ((184, 326), (716, 537), (566, 462)):
        s.add(landscape.smoke(x, y))

    s.add("<!-- names on the map, building work -->")
    for x, y, name, level in ((600, 418, "Castle", 12), (300, 490, "Barracks", 8), (830, 526, "Market", 6), (550, 610, "Tavern", 7)):
        s.skin("caption", x - 64, y)
        s.text(x - 9, y + 15, name, align="middle")
        s.text(x + len(name) * 3.7 - 1, y + 15, level, fill=GOLD, bold=True)
    s.skin("gauge", 770, 552, 120)
    s.skin("gauge-gold", 772, 554, 74)
    s.text(830, 578, "00:42:10", 11, align="middle", halo=2.5)

    top_bar(s)

    s.add("<!-- missions -->")
    s.skin("tooltip", 12, 96, 214, 92)
    s.text(24, 116, "Missions", 13, GOLD, bold=True)
    s.icon("scroll", 24, 124, 20)
    s.text(50, 138, "Raise the Barracks to 9")
    s.icon("battle", 24, 148, 20)
    s.text(50, 162, "Win three field battles")
    s.text(214, 180, "2 / 3", 11, GREEN, "end", True)

    s.add("<!-- chat -->")
    s.skin("tooltip", 12, 600, 430, 108)
    for i, (colour, who, words) in enumerate(((GREEN, "[Guild] Sorane", "The river gate is ours until dawn."), (BEIGE, "[World] Tarkhai", "Selling two war horses, fair price."),
                                              (CORAL, "[System]", "Maroha has reached the fourth rank."))):
        s.add(f'<text x="24" y="{621 + i * 18}" font-size="12" fill="{BEIGE}"><tspan fill="{colour}">{who}</tspan><tspan dx="6">{words}</tspan></text>')
    s.skin("button-normal", 20, 670, 72, 28)
    s.text(56, 688, "World", align="middle")
    s.skin("field", 96, 670, 268)
    s.text(106, 688, "Say something ...", fill=GREY)
    s.skin("button-normal", 368, 670, 66, 28)
    s.text(401, 688, "Send", align="middle")

    s.add("<!-- main menu -->")
    for i, (icon, name, alarm) in enumerate((("commander", "Commanders", 2), ("sword", "Gear", 0), ("castle", "Guild", 0), ("gold", "Store", 0), ("letter", "Letters", 3))):
        x = 640 + i * 66
        s.skin("medal-normal", x, 634)
        s.icon(icon, x + 9, 642, 38)
        s.text(x + 28, 704, name, 11, align="middle", halo=3)
        if alarm:
            s.skin("badge", x + 42, 632)
            s.text(x + 51, 645, alarm, 10, "#fff", "middle", True)
    s.skin("primary-normal", 980, 642, 160, 52)
    s.icon("battle", 998, 650, 36)
    s.text(1080, 674, "To war", 16, GOLD, "middle", True, 2)
    s.save(MOCKS / "castle.svg")


def backdrop():
    """The valley with few strokes, because a window covers most of it."""
    L = landscape
    return "\n".join([
        L.defs([(0, "#141d2c"), (.3, "#33435a"), (.55, "#7d6a74"), (.78, "#d3875a"), (1, "#f7c984")], [(0, "#e0b48c"), (.3, "#6a7652"), (1, "#1e302c")], [(0, "#f7cf94"), (1, "#1f3c4c")], (250, 215)).replace(L.tree_defs(), ""),
        '<path d="M0 0H1152V320H0Z" fill="url(#sky)"/><path d="M0 0H1152V320H0Z" fill="url(#sun)"/>',
        L.chain("m2", 14, [(1000, 90, 200), (150, 175, 110), (20, 120, 130), (850, 185, 110), (1150, 130, 150)], 275, "#87747a", "#4e5268", "#d8a888", .45, 3),
        '<path d="M0 275H1152V720H0Z" fill="url(#ground)"/>', L.hill("h3", [(-40, 470), (80, 446), (230, 446), (390, 490), (560, 610)], 165, "#7c8a58", "#48624a")])


def commander_window():
    s = Screen("Mock-up: the commander window")
    s.add("<!-- the map, dimmed behind a modal window -->")
    s.put("map", 0, 0, text=f"<svg>{backdrop()}</svg>")
    s.add('<path d="M0 0H1152V720H0Z" fill="#05070a" opacity=".5"/>')
    X, Y, W, H = 76, 44, 1000, 632
    s.add("<!-- window, title, tabs -->")
    s.skin("shadow", X - 16, Y - 16, W + 32, H + 32)
    s.skin("panel", X, Y, W, H)
    s.skin("title", X, Y, W)
    s.text(X + W / 2, Y + 30, "Commanders", 18, GOLD, "middle", True, 2)
    s.skin("close-normal", X + W - 46, Y + 8)
    for i, (name, state) in enumerate((("Commanders", "on"), ("Troops", "off"), ("Formation", "hover"), ("Supporters", "off"))):
        s.skin(f"tab-{state}", X + 20 + i * 126, Y + 54, 122)
        s.text(X + 81 + i * 126, Y + 75, name, 12, {"on": GOLD, "hover": BEIGE, "off": GREY}[state], "middle", state == "on")
    s.text(X + W - 24, Y + 75, "18 / 24 commanders", 11, GREY, "end")

    s.add("<!-- list -->")
    x, y = X + 20, Y + 86
    s.skin("well", x, y, 304, 528)
    people = (("hadru", "Hadru", "General", 42, 5, "selected", .84), ("sorane", "Sorane", "Strategist", 40, 4, "normal", 1), ("yevin", "Yevin", "Blade", 37, 3, "hover", .62),
              ("tarkhai", "Tarkhai", "Rider", 35, 4, "normal", .9), ("omuk", "Omuk", "Governor", 31, 2, "normal", .45), ("maroha", "Maroha", "Old master", 28, 6, "normal", 1))
    for i, (file, name, job, level, grade, state, troops) in enumerate(people):
        top = y + 8 + i * 73
        s.skin(f"row-{state}", x + 6, top, 278, 72)
        s.portrait(file, x + 15, top + 7, 58, 58, HEAD, head(file), 4)
        s.skin(f"rim-{grade}", x + 12, top + 4)
        s.text(x + 88, top + 24, name, 13, GRADES[grade - 1], bold=True)
        s.text(x + 278, top + 24, f"Lv {level}", 12, GOLD, "end")
        s.text(x + 88, top + 41, job, 11, GREY)
        s.skin("gauge", x + 88, top + 48, 190)
        s.skin("gauge-green" if troops > .5 else "gauge-coral", x + 90, top + 50, round(186 * troops))
    top = y + 8 + 6 * 73
    s.skin("row-normal", x + 6, top, 278, 72)
    s.skin("cell", x + 12, top + 4)
    s.add(f'<path d="M{x + 44} {top + 24}v24m-12-12h24" stroke="{GREY}" stroke-width="3"/>')
    s.text(x + 88, top + 40, "Call another commander", fill=GREY)
    s.skin("scroll-track", x + 288, y + 8, 12, 512)
    s.skin("scroll-thumb", x + 288, y + 8, 12, 180)

    s.add("<!-- the chosen commander -->")
    x, y = X + 336, Y + 86
    s.skin("well", x, y, 644, 528)
    s.portrait(portrait.file("hadru"), x + 18, y + 18, 200, 240)
    s.skin("frame", x + 14, y + 14, 208, 248)
    t = x + 240
    s.text(t, y + 38, "Hadru", 20, GRADES[4], bold=True)
    flag(s, t + 78, y + 26)
    s.text(t + 106, y + 36, "General of the red country", fill=GREY)
    s.text(t, y + 66, "Level 42", fill=GOLD, bold=True)
    s.skin("gauge", t + 70, y + 56, 206)
    s.skin("gauge-gold", t + 72, y + 58, 132)
    s.text(t + 382, y + 66, "64,200 / 99,000", 11, align="end")
    for i, (name, value, more) in enumerate((("Force", 148, "+12"), ("Attack", 1284, "+96"), ("Wits", 87, ""), ("Defence", 1010, "+40"), ("Charm", 64, "+3"), ("Speed", 212, ""))):
        a, b = t + i % 2 * 198, y + 84 + i // 2 * 30
        s.skin("row-normal", a, b, 184)
        s.text(a + 10, b + 18, name, fill=GREY)
        s.text(a + 128, b + 18, f"{value:,}", align="end", bold=True)
        if more:
            s.text(a + 174, b + 18, more, 11, GREEN, "end")
    s.text(t, y + 200, "Troops", fill=GREY)
    s.text(t + 382, y + 200, "4,200 / 5,000", align="end")
    s.skin("gauge", t, y + 208, 382, 14)
    s.skin("gauge-green", t + 2, y + 210, 318, 10)
    s.text(t, y + 246, "Heavy foot, rank 4. Holds a gate against twice its number.")

    def heading(top, words):
        s.text(x + 18, top, words, 13, GOLD, bold=True)
        s.add(f'<path d="M{x + 26 + len(words) * 9} {top - 4}H{x + 390}" stroke="#6e4a22"/><path d="M{x + 390} {top - 7}l3 3-3 3-3-3z" fill="#c8984e"/>')
    heading(y + 292, "Equipment")
    for i, (icon, grade, plus) in enumerate((("sword", 5, "+9"), ("armour", 4, "+7"), ("horse", 3, ""), ("scroll", 2, ""), ("commander", 0, ""))):
        a, b = x + 18 + i * 76, y + 306
        s.skin(f"cell-{grade}" if grade else "cell", a, b)
        s.icon(icon, a + 8, b + 8, 48, "" if grade else ' opacity=".14"')
        if plus:
            s.text(a + 58, b + 16, plus, 11, "#fff", "end", True, 2.5)
    s.skin("cell-selected", x + 18, y + 306)
    heading(y + 402, "Skills")
    for i, (icon, level) in enumerate((("battle", 5), ("commander", 3), ("castle", 2), ("letter", 1), ("", 0))):
        a, b = x + 18 + i * 60, y + 414
        s.skin("cell", a, b, 48, 48)
        if icon:
            s.icon(icon, a + 6, b + 6, 36)
            s.text(a + 43, b + 43, level, 11, GOLD, "end", True, 2.5)

    s.add("<!-- card of the chosen piece -->")
    a, b = x + 414, y + 290
    s.skin("tooltip", a, b, 212, 172)
    s.text(a + 14, b + 24, "Ember of the Ford +9", 13, GRADES[4], bold=True)
    s.text(a + 14, b + 41, "Legendary sword", 11, GREY)
    s.add(f'<path d="M{a + 14} {b + 50}H{a + 198}M{a + 14} {b + 114}H{a + 198}" stroke="#6e4a22"/>')
    for i, (name, value, colour) in enumerate((("Attack", "+420", BEIGE), ("Force", "+12", BEIGE), ("Against riders", "+15%", GREEN))):
        s.text(a + 14, b + 69 + i * 18, name)
        s.text(a + 198, b + 69 + i * 18, value, fill=colour, align="end")
    s.text(a + 14, b + 133, "Needs level 35", 11, GREY)
    s.text(a + 14, b + 151, "Bound to Hadru", 11, CORAL)

    s.add("<!-- buttons -->")
    for left, width, state, words, colour in ((18, 110, "disabled", "Dismiss", "#6f6658"), (136, 110, "normal", "Train", BEIGE), (254, 130, "hover", "Change gear", "#fff0d0")):
        s.skin(f"button-{state}", x + left, y + 478, width)
        s.text(x + left + width / 2, y + 501, words, fill=colour, align="middle")
    s.skin("primary-normal", x + 462, y + 474, 164, 44)
    s.text(x + 544, y + 501, "Strengthen", 14, GOLD, "middle", True, 2)
    s.save(MOCKS / "commander.svg")


def crowd():
    """All people of people.tsv in small cells."""
    s = Screen("Mock-up: eighty commanders", 1152, 452)
    s.add('<path d="M0 0H1152V452H0Z" fill="#1a1f21"/>')
    for i, (file, (_, _, title, *_)) in enumerate(PEOPLE.items()):
        x, y = 12 + i % 16 * 71, 10 + i // 16 * 88
        s.portrait(file, x + 3, y + 3, 58, 58, HEAD, head(file), 4)
        s.skin(f"rim-{1 + i * 5 % 7}", x, y)
        s.text(x + 32, y + 77, title.split(",")[0], 11, align="middle")
    s.save(MOCKS / "people.svg")


if __name__ == "__main__":
    crowd()
    castle_valley()
    castle_map()
    commander_window()
