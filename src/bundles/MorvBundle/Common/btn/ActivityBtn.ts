import { entryBadge } from '#bundles/kit/itemCell';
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
    { name: 'ActivityBtn', w: 150, h: 144 },
    ui.sprite('MorvBundle/City/medallion', { y: 18, ...square(104) }),
    ui.sprite(
      '',
      { name: 'icon', y: 21, ...square(88) },
      ui.node({ name: 'effect', with: [part(Particles, { spec: TWINKLES })] }),
      // Its list would cut off a tag that sticks out.
      entryBadge(ui, { x: 38, y: 26, ...square(30) }, -10),
    ),
    ui.text('', {
      name: 'nameLabel',
      y: -38,
      w: 156,
      h: 64,
      look: 'light',
      fontSize: 30,
      lineHeight: 28,
      wrap: true,
      overflow: 'shrink',
    }),
  ),
);
