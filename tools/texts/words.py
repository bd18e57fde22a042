"""Shows which texts code names by number, and who uses a text.

    python3 tools/texts/words.py src/Client/Features/Title     each line there that names a text, with its words
    python3 tools/texts/words.py "In the lead"                 the texts with these words, and where code, controls and messages name them
"""

import re
import sys
from pathlib import Path

from check import table

# From here on every number is a text; smaller ones only as arguments of Text() or GetString_KR().
ALWAYS_A_TEXT = 1_000_000
NUMBER = re.compile(r"(?:\b(Text|GetString_KR)\()?\b(\d{1,8})\b(?!\.)")

TEXTS = {row[0]: row[1] for row in table("String")[0][1:]}


def named(line):
    """The numbers of the texts that a line of code names."""
    return [number for call, number in NUMBER.findall(line) if number in TEXTS and (call or int(number) >= ALWAYS_A_TEXT)]


def code(root="src"):
    files = [Path(root)] if Path(root).is_file() else sorted(Path(root).rglob("*.cs"))
    for file in files:
        if not {"bin", "obj"} & set(file.parts):
            for number, line in enumerate(file.read_text(encoding="utf-8-sig").splitlines(), 1):
                yield f"{file}:{number}", line


def show(root):
    for place, line in code(root):
        if found := named(line):
            print(f"{place}: {line.strip()}")
            for number in found:
                print(f"    {number}  {TEXTS[number]}")


def find(words):
    numbers = {number for number, text in TEXTS.items() if words == number or words.lower() in text.lower()}
    users = {number: [] for number in numbers}
    for place, line in code():
        for number in numbers.intersection(named(line)):
            users[number].append(place)
    for kind in ("StringUI", "MsgSystem"):
        for row in table(kind)[0][1:]:
            for number in numbers.intersection(row[1:]):
                users[number].append(f"{kind} {row[0]}")
    for number in sorted(numbers, key=int):
        print(f"{number}  {TEXTS[number]}")
        for user in users[number]:
            print(f"    {user}")


if __name__ == "__main__":
    if len(sys.argv) != 2:
        sys.exit(__doc__)
    (show if Path(sys.argv[1]).exists() else find)(sys.argv[1])
