import type { Tone } from '#engine/Score';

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

type Values = Partial<Record<(typeof fields)[number], number>>;

export function tone(values: Values): Tone {
  return fields.map((field) => values[field]);
}
