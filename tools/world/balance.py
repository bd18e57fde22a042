"""Counts armies from the rows of the tables, as the rules of the battle do, and writes the table in content/TxtData_Normal/README.md.

A commander leads CMD_MAX_FORCE men and MOS_FORCE more a level, a tenth more of those for each star. Attack and defence are those of the
troops, plus the person (force or wits, and charm) times (10 + level) / 10, plus growth points and gear. Power is men times attack and
defence, through 200.
"""

import curves
from people import PEOPLE, TITLES, TROOPS
from places import ranks

GROWTH = 6  # what one growth point adds


def commander_power(person, level, points=0, gear=0, gear_men=0, mastery=0):
    """Power of one commander; an enemy has spent his growth points and wears common gear."""
    title, troops, stars = TITLES[person["title"]], TROOPS[person["troops"]], int(person["stars"])
    taught = mastery * stars
    arms, ruse = int(title["force"]) + 6 * stars + taught, int(title["wits"]) + 6 * stars + taught
    charm = int(title["charm"]) + 6 * stars + taught
    soldiers = curves.men(100 + 20 * stars, int(troops["men"]), stars, level) + gear_men
    attack = max(curves.value(int(troops["attack"]), arms, level, points // 2, GROWTH), curves.value(int(troops["ruse"]), ruse, level, points // 2, GROWTH)) + gear
    defence = curves.value((int(troops["defence"]) + int(troops["ruse_defence"])) // 2, charm, level, points // 2, GROWTH) + gear
    return curves.power(soldiers, attack, defence)


def enemy_power(people, level):
    return sum(commander_power(person, level, points=level - 1, gear=round((level + 10) * 1.6)) for person in people)


def usual_stars(level):
    """Stars of an average commander in a player's formation."""
    return min(8, 1 + level // 16)


def usual_gear(level):
    """Attack or defence that gear of the player's level adds, half strengthened."""
    grade = 0.8 if level < 10 else 1.0 if level < 30 else 1.25 if level < 60 else 1.55 if level < 100 else 1.9
    return round((level + 10) * 2 * grade * 1.2)


def player_power(level):
    """What a lord of this level usually brings: everybody he can place, dressed and trained."""
    equals = [p for p in PEOPLE.values() if int(p["stars"]) == usual_stars(level) and p["kind"] == "Ordinary"]
    each = [commander_power(p, level, points=level - 1, gear=usual_gear(level), gear_men=3 * (level + 10), mastery=min(6, level // 20)) for p in equals]
    return ranks(level) * sum(each) // len(each)
