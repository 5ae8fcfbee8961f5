/**
 * Synthesiser parameters of a short sound: volume, randomness, frequency, attack, sustain, release, shape and
 * so on. Undefined entries use the default.
 */
export type Tone = readonly (number | undefined)[];

/** Tones that start together and make one sound. */
export type Layers = readonly Tone[];

/** Music as notes on a grid. */
export interface Score {
  /** Seconds from one column of notes to the next. */
  step: number;
  parts: readonly {
    instrument: Tone;
    volume?: number;
    /** Space-separated notes such as "C4" or "F#3"; "." is a rest. Shorter parts loop. */
    notes: string;
  }[];
}

/** Returns the length of one loop in seconds. */
export function lengthOf(score: Score): number {
  return score.step * Math.max(...score.parts.map((part) => part.notes.trim().split(/\s+/).length));
}
