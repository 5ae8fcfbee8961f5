/** The scenery of the workshop page: the castle wall, a street for each building, and the garden below. */
import { box, oval, puff, put, recolored, stroke } from '#bundles/art/pen';
import { shade } from '#bundles/kit/colors';
import {
  backdrop,
  band,
  type Dice,
  dice,
  type Painting,
  ridge,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { cottage, fence, mill, sails, TOWN, tower } from '#bundles/scenes/buildings';
import { bush, cloud, farPine, pine, tufts } from '#bundles/scenes/props';
import { OUTLINE } from '#engine/Picture';

/**
 * The face of the wall stretches to this height, but the battlements and towers have fixed
 * positions, so changing it calls for moving them too.
 */
export const WALL_HEIGHT = 340;
export const STREET_HEIGHT = 420;
export const GARDEN_HEIGHT = 1300;
export const BANNER_HEIGHT = 500;

/**
 * The flat colour of the streets and the first colour of the garden, so the last street passes
 * into the garden without a visible seam.
 */
const GRASS = '#4f9f56';
const CLOUD = { cloud: '#ffffff', belly: '#cfe2ff' };

/**
 * The number of tufts grows with the height of the strip, which keeps the density even: about 7
 * dark ones for the street's 110 units and 81 for the garden's 1300.
 */
const grass = (roll: Dice, top: number, bottom: number): Painting => [
  wash('#2a744e70', ...tufts(roll, (bottom - top) / 16, top + 24, bottom)),
  wash('#b8e88060', ...tufts(roll, (bottom - top) / 22, top + 24, bottom)),
];

/**
 * A road of `rows` × 30 + 8 units. The street's three rows from 312 end at 410, and the banner's
 * two from 432 end exactly at its height of 500.
 */
function cobbles(roll: Dice, top: number, rows: number): Painting {
  const bottom = top + rows * 30 + 8;
  // Odd rows shift by 31, half the step of 62, so that the joints don't line up. Rows are 30 apart
  // and stones 24 high, which leaves 6 of mortar; the rolls vary width and position.
  const stone = (row: number, i: number) =>
    box(i * 62 - (row % 2) * 31 + roll(-3, 3), top + 19 + row * 30, roll(50, 56), 24, 10);
  return [
    wash('#2f6b48', band(top - 5, bottom + 7)),
    wash('#9a7c58', band(top, bottom)),
    times(rows, (row) =>
      times(19, (i) => wash(['#d9bf8c', '#cdb07c', '#e2cb9c'][Math.floor(roll(0, 3))], stone(row, i))),
    ),
  ];
}

export const castleWall = backdrop(0, WALL_HEIGHT, () => {
  const roll = dice(3);
  // `grown` widens the box around the same centre, so the call with 9 gives an outline 4.5 thick
  // around the call with 0.
  const merlon = (grown: number) => times(12, (i) => box(i * 98, 236, 58 + grown, 50 + grown, 7));
  // Both outlines come before both fills. A merlon's fill thus covers the wall's dark upper edge
  // beneath it, and the two join into one shape. The last wash darkens the sky at the top and
  // fades out by 220.
  return [
    wash(['#2f4cc0', '#4a8cf0', '#a8dcff'], band(0, 260)),
    stamps(cloud, CLOUD, [
      [300, 214, 0.8],
      [790, 200, -0.7],
    ]),
    wash(OUTLINE, ...merlon(9)),
    wash(OUTLINE, band(240, WALL_HEIGHT)),
    wash(['#e6e0f6', '#c6bee2'], ...merlon(0)),
    wash(['#cdc5e8', '#968cc0'], band(245, WALL_HEIGHT - 5)),
    wash('#7a6eb050', ...times(30, (i) => box(roll(0, WIDTH), 270 + (i % 3) * 24, roll(34, 54), 17, 5))),
    stamps(recolored({ roof: 'tile' }, tower(64, 130)), TOWN, [
      [56, 326, 0.9],
      [1024, 326, 0.9],
    ]),
    wash(['#141a5cb0', '#141a5c00'], band(0, 220)),
  ];
});

/**
 * The ground reaches 2 units past both ends, so no gap shows at the edge. The pines stand behind
 * the grass, then come the fences and the road in front.
 */
export const street = backdrop(0, STREET_HEIGHT, () => {
  const roll = dice(6);
  return [
    wash(GRASS, band(-2, STREET_HEIGHT + 2)),
    stamps(
      farPine,
      { leaf: '#3a8654' },
      times(13, (i): Stand => [i * 90 + roll(-20, 20), roll(190, 230), roll(0.9, 1.15)]),
    ),
    grass(roll, 200, 310),
    stamps(fence, TOWN, [
      [90, 300],
      [990, 304],
    ]),
    cobbles(roll, 312, 3),
  ];
});

/** Fills the page below the last street. */
export const garden = backdrop(0, GARDEN_HEIGHT, () => {
  const roll = dice(8);
  // Each call rolls 34 new places, so the white and the pink flowers don't coincide.
  const flowers = (color: string) =>
    wash(color, ...times(34, () => puff(roll(0, WIDTH), roll(30, GARDEN_HEIGHT), 9, 8, 5, 0.45)));
  // Starts above the picture and ends below it, at -4 and 1320, so its ends stay out of sight.
  // It's stroked twice, the second time 12 narrower, which leaves a darker border of 6 on each
  // side.
  const path = 'M560 -4 C580 200 380 300 470 520 C540 700 700 760 600 1320';
  return [
    wash([GRASS, '#48985a', '#2f7858'], band(-2, GARDEN_HEIGHT)),
    grass(roll, 0, GARDEN_HEIGHT),
    flowers('#ffffff'),
    flowers('#ffa8c8'),
    wash('#9a7c58', stroke(path, 104, 140)),
    wash('#d2b684', stroke(path, 92, 128)),
    wash('#8a6444', puff(220, 660, 196, 96, 6, 0.08)),
    wash(['#2f8ce0', '#58c8f8'], puff(220, 664, 184, 84, 6, 0.08)),
    wash('#58b850', oval(150, 650, 26, 13), oval(290, 696, 20, 10)),
    wash('#14404838', oval(850, 470, 110, 26), oval(190, 350, 120, 26)),
    stamps(cottage('thatch'), TOWN, [[180, 346, 1.05]]),
    stamps(mill, TOWN, [[840, 466, 1.15]]),
    stamps(put([0, 0, 30], sails), TOWN, [[840, 270, 1.15]]),
    stamps(fence, TOWN, [
      [790, 570],
      [1014, 570],
    ]),
    stamps(bush, { leaf: '#58b850' }, [
      [330, 390, 0.7],
      [690, 130, 0.8],
      [400, 770, 0.8],
    ]),
    stamps(pine, { leaf: '#3c9c62' }, [
      [1040, 240, 1.2],
      [880, 860, 1.3],
      [1020, 930, 1.5],
      [70, 1010, 1.5],
      [250, 1090, 1.2],
    ]),
  ];
});

/** The picture at the top of a building's panel, with an evening sky in the colour of its roof. */
export const bannerOf = (roof: string) =>
  backdrop(0, BANNER_HEIGHT, () => {
    const roll = dice(5);
    // Used for the ridge and for the pines on it. Each pine stands 24 below the crest at its own
    // x, and the ridge, painted later, hides its foot.
    const hill = (x: number) => 330 + 22 * Math.sin(x / 160);
    return [
      wash([shade(roof, -0.15), shade(roof, 0.45), '#fff0c8'], band(0, 370)),
      stamps(cloud, { cloud: '#ffffff', belly: shade(roof, 0.75) }, [
        [90, 130, 0.7],
        [640, 90, -0.5],
        [980, 210, 0.7],
      ]),
      stamps(
        farPine,
        { leaf: '#62ac8c' },
        times(20, (i): Stand => [i * 57, hill(i * 57) + 24, roll(0.5, 0.75)]),
      ),
      wash(['#72bc5c', GRASS], ridge(hill, BANNER_HEIGHT)),
      grass(roll, 350, 430),
      cobbles(roll, 432, 2),
    ];
  });
