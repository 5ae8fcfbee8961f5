/*
 * Supplies the icons of the item sources and the ring around a chosen cell. screens/index.ts
 * collects the `pictures` map by that export name, and when two modules use the same path, only
 * one of their pictures is kept.
 */
import type { Drawing } from '#bundles/art/pen';
import { banner, crossedSwords, hammer, hornedSkull, tower } from '#bundles/icons/arms';
import { chest, present } from '#bundles/icons/chests';
import { calendar, checklist, partyPopper, stall } from '#bundles/icons/city';
import { iconOf } from '#bundles/icons/icon';
import { coinPiles, diamondPiles } from '#bundles/icons/money';
import { square } from '#bundles/kit/places';
import { ringPath } from '#bundles/kit/ringPath';
import type { Pictures } from '#bundles/screens/index';
import type { Picture } from '#engine/Picture';
import type { SourceType } from '#game/city/items/sourceKinds';

/**
 * `Record` makes the compiler ask for a drawing as soon as `SourceType` gains a member. The key
 * becomes part of the path, so `abyss` is drawn as `Sources/abyss`.
 */
const sources: Record<SourceType, Drawing> = {
  mainStage: crossedSwords,
  shopGold: coinPiles[1],
  shopDiamond: diamondPiles[1],
  shopResource: stall,
  dailyTask: checklist(),
  weeklyTask: calendar,
  firstGift: present('violet'),
  highGemDraw: chest('violet', 'gold', 'rose'),
  phantom: hornedSkull,
  abyss: tower,
  equipDisassemble: hammer,
  guildShop: banner('blue'),
  activityNotOpen: partyPopper,
};

/** A golden ring around the chosen cell. */
const chosen: Picture = {
  width: 174,
  height: 174,
  bleed: 12,
  layers: [
    {
      path: ringPath(square(174), 0, 13, 32, 21),
      fill: ['#fff1a0', '#ffb92e'],
      outline: 4,
    },
  ],
};

export const pictures: Pictures = {
  'Items/chosen': () => chosen,
  ...Object.fromEntries(
    Object.entries(sources).map(([type, drawing]) => [`Sources/${type}`, () => iconOf(drawing)]),
  ),
};
