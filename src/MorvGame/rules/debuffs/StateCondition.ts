import type { EmStateType } from '#game/rules/debuffs/EmStateType';

/** Limits a record to the hits of one skill on a unit that is in a given state. */
export class StateCondition {
  constructor(
    readonly type: EmStateType,
    readonly skillId: number,
  ) {}
}
