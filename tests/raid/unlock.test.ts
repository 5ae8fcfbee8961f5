/*
 * Plays the game headlessly around the level that opens the team raid. A won fight must bring the
 * first tickets to the server's record, and the city's challenge page must guide the player to the
 * entry after that level but not after the next. The last test keeps one view across visits to see
 * where its list is scrolled.
 */
import { expect, it } from 'vitest';
import { TeamraidChallengeView } from '#game/modes/raid/TeamraidChallengeView';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { EUIName } from '#main/ui/UIConst';
import { countOf } from '#server/player/items';
import { enterCity, startFight } from '#tests/battle/fight';
import { find, isOpen, tap } from '#tests/engine/headless';
import { showing, withGuides } from '#tests/guide/guided';

withGuides();

it('the level that opens the raid brings its first tickets', async () => {
  const game = await startFight({ level: 10, waves: false });
  Core.message.dispatchEvent('GameSuccess');
  game.run(1);
  expect(countOf(game.record, Item.raidTickets)).toBe(2);
});

it.each([
  [10, true],
  [11, false],
])('after level %i a guide leads to the entry: %s', async (passed, isGuided) => {
  // Entering is done one level above the passed one: 10 becomes 11, and 11 becomes 12.
  const game = await enterCity({ level: passed + 1 });
  Morv.mainUICtrl.showCenterNode(EUIName.Challenge);
  game.run(3);
  expect(showing() === '5004').toBe(isGuided);
  if (!isGuided) return;
  tap('TeamraidChallenge/BtnEntry');
  game.run(1);
  expect(isOpen('teamraidmain')).toBe(true);
});

it('the page that the guide scrolled down starts at the abyss again after the next level', async () => {
  const game = await enterCity({ level: 11 });
  const visit = (page: EUIName) => {
    Morv.mainUICtrl.showCenterNode(page);
    game.run(3);
  };
  visit(EUIName.Challenge);
  // The list is read once and checked again after the return, so this relies on the page being
  // kept, not rebuilt.
  const { list } = find('TeamraidChallenge').getComponent(TeamraidChallengeView)!;
  expect(list.getScrollOffset().y).toBeGreaterThan(0);
  visit(EUIName.Equip);
  SPlayer.Inst.hGlobal.max_level = 11;
  visit(EUIName.Challenge);
  expect(list.getScrollOffset().y).toBeCloseTo(0);
});
