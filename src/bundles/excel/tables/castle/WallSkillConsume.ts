import { curve, table } from '#bundles/excel/table';
import { lastWallSkillLevel } from '#bundles/excel/world/wallSkills';

/** Pieces for each level of a wall skill: the rarer the skill, the fewer. */
export default table(
  'WallSkillConsume',
  curve(1, lastWallSkillLevel, (level) => ({
    _id: String(level),
    consume1: 10 * level * level,
    consume2: 8 * level * level,
    consume3: 6 * level * level,
    consume4: 5 * level * level,
  })),
);
