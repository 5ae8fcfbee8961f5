/*
 * Reads the rows under "items/item" and finds them by `itemID`, taken from the cell "id". Fields
 * without a cell name of their own, such as `color`, read the cell that bears the field's name.
 */
import { int, ints, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

export class ExchangeItemExcelData extends rowOf({
  itemID: int('id'),
  name: text(),
  itemIcon: text('icon'),
  des: text('desc'),
  color: int(),
  sellPrice: int('sell_price'),
  redPoint: int('hongdian'),
  ...ints('use', 'shop'),
}) {}

export class ExcelExchangeItems extends XmlTable<ExchangeItemExcelData> {
  static readonly Inst = new ExcelExchangeItems('items/item', ExchangeItemExcelData, 'itemID');

  getExchangeItemById(id: number): ExchangeItemExcelData | undefined {
    return this.map.get(id);
  }
}
