/*
 * Plays one toast on a node that its container lends it. `show` only stores the text and the
 * container; the next `update` fills in the text and starts the tween. Either the end of the tween
 * or the container calls `doDestroy`, which resets the child and hands the node back.
 */
import { Component } from '#engine/Component';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { RichText } from '#engine/widgets/RichText';
import type { IParent } from '#main/ui/notices/IParent';

/** A toast: slides in from the right, pauses, then exits upwards. */
export class Toast extends Component {
  private flying: Node;
  private content: RichText;
  private text = '';
  private container: IParent;
  private waits = false;

  override onLoad(): void {
    this.flying = this.node.getChildByName('Flying')!;
    this.content = this.flying.getChildByName('Content')!.getComponent(RichText)!;
    this.flying.x = this.flying.width;
  }

  show(text: string, container: IParent): void {
    this.text = text;
    this.container = container;
    this.waits = true;
  }

  override update(): void {
    if (!this.waits) return;
    this.waits = false;
    this.content.string = this.text;
    const { flying } = this;
    // The rise ends 2.15 s after the slide and destroys the toast, so the fade, which would need
    // 3.2 s, is cut off before it reaches 16.
    tween(flying)
      .to(0.1, { x: 0, y: 0 })
      .set({ opacity: 255 })
      .parallel(
        tween(flying)
          .delay(0.15)
          .to(2, { x: 0, y: 256 })
          .call(() => this.doDestroy()),
        tween(flying).delay(0.2).to(3, { opacity: 16 }),
      )
      .start();
  }

  doDestroy(): void {
    const { node, flying, container } = this;
    node.active = false;
    Tween.stopAll(flying);
    flying.setPosition(0, 0);
    flying.opacity = 255;
    this.content.string = '';
    // Must come before `childHide`, where the container finds the toast to drop by its no longer
    // being valid.
    this.destroy();
    container.childHide(node, 1);
  }
}
