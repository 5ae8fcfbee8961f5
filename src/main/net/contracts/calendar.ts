import { contract, reply } from '#main/net/contract';
import type { DarkmoonRecord } from '#main/net/contracts/darkmoon';
import type { TaskState } from '#main/net/contracts/tasks';
import type { TreasureRecord } from '#main/net/contracts/treasure';
import { idOrNone } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

/** The refusal of a command whose event isn't running. */
export const EVENT_OVER = 2;

export const EventStatus = { running: 2, showing: 3 } as const;

/** What the calendar writes into the record of every event. Times are server seconds. */
export interface EventRecord {
  /** The record's key, which requests send back. */
  typ: string;
  activityType: number;
  /** The edition: a row of "ActivityTemplate". */
  activityId: number;
  start: number;
  finish: number;
  /** Results stay on display from `finish` until then. */
  showTime: number;
  status: number;
}

/** A record that belongs to an event and follows it in key order, such as its sign-in. */
export interface EventAttachment {
  activityType?: 0;
  parentActivity: string;
}

export interface EventTask extends TaskState {
  id?: string;
}

/** One day of an event's sign-in. Each reward is 0 until it is taken, then the time of the claim. */
export interface SignDay {
  freeRewards: number;
  paidRewards: number;
}

/** The record of a rank race. */
export interface RaceRecord extends EventRecord {}

/** The record of a skill research. */
export interface ResearchRecord extends EventRecord {}

/** The records of the events' families. */
export interface EventRecords {
  TimeLimitedData: RaceRecord;
  LabourDayData: TreasureRecord;
  YrjData: DarkmoonRecord;
  SkillResearch: ResearchRecord;
}

export type CustomActivities = Keyed<EventRecord | EventAttachment>;

declare module '#main/player/records' {
  interface TasksPart {
    CustomActivity: CustomActivities;
  }
}

export const calendarContracts = {
  /** With a key, only that event and its attachments. */
  task_getCustomActivity: contract({ typ: idOrNone }, reply<{ CustomActivity: CustomActivities }>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof calendarContracts> {}
}
