import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** Runes for each star of a wall skin. */
const wallSkillUpgradeTable = table(
  'WallSkillUpgrade',
  curve(1, 5, (star) => ({ _id: String(star), consume: 40 * star * star })),
);

export default wallSkillUpgradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkillUpgrade: ColumnsOf<typeof wallSkillUpgradeTable>;
  }
}
