import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ConfigManager } from '#main/tables/store/ConfigManager';

/** Columns of a settings table in the order in which they are asked for a value. */
const VALUE_COLUMNS = ['numberValue', 'jsonValue', 'integerValue', 'stringValue'];

/**
 * Sets one field of `settings` for each row of a settings table. The first cell that is set gives the value, else the
 * row's translated text. 0 and "" count as not set: a setting is switched off with the text "0".
 */
export function applySettings(table: string, settings: object): void {
  const fields = settings as Record<string, unknown>;
  for (const row of ConfigManager.Instance.GetConfigByName(table) ?? []) {
    const column = VALUE_COLUMNS.find((name) => row[name]);
    fields[row._id] = column
      ? row[column]
      : TranslateConfigs.GetTranslateString(table, 'translateValue', row._id);
  }
}
