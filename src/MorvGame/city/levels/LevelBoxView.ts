/*
 * Draws one star box in the state its ctrl hands over, and passes taps back to that ctrl. State
 * and text come in through the ctrl, which keeps its own copy.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { BOX_GUIDE } from '#game/city/levels/guideIds';
import { EmRewardState, LevelBoxCtrl } from '#game/city/levels/LevelBoxCtrl';
import { disableAnchor, enableAnchor } from '#game/guide/anchors';
import { TweenUtil } from '#main/core/view/TweenUtil';

/** A star box: closed, ready to open, or empty. */
export class LevelBoxView extends Component {
  /** By `EmRewardState`. */
  images: Node[] = [];
  glow: Node;
  /** The lit stars of an earned box. */
  tipsBg: Node;
  earnedTip: Label;
  openTip: Label;

  readonly ctrl = new LevelBoxCtrl(this);

  onTap(): void {
    this.ctrl.openBox();
  }

  showState(state: EmRewardState): void {
    // Both CanGet and HasGet count as earned, so the stars stay lit after the claim.
    const isEarned = state !== EmRewardState.NotGet;
    const ready = this.images[EmRewardState.CanGet];
    // The enum's values serve as indices: CanGet is 1, so `images[1]` shows and the others hide.
    // The order of `images` has to follow the enum.
    for (const [i, image] of this.images.entries()) image.active = i === state;
    this.glow.active = ready.active;
    this.tipsBg.active = this.earnedTip.node.active = isEarned;
    this.openTip.node.active = !isEarned;
    // The shaking has to be stopped explicitly, because the same box is redrawn after a claim and
    // for other levels.
    if (ready.active) TweenUtil.shakeTween(ready);
    else TweenUtil.stopTween(ready);
  }

  setShowTips(text: string): void {
    this.earnedTip.string = this.openTip.string = text;
  }

  showGide(): void {
    enableAnchor(this.node, BOX_GUIDE);
  }

  hideGide(): void {
    disableAnchor(this.node, BOX_GUIDE);
  }
}
