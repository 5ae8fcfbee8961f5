import { NumberUtil } from '#main/core/util/NumberUtil';
import { asList } from '#main/tables/store/asList';
import type { Cells } from '#main/tables/store/TableRow';
import { TargetData } from '#main/tables/triggers/TargetData';
import { TypeValue } from '#main/tables/triggers/TypeValue';

export interface EffectTargetData {
  /** 3001 every target, 3002 those of `values`. */
  type: number;
  values: TargetData[];
}

export interface EffectProbabilityData {
  type: number;
  value?: TypeValue;
}

export interface EffectRandomData {
  type: number;
  value1: TypeValue;
  value2: TypeValue;
}

export interface EffectSkillChangeData {
  /** 304001 replaces the starting skill; 304002 adds another. */
  type: number;
  /** The skill. */
  value: number;
}

export interface EffectSkillDebuffData {
  /** The debuff. */
  type: number;
  value: number;
}

export interface EffectEffectValue {
  /** The 1-based index of the trigger value that this entry uses. */
  index: number;
  /** A code of `EmTriggerEffect`. */
  type: number;
  /** A code of `EmAttrTypes`. */
  attr: number;
  value: TypeValue;
}

export interface EffectEffectData {
  values: EffectEffectValue[];
}

/** A trigger's effect. Parts omitted from the data have type 0. */
export class TriggerEffectData {
  readonly target: EffectTargetData;
  readonly probability: EffectProbabilityData;
  readonly random: EffectRandomData;
  readonly skillChange: EffectSkillChangeData;
  readonly debuff: EffectSkillDebuffData;
  readonly effect: EffectEffectData;

  constructor(effect: Cells) {
    const part = (key: string): Cells | undefined => effect[key] as Cells | undefined;
    this.target = {
      type: NumberUtil.stringToInt(part('target')?.type),
      values: asList(part('target')?.target).map((filter) => new TargetData(filter)),
    };
    this.probability = probability(part('probability'));
    this.random = random(part('random'));
    this.skillChange = codeAndNumber(part('skillchange'));
    this.debuff = codeAndNumber(part('debuff'));
    this.effect = { values: asList(part('effect')).map(effectValue) };
  }
}

function probability(part: Cells | undefined): EffectProbabilityData {
  return part
    ? { type: NumberUtil.stringToInt(part.type), value: new TypeValue(part.value as string) }
    : { type: 0 };
}

function random(part: Cells | undefined): EffectRandomData {
  return {
    type: NumberUtil.stringToInt(part?.type),
    value1: part ? new TypeValue(part.value1 as string) : new TypeValue(0, 0),
    value2: part ? new TypeValue(part.value2 as string) : new TypeValue(0, 0),
  };
}

/** The value is a plain number here. For a typed value, only the type code is parsed. */
function codeAndNumber(part: Cells | undefined): { type: number; value: number } {
  return { type: NumberUtil.stringToInt(part?.type), value: NumberUtil.stringToInt(part?.value) };
}

function effectValue(entry: Cells): EffectEffectValue {
  return {
    index: NumberUtil.stringToInt(entry.index),
    type: NumberUtil.stringToInt(entry.type),
    attr: NumberUtil.stringToFloat(entry.attr),
    value: new TypeValue(entry.value as string),
  };
}
