// Screens with nothing but a title, which no button opens.
import { expect, it } from 'vitest';
import monthlyCard from '#bundles/MorvBundle/shop/monthlyCard';
import recharge from '#bundles/MorvBundle/shop/recharge';
import { stage } from '#engine/Stage';
import { enterCity } from '#tests/battle/fight';
import { tap, textsOn } from '#tests/engine/headless';

it.each([
  ['recharge', '充值', recharge],
  ['monthly card', '月卡', monthlyCard],
])('the empty %s screen shows its title, and closes', async (_, title, layout) => {
  const game = await enterCity();
  const screen = layout.create();
  // Attached to the stage by hand, because a created layout isn't shown until it has a parent
  // there.
  stage.root.addChild(screen);
  game.frames(2);
  // Comparing the whole list also proves that no second text is on the screen.
  expect(textsOn(screen)).toEqual([title]);
  tap(screen.find('BtnClose')!);
  // Closing is given half a second before the screen must be destroyed.
  game.run(0.5);
  expect(screen.isValid).toBe(false);
});
