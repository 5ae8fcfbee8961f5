/*
 * Builds chests, keys and a wrapped present out of colour names that the caller passes in. The
 * chests share one box and one lock plate and differ in the lid and in what is laid between lid
 * and box; the two keys share one shank. The functions return nested lists in painting order, so a
 * later entry covers an earlier one, and moving an entry changes what is hidden. Shades come from
 * suffixes added to the names passed in, so a caller gives plain colours.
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
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { diamond } from '#bundles/icons/gems';
import { glint } from '#bundles/icons/signs';

/**
 * The box starts at y 0, where the lids end. The metal strip spans y -4.5 to 8.5 and comes last,
 * to cover that seam and the tops of the corner bands.
 */
const base = (wood: string, metal: string): Drawing => [
  form(wood, 'M-50 0 L50 0 L46 44 L-46 44Z'),
  line('M-44 22 L44 22', 2.4, `${wood}--`),
  both(
    form(metal, 'M35 0 L52 0 L49 48 L33 48Z'),
    flat(`${metal}--`, oval(42, 20, 2.6)),
    flat(`${metal}--`, oval(41, 37, 2.6)),
  ),
  form(metal, box(0, 2, 110, 13, 5)),
];

/**
 * Without a jewel the plate gets a keyhole instead. The `++` facet is the left half of the lozenge
 * only.
 */
const clasp = (metal: string, jewel?: string): Drawing => [
  form(metal, whole('M0 -14 L12 -14 Q17 -14 17 -9 L17 12 Q14 24 0 29')),
  jewel
    ? [trim(jewel, 'M0 -9 L11 5 L0 21 L-11 5Z'), flat(`${jewel}++`, 'M0 -9 L0 5 L-11 5Z')]
    : [flat('ink', oval(0, 1, 5.5)), flat('ink', 'M-2 2 L2 2 L4 16 L-4 16Z')],
];

/** A closed chest. A jewel on its lock also gives it a crest. */
export const chest = (wood: string, metal: string, jewel?: string): Drawing => [
  jewel ? form(metal, whole('M0 -62 L9 -49 L22 -55 L19 -38 L0 -38')) : [],
  form(wood, whole('M0 -42 L28 -42 Q52 -40 52 0 L0 0')),
  line('M-44 -21 L44 -21', 2.4, `${wood}--`),
  both(
    form(metal, 'M22 -45 L34 -45 Q55 -38 54 0 L36 0 Q37 -32 22 -45Z'),
    flat(`${metal}--`, oval(42, -21, 2.6)),
  ),
  gloss('M-22 -33 L2 -33', 4),
  base(wood, metal),
  clasp(metal, jewel),
];

/**
 * Ends at y 0 so that it meets the box; `emptyChest` squeezes and lifts it to make room for the
 * inside.
 */
const raisedLid = (wood: string, metal: string): Drawing => [
  form(metal, whole('M0 -62 L40 -62 Q56 -60 55 -44 L48 0 L0 0')),
  trim(`${wood}--`, whole('M0 -51 L36 -51 Q44 -50 43 -42 L38 0 L0 0')),
];

/** Seen a little from above, so that its bare inside shows. */
export const emptyChest = (wood: string, metal: string): Drawing => [
  put([0, -12, 0, 0.86], raisedLid(wood, metal)),
  form(metal, whole('M0 -22 L42 -22 L55 4 L0 4')),
  trim('#2a1c34', whole('M0 -15 L36 -15 L43 2 L0 2')),
  base(wood, metal),
  put([0, 10, 0, 0.8], clasp(metal)),
];

/**
 * The contents come after the lid and before the box, so whatever lies below the box's rim is
 * hidden.
 */
export const openChest = (wood: string, metal: string, contents: Drawing): Drawing => [
  raisedLid(wood, metal),
  put([0, 4], contents),
  base(wood, metal),
  put([0, 10, 0, 0.8], clasp(metal)),
  glint(-28, -38, 11),
  glint(30, -42, 7),
];

/**
 * Drawn upright, with its top at y -14 tucked under the bow that the caller paints over it.
 */
const shank = (metal: string): Drawing => [
  form(metal, 'M0 26 L26 26 L26 37 L17 37 L17 44 L26 44 L26 55 L0 55Z'),
  form(metal, stroke('M0 -14 L0 54', 15)),
  form(metal, box(0, 3, 28, 11, 5)),
];

export const key = (metal: string, jewel = 'night'): Drawing =>
  put(
    [0, 0, 42],
    shank(metal),
    form(metal, oval(0, -30, 29)),
    trim(jewel, oval(0, -30, 13)),
    flat(`${jewel}+`, oval(-3, -34, 5, 4)),
    gloss('M-21 -27 Q-21 -46 -6 -51', 4),
  );

/**
 * The wings start at x 18, beneath the bow that is painted after them.
 */
export const radiantKey = (metal: string, jewel: string): Drawing =>
  put(
    [0, 0, 42],
    shank(metal),
    both(form('white', 'M18 -18 Q44 -16 50 -48 Q36 -40 20 -44Z'), line('M28 -28 Q36 -29 41 -35', 2)),
    form(metal, whole('M0 -68 Q8 -56 20 -53 Q40 -26 0 -2')),
    put([0, -33, 0, 0.34], diamond(jewel)),
  );

/**
 * The lid ends at y 1, so of the `-` strip, which spans y -1 to 9, the part below the lid shows as
 * its shadow.
 */
export const present = (paper: string, ribbon = 'gold'): Drawing => [
  both(
    form(ribbon, 'M0 -24 C6 -60 44 -58 36 -34 Q30 -22 0 -24Z'),
    flat(`${ribbon}--`, 'M8 -28 Q18 -44 26 -39 Q24 -29 8 -28Z'),
  ),
  form(paper, box(0, 22, 80, 56, 7)),
  flat(`${paper}-`, box(0, 4, 80, 10)),
  trim(ribbon, box(0, 22, 18, 56)),
  form(paper, box(0, -12, 96, 26, 7)),
  form(ribbon, box(0, -14, 22, 30, 4)),
  gloss('M-40 -17 L-22 -17', 4),
];
