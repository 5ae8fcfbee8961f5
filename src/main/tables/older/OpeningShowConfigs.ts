import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The scenes of the opening, before and after the player chose a name. */
export class OpeningShowConfigs extends SearchableConfigs<'OpeningShow'> {
  getAllCount(): number {
    return this.Count;
  }

  getOpeningShowConfigById(id: string | number): ConfigRow<'OpeningShow'> | undefined {
    return this.map[id];
  }

  getIdList(isAfterNaming: string | number): string[] {
    return this.rowsWith('isAfterNaming', isAfterNaming).map(({ _id }) => _id);
  }
}
