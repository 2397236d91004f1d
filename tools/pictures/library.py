"""The pieces of an art library, as docs/architecture.md tells them."""
import re

from colours import darker, lighter
from glyphs import glyph

GOLD, PALE, NIGHT = '#ffc845', '#a9c6ea', '#070e1b'
TOUCHABLE = 'fill-opacity=".02"'  # what is quite clear takes no touch


def rect(x, y, width, height, fill, corner=0, more=''):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" fill="{fill}"' + (f' rx="{corner}"' if corner else '') + f' {more}/>'


def path(d, fill, opacity=1):
    return f'<path d="{d}" fill="{fill}"' + (f' fill-opacity="{opacity}"' if opacity != 1 else '') + '/>'


def line(d, colour, width, opacity=1):
    return (f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-opacity="{opacity}" '
            'stroke-linecap="round" stroke-linejoin="round"/>')


def oval(x, y, across, down, fill, opacity=1):
    return f'<ellipse cx="{x}" cy="{y}" rx="{across}" ry="{down}" fill="{fill}" fill-opacity="{opacity}"/>'


def dot(x, y, radius, fill, opacity=1):
    return oval(x, y, radius, radius, fill, opacity)


def sign(name, x, y, size, colour, under):
    """A glyph around a point."""
    return f'<g transform="translate({x - size / 2} {y - size / 2}) scale({size / 100})">{glyph(name, colour, under)}</g>'


def part(label, drawing, more=''):
    return f'<g inkscape:label="{label}" {more}>{drawing}</g>'


def at(x, y, drawing, then=1):
    """Moved, and then scaled by a number or changed by any other transform."""
    more = then if isinstance(then, str) else f'scale({then})'
    return f'<g transform="translate({x} {y}){"" if then == 1 else " " + more}">{drawing}</g>'


def placed(label, x, y, drawing):
    return part(label, drawing, f'transform="translate({x} {y})"')


def frames(*drawings):
    return ''.join(part(f'frame {number}', drawing) for number, drawing in enumerate(drawings, 1))


def use(symbol, label, x, y):
    return f'<use href="#{symbol}" inkscape:label="{label}" x="{x}" y="{y}"/>'


def guide(label, x, y, width, height):
    return part(label, f'<rect x="{x}" y="{y}" width="{width}" height="{height}" opacity="0"/>')


def dialog(x, y, width, height):
    """The common frame of a smaller window, with the mark before its title."""
    return (f'<use href="#Source_Dialog" inkscape:label="dialog" x="{x}" y="{y}" width="{width}" height="{height}"/>'
            f'<use href="#Source_TitleMark" inkscape:label="titleMark" x="{x + 22}" y="{y + 18}"/>')


def field(label, x, y, width, height, size, colour='#ffffff', anchor='middle', weight='bold'):
    return part(label, f'<rect x="{x}" y="{y}" width="{width}" height="{height}"/>'
                f'<text font-size="{size}" font-weight="{weight}" fill="{colour}" text-anchor="{anchor}"></text>')


def left(label, x, y, width, height, size, colour='#ffffff'):
    return field(label, x, y, width, height, size, colour, 'start')


def text(label, x, y, width, height, size, colour='#ffffff', anchor='start', weight='normal'):
    """A field that breaks its lines."""
    return field(label, x, y, width, height, size, colour, anchor, weight).replace('">', '" data-wrap="yes">', 1)


def lines(label, x, y, width, height, size, anchor='middle', colour='#ffffff'):
    """The same in bold letters."""
    return text(label, x, y, width, height, size, colour, anchor, 'bold')


def framed(x, y, width, height, fill, corner, rim='#4c6f9f', thick=2):
    return rect(x, y, width, height, rim, corner) + rect(x + thick, y + thick, width - 2 * thick, height - 2 * thick, fill, corner - thick)


def own_ground(width, height, corner):
    """Of a list's row that is the manager's: pure red is read on black."""
    return part('own', framed(0, 0, width, height, '#05080f', corner, GOLD))


def well(x, y, width, height, corner=12):
    return rect(x, y, width, height, 'url(#sunk)', corner, 'stroke="#2c4365" stroke-width="1.5"')


def pill(x, y, width, height, opacity=.88, most=None):
    """A ground on which any colour can be read. Its ends are round, or its corners at most so large."""
    return rect(x, y, width, height, NIGHT, min(height / 2, most or height), f'fill-opacity="{opacity}"')


def glass(x, y, width, height, rim='#4c6f9f', corner=16):
    """A pane through which the room still shows."""
    return rect(x, y, width, height, NIGHT, corner, f'fill-opacity=".86" stroke="{rim}" stroke-width="2"')


def veil(colour, opacity, height=640):
    return rect(-88, 0, 1136, height, colour, 0, f'fill-opacity="{opacity}"')


class Library:
    """One file. Gradients are made where they are needed, and named after the file and their colours."""

    def __init__(self, name):
        self.name, self.gradients, self.symbols = name, {}, []

    def gradient(self, kind, place, stops):
        body = ''.join(f'<stop offset="{at}" stop-color="{colour}" stop-opacity="{opacity}"/>' for at, colour, opacity in stops)
        return f'url(#{self.gradients.setdefault((kind, place, body), f"{self.name}{len(self.gradients)}")})'

    def down(self, *colours):
        return self.gradient('linear', 'x2="0" y2="1"', [(i / (len(colours) - 1), c, 1) for i, c in enumerate(colours)])

    def across(self, *colours):
        return self.gradient('linear', 'x2="1" y2="0"', [(i / (len(colours) - 1), c, 1) for i, c in enumerate(colours)])

    def fade(self, colour, top, bottom):
        return self.gradient('linear', 'x2="0" y2="1"', [(0, colour, top), (1, colour, bottom)])

    def light(self, colour, opacity):
        return self.gradient('radial', '', [(0, colour, opacity), (.45, colour, opacity * .4), (1, colour, 0)])

    def glow(self, x, y, across, down, colour, opacity=.5):
        return oval(x, y, across, down, self.light(colour, opacity))

    def raised_sign(self, name, x, y, size, colour, top='#ffffff', bottom=None):
        """A glyph that stands out from a ground of that colour."""
        face = self.gradient('linear', 'gradientUnits="userSpaceOnUse" x1="0" y1="10" x2="0" y2="90"',
                             [(0, top, 1), (1, bottom or lighter(colour, .68), 1)])
        shade = darker(colour, .6)
        return sign(name, x, y + size / 18, size, shade, shade) + sign(name, x, y, size, face, darker(colour, .25))

    def symbol(self, name, drawing):
        self.symbols.append(f'  <g id="{name}">{drawing}</g>\n')

    def write(self, file, width, height, subject):
        gradients = ''.join(f'    <{kind}Gradient id="{name}" {place}>{body}</{kind}Gradient>\n'
                            for (kind, place, body), name in self.gradients.items())
        text = (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:inkscape="http://www.inkscape.org/namespaces/inkscape" '
                f'width="{width}" height="{height}">\n  <!-- Drawn by tools/draw {subject}. -->\n  <defs>\n{gradients}  </defs>\n'
                f'{"".join(self.symbols)}</svg>\n')
        file.parent.mkdir(parents=True, exist_ok=True)
        file.write_text(re.sub(r'(\.\d\d\d)\d+', r'\1', text))
