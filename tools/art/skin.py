"""Draws the window skin into content/Img/skin: see style.md, "Windows".

A piece is a function of its size, so that mock-ups of screens can draw it at the size that they need.
The files have the smallest useful size, for nine slices.
"""
from building import mix, n
from folders import IMG, write

INK, GLINT, BRASS, BRONZE = "#0a0605", "#ffe3a0", "#c8984e", "#6e4a22"
GRADES = ("#c0b190", "#5ea84f", "#377eea", "#f8b33a", "#e0303d", "#b05bea", "#ff28be")
PIECES = {}


def piece(name, w, h, title, defs, draw):
    PIECES[name] = (w, h, title, defs, draw)


def cut(x, y, w, h, c):
    """A rectangle with corners cut at 45 degrees, which is the outline of everything in windows."""
    return f"M{n(x + c)} {n(y)}H{n(x + w - c)}L{n(x + w)} {n(y + c)}V{n(y + h - c)}L{n(x + w - c)} {n(y + h)}H{n(x + c)}L{n(x)} {n(y + h - c)}V{n(y + c)}Z"


def fade(key, *stops, across=False, diagonal=False):
    x2, y2 = (1, 1) if diagonal else (1, 0) if across else (0, 1)
    return f'<linearGradient id="{key}" x1="0" y1="0" x2="{x2}" y2="{y2}">' + "".join(
        f'<stop offset="{o}" stop-color="{c}"' + (f' stop-opacity="{n(a[0]) if a[0] > .1 else a[0]}"' if a else "") + "/>" for o, c, *a in stops) + "</linearGradient>"


def spot(key, colour, opacity, cx=.5, cy=.5, r=.5):
    return (f'<radialGradient id="{key}" cx="{cx}" cy="{cy}" r="{r}"><stop stop-color="{colour}" stop-opacity="{opacity}"/>'
            f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>')


def brass(dim=0.0):
    return fade("edge", (0, mix(GLINT, INK, dim)), (.3, mix(BRASS, INK, dim)), (1, mix(BRONZE, INK, dim)), diagonal=True)


def plate(w, h, c, line=1.0):
    """A raised plate: ink outline, metal rim, ink gap, face."""
    k = 1 + line
    return (f'<path d="{cut(0, 0, w, h, c)}" fill="{INK}"/><path d="{cut(1, 1, w - 2, h - 2, c - .4)}" fill="url(#edge)"/>'
            f'<path d="{cut(k, k, w - 2 * k, h - 2 * k, c - .4 * k)}" fill="{INK}"/><path d="{cut(k + 1, k + 1, w - 2 * k - 2, h - 2 * k - 2, c - .4 * k - .4)}" fill="url(#face)"/>')


def light(w, h, c, inset, top=.3, foot=.35):
    """Light along the upper left edge of a face, shade along the lower right one."""
    a, b = inset + .5, c - inset * .4
    return (f'<path d="M{n(a)} {n(a + b + 2)}V{n(a + b)}L{n(a + b)} {n(a)}H{n(w - a - b)}" fill="none" stroke="#ffdca0" stroke-opacity="{top}"/>'
            f'<path d="M{n(a + b)} {n(h - a)}H{n(w - a - b)}L{n(w - a)} {n(h - a - b)}" fill="none" stroke="#000" stroke-opacity="{foot}"/>')


def well(w, h, c, rim="#4d3a2a"):
    """A sunken field: dark, shaded from above, with a thin rim."""
    return (f'<path d="{cut(0, 0, w, h, c)}" fill="{INK}"/><path d="{cut(1, 1, w - 2, h - 2, c - .4)}" fill="{rim}"/><path d="{cut(2, 2, w - 4, h - 4, c - .8)}" fill="url(#well)"/>'
            f'<path d="M2.5 {n(h - c - 2)}V{n(c + 1.5)}L{n(c + 1.5)} 2.5H{n(w - c - 1.5)}" fill="none" stroke="#000" stroke-width="1.6" stroke-opacity=".55"/>')


WELL = fade("well", (0, "#0a0e10"), (.25, "#12181a"), (1, "#192125"))


FITTING = "M3 9.5L9.5 3H31L27.5 6.5Q20 6 18.5 10.5Q17.5 13.5 13.5 13.5Q13.5 17.5 10.5 18.5Q6 20 6.5 27.5L3 31Z"


def fittings(w, h, corners=((0, 0), (1, 0), (0, 1), (1, 1))):
    """Brass fittings on the corners of a window, each lit according to its place."""
    out = []
    for right, low in corners:
        place = f' transform="matrix({1 - 2 * right} 0 0 {1 - 2 * low} {w * right} {h * low})"' if right or low else ""
        x, y = (w - 10.5 if right else 10.5), (h - 10.5 if low else 10.5)
        glint = (GLINT, "#f0c880", "#8a6232")[right + low]
        out.append(f'<g{place}><path d="{FITTING}" fill="{INK}" stroke="{INK}" stroke-width="2.5"/><path d="{FITTING}" fill="url(#fit{right + low})"/>'
                   f'<path d="M5 26V10.5L10.5 5H26" fill="none" stroke="{glint}" stroke-opacity=".9"/></g>'
                   f'<circle cx="{x}" cy="{y}" r="2" fill="#3a2410"/><circle cx="{x - .4}" cy="{y - .4}" r="1.2" fill="{GLINT}"/>')
    return "".join(out)


def fits(kinds):
    return "".join(fade(f"fit{k}", (0, mix("#edc377", "#8f6531", k / 2.2)), (1, mix("#94692f", "#5c3c1a", k / 2)), diagonal=True) for k in kinds)


piece("panel", 128, 128, "Window frame. Slices 40.",
      fade("face", (0, "#3d2b20"), (.32, "#2a1e17"), (1, "#17100d")) + brass() + fits((0, 1, 2)),
      lambda w, h: plate(w, h, 10, 2) + light(w, h, 10, 4, .16)
      + f'<path d="{cut(8.5, 8.5, w - 17, h - 17, 6)}" fill="none" stroke="#b98a4a" stroke-opacity=".3"/>' + fittings(w, h))
piece("well", 48, 48, "Sunken area that holds lists and text inside a window. Slices 12.", WELL, lambda w, h: well(w, h, 5))
piece("tooltip", 64, 64, "Tooltip and small menus. Slices 16.", fade("face", (0, "#211916"), (1, "#0d0908")) + brass(.25),
      lambda w, h: f'<path d="{cut(0, 0, w, h, 6)}" fill="{INK}" opacity=".9"/><path d="{cut(1.5, 1.5, w - 3, h - 3, 5.5)}" fill="url(#face)" fill-opacity=".96" stroke="url(#edge)"/>'
                   f'<path d="{cut(4.5, 4.5, w - 9, h - 9, 4)}" fill="none" stroke="#b98a4a" stroke-opacity=".22"/>')
piece("shadow", 96, 96, "Shadow under a window, 16 px larger than it on every side. Slices 40.",
      '<filter id="blur" x="-.2" y="-.2" width="1.4" height="1.4"><feGaussianBlur stdDeviation="7"/></filter>',
      lambda w, h: f'<path d="M18 20H{w - 18}V{h - 14}H18Z" opacity=".75" filter="url(#blur)"/>')

CLOUD = '<path d="M0 0H30C35 0 37-3.5 34.5-6C32-8 29-5.5 31-3.5M22 0C28 0 29-8 23-9.5C17-10.5 15-5 19-4" fill="none" stroke="url(#cloud)" stroke-width="1.5" stroke-linecap="round"/>'
RED = fade("face", (0, "#6b3a26"), (.5, "#4a2619"), (1, "#2f1811")) + fade("line", (0, GLINT), (1, BRONZE)) + fits((0, 1))


def title_bar(w, h, ornaments=""):
    return (f'<path d="M4 41V12L12 4H{w - 12}L{w - 4} 12V41Z" fill="url(#face)"/><path d="M12 4.5H{w - 12}" stroke="#ffd9a0" stroke-opacity=".35"/><path d="M4 41H{w - 4}V44H4Z" fill="{INK}"/>'
            f'<path d="M4 41H{w - 4}V43H4Z" fill="url(#line)"/>{ornaments}' + fittings(w, h, ((0, 0), (1, 0))))


piece("title", 256, 44, "Title bar, laid over the upper 44 px of the window frame. Slices left and right 88.",
      RED + fade("cloud", (0, "#e6b469", 0), (1, "#e6b469"), across=True),
      lambda w, h: title_bar(w, h, f'<g opacity=".75"><g transform="translate(44 28)">{CLOUD}</g><g transform="matrix(-1 0 0 1 {w - 44} 28)">{CLOUD}</g></g>'))
piece("title-plain", 96, 44, "Title bar of a window that has no room for clouds beside its title. Slices left and right 40.", RED, title_bar)

FACES = {"normal": ("#5a4030", "#3a281d", "#261a13"), "hover": ("#83603f", "#5a402b", "#38271b"),
         "pressed": ("#1b120d", "#2a1d15", "#3a291d"), "disabled": ("#2a2421", "#231e1b", "#1d1917")}
BRONZES = {"normal": ("#a8722f", "#74481d", "#4a2c13"), "hover": ("#d69a48", "#9a6428", "#63401b"),
           "pressed": ("#3c2410", "#573615", "#74491d"), "disabled": FACES["disabled"]}
DIM = {"normal": .12, "hover": 0, "pressed": .35, "disabled": .72}
SHINE = {"normal": .3, "hover": .55, "pressed": 0, "disabled": .08}


def wedges(w, h, dim):
    """Small brass inlays in the corners of the main button."""
    return "".join(f'<path d="M5 14V8L8 5H14L9.5 9.5Z" fill="{mix(colour, INK, dim * .9)}" transform="matrix({1 - 2 * x} 0 0 {1 - 2 * y} {w * x} {h * y})"/>'
                   for x, y, colour in ((0, 0, GLINT), (1, 0, "#f2cf86"), (0, 1, "#f2cf86"), (1, 1, "#b98240")))


def button(state, main):
    def draw(w, h):
        out = plate(w, h, 6) + light(w, h, 6, 3, SHINE[state])
        if state == "pressed":
            out += f'<path d="M3.5 {h - 6}V8L8 3.5H{w - 8}" fill="none" stroke="#000" stroke-width="2" stroke-opacity=".5"/>'
        if state == "hover":
            out += f'<path d="M12 {n(h - 1.5)}H{w - 12}" stroke="#ffc35a" stroke-opacity=".8"/><ellipse cx="{n(w / 2)}" cy="{h - 2}" rx="{n(w * .42)}" ry="12" fill="url(#glow)"/>'
        return out + (wedges(w, h, DIM[state]) if main else "")
    return draw


for state in FACES:
    for kind, faces, what in (("button", FACES, "Button"), ("primary", BRONZES, "Button for the one main action of a window")):
        a, b, c = faces[state]
        piece(f"{kind}-{state}", 96, 36, f"{what}, {state}. Slices left and right 20, top and bottom 10.",
              fade("face", (0, a), (.5, b), (1, c)) + brass(DIM[state]) + (spot("glow", "#ffb347", .4) if state == "hover" else ""), button(state, kind == "primary"))

CROSS = "M8 8L20 20M20 8L8 20"
for state, a, b, dim in (("normal", "#7a3524", "#3f1a12", .1), ("hover", "#b8523a", "#6a2a1c", 0)):
    piece(f"close-{state}", 28, 28, f"Close button, {state}. Fixed size.", fade("face", (0, a), (1, b)) + brass(dim),
          lambda w, h: plate(28, 28, 6) + light(28, 28, 6, 3, .4) + f'<path d="{CROSS}" stroke="{INK}" stroke-width="5" transform="translate(0 1)"/><path d="{CROSS}" stroke="#ffdf9e" stroke-width="2.6"/>')

for state, a, b, dim, shine in (("on", "#6a4a33", "#2a2523", 0, .5), ("off", "#2b1f18", "#1a120e", .55, .12), ("hover", "#46321f", "#2a1e16", .3, .3)):
    piece(f"tab-{state}", 112, 32, f"Tab, {state}. Slices left and right 16, top and bottom 10. Stands directly on its well.", fade("face", (0, a), (1, b)) + brass(dim),
          lambda w, h, shine=shine: f'<path d="M1 {h}V7L7 1H{w - 7}L{w - 1} 7V{h}Z" fill="{INK}"/><path d="M2 {h}V7.5L7.5 2H{n(w - 7.5)}L{w - 2} 7.5V{h}" fill="url(#face)" stroke="url(#edge)"/>'
                                    f'<path d="M8 3.5H{w - 8}" stroke="#ffdca0" stroke-opacity="{shine}"/>')

for state, colour, a in (("normal", "#f2c890", .035), ("hover", "#ffc878", .13), ("selected", "#ffb650", .3)):
    piece(f"row-{state}", 96, 28, f"List row, {state}. Slices left and right 8, top and bottom 4.",
          fade("face", (0, colour, a), (1, colour, a * .25 if state == "selected" else a), across=True),
          lambda w, h, on=state == "selected": f'<path d="M0 0H{w}V{h - 1}H0Z" fill="url(#face)"/><path d="M0 {n(h - .5)}H{w}" stroke="#000" stroke-opacity=".45"/><path d="M0 .5H{w}" stroke="#ffdca0" stroke-opacity=".05"/>'
                                               + (f'<path d="M0 0H3V{h - 1}H0Z" fill="#ffc85a"/><path d="M3 .5H{w}M3 {n(h - 1.5)}H{w}" stroke="#ffc85a" stroke-opacity=".45"/>' if on else ""))
piece("field", 96, 28, "Text field. Slices 10.", WELL, lambda w, h: well(w, h, 4) + f'<path d="M6 {n(h - 1.5)}H{w - 6}" stroke="#ffdca0" stroke-opacity=".12"/>')
piece("field-focus", 96, 28, "Text field that has the keyboard. Slices 10.", WELL, lambda w, h: well(w, h, 4, "#d9a552") + f'<path d="M6 {n(h - 2.5)}H{w - 6}" stroke="#ffc85a" stroke-opacity=".5"/>')
piece("field-short", 96, 28, "Field with an amount that does not suffice. Slices 10.", WELL, lambda w, h: well(w, h, 4, "#a0543a") + f'<path d="M6 {n(h - 2.5)}H{w - 6}" stroke="#e9995e" stroke-opacity=".35"/>')
piece("gauge", 96, 12, "Trough of a gauge. Slices left and right 8, top and bottom 5.", fade("well", (0, "#060809"), (1, "#1a2022")), lambda w, h: well(w, h, 3, "#7a5a34"))
for name, c in (("gold", "#e8a53c"), ("green", "#5fae2a"), ("blue", "#3296ff"), ("coral", "#e9995e")):
    piece(f"gauge-{name}", 92, 8, "Filling of a gauge, 2 px inside the trough. Slices left and right 6, top and bottom 3.", fade("face", (0, mix(c, "#ffffff", .45)), (.35, c), (1, mix(c, INK, .5))),
          lambda w, h: f'<path d="{cut(0, 0, w, h, 1.5)}" fill="url(#face)"/><path d="M2 1.5H{w - 2}" stroke="#fff" stroke-opacity=".45"/><path d="M{n(w - 2.5)} 1V{h - 1}" stroke="#fff" stroke-opacity=".6"/>')
piece("scroll-track", 12, 64, "Track of a scroll bar. Slices top and bottom 8.", WELL, lambda w, h: well(w, h, 3, "#33271d"))
piece("scroll-thumb", 12, 40, "Thumb of a scroll bar. Slices top and bottom 14.", fade("face", (0, "#a37a45"), (1, "#5a3d20"), across=True) + brass(),
      lambda w, h: plate(w, h, 3, .6) + f'<path d="M4 8.5h4m-4 3h4M4 {n(h - 8.5)}h4m-4-3h4" stroke="{GLINT}" stroke-opacity=".7"/>')

for state, rim, colour, up in (("normal", "#4d3a2a", BRASS, 1), ("hover", "#8a6a42", GLINT, 1), ("open", "#d9a552", GLINT, -1), ("disabled", "#2c2520", "#4a4038", 1)):
    piece(f"drop-{state}", 96, 28, f"Drop-down list, {state}. Slices left 10, right 30, top and bottom 10.", WELL,
          lambda w, h, rim=rim, colour=colour, up=up: well(w, h, 4, rim) + f'<path d="M{w - 27.5} 7V{h - 7}" stroke="#ffdca0" stroke-opacity=".14"/>'
                                                      f'<path d="M-5 {-2.5 * up}H5L0 {3 * up}Z" fill="{colour}" transform="translate({w - 15} {n(h / 2)})"/>')
TICK = "M5 10.2L8.8 14.2L15.2 5.8"
for state, rim, tick in (("off", "#5a4430", 0), ("off-hover", "#c8984e", 0), ("on", "#8a6a42", 1), ("on-hover", "#ffe3a0", 1)):
    piece(f"check-{state}", 48, 20, f"Check box, {state}, with room for its text. Slices left 22.", WELL,
          lambda w, h, rim=rim, tick=tick: well(20, 20, 4, rim) + (f'<path d="{TICK}" fill="none" stroke="{INK}" stroke-width="5"/><path d="{TICK}" fill="none" stroke="#ffc85a" stroke-width="2.6"/>' if tick else ""))
for state, a, b, dim in (("normal", "#a37a45", "#5a3d20", .1), ("hover", "#d69a48", "#74481d", 0)):
    piece(f"knob-{state}", 16, 16, f"Handle of a slider, {state}. Slices 6.", fade("face", (0, a), (1, b), diagonal=True) + brass(dim),
          lambda w, h: plate(w, h, 4, .8) + f'<path d="{cut(5.5, 5.5, 5, 5, 1.5)}" fill="{GLINT}" fill-opacity=".75"/>')
SIGNS = {"less": "M8 12H16", "more": "M8 12H16M12 8V16"}
for sign, line in SIGNS.items():
    for state in FACES:
        a, b, c = FACES[state]
        piece(f"slider-{sign}-{state}", 24, 24, f"Button for one {sign}, {state}. Fixed size.", fade("face", (0, a), (.5, b), (1, c)) + brass(DIM[state]),
              lambda w, h, line=line, state=state: plate(24, 24, 5) + light(24, 24, 5, 3, SHINE[state])
              + f'<path d="{line}" stroke="{"#4f473d" if state == "disabled" else "#ffdf9e"}" stroke-width="2"/>')
piece("rule", 96, 8, "Line behind a heading. Slices left 2, right 12.", "",
      lambda w, h: f'<path d="M0 4H{w - 8}" stroke="#6e4a22"/><path d="M{w - 4} 1L{w - 1} 4L{w - 4} 7L{w - 7} 4Z" fill="{BRASS}"/>')

piece("cell", 64, 64, "Empty item cell, 64 or 48 px. Scaled, never sliced.", WELL, lambda w, h: well(w, h, 5))
piece("cell-hover", 64, 64, "Light over a cell under the pointer.", spot("face", "#ffe0a0", .3, cy=.1, r=.9),
      lambda w, h: f'<path d="{cut(2, 2, w - 4, h - 4, 4)}" fill="url(#face)" stroke="{GLINT}" stroke-opacity=".8"/>')
piece("cell-selected", 64, 64, "Frame over a chosen cell.", "",
      lambda w, h: f'<path d="{cut(1, 1, w - 2, h - 2, 5)}" fill="none" stroke="#ffc85a" stroke-width="2"/><path d="{cut(3, 3, w - 6, h - 6, 4)}" fill="none" stroke="#ffc85a" stroke-opacity=".35" stroke-width="2"/>')

piece("cell-locked", 64, 64, "Item cell that can't be used yet. Scaled, never sliced.", WELL,
      lambda w, h: f'<g opacity=".6">{well(w, h, 5)}</g><path d="M25 30V25A7 7 0 0 1 39 25V30" fill="none" stroke="#988a6e" stroke-opacity=".3" stroke-width="3"/>'
                   f'<path d="{cut(21, 30, 22, 16, 3)}" fill="#988a6e" fill-opacity=".3"/>')


def grade(i, colour):
    """The frame of a grade. Grades differ in colour and in fittings (0, 2, 4 corners, then 1 to 4 studs), so that nobody has to distinguish colours."""
    bright, dark = mix(colour, "#ffffff", .45), mix(colour, INK, .55)
    corners = ((), (), ((0, 0), (1, 1)))[i] if i < 3 else ((0, 0), (1, 0), (0, 1), (1, 1))
    rim = fade("rim", (0, bright), (.4, colour), (1, dark), diagonal=True)

    def ground(w, h):
        return f'<path d="{cut(0, 0, w, h, 5)}" fill="{INK}"/><path d="{cut(3, 3, w - 6, h - 6, 3.8)}" fill="url(#well)"/><path d="{cut(3, 3, w - 6, h - 6, 3.8)}" fill="url(#glow)"/>'

    def frame(w, h):
        out = (f'<path fill-rule="evenodd" d="{cut(0, 0, w, h, 5)}{cut(3.5, 3.5, w - 7, h - 7, 3.6)}" fill="{INK}"/>'
               f'<path fill-rule="evenodd" d="{cut(1, 1, w - 2, h - 2, 4.6)}{cut(2.6, 2.6, w - 5.2, h - 5.2, 4)}" fill="url(#rim)"/>')
        if i > 4:
            out += f'<path d="{cut(5.5, 5.5, w - 11, h - 11, 3)}" fill="none" stroke="{colour}" stroke-opacity=".6"/>'
        for x, y in corners:
            out += (f'<path d="M1 17V6L6 1H17L12 6H8.5L6 8.5V12Z" fill="{(bright, colour, dark)[x + y]}" stroke="{INK}" stroke-width=".8" '
                    f'transform="matrix({1 - 2 * x} 0 0 {1 - 2 * y} {w * x} {h * y})"/>')
        for k in range(i - 3):
            x = w / 2 + (k - (i - 4) / 2) * 9
            out += f'<path d="M{n(x)} {h - 8}l4 4-4 4-4-4z" fill="{INK}"/><path d="M{n(x)} {n(h - 6.5)}l2.5 2.5-2.5 2.5-2.5-2.5z" fill="{bright}"/>'
        return out
    piece(f"cell-{i}", 64, 64, f"Item cell of grade {i * 10}, behind the icon. Scaled, never sliced.",
          WELL + rim + spot("glow", colour, n(.12 if i == 1 else .25 + .05 * i), cy=1, r=.95), lambda w, h: ground(w, h) + frame(w, h))
    piece(f"rim-{i}", 64, 64, f"Frame of grade {i * 10} alone, over a portrait that is inset by 3 px. Scaled, never sliced.", rim, frame)


for i, colour in enumerate(GRADES, 1):
    grade(i, colour)

for state, rim, top, glow in (("normal", "#4d3a2a", "#1d2629", .1), ("hover", "#b08a50", "#2a3033", .3), ("selected", "#ffc85a", "#3a3426", .5)):
    piece(f"ware-{state}", 96, 96, f"Ground of a ware in a shop, {state}: its picture above, its name and price below. Slices 12, below 38: there stands the price.",
          fade("face", (0, top), (.6, "#12181a"), (1, "#0e1315")) + spot("glow", "#ffb347", glow, cy=.34, r=.62),
          lambda w, h, rim=rim, state=state: f'<path d="{cut(0, 0, w, h, 6)}" fill="{INK}"/><path d="{cut(1, 1, w - 2, h - 2, 5.6)}" fill="{rim}"/><path d="{cut(2, 2, w - 4, h - 4, 5.2)}" fill="url(#face)"/><path d="{cut(2, 2, w - 4, h - 4, 5.2)}" fill="url(#glow)"/>'
                                             f'<path d="M2 {h - 36}H{w - 2}V{n(h - 7.2)}L{n(w - 7.2)} {h - 2}H7.2L2 {n(h - 7.2)}Z" fill="{INK}" opacity=".45"/><path d="M2 {n(h - 36.5)}H{w - 2}" stroke="{rim}" stroke-opacity=".7"/>'
                                             + (f'<path d="{cut(4, 4, w - 8, h - 8, 4.4)}" fill="none" stroke="#ffc85a" stroke-opacity=".35" stroke-width="2"/>' if state == "selected" else ""))
piece("sheet", 96, 96, "Paper by lamplight, under words that somebody has written. Slices 20.", fade("face", (0, "#5a4632"), (.5, "#453524"), (1, "#30251a"), diagonal=True),
      lambda w, h: f'<path d="{cut(0, 0, w, h, 4)}" fill="{INK}"/><path d="M2 5L5 2H{w - 5}L{w - 2} 5V{h - 16}L{w - 16} {h - 2}H5L2 {h - 5}Z" fill="url(#face)"/><path d="M3 {h - 6}V5.5L5.5 3H{w - 6}" fill="none" stroke="#e8c890" stroke-opacity=".5"/>'
                   f'<path d="M{w - 16} {h - 2}L{w - 18} {h - 18} {w - 2} {h - 16}Z" fill="#7a6248" stroke="{INK}" stroke-opacity=".6"/><path d="{cut(8.5, 8.5, w - 17, h - 17, 3)}" fill="none" stroke="#e8c890" stroke-opacity=".12"/>')
WAX = "M28 3Q38 0 44 8 54 12 52 24 57 34 48 42 44 54 32 52 22 57 14 49 3 45 5 33 0 22 9 14 14 3 28 3Z"
piece("seal", 56, 56, "Red wax with a lamp. Fixed size.", '<radialGradient id="wax" cx=".36" cy=".3" r=".8"><stop stop-color="#e86a48"/><stop offset=".5" stop-color="#a92f22"/><stop offset="1" stop-color="#5c1612"/></radialGradient>',
      lambda w, h: f'<path d="{WAX}" fill="{INK}" opacity=".5" transform="translate(2 3)"/><path d="{WAX}" fill="url(#wax)" stroke="{INK}" stroke-width="1.6"/><circle cx="28" cy="28" r="17" fill="#8a2419" stroke="#5c1612" stroke-width="1.5"/>'
                   '<path d="M12 24A17 17 0 0 1 34 12" fill="none" stroke="#ff9a78" stroke-opacity=".7" stroke-width="1.6"/><path d="M24 15H32V19H36V22H34L36 35H38V39H18V35H20L22 22H20V19H24ZM28 24Q33 29 31 34H25Q23 29 28 24Z" fill="#f0a080" stroke="#5c1612" fill-rule="evenodd"/>')

piece("top-bar", 128, 56, "Bar along the upper edge of the screen. Slices top 8, bottom 12.", fade("face", (0, "#3a271c"), (1, "#17100d")) + fade("line", (0, GLINT), (1, BRONZE)),
      lambda w, h: f'<path d="M0 0H{w}V{h}H0Z" fill="{INK}" opacity=".5"/><path d="M0 0H{w}V{h - 5}H0Z" fill="url(#face)"/><path d="M0 {n(h - 8.5)}H{w}" stroke="#b98a4a" stroke-opacity=".35"/>'
                   f'<path d="M0 {h - 5}H{w}V{h - 2}H0Z" fill="{INK}"/><path d="M0 {h - 5}H{w}V{h - 3}H0Z" fill="url(#line)"/>')
piece("bottom-bar", 128, 60, "Bar along the lower edge of the screen. Slices top 12, bottom 8.", fade("face", (0, "#33221a"), (1, "#120c09")) + fade("line", (0, GLINT), (1, BRONZE)),
      lambda w, h: f'<path d="M0 0H{w}V{h}H0Z" fill="{INK}" opacity=".5"/><path d="M0 3H{w}V{h}H0Z" fill="url(#face)"/><path d="M0 1H{w}V4H0Z" fill="{INK}"/><path d="M0 1.5H{w}V3.5H0Z" fill="url(#line)"/><path d="M0 7.5H{w}" stroke="#b98a4a" stroke-opacity=".3"/>')
piece("surround", 24, 180, "Stands beside the screen where the window has another shape, its left edge against the picture. Stretched from 12 px on.",
      fade("face", (0, "#33221a"), (.32, "#221812"), (1, "#120c09")) + fade("line", (0, BRASS), (.3, "#8f6531"), (1, BRONZE)),
      lambda w, h: f'<path d="M0 0H{w}V{h}H0Z" fill="url(#face)"/><path d="M0 0H4V{h}H0Z" fill="{INK}"/><path d="M1 0H3V{h}H1Z" fill="url(#line)"/><path d="M8.500 0V{h}" stroke="#b98a4a" stroke-opacity=".25"/>')
piece("stand-hover", 70, 60, "Lamplight behind a thing on the lower bar, while the pointer is over it. Fixed size.", spot("glow", "#ffb347", .5, cy=.75, r=.6), lambda w, h: f'<path d="M0 4H{w}V{h}H0Z" fill="url(#glow)"/>')
for state, a, b, rim in (("normal", "#17100d", "#261a13", ".5"), ("hover", "#46321f", "#6a4a2c", ".95")):
    piece(f"tag-{state}", 96, 24, f"Tag that hangs from the upper bar, {state}. Slices 8.", fade("face", (0, a, .94), (1, b, .86)),
          lambda w, h, rim=rim: f'<path d="M0 0H{w}V{h - 5}L{w - 5} {h}H5L0 {h - 5}Z" fill="url(#face)"/><path d="M.5 0V{h - 5.2}L5.2 {h - .5}H{n(w - 5.2)}L{n(w - .5)} {n(h - 5.2)}V0" fill="none" stroke="#b98a4a" stroke-opacity="{rim}"/>')
piece("veil", 64, 64, "Quiet ground for what lies on a map: missions, chat. Slices 10.", fade("face", (0, "#17100d", .84), (1, "#0d0908", .7)),
      lambda w, h: f'<path d="{cut(0, 0, w, h, 6)}" fill="url(#face)"/><path d="{cut(.5, .5, w - 1, h - 1, 5.8)}" fill="none" stroke="#b98a4a" stroke-opacity=".4"/>')
for name, top, foot in (("head", 1, 0), ("foot", 0, 1)):
    piece(f"veil-{name}", 64, 32, f"The {'upper' if top else 'lower'} half of a veil; both together are one. Slices 10.", fade("face", (0, "#17100d", .84), (1, "#17100d" if top else "#0d0908", .84 if top else .7)),
          lambda w, h, top=top: f'<path d="{f"M0 {h}V6L6 0H{w - 6}L{w} 6V{h}" if top else f"M0 0V{h - 6}L6 {h}H{w - 6}L{w} {h - 6}V0"}Z" fill="url(#face)"/>'
                                f'<path d="{f"M.5 {h}V6.2L6.2 .5H{w - 6.2}L{w - .5} 6.2V{h}" if top else f"M.5 0V{h - 6.2}L6.2 {h - .5}H{w - 6.2}L{w - .5} {h - 6.2}V0"}" fill="none" stroke="#b98a4a" stroke-opacity=".4"/>')
for who, colour in (("enemy", "#7a2418"), ("friend", "#2c5a2a")):
    piece(f"side-{who}", 260, 96, f"Ground behind somebody on a map: {'an enemy' if who == 'enemy' else 'one of us'}. It fades to the right. Stretched.", f'<linearGradient id="face"><stop stop-color="{colour}" stop-opacity=".95"/><stop offset=".45" stop-color="{colour}" stop-opacity=".7"/><stop offset="1" stop-color="{colour}" stop-opacity="0"/></linearGradient>',
          lambda w, h: f'<path d="M0 5L5 0H{w}V{h}H5L0 {h - 5}Z" fill="url(#face)"/>')
piece("waits-lit", 68, 68, "The same light, a little nearer. Fixed size.", spot("glow", "#ffd070", 1), lambda w, h: f'<circle cx="34" cy="34" r="34" fill="url(#glow)"/>')
piece("waits", 68, 68, "Lamplight around something that waits on the map. Fixed size.", spot("glow", "#ffb650", .8), lambda w, h: f'<circle cx="34" cy="34" r="34" fill="url(#glow)"/>')
piece("store", 24, 4, "Trough of the thin gauges on the upper bar.", "", lambda w, h: f'<path d="M0 0H{w}V{h}H0Z" fill="{INK}"/>')
piece("store-full", 24, 2, "Filling of the thin gauges on the upper bar.", "", lambda w, h: f'<path d="M0 0H{w}V{h}H0Z" fill="#b98a4a"/>')
for state, rim in (("", GLINT), ("-lit", "#ffffff")):
    piece(f"badge-alarm{state}", 18, 18, "Badge without a number: something is new here. The two take turns. Fixed size.",
          f'<radialGradient id="face" cx=".35" cy=".3" r=".8"><stop stop-color="{"#ffc07a" if state else "#ff9a5a"}"/><stop offset=".5" stop-color="{"#f0603c" if state else "#d8452c"}"/><stop offset="1" stop-color="#7d1e12"/></radialGradient>',
          lambda w, h, rim=rim: f'<path d="{cut(0, 0, 18, 18, 6)}" fill="{INK}"/><path d="{cut(1, 1, 16, 16, 5.5)}" fill="{rim}"/><path d="{cut(2, 2, 14, 14, 5)}" fill="url(#face)"/><path d="M9 4.500V10M9 12V13.700" stroke="#fff" stroke-width="2"/>')

# Thin signs for small buttons, such as those of the chat.
SMALL = {"mute": '<circle cx="12" cy="8" r="4"/><path d="M3 22q1-8 9-8t9 8M2 3l20 20"/>', "larger": '<path d="M7 11l5-5 5 5M7 17l5-5 5 5"/>',
         "pin": '<path d="M7 5h10M9 5v6l-3 3h12l-3-3V5M12 14v5"/>', "clear": '<path d="M4 6h14M4 12h7M15 12h5M4 18h9M18 4L6 21"/>', "away": '<path d="M7 7l10 11M17 7L7 18"/>',
         "fold": '<path d="M6 14.500l6-6 6 6"/>', "unfold": '<path d="M6 9l6 6 6-6"/>'}
for sign, shape in SMALL.items():
    for state, colour in (("normal", "#988a6e"), ("hover", "#fff0d0"), ("on", "#ffc85a")):
        piece(f"sign-{sign}-{state}", 24, 24, f"Small tool: {sign}, {state}. Fixed size.", "", lambda w, h, shape=shape, colour=colour: f'<g fill="none" stroke="{colour}" stroke-width="1.8">{shape}</g>')
piece("caption", 128, 22, "Ground for names that stand on a map. Slices left and right 40.", fade("face", (0, INK, 0), (.3, INK, .78), (.7, INK, .78), (1, INK, 0), across=True) + fade("line", (0, GLINT, 0), (.5, GLINT, .8), (1, GLINT, 0), across=True),
      lambda w, h: f'<path d="M0 0H{w}V{h}H0Z" fill="url(#face)"/><path d="M0 {h - 1}H{w}V{h}H0Z" fill="url(#line)"/>')
for state, a, b, dim in (("normal", "#5a4030", "#1e1410", .1), ("hover", "#8a6440", "#3a281c", 0), ("on", "#b8803a", "#54341a", 0)):
    piece(f"medal-{state}", 56, 56, f"Round button of the main screen, {state}; holds a 40 px icon. Fixed size.", f'<radialGradient id="face" cx=".35" cy=".3" r=".8"><stop stop-color="{a}"/><stop offset="1" stop-color="{b}"/></radialGradient>' + brass(dim),
          lambda w, h: f'<path d="{cut(0, 0, 56, 56, 16)}" fill="{INK}"/><path d="{cut(1, 1, 54, 54, 15.6)}" fill="url(#edge)"/><path d="{cut(3, 3, 50, 50, 14.8)}" fill="{INK}"/>'
                       f'<path d="{cut(4, 4, 48, 48, 14.4)}" fill="url(#face)"/><path d="{cut(6.5, 6.5, 43, 43, 13)}" fill="none" stroke="#ffdca0" stroke-opacity=".25"/>')
piece("badge", 18, 18, "Alarm badge with a number, over the upper right corner of its button. Fixed size.",
      '<radialGradient id="face" cx=".35" cy=".3" r=".8"><stop stop-color="#ff9a5a"/><stop offset=".5" stop-color="#d8452c"/><stop offset="1" stop-color="#7d1e12"/></radialGradient>',
      lambda w, h: f'<path d="{cut(0, 0, 18, 18, 6)}" fill="{INK}"/><path d="{cut(1, 1, 16, 16, 5.5)}" fill="{GLINT}"/><path d="{cut(2, 2, 14, 14, 5)}" fill="url(#face)"/>')
piece("frame", 96, 96, "Frame over a large portrait, open in the middle. Slices 24.", brass(),
      lambda w, h: f'<path fill-rule="evenodd" d="M0 0H{w}V{h}H0Z{cut(4, 4, w - 8, h - 8, 9)}" fill="{INK}"/><path fill-rule="evenodd" d="M1 1H{w - 1}V{h - 1}H1Z{cut(3, 3, w - 6, h - 6, 9)}" fill="url(#edge)"/>'
                   + "".join(f'<circle cx="{x}" cy="{y}" r="1.7" fill="#3a2410"/><circle cx="{x - .3}" cy="{y - .3}" r=".9" fill="{GLINT}"/>' for x in (5, w - 5) for y in (5, h - 5)))


if __name__ == "__main__":
    for name, (w, h, title, defs, draw) in PIECES.items():
        write(IMG / "skin" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n'
                                         f"<title>{title}</title>\n<defs>{defs}</defs>\n" + draw(w, h).replace("/><", "/>\n<") + "\n</svg>\n")
