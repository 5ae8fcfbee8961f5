/*
 * Declares the requests around playing a level: starting, finishing or voiding it, sweeping it,
 * and claiming its boxes. A sweep takes its `levelId` as `idOrNone`, whereas the others that name
 * a level want a whole number from 1.
 */
import { contract, reply } from '#main/net/contract';
import { amount, flag, idOrNone, ignored, keyedBy, optional, record, whole } from '#main/net/shape';
import { sealedFields } from '#main/net/sharedFields';
import type { Keyed, LevelRecord } from '#main/player/records';

/**
 * In `pve_game_over`, the spread puts the `sealedFields` at the top level of the request, beside
 * `levelId`, not in an object of their own. `killNum` and `skillStat` may be absent, so their
 * reader must cope without them.
 */
export const pveContracts = {
  pve_game_start: contract({ levelId: whole(1) }, reply<{ isBox?: true }>()),
  pve_game_over: contract(
    {
      levelId: whole(1),
      pipeCount: whole(),
      hpRate: amount,
      time: amount,
      ...sealedFields,
      killNum: optional(whole()),
      skillStat: optional(keyedBy(record({ upNum: whole(0, 1000) }), 100)),
      taskStat: ignored,
    },
    reply<{ pveInfo: LevelRecord }>(),
  ),
  pve_game_void: contract({ levelId: whole(1) }),
  pve_sweep: contract({ levelId: idOrNone, count: whole(1, 10), sweepTicket: optional(flag) }),
  pve_perfect_pass_count: contract({}, reply<{ pveList: Keyed<{ count: number }> }>()),
  pve_pick_box_reward: contract({ levelId: whole(1), boxId: whole(1, 3) }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof pveContracts> {}
}
