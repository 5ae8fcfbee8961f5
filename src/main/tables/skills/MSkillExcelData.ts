/*
 * Turns one row of the "Skill" table into typed fields. The fields hold nothing until
 * `parsingData01` has run; it returns the object itself, so creating and filling it fit in one
 * expression. Cells are read through a `CellReader`, which puts a default in place of an empty or
 * invalid cell.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** One of the player's skills. */
export class MSkillExcelData {
  id: number;
  skillName: string;
  skillDescription: string;
  /** Short description, shown on the card that grants the skill. */
  skillDescription1: string;
  /** Projectile speed. */
  speed: number;
  rangeType: number;
  range: number;
  group: number;
  series: number;
  /** Type 3 can't hit flying enemies. */
  ballisticType: number;
  repeatedApplication: number;
  parameter: number;
  coef: number;
  debuffs: DebuffParam[];

  parsingData01(row: TableRow): this {
    const cells = new CellReader('Skill', row);
    this.id = cells.int('_id');
    // These texts are looked up by row id in the language current at parsing, so they keep that
    // language until the row is parsed again.
    this.skillName = cells.translated('skillName');
    this.skillDescription = cells.translated('skillDescription');
    this.skillDescription1 = cells.translated('skillDescription1');
    this.speed = cells.int('speed');
    this.rangeType = cells.int('rangeType');
    this.range = cells.int('range');
    this.group = cells.int('group');
    this.series = cells.int('series');
    this.ballisticType = cells.int('ballisticType');
    this.repeatedApplication = cells.int('repeatedApplication');
    this.parameter = cells.int('parameter');
    // An empty or invalid cell gives 1 here, not the usual 0.
    this.coef = cells.int('coef', 1);
    this.debuffs = cells.debuffs('debuff');
    return this;
  }

  /**
   * Needs the parsed id: skill 101 gives "skillIcon/101".
   */
  getIconSprite(): string {
    return `skillIcon/${this.id}`;
  }

  // Nothing calls the members below

  getAttribute(): number {
    return this.parameter;
  }
}
