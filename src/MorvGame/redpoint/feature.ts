/*
 * Connects the badges with the rest of the game as soon as it is imported. The tree gets its
 * set-up and its full check through `badges`, while the rule badges get their start through
 * `managerStarts`. Mail replies update the mail items, and the rules added below are evaluated
 * anew at each `check`.
 */
import { storage } from '#engine/system';
import { WelfareBadge } from '#game/activity/welfare/badges';
import { Badge } from '#game/redpoint/badges';
import { EmRPModule } from '#game/redpoint/RedPointConst';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { RedPointModuleMgr } from '#game/redpoint/RedPointModuleMgr';
import { RedPointTree } from '#game/redpoint/RedPointTree';
import { Core } from '#main/core/Core';
import { provide } from '#main/core/features';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';

provide('badges', {
  init: () => RedPointModuleMgr.Inst.initModule(),
  refresh: () => RedPointTree.Inst.refreshRedPointTree(0),
});

managerStarts['RedPointActivityMgr.start'] = () => redPoint.start();

for (const reply of ['mail_get_mails', 'mail_open'] as const) {
  Core.message.on(reply, () => {
    const mails = Core.redPoint.getModule(EmRPModule.Mail);
    // A reply that comes before the items are built can be skipped, since `buildItems` reads the
    // mailbox as it is by then.
    if (mails?.treeBuildFinish) mails.refreshRedPoint();
  });
}

redPoint.addRule(Badge.Abyss, () => {
  const { id } = SPlayer.Inst;
  // The first key counts only with the value '1', the second with any text that isn't empty. Both
  // contain the player's id, so accounts on one device stay apart.
  const isDismissed =
    storage.getItem(`NotChallengeRed${id}`) === '1' || !!storage.getItem(`ChallengeRed${id}`);
  return hasPassed(systemConfigs.Abyss_Open_Levels) && !isDismissed;
});

redPoint.addRule(Badge.Tasks, () => redPoint.dailyTaskRed() || redPoint.dailyTask2Red());

redPoint.addRule(
  Badge.Welfare,
  () =>
    hasPassed(systemConfigs.RechargeGift_open) &&
    (redPoint.rechargeRewardGiftRed() || redPoint.rechargeRewardGift2Red()),
  WelfareBadge.recharge,
);
