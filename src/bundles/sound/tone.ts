import type { Tone } from '#engine/audio/Score';

/** What a sound is made of, with the synthesiser's own order. Times in seconds. */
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
  /** Hertz above which little is heard: takes the hiss out of noise. */
  cutoff?: number;
}

export function tone({ cutoff, ...values }: Values): Tone {
  const tone = fields.map((field) => values[field]);
  // Behind the tremolo stands the filter, which counts half of the hertz and wants them below 0 to keep the deep ones.
  return cutoff ? [...tone, undefined, -cutoff / 2] : tone;
}
