import { both, face, flat, form, lit, oval, put, star, stroke, trim, whole } from '#bundles/art/pen';
import { spirit } from '#bundles/creature/anatomy/bodies';
import { attackOf } from '#bundles/creature/anatomy/gaits';
import { monster } from '#bundles/creature/MonsterFigure';

/** Smug on her broom; she hurls her curses with a wand. */
export default monster('m_witch-flight', {
  body: spirit,
  extent: [88, 180],
  size: 0.95,
  palette: { skin: '#d3efa0', cloth: '#7a48cc', hair: '#ff7a30', eye: '#a83cd8', hex: '#8dff5a' },
  joints: { armL: ['torso', -20, -22, 30], armR: ['torso', 17, -20, 16], weapon: ['armL', -12, 21, -85] },
  pace: 1.1,
  motions: {
    attack: attackOf((wind, blow) => ({
      root: { y: 24 * blow - 22 * wind, angle: 18 * wind - 14 * blow },
      head: { angle: 8 * wind - 6 * blow },
      hat: { y: -12 * blow, angle: 10 * blow },
      roar: { alpha: Math.min(1, 4 * (wind + blow)) },
      armL: { angle: 95 * wind + 10 * blow, x: -22 * wind - 6 * blow, y: -8 * wind },
      armR: { angle: -50 * wind - 100 * blow, x: 10 * blow },
      weapon: { angle: -90 * wind - 130 * blow, sx: 1 + 0.5 * wind, sy: 1 + 0.5 * wind },
    })),
  },
  parts: {
    tail: put(
      [0, 4, -8],
      form('wood', stroke('M-62 -4 Q-50 3 -30 0 L40 0', 7)),
      form('gold', 'M36 -6 Q56 -22 82 -18 L73 -9 L86 -3 L74 3 L82 14 Q56 18 36 6Z'),
      trim('hair', stroke('M39 -7 L39 7', 6)),
    ),
    torso: [
      both(form('bone', stroke('M9 6 L10 20', 8)), form('leather', 'M4 18 L15 18 Q20 24 26 20 Q24 32 4 29Z')),
      form('cloth', whole('M0 -34 L14 -32 Q22 -14 28 8 L18 7 L12 14 L0 9')),
    ],
    arm: [form('cloth', stroke('M0 0 L10 14', 10, 15)), form('skin', oval(12, 21, 7))],
    head: [
      form('hair', whole('M0 -62 L36 -56 Q52 -40 48 -26 L58 -18 L47 -14 L52 0 Q36 6 26 -4 L0 -6')),
      form('skin', whole('M0 -62 C24 -62 35 -50 35 -30 Q34 0 0 5')),
      trim('maw', 'M-14 -11 Q2 -7 18 -15 Q13 0 1 0 Q-10 -1 -14 -11Z'),
      trim('bone', 'M4 -10 L10 -11 L10 -6 L4 -5Z'),
      both(flat('pink', oval(24, -16, 5.5, 3.5), 0.7)),
      form('skin', 'M-4 -27 Q4 -28 6 -20 Q4 -14 -12 -11 Q-10 -20 -4 -27Z'),
    ],
    ...face({ x: 16, y: -31, r: 10.5, slant: 0.15, lid: 0.2, pupil: 0.7, hood: 'eye+' }),
    hat: put(
      [0, -55, -7],
      form('cloth', 'M-64 4 Q-40 -14 0 -14 Q40 -14 64 2 Q40 12 0 6 Q-40 14 -64 4Z'),
      form('cloth', 'M-30 -6 Q-22 -40 -4 -60 Q16 -68 42 -50 Q22 -52 16 -44 Q26 -26 30 -6 Q0 2 -30 -6Z'),
      trim('hair', 'M-27 -17 Q0 -10 27 -17 L30 -6 Q0 2 -30 -6Z'),
      trim('gold', 'M-7 -16 L7 -16 L7 0 L-7 0Z'),
      flat('ink', 'M-2.5 -11 L2.5 -11 L2.5 -5 L-2.5 -5Z'),
    ),
    weapon: [form('wood', stroke('M0 6 Q-4 -14 1 -32', 6, 4)), form('hex', star(1, -40, 12))],
    roar: [trim('maw', 'M-16 -12 Q2 -8 20 -17 Q16 9 1 9 Q-12 7 -16 -12Z'), flat('pink', oval(1, 4, 7, 3.5))],
    burst: [lit('hex', star(-30, 6, 40, 8, 0.5)), flat('white', star(-30, 6, 24, 8, 0.55))],
  },
});
