import { ShopManager } from '#game/shop/ShopManager';

export const WEAPON_GIFT = 'GS1011';

/** The player's purchase of the weapon offer, if any. */
export const weaponPurchase = () => ShopManager.Instance.getWeaponGiftpack(WEAPON_GIFT);
