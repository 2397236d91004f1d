"""The views of the card screen."""
from library import GOLD, PALE, Library, dot, field, guide, line, path, rect, sign
from ornaments import hoop, sparkle


def page(art, width, columns, leather):
    """An album's page with a pocket for each card."""
    drawn = rect(24, 98, width, 448, art.down(*leather), 14, 'stroke="#0a0f1c" stroke-width="2"') + art.glow(24 + width / 2, 150, width / 2, 52, '#ffffff', .08)
    drawn += rect(31, 105, width - 14, 434, 'none', 10, f'stroke="{GOLD}" stroke-opacity=".4" stroke-width="1.5" stroke-dasharray="7 5"')
    pitch = (width - 24) / columns
    for row in range(2):
        for column in range(columns):
            x, y = 36 + pitch * (column + .5), 110 + 212 * (row + .5)
            drawn += rect(x - 82, y - 99, 164, 198, '#050a13', 16, 'fill-opacity=".3"')
    return drawn + guide('heads', 36, 110, width - 24, 424)


def panels():
    art = Library('album')
    foot = lambda left, width: field('caption', left, 570, width, 34, 22, '#c9d8ee') + guide('pos_page', 788, 560, 148, 52)
    art.symbol('Collect_TeamPanel', page(art, 912, 5, ('#5a2a22', '#2e1518')) + guide('rule', 24, 558, 110, 56) + guide('backBtn', 146, 558, 110, 56) + foot(270, 420))
    art.symbol('Collect_MyCardPanel', page(art, 912, 5, ('#1c4a48', '#0f262c')) + foot(200, 560))
    art.symbol('Collect_PlayerCardPanel', page(art, 912, 5, ('#27407a', '#131e3e')) + guide('collectBtn', 24, 558, 110, 56) + guide('backBtn', 146, 558, 110, 56) + foot(270, 420))
    art.symbol('Collect_Better', dot(20, 22, 17, '#0a1424') + dot(20, 22, 15, 'url(#green)') + path('M20 11l10 11h-6v10h-8V22h-6z', '#ffffff'))

    places = [(412, 122), (768, 122), (412, 334), (768, 334)]
    altar = rect(396, 98, 540, 448, art.down('#2a1a5e', '#100d2c'), 14, 'stroke="#5a4aa8" stroke-width="2"') + art.glow(666, 322, 250, 220, '#a06cff', .6)
    altar += hoop(666, 322, 92, 92, GOLD, 3, .8) + hoop(666, 322, 76, 76, GOLD, 2, .6, 'stroke-dasharray="4 9"') + hoop(666, 322, 150, 150, '#c9b2ff', 2, .3) + hoop(666, 322, 200, 200, '#c9b2ff', 1.5, .15)
    altar += ''.join(line(f'M{666 + dx * 102} {322 + dy * 102}L{666 + dx * 66} {322 + dy * 66}', GOLD, 4, .8) for dx in (-1, 1) for dy in (-1, 1))
    altar += art.raised_sign('stars', 666, 322, 96, '#7a4fd0', '#fff3c4', GOLD) + ''.join(sparkle(x, y, size, '#e6d8ff', .8) for x, y, size in [(620, 150, 9), (716, 186, 6), (606, 470, 6), (712, 500, 10)])
    for number, (x, y) in enumerate(places, 1):
        altar += (rect(x, y, 152, 186, '#0a0820', 13, 'fill-opacity=".8" stroke="#9a86e8" stroke-width="2" stroke-dasharray="9 6"') + sign('plus', x + 76, y + 93, 52, '#4c3f94', '#0a0820')
                  + guide(f'place{number}', x, y, 152, 186))
    art.symbol('Collect_FusionPanel', page(art, 364, 2, ('#1c4a48', '#0f262c')) + altar + guide('middle', 590, 229, 152, 186) + guide('pos_page', 132, 560, 148, 52)
               + guide('rule3', 396, 558, 110, 56) + guide('fuseBtn', 576, 558, 180, 56) + field('cost', 770, 572, 166, 30, 20, PALE, 'end'))
    return art
