/*
 * Shows the newcomer's check-in, where a watched ad gives a gift until the day's count is used up.
 * The state comes from `TaskMgr`, and once the server has answered, `tick` redraws the texts and
 * the button every second. `onTap` checks the same count and cooldown again before it starts the
 * ad. Closing stores the player's choice about today's pop-up, which the next opening reads back.
 */
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { showStacks } from '#game/activity/tasks/showStacks';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { playLook } from '#game/hero/circle/playLook';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { adConfig, systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const AD = '1601';
/** When the pop-up was last closed with "not again today"; 0 for never. */
const DISMISSED_KEY = 'TTXRHL';

/** The newcomer's check-in: a gift for a watched ad, a few times a day. */
export class XrhlCmpt extends UICmpt {
  titleLabel: Label;
  timeLabel: Label;
  cdLabel: Label;
  btnLabel: Label;
  btnSprite: Sprite;
  list: Node;
  circle: FrameAnimation;
  toggle: Toggle;

  override start(): void {
    UIMgrCmpt.Instance.isXrhlTip = true;
    // The timer starts inside the reply, because `tick` reads the record that this request
    // fetches.
    TaskMgr.Instance.sendGetXrhlInfo(() => {
      if (!this.isValid) return;
      this.tick();
      this.schedule(this.tick, 1);
    });
    showStacks(this.list, adConfig.GetConfig(AD)?.Reward);
    playLook(this.circle, systemConfigs.TikTok_Newplayer_CheckIn_Image);
    // The choice holds for the day it was made. A stored time of 10:00 today lies ten hours past
    // midnight and ticks the box; yesterday's time gives a negative number, and so does the stored
    // 0.
    const sinceMidnight = Core.storage.getNumber(DISMISSED_KEY) - GameTime.TodayZeroSec;
    this.toggle.setSilently(sinceMidnight > 0 && sinceMidnight < DAY);
  }

  onTap(): void {
    const { count, cdTime } = TaskMgr.Instance.NewplayerCheckIn;
    if (count === 0 || cdTime > GameTime.Now) {
      TipsMgr.show('cooldownExpired');
      return;
    }
    ShopManager.Instance.adPickFree(AD, () => {
      this.doClose();
      redPoint.updateRed(Badge.NewcomerGifts);
    });
  }

  override doClose(): void {
    // Written on every close, so clearing the tick also clears the stored time. The check matters
    // when an ad ends after the panel is gone, since its callback calls `doClose` regardless.
    if (this.isValid) Core.storage.set(DISMISSED_KEY, this.toggle.isChecked ? GameTime.Now : 0);
    super.doClose();
  }

  private tick(): void {
    const { pickCount, endTime, count, cdTime } = TaskMgr.Instance.NewplayerCheckIn;
    const now = GameTime.Now;
    this.titleLabel.string = lang.format('ydkcs', pickCount);
    if (endTime <= now) {
      this.timeLabel.string = '-';
      TipsMgr.show('Eventover');
      return;
    }
    // With no gifts left the wait runs to the next midnight, otherwise to the end of the cooldown.
    // Zero or less means that a gift is ready.
    const wait = (count === 0 ? GameTime.TodayZeroSec + DAY : cdTime) - now;
    this.timeLabel.string = GameTime.GetResidueTime1(endTime - now, true);
    this.cdLabel.string = wait > 0 ? lang.format('DJS') + lang.space + GameTime.GetResidueTime1(wait) : '';
    this.btnLabel.string = lang.format(count === 0 ? 'firstMRZL' : 'draw');
    this.btnSprite.grayscale = wait > 0;
  }
}
