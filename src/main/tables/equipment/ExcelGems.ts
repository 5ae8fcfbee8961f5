/*
 * Serves the gems by string id from one shared instance, filled through the inherited `init`.
 */
import { GearTable } from '#main/tables/equipment/GearTable';
import { GemstonesExcelData } from '#main/tables/equipment/GemstonesExcelData';
import type { TableRow } from '#main/tables/store/TableRow';

export class ExcelGems extends GearTable<string, GemstonesExcelData> {
  static readonly Inst = new ExcelGems();

  getAllGemstonesExcelData(): ReadonlyMap<string, GemstonesExcelData> {
    return this.map;
  }

  /**
   * A gem's id is also its item id, so an item id can be passed as it is.
   */
  getGemstonesDataById(id: string): GemstonesExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): GemstonesExcelData {
    return new GemstonesExcelData(row);
  }
}
