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
    for (const { _id } of this.rows) this.maxLevel = Math.max(this.maxLevel, Number(_id) || 0);
  }

  /** The title that unlocks something: gem slot n with (2, n), patrols with one tap with (3, 1). */
  getDataByPrivilege(type: TitlePrivilege, value: number | string = 0): ExcelMPlayerTitleExcelData | null {
    if (!type) return null;
    const grants = (title: ExcelMPlayerTitleExcelData) =>
      looseEquals(title.privilegeType, type) && looseEquals(title.privilegeValue, value);
    return this.rows.find(grants) ?? null;
  }

  getCornucopiaValue(level: number | string): number {
    return this.privilegeUpTo(level, TitlePrivilege.Cornucopia);
  }

  /** Phantom challenges a day beyond the usual ones. */
  getBossCount(level: number | string): number {
    return this.privilegeUpTo(level, TitlePrivilege.PhantomChallenges);
  }

  protected read(row: TableRow): ExcelMPlayerTitleExcelData {
    return new ExcelMPlayerTitleExcelData().parsingData(row);
  }

  private privilegeUpTo(level: number | string, type: TitlePrivilege): number {
    let sum = 0;
    for (const title of this.rows) {
      if (title.privilegeType === type && Number(title._id) <= Number(level)) sum += title.privilegeValue;
    }
    return sum;
  }
}
