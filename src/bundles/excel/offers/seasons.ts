import { price } from '#bundles/excel/offers/prices';
import type { Text } from '#bundles/excel/table';
import { text } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

const packs: readonly (readonly [yuan: number, goods: Goods, cn: string, size: string])[] = [
  [6, { diamonds: 60, scrolls: 20 }, '小礼包', 'Small'],
  [30, { diamonds: 300, fineGemKeys: 3 }, '礼包', ''],
  [98, { diamonds: 980, purpleGems: 2, wallRunes: 20 }, '大礼包', 'Great'],
];

/** The packs of a holiday event. Each event has its own table. */
export const seasonPacks = (prefix: string, { cn, en }: Text) =>
  packs.map(([yuan, goods, name, size], i) => ({
    _id: `${prefix}${1001 + i}`,
    name: text(cn + name, `${size} ${en} Pack`.trimStart()),
    items: gives(goods),
    times: 3,
    ...price(yuan),
  }));

/** Rewards for money paid or diamonds spent during a holiday event. */
export const spendingGifts = (first: number, steps: Readonly<Record<number, Goods>>) =>
  Object.entries(steps).map(([consum, goods], i) => ({
    _id: first + i,
    consum: Number(consum),
    reward: gives(goods),
  }));
