"""Draws the items of the shop and the bag, 100 by 100."""
import re

from colours import darker, lighter
from gear import BOX, at, fill, stroke
from glyphs import glyph

GOLD, ORANGE, RED, GREEN, BLUE, PURPLE, TEAL, PAPER = '#ffc845', '#f58428', '#e5484d', '#3cb96a', '#3f8ff0', '#9b5cf0', '#1fa6a0', '#f6f1e4'


def dot(x, y, r, colour):
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="{colour}"/>'


def card(colour, sign):
    """Most of what changes something is a card with its sign."""
    edge = 'M24 6h52q7 0 7 7v74q0 7-7 7H24q-7 0-7-7V13q0-7 7-7z'
    return (fill(edge, GOLD) + f'<g transform="translate(4 4) scale(.92)">{fill(edge, darker(colour, 0.25))}</g>' + fill('M23 60Q50 48 77 60V86q0 3-3 3H26q-3 0-3-3z', colour)
            + at(50, 46, 46, glyph(sign, '#ffffff', darker(colour, 0.25))) + at(50, 79, 13, glyph('star', GOLD, colour)))


def ticket(colour, sign):
    return (f'<g transform="rotate(-12 50 50)">' + fill('M6 26h88v16a8 8 0 0 0 0 16v16H6V58a8 8 0 0 0 0-16z', colour) + stroke('M68 30v40', lighter(colour, 0.6), 3).replace('/>', ' stroke-dasharray="2 7"/>')
            + fill('M14 33h46v34H14z', lighter(colour, 0.25)) + at(37, 50, 30, glyph(sign, '#ffffff', colour)) + at(81, 50, 12, glyph('star', GOLD, colour)) + '</g>')


SIZES = {'small': 0.74, 'middle': 0.87, 'large': 1}


def drink(shape, juice, label, size):
    """Three sizes of each kind, standing on the same ground."""
    shapes = {
        'can': ('M30 16q0-4 4-5h32q4 1 4 5v72q0 5-5 6H35q-5-1-5-6z', 'M34 8h32v6H34z', 'M30 36h40v34H30z'),
        'sport': ('M40 20h20q2 8 10 12v56q0 6-6 6H36q-6 0-6-6V32q8-4 10-12z', 'M42 4h16v8H42zM38 12h24v9H38z', 'M30 44h40v26H30z'),
        'water': ('M42 18h16q1 10 9 16l-3 12 3 12-2 14 2 16q0 6-6 6H39q-6 0-6-6l2-16-2-14 3-12-3-12q8-6 9-16z', 'M40 8h20v10H40z', 'M34 46h32v18H34z'),
        'carton': ('M28 32l8-14h28l8 14v56q0 6-6 6H34q-6 0-6-6z', 'M36 8h28v10H36z', 'M28 48h44v30H28z'),
    }
    body, lid, tag = shapes[shape]
    signs = {'can': 'bolt', 'sport': 'dumbbell', 'water': 'plus', 'carton': 'leaf'}
    y = {'can': 53, 'sport': 57, 'water': 55, 'carton': 63}[shape]
    drawing = (fill(body, juice) + fill(lid, label) + stroke('M38 34v50', lighter(juice, 0.55), 4) + fill(tag, label) + at(50, y, 20, glyph(signs[shape], '#ffffff', label)))
    scale = SIZES[size]
    return f'<g transform="translate({50 - 50 * scale:g} {96 - 96 * scale:g}) scale({scale:g})">{drawing}</g>'


def stone(level):
    colour = ['#9fb2c8', '#45c96a', '#3f8ff0', '#a65cf0', '#ff9a2e'][level - 1]
    return (fill('M50 8L84 30 78 72 50 92 22 72 16 30z', colour) + fill('M50 8L84 30 60 40H40L16 30z', lighter(colour, 0.45)) + fill('M60 40l24-10-6 42-20-4z', darker(colour, 0.2))
            + fill('M40 40h20l-2 28-8 24-8-24z', lighter(colour, 0.15)) + ''.join(dot(50 + (i - (level - 1) / 2) * 11, 82, 4.5, '#ffffff') for i in range(level)))


def gift(box, ribbon, extra=''):
    return (fill('M16 44h68v44q0 5-5 5H21q-5 0-5-5z', darker(box, 0.15)) + fill('M10 30h80v16H10z', box) + fill('M43 30h14v63H43z', ribbon)
            + stroke('M50 28Q30 2 22 14t28 14Q70 2 78 14T50 28', ribbon, 6) + extra)


def medal(colour, band, sign):
    return (fill('M26 4h18l12 34H38zM74 4H56L44 38h18z', band) + dot(50, 62, 31, darker(colour, 0.3)) + dot(50, 61, 28, colour) + dot(50, 61, 21, lighter(colour, 0.35))
            + at(50, 61, 30, glyph(sign, darker(colour, 0.45), lighter(colour, 0.35))))


def coins(piles):
    pile = lambda x, high: ''.join(f'<ellipse cx="{x}" cy="{84 - i * 8}" rx="17" ry="7" fill="{darker(GOLD, 0.25)}"/><ellipse cx="{x}" cy="{81 - i * 8}" rx="17" ry="7" fill="{GOLD}"/>' for i in range(high))
    return ''.join(pile(x, high) for x, high in piles)


def sack():
    return (coins([(22, 2), (80, 3)]) + fill('M38 26h24q26 18 26 44 0 22-38 22T12 70q0-26 26-44z', '#b8783a') + fill('M34 8q16 8 32 0l-6 18H40z', '#d0914f') + stroke('M37 27h26', GOLD, 5)
            + dot(50, 62, 17, GOLD) + at(50, 62, 22, glyph('star', '#b8783a', GOLD)))


def chest():
    return (fill('M16 44V26q0-16 16-16h36q16 0 16 16v18z', '#7a4a26') + ''.join(dot(x, y, 10, GOLD) + dot(x, y, 6, lighter(GOLD, 0.45)) for x, y in ((28, 46), (72, 46), (42, 39), (58, 41)))
            + fill('M10 48h80v36q0 6-6 6H16q-6 0-6-6z', '#b8783a') + stroke('M24 52v34M76 52v34M10 50h80', darker(GOLD, 0.15), 7) + fill('M42 50h16v20H42z', GOLD) + dot(50, 61, 3.5, '#7a4a26'))


def pumpkin():
    return (stroke('M50 26q-2-12 10-16', '#4d8a3c', 7) + fill('M50 24q14-6 24 4 16 6 16 28 0 30-26 34-14 4-28 0Q10 86 10 56q0-22 16-28 10-10 24-4z', '#ff8a24') + stroke('M36 28Q22 56 36 88M64 28q14 28 0 60', '#e06a12', 4)
            + fill('M26 52l14-8 4 14zM74 52l-14-8-4 14zM46 62l4-7 4 7zM24 66q26 10 52 0-4 18-26 18T24 66z', '#4a2208') + fill('M38 70h8v6h-8zM56 70h8v6h-8z', '#ff8a24'))


def syringe(liquid):
    return (f'<g transform="rotate(45 50 50)">' + stroke('M50 0v16M36 4h28', '#dfe8f4', 7) + stroke('M50 84v16', '#b9c6d8', 3) + fill('M36 20h28v56q0 8-8 8H44q-8 0-8-8z', '#dfe8f4')
            + fill('M40 40h20v34q0 6-6 6h-8q-6 0-6-6z', liquid) + stroke('M40 30h7M40 48h7M40 58h7M40 68h7', '#56688a', 2.5) + fill('M32 16h36v7H32z', '#9fb2c8') + '</g>')


def compass():
    return (dot(50, 52, 42, darker(GOLD, 0.35)) + dot(50, 50, 41, GOLD) + dot(50, 50, 32, '#12305a') + fill('M50 22l8 28-8 28-8-28z', '#ffffff') + fill('M50 22l8 28H42z', RED) + dot(50, 50, 4.5, GOLD)
            + stroke('M50 12v2M50 86v2M12 50h2M86 50h2', '#7a4d10', 4))


def fireworks():
    burst = lambda x, y, r, colour: stroke(''.join(f'M{x + r * .35 * a:g} {y + r * .35 * b:g}L{x + r * a:g} {y + r * b:g}' for a, b in ((0, -1), (.7, -.7), (1, 0), (.7, .7), (0, 1), (-.7, .7), (-1, 0), (-.7, -.7))), colour, 5)
    return burst(36, 34, 26, GOLD) + burst(74, 26, 17, '#ff6b8a') + burst(70, 62, 19, '#6fd0ff') + stroke('M36 66q2 16-8 28M70 84q0 6-4 10', '#9fb2c8', 3)


def pompoms():
    pom = lambda x, y, colour: ''.join(f'<path d="M{x} {y}l-4-24h8z" fill="{colour if i % 2 else lighter(colour, .35)}" transform="rotate({i * 30} {x} {y})"/>' for i in range(12)) + dot(x, y, 6, '#ffffff')
    return stroke('M30 40l12 50M70 40L58 90', '#dfe8f4', 6) + pom(28, 32, '#ff5d8f') + pom(72, 32, GOLD)


def candy():
    return (fill('M26 42L6 26l2 22-4 18 22-8zM74 58l20 16-2-22 4-18-22 8z', '#ff9fc0') + dot(50, 50, 26, '#ff4f86') + stroke('M36 30q10 18-2 38M50 25q12 24 0 50M64 30q10 18-2 38', '#ffd3e2', 5))


def megaphone():
    return (f'<g transform="rotate(-14 50 50)">' + fill('M10 40h20v24H10z', '#dfe8f4') + fill('M30 40L74 16v72L30 64z', ORANGE) + fill('M30 40L74 16v24L30 50z', lighter(ORANGE, 0.3))
            + '<ellipse cx="74" cy="52" rx="8" ry="36" fill="#a3470f"/>' + fill('M16 64h12l6 24H22z', '#9fb2c8') + stroke('M90 40q5 12 0 24', GOLD, 5) + '</g>')


def shout(colour, sign):
    return fill('M50 6l9 13 15-7 2 16 17 1-7 15 10 12-15 6 3 16-16-1-5 15-13-10-13 10-5-15-16 1 3-16-15-6 10-12-7-15 17-1 2-16 15 7z', colour) + at(50, 50, 50, glyph(sign, '#ffffff', colour))


def clipboard():
    return (fill('M18 14h64q5 0 5 5v70q0 5-5 5H18q-5 0-5-5V19q0-5 5-5z', '#a8693a') + fill('M21 24h58v62H21z', PAPER) + fill('M36 8h28v14H36z', '#9fb2c8')
            + stroke('M30 36l10 10M40 36L30 46M60 66l10 10M70 66L60 76', RED, 5) + stroke('M36 72q0-24 24-28M52 38l9 6-6 9', BLUE, 5))


def bench():
    return (stroke('M18 66v22M82 66v22', '#7a4a26', 8) + fill('M8 54h84v14H8z', '#c98646') + fill('M8 34h84v12H8z', '#dd9f5e') + stroke('M20 34v20M80 34v20', '#7a4a26', 6)
            + at(50, 26, 48, glyph('flame', ORANGE, GOLD)))


def heart():
    return at(50, 50, 94, glyph('heart', '#f2436b', RED)) + stroke('M22 34q2-10 12-11', '#ffb3c6', 6) + at(68, 62, 26, glyph('star', GOLD, GOLD))


def double():
    return (card(BLUE, 'trophy') + dot(76, 76, 21, '#ffffff') + dot(76, 76, 18, RED) + stroke('M66 71l8 11M74 71l-8 11', '#ffffff', 3.5) + stroke('M79 71q7-3 7 2 0 3-7 9h8', '#ffffff', 3.5))


def badge():
    return (fill('M50 4l38 14v30q0 32-38 48Q12 80 12 48V18z', darker(GOLD, 0.3)) + fill('M50 11l31 11v26q0 26-31 40-31-14-31-40V22z', '#8c2f39') + at(50, 49, 52, glyph('swords', GOLD, '#8c2f39')))


def lucky():
    leaf = ''.join(f'<path d="M50 50Q32 38 36 26q8-8 14 2 6-10 14-2 4 12-14 24z" fill="#ffffff" transform="rotate({i * 90} 50 50)"/>' for i in range(4))
    return stone(2).split('<circle')[0] + at(50, 54, 60, leaf)


def blessing():
    return stone(5).split('<circle')[0] + at(50, 56, 42, glyph('shield', '#ffffff', ORANGE))


def page():
    return fill('M18 8h46l18 18v66H18z', PAPER) + fill('M64 8v18h18z', '#d9cfb6')


ITEMS = {
    101: lambda: card(BLUE, 'door'), 102: lambda: card(PURPLE, 'brush'), 103: lambda: card(GREEN, 'chair'), 104: lambda: card(TEAL, 'binoculars'), 105: lambda: card(ORANGE, 'star'),
    106: lambda: card(PURPLE, 'secretary'), 107: lambda: ticket(GREEN, 'coins'), 108: lambda: page() + at(48, 44, 44, glyph('flag', RED, PAPER)) + stroke('M30 74h34', '#9a8f74', 4),
    109: megaphone, 110: lambda: card(TEAL, 'pen'), 111: lambda: shout(ORANGE, 'roar'), 112: lambda: shout(PURPLE, 'thumbdown'), 113: clipboard, 114: lambda: shout(BLUE, 'eye'),
    115: pompoms, 116: lambda: ticket(ORANGE, 'ball'), 117: lambda: coins([(32, 3), (66, 5)]), 118: sack,
    119: lambda: at(50, 50, 98, glyph('dumbbell', '#8fa9cc', '#8fa9cc').replace('stroke="#8fa9cc"', 'stroke="#dfe8f4"'), -30) + at(74, 26, 32, glyph('whistle', GOLD, ORANGE)), 120: double,
    137: lambda: card(RED, 'undo'), 138: bench, 139: lambda: medal('#c98a52', GREEN, 'flag'), 140: lambda: gift(RED, GOLD), 146: lambda: ticket(PURPLE, 'stars'), 147: lambda: card(ORANGE, 'swap'),
    142: lambda: card(ORANGE, 'people'), 161: lambda: card(TEAL, 'notebook'),
    148: lambda: card(PURPLE, 'undo'), 160: heart, 162: lambda: syringe(BLUE), 164: lambda: gift(GREEN, PAPER, at(74, 72, 42, glyph('bottle', '#ffffff', GREEN))),
    165: lambda: gift(BLUE, GOLD, at(74, 72, 42, glyph('swords', '#ffffff', BLUE))), 171: lambda: medal(GOLD, RED, 'trophy'), 172: lambda: card(TEAL, 'target'), 174: lambda: card(GREEN, 'whistle'),
    175: lambda: card(BLUE, 'board'), 176: lambda: card(GREEN, 'check'), 197: lambda: card(RED, 'flag'), 198: lambda: card(RED, 'pen'), 200: pumpkin, 213: badge,
    221: lambda: fill('M20 8h56q8 0 8 8v72q0 6-6 6H26q-8 0-8-8V10z', '#7d2f8f') + fill('M26 80h52v8H26z', PAPER) + at(51, 44, 50, glyph('dumbbell', GOLD, '#7d2f8f')), 222: candy, 233: fireworks,
    240: lambda: page() + at(50, 42, 44, glyph('whistle', BLUE, PAPER)) + stroke('M30 68h40M30 78h24', '#9a8f74', 4), 241: lambda: syringe(RED), 243: compass,
    242: lambda: gift(PURPLE, GOLD, at(74, 72, 42, glyph('heart', '#ff6f91', PURPLE))),
    121: lambda: gift(TEAL, PAPER, at(72, 70, 50, stone(3))), 123: lambda: gift(PURPLE, GOLD, at(72, 70, 50, stone(4))), 124: chest,
    163: lambda: gift(ORANGE, GOLD, at(74, 72, 42, glyph('trophy', '#ffffff', ORANGE))), 239: lambda: ticket(BLUE, 'star'),
    306: lucky, 307: blessing, 308: lambda: page() + at(50, 42, 46, glyph('coins', '#c98a1c', PAPER)) + stroke('M30 72q8-8 14 0t14-2 12 0', BLUE, 4),
    309: lambda: dot(50, 36, 32, darker(RED, 0.3)) + fill('M43 62h14v34H43z', '#b8783a') + dot(50, 35, 29, RED) + at(50, 35, 36, glyph('star', '#ffffff', RED)),
}
for first, (shape, juice, label) in {125: ('can', '#ff7a30', '#7d2413'), 128: ('sport', '#6fe07a', '#1c7a45'), 131: ('water', '#8fd6ff', '#2273c4'), 134: ('carton', '#ffdf8f', '#cf3b3b')}.items():
    for place, size in enumerate(SIZES):
        ITEMS[first + place] = lambda how=(shape, juice, label, size): drink(*how)
ITEMS |= {300 + level: lambda level=level: stone(level) for level in range(1, 6)}


def item(number):
    return BOX + re.sub(r'(\d\.\d)\d+', r'\1', ITEMS[number]())
