import { Singleton } from '#main/core/Singleton';

/** Settings by name. */
export interface DefaultConfigExcelData {
  config: Readonly<Record<string, number | string>>;
  default: Readonly<Record<string, number>>;
}

/** Legacy settings. The data files no longer exist, so every lookup is empty. */
export class ExcelDefaultConfig extends Singleton<ExcelDefaultConfig>() {
  readonly defaultConfig: DefaultConfigExcelData | undefined;

  getDefault(): DefaultConfigExcelData['default'] | undefined {
    return this.defaultConfig?.default;
  }
}
