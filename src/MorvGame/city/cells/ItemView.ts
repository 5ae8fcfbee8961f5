/*
 * Draws an item model on its node and listens to the model's count while it is shown. The
 * controller's load and start hooks lead to setItemData, which swaps the listener and redraws
 * everything; later count changes redraw just the number.
 */
import type { Point } from '#engine/Matrix';
import { hideQualityEffects, showPicture, showQualityEffect, stackCount } from '#game/city/cells/cellParts';
import type { IItemCtrl, IItemView } from '#game/city/cells/ItemCtrl';
import type { ItemModel } from '#game/city/cells/ItemModel';
import { BaseView } from '#main/ui/BaseView';

/** Shows an `ItemModel` on "Common/PropItem" and follows its count. */
export class ItemView extends BaseView implements IItemView {
  model: ItemModel | undefined;
  private ctrl: IItemCtrl | undefined;

  setCtrl(ctrl: IItemCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    this.ctrl?.viewOnLoaded();
  }

  override start(): void {
    this.ctrl?.viewOnStart();
  }

  override onDestroy(): void {
    this.model?.removeNumListener(this.showCount, this);
  }

  setItemData(model: ItemModel | undefined): void {
    // The old model has to be released before the new one is stored, or its count changes would go
    // on redrawing this cell. It also keeps a repeated call with the same model from adding a
    // second listener.
    this.model?.removeNumListener(this.showCount, this);
    this.model = model;
    this.node.active = !!model;
    if (!model) return;
    model.addNumListener(this.showCount, this);
    this.showCount();
    this.showRareBgEffect(model.rare);
    this.showRareKuangEffect(model.rare);
    // A reused cell may still show the effect of its previous quality.
    hideQualityEffects(this.node);
    const { row } = model;
    this.setNodeActive(this.getNode('PropsIcon'), !!row);
    // An item without a row keeps its count visible, but has no icon or quality effect.
    if (!row) return;
    showPicture(this.node, 'PropsIcon', row.getIconSprite());
    showPicture(this.node, '', row.getKuangSprite());
    showQualityEffect(this.node, row.quality);
  }

  showRareBgEffect(show = true): void {
    this.setNodeActive(this.getNode('fx_daojukuang_002'), show);
  }

  showRareKuangEffect(show = true): void {
    this.setNodeActive(this.getNode('fx_daojukuang_001'), show);
  }

  /** Only the battle's reward strip flies. */
  flyEffect(_worldPosition: Point): void {}

  doDestroy(removeNode = true): void {
    // With false just this component goes and the node stays for its owner.
    if (removeNode) this.node?.destroy();
    else this.destroy();
  }

  private showCount(): void {
    this.setLabelStr(this.getNode('PropNum'), stackCount(this.model?.num ?? 0));
  }
}
