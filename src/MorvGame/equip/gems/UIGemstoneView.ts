import { UIGemstoneCtrl } from '#game/equip/gems/UIGemstoneCtrl';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

/** Events after which a gem may have entered or left the bag. */
const CHANGES = [
  'AddNewGemstone',
  'SortGemstone',
  'UpdateGem',
  'updateBag',
  'gem_list',
  'gem_synthetic',
] as const;

/** The bag's gem tab. */
export class UIGemstoneView extends BaseView {
  readonly ctrl = new UIGemstoneCtrl();

  override onLoad(): void {
    this.ctrl.setView(this);
  }

  override onEnable(): void {
    for (const event of CHANGES) this.listen(Core.message, event, this.sortGemstones);
    // A reply that grants a copy of a known gem announces only its items.
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.sortGemstones);
    this.ctrl.viewOnEnable();
  }

  /** The inlay popup doesn't block the page, so it has to go with the bag. */
  override onDisable(): void {
    if (Core.gui.has(UIID.EquipMosaicDetailUI)) Core.gui.remove(UIID.EquipMosaicDetailUI);
  }

  override update(): void {
    this.ctrl.viewUpdate();
  }

  updateScrollActive(visible: boolean): void {
    this.node.active = visible;
  }

  private sortGemstones(): void {
    this.ctrl.sortGemstones();
  }
}
