/*
 * Creates a new DealBook for the tables, hands it to each group of deals in turn, and returns what
 * they entered. Nothing is kept between two calls.
 */
import type { StaticTables } from '#server/StaticTables';
import { type Deal, DealBook } from './DealBook';
import { addBattles } from './deals/battles';
import { addEvents } from './deals/events';
import { addGrowth } from './deals/growth';
import { addStores } from './deals/stores';
import { addTasks } from './deals/tasks';

/** Returns everything that a player without money can reach. */
export function dealsOf(tables: StaticTables): readonly Deal[] {
  const book = new DealBook(tables);
  for (const add of [addGrowth, addBattles, addTasks, addStores, addEvents]) add(book);
  return book.deals;
}
