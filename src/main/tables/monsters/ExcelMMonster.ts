/*
 * Indexes monster appearances twice: under the string key of the base table and, in a second pass
 * over those entries, by list id and map variant as two numbers. The two-number lookup has nothing
 * to find until parsingJsonData has run.
 */
import { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { LevelMap } from '#main/tables/store/LevelMap';
import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/** Appearance data of all monsters. */
export class ExcelMMonster extends RowTable<string, MMonsterExcelData> {
  static readonly Inst = new ExcelMMonster();
  private readonly variants = new LevelMap<MMonsterExcelData>();

  parsingJsonData(rows: readonly AnyRow[]): void {
    // Must come first, because the loop below walks the inherited `this.map`.
    super.parsingJsonData(rows);
    for (const [key, monster] of this.map) {
      // The key "201_1" is filed under list id 201 and map 1.
      const [listId, map] = key.split('_');
      this.variants.set(Number(listId), Number(map), monster);
    }
  }

  getDataByListIdAndMap(listId: number, map: number): MMonsterExcelData | undefined {
    return this.variants.get(listId, map);
  }

  getAllMonsterData(): ReadonlyMap<string, MMonsterExcelData> {
    return this.map;
  }

  protected read(row: TableRow): MMonsterExcelData {
    return new MMonsterExcelData().parsingData01(row);
  }
}
