import {
  BOX_IDS,
  type BoxContent,
  type BoxId,
  boxKinds,
  isChest,
  type PityCounters,
  type Prize,
  prizesFor,
  TEN,
} from '#main/player/boxKinds';
import { Item } from '#main/player/items/Item';
import type { Call } from '#server/Call';
import { pickByWeight } from '#server/player/drawByWeight';
import { drawGemStack, drawPiece } from '#server/player/drops';
import { countOf, grant, pay, times } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { numberOf, type Stack, type StaticTables } from '#server/StaticTables';

const DEED_TARGETS = { gem: 'gem', equip: 'gear', hero: 'hero', cores: 'cores' } as const;

const priceRow = (tables: StaticTables, box: BoxId) =>
  isChest(box) ? tables.row('boxprice', box) : tables.row('itemBox', box);

const weightOf = (prizes: readonly Prize[]) => prizes.reduce((sum, { weight }) => sum + weight, 0);

function prizesOf({ tables, player }: Call, box: BoxId): readonly Prize[] {
  if (isChest(box)) {
    const hasGlyphs = player.character.global.max_level >= tables.setting('Lineup_open', 0);
    return prizesFor(tables.rows(box === 'box1' ? 'shopbox1' : 'shopbox2'), hasGlyphs);
  }
  const { content } = boxKinds[box];
  return (tables.row('itemBox', box)?.value ?? []).map((entry) => ({ content, ...entry }));
}

/**
 * Rolls the draw at a pity counter from 1 to 10. The tenth always meets the guarantee, and the other nine meet
 * it that much less often, so that over each ten the odds are exactly the displayed ones.
 */
function rollPrize(call: Call, box: BoxId, counter: number): Prize {
  const prizes = prizesOf(call, box);
  const least = numberOf(priceRow(call.tables, box)?.guarantee) || 3;
  const isGood = ({ content, quality }: Prize) => content === boxKinds[box].content && quality >= least;
  const good = prizes.filter(isGood);
  const total = weightOf(prizes);
  const isLucky = counter >= TEN || call.chance((TEN - 1) * total) < TEN * weightOf(good) - total;
  return pickByWeight(isLucky ? good : prizes.filter((prize) => !isGood(prize)), call.chance);
}

/** Charges keys if they cover the whole draw, and otherwise the currency. */
export function payForDraws(call: Call, box: BoxId, count: number): void {
  const row = priceRow(call.tables, box);
  const [currency, keys] =
    count === TEN ? call.tables.stacks(row, 'price10') : times(call.tables.stacks(row, 'price1'), count);
  pay(call, [countOf(call.player, keys.id) >= keys.count ? keys : currency]);
}

/** Draws and grants, stepping the pity counter. Ten at once add a point to the wish bottle. */
export function drawFromBox(call: Call, box: BoxId, count: number): void {
  const { global } = call.player.character;
  const { counter } = boxKinds[box];
  for (let i = 0; i < count; i++) {
    const now = global[counter];
    hand(call, box, rollPrize(call, box, now));
    global[counter] = (now % TEN) + 1;
  }
  if (count === TEN) global[`${box}_wish_score`]++;
}

/** The daily free draw has the displayed odds and leaves the pity counter alone. */
export function drawForFree(call: Call, box: BoxId): void {
  hand(call, box, pickByWeight(prizesOf(call, box), call.chance));
}

export const pityCounters = ({ character: { global } }: PlayerState): PityCounters =>
  Object.fromEntries(
    BOX_IDS.map((box) => [boxKinds[box].counter, global[boxKinds[box].counter]]),
  ) as PityCounters;

/** Each prize is granted alone, so that ten draws show as ten cells. */
function hand(call: Call, box: BoxId, { content, quality }: Prize): void {
  // The guide that follows the first draw sets a gem, so a player without one gets no gear.
  const needsGem = isChest(box) && Object.keys(call.player.gems).length === 0;
  const given = needsGem ? 'gem' : content;
  const stack = stackOf(call, given, quality);
  if (!stack) throw new RangeError(`There is no ${given} of quality ${quality}`);
  grant(call, [stack]);
  call.did('chestOpened', 1, DEED_TARGETS[given]);
  const [, key] = call.tables.stacks(priceRow(call.tables, box), 'price1');
  if (key) call.did('boxDrawn', 1, key.id);
}

function stackOf(call: Call, content: BoxContent, quality: number): Stack | undefined {
  if (content === 'cores') return { id: Item.coreChoices, count: 1 };
  if (content === 'gem') return drawGemStack(call, quality);
  if (content === 'equip') return drawPiece(call, quality, call.player.character.global.max_level);
  const heroes = call.tables.rows('Hero').filter((row) => Number(row.quality) === quality);
  return heroes.length
    ? { id: String(heroes[call.chance(heroes.length)]._id), count: 1, rtype: 3 }
    : undefined;
}
