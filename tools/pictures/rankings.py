"""The four rankings, and the pieces of a ranked row."""
from library import GOLD, PALE, TOUCHABLE, Library, dot, field, guide, line, part, path, rect, sign, use

ROW_WIDTH = 906
METALS = (('#ffe08a', '#f0a92c'), ('#f4f7fc', '#9fb0c8'), ('#f3bc8c', '#b8703a'))


def row_ground():
    """Its part `own` marks the manager's club."""
    return rect(0, 0, ROW_WIDTH, 56, 'url(#raised)', 11) + part('own', rect(1, 1, ROW_WIDTH - 2, 54, 'url(#title)', 10, f'stroke="{GOLD}" stroke-width="2"'))


def titles(columns, left=27):
    return (f'<use href="#Source_TableTitles" x="{left}" y="98" width="{ROW_WIDTH}" height="44" inkscape:label="titleGround"/>'
            + part('titles', ''.join(field(name, left + x, 105, width, 32, 20, '#a9c6ea') for name, x, width in columns)))


def club(label, x, width):
    """A name that can be tapped, on a ground that is dark enough for pure red."""
    return part(label, rect(x, 0, width, 56, '#000000', more=TOUCHABLE) + rect(x, 7, width, 42, '#070e1b', 21, 'stroke="#3a567f" stroke-width="1.5"') + field('txt', x + 10, 13, width - 20, 32, 21))


def place(label, x):
    return use('Source_Place', label, x - 36, 0)


def common():
    """A place in a ranking: frames 1 to 3 are medals, 4 is any other."""
    art = Library('place')
    room = rect(0, 0, 72, 56, '#000000', more='fill-opacity="0"')
    medals = [path('M20 3h12l6 14H28zM52 3H40l-6 14h10z', '#d93a35') + dot(36, 32, 20, art.down(light, dark)) + dot(36, 32, 16, dark, .55) + field('txt', 0, 16, 72, 34, 24, '#3a1c06') for light, dark in METALS]
    art.symbol('Source_Place', ''.join(part(f'frame {i}', room + drawn) for i, drawn in enumerate(medals + [field('txt', 0, 12, 72, 34, 24, '#c9d6ea')], 1)))
    return art


def panel(columns, controls):
    return (titles(columns, 24) + guide('scrollTxt', 24, 146, 916, 374) + line('M24 521H930', '#2c4365', 2) + guide('nobody', 130, 320, 700, 36) + field('note', 28, 531, 900, 28, 18, PALE, 'start', 'normal')
            + controls + guide('pageTxt', 782, 564, 148, 52))


def sorter(label, x):
    """Frame 1: the largest rises first; 2: the largest falls. It is lit while the list is in its order."""
    arrow = lambda d: line(d, '#ffffff', 3.4)
    return part(label, rect(x - 8, 92, 124, 54, '#000000', more=TOUCHABLE) + rect(x, 101, 108, 38, 'url(#quiet)', 12) + part('lit', rect(x, 101, 108, 38, 'url(#press)', 12))
                + field('txt', x + 8, 106, 64, 30, 20) + part('arrow', part('frame 1', arrow(f'M{x + 86} 130v-19m-7 7l7-7 7 7')) + part('frame 2', arrow(f'M{x + 86} 111v19m-7-7l7 7 7-7'))))


def screens():
    art = Library('ranks')
    search = guide('searchTxt', 24, 564, 320, 52)
    dark = lambda x, width: rect(x, 9, width, 38, '#070e1b', 10)
    art.symbol('RankTopBack', guide('tabs', 28, 19, 830, 56))
    art.symbol('Rank_PlayerTopBack', panel([('rank', 8, 72), ('player', 140, 120), ('price', 404, 90), ('value', 632, 66), ('position', 816, 84)],
                                           guide('teamTxt', 24, 564, 270, 52) + guide('searchTxt', 306, 564, 270, 52) + guide('posTxt', 588, 564, 182, 52)) + sorter('priceBtn', 516) + sorter('valueBtn', 722))
    art.symbol('Rank_PlayerRow', rect(0, 0, ROW_WIDTH, 56, 'url(#raised)', 11) + place('rank', 44) + guide('head', 88, 3, 53, 50) + dark(146, 186)
               + line('M317 21l7 7-7 7', '#f5822a', 3) + field('name', 154, 12, 160, 34, 22, anchor='start')
               + guide('hurt', 335, 12, 30, 44) + guide('wait', 365, 12, 32, 32) + dark(400, 216) + field('price', 404, 13, 208, 32, 21) + dark(628, 180) + field('value', 632, 13, 172, 32, 21)
               + field('position', 816, 13, 84, 32, 20, '#c9d6ea') + part('viewBtn', rect(84, 0, 244, 56, '#000000', more=TOUCHABLE)))
    art.symbol('WaitBigMC', dot(24, 24, 24, '#0a1424') + dot(24, 24, 21, 'url(#quietLit)') + sign('clock', 24, 24, 34, '#ffffff', '#37608f'))
    art.symbol('Rank_PersonalTopBack', panel([('rank', 8, 72), ('club', 156, 240), ('level', 420, 80), ('league', 520, 190), ('record', 720, 176)], search))
    art.symbol('Rank_PersonalRow', row_ground() + place('rank', 44) + guide('logo', 96, 4, 48, 48) + club('club', 156, 240) + guide('level', 438, 6, 44, 44)
               + field('league', 520, 13, 190, 32, 21, '#c9d6ea') + field('record', 720, 13, 176, 32, 21))
    art.symbol('Rank_LeagueTopBack', panel([('rank', 8, 72), ('league', 140, 120), ('level', 316, 110), ('members', 430, 84), ('leader', 520, 196), ('record', 720, 150)], search))
    art.symbol('Rank_LeagueRow', row_ground() + place('rank', 44) + guide('logo', 88, 4, 48, 48) + field('league', 146, 12, 170, 34, 22, GOLD, 'start') + guide('stars', 320, 14, 104, 28)
               + field('members', 430, 13, 84, 32, 21) + club('leader', 520, 196) + field('record', 720, 13, 150, 32, 21) + line('M880 18l10 10-10 10', '#f5822a', 4))
    art.symbol('RFightTopBack', panel([('rank', 8, 72), ('club', 140, 280), ('league', 460, 220), ('score', 720, 160)], search))
    art.symbol('RFightTopRow', row_ground() + place('rank', 44) + club('club', 140, 280) + field('league', 460, 13, 220, 32, 21, '#c9d6ea')
               + sign('flame', 752, 28, 28, '#f5822a', GOLD) + field('score', 772, 11, 120, 36, 24, GOLD, 'start'))
    return art
