"""Lists of figures: the daily reports, past matches, the head of a box score, and the screens of the league's data."""
import city
from library import GOLD, PALE, TOUCHABLE, Library, at, dot, field, frames, guide, left, line, oval, part, path, rect, well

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


# --- The daily reports: the secretary reads them out at her desk ---

DAILY, PAGE = 218, 714  # where her list begins, and its width


def desk_at_night(art):
    """Her corner of the office, 186 wide."""
    view = (rect(24, 98, 186, 250, art.down('#0b1440', '#43307a', '#e0806f'), 12) + at(24, 348, city.skyline(186, 0, 50, 120, '#241f58', 12, .8))
            + line('M117 98v250M24 210h186', '#c9d6ea', 5))
    room = rect(24, 98, 186, 446, art.down('#1b3558', '#27496f'), 14)
    lamp = path('M48 340q20-12 32 14l-32 16z', '#22a75b') + line('M44 440V372l16-18', '#d9c08a', 4) + art.glow(76, 410, 66, 50, '#fff0b8', .7)
    desk = (rect(24, 438, 186, 106, art.down('#7a4520', '#4a2812'), 0) + path('M24 424h186v20H24z', art.down('#e0a25c', '#b8702f')) + path('M60 418h66l8 12H54z', '#f4f7fb') + line('M66 422h52M64 426h58', '#9fb4d3', 1.5)
            + oval(44, 428, 16, 4, '#d9c08a') + ''.join(rect(x, 462, 78, 62, '#000000', 5, 'fill-opacity=".2"') + dot(x + 39, 493, 4, GOLD) for x in (34, 122)))
    return room + view + art.glow(117, 250, 96, 120, '#ffe2a8', .35) + guide('secretary', 34, 168, 166, 277) + lamp + desk


def entry(art, symbol, columns):
    """A green or red edge says whether something came or went."""
    edge = part('trend', frames(*(rect(0, 0, 7, 60, colour, 3) + path(arrow, colour) for colour, arrow in
                                  (('#3fd68f', 'M68 36l8-12 8 12z'), ('#ff6a55', 'M68 26l8 12 8-12z'))), ''))
    art.symbol(symbol, rect(0, 0, PAGE, 60, art.across('#24405f', '#1a2f4a'), 11) + edge + guide('picture', 14, 6, 48, 48)
               + ''.join(field(name, x, 13 if name == 'changeTxt' else 15, width, 34, size, colour, anchor) for name, x, width, size, colour, anchor in columns))


def of_the_club():
    art = city.draw_into(Library('reports'))
    art.symbol('Office_DailyPane', desk_at_night(art) + guide('pos_title', DAILY, 98, PAGE, 44) + guide('scrollTxt', DAILY, 146, PAGE + 6, 398) + guide('nobody', DAILY + 30, 320, PAGE - 60, 36)
               + guide('radioTxt', DAILY + 120, 558, 480, 56))
    titles = f'<use href="#Source_TableTitles" width="{PAGE}" height="44"/>'
    art.symbol('DailyHead', titles + left('changeTxt', 92, 7, 190, 32, 20, PALE) + field('nowTxt', 286, 7, 126, 32, 20, PALE) + field('opTxt', 416, 7, 136, 32, 20, PALE) + field('timeTxt', 556, 7, 150, 32, 20, PALE))
    art.symbol('DailyShortHead', titles + left('changeTxt', 92, 7, 320, 32, 20, PALE) + field('opTxt', 416, 7, 136, 32, 20, PALE) + field('timeTxt', 556, 7, 150, 32, 20, PALE))
    ends = (('opTxt', 416, 136, 20, '#ffffff', 'middle'), ('timeTxt', 556, 152, 18, PALE, 'middle'))
    entry(art, 'Office_DailyRow', (('changeTxt', 92, 194, 25, '#ffffff', 'start'), ('nowTxt', 286, 126, 21, GOLD, 'middle'), *ends))
    entry(art, 'Office_DailyPropRow', (('changeTxt', 92, 320, 22, '#ffffff', 'start'), *ends))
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
