"""The club's office: the room, its furniture, and the panes of the secretary, the favourite and the quiz."""
import city
from library import GOLD, PALE, TOUCHABLE, Library, at, dialog, dot, field, framed, guide, line, oval, own_ground, part, path, rect, sign, text, use, veil, well
from ornaments import ball

FLOOR = 440
WOOD, DARK_WOOD = '#a5642e', '#5d3416'


def window(x, y, width, height):
    """With the field "caption" and the part "closeBtn"."""
    return (dialog(x, y + 6, width, height - 6) + field('caption', x + 56, y + 18, width - 140, 42, 28, anchor='start')
            + use('Source_Close_Btn', 'closeBtn', x + width - 68, y + 9))


# --- The room ---

def room():
    art = Library('room')
    wall = rect(0, 0, 1136, FLOOR, art.down('#0d1a30', '#21406a', '#27496f'))
    wall += ''.join(rect(x, 0, 22, 330, '#ffffff', more='fill-opacity=".025"') for x in range(8, 1136, 44))
    wall += rect(0, 336, 1136, FLOOR - 336, art.down('#5a3820', '#3a2212')) + rect(0, 330, 1136, 9, '#8a5a30')
    wall += ''.join(rect(x, 352, 84, 66, '#000000', 4, 'fill-opacity=".16" stroke="#8a5a30" stroke-opacity=".4"') for x in range(14, 1136, 102))
    view = (rect(0, 0, 264, 236, art.down('#0b1440', '#43307a', '#e0806f')) + art.glow(206, 48, 50, 50, '#bcd0ff') + dot(206, 48, 14, '#fdf6dc')
            + city.skyline(264, 236, 60, 140, '#241f58', 11, .7) + art.glow(100, 206, 100, 56, '#ffb25e', .8)
            + path('M24 236v-26q76-52 152 0v26z', '#16204a') + line('M24 210q76-52 152 0', '#ffb25e', 3) + line('M40 222h120', '#ffe08a', 4, .8)
            + path('M60 0h40L20 236H0V176zM116 0h12L48 236H36z', '#ffffff', .05) + line('M132 0v236M0 84h264', '#c9d6ea', 5))
    outside = rect(526, 82, 284, 256, '#c9d6ea', 5) + at(536, 92, view) + rect(516, 328, 304, 12, '#e4ecf7', 3)
    floor = rect(0, FLOOR, 1136, 200, art.down('#7a4520', '#b8702f', '#7d4519')) + rect(0, FLOOR - 10, 1136, 12, '#24140a')
    floor += ''.join(line(f'M{568 + i * 52} {FLOOR + 2}L{568 + i * 92} 640', '#3d1f0a', 1.5, .35) for i in range(-11, 12))
    rug = (oval(640, 556, 290, 62, '#14294a') + '<g fill="none" stroke="#f5822a" stroke-width="3"><ellipse cx="640" cy="556" rx="272" ry="53"/>'
           '<ellipse cx="640" cy="556" rx="110" ry="22"/></g>')
    lamps = ''.join(path(f'M{x - 16} 58h32L{x + 130} {FLOOR}H{x - 130}z', art.fade('#ffe2a8', .2, 0)) for x in (266, 440, 980))
    plants = ''.join(at(x, 470, oval(0, 0, 34, 7, '#000000', .3) + ''.join(
        at(0, -48, path('M0 0Q-22-60 0-118 22-60 0 0z', colour), f'rotate({turn})')
        for turn, colour in ((-24, '#1d7a4d'), (24, '#1d7a4d'), (-11, '#2aa566'), (12, '#249259'), (0, '#3cc07c')))
        + path('M-26-54h52l-7 54h-38z', art.across('#e9eef6', '#9fb0c9'))) for x in (48, 1094))
    art.symbol('officeBack', wall + outside + lamps + floor + rug + art.glow(640, 500, 420, 110, '#ffd9a0', .22) + plants
               + rect(0, 0, 1136, 130, art.fade('#040a14', .75, 0)))
    return art


def furniture(label, x, y, drawing, plate_x, plate_y):
    """A button with a name plate, whose middle stands at that point of it."""
    plate = (rect(plate_x - 54, plate_y - 15, 108, 34, '#7a300c', 17) + rect(plate_x - 54, plate_y - 17, 108, 33, 'url(#press)', 16.5)
             + field('txt', plate_x - 50, plate_y - 15, 100, 30, 20))
    return part(label, part('face', drawing + plate), f'transform="translate({x} {y})"')


def cabinet(art):
    shelves = ''.join(rect(10, y, 124, 68, art.down('#2a1708', '#54331a')) + art.glow(72, y + 26, 62, 40, '#ffe08a', .45) for y in (12, 88, 164))
    things = [('trophy', 72, 48, 70), ('star', 42, 132, 48), ('crown', 102, 132, 52), ('trophy', 106, 210, 46)]
    return (oval(72, 308, 86, 9, '#000000', .35) + rect(0, 0, 144, 308, art.across(WOOD, '#7a4520'), 5) + rect(-6, -8, 156, 14, '#c07c3c', 4) + shelves
            + ''.join(art.raised_sign(name, x, y, size, '#c98a1a', '#fff0b8', '#f0a92c') for name, x, y, size in things) + ball(46, 210, 21)
            + path('M10 12h50L10 130zM84 12h16L10 226v-38z', '#ffffff', .08) + rect(10, 244, 60, 54, DARK_WOOD, 3) + rect(74, 244, 60, 54, DARK_WOOD, 3))


def television(art):
    court = (rect(7, 7, 146, 88, art.down('#123a6b', '#0d2547'), 3) + path('M26 42h108l19 53H7z', art.down('#d98a3e', '#f0b060'))
             + line('M80 42v53M21 56h24l-6 22H13M139 56h-24l6 22h26', '#ffffff', 1.5, .8) + rect(50, 12, 60, 16, '#060d19', 4)
             + rect(55, 17, 20, 6, '#ff6a55', 2) + rect(85, 17, 20, 6, '#6fb6ff', 2)
             + ''.join(rect(x - 4, y, 8, 15, shirt, 3) + dot(x, y - 4, 4, '#95603a') for x, y, shirt in
                       ((52, 58, '#d93a35'), (68, 68, '#1f5aa8'), (98, 54, '#d93a35'), (114, 66, '#1f5aa8'))) + ball(88, 42, 4))
    return art.glow(80, 50, 104, 76, '#7fc0ff', .3) + rect(0, 0, 160, 102, '#0a0f18', 7, 'stroke="#56688a" stroke-width="2"') + court


def pennant(art):
    return (line('M8 12L48-4 88 12', '#d9c08a', 2) + path('M8 12h80v104l-40 26-40-26z', art.down('#d93a35', '#8f1d28'))
            + line('M15 20h66v92l-33 21-33-21z', GOLD, 2) + rect(0, 8, 96, 8, 'url(#gold)', 4) + art.raised_sign('flame', 48, 66, 62, '#b0322f', '#fff0b8', '#ffb040'))


def locker(art):
    jersey = (line('M58 34v12M34 58l24-12 24 12', '#c9d6ea', 3) + path('M36 54h10q12 16 24 0h10q0 22 12 30v72H24V84q12-8 12-30z', 'url(#press)')
              + line('M46 55q12 16 24 0M26 148h64', '#ffffff', 3) + line('M46 98h24l-15 36', '#ffffff', 7))
    return (oval(58, 288, 66, 8, '#000000', .35) + rect(0, 0, 116, 288, art.across('#4f79b3', '#2c4d7d'), 6) + rect(9, 10, 98, 176, art.down('#0c1830', '#1a3154'), 3)
            + rect(9, 30, 98, 4, '#8fa8cc') + jersey + rect(9, 196, 98, 82, '#27466f', 3) + line('M26 254h64M26 264h64', '#14263f', 4))


def easel():
    nodes = [(70, 92, '#f5822a'), (38, 60, '#f5822a'), (102, 60, '#22a75b'), (24, 26, '#3f87ff'), (70, 26, GOLD), (116, 26, '#a9b8cf')]
    return (oval(70, 228, 66, 8, '#000000', .3) + line('M70 100V208', DARK_WOOD, 7) + line('M40 110L18 226M100 110l22 116M28 184h84', '#c07c3c', 8)
            + rect(-4, -4, 148, 124, '#8fa8cc', 8) + rect(2, 2, 136, 112, '#f4f7fb', 4) + line('M70 92L38 60 24 26M38 60L70 26M70 92l32-32 14-34', '#56688a', 3)
            + ''.join(dot(x, y, 12, colour) + sign('star', x, y, 17, '#ffffff', colour) for x, y, colour in nodes))


def lectern(art):
    return (oval(56, 150, 56, 8, '#000000', .35) + path('M22 74h68l8 76H14z', art.across('#7d55cf', '#452a8a')) + rect(4, 62, 104, 16, '#a784ee', 5)
            + art.glow(56, 28, 52, 44, GOLD, .6) + path('M56 64L44 48h24z', '#f0a92c') + dot(56, 26, 28, 'url(#gold)')
            + line('M46 19q1-11 11-11t10 10q0 6-6 9-5 3-5 7', '#5a2a0c', 6) + dot(56, 44, 3.6, '#5a2a0c'))


def desk(art):
    chair = rect(92, 0, 88, 100, art.down('#c0472f', '#7a2230'), 24) + line('M116 16v60M136 12v64M156 16v60', '#571621', 2, .5)
    bars = ''.join(rect(x, y, 12, 82 - y, colour) for x, y, colour in ((166, 68, '#5b9bf0'), (182, 60, '#5b9bf0'), (198, 64, '#5b9bf0'), (214, 48, '#f5822a')))
    return (oval(136, 196, 150, 12, '#000000', .4) + chair + path('M16 84h240l16 24H0z', art.down('#c98847', '#e0a25c')) + rect(0, 108, 272, 12, '#8a4f22')
            + rect(10, 120, 252, 76, art.down(DARK_WOOD, '#7a4520')) + rect(22, 132, 52, 52, '#000000', 4, 'fill-opacity=".2"')
            + rect(198, 132, 52, 52, '#000000', 4, 'fill-opacity=".2"') + rect(152, 34, 88, 58, '#1b2433', 5) + rect(157, 39, 78, 47, '#dcebff', 2) + bars
            + path('M148 92h96l6 8H142z', '#b9cae3') + art.glow(56, 84, 56, 36, '#fff0b8', .7) + line('M30 94V52l20-16', '#d9c08a', 4) + oval(30, 96, 15, 4, '#d9c08a')
            + path('M40 32q22-12 34 16L42 56z', '#22a75b') + path('M74 90h44l6 13H68z', '#f4f7fb') + line('M80 95h32M78 99h24', PALE, 1.5))


def warning(name, x, y):
    """The pale ground of a figure that is red over the cap."""
    return part(name + 'Over', rect(x, y, 112, 34, '#fff0d0', 10)) if name in ('moneyAll', 'moneyTop') else ''


def figure(name, x, width):
    return (rect(x, 586, width, 46, '#060d19', 23, 'fill-opacity=".82" stroke="#4c6f9f" stroke-width="1.5"') + warning(name, x + 94, 592)
            + field(name + 'Label', x + 16, 595, 84, 28, 19, PALE, 'start', 'normal') + field(name + 'Txt', x + 92, 592, 116, 34, 24))


def club_pane():
    def fact(name, value, x, y, width=330):
        return well(x, y, width, 60) + warning(name, x + 83, y + 13) + field(name + 'Label', x + 14, y + 16, 78, 28, 19, PALE, 'start', 'normal') + field(value, x + 88, y + 13, width - 140, 36, 24, anchor='start')

    def asks(label, x, y):
        return part(label, rect(x, y, 330, 60, '#000000', more=TOUCHABLE) + dot(x + 302, y + 30, 14, 'url(#quiet)')
                    + rect(x + 300, y + 28, 4, 10, '#ffffff', 2) + dot(x + 302, y + 23, 2.2, '#ffffff'))

    title = part('titleBtn', rect(0, 0, 212, 52, 'url(#quiet)', 12) + field('titleTxt', 6, 9, 170, 36, 24) + path('M180 21h20l-10 12z', '#ffffff'),
                 'transform="translate(602 256)"')
    aside = 70  # clear of the missions' icon
    return veil('#000000', .55) + at(aside, 0, window(130, 92, 704, 484) + sign('trophy', 190, 210, 60, GOLD, '#16263d') + field('pkTxt', 236, 190, 240, 42, 30, GOLD, 'start')
              + guide('paihangbangTxt', 500, 184, 150, 52) + guide('logobtntxt', 660, 184, 156, 52)
              + fact('rank', 'rankTxt', 146, 252) + well(488, 252, 330, 60) + field('titleLabel', 502, 268, 90, 28, 19, PALE, 'start', 'normal') + title
              + fact('league', 'leagueNameTxt', 146, 324, 672)
              + fact('moneyAll', 'moneyAllTxt', 146, 408) + fact('moneyTop', 'moneyTopTxt', 488, 408)
              + fact('att', 'attTxt', 146, 480) + fact('def', 'defTxt', 488, 480) + field('tarTxt', 356, 423, 72, 30, 20, '#ff6a55') + rect(146, 395, 672, 2, 'url(#line)')
              + asks('gztiptxt', 146, 408) + asks('gzmtiptxt', 488, 408) + asks('jgtiptxt', 146, 480) + asks('fstiptxt', 488, 480))


def scene():
    art = Library('scene')
    girl = (oval(90, 342, 100, 10, '#000000', .4) + guide('place', 0, 0, 180, 300) + rect(10, 262, 160, 80, art.down(DARK_WOOD, '#7a4520'))
            + path('M12 244h156l10 12H2z', art.down('#c98847', '#e0a25c')) + rect(2, 256, 176, 10, '#8a4f22'))
    more = part('addGzmBtn', part('face', dot(0, 2, 27, '#7a300c') + dot(0, 0, 27, 'url(#press)') + line('M-12 0h24M0-12v24', '#ffffff', 6)), 'transform="translate(632 607)"')
    art.symbol('Office_OfficeBack', furniture('honourBtn', 104, 146, cabinet(art), 72, 272) + furniture('kxlGameBtn', 266, 116, television(art), 80, 118)
               + furniture('willBtn', 730, 66, pennant(art), 48, 144) + furniture('playerBtn', 836, 170, locker(art), 58, 222)
               + furniture('talentBtn', 268, 304, easel(), 70, 140) + furniture('askBtn', 40, 428, lectern(art), 56, 116)
               + furniture('dailyBtn', 408, 368, desk(art), 136, 158) + furniture('girlBtn', 684, 232, girl, 90, 302)
               + figure('moneyAll', 104, 284) + field('tarTxt', 308, 595, 72, 30, 20, '#ff6a55') + part('tarBtn', rect(304, 582, 84, 54, '#000000', more=TOUCHABLE)) + figure('moneyTop', 400, 240)
               + part('gzmBtnPos', rect(400, 582, 204, 54, '#000000', more=TOUCHABLE)) + more + figure('marketPrice', 676, 230))
    art.symbol('Office_TeamPane', club_pane())
    return art


# --- The secretary ---

def secretary():
    art = Library('secretary')
    art.symbol('Office_GirlPane', veil('#000000', .55) + window(190, 104, 680, 460) + rect(208, 192, 220, 354, art.down('#27589c', '#14263f'), 14)
               + art.glow(318, 330, 108, 136, '#ffe08a', .4) + guide('secPane', 228, 246, 180, 300)
               + text('infoTxt', 448, 190, 404, 140, 21) + well(444, 334, 408, 64) + text('moreInfoTxt', 458, 350, 384, 46, 20)
               + guide('dailyBtnTxt', 448, 414, 196, 60) + guide('talentBtnTxt', 652, 414, 196, 60)
               + guide('pkHistoryBtnTxt', 448, 486, 196, 60) + guide('changeBtnTxt', 652, 486, 196, 60))
    art.symbol('Office_ChangeSectyBack', veil('#000000', .9) + part('content', rect(-88, 70, 1136, 500, art.down('#060d19', '#16263d', '#060d19')) + art.glow(480, 440, 520, 110, '#f5822a', .4) + field('caption', 180, 84, 600, 54, 38, GOLD)
               + field('hint', 180, 142, 600, 32, 21, PALE, weight='normal') + guide('cards', 12, 232, 936, 196) + use('Source_Close_Btn', 'closeBtn', 876, 17)))
    art.symbol('SectyCardMC', part('bg', rect(0, 0, 110, 196, art.down('#3a6096', '#16263d'), 12, 'stroke="#5b7fb3" stroke-width="2"'))
               + part('bglight', rect(0, 0, 110, 196, art.down('#ffb25e', '#a8481a'), 12, 'stroke="#ffe08a" stroke-width="2"'))
               + guide('picture', 1, 16, 108, 108) + rect(1, 124, 108, 3, '#f58428') + field('name', 4, 134, 102, 32, 22) + field('note', 4, 164, 102, 26, 18, '#c9d6ea', weight='normal'))
    art.symbol('SecSpearkMC', veil('#000000', .5) + art.glow(250, 380, 220, 280, '#ffe08a', .35) + guide('picture', 100, 140, 300, 500)
               + rect(440, 130, 440, 300, 'url(#panel)', 24, 'stroke="#ffc845" stroke-width="3"') + path('M440 230l-38 34 38 10z', '#ffc845')
               + text('infos', 468, 152, 388, 160, 23, '#ffffff')
               + part('line', rect(468, 322, 384, 2, '#2c4365')) + text('remarks', 468, 338, 388, 80, 24, '#ffc845', weight='bold')
               + guide('okBtn', 450, 460, 200, 64) + guide('cancelBtn', 670, 460, 200, 64))
    return art


def favourite():
    art = Library('favourite')

    def stage(y, height):
        return (rect(24, y, 912, height, art.down('#0a1424', '#1c3558'), 14) + path(f'M24 {y + height - 70}h912v56q0 14-14 14H38q-14 0-14-14z', art.down('#c77a36', '#6a3514')))

    beams = ''.join(path(f'M{x - 14} 100h28l130 290H{x - 144}z', art.fade('#ffe2a8', .3, .04)) + oval(x, 390, 144, 20, '#ffe2a8', .25) for x in (310, 650))
    art.symbol('Office_TeamTalentMC', stage(100, 330) + beams + guide('logoPos', 220, 140, 180, 180) + field('tn', 170, 366, 280, 46, 32)
               + guide('playerPos', 540, 150, 220, 190) + field('pn', 510, 366, 280, 46, 32)
               + well(24, 444, 912, 98) + text('remark', 48, 460, 864, 76, 21, '#c9d6ea', 'middle') + guide('btntxt', 360, 556, 240, 60))
    art.symbol('Office_ChangeTeamTalentMC', well(24, 100, 912, 176) + guide('logoScrollTxt', 32, 104, 896, 168) + stage(288, 256) + art.glow(480, 440, 440, 90, '#ffe2a8', .2)
               + field('hint', 44, 298, 872, 32, 21, '#c9d6ea', weight='normal') + guide('teamplayerScrollTxt', 36, 334, 888, 200) + guide('comfireBtnTxt', 360, 556, 240, 60))
    art.symbol('Office_TeamLogoMcRow', rect(0, 0, 118, 150, 'url(#raised)', 12) + guide('logo', 11, 10, 96, 96) + field('pname', 2, 112, 114, 30, 20))
    for name, width, height in (('Office_LogoLight', 126, 158), ('PlayerSelect_Frame', 136, 106)):
        art.symbols.append(f'  <g id="{name}" data-edges="18">' + rect(2, 2, width - 4, height - 4, GOLD, 14, f'fill-opacity=".14" stroke="{GOLD}" stroke-width="4"') + '</g>\n')
    return art


# --- The quiz ---

def quiz():
    art = Library('quiz')

    def count(name, y):
        return rect(716, y, 204, 1, '#2c4365') + field(name + 'Label', 716, y + 13, 100, 28, 19, PALE, 'start', 'normal') + field(name, 812, y + 10, 108, 34, 23, GOLD, 'end')

    bulbs = ''.join(dot(x, y, 3.5, '#ffe08a', .9 if x % 64 < 32 else .4) for x in range(48, 680, 32) for y in (110, 534))
    art.symbol('Office_SecAnswer', rect(24, 100, 664, 444, art.down('#3b2a80', '#1a1c48'), 16, 'stroke="#7d62d0" stroke-width="2"') + bulbs
               + art.glow(356, 320, 320, 200, '#8f6bff', .3) + guide('infoPanelTxt', 72, 122, 568, 404) + well(700, 100, 236, 444)
               + art.glow(818, 196, 100, 90, '#ffe08a', .35) + guide('secretary', 735, 118, 166, 166)
               + ''.join(count(name, 284 + 51 * i) for i, name in enumerate(('myscore', 'lessnum', 'rightnum', 'prestige', 'score')))
               + ''.join(guide(name, 60 + 216 * i, 556, 192, 60) for i, name in enumerate(('ruleBtnTxt', 'rankTxt', 'scoreTxt', 'endTxt'))))
    art.symbol('Office_QuizRanking', window(516, 88, 420, 528) + guide('rows', 532, 174, 388, 430) + guide('nobody', 532, 340, 388, 32))
    art.symbol('OtherScoreRow', rect(0, 0, 388, 57, 'url(#raised)', 10) + own_ground(388, 57, 10) + field('rank', 6, 12, 40, 34, 24, GOLD) + field('tname', 52, 13, 230, 32, 22, anchor='start')
               + field('score', 284, 13, 90, 32, 22, GOLD, 'end'))
    art.symbol('Office_QuestionPanel', text('title', 0, 0, 568, 74, 24, weight='bold') + guide('lessTimeTxt', 0, 76, 568, 32) + guide('infotxt', 0, 116, 568, 248)
               + part('verdict', rect(84, 366, 400, 36, '#fff0d0', 8)) + field('rightques', 90, 368, 388, 34, 22, '#16263d') + guide('beginBtn', 164, 320, 240, 64))
    art.symbol('AnswerRow', rect(0, 0, 568, 56, '#0d1030', 28, 'stroke="#7d62d0" stroke-width="2"') + part('bg', rect(0, 0, 568, 56, '#05080f', 28, 'stroke="#cfc4f5" stroke-width="2"'))
               + part('chosen', framed(0, 0, 568, 56, '#fff0d0', 28, GOLD, 4))
               + field('answer', 12, 11, 540, 34, 23, '#cccccc', 'start'))
    art.symbol('LessTimeMc', sign('clock', 16, 16, 32, GOLD, '#2a2060') + rect(40, 7, 456, 18, '#0d1030', 6) + guide('bar', 43, 10, 450, 12) + field('lesssecond', 500, 0, 68, 32, 23, GOLD, 'end'))
    for name, glyph in (('NoFinish', 'notebook'), ('HasFinish', 'trophy')):
        art.symbol(name, art.glow(284, 100, 150, 100, GOLD, .5) + art.raised_sign(glyph, 284, 100, 160, '#c98a1a', '#fff0b8', '#f0a92c')
                   + field('txt', 0, 196, 568, 44, 30) + field('note', 0, 244, 568, 32, 21, '#cfc4f5', weight='normal'))
    art.symbol('AnswerRight', dot(0, 0, 62, '#ffffff') + dot(0, 0, 56, 'url(#green)') + line('M-28 2l20 20 36-42', '#ffffff', 14))
    for name, stroke in (('Error1', 'M-56-56L56 56'), ('Error2', 'M56-56L-56 56')):
        art.symbol(name, line(stroke, '#571621', 34) + line(stroke, '#ff5548', 26))
    return art
