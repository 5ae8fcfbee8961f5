/*
 * Shows a gem's card in a popup with a close button. On load the view calls its controller, which
 * holds the gem and calls back into initGemstone to draw it.
 */
import { CommonMosaicDetail3Ctrl } from '#game/equip/gems/CommonMosaicDetail3Ctrl';
import { showGemCard } from '#game/equip/gems/gemLooks';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { BaseView } from '#main/ui/BaseView';

export class CommonMosaicDetail3View extends BaseView {
  readonly ctrl = new CommonMosaicDetail3Ctrl(this);

  override onLoad(): void {
    BtnUtil.btnClick(this.getNode('closeBtn')!, () => this.ctrl.closeSelf());
    this.ctrl.viewOnLoad();
  }

  initGemstone(gem: NewGemstoneModel): void {
    showGemCard(this.getNode('bg/left')!, gem);
  }
}
