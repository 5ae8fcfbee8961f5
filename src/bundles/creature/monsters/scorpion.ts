/*
 * Builds a crawler with a jointed stinger. The body spreads crawler and then sets joints, which
 * replaces the shared list completely, so a joint left out here is not inherited. The sting hangs
 * from the tail and the tail from the torso, so the sting's rotation adds to the tail's. In the
 * attack, wind 1 with blow 0 turns them 26 and 50; wind 0 with blow 1 turns them -22 and -42 and
 * scales the sting to 1.6. The claws lunge in the same strike, through one pose given to pair.
 */
import {
  both,
  face,
  flat,
  form,
  gloss,
  headAt,
  line,
  oval,
  pair,
  put,
  stroke,
  twin,
  wave,
  whole,
} from '#bundles/art/pen';
import { crawler } from '#bundles/creature/anatomy/bodies';
import { attackOf, scuttle } from '#bundles/creature/anatomy/gaits';
import { shock, spindle } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** Scowls from under its shell, with the sting cocked above. */
export default monster('m_scorpion', {
  body: {
    ...crawler,
    joints: [
      ['tail', 'torso', 0, -30],
      ...twin('hind', 'root', 34, -44, -12),
      ...twin('mid', 'root', 30, -32, 4),
      ...twin('leg', 'root', 20, -24, 12),
      ['torso', 'root', 0, -48],
      ...twin('arm', 'root', 32, -44),
      ['burst', 'root', 0, 0],
      ...headAt('root', 0, -12),
      ['sting', 'tail', 22, -70],
    ],
  },
  size: 0.92,
  extent: [118, 150],
  pace: 0.5,
  palette: { skin: '#f08a3c', shell: '#c4502e', mark: '#ffd98a', eye: '#2a9c5a', venom: '#b8f542' },
  motions: {
    // scuttle(13) returns a motion, which is called at once with the same phase so that legs and
    // claws share one clock. The arm poses are spread after it and so replace any arm entries it
    // returns; reversing the order could lose the claw sway. The two angles are exact opposites:
    // when wave gives 0.5, one claw is at 4.5 and the other at -4.5.
    run: (phase) => ({
      ...scuttle(13)(phase),
      ...pair('arm', { angle: 9 * wave(phase) }, { angle: -9 * wave(phase) }),
    }),
    attack: attackOf((wind, blow) => ({
      tail: { angle: 26 * wind - 22 * blow, y: 14 * blow - 6 * wind },
      sting: { angle: 50 * wind - 42 * blow, y: 4 * blow, sx: 1 + 0.6 * blow, sy: 1 + 0.6 * blow },
      head: { y: 6 * blow },
      ...pair('arm', { angle: 85 * blow - 24 * wind, y: 8 * blow, sx: 1 + 0.25 * blow, sy: 1 + 0.25 * blow }),
    })),
  },
  parts: {
    hind: put([0, 0, 0, 0.8], spindle(56)),
    mid: put([0, 0, 0, 0.8], spindle(46)),
    leg: put([0, 0, 0, 0.7], spindle(36)),
    tail: [
      [4, -4, 17],
      [22, -20, 15],
      [32, -40, 14],
      [31, -60, 12.5],
    ].map(([x, y, r]) => form('skin', oval(x, y, r, r * 0.92))),
    sting: [
      form('venom', stroke('M-20 -6 Q-42 -4 -42 22', 15, 11, 1)),
      form('shell', oval(-10, -6, 19, 15)),
      gloss('M-20 -12 Q-13 -17 -5 -16', 3),
    ],
    torso: [
      form('shell', whole('M0 -46 C22 -46 34 -34 36 -18 L0 -10')),
      form('skin', whole('M0 -34 C28 -34 42 -20 42 4 L0 10')),
    ],
    head: [
      both(form('bone', stroke('M12 -6 Q16 5 6 9', 9, 8, 1))),
      form('mark', whole('M0 -56 L36 -48 Q44 -2 0 2')),
      line('M-8 -9 L-4 -12 L0 -9 L4 -12 L8 -9', 2),
    ],
    ...face({ x: 17, y: -27, r: 12, lid: 0.55, slant: 0.2, cheek: 0.7, brow: null }),
    hat: [
      form('shell', whole('M0 -68 Q32 -68 41 -38 Q20 -45 0 -35')),
      flat('mark', whole('M0 -61 L6 -53 L0 -44')),
    ],
    arm: [
      form('skin', stroke('M0 0 Q20 6 30 -8', 13)),
      put(
        [34, -10, 18],
        form('skin', 'M-4 -4 Q-24 -18 -13 -42 Q-10 -26 2 -20Z'),
        form(
          'shell',
          'M-12 -4 C-6 12 22 10 24 -16 Q24 -40 2 -52 Q8 -40 3 -35 L7 -29 L0 -24 Q-14 -18 -12 -4Z',
        ),
        gloss('M-5 -8 Q-3 -14 3 -17', 3),
      ),
    ],
    burst: put([0, 22], shock('venom')),
  },
});
