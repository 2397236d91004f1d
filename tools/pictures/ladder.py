"""The ladder: five pillars that rise over the city, each with the badge of its tier."""
import random

import city
from colours import darker, lighter
from library import GOLD, NIGHT, PALE, Library, at, dot, field, framed, guide, left, oval, part, path, placed, rect, sign

TIERS = ('#d08a52', '#b9c7dc', '#ffc845', '#5fe3d0', '#b08cff')
FLOOR = 542


def badge(art, tier):
    """About (0, 0): a shield with a ball, which gains wings and at last a crown."""
    metal = TIERS[tier]
    bright = art.down(lighter(metal, .6), metal, darker(metal, .35))
    wing = ''.join(path(f'M22 {12 - 11 * i}Q{44 + 2 * i} {16 - 13 * i} {48 + 3 * i} {-4 - 13 * i}L22 {-4 - 9 * i}z', bright) for i in range(min(tier, 3)))
    shield = 'M0-38L31-27V4Q31 28 0 42-31 28-31 4V-27z'
    crown = sign('crown', 0, -46, 38, '#ffdc70', GOLD) if tier == 4 else sign('star', 0, -42, 26, lighter(metal, .6), metal) if tier == 3 else ''
    return (art.glow(0, 0, 56, 56, metal, .5) + wing + f'<g transform="scale(-1 1)">{wing}</g>' + path(shield, bright)
            + at(0, 0, path(shield, art.down(darker(metal, .45), darker(metal, .8))), .82) + city.basketball(0, -1, 17) + crown)


def pillar(art, tier):
    """Its top is the place of the part."""
    metal, x, top = TIERS[tier], 88 + 116 * tier, 460 - 48 * tier
    height = FLOOR - top
    return placed(f'P{tier + 1}', x, top, rect(-54, -96, 108, height + 96, '#000', 0, 'fill-opacity="0.010"')
                  + rect(-52, 0, 104, height, art.across(darker(metal, .55), darker(metal, .68), darker(metal, .86))) + rect(-52, 0, 104, height, art.fade(NIGHT, 0, .55))
                  + oval(0, 2, 54, 11, darker(metal, .4)) + oval(0, -1, 54, 10, art.down(lighter(metal, .45), metal)) + at(0, -48, badge(art, tier))
                  + field('name', -52, 13, 104, 35, 24, lighter(metal, .45)) + field('from', -52, 44, 104, 27, 18, PALE, weight='normal'))


def scene(art):
    chance = random.Random(4)
    stars = ''.join(dot(chance.uniform(36, 604), chance.uniform(108, 300), chance.choice((.8, 1, 1.5)), '#fff', chance.uniform(.3, .9)) for _ in range(50))
    return (rect(24, 98, 592, FLOOR - 98, art.down('#0a1030', '#26265e', '#7a3a5a'), 14) + stars + art.glow(500, 220, 116, 120, '#b08cff', .4)
            + at(24, 0, city.skyline(592, FLOOR, 110, 210, '#1a1c44', 3, .5)) + ''.join(pillar(art, tier) for tier in range(5)))


def figures(art):
    badges = ''.join(part(f'frame {tier + 1}', badge(art, tier)) for tier in range(5))
    def row(title, name, y, colour='#ffffff'):
        return left(title, 642, y, 90, 30, 20, PALE) + field(name, 728, y, 196, 30, 20, colour, 'end')
    own = (framed(628, 98, 308, 250, 'url(#raised)', 14) + placed('badge', 700, 164, badges) + left('gradeTitle', 772, 112, 150, 30, 20, PALE) + left('grade', 772, 140, 150, 58, 40, GOLD)
           + row('chengzhangTitle', 'growth', 214) + rect(644, 248, 276, 12, NIGHT, 6) + placed('bar', 644, 248, rect(0, 0, 276, 12, 'url(#press)', 6))
           + row('scoreTitle', 'score', 272, GOLD) + row('todayGameNum', 'todayNum', 308))
    chosen = (rect(628, 356, 308, 120, 'url(#sunk)', 14) + left('tierTitle', 642, 362, 70, 36, 26, GOLD) + left('rewardTitle', 712, 367, 200, 30, 20, PALE) + left('reward', 642, 402, 282, 33, 22)
              + part('missing', left('growUpNeedTitle', 642, 438, 90, 30, 20, PALE) + field('growUpNeed', 728, 438, 196, 30, 20, '#ffb25e', 'end')))
    return own + chosen


def screen():
    art = city.draw_into(Library('ladder'))
    focus = f'<rect x="-56" y="-108" width="112" height="180" rx="14" fill="{art.fade(GOLD, .02, .22)}" stroke="{GOLD}" stroke-width="3"/>'
    marker = (path('M-9-118h18l-9 11z', '#f5822a') + rect(-62, -152, 124, 36, 'url(#press)', 18) + guide('logo', -58, -150, 32, 32) + field('caption', -26, -148, 82, 28, 18))
    buttons = guide('convertBtn', 584, 20, 140, 54) + guide('ruleBtn', 728, 20, 140, 54) + guide('giveUpBtn', 32, 110, 140, 54) + guide('startBtn', 628, 484, 308, 56)
    art.symbol('LadderGame_Back', scene(art) + guide('exitPos', 876, 17, 60, 60) + part('state', figures(art) + part('focus', focus) + part('marker', marker) + buttons))
    return art
