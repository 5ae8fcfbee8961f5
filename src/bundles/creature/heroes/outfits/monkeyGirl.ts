/*
 * Builds a monkey hero in a leaf skirt and exports it as an Outfit. Skull, topknot and tunic are
 * shared by the two views; arms, face and mouth come from the common wardrobe and are given this
 * hero's colours and sizes. The joints override where legs and arms attach and how the staff rests
 * in the hand. Lists run from the bottom layer to the top one.
 */
import {
  both,
  box,
  flat,
  form,
  line,
  mirrored,
  oval,
  puff,
  put,
  scatter,
  stroke,
  swell,
  thinLeg,
  trim,
  whole,
} from '#bundles/art/pen';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { bareArm, blush, lashedFace, smile } from '#bundles/creature/heroes/wardrobe';

/**
 * Used in front only. The back view draws the outer oval again without the skin-coloured inside,
 * which cannot be seen from behind, so a change of size or place has to be made in both.
 */
const bigEars = both(form('hair', oval(44, -30, 15)), trim('skin', oval(45, -30, 8.5)));
/**
 * Reaches x 41, while the ears span 29 to 59, so listing it after them leaves just their outer
 * part visible.
 */
const skull = form('hair', whole('M0 -70 C28 -70 41 -54 41 -32 Q40 3 0 3'));

/**
 * Drawn as it looks from behind, with leaf and flower on the left. It is therefore the front view
 * that mirrors it. The red band comes last and ties hair and leaf together at the base.
 */
const topknot = [
  form('hair', 'M-7 -68 C-22 -88 -6 -112 22 -104 Q38 -98 38 -80 L30 -86 L28 -74 Q20 -88 8 -68Z'),
  line('M0 -80 Q4 -96 20 -96', 2, 'hair-'),
  form('leaf', 'M-2 -70 Q-14 -90 -32 -80 Q-22 -66 -2 -70Z'),
  form('pink', puff(-22, -64, 11, 11, 5, 0.4)),
  flat('trim', oval(-22, -64, 3.4)),
  form('robe', stroke('M-7 -70 L8 -70', 8)),
];

/**
 * The four leaves hang from their origin at about y -18 and fan out in mirrored pairs. The outer
 * pair is listed first, so the inner one overlaps it. The belt follows at about y -19 and hides
 * where they are attached.
 */
const tunic = [
  form('robe', whole('M0 -50 L17 -48 Q19 -32 19 -16 L0 -16')),
  scatter(
    [
      [17, -18, -32],
      [-17, -18, 32],
      [7, -17, -10],
      [-7, -17, 10],
    ],
    form('leaf', whole('M0 0 Q13 8 0 25')),
    line('M0 4 L0 16', 1.5, 'leaf-'),
  ),
  form('trim', stroke('M-19 -19 Q0 -15 19 -19', 6)),
];

/**
 * The staff's two end caps come from one template: at y = -92 the box covers -103 to -81 and its
 * grooves lie at -96 and -88. In front the scarf is part of the torso, but behind it sits on the
 * cape joint, so there it sways with the cape moves of the clips. The hair loops on the forehead
 * belong to the hat, which keeps them above the face and lets them move with the topknot.
 */
export default new Outfit('sk_hounv', 'role07', {
  palette: {
    skin: '#ffdcb0',
    hair: '#c8742e',
    robe: '#ee4545',
    trim: '#ffc83a',
    leaf: '#62c84e',
    eye: '#8a4a1c',
  },
  backdrop: '#4cb45a',
  joints: {
    legL: ['root', -11, -25],
    legR: ['root', 11, -25],
    armL: ['torso', -17, -38, 34],
    armR: ['torso', 19, -38],
    staff: ['armR', 32, 14, 22],
  },
  shared: {
    leg: thinLeg('hair', 'skin', 11),
    arm: bareArm(10, 'hair'),
    tail: form('hair', stroke('M0 -6 C-30 16 -66 16 -66 -8 C-66 -26 -42 -24 -48 -9', 8, 8, 9)),
    staff: [
      form('robe', stroke('M0 36 L0 -90', 8)),
      [-92, 36].map((y) => [
        form('trim', box(0, y, 13, 22, 3)),
        line(`M-5 ${y - 4} L5 ${y - 4}`, 1.5, 'trim-'),
        line(`M-5 ${y + 4} L5 ${y + 4}`, 1.5, 'trim-'),
      ]),
    ],
  },
  front: {
    torso: [tunic, form('trim', 'M-18 -50 L18 -50 Q12 -38 0 -33 Q-12 -38 -18 -50Z')],
    head: [
      bigEars,
      skull,
      trim('skin', whole('M0 -42 C8 -56 34 -54 32 -28 C38 -8 18 1 0 1')),
      blush(-15, 24),
      both(flat('hair-', oval(2.6, -19, 1.3, 1.6))),
      put([1, -13, -5], smile(9)),
    ],
    ...lashedFace({ x: 16, y: -30, r: 9, lid: 0.95, pupil: 0.82, cheek: 0.9, brow: null }),
    hat: [mirrored(topknot), both(form('trim', stroke('M39 -48 Q24 -58 6 -56 C0 -58 2 -67 9 -64', 5.5)))],
  },
  back: {
    torso: tunic,
    cape: [form('trim', 'M-16 -2 L16 -2 Q10 12 0 20 Q-10 12 -16 -2Z')],
    head: [
      both(form('hair', oval(44, -30, 15))),
      skull,
      swell('hair', whole('M0 -20 L20 -12 L13 2 L7 -2 L0 9')),
      both(line('M16 -30 Q17 -20 12 -12', 2, 'hair-')),
    ],
    hat: [topknot, form('trim', stroke('M-40 -48 Q0 -32 40 -48', 6))],
  },
});
