/*
 * Costs grow with the level to the power of 2.5 before round2 is applied. Level 4 multiplies by
 * 32, so its four columns start from 320, 256, 192 and 160.
 */
import { round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { lastWallSkillLevel } from '#bundles/excel/world/wallSkills';

/** Fragments needed for each level of a wall skill; rarer skills need fewer. */
const wallSkillConsumeTable = table(
  'WallSkillConsume',
  curve(1, lastWallSkillLevel, (level) => ({
    _id: String(level),
    consume1: round2(10 * level ** 2.5),
    consume2: round2(8 * level ** 2.5),
    consume3: round2(6 * level ** 2.5),
    consume4: round2(5 * level ** 2.5),
  })),
);

export default wallSkillConsumeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkillConsume: ColumnsOf<typeof wallSkillConsumeTable> & {
      /**
       * Allows a lookup by a computed column name; the result can be undefined, which the caller
       * has to handle.
       */
      [rarity: `consume${number}`]: number | undefined;
    };
  }
}
