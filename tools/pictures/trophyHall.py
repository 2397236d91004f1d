"""The hall of the tournaments: columns, banners and a red carpet. The bottom bar lies below y = 546."""
from colours import darker, lighter
from library import (GOLD, NIGHT, PALE, Library, at, dialog, dot, field, framed, glass, guide, left, line, oval, part, path, pill, placed,
                     rect, sign, veil)
from ornaments import cup, laurel
from party import confetti

ROW, ROW_HEIGHT = 524, 86
# The picture of a tournament's row: its colour and its sign.
BANNERS = {'WpGameQuickMC': ('#e0532f', 'bolt'), 'WpGameRapidFreeMC': ('#21a06b', 'clock'), 'WpGameRapidFreeMC128': ('#c2305f', 'flame'),
           'WpGameEquipMC': ('#2f76d6', 'shield'), 'WpGamePlayerMC': ('#8a4fe0', 'person'), 'WpGamePlayerMCcard': ('#c04fc0', 'stars'),
           'WpGameBallMC': ('#d98a1c', 'ball'), 'WpGameWeekendMC': ('#c9a227', 'crown'), 'WpGameStoreMC': ('#1c9fb0', 'dumbbell')}
METALS = {1: '#ffc845', 2: '#cfdbea', 3: '#dd8f52'}


def heading(x=28, y=12):
    """The slanted mark of the common window, and the field "title"."""
    return (at(x, y, path('M8 8h9l-7 36h-9z', '#f58428') + path('M21 8h5l-7 36h-5z', '#f58428', .45))
            + left('title', x + 34, y + 6, 220, 46, 30))


def printed(words, x, y, size, colour):
    return f'<text x="{x}" y="{y}" font-size="{size}" font-weight="bold" fill="{colour}" text-anchor="middle">{words}</text>'


def room():
    art = Library('cupBack')
    drawing = rect(0, 70, 1136, 372, '#251733')
    for index, x in enumerate(range(-8, 1136, 192)):
        colour = ['#8f2434', '#22508f', '#a8751c'][index % 3]
        drawing += (path(f'M{x + 34} 440V170a62 62 0 0 1 124 0V440z', '#17112a') + line(f'M{x + 34} 440V170a62 62 0 0 1 124 0V440', '#a8751c', 3, .5)
                    + path(f'M{x + 66} 130h60v176l-30-20-30 20z', art.down(colour, darker(colour, .45))) + rect(x + 60, 126, 72, 6, '#c99a3a', 3)
                    + sign('star', x + 96, 242, 36, '#e9c46a', colour)
                    + rect(x - 17, 70, 34, 372, '#382546') + rect(x - 8, 70, 16, 372, '#4b3355') + rect(x - 3, 70, 5, 372, '#5c4060') + rect(x - 24, 70, 48, 14, '#8a6526', 3) + rect(x - 24, 426, 48, 16, '#8a6526', 3))
    drawing += (rect(0, 0, 1136, 72, '#130e23') + rect(0, 70, 1136, 3, '#c99a3a')
                + rect(0, 440, 1136, 200, '#2c1b2a') + line(''.join(f'M{568 + i * 96} 440L{568 + i * 220} 640' for i in range(-6, 7)) + 'M0 470H1136M0 516H1136M0 582H1136', '#000000', 2, .25)
                + path('M380 440H530L700 640H210z', art.down('#7d1d2c', '#b32a35')) + line('M380 440L210 640M530 440L700 640', '#e9b949', 4))
    art.symbols.append(drawing)
    return art


def banner(art, colour, glyph):
    outline = f'M14 0H{ROW - 14}a14 14 0 0 1 14 14V{ROW_HEIGHT - 14}a14 14 0 0 1-14 14H14a14 14 0 0 1-14-14V14a14 14 0 0 1 14-14z'
    return (path(outline, art.across(colour, darker(colour, .42), darker(colour, .72)))
            + ''.join(path(f'M{x} 0h{wide}l-30 {ROW_HEIGHT}h{-wide}z', '#ffffff', .07) for x, wide in ((128, 46), (186, 14), (330, 60)))
            + rect(1, 1, ROW - 2, ROW_HEIGHT - 2, 'none', 13, f'stroke="{lighter(colour, .35)}" stroke-opacity=".6" stroke-width="2"')
            + dot(50, 43, 36, darker(colour, .5)) + dot(50, 42, 34, 'url(#gold)') + dot(50, 42, 30, art.down(lighter(colour, .1), darker(colour, .45)))
            + art.raised_sign(glyph, 50, 41, 42, colour))


def tournament_row(art):
    for state, colour in (('running', '#1c9455'), ('signed', '#c9322c'), ('unsigned', '#41587a')):
        art.symbol(f'WpGameState_{state}', rect(0, 0, 100, 30, colour, 15) + field('txt', 2, 1, 96, 28, 19))
    art.symbol('Wp_WpGameRow',
               part('light', rect(0, 0, ROW, ROW_HEIGHT, '#ffffff', 14, 'fill-opacity=".1"'))
               + left('series', 94, 6, 220, 38, 26) + rect(318, 7, 198, 72, NIGHT, 10, 'fill-opacity=".9"')
               + sign('clock', 338, 25, 20, PALE, NIGHT) + left('time', 352, 10, 160, 30, 20)
               + sign('people', 338, 59, 20, PALE, NIGHT) + left('count', 350, 44, 66, 30, 18) + guide('status', 412, 44, 100, 30)
               + part('titleArea', rect(0, 0, 214, ROW_HEIGHT, '#000000', 0, 'opacity="0"')
                      + part('face', pill(96, 47, 112, 30, .55) + field('txt', 102, 48, 86, 28, 18, '#ffe9b8') + line('M191 56l6 6-6 6', '#ffe9b8', 2.5)))
               + part('chosen', rect(2, 2, ROW - 4, ROW_HEIGHT - 4, 'none', 12, 'stroke="#fff0b8" stroke-width="4"')))


def pedestal(art, x, y, scale):
    """A cup in its light; the point is under its foot."""
    return at(x, y, art.glow(0, -50, 120, 120, '#ffd777', .55) + oval(0, 32, 74, 10, '#000000', .4)
              + rect(-52, 0, 104, 30, art.across('#2a1c38', '#6b4a70', '#2a1c38')) + rect(-60, -2, 120, 8, '#c99a3a', 3) + rect(-60, 26, 120, 8, '#8a6526', 3)
              + cup(0, -64, 1) + sign('star', 0, -72, 38, '#fff6d6', GOLD), scale)


def tabs(art):
    return part('WpGameEventsBack',
                placed('regularGame', 28, 84, framed(0, 0, 132, 64, 'url(#press)', 14, '#ffcf86') + field('txt', 4, 14, 124, 36, 24))
                + placed('WpGameArrow', 159, 104, path('M0 0l14 12-14 12z', '#f5822a'))
                + placed('groupGame', 28, 156, framed(0, 0, 132, 64, 'url(#sunk)', 14, '#2c4365')
                         + field('txt', 4, 4, 124, 32, 22, '#8fa6c4') + field('note', 4, 33, 124, 26, 18, '#7388a6'))
                + pedestal(art, 94, 470, 1.12))


def stage(art):
    """What both waits show: the cup between the last lines of a bracket."""
    half = line('M-300-92h44v48h-44M-300 4h44v48h-44M-256-68h52v96h-52M-204-20h70', '#e9b949', 3, .55) + ''.join(dot(-300, y, 7, '#e9b949') for y in (-92, -44, 4, 52))
    beams = ''.join(path(f'M{x - 10} 73h20L{to + 130} 500H{to - 130}z', art.fade('#ffe9b8', .16, 0)) for x, to in ((32, 292), (700, 440)))
    return (beams + at(366, 238, half + f'<g transform="scale(-1 1)">{half}</g>') + pedestal(art, 366, 292, 1.35)
            + path('M196 84H536l-16 24 16 24H196l16-24z', art.down('#c9323c', '#8f1d2c')) + line('M214 90H518M214 126H518', GOLD, 1.5, .7)
            + field('pkname', 220, 89, 292, 38, 26, '#fff0b8') + glass(116, 350, 500, 186, '#a8751c', 20))


def medal(art, place):
    colour = METALS.get(place, '#5f89c2')
    face = printed(place, 30, 41, 26, darker(colour, .7)) if place else sign('star', 30, 31, 26, '#ffffff', colour)
    return path('M14 40L8 62l12-4 6 6 4-20 4 20 6-6 12 4-6-22z', '#c9323c') + dot(30, 31, 25, darker(colour, .35)) + dot(30, 30, 23, art.down(lighter(colour, .5), colour)) + face


def places(art):
    """The grounds of the rewards, by place."""
    def ground(colour):
        return framed(0, 0, 450, 86, art.across(darker(colour, .62), '#1a2f4a', '#16263d'), 14, darker(colour, .4)) + rect(0, 0, 450, 92, '#000000', 0, 'opacity="0"')
    for place, colour in METALS.items():
        art.symbol(f'RankMC{place}', ground(colour) + laurel(52, 40, 31, darker(colour, .2)) + at(22, 10, medal(art, place)))
    shield = path('M20 14H84V50Q84 68 52 78Q20 68 20 50z', 'url(#quiet)') + line('M20 14H84V50Q84 68 52 78Q20 68 20 50z', PALE, 2)
    for number, words in ((4, '4'), (48, '4-8')):
        art.symbol(f'RankMC{number}', ground('#5f89c2') + shield + printed(words, 52, 52, 26, '#ffffff'))
    art.symbol('RankMC', ground('#5f89c2') + shield + field('txt', 20, 26, 64, 34, 22))
    art.symbol('WpGameAwardRowBack', left('txt', 104, 26, 338, 34, 22, '#ffe9b8') + guide('pictures', 104, 10, 338, 66))
    art.symbol('WpEquipBack', framed(0, 0, 66, 66, 'url(#sunk)', 10) + guide('pos', 6, 6, 54, 54)
               + part('plate', pill(22, 41, 42, 23)) + field('num', 21, 39, 44, 26, 18, '#5fe39a'))
    art.symbol('WpOrMc', rect(0, 0, 26, 66, '#000000', 0, 'opacity="0"') + field('txt', 0, 19, 26, 28, 18, PALE))


def details(art):
    def fact(label, x, y, width):
        return placed(label, x, y, rect(0, 0, width, 60, 'url(#sunk)', 10) + left('title', 12, 2, width - 20, 26, 18, PALE) + left('txt', 12, 26, width - 20, 32, 22))
    art.symbol('Wp_WpGameRulesBack', guide('banner', 28, 100, ROW, ROW_HEIGHT) + left('pkname', 126, 120, 410, 46, 32)
               + fact('start', 564, 113, 368) + fact('level', 28, 196, 200) + fact('clubs', 236, 196, 200) + fact('length', 444, 196, 200) + fact('fee', 652, 196, 280)
               + guide('awards', 28, 268, 908, 280) + guide('ruleBtn', 28, 556, 170, 60)
               + ''.join(guide(name, 380, 556, 200, 60) for name in ('signGame', 'cancelSign', 'lookPk')))


def clubs(art):
    art.symbol('Wp_WpGameTeamListBack', glass(0, 0, 236, 456) + field('title', 8, 8, 220, 34, 22, GOLD) + rect(12, 46, 212, 2, 'url(#line)') + guide('scrollTxt', 4, 52, 228, 396))
    art.symbol('WpGameTeamRowBack', rect(0, 0, 224, 56, '#ffffff', 8, 'fill-opacity=".05"'))
    art.symbol('WpGameTeamRowLight', rect(0, 0, 224, 56, '#ffb25e', 8, 'fill-opacity=".16"'))
    art.symbol('Wp_WpGameTeamRow', part('logo', rect(0, 0, 56, 56, '#000000', 0, 'opacity="0"') + guide('pos', 8, 8, 40, 40))
               + part('tn', rect(56, 0, 168, 56, '#000000', 0, 'opacity="0"') + left('tname', 56, 2, 168, 29, 20) + field('level', 56, 28, 168, 26, 18, PALE, 'start', 'normal')))


def tables(art):
    def side(name, logo, level, words, anchor):
        return (part(f'{name}logo', rect(logo, 4, 64, 64, '#000000', 0, 'opacity="0"') + guide('pos', logo + 4, 8, 56, 56))
                + guide(f'{name}lvtxt', level, 14, 44, 44) + field(f'{name}tn', words, 19, 204, 34, 24, anchor=anchor))
    art.symbol('Wp_WpGamePkListBack', cup(46, 586 - 8, .36) + left('pkname', 76, 566, 300, 40, 26, GOLD) + guide('scrollTxt', 26, 98, 912, 450) + guide('pagePos', 405, 558, 150, 56))
    art.symbol('Wp_WpGameTableRow', framed(0, 0, 904, 72, art.across('#3a1f18', '#0b1220', '#0b1220', '#12294a', '#16263d'), 12, '#2c4365')
               + part('light', rect(0, 0, 904, 72, '#ffb25e', 12, 'fill-opacity=".1"'))
               + path('M346 14h62l-12 44h-62z', 'url(#press)') + printed('VS', 371, 46, 26, '#ffffff')
               + side('home', 10, 76, 124, 'middle') + side('away', 668, 622, 414, 'middle') + guide('btntxt', 744, 9, 150, 54))


def record(art):
    art.symbol('Wp_WpGameMyRecordBack', veil('#000000', .6) + dialog(200, 70, 560, 480) + left('caption', 256, 82, 400, 42, 28)
               + guide('pos_close', 692, 73, 60, 60) + guide('scrollTxt', 218, 150, 528, 384))
    art.symbol('WpGameRecordRow', rect(0, 0, 522, 68, 'url(#raised)', 12) + guide('medal', 10, 3, 60, 62)
               + left('gamename', 80, 17, 280, 36, 24) + field('title', 360, 17, 146, 36, 24, GOLD, 'end'))
    for place in (1, 2, 3, ''):
        art.symbol(f'WpGameMedal{place}', medal(art, place))


def screens():
    art = Library('cupHall')
    art.symbol('Wp_WpGameBack', heading() + guide('myRecordBtn', 712, 8, 168, 54) + guide('exitPos', 890, 5, 60, 60)
               + tabs(art) + guide('centrePos', 176, 84, ROW, 456) + guide('rightPos', 712, 84, 236, 456))
    art.symbol('Wp_WpGameListBack', rect(-4, -4, ROW + 10, 464, NIGHT, 18, 'fill-opacity=".72"') + guide('scrollTxt', 0, 0, ROW + 6, 386) + glass(0, 390, ROW, 66, '#a8751c', 16)
               + field('hint', 10, 408, ROW - 20, 32, 20, PALE, weight='normal') + left('chosenName', 20, 405, 290, 38, 24, GOLD) + guide('rowActBtn', 330, 393, 186, 60))
    for name, (colour, glyph) in BANNERS.items():
        art.symbol(name, banner(art, colour, glyph))
    art.symbol('WpGameWord2', stage(art) + field('count', 146, 358, 170, 56, 44, GOLD) + field('minutes', 316, 372, 280, 34, 22, anchor='end')
               + rect(146, 422, 440, 18, '#1a2f4a', 9) + placed('filled', 149, 425, rect(0, 0, 434, 12, 'url(#gold)', 6)) + guide('WpGameExitBtn', 266, 460, 200, 60))
    art.symbol('WpGameWord1', confetti(66, 110, 600, 220, 46, .85) + stage(art) + field('through', 136, 386, 460, 60, 44, GOLD)
               + field('next', 126, 460, 480, 34, 22))
    for draw in (tournament_row, places, details, clubs, tables, record):
        draw(art)
    return art
