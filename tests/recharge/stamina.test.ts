/*
 * Plays the stamina recharge pop-up in a headless game and checks what it shows and hands out.
 * Each test enters a Buyer with chosen items, taps nodes by name and, where needed, moves time
 * with skip or hide. Labels and item counts are then compared, so the expected numbers depend on
 * the starting items and the order of the taps.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { DAY, HOUR } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { eachShows, find, shown, textOf } from '#tests/engine/headless';
import { Buyer, type Setup } from '#tests/recharge/Buyer';

afterEach(() => vi.restoreAllMocks());

/** The stamina is above its cap, so none regenerates. */
async function openStamina({ items, build }: Setup = {}): Promise<Buyer> {
  // The caller's items are spread last and replace the default. With stamina 3 the count does
  // regenerate.
  const buyer = await Buyer.enter({ items: { [Item.stamina]: 100, ...items }, build });
  await buyer.tap('PropertyCell03');
  return buyer;
}

it('gives stamina for an ad with a pause, and for diamonds until the day is sold out', async () => {
  const buyer = await openStamina({ items: { [Item.diamonds]: 200 } });
  expect([textOf('adUses'), textOf('buyUses')]).toEqual(['3/3', '4/4']);
  for (const button of ['adButton', 'buyButton', 'buyButton', 'buyButton', 'buyButton']) {
    await buyer.tap(button);
    await buyer.dismissRewards();
  }
  // The ad gives 15 and the four purchases 60 together: 100 + 75 = 175. The 200 diamonds are
  // exactly the price of all four purchases.
  expect([buyer.count(Item.stamina), buyer.count(Item.diamonds), textOf('adUses')]).toEqual([175, 0, '2/3']);
  expect(eachShows('adButton', 'adWait', 'buyButton', 'buySoldOut')).toEqual([false, true, false, true]);
  buyer.skip(300);
  await buyer.wait(2);
  expect(eachShows('adButton', 'adWait')).toEqual([true, false]);
});

it('shows what an ad gave, without what has regenerated since the last answer', async () => {
  const buyer = await openStamina({ items: { [Item.stamina]: 3 } });
  buyer.skip(HOUR);
  const gains = vi.spyOn(ItemManager.Instance, 'UpdateItems');
  await buyer.tap('adButton');
  expect(gains).toHaveReturnedWith([{ id: Item.stamina, count: 15 }]);
  // 3 at the start, 10 regenerated in the skipped hour and 15 from the ad. The gain reported above
  // has to be the 15 alone, not 25.
  expect(buyer.count(Item.stamina)).toBe(28);
});

it('sells the missed purchases that the player can afford', async () => {
  const buyer = await openStamina({
    items: { [Item.diamonds]: 120 },
    build: ({ stamina }) => Object.assign(stamina.supply, { recoveryCount: 3 }),
  });
  const buy = 'physicalPop1/bg/footer/buyButton';
  // Two taps raise the amount from 1 to the 3 missed purchases, where the button for more
  // disappears. 120 diamonds don't pay for 3 but do for 2, hence 100 + 2 × 15 = 130 below.
  await buyer.tap('onGoTo1', 'onEnterUp', 'onEnterUp', buy);
  expect([!!shown('onEnterUp'), buyer.toasts]).toEqual([false, [lang.format('NoItem')]]);
  await buyer.tap('onEnterDown', buy);
  await buyer.dismissRewards();
  expect([buyer.count(Item.stamina), textOf(find('count', find('physicalPop1')))]).toEqual([130, '1/1']);
  expect(textOf('recoveryLine')).toMatch(/1(<\/color>)?\/20/);
});

it("stores the day's last supply although its second is skipped, and then counts down to tomorrow's first", async () => {
  const buyer = await Buyer.enter({ items: { [Item.stamina]: 100 } });
  const { clock } = buyer.game.world;
  buyer.skip(clock.today + DAY + 20 * HOUR - clock.now);
  await buyer.wait(6);
  await buyer.tap('PropertyCell03', 'onGoTo2', 'physicalPop2/bg/footer/Node/onTap');
  await buyer.dismissRewards();
  // Read after the stored supplies were claimed, so that the later + 15 measures a single supply.
  const stamina = buyer.count(Item.stamina);
  const cells = () => find('supplies/view/content').children.filter(({ active }) => active);
  expect([textOf('stored'), cells().length]).toEqual(['0', 1]);

  buyer.skip(HOUR + 60);
  await buyer.wait(2);
  // It is now a little over 21:01 hours into that day. Another 8:58 hours and some seconds end 30
  // hours in, which is 6 hours into the following day.
  expect([textOf('stored'), textOf(find('countdown', cells()[0]))]).toEqual([
    '1',
    expect.stringMatching(/^08:58:/),
  ]);
  expect(textOf('supplyLine')).toMatch(/1(<\/color>)?\/60/);
  await buyer.tap(find('claimButton', cells()[1]));
  await buyer.dismissRewards();
  expect([textOf('stored'), cells().length, buyer.count(Item.stamina)]).toEqual(['0', 1, stamina + 15]);
});

it('open pop-ups count every supply that arrived while the phone slept', async () => {
  const buyer = await Buyer.enter({ items: { [Item.stamina]: 100 } });
  const { clock } = buyer.game.world;
  buyer.skip(clock.today + DAY + 11 * HOUR - clock.now);
  await buyer.wait(6);
  await buyer.tap('PropertyCell03', 'onGoTo2');
  const stored = Number(textOf('stored'));
  // Two supplies arrive between 11 and 19 hours into the day. Both open pop-ups have to catch up
  // without being opened again.
  buyer.game.hide(8 * HOUR);
  await buyer.wait(3);
  expect([textOf('stored'), textOf('supplyLine')]).toEqual([
    String(stored + 2),
    expect.stringMatching(new RegExp(`${stored + 2}(</color>)?/60`)),
  ]);
});
