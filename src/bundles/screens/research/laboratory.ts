/** The alchemist's tower room above the research's pages; y runs downwards. */
import { hoop } from '#bundles/art/bursts';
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
  put,
  star,
  stroke,
  trim,
  whole,
  within,
} from '#bundles/art/pen';
import { book, sealedScroll } from '#bundles/icons/goods';
import { palette } from '#bundles/icons/icon';
import {
  backdrop,
  band,
  dice,
  type Painting,
  type Stand,
  stamps,
  times,
  wash,
} from '#bundles/scenes/backdrop';
import { candle, flask, owl } from '#bundles/screens/castle/drawings';

export const ROOM_HEIGHT = 620;

/** The middle of the great flask, in which the researched skill floats. */
export const BULB = { x: 820, y: 376 } as const;

/**
 * The height of the bench's top edge, from which the things standing on it are placed.
 */
const BENCH = 548;

/**
 * Gives all the drawings one palette and one line weight, so they look alike whatever icon set
 * they come from. A stand is x, y and an optional scale.
 */
const things = (drawing: Drawing, ...stands: Stand[]): Painting => stamps(drawing, palette, stands, 0.9);

function stonework(): Painting {
  const roll = dice(3);
  const stones = times(44, (i) => {
    // Six stones to a row, with odd rows shifted by half a step. Stone 43 is in row 7 and column
    // 1, centred at x 300 and y 562, so eight rows fill the room's height.
    const row = Math.floor(i / 6);
    // A stone is at most 190 wide in a step of 200, so neighbours in a row never touch.
    return box((i % 6) * 200 + (row % 2) * 100, row * 76 + 30, roll(160, 190), 64, 14);
  });
  return [wash(['#0f2f4a', '#15566a', '#1f8486'], band(0, ROOM_HEIGHT)), wash('#8ff5e010', ...stones)];
}

/**
 * Drawn upwards from the middle of its sill, so placing it at BENCH stands it on the bench. The
 * sky colours are clipped to an arch 3 points smaller than the frame's, which keeps them off its
 * outline.
 */
function starryWindow(): Drawing {
  const roll = dice(11);
  return [
    form('#3f8ea0', arch(212, 440)),
    trim('#251a66', arch(186, 414)),
    flat('#4a34a0', within(arch(183, 411), oval(0, 0, 320, 230))),
    flat('#8a54c8', within(arch(183, 411), oval(0, 20, 300, 130))),
    times(22, () => flat('#fff6c8', star(roll(-160, 160), roll(-310, -60), roll(4, 10), 4, 0.35))),
    flat('#fff6c8', 'M-84 -366 C-140 -356 -140 -284 -78 -284 C-112 -304 -112 -342 -84 -366Z'),
  ];
}

/**
 * The glass has a radius of 138 and the liquid is clipped to 126, leaving 12 points of clear wall.
 * The liquid's box is centred at 50 and 200 high, so its top is at -50, where the pale surface
 * lies. At that height the clipping circle is about 116 to each side, which is why the surface is
 * 114.
 */
const bulb = oval(0, 0, 138);

/** Centred on its bulb. */
const greatFlask: Drawing = [
  trim('gold-', stroke('M0 -206 C0 -270 120 -276 168 -220 C206 -170 196 -60 200 20', 16)),
  times(4, (i) => trim('gold', box(199, -110 + i * 30, 52, 16, 8))),
  both(form('gold', stroke('M84 96 Q128 128 116 170', 20))),
  form('#c4f3ff', whole('M0 -196 L40 -196 L40 -110 L0 -110')),
  form('gold', box(0, -200, 108, 30, 12)),
  form('#a6ecf4', bulb),
  flat('#2fe0b8', within(oval(0, 0, 126), box(0, 50, 300, 200))),
  flat('#19b4a8', within(oval(0, 0, 126), oval(20, 130, 150, 80))),
  flat('#b8ffe4', oval(0, -50, 114, 14)),
  [
    [-92, 30, 9],
    [96, 4, 7],
    [78, 62, 11],
    [-66, 84, 6],
  ].map(([x, y, r]) => put([x, y], flat('white', hoop(r, 3), 0.8))),
  gloss('M-108 -34 Q-98 -88 -50 -108', 12),
];

/**
 * Uses room coordinates, unlike the other things here, so it is placed at [0, 0]. It runs from -30
 * to 1110 and down to 622, past the room's edges, which hides its ends.
 */
const bench: Drawing = [
  form('wood', box(540, BENCH + 36, 1140, 76, 4)),
  flat('wood+', box(540, BENCH + 8, 1140, 10)),
  [
    [40, 260],
    [380, 520],
    [700, 1010],
  ].map(([from, to], i) => line(`M${from} ${BENCH + 34 + i * 8} L${to} ${BENCH + 34 + i * 8}`, 3, 'wood--')),
];

/**
 * The lowest book is centred 14 above the origin, half its height, so the stack rests on its own
 * base. The others follow in steps of 28 and the third ends at -84. The owl's height depends on
 * that, so it must change with the number of books.
 */
const stackOfBooks: Drawing = ['red', 'blue', 'violet'].map((cover, i) =>
  put(
    [i % 2 ? 8 : -4, -14 - i * 28],
    form(cover, box(0, 0, 130 - i * 10, 28, 7)),
    trim('paper', box(10, 0, 100 - i * 10, 13, 3)),
  ),
);

/**
 * Painted from back to front: the window, then the bench, then what stands on it. The window takes
 * its x from BULB, which keeps it centred behind the flask if the bulb moves. The flame is a
 * separate drawing with its own height, so it has to be moved along with the candle.
 */
export const laboratory = () =>
  backdrop(0, ROOM_HEIGHT, () => [
    stonework(),
    things(starryWindow(), [BULB.x, BENCH]),
    things(bench, [0, 0]),
    things(greatFlask, [BULB.x, BULB.y]),
    things(flask('magenta'), [1018, BENCH - 56, 1.25]),
    things(stackOfBooks, [590, BENCH + 4]),
    things(owl, [586, BENCH - 82, 0.92]),
    things(flask('orange'), [70, BENCH - 34, 0.85]),
    things(flask('sky'), [140, BENCH - 22, 0.62]),
    things(book('teal'), [250, BENCH - 34, 0.75]),
    things(sealedScroll('red'), [360, BENCH - 22, 0.7]),
    things(candle(44), [462, BENCH + 2]),
    things(
      [form('orange', 'M0 -30 Q20 -4 0 0 Q-20 -4 0 -30Z'), flat('yellow', oval(0, -8, 4, 6))],
      [462, BENCH - 46],
    ),
  ]);
