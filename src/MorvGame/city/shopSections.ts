import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';

/** The messages that scroll an open shop. */
export type ShopEvent = 'shop_update_postion' | 'shop_update_postion1' | 'shop_update_postion2';

/** Milliseconds that the shop gets to build its list before it is told to scroll. */
const SCROLL_DELAY = 500;

export function setShopSection(section: number): void {
  ShopManager.Instance.goto = section;
}

export function scrollShopSoon(event: ShopEvent): void {
  setTimeout(() => Core.message.dispatchEvent(event), SCROLL_DELAY);
}
