import { priceId } from '#bundles/excel/offers/prices';
import { type Good, type Goods, gives } from '#bundles/excel/things/goods';
import { items } from '#bundles/excel/things/items';
import { Item } from '#main/player/items/Item';

/** Payment methods. */
const Pay = { Free: 1, Item: 2, Money: 3, Ad: 4 } as const;

export const free = { payType: Pay.Free };

export const ad = { payType: Pay.Ad };

export const costs = (payItem: Good, payCost: number) => ({
  payType: Pay.Item,
  payItem: Item[payItem],
  payCost,
});

export const money = (yuan: number) => ({ payType: Pay.Money, payId: priceId(yuan) });

/** When a player's purchase count resets. */
export const Limit = { Never: 1, Week: 2, Event: 5 } as const;

const itemNames = new Map(items.map(({ id, name }) => [id, name]));

/** A shop offer with a purchase limit. Rows with template -1 appear in every edition of an event. */
export const offer = <More extends object>(
  _id: string | number,
  shopType: number,
  payTimes: number,
  more: More,
) => ({
  _id,
  shopType,
  templateId: -1,
  payTimes,
  ...more,
});

/** An offer of goods, named after the first item unless it has its own name. */
export function deal<More extends object>(
  _id: string | number,
  shopType: number,
  payTimes: number,
  goods: Goods,
  more: More,
) {
  const payReward = gives(goods);
  return offer(_id, shopType, payTimes, { payReward, name: itemNames.get(payReward[0]!.id), ...more });
}

/** An event offer, whose purchase count resets when the event ends. */
export const eventDeal = <More extends object>(
  id: number,
  shop: number,
  times: number,
  goods: Goods,
  more: More,
) => deal(id, shop, times, goods, { payLimit: Limit.Event, ...more });
