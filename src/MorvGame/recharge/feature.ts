import { FIRST_GIFT_BADGE } from '#game/recharge/orderBookings';
import { PUSHED_PACKS_BADGE, SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { recharge } from '#game/recharge/RechargeManager';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { waitsForClaim } from '#main/player/progress/firstGifts';
import { firstGiftConfig } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';

const LEVEL_GIFT_BADGE = 13;

managerStarts['RechargeManager.start'] = () => recharge.start();

redPoint.addRule(FIRST_GIFT_BADGE, () =>
  firstGiftConfig
    .GetArrConfig()
    .some(({ _id }) => waitsForClaim(ShopManager.Instance.getFirstGiftSales(_id), GameTime.TodayZeroSec)),
);
redPoint.addRule(
  LEVEL_GIFT_BADGE,
  () => !ShopManager.Instance.isClickGiftInShop || ShopManager.Instance.isNotPick(),
);
redPoint.addRule(PUSHED_PACKS_BADGE, () => SmartGiftPushMgr.Instance.hasRedPoint());
