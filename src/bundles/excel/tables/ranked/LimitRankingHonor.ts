/*
 * Pairs the first three places with a title each; `_id` and `rank` run side by side from 1 to 3.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/** Titles for the top players of a ranked challenge. */
const limitRankingHonorTable = table('LimitRankingHonor', [
  { _id: 1, name: text('弑魔者', 'Demonslayer'), rank: 1 },
  { _id: 2, name: text('破军者', 'Hostbreaker'), rank: 2 },
  { _id: 3, name: text('守望者', 'Watcher'), rank: 3 },
]);

export default limitRankingHonorTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankingHonor: ColumnsOf<typeof limitRankingHonorTable>;
  }
}
