"""The buttons and icons of the home screen: tiles in the bottom bar, medals for what is going on, cards for the kinds of match."""
import math
import random

import glyphs
from colours import darker, lighter
from glyphs import f, o, s
from library import Library, dot, field, guide, line, oval, part, path, rect, sign

BLUE, ORANGE, GREEN, RED, VIOLET, TEAL, PINK, AMBER = '#3585ec', '#f5822a', '#25ad63', '#e2483d', '#8f5ae8', '#17a9b5', '#e84f93', '#e8a317'
GOLD = ('#fff0b8', '#f0b53c', '#a86a14')

glyphs.GLYPHS.update({
    'towers': f('M8 88V46h22v42zM35 88V18l30-10v80zM70 88V36h22v52z') + f('M42 26h6v8h-6zM53 26h6v8h-6zM42 42h6v8h-6zM53 42h6v8h-6zM42 58h6v8h-6zM53 58h6v8h-6zM15 54h8v8h-8zM77 46h8v8h-8zM77 62h8v8h-8z', 'D'),
    'bag': f('M22 40q0-20 28-20t28 20v40q0 10-10 10H32q-10 0-10-10zM8 54h10v28H8zM82 54h10v28H82z') + s('M38 22q0-12 12-12t12 12', 6) + f('M33 56h34v22H33zM33 40h34v6H33z', 'D'),
    'cart': s('M8 16h13l13 48h44', 8) + f('M26 26h66L82 56H34z') + o(40, 82, 8) + o(74, 82, 8),
    'podium': f('M36 42h28v46H36zM6 58h26v30H6zM68 68h26v20H68zM50 4l5 11 12 1-9 8 3 12-11-6-11 6 3-12-9-8 12-1z'),
    'cards': f('M8 28l26-9v58l-8 5zM44 12h40q6 0 6 6v64q0 6-6 6H44q-6 0-6-6V18q0-6 6-6z') + o(64, 40, 10, 'D') + f('M47 74q0-20 17-20t17 20z', 'D'),
    'halo': s('M50 62c-52 0-52 26 0 26s52-26 0-26z', 7) + f('M50 6l8 22 22 8-22 8-8 24-8-24-22-8 22-8z'),
    'compass': s('M50 12a38 38 0 1 0 .1 0z', 8) + f('M70 30L58 58 30 70 42 42z') + o(50, 50, 5, 'D'),
    'gift': f('M10 32h80v18H10zM16 54h68v36H16z') + s('M50 30Q26 30 28 16q14-10 22 14 8-24 22-14 2 14-22 14', 6) + f('M44 32h12v58H44z', 'D'),
    'power': s('M31 24a34 34 0 1 0 38 0M50 10v38', 11),
    'headset': s('M18 54V46a32 32 0 0 1 64 0v8M82 70q0 18-26 18', 7) + f('M10 50h18v28H18q-8 0-8-8zM90 50H72v28h10q8 0 8-8z') + o(52, 87, 7),
    'cog': s('M50 14v72M14 50h72M25 25l50 50M75 25L25 75', 16) + o(50, 50, 31) + o(50, 50, 14, 'D'),
    'download': s('M50 12v50M28 42l22 22 22-22M16 72v14h68V72', 10),
    'gavel': f('M46 8l36 36-16 16-36-36zM52 80h40v10H52z') + s('M52 38L14 76', 11),
    'gem': f('M26 16h48l20 26-44 48L6 42z') + '<path d="M8 42h84M36 42l14 44 14-44-14-24z" fill="none" stroke="D" stroke-width="4"/>',
    'ask': s('M30 34q0-20 20-20t20 18q0 12-20 20v12', 12) + o(50, 85, 8),
    'lock': f('M20 44h60v44H20z') + s('M33 44V30a17 17 0 0 1 34 0v14', 9) + o(50, 62, 7, 'D') + f('M47 62h6v16h-6z', 'D'),
    'globe': o(50, 50, 40) + '<path d="M10 50h80M50 10q-38 40 0 80 38-40 0-80M20 27q30 12 60 0M20 73q30-12 60 0" fill="none" stroke="D" stroke-width="4.5"/>',
})

# --- The bottom bar ---

TILES = {'cityBtn': ('towers', BLUE), 'officeBtn': ('case', TEAL), 'courtBtn': ('hoop', ORANGE), 'pkHallBtn': ('swords', VIOLET),
         'taskBtn': ('scroll', GREEN), 'toolBtn': ('bag', AMBER), 'shopBtn': ('cart', PINK), 'friendBtn': ('people', BLUE),
         'rankBtn': ('podium', VIOLET), 'leagueBtn': ('flag', ORANGE), 'collectBtn': ('cards', TEAL), 'btn_ring': ('halo', VIOLET),
         'btn_rookie': ('compass', GREEN)}


def tile(art, name, colour):
    return guide('touch', -33, 0, 66, 92) + part('face', '<g>' + rect(-29, 5, 58, 58, darker(colour, .7), 16)
        + rect(-29, 1, 58, 58, art.down(lighter(colour, .25), colour, darker(colour, .3)), 16)
        + path('M-27 30V17q0-14 14-14h26q14 0 14 14v5Q0 34 -27 30z', '#ffffff', .13)
        + rect(-28, 2, 56, 56, 'none', 15, 'stroke="url(#rim)" stroke-width="2"') + art.raised_sign(name, 0, 29, 42, colour) + '</g>') + field('txt', -36, 64, 72, 26, 18, '#e6eefb')


# --- Medals ---

STATUS = {'ActiveEntryMc': ('flame', ORANGE), 'ICON_UP': ('download', GREEN), 'ICON_PP': ('person', BLUE), 'ICON_DJ': ('person', ORANGE),
          'ICON_QB': ('person', TEAL), 'ICON_ANT': ('person', GREEN), 'LuckyLotteryMC': ('dice', PINK), 'DaySignIconMc': ('calendar', GREEN),
          'ICON_ACTCODE': ('ticket', BLUE), 'PlayerJingJiaMC': ('gavel', AMBER), 'Act_StrongIcon': ('dumbbell', ORANGE),
          'Act_StrongIcon2': ('fist', VIOLET), 'ActChargeBtn': ('coins', VIOLET), 'ActShopBtn': ('cart', TEAL), 'ActBigChargeBtn': ('gem', VIOLET),
          'ActConsumeBtn': ('undo', PINK), 'ActDayConsumeBtn': ('sunrise', AMBER), 'MatchQuizIconMC': ('ask', BLUE),
          'Act_ChargeIcon': ('crown', AMBER), 'SevenDayGiftBag': ('gift', PINK), 'ActGameIcon': ('trophy', TEAL), 'thankIcon': ('heart', ORANGE),
          'CarnivalIcon': ('stars', VIOLET), 'ICON_WX': ('speech', GREEN)}
BUFFS = {'PrestigeStatus': ('stars', VIOLET), 'PowerResumeStatus': ('pulse', GREEN), 'PassionBenchStatus': ('flame', ORANGE),
         'ActAddAttDefBtn': ('shield', BLUE)}
RING = {'exit': ('power', RED), 'service': ('headset', TEAL), 'sys': ('cog', BLUE), 'money': ('ticket', ORANGE)}


def medal(art, x, y, r, name, colour):
    face = art.gradient('radial', 'cx=".4" cy=".25" r=".85"', [(0, lighter(colour, .3), 1), (.55, colour, 1), (1, darker(colour, .45), 1)])
    return (dot(x, y + 2, r, '#040a14', .55) + dot(x, y, r, art.down(*GOLD)) + dot(x, y, r * .9, darker(colour, .6)) + dot(x, y, r * .86, face)
            + art.raised_sign(name, x, y - r * .04, r * 1.2, colour))


def ribbon(x, y, width, height):
    return rect(x, y, width, height, '#0b1526', height / 2, 'fill-opacity=".88" stroke="#c9973a" stroke-width="1.5"')


def icons():
    art = Library('icon')
    art.symbol('Main_BottomBar', part('ground', rect(0, 16, 880, 76, art.fade('#0d1a30', .93, .98), 22) + rect(0, 60, 880, 32, '#0d1a30')
                                      + line('M1 92V38q0-21 21-21H858q21 0 21 21V92', '#4c6f9f', 2), 'data-edges="0 30"')
               + ''.join('\n    ' + part(name, tile(art, *look), f'transform="translate({40 + 66 * i} 0)"') for i, (name, look) in enumerate(TILES.items())))
    for symbol, look in STATUS.items():
        progress = field('proTxt', 0, 66, 84, 26, 18, '#fff0b8') if symbol == 'ICON_UP' else ''
        art.symbol(symbol, guide('touch', 0, 0, 84, 94) + f'<g>{medal(art, 42, 39, 34, *look)}{ribbon(1, 66, 82, 26)}</g>' + field('txt', 0, 66, 84, 26, 18) + progress)
    for symbol, look in BUFFS.items():
        art.symbol(symbol, guide('touch', 0, 0, 46, 58) + f'<g>{medal(art, 23, 32, 22, *look)}</g>')
    art.symbol('Main_TaskIcon', guide('touch', 0, 0, 84, 94) + f'<g>{medal(art, 42, 39, 34, "gift", GREEN)}{ribbon(1, 66, 82, 26)}</g>' + field('txt', 0, 66, 84, 26, 18))

    wheel = (art.glow(271, 271, 271, 271, '#040a14', 1) + f'<circle cx="271" cy="271" r="262" fill="{art.gradient("radial", "", [(0, "#1d3a63", .97), (1, "#0a1426", .97)])}" stroke="#4c6f9f" stroke-width="3"/>'
             + line('M88 88q150 183 0 366M454 88q-150 183 0 366M271 11v520M11 271h520', '#4c6f9f', 3, .22)
             + '<circle cx="271" cy="271" r="180" fill="none" stroke="#f58428" stroke-opacity=".14" stroke-width="22"/>'
             + '<circle cx="271" cy="271" r="180" fill="none" stroke="#ffb25e" stroke-width="3"/>'
             + ''.join(sign('star', 271 + x, 271 + y, 30, '#ffe08a', '#ffe08a') for x in (-127, 127) for y in (-127, 127)) + art.glow(271, 271, 110, 110, BLUE, .45))
    buttons = ''.join('\n    ' + part(name, guide('touch', 0, 0, 132, 132) + f'<g>{medal(art, 66, 58, 56, *look)}{ribbon(10, 98, 112, 33)}</g>' + field('txt', 10, 99, 112, 32, 22))
                      for name, look in RING.items())
    back = dot(0, 3, 46, '#040a14', .6) + dot(0, 0, 46, 'url(#quiet)') + '<circle r="45" fill="none" stroke="url(#rim)" stroke-width="2"/>' + line('M-15 -15l30 30M15 -15l-30 30', '#ffffff', 8)
    art.symbol('Main_TopBar', part('ring', wheel) + buttons + part('back', back, 'transform="translate(271 271)"'))
    return art


SETTINGS = {1: ('swords', ORANGE), 2: ('swap', GREEN), 3: ('speech', BLUE), 4: ('flag', VIOLET), 5: ('hoop', ORANGE), 6: ('headset', PINK),
            7: ('megaphone', TEAL), 8: ('bolt', AMBER), 9: ('people', TEAL), 11: ('lock', AMBER)}


def settings():
    art = Library('setting')
    for number, look in SETTINGS.items():
        art.symbol(f'Sys_Sign{number}', medal(art, 23, 23, 23, *look))
    return art


# --- The kinds of match: place, size, sign, colour, and the name of the face that it has while it is locked ---

MODES = {'kxlGameBtn': (0, 0, 264, 508, 'hoop', ORANGE, ''), 'passionGameBtn': (276, 0, 204, 248, 'bolt', PINK, 'passionGameClose'),
         'groupPkBtn': (492, 0, 204, 248, 'people', GREEN, 'groupPkClose'), 'wpGameBtn': (708, 0, 204, 248, 'trophy', AMBER, 'wpGameClose'),
         'ladderGameBtn': (276, 260, 204, 248, 'climb', BLUE, 'ladderGameClose'), 'arenaFightBtn': (492, 260, 204, 248, 'swords', VIOLET, 'arenaFightClose'),
         'serversPkBtn': (708, 260, 204, 248, 'globe', TEAL, '')}


def card(art, width, height, name, colour, locked=False):
    middle, floor = width / 2, height - 84
    size = min(width * .56, floor * .7) if height < 300 else width * .8
    stage = (path(f'M{middle - 14} 3h28L{width - 8} {floor}H8z', art.fade('#ffffff', .26, 0)) + art.glow(middle, floor / 2, middle - 4, floor / 2 - 4, lighter(colour, .4), .6)
             + oval(middle, floor - 20, width * .4, 13, lighter(colour, .3), .3) + oval(middle, floor - 20, width * .24, 7, darker(colour, .7), .6))
    picture = art.raised_sign(name, middle, floor / 2 - 4, size, colour)
    if locked:
        colour, stage = '#33496b', ''
        picture = sign(name, middle, floor / 2, size, '#2c4365', '#16263d') + dot(middle, floor / 2 + 8, 28, '#0b1526', .9) + sign('lock', middle, floor / 2 + 6, 34, '#9fb4d6', '#0b1526')
    return ('<g>' + rect(0, 0, width, height, art.down(lighter(colour, .45), darker(colour, .35)), 18)
            + rect(2.5, 2.5, width - 5, height - 5, art.down(darker(colour, .5 if locked else .12), darker(colour, .72)), 16) + stage + picture
            + path(f'M2.5 {floor}H{width - 2.5}V{height - 18}q0 15.5-15.5 15.5H18q-15.5 0-15.5-15.5z', '#0b1526', .72) + '</g>'
            + field('txt', 6, floor + 6, width - 12, 40, 28, '#9fb4d6' if locked else '#ffffff')
            + field('note', 6, floor + 46, width - 12, 28, 18, '#ffc845' if locked else lighter(colour, .65), weight='normal'))


def modes():
    art, cards = Library('mode'), ''
    for button, (x, y, width, height, name, colour, closed) in MODES.items():
        place = f'transform="translate({x} {y})"'
        cards += '\n    ' + part(button, card(art, width, height, name, colour), place)
        cards += '\n    ' + part(closed, card(art, width, height, name, colour, True), place) if closed else ''
    art.symbol('Source_GameTabBtns', guide('scrollTxt', 24, 104, 912, 508) + cards)
    return art


# --- The level-up: 122 frames around (0, 0) ---

def level_up():
    art, chance = Library('up'), random.Random(3)
    ray = art.gradient('radial', 'gradientUnits="userSpaceOnUse" cx="0" cy="0" r="250"', [(0, '#fff0b8', .9), (.5, '#ffc845', .35), (1, '#ffc845', 0)])
    rays = ''.join(f'<path d="M0 0L{-wide} -250h{2 * wide}z" fill="{ray}" transform="rotate({turn})"/>' for turn, wide in zip(range(0, 360, 20), [22, 9] * 9))
    feathers = ''.join(path(f'M60 {-34 + 22 * i}Q{130 - 6 * i} {-40 + 26 * i} {214 - 27 * i} {-92 + 41 * i}Q{186 - 24 * i} {-8 + 24 * i} 60 {2 + 18 * i}z',
                            art.down(lighter(AMBER, .75 - .15 * i), darker(AMBER, .1 * i))) for i in (3, 2, 1, 0))

    def hexagon(r, fill):
        return path(f'M0 {-r}L{r * .88} {-r / 2}V{r / 2}L0 {r}L{-r * .88} {r / 2}V{-r / 2}z', fill)

    badge = ('<g>' + hexagon(112, '#5f3a08') + hexagon(107, art.down(*GOLD)) + hexagon(90, '#5f3a08') + hexagon(86, art.down('#3f78c9', '#12274d'))
             + path('M0 -86L75 -43V-14Q0 -4 -75 24V-43z', '#ffffff', .12) + '</g>' + field('level', -80, -56, 160, 124, 92))
    banner = ('<g>' + path('M-222 -14h70v58h-70l22 -29zM222 -14h-70v58h70l-22 -29z', '#8a560c') + path('M-176 30h24v14zM176 30h-24v14z', '#4a2c04')
              + rect(-176, -32, 352, 64, art.down('#f0b53c', '#b06a10'), 6) + line('M-170 -26h340M-170 26h340', '#ffe08a', 2, .8) + '</g>' + field('title', -170, -27, 340, 54, 38))
    confetti = ''
    for i in range(44):
        turn, far, start = chance.uniform(0, 2 * math.pi), chance.uniform(170, 400), chance.randint(8, 16)
        x, y, colour = far * math.cos(turn), far * math.sin(turn) * .62 - 40, chance.choice([AMBER, '#ffe08a', ORANGE, '#5fe39a', '#7fc0ff', '#ffffff', PINK])
        piece = sign('star', 0, 0, 26, colour, colour) if i % 4 == 0 else rect(-7, -4, 14, 8, colour, 2)
        confetti += '\n    ' + part('piece', piece + '<g/>', f'data-keys="1: alpha=0 rotation=0; {start}: x=0 y=0 alpha=0; {start + 1}: alpha=1; {start + 18} quadOut: x={x:.0f} y={y:.0f}; '
                                    f'80: alpha=1; 112 quadIn: x={x * 1.12:.0f} y={y + chance.uniform(120, 240):.0f} alpha=0 rotation={chance.randint(-720, 720)}"')
    out = '108: alpha=1; 122: alpha=0'
    art.symbol('UpGradeEffectMc', part('rays', rays, f'data-keys="1: alpha=0 rotation=0; 6: alpha=0; 16: alpha=1; 100: alpha=1; 122: alpha=0 rotation=70"') + confetti
               + part('rightWing', feathers, f'data-keys="1: alpha=0; 10: alpha=0 scale=.3 rotation=40; 24 backOut: alpha=1 scale=1 rotation=0; {out}"')
               + part('leftWing', f'<g transform="scale(-1 1)">{feathers}</g>', f'data-keys="1: alpha=0; 10: alpha=0 scale=.3 rotation=-40; 24 backOut: alpha=1 scale=1 rotation=0; {out}"')
               + ''.join(part('star', sign('star', 0, 0, size, '#ffe08a', ''), f'transform="translate({x} {y})" data-keys="1: scale=0; {at}: scale=0 rotation=-120; {at + 10} backOut: scale=1 rotation=0; {out}"')
                         for x, y, size, at in ((-66, -124, 44, 20), (0, -148, 62, 25), (66, -124, 44, 30)))
               + part('badge', badge, f'data-keys="1: alpha=0 scale=.2; 4: alpha=1; 14 backOut: scale=1; {out}"')
               + part('banner', banner, f'transform="translate(0 126)" data-keys="1: alpha=0; 14: alpha=0 y=40; 26 backOut: alpha=1 y=0; {out}"'))
    return art
