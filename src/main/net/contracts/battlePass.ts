import { contract, reply } from '#main/net/contract';
import { idOrNone } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

/** Which of a level's three rewards are claimed. */
export interface BattlePassClaims {
  pickFree?: boolean;
  pickReward1?: boolean;
  pickReward2?: boolean;
}

export interface BattlePassRecord {
  level: number | string;
  exp: number;
  /** The end of the season, in server seconds. */
  endTime: number;
  /** Manual resets used. */
  resetCount: number;
  /** Whether the first and the second paid track are bought. */
  isBuyMs1: boolean;
  isBuyMs2: boolean;
  isOffset: boolean;
  /** By level. A reached level without an entry counts as unclaimed. */
  pickList: Keyed<BattlePassClaims>;
}

export const battlePassContracts = {
  task_battle_pass_list: contract({}, reply<{ battle_pass: BattlePassRecord }>()),
  task_manual_refresh: contract({}, reply<{ battle_pass: BattlePassRecord }>()),
  /** `id` is a level and `type` a track from 1 to 3; with both empty, everything is claimed. */
  task_pick_battle_pass: contract({ id: idOrNone, type: idOrNone }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof battlePassContracts> {}
}
