import type { Node } from '#engine/Node';
import { OverlayPart } from '#game/guide/overlay/OverlayPart';
import { middleOf } from '#game/guide/overlay/reach';

const TURNED = 120;
/** On a tall target, such as a card, the hand stays this near the lower edge and off the text. */
const HIGHEST_TAP = 90;

/** The hand. It taps its target, or sweeps from it to a second one once a second. */
export class Pointer {
  private readonly hand: OverlayPart;
  private target: Node;
  private sweepTarget: Node | null = null;
  private elapsed = 0;

  constructor(parent: Node) {
    this.hand = new OverlayPart('guide/Gesture', parent);
  }

  show(target: Node, isTurned: boolean, sweepTarget: Node | null): void {
    this.target = target;
    this.sweepTarget = sweepTarget;
    this.elapsed = 0;
    this.hand.show((hand) => {
      hand.angle = isTurned ? TURNED : 0;
      hand.getChildByName('Tap')!.active = !sweepTarget;
      hand.getChildByName('Hold')!.active = !!sweepTarget;
      this.update(0);
    });
  }

  hide(): void {
    this.hand.hide();
  }

  update(dt: number): void {
    const hand = this.hand.shown;
    if (!hand) return;
    const { target, sweepTarget } = this;
    if (!target.isValid || sweepTarget?.isValid === false) {
      this.hide();
      return;
    }
    const from = middleOf(target);
    if (!hand.angle) from.y = Math.min(from.y, target.worldBox.bottom + HIGHEST_TAP);
    const to = sweepTarget?.worldPosition ?? from;
    this.elapsed = (this.elapsed + dt) % 1;
    hand.setWorldPosition(from.x + (to.x - from.x) * this.elapsed, from.y + (to.y - from.y) * this.elapsed);
  }
}
