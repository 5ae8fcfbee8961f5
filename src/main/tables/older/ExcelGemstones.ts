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

/** Legacy gems. The data files no longer exist, so every lookup is empty. */
export class ExcelGemstones extends Singleton<ExcelGemstones>() {
  getGemstoneDataByID(_id: number): GemstoneExcelData | undefined {
    return undefined;
  }

  getGemstoneDataList(): readonly GemstoneExcelData[] {
    return [];
  }
}
