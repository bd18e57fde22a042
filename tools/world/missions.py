"""Missions: the lessons, the campaign, deeds, lotteries, and hidden ones that only remember something.

Owns Quest, AchievePageQuest and Charge_Quest. Lists: lessons, missions, errands, deeds. A mission begins when one or two conditions
hold, and ends with one: (sort, type, value) as the rules of the game count them.
"""

import curves
from curves import nice
from people import PEOPLE
from tables import read_lines

LESSON, FROM_LIST, DEED, HIDDEN, DRAWN = 1, 2, 8, 9, 10
BUILDING, POSITION, MISSION, ITEM = 1001, 1002, 1003, 1005

# Things to do once. The realm counts them. Only the client knows when something was looked at or a skill used, and reports that.
DO = {
    "strengthen gear": 10001, "hire somebody": 10002, "place": 10003, "merge": 10004, "take a field": 11002, "take a silver mine": 11003, "train": 12002,
    "show off": 12004, "call up soldiers": 13006, "see the commanders": 13007, "collect taxes": 13008, "see the gear": 13009, "wear": 13010, "wear gear": 13010, "use": 13044, "take an office": 13011,
    "move to Ropewalk": 13013, "choose a country": 13014, "grow": 13017, "see the market": 13018, "read the missions": 13020, "go home": 13021, "see the duels": 13022,
    "see the expeditions": 13023, "see the formation": 13024, "see the country war": 13025, "finish a trial": 13028, "see the guilds": 13029, "use a skill": 13040,
    "write a letter": 10005, "invite guests": 10006, "take a castle": 11001, "end some work": 12001, "end a training": 12003, "buy beds": 13002, "buy a seat": 13003,
    "buy a training place": 13004, "enlarge the bag": 13005, "refill the barracks": 13012, "see the guild war": 13026, "take an iron mine": 11004, "see the mine": 13041, "see the tourney": 13042, "see the relics": 13043, "see the guild house": 13045,
}
# Things to do often, counted from when the mission begins; the value says how often.
COUNT = {"battles": 20001, "taxes": 20002, "gear": 20003, "soldiers": 20004, "duels": 20005, "trials": 20006, "merges": 20007, "lords": 20008, "hires": 20009, "drills": 20010}
COUNT_LINES = {  # for one time, and for several
    "battles": ("Win a battle of the campaign.", "Win {} battles of the campaign."), "taxes": ("Collect taxes.", "Collect taxes {} times."),
    "gear": ("Strengthen a piece of gear.", "Strengthen gear {} times."),
    "duels": ("Win a duel.", "Win {} duels."), "lords": ("Beat another lord.", "Beat {} other lords."), "soldiers": ("Call up a soldier.", "Call up {} soldiers."),
    "hires": ("Hire a commander.", "Hire {} commanders."), "merges": ("Merge two commanders.", "Merge commanders {} times."), "drills": ("Send a commander to train.", "Send {} commanders to train."),
}
# Errands of these kinds are one series and take turns: a player who has hired somebody has somebody to merge.
IN_TURN = {"hires": "people", "merges": "people", "drills": "people"}

SILVER, FOOD, ORDERS, IRON, FAME, VOUCHERS = 15001, 15002, 15003, 15004, 15005, 15008
VOUCHERS_DRAWN = {30: 1, 40: 2, 50: 4, 70: 10}  # by the grade of a mission from the lottery

WINDOWS = {
    "5113": "CompulsoryGUI/HUDMainUI/5113_WIN_PVP", "5115": "CompulsoryGUI/HUDMainUI/5115_WIN_General", "5116": "CompulsoryGUI/HUDMainUI/5116_WIN_Guild",
    "5118": "CompulsoryGUI/HUDMainUI/5118_WIN_Reinforce", "5120": "CompulsoryGUI/HUDMainUI/5120_WIN_CoolLevy", "5121": "CompulsoryGUI/HUDMainUI/5121_WIN_CoolStrengthen",
    "5129": "CompulsoryGUI/BuildingUI/5129_WIN_Building", "5133": "CompulsoryGUI/HUDMainUI/5133_WIN_MainDeco_Top", "5135": "CompulsoryGUI/HUDMainUI/5135_WIN_CombiMission",
    "5137": "CompulsoryGUI/HUDMainUI/5137_WIN_Store", "5142": "CompulsoryGUI/HUDMainUI/5142_WIN_CWar", "5405": "CompulsoryGUI/BuildingUI/5405_WIN_ManToMan",
    "5598": "UIGuildAgit/5598_WIN_EnterGuild",
}
# The building that an arrow points to.
GOES_TO = {"hire somebody": 7, "strengthen gear": 2, "take an office": 1, "call up soldiers": 4, "see the formation": 3, "take a field": 1, "take a silver mine": 1, "take an iron mine": 1, "move to Ropewalk": 1, "see the relics": 1}

# Places outside the castle that an arrow points to. The client knows what is there.
BESIDE_CASTLE = {"do see the mine": (385, 276), "do see the tourney": (850, 284), "count duels": (262, 520), "do see the guild house": (752, 446)}


def build(world):
    lessons(world)
    campaign(world)
    errands(world)
    deeds(world)
    for step, gold in enumerate((100, 300, 600, 1000, 2000, 5000), 1):
        world["Charge_Quest"].add(step, CHAR_QUEST_COUNT=step, CHAR_QUEST_ACC_CHARGEGOLD=gold, CHAR_QUEST_RETURN_ITEM_1=52115 if step < 4 else 52116)


def condition(text):
    what, _, rest = text.partition(" ")
    if what == "build":
        return BUILDING, *map(int, rest.split())
    if what in ("do", "count"):
        name, _, times = rest.rpartition(" ") if what == "count" else (rest, "", "1")
        verb, _, target = name.rpartition(" ")
        with_whom = PEOPLE[target]["id"] if target in PEOPLE else int(target) if target.isdigit() else 0
        return (DO | COUNT)[verb if with_whom else name], with_whom, int(times)
    return {"win": POSITION, "after": MISSION, "hold": ITEM}[what], int(rest), 1


def goal_line(world, goal):
    """The goal of a mission, in the words of the mission window."""
    sort, target, value = goal
    if sort == BUILDING:
        return f"{name_of(world, 'BldBase', 'BLD_BASE_NAME', target)}: level {value}."
    return f"Win {name_of(world, 'TroopsPosition', 'TPOS_STRING', target)}." if sort == POSITION else ""


def name_of(world, table, column, key):
    return world.texts.rows[world[table].rows[str(key)][column]]["STR_STRING_KR"]


def add(world, key, kind, level, title, line, goal, starts=(), gives="-", **cells):
    """Adds a mission. Its windows show the sentence and, below it, the goal."""
    asked = goal_line(world, goal)
    cells |= {f"QUEST_REQ_{part}{n}": value for n, start in enumerate(starts, 1) for part, value in zip(("SORT", "TYPE", "VALUE"), start)}
    cells |= dict(zip(("QUEST_COM_SORT1", "QUEST_COM_TYPE1", "QUEST_COM_VALUE1"), goal))
    if gives in PEOPLE:
        cells["QUEST_RETURN_CMD"] = PEOPLE[gives]["id"]
    elif gives != "-":
        item, _, count = gives.partition(":")
        cells |= {"QUEST_RETURN_ITEM": item, "QUEST_RETURN_ITEM_VALUE": count or 1}
    cells.setdefault("QUEST_FIN_COUNT", 1)
    world["Quest"].add(key, QUEST_NAME=title, QUEST_INFO="{N}".join(part for part in (line, asked) if part not in ("", "-")), QUEST_STRING=title, QUEST_TYPE=kind,
                       QUEST_REQ_LV=level, **cells)


def pay(*kinds):
    return {f"QUEST_RETURN_{part}{n}": value for n, pair in enumerate(kinds, 1) for part, value in zip(("TYPE", "VALUE"), pair)}


def lessons(world):
    for key, level, begins, ends, control, talk, gives, title, line in read_lines("lessons"):
        level, goal = int(level), condition(ends)
        moments = dict(moment.split("=") for moment in talk.split()) if talk != "-" else {}
        scripts = {moment: script if "_" in script else f"Quest_{int(key):05}_{script}" for moment, script in moments.items()}
        fame = 5 * level + 10 if ends == "do show off" else nice(curves.fame_of_battle(level))  # showing off costs as much
        cells = pay((SILVER, nice(curves.tax(level) / 4)), (FAME, fame))
        if key == "169":
            cells = pay((SILVER, 100_000))  # what the next lesson costs
        for deed in scripts.keys() - {"start", "goal", "end"}:
            cells |= {"QUEST_TU_START_CON": DO[deed.replace("-", " ")], "QUEST_TU_EVENT_NAME": scripts[deed]}
        cells |= led_to(ends, control)
        building = goal[1] if goal[0] == BUILDING else GOES_TO.get(ends.removeprefix("do "))
        if building and control != "5133_BTN_UpgradeCastle":
            place = world["BldBase"].rows[str(building)]
            cells |= {"QUEST_ARROW_XPOS": place["BLD_BASE_XPOS"], "QUEST_ARROW_YPOS": place["BLD_BASE_YPOS"]}
        add(world, key, LESSON, level, title, line, goal, [condition(start) for start in begins.split(",")], gives, QUEST_START_TYPE=scripts.get("start", "-"),
            QUEST_FINISH_EVENT=scripts.get("goal", "-"), QUEST_END_TYPE=scripts.get("end", "-"), QUEST_COMPLETE_TYPE=int("goal" not in scripts and key not in FINISHED_BY_TALK), **cells)


def led_to(goal, control):
    """Cells for the control that a lesson points to, and for the arrow to a place beside the castle."""
    cells = {"QUEST_GUI_NAME": f"GUI/{WINDOWS[control[:4]]}", "QUEST_GUI_CON_NAME": control} if control != "-" else {}
    return cells | dict(zip(("QUEST_ARROW_XPOS", "QUEST_ARROW_YPOS"), BESIDE_CASTLE.get(goal.rstrip(" 0123456789"), ())))


FINISHED_BY_TALK = ("6", "7")  # lessons that end with a dialog: a person says that the house or the drill yard is finished


ERRAND, ERRAND_LATER = 0.12, 0.24  # rewards as a part of what a position of the campaign brings: below castle level 20, and from there on
OFTEN = 999


def how_often(target):
    what, times = target.removeprefix("count ").split()
    return COUNT_LINES[what][times != "1"].format(f"{int(times):,}")


def errands(world):
    """Small tasks for all day. When one is finished, the next one begins by itself."""
    for line in read_lines("errands"):
        if line[0] == "from":
            _, castle, *opens = line
            times = OFTEN if "again" in opens else 1
            opens = [condition for condition in opens if condition != "again"]
            latest = {}
            continue
        key, target, title, sentence = line
        what = target.split()[1]
        chain = IN_TURN.get(what, what)
        add(world, key, LESSON, castle, title, f"{sentence}{{N}}{how_often(target)}", condition(target),
            [condition(start) for start in (f"build 1 {castle}", *latest.get(chain, opens))], QUEST_FIN_COUNT=times,
            **led_to(target, "5405_BTN_Compete" if what == "duels" else "-"), **reward(int(castle), ERRAND_LATER if int(castle) >= 20 else ERRAND))
        latest[chain] = [f"after {key}"]


def campaign(world):
    """The missions of the campaign follow each other. The first of a front is offered in the castle, the others at the position to be won."""
    before = front = place = ""
    starts = []
    for line in read_lines("missions"):
        if line[0] == "front":
            _, front, castle = line
            first = True
            continue
        key, after, target, title, sentence, talk, joins = line
        beside = after == "="  # taken and won together with the one above
        goal = condition(target if target.startswith(("do", "count")) else f"win {target}")
        place = place if beside else target
        position = world["TroopsPosition"].rows.get(place)
        at_home = first or not position or position["TPOS_NAT"] != front
        if not beside:
            start = before if after == "." else after
            starts = [condition(text) for text in (f"after {start}", f"build 1 {castle}")[not start:1 + first]]
        level = int(position["TPOS_LV"]) if position else int(castle)
        boss = position and position["TPOS_IS_LAST_POS"] == "1" and not beside
        stages = {stage.split("_")[0]: f"QSYS_{key}_{stage}" for stage in talk.split()} if talk != "-" else {}
        if target.startswith("count"):
            sentence += "{N}" + how_often(target)
        add(world, key, FROM_LIST, castle, title, sentence, goal, starts, joins if joins != "-" else f"60019:{5 + level // 5}" if boss else "-",
            QUEST_CLIENT_SORT=BUILDING if at_home else POSITION, QUEST_CLIENT_TYPE=1 if at_home else place, QUEST_START_TYPE=stages.get("Ing", "-"),
            QUEST_FINISH_EVENT=stages.get("Com", "-"), QUEST_END_TYPE=stages.get("Fin", "-"), **reward(level, 3 if boss else 1))
        before = before if beside else key
        first = False
    add(world, 10301, FROM_LIST, 11, "Elbow room", "The drill yard is as large as a tablecloth, and as flat.{N}Make it larger, up to level 11, and open Formation there.",
        condition("do see the formation"), [(BUILDING, 1, 11)], QUEST_CLIENT_SORT=BUILDING, QUEST_CLIENT_TYPE=1, **reward(11, 1))


def reward(level, times):
    """Cells for a mission's reward: silver and fame worth some tax rounds and battles; at first food, then food and iron in turn, later only iron."""
    is_iron = level >= curves.IRON_FOR_CASTLE_FROM_LEVEL or (level >= curves.IRON_FROM_LEVEL and level % 2 == 0)
    third = (IRON, nice(4 * curves.iron_an_hour(level) * times)) if is_iron else (FOOD, nice(10 * times * (5 + level)))
    return pay((SILVER, nice(curves.tax(level) * times * max(1, level / 12))), (FAME, nice(curves.fame_of_battle(level) * times)), third)


def deeds(world):
    page = title = locked = None
    place = 0
    kind, grade, drawn = DEED, 20, "-"
    for line in read_lines("deeds"):
        if line[0] == "page":
            _, page, title, locked = line
            grade = 10 + 10 * int(page)
        elif line[0] == "draw":
            _, grade, drawn = line
            kind, page = DRAWN, None
        elif line[0] == "kept":
            kind, grade, drawn = HIDDEN, 0, "-"
        else:
            key, ends, gives, name, sentence = line
            goal = condition(ends) if kind != HIDDEN else (0, 0, 0)
            level = {BUILDING: goal[2], POSITION: world["TroopsPosition"].rows.get(str(goal[1]), {}).get("TPOS_LV")}.get(goal[0], 1)
            vouchers = VOUCHERS_DRAWN[int(grade)] if kind == DRAWN else goal[2] if goal[0] == BUILDING else 0
            add(world, key, kind, level, name, sentence, goal, gives=drawn if gives == "-" else gives, QUEST_GRADE=grade, **pay((VOUCHERS, vouchers)) if vouchers else {})
            if page:
                place += 1
                world["AchievePageQuest"].add(place, APQ_PAGE=page, APQ_TYPE=int(gives in PEOPLE), APQ_QUEST_ID=key, APQ_CHECK_UNLOCK=locked, APQ_PAGE_TAB_STR=title)
