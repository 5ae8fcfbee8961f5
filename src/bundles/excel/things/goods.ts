import { column } from '#bundles/excel/table';
import { equipmentId, seriesAttributes } from '#bundles/excel/things/gear';
import type { Stack } from '#bundles/excel/things/items';
import { Item } from '#main/player/items/Item';

export type Good = keyof typeof Item;

export type Goods = { readonly [good in Good]?: number };

/** Converts goods to item stacks, in declaration order. */
export const gives = (goods: Goods): Stack[] =>
  Object.entries(goods).map(([good, count]) => ({ id: Item[good as Good], count }));

/** One row per threshold, with the threshold in the given column. */
export const giftsBy = <Name extends string>(name: Name, gifts: Readonly<Record<number, Goods>>) =>
  Object.entries(gifts).map(([count, goods], i) => ({
    _id: i + 1,
    ...column(name, Number(count)),
    rewards: gives(goods),
  }));

/** A piece of equipment that raises the attack of two skill series. */
export const piece = (grade: number, quality: number, slot: number, series1: number, series2: number) => ({
  id: String(equipmentId(grade, quality, slot)),
  count: 1,
  rtype: 1,
  att1: String(seriesAttributes[series1 - 1]),
  att2: String(seriesAttributes[series2 - 1]),
});
