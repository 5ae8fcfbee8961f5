/*
 * Asks the player to confirm a card at its price and turns a yes into an order. The wording and
 * the emblem depend on which end time `cardProducts` lists for the card: `monthcard` means the
 * value card, another end the privilege card, and no end a card without a term.
 */
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import { type CardRow, cardPrice } from '#game/recharge/cards/cardViews';
import { recharge } from '#game/recharge/RechargeManager';
import { holdButton } from '#game/shop/holdButton';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { ProductType } from '#main/net/contracts/orders';
import { CARD_DAYS, cardProducts } from '#main/player/progress/monthCards';
import { UICmpt } from '#main/ui/UICmpt';

/** Confirms the purchase of a card. */
export class ShopCardTipsCmpt extends UICmpt {
  declare _params: CardRow;
  titleType: Label;
  des: Label;
  btn_Buy: Button;
  valueEmblem: Node;
  privilegeEmblem: Node;

  override start(): void {
    this.show();
  }

  show(): void {
    const price = cardPrice(this._params);
    const end = cardProducts[this._params._id]?.end;
    this.valueEmblem.active = end === 'monthcard';
    this.privilegeEmblem.active = end !== 'monthcard';
    this.des.node.active = !!end;
    // Without an end there are no days to state and no terms to describe, so the question is the
    // price alone.
    if (!end) {
      this.titleType.string = lang.format('qdgmzsk', { val: price });
      return;
    }
    const question = lang.format(end === 'monthcard' ? 'qdgmzyyk' : 'qdgmtqyk', { val: price });
    this.titleType.string = question + lang.format('days?', { val: CARD_DAYS });
    this.des.string = end === 'monthcard' ? lang.format('yxqmrlq') : privileges();
  }

  onTap(): void {
    if (!this._params._id) return;
    // The panel closes at once, without waiting for the outcome of the order.
    recharge.CreateOrder(this._params._id, ProductType.Card, holdButton(this.btn_Buy));
    this.doClose();
  }
}

/** Where there are no ads, being free of them is nothing to offer. */
function privileges(): string {
  // The ad-free phrase is replaced inside the translated sentence, so the literals below must
  // match its wording exactly. A translation that lacks the phrase comes back unchanged.
  const text = lang.format('yxqxmgg');
  if (ShopManager.Instance.advOpen) return text;
  return text.replaceAll(lang.currentLanguage === 'en' ? 'Ad-free' : '免广告', lang.format('yktip7'));
}
