/*
 * Fills, pops open and hides a text bubble on one node.
 */
import { Component } from '#engine/Component';
import { tween } from '#engine/motion/Tween';
import { getLabelByPath } from '#main/core/view/NodeUtil';

/** The bubble that explains an affix. */
export class AffixDescView extends Component {
  setContent(text: string): void {
    getLabelByPath(this.node, 'Label')!.string = text;
  }

  show(): void {
    this.node.active = true;
    // Starting small on every call replays the pop when another affix is tapped while the bubble
    // is open.
    this.node.setScale(0.3);
    tween(this.node).to(0.1, { scaleX: 1, scaleY: 1 }).start();
  }

  hide(): void {
    this.node.active = false;
  }
}
