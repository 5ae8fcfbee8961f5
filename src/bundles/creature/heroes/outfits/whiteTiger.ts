/*
 * Draws an armoured, striped tiger hero with a tail and a polearm. Skull, ears, cheek stripes and
 * armour are constants because both views use them; each view then adds its own details, a face
 * and belt buckle in front, a cape and head stripes behind. These shared pieces are symmetric, so
 * unlike a draped or slanted costume they need no mirroring for the back.
 */
import {
  both,
  box,
  face,
  fang,
  flat,
  form,
  line,
  oval,
  stroke,
  thinLeg,
  trim,
  whole,
  within,
} from '#bundles/art/pen';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { bareArm } from '#bundles/creature/heroes/wardrobe';

/**
 * Right half only; the points beyond x 43 are the cheek tufts.
 */
const skull = form(
  'skin',
  whole('M0 -72 C26 -72 41 -60 43 -40 L53 -31 L47 -27 L56 -15 L45 -13 L47 -3 Q24 7 0 7'),
);
/**
 * The outer ends follow the edge of `skull`, for instance (46, -37) on the slope from (43, -40) to
 * (53, -31). If the skull changes shape, move these too, or they will stick out or fall short.
 */
const cheekStripes = both(
  flat('stripe', 'M43 -44 Q38 -41 33 -40 Q39 -36 46 -37Z'),
  flat('stripe', 'M50 -24 Q42 -25 34 -22 Q42 -17 52 -18Z'),
);
/**
 * Has to come before `skull` in a head list, so that the head hides the ear's lower part.
 */
const ear = form('skin', oval(33, -68, 14));

/**
 * Plate, hip guards and belt, in that order, so the belt covers the upper edge of the guards. The
 * front buckle at (0, -11) is placed to sit on this belt.
 */
const armour = [
  form('robe', whole('M0 -50 L22 -48 Q28 -26 33 4 L12 8 L0 4')),
  both(form('trim', 'M12 -8 L31 -10 L36 6 Q24 12 13 9Z'), line('M15 0 Q25 1 33 -2', 1.8, 'trim-')),
  form('stripe', stroke('M-27 -12 Q0 -7 27 -12', 9)),
];

/**
 * `bareArm(16)` gives a hand of radius 4 + 16 / 3, about 9.3, and the shoulder plate is laid over
 * the arm afterwards. The buckle's gem uses the `eye` slot, so a new eye colour changes it as
 * well. Each pair in the back head is the height and half-width of a stripe: [-58, 22] starts at y
 * -62 on the centre line, narrows to a point at (22, -59) and returns at y -53, 9 units thick in
 * the middle.
 */
export default new Outfit('sk_baihu', 'role03', {
  palette: { skin: '#f6f8ff', stripe: '#3a3f6e', robe: '#d93a4a', trim: '#ffc83a', eye: '#27b4f0' },
  backdrop: '#e8554a',
  shared: {
    leg: [thinLeg('robe-', 'skin', 15), line('M3 19 L3 24', 1.8), line('M9 18 L9 23', 1.8)],
    arm: [
      bareArm(16),
      form('trim', 'M-6 -10 Q10 -16 20 -2 Q12 2 6 12 Q-6 6 -6 -10Z'),
      trim('robe', oval(6, -2, 3.2)),
    ],
    tail: [
      form('skin', stroke('M0 0 C-34 14 -62 6 -58 -24', 11, 12, 15)),
      flat('stripe', within('M-70 -40 L-44 -40 L-44 -20 Q-58 -14 -70 -22Z', oval(-58, -22, 7.4, 9.6))),
      line('M-59 -8 L-51 -11', 4, 'stripe'),
      line('M-49 5 L-45 -2', 4, 'stripe'),
      line('M-33 10 L-32 2', 4, 'stripe'),
    ],
    staff: [
      form('robe', stroke('M0 38 L0 -54', 7)),
      form('robe', 'M2 -50 Q20 -50 20 -28 L14 -33 L10 -27 Q10 -42 2 -42Z'),
      form('steel', 'M-5 -56 L-5 -76 L-13 -84 L-5 -88 Q-4 -106 -10 -122 C20 -110 28 -78 10 -56Z'),
      flat('white', 'M-7 -118 C18 -106 24 -78 10 -59 C16 -80 12 -102 -7 -118Z'),
      form('trim', box(1, -55, 21, 11, 4)),
    ],
  },
  front: {
    torso: [armour, form('trim', oval(0, -11, 9, 8)), trim('eye', oval(0, -11, 3.6))],
    head: [
      both(ear, flat('pink', oval(33, -68, 7.5))),
      skull,
      cheekStripes,
      [line('M-13 -64 Q0 -67 13 -64', 3.4, 'stripe'), line('M-9 -57 L9 -57', 3.2, 'stripe')],
      [line('M-6 -50 L6 -50', 3, 'stripe'), line('M0 -66 L0 -49', 3.2, 'stripe')],
      trim('maw', 'M-14 -13 L14 -13 Q13 3 0 3 Q-13 3 -14 -13Z'),
      flat('pink', oval(0, -1, 7, 3.4)),
      both(fang(10, -10, 3, 9), trim('white', oval(9, -16, 11, 7.5))),
      both(flat('stripe', oval(10, -15, 1)), flat('stripe', oval(14, -17, 1))),
      trim('pink', whole('M0 -27 Q8 -27 7 -23 Q4 -18 0 -18')),
    ],
    ...face({ x: 20, y: -36, r: 10, lid: 0.65, slant: 0.3, pupil: 0.74, brow: 'stripe' }),
  },
  back: {
    torso: armour,
    cape: [
      form('robe', whole('M0 -2 L22 0 Q28 14 27 26 L0 38')),
      line('M-24 24 L0 34', 3, 'trim'),
      line('M24 24 L0 34', 3, 'trim'),
    ],
    head: [
      both(ear, flat('stripe', oval(34, -70, 9)), flat('skin', oval(34, -71, 3.6))),
      skull,
      cheekStripes,
      [
        [-58, 22],
        [-42, 27],
        [-26, 24],
        [-11, 17],
      ].map(([y, half]) =>
        flat(
          'stripe',
          whole(`M0 ${y - 4} Q${half / 2} ${y - 6} ${half} ${y - 1} Q${half / 2} ${y} 0 ${y + 5}`),
        ),
      ),
    ],
  },
});
