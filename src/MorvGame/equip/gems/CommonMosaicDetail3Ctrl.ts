/*
 * Holds one gem for its view and closes the popup. The gem has to be set before the view loads,
 * because it is drawn just once, in viewOnLoad, and without a gem nothing is drawn.
 */
import type { CommonMosaicDetail3View } from '#game/equip/gems/CommonMosaicDetail3View';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { UIID } from '#main/ui/UIID';

/** The card that pressing a gem shows. */
export class CommonMosaicDetail3Ctrl {
  private gem: NewGemstoneModel | undefined;

  constructor(private readonly view: CommonMosaicDetail3View) {}

  setModel(gem: NewGemstoneModel): void {
    this.gem = gem;
  }

  viewOnLoad(): void {
    if (this.gem) this.view.initGemstone(this.gem);
  }

  /**
   * The popup leaves the gui in the tween's callback, not at the press.
   */
  closeSelf(): void {
    TweenUtil.commonLayerClose(this.view.node, () => Core.gui.remove(UIID.EquipMosaicDetail3UI));
  }
}
