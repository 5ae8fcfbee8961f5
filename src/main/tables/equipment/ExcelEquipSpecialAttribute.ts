/*
 * Serves the special attributes from one shared instance, separate from `ExcelEquipAttribute` and
 * filled by its own `init` call.
 */
import { EquipSpecialAttrExcelData } from '#main/tables/equipment/EquipSpecialAttrExcelData';
import { GearTable } from '#main/tables/equipment/GearTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The special attributes of equipment. */
export class ExcelEquipSpecialAttribute extends GearTable<string, EquipSpecialAttrExcelData> {
  static readonly Inst = new ExcelEquipSpecialAttribute();

  /**
   * Shares its name with the lookup in `ExcelEquipAttribute` but searches this table, so the two
   * ids aren't interchangeable.
   */
  getEquipAttributeDataById(id: string): EquipSpecialAttrExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipSpecialAttrExcelData {
    return new EquipSpecialAttrExcelData(row);
  }

  // Nothing calls the members below

  getAllEquipAttributeData(): ReadonlyMap<string, EquipSpecialAttrExcelData> {
    return this.map;
  }
}
