/*
 * Builds a hovering robot hero from boxes and glowing shapes. It uses the floating motions
 * unchanged and has no legs; a jet under the body takes their place. Casing, chassis and jet serve
 * both views, with a face screen in front and vents and tubes behind. Eyes and crosses are drawn
 * by hand here, and both are needed because the knock-out clip hides the one and shows the other.
 */
import {
  both,
  box,
  flat,
  form,
  line,
  lit,
  mirrored,
  oval,
  put,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { floating } from '#bundles/creature/heroes/motions';
import { Outfit } from '#bundles/creature/heroes/Outfit';

/**
 * The antenna stands on one side, so the back view mirrors the drawing. Its foot at y -64 is just
 * inside the shell, whose top is at -66, and is covered because the shell comes later.
 */
const casing = [
  form('steel-', stroke('M16 -64 L22 -88', 4)),
  form('magic', oval(23, -92, 6.5)),
  both(form('robe', 'M36 -48 L46 -50 L54 -72 L56 -40 L50 -18 L36 -16Z')),
  form('shell', box(0, -33, 80, 66, 22)),
  trim('robe', box(0, -62, 18, 10, 3)),
];

/**
 * The steel skirt is listed first and reaches from y -10 to 4. The shell ends at -6, so the lower
 * part stays visible as a nozzle.
 */
const chassis = [
  form('steel-', whole('M0 -10 L13 -10 L16 4 L0 4')),
  form('shell', whole('M0 -50 L24 -50 Q31 -48 29 -36 Q26 -8 12 -6 L0 -6')),
];

/**
 * A white core of 16 units inside a glow of 26, both starting at y -2. Each view moves it down by
 * 4 and lists it before the chassis, so the skirt covers its upper edge.
 */
const jet = [form('glow', whole('M0 -2 L12 -2 Q12 12 0 24')), lit('white', whole('M0 -2 L6 -2 Q6 8 0 14'))];

/**
 * The arm joints are not symmetrical, -25 against 29, and the left one has a resting angle of -16.
 * The staff pivots at 32, 14, the centre of the hand box. Its three bands are 25 wide on a body of
 * 21, so they stand out by 2 on each side. The tubes on the back are 4.5 wide at a spacing of 8,
 * which leaves gaps of 3.5.
 */
export default new Outfit('sk_jiguang', 'role13', {
  palette: { shell: '#e6ecfa', robe: '#e8384f', magic: '#ff4a6a', glow: '#4ae0ff', screen: '#2a2658' },
  backdrop: '#8a3ad0',
  motions: floating,
  joints: {
    torso: ['root', 0, -28],
    staff: ['armR', 32, 14, 12],
    armL: ['torso', -25, -36, -16],
    armR: ['torso', 29, -36],
  },
  shared: {
    arm: [
      form('steel-', stroke('M0 0 Q16 2 28 12', 8)),
      form('robe', oval(3, -1, 11, 10)),
      form('shell', box(32, 14, 17, 17, 6)),
    ],
    staff: [
      form('magic', whole('M0 -84 L8 -66 L5 -50 L0 -50')),
      lit('white', whole('M0 -77 L3 -66 L0 -54')),
      both(form('steel-', 'M7 -46 L14 -48 L17 -66 L12 -72 L11 -56Z')),
      form('shell', box(0, -18, 21, 60, 7)),
      [-38, -29, -20].map((y) => trim('robe', box(0, y, 25, 5, 2))),
    ],
  },
  front: {
    torso: [
      put([0, 4], jet),
      chassis,
      trim('screen', oval(0, -27, 14)),
      lit('magic', oval(0, -27, 10)),
      flat('white', star(0, -27, 8, 4, 0.4)),
    ],
    head: [
      casing,
      trim('screen', box(0, -31, 62, 40, 14)),
      flat('white', 'M-26 -40 Q-24 -47 -16 -47 L-6 -47 L-26 -28Z', 0.16),
      lit('glow', stroke('M-6 -19 Q0 -15 6 -19', 2.4)),
    ],
    eyes: both(lit('glow', 'M8 -36 L22 -41 L22 -28 Q15 -23 8 -28Z'), flat('white', box(15, -31, 6, 5, 2))),
    crosses: both(lit('magic', stroke('M9 -38 L21 -26', 3.5)), lit('magic', stroke('M21 -38 L9 -26', 3.5))),
  },
  back: {
    torso: [
      put([0, 4], jet),
      chassis,
      trim('screen', box(0, -28, 30, 26, 6)),
      [-8, 0, 8].map((x) => lit('magic', box(x, -28, 4.5, 17, 2))),
    ],
    head: [
      mirrored(casing),
      trim('steel', box(0, -30, 44, 30, 7)),
      [-38, -30, -22].map((y) => line(`M-14 ${y} L14 ${y}`, 2.6, 'screen')),
      both(flat('steel-', oval(30, -14, 2.4)), flat('steel-', oval(30, -48, 2.4))),
    ],
  },
});
