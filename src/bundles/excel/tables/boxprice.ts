import { chestCost, otherChests, shelfChests } from '#bundles/excel/chests';
import { table } from '#bundles/excel/table';

/** The shelf's chests, and the hero chests, which have a page of their own. */
export default table('boxprice', [
  ...shelfChests.map((chest) => ({ _id: chest.id, times: 100, limitType: 1, ...chestCost(chest) })),
  ...otherChests
    .filter(({ id }) => id.startsWith('b7'))
    .map((chest) => ({ _id: chest.id, itemID: chest.id, times: 100, limitType: 1, ...chestCost(chest) })),
]);
