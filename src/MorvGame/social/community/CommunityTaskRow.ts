/*
 * Draws one community task and claims its reward. The subclass calls showTask with a finished
 * title and the rewards, and the task's status then decides which buttons are seen. onUseItem
 * passes a claimable task to the subclass's manager, whose reply ends in showClaimed or in a
 * toast.
 */
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { RichText } from '#engine/widgets/RichText';
import { showStacks } from '#game/activity/tasks/showStacks';
import type { OnReply } from '#game/social/community/CommunityMgr';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { type CommunityReward, type CommunityTask, CommunityTaskStatus } from '#main/net/contracts/community';
import { NO_REPLY } from '#main/net/http/noReply';
import { isAwaiting } from '#main/net/spendGuard';
import type { Reply } from '#main/player/records';
import { UICmpt } from '#main/ui/UICmpt';

/** Base of the task rows of invitations and the game circle. After a claim their panel builds new rows. */
export abstract class CommunityTaskRow extends UICmpt {
  declare _params: CommunityTask;
  itemName1: RichText;
  itemList: Node;
  soldout: Node;
  buy: Node;
  buyLabel: TranslateLabel;
  go: Node;
  redIcon: Node;

  protected abstract readonly manager: { pickReward(taskId: string, ok: OnReply, fail: OnReply): void };

  abstract onGo(): void;

  /** Runs although the row is gone by then. */
  protected abstract showClaimed(reply: Reply): void;

  onUseItem(): void {
    const { id, status } = this._params;
    if (status !== CommunityTaskStatus.Claimable) return;
    // A claim of either kind that still awaits its reply blocks this one, so quick taps cannot
    // send several.
    if (isAwaiting('global_invite_pick_reward', 'global_gamecircle_pick')) return;
    this.manager.pickReward(
      id,
      (reply) => this.showClaimed(reply),
      ({ r, msg }) => {
        // A request that got no reply shows no toast from here. For other failures the reply's own
        // message goes first, and the general text fills in when there is none.
        if (r !== NO_REPLY) Core.gui.toast(ready(msg) || lang.format('community_claim_failed'));
      },
    );
  }

  /** `title` is rich text. */
  protected showTask(title: string, rewards: readonly CommunityReward[]): void {
    const isClaimable = this._params.status === CommunityTaskStatus.Claimable;
    this.itemName1.string = `<outline width=3 color=#000000>${title}</outline>`;
    showStacks(
      this.itemList,
      rewards.filter(({ count }) => count > 0),
    );
    this.soldout.active = this._params.status === CommunityTaskStatus.Picked;
    // The three states exclude one another: Claimable shows the claim button with its red icon,
    // Picked shows soldout, and whatever remains shows go.
    this.go.active = !isClaimable && !this.soldout.active;
    this.redIcon.active = isClaimable;
    this.buy.active = isClaimable;
    this.buy.getComponent(Button)!.interactable = isClaimable;
    this.buyLabel.text = isClaimable ? 'Claim' : 'Unfinished';
  }
}
