"""The challenge hall and what lies behind its gates. The hall keeps the bottom bar, which lies below y = 546."""
import random

import portraits
from colours import darker, lighter
from library import GOLD, NIGHT, PALE, Library, at, dot, field, framed, guide, left, line, oval, part, path, pill, placed, rect, sign, text, well
from ornaments import ball, cup, padlock, star, tick, versus

ORANGE, BLUE, RED, VIOLET, TEAL = '#f5822a', '#3f8ff0', '#e2483d', '#9a6bf0', '#22b892'
GATE, GATE_HEIGHT = 168, 420


def man(seed, number, team, x, foot, scale):
    """Head and shoulders, which end at the foot."""
    return at(x - 53 * scale, foot - 100 * scale, portraits.portrait(seed, number, team, 'SF', False)[1], scale)


def arch(x, y, width, height):
    return f'M{x} {y + height}V{y + width / 2}a{width / 2} {width / 2} 0 0 1 {width} 0V{y + height}z'


def hall():
    art = Library('hall')
    drawn = rect(0, 0, 1136, 640, art.down('#070d1c', '#16264a', '#1d2c52'))
    for x in range(-62, 1136, 180):
        drawn += (path(arch(x + 14, 70, 152, 440), '#0a1328', .7) + rect(x - 9, 0, 18, 510, art.across('#16223f', '#3b5488', '#101a33'))
                  + rect(x - 14, 150, 28, 8, '#4c6699', 2) + rect(x - 15, 494, 30, 16, '#33476f', 2) + art.glow(x, 128, 44, 44, '#ffb25e', .5) + dot(x, 128, 5, '#ffe9b8'))
    drawn += rect(0, 0, 1136, 96, art.fade('#050a16', .9, 0)) + rect(0, 508, 1136, 132, art.down('#8a4f22', '#3a1f12'))
    drawn += line(''.join(f'M{568 + i * 56} 508L{568 + i * 84} 640' for i in range(-10, 11)), '#2a1508', 1.5, .45) + rect(0, 506, 1136, 3, '#d9a05a')
    art.symbol('hall', drawn + art.glow(568, 530, 560, 40, '#ffcf8a', .3))
    return art


def super_team(art):
    stars = ''.join(star(x, y, size, GOLD) for x, y, size in ((46, 112, 13), (84, 92, 22), (122, 112, 13)))
    return stars + man('a', 8, 121, 36, 262, 1.25) + man('kk', 21, 121, 132, 262, 1.25) + man('captain', 3, 121, 84, 322, 1.7)


def my_team(art):
    return (art.raised_sign('heart', 84, 92, 72, BLUE) + man('me2', 11, 109, 38, 270, 1.25) + man('me5', 5, 109, 130, 270, 1.25)
            + man('me9', 1, 109, 84, 322, 1.6))


def summit(art):
    steps = ''.join(rect(84 - wide / 2, y, wide, 46, art.down('#ffb07a', '#8c2a20')) + rect(84 - wide / 2, y, wide, 5, '#ffe0bd')
                    for wide, y in ((60, 150), (96, 192), (132, 234), (168, 276)))
    return path('M0 320V190l36-50 30 40 50-80 52 84V320z', '#3a0f18', .7) + steps + art.glow(84, 96, 80, 80, '#ffd36a', .8) + cup(84, 96, .86)


def famous(art):
    rays = path(''.join(f'M84 190L{x} 0h20z' for x in range(-110, 280, 56)), '#ffffff', .1)
    return rays + man('legend7', 9, 118, 84, 322, 2.25) + art.raised_sign('crown', 84, 76, 84, VIOLET, '#fff0b8', '#f0a92c')


def fans(art):
    flags = ''.join(line(f'M{x} 230L{x + lean} {y}', '#dfe8f7', 3) + path(f'M{x + lean} {y}q14-8 26 2t24 2v34q-12 8-24-2t-26-2z', colour)
                    for x, lean, y, colour in ((40, -14, 112, ORANGE), (104, 2, 92, '#ffffff')))
    crowd = ''.join(man(f'fan{x}{foot}', x % 30, team, x, foot, scale) for x, foot, scale, team in
                    ((24, 232, .85, 129), (84, 224, .85, 110), (144, 232, .85, 129), (44, 322, 1.25, 124), (126, 322, 1.25, 129)))
    chance = random.Random(4)
    return flags + ''.join(rect(chance.randrange(14, 150), chance.randrange(30, 150), 5, 8, chance.choice((GOLD, '#ffffff', ORANGE)), 1) for _ in range(16)) + crowd


GATES = (('superTream', ORANGE, super_team), ('myTream', BLUE, my_team), ('extremePK', RED, summit), ('famousPK', VIOLET, famous), ('fansSupport', TEAL, fans))


def gate(art, name, colour, scene, lower):
    whole = arch(0, lower, GATE, GATE_HEIGHT - lower)
    inside = (rect(0, 0, GATE, GATE_HEIGHT, art.down(darker(colour, .45), darker(colour, .1), darker(colour, .7))) + art.glow(84, 170, 110, 150, lighter(colour, .5), .6)
              + scene(art) + rect(0, 284, GATE, 38, art.fade(NIGHT, 0, 1)) + rect(0, 321, GATE, 100, NIGHT) + rect(20, 326, GATE - 40, 3, colour, 1.5))
    face = (path(whole, art.down('#ffe9b0', '#b98430', '#6b4516'))
            + f'<clipPath id="{name}Opening"><path d="{arch(5, lower + 5, GATE - 10, GATE_HEIGHT - lower - 10)}"/></clipPath><g clip-path="url(#{name}Opening)">{inside}</g>'
            + field('txt', 8, 336, GATE - 16, 42, 28) + field('note', 8, 378, GATE - 16, 28, 18, lighter(colour, .6), weight='normal') + part('lock', padlock(84, 298, 20)))
    return part('light', line(whole, '#fff3c8', 10, .35) + line(whole, '#ffffff', 4)) + part('face', face)


def tip(top):
    """The speech of a gate, over the gates' feet; its point is moved to the gate. The missions' icon may lie on its star."""
    return (rect(34, top + 6, 892, 540 - top, '#000', 20, 'fill-opacity=".45"') + framed(32, top, 896, 540 - top, 'url(#panel)', 18, GOLD)
            + placed('point', 0, top, path('M-18 1L0-17 18 1z', GOLD)) + star(72, top + 33, 15, GOLD) + left('tip_title', 92, top + 12, 300, 44, 30, GOLD)
            + f'<use href="#Source_Close_Btn" inkscape:label="closeBtn" x="858" y="{top + 6}"/>')


def gates():
    art = Library('gates')
    # They rise towards the middle: the missions' icon hangs over the first.
    row = ''.join(placed(name, 36 + i * 180, 96, gate(art, name, colour, scene, 27 * abs(i - 2))) for i, (name, colour, scene) in enumerate(GATES))
    art.symbol('Duplicate_DuplicateBack', '<use href="#Source_Titler" inkscape:label="title" x="340" y="15"/>' + guide('exit', 880, 10, 60, 60) + row)
    art.symbol('Dup_Tip', tip(290) + text('tip_text', 56, 350, 800, 76, 22) + left('rewardTitle', 56, 464, 100, 30, 20, PALE)
               + guide('propTxt', 156, 438, 520, 84) + guide('enterBtnTxt', 716, 454, 190, 56))
    lanes = ''.join(rect(x, 328, 416, 104, 'url(#sunk)', 12) + text(words, x + 14, 336, 226, 92, 18) + guide(button, x + 244, 352, 164, 56)
                    for x, words, button in ((56, 'freeHotTxt', 'enterBtnTxt1'), (488, 'realGroupTxt', 'enterBtnTxt2')))
    art.symbol('FamousePKtip', tip(256) + text('tip_text', 240, 278, 610, 34, 20) + lanes + left('rewardTitle', 56, 470, 100, 30, 20, PALE)
               + guide('propTxt', 156, 444, 520, 84) + guide('rewardBtnTxt', 732, 458, 164, 56))
    return art


# --- The super teams: a narrow column on the left, and a card of 540 by 516 beside it ---

def clear(width, height):
    return rect(0, 0, width, height, '#000', 0, 'fill-opacity="0"')


def campaign(art):
    art.symbol('VireoTeam_VireoTeamIndex', left('hint', 32, 100, 880, 34, 22, PALE) + guide('scrollTxt', 24, 144, 912, 472))
    faces = ''.join(rect(548 + i * 104, 10, 92, 92, NIGHT, 10) + guide(f'face{i + 1}', 550 + i * 104, 12, 88, 88) for i in range(3))
    art.symbol('VTGroupMode', rect(0, 0, 904, 112, 'url(#raised)', 14) + part('light', framed(0, 0, 904, 112, 'url(#title)', 14, GOLD)) + art.glow(66, 56, 62, 54, '#ffcf70', .4)
               + guide('logo', 22, 12, 88, 88) + left('tname', 132, 16, 380, 44, 30, GOLD) + left('bonus', 132, 64, 380, 30, 20, '#dbe6f5') + faces + line('M870 42l13 14-13 14', PALE, 5))
    art.symbol('VireoTeam_StartVireoTeam', guide('ruleBtn', 740, 22, 120, 52) + guide('teamwillPos', 24, 100, 360, 310) + left('chapter', 40, 318, 328, 30, 20, GOLD)
               + text('remark', 40, 348, 328, 58, 18, '#dbe6f5') + guide('SmallVTBack', 24, 420, 360, 196) + guide('BigVTBack', 396, 100, 540, 516))
    art.symbol('VTStoryInfoMC', framed(0, 0, 540, 516, 'url(#sunk)', 14, '#2c4365') + rect(64, 49, 412, 6, '#2c4365', 3) + guide('road', 64, 22, 412, 60)
               + rect(16, 104, 508, 176, art.across('#6e3420', '#1a2238', '#1d4a80'), 14) + art.glow(130, 176, 100, 70, '#ffb25e', .4) + art.glow(410, 176, 100, 70, '#7fc0ff', .4)
               + guide('ownLogo', 74, 118, 112, 112) + guide('againstLogo', 354, 118, 112, 112) + field('own', 30, 236, 200, 34, 24) + field('against', 310, 236, 200, 34, 24) + versus(270, 180, 1.3)
               + left('title', 24, 292, 492, 42, 28, GOLD) + text('info', 24, 338, 492, 90, 22, '#dbe6f5')
               + rect(16, 444, 306, 56, '#03070f', 12) + left('res', 30, 456, 284, 34, 22) + guide('stageBtn', 334, 444, 190, 56))
    art.symbol('VTStop', dot(0, 0, 34, '#2c4365') + part('now', dot(0, 0, 42, GOLD, .25) + dot(0, 0, 36, GOLD)) + dot(0, 0, 32, '#16263d') + guide('logo', -25, -25, 50, 50)
               + part('training', sign('dumbbell', 0, 0, 42, PALE, '#16263d')) + part('won', tick(24, 22, 13)))
    awards = ''.join(art.glow(x + 88, 78, 60, 44, '#ffcf70', .3) + guide(name, x + 52, 40, 72, 72) + field(f'{name}Name', x + 4, 110, 168, 27, 18) for x, name in ((4, 'equ'), (180, 'prop')))
    art.symbol('VTAwards', framed(0, 0, 360, 196, 'url(#sunk)', 14, '#2c4365') + left('title', 16, 6, 328, 30, 20, GOLD) + awards
               + field('hint', 16, 150, 328, 28, 18, PALE, weight='normal') + guide('awardBtn', 90, 138, 180, 54))
    art.symbol('VTTrainInfoMC', framed(0, 0, 360, 196, 'url(#sunk)', 14, '#2c4365') + art.raised_sign('whistle', 40, 38, 44, ORANGE) + left('title', 74, 18, 270, 40, 26, GOLD)
               + text('info', 16, 72, 328, 116, 20, '#dbe6f5'))


def training_panel(art, bar):
    def tile(name, x, glyph, colour):
        plus = dot(0, 2, 27, '#0c1829') + dot(0, 0, 26, 'url(#press)') + line('M-11 0h22M0-11v22', '#fff', 6)
        return (part(f'{name}Tile', rect(x, 56, 248, 80, art.across(darker(colour, .45), darker(colour, .8)), 12) + art.raised_sign(glyph, x + 30, 95, 40, colour)
                     + left(f'{name}val', x + 54, 78, 134, 36, 24)) + placed(f'add{name.title()}', x + 216, 95, part('face', plus)))
    progress = (rect(84, 208, bar + 4, 56, '#000', 0, 'fill-opacity=".02"') + framed(84, 222, bar + 4, 28, NIGHT, 14, '#2c4365')
                + placed('bar', 86, 224, rect(0, 0, bar, 24, 'url(#gold)', 12) + rect(8, 3, bar - 16, 6, '#fff', 3, 'fill-opacity=".35"')))
    return (framed(0, 0, 540, 516, 'url(#sunk)', 14, '#2c4365') + tile('att', 16, 'sword', '#f0653c') + tile('def', 276, 'shield', BLUE)
            + left('addvalue', 20, 158, 370, 32, 22) + guide('resetBtn', 404, 146, 120, 54) + left('mqd', 20, 220, 60, 32, 22, GOLD) + part('progress', progress) + guide('state', 16, 272, 508, 232))


def training(art):
    art.symbol('VireoTeam_VTTrainMC', training_panel(art, 436) + left('traintitle', 20, 10, 230, 40, 26, GOLD) + field('trainnum', 250, 16, 272, 30, 20, anchor='end'))
    art.symbol('VireoTeam_MyVTTrainMC', training_panel(art, 366) + left('pktrain', 20, 10, 400, 40, 26, GOLD) + field('txt_point', 456, 220, 68, 32, 22, anchor='end'))
    message = rect(0, 0, 508, 160, art.across('#4a3210', '#16263d'), 12) + art.glow(70, 76, 66, 66, '#ffcf70', .5) + cup(70, 70, .8) + text('fttxt', 140, 48, 360, 90, 22)
    art.symbol('VTTrainState', clear(508, 232) + part('message', message) + guide('nsTxt1', 0, 0, 508, 78) + guide('nsTxt2', 0, 84, 508, 78) + guide('running', 0, 42, 508, 78)
               + guide('oneBtn', 154, 174, 200, 56) + guide('btn1txt', 54, 174, 190, 56) + guide('btn2txt', 264, 174, 190, 56))
    art.symbol('VTTrainModeMC', rect(0, 0, 508, 78, 'url(#raised)', 12) + part('radio', dot(468, 39, 18, '#4c6f9f') + dot(468, 39, 15, NIGHT))
               + part('chosen', framed(0, 0, 508, 78, 'url(#title)', 12, GOLD) + tick(468, 39, 17)) + part('ball', ball(42, 39, 24))
               + part('flame', art.raised_sign('flame', 42, 38, 56, RED, '#ffe08a', '#f0653c'))
               + field('normal', 82, 7, 356, 33, 22, anchor='start', weight='normal') + field('nmoney', 82, 41, 356, 30, 20, '#c9d6ea', 'start', 'normal'))


def own_team(art):
    art.symbol('VireoTeam_MyVireoTeamIndex', guide('ruleBtn', 740, 22, 120, 52) + guide('headtxt', 24, 100, 360, 330) + guide('trainPos', 396, 100, 540, 516) + guide('cttxt', 396, 100, 540, 516)
               + part('note', well(24, 440, 360, 104, 14) + text('remark', 40, 450, 328, 88, 20, '#dbe6f5'))
               + part('switch', rect(24, 554, 360, 62, 'url(#raised)', 14) + guide('box', 36, 557, 56, 56) + left('opensta', 102, 568, 270, 36, 24)))
    places = ((128, 44), (14, 92), (242, 92))
    frames = ''.join(oval(x + 52, y + 112, 54, 9, '#000', .35) + framed(x - 3, y - 3, 110, 110, NIGHT, 11, GOLD) + sign('person', x + 52, y + 54, 76, '#22375a', NIGHT) + guide(f'face{i + 1}', x, y, 104, 104)
                     for i, (x, y) in enumerate(places))
    art.symbol('MyVireoTeamHead', rect(0, 0, 360, 330, art.down('#2a62b0', '#101f3d'), 14) + path('M160 0h40L350 216H10z', art.fade('#ffffff', .22, 0)) + oval(180, 196, 170, 26, '#7fc0ff', .16)
               + ball(180, 184, 20) + frames + pill(10, 222, 340, 38) + field('myplayers', 18, 226, 324, 31, 20) + field('count', 80, 278, 200, 36, 24, GOLD) + guide('btntxt', 90, 268, 180, 54))
    art.symbol('SelectMyVTPlayerMC', framed(0, 0, 540, 516, 'url(#sunk)', 14, '#2c4365') + left('hint', 20, 14, 500, 34, 22, PALE) + guide('pos', 10, 56, 520, 368)
               + guide('oneBtn', 170, 446, 200, 56) + guide('btn1txt', 70, 446, 190, 56) + guide('btn2txt', 280, 446, 190, 56))
    art.symbol('MyVTPlayerMC', clear(520, 112) + rect(6, 0, 508, 104, 'url(#raised)', 12) + guide('photo', 16, 8, 88, 88) + left('pname', 120, 18, 310, 38, 26)
               + field('place', 120, 60, 310, 28, 18, PALE, 'start', 'normal') + guide('box', 436, 20, 64, 64))


def super_teams():
    art = Library('vireo')
    campaign(art)
    training(art)
    own_team(art)
    return art


# --- The extreme challenge: four peaks, each with its guard ---

def peak(art, step, x, top):
    colour, team = ((TEAL, 123), (BLUE, 109), (VIOLET, 121), (RED, 119))[step - 1]
    face = (dot(0, 0, 60, art.down('#ffe9b0', '#9a6a20')) + f'<clipPath id="guard{step}"><circle r="55"/></clipPath><g clip-path="url(#guard{step})">'
            + dot(0, 0, 55, art.down(lighter(colour, .2), darker(colour, .5))) + man(f'guard{step * 7}', step, team, 0, 58, 1.08) + '</g>')
    return placed(f'extreme_{step}', x, top - 70, part('light', dot(0, 0, 66, '#fff', .45)) + part('current', art.glow(0, 0, 92, 92, '#ffd36a', .95) + dot(0, 0, 66, '#fff3c8'))
                  + part('face', face) + framed(-52, 48, 104, 32, NIGHT, 16, colour) + field('txt', -50, 49, 100, 30, 20) + part('beaten', tick(42, -38, 21)))


def extreme():
    art, chance = Library('extreme'), random.Random(9)
    tops = ((150, 384), (370, 340), (590, 296), (810, 252))
    sky = rect(24, 100, 912, 330, art.down('#150f33', '#5a1f48', '#e2683d')) + ''.join(dot(chance.randrange(30, 930), chance.randrange(104, 250), chance.uniform(.7, 1.7), '#fff', .7) for _ in range(60))
    sky += art.glow(810, 250, 300, 190, '#ffb25e', .55) + path('M24 430V330l70-50 90 60 90-96 110 80 100-104 90 70 130-110 120 60 112-50V430z', '#2a1436', .75)
    for x, top in reversed(tops):
        sky += (path(f'M{x - 190} 470L{x - 62} {top}h124L{x + 190} 470z', art.down('#4a3c6e', '#151129')) + path(f'M{x + 20} {top}h42L{x + 190} 470H{x + 60}z', '#0b0a1c', .4)
                + path(f'M{x - 62} {top}h124l20 28-30-8-22 18-30-16-28 14-24-16-30 8z', '#dfe4f7'))
    sky += line('M220 304q40-40 80-34M440 260q40-40 80-34M660 216q40-40 80-34', GOLD, 5).replace('/>', ' stroke-dasharray="1 12"/>') + cup(900, 200, .42)
    art.symbol('ExtremePK_Back', f'<clipPath id="extremeSky"><rect x="24" y="100" width="912" height="330" rx="14"/></clipPath><g clip-path="url(#extremeSky)">{sky}</g>'
               + ''.join(peak(art, i + 1, x, top) for i, (x, top) in enumerate(tops)) + pill(40, 116, 220, 40, .7) + field('countTxt', 46, 121, 208, 31, 20)
               + well(24, 440, 912, 104, 14) + text('reward_txt', 48, 454, 420, 80, 22, '#dbe6f5') + guide('reward_panel_txt', 400, 450, 520, 84)
               + guide('btnLocation', 24, 556, 912, 60) + guide('rule_btn', 740, 22, 120, 52))
    art.symbol('Extreme_Btn_MC', clear(912, 60) + left('note', 24, 14, 860, 34, 22, PALE) + ''.join(guide(f'place{i + 1}', 14 + i * 228, 2, 200, 56) for i in range(4)))
    art.symbol('ExtremePK_Sec_MC_4', clear(408, 240) + text('sec_Txt', 0, 8, 408, 80, 24, anchor='middle')
               + ''.join(guide(f'sec_btn_txt_{i + 1}', 8 + i % 2 * 204, 104 + i // 2 * 72, 188, 56) for i in range(4)))
    art.symbol('ExtremePK_Reward_MC', clear(408, 200) + field('secTxt', 0, 4, 408, 42, 28, GOLD) + field('rewardTxt', 0, 54, 408, 30, 20, PALE) + well(0, 92, 408, 108)
               + left('rufTxt', 24, 110, 180, 34, 22) + left('kreditTxt', 24, 148, 180, 34, 22) + guide('propTxt1', 212, 104, 84, 84) + guide('propTxt2', 308, 104, 84, 84))
    return art


# --- The quiz ---

def quiz():
    art = Library('guess')
    art.symbol('MatchQuiz_IndexBack', guide('dayBtn', 570, 22, 160, 52) + guide('rulesBtn', 740, 22, 120, 52) + left('hint', 32, 96, 880, 32, 20, PALE) + guide('scrollTxt', 24, 134, 912, 482))

    def share(label, fill):
        return placed(label, 270, 66, rect(0, 0, 480, 44, '#000', 0, 'fill-opacity=".02"') + rect(0, 14, 480, 16, fill, 8))
    art.symbol('MatchQuiz_Row', rect(0, 0, 904, 112, 'url(#raised)', 14) + path('M14 0H124V112H14Q0 112 0 98V14Q0 0 14 0z', NIGHT, .45)
               + art.glow(232, 56, 70, 54, ORANGE, .3) + art.glow(788, 56, 70, 54, BLUE, .35) + field('time', 2, 10, 120, 28, 18, '#dbe6f5')
               + part('playoff', rect(22, 43, 80, 27, 'url(#gold)', 13) + field('txt', 22, 43, 80, 27, 18, '#4a2a06')) + field('result', 2, 75, 120, 30, 20, '#5df09a')
               + guide('homeBox', 132, 26, 60, 60) + guide('homeLogo', 198, 23, 66, 66) + guide('awayLogo', 756, 23, 66, 66) + guide('awayBox', 832, 26, 60, 60)
               + rect(270, 12, 480, 50, '#050a14', 12) + field('homeName', 274, 21, 160, 33, 22) + field('awayName', 586, 21, 160, 33, 22) + part('versus', versus(510, 37, .7))
               + part('score', rect(436, 9, 148, 56, '#000', 0, 'fill-opacity="0"') + part('rim', framed(436, 9, 148, 56, '#050a14', 12)) + field('txt', 438, 19, 144, 38, 26, '#cccccc'))
               + share('track', NIGHT) + share('awayLen', art.down('#6fb4ff', '#2a6fd0')) + share('homeLen', 'url(#press)'))
    return art
