/*
 * Draws a workshop building in all its states at once: wings, smoke, house, boards, scaffold,
 * heaps of goods, a full sign and confetti. Each part is bound to HouseView, which decides what
 * shows and which pictures go into the empty sprites. The mallet on the scaffold swings between 40
 * and -10 degrees, and taking the absolute value of the wave gives it two blows per cycle.
 */
import { wave } from '#bundles/art/pen';
import { looping } from '#bundles/battle/wall/motion';
import { palette } from '#bundles/icons/icon';
import { panel } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { emitter, moved, prop } from '#bundles/scenes/staging';
import { boards, CHIMNEY, mallet, scaffold } from '#bundles/screens/workshop/houses';
import { HEAP, HOUSE } from '#bundles/screens/workshop/pictures';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { HouseView } from '#game/castle/workshop/HouseView';

/**
 * A steady stream: at 3 a second and a life of at most 2 seconds, about 6 puffs are in the air at
 * a time.
 */
const SMOKE: ParticleSpec = {
  rate: 3,
  life: [1.4, 2],
  speed: [30, 44],
  angle: [60, 80],
  size: [22, 60],
  colors: ['#ffffff', '#e0ecff'],
  shape: 'smoke',
  follow: true,
};

/**
 * A single burst instead of a rate. Its node starts inactive, so the confetti waits until the
 * component switches it on.
 */
const CONFETTI: ParticleSpec = {
  burst: 46,
  life: [0.7, 1.3],
  speed: [300, 800],
  angle: [20, 160],
  gravity: 900,
  drag: 1.5,
  size: [54, 20],
  colors: ['#ffffff', '#ffd54a', '#ff9a2e'],
  shape: 'star',
  follow: true,
};

/**
 * The sprites join the component's `heaps` list in this order: left, right, then the smaller one
 * at the far right. Reordering them changes which heap an index means.
 */
const HEAPS = [
  { x: -88, y: -10, scale: 0.86 },
  { x: 90, y: -10, scale: 0.86 },
  { x: 142, y: -20, scale: 0.7 },
];

/**
 * Turns a picture's top, counted downwards from the ground line, into an anchor on that line. A
 * picture with top -200 and height 220, say, gets 1 - 200 / 220, about 0.09, which puts the anchor
 * 20 above its lower edge.
 */
const standing = ({ top, width, height }: typeof HOUSE) =>
  ({ w: width, h: height, anchor: [0.5, 1 + top / height] }) as const;

/** A building with its foot on the origin. */
export default panel(HouseView, (ui) =>
  ui.node(
    { name: 'house' },
    ui.sprite('kit/shadow', { w: 360, h: 60, y: -2 }),
    ui.sprite('', { as: 'wings', ...standing(HOUSE) }),
    ui.node({ node: 'smoke', x: CHIMNEY[0], y: -CHIMNEY[1] }, emitter(SMOKE)),
    ui.sprite('', { as: 'icon', ...standing(HOUSE) }),
    ui.node({ node: 'boards' }, prop(boards, palette)),
    ui.node(
      { node: 'scaffold' },
      prop(scaffold),
      ui.node(
        { x: 40, y: 226 },
        moved((time) => ({ angle: 40 - 50 * Math.abs(wave(time / 1.1)) }), prop(mallet, palette)),
      ),
    ),
    ...HEAPS.map((place) => ui.sprite('', { in: 'heaps', ...standing(HEAP), ...place })),
    ui.node(
      { node: 'fullSign', x: 104, y: 128, angle: -8 },
      ui.sprite(
        'kit/mark',
        { w: 136, h: 58, with: [looping(0.9, { y: [0, 9, 12, 9, 0] })] },
        ui.label('workshop_full', { look: 'light', fontSize: 34, w: 116, h: 48, y: 2 }),
      ),
    ),
    ui.node({ as: 'confetti', y: 170, active: false, with: [part(Particles, { spec: CONFETTI })] }),
  ),
);
