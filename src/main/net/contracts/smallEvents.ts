import { contract, reply } from '#main/net/contract';
import type { EventRecord, EventTask, SignDay } from '#main/net/contracts/calendar';
import { price } from '#main/net/contracts/signIn';
import { id } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

/** The setting `hundredevent_time` of an event that never ends. */
export const ENDLESS = -1;

export interface HundredEventRecord {
  endTime: number;
  /** Only the stages that are reached, by level. */
  list?: Keyed<{ isPicked: boolean }>;
}

export const hundredEventContracts = {
  task_getHundredevent: contract({}, reply<{ hundredevent?: HundredEventRecord }>()),
  /** Claims every stage that is reached. */
  task_pickHundredevent: contract({}, reply<{ hundredevent: HundredEventRecord }>()),
};

export interface NewPlayerOffersRecord {
  /** When each offer was taken. */
  pickedList?: Keyed<number>;
  /** Absent until the countdown starts. */
  endTime?: number;
}

export const newPlayerOfferContracts = {
  global_checkAndPick: contract({ id }, reply<{ NewPlayerDiscounts: NewPlayerOffersRecord }>()),
};

/** The `type` of a row of "Function". */
export const FeatureCondition = { passedLevel: 1, playerLevel: 2 } as const;

export function isFeatureReached(
  { type, integerValue }: { type: number; integerValue: number },
  passedLevel: number,
  playerLevel: number,
): boolean {
  if (type === FeatureCondition.passedLevel) return passedLevel >= integerValue;
  return type === FeatureCondition.playerLevel && playerLevel >= integerValue;
}

export const previewContracts = {
  /** Claims the reward for unlocking a row of "Function". */
  global_pickPreviewReward: contract({ id }, reply<{ pickPreviewRewards: Keyed<number> }>()),
};

export const WISH_TREE_KEY = 'WorldTree';
/** The id of the slot at the top of the tree. The others follow it. */
export const FIRST_WISH_SLOT = 101;

export interface WishSlot {
  id: string;
  /** 1 while it is covered. */
  weight: number;
  reward: { id: string; count: number };
}

export interface WishTreeRecord extends EventRecord {
  /** One more than the completed stages. */
  drawNum: number;
  /** The claimed rows of "WorldTreeTotal". */
  pickList: Keyed<boolean>;
  taskList: Keyed<WishSlot>;
}

export const wishTreeContracts = {
  task_getWorldTree: contract({}, reply<{ WorldTree: WishTreeRecord }>()),
  task_drawWorldTree: contract(
    {},
    reply<{ WorldTree: WishTreeRecord; id: string; rewardInfo: WishSlot['reward'] }>(),
  ),
  task_pickWorldTree: contract({ id }, reply<{ WorldTree: WishTreeRecord }>()),
};

/** The `taskType` of each carnival. */
export const CarnivalTheme = { heroes: 6, gems: 7 } as const;

export type CarnivalSignKey = 'GemCarnivalSign' | 'HeroCarnivalSign';

export const carnivalSignKey = (taskType: number): CarnivalSignKey =>
  taskType === CarnivalTheme.gems ? 'GemCarnivalSign' : 'HeroCarnivalSign';

export interface CarnivalSignRecord {
  start: number;
  isPaid: boolean;
  /** By day, from 1. */
  carnivalSignList: Keyed<SignDay>;
}

export interface CarnivalRecord extends Partial<Record<CarnivalSignKey, CarnivalSignRecord>> {
  taskType: number;
  /** From 1. */
  day: number;
  endTime: number;
  activityNum: number;
  taskList: Keyed<EventTask & { taskDay: number }>;
  /** When each points reward was claimed. */
  activityList?: Keyed<number>;
}

export const carnivalContracts = {
  task_SevenCarnival: contract({}, reply<{ SevenCarnival?: CarnivalRecord }>()),
  task_getCarnivalSign: contract({ activityType: id }, reply<{ CarnivalSign: CarnivalSignRecord }>()),
  task_carnivalSign: contract({ activityType: id, id, price }, reply<{ carnivalSign: CarnivalSignRecord }>()),
  task_pickSevenCarnival: contract({ taskId: id }),
  task_pickSevenCarnivalActivity: contract({ activityId: id }),
};

interface HolidaySignIn {
  signCount?: number;
  signTime?: number;
}

/** The holiday events. The local server runs none of them. */
export interface HolidayRecords {
  AprilFoolDay?: {
    drawCount?: number;
    Guaranteed?: Keyed<unknown>;
    taskList?: Keyed<EventTask>;
    buyList?: Keyed<{ id: string; count: number }>;
  };
  LanternSignIn?: HolidaySignIn;
  LanternRecharge?: { amassCount?: number; pickList?: Keyed<unknown> };
  nafu?: HolidaySignIn & { consumCount?: number; amassCount?: number; pickList?: Keyed<unknown> };
}

declare module '#main/player/records' {
  interface GlobalPart {
    NewPlayerDiscounts?: NewPlayerOffersRecord;
  }
  interface TasksPart {
    hundredevent?: HundredEventRecord;
    SevenCarnival?: CarnivalRecord;
    special_activity?: HolidayRecords;
  }
}

declare module '#main/net/contract' {
  interface Commands
    extends Family<typeof hundredEventContracts>,
      Family<typeof newPlayerOfferContracts>,
      Family<typeof previewContracts>,
      Family<typeof wishTreeContracts>,
      Family<typeof carnivalContracts> {}
}
