"""Builds the portraits of commanders from the parts files in portraits/, one for each row of portraits/people.tsv, named by commander id.

A part is drawn once, in the first colours of the tables below. Each person gets it in his own colours.
"""
import re
from functools import cache
from pathlib import Path
from xml.etree import ElementTree
from folders import PORTRAITS, write

FOLDER = Path(__file__).parent / "portraits"
PEOPLE = {row.split("\t")[1]: row.split("\t") for row in (FOLDER / "people.tsv").read_text().splitlines()[1:]}
SKIN = {"tan": "#ffdcb2 #e8b080 #b9744e #7a3f2e", "fair": "#ffe9d0 #f6ccaa #d09a7c #8a5044", "brown": "#e0a674 #b97a4e #85503a #512a22", "pale": "#f8ead4 #e8c6a6 #b8886c #74483a"}
HAIR = {"black": "#8a6f62 #5a4540 #2b1f1e #15100f", "brown": "#b98a5e #84583a #4a2c20 #2a1812", "grey": "#d8d6cc #a09c96 #6c6a6a #44444a", "white": "#ffffff #f0ece0 #c4c0b8 #8c8a8c", "rust": "#e09a5a #b0602e #6e301c #3e1a14"}
CLOTH = {"red": "#f0a070 #d96f4c #a33a2c #571a17", "green": "#b0d08a #6f9a58 #35643f #15332a", "gold": "#ffe0a0 #dda84c #9a6826 #4e3016", "blue": "#a8d0d8 #5f93a3 #2f5a6c #173543",
         "violet": "#d0b0d0 #94709c #563e68 #2a2038", "black": "#9a94a0 #5e5a66 #34323c #18171e", "white": "#ffffff #e8e2d4 #b4aca0 #6e6864"}
METAL = {"steel": "#eef4f2 #a9b8bd #52636f #2a3640", "bronze": "#ffe6b8 #c8925a #7a4c2e #40261a", "black": "#b8c0c8 #5c6570 #30363f #181b21"}
ORDER = ("land", "head-back", "hair-back", "neck", "body", "shade", "face", "age", "look", "mark", "beard", "hair", "head", "light")


@cache
def load():
    """The shared gradients and the parts from all parts files, by name."""
    ElementTree.register_namespace("", "http://www.w3.org/2000/svg")
    texts = {}, {}
    for file in sorted(FOLDER.glob("parts*.svg")):
        root = ElementTree.parse(file).getroot()
        for group, text in zip((root[1], root[2:]), texts):
            text |= {e.get("id"): re.sub(r' xmlns="[^"]*"', "", ElementTree.tostring(e, "unicode")).strip() for e in group}
    return texts


def layer(name):
    kind = name.split("-")[0]
    return ORDER.index(kind + "-back" if name.endswith("-back") else kind)


def build(names, country="4", skin="tan", hair="black", cloth="red", metal="steel", title=""):
    """One portrait as SVG text; names = the parts of this person, in any order. Without a country it has no background."""
    shared, parts = load()
    names = ["shade", *names] + (["land-" + country, "light"] if country else [])
    names += [n + "-back" for n in names if n + "-back" in parts]
    missing = [n for n in names if n not in parts]
    if missing:
        raise SystemExit(f"{title}: no part {missing}; there are {', '.join(parts)}")
    body = "\n".join(parts[n] for n in sorted(names, key=layer))
    used, more = set(), body
    while more:                                          # the gradients that these parts use, and those that these use in turn
        new = {i for i in re.findall(r'#([\w-]+)[)"]', more) if i in shared} - used
        used |= new
        more = "".join(shared[i] for i in new)
    picture = "<defs>\n" + "\n".join(text for i, text in shared.items() if i in used) + "\n</defs>\n" + body
    for table, choice in ((SKIN, skin), (HAIR, hair), (CLOTH, cloth), (METAL, metal)):
        for old, new in zip(next(iter(table.values())).split(), table[choice].split()):
            picture = picture.replace(old, new + "!")
        picture = picture.replace("!", "")
    return f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 240" width="200" height="240">\n<title>{title}</title>\n{picture}\n</svg>\n'


def file(name):
    return PORTRAITS / f"CMD_{PEOPLE[name][0]:0>5}_FR.svg"


if __name__ == "__main__":
    for name, (_, _, title, country, skin, hair, cloth, metal, names) in PEOPLE.items():
        write(file(name), build(["neck", *names.split()], country, skin, hair, cloth, metal, title))
