import { ExcelTranslate } from '#main/tables/store/ExcelTranslate';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';

/** Looks up a table cell's text, to be resolved at display time. */
export function textEntry(table: string, column: string, id: unknown): TranslateExcelData | undefined {
  return ExcelTranslate.Inst.getTranslateDataById(`${table}:${column}:${id}`);
}
