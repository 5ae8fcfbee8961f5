import { art, emitter, popIn } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';
import type { ParticleSpec } from '#engine/motion/Particles';

const glitter: ParticleSpec = {
  rate: 8,
  life: [0.4, 0.8],
  speed: [0, 20],
  angle: [60, 120],
  size: [26, 6],
  spread: 70,
  colors: ['#ffffff', '#bfe9ff'],
  shape: 'star',
  glow: true,
};

/** The ice that a monster shelters in, spiked to set it apart from a freeze. */
export default bare((ui) =>
  ui.node(
    {},
    ui.node(
      { with: [popIn()] },
      ui.sprite(art('ice'), { w: 148, h: 168, y: 12 }),
      ui.sprite(art('iceSpikes'), { w: 176, h: 112, y: -18 }),
    ),
    emitter(ui, glitter),
  ),
);
