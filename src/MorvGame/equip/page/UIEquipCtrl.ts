/*
 * Fills the equipment tab's grid with the pieces that are in stock and match the chosen slot and
 * family. Filters and events only set a flag; viewUpdate, called by the view each frame, redraws
 * if it is set. If the pieces haven't been loaded, the redraw asks the server for them instead,
 * and the reply sets the flag again. setView creates the grid, so it must come first.
 */
import type { Node } from '#engine/Node';
import type { EquipItemCtrl } from '#game/equip/cells/EquipItemCtrl';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { bestFirst, matchesEquipFilter } from '#game/equip/cells/equipRules';
import { BagGrid } from '#game/equip/page/BagGrid';
import type { UIEquipView } from '#game/equip/page/UIEquipView';
import { Core } from '#main/core/Core';
import { EventName } from '#main/core/events/EventName';
import { HttpFunction } from '#main/net/http/HttpFunction';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EEquipAttrType, EquipType } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';

/** Lists the spare pieces that pass the filters. Changes are collected and drawn once per frame. */
export class UIEquipCtrl {
  private view: UIEquipView;
  private grid: BagGrid<EquipBackpack>;
  private slot: number = EquipType.None;
  private family: number = EEquipAttrType.None;
  private isDirty = false;

  /** The controllers of the cells in view. */
  get equips(): EquipItemCtrl[] {
    return this.grid.cells.map((cell) => cell.getComponent(EquipItemView2)!.ctrl);
  }

  setView(view: UIEquipView): void {
    this.view = view;
    this.grid = new BagGrid(view.node, 'Common/EquipItem', showPiece);
  }

  updateScrollActive(visible: boolean): void {
    this.view.node.active = visible;
  }

  setFilter(slot: number, family: number): void {
    this.slot = slot;
    this.family = family;
    this.grid.scrollToTop();
    this.markDirty();
  }

  markDirty(): void {
    this.isDirty = true;
  }

  viewOnEnable(): void {
    this.markDirty();
  }

  viewUpdate(): void {
    if (this.isDirty) this.updateEquips();
  }

  updateEquips(): void {
    // Cleared before the pieces are read. While a list is being fetched the flag stays down, so
    // the request isn't repeated every frame.
    this.isDirty = false;
    const pieces = Morv.hEquipSystem.getAllEquips();
    if (!pieces) {
      this.fetchList();
      return;
    }
    const shown = [...pieces.values()].filter(
      (piece) => piece.count > 0 && matchesEquipFilter(piece, this.slot, this.family),
    );
    // filter has made a new array, so sorting in place doesn't touch the system's own collection.
    this.grid.show(shown.sort(bestFirst));
  }

  /**
   * Sends no slot, so UIPlayerCtrl.onWearResult skips the slots and only recalculates the attack.
   */
  onWorn(): void {
    Core.message.dispatchEvent(EventName.updateWearEquipResult, undefined);
    this.markDirty();
  }

  private fetchList(): void {
    HttpFunction.getEquipList((equipment) => {
      SPlayer.Inst.hEquipments.initEquipmentList(equipment);
      Morv.hEquipSystem.initAllEquipData();
      this.markDirty();
    });
  }
}

/**
 * Adds the view only to a cell that has none, so a cell shown again doesn't collect several.
 */
function showPiece(cell: Node, piece: EquipBackpack): void {
  (cell.getComponent(EquipItemView2) ?? cell.addComponent(EquipItemView2)).ctrl.setModel(piece);
}
