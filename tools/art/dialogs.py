"""Mock-ups of a whole screen with message dialogs, a speaking commander, a commander's tooltip and the chat."""
import portrait
from folders import MOCKS
from building import INK
from mocks import backdrop, flag, head
from portrait import PEOPLE
from screen import BEIGE, CORAL, GOLD, GREEN, GREY, HEAD, Screen
from skin import GRADES


def dialog(s, title, x, y, width, height, icon):
    """A message window. Returns where its text begins."""
    s.skin("shadow", x - 16, y - 16, width + 32, height + 32)
    s.skin("panel", x, y, width, height)
    s.skin("title", x, y, width)
    s.text(x + width / 2, y + 30, title, 18, GOLD, "middle", True, 2)
    if icon:
        s.skin("cell", x + 20, y + 60)
        s.icon(icon, x + 28, y + 68, 48)
    return x + 100, y + 78


def lines(s, x, y, *texts, colour=BEIGE):
    for i, words in enumerate(texts):
        s.text(x, y + i * 19, words, 12, colour)


def buttons(s, y, *row):
    """row = (x, width, words, kind of button)"""
    for x, width, words, kind in row:
        main = kind.startswith("primary")
        s.skin(kind, x, y - (4 if main else 0), width, 44 if main else 36)
        s.text(x + width / 2, y + 23, words, 14 if main else 12, "#6f6658" if kind.endswith("disabled") else GOLD if main else BEIGE, "middle", main, 2 if main else 0)


def speech(s, x, y, width, height, name, role, text):
    """A message with its speaker, who is cut out and stands behind the lower edge."""
    _, _, title, _, skin, hair, cloth, metal, parts = PEOPLE[name]
    s.skin("shadow", x - 16, y - 16, width + 32, height + 32)
    s.skin("tooltip", x, y, width, height)
    s.add(f'<ellipse cx="{x + width - 170}" cy="{y - 20}" rx="220" ry="190" fill="url(#lamp)"/>')
    figure = portrait.build(["neck", *parts.split()], "", skin, hair, cloth, metal)
    s.portrait(f"{name} speaks", x + width - 330, y + height - 386, 318, 381.6, text=figure)
    s.add(f'<path d="M{x + width - 330} {y + height - 4.5}H{x + width - 7}" stroke="#c8984e" stroke-width="1"/><path d="M{x + width - 330} {y + height - 3}H{x + width - 7}V{y + height}H{x + width - 330}Z" fill="{INK}"/>')
    s.skin("tab-on", x + 22, y - 30, 150)
    s.text(x + 97, y - 9, title.split(",")[0], 14, GOLD, "middle", True)
    s.text(x + 188, y - 9, role, 11, BEIGE, halo=2.5)
    for i, words in enumerate(text):
        s.text(x + 30, y + 40 + i * 24, words, 14)
    s.add(f'<path d="M{x + width - 352} {y + height - 34}l9 9 9-9z" fill="{GOLD}" stroke="{INK}" stroke-width="1.5"/>')


def card(s, x, y):
    """The tooltip of a commander."""
    s.skin("tooltip", x, y, 280, 356)
    s.portrait("hadru", x + 17, y + 17, 58, 58, HEAD, head("hadru"), 4)
    s.skin("rim-5", x + 14, y + 14)
    s.text(x + 90, y + 32, "Hadru", 14, GRADES[4], bold=True)
    flag(s, x + 146, y + 22)
    s.text(x + 90, y + 51, "General, heavy foot", 11, GREY)
    s.text(x + 90, y + 70, "Level 42", 12, GOLD, bold=True)
    rule = f'<path d="M{x + 14} {{0}}H{x + 266}" stroke="#6e4a22"/>'
    s.add(rule.format(y + 90))
    for i, (label, value) in enumerate((("Force", "148"), ("Attack", "1,284"), ("Wits", "87"), ("Defence", "1,010"), ("Charm", "64"), ("Speed", "212"))):
        a, b = x + 14 + i % 2 * 134, y + 111 + i // 2 * 20
        s.text(a, b, label, fill=GREY)
        s.text(a + 118, b, value, align="end", bold=True)
    s.text(x + 14, y + 178, "Troops", fill=GREY)
    s.text(x + 266, y + 178, "4,200 / 5,000", align="end")
    s.skin("gauge", x + 14, y + 186, 252)
    s.skin("gauge-green", x + 16, y + 188, 208)
    s.add(rule.format(y + 212))
    for i, (icon, level) in enumerate((("fire", 5), ("shield", 3), ("banner", 2))):
        s.skin("cell", x + 14 + i * 56, y + 224, 48, 48)
        s.icon(icon, x + 20 + i * 56, y + 230, 36)
        s.text(x + 57 + i * 56, y + 267, level, 11, GOLD, "end", True, 2.5)
    s.add(rule.format(y + 284))
    s.text(x + 14, y + 304, "Against riders")
    s.text(x + 266, y + 304, "+15%", fill=GREEN, align="end")
    s.text(x + 14, y + 323, "Leads the second troop", 11, GREY)
    s.text(x + 14, y + 341, "Wounded until 18:40", 11, CORAL)


def chat(s, x, y):
    s.skin("tooltip", x, y + 28, 470, 240)
    for i, (words, state) in enumerate((("All", "off"), ("Country", "on"), ("Guild", "off"), ("Whisper", "hover"))):
        s.skin(f"tab-{state}", x + 12 + i * 88, y, 84)
        s.text(x + 54 + i * 88, y + 21, words, 12, {"on": GOLD, "hover": BEIGE, "off": GREY}[state], "middle", state == "on")
    s.skin("well", x + 10, y + 32, 450, 190)
    talk = (("18:02", "Yevin", BEIGE, [("The ford is clear.", BEIGE)]), ("18:02", "Lisharne", BEIGE, [("Then we cross before the moon is up.", BEIGE)]), ("18:03", "[Guild] Ekkar", GREEN, [("Bring ladders. Many ladders.", BEIGE)]),
            ("18:05", "Tarkhai", BEIGE, [("Who wants", BEIGE), ("[Ember of the Ford +9]", GRADES[4]), ("?", BEIGE)]), ("18:05", "[Whisper] Omuk", "#c89ad8", [("I do. Name a price.", "#c89ad8")]), ("18:06", "[System]", CORAL, [("Maroha has reached the fourth rank.", CORAL)]), ("18:07", "Arden of Karsu", GOLD, [("To the gates, all of you.", BEIGE)]))
    for i, (time, who, colour, words) in enumerate(talk):
        spans = "".join(f'<tspan dx="{6 if k == 0 else 4 if len(w) > 1 else 1}" fill="{c}">{w}</tspan>' for k, (w, c) in enumerate(words))
        s.add(f'<text x="{x + 22}" y="{y + 55 + i * 24}" font-size="12"><tspan font-size="11" fill="{GREY}">{time}</tspan><tspan dx="8" fill="{colour}" font-weight="bold">{who}</tspan>{spans}</text>')
    s.skin("scroll-track", x + 442, y + 40, 12, 174)
    s.skin("scroll-thumb", x + 442, y + 152, 12, 62)
    s.skin("button-normal", x + 10, y + 230, 78, 28)
    s.text(x + 49, y + 248, "Country", align="middle")
    s.skin("field-focus", x + 92, y + 230, 296)
    s.text(x + 102, y + 248, "Hold the east gate unti")
    s.add(f'<path d="M{x + 243} {y + 237}v14" stroke="{GOLD}" stroke-width="1.5"/>')
    s.skin("button-hover", x + 392, y + 230, 68, 28)
    s.text(x + 426, y + 248, "Send", fill="#fff0d0", align="middle")


def dialogs():
    s = Screen("Mock-up: dialogs, speech, tooltip, chat")
    s.put("map", 0, 0, text=f"<svg>{backdrop()}</svg>")
    s.add('<path d="M0 0H1152V720H0Z" fill="#05070a" opacity=".45"/>')
    s.defs.append('<radialGradient id="lamp"><stop stop-color="#ffb46a" stop-opacity=".4"/><stop offset="1" stop-color="#ffb46a" stop-opacity="0"/></radialGradient>')

    s.add("<!-- one answer -->")
    x, y = dialog(s, "Well built", 20, 20, 330, 196, "hammer")
    lines(s, x, y, "The Barracks have reached level 9.", "A fourth troop can train now.")
    buttons(s, 162, (110, 150, "Continue", "primary-normal"))

    s.add("<!-- a question -->")
    x, y = dialog(s, "Send Hadru?", 370, 20, 362, 196, "horse")
    lines(s, x, y, "To Reedwater, with 4,200 men.")
    for i, (icon, words) in enumerate((("hourglass", "02:00:00"), ("food", "1,200"))):
        s.icon(icon, x + i * 112, y + 12, 26)
        s.text(x + 32 + i * 112, y + 30, words, bold=True)
    buttons(s, 162, (392, 120, "Cancel", "button-normal"), (542, 170, "Send him", "primary-normal"))

    s.add("<!-- a caution -->")
    x, y = dialog(s, "Dismiss Yevin?", 752, 20, 380, 252, "")
    s.icon("caution", 772, 78)
    lines(s, x + 4, y, "He leaves for good and takes his", "experience with him. His gear stays.", colour=CORAL)
    s.text(x + 4, y + 52, "Write DISMISS to go on:", 12, GREY)
    s.skin("field", 772, 160, 340, 32)
    s.text(784, 181, "DISM", 13)
    buttons(s, 218, (772, 120, "Dismiss", "button-disabled"), (942, 170, "Keep him", "primary-normal"))

    chat(s, 20, 232)
    card(s, 852, 300)
    speech(s, 20, 556, 812, 144, "sorane", "Strategist", ("My lord, the river is low tonight.", "Three hundred riders could cross at the reeds", "and be at their gate before the lamps are out."))
    s.save(MOCKS / "dialogs.svg")


if __name__ == "__main__":
    dialogs()
