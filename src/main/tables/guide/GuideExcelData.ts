import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { GuideParamData, type GuideParamRecord } from '#main/tables/guide/GuideParamData';

/** A guide as stored in the data file. */
export interface GuideRecord {
  id: string;
  desc: string;
  type?: number;
  rotation?: boolean;
  condition: readonly { type: string; note?: string; param?: GuideParamRecord }[];
  action?: readonly { step: string; note?: string; param?: GuideParamRecord }[];
}

export interface GuideConditionData {
  /** Condition type code. */
  type: number;
  param: GuideParamData;
}

export interface GuideActionData {
  step: string;
  param: GuideParamData;
}

/** A tutorial guide. */
export class GuideExcelData {
  readonly id: number;
  readonly desc: string;
  /** 1: triggered by a task and repeatable; 0: runs once. */
  readonly type: number;
  /** Whether the pointing hand is rotated. */
  readonly rotation: boolean;
  /** The conditions that start the guide. */
  readonly condition: readonly GuideConditionData[];
  /** The planned steps. The steps that actually run are defined by the anchors on the screens. */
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
