"""Lists of figures: the daily reports, past matches, the head of a box score, and the screens of the league's data."""
from library import GOLD, PALE, TOUCHABLE, Library, dot, field, guide, line, part, path, rect, well

LEFT, WIDTH = 24, 906


def cells(columns, y, colour, size=20):
    drawn, x = '', 0
    for name, width in columns:
        drawn += field(name, x + 4, y, width - 8, 32, size, colour) if name else ''
        x += width
    return drawn


def table(art, head, row, columns, more=''):
    """The titles and a row, whose fields have the same names."""
    art.symbol(head, f'<use href="#Source_TableTitles" width="{WIDTH}" height="44"/>' + cells(columns, 7, '#a9c6ea'))
    art.symbol(row, rect(0, 0, WIDTH, 60, 'url(#raised)', 11) + cells(columns, 15, '#ffffff') + more)


def list_pane(height):
    return guide('pos_title', LEFT, 100, WIDTH, 44) + guide('scrollTxt', LEFT, 148, 912, height) + guide('nobody', 130, 320, 700, 36)


ONWARD = line('M874 20l10 10-10 10', '#f5822a', 4)


def of_the_club():
    art = Library('reports')
    art.symbol('Office_DailyPane', list_pane(396) + guide('radioTxt', 280, 560, 400, 56))
    table(art, 'DailyHead', 'Office_DailyRow', [('', 64), ('timeTxt', 226), ('changeTxt', 270), ('nowTxt', 140), ('opTxt', 206)],
          guide('picture', 14, 6, 48, 48))
    table(art, 'DailyShortHead', 'Office_DailyPropRow', [('', 64), ('timeTxt', 226), ('changeTxt', 410), ('opTxt', 206)],
          guide('picture', 14, 6, 48, 48))
    art.symbol('Office_FightHistory', list_pane(468))
    table(art, 'FightHead', 'Office_FightHistoryRow', [('', 76), ('rivalname', 250), ('res', 150), ('gametype', 160), ('gametime', 220)],
          guide('logo', 20, 6, 48, 48) + part('more', ONWARD))
    return art


def box_score():
    art = Library('boxScore')
    drawn = rect(24, 98, 912, 140, art.across('#27589c', '#14263f', '#8a3d1c'), 14) + well(340, 108, 280, 120)
    for side, (name, total, cell, mark, x, text_x) in enumerate((('mename', 'meScore', 'ms', 'mc_logo1', 92, 196), ('oppname', 'oppScore', 'os', 'mc_logo2', 768, 626))):
        drawn += (rect(x, 112, 100, 100, '#060d19', 16, 'fill-opacity=".5" stroke="#5b7fb3" stroke-width="2"')
                  + part(mark, rect(x, 112, 100, 100, GOLD, 16, f'fill-opacity=".2" stroke="{GOLD}" stroke-width="4"') + path(f'M{x + 36} 218h28l-14 14z', GOLD))
                  + guide(f'place{side + 1}', x + 6, 118, 88, 88) + field(name, text_x, 114, 138, 32, 21) + rect(text_x + 9, 152, 120, 62, '#060d19', 10, 'fill-opacity=".8"')
                  + field(total, text_x + 9, 152, 120, 62, 46) + dot(354, 169 + 36 * side, 5, ('#5b9bf0', '#f5822a')[side])
                  + ''.join(field(f'{cell}{i + 1}', 364 + 50 * i, 153 + 36 * side, 50, 32, 22) for i in range(5)))
    drawn += rect(350, 147, 260, 1, '#2c4365') + ''.join(field(f'period{i + 1}', 364 + 50 * i, 117, 50, 28, 18, PALE, weight='normal') for i in range(5))
    art.symbol('Source_BoxScore', drawn + guide('scrollTxt', 24, 246, 912, 372) + guide('nobody', 130, 420, 700, 36))
    return art


def of_the_league():
    art = Library('league')
    art.symbol('GD_KXLGameList', list_pane(396) + guide('rankBtn', 380, 556, 200, 60))
    table(art, 'GD_GameHead', 'GD_KXLGameRow', [('timeTxt', 256), ('mainTxt', 150), ('', 56), ('resultTxt', 150), ('', 56), ('guestTxt', 150)],
          guide('homeLogo', 408, 4, 52, 52) + guide('guestLogo', 614, 4, 52, 52) + ONWARD)
    art.symbol('GD_MyFixturesPane', list_pane(468))
    table(art, 'GD_FixtureHead', 'GD_MyFixturesRow', [('time', 336), ('type', 220), ('gamename', 350)])
    art.symbol('GD_MyPlayerGameDataPane', guide('scrollTxt', 24, 100, 912, 480) + field('note', 24, 586, 912, 30, 19, PALE, weight='normal'))
    art.symbol('PlayerDataResetBtn', dot(14, 14, 14, 'url(#press)') + line('M8 11a7 7 0 1 1 0 6M7 6v6h6', '#ffffff', 2.4))

    art.symbol('GD_KxlTeamListBack', ''.join(
        f'<g transform="translate({x} 100)">' + well(0, 0, 414, 516) + rect(0, 0, 414, 48, colour, 12) + '</g>'
        + field(area + 'Title', x + 20, 107, 180, 34, 24, anchor='start') + field(area + 'Record', x + 226, 110, 90, 30, 19) + field(area + 'Streak', x + 316, 110, 94, 30, 19)
        + guide(area + 'txt', x + 2, 152, 410, 460) for area, x, colour in (('east', 54, art.across('#27589c', '#1a3660')), ('west', 492, art.across('#b8501c', '#6a3018')))))
    art.symbol('GD_KxlTeamRow', rect(0, 0, 406, 52, '#000000', more=TOUCHABLE) + part('bg', rect(0, 0, 406, 52, '#1d3352', 8)) + guide('logo', 10, 5, 42, 42)
               + field('teamname', 58, 11, 166, 32, 20, anchor='start') + cells([('', 222), ('record', 90), ('res', 94)], 11, '#ffffff'))

    art.symbol('GD_SeasonStatisticsBack', art.glow(480, 230, 420, 130, '#f5822a', .2) + guide('cards', 70, 112, 820, 226) + guide('rows', 70, 366, 820, 240))
    art.symbol('BestPlayerBackMC', rect(0, 0, 152, 226, art.down('#2d4f7d', '#14263f'), 14, 'stroke="#4c6f9f" stroke-width="2"') + field('title', 4, 10, 144, 34, 24, GOLD)
               + guide('picture', 23, 52, 106, 100) + field('pname', 4, 156, 144, 30, 21) + field('val', 4, 184, 144, 38, 28, '#ffb25e'))
    art.symbol('Light_yellow', rect(0, 0, 166, 240, GOLD, 19) + path('M69 239h28l-14 16z', GOLD))
    art.symbol('SeasonStatisticsRow', rect(0, 0, 820, 74, 'url(#raised)', 12) + part('bg', rect(0, 0, 820, 74, '#ffb25e', 12, 'fill-opacity=".16"')) + dot(44, 37, 22, 'url(#gold)')
               + field('rank', 22, 19, 44, 38, 26, '#5a2a0c') + guide('picture', 90, 6, 66, 62) + field('pname', 176, 20, 220, 36, 24, anchor='start')
               + field('tname', 420, 21, 220, 34, 22, PALE) + field('val', 660, 15, 130, 44, 32, GOLD, 'end'))
    return art
