import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The card combinations that the castle's book collects. */
export class SkillSyntheticAtlasConfig extends SearchableConfigs<'SkillSyntheticAtlas'> {
  // Nothing calls the members below

  GetArrTypeConfig(type: string | number): ConfigRow<'SkillSyntheticAtlas'>[] {
    return this.rowsWith('type', type);
  }

  GetCardIdConfig(cardId: string | number): ConfigRow<'SkillSyntheticAtlas'> | null {
    return this.firstWith('skillStrengthenID', cardId) ?? null;
  }
}
