import type { Node } from '#engine/Node';
import { blink, stopBlinking } from '#main/core/view/blink';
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
    stopBlinking(tips);
    tips.active = show;
    if (show) blink(tips, 130, 0.5);
  }
}
