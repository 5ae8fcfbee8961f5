import { LevelBoxAwardCtrl } from '#game/city/rewards/LevelBoxAwardCtrl';
import { LevelBoxAwardView } from '#game/city/rewards/LevelBoxAwardView';
import type { RewardReply } from '#main/player/RewardReply';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

export interface AwardOptions {
  /** The rewards come from level boxes, so the dialog leads on to the next level. */
  isLevelBox?: boolean;
  /** A line above the button, such as what the player has achieved. */
  note?: string;
  onClose?(): void;
}

/**
 * Opens the dialog of `showGains`, which is the way to show a reply's rewards. The gains are read now, since the
 * dialog may have to wait for another.
 */
export function openAwardDialog(
  reply: RewardReply | null | undefined,
  { isLevelBox = false, note = '', onClose }: AwardOptions = {},
): void {
  const rewards = LevelBoxAwardCtrl.listOf(reply);
  openScreen(UIID.AwardDialog, LevelBoxAwardView, (view) => {
    view.isLevelBox = isLevelBox;
    view.note = note;
    view.ctrl.setData(rewards);
    view.ctrl.setCloseCallBack(onClose);
  });
}
