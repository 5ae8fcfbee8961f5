/*
 * Holds the default pieces in one shared instance; `init` loads them and `read` converts each row.
 */
import { equipmentDefaultExcelData } from '#main/tables/equipment/equipmentDefaultExcelData';
import { GearTable } from '#main/tables/equipment/GearTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The default pieces by quality and slot. */
export class ExcelEquipmentDefault extends GearTable<number, equipmentDefaultExcelData> {
  static readonly Inst = new ExcelEquipmentDefault();

  protected read(row: TableRow): equipmentDefaultExcelData {
    return new equipmentDefaultExcelData(row);
  }

  // Nothing calls the members below

  getAllEquipmentDefaultData(): ReadonlyMap<number, equipmentDefaultExcelData> {
    return this.map;
  }

  /**
   * The key is the row's own id. Quality and slot are fields of the entry, so finding a piece by
   * them means searching the whole map.
   */
  getEquipmentDefaultDataById(id: number): equipmentDefaultExcelData | undefined {
    return this.map.get(id);
  }
}
