/*
 * Builds sample content out of the kit's parts, for layouts that need something to show. Both
 * functions create their elements through the `ui` they are given and keep no state.
 */
import type { Art } from '#bundles/kit/art';
import { itemCell } from '#bundles/kit/itemCell';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import { Item } from '#main/player/items/Item';

export type Quality = 1 | 2 | 3 | 4 | 5 | 6 | 7;

const goods = [
  Item.diamonds,
  Item.coins,
  Item.washing,
  Item.secretScrolls,
  'box2',
  Item.wands,
  Item.vouchers,
];

/** Item cells of rising quality. */
export function cells<C>(ui: Ui<C>, count: number, w = 110) {
  // The position decides everything: the third cell has a badge and the fifth is selected. A
  // `count` above seven still gives seven cells.
  return goods.slice(0, count).map((id, i) =>
    itemCell(ui, {
      w,
      quality: (i + 1) as Quality,
      icon: { picture: `PropIcon/item/item_${id}` },
      count: { text: `${(i + 1) * 12}` },
      badge: i === 2 ? { active: true } : {},
      select: { active: i === 4 },
    }),
  );
}

/** A grid of pictures, as large as fits on one page. */
export function icons(ui: Ui<Component>, arts: readonly Art[], largest = 118) {
  // The last column needs no gap, hence 1074 for a width of 1060. For 200 pictures, 118 would take
  // 25 rows of 128, which is too high; the size falls to 93, where ten fit in a row and 20 rows
  // take 2060.
  const fits = (w: number) => Math.ceil(arts.length / Math.floor(1074 / (w + 14))) * (w + 10) < 2140;
  let w = largest;
  while (!fits(w)) w--;
  return ui.grid({ w: 1060, gapX: 14, gapY: 10 }, ...arts.map((art) => ui.sprite(art, { w, h: w })));
}
