import { expect, it } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { StateBattle } from '#game/legacy/battle/StateBattle';
import { ProtocolManager } from '#main/legacy/protocol/ProtocolManager';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { enterCity } from '#tests/battle/fight';
import { expectError } from '#tests/log';
import { retreat } from '#tests/modes/modes';
import { stubFeatures } from '#tests/stubFeatures';
import { hasBegun } from '../../tools/battle/staging';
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
