import { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The skill cards that a battle offers. */
export class ExcelMSkillStrengthen extends RowTable<number, MSkillStrengthenExcelData> {
  static readonly Inst = new ExcelMSkillStrengthen();

  getAllCards(): readonly MSkillStrengthenExcelData[] {
    return this.rows;
  }

  /** Adds a card that isn't in the table, such as the one that grants a skill in battle. */
  addCard(card: MSkillStrengthenExcelData): void {
    this.rows.push(card);
    this.map.set(card.id, card);
  }

  protected read(row: TableRow): MSkillStrengthenExcelData {
    return new MSkillStrengthenExcelData().parsingData01(row);
  }

  // Nothing calls the members below

  /** The cards that belong to a skill. */
  getDataByInitialSkills(skillId: number): MSkillStrengthenExcelData[] {
    return this.rows.filter((card) => card.primordialActiveSkill[0] === skillId);
  }
}
