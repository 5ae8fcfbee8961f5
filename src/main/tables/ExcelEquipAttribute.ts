/*
 * Holds one shared table of EquipAttributeExcelData, filled from raw rows by init and keyed by
 * string. Until init has run, lookups have no rows of it to find.
 */
import { EquipAttributeExcelData } from '#main/tables/EquipAttributeExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** Values by grade and quality, and the random attributes of equipment. */
export class ExcelEquipAttribute extends RowTable<string, EquipAttributeExcelData> {
  static readonly Inst = new ExcelEquipAttribute();

  init(rows: readonly TableRow[]): void {
    this.parsingJsonData(rows);
  }

  getAllEquipAttributeData(): ReadonlyMap<string, EquipAttributeExcelData> {
    return this.map;
  }

  /**
   * The key is a string, so a numeric id must be converted first.
   */
  getEquipAttributeDataById(id: string): EquipAttributeExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipAttributeExcelData {
    return new EquipAttributeExcelData(row);
  }
}
