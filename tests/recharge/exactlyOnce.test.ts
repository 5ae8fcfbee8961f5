/*
 * Orders one card and disturbs a chosen step of the purchase, for each pairing of a failure with a
 * step. A failure can prepare the line before the order, strike once the step has been posted, or
 * do both. The test then lets the client recover, orders once more if nothing was paid, and
 * compares the server's record with the client's state. However the order went, it must be paid
 * once, delivered once and forgotten by both sides.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { storage } from '#engine/system';
import { recharge } from '#game/recharge/RechargeManager';
import { ShopManager } from '#game/shop/ShopManager';
import { DAY } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { tap } from '#tests/engine/headless';
import { Buyer, CONFIRM_VOUCHERS } from '#tests/recharge/Buyer';

/**
 * In the order in which a purchase posts them. The twenty lost requests below depend on the
 * positions.
 */
const steps = ['global_create_order', 'global_use_recharge_item', 'test_recharge', 'global_check_order'];
const times = <T>(count: number, loss: T) => Array<T>(count).fill(loss);

interface Failure {
  /** Runs before the purchase. */
  prepare?(buyer: Buyer, step: string): void;
  /** Runs when the step is posted, before its reply arrives. */
  strike?(buyer: Buyer): unknown;
  /** The buyer's callback does not survive it. */
  closesPage?: true;
}

const loseReply = ({ game }: Buyer, step: string) => game.line.lose(step, 'reply');
const loseRequest = ({ game }: Buyer, step: string) => game.line.lose(step, 'request');
const closePage = (buyer: Buyer) => buyer.reopenPage();
const passMidnight = (buyer: Buyer) => buyer.skip(DAY);

/** The server hears the post twice, and the client gets the second reply. */
function doubleRequest({ game: { line } }: Buyer, step: string): void {
  // The original is bound before the spy replaces it. Calling line.post inside the mock would end
  // in endless recursion.
  const post = line.post.bind(line);
  vi.spyOn(line, 'post').mockImplementation((url, callback, body, query) => {
    // The first post has an empty callback, so its reply goes nowhere, and the client sees only
    // the answer to the repetition.
    if (query?.cmd === step) post(url, () => {}, body, query);
    post(url, callback, body, query);
  });
}

function doubleReply({ game: { line } }: Buyer, step: string): void {
  const post = line.post.bind(line);
  vi.spyOn(line, 'post').mockImplementation((url, callback, body, query) => {
    const twice: typeof callback = (...reply) => {
      callback(...reply);
      callback(...reply);
    };
    post(url, query?.cmd === step ? twice : callback, body, query);
  });
}

/** The server runs the step and dies before it answers. It stays down for longer than a client's patience. */
function killServer({ game: { line } }: Buyer, step: string): void {
  const post = line.post.bind(line);
  let killedAt: number | undefined;
  vi.spyOn(line, 'post').mockImplementation((url, callback, body, query) => {
    // Only the first post of the step is fatal, since killedAt stays set. That one loses its
    // reply, so the server has done the work. Whatever is posted in the following 40 seconds loses
    // its request and never reaches the server: a post after 39 seconds is lost, one after 40 gets
    // through.
    const isFatal = !killedAt && query?.cmd === step;
    if (isFatal) killedAt = Date.now();
    if (killedAt && Date.now() < killedAt + 40_000)
      line.lose(String(query?.cmd), isFatal ? 'reply' : 'request');
    post(url, callback, body, query);
  });
}

const failures: Record<string, Failure> = {
  'a lost request': { prepare: loseRequest },
  'twenty lost requests': {
    // The first two steps lose one request and the last two lose twenty in a row, as their indexes
    // are 0 and 1 against 2 and 3.
    prepare: ({ game }, step) =>
      game.line.lose(step, ...times(steps.indexOf(step) < 2 ? 1 : 20, 'request' as const)),
  },
  'a lost reply': { prepare: loseReply },
  'a doubled request': { prepare: doubleRequest },
  'a doubled reply': { prepare: doubleReply },
  'a killed server': { prepare: killServer },
  'a page closed before the server heard': { prepare: loseRequest, strike: closePage, closesPage: true },
  'a page closed before the reply': { strike: closePage, closesPage: true },
  'a change of device': {
    prepare: loseRequest,
    // The storage is emptied before the reload, so the new page finds no trace of the order on the
    // device and must learn of it from the server.
    strike: (buyer) => {
      storage.clear();
      return closePage(buyer);
    },
    closesPage: true,
  },
  midnight: { strike: passMidnight },
  'a lost reply at midnight': { prepare: loseReply, strike: passMidnight },
};

afterEach(() => vi.restoreAllMocks());

describe.each(Object.entries(failures))('an order that meets %s', (_name, failure) => {
  it.each(steps)('at %s is paid and fulfilled once', async (step) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const buyer = await Buyer.enter({ items: { [Item.diamonds]: 0 } });
    const { game } = buyer;
    // Noted before any strike, because passing midnight moves the clock's today.
    const firstDay = game.world.clock.today;
    const onOk = vi.fn();
    const onBooked = vi.fn();
    gameEvents.on('rechargeSuccess', onBooked);
    const order = () => recharge.CreateOrder('3_2', ProductType.Card, onOk);
    const isStruck = () => game.line.sent(step).length > 0;
    const confirm = async () => {
      await buyer.wait(1);
      if (buyer.isAskedForVouchers) tap(CONFIRM_VOUCHERS);
    };

    failure.prepare?.(buyer, step);
    order();
    // If ordering alone has posted the step, the pop-up is confirmed only after the strike. A
    // later step isn't reached without paying, so the confirmation must come first.
    if (!isStruck()) await confirm();
    await game.eventually(isStruck);
    await failure.strike?.(buyer);
    await confirm();
    // Longer than the 40 seconds for which a killed server stays down, so the client still has
    // time to try again.
    await buyer.wait(50);
    // A failure before the payment costs nothing, and the player tries again.
    if (buyer.count(Item.vouchers) === 200) {
      order();
      await confirm();
      await buyer.wait(8);
    }
    // Comes before the assertions, so that a failing one can't leave the listener to the next
    // case.
    gameEvents.off('rechargeSuccess', onBooked);

    const { monthcard_special: end, openOrders, recharge_gift_total } = buyer.global;
    // The card lasts 30 days from its delivery, which may fall before or after the skipped
    // midnight, so either day is accepted.
    expect([firstDay + 30 * DAY, game.world.clock.today + 30 * DAY]).toContain(end);
    // One payment takes 30 of the 200 vouchers. A second one would leave 140, and a second
    // delivery would raise the diamonds above 120.
    expect([buyer.count(Item.vouchers), buyer.count(Item.diamonds), recharge_gift_total, openOrders]).toEqual(
      [170, 120, 30, {}],
    );
    // The client must have reached the same numbers by itself and must hold no stored order, or it
    // would ask for the delivery again.
    expect({
      vouchers: ItemManager.Instance.GetItemCount(Item.vouchers),
      diamonds: ItemManager.Instance.GetItemCount(Item.diamonds),
      ends: [ShopManager.Instance.monthcard_special, SPlayer.Inst.hGlobal.monthcard_special],
      total: ShopManager.Instance.recharge_gift_total,
      stored: recharge.getLocalOrder(),
    }).toEqual({ vouchers: 170, diamonds: 120, ends: [end, end], total: 30, stored: [] });
    expect(onBooked).toHaveBeenCalledOnce();
    // A callback is lost with its page, so it is only expected where the page stayed open.
    if (!failure.closesPage) expect(onOk).toHaveBeenCalledOnce();
  });
});
