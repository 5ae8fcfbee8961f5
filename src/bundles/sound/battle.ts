// The sounds of skills, traps and blows. Phone speakers play little below 300 Hz, so whatever is deep also
// has a layer above that. The more often a sound is played, the quieter it is.
import { tone, type Values } from '#bundles/sound/tone';
import type { Layers, Tone } from '#engine/audio/Score';

/** Hertz per second for a `slide` of 1. */
const SLIDE_UNIT = 500;
const LOOP_SECONDS = 1;

/** Strikes at once, drops to a third and dies away. */
export const struck = (seconds: number): Values => ({
  decay: 0.2 * seconds,
  sustainVolume: 0.35,
  release: 0.8 * seconds,
});

/** Rises and falls. */
export const swelling = (seconds: number, rise = 0.35): Values => ({
  attack: rise * seconds,
  release: (1 - rise) * seconds,
});

/** An even level from end to end. Whole frequencies and rates make it repeat without a seam. */
const held: Values = { sustain: LOOP_SECONDS, release: 0 };

const flutter = (perSecond: number, depth = 0.4): Values => ({ repeat: 1 / perSecond, tremolo: depth });

export const noise = (volume: number, envelope: Values, values: Values): Tone =>
  tone({ volume, randomness: 0, frequency: 2000, shape: 4, ...envelope, ...values });

/** A pitch, or a glide from one to another. */
export function note(
  volume: number,
  pitch: number | [number, number],
  envelope: Values,
  values?: Values,
): Tone {
  const [from, to] = typeof pitch === 'number' ? [pitch, pitch] : pitch;
  const { attack = 0, decay = 0, sustain = 0, release = 0 } = envelope;
  const slide = (to - from) / (attack + decay + sustain + release) / SLIDE_UNIT;
  return tone({ volume, randomness: 0, frequency: from, slide, ...envelope, ...values });
}

export const TRIANGLE = { shape: 1 };
const SAW = { shape: 2 };

/** A crack, a roar and a thump. A larger blast is longer and deeper. */
const blast = (volume: number, seconds: number, cutoff: number): Layers => [
  noise(0.55 * volume, struck(0.09), { cutoff: 4 * cutoff }),
  noise(2.6 * volume, struck(seconds), { cutoff, ...flutter(19, 0.15) }),
  note(0.8 * volume, [cutoff / 5, 30], struck(0.6 * seconds), { curve: 0.6 }),
];

const crackle = (volume: number, seconds: number, perSecond: number): Tone =>
  noise(volume, struck(seconds), { lowCut: 1800, ...flutter(perSecond, 0.5) });

export const chimes = (volume: number, seconds: number, pitches: number[]): Layers =>
  pitches.map((pitch, i) => note(volume, pitch, struck(seconds * (1 - 0.15 * i)), { delay: 0.02 * (i + 1) }));

const arcane = {
  /** Missiles launch. */
  S1: [note(0.55, [620, 1500], struck(0.2)), note(0.16, [1240, 3000], struck(0.16), { delay: 0.04 })],
  /** A missile hits, and any other ordinary hit. */
  S34: [noise(0.9, struck(0.09), { cutoff: 2200 }), note(0.6, [560, 180], struck(0.12))],
  /** The pulsed laser's loop. */
  S4: [note(0.22, 1300, held, { slide: -11, ...SAW, cutoff: 2400, ...flutter(8) }), note(0.14, 330, held)],
  /** The focusing laser's loop. */
  S5: [
    note(0.2, 220, held, { ...SAW, cutoff: 1800 }),
    note(0.16, 223, held, { ...SAW, cutoff: 1800 }),
    note(0.08, 880, held, flutter(12, 0.3)),
  ],
};

const fireAndIce = {
  /** A fireball is thrown. */
  S2: [
    noise(1.7, swelling(0.42, 0.2), { cutoff: 900, ...flutter(27, 0.2) }),
    note(0.3, [260, 110], swelling(0.3, 0.15), TRIANGLE),
  ],
  /** A small blast: fireballs, and whatever explodes on an enemy. */
  S15: blast(0.62, 0.42, 1000),
  /** Ice cones fly. */
  S28: [noise(0.16, swelling(0.2, 0.25), { lowCut: 4200 }), note(0.3, [1700, 2500], struck(0.22))],
  /** An ice cone shatters. */
  S29: [noise(0.26, struck(0.1), { lowCut: 3400 }), ...chimes(0.32, 0.2, [2350, 3140])],
  /** The frost nova and the ice trap. */
  S6: [
    noise(0.3, struck(0.55), { lowCut: 3000, ...flutter(31, 0.25) }),
    note(0.5, [520, 130], struck(0.25)),
    ...chimes(0.28, 0.75, [1319, 1976, 2637]),
  ],
};

const electric = {
  /** Chain lightning. */
  S7: [crackle(0.5, 0.3, 34), note(0.5, 1900, struck(0.3), { slide: -42, ...SAW, repeat: 0.07 })],
  /** The net is thrown. */
  S10: [note(0.55, [130, 330], swelling(0.5, 0.15), { ...SAW, cutoff: 3000 }), crackle(0.3, 0.5, 16)],
  /** Ball lightning's loop. */
  S14: [
    note(0.42, 120, held, { ...SAW, cutoff: 2200, ...flutter(6, 0.25) }),
    noise(0.07, held, { lowCut: 2600, ...flutter(23, 0.5) }),
  ],
  /** A thunderclap: the lightning stroke and the mine. */
  S16: [crackle(0.75, 0.2, 55), noise(2.6, struck(0.8), { cutoff: 620, ...flutter(11, 0.3) })],
};

const wind = {
  /** The tornado howls. */
  S9: [
    noise(1.7, swelling(1.15), { cutoff: 650, ...flutter(7, 0.25) }),
    note(0.14, [380, 720], swelling(1.1, 0.5), { noise: 3 }),
  ],
  /** The hurricane cuts past. */
  S13: [
    noise(0.7, swelling(0.5, 0.3), { cutoff: 2100, ...flutter(14, 0.35) }),
    note(0.12, [1300, 600], swelling(0.5, 0.25), { noise: 2 }),
  ],
};

const rolling = note(0.55, 330, held, { slide: -3, ...TRIANGLE, ...flutter(7, 0.5) });

const physical = {
  /** The log's loop, and the burning log's. */
  S3: [rolling, noise(0.9, held, { cutoff: 480, ...flutter(7, 0.3) })],
  S35: [rolling, noise(0.7, held, { cutoff: 800 }), noise(0.06, held, { lowCut: 3000, ...flutter(13, 0.5) })],
  /** A meteor is summoned, falls and lands. */
  S30: [
    note(0.36, [147, 220], swelling(0.65, 0.5), { ...SAW, cutoff: 1200 }),
    note(0.26, [220, 330], swelling(0.65, 0.5), { ...SAW, cutoff: 1200 }),
  ],
  S31: [note(0.14, [1700, 520], swelling(0.6, 0.6)), noise(0.9, swelling(0.6, 0.8), { cutoff: 1000 })],
  S8: blast(1, 1, 760),
  /** A grenade is lobbed, and bursts. */
  S32: [note(0.9, [300, 860], struck(0.16)), noise(0.08, swelling(0.35, 0.2), { lowCut: 5000 })],
  S11: blast(0.6, 0.55, 1400),
};

const wall = {
  /** A trap is set down. */
  S36: [note(0.9, [560, 200], struck(0.17), TRIANGLE), noise(0.8, struck(0.06), { cutoff: 1800 })],
  /** A heavy blow: a critical hit, or one on the wall. */
  S37: [noise(1.5, struck(0.2), { cutoff: 1100 }), note(0.8, [300, 70], struck(0.18), { curve: 0.6 })],
  /** The portal opens. */
  S39: [note(0.36, [330, 990], swelling(0.55), { delay: 0.07 }), note(0.2, [495, 1485], swelling(0.55))],
  /** The lure's bugle call. */
  S41: [
    note(
      0.36,
      392,
      { attack: 0.02, sustain: 0.25, release: 0.2 },
      { ...SAW, cutoff: 1800, jump: 131, jumpTime: 0.12 },
    ),
  ],
  /** The wall strikes back. */
  S42: [noise(0.4, struck(0.04), { lowCut: 2000 }), ...chimes(0.5, 0.3, [830, 1245, 2210])],
};

/** By file name. */
export const battleSounds: Readonly<Record<string, Layers>> = {
  ...arcane,
  ...fireAndIce,
  ...electric,
  ...wind,
  ...physical,
  ...wall,
};
