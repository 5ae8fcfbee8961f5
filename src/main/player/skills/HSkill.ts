import { ValueEx } from '#main/player/ValueEx';

/** A battle skill the player owns. */
export class HSkill {
  /** 0 means unlocked but never upgraded. */
  readonly level: ValueEx<number>;

  constructor(
    readonly id: string | number,
    level: number,
  ) {
    this.level = new ValueEx(level);
  }
}
