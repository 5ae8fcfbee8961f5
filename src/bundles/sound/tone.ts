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
] as const;

export interface Values extends Partial<Record<(typeof fields)[number], number>> {
  /** Low-pass cutoff in hertz; takes the hiss out of noise. */
  cutoff?: number;
}

export function tone({ cutoff, ...values }: Values): Tone {
  const tone = fields.map((field) => values[field]);
  // The filter parameter follows the tremolo. It takes half the cutoff frequency, negated for a low-pass.
  return cutoff ? [...tone, undefined, -cutoff / 2] : tone;
}
