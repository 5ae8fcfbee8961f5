/** The scenery of the shop page: a panelled hall, the merchant's counter, and an awning over each store. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  lit,
  oval,
  put,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { shield, sword } from '#bundles/icons/arms';
import { chest, present } from '#bundles/icons/chests';
import { crystals } from '#bundles/icons/gems';
import { book, orb, sealedScroll } from '#bundles/icons/goods';
import { palette } from '#bundles/icons/icon';
import { coinPiles, diamondPiles } from '#bundles/icons/money';
import { shade } from '#bundles/kit/colors';
import {
  backdrop,
  band,
  dice,
  HEIGHT,
  type Painting,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { starField } from '#bundles/scenes/props';
import { OUTLINE } from '#engine/Picture';

/**
 * Must hold the cloth's lowest point: with the hem at 186, its shadow reaches 186 + 22 + 32 = 240.
 */
export const CANOPY_HEIGHT = 250;
export const COUNTER_HEIGHT = 470;
/** The top of the counter, from the top of its scene. */
export const COUNTER_TOP = 392;
/**
 * The awning's hem is at 70, so its shadow ends at 124, just inside this height.
 */
export const AWNING_HEIGHT = 130;

/**
 * `slot` names the palette colour of the liquid; the glass and the cork are the same for every
 * potion.
 */
const potion = (slot: string): Drawing => [
  form('wood', box(0, -44, 18, 16, 4)),
  form('ice', whole('M0 -38 L11 -38 L11 -18 C46 -4 42 48 0 48')),
  flat(slot, 'M-27 8 Q0 0 27 8 C32 28 18 42 0 42 C-18 42 -32 28 -27 8Z'),
  gloss('M-22 24 Q-26 6 -15 -5'),
];

/**
 * The origin is the top of the cord, so the lantern hangs down from (0, 0) to y = 150. Its frame
 * in `pictures.ts` starts at 0 and is 160 high, so a longer lantern needs a taller frame.
 */
export const lantern: Drawing = [
  trim('gold', stroke('M0 0 L0 50', 4)),
  form('gold', whole('M0 42 Q8 56 24 66 L0 66')),
  form('gold', whole('M0 62 L22 62 L31 96 L18 128 L0 128')),
  lit('yellow', whole('M0 70 L15 70 L22 96 L12 120 L0 120')),
  flat('white', oval(0, 98, 7, 13)),
  form('gold', whole('M0 126 L20 126 L5 140 L0 150')),
];

/** Striped cloth with a scalloped hem. */
function cloth(colors: readonly [string, string], top: number, hem: number, stripes: number): Painting {
  const width = WIDTH / stripes;
  // One stripe's outline, grown on every side by `grown`. The curve's control points lie 46 below
  // the hem, which makes the cloth sag by three quarters of that, 34.5.
  const flap = (i: number, grown: number) => {
    const [left, right, y] = [i * width - grown, (i + 1) * width + grown, hem + grown];
    return `M${left} ${top - grown} L${right} ${top - grown} L${right} ${y} C${right} ${y + 46} ${left} ${y + 46} ${left} ${y}Z`;
  };
  // Shadow first, then the dark shape grown by 5, then the colours shrunk by 1.5. The shrinking
  // leaves a dark seam 3 wide between neighbouring stripes.
  return [
    wash('#0d082060', ...times(stripes, (i) => oval((i + 0.5) * width, hem + 22, width / 2 + 4, 32))),
    wash(OUTLINE, ...times(stripes, (i) => flap(i, 5))),
    times(stripes, (i) => {
      // Colours alternate from the left, so an odd number of stripes gives both ends the same
      // colour.
      const color = colors[i % 2];
      return wash([shade(color, -0.3), color, color, shade(color, -0.14)], flap(i, -1.5));
    }),
  ];
}

export const hall = backdrop(0, HEIGHT, () => {
  // Both scatters of marks draw from this one sequence, so a call added to the first also moves
  // the marks of the second.
  const roll = dice(11);
  // Planks are 114 wide on a step of 120, so 6 of the dark ground shows between them. The extra 20
  // of height pushes their ends out of the picture.
  const plank = (i: number) => box(i * 120 + 60, HEIGHT / 2, 114, HEIGHT + 20);
  return [
    wash('#221330', band(-2, HEIGHT + 2)),
    times(9, (i) => wash(i % 2 ? ['#55304e', '#3a2142'] : ['#4c2a4a', '#341d3e'], plank(i))),
    wash('#22133050', ...times(70, () => box(roll(0, WIDTH), roll(0, HEIGHT), 4, roll(50, 190), 2))),
    wash('#ffffff0c', ...times(50, () => box(roll(0, WIDTH), roll(0, HEIGHT), 5, roll(60, 220), 2))),
  ];
});

/** The tent's roof, which is dark enough for the city's top bar. */
export const canopy = backdrop(0, CANOPY_HEIGHT, () => [
  cloth(['#a8284a', '#6d1c4a'], -20, 186, 9),
  wash(['#170b28e0', '#170b2870', '#170b2800'], band(-2, 200)),
  wash('#ffc83a', ...times(9, (i) => star(i * 120 + 60, 200, 12, 4, 0.42))),
]);

function shelf(x: number, y: number, wares: readonly Drawing[]): Painting {
  const board: Drawing = [
    both(form('leather', 'M96 8 L120 8 L120 40Z')),
    form('wood', box(0, 4, 300, 18, 5)),
  ];
  // Wares are centred as a group, 90 apart: three stand at -90, 0 and 90, two at -45 and 45. A
  // potion's base at 48 lands at 48 * 0.78 - 42 = -4.6, right on the board's top at -5. Wares of
  // another height may need a different offset.
  const placed = wares.map((ware, i) => put([(i - (wares.length - 1) / 2) * 90, -42, 0, 0.78], ware));
  return stamps([placed, board], palette, [[x, y]]);
}

/** What is behind the merchant. */
export const backRoom = backdrop(0, COUNTER_HEIGHT, () => {
  const roll = dice(4);
  // Growing moves the sides and the arch but not the foot at y = 420. The foot is lower than
  // `COUNTER_TOP`, so a counter laid over this scene hides it.
  const alcove = (grown: number) =>
    `M${330 - grown} 420 L${330 - grown} 190 C${330 - grown} ${-10 - grown} ${750 + grown} ${-10 - grown} ${750 + grown} 190 L${750 + grown} 420Z`;
  // The alcove is painted from the largest shape to the smallest, so each leaves a rim of the one
  // before. It spans 310 to 770 at its widest, and the shelves end at 308 and begin at 772, so a
  // wider alcove would run under them.
  return [
    wash(OUTLINE, alcove(20)),
    wash(['#ffd96a', '#d98a2a'], alcove(15)),
    wash(OUTLINE, alcove(4)),
    wash(['#2a2a8a', '#7a4cc8', '#ff9a8a', '#ffd9a0'], alcove(0)),
    wash('#ffffffd0', ...starField(roll, 16, [370, 710], [110, 260], [4, 9])),
    shelf(158, 150, [potion('rose'), book('blue'), potion('green')]),
    shelf(158, 282, [crystals('violet'), sealedScroll('red'), orb('sky')]),
    shelf(922, 150, [shield('red'), potion('orange'), sword]),
    shelf(922, 282, [present('teal'), crystals('sky'), potion('blue')]),
  ];
});

/**
 * Nothing is painted above the counter's edge except the goods, which leaves the scene behind
 * visible. Between the top, which ends at 419, and the front, which starts at 424, the first dark
 * band shows as a line.
 */
export const counter = backdrop(0, COUNTER_HEIGHT, () => [
  wash(OUTLINE, band(COUNTER_TOP - 5, COUNTER_HEIGHT)),
  wash(['#8a4c34', '#5e3030'], band(COUNTER_TOP + 32, COUNTER_HEIGHT - 5)),
  wash('#3a1c2860', ...times(9, (i) => box(i * 135, COUNTER_TOP + 52, 5, 42))),
  wash(['#f0b068', '#c47c40'], band(COUNTER_TOP, COUNTER_TOP + 27)),
  wash('#ffffff50', band(COUNTER_TOP + 2, COUNTER_TOP + 7)),
  stamps(coinPiles[2], palette, [[250, COUNTER_TOP - 36, 0.95]]),
  stamps(coinPiles[1], palette, [[130, COUNTER_TOP - 30, 0.8]]),
  stamps(chest('violet', 'gold', 'sky'), palette, [[960, COUNTER_TOP - 30, 0.9]]),
  stamps(diamondPiles[1], palette, [[840, COUNTER_TOP - 24, 0.75]]),
]);

/**
 * The wooden rail comes after the cloth because it has to cover the cloth's upper edge at 14.
 */
export const awning = (color: string) =>
  backdrop(0, AWNING_HEIGHT, () => [
    cloth([color, '#fff0d2'], 14, 70, 13),
    wash(OUTLINE, band(0, 25)),
    wash(['#e8a860', '#a8643a'], band(4, 20)),
  ]);
