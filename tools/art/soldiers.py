"""Who moves how: all soldiers, commanders and war engines, each written down in a few lines. Run it to draw the sheets into content/Img/figures.

Keys are poses at a frame, {frame: pose}; the frames between are worked out. Legs and arms have keys of their own, so that one lunge serves every weapon."""
from functools import cache
from math import cos, pi, sin
from figure import Sheet, between, catapult, horse, man, play, step, trace, wagon, walk
from folders import IMG, write

ROWS = {                                                 # frames, frames in a second, what follows
    "Stand": (4, 5, "loop"), "Move": (8, 12, "loop"), "Attack": (7, 12, "once"), "Shoot": (7, 10, "once"),
    "Hit": (3, 12, "once"), "Dead": (6, 12, "stay"), "Work": (6, 8, "loop")}


# --- what legs, hooves and wheels do ------------------------------------------------------
def feet(hip, near, far):
    return dict(hip=hip, near=near, far=far)


def hooves(mount, neck=0, fore=(0, 0), fore2=(-5, 0), hind=(-2, 0), hind2=(5, 0)):
    """Hooves stand on the ground where they stood at first: they do not move with the trunk."""
    x = mount[0]
    return {"mount": mount, "neck": (neck,), **{k: (q[0] - x, q[1]) for k, q in (("fore", fore), ("fore-far", fore2), ("hind", hind), ("hind-far", hind2))}}


def cart(x, y, tilt, wheel, *beam):
    return dict(cart=(x, y, tilt), wheel=(wheel,), **(dict(beam=beam) if beam else {}))


def gallop(t):
    t /= 8
    leg = {k: step(t + late, 13, 8, .42)[:2] for k, late in (("hind", 0), ("hind-far", .12), ("fore", .5), ("fore-far", .62))}
    return {"mount": (0, -3 + 2.2 * sin(2 * pi * (t + .1)), 6 * sin(2 * pi * (t + .42))), "neck": (-8 - 7 * sin(2 * pi * (t + .5)),), "body": (12 + 4 * sin(2 * pi * t), -6, 0), **leg}


def plod(t):
    t /= 8
    leg = {k: step(t + late, 8, 4, .62)[:2] for k, late in (("hind", 0), ("hind-far", .5), ("fore", .25), ("fore-far", .75))}
    return {"mount": (0, -1 + .6 * cos(4 * pi * t), 0), "neck": (3 * sin(4 * pi * t),), **leg, **cart(0, .5 * sin(4 * pi * t), .8 * sin(2 * pi * t), 135 * t)}


def push(t):
    s = sin(2 * pi * t / 8)
    return {**walk({**AFOOT["Stand"][0][0], **arms(0, 0, (12, -9, 0), (14, -10))}, 8, 4, 1, 0, 20)(t), **cart(0, .4 * abs(s), .6 * s, 135 * t / 8, 205 + s)}


def arms(lean, nod, tool, free=(11, -7), draw=(0, 0), breath=0):
    return dict(body=(lean, nod, breath), tool=tool, free=free, draw=draw)


FEET = dict(
    Stand={0: feet((0, 0), (-6, 0, 0), (6, 0, 0))},
    Lunge={1.2: feet((-5, -2), (-8, 0, 0), (3, 3, 16)), 2.1: feet((-5, -3), (-8, 0, 0), (4, 4, 18)), 3.2: feet((6, -4), (-10, 0, -25), (15, 0, 0)),
           4: feet((8, -6), (-10, 0, -30), (15, 0, 0)), 5: feet((7, -6), (-10, 0, -30), (15, 0, 0))},
    Hit={0: feet((-4, -1), (-6, 0, 0), (6, 0, 0)), 1: feet((-6, -2), (-7, 0, 0), (6, 3, 18))},
    Dead={0: feet((-4, -1), (-6, 0, 0), (6, 0, 0)), 1: feet((-7, -7), (-6, 0, 0), (6, 3, 20)), 2.2: feet((-10, -16), (-1, 1, 16), (9, 7, 40)),
          3: feet((-10, -20), (9, 6, 50), (12, 12, 66)), 4: feet((-10, -18.4), (10, 1, 56), (14, 2, 66)), 5: feet((-10, -20), (10, 0, 60), (14, 0, 72))},
    Work={0: feet((-3, 0), (-7, 0, 0), (6, 0, 0)), 1: feet((-4, -1), (-7, 0, 0), (6, 0, 6)), 2.2: feet((4, -6), (-8, 0, -8), (8, 0, 0)), 3.4: feet((4, -7), (-8, 0, -8), (8, 0, 0))})
HORSE = dict(
    Stand={0: hooves((0, 0, 0)), 2: hooves((0, 0, 0), -4)},
    Lunge={1.2: hooves((-5, -1, 16), 4, (2, 9), (-2, 14)), 2.1: hooves((-6, -1, 20), 6, (3, 12), (0, 18)), 3.2: hooves((8, -3, -5), -12, (16, 0), (10, 3)),
           4: hooves((10, -4, -6), -14, (14, 0), (10, 0)), 5: hooves((8, -3, -3), -8, (12, 0), (8, 0))},
    Hit={0: hooves((-4, 0, 8), 8), 1: hooves((-5, -1, 12), 12, (2, 5))},
    Dead={0: hooves((-4, 0, 8), 8), 1: hooves((-2, -9, -12), -6, (6, 0), (2, 0)), 2.2: hooves((0, -21, -10), -22, (10, 0), (6, 0), (-6, 0), (2, 0)),
          3: hooves((1, -27, -2), -50, (18, 2), (12, 0), (-14, 2), (-8, 0)), 4: hooves((1, -25.6, 0), -44, (19, 3), (14, 0), (-15, 3), (-8, 0)), 5: hooves((1, -27, 0), -52, (20, 0), (14, 0), (-16, 0), (-8, 0))},
    Work={0: hooves((0, 0, 0), -46)})
OX = dict(
    Stand={0: hooves((0, 0, 0)), 2: hooves((0, 0, 0), -5)},
    Lunge={1.2: hooves((-3, -2, 3), 6), 2.1: hooves((-4, -3, 4), 8), 3.2: hooves((8, -2, -6), -14, (14, 2), (6, 0)), 4.4: hooves((8, -3, -4), -10, (12, 0), (6, 0))},
    Hit={0: hooves((-3, 0, 5), 10), 1: hooves((-3, -1, 3), 4)},
    Dead={0: hooves((-3, 0, 5), 10), 1: hooves((-1, -8, -8), -4, (4, 0), (2, 0)), 2.2: hooves((0, -20, -6), -10, (8, 0), (6, 0), (-6, 0), (2, 0)),
          3: hooves((1, -27, 0), -14, (16, 0), (12, 0), (-14, 0), (-8, 0)), 4: hooves((1, -26, 0), -10, (16, 0), (12, 0), (-14, 0), (-8, 0)), 5: hooves((1, -27, 0), -14, (16, 0), (12, 0), (-14, 0), (-8, 0))},
    Work={0: hooves((0, 0, 0), -16), 3: hooves((0, 0, 0), -22)})
CART = dict(
    Stand={0: cart(0, 0, 0, 0)}, Work={0: cart(0, 0, 0, 0)},
    Lunge={1.2: cart(-4, 0, 2, -20), 2.1: cart(-5, 0, 2, -24), 3.2: cart(9, 2, -4, 44), 4.4: cart(9, 0, 1, 44)},
    Hit={0: cart(-4, 1, 5, -18), 1: cart(-5, 0, -2, -24)},
    Dead={0: cart(-4, 1, 5, -18), 1: cart(-4, 3, -6, -18), 2.2: cart(-3, -2, 8, -10), 3: cart(-2, -5, 13, -6), 4: cart(-2, -4, 11, -6), 5: cart(-2, -5, 13, -6)})
ENGINE = dict(
    Stand={0: cart(0, 0, 0, 0, 205)}, Work={0: cart(0, 0, 0, 0, 205)},
    Lunge={1.2: cart(-1, 0, 0, -4, 208), 2.1: cart(-1, 0, 0, -4, 210), 3: cart(1, 1, -4, 4, 112), 4: cart(3, 0, 6, 10, 30), 5: cart(3, 0, 0, 10, 42)},
    Hit={0: cart(-3, 1, 6, -14, 198), 1: cart(-4, 0, -3, -18, 208)},
    Dead={0: cart(-3, 1, 6, -14, 198), 1: cart(-3, 1, -8, -14, 170), 2.2: cart(-2, -2, 10, -10, 140), 3: cart(-2, -6, 17, -8, 186), 4: cart(-2, -5, 14, -8, 178), 5: cart(-2, -6, 17, -8, 188)})


def way(parts, stride, *tables):
    """A way to be on the field: who places the parts, how it goes forward, and its keys."""
    return dict(parts=parts, stride=stride, **{name: [table[name] for table in tables] for name in tables[0]})


AFOOT, MOUNTED, WAGON, CATAPULT = way(man, None, FEET), way(horse, gallop, HORSE), way(wagon, plod, OX, CART), way(catapult, push, FEET, ENGINE)

# --- what the arms do ------------------------------------------------------------------------
SLASH = {1.2: arms(-10, 6, (-4, 4, 135)), 2.1: arms(-12, 6, (-6, 4, 150)), 3.2: arms(18, -10, (14, -5, 8), (3, -13)), 4: arms(28, -14, (9, -16, -58), (0, -11)), 5: arms(28, -14, (7, -17, -64), (0, -11))}
STAB = {1.2: arms(-8, 4, (-11, -13, 5)), 2.1: arms(-10, 4, (-13, -13, 4)), 3: arms(22, -14, (10, -9, -3), (-2, -13)), 4.4: arms(24, -14, (11, -9, -3), (-2, -13)), 5: arms(20, -12, (6, -9, 0), (0, -13))}
CHOP = {1.2: arms(-14, 8, (-1, 7, 122)), 2.1: arms(-16, 8, (-4, 7, 138)), 3.2: arms(20, -14, (15, -4, 12)), 4: arms(32, -16, (11, -17, -36)), 5: arms(33, -16, (11, -18, -40))}
BUTT = {1.2: arms(-6, 4, (-4, -12, 40)), 2.1: arms(-8, 4, (-6, -12, 36)), 3.2: arms(18, -10, (11, -6, 150)), 4.4: arms(22, -10, (13, -8, 160))}
COUCH = {1.2: arms(-4, 4, (-6, -15, 12), (9, -14)), 2.1: arms(-8, 4, (-9, -15, 10), (9, -14)), 3: arms(26, -16, (10, -12, -12), (5, -14)), 4.4: arms(30, -18, (12, -12, -15), (5, -14)), 5: arms(20, -12, (8, -13, -6), (6, -14))}
THROW = {1.2: arms(-14, 6, (-10, 3, 16), (14, -2)), 2.1: arms(-18, 6, (-13, 3, 16), (14, -1)), 3.2: arms(16, -8, (15, 5, 8), (4, -12)), 4: arms(28, -12, (9, -14, -40), (0, -12)), 5: arms(26, -12, (7, -14, -40), (0, -12))}
DRAW = {.9: arms(0, 0, (13, -12, -20), (-8, -3)), 1.9: arms(-2, 4, (15, -6, -6), (4, -9), (7, 1)), 3: arms(-7, 4, (16, -2, 4), (2, -8), (17, 1)), 4: arms(-7, 4, (16, -2, 4), (2, -8), (18, 1)),
        4.9: arms(-2, 3, (17, -2, 2), (-10, -2)), 6: arms(0, 2, (16, -6, -18), (-5, -8))}
HIGH = {t: {**pose, "tool": (pose["tool"][0] - 2, pose["tool"][1] + 7, pose["tool"][2] + 20)} for t, pose in DRAW.items()}      # over the horse's head
SPAN = {1.2: arms(4, 8, (3, -4, 2)), 2.1: arms(4, 8, (3, -4, 1)), 3: arms(-6, 2, (1, -2, 14)), 4.5: arms(30, -8, (8, -19, -76)), 5.6: arms(14, -2, (7, -17, -72))}
DIG = {0: arms(-8, 0, (-1, 6, 110)), 1: arms(-12, 0, (-3, 6, 124)), 2.2: arms(30, -12, (13, -13, -14)), 3.4: arms(33, -12, (13, -16, -20))}
LEAD = {0: arms(2, 0, (11, 4, 60), (6, -17)), 1.5: arms(-4, 4, (4, 9, 96), (6, -17)), 3: arms(12, -4, (16, -3, 4), (4, -17)), 4.4: arms(12, -4, (16, -3, 2), (4, -17))}
FALL = {1: arms(-32, 8, (3, 2, 70), (9, 4)), 2.2: arms(-68, -14, (8, 8, 60), (6, 10)), 3: arms(-90, -4, (8, 3, 30), (0, 8)), 4: arms(-85, 0, (11, 0, 12), (-4, -2)), 5: arms(-90, -4, (10, -1.5, 4), (-4, -3))}
REACH = dict(sabre=25, glaive=44, blade=29)              # blades that leave a trace, and their length


def frames(look, tool, free, attack, shoot, way=AFOOT, melee={}, missile={}, spent=(9, 9, {}), firm=False, work=DIG, worker=dict(off=None, bow=None, tool="hoe", second=-9)):
    """All frames of a figure: its parts, how it holds tool and free hand at rest, the keys of its attack and its shot.

    melee, missile, worker: parts that change for an attack, a shot, for work; spent = (frame, frame, parts): what changes while the missile is gone; firm = it stands still to shoot."""
    x, y, angle = tool
    easy, deep = arms(4, 0, tool, free), arms(5, -1, (x, y - .5, angle - 3), (free[0], free[1] - .5), breath=.9)
    jolt = {0: arms(-14, 14, (x - 2, y + 3, angle + 16), (12, -4)), 1: arms(-18, 4, (x - 2, y + 5, angle + 24), (12, -2))}
    rest = [keys[0] for keys in way["Stand"]]
    stride = way["stride"] or walk({**rest[0], **easy})

    def show(name, legs, hands, change=lambda t: {}, blade=0):
        count, _, then = ROWS[name]
        loop = count if then == "loop" else 0

        def parts(t, now):
            return way["parts"]({k: v for keys in (*legs, hands) for k, v in between(keys, t, loop).items()}, now)
        return play(count, lambda t, now: parts(t, now) + (trace(parts, now, t, blade) if blade and t == 3 else []), lambda t: {**look, **change(t)}, loop)

    lunge = [{0: first, **keys, 7: first} for first, keys in zip(rest, way["Lunge"])]
    return {
        "Stand": show("Stand", way["Stand"], {0: easy, 2: deep}),
        "Move": play(8, lambda t, now: way["parts"]({**easy, **stride(t)}, now), lambda t: look, True, 3),
        "Attack": show("Attack", lunge, {0: easy, **attack, 7: easy}, lambda t: melee, 0 if melee else REACH.get(look["tool"], 0)),
        "Shoot": show("Shoot", [{0: first} for first in rest] if firm else lunge, {0: easy, **shoot, 7: easy}, lambda t: {**missile, **(spent[2] if spent[0] <= t < spent[1] else {})}),
        "Hit": show("Hit", [{**keys, 3: first} for first, keys in zip(rest, way["Hit"])], {**jolt, 3: easy}),
        "Dead": show("Dead", way["Dead"], {0: jolt[0], **FALL}),
        "Work": show("Work", way["Work"] if work is DIG else way["Stand"], work, lambda t: worker),
    }


# --- who there is ------------------------------------------------------------------------------
DART = dict(missile=dict(tool="dart", second=None), spent=(3.1, 7, dict(tool="")))
SLACK = dict(spent=(2.9, 6, dict(tool="slack")), firm=True)
LORD = dict(trunk="lord", skirt="-lord", leg="-lord", arm="-lord", guard="-lord", head="helm", plume="plume", cape="cape")
RALLY = dict(missile=dict(bow=1), firm=True, work=LEAD, worker={})
SOLDIERS = {
    "sword": lambda: frames(dict(trunk="vest", head="cone", plume="tassel", tool="sabre", off="round"), (5, -14, 40), (12, -11), SLASH, THROW, **DART),
    "spear": lambda: frames(dict(trunk="vest", head="brim", tool="spear", second=13), (-1, -16, 38), (12, -11), STAB, THROW, **DART),
    "bow": lambda: frames(dict(trunk="tunic", head="band", plume="tails", crest=(6, -8), back="quiver", bow=1, tool=""), (13, -11, -8), (4, -17), STAB, DRAW, melee=dict(bow=None, tool="knife", off="bow", slant=-80), firm=True),
    "crossbow": lambda: frames(dict(trunk="coat", skirt="-coat", head="cap", tool="crossbow", second=7), (4, -13, 15), (12, -11), BUTT, SPAN, **SLACK),
    "horse": lambda: frames(dict(trunk="vest", head="fur", plume="tassel", tool="lance", ride="saddle"), (6, -14, 34), (9, -14), COUCH, HIGH, MOUNTED, **RALLY),
    "heavy": lambda: frames(dict(trunk="mail", skirt="-mail", leg="-steel", arm="-steel", guard="-steel", head="mask", plume="tassel", tool="glaive", second=-11), (8, -12, 72), (12, -11), CHOP, THROW, **DART),
    "wagon": lambda: frames(dict(trunk="coat", head="cap", tool="spear", second=13), (-1, -13, 40), (12, -11), STAB, SPAN, WAGON, missile=dict(tool="crossbow", second=7), worker=dict(tool="sack", second=None), **SLACK),
    "catapult": lambda: frames(dict(trunk="tunic", head="straw", tool="mallet", second=-8, load=1), (6, -15, 64), (12, -11), CHOP, CHOP, CATAPULT, spent=(2.6, 7, dict(load=0)), worker={}),
    "commander": lambda: frames(dict(tool="blade", **LORD), (6, -15, 34), (4, -19), SLASH, DRAW, **RALLY),
    "commander-horse": lambda: frames(dict(tool="glaive", ride="barding", mount="-pale", **LORD), (6, -14, 52), (8, -15), SLASH, HIGH, MOUNTED, **RALLY),
}
CELLS = {"wagon": (192, 112, 92, 104), "catapult": (192, 128, 96, 118), "horse": (152, 128, 84, 118), "commander-horse": (152, 128, 84, 118)}
FOOT = (112, 96, 66, 88)                                 # width and height of a cell, and where in it the figure stands
ACTS = {"sword": 4, "spear": 4, "heavy": 4, "crossbow": 3, "wagon": 3, "catapult": 3}        # the frame of a shot at which the missile leaves, else 5


@cache
def made(name):
    """All frames of a figure, for pictures that show single ones: see Screen.figure."""
    return SOLDIERS[name]()


if __name__ == "__main__":
    lines = ["sheet\twidth\theight\tfoot x\tfoot y\tanimation\trow\tframes\tper second\tact\tthen"]
    for name in SOLDIERS:
        cell = CELLS.get(name, FOOT)
        write(IMG / "figures" / f"{name}.svg", Sheet().svg(name.replace("-", " on ").capitalize(), made(name).values(), cell[:2], cell[2:]))
        for row, (animation, (count, rate, then)) in enumerate(ROWS.items()):
            act = {"Attack": 3, "Shoot": ACTS.get(name, 5)}.get(animation, "-")
            lines.append("\t".join(map(str, (name, *cell, animation, row, count, rate, act, then))))
    write(IMG / "figures" / "frames.tsv", "\n".join(lines) + "\n")
