/*
 * Describes one hero outfit as vector drawings seen from the front and from behind, and exports it
 * as an Outfit. The pieces both views need are built once as constants or under `shared`, then
 * nested into the part lists. List order matters, because a later shape lies over an earlier one.
 * Colours are slot names looked up through the palette, sometimes with a suffix such as "straw-".
 */
import {
  both,
  type Drawing,
  face,
  flat,
  form,
  line,
  oval,
  put,
  star,
  stroke,
  thinLeg,
  trim,
  whole,
  within,
} from '#bundles/art/pen';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { ears, roundFace, wideSleeve } from '#bundles/creature/heroes/wardrobe';

/**
 * `dip` is how far the brim hangs at the middle, and the ribs are fitted to it. With dip 9 the
 * centre rib ends at y 5 and the outer ones (x ±44) at about 1.8, so the ends rise with the brim.
 * The outline gives only the right half, starting and ending on x = 0.
 */
const strawHat = (dip: number): Drawing => [
  form('straw', whole(`M0 -38 Q26 -16 66 0 Q40 ${dip} 0 ${dip}`)),
  [-44, -22, 0, 22, 44].map((x) =>
    line(`M${x * 0.14} -29 Q${x * 0.5} -12 ${x} ${dip - 4 - Math.abs(x) * dip * 0.008}`, 1.5, 'straw-'),
  ),
  trim('scarf', whole('M0 -39 L14 -28 Q8 -23 0 -23')),
];

/**
 * Both torsos start with this, so it holds nothing that differs between chest and back. The
 * crossed collar and the crest are added on top by each view.
 */
const kimono = [
  form('trim', whole('M0 -22 L24 -22 L35 7 L5 8 L0 -4')),
  both(line('M15 -12 L19 5', 1.8, 'trim-')),
  form('robe', whole('M0 -50 L21 -48 Q25 -34 25 -20 L0 -20')),
  form('scarf', stroke('M-23 -19 Q0 -16 23 -19', 7)),
];

/**
 * Spread into `front` alone, since the back view shows no eyes.
 */
const calm = face({ x: 16, y: -29, r: 9, lid: 0.15, slant: 0.2, pupil: 0.7, cheek: 0.8 });

/**
 * The staff joint (32, 14) is the centre of the hand in `wideSleeve`; move one and the other must
 * follow. The front hat uses dip 9 and the back hat 22, so from behind the brim hangs lower over
 * the hair. The dark band on the forehead is drawn out to x ±40 and cut by an oval 36 wide, which
 * keeps it inside the 37-wide face.
 */
export default new Outfit('sk_jiansheng', 'role08', {
  palette: {
    skin: '#f5c08e',
    hair: '#3c3858',
    robe: '#f2f4ff',
    trim: '#3a5aa8',
    scarf: '#e8383f',
    straw: '#ecc66a',
    eye: '#5a3a20',
  },
  backdrop: '#f08aa4',
  joints: { staff: ['armR', 32, 14, 21] },
  shared: {
    leg: thinLeg('robe', 'wood', 11),
    arm: wideSleeve,
    cape: [form('scarf', 'M-10 -2 C-36 -14 -50 10 -76 -4 L-68 8 L-78 14 C-52 26 -36 2 -10 10Z')],
    staff: [
      form('steel', 'M-5 -12 Q-8 -66 4 -112 L13 -98 Q5 -56 6 -12Z'),
      flat('white', 'M-3 -16 Q-6 -64 4 -106 Q-1 -60 1 -16Z'),
      form('trim', stroke('M0 -8 L0 26', 8)),
      [-3, 14, 21].map((y) => flat('robe', star(0, y, 3, 4, 0.7))),
      form('gold', oval(0, -12, 13, 4.5)),
    ],
  },
  front: {
    torso: [
      kimono,
      line('M-12 -44 L6 -23', 3.4, 'trim'),
      line('M12 -44 L-1 -31', 3.4, 'trim'),
      form('scarf', stroke('M-21 -48 Q0 -36 21 -48', 12)),
    ],
    head: [
      form('hair', whole('M0 -58 L38 -54 Q44 -30 42 -4 L32 -10 L0 -10')),
      ears,
      roundFace,
      flat('skin-', within('M-40 -64 L40 -64 L40 -40 Q0 -36 -40 -44Z', oval(0, -28, 36, 34))),
      line('M25 -22 L31 -12', 1.8, 'pink-'),
      line('M31 -20 L24 -14', 1.8, 'pink-'),
      line('M-5 -7 L5 -7', 2),
      both(flat('hair', stroke('M2 -14 Q14 -16 16 -2', 3.5, 5, 1))),
      trim('hair', whole('M0 -2 L5 -2 Q5 8 0 15')),
      [
        trim('#7ed04b', stroke('M4 -7 Q18 -4 30 -6', 1.6)),
        trim('#7ed04b', 'M28 -6 Q36 -14 46 -8 Q38 0 28 -6Z'),
      ],
    ],
    ...calm,
    hat: put([0, -54, 4], strawHat(9)),
  },
  back: {
    torso: [
      kimono,
      trim('trim', oval(0, -33, 6.5)),
      flat('robe', star(0, -33, 4.5)),
      form('scarf', stroke('M-21 -48 Q0 -42 21 -48', 12)),
    ],
    head: [
      ears,
      form('hair', whole('M0 -58 L35 -54 Q38 -22 26 -8 L0 -4')),
      form('hair', stroke('M0 -18 Q8 -4 2 12', 12, 16, 2)),
      trim('robe', stroke('M-3 -12 L8 -14', 4)),
    ],
    hat: put([0, -50, -4], strawHat(22)),
  },
});
