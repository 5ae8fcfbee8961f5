/*
 * Stacks five particle emitters: two shockwaves of different size and the dust share the FEET
 * offset, while flames and streaks use the emitter's default position.
 */
import { emitter, shockwave } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';
import type { ParticleSpec } from '#engine/motion/Particles';

const FEET = -50;

const flames: ParticleSpec = {
  rate: 60,
  life: [0.35, 0.65],
  speed: [200, 420],
  angle: [80, 100],
  size: [84, 20],
  spread: 62,
  colors: ['#ffe27a', '#ff8a1e', '#f0401a'],
  shape: 'smoke',
};

/**
 * Only four degrees of play keep the streaks nearly upright, and their speed carries them ahead of
 * the flames.
 */
const streaks: ParticleSpec = {
  rate: 18,
  life: [0.25, 0.4],
  speed: [420, 620],
  angle: [88, 92],
  size: [30, 12],
  spread: 70,
  colors: ['#fff3c4', '#ff9a2e'],
  shape: 'spark',
  glow: true,
};

/**
 * Drag slows the dust while it grows from 26 to 60, so it billows where the flames shrink.
 */
const dust: ParticleSpec = {
  rate: 16,
  life: [0.35, 0.6],
  speed: [120, 240],
  angle: [20, 160],
  drag: 3,
  size: [26, 60],
  spread: 40,
  colors: ['#f1dfb8', '#b89a70'],
  shape: 'smoke',
};

/** A boss breaks loose: the ground shakes once, and it leaves fire and dust behind. */
export default bare((ui) =>
  ui.node(
    {},
    emitter(ui, shockwave('#ff4f5e', 460, 0.6), FEET),
    emitter(ui, shockwave('#ffd54a', 300, 0.4), FEET),
    emitter(ui, dust, FEET),
    emitter(ui, flames),
    emitter(ui, streaks),
  ),
);
