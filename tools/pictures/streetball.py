"""The arena: three courts under the open sky, and the screens of a 3-on-3 game. The bench lies below y = 424."""
import random

from colours import darker, lighter
from library import (GOLD, NIGHT, PALE, Library, at, dialog, dot, field, framed, glass, guide, left, line, lines, oval, part, path, pill,
                     placed, rect, sign, use, veil)
from ornaments import ball, cup, laurel, versus
from party import confetti
from trophyHall import heading

HORIZON = 250
# The sky from above, the floor, and the paint on it.
AREAS = {1: (('#241a4a', '#8a3f6e', '#f29a52'), '#39476b', '#d9641c'), 2: (('#0f4a80', '#2f9fc9', '#bfeee0'), '#1f7f8f', '#e9b949'),
         3: (('#05061a', '#1c1650', '#5a2a8f'), '#2a2158', '#c2308f')}
OURS, THEIRS = '#ffa94d', '#6cc4f0'


def skyline(seed, colour, low, high, lit):
    chance, houses, windows, x = random.Random(seed), '', '', -10
    while x < 1136:
        wide, tall = chance.randrange(46, 92), chance.randrange(low, high)
        houses += f'M{x} {HORIZON}v{-tall}h{wide}v{tall}z'
        windows += ''.join(f'M{x + dx} {HORIZON - dy}h6v8h-6z' for dx in range(8, wide - 10, 14) for dy in range(20, tall - 4, 18) if chance.random() < lit)
        x += wide + chance.randrange(0, 8)
    return path(houses, colour) + (path(windows, '#ffd98a', .7) if windows else '')


def palm(x, lean):
    leaves = ''.join(f'<g transform="rotate({turn})">' + path('M0 0Q40-30 86 8Q42-8 0 0z', '#12604f') + '</g>' for turn in (-170, -135, -95, -55, -15, 25, 150))
    return line(f'M{x} {HORIZON + 6}q0-90 {lean}-150', '#4a3424', 9) + at(x + lean, HORIZON - 144, leaves)


def view(art, area):
    """What lies beyond the court."""
    sky = rect(0, 0, 1136, HORIZON, art.down(*AREAS[area][0]))
    if area == 1:
        mesh = ''.join(f'M{x} 130l120 120M{x + 120} 130l-120 120' for x in range(-120, 1136, 24))
        return (sky + art.glow(820, 200, 260, 150, '#ffe0a0', .8) + dot(820, 170, 44, '#ffe9b8') + skyline(1, '#5a3263', 50, 120, 0) + skyline(2, '#2a1d42', 30, 100, .3)
                + line(mesh, '#0b1526', 1, .35) + line('M0 130H1136' + ''.join(f'M{x} 130v120' for x in range(40, 1136, 176)), '#141a30', 4))
    if area == 2:
        clouds = ''.join(oval(x, y, 70, 13, '#ffffff', .5) + oval(x + 24, y - 11, 38, 13, '#ffffff', .5) for x, y in ((220, 110), (520, 70), (930, 120)))
        return (sky + art.glow(800, 110, 150, 150, '#ffffff', .8) + dot(800, 110, 30, '#fffbe6') + clouds + rect(0, 186, 1136, 50, art.down('#1778b0', '#3fd0d0'))
                + line(''.join(f'M{x} {196 + x * 7 % 30}h34' for x in range(10, 1136, 67)), '#ffffff', 2, .5) + path('M700 188v-40l24 36zM696 188v-30l-16 26z', '#ffffff')
                + rect(0, 232, 1136, 18, '#f0d9a0') + palm(70, 30) + palm(190, -24) + palm(960, 26) + palm(1080, -30))
    chance = random.Random(7)
    bulbs = ''.join(dot(x, 96 + 30 * (1 - ((x % 284) / 142 - 1) ** 2), 4, ['#ff7ad0', '#7fe0ff', GOLD][x // 28 % 3]) for x in range(14, 1136, 28))
    return (sky + ''.join(dot(chance.randrange(1136), chance.randrange(150), 1.2, '#ffffff', .8) for _ in range(70)) + art.glow(860, 90, 110, 110, '#c9d8ff', .5) + dot(860, 90, 28, '#eef2ff')
            + skyline(5, '#231a58', 70, 170, .12) + skyline(6, '#100d30', 30, 110, .45) + line(''.join(f'M{x} 92q142 60 284 0' for x in range(0, 1136, 284)), '#05061a', 2) + bulbs
            + rect(0, 228, 1136, 22, '#191440') + rect(0, 226, 1136, 4, '#ff5fc8'))


def scene(art, area):
    _, floor, paint = AREAS[area]
    key = 'M500 262H636L690 372H446z'
    return (view(art, area) + rect(0, HORIZON, 1136, 390, art.down(lighter(floor, .12), darker(floor, .6))) + path('M190 262Q60 470 568 480Q1076 470 946 262z', darker(paint, .3), .3)
            + path(key, paint, .85) + line(key + 'M0 262H1136M190 262Q60 470 568 480Q1076 470 946 262M446 372Q568 440 690 372', '#ffffff', 3, .6)
            + art.glow(568, 340, 520, 130, '#fff3d6', .22) + rect(563, 190, 10, 74, '#1b2438')
            + framed(516, 126, 104, 70, '#dfe9f7', 6, '#1b2438', 3) + rect(550, 154, 36, 28, 'none', 0, f'stroke="{paint}" stroke-width="3"')
            + line('M550 186l7 30h22l7-30M559 186l4 30M577 186l-4 30M568 186v30M553 198h30M555 208h26', '#ffffff', 1.5, .9) + line('M547 185h42', '#f5601a', 5))


def court(area):
    art = Library(f'arenaBack{area}_')
    art.symbols.append(scene(art, area) + rect(0, 0, 1136, 110, art.fade(NIGHT, .8, 0)))
    return art


def star(x, y, size):
    return sign('star', x, y + 1, size, '#7a4a08', '#7a4a08') + sign('star', x, y, size, 'url(#gold)', GOLD)


def gate(art, area, y):
    """An area's card: a look at its court, and the way in."""
    art.symbols.append(f'  <defs><clipPath id="arenaGate{area}">{rect(372, y, 568, 172, "#000000", 18)}</clipPath></defs>\n')
    return (f'<g clip-path="url(#arenaGate{area})">{at(372, y - 22, scene(art, area), .62)}'
            + rect(372, y, 330, 172, art.gradient('linear', 'x2="1" y2="0"', [(0, NIGHT, .92), (.6, NIGHT, .7), (1, NIGHT, 0)])) + '</g>'
            + rect(372, y, 568, 172, 'none', 18, f'stroke="{lighter(AREAS[area][2], .25)}" stroke-width="3"')
            + left(f'name{area}', 394, y + 12, 200, 46, 32) + ''.join(sign('flame', 408 + i * 28, y + 76, 30, '#ff8a3d', '#ffe08a') for i in range(area))
            + left(f'addPower{area}', 394, y + 98, 280, 30, 20, '#ffb0a4') + field(f'prize{area}', 394, y + 128, 340, 30, 18, '#dce8f8', 'start', 'normal')
            + guide(str(area), 762, y + 100, 166, 60))


def hub(art):
    run = (glass(28, 84, 328, 540, corner=18) + art.glow(192, 180, 150, 100, '#b46cff', .45) + laurel(192, 176, 68, '#c99a3a') + art.raised_sign('swords', 192, 138, 64, '#8a4fe0')
           + field('times', 132, 174, 120, 50, 34, GOLD)
           + rect(44, 272, 296, 96, 'url(#sunk)', 12) + star(88, 320, 56) + left('leftNum', 128, 284, 204, 38, 26, GOLD) + field('haveGetNum', 128, 324, 204, 30, 20, PALE, 'start', 'normal')
           + field('addPowerRate', 40, 384, 304, 34, 22, '#5fe39a') + guide('train', 92, 428, 200, 60) + rect(44, 508, 296, 2, 'url(#line)')
           + lines('motto', 44, 534, 296, 66, 20, colour=PALE)
           + part('clearTime', rect(44, 520, 296, 92, '#3a1620', 12, 'stroke="#c9322c" stroke-width="2"') + field('leftTime', 52, 524, 280, 34, 22, '#ffb0a4')
                  + part('face', rect(112, 562, 160, 42, 'url(#gold)', 12) + field('txt', 116, 568, 152, 32, 22, '#5f3a08'))))
    art.symbol('VsGameAreaBg', veil(NIGHT, .45) + heading() + guide('rank', 640, 10, 130, 54) + guide('rule', 776, 10, 104, 54) + guide('pos_close', 888, 7, 60, 60)
               + run + ''.join([gate(art, area, 84 + (area - 1) * 184) for area in AREAS]))

    def choice(row):
        x, y, colour = 44 + row % 2 * 220, 212 + row // 2 * 68, ('#c2541c', '#22609f')[row % 2]
        return placed(f'train{row + 1}', x, y, part('face', framed(0, 0, 212, 60, art.down(lighter(colour, .15), darker(colour, .25)), 12, lighter(colour, .4))
                                                    + field('txt', 6, 13, 164, 36, 24, anchor='end') + star(188, 30, 28)))
    art.symbol('VsGameStarTip', path('M172 422l20 16 20-16z', GOLD) + framed(28, 156, 464, 268, 'url(#panel)', 18, GOLD)
               + field('title', 44, 168, 432, 34, 20, PALE) + ''.join(choice(row) for row in range(6)))

    art.symbol('VsGameRankBg', dialog(372, 78, 568, 548) + left('caption', 428, 90, 400, 42, 28) + use('Source_Close_Btn', 'closeBtn', 872, 81)
               + field('rankHead', 390, 152, 90, 30, 20, PALE) + left('teamHead', 494, 152, 280, 30, 20, PALE) + field('timesHead', 790, 152, 130, 30, 20, PALE)
               + guide('scrollTxt', 390, 186, 538, 426))
    art.symbol('VsGameRankRow', rect(0, 0, 532, 52, NIGHT, 10) + rect(0, 0, 532, 56, '#000000', 0, 'opacity="0"') + part('podium', laurel(45, 26, 20, GOLD))
               + field('rank', 20, 8, 50, 34, 24) + left('team', 104, 9, 290, 34, 24) + field('times', 400, 9, 130, 34, 24))


def game(art):
    def figures(side, x, attack, defence):
        return (pill(x, 366, 340, 44) + field(f'{side}AttTitle', x + 14, 374, 56, 30, 20, OURS) + left(attack, x + 70, 371, 96, 34, 24)
                + field(f'{side}DefTitle', x + 176, 374, 56, 30, 20, THEIRS) + left(defence, x + 232, 371, 96, 34, 24))

    spots = ''
    for i in range(3):
        x, foot = 28 + i * 124, (336, 348, 336)[i]
        for place, colour in ((x, OURS), (960 - x - 116, THEIRS)):
            spots += oval(place + 58, foot, 62, 12, colour, .3)
        spots += (placed(f'empty{i + 1}', x, foot - 132, rect(0, 0, 116, 132, NIGHT, 12, f'fill-opacity=".6" stroke="{OURS}" stroke-width="2" stroke-dasharray="8 6"')
                         + sign('person', 58, 52, 60, '#b9773c', NIGHT) + field('hint', 2, 92, 112, 28, 18, '#ffd9ad'))
                  + guide(f'slot{i + 1}', x, foot - 132, 116, 132) + guide(f'rival{i + 1}Spot', 960 - 28 - 116 - (2 - i) * 124, foot - 132, 116, 132))
    board = (framed(340, 8, 280, 108, NIGHT, 16) + field('areaLevel', 350, 12, 260, 32, 22, GOLD) + rect(442, 54, 76, 46, '#2a0f14', 8)
             + rect(352, 48, 82, 58, OURS, 8, 'fill-opacity=".1"') + rect(526, 48, 82, 58, THEIRS, 8, 'fill-opacity=".1"')
             + field('myGrade', 346, 44, 94, 66, 52, OURS, weight='normal') + field('timeTxt', 442, 61, 76, 34, 24, '#ff8678') + field('enGrade', 520, 44, 94, 66, 52, THEIRS, weight='normal'))
    names = (rect(28, 108, 296, 48, NIGHT, 24, f'fill-opacity=".88" stroke="{OURS}" stroke-width="2"') + guide('myLogo', 40, 113, 38, 38) + field('myTeamName', 82, 115, 226, 36, 24)
             + rect(636, 108, 296, 48, NIGHT, 24, f'fill-opacity=".88" stroke="{THEIRS}" stroke-width="2"') + sign('swords', 900, 132, 30, THEIRS, NIGHT) + field('enTeamName', 652, 115, 226, 36, 24))
    art.symbol('VsGameVsBg', rect(-88, 424, 1136, 216, art.down('#16263d', NIGHT)) + rect(-88, 422, 1136, 3, '#f58428') + board + names + spots
               + part('versus', versus(480, 298, 1.3))
               + figures('my', 28, 'myAtt', 'myDefence') + figures('en', 592, 'enAtt', 'enDenfence')
               + guide('back', 28, 10, 110, 54) + guide('useProp', 690, 10, 186, 54) + guide('pos_close', 888, 7, 60, 60)
               + guide('beginBtn', 386, 352, 188, 60) + guide('txt', 22, 416, 916, 220))

    def shot(start, side):
        x = side * 210
        keys = (f'1: alpha=0; {start}: alpha=0 x={x} y=70; {start + 1}: alpha=1; {start + 12} quadOut: y=-64; {start + 20} linear: x=0; '
                f'{start + 21} quadIn: y=0; {start + 27}: y=50 alpha=1; {start + 30}: y=80 alpha=0; 76: alpha=0')
        return f'<g data-keys="{keys}">{ball(480, 176, 13)}</g>'
    art.symbol('VsGameShots', shot(2, -1) + shot(40, 1))


def results(art):
    def sheet(colour, rim):
        return (veil('#000000', .62) + art.glow(480, 330, 420, 260, colour, .5) + framed(220, 170, 520, 340, 'url(#panel)', 22, rim, 3)
                + path('M290 136H670l-20 34 20 34H290l20-34z', art.down(colour, darker(colour, .35))) + field('verdict', 320, 142, 320, 56, 40) + guide('endBtn', 380, 432, 200, 60))
    art.symbol('VsGameWin', sheet('#e0632a', GOLD) + confetti(120, 110, 140, 180, 16, .85) + confetti(700, 110, 140, 180, 16, .85) + art.glow(340, 316, 110, 110, '#ffd777', .45) + part('trophy', cup(340, 304, 1.25))
               + guide('cardPos', 262, 220, 156, 196) + left('award1', 450, 252, 276, 38, 26, GOLD) + left('award2', 450, 298, 276, 38, 26, '#5fe39a') + left('award23', 450, 344, 276, 38, 26, THEIRS))
    art.symbol('VsGameLost', sheet('#41679b', '#4c6f9f') + oval(480, 322, 48, 8, '#000000', .4) + ball(480, 276, 44) + lines('comfort', 244, 346, 472, 70, 22))


def screens():
    art = Library('streetball')
    for draw in (hub, game, results):
        draw(art)
    return art
