/*
 * Puts a product's price in vouchers to the player and passes a yes or no to the callback the
 * panel was opened with. The getters read the holding and the price afresh each time, so a tap is
 * judged by the counts of that moment and not by those drawn. Nothing is paid here: whoever opened
 * the panel acts on the answer.
 */
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { owned } from '#game/city/items/purse';
import { giftCards } from '#game/recharge/prices';
import { findProduct, productName } from '#game/recharge/products';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { voucherPrice } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { UICmpt } from '#main/ui/UICmpt';

/** Asks whether to pay for a product with vouchers, and calls back with the answer. */
export class UseCardCmpt extends UICmpt {
  declare _params: { type: number; id: string };
  declare fun: ((isAccepted: boolean) => void) | undefined;
  question: Label;
  costRich: RichText;

  override start(): void {
    this.show();
  }

  show(): void {
    const { id, type } = this._params;
    const name = productName(id, type);
    this.question.string = lang.format(name ? 'card_buyNamed' : 'card_buyThis', {
      name,
      val: giftCards(this.price),
    });
    // Equality is enough: 30 held against a price of 30 is green, 29 is red. `onTap` draws the
    // line at the same place.
    const color = this.vouchers >= this.price ? '#00ff00' : '#ff0000';
    const [held, price] = [this.vouchers, this.price].map((count) => Utils.propertyNumberToString(count));
    this.costRich.string = `<outline color=black width=3><color=${color}>${held}</color>/${price}</outline>`;
  }

  /**
   * Too few vouchers give a toast and leave the question open, so the callback has not been used
   * up.
   */
  onTap(): void {
    if (this.vouchers < this.price) Core.gui.toast(textByIndex(Caption.notEnoughGiftCards));
    else this.answer(true);
  }

  onCancel(): void {
    this.answer(false);
  }

  /**
   * The callback runs before the panel closes, with `target` as its `this`.
   */
  private answer(isAccepted: boolean): void {
    this.fun?.call(this.target, isAccepted);
    this.doClose();
  }

  private get vouchers(): number {
    return owned(Item.vouchers);
  }

  private get price(): number {
    return voucherPrice(findProduct(this._params.id, this._params.type) ?? {});
  }
}
