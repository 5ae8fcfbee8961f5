import { Core } from '#main/core/Core';

/** The sections at which the shop can open, as values of `ShopManager.goto`. */
export const ShopSection = {
  Boxes: 1,
  Resources: 3,
  Coins: 4,
  Diamonds: 5,
  Boosts: 6,
  Cards: 7,
  Free: 8,
} as const;
export type ShopSection = (typeof ShopSection)[keyof typeof ShopSection];

/** The messages that scroll an open shop. */
export type ShopEvent = 'shop_update_postion' | 'shop_update_postion1' | 'shop_update_postion2';

/** Milliseconds that the shop gets to build its list before it is told to scroll. */
const SCROLL_DELAY = 500;

export function scrollShopSoon(event: ShopEvent): void {
  setTimeout(() => Core.message.dispatchEvent(event), SCROLL_DELAY);
}
