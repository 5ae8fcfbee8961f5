/*
 * Plays through the shop page in the whole game: how jumps, tabs and drags move it, what its
 * stores charge, how ads and cards unlock rewards, and when its red dots go out. A test prepares
 * the player's record through Shopper, taps real buttons, and reads cells, toasts, sent commands
 * and owned items. Cells are mostly looked up again before use, because a purchase can put another
 * row in their place. Managers are shared by the tests, so what a test changes on them is put back
 * afterwards.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Toggle } from '#engine/widgets/Toggle';
import { goBuyCard } from '#game/activity/welfare/cardRewards';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { ShopCardItem2Cmpt } from '#game/recharge/cards/ShopCardItem2Cmpt';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopItem2BoxCmpt } from '#game/shop/boxes/ShopItem2BoxCmpt';
import { ShopLimitGiftItemCmpt } from '#game/shop/offers/ShopLimitGiftItemCmpt';
import { ShopFreeCentCmpt } from '#game/shop/page/ShopFreeCentCmpt';
import { ShopItemCmpt } from '#game/shop/page/ShopItemCmpt';
import { ShopItemFreeCmpt } from '#game/shop/page/ShopItemFreeCmpt';
import { ShopListItemCmpt } from '#game/shop/page/ShopListItemCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { ShopType } from '#main/net/contracts/shop';
import { MainTask } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import type { GlobalPart } from '#main/player/records';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { shopNewConfig } from '#main/tables/initConfig';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { drag, isOpen, isShown, shows, tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { owned } from '#tests/player/owned';
import { Shopper } from '#tests/shop/Shopper';

/**
 * Indexes into the page's lists, counted from zero. They are not the tab numbers that position
 * returns, which count from one: the coins are section 2 here but tab 5.
 */
const Section = { resources: 0, free: 1, coins: 2 } as const;

// The managers are singletons that outlive a test. Without this, a test that turns ads off or
// starts a sale would change the page for the tests after it.
afterEach(() => {
  vi.restoreAllMocks();
  ShopManager.Instance.advOpen = true;
  TimeLimitActivityMgr.Instance.giftItemEndTime = {};
});

/** What videos pay for among the resources and the coins. */
const FREE_WARES = ['5', '101', '102', '103', '1011', '1012'];

/** The day's free items are taken, but for these. */
const takeFreeItems =
  (...spared: string[]) =>
  ({ shopNewExchange, adList }: GlobalPart): void => {
    // A free item counts as taken once its count has reached payTimes, so that number is entered
    // directly.
    for (const { _id: id, payTimes: count } of shopNewConfig.GetTypeArrConfig(ShopType.FreeItems))
      if (!spared.includes(id)) shopNewExchange[id] = { id, count };
    // Three uses up both limits that the ad tests show: 101 sells out after two videos and 1011
    // after three.
    for (const id of FREE_WARES) if (!spared.includes(id)) adList[id] = { id, count: 3 };
  };

const idsIn = (shopper: Shopper, section: number) =>
  shopper.cells(ShopItemCmpt, shopper.page.list1.children[section]).map(({ data }) => data._id);

/** The checked tab, and the section whose title is 80 below the top of the view. */
function position({ page }: Shopper) {
  const tab = page.toggleList.children.findIndex((node) => node.getComponent(Toggle)!.isChecked) + 1;
  // Scrolling down makes the offset grow while the y of the titles falls. At an offset of 500, top
  // is -580, and the section whose title lies within 1 of that is returned, or undefined if there
  // is none.
  const top = -page.sorBox.getScrollOffset().y - 80;
  return [tab, [...page.titleMap].find(([, y]) => Math.abs(y - top) < 1)?.[0]];
}

describe('finding the way', () => {
  it("the top bar's currencies lead to their stores, also on the first visit", async () => {
    const shopper = await Shopper.inCity();
    await shopper.tap('PropertyCell01/SpriteSplash');
    await shopper.wait(2);
    expect(position(shopper)).toEqual([6, 6]);
    await shopper.tap('ToggleFight');
    // Leaving keeps the page where it was, so the next jump has to move a page that already
    // exists, unlike the first one.
    expect([position(shopper), isOpen('shopUI')]).toEqual([[6, 6], false]);
    await shopper.tap('PropertyCell02/SpriteSplash');
    await shopper.wait(1);
    expect(position(shopper)).toEqual([5, 5]);
  });

  it('a jump leads to its store, and the tab to that of the main task, on every visit', async () => {
    // Makes the coin store the goal of the main task, so that entering by the tab must lead to
    // section 5 while the dispatched jump leads to 3.
    vi.spyOn(features.mainTasks, 'getMainTaskType').mockReturnValue(MainTask.coinPurchases);
    const shopper = await Shopper.inCity();
    for (let visit = 0; visit < 2; visit++) {
      Core.message.dispatchEvent('goToTaskMainCity', 17);
      await shopper.wait(3);
      expect(position(shopper)).toEqual([3, 3]);
      await shopper.tap('ToggleFight', 'ToggleShop');
      await shopper.wait(2);
      expect(position(shopper)).toEqual([5, 5]);
      await shopper.tap('ToggleFight');
    }
  });

  it("a missing month card's row leads to the cards on every visit, and a purchase stays there", async () => {
    const shopper = await Shopper.inCity({ items: { [Item.vouchers]: 60 } });
    for (let visit = 0; visit < 2; visit++) {
      goBuyCard();
      await shopper.wait(2);
      expect(position(shopper)).toEqual([8, 8]);
      await shopper.collect('buyBtn2', 'useCard/bg/footer/confirm');
      // A card costs 30 vouchers: 60 become 30 on the first visit and 0 on the second.
      expect([position(shopper)[0], owned(Item.vouchers)]).toEqual([8, 30 - 30 * visit]);
      // Moves the page away from the cards before leaving. Otherwise the second visit could pass
      // without any jump, simply because the page was still there.
      await shopper.tap('shopTab1', 'ToggleFight');
    }
  });

  it.each([20, 3])('after level %d the tabs jump, and follow a drag', async (level) => {
    const shopper = await Shopper.inShop({ level });
    const hasBoxes = level === 20;
    expect([shopper.page.btn1, shopper.page.baoxTitle, shopper.page.btn7].map(isShown)).toEqual([
      hasBoxes,
      hasBoxes,
      false,
    ]);
    expect(['1003', '103', '1005'].map((id) => idsIn(shopper, Section.resources).includes(id))).toEqual(
      Array(3).fill(hasBoxes),
    );
    // It opens where something is free: a draw, or else coins.
    await shopper.wait(2);
    expect(position(shopper)[0]).toBe(hasBoxes ? 1 : 5);
    await shopper.tap('shopTab4');
    await shopper.wait(1);
    expect(position(shopper)).toEqual([4, 4]);
    drag(shopper.page.sorBox.node, 0, -200);
    await shopper.wait(3);
    // Only the tab is compared, since a drag need not stop with a title at the height that
    // position looks for.
    expect(position(shopper)[0]).toBe(3);
  });
});

describe('the stores', () => {
  it('the first coin pack is free, then costs an ad, then diamonds, and is free again the next day', async () => {
    const shopper = await Shopper.inShop({ level: 4, items: { [Item.diamonds]: 100, [Item.coins]: 0 } });
    // Found anew on each call, because the first row is replaced as it is used up: 2004, then 5,
    // then 2001.
    const first = () => shopper.cell(ShopItemCmpt, idsIn(shopper, Section.coins)[0]);
    const dots = () => [first().red.active, shows('ToggleShop/RedPoint')];
    expect([idsIn(shopper, Section.coins), dots()]).toEqual([
      ['2004', '2002', '2003'],
      [true, true],
    ]);
    // One is free, and the next costs a video that is waived here.
    expect(first().limitNum.string).toBe(lang.format('freedaily', { val: 2 }));
    // This tap is not awaited, so the second one follows before the purchase is answered. The 2000
    // coins below prove that the two taps bought a single pack.
    tap(first().btn_Buy);
    await shopper.tap(first().btn_Buy);
    // The cell's own dot goes out, but the one on the shop's tab stays lit, because other things
    // in the shop are still free.
    expect([first().data._id, owned(Item.coins), dots()]).toEqual(['5', 2000, [false, true]]);
    expect(first().limitNum.string).toBe('');
    await shopper.tap(first().btn_ad);
    expect([first().data._id, owned(Item.coins), shopper.showsRewards]).toEqual(['2001', 4000, false]);

    // The pack now costs diamonds, so the tap first asks in Tips4. All 100 are still there until
    // btn2 confirms, and then 50 are left.
    await shopper.tap(first().btn_Buy);
    expect([isOpen('Tips4'), owned(Item.diamonds)]).toEqual([true, 100]);
    await shopper.collect('Tips4/bg/footer/btn2');
    expect([owned(Item.diamonds), first().btn_Buy.active, first().limitTime.string]).toEqual([
      50,
      false,
      expect.stringMatching(/^0[45]:/),
    ]);
    await shopper.tap(first().limitTimebg);
    expect(shopper.toasts).toEqual([textByIndex(Caption.coolingDown)]);
    // The cooldown is about five minutes, as the 04 or 05 in the countdown shows. skip adds a few
    // seconds of waiting to the 300, which carries it past the end.
    await shopper.skip(300);
    expect([first().btn_Buy.active, first().limitNum.string]).toEqual([
      true,
      lang.format('limitdailt', { val: 4 }),
    ]);
    await shopper.skip(DAY);
    expect([first().data._id, dots()]).toEqual(['2004', [true, true]]);
  });

  it.each([
    [299, 0],
    [300, 5],
  ])('with %d diamonds, five runes at 60 bring %d', async (diamonds, runes) => {
    const shopper = await Shopper.inShop({ items: { [Item.diamonds]: diamonds, wallskillup: 0 } });
    const cell = shopper.cell(ShopItemCmpt, '1004');
    await shopper.tap(cell.btn_Buy, 'stepper/max', 'onTapBuy');
    // Five runes cost 300. With 299 the order is refused as a whole, not cut down to the four that
    // 240 would pay for. The dialog that asked for the count then stays open beneath the hint
    // where to get more.
    expect([owned(Item.wallRunes), isShown(cell.soldout.node)]).toEqual([runes, runes > 0]);
    expect([isOpen('CommonItemFrom'), isOpen('CommonCountRestricted')]).toEqual([!runes, !runes]);
  });

  it('only a confirmed question is remembered, and only up to its price', async () => {
    const shopper = await Shopper.inShop({ items: { [Item.diamonds]: 5000 } });
    const buy = async (id: string) => shopper.tap(shopper.cell(ShopItemCmpt, id).btn_Buy);
    await buy('2002');
    // Ticks the box but declines. The choice must not be kept, so the next purchase asks again and
    // no diamonds are gone.
    await shopper.tap('TipOfTheDay', 'Tips4/bg/footer/btn1');
    await buy('2002');
    expect([isOpen('Tips4'), owned(Item.diamonds)]).toEqual([true, 5000]);
    await shopper.collect('TipOfTheDay', 'Tips4/bg/footer/btn2');
    // The confirmed purchase of 2002 cost 280 and silenced its question, but 2003 still asks.
    await buy('2003');
    expect([isOpen('Tips4'), owned(Item.diamonds)]).toEqual([true, 4720]);
    await shopper.tap('Tips4/bg/footer/btn1');
    // Gives 2002 time to cool down after its purchase. It is then bought without a question, for
    // another 280.
    await shopper.skip(HOUR);
    await buy('2002');
    expect([isOpen('Tips4'), owned(Item.diamonds)]).toEqual([false, 4440]);
  });

  it('a purchase whose reply is lost is made once, and the cell catches up where it is', async () => {
    expectError('global_exchange');
    const shopper = await Shopper.inShop({ items: { [Item.diamonds]: 1000 } });
    const cell = shopper.cell(ShopItemCmpt, '2002');
    const offset = shopper.page.sorBox.getScrollOffset().y;
    // The purchase is carried out and only its answer gets lost, so the client has to find out by
    // itself that 280 diamonds were spent.
    shopper.game.line.lose('global_exchange', 'reply');
    // Marks the question about coin packs as already answered, so that a tap buys at once instead
    // of opening Tips4.
    UIMgrCmpt.Instance.SaveOnce.push('coinPacks');
    tap(cell.btn_Buy);
    await shopper.tap(cell.btn_Buy);
    await shopper.wait(8);
    expect([owned(Item.diamonds), cell.limitTimebg.active]).toEqual([720, true]);
    expect(shopper.game.line.sent('global_exchange')).toHaveLength(1);
    // Catching up must redraw the cell without scrolling the page away from where the player was.
    expect(shopper.page.sorBox.getScrollOffset().y).toBe(offset);
  });

  it('a lost reply closes the dialog that asked how many, so nothing is bought twice unseen', async () => {
    expectError('global_exchange');
    const shopper = await Shopper.inShop({ items: { [Item.diamonds]: 1000 } });
    const cell = shopper.cell(ShopItemCmpt, '1004');
    shopper.game.line.lose('global_exchange', 'reply');
    await shopper.tap(cell.btn_Buy, 'stepper/max', 'onTapBuy');
    expect(isOpen('CommonCountRestricted')).toBe(true);
    await shopper.wait(8);
    // The five runes were paid for, 1000 - 5 * 60 = 700, although no answer came. If the dialog
    // stayed open, a second tap on it could order them again.
    expect([isOpen('CommonCountRestricted'), isShown(cell.soldout.node), owned(Item.diamonds)]).toEqual([
      false,
      true,
      700,
    ]);
  });

  it('a diamond pack gives the bonus that its badge promises', async () => {
    const shopper = await Shopper.inShop({ items: { [Item.diamonds]: 0, [Item.vouchers]: 100 } });
    const pack = () => shopper.cell(ShopItemCmpt, '1_1');
    // The pack shows its bonus in one of two badges. dobb takes precedence over yh, and with
    // neither active the promise is 0.
    const bonus = () =>
      Number(pack().dobb.active ? pack().gift.string : pack().yh.active ? pack().bazhe.string : 0);
    for (const [wait, promised] of [
      [0, 60],
      [0, 0],
      [DAY, 12],
    ]) {
      // skip(0) does not move the day on but still waits a few seconds, so the second round shows
      // the pack right after its first purchase.
      await shopper.skip(wait);
      const before = owned(Item.diamonds);
      expect([bonus(), pack().limitNum.node.active]).toEqual([promised, false]);
      await shopper.tap(pack().btn_Buy, 'useCard/bg/footer/confirm');
      await shopper.game.eventually(() => owned(Item.diamonds) > before);
      // Without targets, collect taps nothing and just closes the reward dialog.
      await shopper.collect();
      // The rounds bring 60 + 60, 60 + 0 and 60 + 12 diamonds.
      expect(owned(Item.diamonds) - before).toBe(60 + promised);
    }
  });

  it("a rank event's packs are listed while its sale runs", async () => {
    const shopper = await Shopper.inShop({
      edit: (global) => Object.assign(global.TimeLimitedRankPayShop, { '501_1': { id: '501_1', count: 3 } }),
    });
    // 11,107 seconds are 3:05:07. The pattern below leaves the last digit open, because reopening
    // the shop takes some of those seven seconds.
    TimeLimitActivityMgr.Instance.giftItemEndTime = { 501: { time: GameTime.Now + 11_107 } };
    // The sale was set while the page was open, so the shop is left and entered again to list the
    // packs. The one recorded with a count of 3 can't be bought any more.
    await shopper.tap('ToggleFight', 'ToggleShop');
    const packs = shopper.cells(ShopLimitGiftItemCmpt);
    expect([shopper.page.btn7.active, packs.map(({ btn_Buy }) => btn_Buy.active)]).toEqual([
      true,
      [true, false, true, true],
    ]);
    expect(packs.map(({ red }) => red.active)).toEqual([true, false, false, false]);
    expect(packs[2].limitTime.string).toMatch(new RegExp(`^${textByIndex(Caption.timeLeft)}3:05:0.$`));

    // The strip of tabs is now too long for the screen, and brings the section's tab into view.
    const { sorBox, toggleGroupRoot } = shopper.page;
    const strip: number[] = [];
    // Infinity stands for the very bottom of the page, which must bring the strip to its far end;
    // the top brings it back to 0.
    for (const y of [Number.POSITIVE_INFINITY, 0]) {
      sorBox.scrollToOffset({ y }, 0.3);
      await shopper.wait(2);
      strip.push(toggleGroupRoot.getScrollOffset().x);
    }
    expect(strip).toEqual([toggleGroupRoot.getMaxScrollOffset().x, 0]);
    // Without this, the check above would also pass for a strip that fits the screen, whose
    // greatest offset is 0.
    expect(strip[0]).toBeGreaterThan(0);
  });
});

describe('ads', () => {
  it('an ad offer sells out at its limit, also one that shows no count', async () => {
    const shopper = await Shopper.inShop();
    const [limited, open] = ['101', '1011'].map((id) => () => shopper.cell(ShopItemCmpt, id));
    // Two videos for each offer exhaust 101 but not 1011, which needs the third one below.
    for (const cell of [limited, limited, open, open]) await shopper.tap(cell().btn_ad);
    expect([limited, open].map((cell) => cell().btn_ad.active)).toEqual([false, true]);
    await shopper.tap(open().btn_ad);
    expect([open().btn_ad.active, isShown(open().soldout.node)]).toEqual([false, true]);
    expect(open().soldout.frame?.name).toMatch('已领取');
    await shopper.tap(open().soldoutBtn.node);
    expect(shopper.toasts).toEqual([lang.format('Claimed')]);
  });

  it('a video earns its reward only when it is finished, and success is reported only once granted', async () => {
    expectError('global_watch_ad');
    const shopper = await Shopper.inShop();
    // With checkAD answering false, the tap really asks for a video, whose outcome the spy on
    // openAd then decides.
    vi.spyOn(ShopManager.Instance, 'checkAD').mockReturnValue(false);
    const video = vi.spyOn(SDKMgr.Inst, 'openAd');
    shopper.game.line.lose('global_watch_ad', 'request');
    // The four outcomes match the four toasts in order. The first success loses its request and
    // ends in network_error; the second gets through and is the one that counts, so the tally for
    // 101 is 1. The wait in each round gives the lost request time to fail.
    for (const outcome of ['fail', 'error', 'success', 'success'] as const) {
      video.mockImplementation((request) => request[outcome]?.());
      await shopper.tap(shopper.cell(ShopItemCmpt, '101').btn_ad);
      await shopper.wait(7);
    }
    const keys = [
      'combat_card_ad_watch_error1',
      'combat_card_ad_watch_error',
      'network_error',
      'combat_card_ad_watch_success',
    ] as const;
    expect(shopper.toasts).toEqual(keys.map((key) => textByKey(key)));
    expect(ShopManager.Instance.getAdList('101')?.count).toBe(1);
  });

  it.each([false, true])('without ads, a free item needs the special card (%s)', async (hasCard) => {
    const shopper = await Shopper.inCity({
      edit: (global, now) => void (global.monthcard_special = hasCard ? now + DAY : 0),
    });
    // Set before the shop is opened, so that the page is drawn without ads from the start.
    ShopManager.Instance.advOpen = false;
    await shopper.tap('ToggleShop');
    expect(shopper.cells(ShopListItemCmpt)[Section.free].cardTip.active).toBe(!hasCard);
    await shopper.tap(shopper.cell(ShopItemFreeCmpt, '202001').btn_tq);
    // Without the card the tap opens the card's offer and sends nothing; with it, one exchange is
    // sent and no offer appears.
    expect([isOpen('monthCardPop'), shopper.game.line.sent('global_shopNewExchange').length]).toEqual([
      !hasCard,
      Number(hasCard),
    ]);
  });

  it('without ads, an offer that needs the special card leads to the card', async () => {
    const shopper = await Shopper.inCity({});
    ShopManager.Instance.advOpen = false;
    await shopper.tap('ToggleShop');
    await shopper.tap(shopper.cell(ShopItemCmpt, '1012').btn_ad);
    expect([isOpen('monthCardPop'), shopper.game.line.sent('global_watch_ad')]).toEqual([true, []]);
  });

  it("a free item raises the week's tally, whose milestone is claimed once", async () => {
    const shopper = await Shopper.inShop({
      items: { [Item.diamonds]: 0 },
      edit: (global) => void (global.shopNew202AmassNum = 7),
    });
    const [panel] = shopper.cells(ShopFreeCentCmpt);
    const box = () => {
      // The box may be out of view after other cells were tapped, so it is scrolled back before
      // each use.
      shopper.scrollTo(panel.node);
      return panel.boxs.children[0].getComponent(ItemCmpt)!;
    };
    // effect2 marks a reward that can be claimed, select one that has been.
    const marks = () => [box().effect2!.active, box().select!.active];
    // At a tally of 7 the box merely shows what it holds. The free item taken below makes it 8,
    // which reaches the milestone.
    await shopper.tap(box().node);
    expect([marks(), owned(Item.diamonds), isOpen('CommonItemInfo')]).toEqual([[false, false], 0, true]);
    await shopper.tap('CommonItemInfo');
    await shopper.tap(shopper.cell(ShopItemFreeCmpt, '202001').btn_ad);
    expect(shopper.showsRewards).toBe(false);
    expect([marks(), panel.progressLabel.string, panel.progress.progress]).toEqual([
      [true, false],
      '8',
      8 / 75,
    ]);
    await shopper.collect(box().node);
    // A second tap on the claimed box must neither pay again nor send another command: the
    // diamonds stay at 50.
    await shopper.tap(box().node);
    expect([marks(), owned(Item.diamonds)]).toEqual([[false, true], 50]);
    expect(shopper.game.line.sent('global_pickShopNew202Amass')).toHaveLength(1);
  });

  it("a beginner's badges lead to the free coins and items, and go with them", async () => {
    const shopper = await Shopper.inShop({ level: 4, edit: takeFreeItems('202001', '101') });
    // Holds the shop's own badge first, then the numbers of the tabs with a dot, counted from one.
    const lit = () => [
      redPoint.check(Badge.Shop),
      ...shopper.page.toggleList.children.flatMap((tab, i) =>
        tab.getChildByName('RedPoint')!.active ? [i + 1] : [],
      ),
    ];
    // The two spared items light tabs 3 and 4, and the free coin pack lights tab 5. They are used
    // up one after another, and each time one number goes.
    expect(lit()).toEqual([true, 3, 4, 5]);
    await shopper.tap(shopper.cell(ShopItemCmpt, '2004').btn_Buy);
    expect(lit()).toEqual([true, 3, 4]);
    for (let i = 0; i < 2; i++) await shopper.tap(shopper.cell(ShopItemCmpt, '101').btn_ad);
    expect(lit()).toEqual([true, 4]);
    await shopper.tap('ToggleFight', 'ToggleShop');
    await shopper.wait(2);
    expect(position(shopper)).toEqual([4, 4]);
    const { btn_ad } = shopper.cell(ShopItemFreeCmpt, '202001');
    // The free item can be taken twice, so its dot needs both taps to go out.
    await shopper.tap(btn_ad, btn_ad);
    expect(lit()).toEqual([false]);
  });

  it('a reward that the free items have earned keeps their dot until it is claimed', async () => {
    const shopper = await Shopper.inShop({
      edit(global) {
        takeFreeItems()(global);
        // All free items are taken, so a tally of 8 with its milestone unclaimed is the one thing
        // left that can light the dot.
        global.shopNew202AmassNum = 8;
      },
    });
    const dot = () => shopper.page.toggleList.children[3].getChildByName('RedPoint')!.active;
    expect(dot()).toBe(true);
    const [{ boxs }] = shopper.cells(ShopFreeCentCmpt);
    shopper.scrollTo(boxs);
    await shopper.collect(boxs.children[0]);
    expect(dot()).toBe(false);
  });

  it("keys light the chests' section, and a card's reward its own until it is claimed", async () => {
    const shopper = await Shopper.inShop({
      items: { [Item.gemKeys]: 1, [Item.fineGemKeys]: 0 },
      edit(global, now) {
        global.monthcard = now + 10 * DAY;
        // Uses up the free draws of both chests. Otherwise they would keep the chests' dot lit
        // after the key is spent.
        for (const id of ['20', '21']) global.adList[id] = { id, count: 1 };
      },
    });
    const lit = () =>
      [0, 7].map((tab) => shopper.page.toggleList.children[tab].getChildByName('RedPoint')!.active);
    expect(lit()).toEqual([true, true]);
    const [{ btnPick }] = shopper.cells(ShopCardItem2Cmpt);
    shopper.scrollTo(btnPick);
    await shopper.collect(btnPick);
    expect(lit()).toEqual([true, false]);
    // Draws through the chest's handler instead of a tap. It spends the single key, so nothing is
    // left to light the first tab.
    shopper.cells(ShopItem2BoxCmpt)[0].onUseItem1();
    await shopper.wait(1);
    expect(lit()).toEqual([false, false]);
  });

  it("the shop's badge waits for both chests' free draws", async () => {
    await Shopper.inCity({
      edit(global) {
        // Takes the free coin pack as well, which takeFreeItems does not cover. That leaves the
        // two draws, recorded under 20 and 21, as what lights the badge: it is still on after the
        // first and off after the second.
        Object.assign(global.exchange, { 2004: { id: '2004', count: 1 } });
        takeFreeItems()(global);
      },
    });
    const lit = ['20', '21'].map((ad) => {
      ShopManager.Instance.setAdList(ad, 1);
      return redPoint.check(Badge.Shop);
    });
    expect(lit).toEqual([true, false]);
  });
});

it('the packs of a race leave the open page when it ends, and a tap at that moment is answered', async () => {
  const shopper = await Shopper.inShop({ level: 61 });
  // The end is six seconds away. After two the packs are listed, and a tap on one is answered with
  // a toast; the six seconds waited after that carry the clock past the end, and the packs must go
  // without the shop being reopened.
  TimeLimitActivityMgr.Instance.giftItemEndTime = { 502: { time: GameTime.Now + 6 } };
  await shopper.wait(2);
  const pack = shopper.cell(ShopLimitGiftItemCmpt, '502_2');
  expect(shopper.page.btn7.active).toBe(true);
  await shopper.tap(pack.btn_Buy);
  expect(shopper.toasts).toContain('活动已结束');
  await shopper.wait(6);
  expect([shopper.page.btn7.active, shopper.cells(ShopLimitGiftItemCmpt)]).toEqual([false, []]);
});

it('the packs of a race that begins at midnight appear on the open page', async () => {
  const shopper = await Shopper.inShop({ level: 61 });
  const { page } = shopper;
  expect(page.btn7.active).toBe(false);
  // Jumps to the coming Monday's midnight, when the race begins. The page taken before the jump is
  // the one checked afterwards, so it has to add the packs by itself.
  await shopper.skip(GameTime.getNextMondayTimestamp() - GameTime.Now);
  await shopper.wait(8);
  expect(page.btn7.active).toBe(true);
});
