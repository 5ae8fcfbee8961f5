/*
 * Buys one sample of each product type through the client and checks the shown question, the
 * price, the goods and the booking on both sides. The table of samples says how a purchase can be
 * seen and which extra rules hold for its type, and a single test body reads those flags. The
 * player enters a city without running events, and the server's check of the offer is switched off
 * just for the first purchase. Products that only unlock something are then ordered again with the
 * check back in place, and must be refused.
 */
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { recharge } from '#game/recharge/RechargeManager';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { ProductType, voucherPrice } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { giftEventConfig } from '#main/tables/initConfig';
import { ReplyCode } from '#server/Refusal';
import { textOf } from '#tests/engine/headless';
import { Buyer } from '#tests/recharge/Buyer';

/**
 * The samples are a full record over these keys, so a new product type without a sample is a type
 * error.
 */
type Kind = keyof typeof ProductType;

interface Sample {
  id: string;
  /** Reads the purchase from the client's state. The holiday and event packs keep none. */
  booked?(id: string): unknown;
  /** Is booked in the record of an event, and none is running here. */
  needsEvent?: true;
  /** Grants nothing with the order, and is sold once. */
  unlocks?: true;
}

const shop = () => ShopManager.Instance;
/**
 * Gives undefined until the first purchase, which the test needs as its falsy starting point.
 */
const exchanged = (id: string) => SPlayer.Inst.hGlobal.shopNewExchange[id]?.count;

const samples: Record<Kind, Sample> = {
  Diamonds: { id: '1_1', booked: (id) => shop().getGoldSale(id) },
  FirstGift: { id: '1001', booked: (id) => shop().getFirstGiftSales(id), unlocks: true },
  Card: { id: '3_2', booked: () => shop().monthcard_special },
  BattlePass: { id: '1002', booked: () => GameMgr.Instance.battlePass?.isBuyMs2, unlocks: true },
  GiftInShop: { id: '1', booked: (id) => shop().getGiftpack(id), unlocks: true },
  GiftEvent: { id: '1001_0', booked: (id) => shop().getGiftevent(id) },
  Fund: { id: 'fund1_1', booked: (id) => FundMgr.Instance.isBuyFund(id), unlocks: true },
  LimitShopGift: { id: 'LS3', needsEvent: true },
  NewYearShop: { id: 'NY1001' },
  DailyGift: { id: '104002', booked: (id) => shop().getDailyGift(id) },
  LanternShop: { id: 'LF1001' },
  WomenShop: { id: 'WD1001' },
  WeaponGift: { id: 'GS1011', booked: (id) => shop().getWeaponGiftpack(id), unlocks: true },
  CustomActivityShop: { id: 'CA1001' },
  AprilFoolDayShop: { id: 'AF1003', needsEvent: true },
  LuckyTreasureSign: { id: 'LT1001', needsEvent: true },
  NewPlayerDiscount: {
    id: '2',
    booked: (id) => SpecialActivityMgr.Instance.NewPlayerDiscounts?.pickedList?.[id],
  },
  CarnivalSign: { id: 'GC1001', needsEvent: true },
  SevenDaysSign: { id: 'SD1001', booked: () => TaskMgr.Instance.SevenDaysSign?.isPaid, unlocks: true },
  RankPayShop: { id: '50103', booked: (id) => shop().getTimeLimitedRankPayShop(id) },
  DarkMoonShop: { id: '6021002', booked: exchanged },
  LuckyTreasureShop: { id: '6031002', booked: exchanged },
  SkillResearchShop: { id: '601002', booked: exchanged },
  SkillPack: { id: '2031013', booked: exchanged },
  PushedPack: { id: '204001', booked: exchanged },
};

afterEach(() => vi.restoreAllMocks());

/** The sample tables sell gift events for diamonds only. */
function priceInMoney({ game }: Buyer, id: string): void {
  // The client and the server read separate rows, and both need the price: one shows it, the other
  // charges it. The tables outlive the test, so the field is removed again when it finishes.
  for (const row of [giftEventConfig.GetConfig(id)!, game.world.tables.row('GiftEvent', id)!]) {
    Object.assign(row, { amountInYuan: 6 });
    onTestFinished(() => void Reflect.deleteProperty(row, 'amountInYuan'));
  }
}

/** Lets the server take a payment for a closed offer, which is then delivered like one that has just ended. */
function skipChecks({ game }: Buyer, type: number) {
  const { products } = game.world.families;
  // Must be fetched before the spy is set. Afterwards products.get returns the wrapper below,
  // which would then call itself without end.
  const find = products.get(String(type))!;
  // The mock ignores the key it is asked for and answers with this type's product, so nothing of
  // another type can be bought until it is restored. The rest of the product stays as it was, and
  // only check does nothing.
  return vi.spyOn(products, 'get').mockReturnValue((tables, id) => ({ ...find(tables, id)!, check() {} }));
}

it.each(Object.keys(samples) as Kind[])(
  'names a product of the type %s before it charges the shown price, delivers it even if its event is over, and books it',
  async (kind) => {
    const type = ProductType[kind];
    const { id, booked, needsEvent, unlocks } = samples[kind];
    const buyer = await Buyer.enter({
      level: 20,
      // Runs before the player enters, and leaves no event in the calendar or in the tasks, so
      // event products are delivered as if theirs were over.
      build({ character, calendar }) {
        Object.assign(character.tasks, { SevenCarnival: undefined, CustomActivity: {} });
        calendar.runs = {};
      },
    });
    if (kind === 'GiftEvent') priceInMoney(buyer, id);
    const goods = () => {
      const { character, gems, equipments } = buyer.game.record;
      // Vouchers are left out because paying changes them. JSON.stringify drops the undefined
      // entry, so the two texts differ only if goods were added or removed.
      return JSON.stringify([{ ...character.items, [Item.vouchers]: undefined }, gems, equipments]);
    };
    const goodsBefore = goods();
    expect(booked?.(id)).toBeFalsy();

    const onOk = vi.fn();
    const unchecked = skipChecks(buyer, type);
    recharge.CreateOrder(id, type, onOk);
    await buyer.wait(1);
    expect(textOf('message/question')).toMatch(/购买“.+”？$/);
    await buyer.pay();
    // Has to come before the second order below, whose refusal is the work of the real check.
    unchecked.mockRestore();
    expect(onOk).toHaveBeenCalledOnce();
    // Buyer.enter hands out 200 vouchers, so a price of 30 would leave 170 and give 30 here.
    expect(200 - buyer.count(Item.vouchers)).toBe(voucherPrice(recharge.getConfigWithIdAndType(id, type)!));
    // An unlocking product must leave the goods untouched, and any other must change them.
    expect(goods() === goodsBefore).toBe(!!unlocks);
    if (booked) expect(booked(id)).toBeTruthy();
    if (needsEvent) expect(orderBookings[type]).toBeDefined();
    if (!unlocks) return;

    const onFail = vi.fn();
    recharge.CreateOrder(id, type, null, onFail);
    await buyer.wait(1);
    expect(onFail).toHaveBeenCalledWith(ReplyCode.UsedUp);
  },
);
