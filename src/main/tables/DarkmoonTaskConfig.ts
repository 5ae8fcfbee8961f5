import type { ConfigRow } from '#main/tables/ConfigRow';
import { SearchableConfigs } from '#main/tables/SearchableConfigs';

/** The tasks of the darkmoon faire. */
export class DarkmoonTaskConfig extends SearchableConfigs {
  /** The tasks of an event template. */
  GetTypeArrConfig(templateId: string | number): ConfigRow[] {
    return this.rowsWith('templateId', templateId);
  }
}
