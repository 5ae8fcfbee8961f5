import { bossKinds } from '#bundles/excel/modes/affixes';
import { table } from '#bundles/excel/table';

/** The last boss keeps for the greater layers. */
export default table(
  'AbyssBoss',
  bossKinds.slice(0, -1).map(({ id }) => ({ _id: id, weight: 10 })),
);
