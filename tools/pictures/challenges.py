"""The challenge hall and what lies behind its gates. The hall keeps the bottom bar, which lies below y = 546."""
import random

import portraits
from campaignMaps import star
from campaignScreens import GOLD, NIGHT, PALE, at, cup, framed, left, lines, padlock, pill, placed, tick
from city import basketball
from colours import darker, lighter
from library import Library, dot, field, guide, line, oval, part, path, rect

ORANGE, BLUE, RED, VIOLET, TEAL = '#f5822a', '#3f8ff0', '#e2483d', '#9a6bf0', '#22b892'
GATE, GATE_HEIGHT = 168, 420


def man(seed, number, team, x, foot, scale):
    """Head and shoulders, which end at the foot."""
    return at(x - 53 * scale, foot - 100 * scale, portraits.portrait(seed, number, team, 'SF', False)[1], scale)


def arch(x, y, width, height):
    return f'M{x} {y + height}V{y + width / 2}a{width / 2} {width / 2} 0 0 1 {width} 0V{y + height}z'


def hall():
    art = Library('hall')
    drawn = rect(0, 0, 1136, 640, art.down('#070d1c', '#16264a', '#1d2c52'))
    for x in range(-62, 1136, 180):
        drawn += (path(arch(x + 14, 70, 152, 440), '#0a1328', .7) + rect(x - 9, 0, 18, 510, art.across('#16223f', '#3b5488', '#101a33'))
                  + rect(x - 14, 150, 28, 8, '#4c6699', 2) + rect(x - 15, 494, 30, 16, '#33476f', 2) + art.glow(x, 128, 44, 44, '#ffb25e', .5) + dot(x, 128, 5, '#ffe9b8'))
    drawn += rect(0, 0, 1136, 96, art.fade('#050a16', .9, 0)) + rect(0, 508, 1136, 132, art.down('#8a4f22', '#3a1f12'))
    drawn += line(''.join(f'M{568 + i * 56} 508L{568 + i * 84} 640' for i in range(-10, 11)), '#2a1508', 1.5, .45) + rect(0, 506, 1136, 3, '#d9a05a')
    art.symbol('hall', drawn + art.glow(568, 530, 560, 40, '#ffcf8a', .3))
    return art


def super_team(art):
    stars = ''.join(star(x, y, size, GOLD) for x, y, size in ((46, 84, 13), (84, 56, 22), (122, 84, 13)))
    return stars + man('a', 8, 121, 36, 262, 1.25) + man('kk', 21, 121, 132, 262, 1.25) + man('captain', 3, 121, 84, 322, 1.7)


def my_team(art):
    return (art.raised_sign('heart', 84, 72, 76, BLUE) + man('me2', 11, 109, 38, 270, 1.25) + man('me5', 5, 109, 130, 270, 1.25)
            + man('me9', 1, 109, 84, 322, 1.6))


def summit(art):
    steps = ''.join(rect(84 - wide / 2, y, wide, 46, art.down('#ffb07a', '#8c2a20')) + rect(84 - wide / 2, y, wide, 5, '#ffe0bd')
                    for wide, y in ((60, 150), (96, 192), (132, 234), (168, 276)))
    return path('M0 320V190l36-50 30 40 50-80 52 84V320z', '#3a0f18', .7) + steps + art.glow(84, 96, 80, 80, '#ffd36a', .8) + cup(84, 96, .86)


def famous(art):
    rays = path(''.join(f'M84 190L{x} 0h20z' for x in range(-110, 280, 56)), '#ffffff', .1)
    return rays + man('legend7', 9, 118, 84, 322, 2.25) + art.raised_sign('crown', 84, 76, 84, VIOLET, '#fff0b8', '#f0a92c')


def fans(art):
    flags = ''.join(line(f'M{x} 230L{x + lean} {y}', '#dfe8f7', 3) + path(f'M{x + lean} {y}q14-8 26 2t24 2v34q-12 8-24-2t-26-2z', colour)
                    for x, lean, y, colour in ((40, -14, 84, ORANGE), (104, 2, 52, '#ffffff')))
    crowd = ''.join(man(f'fan{x}{foot}', x % 30, team, x, foot, scale) for x, foot, scale, team in
                    ((24, 232, .85, 129), (84, 224, .85, 110), (144, 232, .85, 129), (44, 322, 1.25, 124), (126, 322, 1.25, 129)))
    chance = random.Random(4)
    return flags + ''.join(rect(chance.randrange(14, 150), chance.randrange(30, 150), 5, 8, chance.choice((GOLD, '#ffffff', ORANGE)), 1) for _ in range(16)) + crowd


GATES = (('superTream', ORANGE, super_team), ('myTream', BLUE, my_team), ('extremePK', RED, summit), ('famousPK', VIOLET, famous), ('fansSupport', TEAL, fans))


def gate(art, name, colour, scene):
    inside = (rect(0, 0, GATE, GATE_HEIGHT, art.down(darker(colour, .45), darker(colour, .1), darker(colour, .7))) + art.glow(84, 170, 110, 150, lighter(colour, .5), .6)
              + scene(art) + rect(0, 284, GATE, 38, art.fade(NIGHT, 0, 1)) + rect(0, 321, GATE, 100, NIGHT) + rect(20, 326, GATE - 40, 3, colour, 1.5))
    face = (path(arch(0, 0, GATE, GATE_HEIGHT), art.down('#ffe9b0', '#b98430', '#6b4516'))
            + f'<clipPath id="{name}Opening"><path d="{arch(5, 5, GATE - 10, GATE_HEIGHT - 10)}"/></clipPath><g clip-path="url(#{name}Opening)">{inside}</g>'
            + field('txt', 8, 336, GATE - 16, 42, 28) + field('note', 8, 378, GATE - 16, 28, 18, lighter(colour, .6), weight='normal') + part('lock', padlock(84, 298, 20)))
    return part('light', line(arch(0, 0, GATE, GATE_HEIGHT), '#fff3c8', 10, .35) + line(arch(0, 0, GATE, GATE_HEIGHT), '#ffffff', 4)) + part('face', face)


def tip(top):
    """The speech of a gate, over the gates' feet; its point is moved to the gate."""
    return (rect(34, top + 6, 892, 540 - top, '#000', 20, 'fill-opacity=".45"') + framed(32, top, 896, 540 - top, 'url(#panel)', 18, GOLD)
            + placed('point', 0, top, path('M-18 1L0-17 18 1z', GOLD)) + left('tip_title', 56, top + 12, 300, 44, 30, GOLD)
            + f'<use href="#Source_Close_Btn" inkscape:label="closeBtn" x="858" y="{top + 6}"/>')


def gates():
    art = Library('gates')
    row = ''.join(placed(name, 36 + i * 180, 96, gate(art, name, colour, scene)) for i, (name, colour, scene) in enumerate(GATES))
    art.symbol('Duplicate_DuplicateBack', '<use href="#Source_Titler" inkscape:label="title" x="340" y="15"/>' + guide('exit', 880, 10, 60, 60) + row)
    art.symbol('Dup_Tip', tip(290) + lines('tip_text', 56, 350, 800, 76, 22, 'start').replace('bold', 'normal') + left('rewardTitle', 56, 464, 100, 30, 20, PALE)
               + guide('propTxt', 156, 438, 520, 84) + guide('enterBtnTxt', 716, 454, 190, 56))
    lanes = ''.join(rect(x, 328, 416, 104, 'url(#sunk)', 12) + lines(text, x + 14, 336, 226, 92, 18, 'start').replace('bold', 'normal') + guide(button, x + 244, 352, 164, 56)
                    for x, text, button in ((56, 'freeHotTxt', 'enterBtnTxt1'), (488, 'realGroupTxt', 'enterBtnTxt2')))
    art.symbol('FamousePKtip', tip(256) + lines('tip_text', 210, 278, 640, 34, 20, 'start').replace('bold', 'normal') + lanes + left('rewardTitle', 56, 470, 100, 30, 20, PALE)
               + guide('propTxt', 156, 444, 520, 84) + guide('rewardBtnTxt', 732, 458, 164, 56))
    return art
