import { bossKinds } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** All bosses except the last one. */
const abyssBossTable = table(
  'AbyssBoss',
  bossKinds.slice(0, -1).map(({ id }) => ({ _id: id, weight: 10 })),
);

export default abyssBossTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssBoss: ColumnsOf<typeof abyssBossTable>;
  }
}
