import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** Affixes that pause the battle for an explanation the first time a player sees them. */
const explained = [2001, 2007, 2009, 2014, 2020, 2026, 2029, 3002, 3008, 3010];

const affixes = [1001, 1002, ...curve(2001, 2032, Number), ...curve(3001, 3012, Number), 4001, 4002];

const monsterBuffTable = table(
  'MonsterBuff',
  affixes.map((id) => ({ _id: id, note: explained.includes(id) ? 1 : 0 })),
);

export default monsterBuffTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MonsterBuff: ColumnsOf<typeof monsterBuffTable>;
  }
}
