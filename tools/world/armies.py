"""Armies that stand in the way: who leads them, who comes along, and what they leave behind. Fills rows of TroopsPosition."""

import curves
from balance import enemy_power, player_power, soldiers
from people import GIFTS, PEOPLE, TROOPS, at_your_side, by_id

# The old masters who guard the Weir with Maroha.
MASTERS = ("Galdren", "Tekkun", "Murvan", "Ashkel", "Lodrai")

# From this level on everybody whom you meet is in the pay of the Weir Company, which hires in all countries.
COMPANY = 100

FRONT_CELLS, MIDDLE_CELLS, BACK_CELLS = (6, 3, 9), (5, 2, 8), (4, 1, 7)


def strangers(level):
    """Ordinary people who neither belong to the lord's house nor have joined him by then."""
    ours = [*at_your_side(level), *(PEOPLE[name] for name in (*GIFTS, "Sunnevai"))]
    return [p for p in by_id() if p["kind"] == "Ordinary" and p not in ours and "Ternholm" not in p["circles"]]


def company(general, level, boss, beaten):
    """Who rides with the general: strangers, as good as it takes. An ordinary army is a little weaker
    than yours, the one at the end of a front up to a fifth stronger, and none is weaker than the one that was beaten before."""
    size = curves.ranks(level) + (boss and level > 10)
    sworn = [general, *(PEOPLE[name] for name in MASTERS if general["name"] == "Maroha")]
    countries = (general["country"], "4") if general["country"] != "4" and level < COMPANY else ("1", "2", "3", "4")
    friends = [p for p in strangers(level) if p["country"] in countries and p not in sworn and int(p["stars"]) < min(10, 5 + level // 12)]
    friends.sort(key=lambda p: (-int(p["stars"]), (int(p["id"]) * 7 + level) % 97))
    able = {}
    for first in range(len(friends) + len(sworn) - size + 1):
        people = [*sworn, *friends[first:]][:size]
        able[enemy_power(people, level)] = people
    wanted = player_power(level) * (min(1.2, 0.9 + level / 100) if boss else 0.72 + level / 900)
    return able[min([power for power in able if power > beaten] or [max(able)], key=lambda power: abs(power - wanted))]


def strongest(world, nation):
    """The best ordinary army that stands there so far."""
    return max((enemy_power(soldiers(world, place), int(place["TPOS_LV"])) for place in world["TroopsPosition"].rows.values()
                if place["TPOS_NAT"] == str(nation) and place["TPOS_IS_LAST_POS"] == "0"), default=0)


def army(general, level, boss, beaten):
    """The general and his company on the nine cells: steel in front, engines behind."""
    cells = {"near": [*FRONT_CELLS, *MIDDLE_CELLS, *BACK_CELLS], "far": [*BACK_CELLS, *MIDDLE_CELLS, *FRONT_CELLS]}
    placed = {}
    for person in company(general, level, boss, beaten):
        order = cells["far" if int(TROOPS[person["troops"]]["near"]) else "near"]
        placed[next(cell for cell in order if cell not in placed)] = int(person["id"])
    return {f"TPOS_CORD_{cell}": who for cell, who in sorted(placed.items())}


def add_position(world, key, name, nation, general, level, before=0, boss=False, first=False, place=(576, 400), **cells):
    person = next(p for p in PEOPLE.values() if p["id"] == str(general))
    spoils = cells.pop("spoils", None)
    if spoils is None:
        spoils = gear_dropped(level, boss)
    values = dict(
        TPOS_NAME=name, TPOS_STRING=name, TPOS_GENERAL_CMD=general, TPOS_SPR=f"Scenario/Corps_{'Boss' if boss else person['troops'].replace(' ', '')}", TPOS_NAT=nation, TPOS_TYPE=3 if boss else 0,
        TPOS_LV=level, TPOS_MAX_BATTLE=3 if boss else 5, TPOS_RECHARGE_COUNT=2 if boss else 3, TPOS_REQ_ATK=before, TPOS_POS_X=place[0], TPOS_POS_Y=place[1], TPOS_NEED_ORDER=2 if boss else 1,
        TPOS_BASE=1 + key % 5 if not boss else 6, TPOS_DROP_EXP=curves.experience_of_battle(level) * (2 if boss else 1), TPOS_DROP_FAME=curves.fame_of_battle(level) * (2 if boss else 1),
        TPOS_DROP_KEEPSAKE=level // 10 if boss else 0, TPOS_DROPITEM=min(8, 1 + sum(level > top for top in (10, 20, 40, 60, 80, 100, 120))), TPOS_BATTLE_TURN=20,
        TPOS_IS_LAST_POS=int(boss), TPOS_NUM=1 if first else 2, **spoils, **army(person, level, boss, strongest(world, nation)))
    world["TroopsPosition"].add(key, **(values | cells))


def gear_dropped(level, boss):
    """What kind of gear may lie about, and the chance of each grade in a thousand."""
    kinds = (10, 20, 30, 40, 50, 60)
    chances = [200, 60 if level > 5 else 0, 20 if level > 20 else 0, (20 if boss else 4) if level > 40 else 0, (6 if boss else 0) if level > 60 else 0]
    return {"TPOS_DROPITEM_TYPE": kinds[level % 6]} | {f"TPOS_DROPITEM_PER_GRADE_{grade}": chance * (2 if boss else 1) for grade, chance in enumerate(chances, 1)}


def boss_gift(level):
    """A boss carries material of his own kind, and something for the road."""
    material = 60034 + min(level // 25, 5)
    return {"TPOS_DROPITEM_1": material, "TPOS_DROPITEM_PRO_1": 100, "TPOS_DROPITEM_NUM_1": 2 + level // 30, "TPOS_DROPITEM_2": 60019, "TPOS_DROPITEM_PRO_2": 50,
            "TPOS_DROPITEM_NUM_2": 2 + level // 20}
