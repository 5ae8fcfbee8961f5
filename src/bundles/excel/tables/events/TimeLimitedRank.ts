import { rushTemplates } from '#bundles/excel/offers/events';
import { table } from '#bundles/excel/table';

/** Every rush ranks players, and servers when it runs on several. */
export default table(
  'TimeLimitedRank',
  rushTemplates.flatMap((templateId) => [
    { _id: `${templateId}1`, templateId, activity_ranktype: 1 },
    { _id: `${templateId}2`, templateId, activity_ranktype: 2 },
  ]),
);
