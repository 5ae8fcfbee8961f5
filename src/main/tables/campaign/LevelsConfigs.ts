import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The campaign levels. */
export class LevelsConfigs extends SearchableConfigs<'Levels'> {
  // Nothing calls the members below

  /** The levels of a chapter. */
  GetAreaConfig(area: string | number): ConfigRow<'Levels'>[] {
    return this.rowsWith('Area', area);
  }
}
