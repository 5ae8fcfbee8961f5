/*
 * Handles two kinds of gifts: first-recharge gifts, which are bought through an order and then
 * collected day by day, and shop gifts, which are bought with diamonds or through an order. Order
 * delivery grants no goods here; it writes a record that the matching pick command later reads.
 * The pick commands mark the record and grant the goods.
 */
import { giftContracts } from '#main/net/contracts/gifts';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { claimableDay, FIRST_GIFT_LEVEL, TIER_WITH_CHOICE } from '#main/player/progress/firstGifts';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { demandNoDeliveryDue } from '#server/orders/openOrders';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { grantGift } from '#server/player/grantGift';
import { claimOnce, demandLevel } from '#server/player/guards';
import { pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';

const commands = implement(giftContracts, {
  global_pick_first_recharge: ({ id, day, customId }, call) => {
    const { firstRecharge } = call.player.character.global;
    const tier = call.tables.row('FirstGift', id);
    // The record is empty both for an unknown gift and for one that was not bought, so one refusal
    // covers both.
    const record = tier && firstRecharge[id];
    demand(record, ReplyCode.NotOwned, `The gift ${id} was not bought`);
    const openDay = claimableDay(record, call.clock.today);
    demand(day <= openDay, ReplyCode.TooSoon, `Day ${day} is not open`);
    record.pickList ??= {};
    claimOnce(record.pickList, String(day), true);
    // On day 1 of this tier the filter keeps just the entry whose id equals `customId`, compared
    // as text. In other cases `customId` has no effect.
    const isChoice = id === TIER_WITH_CHOICE && day === 1;
    const goods = tier[`items${openDay}`].filter((entry) => !isChoice || String(entry.id) === customId);
    demand(goods.length > 0, ReplyCode.NotPossible, `${customId} is not among the choices`);
    grantGift(call, goods);
    return { firstRecharge };
  },

  global_pick_giftpack: ({ id }, call) => {
    const { giftpack } = call.player.character.global;
    const gift = call.tables.row('GiftInShop', id);
    demand(gift, ReplyCode.NotPossible, `There is no gift ${id}`);
    demandLevel(call, gift.Condition);
    demand(!giftpack[id]?.isPicked, ReplyCode.UsedUp, `The gift ${id} is sold out`);
    // A record has three stages: absent means the gift still costs diamonds, bought but not picked
    // means it is free to collect, and picked means it is sold out. The order check stands before
    // `pay` because the same gift can also be paid through an order.
    if (!giftpack[id]?.isBuy) {
      demandNoDeliveryDue(call.player, ProductType.GiftInShop);
      pay(call, [{ id: Item.diamonds, count: gift.price }]);
    }
    giftpack[id] = { id, isBuy: true, isNewBuy: true, isPicked: true };
    grantGift(call, gift.items);
  },
});

const firstGifts = product('FirstGift', {
  check({ _id, openLevel }, call) {
    // A gift whose own level is 0 or empty uses the general first-gift level.
    demandLevel(call, openLevel || FIRST_GIFT_LEVEL);
    demand(!call.player.character.global.firstRecharge[_id], ReplyCode.UsedUp, `The gift ${_id} was bought`);
  },
  deliver({ _id: id }, { player, clock }) {
    player.character.global.firstRecharge[id] = { id, buyTime: clock.today, pickList: {} };
  },
});

/** An in-shop gift that was paid with money is claimed without diamonds. */
const paidLevelGifts = product('GiftInShop', {
  check({ _id, Condition }, call) {
    demandLevel(call, Condition);
    // Any record blocks the purchase, picked or not, so a gift that was claimed for diamonds can't
    // be ordered as well.
    demand(!call.player.character.global.giftpack[_id], ReplyCode.UsedUp, `The gift ${_id} was bought`);
  },
  deliver({ _id: id }, { player }) {
    // An existing record is kept, because replacing it would set `isPicked` back to false and let
    // the gift be collected twice.
    player.character.global.giftpack[id] ??= { id, isBuy: true, isNewBuy: true, isPicked: false };
  },
});

export default family({
  commands,
  products: { [ProductType.FirstGift]: firstGifts, [ProductType.GiftInShop]: paidLevelGifts },
  blank: { character: { global: { firstRecharge: {}, giftpack: {} } } },
  capTimes({ character }, { clock }) {
    // The limit is the start of today, the same value that `deliver` writes, and `claimableDay`
    // measures from it.
    for (const gift of Object.values(character.global.firstRecharge)) {
      capTime(gift, 'buyTime', clock.today);
    }
  },
});
