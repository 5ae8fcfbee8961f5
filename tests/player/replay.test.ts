import { beforeEach, expect, test, vi } from 'vitest';
import { seed } from '#engine/random';
import {
  HttpAllEquipUpgrade,
  HttpChangePlan,
  HttpEquipDisassemble,
  HttpEquipMosaic,
  HttpEquipUpdateQuality,
  HttpEquipUpgrade,
  HttpEquipWashing,
  HttpEquipWashingReturn,
  HttpEquipWear,
  HttpLockEquip,
} from '#main/net/HttpEquipPart';
import {
  HttpGemstoneLock,
  HttpGemstoneRemove,
  HttpGemstoneReplace,
  HttpGemstoneSynthesis,
  HttpGemstoneWashing,
  HttpGemstoneWashingReturn,
  HttpGemstoneWear,
} from '#main/net/HttpGemstonePart';
import type { EquipBackpack } from '#main/player/EquipBackpack';
import { LogicFormula } from '#main/player/LogicFormula';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { Replay } from '#tests/player/Replay';

type Steps = Record<string, (game: Replay) => Promise<unknown>>;

const pieces = () => [...Morv.hEquipSystem.getAllEquips()!.values()];
const gems = () => Morv.gemSystem.gemstoneList;
const spare = () => pieces().find(({ count, planList }) => count > 0 && !planList)!;
const worn = (slot: number): EquipBackpack => Morv.hEquipSystem.getWearEquipByType(1, slot)!;

/** What a player does, the way the screens do it. Add steps freely: each must leave client and server in agreement. */
const steps: Steps = {
  'win rewards': async (game) => {
    for (let level = 1; level <= 8; level++) await game.win(level);
  },
  'earn boxes of gear': async (game) => {
    for (const itemId of ['10001', '10002', '60001'])
      await game.post('global_add_items', { itemId, count: 1e6 });
  },
};

beforeEach(() => {
  seed(7);
  vi.spyOn(console, 'log').mockReturnValue();
});

test('a play-through ends with the record that a fresh login would give', async () => {
  const game = await Replay.logIn('ann');
  expect(game.held).toEqual(await game.fresh());
  for (const [name, step] of Object.entries(steps)) {
    await step(game);
    await game.settle();
    expect(game.held, name).toEqual(await game.fresh());
  }
});
