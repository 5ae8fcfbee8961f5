/*
 * Opens the dress tab when the screen starts and again on request, and has the view build the
 * tab's content on the first opening only.
 */
import { DRESS_TAB, FashionMainModel } from '#game/hero/fashion/FashionMainModel';
import type { FashionMainUI } from '#game/hero/fashion/FashionMainUI';

/** Builds the fashion screen's dress tab when it is first shown. */
export class FashionMainCtrl {
  private readonly model = new FashionMainModel();
  private view: FashionMainUI;

  setView(view: FashionMainUI): void {
    this.view = view;
    view.ctrl = this;
  }

  viewOnStart(): void {
    this.initFashion(DRESS_TAB);
  }

  initFashion(tab: string): void {
    const { model } = this;
    if (tab === model.curNodeName) return;
    model.curNodeName = tab;
    // The view must be told before the flag is set, or it would skip the building.
    this.view.initFashion(!model.createFashionNode);
    model.createFashionNode = true;
  }

  close(): void {
    this.view.close();
  }
}
