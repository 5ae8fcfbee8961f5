import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The player levels. */
export class LevelConfigs extends ConfigsBase {
  GetLevelConfig(level: number): ConfigRow | undefined {
    return this.map[level];
  }

  GetCurrentConfig(level: number): ConfigRow | undefined {
    return this.map[level];
  }
}
