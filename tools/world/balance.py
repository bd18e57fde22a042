"""Calculates the strength of armies by the rules of the battle, and writes a table of the first thirty levels into content/TxtData_Normal/README.md.

A commander leads CMD_MAX_FORCE soldiers and MOS_FORCE more a level, a tenth more of those for each star. Attack and defence are those of
the troops and of the person (force or wits, and charm), both times (10 + level) / 10, plus growth points, gear and talent. Power is
soldiers times the sum of the better attack and the defence by arms, divided by 200, times speed, divided by 100.
"""

from functools import cache

import curves
from curves import ranks
from people import PEOPLE, TITLES, TROOPS, within_reach
from skills import TALENTS
from tables import CONTENT

GROWTH = 6  # value that one growth point adds


def commander_power(person, level, points=0, gear=0, gear_men=0, mastery=0):
    """The power of one commander, with growth points, gear and mastery."""
    title, troops, stars = TITLES[person["title"]], TROOPS[person["troops"]], int(person["stars"])
    talent = TALENTS[person["talent"]]
    gift = {talent["raises"]: int(talent["first"])}

    def value(trained, born, percent):
        own = int(troops[trained]) + int(title[born]) + (6 + mastery) * stars
        return curves.value(own, level, points // 2, GROWTH) + gear, 100 + gift.get(percent, 0)

    attack = max(amount * share / 100 for amount, share in (value("attack", "force", "PER_PATK"), value("ruse", "wits", "PER_TATK")))
    defence, share = value("defence", "charm", "PER_PDEF")
    soldiers = curves.men(100 + 20 * stars, int(troops["men"]), stars, level) + gear_men + gift.get("MAX_FORCE", 0)
    return curves.power(soldiers, attack, defence * share / 100, int(troops["speed"]) + gift.get("SPD", 0))


LEARNED = 60  # from this level on enemies also have mastery, and gear that adds soldiers


def enemy_power(people, level):
    """The power of an army at a position: all growth points are spent, and there is plain gear from level 10 on."""
    old = level >= LEARNED
    gear = round((level + 10) * (1.5 + level / 50)) if level >= 10 else 0
    return sum(commander_power(person, level, points=level - 1, gear=gear, gear_men=2 * (level + 10) * old, mastery=min(10, level // 15) * old) for person in people)


def usual_stars(level):
    """Stars of an average commander of a player of this level."""
    return min(8, 1 + level // 16)


def usual_gear(level):
    """Attack or defence that gear of this level adds, strengthened half way."""
    grade = 0.8 if level < 10 else 1.0 if level < 30 else 1.25 if level < 60 else 1.55 if level < 100 else 1.9
    return round((level + 10) * 2 * grade * 1.2)


GUESTS = 8  # from this level on the tavern has commanders with the usual stars


@cache
def player_power(level):
    """The power that a player of this level usually brings: the best of the commanders who have joined him and of the tavern's
    guests, with gear and growth points, at most two of them with the same troops, and about half of them in front."""
    guests = [p for p in PEOPLE.values() if int(p["stars"]) == usual_stars(level) and p["tavern"] == "1"] if level >= GUESTS else []
    able = {p["name"]: (commander_power(p, level, points=level - 1, gear=usual_gear(level), gear_men=3 * (level + 10), mastery=min(6, level // 20)), p["troops"])
            for p in (*within_reach(level), *guests)}
    size, chosen = ranks(level), []
    for power, troops in sorted(able.values(), reverse=True):
        in_front = sum(not shoots(other) for _, other in chosen)
        if len(chosen) < size and sum(other == troops for _, other in chosen) < 2 and (shoots(troops) or in_front <= size // 2):
            chosen.append((power, troops))
    return int(sum(power for power, _ in chosen))


def shoots(troops):
    return int(TROOPS[troops]["near"]) > 0


HEAD = ("Castle", "Fame", "Battles", "Silver, castle", "Silver, the rest", "A tax round", "Rounds", "Day", "Your army", "Against you")


def write(world):
    """Replaces the table in the README by one calculated from the rows of this run."""
    path = CONTENT / "README.md"
    text = "\n".join(line for line in path.read_text(encoding="utf-8").splitlines() if not line.startswith("|"))
    spent = {"battles": 0, "rounds": 0}
    lines = [HEAD, ["---:"] * len(HEAD), *(level_line(world, level, spent) for level in range(1, 31))]
    table = "\n".join("| " + " | ".join(line) + " |" for line in lines)
    path.write_text(f"{text.rstrip()}\n\n{table}\n", encoding="utf-8", newline="\n")


def level_line(world, level, spent):
    """One line of that table: what the next castle level costs, on which day it is reached, and how strong the armies of this level are."""
    castle = world["BldCastle"].rows[str(level + 1)]
    fame, silver = int(castle["BLD_CAST_REQ_FAME"]), int(castle["BLD_CAST_REQ_SILVER"])
    rest = sum(int(world[row["BLD_BASE_INFO_FILENAME"]].rows[str(level + 1)][f"{row['BLD_BASE_INFO_COLNAME']}_REQ_SILVER"])
               for key, row in world["BldBase"].rows.items() if key != "1" and int(row["BLD_REQ_CASTLE_LV"]) <= level)
    tax = curves.tax(level)
    armies = [enemy_power(soldiers(world, place), level) for place in world["TroopsPosition"].rows.values()
              if int(place["TPOS_LV"]) == level and 100 <= int(place["TPOS_NAT"]) < 1000]
    battles, rounds = round(fame / curves.fame_of_battle(level)), round((silver + rest) / tax, 1)
    spent["battles"] += battles
    spent["rounds"] += rounds
    day = 1 + int(max((spent["battles"] - curves.ORDERS) / curves.BATTLES_A_DAY, spent["rounds"] / curves.TAXES_A_DAY, 0))
    numbers = (level, fame, battles, silver, rest, tax, rounds, day, player_power(level))
    return [*(f"{number:,}" for number in numbers), f"{max(armies):,.0f}" if armies else "-"]


def soldiers(world, place):
    """The commanders on the nine cells of a position, with the stars of their rows."""
    for cell in range(1, 10):
        if (key := place[f"TPOS_CORD_{cell}"]) != "0":
            row = world["Commander"].rows[key]
            yield next(person for person in PEOPLE.values() if person["id"] == row["CMD_FORM_ID"]) | {"stars": row["CMD_GRADE"]}
