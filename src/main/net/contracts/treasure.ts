/*
 * Types the treasure event: its draws, claims, exchanges and tasks, and the sign-in that runs
 * beside it. The two have separate records and separate keys; the client hangs the sign-in on the
 * event's record as `sign`. The contracts feed `Commands` at the end.
 */
import { DAY } from '#main/core/time/seconds';
import { contract, reply } from '#main/net/contract';
import type { EventAttachment, EventRecord, EventTask, SignDay } from '#main/net/contracts/calendar';
import { eventKey } from '#main/net/contracts/darkmoon';
import { price } from '#main/net/contracts/signIn';
import { flag, id, idOrNone, whole } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

export const TREASURE_TYPE = 602;
export const TreasureShop = { gifts: 6021, crystals: 6022 } as const;

/** The draws of the larger button. */
export const MANY_DRAWS = 5;

/** Returns the day of a sign-in, from 1. The second of `start` itself is day 0. */
export const signDayAt = (moment: number, { start }: { start: number }): number =>
  Math.ceil((moment - start) / DAY);

export interface TreasureSignRecord extends EventAttachment {
  /**
   * `signDayAt` counts from here. One second later is day 1, and so is exactly DAY later; DAY + 1
   * seconds later is day 2. Earlier moments give 0 or less.
   */
  start: number;
  isPaid: boolean;
  /** By day, from 1. */
  signInList: Keyed<SignDay>;
}

export interface TreasureRecord extends EventRecord {
  drawNum: number;
  luckyNum: number;
  /** The claimed rows of "LuckyTreasureTotal". */
  pickList: Keyed<number>;
  taskList: Keyed<EventTask>;
  /** Attached by the client. */
  sign?: TreasureSignRecord;
}

/**
 * Replies carry the event's record under this key, while the two sign-in commands use `SignIn`.
 */
type WithRecord = { LabourDay: TreasureRecord };
type WithSign = { SignIn: TreasureSignRecord };

/**
 * The upper bound of `count` in the draw command repeats MANY_DRAWS as a literal 5, so a change to
 * one has to be made to the other.
 */
export const treasureContracts = {
  task_getLabourDay: contract(eventKey, reply<WithRecord>()),
  task_drawLabourDay: contract(
    { ...eventKey, count: whole(1, 5), isFree: flag },
    reply<WithRecord & { ids: string[]; rewardList: { id: string; count: number }[] }>(),
  ),
  task_pickLabourDay: contract({ ...eventKey, id }, reply<WithRecord>()),
  task_exchangeLabourDay: contract({ ...eventKey, id, customId: idOrNone }, reply<WithRecord>()),
  task_pickTaskLuckyTreasure: contract({ ...eventKey, taskId: id }),
  /** These two take the sign-in's key. */
  task_getSignInTask: contract(eventKey, reply<WithSign>()),
  task_signIn: contract({ ...eventKey, id, price }, reply<WithSign>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof treasureContracts> {}
}
