"""The campaign's screens. The chat's tag lies at x 5 to 85, y 135 to 213, and the bottom bar below y = 546."""
import coaches
from campaignMaps import LAKE, STARS, land
from library import GOLD, NIGHT, PALE, Library, at, dot, field, framed, guide, left, line, lines, part, path, pill, placed, rect, veil
from ornaments import cup, padlock, question_mark, star, tick


def today(x=630, y=20):
    return pill(x, y, 250, 40) + field('gamenum', x + 6, y + 6, 238, 30, 20)


def tour_heading():
    return pill(12, 20, 316, 40) + left('heading', 28, 24, 140, 34, 24, GOLD) + field('beatenCount', 166, 26, 148, 30, 20, anchor='end') + today()


def coach():
    """132 by 140, as the coaches of the tactics room."""
    skin, hair, c = '#e6b088', '#eceef3', coaches
    jacket = (c.shoulders('#d8582a', 60) + c.both(c.line('M44 111L12 131', '#fff', 3)) + c.path('M52 104L66 134 80 104z', '#16263d')
              + c.both(c.path('M50 101L65 124 54 126 43 109z', '#f5822a')))
    cap = (c.path('M38 46C34 6 98 6 94 46z', '#23406e') + c.path('M33 49Q66 30 99 49 66 42 33 49z', '#101c33') + c.line('M34 48Q66 32 98 48', '#16294a', 5)
           + dot(66, 27, 7, '#f5822a') + c.line('M59 27h14M66 20v14', '#8a3a10', .9))
    face = (c.both(c.path('M40 46l-3 16 7 8 1-24z', hair)) + c.eyes(3.2) + c.both(c.line('M46 53q7-4 14-1', hair, 4) + c.crease('M45 63l-2 2M49 67q5 2 9 0M55 76q-5 4-5 10', skin))
            + c.nose(skin, 5) + c.path('M56 85q10 2 20 0-2 9-10 9t-10-9z', '#6e241c') + c.path('M58 86h16l-2 3H60z', '#fff') + c.both(c.path('M66 77Q54 75 50 87 58 85 66 82z', hair)))
    return jacket + c.head(skin, 26, 19, 100, 13) + face + cap + c.whistle(GOLD)


def plane():
    body = (path('M-4-3L12-19H19L9-2z', '#c9d8ee') + path('M20-4L29-17H35L33-1z', '#f5822a')
            + '<path d="M-34 2Q-30-7-16-7H22L35-3 24 7H-24Q-34 7-34 2z" fill="#fff" stroke="#16263d" stroke-width="1.5"/>' + rect(-26, 2, 52, 2.5, '#f5822a')
            + path('M-30-1l4-4h5v4z', '#23406e') + ''.join(dot(x, -2, 1.5, '#23406e') for x in range(-14, 20, 6))
            + '<path d="M-8 3L12 21H20L8 3z" fill="#e3ecf9" stroke="#16263d" stroke-width="1.5"/>')
    ring = f'<circle r="35" fill="none" stroke="{GOLD}" stroke-width="2.500" stroke-dasharray="7 6"/>'
    return ring + part('frame 1 west', at(38, -24, body)) + part('frame 2 east', at(38, -24, f'<g transform="scale(-1 1)">{body}</g>'))


def region(side, x, colour):
    light = path(land(side), colour, .38) + line(land(side), '#fff', 5)
    return part(side, path(land(side), colour, .04) + part('light', light) + part('chosen', tick(x, 216, 22)) + framed(x - 90, 252, 180, 80, 'url(#title)', 20, colour, 3) + field('txt', x - 86, 262, 172, 62, 44))


def maps(cities):
    art = Library('map')
    anchors = ''.join(guide(f'txt{team}', x - 30, y - 34, 60, 60) for team, (x, y) in cities.items())
    art.symbol('Npc_NpcBack', '<use href="#Source_Titler" inkscape:label="title" x="340" y="15"/>' + guide('exitPos', 892, 10, 60, 60))
    art.symbol('Npc_LeagueGameBack', anchors + guide('coachBtn', 394, 358, 172, 56))
    art.symbol('Npc_ModeBack', anchors + guide('txt133', LAKE[0] - 42, LAKE[1] - 52, 84, 84) + tour_heading())
    stages = ''.join(guide(f'txt{team}', x - size / 2, y - size / 2 - 6, size, size) for team, (x, y) in STARS.items() for size in [116 if team == 4142 else 80])
    art.symbol('Npc_VireoBack', stages + tour_heading() + guide('giveUpBtn', 748, 482, 150, 54))
    art.symbol('Npc_NpcItem', part('teamname', pill(-44, -2, 88, 25, .8) + field('txt', -44, -3, 88, 27, 18)) + part('pk_win', tick(-24, 12, 13)) + part('lock', padlock(-24, 12, 13)))
    art.symbol('PlainMC', plane())
    art.symbol('Npc_ConferenceChoice', region('west', 270, '#ff9a4d') + region('east', 740, '#4fd8b0') + framed(200, 456, 610, 80, 'url(#panel)', 20)
               + left('title', 226, 476, 400, 40, 26) + guide('startBtn', 630, 468, 170, 56))
    art.symbol('CoachSpeakMC', at(0, 222, rect(64, 100, 840, 224, '#000', 24, 'fill-opacity=".4"') + framed(60, 92, 840, 226, 'url(#panel)', 22, GOLD)
               + art.glow(190, 220, 128, 96, '#f5822a', .5) + at(58, 36, coach(), 2) + rect(330, 72, 124, 40, 'url(#gold)', 20))
               + field('coachName', 330, 298, 124, 34, 22, '#4a2a06') + lines('saytxt', 330, 342, 560, 150, 24, 'start') + guide('asideBtn', 330, 477, 160, 54) + guide('btnTxt', 690, 477, 196, 54))
    sums = ''.join(rect(x, 112, 170, 80, 'url(#sunk)', 14) + rect(x + 14, 128, 5, 48, colour, 2) + left(f'{name}Title', x + 28, 117, 130, 28, 20, PALE) + left(f'{name}Txt', x + 28, 142, 136, 46, 32)
                   for name, x, colour in (('att', 572, '#ff7a5c'), ('def', 756, '#58b4ff')))
    art.symbol('Npc_NpcPane', art.glow(150, 152, 110, 64, '#ffcf70', .35) + guide('logoPos', 100, 102, 100, 100) + guide('lvTxt', 216, 130, 44, 44) + left('teamNameTxt', 268, 126, 290, 52, 36) + sums
               + rect(24, 244, 912, 156, 'url(#sunk)', 14) + rect(24, 444, 912, 100, 'url(#sunk)', 14) + left('playersTitle', 32, 212, 300, 30, 20, PALE) + guide('playerTxt', 34, 246, 892, 142)
               + left('rewardtitle', 32, 412, 300, 30, 20, GOLD) + guide('awardtxt', 30, 454, 906, 84) + guide('noAward', 34, 478, 892, 32)
               + left('whyNot', 32, 570, 480, 32, 22, PALE) + guide('speedPos', 560, 558, 190, 56) + guide('pkBtn', 780, 558, 150, 56))
    return art


def arrow(label, x, turn):
    face = dot(0, 2, 28, '#0c1829') + dot(0, 0, 27, 'url(#press)') + line(f'M{-5 * turn} -11l{11 * turn} 11l{-11 * turn} 11', '#fff', 5)
    return placed(label, x, 44, part('face', face))


def season():
    art = Library('season')
    figures = ''.join(rect(x, 306, 124, 70, 'url(#sunk)', 12) + field(title, x, 309, 124, 27, 18, PALE) + field(name, x + 2, 336, 120, 34, 22, GOLD)
                      for x, title, name in ((112, 'recordTitle', 'record'), (244, 'rankTitle', 'rank'), (376, 'processTitle', 'process')))
    versus = (field('againstTitle', 206, 144, 200, 28, 18, PALE) + guide('ownLogo', 146, 158, 100, 100) + guide('againstLogo', 366, 158, 100, 100)
              + field('own', 118, 260, 156, 32, 22) + field('against', 338, 260, 156, 32, 22)
              + line('M278 196l12 34 12-34M334 200q-22-10-22 5 0 6 11 8t11 9q0 14-24 5', NIGHT, 13) + line('M278 196l12 34 12-34M334 200q-22-10-22 5 0 6 11 8t11 9q0 14-24 5', GOLD, 7))
    art.symbol('Npc_LeagueGameRelugarBack', rect(96, 80, 830, 464, '#000', 22, 'fill-opacity=".35"') + framed(94, 72, 830, 466, 'url(#panel)', 20)
               + rect(112, 140, 388, 158, art.across('#6e3420', '#1a2238', '#1d4a80'), 14) + art.glow(196, 208, 80, 66, '#ffb25e', .4) + art.glow(416, 208, 80, 66, '#7fc0ff', .4)
               + left('regularSeason', 114, 86, 120, 42, 30, GOLD) + pill(250, 87, 250, 40) + field('gamenum', 256, 93, 238, 30, 20) + part('versus', versus)
               + guide('endLogo', 270, 148, 72, 72) + lines('msgtxt', 116, 224, 380, 70, 22) + figures
               + rect(112, 386, 388, 10, NIGHT, 5) + placed('bar', 112, 386, rect(0, 0, 388, 10, 'url(#press)', 5))
               + guide('dayBtn', 112, 406, 388, 54) + guide('btntxt', 112, 470, 388, 56) + guide('speedPos', 120, 470, 190, 56) + guide('startBtn', 330, 470, 170, 56)
               + rect(514, 140, 396, 386, 'url(#sunk)', 14) + guide('rankTabBtn', 514, 80, 396, 56) + guide('ranktxt', 520, 146, 386, 374) + guide('noStandings', 520, 310, 384, 32))
    grounds = (('through', 'url(#raised)', '#3ecf7e'), ('out', '#16263d', '#3b4d69'), ('own', '#fff1d6', '#f5822a'))
    art.symbol('Npc_LeagueGameRankRow', rect(0, 0, 380, 56, '#000', 0, 'fill-opacity="0"')
               + part('bg', ''.join(part(f'frame {i + 1} {name}', rect(0, 0, 380, 53, fill, 10) + rect(4, 12, 4, 29, stripe, 2)) for i, (name, fill, stripe) in enumerate(grounds)))
               + field('rank', 8, 11, 36, 32, 22) + guide('logo', 46, 5, 42, 42) + left('tname', 96, 11, 166, 32, 22) + field('record', 258, 11, 112, 32, 22, anchor='end'))

    days = ''.join(field(f'weekday{i}', 92 + i * 111, 84, 110, 28, 20, '#ffb25e' if i in (0, 6) else PALE) for i in range(7))
    blanks = ''.join(rect(92 + i % 7 * 111, 116 + i // 7 * 85, 110, 84, '#0c1728', 6) for i in range(42))
    art.symbol('Npc_LeagueGameCalendarMC', veil('#000', .5) + framed(80, 6, 800, 630, 'url(#panel)', 20) + path('M100 8H860a18 18 0 0 1 18 18V78H82V26a18 18 0 0 1 18-18z', 'url(#title)')
               + rect(82, 78, 796, 3, '#f58428') + blanks + field('month', 370, 22, 220, 44, 30) + arrow('mc_left', 330, -1) + arrow('mc_right', 630, 1) + days
               + guide('dayTxt', 92, 116, 110, 84) + '<use href="#Source_Close_Btn" inkscape:label="closeBtn" x="808" y="13"/>')
    art.symbol('CalendarDateMC', rect(0, 0, 110, 84, 'url(#raised)', 6) + part('bg', framed(0, 0, 110, 84, '#2a1c14', 6, GOLD, 3)) + guide('logo', 26, 1, 80, 80)
               + part('game', rect(3, 59, 104, 22, NIGHT, 4, 'fill-opacity=".82"') + field('tn', 0, 56, 110, 27, 18))
               + part('played', pill(16, 31, 90, 25) + field('scores', 16, 30, 90, 27, 18, GOLD)) + left('day', 4, 1, 34, 28, 20))
    return art


def bracket():
    art, wide = Library('bracket'), 164
    first = [125, 241, 357, 473]
    half = [(32, y) for y in first] + [(218, 183), (218, 415), (304, 299)]
    mirrored = [(960 - wide - x, y) for x, y in half]
    slots = half[:4] + mirrored[:4] + half[4:6] + mirrored[4:6] + [half[6], mirrored[6], (398, 193)]
    ways = line('M196 125h11V241h-11M207 183h11M196 357h11V473h-11M207 415h11M270 232V366M270 299H304M468 299H480', '#7fa6d8', 3)
    boxes = ''.join(guide(f'h{i + 1}txt', x, y - 49, wide, 48) + guide(f'a{i + 1}txt', x, y + 1, wide, 48) for i, (x, y) in enumerate(slots))
    hall = (rect(-88, 0, 1136, 640, art.down('#081020', '#172c50', '#0b1526')) + rect(-88, 380, 1136, 260, art.fade('#f5822a', 0, .3))
            + path('M-40 0h50L470 560H150zM950 0h50L810 560H490zM462 0h36L640 420H320z', art.fade('#bcd8ff', .13, 0))
            + line('M250 560a230 62 0 0 1 460 0', '#ffb25e', 3, .25))
    art.symbol('Npc_PostSeasonBack', hall + art.glow(480, 150, 190, 130, '#ffb23c', .4) + art.glow(150, 310, 240, 300, '#f5822a', .16) + art.glow(810, 310, 240, 300, '#2fbf9a', .16)
               + ways + f'<g transform="matrix(-1 0 0 1 960 0)">{ways}</g>' + rect(478, 240, 4, 60, GOLD) + rect(394, 140, 172, 106, 'url(#gold)', 12) + boxes
               + left('heading', 32, 20, 200, 42, 30, GOLD) + today() + cup(480, 98, .68) + guide('lasttxt', 452, 68, 56, 56)
               + guide('speedPos', 394, 420, 172, 54) + guide('startBtn', 394, 480, 172, 56))
    crown = path('M-9 5L-10-5-4.500-1 0-7 4.500-1 10-5 9 5z', GOLD)
    art.symbol('PostSeasonTeamInfo', framed(0, 0, wide, 48, 'url(#raised)', 9, '#3f5f8c', 1) + part('own', framed(0, 0, wide, 48, '#1c120c', 9, '#ff8a33')) + rect(137, 3, 24, 42, NIGHT, 6)
               + guide('logo', 6, 6, 35, 35) + field('tname', 43, 12, 92, 29, 20) + field('longName', 2, 12, 134, 29, 20) + field('score', 136, 8, 26, 34, 24) + part('win', at(89, 8, crown))
               + part('lost', at(89, 8, line('M-6-3l6 5 6-5', '#7d8ca6', 3))) + part('unknown', question_mark(72, 23, 1, '#6f8cb6')))
    art.symbol('PostSeasonChampion', rect(0, 0, 56, 56, '#000', 0, 'fill-opacity="0"') + dot(28, 26, 19, '#5f3a08') + guide('logo', 10.5, 8.5, 35, 35) + part('unknown', question_mark(28, 25, .9, '#ffe08a')))
    return art


def ladder():
    art = Library('ladder')
    trail = line('M125 190H845M125 405H845', '#4c6f9f', 5).replace('/>', ' stroke-dasharray="1 10"/>')
    floor = path('M12 330H948V548H12z', art.fade('#f5822a', 0, .14)) + line('M330 548a150 46 0 0 1 300 0', '#ffb25e', 2, .25) + rect(12, 547, 936, 2, '#ffb25e', 0, 'fill-opacity=".3"')
    art.symbol('Npc_KxlBack', floor + part('trail', trail) + rect(520, 40, 330, 16, NIGHT, 8) + placed('bar', 520, 40, rect(0, 0, 330, 16, 'url(#gold)', 8))
               + field('progress', 330, 32, 180, 32, 22, GOLD, 'end') + part('trophy', cup(480, 220, 2)) + lines('done', 130, 390, 700, 110, 30)
               + left('hint', 36, 572, 720, 32, 20, PALE) + guide('gameBegin', 770, 560, 166, 56))

    def tile(ground, rim, thick, ink):
        return (rect(0, 5, 150, 190, '#000', 16, 'fill-opacity=".35"') + framed(0, 0, 150, 190, ground, 16, rim, thick) + guide('logo', 20, 20, 110, 110)
                + rect(8, 146, 134, 36, NIGHT, 10, 'fill-opacity=".7"') + field('tname', 8, 148, 134, 32, 22) + rect(33, -11, 84, 26, rim, 13) + field('number', 33, -12, 84, 27, 18, ink))
    art.symbol('KXLGameLogoBg', tile('url(#raised)', '#4c6f9f', 2, '#ffffff') + part('win', tick(122, 120, 19))
               + part('lock', padlock(122, 120, 19)))
    art.symbol('KXLGameLogoLight', f'<g data-shade="yes">{art.glow(75, 95, 130, 150, "#ffb23c", .7)}</g>' + tile(art.down('#ffb25e', '#c9501a'), GOLD, 4, '#4a2a06') + star(128, 124, 15, '#fff'))
    art.symbol('KXLGameTipBg', rect(0, 20, 900, 224, '#000', 18, 'fill-opacity=".4"') + framed(0, 5, 900, 233, 'url(#panel)', 18, GOLD) + left('heading', 17, 22, 860, 38, 26) + rect(17, 70, 866, 2, '#2c4365')
               + guide('textPos', 17, 82, 867, 140) + part('TopSelecteRect', path('M67 6L83-9 99 6z', GOLD)) + part('BottomSelecteRect', path('M67 237L83 250 99 237z', GOLD)))
    return art
