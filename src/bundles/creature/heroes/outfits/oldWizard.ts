/*
 * Builds a bearded wizard hero and exports it as an Outfit. Much of the body comes from the common
 * wardrobe: robe, sleeves, beard, ears, face and the hair seen from behind. What is drawn here is
 * the hat, the patch, the cape and the staff's head. It passes no motions or joints of its own.
 * Front and back share the cone of the hat, but each has its own brim, because the front shows it
 * from the side and the back as a full oval.
 */
import {
  both,
  box,
  face,
  flat,
  form,
  line,
  lit,
  mirrored,
  oval,
  put,
  star,
  stroke,
  thinLeg,
  trim,
  whole,
} from '#bundles/art/pen';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import {
  blush,
  ears,
  fullBeard,
  longHairFromBehind,
  longRobe,
  roundFace,
  shaft,
  wideSleeve,
} from '#bundles/creature/heroes/wardrobe';

/**
 * Stands on its own origin without a brim, so each view can add the brim that fits. The tip bends
 * to the right, with the bobble at its end, and the back view mirrors it so that it bends to the
 * same side of the wizard. The trim band comes after the cone and covers its lower edge.
 */
const cone = [
  form(
    'robe',
    'M-33 -4 C-28 -34 -18 -58 -2 -70 C14 -80 38 -70 46 -46 Q32 -58 20 -52 Q30 -30 33 -4 Q0 8 -33 -4Z',
  ),
  line('M19 -52 Q12 -54 6 -50', 2.2),
  form('trim', 'M-31 -16 Q0 -6 31 -16 L34 -3 Q0 9 -34 -3Z'),
  form('trim', oval(47, -41, 6)),
  flat('trim', star(-8, -42, 6, 4, 0.4)),
  flat('trim', star(14, -31, 4, 4, 0.4)),
];

/** A patch on the robe. */
const patch = [
  trim('robe+', box(0, 0, 11, 11, 1)),
  line('M-8 -2 L-3 -2', 1.4),
  line('M3 2 L8 2', 1.4),
  line('M1 -8 L1 -3', 1.4),
];

/**
 * In the front hat the cone is placed inside the brim's group, so the tilt of -4 turns them
 * together. The eyebrows are part of the hat as well, with brow set to null in the face; this puts
 * them above the brim's edge, and they follow the hat's moves. The crescent on the staff tapers
 * from width 11 to 1 at both ends and is listed after the orb, so it passes in front. The patch is
 * added to the front alone, since both views use the same robe.
 */
export default new Outfit('sk_default', 'role01', {
  palette: {
    skin: '#ffcfa6',
    hair: '#f7f7ff',
    robe: '#4672f0',
    trim: '#ffc83a',
    cape: '#e8434f',
    magic: '#6ff0ff',
    eye: '#2f6fe0',
  },
  backdrop: '#ffc14d',
  shared: {
    leg: thinLeg('robe-', 'leather'),
    arm: wideSleeve,
    staff: [
      shaft(),
      form('magic', oval(0, -84, 14)),
      lit('magic+', oval(-1, -85, 9)),
      flat('white', star(-2, -86, 9, 4, 0.3)),
      form('trim', stroke('M-14 -100 C-30 -82 -16 -64 0 -64 C16 -64 26 -80 18 -94', 1, 11, 11, 1)),
    ],
  },
  front: {
    cape: form('cape', whole('M0 0 L24 0 Q44 24 48 54 Q24 60 0 56')),
    torso: [longRobe, flat('trim', 'M-4 -30 L4 -30 L5 5 L-5 5Z'), put([19, -8, 12], patch)],
    head: [
      form('hair', whole('M0 -56 L36 -52 Q48 -30 46 -8 L36 -12 L0 -10')),
      ears,
      roundFace,
      blush(-22),
      fullBeard,
    ],
    ...face({
      x: 16,
      y: -34,
      r: 9,
      lid: 0.85,
      slant: 0.12,
      cheek: 0.8,
      pupil: 0.82,
      gaze: [-0.1, 0.05],
      brow: null,
    }),
    hat: [
      put(
        [0, -66, -4],
        form('robe', 'M-60 8 Q-44 -12 0 -12 Q44 -12 60 6 Q44 14 0 8 Q-44 16 -60 8Z'),
        put([0, -2], cone, form('trim', star(0, -14, 12))),
      ),
      both(trim('hair', stroke('M8 -48 Q20 -55 33 -48', 7, 10, 2))),
    ],
  },
  back: {
    torso: longRobe,
    cape: [
      form('cape', whole('M0 -2 L22 0 Q36 22 41 50 Q30 50 22 55 Q10 52 0 57')),
      both(line('M22 22 Q25 38 22 52', 2.4, 'cape-')),
      trim('trim', star(0, 35, 12, 4, 0.42)),
    ],
    head: longHairFromBehind,
    hat: put(
      [0, -50, 3],
      form('robe', 'M-60 0 C-56 -26 56 -26 60 0 C56 30 -56 30 -60 0Z'),
      mirrored(put([0, 2], cone)),
    ),
  },
});
