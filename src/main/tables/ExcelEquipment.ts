/*
 * Holds one shared table of EquipmentExcelData, keyed by number and filled through init.
 */
import { EquipmentExcelData } from '#main/tables/EquipmentExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** Every piece of equipment. */
export class ExcelEquipment extends RowTable<number, EquipmentExcelData> {
  static readonly Inst = new ExcelEquipment();

  init(rows: readonly TableRow[]): void {
    this.parsingJsonData(rows);
  }

  getAllEquipmentData(): ReadonlyMap<number, EquipmentExcelData> {
    return this.map;
  }

  /**
   * An id without a row gives undefined, so a caller must check the result before it reads any
   * field.
   */
  getEquipmentDataById(id: number): EquipmentExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipmentExcelData {
    return new EquipmentExcelData(row);
  }
}
