"""The board of missions: a card for each, with a picture of the place or the people that it leads to."""
import city
import coaches
import leagueWar
import office
import portraits
from colours import darker, lighter
from library import GOLD, NIGHT, Library, at, dot, framed, frames, guide, left, line, oval, part, path, rect, sign, text
from ornaments import cup, laurel, star

WIDTH, HEIGHT = 120, 132  # of a picture


def evening(art, sky, ground='#1a2145'):
    """A sky with the lights of the city, and the street before it."""
    return (rect(0, 0, WIDTH, HEIGHT, art.down(*sky)) + at(0, 112, city.skyline(WIDTH, 0, 24, 56, darker(sky[1], .25), 4, .4))
            + rect(0, 110, WIDTH, 22, art.down(lighter(ground, .12), ground)))


def building(draw, sky, scale=.36):
    return lambda art: evening(art, sky) + at(60, 114, draw(), scale)


def league(art):
    return evening(art, ('#1c1650', '#5a3a8a', '#e0806f')) + at(60, 114, leagueWar.house(art, 1), .64)


def hotel(art):
    return evening(art, ('#140c38', '#4a2a6a', '#b85a80')) + at(64, 114, leagueWar.house(art, 2), .6)


def gym(art, colour):
    """Light from above, on the boards of a court."""
    return (rect(0, 0, WIDTH, HEIGHT, art.down(darker(colour, .6), darker(colour, .2))) + path('M36 0h48l44 132H-8z', art.fade('#ffffff', .3, .02))
            + path('M0 106h120v26H0z', art.down('#c9823c', '#8a4e20')) + line('M0 107h120', '#ffd9a0', 1.5, .7) + oval(60, 120, 52, 7, '#ffffff', .14))


def player(art, person, number, team, place, x=60, scale=1.2):
    return at(x - 53 * scale, HEIGHT - 100 * scale, portraits.portrait(person, number, team, place, False)[1], scale)


def rookie(art):
    return gym(art, '#3f8ff0') + player(art, '晨光', 7, 3442, 'SG') + dot(96, 24, 18, NIGHT, .8) + sign('binoculars', 96, 24, 25, GOLD, NIGHT)


def mates(art):
    return gym(art, '#22a75b') + player(art, '长风', 11, 3443, 'C', 86, .96) + player(art, '小河', 23, 3448, 'PG', 36, 1.02)


def thing(name, colour, size=78):
    return lambda art: gym(art, colour) + art.glow(60, 62, 58, 58, lighter(colour, .5), .7) + art.raised_sign(name, 60, 62, size, colour)


def furnished(draw, x, y, scale):
    def drawing(art):
        return (rect(0, 0, WIDTH, HEIGHT, art.down('#0d1a30', '#27496f')) + rect(0, 104, WIDTH, 28, art.down('#b8702f', '#7d4519')) + rect(0, 100, WIDTH, 5, '#8a5a30')
                + path('M40 0h40l40 132H0z', art.fade('#ffe2a8', .3, 0)) + at(x, y, draw(art), scale))
    return drawing


def plan(art):
    """A play on the coach's board."""
    marks = 'M14 14h92v104H14zM40 14v40h40V14M40 54a20 16 0 0 0 40 0M22 14v14q4 62 38 62t38-62V14'
    crosses = ''.join(f'M{x - 5} {y - 5}l10 10m0-10l-10 10' for x, y in ((34, 74), (88, 42)))
    return (rect(0, 0, WIDTH, HEIGHT, art.down('#1f6a4c', '#103a2c')) + line(marks, '#d8fff0', 1.6, .6) + line(crosses, '#ff9a8a', 4)
            + line('M44 104Q86 100 82 66M82 66l-9 7M82 66l8 8', GOLD, 4) + dot(36, 104, 9, '#5fb4ff') + dot(36, 104, 5, '#ffffff'))


def coach(art):
    return at(-6, -2, coaches.captain(), .98)


def triumph(art):
    return gym(art, '#b8781c') + art.glow(60, 56, 64, 60, '#ffe9a8', .8) + laurel(60, 54, 46, '#ffdc70') + cup(60, 54, .72)


def galaxy(art):
    return (gym(art, '#8a4fd0') + art.glow(60, 60, 64, 60, '#f0d0ff', .7) + player(art, '天帆', 1, 3445, 'SF', 60, 1)
            + ''.join(star(x, y, r, GOLD) for x, y, r in ((18, 26, 11), (60, 14, 14), (102, 26, 11))))


# What the pictures show, and the missions that have them. The first stands for any other.
PICTURES = [
    (building(city.court, ('#101a48', '#3a3f8a', '#f0906a')), (108, 115, 122, 207, 304, *range(601, 613))),
    (thing('shield', '#3f8ff0'), (101,)),
    (rookie, (102, 303)),
    (building(city.workshop, ('#082038', '#1d5a70', '#7ac0b0')), (107, 110, 204, 205)),
    (building(city.draft, ('#1c0c38', '#6a2a60', '#ff9a7a')), (109, 305)),
    (mates, (111, 118, 125, 306)),
    (league, (114, 401, 402)),
    (building(city.match_hall, ('#0c0f3a', '#40308a', '#c070c0')), (116, 119, 301, 405)),
    (furnished(office.lectern, 20, 12, .72), (117, 403)),
    (furnished(lambda art: office.easel(), 9, 4, .74), (120,)),
    (building(city.swap_hall, ('#06202c', '#1a5a60', '#7ad0a0')), (121, 404)),
    (plan, (123, 124, 200, 201, 202)),
    (coach, (203,)),
    (triumph, (206, 208, 209, 302, 501, 502)),
    (building(city.hall_of_fame, ('#1c1440', '#6a4a70', '#f0b060')), (210, 211, 217)),
    (galaxy, (212, 213, 214)),
    (hotel, (215,)),
    (thing('bottle', '#17a9b5'), (126, 216)),
    (building(city.rank_fight, ('#200c30', '#702a50', '#ff8a60')), (307,)),
]

# The plate under a name goes with the reward class, so that each colour can be read.
PLATES = (('#101f36', '#f58428'), ('#bfe0ff', '#2f6fe0'), ('#fbdcff', '#b32cc4'))


def pictures(art):
    """A frame for each mission, named by its id."""
    for number, (draw, _) in enumerate(PICTURES):
        art.symbol(f'Task_Picture{number}', f'<clipPath id="taskCut{number}"><path d="M12 0H120V132H12A12 12 0 0 1 0 120V12A12 12 0 0 1 12 0z"/></clipPath><g clip-path="url(#taskCut{number})">{draw(art)}</g>')
    shown = sorted((mission, number) for number, (_, missions) in enumerate(PICTURES) for mission in missions)
    art.symbol('Task_Picture', '<g inkscape:label="frame 1"><use href="#Task_Picture0"/></g>' + ''.join(
        f'<g inkscape:label="frame {frame} m{mission}"><use href="#Task_Picture{number}"/></g>' for frame, (mission, number) in enumerate(shown, 2)))


def coin(x, name, colour):
    return dot(x, 121, 11, darker(colour, .45)) + dot(x, 120, 10.5, colour) + sign(name, x, 120, 15, '#ffffff', colour)


def card(art):
    plates = ''.join(part(f'frame {number}', path('M126 13H328l-11 17 11 17H126z', ground) + rect(126, 13, 6, 34, edge)) for number, (ground, edge) in enumerate(PLATES, 1))
    signs = frames(coin(250, 'coins', '#e09a1c'), coin(250, 'heart', '#e0508a') + coin(354, 'pillar', '#22a075'))
    return (rect(0, 0, 460, 146, '#000', 0, 'fill-opacity=".01"') + rect(8, 11, 446, 134, '#000', 13, 'fill-opacity=".4"')
            + rect(7, 7, 446, 132, art.down('#fffaf0', '#f3e5c8'), 12) + path('M127 103H453V127a12 12 0 0 1-12 12H127z', art.down('#3a5f92', '#23406a'))
            + '<use href="#Task_Picture" inkscape:label="picture" x="7" y="7"/>' + rect(126, 7, 2, 132, '#c9ae7c') + part('plate', plates)
            + left('nameTxt', 138, 14, 182, 32, 22) + text('targetTxt', 138, 51, 250, 52, 18, '#ff0000', weight='bold')
            + coin(141, 'star', '#7d62e0') + part('signs', signs)
            + ''.join(left(f'moneyTxt{i + 1}', x, 106, width, 28, 19) for i, (x, width) in enumerate(((154, 84), (262, 110), (366, 86))))
            + guide('propTxt0', 384, 24, 64, 64) + guide('propTxt1', 318, 24, 64, 64))


STAMP = """<g data-keys="1: scale=2 alpha=0; 7 quadIn: scale=1 alpha=1"><g transform="rotate(-14)">
<circle r="38" fill="#effff4" fill-opacity=".94" stroke="#178a48" stroke-width="4"/><circle r="32" fill="none" stroke="#178a48" stroke-width="1.500" stroke-dasharray="4 3"/>
<path d="M-8-21l6 6 11-11" fill="none" stroke="#178a48" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>
<text y="12" font-size="24" font-weight="bold" fill="#178a48" text-anchor="middle">完成</text><path d="M-13 21h26" stroke="#178a48" stroke-width="3" stroke-linecap="round"/></g></g>"""


def board():
    art = city.draw_into(Library('missions'))
    lamps = ''.join(path(f'M{x - 30} 81h60l150 403H{x - 180}z', art.fade('#ffe2a8', .22, 0)) for x in (165, 480, 795))
    planks = line(''.join(f'M{x} 82V484' for x in range(72, 940, 60)), '#1c0f08', 2, .4)
    art.symbol('Task_TaskPane', '<use href="#Source_PanelBg" inkscape:label="window"/>' + rect(12, 81, 936, 403, art.down('#3a2214', '#5d3820', '#43281a')) + planks + lamps
               + rect(38, 20, 38, 46, 'url(#gold)', 6) + rect(43, 28, 28, 33, '#fffaf0', 2) + rect(48, 15, 18, 11, '#a8590f', 4) + line('M49 45l6 6 11-13', '#22a75b', 4)
               + left('taskTitle', 88, 20, 100, 46, 30) + guide('tabTxt', 220, 14, 600, 56) + guide('taskTxt', 20, 84, 922, 398) + guide('emptyTxt', 180, 264, 600, 36)
               + framed(36, 490, 64, 64, art.down('#ffb25e', '#a8481a'), 12, GOLD) + guide('secretary', 38, 492, 60, 60)
               + left('hintTxt', 116, 509, 430, 30, 20, '#c9d6ea')
               + guide('openBtn', 566, 493, 160, 56) + guide('finishBtn', 766, 493, 160, 56) + guide('getBtn', 766, 493, 160, 56))
    art.symbol('Task_TaskItem', card(art))
    pictures(art)
    select = ''.join(f'<rect x="{x}" y="{x}" width="{460 - 2 * x}" height="{146 - 2 * x}" rx="{17 - x}" fill="none" stroke="{GOLD}" stroke-opacity="{opacity}" stroke-width="{wide}"/>' for x, wide, opacity in ((4, 8, .4), (5, 4, 1)))
    art.symbol('Task_TaskSelect', select)
    art.symbols.append(f'  <g id="Task_Complete" data-once="yes">{STAMP}</g>\n')
    return art
