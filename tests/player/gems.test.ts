/*
 * Drives the gem list, its sockets and the system that shows them to the bag, with a small set of
 * table rows in place of the full tables. HGemstones holds the records and sockets, and GemSystem
 * builds its own view of them, so a test fills the first and then initialises the second through
 * hold. The system and the list of heard events live across tests, while the player's gem and
 * equipment state is made anew before each one.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { gems as everyGem } from '#bundles/excel/things/gems';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import type { HttpBase } from '#main/net/http/HttpBase';
import { addsUp, gemText } from '#main/player/equipment/attributeDisplay';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { GemSystem } from '#main/player/gems/GemSystem';
import { HGemstones } from '#main/player/gems/HGemstones';
import type { GemRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { initConfig } from '#main/tables/initConfig';
import { load } from '#tests/tables/load';

load({
  translate: [
    { id: 'Gem:desc:6001', cn: 'Up by {X}% for {Y}s' },
    { id: 'Gem:prefixdesc:6001', cn: 'Icy ' },
    { id: 'GemName:gemIcon:1', cn: 'hat gem' },
  ],
  Gem: [{ _id: '6001', type8: 1, quality2: '150/2000' }],
  GemName: [{ _id: 1 }],
  GemIcon: [{ _id: 2, gemIcon: 'blue' }],
});
initConfig();

const gem = (uid: string, changes: Partial<GemRecord> = {}): GemRecord => ({
  id: '6001',
  uid,
  count: 1,
  isLock: 0,
  type: 1,
  quality: 2,
  planList: {},
  ...changes,
});
/**
 * A key reads plan_type_slot, so '1_1_2' becomes plan 1, type 1, slot 2.
 */
const sockets = (...keys: string[]) =>
  Object.fromEntries(
    keys.map((key) => {
      const [planId, type, slotId] = key.split('_').map(Number);
      return [key, { planId, type, slotId }];
    }),
  );

const system = new GemSystem();
let gems: HGemstones;
const heard: unknown[] = [];
Core.message.on('UpdateGem', (_, uids) => heard.push(uids));

/**
 * The system is initialised after the list is filled, because it shows what the list holds. The
 * events heard so far are dropped by emptying the array in place, as the listener keeps pushing to
 * that same array.
 */
const hold = (...records: GemRecord[]) => {
  gems.initGemList({ gemList: records });
  system.init();
  heard.length = 0;
};
/**
 * Looks at type 1 only and leaves out empty sockets, so { 1: 'a', 2: 'a' } means that both sockets
 * hold copies of one stack.
 */
const inlaid = (planId = 1) => {
  const slots = gems.gemPlan.get(planId)!.get(1)!;
  return Object.fromEntries([...slots].flatMap(([socket, { uid }]) => (uid ? [[socket, uid]] : [])));
};
const count = (uid: string) => gems.gemList.get(uid)?.count.value;

beforeEach(() => {
  gems = new HGemstones({ gemSyntheticNum: 0, gemPlan: {} });
  const hEquipments = new HEquipments({ typeList: {}, planNameList: {}, equipmentPlan: {}, selectPlan: 1 });
  const hGlobal = { max_level: 19 } as SPlayer['hGlobal'];
  Object.assign(SPlayer.Inst, { inTeam: false, hGemstones: gems, hEquipments, hGlobal });
});

it('gems go into sockets, push others out and come back', () => {
  hold(gem('a', { count: 3 }), gem('b', { planList: sockets('1_1_1', '2_1_1') }));
  gems.wearGem(gem('a', { count: 3, planList: sockets('1_1_2') }), 2);
  // Socket 1 of plan 1 held b, so the event names the gem pushed out and then the one put in.
  // Wearing a in the empty socket 2 named undefined as the gem that left.
  gems.replaceGem('a', 1, 1);
  expect([inlaid(), inlaid(2)]).toEqual([{ 1: 'a', 2: 'a' }, { 1: 'b' }]);
  expect(heard).toEqual([
    [undefined, 'a'],
    ['b', 'a'],
  ]);
  // b loses its place in plan 1 only and stays in plan 2.
  expect(Object.keys(gems.gemList.get('b')!.planList!)).toEqual(['2_1_1']);
  // The record passed in says count 1, yet the list keeps 3: taking a gem out changes its sockets,
  // not how many copies are owned.
  gems.removeGem(gem('a', { count: 1, planList: sockets('1_1_2') }), 1);
  expect([inlaid(), count('a')]).toEqual([{ 2: 'a' }, 3]);
  expect(gems.getInlayGems().map(({ uid }) => uid)).toEqual(['a']);
});

it('merges and rewards count in the list, and the system follows', () => {
  hold(gem('a', { count: 5 }), gem('b', { count: 0 }));
  // All five copies of a are used up, which leaves it in the list with 0. An id that the list
  // lacks is passed over, and the product is filed under its key c, not under its uid.
  gems.mergerResult(
    {
      '1_2': [
        { id: 'a', count: 5 },
        { id: 'gone', count: 1 },
      ],
    },
    { c: gem('other', { quality: 3 }) },
  );
  gems.updateGemsList([gem('b', { count: 2 })]);
  expect(['a', 'b', 'c'].map(count)).toEqual([0, 3, 1]);
  expect(heard).toEqual([['a']]);
  gems.updateGemsList([gem('new')], true);
  expect(system.gemstoneList.at(-1)?.uid).toBe('new');
});

it('the last copy of a washed gem leaves its sockets to the new one', () => {
  hold(gem('a', { count: 2, planList: sockets('1_1_3') }));
  // One of the two copies is in socket 3. The first wash uses up the free copy, so the socket
  // keeps a; the second uses the last one, and the socket passes to b.
  gems.washingGemstone('a', gem('b'));
  expect([inlaid(), count('a'), count('b')]).toEqual([{ 3: 'a' }, 1, 1]);
  gems.washingGemstone('a', gem('b'));
  expect([inlaid(), count('a'), count('b')]).toEqual([{ 3: 'b' }, 0, 2]);
});

it('the bag counts without the gem that is inlaid now, which never shows as locked', () => {
  hold(
    gem('a', { count: 3, isLock: 1, planList: sockets('1_1_1') }),
    gem('b', { isLock: 1, planList: sockets('2_1_1') }),
  );
  // Plan 1 is in use. One of the three copies of a is inlaid there, so the bag counts 3 - 1 = 2
  // and hides the lock. b is inlaid only in plan 2, so its single copy still counts and its lock
  // shows.
  const [a, b] = system.gemstoneList;
  expect([a.count, a.realCount, a.isLock, a.isUse, a.isInlayOther(), a.isInlayOther(true)]).toEqual([
    2,
    3,
    false,
    false,
    false,
    true,
  ]);
  expect([b.count, b.isLock, b.isUse]).toEqual([1, true, true]);
  // The same objects follow the plan without a new init: b is now the inlaid one, and its count
  // falls to 1 - 1 = 0.
  SPlayer.Inst.hEquipments.planId = 2;
  expect([a.isInlay(), b.isInlay(), b.count]).toEqual([false, true, 0]);
  expect([a.name, a.icon, a.desc, a.gemAttr]).toEqual(['Icy hat gem', 'gem/blue', 'Up by 15% for 200s', 1]);
});

it('who watches a gem in a socket hears of the copies in the bag when the list comes anew', () => {
  const record = gem('a', { count: 3, planList: sockets('1_1_1') });
  hold(record);
  const [shown] = system.gemstoneList;
  const inBag: number[] = [];
  shown.addCountListener(() => inBag.push(shown.count), gems);
  gems.initGemList({ gemList: [record] });
  gems.initGemList({ gemList: [] });
  // Of three copies one is in a socket, which leaves 2 in the bag; an empty list then brings the
  // count to 0. The first value heard is left unchecked.
  expect([inBag[1], inBag.at(-1)]).toEqual([2, 0]);
});

// The divisor depends on the gem and on the letter, but the values are handed out in order to the
// letters present. For 6057, X divides by 10 and Y by 1000, so a text with Y alone takes the first
// value: 150 / 1000 = 0.15.
it.each([
  ['6001', '{X} {Y}', '15 200'],
  ['6057', '{X} {Y}', '15 2'],
  ['6290', '{X} {Y}', '0.15 2'],
  ['6044', '{X} {Y}', '150 2000'],
  ['6057', '{Y}', '0.15'],
  ['6001', 'plain', 'plain'],
])('gem %s with the text "%s" reads "%s"', (id, template, text) => {
  expect(gemText(id, template, [150, 2000])).toBe(text);
});

it('a plan that is not open yet is left once, however often it is read', () => {
  const sent: HttpBase<unknown>[] = [];
  vi.spyOn(C2S, 'c2h').mockImplementation((request) => sent.push(request as HttpBase<unknown>));
  Core.config.game = {} as typeof Core.config.game;
  SPlayer.Inst.hEquipments.planId = 2;
  expect(system.tmpPlanId).toBe('2');
  SPlayer.Inst.hEquipments.planId = 3;
  // Plan 3 is not open at this level, so reading the plan answers '1' and asks the server to
  // select it. The second read sends nothing, since a request is already under way.
  expect([system.tmpPlanId, system.tmpPlanId]).toEqual(['1', '1']);
  expect(sent.map((request) => [request.cmd, request.fillBodies()])).toEqual([
    ['equipment_select_plan', { planId: '1' }],
  ]);
  // After a failure the next read asks again; after a success the chosen plan itself is 1 and no
  // further request is needed.
  sent[0].failCallback?.(-1, sent[0]);
  expect([system.tmpPlanId, sent.length]).toEqual(['1', 2]);
  sent[1].successCallback?.(sent[1]);
  expect([SPlayer.Inst.hEquipments.planId, system.tmpPlanId, sent.length]).toEqual([1, '1', 2]);
});

it('the totals add up no chances, and nothing that each copy of a gem counts for itself', () => {
  // Picks gems whose English text speaks of a chance or of "every" so much, and which addsUp would
  // still sum. Comparing ids rather than a length makes a failure name the gems.
  const added = everyGem.filter(
    ({ id, about }) => /{X}% chance|every {X}/i.test(about.en) && addsUp(String(id)),
  );
  expect(added.map(({ id }) => id)).toEqual([]);
});
