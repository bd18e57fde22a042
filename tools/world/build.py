"""Writes the tables of the game from the lists beside this program: python3 tools/world/build.py

The first lines of each module name the tables that it writes. To change one of those, change a list or a curve and run this program
again. The same lists always give the same files.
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
