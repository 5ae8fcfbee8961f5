import type { Color } from '#engine/color';
import type { EditEvent } from '#engine/NodeEvents';
import { drawn, setting } from '#engine/setting';
import type { Touch } from '#engine/Touch';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { Widget } from '#engine/widgets/Widget';

/** Padding on both sides of the text, and above several lines of it. */
export const PADDING = 16;

/** The DOM input that receives the actual typing; provided by the browser layer. */
export interface Keyboard {
  open(box: EditBox): void;
  close(): void;
}

/**
 * A text input. Also emits "editing-began", "text-changed", "editing-ended" and "editing-return" on its node,
 * with the box as argument.
 */
export class EditBox extends Widget {
  static keyboard: Keyboard | null = null;
  /** The box that has focus. */
  static current: EditBox | null = null;

  @drawn placeholder = '';
  @drawn fontSize = 32;
  @drawn color: Color = '#ffffff';
  @drawn placeholderColor: Color = '#9a9a9a';
  @drawn align: 'left' | 'center' | 'right' = 'left';
  @drawn password = false;
  /** Negative means unlimited. */
  @setting maxLength = -1;
  @setting inputMode: 'any' | 'number' | 'decimal' | 'phone' | 'email' | 'url' = 'any';
  @setting multiline = false;
  /** Called with (box, layout data), as are the three below. */
  @setting began: Handler[] = [];
  @setting changed: Handler[] = [];
  @setting ended: Handler[] = [];
  @setting returned: Handler[] = [];

  @setting private _string = '';

  /** Setting it from code emits no events. */
  get string(): string {
    return this._string;
  }
  set string(value: string) {
    const text = this.cut(String(value ?? ''));
    if (text === this._string) return;
    this._string = text;
    this.redraw();
  }

  get isFocused(): boolean {
    return EditBox.current === this;
  }

  focus(): void {
    if (this.isFocused || !this.isRunning) return;
    EditBox.current?.blur();
    EditBox.current = this;
    EditBox.keyboard?.open(this);
    this.tell(this.began, 'editing-began');
    this.redraw();
  }

  blur(): void {
    if (!this.isFocused) return;
    EditBox.current = null;
    EditBox.keyboard?.close();
    this.redraw();
    this.tell(this.ended, 'editing-ended');
  }

  /** Called with the full text when the player edits it. */
  type(text: string): void {
    const before = this._string;
    this.string = text;
    if (this._string !== before) this.tell(this.changed, 'text-changed');
  }

  /** Called when the player presses return. */
  confirm(): void {
    this.tell(this.returned, 'editing-return');
    if (!this.multiline) this.blur();
  }

  override onEnable(): void {
    this.listen(this.node, 'touch-end', this.onTap);
  }

  override onDisable(): void {
    this.blur();
  }

  onTap(_touch: Touch): void {
    this.focus();
  }

  private cut(text: string): string {
    const line = this.multiline ? text : text.replace(/[\r\n]+/g, ' ');
    if (this.maxLength < 0) return line;
    return Array.from(line).slice(0, this.maxLength).join('');
  }

  private tell(handlers: readonly Handler[], event: EditEvent): void {
    callAll(handlers, this);
    this.node?.emit(event, this);
  }
}
