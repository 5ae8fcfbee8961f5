/*
 * Finds a feature's row by its id, or by the stage held in the `integerValue` column.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Features by the stage that enables them. */
export class FunctionEnabledConfigs extends SearchableConfigs<'FunctionEnabled'> {
  getCfgByStage(stage: string | number): ConfigRow<'FunctionEnabled'> | null {
    // No match gives null here, but undefined in the lookup by id.
    return this.firstWith('integerValue', stage) ?? null;
  }

  GetFunctionEnabledConfig(id: string | number): ConfigRow<'FunctionEnabled'> | undefined {
    return this.map[id];
  }
}
