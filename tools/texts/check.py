"""Checks the texts and talks of the game: python3 tools/texts/check.py

never.tsv lists patterns that no text may contain, and why. expected.tsv lists the texts that the code uses. Its columns: room is the
number of letters that fit, or "none" where a picture or a value is shown and a text would cover it; values is how many values the code
inserts; blank is the side that needs a blank, because the code joins something on there.

Texts are found by number. That of a control begins with the number of its window (5152_BTN_Select: 5152002), that of a message is
7,000,000 and the number of the message. A table may have several files: String.Item.txt and the like are parts of String.
"""

import re
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path.append(str(HERE.parent))

from reading import read_rows
from talks import read_talks

CONTENT = HERE.parents[1] / "content" / "TxtData_Normal"

# How many letters a value takes when it is inserted into a text.
LETTERS = {"User": 12, "GuildName": 12, "Commander": 9, "Commander2": 9, "Item": 20, "Country": 4}
VALUE = re.compile("@([^@]*)@")
COLUMN = re.compile(r"(?:STR|VAL|PIC)\[(\w+):(\w+):")
MARKUP = re.compile(r"\{[^}]*\}|<[^>]*>|\\n")

NEVER = dict(line.split("\t") for line in (HERE / "never.tsv").read_text(encoding="utf-8").splitlines()[1:])


def table(name):
    """The rows of a table from all its files, as lists of cells with the header first, and the faults found in them."""
    rows, keys, faults = [], set(), []
    for path in sorted(CONTENT.glob(f"{name}.txt")) + sorted(CONTENT.glob(f"{name}.*.txt")):
        header, lines = read_rows(path, lambda fault, place: faults.append(f"{place}: {fault}"))
        rows = rows or [header]
        if header != rows[0]:
            faults.append(f"{path.name}, line 1: not the columns of {name}")
            continue
        for cells in lines:
            if cells[0] in keys:
                faults.append(f"{path.name}: {cells[0]} is there twice")
            keys.add(cells[0])
            rows.append(cells)
    return rows, faults


def shown(text):
    """A text as a player may see it, with every value at its greatest length."""
    def worth(value):
        column = COLUMN.search(value[1])
        return "x" * (LETTERS.get(column[1], 14) if column else 4)

    return MARKUP.sub("", VALUE.sub(worth, text))


def read(text, room, values, blank):
    """Yields what is wrong with a text."""
    for pattern, why in NEVER.items():
        if found := re.search(pattern, MARKUP.sub("", VALUE.sub("x", text))):
            yield f"{found[0]!r}: {why}"
    if room.isdigit() and len(shown(text)) > int(room):
        yield f"{len(shown(text))} letters, there is room for {room}"
    taken = sum("xxx" in value for value in VALUE.findall(text))
    if values != "-" and not int(values.split("-")[0]) <= taken <= int(values.split("-")[-1]):
        yield f"takes {taken} values, the code passes {values}"
    if blank != "-" and not (text.startswith(" ") if blank == "begin" else text.endswith(" ")):
        yield f"needs a blank at its {blank}"
    for name, column in COLUMN.findall(text):
        rows, _ = table(name.replace("Commander2", "Commander"))
        if name not in ("User", "GuildName") and column not in next(iter(rows), []):
            yield f"there is no column {column} in {name}"


def main():
    strings, faults = table("String")
    texts = dict(strings[1:])
    found, named = {}, set()
    for name, column in (("StringUI", "UST_STR"), ("MsgSystem", "MSGS_STRING"), ("LocalString", "LOCAL_STRING_VALUE")):
        rows, more = table(name)
        faults += more
        place = rows[0].index(column)
        for cells in rows[1:]:
            named.add(cells[place])
            found[name, cells[0]] = cells[place] if name == "LocalString" else texts.get(cells[place])
        if name == "MsgSystem" and len({cells[1] for cells in rows}) != len(rows):
            faults.append("MsgSystem: two messages have the same number")
    found |= {("String", key): text for key, text in texts.items() if key not in named and not text.startswith("^")}

    lines = (HERE / "expected.tsv").read_text(encoding="utf-8").splitlines()[1:]
    expected = {(name, key): wishes for name, key, *wishes in (line.split("\t") for line in lines)}
    for (name, key), (room, *_) in expected.items():
        if room != "none" and (name, key) not in found and key not in texts:
            faults.append(f"{name}: {key} is missing")
    for (name, key), text in found.items():
        wishes = expected.get((name, key), ("-", "-", "-"))
        if text is None:
            faults.append(f"{name}: {key} names a text that does not exist")
        elif wishes[0] == "none":
            faults.append(f"{name}: {key} shows a picture or a value, a text would lie on top")
        else:
            faults += [f"{name}: {key}: {fault}\n    {text}" for fault in read(text, *wishes)]

    read_talks(table, lambda fault, place: faults.append(f"{place}: {fault}"))
    print(*faults, sep="\n")
    print(f"{len(found)} texts, {len(faults)} faults")
    sys.exit(bool(faults))


if __name__ == "__main__":
    main()
