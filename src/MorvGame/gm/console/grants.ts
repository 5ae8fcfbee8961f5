// What "bianerge" gives an account, in the order of its requests.
import type { DataOf } from '#main/net/contract';
import { Item } from '#main/player/items/Item';

/**
 * Makes a separate grant of the full count for each id, so one grant becomes one request.
 */
const each = (count: number, itemIds: readonly string[]): DataOf<'global_add_items'>[] =>
  itemIds.map((itemId) => ({ itemId, count }));

/**
 * Includes both ends: 1 to 3 gives "1", "2" and "3", without padding.
 */
const series = (first: number, last: number): string[] =>
  Array.from({ length: last - first + 1 }, (_, i) => String(first + i));

const prefixed = (prefix: string, numbers: readonly string[]): string[] =>
  numbers.map((number) => prefix + number);

/**
 * The ends of item ids: "1301" is granted as "WS_piece_1301".
 */
const WALL_SKILLS = '1301 1302 1401 1501 1601 2301 2302 2401 2501 2601 3301 3401 3402 3501 3601'.split(' ');

/** Each gem with the types of the slots that it is made for. */
const GEMS =
  '6001:123 6002:456 6003:123 6004:4 6005:123 6006:456 6007:34 6008:123456 6009:1 6010:5 6014:3 ' +
  '6015:3 6016:4 6017:4 6018:1 6019:2 6025:4 6046:1 6049:4 6050:5 6051:3 6053:5 6054:1 6055:2 ' +
  '6057:4 6058:1 6059:5 6060:1 6061:6 6062:1 6063:2 6064:3 6065:2 6067:5 6070:6 6071:1 6072:2 ' +
  '6073:3 6075:4 6077:5 6079:6 6081:1 6082:2 6083:3 6085:4 6086:5 6087:6 6089:1 6091:6 6093:4 ' +
  '6094:3 6099:5 6100:1 6101:2';

/**
 * The `Item.exp` grants come in 24 portions: 13 times the square of 1 to 15, so 13, 52, 117 and on
 * to 2925, then nine of 3000. That makes 16,120 + 27,000 = 43,120.
 */
export const itemGrants = [
  ...each(1_000_000, [Item.diamonds]),
  ...each(10_000_000, [Item.coins]),
  ...each(10_000, [Item.stamina]),
  ...series(1, 15).flatMap((step) => each(13 * Number(step) ** 2, [Item.exp])),
  ...series(1, 9).flatMap(() => each(3000, [Item.exp])),
  ...each(100_000, [...series(40_001, 40_006), ...series(90_001, 90_015), Item.washingBags, Item.wallStones]),
  ...each(10_000, [Item.wallRunes]),
  ...each(100_000, [Item.circleShards, Item.circleCores, Item.shards]),
  ...each(1000, [Item.raidTickets]),
  ...each(300, prefixed('FW', series(1001, 1010))),
  ...series(1, 15).flatMap((kind) => each(5, prefixed(`glyph${kind}`, ['01', '02', '03']))),
  ...each(300, prefixed('sk', ['1002', '1006', '1007', '1008'])),
  ...each(1000, [Item.gemKeys, Item.fineGemKeys]),
  ...each(5000, prefixed('WS_piece_', WALL_SKILLS)),
  ...each(100, [Item.secretScrolls]),
];

/**
 * Each level is a request of its own, sent after all the items.
 */
export const levelPasses = series(1, 70);

/**
 * Two runs of six ids, so twelve pieces, requested without attributes.
 */
export const pieceGrants = [...series(301_011, 301_016), ...series(301_071, 301_076)].map((id) => ({
  equipmentId: Number(id),
}));

/**
 * A gem is granted once for each of its slot types: "6001:123" becomes three grants, with the
 * types 1, 2 and 3.
 */
export const gemGrants = GEMS.split(' ').flatMap((entry) => {
  const [gemId, types] = entry.split(':');
  // The types are split into single characters, so a type has to be one digit.
  return [...types].map((type) => ({ gemId, type: Number(type), quality: 7 }));
});
