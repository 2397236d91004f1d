"""The three talent trees. They grow from left to right, one column a tier."""
import re

from library import GOLD, PALE, TOUCHABLE, Library, field, guide, line, part, path, rect, sign, text, well

COLUMN, LANE, TOP = 150, 102, 34
# The layout's name, the tree's colour and sign, and the lane of each of its fifteen talents.
TREES = {
    1: ('PKPaneTemp', '#f5822a', 'swords', '010123123013010'),
    2: ('HelpPaneTemp', '#2fbf71', 'coins', '012120123123121'),
    3: ('ManagePaneTemp', '#5b9bf0', 'medkit', '012123012012121'),
}


def layout(art, colour, glyph, lanes, talents):
    tiers = sorted({need for _, need in talents.values()})
    place = {number: (tiers.index(need) * COLUMN, TOP + int(lanes[number - 1]) * LANE) for number, (_, need) in talents.items()}
    drawn = ''.join(rect(i * COLUMN + 2, 0, COLUMN - 4, 442, art.fade(colour, .1 + .035 * i, .02), 10) + field(f'gate{i + 1}', i * COLUMN, 4, COLUMN, 26, 18, '#c9d6ea', weight='normal')
                    for i in range(len(tiers)))
    drawn += f'<g opacity=".1">{sign(glyph, 5.5 * COLUMN, 366, 130, colour, "#0b1526")}</g>'
    for number, (parent, _) in talents.items():
        if parent:
            (start, y), (end, _) = place[parent], place[number]
            start, end, y = start + COLUMN / 2 + 36, end + COLUMN / 2 - 38, y + 36
            arrow = lambda ink: line(f'M{start} {y}H{end - 10}', ink, 6) + path(f'M{end} {y}l-16-11v22z', ink)
            drawn += arrow('#3a4f70') + part(f'link{number}', arrow(colour))
    return drawn + ''.join(guide(f't{number}', x + 15, y, 120, 100) for number, (x, y) in place.items())


def library(table):
    """The table is the client's own: rows of id, parent, levels and the points that the tier needs."""
    rows = [tuple(map(int, row)) for row in re.findall(r'\{(\d{3}), (\d+), \d, (\d+),', table)]
    art = Library('trees')
    for tree, (name, colour, glyph, lanes) in TREES.items():
        art.symbol(name, layout(art, colour, glyph, lanes, {id % 100: (parent % 100, need) for id, parent, need in rows if id // 100 == tree}))
    art.symbol('Talent_TalentPane', well(24, 96, 912, 452)
               + guide('scrollTxt', 30, 100, 904, 446) + guide('tabTxt', 336, 20, 524, 56) + rect(24, 560, 230, 54, '#060d19', 27, 'fill-opacity=".7"')
               + sign('star', 54, 587, 36, GOLD, '#060d19') + field('myTalentTitle', 76, 570, 170, 36, 23, anchor='start')
               + field('curTalentTitle', 270, 572, 460, 32, 21, PALE, weight='normal') + guide('clearBtnTxt', 750, 556, 186, 60))

    def hexagon(fill):
        return path('M60-1l34 19v38L60 75 26 56V18z', fill)

    art.symbol('Talent_CanLearn', path('M60-6L98 15V59L60 79 22 59V15z', '#ffe08a'))  # beneath a talent that is still grey, as its rim
    art.symbol('Talent_TalentItem', rect(0, 0, 120, 100, '#000000', more=TOUCHABLE) + part('back', hexagon('#5b7fb3')) + part('FullBack', art.glow(60, 37, 52, 42, GOLD, .8) + hexagon('url(#gold)'))
               + guide('picTxt', 24, 1, 72, 72) + part('txtBack', rect(72, 50, 46, 24, '#060d19', 12, 'stroke="#5b7fb3"')) + part('FullTxtBack', rect(72, 50, 46, 24, 'url(#gold)', 12))
               + field('txt', 72, 49, 46, 26, 18) + field('nameTxt', 0, 74, 120, 26, 18))
    art.symbol('Talent_Lacking', rect(12, 0, 316, 28, '#fff0d0', 8))
    art.symbol('Talent_TalentTips', field('talentNameTxt', 18, 12, 200, 36, 25, GOLD, 'start') + field('gradeTxt', 212, 17, 110, 30, 20, anchor='end')
               + rect(18, 52, 304, 1, '#CCCCCC', more='fill-opacity=".5"')
               + ''.join(text(name, 18, 60, 304, 30, 20, colour) for name, colour in (('needCountTxt', '#ffffff'), ('needFPTxt', '#ffffff'), ('needParentTxt', '#ffffff'),
                                                                                      ('infoTxt', '#ffffff'), ('nextGradeTxt', GOLD), ('nextInfoTxt', '#ffffff')))
               + guide('studyBtn', 90, 60, 160, 56))
    return art
