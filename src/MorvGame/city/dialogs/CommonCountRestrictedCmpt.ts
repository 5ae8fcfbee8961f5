/*
 * Lets the player pick a count for a limited offer and hands it to the buyer's callback. The offer
 * comes in through `_params`, and `terms` works out the remaining count, price and reward from the
 * offer, the tables and the player's records. `start` fills the window from them, and each change
 * of the count updates the total price. Tapping buy leaves the window open until an event closes
 * it.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { CountPanel } from '#game/city/dialogs/CountPanel';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import { itemConfigs, shopConfig } from '#main/tables/initConfig';

type Stack = { id: string; count: number };

interface ShopOffer {
  _id: string;
  rewards: readonly Stack[];
}

interface ExchangeOffer {
  _id: string;
  payTimes: number;
  payCost?: number;
  payReward?: readonly Stack[];
}

type Buy = (count: number) => void;

/**
 * The number in third place tells the two offer shapes apart, so `terms` can narrow the type by
 * testing it.
 */
export type CountRestrictedParams =
  | [offer: ShopOffer, limitText: string, type: 0, buy: Buy]
  | [offer: ExchangeOffer, limitText: string, type: 1, buy: Buy];

/** Asks how many of a limited offer to buy. The buyer emits "OnCommonCountRestrictedBuySucceed" to close it. */
export class CommonCountRestrictedCmpt extends CountPanel {
  declare _params: CountRestrictedParams;
  RewardCount: Label;
  BuyBtnLabel: Label;
  BuyBtnIcon: Sprite;
  /** The currency of each offer type. */
  BuyBtnIcons: SpriteFrame[];

  protected get maxCount(): number {
    return this.terms.remaining;
  }

  override onLoad(): void {
    super.onLoad();
    this.listen(Core.message, 'OnCommonCountRestrictedBuySucceed', this.doClose);
    // If a reply was lost, the player should see whether the purchase was made before trying again.
    this.listen(gameEvents, 'newDay', this.doClose);
  }

  override start(): void {
    const [, limitText, type] = this._params;
    const { remaining, reward } = this.terms;
    // A sold-out offer closes before a count of 1 could be set.
    if (remaining <= 0) {
      this.node.destroy();
      return;
    }
    const row = reward && itemConfigs.GetConfig(reward.id);
    if (row) this.showItem(row);
    this.Count.string = limitText;
    this.RewardCount.string = String(reward?.count ?? '');
    // The type is the index, so the icons must be in the order shop, exchange.
    this.BuyBtnIcon.frame = this.BuyBtnIcons[type];
    this.setCount(1);
  }

  onTapBuy(): void {
    const [, , , buy] = this._params;
    buy(this.chosenCount);
  }

  protected override setCount(count: number): void {
    super.setCount(count);
    // Uses the count that the base class has kept: 3 at a price of 20 shows 60.
    this.BuyBtnLabel.string = String(this.chosenCount * this.terms.price);
  }

  /**
   * Worked out again on each read, so new purchases count at once. With a limit of 10 and 3 sold,
   * 7 remain. A missing shop row gives a limit of 0, which makes `start` close the window.
   */
  private get terms(): { remaining: number; price: number; reward: Stack | undefined } {
    const [offer, , type] = this._params;
    if (type === 0) {
      const { times = 0, price = 0 } = shopConfig.GetConfig(offer._id) ?? {};
      const sold = ShopManager.Instance.GetItemsaleById(offer._id)?.count ?? 0;
      return { remaining: times - sold, price, reward: offer.rewards[0] };
    }
    const exchanged = SPlayer.Inst.hGlobal.shopNewExchange?.[offer._id]?.count ?? 0;
    return {
      remaining: (offer.payTimes || 0) - exchanged,
      price: offer.payCost ?? 0,
      reward: offer.payReward?.[0],
    };
  }
}
