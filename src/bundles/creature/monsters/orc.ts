import {
  both,
  face,
  fang,
  flat,
  form,
  gripped,
  heavyArm,
  heavyLeg,
  oval,
  put,
  stroke,
  whole,
} from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { barrel, kilt, slash } from '#bundles/creature/anatomy/parts';
import { club, shield } from '#bundles/creature/anatomy/props';
import { monster } from '#bundles/creature/MonsterFigure';

/** A stolid guard. */
export default monster('m_orc-head', {
  body: brute,
  extent: [116, 182],
  size: 0.95,
  palette: { skin: '#6cc86a', cloth: '#d93a4a', eye: '#d93a4a', helm: '#8496bd' },
  joints: { head: ['torso', 0, -52] },
  pace: 0.75,
  parts: {
    leg: heavyLeg('skin', 'leather'),
    arm: [heavyArm('leather'), form('helm', 'M-14 0 Q-10 -22 12 -18 Q32 -12 32 12 Q10 2 -14 0Z')],
    torso: [barrel, kilt],
    head: [
      both(form('skin', 'M36 -46 L62 -52 Q58 -28 38 -24Z')),
      form('skin', whole('M0 -78 C28 -78 40 -62 40 -36 L36 -10 L0 -4')),
      flat('maw', whole('M0 -18 Q18 -19 30 -12 L26 -2 L0 -2')),
      both(put([25, -8, 10], fang(0, 0, 6, -21))),
      form('skin', whole('M0 -9 Q24 -6 39 -16 C46 6 26 16 0 16')),
      both(flat('ink', oval(4.5, -25, 2.4, 1.8))),
    ],
    ...face({ x: 18, y: -40, r: 10, ball: 'bone', lid: 0.3, slant: 0.05, pupil: 0.5 }),
    hat: [
      both(form('bone', stroke('M30 -72 Q58 -72 56 -102', 18, 14, 2))),
      form('helm', whole('M0 -94 C28 -94 42 -78 42 -58 L10 -58 L0 -50')),
      form('gold', whole('M0 -102 L6 -94 L5 -58 L0 -50')),
    ],
    weapon: gripped(put([0, -6, 0, 1.1], club)),
    shield: shield,
    burst: put([0, 0, 0, 1.35], slash),
  },
});
