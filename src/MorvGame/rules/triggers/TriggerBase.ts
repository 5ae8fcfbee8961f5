import { Condition } from '#game/rules/triggers/Condition';
import { Effect } from '#game/rules/triggers/Effect';
import { Target } from '#game/rules/triggers/Target';
import type { EmAttrTypes } from '#game/rules/triggers/TriggerConfig';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import type { TriggerExcelData } from '#main/tables/triggers/TriggerExcelData';
import { TypeValue } from '#main/tables/triggers/TypeValue';

/** A trigger's numbers, by index from 1. */
export type TriggerValues = ReadonlyMap<number, TypeValue>;

/** A trigger record joined with the values of the gem, rune or other source that activated it. */
export class TriggerBase {
  id: number;
  effects: readonly Effect[];
  numberOfTimesTriggered = 0;
  protected target: Target;
  protected conditions: readonly Condition[];
  private record: TriggerExcelData;
  private values: TriggerValues;

  constructor(record: TriggerExcelData, values: TriggerValues) {
    this.setTriggerData(record, values);
  }

  setTriggerData(record: TriggerExcelData, values: TriggerValues): void {
    this.id = record.id;
    this.record = record;
    this.values = values;
    this.target = new Target(record.target);
    this.conditions = record.conditions.map((condition) => new Condition(condition, this.target));
    this.effects = record.effects.map((effect) => new Effect(effect));
    if (DebugSwitch.isDebugging) {
      for (const [index, { value }] of values) console.log('trigger', record.id, record.name, index, value);
    }
  }

  /** An English note for developers. */
  get name(): string {
    return this.record.name;
  }

  /** Returns the plain number at an index, or 0. */
  value(index = 1): number {
    return this.values.get(index)?.value ?? 0;
  }

  getValue(index = 1): TypeValue {
    return this.values.get(index) ?? new TypeValue(0, 0);
  }

  // Nothing calls the members below

  get effectiveTiming(): number {
    return this.record.effective_timing;
  }

  getEffectValueByIdx(index: number): TypeValue | undefined {
    return this.values.get(index);
  }

  /** Returns the value that the record assigns to an attribute. */
  getEffectValue(attr: EmAttrTypes): TypeValue {
    for (const effect of this.effects) {
      const entry = effect.getEffectValuePositionIdx(attr);
      if (entry) return this.getValue(entry.index);
    }
    return new TypeValue(0, 0);
  }
}
