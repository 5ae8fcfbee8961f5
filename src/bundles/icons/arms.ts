/*
 * Draws weapons and emblems for use alone or as parts of other icons. Each is a list of shapes
 * around the origin, and later shapes cover earlier ones. Symmetric outlines give just their right
 * half, which `whole` completes, while `both` doubles separate parts.
 */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  mirrored,
  oval,
  put,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';

/**
 * The white shape mirrors the right half of the blade's outline, so the two have to change
 * together.
 */
export const sword: Drawing = [
  form('leather', stroke('M0 24 L0 48', 11)),
  form('steel', whole('M0 -62 L12 -45 L11 24 L0 24')),
  flat('white', 'M0 -62 L-12 -45 L-11 24 L0 24Z', 0.65),
  form('gold', stroke('M-20 23 Q0 29 20 23', 11)),
  form('gold', oval(0, 52, 8)),
];

export const crossedSwords: Drawing = both(put([0, 0, 42], sword));

export const shield = (field: string, device: Drawing = [], rim = 'gold'): Drawing => [
  form(rim, whole('M0 -52 Q22 -40 44 -42 Q48 28 0 56')),
  form(field, whole('M0 -39 Q17 -31 33 -31 Q34 20 0 43')),
  device,
];

export const tower: Drawing = [
  trim('white', whole('M0 -20 L5 -20 L5 -12 L10 -12 L10 -20 L20 -20 L20 -3 L14 2 L15 22 L0 22')),
  flat('ink', whole('M0 7 Q6 7 6 14 L6 22 L0 22')),
];

/**
 * The rod comes last to cover the top edge of the cloth, which starts at the rod's middle, y =
 * -36.
 */
export const banner = (cloth: string): Drawing => [
  form('wood', stroke('M0 -50 L0 -36', 9)),
  form('gold', whole('M0 -64 L9 -51 L0 -43')),
  form(cloth, whole('M0 -36 L36 -36 L36 54 L0 34')),
  both(line('M27 -28 L27 38', 3.4, 'gold')),
  put([0, 0, 0, 0.95], tower),
  form('gold', box(0, -36, 92, 12, 6)),
];

export const hammer: Drawing = put(
  [0, 0, 38],
  form('wood', stroke('M0 -44 L0 52', 14)),
  form('steel', box(0, -26, 62, 34, 5)),
  both(form('iron', box(31, -26, 15, 42, 5))),
  form('red', box(0, 38, 18, 26, 5)),
);

/**
 * The arrow's shaft starts at its own origin, so turning it leaves the point in the bullseye, as
 * long as both stay at (0, 6).
 */
export const target = (slot: string): Drawing => [
  form(slot, oval(0, 6, 45)),
  trim('white', oval(0, 6, 30)),
  trim(slot, oval(0, 6, 15)),
  put(
    [0, 6, 42],
    form('wood', stroke('M0 0 L0 -56', 7)),
    both(form('sky', 'M2 -40 L14 -50 L14 -68 L2 -58Z')),
  ),
];

/**
 * Just the right horn. The skull is drawn over it and its mirrored twin, which hides their roots.
 */
const horn = form('bone', stroke('M28 -22 Q54 -26 46 -56', 22, 16, 3));

/** The skull of something large. */
export const hornedSkull: Drawing = [
  mirrored(horn),
  horn,
  form('red', whole('M0 -40 C30 -40 44 -20 42 4 Q42 20 28 26 L26 40 Q0 50 0 46')),
  trim('maw', 'M-22 24 Q0 30 22 24 L19 38 Q0 43 -19 38Z'),
  both(
    trim('yellow', 'M7 2 L33 -12 Q36 10 20 11 Q10 11 7 2Z'),
    flat('ink', oval(19, 3, 3, 6)),
    flat('ink', stroke('M5 1 L35 -15', 6, 6, 3)),
    trim('bone', 'M8 26 L19 24 L14 39Z'),
    flat('red--', oval(4, 17, 2, 3)),
  ),
  flat('red-', 'M0 -32 L6 -21 L0 -10 L-6 -21Z'),
];
