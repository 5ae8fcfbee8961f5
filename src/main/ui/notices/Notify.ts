/*
 * Fills a notice with text, shrinks it to fit and hands its node to the shared stack, which moves,
 * fades and destroys it.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { RichText } from '#engine/widgets/RichText';
import { NotifyMgr } from '#main/ui/notices/NotifyMgr';

const MARGIN = 20;
const SMALLEST = 0.4;

/** A single transient notice. */
export class Notify extends Component {
  lab_content: Node;

  toast(content: string, _useI18n = false): void {
    this.node.opacity = 255;
    this.lab_content.getComponent(RichText)!.string = content;
    this.fit();
    NotifyMgr.addTipsNode(this.node);
  }

  /** Shrinks the font until the text fits the notice. */
  private fit(): void {
    const { node, lab_content: label } = this;
    const text = label.getComponent(RichText)!;
    for (let scale = 1; scale > SMALLEST; scale -= 0.1) {
      // Wrapping widens as the scale drops, keeping the drawn width constant: 500 usable units at
      // scale 0.5 wrap at 1000 and still cover 500.
      text.maxWidth = (node.width - 2 * MARGIN) / scale;
      label.setScale(scale);
      if (label.height * scale <= node.height) return;
    }
  }

  // Nothing calls the members below

  onFinished(): void {
    this.node.destroy();
  }
}
