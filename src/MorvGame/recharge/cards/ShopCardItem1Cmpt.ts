import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showCardRewards } from '#game/recharge/cards/cardViews';
import { type CardParts, MonthCardCell } from '#game/recharge/cards/MonthCardCell';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { Card, privilegeWelcome } from '#main/player/progress/monthCards';

/** The privilege card. An owner's callback runs, instead of the redraw, when a card is bought. */
export class ShopCardItem1Cmpt extends MonthCardCell {
  /** The daily rewards, and those of the purchase. */
  itemList_tq_mr: Node;
  itemList_tq_lj: Node;
  m_buyPrice2: Label;
  yidingyue2: Node;
  syDay2: Label;
  buyBtn2: Node;
  /** A discount's tag, which is never shown. */
  limitNode2?: Node;
  /** The line about ads. */
  tq_text: Label;

  protected readonly cardId = Card.privilege;

  protected get parts(): CardParts {
    return {
      price: this.m_buyPrice2,
      dailyList: this.itemList_tq_mr,
      buy: this.buyBtn2,
      ownedMark: this.yidingyue2,
      daysLeft: this.syDay2,
    };
  }

  override showKitem(): void {
    super.showKitem();
    if (this.limitNode2) this.limitNode2.active = false;
    const { advOpen, hasVideos } = ShopManager.Instance;
    if (!advOpen) this.tq_text.string = lang.format(ready('特权免费领取奖励'));
    else if (!hasVideos) this.tq_text.string = lang.format('card_dailyGoods');
  }

  override buyshow(): void {
    if (this.fun) this.fun.call(this.target);
    else this.showUpdate();
  }

  onTapK(_event: unknown, data: string): void {
    if (data === '2') this.askToBuy();
  }

  protected override showRewards(): void {
    super.showRewards();
    showCardRewards(this.itemList_tq_lj, privilegeWelcome);
  }

  // Nothing calls the members below

  tequanlimitTime(): void {
    this.showDaysLeft();
  }
}
