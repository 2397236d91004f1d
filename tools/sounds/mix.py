"""From notes to files: renders the parts, sets each to its loudness, puts them into one room and writes MP3."""
import subprocess
import tempfile
from array import array
from functools import lru_cache
from math import log10
from operator import add, mul

from instruments import RATE, louder

RAW = ["-t", "f32", "-r", str(RATE)]
NO_END = ["reverse", "silence", 1, 0, "-60d", "fade", "q", 0.05, "reverse"]  # cuts off the silence behind a sound


def sox(*arguments, raw=None):
    """Runs sox; what it writes to "-" comes back as samples."""
    done = subprocess.run(["sox", "-R", "-V1", *map(str, arguments)], input=raw, capture_output=True)
    if done.returncode:
        raise RuntimeError(f"sox {arguments}: {done.stderr.decode()}")
    return array("f", done.stdout)


def loudness(samples, channels=1, longest=None):
    """In LUFS, as broadcasters measure it (ITU-R BS.1770), so that a flute and a drum can be compared. With `longest`, of
    the loudest stretch of so many seconds."""
    heard = sox(*RAW, "-c", channels, "-", "-t", "f32", "-", "rate", 48000,
                "biquad", 1.53512485958697, -2.69169618940638, 1.19839281085285, 1, -1.69065929318241, 0.73248077421585,
                "biquad", 1, -2, 1, 1, -1.99004745483398, 0.99007225036621, raw=array("f", samples).tobytes())
    size = int((longest or 0.4) * 48000) * channels
    heard.extend([0.0] * max(0, size - len(heard)))
    powers = [sum(map(mul, heard[i:i + size], heard[i:i + size])) / size * channels for i in range(0, len(heard) - size + 1, size // 4)]
    if longest:
        return decibels(max(powers))
    powers = [p for p in powers if decibels(p) > -70]
    gate = decibels(sum(powers) / len(powers)) - 10
    powers = [p for p in powers if decibels(p) > gate]
    return decibels(sum(powers) / len(powers))


def decibels(power):
    return -0.691 + 10 * log10(power + 1e-12)


def rendered(part, seconds, loop):
    """The part alone, mono, 20 dB down: sox cuts off what is above full scale."""
    sound = lru_cache(None)(part.instrument)
    track = array("f", bytes(4 * int((seconds + 6) * RATE)))
    for start, length, pitch, force in part.notes:
        note = sound(pitch, round(length, 2), round(force, 1))
        at = int(start * RATE)
        track[at:at + len(note)] = array("f", map(add, track[at:at + len(note)], louder(note, force / 10)))
    size = int(seconds * RATE)
    rest, track = track[size:2 * size], track[:size]
    if loop:  # what still sounds behind the end sounds at the start of the next round
        track[:len(rest)] = array("f", map(add, track[:len(rest)], rest))
    return track


def mixed(song):
    """The whole song, stereo. Each part has its own effects; all share the reverb."""
    seconds = song.seconds()
    with tempfile.TemporaryDirectory() as folder:
        dry, room = [], []
        for number, part in enumerate(song.parts):
            track = sox(*RAW, "-c", 1, "-", "-t", "f32", "-", *part.effects.split(), raw=rendered(part, seconds, song.loop).tobytes())
            gain = 10 ** ((part.loudness - 30 - loudness(track)) / 20)
            left, right = gain * min(1, 1 - part.side), gain * min(1, 1 + part.side)
            file = f"{folder}/{number}.wav"
            sox(*RAW, "-c", 1, "-", "-e", "floating-point", file, "remix", f"1v{left}", f"1v{right}", raw=track.tobytes())
            dry += ["-v", 1, file]
            room += ["-v", part.room, file]
        sox("-m", *room, "-e", "floating-point", f"{folder}/room.wav", "repeat", int(song.loop),
            "highpass", 250, "lowpass", 6000, "reverb", "-w", 55, 40, 80, 100, 15, 0)
        # The second round of a loop hears the end of the first.
        sox(f"{folder}/room.wav", "-e", "floating-point", f"{folder}/heard.wav", "trim", seconds if song.loop else 0)
        ending = [] if song.loop else ["fade", "h", 0, seconds, 2.5, *NO_END]
        return sox("-m", *dry, "-v", 1, f"{folder}/heard.wav", "-t", "f32", "-", "trim", 0, seconds,
                   "highpass", 35, "equalizer", 110, "1q", -1.5, "equalizer", 2600, "0.7q", 2.5, *ending)


def short(samples, effects):
    """An effect with its room, without the silence at its ends."""
    top = max(map(abs, samples))
    samples = array("f", louder(samples, 0.3 / top)) + array("f", bytes(4 * RATE))
    return sox(*RAW, "-c", 1, "-", "-t", "f32", "-", "highpass", 60, *effects.split(), "silence", 1, 0, "-66d", *NO_END,
               raw=samples.tobytes())


def write(samples, channels, target, path, longest=None, rate=96):
    """Sets the loudness, keeps the peaks below full scale and writes the MP3."""
    gain = target - loudness(samples, channels, longest)
    path.parent.mkdir(parents=True, exist_ok=True)
    with tempfile.TemporaryDirectory() as folder:
        wave = f"{folder}/whole.wav"
        sox(*RAW, "-c", channels, "-", "-b", 16, wave, "gain", "-l", gain + 1.5, "gain", -1.5, raw=array("f", samples).tobytes())
        subprocess.run(["lame", "--quiet", "-q", "2", "-b", str(rate), "-m", "j" if channels == 2 else "m", wave, path], check=True)
