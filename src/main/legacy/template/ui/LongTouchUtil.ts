import { Component } from '#engine/Component';
import { Button } from '#engine/widgets/Button';

const LONG = 2000;

type Callback = (this: LongTouchUtil) => void;

/** Tells a tap of its node from a long press. It takes the place of a button's own taps. */
export class LongTouchUtil extends Component {
  private startCallback?: Callback | null;
  private clickCallback?: Callback | null;
  private longTouchCallback?: Callback | null;
  private cancelCallback?: Callback | null;
  private longTouchTime = LONG;
  /** Milliseconds since the touch started. */
  private touchTime = 0;
  /** Whether the current touch can still become a tap or a long press. */
  private touching = false;

  /** `time` is how long a long press lasts, in milliseconds. */
  registerCallBack(
    start?: Callback | null,
    click?: Callback | null,
    longTouch?: Callback | null,
    cancel?: Callback | null,
    time = LONG,
  ): void {
    this.startCallback = start;
    this.clickCallback = click;
    this.longTouchCallback = longTouch;
    this.cancelCallback = cancel;
    this.longTouchTime = time;
  }

  override start(): void {
    const button = this.getComponent(Button);
    if (button) button.clicks = [];
    this.listen(this.node, 'touch-start', this.onTouchStart);
    this.listen(this.node, 'touch-end', this.onTouchEnd);
    this.listen(this.node, 'touch-cancel', this.onTouchCancel);
  }

  override update(dt: number): void {
    if (!this.touching) return;
    this.touchTime += dt * 1000;
    if (this.touchTime < this.longTouchTime) return;
    this.touching = false;
    this.longTouchCallback?.();
  }

  override onDisable(): void {
    this.touching = false;
  }

  private onTouchStart(): void {
    this.touchTime = 0;
    this.touching = true;
    this.startCallback?.();
  }

  private onTouchEnd(): void {
    if (!this.touching) return;
    this.touching = false;
    this.clickCallback?.();
  }

  private onTouchCancel(): void {
    this.touching = false;
    this.cancelCallback?.();
  }
}
