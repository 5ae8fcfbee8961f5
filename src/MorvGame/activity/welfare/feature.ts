/*
 * Registers the welfare hub with the game when it is imported: first its entry button and panel,
 * then the rules for its badges and those of the recharge rewards. Each rule is a function, so the
 * managers are asked when a badge is worked out, not at import.
 */
import { AvyBtnConfigs, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { isClaimable } from '#game/activity/tasks/taskStates';
import { WelfareBadge } from '#game/activity/welfare/badges';
import { isEventPageOpen } from '#game/city/gates/openEntries';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { hasFreeGift, hasGiftMilestone } from '#game/shop/badges';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

function isUnsigned(): boolean {
  const tasks = TaskMgr.Instance;
  // A day without an entry counts as unsigned, since `freeRewards` is then undefined. Below the
  // opening level the answer is false, whatever the list holds.
  const today = tasks.SevenDaysSign.SevenDaysSignList[tasks.getSevenSignDay()];
  return hasPassed(systemConfigs.SevenDaysSign_open) && !today?.freeRewards;
}

AvyBtnConfigs[AvyType.Activity] = {
  button: { name: captionKey(Caption.event), icon: 'activity', redId: Badge.Welfare, sortIndex: 1 },
  panel: screen(UIe.Prefab.activityUI),
  isShown: isEventPageOpen,
};

// Without a sub id, the rule belongs to the hub's own badge rather than to one tab.
redPoint.addRule(Badge.Welfare, () => GameMgr.Instance.hdRed);
redPoint.addRule(
  Badge.Welfare,
  () => hasPassed(systemConfigs.MustBuy_unlock) && ShopManager.Instance.dailyGiftRed(),
  WelfareBadge.packs,
);
redPoint.addRule(
  Badge.Welfare,
  () => hasFreeGift(systemConfigs.DailyGift_open) || hasGiftMilestone(),
  WelfareBadge.gifts,
);
redPoint.addRule(Badge.Welfare, isUnsigned, WelfareBadge.signIn);
redPoint.addRule(Badge.RechargeRewards, () => Object.values(TaskMgr.Instance.rechargeGift).some(isClaimable));
redPoint.addRule(Badge.SecondRechargeRewards, () =>
  Object.values(TaskMgr.Instance.rechargeGift2).some(isClaimable),
);
