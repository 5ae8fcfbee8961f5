/*
 * Gathers a slot, two levels and two slot controllers, and passes them on when the view starts.
 * The view registers the controllers while it loads. The setters only store, so the slot and
 * levels must be set before the start.
 */
import type { EquipCellView } from '#game/equip/cells/EquipCellView';
import { ESlotView, type SingleEquipCtrl } from '#game/equip/page/SingleEquipCtrl';
import { EquipType } from '#main/player/equipment/EquipConst';

/** 1 is the slot before the upgrade, 2 after it. */
type Side = 1 | 2;

/** Shows one equipment slot at its old and at its new level. */
export class EquipCellCtrl {
  private view: EquipCellView | undefined;
  private readonly sides = new Map<Side, SingleEquipCtrl>();
  private readonly levels = { 1: 0, 2: 0 };
  private slot: number = EquipType.None;

  setView(view: EquipCellView): void {
    this.view = view;
  }

  setEquipCtrl(side: Side, ctrl: SingleEquipCtrl): void {
    this.sides.set(side, ctrl);
  }

  setEquipType(slot: number): void {
    this.slot = slot;
  }

  setOldEquipLevel(level: number): void {
    this.levels[1] = level;
  }

  setNewEquipLevel(level: number): void {
    this.levels[2] = level;
  }

  viewOnStart(): void {
    for (const [side, ctrl] of this.sides) {
      ctrl.setViewType(ESlotView.Comparison);
      ctrl.setEquipType(this.slot);
      // With an old level of 4 and a new one of 5, side 1 shows 4 and side 2 shows 5.
      ctrl.setShowLevel(this.levels[side]);
      ctrl.updateViewData();
    }
  }

  doDestroy(): void {
    for (const ctrl of this.sides.values()) ctrl.doDestroy();
    // Emptied so that a second call doesn't destroy the slot controllers again.
    this.sides.clear();
    this.view?.doDestroy();
  }
}
