/*
 * Writes its label once a second until `hideLoading2` closes it. The parameter picks the text:
 * moving dots for a slow request, a fixed message for anything else.
 */
import { gameEvents } from '#engine/EventBus';
import type { Label } from '#engine/widgets/Label';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

const SLOW_REQUEST = 1;

/** Small overlay shown while the socket connection is slow or down. */
export class Loading2Cmpt extends UICmpt {
  label: Label;
  private dots = 0;

  get type(): number {
    return this._params;
  }

  override onEnable(): void {
    this.listen(gameEvents, 'hideLoading2', this.doClose);
  }

  override start(): void {
    this.showLabel();
    this.schedule(this.showLabel, 1);
  }

  showLabel(): void {
    this.label.string =
      this.type === SLOW_REQUEST
        ? `Loading${'.'.repeat(this.dots + 1)}`
        : textByIndex(Caption.connectionLost);
    // Runs through 0, 1, 2 and back to 0, so the label shows one, two and three dots in turn.
    this.dots = (this.dots + 1) % 3;
  }

  onTap(): void {
    TipsMgr.show('connectLong');
  }
}
