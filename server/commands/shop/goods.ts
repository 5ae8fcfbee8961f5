/*
 * Sells the rows of the "Shop" table, with the player's counts and cooldowns kept together in
 * `exchange`. A purchase passes the gates for level, race and wish tree, is counted against its
 * limit, and then takes one of two ways: boxes go to the draw functions, and other goods are paid
 * in diamonds and granted. The daily reset clears the counts of daily goods only.
 */
import { RaceType } from '#main/net/contracts/races';
import { COIN_PACK_PAUSES, LimitType, shopContracts } from '#main/net/contracts/shop';
import { isBoxId } from '#main/player/boxKinds';
import { Item } from '#main/player/items/Item';
import { implement } from '#server/commands/command';
import { wishTree } from '#server/commands/events/wishTree';
import { family } from '#server/family';
import { drawFromBox, payForDraws, pityCounters } from '#server/player/boxDraws';
import { capTime } from '#server/player/capTime';
import { coolDown, countUse, demandLevel } from '#server/player/guards';
import { grant, pay, times } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { isRacing } from '#server/races/raceKinds';
import { demandBoxOpen, forDevelopers, shelfLevel } from '#server/shop/gates';

/** The `type` of the rows that the shop page lists. */
const Store = { resources: '1', coins: '2' } as const;

const commands = implement(shopContracts, {
  global_exchange: ({ shopId, count }, call) => {
    const { player, tables } = call;
    const row = tables.row('Shop', shopId);
    demand(row, ReplyCode.NotPossible, `There are no goods ${shopId}`);
    const isListed = row.type === Store.resources || row.type === Store.coins;
    if (isListed) demandLevel(call, shelfLevel(tables, row.itemID));
    // A row whose `type` is the number of a race belongs to that race's shop and is sold only
    // while the player is racing in it. Types are compared as strings because the table stores
    // them so.
    const race = Object.values(RaceType).find((type) => String(type) === row.type);
    demand(!race || isRacing(race, player, call), ReplyCode.Locked, `Goods ${shopId} are not on sale`);
    const isOnSale =
      row.itemID !== Item.wishTickets || (forDevelopers(call) && wishTree.isOpen(player, call));
    demand(isOnSale, ReplyCode.Locked, 'The wish tree is not open');
    const { exchange } = player.character.global;
    exchange[shopId] ??= { id: shopId, count: 0 };
    const limit = row.limitType === LimitType.none ? Number.POSITIVE_INFINITY : row.times;
    countUse(exchange[shopId], 'count', { limit, times: count });
    // Boxes have their own payment and pity counters, so they return before the diamond price, the
    // rewards and the deeds below.
    if (isBoxId(row.itemID)) {
      demandBoxOpen(call, row.itemID);
      payForDraws(call, row.itemID, count);
      drawFromBox(call, row.itemID, count);
      return { box_count_list: pityCounters(player) };
    }
    const pause = COIN_PACK_PAUSES[shopId];
    if (pause) {
      // The cooldown starts once per request, so a larger count would get several packs for a
      // single wait.
      demand(count === 1, ReplyCode.NotPossible, 'Coin packs are sold one at a time');
      coolDown(call, exchange[shopId], 'cdTime', tables.setting(pause, 0));
    }
    // Price and rewards both scale with the count: 3 pieces at 20 diamonds cost 60 and give the
    // rewards three times.
    pay(call, [{ id: Item.diamonds, count: row.price * count }]);
    grant(call, times(tables.stacks(row, 'rewards'), count));
    // One deed at most is reported. The item is tested before the shelf, so stamina on the
    // resource shelf counts as stamina and not as a resource.
    if (row.itemID === Item.coins) call.did('coinsBought', count);
    else if (row.itemID === Item.stamina) call.did('staminaBought', count);
    else if (row.type === Store.resources) call.did('resourceBought', count);
    return { box_count_list: undefined };
  },
});

/** The goods that are sold for diamonds. */
export default family({
  commands,
  blank: { character: { global: { exchange: {} } } },
  capTimes({ character: { global } }, { clock, tables }) {
    for (const [id, pause] of Object.entries(COIN_PACK_PAUSES)) {
      if (pause && global.exchange[id]) {
        // No cooldown may end later than one that starts now.
        capTime(global.exchange[id], 'cdTime', clock.now + tables.setting(pause, 0));
      }
    }
  },
  /** A running cooldown outlasts the reset. */
  newDay({ character: { global } }, { tables, clock }) {
    for (const [id, sale] of Object.entries(global.exchange)) {
      if (tables.row('Shop', id)?.limitType !== LimitType.daily) continue;
      // The count and the cooldown share a record, so it cannot be dropped while `cdTime` lies
      // ahead. With `cdTime` 500, a reset at 300 only zeroes the count, and one at 500 deletes the
      // record.
      if ((sale.cdTime ?? 0) > clock.now) sale.count = 0;
      else delete global.exchange[id];
    }
  },
});
