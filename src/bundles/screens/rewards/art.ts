/*
 * Supplies the pictures of the rewards screen by path. Each entry is a function that gives its
 * picture when called.
 */
import { put } from '#bundles/art/pen';
import { crossedSwords } from '#bundles/icons/arms';
import { openChest } from '#bundles/icons/chests';
import { iconOf } from '#bundles/icons/icon';
import { items } from '#bundles/icons/items';
import { coinMound } from '#bundles/icons/money';
import type { Pictures } from '#bundles/screens/index';
import type { Picture } from '#engine/Picture';
import { Item } from '#main/player/items/Item';

const GOLD = ['#ffe98f', '#f5a623'];

const treasure = [coinMound, put([-20, -20, -14, 0.3], items[Item.diamonds])];

/**
 * The insets make stripes along the top and bottom edges: 4 dark, 8 gold, 4 dark, then violet from
 * 16 inwards. All of them fit within the 24 that the slice keeps unstretched, so a taller band
 * keeps thin edges.
 */
const band: Picture = {
  width: 32,
  height: 120,
  slice: [8, 24, 8, 24],
  layers: [
    { fill: ['#1b1730'], radius: 0 },
    { fill: GOLD, radius: 0, inset: [0, 4, 0, 4] },
    { fill: ['#1b1730'], radius: 0, inset: [0, 12, 0, 12] },
    { fill: ['#54409c', '#372a72', '#281f54'], radius: 0, inset: [0, 16, 0, 16] },
  ],
};

/** A pennant with forked ends. */
function powerBanner(): Picture {
  const outline = (inset: number) => {
    // The ends move in 2.2 times as far as the top and bottom, which keeps the gold rim visible
    // along the slanted forks. At inset 11, left is 24.2, top is 11, and the notch is 35 deep
    // instead of 46.
    const [left, right, top, bottom] = [2.2 * inset, 900 - 2.2 * inset, inset, 130 - inset];
    return `M${left} ${top}H${right}L${right - 46 + inset} 65L${right} ${bottom}H${left}L${left + 46 - inset} 65Z`;
  };
  return {
    width: 900,
    height: 130,
    bleed: 16,
    layers: [
      { path: outline(0), fill: GOLD, outline: 5, drop: 8 },
      { path: outline(11), fill: ['#d8384c', '#8f1d44'], outline: 3 },
    ],
  };
}

export const pictures: Pictures = {
  'Rewards/chest': () => iconOf(openChest('violet', 'gold', treasure), 380, 0.75),
  'Rewards/band': () => band,
  'Rewards/powerBanner': powerBanner,
  'Rewards/power': () => iconOf(crossedSwords, 190, 0.95),
};
