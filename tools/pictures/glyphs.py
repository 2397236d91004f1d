"""Small signs of 100 by 100 that say one thing each. G is their colour, D what shows through."""


def s(d, width=8):
    return f'<path d="{d}" fill="none" stroke="G" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"/>'


def f(d, colour='G'):
    return f'<path d="{d}" fill="{colour}"/>'


def o(x, y, r, colour='G'):
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="{colour}"/>'


def ball(x, y, r):
    return (o(x, y, r) + f'<path d="M{x - r} {y}h{2 * r}M{x} {y - r}v{2 * r}M{x - r * .7:g} {y - r * .7:g}q{r * .75:g} {r * .7:g} 0 {r * 1.4:g}'
            f'M{x + r * .7:g} {y - r * .7:g}q{-r * .75:g} {r * .7:g} 0 {r * 1.4:g}" fill="none" stroke="D" stroke-width="{max(2.5, r / 8):g}"/>')


PERSON = o(50, 30, 14) + f('M24 82q0-32 26-32t26 32z')

GLYPHS = {
    # --- On the court ---
    'hoop': ball(50, 26, 17) + s('M20 46h60', 9) + s('M27 52l8 34M73 52l-8 34M43 52l1 34M57 52l-1 34M31 68h38', 4),
    'pass': ball(28, 50, 19) + s('M56 50h30M72 34l16 16-16 16', 9) + s('M56 32h8M56 68h8', 7),
    'rebound': ball(50, 66, 20) + s('M50 38V12M36 26l14-14 14 14', 9) + s('M18 30h12M70 30h12', 7),
    'block': f('M28 88V46q0-6 5-6t5 6V24q0-6 5-6t5 6V18q0-6 5-6t5 6v8q0-6 5-6t5 6v34l6-10q4-5 8-1 2 3 0 7L66 84v4z'),
    'steal': ball(38, 34, 20) + f('M20 62q12-8 26-2l16-18q6-4 9 1l-7 14 14-8q6-1 6 5L66 78q-12 12-26 10-14-2-20-10z'),
    'control': ball(50, 40, 22) + s('M14 62q8 26 36 26t36-26M14 62l-2 12M14 62l12 4M86 62l2 12M86 62l-12 4', 7),
    'ball': ball(50, 50, 36),
    'board': f('M14 16h72v56H14z') + '<path d="M26 30l10 10M36 30L26 40M62 50l10 10M72 50L62 60M40 56q8-16 22-18" fill="none" stroke="D" stroke-width="5" stroke-linecap="round"/>' + s('M34 88l6-14M66 88l-6-14', 7),
    'whistle': f('M12 34h48l4 10a22 22 0 1 1-36 8H12z') + o(48, 58, 10, 'D') + s('M72 30l10-8M78 42h12', 6),
    'swap': s('M18 36h58M60 18l18 18-18 18M82 66H24M40 50L22 66l18 18', 9),
    'target': s('M50 12a38 38 0 1 0 .1 0zM50 30a20 20 0 1 0 .1 0z', 8) + o(50, 50, 7),
    'dumbbell': s('M30 50h40', 10) + f('M20 26h14v48H20zM66 26h14v48H66zM8 36h9v28H8zM83 36h9v28h-9z'),
    'fist': f('M26 40q0-10 8-10 2-6 9-5 4-5 10-2 6-3 10 3 8-1 9 8v22q0 18-16 22v10H34V76Q24 66 26 40z') + '<path d="M43 28v18M53 26v20M63 29v17M30 54q16-6 26 4" fill="none" stroke="D" stroke-width="4" stroke-linecap="round"/>',
    'shield': f('M50 8l36 12v28q0 30-36 44-36-14-36-44V20z') + f('M50 20v60Q26 70 26 46V28z', 'D'),
    'sword': f('M84 12L80 32 44 66 34 56 68 20z') + s('M26 52l22 22M34 66L16 84', 9),
    'swords': f('M16 14l16 4 46 46-8 8-46-46zM84 14l-16 4-46 46 8 8 46-46z') + s('M24 62l14 14M76 62L62 76M26 74L14 86M74 74l12 12', 7),

    # --- Body ---
    'plus': f('M38 12h24v26h26v24H62v26H38V62H12V38h26z'),
    'medkit': f('M36 26v-8q0-4 4-4h20q4 0 4 4v8h16q6 0 6 6v46q0 6-6 6H20q-6 0-6-6V32q0-6 6-6zm6 0h16v-6H42z') + f('M44 40h12v9h9v12h-9v9H44v-9h-9V49h9z', 'D'),
    'pulse': f('M50 88Q10 60 10 36q0-20 20-20 12 0 20 12 8-12 20-12 20 0 20 20 0 24-40 52z') + '<path d="M14 48h20l8-14 12 28 8-14h24" fill="none" stroke="D" stroke-width="6" stroke-linejoin="round"/>',
    'heart': f('M50 88Q10 60 10 36q0-20 20-20 12 0 20 12 8-12 20-12 20 0 20 20 0 24-40 52z'),
    'bolt': f('M58 8L22 56h22l-8 36 42-50H54z'),
    'battery': s('M12 30h66v40H12z', 8) + f('M82 42h8v16h-8zM21 39h12v22H21zM38 39h12v22H38zM55 39h12v22H55z'),
    'cup': f('M20 36h50v34q0 14-14 14H34q-14 0-14-14z') + s('M70 44q16-2 16 12t-18 12', 7) + s('M34 26q-4-6 0-12M50 26q-4-6 0-12', 6),
    'leaf': f('M84 14Q88 74 44 78 20 78 20 54 22 20 84 14z') + '<path d="M70 30Q44 46 30 68" fill="none" stroke="D" stroke-width="5" stroke-linecap="round"/>' + s('M30 68L16 86', 7),
    'sofa': f('M22 46V30q0-10 10-10h36q10 0 10 10v16q-8 2-8 12H30q0-10-8-12zM10 52q10 0 12 14h56q2-14 12-14 4 6 0 12l-4 16H14l-4-16q-4-6 0-12z') + s('M24 82v6M76 82v6', 7),
    'bottle': f('M40 8h20v10H40zM40 22h20q2 10 10 16v46q0 8-8 8H38q-8 0-8-8V38q8-6 10-16z') + f('M30 52h40v18H30z', 'D'),
    'syringe': s('M62 14l24 24M74 26L64 36M14 86l16-16', 7) + f('M54 24l22 22-34 34q-10 2-22-22z') + '<path d="M46 42l6 6M38 50l6 6" stroke="D" stroke-width="5"/>',

    # --- Club ---
    'home': f('M50 12l40 36H78v38H58V62H42v24H22V48H10z'),
    'megaphone': f('M14 42h18L74 18v64L32 58H14zM22 62h12l6 22H28z') + s('M84 38q6 12 0 24', 7),
    'speech': f('M14 18h72q4 0 4 4v40q0 4-4 4H46L26 86V66H14q-4 0-4-4V22q0-4 4-4z') + ''.join(o(x, 42, 5, 'D') for x in (32, 50, 68)),
    'notebook': f('M26 12h50q6 0 6 6v64q0 6-6 6H26z') + s('M18 26h14M18 42h14M18 58h14M18 74h14', 6) + '<path d="M44 32h26M44 48h26M44 64h16" stroke="D" stroke-width="6" stroke-linecap="round"/>',
    'books': f('M14 20h18v64H14zM36 14h18v70H36z') + f('M58 26l16-5 17 58-16 5z') + '<path d="M18 34h10M40 28h10M18 70h10M40 70h10" stroke="D" stroke-width="5"/>',
    'calendar': f('M12 22h76v64H12z') + s('M30 12v16M70 12v16', 8) + f('M20 42h60v36H20z', 'D') + f('M28 50h12v9H28zM44 50h12v9H44zM60 50h12v9H60zM28 64h12v9H28zM44 64h12v9H44z'),
    'ticket': f('M10 28h80v14a8 8 0 0 0 0 16v14H10V58a8 8 0 0 0 0-16z') + '<path d="M62 32v36" stroke="D" stroke-width="5" stroke-dasharray="6 5"/>' + f('M36 36l4 9 10 1-8 7 3 10-9-5-9 5 3-10-8-7 10-1z', 'D'),
    'trophy': f('M28 12h44v26q0 22-22 24-22-2-22-24zM44 62h12v12h12v12H32V74h12z') + s('M28 20H14q0 22 18 24M72 20h14q0 22-18 24', 7),
    'flag': s('M22 10v80', 9) + f('M28 14h56L70 34l14 20H28z'),
    'flame': f('M52 6q30 26 26 54-4 28-28 30-24-2-28-30-2-16 12-30 0 12 8 16Q56 30 52 6z') + f('M52 50q12 12 9 24-3 10-11 11-9-1-12-11 0-8 8-12 5-4 6-12z', 'D'),
    'star': f('M50 8l12 28 30 3-23 20 7 31-26-17-26 17 7-31L8 39l30-3z'),
    'stars': f('M50 6l8 19 20 2-15 14 5 21-18-11-18 11 5-21-15-14 20-2zM22 54l5 12 13 2-10 9 3 13-11-7-11 7 3-13-10-9 13-2zM78 54l5 12 13 2-10 9 3 13-11-7-11 7 3-13-10-9 13-2z'),
    'crown': f('M12 28l20 18 18-30 18 30 20-18-8 44H20zM20 76h60v10H20z'),
    'brush': f('M86 12Q70 14 40 50l12 12Q86 30 86 12zM36 54q-14 2-16 16-2 10-10 12 30 8 38-16z'),
    'pen': f('M70 10l20 20-50 50-26 6 6-26z') + '<path d="M60 20l20 20" stroke="D" stroke-width="5"/>',
    'coins': f('M40 20q28 0 28 10v46q0 10-28 10T12 76V30q0-10 28-10z') + '<path d="M14 42q26 14 52 0M14 56q26 14 52 0M14 70q26 14 52 0M14 30q26 12 52 0" fill="none" stroke="D" stroke-width="4"/>' + o(76, 68, 20, 'D') + o(76, 68, 16) + o(76, 68, 8, 'D'),
    'case': f('M36 28v-8q0-6 6-6h16q6 0 6 6v8h18q6 0 6 6v42q0 6-6 6H18q-6 0-6-6V34q0-6 6-6zm7 0h14v-6H43z') + '<path d="M14 52h72" stroke="D" stroke-width="5"/>' + f('M44 46h12v12H44z', 'D'),
    'people': o(34, 32, 13) + o(68, 36, 11) + f('M10 82q0-32 24-32t24 32zM62 82q0-18-6-26 6-6 12-6 20 0 20 32z'),
    'person': PERSON,
    'secretary': PERSON + f('M44 52h12l-3 8 5 16-8 8-8-8 5-16z', 'D'),
    'newface': PERSON + s('M78 14v22M67 25h22', 7),
    'chair': f('M28 10h12v40h30q6 0 6 6v6H28zM30 62h8v26h-8zM66 62h8v26h-8z'),
    'eye': f('M6 50q44-56 88 0-44 56-88 0z') + o(50, 50, 17, 'D') + o(50, 50, 9),
    'binoculars': f('M20 28l6-12h14l4 12h12l4-12h14l6 12 10 40q2 16-14 16T62 70V58H38v12q0 14-14 14T10 68z') + o(24, 68, 8, 'D') + o(76, 68, 8, 'D'),
    'link': s('M44 58L58 42M38 46L26 58a14 14 0 0 0 18 20l12-12M62 54l12-12A14 14 0 0 0 56 22L44 34', 9),
    'pillar': f('M14 12h72v12H14zM22 28h56v8H22zM28 40h12v34H28zM44 40h12v34H44zM60 40h12v34H60zM16 78h68v10H16z'),
    'dice': f('M20 14h60q8 0 8 8v56q0 8-8 8H20q-8 0-8-8V22q0-8 8-8z') + ''.join(o(x, y, 7, 'D') for x, y in ((32, 32), (68, 32), (50, 50), (32, 68), (68, 68))),
    'clock': s('M50 14a36 36 0 1 0 .1 0z', 9) + s('M50 30v22l14 10', 8),
    'climb': f('M12 64h16v22H12zM34 50h16v36H34zM56 34h16v52H56z') + s('M14 44L58 12M42 12h18v16', 7),
    'sunrise': s('M8 78h84M50 10v14M16 34l10 8M84 34l-10 8', 8) + f('M24 70q0-26 26-26t26 26z'),
    'undo': s('M30 20L12 38l18 18M14 38h40q28 0 28 24T54 86H34', 9),
    'check': s('M14 52l24 26 48-56', 13),
    'scroll': f('M24 10h54q10 0 10 12H74v56q0 12-12 12H16q-8 0-8-12h10V22q0-12 6-12z') + '<path d="M30 32h32M30 46h32M30 60h20" stroke="D" stroke-width="6" stroke-linecap="round"/>',
    'contract': f('M20 8h42l18 18v66H20z') + '<path d="M32 34h36M32 46h36M32 58h20" stroke="D" stroke-width="6" stroke-linecap="round"/>' + o(64, 74, 10, 'D'),
    'door': f('M22 10h56v80H22z') + f('M32 20h36v70H32z', 'D') + f('M38 20h32v70L38 80z') + o(62, 54, 4, 'D'),
    'paddle': o(50, 36, 28) + f('M44 62h12v30H44z') + f('M42 28l12-8h4v34h-9V32l-7 4z', 'D'),
    'thumbdown': f('M14 16h16v42H14zM36 18h36q8 0 8 8 8 2 5 10 5 4 1 10 2 8-6 10H60l4 22q-2 10-10 8L36 56z'),
    'roar': f('M20 20q30-20 60 0l4 34q-4 32-34 34-30-2-34-34z') + f('M30 50h40q0 28-20 28T30 50z', 'D') + f('M34 50h8l-4 8zM58 50h8l-4 8z') + '<path d="M28 32l16 6M72 32l-16 6" stroke="D" stroke-width="6" stroke-linecap="round"/>',
}


def glyph(name, colour, under):
    return GLYPHS[name].replace('"G"', f'"{colour}"').replace('"D"', f'"{under}"')
