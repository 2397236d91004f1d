"""The instruments: each is a function (pitch as a MIDI number, seconds, force from 0 to 1) -> samples.

They are made of three things: rings (a sine that dies away, as struck bars and strings have many), strings (a plucked
loop of noise) and waves (a steady spectrum with vibrato).
"""
import random
from functools import lru_cache
from math import cos, exp, sin, tau
from operator import add

RATE = 44100


def hertz(pitch):
    return 440 * 2 ** ((pitch - 69) / 12)


def total(*layers):
    """Layers of sound over each other, as long as the longest."""
    length = max(map(len, layers))
    result = [0.0] * length
    for layer in layers:
        result[:len(layer)] = map(add, result, layer)
    return result


def louder(samples, gain):
    return [gain * x for x in samples]


def shaped(samples, attack, release):
    """Fades in and out, so that no note clicks."""
    samples = list(samples)
    rise, fall = min(int(attack * RATE), len(samples)), min(int(release * RATE), len(samples))
    for i in range(rise):
        samples[i] *= i / rise
    for i in range(fall):
        samples[-1 - i] *= (i / fall) ** 2
    return samples


def ring(frequency, loudness, decay, seconds):
    """A sine that falls to a third in `decay` seconds."""
    if frequency > RATE * 0.4:
        return []
    shrink = exp(-1 / (decay * RATE))
    a, b = 2 * shrink * cos(tau * frequency / RATE), -shrink * shrink
    last, now = 0.0, loudness * shrink * sin(tau * frequency / RATE)
    result = []
    append = result.append
    for _ in range(int(min(seconds, 7 * decay) * RATE)):
        append(last)
        last, now = now, a * now + b * last
    return result


def noise(seconds, seed=1):
    chance = random.Random(seed).uniform
    return [chance(-1, 1) for _ in range(int(seconds * RATE))]


def low(samples, frequency):
    """Takes away what lies above the frequency, 6 dB an octave."""
    keep = exp(-tau * frequency / RATE)
    level, result = 0.0, []
    for x in samples:
        level = x + (level - x) * keep
        result.append(level)
    return result


def high(samples, frequency):
    return [x - y for x, y in zip(samples, low(samples, frequency))]


def dying(samples, decay):
    shrink, level, result = exp(-1 / (decay * RATE)), 1.0, []
    for x in samples:
        result.append(x * level)
        level *= shrink
    return result


@lru_cache(None)
def spectrum(partials):
    """One period of a wave with these partials."""
    wave = [sum(a * sin(tau * (n + 1) * i / 2048) for n, a in enumerate(partials) if a) for i in range(2048)]
    top = max(map(abs, wave))
    return [x / top for x in wave]


def wave(partials, frequency, seconds, vibrato=0.0, delay=0.3, phase=0.0):
    """A steady tone. The vibrato (a part of the frequency) sets in after the delay."""
    period, result = spectrum(partials), []
    append, place = result.append, phase * 2048
    step = frequency * 2048 / RATE
    if not vibrato:
        for _ in range(int(seconds * RATE)):
            append(period[int(place) & 2047])
            place += step
        return result
    for i in range(int(seconds * RATE)):
        time = i / RATE
        append(period[int(place) & 2047])
        if not i & 31:
            bend = step * (1 + vibrato * min(1, max(0, time - delay) * 3) * sin(33 * time))
        place += bend
    return result


def string(frequency, seconds, damping, brightness, pluck=0.17, seed=1):
    """A plucked string: noise that runs round a loop as long as its period and loses its heights on the way."""
    length = RATE / frequency - 0.5
    size = int(length)
    tune = (1 - (length - size)) / (1 + (length - size))
    burst = low(noise(size / RATE + 0.001, seed), brightness)[:size]
    place = max(1, int(size * pluck))
    line = [burst[i] - burst[i - place] for i in range(size)]
    keep = exp(-1 / (damping * frequency))
    before = out_before = tuned_before = 0.0
    result = []
    append = result.append
    at = 0
    for _ in range(int(seconds * RATE)):
        x = line[at]
        append(x)
        soft = keep * 0.5 * (x + before)
        before = x
        tuned = tune * soft + out_before - tune * tuned_before
        out_before, tuned_before = soft, tuned
        line[at] = tuned
        at += 1
        if at == size:
            at = 0
    top = max(map(abs, result)) or 1
    return [x / top for x in result]


# --- Keys and mallets ---------------------------------------------------------------------------------------------------

def electric_piano(pitch, seconds, force):
    """A tine beside a pickup: warm, with a bell at its start that grows with the force."""
    f = hertz(pitch)
    decay = 2.2 * 2 ** ((60 - pitch) / 18)
    shrink, dull = exp(-1 / (decay * RATE)), exp(-1 / (0.6 * decay * RATE))
    level, index, phase, step = 0.7, 0.55 + 1.3 * force, 0.0, tau * f / RATE
    body = []
    for _ in range(int((seconds + 0.12) * RATE)):
        body.append(level * sin(phase + index * sin(phase)))
        phase += step
        level *= shrink
        index *= dull
    tine = total(ring(f * 7.02, 0.04 + 0.10 * force, 0.16, seconds), ring(f * 13.1, 0.05 * force, 0.05, seconds))
    return shaped(total(body, tine), 0.003, 0.12)


def vibraphone(pitch, seconds, force):
    f = hertz(pitch)
    decay = 1.6 * 2 ** ((72 - pitch) / 24)
    tone = total(ring(f, 0.8, decay, seconds + 1), ring(4 * f, 0.3 * force, decay / 4, 1.5), ring(9.9 * f, 0.1 * force, 0.04, 0.3))
    return shaped([x * (1 - 0.18 * sin(30 * i / RATE)) for i, x in enumerate(tone)], 0.002, 0.5)


def soft_piano(pitch, seconds, force):
    """Felt on strings: few heights, slightly stretched, two strings a note."""
    f = hertz(pitch)
    decay = 1.9 * 2 ** ((60 - pitch) / 20)
    layers = []
    for n in range(1, 8):
        loudness = 0.62 * (0.30 + 0.28 * force) ** (n - 1)
        for side in (-1, 1):
            layers.append(ring(n * f * (1 + 0.0004 * n * n + side * 0.0003), loudness / 2, decay / n ** 0.8, seconds + 0.2))
    hammer = louder(low(dying(noise(0.03, pitch), 0.006), 900), 0.25)
    return shaped(total(hammer, *layers), 0.002, 0.2)


def organ(pitch, seconds, force):
    """Three low drawbars through a slowly turning speaker."""
    f = hertz(pitch)
    tone = wave((0.8, 1, 0.7, 0.25, 0, 0.08, 0, 0.12), f / 2, seconds + 0.05, 0.0022, 0, pitch / 7)
    return shaped([0.55 * x * (1 + 0.12 * sin(36 * i / RATE)) for i, x in enumerate(tone)], 0.008, 0.05)


# --- Strings ------------------------------------------------------------------------------------------------------------

def nylon_guitar(pitch, seconds, force):
    return shaped(string(hertz(pitch), seconds + 0.08, 1.1, 1800 + 2500 * force, 0.28, pitch), 0.001, 0.08)


def muted_guitar(pitch, seconds, force):
    tone = string(hertz(pitch), min(seconds, 0.25), 0.09, 5000, 0.12, pitch)
    return shaped(high(tone, 180), 0.001, 0.05)


def clavinet(pitch, seconds, force):
    tone = string(hertz(pitch), seconds + 0.04, 0.5, 3500 + 3500 * force, 0.08, pitch)
    return shaped(high(tone, 150), 0.001, 0.04)


def zither(pitch, seconds, force):
    """A long, bright string over a wooden box; the finger lets it sink a little after the pluck."""
    f = hertz(pitch)
    tone = string(f, seconds + 0.9, 1.7, 3200 + 3000 * force, 0.11, pitch)
    return shaped(total(louder(tone, 0.85), ring(f, 0.2, 0.8, 1.5), louder(dying(low(noise(0.04, 3), 1500), 0.008), 0.2)), 0.001, 0.8)


def finger_bass(pitch, seconds, force):
    f = hertz(pitch)
    tones = [ring(n * f, a * (0.6 + 0.4 * force if n > 2 else 1), 1.3 / n ** 0.75, seconds + 0.05)
             for n, a in enumerate((0.62, 0.42, 0.26, 0.15, 0.09, 0.05, 0.03), 1)]
    thumb = louder(low(dying(noise(0.03, pitch), 0.005), 700), 0.3 * force)
    return shaped(total(thumb, *tones), 0.004, 0.05)


def synth_bass(pitch, seconds, force):
    """A saw whose heights close quickly."""
    tone = wave(tuple(1 / n for n in range(1, 25)), hertz(pitch), seconds + 0.03)
    level = deep = 0.0
    result = []
    for i, x in enumerate(tone):
        if not i & 15:
            keep = exp(-tau * (260 + (900 + 1400 * force) * exp(-i / (0.09 * RATE))) / RATE)
        level = x + (level - x) * keep
        deep = level + (deep - level) * keep
        result.append(deep)
    return shaped(total(result, louder(wave((1,), hertz(pitch), seconds + 0.03), 0.45)), 0.003, 0.03)


def warm_strings(pitch, seconds, force):
    """Three players a note, slightly apart."""
    partials = tuple(1 / n ** 1.5 for n in range(1, 13))
    players = [wave(partials, hertz(pitch) * (1 + d), seconds + 0.6, 0.002, 0, p) for d, p in ((-0.0031, 0.1), (0, 0.45), (0.0034, 0.8))]
    return shaped([0.33 * (a + b + c) for a, b, c in zip(*players)], min(0.45, seconds / 2), 0.6)


def power_guitar(pitch, seconds, force):
    """Root, fifth and octave, for a loud amplifier (the mix brings the amplifier)."""
    strings = [string(hertz(pitch + n), seconds + 0.03, 2.5, 5000, 0.13, pitch + n) for n in (0, 7, 12)]
    return shaped([0.4 * (a + b + c) for a, b, c in zip(*strings)], 0.001, 0.03)


# --- Winds --------------------------------------------------------------------------------------------------------------

def flute(pitch, seconds, force):
    tone = wave((1, 0.30, 0.13, 0.04, 0.015), hertz(pitch), seconds + 0.06, 0.005, 0.25)
    air = high(low(noise(seconds + 0.06, pitch), 2600), 700)
    return shaped([0.8 * x + 0.035 * y for x, y in zip(tone, air)], 0.05, 0.09)


def muted_horn(pitch, seconds, force):
    """Soft brass: the louder, the more heights."""
    f, phase = hertz(pitch), 0.0
    result = []
    length = int((seconds + 0.06) * RATE)
    for i in range(length):
        time = i / RATE
        if not i & 15:
            swell = min(1, time / 0.05) * (0.75 + 0.25 * exp(-time * 4))
            step = tau * f * (1 + 0.004 * min(1, max(0, time - 0.25) * 3) * sin(32 * time)) / RATE
        result.append(0.75 * sin(phase + (0.5 + 1.1 * force) * swell * sin(phase)))
        phase += step
    return shaped(result, 0.03, 0.07)


def brass(pitch, seconds, force):
    """A section: three horns that open with the attack."""
    layers = []
    for detune, late in ((-0.004, 0), (0.0, 0.006), (0.005, 0.011)):
        step, phase, result = tau * hertz(pitch) * (1 + detune) / RATE, late * 900, [0.0] * int(late * RATE)
        for i in range(int((seconds + 0.05) * RATE)):
            if not i & 15:
                open_ = min(1, i / (0.035 * RATE)) * (0.6 + 0.4 * exp(-i / (0.12 * RATE)))
            result.append(sin(phase + (1.2 + 2.2 * force) * open_ * sin(phase)))
            phase += step
        layers.append(result)
    return shaped([0.3 * (a + b + c) for a, b, c in zip(*layers)], 0.012, 0.05)


# --- Drums: the pitch plays no part -------------------------------------------------------------------------------------

def swept(start, end, fall, decay, seconds):
    """A skin: its tone falls from one frequency to another."""
    phase, result = 0.0, []
    for i in range(int(seconds * RATE)):
        time = i / RATE
        result.append(sin(phase) * exp(-time / decay))
        phase += tau * (end + (start - end) * exp(-time / fall)) / RATE
    return result


def soft_kick(_, seconds, force):
    return shaped(total(swept(150, 52, 0.025, 0.11, 0.5), louder(low(dying(noise(0.02), 0.004), 2500), 0.25)), 0.001, 0.1)


def hard_kick(_, seconds, force):
    return shaped(total(swept(260, 50, 0.03, 0.14, 0.6), louder(low(dying(noise(0.02), 0.005), 5000), 0.5)), 0.0005, 0.1)


def snare(_, seconds, force):
    wires = dying(high(low(noise(0.35, 5), 7500), 900), 0.07 + 0.03 * force)
    return shaped(total(louder(wires, 0.75), swept(240, 185, 0.02, 0.06, 0.3)), 0.0008, 0.1)


def brush(_, seconds, force):
    return shaped(dying(high(low(noise(0.25, 6), 5500), 1200), 0.06), 0.012, 0.1)


def side_stick(_, seconds, force):
    return shaped(total(ring(1680, 0.5, 0.012, 0.2), ring(820, 0.5, 0.018, 0.2), ring(415, 0.4, 0.02, 0.2),
                        louder(dying(low(noise(0.02, 2), 6000), 0.002), 0.5)), 0.0005, 0.02)


def closed_hat(_, seconds, force):
    return shaped(dying(high(high(low(noise(0.12, 7), 11000), 6000), 6000), 0.022), 0.0005, 0.03)


def open_hat(_, seconds, force):
    return shaped(dying(high(high(low(noise(0.4, 8), 11000), 5500), 5500), 0.11), 0.001, 0.1)


def shaker(_, seconds, force):
    return shaped(dying(high(low(noise(0.1, 9), 9000), 4500), 0.028), 0.018, 0.04)


def clap(_, seconds, force):
    hands = [0.0] * int(0.35 * RATE)
    for number, late in enumerate((0, 0.011, 0.021, 0.030)):
        hand = dying(high(low(noise(0.3, 10 + number), 4200), 800), 0.007 if number < 3 else 0.06)
        start = int(late * RATE)
        hands[start:start + len(hand)] = map(add, hands[start:], hand)
    return shaped(hands, 0.0008, 0.05)


def conga(pitch, seconds, force):
    skin = swept(hertz(pitch) * 1.12, hertz(pitch), 0.02, 0.11, 0.5)
    return shaped(total(skin, louder(dying(low(noise(0.04, 4), 3000), 0.006), 0.35 * force)), 0.001, 0.1)


def tom(pitch, seconds, force):
    skin = swept(hertz(pitch) * 1.6, hertz(pitch), 0.04, 0.2, 0.7)
    return shaped(total(skin, louder(dying(low(noise(0.05, 4), 3000), 0.01), 0.4)), 0.001, 0.1)


def cymbal(_, seconds, force):
    wash = dying(high(low(noise(2.6, 11), 9500), 3000), 0.55)
    return shaped(total(louder(wash, 0.7), *(ring(f, 0.05, 0.5, 2) for f in (3130, 4210, 5570, 6420))), 0.002, 0.6)
