import type { Color } from '#engine/color';
import type { EditEvent } from '#engine/NodeEvents';
import { drawn, setting } from '#engine/setting';
import type { Touch } from '#engine/Touch';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { Widget } from '#engine/widgets/Widget';

/** Free space on both sides of the text. */
export const PADDING = 16;

/** The field of the page in which a player really types; the browser's side sets it. */
export interface Keyboard {
  open(box: EditBox): void;
  close(): void;
}

/**
 * A field for typing. "editing-began", "text-changed", "editing-ended" and "editing-return"
 * are also emitted on the node, with the box.
 */
export class EditBox extends Widget {
  static keyboard: Keyboard | null = null;
  /** The box in which the player types. */
  static current: EditBox | null = null;

  @drawn placeholder = '';
  @drawn fontSize = 32;
  @drawn color: Color = '#ffffff';
  @drawn placeholderColor: Color = '#9a9a9a';
  @drawn align: 'left' | 'center' | 'right' = 'left';
  @drawn password = false;
  /** Below 0: any length. */
  @setting maxLength = -1;
  @setting inputMode: 'any' | 'number' | 'decimal' | 'phone' | 'email' | 'url' = 'any';
  @setting multiline = false;
  /** Called with (box, text of the layout), as are the three below. */
  @setting began: Handler[] = [];
  @setting changed: Handler[] = [];
  @setting ended: Handler[] = [];
  @setting returned: Handler[] = [];

  @setting private _string = '';

  /** Setting it from code tells nobody. */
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

  /** The player has changed the whole text to this. */
  type(text: string): void {
    const before = this._string;
    this.string = text;
    if (this._string !== before) this.tell(this.changed, 'text-changed');
  }

  /** The player has pressed return. */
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
