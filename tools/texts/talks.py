"""Reads the talks as the game does. The steps of a talk are explained at the beginning of content/Scripts/Talks.txt."""

import re
from pathlib import Path

from reading import read_text

ROOT = Path(__file__).resolve().parents[2]
TALKS = ROOT / "content" / "Scripts" / "Talks.txt"

DEED = re.compile(
    r"say (leader|nobody|(?P<speaker>\d+)) (?P<message>\w+)( lord)*( unless (?P<mission>\d+)| below \d+)?"
    r"|finish (?P<finished>\d+)|picture (?P<picture>\S+)( -?\d+){2}(( \d+){2})?|wait|close|(?P<deed>\w+)")
OWN = re.compile(r'\[ScriptStep\("(\w+)"\)\]')


def read_talks(table, tell):
    """Reports every step that the game would leave out. table(name) gives the rows of a table."""
    def keys(name):
        return {row[0] for row in table(name)[0][1:]}

    content = ROOT / "content"
    known = {
        "speaker": keys("Commander"), "message": keys("MsgSystem"), "mission": keys("Quest"), "finished": keys("Quest"),
        "picture": {path.relative_to(content).with_suffix("").as_posix() for path in (content / "Img").rglob("*.*")},
        "deed": {name for path in (ROOT / "src" / "Client").rglob("*.cs") for name in OWN.findall(path.read_text(encoding="utf-8-sig"))},
    }
    names = set()
    for number, line in enumerate(read_text(TALKS, tell).split("\n"), 1):
        place = f"{TALKS.name}, line {number}"
        if not line.strip() or line.startswith("#"):
            continue
        if not line[0].isspace():
            if line in names:
                tell("a talk is there twice", f"{place}: {line}")
            names.add(line)
            continue
        if not names:
            tell("a step stands before the first talk", place)
        for deed in (" ".join(part.split()) for part in line.split(",")):
            found = DEED.fullmatch(deed)
            if not found or any(value and value not in known[kind] for kind, value in found.groupdict().items()):
                tell("a talk does or names what there is not", f"{place}: {deed}")
