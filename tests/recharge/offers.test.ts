/*
 * Plays the offers that a player can buy or claim through their panels, from the month cards to
 * the level gifts. The tests tap nodes by name, then compare visible texts and buttons with the
 * item counts, toasts and requests of the same buyer. Where days matter, the clock is skipped and
 * a short wait lets the open panel catch up. The order of the gift pages is checked separately, as
 * a plain function on minimal rows.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import firstGiftTable from '#bundles/excel/tables/offers/FirstGift';
import weaponGiftTable from '#bundles/excel/tables/offers/WeaponGift';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { giftPages } from '#game/recharge/gifts/giftInShopBoxCmpt';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { DAY } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { numbered } from '#main/lang/codeTexts/numbered';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { eachShows, find, isOpen, shown, shows, tap, textOf, textsOn } from '#tests/engine/headless';
import { Buyer, CONFIRM_VOUCHERS } from '#tests/recharge/Buyer';

// The spies sit on shared objects such as NativeMgr.Inst and Core.message, and would otherwise
// reach into the next test.
afterEach(() => vi.restoreAllMocks());

describe('the month cards', () => {
  it('are bought, claimed once a day and extended in their pop-up', async () => {
    // Starting from no diamonds makes the later count exactly what the claims have paid.
    const buyer = await Buyer.enter({ items: { [Item.diamonds]: 0 } });
    await buyer.open(UIe.Prefab.monthCardPop1);
    const card = find('shopCardItem2');
    await buyer.tap('buyBtn1');
    await buyer.tap(CONFIRM_VOUCHERS);
    await buyer.wait(1);
    expect([textOf('syDay1'), shows('yidingyue1'), shows('yidingyue2')]).toEqual(['剩余30天', true, false]);
    // This card brings nothing at once.
    expect(buyer.showsRewards).toBe(false);

    // The first tap isn't awaited, so the second follows before anything can be answered. The 100
    // diamonds below show that the pair pays once.
    tap(find('btnPick', card));
    await buyer.tap(find('btnPick', card));
    await buyer.dismissRewards();
    // After the claim another button takes the place, and tapping it brings only the toast.
    await buyer.tap(find('btnPicky', card));
    expect([buyer.count(Item.diamonds), buyer.toasts]).toEqual([
      100,
      [textByIndex(Caption.comeBackTomorrow)],
    ]);

    buyer.skip(DAY);
    await buyer.wait(6);
    expect([textOf('syDay1'), !!shown('btnPick', card)]).toEqual(['剩余29天', true]);
    // Buying while the card still runs adds to the rest: 29 days left plus 30 make 59.
    await buyer.tap('buyBtn1');
    await buyer.pay();
    expect([textOf('syDay1'), buyer.count(Item.vouchers)]).toEqual(['剩余59天', 140]);
  });

  it('close the offer of the privilege card with its purchase, and let a battle go on', async () => {
    const buyer = await Buyer.enter();
    const onClosed = vi.fn();
    // Opened with 2, the pop-up leaves out the card whose claim button the test above taps.
    await buyer.open(UIe.Prefab.monthCardPop1, 2, { onDone: onClosed });
    // Set after the opening, so that it records only what the purchase and the closing send.
    const sent = vi.spyOn(Core.message, 'dispatchEvent');
    expect(isOpen('shopCardItem2')).toBe(false);
    await buyer.tap('buyBtn2');
    await buyer.pay();
    expect([isOpen('monthCardPop'), onClosed.mock.calls.length]).toEqual([false, 1]);
    expect(sent).toHaveBeenCalledWith('GameResume');
  });

  it('promise no freedom from ads where there are none', async () => {
    const buyer = await Buyer.enter();
    vi.spyOn(NativeMgr.Inst, 'isSDK').mockReturnValue(true);
    ShopManager.Instance.advOpen = false;
    // advOpen is a plain field, which restoring the mocks doesn't reset, so it is put back here
    // even if an expectation fails.
    onTestFinished(() => void Object.assign(ShopManager.Instance, { advOpen: true }));
    await buyer.open(UIe.Prefab.monthCardPop1, 2);
    await buyer.tap('buyBtn2');
    expect(textOf('tq_text')).toBe('特权免费领取奖励');
    // Anchored at the start, so that no promise about ads can stand before the diamonds.
    expect(textOf('shopCardTips/bg/message/des')).toMatch(/^有效期内免费钻石/);
  });
});

it.each([
  ['entry_fg', firstGiftTable.rows[0], Caption.starterGift],
  ['entry_th', weaponGiftTable.rows[0], Caption.weaponSpecial],
] as const)(
  'the offer behind %s is bought under the name of its button',
  async (entry, { title }, caption) => {
    const [cn, en] = numbered[caption];
    // The table's title, the button's text and the name in the question are tied to the same
    // caption one after another, so a change to one of them alone fails here.
    expect(title).toEqual({ cn, en });
    // One level above the unlock level in the table, so that the entry is already there.
    const buyer = await Buyer.enter({ level: systemConfigs.WeaponGiftpack_unlock + 1 });
    // The button may carry other texts before its name, so the last one is taken.
    expect(textsOn(find(entry)).at(-1)).toBe(cn);
    await buyer.tap(entry, 'btn_Buy');
    expect(textOf('message/question')).toMatch(`购买“${cn}”？`);
  },
);

describe('the first recharge', () => {
  // Buy, claim and wait share one place, so at each step exactly one of the three is expected to
  // show.
  const buttons = () => eachShows('btn_Buy', 'btn_lq', 'btn_mrzl');

  it('pays a tier over three days, and then closes', async () => {
    const buyer = await Buyer.enter({ level: 4 });
    const claim = async () => {
      await buyer.tap('btn_lq');
      await buyer.dismissRewards();
    };
    await buyer.open(UIe.Prefab.firstGift);
    expect(eachShows('tabs/tab1', 'tabs/tab2', 'tabs/tab3')).toEqual([true, false, false]);
    await buyer.tap('btn_Buy');
    await buyer.pay();
    expect([buttons(), redPoint.check(Badge.FirstRecharge)]).toEqual([[false, true, false], true]);
    await claim();
    expect([buttons(), textOf('btn_mrzl'), redPoint.check(Badge.FirstRecharge)]).toEqual([
      [false, false, true],
      '明日再来',
      false,
    ]);

    // Day one is claimed already. Four days later both remaining days are due, so two claims
    // follow directly on each other.
    buyer.skip(4 * DAY);
    await buyer.wait(6);
    await claim();
    await claim();
    expect([textOf('btn_mrzl'), buyer.global.firstRecharge[1001].pickList]).toEqual([
      '已领取',
      { 1: true, 2: true, 3: true },
    ]);
    await buyer.tap('firstGiftNew/bg/BtnClose');
    await buyer.open(UIe.Prefab.firstGift);
    // At level 4 only the first tier was on offer; once it is fully claimed, the panel doesn't
    // stay open.
    expect(isOpen('firstGiftNew')).toBe(false);
  });

  it("opens on the next tier to buy, and asks for the last tier's choice", async () => {
    const buyer = await Buyer.enter({
      build({ character }, { clock }) {
        // With tiers 1001 and 1003 bought, the one between them is the next to buy, so the panel
        // should open there and not on the first tab.
        for (const id of ['1001', '1003']) character.global.firstRecharge[id] = { id, buyTime: clock.today };
      },
    });
    await buyer.open(UIe.Prefab.firstGift);
    expect(eachShows('c_n_1', 'c_n_2', 'btn_Buy')).toEqual([false, true, true]);
    expect(textOf('firstGiftNew/bg/title')).toBe('勇者礼');
    await buyer.tap('tabs/tab3', 'btn_lq');
    expect(buyer.toasts).toEqual([textByIndex(Caption.chooseBeforeClaiming, lang.format('lineup'))]);
    const [first, second] = find('itemlist', find('days')).children;
    // Tapping both in turn shows that the choice moves: the second replaces the first, and only
    // the second is paid out below.
    await buyer.tap(first, second);
    expect([first, second].map((slot) => slot.getComponentInChildren(ItemCmpt)!.cqselect!.active)).toEqual([
      false,
      true,
    ]);
    await buyer.tap('btn_lq');
    expect([buyer.count('glyph101'), buyer.count('glyph201')]).toEqual([0, 15]);
  });

  it('lets one item of a box be chosen', async () => {
    const buyer = await Buyer.enter();
    const onChosen = vi.fn();
    await buyer.open(
      UIe.Prefab.firstGiftSelect,
      { boxId: 'DrawingChoice', giftName: '图纸' },
      { onDone: onChosen },
    );
    expect(textOf('firstGiftSelect/bg/title')).toBe('请选择图纸中的奖励');
    // Confirming without a choice must leave the panel open, or the next taps would find nothing.
    // The repeated tap on 40003 shows that choosing it again doesn't clear it.
    await buyer.tap('btn_sure', '40001/lb_name', '40003/lb_name', '40003/lb_name');
    expect(eachShows('40001/Checkmark', '40003/Checkmark')).toEqual([false, true]);
    await buyer.tap('btn_sure');
    expect([onChosen.mock.calls, isOpen('firstGiftSelect')]).toEqual([[['40003']], false]);
  });
});

describe('the level gifts', () => {
  // Only Condition is filled in, as it is all that the order of the pages needs here.
  const gifts = [5, 10, 15, 20, 25].map((Condition) => ({ Condition }));

  // Pages run from the highest condition down and include one that is still out of reach. At level
  // 5 that gives 10 and 5, opening at index 1, the gift just reached. At level 30 nothing lies
  // ahead, so it opens at index 0. In box type 0, level 10 opens at index 2, the lowest gift.
  it.each([
    [4, 2, [5], 0],
    [5, 2, [10, 5], 1],
    [15, 2, [20, 15, 10, 5], 1],
    [10, 0, [15, 10, 5], 2],
    [30, 2, [25, 20, 15, 10, 5], 0],
  ])('at level %i and in box type %i are %o, from page %i', (level, type, conditions, start) => {
    expect(giftPages(gifts, level, type)).toEqual({
      pages: conditions.map((Condition) => ({ Condition })),
      start,
    });
  });

  it('sell out for exactly their price, and run the waiting guide once', async () => {
    // The 140 diamonds are exactly the price of the gift bought below, so a comparison that
    // demands more than the price would fail.
    const buyer = await Buyer.enter({ level: 11, items: { [Item.diamonds]: 140 } });
    const guide = vi.fn();
    ShopManager.Instance.guideFunc = guide;
    await buyer.open(UIe.Prefab.giftInShop);
    // The children follow the page order, highest condition first: at level 11 the leading page is
    // still locked, and the next two can be bought.
    const [locked, second, first] = find('pageView/view/content').children;
    expect([find('unlockBox', locked).active, find('btn_Buy', locked).active]).toEqual([true, false]);
    await buyer.buy(find('btn_Buy', second));
    await buyer.dismissRewards();
    expect([
      buyer.count(Item.diamonds),
      find('soldout', second).active,
      find('btn_Buy', second).active,
    ]).toEqual([0, true, false]);

    await buyer.tap('giftInShopBox/right');
    expect(eachShows('giftInShopBox/left', 'giftInShopBox/right')).toEqual([true, false]);
    await buyer.tap(find('btn_Buy', first));
    // No diamonds are left, so the tap on the first gift sends nothing; the single request on
    // record comes from the purchase before it.
    expect(buyer.game.line.sent('global_pick_giftpack')).toEqual([{ id: '2' }]);

    // Dispatched twice on purpose: the waiting guide must be used up by the first message.
    Core.message.dispatchEvent('CLOSEPREFAB');
    Core.message.dispatchEvent('CLOSEPREFAB');
    expect(guide).toHaveBeenCalledOnce();
  });
});
