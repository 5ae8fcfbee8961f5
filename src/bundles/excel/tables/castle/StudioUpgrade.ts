import { type ColumnsOf, curve, type Text, table } from '#bundles/excel/table';

const lastStudioLevel = 10;

/** Seconds per unit at level 1, by building. */
const pace = [1200, 1800, 1800, 7200];

/** The levels of the workshop's buildings. A row's id is the building and the level in two digits. */
const studioUpgradeTable = table(
  'StudioUpgrade',
  pace.flatMap((seconds, i) =>
    curve(1, lastStudioLevel, (level) => ({
      _id: (i + 1) * 100 + level,
      type: i + 1,
      level,
      storeLimit: 2 + level,
      rewardTime: Math.round((seconds * (1 - 0.05 * (level - 1))) / 60) * 60,
      ...(level < lastStudioLevel && {
        unlock: 6 + 3 * i + 4 * level,
        upgradeConsume: 30 * level,
        upgradeTime: 600 * 2 ** (level - 1),
      }),
    })),
  ),
);

export default studioUpgradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    StudioUpgrade: ColumnsOf<typeof studioUpgradeTable> & { name?: Text };
  }
}
