/*
 * Looks up a player level's row in the inherited map; both getters do the same lookup.
 */
import type { ConfigRow } from '#main/tables/ConfigRow';
import { ConfigsBase } from '#main/tables/ConfigsBase';

/** The player levels. */
export class LevelConfigs extends ConfigsBase {
  GetLevelConfig(level: number): ConfigRow | undefined {
    return this.map[level];
  }

  GetCurrentConfig(level: number): ConfigRow | undefined {
    return this.map[level];
  }
}
