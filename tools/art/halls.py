"""Workshops for gear and commanders: a guild's stables, looms and council hall, and
the drill yard of a castle. Run it to draw them into content/Img/backgrounds."""
from random import Random
import landscape as L
import town
from benches import picture
from building import INK
from folders import IMG
from screen import Screen
from workshops import SHADES, W, boards, lamp

DEEP = 262                                               # height of the stables and the looms
HALL = 824, 388
SEATS = [100 + i * 156 for i in range(5)]                # x of the middle of each chair, and of each cloth in the yard
LINEN = "#d8c49a"                                        # recruits have no country's colour
EDGE = f'<clipPath id="edge"><path d="M0 0H{W}V{DEEP}H0Z"/></clipPath><g clip-path="url(#edge)"><path d="M0 0H{W}V{DEEP}H0Z" fill="url(#wall)"/>'


def boxes():
    """Two boxes of a stable at night. Cells of size 124 fit in at (18, 36) and (206, 36)."""
    r = Random(8)
    out = SHADES + [EDGE, boards(W, DEEP, 6)]
    for x in (14, 202):
        way = f"M{x} {DEEP}V46Q{x} 24 {x + 22} 24H{x + 110}Q{x + 132} 24 {x + 132} 46V{DEEP}"
        out.append(f'<path d="{way}Z" fill="#0d0a0c" stroke="#1a0e0a" stroke-width="13"/><path d="{way}" fill="none" stroke="#8a5638" stroke-width="9"/><path d="M{x - 4} {DEEP}V46Q{x - 4} 20 {x + 22} 20H{x + 108}" fill="none" stroke="#e0a878" stroke-opacity=".8" stroke-width="1.6"/>')
        out.append(f'<path d="M{x} 174H{x + 132}V{DEEP}H{x}Z" fill="url(#wood)" stroke="#1a0e0a" stroke-width="2.4"/><path d="M{x + 33} 176V{DEEP}M{x + 66} 176V{DEEP}M{x + 99} 176V{DEEP}" stroke="#24120e" stroke-width="2"/><path d="M{x + 2} 254L{x + 130} 186" stroke="#1a0e0a" stroke-width="13"/><path d="M{x + 2} 254L{x + 130} 186" stroke="#9a6240" stroke-width="9"/><path d="M{x} 251L{x + 126} 184" stroke="#e0a878" stroke-opacity=".7"/>')
        out.append(f'<path d="M{x - 6} 174H{x + 138}" stroke="#1a0e0a" stroke-width="13"/><path d="M{x - 5} 174H{x + 137}" stroke="#b87a50" stroke-width="8.5"/><path d="M{x - 5} 170.600H{x + 137}" stroke="#ffd9a0" stroke-opacity=".85" stroke-width="1.4"/>')
        for _ in range(26):                              # straw on the floor
            a = x + r.choice((r.randint(4, 40), r.randint(96, 128)))
            out.append(f'<path d="M{a} {r.randint(166, 172)}q{r.randint(-6, 6)} 8 {r.randint(-12, 12)} {r.randint(10, 24)}" stroke="{r.choice(("#e8c060", "#b88a3c", "#f4d888"))}" stroke-width="1.8" stroke-linecap="round" fill="none"/>')
    out.append(lamp(174, 24) + '<path d="M156 222H192L187 254H161Z" fill="#5f7078" stroke="#1a0e0a" stroke-width="2.2"/><path d="M158 229H190M160 244H188" stroke="#2c383f" stroke-width="3"/><path d="M164 226L167 250" stroke="#eef4f2" stroke-opacity=".7" stroke-width="2.4"/><path d="M158 222Q174 200 190 222" fill="none" stroke="#1a0e0a" stroke-width="2.4"/>'
               '<path d="M163 222l6-12 5 12M176 222l8-10 2 10" fill="#e07a2c" stroke="#1a0e0a" stroke-width="1.6" stroke-linejoin="round"/></g>')
    return "\n".join(out)


def looms():
    """Two looms with cells at the same places: a plain cloth on one, a better one on the other."""
    out = SHADES + [EDGE, boards(W, DEEP, 11, 52), '<path d="M0 232H348V262H0Z" fill="url(#wood)"/><path d="M0 232.800H348" stroke="#ffd9a0" stroke-opacity=".5"/>']
    for x, a, b, c in ((14, "#8a4a3a", "#6c3428", "#c88a5c"), (202, "#5a4a86", "#3c2f62", "#ffc85a")):
        out.append(f'<path d="{"".join(f"M{x + k} 24V176" for k in range(6, 130, 5))}" stroke="#e8dcc0" stroke-opacity=".6" stroke-width="1.4"/><path d="M{x + 4} 172H{x + 128}V226Q{x + 112} 234 {x + 97} 226T{x + 66} 226 {x + 35} 226 {x + 4} 226Z" fill="{a}" stroke="#1a0e0a" stroke-width="2.2"/>')
        out.append("".join(f'<path d="M{x + k} 176V229H{x + k + 13}V176Z" fill="{b}"/>' for k in (22, 53, 84, 115)) + f'<path d="M{x + 5} 190H{x + 127}M{x + 5} 212H{x + 127}" stroke="{c}" stroke-width="2.4"/><path d="{"".join(f"M{x + k} 201l5-6 5 6-5 6z" for k in range(8, 122, 16))}" fill="{c}"/>')
        for d, w in ((f"M{x - 3} 8V250M{x + 135} 8V250", 11), (f"M{x - 10} 24H{x + 142}M{x - 10} 172H{x + 142}", 12)):
            out.append(f'<path d="{d}" stroke="#1a0e0a" stroke-width="{w}"/><path d="{d}" stroke="#8a5638" stroke-width="{w - 4.5}"/>')
        out.append(f'<path d="M{x - 9} 21.500H{x + 140}M{x - 9} 169.500H{x + 140}M{x - 5.5} 30V166" stroke="#e0a878" stroke-opacity=".85" stroke-width="1.4"/>')
    balls = "".join(f'<circle cx="{x}" cy="{y}" r="10" fill="{c}" stroke="#1a0e0a" stroke-width="2"/><path d="M{x - 7} {y - 3}q7-6 14 0M{x - 8} {y + 2}q8-6 16 0" fill="none" stroke="#fff3da" stroke-opacity=".55" stroke-width="1.4"/>' for x, y, c in ((165, 222, "#b05a4a"), (184, 222, "#6a5a9a"), (174, 213, "#e0b04c")))
    out.append(lamp(174, 24) + balls + '<path d="M152 226H196L190 254H158Z" fill="#a87a48" stroke="#1a0e0a" stroke-width="2.2"/><path d="M155 234H193M157 243H191M164 228V252M174 228V252M184 228V252" stroke="#5c3a1c" stroke-width="1.6"/></g>')
    return "\n".join(out)


def council():
    """A panelled hall in the evening. The game shows a picture of 140 x 168 in the middle and texts at both sides."""
    (wide, high), r = HALL, Random(3)
    out = ["<defs>" + L.gradient("wood", [(0, "#241815"), (.5, "#4a3026"), (1, "#6a4432")]) + L.gradient("table", [(0, "#b0743e"), (.25, "#8a5530"), (1, "#3c2318")]) + L.gradient("post", [(0, "#9a6240"), (.35, "#7a4a30"), (1, "#3c2318")], x2=1, y2=0) + L.gradient("seat", [(0, "#a03c2c"), (1, "#5c1e18")])
           + '<radialGradient id="lit"><stop stop-color="#ffe0a0" stop-opacity=".95"/><stop offset=".35" stop-color="#ffac54" stop-opacity=".45"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient></defs>', f'<path d="M0 0H{wide}V{high}H0Z" fill="url(#wood)"/>']
    joints = "".join(f"M{x} 16V330" for x in range(14, wide, 38))
    out.append(f'<path d="{joints}" stroke="{INK}" stroke-width="2" stroke-opacity=".45"/><path d="{joints}" stroke="#e0a070" stroke-opacity=".18" transform="translate(2 0)"/>')
    for x in (0, 306, 500, wide - 18):                   # posts, and a beam across them
        out.append(f'<path d="M{x} 0h18V330h-18z" fill="url(#post)" stroke="{INK}" stroke-width="2"/>')
    out.append(f'<path d="M-4-4H{wide + 4}V16H-4Z" fill="#6c4430" stroke="{INK}" stroke-width="2"/><path d="M0 13H{wide}" stroke="#e0a878" stroke-opacity=".5"/>')
    for x in (315, 509):
        out.append(f'<ellipse cx="{x}" cy="84" rx="150" ry="120" fill="url(#lit)" opacity=".75"/><path d="M{x} 16V60" stroke="{INK}" stroke-width="2"/><path d="M{x - 11} 66H{x + 11}L{x + 14} 92H{x - 14}Z" fill="#ffb850" stroke="{INK}" stroke-width="2"/><path d="M{x - 5} 69h10l2 20h-14z" fill="#fff6c8"/><path d="M{x - 14} 66Q{x} 50 {x + 14} 66Z" fill="#6c4a38" stroke="{INK}" stroke-width="1.6"/><path d="M{x - 9} 92h18l-3 5h-12z" fill="#6c4a38" stroke="{INK}" stroke-width="1.4"/>')
    for x in SEATS:                                      # chairs with high backs
        out.append(f'<path d="M{x - 60} 340V226Q{x - 60} 214 {x - 46} 212Q{x - 20} 208 {x} 196Q{x + 20} 208 {x + 46} 212Q{x + 60} 214 {x + 60} 226V340Z" fill="#7a4a30" stroke="{INK}" stroke-width="2.4"/><path d="M{x - 52} 340V228Q{x - 50} 220 {x - 40} 219Q{x - 16} 216 {x} 206Q{x + 16} 216 {x + 40} 219Q{x + 50} 220 {x + 52} 228V340Z" fill="url(#seat)" stroke="{INK}" stroke-width="1.4"/>'
                   f'<path d="M{x - 57} 300V228Q{x - 57} 217 {x - 44} 215Q{x - 20} 211 {x} 199" fill="none" stroke="#ffd0a0" stroke-opacity=".7" stroke-width="1.6"/><circle cx="{x}" cy="197" r="5" fill="#eeb03c" stroke="{INK}" stroke-width="1.6"/>')
    out.append(f'<path d="M-4 318H{wide + 4}V{high + 4}H-4Z" fill="url(#table)" stroke="{INK}" stroke-width="2.4"/><path d="M0 320.500H{wide}" stroke="#ffd9a0" stroke-opacity=".8" stroke-width="1.6"/>')
    grain = "".join(f"M{x} {y}h{r.randint(40, 150)}" for x, y in ((r.randint(-20, wide), r.randint(326, high)) for _ in range(46)))
    out.append(f'<path d="{grain}" stroke="#2c1810" stroke-opacity=".35" stroke-width="1.4"/>' + "".join(f'<ellipse cx="{x}" cy="336" rx="110" ry="26" fill="url(#lit)" opacity=".4"/>' for x in (315, 509)))
    return "\n".join(out)


def stand(x):
    """A cloth between two poles, on which the game shows a teacher."""
    fold = "".join(f'<path d="M{x + a} 214V322h7V214z" fill="{INK}" opacity=".14"/>' for a in (-44, -14, 24))
    return (f'<ellipse cx="{x + 14}" cy="330" rx="74" ry="10" fill="{INK}" opacity=".4"/><path d="M{x - 58} 334V204M{x + 58} 334V204M{x - 66} 210H{x + 66}" stroke="{INK}" stroke-width="9" stroke-linecap="round"/><path d="M{x - 58} 334V204M{x + 58} 334V204M{x - 66} 210H{x + 66}" stroke="#9a6240" stroke-width="5" stroke-linecap="round"/><path d="M{x - 59.500} 334V204M{x - 66} 208.500H{x + 66}" stroke="#ffd9a0" stroke-opacity=".6" stroke-width="1.4"/>'
            f'<path d="M{x - 52} 213H{x + 52}V322L{x + 26} 330L{x} 322L{x - 26} 330L{x - 52} 322Z" fill="url(#cloth)" stroke="{INK}" stroke-width="2.4" stroke-linejoin="round"/>{fold}<path d="M{x - 47} 218H{x + 47}" stroke="#eeb03c" stroke-width="2"/>')


def yard():
    """The drill yard in the evening."""
    wide, high = HALL
    s = Screen("The drill yard", wide, high)
    s.defs += [L.gradient("sand", [(0, "#c89a64"), (.3, "#a27a50"), (1, "#4c3a30")]), L.gradient("cloth", [(0, "#b04a34"), (1, "#5c1e18")]), L.gradient("step", [(0, "#a86f48"), (.2, "#7e4e36"), (1, "#3c2318")]),
               '<radialGradient id="lit"><stop stop-color="#ffc060" stop-opacity=".85"/><stop offset=".5" stop-color="#ff9a3c" stop-opacity=".35"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient><filter id="worn" x="-20%" y="-40%" width="140%" height="180%"><feGaussianBlur stdDeviation="7"/></filter>']
    s.put("backgrounds/battle-plain-far.svg", -220, -30, .86)
    for name, drawing, x, y, k in (("barracks", town.barracks(LINEN), 596, 112, .78), ("granary", town.granary(), 398, 116, .66), ("house", town.house(), 470, 118, .6), ("house", town.house(), 326, 120, .6)):
        s.put(name, x, y, k, drawing.svg(""))
    s.add(f'<path d="M0 122H{wide}V{high}H0Z" fill="url(#sand)"/><ellipse cx="480" cy="176" rx="240" ry="26" fill="#e8c890" opacity=".4" filter="url(#worn)"/>')
    posts = "".join(f"M{x} 138V112l5-7 5 7V138z" for x in range(-4, wide, 13))
    s.add(f'<path d="{posts}" fill="#7a4a30" stroke="{INK}" stroke-width="1.6" stroke-linejoin="round"/><path d="M0 122H{wide}" stroke="{INK}" stroke-width="5"/><path d="M0 122H{wide}" stroke="#a8703f" stroke-width="2.6"/>')
    for x in (292, 666):                                 # fire baskets
        s.add(f'<ellipse cx="{x}" cy="186" rx="76" ry="24" fill="url(#lit)"/><path d="M{x - 8} 190L{x} 166L{x + 8} 190" fill="none" stroke="{INK}" stroke-width="4"/><path d="M{x - 10} 156H{x + 10}L{x + 6} 168H{x - 6}Z" fill="#3c3438" stroke="{INK}" stroke-width="1.6"/><path d="M{x - 8} 157C{x - 12} 146 {x - 3} 144 {x - 3} 134C{x + 4} 140 {x + 3} 144 {x + 6} 148C{x + 9} 152 {x + 8} 155 {x + 7} 157Z" fill="#e0562a"/><path d="M{x - 4} 157C{x - 6} 150 {x} 149 {x} 143C{x + 4} 148 {x + 4} 153 {x + 3} 157Z" fill="#ffc35a"/>')
    for i, x in enumerate((334, 400, 476, 532)):
        s.figure("spear", "Attack", 3, x, 193, 1.06, LINEN, i != 2)
    s.put("Item/dummy.svg", 582, 134, .94)
    s.add("".join(map(stand, SEATS)))
    s.add(f'<path d="M-4 336H{wide + 4}V{high + 4}H-4Z" fill="url(#step)" stroke="{INK}" stroke-width="2.4"/><path d="M0 338.500H{wide}" stroke="#ffd9a0" stroke-opacity=".8" stroke-width="1.6"/>' + f'<path d="{"".join(f"M{x} 338V{high}" for x in range(22, wide, 156))}" stroke="{INK}" stroke-opacity=".5" stroke-width="2"/>')
    return s


if __name__ == "__main__":
    picture("backgrounds/stable-boxes.svg", "Two boxes of a stable by night", W, DEEP, boxes())
    picture("backgrounds/looms.svg", "Two looms by night", W, DEEP, looms())
    picture("backgrounds/council.svg", "The council hall", *HALL, council())
    yard().save(IMG / "backgrounds" / "drill-yard.svg")
