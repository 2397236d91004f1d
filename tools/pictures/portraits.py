"""Draws the players: head and shoulders in the team's shirt, 106 by 100. One person always has the same face."""
import teams
from colours import Chance, brightness, darker, lighter, mix

SKINS = ['#fbdcc4', '#f4c9a5', '#edb98f', '#e0a273', '#cd8c5c', '#b27548', '#95603a', '#7a4b2d', '#633d27', '#54341f']
HAIRS = {'#17140f': 9, '#241a12': 7, '#3a2617': 5, '#5a3a1f': 2, '#8a5a2b': 1.2, '#c08b45': 0.8, '#a3452a': 0.6, '#8d8f94': 0.6}
DARK_HAIRS = {'#17140f': 12, '#241a12': 5, '#3a2617': 1.5, '#8d8f94': 0.5, '#c79a4b': 0.5}

DIGITS = {  # in a box of 4 by 7
    '0': 'M0 0h4v7h-4z', '1': 'M.6 1L2.4 0v7', '2': 'M0 0h4v3.5h-4V7h4', '3': 'M0 0h4v7h-4M.8 3.5H4', '4': 'M0 0v3.8h4M4 0v7',
    '5': 'M4 0h-4v3.3h4V7h-4', '6': 'M4 0h-4v7h4V3.4h-4', '7': 'M0 0h4L1.6 7', '8': 'M0 0h4v7h-4zM0 3.4h4', '9': 'M4 3.6h-4V0h4v7h-4',
}


def path(d, fill, more=''):
    return f'<path d="{d}" fill="{fill}"{more}/>'


def line(d, stroke, width, more=''):
    return f'<path d="{d}" fill="none" stroke="{stroke}" stroke-width="{width:g}" stroke-linecap="round" stroke-linejoin="round"{more}/>'


def n(*numbers):
    """Numbers for a path, short."""
    return ' '.join(f'{number:.1f}'.rstrip('0').rstrip('.') for number in numbers)


class Face:
    """Measures of one head, about the middle line x = 53."""

    def __init__(self, chance):
        self.skin = chance.pick('skin', {skin: often for skin, often in zip(SKINS, (5, 8, 9, 7, 5, 5, 6, 6, 5, 3))})
        self.shade = mix(self.skin, '#7a2b1a', 0.2 if brightness(self.skin) > 0.5 else 0.1)
        self.shade = darker(self.shade, 0.07)
        self.hair = chance.pick('hair', HAIRS if brightness(self.skin) > 0.55 else DARK_HAIRS)
        self.temple = chance.between('temple', 15.6, 17.6)
        self.jaw = chance.between('jaw', 10.5, 14.5)
        self.chin = chance.between('chin', 4.5, 8)
        self.bottom = chance.between('bottom', 69, 73.5)
        self.eyes = 46.5
        self.gap = chance.between('gap', 6.9, 7.9)

    def outline(self, grow=0, top=20):
        """The head from ear to ear and round the chin."""
        t, j, c, b = self.temple + grow, self.jaw + grow, self.chin, self.bottom + grow
        return (f'M{n(53 - t, 42)}C{n(53 - t, top - 4, 53 + t, top - 4, 53 + t, 42)}C{n(53 + t, 54, 53 + j + 1.5, 61, 53 + c, b - 2)}'
                f'Q{n(53, b + 2, 53 - c, b - 2)}C{n(53 - j - 1.5, 61, 53 - t, 54, 53 - t, 42)}z')



def shirt(face, first, second, number, broad):
    skin, shade = face.skin, face.shade
    out = path(f'M{n(53 - broad, 101)}Q{n(53 - broad + 1, 84, 38, 79)}L45 75V62h16v13l7 4Q{n(53 + broad - 1, 84, 53 + broad, 101)}z', skin)
    out += path('M45 65q8 13 16 0v6.5q-8 11-16 3z', shade)  # under the chin
    left, right = 53 - broad * 0.68, 53 + broad * 0.68
    out += path(f'M{n(left, 101)}Q{n(left + 1, 89, 38.5, 79)}Q53 96 67.5 79Q{n(right - 1, 89, right, 101)}z', first)
    out += line(f'M{n(left, 101)}Q{n(left + 1, 89, 38.5, 79)}Q53 96 67.5 79Q{n(right - 1, 89, right, 101)}', second, 2)
    ink = second if abs(brightness(first) - brightness(second)) > 0.25 else ('#ffffff' if brightness(first) < 0.55 else '#1b2a44')
    text = str(number)
    x = 53 - (len(text) * 6 - 2) / 2
    for digit in text:
        out += line(DIGITS[digit], ink, 1.6, f' transform="translate({n(x)} 93.9) scale(.84)"')
        x += 6
    return out


# --- Hair: what lies behind the head, and what lies on it. A hairline ends at the temples. ---

def cap(face, height, line_y, side=41, dip=0):
    """Covers the skull from temple to temple down to the hairline."""
    t = face.temple + 0.8
    return (f'M{n(53 - t, side)}C{n(53 - t - 1, 20 - height, 53 + t + 1, 20 - height, 53 + t, side)}'
            f'L{n(53 + t - 2.6, line_y + 5)}Q{n(53 + t - 4, line_y, 53 + t - 8, line_y)}Q{n(53, line_y + dip, 53 - t + 8, line_y)}'
            f'Q{n(53 - t + 4, line_y, 53 - t + 2.6, line_y + 5)}z')


def bald(face):
    return '', line('M42.5 31q2.5-5 8-5.6', lighter(face.skin, 0.4), 2)


def buzz(face):
    return '', path(cap(face, 4, 30), mix(face.hair, face.skin, 0.35))


def short(face):
    return '', path(cap(face, 8, 30, 43), face.hair)


def fade(face):
    low = path(cap(face, 4, 30, 44), mix(face.hair, face.skin, 0.45))
    t = face.temple
    return '', low + path(f'M{n(53 - t + 1, 31)}C{n(53 - t, 9, 53 + t, 9, 53 + t - 1, 31)}Q53 26 {n(53 - t + 1, 31)}z', face.hair)


def flat_top(face):
    low = path(cap(face, 4, 31, 44), mix(face.hair, face.skin, 0.4))
    t = face.temple
    return '', low + path(f'M{n(53 - t + 1, 32)}L{n(53 - t - 0.5, 13)}Q53 8 {n(53 + t + 0.5, 13)}L{n(53 + t - 1, 32)}Q53 27.5 {n(53 - t + 1, 32)}z', face.hair)


def side_part(face):
    t = face.temple + 1
    return '', path(f'M{n(53 - t, 43)}C{n(53 - t - 2, 12, 46, 12, 50, 13)}C{n(66, 8, 53 + t + 3, 20, 53 + t, 43)}L{n(53 + t - 2.5, 35)}'
                    f'Q{n(66, 33, 45, 25)}Q{n(42, 32, 53 - t + 2.5, 35)}z', face.hair)


def quiff(face):
    t = face.temple + 0.8
    low = path(cap(face, 5, 31, 43), mix(face.hair, face.skin, 0.25))
    return '', low + path(f'M{n(53 - t + 1.5, 32)}C{n(53 - t - 2, 14, 48, 6, 62, 8)}C{n(74, 9, 53 + t + 1, 22, 53 + t - 1.5, 32)}Q{n(60, 22, 53 - t + 1.5, 32)}z', face.hair)


def spiky(face):
    t = face.temple + 1
    return '', path(f'M{n(53 - t, 43)}L{n(53 - t - 2, 27)}l4-1 0-9 6 3 3-9 6 6 6-7 3 8 7-4-1 9 5 2{n(-1, 2)}L{n(53 + t, 43)}L{n(53 + t - 2.5, 34)}'
                    f'l-6-3-3 3-5-4-5 4-4-4-4 4z', face.hair)


def fringe(face):
    t = face.temple + 1.4
    return '', path(f'M{n(53 - t, 46)}C{n(53 - t - 3, 10, 53 + t + 3, 10, 53 + t, 46)}L{n(53 + t - 3, 37)}q-4-1-6-4-1 3-3 4-3-1-5-4-2 3-5 4-3-1-4-4-2 4-7 5z', face.hair)


def curtain(face):
    t = face.temple + 2
    return '', path(f'M{n(53 - t, 50)}C{n(53 - t - 4, 10, 53 + t + 4, 10, 53 + t, 50)}Q{n(53 + t - 3, 36, 53, 22)}Q{n(53 - t + 3, 36, 53 - t, 50)}z', face.hair)


def curls(face):
    t = face.temple
    spots = [(-1.02, 33), (-0.95, 25), (-0.68, 18.5), (-0.25, 15), (0.25, 15), (0.68, 18.5), (0.95, 25), (1.02, 33), (-0.4, 24), (0, 22), (0.4, 24)]
    return '', ''.join(f'<circle cx="{n(53 + x * t)}" cy="{n(y)}" r="5.6"/>' for x, y in spots).join((f'<g fill="{face.hair}">', '</g>'))


def afro(face):
    t = face.temple
    return (f'<circle cx="53" cy="31" r="{n(t + 8.5)}" fill="{face.hair}"/>',
            path(cap(face, 8, 31, 43), face.hair))


def braids(face):
    under = mix(face.hair, face.skin, 0.35)
    rows = ''.join(f'M{n(53 + x * 1.05, 31 if abs(x) < 10 else 34)}Q{n(53 + x * 0.95, 20, 53 + x * 0.45, 15.5)}' for x in (-14, -9, -3.2, 3.2, 9, 14))
    return '', path(cap(face, 6, 31, 42), under) + line(rows, face.hair, 3.4)


def dreads(face):
    t = face.temple
    locks = ''.join(f'M{n(53 + x * (t + 1), 26)}Q{n(53 + x * (t + 6), 45, 53 + x * (t + 3.5), 66 - abs(abs(x) - 0.9) * 30)}' for x in (-1.05, -0.85, 0.85, 1.05))
    top = ''.join(f'M{n(53 + x, 32 - abs(x) * 0.05)}Q{n(53 + x * 0.9, 16, 53 + x * 0.2, 14)}' for x in (-15, -10, -5, 0, 5, 10, 15))
    return line(locks, face.hair, 5.5), path(cap(face, 8, 30, 42), mix(face.hair, face.skin, 0.15)) + line(top, face.hair, 4.2)


def bun(face):
    return f'<circle cx="53" cy="15" r="7" fill="{face.hair}"/>', path(cap(face, 6, 29, 42, -3), face.hair)


def mohawk(face):
    low = path(cap(face, 4, 31, 43), mix(face.hair, face.skin, 0.55))
    return '', low + path('M45 31Q43 9 53 8 63 9 61 31 53 26 45 31z', face.hair)


def receding(face):
    t = face.temple + 0.8
    return '', path(f'M{n(53 - t, 44)}C{n(53 - t - 1, 14, 53 + t + 1, 14, 53 + t, 44)}L{n(53 + t - 2.5, 37)}Q{n(53 + t - 3, 27, 61, 25.5)}Q53 32 45 25.5Q{n(53 - t + 3, 27, 53 - t + 2.5, 37)}z', face.hair)


def tied(face):
    back = path(f'M{n(53 - face.temple, 40)}Q{n(53 - face.temple - 6, 62, 53 - face.temple + 2, 76)}h{n(face.temple * 2 - 4)}Q{n(53 + face.temple + 6, 62, 53 + face.temple, 40)}z', face.hair)
    return back, path(cap(face, 7, 27, 43, -3), face.hair)


HAIR = {bald: 5, buzz: 9, short: 9, fade: 10, flat_top: 4, side_part: 7, quiff: 7, spiky: 6, fringe: 6, curtain: 3, curls: 6, afro: 4, braids: 5, dreads: 3,
        bun: 2.5, mohawk: 3, receding: 3, tied: 2}


# --- Beards ---

def lower_face(face, from_y, mouth_top, mouth_side):
    """The part of the face that a full beard covers, with the cheeks left free."""
    t, j, c, b = face.temple, face.jaw, face.chin, face.bottom
    return (f'M{n(53 - t + 0.4, from_y)}C{n(53 - t, 54, 53 - j - 1.5, 61, 53 - c, b - 1.6)}Q{n(53, b + 2.4, 53 + c, b - 1.6)}'
            f'C{n(53 + j + 1.5, 61, 53 + t, 54, 53 + t - 0.4, from_y)}Q{n(53 + t - 2, 56, 53 + mouth_side, mouth_top)}Q{n(53, mouth_top - 2.2, 53 - mouth_side, mouth_top)}'
            f'Q{n(53 - t + 2, 56, 53 - t + 0.4, from_y)}z')


def full_beard(face):
    return path(lower_face(face, 46, 57.5, 7), face.hair)


def stubble(face):
    return path(lower_face(face, 47, 57.5, 7), mix(face.hair, face.skin, 0.72))


def goatee(face):
    b = face.bottom
    return path(f'M45.5 60.5Q46 56.5 53 57.2 60 56.5 60.5 60.5L{n(59.5, b - 2)}Q{n(53, b + 3, 46.5, b - 2)}z', face.hair)


def moustache(face):
    return path('M45.5 61Q46 56.8 53 57.6 60 56.8 60.5 61 57 59.4 53 59.8 49 59.4 45.5 61z', face.hair)


def chin_strap(face):
    t, j, c, b = face.temple, face.jaw, face.chin, face.bottom
    return line(f'M{n(53 - t + 1, 45)}C{n(53 - t + 0.5, 54, 53 - j, 61, 53 - c + 1, b - 2.6)}Q{n(53, b + 0.6, 53 + c - 1, b - 2.6)}C{n(53 + j, 61, 53 + t - 0.5, 54, 53 + t - 1, 45)}',
                face.hair, 2.6)


def soul_patch(face):
    return path(f'M51 66h4l-1 {n(3)}h-2z', face.hair)


def clean(face):
    return ''


BEARDS = {clean: 15, stubble: 5, full_beard: 5, goatee: 4, moustache: 2, chin_strap: 2, soul_patch: 1.5}


# --- Eyes, brows, nose, mouth ---

def eyes(face, chance):
    narrow = chance.between('eyes', 0, 1)
    iris = chance.pick('iris', {'#2a1a12': 8, '#4a2e1a': 5, '#3f6b5a': 0.7, '#3a6ea5': 0.7})
    out = ''
    for side in (-1, 1):
        x = 53 + side * face.gap
        height = 2.5 - narrow * 0.8
        out += f'<ellipse cx="{n(x)}" cy="{face.eyes}" rx="3.1" ry="{n(height)}" fill="#fff"/><circle cx="{n(x)}" cy="{face.eyes}" r="{n(min(1.9, height))}" fill="{iris}"/>'
        out += line(f'M{n(x - 3.3, face.eyes - 0.3)}Q{n(x, face.eyes - height * 2 + 0.2, x + 3.3, face.eyes - 0.3)}', darker(face.shade, 0.65), 1.1)
    return out


def brows(face, chance):
    bend = chance.between('brows', -0.2, 2.2)
    slant = chance.between('slant', -0.5, 1)
    width = chance.between('thick', 1.5, 2.7)
    colour = mix(face.hair, '#17140f', 0.35) if brightness(face.hair) < 0.5 else darker(face.hair, 0.3)
    out = ''
    for side in (-1, 1):
        inner, outer = 53 + side * (face.gap - 3.6), 53 + side * (face.gap + 4.2)
        out += f'M{n(inner, 41.2 - slant)}Q{n((inner + outer) / 2, 40.4 - bend * 1.4, outer, 41.4 + slant)}'
    return line(out, colour, width)


def nose(face, chance):
    colour = mix(face.shade, '#3a1710', 0.22) if brightness(face.skin) > 0.4 else darker(face.shade, 0.5)
    wide = chance.between('nose', 2, 3.7)
    down = chance.between('nose length', 53.2, 55)
    return line(f'M{n(53 - wide, down - 0.6)}Q{n(53 - wide * 0.6, down + 1.4, 53, down + 0.7)}Q{n(53 + wide * 0.6, down + 1.4, 53 + wide, down - 0.6)}', colour, 1.3)


def mouth(face, chance):
    lips = mix(face.skin, '#8e2f2b', 0.55) if brightness(face.skin) > 0.4 else mix(face.skin, '#1a0806', 0.75)
    kind = chance.pick('mouth', {'smile': 6, 'grin': 5, 'calm': 3, 'smirk': 3})
    if kind == 'grin':
        return path('M46.6 60.6Q53 62 59.4 60.6 58.6 66.6 53 66.6 47.4 66.6 46.6 60.6z', '#6e2522') + path('M47.5 61.2Q53 62.4 58.5 61.2L57.8 64.2Q53 65.2 48.2 64.2z', '#fff')
    if kind == 'calm':
        return line('M48.3 62.6Q53 63.4 57.7 62.6', lips, 1.6)
    if kind == 'smirk':
        return line('M48.3 63Q54 64 58.6 61.2', lips, 1.6)
    return line('M47.6 61.6Q53 65.6 58.4 61.6', lips, 1.7)


def sheen(face):
    """The lights of the arena on a dark skin, whose features would be lost on a small card."""
    if brightness(face.skin) > 0.4:
        return ''
    return line('M45 34.5q7-3 14 0M52.6 46v5.500M41.500 52q2 1.600 5 1.200M64 52q-2 1.600-5 1.200M50.500 66.200h5', mix(face.skin, '#f0b080', 0.24), 2.6)


def extras(face, chance, second):
    kind = chance.pick('extra', {None: 20, 'headband': 3, 'glasses': 0.7, 'plaster': 0.5})
    t = face.temple + 0.9
    if kind == 'headband':
        return path(f'M{n(53 - t, 36.5)}Q53 29 {n(53 + t, 36.5)}V31.5Q53 24 {n(53 - t, 31.5)}z', second)
    if kind == 'glasses':
        return ''.join(f'<rect x="{n(53 + side * face.gap - 4.9)}" y="42.4" width="9.8" height="8" rx="3" fill="#fff" fill-opacity=".25" stroke="#222c3d" stroke-width="1.3"/>' for side in (-1, 1)) + line('M51 45.6h4', '#222c3d', 1.3)
    if kind == 'plaster':
        return path('M59.5 50.5l5-2 1 2.4-5 2z', '#f3dfc0')
    return ''


RAYS = [((0, 4), (0, 30)), ((10, 0), (36, 0)), ((70, 0), (96, 0)), ((106, 30), (106, 56)), ((106, 84), (106, 100)), ((0, 62), (0, 88))]


def portrait(person, number, team, position, legend):
    """The ground and the player."""
    chance = Chance(person)
    face = Face(chance)
    first, second = teams.COLOURS.get(team, teams.NONE)
    behind, hair = chance.pick('style', HAIR)(face)
    broad = {'C': 46, 'PF': 44, 'SF': 41, 'SG': 39, 'PG': 37}[position]
    if legend:
        rays = ''.join(f'M53 52L{n(*a)} {n(*b)}z' for a, b in RAYS)
        ground = '<rect width="106" height="100" fill="#bf6216"/>' + path(rays, '#e8942f') + '<circle cx="53" cy="50" r="33" fill="#ffd26a"/>'
    else:
        base = first if brightness(first) < 0.72 else second
        ground = f'<rect width="106" height="100" fill="{mix(base, "#0b1a33", 0.45)}"/><circle cx="53" cy="50" r="42" fill="{mix(lighter(base, 0.12), "#27456d", 0.2)}"/>'
    ears = ''.join(f'<ellipse cx="{n(53 + side * (face.temple + 0.4))}" cy="47" rx="3" ry="4.6" fill="{face.shade}"/>' for side in (-1, 1))
    head = path(face.outline(), face.shade) + path(face.outline(), face.skin, ' transform="translate(-1.4 -.6) scale(.985 1)"')
    tile = f'<clipPath id="tile"><rect width="106" height="100" rx="7"/></clipPath><g clip-path="url(#tile)">{ground}</g>'
    return (tile, '<g transform="translate(-5.3 -10) scale(1.1)">' + behind + shirt(face, first, second, number, broad) + ears + head + sheen(face)
            + chance.pick('beard', BEARDS)(face) + mouth(face, chance) + nose(face, chance) + eyes(face, chance) + brows(face, chance) + hair
            + extras(face, chance, second) + '</g>')
