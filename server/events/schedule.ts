import { DAY } from '#main/core/time/seconds';
import { WISH_TREE_KEY } from '#main/net/contracts/smallEvents';
import type { SettingName } from '#main/tables/store/Tables';
import type { World } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';

/** When an event comes round. Lengths are in days, so every run begins and ends at midnight. */
interface Rhythm {
  /** From one start to the next. */
  every: number;
  /** The first start, counted from a Monday. */
  first: number;
  days: number;
  /** How long the results stay on display afterwards. */
  shownDays?: number;
  /** The editions, which take turns. An edition's thousands are its activity type. */
  editions: readonly number[];
  /** The setting with the campaign level that admits a player. */
  unlock: SettingName;
  /** For clients that look the record up by name. By default every run has a key of its own. */
  key?(run: number): string;
}

const oneOfThree = (name: string) => (run: number) => `${name}${(run % 3) + 1}`;
const race = { days: 5, shownDays: 2, unlock: 'TimeLimitedRank' } as const;
const fair = { every: 14, days: 7, unlock: 'xingyun_open' } as const;

const rhythms = {
  // One race a week, from Monday to Friday, and one between servers on every second weekend.
  stageRush: { ...race, every: 21, first: 0, editions: [501001] },
  powerRush: { ...race, every: 21, first: 7, editions: [502001] },
  gemRush: { ...race, every: 21, first: 14, editions: [503001] },
  serverRush: { ...race, every: 14, first: 4, days: 4, editions: [503001, 501001, 502001] },
  limitChallenge: {
    every: 14,
    first: 11,
    days: 4,
    shownDays: 1,
    editions: [0],
    unlock: 'LimitedTimeActivities_Unlock',
  },
  // The two fairs relieve each other on Thursdays.
  treasure: {
    ...fair,
    first: 3,
    editions: [602001, 602002, 602003, 602004],
    key: oneOfThree('LuckyTreasure'),
  },
  darkmoon: {
    ...fair,
    first: 10,
    editions: [603001, 603002, 603003, 603004],
    key: oneOfThree('Darkmoon'),
  },
  research: {
    every: 14,
    first: 5,
    days: 7,
    editions: [601001, 601002, 601003, 601004],
    unlock: 'SkillResearch_unlock',
  },
  carnival: { every: 14, first: 7, days: 7, editions: [0], unlock: 'Hero_Unlock' },
  wishTree: {
    every: 28,
    first: 0,
    days: 28,
    editions: [0],
    unlock: 'WishTree_Open_Levels',
    key: () => WISH_TREE_KEY,
  },
} satisfies Record<string, Rhythm>;

export type EventName = keyof typeof rhythms;

export const schedule: Readonly<Record<EventName, Rhythm>> = rhythms;

/** One occurrence of an event. */
export interface Run {
  /** Unique among all runs of all events, so it can name a board. */
  id: string;
  /** Counts the event's runs. */
  number: number;
  /** The key of its record. */
  key: string;
  edition: number;
  start: number;
  finish: number;
  showTime: number;
}

/** A moment in the first full week of 1970, in any time zone. */
const FIRST_WEEK = 7 * DAY;

function runFrom(name: EventName, origin: number, every: number, moment: number): Run {
  const { days, shownDays = 0, editions, key } = schedule[name];
  const number = Math.floor((moment - origin) / (every * DAY));
  const start = origin + number * every * DAY;
  const id = `${name}_${start}`;
  const finish = start + days * DAY;
  const edition = editions[number % editions.length];
  return { id, number, key: key?.(number) ?? id, edition, start, finish, showTime: finish + shownDays * DAY };
}

/** Returns the last run that began at or before a moment. It may be over. */
export function latestRun(name: EventName, { clock }: Pick<World, 'clock'>, moment = clock.now): Run {
  const { first, every } = schedule[name];
  return runFrom(name, clock.weekOf(FIRST_WEEK) + first * DAY, every, moment);
}

/** Returns the first run that begins after a moment. */
export const nextRun = (name: EventName, world: Pick<World, 'clock'>, moment = world.clock.now): Run =>
  latestRun(name, world, moment + schedule[name].every * DAY);

/** Returns the run that is on for a player today, its display days included. */
export function currentRun(name: EventName, player: PlayerState, world: World): Run | undefined {
  const { now } = world.clock;
  const { showcaseSince } = player.calendar;
  const { days, shownDays = 0 } = schedule[name];
  const run = showcaseSince
    ? runFrom(name, Math.min(showcaseSince, world.clock.today), days + shownDays, now)
    : latestRun(name, world);
  return now < run.showTime ? run : undefined;
}

export const isUnlocked = (name: EventName, player: PlayerState, { tables }: World): boolean =>
  player.character.global.max_level >= tables.setting(schedule[name].unlock, 0);
