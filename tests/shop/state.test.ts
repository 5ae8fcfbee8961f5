/*
 * Checks the purchase state that ShopManager keeps on the client: what a new record replaces, the
 * box counters, the daily packs and the gift that pops up for a level. All tests share the one
 * manager, so each sets the fields it relies on and calls the methods in the order of play.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { SPlayer } from '#main/player/SPlayer';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { Shopper } from '#tests/shop/Shopper';

const shop = ShopManager.Instance;

afterEach(() => vi.restoreAllMocks());

it('a new record replaces the counts, and keeps the rest', async () => {
  await Shopper.inCity();
  // Writes the fields into the player's record and lets the manager read it again, as a new record
  // would.
  const renew = (fields: object) => {
    Object.assign(SPlayer.Inst.playerInfo.global, fields);
    shop.Init();
  };
  shop.GetItemsale('1001', 3);
  shop.goto = 4;
  renew({ equipment_common_box_count: 0 });
  expect([shop.GetItemsaleById('1001')?.count, shop.getBoxXYCount('b30001'), shop.goto]).toEqual([3, 1, 4]);
  // An empty exchange clears the count of 3 that the first renewal had left alone.
  renew({ exchange: {}, DailyGift: { bm102: { id: 'bm102', count: 1 } } });
  expect([shop.GetItemsaleById('1001'), shop.dailyGiftCan1, shop.dailyGiftCan2]).toEqual([null, true, false]);
});

// Ten comes off once when the sum reaches it: 8 + 3 leaves 1. From 15 + 5 it leaves 10, where a
// remainder would give 0.
it.each([
  [9, 1, 0],
  [8, 3, 1],
  [15, 5, 10],
])('a pity counter of %d and %d draws make %d', (before, draws, after) => {
  shop.equipment_common_box_count = before;
  shop.setBoxXYCount('b30001', draws);
  expect(shop.getBoxXYCount('b30001')).toBe(after);
});

it("the bundle of daily packs is barred by today's paid packs only", async () => {
  await Shopper.inCity();
  const today = GameTime.TodayZeroSec;
  const purchases = [
    ['104001', today],
    ['104002', today - DAY],
    ['104005', today - DAY],
    ['104003', today],
  ] as const;
  // The purchases add up, and the bar is asked about after each one. Pack 104001 does not bar the
  // bundle even today, and yesterday's packs no longer do.
  const barred = purchases.map(([id, day]) => {
    shop.setDailyGift(id, 1, day);
    return shop.getOneKeyDailyGift();
  });
  expect([barred, shop.dailyGiftRed()]).toEqual([[false, false, false, true], false]);
});

it("a level's gift pops up once, and can be held back for a guide", async () => {
  await Shopper.inCity();
  const opened = vi.spyOn(UIMgrCmpt.Instance, 'openUnasked').mockImplementation(() => {});
  const next = vi.fn();
  shop.setOpenGiftInShop(5);
  shop.sendOpenGiftInShop(undefined, true);
  expect([opened.mock.calls, shop.guideFirst]).toEqual([[], true]);
  shop.sendOpenGiftInShop(next);
  // The callback is stored for later while the gift is open, and not called.
  expect([opened.mock.lastCall?.[0], shop.guideFunc, next.mock.calls]).toEqual([
    UIe.Prefab.giftInShop,
    next,
    [],
  ]);
  shop.setOpenGiftInShop(5);
  // The same level again opens nothing, so the callback runs at once.
  shop.sendOpenGiftInShop(next);
  expect([opened.mock.calls.length, next.mock.calls.length]).toEqual([1, 1]);
});
