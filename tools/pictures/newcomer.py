"""The newcomer's guide: the building that a level opens, or where a tip leads, at the end of a street."""
import city
import leagueWar
from library import GOLD, Library, at, dot, field, frames, part, path, pill, rect

WIDTH, HEIGHT, STREET = 668, 180, 164


def places():
    art = city.draw_into(Library('places'))
    # As src/modules/newbie/NewbiePane.cpp counts them.
    houses = [draw() for _, draw, _ in city.BUILDINGS] + [at(0, 0, leagueWar.house(art, 1), 1.5)]
    pictures = frames(*(at(548, STREET, house, .47) for house in houses))
    street = (rect(0, 0, WIDTH, HEIGHT, art.down('#0c1434', '#3a3476', '#b85c70')) + ''.join(dot(340 + i * 47 % 320, 12 + i * 29 % 60, 1.2, '#ffffff', .7) for i in range(16))
              + at(300, STREET, city.skyline(368, 0, 34, 96, '#262358', 8, .5)) + rect(0, STREET, WIDTH, HEIGHT - STREET, '#1a2145') + rect(0, STREET, WIDTH, 3, '#6a74a6')
              + ''.join(at(x, STREET, city.tree(0, 26)) for x in (440, 652)))
    dusk = art.gradient('linear', 'x2="1" y2="0"', [(0, '#1f3754', 1), (.5, '#1f3754', 1), (.74, '#1f3754', 0)])
    art.symbol('Newbie_Place', f'<clipPath id="streetEnd">{rect(0, 0, WIDTH, HEIGHT, "#000", 16)}</clipPath><g clip-path="url(#streetEnd)">{street}</g>'
               + part('house', pictures) + rect(0, 0, WIDTH, HEIGHT, dusk, 16) + rect(1, 1, WIDTH - 2, HEIGHT - 2, 'none', 15, 'stroke="#4c6f9f" stroke-width="2"')
               + part('next', pill(576, 8, 84, 30, .88) + field('txt', 576, 9, 84, 28, 18, GOLD)))
    return art
