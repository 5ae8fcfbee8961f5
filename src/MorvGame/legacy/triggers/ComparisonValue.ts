import { EmComparisonConditions } from '#game/legacy/triggers/triggerKinds';

const { Equal, GreaterThan, GreaterThanOrEqual, LessThan, LessThanOrEqual } = EmComparisonConditions;

/** A threshold and how a number compares with it. */
export class ComparisonValue {
  constructor(
    private readonly condition: EmComparisonConditions,
    private readonly value: number,
  ) {}

  /** "Or equal" allows for rounding. Returns false for an unknown comparison. */
  chekCondition(number: number): boolean {
    const { condition, value } = this;
    const isNear = Math.abs(number - value) < Number.EPSILON;
    if (condition === Equal) return number === value;
    if (condition === GreaterThan) return number > value;
    if (condition === GreaterThanOrEqual) return number > value || isNear;
    if (condition === LessThan) return number < value;
    return condition === LessThanOrEqual && (number < value || isNear);
  }
}
