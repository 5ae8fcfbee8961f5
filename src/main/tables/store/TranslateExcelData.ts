import { languageCode } from '#main/lang/languageCode';
import type { TranslateRow } from '#main/lang/TranslateConfigs';

/**
 * A text in every language, resolved at display time. There is no fallback: an empty translation stays empty.
 */
export class TranslateExcelData {
  readonly id: string;

  constructor(private readonly row: TranslateRow) {
    this.id = row.id;
  }

  /** The text in the current language, despite the name. */
  get cn(): string {
    return this.getText(languageCode);
  }

  getText(language: string): string {
    return language === 'cn' || language === 'tw' || language === 'en' ? (this.row[language] ?? '') : '';
  }
}
