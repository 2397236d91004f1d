"""The city at night: its sky, its street and the nine buildings. A building stands on (0, 0) and is about 300 wide."""
import math
import random

import gear
from colours import darker, lighter, mix
from library import Library, dot, field, guide, line, oval, part, path, rect, sign

LOT, GROUND = 320, 470  # the width of a building's lot, and the height on the screen where it stands
WARM, COOL, GOLD, ORANGE = '#ffd98a', '#9fd8ff', '#ffc845', '#f58428'
art = Library('city')


def draw_into(library):
    """For other scenes with these houses: from here on their gradients are made in that library, which is given back."""
    global art
    art = library
    return library


def windows(x, y, columns, rows, width, height, gap, seed, lit=.6, dark='#14233f', colours=(WARM, WARM, '#ffefc4', COOL)):
    chance, panes = random.Random(seed), {}
    for row in range(rows):
        for column in range(columns):
            colour = chance.choice(colours) if chance.random() < lit else dark
            panes.setdefault(colour, []).append(f'M{x + column * (width + gap)} {y + row * (height + gap)}h{width}v{height}h{-width}z')
    return ''.join(path(''.join(d), colour) for colour, d in panes.items())


def block(x, top, width, colour, side=16, base=0):
    """A front in the light of the street, and a side in the shade."""
    return (path(f'M{x + width} {top}l{side} {side * .6}V{base}h{-side}z', darker(colour, .55))
            + rect(x, top, width, base - top, art.down(lighter(colour, .1), darker(colour, .3)))
            + rect(x, top, width, 3, lighter(colour, .45)))


def neon(d, colour, width=3):
    return line(d, colour, width * 4, .14) + line(d, colour, width * 2.2, .3) + line(d, lighter(colour, .55), width)


def door(x, width, height, colour=WARM, base=0):
    bars = ''.join(f'M{x - width / 2 + step} {base - height}v{height}' for step in range(0, width + 1, width // max(2, width // 18)))
    return (rect(x - width / 2, base - height, width, height, art.down('#fff4d6', colour)) + line(bars, '#3a2a22', 2, .6)
            + path(f'M{x - width / 2} 0h{width}l22 20h{-width - 44}z', art.fade(colour, .55, 0)))


def basketball(x, y, r):
    return (dot(x, y, r, art.gradient('radial', 'cx=".36" cy=".3" r=".8"', [(0, '#ffc27d', 1), (.55, '#f07f2b', 1), (1, '#9c3f14', 1)]))
            + line(f'M{x - r} {y}h{2 * r}M{x} {y - r}v{2 * r}M{x - r * .7} {y - r * .7}q{r * .62} {r * .7} 0 {r * 1.4}'
                   f'M{x + r * .7} {y - r * .7}q{-r * .62} {r * .7} 0 {r * 1.4}', '#5a2408', max(1, r / 14), .85))


def people(places, seed, base=4):
    chance, drawn = random.Random(seed), ''
    for x in places:
        tall, shirt = chance.uniform(17, 23), chance.choice(['#f58428', '#e8eefb', '#3f8ff0', '#e2483d', '#ffc845'])
        drawn += (line(f'M{x - 1.6} {base}v{-tall * .4}M{x + 1.6} {base}v{-tall * .4}', '#0a1120', 2.6)
                  + line(f'M{x} {base - tall * .45}v{-tall * .25}', darker(shirt, .25), 7) + dot(x, base - tall, 3, '#c99674'))
    return drawn


def beam(x, y, to_x, to_y, spread, colour):
    return path(f'M{x - 3} {y}L{to_x - spread} {to_y}h{2 * spread}L{x + 3} {y}z', art.fade(colour, 0, .42))


def flag(x, y, colour):
    return line(f'M{x} {y}v-30', '#b9c9e4', 2) + path(f'M{x} {y - 30}q8 -3 12 2t12 2q-6 8 -12 8t-12 1z', colour)


# --- The buildings ---

def office():
    return (art.glow(0, -160, 158, 165, '#3f8ff0', .4)
            + block(-128, -138, 78, '#35507f') + windows(-119, -126, 4, 6, 11, 11, 5, 1)
            + block(44, -176, 70, '#2f4a78') + windows(56, -164, 3, 8, 13, 11, 5, 2)
            + line('M34 -280v-34', '#b9c9e4', 2.5) + art.glow(34, -314, 11, 11, '#ff5a4d', .9) + dot(34, -314, 2.5, '#ffb0a8')
            + path('M52 -288l20 14V0H52z', '#15284c') + path('M-62 -256L52 -288V0H-62z', art.down('#5596e6', '#2a56a0', '#1b3568'))
            + windows(-53, -186, 6, 8, 13, 12, 4, 3, .62, '#1b3a70')
            + path('M-62 -120L52 -250v44L-62 -76zM-62 -160L52 -288v14L-62 -144z', '#ffffff', .08)
            + neon('M-62 -256L52 -288', COOL) + art.glow(-5, -226, 54, 54, GOLD, .6)
            + dot(-5, -226, 28, '#12274d') + f'<circle cx="-5" cy="-226" r="28" fill="none" stroke="{GOLD}" stroke-width="3"/>'
            + sign('case', -5, -227, 36, '#ffe9a8', '#12274d')
            + block(-84, -50, 160, '#3b5686', 12) + door(-4, 108, 36) + rect(-92, -46, 176, 7, art.down('#ffb25e', '#dd5c1c'), 3)
            + people([-40, -30, 46], 1))


def court():
    ribs = ''.join(f'M{x} -116Q{x * .9} {-150 - (130 - abs(x)) * .3} {x * .7} {-140 - (130 - abs(x)) * .42}' for x in range(-104, 105, 26))
    return (art.glow(0, -130, 160, 150, ORANGE, .42)
            + art.glow(0, -226, 78, 78, '#ffb25e', .65) + basketball(0, -226, 45)
            + block(-134, -118, 256, '#8a4a3a')
            + path('M-146 -114Q-120 -196 0 -198T146 -114z', art.down('#7fa3d9', '#34528a')) + line(ribs, '#1d3563', 2, .55)
            + neon('M-146 -114Q-120 -196 0 -198T146 -114', '#ffa94d', 2.5) + rect(-150, -120, 300, 10, art.down('#ffb25e', '#c94f16'), 4)
            + rect(-96, -100, 186, 100, art.down('#ffe9b8', '#ffc06a')) + path('M-96 -30H90V0H-96z', art.down('#e58f3a', '#c4671f'))
            + path('M-26 -30h46l16 22h-78z', '#2f62b0', .85) + line('M-70 -30Q-76 -3 -3 -3T64 -30', '#fff6e0', 1.5)
            + rect(-5, -62, 4, 32, '#33405c') + rect(-25, -90, 44, 30, '#ffffff', 2, 'stroke="#33405c" stroke-width="2"')
            + line('M-10 -66v-11h14v11', '#e2483d', 1.6) + line('M-10 -64l3 12h8l3 -12M-3 -64v12', '#6b7794', 1.2) + line('M-11 -65h16', '#e2483d', 3)
            + dot(38, -66, 4.5, '#22304f') + line('M37 -58l4 17M36 -57l-9 -15M39 -56l10 -4M41 -41l-8 8 2 9M41 -41l9 11', '#22304f', 4.5)
            + basketball(24, -77, 5) + dot(-54, -50, 4, '#22304f') + line('M-54 -43v15l-7 14M-54 -28l7 14M-54 -42l9 -9M-54 -42l-9 7', '#22304f', 4.2)
            + line('M-96 0v-100H90V0M-34 -100v4M28 -100v4', '#3c2420', 4)
            + ''.join(path(f'M{x} -102h20v58l-10 -9 -10 9z', '#2f62b0') + sign('star', x + 10, -84, 15, GOLD, GOLD) for x in (-126, 97))
            + path('M-96 0H90l26 22H-122z', art.fade('#ffc06a', .55, 0)))


def match_hall():
    fins = ''.join(f'M{x} {-132 + 20 * math.sqrt(1 - (x / 152) ** 2)}L{x * .86} -34' for x in range(-140, 141, 20))
    return (art.glow(0, -130, 160, 160, '#8a5cf0', .5)
            + beam(-92, -150, -128, -330, 26, '#cfe4ff') + beam(92, -150, 128, -330, 26, '#cfe4ff')
            + beam(-50, -165, -34, -335, 20, '#ffd9a8') + beam(50, -165, 34, -335, 20, '#ffd9a8')
            + path('M-152 -138L-128 0H128L152 -138z', art.across('#232a66', '#5a52c4', '#7a62dc', '#4a44a8', '#1c2258'))
            + path('M-145 -100Q0 -62 145 -100L139 -64Q0 -30 -139 -64z', art.across('#c9702a', '#ffd98a', '#fff1c9', '#ffd98a', '#c9702a'))
            + line(fins, '#1a1d52', 4, .85)
            + oval(0, -140, 152, 30, '#c3cdf5') + oval(0, -142, 134, 22, '#2a2c70') + oval(0, -138, 112, 15, art.down('#fff6dc', '#ffb25e'))
            + neon('M-152 -138Q-140 -110 0 -109T152 -138', '#ff6ad5', 2.5)
            + line('M-40 -176v44M40 -176v44', '#39407f', 6) + art.glow(0, -208, 100, 66, '#ff9d5c', .5)
            + rect(-70, -246, 140, 74, '#0d1233', 9, 'stroke="#c3cdf5" stroke-width="3"')
            + path('M-64 -240H10L-10 -178H-64z', art.down('#4aa3ff', '#1f56c4')) + path('M14 -240H64V-178H-6z', art.down('#ff8a4a', '#d9352f'))
            + line('M-46 -226l12 35 14 -35M44 -223q-22 -8 -22 5 0 6 10 8t9 10q-3 13 -23 6', '#ffffff', 8)
            + path('M10 -250L-10 -206h10l-10 40 24 -50h-11z', '#ffe66e')
            + path('M-58 0v-34Q0 -66 58 -34V0z', '#1a1d52') + door(0, 90, 34) + neon('M-58 -34Q0 -66 58 -34', COOL, 2.5)
            + people([-108, -96, -84, -70, -22, 14, 68, 82, 92, 110], 3))


def draft():
    bulbs = ''.join(dot(x, y, 2.2, '#fff6c9') for x in range(-102, 103, 12) for y in (-88, -62))
    return (art.glow(0, -140, 160, 160, '#ff4d7d', .4)
            + block(-134, -150, 252, '#7a2f55') + block(-92, -196, 172, '#8f3660', 12, -150) + block(-56, -240, 104, '#a33e6b', 10, -196)
            + ''.join(rect(x, -136, 12, 124, art.down('#ffe9b8', '#e0823a'), 6) for x in (-124, 96))
            + neon('M-134 -150h42v-46h36v-44H48v44h32v46h38', GOLD, 2)
            + art.glow(-4, -268, 46, 46, GOLD, .8) + sign('star', -4, -268, 56, '#ffe08a', GOLD)
            + rect(-52, -214, 96, 116, '#2a1030', 8) + art.glow(-4, -158, 48, 56, '#ffd9f0', .7)
            + path('M-28 -202h11q13 18 26 0h11q0 24 12 30v62h-72v-62q12 -6 12 -30z', art.down('#ffffff', '#d5def5'))
            + line('M-17 -202q13 18 26 0M-28 -202q0 24 -12 30M20 -202q0 24 12 30', ORANGE, 3.5) + line('M-13 -160l11 -8v42', '#e2483d', 9)
            + windows(-84, -182, 1, 3, 18, 20, 8, 4, 1) + windows(56, -182, 1, 3, 18, 20, 8, 5, 1)
            + rect(-80, -58, 152, 58, '#2a1030') + door(-4, 108, 50)
            + path('M-80 -58h44q-4 36 -30 42l4 16h-18zM72 -58h-44q4 36 30 42l-4 16h18z', art.down('#f0483f', '#9c1c2c'))
            + rect(-110, -94, 220, 38, art.down('#ffd25e', '#d98a1c'), 8) + rect(-102, -83, 204, 16, '#4a1438', 4) + bulbs
            + ''.join(sign('star', x, -75, 14, '#ffe08a', GOLD) for x in range(-72, 73, 24))
            + path('M-28 0h48l16 22h-80z', '#d9353f') + people([-74, -60, 54, 66, 80], 4, 8))


def workshop():
    teeth = ''.join(path(f'M{x} -112v-40l60 40z', '#27506a') + path(f'M{x} -152l60 40h-8l-52 -33z', '#7fb6cf') + rect(x + 4, -136, 9, 20, WARM)
                    for x in (-134, -74, -14))
    cogs = ''.join(f'<rect x="-5" y="-29" width="10" height="58" rx="2" fill="{GOLD}" transform="rotate({turn})"/>' for turn in range(0, 180, 45))
    bricks = ''.join(f'M{x + (y % 24)} {y}h14' for y in range(-104, -4, 12) for x in range(-132, 20, 36))
    return (art.glow(0, -140, 160, 160, '#22c3b0', .38)
            + ''.join(dot(x, y, r, '#b9c9e4', o) for x, y, r, o in ((104, -262, 11, .3), (116, -280, 15, .2), (102, -302, 19, .11)))
            + path('M88 -246h26l5 90H83z', art.across('#b5644a', '#6b3330')) + rect(86, -232, 30, 9, '#e8eefb') + rect(85, -250, 32, 7, '#3c2420')
            + line('M-84 -180v60M-4 -180v60M-84 -160l80 34M-4 -160l-80 34', '#4a6488', 3)
            + teeth + block(-134, -112, 180, '#9a5540') + line(bricks, '#4a2420', 1.5, .4)
            + block(46, -164, 76, '#2c6a7c') + art.glow(84, -122, 46, 46, GOLD, .5)
            + f'<g transform="translate(84 -122)">{cogs}{dot(0, 0, 21, GOLD)}{dot(0, 0, 10, "#1d4a5c")}</g>' + windows(56, -78, 3, 3, 15, 15, 5, 6, .8)
            + art.glow(-44, -212, 100, 66, '#7ff0dc', .5)
            + f'<g transform="translate(-134 -314) scale(1.8)">{gear.shoes("#f58428", "#ffd0a0", "#9c3f14")}</g>'
            + rect(-92, -80, 96, 80, '#2a1a1c') + rect(-87, -52, 86, 52, art.down('#ffb25e', '#fff1c9'))
            + line('M-87 -74h86M-87 -66h86M-87 -58h86', '#8fa3c4', 6)
            + path('M-68 -28h46q-4 10 -16 11v8l8 9h-32l8 -9v-8q-12 -2 -14 -11z', '#33283a') + line('M-44 -34v-9M-52 -33l-7 -7M-36 -33l7 -7', '#f0483f', 2)
            + windows(-126, -86, 2, 4, 11, 13, 3, 7, .9) + windows(13, -86, 2, 4, 11, 13, 3, 8, .9)
            + path('M-87 0h86l22 20h-130z', art.fade(WARM, .55, 0)))


def rank_fight():
    def tower(x, top, width, metal, number, seed):
        middle = x + width / 2
        return (block(x, top, width, '#33427c', 14) + windows(x + 10, top + 70, (width - 14) // 17, (-top - 84) // 17, 11, 11, 6, seed)
                + rect(x - 4, top - 6, width + 8, 12, art.down(lighter(metal, .5), darker(metal, .25)), 3)
                + art.glow(middle, top + 38, 42, 42, metal, .6) + dot(middle, top + 38, 23, art.down(lighter(metal, .55), darker(metal, .15)))
                + f'<g transform="translate({middle} {top + 38})">{line(number, darker(metal, .72), 5.5)}</g>')
    return (art.glow(0, -160, 160, 165, '#ff5a4d', .38)
            + tower(-136, -172, 86, '#c9d6ea', 'M-8 -7q2 -7 9 -6 12 3 2 14l-10 11h17', 9)
            + tower(44, -132, 86, '#e08a4a', 'M-7 -10q14 -7 14 3 0 6 -8 6 10 0 9 7 -2 11 -16 4', 10)
            + tower(-50, -236, 98, GOLD, 'M-7 -7l8 -6v26', 11)
            + art.glow(0, -274, 66, 56, GOLD, .75) + sign('crown', -1, -274, 78, '#ffdc70', GOLD) + dot(-1, -268, 5, '#e2483d')
            + flag(-112, -178, '#3f8ff0') + flag(104, -138, '#e2483d')
            + rect(-42, -48, 82, 48, '#1a2350') + door(-1, 54, 36) + neon('M-42 -44h82', '#ff5a4d') + people([-66, 58, 70], 6))


def swap_hall():
    def tower(x, slope, seed):
        roof = f'M{x} {-246 + slope}l84 {-2 * slope}'
        return (path(f'M{x + 84} {-246 - slope}l14 12V0h-14z', '#0f3340') + path(f'{roof}V0H{x}z', art.down('#35b59a', '#1a6470', '#16405a'))
                + windows(x + 9, -216, 4, 9, 13, 12, 5, seed, .55, '#145060', (WARM, '#c9ffe8', '#ffefc4')) + neon(roof, '#5fe39a'))
    ticks = ''.join(path(f'M{x} -50l6 -10 6 10z', '#5fe39a') if i % 3 else path(f'M{x} -60l6 10 6 -10z', '#ff6a55') for i, x in enumerate(range(-124, 110, 40)))
    return (art.glow(0, -150, 160, 165, '#2fd68f', .38) + tower(-130, 18, 12) + tower(34, -18, 13)
            + rect(-46, -108, 80, 18, art.down('#ffefc4', '#e0a850')) + line('M-46 -108h80M-46 -90h80M-26 -108v18M-6 -108v18M14 -108v18', '#16405a', 3)
            + art.glow(-4, -180, 82, 82, '#7ff0dc', .55) + dot(-4, -180, 48, '#0c2536')
            + neon('M-52 -180a48 48 0 1 0 96 0a48 48 0 1 0 -96 0', '#7ff0dc', 2.5)
            + line('M-30 -196h50l-14 -13M20 -196l-14 13', '#5fe39a', 8) + line('M22 -164h-50l14 -13M-28 -164l14 13', '#ffa94d', 8)
            + block(-140, -72, 268, '#24586e', 12) + rect(-132, -65, 252, 20, '#07141f', 3) + ticks
            + line(''.join(f'M{x} -55h14' for x in range(-107, 110, 40)), '#cfe0f7', 4, .8) + door(-6, 144, 36) + people([-98, -14, -3, 92], 7))


def challenge_hall():
    def storey(half, base, height):
        top = base - height
        posts = ''.join(rect(x * half * .92 - 4, top, 8, height, '#c9352f') for x in (-1, -.36, .36, 1))
        roof = f'M{-half - 34} {top - 12}q16 12 34 12h{2 * half}q18 0 34 -12'
        lanterns = ''.join(art.glow(x, top + 12, 20, 20, '#ff7a4d', .8) + oval(x, top + 12, 6, 8, '#ff6a4a') for x in (-half - 18, half + 18))
        return (rect(-half * .92, top, half * 1.84, height, art.down('#e0823a', '#ffe2a0'))
                + line(''.join(f'M{x} {top}v{height}' for x in range(int(-half * .9), int(half * .9), 9)), '#7a2a20', 1, .5) + posts
                + path(f'{roof}q-40 -2 -58 -24h{-2 * half + 48}q-18 22 -58 24z', art.down('#6a5cd0', '#2c2a70')) + neon(roof, GOLD, 2) + lanterns)
    torches = ''.join(rect(x - 4, -40, 8, 40, '#4a5478') + path(f'M{x - 12} -46h24l-6 9h-12z', GOLD) + art.glow(x, -60, 26, 32, '#ff8a3a', .8)
                      + sign('flame', x, -60, 34, '#ff8a3a', '#ffe66e') for x in (-134, 134))
    return (art.glow(0, -150, 160, 165, '#a65cf0', .45) + line('M0 -280v-28', GOLD, 3) + art.glow(0, -296, 26, 26, GOLD, .8) + dot(0, -294, 7, '#ffe08a')
            + storey(42, -204, 42) + storey(70, -124, 50) + storey(102, -18, 76)
            + rect(-118, -20, 236, 20, art.down('#7683ad', '#3d466b')) + path('M-30 -18v-34a30 30 0 0 1 60 0v34z', '#3a1440')
            + art.glow(0, -44, 28, 34, '#e0a8ff', .9) + path('M-30 -20h60l12 20h-84z', '#aab4d6') + line('M-34 -13h68M-38 -6h76', '#4a5478', 1.5)
            + dot(0, -152, 27, GOLD) + dot(0, -152, 23.5, '#3a1440') + sign('swords', 0, -152, 34, '#ffffff', '#3a1440') + torches)


def hall_of_fame():
    columns = ''.join(rect(x - 9, -128, 18, 104, art.across('#a9b4d0', '#ffffff', '#8f9bbd')) + rect(x - 13, -132, 26, 7, '#f3ecd9') + rect(x - 13, -30, 26, 7, '#f3ecd9')
                      for x in (-110, -68, -28, 28, 68, 110))
    jerseys = ''.join(path(f'M{x - 6} -108h3q3 5 6 0h3l3 8v20h-18v-20z', c) for x, c in ((-89, '#e2483d'), (-48, '#2f62b0'), (48, '#22a75b'), (89, '#8a4fd0')))
    rays = line(''.join(f'M{50 * math.cos(a)} {-268 + 50 * math.sin(a)}l{13 * math.cos(a)} {13 * math.sin(a)}' for a in [math.pi * (1 + i / 6) for i in range(7)]), '#ffe9a8', 3, .7)
    return (art.glow(0, -160, 160, 170, GOLD, .42)
            + path('M-72 -160a72 74 0 0 1 144 0z', art.across('#b8781c', '#ffe08a', '#f0a92c', '#9c6414')) + line('M-40 -160q2 -56 40 -74 38 18 40 74', '#8a5610', 2, .5)
            + art.glow(0, -268, 62, 62, '#fff1c9', .7) + rays + sign('trophy', 0, -262, 78, '#ffdc70', GOLD) + sign('star', 0, -274, 20, '#c9851c', GOLD)
            + rect(-118, -132, 236, 110, art.down('#b5702a', '#ffd98a')) + jerseys + path('M-15 -24v-52a15 15 0 0 1 30 0v52z', '#fff8e4') + columns
            + rect(-132, -148, 264, 17, art.down('#ffffff', '#b9c2da')) + path('M-142 -148L0 -200L142 -148z', '#eef1fa') + path('M-104 -154L0 -192L104 -154z', '#33427c')
            + sign('star', 0, -170, 28, GOLD, GOLD) + sign('star', -34, -163, 15, GOLD, GOLD) + sign('star', 34, -163, 15, GOLD, GOLD)
            + ''.join(rect(-130 - 7 * i, -24 + 8 * i, 260 + 14 * i, 8, art.down('#eef1fa', '#8f9bbd')) for i in range(3))
            + path('M-15 -24h30l20 46h-70z', '#d9353f'))


# In the order along the street, with the colour of their name plates.
BUILDINGS = [('officeBtn', office, '#3f8ff0'), ('courtBtn', court, ORANGE), ('PKHallBtn', match_hall, '#a67cff'),
             ('draftBtn', draft, '#ff5d8a'), ('equBtn', workshop, '#22c3b0'), ('rFightBtn', rank_fight, '#ff6a55'),
             ('swapBtn', swap_hall, '#3fd68f'), ('instanceBtn', challenge_hall, '#b57cff'), ('honorPalaceBtn', hall_of_fame, GOLD)]


def plate(colour):
    return (rect(-84, 16, 168, 46, '#040a14', 23, 'fill-opacity=".5"') + rect(-82, 13, 164, 44, art.down(lighter(colour, .35), colour), 22)
            + rect(-79.5, 15.5, 159, 39, art.down(mix('#16263d', colour, .3), '#0d1930'), 19.5)
            + line('M58 28l7 7 -7 7', lighter(colour, .4), 3.5))


# --- Around them ---

def skyline(width, base, low, high, colour, seed, lit):
    chance, x, drawn = random.Random(seed), 0, ''
    while x < width:
        wide, tall = chance.randint(34, 66), chance.randint(low, high)
        wide = width - x if width - x - wide < 30 else wide
        drawn += rect(x, base - tall, wide - 2, tall, colour)
        if chance.random() < .4:
            drawn += path(f'M{x + 8} {base - tall}v-10h{wide / 2 - 10}v-18h2v18h{wide / 2 - 10}v10z', colour)
        panes = windows(x + 6, base - tall + 9, (wide - 8) // 9, (tall - 12) // 11, 4, 6, 5, chance.random(), .24, 'none')
        drawn += f'<g opacity="{lit}">{panes}</g>'
        x += wide
    return drawn


def tree(x, size):
    return (rect(x - 2.5, -size, 5, size, '#1d1a26') + dot(x - size * .32, -size * .9, size * .42, '#12403f') + dot(x + size * .32, -size * .92, size * .42, '#0f3638')
            + dot(x, -size * 1.25, size * .5, '#17524a') + dot(x - size * .14, -size * 1.36, size * .28, '#23705a'))


def lamp(x):
    return (art.glow(x, 14, 16, 6, WARM, .6) + line(f'M{x} 14v-70', '#0a1120', 3.5) + art.glow(x, -60, 16, 16, WARM, .9) + dot(x, -60, 4.5, '#fff6dc'))


def car(x, colour):
    return (path(f'M{x + 60} 58l56 -5v17z', art.gradient('linear', 'x2="1" y2="0"', [(0, '#fff1c9', .6), (1, '#fff1c9', 0)]))
            + path(f'M{x} 66v-10q0 -4 8 -5l8 -9h24l10 9q12 1 12 7v8z', colour) + path(f'M{x + 12} 51l6 -7h20l8 7z', '#14233f')
            + dot(x + 14, 66, 5.5, '#05080f') + dot(x + 48, 66, 5.5, '#05080f') + rect(x, 55, 3, 4, '#ff5a4d'))


def street(number):
    """One lot: a park until its building opens. Lots join on both sides."""
    hoop = line('M160 0v-62', '#4a6488', 3) + rect(144, -82, 32, 22, '#9fb4d6', 2) + line('M153 -62h14', ORANGE, 3) + line('M155 -60l2 9h6l2 -9', '#e8eefb', 1)
    return (skyline(LOT, 0, 70, 190, '#17224a', 20 + number, .5) + rect(0, -70, LOT, 70, art.fade('#3b3a86', 0, .55))
            + tree(34, 40) + tree(84, 30) + tree(238, 34) + tree(290, 38) + (f'<g transform="translate(0 12)">{hoop}</g>' if number != 1 else tree(160, 46))
            + rect(0, -9, LOT, 9, '#0f3638') + rect(0, 0, LOT, 22, art.down('#46507f', '#333c68'))
            + line(''.join(f'M{x} 1l-4 20' for x in range(20, LOT, 40)), '#232a52', 1, .7) + rect(0, 22, LOT, 4, '#6a74a6')
            + rect(0, 26, LOT, 640 - GROUND - 26, art.down('#1a2145', '#0a1024'))
            + ''.join(rect(x, 72, 44, 3, '#c9b47a', 0, 'fill-opacity=".5"') for x in range(18, LOT, 80))
            + oval(160, 52, 150, 26, art.light('#ffb25e', .25)) + lamp(303) + (car(8, ('#e0a82c', '', '#b8423f')[number]) if number != 1 else ''))


def buildings():
    for number in range(3):
        art.symbol(f'City_Street{number}', f'<g transform="translate(0 {GROUND})">{street(number)}</g>')
    art.symbol('City_More', path('M0 -44q-34 8 -34 44t34 44z', '#040a14', .6) + line('M-20 -12l11 12 -11 12', '#ffc845', 5))
    art.symbol('City_CityBack', guide('scrollTxt', 0, 0, 960, 640) + ''.join(
        '\n    ' + part(name, f'<g>{draw()}{plate(colour)}</g>' + field('txt', -70, 19, 128, 34, 23), f'transform="translate({LOT * i + LOT // 2} {GROUND})"')
        for i, (name, draw, colour) in enumerate(BUILDINGS)))
    return art


def sky():
    back, chance = Library('sky'), random.Random(7)
    stars = ''.join(dot(chance.uniform(0, 1136), chance.uniform(0, 300), chance.choice([.7, .9, 1.1, 1.6]), '#ffffff', chance.uniform(.3, .95)) for _ in range(130))
    clouds = ''.join(back.glow(x, y, wide, 13, '#b08ad6', .3) for x, y, wide in ((250, 190, 190), (380, 206, 150), (900, 150, 200), (720, 236, 170)))
    back.symbol('cityBack', rect(0, 0, 1136, 640, back.down('#060c22', '#141c4e', '#43307a', '#c4607a', '#1a2145'))
                + stars + back.glow(420, 126, 110, 110, '#bcd0ff', .4) + dot(420, 126, 27, '#fdf6dc')
                + dot(412, 118, 5, '#e6dcbc') + dot(429, 134, 7, '#e6dcbc') + dot(411, 137, 3, '#e6dcbc') + clouds
                + skyline(1136, GROUND, 120, 235, '#332c6e', 5, .3) + rect(0, GROUND - 150, 1136, 150, back.fade('#c4607a', 0, .5)))
    return back
