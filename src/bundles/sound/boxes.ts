// The sounds of a treasure box: knocks that climb a chord, the burst of its lid, and a fanfare for a great find.
import { chimes, noise, note, struck, swelling, TRIANGLE } from '#bundles/sound/battle';
import type { Layers } from '#engine/audio/Score';

const CHORD = [523, 659, 784, 1047, 1319];

const knock = (pitch: number): Layers => [
  noise(0.7, struck(0.08), { cutoff: 1400 }),
  note(0.4, [320, 110], struck(0.14)),
  ...chimes(0.26, 0.5, [pitch, 1.5 * pitch]),
];

/** One note of a tune; it stays nearly silent until it swells at `at` seconds. */
const voice = (pitch: number, at: number, seconds: number) =>
  note(0.16, pitch, { attack: at, sustain: 0.3 * seconds, release: 0.7 * seconds }, TRIANGLE);

export const boxSounds: Readonly<Record<string, Layers>> = {
  ...Object.fromEntries(CHORD.map((pitch, i) => [`BoxKnock${i + 1}`, knock(pitch)])),
  BoxBurst: [
    noise(1.1, struck(0.4), { cutoff: 1600 }),
    noise(0.2, swelling(0.8, 0.1), { lowCut: 5000 }),
    note(0.35, [400, 1800], struck(0.3)),
  ],
  BoxFanfare: [
    ...CHORD.map((pitch, i) => voice(pitch, 0.02 + 0.09 * i, 1.1)),
    ...chimes(0.1, 0.9, [2093, 2637]),
  ],
  BoxCard: [note(0.4, [880, 1320], struck(0.12), TRIANGLE)],
};
