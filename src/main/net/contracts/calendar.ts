import { contract, reply } from '#main/net/contract';
import type { DarkmoonRecord } from '#main/net/contracts/darkmoon';
import type { TaskState } from '#main/net/contracts/tasks';
import type { TreasureRecord } from '#main/net/contracts/treasure';
import { idOrNone } from '#main/net/shape';
import type { Keyed } from '#main/player/records';

/** The `templateId` of a pack that every edition of an event sells. */
export const EVERY_EDITION = -1;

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
export interface RaceRecord extends EventRecord {
  /** Names the race in rank queries. The part after its "-" is the edition. */
  rankKey: string;
  /** A `RaceScope`. */
  serverType: number;
  /** When the rank reward was claimed; 0 until then. */
  isPicked: number;
  /** The claimed rush tasks, by cycle and task. */
  taskList: Keyed<Keyed<{ isPicked: number }>>;
  taskScore: number;
  taskCycle: number;
  /** In a power race, the player's highest power before it. */
  startPower: number;
  /** The player's highest level before it. */
  startLevel: number;
  /** The edition, and the table text ids of its title and of what it measures. */
  element: { _id: number; name: string; rankDetail: string };
  /** The group of its personal rewards. */
  data: { _id: string };
}

/** The record of a skill research. */
export interface ResearchRecord extends EventRecord {
  /** The same as `typ`. */
  activityGmId: string;
  /** The researched skill; 0 until one is chosen. */
  skillId: number;
  /** The row of "SkillResearchSelect" that lists the skills on offer. */
  SkillResearchId: number;
  /** Draws since the guaranteed prize last came. */
  DrawCount: number;
  DrawTotalCount: number;
  /** Daily activity points earned during the event, and how many ticket rewards were claimed for them. */
  activityCount: number;
  pickCount: number;
  /** The claimed rewards, by row of "SkillResearchLvReward". */
  lvData: Keyed<{ freePick?: boolean; buyPick?: boolean }>;
}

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
