"""All soldiers, commanders and war engines with their movements. Run it to draw the sheets into content/Img/figures.

A movement is given as key poses, {time: pose}, between which the program interpolates. Legs and arms have separate keys, so that one lunge serves
every weapon. PACE has the times at which the frames are taken, which gives a movement its rhythm.
"""
from functools import cache
from math import cos, pi, sin
from figure import Sheet, between, catapult, horse, man, play, step, trace, wagon, walk
from folders import IMG, write

ROWS = {                                                 # frames, frames in a second, what follows
    "Stand": (4, 5, "loop"), "Guard": (4, 12, "stay"), "Move": (8, 12, "loop"), "Attack": (8, 12, "once"), "Shoot": (8, 10, "once"), "Signal": (8, 10, "once"), "Charge": (8, 12, "loop"),
    "Hit": (4, 12, "once"), "Avoid": (4, 8, "once"), "Dead": (6, 12, "stay"), "Work": (6, 8, "loop")}
SHEET = (("Stand", "Guard"), ("Move",), ("Attack",), ("Shoot",), ("Signal",), ("Charge",), ("Hit", "Avoid"), ("Dead",), ("Work",))      # animations that share a row of eight frames
PACE = {"Attack": (.7, 1.5, 2.1, 3.1, 3.9, 4.4, 5.2, 6.2), "Signal": (.6, 1.5, 2.4, 3.4, 4.4, 5.1, 5.9, 7)}
LOOSE = dict(draw=(.5, 1.2, 2, 2.8, 3.6, 4.9, 5.3, 6.2), throw=(.5, 1.1, 1.6, 2, 2.15, 3.2, 4, 5.6), pull=(.4, .9, 1.4, 2, 2.4, 2.95, 3.8, 5.2))          # the missile leaves in the sixth frame
CLIPS = {                                                # names that the game uses: animation, first frame, frames, frames in a second, what follows; "battle/..." replaces a clip on the stage of a battle
    "Stand_01": ("Stand", 0, 4, 5, "loop"), "Move_01": ("Move", 0, 8, 12, "loop"), "battle/Move_01": ("Charge", 0, 8, 12, "loop"), "MeleeAtkCast_01": ("Attack", 0, 3, 12, "stay"), "MeleeAtkAct_01": ("Attack", 3, 5, 10, "once"),
    "MeleeAtkInst_01": ("Attack", 0, 8, 12, "once"), "SplashAtkInst_01": ("Charge", 0, 8, 12, "loop"), "RangeAtkCast_01": ("Shoot", 0, 5, 9, "stay"), "RangeAtkAct_01": ("Shoot", 5, 3, 8, "once"),
    "TacticAtkCast_01": ("Signal", 0, 5, 9, "sway"), "TacticAtkAct_01": ("Signal", 5, 3, 7, "once"), "Damage_01": ("Hit", 0, 4, 10, "once"), "battle/Damage_01": ("Hit", 0, 4, 10, "stay"), "Guard_01": ("Guard", 0, 4, 12, "stay"),
    "Avoid_01": ("Avoid", 0, 4, 8, "once"), "Dead_01": ("Dead", 0, 6, 12, "stay"), "Work_01": ("Work", 0, 6, 8, "loop")}


def feet(hip, near, far):
    return dict(hip=hip, near=near, far=far)


def hooves(mount, neck=0, fore=(0, 0), fore2=(-5, 0), hind=(-2, 0), hind2=(5, 0)):
    """Poses of an animal. The hooves keep their places on the ground when the trunk moves."""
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


def dash(base):
    """A run with the weapon ready, in which both feet leave the ground."""
    def at(frame):
        t = frame / 8
        x, y, angle = base["tool"]
        beat = sin(4 * pi * (t + .06))
        return {**base, "hip": (2, -2.5 + 2.6 * beat), "body": (24 + 2 * beat, -14, 0), "near": step(t, 17, 13, .36), "far": step(t + .5, 17, 13, .36), "tool": (x + beat, y + 1.2 * beat, angle + 4 * beat), "free": (base["free"][0] + 4 * sin(2 * pi * t), base["free"][1] + beat)}
    return at


def push(t):
    s = sin(2 * pi * t / 8)
    return {**walk({**AFOOT["Stand"][0][0], **arms(0, 0, (12, -9, 0), (14, -10))}, 8, 4, 1, 0, 20)(t), **cart(0, .4 * abs(s), .6 * s, 135 * t / 8, 205 + s)}


def arms(lean, nod, tool, free=(11, -7), draw=(0, 0), breath=0):
    return dict(body=(lean, nod, breath), tool=tool, free=free, draw=draw)


FEET = dict(
    Stand={0: feet((0, 0), (-6, 0, 0), (6, 0, 0))},
    Lunge={1.2: feet((-5, -2), (-8, 0, 0), (3, 3, 16)), 2.1: feet((-5, -3), (-8, 0, 0), (4, 4, 18)), 3.2: feet((6, -4), (-10, 0, -25), (15, 0, 0)),
           4: feet((8, -6), (-10, 0, -30), (15, 0, 0)), 5: feet((7, -6), (-10, 0, -30), (15, 0, 0))},
    Hit={0: feet((-5, -1), (-7, 0, 0), (6, 2, 14)), 1: feet((-9, -3), (-12, 0, -14), (4, 5, 30)), 2: feet((-7, -7), (-13, 0, -20), (5, 0, 0)), 3: feet((-4, -6), (-11, 0, -12), (6, 0, 0))},
    Guard={0: feet((0, -3), (-8, 0, 0), (8, 0, 0)), 1: feet((-5, -6), (-12, 0, -18), (8, 0, 0)), 2: feet((-4, -6), (-12, 0, -16), (8, 0, 0)), 3: feet((-1, -5), (-11, 0, -12), (9, 0, 0))},
    Avoid={0: feet((-1, -9), (-6, 0, 0), (6, 0, -10)), 1: feet((-5, 6), (-9, 10, -26), (5, 13, 26)), 2: feet((-6, 3), (-13, 3, -20), (1, 8, 20)), 3: feet((-3, -9), (-12, 0, -12), (6, 0, 0))},
    Signal={.8: feet((-1, -5), (-6, 0, 0), (6, 0, 0)), 2.4: feet((-1, 1), (-6, 0, -8), (6, 0, 0)), 4.4: feet((-1, 0), (-6, 0, 0), (6, 0, 0)), 5.1: feet((5, -3), (-9, 0, -18), (12, 0, 0)), 6: feet((6, -4), (-9, 0, -20), (12, 0, 0))},
    Dead={0: feet((-4, -1), (-6, 0, 0), (6, 0, 0)), 1: feet((-5, -7), (-5, 0, 0), (7, 3, 20)), 2.2: feet((-4, -16), (5, 1, 16), (15, 7, 40)),
          3: feet((-4, -20), (15, 6, 50), (18, 12, 66)), 4: feet((-4, -18.4), (16, 1, 56), (20, 2, 66)), 5: feet((-4, -20), (16, 0, 60), (20, 0, 72))},
    Work={0: feet((-3, 0), (-7, 0, 0), (6, 0, 0)), 1: feet((-4, -1), (-7, 0, 0), (6, 0, 6)), 2.2: feet((4, -6), (-8, 0, -8), (8, 0, 0)), 3.4: feet((4, -7), (-8, 0, -8), (8, 0, 0))})
HORSE = dict(
    Stand={0: hooves((0, 0, 0)), 2: hooves((0, 0, 0), -4)},
    Lunge={1.2: hooves((-5, -1, 16), 4, (2, 9), (-2, 14)), 2.1: hooves((-6, -1, 20), 6, (3, 12), (0, 18)), 3.2: hooves((8, -3, -5), -12, (16, 0), (10, 3)),
           4: hooves((10, -4, -6), -14, (14, 0), (10, 0)), 5: hooves((8, -3, -3), -8, (12, 0), (8, 0))},
    Hit={0: hooves((-4, 0, 9), 10, (1, 4)), 1: hooves((-8, 0, 17), 18, (3, 12), (-2, 9)), 2: hooves((-7, -3, 3), 2, (2, 0)), 3: hooves((-4, -2, 0), -6)},
    Guard={0: hooves((-2, -2, 2), 6), 1: hooves((-6, -4, 7), 14), 2: hooves((-5, -4, 5), 10), 3: hooves((-3, -2, 2), 4)},
    Avoid={0: hooves((-1, -5, -3), -4), 1: hooves((-5, 5, 18), 10, (6, 16), (1, 20), (-2, 4), (3, 6)), 2: hooves((-5, 4, -4), -6, (4, 6), (-1, 9), (-4, 8), (2, 10)), 3: hooves((-2, -5, -4), -10)},
    Signal={.8: hooves((-1, -2, 0), -8), 2.4: hooves((-3, 1, 15), 10, (4, 12), (0, 17)), 3.4: hooves((-3, 1, 16), 12, (6, 9), (-2, 15)), 4.4: hooves((-3, 1, 14), 8, (3, 13), (1, 12)), 5.1: hooves((3, -2, -3), -8, (6, 0), (0, 0)), 6: hooves((3, -2, -2), -12, (5, 0), (0, 0))},
    Dead={0: hooves((-4, 0, 8), 8), 1: hooves((-2, -9, -12), -6, (6, 0), (2, 0)), 2.2: hooves((0, -21, -10), -22, (10, 0), (6, 0), (-6, 0), (2, 0)),
          3: hooves((1, -27, -2), -50, (18, 2), (12, 0), (-14, 2), (-8, 0)), 4: hooves((1, -25.6, 0), -44, (19, 3), (14, 0), (-15, 3), (-8, 0)), 5: hooves((1, -27, 0), -52, (20, 0), (14, 0), (-16, 0), (-8, 0))},
    Work={0: hooves((0, 0, 0), -46)})
OX = dict(
    Stand={0: hooves((0, 0, 0)), 2: hooves((0, 0, 0), -5)},
    Lunge={1.2: hooves((-3, -2, 3), 6), 2.1: hooves((-4, -3, 4), 8), 3.2: hooves((8, -2, -6), -14, (14, 2), (6, 0)), 4.4: hooves((8, -3, -4), -10, (12, 0), (6, 0))},
    Hit={0: hooves((-3, 0, 5), 10), 1: hooves((-5, -1, 6), 14), 2: hooves((-4, -2, 1), 4), 3: hooves((-2, -1, 0), 0)},
    Guard={0: hooves((-1, -2, 1), -4), 1: hooves((-3, -3, 3), -8), 3: hooves((-2, -2, 1), -6)},
    Avoid={0: hooves((0, -2, 0), 2), 1: hooves((-4, 0, 5), 14, (3, 5)), 2: hooves((-5, -1, 2), 8), 3: hooves((-2, -2, 0), 0)},
    Dead={0: hooves((-3, 0, 5), 10), 1: hooves((-1, -8, -8), -4, (4, 0), (2, 0)), 2.2: hooves((0, -20, -6), -10, (8, 0), (6, 0), (-6, 0), (2, 0)),
          3: hooves((1, -27, 0), -14, (16, 0), (12, 0), (-14, 0), (-8, 0)), 4: hooves((1, -26, 0), -10, (16, 0), (12, 0), (-14, 0), (-8, 0)), 5: hooves((1, -27, 0), -14, (16, 0), (12, 0), (-14, 0), (-8, 0))},
    Work={0: hooves((0, 0, 0), -16), 3: hooves((0, 0, 0), -22)})
CART = dict(
    Stand={0: cart(0, 0, 0, 0)}, Work={0: cart(0, 0, 0, 0)},
    Lunge={1.2: cart(-4, 0, 2, -20), 2.1: cart(-5, 0, 2, -24), 3.2: cart(9, 2, -4, 44), 4.4: cart(9, 0, 1, 44)},
    Hit={0: cart(-4, 1, 5, -18), 1: cart(-7, 2, 7, -30), 2: cart(-6, 0, -3, -26), 3: cart(-4, 0, 0, -18)},
    Guard={0: cart(-1, 0, 1, -4), 1: cart(-4, 1, 5, -18), 3: cart(-3, 0, 0, -14)},
    Avoid={0: cart(0, 0, -2, 0), 1: cart(-6, 2, 7, -40), 2: cart(-8, 1, -4, -70), 3: cart(-5, 0, 1, -80)},
    Dead={0: cart(-4, 1, 5, -18), 1: cart(-4, 3, -6, -18), 2.2: cart(-3, -2, 8, -10), 3: cart(-2, -5, 13, -6), 4: cart(-2, -4, 11, -6), 5: cart(-2, -5, 13, -6)})
ENGINE = dict(
    Stand={0: cart(0, 0, 0, 0, 205)}, Work={0: cart(0, 0, 0, 0, 205)},
    Lunge={1.2: cart(-1, 0, 0, -4, 208), 2.1: cart(-1, 0, 0, -4, 210), 3: cart(1, 1, -4, 4, 112), 4: cart(3, 0, 6, 10, 30), 5: cart(3, 0, 0, 10, 42)},
    Hit={0: cart(-3, 1, 6, -14, 198), 1: cart(-6, 2, 8, -26, 190), 2: cart(-5, 0, -4, -22, 212), 3: cart(-3, 0, 0, -14, 205)},
    Guard={0: cart(-1, 0, 1, -4, 205), 1: cart(-3, 1, 5, -14, 200), 3: cart(-2, 0, 0, -10, 205)},
    Avoid={0: cart(0, 0, -2, 0, 207), 1: cart(-6, 2, 7, -36, 196), 2: cart(-8, 1, -4, -60, 212), 3: cart(-5, 0, 1, -70, 205)},
    Dead={0: cart(-3, 1, 6, -14, 198), 1: cart(-3, 1, -8, -14, 170), 2.2: cart(-2, -2, 10, -10, 140), 3: cart(-2, -6, 17, -8, 186), 4: cart(-2, -5, 14, -8, 178), 5: cart(-2, -6, 17, -8, 188)})


def way(parts, stride, *tables):
    """How a kind of figure moves: the function that places its parts, its walk, and its key poses."""
    return dict(parts=parts, stride=stride, **{name: [table[name] for table in tables] for name in tables[0] if all(name in table for table in tables)})


AFOOT, MOUNTED, WAGON, CATAPULT = way(man, None, FEET), way(horse, gallop, HORSE), way(wagon, plod, OX, CART), way(catapult, push, FEET, ENGINE)

# Key poses of the arms.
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
LEAD = {0: arms(2, 0, (11, 4, 60), (6, -17)), 1.5: arms(-4, 4, (4, 3, 96), (6, -17)), 3: arms(12, -4, (16, -3, 4), (4, -17)), 4.4: arms(12, -4, (16, -3, 2), (4, -17))}
FALL = {1: arms(-32, 8, (3, 2, 70), (9, 4)), 2.2: arms(-68, -14, (8, 8, 60), (6, 10)), 3: arms(-90, -4, (8, 3, 30), (0, 8)), 4: arms(-85, 0, (11, 0, 12), (-4, -2)), 5: arms(-90, -4, (10, -1.5, 4), (-4, -3))}
WARD = {0: arms(8, -6, (2, -12, 44), (14, -5)), 1: arms(-10, -8, (-3, -12, 50), (11, -1)), 2: arms(-6, -10, (-3, -12, 46), (12, -2)), 3: arms(4, -8, (-1, -13, 42), (13, -3))}        # with a shield
PARRY = {0: arms(6, -4, (11, -8, 84), (13, -6)), 1: arms(-10, -8, (7, -8, 104), (11, -4)), 2: arms(-7, -8, (8, -8, 100), (12, -5)), 3: arms(2, -6, (10, -9, 94), (12, -6))}               # with an upright weapon
RAISE = {.8: arms(10, -8, (9, -13, 58), (12, -12)), 2.4: arms(-8, 10, (5, 9, 98), (13, -3)), 3.4: arms(-9, 12, (2, 10, 112), (13, -2)), 4.4: arms(-6, 10, (7, 8, 84), (13, -4)),
         5.1: arms(18, -8, (16, -3, 6), (2, -14)), 6: arms(22, -10, (16, -5, -8), (0, -13))}                                                                                       # up, a sign, and forward
LEAP = {0: arms(18, -4, (6, -17, 30), (12, -14)), 1: arms(-14, -6, (4, -8, 66), (14, 0)), 2: arms(-6, -8, (6, -10, 60), (14, -4)), 3: arms(20, -12, (6, -15, 34), (12, -11))}
REACH = dict(sabre=25, glaive=44, blade=29, pick=33)              # blades that leave a trace, and their length
POINT = dict(spear=43, lance=50)                         # points that leave a trace, and their length


def frames(look, tool, free, attack, shoot, way=AFOOT, melee={}, missile={}, spent=(9, 9, {}), firm=False, work=DIG, worker=dict(off=None, bow=None, tool="hoe", second=-9), loose="throw", ward=PARRY):
    """All frames of a figure: its parts, the positions of tool and free hand at rest, the key poses of its attack and its shot.

    melee, missile, worker: parts that change for an attack, a shot, for work; spent = (time, time, parts): changes while the missile is gone;
    firm = it stands still to shoot; loose: how it shoots, see LOOSE; ward: how it guards itself.
    """
    x, y, angle = tool
    easy, deep = arms(4, 0, tool, free), arms(5, -1, (x, y - .5, angle - 3), (free[0], free[1] - .5), breath=.9)
    jolt = {0: arms(-16, 14, (x - 2, y + 3, angle + 18), (12, -4)), 1: arms(-28, 10, (x - 1, y + 8, angle + 34), (14, 2)), 2: arms(10, -10, (x - 3, y + 1, angle + 8), (13, -6)), 3: arms(16, -10, (x - 2, y - .5, angle), (12, -9))}
    rest = [keys[0] for keys in way["Stand"]]
    stride = way["stride"] or walk({**rest[0], **easy})
    lunge = [{0: first, **keys, 8: first} for first, keys in zip(rest, way["Lunge"])]

    def show(name, legs, hands, change=lambda t: {}, blade=None, pace=None):
        count, _, then = ROWS[name]
        loop = count if then == "loop" else 0

        def when(t):
            i = min(int(t), count - 2) if pace else 0
            return pace[i] + (pace[i + 1] - pace[i]) * (t - i) if pace else t

        def parts(t, now):
            return way["parts"]({k: v for keys in (*legs, hands) for k, v in between(keys, when(t), loop).items()}, now)
        return play(count, lambda t, now: parts(t, now) + (trace(parts, now, t, *blade) if blade and t == 3 else []), lambda t: {**look, **change(when(t))}, loop)

    weapon = {**look, **melee}["tool"]
    blade = (REACH[weapon], False) if weapon in REACH else (POINT[weapon], True) if weapon in POINT else None
    high = {t: {**pose, "tool": (pose["tool"][0] - 8 * (t > 5), pose["tool"][1] - 12 * (t < 5), pose["tool"][2])} for t, pose in RAISE.items()} if blade and blade[0] > 40 else RAISE
    signal = show("Shoot", lunge, {0: easy, **shoot, 8: easy}, lambda t: {**missile, **(spent[2] if spent[0] <= t < spent[1] else {})}, pace=LOOSE[loose]) if way in (WAGON, CATAPULT) else \
        show("Signal", [{0: first, **keys, 8: first} for first, keys in zip(rest, way["Signal"])], {0: easy, **high, 8: easy}, pace=PACE["Signal"])          # engines shoot when others give a signal
    storm = {**easy, **attack[min(attack)]}
    run = way["stride"] or dash({**rest[0], **storm})
    return {
        "Stand": show("Stand", way["Stand"], {0: easy, 2: deep}),
        "Guard": show("Guard", way["Guard"], ward),
        "Move": play(8, lambda t, now: way["parts"]({**easy, **stride(t)}, now), lambda t: look, True, 3),
        "Attack": show("Attack", lunge, {0: easy, **attack, 8: easy}, lambda t: {**melee, **(spent[2] if "load" in spent[2] and t >= spent[0] else {})}, blade, PACE["Attack"]),
        "Shoot": show("Shoot", [{0: first} for first in rest] if firm else lunge, {0: easy, **shoot, 8: easy}, lambda t: {**missile, **(spent[2] if spent[0] <= t < spent[1] else {})}, pace=LOOSE[loose]),
        "Signal": signal,
        "Charge": play(8, lambda t, now: way["parts"]({**storm, **run(t), **(dict(tool=storm["tool"], body=(20, -12, 0)) if way["stride"] else {})}, now), lambda t: {**look, **melee}, True, 6),
        "Hit": show("Hit", way["Hit"], jolt),
        "Avoid": show("Avoid", way["Avoid"], LEAP),
        "Dead": show("Dead", way["Dead"], {0: jolt[0], **FALL}),
        "Work": show("Work", way["Work"] if work is DIG else way["Stand"], work, lambda t: worker),
    }


DART = dict(missile=dict(tool="dart", second=None), spent=(3.3, 9, dict(tool="")))
SLACK = dict(spent=(2.9, 9, dict(tool="slack")), firm=True, loose="pull")
LORD = dict(trunk="lord", skirt="-lord", leg="-lord", arm="-lord", guard="-lord", head="helm", plume="plume", cape="cape")
RALLY = dict(missile=dict(bow=1), firm=True, work=LEAD, worker={}, loose="draw")
SOLDIERS = {
    "sword": lambda: frames(dict(trunk="vest", head="cone", plume="tassel", tool="sabre", off="round"), (5, -14, 40), (12, -11), SLASH, THROW, ward=WARD, **DART),
    "spear": lambda: frames(dict(trunk="vest", head="brim", tool="spear", second=13), (-1, -16, 38), (12, -11), STAB, THROW, **DART),
    "bow": lambda: frames(dict(trunk="tunic", head="band", plume="tails", crest=(6, -8), back="quiver", bow=1, tool=""), (13, -11, -8), (4, -17), STAB, DRAW, melee=dict(bow=None, tool="knife", off="bow", slant=-80), firm=True, loose="draw"),
    "crossbow": lambda: frames(dict(trunk="coat", skirt="-coat", head="cap", tool="crossbow", second=7), (4, -13, 15), (12, -11), BUTT, SPAN, **SLACK),
    "horse": lambda: frames(dict(trunk="vest", head="fur", plume="tassel", tool="lance", ride="saddle"), (6, -14, 34), (9, -14), COUCH, HIGH, MOUNTED, **RALLY),
    "heavy": lambda: frames(dict(trunk="mail", skirt="-mail", leg="-steel", arm="-steel", guard="-steel", head="mask", plume="tassel", tool="glaive", second=-11), (8, -12, 72), (12, -11), CHOP, THROW, **DART),
    "foreman": lambda: frames(dict(trunk="mail", skirt="-mail", leg="-lord", arm="-lord", guard="-steel", head="brim", cape="cape", tool="pick", second=-11), (8, -12, 64), (12, -11), CHOP, THROW, worker=dict(tool="pick", second=-11), **DART),
    "wagon": lambda: frames(dict(trunk="coat", head="cap", tool="spear", second=13), (-1, -13, 40), (12, -11), STAB, SPAN, WAGON, missile=dict(tool="crossbow", second=7), worker=dict(tool="sack", second=None), **SLACK),
    "catapult": lambda: frames(dict(trunk="tunic", head="straw", tool="mallet", second=-8, load=1), (6, -15, 64), (12, -11), CHOP, CHOP, CATAPULT, spent=(2.6, 9, dict(load=0)), worker={}, loose="pull"),
    "commander": lambda: frames(dict(tool="blade", **LORD), (6, -15, 34), (4, -19), SLASH, DRAW, **RALLY),
    "commander-horse": lambda: frames(dict(tool="glaive", ride="barding", mount="-pale", **LORD), (6, -14, 52), (8, -15), SLASH, HIGH, MOUNTED, **RALLY),
}
CELLS = {"spear": (112, 98, 70, 88), "heavy": (124, 100, 72, 89), "foreman": (124, 100, 72, 89), "commander": (116, 108, 66, 90), "wagon": (192, 112, 92, 104), "catapult": (192, 128, 96, 112), "horse": (152, 128, 84, 118), "commander-horse": (152, 128, 84, 118)}
FOOT = (112, 98, 66, 88)                                 # width and height of a cell, and the position of the figure in it


@cache
def made(name):
    """All frames of a figure, for pictures that show single ones: see Screen.figure."""
    return SOLDIERS[name]()


if __name__ == "__main__":
    lines = ["sheet\twidth\theight\tfoot x\tfoot y\tanimation\trow\tframes\tper second\tact\tthen\tfirst"]
    for name in SOLDIERS:
        cell = CELLS.get(name, FOOT)
        write(IMG / "figures" / f"{name}.svg", Sheet().svg(name.replace("-", " on ").capitalize(), [[f for part in row for f in made(name)[part]] for row in SHEET], cell[:2], cell[2:]))
        for animation, (count, rate, then) in ROWS.items():
            row = next(i for i, parts in enumerate(SHEET) if animation in parts)
            first = sum(ROWS[part][0] for part in SHEET[row][:SHEET[row].index(animation)])
            lines.append("\t".join(map(str, (name, *cell, animation, row, count, rate, {"Attack": 3, "Shoot": 5, "Signal": 5}.get(animation, "-"), then, first))))
    write(IMG / "figures" / "frames.tsv", "\n".join(lines) + "\n")
    write(IMG / "figures" / "animations.tsv", "\n".join(["name\tanimation\tfirst\tframes\tper second\tthen", *("\t".join(map(str, (clip, *parts))) for clip, parts in CLIPS.items())]) + "\n")
