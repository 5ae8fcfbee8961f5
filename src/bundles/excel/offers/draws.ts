import { text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Odds of a treasure box in hundredths of a percent, by quality from 1. */
export interface Box {
  id: string;
  key: string;
  /** Diamonds for one draw and for ten. */
  prices: readonly [number, number];
  /** The minimum quality of every tenth draw. */
  guarantee: number;
  odds: readonly number[];
}

const pair = (first: string, second: string, key: string, common: number[], radiant: number[]): Box[] => [
  { id: first, key: `${key}1`, prices: [60, 580], guarantee: 3, odds: common },
  { id: second, key: `${key}2`, prices: [280, 2680], guarantee: 4, odds: radiant },
];

const commonOdds = [4800, 3000, 1500, 600, 100];
const radiantOdds = [0, 0, 5200, 3500, 1100, 190, 10];

/** The two chests of the shop hold gems, and now and then a piece of gear. The radiant one also has cores. */
export const chests = pair(
  'box1',
  'box2',
  'Gbox',
  [4000, 2400, 1300, 500, 100],
  [0, 0, 3900, 2800, 900, 190, 10],
);
const chestGear: Readonly<Record<string, readonly number[]>> = {
  box1: [900, 600, 180, 20],
  box2: [0, 0, 1500, 350, 45, 5],
};
const chestCores = [
  { content: 'cores', quality: 4, name: text('核心自选箱', 'Cores of Choice'), weight: 300 },
] as const;

/** The boxes that features refer to by name. A hero has quality 3 or 5. */
export const boxes = [
  ...pair('b30001', 'b30002', 'Ebox', commonOdds, radiantOdds),
  ...pair('b50001', 'b50002', 'Gbox', commonOdds, radiantOdds),
  ...pair('b70001', 'b70002', 'Hbox', [0, 0, 9700, 0, 300], [0, 0, 8500, 0, 1500]).map((box, i) => ({
    ...box,
    guarantee: i ? 5 : 3,
  })),
];

const qualityNames = [
  ['普通', 'Normal'],
  ['优秀', 'Excellent'],
  ['精良', 'Superior'],
  ['史诗', 'Epic'],
  ['传说', 'Legendary'],
  ['绝世', 'Unparalleled'],
  ['神话', 'Mythical'],
] as const;

/** Diamonds first, then the key item. */
export const prices = ({ key, prices: [one, ten] }: Box) => ({
  price1: [...gives({ diamonds: one }), { id: key, count: 1 }],
  price10: [...gives({ diamonds: ten }), { id: key, count: 10 }],
});

const oddsOf = (odds: readonly number[], content: 'gem' | 'equip', cn: string, en: string) =>
  odds.flatMap((weight, i) => {
    const name = text(qualityNames[i][0] + cn, `${qualityNames[i][1]} ${en}`);
    return weight > 0 ? [{ content, quality: i + 1, name, weight }] : [];
  });

/** The odds as displayed on a chest, the best first. They include the guaranteed draws. */
export const shownOdds = ({ id, odds }: Box) =>
  [
    ...oddsOf(odds, 'gem', '宝石', 'Gem'),
    ...oddsOf(chestGear[id], 'equip', '装备', 'Gear'),
    ...(id === 'box2' ? chestCores : []),
  ]
    .sort((a, b) => b.quality - a.quality)
    .map((row, i) => ({ _id: i + 1, ...row }));
