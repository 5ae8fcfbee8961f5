/*
 * Fills the result panel of a level upgrade by comparing two maps of slot levels. Template,
 * container, maps and old attack have to be set before `viewStart`, which reads them in a single
 * pass. That pass adds a row for each risen slot whose piece is found, sends both attack values to
 * the view and reports the number of rows to the main tasks.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { EquipCellView } from '#game/equip/cells/EquipCellView';
import type { EquipLevelUpView } from '#game/equip/upgrade/EquipLevelUpView';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { MainTask } from '#main/net/contracts/tasks';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import { UIID } from '#main/ui/UIID';

/** Builds a row for each slot whose level rose. */
export class EquipLevelUpCtrl {
  private view: EquipLevelUpView;
  private _oldEquipData: ReadonlyMap<string, number> = new Map();
  private _newEquipData: ReadonlyMap<string, number> = new Map();
  private _oldAttack = 0;
  private _equipCell: Node;
  private _equipCellContainer: Node;

  setView(view: EquipLevelUpView): void {
    this.view = view;
  }

  setEquipCellPrefab(template: Node): void {
    this._equipCell = template;
  }

  setEquipCellContainer(container: Node): void {
    this._equipCellContainer = container;
  }

  /** Slot levels by the uid of the piece worn. */
  setData(before: ReadonlyMap<string, number>, after: ReadonlyMap<string, number>): void {
    this._oldEquipData = before;
    this._newEquipData = after;
  }

  setAttack(oldAttack: number): void {
    this._oldAttack = oldAttack;
  }

  viewStart(): void {
    for (const [uid, level] of this._newEquipData) {
      // A uid that the old map lacks counts as level 0, so a piece with level 3 in the new map
      // alone gets a row from 0 to 3.
      const oldLevel = this._oldEquipData.get(uid) ?? 0;
      const piece = Morv.hEquipSystem.getEquipByUid(uid);
      if (piece && level > oldLevel) this.addRow(piece.equipPos, oldLevel, level);
    }
    // The new attack is calculated now, so the raised levels must already be in the player's data.
    // The old one can't be recovered here and has to come through `setAttack`.
    this.view.setTopData(this._oldAttack, LogicFormula.calculateTotalAttack());
    // The container must start out empty, because all its children count as raised slots.
    const raised = this._equipCellContainer.children.length;
    if (raised) features.mainTasks.setMainTaskDate(MainTask.gearLevels, raised);
  }

  closeSelf(): void {
    Core.gui.remove(UIID.EquipUpgrade);
  }

  private addRow(slot: number, oldLevel: number, newLevel: number): void {
    const row = cloneNode(this._equipCell);
    const { ctrl } = row.addComponent(EquipCellView);
    ctrl.setEquipType(slot);
    ctrl.setOldEquipLevel(oldLevel);
    ctrl.setNewEquipLevel(newLevel);
    // Shows the row even if the template is kept inactive.
    row.active = true;
    this._equipCellContainer.addChild(row);
  }
}
