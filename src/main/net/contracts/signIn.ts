import { contract, reply } from '#main/net/contract';
import { id, optional, whole } from '#main/net/shape';
import type { Keyed, TasksPart } from '#main/player/records';

/** One day of a sign-in with two lanes. Each lane is truthy once its reward is taken. */
export interface SignedDay {
  freeRewards?: number | boolean;
  paidRewards?: number | boolean;
}

export interface WeeklySignRecord {
  /** The end of the current cycle of seven days. */
  reFreshTime: number;
  isPaid: boolean;
  SevenDaysSignList: Keyed<SignedDay>;
}

export interface FourteenSignRecord {
  endTime: number;
  loginNum: number;
  signNum: number;
}

export type CheckInRecord = NonNullable<TasksPart['NewplayerCheckIn']>;

/**
 * The diamonds that the player was told a day costs; 0 for today. A sign-in that would cost something else by now is
 * refused with `PRICE_CHANGED`. A page that is older than the server names none, and pays what the day costs.
 */
export const price = optional(whole());
export const PRICE_CHANGED = 3;

/** The paid lane of the weekly sign-in: a row of "CarnivalSignAdvanced". */
export const WEEKLY_SIGN_PASS = 'SD1001';

declare module '#main/player/records' {
  interface TasksPart {
    SevenDaysSign: WeeklySignRecord;
  }
}

export const weeklySignContracts = {
  task_getSevenDaysSign: contract({}, reply<Pick<TasksPart, 'SevenDaysSign'>>()),
  task_SevenDaysSign: contract({ id, price }, reply<Pick<TasksPart, 'SevenDaysSign'>>()),
};

export const fourteenSignContracts = {
  task_getNewPlayerSignIn: contract({}, reply<{ NewPlayerSignIn: FourteenSignRecord }>()),
  task_NewPlayerSignIn: contract({}, reply<{ NewPlayerSignIn: FourteenSignRecord }>()),
};

export const checkInContracts = {
  task_getNewplayerCheckIn: contract({}, reply<{ NewplayerCheckIn: CheckInRecord }>()),
};

declare module '#main/net/contract' {
  interface Commands
    extends Family<typeof weeklySignContracts>,
      Family<typeof fourteenSignContracts>,
      Family<typeof checkInContracts> {}
}
