/*
 * Turns the events that can change the equipment list into requests to redraw it. However many
 * arrive in one frame, each only marks the controller, and update then draws once.
 */
import { UIEquipCtrl } from '#game/equip/page/UIEquipCtrl';
import { Core } from '#main/core/Core';
import { BaseView } from '#main/ui/BaseView';

/** Events after which a piece may have entered or left the bag. */
const CHANGES = [
  'AddNewEquipment',
  'UpdateEquip',
  'updateBag',
  'EquipRootBtn',
  'equipment_list',
  'equipment_disassemble',
  'equipment_synthetic',
] as const;

/** The bag's equipment tab. */
export class UIEquipView extends BaseView {
  readonly ctrl = new UIEquipCtrl();

  override onLoad(): void {
    this.ctrl.setView(this);
  }

  override onEnable(): void {
    for (const event of CHANGES) this.listen(Core.message, event, this.markDirty);
    // Kept out of CHANGES because wearing must also be announced to the upper half of the page.
    this.listen(Core.message, 'equipment_wear', () => this.ctrl.onWorn());
    this.ctrl.viewOnEnable();
  }

  override update(): void {
    this.ctrl.viewUpdate();
  }

  private markDirty(): void {
    this.ctrl.markDirty();
  }
}
