import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** What opponents in the arena say. */
export class ArenaDialogConfigs extends SearchableConfigs<'ArenaDialog'> {
  GetConfigByType(type: string | number): ConfigRow<'ArenaDialog'>[] {
    return this.rowsWith('type', type);
  }
}
