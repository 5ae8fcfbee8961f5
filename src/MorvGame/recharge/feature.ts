import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { recharge } from '#game/recharge/RechargeManager';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { waitsForClaim } from '#main/player/progress/firstGifts';
import { firstGiftConfig } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['RechargeManager.start'] = () => recharge.start();

redPoint.addRule(Badge.FirstRecharge, () =>
  firstGiftConfig
    .GetArrConfig()
    .some(({ _id }) => waitsForClaim(ShopManager.Instance.getFirstGiftSales(_id), GameTime.TodayZeroSec)),
);
redPoint.addRule(
  Badge.LevelPacks,
  () => !ShopManager.Instance.isClickGiftInShop || ShopManager.Instance.isNotPick(),
);
redPoint.addRule(Badge.PushedPacks, () => SmartGiftPushMgr.Instance.hasRedPoint());
