import { Singleton } from '#main/core/Singleton';

/** Settings by name. */
export interface DefaultConfigExcelData {
  config: Readonly<Record<string, number | string>>;
  default: Readonly<Record<string, number>>;
}

/** Older settings. The data files of this older form are gone, so every lookup finds nothing. */
export class ExcelDefaultConfig extends Singleton<ExcelDefaultConfig>() {
  readonly defaultConfig: DefaultConfigExcelData | undefined;

  getDefault(): DefaultConfigExcelData['default'] | undefined {
    return this.defaultConfig?.default;
  }
}
