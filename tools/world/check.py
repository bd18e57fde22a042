"""Checks the tables of the game: python3 tools/world/check.py

Checks each cell as columns.tsv describes it, the rules that whole tables keep, and whether a player can get from the first mission to
the last. It reads the files in content, whether they were generated or written by hand.
"""

import re
import sys
from collections import Counter
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1]))

from build import build
from curves import TOP_LEVEL
from missions import BUILDING, COUNT, DO, FROM_LIST, HIDDEN, ITEM, LESSON, MISSION, POSITION
from people import at_your_side
from reading import read_rows
from tables import CONTENT, holds_number, schema

SHOWN = 12  # how many faults of a kind are printed; the others are only counted

ROOM = {  # how many letters fit
    ("Item", "ITEM_NAME"): 20, ("Nation", "NAT_NAME"): 20, ("TroopsPosition", "TPOS_STRING"): 22, ("Commander", "CMD_STRING"): 9,
    ("Commander", "CMD_DESC"): 64, ("Commander", "CMD_DIALOGUE_TXT"): 80, ("Quest", "QUEST_NAME"): 28, ("BldBase", "BLD_BASE_NAME"): 20,
}


class Tables:
    """All tables with their parts joined, and the faults found on the way."""

    def __init__(self):
        self.kinds = schema()
        self.faults = {}
        self.rows = {name: self.read(name) for name in self.kinds}
        self.rows["EnumList"] = {}

    def fault(self, kind, what):
        self.faults.setdefault(kind, []).append(what)

    def read(self, name):
        rows = {}
        for path in sorted(CONTENT.glob(f"{name}.txt")) + sorted(CONTENT.glob(f"{name}.*.txt")):
            columns, lines = read_rows(path, self.fault)
            if missing := [column for column in self.kinds[name] if column not in columns]:
                self.fault("a column is missing", f"{path.name}: {missing[0]}")
            for cells in lines:
                if cells[0] in rows:
                    self.fault("a key is there twice", f"{path.name}: {cells[0]}")
                rows[cells[0]] = dict(zip(columns, cells))
        if not rows:
            self.fault("a table is missing or empty", name)
        return rows

    def number(self, name, key, column):
        return int(self.rows[name][str(key)][column])

    def text(self, row, column):
        return self.rows["String"].get(row[column], {}).get("STR_STRING_KR", "")


def cells(tables):
    """Every number is valid, and every row or text that a cell refers to exists."""
    for name, columns in tables.kinds.items():
        for key, row in tables.rows[name].items():
            for column, kind in columns.items():
                value = row.get(column, "0")
                if not holds_number(kind):
                    continue
                if not re.fullmatch(r"-?\d+", value):
                    tables.fault("not a number", f"{name} {key}: {column} is {value!r}")
                elif int(value) > 0 and kind != "number":
                    target = kind.split()[1] if kind.startswith("row") else "String"
                    if value not in tables.rows[target]:
                        tables.fault(f"no such row of {target}", f"{name} {key}: {column} is {value}")


def names(tables):
    for (name, column), room in ROOM.items():
        for key, row in tables.rows[name].items():
            if len(tables.text(row, column)) > room:
                tables.fault(f"a text is too long for {column}, which has room for {room}", f"{name} {key}: {tables.text(row, column)}")
    words = Counter()
    for name, column in (("Skill_Active", "ASK_NAME"), ("Skill_Passive", "PSK_NAME")):
        words.update({tables.text(row, column).rpartition(" ")[0] for row in tables.rows[name].values()})
    first = Counter(family.split(" ")[0] for family in words if family)
    for family in words:
        if family and first[family.split(" ")[0]] > 1:
            tables.fault("two skills begin with the same word, and narrow places show no other", family)


def steps(tables):
    """Whatever has several levels has a row for each, one after the other."""
    for name, level, top in (("GuildSkill", "GLDSKL_CURLV", "GLDSKL_MAXLV"), ("Formation", "FORM_CUR_LV", "FORM_MAX_LV"), ("StipendTech", "STPDT_CURLV", "STPDT_MAXLV")):
        for key, row in tables.rows[name].items():
            follows = tables.rows[name].get(str(int(key) + 1))
            if (int(row[level]) < int(row[top])) != (follows is not None and int(follows[level]) == int(row[level]) + 1):
                tables.fault("the next level is not the next row", f"{name} {key}")
    for key, row in tables.rows["Stipend"].items():
        if int(row["STIPEND_REQ_FAME"]) > tables.number("BldCastle", row["STIPEND_REQ_CASTLELV"], "BLD_CAST_LIMIT_FAME"):
            tables.fault("an office asks for more fame than its castle can keep", f"Stipend {key}")
    for key, row in tables.rows["BldBase"].items():
        levels = tables.rows.get(row["BLD_BASE_INFO_FILENAME"], {})
        if not all(str(level) in levels for level in range(1, TOP_LEVEL + 1)):
            tables.fault("a building has no row for each of its levels", f"BldBase {key}")


def conditions(row, columns):
    for n in ("1", "2"):
        if int(row[f"{columns}_SORT{n}"]) > 0:
            yield tuple(int(row[f"{columns}_{part}{n}"]) for part in ("SORT", "TYPE", "VALUE"))


def missions(tables):
    """Plays the missions: winning opens positions, and finishing opens missions, until nothing new opens. The rest can never be reached."""
    quests = tables.rows["Quest"]
    known = set(DO.values()) | set(COUNT.values())
    won, done = set(), set()

    def holds(sort, target, value):
        return (sort == BUILDING and str(target) in tables.rows["BldBase"] and value <= TOP_LEVEL or sort == POSITION and str(target) in won
                or sort == MISSION and str(target) in done or sort == ITEM and str(target) in tables.rows["Item"] or sort in known)

    def open_to_all(position):
        front = tables.rows["Nation"][position["TPOS_NAT"]]
        return all(asked == "0" or asked in won for asked in (position["TPOS_REQ_SPAWN"], front["NAT_REQ_SPAWN_TROOP"]))

    size = -1
    while size != len(won) + len(done):
        size = len(won) + len(done)
        won |= {key for key, position in tables.rows["TroopsPosition"].items() if open_to_all(position)}
        done |= {key for key, quest in quests.items() if all(holds(*one) for columns in ("QUEST_REQ", "QUEST_COM") for one in conditions(quest, columns))}
    for key, quest in quests.items():
        if key not in done:
            tables.fault("a mission can never be finished", f"Quest {key}: {tables.text(quest, 'QUEST_NAME')}")
        if quest["QUEST_TYPE"] in (str(LESSON), str(FROM_LIST)) and not any(conditions(quest, "QUEST_COM")):
            tables.fault("a mission has no goal", f"Quest {key}")
        if quest["QUEST_TYPE"] == str(LESSON) and quest["QUEST_START_TYPE"] != "-":
            for sort, target, _ in conditions(quest, "QUEST_REQ"):
                if sort == MISSION and quests[str(target)]["QUEST_END_TYPE"] != "-":
                    tables.fault("a lesson begins to talk while the one before still does, and is cut off", f"Quest {key}, after {target}")
    for key, position in tables.rows["TroopsPosition"].items():
        if key not in won:
            tables.fault("a position never opens", f"TroopsPosition {key}")
        told = tables.rows["Nation"][position["TPOS_NAT"]]["NAT_MODE_CLASS"] == "0"  # the harder modes repeat the same story
        if told and position["TPOS_IS_LAST_POS"] == "0" and position["TPOS_GENERAL_CMD"] in {person["id"] for person in at_your_side(int(position["TPOS_LV"]))}:
            tables.fault("a general fights against the lord whom he has joined", f"TroopsPosition {key}")
    if not any(quest["QUEST_TYPE"] == str(HIDDEN) for quest in quests.values()):
        tables.fault("nothing remembers what was bought once", "Quest")


def lists(tables):
    """Generated tables are as build.py writes them. Other changes would be lost at its next run."""
    for name, text in build().files():
        if (CONTENT / name).read_text(encoding="utf-8") != text:
            tables.fault("not as build.py writes it: change its list and run that, or put what is written by hand into a file beside it", name)


def main():
    tables = Tables()
    cells(tables)
    if not tables.faults:  # the other checks need valid rows and numbers
        for check in (names, steps, missions, lists):
            check(tables)
    for kind, places in tables.faults.items():
        print(f"{kind}:", *places[:SHOWN], *([f"and {len(places) - SHOWN} more"] if len(places) > SHOWN else []), sep="\n    ")
    rows = sum(map(len, tables.rows.values()))
    print(f"{len(tables.kinds)} tables, {rows} rows, {sum(map(len, tables.faults.values()))} faults")
    sys.exit(bool(tables.faults))


if __name__ == "__main__":
    main()
