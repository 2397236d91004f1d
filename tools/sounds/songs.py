"""The music: five relaxed tracks for the club and a driving one for the match, which begins again where it ends.

A song is a tempo, a row of chords a bar, and parts. Loudness is in decibels under the leading voice.
"""
from instruments import *
from score import Song


def evening():
    """A lounge after the game: electric piano, vibraphone, a soft horn."""
    verse = "Fmaj9|Em7b5 A7b9|Dm9|Cm9 F13|Bbmaj9|Am7 D7b9|Gm9|Csus13 C7b9|"
    song = Song(88, "Fmaj9|Bbmaj9|Fmaj9|Csus13|" + verse + "Bbmaj9|Bbm69|Am7|D7#5|Gm9|C13|Fmaj9|C13|"
                + "Fmaj9|Em7b5 A7b9|Dm9|Cm9 F13|Bbmaj9|C13|Fmaj9", swing=0.58, seed=1)
    keys = song.part(electric_piano, -3.5, -0.2, 0.25, "tremolo 4.4 18")
    keys.chords(range(0, 26), "X------- ..o---x-", "..x----- x---o-..")
    keys.chords([26], "X---------------")
    bass = song.part(finger_bass, -1.5, 0, 0.03)
    bass.bass(range(2, 26), "1-----.5 1---..5a", "1----.1- 1-----5a")
    bass.bass([26], "1---------------")

    vibes = song.part(vibraphone, -1, 0.25, 0.35)
    tune = """-:4 C5:2 A4:2 G4:2 A4:6 | G4:2 Bb4:2 D5:4 C#5:6 -:2 | -:2 A4:2 D5:2 E5:2 F5:8 | Eb5:3 D5:3 Bb4:2 G4:2 A4:6 |
              -:4 D5:2 C5:2 A4:2 F4:6 | G4:2 A4:2 C5:4 F#4:2 A4:2 C5:2 Eb5:2 | D5:6 Bb4:2 A4:2 G4:2 F4:4 | G4:8 -:8"""
    vibes.melody(4, tune)
    vibes.melody(20, """-:4 C5:2 A4:2 G4:2 A4:6 | G4:2 Bb4:2 D5:4 C#5:6 -:2 | -:2 A4:2 D5:2 E5:2 F5:8 | Eb5:3 D5:3 Bb4:2 G4:2 A4:6 |
                        -:4 D5:2 C5:2 A4:2 C5:6 | D5:6 E5:2 C5:4 A4:4 | G4:4 C5:12""", 0.6)
    horn = song.part(muted_horn, -1, -0.1, 0.4, "lowpass 3500")
    horn.melody(12, """D5:6 C5:2 A4:4 F4:4 | Db5:6 C5:2 Bb4:4 G4:4 | C5:4 E5:4 G5:6 E5:2 | F#5:6 D5:2 C5:4 Bb4:4 |
                       Bb4:4 D5:4 F5:6 D5:2 | E5:6 D5:2 Bb4:4 A4:4 | G4:8 A4:2 C5:2 E5:4 | D5:8 -:8""", 0.5)

    guitar = song.part(nylon_guitar, -8, 0.45, 0.3, "highpass 200")
    guitar.chords([*range(8, 12), *range(14, 26)], "....x-o- ....x---", "..o-x--- ....x-o-", centre=66)

    song.part(soft_kick, -5, 0, 0.02).beats(range(2, 26), "X......x ..x.....", "X.....x. ..x....o")
    song.part(side_stick, -13, 0.15, 0.4).beats(range(2, 12), "....x... ....x...", "....x... ....x..o")
    song.part(brush, -10, 0.1, 0.3).beats(range(12, 26), "....X..o ....X...", "....X... o...X..o")
    song.part(closed_hat, -19, 0.35, 0.1).beats(range(4, 26), "x.o.x.oo x.o.x.o.")
    song.part(shaker, -20, -0.4, 0.2).beats(range(12, 26), "oxoo oxoo oxoo oxoo")
    song.part(warm_strings, -11, 0, 0.5, "lowpass 2200").chords(range(12, 20), "x---------------", centre=67)
    return song


def corner():
    """A light funk: clavinet and muted guitar talk, a horn and an organ take turns."""
    vamp = "Am9|D13|Am9|D13|"
    song = Song(100, vamp + vamp + vamp + "Fmaj9|Em7|Dm9|E7#9|Fmaj9|Em7|Dm9|E7#9|" + vamp + "Am9|D13|Fmaj9|E7#9|Am9", swing=0.54, seed=2)
    bass = song.part(finger_bass, -1, 0, 0.02)
    bass.bass(range(0, 28), "1--.1.8- ..7-5-7-", "1--.1.3- ..5-.51a")
    bass.bass([28], "1---------------")
    clav = song.part(clavinet, -6.5, 0.35, 0.12, "lowpass 4500")
    clav.chords([*range(2, 12), *range(20, 28)], "..x..o.x ..x..o..", "..x..o.x .o.x..o.", centre=60)
    guitar = song.part(muted_guitar, -10, -0.4, 0.15)
    guitar.chords(range(4, 28), "o.oxo.ox o.oxo.x.", centre=67)
    keys = song.part(electric_piano, -5, -0.15, 0.25, "tremolo 5 15")
    keys.chords(range(12, 20), "X-----x- ----....", "X-----x- --..x---")
    keys.chords([*range(4, 12), *range(20, 28)], "X------- --......")
    keys.chords([28], "X---------------")

    call = """-:2 E5:2 G5:2 E5:1 D5:1 C5:2 D5:2 E5:4 | -:2 A4:2 C5:2 D5:2 E5:3 D5:1 B4:4 |
              -:2 E5:2 G5:2 A5:2 G5:2 E5:2 D5:4 | C5:3 A4:1 B4:4 -:8 |
              -:2 E5:2 G5:2 E5:1 D5:1 C5:2 D5:2 E5:4 | -:2 A4:2 C5:2 D5:2 F#5:4 E5:4 | G5:3 E5:3 D5:2 C5:2 D5:2 E5:4 | A4:8 -:8"""
    song.part(muted_horn, -1, 0.1, 0.3, "lowpass 3800").melody(4, call, 0.6)
    song.part(flute, -1.5, -0.1, 0.4).melody(12, """A4:4 C5:4 E5:6 D5:2 | D5:4 B4:4 G4:8 | F4:4 A4:4 C5:6 E5:2 | D5:4 B4:4 G#4:8 |
        A4:4 C5:4 E5:4 G5:4 | G5:3 E5:3 D5:2 B4:8 | F5:4 E5:4 C5:4 A4:4 | B4:8 -:8""")
    song.part(organ, -2, 0.1, 0.3, "lowpass 3500").melody(20, """-:2 E5:2 G5:2 E5:1 D5:1 C5:2 D5:2 E5:4 | -:2 A4:2 C5:2 D5:2 E5:3 D5:1 B4:4 |
        -:2 E5:2 G5:2 A5:2 G5:2 E5:2 D5:4 | C5:3 A4:1 B4:4 -:8 | -:2 E5:2 G5:2 E5:1 D5:1 C5:2 D5:2 E5:4 | -:2 A4:2 C5:2 D5:2 F#5:4 E5:4 |
        G5:3 E5:3 C5:2 A4:8 | B4:4 D5:4 G#4:8 | A4:16""")

    song.part(soft_kick, -3.5, 0, 0.02).beats(range(0, 28), "X..o...x ..x.....", "X..o...x ..x...o.")
    song.part(snare, -7.5, 0.05, 0.2, "lowpass 6500").beats(range(2, 28), "....X..o .o..X...", "....X..o .o..X..o")
    song.part(closed_hat, -18, 0.35, 0.08).beats(range(0, 28), "xoxoxoxo xoxoxo.o")
    song.part(open_hat, -21, 0.35, 0.1).beats(range(4, 28), "........ ......x.")
    conga_low = song.part(conga, -12, -0.3, 0.25)
    conga_low.beats(range(4, 28), "..o..... ..x..x..", pitch=53)
    conga_low.beats(range(4, 28), ".....o.x ......o.", pitch=58)
    return song


def terrace():
    """A bossa nova for a warm evening: nylon guitar and flute."""
    verse = "Dmaj9|Dmaj9|Gm9|C13|F#m7|B7b9|Em9|A13|"
    song = Song(132, "Dmaj9|Gm69|Dmaj9|A13|" + verse + "Gmaj9|Gm69|F#m7|B7b9|Em9|Em9|Asus13|A7b9|" + verse
                + "Gmaj9|Gm69|F#m7|B7b9|Em9|A13|Dmaj9|Gm69|Dmaj9", seed=3, human=0.006)
    guitar = song.part(nylon_guitar, -3.5, -0.25, 0.25, "lowpass 5000")
    guitar.chords(range(0, 36), "X---..x- ----x---", "..--x--- --x---..".replace("..--", "...."), centre=60)
    guitar.chords([36], "X---------------", centre=60)
    bass = song.part(finger_bass, -3, 0, 0.05, "lowpass 1800")
    bass.bass(range(2, 36), "1-----1. 5-----5.", "1-----1. 5-----a.")
    bass.bass([36], "1---------------")

    tune = """-:4 A4:4 C#5:4 E5:4 | F#5:12 E5:4 | D5:8 Bb4:4 A4:4 | D5:6 E5:2 Bb4:8 |
              -:4 A4:4 C#5:4 E5:4 | D#5:8 C5:4 A4:4 | B4:6 D5:2 F#5:8 | E5:6 C#5:2 B4:8"""
    wind = song.part(flute, -0.5, 0.15, 0.45)
    wind.melody(4, tune)
    keys = song.part(electric_piano, -2.5, 0.25, 0.35, "tremolo 4.8 20")
    keys.melody(12, """D5:4 B4:4 F#5:8 | E5:6 D5:2 Bb4:8 | C#5:4 A4:4 E5:8 | D#5:6 C5:2 A4:8 |
                       G4:4 B4:4 D5:4 F#5:4 | E5:12 -:4 | D5:6 E5:2 F#5:8 | E5:4 C#5:4 Bb4:4 G4:4""")
    song.part(vibraphone, -1.5, 0.2, 0.4).melody(20, tune, 0.6)
    wind.melody(28, """D5:4 B4:4 F#5:8 | E5:6 D5:2 Bb4:8 | C#5:4 A4:4 E5:8 | D#5:6 C5:2 A4:8 |
                       G4:4 B4:4 D5:4 F#5:4 | E5:6 C#5:2 B4:8 | A4:12 -:4 | G4:4 Bb4:4 D5:8 | C#5:16""", 0.6)

    song.part(soft_kick, -9, 0, 0.02).beats(range(4, 36), "x.....o. x.....o.")
    song.part(side_stick, -13, 0.2, 0.4).beats(range(4, 36), "x.....x. ....x...", "....x... ..x.....")
    song.part(shaker, -18, -0.35, 0.2).beats(range(2, 36), "x.o.o.o. x.o.o.o.")
    song.part(warm_strings, -12, 0, 0.5, "lowpass 2000").chords([*range(12, 20), *range(28, 36)], "x---------------", centre=66)
    return song


def garden():
    """Late at night: felt piano, a zither and a slow beat."""
    verse = "Fmaj9|G69|Em7|Am9|Fmaj9|Gsus13|Cmaj9|C69|"
    song = Song(76, "Fmaj9|Cmaj9|" + verse + "Am9|Fmaj9|Cmaj9|G69|Am9|Em7|Fmaj9|Gsus13|" + "Fmaj9|G69|Em7|Am9|Fmaj9|Gsus13|Cmaj9",
                swing=0.57, seed=4)
    piano = song.part(soft_piano, -3, -0.15, 0.35)
    piano.chords(range(0, 24), "X-----o- --x-----", "X-----x- ------o-", centre=60)
    piano.chords([24], "X---------------", centre=60)
    bass = song.part(finger_bass, -3, 0, 0.03, "lowpass 1500")
    bass.bass(range(2, 24), "1------1 --5-----", "1-----.. 1---5-.a")
    bass.bass([24], "1---------------")

    tune = """A4:4 C5:2 D5:2 E5:6 D5:2 | D5:6 E5:2 D5:2 A4:6 | G4:4 D5:4 E5:8 | C5:2 D5:2 C5:2 A4:2 G4:2 A4:6 |
              A4:4 C5:2 D5:2 G5:6 E5:2 | D5:4 E5:2 D5:2 C5:2 A4:6 |"""
    plucked = song.part(zither, 0, 0.2, 0.45, "lowpass 6000")
    plucked.melody(1, "-:8 G4:1 A4:1 C5:1 D5:1 E5:1 G5:1 A5:2", 0.4)
    plucked.melody(2, tune + "G4:2 A4:2 C5:4 E5:2 D5:6 | C5:8 -:2 G4:1 A4:1 C5:1 D5:1 E5:2")
    plucked.melody(18, tune + "G4:2 A4:2 C5:2 D5:2 E5:2 G5:6", 0.6)
    plucked.melody(13, "-:10 A4:1 C5:1 D5:1 E5:1 G5:2", 0.35)
    song.part(flute, -1.5, -0.1, 0.5, "lowpass 3500").melody(10, """E5:6 D5:2 C5:8 | A4:4 C5:4 G5:8 | E5:6 G5:2 E5:4 D5:4 | D5:8 A4:4 B4:4 |
        C5:4 E5:4 A5:6 G5:2 | G5:4 E5:4 D5:8 | C5:4 D5:2 E5:2 C5:8 | D5:12 -:4""", 0.6)

    song.part(soft_kick, -5, 0, 0.02).beats(range(4, 24), "X......x ..x.....", "X......o ..x...o.")
    song.part(brush, -9, 0.05, 0.35).beats(range(4, 24), "....X... ....X...", "....X... ....X..o")
    song.part(closed_hat, -20, 0.3, 0.1, "lowpass 8000").beats(range(6, 24), "x.o.x.o. x.oox.o.")
    song.part(warm_strings, -11, 0, 0.5, "lowpass 1800").chords([*range(0, 4), *range(10, 24)], "x---------------", centre=64)
    return song


def rooftop():
    """A warm house beat for the late hours: chords off the beat, a bass that walks in octaves."""
    four = "Cm9|Abmaj9|Fm9|Bb13|"
    song = Song(112, four + four + four + "Abmaj9|Gm7|Fm9|Gm7|Abmaj9|Gm7|Fm9|Bbsus13|" + four + four + four + "Cm9", seed=5)
    keys = song.part(electric_piano, -3, -0.2, 0.3, "tremolo 3.7 20")
    keys.chords([*range(0, 12), *range(20, 32)], "x--..x-. ..x--.x-", "x--..x-. ..x-----")
    keys.chords(range(12, 20), "X------- ------o-")
    keys.chords([32], "X---------------")
    bass = song.part(synth_bass, -1.5, 0, 0.02, "lowpass 2500")
    bass.bass([*range(4, 20), *range(24, 32)], "1-..8-.1 ..1-8-5-", "1-..8-.1 ..1-7-8-")
    bass.bass([32], "1---------------")

    hook = """G4:3 Bb4:3 D5:2 -:2 C5:3 Bb4:3 | G4:3 Bb4:3 Eb5:2 -:2 C5:6 | C5:3 Eb5:3 G5:2 -:2 F5:3 Eb5:3 | D5:6 C5:2 Bb4:8"""
    guitar = song.part(muted_guitar, -9, 0.45, 0.25)
    guitar.chords([*range(8, 20), *range(24, 32)], "..x..o.x ..o..x..", "..x..o.x .x.o..x.", centre=70)
    bars = song.part(vibraphone, -1, 0.25, 0.4)
    bars.melody(4, hook + "|" + hook)
    bars.melody(24, hook + "|" + hook, 0.6)
    bars.melody(32, "G4:3 Bb4:3 D5:10", 0.5)
    song.part(organ, -1.5, 0.05, 0.4, "lowpass 4500").melody(12, """C5:6 Eb5:2 G5:8 | F5:6 D5:2 Bb4:8 | Ab4:4 C5:4 Eb5:6 C5:2 | D5:12 -:4 |
        C5:6 Eb5:2 G5:8 | F5:6 D5:2 Bb4:8 | C5:4 Eb5:4 Ab5:6 G5:2 | F5:12 -:4""", 0.6)
    song.part(warm_strings, -9, 0, 0.5, "lowpass 2400").chords([*range(8, 24), *range(28, 33)], "x---------------", centre=67)

    song.part(soft_kick, -2.5, 0, 0.01).beats([*range(0, 20), *range(22, 32)], "X...X... X...X...")
    song.part(clap, -9.5, 0, 0.3, "lowpass 5500").beats([*range(4, 20), *range(24, 32)], "....x... ....x...", "....x... ....x..o")
    song.part(closed_hat, -18, 0.3, 0.1).beats(range(4, 32), "o.xoo.xo o.xoo.xo")
    song.part(open_hat, -19, -0.2, 0.1, "lowpass 9000").beats([*range(8, 20), *range(24, 32)], "..x...x. ..x...x.")
    song.part(shaker, -21, -0.4, 0.2).beats(range(8, 32), "ooxo ooxo ooxo ooxo")
    return song


def tipoff():
    """The match: a riff in E minor, brass, toms and claps, four times eight bars without a pause."""
    riff, lift = "E5|E5|C5|D5|", "Em|G|D|A|Em|G|C|D|"
    song = Song(128, riff + riff + lift + "C|D|Em|Em|C|D|B|B|" + lift, loop=True, human=0.002, seed=6)
    song.part(synth_bass, -2, 0, 0.01, "gain -n -6 overdrive 8 10 lowpass 2200").bass(
        range(32), "1.11.1.1 1.1.3.4.", "1.11.1.1 1.1.7-8-")
    guitar = song.part(power_guitar, -6, -0.45, 0.1, "gain -n -6 overdrive 24 20 highpass 140 lowpass 3600")
    guitar.bass(range(0, 8), "1--.1-.1 --.1-.1-", lowest=40)
    guitar.bass([*range(8, 16), *range(24, 32)], "1------- 1---1-1-", lowest=40)
    song.part(power_guitar, -7, 0.45, 0.1, "gain -n -6 overdrive 20 15 highpass 160 lowpass 3200").bass(
        [*range(4, 16), *range(24, 32)], "1--.1-.1 --.1-.1-", lowest=40)

    horns = song.part(brass, -1.5, 0.1, 0.35, "lowpass 5000")
    fanfare = """E4:4 -:2 E4:2 G4:4 B4:4 | D5:6 B4:2 G4:4 A4:4 | F#4:4 -:2 A4:2 D5:4 C#5:2 D5:2 | E5:8 C#5:4 A4:4 |
                 E4:4 -:2 E4:2 G4:4 B4:4 | D5:6 B4:2 D5:4 G5:4 | E5:6 D5:2 C5:4 G4:4 | A4:4 D5:4 F#5:8"""
    horns.melody(8, fanfare, 0.8)
    horns.melody(24, fanfare, 0.9)
    horns.chords(range(4, 8), "X.......  ......x-", "X.......  ...x..x-", centre=62)
    keys = song.part(organ, -3, -0.1, 0.3, "gain -n -6 overdrive 6 10 lowpass 4000")
    keys.melody(16, """G4:2 G4:2 -:2 G4:2 E5:4 C5:4 | A4:2 A4:2 -:2 A4:2 F#5:4 D5:4 | B4:2 B4:2 -:2 B4:2 G5:4 E5:4 | B4:8 -:8 |
                       G4:2 G4:2 -:2 G4:2 E5:4 C5:4 | A4:2 A4:2 -:2 A4:2 F#5:4 D5:4 | B4:2 D#5:2 F#5:2 B4:2 D#5:2 F#5:2 B4:2 D#5:2 | F#5:8 -:8""")

    song.part(hard_kick, -2.5, 0, 0.02).beats(range(32), "X..x..X. X..x....", "X..x..X. X.x...x.")
    song.part(snare, -4.5, 0, 0.25).beats([*range(15), *range(16, 31)], "....X... ....X..o", "....X..o .o..X...")
    song.part(clap, -9, 0.1, 0.35).beats([*range(4, 16), *range(20, 32)], "....X... ....X...")
    song.part(closed_hat, -15, 0.3, 0.05).beats([*range(0, 16), *range(20, 32)], "xoxoxoxo xoxoxoxo")
    song.part(cymbal, -14, -0.2, 0.2, "lowpass 9000").beats([0, 8, 16, 24], "X.......  ........")
    drums = song.part(tom, -6, -0.2, 0.3)
    drums.beats([15, 31], "X.x.X... ........", pitch=50)
    drums.beats([15, 31], "........ x.x.X.X.", pitch=43)
    drums.beats(range(16, 20), "..x..x.. ..x..x..", pitch=50)
    drums.beats(range(16, 20), "x..x..x. x..x..x.", pitch=43)
    return song


SONGS = {"beijing1": evening, "beijing2": corner, "beijing3": terrace, "beijing4": garden, "beijing5": rooftop, "bisai": tipoff}
