import { round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** Levels at which the wall must be rebuilt with runes. */
const isRebuilt = (level: number) => level > 1 && level % 10 === 1;

/** The wall starts at level 1. */
const wallUpgradeTable = table(
  'WallUpgrade',
  curve(1, 80, (level) => ({
    _id: String(level),
    wallHP: round2(140 * (level - 1) * 1.02 ** level),
    reduceDMG: Math.floor(level / 2),
    consume: 6 + 3 * level,
    ...(isRebuilt(level) && { breakconsume: round2(level ** 2 / 16) }),
    unlockSkill: level === 1 ? 'wallskill1302' : '',
  })),
);

export default wallUpgradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallUpgrade: ColumnsOf<typeof wallUpgradeTable>;
  }
}
