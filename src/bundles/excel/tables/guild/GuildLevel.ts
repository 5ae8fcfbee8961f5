import { curve, table } from '#bundles/excel/table';

/** Experience is counted from the founding on. */
export default table(
  'GuildLevel',
  curve(1, 15, (level) => ({
    _id: level,
    member: 18 + 2 * level,
    exp: Math.round(400 * (level - 1) ** 1.8),
  })),
);
