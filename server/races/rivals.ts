// The computer players who run a race while a realm has few real ones. Their scores follow from the race,
// the time and where its strongest entrant began, so the final standings never change.

import { createHash } from 'node:crypto';
import { DAY } from '#main/core/time/seconds';
import { RaceScope, RaceType } from '#main/net/contracts/races';
import type { World } from '#server/Call';
import { BEFORE_RIVALS } from '#server/player/robots';

/** What the standings need of a race. It outlasts the players' records. */
export interface Race {
  rankKey: string;
  activityId: number;
  activityType: number;
  serverType: number;
  start: number;
  finish: number;
}

export interface Rival {
  /** Its number among the robots. */
  robot: number;
  sid: number;
  score: number;
  /** Players gain about a level a stage, so in a stage race a rival's level follows from its score. */
  level?: number;
}

/** A rival's score before it has gained anything, and the most that one gains in a full race. */
interface Pace {
  from: number;
  gain: number;
  /** How far below `from` a rival may start. It has caught up by the finish. */
  lag?: number;
}

const FULL_RACE = 5 * DAY;
/** The last rival's gain, as a share of the best one's. */
const LAST_SHARE = 0.05;
/** The share of its gain that a rival has at the start, so the list is never all zeros. */
const HEAD_START = 0.05;

/** The best rival is meant to do a little better than a player who comes every day and buys nothing. */
const PACES: Readonly<Record<number, (baseline: number, world: World) => Pace>> = {
  [RaceType.stage](baseline, { tables }) {
    const level = Math.max(baseline, tables.setting('TimeLimitedRank', 1));
    // 14 levels for a newcomer, 3 near the end of the campaign, whose last level no rival passes.
    const gain = 2 + 18 * 0.95 ** level;
    return { from: Math.min(level, Math.floor(tables.rows('Levels').length - gain)), gain, lag: 6 };
  },
  // The power that a race's worth of campaign levels adds on the balance curves, and a little for gems.
  [RaceType.power]: (baseline) => ({ from: 0, gain: 4000 + 0.3 * baseline }),
  // Five days of free draws and task keys earn about 600 points.
  [RaceType.gems]: () => ({ from: 0, gain: 1200 }),
};

/** Returns a stable fraction in [0, 1] for each position. */
function luckOf(rankKey: string, robot: number): (position: number) => number {
  const bytes = createHash('sha1').update(`${rankKey}:${robot}`).digest();
  return (position) => bytes[position] / 255;
}

/**
 * Each real player replaces the weakest rival.
 * @param baseline the level or power with which the strongest entrant began
 */
export function rivalsOf(race: Race, players: number, baseline: number, world: World): Rival[] {
  const { clock, server, tables } = world;
  const { from, gain, lag = 0 } = PACES[race.activityType](baseline, world);
  const count = tables.setting('Rank_robots', 0);
  const length = race.finish - race.start;
  const best = gain * Math.min(1, length / FULL_RACE);
  const elapsed = Math.max(0, Math.min(1, (clock.now - race.start) / length));
  const servers = race.serverType === RaceScope.local ? [] : tables.rows('ServerInfo');
  return Array.from({ length: Math.max(0, count - players) }, (_, index) => {
    const luck = luckOf(race.rankKey, index);
    const final = best * LAST_SHARE ** (index / count) * (0.8 + 0.2 * luck(0));
    // Some start fast and others finish fast, so they overtake each other.
    const share = HEAD_START + (1 - HEAD_START) * elapsed ** (0.7 + 0.7 * luck(1));
    const behind = Math.floor(lag * luck(3) * (1 - elapsed));
    const score = Math.max(1, from - behind + Math.ceil(final * share));
    const home = servers[Math.floor(luck(2) * 255) % servers.length];
    const level = race.activityType === RaceType.stage ? score : undefined;
    return { robot: BEFORE_RIVALS + index + 1, sid: Number(home?._id ?? server), score, level };
  });
}
