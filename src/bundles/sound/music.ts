/*
 * Composes the background music from five synthesised instruments and scores written as strings of
 * notes. Each instrument is a parameter array from `tone`, and a score gives the seconds per step
 * and the parts that play together. A part's notes are separated by whitespace, one token a step,
 * with a dot where no note starts. Parts of one score differ in length, but each length divides
 * the longest, as 32 divides 128; keep that when editing, or the parts no longer fit a whole
 * number of times. The final table gives several file names the same score, so an edit to one
 * score is heard under each of its names.
 */
import { tone, type Values } from '#bundles/sound/tone';
import type { Score } from '#engine/audio/Score';

/** A tone at A4 with no randomness; scores transpose it to their notes. */
const instrument = (values: Values) => tone({ ...values, randomness: 0, frequency: 440 });

/**
 * A triangle wave with a fast attack, which makes it sound plucked. The envelope adds up to 0.5
 * seconds (0.01 attack, 0.08 decay, 0.06 sustain, 0.35 release), longer than a step in any score
 * here, and most of it is release.
 */
const lute = instrument({
  volume: 0.5,
  attack: 0.01,
  sustain: 0.06,
  release: 0.35,
  shape: 1,
  curve: 1.2,
  sustainVolume: 0.5,
  decay: 0.08,
});
/**
 * A sine with a softer start than the lute: the attack takes 0.05 seconds instead of 0.01. It
 * holds at 0.7 of its volume after the decay, and the whole envelope adds up to 0.62 seconds,
 * which suits the sparse melodies it carries.
 */
const flute = instrument({
  volume: 0.35,
  attack: 0.05,
  sustain: 0.22,
  release: 0.3,
  shape: 0,
  curve: 1,
  modulation: 0.4,
  sustainVolume: 0.7,
  decay: 0.05,
});
/**
 * A saw wave, the brightest of the pitched shapes used here, and no cutoff tames it, so its volume
 * of 0.3 is the lowest of the five. Its envelope is also the longest, 0.72 seconds in all.
 */
const horn = instrument({
  volume: 0.3,
  attack: 0.06,
  sustain: 0.3,
  release: 0.3,
  shape: 2,
  curve: 0.5,
  sustainVolume: 0.6,
  decay: 0.06,
});
/**
 * A sine, so it adds weight without overtones that would crowd the melody. Every score has a part
 * for it, directly or, in `march`, borrowed from `city`; a change here is therefore heard in all
 * the music.
 */
const bass = instrument({
  volume: 0.6,
  attack: 0.01,
  sustain: 0.12,
  release: 0.22,
  shape: 0,
  curve: 1.8,
  sustainVolume: 0.6,
  decay: 0.05,
});
/**
 * Filtered noise rather than a pitch. With no attack or decay it lasts 0.18 seconds, and a slide
 * of -4, at 500 hertz per second for each unit, drops 2000 hertz per second, or 360 over that
 * time. The cutoff of 1600 reaches the synthesiser as -800. Its parts use just C2 and C3, as a low
 * and a high stroke.
 */
const drum = instrument({
  volume: 0.9,
  sustain: 0.02,
  release: 0.16,
  shape: 4,
  curve: 1,
  slide: -4,
  noise: 0.6,
  cutoff: 1600,
});

/** Night on the wall. */
const watch: Score = {
  step: 0.24,
  parts: [
    {
      instrument: lute,
      volume: 0.6,
      notes: `A3 E4 A4 C5 B4 A4 E4 C4 F3 C4 F4 A4 G4 F4 C4 A3
        C4 G4 C5 E5 D5 C5 G4 E4 G3 D4 G4 B4 A4 G4 D4 B3`,
    },
    {
      instrument: flute,
      volume: 0.5,
      notes: `E5 . . . . . D5 . C5 . . . . . A4 . G4 . . . . . C5 . D5 . . . B4 . . .
        E5 . . . . . G5 . A5 . . . G5 . F5 . E5 . . . . . D5 . B4 . . . . . . .
        A4 . . . C5 . E5 . F5 . . . . . C5 . E5 . . . G5 . . . D5 . . . . . . .
        C5 . . . B4 . A4 . F5 . . . E5 . C5 . G4 . . . C5 . E5 . D5 . . . B4 . . .`,
    },
    {
      instrument: bass,
      volume: 0.6,
      notes: 'A2 . . . A2 . . . F2 . . . F2 . . . C3 . . . C3 . . . G2 . . . G2 . . .',
    },
  ],
};

/** Day in the city. */
const city: Score = {
  step: 0.2,
  parts: [
    {
      instrument: lute,
      volume: 0.6,
      notes: `C4 E4 G4 E4 C5 G4 E4 G4 A3 C4 E4 C4 A4 E4 C4 E4
        F3 A3 C4 A3 F4 C4 A3 C4 G3 B3 D4 B3 G4 D4 B3 D4`,
    },
    {
      instrument: flute,
      volume: 0.5,
      notes: `G5 . E5 . C5 . E5 . A5 . G5 . E5 . . . F5 . A5 . C6 . A5 . G5 . . . D5 . . .
        G5 . E5 . C5 . E5 . A5 . C6 . B5 . A5 . F5 . E5 . D5 . E5 . D5 . . . . . . .
        G5 . . . E5 . D5 . C5 . . . A4 . C5 . F5 . . . A5 . G5 . D5 . . . . . . .
        E5 . G5 . C6 . . . B5 . A5 . . . E5 . A5 . . . F5 . D5 . G5 . . . . . . .`,
    },
    {
      instrument: bass,
      volume: 0.6,
      notes: 'C3 . G2 . C3 . G2 . A2 . E2 . A2 . E2 . F2 . C3 . F2 . C3 . G2 . D3 . G2 . D3 .',
    },
  ],
};

/**
 * The drum has 16 steps, the bass 32 and the horn 192, so the horn's melody spans twelve drum
 * patterns and six bass patterns: 192 steps of 0.15 seconds are 28.8 seconds. The bass stays on D
 * for 16 steps, then moves to A# and C for 8 each. The horn's fifth row is silent on purpose of
 * length: its 32 dots keep the sixth row in line with the bass.
 */
const battle: Score = {
  step: 0.15,
  parts: [
    { instrument: drum, volume: 0.4, notes: 'C2 . . C3 C2 . C3 . C2 . . C3 C2 C2 C3 .' },
    {
      instrument: bass,
      volume: 0.5,
      notes: `D2 . D2 D3 . D2 . D2 D2 . D2 D3 . D2 C3 D3
        A#2 . A#2 A#3 . A#2 . A#2 C3 . C3 C4 . C3 . C3`,
    },
    {
      instrument: horn,
      volume: 0.45,
      notes: `D4 . . . F4 . . . A4 . . . . . G4 . F4 . . . G4 . . . E4 . . . . . C4 .
        D4 . . . A4 . . . D5 . . . . . C5 . A#4 . . . A4 . . . G4 . . . E4 . . .
        F5 . . E5 D5 . . . A4 . . . D5 . . . D5 . . C5 A#4 . . . C5 . . . G4 . . .
        F4 . . G4 A4 . . . D5 . . . A4 . . . F4 . . . A#4 . . . C5 . . . E5 . . .
        . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . .
        A4 . . . . . . . D5 . . . . . . . A#4 . . . . . . . C5 . . . . . . .`,
    },
  ],
};

/**
 * Takes the lute and bass from `city` by position, so reordering that score's parts changes this
 * one, and `city` has to be defined first. Their 32 steps take 5.44 seconds here instead of 6.4,
 * because the step is 0.17 rather than 0.2. The horn waits for two rows, 64 steps or 10.88
 * seconds, and then answers the flute, whose notes become sparse.
 */
const march: Score = {
  step: 0.17,
  parts: [
    { instrument: drum, volume: 0.25, notes: 'C2 . C3 . C2 . C3 C3' },
    city.parts[0],
    city.parts[2],
    {
      instrument: flute,
      volume: 0.5,
      notes: `C5 . C5 D5 E5 . G5 . A5 . G5 . E5 . C5 . F5 . E5 . F5 . A5 . G5 . . . D5 . . .
        E5 . E5 F5 G5 . C6 . B5 . A5 . E5 . A5 . F5 . A5 . G5 . F5 . D5 . G5 . G4 . . .
        . . . . . . . . . . . . . . . . . . . . . . . . . . . . D5 . E5 .
        G5 . . . . . . . E5 . . . . . . . F5 . . . . . . . D5 . . . G5 . . .`,
    },
    {
      instrument: horn,
      volume: 0.35,
      notes: `. . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . .
        . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . .
        G4 . . . C5 . . . E4 . . . A4 . . . C5 . . . A4 . . . B4 . . . G4 . . .
        E4 . . . G4 . . . C5 . . . A4 . . . F4 . . . A4 . . . D5 . . . B4 . . .`,
    },
  ],
};

/**
 * Lute and bass share a pattern of four chords, 8 steps each: D minor, G, C and A minor. A chord
 * changed in one has to change in the other. The flute's four rows each cover that pattern once;
 * in the third, from 13.44 to 20.16 seconds, it rests and leaves the lute and bass alone.
 */
const workshop: Score = {
  step: 0.21,
  parts: [
    {
      instrument: lute,
      volume: 0.6,
      notes: `D4 F4 A4 F4 D5 A4 F4 A4 G3 B3 D4 B3 G4 D4 B3 D4
        C4 E4 G4 E4 C5 G4 E4 G4 A3 C4 E4 C4 A4 E4 C4 E4`,
    },
    {
      instrument: flute,
      volume: 0.45,
      notes: `F5 . . . D5 . . . B4 . D5 . G5 . . . E5 . . . G5 . E5 . C5 . . . A4 . . .
        A4 . D5 . F5 . E5 . D5 . B4 . G4 . . . C5 . E5 . G5 . . . E5 . C5 . A4 . . .
        . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . .
        D5 . . . . . A4 . B4 . . . . . D5 . C5 . . . . . E5 . C5 . . . A4 . . .`,
    },
    {
      instrument: bass,
      volume: 0.6,
      notes: 'D3 . A2 . D3 . A2 . G2 . D3 . G2 . D3 . C3 . G2 . C3 . G2 . A2 . E2 . A2 . E2 .',
    },
  ],
};

/** A Spanish fanfare in A over a stamping crowd, for boss fights and the market. */
const tournament: Score = {
  step: 0.125,
  parts: [
    { instrument: drum, volume: 0.4, notes: 'C2 . C2 . C3 . . . C2 . C2 . C3 . C3 C3' },
    {
      instrument: bass,
      volume: 0.55,
      notes: `A2 . . A2 E3 . A2 . A2 . . A2 E3 . A2 . A#2 . . A#2 F3 . A#2 . A#2 . . A#2 F3 . A#2 .
        G2 . . G2 D3 . G2 . A#2 . . A#2 F3 . A#2 . A2 . . A2 E3 . A2 . A2 . E2 . A2 . C#3 .`,
    },
    {
      instrument: lute,
      volume: 0.4,
      notes: `. . E4 A4 . . C#5 A4 . . E4 A4 . C#5 E5 C#5 . . F4 A#4 . . D5 A#4 . . F4 A#4 . D5 F5 D5
        . . G4 A#4 . . D5 A#4 . . F4 A#4 . D5 F5 D5 . . E4 A4 . . C#5 A4 E5 D5 C#5 A#4 A4 . . .`,
    },
    {
      instrument: horn,
      volume: 0.45,
      notes: `A4 . . . . . E4 . A4 . C#5 . E5 . . . F5 . . . . . E5 . D5 . . . A#4 . . .
        D5 . . . A#4 . G4 . F4 . A#4 . D5 . . . C#5 . . . A#4 . . . A4 . . . . . . .
        E5 . . E5 E5 . . . A5 . . . G5 . E5 . F5 . . F5 F5 . . . D5 . E5 . F5 . . .
        G5 . . . F5 . E5 . F5 . . . E5 . D5 . E5 . . . C#5 . . . A4 . . . . . . .
        . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . . .
        . . . . . . . . . . . . . . . . . . . . . . . . E4 . E4 E4 E4 . G4 .`,
    },
  ],
};

/** Music by file name. */
export const music: Readonly<Record<string, Score>> = {
  BGM0: watch,
  BGM1: watch,
  BGM2: city,
  BGM3: city,
  BGM4: workshop,
  BGM5: battle,
  BGM6: battle,
  BGM7: battle,
  BGM8: battle,
  BGM9: tournament,
  BGM10: workshop,
  BGM11: march,
  BGM12: tournament,
  BGM13: city,
};
