"""The famous challenge: a violet stage with a star of each of its five teams, its rooms, and its reward cards."""
from challenges import VIOLET, man
from colours import darker, lighter
from library import GOLD, NIGHT, PALE, Library, dot, field, framed, guide, left, line, lines, part, path, pill, placed, rect, sign
from ornaments import star, versus
from teams import COLOURS

STARS = ((105, 'hunter3', 23), (101, 'light2', 8), (114, 'legend7', 34), (102, 'snow5', 11), (107, 'lynx1', 6))
CARD, STEP, FIRST = 172, 183, 28  # the five columns
LILAC = '#cdb8ff'


def backdrop(art):
    beams = path(''.join(f'M{FIRST + i * STEP + 70} 85h32l62 400H{FIRST + i * STEP + 8}z' for i in range(5)), art.fade('#e6d8ff', .16, 0))
    return (path('M12 85H948V609a18 18 0 0 1-18 18H30a18 18 0 0 1-18-18z', art.down('#2a1a55', '#171338', '#0b1024')) + beams
            + art.glow(480, 550, 460, 60, VIOLET, .3) + rect(24, 549, 912, 2, art.across('#171338', VIOLET, '#171338')))


def portraits(art, name, height, scale):
    """Five frames: each team's star in the light of its colours."""
    def one(team, seed, number):
        colour = COLOURS[team][team == 102]
        rays = path(''.join(f'M86 {height}L{x} 0h18z' for x in range(1, 160, 38)) + f'M86 {height}L0 30v26zM86 {height}L{CARD} 30v26z', '#ffffff', .09)
        return (rect(0, 0, CARD, height, art.down(darker(colour, .5), colour)) + rays + art.glow(86, height * .55, 86, height * .5, lighter(colour, .7), .55)
                + man(seed, number, team, 86, height, scale) + rect(0, height - 30, CARD, 30, art.fade(NIGHT, 0, .9)))
    window = f'<clipPath id="{name}"><path d="M3 {height}V15a12 12 0 0 1 12-12H157a12 12 0 0 1 12 12V{height}z"/></clipPath>'
    return window + part('star', ''.join(part(f'frame {i + 1}', f'<g clip-path="url(#{name})">{one(*who)}</g>') for i, who in enumerate(STARS)))


def position(x, y):
    return dot(x, y, 16, NIGHT) + dot(x, y, 14, 'url(#gold)') + field('posTxt', x - 14, y - 14, 28, 28, 20, '#4a2a06')


def columns(name, y, height):
    return ''.join(guide(f'{name}{i}', FIRST + i * STEP, y, CARD, height) for i in range(5))


def warm_up(art):
    figures = ''.join(left(title, 14, y, 50, 28, 18, PALE) + field(name, 62, y, 98, 28, 20, anchor='end')
                      for title, name, y in (('t2', 'txt2', 222), ('t3', 'txt3', 250), ('t4', 'txt4', 278)))
    return (framed(0, 0, CARD, 318, NIGHT, 15, art.down('#ffe9b0', '#b98430', '#6b4516'), 3) + portraits(art, 'warmUpWindow', 178, 1.55)
                + guide('logoTxt', 6, 122, 54, 54) + field('txt1', 6, 180, 160, 36, 24) + rect(14, 217, 144, 2, VIOLET) + figures)


def member(art):
    return (framed(0, 0, CARD, 222, art.down('#2b2358', '#121330'), 14, '#6d5bb0')
            + part('free', sign('person', 86, 100, 84, '#54479a', '#1d1a44') + field('txt', 6, 156, 160, 30, 20, '#a496dc'))
            + part('taken', art.glow(86, 52, 70, 48, VIOLET, .5) + rect(6, 94, 160, 34, NIGHT, 8) + pill(22, 184, 128, 30) + left('bufferTitle', 42, 185, 44, 28, 18, LILAC))
            + guide('logo', 54, 6, 64, 64) + field('teamName', 8, 96, 156, 31, 20) + field('teamLvl', 8, 129, 156, 27, 18, LILAC) + field('lName', 8, 154, 156, 27, 18, PALE)
            + field('bufferTxt', 84, 184, 28, 30, 20, GOLD, 'end') + left('bufferUnit', 109, 184, 24, 30, 20, GOLD) + position(22, 22) + part('LeaderMC', art.raised_sign('crown', 146, 25, 36, '#f0a92c', '#fff0b8', '#f0a92c'))
            + placed('readyMc', 42, 65, framed(0, 0, 88, 30, 'url(#green)', 15, '#d8ffe2') + field('txt', 2, 1, 84, 28, 18))
            + part('held', f'<rect x="2" y="2" width="{CARD - 4}" height="218" rx="13" fill="#fff" fill-opacity=".1" stroke="#fff3c8" stroke-width="4"/>')
            + '<use href="#Source_Delete_Btn" inkscape:label="kickBtn" x="116" y="0"/>')


def stage():
    art = Library('famous')
    buttons = guide('ruleBtn', 28, 560, 150, 56) + guide('startGameBtn', 762, 560, 170, 56)
    art.symbol('FamousPK_FamousPKFaceBack', backdrop(art))
    art.symbol('FamousPK_WarmUp', columns('card', 100, 318) + rect(28, 430, 904, 108, NIGHT, 14, 'fill-opacity=".8"') + sign('whistle', 66, 484, 44, LILAC, NIGHT)
               + lines('txt1', 100, 442, 824, 34, 18, 'start') + lines('txt2', 100, 476, 820, 56, 18, 'start', PALE).replace('bold', 'normal')
               + field('hint', 532, 572, 396, 32, 22, '#ffe9b8', 'end') + buttons)
    art.symbol('FamousPK_WarmUpTeam', warm_up(art))
    frame = f'M0 15a15 15 0 0 1 15-15H{CARD - 15}a15 15 0 0 1 15 15V303a15 15 0 0 1-15 15H15a15 15 0 0 1-15-15z'
    art.symbol('WarmUpSelLight', line(frame, '#fff3c8', 10, .4) + line(frame, '#ffffff', 4))
    titles = ''.join(field(name, x, 94, width, 30, 20, LILAC, anchor) for name, x, width, anchor in
                     (('noTitle', 40, 100, 'middle'), ('leaderTitle', 196, 200, 'start'), ('countTitle', 468, 200, 'middle'), ('gradeTitle', 690, 110, 'middle')))
    art.symbol('GroupFightMC', titles + guide('scrollTxt', 28, 128, 912, 412) + field('note', 190, 574, 560, 30, 18, PALE, weight='normal') + buttons)
    seats = ''.join(sign('person', 460 + i * 28, 34, 28, '#463b82', NIGHT) + part(f'seat{i}', sign('person', 460 + i * 28, 34, 28, GOLD, NIGHT)) for i in range(5))
    art.symbol('FamousPK_TeamRow', part('face', framed(0, 0, 904, 68, art.down('#2f2762', '#1d1a44'), 12, '#54479a', 1.5) + part('own', framed(0, 0, 904, 68, '#05080f', 12, GOLD))
               + rect(12, 10, 100, 48, NIGHT, 10) + field('roomNo', 14, 16, 96, 36, 24, GOLD) + sign('crown', 146, 33, 26, '#f0a92c', NIGHT) + left('teamLeaderTxt', 168, 16, 266, 36, 24)
               + seats + field('personNunberTxt', 592, 16, 44, 36, 24) + field('gradeTxt', 662, 16, 110, 36, 24)
               + field('enter', 782, 18, 82, 32, 22, '#ffb25e', 'end') + line('M874 24l10 10-10 10', '#ffb25e', 4)))
    art.symbol('FamousPK_GroupFightRoomBack', backdrop(art) + columns('team', 96, 170) + ''.join(versus(FIRST + i * STEP + 86, 290, .62) for i in range(5)) + columns('member', 314, 222)
               + field('roomIdTxt', 560, 30, 300, 36, 24, GOLD, 'end') + '<use href="#Chat_PKCHAT" inkscape:label="chatBtn" x="28" y="560"/>'
               + left('zhuPosTxt', 96, 574, 500, 30, 18, PALE) + guide('startFightBtnTxt', 604, 560, 170, 56) + guide('quitBtnTxt', 780, 560, 152, 56))
    art.symbol('NpcTemaCard', framed(0, 0, CARD, 170, NIGHT, 15, art.down('#ffe9b0', '#b98430', '#6b4516'), 3) + portraits(art, 'rivalWindow', 130, 1.2)
               + guide('logoTxt', 6, 80, 48, 48) + field('nameTxt', 6, 132, 160, 33, 22) + position(22, 22))
    art.symbol('GroupFightMemberCard', member(art))
    return art


def cards():
    art = Library('rewards')
    gilt = art.down('#ffe9b0', '#b98430', '#6b4516')
    stars = ''.join(star(x, y, 7, LILAC, .7) for x in (24, 96) for y in (26, 150))
    back = (framed(0, 0, 120, 176, art.down('#6a3fd0', '#2c1a6e'), 12, gilt, 3) + line('M60 14L108 88 60 162 12 88z', GOLD, 1.5, .6) + stars
            + art.glow(60, 88, 50, 60, '#e6d8ff', .55) + art.raised_sign('crown', 60, 86, 60, VIOLET, '#fff0b8', '#f0a92c'))
    rays = path(''.join(f'M60 74L{x} 6h9z' for x in range(8, 108, 19)), '#ffe9b0', .16)
    face = (framed(0, 0, 120, 176, art.down('#4a3212', '#120d16'), 12, gilt, 3) + rays
            + part('RewardMCLight', art.glow(60, 68, 58, 62, '#ffd36a', .75) + '<rect x="1" y="1" width="118" height="174" rx="12" fill="none" stroke="#fff3c8" stroke-width="3"/>')
            + guide('pmc', 24.5, 32, 71, 71) + lines('name', 5, 118, 110, 52, 18))
    art.symbol('FamousPK_RewardMC', part('bc', part('face', back)) + part('fc', face))
    places = ''.join(guide(f'place{i + 1}', 36 + i % 5 * 130, 158 + i // 5 * 188, 120, 176) for i in range(10))
    art.symbol('FamousPK_FamousPKRewardBack', backdrop(art) + pill(36, 100, 640, 44, .8) + field('weekCountTxt', 46, 106, 620, 33, 22) + places
               + framed(696, 100, 232, 422, art.down('#2b2358', '#121330'), 14, '#6d5bb0') + art.glow(812, 168, 90, 60, '#ffd36a', .4)
               + art.raised_sign('trophy', 812, 164, 88, '#f0a92c', '#fff0b8', '#f0a92c') + field('rufTxt', 706, 218, 212, 36, 24, GOLD)
               + lines('rewardNoteTxt', 712, 260, 202, 252, 18, 'start').replace('bold', 'normal')
               + left('kreditTxt', 36, 570, 420, 36, 24, GOLD) + field('remarkTxt', 460, 574, 468, 30, 18, PALE, 'end', 'normal'))
    return art
