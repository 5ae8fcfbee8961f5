/*
 * Covers the pieces a player owns, from the stored record to the models that screens read. `gear`
 * holds the record and is made anew for each test, while `system` and the list of heard messages
 * live through the whole run. A test usually calls `hold` to fill both sides, acts on `gear`, and
 * then checks the record, the models or the messages. Texts and attack values come from the small
 * tables loaded here.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { storage } from '#engine/system';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { HEquipSystem } from '#main/player/equipment/HEquipSystem';
import type { EquipmentPart, EquipmentRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { load } from '#tests/tables/load';

const text = (id: string, cn: string) => ({ id: `EquipAttributeDesc:desc:${id}`, cn });

load({
  translate: [text('7', 'Ice {a} and {b}'), text('23', 'Hits -{a}'), text('8', 'Fire {a}')],
  Equipment: [
    { _id: 101, type: 1, quality: 3, grade: 2, basicAttack: 120 },
    { _id: 102, type: 1, quality: 4, grade: 2 },
    { _id: 105, type: 5, quality: 3, grade: 2, basicAttack: 10 },
  ],
  EquipAttribute: [{ _id: '2_4', basicAttack: 200 }],
  EquipAttributeDesc: [{ _id: 7 }, { _id: 8 }, { _id: 23 }],
  EquipUpgrade: [
    { _id: 3, attackValue: 45 },
    { _id: 4, attackValue: 60, coinCost: 500, itemCost: 7 },
  ],
});

/**
 * The changes are spread last, so an explicit `count: undefined` removes the default of 1.
 */
const piece = (uid: string, changes: Partial<EquipmentRecord> = {}): EquipmentRecord => ({
  id: '101',
  uid,
  count: 1,
  isLock: 0,
  planList: {},
  attributes: {},
  specialAttribute: {},
  ...changes,
});
const places = (...keys: string[]) =>
  Object.fromEntries(
    keys.map((key) => {
      // '2_1' gives plan 2 and slot type 1.
      const [planId, type] = key.split('_').map(Number);
      return [key, { planId, type }];
    }),
  );

/**
 * By default slot 1 is at level 3 and slot 5 at level 9. The upgrade table has rows for levels 3
 * and 4 alone, so slot 5 lies outside it.
 */
const part = (levels: Record<number, number> = { 1: 3, 5: 9 }): EquipmentPart => ({
  typeList: Object.fromEntries(
    Object.entries(levels).map(([type, level]) => [type, { type: Number(type), level }]),
  ),
  planNameList: {},
  equipmentPlan: {},
  selectPlan: 1,
});

const system = new HEquipSystem();
let gear: HEquipments;
const heard: [string, unknown][] = [];
const hear = (name: string, data: unknown) => heard.push([name, data]);
// Registered once for all tests, and the messages are kept in the order they arrive.
for (const name of ['UpdateEquip', 'OnHEquipSystemUpdateWearEquipType', 'AddNewEquipment'] as const) {
  Core.message.on(name, hear);
}

const hold = (...records: EquipmentRecord[]) => {
  gear.initEquipmentList({
    equipmentList: Object.fromEntries(records.map((record) => [record.uid, record])),
  });
  // The models are built from the list, so it must be filled first.
  system.initAllEquipData();
  system.initInGameStart();
  // Drops whatever filling the lists sent, so a test sees only the messages of its own actions.
  // The array is emptied in place because `hear` goes on pushing to it.
  heard.length = 0;
};
/**
 * Makes a model without adding the piece to `gear`. The level of its slot still comes from the
 * player's own gear.
 */
const model = (record: EquipmentRecord) => new EquipBackpack().initData(new HEquipmentSingleData(record));

beforeEach(() => {
  gear = new HEquipments(part());
  // Plan 3 is the one for the team raid. It differs from plan 1, which `part` selects, so a test
  // can tell them apart.
  const hGlobal = { TeamRaid: { 1: { planId: 3 } }, max_level: 99 } as unknown as SPlayer['hGlobal'];
  Object.assign(SPlayer.Inst, { id: 42, inTeam: false, hEquipments: gear, hGlobal });
});

it('a piece takes over a slot, and the screens see it at once', () => {
  hold(piece('a'), piece('b', { planList: places('1_1', '2_1') }));
  // Without a slot, the piece goes into the one of its own type, here 1, in the selected plan 1.
  gear.wearEquipment('a');
  expect(heard).toEqual([
    ['OnHEquipSystemUpdateWearEquipType', { planId: 1, type: 1 }],
    ['UpdateEquip', ['b', 'a']],
  ]);
  // `b` loses its place in plan 1 but keeps the one in plan 2.
  expect(Object.keys(gear.equipmentList.get('b')!.planList!)).toEqual(['2_1']);
  expect([1, 2].map((plan) => system.getWearEquipByType(plan, 1)?.uid)).toEqual(['a', 'b']);
  // Putting on a piece that is already worn there changes nothing about its places.
  gear.wearEquipment('a');
  expect(gear.equipmentList.get('a')!.planList).toEqual(places('1_1'));
});

it('a team raid wears its own plan, while changes go into the own plan of the player alone', () => {
  hold(piece('a'));
  SPlayer.Inst.inTeam = true;
  const partner = new HEquipments({ ...part(), selectPlan: 2 });
  // Both are asked during the raid, but only the player's own gear answers with the raid's plan.
  // The partner's keeps the plan it has selected.
  expect([gear.planId, partner.planId]).toEqual([3, 2]);
  gear.wearEquipment('a', 1);
  // The piece went into the selected plan 1, and the raid's plan 3 stays empty in that slot.
  expect([1, 3].map((plan) => gear.equipmentPlan!.get(plan)!.get(1)?.uid)).toEqual(['a', undefined]);
});

it('a new plan starts with what the first one wears', () => {
  hold(piece('a', { planList: places('1_1') }), piece('b', { planList: places('1_5', '2_5') }), piece('c'));
  gear.newPlan(2);
  // `c` is of type 1, yet goes into slot 5, since a given slot outranks the type. Both changes go
  // into plan 1, because making a plan doesn't select it.
  gear.wearEquipment('c', 5);
  gear.wearEquipment('c', 1);
  // Plan 2 exists by now, so a second call must not copy plan 1 again. Otherwise `c` would show up
  // in both slots.
  gear.newPlan(2);
  expect([1, 5].map((slot) => system.getWearEquipByType(2, slot)?.uid)).toEqual(['a', 'b']);
  expect(Object.keys(gear.equipmentList.get('a')!.planList!)).toEqual(['2_1']);
});

it('rewards, merges and washings count in the one list that screens rebuild from', () => {
  hold(piece('a', { count: 7 }), piece('b'));
  // A missing count adds one copy, which brings `a` from 7 to 8.
  gear.updateEquipmentData([piece('a', { count: undefined }), piece('new', { count: 0 })]);
  gear.mergerResult(
    { '1_3': [{ id: 'a', count: 5 }] },
    { made: piece('made', { id: '102' }), b: piece('b') },
  );
  gear.washingEquipment('b', piece('washed'));
  // Each mention takes one copy, and an unknown uid is passed over.
  gear.mergerResult2(['a', 'a', 'gone']);
  const counts = Object.fromEntries(Array.from(gear.equipmentList, ([uid, { count }]) => [uid, count.value]));
  // `a` goes 7 + 1 - 5 - 2 = 1. `b` starts with 1, gains 1 from the merge and gives 1 to the
  // washing.
  expect(counts).toEqual({ a: 1, b: 1, new: 0, made: 1, washed: 1 });
  expect(heard.map(([name]) => name)).toEqual(['AddNewEquipment', 'AddNewEquipment', 'AddNewEquipment']);
  system.initAllEquipData();
  // `new` has a count of 0, so the rebuild leaves it out although the record still lists it.
  expect([...system.getAllEquips()!.keys()]).toEqual(['a', 'b', 'made', 'washed']);
  // Undoes the washing: `b` goes from 1 to 2 and `washed` from 1 to 0.
  gear.resetWashingEquipment('washed', piece('b'));
  expect(['b', 'washed'].map((uid) => gear.equipmentList.get(uid)!.count.value)).toEqual([2, 0]);
});

it('a changed piece replaces the old one wherever it is worn', () => {
  hold(piece('a', { planList: places('1_1', '2_1') }));
  gear.updateEquipment(piece('a', { id: '102', planList: places('1_1', '2_1') }));
  // Quality 4 belongs to id 102, where the old piece had 3, so both plans point to the new record.
  expect([1, 2].map((plan) => system.getWearEquipByType(plan, 1)?.quality)).toEqual([4, 4]);
  expect(heard.at(-1)).toEqual(['UpdateEquip', ['a']]);
});

it('who listens to a piece goes on hearing after its list came anew', () => {
  const worn = piece('a', { count: 3, planList: places('1_1') });
  hold(worn, piece('sold'));
  // These models are kept across the second `hold`, which must update them rather than put others
  // in their place.
  const [a, sold] = ['a', 'sold'].map((uid) => system.getEquipByUid(uid)!);
  const inBag: number[][] = [];
  for (const shown of [a, sold]) shown.addCountListener(() => inBag.push([a.count, sold.count]), gear);
  const heardLock = vi.fn();
  a.addLockListener(heardLock, gear);
  hold({ ...worn, isLock: 1 });
  gear.lockEquipment('a');
  // `a` has 3 copies, of which 1 is worn, so 2 remain in the bag. `sold` is absent from the new
  // list and falls to 0.
  expect(inBag.at(-1)).toEqual([2, 0]);
  // The new list brought the lock, and `lockEquipment` then switched it off. The listener heard
  // both, first 1 and then 0.
  expect(heardLock.mock.lastCall).toEqual([0, 0]);
  expect(heardLock.mock.calls[0]).toEqual([0, 1]);
});

it('silenced badges: for the run, or for good', () => {
  // A Map takes the place of the storage, so it outlives a single `HEquipments` as real storage
  // would.
  const stored = new Map<string, string>();
  vi.spyOn(storage, 'getItem').mockImplementation((key) => stored.get(key) ?? null);
  vi.spyOn(storage, 'setItem').mockImplementation((key, value) => void stored.set(key, value));
  gear.setEquipCleanedLocal('a');
  gear.setEquipCleaned('b');
  gear.setEquipShengpin('a');
  // Taking the methods out of the object loses their `this`, so it is passed back through `call`.
  // Each row holds the two flags of one piece.
  const silenced = ({ getEquipCleaned, getEquipShengpin }: HEquipments, holder: HEquipments) =>
    ['a', 'b'].map((uid) => [getEquipCleaned.call(holder, uid), getEquipShengpin.call(holder, uid)]);
  expect(silenced(gear, gear)).toEqual([
    [true, true],
    [true, false],
  ]);
  // A second holder over the same storage acts as the next run. Only the flag from
  // `setEquipCleanedLocal` is gone.
  const nextRun = new HEquipments(part());
  expect(silenced(nextRun, nextRun)).toEqual([
    [false, true],
    [true, false],
  ]);
  vi.restoreAllMocks();
});

it('attack comes from the piece, its slot and its attributes', () => {
  const attributes = { '1_7': { id: '7', count: 30 }, '2_8': { id: '8', count: 12 } };
  const shown = model(piece('a', { attributes }));
  // 120 from the piece and 45 from slot level 3 make 165. The attributes add 30 and 12, which
  // gives 207.
  expect([shown.totalAttack, shown.totalAttackCE, shown.totalAttackCEAdd]).toEqual([
    165,
    207,
    { count: 2, quality: 3 },
  ]);
  // Id 102 has no basic attack of its own, so the row '2_4', for grade 2 and quality 4, supplies
  // 200.
  expect(model(piece('b', { id: '102' })).baseAttack).toBe(200);
  // Slot 5 is at level 9, for which the table has no row, so both the bonus and the cost are 0.
  const other = model(piece('c', { id: '105' }));
  expect([other.addAttack, other.getUpgradeConsume().item2]).toEqual([
    0,
    expect.objectContaining({ id: '40005', num: 0 }),
  ]);
  // The cost is read from the row of the next level, 4, not from the current level 3.
  expect(shown.getUpgradeConsume()).toMatchObject({
    item1: { id: '10002', num: 500 },
    item2: { id: '40001', num: 7 },
  });
});

it('attributes read in their units, line by line', () => {
  const attributes = {
    '1_23': { id: '23', count: -15 },
    '2_7': { id: '7', count: 125 },
    '2_7b': { id: '7', count: 1 },
    '3_99': { id: '99', count: 20 },
  };
  const shown = model(piece('a', { attributes, specialAttribute: { id: 'none', count: 5, isLock: 1 } }));
  // Attribute 99 has no description, so the general text is used. Its count of 20 is shown in
  // tenths, as 2.
  const lost = textByKey('EquipAttributeDesc_0').replace(/\{?[A-Za-z]+\}/, '2');
  expect([2, 3, 4, 5].map((line) => shown.getDesc(line))).toEqual([
    'Hits +15',
    'Ice 12.5 and 0.1',
    lost,
    undefined,
  ]);
  expect(shown.getShowAttrs().get(7)).toEqual({ equipPos: new Set([1]), values: [12.5, 0.1] });
  expect(shown.cleanLock).toBe(1);
});

it('copies in the bag leave out the one that is worn now', () => {
  hold(
    piece('a', { count: 2, planList: places('1_1') }),
    piece('b', { planList: places('2_5') }),
    piece('c'),
  );
  const [a, b, c] = ['a', 'b', 'c'].map((uid) => system.getEquipByUid(uid)!);
  // One of the two copies is worn in the selected plan 1, so one is left in the bag, and it counts
  // as not in use.
  expect([a.count, a.realCount, a.isUse]).toEqual([1, 2, false]);
  // `b` is worn in plan 2 alone, which isn't selected. Its copy therefore stays in the bag, marked
  // as in use.
  expect([b.count, b.isUse, c.count, c.isUse]).toEqual([1, true, 1, false]);
});

it("another player's pieces stand in that player's slots", () => {
  // An empty object stands for a slot with nothing in it, and is read back as null below.
  const equipmentPlan = { 2: { 1: piece('a'), 5: {} } };
  SPlayer.Inst.hEquipmentsOther = new HEquipments({ ...part({ 1: 4 }), equipmentPlan, selectPlan: 2 });
  system.initOther();
  // 60 is the bonus of level 4, the other player's slot level. The own slot is at level 3 and
  // would give 45.
  expect(system.getWearEquipByType(2, 1, true)?.addAttack).toBe(60);
  expect(system.getWearEquipByType(2, 5, true)).toBeNull();
});
