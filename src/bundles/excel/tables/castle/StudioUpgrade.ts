import { type ColumnsOf, curve, type Text, table } from '#bundles/excel/table';

const lastStudioLevel = 10;

/** By building: the seconds per unit at level 1, and the campaign level of its first upgrade. */
const buildings = [
  [1200, 10],
  [1800, 13],
  [7200, 19],
  [1800, 16],
];

/** The levels of the workshop's buildings. A row's id is the building and the level in two digits. */
const studioUpgradeTable = table(
  'StudioUpgrade',
  buildings.flatMap(([seconds, firstUpgrade], i) =>
    curve(1, lastStudioLevel, (level) => ({
      _id: (i + 1) * 100 + level,
      type: i + 1,
      level,
      storeLimit: 3 + Math.floor(level / 2),
      rewardTime: Math.round((seconds * (1 - 0.05 * (level - 1))) / 60) * 60,
      ...(level < lastStudioLevel && {
        unlock: firstUpgrade + 4 * (level - 1),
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
