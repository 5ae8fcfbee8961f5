import { Utils } from '#main/core/util/Utils';
import { ConfigManager as GameConfigManager } from '#main/tables/store/ConfigManager';

/** The older template's own store of static data, apart from the game's. */
export class ConfigManager extends GameConfigManager {
  private static own?: ConfigManager;

  static override get Instance(): ConfigManager {
    ConfigManager.own ??= new ConfigManager();
    return ConfigManager.own;
  }

  /** Copies a table's rows into new objects of a class, and those into `target` by id. */
  static initByName<Row extends { _id: string }>(
    name: string,
    rowClass: new () => Row,
    target: Record<string, Row>,
  ): void {
    for (const row of ConfigManager.Instance.GetConfigByName(name) ?? []) {
      const copy = Utils.clone(row, rowClass);
      target[copy._id] = copy;
    }
  }
}
