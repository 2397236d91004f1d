"""Draws the sixteen tactics as a coach would: half a court of 200 by 132 with the basket at the top, the players by their numbers
(1 PG, 2 SG, 3 SF, 4 PF, 5 C), runs as arrows, passes as dashes, screens as bars. Those whom the tactic helps are lit."""
import math

from portraits import DIGITS, line, n, path

BASKET = (100, 15)
RUN, PASS, SHOT = '#ffffff', '#ffe08a', '#7dffb0'
GUARD, ZONE = '#bfe6ff', '#39b6ff'


def court(floor, paint, chalk, planks):
    boards = ''.join(f'M{x} 0V132' for x in range(20, 200, 20))
    return (f'<rect width="200" height="132" rx="8" fill="url(#{floor})"/>' + line(boards, '#000', 1, f' stroke-opacity="{planks}"')
            + path('M76 1h48v56h-48z', paint, ' fill-opacity=".55"')
            + line('M76 1V57H124V1M82 57a18 18 0 0 0 36 0M18 1V22a82 76 0 0 0 164 0V1M80 131a20 12 0 0 1 40 0', chalk, 1.5, ' stroke-opacity=".55"')
            + line('M88 7h24', '#fff', 2.5) + '<circle cx="100" cy="14" r="5" fill="none" stroke="#ff8a3c" stroke-width="2"/>')


def bent(start, end, bend):
    """The curve between two points, and the unit vector with which it arrives."""
    dx, dy = end[0] - start[0], end[1] - start[1]
    via = (start[0] + dx / 2 - dy * bend, start[1] + dy / 2 + dx * bend)
    length = math.dist(via, end)
    return f'M{n(*start)}Q{n(*via, *end)}', ((end[0] - via[0]) / length, (end[1] - via[1]) / length)


def arrow(start, end, bend=0, colour=RUN, dashes=''):
    curve, (ux, uy) = bent(start, end, bend)
    x, y = end
    head = f'M{n(x + ux * 4, y + uy * 4)}L{n(x - ux * 5 - uy * 5, y - uy * 5 + ux * 5)}L{n(x - ux * 5 + uy * 5, y - uy * 5 - ux * 5)}z'
    return line(curve, colour, 2.6, f' stroke-dasharray="{dashes}"' if dashes else '') + path(head, colour)


def passes(start, end, bend=0):
    return arrow(start, end, bend, PASS, '5 5')


def shot(start, bend):
    length = math.dist(start, BASKET)
    end = [basket + (own - basket) * 13 / length for own, basket in zip(start, BASKET)]
    return arrow(start, end, bend, SHOT, '.1 5.5')


def screen(start, end, bend=0):
    curve, (ux, uy) = bent(start, end, bend)
    x, y = end
    return line(curve, RUN, 2.6) + line(f'M{n(x - uy * 8, y + ux * 8)}L{n(x + uy * 8, y - ux * 8)}', RUN, 4)


def area(outline, colour=ZONE):
    return path(outline, colour, f' fill-opacity=".26" stroke="{colour}" stroke-width="1.5" stroke-dasharray="4 3"')


def reach(x, y, wide, high):
    return area(f'M{x - wide} {y}a{wide} {high} 0 1 0 {2 * wide} 0a{wide} {high} 0 1 0 {-2 * wide} 0z')


def rival(x, y):
    return line(f'M{x - 5} {y - 5}l10 10m0-10l-10 10', '#ff7a6b', 3.4)


def ball(x, y):
    return f'<circle cx="{x}" cy="{y}" r="4.5" fill="url(#ball)" stroke="#3a1604"/>'


def player(number, at, lit, colour):
    x, y = at
    fill, ink = (colour, '#10203a') if lit else ('#33425c', '#b9c6dc')
    return (f'<circle cx="{x}" cy="{y + 1.5}" r="10" fill-opacity=".35"/><circle cx="{x}" cy="{y}" r="9.5" fill="{fill}" stroke="{"#fff" if lit else "#7f90ad"}" stroke-width="1.5"/>'
            + line(DIGITS[str(number)], ink, 1.4, f' transform="translate({n(x - 2.7, y - 4.7)}) scale(1.35)"'))


# The places of the players 1 to 5, who is lit, and what happens.
ATTACKS = {
    1: ([(100, 114), (166, 92), (36, 76), (136, 42), (62, 34)], '345',
        area('M66 4h68v46q-34 16-68 0z', '#ffc845') + passes((100, 114), (50, 84), -.1) + passes((36, 76), (52, 48)) + arrow((62, 34), (87, 24), .3) + arrow((136, 42), (113, 26), -.2) + ball(112, 108)),
    2: ([(100, 112), (172, 76), (28, 76), (138, 22), (62, 22)], '123',
        passes((100, 112), (158, 86), .15) + passes((100, 112), (42, 86), -.15) + shot((100, 112), 0) + shot((172, 76), -.14) + shot((28, 76), .14) + ball(112, 118)),
    3: ([(70, 114), (50, 22), (24, 70), (122, 66), (134, 42)], '245',
        line('M131 78L150 38', RUN, 4.5) + line('M50 22Q96 48 128 24', RUN, 2.6) + arrow((128, 24), (174, 74), -.55) + passes((70, 114), (164, 90), .12) + ball(82, 120)),
    4: ([(76, 114), (184, 26), (20, 46), (156, 98), (62, 24)], '125',
        line('M76 114l16-8-8-9 16-7-7-9 15-7-6-9', RUN, 2.6) + arrow((102, 65), (108, 48)) + passes((114, 44), (168, 30)) + passes((102, 44), (77, 31)) + rival(124, 60) + rival(88, 56) + ball(64, 120)),
    5: ([(164, 92), (84, 116), (184, 24), (50, 58), (122, 38)], '135',
        area('M164 92L184 24L122 38z', '#ffc845') + passes((164, 92), (179, 40)) + passes((184, 24), (138, 35)) + arrow((164, 92), (94, 32), -.38) + ball(176, 100)),
    6: ([(100, 118), (148, 106), (24, 82), (178, 62), (56, 16)], '234',
        line('M24 82Q62 78 82 36M178 62Q140 62 120 34', '#ffc845', 13, ' stroke-opacity=".3"') + arrow((24, 82), (87, 28), .24) + arrow((178, 62), (115, 28), -.22) + passes((148, 106), (169, 77)) + ball(160, 114)),
    7: ([(100, 96), (168, 100), (66, 120), (32, 100), (134, 120)], '124',
        line('M56 100V72M62 88V58M144 100V72M138 88V58', '#fff', 1.5, ' stroke-opacity=".4"') + arrow((100, 96), (100, 36)) + arrow((168, 100), (124, 20), .36) + arrow((32, 100), (76, 20), -.36) + passes((108, 66), (148, 48)) + ball(112, 92)),
    8: ([(70, 114), (184, 26), (16, 26), (46, 56), (114, 62)], '145',
        screen((114, 62), (104, 94)) + rival(86, 96) + arrow((70, 114), (148, 62), .48) + arrow((108, 54), (100, 30), -.2) + passes((142, 52), (116, 30)) + arrow((46, 56), (70, 26), -.2) + ball(58, 120)),
}
DEFENCES = {
    1: ([(100, 96), (152, 74), (48, 74), (116, 36), (84, 36)], '45',
        area('M66 2h68v34q0 24-34 36q-34-12-34-36z') + line('M70 54Q100 72 130 54', GUARD, 5) + rival(100, 120) + rival(26, 40) + rival(174, 40) + ball(112, 120)),
    2: ([(100, 92), (156, 70), (44, 70), (126, 26), (74, 26)], '123',
        area('M12 44Q26 112 100 112Q174 112 188 44L160 40Q150 76 100 76Q50 76 40 40z') + rival(100, 124) + rival(184, 100) + rival(16, 100) + arrow((156, 70), (173, 89), 0, GUARD) + arrow((44, 70), (27, 89), 0, GUARD)),
    3: ([(74, 84), (126, 84), (44, 28), (156, 28), (100, 38)], '345',
        reach(44, 28, 30, 23) + reach(100, 34, 26, 28) + reach(156, 28, 30, 23) + rival(100, 116) + rival(28, 88) + rival(172, 88) + ball(112, 118)),
    4: ([(90, 100), (166, 66), (42, 66), (122, 46), (130, 16)], '245',
        reach(146, 40, 36, 34) + rival(148, 38) + ball(160, 32) + arrow((70, 34), (106, 44), .15, GUARD) + arrow((160, 112), (165, 82), 0, GUARD) + rival(52, 28) + rival(84, 120)),
    5: ([(84, 92), (142, 80), (44, 58), (138, 28), (74, 26)], '12',
        ''.join(line(f'M{n(*a)}L{n(*b)}', ZONE, 22, ' stroke-opacity=".3"') + line(f'M{n(*a)}L{n(*b)}', GUARD, 2, ' stroke-dasharray="3 4"') + rival(*b)
                for a, b in [((84, 92), (78, 118)), ((142, 80), (160, 102)), ((44, 58), (20, 74)), ((138, 28), (164, 32)), ((74, 26), (48, 20))]) + ball(66, 120)),
    6: ([(100, 116), (160, 74), (100, 68), (40, 66), (100, 32)], '234',
        arrow((46, 54), (88, 56), -.4, GUARD) + arrow((92, 80), (52, 80), -.4, GUARD) + arrow((110, 58), (152, 60), -.4, GUARD) + arrow((152, 86), (112, 82), -.4, GUARD) + rival(22, 96) + rival(182, 100) + rival(140, 116)),
    7: ([(100, 104), (160, 62), (100, 64), (40, 62), (100, 28)], '135',
        area('M100 10L184 62L100 122L16 62z') + arrow((114, 28), (150, 20), 0, GUARD) + arrow((86, 28), (50, 20), 0, GUARD) + line('M100 104V28', GUARD, 2) + rival(40, 110) + rival(160, 110) + ball(172, 114)),
    8: ([(140, 112), (172, 84), (96, 84), (56, 58), (100, 32)], '12',
        area('M198 130H116Q120 66 198 62z') + rival(176, 114) + ball(188, 121) + arrow((70, 120), (124, 114), -.1, GUARD) + arrow((156, 30), (169, 68), -.12, GUARD) + arrow((96, 84), (52, 100), .15, GUARD) + rival(32, 108)),
}

DEFINITIONS = ('<radialGradient id="maple" cy=".3" r=".9"><stop offset="0" stop-color="#b8692b"/><stop offset="1" stop-color="#63300f"/></radialGradient>'
               '<radialGradient id="slate" cy=".3" r=".9"><stop offset="0" stop-color="#1c4c7a"/><stop offset="1" stop-color="#0b2240"/></radialGradient>')


def boards():
    for kind, plays, ground, colour in (('Att', ATTACKS, court('maple', '#7a2418', '#ffe9c9', .14), '#ffc845'), ('Def', DEFENCES, court('slate', '#0a1c36', '#bfe6ff', .1), '#8fdcff')):
        for number, (places, lit, play) in plays.items():
            yield f'{kind}_Panel_{number}', ground + play + ''.join(player(i, at, str(i) in lit, colour) for i, at in enumerate(places, 1))
