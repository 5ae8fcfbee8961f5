import { qualityColor } from '#bundles/kit/colors';
import { legible } from '#bundles/kit/legible';
import { part, type Ui } from '#bundles/kit/Ui';
import { life } from '#bundles/scenes/Life';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';

/** The size of the shared item, gem and equipment cells. */
export const CELL = { w: 154, h: 154 } as const;

/** Where and how a shared cell shows its count. */
export const CELL_COUNT = {
  look: 'light',
  fontSize: 36,
  x: 68,
  y: -52,
  w: 140,
  anchor: [1, 0.5],
  with: [legible(36, 200)],
} as const;

const FINE_QUALITIES = [4, 5, 6, 7, 8];
/** From this quality up, two glints circle the frame. */
const GLINTING_QUALITY = 6;
const GLINT_REACH = CELL.w / 2 - 6;

const sparkles = FINE_QUALITIES.map(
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

function glint<C>(ui: Ui<C>, phase: number): Piece {
  const circling = life((node, time) => {
    const [x, y] = [Math.cos(phase - 1.8 * time), Math.sin(phase - 1.8 * time)];
    const toFrame = GLINT_REACH / (x ** 8 + y ** 8) ** (1 / 8);
    node.setPosition(x * toFrame, y * toFrame);
  });
  return ui.sprite('kit/glow', { w: 44, h: 44, color: '#fff3c0', glow: true, with: [circling] });
}

/** The hidden sparkles "tx_effect1" to "tx_effect5" of qualities 4 to 8. */
export function qualityEffects<C>(ui: Ui<C>): Piece[] {
  return sparkles.map((spec, i) =>
    ui.node(
      { name: `tx_effect${i + 1}`, active: false, with: [part(Particles, { spec })] },
      ...(FINE_QUALITIES[i] >= GLINTING_QUALITY ? [glint(ui, 0), glint(ui, Math.PI)] : []),
    ),
  );
}

/** The hidden rays that turn behind a rare item's icon. */
export function rareGlow<C>(ui: Ui<C>): Piece {
  const turning = life((node, time) => {
    node.angle = -20 * time;
  });
  return ui.sprite('kit/rays', {
    name: 'fx_daojukuang_002',
    w: 150,
    h: 150,
    glow: true,
    active: false,
    with: [turning],
  });
}

/** The hidden star on a rare item's frame. */
export function rareStar<C>(ui: Ui<C>): Piece {
  return ui.sprite('kit/star', { name: 'fx_daojukuang_001', w: 44, h: 44, x: 62, y: 62, active: false });
}

/** Covers a cell whose content has been received. */
export function receivedMask<C>(ui: Ui<C>): Piece {
  return ui.sprite(
    'kit/frame/1',
    { name: 'Mask', ...CELL, color: '#1b173099', active: false },
    ui.sprite('kit/stamp/done', { w: 90, h: 90 }),
  );
}
