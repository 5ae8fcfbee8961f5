/*
 * Serves the hero's fashions by id, as a list, or by the skill they carry.
 */
import { looseEquals } from '#main/core/util/looseEquals';
import { MPlayerSkinExcelData } from '#main/tables/hero/MPlayerSkinExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The fashions of the hero. */
export class ExcelMPlayerSkin extends RowTable<string, MPlayerSkinExcelData> {
  static readonly Inst = new ExcelMPlayerSkin();

  getAllData(): ReadonlyMap<string, MPlayerSkinExcelData> {
    return this.map;
  }

  getAllListData(): readonly MPlayerSkinExcelData[] {
    return this.rows;
  }

  /**
   * Returns the first fashion with this skill, or null. Fashions without a skill hold undefined,
   * because `MPlayerSkinExcelData` turns an empty cell into that.
   */
  getDataBySkillId(skillId: string | number): MPlayerSkinExcelData | null {
    return this.rows.find((skin) => looseEquals(skin.skillId, skillId)) ?? null;
  }

  protected read(row: TableRow): MPlayerSkinExcelData {
    return new MPlayerSkinExcelData().parsingData(row);
  }
}
