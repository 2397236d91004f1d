"""The panels of the events: tiers of rewards, the season's end, the shop's stall, sharing, thanksgiving and the carnival."""
import math
import random

import items
from colours import darker
from home import AMBER, BLUE, GREEN, ORANGE, PINK, RED, TEAL, VIOLET, medal
from library import GOLD, PALE, Library, at, dialog, field, frames, guide, line, oval, part, path, pill, rect, sign, text, use, veil
from ornaments import ball, sparkle
from party import BRIGHT, balloon, bulb, bunting, confetti, fairy_lights, firework, plate, present, rays, thing

# --- Under a banner ---

BANNERS = {'charge': ('coins', VIOLET, (117, 140)), 'bigCharge': ('gem', BLUE, (124, 163)), 'consume': ('undo', PINK, (164, 118)),
           'daily': ('sunrise', AMBER, ()), 'firstPay': ('crown', AMBER, ()), 'strong': ('dumbbell', ORANGE, (304, 305)),
           'shop': ('cart', TEAL, (140, 116)), 'gameEnd': ('trophy', TEAL, (171, 233))}


def banner(art, theme, glyph, colour, wares):
    """A banner without wares has room for a button."""
    left = 128 if theme == 'shop' else 316 if theme == 'gameEnd' else 228
    alone = theme in ('firstPay', 'gameEnd')
    return (rect(24, 96, 912, 92, art.across(darker(colour, .15), darker(colour, .62), darker(colour, .3)), 14)
            + rect(25, 97, 910, 90, 'none', 13, 'stroke="url(#rim)" stroke-width="2"') + confetti(720, 96, 214, 92, 16) + art.glow(836, 142, 96, 45, '#ffe08a', .45)
            + ''.join(thing(ware, 800 + 76 * i, 142, 76, 14 * i - 7) for i, ware in enumerate(wares)) + medal(art, 74, 141, 38, glyph, colour)
            + field('title', 124, 114, max(left - 132, 40), 54, 40, '#fff0b8', 'start') + field('hint', left, 124 if alone else 104, 740 - left, 34, 24, anchor='start')
            + (pill(left - 4, 124, 444, 36) + field('time', left + 6, 129, 426, 28, 18) if theme == 'gameEnd'
               else field('time', left, 146, 750 - left, 28, 18, '#ffeccc', 'start', 'normal'))
            + guide('btnTxt', 770, 114, 150, 56))


def tier_row(art, ground):
    prizes = ''.join(guide(f'pic{k}', 130 * (k - 1), 4, 72, 72) + field(f'num{k}', 130 * (k - 1) + 74, 46, 54, 30, 22, GOLD, 'start') for k in range(1, 6))
    return (rect(0, 0, 906, 81, ground, 12) + part('mark', sign('gift', 856, 40, 58, '#2f4a70', ground))
            + path('M12 0H196l22 40.500L196 81H12Q0 81 0 69V12Q0 0 12 0z', art.across('#7a4a12', '#3a2a1c')) + line('M196 1l22 39.500L196 80', '#f0b53c', 2)
            + field('money', 6, 8, 192, 40, 28, '#fff0b8') + field('unit', 6, 47, 192, 26, 18, '#e0c088', weight='normal')
            + field('giftName', 224, 25, 106, 30, 20) + part('prizes', prizes, 'transform="translate(336 0)"'))


def blessing(art, glyph, colour):
    return (plate(art, 0, 0, 906, 138, colour, 14, (.5, .82)) + art.glow(90, 69, 88, 66, '#ffe08a', .5) + medal(art, 90, 68, 50, glyph, colour)
            + sparkle(30, 30, 8) + sparkle(156, 106, 7) + confetti(480, 0, 220, 138, 16, .5) + text('txt', 180, 28, 440, 90, 22) + guide('btnTxt', 690, 41, 190, 56))


def stall(art):
    awning = ''.join(path(f'M{24 + 57 * i} 196h57v46a28.500 22 0 0 1-57 0z', '#fff6ea' if i % 2 else TEAL) for i in range(16))
    offers = ''.join(art.glow(x, 390, 150, 120, '#ffd9a0', .45) + oval(x, 470, 76, 10, '#000000', .35) + thing(ware, x, 400, 156) + sparkle(x + 84, 340, 9) + sparkle(x - 88, 400, 6)
                     + part(f'offer{i}', rect(x - 132, 496, 264, 108, '#fff6ea', 10) + field('name', x - 126, 502, 252, 34, 23, '#8a3a10') + text('info', x - 118, 540, 240, 58, 18, '#4a3420'))
                     for i, (x, ware) in enumerate(((184, 164), (480, 165), (776, 118)), 1))
    return (rect(32, 200, 896, 280, art.down('#1c120c', '#4a2c16')) + line(''.join(f'M{x} 200v280' for x in range(88, 920, 56)), '#000000', 2, .18)
            + fairy_lights(art, 44, 272, 330, 14, 8) + fairy_lights(art, 586, 272, 330, 14, 8) + rect(28, 200, 16, 280, '#7a4a26') + rect(916, 200, 16, 280, '#7a4a26')
            + awning + rect(24, 196, 912, 30, art.fade('#000000', .3, 0)) + rect(380, 222, 200, 60, '#8a3a10', 12, f'stroke="{GOLD}" stroke-width="3"') + field('signTxt', 384, 230, 192, 44, 30, '#fff0b8')
            + rect(24, 476, 912, 140, art.down('#a5642e', '#5d3416'), 8) + rect(24, 466, 912, 18, '#d99a58', 6) + offers)


def phone(art, x, y, colour):
    """With a talk about the game on it."""
    said = lambda left, top, wide, fill: rect(left, top, wide, 30, fill, 9) + line(f'M{left + 12} {top + 15}h{wide - 24}', '#33425c', 4, .35)
    return at(x, y, rect(-76, -136, 152, 272, '#0b1526', 24, 'stroke="#8fa8cc" stroke-width="3"') + rect(-67, -122, 134, 244, '#eef3f8', 14)
              + path('M-67-90v-18q0-14 14-14h106q14 0 14 14v18z', colour) + said(-58, -80, 80, '#ffffff') + rect(-34, -40, 92, 82, art.down('#2d4f7d', '#16263d'), 9) + ball(12, 1, 28)
              + said(-58, 52, 64, '#ffffff') + said(-16, 86, 74, '#a6ec8a'), 'rotate(-8)')


def rewards():
    art = Library('reward')
    for theme, look in BANNERS.items():
        art.symbol(f'Act_Banner_{theme}', banner(art, theme, *look))
    art.symbol('Act_Tiers', guide('txt', 24, 196, 912, 424))
    art.symbol('Act_ChargeCell1', tier_row(art, '#223a5a'))
    art.symbol('Cat_ChargeCell2', tier_row(art, '#182b45'))
    art.symbol('ActShopBg', stall(art))

    art.symbol('Act_GameEnd', pill(24, 198, 912, 50, .45) + sign('megaphone', 54, 223, 30, GOLD, '#0b1526') + field('wordTxt', 80, 208, 846, 32, 21, anchor='start', weight='normal')
               + guide('txt', 24, 258, 912, 292) + guide('tabTxt', 24, 558, 912, 58))
    art.symbol('Act_bless1', blessing(art, 'people', BLUE))
    art.symbol('Act_bless2', blessing(art, 'trophy', AMBER))
    art.symbol('Act_SeasonCharge', rect(0, 0, 906, 66, 'url(#raised)', 12) + rect(0, 0, 250, 66, art.across('#7a4a12', '#3a2a1c'), 12) + field('chargeTxt', 12, 20, 48, 28, 18, '#e0c088')
               + field('money', 60, 15, 184, 36, 25, '#fff0b8') + present(284, 32, 42, RED) + field('giftTxt', 306, 20, 48, 28, 18, PALE) + text('txt', 362, 7, 536, 56, 19))

    art.symbol('WXBg', veil('#000000', .65) + dialog(120, 100, 720, 440) + field('caption', 176, 112, 500, 42, 28, anchor='start') + guide('pos_close', 772, 104, 60, 60)
               + plate(art, 140, 184, 240, 336, GREEN, 14, (.35, .75)) + confetti(140, 184, 240, 336, 26) + phone(art, 260, 352, GREEN)
               + text('txt', 404, 192, 412, 70, 22) + rays(art, 612, 334, 84, '#ffe08a', .6) + guide('picTxt', 576, 298, 72, 72) + field('nameTxt', 480, 388, 264, 32, 22, GOLD)
               + guide('circleBtn', 398, 456, 220, 54) + guide('friendBtn', 628, 456, 196, 54))
    return art


# --- Thanksgiving ---

EMBER, NIGHT = '#c9692a', '#140b09'
MAPLE = 'M0-16l4 8 7-3-2 8 8 1-9 7 2 5-9-2v8h-2V8l-9 2 2-5-9-7 8-1-2-8 7 3z'


def leaves(x, y, width, height, count):
    chance = random.Random(f'{x}/{count}')
    return ''.join(at(round(chance.uniform(x, x + width)), round(chance.uniform(y, y + height)), path(MAPLE, chance.choice(('#e2483d', '#f5822a', '#ffc845', '#b8471e')), .85),
                      f'rotate({chance.randrange(360)}) scale({chance.uniform(.6, 1.3):.1f})') for _ in range(count))


def roofs(ground, colour, lit):
    chance, x, drawing = random.Random(ground), -10, ''
    while x < 1136:
        wide, high = chance.randrange(44, 84), chance.randrange(70, 190)
        drawing += rect(x, ground - high, wide, 640 - ground + high, colour)
        drawing += path(''.join(f'M{x + a} {ground - b}h6v9h-6z' for a in range(9, wide - 10, 15) for b in range(24, high - 6, 22) if chance.random() < .3) or 'M0 0', lit, .6)
        x += wide + 3
    return drawing


def whole(art, drawing):
    art.symbols.append(drawing + '\n')
    return art


def autumn_evening():
    art = Library('autumn')
    return whole(art, rect(0, 0, 1136, 640, art.down('#3a1630', '#9a3c26', '#f0953c')) + art.glow(190, 500, 330, 260, '#ffe08a', .7) + roofs(600, '#4a1f1c', '#ffd27a')
                 + rect(0, 590, 1136, 50, '#2a1210') + leaves(0, 0, 1136, 640, 70))


def box(x, y, width, height):
    return rect(x, y, width, height, '#2c1a14', 12, f'stroke="{EMBER}" stroke-width="2"')


def blessing_page():
    rows = ''.join(rect(0, 236 + 38 * i, 676, 36, '#ffffff', 8, f'fill-opacity="{.07 if i % 2 else .03}"')
                   + field(f'rank{i}', 10, 239 + 38 * i, 80, 30, 21, GOLD if i <= 3 else '#e8cfc8') + field(f'tname{i}', 110, 239 + 38 * i, 420, 30, 21)
                   + field(f'num{i}', 550, 239 + 38 * i, 110, 30, 21, GOLD) for i in range(1, 6))
    return (field('des', 0, 0, 676, 30, 20, anchor='start', weight='normal') + box(1, 38, 500, 56) + field('tname', 14, 46, 476, 44, 24, anchor='start', weight='normal') + guide('chooserTxt', 514, 40, 160, 52)
            + box(1, 104, 500, 86) + text('yellCon', 14, 110, 476, 76, 20) + guide('yellBtn', 514, 120, 160, 56) + field('content', 0, 198, 676, 30, 20, anchor='start')
            + rect(0, 236, 676, 36, darker(EMBER, .35), 8) + field('rankHead', 10, 240, 80, 28, 19) + field('tnameHead', 110, 240, 420, 28, 19) + field('numHead', 550, 240, 110, 28, 19)
            + rows + text('note', 0, 466, 676, 28, 18))


def thanks():
    art = Library('thanks')
    rule = lambda y: rect(244, y, 676, 2, art.across(GOLD, darker(EMBER, .7)))
    art.symbol('thankDay', rect(224, 12, 716, 616, NIGHT, 20, f'fill-opacity=".95" stroke="{EMBER}" stroke-width="2"')
               + art.glow(116, 84, 92, 80, '#ffe08a', .55) + thing(160, 116, 74, 104) + field('nameTxt', 24, 126, 184, 50, 36, '#fff6ea') + guide('buttonsTxt', 28, 190, 180, 290)
               + oval(116, 612, 92, 10, '#000000', .35) + present(72, 570, 88, RED, -5) + present(170, 582, 64, AMBER, 8, '#fff6ea') + ball(124, 592, 22)
               + part('thankLine', text('txt', 244, 26, 620, 76, 19) + part('line', frames(rule(106), rule(78)))) + guide('pos_close', 872, 20, 60, 60) + guide('pageTxt', 244, 120, 682, 498))
    for name, fill, edge in (('thankBtnUp', art.down('#5a2c1c', '#341812'), EMBER), ('thankBtnOver', 'url(#press)', '#ffe08a')):
        art.symbol(name, rect(0, 0, 180, 60, edge, 16) + rect(2, 2, 176, 56, fill, 14))
    art.symbol('thankYell', blessing_page())
    art.symbol('thankRules', text('txt', 252, 132, 660, 320, 22) + leaves(300, 500, 560, 90, 12) + art.glow(582, 530, 170, 84, '#ffc845', .35)
               + thing(160, 490, 546, 72, -14) + thing(160, 674, 546, 72, 14) + present(582, 530, 124, AMBER, ribbon='#fff6ea'))
    lounge = (rect(244, 168, 676, 240, art.down('#4a2a20', '#2c1a14'), 14) + rect(290, 192, 130, 130, art.down('#3a1630', '#f0953c'), 6, 'stroke="#a5642e" stroke-width="6"')
              + line('M355 192v130M290 257h130', '#a5642e', 4) + art.glow(810, 260, 108, 90, '#ffe08a', .55) + line('M810 250v136M786 388h48', '#a5642e', 6) + path('M788 206h44l16 48h-76z', '#ffe9b8')
              + oval(582, 388, 170, 12, '#000000', .35) + rect(464, 262, 236, 90, darker(RED, .3), 22) + rect(464, 326, 236, 50, darker(RED, .1), 12) + line('M582 270v100', darker(RED, .5), 3)
              + rect(440, 304, 40, 80, darker(RED, .2), 16) + rect(684, 304, 40, 80, darker(RED, .2), 16) + thing(160, 524, 304, 52, -12) + ball(644, 304, 24) + thing(129, 400, 360, 60))
    terms = ''.join(box(244 + 230 * i, 424, 216, 180) + text(f'term{i + 1}', 252 + 230 * i, 458, 200, 130, 26, anchor='middle', weight='bold') for i in range(3))
    art.symbol('thankRest', field('txt', 244, 124, 676, 32, 22, anchor='start', weight='normal') + lounge + terms)
    art.symbol('thankLottery', guide('gridTxt', 244, 96, 684, 380) + thing(160, 274, 556, 52) + field('heartTxt', 304, 540, 200, 32, 22, anchor='start')
               + ''.join(field(f'price{k}', 330 + 200 * k, 500, 180, 30, 20, GOLD) + guide(f'lottery{k}', 330 + 200 * k, 538, 180, 56) for k in (1, 2)))
    art.symbol('thankPropCell', box(1, 1, 160, 180) + art.glow(81, 58, 76, 54, '#ffc845', .4) + guide('pic', 45, 20, 72, 72) + pill(8, 104, 146, 68, .8, 18) + field('pname', 10, 108, 142, 30, 20)
               + field('leftTxt', 22, 140, 56, 28, 18, '#e8cfc8', 'end', 'normal') + field('num', 82, 139, 66, 28, 20, anchor='start'))
    return art


# --- The carnival ---

def fairground():
    art = Library('fair')
    cabins = [(round(1010 + 190 * math.cos(i * math.pi / 6)), round(360 + 190 * math.sin(i * math.pi / 6))) for i in range(12)]
    wheel = (line(''.join(f'M1010 360L{x} {y}' for x, y in cabins) + 'M930 640l80-280 80 280', '#b79cf0', 3, .5) + '<circle cx="1010" cy="360" r="190" fill="none" stroke="#b79cf0" stroke-opacity=".6" stroke-width="5"/>'
             + ''.join(rect(x - 15, y, 30, 26, BRIGHT[i % 7], 8) + bulb(art, x, y) for i, (x, y) in enumerate(cabins)))
    tent = (path('M-40 500L90 390l130 110v140H-40z', '#fff6ea') + path('M90 390L10 500v140h40V500zM90 390l40 110v140h44V500z', RED) + line('M90 390v-34', '#dfe8f4', 3) + path('M90 354l28 9-28 9z', GOLD))
    return whole(art, rect(0, 0, 1136, 640, art.down('#150c3a', '#45207a', '#b0407e')) + roofs(640, '#24134a', '#ffd27a') + wheel + tent
                 + ''.join(firework(art, *one) for one in ((60, 130, 62, '#ff8ab8'), (1090, 80, 54, '#7fdcff'), (36, 36, 30, '#ffe08a'), (44, 280, 34, '#7dffb0'), (930, 24, 36, '#ff8ab8')))
                 + confetti(0, 0, 1136, 640, 90))


def page_of(drawing):
    return guide('size', 0, 0, 912, 516) + drawing + field('txt_time', 16, 482, 880, 28, 18, '#cdbcf0', weight='normal')


def match_tier(art, tier, colour):
    x = 20 + 296 * tier
    return (plate(art, x, 70, 280, 400, colour, 16, (.5, .85)) + rays(art, x + 140, 176, 100, '#ffe9c9', .5) + present(x + 140, 168, 100 + 22 * tier, colour)
            + field(f'txt_tier{tier}', x + 10, 252, 260, 40, 28, '#fff0b8') + ''.join(guide(f'mc_gift{3 * tier + i}', x + 20 + 84 * i, 308, 72, 72) for i in range(3))
            + pill(x + 60, 402, 160, 48, .95) + field(f'txt_num{tier}', x + 64, 407, 152, 40, 28))


def carnival():
    art = Library('carnival')
    tab = lambda fill, edge: rect(0, 0, 176, 58, edge, 18) + rect(2, 2, 172, 54, fill, 16) + field('txt', 4, 12, 168, 36, 24)
    tabs = ''.join(part(f'mc_btn{i}', frames(tab(art.down('#5b3a9e', '#35206a'), '#9b7fe0'), tab('url(#press)', '#ffe08a')), f'transform="translate({290 + 186 * i} 26)"') for i in range(3))
    art.symbol('CarnivalBG', rect(24, 104, 912, 516, '#140c30', 20, 'fill-opacity=".92" stroke="#9b7fe0" stroke-width="2"') + ''.join(bulb(art, x, 104) for x in range(48, 930, 36))
               + medal(art, 68, 54, 36, 'stars', VIOLET) + field('nameTxt', 110, 22, 170, 64, 48, '#fff0b8', 'start') + tabs + use('Source_Close_Btn', 'btn_close', 876, 24) + guide('mc_containner', 24, 104, 912, 516))

    gifts = ''.join(rays(art, x, 256, 84, '#ffe08a', .55) + guide(f'mc_gift{i}', x - 36, 220, 72, 72) + field(f'txt_gift{i}', x - 90, 310, 180, 30, 21, GOLD) for i, x in enumerate((560, 750)))
    art.symbol('CarnivalPage0_View', page_of(
        plate(art, 20, 24, 380, 446, PINK, 16, (.45, .82)) + rays(art, 210, 260, 186, '#ffe9c9', .45) + confetti(20, 60, 380, 400, 40) + bunting(24, 28, 372, 14, 12) + balloon(art, 72, 170, 26, AMBER)
        + balloon(art, 352, 200, 24, TEAL) + phone(art, 210, 262, VIOLET) + present(318, 410, 92, RED, 8) + thing(233, 90, 400, 92)
        + field('txt_head', 420, 44, 470, 54, 38, '#fff0b8') + gifts + text('txt_tips', 430, 106, 456, 80, 19, anchor='middle') + guide('shareBtn', 555, 390, 200, 56)))
    art.symbol('CarnivalPage1_View', page_of(field('txt_head', 20, 22, 872, 36, 24) + ''.join(match_tier(art, *one) for one in enumerate((BLUE, VIOLET, RED)))))

    art.symbol('CarnivalPage2_View', page_of(guide('scrollTxt', 16, 22, 884, 456)))
    ranks = ''.join(part(f'mc_rankItem_{i}', rect(0, 0, 252, 44, '#050a14', 9, 'fill-opacity=".6"') + field('txt_index', 2, 7, 32, 30, 20) + field('txt_name', 36, 8, 156, 28, 19, anchor='start')
                         + field('txt_num', 192, 7, 54, 30, 20, anchor='end'), f'transform="translate(616 {62 + 50 * i})"') for i in range(5))
    art.symbol('CarnivalPage2_Content', ''.join(guide(f'lot{i}', 302 * (i % 2), 230 * (i // 2), 292, 220) for i in range(4))
               + plate(art, 606, 0, 272, 450, AMBER, 14, (.66, .88)) + art.raised_sign('gavel', 646, 31, 36, AMBER) + field('txt_rankHead', 672, 14, 196, 36, 24, '#fff0b8', 'start') + ranks
               + field('txt_myCount', 616, 322, 252, 32, 21, GOLD) + text('txt_rules', 620, 364, 246, 80, 18, '#e0d4bc'))
    art.symbol('Carnival_Lot', plate(art, 0, 0, 292, 220, VIOLET, 14, (.55, .82)) + art.glow(54, 54, 52, 52, '#ffe08a', .6) + guide('mc_gift', 18, 18, 72, 72)
               + field('txt_name', 102, 16, 182, 32, 22, anchor='start') + field('txt_timeTitle', 102, 58, 64, 28, 18, '#cdbcf0', 'start', 'normal') + field('txt_time', 166, 55, 120, 32, 22, GOLD, 'start')
               + field('txt_title', 102, 56, 182, 32, 22, anchor='start') + pill(16, 102, 260, 40, .95) + field('txt_content', 22, 107, 248, 32, 21)
               + guide('auctionBtn', 66, 152, 160, 56) + guide('doneBtn', 66, 152, 160, 56))
    return art
