/*
 * Gives each of the other chests a row with its cost and odds.
 */
import { chestCost, chestOdds, otherChests } from '#bundles/excel/chests';
import { table } from '#bundles/excel/table';

export default table(
  'itemBox',
  otherChests.map((chest) => ({ _id: chest.id, ...chestCost(chest), value: chestOdds(chest) })),
);
