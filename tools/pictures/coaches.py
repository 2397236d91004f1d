"""Draws the eight coaches, head and shoulders, 132 by 140, about the middle line x = 66."""
from colours import darker, lighter, mix
from portraits import line, n, path

INK = '#24150f'


def both(half):
    """What is drawn left of the middle, on both sides."""
    return half + f'<g transform="matrix(-1 0 0 1 132 0)">{half}</g>'


def ground(colour):
    return (f'<rect width="132" height="140" rx="8" fill="{darker(colour, .5)}"/><circle cx="66" cy="70" r="62" fill="{darker(colour, .28)}"/><circle cx="66" cy="70" r="46" fill="{colour}" fill-opacity=".7"/>'
            + line('M9 12l8 8m0-8l-8 8M112 84l8 8m0-8l-8 8M14 30q-6 30 6 52m-7-3l7 3 1-8M118 12a5 5 0 1 0 .1 0', '#fff', 1.6, ' stroke-opacity=".3"'))


def shoulders(colour, broad=54):
    return path(f'M{66 - broad} 140Q{68 - broad} 114 50 106H82Q{64 + broad} 114 {66 + broad} 140z', colour)


def head(skin, temple, jaw, chin, neck=11):
    shade = darker(mix(skin, '#7a2b1a', .2), .06)
    t, j = temple, jaw
    return (path(f'M{66 - neck} 84V108Q66 120 {66 + neck} 108V84z', shade) + both(f'<ellipse cx="{65 - t}" cy="64" rx="4.5" ry="7.5" fill="{shade}"/>')
            + path(f'M{66 - t} 54C{66 - t} 14 {66 + t} 14 {66 + t} 54Q{67 + t} 76 {66 + j} {chin - 9}Q66 {chin + 8} {66 - j} {chin - 9}Q{65 - t} 76 {66 - t} 54z', skin)
            + path(f'M{66 + t} 54Q{67 + t} 76 {66 + j} {chin - 9}L{62 + j} {chin - 6}Q{64 + t} 66 {60 + t} 40z', shade, ' fill-opacity=".5"'))


def eyes(high=3.6, iris='#3a2414', lid='M48 59Q54 54 60 60'):
    return both(f'<ellipse cx="54" cy="61" rx="5.4" ry="{high}" fill="#fff"/><circle cx="54.5" cy="61" r="{min(3.2, high)}" fill="{iris}"/><circle cx="54.5" cy="61" r="1.5" fill="{INK}"/><circle cx="55.6" cy="59.8" r=".9" fill="#fff"/>' + line(lid, INK, 1.9))


def crease(d, skin, width=1.3):
    return line(d, mix(skin, '#5a2414', .42), width)


def nose(skin, wide=4):
    return crease(f'M{n(67, 62)}l2 9M{n(66 - wide, 74)}q{n(wide, 3.5, 2 * wide, 0)}', skin, 1.6)


def whistle(cord):
    return line('M54 108L64 130L78 108', cord, 2) + '<path d="M60 128h14v4h-4a6 6 0 1 1-10-4z" fill="#e6edf7" stroke="#66758f"/>'


def veteran():
    skin = '#e8b58c'
    suit = shoulders('#1d2c4e') + path('M52 104L66 140 80 104z', '#fff') + path('M62 118h8l3 22H59z', '#d2352f') + both(path('M52 104L42 114 48 120 45 124 60 140H64z', '#2f4370'))
    hair = path('M39 60C32 30 46 14 68 15 90 14 100 32 93 60L88 42Q80 32 66 37 52 32 44 42z', '#26262c') + both(path('M39 60L38 44 44 42 43 58z', '#c3c6cf')) + line('M52 30q4-9 12-11M68 31q3-8 11-10', '#6a6c78', 1.6)
    return (ground('#b8452f') + suit + head(skin, 26, 18, 99) + hair + eyes(2.8, lid='M48 58L60 60') + both(line('M46 51L61 55', '#26262c', 4) + crease('M58 76q-5 4-5 11M49 66q5 2 9 0', skin))
            + crease('M64 48v6M68 48v6M55 43q11-2 22 0', skin) + nose(skin, 5) + line('M57 86q9-3 18 0', '#8a3f30', 2.6))


def sharpshooter():
    skin, hair = '#fbdcc4', '#16141c'
    suit = shoulders('#f2f4f8', 48) + path('M53 106L66 140 79 106z', '#1b2233') + both(line('M52 107L46 120 62 139', '#b9c2d4', 2))
    return (ground('#1f9a96') + path('M34 94C24 40 40 14 66 14S108 40 98 94Q66 104 34 94z', hair) + suit + head(skin, 23, 10, 97, 8)
            + path('M41 84C32 36 46 20 68 19 88 20 100 38 91 84Q90 54 78 36 64 50 43 52z', hair) + line('M46 38q10-13 24-13', '#55536a', 2.4)
            + eyes(3.6, lid='M45 56L49 59Q54 55 60 61') + both(line('M48 53q6-3 12 0', hair, 1.8) + '<circle cx="42" cy="80" r="4.5" fill="none" stroke="#ffc845" stroke-width="2"/>')
            + nose(skin, 2.5) + path('M58 83q5-3 8-1 4-2 9-1-3 8-9 7-5 0-8-5z', '#c9283c') + f'<circle cx="79" cy="77" r="1" fill="{INK}"/>')


def giant():
    skin, hair = '#c98d5e', '#1c1512'
    suit = shoulders('#2c7a4b', 64) + both(line('M44 110L10 130', '#fff', 3) + path('M48 100L66 120 56 124 42 108z', '#1d5533')) + line('M66 120V140', '#dfe8e2', 2)
    return (ground('#c98a26') + suit + head(skin, 29, 24, 102, 18) + line('M48 36q6-9 16-10', lighter(skin, .45), 3.5) + eyes(2.8, lid='M48 58H60') + both(line('M45 52l16 1', hair, 5.5))
            + nose(skin, 6.5) + path('M50 98Q48 77 66 78 84 77 82 98 66 108 50 98z', hair) + path('M56 86q10-3 20 0-2 7-10 7t-10-7z', mix(skin, '#8a3f30', .5)) + line('M58 87h16', INK, 1.6)
            + crease('M84 44l-4 14', skin, 1.8) + whistle('#ffc845'))


def scholar():
    skin, hair = '#f4cfae', '#3a281c'
    suit = shoulders('#9a6a3c', 48) + path('M50 106L56 140H76L82 106z', '#232a38') + both(path('M50 105L41 116 55 140H58z', '#b8854f'))
    return (ground('#5a56b8') + suit + head(skin, 22, 11, 101, 9) + path('M55 102q11 7 22 0l2 12q-13 6-26 0z', '#313a4d')
            + path('M42 62C32 28 48 12 64 16 84 8 100 30 90 62L86 44Q66 44 54 31 50 42 46 46z', hair) + line('M58 24q14 12 28 11', '#6a4c34', 2) + eyes(3.2) + both(line('M48 50q6-2 12 0', hair, 2.2))
            + both('<circle cx="54" cy="62" r="9" fill="#fff" fill-opacity=".15" stroke="#c9972f" stroke-width="1.8"/>') + line('M63 61h6', '#c9972f', 1.8) + nose(skin, 3) + line('M59 86q9 3 16-3', '#9a4a3a', 2))


def firebrand():
    skin = '#edb98f'
    suit = shoulders('#f5822a') + both(path('M53 103L66 118 55 124 45 109z', '#fff'))
    cap = path('M39 48C36 10 96 10 93 48z', '#d8302c') + path('M36 47Q66 32 104 44 108 52 96 51 66 43 38 52z', '#9c1d1e') + path('M68 20l-8 11h6l-3 8 10-12h-6z', '#ffe08a')
    return (ground('#2f7fd0') + suit + head(skin, 25, 15, 99) + both(path('M40 48l-4 9 4-1 1 8 4-14z', INK)) + cap + eyes(4.4, lid='M48 57Q54 54 60 60') + both(line('M47 52l13 3', INK, 3))
            + nose(skin) + path('M54 80q12 3 24 0-1 16-12 16T54 80z', '#5e1a18') + path('M56 81q10 2 20 0l-1 4H57z', '#fff') + path('M60 93q6-6 12 0-6 4-12 0z', '#e0685c')
            + '<rect x="78" y="69" width="11" height="5" rx="2" fill="#fff3df" transform="rotate(-20 83 71)"/>' + whistle('#16263d'))


def captain():
    skin, hair = '#e6ae82', '#8a3a22'
    suit = shoulders('#5b3f9c', 50) + both(line('M46 112L22 130', '#ffc845', 3) + path('M55 100L66 120 54 122 47 108z', '#7c5fc4')) + line('M66 120V140', '#fff', 2)
    freckles = both(''.join(f'<circle cx="{x}" cy="{y}" r=".9" fill="#a8603a"/>' for x, y in [(49, 71), (53, 73), (56, 70)]))
    return (ground('#3f9c58') + path('M70 18C96-4 122 20 112 58 110 76 116 84 118 92 94 84 96 50 88 34z', darker(hair, .25)) + suit + head(skin, 23, 12, 97, 9)
            + path('M41 62C34 10 98 10 91 62Q88 42 66 36 44 42 41 62z', hair) + line('M43 44Q66 22 89 44', '#fff', 5) + eyes(4, '#2f6a48', 'M46 57L49 59Q54 54 60 60') + both(line('M47 52q7-4 13 1', darker(hair, .3), 2.4))
            + freckles + nose(skin, 3) + path('M56 81q10 3 20 0-3 10-10 10t-10-10z', '#b8483e') + path('M58 82.500q8 2 16 0l-2 4H60z', '#fff'))


def master():
    skin, hair = '#f0c8a2', '#f1f2f5'
    suit = shoulders('#7c2430', 50) + line('M66 116V140M58 128H74M58 136H74', '#e8c06a', 2)
    return (ground('#5c7a96') + suit + head(skin, 24, 15, 97, 10) + both(path('M43 68Q30 56 36 44 36 32 50 28 42 44 43 68z', hair)) + crease('M54 38q12-3 24 0M52 43q14-3 28 0', skin)
            + both(line('M49 62q5-4 10 0', INK, 2) + path('M61 54Q54 46 44 52 39 58 40 66 46 54 61 56z', hair) + crease('M50 67q4 2 8 0', skin)) + nose(skin, 5)
            + path('M54 88Q54 112 66 124 78 112 78 88 66 94 54 88z', hair) + line('M62 98l2 14M70 98l-2 12', '#c3c8d4', 1.2) + line('M60 86q6 3 12 0', '#9a4a3a', 2.2) + both(path('M66 78Q52 76 48 94 56 84 66 83z', hair)))


def gentleman():
    skin, hair = '#70452a', '#a9abb3'
    suit = shoulders('#59657c', 58) + path('M51 104L66 140 81 104z', '#dcebff') + both(path('M51 104L41 116 60 140H64z', '#72809b'))
    curls = ''.join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="{hair}"/>' for x, y, r in [(41, 47, 5), (44, 36, 8), (53, 27, 9), (66, 24, 9), (79, 27, 9), (88, 36, 8), (91, 47, 5)])
    return (ground('#d8b24a') + suit + head(skin, 26, 18, 100, 12) + both(path('M66 119L53 113V127L66 122z', '#c9283c')) + '<circle cx="66" cy="120" r="3" fill="#8f1a2a"/>' + curls
            + path('M40 66Q42 104 66 105 90 104 92 66 86 82 78 80 66 75 54 80 46 82 40 66z', hair) + eyes(3.4) + both(line('M47 50q7-3 13 0', hair, 3) + '<rect x="44" y="54" width="19" height="14" rx="3" fill="#fff" fill-opacity=".12" stroke="#11151f" stroke-width="2.6"/>')
            + line('M63 59h6', '#11151f', 2.6) + line('M59 73q7 5 14 0', '#40220f', 1.8) + path('M55 84q11 3 22 0-3 10-11 10t-11-10z', '#5e2a20') + path('M57 85q9 2 18 0l-2 4H59z', '#fff'))


def coaches():
    for number, draw in zip((48, 22, 13, 34, 75, 66, 57, 81), (veteran, sharpshooter, giant, scholar, firebrand, captain, master, gentleman)):
        yield f'Coach{number}', draw()
