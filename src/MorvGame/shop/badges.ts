import { eventsOnSale, FREE_COINS } from '#game/shop/page/sections';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { FREE_GIFT } from '#main/net/contracts/shop';
import { boxKinds } from '#main/player/boxKinds';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { rechargeRewardGiftEventConfig, systemConfigs } from '#main/tables/initConfig';

const Unlock = { boxes: 7, freeGift: 4 } as const;

export const hasFreeCoins = (): boolean => !ShopManager.Instance.GetItemsaleById(FREE_COINS);

function hasFreeDraw(): boolean {
  const isOpen = highestPassedLevel() >= (systemConfigs.GemBox_Unlocking ?? Unlock.boxes);
  return (
    isOpen && [boxKinds.box1, boxKinds.box2].some(({ adId }) => !ShopManager.Instance.getAdList(adId)?.count)
  );
}

/** The first pack of a rank event's sale is free. */
const hasFreeBoost = (): boolean =>
  eventsOnSale().some((kind) => !ShopManager.Instance.GetItemsaleById(`ATLR_${kind}001`)?.count);

/** What is free now, by the number of the shop's section that has it. */
export const freeInSection: Readonly<Record<number, () => boolean>> = {
  1: hasFreeDraw,
  5: hasFreeCoins,
  7: hasFreeBoost,
};

export function shopTabWaits(): boolean {
  return (
    highestPassedLevel() >= systemConfigs.Shop_Unlock &&
    Object.values(freeInSection).some((isFree) => isFree())
  );
}

export function hasFreeGift(): boolean {
  if (highestPassedLevel() < (systemConfigs.ValuePack_Unlocking ?? Unlock.freeGift)) return false;
  const claim = ShopManager.Instance.getGiftevent(FREE_GIFT);
  return !claim || claim.endTime - GameTime.TodayZeroSec > DAY;
}

export function hasGiftMilestone(): boolean {
  const { gifteventAmassDay, gifteventAmassPickList } = ShopManager.Instance;
  return rechargeRewardGiftEventConfig
    .GetArrConfig()
    .some(({ _id, num }) => num <= gifteventAmassDay && !gifteventAmassPickList[_id]);
}
