/** The stage on which the outfits are shown. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  oval,
  puff,
  put,
  star,
  stroke,
  trim,
  wave,
  whole,
} from '#bundles/art/pen';
import type { Ui } from '#bundles/kit/Ui';
import { backdrop, band, dice, type Painting, stamps, times, wash } from '#bundles/scenes/backdrop';
import { starField } from '#bundles/scenes/props';
import { emitter, halo, moved, prop, shown } from '#bundles/scenes/staging';
import { ON_STAGE } from '#bundles/screens/fashion/skillPanels';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * The painting's lower edge lies on the stage's lower edge. Painting heights count down from the
 * top and node heights up from the bottom, so a painted y becomes HEIGHT - y: the podium at 1408
 * stands at 492 on the stage.
 */
const HEIGHT = 1900;
/** Heights in the painting, from its top. */
const BACK_EDGE = 1290;
const FRONT_EDGE = 1510;
const VALANCE = 190;

/**
 * Colours by slot name. Changing `velvet` recolours curtains, swags and podium together.
 */
const palette = { velvet: '#d0304e', cloud: '#5c6fd0', cloudFar: '#3f4aa8', paper: '#ffe9a0' };

/** The right curtain, tied back. The origin is the middle of the stage's top. */
const curtain: Drawing = [
  form('velvet', 'M250 -20 L560 -20 L560 1440 Q470 1462 372 1440 Q392 1290 440 1190 Q270 960 250 -20Z'),
  flat('velvet-', stroke('M310 -20 Q326 930 462 1186', 30, 34, 8)),
  flat('velvet+', stroke('M356 -20 Q368 900 474 1170', 14, 16, 4), 0.5),
  flat('velvet-', stroke('M410 -20 Q416 920 492 1186', 36, 36, 10)),
  flat('velvet-', stroke('M506 -20 Q504 920 524 1186', 40, 36, 12)),
  flat('velvet-', stroke('M466 1210 Q430 1330 424 1436', 6, 24)),
  flat('velvet-', stroke('M512 1210 Q498 1330 500 1440', 8, 30)),
  form('gold', stroke('M436 1186 Q490 1216 556 1190', 24)),
];

/**
 * `whole` completes the half outline, which makes a swag 280 wide. `paintValance` sets them 270
 * apart, so neighbours overlap by 10 and leave no gap.
 */
const swag: Drawing = [
  form('gold', whole('M0 0 L140 0 L140 96 Q84 174 0 174')),
  form('velvet', whole('M0 -10 L140 -10 L140 78 Q84 154 0 154')),
  line('M-112 46 Q0 150 112 46', 8, 'velvet-'),
  line('M-86 14 Q0 86 86 14', 7, 'velvet-'),
];

const tassel: Drawing = [
  form('gold', stroke('M0 60 L0 124', 8)),
  form('gold', whole('M0 126 L9 126 L19 176 L0 180')),
  form('gold', oval(0, 124, 13)),
];

const cloud = (slot: string): Drawing => form(slot, puff(0, 0, 150, 74, 9, 0.22));

/**
 * The lamp comes first, so that the golden shell covers its lower part.
 */
const footlight: Drawing = [
  flat('#fff3b0', oval(0, -26, 20, 14)),
  form('gold', 'M-34 0 Q-38 -26 -22 -24 Q-12 -34 0 -26 Q12 -34 22 -24 Q38 -26 34 0Z'),
  line('M-12 -20 L-8 -4', 2.6, 'gold-'),
  line('M12 -20 L8 -4', 2.6, 'gold-'),
];

/**
 * The beads follow the curved rim: at x = 70 they sit at about 58.5, at x = 200 at about 48.1. The
 * middle bead is added outside `both`, which would otherwise draw it twice.
 */
const podium: Drawing = [
  form('velvet-', whole('M0 0 L232 0 L232 30 C200 76 60 76 0 76')),
  form('gold', oval(0, 0, 232, 46)),
  flat('velvet', oval(0, -2, 212, 37)),
  flat('velvet+', oval(0, -2, 150, 24), 0.55),
  both([70, 140, 200].map((x) => trim('gold', oval(x, 60 - (x / 58) ** 2, 6)))),
  trim('gold', oval(0, 60, 6)),
];

/**
 * Positions across the 1080 wide painting, mirrored about 540. The wide gap in the middle leaves
 * the podium free, which spans 308 to 772. Painted lamps and moving halos both use this list and
 * so stay together.
 */
const FOOTLIGHTS = [60, 200, 880, 1020];

function paintStage(): Painting {
  const roll = dice(11);
  // The stars end at 1150, above the back edge of the floor at 1290. Those far out are covered by
  // the curtains, which are painted later.
  const twinkles = starField(roll, 60, [220, 860], [200, 1150]);
  // Board i runs from 100i - 60 at the back to 150i - 360 at the front. Board 6 goes straight from
  // 540 to 540 and the others fan out from it, which gives the floor its depth.
  const boards = times(13, (i) =>
    stroke(`M${i * 100 - 60} ${BACK_EDGE} L${i * 150 - 360} ${FRONT_EDGE}`, 3, 5),
  );
  // Painted from back to front: sky, stars, clouds, floor, light beam, podium, curtains, then the
  // stage's front with the footlights. Moving an entry changes what covers what; the beam, for
  // instance, has to precede the podium to fall behind it. A negative third number in a stamp
  // mirrors it.
  return [
    wash(['#120e38', '#1c1a5c', '#2f3a9c', '#5a62c8'], band(0, BACK_EDGE)),
    wash('#ffffffb0', ...twinkles),
    stamps(
      cloud('cloudFar'),
      palette,
      [
        [250, 1180],
        [540, 1230, 1.2],
        [840, 1170, -1],
      ],
      0.8,
    ),
    stamps(cloud('cloud'), palette, [
      [150, 1270],
      [400, 1300, -0.9],
      [690, 1300, 0.9],
      [940, 1265, -1],
    ]),
    wash(['#7a4634', '#c07c44'], band(BACK_EDGE, FRONT_EDGE)),
    wash('#4a241e70', ...boards),
    wash('#1b1730', box(540, BACK_EDGE, 1100, 7)),
    wash(['#fff3c000', '#fff3c014', '#fff3c048'], 'M470 0 L610 0 L850 1420 Q540 1530 230 1420Z'),
    wash('#150d2850', oval(540, 1446, 256, 54)),
    stamps(podium, palette, [[540, 1408]]),
    stamps(both(curtain), palette, [[540, 0]], 1.3),
    wash(['#4a1c3c', '#2a1230'], band(FRONT_EDGE, HEIGHT)),
    stamps(
      footlight,
      palette,
      FOOTLIGHTS.map((x) => [x, FRONT_EDGE - 4, 1.2]),
    ),
    stamps(form('gold', box(0, 0, 1120, 18)), palette, [[540, FRONT_EDGE + 4]]),
  ];
}

/**
 * The swags are centred on 135, 405, 675 and 945, and the tassels on 270, 540 and 810, where two
 * swags meet. The gold bar comes last to hide their upper ends. The deepest part, a tassel, ends
 * at 180, within the height of 190.
 */
const paintValance = (): Painting => [
  stamps(
    swag,
    palette,
    times(4, (i) => [135 + i * 270, 0]),
  ),
  stamps(
    tassel,
    palette,
    times(3, (i) => [270 + i * 270, 0]),
  ),
  stamps(form('gold', box(0, 0, 1120, 34)), palette, [[540, 4]]),
];

const glitter: ParticleSpec = {
  rate: 7,
  life: [2, 3.2],
  speed: [40, 90],
  angle: [255, 285],
  spread: 240,
  size: [18, 6],
  colors: ['#ffffff', '#ffd86a', '#ff9ad0'],
  shape: 'star',
  glow: true,
  follow: true,
};

const paperStar = form('paper', star(0, 0, 40, 5, 0.5));
const paperMoon = form('paper', 'M14 -52 C-62 -50 -62 50 14 52 Q34 50 46 36 C-14 42 -26 -28 14 -52Z');

/** A paper cut-out that sways on a thread from the top of the stage. */
function hanging<C>(ui: Ui<C>, cutOut: Drawing, x: number, length: number): Piece {
  // The thread ends in the middle of the cut-out. Moving both down by `length` brings the thread's
  // upper end to the origin, so the swaying turns about the point where it hangs.
  const thread = flat('#ffe9a0', box(0, -length / 2, 3, length), 0.5);
  // The phase depends on x, so moon and star do not swing in step. The angle stays small because
  // the threads are long: 0.7 degrees at 880 already moves the moon by about 11.
  const sway = (time: number) => ({ angle: 0.7 * wave(time / 4, x / 300) });
  return ui.node({ x, y: HEIGHT }, moved(sway, prop(put([0, length], thread, cutOut), palette)));
}

/** The origin is the middle of the lower edge. */
function theatre<C>(ui: Ui<C>): Piece {
  // Takes a lamp's x first and returns its motion over time. The x shifts the phase, so the lamps
  // do not pulse together; where `wave` gives 1, the opacity is 0.6.
  const flicker = (x: number) => (time: number) => ({
    sx: 1.3,
    sy: 1.3,
    alpha: 0.5 + 0.1 * wave(time * 1.3, x / 90),
  });
  // The backdrop is placed by its middle, hence HEIGHT / 2. The halos turn painting places into
  // node places: x - 540, and 1900 - 1510 + 50 = 440, which is 50 above the front edge.
  return ui.node(
    { name: 'theatre' },
    ui.node({ y: HEIGHT / 2 }, shown(backdrop(0, HEIGHT, paintStage))),
    hanging(ui, paperMoon, -268, 880),
    hanging(ui, paperStar, 276, 850),
    ...FOOTLIGHTS.map((x) =>
      ui.node({ x: x - 540, y: HEIGHT - FRONT_EDGE + 50 }, moved(flicker(x), halo('#ffd86a'))),
    ),
    ui.node({ y: 1000 }, emitter(glitter)),
  );
}

/** The drapes along the top of the screen. */
function valance<C>(ui: Ui<C>): Piece {
  // Pinned to the top of the screen, while the theatre is pinned from the bottom. On a screen of
  // another height the two shift against each other and the drapes still meet the upper edge.
  return ui.node(
    { name: 'valance', w: 1080, h: VALANCE, edges: { top: 0 } },
    shown(backdrop(0, VALANCE, paintValance)),
  );
}

/** What stands behind a fashion screen. */
export const scenery = <C>(ui: Ui<C>): Piece[] => [
  ui.blocker({ picture: 'kit/dim' }),
  ui.node({ name: 'scenery', ...ON_STAGE }, theatre(ui)),
  valance(ui),
];
