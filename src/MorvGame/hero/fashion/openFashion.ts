/*
 * Opens the fashion popup and hands its view to a newly made controller.
 */
import { FashionMainCtrl } from '#game/hero/fashion/FashionMainCtrl';
import { FashionMainUI } from '#game/hero/fashion/FashionMainUI';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

export function openFashion(): void {
  openPopup(UIID.Fashion, FashionMainUI, (view) => new FashionMainCtrl().setView(view));
}
