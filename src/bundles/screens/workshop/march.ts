/** The patrol on its road at dusk. */
import {
  both,
  box,
  type Drawing,
  face,
  flat,
  form,
  gloss,
  line,
  oval,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { shield } from '#bundles/icons/arms';
import { chest, openChest } from '#bundles/icons/chests';
import { palette } from '#bundles/icons/icon';
import { coin, coinMound } from '#bundles/icons/money';
import {
  backdrop,
  band,
  dice,
  ridge,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { bush, farPine, mountains, starField, tufts } from '#bundles/scenes/props';

/**
 * The lower edge of both the sky and the road, so the two end together when laid over each other.
 */
export const MARCH_HEIGHT = 500;
/**
 * Replaces just the cloth and the lamp light of the icons' palette.
 */
export const MARCH_COLORS = { ...palette, cloth: '#e8434f', lamp: '#ffd75e' };

/**
 * The sky's wash ends at 350 and the mountains stand at 360; the ground of `road` begins around
 * there and covers the rest. The moon's halo comes before the moon, and its spots after it.
 */
export const duskSky = backdrop(0, MARCH_HEIGHT, () => {
  const roll = dice(7);
  return [
    wash(['#241c66', '#5a44b0', '#e07aa0', '#ffc890'], band(0, 350)),
    wash('#ffffffd8', ...starField(roll, 36, [0, WIDTH], [10, 190])),
    wash('#fff3c030', oval(860, 150, 66)),
    wash('#fff3c8', oval(860, 150, 46)),
    wash('#e8d69c', oval(846, 140, 9), oval(876, 164, 12)),
    mountains(
      [
        [150, 170, 320],
        [560, 210, 280],
        [1000, 200, 300],
      ],
      360,
      { rock: '#5a4aa8', haze: '#b070a8', shade: '#241c6658', cap: '#ffe0f0c0' },
    ),
  ];
});

/** These two strips repeat side by side. */
export const woods = backdrop(230, 400, () =>
  stamps(
    farPine,
    { leaf: '#2f5a70' },
    times(19, (i): Stand => [i * 60, 384, 0.66 + 0.14 * Math.sin((i * 7 * Math.PI) / 9)]),
  ),
);

/**
 * Bushes and pebbles keep away from the sides, so none is cut where two copies meet: a pebble's
 * centre stays within 30 to 1050 and its radius is at most 18.
 */
export const road = backdrop(320, MARCH_HEIGHT, () => {
  const roll = dice(2);
  // Completes exactly four waves over `WIDTH`, so the height at the right side equals that at the
  // left and the copies join. Another factor than 8 must be even too, or the slope breaks at the
  // seam.
  const edge = (y: number) => (x: number) => y + 5 * Math.sin((x * 8 * Math.PI) / WIDTH);
  return [
    wash(['#3f8a5c', '#2f7050'], ridge(edge(360), MARCH_HEIGHT)),
    stamps(bush, { leaf: '#3f9a5c' }, [
      [180, 388, 0.6],
      [620, 384, -0.5],
      [900, 390, 0.66],
    ]),
    wash(['#c9a070', '#a07850'], ridge(edge(400), MARCH_HEIGHT)),
    wash('#6a4a3a50', ...times(26, () => oval(roll(30, 1050), roll(416, 470), roll(8, 18), 5))),
    wash('#2a6448', ridge(edge(482), MARCH_HEIGHT)),
    wash('#2a6448', ...tufts(roll, 22, 484, 494)),
  ];
});

/**
 * Hangs from (0, 0) at the hip, so turning it around its origin swings it like a step. The boot is
 * shifted 5 to the right, the way the guard faces.
 */
export const guardLeg: Drawing = [
  form('slate', stroke('M0 0 L0 26', 15)),
  form('leather', box(5, 31, 28, 15, 7)),
];

/** Stands on (0, 0), without legs. */
export const guard: Drawing = [
  put(
    [44, -40, 8],
    form('wood', stroke('M0 20 L0 -128', 7)),
    form('cloth', 'M-2 -126 L-42 -114 L-2 -100Z'),
    form('steel', whole('M0 -166 L11 -136 L0 -124')),
  ),
  form('blue', whole('M0 -84 L24 -82 L32 -28 Q16 -22 0 -22')),
  trim('leather', box(0, -42, 60, 9, 3)),
  trim('gold', box(4, -42, 13, 13, 3)),
  form('skin', oval(46, -58, 10)),
  put(
    [2, -110],
    form('skin', oval(0, 0, 38, 35)),
    put(
      [6, 0],
      face({ x: 14, y: 2, r: 9, lid: 1, iris: 'blue', brow: null }).eyes,
      both(form('leather', stroke('M3 19 Q13 15 23 22', 9, 8, 2))),
    ),
    form('skin', oval(8, 13, 7, 6)),
    form('cloth', 'M0 -44 C-6 -74 -40 -72 -52 -44 Q-30 -54 -12 -38Z'),
    form('steel', whole('M0 -50 Q38 -48 40 -14 L0 -14')),
    form('steel', box(0, -14, 96, 12, 6)),
    gloss('M-24 -28 Q-20 -40 -6 -43', 4),
  ),
  put([-20, -54, -8, 0.5], shield('cloth', trim('gold', star(0, 0, 26, 4, 0.42)))),
];

/**
 * Centred on the hub, so it can turn in place. Three bars through the centre, 60 degrees apart,
 * give six spokes; at 31 to each side they just reach the tyre. The hub covers their crossing.
 */
export const wheel: Drawing = [
  form('leather', oval(0, 0, 40)),
  trim('wood-', oval(0, 0, 30)),
  scatter(
    times(3, (i) => [0, 0, i * 60]),
    trim('wood+', box(0, 0, 8, 62, 2)),
  ),
  form('gold', oval(0, 0, 10)),
];

/**
 * Drawn without its wheels. The shaft at the right and the lantern's post at the left come before
 * the bed, which hides their lower ends. The top board spans -111 to -97, and the loads are placed
 * to match it.
 */
export const wagon: Drawing = [
  form('wood', stroke('M90 -62 L180 -54', 9)),
  form('wood', stroke('M-106 -70 L-112 -196', 8)),
  form('wood', stroke('M-112 -194 L-146 -190', 7)),
  put([-140, -164], form('slate', box(0, 0, 28, 38, 7)), flat('lamp', box(0, 0, 18, 26, 4))),
  form('wood', 'M-120 -104 L120 -104 L108 -44 L-108 -44Z'),
  [-84, -64].map((y) => line(`M-112 ${y} L112 ${y}`, 2.4, 'wood-')),
  form('wood+', box(0, -104, 252, 14, 6)),
];

/**
 * Its bottom lies 14 below its origin. Placed at -108, it reaches down to -94 and so overlaps the
 * wagon's top board, with no gap between them.
 */
const sack: Drawing = [
  form('#e8c890', whole('M0 -56 L16 -66 L12 -48 C48 -28 46 14 0 14')),
  trim('red', box(0, -48, 30, 8, 4)),
  put([0, -16, 0, 0.3], coin),
];

/** What lies on the wagon's bed, from little to overflowing. */
export const loads: readonly Drawing[] = [
  put([0, -108], sack),
  [put([-66, -108, -8], sack), put([28, -140, 4, 0.95], chest('wood', 'steel'))],
  [
    put([-78, -110, -12], sack),
    put([82, -110, 12], sack),
    put([0, -156, 0, 1.2], openChest('red', 'gold', coinMound)),
  ],
];
