"""Measures how soon the game's first picture is on the screen: python3 bench/start.py [COMMAND...]

Starts the game repeatedly on a virtual screen of its own, watches that screen from outside, and prints the median. Each argument is
another program to compare with, started in turns with the game. Needs Linux, Xvfb, and a build: dotnet build src/Desktop
"""

import mmap
import os
import shlex
import statistics
import subprocess
import sys
import tempfile
import time
from pathlib import Path

ROOT = Path(__file__).resolve().parents[1]
GAME = ROOT / "src/Desktop/bin/Debug/net10.0/Larkon.Desktop"
ROUNDS, PATIENCE = 15, 10
WIDTH, HEIGHT = 1920, 1200
COLOURS = 200  # an empty window or a progress bar has fewer


def has_picture(screen):
    """Whether the screen has enough colours, looking only at every tenth row."""
    rows = b"".join(screen[-(row * WIDTH * 4):][:WIDTH * 4] for row in range(10, HEIGHT, 10))
    return len(set(memoryview(rows).cast("I"))) > COLOURS


def wait(screen, wanted):
    begun = time.perf_counter()
    while has_picture(screen) != wanted:
        if time.perf_counter() - begun > PATIENCE:
            sys.exit("The screen does not change.")
        time.sleep(0.002)
    return time.perf_counter() - begun


def measure(command, screen, environment):
    program = subprocess.Popen(shlex.split(command), env=environment, stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL)
    try:
        seconds = wait(screen, True)
    finally:
        end(program)
    wait(screen, False)
    return seconds


def end(program):
    program.terminate()
    try:
        program.wait(PATIENCE)
    except subprocess.TimeoutExpired:
        program.kill()
        program.wait()


def main(commands):
    with tempfile.TemporaryDirectory() as home:
        reader, writer = os.pipe()
        server = subprocess.Popen(["Xvfb", "-displayfd", str(writer), "-fbdir", home, "-screen", "0", f"{WIDTH}x{HEIGHT}x24", "-nolisten", "tcp", "-noreset"],
                                  pass_fds=[writer], stderr=subprocess.DEVNULL)
        os.close(writer)
        try:
            display = ":" + os.read(reader, 9).decode().strip()
            own = os.environ | {"DISPLAY": display, "HOME": home, "XDG_CONFIG_HOME": home}
            with open(Path(home) / "Xvfb_screen0", "rb") as file, mmap.mmap(file.fileno(), 0, prot=mmap.PROT_READ) as screen:
                for command in commands:
                    measure(command, screen, own)  # the first run creates files that later ones reuse
                runs = [[measure(command, screen, own) for command in commands] for _ in range(ROUNDS)]
        finally:
            server.terminate()
            server.wait()
    for command, seconds in zip(commands, zip(*runs)):
        print(f"{statistics.median(seconds) * 1000:5.0f} ms ({min(seconds) * 1000:.0f} to {max(seconds) * 1000:.0f})  {command}")


if __name__ == "__main__":
    main([str(GAME), *sys.argv[1:]])
