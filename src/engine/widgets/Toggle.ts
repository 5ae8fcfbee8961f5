import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import type { Touch } from '#engine/Touch';
import { Button } from '#engine/widgets/Button';
import { callAll, type Handler } from '#engine/widgets/Handler';

/** The group that controls a toggle. */
export interface ToggleHost {
  /** Whether a checked toggle may be unchecked. */
  mayUncheck(toggle: Toggle): boolean;
  /** Called when a toggle is checked, to uncheck the others. */
  wasChecked(toggle: Toggle, silently: boolean): void;
}

/**
 * A button with two states. A tap first calls the click handlers, then changes the state. Every change calls
 * the check handlers and emits "toggle" on the node, with the toggle as argument.
 */
export class Toggle extends Button {
  /** Called with (toggle, layout data) after every change. */
  @setting checks: Handler[] = [];
  /** Shown while checked. */
  @setting checkMark: Node | null = null;
  /** The page of a tab; also shown while checked. */
  @setting page: Node | null = null;
  /** Its group, if any. */
  host: ToggleHost | null = null;

  @setting private _isChecked = false;
  private telling = false;

  get isChecked(): boolean {
    return this._isChecked;
  }

  /** Setting it from code notifies like a tap, except from within the toggle's own check handler. */
  set isChecked(value: boolean) {
    this.change(value, this.telling);
  }

  /** Changes the state and its appearance without calling handlers or emitting events. */
  setSilently(value: boolean): void {
    this.change(value, true);
  }

  override onEnable(): void {
    super.onEnable();
    this.showMark();
  }

  override click(touch?: Touch): void {
    super.click(touch);
    if (this.isValid) this.isChecked = !this._isChecked;
  }

  protected override get hasAction(): boolean {
    return true;
  }

  private change(value: boolean, silently: boolean): void {
    if (value === this._isChecked || (!value && this.host && !this.host.mayUncheck(this))) return;
    this._isChecked = value;
    this.showMark();
    if (value) this.host?.wasChecked(this, silently);
    if (silently) return;
    this.telling = true;
    try {
      callAll(this.checks, this);
      this.node?.emit('toggle', this);
    } finally {
      this.telling = false;
    }
  }

  private showMark(): void {
    if (this.checkMark) this.checkMark.active = this._isChecked;
    if (this.page) this.page.active = this._isChecked;
  }
}
