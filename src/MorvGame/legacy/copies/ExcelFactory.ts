import { ExcelFactory as MainExcelFactory } from '#main/legacy/template/tables/ExcelFactory';

export { JsonConfigName } from '#main/tables/equipment/JsonConfigName';

/** The same factory with an instance of its own. */
export class ExcelFactory extends MainExcelFactory {
  static override readonly Inst = new ExcelFactory();
}
