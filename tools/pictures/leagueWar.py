"""A league's six buildings, their campus, and the screens of the war over them. A building stands on (0, 0), 160 wide."""
import random

import city
from city import block, door, flag, neon, windows
from colours import darker, lighter
from library import GOLD, NIGHT, PALE, Library, at, dot, field, framed, frames, guide, left, line, lines, oval, part, path, pill, placed, rect, sign, text
from ornaments import question_mark, versus
from rankFight import rank

KEYS = ('main', 'hotel', 'train', 'building', 'draft', 'scouts')
CLEAR = 'fill-opacity="0.010"'


# --- The buildings ---

def emblem(art, name, x, y, radius, colour):
    return (art.glow(x, y, radius * 1.9, radius * 1.9, colour, .6) + dot(x, y, radius + 2, lighter(colour, .6))
            + dot(x, y, radius, art.down(colour, darker(colour, .5))) + sign(name, x, y, radius * 1.5, '#ffffff', darker(colour, .3)))


def main(art):
    columns = ''.join(rect(x - 5, -78, 10, 68, art.across('#fff4dc', '#b8a27c')) for x in (-46, -22, 22, 46))
    return (art.glow(0, -100, 130, 120, GOLD, .3) + block(-100, -72, 190, '#5a6494', 10) + windows(-92, -60, 2, 2, 11, 17, 6, 1) + windows(58, -60, 2, 2, 11, 17, 6, 2)
            + path('M-42-124a42 44 0 0 1 84 0z', 'url(#gold)') + rect(-46, -126, 92, 24, art.down('#c9d2ee', '#6a74a4')) + flag(0, -166, '#f58428')
            + rect(-56, -80, 112, 80, '#232a52') + door(0, 28, 46) + columns + path('M-68-78L0-118 68-78z', art.down('#f1e6cc', '#b8a27c')) + city.basketball(0, -93, 10)
            + rect(-62, -11, 124, 6, '#c9bb9c') + rect(-70, -5, 140, 6, '#8f8468'))


def hotel(art):
    awning = ''.join(path(f'M{x} -42h12l2 14h-16z', '#fff' if i % 2 else '#e2483d') for i, x in enumerate(range(-36, 36, 12)))
    return (art.glow(0, -90, 96, 110, '#ff7ab0', .3) + block(-76, -96, 140, '#7a4674', 12) + block(-44, -150, 80, '#96527e', 12) + windows(-36, -138, 4, 5, 11, 11, 7, 3, .75)
            + windows(-70, -84, 1, 4, 18, 11, 7, 4) + windows(50, -84, 1, 4, 10, 11, 7, 5) + door(0, 44, 30) + awning + neon('M-44-152h80', '#ff7ab0') + emblem(art, 'sofa', -4, -174, 19, '#e0508a'))


def train(art):
    ribs = ''.join(line(f'M{x} -58Q{x * .8} -100 {x * .35} -110', '#d8fff0', 1.5, .35) for x in (-60, -30, 0, 30, 60))
    return (art.glow(0, -60, 104, 84, '#3ecf7e', .3) + block(-78, -58, 146, '#2f6a68', 10) + path('M-84-56Q-70-112-2-112T82-56z', art.down('#5fd0a8', '#1f6a5c')) + ribs
            + windows(-70, -44, 2, 1, 18, 26, 5, 6, 1) + windows(22, -44, 2, 1, 18, 26, 5, 7, 1) + door(-4, 36, 40) + neon('M-82-56H80', '#5fe39a') + emblem(art, 'dumbbell', -2, -94, 21, '#22a75b'))


def tower(art):
    return (art.glow(0, -110, 84, 120, '#58b4ff', .35) + block(-70, -84, 44, '#2c4a80', 8) + windows(-64, -74, 3, 5, 7, 8, 5, 8) + block(26, -116, 40, '#2c4a80', 10)
            + windows(42, -106, 2, 7, 7, 8, 5, 9) + block(-34, -166, 60, '#3f6cb4', 12) + windows(-28, -116, 4, 7, 8, 8, 5, 10, .7) + path('M-28-166l8-16h34l8 16z', '#7fb0f0')
            + line('M-3-182v-20', '#d8e8ff', 2.5) + art.glow(-3, -202, 12, 12, '#ff5a4d', 1) + dot(-3, -202, 3, '#ffd0c8') + door(-4, 36, 22, city.COOL) + emblem(art, 'coins', -4, -142, 17, '#3f8ff0'))


def workshop(art):
    roof = ''.join(path(f'M{x} -74v-28l48 28z', art.down('#d9925a', '#7a4426')) + rect(x, -100, 4, 26, city.WARM) for x in (-78, -30, 18))
    gate = rect(-66, -46, 60, 46, art.down('#ffe2a8', '#f0902c')) + line('M-66-38h60M-66-30h60M-66-22h60', '#7a4426', 2, .7)
    return (art.glow(0, -60, 104, 90, '#ff9a3c', .3) + rect(44, -134, 16, 60, art.across('#a8623a', '#5a3020')) + rect(41, -138, 22, 7, '#d9925a')
            + ''.join(dot(54 + 6 * i, -148 - 12 * i, 7 + 2 * i, '#c9d6ea', .3 - .08 * i) for i in range(3)) + roof + block(-78, -74, 144, '#8a5638', 12) + gate
            + windows(-66, -65, 4, 1, 11, 10, 5, 11, 1) + emblem(art, 'case', 30, -38, 22, '#e07a2a'))


def tactics(art):
    board = (framed(-52, -142, 100, 66, '#14432f', 6, '#b9a0ff', 3) + line('M-38-126l8 8m0-8l-8 8M-36-98l8 8m0-8l-8 8', '#fff', 2.5)
             + line('M-22-108Q0-132 24-114M24-114l-9 0M24-114l-2-9', GOLD, 2.5) + f'<circle cx="28" cy="-96" r="6" fill="none" stroke="#fff" stroke-width="2.500"/>')
    return (art.glow(0, -80, 100, 96, '#9a7aff', .35) + line('M-30-78v20M26-78v20', '#8a94c0', 5) + block(-76, -62, 142, '#4c428e', 12) + board
            + windows(-68, -48, 2, 2, 16, 11, 6, 12, .9) + windows(22, -48, 2, 2, 16, 11, 6, 13, .9) + door(-4, 36, 38, city.COOL) + neon('M-76-62H66', '#b08cff'))


def house(art, kind):
    return oval(0, 2, 88, 9, '#000', .35) + (main, hotel, train, tower, workshop, tactics)[kind - 1](art)


def houses(art, x, y, scale):
    """One frame a type."""
    return placed('picture', x, y, ''.join(part(f'frame {kind}', at(0, 0, house(art, kind), scale)) for kind in range(1, 7)))


def night(art, x, y, width, height, horizon, colours, seed):
    chance, tallest = random.Random(seed), min(120, (horizon - y) // 2)
    stars = ''.join(dot(chance.uniform(x + 12, x + width - 12), chance.uniform(y + 10, horizon - tallest), chance.choice((.8, 1, 1.4)), '#fff', chance.uniform(.3, .9))
                    for _ in range(width // 16))
    return rect(x, y, width, height, art.down(*colours), 14) + stars + at(x, 0, city.skyline(width, horizon, tallest // 2, tallest, darker(colours[1], .35), seed, .35))


# --- The campus ---

def campus(art):
    places = {5: (150, 490), 3: (480, 490), 6: (810, 490), 1: (480, 312), 2: (190, 312), 4: (770, 312)}
    lawn = (rect(24, 300, 912, 120, art.down('#1d4a48', '#173c40')) + rect(24, 400, 912, 144, art.down('#173c40', '#0f262e'), 14)
            + line('M190 312Q200 380 315 400T480 490M770 312Q760 380 645 400T480 490M150 492H810M480 312v60', '#8fa0b8', 16, .16)
            + ''.join(at(x, y, city.tree(0, size)) for x, y, size in ((60, 326, 34), (320, 322, 30), (640, 322, 30), (900, 326, 34), (296, 484, 38), (668, 484, 38)))
            + ''.join(at(x, 450, city.lamp(0)) for x in (350, 612)) + city.people([262, 330, 596, 700], 3, 412))
    spots = ''
    for kind, (x, y) in places.items():
        scale = .98 if y < 400 else .86
        top = -204 if y < 400 else -124
        plate = pill(-116, 6, 232, 38) + field('name', -110, 9, 100, 32, 22, GOLD if kind == 1 else '#ffffff')
        spots += placed(f'type{kind}', x, y, rect(-116, top, 232, 44 - top, '#000', 0, CLEAR) + part('face', at(0, 0, house(art, kind), scale)) + plate)
        spots += guide(f'{KEYS[kind - 1]}Txt', x - 10, y + 10, 116, 28)
    return (night(art, 24, 98, 912, 240, 300, ('#0a1030', '#23306a', '#7a4a6a'), 5) + lawn + spots
            + left('hint', 32, 570, 700, 30, 20, PALE) + guide('pos_btn', 760, 556, 176, 58))


def building_info(art):
    def grade(name, y, colour):
        return (rect(372, y, 564, 88, 'url(#raised)', 14) + rect(384, y + 16, 5, 56, colour, 2) + left(f'{name}Title', 400, y + 10, 100, 30, 20, PALE)
                + guide(f'{name}Stars', 500, y + 10, 116, 28) + left(f'{name}InfoTxt', 400, y + 44, 524, 33, 22))
    conditions = ''.join(left(f'btxt{i + 1}', 388 + 274 * (i % 2), 338 + 38 * (i // 2), 140, 30, 20) + guide(f'star{i + 1}', 526 + 274 * (i % 2), 339 + 38 * (i // 2), 116, 28) for i in range(5))
    costs = ''.join(rect(384 + 274 * i, 470, 266, 56, '#03060c', 12) + field(name, 388 + 274 * i, 482, 258, 33, 22) for i, name in enumerate(('JSNumTitle', 'leagueMoneyTitle')))
    return (rect(24, 98, 336, 444, 'url(#sunk)', 14) + night(art, 24, 98, 336, 300, 372, ('#0a1030', '#23306a', '#7a4a6a'), 6) + rect(24, 370, 336, 30, art.down('#1d4a48', '#0d1a2c'))
            + houses(art, 192, 376, 1.3) + field('name', 32, 402, 320, 42, 30, GOLD) + lines('serviceInfoTxt', 40, 448, 304, 88, 20, 'start', '#dbe7f8')
            + grade('cur', 98, '#58b4ff') + grade('next', 194, '#3ecf7e') + left('txt_full', 400, 238, 300, 36, 24, GOLD)
            + part('needs', rect(372, 290, 564, 252, 'url(#panel)', 14) + left('useTitle', 388, 298, 300, 33, 22, GOLD) + conditions + part('costs', costs)) + guide('pos_btn', 760, 556, 176, 58))


# --- Applications and invitations: the banner of each league hangs before its house ---

def requests(art):
    trees = ''.join(at(x, y, city.tree(0, size)) for x, y, size in ((80, 536, 56), (196, 522, 42), (760, 522, 42), (876, 536, 56)))
    yard = (rect(24, 508, 912, 108, art.down('#1d4a48', '#0d1a2c'), 14) + path('M450 540h60l50 76H400z', '#8fa0b8', .3) + ''.join(at(x, 530, city.lamp(0)) for x in (330, 630)))
    art.symbol('League_ApplyList', night(art, 24, 98, 912, 500, 510, ('#0a1030', '#23306a', '#8a4a5a'), 5) + yard + art.glow(480, 490, 220, 130, '#ffc06a', .4) + trees
               + at(480, 546, house(art, 1), .78) + at(480, 584, city.people([-170, -150, -60, 66, 88, 180], 3), 1.2) + guide('scrollTxt', 24, 100, 920, 516))

    def cloth(colour):
        ground = art.gradient('linear', 'x2="1" y2="0"', [(0, darker(colour, .45), .9), (.3, darker(colour, .45), .4), (.6, darker(colour, .45), 0)])
        return (rect(3, 3, 906, 156, ground, 10) + art.glow(92, 70, 110, 76, '#ffd9a0', .3)
                + path('M30 12H154V124L92 144 30 124z', art.across(darker(colour, .35), colour, darker(colour, .2), colour, darker(colour, .35)))
                + line('M36 12V119L92 137 148 119V12', GOLD, 2.5, .9) + path('M88 146h8l4 12H84z', GOLD) + dot(92, 145, 5, GOLD))
    art.symbol('League_ApplyRow', '<use href="#Source_ListRow" inkscape:label="back" x="0" y="0" width="912" height="164"/>'
               + part('cloth', frames(cloth('#b8323c'), cloth('#2f62b0'))) + line('M22 12H162', '#d9a05a', 6) + dot(20, 12, 6, GOLD) + dot(164, 12, 6, GOLD)
               + guide('logoTxt', 52, 30, 80, 80) + left('nameTxt', 192, 34, 410, 46, 34, '#ffe08a') + left('stateTxt', 192, 88, 410, 30, 20, '#dbe6f5')
               + guide('acceptBtn', 620, 52, 130, 58) + guide('cancelBtn', 766, 52, 130, 58))


# --- The war ---

def flame(art, x, y, size):
    return art.glow(x, y, size * .9, size * .9, '#ff5a1c', .8) + sign('flame', x, y, size, art.down('#ffe08a', '#ff5a1c'), '#fff3c4')


def smoke(art, *puffs):
    return ''.join(art.glow(x, y, radius * 1.5, radius * 1.5, '#14121c', .9) for x, y, radius in puffs)


def flames(art):
    return smoke(art, (-24, -96, 26), (-6, -128, 32), (20, -162, 36)) + flame(art, -40, -56, 60) + flame(art, 34, -34, 52) + flame(art, 4, -90, 40)


def war_side(art, sky, blood, action):
    spots = ''
    for kind in range(2, 7):
        chosen = f'<rect x="-88" y="-224" width="176" height="374" rx="14" fill="{art.fade(GOLD, .03, .3)}" stroke="{GOLD}" stroke-width="3"/>'
        card = (framed(-84, 12, 168, 134, 'url(#panel)', 12) + field('name', -80, 15, 160, 34, 22) + guide('stars', -58, 49, 116, 26)
                + rect(-74, 81, 148, 26, NIGHT, 8) + placed('bar', -72, 83, rect(0, 0, 144, 22, blood, 6)) + field('blood', -74, 80, 148, 28, 18)
                + sign('swords', -58, 125, 24, '#ffb25e', NIGHT) + left('attackTitle', -42, 112, 80, 27, 18, PALE) + field('attackCount', 30, 110, 46, 30, 20, GOLD, 'end'))
        spots += placed(f'type{kind}', 116 + 182 * (kind - 2), 390,
                        rect(-88, -224, 176, 374, '#000', 0, CLEAR) + part('choose_mc', chosen) + house(art, kind) + part('fire', flames(art)) + card)
    return (rect(24, 380, 912, 164, art.down('#1a2238', '#0b1526'), 14) + night(art, 24, 98, 912, 302, 388, sky, 7) + rect(24, 386, 912, 16, art.down('#2a3450', '#1a2238'))
            + pill(34, 108, 500, 46, .7) + left('LeagueTabTxt', 52, 114, 350, 35, 24) + field('status', 400, 117, 118, 30, 20, GOLD, 'end') + spots
            + guide('recordBtn', 156, 556, 150, 54) + guide(action, 570, 556, 170, 56))


def club(name, logo, x, logo_x):
    """Its name stands on a dark plate: the own one is red."""
    return guide(logo, logo_x, 8, 80, 80) + placed(name, x, 20, rect(0, 0, 180, 56, '#03060c', 12, 'fill-opacity=".8"') + field('txt', 2, 11, 176, 33, 22))


def row_ground(art):
    return rect(0, 0, 908, 96, art.across('#4a2838', '#1d3050', '#1d4070'), 12) + part('own', f'<rect x="1.500" y="1.500" width="905" height="93" rx="11" fill="none" stroke="{GOLD}" stroke-width="3"/>')


def wounds(art):
    """Four frames: whole, scarred, burning, in ruins. They lie over any building."""
    cracks = line('M148 452l14-34-12-20 20-30M238 430l-18-28 10-24-16-26M196 320l-8 26 14 18', '#070a14', 5, .85)
    holes = ''.join(path(f'M{x} {y}l16-12 18 6 8 18-14 16-22-4z', '#070a14', .9) for x, y in ((112, 400), (222, 352), (160, 300)))
    rubble = ''.join(path(f'M{x} 478l10-{high} 18-4 14 {high}z', colour) for x, high, colour in ((66, 18, '#3a4262'), (98, 10, '#2a3150'), (226, 14, '#3a4262'), (258, 22, '#2a3150')))
    scarred = smoke(art, (206, 236, 22), (222, 206, 28), (244, 170, 34)) + cracks + rubble
    burning = smoke(art, (150, 250, 34), (172, 206, 42), (206, 158, 50)) + scarred + flame(art, 120, 390, 84) + flame(art, 236, 350, 70)
    return frames('', scarred, burning, smoke(art, (110, 230, 44), (240, 190, 52)) + holes + burning + flame(art, 176, 300, 92) + flame(art, 180, 430, 96))


def besieged(art):
    """The building in the light of the war, and the field before it, on which the rooms lie. The bar is how much it still bears."""
    chance = random.Random(3)
    lights = ''.join(path(f'M{x} 476L{to - 24} 110h48z', art.fade('#ffb8a0', .2, 0)) for x, to in ((60, 110), (300, 250), (520, 440), (700, 800), (900, 860)))
    plumes = ''.join(art.glow(x + (470 - y) * lean, y, 30 + (470 - y) * .16, 34, '#080710', .75) for x, lean in ((44, .12), (312, .1), (560, .2), (800, -.12)) for y in range(450, 170, -28))
    embers = ''.join(dot(chance.uniform(30, 930), chance.uniform(180, 490), chance.choice((1.4, 2, 2.6)), chance.choice(('#ffb25e', '#ff7a3a')), chance.uniform(.4, .95)) for _ in range(110))
    fires = ''.join(art.glow(x, y - 10, size * 1.5, size * 1.1, '#ff5a1c', .7) + path(f'M{x - size / 2} {y + size / 3}l8 10h{size - 16}l8-10z', '#2a1a24')
                    + sign('flame', x, y, size, art.down('#ffe08a', '#ff5a1c'), '#fff3c4') for x, y, size in ((58, 470, 66), (298, 468, 72), (566, 470, 50), (806, 468, 56)))
    ground = rect(24, 466, 912, 78, art.down('#4a3048', '#1a1428')) + rect(24, 466, 912, 4, '#c9603a')
    crowd = at(0, 504, city.people([94, 112, 238, 256, 274, 420, 440, 462, 486, 640, 662, 690, 716, 740, 870, 894], 5))
    bar = framed(34, 508, 288, 28, NIGHT, 14, '#8fa9cc') + placed('bar', 37, 511, rect(0, 0, 282, 22, art.down('#ff9a6a', '#d9351f'), 11)) + field('durability', 34, 508, 288, 27, 18)
    field_of_war = night(art, 24, 98, 912, 446, 470, ('#1c0a20', '#5e1c38', '#e0683a'), 8) + lights + plumes + ground
    return (f'<clipPath id="siege">{rect(24, 158, 912, 386, "#000", 14)}</clipPath><g clip-path="url(#siege)">{field_of_war}</g>'
            + houses(art, 178, 474, 1.5) + part('wounds', wounds(art)) + f'<g clip-path="url(#siege)">{fires}{crowd}{embers}</g>' + bar)


def opponents(art):
    """The attackers' league on the left, as in each room, and the defenders'."""
    return (path('M38 98H494L466 150H38A14 14 0 0 1 24 136V112A14 14 0 0 1 38 98z', art.across('#4a1220', '#c9363a')) + path('M494 98H922A14 14 0 0 1 936 112V136A14 14 0 0 1 922 150H466z', art.across('#2f6fd0', '#12264a'))
            + sign('swords', 56, 124, 34, '#ffd0c0', '#4a1220') + sign('shield', 904, 124, 34, '#cfe0ff', '#12264a') + field('attacker', 80, 104, 350, 40, 28, anchor='end')
            + field('defender', 530, 104, 350, 40, 28, anchor='start') + versus(480, 124, .9))


def room(art):
    """An attacker and, when he has one, a defender."""
    def name(label, x, y, width):
        return placed(label, x, y, rect(0, 0, width, 40, '#03060c', 10, 'fill-opacity=".85"') + field('txt', 4, 3, width - 8, 33, 21))
    return (rect(0, 0, 590, 98, art.across('#5c2830', '#1d3050', '#1d4a80'), 12) + part('own', f'<rect x="1.500" y="1.500" width="587" height="95" rx="11" fill="none" stroke="{GOLD}" stroke-width="3"/>')
            + guide('logo1', 4, 9, 80, 80) + guide('logo2', 326, 9, 80, 80) + name('pkUserTxt1', 88, 6, 196) + name('pkUserTxt2', 126, 52, 196)
            + sign('swords', 106, 72, 32, GOLD, '#1d3050') + part('vacant', dot(366, 49, 34, NIGHT, .5) + question_mark(366, 47, 1.6, '#6f8cb6'))
            + field('status', 410, 4, 176, 30, 20, GOLD) + guide('actionBtn', 418, 36, 160, 56))


def titles(columns):
    return rect(24, 98, 912, 42, 'url(#title)', 10) + ''.join(field(f'title{i}', 24 + x, 104, width, 30, 20, PALE) for i, (x, width) in enumerate(columns))


def lists(art):
    art.symbol('League_LeaguePkRoomListMC', besieged(art) + opponents(art) + text('hint', 28, 556, 304, 54, 18, '#dbe6f5') + guide('scrollTxt', 342, 158, 600, 388)
               + guide('updateBtn', 342, 556, 130, 54) + guide('createPkBtn', 760, 556, 176, 58) + guide('quickPkBtn', 760, 556, 176, 58))
    art.symbol('League_LeaguePkTableRow', room(art))
    art.symbol('League_LeaguePkRecord', titles(((0, 56), (56, 112), (168, 264), (436, 196), (636, 264))) + guide('scrollTxt', 24, 144, 916, 472))
    art.symbol('League_LeaguePkHistoryRow', row_ground(art) + field('numTxt', 4, 32, 48, 33, 22, PALE) + field('buildingTxt', 56, 32, 112, 33, 22)
               + club('pkUserTxt1', 'logo1', 252, 168) + club('pkUserTxt2', 'logo2', 636, 820) + field('report', 436, 28, 196, 40, 28))
    columns = {'rankTxt': (0, 70), 'leagueName': (130, 180), 'gradeTxt': (316, 130), 'numTxt': (452, 110), 'chief': (566, 170), 'record': (736, 130)}
    art.symbol('League_LeaguePkListPane', guide('searchTxt', 540, 21, 320, 52) + titles(columns.values()) + guide('scrollTxt', 24, 144, 916, 410)
               + left('hint', 32, 574, 700, 30, 20, PALE) + guide('pageTxt', 788, 564, 148, 52))
    cells = ''.join(guide(name, x, 18, width, 28) if name == 'gradeTxt' else field(name, x, 16, width, 33, 22, GOLD if name == 'leagueName' else '#ffffff')
                    for name, (x, width) in columns.items() if name != 'rankTxt')
    art.symbol('League_LeaguePkRow', rect(0, 0, 908, 64, 'url(#raised)', 12) + rank(4, 4) + guide('logo', 74, 6, 52, 52) + cells + dot(884, 32, 19, 'url(#press)') + sign('swords', 884, 32, 26, '#fff', '#f5822a'))


def buildings():
    art = city.draw_into(Library('leagueBuildings'))
    art.symbol('League_ServicePane', campus(art))
    art.symbol('League_ServiceInfo', building_info(art))
    requests(art)
    return art


def war():
    art = city.draw_into(Library('leagueWar'))
    art.symbol('League_LeaguePkPanel', guide('tabTxt', 600, 20, 260, 56) + pill(580, 108, 300, 46, .7) + guide('badge', 592, 111, 60, 40) + left('exchangTxt', 656, 116, 160, 30, 20)
               + guide('exchangeBtn', 816, 105, 112, 54) + guide('ruleBtn', 24, 556, 120, 54) + guide('entryBtn', 760, 556, 176, 58))
    art.symbol('League_LeaguePkLaunch', war_side(art, ('#1c0a20', '#5e1c38', '#d9603a'), art.down('#e2483d', '#8c1f2a'), 'launchBtn'))
    art.symbol('League_LeaguePkDefend', war_side(art, ('#08122e', '#1d3a78', '#4f86b8'), art.down('#2fae66', '#176a3c'), 'repairBtn'))
    lists(art)
    return art
