import type { Stack } from '#server/StaticTables';

export interface GiftCode {
  /** Upper case. */
  code: string;
  /** A player can redeem one code of each kind. */
  kind: string;
  reward: readonly Stack[];
}

export const giftCodes: readonly GiftCode[] = [
  { code: 'WELCOME', kind: 'welcome', reward: [{ id: '10001', count: 100 }] },
  { code: 'HELLO', kind: 'welcome', reward: [{ id: '10002', count: 10_000 }] },
  { code: 'THEWALLHOLDS', kind: 'wall', reward: [{ id: '20002', count: 30 }] },
];
