/*
 * Gives the legacy item calls fixed answers, whatever arguments they get. Some of these steer
 * callers: getPropNumber giving 0, for instance, decides which fashions FashionData marks as
 * affordable.
 */
import { always } from '#main/core/older/always';

/**
 * Returns a new empty object on each call, so callers can read properties from the result and get
 * undefined instead of an error.
 */
const record = (..._asked: unknown[]): object => ({});
const nothing = always(undefined);

/**
 * Legacy item helpers. The game has no such items, so these are stubs whose constant results callers rely on.
 */
export const GameItem = {
  getItemModel: record,
  GetPropTypeByIndex: record,

  getCustomHeroIcon: always(''),
  getPropDesc: always(''),
  getName: always(''),
  getMyHeroIcon: always(''),
  getPropIcon: always(''),

  getPropSell: always(0),
  getPropNumber: always(0),
  getColor: always(1),
  getStar: always(1),
  getLevel: always(1),
  getCardType: always(1),

  IsCanUse: always(false),
  IsCanGift: always(false),
  IsUnSale: always(false),
  IsCanCombine: always(false),
  IsCanGive: always(false),
  IsCanExchange: always(false),
  gemstoneIsMosaicCurSchemeIndex: always(false),
  gemstoneIsMosaicInSlot: always(false),

  getData: always(null),

  updateItemNewMark: nothing,
  addPropNumber: nothing,
  SortProp: nothing,
  SortGemstone: nothing,
  AddPropToData: nothing,
  isSPUseItem: nothing,
  ShowAddText: nothing,
  getIcon: nothing,
};
