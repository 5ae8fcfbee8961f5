/*
 * Builds the figure of a boss on the `brute` body and exports it. Drawings borrowed from the
 * werewolf come first in the arm and torso lists, and the straps, skull and teeth after them lie
 * on top; the head does the reverse with its mane, which goes in before the borrowed head so that
 * it shows only around it. Shapes name colours, which this palette sets. The second look given to
 * `face` makes the eyes differ, and the line from -27 -52 to -16 -26 crosses one of them: its
 * midpoint is -21.5 -39, against an eye 21 from the middle at -40, so the two have to move
 * together.
 */
import {
  both,
  face,
  fang,
  flat,
  form,
  gripped,
  line,
  oval,
  put,
  scatter,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { slash } from '#bundles/creature/anatomy/parts';
import { skull } from '#bundles/creature/anatomy/props';
import { boss } from '#bundles/creature/MonsterFigure';
import werewolf from '#bundles/creature/monsters/werewolf';

/**
 * These are the werewolf's own drawings, not copies, so a change to them there shows here too, and
 * changing them in place here would alter the werewolf. Arm, torso and head carry a `!` because
 * the type lets a part be absent; nothing checks that at run time.
 */
const { parts } = werewolf.kind;

/** The oldest of the pack, in a wild mane and a horned skull, with a blade of bone. */
export default boss('m_wolf-howl', {
  body: brute,
  extent: [124, 196],
  pace: 0.8,
  palette: {
    skin: '#d9964a',
    fur: '#fff0d6',
    cloth: '#e0384c',
    mane: '#a03a48',
    paint: '#2fd0c8',
    eye: '#e8451f',
  },
  joints: { head: ['torso', 0, -54] },
  parts: {
    tail: parts.tail,
    leg: parts.leg,
    arm: [
      parts.arm!,
      [
        [6, 2],
        [22, 4],
        [18, 16],
      ].map(([x, y]) => flat('leather', oval(x, y, 4, 3.2))),
      form('leather', 'M10 32 Q26 36 41 30 L43 42 Q26 48 9 44Z'),
      put([26, -4, 30, 1.1], skull),
    ],
    torso: [
      parts.torso!,
      form('leather', stroke('M-29 -8 Q0 0 29 -8', 9)),
      both(
        scatter(
          [
            [30, -46, -40],
            [20, -36, -22],
            [8, -31, -8],
          ],
          fang(0, 0, 4, 13),
        ),
        [
          [31, -48],
          [21, -38],
          [8, -33],
        ].map(([x, y]) => trim('paint', oval(x, y, 4))),
      ),
    ],
    head: [
      form(
        'mane',
        whole(
          'M0 -108 L14 -88 L34 -102 L38 -80 L62 -84 L56 -62 L78 -54 L62 -38 L76 -20 L56 -16 L58 6 L36 2 L0 8',
        ),
      ),
      parts.head!,
      both(flat('paint', stroke('M30 -25 L42 -30', 4, 2))),
      line('M-27 -52 L-16 -26', 2.4, 'maw'),
    ],
    ...face(
      { x: 21, y: -40, r: 10, ball: 'gold', lid: 0.45, slant: 0.55, pupil: 0.5 },
      { ball: 'white', iris: 'steel', lid: 0.2, pupil: 0.3 },
    ),
    hat: [
      both(form('bone', stroke('M12 -74 Q26 -84 20 -108', 13, 11, 1))),
      both(fang(14, -58, 3.4, 9), fang(5, -55, 3.4, 10)),
      form('bone', whole('M0 -86 C16 -86 25 -76 24 -64 L18 -57 L0 -53')),
      both(put([11, -69, -20], flat('ink', oval(0, 0, 5.5, 4)))),
      flat('cloth', whole('M0 -84 L4 -78 L0 -70')),
    ],
    weapon: gripped([
      form('leather', stroke('M0 22 L0 -24', 9)),
      form(
        'bone',
        'M7 -18 Q14 -70 -16 -108 L-20 -88 L-32 -86 L-21 -72 L-32 -64 L-18 -54 L-26 -42 L-11 -36 L-8 -18Z',
      ),
      line('M0 -32 Q1 -60 -10 -84', 3, 'cloth'),
      form('gold', stroke('M-12 -18 L12 -18', 7)),
    ]),
    burst: put([0, 0, 0, 1.5], slash),
  },
});
