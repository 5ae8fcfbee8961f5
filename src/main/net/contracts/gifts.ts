import { contract, reply } from '#main/net/contract';
import { id, idOrNone, whole } from '#main/net/shape';
import type { GlobalPart } from '#main/player/records';

export const giftContracts = {
  /** `customId` names the chosen item on a day that offers a choice. */
  global_pick_first_recharge: contract(
    { id, day: whole(1, 3), customId: idOrNone },
    reply<Pick<GlobalPart, 'firstRecharge'>>(),
  ),
  global_pick_giftpack: contract({ id }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof giftContracts> {}
}
