/*
 * Shows a month card with its price, rewards and remaining time, and opens its purchase. `IndexId`
 * picks the card through `cardId`, on which both the drawing and the tap depend. After a
 * 'buyMetchard' event the cell either calls the callback its owner gave it or redraws itself.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { askToBuyCard, cardPrice, dailyRewards } from '#game/recharge/cards/cardViews';
import type { RewardEntry } from '#game/shop/rewardCell';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { Card, type MonthCardId, monthCardFields, privilegeWelcome } from '#main/player/progress/monthCards';
import { benefitCardConfig } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

const CELL_SCALE = 0.8;

/** A cell for either month card, without the daily claim. */
export class ShopCardItemCmpt extends UICell {
  /** Set by the layout: "1" for the value card, any other text for the privilege card. */
  IndexId = '';
  buyPrice: Label;
  itemList: Node;
  /**
   * Nodes marked optional are missing in some layouts, so each use checks them first.
   */
  itemList_lj?: Node;
  buyBtn: Node;
  cardlimitTime: Label;
  /** The marks of a running card. */
  jishi: Node;
  yidingyue: Node;
  /** Tags of a discount, which are never shown. */
  limitNode?: Node;
  activityLimit?: Node;
  glodNumBox?: Node;
  itemPrefab: Prefab;

  override onEnable(): void {
    this.listen(gameEvents, 'buyMetchard', this.buyshow);
  }

  override start(): void {
    this.show();
  }

  show(): void {
    const { cardId } = this;
    // A cell without an `IndexId` has no card and stays as the layout made it; `onTap` ignores it
    // too.
    if (!cardId) return;
    this.buyPrice.string = cardPrice(benefitCardConfig.GetConfig(cardId));
    this.fill(this.itemList, dailyRewards(cardId));
    if (this.itemList_lj) this.fill(this.itemList_lj, privilegeWelcome);
    for (const tag of [this.limitNode, this.activityLimit]) if (tag) tag.active = false;
    if (this.glodNumBox && cardId === Card.value && lang.currentLanguage === 'en')
      this.glodNumBox.active = false;

    // The time left is counted from the start of today, not from this moment. A card that ends two
    // days after today's start shows two days all day long, and one that ends exactly at today's
    // start is no longer running.
    const left = ShopManager.Instance[monthCardFields[cardId].end] - GameTime.TodayZeroSec;
    // The buy button stays visible while the card runs; only the marks and the time text depend on
    // `left`.
    this.buyBtn.active = true;
    this.yidingyue.active = this.jishi.active = left > 0;
    this.cardlimitTime.string = left > 0 ? lang.format('Surplus') + GameTime.GetResidueTime1(left) : '';
  }

  onTap(): void {
    if (this.cardId) askToBuyCard(this.cardId, this.show, this);
  }

  buyshow(): void {
    // With a callback the redraw is left to the owner, and this cell doesn't call `show` itself.
    if (this.fun) this.fun.call(this.target);
    else this.show();
  }

  private get cardId(): MonthCardId | undefined {
    if (!this.IndexId) return undefined;
    return this.IndexId === '1' ? Card.value : Card.privilege;
  }

  private fill(list: Node, rewards: readonly RewardEntry[]): void {
    // Clearing first keeps a repeated `show` from doubling the rewards.
    list.destroyAllChildren();
    for (const { id, count = 0 } of rewards) {
      const node = this.itemPrefab.create();
      const cell = node.getComponent(ItemCmpt)!;
      cell.showReward(id, count);
      if (cell.effect2) cell.effect2.active = true;
      node.setScale(CELL_SCALE);
      list.addChild(node);
    }
  }
}
