/*
 * Covers the player's items from the totals that arrive, through rewards, spending and events, to
 * what the bag shows. HItems takes in new totals and collects the gains as rewards, and
 * ItemManager reads counts, hands those rewards out and filters the bag. Each test starts from the
 * holdings set by hold, which replaces the player's items and then initialises the manager.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { HItems } from '#main/player/items/HItems';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { ItemSystem } from '#main/player/items/ItemSystem';
import { SPackArrayShowItem } from '#main/player/items/SPackShowItem';
import { ItemHelper2 } from '#main/player/older/ItemHelper2';
import type { ItemList } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { initConfig } from '#main/tables/initConfig';
import { newCharacter } from '#tests/player/newCharacter';
import { load } from '#tests/tables/load';

// Types and show flags come both as text and as numbers, or not at all, and the checks below
// expect both forms to work alike.
load({
  Config: [{ _id: 'Bag_Sort_First', jsonValue: [5] }],
  Item: [
    { _id: '10002', itemType: 2, quality: 3 },
    { _id: '9', itemType: 2, quality: 3, itemShow: '0' },
    { _id: 'best', itemType: 2, quality: 7 },
    { _id: 'first', itemType: 5, quality: 1, itemShow: 0 },
    { _id: 'hidden4', itemType: 4, quality: 1, itemShow: 1 },
    { _id: 'hidden5', itemType: 5, quality: 1, itemShow: 1 },
    { _id: 'shown4', itemType: '4', quality: 1 },
    { _id: 'CE', itemShow: 1 },
  ],
});
initConfig();
Dispatcher.init();

const list = (counts: Record<string, number>): ItemList =>
  Object.fromEntries(Object.entries(counts).map(([id, count]) => [id, { id, count }]));

const manager = ItemManager.Instance;
/**
 * The record and HItems get the same list, and Init comes last so that the manager starts from the
 * new holdings.
 */
const hold = (counts: Record<string, number>) => {
  const items = list(counts);
  SPlayer.Inst.playerInfo = newCharacter({ items });
  SPlayer.Inst.hItems = new HItems(items);
  manager.Init();
};

beforeEach(() => hold({ 10002: 100, 20002: 5 }));

// With 100 and 5 held, a total of 150 rewards 50, and a lower total rewards nothing. A lone gain
// of one 20002 is left out, yet the same gain counts when another item rises with it. An item
// never held before is listed even with 0.
it.each([
  [{ 10002: 150 }, [{ id: '10002', count: 50 }]],
  [{ 10002: 50 }, []],
  [{ 20002: 6 }, []],
  [{ 20002: 7 }, [{ id: '20002', count: 2 }]],
  [
    { 10002: 101, 20002: 6 },
    [
      { id: '10002', count: 1 },
      { id: '20002', count: 1 },
    ],
  ],
  [{ never: 0 }, [{ id: 'never', count: 0 }]],
  [{}, []],
])('new totals of %j reward %j', (counts, rewards) => {
  SPlayer.Inst.hItems.updateData(list(counts));
  expect(SPlayer.Inst.hItems.cacheRewards).toEqual(rewards);
  for (const [id, count] of Object.entries(counts)) expect(manager.GetItemCount(id)).toBe(count);
  const answer = rewards.length ? rewards : undefined;
  // The plain call leaves the rewards in place, the call ending in false still gets them and uses
  // them up, and the third finds none.
  expect(manager.UpdateItems()).toEqual(answer);
  expect(manager.UpdateItems(null, 0, 0, 0, false)).toEqual(answer);
  expect(manager.UpdateItems()).toBeUndefined();
});

it('older callers set totals, which reward nothing', () => {
  const system = new ItemSystem();
  system.init();
  system.updateItem(list({ 10002: 150, never: 3 }));
  const { hItems } = SPlayer.Inst;
  expect(['10002', 'never'].map((id) => hItems.getItemById(id)?.count.value)).toEqual([150, 3]);
  expect(hItems.cacheRewards).toEqual([]);
});

it('changes are reported, but neither recovering amounts nor unknown items', () => {
  const told = vi.spyOn(TDTrackMgr, 'trackItemDelta');
  SPlayer.Inst.hItems.updateData(list({ 10002: 70, CE: 4, nowhere: 2 }));
  // Only 10002 is reported, as 70 - 100 = -30. CE has a table row but is not reported, and nowhere
  // has no row.
  expect(told.mock.calls).toEqual([['10002', -30, '其他']]);
});

it('spending needs enough, ids match as text and as number', () => {
  const heard = vi.fn();
  gameEvents.on(EventNames.ITEM_MODIFIED, heard);
  // 101 of 100 is refused without an event; spending 60 leaves 40 and sends exactly one.
  expect(manager.UseItem(10002, 101)).toBe(false);
  expect(heard).not.toHaveBeenCalled();
  expect(manager.UseItem(10002, 60)).toBe(true);
  gameEvents.off(EventNames.ITEM_MODIFIED, heard);
  expect([manager.GetItemCount(Item.coins), heard.mock.calls.length]).toEqual([40, 1]);
  expect(manager.GetItemCount('none')).toBe(0);
  // Counted after asking for the amount of 'none', which adds no entry. GetItem does add one, so
  // the list grows by 1.
  const known = manager.GetAll().length;
  manager.GetItem('none');
  expect(manager.GetAll()).toHaveLength(known + 1);
});

it('the bag shows what it may, in its order', () => {
  hold({ 10002: 1, 9: 1, best: 1, first: 1, hidden4: 1, unknown: 1 });
  // Type 5 stands in Bag_Sort_First, so 'first' leads despite its low quality. Then quality
  // decides, and between equals the id as a number: 9 comes before 10002, though as text it would
  // follow. The item without a row and the one with itemShow 1 are absent.
  expect(manager.GetItemsInBag().map(({ id }) => id)).toEqual(['first', 'best', '9', '10002']);
});

// A type 5 item gives a badge even when it is hidden from the bag, a type 4 item only when it is
// shown, and a count of 0 gives none.
it.each([
  ['hidden5', 1, true],
  ['hidden5', 0, false],
  ['hidden4', 1, false],
  ['shown4', 1, true],
  ['10002', 1, false],
])('the bag with %s x%i has a badge: %s', (id, count, hasBadge) => {
  hold({ [id]: count });
  expect(manager.GetBagRedPoint()).toBe(hasBadge);
});

it('titles come and go', () => {
  const heard = vi.fn();
  gameEvents.on(EventNames.TITLE_MODIFIED, heard);
  manager.UpdateTitle('knight', 0);
  manager.UpdateTitle('mage', 1);
  expect(manager.GetTitleList()).toEqual(['mage']);
  manager.UpdateTitle('mage', 0);
  expect(manager.GetTitleList()).toEqual([]);
  gameEvents.off(EventNames.TITLE_MODIFIED, heard);
  // Three updates make three events, so taking away a title that was not held is announced too.
  expect(heard).toHaveBeenCalledTimes(3);
});

it('older records and ids', () => {
  const shown = new SPackArrayShowItem();
  shown.parsingData([[9, 9, 9, 9]]);
  shown.parsingData([[3, 1001, 5, '12345678901234567890']]);
  // The second call replaces the items of the first instead of adding to them.
  expect(shown.items).toHaveLength(1);
  expect(shown.items[0]).toMatchObject({ type: 3, id: 1001, num: 5 });
  // Twenty digits exceed what a plain number holds exactly, so the value has to be kept in a big
  // number type.
  expect(shown.items[0].para.toFixed()).toBe('12345678901234567890');
  // The gem range takes in both ends, 50000 and 59999.
  expect([49999, 50000, 59999, 60000].map((id) => ItemHelper2.isGemstone(id))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  // The currency check is strict about type: 10001 matches as a number but not as text.
  expect([10001, '10001', 20001].map((id) => ItemHelper2.isCurrency(id))).toEqual([true, false, false]);
});
