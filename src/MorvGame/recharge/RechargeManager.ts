import { storage } from '#engine/system';
import { owned } from '#game/city/items/purse';
import { channelRequest, hasChannelPayment, isChannelReady } from '#game/recharge/channelPayment';
import { fulfilOrder } from '#game/recharge/fulfilOrder';
import type { Order } from '#game/recharge/Order';
import { findProduct, normalizeProductIds, type ProductRow } from '#game/recharge/products';
import { payOnTikTok } from '#game/recharge/tikTokPayment';
import { sendVoucherNotice } from '#game/recharge/voucherNotice';
import { Core } from '#main/core/Core';
import { isOnTikTok } from '#main/core/config/platform';
import { ModuleBase } from '#main/core/ModuleBase';
import { Caption } from '#main/lang/codeTexts/Caption';
import { ready } from '#main/lang/TextKey';
import { textByIndex } from '#main/lang/textByKey';
import { OrderAnswer, voucherPrice } from '#main/net/contracts/orders';
import { NO_REPLY } from '#main/net/http/noReply';
import { NOT_ENOUGH } from '#main/net/http/replyCodes';
import { NetworkClient } from '#main/net/NetworkClient';
import { isRecord } from '#main/net/shape';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

export const NO_SUCH_GOODS = ready('goods config is not correct ');

const CHECK_SECONDS = 2;
const STAGGER_MS = 500;
const MOST_PENDING_ANSWERS = 15;
/** The `count` of an order that is no longer polled. */
const OVER = 30;
const DROPPING_ANSWERS: readonly number[] = [OrderAnswer.unknown, 404];

/** Buys paid products and follows their orders until they are fulfilled. */
export class RechargeManager extends ModuleBase {
  static get Instance(): RechargeManager {
    return ModuleBase.instanceOf(RechargeManager);
  }

  /** The polled orders and the stored ones. An order has one record, which both lists share. */
  private _checkOrderArr: Order[] = [];
  private _localOrderArr: Order[] = [];
  private readonly _voucherOrderIds = new Set<string>();
  private storageKey = '';
  private timerId: string | undefined;

  /** Runs at the login and with every fresh player record. */
  override start(): Promise<void> {
    const tick = () => this.checkOrederSecends();
    if (this.timerId) Core.timer.unRegister(this.timerId);
    this.timerId = Core.timer.register(this, CHECK_SECONDS, 0, tick, tick);
    this.loadOrders();
    return super.start();
  }

  // Purchase

  /**
   * Starts a purchase. A payment that fails or can't be afforded calls nothing back.
   * @param onOk runs once the order is confirmed and booked
   * @param onFail runs if the server refuses the order, or if a TikTok payment fails
   */
  CreateOrder(
    id: string | number,
    type: number,
    onOk?: (() => void) | null,
    onFail?: ((code?: number) => void) | null,
    customId?: string | null,
    onVoucherDeclined?: () => void,
  ): void {
    const row = this.getConfigWithIdAndType(id, type);
    const request = { type: String(type), id: String(id), customId: customId ?? '' };
    if (isOnTikTok()) {
      const config = row ?? { _id: request.id };
      const onPaid = (orderId: string) =>
        this.sendLX(this.queue({ orderId, type, count: 0, config, succss: () => onOk?.() }));
      payOnTikTok(request, onPaid, () => onFail?.());
      return;
    }
    NetworkClient.DoGamePostAsync('global_create_order', request, ({ r, orderid, state }) => {
      if (r !== 0) return onFail?.(r);
      const onDone = () => {
        if (!this.consumeVoucherOrderSkipTd(orderid)) trackPaySuccess(orderid, request.id, row);
        onOk?.();
      };
      const isVoucher = state === 'charged';
      const hasPaid = this.storedOrder(orderid)?.isPaid;
      if (row && (hasPaid || isVoucher || state === 'paid')) {
        // Only money that was paid here is reported.
        if (!hasPaid) this.markVoucherOrder(orderid);
        this.sendLX(this.queue({ orderId: orderid, type, count: 0, config: row, isVoucher, succss: onDone }));
      } else {
        this.showPayView(orderid, type, onDone, row, onVoucherDeclined);
      }
    });
  }

  getConfigWithIdAndType(id: string | number, type: number): ProductRow | undefined {
    return findProduct(id, type);
  }

  /** Offers vouchers first. Without enough of them, only a channel login has another way to pay. */
  showPayView(
    orderId: string,
    type: number,
    onDone: (isPaid: boolean) => void,
    row: ProductRow | undefined,
    onVoucherDeclined?: () => void,
  ): void {
    const order = row && { orderId, type, count: 0, config: row, succss: () => onDone(true) };
    const onNoVoucher = () => (NativeMgr.Inst.isSDK() ? this.payByChannel(order) : toastNoVouchers());
    if (!order) {
      onNoVoucher();
      return;
    }
    const onUsed = () => this.completeByVoucher(order);
    const onRefused = () => {
      this.markVoucherOrder(orderId);
      this.sendLX(this.queue(order), true);
    };
    this.useCard(type, order.config._id, onUsed, onNoVoucher, onVoucherDeclined, onRefused);
  }

  /**
   * Asks the player to pay with vouchers. `onUsed` also runs if the reply is lost: the server may have taken
   * them, so no second payment must start, and the order check finds out. `onNoVoucher` runs only if there are too few
   * of them. Any other refusal may mean that the order is delivered already.
   */
  useCard(
    type: number,
    id: string,
    onUsed: () => void,
    onNoVoucher: () => void,
    onDeclined?: () => void,
    onRefused?: () => void,
  ): void {
    const vouchers = owned(Item.vouchers);
    const row = this.getConfigWithIdAndType(id, type);
    if (!vouchers || !row || vouchers < voucherPrice(row)) {
      onNoVoucher();
      return;
    }
    const onAnswer = (isAccepted: boolean) => {
      if (!isAccepted) return onDeclined?.();
      NetworkClient.DoGamePostAsync('global_use_recharge_item', { type, id }, ({ r, items }) => {
        if (r === 0) ItemManager.Instance.UpdateItems(items);
        if (r === 0 || r === NO_REPLY) onUsed();
        else if (r === NOT_ENOUGH) onNoVoucher();
        else onRefused?.();
      });
    };
    openPanel(UIe.Prefab.useCard, { type, id }, { onDone: onAnswer });
  }

  private completeByVoucher(paid: Order): void {
    this.markVoucherOrder(paid.orderId);
    const order = this.queue({ ...paid, isVoucher: true });
    sendVoucherNotice(order, () => this.sendLX(order));
  }

  private payByChannel(order: Order | undefined): void {
    if (!order) {
      Core.gui.toast(NO_SUCH_GOODS);
    } else if (!hasChannelPayment()) {
      toastNoVouchers();
    } else if (!isChannelReady()) {
      TDTrackMgr.trackPayFail(order.orderId, order.config._id, 'channel payment is not ready');
    } else {
      this.trackPayOrderForConfig(order.orderId, order.config);
      // Stored first, since the page may not outlive the channel's payment screen.
      this.store({ ...order, succss: undefined });
      const onPaid = () => this.sendLX(this.queue({ ...order, isPaid: true }));
      SDKMgr.Inst.pay(channelRequest(order.orderId, order.config, onPaid));
    }
  }

  // Analytics

  trackPayOrderForConfig(orderId: string, row?: ProductRow, fallbackId = ''): void {
    if (this._voucherOrderIds.has(orderId)) return;
    const productId = row?._id ?? fallbackId;
    const price = row?.amountInYuan || (row?.amountInCents ?? 0) / 100;
    const discount = row?.discount === undefined ? undefined : Number(row.discount);
    TDTrackMgr.trackPayOrder(orderId, productId, row?.name || row?.productName || productId, price, discount);
  }

  markVoucherOrder(orderId: string): void {
    this._voucherOrderIds.add(orderId);
  }

  /** Removes an order's voucher mark, and returns whether it had one. */
  consumeVoucherOrderSkipTd(orderId: string): boolean {
    return this._voucherOrderIds.delete(orderId);
  }

  // Order check

  checkOrederSecends(): void {
    for (const [i, order] of [...this._checkOrderArr.entries()].reverse()) {
      if (order.count > MOST_PENDING_ANSWERS) this.forget(order);
      else if (i === 0) this.sendLX(order);
      else setTimeout(() => this.sendLX(order), STAGGER_MS * i);
    }
  }

  /**
   * Asks the server about an order, and fulfils it if it is confirmed.
   * @param isRefused whether its payment was refused, so that it is given up unless it was delivered before
   */
  sendLX(order: Order, isRefused = false): void {
    const question = { orderId: order.orderId };
    if (order.count > MOST_PENDING_ANSWERS || NetworkClient.isPosting('global_check_order', question)) return;
    NetworkClient.DoGamePostAsync('global_check_order', question, (reply) => {
      if (reply.r === 0) {
        this.forget(order);
        fulfilOrder(order, reply);
      } else if (reply.r === OrderAnswer.pending && isRefused) {
        this.forget(order);
        this.consumeVoucherOrderSkipTd(order.orderId);
        TipsMgr.show('wfgm2');
      } else if (reply.r === OrderAnswer.pending) {
        this.countPending(order);
      } else if (DROPPING_ANSWERS.includes(reply.r)) {
        order.count = OVER;
      }
    });
  }

  /** Polls the stored orders too. */
  reCheckOreder(): void {
    this._checkOrderArr = [...new Set([...this._checkOrderArr, ...this._localOrderArr])];
  }

  /** A voucher order is pending because its notice was lost, so it isn't given up until a notice has arrived. */
  private countPending(order: Order): void {
    if (order.isVoucher) sendVoucherNotice(order, (hasArrived) => hasArrived && order.count++);
    else order.count++;
  }

  private queue(paid: Order): Order {
    const order = this.store(paid);
    if (!this._checkOrderArr.includes(order)) this._checkOrderArr.push(order);
    return order;
  }

  private forget(order: Order): void {
    order.count = OVER;
    this._checkOrderArr = this._checkOrderArr.filter((each) => each !== order);
    this.checkLocalArr(order.orderId);
  }

  // Stored orders

  saveLocalOrder(): void {
    storage.setItem(this.storageKey, JSON.stringify(this._localOrderArr));
  }

  getLocalOrder(): Order[] | undefined {
    const text = storage.getItem(this.storageKey);
    if (!text) return undefined;
    try {
      return (JSON.parse(text) as unknown[]).filter(isOrder);
    } catch (error) {
      console.warn('The stored orders are unreadable:', error);
      return undefined;
    }
  }

  /** Removes an order from the stored list. */
  checkLocalArr(orderId: string): void {
    this._localOrderArr = this._localOrderArr.filter((order) => order.orderId !== orderId);
    this.saveLocalOrder();
  }

  /** Adds an order to the stored list or updates it there, and returns its record. */
  private store(order: Order): Order {
    const known = this.storedOrder(order.orderId);
    if (known) Object.assign(known, order);
    else this._localOrderArr.push(order);
    this.saveLocalOrder();
    return known ?? order;
  }

  private storedOrder(orderId: string): Order | undefined {
    return this._localOrderArr.find((order) => order.orderId === orderId);
  }

  private loadOrders(): void {
    const key = `localOreder${SPlayer.Inst.id}`;
    if (key !== this.storageKey) {
      this.storageKey = key;
      this._checkOrderArr = [];
      this._localOrderArr = [
        ...new Map(this.getLocalOrder()?.map((order) => [order.orderId, order])).values(),
      ];
    }
    // The server also knows of payments that this device never heard confirmed.
    for (const { orderId, type, productId, state } of Object.values(
      SPlayer.Inst.playerInfo?.global.openOrders ?? {},
    )) {
      if (state === 'created') continue;
      const config = this.getConfigWithIdAndType(productId, type) ?? { _id: productId };
      this.store({ orderId, type, count: 0, config, isVoucher: state === 'charged' });
    }
  }

  // Nothing calls the members below

  normalizeProductIds(row: ProductRow): void {
    normalizeProductIds(row);
  }
}

export const recharge = RechargeManager.Instance;

function isOrder(stored: unknown): stored is Order {
  return isRecord(stored) && typeof stored.orderId === 'string' && isRecord(stored.config);
}

function toastNoVouchers(): void {
  Core.gui.toast(textByIndex(Caption.notEnoughGiftCards));
}

function trackPaySuccess(orderId: string, productId: string, row: ProductRow | undefined): void {
  const price = row?.amountInYuan || row?.amount || 0;
  TDTrackMgr.trackPaySuccess({ order_id: orderId, product_id: productId, pay_amount: price, price });
}
