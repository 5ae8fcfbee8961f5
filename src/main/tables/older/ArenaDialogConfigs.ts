/*
 * Looks up opponent lines by their `type` column and returns the matches as a list.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Arena opponent dialogue. */
export class ArenaDialogConfigs extends SearchableConfigs<'ArenaDialog'> {
  GetConfigByType(type: string | number): ConfigRow<'ArenaDialog'>[] {
    return this.rowsWith('type', type);
  }
}
