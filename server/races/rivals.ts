// The computer players who run a race while a realm has few real ones. Their scores follow from the race and
// the time alone, so nothing is stored and the final standings never change.

import { createHash } from 'node:crypto';
import { RaceScope, RaceType } from '#main/net/contracts/races';
import type { World } from '#server/Call';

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
}

/** The final scores of the best and the last rival, and the share of them that stands at the start. */
const FIELDS: Readonly<Record<number, { best: number; last: number; headStart: number }>> = {
  [RaceType.stage]: { best: 42, last: 9, headStart: 0.8 },
  [RaceType.power]: { best: 150_000, last: 300, headStart: 0.05 },
  [RaceType.gems]: { best: 6000, last: 80, headStart: 0.05 },
};

/** Returns a stable fraction in [0, 1] for each position. */
function luckOf(rankKey: string, robot: number): (position: number) => number {
  const bytes = createHash('sha1').update(`${rankKey}:${robot}`).digest();
  return (position) => bytes[position] / 255;
}

/** Each real player replaces the weakest rival. */
export function rivalsOf(race: Race, players: number, { clock, server, tables }: World): Rival[] {
  const { best, last, headStart } = FIELDS[race.activityType];
  const count = tables.setting('Rank_robots', 0);
  const elapsed = Math.max(0, Math.min(1, (clock.now - race.start) / (race.finish - race.start)));
  const servers = race.serverType === RaceScope.local ? [] : tables.rows('ServerInfo');
  return Array.from({ length: Math.max(0, count - players) }, (_, index) => {
    const luck = luckOf(race.rankKey, index);
    const final = best * (last / best) ** (index / count) * (0.85 + 0.3 * luck(0));
    // Some start fast and others finish fast, so they overtake each other.
    const share = headStart + (1 - headStart) * elapsed ** (0.7 + 0.7 * luck(1));
    const home = servers[Math.floor(luck(2) * 255) % servers.length];
    return { robot: index + 1, sid: Number(home?._id ?? server), score: Math.ceil(final * share) };
  });
}
