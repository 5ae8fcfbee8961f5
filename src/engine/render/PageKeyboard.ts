import { FONT } from '#engine/render/fonts';
import { layOver } from '#engine/render/layOver';
import { stage } from '#engine/Stage';
import { type EditBox, type Keyboard, PADDING } from '#engine/widgets/EditBox';

const modes = {
  any: 'text',
  number: 'numeric',
  decimal: 'decimal',
  phone: 'tel',
  email: 'email',
  url: 'url',
};

/** The code of a key that an IME has used. In Safari, nothing else marks the Enter that ends a composition. */
const IME_KEY = 229;

/** Overlays a DOM input on the edit box, so the device's keyboard and IME work. */
export class PageKeyboard implements Keyboard {
  private field: HTMLInputElement | HTMLTextAreaElement | null = null;
  private box: EditBox | null = null;
  /** An IME composition is in progress: don't touch the input, even if it exceeds the length limit. */
  private composing = false;

  constructor() {
    stage.addSystem('draw', () => this.follow());
  }

  open(box: EditBox): void {
    this.close();
    const field = document.createElement(box.multiline ? 'textarea' : 'input');
    if (field instanceof HTMLInputElement && box.password) field.type = 'password';
    field.inputMode = modes[box.inputMode];
    field.value = box.string;
    if (box.maxLength >= 0) field.maxLength = box.maxLength;
    field.autocomplete = 'off';
    field.spellcheck = false;
    field.style.cssText = `position:absolute;box-sizing:border-box;margin:0;border:0;outline:0;resize:none;background:none;font-family:${FONT.replaceAll('"', "'")}`;
    field.addEventListener('compositionstart', () => {
      this.composing = true;
    });
    field.addEventListener('compositionend', () => {
      this.composing = false;
    });
    field.addEventListener('input', () => box.type(field.value));
    field.addEventListener('keydown', (event) => {
      const { key, keyCode, isComposing } = event as KeyboardEvent;
      if (key === 'Enter' && !isComposing && keyCode !== IME_KEY) box.confirm();
    });
    field.addEventListener('blur', () => box.blur());
    this.field = field;
    this.box = box;
    this.composing = false;
    document.body.append(field);
    this.follow();
    field.focus();
  }

  close(): void {
    const { field } = this;
    this.field = null;
    this.box = null;
    field?.remove();
  }

  /** The box may move, and the game may have changed its text. */
  private follow(): void {
    const { field, box } = this;
    if (!field || !box?.node) return;
    const size = layOver(field, box.node);
    const { style } = field;
    style.padding = `${box.multiline ? PADDING * size : 0}px ${PADDING * size}px`;
    style.fontSize = `${box.fontSize * size}px`;
    style.color = box.color;
    style.textAlign = box.align;
    if (!this.composing && field.value !== box.string) field.value = box.string;
  }
}
