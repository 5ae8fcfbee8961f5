/*
 * Declares the request for a rank list, whose reply gives a `rank` and `score` beside the rows.
 */
import { contract, reply } from '#main/net/contract';
import type { PersonRecord } from '#main/net/contracts/friend';
import { id, ignored, whole } from '#main/net/shape';

export interface RankRecord extends PersonRecord {
  /**
   * Required here, but `RacerRecord` omits it and declares its own optional form, so a change to
   * this field doesn't reach the races.
   */
  global: { frame: string };
  isPlayer: boolean;
  rank: number;
  score: number;
}

export const rankContracts = {
  global_top100: contract(
    { typ: id, count: whole(1, 1000), targetId: ignored },
    reply<{ ranks: RankRecord[]; rank: number; score: number }>(),
  ),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof rankContracts> {}
}
