import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/world/tasks';

export const lastPassLevel = 50;

/** The rewards that the three tracks cycle through; every tenth level is a big one. */
const everybody = [
  rewards('10002', 2000),
  rewards('90000', 3),
  rewards('40000', 4),
  rewards('20002', 15),
  rewards('Gbox1', 1),
];
const advanced = [
  rewards('10001', 60),
  rewards('90000', 10),
  rewards('Gbox1', 2),
  rewards('wallskillup', 3),
  rewards('60001', 5),
];
const luxury = [
  rewards('10001', 120),
  rewards('FZSP1', 40),
  rewards('Gbox2', 1),
  rewards('500000', 1),
  rewards('EqptShard', 40),
];
const big = [rewards('10001', 100), rewards('Gbox2', 2), rewards('5000000', 1)];

const inTurn = <T>(list: readonly T[], level: number): T => list[(level - 1) % list.length]!;

/**
 * Stamina spent counts as pass experience. The extra row after the last level is where the pass can restart.
 */
const battlePassTable = table(
  'BattlePass',
  curve(1, lastPassLevel + 1, (level) => {
    const isBig = level % 10 === 0;
    const isLevel = level <= lastPassLevel;
    return {
      _id: level,
      mjExp: isLevel ? 50 * (level - 1) : 50 * (lastPassLevel - 1) + 1000,
      freeRewards: isLevel ? (isBig ? big[0] : inTurn(everybody, level)) : [],
      msRewards1: isLevel ? (isBig ? big[1] : inTurn(advanced, level)) : [],
      msRewards2: isLevel ? (isBig ? big[2] : inTurn(luxury, level)) : [],
    };
  }),
);

export default battlePassTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    BattlePass: ColumnsOf<typeof battlePassTable>;
  }
}
