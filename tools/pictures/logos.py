"""Draws the logos of teams and clubs, 100 by 100: an emblem on a badge in the team's colours."""
import teams
from colours import brightness, darker, lighter, mix
from emblems import EMBLEMS

BADGES = {
    'shield': 'M50 3L92 13V50Q92 82 50 97 8 82 8 50V13z',
    'disc': 'M50 3A47 47 0 0 1 50 97 47 47 0 0 1 50 3z',
    'hexagon': 'M50 3L92 26V74L50 97 8 74V26z',
    'banner': 'M10 3H90V72L50 97 10 72z',
    'crest': 'M8 8Q30 14 50 5 70 14 92 8V54Q88 84 50 97 12 84 8 54z',
}

TEAMS = {
    101: ('shield', 'lighthouse'), 102: ('disc', 'leopard'), 103: ('disc', 'rapids'), 104: ('disc', 'wheel'), 105: ('shield', 'bow'), 106: ('disc', 'wave'),
    107: ('hexagon', 'lynx'), 108: ('shield', 'raven'), 109: ('disc', 'flyingfish'), 110: ('crest', 'egret'), 111: ('hexagon', 'mason'), 112: ('shield', 'letter'),
    113: ('disc', 'otter'), 114: ('crest', 'ram'), 115: ('hexagon', 'bear'), 116: ('disc', 'bell'), 117: ('shield', 'whirlwind'), 118: ('disc', 'owl'),
    119: ('disc', 'pirate'), 120: ('crest', 'anvil'), 121: ('shield', 'horn'), 122: ('disc', 'paw'), 123: ('hexagon', 'turtle'), 124: ('shield', 'bolt'),
    125: ('disc', 'anchor'), 126: ('shield', 'rhino'), 127: ('disc', 'crane'), 128: ('crest', 'windmill'), 129: ('hexagon', 'torch'), 130: ('shield', 'deer'),
}

# The all-star teams and the world's, which the manager meets on tour.
STARS = {133: ('disc', 'globe', '#123a6b', '#8fe0c8'), 4142: ('crest', 'crown', '#1c1a24', '#ffc845')}
STARS |= {team: ('hexagon', 'allstar', first, second) for team, first, second in [
    (4131, '#b3262e', '#ffe9c2'), (4134, '#1b4fa0', '#ffffff'), (4135, '#0d7f6e', '#fff2a8'), (4136, '#6a2c91', '#ffd4f2'), (4137, '#c25a12', '#fff0d6'),
    (4138, '#2b3a55', '#9fd0ff'), (4139, '#8c1d56', '#ffd35c'), (4140, '#246b2d', '#e4f7c8'), (4141, '#0e6f9c', '#ffe06a'), (4144, '#4a2a1c', '#ffc07a')]}

# What managers choose for their clubs.
CLUBS = {151 + place: (('shield', 'disc', 'hexagon', 'crest')[place % 4], *rest) for place, rest in enumerate([
    ('ball', '#e0601f', '#ffe3c2'), ('star', '#1d3f8f', '#ffd35c'), ('crown', '#5b1f7a', '#ffd35c'), ('flame', '#2a1620', '#ff8a3c'), ('tiger', '#20242f', '#ffa63d'),
    ('wolf', '#24364f', '#cfdcec'), ('lion', '#7d2121', '#ffc95c'), ('fox', '#1f5b57', '#ffb074'), ('panda', '#3f8f4f', '#ffffff'), ('rabbit', '#d4557f', '#ffffff'),
    ('cat', '#3b2c63', '#f5c6ea'), ('bull', '#a5221f', '#f7e0c0'), ('eagle', '#14315f', '#ffffff'), ('shark', '#0d6f8c', '#e6f6fb'), ('whale', '#1f3fa0', '#a9d8ff'),
    ('dolphin', '#0b8f9c', '#d7fbf4'), ('penguin', '#2a7fc4', '#ffffff'), ('frog', '#1e6b2e', '#b9ea6a'), ('crab', '#154a63', '#ff8b6b'), ('bee', '#3a2c12', '#ffcf3d'),
    ('butterfly', '#4a2480', '#9fe3ff'), ('snake', '#183d2a', '#b6e35b'), ('rocket', '#27315c', '#ffe3d1'), ('planet', '#231a45', '#ffb86b'), ('moon', '#1a2450', '#ffe9a3'),
    ('sun', '#c23f17', '#ffdc62'), ('mountain', '#2d6d8f', '#ffffff'), ('bamboo', '#12402b', '#9fdc7a'), ('lotus', '#255c56', '#ffc4d8'), ('maple', '#f0e6d6', '#c8321f'),
    ('clover', '#f2f7e6', '#2c8a3c'), ('snowflake', '#2b78c2', '#ffffff'), ('diamond', '#12264a', '#8be4ff'), ('swords', '#5a1c22', '#e9edf3'), ('castle', '#38507a', '#f3e7c9'),
    ('robot', '#30343f', '#9ff0e0'), ('ninja', '#8d1f2d', '#f6d9b8'), ('gear', '#3b4654', '#ffb03d'), ('knight', '#20302c', '#e9dfc4'), ('yinyang', '#54606f', '#ffffff'),
    ('kite', '#2f86c9', '#ffe27a'), ('lantern', '#6b1515', '#ffb648'), ('pepper', '#f7ead0', '#d22f27'), ('rooster', '#7a2a14', '#ffe1a8'), ('dragon', '#0f3d2e', '#ffd35c')])}

# Banners of the leagues of clubs.
LEAGUES = {101 + place: ('banner', *rest) for place, rest in enumerate([
    ('swords', '#7d1f2b', '#ffd35c'), ('lion', '#1f3f8f', '#ffe3a8'), ('eagle', '#2b2f3c', '#e6edf7'), ('dragon', '#0f5a41', '#ffe06a'), ('wolf', '#5a2a86', '#e9dcff'),
    ('castle', '#8a4a1c', '#ffe9c7'), ('flame', '#1c2540', '#ff9a3c'), ('anchor', '#0d6f8c', '#ffffff'), ('crown', '#a5221f', '#ffd35c'), ('mountain', '#3c5a36', '#f3f7e0'),
    ('star', '#14315f', '#8be4ff'), ('knight', '#3b2c22', '#f0d9b0'), ('sun', '#b34d12', '#fff0a8'), ('tiger', '#20242f', '#ffb04d'), ('lotus', '#7a2556', '#ffd4e6')])}


def logo(badge, emblem, first, second):
    """The badge takes the darker colour, so the emblem stands out."""
    ground, light = sorted((first, second), key=brightness)
    between = mix(ground, light, 0.68) if brightness(light) > 0.8 else lighter(light, 0.45)
    colours = {'"L"': light, '"M"': between, '"D"': darker(ground, 0.45)}
    drawing = EMBLEMS[emblem]
    for letter, colour in colours.items():
        drawing = drawing.replace(letter, f'"{colour}"')
    d = BADGES[badge]
    return (f'<path d="{d}" fill="{darker(ground, 0.5)}"/><g transform="translate(4 4) scale(.92)"><path d="{d}" fill="{light}"/></g>'
            f'<g transform="translate(7 7) scale(.86)"><path d="{d}" fill="{ground}"/></g><g transform="translate(11 11) scale(.78)">{drawing}</g>')


def league_logos():
    return {league: logo(*how) for league, how in LEAGUES.items()}


def team_logos():
    """Every team's and club's logo by its id."""
    ours = {team: (*badge, *teams.COLOURS[team]) for team, badge in TEAMS.items()}
    return {team: logo(*how) for team, how in (ours | STARS | CLUBS).items()}
