"""The rank fight: its screen, its lists, its blessings and the throne of the royal club."""
import city
from colours import darker, lighter
from library import GOLD, NIGHT, PALE, Library, at, dot, field, framed, guide, left, line, lines, oval, part, path, pill, placed, rect, sign
from ornaments import padlock
from rankings import row_ground

ATTACK, DEFENCE = '#f0563c', '#3f8ff0'


def rank(x, y):
    return f'<use href="#Source_Place" inkscape:label="rank" x="{x}" y="{y}"/>'


def figure(title, name, x, y, width, colour='#ffffff'):
    return field(title, x, y, width, 26, 18, PALE, weight='normal') + field(name, x, y + 25, width, 33, 22, colour)


def own_card(art):
    sky = rect(24, 98, 316, 156, art.down('#1b1440', '#5a2440', '#1a1630'), 16)
    towers = at(258, 246, city.rank_fight(), .47)
    figures = ''.join(figure(f'{name}Title', name, 28 + 103 * i, 259, 102, colour)
                      for i, (name, colour) in enumerate((('myScore', '#ffffff'), ('accumulate', '#ffffff'), ('myTacPoint', GOLD))))
    return (rect(24, 98, 316, 444, 'url(#sunk)', 16) + rect(24, 200, 316, 124, 'url(#raised)', 16) + sky + rect(24, 238, 316, 16, '#1a1630') + towers
            + line('M130 268v44M233 268v44', '#4c6f9f', 1, .6) + guide('logo', 34, 108, 56, 56) + left('myRankTitle', 94, 122, 100, 30, 20, '#ffd9c0')
            + left('myRank', 36, 166, 150, 82, 56, GOLD) + figures + guide('logArea', 34, 332, 300, 202)
            + lines('log', 34, 332, 292, 202, 18, 'start', '#dbe7f8').replace('bold', 'normal'))


def title_bar():
    royal = pill(204, 24, 346, 46, .55) + sign('crown', 234, 46, 36, GOLD, GOLD) + left('royal', 258, 31, 284, 32, 20, GOLD)
    cool = (pill(558, 24, 230, 46, .55) + sign('clock', 584, 47, 28, '#ffb25e', NIGHT) + left('coolTime', 602, 31, 146, 32, 20) + guide('clearBtn', 748, 21, 120, 54))
    return part('royalTitle', royal) + part('cool', cool)


def rival_row(art):
    return (rect(0, 0, 586, 84, '#0a1423', 14) + rect(0, 0, 586, 81, art.across('#2c3f6b', '#1d3352', '#182a44'), 14) + art.glow(112, 42, 56, 40, '#7fc0ff', .3)
            + line('M14 1H572', '#fff', 1.5, .18) + rank(4, 12) + guide('logo', 76, 6, 70, 70) + left('tname', 152, 5, 160, 36, 24) + guide('level', 152, 38, 40, 42)
            + figure('preRankTitle', 'preRank', 312, 12, 88) + figure('myScoreTitle', 'grade', 402, 12, 88) + figure('accumulateTitle', 'accumulate', 492, 12, 88, GOLD))


def blessing(art, name, colour, strength):
    """An orb over a pedestal, with more rays the stronger it is."""
    rays = ''.join(f'<g transform="rotate({360 * i / (4 + 4 * strength)})">{path("M-6-40L0-74 6-40z", lighter(colour, .4), .55)}</g>' for i in range(4 + 4 * strength))
    stars = ''.join(sign('star', (i - strength / 2) * 24, 70, 24, GOLD, GOLD) for i in range(strength + 1))
    return (art.glow(0, 0, 100, 80, colour, .45 + .15 * strength) + rays + dot(0, 0, 48, art.down(lighter(GOLD, .4), darker(GOLD, .3)) if strength > 1 else art.down('#e6eefb', '#6f86a8'))
            + dot(0, 0, 43, art.down(lighter(colour, .15), darker(colour, .45))) + art.raised_sign(name, 0, 0, 58, colour) + stars)


def blessings(art):
    def place(i):
        return placed(f'place{i}', 26 + 229 * i, 102, rect(0, 0, 220, 424, 'url(#sunk)', 16) + padlock(110, 170, 34) + field('needs', 4, 226, 212, 32, 20, PALE))
    art.symbol('RFightBlessPanel', guide('tabs', 250, 20, 400, 56) + ''.join(place(i) for i in range(4)) + lines('detail', 30, 552, 720, 60, 20, 'start', '#dbe7f8')
               + guide('freeBtn', 764, 552, 170, 58) + guide('keypad', 334, 110, 292, 304))
    orbs = [blessing(art, name, colour, strength) for name, colour in (('sword', ATTACK), ('shield', DEFENCE)) for strength in range(4)]
    art.symbol('RFightBlessRow', framed(0, 0, 220, 424, art.down('#16203c', '#26405f', '#1a2f4a'), 16)
               + placed('sign', 110, 88, ''.join(part(f'frame {i + 1}', orb) for i, orb in enumerate(orbs)))
               + field('attDef', 4, 178, 212, 38, 26, GOLD) + field('leftTime', 4, 218, 212, 30, 20, PALE)
               + framed(16, 272, 84, 56, 'url(#sunk)', 12, '#7fa6d8') + sign('pen', 86, 314, 16, PALE, NIGHT) + field('buy', 16, 278, 84, 50, 28)
               + field('money', 102, 284, 114, 33, 22, '#ffb25e') + guide('buyBtn', 20, 350, 180, 56))


def screens():
    art = city.draw_into(Library('rankFight'))
    buttons = ''.join(guide(name, 24 + 126 * i, 556, 120, 54) for i, name in enumerate(('ruleBtn', 'rankBtn', 'blessBtn', 'convertBtn')))
    art.symbol('RFightBack', part('title', title_bar()) + part('myInfo', own_card(art)) + guide('rivals', 350, 99, 586, 440) + buttons
               + field('challenge', 530, 568, 220, 32, 20, anchor='end') + guide('challengeBtn', 760, 554, 176, 58))
    art.symbol('RFightPlayerBg', rival_row(art))
    art.symbol('RFightLight', rect(0, 0, 586, 81, art.gradient('linear', 'x2="1" y2="0"', [(0, '#f5822a', .55), (1, '#f5822a', .06)]), 14)
               + f'<rect x="1.500" y="1.500" width="583" height="78" rx="13" fill="none" stroke="{GOLD}" stroke-width="3"/>')

    columns = (('tname', 150, 270), ('guidename', 440, 250), ('grade', 700, 190))
    art.symbol('RFightRankPanel', guide('tabs', 32, 20, 600, 56) + rect(24, 98, 912, 42, 'url(#title)', 10) + field('rankTitle', 34, 104, 100, 30, 20, PALE)
               + ''.join(field(f'{name}Title', 24 + x, 104, width, 30, 20, PALE) for name, x, width in columns)
               + guide('scrollTxt', 24, 144, 916, 410) + guide('page', 406, 564, 148, 52))
    art.symbol('RFightRankRow', row_ground() + rank(24, 0)
               + ''.join(field(name, x, 12, width, 33, 22, GOLD if name == 'grade' else '#ffffff') for name, x, width in columns))
    blessings(art)
    art.symbol('RFightRoyal', rect(-88, 0, 1136, 640, '#000', 0, 'fill-opacity="0.010"') + framed(250, 424, 460, 60, art.down('#8c1f2a', '#4a0f1c'), 30, GOLD, 3)
               + field('tname', 266, 433, 428, 44, 30, '#ffe9a8') + pill(280, 493, 400, 36, .7) + field('hint', 284, 495, 392, 32, 22, '#ffd9c0') + guide('adore', 390, 540, 180, 60) + guide('pos_close', 880, 16, 60, 60))
    return art


def throne():
    art = city.draw_into(Library('throne'))
    pillars = ''.join(rect(x - 26, 0, 52, 470, art.across('#1a1030', '#4a2c5a', '#140c26')) + rect(x - 34, 456, 68, 22, '#2c1a3e', 4)
                      + path(f'M{x - 20} 60h40v170l-20 24-20-24z', art.down('#c9333a', '#6e1420')) + sign('crown', x, 130, 30, GOLD, GOLD) for x in (70, 230, 906, 1066))
    steps = ''.join(rect(568 - wide, y, 2 * wide, 24, art.down('#b8823a', '#4a2a14'), 4) + rect(568 - wide, y, 2 * wide, 3, '#ffe08a') for wide, y in ((150, 356), (200, 380), (250, 404)))
    seat = (path('M488 356V170q0-60 80-76 80 16 80 76V356z', 'url(#gold)') + path('M502 330V174q0-48 66-64 66 16 66 64V330z', art.down('#c9333a', '#5e1020'))
            + rect(478, 300, 180, 30, art.down('#e2483d', '#7a1a24'), 12) + rect(488, 328, 160, 28, '#b87a1c')
            + ''.join(rect(x, 262, 28, 94, 'url(#gold)', 10) + dot(x + 14, 260, 18, '#ffe08a') for x in (462, 646)))
    art.symbol('rfightBack', rect(0, 0, 1136, 640, art.down('#0d0820', '#2e1436', '#120a1c')) + rect(0, 428, 1136, 212, art.down('#2a1830', '#0b0714')) + pillars
               + city.beam(568, 380, 380, 0, 70, GOLD) + city.beam(568, 380, 756, 0, 70, GOLD) + art.glow(568, 230, 330, 260, '#ffb23c', .55)
               + path('M468 428h200l150 212H318z', art.down('#a3242e', '#4a0f1c')) + line('M468 428L318 640M668 428L818 640', GOLD, 4, .7) + steps + seat
               + oval(568, 304, 44, 7, '#000', .35) + city.basketball(568, 252, 52) + art.glow(568, 176, 76, 60, GOLD, .7) + sign('crown', 568, 178, 100, '#ffdc70', GOLD))
    return art
