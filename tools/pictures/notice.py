"""The form for a notice: a sheet of paper that is already pinned to the board of the trade hall."""
import random

from library import GOLD, PALE, Library, dot, field, guide, left, line, path, rect, sign, text, use

PAPER, INK = ('#fffaf0', '#f3e7c9'), '#2b2416'


def board(art):
    """Where the board hangs in the hall, with the corners of the notices that the new one covers."""
    chance = random.Random(2)
    specks = ''.join(dot(round(chance.uniform(112, 936)), round(chance.uniform(88, 462)), chance.choice((1, 1.5, 2)), '#5e3d1c', .35) for _ in range(70))
    notes = ''.join(f'<g transform="rotate({turn} {x} {y})">' + rect(x, y + 3, 150, 96, '#000000', 3, 'fill-opacity=".3"') + rect(x, y, 150, 96, colour, 3) + line(f'M{x + 14} {y + 26}h96M{x + 14} {y + 46}h110', '#9a8658', 3, .5)
                    + dot(x + 76, y + 8, 6, pin) + '</g>'
                    for x, y, turn, colour, pin in ((112, 96, -5, '#e9d9ae', '#3f8ff0'), (786, 92, 6, '#dfe8c8', '#22a75b'), (108, 356, 5, '#e6cfc0', GOLD), (790, 358, -6, '#cfdcec', '#3f8ff0')))
    return (rect(98, 80, 856, 404, '#000000', 14, 'fill-opacity=".4"') + rect(96, 74, 856, 404, art.down('#a86a35', '#6e3f1b'), 14, 'stroke="#3d2210" stroke-width="2"')
            + rect(106, 84, 836, 384, art.down('#8c6238', '#a57a48'), 6, 'stroke="#4a2a12" stroke-width="2"') + specks + notes)


def sheet(art):
    return (path('M164 100H888V420L856 452H164z', '#000000', .35) + path('M160 94H884V414L852 446H160z', art.down(*PAPER)) + path('M884 414H852V446z', '#cdbb90')
            + line(''.join(f'M184 {y}H860' for y in range(213, 385, 33)), '#d9c69a', 1.5, .7) + art.glow(522, 100, 26, 18, '#000000', .35) + dot(522, 96, 12, 'url(#red)') + dot(518, 92, 4, '#ffffff', .6))


def form():
    art = Library('notice')
    shelf = rect(96, 492, 856, 132, art.down('#3a2214', '#22130c'), 14, 'stroke="#7d4f26" stroke-width="2"')
    art.symbol('Swap_NewCreateRoom', rect(96, 8, 330, 58, art.down('#a86a35', '#6e3f1b'), 12, 'stroke="#3d2210" stroke-width="2"') + sign('pen', 130, 37, 34, '#ffe9b8', '#6e3f1b') + left('title', 158, 14, 260, 46, 30)
               + use('Source_Close_Btn', 'btn_close', 886, 6) + board(art) + sheet(art)
               + left('opType', 184, 122, 104, 34, 23, '#7a4a1c') + guide('operateTxt', 292, 113, 184, 52) + text('contentTxt', 184, 176, 676, 190, 28, INK)
               + field('limit', 640, 412, 200, 26, 18, '#7d6c47', 'end', 'normal') + left('errorTxt', 184, 408, 450, 31, 21, '#c92a22')
               + shelf + left('days', 116, 520, 104, 34, 23, PALE) + guide('daysTxt', 222, 511, 184, 52) + guide('ticket', 118, 562, 56, 56) + left('costTxt', 184, 575, 280, 31, 22, GOLD)
               + guide('okBtn', 560, 528, 180, 60) + guide('cancelBtn', 754, 528, 180, 60))
    return art
