/*
 * Answers where an item can be obtained, as a list of source types for its id. A lookup walks an
 * ordered table whose rows pair a test with its sources, and the first test that accepts the id
 * decides.
 */
import { RUNE_ITEM, SKIN_ITEM } from '#game/city/items/itemTypes';
import { Item } from '#main/player/items/Item';
import { itemConfigs } from '#main/tables/initConfig';

/** The kinds of places that yield items. */
export type SourceType =
  | 'mainStage'
  | 'shopGold'
  | 'shopDiamond'
  | 'shopResource'
  | 'dailyTask'
  | 'weeklyTask'
  | 'firstGift'
  | 'highGemDraw'
  | 'phantom'
  | 'abyss'
  | 'equipDisassemble'
  | 'guildShop'
  | 'activityNotOpen';

type Matcher = (id: string) => boolean;

const is =
  (...ids: string[]): Matcher =>
  (id) =>
    ids.includes(id);
/**
 * Both ends are included. A non-numeric id becomes NaN, which fails both comparisons, so a glyph
 * id falls through to its own row further down.
 */
const between =
  (first: number, last: number): Matcher =>
  (id) =>
    Number(id) >= first && Number(id) <= last;
/**
 * An id without a config gives undefined here, which equals no type number, so the row is passed
 * over.
 */
const ofType =
  (type: number): Matcher =>
  (id) =>
    itemConfigs.GetConfig(id)?.type === type;

/** The first match decides. */
const sourcesByItem: readonly (readonly [Matcher, ...SourceType[]])[] = [
  [is(Item.diamonds), 'shopDiamond'],
  [is(Item.coins), 'mainStage', 'shopGold'],
  [is(Item.shards), 'equipDisassemble', 'guildShop'],
  [between(40000, 40006), 'mainStage', 'shopResource'],
  [is(Item.washingBags), 'dailyTask', 'weeklyTask', 'shopResource'],
  [between(90000, 90015), 'mainStage', 'shopResource'],
  [is(Item.wallStones, Item.wallRunes), 'abyss', 'shopResource'],
  [(id) => id.startsWith('glyph'), 'firstGift', 'highGemDraw'],
  [ofType(SKIN_ITEM), 'activityNotOpen'],
  [ofType(RUNE_ITEM), 'phantom', 'shopResource'],
];

export function sourceTypesOf(itemId: string): SourceType[] {
  // The leading matcher is skipped and the rest copied into a fresh array. An id that no row
  // accepts ends as an empty array.
  const [, ...types] = sourcesByItem.find(([matches]) => matches(itemId)) ?? [];
  return types;
}
