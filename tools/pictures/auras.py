"""The ring screen, the gallery in which five managers wait to explore, and who speaks there."""
import math

import gear
import portraits
from colours import Chance, darker, lighter
from library import GOLD, PALE, TOUCHABLE, Library, at, dialog, dot, field, guide, line, part, path, rect, sign, veil, well
from ornaments import hoop, sparkle
from secretaries import Look, figure

HALF = (360, 400)
MANAGERS = [
    Look('#edb98f', '#241a12', 'tousled', '#7f8ea6', '#ffffff', 'hoodie', 'ball', man=True),
    Look('#fbdcc4', '#8a5a2b', 'ponytail', '#2f9e5c', '#ffffff', 'tracksuit', 'stopwatch'),
    Look('#cd8c5c', '#b9bcc4', 'parted', '#2f62b8', '#e9f0fb', 'vest', 'ledger', glasses=True, man=True, beard=True, old=True),
    Look('#95603a', '#17140f', 'waves', '#7a45c4', '#f6f0ff', 'blazer', 'tablet'),
    Look('#f4c9a5', '#e4dfd6', 'bun', '#c98a1c', '#fff6df', 'blazer', 'board', old=True),
]


def frame(x, y, width, height, corner):
    """Around what is chosen."""
    return ''.join(rect(x, y, width, height, 'none', corner, f'stroke="{colour}" stroke-width="{stroke}" stroke-opacity="{opacity}"')
                   for colour, stroke, opacity in [(GOLD, 7, .3), ('#ffe08a', 3, 1)])


def coloured(label, x, y, width, height, size, anchor='middle'):
    """A text in a ring's colour, on a dark ground."""
    return part(label + 'Plate', rect(x - 4, y, width + 8, height - 1, '#070e1b', 8, 'fill-opacity=".8"')) + field(label, x, y + 1, width, height - 1, size, anchor=anchor)


def badge(x, y):
    return part('badge', rect(x, y, 30, 23, '#0a1424', 10, f'stroke="{GOLD}" stroke-width="1.5"') + field('level', x, y, 30, 24, 18, GOLD))


def screen():
    art = Library('auras')
    sky = rect(188, 176, 748, 266, art.down('#0b1230', '#1d1b4b'), 12, 'stroke="#3a3f7a" stroke-width="1.5"') + art.glow(562, 330, 370, 110, '#7a5fd0', .3)
    chance = Chance('ring sky')
    sky += ''.join(sparkle(chance.between(f'x{i}', 200, 924), chance.between(f'y{i}', 186, 432), chance.between(f's{i}', 2, 5), '#c9d8ff', .35) for i in range(40))
    bonus = (rect(580, 186, 344, 246, '#070e1b', 12, 'fill-opacity=".85" stroke="#3a3f7a" stroke-width="1.5"') + field('title', 596, 192, 312, 32, 22, GOLD)
             + rect(596, 225, 312, 2, 'url(#line)') + ''.join(coloured(f't{i + 1}', 640, 232 + 33 * i, 224, 30, 21) for i in range(6)))
    details = (well(188, 450, 748, 98) + coloured('lightName', 206, 458, 210, 34, 24, 'start') + field('level', 450, 462, 200, 30, 20, anchor='start')
               + field('experience', 660, 462, 260, 30, 20, GOLD, 'end') + field('des', 206, 504, 718, 32, 20, '#c9d8ee', 'start', 'normal'))
    buttons = ''.join(guide(name, 188 + 118 * i, 558, 110, 56) for i, name in enumerate(['ruleBtn', 'searchBtn', 'takeon', 'mergeBtn', 'choose']))
    art.symbol('AureoleBg', well(24, 160, 156, 456) + guide('players', 26, 162, 152, 452) + field('club', 24, 120, 156, 34, 22) + guide('pos_bag', 24, 96, 156, 58) + sky + details
               + field('whose', 188, 114, 748, 44, 28, GOLD) + guide('playerGrid', 200, 182, 370, 254) + guide('grid', 204, 182, 716, 254)
               + part('pInfo', bonus) + buttons + guide('pos_page', 788, 560, 148, 52))

    art.symbol('AureoleBar', well(188, 96, 748, 73) + hoop(231, 132, 33, 33, GOLD, 2, .35) + field('hint', 280, 118, 540, 30, 20, PALE, 'start', 'normal')
               + part('circle', '<g data-keys="1: rotation=0; 90 linear: rotation=360">' + hoop(0, 0, 34, 34, GOLD, 3, 1, 'stroke-dasharray="14 7.36"') + '</g>', 'transform="translate(231 132)"')
               + guide('scrollTxt', 196, 100, 645, 65) + guide('cancel', 844, 107, 88, 52))
    art.symbol('AureoleBarCell', rect(0, 0, 62, 52, '#000000', more=TOUCHABLE) + dot(24.5, 24.5, 24.5, '#1a2450') + guide('picture', 2, 2, 45, 45)
               + part('light', hoop(24.5, 24.5, 25, 25, '#ffffff', 3)) + badge(30, 28))
    art.symbol('AureoleGridCell', rect(0, 0, 116, 122, '#000000', more=TOUCHABLE) + rect(15, 4, 86, 86, art.down('#27306a', '#121838'), 18, 'stroke="#4a529a" stroke-width="1.5"')
               + guide('picture', 20, 9, 76, 76) + part('light', frame(15, 4, 86, 86, 18)) + badge(76, 68) + coloured('ringName', 5, 94, 106, 27, 18))
    art.symbol('AureolePlayerLight', frame(-3, -35, 128, 130, 13))
    for name, fill in [('Up', 'url(#quiet)'), ('Down', 'url(#press)')]:
        art.symbol('AureoleBagBtn' + name, rect(0, 0, 156, 58, '#0b1729', 14) + rect(0, 0, 156, 55, fill, 14) + rect(1, 1, 154, 53, 'none', 13, 'stroke="url(#rim)" stroke-width="2"')
                   + sign('case', 28, 27, 36, '#ffffff', '#27466f') + field('txt', 48, 12, 102, 32, 22))
    art.symbol('AureoleCover', rect(182, 0, 866, 640, '#000000', more='fill-opacity=".5"') + rect(250, 274, 600, 80, '#0a1424', 24, f'stroke="{GOLD}" stroke-width="2.5"')
               + path('M196 314l34-28v16h22v24h-22v16z', 'url(#gold)') + field('hint', 266, 296, 448, 38, 25) + guide('cancelBtn', 724, 286, 110, 56))
    return art


def gallery():
    """A colonnade under the night sky."""
    art = Library('gallery')
    chance = Chance('gallery')
    drawn = rect(0, 0, 1136, 640, art.down('#070b22', '#1d1650', '#3c2470')) + art.glow(568, 330, 620, 260, '#8a5fe0', .45)
    drawn += ''.join(sparkle(chance.between(f'x{i}', 0, 1136), chance.between(f'y{i}', 0, 420), chance.between(f's{i}', 2, 6), '#dfe6ff', chance.between(f'o{i}', .25, .8)) for i in range(90))
    drawn += ''.join(hoop(568, 470, across, across * .62, '#b9a2ff', 2, .14) for across in (420, 560, 700))
    drawn += rect(0, 452, 1136, 188, art.down('#2c2160', '#0c0d26')) + rect(0, 450, 1136, 3, '#8f78e0')
    drawn += ''.join(line(f'M{568 + i * 110} 453L{568 + i * 230} 640', '#8f78e0', 1.5, .2) for i in range(-5, 6))
    for x in (22, 1066):
        drawn += rect(x, 0, 48, 470, art.across('#1b1848', '#4a3d94', '#15123a')) + rect(x - 10, 452, 68, 26, '#3a3080', 4)
    art.symbol('gallery', drawn)
    return art


def niche(art, number, look):
    x, colour = 38 + 180 * number, gear.RING_COLOURS[number]
    arch = 'M0 330V82A82 82 0 0 1 164 82V330z'
    inside = (f'<clipPath id="niche{number}"><path d="{arch}"/></clipPath><g clip-path="url(#niche{number})">'
              + rect(0, 0, 164, 330, art.down(darker(colour, .35), darker(colour, .85))) + art.glow(82, 120, 110, 130, lighter(colour, .3), .7)
              + hoop(82, 106, 64, 64, lighter(colour, .6), 5) + at(-17, 30, figure(look), 'scale(1.1)') + '</g>')
    drawn = inside + line(arch, colour, 4) + rect(-4, 300, 172, 44, '#0a1424', 12, f'stroke="{colour}" stroke-width="2.5"')
    return part(f'mImg{number + 1}', at(x, 136, drawn) + field('txt', x, 442, 164, 34, 23))


def search():
    art = Library('search')
    lamp = part('lamp', path('M-30 0H30L110 486H-110z', art.fade('#fff1c0', .4, .04)))
    circle = part('circle', art.glow(0, 486, 120, 26, GOLD, .8) + hoop(0, 486, 96, 14, '#ffe08a', 3))
    bob = '<g data-keys="1: y=0; 8 sineInOut: y=20; 15 sineInOut: y=0">' + path('M0 116L-20 92H-9V76H9V92H20z', 'url(#gold)') + line('M0 116L-20 92H-9V76H9V92H20z', '#ffffff', 2) + '</g>'
    costs = (rect(24, 524, 560, 96, '#070e1b', 16, 'fill-opacity=".85" stroke="#4a529a" stroke-width="1.5"') + '<use href="#Source_Funds" x="40" y="534"/>'
             + field('funds', 86, 535, 230, 34, 24, anchor='start') + field('mymoney', 316, 538, 254, 30, 20, '#c9d8ee', 'end') + field('leftCount', 44, 580, 520, 30, 20, '#c9d8ee', 'start'))
    art.symbol('AureoleManager', lamp + circle + ''.join(niche(art, i, look) for i, look in enumerate(MANAGERS)) + part('arrow', bob)
               + '<use href="#Source_TitleMark" x="28" y="28"/>' + field('title', 62, 24, 300, 46, 30, anchor='start') + costs
               + guide('lightlist', 600, 544, 160, 56) + guide('assBtn', 776, 544, 160, 56) + guide('pos_close', 876, 17, 60, 60))

    rays = ''.join(path(f'M700 250L{700 + 190 * math.cos(a - .07)} {250 + 190 * math.sin(a - .07)}L{700 + 190 * math.cos(a + .07)} {250 + 190 * math.sin(a + .07)}z', '#ffe08a', .13)
                   for a in (i * math.pi / 8 for i in range(16)))
    found = art.glow(700, 250, 210, 210, GOLD, .5) + rays + rect(560, 352, 280, 54, '#070e1b', 16, f'stroke="{GOLD}" stroke-width="2"')
    speech = (rect(40, 452, 880, 168, 'url(#gold)', 24) + rect(43, 455, 874, 162, 'url(#panel)', 21) + path('M96 428h220l-12 46H84z', 'url(#press)') + field('sayer', 100, 434, 200, 36, 24)
              + part('txt', '<rect x="76" y="486" width="810" height="90"/><text font-size="24" fill="#ffffff" data-leading="8"></text>', 'data-wrap="yes"')
              + field('hint', 690, 578, 170, 30, 20, GOLD, 'end')
              + part('moveArrow', path('M870 586h20l-10 13z', 'url(#gold)'), 'data-keys="1: y=0; 8 sineInOut: y=3; 15 sineInOut: y=0"'))
    art.symbol('AureoleSearch', veil('#000000', .78) + art.glow(260, 300, 280, 260, '#8a5fe0', .55) + guide('half', 80, 56, *HALF) + part('ringbg', found) + guide('found', 615, 165, 170, 170)
               + field('gett', 600, 100, 200, 52, 38, GOLD) + coloured('pname', 574, 360, 252, 39, 27) + speech)

    art.symbol('AureoleAss', veil('#000000', .6) + dialog(90, 140, 470, 340) + field('title', 146, 152, 380, 42, 28, anchor='start') + guide('card', 126, 232, 72, 72)
               + field('howMany', 214, 252, 130, 34, 24, anchor='start') + well(350, 240, 170, 56) + field('num', 354, 248, 162, 44, 30, GOLD)
               + field('money', 110, 330, 430, 36, 24) + guide('okBtn', 170, 396, 140, 56) + guide('cancelBtn', 340, 396, 140, 56) + guide('keypad', 570, 140, 10, 10))

    columns = [('name', 32, 208), ('type', 232, 176), ('base', 400, 108), ('add', 500, 108)]
    rows = ''.join(rect(20, 116 + 47 * row, 600, 44, '#070e1b', 9) + ''.join(coloured(f'{name}{row + 1}', x, 121 + 47 * row, width, 35, 22) for name, x, width in columns) for row in range(8))
    art.symbol('AureoleList', dialog(0, 0, 640, 568) + field('title', 56, 12, 400, 42, 28, anchor='start') + guide('pos_close', 572, 3, 60, 60)
               + ''.join(field(f'head{i}', x, 80, width, 30, 20, '#a9c6ea') for i, (_, x, width) in enumerate(columns)) + rows + guide('pos_page', 246, 500, 148, 52))
    return art


def half_figures(kinds):
    """The managers, and for each kind of ring the player whose light it is."""
    for number, look in enumerate(MANAGERS, 1):
        art = Library('half')
        art.symbol('figure', at(27, -14, figure(look), 'scale(1.7)'))
        yield f'managerHalf{number}', art
    for kind in kinds:
        art, colour = Library('half'), gear.RING_COLOURS[kind['ringColor']]
        _, player = portraits.portrait(f'ring {kind["ringId"]}', kind['ringId'] % 100, 101 + kind['ringId'] % 30, 'SF', False)
        art.symbol('figure', art.glow(180, 200, 180, 200, colour, .9) + hoop(180, 184, 146, 146, colour, 26, .35) + hoop(180, 184, 146, 146, lighter(colour, .4), 10) + at(5, 72, player, 'scale(3.3)')
                   + ''.join(sparkle(x, y, size, lighter(colour, .7)) for x, y, size in [(40, 64, 15), (316, 50, 11), (338, 296, 17), (22, 290, 9)]))
        yield kind['ringId'], art
