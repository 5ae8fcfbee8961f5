/**
 * The numbers from which a short sound is synthesised, in the order of the synthesiser:
 * volume, randomness, frequency, attack, sustain, release, shape and so on. Gaps keep their usual value.
 */
export type Tone = readonly (number | undefined)[];

/** Music as notes on a grid. */
export interface Score {
  /** Seconds from one column of notes to the next. */
  step: number;
  parts: readonly {
    instrument: Tone;
    volume?: number;
    /** Notes such as "C4" or "F#3", separated by spaces; "." is a rest. Shorter parts start over. */
    notes: string;
  }[];
}

/** Seconds of one round. */
export function lengthOf(score: Score): number {
  return score.step * Math.max(...score.parts.map((part) => part.notes.trim().split(/\s+/).length));
}
