/** The things in the castle's library and bestiary. */
import { hoop } from '#bundles/art/bursts';
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  lit,
  oval,
  put,
  star,
  stroke,
  swell,
  trim,
  whole,
} from '#bundles/art/pen';
import { times } from '#bundles/scenes/backdrop';

/** A skill's book, 250 by 320. Its icon goes into the gold mount, and its name onto the label. */
export const tome: Drawing = [
  form('cover--', box(6, 4, 232, 304, 18)),
  trim('#ffefc8', 'M100 -140 L116 -134 L116 148 L-96 148 L-104 132Z'),
  line('M109 -126 L109 141 L-90 141', 1.6, '#c9a873'),
  form('cover', box(-8, -10, 220, 288, 16)),
  trim('cover-', 'M-88 -154 L-88 134 L-102 134 Q-118 134 -118 118 L-118 -138 Q-118 -154 -102 -154Z'),
  [-112, -52, 34, 94].map((y) => trim('gold', box(-103, y, 32, 11, 4))),
  flat('cover+', stroke('M-72 -138 L86 -138 L86 118 L-72 118 L-72 -138', 3), 0.7),
  trim('gold', 'M62 -154 L86 -154 Q102 -154 102 -138 L102 -114 Q80 -130 62 -154Z'),
  trim('gold', 'M62 134 L86 134 Q102 134 102 118 L102 94 Q80 110 62 134Z'),
  trim('gold-', star(7, -48, 94, 4, 0.62)),
  trim('gold', box(7, -48, 148, 148, 32)),
  trim('#fff3d9', 'M-90 40 L104 40 L98 80 L104 120 L-90 120 L-84 80Z'),
];

/**
 * The right half of an open book, with the spine at x = 0; `grimoire` mirrors it for the left.
 * Cover, lower pages and top page end at y = 50, 42 and 36 on the spine, so each shows as an edge
 * below the next. Writing and sigil are kept out because they differ between the sides.
 */
const page: Drawing = [
  form('#6b2a86', 'M0 50 Q80 22 176 46 L160 -52 Q80 -70 0 -40Z'),
  trim('#e8cf9c', 'M0 42 Q76 8 164 32 L150 -58 L0 -44Z'),
  trim('#fff6dc', 'M0 36 Q64 -8 154 14 L138 -80 Q56 -98 0 -50Z'),
  flat('#e8cf9c', 'M2 32 Q12 24 22 20 L20 -62 Q10 -56 2 -49Z'),
  trim('gold', 'M176 46 L150 40 L172 22Z'),
];

/** An open book with writing on the left and a glowing sigil on the right. */
export const grimoire: Drawing = [
  form('#e8404f', 'M-9 40 L11 40 L14 92 L2 81 L-10 92Z'),
  both(page),
  times(5, (i) =>
    line(`M${-124 - i * 3} ${-64 + i * 15} Q-76 ${-74 + i * 15} -34 ${-52 + i * 15}`, 2.6, '#9a7448'),
  ),
  put([84, -34, 0, 1], flat('#9655ee', hoop(32, 5)), lit('#ee7bff', star(0, 0, 27, 4, 0.34))),
];

/**
 * The origin is in the upper part, not at the foot, which reaches y = 70. The post starts at -20,
 * behind the desk board that ends at -14, so the joint stays hidden.
 */
export const lectern: Drawing = [
  form('wood-', whole('M0 -20 L30 -20 Q14 20 34 44 L84 56 L84 70 L0 70')),
  form('wood', whole('M0 -40 L116 -40 L104 -14 L0 -14')),
  trim('gold', box(0, 16, 54, 12, 5)),
  trim('gold', box(0, -40, 236, 10, 5)),
];

/**
 * The wax spans from y = -2 to -height - 2: a height of 80 gives a box centred on -42 with its top
 * at -82. The highlight hangs from the top and ends 22 below `height`, so very short candles would
 * let it run into the dish.
 */
export const candle = (height: number): Drawing => [
  form('gold', oval(0, 0, 28, 8)),
  form('bone', box(0, -height / 2 - 2, 26, height, 6)),
  flat('white', stroke(`M-6 ${-height + 2} L-6 ${-height + 22}`, 7)),
];

/** Stands on (0, 0). The lids are drawn separately, so that it can blink. */
export const owl: Drawing = [
  both(form('#8a5a44', 'M18 -112 L50 -136 L46 -92Z')),
  form('#a8714f', whole('M0 -120 C44 -120 54 -92 50 -66 C62 -20 36 0 0 0')),
  swell('#f3dcb0', oval(0, -32, 30, 30)),
  [-40, -26].map((y) => both(line(`M3 ${y} Q10 ${y + 9} 17 ${y}`, 2, '#b98f58'))),
  both(form('#7a4a3a', 'M42 -64 Q70 -36 44 -4 Q28 -34 42 -64Z')),
  both(trim('#fff3d9', oval(21, -86, 22)), trim('gold', oval(21, -86, 14)), flat('ink', oval(19, -86, 8))),
  both(flat('white', oval(23, -90, 3.4)), trim('#ff9a2e', oval(14, 0, 11, 6))),
  trim('#ff9a2e', whole('M0 -80 L8 -73 L0 -56')),
];

/**
 * Goes over `owl` at the same origin. The lids share the eyes' centre at (21, -86), and their
 * radius of 16 hides the gold iris of 14 while a ring of the white remains. Whoever moves the eyes
 * must move the lids too.
 */
export const owlLids: Drawing = both(trim('#a8714f', oval(21, -86, 16)), line('M8 -85 Q21 -76 34 -85', 2.6));

/**
 * `potion` must be a base colour, since a + is appended for the surface. That ellipse is 31 wide
 * to each side, like the liquid's upper edge at y = 6, so a new fill level means changing both.
 * The liquid ends at 44, inside the glass, which ends at 48.
 */
export const flask = (potion: string): Drawing => [
  form('#c4f3ff', whole('M0 -46 L13 -46 L13 -16 C50 2 44 48 0 48')),
  flat(potion, whole('M0 6 L31 6 C42 28 26 44 0 44')),
  flat(`${potion}+`, oval(0, 6, 31, 5)),
  form('wood', box(0, -50, 34, 16, 5)),
  gloss('M-22 8 Q-28 22 -18 34'),
  flat('white', oval(10, 24, 4), 0.8),
];

/** Hangs from (0, 0). Whatever is inside shows only its eyes. */
export const cage = (eyes: string): Drawing => [
  times(11, (i) => trim('iron', oval(0, -260 + i * 26, i % 2 ? 4 : 9, 16))),
  form('#1f1836', whole('M0 14 C56 14 76 50 76 90 L76 170 L0 170')),
  both(lit(eyes, 'M12 112 L44 96 Q46 122 24 122Z')),
  [-54, 0, 54].map((x) => trim('iron', stroke(`M${x / 4} 16 Q${x} 26 ${x} 90 L${x} 168`, 7))),
  form('iron', box(0, 72, 156, 12, 6)),
  form('iron-', box(0, 174, 172, 22, 9)),
  form('gold', box(0, 172, 30, 34, 7)),
  flat('ink', stroke('M0 167 L0 179', 8, 4)),
  form('iron', oval(0, 12, 20, 10)),
];

/** A dragon's skull on a shield. */
export const trophy: Drawing = [
  form('wood-', whole('M0 -96 L104 -96 L104 10 Q96 96 0 132')),
  trim('wood', whole('M0 -82 L90 -82 L90 8 Q82 84 0 116')),
  both(form('#e6c48a', stroke('M44 -44 Q150 -40 146 -136', 46, 30, 4))),
  both(line('M92 -66 L100 -30', 2.4, '#a87f4a'), line('M118 -82 L142 -64', 2.4, '#a87f4a')),
  both(form('bone', 'M58 -10 L102 14 L56 26Z')),
  both(trim('white', 'M16 88 L34 80 L28 122Z')),
  form('bone', whole('M0 -70 C50 -70 76 -46 72 -6 C70 22 44 26 42 50 C48 90 24 98 0 98')),
  both(trim('#3a1430', 'M12 -2 L56 -30 Q62 14 30 14Z'), lit('#ff6a3c', oval(36, -3, 8))),
  both(flat('#3a1430', stroke('M12 66 L18 78', 9, 6))),
  line('M-6 -68 L2 -50 L-8 -38', 2.4),
];

/**
 * Two bones crossed at -20 and 24 degrees, the second on top. Each is built lying flat and then
 * turned as a whole. The shaft reaches 35 to each side, almost to the knobs' centres at 36, and is
 * painted last so that it joins them without a gap.
 */
export const bones: Drawing = [-20, 24].map((angle) =>
  put(
    [0, 0, angle],
    both(form('bone', oval(36, -6, 9)), form('bone', oval(36, 6, 9))),
    form('bone', box(0, 0, 70, 12, 5)),
  ),
);

/**
 * The wide wall comes first and the tower stands before it, both on y = 46. The tower is one
 * outline whose three merlons are 16 wide with gaps of 12. The door's curve peaks at y = 9,
 * halfway to its control point, so the banner, which ends at 2, stays clear of it.
 */
export const gatehouse: Drawing = [
  form('steel', 'M-46 46 L-46 -12 L46 -12 L46 46Z'),
  form(
    'steel',
    'M-28 46 L-28 -16 L-36 -24 L-36 -48 L-20 -48 L-20 -36 L-8 -36 L-8 -48 L8 -48 L8 -36 L20 -36 L20 -48 L36 -48 L36 -24 L28 -16 L28 46Z',
  ),
  trim('wood', 'M-16 46 L-16 20 Q0 -2 16 20 L16 46Z'),
  trim('blue', 'M-10 -22 L10 -22 L10 -6 L0 2 L-10 -6Z'),
];

/**
 * Unlike the crown on the chests, this one has fixed colours and lies around the origin, from y =
 * -40 to 38. The band is 82 wide and covers the lower edge, which is 76. Both sides are written
 * out, so a change to a point on one side has to be repeated on the other.
 */
export const crown: Drawing = [
  form('gold', 'M-38 30 L-48 -26 L-22 -4 L0 -40 L22 -4 L48 -26 L38 30Z'),
  trim('gold-', box(0, 30, 82, 16, 6)),
  trim('red', oval(0, 4, 10, 12)),
];
