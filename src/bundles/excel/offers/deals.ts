import { priceId } from '#bundles/excel/offers/prices';
import { type Goods, gives } from '#bundles/excel/things/goods';
import { items } from '#bundles/excel/things/items';

/** How a deal is paid. */
const Pay = { Free: 1, Item: 2, Money: 3, Ad: 4 } as const;

export const free = { payType: Pay.Free };

export const ad = { payType: Pay.Ad };

export const costs = (payItem: string, payCost: number) => ({ payType: Pay.Item, payItem, payCost });

export const money = (yuan: number) => ({ payType: Pay.Money, payId: priceId(yuan) });

/** When the count of what a player bought starts over. */
export const Limit = { Never: 1, Week: 2, Event: 5 } as const;

const itemNames = new Map(items.map(({ id, name }) => [id, name]));

/** What one shop sells so many times. Rows of template -1 are there in each edition of an event. */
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

/** An offer of goods, called after the first of them unless it has a name of its own. */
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

/** What events sell is counted until the event ends. */
export const eventDeal = <More extends object>(
  id: number,
  shop: number,
  times: number,
  goods: Goods,
  more: More,
) => deal(id, shop, times, goods, { payLimit: Limit.Event, ...more });
