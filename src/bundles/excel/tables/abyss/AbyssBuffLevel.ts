import { type ColumnsOf, curve, table } from '#bundles/excel/table';

const gradeAt = (layer: number, first: number) => (layer < first ? 1 : layer < first + 8 ? 2 : 3);

/** Grades of a run's three affixes by layer. The last row applies to all later layers. */
const abyssBuffLevelTable = table(
  'AbyssBuffLevel',
  curve(1, 24, (layer) => ({
    _id: layer,
    buff1: gradeAt(layer, 4),
    buff2: gradeAt(layer, 8),
    buff3: gradeAt(layer, 12),
  })),
);

export default abyssBuffLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssBuffLevel: ColumnsOf<typeof abyssBuffLevelTable>;
  }
}
