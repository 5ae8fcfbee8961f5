import { contract, reply } from '#main/net/contract';
import type { TaskState } from '#main/net/contracts/tasks';
import { id } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

export interface LimitTask extends TaskState {
  id: string;
}

export interface LimitPack {
  id: string;
  /** Times bought. */
  count: number;
}

export interface LimitActivity<Entry> {
  start: number;
  finish: number;
  taskList: Keyed<Entry>;
}

export interface Championship {
  /** The row of "LimitRankType" that gives its display period. */
  id?: string;
  /** The name of its rank list. */
  typ: string;
  start: number;
  finish: number;
}

/** Both are keyed by the `type` of their tables' rows. */
interface LimitLists {
  LimitTimeChallenge?: Keyed<LimitActivity<LimitTask>>;
  LimitTimeShop?: Keyed<LimitActivity<LimitPack>>;
}

declare module '#main/player/records' {
  interface TasksPart extends LimitLists {
    LimitRankType?: Keyed<Championship>;
  }
}

/** The `shopType` of a pack that costs money. */
export const MONEY_PACK = 2;

/** A pack's `quotaType`. */
export const Quota = { daily: 1, total: 2 } as const;

export const limitEventContracts = {
  task_get_activity_list: contract({}, reply<{ activity_list: LimitLists }>()),
  task_pick_limit_time_task: contract({ id, taskId: id }),
  task_buy_limit_shop: contract({ id, taskId: id }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof limitEventContracts> {}
}
