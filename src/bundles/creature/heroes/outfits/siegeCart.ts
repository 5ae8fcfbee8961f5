/*
 * Builds a bearded hero riding in a wooden war cart and exports it as an Outfit. The cart uses the
 * ordinary joints: the legs carry the treads, a mount holds the hull and the gun hangs on the
 * mount. The rider borrows face, beard, hair and sleeves from the common wardrobe. Front and back
 * share the hull and parts of the helmet, while the gun is drawn anew for each view.
 */
import {
  both,
  box,
  face,
  flat,
  form,
  gloss,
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
import { Outfit } from '#bundles/creature/heroes/Outfit';
import {
  blush,
  fullBeard,
  longHairFromBehind,
  roundFace,
  wideSleeve,
} from '#bundles/creature/heroes/wardrobe';

/**
 * The order counts: the back view takes the first two entries, plume and bobble, mirrors them and
 * adds a cap of its own that reaches down the neck. A new entry placed before the cap would change
 * what that slice picks up.
 */
const helmet = [
  form('robe', 'M-14 -70 Q-10 -94 6 -102 Q22 -104 28 -90 Q18 -92 14 -86 L16 -70Z'),
  form('trim', oval(29, -87, 4.5)),
  form('leather+', whole('M0 -78 C28 -78 41 -62 42 -44 L44 -22 Q38 -16 34 -24 L33 -46 Q16 -50 0 -50')),
];

/**
 * The glints are made per lens instead of with both, so they slant the same way: from -19, -61 to
 * -15, -65 on the left and from 11, -61 to 15, -65 on the right. The rims have radius 12.5 at x
 * 15, which leaves a gap of 5 for the nose.
 */
const goggles = [
  trim('leather', stroke('M-39 -54 Q0 -66 39 -54', 7)),
  both(form('trim', oval(15, -61, 12.5))),
  [-15, 15].map((x) => [trim('magic', oval(x, -61, 7.5)), gloss(`M${x - 4} -61 L${x} -65`, 2.4)]),
];

/**
 * Two lines split the boards into three planks. The iron corners follow and cover the ends of
 * those lines, and the rail comes last, over the top edge of both.
 */
const hull = [
  form('wood', whole('M0 -56 L48 -56 L44 -12 L0 -12')),
  [-41, -27].map((y) => line(`M-44 ${y} L44 ${y}`, 1.8, 'wood-')),
  both(
    form('iron', 'M36 -56 L49 -56 L45 -10 L34 -10Z'),
    [-44, -22].map((y) => flat('steel', oval(41, y, 2))),
  ),
  form('iron', stroke('M-49 -56 L49 -56', 8)),
];

/**
 * The treads sit at x 55 and are 22 wide, so their inner edge at 44 tucks in at the hull's side.
 * Because they are legs, they move with the leg moves of the clips. The torso joint is at -38 to
 * lift the rider above the hull. From the front the gun is a set of circles whose centres slip
 * from y 0 to 5, so one looks into a slightly lowered barrel; from behind it is a long barrel
 * leaning by -13 degrees. The attack clip moves the gun joint, so both drawings recoil.
 */
export default new Outfit('sk_tangk', 'role14', {
  palette: {
    skin: '#ffcfa6',
    hair: '#f7f7ff',
    robe: '#4672f0',
    trim: '#ffc83a',
    iron: '#66709c',
    magic: '#6ff0ff',
    eye: '#2f6fe0',
  },
  backdrop: '#7ab84a',
  joints: {
    torso: ['root', 0, -38],
    legL: ['root', -55, -25],
    legR: ['root', 55, -25],
    gun: ['mount', 0, -30],
    staff: ['armR', 32, 14, 12],
  },
  shared: {
    leg: [
      form('iron', box(0, 0, 22, 52, 10)),
      [-15, -5, 5, 15].map((y) => line(`M-7 ${y} L7 ${y}`, 2, 'iron-')),
      form('trim', box(13, 0, 8, 16, 3)),
    ],
    arm: wideSleeve,
    torso: form('robe', whole('M0 -50 L20 -48 Q28 -30 30 -10 L0 -10')),
    staff: [
      form('wood', stroke('M0 14 L0 -92', 5)),
      form('#e8434f', 'M2 -90 Q20 -94 42 -82 Q30 -78 38 -66 Q18 -70 2 -62Z'),
      flat('trim', star(17, -78, 7, 4, 0.42)),
      form('trim', oval(0, -95, 5)),
    ],
  },
  front: {
    head: [roundFace, blush(-22), put([0, -1, 0, 0.9], fullBeard)],
    ...face({ x: 16, y: -34, r: 9, lid: 0.7, slant: 0.3, pupil: 0.78, cheek: 0.8, brow: 'hair' }),
    hat: [helmet, goggles],
    mount: hull,
    gun: [
      form('iron', oval(0, 0, 23)),
      form('trim', oval(0, 3, 19)),
      trim('#2a2040', oval(0, 4, 12)),
      lit('#ff8a2a', oval(0, 5, 4.5)),
    ],
  },
  back: {
    gun: put(
      [-44, -14, -13, 1.18],
      form('iron', 'M-17 0 L-13 -92 L13 -92 L17 0Z'),
      form('trim', box(0, -64, 33, 8, 3)),
      form('trim', box(0, -96, 36, 14, 5)),
    ),
    head: longHairFromBehind,
    hat: [
      mirrored(helmet.slice(0, 2)),
      form('leather+', whole('M0 -78 C28 -78 41 -62 42 -44 L43 -26 Q22 -18 0 -20')),
      trim('leather', stroke('M-40 -52 Q0 -42 40 -52', 7)),
      trim('trim', box(0, -47, 11, 10, 2)),
    ],
    mount: [
      hull,
      form('robe', whole('M0 -54 L17 -54 L17 -22 L0 -12')),
      flat('trim', star(0, -35, 11, 4, 0.42)),
    ],
  },
});
