"""Measures the game while nobody plays: python3 bench/standing.py

Starts the game in a real window, once at the title and once in a castle, and waits until it has settled. Prints how soon the first
picture was there, the share of a processor core that the next ten seconds took, and the memory. Needs Linux, a display, and a build:
dotnet build -c Release src/Desktop
"""

import os
import subprocess
import tempfile
import time
from pathlib import Path

ROOT = Path(__file__).resolve().parents[1]
GAME = ROOT / "src/Desktop/bin/Release/net10.0/Larkon.Desktop.dll"
SETTLING, MEASURED = 20, 10
PLACES = {"title": [], "castle": ["--login", "corunne", "--enter", "1"]}


def ticks(process):
    """The processor time of all threads so far, in seconds."""
    fields = Path(f"/proc/{process.pid}/stat").read_text().rsplit(")", 1)[1].split()
    return (int(fields[11]) + int(fields[12])) / os.sysconf("SC_CLK_TCK")


def memory(process):
    lines = Path(f"/proc/{process.pid}/status").read_text().splitlines()
    return next(int(line.split()[1]) / 1024 for line in lines if line.startswith("VmRSS"))


def measure(place, arguments):
    with tempfile.TemporaryDirectory() as home:
        own = os.environ | {"XDG_CONFIG_HOME": home, "LARKON_PASSWORD": "lamplight"}
        seconds = str(SETTLING + MEASURED + 2)
        game = subprocess.Popen(["dotnet", GAME, *arguments, "--seconds", seconds], env=own, text=True, stdout=subprocess.PIPE, stderr=subprocess.DEVNULL)
        time.sleep(SETTLING)
        before = ticks(game)
        time.sleep(MEASURED)
        load, size = (ticks(game) - before) / MEASURED, memory(game)
        said = game.communicate()[0].splitlines()
    print(f"{place}: {load:.0%} of a core, {size:.0f} MB. {said[-1] if said else ''}")


if __name__ == "__main__":
    for name, given in PLACES.items():
        measure(name, given)
