/*
 * Sorts common monsters into three groups by health. The ranges overlap: health 85 counts as weak
 * and medium, 130 as medium and tough. Outside its groups a monster has weight 0.
 */
import { commoners } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** Spawn weights of a layer's weak, medium and tough monsters. */
const abyssLevelsTable = table(
  'AbyssLevels',
  commoners.map(({ id, hp }) => ({
    _id: id,
    monster1: hp < 90 ? 10 : 0,
    monster2: hp >= 80 && hp < 150 ? 10 : 0,
    monster3: hp >= 120 ? 10 : 0,
  })),
);

export default abyssLevelsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssLevels: ColumnsOf<typeof abyssLevelsTable> & { elite?: unknown; boss?: unknown };
  }
}
