/*
 * Draws an invitation task with its progress, and shows the gains of a claim. start first lets
 * showTask set the buttons by status and only then adjusts the claim button, so the two steps
 * cannot change places.
 */
import type { Label } from '#engine/widgets/Label';
import { showGains } from '#game/city/rewards/showGains';
import { CommunityTaskRow } from '#game/social/community/CommunityTaskRow';
import { InviteMgr } from '#game/social/community/InviteMgr';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { InviteGoal, type InviteTask } from '#main/net/contracts/community';
import type { Reply } from '#main/player/records';

const MET = '#a8f0a0';
const UNMET = '#ffc3b0';

/** An invitation task. */
export class WxInviteTaskItemCmpt extends CommunityTaskRow {
  declare _params: InviteTask;
  limitNum: Label;
  protected readonly manager = InviteMgr.Instance;

  override start(): void {
    const { taskType, inviteCount: count = 1, targetValue: target, progress = 0, reward } = this._params;
    const goal = taskType === InviteGoal.campaign ? 'invite_goal_campaign' : 'invite_goal_level';
    // The colour follows the numbers, not the status: with 1 of 3 the title ends in (1/3) and the
    // 1 has the UNMET colour, and from 3 on the MET one.
    const reached = `<color=${progress >= count ? MET : UNMET}>${progress}</color>`;
    this.showTask(`${lang.format(goal, { count, target })}(${reached}/${count})`, reward);
    this.limitNum.string = `${progress}/${count}`;
    // An unfinished task shows its claim button greyed, beside the button that invites.
    this.buy.active = !this.soldout.active;
    // go is active just when the task is neither claimable nor picked, which is when the claim
    // button must look disabled.
    Utils.setGray(this.buy, this.go.active);
  }

  onGo(): void {
    this.manager.shareToWechat();
  }

  protected showClaimed({ items, gemList, equipmentList }: Reply): void {
    // A reply that brings none of the three opens nothing.
    if (items || gemList || equipmentList) showGains({ items, gemList, equipmentList });
  }
}
