import { type ColumnsOf, table } from '#bundles/excel/table';
import { EmEnemyDebuff } from '#main/tables/monsters/EmEnemyDebuff';

/** Affixes whose monster is introduced by a note the first time a player sees them act. */
const explained: readonly EmEnemyDebuff[] = [
  2001, 2007, 2009, 2012, 2014, 2020, 2026, 2029, 2032, 3002, 3008, 3009, 3010,
];

const monsterBuffTable = table(
  'MonsterBuff',
  Object.values(EmEnemyDebuff)
    .filter((id) => typeof id === 'number')
    .map((id) => ({ _id: id, note: explained.includes(id) ? 1 : 0 })),
);

export default monsterBuffTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MonsterBuff: ColumnsOf<typeof monsterBuffTable>;
  }
}
