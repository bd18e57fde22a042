"""Commanders, their troops and their careers.

Owns Commander, CommanderSetInfo, Mos, Country, Growth_Commander, Exp, CMDMastery, CMDProvide, CMDTranscend, CMDRevival,
GAResolution, Tavern, RandomNamePrefix. Lists: people, troops, titles, circles, appoint, guests.
"""

from curves import TOP_LEVEL, experience_for, nice
from skills import add_effect
from tables import read_lines, read_list

KINDS = {"Ordinary": 0, "Noble": 1, "Peerless": 2}
COUNTRIES = {1: "Kiln", 2: "Reed", 3: "Yoke", 4: "Free"}
GIFTS = ("Hadru", "Sorane")

PEOPLE = {person["name"]: person for person in read_list("people")}
TROOPS = {troop["name"]: troop for troop in read_list("troops")}
TITLES = {title["title"]: title for title in read_list("titles")}
SKILLS = {skill["name"]: int(skill["id"]) + 1 for skill in read_list("skills")}
TALENTS = {talent["name"]: int(talent["id"]) + 1 for talent in read_list("talents")}

# First id of the tutors, who raise other commanders' mastery: one for each number of stars, up to seven.
TUTORS = 6000

# The first enemies of the game have weaker rows of their own, with one star and fewer soldiers: players have to beat them before they know about gear.
FEW_SOLDIERS = 65
SLEEPY = {"Olbek": 9001, "Brannok": 9002, "Norrek": 9003}


def build(world):
    countries(world)
    troops(world)
    commanders(world)
    circles(world)
    growth(world)
    mastery(world)
    career(world)
    appointments(world)
    for place, person in enumerate((p for p in by_id() if p["tavern"] == "1"), 1):
        world["Tavern"].add(place, TAVE_CMD=person["id"])
    for place, name in enumerate(LORDS.split(), 1):
        world["RandomNamePrefix"].add(place, PREFIX_NAME=name)


# Names that the game suggests to new lords.
LORDS = """Arden Wetboots Ferrin Quill Tallow Osmer Brine Nettle Hob Saffra Wick Dunlin Marrow Tansy Pike Oriel Sedge Corin Thistle
Ember Rook Linnet Bramble Alder Sorrel Finch Hazel Merrow Otter Plover"""


def by_id():
    return sorted(PEOPLE.values(), key=lambda person: int(person["id"]))


def joins(missions):
    """The level at which commanders join a player by themselves: the three volunteers at once, others through lessons, missions and deeds."""
    found = {person["name"]: 1 for person in PEOPLE.values() if "Three Volunteers" in person["circles"]}
    found |= {line[6]: int(line[1]) for line in read_lines("lessons") if line[6] in PEOPLE}
    found |= missions
    found |= {line[2]: int(line[1].split()[-1]) for line in read_lines("deeds") if len(line) == 5 and line[2] in PEOPLE}
    return found


def at_the_position():
    """Commanders who join through missions, with the level of the position that has to be won."""
    levels = {place["id"]: place["level"] for place in read_list("places") if place["kind"] == "position"}
    return {line[-1]: int(levels[line[2]]) for line in read_lines("missions") if line[-1] in PEOPLE}


def in_the_castle():
    """Commanders who join through missions, with the castle level that opens their front: a fast player has them by then."""
    found, castle = {}, 0
    for line in read_lines("missions"):
        castle = int(line[2]) if line[0] == "front" else castle
        found |= {line[-1]: castle} if line[-1] in PEOPLE else {}
    return found


JOINS, JOINS_FIRST = joins(at_the_position()), joins(in_the_castle())


def at_your_side(level):
    """Commanders who have joined every player of this level."""
    return [PEOPLE[name] for name, joined in JOINS.items() if joined < max(level, 2)]


def within_reach(level):
    """Commanders who may have joined a player of this level."""
    return [PEOPLE[name] for name, joined in JOINS_FIRST.items() if joined < max(level, 2)]


def countries(world):
    lines = ["The north-west: furnaces, iron, pots.", "The north-east: water, rice, paper.", "The south: cattle, wheat, markets.", "Belongs to none of the three countries."]
    for number, name in COUNTRIES.items():
        world["Country"].add(number, COUNTRY_NAME=name, COUNTRY_DESC=lines[number - 1], COUNTRY_FLAG_PATH=f"CompulsoryImg/Icon/Country_{number}")


def troops(world):
    first = {int(skill["owner"][-1]) * 100 + int(TROOPS[skill["owner"][:-2]]["slot"]): int(skill["id"]) + 1
             for skill in read_list("skills") if skill["owner"][:-2] in TROOPS}
    for name, t in TROOPS.items():
        add_troops(world, t["id"], name, t, first)
    add_troops(world, 102, "Wagons", TROOPS["Wagons"], first)  # the supply wagon of a guild war


def add_troops(world, key, name, t, first):
    slot = int(t["slot"])
    world["Mos"].add(
        key, MOS_NAME=name, MOS_DESC=t["line"], MOS_TYPE=t["way"], MOS_ASK_TYPE=slot, MOS_FORCE=t["men"], MOS_PATK=t["attack"], MOS_TATK=t["ruse"],
        MOS_PDEF=t["defence"], MOS_TDEF=t["ruse_defence"], MOS_SPD=t["speed"], MOS_HIT=900, MOS_CRI=t["critical"], MOS_CATK=t["strike_back"],
        MOS_PDOD=t["dodge"], MOS_TDOD=t["ruse_dodge"], MOS_CURE=t["recovery"], MOS_BACT=2, MOS_MIN_DIST=t["near"], MOS_MAX_DIST=t["far"],
        MOS_TASK_BS=first[100 + slot], MOS_TASK_1=first[200 + slot], MOS_TASK_2=first[300 + slot], MOS_REQ_TAVE_LV=t["first_tavern"],
        MOS_ICON=f"CompulsoryImg/Mos/{t['sprite']}", MOS_SPR=f"CompulsorySprite/Mos/{t['sprite']}")


def commanders(world):
    world["Commander"].add(0, CMD_NAME="Unknown", CMD_STRING="Unknown", CMD_TYPE=1, CMD_GRADE=1, CMD_TYPE_TMOS=1, CMD_CUR_TMOS=10, CMD_NATION=4,
                           CMD_SPR="CompulsorySprite/Commander/CMD_92000", CMD_REQ_TRADE=1, CMD_REQ_MIX_1=1, CMD_MAX_FORCE=100, CMD_BACT=2,
                           CMD_PORTRAIT_FR="CompulsoryImg/Portrait_FR/CMD_00000_FR", CMD_PORTRAIT_MR="CompulsoryImg/Portrait_MR/CMD_00000_MR")
    for person in by_id():
        gift = person["name"] in GIFTS
        add_commander(world, person["id"], person, CMD_REQ_TAVE=person["tavern"], CMD_BIND=int(person["kind"] != "Ordinary"), CMD_REQ_TRADE=int(gift),
                      CMD_REQ_MIX_1=2 if gift else 0, CMD_REQ_MIX=int(person["kind"] == "Peerless"), **merged_from(person), **handbook(person))
    for person in by_id():
        if person["on_leave"] != "-":
            key, _, level = person["on_leave"].rstrip(")").replace("(castle ", "").partition(" ")
            add_commander(world, key, person, CMD_REQ_PLV=level, CMD_REQ_TRADE=1)
    for guests in read_list("guests"):
        who, with_troops = guests["who"].split(), list_of_troops(guests["troops"])
        for place, key in enumerate(guests["ids"].split()):
            person = PEOPLE[who[place % len(who)]] | {"stars": guests["stars"], "country": guests["country"], "troops": with_troops[place % len(with_troops)]}
            add_commander(world, key, person, CMD_BIND=1)
    for stars, name in enumerate(("Turrok", "Cheldar", "Dushkel", "Ashune", "Ilune", "Denshari", "Tarkhai"), 1):
        add_commander(world, TUTORS + stars, PEOPLE[name] | {"stars": stars}, CMD_REQ_MIX_1=1, CMD_REQ_TRADE=1)
    for name, key in SLEEPY.items():
        add_commander(world, key, PEOPLE[name] | {"stars": 1}, men=FEW_SOLDIERS, CMD_REQ_MIX_1=1, CMD_REQ_TRADE=1)


def list_of_troops(text):
    return [name for name in TROOPS if name in text]


def add_commander(world, key, person, **cells):
    """Adds a row for a person. People with several rows have name, portrait and form of the main one in all of them."""
    main = int(person["id"])
    stars = int(person["stars"])
    title = TITLES[person["title"]]
    own = [SKILLS[name] for name in person["own_skills"].split("; ")]
    t = TROOPS[person["troops"]]
    mounted = person["troops"] == "Riders" or stars >= 8
    world["Commander"].add(
        key, CMD_NAME=person["name"], CMD_STRING=person["name"], CMD_DESC=person["line"], CMD_TYPE=1, CMD_GRADE=stars, CMD_PORTRAIT_TYPE=KINDS[person["kind"]],
        CMD_LV=1, CMD_STR=int(title["force"]) + 6 * stars, CMD_INT=int(title["wits"]) + 6 * stars, CMD_WIL=int(title["charm"]) + 6 * stars, CMD_BACT=2,
        CMD_MAX_FORCE=cells.pop("men", 100 + 20 * stars), CMD_TYPE_TMOS=t["way"], CMD_CUR_TMOS=t["id"], CMD_TPSK_SP=TALENTS[person["talent"]], CMD_GET_SKILL_1=own[0],
        CMD_GET_SKILL_2=own[1] if len(own) > 1 else 0, CMD_PORTRAIT_FR=f"CompulsoryImg/Portrait_FR/CMD_{main:05}_FR",
        CMD_PORTRAIT_MR=f"CompulsoryImg/Portrait_MR/CMD_{main:05}_MR", CMD_SPR=f"CompulsorySprite/Commander/CMD_{90000 if mounted else 92000}",
        CMD_DIALOGUE_TXT=person["before_a_fight"], CMD_NATION=person["country"], CMD_FORM_ID=main, CMD_ENTRY_ID=main, **cells)


def merged_from(person):
    """Peerless commanders only come from a merge: of two with one star less, from their own country if possible."""
    if person["kind"] != "Peerless":
        return {}
    stars = str(int(person["stars"]) - 1)
    able = [p for p in by_id() if p["stars"] == stars and p["kind"] != "Peerless" and p["name"] not in GIFTS and p["country"] in (person["country"], "4")]
    able.sort(key=lambda p: (p["country"] == "4", int(p["id"])))
    return {"CMD_MIX_MET1": able[0]["id"], "CMD_MIX_MET2": able[1]["id"]}


def handbook(person):
    """What a commander writes when asked: blank books from four stars on, his own handbook from six."""
    stars = int(person["stars"])
    if stars < 4:
        return {}
    return {"CMD_SKILLBOOK": handbook_of(person["talent"]) if stars >= 6 else 60123, "CMD_SB_COUNT": 1 if stars < 8 else 2}


def handbook_of(talent):
    """The id of the item that teaches a talent for some days."""
    return 50600 + TALENTS[talent] // 10


def circles(world):
    for circle in read_list("circles"):
        members = [p["id"] for p in by_id() if circle["name"] in p["circles"].split("; ")]
        country = {PEOPLE[p["name"]]["country"] for p in by_id() if p["id"] in members}
        effect = 50_000 + int(circle["id"])
        add_effect(world, effect, circle["name"], circle["line"], {circle["raises"]: int(circle["value"])})
        world["CommanderSetInfo"].add(circle["id"], CSI_NAME=circle["name"], CSI_DESC=circle["line"], CSI_NATION=min(country), CSI_CAE=effect,
                                      **{f"CSI_CMD{place}": key for place, key in enumerate(members, 1)})


def growth(world):
    """What growth points can be spent on. Row 4 is useless for troops that fight by arms, row 2 for those with ruses; from 100 on the rows raise skills."""
    plain = {1: ("Defence", "PDEF"), 2: ("Attack", "PATK"), 3: ("Ruse defence", "TDEF"), 4: ("Ruse attack", "TATK")}
    for key, (name, column) in plain.items():
        world["Growth_Commander"].add(key, GROW_NAME=name, GROW_CMD_REQ_LV=1, **{f"GROW_GET_{column}": 6})
    for key, (name, level) in {100: ("Talent", 1), 101: ("First skill", 5), 102: ("Second skill", 30), 103: ("Troop skill 1", 1), 104: ("Troop skill 2", 10), 105: ("Troop skill 3", 40)}.items():
        world["Growth_Commander"].add(key, GROW_NAME=name, GROW_CMD_REQ_LV=level)
    for level in range(1, TOP_LEVEL + 1):
        world["Exp"].add(level, **{f"EXP_REQ_{stars}": experience_for(level, stars) for stars in range(1, 11)})


# For each mastery level: how many colleagues with the same stars have to retire for it.
TEACHERS = [1, 2, 3, 4, 6, 8, 12, 16, 24, 32]


def taught_by(stars):
    """The mastery experience that a new commander with these stars leaves when he retires."""
    return 10 * 2 ** (stars - 1)


MASTERY = (
    ("No mastery", "Nobody has taught this commander yet."), ("First lesson", "Somebody has retired and left good advice."), ("Second lesson", "Has begun to take notes."),
    ("Third lesson", "Corrects the teacher."), ("Fourth lesson", "Is asked for advice at breakfast."), ("Fifth lesson", "Explains it to the others."),
    ("Journeyman", "As far as it goes without tempering."), ("Seventh lesson", "Tempered, and a pupil again."), ("Eighth lesson", "Knows the answer before the question."),
    ("Ninth lesson", "One more, and there is nobody left to ask."), ("Master", "Nobody can teach this commander anything more."),
)


def mastery(world):
    for row, (name, line) in enumerate(MASTERY, 1):
        needed = {f"CMDMSTR_REQ_{stars}": taught_by(stars) * TEACHERS[min(row, 10) - 1] for stars in range(1, 11)}
        world["CMDMastery"].add(row, CMDMSTR_NAME=name, CMDMSTR_DESC=line, CMDMSTR_ICON=f"CompulsoryImg/UI/Cmd_Up_{row - 1:02}" if row > 1 else "CompulsoryImg/UI/Heart_Null", **needed)
        given = {f"CMDPRV_REQ_{stars}": taught_by(stars) * (10 + 6 * (row - 1)) // 10 if row < 11 else taught_by(stars) * 8 for stars in range(1, 11)}
        world["CMDProvide"].add(row, **given)
    for row, stars in ((311, "eight"), (312, "nine"), (313, "ten")):
        world["CMDMastery"].add(row, CMDMSTR_NAME="Crowned", CMDMSTR_DESC=f"Crowned with {stars} stars. There is no fifth step.", CMDMSTR_ICON="CompulsoryImg/UI/Cmd_Up_10")


def career(world):
    """What the steps Temper, Renew, Prove and Crown cost: a colleague, and four kinds of material that any workshop makes."""
    for stars in range(1, 11):
        count = nice(2 * stars ** 1.5 + 1)
        metal = 60034 + min((stars - 1) // 2 + 1, 6)
        world["CMDTranscend"].add(stars * 100, CMD_TSD_CMD_TYPE=0, CMD_TSD_ITEM_01=60031, CMD_TSD_ITEMCOUNT_01=count * 3, CMD_TSD_ITEM_02=60034, CMD_TSD_ITEMCOUNT_02=count * 2,
                                  CMD_TSD_ITEM_03=metal, CMD_TSD_ITEMCOUNT_03=count, CMD_TSD_ITEM_04=60019, CMD_TSD_ITEMCOUNT_04=count * 5)
    colleagues = {8: ("Tarkhai", "Vannoke"), 9: ("Ysharra", "Ysharra"), 10: ("Ysharra", "Lisharne")}
    for stars, (renew, prove) in colleagues.items():
        items, more = [60031, 60037, 60038, 60200], stars - 7
        cells = {}
        for step, factor in (("RV", 1), ("AW", 2)):
            cells |= {f"CMD_{step}_ITEM_{n:02}": item for n, item in enumerate(items, 1)}
            cells |= {f"CMD_{step}_ITEMCOUNT_{n:02}": count * factor * more for n, count in enumerate((60, 30, 15, 20), 1)}
        for way, item in ((1, 60038), (2, 60039), (3, 60037)):
            cells |= {f"CMD_EV_ITEM_01_{way}": item, f"CMD_EV_ITEMCOUNT_01_{way}": 50 * more}
        for n, item, count in ((2, 60031, 200), (3, 60040, 20), (4, 60200, 80)):
            cells |= {f"CMD_EV_ITEM_{n:02}": item, f"CMD_EV_ITEMCOUNT_{n:02}": count * more}
        world["CMDRevival"].add(stars * 100, CMD_RV_CMD_TID=PEOPLE[renew]["id"], CMD_AW_CMD_TID=PEOPLE[prove]["id"], CMD_EV_CMD_STRENGTH_LV=6, **cells)


def appointments(world):
    for number, row in enumerate(read_list("appoint"), 1):
        target = PEOPLE[row["target"]]
        named = row["fourth"] != "-"
        world["GAResolution"].add(
            number, GA_RESOL_NAME=target["id"], GA_RESOL_STRING=row["target"], GA_RESOL_SCRIPT=row["line"], GA_RESOL_MET1=PEOPLE[row["first"]]["id"],
            GA_RESOL_MET2=PEOPLE[row["second"]]["id"], GA_RESOL_MET3=PEOPLE[row["third"]]["id"], GA_RESOL_MET4=row["stars"], GA_RESOL_MET4_T=1 if named else 2,
            GA_RESOL_MET6=PEOPLE[row["fourth"]]["id"] if named else 0, GA_RESOL_MET5=row["item"], GA_RESOL_ONOFF=1,
            GA_RESOL_REWARD_ITEM_1=60031, GA_RESOL_REWARD_COUNT_1=10 * int(target["stars"]), GA_RESOL_REWARD_ITEM_2=60019, GA_RESOL_REWARD_COUNT_2=20 * int(target["stars"]),
            GA_RESOL_REWARD_ITEM_3=60123, GA_RESOL_REWARD_COUNT_3=1)
