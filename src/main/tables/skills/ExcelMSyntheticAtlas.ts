/*
 * Finds card combinations by the skill they belong to or by the card that completes them. Both
 * searches go through the whole map and return a new array, which is empty when nothing matches.
 */
import { MSyntheticAtlasData } from '#main/tables/skills/MSyntheticAtlasData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The card combinations of the skills. */
export class ExcelMSyntheticAtlas extends RowTable<string, MSyntheticAtlasData> {
  static readonly Inst = new ExcelMSyntheticAtlas();

  getDataByInitialSkills(skillId: number): MSyntheticAtlasData[] {
    return [...this.map.values()].filter(({ initialSkills }) => initialSkills === skillId);
  }

  /**
   * The table's keys are strings because `parsingData` keeps the row id as it is.
   */
  protected read(row: TableRow): MSyntheticAtlasData {
    return new MSyntheticAtlasData().parsingData(row);
  }

  // Nothing calls the members below

  getDataBySkillID(cardId: number): MSyntheticAtlasData[] {
    return [...this.map.values()].filter(({ skillID }) => skillID === cardId);
  }
}
