import { storage } from '#engine/system';
import type { Toggle } from '#engine/widgets/Toggle';
import { GameTime } from '#main/core/time/GameTime';
import { SPlayer } from '#main/player/SPlayer';
import { UICmpt } from '#main/ui/UICmpt';

/** Holds the start of the day on which the player turned the reminder off. */
const reminderKey = (): string => `settingTime2_${SPlayer.Inst.playerInfo.id}`;

export const isReminderOff = (): boolean => storage.getItem(reminderKey()) === String(GameTime.TodayZeroSec);

/** Reminds the player that the deck isn't full. Its callback gets true if they go back. */
export class MorvTipsCmpt extends UICmpt {
  toggle: Toggle;

  override start(): void {
    this.toggle.setSilently(isReminderOff());
  }

  onToggle(): void {
    storage.setItem(reminderKey(), String(this.toggle.isChecked ? GameTime.TodayZeroSec : 0));
  }

  onTap(): void {
    this.answer(false);
  }

  onGoto(): void {
    this.answer(true);
  }

  private answer(goesBack: boolean): void {
    this.fun?.call(this.target, goesBack);
    this.doClose();
  }
}
