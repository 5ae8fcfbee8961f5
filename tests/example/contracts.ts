/*
 * Holds the offer table and the market_buy contract that both the panel and the server handler
 * build on.
 */
import { contract } from '#main/net/contract';
import { whole } from '#main/net/shape';
import { Item } from '#main/player/items/Item';

/** A real feature reads its offers from a table. */
export const offers = [
  { id: 1, itemId: Item.coins, count: 500, price: 20 },
  { id: 2, itemId: Item.coins, count: 3000, price: 100 },
  { id: 3, itemId: Item.washing, count: 10, price: 60 },
  { id: 4, itemId: Item.secretScrolls, count: 5, price: 5_000_000 },
];

/**
 * Derived from the table's entries, so a new column there reaches the type by itself.
 */
export type Offer = (typeof offers)[number];

export const marketContracts = {
  market_buy: contract({ id: whole(1) }),
};

/**
 * Merges market_buy into the command types known across the program.
 */
declare module '#main/net/contract' {
  interface Commands extends Family<typeof marketContracts> {}
}
