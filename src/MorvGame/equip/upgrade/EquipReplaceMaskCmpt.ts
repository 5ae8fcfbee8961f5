import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { UICmpt } from '#main/ui/UICmpt';

/** Asks which slot to fill, and passes the slot's number to the opener's callback as text. */
export class EquipReplaceMaskCmpt extends UICmpt {
  tips: Node;

  override start(): void {
    this.showTipsTween();
  }

  onTap(_event: unknown, slot: string): void {
    if (this.isClosing) return;
    this.fun?.call(this.target, slot);
    this.doClose();
  }

  showTipsTween(show = true): void {
    const { tips } = this;
    Tween.stopAll(tips);
    tips.active = show;
    tips.opacity = 255;
    if (show) tween(tips).to(0.7, { opacity: 0 }).delay(0.5).to(0.7, { opacity: 255 }).forever().start();
  }
}
