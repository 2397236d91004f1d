"""The figures of a tactic, as a coach shows them: a bar for each position, a mark where nothing changes, and his word on it."""
from library import GOLD, NIGHT, PALE, Library, field, guide, left, line, path, placed, rect, text

STEP = 29  # from bar to bar
POSITIONS = ('#e2603a', '#d98a1c', '#2f9e62', '#2f7fd1', '#8a5cd6')  # from the centre to the point guard


def bars(label, value, bar, y):
    """Five rows."""
    return ''.join(rect(0, y + i * STEP + 1, 44, 25, colour, 7) + field(f'{label}{i + 1}', 0, y + i * STEP - 1, 44, 28, 18) + rect(50, y + i * STEP + 4, 180, 19, NIGHT, 4, 'stroke="#3b5f92" stroke-width="1"')
                   + guide(f'{bar}{i + 1}', 51, y + i * STEP + 6, 178, 16) + rect(236, y + i * STEP + 1, 64, 25, '#02050a', 7) + field(f'{value}{i + 1}', 236, y + i * STEP - 1, 64, 28, 19)
                   for i, colour in enumerate(POSITIONS))


def mark(y):
    """Of 100 %: the code moves it to its place."""
    return placed('mark', 140, y, line(f'M0 0V{5 * STEP}', NIGHT, 5, .8) + line(f'M0 0V{5 * STEP}', GOLD, 2) + path('M-6-6H6L0 3z', GOLD)
                  + '<text y="-10" font-size="18" font-weight="bold" fill="#ffc845" text-anchor="middle">100%</text>')


def figures():
    art = Library('tacticFigures')
    court = line('M6 88V240H294V88M96 88v70h108V88M96 158a54 40 0 0 0 108 0', '#8fc0ff', 2, .1)
    title = rect(-5, -5, 310, 48, 'url(#title)', 9) + rect(-5, 41, 310, 2, '#f58428') + field('tn', 0, 1, 300, 36, 25, GOLD)
    advice = placed('advice', 0, 456, rect(0, 2, 80, 84, GOLD, 11) + '<use href="#Coach66" width="76" height="80" x="2" y="4"/>'
                    + rect(92, 3, 208, 79, '#fffaf0', 12) + path('M94 34l-12 10 12 8z', '#fffaf0') + text('remark', 100, 8, 194, 74, 18, '#24344f'))
    following = placed('next', 0, 258, rect(0, 0, 300, 2, 'url(#line)') + left('nexttitle', 0, 7, 150, 28, 20) + bars('np', 'n', 'bar', 40) + mark(41))
    art.symbol('Tac_TacticalInfoTips', title + court + field('shuliandu', 0, 46, 300, 28, 19, PALE, weight='normal') + left('curtitle', 0, 76, 150, 28, 20) + bars('cp', 'p', 'bar', 108) + mark(109)
               + following + advice + guide('tipBtnSel', 80, 342, 140, 50))
    return art
