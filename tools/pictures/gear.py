"""Draws what belongs to players and clubs, 100 by 100: equipment, aura rings and talents."""
from colours import darker, lighter, mix
from emblems import EMBLEMS
from glyphs import glyph

# By quality, from what everybody has to what is made for one star.
QUALITY = {1: '#b9c6d8', 2: '#45c96a', 3: '#3f8ff0', 4: '#a65cf0', 5: '#ff9a2e'}
BODY, SHADE = '#6f87ab', '#566d91'

BOX = '<rect width="100" height="100" fill="#000" fill-opacity="0"/>'  # all pictures of a sheet are equally large


def fill(d, colour):
    return f'<path d="{d}" fill="{colour}"/>'


def stroke(d, colour, width):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"/>'


def at(x, y, size, drawing, turn=0):
    rotation = f' rotate({turn} 50 50)' if turn else ''
    return f'<g transform="translate({x - size / 2:g} {y - size / 2:g}) scale({size / 100:g}){rotation}">{drawing}</g>'


# Each kind: the drawing, then place, size and turn of the mark on it.
def headband(c, light, dark):
    return (fill('M22 46Q20 10 50 10t28 36q0 20-12 30v16H34V76Q22 66 22 46z', BODY) + fill('M34 76q16 12 32 0v8q-16 10-32 0z', SHADE)
            + fill('M18 30Q50 14 82 30l1 20Q50 36 17 50z', c) + stroke('M19 33Q50 18 81 33', light, 3) + stroke('M18 47Q50 33 82 47', dark, 3)), (50, 31, 17, 0)


def wristband(c, light, dark):
    return (fill('M36 92V52Q26 46 27 32q0-8 7-8 1-7 8-6 3-6 9-4 7-3 10 4 8-1 9 7 1 16-6 28v39z', BODY) + stroke('M43 20v14M52 18v16M61 22v12M34 42q14-6 22 3', SHADE, 3.5)
            + fill('M31 56q19 7 38 0v28q-19 7-38 0z', c) + stroke('M32 60q18 6 36 0', light, 3) + stroke('M32 80q18 6 36 0', dark, 3)), (50, 71, 17, 0)


def knee_pad(c, light, dark):
    return (fill('M16 12l26-6 26 32q6 12 2 22L58 94H32l6-40z', BODY) + fill('M38 54l-6 40h10l8-38z', SHADE)
            + fill('M30 34q14-14 34-8 16 10 14 30-4 18-20 22-18 0-24-14-8-16-4-30z', c) + stroke('M36 36q12-9 26-4M36 62q6 10 20 9', light, 3) + stroke('M26 40l10 4M30 66l8-5', dark, 4)), (55, 50, 24, 0)


def socks(c, light, dark):
    one = fill('M14 8h30v42q0 8 10 14 12 8 8 18-4 8-16 6L22 78q-8-4-8-14z', c)
    return (f'<g transform="translate(28 -2)">{fill("M14 8h30v42q0 8 10 14 12 8 8 18-4 8-16 6L22 78q-8-4-8-14z", dark)}</g>' + one + fill('M14 8h30v10H14z', light) + fill('M14 24h30v5H14z', light)
            + fill('M62 82q-4 8-16 6l-9-4q12-2 16-13 4-6 6-4 6 8 3 15z', light)), (29, 45, 19, 0)


def shoes(c, light, dark):
    return (fill('M16 16q14 6 28 0l8 26 28 14q12 6 12 18H10Q8 40 16 16z', c) + fill('M8 74h84v6q0 8-8 8H16q-8 0-8-8z', '#f4f7fb') + stroke('M10 81h80', light, 3)
            + stroke('M45 34l12-5M49 43l12-5M55 50l11-5', '#f4f7fb', 4) + fill('M16 16q14 6 28 0l2 7q-16 6-32 0z', dark) + fill('M78 55q14 6 14 19H74q0-12 4-19z', dark)), (28, 50, 21, 0)


KINDS = {1: headband, 2: wristband, 4: knee_pad, 5: socks, 6: shoes}
MARKS = {2: 'sunrise', 3: 'flame', 4: 'bolt', 5: 'home', 6: 'flag', 7: 'trophy', 8: 'star', 9: 'crown'}
SIGNATURES = ['eagle', 'swords', 'moon', 'bolt', 'wolf', 'anchor', 'lotus', 'flame', 'castle', 'lighthouse', 'mountain', 'dragon', 'whirlwind', 'leopard', 'horn', 'butterfly',
              'star', 'bear', 'deer', 'sun', 'wave', 'raven', 'diamond', 'tiger', 'snowflake', 'bull', 'crane']


def equipment(kind, quality, number):
    """The number within its kind tells which mark it bears; from 10 on it belongs to one star."""
    colour = QUALITY[quality]
    light, dark = lighter(colour, 0.45), darker(colour, 0.4)
    drawing, (x, y, size, turn) = KINDS[kind](colour, light, dark)
    if number in MARKS:
        drawing += at(x, y, size, glyph(MARKS[number], '#ffffff', dark), turn)
    elif number >= 10:
        emblem = EMBLEMS[SIGNATURES[(number + kind * 5) % len(SIGNATURES)]]
        for letter, ink in (('"L"', '#ffffff'), ('"M"', '#ffe3bd'), ('"D"', dark)):
            emblem = emblem.replace(letter, f'"{ink}"')
        drawing += at(x, y, size * 1.3, emblem, turn)
    return BOX + drawing


# --- Rings ---

RING_COLOURS = ['#c3cfdf', '#4bd07a', '#4c9bff', '#b46cff', '#ffb52e']
RING_SIGNS = ['hoop', 'pass', 'rebound', 'block', 'steal', 'control', 'whistle', 'battery', 'coins', 'flame', 'plus']


def ring(kind, grade):
    colour = RING_COLOURS[grade]
    gems = ''.join(f'<circle cx="50" cy="8" r="5.5" fill="{lighter(colour, 0.7)}" transform="rotate({i * 360 / (grade + 1):g} 50 50)"/>' for i in range(grade + 1)) if grade else ''
    return (BOX + f'<circle cx="50" cy="50" r="46" fill="{colour}" fill-opacity=".18"/><circle cx="50" cy="50" r="33" fill="{mix(colour, "#0d1a30", 0.78)}"/>'
            f'<circle cx="50" cy="50" r="38" fill="none" stroke="{darker(colour, 0.35)}" stroke-width="11"/><circle cx="50" cy="50" r="39" fill="none" stroke="{colour}" stroke-width="7"/>'
            f'<path d="M18 32A37 37 0 0 1 50 12" fill="none" stroke="{lighter(colour, 0.6)}" stroke-width="4" stroke-linecap="round"/>' + gems
            + at(50, 50, 46, glyph(RING_SIGNS[kind], lighter(colour, 0.75), mix(colour, '#0d1a30', 0.78))))


# --- Talents ---

TREES = {1: '#e8692a', 2: '#2f7fd6', 3: '#2aa36b'}
TALENTS = {
    1: 'steal block pass rebound home swap hoop battery bottle clock fist board target cup climb',
    2: 'speech notebook plus leaf ticket dumbbell sword heart flag books calendar flame shield trophy stars',
    3: 'brush sunrise bottle medkit people sofa eye link pillar binoculars pulse dice coins case crown',
}


def talents():
    """Every talent's picture by its id."""
    hexagon = 'M50 3L91 26V74L50 97 9 74V26z'
    pictures = {}
    for tree, colour in TREES.items():
        ground = fill(hexagon, darker(colour, 0.55)) + f'<g transform="translate(5 5) scale(.9)">{fill(hexagon, colour)}</g>' + fill('M50 9L85 28.5V50H15V28.5z', lighter(colour, 0.16))
        for place, sign in enumerate(TALENTS[tree].split(), 1):
            pictures[tree * 100 + place] = BOX + ground + at(50, 51, 54, glyph(sign, '#ffffff', mix(colour, darker(colour, 0.4), 0.4)))
    return pictures
