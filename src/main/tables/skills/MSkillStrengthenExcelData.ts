import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** One skill card that can be picked in a battle. */
export class MSkillStrengthenExcelData {
  id: number;
  skillName: string;
  skillDescription: string;
  group: number;
  /** Shows the "new" tag. */
  isNew: boolean;
  series: number;
  repeatedApplication: number;
  /** Maximum number of times the card can be picked in one battle. */
  skillOptionsCount: number;
  /** Cards that exclude this one once they are taken. */
  skillsMutuallyExclusive: number[];
  /** Cards that must be taken before this one is offered. */
  preSkill: number[];
  /** Skills that the card acts on. */
  effectiveSkills: number[];
  /** The first one is the skill that the card belongs to. */
  primordialActiveSkill: number[];
  icon: string;
  /** Non-zero uses the special frame. */
  specialDisplay: number;
  parameter: number;
  parameter2: number;
  parameter3: number;
  /** Skill level that makes the card available. */
  unlock: number;
  unlock2: number;
  strengthenSkillWeight: number;
  /** Category 1 to 4, shown as a tag. Categories 3 and 4 also use the special frame. */
  skillType: number;
  /** Debuffs that the card adds to its skill. */
  debuffs: DebuffParam[];

  parsingData01(row: TableRow): this {
    const cells = new CellReader('SkillStrengthen', row);
    this.id = cells.int('_id');
    // Cards created at runtime store their texts in the row.
    this.skillName = cells.translatedOrStored('skillName');
    this.skillDescription = cells.translatedOrStored('skillDescription');
    this.group = cells.int('group');
    this.isNew = (cells.raw('isNew') ?? false) as boolean;
    this.series = cells.int('series');
    this.repeatedApplication = cells.int('repeatedApplication');
    this.skillOptionsCount = cells.int('skillOptionsCount');
    this.skillsMutuallyExclusive = cells.ids('skillsMutuallyExclusive');
    this.preSkill = cells.ids('preSkill');
    this.effectiveSkills = cells.ids('effectiveSkills');
    this.primordialActiveSkill = cells.ids('primordialActiveSkill');
    this.icon = cells.text('icon');
    this.specialDisplay = cells.int('specialDisplay');
    this.parameter = cells.int('parameter');
    this.parameter2 = cells.int('parameter2');
    this.parameter3 = cells.int('parameter3');
    this.unlock = cells.int('unlock');
    this.unlock2 = cells.int('unlock2');
    this.strengthenSkillWeight = cells.int('strengthenSkillWeight');
    this.skillType = cells.int('skillType');
    this.debuffs = cells.debuffs('debuff');
    return this;
  }
}
