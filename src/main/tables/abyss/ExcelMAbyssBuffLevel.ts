/*
 * Maps an abyss layer to its affix grades and remembers the highest layer loaded, which serves as
 * the fallback for lookups.
 */
import { MAbyssBuffLevelExcelData } from '#main/tables/abyss/MAbyssBuffLevelExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/** Affix grades by layer of the abyss. */
export class ExcelMAbyssBuffLevel extends RowTable<number, MAbyssBuffLevelExcelData> {
  static readonly Inst = new ExcelMAbyssBuffLevel();
  private highest = 0;

  parsingJsonData(rows: readonly AnyRow[]): void {
    super.parsingJsonData(rows);
    // Runs after the base load because it needs the filled map. With no keys the result is
    // -Infinity, which finds no row.
    this.highest = Math.max(...this.map.keys());
  }

  /** Layers beyond the table use its highest row. */
  getDataById(layer: number): MAbyssBuffLevelExcelData | undefined {
    // With rows 1 to 30, layer 45 gets row 30; so does a layer missing from the middle.
    return this.map.get(layer) ?? this.map.get(this.highest);
  }

  protected read(row: TableRow): MAbyssBuffLevelExcelData {
    return new MAbyssBuffLevelExcelData().parsingData(row);
  }
}
