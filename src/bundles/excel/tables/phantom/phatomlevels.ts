import { curve, table } from '#bundles/excel/table';

/** The boss comes back stronger at every level. Health is in hundredths of its table value. */
export default table(
  'phatomlevels',
  curve(1, 100, (level) => ({
    _id: String(level),
    hpValue: Math.round(100 * 1.07 ** (level - 1)),
    hpValue2: 1,
    attackAdd: 50 * (level - 1),
  })),
);
