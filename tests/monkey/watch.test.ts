/*
 * Checks which texts Watch reports. After a strike of 10 it must find nothing, but once -10 is
 * written into the label under the wall's ProgressBar, it must report one finding that names the
 * text and the node's path.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { strike, wallFight } from '#tests/battle/wall/wallFight';
import { Watch } from '#tools/monkey/Watch';

it('what a blow costs the wall is no fault, but the same number as its health is one', async () => {
  const fight = await wallFight();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level);
  onTestFinished(() => void vi.restoreAllMocks());
  const watch = new Watch();
  strike(10);
  fight.frames(2);
  watch.readTexts();
  expect(watch.take()).toEqual([]);

  Combat.areaCtrl.rootNode.getChildByPath('ProgressBar/Label')!.getComponent(Label)!.string = '-10';
  watch.readTexts();
  expect(watch.take()).toEqual([expect.stringMatching('"-10" on .*ProgressBar/Label')]);
});
