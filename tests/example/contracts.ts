import { contract } from '#main/net/contract';
import { whole } from '#main/net/shape';

export const DIAMOND = '10001';

/** A real feature reads its offers from a table. */
export const offers = [
  { id: 1, itemId: '10002', count: 500, price: 20 },
  { id: 2, itemId: '10002', count: 3000, price: 100 },
  { id: 3, itemId: '60001', count: 10, price: 60 },
  { id: 4, itemId: '200001', count: 5, price: 5_000_000 },
];

export type Offer = (typeof offers)[number];

export const marketContracts = {
  market_buy: contract({ id: whole(1) }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof marketContracts> {}
}
