import { EViewType, type GemstoneIconCtrl } from '#game/equip/gems/GemstoneIconCtrl';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { showGem } from '#game/equip/gems/gemLooks';
import { gemOrder, matchesGemFilter } from '#game/equip/gems/gemRules';
import type { UIGemstoneView } from '#game/equip/gems/UIGemstoneView';
import { BagGrid } from '#game/equip/page/BagGrid';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { EGemAttrType, EquipType } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';

/** Lists the spare gems that pass the filters. Changes are collected and drawn once per frame. */
export class UIGemstoneCtrl {
  private view: UIGemstoneView;
  private grid: BagGrid<NewGemstoneModel>;
  private slot: number = EquipType.None;
  private family: number = EGemAttrType.None;
  private isDirty = false;

  setView(view: UIGemstoneView): void {
    this.view = view;
    this.grid = new BagGrid(view.node, 'Common/GemstoneItem', (cell, gem) =>
      showGem(cell, gem, EViewType.One),
    );
  }

  updateScrollActive(visible: boolean): void {
    this.view.updateScrollActive(visible);
  }

  setFilter(slot: number, family: number): void {
    this.slot = slot;
    this.family = family;
    this.grid.scrollToTop();
    this.sortGemstones();
  }

  viewOnEnable(): void {
    this.updateGemstones();
  }

  viewUpdate(): void {
    if (this.isDirty) this.doGemstones();
  }

  /** An empty bag may only mean that the list hasn't arrived, so it is requested. */
  updateGemstones(): void {
    this.sortGemstones();
    if (Morv.gemSystem.gemstoneMap.size) return;
    HttpFunction.reqGemstoneList((gem) => {
      SPlayer.Inst.hGemstones.initGemList(gem);
      Morv.gemSystem.init();
    });
  }

  /** Lists the gems again on the next frame. */
  sortGemstones(): void {
    this.isDirty = true;
  }

  doGemstones(): void {
    this.isDirty = false;
    // Only a stack's last copy can be the inlaid one, and finding that out is slow.
    const isSpare = (gem: NewGemstoneModel) => gem.realCount > 1 || gem.count > 0;
    const shown = Morv.gemSystem.gemstoneList.filter(
      (gem) => matchesGemFilter(gem, this.slot, this.family) && isSpare(gem),
    );
    this.grid.show(shown.sort(gemOrder));
  }

  // Nothing calls the members below

  /** The controllers of the icons in view. */
  get gemstones(): GemstoneIconCtrl[] {
    return this.grid.cells.map((cell) => cell.getComponent(GemstoneIconView)!.ctrl);
  }
}
