/*
 * Builds the look of one hero as vector drawings and exports it as an Outfit. The constants are
 * parts used by the front view, the back view or both, and the object at the end assigns them to
 * named joints, with limbs, tail and staff shared by the two views. Drawings name colour slots,
 * which the palette fills for this hero. The default export is required, because the table of
 * outfits collects it and files it under its first argument; a repeated image name would replace
 * the earlier entry.
 */
import {
  both,
  box,
  face,
  flat,
  form,
  line,
  mirrored,
  oval,
  put,
  star,
  stroke,
  swell,
  thinLeg,
  trim,
  whole,
} from '#bundles/art/pen';
import { Outfit } from '#bundles/creature/heroes/Outfit';

/**
 * Covers the right ear alone; both supplies the other. The front view adds a pink inner ear in the
 * same call, the back view leaves it out.
 */
const ear = form('skin', 'M10 -62 Q24 -86 43 -92 Q52 -66 42 -42Z');
/**
 * Half an outline, from the crown at x = 0 to the chin at x = 0. The three short straight lines
 * near x = 50 make the pointed cheek fur. It is listed after the ears so that it covers their
 * roots.
 */
const skull = form('skin', whole('M0 -66 C28 -66 43 -54 45 -34 L54 -24 L47 -21 L52 -12 Q34 4 0 4'));
/**
 * The front view lists these last, over the face. The back view lists them first, so the skull
 * hides their inner ends and just the tips stick out.
 */
const whiskers = both(line('M36 -19 L62 -25', 1.8), line('M36 -14 L61 -11', 1.8));

/**
 * Drawn around its own origin at the middle of the brim, so it can be placed and tilted freely.
 * The front puts it at x 4 with a tilt of 10, the back at x -4 with -10 and mirrored, which keeps
 * it on the same side of the cat.
 */
const tinyHat = [
  form('robe', oval(0, 0, 22, 6.5)),
  form('robe', 'M-13 -2 Q-9 -24 2 -38 Q12 -40 18 -30 Q10 -31 8 -26 Q13 -14 13 -2 Q0 3 -13 -2Z'),
  trim('trim', 'M-12 -8 Q0 -4 12 -8 L13 -2 Q0 3 -13 -2Z'),
  flat('trim', star(0, -18, 4.5)),
];

/** A cross of sticking plasters. */
const plaster = [45, -45].map((angle) => put([0, 0, angle], trim('bone', box(0, 0, 15, 5, 2))));

/**
 * The complete torso of the back view, and the bottom layer of the front one, where chest fur,
 * collar and bell lie on top.
 */
const belly = form('skin', whole('M0 -50 L18 -48 Q32 -24 27 -4 Q18 6 0 6'));

/**
 * The fish is one group turned by 58 degrees at the top of the pole, so its parts are drawn lying
 * flat around their own origin. On the back of the cape four small ovals above a larger one make a
 * paw print. The head stripes come from one template: y = -44 gives a stripe starting at -47,
 * bulging to -49 and ending at -40. Slots missing from the palette here, such as bone or wood,
 * have to be defined elsewhere.
 */
export default new Outfit('sk_lanmao', 'role09', {
  palette: {
    skin: '#54a8f5',
    fur: '#eef8ff',
    robe: '#8a4fe0',
    trim: '#ffc83a',
    magic: '#ff9a3c',
    eye: '#ffd23c',
  },
  backdrop: '#ff9ec0',
  shared: {
    leg: [thinLeg('skin', 'fur', 14), line('M3 19 L3 24', 1.8), line('M9 18 L9 23', 1.8)],
    arm: [form('skin', stroke('M-2 0 Q14 2 28 12', 14)), form('fur', oval(32, 14, 9))],
    tail: [
      form('skin', stroke('M0 -2 C-50 18 -72 0 -66 -34', 10, 12, 14)),
      trim('fur', stroke('M-66 -33 Q-65 -42 -70 -49', 14, 13)),
    ],
    staff: [
      form('wood', stroke('M0 32 L0 -58', 6)),
      put(
        [2, -78, 58],
        form('magic-', 'M-8 -10 Q2 -24 10 -7Z'),
        form('magic', 'M12 0 L28 -13 Q24 0 28 13Z'),
        form('magic', 'M-24 0 C-14 -18 8 -16 16 0 C8 16 -14 18 -24 0Z'),
        flat('bone', 'M-18 4 Q-2 6 12 3 Q0 14 -18 4Z'),
        [-2, 5].map((x) => line(`M${x} -8 Q${x + 3} -3 ${x} 2`, 1.8, 'magic-')),
        trim('white', oval(-12, -3, 3.6)),
        flat('ink', oval(-12, -3, 2)),
      ),
    ],
  },
  front: {
    cape: form('robe', whole('M0 0 L24 0 Q42 18 44 44 Q22 50 0 46')),
    torso: [
      belly,
      swell('fur', oval(0, -16, 16, 18)),
      form('robe', stroke('M-21 -46 Q0 -36 21 -46', 9)),
      form('trim', oval(0, -33, 8)),
      line('M0 -33 L0 -27', 2),
    ],
    head: [
      both(ear, flat('pink', 'M23 -63 Q30 -76 39 -80 Q43 -66 39 -54Z')),
      skull,
      swell('fur', whole('M0 -34 Q6 -22 20 -20 Q30 -8 18 0 L0 3')),
      put([-27, -52, 10], plaster),
      trim('maw', 'M-6 -12 L6 -12 Q5 -2 0 -2 Q-5 -2 -6 -12Z'),
      flat('pink', oval(0, -5, 3.6, 2.6)),
      both(flat('fur', oval(6, -15, 6.5, 4.5)), line('M0 -16 Q6 -7 13 -14', 2.2)),
      trim('pink', whole('M0 -22 L4.5 -21 L0 -16')),
      whiskers,
    ],
    ...face({
      x: 20,
      y: -33,
      r: 11,
      lid: 0.85,
      slant: 0.05,
      ball: 'eye',
      iris: 'ink',
      pupil: 0.66,
      brow: null,
    }),
    hat: put([4, -66, 10], tinyHat),
  },
  back: {
    torso: belly,
    cape: [
      form('robe', whole('M0 -2 L22 0 Q34 16 36 34 Q18 42 0 40')),
      flat('trim', oval(0, 24, 7, 5.5)),
      [
        [-9, 17],
        [-3.4, 12.5],
        [3.4, 12.5],
        [9, 17],
      ].map(([x, y]) => flat('trim', oval(x, y, 2.7, 3.2))),
    ],
    head: [
      whiskers,
      both(ear),
      skull,
      [-44, -31, -18].map((y) =>
        flat('skin-', whole(`M0 ${y - 3} Q10 ${y - 5} 20 ${y - 1} Q10 ${y + 1} 0 ${y + 4}`)),
      ),
      put([28, -34, 10], plaster),
    ],
    hat: put([-4, -64, -10], mirrored(tinyHat)),
  },
});
