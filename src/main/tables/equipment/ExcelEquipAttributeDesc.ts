/*
 * Serves attribute descriptions from one shared instance, filled through the inherited `init` with
 * `read` as the row conversion.
 */
import { EquipAttributeDescExcelData } from '#main/tables/equipment/EquipAttributeDescExcelData';
import { GearTable } from '#main/tables/equipment/GearTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The descriptions of the equipment attributes. */
export class ExcelEquipAttributeDesc extends GearTable<number, EquipAttributeDescExcelData> {
  static readonly Inst = new ExcelEquipAttributeDesc();

  /**
   * `Map` compares keys without converting them, so an attribute id held as a string such as "1"
   * has to become the number 1 first.
   */
  getEquipAttributeDescDataById(id: number): EquipAttributeDescExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipAttributeDescExcelData {
    return new EquipAttributeDescExcelData(row);
  }

  // Nothing calls the members below

  getAllEquipAttributeDescData(): ReadonlyMap<number, EquipAttributeDescExcelData> {
    return this.map;
  }
}
