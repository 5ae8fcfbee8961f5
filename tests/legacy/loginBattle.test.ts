/*
 * Drives the older protocol's battle state inside a running city fight. The first test swaps the
 * command socket for a recorder, so the request is captured and the reply is given to the protocol
 * manager by hand. The second calls the state's begin and end itself and reads the gemstones from
 * the combat model in between.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { StateBattle } from '#game/legacy/battle/StateBattle';
import { ProtocolManager } from '#main/legacy/protocol/ProtocolManager';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { Morv } from '#main/player/Morv';
import { HeroModel } from '#main/player/older/HeroModel';
import { SHeroData } from '#main/player/older/records/SHeroData';
import { SPlayer } from '#main/player/SPlayer';
import { enterCity } from '#tests/battle/fight';
import { expectError } from '#tests/log';
import { retreat } from '#tests/modes/modes';
import { stubFeatures } from '#tests/stubFeatures';
import { hasBegun } from '#tools/battle/staging';
import '#main/legacy/protocol/replies/levels';

it('the older server starts a battle, which leads back to the city', async () => {
  const sent: unknown[] = [];
  stubFeatures({ commandSocket: { send: (command, body) => void sent.push([command, body]) } });
  const fight = await enterCity();
  const machine = fight['game']['machine'];
  const battle = new StateBattle(machine);
  battle.setLevel(3);
  machine.setState(battle);
  fight.run(1);
  expect(sent).toEqual([[protocol_id.FIGHT_LEVEL, [3]]]);
  expect(fight.isInCity).toBe(false);

  // The reply names level 4 while the battle was set to level 3. That mismatch is logged once, and
  // the battle still begins with level 3.
  expectError('服务器返回与当前关卡不一致!', 1);
  const answer = () => ProtocolManager.getInstance().handlerProtocol([4, [], []], protocol_id.FIGHT_LEVEL);
  answer();
  await fight.eventually(hasBegun);
  expect(Combat.model.level).toBe(3);

  retreat();
  await fight.eventually(() => fight.isInCity);
  // Nobody listens any more, or the error above would be logged twice.
  answer();
});

it('an older hero fights with the gems of its own scheme, not with those of the plan in use', async () => {
  stubFeatures({ commandSocket: { send: () => {} } });
  const fight = await enterCity({ player: 'advanced' });
  const machine = fight['game']['machine'];
  const gemsOf = (hero: HeroModel | undefined) => {
    Morv.hero = hero;
    const battle = new StateBattle(machine);
    battle.setLevel(3);
    battle.stateBegin();
    const { gemstones } = Combat.model;
    battle.stateEnd();
    return gemstones.map(({ id }) => id);
  };
  // The plan in use does hold gems. Without this check the two empty lists below would prove
  // nothing.
  expect(SPlayer.Inst.hGemstones.getInlayGems()).not.toEqual([]);
  const hero = new HeroModel(new SHeroData());
  expect([gemsOf(undefined), gemsOf(hero)]).toEqual([[], []]);

  // Only 50001 gets a model in the backpack, so the mocked 50002 finds nothing there and is left
  // out of the battle.
  Morv.backpackSystem.createModel(SPlayer.Inst.backpack.notifyItemData([50001, 1])!);
  vi.spyOn(hero, 'getAllInlayGemstones').mockReturnValue([50001, 50002]);
  expect(gemsOf(hero)).toEqual(['50001']);
});
