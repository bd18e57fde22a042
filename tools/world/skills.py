"""Skills, talents and their effects.

Owns AEProperty, AE_Commander (with the effects of circles and formations, see people.py and camp.py), Skill_Active,
Skill_Passive, Skill_GetActive, Skill_LearnActive. Lists: skills.tsv, talents.tsv, fields.tsv.
"""

from tables import read_list

LEVELS = range(1, 6)

TALENTS = {talent["name"]: talent for talent in read_list("talents")}
FIELDS = {field["column"]: field for field in read_list("fields")}

# shape -> who can be aimed at, how the attack is animated, whether a missile flies
SHAPES = {
    "self": (1, 1, 0),
    "comrade": (6, 10, 0),
    "other comrade": (8, 10, 0),
    "side": (7, 11, 0),
    "near": (2, 20, 0),
    "near row": (3, 21, 0),
    "near column": (4, 22, 0),
    "near all": (5, 23, 0),
    "shot": (2, 30, 1),
    "shot row": (3, 31, 1),
    "shot column": (4, 32, 1),
    "shot all": (5, 33, 1),
}

# The pictures of a skill when it starts and when it hits, for those that throw something other than arrows, stones or orders.
SENT = {
    "Slow Fire": ("Shot/Pot_01", "Hit/Fire_01"), "Fire Pots": ("Shot/Pot_01", "Hit/Fire_01"), "Hot Stones": ("Shot/Stone_01", "Hit/Fire_01"),
    "Smoke Pot": ("Shot/Pot_01", "Hit/Smoke_01"), "Thick Smoke": ("Shot/Pot_01", "Hit/Smoke_01"), "Open Sluice": ("Shot/Ruse_01", "Hit/Water_01"),
    "Kind Words": ("Shot/Ruse_01", "Hit/Ruse_01"), "Toll Chain": ("Shot/Ruse_01", "Hit/Ruse_01"), "Borrowed Flag": ("Shot/Ruse_01", "Hit/Ruse_01"),
}
WARDS = {"PER_PDEF", "PER_TDEF", "GRD", "PDOD", "TDOD"}

# The strength of a skill that hits several enemies, on each of them, as a part of a full attack.
SHARES = {"row": 0.6, "column": 0.5, "all": 0.25}

# Ground and weather are effects on both sides. Forest and rain spoil the aim of shots, mountains
# and walls help those who defend them, and in marsh and water all troops but archers are slower.
GROUND = {
    90002: ("Forest", "Trees are in the way of every shot.", {"HIT": -60}),
    90003: ("Mountains", "Those who stand higher aim better.", {"HIT": 60}),
    90004: ("Marsh", "It keeps one boot in three.", {"SPD": -8}),
    90005: ("River", "Cold, deep, and in nobody's favour.", {"SPD": -8}),
    90010: ("Fortress", "You stand better behind a wall.", {"PER_PDEF": 10}),
    90020: ("Rain", "Wet strings shoot badly.", {"HIT": -60}),
}

WITHDRAW = 2

MOVES_BY_TROOPS = {"Spears": 1, "Swords": 2, "Heavy foot": 3, "Riders": 4, "Bows": 5, "Crossbows": 6, "Catapults": 7, "Wagons": 8}


def figure(column, value):
    """A value as players read it: +12%, −1.5%, +40."""
    unit = FIELDS[column]["unit"]
    number = f"{abs(value) / 10:g}" if unit == "thousandth" else str(abs(value))
    return f"{'−' if value < 0 else '+'}{number}{'' if unit == 'number' else '%'}"


def wording(values):
    """'Speed −12, Aim −3%' for a row of effects; each name once."""
    parts = [f"Troops −{-v}% a round" if c == "PER_FORCE" else f"{FIELDS[c]['name']} {figure(c, v)}" for c, v in values.items() if c != "CLEAR"]
    return ", ".join(dict.fromkeys(parts))


def add_effect(world, key, name, text, values, rounds=0, kind=0, skill=0, icon=None, mark=0, stays=False):
    """A row of AE_Commander: values that rise or fall for some rounds (0: for this attack, or as long as the cause lasts)."""
    first = next((c for c in values if c in FIELDS), None)
    bad = stays or all(v < 0 for v in values.values()) if values else False
    world["AE_Commander"].add(
        key, CAE_NAME=name, CAE_DESC=text, CAE_ICON=f"CompulsoryImg/AE/{icon or (FIELDS[first]['icon'] if first else 'BUFF_TACTICS')}",
        CAE_USE_TURN=rounds, CAE_SHOW_ICON=1, CAE_BUFF_TYPE=int(bad), CAE_TYPE=kind,
        CAE_BUFF_DIVD=mark, CAE_CMD_SET_PSKILLID=skill, **{f"CAE_{column}": value for column, value in values.items()})


def parse_effect(text, level):
    """'SPD:-12:-2;HIT:40' at level 3 -> {'SPD': -16, 'HIT': 48}. A value without a step grows by a tenth with each level."""
    values = {}
    for part in text.split(";"):
        column, first, *step = part.split(":")
        values[column] = int(first) + int(step[0]) * (level - 1) if step else helped(int(first), level)
    return values


def helped(value, level):
    """A value that grows by a tenth with each level."""
    return round(value * (9 + level) / 10)


def blow(skill, level):
    """The strength of an attack in percent of a normal one. "full" means that it follows from the cost in points, the reach and other effects."""
    if skill["strike"] != "full":
        return int(skill["strike"]) * (19 + level) // 20
    breach = 0 if skill["effect"] == "-" else parse_effect(skill["effect"], 1).get("PPASS", 0)
    share = SHARES.get(skill["shape"].split()[-1], 1) * (1 - breach / 1000) * (1 - grown(skill["critical"], 1) / 2000)
    if skill["name"] == "Double Nock":
        share /= 2
    return round((70 + 30 * int(skill["points"])) * share * (19 + level) / 20)


def grown(cell, level):
    first, _, step = cell.partition(":")
    return int(first) + int(step or 0) * (level - 1)


def build(world):
    for column, field in FIELDS.items():
        world["AEProperty"].add(field["number"], AP_KORNAME=field["name"])
    supporters(world)
    for key, (name, text, values) in GROUND.items():
        add_effect(world, key, name, text, values, mark=2, stays=True)
    for skill in read_list("skills"):
        if skill["owner"] == "basic":
            add_skill(world, skill, int(skill["id"]), 1, f"{skill['name']} L1" if " " in skill["name"] else skill["name"])
        else:
            for level in LEVELS:
                add_skill(world, skill, int(skill["id"]) + level, level, f"{skill['name']} L{level}")
    for talent in TALENTS.values():
        for level in LEVELS:
            add_talent(world, talent, level)
    obtainable(world)


def supporters(world):
    """Rows that only name what the six supporters and a raid bring. The battle calculates the values."""
    names = {4001: "Armourer", 4011: "Cutler", 4021: "Drummer", 4031: "First blow", 4051: "Recruiter", 4061: "Lookout", 4081: "Cook"}
    icons = {4001: "BUFF_PDEF", 4011: "BUFF_PDMG_COR", 4021: "BUFF_PATK", 4031: "BUFF_PDMG_COR", 4051: "BUFF_TACTICS", 4061: "BUFF_CRI", 4081: "BUFF_TACTICS"}
    for key, name in names.items():
        add_effect(world, key, name, "Helps the whole formation.", {}, icon=icons[key])


def seen(skill, values):
    """The pictures of a skill on the stage: when it starts, and when it hits."""
    family = skill["shape"].split()[0]
    if skill["owner"] == "basic":
        return "-", "-"
    if family == "near":
        return "Move/MoveDust_01", "Hit/Hit_01"
    if family == "shot":
        if skill["name"] in SENT:
            return SENT[skill["name"]]
        return ("Shot/Stone_01", "Hit/Stone_01") if skill["owner"].startswith("Catapults") else ("Shot/Ruse_01", "Hit/Ruse_01") if skill["owner"] == "Ruse" else ("Shot/Shot_01", "Hit/Arrow_01")
    helps = "Help/Mend_01" if skill["cure"] != "0" else "Help/Ward_01" if WARDS & set(values) else "Help/Cheer_01"
    return "Help/Self_01" if family == "self" else "Help/Help_01", helps


def add_skill(world, skill, key, level, name):
    target, shape, missile = SHAPES[skill["shape"]]
    strike = blow(skill, level)
    cure = helped(int(skill["cure"]), level)
    ruse = skill["owner"].startswith(("Ruse", "Catapults", "Wagons"))
    critical = grown(skill["critical"], level)
    lines = []
    if strike:
        lines.append(f"{'Ruse attack' if ruse else 'Attack'} {strike}%")
    if critical:
        lines.append(f"Critical hits {figure('CRI', critical)}")
    if cure:
        lines.append(f"Troops +{cure}%")
    effect, values = 0, {}
    if skill["effect"] != "-":
        values = parse_effect(skill["effect"], level)
        effect = int(skill["effect_id"]) + level - 1 if skill["effect_id"] != "0" else 30_000 + key
        rounds = int(skill["rounds"])
        add_effect(world, effect, skill["name"], skill["text"], values, rounds, mark=2 if effect // 10 == 2079 or "PER_FORCE" in values else 0)
        if what := wording(values):
            lines.append(what + (f" for {rounds} rounds" if rounds > 1 else ""))
    ground = {f"ASK_REQ_{place}": 1 for place in ("LAND", "FOREST", "MOUNT", "SWAMP", "RIVER", "FORTRESS")}
    if skill["rain"] == "2":
        ground |= {"ASK_REQ_MOUNT": 0, "ASK_REQ_FORTRESS": 0}
    guards_himself = skill["shape"] == "self" and effect
    launch, arrival = seen(skill, values)
    world["Skill_Active"].add(
        key, ASK_NAME=name, ASK_DESC="{N}".join([skill["text"], *lines]), ASK_LV=level, ASK_MAX_LV=1 if skill["owner"] == "basic" else 5,
        ASK_EFT_LAUNCH=launch, ASK_EFT_HIT=arrival, ASK_TYPE=2 if ruse else 1, ASK_PROJECTILE=0 if ruse or launch == "Shot/Ruse_01" else missile, ASK_RANGETYPE=shape, ASK_DIRECTTYPE=1 if key == WITHDRAW else 5 if guards_himself else 0,
        ASK_TARGET=target, ASK_MIN_DIST=skill["near"], ASK_MAX_DIST=skill["far"], ASK_REQ_AP=skill["points"], ASK_USE_BACT=skill["points"],
        ASK_GET_AP=skill["back"], ASK_PER_PATK=0 if ruse else strike, ASK_PER_TATK=strike if ruse else 0, ASK_PER_CURE=cure, ASK_CRI=critical,
        ASK_CAE=effect, ASK_CAE_PER1=100 if effect else 0, ASK_CAE_TARGET={"-": 0, "enemy": 1, "comrade": 1, "side": 1, "self": 2}[skill["on"]] if effect else 0,
        ASK_REQ_RAIN=skill["rain"], ASK_REQ_DBUFF=int(effect // 10 == 2079), **ground)


def what_it_does(talent, values):
    """The lines of a talent's description. Its sentence is left out if the values say the same."""
    if not talent["text"].startswith(("More ", "Better ")):
        yield talent["text"]
    if values:
        yield wording(values)
    yield talent["habit"]


def add_talent(world, talent, level):
    key = int(talent["id"]) + level
    column = talent["raises"]
    values = {column: int(talent["first"]) + int(talent["step"]) * (level - 1)} if column != "-" else {}
    effect = 40_000 + key
    add_effect(world, effect, talent["name"], talent["text"], values)
    world["Skill_Passive"].add(key, PSK_NAME=f"{talent['name']} L{level}", PSK_DESC="{N}".join(what_it_does(talent, values)),
                               PSK_LV=level, PSK_MAX_LV=5, PSK_TYPE=1, PSK_CAE_1=effect)


def obtainable(world):
    """Skills that a commander can learn, depending on his troops: those of the way in which they fight, and the ones in SHARED."""
    ways = {"Spears": "Arms", "Swords": "Arms", "Heavy foot": "Arms", "Riders": "Arms", "Bows": "Both", "Crossbows": "Both", "Catapults": "Ruse", "Wagons": "Ruse"}
    own = [skill for skill in read_list("skills") if skill["owner"] in ("Arms", "Ruse", "Both")]
    for troops, number in MOVES_BY_TROOPS.items():
        known = [s for s in own if s["owner"] == ways[troops] or (s["owner"] == "Both") != (ways[troops] == "Both") and s["name"] in SHARED[troops]]
        for place, skill in enumerate(known, 1):
            world["Skill_GetActive"].add(number * 100 + place, GASK_TYPE=number, GASK_ASK=int(skill["id"]) + 1)
            world["Skill_LearnActive"].add(number * 100 + place, LASK_ASK=int(skill["id"]) + 1)


# Skills of another way of fighting that suit these troops as well.
SHARED = {
    "Spears": {"Borrowed Flag", "Snare Row"},
    "Swords": {"Borrowed Flag", "Kind Words"},
    "Heavy foot": {"Toll Chain", "Kind Words"},
    "Riders": {"Night Post", "Snare Row"},
    "Bows": {"Clean Cut", "Second Wind", "Thick Smoke", "Star Tables"},
    "Crossbows": {"Gate Stand", "Second Wind", "Weak Spot", "Star Tables"},
    "Catapults": {"Arrow Rain", "Toll Chain"},
    "Wagons": {"Kind Words", "Night Post"},
}
