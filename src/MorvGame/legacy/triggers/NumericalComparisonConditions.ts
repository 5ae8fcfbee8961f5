import { EmConditionTypes } from '#game/legacy/triggers/triggerKinds';

/** A condition of an early design of trigger rules. None is ever met. */
export default class NumericalComparisonConditions {
  constructor(readonly type: EmConditionTypes) {}

  checkCondition(): boolean {
    return false;
  }
}

export class DamageComparisonConditions extends NumericalComparisonConditions {
  constructor() {
    super(EmConditionTypes.Damage);
  }
}

export class HPComparisonConditions extends NumericalComparisonConditions {
  constructor() {
    super(EmConditionTypes.HP);
  }
}
