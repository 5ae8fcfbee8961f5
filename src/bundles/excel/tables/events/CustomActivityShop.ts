import { seasonPacks } from '#bundles/excel/offers/seasons';
import { table, text } from '#bundles/excel/table';

export default table(
  'CustomActivityShop',
  seasonPacks('CA', text('活动', 'Event')).map((pack) => ({ ...pack, activityType: 1 })),
);
