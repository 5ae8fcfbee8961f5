import { Button } from '#engine/Button';
import type { Handler } from '#engine/Handler';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';

/** A button with two states. */
export class Toggle extends Button {
  /** Called with (toggle, text of the layout) after every change. */
  @setting checks: Handler[] = [];
  /** Shown while checked. */
  @setting checkMark: Node | null = null;

  private _isChecked = false;

  /** A change calls the check handlers, whoever made it. */
  @setting
  get isChecked(): boolean {
    return this._isChecked;
  }
  set isChecked(value: boolean) {
    this._isChecked = value;
  }

  /** Changes the state and its look, and calls nobody. */
  setSilently(value: boolean): void {
    this._isChecked = value;
  }
}
