"""Writes the tables of the game from the lists beside this program: python3 tools/world/build.py

Each module says in its first lines which tables it owns. Whoever wants to change one of those changes a list or a curve and runs
this program again; it always writes the same files for the same lists.
"""

import sys
import traceback

import balance
import camp
import guild
import items
import missions
import people
import places
import skills
import windows
from tables import World, reading

PARTS = [skills, people, items, camp, places, missions, guild, windows]


def build():
    world = World()
    for part in PARTS:
        part.build(world)
    return world


def main():
    world = build()
    world.write()
    balance.write(world)


if __name__ == "__main__":
    try:
        main()
    except Exception:
        traceback.print_exc()
        sys.exit("".join(f"See tools/world/lists/{name}.txt, line {line}." for name, line in reading.items()))
