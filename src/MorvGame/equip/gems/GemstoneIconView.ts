import { showPicture, showQualityEffect } from '#game/city/cells/cellParts';
import { GemstoneIconCtrl } from '#game/equip/gems/GemstoneIconCtrl';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { BaseView } from '#main/ui/BaseView';

export class GemstoneIconView extends BaseView {
  readonly ctrl = new GemstoneIconCtrl(this);

  override start(): void {
    this.ctrl.updateData();
  }

  showGem({ quality, icon, equipPos }: NewGemstoneModel): void {
    showPicture(this.node, '', `equipmentKuang/equipmentBg_${quality}`);
    showPicture(this.node, 'icon', icon);
    showPicture(this.node, 'posBg/pos', `equipmentPos/equip_pos_${equipPos}`);
  }

  setCount(count: number): void {
    this.setLabelStr(this.getNode('count'), count > 0 ? count : '');
  }

  setPtx(quality: number): void {
    showQualityEffect(this.node, quality);
  }
}
