/*
 * Shows what a rune gives at each star and sells the next one. The texts depend on whether the
 * rune is activated yet, and a new day redraws them. A purchase goes through the manager, whose
 * reply opens the success popup, tells the opener and closes this one, so the rows needn't be
 * redrawn after it.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { demandPayment } from '#game/city/items/purse';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { CircleStarItemCmpt } from '#game/hero/circle/CircleStarItemCmpt';
import { type Rune, starOf, starPrice } from '#game/hero/circle/circleRules';
import { priceText, RuneSuccess } from '#game/hero/circle/circleViews';
import { textByKey } from '#main/lang/textByKey';
import { HIGHEST_RUNE_STAR } from '#main/net/contracts/circle';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Activates a rune or adds a star to it. Calls back after a success. */
export class CircleStarCmpt extends UICmpt {
  declare _params: Rune | null | undefined;
  title: Label;
  buttonLabel: Label;
  priceCaption: Label;
  item: ItemCmpt;
  priceLabel: RichText;
  list: Node;
  rowPrefab: Prefab;

  override start(): void {
    const config = this._params;
    // The opener may have no rune chosen yet, and then there is nothing to show.
    if (!config) {
      this.doClose();
      return;
    }
    this.listen(gameEvents, 'newDay', () => this.show(config));
    this.show(config);
  }

  onTap(): void {
    const rune = this._params;
    // If payment can't be made, no request is sent and the popup stays open.
    if (!rune || !demandPayment(starPrice(rune))) return;
    CircleMgr.Instance.onUpstar(rune.id, () => {
      // The record already holds the new star here: 1 means that the rune was just activated, 2 or
      // more that it gained a star.
      const kind = starOf(rune) > 1 ? RuneSuccess.starUp : RuneSuccess.activation;
      openPanel(UIe.Prefab.EquipActivateSucceedUI, [rune, kind], LayerType.PopUp2);
      this.fun?.call(this.target);
      this.doClose();
    });
  }

  private show(config: Rune): void {
    const isActive = starOf(config) > 0;
    this.title.string = textByKey(isActive ? 'fashion_tips_3' : 'fashion_tips_1');
    this.buttonLabel.string = this.title.string;
    this.priceCaption.string = textByKey(isActive ? 'fashion_tips_10' : 'fashion_tips_18');
    this.priceLabel.string = priceText(starPrice(config), 2);
    this.item.showAlone(config.id);
    // `show` can run again while the popup is open, and would otherwise add a second set of rows.
    this.list.destroyAllChildren();
    for (let star = 1; star <= HIGHEST_RUNE_STAR; star++) {
      const row = this.rowPrefab.create();
      row.getComponent(CircleStarItemCmpt)!.initParams({ config, star });
      this.list.addChild(row);
    }
  }
}
