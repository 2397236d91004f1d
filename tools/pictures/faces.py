"""The sixty faces of the chat, 36 by 36: forty moods, then twenty things. Each must be told from the others at the height of a line."""

INK = '#4a2408'
SKINS = {'yellow': ('#ffe066', '#f5ad23'), 'red': ('#ff8d6b', '#e2402c'), 'green': ('#b9e66b', '#62ad38'), 'blue': ('#b5e3ff', '#4f9be6'),
         'purple': ('#c99bff', '#8348d6'), 'pink': ('#ffd0b0', '#ff8f8f'), 'grey': ('#f1f4f8', '#b4bfce')}


def line(d, colour=INK, width=2.2):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"/>'


def shape(d, colour=INK):
    return f'<path d="{d}" fill="{colour}"/>'


def oval(x, y, rx, ry=None, colour=INK):
    return f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry or rx}" fill="{colour}"/>'


def box(x, y, width, height, colour, radius=1.5):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{radius}" fill="{colour}"/>'


def at(x, y, size, drawing, turn=0):
    return f'<g transform="translate({x} {y}) rotate({turn}) scale({size})">{drawing}</g>'


def pair(left):
    return left + f'<g transform="matrix(-1 0 0 1 36 0)">{left}</g>'


def heart(colour='#f0334b'):
    return shape('M0 5C-9-1-4-8 0-3C4-8 9-1 0 5z', colour)


def star(colour):
    return shape('M0-5.5 1.6-1.9 5.4-1.6 2.6 1 3.4 4.8 0 2.8-3.4 4.8-2.6 1-5.4-1.6-1.6-1.9z', colour)


DROP = '<path d="M0-6C3-1 4 0 4 2A4 4 0 0 1-4 2C-4 0-3-1 0-6z" fill="#4cc3ff" stroke="#fff" stroke-width=".8"/>'
ZED = line('M-3-3H3L-3 3H3', '#4cc3ff', 2)
HAND = '<rect x="-5" y="-6" width="10" height="13" rx="4" fill="#ffc94d" stroke="#a8650c" stroke-width="1.2"/>' + line('M-1.7-5V0M1.7-5V0', '#a8650c', 1)
CHEEKS = pair(oval(7.5, 22, 3.4, 2.4, '#ff6b6b'))

DOT, ARC, SHUT = oval(12, 15, 2, 2.7), line('M8.5 16Q12 11 15.5 16'), line('M8.5 15Q12 18.5 15.5 15')
WIDE = oval(11.5, 15, 4.6, 5, '#fff')
EYES = {
    'dots': pair(DOT), 'glad': pair(ARC), 'shut': pair(SHUT), 'squeezed': pair(line('M9 11.5 15 15 9 18')), 'flat': pair(line('M8.5 15H15')),
    'wink': DOT + line('M21 16Q24.5 12.5 28 16'), 'wide': pair(WIDE + oval(11.5, 15, 2)), 'up': pair(WIDE + oval(12, 12.2, 2.2)),
    'aside': pair(oval(11.5, 15, 4.8, 3, '#fff') + line('M7 12.5H16', width=1.6)) + oval(14, 15, 2) + oval(27, 15, 2),
    'crosses': pair(line('M9 12 15 18M15 12 9 18')), 'hearts': pair(at(11, 15, 1.1, heart())), 'stars': pair(at(11, 15, 1.1, star('#e8452c'))),
    'angry': pair(oval(12, 17, 2, 2.3) + line('M8 11 15.5 14.5')), 'sad': pair(oval(12, 17, 2, 2.4) + line('M7.5 13 14 10.5', width=1.8)),
    'begging': pair(oval(11.5, 17, 4.6) + oval(10.3, 15.4, 1.9, colour='#fff') + line('M7 10.5 13.5 8', width=1.6)),
    'spirals': pair(line('M12 15a1 1 0 0 0-2 0a2.2 2.2 0 0 0 4.4 0a3.7 3.7 0 0 0-7.4 0a4.5 4.5 0 0 0 4 4.3', width=1.6)),
    'shades': shape('M2 11H34V14H32Q32 21 25.5 21T19 14.5H17Q17 21 10.5 21T4 14H2z', '#151a26') + pair(line('M8 14h3', '#8fb4e8', 1.4)),
    'glasses': pair('<circle cx="11" cy="15" r="5.6" fill="#fff" stroke="#232a3a" stroke-width="2"/>' + oval(11.5, 15, 1.8)),
    'coins': pair(oval(11, 14, 5.4, colour='#1f9d55') + line('M8.5 10.5 11 14 13.5 10.5M11 14V18M8.7 15H13.3', '#fff', 1.3)),
    'doubt': DOT + oval(24, 15, 2, 2.7) + line('M8 10.5H15M21 9Q25 5.5 28.5 9', width=1.8), '': ''}
GRIN = shape('M8 21H28Q27 31 18 31T8 21z')
MOUTHS = {
    'smile': line('M10.5 22.5Q18 30 25.5 22.5'), 'small': line('M14 24.5Q18 28 22 24.5'), 'flat': line('M12 25.5H24'),
    'laugh': GRIN + oval(18, 28.3, 4.6, 2.4, '#ff6b6b'), 'teeth': GRIN + shape('M9.5 22.2H26.5L25.5 25.5H10.5z', '#fff'),
    'frown': line('M12 28Q18 22 24 28'), 'oh': oval(18, 26.5, 3), 'gape': oval(18, 27, 4.4, 5.6), 'smirk': line('M13 26Q21 28 26 22.5'),
    'wavy': line('M10.5 26.5q2-3 3.8 0t3.7 0 3.7 0 3.8 0', width=1.9), 'slant': line('M13 27.5 23 24.5'),
    'tongue': box(14, 23.5, 9, 10, '#ff5577', 4.4) + line('M10 22Q18 27 26 22'), 'kiss': line('M16 22q5 1 1 3.2q4 2-1 3.3', width=1.9),
    'gritted': box(8.5, 21.5, 19, 8.5, INK, 4) + box(10, 23, 16, 5.5, '#fff', 2.6) + line('M14 23V28M18 23V28M22 23V28', width=1),
    'wail': shape('M12 30Q12 21 18 21T24 30z'), 'zip': line('M9 25.5H26M11 23v5M15 23v5M19 23v5M23 23v5', '#5a6577', 1.9) + box(25.5, 24, 4, 8, '#dfe6f0'),
    'mask': line('M3 18 9 22M33 18 27 22', '#fff', 1.4) + box(8, 20, 20, 12, '#e9f6ff', 4) + line('M12 24H24M12 28H24', '#8fb9dc', 1.2), '': ''}

# Eyes, mouth, what else there is, skin.
MOODS = [
    ('dots', 'smile'), ('glad', 'teeth'), ('squeezed', 'laugh'), ('glad', 'laugh', pair(at(4.5, 21, .95, DROP, 25))), ('wink', 'smirk'),
    ('hearts', 'laugh'), ('wink', 'kiss', at(29, 26, 1.15, heart())), ('shut', 'small', CHEEKS, 'pink'), ('wink', 'tongue'), ('shades', 'smirk'),
    ('stars', 'teeth'), ('coins', 'laugh'), ('aside', 'smile', CHEEKS), ('glad', '', CHEEKS + at(18, 28, 1.1, HAND, -70)),
    ('doubt', 'slant', at(10, 30, .75, HAND, 40)), ('glasses', 'small'), ('flat', 'flat'), ('up', 'flat'), ('glad', 'smile', at(30, 9, 1.25, DROP)),
    ('dots', 'gritted'), ('wide', 'oh'), ('wide', 'gape', pair(at(5.5, 28, .85, HAND, -15)), 'blue'),
    ('dots', 'slant', line('M25.5 5.5a4 4 0 1 1 5.5 3.7q-1.5.6-1.5 2.8M29.5 16v.1', '#ff4d4d', 2.8)), ('sad', 'frown'),
    ('begging', 'frown'), ('shut', 'wail', pair(box(7, 17, 4.8, 17, '#4cc3ff', 2))), ('sad', 'wavy', at(7, 25, 1, DROP)),
    ('angry', 'frown', '', 'red'), ('angry', 'gritted', line('M26 2q1 3 4 3t3-3M26 11q1-3 4-3t3 3', '#fff', 1.8), 'red'),
    ('angry', 'smile', pair(shape('M2 1Q8 2 11 5L5 11Q2 7 2 1z', '#8348d6')), 'purple'), ('spirals', 'wavy'), ('crosses', 'tongue', '', 'grey'),
    ('shut', 'oh', at(24, 8, .8, ZED) + at(31, 5, 1.1, ZED)), ('squeezed', 'wavy', '', 'green'), ('sad', 'mask'), ('dots', 'zip'),
    ('squeezed', 'gritted', line('M7 31v3M13 33v2M29 31v3', '#e9f6ff'), 'blue'),
    ('shut', 'smile', '<ellipse cx="18" cy="5" rx="11" ry="3.2" fill="none" stroke="#7fe3ff" stroke-width="2.4"/>'),
    ('angry', 'teeth', shape('M4.5 7H31.5L34 13H2z', '#e8352c') + oval(18, 10, 2.2, colour='#fff')),
    ('glad', 'laugh', shape('M1 1 17 4 5 15z', '#8a5cff') + line('M5 9 10 3.5', '#fff', 1.6) + oval(31, 4, 2, colour='#ff5577') + oval(34, 11, 1.6, colour='#4cc3ff')),
]

GOLD, DARK_GOLD, RED, WHITE, STEEL = '#ffc845', '#c98a14', '#f0334b', '#f4f7fb', '#b9c6d8'
THUMB = shape('M11 17 17 9Q18 2 21 3T22 14H31Q35 15 33 19L30 30Q29 33 26 33H11z', '#ffc94d') + box(2, 16, 8, 18, '#3f87ff', 2) + line('M26 20H32M25 26H30', '#a8650c', 1.3)
THINGS = [
    oval(18, 18, 16.5, colour='#f5822a') + line('M18 2V34M2 18H34M7 6Q16 18 7 30M29 6Q20 18 29 30', '#5a2408', 1.7),
    box(2, 2, 32, 19, WHITE, 3) + line('M12 17V9H24V17', RED, 1.8) + line('M10 20 13 34H23L26 20M15 20 21 34M21 20 15 34M11 26H25', '#8fa6c6', 1.4) + line('M8 19H28', '#f5822a', 3),
    line('M9 7H3Q3 17 11 17M27 7H33Q33 17 25 17', DARK_GOLD) + shape('M8 3H28Q28 20 20 22V28H16V22Q8 20 8 3z', GOLD) + box(9, 28, 18, 6, '#9a5a22') + at(18, 11, .9, star('#fff')),
    shape('M6 1H14L21 15H14z', '#3f87ff') + shape('M30 1H22L15 15H22z', RED) + oval(18, 24, 11, colour=GOLD) + line('M15.5 21 18.5 18.5V30', '#8a5608', 2.6),
    shape('M2 11Q8 15 13 8L19 16Q24 19 31 20T35 27H2z', '#3f87ff') + box(1, 26, 34, 5, WHITE, 2.4) + line('M14 15l3-2M17 18l3-2M7 22H16', '#fff', 1.6),
    shape('M9 2H13Q18 10 23 2H27Q27 12 31 13V34H5V13Q9 12 9 2z', RED) + line('M13.5 15H22.5L16.5 29', '#fff', 3),
    oval(13, 22, 11, colour=STEEL) + box(13, 11, 22, 8, STEEL) + oval(13, 22, 4.5, colour='#5a6577') + line('M20 7 19 2M26 7 29 3', GOLD),
    THUMB, f'<g transform="matrix(1 0 0 -1 0 36)">{THUMB.replace("#3f87ff", RED)}</g>',
    at(18, 20, 3, heart()) + line('M8.5 14Q9 10 12 10', '#ffb3bd', 1.8),
    at(18, 20, 3, heart('#9b6bd6')) + line('M18 10 14.5 17 21 22 17.5 34', '#101c30', 2.4),
    shape('M17 1Q20 9 27 13T30 27Q27 35 18 35T5 25Q5 17 10 12Q11 16 13 17Q12 7 17 1z', '#ff5a26') + shape('M19 17Q27 25 23 32Q18 37 13 32Q10 26 19 17z', '#ffe066'),
    shape('M23 1 5 21H15L12 35 31 14H20z', '#ffe23d'), at(18, 19, 3.1, star(GOLD)),
    line('M18 18V35', '#2fae5b', 2.4) + shape('M18 31Q19 22 30 23Q28 31 18 31z', '#2fae5b') + shape('M8 4 13 6 18 1 23 6 28 4Q29 21 18 21T8 4z', RED) + line('M13 7Q21 10 22 18', '#a3122a', 1.4),
    line('M26 15H32V27H26', STEEL, 2.8) + box(5, 10, 21, 24, '#ffb52e', 3) + line('M12 18V29M19 18V29', '#ffe9a8') + ''.join(oval(x, y, 5.2, colour=WHITE) for x, y in ((8, 10), (15, 7), (23, 10))),
    box(3, 17, 30, 17, '#ff8fb3', 3) + shape('M3 17H33V23q-4 4-7.5 0q-4 4-7.5 0q-4 4-7.5 0q-4 4-7.5 0z', WHITE) + box(16.5, 9, 3, 9, '#4cc3ff') + oval(18, 5, 2.6, 3.8, GOLD),
    shape('M11 2H25L22 10Q34 19 32 29Q31 34 18 34T4 29Q2 19 14 10z', '#d9a441') + line('M13 10H23', RED) + line('M13.5 16 18 22 22.5 16M18 22V30M13.5 24.5H22.5', '#5a3408', 2),
    oval(15, 22, 12.5, colour='#66748c') + line('M8 20Q9 15 14 14', '#dfe6f0') + line('M23 13 27 8', '#dfe6f0', 3) + at(29.5, 6.5, 1.15, star('#ff9a2e')),
    shape('M3 14H10L26 4V30L10 22H3z', RED) + box(8, 22, 6, 11, WHITE, 2) + line('M26 4V30', WHITE, 3) + line('M31 11 34 9M31 17H35M31 23 34 25', GOLD, 1.8),
]


def mood(eyes, mouth, more='', skin='yellow'):
    return f'<circle cx="18" cy="18.5" r="16" fill="url(#face-{skin})" stroke="#7a4a0c" stroke-opacity=".55"/>{EYES[eyes]}{MOUTHS[mouth]}{more}'


def library():
    drawings = [mood(*one) for one in MOODS] + THINGS
    assert len(set(drawings)) == 60
    skins = ''.join(f'<linearGradient id="face-{name}" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{bottom}"/></linearGradient>'
                    for name, (top, bottom) in SKINS.items())
    faces = ''.join(f'  <g id="F{number:02}"><rect width="36" height="36" fill-opacity="0"/>{drawing}</g>\n' for number, drawing in enumerate(drawings, 1))
    return f'<svg xmlns="http://www.w3.org/2000/svg">\n  <!-- Drawn by tools/pictures/faces.py. -->\n  <defs>{skins}</defs>\n{faces}</svg>\n'
