import { languageCode } from '#main/lang/languageCode';
import type { TranslateRow } from '#main/lang/TranslateConfigs';

/** One text in every language, read when it is shown. An empty text stays empty: no language stands in for another. */
export class TranslateExcelData {
  readonly id: string;

  constructor(private readonly row: TranslateRow) {
    this.id = row.id;
  }

  /** The text in the run's language, whatever the name says. */
  get cn(): string {
    return this.getText(languageCode);
  }

  getText(language: string): string {
    return language === 'cn' || language === 'tw' || language === 'en' ? (this.row[language] ?? '') : '';
  }
}
