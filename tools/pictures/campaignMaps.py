"""The two grounds of the campaign, 1136 wide. Places are those of the 960 in the middle; below y = 546 lies the bottom bar."""
import math
import random

from library import Library, dot, line, oval, path, rect
from ornaments import star

LAKE = (505, 296)
RIVER = [(520, 40), (492, 110), (520, 190), (505, 296), (488, 390), (520, 470), (500, 570)]
WEST_COAST = [(470, 62), (400, 48), (320, 70), (240, 52), (160, 62), (96, 84), (84, 150), (60, 200), (86, 262), (52, 330), (70, 400),
              (62, 470), (110, 540), (190, 552), (270, 566), (350, 548), (440, 566)]
EAST_COAST = [(560, 64), (640, 50), (720, 72), (800, 54), (880, 66), (934, 110), (922, 170), (950, 232), (926, 296), (952, 366), (930, 430),
              (942, 496), (880, 550), (800, 548), (720, 566), (640, 550), (560, 568)]
# The all-star tour climbs from the lower left to the summit.
STARS = {4144: (130, 452), 4131: (310, 462), 4141: (490, 452), 4140: (670, 446), 4139: (846, 400), 4138: (706, 306), 4137: (530, 306),
         4136: (354, 312), 4135: (180, 276), 4134: (290, 156), 4142: (640, 142)}


def cities(west, east):
    """Fifteen a conference, in five rows that are shaken a little."""
    places = {}
    for teams, left in ((west, 150), (east, 616)):
        for at, team in enumerate(teams):
            row, column = divmod(at, 3)
            places[team] = (left + column * 122 + (14 if row % 2 else -10), 112 + row * 90 + (0, 12, -6)[column])
    return places


def smooth(points, closed=True):
    def at(index):
        return points[index % len(points)] if closed else points[max(0, min(index, len(points) - 1))]
    d = 'M%s %s' % points[0]
    for i in range(len(points) - (not closed)):
        (ax, ay), (bx, by), (cx, cy), (dx, dy) = (at(i + step) for step in (-1, 0, 1, 2))
        d += f'C{bx + (cx - ax) / 6:.0f} {by + (cy - ay) / 6:.0f} {cx - (dx - bx) / 6:.0f} {cy - (dy - by) / 6:.0f} {cx} {cy}'
    return d + ('z' if closed else '')


def land(side):
    coast, bank = (WEST_COAST, -12) if side == 'west' else (EAST_COAST, 12)
    return smooth(coast + [(x + bank * (5 if (x, y) == LAKE else 1), y) for x, y in RIVER[-2:0:-1]])


def mountain(x, y, size):
    return (path(f'M{x - size} {y}L{x} {y - size * 1.2}L{x + size} {y}z', '#7d6672') + path(f'M{x} {y - size * 1.2}L{x + size} {y}H{x + size * .2}z', '#4b3f58')
            + path(f'M{x} {y - size * 1.2}l{size * .34} {size * .42}l{-size * .34} -2l{-size * .34} 2z', '#e8ecf7'))


def firs(x, y, size):
    return ''.join(path(f'M{x + dx - size / 2} {y + dy}l{size / 2} {-size * 1.2}l{size / 2} {size * 1.2}z', colour)
                   for dx, dy, colour in ((-7, -3, '#1b5f58'), (7, -2, '#2f8a6f'), (0, 3, '#3aa07c')))


def continent(places):
    art, chance = Library('league'), random.Random(5)
    drawing = rect(-88, 0, 1136, 640, art.down('#0a1c38', '#0f3157', '#081428')) + art.glow(505, 300, 640, 380, '#2a7cc0', .45)
    drawing += line(''.join(f'M{x} 0V640' for x in range(-60, 1048, 90)) + ''.join(f'M-88 {y}H1048' for y in range(50, 640, 90)), '#7fb6ea', 1, .08)
    drawing += line(''.join(f'M{chance.randint(-80, 1020)} {chance.randint(20, 620)}q6-5 12 0t12 0' for _ in range(110)), '#7fb6ea', 1.6, .22)
    for side in ('west', 'east'):
        drawing += line(land(side), '#49b4e0', 34, .1) + line(land(side), '#49b4e0', 16, .16)
    for side, colours, shore in (('west', ('#4d4468', '#5c4555', '#684a44'), '#e0aa7a'), ('east', ('#1f4d63', '#1c5658', '#245c48'), '#8fdcb8')):
        drawing += (f'<g transform="translate(0 9)">{path(land(side), "#0a1424")}</g>' + path(land(side), art.down(*colours))
                    + line(land(side), shore, 2.5, .75))
    for x, y, size in ((-30, 420, 26), (4, 462, 14), (1000, 190, 22), (1018, 440, 16)):
        drawing += oval(x, y + 4, size, size * .55, '#0a1424') + oval(x, y, size, size * .55, '#245c54') + firs(x, y, size * .5)
    cities_ = list(places.values())
    for at, (x, y) in enumerate(cities_):
        if at % 3 < 2:
            drawing += line(f'M{x} {y + 14}Q{x + 60} {y - 8} {cities_[at + 1][0]} {cities_[at + 1][1] + 14}', '#ffd98a', 1.5, .22)
            drawing += (mountain if at < 15 else firs)(x + 61, y + chance.randint(34, 50), chance.randint(12, 16))
        drawing += art.glow(x, y + 8, 52, 40, '#ffcf70', .3)
        for dx, high in ((-15, 12), (-7, 22), (2, 16), (10, 10)):
            drawing += rect(x + dx, y + 14 - high, 7, high, '#131f38') + rect(x + dx + 2, y + 17 - high, 3, 3, '#ffd98a')
    drawing += f'<g transform="translate(28 300)" opacity=".7">{line("M0-22a22 22 0 1 0 .1 0", "#9cc4ee", 1.5)}{path("M0-32L5-5 26 0 5 5 0 32-5 5-26 0-5-5z", "#9cc4ee")}{path("M0-32L5-5 0 0-5-5z", "#f5822a")}</g>'
    art.symbol('league', f'<g transform="translate(88 0)">{drawing}{rect(-88, 540, 1136, 100, art.fade("#050b16", 0, .9))}</g>')
    return art


def star_path():
    art, chance = Library('stars'), random.Random(8)
    drawing = rect(-88, 0, 1136, 640, art.down('#0b0a26', '#2a1758', '#5a2a68', '#140e2c'))
    drawing += art.glow(200, 200, 380, 200, '#3d6ae0', .35) + art.glow(640, 150, 330, 240, '#ffb23c', .5)
    drawing += ''.join(dot(chance.randint(-88, 1048), chance.randint(0, 470), chance.choice((.8, 1, 1.2, 1.8)), '#fff', chance.choice((.3, .5, .9))) for _ in range(190))
    drawing += ''.join(path(f'M640 142L{640 + math.cos(a) * 900:.0f} {142 + math.sin(a) * 900:.0f}L{640 + math.cos(a + .13) * 900:.0f} {142 + math.sin(a + .13) * 900:.0f}z', '#ffe08a', .045)
                       for a in (i * math.pi / 7 for i in range(14)))
    drawing += path('M-88 520L40 380 130 430 300 330 420 400 640 200 780 330 860 290 1048 470V640H-88z', art.down('#3a2670', '#150f33'))
    drawing += path('M640 200L780 330 860 290 1048 470V640H700L690 380z', '#0d0a26', .35)
    drawing += path('M-88 560L80 500 260 548 470 506 700 550 900 490 1048 540V640H-88z', '#0c0920')
    road = smooth([(20, 520)] + [(x, y + 34) for x, y in STARS.values()], closed=False)
    drawing += line(road, '#ffb23c', 30, .1) + line(road, '#1a1038', 16) + line(road, '#ffc845', 4, .9).replace('/>', ' stroke-dasharray="2 11"/>')
    for team, (x, y) in STARS.items():
        wide = 70 if team == 4142 else 52
        y += wide - 18
        drawing += (art.glow(x, y - 30, wide + 20, wide + 14, '#b98cff', .4) + path(f'M{x - wide} {y}L{x - wide * .4} {y + 34}L{x} {y + 46}L{x + wide * .5} {y + 30}L{x + wide} {y}z', '#241650')
                    + oval(x, y, wide, 15, '#ffc845') + oval(x, y - 1, wide - 3, 12.5, art.down('#7a58cf', '#43288c')))
    drawing += ''.join(star(640 + dx, 142 + dy, size, '#ffe08a') for dx, dy, size in ((-86, 10, 9), (-76, -30, 12), (86, 10, 9), (76, -30, 12)))
    art.symbol('stars', f'<g transform="translate(88 0)">{drawing}</g>')
    return art
