/*
 * Holds one shared table of EquipSpecialAttrExcelData, keyed by string and filled through init.
 * Its lookups have the same names as those of ExcelEquipAttribute but return another type of row,
 * so the two are not interchangeable.
 */
import { EquipSpecialAttrExcelData } from '#main/tables/EquipSpecialAttrExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The special attributes of equipment. */
export class ExcelEquipSpecialAttribute extends RowTable<string, EquipSpecialAttrExcelData> {
  static readonly Inst = new ExcelEquipSpecialAttribute();

  init(rows: readonly TableRow[]): void {
    this.parsingJsonData(rows);
  }

  getAllEquipAttributeData(): ReadonlyMap<string, EquipSpecialAttrExcelData> {
    return this.map;
  }

  getEquipAttributeDataById(id: string): EquipSpecialAttrExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipSpecialAttrExcelData {
    return new EquipSpecialAttrExcelData(row);
  }
}
