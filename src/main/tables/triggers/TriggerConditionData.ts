/*
 * Parses a trigger's condition cells into nested records: the cell `target` becomes the action,
 * which may carry an operation with a typed value. The action and its operation are built only if
 * their cells are present, so a reader must check both for undefined.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';
import type { Cells } from '#main/tables/store/TableRow';
import { TypeValue } from '#main/tables/triggers/TypeValue';

export interface ActionOperation {
  target: number;
  type: number;
  compare: number;
  value: TypeValue;
}

export interface ConditionAction {
  /** A code of `EmTriggerAction`. */
  type: number;
  attr: number;
  value: number;
  operation?: ActionOperation;
}

/** When a trigger would apply. Informational only: the battle applies triggers at fixed points instead. */
export class TriggerConditionData {
  readonly action: ConditionAction | undefined;

  constructor(condition: Cells) {
    this.action = condition.target ? conditionAction(condition.target as Cells) : undefined;
  }
}

function conditionAction(target: Cells): ConditionAction {
  return {
    type: NumberUtil.stringToInt(target.type),
    attr: NumberUtil.stringToInt(target.attr),
    value: NumberUtil.stringToInt(target.value),
    operation: target.operation ? actionOperation(target.operation as Cells) : undefined,
  };
}

/**
 * The value must be a "type|value" string: "2|500" gives type 2 and value 500. A missing value or
 * one without the bar logs an error and leaves NaN.
 */
function actionOperation(operation: Cells): ActionOperation {
  return {
    target: NumberUtil.stringToInt(operation.target),
    type: NumberUtil.stringToInt(operation.type),
    compare: NumberUtil.stringToFloat(operation.compare),
    value: new TypeValue(operation.value as string),
  };
}
