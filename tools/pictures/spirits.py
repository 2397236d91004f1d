"""The posters of the seventeen team spirits, each with the three men who carry it, and the screen that shows them."""
import math
import re

import logos
import portraits
import teams
from colours import Chance, brightness, darker, lighter
from library import GOLD, Library, at, dot, field, guide, line, part, path, rect, text, well

WIDTH, HEIGHT = 600, 516
MIDDLE = 300, 130


def rays(ink):
    corner = lambda turn: f'{300 + 700 * math.cos(turn)} {130 + 700 * math.sin(turn)}'
    return path(''.join(f'M300 130L{corner(i * math.pi / 10)} {corner((i + .5) * math.pi / 10)}z' for i in range(20)), ink, .16)


def waves(ink):
    return ''.join(line(f'M{-40 * (row % 2)} {20 + row * 44}' + 'q20-22 40 0t40 0' * 9, ink, 9, .16) for row in range(9))


def peaks(ink):
    return ''.join(path(f'M0 {y + 120}L110 {y}l90 90L300 {y - 50}l110 140 90-100 100 120V400H0z', ink, .11) for y in (70, 140, 210))


def rings(ink):
    return ''.join(dot(*MIDDLE, radius, ink, .07) for radius in range(100, 400, 55))


def speed(ink):
    return ''.join(path(f'M{x} 0h{wide}l-240 400h-{wide}z', ink, .15) for x, wide in ((60, 50), (150, 14), (280, 80), (400, 20), (520, 56), (620, 12), (720, 70)))


def poster(team, men, pattern):
    art = Library('poster')
    ground, light = sorted(teams.COLOURS[team], key=brightness)
    drawn = rect(0, 0, WIDTH, HEIGHT, art.down(lighter(ground, .1), darker(ground, .6))) + pattern(light) + art.glow(*MIDDLE, 220, 170, light, .55)
    drawn += at(236, 10, logos.logo(*logos.TEAMS[team], *teams.COLOURS[team]), 'scale(1.28)')
    for man, x, size in zip((men[1], men[2], men[0]), (140, 460, 300), (2.1, 2.1, 2.3)):
        number = int(Chance(man['name']).part('number') * 60)
        drawn += at(x - 53 * size, 366 - 100 * size, portraits.portrait(man['name'], number, team, man['position'].split('/')[0], False)[1], f'scale({size})')
    drawn += rect(0, 310, WIDTH, 46, art.fade('#08101f', 0, 1)) + rect(0, 355, WIDTH, HEIGHT - 355, '#08101f') + rect(24, 356, WIDTH - 48, 3, light)
    art.symbol(f'f_{team}', f'<clipPath id="sheet"><rect width="{WIDTH}" height="{HEIGHT}" rx="14"/></clipPath><g clip-path="url(#sheet)">{drawn}</g>')
    return art


def posters(table, players):
    """The table is the client's own: rows of the players of a spirit, its shares and its team."""
    stars = {player['playerid']: player for player in players if player['grade'] != 'X'}
    patterns = rays, waves, peaks, rings, speed
    for i, (ids, team) in enumerate(re.findall(r'\{\d+, ",([\d,]+),", [\d.]+, [\d.]+, (\d+)\}', table)):
        yield team, poster(int(team), [stars[int(id)] for id in ids.split(',') if int(id) in stars], patterns[i % len(patterns)])


def screen():
    art = Library('spirits')
    art.symbol('TeamWill_TeamWillBack', well(24, 100, 300, 516) + guide('scrollTxt', 30, 104, 290, 508) + guide('picTxt', 336, 100, WIDTH, HEIGHT)
               + text('msginfo', 360, 466, 552, 148, 22, '#dbe6f5') + guide('ruleBtnTxt', 700, 22, 160, 52))
    art.symbol('TeamWill_Row', rect(0, 0, 282, 68, 'url(#raised)', 11) + part('light', rect(1, 1, 280, 66, 'url(#title)', 10, f'stroke="{GOLD}" stroke-width="2"'))
               + guide('logo', 16, 6, 56, 56) + field('spirit', 88, 6, 150, 32, 22, GOLD, 'start') + field('team', 88, 36, 150, 26, 18, '#c9d6ea', 'start', 'normal'))
    return art
