/*
 * Holds one shared table of EquipAttributeDescExcelData, keyed by number. It adds lookups and the
 * conversion of a row to what the base class provides.
 */
import { EquipAttributeDescExcelData } from '#main/tables/EquipAttributeDescExcelData';
import { GearTable } from '#main/tables/GearTable';
import type { TableRow } from '#main/tables/TableRow';

/** The descriptions of the equipment attributes. */
export class ExcelEquipAttributeDesc extends GearTable<number, EquipAttributeDescExcelData> {
  static readonly Inst = new ExcelEquipAttributeDesc();

  getAllEquipAttributeDescData(): ReadonlyMap<number, EquipAttributeDescExcelData> {
    return this.map;
  }

  getEquipAttributeDescDataById(id: number): EquipAttributeDescExcelData | undefined {
    // Keys are compared without conversion: the text "7" does not find the entry 7.
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipAttributeDescExcelData {
    return new EquipAttributeDescExcelData(row);
  }
}
