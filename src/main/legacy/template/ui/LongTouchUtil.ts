import { Component } from '#engine/Component';
import { Button } from '#engine/widgets/Button';

const LONG = 2000;

type Callback = (this: LongTouchUtil) => void;

/** Tells a tap of its node from a long press. It takes the place of a button's own taps. */
export class LongTouchUtil extends Component {
  private startCallback?: Callback;
  private clickCallback?: Callback;
  private longTouchCallback?: Callback;
  private cancelCallback?: Callback;
  /** Milliseconds. */
  private _longTouchTime = LONG;
  private _scapeSec = 0;
  private _touching = false;
  private _isLongTouch = false;

  /** `time` is how long a long press lasts, in milliseconds. */
  registerCallBack(
    start?: Callback | null,
    click?: Callback | null,
    longTouch?: Callback | null,
    cancel?: Callback | null,
    time = LONG,
  ): void {
    this.startCallback = start ?? undefined;
    this.clickCallback = click ?? undefined;
    this.longTouchCallback = longTouch ?? undefined;
    this.cancelCallback = cancel ?? undefined;
    this._longTouchTime = time;
    this._isLongTouch = false;
  }

  override start(): void {
    const button = this.getComponent(Button);
    if (button) button.clicks = [];
    this.listen(this.node, 'touch-start', this.onTouchStart);
    this.listen(this.node, 'touch-end', this.onTouchEnd);
    this.listen(this.node, 'touch-cancel', this.onTouchCancel);
  }

  override update(dt: number): void {
    if (!this._touching) return;
    this._scapeSec += dt * 1000;
    if (this._scapeSec < this._longTouchTime) return;
    this._isLongTouch = true;
    this._touching = false;
    this.longTouchCallback?.();
  }

  override onDisable(): void {
    this._touching = false;
  }

  private onTouchStart(): void {
    this._isLongTouch = false;
    this._scapeSec = 0;
    this._touching = true;
    this.startCallback?.();
  }

  private onTouchEnd(): void {
    this._touching = false;
    if (!this._isLongTouch) this.clickCallback?.();
  }

  private onTouchCancel(): void {
    this._touching = false;
    this.cancelCallback?.();
  }
}
