/*
 * Checks that the deals assumed by the economy tools match what the server does. One player is
 * prepared with levels, supplies, gear and gems, then makes one trade after another; the holdings
 * before and after each trade give the real change, which must equal one of the deals listed for
 * that place. Gear and gems are counted by quality, not by uid.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { EquipmentRecord, GemRecord } from '#main/player/records';
import { StaticTables } from '#server/StaticTables';
import { Doer } from '#tests/tasks/Doer';
import type { Amounts } from '#tools/economy/DealBook';
import { dealsOf } from '#tools/economy/dealsOf';

const data = staticData();
const tables = new StaticTables(data);

const SUPPLIES = {
  10001: 999,
  60001: 9,
  60002: 1,
  EqptShard: 99,
  Star_Diamond: 9,
  WS_card_1301: 1,
  glyph101: 5,
};

/** Returns what the player has, in the terms of a `Deal`. */
function holdings({ character, equipments, gems }: Doer['record']): Amounts {
  const pieces = Object.values(equipments).map(({ id, count }) => ({
    id: `piece ${tables.number('Equipment', id, 'quality')}`,
    count,
  }));
  const stones = Object.values(gems).map(({ quality, count }) => ({ id: `gem ${quality}`, count }));
  const sums: Record<string, number> = {};
  // Pieces of the same quality share an id, so their counts are added up.
  for (const { id, count } of [...Object.values(character.items), ...pieces, ...stones])
    sums[id] = (sums[id] ?? 0) + count;
  return sums;
}

function changes(before: Amounts, after: Amounts): Amounts {
  const ids = Object.keys({ ...before, ...after });
  // An id missing on one side counts as 0, so going from { a: 3 } to { b: 1 } gives a: -3 and b:
  // 1.
  const all = ids.map((id) => [id, (after[id] ?? 0) - (before[id] ?? 0)] as const);
  // Unchanged ids are dropped so that both sides of the comparison have the same shape.
  return Object.fromEntries(all.filter(([, change]) => change !== 0));
}

it('the server takes and gives what the check of the economy assumes', async () => {
  const doer = await Doer.start(data);
  const { player } = doer;
  const deals = dealsOf(tables);
  await doer.passLevels(22);
  await player.give(SUPPLIES);

  const piece = async (equipmentId: number) =>
    ((await player.do('equipment_create', { equipmentId })).equipmentInfo as EquipmentRecord).uid;
  const gem = async (quality: number) =>
    ((await player.do('gem_create', { gemId: '6005', type: 1, quality })).gemInfo as GemRecord).uid;
  const five = async (create: () => Promise<string>) => {
    for (let i = 1; i < 5; i++) await create();
    // Uses the uid of the fifth for all five, so equal pieces must stack under one uid.
    return [{ id: await create(), count: 5 }];
  };

  // The awaits inside the list run first, from top to bottom, so all gear and gems exist before
  // the first trade.
  const trades: [place: string, command: string, request: Record<string, unknown>][] = [
    ['dismantling gear', 'equipment_disassemble', { uidArray: [await piece(301021)] }],
    ['raising gear', 'equipment_updateQuality', { uid: await piece(301022) }],
    ['washing gear', 'equipment_beforehandCleaning', { uid: await piece(301031) }],
    ['merging gear', 'equipment_synthetic', { equipmentIds: { '3_2': await five(() => piece(301023)) } }],
    ['merging gems', 'gem_synthetic', { gemIds: { '1_1': await five(() => gem(1)) } }],
    ['washing gems', 'gem_cleaning', { uid: await gem(2) }],
    ['wall_changePiece', 'wall_changePiece', { id: 'WS_card_1301' }],
    ['lineup_coreSynthetic', 'lineup_coreSynthetic', { coreIds: { glyph101: 5 } }],
    ['Item 60002', 'global_useItem', { itemId: '60002', count: 1, customId: '' }],
    ['Shop 5002', 'global_exchange', { shopId: '5002', count: 1 }],
    ['GiftEvent 1003_1', 'global_buy_gift', { type: 6, id: '1003_1' }],
    ['ShopNew 201009', 'global_shopNewExchange', { id: '201009', count: 1, customId: '' }],
  ];
  for (const [place, command, request] of trades) {
    const before = holdings(doer.record);
    await player.do(command, request);
    // Costs stand as before and gives as after, which yields the net change: costs of 3 and gains
    // of 1 of the same item become -2.
    const assumed = deals
      .filter((deal) => deal.place === place)
      .map(({ costs, gives }) => changes(costs, gives));
    // A place can have several deals, of which one must match; with no deal the check fails.
    expect(assumed, place).toContainEqual(changes(before, holdings(doer.record)));
  }
});
