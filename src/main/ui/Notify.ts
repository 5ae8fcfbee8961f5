/*
 * Puts a text into the rich text node at full opacity, hands the notice to `NotifyMgr`, and
 * destroys it when `onFinished` is called.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { RichText } from '#engine/RichText';
import { NotifyMgr } from '#main/ui/NotifyMgr';

/** One passing notice. */
export class Notify extends Component {
  lab_content: Node;

  toast(content: string, _useI18n = false): void {
    this.node.opacity = 255;
    this.lab_content.getComponent(RichText)!.string = content;
    NotifyMgr.addTipsNode(this.node);
  }

  onFinished(): void {
    this.node.destroy();
  }
}
