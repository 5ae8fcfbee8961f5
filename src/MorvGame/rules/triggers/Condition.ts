import type { Target } from '#game/rules/triggers/Target';
import type {
  ActionOperation,
  ConditionAction,
  TriggerConditionData,
} from '#main/tables/triggers/TriggerConditionData';

/** The moment of the battle that a condition names. */
export class Action {
  readonly operation: ActionOperation | undefined;

  constructor(
    readonly excelData: ConditionAction,
    readonly target: Target,
  ) {
    this.operation = excelData.operation;
  }
}

/** One condition of a trigger's record. The hooks decide by trigger id and don't consult it. */
export class Condition {
  readonly action: Action | undefined;

  constructor(
    readonly excelData: TriggerConditionData,
    readonly target: Target,
  ) {
    this.action = excelData.action && new Action(excelData.action, target);
  }

  // Nothing calls the members below

  /** A condition without an action always holds; one with an action holds at the moment that it names. */
  checkCondition(moment?: number): boolean {
    return !this.action || this.action.excelData.type === moment;
  }
}
