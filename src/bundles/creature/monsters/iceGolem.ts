import { face, scatter, variant } from '#bundles/art/pen';
import { crystal } from '#bundles/creature/anatomy/props';
import { monster } from '#bundles/creature/MonsterFigure';
import golem from '#bundles/creature/monsters/golem';

/** The golem under frost, with shards for shoulders and a cold glare. */
export default monster(
  'm_ice-golem',
  variant(golem.kind, {
    size: 1,
    extent: [130, 176],
    palette: { skin: '#7fc4f2', moss: '#ffffff', eye: '#5ef0ff' },
    parts: {
      arm: [
        scatter(
          [
            [18, -20, 14, 1.25],
            [34, -10, 52, 1],
            [42, 50, 70, 0.7],
          ],
          crystal('skin+'),
        ),
        golem.kind.parts.arm!,
      ],
      hat: scatter(
        [
          [-20, -58, -28, 0.7],
          [20, -58, 26, 0.8],
          [0, -60, 0, 1.1],
        ],
        crystal('skin+'),
      ),
      ...face({ x: 17, y: -30, r: 9.5, ball: 'ink', pupil: 0.7, slant: 0.55, lid: 0.4, brow: 'white' }),
    },
  }),
);
