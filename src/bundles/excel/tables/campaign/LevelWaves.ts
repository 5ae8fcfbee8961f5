/*
 * Flattens the waves of all campaign levels into one list, where wave 2 of level 3 becomes 3_2.
 * The remaining wave fields are spread last, so they would override an earlier column of the same
 * name.
 */
import { lastLevel } from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { wavesIn } from '#bundles/excel/world/waves';

const levelWavesTable = table(
  'LevelWaves',
  curve(1, lastLevel, (level) =>
    wavesIn(level).map(({ wave, ...row }) => ({
      _id: `${level}_${wave}`,
      id: `${level}_${wave}`,
      level,
      wave,
      ...row,
    })),
  ).flat(),
);

export default levelWavesTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LevelWaves: ColumnsOf<typeof levelWavesTable>;
  }
}
