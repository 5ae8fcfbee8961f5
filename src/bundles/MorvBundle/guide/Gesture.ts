/*
 * Lays out a pointing hand in two poses: Tap, which loops, and Hold, which stands still. Hold
 * starts inactive, so one pose shows until other code switches them.
 */
import { looping } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';

/**
 * Ripple and hand share this length; with different lengths their loops would drift apart.
 */
const TAP_SECONDS = 0.9;
/** Anchored at the fingertip. */
const HAND = { w: 190, h: 190, anchor: [0.39, 0.95], angle: 28 } as const;
const RIPPLE = { w: 120, h: 120 };

/**
 * The ripple's opacity is 0 at its last two keys, which hides the shrink from scale 1.5 back to
 * 0.3.
 */
export default bare((ui) =>
  ui.node(
    {},
    ui.node(
      { name: 'Tap' },
      ui.sprite('MorvBundle/guide/art/ripple', {
        ...RIPPLE,
        with: [looping(TAP_SECONDS, { scale: [0.3, 0.9, 1.3, 1.5, 0.3], opacity: [255, 230, 110, 0, 0] })],
      }),
      ui.sprite('MorvBundle/guide/art/hand', {
        ...HAND,
        with: [
          looping(TAP_SECONDS, {
            x: [0, 6, 20, 24, 0],
            y: [0, -12, -38, -44, 0],
            scale: [0.92, 1, 1, 1, 0.92],
          }),
        ],
      }),
    ),
    ui.node(
      { name: 'Hold', active: false },
      ui.sprite('MorvBundle/guide/art/ripple', RIPPLE),
      ui.sprite('MorvBundle/guide/art/hand', HAND),
    ),
  ),
);
