/** Arms and legs, drawn for screen right with their joint at (0, 0). */
import { oval, stroke } from '#bundles/art/outlines';
import { type Drawing, form, line } from '#bundles/art/shapes';

/**
 * The hand, drawn last, covers the sleeve's round end. It uses "skin" whatever the sleeve, so the
 * palette must define that slot.
 */
export const thinArm = (sleeve = 'skin', width = 11): Drawing => [
  form(sleeve, stroke('M0 0 Q12 5 16 18', width)),
  form('skin', oval(17, 21, 9)),
];

/**
 * The sole reaches about y 24.5, so the hip joint belongs about that far above the ground.
 */
export const thinLeg = (leg: string, foot: string, width = 12): Drawing => [
  form(leg, stroke('M0 -2 L1 16', width)),
  form(foot, 'M-8 22 Q-9 10 2 10 Q15 11 15 22 Q4 27 -8 22Z'),
];

/**
 * The cuff comes last because it hides the seam near y 44, where sleeve and hand meet.
 */
export const heavyArm = (cuff: string, sleeve = 'skin'): Drawing => [
  form(sleeve, stroke('M2 2 Q24 14 24 44', 36, 26, 28)),
  form('skin', 'M7 50 Q24 38 41 50 Q46 72 26 74 Q4 74 7 50Z'),
  line('M19 63 L19 72', 2.4),
  line('M30 63 L30 72', 2.4),
  form(cuff, 'M7 34 Q24 37 40 30 L43 46 Q24 54 6 49Z'),
];

/**
 * The sole is about 10 units lower than that of `thinLeg`, so the hip must sit higher.
 */
export const heavyLeg = (leg: string, foot: string): Drawing => [
  form(leg, stroke('M0 -2 L3 18', 30, 24)),
  form(foot, 'M-12 32 Q-14 16 3 16 Q22 16 21 32 Q4 37 -12 32Z'),
];

/**
 * The point at (1, 24) notches the lower edge, which cleaves the hoof.
 */
export const hoofedLeg: Drawing = [
  form('skin', stroke('M0 -4 L1 18', 24, 17)),
  form('leather', 'M-9 17 Q1 20 11 17 L13 29 L4 30 L1 24 L-2 30 L-11 29Z'),
];

/** A prop with the fingers that close around it. */
export const gripped = (prop: Drawing): Drawing => [
  prop,
  form('skin', 'M-13 -13 Q2 -17 15 -11 Q19 0 15 11 Q2 16 -13 12 Q-18 0 -13 -13Z'),
  line('M-14 -4 L-2 -4', 2.2),
  line('M-14 5 L-2 5', 2.2),
];
