import { contract, reply } from '#main/net/contract';
import type { EventRecord, EventTask } from '#main/net/contracts/calendar';
import { id, optional, whole } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

export const DARKMOON_TYPE = 603;
export const DarkmoonShop = { gifts: 6031, wands: 6032 } as const;
export const FREE_DARKMOON_GIFT = 6031001;

/** The pranks of the larger button, while that many cards are left. */
export const MANY_PRANKS = 5;

/** What a draw costs in keys, or else in diamonds. */
export interface DrawPrice {
  keys: number;
  diamonds: number;
}

/** Several pranks cost their share of the price of five: `ofFive` lists its diamonds, then its masks. */
export function prankPrice(
  count: number,
  ofOne: number,
  ofFive: readonly { count: number }[] = [],
): DrawPrice {
  if (count === 1) return { keys: 1, diamonds: ofOne };
  const share = (price: number) => Math.ceil((price * count) / MANY_PRANKS);
  return {
    keys: share(ofFive[1]?.count ?? MANY_PRANKS),
    diamonds: share(ofFive[0]?.count ?? ofOne * MANY_PRANKS),
  };
}

/** A card of the pool. */
export interface DarkmoonCard {
  /** Its row of "DarkmoonReward". */
  _id: string;
  /** The item that it gives. */
  id: string;
  count: number;
  /** 0 once it is turned over. */
  weight: number;
}

export interface DarkmoonRecord extends EventRecord {
  /** Takes precedence over `finish` in the countdown. */
  endTime?: number;
  drawCount: number;
  drawList: Keyed<DarkmoonCard>;
  /** The cards' ids, in the order of their places. */
  drawRandomList: string[];
  /** The claimed rows of "DarkmoonTotal". */
  Guaranteed: Keyed<number>;
  /** The task that the player has reached in each chain. */
  taskList: Keyed<EventTask & { id: string }>;
  /** The count of each chain, by task type. It runs on while a finished task waits for its claim. */
  taskCounts: Keyed<number>;
  /** How often the pool has started over. */
  refreshCount: number;
  exchangeList?: Keyed<{ id: string; count: number }>;
}

/** Clients send an event's key under either name. */
export const eventKey = { typ: optional(id), activityType: optional(id) };

export const darkmoonContracts = {
  task_getDarkmoon: contract(eventKey, reply<{ Darkmoon: DarkmoonRecord }>()),
  task_drowDarkmoon: contract(
    { ...eventKey, count: whole(1, 5) },
    reply<Pick<DarkmoonRecord, 'drawCount' | 'refreshCount' | 'taskList'> & { rewardList: DarkmoonCard[] }>(),
  ),
  task_pickTotalDarkmoon: contract({ ...eventKey, id }, reply<Pick<DarkmoonRecord, 'Guaranteed'>>()),
  task_pickTaskDarkmoon: contract({ ...eventKey, taskId: id }, reply<Pick<DarkmoonRecord, 'taskList'>>()),
  task_exchangeDarkmoon: contract({ ...eventKey, id }, reply<Pick<DarkmoonRecord, 'exchangeList'>>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof darkmoonContracts> {}
}
