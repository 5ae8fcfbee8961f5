import { AwardDialogCtrl } from '#game/city/rewards/AwardDialogCtrl';
import { AwardScreenView } from '#game/city/rewards/AwardScreenView';
import { Core } from '#main/core/Core';
import type { RewardReply } from '#main/player/RewardReply';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** The dialog for the rewards of mails, sweeps and gift codes. */
export class AwardDialogUI extends AwardScreenView {
  readonly ctrl = new AwardDialogCtrl(this);
  protected readonly stagger = 0.05;

  override onLoad(): void {
    super.onLoad();
    this.ctrl.viewOnLoaded();
  }

  override close(): void {
    Core.gui.remove(UIID.AwardDialog);
  }
}

/**
 * Like `showGains`, for a reply that may bring many things: items come first, and all appear faster. Call it in the
 * reply's callback: the gains are read now, since the dialog may have to wait for another.
 */
export function showRewardBox(reply: RewardReply | null | undefined): void {
  const rewards = AwardDialogCtrl.listOf(reply);
  openScreen(UIID.AwardDialog, AwardDialogUI, ({ ctrl }) => ctrl.setData(rewards));
}
