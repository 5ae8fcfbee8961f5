/*
 * Builds the ice trap: a trigger of 50, the trap itself under `Idle`, and the sheet of ice with
 * glints under `Active`.
 */
import { COVER, dropped, emitter, ping, trapArt, trigger } from '#bundles/battle/traps/looks';
import { once } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * Slow stars with a wide spread twinkle across the sheet and barely drift upwards.
 */
const glints: ParticleSpec = {
  rate: 12,
  life: [0.6, 1.1],
  speed: [6, 20],
  angle: [60, 120],
  spread: 88,
  size: [16, 4],
  colors: ['#ffffff', '#c4f3ff'],
  shape: 'star',
  glow: true,
};

/**
 * The sheet grows from 0.3 past full size to 1.05, then settles at 1.
 */
export default bare((ui) =>
  ui.node(
    { with: [trigger(50)] },
    ui.node(
      { name: 'Active', active: false },
      ui.sprite(trapArt('iceSheet'), { ...COVER, with: [once(0.24, { scale: [0.3, 0.9, 1.05, 1] })] }),
      emitter(ui, glints),
    ),
    ui.node(
      { name: 'Idle' },
      ping(ui, '#8fe4ff'),
      ...dropped(ui, 130, ui.sprite(trapArt('iceTrap'), { w: 140, h: 140, y: 8 })),
    ),
  ),
);
