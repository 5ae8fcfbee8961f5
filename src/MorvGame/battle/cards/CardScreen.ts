/*
 * Tracks the screens that hold up the battle in one set shared by all of them. A screen enters it
 * on load and leaves it on `resumeBattle` or on destruction, whichever comes first.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';

const waiting = new Set<CardScreen>();

/** A screen that the battle waits for. */
export class CardScreen extends Component {
  static get isAnyWaiting(): boolean {
    return waiting.size > 0;
  }

  override onLoad(): void {
    waiting.add(this);
  }

  override onDestroy(): void {
    waiting.delete(this);
  }

  resumeBattle(): void {
    // Comes before the event, so a listener that reads `isAnyWaiting` no longer counts this
    // screen.
    waiting.delete(this);
    Core.message.dispatchEvent('GameResume');
  }

  doDestroy(): void {
    this.destroy();
  }

  protected child(path: string): Node {
    return this.node.getChildByPath(path)!;
  }
}
