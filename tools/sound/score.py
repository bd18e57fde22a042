"""Reads clips written as text: music in bars, other sounds as a list of blows with their times. style.md explains the notation."""
from dataclasses import dataclass, field, replace
import re

FORCE = {"pp": .26, "p": .38, "mp": .5, "mf": .62, "f": .77, "ff": .92}
STROKES = {"o": .45, "x": .72, "X": 1.0, "r": .7, "R": 1.0}
NOTE = re.compile(r"^([a-g])(b|#)?(\d)$")
STEPS = dict(c=0, d=2, e=4, f=5, g=7, a=9, b=11)


@dataclass
class Note:
    start: float          # beats in a part, later seconds in the clip
    length: float
    hertz: float          # 0 = the instrument's own
    force: float
    marks: str = ""
    rim: bool = False


@dataclass
class Voice:
    kind: str
    level: float = 0      # dB
    pan: float = 0        # -1 left, 1 right
    wide: float = 0       # how far low notes are to the left and high ones to the right
    room: float = .3      # level of its echo
    low: float = 0        # dB more or less below 150 hertz
    high: float = 0       # dB more or less above 4000 hertz
    late: float = 0       # milliseconds behind the beat


@dataclass
class Part:
    slow: float = 0       # how much slower the last bar is, in per cent
    lines: dict = field(default_factory=dict)


@dataclass
class Blow:
    kind: str
    notes: list
    db: float = 0         # louder or softer without the change of timbre that force brings
    many: int = 1         # how often it is repeated, at uneven intervals
    over: float = 1       # seconds over which the repetitions are spread


@dataclass
class Clip:
    path: str
    where: str            # file and line, for messages
    use: str = ""
    tempo: float = 60
    bar: float = 4
    mode: set = field(default_factory=set)
    room: str = "hall"
    level: float = -18
    loop: float = 0       # seconds of a looping sound; music always loops
    takes: int = 1        # number of versions, numbered _01, _02
    wet: float = .2       # level of the echo
    voices: dict = field(default_factory=dict)
    parts: dict = field(default_factory=dict)
    order: list = field(default_factory=list)
    blows: list = field(default_factory=list)

    @property
    def music(self):
        return bool(self.order)


class Mistake(Exception):
    """An error in a text that can't be played; says where and why."""


def hertz(word):
    m = NOTE.match(word)
    if m:
        semitone = STEPS[m[1]] + dict(b=-1).get(m[2], 1 if m[2] else 0) + 12 * (int(m[3]) - 4) - 9
        return 440 * 2 ** (semitone / 12)
    return float(word)


def read(file):
    clips, part = [], None
    for number, text in enumerate(file.read_text().splitlines(), 1):
        words = text.split("#" if text.lstrip().startswith("#") else " # ")[0].split()
        if not words:
            continue
        where = f"{file.name}:{number}"
        try:
            first, rest = words[0], words[1:]
            if first == "clip":
                clips.append(Clip(rest[0], where))
                part = None
                continue
            clip = clips[-1]
            if first == "for":
                clip.use = " ".join(rest)
            elif first in ("tempo", "bar", "level", "loop", "wet"):
                setattr(clip, first, float(rest[0]))
            elif first == "takes":
                clip.takes = int(rest[0])
            elif first == "room":
                clip.room = rest[0]
            elif first == "mode":
                clip.mode = set(rest)
            elif first == "voice":
                clip.voices[rest[0]] = Voice(rest[1], **options(rest[2:]))
            elif first == "part":
                part = clip.parts[rest[0]] = Part(**options(rest[1:]))
            elif first == "play":
                clip.order = rest
            elif first[0].isdigit():
                clip.blows.append(blow(float(first), *rest))
            elif part is not None and first in clip.voices:
                part.lines.setdefault(first, []).extend((where, bar) for bar in " ".join(rest).strip("| ").split("|"))
            else:
                raise Mistake(f"'{first}' is no voice of this clip and no word that is known here")
        except (Mistake, ValueError, TypeError, IndexError) as error:
            raise Mistake(f"{where}: {error}")
    return [take for clip in clips for take in takes(clip)]


def takes(clip):
    if clip.takes == 1:
        return [clip]
    return [replace(clip, path=f"{clip.path}_{i + 1:02}") for i in range(clip.takes)]


def options(words):
    return {key: float(value) for key, value in (word.split("=") for word in words)}


def blow(at, kind, *words):
    """Reads what follows the time: pitches, force and options, as in  0.2 horn d3-a3 .8 long=.3,.9 marks=/ db=-6"""
    plain = [w for w in words if "=" not in w]
    named = dict(w.split("=", 1) for w in words if "=" in w)
    force = float(plain.pop()) if plain else .7
    lengths = [float(x) for x in named.pop("long", ".5").split(",")]
    marks, notes = named.pop("marks", ""), []
    for i, chord in enumerate((plain or ["0"])[0].split("-")):
        length = lengths[min(i, len(lengths) - 1)]
        notes += [Note(at + .022 * j, length, hertz(pitch), force, marks) for j, pitch in enumerate(chord.split("+"))]
        at += length
    named = {key: float(value) for key, value in named.items()}
    return Blow(kind, notes, **named)


def bars(part):
    """How many bars a part has: as many as its longest line."""
    return max(len(line) for line in part.lines.values())


def notes(line, count, clip):
    """The notes of one voice in one part, in beats. A line with fewer bars than the part is repeated."""
    if count % len(line):
        raise Mistake(f"{line[0][0]}: {len(line)} bars do not go evenly into the {count} bars of the part")
    out, levels = [], []

    def place(words, start, length):
        slots = [w for w in words if isinstance(w, list) or not is_force(w)]
        at, slot = start, length / max(1, len(slots))
        for word in words:
            if isinstance(word, list):
                place(word, at, slot)
            elif is_force(word):
                levels.append((at, FORCE[word.rstrip("<>")], word[-1] in "<>"))
                continue
            elif word == "-":
                for note in out:
                    if note.start >= out[-1].start - .1:  # all notes of a chord are held
                        note.length += slot
            elif word != ".":
                out.extend(sound(word, at, slot, clip))
            at += slot

    for i in range(count):
        where, text = line[i % len(line)]
        try:
            place(nested(text), i * clip.bar, clip.bar)
        except (Mistake, ValueError, IndexError) as error:
            raise Mistake(f"{where}: bar {i % len(line) + 1}: {error}")
    for note in out:
        note.force *= force_at(levels, note.start)
    return out


def is_force(word):
    return word.rstrip("<>") in FORCE


def nested(text):
    """The words of a bar. Words in brackets share one slot and become a list."""
    stack = [[]]
    for word in text.replace("[", " [ ").replace("]", " ] ").split():
        if word == "[":
            stack.append([])
        elif word == "]":
            group = stack.pop()
            stack[-1].append(group)
        else:
            stack[-1].append(word)
    if len(stack) > 1:
        raise Mistake("a bracket is not closed")
    return stack[0]


def sound(word, at, slot, clip):
    body = word.rstrip("!?/\\~*^'")
    marks = word[len(body):]
    force = 1.22 if "!" in marks else .76 if "?" in marks else 1.0
    if body in STROKES:
        yield Note(at, slot, 0, STROKES[body] * force * 1.35, marks, body in "rR")
        return
    for i, pitch in enumerate(body.split("+")):
        if not NOTE.match(pitch):
            raise Mistake(f"'{word}' is neither a note nor a stroke")
        if clip.mode and pitch[:-1] not in clip.mode:
            raise Mistake(f"'{pitch}' is not in the mode {' '.join(sorted(clip.mode))}")
        yield Note(at + i * .03, slot, hertz(pitch), force, marks)


def force_at(levels, beat):
    """The loudness at a beat. Marks hold until the next one; with < or > the loudness moves evenly towards it."""
    now = (0, FORCE["mf"], False)
    for level in levels:
        if level[0] > beat + 1e-6:
            if now[2]:
                return now[1] + (level[1] - now[1]) * (beat - now[0]) / (level[0] - now[0])
            break
        now = level
    return now[1]
