"""Draws the eight secretaries of a club, from the head to the hips, with nothing behind them."""
from colours import brightness, darker, lighter, mix
from portraits import line, n, path

INK = '#2a1a16'


class Look:
    def __init__(self, skin, hair, style, suit, shirt, clothes, holds, glasses=False, headset=False, man=False, beard=False, old=False):
        self.skin, self.hair, self.style, self.suit, self.shirt, self.clothes, self.holds = skin, hair, style, suit, shirt, clothes, holds
        self.glasses, self.headset, self.man, self.beard, self.old = glasses, headset, man, beard, old
        self.shade = darker(mix(skin, '#7a2b1a', 0.2), 0.06)
        self.dark_hair = darker(hair, 0.35)


LOOKS = {
    101: Look('#fbdcc4', '#2a1c18', 'ponytail', '#e8752a', '#ffffff', 'blazer', 'board', headset=True),
    102: Look('#f4c9a5', '#5a3420', 'waves', '#3f72b0', '#f4f7fb', 'blazer', 'ledger'),
    103: Look('#fbdcc4', '#17140f', 'parted', '#1f8a5b', '#ffffff', 'vest', 'tablet', glasses=True, man=True),
    104: Look('#b27548', '#241a12', 'shaved', '#8e3a59', '#f6e9ee', 'blazer', 'ball', man=True, beard=True),
    105: Look('#95603a', '#17140f', 'curls', '#e0a92c', '#ffffff', 'hoodie', 'megaphone'),
    106: Look('#f4c9a5', '#c9c6c2', 'bun', '#6f7fa0', '#f3dfe6', 'cardigan', 'soup', glasses=True, old=True),
    107: Look('#edb98f', '#7d2f22', 'braid', '#2d6f8e', '#ffffff', 'tracksuit', 'stopwatch'),
    108: Look('#fbdcc4', '#3a2617', 'tousled', '#5b3f8c', '#f6f0ff', 'hoodie', 'phone', headset=True, man=True),
}


# --- Hair, about the middle line x = 90: what lies behind the figure, and what lies on the head ---

CROWN = 'M60 62C56 10 124 10 120 62'


def ponytail(look):
    back = path('M104 22C146 14 152 70 140 122Q136 138 128 142 134 112 128 86 122 52 104 44z', look.dark_hair)
    return back, path(CROWN + 'Q117 44 108 36 94 46 72 44 63 50 60 62z', look.hair) + path('M103 19q12-3 15 8l-9 8q-8-6-6-16z', '#e8752a')


def waves(look):
    back = path('M58 52C50 20 130 18 124 54 132 78 124 92 132 112 138 134 122 150 114 138H66C58 150 42 134 48 112 56 92 48 78 58 52z', look.dark_hair)
    locks = path('M61 60Q54 84 60 98 66 112 56 128 50 112 50 98 54 82 54 66zM119 60Q126 84 120 98 114 112 124 128 130 112 130 98 126 82 126 66z', look.hair)
    return back, path('M58 66C52 8 128 8 122 66Q120 46 100 30 84 46 66 48 60 54 58 66z', look.hair) + locks


def curls(look):
    spots = [(58, 62, 15), (54, 82, 14), (60, 98, 12), (122, 62, 15), (126, 82, 14), (120, 98, 12), (66, 36, 17), (90, 25, 19), (114, 36, 17)]
    back = ''.join(f'<circle cx="{x}" cy="{y}" r="{r}"/>' for x, y, r in spots)
    front = ''.join(f'<circle cx="{x}" cy="{y}" r="{r}"/>' for x, y, r in [(66, 44, 9), (78, 35, 10), (92, 32, 10), (106, 36, 10), (115, 46, 8)])
    return f'<g fill="{look.dark_hair}">{back}</g>', f'<g fill="{look.hair}">{front}</g>'


def bun(look):
    back = f'<circle cx="90" cy="15" r="14" fill="{look.dark_hair}"/>' + line('M82 12Q90 4 98 12', look.hair, 2.5)
    return back, path('M60 64C55 10 125 10 120 64Q117 46 104 36 90 33 76 36 63 46 60 64z', look.hair)


def braid(look):
    knots = ''.join(f'<ellipse cx="{n(121 + i * 1.5)}" cy="{n(112 + i * 13)}" rx="{n(9 - i * 0.7)}" ry="8"/>' for i in range(5))
    back = path('M58 54C50 14 130 14 123 54L126 104Q118 110 112 100H70Q62 100 60 88z', look.dark_hair)
    return back, path('M59 64C54 8 126 8 121 64Q116 44 78 30 74 48 59 64z', look.hair) + f'<g fill="{look.hair}">{knots}</g>' + path('M122 170h10l2 10q-7 6-13 0z', look.dark_hair)


def parted(look):
    return '', path('M60 66C54 12 126 10 121 66L116 52Q100 52 80 36 76 48 66 52z', look.hair)


def shaved(look):
    return '', path('M61 62C58 18 122 18 119 62L115 50Q90 36 65 50z', mix(look.hair, look.skin, 0.45))


def tousled(look):
    back = path('M60 60C50 14 130 14 120 60z', look.dark_hair)
    return back, path('M59 66C50 40 58 26 66 24 70 12 84 14 88 16 98 6 112 14 112 22 126 26 128 44 121 66L116 50 106 54 100 42 90 52 82 40 74 52 64 50z', look.hair)


STYLES = {'ponytail': ponytail, 'waves': waves, 'parted': parted, 'shaved': shaved, 'curls': curls, 'bun': bun, 'braid': braid, 'tousled': tousled}


# --- Clothes ---

TRUNK = 'M42 152Q44 132 74 124L90 132 106 124Q136 132 138 152L130 206 128 262Q90 272 52 262L50 206z'


def blazer(look):
    shirt = path('M76 122L90 186 104 122z', look.shirt) + line('M90 150V182', mix(look.shirt, '#5b7fb3', 0.35), 1.5)
    light = lighter(look.suit, 0.18)
    lapels = path('M75 121L66 134 72 142 68 146 89 196 90 184z', light) + path('M105 121L114 134 108 142 112 146 91 196 90 184z', light)
    button = darker(look.suit, 0.3)
    return shirt + lapels + f'<circle cx="90" cy="210" r="2.6" fill="{button}"/><circle cx="90" cy="228" r="2.6" fill="{button}"/>'


def vest(look):
    collar = path('M74 120L90 142 106 120 114 130 90 176 66 130z', look.shirt)
    tie = path('M86 140h8l3 8-7 34-7-34z', '#e8752a') + line('M84 152l10-4M85 160l10-4M87 168l7-3', '#ffd0a0', 1.6)
    return collar + tie + line('M66 130L90 178 114 130', lighter(look.suit, 0.25), 4)


def hoodie(look):
    hood = path('M66 122Q90 150 114 122L124 134Q90 170 56 134z', lighter(look.suit, 0.16)) + path('M74 121Q90 140 106 121L110 126Q90 150 70 126z', darker(look.suit, 0.35))
    return hood + line('M82 146V172M98 146V168', look.shirt, 2.4) + path('M64 220H116L122 250H58z', darker(look.suit, 0.16))


def cardigan(look):
    blouse = path('M74 120L90 240 106 120Q90 138 74 120z', look.shirt) + ''.join(f'<circle cx="90" cy="{y}" r="2" fill="#d77a94"/>' for y in (152, 170, 188, 206))
    pearls = ''.join(f'<circle cx="{x}" cy="{y}" r="2.6" fill="#fff7e6"/>' for x, y in [(77, 128), (80, 133), (85, 136.5), (90, 138), (95, 136.5), (100, 133), (103, 128)])
    return blouse + line('M74 120Q80 180 88 262M106 120Q100 180 92 262', lighter(look.suit, 0.3), 4) + pearls


def tracksuit(look):
    collar = path('M72 120Q90 130 108 120L112 134Q90 146 68 134z', lighter(look.suit, 0.2))
    return collar + line('M90 138V264', '#ffffff', 2.2) + path('M50 170L130 170 129 186 51 186z', '#ffffff') + path('M51 175L130 175 129.500 181 51 181z', '#e8752a')


def body(look):
    skirt = path('M56 250H124L128 300H52z', darker(look.suit, 0.55))
    coat = path(TRUNK, look.suit)
    return skirt + coat + globals()[look.clothes](look) + line('M54 240Q90 248 126 240', darker(look.suit, 0.3), 1.5)


# --- What they hold before them, about (109, 210) ---

def little_ball(x, y, size):
    return (f'<g transform="translate({x} {y}) scale({size})"><circle r="9" fill="#f5822a"/>' + line('M-9 0h18M0 -9v18M-6 -7q5 7 0 14M6 -7q-5 7 0 14', '#7a300c', 1.2) + '</g>')


def board(_):
    return ('<g transform="rotate(-7 108 214)"><rect x="84" y="180" width="50" height="64" rx="5" fill="#16263d"/><rect x="88" y="187" width="42" height="53" rx="2" fill="#f4f7fb"/>'
            '<rect x="100" y="176" width="18" height="8" rx="3" fill="#9fb4d3"/>' + little_ball(109, 204, 1) + line('M95 221h28M95 228h20', '#9fb4d3', 2) + '</g>')


def ledger(_):
    return ('<g transform="rotate(-6 108 214)"><rect x="82" y="182" width="54" height="62" rx="4" fill="#7a2230"/><rect x="82" y="182" width="9" height="62" rx="3" fill="#571621"/><rect x="98" y="192" width="30" height="16" rx="2" fill="#f3dfc0"/>'
            '<circle cx="113" cy="225" r="9" fill="#ffc845"/><circle cx="113" cy="225" r="6.500" fill="none" stroke="#b9770f" stroke-width="1.500"/>' + line('M128 176L116 196', '#ffc845', 3.5) + '</g>')


def tablet(_):
    bars = ''.join(f'<rect x="{x}" y="{y}" width="7" height="{234 - y}" fill="{fill}"/>' for x, y, fill in [(92, 220, '#5b9bf0'), (102, 212, '#5b9bf0'), (112, 202, '#5b9bf0'), (122, 194, '#f5822a')])
    return '<g transform="rotate(-7 108 214)"><rect x="82" y="182" width="56" height="62" rx="6" fill="#222c3d"/><rect x="86" y="187" width="48" height="52" rx="2" fill="#dcebff"/>' + bars + line('M92 212L103 204 113 196 128 189', '#22a75b', 2) + '</g>'


def ball(_):
    return little_ball(110, 208, 3.6)


def megaphone(_):
    return ('<g transform="rotate(-14 108 212)"><path d="M84 206L126 184V238L84 218z" fill="#f4f7fb"/><path d="M126 184Q140 211 126 238z" fill="#e0352f"/><rect x="76" y="204" width="10" height="16" rx="3" fill="#e0352f"/>'
            + path('M92 219h9l3 20h-9z', '#222c3d') + '</g>')


def soup(_):
    steam = line('M100 176q-5-7 0-13t0-13M114 176q-5-7 0-13t0-13', '#ffffff', 2.6, ' stroke-opacity=".55"')
    return steam + path('M84 188H134V226Q134 240 120 240H98Q84 240 84 226z', '#e05a6d') + '<ellipse cx="109" cy="188" rx="25" ry="6" fill="#ffd58a"/>' + line('M134 198q13 1 11 13t-12 12', '#e05a6d', 5) + path('M109 226l-9-9a5.500 5.500 0 0 1 9-6 5.500 5.500 0 0 1 9 6z', '#ffffff')


def stopwatch(_):
    return ('<rect x="103" y="180" width="12" height="9" rx="2" fill="#b9cae3"/><circle cx="109" cy="212" r="25" fill="#b9cae3"/><circle cx="109" cy="212" r="20" fill="#f4f7fb"/>'
            + line('M109 212V198M109 212l9 5', '#e0352f', 3) + line('M109 195v2M126 212h-2M92 212h2M109 229v-2', '#222c3d', 2))


def phone(_):
    return '<g transform="rotate(-8 110 212)"><rect x="92" y="180" width="36" height="64" rx="6" fill="#222c3d"/><rect x="95" y="186" width="30" height="52" rx="2" fill="#9cc4ff"/>' + little_ball(110, 212, 1.1) + '<circle cx="120" cy="191" r="2.600" fill="#e0352f"/></g>'


def arms(look):
    """The far arm, what is held, and the near arm over it."""
    shade = darker(look.suit, 0.18)
    near = path('M42 152Q30 190 34 224 36 240 50 240L92 234 90 220 56 220Q58 190 56 164z', shade) + path('M90 220Q104 214 110 222 112 232 100 235L91 235z', look.skin)
    far = path('M138 152Q150 190 147 214 144 226 134 224L128 216Q130 190 126 166z', shade) + path('M128 214Q136 212 139 220 138 228 131 227z', look.skin)
    return far + globals()[look.holds](look) + near


def face(look):
    lips = mix(look.skin, '#b0322f', 0.55 if look.man else 0.62)
    brow = mix(look.hair, INK, 0.5) if brightness(look.hair) < 0.45 else darker(look.hair, 0.4)
    out = path('M80 92h20v30q-10 14-20 0z', look.skin) + path('M80 100q10 14 20 0v8q-10 14-20 2z', look.shade)
    out += f'<ellipse cx="61.500" cy="70" rx="4.500" ry="7" fill="{look.shade}"/><ellipse cx="118.500" cy="70" rx="4.500" ry="7" fill="{look.shade}"/>'
    chin = 'M62 56C62 20 118 20 118 56 119 86 110 99 99 106Q90 110 81 106C70 99 61 86 62 56z' if look.man else 'M62 58C62 22 118 22 118 58 118 84 106 98 96 104Q90 107 84 104C74 98 62 84 62 58z'
    out += path(chin, look.skin)
    if look.beard:
        out += path('M61.500 66Q62 90 73 100 82 109 90 109 98 109 107 100 118 90 118.500 66 112 82 104 84 97 81 90 83.500 83 81 76 84 68 82 61.500 66z', look.hair)
    for side in (-1, 1):
        x = 90 + side * 13
        if not look.man:
            out += f'<ellipse cx="{x + side * 4}" cy="84" rx="6" ry="3.500" fill="{mix(look.skin, "#e8604a", 0.3)}" fill-opacity=".6"/>'
        out += f'<ellipse cx="{x}" cy="70" rx="6" ry="5.200" fill="#fff"/><circle cx="{x}" cy="70.500" r="4" fill="#4a2e1a"/><circle cx="{x}" cy="70.500" r="2" fill="{INK}"/><circle cx="{x + 1.5}" cy="68.800" r="1.300" fill="#fff"/>'
        lashes = '' if look.man or look.old else f'l{n(side * 2.5, -2)}'
        out += line(f'M{n(x - side * 6.5, 69)}Q{n(x, 61.5, x + side * 7, 67)}{lashes}', INK, 2)
        out += line(f'M{n(x - side * 6, 58)}Q{n(x + side * 2, 54, x + side * 8, 58)}', brow, 3.4 if look.man else 2)
        if look.old:
            out += line(f'M{n(x + side * 9, 74)}l{n(side * 4, 2)}M{n(x + side * 9, 70)}l{n(side * 4.5, -1)}M{n(x - side * 4, 88)}Q{n(x - side * 1, 92, x - side * 2, 96)}', mix(look.shade, INK, 0.25), 1.2)
    out += line('M88 83q2 2 4.500 0', mix(look.shade, INK, 0.2), 1.6)
    return out + path('M80.500 90Q90 93 99.500 90 97 98.500 90 98.500 83 98.500 80.500 90z', lips) + path('M83 91.300Q90 93 97 91.300L96 93.600Q90 95 84 93.600z', '#fff')


def extras(look):
    out = ''
    if look.glasses:
        out += ''.join(f'<rect x="{x}" y="62.500" width="20" height="15.500" rx="6" fill="#fff" fill-opacity=".16" stroke="#1b2a44" stroke-width="2"/>' for x in (67, 93)) + line('M87 68h6', '#1b2a44', 2)
    if look.headset:
        out += line('M59 66C56 14 124 14 121 66', '#8fa8cc', 3.5) + '<rect x="54" y="60" width="9" height="18" rx="4" fill="#b9cae3"/><rect x="117" y="60" width="9" height="18" rx="4" fill="#b9cae3"/>'
        out += line('M59 78Q62 96 76 98', '#8fa8cc', 2) + '<circle cx="77" cy="98" r="2.800" fill="#f5822a"/>'
    return out


def figure(look):
    """180 by 300."""
    behind, hair = STYLES[look.style](look)
    head = '<g transform="translate(0 6)">'
    return head + behind + '</g>' + body(look) + arms(look) + head + face(look) + hair + extras(look) + '</g>'


# The sets of pictures: beside a message and in the office, on a card, and the large one.
SETS = {
    1: (180, 300, 'scale(1)'),
    2: (150, 150, 'translate(-15 0)'),
    3: (300, 500, 'scale(1.6667)'),
}


def secretaries(kind):
    width, height, place = SETS[kind]
    return {number: f'<clipPath id="frame"><rect width="{width}" height="{height}"/></clipPath><g clip-path="url(#frame)"><g transform="{place}">{figure(look)}</g></g>' for number, look in LOOKS.items()}
