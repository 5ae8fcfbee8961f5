/*
 * Builds a bird-priest hero and exports it as an Outfit. One feather function supplies both crest
 * and wings, in different colours and sizes. Hood, vestment and crest serve both views; the front
 * adds a face and a beak, the back a tail plume and rows of small feathers. The constants build on
 * one another, so feather has to be defined before crest.
 */
import {
  both,
  type Drawing,
  face,
  flat,
  form,
  line,
  lit,
  mirrored,
  oval,
  put,
  recolored,
  scatter,
  star,
  stroke,
  swell,
  thinLeg,
  trim,
  whole,
} from '#bundles/art/pen';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { blush, shaft, wideSleeve } from '#bundles/creature/heroes/wardrobe';

/**
 * The quill is near the origin and the tip at 8, -52, so copies turn and scale about their root.
 * The colours are parameters because the crest's middle feather differs from the rest.
 */
const feather = (slot: string, tip: string): Drawing => [
  form(slot, 'M-4 0 C-13 -18 -8 -38 8 -52 C5 -36 15 -20 5 0Z'),
  flat(tip, 'M0 -6 C-6 -18 -4 -28 3 -38 C2 -28 7 -18 0 -6Z'),
];

/**
 * Two side feathers at scale 0.72 lean out by 30 degrees behind a middle one of 1.05. Feathers
 * curve to one side, so the back view needs the mirrored crest.
 */
const crest = [
  both(put([15, -66, 30, 0.72], feather('magic', 'trim+'))),
  put([0, -68, -4, 1.05], feather('robe', 'trim')),
];

/**
 * The corners at x 56 and 54 form the ruffled sides. In front the skin-coloured face is laid on
 * top; from behind the hood is covered with feathers instead.
 */
const hood = form('robe', whole('M0 -78 C28 -78 43 -62 44 -42 L56 -40 L46 -28 L54 -20 L42 -14 Q36 4 0 6'));

/**
 * The trim is a stroke along the lower edge, with ends at x 30 and y 3 close to the cloth's corner
 * at 32, 3; reshape the two together.
 */
const vestment = [
  form('cloth', whole('M0 -50 L20 -48 Q28 -22 32 3 Q18 9 0 9')),
  form('trim', stroke('M-30 3 Q0 12 30 3', 6)),
];

/**
 * Hangs down from the origin. The eye spot is two ovals with the same centre, so they must move
 * together. At scale 1.25 and y -22 the tip ends at about 20.
 */
const plume = [
  form('robe', whole('M0 -4 L4 -4 Q20 20 0 34')),
  flat('trim', oval(0, 18, 5.5, 7)),
  flat('eye', oval(0, 18, 3, 4)),
];

/**
 * The wing feathers fan out from the index: the first is at 14, 4 with angle 140 and scale 0.72,
 * the last at 32, -11 with 68 and 0.99. The golden shoulder comes after them and hides the quills.
 * The arm reuses the common sleeve with its slots exchanged, so the sleeve takes the vestment's
 * cloth colour and its trim the red. The beak and the bird's eyes belong to the hat, so they move
 * with the crest.
 */
export default new Outfit('sk_fenghuang', 'role05', {
  palette: {
    skin: '#ffd2ac',
    robe: '#f0432e',
    magic: '#ff9326',
    trim: '#ffd23c',
    cloth: '#fff3d9',
    eye: '#18b8a8',
  },
  backdrop: '#22a0a8',
  joints: { staff: ['armR', 32, 14, 19] },
  shared: {
    leg: thinLeg('robe-', 'trim'),
    arm: recolored({ robe: 'cloth', trim: 'robe' }, wideSleeve),
    wing: [
      [140, 116, 92, 68].map((angle, i) =>
        put([14 + i * 6, 4 - i * 5, angle, 0.72 + i * 0.09], mirrored(feather('magic', 'trim+'))),
      ),
      form('trim', 'M-6 -2 Q18 -4 32 -20 Q48 -20 42 -8 Q42 4 32 4 Q30 16 18 13 Q4 20 -6 8Z'),
    ],
    staff: [
      shaft(),
      form('robe', star(0, -84, 24, 10, 0.68)),
      form('trim', oval(0, -84, 13)),
      lit('#fff8c8', oval(0, -84, 7.5)),
    ],
  },
  front: {
    torso: [
      vestment,
      trim('robe', whole('M0 -46 L9 -46 L10 -4 L0 4')),
      flat('trim', star(0, -16, 7, 4, 0.4)),
      form('trim', whole('M0 -50 L24 -50 L24 -38 L15 -38 L10 -30 L4 -34 L0 -27')),
    ],
    head: [
      hood,
      trim('skin', whole('M0 -52 L30 -50 Q35 -38 33 -24 Q30 0 0 1')),
      blush(-13, 23),
      line('M-6 -10 Q0 -5 6 -10', 2.4),
    ],
    ...face({ x: 15.5, y: -26, r: 9, lid: 0.7, slant: 0.05, pupil: 0.8, brow: null }),
    hat: [
      crest,
      swell('robe', whole('M0 -76 C24 -76 40 -62 40 -42 Q20 -52 0 -46')),
      both(
        trim('trim', 'M13 -56 Q20 -68 34 -64 Q30 -52 13 -56Z'),
        flat('ink', oval(22, -60, 3.2, 3.8)),
        flat('white', oval(21, -61.5, 1.1)),
      ),
      form('trim', whole('M0 -64 Q12 -62 13 -51 Q6 -46 0 -33')),
    ],
  },
  back: {
    torso: vestment,
    tail: put([0, -22, 0, 1.25], plume),
    head: [
      hood,
      scatter(
        [
          [-20, -46],
          [0, -50],
          [20, -46],
          [-11, -32],
          [11, -32],
          [-24, -20],
          [0, -17],
          [24, -20],
        ],
        flat('magic', whole('M0 -2 L7 -5 Q7 4 0 10')),
      ),
    ],
    hat: mirrored(crest),
  },
});
