"""Measures the rendered clips and draws them, to check them without listening: python3 tools/sound/look.py FOLDER [word ...]
Writes one picture for each music piece and sheets for the sounds into FOLDER, and prints a table."""
import struct
import subprocess
import sys
import zlib
from pathlib import Path

sys.dont_write_bytecode = True
import render  # has to come first: it looks for a python3 with numpy
import numpy as np
import master
from tone import RATE

BANDS = (30, 120, 300, 800, 2000, 5000, 16000)


def decode(file):
    wav = subprocess.run(["oggdec", "-Q", "-R", "-b16", "-o", "-", file], capture_output=True, check=True).stdout
    channels = int(subprocess.run(["ogginfo", file], capture_output=True, text=True).stdout.split("Channels:")[1].split()[0])
    return np.frombuffer(wav, "<i2").reshape(-1, channels).T / 32768


def spectrum(x):
    size = render.samples(.1) if x.shape[-1] < RATE else 16384
    mono = x.mean(0)
    total = np.zeros(size // 2 + 1)
    for at in range(0, max(1, len(mono) - size), size // 2):
        piece = mono[at:at + size]
        total += abs(np.fft.rfft(piece * np.hanning(len(piece)), size)) ** 2
    return np.fft.rfftfreq(size, 1 / RATE), total


def measure(x, loops):
    hertz, power = spectrum(x)
    share = [10 * np.log10(power[(hertz >= a) & (hertz < b)].sum() / power.sum() + 1e-9) for a, b in zip(BANDS, BANDS[1:])]
    centre = np.exp((np.log(hertz[1:]) * power[1:]).sum() / power[1:].sum())
    mono = abs(x).max(0)
    smooth = np.convolve(mono, np.hanning(90) / 45, "same")
    top = smooth.max()
    attack = (np.argmax(smooth > .9 * top) - np.argmax(smooth > .1 * top)) / RATE * 1000
    seam = ""
    if loops:  # the sharpest bend at the seam, divided by the 99th percentile around it: below 1 the seam is inaudible
        corners = abs(np.diff(np.concatenate((x[:, -4000:], x[:, :4000]), 1), n=2, axis=1)).max(0)
        seam = f"{corners[3990:4008].max() / (np.quantile(corners, .99) + 1e-5):5.2f}"
    return (f"{x.shape[1] / RATE:6.2f} {master.loudness(x):6.1f} {master.loudest(x):6.1f} {20 * np.log10(master.peaks(x).max()):6.1f} "
            f"{attack:6.0f} {centre:6.0f}  " + " ".join(f"{s:5.0f}" for s in share) + "  " + seam)


def balance(clip):
    """Prints how loud each voice is in each part."""
    names, lengths = list(clip.voices), []
    for part in clip.order:
        count = render.score.bars(clip.parts[part])
        lengths.append(count * clip.bar * 60 / clip.tempo)
    print(f"  {'':8}" + "".join(f"{part:>7}" for part in clip.order))
    for name, (_, own, _) in zip(names, render.stems(clip)):
        ends = np.concatenate(([0], np.cumsum(lengths)))
        parts = [master.loudness(own[:, render.samples(a):render.samples(b)]) for a, b in zip(ends, ends[1:])]
        print(f"  {name:8}" + "".join(f"{p:7.1f}" if p > -70 else "      -" for p in parts))


def picture(x, width, height, low=40, high=15000):
    """A picture of a sound: its loudness over time on top, its spectrogram below, with thin lines at the notes A."""
    size = 8192 if x.shape[1] > 5 * RATE else 2048
    mono = np.pad(x.mean(0), size // 2)
    starts = np.linspace(0, len(mono) - size, width).astype(int)
    power = np.array([abs(np.fft.rfft(mono[s:s + size] * np.hanning(size))) for s in starts]).T / size * 4
    rows = np.exp(np.linspace(np.log(high), np.log(low), height)) / RATE * size
    i = np.minimum(rows.astype(int), size // 2 - 1)
    level = power[i] * (1 - (rows - i))[:, None] + power[i + 1] * (rows - i)[:, None]
    shade = np.clip((20 * np.log10(level + 1e-7) + 90) / 70, 0, 1)[..., None]
    colour = np.concatenate((shade * 2.2 - .3, shade * 1.8 - .75, np.minimum(shade * 1.7, 1.5 - shade * 1.3)), 2).clip(0, 1)
    for a in 55 * 2.0 ** np.arange(9):
        if low < a < high:
            colour[int(height * np.log(high / a) / np.log(high / low))] += .12
    wave = np.zeros((height // 4, width, 3))
    blocks = np.linspace(0, x.shape[1], width + 1).astype(int)
    for c, (a, b) in enumerate(zip(blocks, blocks[1:])):
        tall = int(min(1, abs(x[:, a:max(b, a + 1)]).max()) * (height // 4 - 1))
        wave[height // 4 - 1 - tall:, c] = (.85, .65, .35)
    return np.concatenate((wave, np.ones((2, width, 3)) * .3, colour))


def save(file, image):
    rows = (np.clip(image, 0, 1) * 255).astype(np.uint8)
    data = b"".join(b"\0" + row.tobytes() for row in rows)

    def chunk(kind, body):
        return struct.pack(">I", len(body)) + kind + body + struct.pack(">I", zlib.crc32(kind + body))
    size = struct.pack(">IIBBBBB", image.shape[1], image.shape[0], 8, 2, 0, 0, 0)
    file.write_bytes(b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", size) + chunk(b"IDAT", zlib.compress(data)) + chunk(b"IEND", b""))


if __name__ == "__main__":
    folder, words = Path(sys.argv[1]), [w.lower() for w in sys.argv[2:]]
    folder.mkdir(parents=True, exist_ok=True)
    sheet, names = [], []
    print(f"{'':34}length   LUFS loudest peak attack centre  " + " ".join(f"{b:5}" for b in BANDS[:-1]) + "  seam")
    for clip in render.everything():
        if words and not any(w in clip.path.lower() for w in words):
            continue
        file = render.place(clip)
        x = decode(file)
        name = file.stem if not clip.music else "/".join(file.with_suffix("").parts[-2:])
        print(f"{name:32}{measure(x, clip.music or clip.loop)}")
        if clip.music:
            balance(clip)
            save(folder / (name.replace("/", "-") + ".png"), picture(x, 1500, 520))
        else:
            sheet.append(picture(x, 230, 190, 60))
            names.append(name)
    for page in range(0, len(sheet), 18):
        cells = sheet[page:page + 18]
        cells += [np.zeros_like(cells[0])] * (-len(cells) % 6)
        cells = [np.pad(cell, ((0, 6), (0, 6), (0, 0)), constant_values=.5) for cell in cells]
        save(folder / f"sounds-{page // 18 + 1}.png", np.concatenate([np.concatenate(cells[i:i + 6], 1) for i in range(0, len(cells), 6)]))
        print(f"sounds-{page // 18 + 1}.png:", *names[page:page + 18])
