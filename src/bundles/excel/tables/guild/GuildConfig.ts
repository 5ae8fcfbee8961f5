/*
 * Lists the guild's rules as rows keyed by name. Plain numbers go to integerValue, while the build
 * reward is a list of goods and goes to jsonValue, so a reader must know which column its rule
 * uses.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** The guild's rules. */
const numbers = {
  /** The campaign level that unlocks guilds. */
  Guild_Open: 12,
  /** Diamonds. */
  Guild_Establish: 300,
  Guild_Build_Cost: 30,
  Guild_Build_Times_Total: 5,
  Guild_Build_Times_Free: 1,
  /** Contribution required for an office. */
  Guild_President1_Transfer: 500,
  Guild_President2_Transfer: 200,
  Guild_VicePresident_Num: 2,
  Guild_Elite_Num: 5,
  Guild_News_Num: 50,
  Guild_Application_Num: 50,
  Guild_Recommend_Num: 10,
  Guild_Name_Length: 12,
  Guild_Declaration_Length: 60,
  Guild_Notice_Length: 120,
  /** Seconds. */
  Guild_Quit_Join_Time: 7200,
  Guild_President1_Auto: 604800,
};

/**
 * The keys of numbers become ids as they stand, so renaming one changes the row to look up.
 */
const guildConfigTable = table('GuildConfig', [
  ...Object.entries(numbers).map(([_id, integerValue]) => ({ _id, integerValue })),
  {
    _id: 'Guild_Build_Rewards',
    jsonValue: gives({ guildExp: 10, guildCoins: 20 }),
  },
]);

export default guildConfigTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildConfig: ColumnsOf<typeof guildConfigTable>;
  }
}
