/*
 * Draws one reward box of a points track and claims it on a tap. What it shows is worked out on
 * each `show` from the track that `type` selects and the tier that `_params` names, so the box
 * holds no claim state of its own. After a claim, events tell this box and others to draw
 * themselves again.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { type Track, tracks } from '#game/activity/tasks/periods';
import { announceActivityChange } from '#game/activity/tasks/TaskMgr';
import { showTierRewards } from '#game/activity/tasks/tierRewards';
import { Core } from '#main/core/Core';
import { UICmpt } from '#main/ui/UICmpt';

const DEFAULT_THRESHOLD = 100;

/** A reward on the track of daily, weekly or seven-day points. Its parameter is the tier's id. */
export class SevenDaysTaskRewardItem extends UICmpt {
  declare _params: string | number;
  num: Label;
  itemlist: Node;
  effect: Node;
  overbox: Node;
  red: Node;
  leftBar: ProgressBar;
  rightBar: ProgressBar;
  /** The kind of its track. */
  type = 0;

  private get track(): Track {
    return tracks[this.type];
  }

  /**
   * Ids are compared as strings, since the parameter may be either a number or a string. Without a
   * match, `show` falls back to a threshold of 100 and an empty reward.
   */
  private get tier() {
    return this.track.tiers().find(({ _id }) => String(_id) === String(this._params));
  }

  private get threshold(): number {
    return this.tier?.activityValue ?? DEFAULT_THRESHOLD;
  }

  private get isReached(): boolean {
    return this.track.points() >= this.threshold;
  }

  private get isClaimable(): boolean {
    return this.isReached && !this.track.claims()[this._params];
  }

  override onEnable(): void {
    this.listen(Core.message, 'update_sevendays_item', this.show);
  }

  override start(): void {
    this.show();
  }

  setBarsDisable(): void {
    this.leftBar.node.active = this.rightBar.node.active = false;
  }

  setBarEnable(isLeft: boolean, isShown: boolean): void {
    (isLeft ? this.leftBar : this.rightBar).node.active = isShown;
  }

  setBarValue(isLeft: boolean, fill: number): void {
    (isLeft ? this.leftBar : this.rightBar).progress = fill;
  }

  show(): void {
    this.num.string = String(this.threshold);
    this.effect.active = this.red.active = this.isClaimable;
    // A box that is reached but not claimable has been claimed, so this needs no lookup of its
    // own.
    this.overbox.active = this.isReached && !this.isClaimable;
    showTierRewards(this.itemlist, this.tier ?? {});
  }

  onTap(): void {
    if (this.isClaimable) this.track.claimTier(this._params, () => this.onClaimed());
  }

  private onClaimed(): void {
    // The seven-day screen rebuilds its whole track on "updateRed".
    if (this.type === 0) {
      gameEvents.emit('updateRed');
      // The event may have removed this very box, so it is drawn again only if it still exists.
      if (this.isValid) this.show();
      return;
    }
    announceActivityChange();
    // One daily or weekly claim marks all reached tiers, so the other boxes must redraw too, not
    // just the tapped one.
    Core.message.dispatchEvent('update_sevendays_item');
    this.fun?.call(this.target);
  }
}
