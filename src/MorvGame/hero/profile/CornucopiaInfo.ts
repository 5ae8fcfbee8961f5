/*
 * Fills the pop-up once, as it loads. The diamonds are the title table's value for the title held
 * at that moment, so a title taken while the pop-up is open doesn't change the amount shown.
 */
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { currentTitle } from '#game/hero/profile/titleRules';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { BaseView } from '#main/ui/BaseView';
import { closePopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** Explains the cornucopia, and shows how many diamonds it gives at the player's title. */
export class CornucopiaInfo extends BaseView {
  override onLoad(): void {
    const diamonds = ExcelMPlayerTitle.Inst.getCornucopiaValue(currentTitle());
    // The gift node must already carry an ItemCmpt, since it is fetched here and not added;
    // without it this line throws.
    this.getNode('bg/gift/item')!.getComponent(ItemCmpt)!.showReward(Item.diamonds, diamonds);
    this.setLabelStr(this.getNode('bg/title/Label'), textByKey('label_cornucopia'));
    this.setLabelStr(this.getNode('bg/tips'), textByKey('label_cornucopia_tips'));
    BtnUtil.btnClick(this.getNode('bg/BtnClose')!, () => this.close());
    TweenUtil.commonLayerPop(this.node);
  }

  override close(): void {
    closePopup(UIID.CornucopiaInfo, this.node);
  }
}
