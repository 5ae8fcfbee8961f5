import { type ColumnsOf, table } from '#bundles/excel/table';

/** The three waves of every layer, each larger and tougher than the last. */
const abyssLevelWavesTable = table('AbyssLevelWaves', [
  { _id: 1, weight1: 70, weight2: 30, weight3: 0, hpValue: 0, monsterFrequency: 2 },
  { _id: 2, weight1: 40, weight2: 45, weight3: 15, hpValue: 80, monsterFrequency: 3 },
  { _id: 3, weight1: 25, weight2: 45, weight3: 30, hpValue: 180, monsterFrequency: 3 },
]);

export default abyssLevelWavesTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssLevelWaves: ColumnsOf<typeof abyssLevelWavesTable>;
  }
}
