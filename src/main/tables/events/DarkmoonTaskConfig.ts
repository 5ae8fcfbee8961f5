import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The tasks of the Darkmoon Faire. */
export class DarkmoonTaskConfig extends SearchableConfigs<'DarkmoonTask'> {
  /** The tasks of an event template. */
  GetTypeArrConfig(templateId: string | number): ConfigRow<'DarkmoonTask'>[] {
    return this.rowsWith('templateId', templateId);
  }
}
