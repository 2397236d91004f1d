"""What a manager looks into every day: the activity hub, the lucky draw and the novice gift bag."""
from colours import darker, lighter
from home import AMBER, BLUE, GOLD as GILT, GREEN, ORANGE, PINK, RED, TEAL, VIOLET, medal
from library import GOLD, PALE, Library, dot, field, frames, guide, line, oval, part, path, pill, rect, sign, text, veil
from ornaments import sparkle
from party import balloon, bulb, bunting, confetti, plate, present, rays

SIGNS = {'flag': AMBER, 'scroll': GREEN, 'bolt': PINK, 'people': BLUE, 'dumbbell': ORANGE, 'door': TEAL, 'swords': VIOLET, 'hoop': ORANGE,
         'climb': AMBER, 'ask': PINK}
EVENTS = {'Luck': ('dice', PINK), 'FirstPay': ('crown', AMBER), 'MatchQuiz': ('ask', BLUE), 'DaySign': ('calendar', GREEN)}


def leading_row(width, height, ground):
    """With its light, the place of its sign and an arrow."""
    return (guide('size', 0, 0, width, height) + rect(0, 1, width, height - 3, ground, 11, 'stroke="#2c4365"')
            + part('light', rect(0, 1, width, height - 3, '#ffb25e', 11, 'fill-opacity=".16"')) + guide('signTxt', 8, (height - 48) / 2, 48, 48)
            + line(f'M{width - 26} {height / 2 - 10}l9 9-9 9', '#ffa94d', 4))


def hub():
    art = Library('hub')
    fair = (plate(art, 24, 100, 484, 516, VIOLET, 16, (.55, .86)) + rays(art, 350, 400, 150, '#ffd9a0', .3) + confetti(24, 130, 484, 340, 46, .45)
            + bunting(28, 104, 238, 12, 8) + bunting(266, 104, 238, 12, 8)
            + balloon(art, 462, 350, 22, PINK) + balloon(art, 238, 362, 18, TEAL) + oval(352, 474, 130, 12, '#050a14', .45)
            + present(290, 438, 76, BLUE, -6) + present(424, 442, 68, GREEN, 7) + present(356, 416, 124, RED) + sparkle(412, 366, 10) + sparkle(290, 380, 7))
    bubble = path('M186 504h294q16 0 16 16v68q0 16-16 16H186q-16 0-16-16v-22l-16-12 16-10v-24q0-16 16-16z', '#0b1526', .9)
    art.symbol('Active_ActiveTodayTodoMc', fair + bubble + guide('iconTxt', 34, 136, 468, 346) + guide('secretary', 30, 484, 130, 130)
               + text('todayFuliTxt', 186, 520, 300, 80, 20) + guide('updateTxt', 520, 100, 416, 516))
    art.symbol('ActiveRow', plate(art, 0, 0, 148, 168, BLUE, 14, (.62, .85)) + art.glow(74, 48, 70, 46, '#ffe08a', .3) + guide('picTxt', 32, 6, 84, 86)
               + field('nameTxt', 4, 90, 140, 30, 22)
               + part('actMc', rect(14, 126, 120, 34, '#8a3a10', 13) + rect(14, 124, 120, 33, 'url(#press)', 13) + field('txt', 14, 127, 120, 28, 19)))
    for name, look in EVENTS.items():
        art.symbol(f'ACT_{name}', medal(art, 41, 41, 41, *look))
    for name, colour in SIGNS.items():
        art.symbol(f'Active_Sign_{name}', rect(0, 0, 44, 44, art.down(lighter(colour, .2), darker(colour, .3)), 12) + art.raised_sign(name, 22, 21, 31, colour))

    heading = rect(2, 2, 412, 56, art.across(darker(ORANGE, .25), darker(ORANGE, .85)), 14) + art.raised_sign('notebook', 32, 29, 36, ORANGE)
    art.symbol('Active_ActiveUpdateMC', rect(0, 0, 416, 516, '#2c4365', 16) + rect(1.5, 1.5, 413, 513, 'url(#panel)', 15)
               + part('title', heading + field('txt', 62, 11, 330, 38, 26, anchor='start')) + guide('scrollTxt', 6, 64, 406, 448) + guide('picTxt', 4, 4, 408, 508))
    art.symbol('Active_QuickTipRow', leading_row(402, 64, 'url(#sunk)') + field('txt', 64, 16, 306, 32, 22, anchor='start'))

    points = (plate(art, 24, 100, 280, 516, ORANGE, 16, (.5, .88)) + rays(art, 164, 196, 136, '#ffd9a0', .4) + art.glow(164, 196, 100, 96, ORANGE, .6)
              + medal(art, 164, 186, 62, 'flame', ORANGE) + sparkle(84, 146, 10) + sparkle(246, 216, 8) + sparkle(236, 136, 6) + pill(44, 352, 240, 46, .55))
    art.symbol('Active_ActiveInfoBack', points + field('totalCaption', 44, 260, 240, 30, 20, '#ffd9c4') + field('activeNum', 40, 286, 248, 60, 44, GOLD)
               + field('todayCaption', 60, 361, 100, 30, 20, '#ffd9c4', 'start') + field('todayActiveNum', 160, 358, 110, 34, 24, '#7dffb0', 'end')
               + text('pointsHint', 44, 408, 244, 60, 18, '#e8cfc8') + guide('lShopBtnTxt', 64, 480, 200, 56) + guide('refreshBtn', 64, 546, 200, 56)
               + guide('taskTxt', 316, 100, 620, 516) + guide('tabTxt', 36, 22, 400, 52))
    art.symbol('Active_ActiveTaskRow', leading_row(616, 72, 'url(#raised)') + field('txt', 66, 7, 400, 32, 22, anchor='start')
               + rect(68, 46, 300, 12, '#091220', 6) + part('bar', rect(0, 0, 300, 12, 'url(#green)', 6), 'transform="translate(68 46)"')
               + pill(378, 38, 90, 26) + field('valueTxt', 380, 38, 86, 26, 18) + sign('flame', 494, 35, 28, '#ff9a4d', '#ffe08a')
               + field('liveNumTxt', 508, 17, 74, 38, 26, GOLD, 'start'))
    return art


def login_days(art):
    """Seven markers over the three tiers that they lead to."""
    def marker(day):
        pips = ''.join(dot(25 + (i - (day - 1) / 2) * 5.5, 45, 2, GOLD) for i in range(day))
        return part(f'day{day}', frames(dot(25, 20, 19, art.down(*GILT)) + sign('check', 25, 20, 24, '#6a3a08', '#6a3a08') + pips,
                                        dot(25, 20, 19, '#8a4a86') + dot(25, 20, 17, '#25102e') + sign('ball', 25, 20, 20, '#5c3060', '#25102e') + pips),
                    f'transform="translate({13 + 62 * (day - 1)} 0)"')
    tiers = ''.join(part(f'time{k}', pill(13 + 62 * first, 54, 62 * days - 12, 34, .95) + field('txt', 13 + 62 * first, 57, 62 * days - 12, 28, 20))
                    for k, (first, days) in enumerate(((0, 2), (2, 3), (5, 2)), 1))
    return part('dayBack', line('M38 20H410', '#8a4a86', 4) + ''.join(marker(day) for day in range(1, 8)) + tiers, 'transform="translate(0 500)"')


def cabinet():
    art = Library('luck')
    lamps = ''.join(bulb(art, x, y, '#ffe08a' if y // 40 % 2 else '#ff9fd0') for x in (243, 717) for y in range(58, 600, 40))
    art.symbol('Luck_Veil', veil('#000000', .72) + art.glow(480, 320, 420, 320, PINK, .3) + confetti(40, 10, 180, 620, 26) + confetti(740, 10, 180, 620, 26)
               + rect(226, 8, 508, 624, art.down(*GILT), 30) + rect(230, 12, 500, 616, art.down('#a82465', '#561343'), 27) + lamps
               + guide('cabinet', 256, 18, 447, 605) + guide('pos_close', 700, 6, 60, 60))
    middle = (rect(73, 120, 302, 302, art.gradient('radial', 'cy=".35"', [(0, '#7a2a86', 1), (1, '#25102e', 1)]), 18, 'stroke="#f0b53c" stroke-width="2"')
              + rays(art, 224, 226, 104, '#ffe08a', .55) + sparkle(130, 196, 9) + sparkle(322, 250, 8) + sparkle(304, 180, 5))
    art.symbol('Luck_LuckBack', rect(0, 50, 448, 552, '#1b0b24', 18) + ''.join(sign('star', x, 24, size, GOLD, GOLD) for x, size in ((100, 18), (128, 26), (320, 26), (348, 18)))
               + field('titleTxt', 144, 0, 160, 48, 34, '#fff0b8') + middle + field('daysTxt', 84, 126, 140, 28, 18, anchor='start') + field('countTxt', 224, 126, 140, 28, 18, anchor='end')
               + part('center', part('pic', present(224, 220, 116, PINK))) + guide('wonTxt', 168, 166, 112, 112) + field('nameTxt', 84, 284, 280, 32, 22, GOLD)
               + guide('startBtn', 124, 322, 200, 56) + guide('backBtn', 92, 322, 128, 56) + guide('shareBtn', 228, 322, 128, 56)
               + field('daytipsTxt', 80, 386, 288, 28, 18, '#e9c8f0') + login_days(art)
               + part('select', rect(-3, -3, 60, 60, 'none', 14, 'stroke="#ff9a2e" stroke-opacity=".55" stroke-width="6"')
                      + rect(0, 0, 54, 54, '#fff0b8', 11, 'fill-opacity=".25" stroke="#fff6c8" stroke-width="4"')))
    art.symbol('Luck_PropPos', rect(-4, -4, 58, 58, art.down('#6a3478', '#3a1a4a'), 12) + guide('pic', 0, 0, 50, 50))
    art.symbol('TargetPic_LUCK', rect(-56, -56, 112, 112, art.down(*GILT), 20) + rect(-52, -52, 104, 104, '#3a1a4a', 17) + guide('pic', -48, -48, 96, 96))
    return art


def stamp(glyph, colour):
    return rect(0, 0, 148, 48, '#091220', 24, f'fill-opacity=".6" stroke="{colour}" stroke-width="2"') + sign(glyph, 30, 24, 26, colour, '#091220') + field('txt', 48, 8, 88, 32, 22, colour)


def week():
    art = Library('week')
    poster = (plate(art, 24, 100, 208, 516, PINK, 16, (.4, .82)) + rays(art, 128, 400, 104, '#ffe9c9', .5) + confetti(24, 250, 208, 300, 22) + balloon(art, 54, 300, 17, AMBER)
              + balloon(art, 204, 286, 17, BLUE) + path('M50 114h156q14 0 14 14v98q0 14-14 14h-62l-14 16-12-16H50q-14 0-14-14v-98q0-14 14-14z', '#fff6ea'))
    art.symbol('Gift_Back', poster + text('sayTxt', 46, 122, 168, 114, 19, '#5a2340', weight='bold') + guide('secretary', 29, 284, 198, 330) + guide('txt', 244, 100, 692, 516))
    art.symbol('Gift_Row', rect(0, 0, 686, 92, 'url(#raised)', 12) + part('today', rect(1, 1, 684, 90, art.across(darker(ORANGE, .4), darker(ORANGE, .8)), 12, f'stroke="{GOLD}" stroke-width="2"'))
               + rect(10, 12, 92, 68, '#fff6ea', 10) + path('M10 34V22q0-10 10-10h72q10 0 10 10v12z', PINK) + line('M34 8v12M78 8v12', '#dfe8f4', 5)
               + field('daynum', 10, 40, 92, 34, 23, '#5a2340') + guide('t1', 116, 10, 354, 72) + guide('iconTxt', 470, 22, 48, 48) + guide('stampTxt', 524, 21, 152, 52) + guide('btnTxt', 522, 18, 156, 56))
    art.symbol('Gift_Box', guide('size', 0, 0, 118, 72) + guide('pic', 0, 0, 72, 72) + field('pnum', 74, 44, 44, 28, 20, GOLD, 'start'))
    art.symbol('Gift_Get', present(24, 24, 48, RED, -8))
    for name, look in {'Gift_HaveGet': ('check', '#5fe39a'), 'Gift_OutTime': ('clock', '#ff8678'), 'Gift_Close': ('lock', PALE)}.items():
        art.symbol(name, stamp(*look))
    return art
