"""Lists of figures: the daily reports, past matches, the head of a box score, and the screens of the league's data."""
import random

import city
from challenges import man
from library import GOLD, NIGHT, PALE, TOUCHABLE, Library, at, dot, field, framed, frames, guide, left, line, oval, part, path, pill, rect, sign, well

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


def beside_the_list(name, drawing):
    """A scene as wide as her corner, from the top of the window to its foot."""
    frame = rect(24, 98, 186, 518, '#000000', 14)
    return f'<clipPath id="{name}Scene">{frame}</clipPath><g clip-path="url(#{name}Scene)">{drawing}</g>'


def list_beside():
    return guide('scrollTxt', DAILY, 98, PAGE + 6, 518) + guide('nobody', DAILY + 30, 320, PAGE - 60, 36)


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
    past_matches(art)
    return art


# --- Past matches: both crests stand around the score, and the edge tells how it ended ---

def after_the_match(art):
    """The floor beneath the scoreboard, and a player of either side."""
    chance = random.Random(9)
    crowd = ''.join(dot(24 + x + chance.uniform(-2, 2), 236 + row * 17, 7, chance.choice(('#3a3f78', '#4a3a70', '#2c4a80', '#6a4a68')), .5 + row * .09)
                    for row in range(6) for x in range(row % 2 * 8, 196, 16))
    lights = ''.join(path(f'M{x - 4} 98h8l{lean + 44} 330h-88z', art.fade('#cfe0ff', .26, 0)) for x, lean in ((52, 30), (117, 0), (182, -30)))
    board = (line('M80 98v30M154 98v30', '#5b6794', 4) + framed(50, 126, 134, 74, '#070c1a', 8, '#8fa9cc', 3) + rect(58, 134, 56, 58, art.down('#f5a04a', '#c9501c'), 4)
             + rect(120, 134, 56, 58, art.down('#58a6ff', '#1f56b0'), 4) + sign('trophy', 86, 163, 38, '#ffffff', '#c9501c') + sign('shield', 148, 163, 38, '#ffffff', '#1f56b0'))
    floor = (rect(24, 336, 186, 280, art.down('#e0a05a', '#9c5a28', '#5a2e14')) + line('M117 336v280M24 420h186', '#fff0d0', 2.5, .4)
             + f'<ellipse cx="117" cy="420" rx="62" ry="26" fill="none" stroke="#fff0d0" stroke-width="2.5" stroke-opacity=".4"/>')
    return (rect(24, 98, 186, 240, art.down('#0b0f26', '#241f52')) + crowd + lights + board + floor + man('after1', 7, 110, 70, 626, 1.5) + man('after2', 14, 124, 164, 640, 1.55)
            + rect(24, 560, 186, 56, art.fade('#050a13', 0, .7)))


def past_matches(art):
    art.symbol('Office_FightHistory', beside_the_list('history', after_the_match(art)) + list_beside())
    ends = frames(*(rect(0, 0, PAGE, 80, art.across(f'{ground}', '#1a2f4a', '#1a2f4a'), 12) + path('M12 0H10V80H12A12 12 0 0 1 0 68V12A12 12 0 0 1 12 0z', edge)
                    for ground, edge in (('#1c5a44', '#3fd68f'), ('#5e2a2c', '#ff6a55'), ('#33486a', '#a9c6ea'))))
    art.symbol('Office_FightHistoryRow', part('end', ends) + guide('ownLogo', 22, 10, 60, 60) + rect(92, 16, 176, 48, '#050a13', 10, 'fill-opacity=".85"') + field('res', 96, 22, 168, 38, 27)
               + guide('logo', 278, 10, 60, 60) + left('rivalname', 352, 9, 326, 36, 25) + left('gametype', 352, 46, 150, 28, 18, PALE)
               + field('gametime', 500, 46, 178, 28, 18, PALE, 'end', 'normal') + part('more', line('M692 30l10 10-10 10', '#f5822a', 4)))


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


# --- Coming matches: the team is on its way into the arena ---

def before_the_match(art):
    sky = rect(24, 98, 186, 300, art.down('#0a1030', '#2b2f74', '#d9703f')) + at(24, 372, city.skyline(186, 0, 60, 130, '#1b1f52', 5, .6))
    lights = ''.join(path(f'M{x - 3} 360L{to - 22} 98h44L{x + 3} 360z', art.fade('#ffe2b0', 0, .4)) for x, to in ((60, 40), (174, 194)))
    place = rect(24, 370, 186, 246, art.down('#4a4468', '#1a2038')) + line('M117 372L117 616M90 372L30 616M144 372L204 616', '#ffd9a0', 2, .25)
    bus = (oval(117, 462, 78, 7, '#000000', .4) + rect(48, 404, 138, 52, art.down('#f5a04a', '#c9501c'), 9) + rect(48, 438, 138, 6, '#fff0d0')
           + ''.join(rect(x, 412, 21, 20, art.down('#cfe6ff', '#5f86b8'), 3) for x in (56, 81, 106, 131)) + rect(158, 412, 20, 42, '#2a1a24', 3) + rect(161, 415, 14, 36, city.WARM, 2)
           + ''.join(dot(x, 456, 10, '#0a0e1c') + dot(x, 456, 4.5, '#a9c6ea') for x in (76, 138)))
    team = man('away1', 4, 109, 58, 600, 1.25) + man('away2', 21, 109, 178, 600, 1.25) + man('away7', 3, 109, 117, 640, 1.6)
    return sky + lights + at(117, 376, city.court(), .6) + place + art.glow(117, 400, 90, 40, '#ffc06a', .6) + bus + team + rect(24, 540, 186, 76, art.fade('#050a13', 0, .8))


def coming_matches(art):
    art.symbol('GD_MyFixturesPane', beside_the_list('fixtures', before_the_match(art)) + list_beside())

    def emblem(glyph, colour):
        return art.glow(48, 42, 46, 40, colour, .5) + dot(48, 42, 31, colour) + dot(48, 42, 28, NIGHT, .55) + art.raised_sign(glyph, 48, 41, 44, colour)
    # The types of a fixture, and any other.
    kinds = frames(*(emblem(*one) for one in (('trophy', '#f0a92c'), ('trophy', '#f0a92c'), ('swords', '#e2483d'), ('shield', '#3f8ff0'), ('crown', '#9a6bf0'), ('ball', '#f5822a'))))
    today = framed(0, 0, PAGE, 84, art.across('#6a4510', '#33303a', '#1f3350'), 12, GOLD, 3) + pill(430, 27, 66, 30, .9) + field('txt', 430, 28, 66, 28, 18, GOLD)
    art.symbol('GD_MyFixturesRow', rect(0, 0, PAGE, 84, 'url(#raised)', 12) + part('today', today) + part('kind', kinds) + left('gamename', 98, 9, 326, 40, 26)
               + left('type', 98, 49, 326, 28, 18, PALE) + field('time', 500, 26, 200, 34, 21, anchor='end'))


def of_the_league():
    art = city.draw_into(Library('league'))
    art.symbol('GD_KXLGameList', list_pane(396) + guide('rankBtn', 380, 556, 200, 60))
    table(art, 'GD_GameHead', 'GD_KXLGameRow', [('timeTxt', 256), ('mainTxt', 150), ('', 56), ('resultTxt', 150), ('', 56), ('guestTxt', 150)],
          guide('homeLogo', 408, 4, 52, 52) + guide('guestLogo', 614, 4, 52, 52) + ONWARD)
    coming_matches(art)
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
