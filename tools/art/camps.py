"""The soldiers at a position of the campaign: three men and their banner, or a boss with his guards; and the flag
of a player who has won it. Run it to draw them into content/Img/camps, one sheet for each kind of troops."""
from math import pi, sin
from building import INK, n
from folders import IMG, write
from screen import Screen

FOE = "#8a7a9a"                                          # the enemies' colour, which belongs to no country
CELL, GROUND = (176, 140), (88, 124)
RAISED = 36                                              # height of a sprite's position above the ground on which it stands
FRAMES, RATE = 4, 5
KINDS = {"bows": "bow", "catapults": "catapult", "crossbows": "crossbow", "heavyfoot": "heavy", "riders": "horse", "spears": "spear", "swords": "sword", "wagons": "wagon"}
LARGE = {"catapult": .62, "wagon": .66, "horse": .74}


def shadow(s, x, y, rx, ry):
    s.add(f'<ellipse cx="{x}" cy="{y}" rx="{n(rx)}" ry="{n(ry)}" fill="#0b1517" opacity=".35"/>')


def banner(s, x, y, frame):
    """A grey banner without a sign."""
    k = 2.4 * sin(frame * 2 * pi / FRAMES)
    s.add(f'<path d="M{x} {y}v-84" stroke="#2a1a16" stroke-width="3"/><path d="M{x + 1} {y - 84}q12 {n(-4 - k)} 30 {n(2 + k)}l-6 10 6 11q-16 {n(-5 + k)}-30-1z" fill="#3f3540" stroke="{INK}" stroke-width="1.4"/><path d="M{x + 3} {y - 81}q11 {n(-3 - k)} 22 {n(k)}" stroke="#b8a8c0" stroke-opacity=".7" fill="none"/>')


def troop(kind):
    def draw(s, x, y, frame):
        if kind in LARGE:
            shadow(s, x, y - 3, 50, 14)
            banner(s, x + 44, y - 16, frame)
            s.figure(kind, "Stand", frame, x - 4, y, LARGE[kind] * 1.24, FOE)
            return
        shadow(s, x, y - 5, 44, 15)
        banner(s, x + 28, y - 12, frame)
        for dx, dy, size, ahead in ((-24, -13, .74, 1), (17, -15, .74, 2), (-2, 0, .94, 0)):
            s.figure(kind, "Stand", (frame + ahead) % FRAMES, x + dx, y + dy, size, FOE)
    return draw


def boss(s, x, y, frame):
    shadow(s, x, y - 3, 62, 17)
    s.figure("heavy", "Stand", (frame + 1) % FRAMES, x - 44, y - 12, .74, FOE)
    s.figure("heavy", "Stand", (frame + 2) % FRAMES, x + 46, y - 12, .74, FOE, True)
    s.figure("commander-horse", "Stand", frame, x, y, .92, FOE)


def won(s, x, y, frame):
    """The player's flag with a tick, and weapons that were left behind."""
    k = 3 * sin(frame * 2 * pi / FRAMES)
    shadow(s, x, y - 2, 34, 12)
    s.add(f'<path d="M{x - 34} {y + 2}l26-10" stroke="#7a4a2e" stroke-width="2.6"/><path d="M{x - 34} {y + 2}l-10 2 8-6z" fill="#a9b8bd" stroke="{INK}"/><path d="M{x - 16} {y + 3}q12-12 26 1q-12 6-26-1z" fill="#a8926c" stroke="{INK}" stroke-width="1.2"/>'
          f'<path d="M{x} {y - 4}v-78" stroke="#2a1a16" stroke-width="3.6"/><path d="M{x + 1} {y - 80}q20 {n(-7 - k)} 50 {n(2 + k)}l-9 14 9 16q-26 {n(-8 + k)}-50-2z" fill="currentColor" stroke="{INK}" stroke-width="1.8"/><path d="M{x + 4} {y - 77}q17 {n(-5 - k)} 38 {n(k)}" stroke="#fff" stroke-opacity=".55" fill="none" stroke-width="1.5"/>'
          f'<path d="M{x + 13} {n(y - 63 + k / 3)}l6 6 12-13" fill="none" stroke="{INK}" stroke-width="6.5"/><path d="M{x + 13} {n(y - 63 + k / 3)}l6 6 12-13" fill="none" stroke="#fff3da" stroke-width="3.4"/><circle cx="{x}" cy="{y - 84}" r="3.2" fill="#f2cf8c" stroke="{INK}"/>')


if __name__ == "__main__":
    (w, h), (x, y) = CELL, GROUND
    lines = ["sheet\twidth\theight\tfoot x\tfoot y\tanimation\trow\tframes\tper second\tact\tthen"]
    for name, camp in {**{name: troop(kind) for name, kind in KINDS.items()}, "boss": boss}.items():
        s = Screen(f"A position of the campaign: {name}", w * FRAMES, h * 2)
        for row, draw in enumerate((camp, won)):
            for frame in range(FRAMES):
                draw(s, frame * w + x, row * h + y, frame)
        s.save(IMG / "camps" / f"{name}.svg", cloth="#b40000")
        for animation, row in (("Stand", 0), ("IdleStand", 0), ("Lose", 1)):
            lines.append("\t".join(map(str, (name, w, h, x, y - RAISED, animation, row, FRAMES, RATE, "-", "loop"))))
    write(IMG / "camps" / "frames.tsv", "\n".join(lines) + "\n")
