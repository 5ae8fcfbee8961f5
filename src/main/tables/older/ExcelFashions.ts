import { Singleton } from '#main/core/Singleton';

export interface FashionExcelData {
  fashionBase: {
    fashionId: number;
    fashionName: string;
    icon: string;
    res: string;
    /** The item that opens the fashion, and how many of it. */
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

/** Older fashions. The data files of this older form are gone, so every lookup finds nothing. */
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
