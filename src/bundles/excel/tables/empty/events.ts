/*
 * Registers event tables by name only, without any rows, and declares the columns they would have.
 */
import { emptyTables, type Text } from '#bundles/excel/table';

/** Events that never run, and older versions of those that do. */
export default emptyTables(
  'AprilFoolDay',
  'AprilFoolDayTask',
  'AprilFoolRedemptionShop',
  'DarkMoonShop',
  'EpicGem',
  'LanternGiftPack',
  'LanternSignIn',
  'LimitTimeRank',
  'NaFuLotto',
  'NaFuSignIn',
  'NianShop',
  'SpecialActivity',
  'WorldTreeType',
);

/**
 * These types exist only at compile time and add no data. The columns are spelled out because
 * there are no rows to derive them from, and a table added to or removed from the list above needs
 * the same change here.
 */
declare module '#main/tables/store/Tables' {
  interface Tables {
    AprilFoolDay: { _id: string };
    AprilFoolDayTask: { _id: string };
    AprilFoolRedemptionShop: { _id: string };
    DarkMoonShop: { _id: string; name: Text; cost: Text; androidValue: Text };
    EpicGem: { _id: string };
    LanternGiftPack: { _id: string; name: Text };
    LanternSignIn: { _id: string; name: Text };
    LimitTimeRank: { _id: string; name: Text; taskDesc: Text };
    NaFuLotto: { _id: string; name: Text };
    NaFuSignIn: { _id: string; name: Text };
    NianShop: { _id: string; type: number; name: Text };
    SpecialActivity: { _id: string; name: Text };
    WorldTreeType: { _id: string };
  }
}
