import { contract, reply } from '#main/net/contract';
import { amount, flag, id, listOf, optional, record, whole } from '#main/net/shape';

/** A player's part in one season of the Morv challenge. */
export interface MorvRecord {
  uid: string;
  /** The saved deck. */
  cardList: string[];
  /** The tier, from 1 to 3. */
  rankType: number;
  /** The best boss level beaten, and the health of all bosses up to it. */
  maxLevel: number;
  maxHp: number;
  /** The same figures, for display. */
  maxLevelRecord: number;
  maxHpRecord: number;
  /** The claimed rewards, by boss level. */
  pickList: Record<string, 1>;
  /** No battle starts from this time on. */
  stopTime: number;
}

export interface MorvSeason {
  /** The row of "LimitRankingType": the boss and its buffs. */
  typ: number;
  /** The season runs strictly between these times. */
  start: number;
  finish: number;
  activityRecord?: MorvRecord;
}

export type MorvSeasons = Record<string, MorvSeason>;

/** The code with which a deck that breaks the rules is refused. */
export const DECK_REFUSED = 4;

const limitData = record({
  cardList: optional(listOf(id, 100)),
  maxLevel: optional(whole()),
  maxHp: optional(amount),
  over: optional(flag),
});

export const morvContracts = {
  /** Saves a deck (`cardList`), starts a battle (`maxLevel` 0), reports a new boss, or ends a battle (`over`). */
  task_limitRankWrite: contract({ uid: id, limitData }, reply<{ uid: string }>()),
  task_limitRankPickReward: contract({}),
  task_getLimitRank: contract({}, reply<{ LimitRankingList: MorvSeasons }>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof morvContracts> {}
}

declare module '#main/player/records' {
  interface TasksPart {
    LimitRankingType: MorvSeasons;
  }
}
