/** The daily packs of "ShopNew", which are counted in `DailyGift` rather than with the other offers. */
import type { Call } from '#server/Call';
import { demand, ReplyCode } from '#server/Refusal';
import type { Offer } from '#server/shop/offers';

export function demandDailyPackLeft({ _id, payTimes }: Offer, { player }: Call): void {
  const bought = player.character.global.DailyGift[_id]?.count ?? 0;
  demand(bought < payTimes, ReplyCode.UsedUp, `Pack ${_id} is sold out today`);
}

export function countDailyPack({ _id }: Offer, { player, clock }: Call): void {
  const { DailyGift } = player.character.global;
  DailyGift[_id] = { id: String(_id), count: (DailyGift[_id]?.count ?? 0) + 1, time: clock.today };
}
