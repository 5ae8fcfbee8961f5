import { showGemTips } from '#game/city/tips/pressTips';
import type { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';

/** Where a gem icon is shown, which decides its marks and what a touch does. */
export enum EViewType {
  /** Rewards and shops. */
  Display = 7,
}

/** A gem in the frame of its quality, with the slot that it fits. */
export class GemstoneIconCtrl {
  private model: NewGemstoneModel | undefined;
  private viewType: EViewType | undefined;

  constructor(private readonly view: GemstoneIconView) {}

  setViewType(type: EViewType): void {
    this.viewType = type;
  }

  setModel(model: NewGemstoneModel): void {
    this.model = model;
    if (this.view.isStarted) this.updateData();
  }

  updateData(): void {
    const { model, view } = this;
    if (!model) return;
    view.showGem(model);
    if (this.viewType !== EViewType.Display) return;
    view.setCount(model.count);
    view.setPtx(model.quality);
    showGemTips(view.node, model);
  }
}
