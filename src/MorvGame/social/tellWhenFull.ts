import type { EditBox } from '#engine/widgets/EditBox';
import { lang } from '#main/lang/Language';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Tells a player who is typing why no more letters appear. */
export function tellWhenFull(...boxes: EditBox[]): void {
  for (const box of boxes) {
    // The browser's input counts as `length` does, and stops there.
    const isFull = () => box.string.length >= box.maxLength;
    box.node.on('text-changed', () => isFull() && TipsMgr.show(lang.format('textFull', box.maxLength)));
  }
}
