import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** The boss respawns stronger at every level. Health is a percentage of its table value. */
const phatomlevelsTable = table(
  'phatomlevels',
  curve(1, 50, (level) => ({
    _id: String(level),
    hpValue: Math.round(100 * 1.17 ** (level - 1)),
    hpValue2: 1,
    attackAdd: 100 * (level - 1),
  })),
);

export default phatomlevelsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    phatomlevels: ColumnsOf<typeof phatomlevelsTable>;
  }
}
