/** The moonlit clearing in which the glyphs' stones stand. */
import { oval, stroke } from '#bundles/art/pen';
import type { Ui } from '#bundles/kit/Ui';
import {
  backdrop,
  band,
  dice,
  type Painting,
  ridge,
  type Stand,
  stamps,
  times,
  wash,
} from '#bundles/scenes/backdrop';
import { bush, farPine, pine, starField, tufts } from '#bundles/scenes/props';
import { emitter, shown } from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * The same height as the glyphWall node that holds the scene.
 */
const HEIGHT = 900;
/** The sky runs on above the scene, behind the city's top bar. */
const TOP = -230;
/**
 * In the painting y grows downwards, so the ground fills 610 to 900.
 */
const HORIZON = 610;

/**
 * The washes go from far to near, and each covers what came before: sky, moon, hills, trees,
 * ground, the stone platform, then the plants at the sides.
 */
function paintShrine(): Painting {
  // One roll serves the stars, the trees and the tufts in that order, so an extra draw early on
  // shifts all that follows.
  const roll = dice(11);
  // The hills peak at 438 at the highest (500 - 44 - 18), so their later wash can hide the lowest
  // stars.
  const stars = starField(roll, 64, [0, 1080], [TOP, 470], [3, 9]);
  // Trees stand 60 apart from 0 to 1080. With a shift of at most 14 each, neighbours keep at least
  // 32 between them.
  const forest = times(19, (i): Stand => [i * 60 + roll(-14, 14), HORIZON + roll(-6, 14), roll(0.8, 1.3)]);
  return [
    wash(['#120f38', '#1d1c5c', '#2c3790', '#3f8fb8', '#9fe3d0'], band(TOP, HORIZON + 20)),
    wash('#ffffffc0', ...stars),
    ...[150, 112].map((r) => wash('#dff6ff18', oval(160, 130, r))),
    wash(['#fffbe0', '#cfe6f2'], oval(160, 130, 76)),
    wash('#a9c4e070', oval(136, 112, 17), oval(182, 152, 12), oval(186, 100, 7)),
    wash(
      '#2f5f96',
      ridge((x) => 500 + 44 * Math.sin(x / 130) + 18 * Math.sin(x / 47), HORIZON + 20),
    ),
    stamps(farPine, { leaf: '#1f4a72' }, forest),
    wash(['#2c7268', '#173a48'], band(HORIZON, HEIGHT)),
    wash('#3f9480', ...tufts(roll, 40, HORIZON + 20, HEIGHT)),
    wash('#1b1730', oval(540, 742, 526, 122)),
    wash('#45437e', oval(540, 742, 520, 116)),
    wash(['#5f63a6', '#7d80c0'], oval(540, 722, 516, 108)),
    wash('#8ff0ff90', oval(540, 722, 470, 90)),
    wash(['#53579a', '#6c70b2'], oval(540, 722, 460, 85)),
    wash('#8ff0ffb0', stroke('M220 742 Q540 810 860 742', 7), stroke('M540 690 L540 776', 7)),
    stamps(pine, { leaf: '#24705f' }, [
      [-6, 690, 1.7],
      [1090, 680, -1.6],
    ]),
    stamps(bush, { leaf: '#2a8064' }, [
      [40, 880, 1.1],
      [1046, 884, -1.2],
    ]),
  ];
}

const fireflies: ParticleSpec = {
  rate: 7,
  life: [2, 3.4],
  speed: [20, 60],
  angle: [60, 120],
  spread: 420,
  size: [16, 5],
  colors: ['#ffffff', '#8ff0ff', '#8dff9a'],
  shape: 'dot',
  glow: true,
  follow: true,
};

/**
 * The painting runs from -230 to 900, so its middle lies 115 above that of the 900 high scene.
 * Raising it by 115 puts painted y 0 at the scene's top edge.
 */
export const shrine = <C>(ui: Ui<C>): Piece =>
  ui.node(
    { name: 'shrine' },
    ui.node({ y: -TOP / 2 }, shown(backdrop(TOP, HEIGHT, paintShrine))),
    emitter(fireflies),
  );
