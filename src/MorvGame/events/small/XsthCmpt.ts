/*
 * Draws the newcomer's offers, one cell each, and counts down to their end. Each redraw looks up
 * the first offer that isn't taken and marks its cell as the open one. A cell calls `show` back
 * after its offer is taken, which opens the next.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { timeLeftText } from '#game/events/shared/timeLeftText';
import { XsthItemCmpt } from '#game/events/small/XsthItemCmpt';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { newPlayerDiscountsConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The newcomer's chain of offers, which are taken in order. */
export class XsthCmpt extends UICmpt {
  timeNode: Node;
  timeLabel: Label;
  /** One cell for each offer. */
  listNodes: Node[] = [];

  override start(): void {
    this.listen(gameEvents, 'NewPlayerDiscounts_UPDATE', this.show);
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
    // Without an end time the offers have no countdown, and no timer is started.
    this.timeNode.active = !!SpecialActivityMgr.Instance.NewPlayerDiscounts?.endTime;
    if (!this.timeNode.active) return;
    this.schedule(this.onLimitTime, 1);
    this.onLimitTime();
  }

  show(): void {
    if (!this.isValid) return;
    const offers = newPlayerDiscountsConfig.GetArrConfig();
    // `undefined` once every offer is taken, and then no cell gets state 1.
    const next = offers.find(({ _id }) => !SpecialActivityMgr.Instance.getXSTHPicked(_id));
    for (const [i, node] of this.listNodes.entries()) {
      node.active = i < offers.length;
      if (!node.active) continue;
      const cell = node.getComponent(XsthItemCmpt)!;
      // The state must be set before `cell.show`, which draws the lock, the glow and the red dot
      // from it.
      cell.state = offers[i] === next ? 1 : 0;
      cell.initParams([offers[i], this.show, this]);
      cell.show();
    }
  }

  onLimitTime(): void {
    const left = (SpecialActivityMgr.Instance.NewPlayerDiscounts?.endTime ?? 0) - GameTime.Now;
    this.timeLabel.string = timeLeftText(left);
    // In the second of their end the offers still run.
    if (left >= 0) return;
    // Stopping the timer makes the message below go out once instead of every second.
    this.unschedule(this.onLimitTime);
    Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
  }
}
