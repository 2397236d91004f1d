"""The match hall: its tables, and its team rooms. It keeps the bottom bar, which lies below y = 546."""
from colours import darker, lighter
from library import GOLD, NIGHT, PALE, Library, at, dialog, dot, field, framed, guide, left, line, oval, own_ground, part, path, pill, placed, rect, sign
from ornaments import padlock, tick, versus

BANDS = {2: ('#22b892', 'leaf'), 3: ('#3f8ff0', 'bolt'), 4: ('#9a6bf0', 'flame'), 5: ('#f5822a', 'trophy'), 6: ('#e2483d', 'crown')}


def names(x, width, height, size, anchor):
    """A club in one line, or in two with its league."""
    middle = height / 2
    return (field('single', x, middle - 17, width, 34, size, anchor=anchor) + field('upper', x, middle - 28, width, 28, 18, anchor=anchor)
            + field('lower', x, middle - 3, width, size + 10, size, anchor=anchor))


def floor(art):
    """The boards beneath the buttons, under two lamps."""
    boards = line(''.join(f'M{480 + i * 52} 480L{480 + i * 58} 546' for i in range(-8, 9)), '#2a1508', 1.5, .4)
    return (art.glow(240, 280, 228, 190, '#ffb25e', .16) + art.glow(720, 280, 228, 190, '#7fc0ff', .16)
            + path('M12 480H948V609a18 18 0 0 1-18 18H30a18 18 0 0 1-18-18z', art.down('#74421f', '#2e190f', '#140c0c')) + boards + rect(12, 479, 936, 2, '#d9a05a'))


def court(art):
    """A table is a court, 684 by 80: a club on each half, and the lamps of the hall over it."""
    planks = line(''.join(f'M{x} 4V78' for x in range(26, 684, 26)), '#5a300f', 1, .3)
    marks = line('M342 4V78M74 22H4M74 60H4M74 22a20 19 0 0 1 0 38M610 22h70M610 60h70M610 22a20 19 0 0 0 0 38M4 10h60q96 31 0 62H4M680 10h-60q-96 31 0 62h60', '#fff8ea', 1.6, .6)
    keys = rect(4, 22, 70, 38, '#d9541c', 0, 'fill-opacity=".8"') + rect(610, 22, 70, 38, '#22609f', 0, 'fill-opacity=".85"')
    return (rect(0, 3, 684, 80, '#000000', 11, 'fill-opacity=".4"') + rect(0, 0, 684, 80, '#fff0d0', 10) + rect(2, 2, 680, 76, art.down('#e0a05a', '#c07c3a', '#8f5626'), 8) + planks + keys + marks
            + ''.join(art.glow(x, 38, 120, 36, '#fff6dc', .6) for x in (258, 426)) + dot(342, 40, 29, '#fff0d0') + dot(342, 40, 27, '#14294a'))


def banner(x, width, tip):
    """The ground of a club's name, which points to its badge."""
    return path(f'M{x + 8} 9H{x + width - 8}q8 0 8 8V69q0 8-8 8H{x + 8}q-8 0-8-8V17q0-8 8-8z', NIGHT, .9) + rect(tip, 18, 4, 50, GOLD, 2)


def vacant_seat(art):
    """The light waits for whoever comes."""
    return (path('M502 6h28l26 70h-80z', art.fade('#ffffff', .55, .1)) + oval(516, 70, 38, 7, '#ffffff', .35) + dot(516, 43, 30, NIGHT, .6)
            + f'<circle cx="516" cy="43" r="30" fill="none" stroke="#ffe9c4" stroke-width="2.5" stroke-dasharray="7 6"/>' + sign('newface', 516, 42, 38, '#ffe9c4', '#5c3a1c'))


def band_button(art):
    grounds = ''.join(part(f'frame {room - 1}', framed(0, 0, 192, 104, art.down(darker(colour, .15), darker(colour, .6)), 14, lighter(colour, .4))
                           + art.glow(96, 34, 70, 32, lighter(colour, .6), .5) + art.raised_sign(name, 96, 32, 48, colour))
                      for room, (colour, name) in BANDS.items())
    return part('face', part('bg1', grounds) + part('bg2', rect(0, 0, 192, 104, '#ffffff', 14, 'fill-opacity=".16"'))
                + pill(8, 62, 176, 34, .94) + field('txt', 12, 64, 168, 31, 20))


def tables():
    art = Library('tables')
    art.symbol('PkHall_PkHallBack', floor(art) + guide('gradeBtn', 24, 484, 150, 56) + guide('createBtn', 510, 484, 152, 56)
               + guide('quickBtn', 668, 484, 152, 56) + guide('refreshBtn', 826, 484, 110, 56))
    art.symbol('PkHall_pkheader', field('number', 24, 88, 96, 28, 18, PALE) + field('home', 130, 88, 184, 28, 18, PALE, 'end')
               + field('room', 324, 88, 264, 28, 18, GOLD) + left('away', 598, 88, 160, 28, 18, PALE) + guide('empty', 24, 118, 912, 356) + guide('pages', 190, 486, 140, 52))
    art.symbol('PkHall_TableRow', rect(0, 0, 912, 86, art.across('#101d33', '#24344f', '#101d33'), 12) + own_ground(912, 86, 12)
               + framed(8, 9, 74, 68, art.down('#0a0f18', '#16202f'), 10, '#8f6a2c') + rect(14, 15, 62, 56, '#05080f', 6) + field('roomNumTxt', 14, 22, 62, 42, 28)
               + at(90, 3, court(art)) + banner(100, 204, 296) + banner(560, 204, 564)
               + part('playing', versus(432, 43, .7)) + part('waiting', sign('clock', 432, 43, 34, GOLD, '#14294a')) + part('free', vacant_seat(art))
               + guide('logo1', 310, 5, 76, 76) + guide('logo2', 478, 5, 76, 76)
               + placed('pkUserTxt1', 104, 0, names(0, 186, 86, 23, 'end')) + placed('pkUserTxt2', 574, 0, names(0, 186, 86, 23, 'start')) + guide('statusTxt', 780, 15, 124, 56))
    art.symbol('RoomRowBack', rect(0, 0, 912, 86, '#ffb25e', 12, 'fill-opacity=".1"'))
    art.symbol('PkHall_GradeBtn', band_button(art))
    places = {2: (122, 72), 3: (326, 72), 4: (20, 184), 5: (224, 184), 6: (428, 184)}
    art.symbol('PkHall_RoomList', dialog(0, 0, 640, 304) + left('title', 52, 12, 400, 40, 26) + ''.join(guide(f'place{room}', x, y, 192, 104) for room, (x, y) in places.items()))
    art.symbol('PkHall_RightMc', tick(20, 20, 14))
    return art


def seat(art):
    return (framed(0, 0, 196, 58, art.down('#16263d', '#0d1a2e'), 10, '#35527d', 1.5) + own_ground(196, 58, 10)
            + guide('logo', 4, 6, 46, 46) + names(52, 142, 58, 19, 'start'))


def starters(art):
    """A half court, seen from the middle of the hall, with a plate at each of the five places."""
    marks = 'M116 0V76H180V0M116 76a32 24 0 0 0 64 0M30 0V40q6 96 118 96t118-96V0M134 12h28'
    plates = ''.join(pill(x - 46, y, 92, 30, .92) + field(name, x - 44, y + 1, 88, 28, 18)
                     for name, x, y in (('C', 96, 16), ('PF', 200, 16), ('SF', 62, 82), ('SG', 234, 82), ('PG', 148, 140)))
    return at(0, 148, rect(10, 0, 276, 180, art.down('#a86a34', '#6e401d'), 10) + rect(116, 0, 64, 76, '#d9641c', 0, 'fill-opacity=".6"') + line(marks, '#fff8ea', 2, .55)
              + guide('logo', 98, 38, 100, 100) + plates)


def card(art):
    figures = ''.join(rect(x, 98, 134, 42, NIGHT, 8) + sign(glyph, x + 19, 119, 24, colour, NIGHT) + left(name, x + 34, 104, 100, 31, 20)
                      for name, glyph, x, colour in (('attack', 'sword', 10, '#ff7a5c'), ('defend', 'shield', 152, '#58b4ff')))
    return (framed(0, 0, 296, 338, 'url(#panel)', 16) + part('own', f'<rect x="1.5" y="1.5" width="293" height="335" rx="15" fill="none" stroke="{GOLD}" stroke-width="3"/>')
            + placed('club', 6, 6, rect(0, 0, 284, 56, '#05080f', 11) + guide('level', 6, 6, 44, 44) + left('teamName', 54, 11, 176, 36, 24))
            + part('owner', art.raised_sign('crown', 261, 33, 36, '#f0a92c', '#fff0b8', '#f0a92c'))
            + '<use href="#Source_Delete_Btn" inkscape:label="kickBtn" x="234" y="6"/>'
            + left('league', 12, 66, 146, 28, 18, PALE) + field('record', 158, 66, 128, 28, 18, PALE, 'end') + figures + starters(art)
            + placed('IsReadyStateMC', 196, 288, framed(0, 0, 96, 36, 'url(#green)', 18, '#d8ffe2') + field('txt', 4, 3, 88, 30, 20)))


def teams():
    art = Library('teams')
    art.symbol('PkHall_CombinationTableList', guide('scrollTxt', 24, 94, 912, 382))
    art.symbol('PkHall_PkGroupRowMC', '<use href="#Source_ListRow" inkscape:label="ground" width="904" height="86"/>' + rect(10, 9, 96, 66, '#05080f', 10)
               + field('roomId', 12, 10, 92, 36, 26, GOLD) + field('occupancy', 16, 44, 56, 28, 20) + part('PkLockMC', padlock(86, 58, 11))
               + guide('seats', 114, 13, 600, 58) + guide('action', 772, 14, 124, 56)
               + part('PkGroupQuesMC', dot(742, 42, 21, NIGHT, .7) + line('M735 36q0-8 8-8t7 7q-1 4-5 6t-3 6M742 55v.1', '#7f9cc4', 4))
               + placed('PkReadyStateMC', 776, 24, pill(0, 0, 116, 36, .7) + field('txt', 4, 3, 108, 30, 20, PALE)))
    art.symbol('PkHall_Seat', seat(art))
    art.symbol('PkHall_FreeSeat', '<rect x="1" y="1" width="194" height="56" rx="10" fill="#070e1b" fill-opacity=".25" stroke="#5f7ea8" stroke-width="1.5" stroke-dasharray="6 6"/>'
               + sign('person', 98, 29, 32, '#5f7ea8', '#1b2c47'))
    art.symbol('PkHall_Pair', rect(0, 0, 780, 58, art.across('#5c3220', '#16263d', '#1d4a80'), 10, 'fill-opacity=".7"') + guide('home', 0, 0, 196, 58) + guide('away', 584, 0, 196, 58)
               + part('playing', line(''.join(f'M{390 + side * far} 19l{-side * 10} 10l{side * 10} 10' for side in (-1, 1) for far in (100, 120, 140)), GOLD, 4, .7)) + field('score', 300, 8, 180, 42, 30, GOLD) + guide('watch', 328, 1, 124, 56))
    art.symbol('PkHall_JoinPkRoomMC', left('caption', 0, 0, 380, 34, 22) + framed(0, 44, 256, 56, 'url(#sunk)', 12, '#5b7fb3') + left('input', 14, 54, 228, 36, 26) + guide('okbtn', 268, 44, 120, 56))
    art.symbol('PkHall_CombinationRoom', pill(24, 92, 190, 36) + sign('people', 48, 110, 26, PALE, NIGHT) + left('roomTitle', 64, 95, 48, 30, 20, PALE) + left('roomId', 112, 94, 66, 32, 22, GOLD)
               + part('PkLockMC', padlock(194, 110, 11)) + field('hint', 224, 95, 708, 30, 20, '#ffe9b8', 'end') + guide('slots', 24, 134, 912, 340)
               + guide('place1', 600, 484, 170, 56) + guide('place2', 784, 484, 152, 56) + guide('searchPos', 330, 484, 300, 56))
    art.symbol('PkHall_CombinationTeamInfo', card(art))
    art.symbol('CombinationWaitMC', '<rect x="1" y="1" width="294" height="336" rx="16" fill="#070e1b" fill-opacity=".45" stroke="#5f7ea8" stroke-width="2" stroke-dasharray="10 8"/>'
               + path('M132 2h32l70 236H62z', art.fade('#dcebff', .2, 0)) + oval(148, 232, 80, 12, '#000000', .35) + sign('person', 148, 176, 124, '#4c6f9f', '#16263d')
               + field('txt', 20, 262, 256, 34, 22, PALE))
    hops = ''.join(part(f'p{n}', dot(196 + n * 13, 34, 4, GOLD), f'data-keys="1: x=0 y=0; {2 + 4.5 * (n - 1):.0f}: x=0 y=0; {5 + 4.5 * (n - 1):.0f}: x=2 y=-2; {6.6 + 4.5 * (n - 1):.0f}: x=0 y=0"') for n in range(1, 7))
    art.symbol('SearchCombinationRival', framed(0, 2, 300, 52, NIGHT, 26, GOLD) + sign('binoculars', 34, 28, 32, GOLD, NIGHT) + left('txt', 58, 12, 146, 33, 22) + hops)
    return art
