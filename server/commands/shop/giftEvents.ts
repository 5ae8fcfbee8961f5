/*
 * Sells gifts from the "GiftEvent" table for diamonds or money, hands out the free daily packs,
 * and rewards buying on many days. Diamond purchases and paid orders share `demandGiftLeft` and
 * `deliverGift`, so limits and counts are kept the same way for both. Gem gifts differ from the
 * other gifts: only the few drawn for the player can be bought, and each draw starts their
 * purchase list afresh. The daily reset restocks the gifts that are due, makes the first refresh
 * free again and draws new gem gifts.
 */
import { ProductType } from '#main/net/contracts/orders';
import {
  GEM_GIFT,
  GiftType,
  giftEventContracts,
  PayType,
  restockDay,
  ShopType,
} from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import type { SettingName } from '#main/tables/store/Tables';
import { type Call, implement, type World } from '#server/commands/command';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { claimOnce, demandLevel } from '#server/player/guards';
import { grant, pay } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack, TableRow } from '#server/StaticTables';
import { countDailyPack, demandDailyPackLeft } from '#server/shop/dailyPacks';
import { shuffled } from '#server/shuffled';

type Gift = TableRow<'GiftEvent'>;

const GEMS_ON_OFFER = 3;

/** The settings with the levels of the gift pages, by `activityType`. The first page leads to all other gifts. */
const PAGE_GATES: Readonly<Record<number, SettingName | undefined>> = {
  2: 'WeeklyGiftUnlock',
  3: 'MonthlyGiftUnlock',
};

/**
 * A page without an entry in `PAGE_GATES` falls back to 'DailyGift_open', so activity type 2
 * checks 'WeeklyGiftUnlock' while type 1 checks the first page's level.
 */
const demandPage = (call: Call, activityType: number): void =>
  demandLevel(call, call.tables.setting(PAGE_GATES[activityType] ?? 'DailyGift_open', 0));

/**
 * Refuses a gift whose page is closed, that is not among the drawn gem gifts, or that was bought
 * `times` times. It serves both `buyGift` and the paid product, so it must not assume a way of
 * paying.
 */
function demandGiftLeft({ _id, activityType, times }: Gift, call: Call): void {
  demandPage(call, activityType);
  const { giftevent, GiftEventGem, GiftEventGemBuyList } = call.player.character.global;
  const isGem = activityType === GEM_GIFT;
  demand(
    !isGem || GiftEventGem.some(({ id }) => id === _id),
    ReplyCode.Locked,
    `Gift ${_id} is not on offer`,
  );
  // The two kinds are counted in separate records. No entry means none bought: with `times` 2,
  // counts 0 and 1 pass and 2 is refused.
  const bought = (isGem ? GiftEventGemBuyList : giftevent)[_id]?.count ?? 0;
  demand(bought < times, ReplyCode.UsedUp, `Gift ${_id} is sold out`);
}

/**
 * An entry with a quality is granted under a composed id: id 7, type 2 and quality 4 become
 * "7_2_4". The entry is copied because table rows are shared by all players.
 */
const contentOf = ({ items }: Gift): Stack[] =>
  items.map((entry) =>
    entry.quality ? { ...entry, id: `${entry.id}_${entry.type}_${entry.quality}` } : entry,
  );

function deliverGift(gift: Gift, call: Call): void {
  const { player, clock } = call;
  const { global } = player.character;
  const id = gift._id;
  if (gift.activityType === GEM_GIFT) {
    // A gem purchase needs no restock time, since `drawGemGifts` empties the whole list.
    global.GiftEventGemBuyList[id] = { id, count: 1 };
  } else {
    const count = (global.giftevent[id]?.count ?? 0) + 1;
    global.giftevent[id] = { id, count, endTime: restockDay(gift.activityType, clock) };
  }
  // Only gifts with a price above 0 count, and at most one per day: three purchases today raise
  // `gifteventAmassDay` by 1.
  if (gift.price > 0 && player.lastGiftDay !== clock.today) {
    player.lastGiftDay = clock.today;
    global.gifteventAmassDay++;
  }
  grant(call, contentOf(gift));
  if (gift.items.every((entry) => entry.id === Item.coins)) call.did('coinsBought');
}

/**
 * Rows with an `amountInYuan` column are refused here, because they are sold through the paid
 * product. The limit is checked before the diamonds are taken.
 */
function buyGift(id: string, call: Call): void {
  const gift = call.tables.row('GiftEvent', id);
  demand(gift && !('amountInYuan' in gift), ReplyCode.NotPossible, `Gift ${id} is not sold for diamonds`);
  demandGiftLeft(gift, call);
  pay(call, [{ id: Item.diamonds, count: gift.price }]);
  deliverGift(gift, call);
}

/**
 * The row must be both a daily pack and free; otherwise this command would hand out paid rows of
 * "ShopNew" for nothing.
 */
function takeFreeDailyPack(id: string, call: Call): void {
  const pack = call.tables.row('ShopNew', id);
  const isFree = pack?.shopType === ShopType.DailyPacks && pack.payType === PayType.Free;
  demand(pack && isFree, ReplyCode.NotPossible, `${id} is not a free daily pack`);
  demandLevel(call, call.tables.setting('MustBuy_unlock', 0));
  demandDailyPackLeft(pack, call);
  countDailyPack(pack, call);
  grant(call, call.tables.stacks(pack, 'payReward'));
}

/**
 * Shuffles all gem gifts and keeps the first three, or fewer if the pool is smaller. Emptying the
 * purchase list lets a gift be bought again when it is drawn again.
 */
function drawGemGifts({ character: { global } }: PlayerState, { tables, chance }: World): void {
  const pool = tables.rows('GiftEvent').filter(({ activityType }) => activityType === GEM_GIFT);
  global.GiftEventGem = [...shuffled(pool, chance)].slice(0, GEMS_ON_OFFER).map(({ _id }) => ({ id: _id }));
  global.GiftEventGemBuyList = {};
}

const commands = implement(giftEventContracts, {
  global_buy_gift: ({ type, id }, call) => {
    demand(type === GiftType.Event || type === GiftType.Daily, ReplyCode.NotPossible, `No gift type ${type}`);
    if (type === GiftType.Event) buyGift(id, call);
    else takeFreeDailyPack(id, call);
    return { gifteventAmassDay: call.player.character.global.gifteventAmassDay };
  },

  // The milestone's `num` is compared with the days counted so far, which are not spent: after 5
  // days, milestones for 3 and 5 days can both be claimed.
  global_pick_gift_event_amass: ({ taskId }, call) => {
    const { global } = call.player.character;
    demandLevel(call, call.tables.setting('DailyGift_open', 0));
    const row = call.tables.row('rechargeRewardGiftEvent', taskId);
    demand(row, ReplyCode.NotPossible, `There is no milestone ${taskId}`);
    demand(global.gifteventAmassDay >= row.num, ReplyCode.Locked, 'Gifts were bought on too few days');
    claimOnce(global.gifteventAmassPickList, taskId, true);
    grant(call, call.tables.stacks(row, 'item'));
  },

  /** The day's first refresh is free. */
  global_refreshGiftEvent: (_, call) => {
    const { global } = call.player.character;
    demandLevel(call, call.tables.setting('DailyGift_open', 0));
    // The price is read before the count goes up. At count 0 the refresh costs nothing and returns
    // 1; the next one pays 'GembuyRefresh_cost'.
    const price = global.refreshGiftEventCount > 0 ? call.tables.setting('GembuyRefresh_cost', 0) : 0;
    pay(call, [{ id: Item.diamonds, count: price }]);
    drawGemGifts(call.player, call);
    return { GiftEventGem: global.GiftEventGem, count: ++global.refreshGiftEventCount };
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The start of the last day that counted towards `gifteventAmassDay`. */
    lastGiftDay: number;
  }
}

export default family({
  commands,
  blank: {
    lastGiftDay: 0,
    character: {
      global: {
        giftevent: {},
        DailyGift: {},
        gifteventAmassDay: 0,
        gifteventAmassPickList: {},
        GiftEventGem: [],
        GiftEventGemBuyList: {},
        refreshGiftEventCount: 0,
      },
    },
  },
  capTimes({ character }, { clock, tables }) {
    for (const gift of Object.values(character.global.giftevent)) {
      // The cap is the restock day that a purchase made now would get, so no gift has to wait
      // longer than that.
      capTime(gift, 'endTime', restockDay(tables.number('GiftEvent', gift.id, 'activityType'), clock));
    }
  },
  newDay(player, world) {
    const { global } = player.character;
    for (const [id, { endTime }] of Object.entries(global.giftevent)) {
      // A gift is forgotten once its restock day has come, today included, which makes its count 0
      // again.
      if (endTime <= world.clock.today) delete global.giftevent[id];
    }
    // The paid daily packs are checked against this record too, so clearing it also puts them back
    // on sale.
    global.DailyGift = {};
    global.refreshGiftEventCount = 0;
    drawGemGifts(player, world);
  },
  products: {
    [ProductType.GiftEvent]: product('GiftEvent', { check: demandGiftLeft, deliver: deliverGift }),
  },
});
