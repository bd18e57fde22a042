"""Renders all sounds, or only the clips whose path contains one of the given words: python3 tools/sound/render.py [word ...]
Needs Debian's packages python3-numpy and vorbis-tools."""
import os
import shutil
import subprocess
import sys
import zlib
from multiprocessing import Pool
from pathlib import Path

try:
    import numpy as np
except ImportError:  # another python3 on the path may have it
    others = [shutil.which("python3", path=folder) for folder in os.environ["PATH"].split(os.pathsep)]
    for other in filter(None, others):
        if not os.environ.get("LOOKED") and not subprocess.run([other, "-c", "import numpy"], capture_output=True).returncode:
            os.environ["LOOKED"] = "1"
            os.execv(other, [other, *sys.argv])
    raise SystemExit("numpy is missing: apt-get install python3-numpy")

sys.dont_write_bytecode = True
import master, noises, score, strings, struck, sustained
from room import echo
from tone import RATE, gain, mix, samples, shape

HOME = Path(__file__).resolve().parent
CLIPS = HOME.parents[1] / "content" / "Sound"
QUALITY = {True: "3", False: "4"}  # by clip.music


def place(clip):
    """The file of a clip, below content/Sound."""
    return CLIPS / (clip.path.removeprefix("Sound/") + ".ogg")


def one(kind, hertz, force, seconds, rng, marks):
    """One note of any instrument that is not blown, bowed or sung."""
    if kind in strings.STRINGS:
        return strings.pluck(kind, hertz, force, seconds, rng, marks)
    if kind in struck.STRUCK:
        return struck.strike(kind, hertz, force, seconds, rng, marks)
    if kind in noises.NOISES:
        return noises.make(kind, hertz, force, seconds, rng, marks)
    raise score.Mistake(f"no instrument is called '{kind}'")


def stems(clip):
    """Yields each voice by itself in stereo, including what still sounds after the end."""
    voices, clock = timed(clip)
    n = samples(clock)
    for name, notes in voices.items():
        voice = clip.voices[name]
        rng = np.random.default_rng(zlib.crc32((clip.path + name).encode()))
        own = np.zeros((2, n + samples(9)))
        if voice.kind in sustained.PLAYERS:
            lines = [(x.start, x.length, x.hertz, x.force, x.marks) for x in notes]
            early = sustained.PLAYERS[voice.kind]["attack"] * .45  # a breath starts before the beat, so that it is loud on the beat
            sounds = [(start - early, x, 0) for start, x in sustained.line(voice.kind, lines, rng)]
        else:
            sounds = []
            for note in notes:
                kind = voice.kind + ("-rim" if note.rim else "")
                force = min(1.1, note.force * rng.uniform(.93, 1.07))
                spread = voice.wide * np.log2(note.hertz / 300) if note.hertz else voice.wide * rng.uniform(-1, 1)
                sounds.append((note.start + rng.normal(0, .005), one(kind, note.hertz, force, note.length, rng, note.marks), spread))
        for start, x, spread in sounds:
            at = samples(start + voice.late / 1000) % n
            angle = (np.clip(voice.pan + spread, -1, 1) + 1) * np.pi / 4
            own[0, at:at + len(x)] += x[:own.shape[1] - at] * np.cos(angle) * 1.414
            own[1, at:at + len(x)] += x[:own.shape[1] - at] * np.sin(angle) * 1.414
        if voice.low or voice.high:
            own = shape(own, ((80, voice.low), (220, 0), (2000, 0), (5000, voice.high)))
        yield voice, own * gain(voice.level), n


def play(clip):
    """Mixes all voices in one room, as a loop."""
    dry = wet = 0
    for voice, own, n in stems(clip):
        dry = dry + own
        wet = wet + own * voice.room
    wet = echo(wet, clip.room)
    wet[:, :dry.shape[1]] += dry
    x = master.fold(wet, n)
    return master.turn(np.fft.irfft(np.fft.rfft(x) * polish(n), n), samples(.08))


def polish(n):
    """The last filter: cuts what speakers can't play, and raises the treble."""
    hertz = np.fft.rfftfreq(n, 1 / RATE)
    points = (10, -60), (22, -24), (38, -2), (60, 0), (1000, 0), (3000, 4), (7000, 7), (11000, 6), (14000, -3), (17000, -40)
    return gain(np.interp(np.log(np.maximum(hertz, 1)), [np.log(p[0]) for p in points], [p[1] for p in points]))


def timed(clip):
    """The notes of each voice in seconds, and the length of the piece."""
    voices, clock = {name: [] for name in clip.voices}, 0.0
    for name in clip.order:
        part = clip.parts[name]
        count = score.bars(part)
        beat = 60 / clip.tempo
        slower = [1.0] * (count + 1)
        slower[count - 1] += part.slow / 100
        if count > 1:
            slower[count - 2] += part.slow / 300
        starts = np.concatenate(([0], np.cumsum([clip.bar * beat * s for s in slower])))

        def seconds(beats):
            return clock + np.interp(beats / clip.bar, np.arange(count + 2), starts)

        for voice, line in part.lines.items():
            for note in score.notes(line, count, clip):
                end = seconds(note.start + note.length)
                note.start = seconds(note.start)
                note.length = end - note.start
                voices[voice].append(note)
        clock = seconds(count * clip.bar)
    return voices, clock


def build(clip):
    """Renders a sound from its blows. Every take is a little different."""
    rng = np.random.default_rng(zlib.crc32(clip.path.encode()))
    pieces = []
    for blow in clip.blows:
        for i in range(int(blow.many)):
            late = blow.over * (i + rng.uniform(0, .8)) / blow.many if blow.many > 1 else 0
            tune = rng.uniform(.92, 1.08) if clip.takes > 1 else 1
            force = rng.uniform(.6, 1) if blow.many > 1 else 1
            notes = [(x.start + late, x.length, x.hertz * tune, x.force * force, x.marks) for x in blow.notes]
            if blow.kind in sustained.PLAYERS:
                sounds = sustained.line(blow.kind, notes, rng)
            else:
                sounds = [(at, one(blow.kind, hertz, force, long, rng, marks)) for at, long, hertz, force, marks in notes]
            pieces += [(samples(at), x * gain(blow.db)) for at, x in sounds]
    x = mix(pieces)
    room = echo(x, clip.room)[0] * clip.wet
    room[:len(x)] += x
    room = shape(room, ((30, -30), (60, -3), (90, 0), (6000, 0), (11000, -5), (16000, -20)))
    if not clip.loop:
        return master.trim(room)
    circle = master.fold(room, samples(clip.loop))
    return master.turn(circle, len(circle))


def finish(x, clip):
    measure = master.loudness if clip.music or clip.loop else master.loudest
    for _ in range(3):
        x = master.limit(x * gain(clip.level - measure(x)), seconds=.05 if clip.music else .012)
    return x


def render(clip):
    x = finish(play(clip) if clip.music else build(clip), clip)
    file = place(clip)
    file.parent.mkdir(parents=True, exist_ok=True)
    rng = np.random.default_rng(5)
    whole = np.round(np.atleast_2d(x).T * 32767 + rng.uniform(-.5, .5, np.atleast_2d(x).T.shape)).astype("<i2")
    subprocess.run(["oggenc", "-Q", "-r", "-B16", f"-C{whole.shape[1]}", f"-R{RATE}", "-q", QUALITY[clip.music], "--serial", "1", "-o", file, "-"],
                   input=whole.tobytes(), check=True)
    return f"{clip.path}\t{whole.shape[0] / RATE:.2f}\t{'yes' if clip.music or clip.loop else '-'}\t{clip.use}"


def everything():
    return [clip for file in sorted(HOME.glob("music/*.txt")) + sorted(HOME.glob("effects/*.txt")) for clip in score.read(file)]


if __name__ == "__main__":
    words = [word.lower() for word in sys.argv[1:]]
    try:
        clips = everything()
        wanted = [c for c in clips if not words or any(word in c.path.lower() for word in words)]
        with Pool() as pool:
            rows = pool.map(render, sorted(wanted, key=lambda c: not c.music), chunksize=1)
    except score.Mistake as mistake:
        raise SystemExit(mistake)
    print("\n".join(rows))
    if not words:
        (CLIPS / "clips.tsv").write_text("path\tseconds\tloops\tused_for\n" + "\n".join(sorted(rows)) + "\n")
        known = {place(c) for c in clips}
        for file in sorted(set(CLIPS.rglob("*.ogg")) - known):
            print("no text describes", file.relative_to(CLIPS))
