import { AvyBtnConfigs, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { isClaimable } from '#game/activity/tasks/taskStates';
import { WelfareBadge } from '#game/activity/welfare/badges';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { hasGiftMilestone } from '#game/shop/badges';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { giftEventConfig, systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

const FREE_DAILY_GIFT = '1001_0';

function hasFreeGift(): boolean {
  const left =
    (giftEventConfig.GetConfig(FREE_DAILY_GIFT)?.times ?? 0) -
    (ShopManager.Instance.getGiftevent(FREE_DAILY_GIFT)?.count ?? 0);
  return highestPassedLevel() >= systemConfigs.DailyGift_open && left > 0;
}

function isUnsigned(): boolean {
  const tasks = TaskMgr.Instance;
  const today = tasks.SevenDaysSign.SevenDaysSignList[tasks.getSevenSignDay()];
  return highestPassedLevel() >= systemConfigs.SevenDaysSign_open && !today?.freeRewards;
}

AvyBtnConfigs[AvyType.Activity] = {
  button: { name: 'tranLabel4', icon: 'activity', redId: Badge.Welfare, sortIndex: 1 },
  panel: screen(UIe.Prefab.activityUI),
  isShown: () => FactoryMgr.Instance.isEeventLocking(),
};

redPoint.addRule(Badge.Welfare, () => GameMgr.Instance.hdRed);
redPoint.addRule(Badge.Welfare, () => ShopManager.Instance.dailyGiftRed(), WelfareBadge.packs);
redPoint.addRule(Badge.Welfare, () => hasFreeGift() || hasGiftMilestone(), WelfareBadge.gifts);
redPoint.addRule(Badge.Welfare, isUnsigned, WelfareBadge.signIn);
redPoint.addRule(Badge.RechargeRewards, () => Object.values(TaskMgr.Instance.rechargeGift).some(isClaimable));
redPoint.addRule(Badge.SecondRechargeRewards, () =>
  Object.values(TaskMgr.Instance.rechargeGift2).some(isClaimable),
);
