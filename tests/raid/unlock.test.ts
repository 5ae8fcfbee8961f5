import { expect, it } from 'vitest';
import { Core } from '#main/core/Core';
import { RAID_TICKET } from '#main/net/contracts/raid';
import { Morv } from '#main/player/Morv';
import { EUIName } from '#main/ui/UIConst';
import { countOf } from '#server/player/items';
import { enterCity, startFight } from '#tests/battle/fight';
import { isOpen, tap } from '#tests/engine/headless';
import { showing, withGuides } from '#tests/guide/guided';

withGuides();

it('the level that opens the raid brings its first tickets', async () => {
  const game = await startFight({ level: 10, waves: false });
  Core.message.dispatchEvent('GameSuccess');
  game.run(1);
  expect(countOf(game.record, RAID_TICKET)).toBe(2);
});

it.each([
  [10, true],
  [11, false],
])('after level %i a guide leads to the entry: %s', async (passed, isGuided) => {
  const game = await enterCity({ level: passed + 1 });
  Morv.mainUICtrl.showCenterNode(EUIName.Challenge);
  game.run(3);
  expect(showing() === '5004').toBe(isGuided);
  if (!isGuided) return;
  tap('TeamraidChallenge/BtnEntry');
  game.run(1);
  expect(isOpen('teamraidmain')).toBe(true);
});
