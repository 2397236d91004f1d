"""What the events are decorated with."""
import math
import random

import items
from colours import darker, lighter
from home import AMBER, BLUE, GREEN, PINK, RED, TEAL
from library import at, dot, line, oval, path, rect

BRIGHT = (RED, '#ffc845', BLUE, GREEN, PINK, TEAL, AMBER)


def thing(drawing, x, y, size, turn=0):
    """A drawing of 100 by 100 around a point; a number stands for the picture of that item."""
    drawing = items.ITEMS[drawing]() if isinstance(drawing, int) else drawing
    return at(x, y, at(-50, -50, drawing), f'rotate({turn}) scale({size / 100})')


def present(x, y, size, colour, turn=0, ribbon='#ffe08a'):
    return thing(items.gift(colour, ribbon), x, y, size, turn)


def confetti(x, y, width, height, count, opacity=.7):
    chance = random.Random(f'{x}/{y}/{width}/{count}')
    return ''.join(at(round(chance.uniform(x + 8, x + width - 8)), round(chance.uniform(y + 8, y + height - 8)),
                      rect(-4, -2, 8, 4, chance.choice(BRIGHT), more=f'fill-opacity="{opacity}"'), f'rotate({chance.randrange(180)})')
                   for _ in range(count))


def rays(art, x, y, radius, colour, opacity=.3, count=12):
    fading = art.gradient('radial', f'gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{radius}"', [(0, colour, opacity), (1, colour, 0)])
    rim = lambda step: f'{radius * math.cos(step * math.pi / count):.0f} {radius * math.sin(step * math.pi / count):.0f}'
    return at(x, y, path(''.join(f'M0 0L{rim(2 * i)}L{rim(2 * i + 1)}z' for i in range(count)), fading))


def along_string(x, y, width, sag, count):
    """The string, and so many places on it."""
    places = [(x + width * t, y + 4 * sag * t * (1 - t)) for t in ((i + .5) / count for i in range(count))]
    return line(f'M{x} {y}q{width / 2} {2 * sag} {width} 0', '#dfe8f4', 1.5, .5), places


def bunting(x, y, width, sag, count):
    string, places = along_string(x, y, width, sag, count)
    return string + ''.join(path(f'M{a - 10:.0f} {b:.0f}h20l-10 22z', BRIGHT[i % len(BRIGHT)]) for i, (a, b) in enumerate(places))


def bulb(art, x, y, colour='#ffe08a'):
    return art.glow(x, y, 13, 13, colour, .7) + dot(x, y, 3.5, lighter(colour, .6))


def fairy_lights(art, x, y, width, sag, count):
    string, places = along_string(x, y, width, sag, count)
    return string + ''.join(bulb(art, round(a), round(b) + 4) for a, b in places)


def balloon(art, x, y, size, colour):
    return (line(f'M{x} {y + size * 1.2}q-8 {size} 2 {size * 2.2}', '#dfe8f4', 1.2, .5) + path(f'M{x} {y + size * 1.1}l-4 8h8z', darker(colour, .2))
            + oval(x, y, size, size * 1.2, art.down(lighter(colour, .25), colour, darker(colour, .3))) + oval(x - size * .35, y - size * .5, size * .2, size * .3, '#ffffff', .5))


def firework(art, x, y, radius, colour):
    way = [(math.cos(i * math.pi / 8), math.sin(i * math.pi / 8), 1 - i % 2 * .25) for i in range(16)]
    return (art.glow(x, y, radius * 1.3, radius * 1.3, colour, .3)
            + line(''.join(f'M{x + a * radius * .3:.0f} {y + b * radius * .3:.0f}L{x + a * radius * far * .85:.0f} {y + b * radius * far * .85:.0f}' for a, b, far in way), colour, 2, .8)
            + ''.join(dot(round(x + a * radius * far), round(y + b * radius * far), 2, lighter(colour, .6)) for a, b, far in way))


def plate(art, x, y, width, height, colour, corner=14, depth=(.45, .8)):
    """A coloured surface with a lit rim."""
    return (rect(x, y, width, height, art.down(darker(colour, depth[0]), darker(colour, depth[1])), corner)
            + rect(x + 1, y + 1, width - 2, height - 2, 'none', corner - 1, f'stroke="{lighter(colour, .2)}" stroke-opacity=".55" stroke-width="2"'))


