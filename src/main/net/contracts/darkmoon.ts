import { contract, reply } from '#main/net/contract';
import type { EventRecord, EventTask } from '#main/net/contracts/calendar';
import { id, optional, whole } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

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
  drawCount: number;
  drawList: Keyed<DarkmoonCard>;
  /** The cards' ids, in the order of their places. */
  drawRandomList: string[];
  /** The claimed rows of "DarkmoonTotal". */
  Guaranteed: Keyed<number>;
  taskList: Keyed<EventTask>;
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
    reply<Pick<DarkmoonRecord, 'drawCount' | 'refreshCount'> & { rewardList: DarkmoonCard[] }>(),
  ),
  task_pickTotalDarkmoon: contract({ ...eventKey, id }, reply<Pick<DarkmoonRecord, 'Guaranteed'>>()),
  task_pickTaskDarkmoon: contract({ ...eventKey, taskId: id }, reply<Pick<DarkmoonRecord, 'taskList'>>()),
  task_exchangeDarkmoon: contract({ ...eventKey, id }, reply<Pick<DarkmoonRecord, 'exchangeList'>>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof darkmoonContracts> {}
}
