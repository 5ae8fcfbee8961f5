/*
 * Holds one shared table of equipmentDefaultExcelData, keyed by number and filled through init.
 * Each raw row is wrapped by read.
 */
import { equipmentDefaultExcelData } from '#main/tables/equipmentDefaultExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The plain pieces by quality and slot. */
export class ExcelEquipmentDefault extends RowTable<number, equipmentDefaultExcelData> {
  static readonly Inst = new ExcelEquipmentDefault();

  init(rows: readonly TableRow[]): void {
    this.parsingJsonData(rows);
  }

  getAllEquipmentDefaultData(): ReadonlyMap<number, equipmentDefaultExcelData> {
    // ReadonlyMap bars changes only in the type check; at run time nothing here stops a caller
    // from writing.
    return this.map;
  }

  getEquipmentDefaultDataById(id: number): equipmentDefaultExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): equipmentDefaultExcelData {
    return new equipmentDefaultExcelData(row);
  }
}
