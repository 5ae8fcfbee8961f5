/*
 * These tests run on a full sample player held in the client's shared singletons, and check values
 * derived from that player: the attack and power totals, a piece's text, the order of the bag and
 * the notice of a new level.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { playAdvanced } from '#tests/player/advancedRecord';

// Runs before each test with tables loaded anew, so a test may change the shared player without
// affecting the next.
beforeEach(playAdvanced);

it.each(['calculateTotalAttack', 'calculateTotalCE'] as const)('%s counts what the player has', (formula) => {
  expect(LogicFormula[formula]()).toBeGreaterThan(1000);
});

it('the attack line of a piece reads the same after it is refreshed', () => {
  const [piece] = Morv.hEquipSystem.getAllEquips()!.values();
  const line = `攻击力 +${piece.totalAttack}`;
  expect(piece.getDesc(1)).toBe(line);
  piece.updateData();
  expect(piece.getDesc(1)).toBe(line);
});

it('the bag begins with the boxes', () => {
  const manager = ItemManager.Instance;
  manager.Init();
  const areBoxes = manager.GetItemsInBag().map(({ id }) => manager.GetItemShowItemBoxUse(id));
  expect(areBoxes[0]).toBe(true);
  // The last box must sit right before the first other item, which rules out gaps among the boxes.
  // At least one item that is no box must exist, or `indexOf` gives -1 and the check fails.
  expect(areBoxes.lastIndexOf(true)).toBe(areBoxes.indexOf(false) - 1);
});

it('notes a level that is set after the start, not the level of the login', () => {
  // Both calls are replaced by ones that do nothing, so the start below sends neither request.
  vi.spyOn(HttpFunction, 'reqGemstoneList').mockReturnValue();
  vi.spyOn(HttpFunction, 'getEquipList').mockReturnValue();
  Morv.playerSystem.myself.initInGameStart();
  expect(Morv.newLevel).toBe(false);
  SPlayer.Inst.onRecalculationLevelExp(0, 500);
  expect(Morv.newLevel).toBe(true);
});
