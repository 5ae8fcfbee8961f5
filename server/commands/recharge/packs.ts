/** Packs whose goods are granted with the order. */
import { dailyDiamondBonus, ProductType } from '#main/net/contracts/orders';
import { ShopType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { paidOffers } from '#server/shop/offers';

const diamondPacks = product('GoldShop', {
  check() {},

  /** The first purchase of each pack adds a bonus, and so does its first of each later day. */
  deliver({ _id: id, gold, firstCharge }, call) {
    const { goldsales } = call.player.character.global;
    const { count = 0, time = 0 } = goldsales[id] ?? {};
    const dailyBonus = time < call.clock.today ? dailyDiamondBonus(gold) : 0;
    goldsales[id] = { id, count: count + 1, time: call.clock.now };
    grant(call, [{ id: Item.diamonds, count: gold + (count ? dailyBonus : firstCharge) }]);
  },
});

/** Only the client knows which pack it has pushed, so all of them are on sale within their limits. */
const pushedPacks = paidOffers(ShopType.PushedPacks);

const holidayPacks = (table: 'NewYearShop' | 'LanternShop' | 'WomenShop') =>
  product(table, {
    check({ _id, times }, { player }) {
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
  capTimes({ character }, { clock }) {
    for (const sales of Object.values(character.global.goldsales)) capTime(sales, 'time', clock.now);
  },
  blank: { holidayPacks: {}, character: { global: { goldsales: {} } } },
});
