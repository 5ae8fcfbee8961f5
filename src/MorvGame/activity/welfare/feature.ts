import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { isClaimable } from '#game/activity/tasks/taskStates';
import { WELFARE_BADGE, WelfareBadge } from '#game/activity/welfare/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { giftEventConfig, systemConfigs } from '#main/tables/initConfig';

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

redPoint.addRule(WELFARE_BADGE, () => GameMgr.Instance.hdRed);
redPoint.addRule(WELFARE_BADGE, () => ShopManager.Instance.dailyGiftRed(), WelfareBadge.packs);
redPoint.addRule(WELFARE_BADGE, hasFreeGift, WelfareBadge.gifts);
redPoint.addRule(WELFARE_BADGE, isUnsigned, WelfareBadge.signIn);
redPoint.addRule('rechargeRewardGift', () => Object.values(TaskMgr.Instance.rechargeGift).some(isClaimable));
redPoint.addRule('rechargeRewardGift2', () =>
  Object.values(TaskMgr.Instance.rechargeGift2).some(isClaimable),
);
