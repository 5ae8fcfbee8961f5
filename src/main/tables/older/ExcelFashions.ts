import { Singleton } from '#main/core/Singleton';

export interface FashionExcelData {
  fashionBase: {
    fashionId: number;
    fashionName: string;
    icon: string;
    res: string;
    /** The item that unlocks the fashion, and the amount required. */
    itemType: number;
    itemID: number;
    value: number;
    skillID: number;
    triggerID1: number;
    triggerID2: number;
    triggerID3: number;
    attr1: number;
    attr2: number;
    attr3: number;
  };
  /** One entry for each star, with `skill1Attr1` to `skill3Attr3` where they are set. */
  fashionUpgrade: readonly Readonly<Record<string, number>>[];
}

/** Legacy fashions. The game has no data file for them, so every lookup is empty. */
export class ExcelFashions extends Singleton<ExcelFashions>() {
  getFashionById(_id: number): FashionExcelData | undefined {
    return undefined;
  }

  getFashions(): ReadonlyMap<number, FashionExcelData> {
    return new Map();
  }

  getFashionList(): readonly FashionExcelData[] {
    return [];
  }
}
