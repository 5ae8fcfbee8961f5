/*
 * Lists the bosses with an equal weight of 10, leaving out the abyss lord, and adds the columns to
 * the shared Tables interface.
 */
import { abyssLord, bossKinds } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';

const abyssBossTable = table(
  'AbyssBoss',
  bossKinds.filter(({ id }) => id !== abyssLord).map(({ id }) => ({ _id: id, weight: 10 })),
);

export default abyssBossTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssBoss: ColumnsOf<typeof abyssBossTable>;
  }
}
