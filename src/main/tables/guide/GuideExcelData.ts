import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { GuideParamData, type GuideParamRecord } from '#main/tables/guide/GuideParamData';

/** One guide as the data file writes it. */
export interface GuideRecord {
  id: string;
  desc: string;
  type?: number;
  rotation?: boolean;
  condition: readonly { type: string; note?: string; param?: GuideParamRecord }[];
  action?: readonly { step: string; note?: string; param?: GuideParamRecord }[];
}

export interface GuideConditionData {
  /** Code of the situation. */
  type: number;
  param: GuideParamData;
}

export interface GuideActionData {
  step: string;
  param: GuideParamData;
}

/** One newcomer guide. */
export class GuideExcelData {
  readonly id: number;
  readonly desc: string;
  /** 1: asked for by a task and run again each time; 0: run once. */
  readonly type: number;
  /** Whether the pointing hand is turned. */
  readonly rotation: boolean;
  /** The situations that start the guide. */
  readonly condition: readonly GuideConditionData[];
  /** The steps as planned; those that run are the anchors on the screens. */
  readonly action: readonly GuideActionData[];

  constructor(record: GuideRecord) {
    this.id = NumberUtil.stringToInt(record.id);
    this.desc = StringUtil.stringConvert(record.desc);
    this.type = NumberUtil.stringToInt(record.type);
    this.rotation = record.rotation ?? false;
    this.condition = record.condition.map(({ type, param }) => ({
      type: NumberUtil.stringToInt(type),
      param: new GuideParamData(param),
    }));
    this.action = (record.action ?? []).map(({ step, param }) => ({
      step: StringUtil.stringConvert(step),
      param: new GuideParamData(param),
    }));
  }
}
