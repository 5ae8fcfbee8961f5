/*
 * Answers item queries with fixed replies instead of looking anything up. Counts are 0, item lists
 * are empty objects, and updates do nothing. The replies ignore the item asked about, so
 * isGemstone says true for whatever id it gets.
 */
import { always } from '#main/core/older/always';
import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  readonly itemMap: undefined;
  readonly gemstoneMap: undefined;
  readonly m_stOpenItemTimeMap: readonly unknown[] = [];
}

/** The older template's items, which stay empty. */
export default class functional_item_info extends withAnswers(
  Fields,
  [
    nothing,
    'init setGemstoneIsLock updateItem setCount addCount decCount initItemTime updateTimeItemInfo',
    'updateItemNewMark',
  ],
  [always(true), 'isGemstone'],
  [always(0), 'getCount getTimeItemNextOpenTime getTimeItemOpenedCount'],
  [always(false), 'getGemstoneIsLock getGemstoneIsUse isHaveFlower isHaveFashion'],
  [() => ({}), 'getItems getCanGiveItems'],
) {}
