import { both, face, fang, flat, form, heavyLeg, oval, put, swell, trim, whole } from '#bundles/art/pen';
import { brute } from '#bundles/creature/anatomy/bodies';
import { rake } from '#bundles/creature/anatomy/parts';
import { monster } from '#bundles/creature/MonsterFigure';

/** A hungry, wild-eyed werewolf. */
export default monster('m_werewolf', {
  body: brute,
  extent: [110, 170],
  size: 0.92,
  palette: { skin: '#6479c4', fur: '#e4e8fa', cloth: '#e0862e', eye: '#e8451f' },
  parts: {
    tail: form('skin', 'M10 6 Q56 24 84 -6 Q98 -28 88 -52 L80 -38 L72 -46 Q66 -14 14 -14Z'),
    leg: [heavyLeg('skin', 'skin'), [-5, 4, 13].map((x) => fang(x, 29, 3, 8))],
    arm: [
      form(
        'skin',
        'M-14 -8 Q4 -24 26 -12 L38 -12 L33 -2 L46 8 L38 12 L48 30 L39 30 Q46 50 38 60 Q22 68 10 58 Q6 46 12 34 Q8 20 -10 14Z',
      ),
      [14, 25, 36].map((x) => put([x, 58, 12], fang(0, 0, 4.2, 18))),
    ],
    torso: [
      form('skin', whole('M0 -80 C30 -80 50 -70 48 -50 Q40 -24 28 0 L0 6')),
      form('cloth', whole('M0 -6 L30 -10 L39 14 L30 10 L24 17 L17 11 L8 16 L0 8')),
      swell('fur', whole('M0 -60 L30 -56 L28 -36 L20 -38 L17 -22 L9 -27 L0 -11')),
    ],
    head: [
      both(
        form('skin', 'M10 -62 Q22 -86 42 -98 Q52 -72 38 -48Z'),
        flat('pink', 'M23 -64 Q29 -78 38 -85 Q42 -70 35 -58Z'),
      ),
      form('skin', whole('M0 -78 L6 -69 Q36 -68 41 -44 L54 -34 L46 -29 L58 -16 L44 -13 L47 -3 Q24 4 0 6')),
      both(swell('fur', 'M10 -20 Q30 -16 44 -26 L54 -17 L41 -14 L44 -5 Q24 2 10 2Z')),
      form('fur', whole('M0 -10 L20 -10 Q20 17 0 19')),
      trim('maw', whole('M0 -10 L17 -10 Q15 12 0 13')),
      flat('pink', oval(0, 8, 7, 4.5)),
      both(fang(12, -6, 3.6, 12)),
      form('fur', whole('M0 -36 Q8 -36 11 -26 Q25 -18 22 -8 Q12 -1 0 -8')),
      flat('ink', whole('M0 -25 Q10 -25 9 -19 Q5 -12 0 -12')),
      flat('white', oval(-3, -22, 3, 1.4)),
    ],
    ...face({ x: 21, y: -41, r: 11, ball: 'gold', lid: 0.95, slant: 0.4, pupil: 0.34, cheek: 0.8 }),
    burst: put([0, -10, 0, 1.3], rake),
  },
});
