import type { SPackArrayShowItem } from '#main/player/items/SPackShowItem';

export class DialogOptions {
  /** Empty for the dialog's default. */
  title? = '';
  /** The prompt's text, or the monster's row id for the enemy card. */
  content? = '';
  /** For the reward dialog. A list holds `HItem`s or `{ id, count }`; anything else in it is skipped. */
  items?: SPackArrayShowItem | readonly unknown[];
  /** The `this` of every callback. */
  thisArg?: unknown;
  confirmCallback?: () => void;
  closeCallback?: () => void;
  cancelCallback?: () => void;
}
