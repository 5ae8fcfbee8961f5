import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { StateCondition } from '#game/rules/debuffs/StateCondition';

/** One timed state of a unit. The unit counts it down and removes it. */
export class StateStruct {
  readonly type: EmStateType;
  /** Seconds left. */
  duration = FRACTIONAL_ZERO;
  /** See `EmStateType` for its meaning. */
  value: number;
  value2 = 0;
  valVec3: Point | undefined = undefined;
  /** Seconds to the next tick; the first tick is immediate. */
  interval = FRACTIONAL_ZERO;
  /** Bits that the enemy clears from its attribute mask when the record ends. */
  flag = 0;
  numberOfStacks = 0;
  /** The unique index of the affix that made the record; 0 for a debuff or a skill. */
  buffIndex = 0;
  /** A skill of the team partner made it. */
  other = false;
  condition: StateCondition | undefined = undefined;

  /** Seconds between ticks. */
  readonly tickPeriod = FRACTIONAL_ZERO;

  constructor(type = EmStateType.None, duration = 0, value = 0, tickPeriod = 0) {
    this.type = type;
    this.duration = duration;
    this.value = value;
    this.tickPeriod = tickPeriod;
  }

  setCondition(condition: StateCondition): void {
    this.condition = condition;
  }

  setValVec3({ x, y }: Readonly<Point>): void {
    this.valVec3 ??= { x, y };
    this.valVec3.x = x;
    this.valVec3.y = y;
  }

  resetInterval(): void {
    this.interval = this.tickPeriod;
  }

  doUpdate(dt: number): void {
    this.duration -= dt;
    this.interval -= dt;
  }

  // Nothing calls the members below

  setFlag(flag: number): void {
    this.flag = flag;
  }
}
