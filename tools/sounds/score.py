"""Writes music down: chords as symbols, rhythms as one character a sixteenth, melodies as notes with their lengths."""
import random

STEPS = 16  # a bar
NAMES = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}

# What the hands play above the bass: half tones over the root.
CHORDS = {
    "maj9": (4, 7, 11, 14), "69": (4, 7, 9, 14), "m9": (3, 7, 10, 14), "m7": (3, 7, 10, 12), "m69": (3, 7, 9, 14),
    "13": (4, 10, 14, 21), "sus13": (5, 10, 14, 21), "7b9": (4, 7, 10, 13), "7#5": (4, 8, 10, 14), "7#9": (4, 7, 10, 15),
    "m7b5": (3, 6, 10, 12), "5": (0, 7, 12), "m": (0, 3, 7, 12), "": (0, 4, 7, 12),
}


def pitch(name):
    """C4 is 60."""
    sharp = name.count("#") - name.count("b")
    return NAMES[name[0]] + sharp + 12 * (int(name[-1]) + 1)


class Chord:
    def __init__(self, symbol):
        split = 2 if symbol[1:2] in ("b", "#") else 1
        self.symbol = symbol
        self.root = pitch(symbol[:split] + "1") - 12
        self.tones = CHORDS[symbol[split:]]
        self.third = next((t for t in (4, 3, 5) if t in [x % 12 for x in self.tones]), 4)
        self.seventh = 11 if 11 in self.tones else 10
        self.fifth = next((t for t in (6, 8) if t in self.tones and 7 not in self.tones), 7)

    def bass(self, step, lowest):
        """A step of the scale over the root, as bass players count."""
        steps = {"1": 0, "2": 2, "3": self.third, "4": 5, "5": self.fifth, "6": 9, "7": self.seventh, "8": 12}
        return lowest + (self.root - lowest) % 12 + steps[step]

    def hands(self, before, centre):
        """The close position that lies nearest to the one before."""
        classes = sorted({(self.root + t) % 12 for t in self.tones})
        best = None
        for start in range(centre - 14, centre + 6):
            notes = [n for n in range(start, start + 12) if n % 12 in classes]
            if notes[0] != start:
                continue
            moved = sum(min(abs(n - b) for b in before) for n in notes) if before else 0
            narrow = 3 if notes[-1] - notes[-2] == 1 else 0
            cost = moved + narrow + 0.7 * abs(sum(notes) / len(notes) - centre)
            if best is None or cost < best[0]:
                best = cost, notes
        return best[1]


class Part:
    """What one player plays, and where in the room."""

    def __init__(self, song, instrument, loudness, side=0.0, room=0.2, effects=""):
        self.song, self.instrument = song, instrument
        self.loudness, self.side, self.room, self.effects = loudness, side, room, effects
        self.notes = []  # start and length in seconds, pitch, force

    def note(self, bar, step, length, pitch, force):
        song = self.song
        start = song.time(bar, step) + song.chance.gauss(0, song.human)
        seconds = song.time(bar, step + length) - song.time(bar, step)
        if bar == len(song.bars) - 1 and not song.loop:
            seconds += song.tail - 0.5  # the last chord may ring
        self.notes.append((max(0, start), seconds * 0.97, pitch, min(1, force * song.chance.uniform(0.92, 1.08))))

    def beats(self, bars, *patterns, pitch=0):
        """X is loud, x normal, o soft; the patterns take turns."""
        for number, bar in enumerate(bars):
            for step, _, sign in held(patterns[number % len(patterns)]):
                self.note(bar, step, 1, pitch, {"X": 1, "x": 0.75, "o": 0.4}[sign])

    def chords(self, bars, *patterns, centre=62):
        """As beats, and - holds. The chords lead into each other."""
        before = None
        for number, bar in enumerate(bars):
            for step, length, sign in held(patterns[number % len(patterns)]):
                before = self.song.chord(bar, step).hands(before, centre)
                for count, tone in enumerate(before):
                    self.note(bar, step + 0.06 * count, length, tone, {"X": 0.9, "x": 0.65, "o": 0.4}[sign])

    def bass(self, bars, *patterns, lowest=31):
        """Digits are steps over the root, a leads into the next root from below, A from above; the roots lie in one octave."""
        for number, bar in enumerate(bars):
            for step, length, sign in held(patterns[number % len(patterns)]):
                if sign in "aA":
                    tone = self.song.chord(bar, step + length).bass("1", lowest) + (1 if sign == "A" else -1)
                else:
                    tone = self.song.chord(bar, step).bass(sign, lowest)
                self.note(bar, step, length, tone, 0.9 if step == 0 else 0.7)

    def melody(self, bar, text, force=0.7):
        """Notes as name:length in sixteenths, - is a rest; | may stand between bars."""
        step = 0
        for word in text.replace("|", " ").split():
            name, length = word.split(":")
            if name != "-":
                self.note(bar, step, float(length), pitch(name), force * (1.1 if step % 8 == 0 else 1))
            step += float(length)
        assert step % STEPS == 0, f"{text}: {step} sixteenths"


def held(pattern):
    """The starts of a pattern with their lengths."""
    pattern = pattern.replace(" ", "")
    assert len(pattern) == STEPS, pattern
    for step, sign in enumerate(pattern):
        if sign not in ".-":
            rest = pattern[step + 1:]
            yield step, 1 + len(rest) - len(rest.lstrip("-")), sign


class Song:
    def __init__(self, tempo, chords, swing=0.5, human=0.004, tail=2.5, loop=False, seed=1):
        self.bar = 240 / tempo
        self.bars = [[Chord(c) for c in bar.split()] for bar in chords.strip("|").split("|")]
        self.swing, self.human, self.tail, self.loop = swing, human, tail, loop
        self.chance = random.Random(seed)
        self.parts = []

    def part(self, *arguments, **named):
        self.parts.append(Part(self, *arguments, **named))
        return self.parts[-1]

    def time(self, bar, step):
        """Every second sixteenth comes late by the swing; 0.5 is straight."""
        late = (2 * self.swing - 1) if int(step) % 2 else 0
        return (bar + (step + late) / STEPS) * self.bar

    def chord(self, bar, step):
        bar, step = int(bar + step // STEPS) % len(self.bars), step % STEPS
        return self.bars[bar][int(step * len(self.bars[bar]) / STEPS)]

    def seconds(self):
        return len(self.bars) * self.bar + (0 if self.loop else self.tail)
