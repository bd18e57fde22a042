"""Folders of drawings: those of the game, and mock-ups of screens."""
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
IMG = ROOT / "content" / "Img"
MOCKS = ROOT / "artifacts" / "mocks"
PORTRAITS = IMG / "CompulsoryImg" / "Portrait_FR"


def write(file, text):
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(text)
