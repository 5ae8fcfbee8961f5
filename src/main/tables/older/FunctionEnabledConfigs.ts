import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Features by the stage that enables them. */
export class FunctionEnabledConfigs extends SearchableConfigs {
  getCfgByStage(stage: string | number): ConfigRow | null {
    return this.firstWith('integerValue', stage) ?? null;
  }

  GetFunctionEnabledConfig(id: string | number): ConfigRow | undefined {
    return this.map[id];
  }
}
