"""Pointers, rings and signs that lie over maps and windows, and the picture that replaces a missing one. Run it to draw them into content/Img/marks."""
from folders import IMG, write
from icon import INK, dot, line
from skin import GLINT, cut


def mark(name, title, w, h, body):
    write(IMG / "marks" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n<title>{title}</title>\n{body}\n</svg>\n')


GOLD = '<defs><linearGradient id="gold" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffe9a3"/><stop offset=".5" stop-color="#eeb03c"/><stop offset="1" stop-color="#99581a"/></linearGradient></defs>'
STEEL = '<defs><linearGradient id="steel" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#fff"/><stop offset=".5" stop-color="#b4c3c8"/><stop offset="1" stop-color="#52636f"/></linearGradient></defs>'
SKIN = '<defs><linearGradient id="skin" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffe2bd"/><stop offset=".5" stop-color="#e0b98d"/><stop offset="1" stop-color="#9c6a4a"/></linearGradient></defs>'


def shape(d, fill, width=4):
    return f'<path d="{d}" fill="{INK}" stroke="{INK}" stroke-width="{width}" stroke-linejoin="round"/><path d="{d}" fill="{fill}"/>'


def ring(name, title, colour):
    """A ring on the ground under a figure."""
    mark(name, title, 72, 36, f'<ellipse cx="36" cy="18" rx="32" ry="15" fill="{colour}" opacity=".16"/><ellipse cx="36" cy="18" rx="32" ry="15" fill="none" stroke="{INK}" stroke-opacity=".6" stroke-width="5"/><ellipse cx="36" cy="18" rx="32" ry="15" fill="none" stroke="{colour}" stroke-width="2.6"/><path d="M8 11Q18 4 34 3" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="1.4"/>')


if __name__ == "__main__":
    mark("nothing", "Nothing", 8, 8, "")
    mark("clock", "Behind the time that is left, between two sides", 112, 74, f'<path d="{cut(0, 0, 112, 74, 12)}" fill="{INK}"/><path d="{cut(2, 2, 108, 70, 11)}" fill="#c8984e"/><path d="{cut(4, 4, 104, 66, 10)}" fill="#1a120e"/>')
    mark("cursor-attack", "Pointer over an enemy: its tip is at (2, 2)", 32, 32, STEEL + GOLD + shape("M2 2L22 15L15 22Z", "url(#steel)", 3) + shape("M24 12L28 16L16 28L12 24Z", "url(#gold)", 3) + shape("M21 21L29 27L27 29L19 23Z", "#a93626", 3) + line("M4 4L17 14", "#fff", 1.2))
    arrow = "M32 60L8 34H22V6H42V34H56Z"
    for way, turn in (("down", 0), ("left", 90), ("up", 180), ("right", 270)):
        mark(f"arrow-{way}", f"Arrow that points {way}", 64, 64, GOLD + f'<g transform="rotate({turn} 32 32)">{shape(arrow, "url(#gold)", 6)}</g>' + f'<g transform="rotate({turn} 32 32)">{line("M24.5 33V8.5H39", "#fffbe0", 1.8)}</g>')
    body = "M32 5Q50 5 50 25V40Q50 59 32 59T14 40V25Q14 5 32 5Z"
    for side, title, lit in (("left", "Click with the left button", "M30 7Q16 8 16 25V29H30Z"), ("right", "Click with the right button", "M34 7Q48 8 48 25V29H34Z")):
        mark(f"mouse-{side}", title, 64, 64, STEEL + GOLD + shape(body, "url(#steel)", 5) + f'<path d="{lit}" fill="url(#gold)"/>' + line("M15 31H49M32 6V30", INK, 2.4) + line("M32 14V21", INK, 5) + line("M17.5 36V42Q18 52 25 55", "#fff", 1.6))
    hand = "M26 38V16Q26 11 31 11T36 16V30Q37 27 41 28T45 32Q51 31 52 37V46Q52 60 38 60H33Q26 60 21 52L12 41Q11 36 15 35Q19 34 22 37L26 42Z"
    mark("touch", "Touch this", 64, 64, SKIN + shape(hand, "url(#skin)", 5) + line("M36 30V38M45 33V39", INK, 2) + line("M29 34V16Q29 14 31 14", "#fff", 1.6) + line("M19 17Q20 5 31 4.5T43 17", INK, 6) + line("M19 17Q20 5 31 4.5T43 17", "#ffc85a", 2.8))
    for name, title, colour in (("ring", "Chosen figure", "#ffc85a"), ("ring-enemy", "Figure of the right side", "#f0603c"), ("ring-own", "Own figure", "#8fce4a")):
        ring(name, title, colour)
    mark("target", "Way of a march", 48, 48, f'<ellipse cx="24" cy="38" rx="17" ry="7" fill="none" stroke="{INK}" stroke-width="5"/><ellipse cx="24" cy="38" rx="17" ry="7" fill="none" stroke="#ffc85a" stroke-width="2.4"/>' + GOLD + shape("M24 36L12 20H19V4H29V20H36Z", "url(#gold)", 4))
    mark("no-way", "No way leads there", 48, 48, f'<ellipse cx="24" cy="38" rx="17" ry="7" fill="none" stroke="{INK}" stroke-width="5"/><ellipse cx="24" cy="38" rx="17" ry="7" fill="none" stroke="#e9995e" stroke-width="2.4"/>' + shape("M13 6L24 17L35 6L40 11L29 22L40 33L35 38L24 27L13 38L8 33L19 22L8 11Z", "#c9543a", 4))
    for name, title, low in (("highlight", "Frame around a button that is asked for", .9), ("highlight-low", "The same, a moment later", .45)):
        mark(name, title, 64, 64, f'<path d="{cut(3, 3, 58, 58, 8)}" fill="none" stroke="#ffb347" stroke-width="6" stroke-opacity="{low * .35:.2f}"/><path d="{cut(3, 3, 58, 58, 8)}" fill="none" stroke="{GLINT}" stroke-width="2.4" stroke-opacity="{low}"/>')
    mark("missing", "Stands for a picture that is still on its way", 64, 64, '<g opacity=".55">' + line("M18 10H46M18 54H46M22 12Q22 24 31 32Q22 40 22 52M42 12Q42 24 33 32Q42 40 42 52", "#988a6e", 3) + dot(32, 47, 4, "#988a6e") + "</g>")
    mark("no-item", "Stands for an item without a picture", 64, 64, '<g opacity=".4"><path d="M18 22Q10 34 12 48Q16 58 32 58T52 48Q54 34 46 22Z" fill="#988a6e"/><path d="M20 14H44L46 22H18Z" fill="#988a6e"/></g>')
    head = '<path d="M62 96Q58 44 100 42T138 96Q136 132 120 146L118 164Q168 176 184 240H16Q32 176 82 164L80 146Q64 132 62 96Z" fill="#3d2b20"/><path d="M62 96Q58 44 100 42Q78 52 78 96T92 150L90 166Q52 182 40 240H16Q32 176 82 164L80 146Q64 132 62 96Z" fill="#5a4030"/>'
    ground = '<path d="M0 0H200V240H0Z" fill="#12181a"/><ellipse cx="100" cy="110" rx="100" ry="110" fill="#192125"/>'
    mark("nobody", "Stands for a commander without a portrait", 200, 240, ground + head)
    mark("crossed-swords", "This can be attacked", 64, 64, STEEL + GOLD + "".join(f'<g transform="matrix({k} 0 0 1 {x} 0)">' + shape("M6 6L46 42L41 47Z", "url(#steel)", 5) + shape("M50 34L54 38L40 54L35 49Z", "url(#gold)", 4) + shape("M48 47L59 57L56 60L45 50Z", "#a93626", 4) + "</g>" for k, x in ((1, 0), (-1, 64))))
    mark("banner-place", "You may move here", 64, 64, GOLD + shape("M30 4H36V60H30Z", "#8f5531", 4) + shape("M36 6H60L52 16L60 26H36Z", "#54a518", 4) + shape("M16 52H50V60H16Z", "url(#gold)", 4))
    bubble = "M6 4H38L42 8V30L38 34H26L20 44L16 34H6L2 30V8Z"
    mark("alarm", "Somebody has something to say", 44, 48, '<defs><linearGradient id="paper" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#fff4d8"/><stop offset="1" stop-color="#d8b684"/></linearGradient></defs>' + shape(bubble, "url(#paper)", 4) + line("M22 10V21M22 27V28", "#a93626", 5) + line("M7 6.5H36", "#fff", 1.4))
    lamp = "M9 9H19L22 14L19 19H9L6 14Z"
    for name, title, face, glow in (("lamp", "A lantern of a row, dark", "#5a2f22", ""), ("lamp-lit", "The same, lit", "url(#lit)", '<circle cx="14" cy="14" r="14" fill="url(#halo)"/>')):
        mark(name, title, 28, 28, GOLD + '<defs><radialGradient id="halo"><stop offset=".3" stop-color="#ffb850" stop-opacity=".8"/><stop offset="1" stop-color="#ffb850" stop-opacity="0"/></radialGradient><radialGradient id="lit"><stop stop-color="#fffbe0"/><stop offset="1" stop-color="#ffb850"/></radialGradient></defs>'
             + glow + shape(lamp, face, 2.4) + line("M12 9.6L10.4 14L12 18.4M16 9.6L17.6 14L16 18.4", "#a93626", .8) + f'<path d="M11 6.4H17V9H11ZM11 19H17V21.4H11Z" fill="url(#gold)" stroke="{INK}" stroke-width=".8"/>')
    for side, d in (("left", "M7 1V11L1 6Z"), ("right", "M1 1V11L7 6Z")):
        mark(f"way-{side}", f"There is more on the {side}", 8, 12, f'<path d="{d}" fill="#ffc85a" stroke="{INK}" stroke-linejoin="round"/>')
    mark("speech-tip", "Leads from a speech down to who says it", 16, 13, '<path d="M0 0L8 12L16 0Z" fill="#c8984e"/><path d="M2.4 0L8 9L13.6 0Z" fill="#1c120d"/>')
    mark("speech-side", "Leads from a speech to who says it, at its left", 13, 16, '<path d="M13 0L1 8L13 16Z" fill="#c8984e"/><path d="M13 2.4L4 8L13 13.6Z" fill="#1c120d"/>')
    mark("outline", "Around the town under the pointer", 128, 64, f'<ellipse cx="64" cy="32" rx="58" ry="27" fill="#ffe2a0" opacity=".18"/><ellipse cx="64" cy="32" rx="58" ry="27" fill="none" stroke="{INK}" stroke-width="5"/><ellipse cx="64" cy="32" rx="58" ry="27" fill="none" stroke="#ffc85a" stroke-width="2.6"/>')
    mark("outline-own", "Around the own town", 128, 64, f'<ellipse cx="64" cy="32" rx="58" ry="27" fill="#8fce4a" opacity=".16"/><ellipse cx="64" cy="32" rx="58" ry="27" fill="none" stroke="{INK}" stroke-width="5"/><ellipse cx="64" cy="32" rx="58" ry="27" fill="none" stroke="#8fce4a" stroke-width="2.6"/>')
    mark("outline-enemy", "Around a town that may be attacked", 128, 64, f'<ellipse cx="64" cy="32" rx="58" ry="27" fill="#f0603c" opacity=".16"/><ellipse cx="64" cy="32" rx="58" ry="27" fill="none" stroke="{INK}" stroke-width="5"/><ellipse cx="64" cy="32" rx="58" ry="27" fill="none" stroke="#f0603c" stroke-width="2.6" stroke-dasharray="12 5"/>')
    mark("pad", "Direction pad", 96, 96, f'<path d="{cut(2, 2, 92, 92, 27)}" fill="{INK}" opacity=".75"/><path d="{cut(4, 4, 88, 88, 26)}" fill="none" stroke="#c8984e" stroke-width="2"/><path d="{cut(32, 32, 32, 32, 9)}" fill="#5a4030" stroke="#c8984e" stroke-width="1.6"/>')
    mark("pad-arrow", "One of its arrows", 28, 24, GOLD + shape("M14 3L25 20H3Z", "url(#gold)", 3) + line("M14 6L7 17", "#fffbe0", 1.4))
