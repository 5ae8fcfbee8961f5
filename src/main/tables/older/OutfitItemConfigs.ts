/*
 * Finds the item row for an outfit through the `outfitId` column, asking for the last match.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Items by the outfit they unlock. */
export class OutfitItemConfigs extends SearchableConfigs<'OutfitItem'> {
  GetOutfitConfig(outfitId: string | number): ConfigRow<'OutfitItem'> | undefined {
    return this.lastWith('outfitId', outfitId);
  }
}
