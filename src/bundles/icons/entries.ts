/** The icons of the events' entry buttons that no item shares. */
import { both, box, type Drawing, flat, form, line, oval, put, stroke, trim } from '#bundles/art/pen';
import { shield } from '#bundles/icons/arms';
import { present } from '#bundles/icons/chests';
import { plumpStar } from '#bundles/icons/signs';

/**
 * The right wing; its root near x 30 goes under the present.
 */
const wing: Drawing = [
  form('white', 'M30 12 Q70 30 84 2 Q104 -4 98 -22 Q116 -36 104 -58 Q60 -50 30 -14Z'),
  line('M52 -10 Q76 -14 96 -24', 2, 'sky'),
  line('M48 4 Q66 6 82 0', 2, 'sky'),
];

/**
 * The offset keeps the wing's root at (30, -6) while the wing is scaled. At a span of 0.5 the
 * offset is (15, -3), and half of (30, -6) added to it gives (30, -6) again.
 */
export const wingedGift = (span = 1): Drawing => [
  both(put([30 * (1 - span), -6 * (1 - span), 0, span], wing)),
  present('sky', 'gold'),
];

export const starShield: Drawing = shield('red', put([0, 0, 0, 0.5], plumpStar('yellow')));

/**
 * The gold step comes after the others and overlaps their inner edges by 2.
 */
export const podium: Drawing = [
  form('steel', box(-34, 30, 34, 36, 4)),
  form('bronze', box(34, 35, 34, 26, 4)),
  form('gold', box(0, 22, 38, 52, 4)),
  flat('red', stroke('M-5 15 L2 9 L2 36', 7)),
  put([0, -28, -8, 0.5], plumpStar('yellow')),
];

/**
 * The liquid precedes the bubbles, which would otherwise vanish under it.
 */
export const flask: Drawing = [
  form('ice', 'M-12 -38 L12 -38 L12 -12 L42 34 Q48 50 30 50 L-30 50 Q-48 50 -42 34 L-12 -12Z'),
  trim('magenta', 'M-22 10 Q-8 2 2 10 Q12 16 22 10 L36 35 Q39 44 28 44 L-28 44 Q-39 44 -36 35Z'),
  form('wood', box(0, -42, 34, 14, 5)),
  flat('white', oval(-10, 28, 5.5)),
  flat('white', oval(10, 33, 3.5)),
  put([34, -22, 12, 0.28], plumpStar('yellow')),
];
