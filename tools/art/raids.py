"""The enemies whom the raid bell of a guild's house calls, as they stand in the yard: a herd of cows,
and a general's parade. And the road on which they come. Run it to draw them into content/Img."""
from random import Random
import landscape as L
from building import n
from cellars import ball, glint, path
from folders import IMG, write
from icon import INK
from screen import Screen

WIDE, HIGH = 540, 184                                    # size of the picture of the road
CROWD = 860, 400                                         # size of the picture of the enemies in the yard
FEET = 340, 240                                          # the middle of the crowd; its leader's feet are 22 lower


def road(title, draw=None, size=(WIDE, HIGH), place="scale(1)"):
    """The road to the guild's gate, and who comes along it: draw(s, x, y, scale) draws one of them. Without it, the road is
    empty. The left half is left calm, because the game shows the leader there."""
    r, horizon, s = Random(9), 64, Screen(title, *size)
    s.defs.append(L.gradient("dusk", [(0, "#1c2536"), (.45, "#5c5468"), (.8, "#d3875a"), (1, "#f7c984")]) + L.gradient("plain", [(0, "#d8a870"), (.3, "#94784c"), (1, "#34382a")])
                  + '<radialGradient id="low"><stop stop-color="#fff0c0"/><stop offset=".2" stop-color="#ffd080" stop-opacity=".8"/><stop offset="1" stop-color="#ff9a50" stop-opacity="0"/></radialGradient><filter id="dust" x="-.3" y="-1" width="1.6" height="3"><feGaussianBlur stdDeviation="9 4"/></filter>')
    s.add(f'<g transform="{place}"><path d="M0 0H{WIDE}V{horizon + 4}H0Z" fill="url(#dusk)"/><ellipse cx="400" cy="{horizon - 4}" rx="150" ry="70" fill="url(#low)"/>'
          f'<path d="M0 {horizon}L60 42L96 50L150 26L196 48L250 38L300 {horizon}ZM440 {horizon}L490 44L520 50L560 30V{horizon}Z" fill="#87747a" opacity=".8"/><path d="M0 {horizon}H{WIDE}V{HIGH}H0Z" fill="url(#plain)"/>')
    if not draw:
        s.add(f'<path d="M398 {horizon}H404Q392 72 420 82T470 112T430 {HIGH}H250Q380 140 404 114T392 82T398 {horizon}Z" fill="#e8c08a" opacity=".5"/>')
    for i, (scale, count) in enumerate(((.11, 64), (.17, 44), (.26, 28), (.4, 17), (.6, 9), (.92, 5), (1.36, 3))):
        foot, left = horizon + 3 + 98 * scale, min(150 + 420 * scale, 345)
        for k in range(count if draw else 0):
            x, y = left + (WIDE - left) * (k + r.uniform(0, .7)) / count, foot + r.uniform(-6, 6) * scale
            if k % 7 == 3 and i < 5:                     # some carry flags
                s.add(f'<path d="M{n(x)} {n(y)}v{n(-96 * scale)}" stroke="#4a2a1c" stroke-width="{n(3 * scale + .4)}"/><path d="M{n(x)} {n(y - 96 * scale)}h{n(34 * scale)}l{n(-8 * scale)} {n(9 * scale)} {n(8 * scale)} {n(9 * scale)}h{n(-34 * scale)}z" fill="#f0e6be"/>')
            draw(s, x, y, scale)
        if scale < .9:
            s.add(f'<ellipse cx="{r.randint(330, 420)}" cy="{n(foot + 2)}" rx="230" ry="{n(5 + 9 * scale)}" fill="#f0c090" opacity="{n(.62 - scale * .62)}" filter="url(#dust)"/>')
    s.add("</g>")
    return s


def strip():
    """The road with less sky, and with the raid bell, for above the rankings."""
    s = road("The same road from further away, with the raid bell", size=(760, 96), place="translate(0 -70) scale(1.41)")
    s.put("buildings/raid-bell.svg", 12, -4, .9)
    return s


def crowd(title, leader, draw, seed=5):
    """A square of seven by seven with a leader in the middle, and a column that is still coming. draw(s, r, x, y) draws one of them."""
    r = Random(seed)
    s = Screen(title, *CROWD)
    s.defs.append('<radialGradient id="low"><stop stop-color="#ffe0a0" stop-opacity=".8"/><stop offset=".6" stop-color="#ffb050" stop-opacity=".35"/><stop offset="1" stop-color="#ff9a3c" stop-opacity="0"/></radialGradient>')
    s.add(f'<g transform="translate({FEET[0]} {FEET[1]})"><ellipse rx="310" ry="160" fill="url(#low)"/>')
    places = [((u - v) * 32, (u + v) * 16) for u in range(-3, 4) for v in range(-3, 4) if (u, v) not in ((0, 0), (1, 1), (0, 1), (1, 0))]
    places += [(214 + i * 27 + j * 14, -16 - i * 16 + j * 22) for i in range(10) for j in (0, 1)]
    for a, b in sorted([*places, (0, 22)], key=lambda q: q[1]):
        if (a, b) == (0, 22):
            s.add(f'<ellipse cx="12" cy="{b}" rx="80" ry="19" fill="{INK}" opacity=".4"/>')
            s.put("leader", a, b, .86, f"<svg>{leader}</svg>")
        else:
            draw(s, r, a, b)
    s.add("</g>")
    return s


def bell_cow():
    """The cow that leads the herd, with Talveh on her back. Her feet are around (0, 0)."""
    hide, shade, brown, cloth = "#f4e6c4", "#b3925e", "#7a4632", "#e1a500"
    legs = "".join(path(f"M{x} -58h{w}l-2 50h{5 - w}z", colour, 3) + path(f"M{x + .500} -11h{w - 2}l2 11h{-w - 2}z", "#4a342c", 2.4) for x, w, colour in ((-6, 19, shade), (33, 19, shade), (-34, 22, hide), (56, 22, hide)))
    body = (path("M83-114Q101-96 93-58", "none", 8) + '<path d="M83-114Q101-96 93-58" fill="none" stroke="#f4e6c4" stroke-width="3.6"/>' + path("M93-62Q101-48 92-36Q84-48 93-62Z", brown, 2.6) + legs
            + path("M-48-110Q-30-132 0-130Q40-134 68-128Q86-120 86-92L83-58Q78-44 58-46Q20-38-16-44Q-42-48-50-74Q-54-96-48-110Z", hide, 3) + f'<path d="M84-88L82-58Q78-46 58-48Q20-40-16-46Q-38-50-46-68Q0-54 44-64Q74-72 84-88Z" fill="{shade}" opacity=".6"/>'
            + f'<path d="M60-84Q72-96 84-86L81-62Q70-56 60-64Q54-74 60-84ZM-30-70Q-18-84-8-72Q-6-58-20-54Q-32-58-30-70Z" fill="{brown}"/>')
    saddle = (path("M-16-130Q16-138 50-132L55-80Q20-70-16-78Z", cloth, 3) + '<path d="M38-132L50-132L55-80L40-77Z" fill="#8a5a10" opacity=".45"/><path d="M-15-88Q20-80 54-90" fill="none" stroke="#a93626" stroke-width="5"/>'
              + "".join(path(f"M{x} {y}v9", "none", 3.6) + f'<path d="M{x} {y}v9" stroke="#ffe3a0" stroke-width="1.8"/>' for x, y in ((-11, -76), (0, -74), (11, -73), (22, -73), (33, -74), (44, -76))) + path("M18-120l10 12-10 12-10-12z", "#ffe3a0", 1.8))
    rider = (path("M40-126V-238", "none", 6.4) + '<path d="M40-126V-238" stroke="#b07a4c" stroke-width="3.4"/>' + path("M41-234Q66-242 98-230L86-214L98-198Q66-208 41-200Z", cloth, 2.6) + '<path d="M41-234Q66-242 98-230L95-226Q66-236 41-229Z" fill="#ffe3a0"/>' + path("M40-250l5 12h-10z", "#eef4f2", 2)
             + path("M-4-124Q-8-160 12-168Q34-162 34-124Q14-116-4-124Z", "#3c3844", 3) + path("M2-130L-16-108Q-12-100-4-102L16-122Z", "#54404a", 2.6) + path("M18-154Q34-152 43-146L40-138Q26-138 16-142Z", "#54404a", 2.6)
             + path("M-6-156Q10-146 30-156Q32-168 12-172Q-8-168-6-156Z", "#a58a70", 2.6) + path("M-4-168Q-12-198 12-204Q34-200 32-168Q14-160-4-168Z", "#3c3844", 3) + path("M-5-172Q-11-190 2-194Q14-192 13-174Q6-166-5-172Z", "#e0a880", 2) + f'<path d="M-3-183l4 .500M7-183l4 .500" stroke="{INK}" stroke-width="2.2" stroke-linecap="round"/><path d="M0-174q3 2 6 0" fill="none" stroke="#8a3a30" stroke-width="1.6"/>' + glint("M-4-196Q2-202 12-201", "#c8b8c0", 1.8))
    head = (path("M-16-126Q-40-140-56-134L-60-86Q-50-62-30-62Z", hide, 3) + f'<path d="M-18-122L-31-64Q-46-64-54-80Q-36-84-18-122Z" fill="{shade}" opacity=".5"/>' + path("M-74-140Q-92-156-86-184Q-68-170-62-144Z", "#d8c8a0", 2.8) + path("M-46-136Q-26-146-18-130Q-30-120-46-126Z", shade, 2.6)
            + path("M-42-136Q-58-150-78-140L-99-106Q-106-90-93-84Q-76-80-64-94L-44-112Z", hide, 3) + path("M-99-106Q-106-90-93-84Q-78-80-69-92Q-74-106-91-110Z", "#e0a090", 2.4) + f'<path d="M-58-144Q-44-138-44-118L-56-108Q-64-124-58-144Z" fill="{brown}"/><ellipse cx="-95" cy="-98" rx="2.600" ry="3.400" fill="{INK}"/><circle cx="-74" cy="-120" r="4.200" fill="{INK}"/><circle cx="-75.500" cy="-121.500" r="1.400" fill="#fff"/>'
            + path("M-54-142Q-40-160-54-186Q-24-168-38-136Z", "#ecdcb4", 2.8) + "".join(path(f"M{x - 6} {y}a6 6 0 1 0 12 0a6 6 0 1 0-12 0z", colour, 2) + f'<circle cx="{x}" cy="{y}" r="2.200" fill="#ffe9a3"/>' for x, y, colour in ((-72, -141, "#a93626"), (-61, -146, "#f0e6be"), (-49, -144, "#d05a78"), (-39, -137, "#a93626"))))
    bell = path("M-58-98Q-46-70-20-74", "none", 9) + '<path d="M-58-98Q-46-70-20-74" fill="none" stroke="#a93626" stroke-width="5"/>' + path("M-44-44a5 5 0 1 0 10 0z", "#99581a", 2) + path("M-54-46Q-54-74-39-76Q-24-74-24-46Z", "#eeb03c", 3) + path("M-57-50H-21V-43H-57Z", "#ffe9a3", 2.4) + glint("M-48-52Q-48-66-41-70", "#fffdf0", 2.6)
    return f"<g>{body}{saddle}{rider}{head}{bell}{glint('M-30-126Q-10-128 -18-128M56-126Q76-124 82-108', '#fffdf0', 2.4)}</g>"


def cow(s, r, a, b):
    a, b, way, beast = a + r.randint(-6, 6), b + r.randint(-4, 4), -1 if a < 190 and r.random() < .2 else 1, r.choice(("cow", "cow", "cow", "ox"))
    s.add(f'<ellipse cx="{a + 4}" cy="{b}" rx="27" ry="8" fill="{INK}" opacity=".4"/>')
    s.add(f'<use href="#{s.drawing(f"animals/{beast}.svg")}" transform="matrix({way * .9} 0 0 .9 {a - way * 29} {b - 53})"/>')


RED = "#b40000"


def armchair():
    """The general, asleep in an armchair on a float. The wheels are around (0, 0)."""
    wood, dark, gold = "#a93626", "#5c1a15", "#eeb03c"
    wheel = lambda x: ball(x, -25, 25, "#8a5230", "#4a2a1e") + f'<path d="M{x - 22} -25h44M{x} -47v44M{x - 15.5} -40.500l31 31M{x + 15.5} -40.500l-31 31" stroke="{INK}" stroke-width="2.4"/>' + ball(x, -25, 6, "#ffe9a3", gold)
    bed = (path("M-92-44H96L88-78H-86Z", wood, 3) + f'<path d="M30-78H88L96-44H40Z" fill="{dark}" opacity=".55"/>' + path("M-96-84H98V-76H-96Z", gold, 2.6) + glint("M-92-81.500H60", "#fff3da", 2)
           + "".join(path(f"M{x}-76q14 22 28 0z", "#3f7a54", 2) + ball(x + 14, -67, 4.4, "#f0e6be", "#b39060") for x in range(-92, 92, 30)))
    chair = (path("M2-84V-178Q2-206 34-206T66-178V-84Z", "#3f7a6a", 3) + f'<path d="M44-204Q66-200 66-178V-84H48Z" fill="#1c4a40" opacity=".6"/>' + glint("M9-168Q10-196 32-199", "#c8f0e0", 2.4) + path("M-30-84V-112Q-30-122-20-122H2V-84Z", "#56988a", 3))
    banner = (path("M58-150V-262", "none", 6.4) + '<path d="M58-150V-262" stroke="#b07a4c" stroke-width="3.4"/>' + path("M59-258Q92-268 136-252L120-232L136-210Q92-222 59-212Z", RED, 2.6) + '<path d="M59-258Q92-268 136-252L133-248Q92-262 59-253Z" fill="#ffb8a0"/>'
              + path("M84-246q-10 10 0 24 12-14 0-24zM102-246q10 10 0 24-12-14 0-24z", gold, 1.6) + path("M58-274l5 12h-10z", "#ffe9a3", 2))
    general = (path("M34-118Q34-160 24-168Q-6-166-10-130L-14-98Q10-88 36-96Z", "#4a5058", 3) + "".join(f'<path d="M-8-{y}q5 6 10 0 5 6 10 0 5 6 10 0 5 6 10 0" fill="none" stroke="#a9b8bd" stroke-width="2"/>' for y in (144, 132, 120, 108))
               + path("M-12-104Q-44-112-62-104L-64-88Q-38-88-10-86Z", "#6c4a38", 2.8) + path("M-58-108Q-74-118-84-112L-88-96Q-74-88-60-88Z", "#2e2a2c", 2.8)   # his boots lie on a drum
               + path("M-30-96Q-6-108 30-98L32-84H-32Z", RED, 2.6) + '<path d="M-26-93Q0-103 28-95" fill="none" stroke="#ffb8a0" stroke-width="2"/>'
               + path("M-6-164Q12-154 32-166Q32-182 12-184Q-6-180-6-164Z", RED, 2.4)
               + path("M-10-178Q-16-208 8-214Q32-212 30-180Q12-170-10-178Z", "#d8a078", 2.8) + path("M-12-194Q-19-178-10-166Q2-162 2-174Q-5-180-5-194ZM32-194Q38-176 30-166Q17-162 18-174Q25-180 24-194Z", "#f8f4ec", 2.2)
               + path("M-14-196Q-16-222 10-226Q38-222 34-188Q28-206 8-206Q-6-206-14-196Z", dark, 2.8) + glint("M-8-206Q-4-219 10-221", "#ffb8a0", 2)
               + f'<path d="M-8-190q4 3 8 0M10-190q4 3 8 0" fill="none" stroke="{INK}" stroke-width="2.4" stroke-linecap="round"/><path d="M-2-174q5-3 10 0" fill="none" stroke="{INK}" stroke-width="2"/>'
               + path("M22-148Q40-150 52-132L46-120Q30-122 20-130Z", "#4a5058", 2.6) + ball(46, -122, 7, "#d8a078", "#a06a48"))
    drum = path("M-94-84V-106Q-76-114-58-106V-84Z", gold, 2.6) + f'<path d="M-92-100l12 14 12-14 10 14" fill="none" stroke="{dark}" stroke-width="2"/>' + path("M-96-108Q-76-118-56-108Q-76-98-96-108Z", "#f4e6c4", 2.4)
    return f"<g>{banner}{wheel(54)}{bed}{chair}{drum}{general}{wheel(-54)}</g>"


def guest(s, r, a, b):
    """A soldier of the guard of honour. Some of them carry flags."""
    flag = r.random() < .2
    s.add(f'<ellipse cx="{a + 2}" cy="{b}" rx="19" ry="6" fill="{INK}" opacity=".4"/>')
    s.figure("spear" if flag else "heavy", "Move", 2, a, b, .8, RED)
    if flag:
        s.add(f'<path d="M{a + 10} {b - 24}V{b - 86}" stroke="{INK}" stroke-width="4"/><path d="M{a + 10} {b - 24}V{b - 86}" stroke="#b07a4c" stroke-width="2"/><path d="M{a + 11} {b - 85}h28l-7 8 7 8h-28z" fill="{r.choice((RED, "#f0e6be", "#eeb03c"))}" stroke="{INK}" stroke-width="1.8"/>')


def parade():
    s = crowd("Fifth Farewell, whom the raid bell calls", armchair(), guest)
    r = Random(3)
    s.add("".join(f'<path d="M{r.randint(40, 700)} {r.randint(10, 330)}l{r.randint(3, 6)} {r.randint(-3, 3)} {r.randint(-2, 3)} 4-5 1z" fill="{r.choice(("#ffc85a", "#f0e6be", "#e57a55", "#56988a"))}"/>' for _ in range(120)))
    return s


if __name__ == "__main__":
    road("The road to the house of a guild").save(IMG / "backgrounds/raid-road.svg")
    road("Nine Hundred Cows on the road to the house of a guild", lambda s, x, y, scale: s.put("animals/cow.svg", x, y - 58 * scale, scale)).save(IMG / "backgrounds/raid-cows.svg")
    road("Fifth Farewell's guard of honour on the road to the house of a guild", lambda s, x, y, scale: s.figure("heavy", "Move", 2, x, y, scale, RED)).save(IMG / "backgrounds/raid-parade.svg")
    strip().save(IMG / "backgrounds/raid-road-wide.svg")
    crowd("Nine Hundred Cows, whom the raid bell calls", bell_cow(), cow).save(IMG / "raids/cows.svg")
    parade().save(IMG / "raids/parade.svg")
    lines = ["sheet\twidth\theight\tfoot x\tfoot y\tanimation\trow\tframes\tper second\tact\tthen"]
    lines += ["\t".join(map(str, (name, *CROWD, FEET[0], FEET[1] + 22, "Stand", 0, 1, 1, "-", "loop"))) for name in ("cows", "parade")]
    write(IMG / "raids" / "frames.tsv", "\n".join(lines) + "\n")
