/*
 * Finds general dialogue lines by id, or by type as a list of ids that the id lookup can then
 * resolve to rows.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** General-purpose dialogue lines. */
export class CommonDialogConfigs extends SearchableConfigs<'CommonDialog'> {
  getCommonDialogConfigById(id: string | number): ConfigRow<'CommonDialog'> | undefined {
    return this.map[id];
  }

  getCommonDialogIdsByType(type: string | number): string[] {
    return this.rowsWith('type', type).map(({ _id }) => _id);
  }
}
