/*
 * Emits short sparks from an offset of 50 and draws nothing else.
 */
import { emitter } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * Equal angle limits keep the streaks parallel; each flies between 260 * 0.2 = 52 and 380 * 0.32 =
 * 122 units.
 */
const streaks: ParticleSpec = {
  rate: 16,
  life: [0.2, 0.32],
  speed: [260, 380],
  angle: [90, 90],
  size: [20, 10],
  spread: 50,
  colors: ['#ffffff', '#ff9a6e'],
  shape: 'spark',
};

export default bare((ui) => ui.node({}, emitter(ui, streaks, 50)));
