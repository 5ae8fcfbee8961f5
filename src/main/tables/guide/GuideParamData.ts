import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';

export interface GuideParamRecord {
  value?: string | number;
}

/** The parameter of a guide's condition or step, "" when it has none. */
export class GuideParamData {
  readonly value: string;

  constructor(param?: GuideParamRecord) {
    this.value = StringUtil.stringConvert(param?.value);
  }

  get valueInt(): number {
    return NumberUtil.stringToInt(this.value);
  }
}
