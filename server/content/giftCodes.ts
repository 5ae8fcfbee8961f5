import { Item } from '#main/player/items/Item';
import type { Stack } from '#server/StaticTables';

export interface GiftCode {
  /** Upper case. */
  code: string;
  /** A player can redeem one code of each kind. */
  kind: string;
  reward: readonly Stack[];
}

export const giftCodes: readonly GiftCode[] = [
  { code: 'WELCOME', kind: 'welcome', reward: [{ id: Item.diamonds, count: 100 }] },
  { code: 'HELLO', kind: 'welcome', reward: [{ id: Item.coins, count: 10_000 }] },
  { code: 'THEWALLHOLDS', kind: 'wall', reward: [{ id: Item.stamina, count: 30 }] },
];
