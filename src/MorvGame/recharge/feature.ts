/*
 * Registers the recharge features with the rest of the game when it is imported: the manager's
 * start, two entry buttons and three badge rules. The conditions are functions, so they are worked
 * out when a button or a badge is checked and not at loading. A button's `redId` has to be the
 * badge that its rule is added under, or its dot would follow something else.
 */
import { gameEvents } from '#engine/EventBus';
import { AvyBtnConfigs, popUp } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { recharge } from '#game/recharge/RechargeManager';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { waitsForClaim } from '#main/player/progress/firstGifts';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { firstGiftConfig, systemConfigs } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';
import { UIe } from '#main/ui/RES';

/**
 * Looked up at each call, so importing this module does not touch the manager.
 */
const pushedPacks = () => SmartGiftPushMgr.Instance;

managerStarts['RechargeManager.start'] = () => recharge.start();

AvyBtnConfigs[AvyType.fg] = {
  button: {
    name: captionKey(Caption.starterGift),
    icon: 'fg',
    effect: true,
    redId: Badge.FirstRecharge,
    sortIndex: 3,
    onTop: true,
  },
  panel: popUp(UIe.Prefab.firstGift),
  // The button appears once the unlocking level is passed, and goes when `getFirstGiftSalesIsWC`
  // turns true.
  isShown: () =>
    hasPassed(systemConfigs.First_Charge_Unlocking) && !ShopManager.Instance.getFirstGiftSalesIsWC(),
};

AvyBtnConfigs[AvyType.tslb] = {
  button: { name: 'pack_title', icon: 'th_shop', effect: true, redId: Badge.PushedPacks, sortIndex: 12 },
  panel: popUp(UIe.Prefab.tslbUI),
  prepare: (button) => pushedPacks().registerEntryNode(button),
  isShown: () => pushedPacks().hasEntryVisible(),
  remaining() {
    // Ended sessions are cleared first, so that the seconds returned are not taken from one of
    // them.
    pushedPacks().tickExpiredSessions();
    return pushedPacks().getEntryRemainSec();
  },
  // Listeners get the same event as when a pack begins or is seen, and check the packs again.
  onExpired: () => gameEvents.emit('tslbRedUpdate'),
};

// One tier with a day waiting is enough, judged against today's midnight.
redPoint.addRule(Badge.FirstRecharge, () =>
  firstGiftConfig
    .GetArrConfig()
    .some(({ _id }) => waitsForClaim(ShopManager.Instance.getFirstGiftSales(_id), GameTime.TodayZeroSec)),
);
// Lit until `isClickGiftInShop` is set, and after that whenever `isNotPick` holds.
redPoint.addRule(
  Badge.LevelPacks,
  () => !ShopManager.Instance.isClickGiftInShop || ShopManager.Instance.isNotPick(),
);
redPoint.addRule(Badge.PushedPacks, () => pushedPacks().hasRedPoint());
