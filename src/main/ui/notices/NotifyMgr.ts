import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

const RISE = 81;
const MOST_SHOWN = 11;
const MOST_WAITING = 22;

/** Stacks transient notices: each new one pushes the earlier ones up, and they fade out in order. */
export class NoticeStack {
  private shown: Node[] = [];
  private readonly waiting: Node[] = [];

  addTipsNode(node: Node): void {
    this.shown = this.shown.filter((each) => each.isValid);
    if (this.shown.length >= MOST_SHOWN) {
      if (this.waiting.length >= MOST_WAITING) this.waiting.shift()!.destroy();
      this.waiting.push(node);
      return;
    }
    this.shown.push(node);
    node.active = true;
    tween(node)
      .delay(1.5)
      .to(0.5, { opacity: 0 })
      .call(() => this.onFaded())
      .start();
    for (const each of this.shown) tween(each).by(0.1, { y: RISE }).start();
  }

  private onFaded(): void {
    this.shown.shift()?.destroy();
    const next = this.waiting.shift();
    if (next) this.addTipsNode(next);
  }
}

export const NotifyMgr = new NoticeStack();
