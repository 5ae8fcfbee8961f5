/*
 * Builds a short burst from two particle systems, a ring and a few stars, under one `ParticleCtrl`
 * on the root.
 */
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';

/**
 * A single ring that stays in place, since its speed is zero, and grows from 30 to 130 in 0.3
 * seconds.
 */
const ripple: ParticleSpec = {
  burst: 1,
  life: [0.3, 0.3],
  speed: [0, 0],
  angle: [0, 0],
  size: [30, 130],
  colors: ['#ffffff', '#ffe27a'],
  shape: 'ring',
};

/**
 * Stars fly off in all directions, slowed by drag and shrinking.
 */
const sparks: ParticleSpec = {
  burst: 6,
  life: [0.2, 0.35],
  speed: [220, 380],
  angle: [0, 360],
  drag: 5,
  size: [26, 8],
  colors: ['#ffffff', '#ffd54a'],
  shape: 'star',
};

/** Plays under the finger at every touch. */
export default bare((ui) =>
  ui.node(
    { with: [part(ParticleCtrl, { unPlayOnEnable: true })] },
    ...[ripple, sparks].map((spec) => ui.node({ with: [part(Particles, { spec })] })),
  ),
);
