/*
 * Scrolls one notice across its parent, pass after pass, then returns the node to the container.
 * `show` only stores the data; scrolling begins in `start`, because it needs the parent's width.
 */
import { Component } from '#engine/Component';
import { Tween, tween } from '#engine/motion/Tween';
import { RichText } from '#engine/widgets/RichText';
import type { IParent } from '#main/ui/notices/IParent';
import type { IRollingMsgData } from '#main/ui/notices/RollingMsgContainer';

const GAP = 8;
const SHORTEST_PASS = 2000;
const USUAL_PASS = 5000;

/** A notice scrolling across the strip. */
export class RollingMsg extends Component {
  private data: IRollingMsgData;
  private container: IParent;
  private passes = 0;

  show(data: IRollingMsgData, container: IParent): void {
    this.data = data;
    this.container = container;
  }

  override start(): void {
    this.getComponent(RichText)!.string = this.data.msg;
    this.passes = Math.max(1, this.data.repeat);
    this.pass();
  }

  /**
   * With a strip of 600 and a text of 200, x goes from 308 by -816 to -508. The duration ignores
   * the text's length, so longer texts move faster.
   */
  private pass(): void {
    const strip = this.node.parent!.width;
    this.node.x = strip / 2 + GAP;
    const { time } = this.data;
    tween(this.node)
      .by((time > SHORTEST_PASS ? time : USUAL_PASS) / 1000, { x: -(strip + this.node.width + 2 * GAP) })
      .call(() => (--this.passes > 0 ? this.pass() : this.doDestroy()))
      .start();
  }

  doDestroy(): void {
    const { node, container } = this;
    Tween.stopAll(node);
    node.active = false;
    this.getComponent(RichText)!.string = '';
    this.destroy();
    // Comes last, as it frees the container to start the next notice.
    container.childHide(node, 2);
  }
}
