/** The small pictures of the level list, the world map and the settings. */
import { type Drawing, form, gloss, oval, put, stroke } from '#bundles/art/pen';
import { crossedSwords } from '#bundles/icons/arms';
import { chest, emptyChest } from '#bundles/icons/chests';
import { iconOf, withIcon } from '#bundles/icons/icon';
import { arrowUp, plumpStar } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/** Wood, metal and jewel of the boxes for one, two and three stars. */
const BOXES: readonly (readonly [string, string, string?])[] = [
  ['wood', 'steel'],
  ['blue', 'gold'],
  ['red', 'gold', 'sky'],
];

/**
 * In these paths y grows downwards. The right edge of each note head meets the right edge of its
 * stem: -29 + 18 = -11 and 22 + 18 = 40.
 */
const notes: Drawing = [
  form('white', 'M-22 -36 L40 -48 L40 22 L29 22 L29 -24 L-11 -16 L-11 34 L-22 34Z'),
  form('white', oval(-29, 34, 18, 14)),
  form('white', oval(22, 22, 18, 14)),
];

/**
 * The two sound waves are open curves, so stroke turns them into shapes 9 wide that can be filled
 * like the body.
 */
const speaker: Drawing = [
  form('white', 'M-48 -18 L-26 -18 L4 -44 L4 44 L-26 18 L-48 18Z'),
  form('white', stroke('M20 -16 Q32 0 20 16', 9)),
  form('white', stroke('M34 -34 Q60 0 34 34', 9)),
];

const heart: Drawing = [
  form('red', 'M0 44 C-70 -4 -44 -62 0 -24 C44 -62 70 -4 0 44Z'),
  gloss('M-34 -12 Q-32 -28 -20 -28', 5),
];

/**
 * A radius of half the size makes the square a circle. Lip and drop grow with the size, while the
 * outline stays at 5.
 */
const disc = (size: number, fill: Colors): Picture => ({
  width: size,
  height: size,
  bleed: 12,
  layers: [{ fill, radius: size / 2, outline: 5, shine: 0.5, lip: size / 14, drop: size / 18 }],
});

/** A speech bubble whose tail ends `tail` points right of its middle, 44 below it. */
function bubble(width: number, height: number, tail: number, fill: Colors): Picture {
  // r is the corner radius and x the tip of the tail: width 920 with tail -250 gives 210.
  const [r, x] = [34, width / 2 + tail];
  // Runs clockwise from the top left, so the lower edge is drawn from right to left and the tail
  // opens at x + 44 and closes at x - 18. Both must stay between the rounded corners; for x = 210
  // they are 254 and 192, well inside 34 to 886.
  const path = [
    `M${r} 0H${width - r}Q${width} 0 ${width} ${r}V${height - r}Q${width} ${height} ${width - r} ${height}`,
    `H${x + 44}Q${x + 30} ${height + 30} ${x} ${height + 44}Q${x + 4} ${height + 20} ${x - 18} ${height}`,
    `H${r}Q0 ${height} 0 ${height - r}V${r}Q0 0 ${r} 0Z`,
  ].join('');
  // The height leaves out the tail, so the bleed has to hold it: 44 of tail, 6 of outline and 8 of
  // drop make 58.
  return { width, height, bleed: 60, layers: [{ path, fill, outline: 6, drop: 8 }] };
}

/**
 * Each entry is a function, so a picture is drawn when it is asked for. Box numbers are the index
 * in BOXES plus one: index 2 gives City/box3 in red, gold and sky. The open boxes take no jewel.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    BOXES.flatMap(([wood, metal, jewel], i) => [
      [`City/box${i + 1}`, () => iconOf(chest(wood, metal, jewel), 140)],
      [`City/box${i + 1}_open`, () => iconOf(emptyChest(wood, metal), 140)],
    ]),
  ),
  'City/pointer': () => iconOf(put([0, 0, 180], arrowUp('yellow')), 160),
  'City/attack': () => iconOf(crossedSwords, 72, 1.4),
  'City/health': () => iconOf(heart, 72, 1.4),
  'City/point': () => disc(64, tones.grey),
  'City/point_on': () => withIcon(disc(64, tones.blue), plumpStar(), 44, 1.5),
  'City/music': () => withIcon(disc(150, tones.green), notes, 80),
  'City/sound': () => withIcon(disc(150, tones.green), speaker, 84),
  'City/off': () => iconOf(form('red', stroke('M-46 -46 L46 46', 15)), 130),
  'City/boxBubble': () => bubble(520, 210, 0, ['#ffffff', '#fff3d9']),
  'City/bossBubble': () => bubble(920, 620, -250, ['#f8ebcf', '#f1deb8', '#e6cc9c']),
  'City/bossStage': () => ({
    width: 360,
    height: 480,
    bleed: 6,
    layers: [{ fill: ['#ff8a5c', '#b02c5c', '#3c1c58'], radial: true, radius: 26, outline: 5 }],
  }),
};
