/*
 * Serves slot upgrade levels from one shared instance and, while loading, also works out the
 * highest level present.
 */
import { EquipUpgradeExcelData } from '#main/tables/equipment/EquipUpgradeExcelData';
import { GearTable } from '#main/tables/equipment/GearTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/** Costs and bonuses of equipment slot upgrades. */
export class ExcelEquipUpgrade extends GearTable<number, EquipUpgradeExcelData> {
  static readonly Inst = new ExcelEquipUpgrade();
  /**
   * Stays 0 until `init` has loaded at least one level above 0.
   */
  levelMax = 0;

  init(rows: readonly AnyRow[]): void {
    super.init(rows);
    // Has to follow `super.init`, which fills the map. Comparing all keys makes row order
    // irrelevant: levels 1, 3, 2 give 3.
    for (const level of this.map.keys()) this.levelMax = Math.max(this.levelMax, level);
  }

  getEquipUpgradeDataById(level: number): EquipUpgradeExcelData | undefined {
    return this.map.get(level);
  }

  protected read(row: TableRow): EquipUpgradeExcelData {
    return new EquipUpgradeExcelData(row);
  }

  // Nothing calls the members below

  getAllEquipUpgradeData(): ReadonlyMap<number, EquipUpgradeExcelData> {
    return this.map;
  }
}
