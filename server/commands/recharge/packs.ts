/** Packs whose goods are granted with the order. */
import { dailyDiamondBonus, ProductType } from '#main/net/contracts/orders';
import { ShopType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';
import type { World } from '#server/Call';
import { family } from '#server/family';
import { settleDueOrders } from '#server/orders/openOrders';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { demandLevel } from '#server/player/guards';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack, TableRow } from '#server/StaticTables';
import { shelfLevel } from '#server/shop/gates';
import { paidOffers } from '#server/shop/offers';

/**
 * Books a purchase and returns its diamonds. The first purchase of each pack adds a bonus, and so does its first of
 * each later day.
 */
function sellDiamonds(
  { _id: id, gold, firstCharge }: TableRow<'GoldShop'>,
  { character }: PlayerState,
  { clock }: World,
  moment: number,
): Stack[] {
  const { goldsales } = character.global;
  // A pack never bought has count 0 and gets `firstCharge` instead of the daily bonus, never both.
  // For 60 gold with a `firstCharge` of 60, the first purchase gives 120, a second on the same day
  // gives 60, and the first on a later day gives 60 plus `dailyDiamondBonus(60)`.
  const { count = 0, time = 0 } = goldsales[id] ?? {};
  // The day is taken from `moment`, not from the current time, so an order settled later is still
  // judged by the day it was paid.
  const dailyBonus = time < clock.dayOf(moment) ? dailyDiamondBonus(gold) : 0;
  goldsales[id] = { id, count: count + 1, time: moment };
  return [{ id: Item.diamonds, count: gold + (count ? dailyBonus : firstCharge) }];
}

const diamondPacks = product('GoldShop', {
  check: (_, call) => demandLevel(call, shelfLevel(call.tables)),
  deliver: (pack, call) => grant(call, sellDiamonds(pack, call.player, call, call.clock.now)),
});

/** Only the client knows which pack it has pushed, so all of them are on sale within their limits. */
const pushedPacks = paidOffers(ShopType.PushedPacks);

/**
 * The three tables share one `holidayPacks` record, so a pack id must be unique across them or the
 * packs would use up each other's limit.
 */
const holidayPacks = (table: 'NewYearShop' | 'LanternShop' | 'WomenShop') =>
  product(table, {
    check({ _id, times }, { player }) {
      // With `times` at 2, the counts 0 and 1 pass and 2 is refused. The new day below doesn't
      // reset these counts.
      demand((player.holidayPacks[_id] ?? 0) < times, ReplyCode.UsedUp, `The pack ${_id} is sold out`);
    },
    deliver(pack, call) {
      const { holidayPacks: bought } = call.player;
      bought[pack._id] = (bought[pack._id] ?? 0) + 1;
      grant(call, call.tables.stacks(pack, 'items'));
    },
  });

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** Purchases by pack. */
    holidayPacks: Keyed<number>;
  }
}

export default family({
  products: {
    [ProductType.Diamonds]: diamondPacks,
    [ProductType.PushedPack]: pushedPacks,
    [ProductType.NewYearShop]: holidayPacks('NewYearShop'),
    [ProductType.LanternShop]: holidayPacks('LanternShop'),
    [ProductType.WomenShop]: holidayPacks('WomenShop'),
  },
  shops: { [ShopType.PushedPacks]: { renews: () => 'weekly' } },
  newDay(player, world) {
    // Books diamond orders that are due under their time of payment, before purchases of the new
    // day move the pack's `time` on. An order without `paidAt` counts as paid now, and one whose
    // pack has left the table yields no goods.
    settleDueOrders(player, [ProductType.Diamonds], ({ productId, paidAt = world.clock.now }) => {
      const pack = world.tables.row('GoldShop', productId);
      return pack && sellDiamonds(pack, player, world, paidAt);
    });
  },
  capTimes({ character }, { clock }) {
    for (const sales of Object.values(character.global.goldsales)) capTime(sales, 'time', clock.now);
  },
  blank: { holidayPacks: {}, character: { global: { goldsales: {} } } },
});
