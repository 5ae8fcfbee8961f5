/*
 * Describes workshop data and offers its gold and stone levels, both taken from getWorkshopData.
 * As that method returns undefined, optional chaining hands undefined on through the other two
 * instead of throwing.
 */
import { Singleton } from '#main/core/Singleton';

export interface WorkshopLevelExcelData {
  level: number;
  unLockLevelID: number;
  outTime: number;
  saveCount: number;
  upgradeCount: number;
  upgradeTime: number;
}

export interface WorkshopExcelData {
  assistNum: number;
  speedUpConsPreMin: number;
  goldOutputNum: number;
  jewelOutputGrade1: number;
  jewelOutputGrade2: number;
  jewelOutputGrade3: number;
  jewelOutputGrade4: number;
  goldData: ReadonlyMap<number, WorkshopLevelExcelData>;
  stoneData: ReadonlyMap<number, WorkshopLevelExcelData>;
}

/** Legacy workshops. The game has no data file for them, so every lookup is empty. */
export class ExcelWorkshops extends Singleton<ExcelWorkshops>() {
  getWorkshopData(): WorkshopExcelData | undefined {
    return undefined;
  }

  /**
   * The result is undefined rather than an empty map, so callers must check it before looping over
   * the levels.
   */
  getGoldWorkshopData(): WorkshopExcelData['goldData'] | undefined {
    return this.getWorkshopData()?.goldData;
  }

  getStoneWorkshopData(): WorkshopExcelData['stoneData'] | undefined {
    return this.getWorkshopData()?.stoneData;
  }
}
