/*
 * Surrounds a unit with a golden bubble that pops in and with star glints flying off in all
 * directions.
 */
import { ALL_AROUND, art, emitter, popIn } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import type { ParticleSpec } from '#engine/motion/Particles';
import { Waning } from '#game/battle/enemies/views/Waning';

const glints: ParticleSpec = {
  rate: 12,
  life: [0.3, 0.6],
  speed: [20, 60],
  angle: ALL_AROUND,
  size: [26, 8],
  spread: 80,
  colors: ['#ffffff', '#ffd54a'],
  shape: 'star',
  follow: true,
};

/**
 * Waning sits on the root, not on the bubble, so that it has both the bubble and the glints
 * beneath it.
 */
export default bare((ui) =>
  ui.node(
    { with: [part(Waning)] },
    ui.sprite(art('bubble'), { w: 164, h: 164, color: '#ffd54a', with: [popIn()] }),
    emitter(ui, glints),
  ),
);
