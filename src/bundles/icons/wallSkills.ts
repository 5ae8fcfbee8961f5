/*
 * Draws the wall skill icons and the cards that carry them. The table combines the local building
 * blocks with elements, weapons and finished spell drawings, and code picks an icon by its skill
 * number. `card` and `cardPiece` accept any such drawing, shrink it to 0.94 or 0.62 and list it
 * after their own backing so that it lies on top. The table is built while the module loads and
 * reads the spells 152 and 149 directly, so removing either from `spells` makes the import itself
 * fail.
 */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  put,
  recolored,
  scatter,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { sword } from '#bundles/icons/arms';
import { burst, snowflake } from '#bundles/icons/elements';
import { shard } from '#bundles/icons/gems';
import { swirl } from '#bundles/icons/goods';
import { glint } from '#bundles/icons/signs';
import { bomb, fuse, spells } from '#bundles/icons/spells';

/**
 * The path lists just the right half, and `whole` adds its mirror image. The result is 100 wide,
 * with a middle merlon of 24, two outer ones of 23 and gaps of 15 that are 12 deep. It fills y
 * from 6 to 50, which leaves the upper half to whatever rises behind it, so entries list that
 * first. The seams use the darker `--` shade of the same slot.
 */
const battlements = (slot = 'stone'): Drawing => [
  form(slot, whole('M0 6 L12 6 L12 18 L27 18 L27 6 L50 6 L50 50 L0 50')),
  line('M-48 34 L48 34', 2.4, `${slot}--`),
  both(line('M19 35 L19 49', 2.4, `${slot}--`)),
];

/**
 * The spikes precede the body, which hides their bases, and their angles mirror each other from
 * left to right. The gold band follows the body because it covers the lower rim. The red button
 * reaches up to y -20 while the dome peaks at -17.5, so it stands out a little at the top.
 */
export const mine: Drawing = [
  form('leather', oval(0, 16, 52, 24)),
  scatter(
    [
      [-36, 4, -55],
      [36, 4, 55],
      [-19, -8, -25],
      [19, -8, 25],
    ],
    form('steel', 'M-7 0 L0 -22 L7 0Z'),
  ),
  form('slate', 'M-40 14 C-40 -28 40 -28 40 14 Q0 34 -40 14Z'),
  trim('gold', 'M-40 10 Q0 30 40 10 L40 17 Q0 37 -40 17Z'),
  form('red', oval(0, -10, 14, 10)),
];

/**
 * The bundle in 1302 sets three of these 23 apart. As each is 24 wide, they overlap by 1 and show
 * no gap. Together they span 70, and the paper band of 74 reaches 2 past them on both sides.
 */
const stick = form('red', box(0, 12, 24, 78, 8));

/** Wall skill icons by skill number. */
export const wallSkills: Readonly<Record<string, Drawing>> = {
  1301: [
    scatter(
      [
        [-36, 20, -18, 0.6],
        [36, 20, 18, 0.6],
        [-18, 14, -8, 0.72],
        [18, 14, 8, 0.72],
      ],
      shard('ice'),
    ),
    form('iron', oval(0, 24, 52, 22)),
    trim('sky', oval(0, 21, 38, 13)),
    put([0, -2, 0, 0.56], snowflake),
  ],
  1302: put(
    [0, 0, 14],
    put([-8, -2], fuse),
    scatter(
      [
        [-23, 4],
        [23, 4],
        [0, 0],
      ],
      stick,
    ),
    form('paper', box(0, 16, 74, 15, 4)),
  ),
  1401: [
    form('wood', stroke('M-36 52 L-28 -46', 11)),
    form('red', 'M-26 -44 C0 -56 16 -28 52 -40 L40 -10 L50 18 C16 30 0 0 -30 14Z'),
    form('gold', oval(-28, -50, 9)),
    flat('white', stroke('M8 -30 L7 -10', 11, 6)),
    flat('white', oval(6, 2, 5)),
  ],
  1501: [
    form('stone', whole('M0 -52 Q44 -50 44 -4 L44 44 L0 44')),
    trim('violet', whole('M0 -36 Q29 -34 29 -2 L29 44 L0 44')),
    put([-1, 8], swirl('magenta++', 8)),
    both(line('M30 2 L43 2', 2.4), line('M22 -26 L32 -34', 2.4)),
    form('gold', 'M-10 -56 L10 -56 L7 -33 L-7 -33Z'),
    form('stone', box(0, 46, 100, 13, 4)),
  ],
  1601: [
    both(form('green', 'M26 0 L60 -14 Q56 20 30 26Z')),
    put([8, 0], bomb('green')),
    both(trim('yellow', 'M5 12 L26 2 Q26 20 14 19Z'), flat('ink', oval(15, 13, 3, 4))),
    trim('white', 'M-17 29 Q0 35 17 29 Q12 43 0 43 Q-12 43 -17 29Z'),
  ],
  2301: [
    put([-14, -12], fuse),
    form('wood', whole('M0 -32 L30 -32 Q48 8 30 48 Q14 54 0 54')),
    [-15, 35].map((y) => form('iron', stroke(`M-33 ${y} Q0 ${y + 10} 33 ${y}`, 9))),
    form('wood+', oval(0, -32, 30, 10)),
    put([0, 15], burst('red', 17)),
  ],
  2302: [
    scatter(
      [
        [-36, 12, -16],
        [36, 12, 16],
        [0, 10, 0, 1.2],
      ],
      form('steel', 'M-14 0 L0 -52 L14 0Z'),
      flat('white', 'M-14 0 L0 -52 L-2 0Z', 0.6),
    ),
    battlements(),
  ],
  2401: [
    form('gold', oval(0, -12, 36, 42)),
    trim('sky', oval(0, -12, 25, 31)),
    gloss('M-15 -10 L6 -34', 7),
    gloss('M-8 0 L14 -24', 3),
    put([0, 16, 0, 0.8], battlements()),
  ],
  2402: mine,
  2501: [
    form('yellow', oval(0, -28, 36, 17)),
    trim('bronze', oval(0, -29, 22, 7)),
    battlements('gold'),
    glint(-26, 26, 13),
    glint(34, 18, 8),
  ],
  2601: [
    [-36, 36, 0].map((angle) =>
      put(
        [0, 30, angle],
        form('magenta', stroke('M0 0 L0 -74', 8, 24)),
        flat('white', stroke('M0 0 L0 -74', 2, 10)),
      ),
    ),
    put([0, 14, 0, 0.8], battlements()),
  ],
  3301: [
    form('iron', stroke('M0 -16 L46 -30', 18)),
    put([48, -31, -17], form('gold', box(0, 0, 11, 27, 4))),
    form('red', 'M-36 4 C-38 -46 22 -46 20 4Z'),
    form('wood', 'M-46 -2 L36 -2 L50 26 L-52 26Z'),
    scatter(
      [
        [-28, 30],
        [26, 30],
      ],
      form('slate', oval(0, 0, 19)),
      trim('gold', oval(0, 0, 7)),
    ),
  ],
  3401: recolored({ steel: 'ice', gold: 'sky', leather: 'blue' }, both(put([32, 8, 18, 0.8], sword)), sword),
  3402: spells[152].drawing,
  3501: bomb('iron'),
  3601: [put([0, -14, 0, 0.86], spells[149].drawing), put([0, 18, 0, 0.8], battlements())],
};

/** The card that teaches a wall skill. */
export const card = (skill: Drawing): Drawing => [
  put([0, 0, -10], form('gold', box(0, 0, 76, 98, 11)), trim('#2c2f7a', box(0, 0, 62, 84, 6))),
  put([0, 0, 0, 0.94], skill),
];

/** A fragment of a wall skill card. */
export const cardPiece = (skill: Drawing): Drawing => [
  form('blue', 'M-42 -36 L-13 -36 C-26 -62 22 -62 9 -36 L38 -36 L38 -7 C64 -20 64 28 38 15 L38 44 L-42 44Z'),
  put([-2, 4, 0, 0.62], skill),
];
