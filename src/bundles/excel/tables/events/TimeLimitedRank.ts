import { rushTemplates } from '#bundles/excel/offers/events';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** Every rush ranks players, and servers when it runs on several. */
const timeLimitedRankTable = table(
  'TimeLimitedRank',
  rushTemplates.flatMap((templateId) => [
    { _id: `${templateId}1`, templateId, activity_ranktype: 1 },
    { _id: `${templateId}2`, templateId, activity_ranktype: 2 },
  ]),
);

export default timeLimitedRankTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TimeLimitedRank: ColumnsOf<typeof timeLimitedRankTable>;
  }
}
