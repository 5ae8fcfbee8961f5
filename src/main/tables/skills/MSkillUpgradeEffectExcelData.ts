import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** An effect that a skill gains at a level. */
export class MSkillUpgradeEffectExcelData {
  id: number;
  skillDescription: string;
  group: number;
  /** For effect ids from 682, this is a skill series and `parameter2` is its bonus. */
  parameter: number;
  parameter2: number;
  parameter3: number;
  reading: number;
  skill: number;
  skill2: number;
  /** Skill that the description links to. */
  additionalSkills: number;
  debuffs: DebuffParam[];

  parsingData01(row: TableRow): this {
    const cells = new CellReader('SkillUpgradeEffect', row);
    this.id = cells.int('_id');
    this.skillDescription = cells.translated('skillDescription');
    this.group = cells.int('group');
    this.parameter = cells.int('parameter');
    this.parameter2 = cells.int('parameter2');
    this.parameter3 = cells.int('parameter3');
    this.reading = cells.int('reading');
    this.skill = cells.int('skill');
    this.skill2 = cells.int('skill2');
    this.additionalSkills = cells.int('additionalSkills');
    this.debuffs = cells.debuffs('debuff');
    return this;
  }
}
