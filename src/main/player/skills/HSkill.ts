import { ValueEx } from '#main/player/ValueEx';

/** A battle skill that the player holds. */
export class HSkill {
  /** 0: unlocked, never raised. */
  readonly level: ValueEx<number>;

  constructor(
    readonly id: string | number,
    level: number,
  ) {
    this.level = new ValueEx(level);
  }
}
