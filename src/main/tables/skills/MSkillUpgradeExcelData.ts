import { skillLevelKey } from '#main/tables/skills/skillLevelKey';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A skill's stats at one level. Level 0 is the base. */
export class MSkillUpgradeExcelData {
  /** Skill and level as stored: "101_3". */
  str_index: string;
  /** The skill id; undefined if the row id can't be parsed. */
  id: number | undefined;
  level: number;
  /** Damage as a multiple of the attack. */
  injuryCoefficient: number;
  /** Damage added by upgrades. */
  damageCalculation: number;
  /** Enemies that a projectile passes through. */
  penetrate: number;
  /** Cooldown in seconds. */
  burial: number;
  range: number;
  /** Damage ticks. */
  damageCount: number;
  /** Seconds between ticks. */
  damageInterval: number;
  /** Bounces. */
  catapult: number;
  /** Upgrade effect unlocked at this level, or 0 for none. */
  unlockSkills: number;

  parsingData01(row: TableRow): this {
    const cells = new CellReader('SkillUpgrade', row);
    const key = skillLevelKey(row);
    this.str_index = row._id;
    this.id = key?.id;
    this.level = key?.level ?? 0;
    this.injuryCoefficient = cells.float('injuryCoefficient');
    this.damageCalculation = cells.float('damageCalculation');
    this.penetrate = cells.int('penetrate');
    this.burial = cells.float('burial');
    this.range = cells.int('range');
    this.damageCount = cells.int('damageCount');
    this.damageInterval = cells.float('damageInterval');
    this.catapult = cells.int('catapult');
    this.unlockSkills = cells.int('unlockSkills');
    return this;
  }
}
