import { Singleton } from '#main/core/Singleton';

export interface AttrIndexExcelData {
  id: number;
  /** With a "%" and a letter for each value. */
  desc: string;
  /** Keys of `Constants.AttrCalculateType`. */
  attrCalculateType1: number;
  attrCalculateType2: number;
  attrCalculateType3: number;
  attrCalculateType4: number;
  attrCalculateType5: number;
}

/** Attributes of older gems and fashions. The data files of this older form are gone, so every lookup finds nothing. */
export class ExcelAttrIndex extends Singleton<ExcelAttrIndex>() {
  getAttrDataByID(_id: number): AttrIndexExcelData | undefined {
    return undefined;
  }
}
