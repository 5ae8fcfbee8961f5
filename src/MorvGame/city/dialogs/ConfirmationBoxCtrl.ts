/*
 * Fills a question dialog from its options and maps each of the three buttons to its own callback.
 * All of them end in the base's `finish`, which removes the screen before calling back.
 */
import type { ConfirmationBoxView } from '#game/city/dialogs/ConfirmationBoxView';
import { DialogCtrl } from '#game/city/dialogs/DialogCtrl';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { UIID } from '#main/ui/UIID';

export class ConfirmationBoxCtrl extends DialogCtrl<ConfirmationBoxView> {
  protected readonly screen = UIID.ConfirmationBox;

  viewStart(): void {
    const { title, content } = this.options;
    this.view.setTitle(title || textByIndex(Caption.reminder));
    // Without content the label keeps the text it already has.
    if (content) this.view.setContent(content);
  }

  btnCloseClick(): void {
    this.closeSelf();
  }

  btnConfirmClick(): void {
    this.finish(this.options.confirmCallback);
  }

  btnCancelClick(): void {
    this.finish(this.options.cancelCallback);
  }
}
