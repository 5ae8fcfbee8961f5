/*
 * Draws a small lightning dart whose head is at the node's origin, with a flickering tail, a
 * turning flash and a trail of sparks. The sizes look large because the node is shown at 0.3: the
 * 500 wide tail ends up 150 wide, the width at which it was drawn.
 */
import { pictureOf } from '#bundles/art/pen';
import { crackles } from '#bundles/battle/skills/crackle';
import { emitter, flipbook, type Look, light, looping, shape, wake } from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';

const { electric } = schools;

/**
 * The bolt widens from 2 at the tail to 22 at (0, 0), the right edge of the frame. That is why
 * dart anchors the picture at [1, 0.5].
 */
export const pictures = skillPictures(
  frames('dart', (seed) =>
    pictureOf(
      crackles(electric, [{ from: [-150, 0], to: [0, 0], width: [2, 22], kinks: 5, sway: 20, seed }]),
      {
        scale: 1.2,
        frame: { left: -150, top: -50, width: 150, height: 100 },
      },
    ),
  ),
);

/** Its node is shown at scale 0.3. */
export const dart: Look = (ui) => [
  light(ui, electric.body, 480),
  emitter(ui, wake(electric, { shape: 'spark', size: [50, 20], spread: 50 })),
  ...flipbook(ui, 'skills/dart', [500, 333], { anchor: [1, 0.5] }, 0.12),
  shape(ui, 'debuffs/flash', 230, { color: electric.bright }, looping(0.3, { angle: [0, 360] })),
  shape(ui, 'skills/twinkle', 260),
];
