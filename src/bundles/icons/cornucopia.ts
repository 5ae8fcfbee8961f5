/*
 * Draws a horn of plenty, empty or full, from one shared builder that paints the contents last, so
 * that they spill over the dark mouth.
 */
import { type Drawing, form, gloss, oval, put, scatter, stroke, trim } from '#bundles/art/pen';
import { diamond } from '#bundles/icons/gems';
import { glint } from '#bundles/icons/signs';

/** A horn of plenty that opens to the upper right. */
const horn = (wicker: string, metal: string, contents: Drawing): Drawing => [
  form(wicker, 'M-2 -34 C-8 4 -30 18 -44 2 Q-48 -6 -42 -14 C-64 -10 -66 36 -26 48 C8 56 38 34 48 8Z'),
  form(metal, stroke('M-14 0 Q-6 28 16 38', 8)),
  form(metal, stroke('M-33 14 Q-36 30 -27 44', 7)),
  gloss('M-4 -8 Q0 6 8 14', 4),
  put([23, -14, 40], form(metal, oval(0, 0, 40, 21)), trim('maw', oval(0, -1, 31, 13))),
  contents,
];

export const emptyCornucopia: Drawing = horn('bronze', 'gold', []);

/**
 * The gems gather around the mouth's centre at (23, -14); the largest is listed last so that it
 * lies in front.
 */
export const fullCornucopia: Drawing = horn('orange', 'gold', [
  scatter(
    [
      [30, -42, 14, 0.36],
      [8, -30, -18, 0.34],
      [46, -16, 30, 0.36],
      [24, -16, 0, 0.42],
    ],
    diamond(),
  ),
  glint(56, -48, 11),
  glint(-16, -46, 8),
]);
