/** Parts shared by several outfits. They use the slots "skin", "hair", "robe", "trim" and "magic". */
import {
  both,
  type Drawing,
  face,
  flat,
  form,
  type Look,
  line,
  oval,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';

/**
 * The hand is centred on (32, 14), as in `bareArm`, so an outfit can swap sleeves without moving a
 * staff joint set to that point. The cuff stroke repeats the curve of the sleeve's opening.
 */
export const wideSleeve: Drawing = [
  form('robe', 'M-4 -8 Q12 -8 28 2 Q28 18 18 30 Q4 18 -6 8Z'),
  form('trim', stroke('M28 2 Q28 18 18 29', 6)),
  form('skin', oval(32, 14, 8)),
];

/** An arm without a sleeve, with a band around the wrist. */
export const bareArm = (width: number, arm = 'skin', hand = 'skin'): Drawing => [
  form(arm, stroke('M-2 0 Q14 2 28 12', width)),
  form('trim', stroke(`M26 ${10 - width / 2} L19 ${7 + width / 2}`, 6)),
  form(hand, oval(32, 14, 4 + width / 3)),
];

/**
 * The trim bends a little less than the robe's lower edge but is 6 wide, enough to cover the hem.
 */
export const longRobe: Drawing = [
  form('robe', whole('M0 -50 L20 -48 Q30 -22 35 2 Q18 9 0 9')),
  form('trim', stroke('M-33 2 Q0 12 33 2', 6)),
];

/**
 * Centred on x 37, where `roundFace` is widest. Listed before the face, the inner half disappears
 * behind it.
 */
export const ears: Drawing = both(form('skin', oval(37, -25, 7, 9)), flat('skin-', oval(39, -25, 2.6, 4.5)));

/**
 * Reaches from y -62 to a chin at y 2, 37 wide on each side.
 */
export const roundFace = form('skin', whole('M0 -62 C24 -62 37 -50 37 -28 Q36 1 0 2'));

/**
 * `y` comes first so that a caller can change the height alone; `x` is the distance of each cheek
 * from the centre line.
 */
export const blush = (y = -18, x = 26): Drawing => both(flat('pink', oval(x, y, 6.5, 4), 0.6));

/** An open, happy mouth below (0, 0). */
export const smile = (half: number): Drawing => [
  trim(
    'maw',
    `M${-half} 0 Q0 2 ${half} 0 Q${half * 0.8} ${half * 1.2} 0 ${half * 1.2} Q${-half * 0.8} ${half * 1.2} ${-half} 0Z`,
  ),
  flat('pink', oval(0, half * 0.85, half * 0.5, half * 0.3)),
];

/**
 * `slot` colours only the rod; the band near the top stays in "trim". The rod ends at y -62, which
 * is where a weapon head has to join.
 */
export const shaft = (slot = 'wood'): Drawing => [
  form(slot, stroke('M0 36 Q-3 -20 0 -62', 6, 7, 9)),
  form('trim', stroke('M-6 -60 L6 -60', 7)),
];

/** A beard, a moustache and a round nose, with the mouth between them. */
export const fullBeard: Drawing = [
  form(
    'hair',
    'M-36 -24 Q-28 -12 0 -16 Q28 -12 36 -24 Q42 -2 28 12 L26 6 Q20 24 4 38 Q4 30 -2 28 Q-18 22 -24 8 L-28 13 Q-42 -2 -36 -24Z',
  ),
  line('M-10 11 Q-8 17 -3 22', 2, 'hair-'),
  line('M12 10 Q11 17 7 23', 2, 'hair-'),
  trim('maw', 'M-10 -7 L10 -7 Q8 5 0 5 Q-8 5 -10 -7Z'),
  flat('pink', oval(0, 2, 5, 2.6)),
  both(form('hair', 'M0 -17 Q12 -21 19 -14 Q25 -11 31 -17 Q28 -2 14 -4 Q4 -4 0 -10Z')),
  form('skin', oval(0, -20, 7.5, 6.5)),
];

/**
 * Already contains `ears`, placed first so the hair overlaps their inner edge. An outfit using
 * this shouldn't add them again.
 */
export const longHairFromBehind: Drawing = [
  ears,
  form('hair', whole('M0 -62 Q30 -62 35 -46 Q38 -30 33 -18 L38 -6 L27 -7 L24 6 L14 1 Q8 10 0 15')),
  both(line('M17 -22 Q18 -10 14 -2', 2.2, 'hair-')),
  line('M0 -18 L0 4', 2.2, 'hair-'),
];

/** Bright eyes with long lashes and fine brows. */
export function lashedFace(look: Look & { lid: number }): { eyes: Drawing; crosses: Drawing } {
  // `lid` is required by the signature because the lash height is computed from it.
  const { x, y, r, lid } = look;
  // `look` is spread last, so a caller's slant, arch or brow replaces these defaults.
  const { eyes, crosses } = face({ slant: 0, arch: 3, brow: 'hair-', ...look });
  // With y -30, r 10 and lid 0.5 the lash line is at -35; a larger lid raises it.
  const top = y - r * lid;
  // For x 16 and the same numbers, the lash starts at (6, -31), arches over to (25, -33) and
  // flicks out to (30, -36). The widths swell from 1.5 to 6 and taper to 1 at the tip.
  const lash = stroke(
    `M${x - r} ${top + 4} Q${x - 1} ${top - 5} ${x + r - 1} ${top + 2} L${x + r + 4} ${top - 1}`,
    1.5,
    6,
    4,
    1,
  );
  // The lashes go after the eyes to lie on top, and `both` copies them to the other eye. The
  // crosses are passed on without lashes.
  return { eyes: [eyes, both(flat('ink', lash))], crosses };
}
