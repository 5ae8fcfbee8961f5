/*
 * Binds the value card's nodes to the names `MonthCardCell` works with, and leaves drawing,
 * claiming and the countdown to that class.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { type CardParts, MonthCardCell } from '#game/recharge/cards/MonthCardCell';
import { Card } from '#main/player/progress/monthCards';

/** The value card. */
export class ShopCardItem2Cmpt extends MonthCardCell {
  itemList: Node;
  m_buyPrice1: Label;
  syDay1: Label;
  buyBtn1: Node;
  yidingyue1: Node;

  protected readonly cardId = Card.value;

  protected get parts(): CardParts {
    return {
      price: this.m_buyPrice1,
      dailyList: this.itemList,
      buy: this.buyBtn1,
      ownedMark: this.yidingyue1,
      daysLeft: this.syDay1,
    };
  }

  /**
   * Whatever non-empty data the button sends starts the purchase, whereas the privilege card's
   * cell accepts only '2'.
   */
  onTapK(_event: unknown, data: string): void {
    if (data) this.askToBuy();
  }

  // Nothing calls the members below

  tequanlimitTime1(): void {
    this.showDaysLeft();
  }
}
