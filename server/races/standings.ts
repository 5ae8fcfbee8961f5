import { RaceScope, type ServerRankRecord } from '#main/net/contracts/races';
import type { RealmCall, World } from '#server/Call';
import { type Race, type Rival, rivalsOf } from '#server/races/rivals';
import { numberOf, type Stack } from '#server/StaticTables';

/** How many of a server's best racers add up to its score. */
const TEAM_SIZE = 10;

interface Entrant {
  account: string;
  sid: number;
  score: number;
}

export type Racer = Entrant | Rival;

/** The `activity_ranktype` of a ranking. */
const Ranked = { players: 1, servers: 2 } as const;

/** Names the board of where a race's entrants stood when it began. */
export const baselineBoard = (rankKey: string): string => `${rankKey}-baseline`;

/**
 * Returns everybody in a race, best first. A player ranks above a rival with the same score.
 * @param fresh an entry that the running command has changed, which the boards don't show yet
 */
export function fieldOf(
  race: Race,
  call: RealmCall,
  fresh?: { account: string; score: number; baseline?: number },
): Racer[] {
  const board = call.board(race.rankKey);
  const scores = new Map(board.top(board.size).map(({ member, score }) => [member, score]));
  if (fresh?.score) scores.set(fresh.account, fresh.score);
  const players = [...scores].map(([account, score]) => ({ account, score, sid: call.server }));
  const strongest = call.board(baselineBoard(race.rankKey)).top(1).at(0);
  const baseline = Math.max(strongest?.score ?? 0, fresh?.baseline ?? 0);
  return [...players, ...rivalsOf(race, players.length, baseline, call)].sort((a, b) => b.score - a.score);
}

/** 0 for a player without a score. */
export const rankIn = (field: readonly Racer[], account: string): number =>
  1 + field.findIndex((racer) => 'account' in racer && racer.account === account);

export function serversOf(field: readonly Racer[]): ServerRankRecord[] {
  const teams = new Map<number, { size: number; score: number }>();
  for (const { sid, score } of field) {
    const team = teams.get(sid) ?? { size: 0, score: 0 };
    if (team.size < TEAM_SIZE) teams.set(sid, { size: team.size + 1, score: team.score + score });
  }
  return [...teams]
    .sort(([, a], [, b]) => b.score - a.score)
    .map(([id, { score }], index) => ({ id, score, rank: index + 1 }));
}

function groupOf(templateId: number, kind: number, { tables }: World): string {
  const ranking = tables
    .rows('TimeLimitedRank')
    .find((row) => numberOf(row.templateId) === templateId && numberOf(row.activity_ranktype) === kind);
  return String(ranking?._id ?? '');
}

export const personalGroupOf = (templateId: number, world: World): string =>
  groupOf(templateId, Ranked.players, world);

function tierOf(group: string, rank: number, { tables }: World): Stack[] {
  const tier = tables
    .rows('TimeLimitedRankReward')
    .find((row) => String(row.rank_id) === group && row.rank_min <= rank && rank <= row.rank_max);
  return tables.stacks(tier, 'reward');
}

/** Returns the prizes of a personal rank, and in a server-wide race also those of the realm's rank. */
export function prizesOf(race: Race, rank: number, servers: ServerRankRecord[], world: World): Stack[] {
  const personal = tierOf(personalGroupOf(race.activityId, world), rank, world);
  if (race.serverType === RaceScope.local) return personal;
  const serverRank = servers.find(({ id }) => id === world.server)?.rank ?? 0;
  return [...personal, ...tierOf(groupOf(race.activityId, Ranked.servers, world), serverRank, world)];
}
