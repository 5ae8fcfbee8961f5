import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

export const lastPassLevel = 50;

/** The rewards that the three tracks cycle through; every tenth level is a big one. */
const everybody = [
  gives({ coins: 2000 }),
  gives({ scrolls: 3 }),
  gives({ drawings: 4 }),
  gives({ stamina: 15 }),
  gives({ gemKeys: 1 }),
];
const advanced = [
  gives({ diamonds: 60 }),
  gives({ scrolls: 10 }),
  gives({ gemKeys: 2 }),
  gives({ wallRunes: 3 }),
  gives({ washing: 5 }),
];
const luxury = [
  gives({ diamonds: 120 }),
  gives({ circleShards: 60 }),
  gives({ fineGemKeys: 1 }),
  gives({ purpleGems: 1 }),
  gives({ shards: 40 }),
];
const big = [gives({ diamonds: 100 }), gives({ fineGemKeys: 2 }), gives({ orangeGems: 1 })];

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
