/*
 * Holds what the card screens share: prices, reward lists and the first step of a purchase. Cards
 * are looked up by id in the benefit card table, and an id it lacks gives no rewards and opens no
 * dialog.
 */
import type { Node } from '#engine/Node';
import { priceText, takesMoney } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { CellStyle, type RewardEntry } from '#game/shop/rewardCell';
import { ShopManager } from '#game/shop/ShopManager';
import { ProductType } from '#main/net/contracts/orders';
import { benefitCardConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

export type CardRow = ConfigRow<'BenefitCard'>;

export function cardPrice(row: CardRow | undefined): string {
  // `priceText` gets the amount under `cost`, the name it has in no card field used here. A `Cost`
  // of 0 falls through to `Valuecost`.
  return priceText(row && { ...row, cost: row.Cost || row.Valuecost });
}

export function dailyRewards(cardId: string): RewardEntry[] {
  // Entries with a negative count are dropped, while a count of 0 stays in.
  return benefitCardConfig.GetConfig(cardId)?.dailyReward.filter(({ count }) => count >= 0) ?? [];
}

export function showCardRewards(list: Node, rewards: readonly RewardEntry[]): void {
  for (const reward of rewards)
    ShopManager.Instance.showAllItem(list, reward, undefined, CellStyle.Highlighted);
}

/** A price in gift cards has its own question, so a card is then asked for only once. */
export function askToBuyCard(cardId: string, refresh: () => void, opener: unknown): void {
  const row = benefitCardConfig.GetConfig(cardId);
  // `refresh` belongs to the dialog, so it is not run on the gift-card path. There the cell
  // redraws on the `buyMetchard` event.
  if (!takesMoney()) recharge.CreateOrder(cardId, ProductType.Card);
  else if (row) openPanel(UIe.Prefab.shopCardTips, row, { onDone: refresh, owner: opener });
}
