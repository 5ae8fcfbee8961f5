/*
 * Lays a soft green glow on the ground and sends four crosses up through it, each on its own clip
 * so that they drift out of step.
 */
import { art, clipOf, playing } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';

/** The x of each rising cross, and the seconds that it takes. */
const CROSSES = [
  [-46, 0.9],
  [44, 1.15],
  [-18, 1.4],
  [26, 0.75],
] as const;

/**
 * The fade scales with the duration: at 0.9 seconds a cross is fully opaque from 0.18 to 0.54, and
 * invisible at both ends of its climb.
 */
const rise = (seconds: number) =>
  clipOf(
    'rise',
    [
      {
        field: 'y',
        keys: [
          [0, 10],
          [seconds, 110],
        ],
      },
      {
        field: 'opacity',
        keys: [
          [0, 0],
          [seconds * 0.2, 255],
          [seconds * 0.6, 255],
          [seconds, 0],
        ],
      },
    ],
    true,
  );

export default bare((ui) =>
  ui.node(
    {},
    ui.sprite('kit/glow', { w: 170, h: 70, y: 6, color: '#4be05aa0', glow: true }),
    ...CROSSES.map(([x, seconds]) =>
      ui.sprite(art('plus'), { x, w: 20, h: 20, with: [playing(rise(seconds))] }),
    ),
  ),
);
