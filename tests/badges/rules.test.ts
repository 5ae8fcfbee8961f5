/*
 * Checks the conditions that decide whether a badge is lit, without opening a screen. The tests
 * enter a city as a prepared player, change the client's SPlayer.Inst or a seen flag, and ask the
 * condition again. Where a price is tested, expectCost tries it with one item too few and then in
 * full. It leaves the player holding the full cost, and the later checks for a dark badge rely on
 * that.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { castleTabWaits, markBookOpened, skillWaits, wallWaits } from '#game/city/common/castleBadges';
import {
  deservesArrow,
  dismantling,
  dismantlingWaits,
  equipTabWaits,
  hasBetterPiece,
  qualityUpWaits,
  upgradeWaits,
  washWaits,
} from '#game/city/common/equipBadges';
import { UIFunctionsEx } from '#game/city/common/older/UIFunctionsEx';
import { isSeenInBag, isUnseen, markSeen, markSeenInBag, seenInBag } from '#game/city/common/seenFlags';
import { boxesWaitBetween } from '#game/city/common/waitingRewards';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';
import { drawEquipment, holdEquipment } from '#server/player/pieces';
import { enterCity } from '#tests/battle/fight';

/**
 * The counts are totals. Each item travels in an update of its own and the others keep their
 * counts, or a cost of two items could never be met in expectCost.
 */
function own(items: Record<string, number>): void {
  for (const [id, count] of Object.entries(items))
    SPlayer.Inst.updateProps({ items: { [id]: { id, count } } });
}

/** Checks that a badge lights with exactly these items, and not with one less of any. */
function expectCost(isLit: () => boolean, cost: Record<string, number>): void {
  for (const id of Object.keys(cost)) {
    // The full cost is sent again each round, so only one item is short at a time: {a: 5, b: 3} is
    // tried as 4 and 3, then 5 and 2, and at last 5 and 3.
    own({ ...cost, [id]: cost[id] - 1 });
    expect(isLit(), `one ${id} short`).toBe(false);
  }
  own(cost);
  expect(isLit()).toBe(true);
}

afterEach(() => {
  vi.restoreAllMocks();
});

it('a feature is new from its unlocking until it is seen, and gems are seen per player', async () => {
  await enterCity({ level: 2 });
  const isNew = () => isUnseen(RedPointName.Equipment);
  expect([isNew(), equipTabWaits()]).toEqual([false, false]);
  SPlayer.Inst.hGlobal.max_level = 2;
  expect([isNew(), equipTabWaits()]).toEqual([true, true]);
  markSeen(RedPointName.Equipment);
  expect([isNew(), equipTabWaits()]).toEqual([false, false]);

  for (const uid of ['a', '', 'b', 'a']) markSeenInBag(uid);
  // The blank uid is left out and the second 'a' adds nothing, so the list holds a and b in the
  // order they were first seen.
  expect([seenInBag(), isSeenInBag('a')]).toEqual([['a', 'b'], true]);
  await enterCity();
  expect(isSeenInBag('a')).toBe(false);
});

it("a slot's upgrade needs its coins and its own material, once equipment is unlocked", async () => {
  await enterCity({ level: 4 });
  const { coinCost, itemCost } = ExcelEquipUpgrade.Inst.getEquipUpgradeDataById(1)!;
  expectCost(() => upgradeWaits(2), { 10002: coinCost, 40002: itemCost });
  // The cost is still in hand, so the level alone decides. A max_level of 2 makes the equipment
  // tab new in the test above, but isn't enough for a slot's upgrade.
  SPlayer.Inst.hGlobal.max_level = 2;
  expect(upgradeWaits(2)).toBe(false);
});

it('washing costs more with a locked attribute; washing and quality-up stay dark once seen', async () => {
  await enterCity({ player: 'advanced' });
  const { hEquipments } = SPlayer.Inst;
  const piece = Morv.hEquipSystem.getWearEquipByType(1, 1)!;
  const cost = piece.attrConfig!.randomCost;
  expectCost(() => washWaits(1), { EqptShard: cost });
  vi.spyOn(piece, 'cleanLock', 'get').mockReturnValue(1);
  // One lock doubles the price: 2 * cost - 1 shards would pay for a wash without it, and now must
  // not.
  expectCost(() => washWaits(1), { EqptShard: 2 * cost });
  hEquipments.setEquipCleanedLocal(piece.uid);
  expect(washWaits(1)).toBe(false);

  await enterCity({ level: 4 });
  const plain = Morv.hEquipSystem.getWearEquipByType(1, 1)!;
  expectCost(() => qualityUpWaits(1), { EqptShard: Math.ceil(plain.attrConfigNext!.breakCost) });
  SPlayer.Inst.hEquipments.setEquipShengpin(plain.uid);
  expect(qualityUpWaits(1)).toBe(false);
});

it('poor spare pieces light dismantling until its panel has been opened', async () => {
  await enterCity({ level: 4 });
  expect([dismantlingWaits(), hasBetterPiece()]).toEqual([false, false]);
  await enterCity({ player: 'advanced' });
  expect(dismantlingWaits()).toBe(true);
  dismantling.wasOpened = true;
  expect([dismantlingWaits(), UIFunctionsEx.getInstance().checkEquipmentFenjie()]).toEqual([false, false]);
});

it('a piece of higher quality than the worn one gets the arrow, and a stronger one of the same quality', async () => {
  const uids: string[] = [];
  await enterCity({
    build(player, world) {
      for (const id of ['301011', '302011', '301021'])
        uids.push(holdEquipment(player, drawEquipment(world, id)).uid);
      // The roll comes after the spread and replaces the drawn attributes, which gives a piece
      // with the id of the worn one, but stronger.
      const rolled = { '1_1': { id: '1', count: 500 } };
      uids.push(holdEquipment(player, { ...drawEquipment(world, '301011'), attributes: rolled }).uid);
    },
  });
  expect(Morv.hEquipSystem.getWearEquipByType(1, 1)!.id).toBe(301011);
  // In the order of the uids: a twin of the worn piece gets no arrow, while the pieces with other
  // ids and the one with the better roll do.
  const arrows = uids.map((uid) => deservesArrow(uid, 1));
  expect([...arrows, hasBetterPiece()]).toEqual([false, true, true, true, true]);
});

it('60 pieces of an outfit light the equipment tab, unless it has five stars', async () => {
  await enterCity({ level: 4 });
  // Without this the tab would be lit for being new, and 59 pieces couldn't leave it dark.
  markSeen(RedPointName.Equipment);
  const { id } = ExcelMPlayerSkin.Inst.getAllListData()[1];
  expectCost(equipTabWaits, { [id]: 60 });
  SPlayer.Inst.hSkin.updateSkinList({
    skinInfo: { skinId: id, isUsed: false, isEnable: true, star: 5, planList: {} },
  });
  expect(equipTabWaits()).toBe(false);
});

it('an affordable skill lights the castle until its book is opened', async () => {
  await enterCity({ level: 2 });
  const cost = Morv.skillSystem.getSkillDataById(101)!.excelSkillUpgradeConsumption;
  expectCost(castleTabWaits, {
    [cost.species]: cost.consumptionCoins,
    [cost.drawing]: cost.consumptionDrawings,
  });
  markBookOpened(101, 0);
  expect(skillWaits(101)).toBe(false);
});

it("the wall's next level lights it, except at the last level and once its screen was opened", async () => {
  await enterCity({ level: 9 });
  const { hWall, memoryRedpointData } = SPlayer.Inst;
  hWall.updateWallLevel(10);
  // Row 11 holds the price of going from level 10 to 11.
  const { consume, breakconsume } = ExcelWallUpgrade.Inst.getWallUpgradeDataByKey('11')!;
  expectCost(wallWaits, { wallup: consume, wallskillup: breakconsume! });
  memoryRedpointData.WallUpgrade = true;
  expect(wallWaits()).toBe(false);
  // Lifts the mark again, so that the last check is dark for the level and not for the opened
  // screen.
  memoryRedpointData.WallUpgrade = false;
  own({ wallup: 1e6, wallskillup: 1e6 });
  hWall.updateWallLevel(ExcelWallUpgrade.Inst.getWallUpgradeData().size);
  expect(wallWaits()).toBe(false);
});

it('a box waits on a level until all that were earned are opened', async () => {
  await enterCity({ player: 'advanced' });
  SPlayer.Inst.hPve.getLevelDataById(1)!.pickReward3 = true;
  // The narrow range has nothing left to open once pickReward3 is set on level 1; the wider one
  // still reaches a level with a box.
  expect([boxesWaitBetween(1, 2), boxesWaitBetween(1, 3)]).toEqual([false, true]);
});
