"""Colours as "#rrggbb", and choices that are always the same for the same seed."""
import hashlib


def mix(one, other, part):
    """The colour that lies so far (0 to 1) on the way from one to the other."""
    pairs = [(int(one[i:i + 2], 16), int(other[i:i + 2], 16)) for i in (1, 3, 5)]
    return '#' + ''.join(f'{round(a + (b - a) * part):02x}' for a, b in pairs)


def darker(colour, part):
    return mix(colour, '#0b1526', part)


def lighter(colour, part):
    return mix(colour, '#ffffff', part)


def brightness(colour):
    red, green, blue = (int(colour[i:i + 2], 16) for i in (1, 3, 5))
    return (0.3 * red + 0.59 * green + 0.11 * blue) / 255


class Chance:
    """Picks by a seed and the name of what is picked, so a new question changes no earlier answer."""

    def __init__(self, seed):
        self.seed = seed

    def part(self, what):
        digest = hashlib.sha256(f'{self.seed}/{what}'.encode()).digest()
        return int.from_bytes(digest[:4], 'big') / 2**32

    def between(self, what, low, high):
        return low + (high - low) * self.part(what)

    def pick(self, what, choices):
        """One of a list, or of a table from choice to how often it comes."""
        if not isinstance(choices, dict):
            return choices[int(self.part(what) * len(choices))]
        left = self.part(what) * sum(choices.values())
        for choice, often in choices.items():
            left -= often
            if left < 0:
                return choice
        return choice
