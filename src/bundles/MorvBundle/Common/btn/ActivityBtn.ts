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
  spread: 44,
  size: [30, 2],
  colors: ['#ffffff', '#ffe98f'],
  shape: 'star',
  glow: true,
  follow: true,
};

/** An event's entry in the city, in the style of the buttons on the right. */
export default bare((ui) =>
  ui.node(
    { name: 'ActivityBtn', w: 126, h: 128 },
    ui.sprite('MorvBundle/City/medallion', { y: 10, ...square(98) }),
    ui.sprite(
      '',
      { name: 'icon', y: 13, ...square(82) },
      ui.node({ name: 'effect', with: [part(Particles, { spec: TWINKLES })] }),
      redPoint(ui, { x: 38, y: 26, ...square(30) }),
    ),
    ui.text('', {
      name: 'nameLabel',
      y: -37,
      w: 126,
      h: 50,
      look: 'light',
      fontSize: 23,
      lineHeight: 22,
      wrap: true,
      overflow: 'shrink',
    }),
  ),
);
