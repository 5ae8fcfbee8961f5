/*
 * Lays out one card of the prize table as a stack: the face with its item, the back, and a burst
 * of stars. Only the back shows at first, and turning the card over means showing `item` and
 * hiding `fg`, both of which the component holds.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/Base/item';
import { emitter } from '#bundles/scenes/staging';
import { fairArt } from '#bundles/screens/fairs/page';
import { CARD } from '#bundles/screens/fairs/pictures';
import type { ParticleSpec } from '#engine/motion/Particles';
import { YrjRewardItemCmpt } from '#game/events/darkmoon/YrjRewardItemCmpt';

/**
 * The angles span the full circle, so the 16 stars scatter to every side.
 */
const sparks: ParticleSpec = {
  burst: 16,
  life: [0.4, 0.8],
  speed: [260, 520],
  angle: [0, 360],
  drag: 3,
  size: [40, 10],
  colors: ['#ffffff', '#ffe65e', '#ee7bff'],
  shape: 'star',
  glow: true,
};

/**
 * Face and back both take the size of `CARD`, so the back covers the face exactly.
 */
export default panel(YrjRewardItemCmpt, (ui) =>
  ui.node(
    CARD,
    ui.sprite(
      fairArt('darkmoon', 'face'),
      { node: 'item', ...CARD, ...HIDDEN },
      ui.use(item, { as: 'cell', scale: 0.86 }),
    ),
    ui.sprite(fairArt('darkmoon', 'back'), { node: 'fg', ...CARD }),
    ui.node({ node: 'sparks', ...HIDDEN }, emitter(sparks)),
  ),
);
