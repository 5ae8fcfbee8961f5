import { IMPACT } from '#bundles/creature/anatomy/gaits';
import { roster } from '#bundles/creature/roster';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Skeleton } from '#engine/motion/Skeleton';

/** One monster per body type, plus those with a custom attack. */
const NAMES = [
  'goblin',
  'rock-golem',
  'boar',
  'slime',
  'bat',
  'spider-alt',
  'scorpion',
  'ghost',
  'witch-flight',
  'minotaur',
  'wyvern',
];

const POSES = [
  ['run', 0.25],
  ['run', 0.75],
  ['attack', 0.7 * IMPACT],
  ['attack', IMPACT],
  ['dead', 0.25],
  ['dead', 0.65],
] as const;

/** A row of stills for each monster: two steps, the wind-up, the blow and the fall. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
    ...NAMES.flatMap((name, row) => {
      const figure = roster.get(`m_${name}`)!;
      return POSES.map(([shownClip, phase], column) =>
        ui.node({
          x: -445 + column * 178,
          y: 920 - row * 194,
          scale: Math.min(1, 135 / figure.height),
          with: [part(Skeleton, { figure, shownClip, phase })],
        }),
      );
    }),
  ),
);
