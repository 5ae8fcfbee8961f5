import { Singleton } from '#main/core/Singleton';

export interface AttrIndexExcelData {
  id: number;
  /** Contains one placeholder ("%" plus a letter) per value. */
  desc: string;
  /** Keys of `Constants.AttrCalculateType`. */
  attrCalculateType1: number;
  attrCalculateType2: number;
  attrCalculateType3: number;
  attrCalculateType4: number;
  attrCalculateType5: number;
}

/** Attributes of legacy gems and fashions. The game has no data file for them, so every lookup is empty. */
export class ExcelAttrIndex extends Singleton<ExcelAttrIndex>() {
  getAttrDataByID(_id: number): AttrIndexExcelData | undefined {
    return undefined;
  }
}
