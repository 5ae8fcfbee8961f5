/*
 * Searches the card combinations by column, either for a list or for a single row.
 */
import type { ConfigRow } from '#main/tables/ConfigRow';
import { SearchableConfigs } from '#main/tables/SearchableConfigs';

/** The card combinations that the castle's book collects. */
export class SkillSyntheticAtlasConfig extends SearchableConfigs {
  GetArrTypeConfig(type: string | number): ConfigRow[] {
    return this.rowsWith('type', type);
  }

  /**
   * Matches the `skillStrengthenID` column rather than the row's own id; no match gives null.
   */
  GetCardIdConfig(cardId: string | number): ConfigRow | null {
    return this.firstWith('skillStrengthenID', cardId) ?? null;
  }
}
