/** Props that monsters hold, with the grip at (0, 0) and pointing up. */
import {
  both,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  scatter,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';

/**
 * The guard comes last and lies over the place where the blade, ending at y -12, meets the handle,
 * starting at y -10.
 */
export const dagger: Drawing = [
  form('steel', 'M-6 -12 Q-17 -38 3 -62 Q3 -46 9 -40 L4 -35 L9 -31 L7 -12Z'),
  form('leather', stroke('M0 -10 L0 12', 7)),
  form('gold', stroke('M-10 -12 L10 -12', 6)),
];

/**
 * The guard's curve passes y -11.5 in the middle, which closes the gap between the blade's end at
 * -12 and the grip's start at -10.
 */
export const sword: Drawing = [
  form('steel', 'M-7 -12 L-9 -58 L0 -74 L9 -58 L8 -46 L3 -42 L8 -38 L7 -12Z'),
  line('M0 -18 L0 -58', 2, 'steel-'),
  form('gold', stroke('M0 -10 L0 13', 6, 6, 9)),
  form('gold', stroke('M-13 -14 Q0 -9 13 -14', 7)),
];

/**
 * The spikes come before the shaft, which widens to 32 at the top. Its half-width of 16 there
 * covers the base of the spike placed at x 13, y -58.
 */
export const club: Drawing = [
  scatter(
    [
      [-13, -46, -70],
      [13, -58, 60],
      [-8, -70, -30],
      [11, -36, 85],
    ],
    form('steel', 'M-6 2 L0 -15 L6 2Z'),
  ),
  form('wood', stroke('M0 16 L0 -58', 10, 10, 32)),
  line('M-3 -36 L-5 -58', 2.5, 'wood-'),
];

/**
 * The gold cap follows the blades because it has to hide their inner edges: these stand at x 4,
 * and the cap is 8 to 9 wide on each side there.
 */
export const axe: Drawing = [
  form('wood', stroke('M0 34 L0 -100', 9)),
  both(
    form('steel', 'M4 -88 Q20 -90 28 -110 C54 -92 54 -58 28 -40 Q20 -60 4 -62Z'),
    flat('white', 'M29 -107 C52 -90 52 -60 29 -43 C43 -62 43 -88 29 -107Z'),
  ),
  form('gold', whole('M0 -116 L8 -94 L9 -58 L0 -52')),
  trim('cloth', oval(0, -75, 4.5, 6)),
];

/**
 * The head reaches down to y -39 and the shaft up to -44, so they overlap by 5 and no gap shows.
 */
export const fork: Drawing = [
  form('leather', stroke('M0 24 L0 -44', 5)),
  form('gold', whole('M0 -76 L6 -62 L3 -62 L3 -48 Q11 -48 11 -56 L9 -58 L16 -69 Q22 -42 0 -39')),
];

/**
 * Unlike the held weapons, this is centred on (0, 0). The cloth is the steel outline drawn
 * smaller, leaving a rim of 9 at the top and 10 at the bottom.
 */
export const shield: Drawing = [
  form('steel', whole('M0 -46 Q18 -38 34 -40 C38 4 28 32 0 46')),
  form('cloth', whole('M0 -37 Q14 -31 26 -32 C28 2 21 24 0 36')),
  flat('bone', whole('M0 -8 L8 -8 Q12 -14 13 -24 Q24 -6 12 4 L8 20 L3 13 L0 22')),
  both(flat('cloth-', 'M2 4 L9 -2 L8 6Z')),
];

/**
 * The base lies just below (0, 0), so the crown is placed by the top of a head. Put at y -70 and
 * scale 1.2, it spans about -108 to -65.
 */
export const crown: Drawing = [
  form('gold', whole('M0 -32 L9 -15 L24 -26 L19 0 Q10 4 0 4')),
  trim('pink', oval(0, -7, 4, 5)),
];

/** A small skull centred on (0, 0), for belts and trophies. */
export const skull: Drawing = [
  form('bone', whole('M0 -13 C10 -13 14 -7 14 -1 Q14 5 8 6 L7 12 L0 12')),
  both(flat('ink', oval(5.5, -1, 3.6, 4)), line('M2.5 7 L2.5 12', 1.4)),
];

/**
 * These two colours are written out, not named as slots. The bone lord recolours the flame by
 * using the same two strings as keys, so a change here must be made there as well.
 */
export const flame: Drawing = [
  form('#ff7a24', 'M0 2 C-20 0 -18 -20 -11 -28 L-7 -20 Q-8 -36 4 -46 Q4 -32 13 -24 C20 -14 16 0 0 2Z'),
  lit('#ffe45c', 'M0 -1 C-11 -4 -7 -15 1 -23 C4 -15 11 -4 0 -1Z'),
];

/**
 * Stands on y 0. The slot colours the stone, while the glint stays white and lies on the left half
 * only.
 */
export const crystal = (slot: string): Drawing => [
  form(slot, whole('M0 -34 L9 -22 L6 0 L0 0')),
  flat('white', 'M-1 -30 L-6 -21 L-3 -6Z', 0.7),
];
