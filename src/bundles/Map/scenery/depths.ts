/** Props of the abyss and the sealed land, for their grounds and their pictures. Each has its base at (0, 0). */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  type Point,
  put,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';

/**
 * The side spikes frame the tall one: the right one is drawn before it and the small left one
 * after it. The darker shape repeats the tall spike's right edge to shade that side.
 */
export const stalagmites: Drawing = [
  form('rock-', 'M8 4 Q26 -40 34 -96 Q46 -40 66 2 Q36 14 8 4Z'),
  form('rock', 'M-44 2 Q-22 -70 -10 -168 Q6 -76 34 4 Q-6 18 -44 2Z'),
  flat('rock-', 'M-10 -168 Q6 -76 34 4 Q18 10 4 10 Q-2 -70 -10 -168Z'),
  ['M-24 -78 Q-10 -70 6 -78', 'M-32 -40 Q-8 -28 18 -40'].map((path) => line(path, 3, 'rock--')),
  form('rock', 'M-68 8 Q-56 -18 -50 -56 Q-40 -18 -26 12 Q-48 18 -68 8Z'),
];

/**
 * The smaller mushroom comes first and stays behind. Half of x serves as the tilt, so the two lean
 * apart by 11 and -6 degrees. The cap is given as a right half that starts and ends at x = 0, as
 * whole() outlines are here.
 */
export const glowCaps: Drawing = [
  [22, 0.62],
  [-12, 1],
].map(([x, scale]) =>
  put(
    [x, 0, x / 2, scale],
    form('bone', stroke('M0 0 Q-4 -20 0 -42', 14, 10)),
    form('magic', whole('M0 -72 Q30 -70 34 -38 Q16 -32 0 -32')),
    [-14, 12].map((spot) => flat('magic++', oval(spot, -52 + spot / 5, 6, 4))),
  ),
);

/** Two eyes in the dark, centred on (0, 0). */
export const glare: Drawing = both(
  lit('magic', 'M8 6 L44 -14 Q46 14 24 14 Q14 14 8 6Z'),
  flat('ink', oval(28, 3, 3, 9)),
);

/** The mouth of the abyss: a horned face of rock, with stairs that lead down its throat. */
export const mawGate: Drawing = [
  both(form('bone', stroke('M170 -330 Q290 -350 276 -486', 74, 52, 4))),
  both(['M214 -372 L238 -318', 'M244 -404 L284 -376'].map((path) => line(path, 4, 'bone--'))),
  form(
    'rock',
    whole('M0 -440 L70 -428 L96 -452 L140 -410 L206 -350 L226 -270 L262 -236 L252 -130 L282 -60 L276 0 L0 0'),
  ),
  flat(
    'rock-',
    'M140 -410 L206 -350 L226 -270 L262 -236 L252 -130 L282 -60 L276 0 L206 0 L200 -210 L170 -320Z',
  ),
  flat('rock+', 'M-96 -452 L-140 -410 L-206 -350 L-226 -270 L-186 -330 L-120 -396Z'),
  both(
    trim('ink', 'M34 -322 L156 -376 Q164 -312 104 -300 Q56 -296 34 -322Z'),
    lit('magic', 'M56 -320 L144 -358 Q144 -318 104 -312 Q74 -308 56 -320Z'),
    flat('magic++', oval(106, -326, 9, 13)),
    form('rock+', 'M14 -326 L30 -356 L168 -406 L178 -378Z'),
    line('M226 -200 L206 -170 L224 -140 L208 -104', 4, 'rock--'),
  ),
  trim('ink', whole('M0 -268 Q150 -276 176 -170 L186 0 L0 0')),
  flat('magic---', whole('M0 -214 Q104 -214 120 -130 L130 0 L0 0')),
  flat('magic--', whole('M0 -178 Q66 -176 76 -116 L84 -20 L0 -20')),
  lit('magic', whole('M0 -150 Q36 -148 42 -108 L46 -50 L0 -50')),
  [0, 1, 2, 3].map((step) =>
    form(step < 2 ? 'rock-' : 'rock', box(0, step * 24 - 62, 130 + step * 76, 24 + step * 2, 5)),
  ),
  both(
    form('bone', 'M4 -272 L50 -272 L28 -216Z'),
    form('bone', 'M54 -272 L100 -260 L78 -206Z'),
    form('bone', 'M102 -262 L166 -220 Q160 -160 122 -118 Q126 -200 102 -262Z'),
    form('bone', 'M150 6 L204 6 Q204 -60 160 -104 Q164 -40 150 6Z'),
  ),
];

/**
 * Hangs from its origin, the middle of the upper edge, so it can be pinned to a pillar or a chain
 * by one point.
 */
const talisman: Drawing = [
  trim('straw', 'M-13 0 L13 0 L13 62 L0 54 L-13 62Z'),
  line('M0 8 L0 44 M-7 16 L7 16 M-7 28 L7 34', 3, 'cloth'),
];

/** A pillar that holds one of the seal's chains. */
export const sealPillar: Drawing = [
  form('masonry', whole('M0 -236 L34 -236 L42 -18 L0 -18')),
  flat('masonry-', 'M16 -236 L34 -236 L42 -18 L20 -18Z'),
  form('masonry', box(0, -10, 112, 30, 5)),
  form('cloth', whole('M0 -286 Q22 -256 66 -258 Q60 -232 40 -230 L0 -230')),
  lit('magic', 'M0 -332 L14 -304 L0 -282 L-14 -304Z'),
  trim('steel', box(0, -186, 84, 16, 6)),
  put([-6, -172, 3], talisman),
  lit('magic', stroke('M-12 -92 L6 -80 L-12 -64 L6 -46', 5)),
];

/** A chain that sags between two points, with talismans on it. */
export function chain([x1, y1]: Point, [x2, y2]: Point, sag: number): Drawing {
  // One link for about 24 of straight distance, so 320 gives 13. The ends must be at least 12
  // apart: below that the count rounds to 0 and the divisions by it give NaN.
  const links = Math.round(Math.hypot(x2 - x1, y2 - y1) / 24);
  // Goes from 0 at the first end to 1 at the second. The added parabola is 0 at both ends and
  // reaches exactly `sag` halfway, so a sag of 60 between two ends at y = 362 gives 422.
  const at = (t: number): Point => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t)];
  const link = (i: number, ...shapes: Drawing[]) => {
    // Looks a tenth of a link ahead to find the chain's direction. The formula also holds just
    // past 1, so the last link needs no special case.
    const [[x, y], [nextX, nextY]] = [at(i / links), at((i + 0.1) / links)];
    // The angle is converted to degrees for put. A chain 320 long with a sag of 60 starts at about
    // 37 degrees.
    return put([x, y, (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI], shapes);
  };
  // One more than the link count, so that a piece sits on both ends.
  const all = Array.from({ length: links + 1 }, (_, i) => i);
  // Even pieces are open rings and odd ones narrow bars, as if every second link were seen
  // edge-on. All bars follow all rings, which lets them cover the rings' ends, and the two
  // talismans come last.
  return [
    all
      .filter((i) => i % 2 === 0)
      .map((i) => link(i, trim('steel', oval(0, 0, 18, 11)), flat('ink', oval(0, 0, 10, 4)))),
    all.filter((i) => i % 2).map((i) => link(i, trim('steel-', box(0, 0, 32, 8, 4)))),
    [0.3, 0.66].map((t) => put([...at(t), 8 - t * 20, 0.8], talisman)),
  ];
}

/** Returns the path of a magic circle that lies on the ground. */
export function sealCircle(x: number, y: number, r: number, squash: number): string {
  // Turns are counted from the top, clockwise, with 1 as a full circle. With centre (540, 800),
  // radius 400 and squash 0.62, a turn of 0 gives "540 552" and a turn of 0.25 gives "940 800".
  const on = (turn: number, reach: number) =>
    `${Math.round(x + reach * r * Math.sin(turn * 2 * Math.PI))} ${Math.round(y - squash * reach * r * Math.cos(turn * 2 * Math.PI))}`;
  // In SVG, further points after an M are joined by straight lines, so no L is needed. Z closes
  // the outline.
  const through = (count: number, point: (i: number) => string) =>
    `M${Array.from({ length: count }, (_, i) => point(i)).join(' ')}Z`;
  // Each ring is a polygon of 64 corners, enough to look round at this size.
  const rings = [1, 0.82, 0.36].map((reach) => through(64, (i) => on(i / 64, reach)));
  // The runes fill the band between the rings at 0.82 and 1, since they reach from 0.86 to 0.96.
  const runes = Array.from({ length: 28 }, (_, i) => {
    // The sign alternates, so neighbouring runes are drawn in opposite directions.
    const [turn, lean] = [i / 28, i % 2 ? 0.009 : -0.009];
    // An open hook of three points. Its last stroke ends at 0.86 for each third rune and at 0.9
    // for the others, which varies the shapes.
    return `M${on(turn - lean, 0.86)} ${on(turn, 0.96)} ${on(turn + lean, i % 3 ? 0.9 : 0.86)}`;
  });
  // Steps of three sevenths visit the corners 0, 3, 6, 2, 5, 1, 4 and make one star without
  // lifting the pen. Its tips touch the ring at 0.82.
  return [...rings, through(7, (i) => on((i * 3) / 7, 0.82)), ...runes].join('');
}
