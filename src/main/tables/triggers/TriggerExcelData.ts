import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { asList } from '#main/tables/store/asList';
import type { Cells } from '#main/tables/store/TableRow';
import { TargetData } from '#main/tables/triggers/TargetData';
import { TriggerConditionData } from '#main/tables/triggers/TriggerConditionData';
import { TriggerEffectData } from '#main/tables/triggers/TriggerEffectData';

/** A trigger as stored in the data file, or as built by the battle for a bonus with no entry there. */
export interface TriggerRecord {
  id: string | number;
  name: string;
  desc: string;
  effective_timing: string;
  target?: Cells | readonly Cells[];
  conditions: readonly Cells[];
  effects: readonly Cells[];
}

/** The target and effect of one gear bonus. Its values come from the gear. */
export class TriggerExcelData {
  readonly id: number;
  /** For designers. */
  readonly name: string;
  readonly desc: string;
  readonly effective_timing: number;
  /** The data file has no such key. */
  readonly trigger_count: number = 0;
  readonly target: TargetData;
  readonly conditions: readonly TriggerConditionData[];
  readonly effects: readonly TriggerEffectData[];

  constructor(record: TriggerRecord) {
    this.id = NumberUtil.stringToInt(record.id);
    this.name = StringUtil.stringConvert(record.name);
    this.desc = StringUtil.stringConvert(record.desc);
    this.effective_timing = NumberUtil.stringToInt(record.effective_timing);
    this.target = new TargetData(record.target as Cells | undefined);
    this.conditions = asList(record.conditions).map((condition) => new TriggerConditionData(condition));
    this.effects = asList(record.effects).map((effect) => new TriggerEffectData(effect));
  }
}
