/*
 * Keeps the parsed attribute rows in one shared instance, whose lookups find entries only after
 * the inherited `init` has received the rows.
 */
import { EquipAttributeExcelData } from '#main/tables/equipment/EquipAttributeExcelData';
import { GearTable } from '#main/tables/equipment/GearTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** Values by grade and quality, and the random attributes of equipment. */
export class ExcelEquipAttribute extends GearTable<string, EquipAttributeExcelData> {
  static readonly Inst = new ExcelEquipAttribute();

  getAllEquipAttributeData(): ReadonlyMap<string, EquipAttributeExcelData> {
    return this.map;
  }

  /**
   * Accepts the ids of both kinds of row, such as "3_5" for a grade and quality; an unknown id
   * gives undefined.
   */
  getEquipAttributeDataById(id: string): EquipAttributeExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipAttributeExcelData {
    return new EquipAttributeExcelData(row);
  }
}
