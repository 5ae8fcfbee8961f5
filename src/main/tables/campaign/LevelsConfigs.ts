import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The campaign levels. */
export class LevelsConfigs extends SearchableConfigs {
  /** The levels of a chapter. */
  GetAreaConfig(area: string | number): ConfigRow[] {
    return this.rowsWith('Area', area);
  }
}
