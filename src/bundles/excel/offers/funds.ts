import { lastLevel } from '#bundles/excel/balance';
import { inDiamonds, valueOf } from '#bundles/excel/offers/worth';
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
}

/** The paid tracks: the price in yuan, and the diamonds of each step. */
export const tracks = [
  { yuan: 30, diamonds: 130 },
  { yuan: 68, diamonds: 300 },
] as const;

const fund = (
  name: string,
  words: readonly [cn: string, en: string],
  counts: Fund['counts'],
  first: number,
  last: number,
): Fund => ({ table: name, name: text(...words), counts, first, last });

/** The special offers have a page for each, so a third would need one too. */
export const funds: readonly Fund[] = [
  fund('GuardFoundation1', ['守卫基金', 'Guard Fund'], 'stage', 6, lastLevel),
  fund('MageFoundation1', ['法师基金', 'Mage Fund'], 'level', 8, lastLevel + 10),
];

/** The level from which the steps are five levels apart instead of two. */
const WIDE_FROM = 30;

function goalsOf({ first, last }: Fund): number[] {
  const levels = curve(first, last, (level) => level);
  return levels.filter((level) => (level > WIDE_FROM ? level % 5 === 0 : level % 2 === 0));
}

/** Returns what a paid track gives back in all, in percent of its price. */
export const returnOf = (fund: Fund, { yuan, diamonds }: (typeof tracks)[number]): number =>
  valueOf(gives({ diamonds: diamonds * goalsOf(fund).length }), inDiamonds(yuan));

export const tierId = (fundNumber: number, track: number): string => `fund${fundNumber}_${track}`;

/** The free track pays coins, and scrolls or keys at every other step. */
function freeReward(step: number) {
  if (step % 2) return gives({ coins: 1000 * step });
  return step % 4 ? gives({ scrolls: 2 + step }) : gives({ gemKeys: 2 });
}

export function fundTable(name: string) {
  const fund = funds.find((each) => each.table === name)!;
  return table(
    name,
    goalsOf(fund).map((goal, i) => ({
      _id: i + 1,
      stage: fund.counts === 'stage' ? goal : undefined,
      level: fund.counts === 'level' ? goal : undefined,
      freeRewards: freeReward(i + 1),
      Rewards1: gives({ diamonds: tracks[0].diamonds }),
      Rewards2: gives({ diamonds: tracks[1].diamonds }),
    })),
  );
}
