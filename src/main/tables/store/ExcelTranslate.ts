import { Singleton } from '#main/core/Singleton';
import type { TranslateRow } from '#main/lang/TranslateConfigs';
import { TranslateExcelData } from '#main/tables/store/TranslateExcelData';

/** All translation rows by id, for tables that resolve their texts at display time. */
export class ExcelTranslate extends Singleton<ExcelTranslate>() {
  private readonly map = new Map<string, TranslateExcelData>();

  init(rows: readonly TranslateRow[]): void {
    for (const row of rows) this.map.set(row.id, new TranslateExcelData(row));
  }

  getTranslateDataById(id: string): TranslateExcelData | undefined {
    return this.map.get(id);
  }

  // Nothing calls the members below

  getAllTranslateData(): ReadonlyMap<string, TranslateExcelData> {
    return this.map;
  }
}
