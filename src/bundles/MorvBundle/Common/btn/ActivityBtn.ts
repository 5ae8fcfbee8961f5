import { redPoint } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { part } from '#bundles/kit/Ui';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';

const TWINKLES: ParticleSpec = {
  rate: 2.5,
  life: [0.6, 1],
  speed: [10, 30],
  angle: [60, 120],
  spread: 52,
  size: [30, 2],
  colors: ['#ffffff', '#ffe98f'],
  shape: 'star',
  glow: true,
  follow: true,
};

/** An event's entry in the city, in the style of the buttons on the right. */
export default bare((ui) =>
  ui.node(
    { name: 'ActivityBtn', w: 148, h: 158 },
    ui.sprite('MorvBundle/City/medallion', { y: 16, ...square(124) }),
    ui.sprite(
      '',
      { name: 'icon', y: 20, ...square(104) },
      ui.node({ name: 'effect', with: [part(Particles, { spec: TWINKLES })] }),
      redPoint(ui, { x: 48, y: 38 }),
    ),
    ui.text('', {
      name: 'nameLabel',
      y: -50,
      w: 146,
      h: 58,
      look: 'light',
      fontSize: 28,
      lineHeight: 27,
      wrap: true,
      overflow: 'shrink',
    }),
  ),
);
