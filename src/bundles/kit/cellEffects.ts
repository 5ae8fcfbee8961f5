import { qualityColor } from '#bundles/kit/colors';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';

/** The size of the shared item, gem and equipment cells. */
export const CELL = { w: 154, h: 154 } as const;

/** Where and how a shared cell shows its count. */
export const CELL_COUNT = { look: 'light', fontSize: 36, x: 68, y: -52, w: 140, anchor: [1, 0.5] } as const;

const sparkles = [4, 5, 6, 7, 8].map(
  (quality): ParticleSpec => ({
    rate: quality - 2,
    life: [0.6, 1],
    speed: [0, 14],
    angle: [60, 120],
    spread: 64,
    size: [18 + 3 * quality, 6],
    colors: ['#ffffff', qualityColor(quality)],
    shape: 'star',
    glow: true,
    follow: true,
  }),
);

/** The hidden sparkles "tx_effect1" to "tx_effect5" of qualities 4 to 8. */
export function qualityEffects<C>(ui: Ui<C>): Piece[] {
  return sparkles.map((spec, i) =>
    ui.node({ name: `tx_effect${i + 1}`, active: false, with: [part(Particles, { spec })] }),
  );
}

/** Covers a cell whose content has been received. */
export function receivedMask<C>(ui: Ui<C>): Piece {
  return ui.sprite(
    'kit/frame/1',
    { name: 'Mask', ...CELL, color: '#1b173099', active: false },
    ui.sprite('kit/stamp/done', { w: 90, h: 90 }),
  );
}
