/*
 * Keeps the upgrade costs by skill id and level. Each load clears the `LevelMap` before filling
 * it, so costs from an earlier load can't linger.
 */
import { MSkillUpgradeConsumptionExcelData } from '#main/tables/skills/MSkillUpgradeConsumptionExcelData';
import { LevelMap } from '#main/tables/store/LevelMap';
import type { AnyRow } from '#main/tables/store/TableRow';

/** The price of each skill level. */
export class ExcelMSkillUpgradeConsumption {
  static readonly Inst = new ExcelMSkillUpgradeConsumption();
  private readonly costs = new LevelMap<MSkillUpgradeConsumptionExcelData>();

  parsingJsonData(rows: readonly AnyRow[]): void {
    this.costs.clear();
    for (const row of rows) {
      const cost = new MSkillUpgradeConsumptionExcelData().parsingData01(row);
      // Rows with an unreadable id are left out. Row "101_3" goes under skill 101, level 3, and
      // holds the price of reaching level 3.
      if (cost.id !== undefined) this.costs.set(cost.id, cost.level, cost);
    }
  }

  /** `level` is the target level, not the current one. */
  getDataById(skillId: number, level: number): MSkillUpgradeConsumptionExcelData | undefined {
    return this.costs.get(skillId, level);
  }
}
