/** The arena on the screen of the Morv challenge. Each prop has its base at (0, 0). */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  oval,
  type Point,
  put,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';

/**
 * The path covers only the right half, from the crown at (0, -height) round to the side and down
 * to the base line, and whole has to supply the rest. For arch(146, 262) the curve ends at (146,
 * -116) and the side is straight below that. Keep half below height, or the curve would end under
 * the base.
 */
const arch = (half: number, height: number) =>
  whole(
    `M0 ${-height} C${half * 0.6} ${-height} ${half} ${half * 0.4 - height} ${half} ${half - height} L${half} 0 L0 0`,
  );

/** A hanging banner with the challenge's crown. */
export const crownBanner: Drawing = [
  form('cloth', 'M-34 0 L34 0 L34 132 L0 108 L-34 132Z'),
  flat('gold', stroke('M-25 8 L-25 114 L0 97 L25 114 L25 8', 3)),
  trim('gold', 'M-16 68 L-19 38 L-8 49 L0 32 L8 49 L19 38 L16 68Z'),
  form('gold', stroke('M-42 0 L42 0', 11)),
];

/** The gate from which the bosses come: two towers and a raised portcullis. */
export const beastGate: Drawing = [
  form('masonry', box(0, -150, 400, 300, 4)),
  [-250, -200, -150, -100, -50].map((y) => line(`M-196 ${y} L196 ${y}`, 2.5, 'masonry-')),
  form('masonry+', box(0, -302, 400, 30, 4)),
  form('masonry+', arch(146, 262)),
  both(
    ['M146 -60 L116 -60', 'M146 -120 L116 -118', 'M128 -190 L102 -174', 'M72 -246 L56 -218'].map((joint) =>
      line(joint, 3, 'masonry-'),
    ),
  ),
  trim('ink', arch(116, 232)),
  flat('magic---', arch(88, 150), 0.55),
  flat('magic--', arch(54, 92), 0.6),
  [-84, -42, 0, 42, 84].map((x) => {
    // The bars shorten towards the sides so that their tops stay under the curve of the dark arch:
    // x = 0 gives -228, x = 42 gives -219 and x = 84 gives -192.
    const top = -228 + (x / 84) ** 2 * 36;
    // The sides stop at -140 and the point at -118, which leaves the lower part of the gateway
    // open.
    return trim('steel-', `M${x - 6} ${top} L${x + 6} ${top} L${x + 6} -140 L${x} -118 L${x - 6} -140Z`);
  }),
  trim('steel', box(0, -160, 212, 12, 3)),
  both(
    form('masonry', box(236, -180, 112, 360, 4)),
    flat('masonry-', box(278, -180, 24, 356)),
    [196, 236, 276].map((x) => form('masonry+', box(x, -390, 30, 40, 4))),
    form('masonry+', box(236, -362, 132, 32, 5)),
    form('masonry-', box(236, -14, 128, 32, 5)),
    put([236, -322, 0, 1.1], crownBanner),
  ),
];

const SHIRTS = ['blue', 'cloth', 'leaf', 'gold', 'plum'];

/** A spectator. Numbers give different shirts, hats and poses. */
export function spectator(n: number): Drawing {
  // Shirt, pose and hat use n modulo 5, 4 and 3, so a combination repeats only after 60
  // spectators. n must be a whole number from 0 up, as a negative one would index outside the
  // arrays. For n = 7 the shirt is leaf, the pose is 3 and the hat is the leather one.
  const shirt = SHIRTS[n % SHIRTS.length];
  const hats = [
    form(SHIRTS[(n + 2) % SHIRTS.length], 'M-19 -42 L3 -76 L19 -42 Q0 -36 -19 -42Z'),
    form('leather', whole('M0 -54 Q17 -54 16 -36 L0 -44')),
    form('steel', whole('M0 -58 Q17 -56 17 -40 L0 -41')),
  ];
  const arm = [form(shirt, stroke('M14 -14 L25 -38', 9)), form('skin', oval(26, -42, 6))];
  // Even numbers keep their arms down. A remainder of 1 raises both arms and 3 raises one, and
  // since both are odd, an open mouth goes with raised arms.
  return [
    [[], both(arm), [], arm][n % 4],
    form(shirt, whole('M0 -24 Q19 -24 20 6 L0 6')),
    form('skin', oval(0, -34, 15, 16)),
    both(flat('ink', oval(6, -35, 2, 3))),
    n % 2 ? flat('maw', oval(0, -25, 4)) : [],
    hats[n % hats.length],
  ];
}

/** A string of pennants that sags between two points. */
export function bunting([x1, y1]: Point, [x2, y2]: Point, sag: number): Drawing {
  // One pennant for each 44 units of the straight distance, whatever the sag. Points less than 22
  // apart give 0, which leaves a bare line.
  const count = Math.round(Math.hypot(x2 - x1, y2 - y1) / 44);
  const pennant = (_: unknown, i: number) => {
    // The half step centres each pennant in its share of the line: with 10 of them t runs from
    // 0.05 to 0.95, so none hangs on an end point.
    const t = (i + 0.5) / count;
    // This is the slope of the curve at t, in degrees. At the middle the sag term is 0, so a
    // pennant there follows the straight line between the ends.
    const lean = (Math.atan2(y2 - y1 + sag * 4 * (1 - 2 * t), x2 - x1) * 180) / Math.PI;
    const shape = trim(['cloth', 'gold', 'blue'][i % 3], 'M-16 0 L16 0 L0 40Z');
    return put([x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t), lean], shape);
  };
  // A quadratic curve goes only half as deep as its control point, hence 2 * sag here. That gives
  // the same 4 * sag * t * (1 - t) used to place the pennants, so change both together.
  return [
    line(`M${x1} ${y1} Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + 2 * sag} ${x2} ${y2}`),
    Array.from({ length: count }, pennant),
  ];
}
