"""The hall of fame, and the achievements with their medals."""
from colours import darker, lighter
from library import GOLD, TOUCHABLE, Library, dot, field, guide, line, part, path, rect, sign
from ornaments import hoop, laurel, sparkle

# The sign of each list, and the button that asks for it.
CATEGORIES = {1: 'trophy', 2: 'flag', 3: 'sunrise', 16: 'crown', 4: 'ball', 5: 'clock', 6: 'calendar', 7: 'swords', 8: 'climb', 9: 'fist', 10: 'star',
              11: 'whistle', 12: 'dumbbell', 13: 'books', 14: 'binoculars', 15: 'speech', 18: 'shield', 19: 'bolt'}
BUTTONS = {16: 'famousBtn', 18: 'btn_16'}
LEFT, ROW = 356, 568
VELVET = '#8e2230'


def hall():
    art = Library('hall')
    drawn = rect(0, 0, 1136, 640, art.down('#140d1c', '#2c1a24', '#1a1018')) + art.glow(568, 250, 640, 330, '#ffb25e', .3)
    for x in range(-4, 1136, 182):
        drawn += path(f'M{x + 70} 540V190A46 46 0 0 1 {x + 162} 190V540z', '#0c0812', .55) + path(f'M{x + 88} 84h56v84l-28-18-28 18z', VELVET) + sign('star', x + 116, 116, 30, GOLD, VELVET)
        drawn += rect(x, 80, 50, 460, art.across('#3a2a2a', '#a98a66', '#2c2022')) + ''.join(rect(x + 11 * i, 100, 2, 420, '#1c1418', more='fill-opacity=".35"') for i in range(1, 5))
        drawn += rect(x - 8, 80, 66, 18, art.down('#e0bd7c', '#7a5a2c'), 3) + rect(x - 8, 520, 66, 20, art.down('#c9a56a', '#5a4020'), 3)
    drawn += rect(0, 0, 1136, 82, art.down('#1c1220', '#38222a')) + rect(0, 80, 1136, 4, GOLD)
    drawn += rect(0, 540, 1136, 100, art.down('#6a1a26', '#2a0c14')) + rect(0, 540, 1136, 3, '#c9962e')
    art.symbol('hall', drawn)
    return art


def emblem(art, name):
    return (rect(0, 0, 240, 240, '#000000', more='fill-opacity="0"') + laurel(120, 118, 98, '#e0a93a') + dot(120, 118, 76, 'url(#gold)') + dot(120, 118, 68, art.down('#b52f3c', '#5a1220'))
            + hoop(120, 118, 61, 61, GOLD, 1.5, .6) + art.raised_sign(name, 120, 116, 92, VELVET, '#fff6d6', GOLD) + sparkle(176, 56, 15) + sparkle(62, 170, 8))


def button(art, number, name):
    label = BUTTONS.get(number, f'btn_{number}')
    if number <= 3:
        x = 248 + 204 * (number - 1)
        face = (part('glow', rect(x - 4, 9, 200, 64, '#ffffff', 20, 'fill-opacity=".4"')) + rect(x, 13, 192, 56, art.down('#a52c3a', '#5e1522'), 16, 'stroke="#c9962e" stroke-width="2"')
                + part('lit', rect(x, 13, 192, 56, 'url(#press)', 16, 'stroke="#ffe08a" stroke-width="2"')) + sign(name, x + 34, 41, 40, '#ffe9ac', VELVET) + field('txt', x + 58, 24, 124, 36, 25))
        return part(label, face)
    return part(label, rect(0, 0, 72, 88, '#000000', more=TOUCHABLE) + part('glow', dot(36, 32, 32, '#ffffff', .5)) + dot(36, 32, 28, '#c9962e') + dot(36, 32, 25, art.down('#3a2434', '#1a101c'))
                + part('lit', dot(36, 32, 30, '#ffe08a') + dot(36, 32, 27, 'url(#press)')) + sign(name, 36, 32, 36, '#ffe9ac', '#3a2434') + field('txt', 0, 61, 72, 27, 20))


def panel(art, counts, more):
    """The niche at the left, the list at the right. The counts are the columns behind place and name."""
    niche = 'M24 528V236A158 140 0 0 1 340 236V528z'
    drawn = path(niche, art.down('#3c1622', '#140a14')) + art.glow(182, 250, 156, 170, '#ffcf86', .45) + line(niche, '#c9962e', 3)
    drawn += rect(LEFT - 8, 94, ROW + 20, 436, '#0b1222', 14, 'fill-opacity=".94" stroke="#c9962e" stroke-width="2"')
    heads = [('title1', 0, 96), ('title2', 100, 120)] + counts
    drawn += ''.join(field(name, LEFT + x, 102, width, 30, 20, '#e8c98a', 'start' if name == 'title2' else 'middle') for name, x, width in heads)
    return drawn + guide('scrollTxt', LEFT, 136, ROW + 8, 388) + more


def screens():
    art = Library('fame')
    art.symbol('Famouse_FamousBack', sign('pillar', 50, 41, 48, GOLD, '#38222a') + field('title', 82, 16, 160, 52, 36, '#ffe08a', 'start')
               + ''.join(button(art, number, name) for number, name in CATEGORIES.items()) + guide('bottomScorlTxt', 24, 546, 912, 94) + line('M17 568l-8 10 8 10M943 568l8 10-8 10', '#e8c98a', 3) + guide('pos_close', 876, 11, 60, 60))
    for number, name in CATEGORIES.items():
        art.symbol(f'Famous_Emblem{number}', emblem(art, name))

    trophy = guide('emblem', 62, 122, 240, 240) + path('M36 372H328L314 397 328 422H36L50 397z', 'url(#gold)') + field('bigTitleTxt', 56, 377, 252, 42, 29, '#4a1c06')
    one, three = [('title3', 400, 150)], [('title3', 330, 76), ('title4', 408, 76), ('title5', 486, 76)]
    note = lambda name, y: field(name, 36, y, 292, 30, 20, '#e8d6b8', weight='normal')
    art.symbol('Famouse_FamousPanel', panel(art, one, trophy + note('zhuTxt', 444) + note('weiTxt', 476)))
    art.symbol('Famouse_FamousPanel3', panel(art, one, trophy + note('top10Txt', 432) + guide('pos_page', 108, 468, 148, 52)))
    art.symbol('Famouse_FamousPanel5', panel(art, three, trophy))
    card = (guide('logo', 122, 170, 120, 120) + field('name', 40, 296, 284, 40, 28) + guide('stars', 102, 338, 160, 32) + field('leader', 36, 378, 292, 30, 20, '#e8d6b8', weight='normal')
            + field('members', 36, 410, 292, 30, 20, '#e8d6b8', weight='normal') + guide('joinBtn', 92, 456, 180, 56))
    art.symbol('Famouse_FamousLeaguaPanel', panel(art, three, field('bigTitleTxt', 92, 122, 180, 40, 27, '#ffe08a') + note('hint', 300) + part('card', card)))

    ground = rect(0, 0, ROW, 56, 'url(#raised)', 11)
    placed = ground + '<use href="#Source_Place" inkscape:label="rankTxt" x="12" y="0"/>'
    art.symbol('Famouse_TeamTopRow', placed + field('nameTxt', 100, 12, 290, 34, 22, anchor='start') + field('scoreTxt', 400, 12, 150, 34, 23, GOLD))
    art.symbol('Famouse_KingRow', ground + field('rankTxt', 4, 13, 88, 32, 20, GOLD) + field('nameTxt', 100, 12, 380, 34, 22, anchor='start') + sign('crown', 526, 28, 36, GOLD, '#1a2f4a'))
    art.symbol('Famouse_TeamTopRow5', placed + field('nameTxt', 100, 12, 230, 34, 22, anchor='start')
               + ''.join(field(name, x, 12, width, 34, 23, colour) for name, colour, (_, x, width) in zip(['oneTxt', 'twoTxt', 'threeTxt'], [GOLD, '#d5deec', '#e09a62'], three)))
    art.symbol('Famous_RowLight', rect(1.5, 1.5, ROW - 3, 53, GOLD, 10, f'fill-opacity=".12" stroke="{GOLD}" stroke-width="2.5"'))
    return art


# --- Achievements ---

SIGNS = {1: 'sunrise', 2: 'flag', 3: 'shield', 4: 'crown', 5: 'board', 6: 'star', 7: 'pillar', 11: 'ball', 12: 'hoop', 13: 'flame',
         14: 'clock', 15: 'calendar', 16: 'swords', 17: 'people', 18: 'trophy', 19: 'climb', 20: 'fist', 21: 'bolt', 22: 'sword',
         41: 'dumbbell', 42: 'flame', 43: 'stars', 44: 'undo', 45: 'binoculars', 46: 'target', 61: 'eye', 62: 'contract', 63: 'paddle',
         64: 'swap', 65: 'whistle', 66: 'books', 67: 'notebook', 81: 'check', 82: 'scroll', 83: 'calendar', 84: 'speech', 101: 'heart',
         102: 'case', 103: 'megaphone', 181: 'speech', 182: 'megaphone', 183: 'crown', 184: 'heart'}
KINDS = {1: '#e8692a', 2: '#3f8ff0', 3: '#d93a45', 4: '#2aa36b', 5: '#1f9aa6', 6: '#9a5ce0'}


def medals(achievements):
    """The colour tells the category, the metal what it is worth."""
    for number, achievement in achievements.items():
        art, colour = Library('medal'), KINDS[achievement['type']]
        metal = '#ffc845' if achievement['p'] >= 40 else '#cfd9e8' if achievement['p'] >= 20 else '#d9905a'
        art.symbol('medal', rect(0, 0, 100, 100, '#000000', more='fill-opacity="0"') + path('M26 62L14 96l18-5 9 9 9-30zM74 62l12 34-18-5-9 9-9-30z', darker(colour, .2))
                   + dot(50, 44, 42, art.down(lighter(metal, .5), darker(metal, .3))) + dot(50, 44, 34, art.down(colour, darker(colour, .5)))
                   + art.raised_sign(SIGNS[int(number)], 50, 43, 48, colour))
        yield number, art


def achievements():
    art = Library('honor')
    either = lambda done, open_: part('frame 1', done) + part('frame 2', open_)
    art.symbol('Honor_HonorPane', guide('scrollTxt', 24, 98, 912, 446) + guide('typeBtn', 24, 560, 170, 52) + rect(330, 558, 300, 54, '#070e1b', 27, 'stroke="#c9962e" stroke-width="2"')
               + sign('trophy', 366, 585, 36, GOLD, '#070e1b') + field('pointsTitle', 392, 570, 110, 32, 22, '#c9d8ee', 'start') + field('pointsTxt', 500, 565, 106, 42, 30, GOLD, 'end')
               + guide('pos_page', 788, 560, 148, 52))
    back = either(rect(1, 1, 910, 84, art.across('#5a4420', '#2c3a52', '#26405f'), 12, 'stroke="#c9962e" stroke-width="2"'), rect(0, 0, 912, 86, 'url(#raised)', 12))
    shield = 'M864 10l32 10v26q0 22-32 32-32-10-32-32V20z'
    points = part('ground', either(path(shield, art.down('#e8a82c', '#9a5a10')) + line(shield, '#ffe08a', 2.5), path(shield, '#16263d') + line(shield, '#5b7fb3', 2))) + field('txt', 834, 24, 60, 36, 26)
    bar = rect(-2, -2, 481, 28, '#070e1b', 14) + part('fill', rect(0, 0, 477, 24, 'url(#green)', 12)) + field('txt', 0, 0, 477, 26, 18)
    art.symbol('Honor_HonorRow', part('back', back) + guide('picTxt', 12, 5, 76, 76) + field('nameTxt', 100, 25, 170, 36, 25, anchor='start')
               + field('infoTxt', 274, 27, 548, 32, 21, '#c9d8ee', weight='normal') + part('bar', bar, 'transform="translate(310 50)"') + part('badge', points))
    art.symbol('HonorRowOpen', rect(0, 0, 912, 86, '#ffb25e', 12, 'fill-opacity=".12"'))
    art.symbol('Honor_CountListPane', guide('scrollTxt', 24, 98, 912, 446) + guide('pos_page', 788, 560, 148, 52))
    art.symbol('Honor_CountRow', rect(0, 0, 912, 46, 'url(#raised)', 10) + path('M24 11h7l-5 24h-7z', '#f58428') + field('infoTxt', 46, 7, 240, 32, 22, anchor='start')
               + line('M290 25H730', '#5b7fb3', 2, .4).replace('/>', ' stroke-dasharray="1 9"/>') + field('valueTxt', 740, 6, 146, 34, 25, GOLD, 'end'))
    art.symbol('CountRowOpen', rect(0, 0, 912, 46, '#ffb25e', 10, 'fill-opacity=".12"'))
    return art
