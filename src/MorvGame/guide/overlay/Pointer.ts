import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { OverlayPart } from '#game/guide/overlay/OverlayPart';
import { middleOf } from '#game/guide/overlay/reach';

const TURNED = 120;
/** A target that is taller than this is a card or the like. */
const TALL = 300;
/** The hand taps a card this far from its lower right corner, off its text and its ribbon. */
const FROM_CORNER = 36;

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
    const from = hand.angle ? middleOf(target) : tapPlace(target);
    const to = sweepTarget?.worldPosition ?? from;
    this.elapsed = (this.elapsed + dt) % 1;
    hand.setWorldPosition(from.x + (to.x - from.x) * this.elapsed, from.y + (to.y - from.y) * this.elapsed);
  }
}

function tapPlace(target: Node): Point {
  const { bottom, right, top } = target.worldBox;
  return top - bottom > TALL ? { x: right - FROM_CORNER, y: bottom + FROM_CORNER } : middleOf(target);
}
