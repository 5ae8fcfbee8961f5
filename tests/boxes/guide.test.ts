/*
 * Starts the guide at node 40021 and follows it by tapping wherever its pointer stands, so the gem
 * is won by the taps that the guide asks for. The record and the open panels are checked only at
 * the end.
 */
import { expect, it } from 'vitest';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { setCount } from '#server/player/items';
import { enterCity } from '#tests/battle/fight';
import { wait } from '#tests/boxes/shopping';
import { isOpen } from '#tests/engine/headless';
import { seen, showing, tapAt, tapBeside, withGuides } from '#tests/guide/guided';

withGuides();

it('the guide leads a newcomer through the shop to a first gem, and on to setting it', async () => {
  const game = await enterCity({ level: 6, build: (player) => setCount(player, Item.gemKeys, 1) });
  Morv.mainUICtrl.openGuideNode('40021');
  await wait(game);
  tapBeside();
  // Each pass waits for guide 4002 to show its Gesture again, because the tap point is read from
  // where that node stands.
  for (let step = 1; step <= 5; step++) {
    await game.eventually(() => showing() === '4002' && seen('Gesture'));
    await wait(game);
    const { x, y } = seen('Gesture')!.worldPosition;
    tapAt(x, y);
    await wait(game, 0.2);
  }
  await wait(game);
  expect([Object.keys(game.record.gems).length, game.record.character.items.Gbox1.count]).toEqual([1, 0]);
  expect([isOpen('boxRewardPop'), isOpen('rewardBox'), showing()]).toEqual([false, false, '4003']);
  expect(seen('Gesture')).toBeDefined();
});
