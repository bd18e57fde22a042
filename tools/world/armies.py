"""The armies at positions: who leads them, who fights in them, and what they leave behind. Fills rows of TroopsPosition."""

import curves
from balance import enemy_power, player_power, shoots, soldiers, usual_stars
from people import GIFTS, PEOPLE, at_your_side, by_id
from tables import CONTENT, read_lines, read_list, read_tsv

# These are always in Maroha's army.
MASTERS = ("Galdren", "Tekkun", "Murvan", "Ashkel", "Lodrai")

# Below this level armies come from their general's own country if possible, from here on from all countries.
COMPANY = 100

# Cells behind the nine, for supporters, and the level from which each is used.
HELPERS = {10: 51, 11: 81, 12: 91}

# For so many levels after a commander has spoken in a mission, he does not fight against the player.
LEVELS_OF_FRIENDSHIP = 10

FRONT_CELLS, MIDDLE_CELLS, BACK_CELLS = (6, 3, 9), (5, 2, 8), (4, 1, 7)


def strangers(level):
    """Ordinary commanders who neither belong to the player's house nor have joined him by this level."""
    ours = [*at_your_side(level), *(PEOPLE[name] for name in (*GIFTS, "Sunnevai"))]
    return [p for p in by_id() if p["kind"] == "Ordinary" and p not in ours and "Ternholm" not in p["circles"]]


def talkers():
    """Who speaks in the missions of the campaign: commander ids, each with the level of the position that the mission asks to win."""
    levels = {place["id"]: int(place["level"]) for place in read_list("places") if place["kind"] == "position"}
    asked = {line[0]: levels[line[2]] for line in read_lines("missions") if line[2] in levels}
    said = [(row["MSGS_ID"].split("_"), row["MSGS_CMDID"]) for row in read_tsv(CONTENT / "MsgSystem.talks.txt")]
    return {(speaker, asked[name[1]]) for name, speaker in said if name[0] == "QSYS" and name[1] in asked}


TALKERS = talkers()


def has_just_talked(person, level):
    return any(speaker == person["id"] and said <= level <= said + LEVELS_OF_FRIENDSHIP for speaker, said in TALKERS)


def company(general, level, boss, beaten, teaches):
    """The general's army: strangers whose power comes nearest to the wanted one, which is above that of the strongest army before. A boss has
    one more than the player can place, if that fits; while the game teaches, between levels 11 and 20, an army may also have one less."""
    sworn = [general, *(PEOPLE[name] for name in MASTERS if general["name"] == "Maroha")]
    wanted = max(player_power(level) * share(level, boss, teaches), beaten + 1)
    most = curves.ranks(level)
    sizes = (most - 1, most) if teaches and 10 < level <= 20 else (most + 1, most) if boss and level > 10 else (most,)
    found = (match(sworn, followers(level, sworn, countries), size, level, wanted) for size in sizes for countries in (loyal_to(general, level), EVERYWHERE))
    best, missed = None, None
    for people in found:
        miss = abs(enemy_power(people, level) - wanted)
        if best is None or miss < missed:
            best, missed = people, miss
        if missed <= wanted * ACCEPTED:
            break
    return best


def match(sworn, friends, size, level, wanted):
    """The given number of people whose power comes nearest to the wanted one, the sworn ones included."""
    def miss(people):
        return abs(enemy_power(people, level) - wanted)

    best = min(([*sworn, *friends[first:]][:size] for first in range(len(friends) + len(sworn) - size + 1)), key=miss)
    while miss(best) > wanted * NEAR_ENOUGH:  # replace one of them by another person
        others = [[*best[:place], friend, *best[place + 1:]] for place in range(len(sworn), size) for friend in friends if friend not in best]
        better = min(others, key=miss, default=best)
        if miss(better) >= miss(best):
            break
        best = better
    return best


# How far the power may miss the wanted one, as a part of it: within the first limit nothing is improved, within the second no other choice is tried.
NEAR_ENOUGH, ACCEPTED = 0.02, 0.05


def share(level, boss, teaches):
    """The power of an army, as a part of what a player of this level can bring."""
    return (min(0.95, 0.8 + level / 200) if boss else 0.85) * (learned(level) if teaches else min(1, 0.6 + level / 30))


def learned(level):
    """The part of a player's possible power that he uses if he only follows the lessons: all of it from level 22 on."""
    return 0.8 if level < 10 else min(1, max(0.46 + level / 90, (level - 13) / 9))


EVERYWHERE = ("1", "2", "3", "4")


def loyal_to(general, level):
    return (general["country"], "4") if general["country"] != "4" and level < COMPANY else EVERYWHERE


def followers(level, sworn, countries):
    friends = [p for p in strangers(level) if p["country"] in countries and p not in sworn and not has_just_talked(p, level) and int(p["stars"]) < min(10, 5 + level // 12)]
    return sorted(friends, key=lambda p: (-int(p["stars"]), (int(p["id"]) * 29 + level) % 97))


def strongest(world, nation):
    """The power of the strongest army on this front so far, bosses left out."""
    return max((enemy_power(soldiers(world, place), int(place["TPOS_LV"])) for place in world["TroopsPosition"].rows.values()
                if place["TPOS_NAT"] == str(nation) and place["TPOS_IS_LAST_POS"] == "0"), default=0)


def army(general, level, boss, beaten, teaches):
    """The cells of an army: close combat troops in front, others behind. At higher levels there are supporters behind them."""
    cells = {"near": [*FRONT_CELLS, *MIDDLE_CELLS, *BACK_CELLS], "far": [*BACK_CELLS, *MIDDLE_CELLS, *FRONT_CELLS]}
    people = company(general, level, boss, beaten, teaches)
    placed = {}
    for person in people:
        order = cells["far" if shoots(person["troops"]) else "near"]
        placed[next(cell for cell in order if cell not in placed)] = int(person["id"])
    helpers = [friend for friend in followers(level, people, EVERYWHERE) if int(friend["stars"]) <= usual_stars(level)]
    placed |= {cell: int(helper["id"]) for (cell, first), helper in zip(HELPERS.items(), helpers) if level >= first}
    return {f"TPOS_CORD_{cell}": who for cell, who in sorted(placed.items())}


def add_position(world, key, name, nation, general, level, before=0, boss=False, first=False, place=(576, 400), teaches=False, **cells):
    person = next(p for p in PEOPLE.values() if p["id"] == str(general))
    spoils = cells.pop("spoils", None)
    if spoils is None:
        spoils = gear_dropped(level, boss)
    values = dict(
        TPOS_NAME=name, TPOS_STRING=name, TPOS_GENERAL_CMD=general, TPOS_SPR=f"Scenario/Corps_{'Boss' if boss else person['troops'].replace(' ', '')}", TPOS_NAT=nation, TPOS_TYPE=3 if boss else 0,
        TPOS_LV=level, TPOS_MAX_BATTLE=3 if boss else 5, TPOS_RECHARGE_COUNT=2 if boss else 3, TPOS_REQ_ATK=before, TPOS_POS_X=place[0], TPOS_POS_Y=place[1], TPOS_NEED_ORDER=2 if boss else 1,
        TPOS_BASE=1 + key % 5 if not boss else 6, TPOS_DROP_EXP=curves.experience_of_battle(level) * (2 if boss else 1), TPOS_DROP_FAME=curves.fame_of_battle(level) * (2 if boss else 1),
        TPOS_DROP_KEEPSAKE=level // 10 if boss else 0, TPOS_DROPITEM=min(8, 1 + sum(level > top for top in (10, 20, 40, 60, 80, 100, 120))), TPOS_BATTLE_TURN=12,
        TPOS_IS_LAST_POS=int(boss), TPOS_NUM=1 if first else 2, **spoils, **army(person, level, boss, strongest(world, nation), teaches))
    world["TroopsPosition"].add(key, **(values | cells))


def gear_dropped(level, boss):
    """The kind of gear that may be found, and the chance of each grade in a thousand."""
    kinds = (10, 20, 30, 40, 50, 60)
    chances = [200, 60 if level > 5 else 0, 20 if level > 20 else 0, (20 if boss else 4) if level > 40 else 0, (6 if boss else 0) if level > 60 else 0]
    return {"TPOS_DROPITEM_TYPE": kinds[level % 6]} | {f"TPOS_DROPITEM_PER_GRADE_{grade}": chance * (2 if boss else 1) for grade, chance in enumerate(chances, 1)}


def boss_gift(level):
    """What a boss leaves behind: material for his level, and shards."""
    material = 60034 + min(level // 25, 5)
    return {"TPOS_DROPITEM_1": material, "TPOS_DROPITEM_PRO_1": 100, "TPOS_DROPITEM_NUM_1": 2 + level // 30, "TPOS_DROPITEM_2": 60019, "TPOS_DROPITEM_PRO_2": 50,
            "TPOS_DROPITEM_NUM_2": 2 + level // 20}
