/*
 * Holds the player's titles and answers which title grants a privilege and how much of a privilege
 * has added up by a given level. `parsingJsonData` fills the rows first and then derives
 * `maxLevel` from their ids; the lookups and sums read the same rows.
 */
import { looseEquals } from '#main/core/util/looseEquals';
import { ExcelMPlayerTitleExcelData, TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/** The player's titles by level. */
export class ExcelMPlayerTitle extends RowTable<string, ExcelMPlayerTitleExcelData> {
  static readonly Inst = new ExcelMPlayerTitle();
  maxLevel = 1;

  parsingJsonData(rows: readonly AnyRow[]): void {
    super.parsingJsonData(rows);
    // An id that is not a number counts as 0, since a NaN would stick in `Math.max` for good.
    for (const { _id } of this.rows) this.maxLevel = Math.max(this.maxLevel, Number(_id) || 0);
  }

  /**
   * Returns the title that grants a privilege, such as (2, n) for gem slot n or (3, 1) for one-tap patrols.
   */
  getDataByPrivilege(type: TitlePrivilege, value: number | string = 0): ExcelMPlayerTitleExcelData | null {
    // `None` is 0, so asking for it returns null instead of the first title without a privilege.
    if (!type) return null;
    const grants = (title: ExcelMPlayerTitleExcelData) =>
      looseEquals(title.privilegeType, type) && looseEquals(title.privilegeValue, value);
    return this.rows.find(grants) ?? null;
  }

  getCornucopiaValue(level: number | string): number {
    return this.privilegeUpTo(level, TitlePrivilege.Cornucopia);
  }

  /** Returns the number of extra daily phantom challenges. */
  getBossCount(level: number | string): number {
    return this.privilegeUpTo(level, TitlePrivilege.PhantomChallenges);
  }

  protected read(row: TableRow): ExcelMPlayerTitleExcelData {
    return new ExcelMPlayerTitleExcelData().parsingData(row);
  }

  private privilegeUpTo(level: number | string, type: TitlePrivilege): number {
    let sum = 0;
    for (const title of this.rows) {
      // Amounts add up over the titles: with 1 at level 2 and 2 at level 5, level 4 gives 1 and
      // level 5 gives 3. The ids are compared as numbers because "10" sorts before "9" as text.
      if (title.privilegeType === type && Number(title._id) <= Number(level)) sum += title.privilegeValue;
    }
    return sum;
  }
}
