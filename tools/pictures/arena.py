"""The hall in which matches are played: a full house at night, around a court seen from the side."""
import math
import random

from colours import darker, mix

WIDTH, MIDDLE = 1136, 568
FAR, NEAR = 178, 520  # where the sidelines lie on the screen
FAR_HALF, NEAR_HALF = 392, 500  # half their lengths
HOME_FANS = ['#ffc845', '#f5822a', '#f5822a', '#ffe380', '#f2f5fa', '#d9483b', '#3b4f70']
AWAY_FANS = ['#77beda', '#2f7fd1', '#2f7fd1', '#a9dcf0', '#f2f5fa', '#7a5fd0', '#3b4f70']
SKINS = ['#f1c9a5', '#e2b08a', '#c68a5e', '#8d5a3a']


def spot(x, y):
    """Metres from the centre spot, along and across the court, on the screen."""
    across = (y + 7.5) / 15
    half = 1 / ((1 - across) / FAR_HALF + across / NEAR_HALF)
    return MIDDLE + x / 14 * half, FAR + (NEAR - FAR) * (half - FAR_HALF) / (NEAR_HALF - FAR_HALF)


def line(points, closed=False):
    return 'M' + 'L'.join('%.1f %.1f' % spot(*point) for point in points) + ('z' if closed else '')


def box(left, far, right, near):
    return line([(left, far), (right, far), (right, near), (left, near)], True)


def arc(x, y, radius, start=0, end=360):
    angles = [math.radians(start + (end - start) * i / 40) for i in range(41)]
    return [(x + radius * math.cos(a), y + radius * math.sin(a)) for a in angles]


def crowd(chance):
    """Rows from the roof down to the floor; the further up, the smaller and darker. Each club's fans sit behind its half."""
    rows, y = [], 4
    while y < 470:
        size = 3.4 + min(y, 300) / 80
        dusk = 0.82 - 0.56 * min(y, 150) / 150 if y < 160 else 0.4 + (y - 160) / 900
        reach = WIDTH if y < 146 else spot(-16.2, -7.5)[0] - (y - FAR) * 0.36
        shapes, x = {}, chance.uniform(-size, size)
        while x < WIDTH + size:
            aisle = y < 146 and abs((x - MIDDLE) / (0.8 + y / 700) % 230 - 115) < 7
            if min(x, WIDTH - x) < reach and not aisle and chance.random() < 0.96:
                fans = HOME_FANS if x + chance.gauss(0, 90) < MIDDLE else AWAY_FANS
                top = y + chance.uniform(-1.5, 1.5)
                shirt, skin, r = darker(chance.choice(fans), dusk), darker(chance.choice(SKINS), dusk), size * 0.55
                shapes.setdefault((0, shirt), []).append(f'M{x - size:.0f} {top + size * 2.4:.0f}v{-size:.1f}a{size:.1f} {size:.1f} 0 0 1 {2 * size:.1f} 0v{size:.1f}z')
                head = f'M{x - r:.1f} {top:.0f}a{r:.1f} {r:.1f} 0 1 0 0-.1z'
                if y > 70 and chance.random() < 0.16:
                    head += ''.join(f'M{x + side * size:.0f} {top + size:.0f}l{side * 2} {-2.2 * size:.0f}h2l{-side * 2} {2.2 * size:.0f}z' for side in (-1, 1))
                shapes.setdefault((1, skin), []).append(head)
            x += size * chance.uniform(2.1, 2.5)
        rows += [f'<path d="{"".join(parts)}" fill="{colour}"/>' for (_, colour), parts in sorted(shapes.items())]
        y += size * 2.15
    return ''.join(rows)


def planks(chance):
    shades = {}
    for row in range(30):
        x = -14
        while x < 14:
            end = min(14, x + chance.uniform(1.6, 4))
            shades.setdefault(chance.randrange(5), []).append(box(x, row / 2 - 7.5, end, row / 2 - 7))
            x = end
    return ''.join(f'<path d="{"".join(boxes)}" fill="{mix("#c98643", "#e0a560", shade / 4)}" stroke="#8a5222" stroke-opacity=".22" stroke-width=".6"/>'
                   for shade, boxes in sorted(shades.items()))


def markings():
    three = [(-14, -6.6)] + arc(-12.4, 0, 6.75, -78, 78) + [(-14, 6.6)]
    drawn, lines = '', box(-14, -7.5, 14, 7.5) + line([(0, -7.5), (0, 7.5)])
    for side, paint in ((1, '#d9641c'), (-1, '#22609f')):
        def half(points):
            return [(x * side, y) for x, y in points]
        key = line(half([(-14, -2.45), (-8.2, -2.45), (-8.2, 2.45), (-14, 2.45)]), True)
        drawn += f'<path d="{line(half(three), True)}" fill="#7a3c12" fill-opacity=".24"/><path d="{key}" fill="{paint}" fill-opacity=".88"/>'
        lines += key + line(half(three)) + line(half(arc(-8.2, 0, 1.8))) + line(half(arc(-12.4, 0, 1.25, -90, 90)))
    star = [((1.5 if i % 2 else 0.62) * math.sin(i * math.pi / 5), (1.5 if i % 2 else 0.62) * math.cos(i * math.pi / 5)) for i in range(10)]
    return (drawn + f'<path d="{lines}" fill="none" stroke="#fff8ea" stroke-opacity=".85" stroke-width="2.2"/>'
            f'<path d="{line(arc(0, 0, 2), True)}" fill="#14294a" stroke="#fff8ea" stroke-width="2.2"/><path d="{line(star, True)}" fill="url(#gold)"/>')


def boards():
    """The lit band along the far sideline."""
    arrows = ''.join(f'M{x} 153l6 5.5-6 5.5h6l6-5.5-6-5.5z' for x in range(130, 470, 22))
    half = f'<path d="{arrows}" fill="#fff" fill-opacity=".35"/>'
    return ('<rect x="112" y="148" width="912" height="21" fill="#050b15"/><rect x="114" y="150" width="908" height="17" fill="url(#band)"/>'
            f'{half}<g transform="translate({WIDTH} 0) scale(-1 1)">{half}</g>'
            f'<text x="{MIDDLE}" y="164" font-size="15" font-weight="bold" letter-spacing="6" text-anchor="middle" fill="#fff" font-family="WenQuanYi Micro Hei">LANXING</text>')


def hall():
    chance = random.Random(5)
    beams = ''.join(f'<path d="M{x - 8} 0h16L{to + 120} 420H{to - 120}z" fill="url(#beam)"/>' for x, to in ((60, 330), (380, 470), (756, 666), (1076, 806)))
    return f'''<defs>
<linearGradient id="band"><stop offset="0" stop-color="#ffb13d"/><stop offset=".38" stop-color="#d9541c"/><stop offset=".5" stop-color="#14294a"/><stop offset=".62" stop-color="#1f66b8"/><stop offset="1" stop-color="#6cc4f0"/></linearGradient>
<linearGradient id="beam" x2="0" y2="1"><stop offset="0" stop-color="#dcebff" stop-opacity=".3"/><stop offset="1" stop-color="#dcebff" stop-opacity="0"/></linearGradient>
<linearGradient id="apron" x2="0" y2="1"><stop offset="0" stop-color="#1c3b69"/><stop offset=".7" stop-color="#122747"/><stop offset="1" stop-color="#070e1b"/></linearGradient>
<linearGradient id="gloss" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".26"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>
<radialGradient id="pool"><stop offset="0" stop-color="#fff3d6" stop-opacity=".42"/><stop offset="1" stop-color="#fff3d6" stop-opacity="0"/></radialGradient>
<radialGradient id="dusk" cy=".48" r=".68"><stop offset=".5" stop-color="#03070e" stop-opacity="0"/><stop offset="1" stop-color="#03070e" stop-opacity=".8"/></radialGradient>
</defs><rect width="{WIDTH}" height="640" fill="#070e1b"/>{crowd(chance)}
<path d="M112 166H1024L1194 640H-58z" fill="url(#apron)"/>{boards()}{planks(chance)}{markings()}
<path d="{box(-14, -7.5, 14, -4.5)}" fill="url(#gloss)"/><ellipse cx="{MIDDLE}" cy="330" rx="400" ry="170" fill="url(#pool)"/>{beams}
<rect width="{WIDTH}" height="640" fill="url(#dusk)"/>'''
