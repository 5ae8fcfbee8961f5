/** The furniture of the guild house. Unless noted, each stands on (0, 0). */
import {
  arch,
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  puff,
  put,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { tankard as tankardIcon } from '#bundles/icons/emojis';
import { times } from '#bundles/scenes/backdrop';

/**
 * At a scale of 0.68 the icon's y 50 lies at 34, so raising it by 34 sets that level on the
 * ground.
 */
export const tankard: Drawing = put([0, -34, 0, 0.68], tankardIcon);

/**
 * The platter comes first and the meat rests on it at y -12. The bone is drawn before the
 * drumstick, which hides its lower end, and the knobs then cap the upper one.
 */
export const roast: Drawing = [
  form('steel', oval(0, -6, 78, 13)),
  [-54, 54].map((x) => form('green', puff(x, -16, 18, 11, 5, 0.3))),
  form('#d9822e', 'M-50 -12 Q-56 -64 -4 -64 Q44 -62 46 -12Z'),
  form('bone', stroke('M34 -42 L62 -66', 9)),
  [oval(61, -73, 7), oval(69, -65, 7)].map((knob) => form('bone', knob)),
  form('#e8963c', stroke('M4 -26 L36 -44', 36, 30, 14)),
  gloss('M-38 -36 Q-32 -54 -12 -56', 4),
];

/**
 * The sides bulge to 52 at half height, since a curve reaches only halfway to its control point at
 * 62. At the upper hoop the barrel is about 97 wide, so a hoop of 100 just sticks out on both
 * sides.
 */
export const barrel: Drawing = [
  form('wood', whole('M0 -124 L42 -124 Q62 -62 42 0 L0 0')),
  both(line('M17 -120 Q25 -62 17 -4', 2.4, 'wood-')),
  [-98, -26].map((y) => trim('iron', box(0, y, 100, 12, 4))),
  form('wood+', oval(0, -124, 42, 10)),
];

/** A wall bracket whose fire burns at (0, 0). */
export const sconce: Drawing = [
  form('slate', box(0, 52, 26, 54, 8)),
  form('wood', stroke('M0 10 L0 84', 14, 9)),
  form('iron', whole('M0 -4 L28 -4 Q24 24 0 26')),
];

/**
 * The pane is 14 narrower on each side and raised by 12, so the frame shows 14 at the sides and at
 * the top (250 - 236). The bars come after the moon and cross in front of it, and the sill covers
 * the lower edge last.
 */
export const gothicWindow: Drawing = [
  form('#c9a88a', arch(66, 250)),
  put([0, -12], trim('#3440a8', arch(52, 224))),
  flat('#7a6ae0', box(0, -44, 102, 62), 0.8),
  flat('#fff3c8', oval(20, -178, 13)),
  trim('slate', box(0, -122, 7, 222)),
  [-150, -78].map((y) => trim('slate', box(0, y, 104, 7))),
  form('#e0c4a4', box(0, -4, 150, 20, 6)),
];

/** A notice with a pin, centred on (0, 0). */
export const notice = (pin: string, shown: Drawing): Drawing => [
  form('paper', 'M-56 -72 L56 -72 L56 52 L38 72 L-56 72Z'),
  trim('paper-', 'M56 52 L38 52 L38 72Z'),
  put([0, -14, 0, 0.62], shown),
  [34, 50].map((y, i) => line(`M-38 ${y} L${30 - 14 * i} ${y}`, 3.4, 'leather')),
  form(pin, oval(0, -68, 9)),
];

export const noticeBoard: Drawing = [
  both(form('wood', box(214, -170, 28, 340, 6))),
  form('leather', box(0, -190, 440, 230, 6)),
  times(6, (i) => line(`M${i * 62 - 155} -296 L${i * 62 - 155} -84`, 2.2, 'leather-')),
  form('wood', box(0, -74, 470, 22, 6)),
  form('red', whole('M0 -372 L222 -372 L262 -304 L0 -304')),
  times(9, (i) => line(`M${(i - 4) * 48} -366 L${(i - 4) * 55} -310`, 2.6, 'red-')),
  form('wood+', box(0, -374, 470, 16, 7)),
];

/** Its blade bites into (0, 0). */
export const cleaver: Drawing = [
  form('wood', stroke('M-26 -96 L170 -96', 18)),
  form('red', box(146, -96, 54, 24, 7)),
  form('steel', 'M-22 -118 L24 -118 Q22 -56 62 -20 Q0 18 -62 -20 Q-22 -56 -22 -118Z'),
  flat('white', 'M54 -28 L62 -20 Q0 18 -62 -20 L-54 -28 Q0 -2 54 -28Z', 0.8),
  form('gold', box(1, -96, 54, 30, 7)),
];

/** The guild house from the street. Its door is at (0, 0). */
export const guildHouse: Drawing = [
  form('stone', box(300, -560, 70, 150, 6)),
  form('plaster', box(0, -190, 860, 380, 4)),
  both([210, 420].map((x) => form('leather', box(x, -190, 26, 380, 3)))),
  form('stone', box(0, -30, 880, 60, 6)),
  form('tile', whole('M0 -540 L390 -540 L480 -370 L0 -370')),
  [-490, -446, -402].map((y, row) =>
    times(16, (i) => {
      // Subtracting 7.5 centres the 16 tiles. The spacing grows from 50 to 56 down the rows, so
      // the outermost tile moves from 375 to 420 as the roof widens.
      const x = (i - 7.5) * (50 + 3 * row);
      // Each tile edge is 48 wide and sags by 11, half of the control point's 22. The gable is
      // drawn later and covers the tiles in the middle.
      return line(`M${x - 24} ${y} Q${x} ${y + 22} ${x + 24} ${y}`, 3, 'tile-');
    }),
  ),
  form('plaster', whole('M0 -590 L190 -380 L190 -10 L0 -10')),
  both(form('leather', box(190, -196, 26, 384, 3))),
  form('leather', box(0, -320, 390, 24, 3)),
  form('tile', whole('M0 -650 L250 -384 L220 -356 L0 -590')),
  form('stone', arch(130, 290)),
  trim('lamp', arch(102, 262)),
  flat('lamp+', arch(66, 200)),
  both(form('wood', 'M102 0 L102 -170 Q98 -214 72 -226 L72 8Z')),
  both([-150, -50].map((y) => trim('iron', box(87, y, 30, 12, 3)))),
  form('stone+', box(0, 10, 320, 26, 8)),
];
