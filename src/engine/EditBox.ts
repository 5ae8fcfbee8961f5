import type { Color } from '#engine/color';
import type { Handler } from '#engine/Handler';
import { drawn, setting } from '#engine/setting';
import { Widget } from '#engine/Widget';

export type EditEvent = 'editing-began' | 'text-changed' | 'editing-ended' | 'editing-return';

/** A field for typing. Its events are also emitted on the node, with the box. */
export class EditBox extends Widget {
  @drawn placeholder = '';
  @drawn fontSize = 32;
  @drawn color: Color = '#ffffff';
  @drawn placeholderColor: Color = '#9a9a9a';
  @drawn align: 'left' | 'center' | 'right' = 'left';
  /** Below 0: any length. */
  @setting maxLength = -1;
  @setting inputMode: 'any' | 'number' | 'decimal' | 'phone' | 'email' | 'url' = 'any';
  @setting multiline = false;
  @drawn password = false;
  /** Called with (box, text of the layout). */
  @setting began: Handler[] = [];
  @setting changed: Handler[] = [];
  @setting ended: Handler[] = [];
  @setting returned: Handler[] = [];

  private _string = '';

  /** Setting it from code tells nobody. */
  @setting
  get string(): string {
    return this._string;
  }
  set string(value: string) {
    this._string = String(value ?? '');
    this.redraw();
  }

  focus(): void {}
  blur(): void {}
  /** A player's typing: cut to length, then told to everybody. */
  type(_text: string): void {}
}
