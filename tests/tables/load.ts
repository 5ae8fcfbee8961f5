import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ExcelFactory } from '#main/tables/ExcelFactory';
import { ConfigManager } from '#main/tables/store/ConfigManager';

/** Loads static data the way the game does before it creates the untyped tables. */
export function load(data: Record<string, unknown>): void {
  ConfigManager.Instance.loadJson(data);
  TranslateConfigs.Init(data);
  for (const name of Object.keys(data).reverse()) ExcelFactory.jsonToClassFactory(name, data[name]);
}

/** Sets the texts of table cells: text id to Chinese text. */
export function texts(entries: Record<string, string>): void {
  TranslateConfigs.Init({ translate: Object.entries(entries).map(([id, cn]) => ({ id, cn })) });
}
