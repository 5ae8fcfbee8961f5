import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

const RISE = 81;
const MOST_SHOWN = 11;
const MOST_WAITING = 22;

/** Stacks transient notices: each new one pushes the earlier ones up, and they fade out in order. */
export class NotifyMgr {
  private static shown: Node[] = [];
  private static waiting: Node[] = [];

  static addTipsNode(node: Node): void {
    NotifyMgr.shown = NotifyMgr.shown.filter((each) => each.isValid);
    if (NotifyMgr.shown.length >= MOST_SHOWN) {
      if (NotifyMgr.waiting.length >= MOST_WAITING) NotifyMgr.waiting.shift()!.destroy();
      NotifyMgr.waiting.push(node);
      return;
    }
    NotifyMgr.shown.push(node);
    node.active = true;
    tween(node).delay(1.5).to(0.5, { opacity: 0 }).call(NotifyMgr.onFaded).start();
    for (const each of NotifyMgr.shown) tween(each).by(0.1, { y: RISE }).start();
  }

  private static onFaded(): void {
    NotifyMgr.shown.shift()?.destroy();
    const next = NotifyMgr.waiting.shift();
    if (next) NotifyMgr.addTipsNode(next);
  }
}
