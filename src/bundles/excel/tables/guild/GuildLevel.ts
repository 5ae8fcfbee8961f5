/*
 * Gives fifteen guild levels their member limit and required experience: level 1 holds 20 members
 * at 0, level 2 holds 22 at 400.
 */
import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** Experience is cumulative since the guild was founded. */
const guildLevelTable = table(
  'GuildLevel',
  curve(1, 15, (level) => ({
    _id: level,
    member: 18 + 2 * level,
    exp: Math.round(400 * (level - 1) ** 1.8),
  })),
);

export default guildLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildLevel: ColumnsOf<typeof guildLevelTable>;
  }
}
