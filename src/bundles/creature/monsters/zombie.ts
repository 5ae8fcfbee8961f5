/*
 * Assembles a lopsided walker on the shared biped body, with its own arm joints, run and attack.
 * The asymmetry is deliberate data: legL and legR are separate parts so that only one foot wears
 * the slipper, and face() takes a second set of values for the other, larger eye. The shirt's
 * stripes spread with the cloth, since x = 13 becomes 10.4 at the top and 14.95 at the hem. In the
 * attack the arms go from -65 at full wind to 60 at full blow, and sx is 1.4 at both ends.
 */
import {
  both,
  face,
  flat,
  form,
  line,
  oval,
  pair,
  put,
  stroke,
  thinLeg,
  trim,
  wave,
  whole,
} from '#bundles/art/pen';
import { biped } from '#bundles/creature/anatomy/bodies';
import { attackOf, stride } from '#bundles/creature/anatomy/gaits';
import { rake } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A zombie in nightcap, striped shirt and one slipper. */
export default monster('m_shambling-zombie', {
  body: biped,
  extent: [84, 152],
  palette: { skin: '#86d6b8', cloth: '#e06aa8', eye: '#7a3fc0' },
  joints: { armL: ['torso', -24, -22, -4], armR: ['torso', 24, -22, 6] },
  pace: 0.9,
  motions: {
    // The stride supplies the gait, and the arm poses spread after it win wherever both set the
    // same key. Both arms swing by the same amount, 9, but their offsets of 0.2 and 0.7 lie half a
    // phase apart, which keeps them from swaying in unison.
    run: (phase) => ({
      ...stride(7, 9)(phase),
      ...pair('arm', { angle: 9 * wave(phase, 0.2) }, { angle: 9 * wave(phase, 0.7) }),
    }),
    attack: attackOf((wind, blow) => ({
      torso: { angle: 8 * wind - 8 * blow },
      head: { y: 12 * blow, angle: 14 * wind - 10 * blow },
      ...pair('arm', {
        angle: 60 * blow - 65 * wind,
        x: 12 * wind + 8 * blow,
        y: 14 * blow,
        sx: 1 + 0.4 * (wind + blow),
      }),
    })),
  },
  parts: {
    legL: thinLeg('skin', 'skin', 10),
    legR: [thinLeg('skin', 'cloth', 10), trim('bone', oval(4, 13, 4.5))],
    arm: [
      form('cloth', stroke('M0 0 L17 0', 15, 18)),
      form('skin', 'M15 -4 Q22 -14 33 -8 Q41 0 39 16 Q35 20 33 11 Q30 24 26 12 Q21 22 19 9 Q14 6 15 -4Z'),
    ],
    torso: [
      form('cloth', 'M-18 -38 L18 -38 Q27 -16 27 8 L18 3 L11 11 L3 3 L-8 10 L-15 4 L-27 9 Q-27 -16 -18 -38Z'),
      [-13, 0, 13].map((x) => flat('bone', stroke(`M${x * 0.8} -30 L${x * 1.15} 1`, 4.5))),
    ],
    head: put(
      [0, 0, -6],
      both(form('skin', oval(41, -28, 7, 9))),
      form('skin', whole('M0 -70 C28 -70 41 -58 40 -36 Q42 6 14 7 L0 7')),
      flat('skin-', oval(-18, -30, 17, 18)),
      trim('maw', 'M-15 -7 Q0 -16 20 -12 Q22 0 10 0 Q-2 -2 -12 1 Q-18 -1 -15 -7Z'),
      trim('bone', 'M-5 -11 L2 -12 L2 -6 L-5 -5Z'),
      trim('pink', stroke('M12 -3 L13 7', 9, 10)),
      line('M25 -19 L37 -15', 1.8),
      [line('M29 -22 L27 -14', 1.8), line('M34 -20 L32 -12', 1.8)],
    ),
    ...face(
      { x: 14, y: -34, r: 9.5, lid: 0.1, slant: -0.12, pupil: 0.5 },
      { x: 21, y: -31, r: 13, lid: 2, pupil: 0.32, brow: null },
    ),
    hat: [
      form('cloth', 'M-44 -54 C-44 -96 10 -104 38 -88 Q60 -76 60 -52 Q46 -68 34 -66 L32 -58Z'),
      flat('bone', stroke('M-26 -62 Q-22 -80 -10 -89', 7, 4)),
      flat('bone', stroke('M2 -66 Q6 -82 18 -90', 7, 4)),
      form('bone', stroke('M-42 -51 Q-8 -66 33 -59', 12)),
      form('bone', oval(60, -47, 9)),
    ],
    burst: rake,
  },
});
