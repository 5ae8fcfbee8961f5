import { contract, reply } from '#main/net/contract';
import type { RankRecord } from '#main/net/contracts/rank';
import { id, whole } from '#main/net/shape';

/** The activity types of the races. */
export const RaceType = { stage: 501, power: 502, gems: 503 } as const;

/** A race's `serverType`. It also selects a list: the players or the servers. */
export const RaceScope = { local: 1, serverWide: 2 } as const;

export interface RacerRecord extends Omit<RankRecord, 'global'> {
  global?: { frame?: string; PlayerTitle?: number };
  /** A row that is stored in a challenger's format has these in place of its own fields. */
  defierId?: RankRecord['id'];
  defierName?: string;
  defierAvatar?: RankRecord['avatar'];
  defierLevel?: number;
}

export interface ServerRankRecord {
  /** The server's number. */
  id: number;
  rank: number;
  score: number;
}

/** A rank list, and the own place in it. A `rank` of 0 is unranked. */
export interface Standings<Row> {
  rank: number;
  score: number;
  ranks: Row[];
}

interface RankReply extends Standings<RacerRecord> {
  /** Only in a server-wide race. */
  servers?: Standings<ServerRankRecord>;
  maxHistoryAtk: number;
  maxHistoryLevel: number;
}

export const reachesTarget = (score: number, { X }: { X: number | string }): boolean => score >= Number(X);

export const raceContracts = {
  global_getTimeLimitRank: contract({ rankKey: id }, reply<RankReply>()),
  /** In a server-wide race it grants the personal reward and the server's together. */
  task_pickTimeLimitRankReward: contract({ typ: id }),
  /** The last task of a cycle brings the cycle's reward and opens the next cycle. */
  task_pickGemRankTaskReward: contract(
    { typ: id, taskCycle: whole(1), taskId: id },
    reply<{ taskCycle: number }>(),
  ),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof raceContracts> {}
}
