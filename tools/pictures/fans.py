"""The battle of the fans: its two halls, its screens, and the posters of the stars that the practice server hands out."""
import math
import random

import arena
import coaches
import logos
import portraits
import teams
from colours import Chance, brightness, darker, lighter
from library import GOLD, PALE, TOUCHABLE, Library, at, dot, field, glass, guide, line, oval, part, path, rect, sign, text, use, well
from ornaments import versus_disc
from rankings import ROW_WIDTH, club, place, row_ground, titles

HOME, AWAY = '#f5822a', '#3f8ff0'
POSTER = 187, 494


# --- Halls ---

def beams(art, colours):
    step = 1136 / len(colours)
    return ''.join(path(f'M{(i + .5) * step - 9} 0h18L{568 + (i + .5 - len(colours) / 2) * step * .6 + 130} 600h-260z', art.fade(colour, .3, 0))
                   for i, colour in enumerate(colours))


def front_rows(chance):
    """Heads against the light, and the sticks that they wave."""
    drawn = ''
    for y, size, shade in ((548, 13, '#101c33'), (590, 18, '#060c18')):
        sticks, heads, x = {HOME: '', AWAY: ''}, '', -10
        while x < 1150:
            top = y + chance.uniform(-7, 7)
            heads += f'M{x - size * .7:.0f} {top:.0f}a{size * .7:.0f} {size * .75:.0f} 0 1 0 0-.1zM{x - size * 1.4:.0f} 640V{top + size * 2:.0f}a{size * 1.4:.0f} {size * 1.3:.0f} 0 0 1 {size * 2.8:.0f} 0V640z'
            if chance.random() < .55:
                lean = chance.uniform(-12, 12)
                heads += f'M{x + size * .8:.0f} {top + size * 1.5:.0f}l{lean / 2:.0f} {-size * 2.6:.0f}h{size * .45:.0f}l{-lean / 2:.0f} {size * 2.6:.0f}z'
                sticks[HOME if x + chance.gauss(0, 60) < 568 else AWAY] += f'M{x + size + lean / 2:.0f} {top - size * 1.1:.0f}l{lean:.0f} {-size * 1.7:.0f}'
            x += size * chance.uniform(2.3, 3)
        drawn += ''.join(line(d, colour, size * .8, .16) + line(d, lighter(colour, .35), size / 4, .85) for colour, d in sticks.items()) + path(heads, shade)
    return drawn


def stands(art, chance):
    return rect(0, 0, 1136, 640, '#070e1b') + arena.crowd(chance) + rect(0, 0, 1136, 640, art.fade('#0b1526', .35, .95))


def stage():
    art, chance = Library('stage'), random.Random(3)
    art.symbol('hall', stands(art, chance) + art.glow(568, 330, 560, 300, '#7a4fd0', .5) + oval(568, 540, 520, 70, art.down('#3a3570', '#141c38'))
               + beams(art, [HOME, GOLD, '#ffffff', '#a9dcf0', AWAY]) + front_rows(chance))
    return art


def two_camps():
    art, chance = Library('camps'), random.Random(4)
    art.symbol('hall', stands(art, chance) + path('M0 0H618L518 640H0z', art.fade('#d9541c', .42, .12)) + path('M618 0H1136V640H518z', art.fade('#1f66b8', .5, .14))
               + beams(art, [GOLD, HOME, AWAY, '#a9dcf0']) + line('M618 0L518 640', '#ffffff', 14, .08) + line('M618 0L518 640', '#fff3d6', 2, .6) + front_rows(chance))
    return art


def poster(star):
    art, (width, height) = Library('poster'), POSTER
    team = star['teamid']
    ground, light = sorted(teams.COLOURS[team], key=brightness)
    corner = lambda turn: f'{94 + 500 * math.cos(turn)} {230 + 500 * math.sin(turn)}'
    number = int(Chance(star['name']).part('number') * 60)
    drawn = (rect(0, 0, width, height, art.down(lighter(ground, .12), darker(ground, .55)))
             + path(''.join(f'M94 230L{corner(i * math.pi / 9)} {corner((i + .5) * math.pi / 9)}z' for i in range(18)), light, .15)
             + art.glow(94, 230, 130, 170, light, .6) + at(48, 22, logos.logo(*logos.TEAMS[team], *teams.COLOURS[team]), 'scale(.92)')
             + at(93.5 - 53 * 2.6, 136, portraits.portrait(star['name'], number, team, star['position'].split('/')[0], False)[1], 'scale(2.6)')
             + rect(0, 350, width, 46, art.fade('#08101f', 0, 1)) + rect(0, 395, width, 99, art.down('#08101f', darker(ground, .45)))
             + ''.join(sign('star', 93.5 + 22 * i, 128, 22 - 3 * abs(i), GOLD, GOLD) for i in range(-2, 3)))
    art.symbol('poster', f'<clipPath id="sheet"><rect width="{width}" height="{height}" rx="14"/></clipPath><g clip-path="url(#sheet)">{drawn}</g>')
    return art


# --- Screens ---

def banner(art):
    return (path('M250 24h70v48h-70l18-24zM710 24h-70v48h70l-18-24z', '#7a2418') + path('M296 10h368l-14 58H310z', art.down('#e2553a', '#a52a22'))
            + line('M300 14h360M313 64h334', GOLD, 2) + sign('star', 336, 39, 28, GOLD, GOLD) + sign('star', 624, 39, 28, GOLD, GOLD)
            + field('titleTxt', 354, 18, 252, 44, 30))


CROSS = guide('pos_close', 884, 12, 60, 60)
RULES = guide('ruleBtn', 96, 564, 120, 56)


def welcome(art):
    art.symbol('FansSupportFight_Back', banner(art) + CROSS + field('waiting', 180, 300, 600, 40, 24, PALE))
    art.symbol('FansSupportFight_CoachSpeakMC', art.glow(210, 300, 220, 230, GOLD, .3) + rect(66, 146, 285, 302, 'url(#gold)', 21)
               + at(70, 150, coaches.firebrand(), 'scale(2.1)') + rect(388, 130, 510, 336, '#f4f7fc', 24) + path('M390 250l-34 28 34 14z', '#f4f7fc')
               + text('saytxt', 416, 152, 456, 232, 26, '#16263d') + guide('btnTxt', 540, 388, 206, 60))
    art.symbol('FansSupportFight_SelectMyFavoriteStarMC', part('mc_title', banner(art)) + guide('cards', 24, 82, 912, 466) + CROSS + RULES
               + glass(250, 570, 560, 44, '#2c4365', 22) + field('hint', 260, 577, 540, 32, 21, '#dbe6f5'))
    art.symbol('FSF_StarCard', rect(0, 0, 176, 466, 'url(#panel)', 13) + part('picture', rect(0, 0, 176, 466, '#000000', more=TOUCHABLE))
               + rect(1, 1, 174, 464, 'none', 13, 'stroke="#5b7fb3" stroke-width="2"') + part('lit', rect(1, 1, 174, 464, 'none', 13, f'stroke="{GOLD}" stroke-width="5"')))
    art.symbol('FSF_starName', rect(0, 0, 160, 44, 'url(#gold)', 22) + field('nameTxt', 8, 6, 144, 34, 24, '#4a2208'))
    art.symbol('FSF_Supported', rect(0, 0, 132, 44, 'url(#green)', 22, 'stroke="#ffffff" stroke-width="2"') + sign('heart', 26, 22, 28, '#ffffff', '#22a75b') + field('txt', 42, 7, 80, 32, 22))


def groups(art):
    drawn = banner(art) + CROSS + RULES + guide('btn4', 330, 564, 140, 56) + guide('btn5', 490, 564, 140, 56) + field('myRank', 660, 575, 276, 34, 22, GOLD, 'end')
    for side, x, colour, buttons in ((1, 40, HOME, ('btn0', 'btn2')), (2, 520, AWAY, ('btn3', 'btn1'))):
        drawn += (glass(x, 88, 400, 456, colour) + art.glow(x + 200, 180, 190, 92, colour, .7) + guide(f'pos{side}', x + 130, 100, 140, 144)
                  + field(f'name{side}', x + 90, 248, 220, 40, 28))
        for name, y, glyph in (('contribute', 294, 'ticket'), ('supportNum', 352, 'people')):
            drawn += part(f'{name}{side}', part('face', rect(x + 20, y, 360, 52, 'url(#raised)', 12) + sign(glyph, x + 50, y + 26, 32, lighter(colour, .3), '#1a2f4a')
                                                + dot(x + 354, y + 26, 13, 'url(#quietLit)') + line(f'M{x + 354} {y + 19}v.1M{x + 354} {y + 25}v8', '#ffffff', 3.4))
                          + field('title', x + 76, y + 11, 120, 32, 21, '#c9d6ea', 'start') + field('txt', x + 196, y + 8, 134, 36, 26, anchor='end'))
        drawn += (sign('swords', x + 50, 436, 32, GOLD, '#08101f') + field(f'bonusTitle{side}', x + 76, 421, 120, 32, 21, GOLD, 'start')
                  + field(f'AttDef{side}', x + 196, 414, 170, 44, 32, GOLD, 'end') + guide(buttons[0], x + 20, 472, 170, 56) + guide(buttons[1], x + 210, 472, 170, 56))
    art.symbol('TobeTraitorBg', drawn + versus_disc(480, 190, 104))
    art.symbol('FSFDonationMenoyMC', field('txt_say', 0, 0, 408, 34, 22, '#e6eefb') + part('amountBtn', well(94, 42, 220, 56) + use('Source_Coupon', 'coupon', 104, 52))
               + field('inputTxt', 140, 48, 166, 46, 30, GOLD) + field('txt_2', 0, 106, 408, 30, 20, PALE, weight='normal')
               + part('errorGround', rect(44, 142, 320, 36, '#ffe9e4', 18)) + field('txt_error', 50, 145, 308, 30, 20))

    art.symbol('FSFAwardPanel', rect(24, 100, 912, 110, art.across('#6a2a1c', '#2a2450', '#16365f'), 14) + art.glow(96, 155, 70, 54, GOLD, .5)
               + art.raised_sign('trophy', 96, 153, 84, '#c98a1c', '#fff3c4', GOLD) + text('awardDes', 168, 122, 744, 72, 22, '#f4f7fc') + guide('cells', 24, 222, 912, 392))
    art.symbol('FSFAwardCell', rect(0, 0, 450, 124, 'url(#raised)', 14) + path('M14 0h122l-14 124H14A14 14 0 0 1 0 110V14A14 14 0 0 1 14 0z', art.down('#a5482a', '#5e2418'))
               + text('rank', 4, 32, 120, 66, 21, '#ffe08a', 'middle', 'bold')
               + part('points', dot(186, 48, 33, 'url(#gold)') + dot(186, 48, 26, '#c98a1c') + sign('star', 186, 47, 40, '#fff3c4', '#c98a1c')) + field('grade', 136, 90, 100, 28, 20, GOLD)
               + ''.join(guide(f'prize{i + 1}', 146 + 103 * i, 8, 80, 80) + field(f'num{i + 1}', 146 + 103 * i, 90, 80, 28, 20) for i in range(3)))


def pairing(x, scores=True):
    """Two clubs, 556 wide."""
    between = field('point1txt', x + 204, 11, 66, 36, 25, anchor='end') + field('point2txt', x + 286, 11, 66, 36, 25, anchor='start') + dot(x + 278, 23, 2.2, PALE) + dot(x + 278, 34, 2.2, PALE)
    return club('tname1', x, 200) + club('tname2', x + 356, 200) + (between if scores else versus_disc(x + 278, 28, 44))


def watch(label):
    return part(label, rect(740, 0, 156, 56, '#000000', more=TOUCHABLE) + part('face', rect(744, 5, 148, 46, 'url(#press)', 13)) + field('txt', 748, 13, 140, 32, 22))


def matches(art):
    drawn = (path('M96 12H470l-16 72H96a14 14 0 0 1-14-14V26a14 14 0 0 1 14-14z', art.across('#6a2a14', '#d9641c'))
              + path('M864 12H490l16 72H864a14 14 0 0 0 14-14V26a14 14 0 0 0-14-14z', art.across('#2472c8', '#14305c')) + versus_disc(480, 48, 72)
              + guide('star1', 92, 14, 74, 70) + field('forse1nameTxt', 172, 30, 186, 38, 26, anchor='start') + field('forse1PointTxt', 360, 18, 76, 60, 44, '#fff3c4')
              + guide('star2', 794, 14, 74, 70) + field('forse2nameTxt', 602, 30, 186, 38, 26, anchor='end') + field('forse2PointTxt', 524, 18, 76, 60, 44, '#fff3c4')
              + glass(27, 98, ROW_WIDTH, 186, '#5b7fb3') + rect(410, 110, 140, 34, 'url(#red)', 17) + field('remainTimerTxt', 414, 113, 132, 30, 20) + dot(480, 190, 4, PALE) + dot(480, 212, 4, PALE))
    for side, colour, logo, name, points in ((1, HOME, 56, 150, 350), (2, AWAY, 820, 620, 494)):
        drawn += (art.glow(logo + 42, 158, 70, 56, colour, .6) + guide(f'team{side}IconTxt', logo + 8, 124, 68, 68) + field(f'team{side}nameTxt', name, 124, 190, 38, 26)
                  + field(f'vote{side}numsTxt', name, 166, 190, 30, 20, lighter(colour, .5), weight='normal') + guide(f'cheerBtnTxt{side}', name + 25, 212, 140, 56)
                  + well(points, 160, 116, 82) + field(f'team{side}PointTxt', points, 166, 116, 72, 52, lighter(colour, .4)))
    art.symbol('FansSupportFight_WarMC', drawn + glass(20, 296, ROW_WIDTH + 14, 248, '#2c4365') + guide('scrollPosTxt', 27, 304, ROW_WIDTH, 232) + guide('nobody', 130, 400, 700, 36)
               + CROSS + guide('gameListBtnTxt', 400, 564, 160, 56) + guide('pagePosTxt', 785, 566, 148, 52))
    room = lambda label: rect(22, 10, 64, 36, 'url(#quiet)', 18) + field(label, 22, 13, 64, 32, 22)
    art.symbol('FSF_vsListRow', row_ground() + room('roomNoTxt') + pairing(140) + watch('viewBtn'))
    art.symbol('FSFl_TableRow', row_ground() + room('roomNumTxt') + pairing(140, False) + watch('statusTxt'))
    art.symbol('FSF_FansVSTableList', titles([('room', 0, 108), ('home', 140, 200), ('away', 496, 200), ('status', 740, 156)]) + guide('scrollPosTxt', 27, 152, ROW_WIDTH, 390)
               + guide('nobody', 130, 320, 700, 36) + field('note', 27, 506, ROW_WIDTH, 30, 19, PALE, weight='normal') + RULES + guide('refreshBtn', 400, 564, 160, 56) + guide('pagePosTxt', 785, 566, 148, 52))

    frame = guide('scrollPosTxt', 27, 148, ROW_WIDTH, 406) + guide('nobody', 130, 320, 700, 36) + guide('pagePosTxt', 785, 564, 148, 52)
    for symbol, columns in (('FSF_GameList', [('contributionRank', 20, 260), ('num', 310, 556)]),
                            ('FSF_ContributionList', [('contributionRank', 20, 120), ('teamName', 190, 280), ('num', 520, 170), ('rfRank', 720, 150)]),
                            ('FSF_FansGetMoneyfkList', [('contributionRank', 20, 120), ('teamName', 240, 280), ('num', 590, 170)])):
        art.symbol(symbol, titles(columns) + frame)
    art.symbol('FSFGameCell', row_ground() + sign('clock', 44, 28, 28, PALE, '#1a2f4a') + field('time', 64, 13, 220, 32, 21, '#dbe6f5', 'start') + pairing(310))
    giver = lambda name, coupons: row_ground() + place('rankTxt', 80) + club('teamNameTxt', name, 280) + use('Source_Coupon', 'coupon', coupons + 20, 12) + field('groupNameTxt', coupons + 66, 11, 110, 36, 24, GOLD, 'start')
    art.symbol('FSF_RankOfDonationROW', giver(190, 520) + field('areanaRankTxt', 720, 12, 150, 34, 22))
    art.symbol('FSF_RankOfRewardROW', giver(240, 590))


def result(art):
    chance = random.Random(8)
    confetti = ''.join(at(round(chance.uniform(110, 850)), round(chance.uniform(96, 380)), rect(-6, -3, 12, 6, chance.choice([GOLD, HOME, AWAY, '#ffffff', '#ff6f91'])), f'rotate({chance.randrange(180)})')
                       for _ in range(70))
    leaves = ''.join(at(0, 0, at(0, 146, oval(0, 0, 21, 8, 'url(#gold)'), 'rotate(-32)') + at(0, 128, oval(0, 0, 17, 7, '#d99a26'), 'rotate(24)'), f'rotate({turn})') for turn in range(24, 150, 13))
    art.symbol('FSF_FansSupportWarResultMC', part('confetti', confetti) + art.glow(480, 244, 250, 170, GOLD, .45) + at(480, 244, leaves) + at(480, 244, leaves, 'scale(-1 1)')
               + part('cup', art.raised_sign('trophy', 480, 244, 190, '#c98a1c', '#fff3c4', GOLD)) + guide('winner', 374, 140, 212, 200)
               + part('plinth', path('M384 336h192l-12 26H396z', 'url(#gold)') + sign('crown', 480, 349, 26, '#7a4a10', GOLD))
               + glass(250, 402, 460, 68, GOLD, 34) + field('namtTxt', 270, 411, 420, 52, 36, '#ffe08a') + field('fansVsTxt', 180, 482, 600, 34, 22, '#f4f7fc')
               + part('uTitle', banner(art)) + CROSS + RULES + guide('gameListBtn', 400, 564, 160, 56)
               + ''.join(part(f'side{side}', glass(x, 230, 180, 190, colour) + sign('people', x + 90, 274, 60, colour, '#08101f') + field('txt', x + 6, 308, 168, 32, 21)
                              + guide(f'getBtn{side}', x + 20, 348, 140, 56)) for side, x, colour in ((1, 40, HOME), (2, 740, AWAY))))


def screens():
    art = Library('fans')
    for draw in (welcome, groups, matches, result):
        draw(art)
    art.symbol('FSF_Chat', use('Chat_PKCHAT', 'chatBtn', 24, 564))
    return art
