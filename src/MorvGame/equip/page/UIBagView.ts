/*
 * Redraws the bag's items when the tab is enabled and after each event that reports a change to
 * them; the drawing itself is left to the controller.
 */
import { UIBagCtrl } from '#game/equip/page/UIBagCtrl';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { BaseView } from '#main/ui/BaseView';

/** The bag's item tab. */
export class UIBagView extends BaseView {
  readonly ctrl = new UIBagCtrl();

  override onLoad(): void {
    this.ctrl.setView(this);
  }

  override onEnable(): void {
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.refresh);
    this.listen(Core.message, 'UpdateItemsInBag', this.refresh);
    // The events report later changes, so the first drawing has to be asked for here.
    this.refresh();
  }

  private refresh(): void {
    this.ctrl.updateItems();
  }
}
