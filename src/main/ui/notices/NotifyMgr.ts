import type { Component } from '#engine/Component';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

const RISE = 81;
const MOST_SHOWN = 11;
const MOST_WAITING = 22;
/** From the notices' usual place to one near the lower edge of the shortest screen. */
const LOWERED = 1240;

/** Stacks transient notices: each new one pushes the earlier ones up, and they fade out in order. */
export class NoticeStack {
  private shown: Node[] = [];
  private readonly waiting: Node[] = [];
  private windows: Component[] = [];

  /** Until this window is destroyed, notices appear below it: its title is where they usually do. */
  keepOff(window: Component): void {
    this.windows = [...this.windows.filter(({ isValid }) => isValid), window];
    for (const node of [...this.shown, ...this.waiting]) lower(node);
  }

  addTipsNode(node: Node): void {
    if (this.windows.some(({ isValid }) => isValid)) lower(node);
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

function lower(node: Node): void {
  if (node.isValid && node.y > 0) node.y -= LOWERED;
}

export const NotifyMgr = new NoticeStack();
