import { type Text, text } from '#bundles/excel/table';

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

const common = [4800, 3000, 1500, 600, 100];
const radiant = [0, 0, 5200, 3500, 1100, 190, 10];

const pair = (first: string, second: string, key: string): Box[] => [
  { id: first, key: `${key}1`, prices: [60, 580], guarantee: 3, odds: common },
  { id: second, key: `${key}2`, prices: [280, 2680], guarantee: 4, odds: radiant },
];

/** The two chests of the shop. */
export const chests = pair('box1', 'box2', 'Gbox');

/** The boxes that features refer to by name. */
export const boxes = [
  ...pair('b30001', 'b30002', 'Ebox'),
  ...pair('b50001', 'b50002', 'Gbox'),
  ...pair('b70001', 'b70002', 'Hbox'),
];

export const qualityNames: readonly Text[] = [
  text('普通宝石', 'Ordinary gem'),
  text('优秀宝石', 'Fine gem'),
  text('稀有宝石', 'Rare gem'),
  text('史诗宝石', 'Epic gem'),
  text('传说宝石', 'Legendary gem'),
  text('无双宝石', 'Unparalleled gem'),
  text('神话宝石', 'Mythic gem'),
];

/** Diamonds first, then the key item. */
export const prices = ({ key, prices: [one, ten] }: Box) => ({
  price1: [
    { id: '10001', count: one },
    { id: key, count: 1 },
  ],
  price10: [
    { id: '10001', count: ten },
    { id: key, count: 10 },
  ],
});

/** The odds as displayed on a chest. */
export const shownOdds = ({ odds }: Box) =>
  odds.flatMap((weight, i) =>
    weight > 0 ? [{ _id: i + 1, quality: i + 1, name: qualityNames[i], weight }] : [],
  );
