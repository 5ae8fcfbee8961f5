/*
 * Draws a card from the end and last-claim times kept in the shop manager, while a subclass
 * supplies the card's id and its bound parts. `start` leads through `showKitem`, which writes the
 * terms and rewards, to `showUpdate`, which sets the buttons and starts or stops the one-second
 * countdown. A purchase or a new day enters at `showUpdate`, a claim at `showKitem`. The cell
 * keeps no card state of its own beyond whether the rewards were drawn.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { askToBuyCard, cardPrice, dailyRewards, showCardRewards } from '#game/recharge/cards/cardViews';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { CARD_DAYS, type MonthCardId, monthCardFields } from '#main/player/progress/monthCards';
import { benefitCardConfig } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

/** The parts that the two cells bind under different names. */
export interface CardParts {
  price: Label;
  dailyList: Node;
  buy: Node;
  ownedMark: Node;
  daysLeft: Label;
}

/** Shows a 30-day card, sells it and hands out its daily reward. Owners call `start` again to redraw it. */
export abstract class MonthCardCell extends UICell {
  /** The description, which gives way to the days left. */
  shuoming: RichText;
  btnPick: Node;
  btnPicky: Node;

  protected abstract readonly cardId: MonthCardId;
  private hasRewards = false;

  protected abstract get parts(): CardParts;

  override onEnable(): void {
    this.listen(gameEvents, 'buyMetchard', this.buyshow);
    this.listen(gameEvents, 'newDay', this.showUpdate);
  }

  override start(): void {
    this.showKitem();
  }

  showKitem(): void {
    this.shuoming.string = lang.format('card_terms', { val: CARD_DAYS });
    // `start` and a successful claim both come through here again, and the flag keeps the rewards
    // from being added a second time.
    if (!this.hasRewards) this.showRewards();
    this.hasRewards = true;
    this.showUpdate();
  }

  showUpdate(): void {
    // Claims are judged by the day and the countdown by the second. If midnight is 1000 and the
    // end 1500, then at 1600 the claim buttons still show while the days left are hidden.
    const isActive = this.end > GameTime.TodayZeroSec;
    // A claim stamped at or after today's midnight counts as today's, and an earlier one leaves
    // the reward open.
    const isClaimed = ShopManager.Instance[monthCardFields[this.cardId].claimedOn] >= GameTime.TodayZeroSec;
    this.btnPick.active = isActive && !isClaimed;
    this.btnPicky.active = isActive && isClaimed;
    this.parts.price.string = cardPrice(benefitCardConfig.GetConfig(this.cardId));
    // The card stays on sale while it runs, since `bookCard` works out the new end from the
    // present one.
    this.parts.buy.active = true;
    this.showDaysLeft();
    // The timer lets the days left disappear when the end passes, without waiting for an event.
    if (isActive) this.schedule(this.showDaysLeft, 1);
    else this.unschedule(this.showDaysLeft);
  }

  buyshow(): void {
    this.showUpdate();
  }

  /** The shop manager ignores a claim that is unanswered or not due. */
  onPickMonth(): void {
    if (this.end <= GameTime.TodayZeroSec) return;
    ShopManager.Instance.pickMonthcard(this.cardId, () => {
      gameEvents.emit('updateRed');
      // The reply can arrive after the cell is destroyed, so only the red dots are refreshed then.
      if (this.isValid) this.showKitem();
    });
  }

  onPickMonth1(): void {
    Core.gui.toast(textByIndex(Caption.comeBackTomorrow));
  }

  protected showRewards(): void {
    showCardRewards(this.parts.dailyList, dailyRewards(this.cardId));
  }

  protected askToBuy(): void {
    askToBuyCard(this.cardId, this.showUpdate, this);
  }

  protected showDaysLeft(): void {
    const { daysLeft, ownedMark } = this.parts;
    const isRunning = this.end > GameTime.Now;
    daysLeft.node.active = ownedMark.active = isRunning;
    this.shuoming.node.active = !isRunning;
    // Counting from midnight instead of from now gives the same figure all day: an end three days
    // after today's midnight reads as three days at any hour.
    if (isRunning) daysLeft.string = GameTime.GetResidueTime1(this.end - GameTime.TodayZeroSec, true);
  }

  private get end(): number {
    return ShopManager.Instance[monthCardFields[this.cardId].end];
  }
}
