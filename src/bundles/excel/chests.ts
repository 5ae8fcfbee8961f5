import { type Good, gives } from '#bundles/excel/goods';
import { type Text, text } from '#bundles/excel/table';

export interface Chest {
  id: string;
  key: Good;
  /** Diamonds for one draw and for ten. */
  price: readonly [one: number, ten: number];
  /** Quality that every tenth draw brings at least. */
  guarantee: number;
  /** Chance of each quality from 1 on, in hundredths of a percent. */
  odds: readonly number[];
}

const common = (id: string, key: Good): Chest => ({
  id,
  key,
  price: [40, 360],
  guarantee: 3,
  odds: [4000, 3500, 1800, 580, 110, 10],
});

const radiant = (id: string, key: Good): Chest => ({
  id,
  key,
  price: [150, 1350],
  guarantee: 4,
  odds: [0, 0, 5500, 3300, 1000, 180, 20],
});

/** The chests on the shop's shelf hold gems. */
export const shelfChests: readonly Chest[] = [common('box1', 'gemKeys'), radiant('box2', 'fineGemKeys')];

/** Chests of one kind each: equipment, gems and heroes. */
export const otherChests: readonly Chest[] = [
  common('b30001', 'gearKeys'),
  radiant('b30002', 'fineGearKeys'),
  common('b50001', 'gemKeys'),
  radiant('b50002', 'fineGemKeys'),
  common('b70001', 'heroCalls'),
  radiant('b70002', 'fineHeroCalls'),
];

/** A draw costs diamonds, or keys in their place. */
export const chestCost = ({ key, price: [one, ten], guarantee }: Chest) => ({
  guarantee,
  price1: gives({ diamonds: one, [key]: 1 }),
  price10: gives({ diamonds: ten, [key]: 10 }),
});

export const chestOdds = ({ odds }: Chest) =>
  odds.flatMap((weight, i) => (weight > 0 ? [{ quality: i + 1, weight }] : []));

const gemNames: readonly Text[] = [
  text('白色宝石', 'White gem'),
  text('绿色宝石', 'Green gem'),
  text('蓝色宝石', 'Blue gem'),
  text('紫色宝石', 'Purple gem'),
  text('橙色宝石', 'Orange gem'),
  text('红色宝石', 'Red gem'),
  text('金色宝石', 'Gold gem'),
];

/** The odds that the shop shows for a chest of its shelf. */
export const shownOdds = (chest: Chest) =>
  chestOdds(chest).map(({ quality, weight }) => ({
    _id: quality,
    quality,
    weight,
    name: gemNames[quality - 1],
  }));
