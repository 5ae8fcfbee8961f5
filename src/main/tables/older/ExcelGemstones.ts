import { Singleton } from '#main/core/Singleton';

export interface GemstoneExcelData {
  id: number;
  gemSign: number;
  triggerId: number;
  attrIndex: number;
  name: string;
  icon: string;
  quality: number;
  equipPos: number;
  attr1: number;
  attr2: number;
  attr3: number;
  attr4: number;
  attr5: number;
}

/** Legacy gems. The game has no data file for them, so every lookup is empty. */
export class ExcelGemstones extends Singleton<ExcelGemstones>() {
  /** Filled by the older template only. */
  readonly gems: GemstoneExcelData[] = [];

  getGemstoneDataByID(id: number): GemstoneExcelData | undefined {
    return this.gems.findLast((gem) => gem.id === id);
  }

  getGemstoneDataList(): readonly GemstoneExcelData[] {
    return this.gems;
  }
}
