import { ExcelTranslate } from '#main/tables/store/ExcelTranslate';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';

/** A table cell's text, to be read when it is shown. */
export function textEntry(table: string, column: string, id: unknown): TranslateExcelData | undefined {
  return ExcelTranslate.Inst.getTranslateDataById(`${table}:${column}:${id}`);
}
