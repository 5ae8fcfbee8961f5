/*
 * Connects the closing nodes of the result screen to its controller and starts the display.
 * Loading hands over the list node, and start has the controller fill it, so the data must be set
 * by then.
 */
import { MergeSuccessCtrl } from '#game/equip/merge/MergeSuccessCtrl';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { BaseView } from '#main/ui/BaseView';

export class MergeSuccessView extends BaseView {
  /**
   * Made together with the view, so the opener can pass data to it at once.
   */
  readonly ctrl = new MergeSuccessCtrl();

  override onLoad(): void {
    const close = () => this.ctrl.closeSelf();
    BtnUtil.btnClick(this.getNode('SpriteSplash')!, close);
    for (const name of ['closeBtn', 'confirmBtn'])
      BtnUtil.btnTween(this.getNode(`bg/AwardDialog/${name}`)!, close);
    this.ctrl.setGemstoneContainer(this.getNode('bg/AwardDialog/ScrollProp')!);
  }

  override start(): void {
    TweenUtil.commonLayerPop(this.node);
    playEffect(EmSoundConfig.S17);
    this.ctrl.viewStart();
  }
}
