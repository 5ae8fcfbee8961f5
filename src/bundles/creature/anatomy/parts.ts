/** Parts shared by several monsters. Paired parts are drawn for screen right. */
import { both, type Drawing, fang, form, line, lit, oval, put, stroke, trim, whole } from '#bundles/art/pen';

/**
 * The path is only the right half of the outline. It starts and ends at x = 0, where whole joins
 * it to its mirror image, so moving those two ends off the axis would spoil the join.
 */
export const barrel: Drawing = form('skin', whole('M0 -80 C30 -80 54 -72 52 -48 Q48 -20 34 0 Q20 8 0 8'));

/**
 * The buckle sits on the middle of the belt: that curve passes through y -7 at x = 0, so a change
 * to the belt's bend has to move the oval too.
 */
export const kilt: Drawing = [
  form('cloth', whole('M0 -8 L36 -10 L40 10 L27 6 L20 16 L12 12 L0 25')),
  form('leather', stroke('M-33 -11 Q0 -3 33 -11', 11)),
  form('gold', oval(0, -7, 10, 9)),
];

/**
 * The wing is hinged at (0, 0) and spreads to the right. The bone along its upper edge comes last,
 * to cover the tops of both ribs and the base of the claw near (40, -42).
 */
export const batWing: Drawing = [
  form('wing', 'M0 -6 Q16 -36 40 -42 Q70 -30 78 6 Q64 -6 54 12 Q42 -2 30 16 Q18 4 0 14Z'),
  line('M40 -36 Q52 -16 54 7', 2.4, 'skin-'),
  line('M39 -36 Q36 -12 30 10', 2.4, 'skin-'),
  put([40, -42, 15], fang(0, 0, 4, -12)),
  form('skin', stroke('M0 -4 Q16 -34 40 -41 Q68 -30 77 3', 10, 7, 2)),
];

/** An insect's leg. */
export const spindle = (length: number): Drawing => [
  form('skin', stroke(`M${length * 0.62} -20 Q${length} -8 ${length} 26`, 12, 11, 3)),
  form('skin', stroke(`M0 0 Q${length * 0.25} -18 ${length * 0.62} -20`, 10)),
  form('mark', oval(length * 0.62, -20, 6.5)),
];

/**
 * The slot colours the plate alone; the rim stays gold. Both spikes come first so that the plate
 * hides their bases.
 */
export const shoulderPlate = (slot: string): Drawing => [
  put([16, -14, 25], fang(0, 0, 6, -20)),
  put([29, -2, 60], fang(0, 0, 5, -16)),
  form(slot, 'M-14 0 Q-10 -22 12 -18 Q34 -12 35 14 Q10 4 -14 0Z'),
  trim('gold', stroke('M-12 1 Q12 4 34 15', 5)),
];

/** A royal cloak, hung from the shoulders. */
export const cloak = (slot: string): Drawing => [
  form(slot, whole('M0 -14 L44 -14 Q76 30 86 82 Q70 78 60 88 Q40 80 0 86')),
  both(line('M60 40 Q66 62 62 82', 2.4, `${slot}-`)),
];

/** The streak that a blade leaves. */
export const slash: Drawing = lit('white', 'M-70 -92 C-108 -40 -72 26 12 26 C-52 6 -82 -34 -70 -92Z');

/** Sparks and dust where a blow meets the ground. */
export const shock = (slot = 'white'): Drawing =>
  both(
    [52, 76, 102].map((angle, i) =>
      put(
        [14, 4, angle],
        lit(slot, `M0 -34 L${6 - i} -${72 - 8 * i} L0 -${84 - 8 * i} L-${6 - i} -${72 - 8 * i}Z`),
      ),
    ),
  );

/** Three claw marks. */
export const rake: Drawing = [-18, 0, 18].map((x) =>
  lit('white', stroke(`M${x + 14} -14 Q${x + 8} 14 ${x - 12} 36`, 1, 12, 1)),
);
