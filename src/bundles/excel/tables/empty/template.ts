/*
 * Registers further tables by name without rows, so that each name exists with a column type.
 */
import { emptyTables, type Text } from '#bundles/excel/table';

/** Tables of the older template. */
export default emptyTables(
  'ArenaRobot',
  'BreachLevel',
  'CoefficientGoodsPackage',
  'ExchangeTicket',
  'FunctionEnabled',
  'Gift',
  'KindredItem',
  'Magazine',
  'NumberGoodsPackage',
  'OutfitItem',
  'Pandemonium',
  'RecoveryItem',
  'Title',
  'Vip',
);

/**
 * Interface merging adds these entries to the Tables declared in the store module, next to those
 * from the other table files. The columns are written by hand for lack of rows, so a renamed table
 * must be changed both here and in the list above.
 */
declare module '#main/tables/store/Tables' {
  interface Tables {
    ArenaRobot: { _id: string };
    BreachLevel: { _id: string };
    CoefficientGoodsPackage: { _id: string };
    ExchangeTicket: { _id: string; price: Text };
    FunctionEnabled: { _id: string; integerValue: number; name: Text; desc: Text };
    Gift: { _id: string };
    KindredItem: { _id: string; kindredId: string };
    Magazine: { _id: string };
    NumberGoodsPackage: { _id: string };
    OutfitItem: { _id: string; outfitId: string };
    Pandemonium: { _id: string; titleId: string; name: Text; greeting: Text };
    RecoveryItem: { _id: string };
    Title: { _id: string; image: string; hasReign: number; oldTitle: string; name: Text };
    Vip: { _id: string; pointsNeed: number };
  }
}
