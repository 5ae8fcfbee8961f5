/*
 * Turns shop, purchase and deposit responses into handler objects and announces them. Loading the
 * module registers the classes with `answers`, one command each. `reply` then does the work: the
 * number beside a field is the position in the body that its value is copied from. No class here
 * overrides `store`, so listeners get their data from the emitted handler itself.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { answers, reply } from '#main/legacy/protocol/replies/reply';

@answers(protocol_id.GET_BLACK_MARKET_INFO)
export class SCGetBlackMarketInfo extends reply({ _goolsList: 0 }) {}

@answers(protocol_id.BUY_BLACK_MARKET_ITEM)
export class SCBuyBlackMarketItem extends reply({ _goodIndex: 0 }) {}

/**
 * No field is declared, so the body is not kept on the handler, and the event tells listeners only
 * that the response has come.
 */
@answers(protocol_id.REFRESH_BLACK_MARKET)
export class SCRefreshBlackMarket extends reply({}) {}

@answers(protocol_id.REFRESH_GROCERY_STORE)
export class SCRefreshGroceryStore extends reply({ _goodsList: 0, _isADRefresh: 1 }) {}

@answers(protocol_id.REFRESH_HUFU_STORE)
export class SCRefreshHufuStore extends reply({}) {}

@answers(protocol_id.NOTIFY_SHOP_COUNT)
export class SCNotifyShopCount extends reply({ _shopBuyCount: 0 }) {}

/**
 * A body of [2, a, b] gives `_strike` 2, `_consumList` a and `_rewardList` b.
 */
@answers(protocol_id.BUY_GOLD)
export class SCBuyGold extends reply({ _strike: 0, _consumList: 1, _rewardList: 2 }) {}

@answers(protocol_id.SEQUENTIAL_BUY_GOLD)
export class SCSequentialBuyGold extends reply({ _consumeList: 0, _resultList: 1 }) {}

@answers(protocol_id.MSG_LOGIC_COMMODITY_PRAY)
export class SCCRequestCommodityPray extends reply({}) {}

/** Only news that a purchase is possible is emitted. */
@answers(protocol_id.CHECK_CAN_DEPOSIT)
export class SCCheckCanDeposit extends reply({ _depositIndex: 0, _canBuy: 1 }) {
  /**
   * `parsingData` calls this after filling the fields, so `_canBuy` belongs to the current body.
   * With a falsy value at position 1 the fields are still updated, but no event goes out.
   */
  override publish(id: number): void {
    if (this._canBuy) super.publish(id);
  }
}

@answers(protocol_id.MSG_LOGIC_DEPOSIT_FREE)
export class SCDepositFree extends reply({}) {}

@answers(protocol_id.MSG_LOGIC_GET_FIRST_DEPOSIT_BONUS)
export class SCGetFirstDepositBonus extends reply({ _rewardData: 0, _receiveCount: 1 }) {}

@answers(protocol_id.MSG_LOGIC_FIRST_DEPOSIT_ADDUP_BONUS)
export class SCFirstDepositAddupBonus extends reply({ _rewardData: 0 }) {}

@answers(protocol_id.MSG_LOGIC_NOTIFY_DAILY_DEAL)
export class SCNotifyDailyDeal extends reply({ _dailyDealData: 0 }) {}

@answers(protocol_id.MSG_LOGIC_DAILY_DEAL_RECEIVE)
export class SCDailyDealReceive extends reply({ _receiveIndex: 0, _rewardData: 1, _dailyDealData: 2 }) {}
