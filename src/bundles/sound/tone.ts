import type { Tone } from '#engine/audio/Score';

/** The parameters of a sound, in the synthesiser's order. Times are in seconds. */
const fields = [
  'volume',
  'randomness',
  'frequency',
  'attack',
  'sustain',
  'release',
  /** 0 sine, 1 triangle, 2 saw, 3 tangent, 4 noise. */
  'shape',
  'curve',
  'slide',
  'deltaSlide',
  'jump',
  'jumpTime',
  'repeat',
  'noise',
  'modulation',
  'crush',
  'delay',
  'sustainVolume',
  'decay',
  /** Depth, up to 0.5, of a wavering in volume once per `repeat`. */
  'tremolo',
] as const;

export interface Values extends Partial<Record<(typeof fields)[number], number>> {
  /** Low-pass cutoff in hertz; takes the hiss out of noise. */
  cutoff?: number;
  /** High-pass cutoff in hertz; leaves only the hiss. A tone has one filter. */
  lowCut?: number;
}

export function tone({ cutoff, lowCut = 0, ...values }: Values): Tone {
  const tone = fields.map((field) => values[field]);
  // The filter parameter comes last. It takes half the cutoff frequency, negated for a low-pass.
  return [...tone, (cutoff ? -cutoff : lowCut) / 2];
}
