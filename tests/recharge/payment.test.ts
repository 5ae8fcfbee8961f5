/*
 * Follows a purchase from the creation of its order to the callback that ends it, paid with
 * vouchers or through a payment channel. The channel and the tracking are replaced, so a payment
 * only lands in a list until a test answers it and posts the notice that tells the server. Orders
 * are also kept in local storage, which lets a reopened page ask the server about them again. The
 * expectations mostly compare who was called, what was asked of the channel and what the player
 * owns afterwards.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '#engine/system';
import { recharge } from '#game/recharge/RechargeManager';
import { sendVoucherNotice } from '#game/recharge/voucherNotice';
import { Core } from '#main/core/Core';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { ProductType } from '#main/net/contracts/orders';
import { NetworkClient } from '#main/net/NetworkClient';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import type { PayOrder } from '#main/sdk/ISDK';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { isOpen } from '#tests/engine/headless';
import { Buyer, CONFIRM_VOUCHERS, type Setup } from '#tests/recharge/Buyer';

/**
 * Shared by all tests, so their calls are cleared before each one.
 */
const calls = { onOk: vi.fn(), onFail: vi.fn(), onDeclined: vi.fn() };
const reports = { payOrder: vi.fn(), paySuccess: vi.fn(), payFail: vi.fn() };
/**
 * Gives one name per call, in the order of the two objects above and not in order of time: onOk is
 * listed before payOrder even when the order was reported first.
 */
const called = () =>
  Object.entries({ ...calls, ...reports }).flatMap(([name, { mock }]) => mock.calls.map(() => name));

let payments: PayOrder[];

async function order(buyer: Buyer, id = '1_1', type: number = ProductType.Diamonds): Promise<void> {
  recharge.CreateOrder(id, type, calls.onOk, calls.onFail, null, calls.onDeclined);
  await buyer.wait(1);
}

async function enter(vouchers: number, platform?: string, build?: Setup['build']): Promise<Buyer> {
  const buyer = await Buyer.enter({ items: { [Item.vouchers]: vouchers, [Item.diamonds]: 0 }, build });
  // Without a platform the game counts as running outside any SDK, and the configured platform is
  // left as it is.
  vi.spyOn(NativeMgr.Inst, 'isSDK').mockReturnValue(!!platform);
  if (platform) vi.spyOn(Core.config.game, 'operationPlatform', 'get').mockReturnValue(platform);
  return buyer;
}

beforeEach(() => {
  payments = [];
  vi.clearAllMocks();
  // Nothing answers by itself; a test has to call success or fail on the recorded payment.
  vi.spyOn(SDKMgr.Inst, 'pay').mockImplementation((payment) => payments.push(payment));
  vi.spyOn(TDTrackMgr, 'trackPayOrder').mockImplementation(reports.payOrder);
  vi.spyOn(TDTrackMgr, 'trackPaySuccess').mockImplementation(reports.paySuccess);
  vi.spyOn(TDTrackMgr, 'trackPayFail').mockImplementation(reports.payFail);
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  // A plain static field, which restoring the mocks doesn't touch.
  BuildConfig.BuildType = EnumBuildType.CN;
});

describe('vouchers', () => {
  it('pay a product of their exact worth, unreported', async () => {
    const buyer = await enter(6, 'dev');
    await order(buyer);
    await buyer.tap(CONFIRM_VOUCHERS);
    // Product 1_1 costs 6, so exactly 6 vouchers are enough and none remain. The empty list of
    // payments shows that the channel wasn't involved.
    expect([called(), payments, buyer.count(Item.vouchers), buyer.count(Item.diamonds)]).toEqual([
      ['onOk'],
      [],
      0,
      120,
    ]);
    expect(Core.gui.dialog.children).toHaveLength(1);
    expect(buyer.game.line.sent('test_recharge')).toMatchObject([
      { productId: '1_1', pay_money: 6, is_voucher: 1 },
    ]);
  });

  it('count in cents in the English build', async () => {
    // In this build a price of 4.99 takes 499 vouchers, and the server is sent the same number.
    const buyer = await enter(499);
    BuildConfig.BuildType = EnumBuildType.EN;
    await order(buyer, '1_2');
    await buyer.pay();
    expect([buyer.count(Item.vouchers), buyer.game.line.sent('test_recharge')[0].pay_money]).toEqual([
      0, 499,
    ]);
  });

  it.each([undefined, 'mirtano_apk'])('are the only payment on the platform %s', async (platform) => {
    // One voucher short of the price of 6, so there is neither a question nor a payment, only the
    // toast.
    const buyer = await enter(5, platform);
    await order(buyer);
    expect([buyer.isAskedForVouchers, called(), payments]).toEqual([false, [], []]);
    expect(buyer.toasts).toEqual([textByIndex(Caption.notEnoughGiftCards)]);
  });

  it('end the purchase when they are declined', async () => {
    const buyer = await enter(6, 'dev');
    await order(buyer);
    await buyer.tap('useCard/bg/footer/cancel');
    expect([called(), payments, buyer.count(Item.vouchers)]).toEqual([['onDeclined'], [], 6]);
  });

  it('are counted again at the confirmation', async () => {
    const buyer = await enter(6);
    await order(buyer);
    // Spent while the question is open. The confirmation has to notice that 5 are too few, and it
    // leaves the dialog standing.
    ItemManager.Instance.UseItem(Item.vouchers, 1);
    await buyer.tap(CONFIRM_VOUCHERS);
    expect([isOpen('useCard'), buyer.toasts]).toEqual([true, [textByIndex(Caption.notEnoughGiftCards)]]);
  });

  it('are not asked for money when the order was delivered meanwhile', async () => {
    const buyer = await enter(100, 'dev');
    await order(buyer, '3_2', ProductType.Card);
    // Another page of the player pays for the same order.
    const [{ orderId }] = Object.values(buyer.global.openOrders);
    const paid = { orderId, type: ProductType.Card, count: 0, config: { _id: '3_2', amountInYuan: 30 } };
    // Neither call is awaited, as they stand for another page acting while this one still shows
    // its question.
    NetworkClient.DoGamePostAsync('global_use_recharge_item', { type: ProductType.Card, id: '3_2' });
    sendVoucherNotice(paid, () => NetworkClient.DoGamePostAsync('global_check_order', { orderId }));
    await buyer.wait(1);
    await buyer.pay();
    await buyer.wait(1);
    // 100 - 30 = 70: the order was charged once, and confirming it here took nothing more but
    // still reported success.
    expect([called(), payments, buyer.count(Item.vouchers)]).toEqual([['onOk'], [], 70]);
  });

  it('that are taken already are followed by no other payment', async () => {
    const buyer = await enter(6, 'dev');
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // Three lost requests keep the confirmed purchase under way long enough for a second order to
    // be placed meanwhile.
    buyer.game.line.lose('test_recharge', 'request', 'request', 'request');
    await order(buyer);
    await buyer.tap(CONFIRM_VOUCHERS);
    await order(buyer);
    expect([buyer.isAskedForVouchers, payments]).toEqual([false, []]);
    await buyer.wait(12);
    // The retries get through in the end, and both orders together lead to one delivery and one
    // callback.
    expect([called(), buyer.count(Item.diamonds)]).toEqual([['onOk'], 120]);
  });

  it('are left alone, and so is money, while a purchase of the same kind is being delivered', async () => {
    // A charged order of the same type that hasn't been delivered yet blocks the new one.
    const due = { orderId: 'due', type: ProductType.Card, productId: '3_1', state: 'charged' } as const;
    const buyer = await enter(100, 'dev', ({ character }) => (character.global.openOrders = { due }));
    await order(buyer, '3_2', ProductType.Card);
    await buyer.pay();
    await buyer.wait(1);
    expect([called(), payments, buyer.count(Item.vouchers), buyer.toasts]).toEqual([
      [],
      [],
      100,
      [lang.format('wfgm2')],
    ]);
  });

  it('lead to no channel payment when their reply is lost', async () => {
    const buyer = await enter(6, 'dev');
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // With only the reply lost, the vouchers may be gone already, so falling back to the channel
    // could charge the player twice.
    buyer.game.line.lose('global_use_recharge_item', 'reply');
    await order(buyer);
    await buyer.pay();
    expect([called(), payments]).toEqual([['onOk'], []]);
  });
});

describe('the channel', () => {
  // The number given to the channel is the order's own id, so the notice can name it.
  const notifyServer = () =>
    NetworkClient.DoGamePostAsync('global_test_payment', { orderId: payments[0].outTradeNo });

  it('is polled until its notice has reached the server', async () => {
    const buyer = await enter(5, 'dev');
    await order(buyer);
    // The channel's word alone delivers nothing: until the server has its notice, neither onOk nor
    // a success report may come.
    payments[0].success!({});
    await buyer.wait(5);
    expect(called()).toEqual(['payOrder']);
    notifyServer();
    await buyer.wait(5);
    expect([called(), buyer.count(Item.vouchers), buyer.count(Item.diamonds)]).toEqual([
      ['onOk', 'payOrder', 'paySuccess'],
      5,
      120,
    ]);
    // A delivered order has to leave the local list, or later sessions would ask about it again.
    expect(recharge.getLocalOrder()).toEqual([]);
  });

  it('is not asked again for an order that it has paid', async () => {
    const buyer = await enter(0, 'dev');
    await order(buyer);
    payments[0].success!({});
    // A second order for the same product while the first is paid but undelivered must not reach
    // the channel.
    await order(buyer);
    expect(payments).toHaveLength(1);
    notifyServer();
    await buyer.wait(5);
    expect(buyer.count(Item.diamonds)).toBe(120);
  });

  it('delivers a payment that the page did not outlive', async () => {
    const buyer = await enter(0, 'dev');
    await order(buyer);
    // The callbacks belong to the closed page, so the diamonds arrive below without onOk being
    // called.
    await buyer.reopenPage();
    notifyServer();
    await buyer.wait(5);
    expect([called(), ItemManager.Instance.GetItemCount(Item.diamonds)]).toEqual([['payOrder'], 120]);
  });

  it('calls nobody after a failure, and a later session gives the order up after 16 answers', async () => {
    const buyer = await enter(0, 'dev');
    await order(buyer);
    // A failure is reported to the tracking, but onFail isn't called and the order stays stored
    // for the next session.
    payments[0].fail!({ errMsg: 'cancelled' });
    expect(reports.payFail).toHaveBeenCalledWith(payments[0].outTradeNo, '1_1', 'cancelled');
    await buyer.reopenPage();
    // Reopening the page already starts the checks. Starting and rechecking again must not
    // multiply them, so 16 questions remain the total.
    recharge.start();
    recharge.reCheckOreder();
    await buyer.wait(45);
    expect(buyer.game.line.sent('global_check_order')).toHaveLength(16);
    expect([called(), recharge.getLocalOrder()]).toEqual([['payOrder', 'payFail'], []]);
  });

  it.each([
    ['dev', EnumBuildType.CN, 30],
    ['dev', EnumBuildType.EN, 4.99],
    ['quicksdk_apk', EnumBuildType.EN, 0.3],
  ])('is asked on %s in build %i for %f', async (platform, build, price) => {
    const buyer = await enter(0, platform);
    BuildConfig.BuildType = build;
    await order(buyer, '204002', ProductType.PushedPack);
    // The amount appears both as goodsPrice and as buyQuantity, while count stays 1.
    expect(payments).toMatchObject([
      { productId: '204002', goodsPrice: price, buyQuantity: price, count: 1 },
    ]);
  });

  it('starts no payment before the mini-game has logged in', async () => {
    await order(await enter(0, 'quicksdk_wx'));
    // The order ends before anything is stored, so the local list is undefined here and not an
    // empty array.
    expect([called(), payments, recharge.getLocalOrder()]).toEqual([['payFail'], [], undefined]);
  });

  // The numeric trade_order_id has to reach the payment as text. A refusal without an id starts no
  // payment, so only the caller hears of it and no failed payment is tracked.
  it.each([
    [{ trade_order_id: 7, orderid: 'o1' }, ['7'], ['onFail', 'payFail']],
    [{ r: -1 }, [], ['onFail']],
  ])('on TikTok turns the reply %o into the payments %o', async (reply, paid, expected) => {
    // Although 100 vouchers would be enough, this platform goes straight to its own payment.
    const buyer = await enter(100, 'tiktok');
    const pay = vi.fn((request: { trade_order_id: string; fail(error: unknown): void }) => request.fail({}));
    vi.stubGlobal('TTMinis', { game: { pay } });
    vi.spyOn(NetworkClient, 'DoPostAsync').mockImplementation((_url, _cmd, _form, done) =>
      Reflect.apply(done!, undefined, [JSON.stringify(reply)]),
    );
    await order(buyer);
    expect([pay.mock.calls.map(([{ trade_order_id }]) => trade_order_id), called()]).toEqual([
      paid,
      expected,
    ]);
  });
});

it("reports the server's refusal of an order", async () => {
  await order(await enter(100), '1_1', 19);
  // The caller gets the server's reply code as the only argument.
  expect(calls.onFail.mock.calls).toEqual([[17]]);
});

it('drops stored orders that the server does not know, and ignores damaged ones', async () => {
  const buyer = await enter(0);
  const foreign = { orderId: 'x', type: 1, count: 0, config: { _id: '1_1' } };
  // The key carries the player's id, so the list has to be stored under the player who reopens the
  // page.
  storage.setItem(
    `localOreder${SPlayer.Inst.id}`,
    JSON.stringify([foreign, null, foreign, { orderId: 'y' }]),
  );
  await buyer.reopenPage();
  await buyer.wait(7);
  // The duplicate is asked about once, and the null and the entry without type or config are
  // skipped. The list ends up empty.
  expect([buyer.game.line.sent('global_check_order'), recharge.getLocalOrder()]).toEqual([
    [{ orderId: 'x' }],
    [],
  ]);
});
