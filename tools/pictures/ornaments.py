"""The small drawings that many screens have, each about a point."""
import math

from library import GOLD, NIGHT, at, dot, line, path, rect


def star(x, y, radius, fill, opacity=1):
    corners = [(x + math.sin(i * math.pi / 5) * radius * (.45 if i % 2 else 1), y - math.cos(i * math.pi / 5) * radius * (.45 if i % 2 else 1))
               for i in range(10)]
    return path('M' + 'L'.join(f'{a:.1f} {b:.1f}' for a, b in corners) + 'z', fill, opacity)


def sparkle(x, y, size, colour='#ffffff', opacity=1):
    return path(f'M{x} {y - size}Q{x} {y} {x + size} {y}Q{x} {y} {x} {y + size}Q{x} {y} {x - size} {y}Q{x} {y} {x} {y - size}z', colour, opacity)


def hoop(x, y, across, down, colour, width, opacity=1, more=''):
    return f'<ellipse cx="{x}" cy="{y}" rx="{across}" ry="{down}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-opacity="{opacity}" {more}/>'


def ball(x, y, radius):
    return at(x, y, dot(0, 0, 10, 'url(#ball)') + line('M-10 0h20M0-10v20M-7-7q6 7 0 14M7-7q-6 7 0 14', '#6a2a0c', .9), f'scale({radius / 10})')


def cup(x, y, scale):
    """Its bowl is about the point."""
    return at(x, y, line('M-36-26h-16q-2 32 24 40M36-26h16q2 32-24 40', '#f0a92c', 6) + path('M-40-36H40Q42 22 7 34V46H22V54H-22V46H-7V34Q-42 22-40-36z', 'url(#gold)')
              + rect(-43, -40, 86, 8, '#fff0b8', 4) + rect(-30, 53, 60, 10, '#8a5a18', 3), scale)


def laurel(x, y, radius, colour):
    leaves = ''.join(at(0, 0, path('M0 98q-14-16-30-8 12 14 30 8zM0 98q-8 18-26 16 6-16 26-16z', colour), f'rotate({turn})') for turn in range(8, 150, 17))
    return at(x, y, leaves + at(0, 0, leaves, 'scale(-1 1)'), radius / 98)


def versus(x, y, scale=1):
    letters = 'M-28-17l12 34 12-34M28-13q-22-10-22 5 0 6 11 8t11 9q0 14-24 5'
    return at(x, y, line(letters, NIGHT, 13) + line(letters, GOLD, 7), scale)


def versus_disc(x, y, size):
    return at(x, y, dot(0, 0, 42, NIGHT) + hoop(0, 0, 40, 40, GOLD, 3) + versus(0, 0, .85), size / 84)


def tick(x, y, radius):
    return dot(x, y, radius + 2, NIGHT) + dot(x, y, radius, 'url(#green)') + at(x, y, line('M-6 0l4 5 8-10', '#fff', 3.5), radius / 13)


def padlock(x, y, radius):
    return (dot(x, y, radius + 2, NIGHT) + dot(x, y, radius, 'url(#quiet)')
            + at(x, y, line('M-4-1v-3a4 4 0 0 1 8 0v3', '#fff', 2.2) + rect(-6.5, -2, 13, 10, '#fff', 2) + dot(0, 3, 1.7, '#27466f'), radius / 13))


def question_mark(x, y, scale, colour):
    return at(x, y, line('M-7-6a7 7 0 1 1 10 6q-3 2-3 5', colour, 4) + dot(0, 12, 2.4, colour), scale)
