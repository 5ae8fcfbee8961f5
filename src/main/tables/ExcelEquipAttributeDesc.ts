import { EquipAttributeDescExcelData } from '#main/tables/EquipAttributeDescExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The descriptions of the equipment attributes. */
export class ExcelEquipAttributeDesc extends RowTable<number, EquipAttributeDescExcelData> {
  static readonly Inst = new ExcelEquipAttributeDesc();

  init(rows: readonly TableRow[]): void {
    this.parsingJsonData(rows);
  }

  getAllEquipAttributeDescData(): ReadonlyMap<number, EquipAttributeDescExcelData> {
    return this.map;
  }

  getEquipAttributeDescDataById(id: number): EquipAttributeDescExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): EquipAttributeDescExcelData {
    return new EquipAttributeDescExcelData(row);
  }
}
