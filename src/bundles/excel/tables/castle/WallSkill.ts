/*
 * Expands each wall skill into one row whose growing values are arrays with one entry per level,
 * level 1 at index 0. byLevel fills them from two endpoints, constant repeats a single value, and
 * numbered spreads lists over numbered columns.
 */
import { type ColumnsOf, curve, numbered, table } from '#bundles/excel/table';
import {
  cardOf,
  lastWallSkillLevel,
  pieceOf,
  type WallSkill,
  wallSkills,
} from '#bundles/excel/world/wallSkills';

/** Interpolates one value per level. Integer endpoints give integer values. */
function byLevel([first, last]: readonly [number, number]): number[] {
  // One fractional endpoint is enough to keep two decimals on every level. toFixed returns a
  // string, hence the Number around it below.
  const digits = Number.isInteger(first) && Number.isInteger(last) ? 0 : 2;
  return curve(0, lastWallSkillLevel - 1, (step) =>
    Number((first + ((last - first) * step) / (lastWallSkillLevel - 1)).toFixed(digits)),
  );
}

/**
 * Equal endpoints leave no slope, so each level gets the same value.
 */
const constant = (value: number) => byLevel([value, value]);

/**
 * Quality 4 raises upgradevalue1 from 2 to 48 and upgradevalue2 from 100 to 1200. The cooldown
 * falls to three quarters, rounded to a whole number: 10 ends at 8.
 */
const row = (skill: WallSkill) => ({
  _id: skill.id,
  skillname: skill.name,
  ...numbered(
    'skilldesc',
    curve(1, lastWallSkillLevel, () => skill.about),
  ),
  skilltype: skill.hasButton ? 1 : 3,
  quality: skill.quality,
  skillitemid: cardOf(skill.id),
  pieceitemid: pieceOf(skill.id),
  upgrade1: 'basic_atk',
  upgradevalue1: byLevel([skill.quality - 2, 24 * (skill.quality - 2)]),
  upgrade2: 'wall_01',
  upgradevalue2: byLevel([50 * (skill.quality - 2), 600 * (skill.quality - 2)]),
  releasevalue: constant(skill.reach ?? 500),
  cooldown: byLevel([skill.cooldown, Math.round(skill.cooldown * 0.75)]),
  maxquantity: constant(skill.charges ?? 1),
  initialquantity: constant(1),
  ...numbered('val', skill.values.map(byLevel)),
});

const wallSkillTable = table('WallSkill', wallSkills.map(row));

export default wallSkillTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkill: ColumnsOf<typeof wallSkillTable> & { releasetype?: number };
  }
}
