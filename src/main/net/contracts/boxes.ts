/*
 * Declares the commands for opening boxes, exchanging wishes and using the side shops. A single
 * merge adds both groups to `Commands`, so a name declared in both with different types would not
 * compile.
 */
import { contract, reply } from '#main/net/contract';
import { id, idOrNone, ignored, whole } from '#main/net/shape';
import type { PityCounters } from '#main/player/boxKinds';

export const boxContracts = {
  global_open_shop_box: contract(
    { itemId: id, count: whole(1, 10) },
    reply<{ box_count_list: PityCounters }>(),
  ),
  /** The wish list knows each reward's type, so `typeId` adds nothing. */
  global_exchange_wish: contract({ wishId: id, itemId: id, typeId: ignored }),
};

/**
 * Of these fields, only `att1` and `att2` may be empty.
 */
export const sideShopContracts = {
  arena_excharge_shop: contract({ id }),
  global_pick_WeaponGift: contract({ id, customId: id, att1: idOrNone, att2: idOrNone }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof boxContracts>, Family<typeof sideShopContracts> {}
}
