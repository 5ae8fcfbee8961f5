import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';

export interface Cost {
  id: string;
  count: number;
}

export const diamonds = (count: number): Cost => ({ id: Item.diamonds, count });

/** Returns how many of an item the player has. */
export const owned = (itemId: string | number): number => ItemManager.Instance.GetItemCount(itemId);

export const canPay = ({ id, count }: Cost): boolean => owned(id) >= count;

/**
 * Returns whether the player can pay. If not, shows where to get what is missing, or a tip if that is nowhere.
 * `onLeave` runs if the player follows the tip.
 */
export function demandPayment(cost: Cost, onLeave?: () => void): boolean {
  if (canPay(cost)) return true;
  ItemSourceHelper.showItemLack(cost.id, onLeave);
  return false;
}
