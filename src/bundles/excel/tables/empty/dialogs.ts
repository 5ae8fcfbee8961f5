/*
 * Registers a group of story tables by name alone through emptyTables and gives them column types.
 */
import { emptyTables, type Text } from '#bundles/excel/table';

/** Story tables of the older template, unused in this game. */
export default emptyTables(
  'ActiveGuide',
  'ArenaDialog',
  'AssassinDialog',
  'CommonDialog',
  'EventDialog',
  'GuideDialog',
  'KindredDialog',
  'LevelDialog',
  'OfficialDialog',
  'OpeningDialog',
  'OpeningShow',
  'ReignDialog',
  'WifeDialog',
);

/**
 * With no rows there is nothing for ColumnsOf to infer columns from, so they are written by hand.
 * Keep the names in step with the list above, as a table's type and its registration are separate
 * entries.
 */
declare module '#main/tables/store/Tables' {
  interface Tables {
    ActiveGuide: { _id: string };
    ArenaDialog: { _id: string; type: number; context: Text };
    AssassinDialog: { _id: string };
    CommonDialog: { _id: string; type: number; context: Text };
    EventDialog: { _id: string };
    GuideDialog: { _id: string };
    KindredDialog: { _id: string };
    LevelDialog: { _id: string };
    OfficialDialog: { _id: string; context: Text };
    OpeningDialog: { _id: string };
    OpeningShow: { _id: string; isAfterNaming: number };
    ReignDialog: { _id: string };
    WifeDialog: { _id: string };
  }
}
