import { lastLevel, round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** The three chests of a level: for any win, for half the wall's health, and for full health. */
const levelBoxTable = table(
  'LevelBox',
  curve(1, lastLevel, (level) => ({
    _id: level,
    box1: [
      { id: '10002', count: round2(500 * 1.045 ** (level - 1)), rtype: 0 },
      { id: '20002', count: 5, rtype: 0 },
    ],
    box2: [
      { id: '40000', count: 5 + Math.floor(level / 4), rtype: 0 },
      { id: '50000', count: 1, rtype: 0 },
    ],
    box3: [
      { id: '10001', count: level % 5 === 0 ? 100 : 50, rtype: 0 },
      { id: 'wallup', count: 5 + level, rtype: 0 },
    ],
  })),
);

export default levelBoxTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LevelBox: ColumnsOf<typeof levelBoxTable>;
  }
}
