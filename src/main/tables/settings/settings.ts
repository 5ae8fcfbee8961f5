import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ConfigManager } from '#main/tables/store/ConfigManager';

/** Value columns of a settings table, in priority order. */
const VALUE_COLUMNS = ['numberValue', 'jsonValue', 'integerValue', 'stringValue'];

/**
 * Sets one field of `settings` per row of a settings table. The value is the first cell that is set, or else
 * the row's translated text. 0 and "" count as unset, so use the string "0" to disable a setting.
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
