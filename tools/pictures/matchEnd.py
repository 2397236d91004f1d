"""The end of a match: the floor of the arena with the score above it, the best men of both sides, the rewards and the secretary."""
import math
import random

from colours import darker
from library import GOLD, NIGHT, Library, at, dot, field, frames, guide, left, line, oval, part, path, placed, rect, sign, well
from ornaments import ball, cup, laurel, star

OWN, OTHER = '#ffe380', '#77beda'
TITLES = (('MVP', '最有价值球员'), ('PTS', '得分王'), ('REB', '篮板王'), ('AST', '助攻王'))
PLACES = {'MVP': (24, 166), 'PTS': (340, 166), 'REB': (340, 296), 'AST': (340, 426)}  # of a leader's card, whichever side he is from
MVP, LEADER, REWARDS = (304, 386), (284, 124), (296, 386)


# --- The arena ---

def crowd(lit, dark, seed):
    """Heads and raised arms of the front rows."""
    chance, drawn = random.Random(seed), ''
    for row in range(5):
        y, d = 188 + row * 26, ''
        for x in range(20 + row % 2 * 11, 942, 22):
            top = y + chance.uniform(-3, 3)
            d += f'M{x - 9} {top + 26:.0f}v-8a9 9 0 0 1 18 0v8zM{x - 5.5} {top + 3:.0f}a5.5 5.5 0 1 0 11 0 5.5 5.5 0 1 0-11 0z'
            if lit and chance.random() < .4:
                d += f'M{x - 9} {top + 16:.0f}l-3-20h3.500l3 18zM{x + 9} {top + 16:.0f}l3-20h-3.500l-3 18z'
        drawn += path(d, darker(dark, .5 - row * .09))
    return drawn


def confetti(seed=3):
    chance = random.Random(seed)
    return ''.join(f'<rect x="{x:.0f}" y="{y:.0f}" width="{chance.randint(7, 13)}" height="5" rx="1" fill="{chance.choice([GOLD, "#5fe39a", "#f58428", "#77beda", "#ff8678", "#ffffff"])}" '
                   f'transform="rotate({chance.randint(0, 180)} {x:.0f} {y:.0f})"/>' for x, y in ((chance.uniform(20, 940), chance.uniform(160, 556)) for _ in range(90)))


def arena(art, lit):
    sky, wood = (('#3b1f14', '#6a3718', '#2c1a1c'), ('#e0984c', '#8a4c20')) if lit else (('#0a1226', '#16284a', '#0d1830'), ('#5a4a44', '#2a2428'))
    light = '#ffe2a8' if lit else '#9cc4ff'
    beams = ''.join(path(f'M{x - 10} 150h20L{to + 90} 560H{to - 90}z', art.fade(light, .34 if lit else .16, 0)) for x, to in ((70, 250), (330, 176), (480, 480), (630, 782), (890, 700)))
    floor = path('M6 470H954V612a18 18 0 0 1-18 18H24a18 18 0 0 1-18-18z', art.down(*wood)) + line(''.join(f'M{480 + i * 70} 472L{480 + i * 112} 628' for i in range(-6, 7)), '#2a1508', 1.5, .35)
    podium = path('M64 438h224l22 34H42z', art.down('#ffe9a8', '#c98a1a')) + rect(42, 472, 268, 80, art.down('#b8781c', '#5a3610')) + sign('trophy', 176, 512, 48, '#ffe9a8', '#7a4e12')
    return rect(6, 150, 948, 330, art.down(*sky)) + crowd(lit, '#a8683a' if lit else '#33507f', 4) + floor + oval(480, 560, 330, 44, '#ffffff', .07) + beams + podium + (confetti() if lit else '')


def triumph(art):
    return art.glow(784, 330, 190, 200, '#ffe08a', .75) + laurel(784, 320, 124, '#ffdc70') + cup(784, 316, 1.9) + star(784, 300, 26, '#fff6d6')


def defeat(art):
    """The ball is left lying in the light."""
    return (path('M752 152h64l96 330H656z', art.fade('#9cc4ff', .28, .05)) + oval(784, 484, 128, 24, '#a57a4a', .8) + oval(784, 488, 52, 9, '#000000', .45) + ball(784, 440, 46))


# --- The leaders ---

def ground(art, width, height):
    """Of a card: in gold for the own side, in blue for the other."""
    def side(colour, deep):
        return rect(2, 4, width - 2, height - 2, '#000000', 15, 'fill-opacity=".4"') + rect(1, 1, width - 2, height - 2, art.down(deep, '#101c32'), 14, f'stroke="{colour}" stroke-width="2"')
    return part('ground', frames(side(OWN, '#7a5420'), side(OTHER, '#1d5878')))


def best(art):
    width, height = MVP
    rays = ''.join(f'M152 176L{152 + 190 * math.cos(a):.0f} {176 + 190 * math.sin(a):.0f}L{152 + 190 * math.cos(a + .13):.0f} {176 + 190 * math.sin(a + .13):.0f}z' for a in [i * math.pi / 8 for i in range(16)])
    cut = f'<clipPath id="matchBest"><rect x="2" y="2" width="{width - 4}" height="{height - 4}" rx="13"/></clipPath><g clip-path="url(#matchBest)">'
    podium = path('M40 272h224l22 34H18z', art.down('#ffe9a8', '#c98a1a')) + rect(18, 306, 268, 80, art.down('#b8781c', '#5a3610'))
    return (ground(art, width, height) + cut + path(rays, '#ffffff', .08) + art.glow(152, 160, 150, 140, '#fff0b8', .5) + podium + '</g>'
            + guide('badge', 42, 12, 220, 40) + guide('figure', 52, 58, 200, 216)
            + rect(30, 298, 244, 76, NIGHT, 12, 'fill-opacity=".82"') + field('pts', 34, 300, 236, 38, 28, GOLD) + field('ast', 34, 338, 118, 30, 20) + field('reb', 152, 338, 118, 30, 20))


def leader(art):
    width, height = LEADER
    return (ground(art, width, height) + art.glow(66, 60, 60, 58, '#ffffff', .22) + guide('figure', 12, 8, 108, 92) + path('M10 90H122V104a10 10 0 0 1-10 10H20a10 10 0 0 1-10-10z', '#050a13')
            + field('pname', 12, 89, 108, 25, 18) + guide('badge', 128, 14, 148, 30) + field('one', 126, 56, 152, 48, 30))


def ribbon(width, height, title, size, colour, ink):
    edge = height * .32
    return (path(f'M0 0H{width}L{width - edge} {height / 2} {width} {height}H0L{edge} {height / 2}z', colour)
            + path(f'M3 2H{width - 3}L{width - edge - 1} {height * .46}H{edge + 1}z', 'url(#shine)')
            + f'<text x="{width / 2}" y="{height / 2 + size * .37:.0f}" font-size="{size}" font-weight="bold" fill="{ink}" text-anchor="middle">{title}</text>')


def vacant(size, title):
    """A title that nobody has yet."""
    width, height = size
    shirt = at(64 if height < 200 else width / 2, height / 2 - 30, path('M-26-18h10a16 16 0 0 0 32 0h10q0 18 12 26V62H-38V8q12-8 12-26z', '#8fa8cc', .18), 1 if height < 200 else 1.6)
    return (shirt + rect(1, 1, width - 2, height - 2, '#0a1424', 14, 'fill-opacity=".55" stroke="#8fa8cc" stroke-opacity=".5" stroke-width="2" stroke-dasharray="7 7"')
            + f'<text x="{width / 2 + (30 if height < 200 else 0)}" y="{height / 2 + 8}" font-size="22" fill="#b9cbe6" text-anchor="middle">{title}</text>')


# --- The screen ---

def mark(label, x):
    won = path('M-44 0H50L44 26H-50Z', 'url(#gold)') + '<text y="20" font-size="20" font-weight="bold" fill="#4a2a00" text-anchor="middle">WIN</text>'
    lost = path('M-44 0H50L44 26H-50Z', '#3b4d69') + '<text y="20" font-size="20" font-weight="bold" fill="#c3d0e4" text-anchor="middle">LOSE</text>'
    return placed(label, x, 118, frames(won, lost))


def scoreboard(art):
    """It hangs over the floor."""
    return (path('M24 10H480V152H6V28A18 18 0 0 1 24 10Z', art.across('#7a5420', '#1b2a40')) + path('M480 10H936A18 18 0 0 1 954 28V152H480Z', art.across('#1b2a40', '#1d5878'))
            + rect(6, 152, 474, 4, OWN) + rect(480, 152, 474, 4, OTHER) + path('M296 10H664L644 152H316Z', '#060d19') + line('M296 10L316 152M664 10L644 152', '#4c6f9f', 2)
            + dot(480, 70, 4, '#cfe0f7') + dot(480, 92, 4, '#cfe0f7') + field('kind', 330, 14, 300, 28, 20, '#9db4d6', weight='normal')
            + guide('meLogo', 108, 18, 88, 88) + guide('oppLogo', 764, 18, 88, 88) + field('meName', 20, 108, 264, 40, 28, OWN) + field('oppName', 676, 108, 264, 40, 28, OTHER)
            + guide('meScore', 326, 46, 142, 68) + guide('oppScore', 492, 46, 142, 68) + mark('meMark', 397) + mark('oppMark', 563)
            + guide('meStamp', 246, 60, 1, 1) + guide('oppStamp', 714, 60, 1, 1))


def stamp(colour, rim, ink, word):
    teeth = 'L'.join(f'{(43 if i % 2 else 37) * math.cos(i * math.pi / 12):.1f} {(43 if i % 2 else 37) * math.sin(i * math.pi / 12):.1f}' for i in range(24))
    return (f'<path d="M{teeth}z" fill="{colour}" stroke="#07101d" stroke-width="2"/><circle r="31" fill="none" stroke="{rim}" stroke-width="2"/>'
            f'<text y="14" font-size="40" font-weight="bold" fill="{ink}" text-anchor="middle">{word}</text>')


def rewards(art):
    width, height = REWARDS
    coins = {'star': '#7d62e0', 'coins': '#e09a1c', 'trophy': '#e2483d'}

    def signs(*names):
        return ''.join(dot(40, 85 + 54 * i, 17, darker(coins[name], .4)) + dot(40, 84 + 54 * i, 16, coins[name]) + sign(name, 40, 84 + 54 * i, 23, '#ffffff', coins[name]) for i, name in enumerate(names))
    return (rect(1, 1, width - 2, height - 2, art.down('#24426b', '#101c32'), 14, f'stroke="{GOLD}" stroke-width="2"') + path(f'M15 2H{width - 15}A13 13 0 0 1 {width - 2} 15V48H2V15A13 13 0 0 1 15 2Z', 'url(#gold)')
            + field('title', 10, 6, width - 20, 38, 25, '#4a2a00') + well(12, 60, width - 24, 48) + well(12, 114, width - 24, 48) + part('signs', frames(signs('star', 'coins'), signs('trophy', 'star')))
            + field('first', 62, 65, 214, 38, 25, weight='normal') + field('second', 62, 119, 214, 38, 25, weight='normal')
            + art.glow(148, 256, 130, 84, '#ffe08a', .22) + guide('nothing', 20, 240, 256, 30) + guide('pictures', 20, 170, 256, 176) + field('rfight', 10, 350, width - 20, 30, 20, GOLD))


def report():
    art = Library('matchEnd')
    places = ''.join(placed(side + tag, *PLACES[tag], vacant(MVP if tag == 'MVP' else LEADER, title)) for tag, title in TITLES for side in ('me', 'opp'))
    speech = part('speech', rect(24, 562, 60, 62, art.down('#ffb25e', '#a8481a'), 12, f'stroke="{GOLD}" stroke-width="2"') + guide('secretary', 25, 564, 58, 58)
                  + rect(98, 564, 446, 58, '#fffaf0', 14) + path('M100 584l-14 10 14 8z', '#fffaf0') + left('sentence', 114, 575, 418, 36, 21, '#24344f'))
    art.symbol('Pk_PKReport', rect(5, 9, 950, 622, '#0a1424', 20, 'stroke="#35527d" stroke-width="2"') + part('mood', frames(arena(art, True) + triumph(art), arena(art, False) + defeat(art)))
               + scoreboard(art) + places + guide('rewardsPos', 640, 166, *REWARDS) + field('hint', 640, 520, 296, 30, 20, '#ffffff', weight='normal')
               + speech + guide('closeBtn', 562, 564, 180, 60) + guide('shareBtn', 752, 564, 184, 60))
    art.symbol('Pk_ReportRewards', rewards(art))
    art.symbol('SucWinMc', frames(stamp('url(#gold)', '#fff6d6', '#5a2f00', '胜'), stamp('#46587a', '#8fa6c6', '#d5dfef', '负')))
    art.symbol('Pk_ReportMvp', best(art))
    art.symbol('Pk_ReportPlayer', leader(art))
    art.symbol('MvpBest', ribbon(220, 38, '★ MVP ★', 25, 'url(#gold)', '#4a2a00'))
    for (tag, title), name, colour in zip(TITLES[1:], ('PtsBest', 'RebBest', 'AstBest'), ('#8a5cd6', '#1f9d57', '#3a7fd6')):
        art.symbol(name, ribbon(148, 28, title, 19, colour, '#ffffff'))
    return art
