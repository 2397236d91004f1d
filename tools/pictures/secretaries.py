"""Draws the eight secretaries of a club, from the head to the hips, with nothing behind them."""
from colours import brightness, darker, lighter, mix
from portraits import line, n, path

INK = '#2a1a16'


class Look:
    def __init__(self, skin, hair, style, suit, shirt, glasses=False, headset=False):
        self.skin, self.hair, self.style, self.suit, self.shirt, self.glasses, self.headset = skin, hair, style, suit, shirt, glasses, headset
        self.shade = darker(mix(skin, '#7a2b1a', 0.2), 0.06)
        self.dark_hair = darker(hair, 0.35)


LOOKS = {
    101: Look('#fbdcc4', '#2a1c18', 'ponytail', '#e8752a', '#ffffff', headset=True),
    102: Look('#f4c9a5', '#5a3420', 'waves', '#3f72b0', '#f4f7fb'),
    103: Look('#fbdcc4', '#17140f', 'bob', '#1f8a5b', '#ffffff', glasses=True),
    104: Look('#e0a273', '#241a12', 'long', '#8e3a59', '#fdeef2'),
    105: Look('#95603a', '#17140f', 'curls', '#e0a92c', '#ffffff', headset=True),
    106: Look('#f4c9a5', '#c08b45', 'bun', '#5a6880', '#dfe9f7', glasses=True),
    107: Look('#edb98f', '#7d2f22', 'braid', '#2d6f8e', '#ffffff'),
    108: Look('#fbdcc4', '#3a2617', 'short', '#5b3f8c', '#f6f0ff', headset=True),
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


def bob(look):
    back = path('M56 54C48 14 132 14 124 54L127 104Q112 112 106 104H74Q68 112 53 104z', look.dark_hair)
    sides = path('M59 56Q54 80 55 103 63 107 68 103 62 84 65 60zM121 56Q126 80 125 103 117 107 112 103 118 84 115 60z', look.hair)
    return back, sides + path('M58 64C54 8 126 8 122 64Q119 54 116 49 90 44 64 49 61 54 58 64z', look.hair)


def long(look):
    back = path('M57 52C50 14 130 14 123 52Q130 110 134 166 112 172 104 150H76Q68 172 46 166 50 110 57 52z', look.dark_hair)
    sides = path('M60 56Q52 100 50 150 60 156 66 142 62 100 66 56zM120 56Q128 100 130 150 120 156 114 142 118 100 114 56z', look.hair)
    return back, sides + path('M58 68C52 8 128 8 122 68Q118 40 90 28 62 40 58 68z', look.hair)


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


def short(look):
    back = path('M57 54C50 16 130 16 123 54L122 86Q110 94 106 86H74Q70 94 58 86z', look.dark_hair)
    return back, path('M57 74C48 6 130 4 123 74Q120 60 117 50 106 52 98 38 88 50 66 50 62 60 57 74z', look.hair)


STYLES = {'ponytail': ponytail, 'waves': waves, 'bob': bob, 'long': long, 'curls': curls, 'bun': bun, 'braid': braid, 'short': short}


def body(look):
    suit, shade, light = look.suit, darker(look.suit, 0.3), lighter(look.suit, 0.18)
    skirt = path('M56 250H124L128 300H52z', darker(look.suit, 0.55))
    coat = path('M42 152Q44 132 74 124L90 132 106 124Q136 132 138 152L130 206 128 262Q90 272 52 262L50 206z', suit)
    shirt = path('M76 122L90 186 104 122z', look.shirt) + line('M90 150V182', mix(look.shirt, '#5b7fb3', 0.35), 1.5)
    lapels = path('M75 121L66 134 72 142 68 146 89 196 90 184z', light) + path('M105 121L114 134 108 142 112 146 91 196 90 184z', light)
    button = f'<circle cx="90" cy="210" r="2.6" fill="{shade}"/><circle cx="90" cy="228" r="2.6" fill="{shade}"/>'
    return skirt + coat + shirt + lapels + button + line('M54 240Q90 248 126 240', shade, 1.5)


def board(look):
    """The club's papers, with the arm that holds them."""
    papers = ('<g transform="rotate(-7 108 214)"><rect x="84" y="180" width="50" height="64" rx="5" fill="#16263d"/><rect x="88" y="187" width="42" height="53" rx="2" fill="#f4f7fb"/>'
              '<rect x="100" y="176" width="18" height="8" rx="3" fill="#9fb4d3"/><circle cx="109" cy="204" r="9" fill="#f5822a"/>'
              + line('M100 204h18M109 195v18M103 197q5 7 0 14M115 197q-5 7 0 14', '#7a300c', 1.2) + line('M95 221h28M95 228h20', '#9fb4d3', 2) + '</g>')
    shade = darker(look.suit, 0.18)
    near = path('M42 152Q30 190 34 224 36 240 50 240L92 234 90 220 56 220Q58 190 56 164z', shade) + path('M90 220Q104 214 110 222 112 232 100 235L91 235z', look.skin)
    far = path('M138 152Q150 190 147 214 144 226 134 224L128 216Q130 190 126 166z', shade) + path('M128 214Q136 212 139 220 138 228 131 227z', look.skin)
    return far + papers + near


def face(look):
    lips = mix(look.skin, '#b0322f', 0.62)
    brow = mix(look.hair, INK, 0.5) if brightness(look.hair) < 0.45 else darker(look.hair, 0.4)
    out = path('M80 92h20v30q-10 14-20 0z', look.skin) + path('M80 100q10 14 20 0v8q-10 14-20 2z', look.shade)
    out += f'<ellipse cx="61.500" cy="70" rx="4.500" ry="7" fill="{look.shade}"/><ellipse cx="118.500" cy="70" rx="4.500" ry="7" fill="{look.shade}"/>'
    out += path('M62 58C62 22 118 22 118 58 118 84 106 98 96 104Q90 107 84 104 74 98 62 84 62 58z', look.skin)
    for side in (-1, 1):
        x = 90 + side * 13
        out += f'<ellipse cx="{x + side * 4}" cy="84" rx="6" ry="3.500" fill="{mix(look.skin, "#e8604a", 0.3)}" fill-opacity=".6"/>'
        out += f'<ellipse cx="{x}" cy="70" rx="6" ry="5.200" fill="#fff"/><circle cx="{x}" cy="70.500" r="4" fill="#4a2e1a"/><circle cx="{x}" cy="70.500" r="2" fill="{INK}"/><circle cx="{x + 1.5}" cy="68.800" r="1.300" fill="#fff"/>'
        out += line(f'M{n(x - side * 6.5, 69)}Q{n(x, 61.5, x + side * 7, 67)}l{n(side * 2.5, -2)}', INK, 2)
        out += line(f'M{n(x - side * 6, 58)}Q{n(x + side * 2, 54, x + side * 8, 58)}', brow, 2)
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
    return head + behind + '</g>' + body(look) + board(look) + head + face(look) + hair + extras(look) + '</g>'


# The sets of pictures: beside a message and in the office, on a card, and the large one.
SETS = {
    1: (180, 300, 'scale(1)'),
    2: (150, 150, 'translate(-15 0)'),
    3: (300, 500, 'scale(1.6667)'),
}


def secretaries(kind):
    width, height, place = SETS[kind]
    return {number: f'<clipPath id="frame"><rect width="{width}" height="{height}"/></clipPath><g clip-path="url(#frame)"><g transform="{place}">{figure(look)}</g></g>' for number, look in LOOKS.items()}
