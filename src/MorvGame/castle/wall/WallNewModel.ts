/*
 * Holds the wall's upgrade table, fetched when the model is created.
 */
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';

export class WallNewModel {
  readonly wallUpgradeList = ExcelWallUpgrade.Inst.getWallUpgradeData();
}
