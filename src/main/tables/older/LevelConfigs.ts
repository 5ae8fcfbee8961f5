/*
 * Fetches player level rows using the level itself as the key; both methods do the same lookup.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The player levels. */
export class LevelConfigs extends ConfigsBase<'PlayerLevel'> {
  GetLevelConfig(level: number): ConfigRow<'PlayerLevel'> | undefined {
    return this.map[level];
  }

  GetCurrentConfig(level: number): ConfigRow<'PlayerLevel'> | undefined {
    return this.map[level];
  }
}
