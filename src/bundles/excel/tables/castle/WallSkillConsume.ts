import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { lastWallSkillLevel } from '#bundles/excel/world/wallSkills';

/** Fragments needed for each level of a wall skill; rarer skills need fewer. */
const wallSkillConsumeTable = table(
  'WallSkillConsume',
  curve(1, lastWallSkillLevel, (level) => ({
    _id: String(level),
    consume1: 10 * level * level,
    consume2: 8 * level * level,
    consume3: 6 * level * level,
    consume4: 5 * level * level,
  })),
);

export default wallSkillConsumeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkillConsume: ColumnsOf<typeof wallSkillConsumeTable> & {
      [rarity: `consume${number}`]: number | undefined;
    };
  }
}
