/*
 * Composes the equipment icons from two lists: grades, which hold colours, an emblem, an ornament
 * and a hat, and pieces, which are functions that arrange those parts. `gear` picks one entry from
 * each list, lets the piece build itself from the grade, and replaces the colour slots last, over
 * the finished drawing. A new grade or piece therefore needs one new entry, and the exported
 * counts follow. `gearSign` runs the same pieces with the first grade and whitens the result.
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
  puff,
  put,
  recolored,
  scatter,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { shield } from '#bundles/icons/arms';
import { flame, leaf } from '#bundles/icons/elements';
import { diamond, shard } from '#bundles/icons/gems';
import { glint, plumpStar } from '#bundles/icons/signs';

/** The style shared by the pieces of one grade. Pieces use the slots "cloth", "hem" and "metal". */
interface Grade {
  /**
   * A value may be a hex colour or the name of another colour, such as "bronze".
   */
  colors: { cloth: string; hem: string; metal: string };
  /** The maker's emblem, about 100 units high. */
  charm: Drawing;
  /** The ornament on shoulders, heels and settings; it extends upwards from (0, 0). */
  plume: Drawing;
  /**
   * A complete drawing, because hats differ in shape from grade to grade and not just in their
   * ornament.
   */
  hat: Drawing;
}

/**
 * The pointed hat of three grades. `band` is painted last, so it lies over both the cone and its
 * hem.
 */
const cone = (band: Drawing): Drawing => [
  form('cloth', oval(0, 28, 56, 18)),
  form(
    'cloth',
    'M-32 24 C-28 -6 -20 -32 -4 -44 C12 -54 38 -46 46 -22 Q32 -32 20 -26 Q30 -2 32 24 Q0 36 -32 24Z',
  ),
  line('M19 -26 Q12 -28 6 -24', 2.4),
  form('hem', 'M-30 9 Q0 20 30 9 L33 24 Q0 37 -33 24Z'),
  band,
];

/**
 * The pieces shrink an emblem to between 0.27 and 0.56 of its size, so fine detail would be lost.
 */
const bead: Drawing = [form('teal', oval(0, 0, 40)), flat('white', oval(-13, -14, 12, 9), 0.85)];
const crest = shield('blue', flat('white', 'M0 -24 L16 0 L0 26 L-16 0Z'), 'steel');
const frost = diamond('sky');
/**
 * Its root is close to (0, 0), so a piece can turn it around the point where it is attached.
 */
const feather = (slot: string): Drawing => [
  form(slot, 'M0 4 C-22 -12 -14 -38 6 -50 C18 -30 18 -10 0 4Z'),
  line('M0 0 Q-1 -20 4 -36', 2.4, `${slot}--`),
];
const wing: Drawing = [
  form('white', 'M-8 4 C-20 -20 -10 -42 10 -54 Q16 -42 10 -34 Q22 -30 13 -19 Q22 -8 6 4Z'),
  line('M10 -34 L1 -27', 2),
  line('M13 -19 L3 -14', 2),
];
/**
 * The flame's foot is at y 48. Scaled by 0.52 and raised by 22 it lands at about y 3, which makes
 * it grow from the origin as a plume must.
 */
const tongue = put([0, -22, 0, 0.52], flame);
const spike = put([0, 4, 0, 0.62], shard('ice'));

/**
 * The position is the grade's number less one, so the order matters. The first grade is also the
 * model for `gearSign`, and its empty plume keeps those icons plain.
 */
const grades: readonly Grade[] = [
  {
    colors: { cloth: '#b98a5c', hem: 'paper', metal: 'bronze' },
    charm: bead,
    plume: [],
    hat: cone(
      put(
        [-4, -10, 14],
        trim('cloth-', box(0, 0, 15, 15, 2)),
        line('M-11 0 L-4 0', 1.8),
        line('M4 2 L11 2', 1.8),
      ),
    ),
  },
  {
    colors: { cloth: 'blue', hem: 'steel', metal: 'steel' },
    charm: crest,
    plume: form('steel', 'M-11 2 L0 -30 L11 2Z'),
    hat: [
      form('cloth', 'M-6 -28 C-14 -60 30 -66 42 -36 Q22 -44 10 -26Z'),
      form('steel', oval(0, 24, 55, 17)),
      form('steel', 'M-36 20 C-40 -46 40 -46 36 20 Q0 32 -36 20Z'),
      form('cloth', 'M-36 6 Q0 18 36 6 L37 21 Q0 34 -37 21Z'),
      form('gold', box(0, -4, 13, 58, 6)),
      gloss('M-26 -2 Q-24 -17 -14 -22'),
    ],
  },
  {
    colors: { cloth: '#43ad5c', hem: 'wood', metal: 'wood' },
    charm: leaf,
    plume: feather('green'),
    hat: [
      form('cloth', 'M-42 28 Q-34 -20 0 -40 Q16 -44 22 -30 Q40 -8 42 24Z'),
      line('M4 -38 Q8 -26 2 -16', 2.4),
      form('wood', 'M-39 10 Q0 12 38 0 L42 24 L-42 28Z'),
      put([22, 12, 24, 1.4], feather('red')),
      form('cloth', 'M-58 38 Q-4 26 44 2 Q56 20 46 40 Q0 50 -58 38Z'),
      form('gold', oval(22, 26, 8)),
    ],
  },
  {
    colors: { cloth: '#e23c44', hem: 'gold', metal: 'gold' },
    charm: flame,
    plume: tongue,
    hat: [put([45, -24, 20, 0.7], tongue), cone(put([0, 12, 0, 0.4], flame))],
  },
  {
    colors: { cloth: '#38b6e0', hem: 'white', metal: 'ice' },
    charm: frost,
    plume: spike,
    hat: [
      form('cloth', 'M-38 24 C-40 -34 40 -34 38 24Z'),
      both(put([34, 22, 20, 0.9], spike), put([18, 20, 8, 1.1], spike)),
      put([0, 20, 0, 1.4], spike),
      form('hem', puff(0, 28, 52, 17, 12, 0.14)),
      put([0, 24, 0, 0.3], frost),
    ],
  },
  {
    colors: { cloth: '#7444dc', hem: 'gold', metal: 'gold' },
    charm: plumpStar('yellow'),
    plume: wing,
    hat: [
      both(put([28, 20, 22, 0.95], wing)),
      cone([
        glint(-6, -18, 9, 'yellow'),
        glint(13, -4, 5, 'yellow'),
        put([0, 19, 0, 0.34], plumpStar('yellow')),
      ]),
      put([46, -18, 0, 0.2], plumpStar()),
    ],
  },
];

/**
 * The plume precedes the sleeve, which hides its root. The emblem comes last, as a buckle on the
 * belt.
 */
const robe = ({ charm, plume }: Grade): Drawing => [
  both(
    put([28, -30, 42, 0.74], plume),
    form('cloth', 'M16 -38 Q36 -38 44 -18 L56 8 L34 20 L20 -10Z'),
    form('hem', stroke('M35 18 L55 8', 10)),
  ),
  form('cloth', whole('M0 -40 L22 -38 Q24 0 38 46 Q20 54 0 54')),
  form('hem', 'M-36 38 Q0 50 36 38 L39 48 Q0 62 -39 48Z'),
  line('M0 8 L0 43', 2.4),
  form('leather', box(0, 8, 54, 11, 3)),
  trim('cloth--', oval(0, -40, 17, 8)),
  both(form('hem', 'M0 -16 L12 -46 Q26 -46 28 -34Z')),
  put([0, 4, 0, 0.3], charm),
];

/**
 * The ornament is a parameter so that the far boot can go without one.
 */
const boot = (ornament: Drawing): Drawing => [
  form('cloth', 'M-20 -34 L18 -34 L16 4 C30 10 46 12 46 32 L-22 34 Q-26 20 -18 6Z'),
  form('leather', box(12, 36, 72, 11, 5)),
  gloss('M22 15 Q32 16 37 22', 4),
  form('hem', 'M-26 -44 L24 -44 L21 -22 L-23 -22Z'),
  ornament,
];

/**
 * The far boot's "cloth" becomes "cloth-" here, before `gear` puts in the grade's colours. It thus
 * ends up as a shade of whichever colour the grade has.
 */
const boots = ({ charm, plume }: Grade): Drawing => [
  put([22, -8, 0, 0.92], recolored({ cloth: 'cloth-' }, boot([]))),
  put([-10, 8], put([-18, -6, -48, 0.86], plume), boot(put([-2, -2, 0, 0.27], charm))),
];

/**
 * The emblem stays outside the turned group, so it is upright while the staff leans. Its place
 * (22, -27) is where the turn of 40 degrees takes the point (0, -35) in the staff's head; changing
 * the angle means working it out again.
 */
const staff = ({ charm, plume }: Grade): Drawing => [
  put(
    [0, 0, 40],
    form('wood', stroke('M0 -10 L0 68', 14, 11)),
    form('cloth', box(0, 30, 17, 24, 4)),
    form('metal', oval(0, 68, 9)),
    both(put([16, 2, 78, 0.86], plume)),
    form('metal', whole('M0 -10 Q22 -12 27 -36 Q38 0 9 5 L9 12 L0 12')),
  ),
  put([22, -27, 0, 0.56], charm),
];

/**
 * Four beads on the right are mirrored to make eight. The plume's root at (18, 32) lies under the
 * pendant, which is painted later.
 */
const necklace = ({ charm, plume }: Grade): Drawing => [
  form('hem', stroke('M-30 -34 Q0 -58 30 -34', 6)),
  both(
    scatter(
      [
        [32, -33],
        [34, -19],
        [28, -6],
        [17, 4],
      ],
      form('metal', oval(0, 0, 8)),
    ),
    put([18, 32, 78, 0.84], plume),
  ),
  form('metal', oval(0, 28, 27)),
  trim('cloth--', oval(0, 28, 20)),
  put([0, 28, 0, 0.44], charm),
];

/** A band drawn as one stroke, which leaves its middle open. */
const ring = ({ charm, plume }: Grade): Drawing => [
  form('metal', stroke('M-10 -14 C-46 -2 -40 46 0 46 C40 46 46 -2 10 -14', 17, 13, 17)),
  gloss('M-32 22 Q-35 6 -25 -4', 3.5),
  both(put([18, -14, 64, 0.86], plume)),
  form('metal', 'M-26 -22 L26 -22 L17 -1 L-17 -1Z'),
  put([0, -28, 0, 0.52], charm),
];

/**
 * The position is the slot number less one, so reordering this list would change what existing
 * numbers mean.
 */
const pieces: readonly ((grade: Grade) => Drawing)[] = [({ hat }) => hat, robe, boots, staff, necklace, ring];

/**
 * The highest valid slot, as slots count from 1.
 */
export const GEAR_SLOTS = pieces.length;
/**
 * The highest valid grade, taken from the list so that the two cannot drift apart.
 */
export const GEAR_GRADES = grades.length;

/** Returns the piece for a slot (hat, robe, boots, staff, necklace, ring) and a grade; both are 1-based. */
export function gear(slot: number, grade: number): Drawing | undefined {
  // Undefined for grade 0 or a grade past the end; the next lines pass that on and do not throw.
  const maker = grades[grade - 1];
  // A slot outside the list also ends as undefined, through the optional call.
  const piece = maker && pieces[slot - 1]?.(maker);
  // Recolouring comes last so that it reaches the slots inside the emblem, plume and hat too.
  return piece && recolored(maker.colors, piece);
}

/**
 * Uses "cloth" so that the whitening in `gearSign` applies to it as well.
 */
const everySlot = scatter(
  [
    [-24, -24],
    [24, -24],
    [-24, 24],
    [24, 24],
  ],
  form('cloth', box(0, 0, 38, 38, 9)),
);

/** A slot's icon: its plainest piece, in white. Any other number returns the icon for "all slots". */
export function gearSign(slot: number): Drawing {
  // Slot 0 looks up index -1, finds nothing and falls back to the four squares.
  const piece = pieces[slot - 1]?.(grades[0]) ?? everySlot;
  // Wood and leather are included because the pieces use them directly, outside the grade's three
  // slots.
  const whitened = ['cloth', 'hem', 'metal', 'wood', 'leather'].map((name) => [name, '#f2f4ff']);
  // The first grade's emblem is a teal bead. It turns to steel and not to white, so that it still
  // stands out on the whitened piece.
  return recolored({ ...Object.fromEntries(whitened), teal: 'steel' }, piece);
}
