"""The sound effects: the hall, the ball, the crowd, and the small signals of the screens. All are mono and short."""
import random
from math import exp, sin, tau
from operator import add

from instruments import *
from score import pitch


def together(*sounds):
    """Sounds at their times: (seconds, loudness, samples)."""
    result = [0.0] * max(int(at * RATE) + len(samples) for at, _, samples in sounds)
    for at, gain, samples in sounds:
        start = int(at * RATE)
        result[start:start + len(samples)] = map(add, result[start:start + len(samples)], louder(samples, gain))
    return result


def phrase(instrument, notes, force=0.8):
    """Notes and chords as (seconds, names, length)."""
    return together(*((at, force, instrument(pitch(name), length, force)) for at, names, length in notes for name in names.split()))


def band(samples, lowest, highest):
    return high(high(low(low(samples, highest), highest), lowest), lowest)


def breath(seconds, start, end, peak=0.5, seed=1):
    """Air that rushes by: noise around a frequency that glides, loudest at a part of its time."""
    deep = wide = 0.0
    result = []
    for i, x in enumerate(noise(seconds, seed)):
        part = i / (seconds * RATE)
        if not i & 15:
            centre = start * (end / start) ** part
            tight, loose = exp(-tau * centre * 1.5 / RATE), exp(-tau * centre * 0.6 / RATE)
            level = (part / peak) ** 1.5 if part < peak else ((1 - part) / (1 - peak)) ** 2
        deep = x + (deep - x) * tight
        wide = deep + (wide - deep) * loose
        result.append((deep - wide) * level)
    return result


# --- The crowd ----------------------------------------------------------------------------------------------------------

# What a mouth lets through: frequencies and how much.
VOWELS = {
    "ah": ((780, 1), (1250, 0.6), (2600, 0.2)),
    "eh": ((560, 1), (1750, 0.45), (2500, 0.2)),
    "oo": ((330, 1), (720, 0.35), (2300, 0.04)),
}


def voice(vowel, contour, seconds, seed):
    """One throat: its pitch follows the contour, a list of frequencies."""
    chance = random.Random(seed)
    middle = sum(contour) / len(contour)
    partials = tuple(round(sum(a / (1 + ((n * middle - f) / 130) ** 2) for f, a in VOWELS[vowel]) + 0.02 / n, 3)
                     for n in range(1, int(3800 / middle)))
    period, place, result = spectrum(partials), 0.0, []
    tremble, start = chance.uniform(25, 40), chance.uniform(0, 6)
    for i in range(int(seconds * RATE)):
        if not i & 63:
            along = i / (seconds * RATE) * (len(contour) - 1)
            before = int(along)
            frequency = contour[before] + (contour[before + 1] - contour[before]) * (along - before)
            step = frequency * (1 + 0.012 * sin(start + tremble * i / RATE)) * 2048 / RATE
        result.append(period[int(place) & 2047])
        place += step
    return result


def crowd(seconds, people, vowels, contour, rise, seed, spread=0.35):
    """Many throats that start at slightly different times, over the roar of those further back."""
    chance = random.Random(seed)
    sounds = []
    for number in range(people):
        late = chance.uniform(0, spread)
        length = seconds - late - chance.uniform(0, 0.3 * seconds)
        tall = chance.choice((0.75, 1, 1.1, 1.5, 1.8)) * chance.uniform(0.85, 1.15)
        calls = [f * tall * chance.uniform(0.8, 1.25) for f in contour for _ in range(chance.choice((1, 1, 2)))]
        throat = voice(chance.choice(vowels), calls, length, seed + number)
        sounds.append((late, chance.uniform(0.3, 1) / people ** 0.5, shaped(throat, rise * chance.uniform(0.6, 1.6), 0.45 * length)))
    roar = shaped(band(noise(seconds, seed), 450, 1700), rise * 1.5, 0.6 * seconds)
    return together((0, 2.4, roar), *sounds)


def applause(seconds, hands, seed):
    chance = random.Random(seed)
    claps = [dying(band(noise(0.05, seed + n), chance.uniform(700, 1100), chance.uniform(2000, 3500)), 0.006) for n in range(12)]
    sounds = []
    for _ in range(hands):
        at, gap, gain = chance.uniform(0, 0.3), chance.uniform(0.16, 0.26), chance.uniform(0.2, 1)
        while at < seconds - 0.1:
            sounds.append((at, gain * (1 - at / seconds), chance.choice(claps)))
            at += gap * chance.uniform(0.9, 1.1)
    return together(*sounds)


def cheering(seconds, seed=20):
    return together((0, 1, crowd(seconds, 34, ("ah", "eh"), (230, 300, 280, 230), 0.15, seed)),
                    (0.15, 0.5, applause(seconds - 0.15, 18, seed)))


# --- Ball and hall ------------------------------------------------------------------------------------------------------

def net():
    """The ball falls through: a rush of cord, then the cords swing back."""
    return together((0, 1, breath(0.32, 2600, 4200, 0.25, 3)), (0.17, 0.55, breath(0.30, 3400, 1900, 0.3, 4)),
                    (0.03, 0.12, swept(150, 90, 0.05, 0.05, 0.2)))


def ball(force=1.0):
    """Leather on wood."""
    return together((0, 0.9 * force, swept(210, 95, 0.015, 0.045, 0.25)), (0, 0.35, ring(690, 1, 0.02, 0.15)),
                    (0, 0.4, dying(low(noise(0.04, 5), 2500), 0.005)))


def board():
    glass = total(ring(247, 0.8, 0.09, 0.6), ring(412, 0.5, 0.07, 0.5), ring(683, 0.35, 0.045, 0.4), ring(1190, 0.15, 0.03, 0.3))
    return together((0, 0.8, glass), (0, 0.8, ball()), (0.02, 0.18, ring(1530, 1, 0.12, 0.6)))


def slam():
    rim = (163, 0.7, 0.2), (391, 0.5, 0.22), (617, 0.4, 0.18), (1043, 0.25, 0.14), (1490, 0.12, 0.1)
    iron = total(*(ring(f, a, d, 1.2) for f, a, d in rim))
    return together((0, 0.9, iron), (0, 1, swept(150, 48, 0.03, 0.13, 0.6)), (0, 0.7, dying(low(noise(0.2, 6), 3000), 0.03)),
                    (0.09, 0.45, net()), (0.25, 0.5, ball(0.8)), (0.12, 0.35, crowd(1.5, 22, ("ah", "oo"), (210, 290, 240), 0.1, 60, 0.15)))


def block():
    slap = dying(band(noise(0.12, 7), 500, 2600), 0.014)
    return together((0, 0.7, breath(0.14, 900, 2200, 0.8, 8)), (0.11, 1.6, slap), (0.11, 0.8, ball()),
                    (0.2, 0.22, crowd(0.9, 16, ("oo", "ah"), (190, 250, 200), 0.08, 80, 0.12)))


def whistle(seconds):
    """A pea turns in it, so two tones beat; breath beneath."""
    phase, result = 0.0, []
    for i in range(int(seconds * RATE)):
        turn = sin(tau * 34 * i / RATE)
        result.append((0.72 + 0.28 * turn) * sin(phase))
        phase += tau * (2050 + 70 * turn) / RATE
    return shaped(together((0, 0.8, result), (0, 0.5, band(noise(seconds, 9), 1500, 3000))), 0.012, 0.05)


def horn(seconds):
    """The hall's horn at the end of the time."""
    tones = [wave(tuple(1 / n for n in range(1, 16)), f, seconds) for f in (184, 233, 185.3)]
    return shaped(low(low([0.3 * sum(t) for t in zip(*tones)], 1500), 2600), 0.02, 0.12)


# --- Signals ------------------------------------------------------------------------------------------------------------

def sparkle(start, names, gap=0.06, force=0.5):
    return phrase(vibraphone, [(start + gap * n, name, 0.5) for n, name in enumerate(names.split())], force)


def upgrade():
    horns = phrase(brass, [(0, "G4", 0.13), (0.15, "C5", 0.13), (0.30, "E5", 0.13), (0.45, "C4 C5 E5 G5", 0.9)])
    return together((0, 1, horns), (0.45, 0.5, sparkle(0, "C6 E6 G6 C7", 0.07)), (0.45, 0.25, cymbal(0, 1, 1)))


def forged():
    steel = (987, 0.5, 0.14), (1568, 0.4, 0.18), (2349, 0.25, 0.12), (3140, 0.08, 0.07)
    anvil = total(*(ring(f, a, d, 0.9) for f, a, d in steel))
    return together((0, 0.6, anvil), (0, 0.7, ball()), (0.16, 0.35, anvil), (0.30, 1, sparkle(0, "D5 F#5 A5 D6 F#6", 0.065, 0.7)))


def broken():
    return together((0, 1, swept(130, 55, 0.04, 0.12, 0.5)), (0, 0.5, dying(band(noise(0.5, 12), 300, 1800), 0.07)),
                    (0.14, 0.6, phrase(electric_piano, [(0, "Eb4", 0.2), (0.2, "D4", 0.2), (0.4, "Gb3 Bb3", 0.6)])))


def honour():
    horns = phrase(brass, [(0, "Bb4 D5", 0.2), (0.22, "D5", 0.09), (0.33, "D5", 0.09), (0.44, "Bb3 Bb4 D5 F5", 1.3)])
    return together((0, 1, horns), (0.44, 0.4, cymbal(0, 1, 1)), (0.5, 0.5, sparkle(0, "Bb5 D6 F6 Bb6", 0.08)),
                    (0.5, 0.45, applause(1.6, 14, 30)))


def won():
    horns = phrase(brass, [(0, "C5", 0.1), (0.13, "C5", 0.1), (0.26, "C5", 0.1), (0.39, "E4 C5", 0.32),
                           (0.75, "Eb4 Ab4", 0.3), (1.1, "F4 Bb4", 0.3), (1.45, "C4 G4 C5 E5", 1.2)])
    return together((0, 1, horns), (1.45, 0.35, cymbal(0, 1, 1)), (0.3, 0.7, cheering(3.0, 90)))


def lost():
    horns = phrase(muted_horn, [(0, "G4", 0.3), (0.36, "F4", 0.3), (0.72, "Eb4", 0.3), (1.08, "D4", 1.0)], 0.5)
    return together((0, 0.8, horns), (1.08, 0.5, phrase(electric_piano, [(0, "F3 Ab3 B3", 1.1)], 0.5)))


# name: samples, loudness of its loudest 0.4 seconds, further effects
EFFECTS = {
    "openwindow": (lambda: breath(0.28, 450, 1500, 0.45), -31, "lowpass 2500 lowpass 4000"),
    "alert": (lambda: phrase(vibraphone, [(0, "E5", 0.12), (0.11, "B5", 0.35)], 0.6), -25, ""),
    "upgrade": (upgrade, -19, "lowpass 6000 reverb 30"),
    "strengsuc": (forged, -20, "lowpass 7000 reverb 25"),
    "strengfail": (broken, -21, "reverb 20"),
    "gethonor": (honour, -19, "lowpass 6000 reverb 35"),
    "pkstart": (lambda: together((0, 0.5, whistle(0.5)), (0.25, 1, cheering(2.2, 40))), -19, "lowpass 6500 reverb 35"),
    "pkend": (lambda: together((0, 1, horn(1.3)), (0.7, 0.6, cheering(2.0, 50))), -18, "lowpass 5000 reverb 40"),
    "pkwin": (won, -18, "lowpass 6000 reverb 35"),
    "pkfail": (lost, -20, "lowpass 4500 reverb 35"),
    "inball": (net, -21, "lowpass 5500 reverb 15"),
    "cheers": (lambda: cheering(2.3), -20, "lowpass 6500 reverb 35"),
    "dunk": (slam, -18, "lowpass 6500 reverb 25"),
    "playboard": (board, -20, "lowpass 6000 reverb 20"),
    "whistle": (lambda: together((0, 1, whistle(0.18)), (0.24, 1, whistle(0.42))), -24, "lowpass 5000 reverb 30"),
    "cap": (block, -19, "lowpass 7000 reverb 20"),
    "boos": (lambda: crowd(2.1, 40, ("oo",), (165, 160, 140, 118), 0.25, 70), -21, "lowpass 3500 reverb 35"),
}
