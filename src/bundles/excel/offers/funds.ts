import { round2 } from '#bundles/excel/balance';
import { curve, type Text, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** A growth fund: progression rewards with one free track and two paid ones. */
interface Fund {
  /** Table name. */
  table: string;
  name: Text;
  /** Whether progress is measured in campaign levels or player levels. */
  counts: 'stage' | 'level';
  first: number;
  last: number;
  /** Prices of the two paid tracks, in yuan. */
  prices: readonly [number, number];
}

const fund = (
  name: string,
  words: readonly [cn: string, en: string],
  counts: Fund['counts'],
  first: number,
  last: number,
  prices: Fund['prices'],
): Fund => ({ table: name, name: text(...words), counts, first, last, prices });

export const funds: readonly Fund[] = [
  fund('GuardFoundation1', ['守卫基金', 'Guard Fund'], 'stage', 6, 30, [30, 68]),
  fund('MageFoundation1', ['法师基金', 'Mage Fund'], 'level', 8, 30, [30, 68]),
  fund('GuardFoundation2', ['守卫基金Ⅱ', 'Guard Fund II'], 'stage', 31, 45, [45, 98]),
  fund('MageFoundation2', ['法师基金Ⅱ', 'Mage Fund II'], 'level', 31, 50, [45, 98]),
  fund('GuardFoundation3', ['守卫基金Ⅲ', 'Guard Fund III'], 'stage', 46, 58, [68, 128]),
  fund('MageFoundation3', ['法师基金Ⅲ', 'Mage Fund III'], 'level', 51, 80, [68, 128]),
  fund('GuardFoundation4', ['守卫基金Ⅳ', 'Guard Fund IV'], 'stage', 59, 70, [98, 198]),
];

export const tierId = (fundNumber: number, track: 1 | 2): string => `fund${fundNumber}_${track}`;

/** The free track pays coins, and scrolls or keys at every other step. */
function freeReward(step: number) {
  if (step % 2) return gives({ coins: 1000 * step });
  return step % 4 ? gives({ scrolls: 2 + step }) : gives({ gemKeys: 2 });
}

export function fundTable(name: string) {
  const { counts, first, last, prices } = funds.find((each) => each.table === name)!;
  const steps = Math.floor((last - first) / 2) + 1;
  /** Ten diamonds are worth one yuan; a fund returns five times its price. */
  const share = (yuan: number) => round2((50 * yuan) / steps);
  return table(
    name,
    curve(1, steps, (n) => ({
      _id: n,
      stage: counts === 'stage' ? first + 2 * (n - 1) : undefined,
      level: counts === 'level' ? first + 2 * (n - 1) : undefined,
      freeRewards: freeReward(n),
      Rewards1: gives({ diamonds: share(prices[0]) }),
      Rewards2: gives({ diamonds: share(prices[1]) }),
    })),
  );
}
