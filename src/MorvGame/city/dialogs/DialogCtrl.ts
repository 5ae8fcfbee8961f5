import type { DialogOptions } from '#game/city/dialogs/DialogOptions';
import { Core } from '#main/core/Core';
import type { UIID } from '#main/ui/UIID';

/** Base of the standard dialogs' controllers. */
export abstract class DialogCtrl<View> {
  protected abstract readonly screen: UIID;
  protected options: DialogOptions = {};

  constructor(protected view: View) {}

  setOption(options: DialogOptions): void {
    this.options = options;
  }

  closeSelf(): void {
    this.finish(this.options.closeCallback);
  }

  /** Removes the screen, and with it the view and its cells. */
  doDestroy(): void {
    this.options = {};
    Core.gui.remove(this.screen);
  }

  /** Closes first, because the callback may open the same dialog again. */
  protected finish(callback: (() => void) | undefined): void {
    const { thisArg } = this.options;
    this.doDestroy();
    callback?.call(thisArg);
  }

  // Nothing calls the members below

  setView(view: View): void {
    this.view = view;
  }
}
