import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** The difficulties of a guild battle, with the extra health of its monsters per mille. */
const guildHardTable = table(
  'GuildHard',
  curve(1, 10, (difficulty) => ({ _id: difficulty, hptime: 400 * (difficulty - 1) })),
);

export default guildHardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildHard: ColumnsOf<typeof guildHardTable>;
  }
}
