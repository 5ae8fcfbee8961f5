/** The treasury in which boxes are opened. It is dark, so that a box's light carries the scene. */
import { both, box, type Drawing, form, line, oval, put, star, trim, whole } from '#bundles/art/pen';
import { gemHeap } from '#bundles/icons/gems';
import { palette } from '#bundles/icons/icon';
import { coinPiles, diamondPiles } from '#bundles/icons/money';
import { backdrop, band, dice, HEIGHT, stamps, times, WIDTH, wash } from '#bundles/scenes/backdrop';
import { starField } from '#bundles/scenes/props';
import type { Pictures } from '#bundles/screens/index';
import { OUTLINE } from '#engine/Picture';

/**
 * Leaves room for the outlines of both steps: the lower one reaches y = 140 + 50 + 103 = 293 of
 * 300.
 */
export const DAIS = { w: 900, h: 300 };

const MIDDLE = WIDTH / 2;
const FLOOR = 1250;

/**
 * An arch whose sides rise from the floor to y = 720. The curve peaks at three quarters of the way
 * to its control points, so half = 302 gives a control height of 327 and a top near 426. Gates
 * with a smaller `half` nest inside larger ones.
 */
function gate(half: number): string {
  const [left, right, crown] = [MIDDLE - half, MIDDLE + half, 720 - 1.3 * half];
  return `M${left} ${FLOOR} L${left} 720 C${left} ${crown} ${right} ${crown} ${right} 720 L${right} ${FLOOR}Z`;
}

/** Stands on the origin. */
const pillar: Drawing = [
  form('#54479a', box(0, -350, 62, 700)),
  both(line('M13 -40 L13 -700', 3, '#3a2f75')),
  form('#6a5cb8', box(0, -14, 92, 30, 6)),
  form('gold', box(0, -38, 74, 14, 6)),
  put(
    [0, -520],
    form('#c8304f', whole('M0 0 L38 0 L38 190 L0 158')),
    trim('gold', star(0, 80, 24, 4, 0.42)),
    form('gold', box(0, 0, 96, 13, 6)),
  ),
];

const hall = backdrop(0, HEIGHT, () => {
  const roll = dice(8);
  // Seven bricks a row, with odd rows shifted by half the pitch of 180: i = 8 is row 1, column 1,
  // centred on (270, 118). The 112 bricks make 16 rows that end at y = 1243, just above the floor.
  const brick = (i: number) => {
    const row = Math.floor(i / 7);
    return box((i % 7) * 180 + (row % 2) * 90, 40 + row * 78, 168, 66, 10);
  };
  // The joints are 150 apart at the wall and 420 apart at the bottom edge, which gives the floor
  // its depth.
  const joint = (i: number) => {
    const [far, near] = [MIDDLE + (i - 4) * 150, MIDDLE + (i - 4) * 420];
    return `M${far - 2} ${FLOOR} L${far + 2} ${FLOOR} L${near + 5} ${HEIGHT} L${near - 5} ${HEIGHT}Z`;
  };
  // Painted from back to front. The last wash lies over the pillars and heaps too, and is thinnest
  // in the middle.
  return [
    wash(['#140d33', '#2c2166'], band(-2, FLOOR)),
    times(112, (i) => wash(roll(0, 1) > 0.6 ? '#ffffff10' : '#ffffff07', brick(i))),
    wash(OUTLINE, gate(372)),
    wash(['#6a5cb8', '#43378a'], gate(364)),
    wash(['#ffd96a', '#a8642a'], gate(322)),
    wash(OUTLINE, gate(310)),
    wash(['#0c0722', '#1d1248'], gate(302)),
    wash('#ffffff70', ...starField(roll, 26, [300, 780], [560, 1100], [4, 10])),
    wash(OUTLINE, band(FLOOR - 6, FLOOR + 4)),
    wash(['#3d3080', '#1a1240'], band(FLOOR + 2, HEIGHT + 2)),
    wash(
      '#140d3380',
      ...times(9, joint),
      ...times(5, (i) => box(MIDDLE, FLOOR + 60 + 42 * i * (i + 1), WIDTH, 6)),
    ),
    stamps(pillar, palette, [
      [70, FLOOR + 40, 2],
      [WIDTH - 70, FLOOR + 40, 2],
    ]),
    stamps(coinPiles[2], palette, [
      [170, FLOOR + 20, 1.7],
      [WIDTH - 150, FLOOR + 30, -1.6],
      [60, 2060, 3.4],
      [WIDTH - 40, 2080, -3.4],
    ]),
    stamps(gemHeap('magenta'), palette, [[250, 2110, 2]]),
    stamps(diamondPiles[1], palette, [[WIDTH - 250, 2110, 2]]),
    wash(['#0c0722d0', '#0c072240', '#0c072230', '#0c072290'], band(-2, HEIGHT + 2)),
  ];
});

/** A round step with its top at `y`. */
function step(y: number, rx: number, ry: number, height: number) {
  const x = DAIS.w / 2;
  // The side and both ends of the step, enlarged by `grown`. All outlines are painted before the
  // fills, so the 7 extra points show only around the whole silhouette and not between the three
  // shapes.
  const drum = (grown: number) => [
    oval(x, y, rx + grown, ry + grown),
    box(x, y + height / 2, 2 * (rx + grown), height),
    oval(x, y + height, rx + grown, ry + grown),
  ];
  return [
    drum(7).map((outline) => wash(OUTLINE, outline)),
    drum(0).map((outline) => wash('#43378a', outline)),
    wash(['#ffe27a', '#e8962a'], oval(x, y + 3, rx, ry + 3)),
    wash(['#54479a', '#8677d8'], oval(x, y, rx - 14, ry - 7)),
  ];
}

/**
 * The lower step comes first. The upper one ends at y = 214 in front, which leaves the lower tread
 * visible down to 236.
 */
const dais = backdrop(0, DAIS.h, () => [step(140, 430, 96, 50), step(90, 350, 76, 48)], DAIS.w);

export const pictures: Pictures = { 'Boxes/hall': () => hall, 'Boxes/dais': () => dais };
