import { looseEquals } from '#main/core/util/looseEquals';
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';
import { ExcelWallSkillNewData } from '#main/tables/wall/ExcelWallSkillNewData';

/** The skill types that each kind of list shows. */
const TYPES_OF_KIND: Readonly<Record<string, readonly number[]>> = { 1: [1, 2], 3: [3] };

/** The skills of the wall. */
export class ExcelWallSkillNew extends FreshTable<string, ExcelWallSkillNewData> {
  static readonly Inst = new ExcelWallSkillNew();

  getExcelWallSkillDataByKey(id: string): ExcelWallSkillNewData | undefined {
    return this.map.get(id);
  }

  /** The table's own list, which the wall page keeps sorted by the player's progress. */
  getAll(): ExcelWallSkillNewData[] {
    return this.rows;
  }

  /** 1: skills with a button in battle; 3: those without. */
  getWallSkillsByType(kind: number | string): ExcelWallSkillNewData[] {
    const types = TYPES_OF_KIND[kind];
    return types ? this.rows.filter(({ skilltype }) => types.includes(skilltype)) : [];
  }

  getWallSkillIdByItemId(itemId: string | number): string | null {
    return this.rows.find(({ skillitemid }) => looseEquals(skillitemid, itemId))?.id ?? null;
  }

  protected read(row: TableRow): ExcelWallSkillNewData {
    return new ExcelWallSkillNewData().parsingData(row);
  }
}
