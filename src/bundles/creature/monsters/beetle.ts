import {
  both,
  box,
  face,
  flat,
  form,
  gloss,
  line,
  lit,
  oval,
  pair,
  put,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { crawler } from '#bundles/creature/anatomy/bodies';
import { attackOf } from '#bundles/creature/anatomy/gaits';
import { shock, spindle } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A cheerful bomb on legs. */
export default monster('m_scarab-beetle', {
  body: crawler,
  size: 0.85,
  extent: [104, 140],
  pace: 0.35,
  bust: ['torso', 'head'],
  palette: { skin: '#5a5f9e', shell: '#e8434f', face: '#ffb04a', mark: '#5a5f9e', eye: '#e8451f' },
  joints: { tail: ['torso', 14, -78], head: ['root', 0, -6] },
  motions: {
    attack: attackOf((wind, blow) => ({
      torso: { sx: 1 - 0.15 * wind + 0.5 * blow, sy: 1 - 0.15 * wind + 0.4 * blow },
      head: { y: 6 * blow },
      ...pair('leg', { angle: -30 * blow }),
      ...pair('mid', { angle: -40 * blow }),
    })),
  },
  parts: {
    hind: put([4, 8, 10, 0.75], spindle(50)),
    mid: put([4, 8, 10, 0.75], spindle(50)),
    leg: put([4, 6, 0, 0.75], spindle(38)),
    tail: [
      form('bone', stroke('M0 4 Q2 -22 20 -20', 6)),
      lit('#ff9a2e', star(25, -22, 16, 7, 0.5)),
      flat('#fff6b0', star(25, -22, 9, 7, 0.55)),
    ],
    torso: [
      put([13, -76, 14], form('steel', box(0, 0, 24, 18, 3))),
      form('shell', oval(0, -28, 49, 47)),
      line('M0 -73 L0 -20', 2.4),
      both(flat('gold', oval(24, -48, 9, 8)), flat('gold', oval(38, -22, 6, 7))),
      gloss('M-38 -48 Q-32 -62 -18 -68', 5),
    ],
    head: [
      form('skin', whole('M0 -66 L8 -76 Q14 -66 5 -58 L8 -42 L0 -42')),
      form('face', whole('M0 -50 C24 -50 35 -38 35 -24 Q32 4 0 4')),
      trim('maw', 'M-18 -13 Q0 -9 18 -13 Q14 1 0 1 Q-14 1 -18 -13Z'),
      trim('white', box(0, -8, 11, 6, 1)),
      both(trim('steel', oval(16, -29, 14, 14.5))),
    ],
    ...face(
      { x: 16, y: -29, r: 10, lid: 2, pupil: 0.36, gaze: [-0.35, -0.2], brow: null },
      { pupil: 0.6, gaze: [-0.2, 0.1] },
    ),
    burst: put([0, 0, 0, 1.1], shock('gold')),
  },
});
