import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** The waves of a guild battle. Every fifth is a rush. Health is added per mille. */
const guildMonsterwaveTable = table(
  'GuildMonsterwave',
  curve(1, 20, (wave) => ({
    _id: wave,
    monsterNum: (wave % 5 ? 1 : 2) * (8 + 2 * wave),
    hpAdd: 150 * (wave - 1),
  })),
);

export default guildMonsterwaveTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildMonsterwave: ColumnsOf<typeof guildMonsterwaveTable>;
  }
}
