/*
 * Serves the equipment pieces by numeric id from one shared instance, which is empty until `init`
 * has been called with the rows.
 */
import { EquipmentExcelData } from '#main/tables/equipment/EquipmentExcelData';
import { GearTable } from '#main/tables/equipment/GearTable';
import type { TableRow } from '#main/tables/store/TableRow';

export class ExcelEquipment extends GearTable<number, EquipmentExcelData> {
  static readonly Inst = new ExcelEquipment();

  /**
   * Gives undefined for an id that isn't in the table, so callers have to check the result.
   */
  getEquipmentDataById(id: number): EquipmentExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipmentExcelData {
    return new EquipmentExcelData(row);
  }

  // Nothing calls the members below

  getAllEquipmentData(): ReadonlyMap<number, EquipmentExcelData> {
    return this.map;
  }
}
