import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { blink, stopBlinking } from '#main/core/view/blink';
import { UICmpt } from '#main/ui/UICmpt';

/** Asks which slot to fill, and passes the slot's number to the opener's callback as text. */
export class EquipReplaceMaskCmpt extends UICmpt {
  /** Asked in place of the layout's question. */
  declare _params: string | null;
  tips: Node;
  question: Label;

  override start(): void {
    if (this._params) this.question.string = this._params;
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
