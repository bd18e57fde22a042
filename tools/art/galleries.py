"""The entrances of the five galleries of the gem mine. Run it to draw them into content/Img/backgrounds."""
from random import Random
import building
from building import INK, mix
from folders import IMG
from landscape import gradient
from screen import Screen

W, H = 400, 250


def cluster(x, y, size, colour):
    """Gems that grow out of the rock."""
    return (f'<g transform="translate({x} {y}) scale({size})"><ellipse cy="-8" rx="34" ry="22" fill="{colour}" opacity=".18"/>' + "".join(f'<path d="M{a} 0L{a + lean}-{h}L{a + 8} 0Z" fill="{mix(colour, "#ffffff", k * .2)}" stroke="{INK}" stroke-width=".8"/>' for k, (a, lean, h) in enumerate(((-14, -2, 20), (-6, 2, 32), (2, 9, 26), (8, 15, 16)))) + "</g>")


def lamp(x, y, size=1.0):
    return (f'<ellipse cx="{x}" cy="{y}" rx="{70 * size:.0f}" ry="{46 * size:.0f}" fill="url(#lamp)"/><g transform="translate({x} {y}) scale({size})"><path d="M-1-22V-10" stroke="#2a1a16" stroke-width="2"/><path d="M-6-10H6L8 8H-8Z" fill="#ffb850" stroke="{INK}" stroke-width="1.4"/><path d="M-2-5Q4 0 2 5H-3Q-5 0-2-5Z" fill="#fff6c8"/><path d="M-8-10Q0-16 8-10Z" fill="#5c4a40" stroke="{INK}"/></g>')


def frame(x, top, foot, half, colour="#8a5a38"):
    """Two posts and a beam that support the roof."""
    d = f"M{x - half} {foot}L{x - half + 4} {top}M{x + half} {foot}L{x + half - 4} {top}M{x - half - 8} {top}H{x + half + 8}"
    return f'<path d="{d}" stroke="{INK}" stroke-width="13" fill="none"/><path d="{d}" stroke="{colour}" stroke-width="9" fill="none"/><path d="{d}" stroke="#d9a066" stroke-width="1.6" fill="none" transform="translate(-2.5 -2.5)"/>'


def wet(s, r, gem):
    s.add('<path d="M0 176Q100 160 200 170T400 164V250H0Z" fill="#34708a" opacity=".85"/><path d="M0 176Q100 160 200 170T400 164" fill="none" stroke="#c8e8f0" stroke-width="1.6"/>' + lamp(118, 92) + frame(200, 66, 172, 74))
    s.add('<path d="' + "".join(f"M{r.uniform(0, 380):.0f} {r.uniform(184, 244):.0f}h{r.uniform(10, 34):.0f}" for _ in range(30)) + '" stroke="#ffdca8" stroke-opacity=".5" stroke-width="1.6" stroke-linecap="round"/><path d="' + "".join(f"M{x} {y}v9M{x + 3} {y + 22}v6" for x, y in ((60, 60), (250, 40), (300, 76), (352, 54), (170, 30))) + '" stroke="#c8e8f0" stroke-width="2" stroke-linecap="round"/>')
    s.add(f'<path d="M226 200Q270 214 330 198L316 222H242Z" fill="#8a5a38" stroke="{INK}" stroke-width="1.6"/><path d="M226 200Q270 214 330 198L326 204Q272 218 232 206Z" fill="#c08a54"/><path d="M300 210L350 180" stroke="#d9a066" stroke-width="3"/>' + cluster(274, 204, .8, gem) + cluster(52, 176, 1, gem) + cluster(360, 166, .8, gem))


def blind(s, r, gem):
    s.add(frame(200, 74, 196, 66, "#54382c") + '<path d="M142 80H258V196H142Z" fill="#050406"/>')
    s.add("".join(f'<ellipse cx="{x}" cy="{y}" rx="3.4" ry="2.6" fill="#fff0b8"/><circle cx="{x}" cy="{y}" r="1.2" fill="{INK}"/>' for a, y in ((170, 130), (214, 142), (190, 164)) for x in (a, a + 11)))
    s.add(f'<path d="M0 222Q90 198 150 204T260 196Q330 200 400 178" fill="none" stroke="{INK}" stroke-width="6"/><path d="M0 222Q90 198 150 204T260 196Q330 200 400 178" fill="none" stroke="#d8b484" stroke-width="3"/>')
    s.add(f'<g transform="translate(318 214)"><path d="M-14 12H14L10 18H-10Z" fill="#8a5a38" stroke="{INK}"/><path d="M-5-12H5V12H-5Z" fill="#f4ead4" stroke="{INK}"/><path d="M0-12V-17" stroke="{INK}" stroke-width="1.6"/><path d="M0-18Q8-30-4-40Q2-46 10-44" fill="none" stroke="#b8b0b0" stroke-width="2.4" stroke-opacity=".7" stroke-linecap="round"/></g>' + cluster(60, 226, 1.1, gem) + cluster(366, 176, .7, gem))


def echo(s, r, gem):
    s.add("".join(f'<path d="M{200 - k * 34} {196 + k * 6}V{128 - k * 12}Q200 {40 - k * 26} {200 + k * 34} {128 - k * 12}V{196 + k * 6}" fill="none" stroke="#e8c89c" stroke-opacity="{.75 - k * .13:.2f}" stroke-width="{1.4 + k * .5}"/>' for k in range(1, 6)))
    s.add('<ellipse cx="200" cy="190" rx="120" ry="50" fill="url(#lamp)"/>' + f'<g transform="translate(200 196)"><ellipse cx="6" rx="26" ry="5" fill="{INK}" opacity=".5"/><path d="M-9 0V-24Q-9-32 0-32T9-24V0Z" fill="#3a5c78" stroke="{INK}" stroke-width="1.4"/><circle cy="-38" r="8" fill="#e8b080" stroke="{INK}" stroke-width="1.4"/><path d="M-9-40Q0-54 9-40Z" fill="#c8984e" stroke="{INK}" stroke-width="1.4"/><path d="M-6-36Q-12-34-10-28M6-36Q12-34 10-28" stroke="#e8b080" stroke-width="4" stroke-linecap="round" fill="none"/><path d="M-2.5-34h5v3h-5z" fill="#4a1c18"/></g>')
    s.add(cluster(56, 214, 1.2, gem) + cluster(344, 218, 1.3, gem) + cluster(106, 186, .7, gem) + cluster(296, 184, .7, gem) + lamp(30, 110, .8) + lamp(370, 106, .8))


def warm(s, r, gem):
    s.add('<path d="M0 214Q70 196 130 210T250 204T400 212V250H0Z" fill="#e8622c"/><path d="M0 222Q80 206 140 218T260 212T400 222V250H0Z" fill="#ffb850"/><path d="M0 214Q70 196 130 210T250 204T400 212" fill="none" stroke="#fff0b8" stroke-width="2"/><ellipse cx="200" cy="214" rx="230" ry="80" fill="url(#lamp)"/>' + frame(200, 58, 204, 84, "#7a4030"))
    s.add("".join(f'<path d="M{x} {y}c-12-20 10-34 0-54s10-30 20-44c-2 20-12 24-6 50s-12 26-14 48z" fill="#f4e4d8" opacity=".35"/>' for x, y in ((66, 200), (176, 206), (248, 200), (350, 204))))
    s.add(f'<path d="M124 96Q200 116 276 96" fill="none" stroke="{INK}" stroke-width="2.6"/><path d="M146 101l14 3-3 30-13-3zM178 106l6 1 3 14 4-14h7l-2 30-7 1-2-15-4 15-7-1z" fill="#a8c4cc" stroke="{INK}"/><path d="M222 105l22-4 3 24-22 4z" fill="#f4ead4" stroke="{INK}"/>' + cluster(52, 210, 1.1, gem) + cluster(330, 208, 1.2, gem))


def bottom(s, r, gem):
    s.add('<ellipse cx="200" cy="180" rx="150" ry="44" fill="#0a0810"/><path d="M50 180a150 44 0 0 1 300 0" fill="none" stroke="#c8a8d8" stroke-opacity=".6" stroke-width="2"/><ellipse cx="200" cy="196" rx="110" ry="26" fill="url(#deep)"/>')
    s.add("".join(cluster(x, y, k, gem) for x, y, k in ((150, 200, .6), (196, 212, .8), (244, 202, .6), (222, 192, .4), (174, 190, .4))))
    rungs = "".join(f"M170 {y}H204" for y in range(16, 190, 15))
    s.add(f'<path d="M170-4V190M204-4V192{rungs}" stroke="{INK}" stroke-width="8"/><path d="M170-4V190M204-4V192{rungs}" stroke="#a8703f" stroke-width="4.5"/><path d="M169-4V190M203-4V192" stroke="#e0b07c" stroke-width="1.3"/><path d="M276-4V150" stroke="#e0c088" stroke-width="2.4"/>' + lamp(276, 160, 1.1) + cluster(36, 226, 1.3, gem) + cluster(366, 224, 1.2, gem))


VIEWS = (                                                # colours of the rock, far and near, and of the gems
    (wet, "#4c6670", "#1c2c36", "#cf2c2c"), (blind, "#3c3840", "#141218", "#3aa45a"), (echo, "#7c6a5c", "#2c2428", "#3a82d8"), (warm, "#8a4a3c", "#34181c", "#f2b32a"), (bottom, "#5c4c74", "#1c1628", "#9a50c8"))


def view(number, draw, far, near, gem):
    r = Random(number)
    s = Screen(f"{draw.__name__.capitalize()} gallery of the gem mine", W, H)
    s.defs.append(gradient("rock", [(0, mix(near, INK, .4)), (.55, far), (1, near)]) + gradient("deep", [(0, mix(gem, "#ffffff", .2)), (1, near)])
                  + '<radialGradient id="lamp"><stop stop-color="#ffd08a" stop-opacity=".7"/><stop offset=".45" stop-color="#ff9a3c" stop-opacity=".28"/><stop offset="1" stop-color="#ff8a30" stop-opacity="0"/></radialGradient>')
    s.add(f'<path d="M0 0H{W}V{H}H0Z" fill="url(#rock)"/>')
    for _ in range(26):                                  # faces of the rock, lit from the upper left
        x, y, w, h = r.uniform(-20, 390), r.uniform(10, 150), r.uniform(20, 60), r.uniform(12, 34)
        s.add(f'<path d="M{x:.0f} {y:.0f}l{w * .6:.0f}-{h * .5:.0f} {w * .4:.0f} {h * .6:.0f}-{w * .5:.0f} {h * .7:.0f}z" fill="{mix(far, "#ffd9a0", r.uniform(.05, .25))}" opacity="{r.uniform(.2, .5):.1f}"/>')
    draw(s, r, gem)
    roof = [(0, 58), (34, 30), (70, 44), (112, 18), (160, 26), (206, 10), (256, 24), (300, 14), (340, 42), (372, 28), (400, 62)]
    s.add(f'<path d="{building.path([(-4, -4), *roof, (404, -4)])}" fill="{mix(near, INK, .5)}"/><path d="{building.path(roof, False)}" fill="none" stroke="{mix(far, "#ffd9a0", .4)}" stroke-opacity=".6" stroke-width="1.6"/>')
    s.save(IMG / "backgrounds" / f"gallery-{number}.svg")


if __name__ == "__main__":
    for number, look in enumerate(VIEWS, 1):
        view(number, *look)
