/*
 * Buys from the offers that live outside the main shop page: gifts, the exchange shop and the coin
 * offer. The tests start a Shopper in the city, open or provoke the offer, tap its real buttons,
 * and then compare what the cell shows with what the player owns. Several also compare
 * ShopManager's own ledger with the player's record, because a purchase has to reach both.
 */
import { describe, expect, it } from 'vitest';
import { input } from '#engine/input';
import { CoinAdCmpt } from '#game/shop/exchange/CoinAdCmpt';
import { ExchangeShopCmpt } from '#game/shop/exchange/ExchangeShopCmpt';
import { ExchangeShopItemCmpt } from '#game/shop/exchange/ExchangeShopItemCmpt';
import { type Gift, ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { HOUR } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { GiftType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { UIe } from '#main/ui/RES';
import { isOpen } from '#tests/engine/headless';
import { owned } from '#tests/player/owned';
import { Shopper } from '#tests/shop/Shopper';

describe('a gift', () => {
  async function giftCell(shopper: Shopper, gift: Gift): Promise<ShopGiftItemCmpt> {
    // The gift's prefab is opened by itself from the city, so the cell is found by its id without
    // the shop page and without scrolling.
    await shopper.open(UIe.Prefab.shopGiftItem, gift);
    return shopper.cell(ShopGiftItemCmpt, gift._id);
  }

  it('sells out, and is on sale again once its period has ended', async () => {
    const shopper = await Shopper.inCity({ items: { [Item.diamonds]: 500 } });
    const cell = await giftCell(shopper, { _id: '1001_2' });
    expect([cell.limitNum.string, cell.fbValue.string]).toEqual([`${lang.format('mrxg')}2`, '5折']);
    for (let i = 0; i < 2; i++) {
      await shopper.buy(cell.btn_Buy);
      await shopper.closeRewards();
    }
    // Two purchases at 60 diamonds each bring 500 down to 380.
    expect([owned(Item.diamonds), cell.btn_Buy.active, cell.soldout.node.active]).toEqual([380, false, true]);
    expect(ShopManager.Instance.giftevent).toEqual(shopper.game.record.character.global.giftevent);

    // Ends the period by changing the stored entry instead of the clock. The cell does not watch
    // that entry here, so show() is called to redraw it, and the full count of 2 is back.
    ShopManager.Instance.giftevent['1001_2'].endTime = GameTime.TodayZeroSec;
    cell.show();
    expect([cell.btn_Buy.active, cell.limitNum.string]).toEqual([true, `${lang.format('mrxg')}2`]);
  });

  it('of a week or a month is restocked when its page says', async () => {
    const shopper = await Shopper.inCity({ level: 22, items: { [Item.diamonds]: 5000 } });
    for (const id of ['1002_2', '1003_2']) {
      // Buys through ShopManager without opening a cell, because the test is about the endTime
      // written to giftevent: the next Monday for 1002_2 and the next month for 1003_2.
      ShopManager.Instance.BuyGift(id, GiftType.Event);
      await shopper.closeRewards();
    }
    const { giftevent } = ShopManager.Instance;
    expect(giftevent).toEqual(shopper.game.record.character.global.giftevent);
    expect([giftevent['1002_2'].endTime, giftevent['1003_2'].endTime]).toEqual([
      GameTime.getNextMondayTimestamp(),
      GameTime.getNextMonthTimestamp(),
    ]);
  });

  it('of a gem is sold out at once', async () => {
    const shopper = await Shopper.inCity({ items: { [Item.diamonds]: 500 } });
    const cell = await giftCell(shopper, { _id: ShopManager.Instance.GiftEventGem[0].id });
    await shopper.buy(cell.btn_Buy);
    await shopper.closeRewards();
    expect([cell.itemlist.children.length, cell.soldout.node.active]).toEqual([1, true]);
    const { giftevent, GiftEventGemBuyList } = shopper.game.record.character.global;
    expect(ShopManager.Instance.giftevent).toEqual(giftevent);
    expect(ShopManager.Instance.GiftEventGemBuyList).toEqual(GiftEventGemBuyList);
  });

  it('of diamonds for an ad returns after an hour', async () => {
    const shopper = await Shopper.inCity({ items: { [Item.diamonds]: 0 } });
    const cell = await giftCell(shopper, { _id: '16', isAd: true });
    await shopper.tap(cell.adBtn);
    // Lets a little over a second run off the hour, so the countdown has visibly started. The
    // pattern leaves the last digit open.
    await shopper.wait(1.1);
    expect([owned(Item.diamonds), cell.adBtn.active, cell.limitTime.string]).toEqual([
      30,
      false,
      expect.stringMatching(/^59:5/),
    ]);
    await shopper.skip(HOUR);
    expect([cell.adBtn.active, cell.limitNum.string]).toEqual([true, `${lang.format('mzxg')}6`]);
  });
});

it('the exchange shop gives its free row, refuses what is too dear, and keeps its purse up to date', async () => {
  const shopper = await Shopper.inCity({ items: { [Item.starDiamonds]: 395 } });
  await shopper.open(UIe.Prefab.exchangeShopUI);
  const [free, gems] = ['201001', '201002'].map((id) => shopper.cell(ExchangeShopItemCmpt, id));
  const purse = () => shopper.cells(ExchangeShopCmpt)[0].StarNum.string;
  expect(free.Red.active).toBe(true);
  await shopper.collect(free.BuyBtn);
  expect([purse(), free.Red.active, free.SoldOut.active]).toEqual(['405', false, true]);
  // The free row has raised the purse from 395 to 405. One purchase of this row costs 400, so the
  // maximum is refused and nothing is paid. The dialog stays open, which is why the next step can
  // tap stepper/min without opening it again; that leaves 405 - 400 = 5.
  await shopper.tap(gems.BuyBtn, 'stepper/max', 'onTapBuy');
  expect(purse()).toBe('405');
  await shopper.collect('stepper/min', 'onTapBuy');
  expect([purse(), gems.Desc.string, isOpen('CommonCountRestricted')]).toEqual([
    '5',
    lang.format('zsxg', { val: '1/2' }),
    false,
  ]);
});

describe('the coin offer', () => {
  const poor = (level: number, coins: number) =>
    Shopper.inCity({
      level,
      items: { [Item.coins]: coins },
      edit: (global) => void (global.AdStageCoin = {}),
    });

  it('greets a poor player in the city, pays what it shows, and then pauses', async () => {
    const shopper = await poor(10, 100);
    await shopper.tap('ToggleCastle', 'ToggleFight');
    const [offer] = shopper.cells(CoinAdCmpt);
    // The amount is read before the tap, since the tap closes the dialog, and the payment is then
    // checked against it.
    const shown = Number(offer.coinNum.string);
    await shopper.tap(offer.node.find('onTap')!);
    expect([owned(Item.coins), isOpen('coinAd')]).toEqual([100 + shown, false]);
    const answers: boolean[] = [];
    // Within the hour the check answers false at once, before any wait. After the hour the same
    // callback adds true, so answers holds both results in order.
    ShopManager.Instance.checkCoinAd(1, (isShown) => answers.push(isShown));
    expect([answers, shopper.game.line.sent('global_getAdStageCoin').length]).toEqual([[false], 1]);
    await shopper.skip(HOUR);
    ShopManager.Instance.checkCoinAd(1, (isShown) => answers.push(isShown));
    await shopper.wait(0.6);
    expect([answers, isOpen('coinAd')]).toEqual([[false, true], true]);
  });

  it("outlasts a tap that was meant for the button that can't be paid", async () => {
    const shopper = await poor(10, 100);
    ShopManager.Instance.checkCoinAd(1);
    await shopper.game.eventually(() => isOpen('coinAd'));
    // Touches a point of the screen as soon as the dialog is open, as a finger already on its way
    // would. The dialog must survive it.
    input.touchStart(1, 20, 400);
    input.touchEnd(1, 20, 400);
    await shopper.wait(0.6);
    expect(isOpen('coinAd')).toBe(true);
  });

  // Compared with the player above, who has passed level 10 and owns 100 coins, each row changes
  // one thing: the first has more coins, the second a lower level.
  it.each([
    [10, 600],
    [2, 100],
  ])('is not asked for after level %d with %d coins', async (level, coins) => {
    const shopper = await poor(level, coins);
    await shopper.tap('ToggleFight');
    expect(shopper.game.line.sent('global_getAdStageCoin')).toEqual([]);
  });
});
