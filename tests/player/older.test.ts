/*
 * Runs the classes under the older folder by hand-fed data and reads the results back through Morv
 * and SPlayer. The first test starts the whole set of systems on a fresh character, while the
 * later ones build just a hero, a bag or a role array. Morv, SPlayer.Inst and ExcelGemstones.Inst
 * are shared by the file, so a test has to put back what the next one must not see, as the gem
 * test does with Morv.hero.
 */
import { expect, it, vi } from 'vitest';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { EGameItem } from '#main/player/items/EGameItem';
import { Morv } from '#main/player/Morv';
import { BackpackSystem } from '#main/player/older/BackpackSystem';
import { GemstoneModel } from '#main/player/older/GemstoneModel';
import { HeroModel } from '#main/player/older/HeroModel';
import { SBackpackData } from '#main/player/older/records/SBackpackData';
import { SHeroData } from '#main/player/older/records/SHeroData';
import { PlayerSystem } from '#main/player/PlayerSystem';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelGemstones, type GemstoneExcelData } from '#main/tables/older/ExcelGemstones';
import { newCharacter } from '#tests/player/newCharacter';

it('the systems of the running game stand on empty older records', () => {
  // Swallows requests, so nothing that the start-up sends gets any further.
  vi.spyOn(C2S, 'c2h').mockReturnValue();
  Core.config.game = {} as typeof Core.config.game;
  Morv.playerSystem = new PlayerSystem();
  Morv.myself = Morv.playerSystem.myself;
  SPlayer.Inst.parsingJsonData({ r: 0, character: newCharacter() });
  Morv.myself.initInGameStart();
  const bag = Morv.backpackSystem;
  expect([bag.secretScroll?.id, bag.secretScroll?.count]).toEqual([8121, 0]);
  // An entry with count 0 shows up only if empty ones are asked for, hence 0 and then 1.
  const props = (withEmpty: boolean) => bag.getBackpackDataByType(EGameItem.VariousProps, withEmpty).length;
  expect([props(false), props(true)]).toEqual([0, 1]);
  expect([Morv.hero, bag.getResourceByIdType(1, EGameItem.Head)]).toEqual([undefined, undefined]);
  expect(SPlayer.Inst.extendData.getFashionSkillData()).toMatchObject({ equipFashionId: 0, skillPos3: 0 });

  const added = vi.fn();
  Core.message.on('BackpackAddNewItem', added);
  const item = new SBackpackData().parsingData([50001, 2]);
  Core.message.dispatchEvent('Protocol_10920', { item });
  // The same item again must find the model made for it, so there is one event and one gem in the
  // list.
  Core.message.dispatchEvent('Protocol_10920', { item });
  expect(added).toHaveBeenCalledOnce();
  expect(bag.getGemstonesList()).toHaveLength(1);

  // A listener gets the old and the new value: 0 to 5 by the assignment, then 5 to 7 by addGold.
  // Morv.currency has to follow changes made through hCurrency.
  const heard = vi.fn();
  Morv.currency.addCoinListener(heard, null);
  SPlayer.Inst.hCurrency.gold = 5;
  SPlayer.Inst.hCurrency.addGold(2);
  expect([heard.mock.calls, Morv.currency.coin]).toEqual([
    [
      [0, 5],
      [5, 7],
    ],
    7,
  ]);

  Morv.clearAll();
  expect([Morv.myself, Morv.newLevel]).toEqual([undefined, false]);
});

it("an older gem's count leaves out the copy in the hero's scheme, and follows a change of the scheme", () => {
  // The bits of the state stand for schemes counted from 0, so this gem sits in scheme 1. Of 3
  // copies, 2 are left while the hero uses that scheme and 3 after the change back.
  const SECOND = 0b010;
  const hero = new HeroModel(new SHeroData());
  Morv.hero = hero;
  const gem = new GemstoneModel(new SBackpackData().parsingData([50101, 3, 0, 0, false, false, SECOND]));
  const counts: number[] = [];
  gem.addCountListener(() => counts.push(gem.count), null);
  hero.setInlayScheme(1);
  hero.setInlayScheme(0);
  // A destroyed gem must have let go of the hero, or the next change would add a third count.
  gem.doDestroy();
  hero.setInlayScheme(1);
  Morv.hero = undefined;
  expect(counts).toEqual([2, 3]);
});

it('older gems can be merged if five of a kind are spare, with those that lower merges make', () => {
  const INLAID = 0b100;
  const bag = new BackpackSystem();
  const hold = (id: number, quality: number, count: number, isLock = false, state = 0) => {
    ExcelGemstones.Inst.gems.push({ id, quality, equipPos: 1 } as GemstoneExcelData);
    bag.createModel(new SBackpackData().parsingData([id, count, 0, 0, isLock, false, state]));
  };
  hold(50101, 1, 3);
  hold(50102, 1, 3, false, INLAID);
  hold(50103, 1, 1, true);
  hold(50201, 2, 4);
  hold(50301, 3, 3);
  hold(50901, 9, 9);
  // No kind of quality 1 has five alone, but 3 of 50101 and the 2 of 50102 that are not inlaid
  // make five, with the locked 50103 left aside. That merge yields one of quality 2, which lifts 4
  // to 5; the one it yields lifts quality 3 only to 4, so 50301 is missing.
  expect(bag.getGemstonesOfMergeable().map(({ id }) => id)).toEqual([50101, 50102, 50201]);
});

it('the older protocol tells the role as one array', () => {
  // The clock stands at 1000 whole seconds and the role says 1060, so serverTime is the
  // difference, 60.
  vi.useFakeTimers({ now: 1_000_400 });
  const hero = [
    7,
    30,
    5,
    1,
    11,
    12,
    13,
    14,
    15,
    16,
    [],
    [
      [1, 2, 3, 4, 5],
      [6, 7, 8, 9, 10],
    ],
    [],
  ];
  // Fields that the test does not fill are empty arrays.
  const role: unknown[] = Array.from({ length: 38 }, () => []);
  role[0] = [42, 1, true, 'Ann'];
  role[1] = [5, 6, 7, 8, 9, 10, 11];
  role[3] = [[8121, 3]];
  role[4] = [hero];
  role[6] = 1060;
  role[33] = [
    [3, 2, 0, 1],
    [4, 0, 0, 0],
  ];
  role[35] = { 1: [2, 0, 50, 9] };
  // The id is a string because it is beyond the integers a number holds exactly.
  role[37] = [['98765432109876543210', 1, 2, 3, 4, 5, false, 0, 0, 1, 2, 3, 4, 5, 6, 7]];
  const player = SPlayer.Inst;
  player.parsingData(role);
  expect([player.serverTime, player.base.nick, player.currency.energy.value]).toEqual([60, 'Ann', 11]);
  const { equips } = player.heroes.heroes.get(7)!;
  expect([equips.get(3)!.level.value, equips.get(2)!.inlaySchemes.get(2)]).toEqual([13, [6, 7, 8, 9, 10]]);
  expect(equips.get(3)!.inlaySchemes.get(2)).toEqual([0, 0, 0, 0, 0]);
  expect(player.workshop.getWorkshopByType(1)?.outputNum).toBe(50);
  expect(player.apprentices.getApprenticeByIndex('98765432109876543210')?.talents).toHaveLength(7);

  expect(player.levels.currLevel).toBe(4);
  // Winning level 4 moves the current level on to 5.
  player.levels.updateLevelDataById(4, [[4, 1, 0, 1]]);
  expect(player.levels.currLevel).toBe(5);

  expect(player.backpack.syncItemData([0, 9, 5])?.count.value).toBe(5);
  // Only the first sync of an item returns it; later ones add to the count, here 5 + 3 = 8.
  expect(player.backpack.syncItemData([0, 9, 3])).toBeUndefined();
  expect(player.backpack.getItemById(9)?.count.value).toBe(8);
  vi.useRealTimers();
});
