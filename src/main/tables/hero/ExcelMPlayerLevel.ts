import { MPlayerLevelExcelData } from '#main/tables/hero/MPlayerLevelExcelData';
import type { AnyRow } from '#main/tables/store/TableRow';

/** Player levels in table order, starting at 1. */
export class ExcelMPlayerLevel {
  static readonly Inst = new ExcelMPlayerLevel();
  private levels: MPlayerLevelExcelData[] = [];

  parsingJsonData(rows: readonly AnyRow[]): void {
    this.levels = rows.map((row) => new MPlayerLevelExcelData().parsingData(row));
  }

  get maxLevel(): number {
    return this.levels.length;
  }

  getDataByLevel(level: number): MPlayerLevelExcelData | undefined {
    return this.levels[level - 1];
  }

  /** Converts total experience to a level and the remainder towards the next level. */
  calculateLevelExp(totalExp: number): [level: number, left: number] {
    let reached: MPlayerLevelExcelData | undefined;
    for (const level of this.levels) {
      if (level.expSum > totalExp) break;
      reached = level;
    }
    return reached ? [reached.level, totalExp - reached.expSum] : [0, 0];
  }
}
